// The mother of all curses goes looking for the devil, who is on tiptoe right under her eye.
#include "art/figure.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/trials/corn_dog/backstage.h"

// Runs a timed scene in which a huge face drifts by and searches with its one eye until the room
// changes. The face starts moving and sets a countdown when it is created; each step reads that
// countdown as a clock, picks where to look and eases toward it. The pupil is a sprite of its own,
// drawn wherever the look has got to.
class demonbossrescue2;
class objdemoncuberescue;

constexpr int scene_length = 750;

SPRITE(sprfaceobjectchase, {.width = 168, .height = 200, .origin = {84, 84}}, [](Figure& f, int) {
    constexpr Ramp paper{0x8494a8, 0x66738c, 0x4c5874, 0x3c4658}, seal = far(far(Blood));
    f.form({{30, 2, cusp},
            {138, 2, cusp},
            {160, 26, cusp},
            {157, 90},
            {164, 186, cusp},
            {142, 164, cusp},
            {126, 196, cusp},
            {104, 168, cusp},
            {82, 198, cusp},
            {62, 166, cusp},
            {42, 192, cusp},
            {28, 162, cusp},
            {4, 182, cusp},
            {11, 90},
            {8, 26, cusp}},
           paper, {.puff = 0.25});
    f.form({{138, 2, cusp}, {160, 26, cusp}, {136, 27, cusp}}, paper, {.puff = 0.3});
    f.fold({{20, 30}, {24, 70}, {18, 130}}, 3)
        .fold({{148, 100}, {143, 130}, {147, 158}}, 3)
        .fold({{64, 140}, {62, 152}, {62, 164}});
    f.line({{34, 16}, {80, 13}, {126, 16}}, seal[1], 4).line({{52, 26}, {84, 24}, {114, 27}}, seal[1], 3);
    f.line({{44, 136}, {84, 131}, {126, 136}}, seal[1], 5)
        .line({{110, 136}, {76, 148}, {98, 156}, {82, 182}}, seal[1], 4);
    f.line({{22, 52}, {60, 38}, {104, 40}, {148, 58}}, Ink, 7);
    f.form({{20, 86, cusp}, {50, 57}, {84, 50}, {120, 58}, {148, 86, cusp}, {118, 112}, {84, 119}, {50, 112}}, Ink);
    f.form({{27, 86, cusp}, {53, 62}, {84, 56}, {117, 63}, {141, 86, cusp}, {116, 108}, {84, 114}, {52, 108}}, Mint,
           {.puff = 0.6, .shadow = 0});
    f.line({{30, 86}, {42, 83}, {50, 88}}, seal[1]).line({{138, 86}, {126, 90}, {119, 84}}, seal[1]).outline(Colour{});
});
SPRITE(sprfaceobjectchase_pupil, {.width = 36, .height = 42, .origin = {18, 21}}, [](Figure& f, int) {
    f.ball({18, 21}, {17, 20}, far(Mint)).ball({18, 21}, {5, 17}, Ink).ball({11, 12}, 3, Cream).outline(Colour{});
});

class faceobjectchase : public Instance {
public:
    void created() override {
        move(0.5, 0);
        alarm[0] = scene_length;
    }
    void alarm0() override { go_to(roomIllusion_finale_chill_complete); }
    // She looks everywhere but down until she hears him spit, and is always a little late.
    void step() override {
        const Instance* seen = first(info<objdemoncuberescue>);
        // The alarm counts down from scene_length, so the difference is the age in frames. With
        // 700 left the age is 50, 50 / 36 is 1, an odd number, and with nobody in sight she looks
        // right.
        const int age = scene_length - alarm[0];
        const Point wanted =
            seen ? polar(1, direction_to(place(), seen->place())) : Point{age / 36 % 2 ? 1.0 : -1.0, -0.3};
        // Each step closes 15 percent of the gap, so a glance from -1 to 1 passes -0.7 and then
        // -0.445.
        look = {std::lerp(look.x, wanted.x, 0.15), std::lerp(look.y, wanted.y, 0.15)};
        y = start.y + 3 * wave(age, 150);
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // At full stretch the pupil's edge is 26 + 17 = 43 from the middle, still inside the mint,
        // which ends at 57. The eye is lower than it is wide, hence only 5 up or down.
        canvas.sprite(sprfaceobjectchase_pupil, 0, x + 26 * look.x, y + 1 + 5 * look.y);
    }

private:
    Point look;
};
OBJECT(faceobjectchase, Instance).sprite(sprfaceobjectchase).depth(300);

ROOM(roomIllusion_finale_chill_escape, Backstage) {
    plan.map(R"(
######################
######################
######################
)");
    decorate(plan, {{sprUnclaimed, 1.5, 6}, {sprUnclaimed, 3.5, 0}, {sprUnclaimed, 20.5, 2, 0, true}});

    // Half the face is 84 wide, so at -90 its right edge is at -6, still out of sight on the left.
    plan.place<faceobjectchase>(-90, 78).place<demonbossrescue2>(-120, 154);
}
