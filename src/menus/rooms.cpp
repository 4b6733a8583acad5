// Where the game begins: who made it, the title, the options.
#include "levels/land.h"
#include "menus/title_garden.h"
#include "music/sounds.h"
#include "runtime/room.h"
#include "runtime/window.h"
#include "state/globals.h"
#include "story/endings/ending_files.h"

// The opening rooms are laid out here as plans: a map of letters for the ground, objects at fixed
// places, and an entry step for sounds and global state. The title's common furniture sits in
// title_garden, which a room takes over with like() before adding what is its own. Entry steps
// also tidy up sounds that an earlier room may have left running.
class objMainControl;
class objSolidBlock;
class object1588;
class objtuveko;
class objtuveko2;
class objBrandShore;
class objSkyDayNight;
class objTitleClouds;
class objTitleShore;
class objTitleGrass;
class objTitleMusic;
class objTitle_Main;
class objPressStart;
class QuitHint;
class objnohacks;
class objoptionsbg;
class titlescreenfade;
class objvunt_walk3;
class objvunt_group;
class objTalkingbutterfly_bluets;
class objWaterSprinklerts;
class objFlower_blue_ts;
class objWardrobe;
class objChallengeLevels;
class objcursor;
class objControlsBlanket;
class objKeyboard;
class objGamepad_out;
class obj_controlmenu;
class objOptionsBoard;
class obj_menu_options;
class objDataDelete;
class obj_delyesno;
class objvuntbomb;

ROOM(roomStartUp, Nowhere) { plan.place<objMainControl>(0, 0); }

// Painted by the backdrop; there is only something to stand on.
const Land Shore = Land("a painted shore").letter<objSolidBlock>('#');

// Thirteen empty rows and one of blocks make an unseen floor under the painted beach. Entering
// also sets the count of boss deaths back to zero.
ROOM(roomBrand, Shore) {
    plan.map(R"(













######################
)")
        .entry([] {
            loop(snd_seawaves);
            window.caption = title_of_the_game;
            global.boss_death_count = 0;
        })
        .place<objBrandShore>(0, 0)
        .place<objtuveko>(176, 84)
        .place<objtuveko2>(92, 204);
}

// Holds just what the title rooms have in common. It sets no entry step, so each room that uses it
// has to see to its own sounds and flags.
void title_garden(RoomPlan& room) {
    room.map(R"(











######################
######################
######################
)");
    // The play panel reaches objTitle_Main, objnohacks and objoptionsbg by setting their alarms.
    // They have to stand here beforehand, because the panel does not create them.
    room.place<object1588>(0, 0)
        .place<objSkyDayNight>(0, 0)
        .place<objTitleClouds>(0, 0)
        .place<objTitleShore>(0, 0)
        .place<objTitleGrass>(0, 224)
        .place<objTitleMusic>(0, 0)
        .place<objTitle_Main>(176, 56)
        .place<objPressStart>(176, 144)
        .place<QuitHint>(-16, 4)
        .place<objnohacks>(301, 218)
        .place<objvunt_walk3>(46, 168)
        .place<objvunt_walk3>(114, 168)
        .place<objvunt_group>(-15, 176)
        .place<objWaterSprinklerts>(80, 168)
        .place<objTalkingbutterfly_bluets>(76, 126)
        .place<objFlower_blue_ts>(92, 204)
        .place<objFlower_blue_ts>(108, 199)
        .place<objFlower_blue_ts>(190, 201)
        .place<objtuveko2>(150, 210)
        .place<objWardrobe>(52, 214)
        .place<objoptionsbg>(0, 0)
        .place<titlescreenfade>(0, 0)
        .place<objcursor>(0, 0);
}

ROOM(roomMainMenu_clean, Shore) {
    plan.entry([] {
            // A name that is not empty sends him to that room, and the return skips the rest: no
            // waves start and is_room_reset keeps its value.
            if (!locked_out_in().empty()) return go_to(locked_out_in());  // he came round the opening
            loop(snd_seawaves);
            stop(snd_storyintro);
            global.is_room_reset = false;
        })
        .like(title_garden)
        .place<objChallengeLevels>(208, 190);
}

ROOM(roomControls, Nowhere) {
    // The splash has already stopped this sound when Enter leads here; stopping it on entry covers
    // other ways in.
    plan.entry([] { stop(snd_yearstart); })
        .place<objControlsBlanket>(0, 0)
        .place<objKeyboard>(96, 72)
        .place<objGamepad_out>(266, 72)
        .place<obj_controlmenu>(266, 158);
}

// There is no map, as nothing here needs ground to stand on. The title's music object is placed
// here as well as in the garden.
ROOM(roomOptions, Nowhere) {
    plan.place<objOptionsBoard>(0, 0).place<objTitleMusic>(0, 0).place<obj_menu_options>(64, 88);
}

// Has the three rows of ground that the title garden has, under the beach picture of the splash,
// but no entry step, so it leaves sounds and flags as they were.
ROOM(roomDeleteData, Shore) {
    plan.map(R"(











######################
######################
######################
)")
        .place<objBrandShore>(0, 0)
        .place<objDataDelete>(136, 40)
        .place<obj_delyesno>(48, 80)
        .place<objvuntbomb>(190, 176);
}
