// The microwave: it cooks for the first time in years, and takes the kitchen with it.
#include "art/remains.h"
#include "cast/corn_dog.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "physics/senses.h"
#include "physics/terrain.h"
#include "physics/tumbler.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_names.h"

class objCurse;
class objexplode_micro;
class objLevel_corndog;
class objPlayerSpawnPoint;
class objShake_step;
class objwatergenerator;
class vuntwalkmicro;

// Counted in steps. cook() shows the sprite at 0.4 frames a step, and 200 times 0.4 is 80, the
// length of the cooking strip. Change the time, the speed or the strip alone and the blast no
// longer falls on the last frame.
constexpr int cooking_time = 200;
constexpr double comes_round_at = 170;  // the height at which the corn dog is put in play
// Horizontal places for the water, in three clusters about 86, 103 and 238. open_the_kitchen()
// puts a generator at each, at height -8, so the water enters from above the room.
constexpr double leaks[] = {83, 86, 89, 100, 103, 106, 235, 238, 241};

// ---- The ice that has sealed the kitchen

static auto frozen_doorway(bool with_note) {
    // The flag is captured by value because the painter outlives this call; a reference to the
    // parameter would dangle.
    return [with_note](Figure& f, int frame) {
        constexpr Ramp deep{ice[2], ice[3], ice[4], Sea[3]};
        f.form({{3, 1, cusp}, {27, 1, cusp}, {25, 20}, {26, 44}, {29, 65, cusp}, {1, 65, cusp}, {5, 40}, {4, 18}}, deep,
               {.puff = 0.4});
        if (with_note) {
            f.flat({{9, 24}, {21, 22}, {22, 37}, {10, 39}}, Cream).dot({14, 22}, Blood[2], 2, 2);
            for (double y : {27, 30, 33}) f.stroke({{12, y + 1}, {19, y}}, Steel[3]);
        } else {  // peas, from a time before the corn dog
            for (Point pea : {Point{11, 30}, {17, 36}, {12, 43}, {19, 49}, {18, 24}}) f.ball(pea, 2.2, Mint);
        }
        f.fold({{9, 4}, {11, 12}, {8, 22}}).fold({{22, 44}, {20, 54}, {23, 63}});
        f.form({{1, 65, cusp}, {3, 59}, {11, 61}, {19, 58}, {29, 65, cusp}}, ice, {.shadow = 0});
        // The remainder makes the icicles uneven yet the same in each frame: their tips end at
        // heights 15, 14, 8 and 11 for x of 5, 12, 18 and 24.
        for (double x : {5, 12, 18, 24}) f.limb({x, 3}, {x, 8 + std::fmod(x * 5, 9)}, {2.6, 0.5}, ice);
        // A glint slides down 5 pixels a frame during frames 0 to 7, and the other sixteen frames
        // leave the ice dull.
        if (frame < 8) f.stroke({{7, 20.0 + 5 * frame}, {12, 15.0 + 5 * frame}}, White);
    };
}
static constexpr Sprite::Shape doorway{.width = 30, .height = 66, .origin = {15, 57}, .frames = 24};
SPRITE(spricewall_1, doorway, frozen_doorway(false));
SPRITE(spricewall_2, doorway, frozen_doorway(true));
SPRITE(spricewall_pieces, fragment_shape, fragments([](Figure& f) { f.block({0, 0}, {12, 9}, ice, 4); }, Sea));

class IceWall : public objEntity {
public:
    IceWall() {
        animation_speed = 0.3;
        fall_damage = fall_damage_min_speed = 4;
        fall_damage_max_speed = 7;
        grav = 0;
        fallthrough = true;
    }
    void step() override {
        if (has_sunk(*this)) destroy();
        // Any step that finds take_damage other than zero gives one knock, picked from the two.
        if (take_damage != 0) play(*choose({&snd_boxhit1, &snd_boxhit2}));
    }
    void destroyed() override {
        break_apart(*this, spricewall_pieces, 8);
        dust_puff(x, y, sprDust, 8);
    }
};
OBJECT(IceWall, objEntity).depth(1);
KIND(objicewall_1, IceWall, spricewall_1, {});
KIND(objicewall_2, IceWall, spricewall_2, {});

// ---- What the blast throws out

