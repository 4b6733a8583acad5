// Outcasts who went north and carved new masks from what there was: one throws icicles, the other lobs gum.
#include "art/remains.h"
#include "cast/outcast_pictures.h"
#include "worlds/dunes/outcasts.h"

// Dresses the outcasts' figure in an icy mask, scarf and mittens, and sets up two enemies that
// wear it. The first only fills in the pictures, missile and mask that Chucker works with. The
// second has a script of its own, which takes aim, lobs, follows through and stamps its feet in a
// fixed round without asking where the player is. Both leave the same corpse and name the same
// mask.
class objIceBlock_2;
class objLithiumball_3;
class objPlayer1;

// A round is 20 + 20 + 95 = 135 frames. The gum leaves after the aim, so the first comes at frame
// 50 + 20 = 70 and the next at 205.
constexpr int first_lob = 50, wind_up = 20, follow_through = 20, lob_pause = 95;  // frames

// ---- Pictures

static constexpr Ramp mask_ice{White, Sea[1], Sea[2], Sea[3]};
// The skin is dimmed, and the mask given here stays out of sight, since draw_chucker puts the one
// of ice in its place.
static constexpr OutcastLook frostbitten{.skin = far(Earth), .mask = Bone, .paint = Ink};

// Its grin has frozen into a chatter, and it has grown a beard.
static void draw_ice_mask(Figure& f) {
    f.flat({{-5, -4}, {-4.5, -9.5}, {-2, -6}, {0.5, -10.5}, {2, -6}, {4.5, -8.5}, {5, -4}}, Sea[1]);
    f.flat({{-4, 5}, {-2.5, 9}, {-1, 6}, {1, 10}, {2, 6}, {3.5, 8}, {4.5, 4}}, Sea[2]);
    f.block({0, 0}, {5.5, 6.3}, mask_ice, 3.5).dot({0, -9}, White, 1, 3).dot({0, 6}, Sea[1], 1, 2);
    f.dot({-2, -3}, Ink, 2, 3).dot({2, -3}, Ink, 2, 3).dot({-2, -2}, White).dot({2, -2}, White);
    f.dot({-3, 2}, Sea[4], 7, 3);
    // The lower teeth stand one pixel to the right of the upper ones, at -1, 1 and 3 against -2, 0
    // and 2, so the rows interlock.
    for (double tooth : {-2, 0, 2}) f.dot({tooth, 2}, White).dot({tooth + 1, 4}, White);
}

static void draw_icicle(Figure& f) {
    // The whole shape is laid down in blue and its upper half covered in white. The light side is
    // part of the icicle and turns with it.
    f.flat({{-6, 0}, {-3, -3}, {7.5, 0}, {-3, 3}}, Sea[2]).flat({{-6, 0}, {-3, -3}, {7.5, 0}}, White);
}

// The pose is a copy, so it can be altered. Whether he is masked must be read first, because the
// pose is then marked as unmasked to keep the outcasts' own mask from being drawn under this one.
static void draw_chucker(Figure& f, OutcastPose pose, double flutter) {
    const bool masked = !pose.unmasked;
    pose.hatchet = -1;
    pose.unmasked = true;
    outcast::draw(f, pose, frostbitten);
    // Lift and tilt are repeated here so that scarf, mask and mittens move with the body, which is
    // already drawn. The mittens come last and cover the bare hands.
    f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] {
        f.limb({{-2, -11}, {-6, -10.5 + flutter / 2}, {-8.5, -9 + flutter}}, {1.5, 1}, Ember);
        f.limb({-2.5, -10.5}, {2.5, -10.5}, 1.6, Ember);
        if (masked) f.group({.at = {1, -18}}, [&] { draw_ice_mask(f); });
        for (Point hand : {pose.near_hand, pose.far_hand}) f.ball({hand.x, -hand.y}, 1.7, Ember);
    });
}

// The scarf's flutter has the length of the animation as its period, so it closes along with the
// loop however many poses a table has.
template <std::size_t count>
static Sprite chucker_sprite(const char* name, const OutcastPose (&poses)[count]) {
    return {name,
            {.width = 28, .height = 33, .origin = {14, 24}, .frames = count, .body = {9, 10, 19, 32}},
            [&poses](Figure& f, int frame) {
                f.group({.at = {14, 32}}, [&] { draw_chucker(f, poses[frame], 1.5 * wave(frame, count)); });
            }};
}
#define CHUCKER(name, poses) const Sprite name = chucker_sprite(#name, poses)

