// The ninth trial: somebody stands under the lamp in a living room, and an axe is of no use.
#include "cast/observer_pictures.h"
#include "music/sounds.h"
#include "player/contacts.h"
#include "runtime/canvas.h"
#include "runtime/sound.h"
#include "state/about_room.h"
#include "state/room_names.h"
#include "worlds/trials/cube.h"
#include "worlds/trials/studio.h"

// A touch replaces the player and the waiting observer with one figure, and the way out appears
// only when their hug is over. Control passes along a chain of instances: obj_observerhugme1 takes
// the spawn point and the level out of the room, obj_observerhug1 plays the embrace and on its
// destruction leaves obj_observerhugcomplete, whose script puts both back and then brings the
// door. The side on which the observer stood travels along as facing and then as side. The rest
// paints the parlour and lays out the room.
class objLevel;
class objPlayerSpawnPoint;
class obj_demoncube_door;
class obj_demonbar_hugthem;

constexpr Point beside_him{15, -8};  // where the picture of the hug has the observer

SPRITE(sprFondness, {.width = 13, .height = 12, .origin = {6, 6}, .frames = 2}, [](Figure& f, int small) {
    f.outline({}).group({.at = {6.5, 6}, .scale = small ? 0.6 : 1}, [&] {
        f.form({{0, -2, cusp}, {3, -5}, {6, -2}, {0, 5.5, cusp}, {-6, -2}, {-3, -5}},
               {Pink[1], Pink[2], Pink[2], Pink[3]});
    });
});

// The hug is over in a moment; this stays in the air.
class Fondness : public Instance {
public:
    void step() override {
        if (++age > lasts) destroy();
    }
    // Seven hearts, the first large and the others small, leave nine steps apart and drift by
    // turns left, up the middle and right. The square root spreads them quickly at first, then
    // ever more slowly. Opacity does not drop below 1 until a heart has flown 70 steps, and
    // reaches 0 at 90. The last one starts at 54 and so is gone at 144, before the 150 steps of
    // lasts are over.
    void draw(Canvas& canvas) override {
        for (int i = 0; i < 7; i++) {
            const double flown = age - 9 * i, side = i % 3 - 1;
            if (flown < 0) continue;
            const Point at = place() + Point{side * 2.6 * std::sqrt(flown) + 2 * wave(flown, 50), -0.55 * flown};
            canvas.sprite(sprFondness, i > 0, at.x, at.y, {.opacity = (90 - flown) / 20});
        }
    }

private:
    static constexpr int lasts = 150;
    int age = 0;
};
OBJECT(Fondness, Instance).no_sprite().depth(-10);

class obj_observerhugme1 : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        destroy_all<objPlayerSpawnPoint, objLevel>();  // the hug takes the player away, and that is no game over
    }
};
OBJECT(obj_observerhugme1, Instance).sprite(spr_observerhugme1).depth(5);

class obj_observerhugcomplete : public Instance {
public:
    // Assigned by the maker once create() has returned, so created() must not rely on it; draw()
    // is what reads it.
    int side = 1;  // of the player
    void created() override {
        animation_speed = 0.1;
        act(let_go());
    }
    // Puts back what obj_observerhugme1 removed. The spawn point comes one wait before the level,
    // so that the level does not start without it. The waits add up to 52 for the door and 122 for
    // the second picture.
    Script let_go() {
        co_await after(1);
        create<objPlayerSpawnPoint>(x, 160);
        co_await after(1);
        create<objLevel>(0, 0);
        co_await after(50);
        create<obj_demoncube_door>(312, 145);
        co_await after(70);
        show(spr_observerhugcomplete2, 0.1);
    }
    void draw(Canvas& canvas) override {
        // Side 1 puts the observer at x + 15 and mirrors him, side -1 puts him at x - 15
        // unmirrored.
        canvas.sprite(*sprite, frame, x + side * beside_him.x, y + beside_him.y, {.xscale = -1.0 * side});
    }
};
OBJECT(obj_observerhugcomplete, Instance).sprite(spr_observerhugcomplete).depth(5);

// Both of them, in the player's place.
class obj_observerhug1 : public objEntity {
public:
    void created() override {
        objEntity::created();
        hp = 1e9;
        fall_damage = 0;
        animation_speed = 1;
        // Has to come before the next line, which destroys the instance whose x is compared here.
        // With the observer at 64 and the hug at 80, facing becomes -1.
        if (Instance* lonely = first<obj_observerhugme1>(); lonely && lonely->x < x) facing = -1;
        destroy_all<obj_observerhugme1>();
        play(snd_pacify);
        create<Fondness>(x + facing * beside_him.x / 2, y - 30);
    }
    void animation_end() override {
        // Frame 7 is held for 30 steps; at speed 0 the animation cannot end again and set the
        // alarm anew.
        frame = 7;
        animation_speed = 0;
        alarm[0] = 30;
    }
    void alarm0() override { destroy(); }
    void destroyed() override { create<obj_observerhugcomplete>(x, y).side = facing; }
};
OBJECT(obj_observerhug1, objEntity).sprite(spr_observerhug1);
HE_MEETS(obj_observerhugme1, him_or_leg, is_replaced_by<obj_observerhug1, class objShake>);

