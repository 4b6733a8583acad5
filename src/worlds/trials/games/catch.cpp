// The sixth trial: an observer pitches the cube across a ballpark, and it must not reach the ice.
#include "cast/observer_pictures.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/path.h"
#include "runtime/sound.h"
#include "state/pause.h"
#include "state/room_names.h"
#include "worlds/trials/cube.h"
#include "worlds/trials/studio.h"

// Stages a single pitch and shows its line beforehand. The pitcher's script starts when he is
// created and runs through once, changing picture, sound and pace at each beat, and ends by
// creating the cube where he stands. The cube in his hand until then is only part of his pictures.
// Meanwhile draw() runs dots along the path from the same spot; it does not look at the script, so
// they go on after the throw.
class objIceBlock_2;
class obj_demoncube_door;
class obj_demonbar_catch;

// ---- The pitcher

static const ObserverLook ballplayer{.legs = Bone, .dress = [](Figure& f) {
                                         f.ball({0, -3}, {5.5, 4.5}, Sea, 0).dot({2, -4}, Sea[3], 7, 1);
                                     }};

struct Pitch {
    ObserverPose pose;
    std::optional<Point> cube{};  // while he holds it, from his soles
};

// He throws to the left.
static Sprite pitcher(const char* name, std::vector<Pitch> poses, double speed = 1) {
    Sprite::Shape shape{
        .width = 56, .height = 48, .origin = {26, 39}, .frames = int(poses.size()), .animation_speed = speed};
    // The lambda keeps its own copy of the poses, because the list passed in is gone once
    // pitcher() returns. The frame count is the size of that list, so a pose can be added without
    // changing a number here.
    return Sprite(name, shape, [poses](Figure& f, int frame) {
        // The poses are written the other way round and turned over here: a cube at x = -14 is
        // drawn 14 to the right of his middle, behind the throw. It goes down first, so he
        // overlaps it.
        f.group({.at = {26, 47}, .mirrored = true}, [&] {
            if (poses[frame].cube) cube::draw(f, *poses[frame].cube, {.pupil = 0.7});
            observer::draw(f, poses[frame].pose, ballplayer);
        });
    });
}
// The poses are full of commas, which the preprocessor takes as the ends of arguments; __VA_ARGS__
// puts them back together.
#define PITCHER(name, ...) const Sprite name = pitcher(#name, __VA_ARGS__)

PITCHER(spr_observertoss, {{{.points = 70}, {{0, -29}}}, {{.lift = -1, .points = 60}, {{0, -28}}}}, 0.06);
PITCHER(spr_demoncubetoss_taunt,
        {{{.tilt = -10, .points = 60, .eye = ObserverPose::shut}, {{-3, -30}}},
         {{.lift = 1, .near_foot = {-2, 2}, .points = 20}, {{0, -37}}},
         {{.tilt = 10, .points = 60, .eye = ObserverPose::shut}, {{3, -30}}},
         {{.lift = 1, .far_foot = {3, 2}, .points = 20}, {{0, -37}}}},
        0.2);
PITCHER(spr_demoncubetoss_toss, {{{.tilt = -22, .far_foot = {6, 5}, .points = 50}, {{-14, -22}}},
                                 {{.tilt = -26, .far_foot = {6, 6}, .points = 50}, {{-15, -21}}}});
PITCHER(spr_demoncubetoss_toss2, {{{.tilt = -15, .far_foot = {6, 3}, .points = 70}, {{-11, -26}}},
                                  {{.tilt = -5, .far_foot = {6, 2}, .points = 80}, {{-6, -28}}},
                                  {{.tilt = 5, .far_foot = {6, 0}, .points = 70}, {{0, -26}}},
                                  {{.tilt = 15, .far_foot = {6, 0}, .points = 40}, {{4, -20}}},
                                  {{.tilt = 22, .far_foot = {6, 0}, .points = 10}, {{4, -13}}}});
PITCHER(spr_demoncubetoss_toss3, {{{.tilt = 18, .near_foot = {-5, 3}, .points = -10, .gaze = {0, -1}}}});