static const OutcastPose stamping[] = {
    {.near_foot = {-2, 2}, .near_hand = {1, 6}, .far_hand = {4, 7}},
    {.lift = -1, .near_hand = {2, 7}, .far_hand = {4, 6}},
    {.far_foot = {2, 2}, .near_hand = {1, 6}, .far_hand = {4, 7}},
    {.lift = -1, .near_hand = {2, 7}, .far_hand = {4, 6}},
};
// He holds the first of these for as long as he takes aim.
static const OutcastPose hurling[] = {
    {.tilt = -12, .near_foot = {-3, 0}, .far_foot = {4, 2}, .near_hand = {6, 9}, .far_hand = {-8, 16}},
    {.tilt = 14, .near_foot = {-4, 0}, .far_foot = {4, 0}, .near_hand = {-4, 8}, .far_hand = {8, 12}},
    {.tilt = 15, .near_foot = {-5, 2}, .far_foot = {4, 0}, .near_hand = {-5, 8}, .far_hand = {8, 8}},
    {.lift = -1, .tilt = 12, .near_foot = {-4, 0}, .far_foot = {3, 0}, .far_hand = {6, 6}},
    {.tilt = 6, .near_foot = {-3, 0}, .far_hand = {5, 6}},
    {.near_hand = {2, 7}, .far_hand = {4, 6}},
    {.lift = -1, .near_hand = {1, 6}, .far_hand = {4, 7}},
    {.near_hand = {2, 7}, .far_hand = {4, 6}},
};
CHUCKER(sprIceChucker_2, outcast::walk);
CHUCKER(sprIceChucker_Idle, outcast::idle);
CHUCKER(sprIceChucker_Idle_2, stamping);
CHUCKER(sprIceChucker_throw_2, hurling);

SPRITE(sprIceChuckerDead, {.width = 26, .height = 24, .origin = {13, 14}, .frames = 3, .body = {7, 10, 19, 23}},
       corpse([](Figure& f) { draw_chucker(f, outcast::limp[0], 3); }));
SPRITE(sprIceChuckerMask, {.width = 24, .height = 22, .origin = {12, 13}, .frames = 3, .body = {7, 8, 17, 21}},
       corpse(draw_ice_mask));
// Eight frames of 45 degrees make a full turn, so the spin repeats without a jump.
SPRITE(sprIceChuckerIce, {.width = 18, .height = 18, .origin = {9, 9}, .frames = 8, .body = {5, 5, 13, 13}},
       [](Figure& f, int frame) {
           f.group({.at = {9, 9}, .tilt = -45.0 * frame}, [&] { draw_icicle(f); });
       });

// ---- The chucker

class objIceChuckerIce : public SlowMissile {
public:
    objIceChuckerIce() { contact.lift = 1; }
    // Doing nothing here lets it fly on through walls; objIceBlock_2, named below, is what breaks
    // it.
    void hit_wall() override {}  // snow does not stop it
};
OBJECT(objIceChuckerIce, SlowMissile).sprite(sprIceChuckerIce).touches<objIceBlock_2>(&objIceChuckerIce::destroy);

KIND(objIceChuckerMask, FallenMask, sprIceChuckerMask, {});

// The four looks go by position, so their order matters: idle, stamping, walking, throwing.
KIND(objIceChucker, Chucker, sprIceChucker_2, {
    looks = {&sprIceChucker_Idle, &sprIceChucker_Idle_2, &sprIceChucker_2, &sprIceChucker_throw_2};
    missile = &info<objIceChuckerIce>;
    his_mask = &info<objIceChuckerMask>;
    remains->corpse = &sprIceChuckerDead;
});

// ---- The dude, who stays where he is and lobs whether anybody is there or not

class objicedude_1 : public Masked {
public:
    objicedude_1() {
        fall_damage = 0;
        animation_speed = 0.2;
        his_mask = &info<objIceChuckerMask>;
        remains->corpse = &sprIceChuckerDead;
    }
    void created() override {
        Masked::created();
        act(lob());
    }
    // With no player, or one at the same x, facing falls back to 1; it is -1 only when the player
    // is to his left.
    void step() override {
        stretch.x = side_to_watch(*this, whole(stretch.x));
        const Instance* player = first(info<objPlayer1>);
        facing = player && x > player->x ? -1 : 1;
    }

private:
    Script lob() {
        co_await after(first_lob);
        for (;;) {
            // A pace of 0 holds the first pose of hurling while he aims. The pace set after the
            // wait lets the arm go just as the gum appears.
            show(sprIceChucker_throw_2, 0);
            co_await after(wind_up);
            animation_speed = 0.2;
            create<objLithiumball_3>(x, y);
            co_await after(follow_through);
            // By now 20 * 0.2 = 4 poses have gone by, so the tail of the throw gives way to
            // stamping. Only the picture is replaced, and the pace of 0.2 carries on until the
            // next aim.
            sprite = &sprIceChucker_Idle_2;
            co_await after(lob_pause);
        }
    }
};
OBJECT(objicedude_1, Masked).sprite(sprIceChucker_Idle_2);
