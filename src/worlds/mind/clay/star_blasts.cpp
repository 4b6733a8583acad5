// Two clay masks on sticks look in from the sides, one after the other, and blow a star across. It is only a show: who
// stands in its way gets stardust in his fur.
#include "art/figure.h"
#include "effects/effects.h"
#include "physics/senses.h"

// ---- Pictures

constexpr Sprite::Shape mask_shape{.width = 52, .height = 52, .origin = {26, 26}, .frames = 2};

// With five points, the first of them up.
static std::vector<Point> star(Point middle, double reach, double waist, double turned = 0) {
    std::vector<Point> corners;
    // Even corners are points and odd ones the notches between them. Ten steps of 36 degrees close
    // the circle.
    for (int i = 0; i < 10; i++) corners.push_back(middle + polar(i % 2 ? waist : reach, 90 + 36 * i + turned));
    return corners;
}

static void draw_mask(Figure& f, int frame, bool blows) {
    // The stick is drawn first, so that the mask covers its end, and outside the part that
    // wobbles.
    f.limb({27, 34}, {29, 52}, 1.6, Wood);
    f.part([&] {
        Figure::Curve contour;
        // While it blows, the mask rocks between -3 and 3 degrees from frame to frame; otherwise
        // it stays straight.
        for (Point corner : star({25, 24}, 23, 13, blows ? 6 * frame - 3 : 0)) contour.emplace_back(corner);
        f.form(contour, Earth, {.puff = 0.6});
        const double eyes = 20;
        if (blows) {
            f.line({{14, eyes - 2}, {18, eyes}, {14, eyes + 2}}, Ink, 2)
                .line({{30, eyes - 2}, {26, eyes}, {30, eyes + 2}}, Ink, 2);
            f.ball({19.0 - frame, 30}, {6, 5.5}, Ink).ball({19.0 - frame, 31}, {4, 3}, Gold);
        } else {
            for (double x : {16, 28}) f.ball({x, eyes}, 3.6, White).dot({x - 2, eyes - 1}, Ink, 2, 3);
            f.ball({20, 30}, {2.5, 2.0 + frame}, Ink);
        }
        f.ball({11, 27}, {3, 2}, Ember).ball({31, 27}, {3, 2}, Ember);
    });
}

enum Side { to_left, to_right };
static Sprite mask(const char* name, Side side, bool blows) {
    return {name, mask_shape, [=](Figure& f, int frame) {
                // One drawing serves both sides. Mirroring alone would throw it to the left of the
                // picture, so it is moved by the full width of 52 as well.
                f.group({.at = {side == to_right ? 52.0 : 0.0, 0}, .mirrored = side == to_right},
                        [&] { draw_mask(f, frame, blows); });
            }};
}
const Sprite sprStarblast_headleft = mask("sprStarblast_headleft", to_left, false);
const Sprite sprStarblast_headleft_shoot = mask("sprStarblast_headleft_shoot", to_left, true);
const Sprite sprStarblast_headright = mask("sprStarblast_headright", to_right, false);
const Sprite sprStarblast_headleft_shoot_right = mask("sprStarblast_headleft_shoot_right", to_right, true);

// Light, not clay: without an outline.
SPRITE(sprStarblast, {.width = 24, .height = 24, .origin = {12, 12}, .frames = 6, .animation_speed = 0.4},
       [](Figure& f, int frame) {
           // The widest goes first, or it would cover the two brighter ones.
           const std::pair<double, Colour> coats[] = {{12, Gold[2]}, {10, Gold[1]}, {6, White}};
           f.outline({});
           // Six frames of 12 degrees are 72, a fifth of a turn. A star with five points then
           // looks as it did at the start, and the spin has no jump.
           for (auto [reach, colour] : coats) f.flat(star({12, 12}, reach, reach / 2, 12 * frame), colour);
       });
SPRITE(sprStarblast_pointer, {.width = 340, .height = 5, .origin = {0, 2}, .frames = 8, .animation_speed = 0.5},
       [](Figure& f, int frame) {
           f.outline({});
           // The arrows move 2 to the right with each frame. After eight frames that is 16, the
           // distance between two of them, so the row seems to run on without end.
           for (double x = 30 + 2 * frame; x < 340; x += 16) f.stroke({{x - 2, 0}, {x, 2}, {x - 2, 4}}, Gold[1]);
       });

// ---- Stars

class Star : public Instance {
public:
    double way = 180;  // degrees
    // `way` has to be set by now, which is why the variant changes it while being made and not
    // later.
    void created() override { move(6, way); }
    void step() override { dust_burst(*this, sprDust, 0.75, faint); }
    void outside_room() override {
        if (has_flown_off(*this)) remove();
    }
};
OBJECT(Star, Instance).sprite(sprStarblast).depth(10);
VARIANT(objStarblast_left, Star, {});
VARIANT(objStarblast_right, Star, { way = 0; });

// Has no behaviour of its own: the second mask puts it up when it aims and takes it away when it
// fires.
class objStarblast_pointer : public Instance {};
OBJECT(objStarblast_pointer, Instance).sprite(sprStarblast_pointer).depth(10);

// ---- Masks

class StarMask : public Instance {
public:
    // The direction in which the mask comes in; it leaves the opposite way. `star` and `blowing`
    // have to suit it, so a mask for the other side changes all three.
    double way = 180;
    const Type* star = &info<objStarblast_left>;
    const Sprite* blowing = &sprStarblast_headleft_shoot;

    void created() override { act(look_in()); }

protected:
    // Called when the mask has come to rest, 30 steps before it fires. The first mask gives no
    // warning here.
    virtual void aim() {}
    virtual void fire() { create(*star, x, y); }

private:
    // The whole visit in one script: in, halt, aim, blow, out, gone, 93 steps altogether. 13 steps
    // of 4 are 52, the width of the mask, so it comes in by just its own size.
    Script look_in() {
        animation_speed = 0.1;
        move(4, way);
        co_await after(13);
        halt();
        aim();
        co_await after(30);
        show(*blowing, 0.25);
        fire();
        co_await after(30);
        // Turned by half a circle and faster than it came: 20 steps of 6 carry it 120 away, well
        // past the 52 it came in, before it is destroyed.
        move(6, way + 180);
        co_await after(20);
        destroy();
    }
};
OBJECT(StarMask, Instance).depth(270);
KIND(objStarblast_headleft, StarMask, sprStarblast_headleft, {});

// The second has learnt from the first.
class objStarblast_headright : public StarMask {
public:
    objStarblast_headright() {
        // Set in the constructor, because `created` starts the script, which moves by `way` at
        // once.
        way = 0;
        star = &info<objStarblast_right>;
        blowing = &sprStarblast_headleft_shoot_right;
    }

private:
    void aim() override { create<objStarblast_pointer>(x, y); }
    void fire() override {
        StarMask::fire();
        // Clears every pointer in the room, not just its own. Two such masks at the same time
        // would wipe out each other's line.
        destroy_all<objStarblast_pointer>();
    }
};
OBJECT(objStarblast_headright, StarMask).sprite(sprStarblast_headright);
