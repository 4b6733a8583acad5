/*
 * Moves, draws and registers the platforms. The three moving bases do their work in end_step():
 * one is drawn back to its start like a spring, one circles its start, one shakes under a load and
 * then falls. The first and the last run objSolid::end_step() before they set anything for the
 * next frame, while the circling one does without it and places itself. The classes built on them
 * add mainly pictures and starting values.
 */
#include "physics/platforms.h"

#include "art/figure.h"
#include "art/filters.h"
#include "art/remains.h"
#include "physics/pieces.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "state/pause.h"

// ---- How they move

void FloatingPlatform::bumped() {
    // The harder and heavier the landing, the deeper it dips: a vsp of 6 at a weight of 0.5 adds
    // 3.
    if (entity) vsp += entity->vsp * entity->weight;  // he may have died in this very frame
}

void FloatingPlatform::end_step() {
    objSolid::end_step();
    double away = distance(place(), start);
    // Exactly at the start nothing is slowed, so the speed from a bump lasts until the platform
    // has left its place.
    if (away == 0) return;
    hsp = approach(hsp, 0, frict);
    vsp = approach(vsp, 0, frict);
    // Within a pixel of the start only friction works. A pull here would keep it swinging about
    // the spot.
    if (away <= 1) return;
    // The pull grows with the distance, and a larger pow makes it softer: 10 pixels away, a pow of
    // 50 gives 0.2 a frame. pow must not be 0.
    Point pull = polar(away / pow, direction_to(place(), start));
    hsp = std::clamp(hsp + pull.x, -hsp_max, hsp_max);
    vsp = std::clamp(vsp + pull.y, -vsp_max, vsp_max);
}

void CirclingPlatform::end_step() {
    // was is worked out before the second part moves angle on, so the two are the old and the new
    // place on the circle.
    const Point was = polar(len, angle), out = polar(len, angle += spd);
    const Point target{std::round(start.x + out.x), std::round(start.y + out.y)};
    // The speed comes from the unrounded places. With len 40 and spd 1 it is about 0.7 all the way
    // round, while the rounded position moves in whole pixels.
    hsp = out.x - was.x;
    vsp = out.y - was.y;
    previous = place();
    // Has to come before x and y change, as the move is the difference between target and the old
    // place; afterwards it would be zero.
    gather(target.x - x, target.y - y);
    x = target.x;
    y = target.y;
    carry();
    // Takes effect in the next frame, since this one's step is already done.
    spd = std::clamp(spd + acc, -max_spd, max_spd);
}

void CrumblingPlatform::end_step() {
    objSolid::end_step();
    // The shake is chosen afresh each frame, so it stops at once when nobody stands here.
    xx = yy = 0;
    if (falling) {
        vsp += grav;
        if (collide_y) destroy();
    } else if (stood_on()) {
        xx = random_whole(-1, 1);
        yy = random_whole(-1, 1);
        // hp counts frames under a load: with 60 left, the sixtieth frame starts the fall. From
        // then on stood_on() is no longer asked, so stepping off does not stop it.
        if (--hp > 0) return;
        falling = true;
        xx = yy = 0;
    } else {
        // Stepping off restores all of it, so only standing without a break brings it down.
        hp = max_hp;
    }
}

void CrumblingPlatform::draw(Canvas& canvas) {
    // The shake goes into the picture alone; x and y stay as they are, and whoever stands on it is
    // not shaken.
    if (sprite) canvas.sprite(*sprite, frame, x + xx, y + yy);
}

// ---- What they are

// A picnic tray. Nobody knows who is clearing the table. It goes up and down, so whoever is below must not be held
// there.
class objMovingPlatform : public objSemiSolid {
public:
    objMovingPlatform() { vsp = -1; }
};
// The same to and fro: one can hang from it.
class Ferry : public objSolid {};

class objBouncingCloud : public FloatingPlatform {};
class objBoat_InLevel : public FloatingPlatform {};

