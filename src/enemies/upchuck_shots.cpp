// What comes up.
#include "art/figure.h"
#include "art/remains.h"
#include "effects/chrome.h"
#include "effects/effects.h"
#include "enemies/shots.h"
#include "physics/pieces.h"
#include "runtime/room.h"

// Holds what the spitting enemies throw: skulls that fly in an arc and burst, bolts that go
// straight through walls, and a bomb on a fuse. Constructors and kind blocks set the figures, such
// as the throwing speed or the heading, and created() turns them into motion, so they must be set
// before it runs. Whoever creates a shot may then adjust its speed through the reference it gets
// back. Breaking is split in two: destroyed() does what belongs to any end, hit_wall() adds what
// belongs to a collision.
class objChainHitBox;
class objExplosionLesser;
class objIceBlock_2;

// ---- Skulls: as surprised as anybody

static void skull(Figure& f) {
    f.ball({0, -1}, {3.8, 3.5}, Bone).block({0.5, 2.5}, {2, 1.2}, far(Bone), 4);
    f.dot({-2, -2}, Ink, 2, 2).dot({1, -2}, Ink, 2, 2).dot({0, 2}, Ink, 1, 2);
}
SPRITE(sprMrUpchuckSkull, {.width = 10, .height = 11, .origin = {5, 5}, .frames = 4, .body = {1, 1, 9, 9}},
       [](Figure& f, int frame) {
           // Four quarter turns, 0, -90, -180 and -270 degrees, make one full tumble.
           f.group({.at = {5, 5}, .tilt = -90.0 * frame}, [&] { skull(f); });
       });
SPRITE(sprSkullPiece, {.width = 6, .height = 6, .origin = {3, 3}, .frames = 6}, fragments(skull, Bone));

static void shatter(const Shot& it, int count, const Sprite& bone = sprSkullPiece) {
    break_apart(it, bone, count);
    dust_puff(it.x, it.y);
}

class Skull : public Shot {
    // A pointer rather than a fixed sprite, so that created() can hand over its address and have
    // the splinters changed along with the skull.
    const Sprite* bone = &sprSkullPiece;

public:
    // Against a gravity of 0.2 a frame, 6 carries the skull about 6 * 6 / 0.4 = 90 pixels up; the
    // 9.5 of HighSkull makes that about 225.
    double thrown_up = 6;  // pixels a frame
    int pieces = 15;

    Skull() {
        hp = 2;
        y_bounce = 0.25;
        animation_speed = 0.1;
    }
    void created() override {
        Shot::created();
        if (is_grey_here(*this)) as_the_room_has_them({&sprite, &bone});
        sound_off(snd_mrhappy_shoot);
        gravity = 0.2;
        speed_y = -thrown_up;
    }
    void destroyed() override {
        shatter(*this, pieces, *bone);
        sound_off(snd_mrhappy_skullbreak);
    }
    void hit_wall() override {
        x = previous.x, y = previous.y;  // inside the wall its splinters would stay where they are
        // The splinters are made after destroy() and still take their place from this object, so
        // the step back above has to come first.
        destroy();
        shatter(*this, 5);
    }
};
OBJECT(Skull, Shot).sprite(sprMrUpchuckSkull).touches<objIceBlock_2>(&Skull::hit_wall);

class HighSkull : public Skull {
public:
    HighSkull() {
        thrown_up = 9.5;
        pieces = 5;
    }
};
OBJECT(HighSkull, Skull);

// The chain calls destroy, not hit_wall: the skull breaks where it is, without the step back or
// the five extra splinters.
VARIANT(objMrUpchuckSkull, Skull, {}).touches<objChainHitBox>(&Skull::destroy);
VARIANT(objMrUpchuckSkull_pirate, Skull, {});
VARIANT(objMrUpchuckSkull_purple, Skull, {});
VARIANT(objMrUpchuckSkull_2, HighSkull, {}).touches<objChainHitBox>(&Skull::destroy);
VARIANT(objMrUpchuckSkull_2purple, HighSkull, {});
VARIANT(objMrUpchuckSkull_blue2, objMrUpchuckSkull_2, {});
VARIANT(objMrUpchuckSkull_pirate2, objMrUpchuckSkull_2, {});

// ---- The squid's: the same head again, smaller

