// One enormous sushi on a small plate, and nothing to do but to touch it.
#include "art/brush.h"
#include "art/figure.h"
#include "art/fonts.h"
#include "levels/land.h"
#include "menus/pointer.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/files.h"
#include "runtime/input.h"
#include "state/achievements.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/save_files.h"

class obj_return;
class objTitleMusic;

namespace {

// Scales of the sushi: 1.2 is where it settles under a pointer and 1.3 where a touch throws it.
// Easing is the share of the remaining way covered in one step, so from 1 it goes to 1.02 and then
// to 1.038.
constexpr double hovered = 1.2, pulsed = 1.3, easing = 0.1;
// Both count from the touch: full size up to frame 6, then back down until frame 12. The second
// must stay above the first, since pulse divides by their difference.
constexpr int pulse_holds = 6, pulse_ends = 12;  // frames
constexpr double sway_speed = 0.5, widest_sway = 15;
constexpr double sushi_to_be_proud_of = 1000000;

}

SPRITE(sprSushiToClick, {.width = 156, .height = 92, .origin = {78, 46}, .exact = true}, [](Figure& f, int) {
    constexpr Ramp salmon{0xffb48a, 0xf07c58, 0xd14b40, 0x9c2f36};
    f.part([&] {
        f.form({{14, 56},
                {18, 42},
                {40, 36},
                {78, 34},
                {116, 36},
                {138, 42},
                {142, 58},
                {136, 78},
                {112, 87},
                {78, 89},
                {44, 87},
                {20, 78}},
               Bone, {.puff = 0.6});
        // Each use of scatter in this picture has a number of its own, 1 to 3 for the grains and 4
        // to 6 for the fibres, so that place and tilt do not follow the same pattern. A further
        // use should take a new one.
        for (int grain = 0; grain < 60; grain++) {
            const Point at{20 + 116 * brush::scatter(grain, 1), 58 + 26 * brush::scatter(grain, 2)};
            f.group({.at = at, .tilt = 180 * brush::scatter(grain, 3)}, [&] {
                f.line({{-3, 0}, {0, -1}, {3, 0}}, grain % 2 ? White : Bone[3], 1);
            });
        }
    });
    f.part([&] {
        f.form({{4, 50, cusp},
                {10, 34},
                {30, 16},
                {62, 6},
                {100, 6},
                {130, 18},
                {147, 36},
                {152, 54, cusp},
                {134, 52},
                {108, 47},
                {78, 46},
                {46, 48},
                {22, 54}},
               salmon, {.puff = 0.7});
        // Seven stripes, from 24 to 138 in steps of 19.
        for (double x = 24; x < 146; x += 19)
            f.patch({{x + 11, 2}, {x + 14, 4}, {x + 4, 28}, {x - 2, 56}, {x + 1, 28}},
                    {0xffe8d4, 0xffc8a4, 0xf09a78, 0xd86a58});
        f.line({{40, 17}, {66, 11}, {92, 11}}, White, 2);
    });
    // Drawn last, because the band goes round both the rice and the fish.
    f.part([&] {
        f.form({{66, 4, cusp}, {90, 4, cusp}, {92, 40}, {91, 88, cusp}, {65, 88, cusp}, {64, 40}}, Leaf[4],
               {.puff = 0.3});
        f.shade({{82, 2}, {94, 2}, {95, 90}, {84, 90}, {86, 44}});
        for (int fibre = 0; fibre < 46; fibre++) {
            const Point at{67 + 22 * brush::scatter(fibre, 4), 6 + 76 * brush::scatter(fibre, 5)};
            f.line({at, at + Point{2 + 3 * brush::scatter(fibre, 6), 1}}, fibre % 3 ? Leaf[3] : Ink, 1);
        }
        f.line({{70, 8}, {69, 44}, {70, 84}}, Leaf[2], 1);
    });
});

// The text is centred on 9, 7, which is also the origin, so it rises from the very point that was
// touched.
SPRITE(sprFloatingText, {.width = 18, .height = 14, .origin = {9, 7}}, [](Picture& picture, int) {
    Canvas(picture).text("+1", 9, 7,
                         {.font = &font_dialogue, .colour = Gold[1], .across = 0.5, .down = 0.5, .outline = Ink});
});

