/*
 * Paints a boxy fighter from small pose records and builds the sprites that show him. A FridgePose
 * goes to fridge(), which works out the hips and then has arm, belly and head painted from back to
 * front; belly and head also serve his portrait. posed() and swinging() turn lists of poses into
 * sprites and file each list by name in all_poses(), where worn_look() finds it again to repaint a
 * look with his damage. Poses count upwards from the ground and painting counts downwards, so
 * fists and feet must pass through up() on the way.
 */
#include "worlds/frost/boss/fridge.h"

#include <map>
#include <memory>
#include <string>

#include "cast/bust.h"
#include "runtime/canvas.h"

namespace {

// flank is enamel moved one step deeper throughout, so his left side reads as the same surface in
// shade. Change the two together.
constexpr Ramp enamel{Sea[1], Sea[1], Sea[2], Sea[3]}, flank{Sea[2], Sea[2], Sea[3], Sea[4]};
constexpr Ramp rime{White, White, Sea[1], Sea[2]}, paper{Cream, Cream, Gold[1], Gold[2]};
constexpr PartRelief slab{.puff = 0.25, .shadow = 1};

// Places are pixels right and up from the point between his soles.
struct FridgePose {
    // Only the body follows these two. Fists and feet are given from the ground, so they stay put
    // when the body moves, and the limbs stretch to meet it.
    double lift = 0, lean = 0;  // of the body; degrees forward
    double gape = 0;            // degrees that the lid stands open
    Point near_foot{-8, 0}, far_foot{9, 0};
    Point near_fist{-22, 14}, far_fist{23, 16};
    enum Mood { furious, asleep, dazed, baffled, mild } mood = furious;
    // Hangs the note on his door. It shows only while the door is shut, since an open one is
    // painted by another path.
    bool cursed = true;
    double door = 0;  // 1 is wide open
    double sag = 0;   // 1 is all but melted
    int worn = 0;     // up to worn_out
};

// What the blows leave behind, the oldest first.
void cracks(Figure& f, int count, std::initializer_list<std::pair<int, std::vector<Point>>> all) {
    // Each line carries the count of blows from which it shows, and it stays from then on: a count
    // of 6 draws the lines marked 3 and 6, but not one marked 9.
    for (const auto& [since, line] : all)
        if (count >= since) f.stroke(line, Ink, 2);
}

// Turns a place in a pose, where y grows upwards, into one for painting, where y grows downwards.
// Lift is negated by hand in fridge() for the same reason.
Point up(Point p) { return {p.x, -p.y}; }

// The top corners get a middle point a third of the way in, which rounds them; the bottom ones are
// cut straight across. With a left edge of -17, a right edge of 16 and a top of 5, the upper edge
// runs from -12 to 11.
Figure::Curve rounded(const Box& b, double top, double bottom) {
    return {{b.left + top, b.top, cusp},          {b.right - top, b.top, cusp},
            {b.right - top / 3, b.top + top / 3}, {b.right, b.top + top, cusp},
            {b.right, b.bottom - bottom, cusp},   {b.right - bottom, b.bottom, cusp},
            {b.left + bottom, b.bottom, cusp},    {b.left, b.bottom - bottom, cusp},
            {b.left, b.top + top, cusp},          {b.left + top / 3, b.top + top / 3}};
}

// flap moves only the three rear points of the tail, so the body keeps still. A fish that is not
// alive differs by its pupil alone, which sits one pixel higher.
void fish(Figure& f, double flap, bool alive) {
    f.flat({{-3, 0}, {-8, -3.5 + flap}, {-7, flap}, {-8, 3.5 + flap}}, Ember[2]);
    f.flat({{-2, -2}, {0, -4.5}, {3, -2}}, Ember[2]);
    f.ball({1, 0}, {5.5, 3}, {Ember[1], Ember[1], Ember[2], Ember[3]});
    f.dot({3, -2}, White, 2, 2).dot({4, alive ? -1.0 : -2.0}, Ink).dot({0, -1}, Ember[2], 1, 2);
}

// A torn slip with one eye, 12 x 16 round its middle.
void note(Figure& f, double lid, double curl) {
    f.form({{-5, -7, cusp},
            {5, -7, cusp},
            {5 + curl / 2, 0},
            {5 + curl, 7, cusp},
            {2 + curl, 5, cusp},
            {curl, 8, cusp},
            {-2 + curl, 5, cusp},
            {-5 + curl, 7, cusp},
            {-5 + curl / 2, 0}},
           paper, slab);
    f.eye({0, -2}, {3.4, 2.8}, {.skin = paper, .iris = far(Blood), .look = {0, 0}, .lid = lid});
    f.stroke({{-3 + curl / 2, 3}, {2 + curl / 2, 3}}, Blood[3]);
}

void eyes(Figure& f, FridgePose::Mood mood) {
    // The pair is centred on x = 3, not on 0, so the eyes land at -3.5 and 9.5 and he looks to the
    // right.
    for (int side : {-1, 1}) {
        Point at{3.0 + 6.5 * side, -8};
        // Only the mild mood uses this ready-made eye; the others are put together from plain
        // shapes.
        LiddedEye eye{.skin = enamel, .look = {0.4, 0}};
        switch (mood) {
            case FridgePose::furious:
                f.ball(at, {3.6, 3}, White).dot(at + Point{0, -1}, Blood[2], 2, 3).dot(at + Point{1, 0}, Ink, 1, 2);
                f.flat({at + Point{5.0 * side, -6}, at + Point{-4.5 * side, -2}, at + Point{-4.5 * side, 0.5},
                        at + Point{5.0 * side, -3}},
                       Ink);
                f.line({at + Point{-3, 3}, at + Point{3, 3}}, Sea[3]);
                break;
            case FridgePose::asleep: f.line({at + Point{-3, 0}, at + Point{0, 2}, at + Point{3, 0}}, Ink); break;
            case FridgePose::dazed:
                f.stroke({at + Point{-2, -2}, at + Point{2, 2}}, Ink)
                    .stroke({at + Point{-2, 2}, at + Point{2, -2}}, Ink);
                break;
            case FridgePose::baffled:
                // The side enters the radius, so one eye is bigger: the left is 3.5 with 2.6 of
                // white, the right 4.9 with 4.
                f.ball(at, 4.2 + 0.7 * side, Sea[4]).ball(at, 3.3 + 0.7 * side, White).dot(at, Ink, 1, 2);
                break;
            case FridgePose::mild:
                eye.slant = 14 * side;
                eye.pupil = 0.7;
                eye.brow = Sea[4];
                f.eye(at, {3.2, 3.2}, eye);
                break;
        }
    }
}

// Measured from the middle of its lower edge.
void head(Figure& f, const FridgePose& pose) {
    for (int side : {1, -1}) {
        // The right horn goes with the fourth blow and the left with the seventh. A broken horn
        // has height 0, which leaves a stump, and melting shrinks a whole one from 11 towards the
        // same stump.
        const bool broken = pose.worn >= (side > 0 ? 4 : 7);
        const double horn = broken ? 0 : 11 * (1 - pose.sag);
        f.form({{side * 6.0, -15, cusp},
                {side * 12.0, -18 - horn / 4},
                {side * 14.0, -17 - horn, cusp},
                {side * 17.0, -17 - horn / 4},
                {side * 14.0, -12, cusp}},
               rime, slab);
    }
    f.part(
        [&] {
            f.form(rounded({-17, -17, 16, 0}, 5, 1), enamel, slab);
            f.patch({{-19, -19, cusp}, {-11, -19, cusp}, {-11, 2, cusp}, {-19, 2, cusp}}, flank);
            f.patch({{-19, -19, cusp},
                     {18, -19, cusp},
                     {17, -14},
                     {10, -15},
                     {3, -13.5},
                     {-4, -15},
                     {-12, -13},
                     {-19, -12}},
                    rime);
            eyes(f, pose.mood);
            cracks(f, pose.worn,
                   {{3, {{13, -17}, {10, -14}, {13, -11}, {11, -6}, {14, -3}}},
                    {6, {{-16, -9}, {-11, -7}, {-13, -4}, {-7, -2}}},
                    {9, {{-8, -17}, {-4, -13}, {-1, -15}, {2, -10}}}});
        },
        slab);
    // A mild face gets a closed smile and no teeth at all, whatever he has lost.
    if (pose.mood == FridgePose::mild) return void(f.line({{-1, -3}, {3, -2}, {7, -3}}, Sea[4]));
    struct Tooth {
        double x, length;
        int lost;
    };
    // The last number is the blow that knocks the tooth out. At 5 blows the teeth at 7 and -3 are
    // gone and three are left. The one at -8 would need a tenth blow, so it outlasts the whole
    // fight as long as worn keeps to worn_out.
    for (const Tooth& it : {Tooth{-8, 5.5, worn_out + 1}, {-3, 3.2, 5}, {2, 3.2, 9}, {7, 3.2, 2}, {12, 5.5, 8}})
        if (pose.worn < it.lost) f.flat({{it.x - 2, -1}, {it.x + 2.5, -1}, {it.x + 0.3, it.length}}, White);
}

void inside(Figure& f, double door) {
    f.flat({{-10, -27}, {15, -27}, {15, -6}, {-10, -6}}, Gold[1])
        .flat({{-7, -26}, {13, -26}, {13, -8}, {-7, -8}}, Cream);
    f.ball({3, -24}, 2.5, White).dot({-7, -16}, Gold[2], 20, 1);
    f.group({.at = {-1, -19}, .scale = 0.7}, [&] { fish(f, 0, false); });
    for (Point pea : {Point{7, -10}, {11, -10}, {9, -13}}) f.ball(pea, 2, Leaf);
    // The door hinges at x = -10 and its free edge travels from 15 to -26. It passes the hinge at
    // about 0.61, and from there on the pale inner face shows in place of the enamel. The flare
    // makes the free edge taller while it swings: at 0.45 the edge stands at -3.45 and is 2.6
    // pixels longer at top and bottom.
    double edge = std::lerp(15, -26, door), flare = 3 * std::sin(door * 2.4);
    f.form({{-10, -27, cusp}, {edge, -27 - flare, cusp}, {edge, -6 + flare, cusp}, {-10, -6, cusp}},
           edge > -10 ? enamel : rime, slab);
    // What stands in the door can be seen only when it is wide open, so exactly 1 is needed here;
    // 0.8 still leaves it out.
    if (door < 1) return;
    for (double x : {-21, -17, -13}) f.ball({x, -22}, {1.6, 2.2}, far(Bone));
    f.dot({-22, -15}, Ember[2], 3, 6).dot({-21, -17}, Ember[3], 1, 2).dot({-17, -14}, Gold[2], 4, 5);
    for (double y : {-21, -10}) f.dot({-24, y}, Sea[2], 13, 2);
}

void belly(Figure& f, const FridgePose& pose) {
    f.part(
        [&] {
            f.form(rounded({-17, -27, 16, -4}, 1, 3), enamel, slab);
            f.patch({{-19, -29, cusp}, {-11, -29, cusp}, {-11, 0, cusp}, {-19, 0, cusp}}, flank);
            f.dot({-10, -7}, Sea[3], 25, 2);
            for (int x = -8; x < 14; x += 3) f.dot({double(x), -7}, Sea[4], 1, 2);
        },
        slab);
    // An open door replaces everything below: window, cracks and note belong to the shut front.
    if (pose.door > 0) return inside(f, pose.door);
    f.flat({{-8, -22}, {10, -22}, {10, -9}, {-8, -9}}, Sea[4]).flat({{-7, -21}, {10, -21}, {10, -9}, {-7, -9}}, Sea[3]);
    f.group({.at = {2, -15}, .tilt = 8}, [&] { fish(f, 0, false); });
    f.stroke({{-6, -17}, {-3, -20}}, Sea[1]).dot({12, -22}, White, 1, 11).dot({13, -22}, Steel[3], 1, 11);
    // From the sixth blow on, the glass is starred: six white strokes run out from one point over
    // the fish. They come after the fish, or it would hide them.
    if (pose.worn >= 6)
        for (Point corner : {Point{-7, -20}, {3, -21}, {9, -18}, {8, -10}, {0, -10}, {-7, -14}})
            f.stroke({{2, -16}, corner}, White);  // the pane
    cracks(f, pose.worn,
           {{1, {{15, -26}, {9, -24}, {12, -20}, {9, -16}}},
            {5, {{-16, -20}, {-12, -17}, {-15, -12}, {-11, -9}}},
            {8, {{-10, -26}, {-5, -24}, {-8, -20}, {-3, -17}}},
            {9, {{15, -12}, {10, -9}, {13, -5}}}});
    if (!pose.cursed) return;
    f.group({.at = {-9, -13}, .tilt = -10, .scale = 0.62}, [&] { note(f, 0, 0); });
    f.ball({-8.5, -18}, 1.6, Blood);
}

void arm(Figure& f, Point shoulder, Point fist, const Ramp& sleeve, const Ramp& knuckles) {
    // The elbow goes nine tenths of the way across but only three tenths of the way in height, so
    // the upper arm stays near the shoulder's level and the forearm does the climbing. From (-15,
    // -23) to a fist at (-10, -14) the elbow falls at (-10.5, -20.3).
    Point elbow{std::lerp(shoulder.x, fist.x, 0.9), std::lerp(shoulder.y, fist.y, 0.3)};
    f.strand({shoulder, elbow, fist}, 2.4, sleeve, {.shadow = 1, .root = shoulder});
    f.group({.at = fist}, [&] {
        f.form(rounded({-5.5, -5, 5.5, 5}, 3, 2), knuckles, {.puff = 0.6, .shadow = 1});
        for (double y : {-2.0, 1.0}) f.dot({1, y}, Sea[3], 4, 1);
        f.line({{-3, -2}, {-1, 0}, {-2, 3}}, Sea[3]);
    });
}

void fridge(Figure& f, const FridgePose& pose) {
    // Everything but the feet and fists hangs on this point. Full sag sinks it by 26 pixels, and a
    // negative lift sinks it further.
    const Point hips{0, -pose.lift + 26 * pose.sag};
    f.line({hips + Point{-15, -9}, {-21, -3}, {-26, -4}}, Steel[3], 2).block({-27.5, -4}, 2, Steel);
    f.dot({-31, -6}, Gold[2], 2, 1).dot({-31, -3}, Gold[2], 2, 1);
    // The order here is the depth: cord, far arm, legs, body, and last the near arm across the
    // front.
    arm(f, hips + Point{14, -23}, up(pose.far_fist), far(Sea), enamel);
    for (Point foot : {up(pose.far_foot), up(pose.near_foot)})
        f.limb(hips + Point{foot.x * 0.8, -7}, foot + Point{0, -3}, 2, far(Steel))
            .block(foot + Point{1, -2}, {5, 2}, Steel);
    // The tilt turns the body about the hips. The shoulders are placed from the hips without it,
    // so a strong lean moves the body but not the points where the arms begin.
    f.group({.at = hips, .tilt = -pose.lean}, [&] {
        // The dark gap rises at the front by half the gape, to fill the space that the lifted lid
        // leaves. The tongue appears only above 12 degrees, so a charge with a gape of 10 hides
        // it.
        f.flat({{-15, -25}, {14, -25}, {13, -31 - pose.gape / 2}, {-15, -31}}, Ink);
        if (pose.gape > 12) f.ball({4, -29}, {7, 3}, far(Sea));
        belly(f, pose);
        // A mild head sits two pixels lower, which narrows the mouth to a seam.
        double shut = pose.mood == FridgePose::mild ? 2 : 0;
        // Two groups, so that the lid turns about its rear lower corner: the outer one puts the
        // hinge there and tilts, the inner one steps 16 pixels along to where head() has its
        // middle. Tilting the inner one would spin the head about its middle.
        f.group({.at = {-16, -30 + shut}, .tilt = pose.gape}, [&] {
            f.group({.at = {16, 0}}, [&] { head(f, pose); });
        });
    });
    // With the door open even a little, the near arm is left out altogether, so such poses need no
    // near_fist.
    if (pose.door == 0) arm(f, hips + Point{-15, -23}, up(pose.near_fist), Sea, rime);
}

constexpr Point soles{38, 69};
Sprite::Shape fridge_shape(std::size_t frames) {
    // The origin lies fridge_middle above the soles, at (38, 45). The body box takes 15 pixels to
    // either side and runs from 44 above the soles to 1 below; it is the same for each pose, so
    // horns, fists and a lifted lid do not widen it.
    return {.width = 76,
            .height = 70,
            .origin = soles - Point{0, fridge_middle},
            .frames = static_cast<int>(frames),
            .body = {soles.x - 15, soles.y - 44, soles.x + 15, soles.y + 1}};
}

using Poses = std::vector<FridgePose>;
std::map<std::string_view, Poses>& all_poses() {  // by sprite
    // Built on first use, because the sprites below fill it while the program is still setting up
    // its globals. The keys only point at their text, so names must outlive the map; the macros
    // pass string literals, which do.
    static std::map<std::string_view, Poses> all;
    return all;
}

auto painter(const Poses& poses) {
    // Takes a copy of the poses, since the painter outlives the list it was given: in worn_look()
    // that list is a local variable.
    return [poses](Figure& f, int frame) {
        f.group({.at = soles}, [&] { fridge(f, poses[static_cast<std::size_t>(frame)]); });
    };
}

Sprite posed(const char* name, const Poses& poses) {
    // Filing the poses here is what lets worn_look() find them. A sprite made without this step,
    // such as the melting one, cannot be worn.
    all_poses()[name] = poses;
    return {name, fridge_shape(poses.size()), painter(poses)};
}

// `count` frames of a movement that goes round; it gets the swing, and the swing a quarter later.
Sprite swinging(const char* name, int count, FridgePose (*at)(double swing, double late)) {
    std::vector<FridgePose> poses;
    // Samples one full turn without repeating its start: the frame after the last would be the
    // first again. at is a plain function pointer, so the pose it builds can depend on nothing but
    // the two swings.
    for (int i = 0; i < count; i++) poses.push_back(at(wave(i, count), wave(i, count, count / 4.0)));
    return posed(name, poses);
}

void puddle(Figure& f, double width, double deep = 1) {
    // deep scales the height of the hump alone; the rim stays on the ground.
    f.form({{-width, -1}, {-width * 0.6, -4 * deep}, {0, -6 * deep}, {width * 0.6, -4 * deep}, {width, -1}, {0, 0.5}},
           enamel, slab);
    f.dot({-width * 0.6, -3}, White, 5, 1);
}

void puddle_eyes(Figure& f, double lid) {
    for (int side : {-1, 1})
        f.ball({5.0 * side, -7}, 4.4, enamel)
            .eye({5.0 * side, -7}, 3.2, {.skin = enamel, .lid = lid, .slant = 14.0 * side});
}

}

