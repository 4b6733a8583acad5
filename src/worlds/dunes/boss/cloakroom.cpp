// On the way to his seat one passes the cloakroom. Nobody has left anything here but the steward, who left most of him.
#include "art/brush.h"
#include "art/figure.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"

// Paints a still picture of a lit cloakroom with an empty suit on the rail, and shows it in a room
// of its own between two dark fades. The picture has two layers: a wall shaded pixel by pixel from
// one light formula, then the furniture laid over it. Light, clothes and drifting dust are placed
// by the same few constants, so they move together. While the room runs, one step counter drives
// both the dust and the fades.
class next;

constexpr Point lamp{206, 30};
constexpr double rail = 62, counter = 186, floor_line = 208;

SPRITE(sprCloakroom, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour gas[] = {0x04050a, 0x0a1016, 0x102024, 0x1a3636, 0x2a5850, 0x4c9078, 0x98d4a8};
    Picture p(352, 224);
    // The cone's half width is 12 at the lamp and grows by 0.62 a row. At y = 120 it is 67.8:
    // right under the lamp the result is 1.1 * (0.75 - 90 / 420), about 0.59, and it falls to zero
    // some 75 pixels to either side.
    auto falls = [](double x, double y) {  // light, in a cone
        const double cone = std::abs(x - lamp.x) / (12 + (y - lamp.y) * 0.62);
        return (y < lamp.y ? 0.1 : std::max(0.0, 1.1 - cone)) * (0.75 - (y - lamp.y) / 420);
    };
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            const bool panelled = y > 128, seam = panelled ? x % 28 < 1 || y == 129 : (x + 6) % 24 == 0 && y % 3;
            double light = 0.1 + 0.95 * falls(x, y) + (seam ? 0.07 : panelled && x % 28 == 1 ? -0.06 : 0);
            if (y >= counter)
                light = y < counter + 2 ? 0.3 + 0.8 * falls(x, y) : 0.06 + 0.5 * falls(x, y) + (x % 46 < 1 ? 0.06 : 0);
            // The counter's test holds for these rows too, so this one must come second. The floor
            // takes the light of row 208 throughout and only darkens toward the viewer, by a sixth
            // at the last row.
            if (y >= floor_line) light = 0.16 + 0.9 * falls(x, floor_line) - (y - floor_line) / 90;
            p.at(x, y) = brush::shade(gas, light, x, y);
        }
    Picture things(p.width, p.height);
    {
        Figure f(things);
        constexpr Ramp brass{0x8ca468, 0x587048, 0x344838, 0x1c2c2c}, cloth{0x3c6460, 0x1e3438, 0x12202a, 0x0a121c},
            linen{0xe8fce4, 0xa8d0b8, 0x6c9c90, 0x40686c};
        f.limb({22, rail}, {330, rail}, 1.6, brass);
        for (int hook = 0; hook < 14; hook++) {
            const double x = 31 + 22.5 * hook;
            // Leaves a gap for the suit: hooks 7 and 8, at 188.5 and 211, are skipped, while those
            // at 166 and 233.5 stay.
            if (std::abs(x - lamp.x) < 24) continue;
            f.limb({{x, rail}, {x, rail + 8}, {x + 4, rail + 9}, {x + 4, rail + 6}}, 0.8, brass);
            f.dot({x - 3, rail - 9}, linen[std::abs(x - lamp.x) < 90 ? 2 : 4], 6, 5).dot({x - 1, rail - 7}, Ink, 2, 1);
        }
        // Measured from the rail under the lamp. The shoes at 120 come to 182 and end at 185.5,
        // just above the counter at 186; whoever moves the rail must mind that.
        f.group({.at = {lamp.x, rail}}, [&] {
            f.limb({{0, 0}, {0, 8}, {-22, 18}}, 1, brass).limb({0, 8}, {22, 18}, 1, brass);
            for (double side : {-1.0, 1.0}) {  // sleeves, and the gloves still in them
                f.form({{side * 20, 17},
                        {side * 30, 26},
                        {side * 31, 58},
                        {side * 28, 74, cusp},
                        {side * 19, 74, cusp},
                        {side * 18, 44}},
                       cloth);
                f.ball({side * 23.5, 79}, {4.5, 5}, linen);
                for (double finger = -3; finger <= 3; finger += 3)
                    f.limb({side * 23.5 + finger, 81}, {side * 23.5 + finger, 88}, 1.3, linen);
                f.form({{side * 4, 62, cusp},
                        {side * 18, 58, cusp},
                        {side * 17, 92},
                        {side * 16, 112, cusp},
                        {side * 5, 112, cusp},
                        {side * 5, 88}},
                       far(cloth));
            }
            // Painted after the trouser legs, whose tops at 58 to 62 vanish under its hem at 70.
            f.form({{-20, 16, cusp},
                    {0, 11},
                    {20, 16, cusp},
                    {19, 42},
                    {17, 70, cusp},
                    {0, 74},
                    {-17, 70, cusp},
                    {-19, 42}},
                   cloth, {.puff = 0.6});
            f.patch({{-7, 12, cusp}, {7, 12, cusp}, {1, 50, cusp}, {-1, 50, cusp}}, linen);
            f.line({{-8, 12}, {-9, 30}, {-1, 52}}, cloth[1]).line({{8, 12}, {9, 30}, {1, 52}}, cloth[1]);
            f.flat({{-6, 15}, {0, 18}, {6, 15}, {6, 21}, {0, 18}, {-6, 21}}, Blood[3]);
            for (double button : {56.0, 62.0}) f.dot({-5, button}, Gold[2], 2, 2).dot({4, button}, Gold[2], 2, 2);
            // No head on top of it, and shoes that have been polished since
            for (double side : {-1.0, 1.0})
                f.ball({side * 9 + 2, 120}, {8, 3.5}, {0x98d4a8, cloth[2], cloth[3], cloth[4]});
        });
        f.ball({92, counter}, {7, 6}, brass, 0)
            .limb({84, counter}, {100, counter}, 1, brass)
            .dot({91, counter - 8}, brass[1], 2, 2);
        f.limb({lamp.x, -4}, {lamp.x, 18}, 0.8, cloth)
            .form({{lamp.x - 5, 16, cusp}, {lamp.x + 5, 16, cusp}, {lamp.x + 17, 29, cusp}, {lamp.x - 17, 29, cusp}},
                  brass);
    }
    Canvas(p).picture(things, 0, 0);
    whole_picture = brush::with_margin(p);
});

