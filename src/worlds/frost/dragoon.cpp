// The ice dragoon, a dragon in the shape of a teapot. To the left he breathes fire; to the right he only sneezes.
#include "art/remains.h"
#include "effects/effects.h"
#include "physics/gaits.h"
#include "runtime/canvas.h"
#include "worlds/dunes/outcasts.h"

// Draws a teapot dragon from tables of poses and drives him with one timed script. Each table
// becomes a sprite with a picture for each pose, so the lengths of the tables and the waits of the
// script must agree. After each wait the script looks where the player is: to the left it creates
// the fire itself, to the right it sets down a helper object that lets go one puff a frame later.
// The script sweeps such helpers away after each breath, and his death does the same.
class objBloodBit;
class objChainHitBox;
class objDead_Chuckers;
class objPlayer1;
class objstone_fire;

// At 0.15 poses a frame a rest of 120 frames plays 18 poses, just the length of brewing, and a
// breath of 55 plays 8.25, enough to reach the last of the nine in pouring and in sneezing. Change
// a wait, the pace or a table and the others must follow, or picture and breath drift apart.
constexpr int first_breath = 30, breath_time = 55, rest_time = 120;  // frames
constexpr double pace_of_poses = 0.15;
constexpr int puff_life = 40, puff_interval = 61;

// ---- Pictures

