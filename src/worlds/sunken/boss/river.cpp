// Below the falls: foam, dark, and a river that carries him toward a pink light on a sign from the station.
#include "art/brush.h"
#include "art/figure.h"
#include "cast/vuntari.h"
#include "framework/banners.h"
#include "framework/timers.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/sunken/boss/station_pictures.h"

// Plays two short scenes in a row. The first room sinks him through a tall painted pool until a
// timer moves on, straight to roomRestarea_Pink in hardcore or else to the second room, where he
// drifts along a painted river. Both scene objects count frames in step and work out their moving
// parts from that count in draw, so they store no positions. The river's shape functions serve the
// painter as well as the moving glints, which keeps the two lined up.
class object2047;
class objGameSaved;
class objTransition_1;

using brush::lumps;
using brush::scatter;

// The pool from within: foam, the light that falls through it, and where that gives out.
SPRITE(sprUndertow, {.width = 352, .height = 500}, [](Picture& picture, int) {
    constexpr Colour depths[] = {0xb0e4e0, 0x6cc0c8, 0x3c94ac, 0x1c6c8c, 0x144870, 0x0e2c54, 0x0c1c3c, 0x0a1028},
                     foam[] = {0xf0fcfc, 0xb8e8ec, 0x7cc8d4}, shadow[] = {0x1c6c8c, 0x145078, 0x0e3458, 0x0c2040};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // Dividing by a number that grows with y spreads the shafts of light: leaving out the
            // slant from 0.012 * y, one that is 30 pixels off centre at the top is 60 off at row
            // 260.
            const double fan = (x - 176) / (1 + y / 260.0) / 15 + 0.012 * y;
            const double ray = std::max(0.0, lumps(fan, 0, 2) - 0.5) * 0.5 * std::exp(-y / 260.0);
            // The depths go from light to dark, so subtracting the ray brightens. The depth term
            // reaches 1 at row 440, 60 rows before the bottom.
            picture.at(x, y) = brush::shade(depths, y / 440.0 + 0.06 * lumps(x / 30.0, y / 9.0, 4) - ray, x, y);
        }
    // Cliffs to both sides, darker the nearer
    for (int layer = 0; layer < 3; layer++)
        for (int y = 0; y < picture.height; y++) {
            // The layers start from 66, 40 and 14 pixels and are painted in that order, so the
            // nearer rock covers the farther. The noise takes the row and the layer but not x,
            // which gives one edge per row.
            const double wide = 66 - 26 * layer + 26 * lumps(0, y / 42.0, layer) + 6 * lumps(0, y / 7.0, layer + 3);
            for (int x = 0; x < wide; x++) {
                const Colour rock = mix(shadow[layer], 0x070a1a, std::clamp(y / 420.0 - 0.1, 0.0, 1.0));
                const bool lit = x > wide - 2 && y < 300;
                picture.at(x, y) = picture.at(351 - x, y) = lit ? mix(rock, 0x6cc0c8, 0.35 - y / 900.0) : rock;
            }
        }
    std::vector<brush::Puff> puffs;
    for (int i = 0; i < 60; i++) {  // it reaches deepest where he went in
        const double x = 352 * scatter(i, 1), reach = 30 + 66 * std::exp(-std::pow((x - 176) / 60, 2));
        puffs.push_back({{x, reach * (1 - i / 60.0)}, 8 + i / 3.0});
    }
    brush::heap(picture, puffs, {.shades = foam});
});