SPRITE(sprmicroblasthit_corndog, {.width = 26, .height = 26, .origin = {13, 13}, .frames = 3, .body = {6, 9, 20, 17}},
       [](Figure& f, int frame) {
           const double tilt = 50 + 40 * frame;
           // The tilts are 50, 90 and 130 degrees. The corn dog's own origin is set 8 away from
           // the centre, and that offset turns with the tilt, so it spins about the middle of the
           // picture and stays inside the 26 pixels.
           f.group({.at = Point{13, 13} - polar(8, tilt + 90), .tilt = tilt}, [&] { corn_dog::draw(f); });
       });

// Three separate attitudes, not a cycle: BlastHit sets animation_speed to 0, so the frame does not
// advance by itself.
static const Pose blown_away[] = {{.lean = -35,
                                   .near_foot = {4, 3},
                                   .far_foot = {8, 6},
                                   .near_hand = {2, 15},
                                   .far_hand = {6, 17},
                                   .ears = -40,
                                   .scarf = {6, 9},
                                   .eye = Pose::wide},
                                  {.hips = {0, -4},
                                   .lean = -28,
                                   .near_foot = {6, 0},
                                   .far_foot = {9, 1},
                                   .near_hand = {-7, 5},
                                   .far_hand = {4, 7},
                                   .ears = 35,
                                   .scarf = {-9, 5},
                                   .eye = Pose::dead},
                                  {.hips = {0, -1},
                                   .lean = -45,
                                   .near_foot = {5, 6},
                                   .far_foot = {8, 9},
                                   .near_hand = {-3, 19},
                                   .far_hand = {2, 18},
                                   .ears = -25,
                                   .scarf = {-3, 20},
                                   .eye = Pose::shut}};
static const Outfit singed{.skin = far(Lilac), .neck = Outfit::torn, .tool = Outfit::no_tool, .cheeks = Steel[4]};
VUNTARI(sprmicroblasthit, blown_away, singed, vuntari::wide);

class BlastHit : public Felled {
public:
    void created() override {
        // The parent goes first, so that nothing it assigns can replace the values below.
        Felled::created();
        // Far beyond wearing down. Held as a double, a number this large moves in steps of 131072,
        // so a blow of 100 would not even change it.
        hp = 1e21;
        knockback = 1e29;
        animation_speed = 0;
    }
};
OBJECT(BlastHit, Tumbler);

KIND(obj_microblasthit_corndog, BlastHit, sprmicroblasthit_corndog, {});
// Frame 1 is the one drawn at a tilt of 90 degrees. It is a plain Instance, so it has none of
// BlastHit's behaviour.
KIND(corndog_ingame, Instance, sprmicroblasthit_corndog, { animation_speed = 0, frame = 1; });  // one that lies about

class obj_microblasthit : public BlastHit {  // Vuntari, who is not himself when he comes round
public:
    void alarm0() override {
        tumble();
        act(come_round());
    }

private:
    Script come_round() {
        co_await after(100);
        create<objShake_step>(x, y);
        loop(snd_rumblebeta);
        co_await after(50);
        // He keeps the x at which he lies but takes a fixed height, wherever the tumble left him.
        create<objPlayerSpawnPoint>(x, comes_round_at);
        // The spawn point has a step to itself before the level object is made.
        // objvuntcorndogsit::get_up keeps the same order.
        co_await after(1);
        dust_burst(*this, sprDustGold, 1.5);
        create<objLevel_corndog>(-50, -50);
        destroy();
    }
};
OBJECT(obj_microblasthit, BlastHit).sprite(sprmicroblasthit);

// ---- The machine