class objCircularPlatformHeaven : public CirclingPlatform {
public:
    // Each starts somewhere else on its circle, so that several do not go round in step.
    objCircularPlatformHeaven() { angle = random_whole(0, 360); }
};
class obj_CircularPlatformHeaven_2 : public CirclingPlatform {  // its twin outside the chrome stages
public:
    obj_CircularPlatformHeaven_2() { angle = random_whole(0, 360); }
};
class objCircularPlatformPink : public CirclingPlatform {};

class object744 : public CrumblingPlatform {  // a cloud that was trying to sleep
public:
    void alarm0() override {}
    void end_step() override;
    void destroyed() override { scatter_pieces(*this, sprCloudPiece); }
};

void object744::end_step() {
    CrumblingPlatform::end_step();
    // Read after the base has run, so the picture fits this frame: 2 while falling, 1 once it has
    // been stood on, 0 at rest. The painter of sprCrumblingCloud opens the eyes from 1 on and adds
    // cracks at 2.
    frame = falling ? 2 : hp < max_hp ? 1 : 0;
}

// ---- How they look. The frames are a pixel larger than what is stood on, for the outline.

static constexpr Sprite::Shape slab(int width, int height, int frames = 1) {
    // slab(48, 16) gives a picture of 50 by 18 with a body from (1, 1) to (49, 17). The origin
    // lies on the body's corner, so x and y mean the top left of what is stood on.
    return {.width = width + 2,
            .height = height + 2,
            .origin = {1, 1},
            .frames = frames,
            .body = {1, 1, width + 1.0, height + 1.0}};
}
// The body is 40 by 12 and ends at y 13; the rest of the 20 rows is for what hangs below it.
static constexpr Sprite::Shape round_trip{.width = 42, .height = 20, .origin = {21, 8}, .body = {1, 1, 41, 13}};

// Eyes shut: two dashes. Open: two dots that have seen the ground.
static void sleepy_face(Figure& f, double x, double y, bool awake, Colour ink = Ink) {
    for (double eye : {x - 4, x + 3}) f.dot({eye, y}, ink, awake ? 1 : 2, awake ? 2 : 1);
    awake ? f.dot({x, y + 3}, ink, 1, 2) : f.dot({x, y + 2}, ink);
}

static constexpr Sprite::Shape tray{.width = 50, .height = 16, .origin = {1, 1}, .body = {1, 1, 49, 9}};
static void checked_cloth(Figure& f, const Ramp& dye) {
    f.dot({1, 1}, Wood[1], 48, 2).dot({1, 3}, Wood[2], 48, 2).dot({1, 5}, Wood[3], 48, 1);
    for (int x = 0; x < 36; x++) {  // it hangs over the edge
        // Three scallops of 12 pixels: the cloth is 6 long where they meet and 8 in the middle of
        // each.
        int length = x % 12 < 6 ? 6 + x % 12 / 2 : 6 + (11 - x % 12) / 2;
        for (int y = 0; y < length; y++)
            f.dot({7.0 + x, 3.0 + y}, (x / 3 + y / 3) % 2 ? dye[y < 3 ? 2 : 3] : Bone[y < 3 ? 1 : 2]);
    }
    f.dot({7, 1}, Bone[1], 36, 2);
    // Set one check off from the row below, so the pattern alternates across the edge too.
    for (int x = 0; x < 36; x += 6) f.dot({7.0 + x, 1}, dye[1], 3, 2);
}
SPRITE(sprMovingPlatform, tray, [](Figure& f, int) { checked_cloth(f, Blood); });
// Another cloth and iron corners: nobody drops through this one.
SPRITE(sprFerryTray, tray, [](Figure& f, int) {
    checked_cloth(f, Sea);
    for (double x : {1, 44}) f.dot({x, 1}, Steel[2], 5, 8).dot({x, 1}, Steel[1], 5, 1).dot({x + 2, 4}, Steel[4]);
});