// It fishes with a lamp, and looks as if it had been woken by a bell.
SPRITE(sprLampFish, {.width = 190, .height = 100, .origin = {56, 24}}, [](Figure& f, int) {
    // The origin at 56, 24 is beside the lamp and not in the body, because Undertow steers the
    // fish by its lamp.
    constexpr Ramp hide{0x4c7c98, 0x2c5078, 0x1c3458, 0x122040};
    f.form({{152, 52}, {184, 26, cusp}, {178, 52}, {188, 82, cusp}, {152, 66}}, hide);
    f.form({{104, 24}, {126, 4, cusp}, {140, 22}, {146, 40, cusp}, {110, 40}}, far(hide));
    f.form(
        {{40, 62, cusp}, {50, 38}, {82, 22}, {120, 26}, {152, 50}, {158, 60}, {138, 82}, {96, 96}, {58, 90}, {38, 76}},
        hide, {.puff = 0.8});
    f.strand({{74, 30}, {70, 8}, {56, 6}, {50, 16}}, {2.4, 1}, hide);
    f.part([&] {
        f.form({{38, 66, cusp}, {62, 58}, {88, 62}, {102, 56, cusp}, {96, 74}, {70, 84}, {44, 80}},
               {Ink, Ink, Ink, Ink}, {.puff = 0.1, .shadow = 0});
    });
    for (int tooth = 0; tooth < 8; tooth++) {
        const double x = 44 + 7 * tooth, high = 6 + 4 * scatter(tooth, 3);
        f.flat({{x - 2.5, 62.0 - tooth % 3}, {x + 2.5, 61.0 - tooth % 3}, {x, 62 + high}}, Bone[2]);
        if (tooth < 7) f.flat({{x + 1, 82}, {x + 6, 82}, {x + 3.5, 82 - high}}, Bone[1]);
    }
    f.eye({84, 44}, {10, 10},
          {.skin = hide, .iris = Gold, .look = {-0.5, -0.5}, .pupil = 0.45, .lid = 0.35, .slant = 8});
    f.form({{104, 68}, {122, 64}, {132, 74}, {120, 84}}, far(hide)).fold({{110, 70}, {124, 74}}, 1);
    f.ball({50, 20}, {6, 7}, {White, Cream, Gold[1], Gold[2]});
});

class Undertow : public Instance {
public:
    void created() override {
        sprUndertow.frame(0);
        sprLampFish.frame(0);
    }
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        // The descent ends 4 frames before the 70-frame timer runs out. The sign's climb is
        // matched to it: at frame 66 it would be at 380 - 277 = 103, already past his 106, so the
        // max holds it at him, by then level and in full colour.
        constexpr double way = 66;  // frames
        const double sunk = std::min(1.0, age / way), dark = std::pow(sunk, 3);
        // Moves the tall picture up by exactly its overhang, so its bottom edge meets the room's
        // at the end and no gap opens.
        canvas.sprite(sprUndertow, 0, 0, -sunk * (sprUndertow.height - room.height));
        const Point him{176, 84 + age / 3.0}, lamp{222 - 20 * sunk, 330 - 180 * sunk + 2 * std::sin(age / 7.0)};
        canvas.sprite(sprLampFish, 0, lamp.x, lamp.y, {.tint = mix(0x182848, white, sunk)});
        // Fourteen shrinking circles overlap, so the centre collects 14 shares of 0.055 and the
        // rim only one, which makes the glow fall off softly.
        for (double radius = 64; radius > 6; radius *= 0.84)
            canvas.circle(lamp, radius + std::sin(age / 3.0), Gold[3], 0.055, Blend::add);
        for (int bubble = 0; bubble < 90; bubble++) {
            const double size = 1.5 + 7 * std::pow(scatter(bubble, 3), 4), aside = 2 * scatter(bubble, 2) - 1;
            // Squaring aside with its sign kept crowds the bubbles toward the middle: 0.5 lands 42
            // pixels out rather than 85. Larger ones rise faster. They do not wrap round, so the
            // stock drains upward during the scene.
            const Point at{176 + 170 * aside * std::abs(aside) + 3 * std::sin(bubble + age / 6.0),
                           380 * scatter(bubble, 1) - age * (3 + size / 3)};
            canvas.ring(at, size, Sea[1], 1 - dark);
            if (size > 3) canvas.circle(at - Point{size / 2.5, size / 2.5}, size / 4, White, 1 - dark);
        }
        canvas.sprite(sprPlayerDead_New, 2, him.x, him.y);
        // What will carry him comes up from below
        canvas.sprite(sprStationSign, 1, him.x - 24, std::max(him.y, 380 - 4.2 * age),
                      {.turn = 24 * (1 - sunk), .tint = mix(0x305070, white, sunk)});
    }
    void room_end() override { stop(snd_windblow); }

