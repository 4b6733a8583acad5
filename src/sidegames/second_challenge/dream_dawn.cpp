// It gets light. The cloth ends somewhere in the grass.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/decor.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "sidegames/second_challenge/dream.h"
#include "sidegames/second_challenge/start.h"
#include "state/room_names.h"

// The three colours of the far end are used twice: as hills in the look, and directly in the two
// layers below, which have the middle one in common.
constinit const DreamHour dawn{
    {0x5c6cac, 0xa894c4, 0xf4bcb4, 0xfff0c4}, {0xd8a8b8, 0x9c8cb0, 0x7c84a0}, {{262, 140}, 24, Cream}};
static const WorldLook dawn_look = dream_look(dawn);
SKY(KindSky, dawn_look);
SPRITE(sprKindHills, whole_layer, [](Scenery& s, int) {
    s.hills({.top = 152, .swing = 10, .waves = 1, .phase = 0.2}, dawn.far_end[0], dawn.far_end[1]);
});
SPRITE(sprKindMeadow, whole_layer, [](Scenery& s, int) {
    s.hills({.top = 164, .swing = 5, .waves = 2, .phase = 0.6}, dawn.far_end[1], dawn.far_end[2]);
});
BACKDROP_LAYER(KindHills, sprKindHills, 0.85, 0);
BACKDROP_LAYER(KindMeadow, sprKindMeadow, 0.6, 0);
SPECKS(Seeds, {.colour = Cream, .shape = Drifting::feather, .count = 14, .speed = {0.6, 0.06}, .wanders = 9});

// ---- Somebody has washed up after the night, and everything has been hung out or turned over to dry.

constexpr int flap = 8;
SPRITE(sprWashingDay, {.width = 270, .height = 130, .origin = {0, 128}, .frames = flap}, [](Picture& p, int frame) {
    constexpr Ramp china{0xffecd8, 0xf0c8c4, 0xc89cb4, 0xa07ca4}, wood{0xc89cac, 0xa480a4, 0x886c98, 0x745c88};
    constexpr Colour checks[2][3] = {{0xfff4e4, 0xf8dcd4, 0xe0b8c4}, {0xe8a4ac, 0xc888a8, 0xa8709c}};
    Figure f(p);
    f.outline(Colour{});
    f.limb({10, 128}, {14, 24}, {3, 2}, wood).limb({160, 128}, {156, 26}, {3, 2}, wood);
    // The cord sags from 26 at the posts to 35 halfway between them. Cloth and pegs ask it for
    // their height too, so all three stay together if the sag is changed.
    auto cord = [](double x) { return 26 + 9 * std::sin((x - 14) / 142 * std::numbers::pi); };
    for (double x = 14; x < 156; x++) f.dot({x, cord(x)}, wood[3]);
    // Half steps, so that the swing leaves no holes between neighbouring points.
    for (double x = 26; x < 146; x += 0.5)
        for (double down = 0; down < 66; down += 0.5) {
            // `loose` is 0 at the cord and 1 at the hem, so the cloth hangs still above and swings
            // up to 7 pixels below. `late` holds each column back by a thirteenth of a frame for
            // each pixel, which puts a little more than one wave into the width.
            const double loose = down / 66, late = x / 13;
            // The slope runs 2 frames ahead, a quarter of the 8. Since it shrinks toward the cord,
            // about the first 19 rows never leave the middle tone.
            const double swing = loose * 7 * wave(frame, flap, late), slope = wave(frame, flap, late + 2) * loose;
            const bool dark = (whole(std::floor(x / 10)) + whole(std::floor(down / 9.5))) % 2;
            p.set(whole(x + swing), whole(cord(x) + down + 0.4 * swing),
                  checks[dark][slope > 0.3    ? 0
                               : slope > -0.3 ? 1
                                              : 2]);
        }
    // The pegs come after the cloth because they grip it from the front.
    for (double peg : {30, 66, 104, 141})
        f.dot({peg, cord(peg) - 3}, china[1], 3, 8).dot({peg, cord(peg) + 1}, wood[4], 3, 1);
    // A rack of plates, and the pot upside down
    for (double plate = 0; plate < 4; plate++) {
        const double x = 188 + 13 * plate;
        f.ball({x, 96}, {11, 25}, china).ball({x - 2, 96}, {7, 18}, far(china));
    }
    f.limb({176, 121}, {240, 121}, 2.5, wood);
    // Five rods, painted after the plates and so standing in front of them.
    for (double x = 178; x < 242; x += 13) f.limb({x, 104}, {x, 126}, 1.5, wood);
    f.form({{240, 127, cusp}, {246, 104}, {252, 100, cusp}, {262, 100, cusp}, {266, 108}, {269, 127, cusp}}, china);
});

class WashingDay : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        // The posts end at the sprite's origin, so their feet stand at 166 on the screen, close to
        // the meadow's top at 164. The washing keeps 0.75 of the camera's movement, which lies
        // between the 0.85 of the hills and the 0.6 of the meadow.
        constexpr double hill = 166, nearer = 0.25;
        canvas.sprite(*sprite, age / 8, canvas.left + 40 - nearer * canvas.left, canvas.top + hill);
    }

private:
    int age = 0;
};
OBJECT(WashingDay, Instance).sprite(sprWashingDay).depth(500);

// All of it leans the same way, and comes back.
SPRITE(sprDawnGrass, standing(26, 18, 3), [](Figure& f, int variant) {
    f.outline(Colour{});
    // The lean starts at 1, so no blade stands upright or bends the other way. The variant goes
    // into each draw and gives each tuft blades of its own.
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
    // The second half of each turn has its centre one pixel further right and a smaller radius, so
    // that the ends meet: at the right 11 + 7 = 18 against 12 + 5.8 = 17.8, at the left 12 - 5.8 =
    // 6.2 against 11 - 4.5 = 6.5 for the next turn.
    for (int turn = 0; turn < 3; turn++)  // a spiral of half circles
        f.ring({11, 10}, 7.0 - 2.5 * turn, cloth[4], 0, 180).ring({12, 10}, 5.8 - 2.5 * turn, cloth[4], 180, 360);
    // A dot is placed by its upper left corner, so a circle about (10, 9) centres these 2 by 2
    // checks on the ball's middle at (11, 10).
    for (double check : {20, 60, 100, 140, 180, 220}) f.dot(Point{10, 9} + polar(8, check), 0x946ca0, 2, 2);
});

// From back to front, and built after `dawn_look`, which it needs.
static const Land Outside =
    dream_land("outside", dawn_look).behind<KindSky, KindHills, WashingDay, KindMeadow, Seeds>();

ROOM(roomLevel_Illusion5, Outside) {
    // Stopped on entry, so that running begun in an earlier room is not heard here.
    plan.entry([] { stop(snd_demonrunning); })
        .map(R"(











  P                                       D
##############111111111111111111111111111111
11111111111111111111111111111111111111111111
)")
        .like(begin_with_juice);
    // The roll lies at column 14, where # gives way to 1 in the map, and the grass begins two
    // columns further on.
    decorate(plan, {{sprRolledCloth, 14}});
    // Seventeen tufts, 1.5 columns apart, from column 16 to column 40. The drawn variant is an int
    // and has to be made a double before the braces will take it.
    for (int tuft = 0; tuft < 17; tuft++)
        decorate(plan, {{sprDawnGrass, 16 + 1.5 * tuft, double(among(3, tuft, 0, 4))}});
}