// ---- The set: one warm corner

// For two, and worn on one side only.
static Picture sofa() {
    Picture picture(100, 48);
    Figure f(picture);
    f.outline({}).limb({14, 40}, {12, 47}, 2, Wood).limb({86, 40}, {88, 47}, 2, Wood);
    for (double x : {31, 69}) {
        f.part([&] { f.block({x, 17}, {20, 15}, far(Mint), 4); });
        for (double button : {-8, 0, 8}) f.dot({x + button, 13}, Ink);
    }
    f.part([&] { f.block({50, 38}, {42, 5}, far(Mint), 9); });
    // Both cushions end at the same height, 34.5, but the left one is 4 pixels flatter: that is
    // the worn side.
    f.part([&] { f.block({32, 32}, {18, 2.5}, Mint, 4); }).part([&] { f.block({68, 30}, {18, 4.5}, Mint, 4); });
    for (double x : {9, 91}) f.part([&] { f.block({x, 33}, {6, 10}, far(Mint), 4).ball({x, 23}, {8, 6}, Mint); });
    f.dot({22, 18}, Earth[2], 7, 6).stroke({{22, 17}, {24, 19}}, Bone[3]).stroke({{27, 22}, {29, 24}}, Bone[3]);
    return picture;
}

SPRITE(sprParlourCloth, backcloth, [](Scenery& s, int) {
    wash(s, {0x17112c, 0x281e44, 0x32284e});
    for (int x = 0; x < 352; x += 22) {
        s.box(x, 0, 2, 140, 0x201a36);
        // The start is 26 or 37 by turns, so every other column of hearts sits half a row lower.
        for (int y = 26 + x % 44 / 2; y < 134; y += 22) s.stamp("aa.aa\naaaaa\n.aaa.\n..a..", x + 12, y, {0x4a3060});
    }
    s.box(0, 138, 352, 40, 0x281a30).box(0, 138, 352, 2, Earth[3]);
    for (int x = 4; x < 352; x += 32) s.box(x, 146, 24, 24, 0x1e1428);
    s.box(0, 178, 352, 54, 0x12060e);

    // The second ball has the colour of the pane and lies 4 to the right of the first and 3 above
    // it, which leaves a crescent moon.
    s.box(224, 50, 64, 66, Earth[4])
        .box(228, 54, 56, 58, Sea[4])
        .ball({268, 70}, 8, 8, Sea[2])
        .ball({272, 67}, 7, 7, Sea[4]);
    for (int i = 0; i < 26; i++) s.box(229 + among(54, i, 0, 1), 55 + among(52, i, 1, 1), 1, 4, Sea[3]);
    s.box(255, 54, 2, 58, Earth[4])
        .box(228, 84, 56, 2, Earth[4])
        .box(220, 114, 72, 4, Earth[3])
        .box(212, 45, 88, 2, Gold[4]);
    s.flat({{214, 47}, {238, 47}, {224, 96}, {226, 126}, {214, 126}}, 0x5a1c40);
    s.flat({{298, 47}, {274, 47}, {288, 96}, {286, 126}, {298, 126}}, 0x5a1c40);

    Canvas(s.picture).picture(sofa(), 186, 130, {.tint = 0x8890b0});

    s.box(108, 82, 58, 28, Wood[3]).box(110, 84, 54, 24, Earth[2]);
    caption(s, "HOME SWEET", {137, 91}, Earth[4]);
    caption(s, "HELL", {137, 101}, Blood[4]);

    s.glow({64, 112}, 70, Ember[3]);
    light_cone(s, {64, 100}, {66, 178}, 42, Gold[1], 0.5);
    s.box(30, 84, 2, 92, Wood[3]).box(30, 82, 34, 2, Wood[3]).box(63, 82, 2, 8, Wood[3]).ball({31, 176}, 9, 3, Wood[3]);
    s.flat({{56, 88}, {72, 88}, {81, 108}, {47, 108}}, Gold[2])
        .flat({{56, 88}, {63, 88}, {59, 108}, {47, 108}}, Gold[1]);
    for (int x = 47; x < 81; x += 2) s.box(x, 108, 1, 3, Ember[2]);
    lighting_rig(s, Lilac[2]);
});
BACKDROP_LAYER(ParlourCloth, sprParlourCloth, 0, 0);

static const WorldLook carpet = stage_floor(Ember, far(Wood), panelled_stuff);
static const Land Parlour = land("the parlour", carpet).behind<ParlourCloth>();

ROOM(roomIllusion_hugthem, Parlour) {
    about(plan).when_he_appears = [](Instance& him) { static_cast<objEntity&>(him).facing = -1; };
    plan.like(trial).map(R"(
               P
########   ###########
########   ###########
########   ###########
)");
    stage_fire(plan, 8, 10);
    plan.place<obj_observerhugme1>(64, 168).place<obj_demonbar_hugthem>(176, title_height);
}