// Half a door's curtain on each side, with the house's fish.
static void hang_curtain(Figure& f, double left, int cloths) {
    constexpr double wide = 25, top = 34;
    for (int i = 0; i < cloths; i++) {
        const double x = left + i * (wide + 1), foot = top + 38 + (i % 2);
        f.form(
            {{x, top, cusp}, {x + wide, top, cusp}, {x + wide, foot, cusp}, {x + wide / 2, foot + 2}, {x, foot, cusp}},
            {0x5c2440, 0x4a1c38, 0x381630, 0x281026}, {.puff = 0.3});
        const Point fish{x + wide / 2 - 1, top + 19};
        f.ball(fish, {6, 3.5}, {0x9a6c74, 0x8a5c68, 0x7a4c5c, 0x7a4c5c});
        f.flat({fish + Point{4, 0}, fish + Point{9, -4}, fish + Point{9, 4}}, 0x7a4c5c);
        f.dot(fish - Point{4, 1}, 0x281026);
    }
    // The rail sticks out by 4 at both ends. Three cloths of 25 with gaps of 1 end 77 from the
    // left edge, and the rail of 85 begins at -4 and ends at 81.
    f.dot({left - 4, top - 2}, 0x7c5040, whole(cloths * (wide + 1) + 7), 2);
    f.dot({left - 4, top}, 0x2c1820, whole(cloths * (wide + 1) + 7), 1);
}

// A counter at closing time, with the lamp left on for it.
SPRITE(sprSushiCounter, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour room[] = {0x0c0a1a, 0x1c1630, 0x382444, 0x6a3c50, 0xa86450};
    constexpr int edge = 158;
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // Brightness is 1 at 176, 104 and falls off evenly in an ellipse: 130 to the side or
            // 74 up or down leaves about 0.37 of it.
            const double lamp = std::exp(-std::hypot((x - 176) / 130.0, (y - 104) / 74.0));
            // Changes slowly along x and quickly along y, which draws the grain out into long
            // streaks.
            const double board = 0.2 * brush::lumps(x / 60.0, y / 2.0, 3);
            const bool slat = y < edge && x % 16 == 0;
            // On the wall the lamp alone counts, with every sixteenth column darker as a slat. The
            // counter starts from 0.25, so it does not sink into black at the edges as the wall
            // does.
            picture.at(x, y) =
                brush::shade(room, y < edge ? lamp * (slat ? 0.7 : 0.95) : 0.25 + 0.65 * lamp + board, x, y);
        }
    Canvas canvas(picture);
    canvas.box({0, edge, 352, edge + 3}, Wood[1]);
    {
        Figure f(picture);
        f.outline({});
        hang_curtain(f, 12, 3);
        hang_curtain(f, 262, 3);
    }
    // Comes between the two figures on purpose: the beam falls over the wall and the curtains,
    // while the lamp and all that stands on the counter are drawn on top of it.
    canvas.triangle({176, 0}, {40, edge}, {312, edge}, Cream, 0.07);
    {
        Figure f(picture);
        f.limb({176, 0}, {176, 10}, 1, Steel[4])
            .form({{152, 22, cusp}, {164, 10}, {188, 10}, {200, 22, cusp}, {176, 24}}, Blood);
        f.ball({176, 172}, {62, 9}, Sea).ball({176, 170}, {52, 6}, far(Bone));
        f.limb({46, 150}, {46, 156}, 3, Wood[4])  // soy
            .block({46, 169}, {8, 13}, {Wood[3], Wood[4], 0x3a1a20, Ink}, 3.5)
            .block({46, 147}, {4, 3.5}, Blood, 5)
            .dot({40, 166}, Bone[2], 12, 8)
            .dot({43, 169}, Blood[3], 6, 2);
        f.block({78, 175}, {11, 9}, Sea, 3)
            .ball({78, 168}, {10, 2.6}, far(Sea))
            .ball({78, 168.5}, {8, 1.6}, Leaf);  // tea
        f.limb({270, 190}, {334, 176}, 1.4, Wood).limb({272, 195}, {336, 182}, 1.4, far(Wood));
        f.outline({});
    }
    whole_picture = brush::with_margin(picture);
});
KIND(SushiCounter, Instance, sprSushiCounter, {}).depth(500);

// Rises from wherever something was gained.
class objFloatingText : public Instance {
public:
    double move_speed = -1;
    void step() override {
        y += move_speed;
        opacity -= 0.05;
        // Twenty steps of 0.05 use up an opacity of 1. They may not add up to exactly 1, so the
        // test allows a small remainder instead of waiting for 0.
        if (opacity <= 0.001) destroy();
    }
};
OBJECT(objFloatingText, Instance).sprite(sprFloatingText).depth(-9000);

