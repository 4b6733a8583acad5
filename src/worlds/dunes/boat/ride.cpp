// The ride: from sandbank to floe through whatever stands in the way, while the dawn goes back to being night. The
// sea is nowhere deeper than the foot is tall, so nothing here can kill.
#include "art/brush.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "effects/effects.h"
#include "levels/level.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/sea.h"

// Builds the sea crossing and lets it grow colder as the view moves right. One number, coldness,
// is worked out from the view's position; ComingCold passes it on to the water, the clouds and the
// far ice, and lays a frosty sky over the dawn, while FirstSnow uses it to decide how many flakes
// to draw. The room itself sets out the trigger for boarding, the waiting boat, the ice to be
// broken and the marker that ends the ride. The icebergs and buoys are scenery.
class DawnClouds;
class FarIce;
class GOOEYJUMP;
class objDDRun_cinema;
class objIceBlock_2;
class objPlayer1_boatleg;
class obj_legboatintro;
class objiceblockbreak;
class objiceblockbreak_2;

constexpr double waterline = 174;
constexpr double cools_from = 500, frozen_at = 2500;  // pixels along the way

// Runs from 0 at a view.x of 500 to 1 at 2500, so 1500 gives 0.5, and it is clamped beyond both
// ends. It is worked out anew at each call, so going back warms everything up again.
static double coldness() { return std::clamp((view.x - cools_from) / (frozen_at - cools_from), 0.0, 1.0); }

// The sky of Vuzezerid, and its first snow.
class ComingCold : public Instance {
public:
    void step() override {
        // The open sea and the shallows are separate types, and both must get the same value or
        // their colours part where they meet.
        for (OpenSea& sea : all<OpenSea>()) sea.cold = coldness();
        for (Shallows& sea : all<Shallows>()) sea.cold = coldness();
        // The clouds fade at the same rate as the frosty sky comes in, since their opacity is what
        // is left over from 1.
        for (Instance& clouds : all(info<DawnClouds>)) clouds.opacity = 1 - coldness();
        for (Instance& bergs : all(info<FarIce>)) bergs.tint = mix(white, 0x88b8f0, coldness());
        // Spray needs a boat below the waterline that has moved since the step before, so one that
        // stands still in the water makes none.
        for (Instance& boat : all(info<objPlayer1_boatleg>))
            if (boat.y > waterline && boat.place() != boat.previous) splash_puff(boat.x, waterline, sprDust, 40);
    }
    void draw(Canvas& canvas) override {
        // The upper 112 rows of the picture are shown, fixed to the corner of the view, so the sky
        // does not scroll.
        canvas.part(sky, {0, 0, 352, 112}, canvas.left, canvas.top, {.opacity = coldness()});
    }

private:
    // Painted once when the object is made and kept, since painting it anew for each frame would
    // be wasted work.
    const Picture sky = draw_sky(frost_look, 352, 130);
};
OBJECT(ComingCold, Instance).no_sprite().depth(700);

class FirstSnow : public Instance {
public:
    void draw(Canvas& canvas) override {
        const double time = game::frames_played();
        // No flake falls until coldness passes 0.2, which is at a view.x of 900. At 0.5 there are
        // 21 flakes and at 1 there are 56. A flake keeps its number, so more cold adds flakes
        // without moving those already falling.
        for (int flake = 0; flake < 70 * coldness() - 14; flake++) {
            // Near is 1, 2 or 3 by turns. It scales how far a flake slides against the view and
            // how fast it falls, so the near ones pass quicker and the snow gains depth.
            const double near = 1 + flake % 3, across = 352 * brush::scatter(flake, 1) - view.x * near / 2 - time / 3;
            // Across soon turns negative as the view and the time grow, and taking off whole
            // widths by floor still brings it into 0 to 352: -10 becomes 342. The height does not
            // run backwards, so fmod is enough there. It wraps at the waterline, where the flakes
            // vanish into the sea.
            const Point at{canvas.left + across - 352 * std::floor(across / 352),
                           std::fmod(224 * brush::scatter(flake, 2) + time * near / 4, waterline)};
            // The nearest flakes are two pixels wide and the others one. Opacity follows nearness
            // too: 0.3, 0.6 and 0.9.
            canvas.box({at.x, at.y, at.x + 1 + (near > 2), at.y + 1 + (near > 2)}, White, 0.3 * near);
        }
    }
};
OBJECT(FirstSnow, Instance).no_sprite().depth(-45);

