// It gets light. The cloth ends somewhere in the grass.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/decor.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "sidegames/second_challenge/dream.h"
#include "sidegames/second_challenge/start.h"
#include "state/room_names.h"

constinit const DreamHour dawn{
    {0x5c6cac, 0xa894c4, 0xf4bcb4, 0xfff0c4}, {0xd8a8b8, 0x9c8cb0, 0x7c84a0}, {{262, 140}, 24, Cream}};
static const WorldLook dawn_look = dream_look(dawn);
SKY(KindSky, dawn_look);
SPRITE(sprKindHills, whole_layer, [](Scenery& s, int) {
    s.hills({.top = 152, .swing = 10, .waves = 1, .phase = 0.2}, dawn.far_end[0], dawn.far_end[1]);
    s.hills({.top = 166, .swing = 6, .waves = 2, .phase = 0.6}, dawn.far_end[1], dawn.far_end[2]);
});
BACKDROP_LAYER(KindHills, sprKindHills, 0.6, 0);
SPECKS(Seeds, {.colour = Cream, .shape = Drifting::feather, .count = 14, .speed = {0.6, 0.06}, .wanders = 9});

// All of it leans the same way, and comes back.
SPRITE(sprDawnGrass, standing(26, 18, 3), [](Figure& f, int variant) {
    f.outline(Colour{});
    for (int blade = 0; blade < 9; blade++) {
        const double x = 2.5 + 2.6 * blade, high = 6 + among(11, blade, variant, 1),
                     lean = 1 + among(4, blade, variant, 2);
        f.line({{x, 18}, {x + lean * 0.3, 18 - high / 2}, {x + lean, 18 - high}}, Leaf[1 + among(3, blade, variant, 3)],
               1.6);
    }
    if (variant == 2) f.ball({16, 4}, 2, Cream).stroke({{15, 7}, {14, 17}}, Leaf[3]);
});
MOVES(sprDawnGrass, {.leans = 4});

// Somebody has begun to roll the cloth up, and has been called away.
SPRITE(sprRolledCloth, standing(22, 19, 1), [](Figure& f, int) {
    constexpr Ramp cloth{0xfffafa, 0xf8e4e4, 0xd8a8bc, 0x946ca0};
    f.ball({11, 10}, 9, cloth);
    for (int turn = 0; turn < 3; turn++)  // a spiral of half circles
        f.ring({11, 10}, 7.0 - 2.5 * turn, cloth[4], 0, 180).ring({12, 10}, 5.8 - 2.5 * turn, cloth[4], 180, 360);
    for (double check : {20, 60, 100, 140, 180, 220}) f.dot(Point{10, 9} + polar(8, check), 0x946ca0, 2, 2);
});

static const Land Outside = dream_land("outside", dawn_look).behind<KindSky, KindHills, Seeds>();

// clang-format off
ROOM(roomLevel_Illusion5, Outside)
    .entry([] { stop(snd_demonrunning); })
    .map(R"(











  P                                       D
##############111111111111111111111111111111
11111111111111111111111111111111111111111111
)")
    .like(begin_with_juice)
    .like([](RoomPlan& room) {
        decorate(room, {{sprRolledCloth, 14}});
        for (int tuft = 0; tuft < 17; tuft++) decorate(room, {{sprDawnGrass, 16 + 1.5 * tuft, double(among(3, tuft, 0, 4))}});
    });
// clang-format on