class objSushiClicker : public Instance {
public:
    double current_scale = 1, sway_angle = 0;
    int sway_direction = 1;
    int pulse_timer = -1;  // frames since the click; below 0 between two pulses

    void created() override {
        animation_speed = 0;
        // Gives the counts sound values, nothing yet and one for each touch, until room_start puts
        // the saved ones in their place.
        take_count(0, 1, 0);
    }
    void room_start() override {
        take_count(saved::sushi.get(), saved::sushi_per_click.get(), saved::sushi_per_second.get());
    }
    // The count is written both on leaving the room and on ending the game, so either way out
    // keeps it.
    void room_end() override { keep_count(); }
    void game_end() override { keep_count(); }
    void clicked() override { count_at(mouse_in_room()); }
    void step() override {
        // Has to come first: it renews under_pad, which the scale below reads, and it may start a
        // pulse that is to show in this same step.
        let_the_pad_click();
        // A running pulse has the scale to itself. When it ends, easing goes on from the size it
        // left, so there is no jump.
        if (pulse_timer >= 0)
            pulse();
        else
            current_scale += ((under_pad || box().contains(mouse_in_room()) ? hovered : 1) - current_scale) * easing;
        stretch = {current_scale, current_scale};
        turn = sway_angle += sway_speed * sway_direction;
        // The direction follows from the side it is on and not from turning the old one round. At
        // 15.5 it becomes -1 and stays so on the way back; one swing across takes 62 steps.
        if (std::abs(sway_angle) > widest_sway) sway_direction = sway_angle > 0 ? -1 : 1;
        // Tested at each step and not at the touch, so a count that was loaded high enough is
        // rewarded as well. The last test keeps it from being granted again.
        if (global.store_active && global.sushiCount >= sushi_to_be_proud_of && !has_achievement("MILLION_SUSHI"))
            grant_achievement("MILLION_SUSHI");
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        canvas.text("Sushi: " + global.sushiCount.text(), 10, 10,
                    {.font = &font_dialogue, .colour = Blood[2], .outline = Ink});
    }

private:
    bool under_pad = false;

    // Mouse and pad both end here. A touch during a pulse counts in full but does not start the
    // pulse again.
    void count_at(Point touched) {
        global.sushiCount = global.sushiCount + global.sushiPerClick;
        create<objFloatingText>(touched.x, touched.y);
        if (pulse_timer < 0) pulse_timer = 0;
        play(snd_menuselect);
    }
    // While the pad's pointer rests on it, the pad's button touches it and does not lead back.
    void let_the_pad_click() {
        const objcursor* pointer = first<objcursor>();
        const bool by_pad = pointer && pointer->mode == objcursor::controller;
        const bool over = by_pad && box().contains(pointer->place() + Point{3, 4});
        // Acts when the answer changes and not in each step: std::exchange stores the new one and
        // returns the old. Going back to the mouse while over the sushi makes by_pad false, which
        // brings the way back into the room again.
        if (std::exchange(under_pad, over) != over) over ? put_away<obj_return>() : bring_back<obj_return>();
        if (over && pad_pressed(0, pad_bottom)) count_at(pointer->place());
    }

    // Writes the same three numbers that room_start reads; another one to be kept would need a
    // line in both.
    static void keep_count() {
        const IniFile at_once(saved::sushi.file);
        saved::sushi.set(global.sushiCount);
        saved::sushi_per_click.set(global.sushiPerClick);
        saved::sushi_per_second.set(global.sushiPerSecond);
    }
    static void take_count(double count, double per_click, double per_second) {
        global.sushiCount = count;
        global.sushiPerClick = per_click;
        global.sushiPerSecond = per_second;
    }
    void pulse() {
        // At a count of 9 the scale is 1.3 less half of 0.3, which is 1.15, and at 11 it is 1.05.
        // The twelfth step ends the pulse and leaves the scale alone.
        if (++pulse_timer >= pulse_ends)
            pulse_timer = -1;
        else
            current_scale =
                pulsed - std::max(0, pulse_timer - pulse_holds) / double(pulse_ends - pulse_holds) * (pulsed - 1);
    }
};
OBJECT(objSushiClicker, Instance).sprite(sprSushiToClick);

ROOM(roomSushiClicker, Nowhere) {
    // The view is 352 by 224, so the sushi at 176, 112 sits in its middle.
    plan.place<SushiCounter>(0, 0)
        .place<objTitleMusic>(0, 0)  // a radio, somewhere in the kitchen
        .place<objSushiClicker>(176, 112)
        .place<obj_return>(16, 200)
        .place<objcursor>(0, 0);
}