// Somebody's holiday has drifted north: a parasol, a palm, the rest of the boat.
SPRITE(sprIceberg, standing(170, 130), [](Figure& f, int variant) {
    constexpr Ramp berg{0xc8d8ec, 0x9cb8dc, 0x7c98c8, 0x5c78b0};
    // The summit stands at 50, 78 or 106 by variant, and most of the outline hangs on it, so one
    // set of shapes gives three different bergs. The foot and the right shoulder stay where they
    // are.
    const double peak = 50 + 28 * variant;
    // The parasol and the palm are drawn before the ice, so that they stick out from behind it.
    if (variant == 0)
        f.group({.at = {104, 38}, .tilt = -14}, [&] {
            f.limb({0, 0}, {0, 40}, 1, bleached(Wood));
            draw_canopy(f, 22, bleached(Ember, 0.3), berg);
        });
    if (variant == 1) f.group({.at = {120, 90}, .scale = 0.55}, [&] { draw_palm(f, berg, bleached(Wood, 0.4)); });
    f.flat({{4, 130}, {22, 84}, {peak - 22, 66}, {peak, 14}, {peak + 18, 40}, {peak + 30, 74}, {146, 80}, {166, 130}},
           berg[3]);
    f.flat({{4, 130}, {22, 84}, {peak - 22, 66}, {peak, 14}, {peak + 2, 58}, {peak - 14, 92}, {peak - 4, 130}},
           berg[2]);
    f.flat({{peak - 14, 47}, {peak, 14}, {peak + 2, 46}, {peak - 4, 40}, {peak - 8, 52}}, berg[1]);
    f.flat({{22, 84}, {peak - 22, 66}, {peak - 26, 82}, {26, 92}}, berg[1])
        .flat({{peak + 30, 74}, {146, 80}, {140, 86}, {peak + 26, 82}}, berg[1]);
    f.flat({{146, 80}, {166, 130}, {128, 130}, {134, 102}}, berg[4])
        .stroke({{peak + 2, 58}, {peak + 14, 84}, {peak + 9, 104}}, berg[4]);
    // This one comes after the ice and lies on its face. Its darkest tone is the berg's own, which
    // ties the two together.
    if (variant == 2) {
        f.form({{50, 84, cusp}, {68, 82, cusp}, {69, 102}, {90, 110}, {90, 120}, {52, 120}},
               {0xa088a8, 0x8c7498, 0x786890, berg[4]}, {.lined = false});
        // Four laces, at 88, 92, 96 and 100.
        for (double lace = 88; lace < 104; lace += 4) f.stroke({{63, lace}, {68, lace + 1}}, berg[1]);
    }
    f.outline(Colour{});
});

SPRITE(sprBuoy, standing(22, 46, 2), [](Figure& f, int variant) {
    const Ramp paint = bleached(variant ? Mint : Ember);
    f.stroke({{5, 36}, {11, 10}, {17, 36}}, paint[3], 2)
        .dot({7, 24}, paint[3], 9, 2)
        .ball({11, 18}, {3, 3.5}, bleached(Gold));
    f.ball({11, 7}, 3.5, {Cream, Cream, Gold[1], Gold[2]})
        .block({11, 41}, {10, 6}, paint, 3)
        .dot({2, 40}, Bone[1], 18, 2);
    f.outline(Colour{});
});
MOVES(sprBuoy, {.leans = 4});