namespace {

// Pixels right and down from the point on the ground below him.
struct Pose {
    Point head{9, -19};
    double nod = 0;    // degrees, snout up
    double swell = 0;  // of the pot
    double lid = 0;    // how high it jumps
    double jaw = 0;
    bool eyes_shut = false;
    int heat = 0;  // 1 blushes, 2 glows
    double steam = 0;
};

// Indexed by heat, so no pose may ask for more than 2.
constexpr Ramp belly[] = {
    {White, White, Bone[1], Bone[2]}, {Cream, Cream, Gold[1], Gold[2]}, {Gold[1], Gold[1], Ember[1], Ember[2]}};

// Works around the end of the neck, since the caller moves and nods the whole head as one group.
// The inside of the mouth goes in first, and jaw and skull then cover its edges. Opening the jaw
// lowers only its tip, from 2 to 5 at jaw 3.
void draw_head(Figure& f, const Pose& pose) {
    f.limb({-2, -2}, {-4.5, -5.5}, {1.2, 0.5}, Gold);
    if (pose.jaw > 0) f.flat({{0, 0}, {6, -0.5}, {5.5, 2 + pose.jaw}}, pose.heat ? Gold[1] : Blood[3]);
    f.limb({0, 2}, {4.5, 2 + pose.jaw}, {1.6, 0.9}, far(Sea));
    f.ball({0, 0}, {3.8, 3.5}, Sea).limb({2, 0.3}, {5, -0.2}, {2, 1.8}, Sea).dot({5, -1}, Sea[4]);
    if (pose.eyes_shut)
        f.dot({-1, -1}, Ink, 3, 1);
    else
        f.dot({-1, -2}, White, 3, 3).dot({1, -1}, Ink, 1, 2).dot({-1, -2}, Sea[4], 3, 1);
    if (pose.heat) f.dot({-2, 1}, Ember[1], 2, 1);
}

void draw_dragoon(Figure& f, const Pose& pose) {
    const double top = -15 - pose.swell;
    f.limb({{-8, -4}, {-13, -6}, {-14.5, -11}, {-12, -14.5}, {-9, -13}}, {1.9, 1}, far(Sea));  // the handle is his tail
    f.flat({{-12, -17.5}, {-7.5, -14.5}, {-11, -12}}, Gold[2]).ball({4, -1.3}, {2.6, 1.4}, far(Sea));
    // The bend of the neck follows from the head, so a pose needs to give only the latter: a head
    // at {9, -19} puts it at {8.5, -14}, a head at {12, -9} at {10, -9}.
    f.limb({{3, -6}, {7.5, -8}, {4 + pose.head.x / 2, pose.head.y / 2 - 4.5}, pose.head}, {3.4, 2}, Sea);
    f.part(
        [&] {
            // His bottom stays at -0.5 however he swells, because the centre moves up as the
            // radius grows. At swell 1.5 top is -16.5, the centre -8.75 and the radius 8.25, so
            // the pot reaches from -17 to -0.5.
            f.ball({-2, top / 2 - 0.5}, {8.5 + pose.swell, -top / 2}, Sea);
            f.patch({{1, -9}, {8, -10}, {8, 0}, {-2, 0}, {-1, -5}}, belly[pose.heat]);
            // The two outer rivets sit a pixel lower, to follow the curve of the pot.
            for (double x : {-8, -5, -2, 1}) f.dot({x, top + 3 + (x == -8 || x == 1)}, White);
        },
        {.shadow = 1, .root = {6, -7}, .joint = 3});
    f.flat({{-2, -9}, {-8.5, -11 - pose.lid}, {-8, -6.5}, {-6, -7}, {-5, -5}}, Sea[4]);  // a wing, for show
    f.stroke({{-3, -9}, {-8, -11 - pose.lid}}, Sea[1]);
    f.ball({-4, -1.4}, {3, 1.5}, Sea).dot({-2, -1}, White);
    // An odd lid tips 8 degrees a pixel one way, an even one 4 degrees a pixel the other way, so
    // it rattles from pose to pose: 3 gives 24, 4 gives -16. The -1 of the spilt pose counts as
    // odd, since -1 % 2 is not zero.
    f.group({.at = {-2, top + 0.5 - pose.lid}, .tilt = 8 * pose.lid * (whole(pose.lid) % 2 ? 1 : -0.5)}, [&] {
        f.ball({0, 0}, {4.5, 3}, Bone, 0).limb({-4.5, 0}, {4.5, 0}, 0.7, Gold).ball({0, -3.8}, 1.4, Gold);
    });
    f.group({.at = pose.head, .tilt = pose.nod}, [&] { draw_head(f, pose); });
    if (pose.steam == 0) return;
    f.outline().ball(pose.head + Point{5, -3 - pose.steam}, 0.8 + pose.steam / 4, White);
}

// As long as the rest between two breaths: he comes slowly to the boil.
const Pose brewing[] = {
    {},
    {},
    {.head = {9, -18}},
    {.head = {9, -18}},
    {},
    {.eyes_shut = true},
    {.head = {9, -18}},
    {.head = {9, -18}},
    {.steam = 1},
    {.steam = 3},
    {.head = {9, -18}, .heat = 1, .steam = 5},
    {.lid = 1, .heat = 1, .steam = 1},
    {.swell = 0.5, .heat = 1, .steam = 3},
    {.swell = 0.5, .lid = 1, .heat = 1, .steam = 5},
    {.head = {8, -20}, .nod = 10, .swell = 1, .lid = 2, .heat = 2, .steam = 2},
    {.head = {8, -20}, .nod = 15, .swell = 1, .lid = 1, .heat = 2, .steam = 4},
    {.head = {7, -21}, .nod = 25, .swell = 1.5, .lid = 2, .eyes_shut = true, .heat = 2},
    {.head = {7, -21}, .nod = 30, .swell = 1.5, .lid = 3, .jaw = 1, .eyes_shut = true, .heat = 2},
};
// There is no wind-up here, as the fire is created in the same step that shows the first pose. The
// end of brewing is the wind-up.
const Pose pouring[] = {
    {.head = {12, -9}, .swell = 0.5, .lid = 4, .jaw = 3, .heat = 2},
    {.head = {12, -9}, .swell = -0.5, .lid = 6, .jaw = 3, .heat = 2},
    {.head = {12, -10}, .swell = -1, .lid = 5, .jaw = 2, .heat = 1},
    {.head = {11, -12}, .swell = -1, .lid = 2, .jaw = 1, .heat = 1},
    {.head = {11, -14}, .swell = -0.5, .eyes_shut = true, .steam = 1},
    {.head = {10, -16}, .lid = 1, .eyes_shut = true, .steam = 3},
    {.head = {10, -17}, .steam = 5},
    {.head = {9, -18}},
    {},
};
const Pose sneezing[] = {
    {.head = {12, -11}, .nod = -20, .swell = -1, .lid = 5, .jaw = 2, .eyes_shut = true},
    {.head = {12, -9}, .nod = -30, .swell = -1, .lid = 8, .jaw = 1, .eyes_shut = true},
    {.head = {11, -11}, .nod = -25, .lid = 7, .eyes_shut = true},
    {.head = {11, -14}, .nod = -15, .lid = 3, .eyes_shut = true},
    {.head = {10, -16}, .nod = 10},
    {.head = {10, -17}, .nod = -10, .lid = 1},
    {.head = {9, -18}, .nod = 10},
    {.head = {9, -18}, .eyes_shut = true},
    {},
};

const Pose spilt{.head = {13, -13}, .lid = -1, .jaw = 2, .eyes_shut = true};

// The number of frames is counted from the array. The drawing function keeps a reference to the
// table, which must therefore live as long as the sprite, as a global does.
template <std::size_t count>
Sprite dragoon_sprite(const char* name, const Pose (&poses)[count]) {
    return {name,
            {.width = 38, .height = 32, .origin = {17, 23}, .frames = count, .body = {7, 13, 27, 31}},
            [&poses](Figure& f, int frame) {
                f.group({.at = {17, 31}}, [&] { draw_dragoon(f, poses[frame]); });
            }};
}

}

