// From the title into the first level.
#include "music/sounds.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/picnic/land.h"

// Lays out the chase, its store version and the way into the first level. The chase leaves through
// roomIntroduction1, which places nothing: its entry changes the music, sets a flag and goes
// straight on to roomLevel_1_fixed.
class objadventurestartrun;
class adventureofficer;
class advsherif1;
class advsherif2;
class advsherif3;
class objadventurestartrun_store;
class pompom_store;
class objPassingRoad;
class objChuckerSwitch;
class objChuckerSwitch_2;
class objSolidBlock;
class objLevelBorder;
class blockk1;
class blockk2;
class blockk3;
class objSkipIntro;
class objRichesReef;

// The first to touch the barrier takes it away. That must be him: the marks of the others lie before it.
ROOM(roomStartAdventure, Picnic) {
    about(plan).talk_flows_by = true;
    // Each pursuer has 196 pixels from start to mark, as from -64 to 132, and he has 204 to the
    // barrier, from -20 to 184. At equal speed, and leaving body sizes aside, they halt together
    // just before him, so a start and its mark should be moved together.
    plan.entry([] {
            play(snd_newadventure);
            stop(snd_seawaves);
        })
        .place<objPassingRoad>(0, 0)
        .place<objadventurestartrun>(-20, 176)
        .place<adventureofficer>(-64, 168)
        .place<advsherif1>(-96, 168)
        .place<advsherif2>(-128, 168)
        .place<advsherif3>(-160, 168)
        .place<objChuckerSwitch>(88, 160)
        .place<objSolidBlock>(184, 160)
        .place<objLevelBorder>(132, 160)
        .place<blockk1>(100, 160)
        .place<blockk2>(68, 160)
        .place<blockk3>(36, 160);
}

ROOM(roomStartAdventure_store, Picnic) {
    plan.entry([] { stop(snd_seawaves); })
        .place<objPassingRoad>(0, 0)
        .place<objadventurestartrun_store>(-20, 176)
        .place<pompom_store>(-90, 168)
        .place<objChuckerSwitch>(200, 160)
        .place<objChuckerSwitch_2>(160, 160)
        .place<objSolidBlock>(300, 160);
}

ROOM(roomIntroduction1, Nowhere) {
    plan.entry([] {
        for (const Sound* earlier : {&snd_yearstart, &snd_tempintrotheme, &snd_storyintro, &snd_terror}) stop(*earlier);
        loop(snd_rroverworld);
        destroy_all<objSkipIntro>();
        global.richestrack = true;
        go_to(roomLevel_1_fixed);
    });
}

// No runner is placed here, so the road eases up to its full pace behind the title.
ROOM(roomLevel_1, Picnic) { plan.place<objPassingRoad>(0, 0).place<objRichesReef>(176, 76); }
