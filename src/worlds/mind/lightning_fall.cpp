// He walks, puts up his fists and dashes at her; lightning takes his wings, and he slides back to where the story has
// him: in a cell.
#include "cast/vuntari.h"
#include "music/sounds.h"
#include "player/pickups.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "state/room_entry.h"
#include "state/room_names.h"

// Plays a scene without player control, as a relay of objects. The intro object runs a timed
// script of walking, threatening and dashing, then spawns the flash, its light and two wings at
// fixed places. When that script destroys it, its destroyed() creates the falling figure in the
// same spot, whose own script slides him left and changes the room. The flash removes itself and
// the light by an alarm, apart from both scripts. Waits, speeds and coordinates are tuned to each
// other, so changing one of them means checking the rest.
class obj_finalevunt_fall;
class obj_finalevunt_wing1;
class obj_finalevunt_wing2;
class objflash_lightning;
class objvunt_shockedlight;

// ---- Pictures

static constinit const Outfit struck{.skin = {White, 0xe8e4f4, Bone[2], Bone[3]},
                                     .head = {White, 0xe8e4f4, Bone[2], Bone[3]},
                                     .neck = Outfit::no_scarf,
                                     .tool = Outfit::no_tool,
                                     .droop = -12,
                                     .has_bib = false,
                                     .glow = Sea[1]};
static const Pose fists_up[] = {
    {.lean = 6, .near_foot = {-5, 0}, .far_foot = {4, 0}, .near_hand = {4, 13}, .far_hand = {9, 15}, .slung = true},
    {.hips = {0, -1},
     .lean = 8,
     .near_foot = {-5, 0},
     .far_foot = {4, 0},
     .near_hand = {5, 12},
     .far_hand = {9, 14},
     .slung = true}};
static const Pose charge[] = {{.lean = 30,
                               .near_foot = {-9, 2},
                               .far_foot = {5, 0},
                               .near_hand = {-4, 12},
                               .far_hand = {14, 14},
                               .ears = 50,
                               .scarf = {-14, 2},
                               .slung = true},
                              {.lean = 34,
                               .near_foot = {-4, 5},
                               .far_foot = {1, 0},
                               .near_hand = {-5, 11},
                               .far_hand = {15, 14},
                               .ears = 60,
                               .scarf = {-14, 4},
                               .slung = true}};
static const Pose jolted[] = {{.lean = -10,
                               .nod = -20,
                               .near_foot = {-6, 1},
                               .far_foot = {6, 2},
                               .near_hand = {-11, 17},
                               .far_hand = {12, 18},
                               .perk = 3,
                               .eye = Pose::wide},
                              {.lean = -14,
                               .nod = -26,
                               .near_foot = {-7, 3},
                               .far_foot = {7, 1},
                               .near_hand = {-12, 14},
                               .far_hand = {13, 20},
                               .perk = 2,
                               .eye = Pose::wide}};
// The order matters: slide() shows this sprite at animation speed 0 and later sets frame = 1 by
// hand, so the second pose has to be the one lying flat with shut eyes.
static const Pose laid_out[] = {{.hips = {-2, -2},
                                 .lean = -48,
                                 .nod = -10,
                                 .near_foot = {2, 1},
                                 .far_foot = {8, 1},
                                 .near_hand = {-12, 6},
                                 .far_hand = {-4, 14},
                                 .ears = 20,
                                 .eye = Pose::wide},
                                {.hips = {-3, -5},
                                 .lean = -78,
                                 .nod = 6,
                                 .near_foot = {6, 0},
                                 .far_foot = {11, 0},
                                 .near_hand = {-14, 2},
                                 .far_hand = {-6, 5},
                                 .ears = 40,
                                 .eye = Pose::shut}};
VUNTARI(sprvunt_fight1, fists_up, vuntari::halo, vuntari::wide);
VUNTARI(sprvunt_fight2, charge, vuntari::halo, vuntari::wide);
VUNTARI(sprvunt_shocked, jolted, struck, vuntari::wide);
VUNTARI(sprvunt_shocked2, laid_out, struck, vuntari::wide);

static void lost_wing(Figure& f, double beat) {
    f.group({.at = {3, 14}, .tilt = 20 * beat}, [&] {
        // Counts down so that the longest feather, number 0, is painted last. Each is one shorter
        // and 22 degrees further round than the one before it: 9 long at 8 degrees for feather 0,
        // 5 long at 96 for feather 4.
        for (int feather = 4; feather >= 0; feather--)
            f.limb({1.0 * feather, -1}, Point{1.0 * feather, -1} + polar(9.0 - feather, 8 + 22 * feather), {2, 1},
                   feather % 2 ? Bone : far(Bone));
    });
}
constexpr Sprite::Shape wing_shape{.width = 20, .height = 20, .origin = {10, 10}, .frames = 4};
SPRITE(sprfinalevunt_wing1, wing_shape, [](Figure& f, int frame) { lost_wing(f, wave(frame, 4)); });
SPRITE(sprfinalevunt_wing2, wing_shape, [](Figure& f, int) { lost_wing(f, -0.6); });

// ---- Before the stroke

