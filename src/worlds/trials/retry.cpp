// Where losers wait: the cube spits him out, and takes him back when he is ready.
#include "art/lettering.h"
#include "music/sounds.h"
#include "runtime/sound.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/trials/studio.h"

class CurtainUpOnLoser;
class objTransition_1;
class obj_demoncube_retry;
class obj_demontrans;
class obj_demontrans_bossfight;

static void chair(Scenery& s, int x, Colour seat, Colour frame) {
    s.box(x + 1, 150, 2, 26, frame)
        .box(x + 15, 150, 2, 26, frame)
        .box(x, 146, 18, 11, seat)
        .box(x - 1, 162, 20, 4, seat);
    s.box(x, 156, 18, 1, frame).box(x - 1, 165, 20, 1, frame);
}

static void waiting_hall(Scenery& s, const Ramp& paint, std::string_view notice, std::string_view small_print) {
    auto dim = [&](int tone, double share) { return mix(paint[tone], 0x12060e, share); };
    wash(s, {dim(4, 0.85), dim(4, 0.7), dim(4, 0.55)}, 0, 136);
    s.box(0, 136, 352, 96, dim(4, 0.7)).box(0, 136, 352, 2, dim(3, 0.4));
    for (int x = 0; x < 352; x += 16) s.box(x, 138, 1, 40, dim(4, 0.85));
    s.box(92, 34, 168, 56, dim(3, 0.35)).box(94, 36, 164, 52, 0x12060e);
    draw_tofu_word(s.picture, notice, {176, 50}, {.height = 14, .ramp = paint, .tilted = 0});
    caption(s, small_print, {176, 66}, dim(1, 0.3));

    // The way out is painted on.
    s.box(296, 112, 36, 64, dim(3, 0.5)).box(299, 115, 30, 61, dim(4, 0.6)).box(302, 146, 3, 3, Gold[3]);
    s.box(300, 98, 28, 11, Mint[4]).flat({{290, 128}, {338, 140}, {338, 146}, {290, 134}}, Wood[3]);
    s.flat({{290, 160}, {338, 150}, {338, 156}, {290, 166}}, Wood[3]);
    caption(s, "EXIT", {314, 104}, Mint[2]);
    light_cone(s, {176, 90}, {176, 178}, 44, paint[1], 0.3);
    lighting_rig(s, paint[2]);
}

SPRITE(sprRetryCloth, backcloth, [](Scenery& s, int) {
    waiting_hall(s, Blood, "TRY AGAIN", "NOW SERVING NUMBER 1");
    for (int trial = 0; trial < 9; trial++) s.ball({120.0 + 14 * trial, 79}, 4, 4, trial == 0 ? Gold[1] : Blood[4]);
    for (int x = 18; x < 110; x += 23) chair(s, x, Ember[3], Steel[4]);
    for (int x = 226; x < 260; x += 23) chair(s, x, Ember[3], Steel[4]);
});
SPRITE(sprRematchCloth, backcloth, [](Scenery& s, int) {
    waiting_hall(s, Gold, "REMATCH?", "HE IS STILL HUNGRY");
    for (int trial = 0; trial < 9; trial++) s.ball({120.0 + 14 * trial, 79}, 4, 4, Wood[4]);
    chair(s, 60, Gold[3], Steel[4]);
    s.box(50, 118, 38, 12, Earth[2]);
    caption(s, "LOSER", {69, 124}, Earth[4]);
});
BACKDROP_LAYER(RetryCloth, sprRetryCloth, 0, 0);
BACKDROP_LAYER(RematchCloth, sprRematchCloth, 0, 0);

static const WorldLook yellow_floor = stage_floor(Gold, far(Wood));
static const Land WaitingHall = land("the waiting hall", trials_look).behind<RetryCloth>();
static const Land YellowHall = land("the yellow hall", yellow_floor).behind<RematchCloth>();

static void hall(RoomPlan& room) {
    room.map(R"(
######################
######################
######################
)");
    room.place<obj_demoncube_retry>(176, 120);
}

ROOM(roomIllusion_retry, WaitingHall)
    .like(hall)
    .entry([] { stop(snd_genocide); })
    .place<obj_demontrans>(-202, 112)
    .place<CurtainUpOnLoser>(0, 0);

ROOM(roomIllusion_retry_bossfight, YellowHall)
    .like(hall)
    .entry([] {
        stop(snd_yellowdevilfighttheme);
        global.bossIntroSeen = true;
        global.is_room_reset = false;
    })
    .place<obj_demontrans_bossfight>(-202, 112)
    .place<objTransition_1>(0, 0);