// The name serves as variable and as key, so the two cannot drift apart. The poses come in as
// variadic arguments because the commas inside their braces would otherwise split them.
#define POSED(name, ...) const Sprite name = posed(#name, {__VA_ARGS__})
#define SWINGING(name, count, ...) \
    const Sprite name =            \
        swinging(#name, count, [](double swing, [[maybe_unused]] double late) { return FridgePose __VA_ARGS__; })

// Gives back the look itself for no wear, or for one whose poses are not on file. Worn copies are
// not filed either, so passing one in returns it unchanged, whatever the number: start from the
// plain look each time.
const Sprite& worn_look(const Sprite& look, int worn) {
    auto known = all_poses().find(look.name);
    if (worn == 0 || known == all_poses().end()) return look;
    static std::map<std::string, std::unique_ptr<Sprite>> made;  // the names live here, too
    // The sprite keeps a pointer into the map's own key, which holds because a std::map does not
    // move its entries. Each pair of look and wear is painted once and kept until the program
    // ends.
    auto& [name, sprite] = *made.try_emplace(std::string(look.name) + "_worn" + std::to_string(worn)).first;
    if (!sprite) {
        Poses poses = known->second;
        for (FridgePose& pose : poses) pose.worn = worn;
        sprite.reset(new Sprite(name.c_str(), fridge_shape(poses.size()), painter(poses)));
    }
    return *sprite;
}

// ---- The fight. Where one may strike he holds his fists close: they would be in the way, and don't count.

SWINGING(spr_idle, 8,
         {.lift = 0.6 * swing, .gape = 2 + 2 * late, .near_fist = {-10, 14 + late}, .far_fist = {11, 16 + late}});
SWINGING(sprIceboss_asleep, 4,
         {.lift = -3, .gape = 2 + 2 * swing, .near_fist = {-22, 5}, .far_fist = {23, 5}, .mood = FridgePose::asleep});
SWINGING(sprIceboss_roar, 4,
         {.lift = 2,
          .lean = -4,
          .gape = 26 + 3 * swing,
          .near_fist = {-27, 36 + 2 * swing},
          .far_fist = {27, 38 - 2 * swing}});
// The feet take turns: each is clamped at the ground for the half of the cycle in which the other
// one rises. The body's lift is the size of the same swing, so it peaks along with either foot.
SWINGING(sprIceboss_plod, 6,
         {.lift = std::abs(late),
          .lean = 4 * late,
          .near_foot = {-7 + 4 * swing, std::max(0.0, -3 * late)},
          .far_foot = {8 - 4 * swing, std::max(0.0, 3 * late)},
          .near_fist = {-10 - swing, 14},
          .far_fist = {11 + swing, 16}});
SWINGING(sprIceboss_stamp, 4,
         {.lift = -1,
          .lean = -9,
          .near_foot = {-10 + 4 * swing, 2 + 2 * late},
          .near_fist = {-29, 27},
          .far_fist = {17, 24 + swing}});
// The step of the plod made longer, 8 pixels to either side in place of 4. The body leans 13
// degrees into it.
SWINGING(sprIceboss_charge, 4,
         {.lift = 2 + late,
          .lean = 13,
          .gape = 10,
          .near_foot = {-5 + 8 * swing, std::max(0.0, -4 * late)},
          .far_foot = {4 - 8 * swing, std::max(0.0, 4 * late)},
          .near_fist = {-20, 24 + 3 * swing},
          .far_fist = {25, 22 - 3 * swing}});
SWINGING(sprIceboss_inhale, 4,
         {.lift = 2, .lean = -8, .gape = 16 + 2 * swing, .near_fist = {-10, 12}, .far_fist = {11, 15}});
SWINGING(sprIceboss_dazed, 12,
         {.lift = -3,
          .lean = 5 * swing,
          .gape = 9 + 3 * late,
          .near_fist = {-10, 5},
          .far_fist = {10, 5},
          .mood = FridgePose::dazed});
// Starts with the lid at its widest, 32 degrees, shuts it by the fifth frame and opens it again to
// 12 by the last.
POSED(spr_shoot_demon, {.lean = 8, .gape = 32, .near_fist = {-13, 24}, .far_fist = {12, 12}},
      {.lean = 6, .gape = 28, .near_fist = {-13, 22}, .far_fist = {12, 12}},
      {.lean = 3, .gape = 16, .near_fist = {-12, 18}, .far_fist = {12, 14}},
      {.gape = 4, .near_fist = {-11, 14}, .far_fist = {11, 16}},
      {.lift = -1, .near_fist = {-11, 14}, .far_fist = {11, 16}},
      {.lean = -3, .gape = 6, .near_fist = {-11, 14}, .far_fist = {11, 16}},
      {.lift = 1, .lean = -6, .gape = 12, .near_fist = {-11, 12}, .far_fist = {11, 15}});
POSED(
    spr_jump_demon, {.lift = 3, .near_foot = {-6, 0}, .far_foot = {6, 0}, .near_fist = {-24, 10}, .far_fist = {24, 11}},
    {.lift = 2, .gape = 8, .near_foot = {-10, 2}, .far_foot = {11, 3}, .near_fist = {-28, 32}, .far_fist = {28, 33}},
    {.lift = 1, .gape = 18, .near_foot = {-12, 2}, .far_foot = {13, 2}, .near_fist = {-25, 44}, .far_fist = {25, 46}});

// He thaws from the first blow on, and it shows how much of him is left.
SPRITE(sprIceboss_thaw, {.width = 76, .height = 12, .origin = {38, 11}, .frames = 18}, [](Figure& f, int frame) {
    // Grows to a half width of 33.8 and a depth of 1.01 in frame 17, which is close to the puddle
    // that stays at the end.
    f.group({.at = {38, 11}}, [&] { puddle(f, 10 + 1.4 * frame, 0.5 + 0.03 * frame); });
});

// ---- Spared

POSED(spr_WAT2, {.lift = -1, .lean = 4, .near_fist = {-22, 9}, .far_fist = {23, 10}, .mood = FridgePose::baffled});
POSED(spr_WAT,
      {.lift = 3, .lean = -7, .gape = 20, .near_fist = {-29, 30}, .far_fist = {28, 33}, .mood = FridgePose::baffled});
SWINGING(
    sprIceboss_calm, 4,
    {.lift = 0.6 * swing, .near_fist = {-21, 10}, .far_fist = {22, 11}, .mood = FridgePose::mild, .cursed = false});
static FridgePose ajar(double door) {
    return {.lift = -3, .far_fist = {25, 20}, .mood = FridgePose::mild, .cursed = false, .door = door};
}
// The fourth frame is the first past the hinge, and the fifth alone shows the shelves in the door.
POSED(sprIceboss_open, ajar(0.1), ajar(0.25), ajar(0.45), ajar(0.8), ajar(1));

void shine(Canvas& canvas, Point bulb, double light) {
    // Nine rays, 22.5 degrees apart, span half a circle, long and short by turns. Each is laid
    // down three times at growing reach, so the light is densest near the bulb. light scales the
    // length: at 0.5 the long rays reach 62 pixels, and at 0 nothing is painted.
    for (int ray = 0; light > 0 && ray < 9; ray++)  // a sunrise of fifteen watts
        for (double reach : {0.45, 0.7, 1.0}) {
            const double angle = 22.5 * ray, length = (ray % 2 ? 84 : 124) * reach * light;
            canvas.triangle(bulb, bulb + polar(length, angle - 6), bulb + polar(length, angle + 6), Gold[1], 0.17);
        }
}

// ---- Beaten

static FridgePose reeling(double lean, double fists) {
    return {.lift = -2,
            .lean = lean,
            .gape = 14,
            .near_fist = {-25, fists},
            .far_fist = {25, fists},
            .mood = FridgePose::dazed,
            .worn = worn_out};
}
POSED(sprIceboss_defeat, reeling(-14, 12), reeling(-5, 5), reeling(9, 34));

SPRITE(sprIceboss_melt, fridge_shape(8), [](Figure& f, int frame) {
    FridgePose pose = reeling(frame % 2 ? 4 : -5, 4 - frame);
    // Sag and a falling lift add up: in frame 7 the hips are 26 + 9 = 35 pixels below the ground,
    // and most of him has left the picture at its lower edge. The row at the soles is overpainted
    // after him and before the puddle, which must come last to lie in front.
    pose.sag = frame / 7.0;
    pose.lift = -2 - frame;
    f.group({.at = soles}, [&] {
        fridge(f, pose);
        f.dot({-38, 0}, Colour{}, 76, 1);
        puddle(f, 22 + 1.8 * frame);
    });
});
SPRITE(sprIceboss_puddle, {.width = 72, .height = 15, .origin = {36, 14}, .frames = 12}, [](Figure& f, int frame) {
    f.group({.at = {36, 14}}, [&] {
        puddle(f, 33 + wave(frame, 12));
        // Blinks in the last of the twelve frames.
        puddle_eyes(f, frame == 11 ? 1 : 0.2);
        f.flat({{16, -3}, {21, -10}, {22, -3}}, White);
    });
});
SPRITE(sprIcebossFish, {.width = 20, .height = 12, .origin = {10, 9}, .frames = 4}, [](Figure& f, int frame) {
    f.group({.at = {11, 6}, .tilt = 12 * wave(frame, 4)}, [&] { fish(f, 1.5 * wave(frame, 4), true); });
});

// ---- Portraits

PORTRAIT(spr_face_iceboss, Sea[4], [](Bust& f, bool talks) {
    FridgePose pose{.mood = FridgePose::mild, .cursed = false};
    f.group({.at = {15, 54}}, [&] { belly(f, pose); });
    // A lit strip behind the mouth. The head covers most of it at 26 and uncovers it when it rises
    // to 24 to talk.
    f.dot({1, 24}, Gold[1], 29, 3);
    f.group({.at = {15, talks ? 24.0 : 26.0}}, [&] { head(f, pose); });
});
PORTRAIT(sprIcebossPuddleFace, Sea[4], [](Bust& f, bool talks) {
    f.ball({16, 29}, {22, 11}, enamel);
    f.group({.at = {16, 26}, .scale = 1.4}, [&] { puddle_eyes(f, 0.25); });
    f.ball({16, 27}, {3, talks ? 2.5 : 0.8}, Sea[4]);
});

// ---- The curse

constexpr Sprite::Shape note_shape{.width = 16, .height = 18, .origin = {8, 9}, .frames = 4};
SPRITE(sprcurse_ice_boss, note_shape, [](Figure& f, int frame) {
    f.group({.at = {8, 8.5}}, [&] { note(f, 0.1, 1.6 * wave(frame, 4)); });
});
SPRITE(sprcurse_ice_bossblink, note_shape, [](Figure& f, int frame) {
    // Half shut, shut, half shut: the lid goes 0.1, 0.6, 1, 0.6, so the loop closes without a
    // jump.
    f.group({.at = {8, 8.5}}, [&] { note(f, frame == 0 ? 0.1 : frame == 2 ? 1 : 0.6, 0); });
});
SPRITE(sprcurse_ice_bossshake, note_shape, [](Figure& f, int frame) {
    f.group({.at = {8, 8.5}, .tilt = 12 * wave(frame, 4)}, [&] { note(f, 0, 0); });
});