class obj_finalevunt_intro : public Instance {
public:
    void created() override {
        animation_speed = 0.3;
        act(challenge());
    }
    // The handover hangs on destruction, not on the script, so the figure that falls starts
    // exactly where this one stopped. Destroying the intro early would start the fall early too.
    void destroyed() override { create<obj_finalevunt_fall>(x, y); }

private:
    // Movement goes on during a wait until halt() or another move(). The walk thus covers 350 x
    // 0.3 = 105 pixels and the dash (20 + 25) x 4 = 180, which brings him 285 to the right of
    // where he was placed.
    Script challenge() {
        co_await after(400);
        show(sprPlayerRun_W, 0.1);
        move(0.3, 0);
        co_await after(350);
        halt();
        co_await after(50);
        show(sprvunt_fight1, 0.05);
        co_await after(70);
        show(sprvunt_fight2, 0.2);
        move(4, 0);
        co_await after(20);
        // Freezes the running pose while he still flies on at speed 4; only the halt() after the
        // next wait stops him.
        animation_speed = 0;
        co_await after(25);
        halt();
        // These places are constants and are not taken from his x. If the waits or speeds above
        // change, he will no longer stand where the bolt, the light and the wings appear.
        create<objflash_lightning>(176, 112);
        create<objvunt_shockedlight>(256, 112);
        create<obj_finalevunt_wing1>(246, 104);
        create<obj_finalevunt_wing2>(263, 103);
        play(snd_lightning);
        show(sprvunt_shocked, 0.7);
        co_await after(20);
        move(0.3, 180);
        co_await after(20);
        destroy();
    }
};
OBJECT(obj_finalevunt_intro, Instance).sprite(sprPlayerIdle_W);

// ---- The stroke

SPRITE(sprflash_lightning, {.width = 24, .height = 136, .origin = {12, 120}, .frames = 14}, [](Figure& f, int frame) {
    // Runs through 0, 1, 2 and shifts the corners by up to two pixels, so the bolt jitters while
    // its lowest point stays put.
    const double wild = frame % 3;
    const std::vector<Point> bolt{{14 - wild, 0}, {6 + wild, 34},   {15, 52 + wild},
                                  {7, 84},        {16 - wild, 100}, {12, 135}};
    // The wide coloured stroke comes first and the white core over it. The core thins from 3 to 1
    // at frame 8, and the last two frames, 12 and 13, stay empty.
    if (frame < 12) f.outline({}).stroke(bolt, Sea[1], 5).stroke(bolt, White, frame < 8 ? 3 : 1);
});

class objflash_lightning : public Instance {
public:
    void created() override {
        animation_speed = 0.7;
        // Matches the animation: 20 steps at 0.7 make 14 frames, the length of the sprite. A
        // longer alarm would let the bolt start over; a shorter one would cut its fading.
        alarm[0] = 20;
    }
    void alarm0() override {
        destroy();
        // The light has no timer of its own and lasts until this call.
        destroy_all<objvunt_shockedlight>();
    }
    void draw(Canvas& canvas) override {
        // The white screen fades with the frames; past frame 9 the difference turns negative,
        // hence the lower bound of 0.
        canvas.fill(White, std::max(0.0, 0.9 - frame / 10));
        canvas.sprite(*sprite, frame, x + 80, y);  // down to where he stands
    }
};
OBJECT(objflash_lightning, Instance).sprite(sprflash_lightning).depth(-300);

class objvunt_shockedlight : public Instance {
public:
    void draw(Canvas& canvas) override {
        // The discs overlap and add up: 0.25 in the outer ring, 0.5 between radius 20 and 32, 0.75
        // in the middle. That gives a soft falloff without a picture.
        for (double radius : {44, 32, 20}) canvas.circle(place(), radius, Sea[1], 0.25, Blend::add);
    }
};
OBJECT(objvunt_shockedlight, Instance).no_sprite().depth(10);

// ---- After it. Whoever has seen it before presses Enter.

class StruckPart : public objPickup {
public:
    StruckPart() { unripe = 1; }  // nobody waits to take him
    void created() override {
        objPickup::created();
        animation_speed = 0.5;
    }
    void keys() override {
        // Inherited by the falling figure and the first wing. As that wing is created with the
        // stroke, Enter already works before the fall begins.
        if (key_pressed(key_enter)) begin_anew();
    }
    void taken() override {
        // Raising both by the same amount keeps the damage taken unchanged: 10 of 20 becomes 12 of
        // 22.
        picker->max_hp += 2;
        picker->hp += 2;
    }
};
OBJECT(StruckPart, objPickup);

class obj_finalevunt_fall : public StruckPart {
public:
    void created() override {
        StruckPart::created();
        move(2, 180);
        act(slide());
    }

private:
    // He slides 50 steps at speed 2 and 50 at speed 1, 150 pixels in all. The change of pose after
    // 30 steps does not slow him; he stops in the moment he lies flat, and rests 70 steps before
    // the cell.
    Script slide() {
        co_await after(30);
        show(sprvunt_shocked2, 0);
        co_await after(20);
        move(1, 180);
        co_await after(50);
        frame = 1;
        halt();
        co_await after(70);
        stop_all_sounds();
        go_to(roomPrison_cell);
    }
};
OBJECT(obj_finalevunt_fall, StruckPart).sprite(sprvunt_shocked);

class obj_finalevunt_wing1 : public StruckPart {
public:
    void created() override {
        StruckPart::created();
        // Set after the base class has run its created(), so that this value is the one that stays
        // and the wing drifts level to the left instead of dropping.
        grav = 0;
        move(2, 180);
    }
};
OBJECT(obj_finalevunt_wing1, StruckPart).sprite(sprfinalevunt_wing1);

class obj_finalevunt_wing2 : public Instance {
public:
    void created() override { animation_speed = 0; }
};
OBJECT(obj_finalevunt_wing2, Instance).sprite(sprfinalevunt_wing2);