static void puffs(Figure& f, double width, double height, const Ramp& ramp) {
    // Spread over the width so that the outer two just reach the sides: for 32, the middles run
    // from 6.5 to 27.5 in steps of 5.25.
    for (int i = 0; i < 5; i++) f.ball({6.5 + i * (width - 11) / 4, height - 4 - i % 2}, {6, 5}, far(ramp));
    f.block({1 + width / 2, (height - 2) / 2}, {width / 2, height / 2 - 2}, ramp, 3.5);
    f.dot({4, 1}, ramp[1], whole(width) - 6, 2);
}

SPRITE(sprBouncingCloud, slab(48, 16, 3), [](Figure& f, int frame) {
    constexpr Ramp floss{0xfff4f8, Pink[1], Pink[2], Pink[3]};
    for (int i = 0; i < 4; i++) f.ball({10.0 + i * 10, 11.5}, {6.5, 5.5}, far(floss));
    for (double x : {7, 43, 16, 34}) f.ball({x, 7}, {6, 6}, floss);
    f.ball({25, 7.5}, {9.5, 6.5}, floss).dot({6, 1}, floss[1], 38, 2);
    // The face moves from 20 over 25 to 30 across the three frames and sits a pixel lower in the
    // middle one.
    sleepy_face(f, 25 + 5 * (frame - 1), 7 + frame % 2, false);
    if (frame == 1) f.dot({26, 10}, Sea[2], 1, 3);  // it dribbles
});
MONOCHROME(sprBouncingCloud_mono, sprBouncingCloud);

SPRITE(sprCrumblingCloud, slab(32, 14, 3), [](Figure& f, int frame) {
    puffs(f, 32, 14, Steel);
    sleepy_face(f, 17, 7, frame > 0);
    if (frame == 2) f.stroke({{6, 2}, {9, 6}, {7, 9}}, Steel[4]).stroke({{28, 3}, {25, 7}, {27, 11}}, Steel[4]);
});
SPRITE(sprCloudPiece, fragment_shape, fragments([](Figure& f) { f.ball({0, 0}, {12, 8}, Bone); }, Bone));

// A soup bowl. It floats, so it counts.
SPRITE(sprBoat, slab(48, 16), [](Figure& f, int) {
    f.flat({{1, 3}, {49, 3}, {42, 15}, {36, 17}, {14, 17}, {8, 15}}, Bone[2]);
    f.flat({{1, 3}, {20, 3}, {17, 17}, {14, 17}, {8, 15}}, Bone[1])
        .flat({{40, 3}, {49, 3}, {42, 15}, {36, 17}}, Bone[3]);
    f.stroke({{5, 8}, {44, 8}}, Sea[3]).stroke({{6, 10}, {43, 10}}, Sea[2]);
    for (double x = 9; x < 42; x += 6) f.dot({x, 9}, Sea[2], 2);
    f.dot({1, 1}, White, 48).dot({1, 2}, Bone[1], 48).dot({1, 3}, Bone[3], 48);
});
MONOCHROME(sprBoat_mono, sprBoat);

SPRITE(sprCircularPlatformIce, round_trip, [](Figure& f, int) {
    // A tip ends at y 12 + length, so the longest, 7, reaches 19 and still fits the picture's 20
    // rows.
    for (auto [x, length] : {std::pair{6, 3}, {11, 5}, {17, 4}, {24, 7}, {31, 3}, {35, 4}})
        f.flat({{x - 2.0, 10}, {x + 2.0, 10}, {x + 0.5, 12.0 + length}}, ice[3]).dot({x - 1.0, 10}, ice[2], 1, length);
    f.block({21, 7}, {20, 6}, {ice[2], ice[3], ice[4], Sea[3]}, 7);
    f.dot({1, 1}, ice[1], 40, 2).dot({2, 3}, ice[2], 38);
    for (double x : {5, 13, 14, 22, 30, 36}) f.dot({x, 3}, ice[1], 2, 2);
    f.stroke({{25, 6}, {28, 9}, {33, 10}}, ice[2]);
});
MONOCHROME(sprCircularPlatformIce_mono, sprCircularPlatformIce);
// The two pictures differ in size, but measured from their origins the bodies are the same: 20 to
// either side, 7 up and 5 down.
MONOCHROME(sprCircularPlatformHeaven_mono, sprCircularPlatformIce);  // in chrome, heaven has frozen over