#define DRAGOON(name, poses) const Sprite name = dragoon_sprite(#name, poses)
DRAGOON(sprIceDragoon_idle, brewing);
DRAGOON(sprIceDragoon_fire, pouring);
DRAGOON(sprIceDragoon_fireright, sneezing);
SPRITE(sprIceDragoon_death, {.width = 38, .height = 34, .origin = {19, 25}, .frames = 3, .body = {10, 17, 28, 33}},
       corpse([](Figure& f) { f.group({.tilt = 90}, [&] { draw_dragoon(f, spilt); }); }));

// Three wisps 120 degrees apart turn 10 degrees a frame, so after 12 frames each has taken the
// place of the next and the loop has no seam.
SPRITE(sprblast, {.width = 10, .height = 10, .origin = {5, 5}, .frames = 12}, [](Figure& f, int frame) {
    for (int wisp = 0; wisp < 3; wisp++)
        f.ball(Point{5, 5} + polar(1.8, 120 * wisp + 10 * frame), 2.6, {White, White, Sea[1], Sea[1]});
    f.outline({});
});
SPRITE(sprIceDragoon_flame, {.width = 12, .height = 16, .origin = {6, 10}, .frames = 4, .body = {2, 5, 10, 14}},
       [](Figure& f, int frame) {
           // The outer tongue leans by lick and the inner one by as much the other way, so the two
           // cross as they flicker.
           const double lick = 1.5 * wave(frame, 4);
           f.flat({{2, 10}, {2 - lick / 2, 4}, {4.5, 6}, {6 + lick, 1}, {8, 6}, {10, 4.5}, {10, 10}}, Sea[2]);
           f.ball({6, 10.5}, 4.2, Sea).flat({{4, 11}, {6 - lick, 5}, {8, 11}}, Sea[1]).ball({6, 11}, 2, White);
       });

// ---- Puffs: all steam, no harm

class Blast : public Shot {
public:
    double heading = 0;
    // The comparison is exact, so a new variant must write 0 or 180 to count as level; 360 would
    // not.
    bool is_level() const { return heading == 0 || heading == 180; }

    Blast() {
        air_frict = ground_frict = 0;
        animation_speed = 1;
        through_walls = true;
        trail = {&sprDust};
    }
    // Without friction it keeps its speed of 1, and walls let it through, so the alarm is what
    // limits its flight: about 40 pixels in 40 frames.
    void created() override {
        Shot::created();
        move(1, heading);
        alarm[0] = puff_life;
    }
    void alarm0() override { destroy(); }
    void outside_room() override {}
    // Shot::touch is left out on purpose of the puff: it bursts on him, and only a slanting one
    // makes a noise.
    void touch(objPlayer&) override {
        if (!is_level()) play(snd_damage);
        destroy();
    }
    void sawn() {
        if (is_level()) destroy();
    }
};
OBJECT(Blast, Shot).sprite(sprblast).touches<objChainHitBox>(&Blast::sawn);

