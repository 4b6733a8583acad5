// Crates, chests, pots and water cubes, and the treasure that hops out of them.
#include "stage/common/props.h"

#include "art/figure.h"
#include "art/filters.h"
#include "art/pixels.h"
#include "art/remains.h"
#include "effects/backdrops.h"
#include "effects/effects.h"
#include "effects/pieces.h"
#include "enemies/common/enemy.h"
#include "enemies/common/habits.h"
#include "framework/room_names.h"
#include "physics/terrain.h"
#include "player/pickups.h"
#include "player/player.h"
#include "runtime/chance.h"
#include "runtime/room.h"

// Defines the breakable things of the rooms: crates, chests, pots and cubes of water, with their
// pictures and what comes out of them. Prop carries the common behaviour, a knock when hurt and
// fragments, dust and sounds when destroyed, and the kinds set its fields in their constructors.
// Overrides that still want this call the base version, while the chests and objBlockWater replace
// the ending outright. Loot is created inside destroyed(), while the position and speed of the
// broken thing are still at hand to pass on.
class objBloodBit;
class objBloodBit_2;
class objPowerup;
class objShake;
class obj_iceencounter_intro;

// ---- What they share

OBJECT(Prop, objEntity);

Prop::Prop() {
    fall_damage = 0;
    animation_speed = 0;
}

// Carries the speed set by a constructor across objEntity::created(), so that 0 for a still prop,
// 0.3 for a crate or 0.2 for a water cube is what holds afterwards.
void Prop::created() {
    double own_speed = animation_speed;
    objEntity::created();
    animation_speed = own_speed;
}

void Prop::step() {
    // Kinds that leave knocks unset take their damage without this sound.
    if (knocks && take_damage > 0) play(*choose({&snd_boxhit1, &snd_boxhit2}));
}

// A kind without pieces leaves only dust and its crash sounds. An override has to call this to
// keep them.
void Prop::destroyed() {
    if (pieces) break_apart(*this, *pieces, piece_count);
    dust_puff(x, y, sprDust, dust_reach);
    for (const Sound* sound : crash) play(*sound);
}

// Spurts once in every proc calls: with proc at 3 and the timer just reset, two calls return early
// and the third spurts. The timer moves only when run() is called, so it has to be called each
// step.
void Fountain::run(const Instance& from, const Type& drop) {
    if (--proc_timer > 0) return;
    proc_timer = proc;
    spurt(from, drop);
}

void spurt(const Instance& from, const Type& drop) {
    // A type that has no maker can't be created, so nothing is thrown.
    if (!drop.make) return;
    // The cast is unchecked, so the drop has to be a kind of objObject.
    auto& thrown = static_cast<objObject&>(create(drop, from.x + random(-5, 5), from.y));
    // One step nearer or farther than the source, so some drops pass in front of it and some
    // behind.
    thrown.depth = from.depth + choose({-1, 1});
    // Most drops leave at 1.5 to 5 and a few at 6 to 8, within 10 degrees of straight up.
    thrown.set_speed(set_chance(90, random(1.5, 5), random(6, 8)), random(80, 100));
}

// Out of whatever broke, with most of its speed.
static void fling(objObject& out, const objObject& from) {
    // set_speed() comes first because the inherited part is added to its result. A thing broken
    // while moving at 5 adds 4 to the horizontal speed of each piece.
    out.set_speed(random(1, 3), random(360));
    out.hsp += 0.8 * from.hsp;
    out.vsp += 0.8 * from.vsp;
}

// ---- Treasure: nobody here takes coins, but who could leave them lying about

static auto coin(const char* frames, const Ramp& ramp) {
    // The ramp is copied into the closure but the text is held only as a pointer, so it has to be
    // a literal or something else that lasts. Drawing happens later, when a frame is asked for.
    return [=](Pixels& p, int frame) { p.draw(frames, frame, ramp); };
}
// The size has to match the drawings: four pictures side by side, each that many characters wide
// and that many rows high.
static constexpr Sprite::Shape treasure(int size) {
    return {.width = size, .height = size, .origin = {size / 2.0, size / 2.0}, .frames = 4};
}
SPRITE(sprGoldSmall, treasure(8),
       coin(R"(
..####.. ..####.. ...##... ..####..
.#1112#. ..#112#. ..#12#.. .#211#..
#11w123# .#1w13#. ..#w3#.. .#31w1#.
#1w1123# .#w123#. ..#13#.. .#321w#.
#112123# .#1123#. ..#13#.. .#3211#.
#112233# .#1233#. ..#23#.. .#3321#.
.#2333#. ..#233#. ..#33#.. .#332#..
..####.. ..####.. ...##... ..####..
)",
            Gold));