// A cloud that has been issued with wings, and does its rounds in its sleep. They hang, since nobody can stand on them.
SPRITE(sprCircularPlatformHeaven, {.width = 62, .height = 26, .origin = {31, 11}, .body = {11, 4, 51, 16}},
       [](Figure& f, int) {
           constexpr Ramp cloud{0xffffff, 0xf0f6ff, 0xc8dcf6, 0x9cb4e0};
           for (bool left : {false, true})
               f.group({.at = {31, 0}, .mirrored = left}, [&] {
                   // Measured from the middle at x 31, so the mirrored pass gives the other wing.
                   f.limb({18, 12}, {17.5, 24}, {3, 0.9}, far(Gold)).limb({19, 11}, {20.5, 22.5}, {3, 1}, Gold);
                   f.limb({20, 10}, {23.5, 20}, {2.5, 1}, Gold);
               });
           for (auto [x, size] : {std::pair{20.0, 5.0}, {42, 5}, {31, 7}}) f.ball({x, 16.5}, size, far(cloud));
           for (auto [x, size] : {std::pair{16.0, 5.5}, {46, 5.5}, {23.5, 6.5}, {38.5, 6.5}, {31, 7}})
               f.part([&] { f.ball({x, 3 + size}, size, cloud); }, {.shadow = 1, .lined = false});
           sleepy_face(f, 31, 10, false);
       });

SPRITE(sprCircularPlatformPink, round_trip, [](Figure& f, int) {  // a macaroon
    f.block({21, 13}, {19, 5}, Pink, 4).block({21, 9.5}, {18, 2.5}, Bone, 4).block({21, 5}, {20, 4}, Pink, 5);
    f.dot({3, 1}, Pink[1], 36, 2);
    for (double x = 3; x < 39; x += 4) f.dot({x, 8}, Pink[2], 2).dot({x + 2, 11}, Pink[2], 2);
});

OBJECT(FloatingPlatform, objSolid);
STANDS_STILL(FloatingPlatform);
OBJECT(CirclingPlatform, objSolid);
STANDS_STILL(CirclingPlatform);
OBJECT(CrumblingPlatform, objSolid);
STANDS_STILL(CrumblingPlatform);
OBJECT(objMovingPlatform, objSemiSolid).sprite(sprMovingPlatform);
STANDS_STILL(objMovingPlatform);
OBJECT(Ferry, objSolid).sprite(sprFerryTray);
STANDS_STILL(Ferry);
// From here on each line mostly just ties a class to its picture; how it moves comes from the base
// it names.
OBJECT(objBouncingCloud, FloatingPlatform).sprite(sprBouncingCloud);
OBJECT(objBoat_InLevel, FloatingPlatform).sprite(sprBoat);
OBJECT(objCircularPlatformHeaven, CirclingPlatform).sprite(sprCircularPlatformHeaven);
OBJECT(obj_CircularPlatformHeaven_2, CirclingPlatform).sprite(sprCircularPlatformHeaven);
OBJECT(objCircularPlatformIce, CirclingPlatform).sprite(sprCircularPlatformIce);
OBJECT(objCircularPlatformPink, CirclingPlatform).sprite(sprCircularPlatformPink);
OBJECT(object744, CrumblingPlatform).sprite(sprCrumblingCloud);
