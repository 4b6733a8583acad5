// His one glorious look. Everything is measured from the middle of his chest, and he faces right until he is mirrored.
#include "art/figure.h"
#include "runtime/canvas.h"
#include "worlds/mind/queen/sets.h"
#include "worlds/mind/queen/super_form.h"

namespace {

constexpr Ramp radiant{White, Cream, Gold[1], Gold[2]}, plumage{White, White, Cream, Gold[1]};

// One pose, with the defaults for a plain hover, so that the functions below name just what
// differs. Hands and feet are measured from the chest before the lean, which then turns the whole
// figure.
struct Glory {
    double wings = 0.3;  // 1 stand upright, 0 lie level, -1 are beaten down
    double lean = 0, nod = 0;
    Point near_hand{-14, 8}, far_hand{14, 8};
    Point near_foot{-5, 21}, far_foot{4, 19};
    Point look{0.4, 0.1};
    enum Face { calm, fierce, shouting, spent } face = calm;
};

// Points left, from the shoulder. Three feathers hang from the arm of the wing, three fan out of its wrist.
void draw_wing(Figure& f, Point shoulder, double lift, bool is_far) {
    // Directions are in degrees with 180 to the left, so the first feather hangs down at 238 and
    // the last points a little upwards at 165.
    const struct {
        Point root;
        double direction, length, width;
    } feathers[] = {{{-5, -3}, 238, 17, 3.2},  {{-10, -6}, 226, 23, 3.6},  {{-15, -8}, 212, 29, 3.8},
                    {{-19, -9}, 197, 34, 3.8}, {{-22, -10}, 181, 37, 3.6}, {{-24, -11}, 165, 37, 3.2}};
    const Ramp vane = is_far ? far(plumage) : plumage;
    // The wing turns by 8 - 62 * lift and a feather by a further 14. The one at 181 ends at 113
    // for lift 1, nearly upright, at 189 for 0, and at 265 for -1, nearly straight down. The far
    // wing is the same drawing mirrored, so its points face left too.
    f.group({.at = shoulder, .tilt = 8 - 62 * lift, .mirrored = is_far}, [&] {
        for (const auto& [root, direction, length, width] : feathers)
            f.group({.at = root, .tilt = direction - 14 * lift}, [&] {
                f.part(
                    [&] {
                        f.form({{-2, 0, cusp},
                                {length * 0.3, -width * 0.7},
                                {length * 0.75, -width},
                                {length, 0.5, cusp},
                                {length * 0.7, width * 0.8},
                                {length * 0.25, width * 0.7}},
                               vane, {.puff = 0.4});
                        f.patch({{length * 0.8, -9, cusp},
                                 {length + 3, -9, cusp},
                                 {length + 3, 9, cusp},
                                 {length * 0.72, 9, cusp}},
                                Gold[is_far ? 3 : 2]);
                    },
                    {.shadow = 1});
                f.line({{1, 0}, {length * 0.6, 0}}, Gold[1]);
            });
        // The arm of the wing goes on last, to cover the roots of the feathers.
        f.strand({{2, 1}, {-8, -5}, {-25, -11}}, {4, 2.4}, vane, {.shadow = 1});
    });
}

void draw_arm(Figure& f, Point shoulder, Point elbow, Point hand, const Ramp& skin) {
    f.strand({shoulder, elbow, hand}, {2.6, 2.2}, skin, {.root = shoulder});
    // The fist follows the line from elbow to hand, so a pose that moves the hand need not say how
    // to turn it.
    f.hand({.at = hand, .tilt = direction_to(elbow, hand), .scale = 0.6}, skin, Figure::clenched);
}

void draw_leg(Figure& f, Point hip, Point knee, Point foot, const Ramp& skin, const Ramp& mochi) {
    f.strand({hip, knee, foot}, {3.6, 2.6}, skin, {.root = hip});
    f.group({.at = foot, .tilt = -60}, [&] {
        f.form({{-3.5, -2}, {0, -3.5}, {5, -2.5}, {6, 0.5}, {3, 2.5}, {-2, 2.5}}, mochi, {.shadow = 0});
    });
}

// A soft block with two pinched corners, measured from the neck.
void draw_head(Figure& f, const Glory& pose) {
    f.part([&] {
        f.form({{-12.5, -30, cusp},
                {-8, -25},
                {-4, -22},
                {4, -22},
                {8, -25},
                {13, -30, cusp},
                {13.5, -20},
                {14, -10},
                {11, -2},
                {-1, 0.5},
                {-11, -2},
                {-13.5, -9},
                {-12.5, -19}},
               radiant, {.puff = 0.4});
        f.patch({{-16, -17}, {0, -19}, {12, -17}, {12.5, -8}, {9, -1.5}, {0, -1}, {-9, -1.5}, {-16, -6}}, Cream);
    });
    // Spent shares the level brow of calm and differs in the lid alone, which closes the eye.
    // Fierce and shouting share the frown, and the mouth is what tells them apart.
    const bool is_calm = pose.face == Glory::calm || pose.face == Glory::spent;
    const double frown = is_calm ? -8 : 22;
    LiddedEye eye{.skin = radiant,
                  .iris = {Gold[2], Gold[3], Gold[4], Ink},
                  .look = pose.look,
                  .pupil = 0.75,
                  .lid = pose.face == Glory::spent ? 1
                         : is_calm                 ? 0.14
                                                   : 0.25,
                  .slant = -frown,
                  .brow = Gold[4],
                  .brow_lift = is_calm ? 2 : 0.5};
    f.eye({8.5, -11}, {2.8, 4.2}, eye);
    // The same eye is used again with the slant reversed, so that the brows tilt towards each
    // other. The first is a little smaller, being on the far side of a head that is turned.
    eye.slant = frown;
    f.eye({-1, -11}, {3.5, 4.4}, eye);
    if (pose.face == Glory::shouting)
        f.patch({{0, -5.5, cusp}, {5, -6.5}, {10, -6, cusp}, {8.5, -1}, {5, 0.5}, {1.5, -1}}, Ember[4])
            .patch({{3, -1.5}, {6, -2.5}, {8, -1.5}, {5, 0.5}}, Blood[2]);
}

// Painted from back to front: both wings, the far limbs, the near leg, the body, the near arm, the
// head. The scarf comes after the head to hide where it joins the neck, and the outline comes
// after the group, round the finished figure.
void draw_glory(Figure& f, const Glory& pose) {
    f.group({.tilt = -pose.lean}, [&] {
        draw_wing(f, {4, -5}, pose.wings, true);
        draw_wing(f, {-4, -5}, pose.wings, false);
        draw_arm(f, {4, -4}, {10, 1}, pose.far_hand, far(radiant));
        draw_leg(f, {3, 9}, {6, 14}, pose.far_foot, far(radiant), far(Gold));
        draw_leg(f, {-3, 9}, {-4, 15}, pose.near_foot, radiant, Gold);
        f.part(
            [&] {
                f.form({{-6, -8}, {6, -8}, {8, 2}, {6, 11}, {-5, 11}, {-7.5, 2}}, radiant, {.puff = 0.6});
                f.patch({{-1, -6}, {7, -6}, {8, 3}, {3, 8}, {-2, 3}}, Ember);
            },
            {.root = {0, 11}, .joint = 7});
        draw_arm(f, {-5, -4}, {-10, 2}, pose.near_hand, radiant);
        f.group({.at = {0, -7}, .tilt = -pose.nod}, [&] { draw_head(f, pose); });
        f.form({{-8, -8}, {0, -6}, {9, -8}, {9, -4}, {0, -2}, {-8, -4}}, Gold,
               {.puff = 0.6, .shadow = 0, .lined = false});
    });
    f.outline(Gold[4]);
}

// ---- What he does; each is a few beats of his wings

Glory hovers(int frame) {
    // The hands use a shifted wave, so that they trail the wings and do not move in lockstep with
    // them. The beat is as long as the sprite has frames, here 8 and in the poses below 4, or the
    // loop would jump.
    const double late = wave(frame, 8, 1);
    return {.wings = 0.35 + 0.25 * wave(frame, 8), .near_hand = {-13, 9 + late}, .far_hand = {13, 8 + late}};
}
Glory looks_up(int frame) {
    return {.wings = 1 + 0.05 * wave(frame, 4),
            .nod = -26,
            .near_hand = {-13, -4},
            .far_hand = {13, -6},
            .near_foot = {-8, 16},
            .far_foot = {6, 14},
            .look = {0.5, -0.7},
            .face = Glory::fierce};
}
// The wings go a little past the bottom of their range for the downstroke, with one fist up and
// the feet trailing.
Glory soars(int frame) {
    return {.wings = -1.1 + 0.06 * wave(frame, 4),
            .nod = -30,
            .near_hand = {-9, 14},
            .far_hand = {9, -30},
            .near_foot = {-3, 27},
            .far_foot = {3, 25},
            .look = {0.5, -0.7},
            .face = Glory::fierce};
}
// The nod is counted against the lean: 125 forward and 70 back leave the head at 55, so he looks
// where he is going and not at his own feet.
Glory dives(int frame) {
    return {.wings = -0.75 + 0.05 * wave(frame, 4),
            .lean = 125,
            .nod = -70,
            .near_hand = {-7, -28},
            .far_hand = {12, -24},
            .near_foot = {-4, 27},
            .far_foot = {3, 25},
            .face = Glory::fierce};
}
Glory shouts(int frame) {
    return {.wings = 0.6 + 0.08 * wave(frame, 4),
            .lean = 12,
            .nod = 6,
            .near_hand = {-16, 12},
            .far_hand = {18, 8},
            .near_foot = {-9, 20},
            .far_foot = {2, 23},
            .face = Glory::shouting};
}
Glory has_struck(int) {
    return {.wings = 0.7,
            .lean = 28,
            .nod = 4,
            .near_hand = {-14, 2},
            .far_hand = {10, 13},
            .near_foot = {-12, 15},
            .far_foot = {4, 15},
            .face = Glory::spent};
}

// `reach` is how far his wings go from his chest, and `off` where that is, from his place.
struct View {
    // Measured in finished pixels, after scale and mirroring. It also sets the size of the
    // picture, so a pose that reaches further needs a larger box or it is cut off.
    Box reach;
    int frames = 4;
    Point off{};
    double scale = 1;
};

// The origin is the chest less off, and it may lie outside the picture. For sprVuntarisuper_fly_2
// the chest is at (63, 71) and off is (-52, 52), so the origin is (115, 19) in a picture 87 wide:
// he is drawn down and to the left of his place. The body box goes with the chest and is not
// scaled.
Sprite glorious(const char* name, Glory (*pose)(int), const View& seen) {
    const Point chest{-seen.reach.left, -seen.reach.top}, place = chest - seen.off;
    return {name,
            {.width = whole(seen.reach.width()),
             .height = whole(seen.reach.height()),
             .origin = place,
             .frames = seen.frames,
             .body = Box{-12, -28, 12, 26}.moved(chest.x, chest.y)},
            [=](Figure& f, int frame) {
                f.group({.at = chest, .scale = seen.scale, .mirrored = true}, [&] { draw_glory(f, pose(frame)); });
            }};
}
// Takes the name once for both the variable and its string, so they cannot differ. The variadic
// part lets the commas inside the braces through.
#define GLORIOUS(name, ...) const Sprite name = glorious(#name, __VA_ARGS__)

constexpr Point below{0, 6};  // clear of the dialogue box

}