class obj_observertoss : public Instance {
public:
    void created() override { act(pitch()); }
    Script pitch() {
        // The waits add up to 220 before the cube is let go: 100, 30, 50, 5, 30 and 5. Setting
        // animation_speed to 0 between them freezes him in his pose.
        co_await after(100);
        show(spr_demoncubetoss_taunt);
        play(snd_taunt);
        co_await after(30);
        animation_speed = 0;
        co_await after(50);
        show(spr_demoncubetoss_toss, 2);
        play(snd_dash);
        co_await after(5);
        animation_speed = 0;
        co_await after(30);
        show(spr_demoncubetoss_toss2, 1);
        play(snd_spitup);
        co_await after(5);
        // This picture has no cube in it. No wait comes between it and the real cube, or the cube
        // would be missing for a while.
        show(spr_demoncubetoss_toss3, 1);
        create<obj_demoncube_door>(x, y);
    }

    // Running dots give away where it will fly.
    void draw(Canvas& canvas) override {
        // The dots are 12 apart and start 24 out, clear of his hand. They move on by 1 every 3
        // frames: 24, 36, 48, then 25, 37, 49. After 36 frames the count returns to 0, just as
        // each dot is due where the next one began, so the run looks unbroken.
        for (double way = 24 + game::frames_played() / 3 % 12; way < demoncube_toss.length; way += 12) {
            Point at = place() + demoncube_toss.at(way);
            canvas.box({at.x - 1, at.y - 1, at.x + 1, at.y + 1}, Cream, 0.7);
        }
        draw_self(canvas);
    }
};
OBJECT(obj_observertoss, Instance).sprite(spr_observertoss).depth(5);
STANDS_STILL(obj_observertoss);

// ---- The set: a night game

SPRITE(sprBallparkCloth, backcloth, [](Scenery& s, int) {
    constexpr Colour steel = 0x1e2230;
    wash(s, {0x0c1428, 0x14243c, 0x1c3c4c, 0x2c5c5c}, 0, 150);
    for (int x = 0; x < 352; x++) {
        // The stand curves up towards the sides: its top is at 112 in the middle and at 78 by the
        // left edge, where 176 squared over 900 takes off 34.
        int top = 112 - (x - 176) * (x - 176) / 900;
        s.box(x, top, 1, 150 - top, 0x201a36).box(x, top, 1, 2, 0x3c4658);
        for (int y = top + 6; y < 146 && x % 4 == 0; y += 6)
            s.box(x + y % 4, y, 2, 3, among(9, x, y, 2) == 0 ? Gold[4] : among(2, x, y, 3) ? 0x5a1028 : 0x3b2a5c);
    }
    s.box(0, 148, 352, 14, 0x123c3c).box(0, 148, 352, 1, Gold[4]);
    caption(s, "EAT CORN DOGS", {236, 156}, Mint[3]);
    // A square root climbs more slowly the further it goes, so the mown stripes get wider down the
    // picture and the field seems to come nearer. Starting at 162 keeps the root from going
    // negative.
    for (int y = 162; y < 232; y++) s.box(0, y, 352, 1, whole(std::sqrt(y - 162.0) * 1.4) % 2 ? 0x1d5a4a : 0x226a4c);
    s.flat({{176, 166}, {300, 184}, {176, 214}, {52, 184}}, Earth[3])
        .flat({{176, 171}, {256, 184}, {176, 200}, {96, 184}}, 0x226a4c);
    s.box(200, 110, 3, 20, steel)
        .box(250, 110, 3, 20, steel)
        .box(190, 84, 72, 28, Steel[4])
        .box(192, 86, 68, 24, 0x0c1428);
    caption(s, "HELL 666", {226, 93}, Ember[2]);
    caption(s, "GUEST 0", {226, 104}, Gold[3]);
    for (int x : {92, 300}) {
        s.glow({double(x), 40}, 36, 0x4a7478).box(x - 1, 46, 3, 60, steel).box(x - 13, 31, 27, 16, steel);
        for (int i = 0; i < 8; i++) s.ball({x - 8.5 + i % 4 * 6, 35.5 + i / 4 * 7}, 2.2, 2.2, Cream);
    }
    lighting_rig(s, Mint[1]);
});
BACKDROP_LAYER(BallparkCloth, sprBallparkCloth, 0, 0);

static const WorldLook turf = stage_floor(Leaf, Earth);
static const Land Ballpark = land("the ballpark", turf).behind<BallparkCloth>().letter<objIceBlock_2>('I');

// The ice is at the left end and the pitcher on the right, because his pictures throw only to the
// left.
ROOM(roomIllusion_catchtheball, Ballpark) {
    plan.like(trial)
        .map(R"(
 III  ====
 ###
 ###     ====    ####
 ###             ####
 ###  ====       ####
 ###          P  ####
######################
######################
)")
        .place<obj_observertoss>(304, 120)
        .place<obj_demonbar_catch>(176, title_at_the_top);
}
