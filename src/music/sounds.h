#pragma once
// The sounds that several folders use. Effects stand in effects.cpp, creatures.cpp and ambience.cpp, music in the
// tunes.cpp of its world. A sound that only one file uses stands in that file: see recipes.h.
#include "runtime/sound.h"

// Hops
extern const Sound snd_jump, snd_waterjump, snd_jumplow, snd_spring, snd_nudge, snd_spitup;

// Whooshes
extern const Sound snd_dash, snd_outcast_throw, snd_tosssnowball, demonqueenflank2, demonqueenflee, snd_fallingdown,
    penfall;

// Thuds
extern const Sound snd_boxhit1, snd_boxhit2, snd_iceblow, snd_fallcrash, snd_bluedemonland, vuntpunch, snd_walk,
    micdrop;

// Breaking
extern const Sound snd_boxbreak, snd_mrhappy_skullbreak, snd_breakvunt1, snd_breakvunt2, snd_hammer, snd_chainsawbreak;

// Glass
extern const Sound snd_glassbreak, snd_snowballhit, snd_cameraflash, snd_icebossvanish;

// Splats
extern const Sound snd_damage, snd_headball, snd_cloudimpact, snd_poofaloofdead, snd_drink, snd_watersplash,
    vuntaridamage, snd_death;

// Blasts
extern const Sound snd_cannon, snd_lightning, snd_gunshot, snd_officergunfire, snd_origindemonbust, snd_demonexplode,
    demonqueenexplode, supervuntaribreak, snd_entercannon;

// Shots
extern const Sound snd_budshot, snd_human_shot, snd_mrhappy_shoot, snd_stone_shoot, snd_greenmeteor, redcrossdie;

// Beams
extern const Sound demonqueenbeam, vuntarirainbowbeam, snd_teamrainbow, callmeteor, demonqueencut;

// Chimes
extern const Sound snd_extraheart, snd_orbcollect, snd_pacify, snd_axe_get, snd_axe_loss, snd_menuselect,
    snd_menuconfirm, snd_tempconfirm, snd_microdone, guncollect;

// Clicks
extern const Sound snd_lockopen, snd_lockclosed, snd_opencan, snd_draweapon, snd_microstart, snd_enterdoor,
    snd_riotshield;

// Errors
extern const Sound snd_error, snd_twitch;

// Butterflies
extern const Sound snd_butterflychat, snd_butterflychatlow;

// Throats
extern const Sound battleroar, demonpain1, demonpain2, demonpain3, snd_demonhurt2, snd_demonhurt3, snd_demonhurt4,
    snd_demonhurt5, snd_demonhurt6, snd_demonhurt7, snd_demonhurt8, snd_demonhurt9, snd_demondeath, snd_icebossdefeat,
    snd_taunt, snd_demonbosslaugh, snd_vuntgenolaugh, snd_brokelaugh, officerdamage1, officerdamage2, officerdamage3,
    officerdamage4, snd_sheriffdeath, snd_thirsty, snd_earra, snd_bluedemonfly;

// Swells
extern const Sound snd_demonhaze, snd_demoniccharge, snd_demonoriginspawn, redcrossspawn, redauracapture,
    snd_redroom_enter, snd_reddust, snd_sulfur, snd_emeraldportal, snd_doodadrise, snd_doodadleave;

// Voices, a blip a letter
extern const Sound so_vuntarichat, so_demonqueenchat, so_yellowdevil, so_majordomochat, so_yellowandmajor,
    so_officerchat, so_revedarachat, so_chat, so_chat_low, so_generic, snd_head;

// Ambience, to be looped
extern const Sound snd_seawaves, snd_windblow, snd_prisonamb, snd_heartbeat, snd_rumblebeta, snd_bloodclot,
    snd_finalbosssplat, SUCK, auracharge, burningboat, filesburning, rainfromabove;

// Music
extern const Sound snd_storyintro, snd_tempintrotheme, snd_mainmenu, snd_yearstart, snd_newadventure, snd_rroverworld,
    snd_Intro, snd_desolatedemise, snd_sandcontinue, snd_iceworld, iceworld, snd_underwatertrack, snd_waterzone,
    snd_pinkparadise, snd_pinkparadisecontinue, cloudstrack, snd_genocide, snd_wait, snd_running, snd_runningcut,
    snd_happydemonparty, snd_happydemonpartycut, snd_chainsawpower, snd_jesterstart, snd_jesterbattle,
    yellowdevilbossbattleintro, yellowdevilbossbattle, yellowdevilfight, snd_yellowdevilfighttheme, snd_demonboss,
    snd_demonbossfightstart, snd_icebossfight, snd_slaytheevil, hell, snd_kaizo2intro, snd_kaizo2level, snd_kaizo2creep,
    snd_kaizo2creeptrim, snd_demonrunning, snd_faith, snd_kai2end, snd_terror, singing, demonqueenfight,
    thedemonqueenstest, demonqueenlaststand, supervuntaritheme, demonisland, searide, genoreveal, pacconclusion, theend;
