// Whatever the clay head looks at gets table knives: fans of them, from a spawner before each eye.
#include "art/figure.h"
#include "enemies/shots.h"
#include "physics/senses.h"
#include "runtime/input.h"
#include "state/globals.h"
#include "state/room_entry.h"
#include "worlds/mind/clay/attacks.h"
#include "worlds/mind/clay/pieces.h"

// ---- Their pictures, one for each way that they fly

// They point to the right.
static void draw_knife(Figure& f, int frame) {
    f.limb({-7, 0}, {-3, 0}, 1.1, Lilac).dot({-2.5, -1.5}, Gold[2], 1, 3);
    f.flat({{-1.5, -1.2}, {1, -2.2}, {5, -2}, {9, 1}, {4, 1.8}, {-1.5, 1.4}}, Steel[1]);
    // The glint moves two pixels along the blade with each frame, from x = -1 in frame 0 to x = 5
    // in frame 3.
    f.flat({{-1.5, 0.5}, {9, 0.8}, {4, 1.8}, {-1.5, 1.4}}, Steel[2]).dot({2.0 * frame - 1, -1}, White, 2, 1);
    f.outline().line({{-12.5 - frame % 2, 0}, {-8.5, 0}}, Lilac[1]);  // the eye's light
}

// The slow ones have butter on them.
static void draw_butter_knife(Figure& f, int frame) {
    f.limb({-7, 0}, {-3, 0}, 1.2, Wood).dot({-2.5, -1.5}, Gold[2], 1, 3);
    f.flat({{-1.5, -1}, {1, -2.5}, {8, -2.5}, {6.5, 1.8}, {-1.5, 1.4}}, Steel[1]);
    f.flat({{1.5, -3.4}, {6, -3.4}, {6.5, -0.5}, {2, 0}}, Gold[1]).dot({2.0 + frame, -3}, White);
}

static Sprite flying(const char* name, double heading, void (*draw)(Figure&, int)) {
    // The body is a small square round the origin, far smaller than the picture. It does not turn
    // with the knife, so all headings strike alike.
    return {name,
            {.width = 28, .height = 28, .origin = {14, 14}, .frames = 4, .body = {13, 13, 15, 15}},
            [=](Figure& f, int frame) {
                f.group({.at = {14, 14}, .tilt = heading}, [&] { draw(f, frame); });
            }};
}

// ---- Blades: straight through everything but him

class Blade : public Shot {
public:
    double heading = 270, pace = 4;
    const Sound* sound = nullptr;

    Blade() {
        damage = 2;
        knockback = air_frict = ground_frict = 0;
        animation_speed = 1;
        through_walls = true;
    }
    // The kinds set heading, pace and sound in their own bodies, after the constructors of the
    // base classes have run, so these can be used here but not in Blade's constructor.
    void created() override {
        Shot::created();
        move(pace, heading);
        if (sound) play(*sound);
    }
    void outside_room() override {
        if (has_flown_off(*this)) remove();
    }
};
OBJECT(Blade, Shot);

class SlowBlade : public Blade {
public:
    SlowBlade() { damage = pace = 1; }
};
OBJECT(SlowBlade, Blade);

// One number serves both as the tilt of the picture and as the heading of the flight, so the two
// cannot drift apart. Further arguments are statements that run after the heading is set. Angles
// run anticlockwise from the right: 270 is straight down.
#define BLADE(name, family, draw, degrees, ...)                    \
    const Sprite spr_##name = flying("spr_" #name, degrees, draw); \
    KIND(name, family, spr_##name, {                               \
        heading = degrees;                                         \
        __VA_ARGS__;                                               \
    })
#define QUICK(name, degrees, ...) BLADE(name, Blade, draw_knife, degrees, __VA_ARGS__)
#define SLOW(name, degrees, ...) BLADE(name, SlowBlade, draw_butter_knife, degrees, __VA_ARGS__)

QUICK(objBoss_blade, 315);
QUICK(objBoss_blade_2, 270, sound = &snd_snowballhit);  // one for the whole fan
QUICK(objBoss_blade_3, 0);
QUICK(objBoss_blade_4, 220);
QUICK(objBoss_blade_5, 290);
QUICK(objBoss_blade_6, 300);
QUICK(objBoss_blade_7, 245);
SLOW(objBoss_blade_2slow, 270, sound = &snd_snowballhit);
SLOW(objBoss_blade_4slow, 220);
SLOW(objBoss_blade_6slow, 300);
SLOW(objBoss_blade_7slow, 245);
// None of these four has a sound, so the later fans of objGunFire_Spawner_left are silent; its
// first fan is heard through objBoss_blade_2.
QUICK(objBoss_blade_left1, 225, contact.lift = 1);
QUICK(objBoss_blade_left2, 270, contact.lift = 1);
QUICK(objBoss_blade_left3, 180, contact.lift = 1);
QUICK(objBoss_blade_left4, 320, contact.lift = 1);

