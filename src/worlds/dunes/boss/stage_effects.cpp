// What the stagehands work during the fight: heads that rise in the house, painted cloths, and lightning.
#include "art/figure.h"
#include "effects/backdrops.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "worlds/dunes/boss/theatre_pictures.h"

// Supplies the scenery and stage machinery around the boss fight. A spawner sends up sleeping
// heads at intervals, and backdrop layers drift behind. When objHead_multishot appears, a waiting
// cue starts a sweep of fire that leaves objsolidbg in its place. Two kinds of lightning whiten
// the screen, put the player away and move the game to the next room. The pieces share no state;
// they watch for each other's objects, or for the room's name.
class objBGFire_boss;
class objChuckerSwitch;
class objHead_ball;
class objHead_multishot;
class objHead_pass;
class objPlayer;
class objsolidbg;

// ---- Patrons who dozed off long ago, and drift up to the gallery

SPRITE(sprhead_bg, {.width = 32, .height = 52, .origin = {16, 22}, .frames = 3}, [](Figure& f, int frame) {
    f.outline({}).line({{16, 35}, {14, 41}, {18, 46}, {16, 51}}, Mint[3]);
    for (double x : {8, 24, 12, 20, 16}) f.ball({x, 35 - std::abs(x - 16) / 4}, 3, Mint);
    if (frame == 1) f.ball({16, 7}, 5, far(Mint)).ball({16, 17}, {11, 9}, far(Mint));  // a tall wig
    f.form({{16, 12}, {24, 17}, {24, 27}, {16, 33}, {8, 27}, {8, 17}}, Mint);
    if (frame == 0) f.block({16, 7}, {6, 7}, far(Mint), 9).limb({5, 14}, {27, 14}, 1.3, far(Mint));
    if (frame == 2) f.ball({7, 20}, 3.5, far(Mint)).ball({25, 20}, 3.5, far(Mint)).ring({20, 22}, 3.5, Mint[4]);
    for (double x : {12, 20}) f.line({{x - 2, 21}, {x, 23}, {x + 2, 21}}, Mint[4]);
    f.ball({16, 28}, {1.5, 2}, Mint[4]);
});

class obj_head_bg : public Instance {
public:
    void created() override {
        animation_speed = 0;
        // The look is drawn once from frames 0 to 2, and with the animation stopped he keeps it
        // for life.
        frame = random_whole(0, sprite->frames - 1);
        opacity = 0.3;
        move(0.2, 90);
    }
    void step() override {
        if (exists<objHead_pass>()) destroy();
    }
};
OBJECT(obj_head_bg, Instance).sprite(sprhead_bg).depth(550).touches<objChuckerSwitch>(&Instance::destroy);

MARKER(obj_head_bg_spawn1);

class obj_head_bg_spawn1_1 : public obj_head_bg_spawn1 {
public:
    void created() override { alarm[0] = 1; }
    void alarm0() override {
        create<obj_head_bg>(x, y);
        // At 0.2 a frame a head climbs about 60 in 301 frames, more than the picture's height of
        // 52, so those from one spawner do not overlap.
        alarm[0] = 301;
    }
};
OBJECT(obj_head_bg_spawn1_1, obj_head_bg_spawn1);

// ---- Gauzes with rows of seats painted on them, drawn past behind the stage

extern const Sprite background155;

class Gauze : public BackdropLayer {
public:
    explicit Gauze(double drift) : BackdropLayer({.picture = background155, .share = 0.4, .top = 0, .drift = -drift}) {}
    void draw(Canvas& canvas) override {
        BackdropLayer::draw(canvas);
        // Set after the base class has drawn, so it counts from the next drawing on.
        opacity = 0.3;
    }
};
BACKDROP(object1334_1, Gauze, 0.1).depth(500);
BACKDROP(object1358, Gauze, 1).depth(500);

// This one goes with the green fires.
class object1334 : public BackdropLayer {
public:
    static constexpr double fade_speed = 0.02;
    object1334() : BackdropLayer({.picture = background155, .share = 0.4, .top = 0, .drift = -0.1}) { opacity = 0.5; }
    void end_step() override {
        BackdropLayer::end_step();
        // In other rooms the layer stays as it is. In the boss room it holds while a fire is left,
        // then goes from 0.5 to nothing in 25 steps.
        if (room.name != roomLevel_Head_Boss || exists<objBGFire_boss>()) return;
        opacity -= fade_speed;
        // Repeated subtraction of 0.02 may end a hair above 0, so the test allows for rounding.
        if (opacity < 1e-9) destroy();
    }
};
OBJECT(object1334, Instance).depth(500);

// ---- The change of scene, when the volleys begin

// Green fire sweeps up over the house, and has taken the old light with it when it is gone.
SPRITE(sprbgtrans, view_sized(7), [](Picture& picture, int frame) {
    for (int x = 0; x < picture.width; x++) {
        // The base of the edge climbs 44 a frame, from 190 to -74 in frame 6, when the fire covers
        // the whole height.
        int tip = whole(190 - 44 * frame + 34 * std::abs(wave(x + 9 * frame, 74)) + 8 * wave(x, 17));
        // Only the start of the loop is clamped to the picture. The bands are still measured from
        // the true tip, so once it is past the top the bright edge is gone too.
        for (int y = std::max(tip, 0); y < picture.height; y++)
            picture.at(x, y) = Mint[y < tip + 5 ? 1 : y < tip + 24 ? 2 : y < tip + 70 ? 3 : 4];
    }
});

class objbgtrans : public Instance {
public:
    void created() override { alarm[0] = 7; }
    void alarm0() override {
        create<objsolidbg>(x, y);
        destroy();
    }
};
OBJECT(objbgtrans, Instance).sprite(sprbgtrans).depth(95);

MARKER(object1362);

// Waits for the cue.
class object1362_1 : public object1362 {
public:
    void step() override {
        if (!exists<objHead_multishot>()) return;
        create<objbgtrans>(x, y);
        // Removing the cue makes the change happen once; otherwise each step with the head present
        // would start another.
        destroy();
    }
};
OBJECT(object1362_1, object1362);

// ---- Lightning, which ends the fight of an understudy

class StageLightning : public Instance {
public:
    void created() override {
        play(snd_lightning);
        put_away<objPlayer>();
    }
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        // Fully white at age 6, before either subclass's alarm of 9 or 50, so the room changes
        // behind a blank screen.
        canvas.fill(White, std::min(0.4 + 0.1 * age, 1.0));
        Point from = place();
        // Climbs 22 a joint until past the top of the view, each joint one thicker. From y 144
        // with the view at 0 that makes seven. The sideways offsets count from x, not from the
        // last joint, so the bolt does not wander.
        for (int joint = 1; from.y > view.y; joint++) {
            Point to{x + (joint % 2 ? 14 : -10), from.y - 22};
            canvas.line(from, to, Mint[2], 1 - age / 20.0, 1 + joint);
            from = to;
        }
    }

private:
    int age = 0;
};
OBJECT(StageLightning, Instance).depth(-1000);

class objflash : public StageLightning {
public:
    void created() override {
        StageLightning::created();
        alarm[0] = 9;
    }
    void alarm0() override {
        // In phase 3 the flash just ends and the room stays.
        if (room.name != roomLevel_Head_Boss_phase3) go_to_next_room();
        destroy();
    }
};
OBJECT(objflash, StageLightning);

class objflash2 : public StageLightning {
public:
    void created() override {
        StageLightning::created();
        destroy_all<objHead_ball>();
        alarm[0] = 50;
    }
    void alarm0() override { go_to_next_room(); }
};
OBJECT(objflash2, StageLightning);