SPRITE(sprGoldLarge, treasure(10),
       coin(R"(
...####... ...####... ....##.... ...####...
.##1112##. ..#1112#.. ...#12#... ..#2111#..
.#11w1223# .#11w123#. ...#w3#... .#321w11#.
#11w112233 .#1w1123#. ..#1w23#.. .#3211w1#.
#1w1331223 .#w13123#. ..#1123#.. .#32131w#.
#113112233 .#131123#. ..#1123#.. .#321131#.
#112312233 .#123123#. ..#1123#.. .#321321#.
.#1122233# .#112233#. ...#23#... .#332211#.
.##23333#. ..#2333#.. ...#33#... ..#3332#..
...####... ...####... ....##.... ...####...
)",
            Gold));
static constexpr const char* cut_stone = R"(
..####.. ..####.. ..####.. ..####..
.#1w12#. .#11w2#. .#1112#. .#1112#.
#11w122# #111w22# #111122# #w11122#
#222233# #222233# #2222w3# #222233#
#122333# #122333# #12233w# #122333#
.#1233#. .#1233#. .#1233#. .#1233#.
..#13#.. ..#13#.. ..#13#.. ..#13#..
...##... ...##... ...##... ...##...
)";
SPRITE(sprGem, treasure(8), coin(cut_stone, Sea));
SPRITE(sprGemSmall, treasure(6),
       coin(R"(
.####. .####. .####. .####.
#1w12# #11w2# #1112# #w112#
#1122# #1122# #11w2# #1122#
#2233# #2233# #2233# #2233#
.#23#. .#23#. .#23#. .#23#.
..##.. ..##.. ..##.. ..##..
)",
            Mint));

// Bounces at half speed and lies where it comes to rest. Whoever creates it gives it its first
// speed.
class Treasure : public objPickup {
public:
    Treasure() {
        plays = 0.25;
        x_bounce = y_bounce = 0.5;
    }
    void end_step() override {
        objPickup::end_step();
        // A touch of the floor slower than 1 isn't counted as a landing, so a piece that is set
        // down gently stays silent.
        if (!collide_y || previous_vsp < 1) return;
        if (!landed) play(snd_menuselect, {.gain = 0.5});  // clinks once: eight of them would ring for ever
        landed = true;
    }
    void user0() override { play(snd_menuconfirm); }
    void destroyed() override { create_effect(x, y, sprSparkle_gold, 0.4); }

private:
    // Set at the first real landing and not cleared again.
    bool landed = false;
};
OBJECT(Treasure, objPickup);

KIND(objGoldSmall, Treasure, sprGoldSmall, {});
KIND(objGoldLarge, Treasure, sprGoldLarge, {});
KIND(objGem, Treasure, sprGem, {});
KIND(objGemSmall, Treasure, sprGemSmall, {});

// The four kinds are equally likely. It appears at the place of the broken thing without a speed
// of its own; the chest flings it and the pot hands on its own motion.
static objObject& any_treasure(const Instance& from) {
    const Type& kind = *choose({&info<objGoldSmall>, &info<objGoldLarge>, &info<objGem>, &info<objGemSmall>});
    return static_cast<objObject&>(create(kind, from.x, from.y));
}

// ---- Crates. Something glints between the planks.

SPRITE(sprBox, {.width = 16, .height = 16, .origin = {8, 8}, .frames = 24}, [](Pixels& p, int frame) {
    p.draw(R"(
################
#11111111111112#
#1#2222222222#3#
#12222233222223#
#12233222222223#
#12222222332223#
#12222222222223#
################
#11111111111112#
#12222222222223#
#12223322222223#
#12222222233223#
#12233222222223#
#1#2222222222#3#
#23333333333334#
################
)",
           0, Wood);
    // A glint two pixels wide runs along the dark gap in row 7, from x = 1 and 2 at frame 0 to 12
    // and 13 at frame 11. The other 12 frames stay dark, so it pauses before the next run.
    if (frame < 12) p.picture.set(frame + 2, 7, Gold[1]), p.picture.set(frame + 1, 7, Gold[2]);
});
static constexpr const char* splinters = R"(
......... .....##.. ..####... .#######. ...##.... ....###..
.#######. ...##12#. .#1112#.. #1111112# ..#12#... ..##12#..
#1111112# .##1123#. #112223#. #12#2223# ..#123#.. .#1123#..
#1222223# #112223#. #1222223# .#######. .#1223#.. #12223#..
.##3333#. #12233#.. .#222233# ......... .#1#23#.. #1233#...
...####.. .#33##... ..#3333#. ......... .#1223#.. .###.....
......... ..##..... ...####.. ......... ..####... .........
)";
SPRITE(sprBoxPiecebrown, {.width = 9, .height = 7, .origin = {4.5, 3.5}, .frames = 6},
       [](Pixels& p, int frame) { p.draw(splinters, frame, Wood); });