class Cloakroom : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        constexpr int stays = 100;
        draw_self(canvas);
        canvas.circle(lamp + Point{0, 1}, 6, 0xd8f8c8, 0.9);
        for (double radius : {12, 20, 30}) canvas.circle(lamp, radius, 0x58a088, 0.13, Blend::add);
        canvas.sprite(sprPlayerDoor, 0, 152, 212, {.tint = 0xb8e0d0});
        for (int mote = 0; mote < 18; mote++) {
            // A mote sinks 0.22 a step and starts again at the lamp after 150 pixels. Its sideways
            // range widens from 20 to 170 on the way, much as the light does.
            const double down = std::fmod(170 * brush::scatter(mote, 1) + 0.22 * age, 150);
            const double aside = (brush::scatter(mote, 2) - 0.5) * (20 + down);
            canvas.point(lamp.x + aside + 3 * wave(age + 20 * mote, 160), lamp.y + down, 0x98d4a8, 0.7);
        }
        // Black at age 0, clear from 16 to 84, and black from 100 on: the clamp holds it there if
        // the room lasts longer.
        canvas.fill(Ink, 1 - std::clamp(std::min(age, stays - age) / 16.0, 0.0, 1.0));
    }

private:
    int age = 0;
};
OBJECT(Cloakroom, Instance).sprite(sprCloakroom).depth(500);

ROOM(roomTransition_Headboss, Nowhere) {
    plan.entry([] { stop_all_sounds(); }).place<Cloakroom>(0, 0).place<next>(0, 0);
}