static void weave_floe(Grain& grain) { lay_bricks(grain, {22, 18, 44, 130, 36, 90, 40, true}); }
static const Stuff floe_stuff{
    .weave = weave_floe,
    .bright = 20,
    .fade = 12,
    .darkest = 60,
    .fringe = {"0134310002420000", "0002420013431000", "2420000134310002", "0000013431002420"},
    .soil = Ramp{0xa8d4ec, 0x7cacd4, 0x5484b4, 0x3c6094},
    .lip = ice};

// The offset of 8 puts a block's middle, which is its origin, in the middle of its tile.
// ComingCold and FirstSnow come with the land, so a room built on it need not place them.
static const Land Crossing = beach_land("the crossing", {&floe_stuff})
                                 .letter<objiceblockbreak>('i', 8, 8)
                                 .letter<objiceblockbreak_2>('I', 8, 8)
                                 .behind<ComingCold, FirstSnow>();

// The boarding trigger starts at -224 and is 28 times its 16 pixels tall, 448 in all. It reaches
// down to 224, the bottom of the map, so he cannot jump over it. The end marker has the same start
// and stretch. The boat waits at 296, beyond the trigger, with two blocks of ice ahead of it for
// the start of the ride to shatter.
ROOM(roomLegBoat, Crossing) {
    plan.entry([] {
            global.desolatedemiselocationdisplay = true;
            if (!playing(snd_seawaves)) loop(snd_seawaves);  // after a continue
            stop(snd_happydemonparty);                       // he has fallen off, and it begins anew with the ride
        })
        .map(R"(



                                                                                                                                                 ii
                                                            ii                                            i      i      i               ii                                                      ii      iiii
                                                                                    iiii                  i      i      i      ii                                    iIiiiiii                           iiii
                                                                                             ii           i      i      i                                           iiI                                 iiii
                                          i                                                  ii                                                      *             iiiI                                 iiii
                              i          iii            *             I                      ii           I      I      I                           5555          iiiiIiiiiiiI                          iiiiI
   P                       i  i         iiiii        ######           I                  55555555         I      I      I                  5555     5555         iiiiiIiiiiiiI            5555          iiiiI
######\          ###############    ############     ######     5555555555    ######     55555555     55555555555555555555555     5555     5555     5555     555555555555555555555555     5555     555555555555555555555555555555555555555555555
##############   ###############    ############     ######     5555555555    ######     55555555     55555555555555555555555     5555     5555     5555     555555555555555555555555     5555     555555555555555555555555555555555555555555555
##############   ###############    ############     ######     5555555555    ######     55555555     55555555555555555555555     5555     5555     5555     555555555555555555555555     5555     555555555555555555555555555555555555555555555
555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555
)")
        .like(any_level)
        .place<objDDRun_cinema>(192, -224)
        .stretched(1, 28)
        .place<obj_legboatintro>(296, 198)
        .place<objIceBlock_2>(368, 144)
        .place<objIceBlock_2>(368, 128)
        .place<GOOEYJUMP>(3400, -224)
        .stretched(1, 28)
        .place<Shallows>(0, waterline, [](Shallows& sea) { sea.murk = 1; });
    decorate(plan,
             {{sprPalm, 1.5, 2}, {sprPalm, 38, 1}, {sprBeachFlag, 46.5}, {sprPalm, 57.4, 2}, {sprSandcastle, 81}});
    nothing_behind(plan, {0, 0, 239, 12});
    // The counters go round the pictures in the order of the columns: the six buoys change paint
    // by turns, and the six bergs show each of the three variants twice.
    int buoys = 0, bergs = 0;
    // Row 11.4 is about 182 pixels down, some 8 below the waterline, so a buoy stands in the water
    // and not on it.
    for (double column : {34.0, 50.5, 86.5, 127.5, 154.5, 183.5}) landmark(plan, sprBuoy, column, 11.4, buoys++ % 2);
    for (double column : {75.0, 110.0, 145.6, 176.0, 209.0, 221.0})
        landmark(plan, sprIceberg, column, 11.2, bergs++ % 3);
}