// Gives up a powerup when it breaks. It has no fragments itself; objBox adds them.
class Crate : public Prop {
public:
    Crate() {
        hp = 3;
        fall_damage = fall_damage_min_speed = 4;
        fall_damage_max_speed = 7;
        // At 0.3 pictures a step the 24 frames take 80 steps, half of them with the glint.
        animation_speed = 0.3;
        crash = {&snd_boxbreak};
        knocks = true;
    }
    void step() override {
        Prop::step();
        // A crate whose lower edge passes 240 breaks as if it had been hit, with its powerup and
        // sounds.
        if (box().bottom > 240) destroy();
    }
    void destroyed() override {
        // The negative speed sends the powerup upwards first. In roomLevel_2_FIXED the crate is
        // empty.
        if (room.name != roomLevel_2_FIXED) static_cast<objObject&>(create(info<objPowerup>, x, y)).vsp = -2.5;
        Prop::destroyed();
    }
};
OBJECT(Crate, Prop).sprite(sprBox).depth(1);

KIND(objBox, Crate, sprBox, { pieces = &sprBoxPiecebrown; });

class objBox_intro : public Crate {  // crumbles to dust
public:
    void step() override {
        // Repeated in each step for as long as the scene exists, so nothing can carry the crate
        // back into view. At y = 40 it is also far above the lower limit that Crate::step() checks
        // next.
        if (exists<obj_iceencounter_intro>()) {  // out of sight of that scene
            x = -50;
            y = 40;
        }
        Crate::step();
    }
    void destroyed() override {
        Crate::destroyed();
        // With the puff from Prop::destroyed() that makes three, in place of fragments.
        for (int more = 0; more < 2; more++) dust_puff(x, y, sprDust, dust_reach);
    }
};
OBJECT(objBox_intro, Crate);

// ---- Chests, dressed like the butlers that some of them are

static void chest(Figure& f, bool open) {
    // Drawn about its own rim, so that one lambda serves both the closed lid and the tilted one.
    auto lid = [&] {  // (0, 0) is the middle of its rim
        f.ball({0, 0}, {7.5, 7}, Wood, 0).dot({-5, -5}, Wood[4], 1, 4).dot({4, -5}, Wood[4], 1, 4);
        f.limb({-8, 0}, {8, 0}, 1.1, Gold);
    };
    // The raised lid and the jam are drawn before the box, which covers their lower parts. The
    // closed lid comes after the box and lies on top of it.
    if (open) {
        f.group({.at = {8, 7}, .tilt = 24}, lid);
        f.ball({10, 11}, {7.5, 3}, Blood).dot({6, 9}, White, 2, 1).dot({12, 9}, Blood[1], 2, 1);
    }
    f.block({10, 14.5}, {8, 4.5}, Wood, 7).dot({4, 11}, Wood[4], 1, 8).dot({14, 11}, Wood[4], 1, 8);
    f.dot({3, 18}, Gold[3], 14, 1);
    if (!open) f.group({.at = {10, 10}}, lid);
    f.flat({{6, 11}, {10, 13.5}, {6, 16}}, Blood[2]).flat({{14, 11}, {10, 13.5}, {14, 16}}, Blood[3]);
    f.dot({9, 12}, Gold[1], 2, 3).dot({10, 13}, Ink);
}
SPRITE(sprBigChest, {.width = 20, .height = 22, .origin = {10, 13}, .frames = 2, .body = {2, 5, 18, 21}},
       [](Figure& f, int frame) {
           f.group({.at = {0, 2}}, [&] { chest(f, frame == 1); });
       });

