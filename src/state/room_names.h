/*
 * Holds the list of rooms once, as a macro that applies whatever macro it is given to each name in
 * turn. Below, it is given one that turns every name into a constant; other code can pass its own
 * and get the same rooms in the same order. A room's place in the list is thus part of its
 * meaning, and a new one belongs where "next" should reach it. The list is a single logical line:
 * every line but its last ends in a backslash, and headings need the block form, since a line
 * comment would swallow all the rooms after it.
 */
#pragma once
// Every room by name, in the order of "next" and "previous". Saves hold the names, so a name never changes.
#include <string_view>

// clang-format off
#define EVERY_ROOM(room)                                                                                          \
    /* Start, title, menus, opening */                                                                            \
    room(roomStartUp) room(roomBrand) room(roomBrandYear) room(roomYear) room(roomFirstIntro) room(roomOrigin_2)  \
    room(roomOrigin_3) room(roomOrigin_4) room(roomMainMenu_clean) room(roomMainMenu_clean_StoreBanner)           \
    room(roomControls) room(roomOptions) room(roomCostumes) room(roomDeleteData) room(roomWorldButtons)           \
    room(roomStartAdventure_store) room(roomStartAdventure) room(roomIntroduction1) room(roomLevel_1)             \
    /* Zadave Vazu */                                                                                             \
    room(roomLevel_1_fixed) room(roomLevel2_1_fixed) room(roomLevel3_1_fixed) room(roomLevel4_1_fixed)            \
    room(roomLevel5_1_fixed) room(roomLevel6_1_fixed) room(roomLevel7_1_fixed) room(roomTransfer_DD2)             \
    room(roomCheckPoint_1) room(roomLevel10_1_fixed) room(roomAlert_1) room(roomStart_run)                        \
    room(roomTransition_RichesReef_run) room(roomRichesReef_run) room(roomRunFalling) room(roomBrandWelcome)      \
    room(roomAlert_2)                                                                                             \
    /* Zevarure Dizovi */                                                                                         \
    room(roomRestarea_DD) room(roomIntroduction2) room(roomLevel_2_FIXED) room(roomLevel3_2_FIXED)                \
    room(room96_FIXED) room(room176_FIXED) room(room97_FIXED) room(roomLevel4_2_FIXED) room(roomDDWalk)           \
    room(roomTransfer_DDTEST) room(room190_FIXED) room(roomLevel5_2_FIXED) room(roomLevel6_2_FIXED)               \
    room(roomLevel7_2_FIXED) room(roomTransition_Headboss) room(roomLevel_Head_intro) room(roomLevel_Head_Boss)   \
    room(roomLevel_Head_Boss_phase3) room(roomTransition_Sand) room(roomLevel8_2) room(roomDDCinema)              \
    room(roomCheckPoint_2) room(roomLegBoat) room(roomBossFail) room(roomBossFail_sand)                           \
    room(roomBossFail_passboss)                                                                                   \
    /* Vuzezerid */                                                                                               \
    room(roomFrostLevel_1) room(roomFrostLevel_2) room(roomFrostLevel_3) room(roomFrostLevel_4)                   \
    room(roomFrostLevel_5) room(roomFrostLevel_6) room(roomFrostLevel_7) room(roomTransfer_Ice)                   \
    room(roomFrostLevel_10) room(roomFrostLevel_11) room(roomFrostLevel_12) room(roomFrostLevel_13)               \
    room(roomFrostLevel_14) room(roomTransition_DemonBoss) room(roomDemonBoss_1)                                  \
    /* The cube's trials */                                                                                       \
    room(roomIllusion_whisper) room(roomIllusion_cranegame) room(roomIllusion_space) room(roomIllusion_speed)     \
    room(roomIllusion_bubblebounce) room(roomIllusion_catchtheball) room(roomIllusion_runaway)                    \
    room(roomIllusion_blocktimer) room(roomIllusion_hugthem) room(roomIllusion_giftthegame)                       \
    room(roomIllusion_answeryes) room(roomIllusion_answerno) room(roomIllusion_finale_chill)                      \
    room(roomIllusion_finale_chill_escape) room(roomIllusion_finale_chill_complete)                               \
    room(roomIllusion_finale_notchill) room(roomIllusion_retry) room(roomIllusion_retry_bossfight)                \
    room(roomIllusion_finale)                                                                                     \
    /* Vuzezerid, continued */                                                                                    \
    room(roomBossPrototype) room(roomBossPrototype_finale) room(roomLevel_FBWB_endJumpOff)                        \
    room(roomLevel_FBWB_end) room(roomLevel_FBWB_end_wait) room(roomLevel_FBWB_end4)                              \
    /* The water world */                                                                                         \
    room(roomwater_black) room(roomwater_house) room(roomTransition_Waterhc2) room(roomWater_1_fixed)             \
    room(roomWater_2_fixed) room(roomWater_3_fixed) room(roomWater_4_fixed) room(roomWater_5_fixed)               \
    room(roomTransition_Water) room(roomWater_Fight) room(roomWater_6) room(WaterBossPrototype)                   \
    room(roomWater_waterfall) room(roomCheckPoint_3) room(roomCheckPoint_4)                                       \
    /* Ruzu Zadororo */                                                                                           \
    room(roomRestarea_Pink) room(roomIntroduction4_bad) room(roomIntroduction4_mid) room(roomIntroduction4_good)  \
    room(roomLevel_5_fixed) room(roomLevel2_5_fixed) room(roomLevel3_5_fixed) room(roomLevelRest)                 \
    room(roomLevel4_5_fixed) room(roomLevel5_5_fixed) room(roomLevel6_5_fixed) room(roomLevel7_5_fixed)           \
    room(roomLevel7_6) room(roomLevel7_7) room(roomLevel7_8) room(roomCheckPoint_5)                               \
    room(roomLevelSkullRideBegin) room(roomAlert_3) room(roomStart_runpink) room(roomPink_run)                    \
    room(roomLevelSkullRideEnd)                                                                                   \
    /* Vadiro da Rovire and the arrest */                                                                         \
    room(roomCloudLevel_1) room(roomCloudLevel_2) room(roomCloudLevel_3) room(roomCloudLevel_4)                   \
    room(roomCloudLevel_5) room(roomCloudLevel_6) room(roomCheckPoint_6) room(roomCloudLevel_7)                   \
    room(roomCloudLevel_8) room(roomCloudLevel_9) room(roomCloudLevel_10) room(roomTakeIn2)                       \
    /* The prison */                                                                                              \
    room(roomPrisonLevel_1) room(roomPrisonLevel_1_break) room(roomPrisonLevel_1_Walkin)                          \
    room(roomPrisonLevel_cap1) room(roomPrisonLevel_cap2) room(roomPrisonLevel_cap3) room(roomPrisonLevel_cap4)   \
    room(roomPrisonLevel_cap5) room(roomPrisonLevel_cap6) room(room_prisonbasement) room(roomPrisonLevel_cap7)    \
    room(roomPrisonLevel_cap8) room(roomPrisonLevel_cap9) room(roomPrisonLevel_cap10) room(room383_fixed)         \
    room(room414) room(room390)                                                                                   \
    /* The Zurodi Vozaz */                                                                                        \
    room(roomShadowLevel_1) room(roomChromeStage_1) room(roomChromeStage_2) room(roomChromeStage_3)               \
    room(roomChromeStage_4) room(roomChromeStage_5) room(roomChromeStage_6) room(roomShadowLevel_2)               \
    room(roomShadowLevel_3) room(roomShadowLevel_4) room(roomShadowLevel_5_decidefate)                            \
    /* Neutral finale */                                                                                          \
    room(roomShadowLevel_neutralfinalboss) room(roomShadowLevel_neutralfinalboss_Final)                           \
    room(roomShadowLevel_neutralfinalboss_Final2) room(roomShadowLevel_neutralfinalboss_Final3)                   \
    /* Pacifist finale */                                                                                         \
    room(TEST_ROOM) room(roomPasFinale_phase1) room(roomPasFinale_phase1_inside_new) room(roomPasFinale_phase2)   \
    room(roomPasFinale_phase2_inside_new) room(roomPasFinale_phase3) room(roomPasFinale_phase3_inside_new)        \
    room(roomPasFinale_phase4) room(roomPasFinale_phase4_inside_new) room(roomPasFinale_phase5)                   \
    room(roomPasFinale_phase5_inside_new) room(roomPasFinale_phase6)                                              \
    /* Pacifist ending */                                                                                         \
    room(roomPrison_cell) room(roomIllusion_space_pacboss) room(roomPrison_cell_afterspace)                       \
    room(roomPrison_cell_outside) room(roomGOODNIGHT)                                                             \
    /* Neutral ending */                                                                                          \
    room(roomPrison_cell_pass) room(roomGenoVuntEndTalk2) room(roomNewsPaper) room(roomPrison_conclusion2)        \
    room(roomPrison_conclusion3) room(roomPrison_cleanend) room(roomPrison_boatride) room(roomPrison_boatride_2)  \
    room(roomPrison_boatride_3) room(roomPrison_boatride_4) room(roomPrison_cell_pass_fail)                       \
    room(roomTransition_passfail) room(roomDenied)                                                                \
    /* Genocide and suicide endings */                                                                            \
    room(room184) room(room185) room(room186) room(roomGenoVuntEnd2) room(roomGenoVuntEnd)                        \
    room(roomGenoVuntEndTalk) room(roomGenoVuntEnd_wait) room(roomgamerestartend) room(room413) room(room184su)   \
    room(room184suwait) room(room189)                                                                             \
    /* Credits */                                                                                                 \
    room(roomMAINCREDITS) room(roomCredits_conclusion) room(roomCOMPLETEGAME) room(roomPACCREDIT_0)               \
    room(roomPACCREDIT_1) room(roomPACCREDIT_2) room(roomPACCREDIT_3) room(roomPACCREDIT_4)                       \
    room(roomPACCREDIT_5) room(roomPACCREDIT_6) room(roomENEMYCREDITS) room(roomPACCREDIT_7)                      \
    room(roomPACCREDIT1_temp) room(roomPACCREDIT_8)                                                               \
    /* Lock-out rooms */                                                                                          \
    room(roomGenoEmpty) room(roomCredits_Grave) room(roomCredits_Space)                                           \
    /* Side games and gallery */                                                                                  \
    room(roomChallengeLevels) room(challengeroom1wait) room(roomkaizo_1) room(Room127) room(challengeroom2wait)   \
    room(roomkaizo_dungeon_intro) room(challengeroom2waitintroduction) room(roomkaizo_dungeon)                    \
    room(roomkaizo_dungeon_2) room(roomkaizo_dungeon_3) room(roomkaizo_dungeon_4) room(roomLevel_Illusionwakeup)  \
    room(roomLevel_Illusion1) room(roomLevel_Illusion2) room(room_Illusion_vuntlook)                              \
    room(room_Illusion_demonlook) room(roomLevel_IllusionRUN) room(room_Illusion_waitperiod)                      \
    room(roomLevel_Illusion3) room(roomLevel_Illusion4) room(roomLevel_Illusion5)                                 \
    room(roomLevel_Illusionfinish_pre) room(roomLevel_Illusionfinish) room(roomEnemyNames)                        \
    room(roomSushiClicker)                                                                                        \
    /* Rooms that no door leads into */                                                                           \
    room(room3D_blocks) room(room3D_box) room(roomNightmare) room(roomEscape_pass) room(room209) room(room219)    \
    room(roomcat) room(roomCredits_1_FIXED) room(roomCredits_8) room(roomCredits_3_FIXED)                         \
    room(roomCredits_7_FIXED) room(TEST_ROOM_BUILD) room(TEST_ROOM_HOLD) room(rm_title)
// clang-format on

#define NAME_ROOM(name) inline constexpr std::string_view name = #name;
// Makes each name a constant holding its own spelling: room(roomBrand) becomes inline constexpr
// std::string_view roomBrand = "roomBrand"; so a mistyped room fails to compile instead of failing
// a search at run time. Listing a room twice fails too, as a redefinition. The semicolon comes
// from NAME_ROOM, so the list itself has none. Being inline, the constants may be included by many
// files, and their text lasts for the whole program, so the views can be kept. Renaming a room
// changes identifier and text together, and a save with the old text no longer matches.
EVERY_ROOM(NAME_ROOM)
#undef NAME_ROOM