SPRITE(sprMrHead_dot, {.width = 8, .height = 8, .origin = {4, 4}, .frames = 2, .body = {1, 1, 7, 7}},
       [](Figure& f, int frame) {
           f.ball({4, 4}, 3, Lilac).dot({2, 3}, Ink).dot({5, 3}, Ink).dot({3, 5}, Ink, 2, 1 + frame);
       });

class objMrHead_dot : public Shot {
public:
    objMrHead_dot() {
        hp = 2;
        y_bounce = 0.25;
        animation_speed = 0.1;
        contact.sound = &snd_damage;
    }
    void created() override {
        Shot::created();
        gravity = 0.2;
        // Just a default: the squid overwrites it with its own speed right after creating the
        // shot.
        speed_y = -6;
    }
    void destroyed() override { dust_puff(x, y); }
    void hit_wall() override {
        destroy();
        // Bone splinters fly on ice alone; at an ordinary wall the shot leaves no more than the
        // dust from destroyed().
        if (meets<objIceBlock_2>()) shatter(*this, 5);
    }
};
OBJECT(objMrHead_dot, Shot).sprite(sprMrHead_dot).touches<objIceBlock_2>(&objMrHead_dot::hit_wall);

// ---- Bolts: straight on, through walls, to the end of the room

SPRITE(sprmrup_red_bolt, {.width = 13, .height = 7, .origin = {8, 3.5}, .frames = 2, .body = {5, 1, 12, 6}},
       [](Figure& f, int frame) {
           f.limb({9, 3.5}, {1.5 + frame, 3.5}, {2.5, 0.5}, Ember).ball({9, 3.5}, 1.6, Gold).dot({9, 2}, Ink, 1, 2);
       });

class Bolt : public Shot {
public:
    double heading = 0;  // degrees
    const Sound* sound = nullptr;

    Bolt() {
        hp = 2;
        animation_speed = 0.1;
        through_walls = true;
        launch = {&sprDust};
        trail = {&sprDust, 0.1};
    }
    void created() override {
        Shot::created();
        if (sound) play(*sound);
        // The picture is drawn pointing to the right, heading 0, so the heading serves unchanged
        // as its rotation.
        turn = heading;
        move(2, heading);
    }
};
OBJECT(Bolt, Shot);

KIND(objmrup_red_bolt, Bolt, sprmrup_red_bolt, { heading = 90, sound = &snd_human_shot; });  // one for all five
// Together the five headings, 0 to 180 in steps of 45, make a half circle.
KIND(objmrup_red_bolt2, Bolt, sprmrup_red_bolt, { heading = 135; });
KIND(objmrup_red_bolt3, Bolt, sprmrup_red_bolt, { heading = 45; });
KIND(objmrup_red_bolt4, Bolt, sprmrup_red_bolt, { heading = 180; });
KIND(objmrup_red_bolt5, Bolt, sprmrup_red_bolt, { heading = 0; });

// ---- Something that was not food at all: it blinks faster and faster

SPRITE(sprMrUpchuckBomb, {.width = 14, .height = 16, .origin = {7, 9}, .body = {2, 5, 12, 15}}, [](Figure& f, int) {
    f.limb({8, 5}, {11, 2}, 0.7, Wood).dot({11, 1}, Gold[1], 2, 2).ball({7, 10}, 5, far(far(Steel)));
    f.dot({6, 9}, White, 2, 2).dot({10, 9}, White, 2, 2).dot({7, 10}, Ink).dot({11, 10}, Ink);
});

class objMrUpchuckBomb : public objEntity {
    int timer = 240, proc = 60, proc_timer = 60;

public:
    objMrUpchuckBomb() {
        fall_damage = 0;
        grav = 0.2;
        y_bounce = 0.25;
    }
    void created() override {
        objEntity::created();
        vsp = -4.5;
    }
    void end_step() override {
        objEntity::end_step();
        // Counted before the early return below, or the fuse would run only on frames that blink.
        if (--timer < 0) destroy();
        if (--proc_timer > 0) return;
        // Each wait is 0.6 of the one before, but at least 10 frames: the first flash comes after
        // 60 frames, the next 36 later. Without the floor the waits would shrink to nothing.
        proc = proc_timer = std::max(whole(proc * 0.6), 10);
        white = 5;
    }
    // Tied to the end itself, so a bomb destroyed before its time explodes as well.
    void destroyed() override { create<objExplosionLesser>(x, y); }
};
OBJECT(objMrUpchuckBomb, objEntity).sprite(sprMrUpchuckBomb);