// ---- Before an eye throws them its light falls along their ways

class KnifeGlance : public ClayAttack {
public:
    void step() override {
        if (++age == glance_lasts) destroy();
    }
    void draw(Canvas& canvas) override {
        // The ways are the headings of the four knives that objGunFire_Spawner throws. Change one
        // list and the other must follow, or the light promises the wrong paths.
        constexpr double ways[] = {220, 245, 270, 300}, apart = 9, dash = 5;
        const double near = age / double(glance_lasts);
        const Colour light = mix(Lilac[1], White, near);
        for (double way : ways) {
            // The length of the way down to the floor. An eye 100 above it gives 100 for 270
            // degrees and about 115 for 300. It holds only for an eye above the floor and for ways
            // that point down, as these four do.
            const double farthest = (floor_level - y) / polar(1, way).y;
            // The start shifts by one pixel a frame and jumps back after 9, which is the distance
            // between dashes, so they seem to run outward without a break. Stopping one dash early
            // keeps them above the floor.
            for (double gone = 12 + age % 9; gone < farthest - dash; gone += apart) {
                const Point from = place() + polar(gone, way), to = from + polar(dash, way);
                // A dark line one pixel to the right goes under the bright one, so that the way
                // shows on pale clay too.
                canvas.line(from + Point{1, 0}, to + Point{1, 0}, Ink, 0.5 * near);
                canvas.line(from, to, light, 0.3 + 0.7 * near);
            }
            const Point target = place() + polar(farthest, way);
            canvas.box({target.x - 6 * near, target.y - 2, target.x + 6 * near, target.y}, light, near);
        }
    }

private:
    int age = 0;
};
OBJECT(KnifeGlance, ClayAttack).no_sprite().depth(-100);

// ---- Spawners

class BladeSpawner : public ClayAttack {
public:
    using Fan = std::vector<const Type*>;
    Fan first, later;
    int period = 10;

    void created() override {
        // The first fan leaves at once and the later ones follow at each period. Both lists must
        // therefore be filled before created() runs, which is why the kinds do it while they are
        // being constructed.
        throw_fan(first);
        alarm[0] = period;
    }
    void alarm0() override {
        throw_fan(later);
        alarm[0] = period;
    }
    void keys() override {
        if (key_pressed(key_backspace)) begin_anew();
    }

private:
    void throw_fan(const Fan& fan) {
        for (const Type* blade : fan) create(*blade, x, y);
    }
};
OBJECT(BladeSpawner, ClayAttack).no_sprite();

// Before an eye, which flashes as long.
class EyeSpawner : public BladeSpawner {
public:
    void created() override {
        global.eyefire = true;
        BladeSpawner::created();
    }
    // Two eyes usually fire together, so the end of one must not put out the flash while the other
    // goes on. This counts on the spawner that is just going not being found any more.
    void destroyed() override { global.eyefire = exists<EyeSpawner>(); }
};
OBJECT(EyeSpawner, BladeSpawner);

class objGunFire_Spawner : public EyeSpawner {
public:
    objGunFire_Spawner() {
        first =
            later = {&info<objBoss_blade_2>, &info<objBoss_blade_4>, &info<objBoss_blade_6>, &info<objBoss_blade_7>};
    }
    void created() override {
        play(snd_snowballhit);
        EyeSpawner::created();
    }
};
OBJECT(objGunFire_Spawner, EyeSpawner);

VARIANT(objGunFire_Spawnerslow, EyeSpawner, {
    first = later = {&info<objBoss_blade_2slow>, &info<objBoss_blade_4slow>, &info<objBoss_blade_6slow>,
                     &info<objBoss_blade_7slow>};
    period = 60;
});

// Derived from BladeSpawner and not from EyeSpawner, so it leaves global.eyefire alone.
VARIANT(objGunFire_Spawner_left, BladeSpawner, {
    first = {&info<objBoss_blade>,   &info<objBoss_blade_2>, &info<objBoss_blade_4>,
             &info<objBoss_blade_5>, &info<objBoss_blade_6>, &info<objBoss_blade_7>};
    later = {&info<objBoss_blade_left1>, &info<objBoss_blade_left2>, &info<objBoss_blade_left3>,
             &info<objBoss_blade_left4>};
    period = 25;
});

// A script to be awaited by an attack: it takes glance_lasts + frames in all. At a period of 10,
// 60 frames give each eye its first fan and about six more. The end removes whatever
// objGunFire_Spawner exists, not just the two made here.
Script throw_knives(int frames) {
    create_two<KnifeGlance>(before_left_eye, before_right_eye);
    co_await after(glance_lasts);
    create_two<objGunFire_Spawner>(before_left_eye, before_right_eye);
    co_await after(frames);
    destroy_all<objGunFire_Spawner>();
}