// These stand outside the unnamed namespace and are declared extern in super_form.h; without that
// a const would be private to this source and the other scenes could not link to it.
GLORIOUS(sprVuntarisuper, hovers, {{-64, -58, 64, 28}, 8, below});
GLORIOUS(sprVuntarisuper_lookup, looks_up, {{-34, -70, 34, 23}, 4, below});
GLORIOUS(sprVuntarisuper_lookup_wingdown, soars, {{-36, -41, 36, 54}, 4, below});
GLORIOUS(sprVuntarisuper_fly, dives, {{-40, -65, 61, 28}});
GLORIOUS(sprVuntarisuper_fly_2, has_struck, {{-63, -71, 24, 23}, 1, past_her});
// The same pose as sprVuntarisuper_fly at one and a half times the size, with a box enlarged to
// match.
GLORIOUS(sprVuntarisuper_dive, dives, {{-58, -96, 91, 41}, 4, close_by, 1.5});
GLORIOUS(sprVuntarisuper_shout, shouts, {{-90, -100, 66, 45}, 4, close_by, 1.5});

// ---- Light

void draw_radiance(Canvas& canvas, Point middle, double size, int age) {
    // Nine rays, 40 degrees apart, turn by 0.35 a step, so one reaches the place of the next after
    // some 114 steps. The offset of 31 for each ray makes them widen and narrow at different
    // times. Size scales their opacity, not their length.
    for (int ray = 0; ray < 9; ray++) {
        const double heading = 40 * ray + 0.35 * age, half = 4 + 2 * wave(age + 31 * ray, 140);
        canvas.triangle(middle, middle + polar(900, heading - half), middle + polar(900, heading + half), Gold[1],
                        0.07 * size);
    }
    shed_light(canvas, middle, size * (84 + 4 * wave(age, 50)), Gold[3]);
}