// What a broken chest leaves behind: it spouts for 100 steps and then bursts. It doesn't call
// Prop::step() or Prop::destroyed(), so it makes no knock and ends with chest_puff() instead.
class objBigChestOpen : public Prop {
public:
    int death_timer = 100;

    objBigChestOpen() { hp = 200; }
    void created() override {
        Prop::created();
        // Picture 1 is the open chest. Prop leaves the animation at speed 0, so it stays.
        frame = 1;
    }
    void step() override { stay_in_room(*this); }
    void end_step() override {
        Prop::end_step();
        // Counts down before anything else. The jam runs in 99 end steps, and the hundredth
        // destroys the chest and returns without another spurt.
        if (--death_timer <= 0) return destroy();
        jam.run(*this, info<objBloodBit>);
        splash_puff(x, y, sprSparkle, 35);
    }
    void destroyed() override {
        // Throws 4 to 8 bits, the number being drawn once before the loop.
        for (int i = random_whole(4, 8); i > 0; i--)
            fling(static_cast<objObject&>(create(info<objBloodBit_2>, x, y)), *this);
        chest_puff(x, y);
    }

private:
    Fountain jam;
};
OBJECT(objBigChestOpen, Prop).sprite(sprBigChest);

class objBigChest : public Prop {
public:
    objBigChest() {
        hp = 2;
        fall_damage = fall_damage_min_speed = fall_damage_max_speed = 5;
        // Chosen at random, and handed to the open chest later so that it doesn't turn round as it
        // breaks.
        facing = choose({-1, 1});
    }
    void step() override { stay_in_room(*this); }
    void destroyed() override {
        for (int i = random_whole(4, 8); i > 0; i--) fling(any_treasure(*this), *this);
        chest_puff(x, y);
        // The open chest takes over place, speed and facing, so it reads as the same chest going
        // on with its fall or slide.
        auto& rest = create<objBigChestOpen>(x, y);
        rest.hsp = hsp;
        rest.vsp = vsp;
        rest.facing = facing;
    }
};
OBJECT(objBigChest, Prop).sprite(sprBigChest);

// ---- Pots: nobody but the worst of him ever broke one

static const auto pot = [](Figure& f, int kind) {
    const Ramp& clay = kind == 1 ? Bone : Earth;
    f.limb({7, 3}, {7, 6}, {2.5, 3}, clay).ball({7, 9.5}, {kind == 2 ? 4.8 : 5.8, 5.2}, clay);
    f.dot({4, 1}, clay[1], 6, 1).dot({3, 2}, clay[2], 8, 1).dot({5, 1}, clay[4], 4, 1).dot({4, 3}, clay[4], 6, 1);
    if (kind == 0) f.stroke({{2, 9}, {4, 7}, {6, 9}, {8, 7}, {10, 9}, {11, 8}}, Gold[2]);
    if (kind == 1) f.dot({5, 8}, Sea[3], 1, 2).dot({9, 8}, Sea[3], 1, 2).dot({6, 11}, Sea[3], 3, 1);
    if (kind == 2) f.dot({3, 7}, Mint[2], 8, 1).dot({3, 11}, Mint[2], 8, 1).dot({5, 9}, Mint[1]).dot({8, 9}, Mint[1]);
};
SPRITE(spr_vunt_piece1, {.width = 14, .height = 16, .origin = {7, 7}, .frames = 3, .body = {2, 2, 12, 15}}, pot);
// Fragments are cut from kind 0, whichever pot broke. The shift of (-7, -8) moves the middle of
// the 14 by 16 picture to the origin.
SPRITE(sprPotPiece, fragment_shape, fragments([](Figure& f) { f.group({.at = {-7, -8}}, [&] { pot(f, 0); }); }, Earth));

class obj_vunt_piece1 : public Prop {
public:
    obj_vunt_piece1() {
        hp = 100;
        fall_damage = 1;
        fall_damage_min_speed = 2;
        fall_damage_max_speed = 5;
        pieces = &sprPotPiece;
        piece_count = 5;
        dust_reach = 4;
    }
    void created() override {
        Prop::created();
        // Chosen after the base is done. With the animation at speed 0 the pot keeps this picture
        // for good.
        frame = random_whole(0, sprite->frames - 1);
    }
    void destroyed() override {
        // Half the pots hold one treasure. It keeps the full speed of the pot, without the scatter
        // that fling() would add.
        if (percent_chance(50)) {
            objObject& coin = any_treasure(*this);
            coin.hsp = hsp;
            coin.vsp = vsp;
        }
        Prop::destroyed();
    }
};
OBJECT(obj_vunt_piece1, Prop).sprite(spr_vunt_piece1);