private:
    int age = 0;
};
OBJECT(Undertow, Instance).no_sprite().depth(500);

VARIANT(objCinemaHold_pink, RoomTimer,
        { frames = 70, leads_to = global.hardcore ? roomRestarea_Pink : roomCheckPoint_4; });

ROOM(roomCheckPoint_3, Nowhere) {
    plan.entry([] { world_is_over(WorldNumber::frost); }).place<Undertow>(0, 0).place<objCinemaHold_pink>(0, 0);
}

namespace {

constexpr int horizon = 112;
constexpr Point sun{268, 104};
constexpr Colour sky[] = {0xfff0d8, 0xffc8c8, 0xff9cc0, 0xd878a8, 0x8a6ca8, 0x3c5488, 0x12506c, 0x0c2440};

// Night still has the left; the farther from the sun, the deeper.
double dusk(double x, double y) { return std::hypot((x - sun.x) / 330, (y - sun.y) / 170); }

// Only valid from the horizon down, since pow of a negative base with a fractional exponent is not
// a number. It starts under the sun at 268 and ends at 118 on row 224, and the sway dies away
// toward the viewer.
double river_middle(double y) {
    return sun.x - 150 * std::pow((y - horizon) / 112, 0.8) + 26 * std::sin((y - horizon) / 11) * (224 - y) / 112;
}
// Half the width: 7 at the horizon and 182 at row 224, with the same lower limit on y.
double river_half(double y) { return 7 + 175 * std::pow((y - horizon) / 112, 1.25); }

// Each pixel passes through the layers from back to front, and a later test overwrites an earlier
// one: sky, hills, cliff, then ground or water, sun, falls and stars.
void valley(Picture& view) {
    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < view.width; x++) {
            const double aside = std::abs(x - sun.x);
            const double far_hills =
                horizon - std::min(aside / 3, 12.0) - 14 * lumps(x / 17.0, 1) * std::min(1.0, aside / 50);
            const double cliff = 34 + 10 * lumps(x / 14.0, 4) + std::pow(std::max(0, x - 62) / 7.0, 2);
            double tone = dusk(x, y) - 0.1 * (lumps(x / 50.0, y / 6.0, 3) > 0.68);
            if (y > far_hills) tone = dusk(x, far_hills) + 0.22;
            if (y > cliff) tone = 0.82 + 0.2 * (lumps(x / 6.0, y / 22.0) > 0.5);
            if (y >= horizon) {
                // Signed distance to the bank, negative in the water. The wobble grows with y, so
                // the near shore is the rougher.
                const double ashore =
                    std::abs(x - river_middle(y)) - river_half(y) + 8 * lumps(0, y / 2.0) * (y - horizon) / 60;
                // The water takes its tone from the sky mirrored at the horizon and squeezed to
                // 0.6: row 212 shows row 52.
                tone = ashore < 0
                           ? 0.9 * dusk(x, horizon - (y - horizon) * 0.6) + 0.12 * (lumps(x / 26.0, y / 1.3) - 0.5)
                           : 0.3 + dusk(x, y) * 0.8 + (ashore < 4 ? 0.2 : 0.1 * (lumps(x / 18.0, y / 3.0) > 0.55));
            }
            const bool is_sun = y < far_hills && y < horizon && std::hypot(x - sun.x, y - sun.y) < 17;
            view.at(x, y) = is_sun ? Colour(White) : brush::shade(sky, tone, x, y);
            // The falls widen on the way down, and below row 104 a random amount per pixel frays
            // the edge into spray.
            const bool is_falls =
                y > cliff && y < horizon + 2 && std::abs(x - 44) < 5 + y / 20.0 + std::max(0, y - 104) * scatter(x, y);
            if (is_falls) view.at(x, y) = mix(0x4c9cb8, 0xe0d8f0, scatter(x, (y + 7 * x) / 18));
            if (y < std::min(cliff, far_hills) && tone > 0.68 && scatter(x + 400 * y, 8) > 0.992)
                view.at(x, y) = Sea[1];
        }
}