void draw_scarf_of_light(Canvas& canvas, Point neck, Point blown, double width, int age) {
    constexpr int links = 22;
    const double length = std::hypot(blown.x, blown.y), heading = direction_to({}, blown);
    for (int tail : {0, 1}) {
        auto link = [&](int i) {
            const double out = double(i) / links;
            // The sway grows with the distance from the neck, so both tails stay fixed there, and
            // at a width of 4 the tip swings up to 8.8 pixels. Subtracting 7 * out makes the wave
            // run outwards as age grows.
            const double sway = width * 2.2 * out * std::sin(age * 0.16 - 7 * out + 1.4 * tail);
            // The second tail is a fifth shorter, out of step by 1.4, and drawn up to 5 pixels
            // aside, so that the two can be told apart.
            return neck + polar(length * out * (tail ? 0.8 : 1), heading) + polar(sway + 5 * tail * out, heading + 90);
        };
        for (int i = 0; i < links; i++) {
            // Tapers from the full width to under a quarter of it at the last link. The white core
            // is half as thick and is laid over the gold link by link.
            const double thick = width * (1 - 0.8 * i / links);
            canvas.line(link(i), link(i + 1), Gold[tail + 1], 1, thick);
            canvas.line(link(i), link(i + 1), White, 1, thick / 2);
        }
    }
}
