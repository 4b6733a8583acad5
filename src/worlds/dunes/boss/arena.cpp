// The stage on which the head is met and fought, and the same stage afterwards.
#include <span>

#include "art/palette.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "props/chef.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/dunes/boss/head.h"
#include "worlds/dunes/boss/theatre_pictures.h"

// Sets up three rooms on one and the same stage: the meeting with the head, the fight, and what
// follows it. The function stage lays the floor and the fixed scenery for all three, and first_act
// adds the fires, veils and other effects of the fight. The entry of each room changes the music
// and resets the flags that the room before may have left. On entering the fight, the kill counter
// may put another head in place of the usual one.
class TheatreCandlestand;
class TheatreCellar;
class TheatreCurtains;
class TheatreHouse;
class TheatreSpotlight;
class greenrush;
class objBGFire_boss;
class objBloodController;
class objBubble_1;
class objBubble_2;
class objBubble_3;
class objChuckerSwitch;
class objChuckerSwitch_2;
class objGameSaved;
class objHead;
class objHead_1;
class objHead_dead;
class objHead_sleep;
class objHead_timer;
class objLevel;
class objPlayerSpawnPoint;
class objSkipBoss;
class objSolidBlock;
class objTransition_1;
class obj_head_bg_spawn1_1;
class obj_head_follow;
class obj_head_follow_1;
class obj_hhead_actor;
class obj_hhead_collect;
class obj_lightcontrol_green;
class objcloudblock1;
class objcloudblock2;
class objcloudblock3;
class objcloudblock4;
class objcloudblock5;
class objcloudblock6;
class object1334;
class object1362_1;

static Land::Ground boards(const RoomPlan&) {
    // The canvas is shifted by the piece's own corner, so each piece shows its share of one wide
    // picture whose top lies at 192.
    return {PiecedPicture(
        [](Picture& piece, int left, int top) { Canvas(piece, left, top).sprite(sprTheatreBoards, 0, 0, 192); })};
}

// The boards lie before the floor that rushes up behind them in the middle of the fight.
static const Land Theatre =
    Land("the theatre").ground(boards, "long").letter<objSolidBlock>('#').behind<TheatreHouse, TheatreCurtains>();

// Bare boards: shots and blasts need the open.
static void stage(RoomPlan& room) {
    // Twelve empty rows of 16 pixels put the floor at 192, the height at which the candlestands,
    // the actors and the spawn point are placed. Move the floor and those numbers have to move
    // too.
    room.map(R"(
.
.
.
.
.
.
.
.
.
.
.
.
######################
######################
)");
    room.place<objBloodController>(0, 0).on("Instances_7");
    room.place<TheatreCellar>(0, 192);
    for (double x : {68, 284}) room.place<TheatreCandlestand>(x, 192);
}

template <class... Layers>
static void thin_veils(RoomPlan& room, double opacity) {
    (room.place<Layers>(0, 0), ...);
    // The veils just placed are the last in the list, as many as there are types, so nothing may
    // be placed between the line above and this loop. The opacity is captured by value because the
    // setup runs after this function has returned.
    for (Placement& veil : std::span(room.placements).last(sizeof...(Layers))) {
        veil.setup = [opacity](Instance& it) {
            it.opacity = opacity;
            it.tint = Mint[1];
        };
    }
}

static void first_act(RoomPlan& room) {
    for (Point fire : {Point{68, 137}, {284, 137}, {128, 95}, {224, 95}}) room.place<objBGFire_boss>(fire.x, fire.y);
    // The boards, the actors and all that they throw stay lit.
    room.place<obj_lightcontrol_green>(0, 0).set_up([](Instance& it) { it.depth = layer("long") + 5; });
    thin_veils<objBubble_1, objBubble_2, objBubble_3>(room, 0.25);
    thin_veils<objcloudblock1, objcloudblock2, objcloudblock3, objcloudblock4, objcloudblock5, objcloudblock6>(room,
                                                                                                               0.3);
    // Each of the two gets a switch 8 pixels to its left and high above the picture: 100 gives 92,
    // at -64.
    for (Point under : {Point{100, 215}, {252, 245}})
        room.place<obj_head_bg_spawn1_1>(under.x, under.y).place<objChuckerSwitch>(under.x - 8, -64);
    room.place<object1334>(0, 0).place<object1362_1>(0, 0);
    // Six of them, 64 pixels apart, from 16 to 336.
    for (double x = 16; x < 352; x += 64) room.place<greenrush>(x, 200);
}

ROOM(roomLevel_Head_intro, Theatre) {
    plan.like(stage)
        .entry([] {
            stop(snd_mainmenu);
            loop(snd_heartbeat);
            global.takedamage = false;
            global.desolatedemiselocationdisplay = true;  // after a continue
        })
        .place<TheatreSpotlight>(96, 192)
        .place<obj_hhead_actor>(96, 192)
        .place<objSkipBoss>(284, 212)
        .place<objGameSaved>(0, 0)
        .place<objTransition_1>(0, 0);
}

// Both kinds of follow marker start from here, so an understudy sets off along the same way.
constexpr Point first_glide{176, 140};  // where the marker that he follows begins

// Whoever has emptied exactly the first level, or the first two, meets somebody else in the part.
static void send_on_an_understudy() {
    const double kills = kill_counter_get();
    // The match is exact: one kill more or less than either total keeps the usual head.
    if (kills != first_level_emptied && kills != second_level_emptied) return;
    const Type& understudy = kills == first_level_emptied ? info<objHead_sleep> : info<objHead_1>;
    // The result is used unchecked, so the room must have placed its objHead before this runs. The
    // understudy takes over its position, which is why the head is removed afterwards.
    Instance& head = *first(info<objHead>);
    create(understudy, head.x, head.y);
    head.remove();
    if (kills == first_level_emptied)
        create<obj_head_follow_1>(first_glide.x, first_glide.y);  // two heads are to come of him
}

ROOM(roomLevel_Head_Boss, Theatre) {
    // Reset whenever he appears, so that a new attempt starts without the helper marked as already
    // there.
    about(plan).when_he_appears = [](Instance&) { global.head_boss_helper_spawned = false; };
    about(plan).while_he_plays = zid_helps_against_head;
    about(plan).after_death = [] {
        global.boss_death_count += 1;
        go_to(roomBossFail_sand);
    };
    plan.like(stage)
        .like(first_act)
        .entry([] {
            // The heartbeat was started by the room before and would otherwise beat on under the
            // fight.
            stop(snd_desolatedemise);
            stop(snd_heartbeat);
            loop(snd_jesterstart);
            textbox_put_away();
            destroy_all<objSkipBoss>();
            // Comes last, when the text box and the skip object of the meeting are gone.
            send_on_an_understudy();
        })
        .place<objPlayerSpawnPoint>(40, 192)
        .place<objLevel>(0, 0)
        .place<objHead>(176, 120)
        .place<objHead_timer>(0, 0)
        .place<obj_head_follow>(first_glide.x, first_glide.y);
}

ROOM(roomLevel_Head_Boss_phase3, Theatre) {
    plan.like(stage)
        .entry([] {
            // The fight opens with one of these tunes, but the other may be playing by its end, so
            // both are stopped.
            stop(snd_jesterbattle);
            stop(snd_jesterstart);
            global.fixtext = true;
            global.is_room_reset = global.head_boss_helper_spawned = false;
        })
        .place<objHead_dead>(176, 80)
        .place<obj_hhead_collect>(80, 192)
        .place<objChuckerSwitch_2>(200, 176)
        .place<objChuckerSwitch>(324, 176);
}