// Downstream the reeds turn into lollipops.
void banks(Canvas& c) {
    constexpr double lollipops[][3] = {{196, 122, 4}, {178, 126, 6},  {318, 122, 4},
                                       {334, 140, 8}, {312, 164, 11}, {342, 204, 19}};
    for (const auto& [x, foot, size] : lollipops) {
        const Point head{x, foot - 3.4 * size};
        const Colour colour = mix(0xc4529a, 0x4a2860, size / 19);
        c.box({x - size / 10 - 0.5, head.y, x + size / 10 + 0.5, foot}, colour);
        c.circle(head - Point{1, 0}, size, sky[1]);
        c.circle(head, size, colour);
        // Two and a half turns. Dividing by 1020 rather than 900 ends the spiral at 0.88 of the
        // radius, inside the rim.
        for (double turn = 0; turn < 900; turn += 5) {
            const Point at = head + polar(size * turn / 1020, turn);
            c.circle(at, std::max(0.6, size / 14), mix(colour, sky[2], 0.6));
        }
    }
    for (int reed = 0; reed < 26; reed++) {
        const double x = reed * 2.6, height = (74 - 2.2 * reed) * (0.5 + 0.5 * scatter(reed, 5));
        const Point tip{x + 12 * scatter(reed, 6) - 3, 224 - height};
        c.triangle({x - 1.5, 224}, {x + 1.5, 224}, tip, 0x0a1428);
        if (reed % 4 == 1) c.line(tip, tip + Point{-0.5, 9}, 0x0a1428, 1, 3);
    }
}

}

SPRITE(sprRiverCard, view_sized(), [](Picture& view, int) {
    valley(view);
    Canvas c(view);
    banks(c);
});

class RiverCard : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        for (int glint = 0; glint < 44; glint++) {
            // The sine opens and closes a glint, which is skipped while the value is negative. The
            // farther from the horizon, the wider it can get, from about 1 to 8 pixels on either
            // side.
            const double row = horizon + 2 + 108 * std::pow(scatter(glint, 1), 1.5),
                         half = (1 + (row - horizon) / 16) * std::sin(glint + age / 14.0);
            const double middle = river_middle(row) + river_half(row) * (1.4 * scatter(glint, 2) - 0.6);
            if (half > 0) canvas.box({middle - half, row, middle + half, row + 1}, sky[middle > 200 ? 0 : 2], 0.8);
        }
        const Point raft{104 + age * 0.36, 190 - age * 0.09 + std::sin(age / 16.0)};
        // Each bar is narrower and 2 pixels farther left than the one above, so the wake trails
        // behind a raft moving right.
        for (int ripple = 0; ripple < 4; ripple++) {
            const double half = 28 - 5 * ripple + 2 * std::sin(age / 9.0 + ripple), row = raft.y + 10 + 2 * ripple;
            canvas.box({raft.x - half - 2 * ripple, row, raft.x + half - 2 * ripple, row + 1},
                       ripple ? sky[5] : sky[1]);
        }
        canvas.sprite(sprPlayerDead_New, 1, raft.x, raft.y + 1);
        canvas.sprite(sprStationSign, 1, raft.x - 24, raft.y);
    }
    // Pairs with the loop that is begun in the room's entry.
    void room_end() override { stop(snd_seawaves); }

private:
    int age = 0;
};
OBJECT(RiverCard, Instance).sprite(sprRiverCard).depth(500);

ROOM(roomCheckPoint_4, Nowhere) {
    plan.entry([] {
            world_is_over(WorldNumber::sunken);
            global.world4locationdisplay = true;  // after a continue
            loop(snd_seawaves);
        })
        .place<RiverCard>(0, 0)
        .place<objTransition_1>(0, 0)
        .place<objGameSaved>(0, 0)
        .place<object2047>(0, 0);
}