// ---- Water that stands in cubes, one fish each. It hurts, and some of it holds a wall up.

namespace {

void fish(Figure& f, const Ramp& scales, int frame, bool worried) {
    // The tail is 3 high either way on even frames and 2 on odd ones, which makes it flick.
    f.flat({{-4, 0}, {-8, -3.0 + frame % 2}, {-8, 3.0 - frame % 2}}, scales[2]).ball({0, 0}, {5, 3.5}, scales);
    f.flat({{-1, 1}, {-3, 3.5}, {1, 2}}, scales[3]);
    if (worried)
        f.dot({1, -3}, White, 3, 4).dot({2, -1}, Ink).dot({1, -4}, Ink, 2, 1).dot({4, 1}, Ink, 1, 2);
    else
        f.dot({2, -2}, White, 2, 2).dot({3, -2}, Ink, 1, 2).dot({4, 1}, scales[4]);
}

// Clasps of steel say that no axe will do.
Sprite water_cube(const char* name, int size, const Ramp& scales, bool worried = false, bool clasped = false) {
    return {
        name,
        {.width = size, .height = size, .origin = {size / 2.0, size / 2.0}, .frames = 4},
        [=](Figure& f, int frame) {
            double half = size / 2.0, edge = size - 2.0;
            f.dot({1, 1}, Sea[2], size - 2, size - 2).dot({1, 1}, Sea[1], size - 2, 1).dot({1, 1}, Sea[1], 1, size - 2);
            f.dot({edge, 2}, Sea[3], 1, size - 3).dot({2, edge}, Sea[3], size - 3, 1);
            // Light that wanders through
            for (int i = 3; i < size - 4; i++) {
                // This local hides the function wave() inside the loop. Further down the name
                // means the function again.
                int wave = whole(1.5 * std::sin((i + frame * 3) * 0.5));
                f.dot({double(i), size * 0.22 + wave}, Sea[1]);
                f.dot({double(i), size * 0.8 - wave}, mix(Sea[2], Sea[3], 0.5));
            }
            f.dot({3, 3}, White, size / 8, 1).dot({3, 3}, White, 1, size / 8);
            // A worried fish jerks by a whole pixel every other frame, while a calm one follows
            // the wave.
            double bob = worried ? (frame % 2) : whole(wave(frame, 4));
            f.group({.at = {half + 1, half + bob}, .scale = size > 16 ? 1.5 : 0.75},
                    [&] { fish(f, scales, frame, worried); });
            if (clasped) {
                // Each clasp is 5 wide. In a cube of 32, edge is 30, so they cover 1 to 5 and 26
                // to 30 and stay inside the border.
                for (double x : {1.0, edge - 4}) {
                    for (double y : {1.0, edge - 4}) {
                        f.dot({x, y}, Steel[2], 5, 5).dot({x, y}, Steel[1], 5, 1).dot({x + 2, y + 2}, Steel[4]);
                    }
                }
            }
        }};
}

constexpr const char* shards = R"(
..###... ...##... .####... ..##.... .#####.. ..##....
.#112#.. ..#1#... #1w12#.. .#12#... #1w122#. .#1w#...
#1w122#. .#1w2#.. #11223#. #1w23#.. .#1123#. #112#...
.#1223#. #11223#. .#223#.. .#1223#. ..#23#.. .#23#...
..#23#.. .#####.. ..###... ..####.. ...##... ..##....
...##... ........ ........ ........ ........ ........
)";

}

// The name is written twice because a plain function can't see the variable it fills; keep the two
// alike.
const Sprite sprBlockWater = water_cube("sprBlockWater", 32, Lilac, false, true);
const Sprite sprBlockWater_med = water_cube("sprBlockWater_med", 32, Ember);
const Sprite sprBlockWater_medhurt = water_cube("sprBlockWater_medhurt", 32, Ember, true);
const Sprite sprBlockWater_small = water_cube("sprBlockWater_small", 16, Gold);
const Sprite sprBlockWater_smallhurt = water_cube("sprBlockWater_smallhurt", 16, Gold, true);
SPRITE(sprBlockWater_piece, {.width = 8, .height = 6, .origin = {4, 3}, .frames = 6},
       [](Pixels& p, int frame) { p.draw(shards, frame, Sea); });