VARIANT(blast1, Blast, { heading = 135; });
VARIANT(blast2, Blast, { heading = 180; });
VARIANT(blast3, Blast, { heading = 225; });
VARIANT(blastright1, Blast, { heading = 45; });
VARIANT(blastright2, Blast, { heading = 0; });
VARIANT(blastright3, Blast, { heading = 315; });

// One sneeze to the right.
class object1495 : public Instance {
    // Nothing sets the alarm again, so there is one puff. The object itself stays until somebody
    // destroys it.
    void created() override { alarm[0] = 1; }
    void alarm0() override { create<blastright2>(x, y); }
};
OBJECT(object1495, Instance);

// Sneezes to the left, until it is taken away.
class object1489 : public Instance {
    void created() override { alarm[0] = 1; }
    void alarm0() override {
        create<blast2>(x, y);
        // Puffs come at frames 1, 62, 123 and so on. As each lives 40 frames, it is gone before
        // the next appears.
        alarm[0] = puff_interval;
    }
};
OBJECT(object1489, Instance);

KIND(objIceDragoon_flame, SlowMissile, sprIceDragoon_flame, {
    damage = 2;
    contact = {.lift = 1, .sound = &snd_damage, .breaks = true};
    through_walls = true;
    launch = {&sprDust};
    launch_sound = nullptr;
}).touches<objChainHitBox>(&objIceDragoon_flame::destroy);

// ---- The dragoon

class objIceDragoon : public objEnemy {
public:
    objIceDragoon() {
        hp = 4;
        damage = 2;
        contact.lift = 1;
        amble(*this);
        ground_frict = 0.8;
        animation_speed = pace_of_poses;
        plain = true;
        chainsaw = kills;
        remains = {.corpse = &sprIceDragoon_death, .blood = 30, .corpse_kind = &info<objDead_Chuckers>};
    }
    void created() override {
        objEnemy::created();
        act(breathe_fire());
        // The first breath comes after 30 frames instead of 120, so the picture starts 90 * 0.15 =
        // 13.5 poses in and reaches the end of brewing as the script wakes.
        frame = (rest_time - first_breath) * pace_of_poses;
    }
    void step() override { stretch.x = side_to_watch(*this, whole(stretch.x)); }

    // Only the picture is changed here; the script keeps its own clock, and its next show() puts
    // the proper picture back.
    void touch(objPlayer& player) override {
        objEnemy::touch(player);
        sprite = &sprIceDragoon_idle;
    }
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, frame, x, y, {.xscale = stretch.x}); }
    // A helper that has not yet let go its puff vanishes with him. Puffs already in the air are
    // not in the list and live out their time.
    void destroyed() override {
        objEnemy::destroyed();
        if (is_attacked) dust_burst(*this, sprDustred);
        destroy_all<object1489, object1495>();
    }

private:
    // Breaths come at frames 30, 205, 380 and so on, 175 apart. The side is chosen afresh for
    // each, and a player who crosses over during the breath does not change it.
    Script breathe_fire() {
        co_await after(first_breath);
        for (;;) {
            const Instance* player = first(info<objPlayer1>);
            if (!player || player->x == x) co_return;  // nobody to either side: he goes off the boil for good
            if (player->x < x) {
                show(sprIceDragoon_fire, pace_of_poses);
                create<objstone_fire>(x, y);
                for (int bit = 0; bit < 30; bit++) create<objBloodBit>(x, y);
            } else {
                show(sprIceDragoon_fireright, pace_of_poses);
                create<object1495>(x, y);
            }
            co_await after(breath_time);
            show(sprIceDragoon_idle, pace_of_poses);
            // The helper does not remove itself after its puff, so without this each sneeze would
            // leave one behind.
            destroy_all<object1489, object1495>();
            co_await after(rest_time);
        }
    }
};
OBJECT(objIceDragoon, objEnemy).sprite(sprIceDragoon_idle);