// `swell` blows it up like a cheek; the plate turns with `phase`.
static void draw_microwave(Figure& f, bool lit, double swell, double phase) {
    // The rocking is multiplied by swell, so the cold machine, with swell 0, stands perfectly
    // straight.
    f.group({.at = {20, 27}, .tilt = 3 * swell * wave(phase, 4)}, [&] {
        f.dot({-13, -2}, Steel[4], 4, 2).dot({9, -2}, Steel[4], 4, 2);
        // The centre rises by as much as the half-height grows, so the lower edge stays at -2 and
        // the case never sinks over its feet. At swell 1 it spans -24 to -2 instead of -22 to -2.
        f.block({0, -12 - swell}, {16 + swell, 10 + swell}, Steel, 9 - 3 * swell);
        f.block({4, -12}, {10.5, 7.5}, Steel[4], 9).block({4, -12}, {9.5, 6.5}, lit ? Cream : Sea[4], 9);
        f.dot({-3, -7}, lit ? Gold[2] : Steel[3], 14, 1);
        // The turning plate seen from the side: reach is 5 at phase 0, 0 at phase 4 and -5 at
        // phase 8, so a full turn takes 16 frames and the strip holds five turns.
        const double reach = 5 * std::cos(phase * std::numbers::pi / 8);
        f.limb({4 - 1.6 * reach, -10}, {4, -10}, 0.6, lit ? Wood[1] : Bone[2]);
        f.limb({4 - 0.5 * reach, -10}, {4 + reach, -10}, 2.4, lit ? far(Gold) : far(Bone));
        if (!lit) f.stroke({{-2, -13}, {2, -17}}, Sea[2]).stroke({{1, -13}, {5, -17}}, Sea[3]);
        // While lit, the display shows red for two frames and mint for two; unlit it stays mint.
        f.dot({-14, -19}, Ink, 6, 3).dot({-13, -18}, lit && whole(phase) % 4 < 2 ? Blood[2] : Mint[2], 4, 1);
        f.ball({-11, -11.5}, 2.6, Blood).dot({-14, -6}, Steel[3], 2, 1).dot({-10, -6}, Steel[3], 2, 1);
    });
}
// Both sprites share this size and origin, so the machine does not jump when cook() swaps one for
// the other.
static constexpr Sprite::Shape microwave_shape(int frames) {
    return {.width = 40, .height = 28, .origin = {20, 19}, .frames = frames};
}
SPRITE(sprmicrowave, microwave_shape(1), [](Figure& f, int) { draw_microwave(f, false, 0, 0); });

// Eighty frames are its whole cooking time: it begins calmly.
SPRITE(sprmicrowave_cook, microwave_shape(80), [](Figure& f, int frame) {
    // Swell is 0 up to frame 24, 1 at frame 58 and about 1.6 at frame 79, the last.
    draw_microwave(f, true, std::max(0.0, (frame - 24) / 34.0), frame);
    // Sparks fly from frame 41 on, with every third frame left dark. The products scatter them
    // without chance: frame 41 puts the gold one at x 14 and the white one at x 2.
    if (frame > 40 && frame % 3 != 0)
        f.dot({1.0 + frame * 17 % 36, 1.0 + frame % 3}, Gold[1], 1, 2).dot({1.0 + frame * 29 % 36, 2}, White);
});

class objmicrowave : public Instance {
public:
    void created() override { animation_speed = 0; }
    void alarm0() override { act(cook()); }
    // Whoever said no comes too late for all that.
    void step() override {
        if (room.name != roomIllusion_finale_notchill) return;
        visible = false;
        open_the_kitchen();
        create<objShake_step>(x, y);
        destroy();
    }

private:
    // Everything after the wait happens in one go, and the order matters: the bodies take their
    // places from things that open_the_kitchen() then clears away.
    Script cook() {
        show(sprmicrowave_cook, 0.4);
        co_await after(cooking_time);
        create<objexplode_micro>(x, y);
        create<obj_microblasthit_corndog>(x, y);
        // This must be looked up before open_the_kitchen() destroys every vuntwalkmicro. If there
        // is none, his body starts at the microwave instead.
        const Instance* cook = first(info<vuntwalkmicro>);
        create<obj_microblasthit>(cook ? cook->x : x, cook ? cook->y : y);
        open_the_kitchen();
        create<objCurse>(-50, -50);
        bleed(place(), 10);
        loop(yellowdevilfight);
        destroy();
    }
    // Both endings come through here, the cooked one and the refused one. It is static because it
    // needs nothing from the machine itself.
    static void open_the_kitchen() {
        destroy_all<vuntwalkmicro, objicewall_1, objicewall_2>();
        for (double leak : leaks) create<objwatergenerator>(leak, -8);
        // Pointers, because a braced list cannot hold references.
        for (const Sound* sound : {&snd_wait, &snd_microstart, &snd_microdone}) stop(*sound);
    }
};
OBJECT(objmicrowave, Instance).sprite(sprmicrowave).depth(5);