SPRITE(sprBlockWater_piece_small, {.width = 3, .height = 3, .origin = {1.5, 1.5}, .frames = 6},
       [](Pixels& p, int frame) {
           p.draw("1w. .1. 1.. 11. .1. w1.\n122 122 122 .12 w12 123\n.2. .2. .2. ..2 .2. .2.", frame, Sea);
       });
MONOCHROME(sprBlockWater_med_mono, sprBlockWater_med);
MONOCHROME(sprBlockWater_medhurt_mono, sprBlockWater_medhurt);
MONOCHROME(sprBlockWater_piece_mono, sprBlockWater_piece);

SPRITE(sprSolidBlock_2, {.width = 16, .height = 16}, [](Figure& f, int) {
    f.dot({0, 0}, Sea[3], 16, 16).dot({0, 0}, Sea[2], 16, 1).dot({0, 0}, Sea[2], 1, 16);
    f.dot({15, 1}, Sea[4], 1, 15).dot({1, 15}, Sea[4], 15, 1).dot({3, 3}, Sea[1], 3, 1).dot({3, 3}, Sea[1], 1, 3);
    f.ring({9, 9}, 3, Sea[2]).dot({12, 12}, Sea[4], 2, 2).outline({});
});

// The first WaterCube that runs its destroyed() clears these blocks from the room, even if other
// cubes are left.
class objSolidBlock_2 : public objSolid {  // stands for as long as the cubes do
public:
    objSolidBlock_2() { piece_sprite = &sprBlockWater_piece; }
};
OBJECT(objSolidBlock_2, objSolid).sprite(sprSolidBlock_2);

// Without gravity a cube hangs where it was placed. The kinds set only looks, fragments and hit
// points, while touching one hurts the player in the same way throughout.
class WaterCube : public Prop {
public:
    double damage = 2, knockback = 3;
    const Sprite* hurt_look = nullptr;

    WaterCube() {
        hp = 4;
        fall_damage = 5;
        grav = 0;
        air_frict = ground_frict = 50;  // whatever pushes it
        x_bounce = 0.3;
        y_bounce = 0.25;
        animation_speed = 0.2;
        piece_count = 10;
        dust_reach = 4;
        crash = {&snd_iceblow, &snd_damage};
    }
    void created() override {
        Prop::created();
        // Goes through the addresses of the pointers so that each can be replaced in place,
        // skipping those that are null. It has to wait for created(), since the derived
        // constructors set hurt_look and pieces after this one has run.
        for (const Sprite** look : {&sprite, &hurt_look, &pieces})
            if (*look) *look = as_the_room_has_it(*look);
    }
    void step() override {
        Prop::step();
        // Nothing here puts the first look back, so a cube once hurt stays worried.
        if (hurt_look && take_damage > 0) sprite = hurt_look;
    }
    void touch(objPlayer& player) { contact_hit(*this, player, damage, knockback, {.lift = 1, .sound = &snd_damage}); }
    void destroyed() override {
        // Gone before the fragments fly, so the wall opens in the same step in which the cube
        // breaks.
        destroy_all<objSolidBlock_2>();
        Prop::destroyed();
    }
};
OBJECT(WaterCube, Prop).touches(&WaterCube::touch);

class objBlockWater : public WaterCube {
public:
    // Beyond what ordinary damage can use up.
    objBlockWater() { hp = 1e63; }
    // Doesn't call the base version, so there are no fragments and the solid blocks are left
    // alone.
    void destroyed() override { end_game(); }  // it held the world together
};
OBJECT(objBlockWater, WaterCube).sprite(sprBlockWater);

class objBlockWater_med : public WaterCube {
public:
    objBlockWater_med() {
        hurt_look = &sprBlockWater_medhurt;
        pieces = &sprBlockWater_piece;
        knocks = true;
    }
    void destroyed() override {
        WaterCube::destroyed();
        // On top of the common ending; the small cubes do without it.
        create<objShake>(x, y);
    }
};
OBJECT(objBlockWater_med, WaterCube).sprite(sprBlockWater_med).depth(10);

// Inherits the ending of WaterCube unchanged, so breaking a small one opens the wall as well.
KIND(objBlockWater_small, WaterCube, sprBlockWater_small, {
    hurt_look = &sprBlockWater_smallhurt;
    pieces = &sprBlockWater_piece_small;
});
