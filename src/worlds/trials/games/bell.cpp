// The eighth trial: the bridge is only a plan, except while the bell rings.
#include "art/figure.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "runtime/canvas.h"
#include "runtime/sound.h"
#include "state/room_names.h"
#include "worlds/trials/studio.h"

// Runs a bridge that is there only while a bell rings. Breaking the quiet bell brings the glass
// blocks back and hangs a ringing bell in its place; when that one's alarm runs out it destroys
// itself, and the quiet bell that follows puts the blocks away as it is created. The bells hand
// over to each other in destroyed(), and each handover calls take_over() so that the new bell is
// deaf at first. Blocks and outlines get no messages: they look for the objects that exist and
// draw to suit.
class obj_demoncube_door;
class obj_demonbar_blocktimer;
class obj_demonblock_false;

// The warning is the tail of the ringing, not an addition to it: of 350 counts, the last 100
// blink. It has to stay the smaller number, or the bridge would blink from the start.
constexpr int ringing_time = 350, last_warning = 100;
constexpr int deaf_time = 12;  // or the swing that broke one bell would break the next one too

// ---- The bridge: red glass with a sleeping eye, which opens when the time is nearly up

static void glass_block(Figure& f, int frame, bool awake) {
    f.outline({}).dot({0, 0}, Blood[4], 16, 16).dot({0, 0}, Blood[1], 15, 15).dot({1, 1}, Blood[awake ? 3 : 2], 14, 14);
    f.stroke({{2, 4.0 + frame}, {4.0 + frame, 2}}, White);
    if (awake)
        f.ball({8, 9}, {5, 4}, White).dot({7, 7}, Ink, 2, 4);
    else
        f.stroke({{4, 8}, {6, 10}, {9, 10}, {11, 8}}, Ink).dot({5.0 + 2 * frame, 11}, Ink);
}
SPRITE(spr_demonblock, {.width = 16, .height = 16, .frames = 3},
       [](Figure& f, int frame) { glass_block(f, frame, false); });
SPRITE(spr_demonblock_awake, {.width = 16, .height = 16, .frames = 3},
       [](Figure& f, int frame) { glass_block(f, frame, true); });
SPRITE(spr_demonblock_blank, {.width = 16, .height = 16}, [](Figure& f, int) {
    f.outline({});
    for (double along : {0, 6, 12})
        for (double edge : {0, 15}) f.dot({along, edge}, Blood[1], 4, 1).dot({edge, along}, Blood[1], 1, 4);
});

class obj_demonblock : public objSolid {
public:
    void draw(Canvas& canvas) override {
        const Instance* bell = first(info<obj_demonblock_false>);
        // Without a ringing bell the pointer is null and the eye stays shut. Below 100 it changes
        // every 8 counts: 99 / 8 is 12, even and awake; 95 / 8 is 11, asleep; 87 / 8 is 10, awake
        // again.
        bool waking = bell && bell->alarm[0] < last_warning && bell->alarm[0] / 8 % 2 == 0;
        canvas.sprite(waking ? spr_demonblock_awake : *sprite, frame, x, y);
    }
};
OBJECT(obj_demonblock, objSolid).sprite(spr_demonblock);

class obj_demonblock_blank : public Instance {
public:
    // A single glass block anywhere hides all the outlines, which suits a bridge that comes and
    // goes as a whole.
    void step() override { visible = !exists<obj_demonblock>(); }
};
OBJECT(obj_demonblock_blank, Instance).sprite(spr_demonblock_blank).depth(5);

// ---- The bell

static void bell(Figure& f, double swing) {
    f.group({.at = {16, 4}, .tilt = swing}, [&] {
        f.ball({-swing / 8, 20}, 2.2, Steel).ball({0, 0}, 2.5, Blood);
        f.form({{0, 1}, {5, 4}, {6.5, 13}, {10, 19, cusp}, {-10, 19, cusp}, {-6.5, 13}, {-5, 4}}, Gold);
        f.line({{-7, 15}, {0, 16}, {7, 15}}, Gold[4]);
    });
}
// Both bells share one size, origin and mask, so nothing jumps when one replaces the other at the
// same x and y.
constexpr Sprite::Shape bell_shape(int frames) { return {32, 30, {16, 16}, frames, {8, 6, 24, 24}}; }
SPRITE(spr_demonblock_timer, bell_shape(16), [](Figure& f, int frame) { bell(f, 4 * wave(frame, 16)); });
SPRITE(spr_demonblock_false, bell_shape(6), [](Figure& f, int frame) { bell(f, 26 * wave(frame, 6)); });

class Bell : public StageProp {
public:
    void take_over() {
        can_damage = false;
        alarm[1] = deaf_time;
    }
    void alarm1() override { can_damage = true; }
    void draw(Canvas& canvas) override {
        // The cord meets the bell 12 above y because the bell swings about a point at 4 in a
        // picture whose origin is at 16.
        canvas.line({start.x, -8}, {x, y - 12}, Gold[3]);
        draw_self(canvas);
    }
};
OBJECT(Bell, StageProp);

class obj_demonblock_timer : public Bell {
public:
    void created() override {
        Bell::created();
        put_away<obj_demonblock>();
    }
    void destroyed() override {
        bring_back<obj_demonblock>();
        // The ringing bell's class is only declared at this point, so it is made through its info
        // and then treated as a Bell. The cast holds only while that class derives from Bell.
        static_cast<Bell&>(create(info<obj_demonblock_false>, x, y)).take_over();
    }
};
OBJECT(obj_demonblock_timer, Bell).sprite(spr_demonblock_timer);

class obj_demonblock_false : public Bell {
public:
    void created() override {
        Bell::created();
        hp = 100;
        play(snd_taunt);
        alarm[0] = ringing_time;
    }
    void alarm0() override { destroy(); }
    void destroyed() override {
        create<obj_demonblock_timer>(x, y).take_over();
        play(snd_error);
    }
};
OBJECT(obj_demonblock_false, Bell).sprite(spr_demonblock_false);

// ---- The set: there was no money to build it

SPRITE(sprBlueprintCloth, backcloth, [](Scenery& s, int) {
    constexpr Colour chalk = 0x5c8cc8;
    wash(s, {0x182c60, 0x1e3870, 0x24407c, 0x1e3870});
    for (int i = 0; i < 352; i += 8) {
        Colour line = i % 32 ? 0x264684 : 0x2c5498;
        s.box(i, 0, 1, 232, line).box(0, i, 352, 1, line);
    }
    Figure f(s.picture);
    f.outline({});
    f.stroke({{40, 66}, {80, 66}, {80, 106}, {40, 106}, {40, 66}, {54, 54}, {94, 54}, {94, 94}, {80, 106}}, chalk);
    f.stroke({{80, 66}, {94, 54}}, chalk).ring({60, 86}, {13, 8}, chalk).ring({60, 86}, 4, chalk);
    caption(s, "FIG. 1: PRIZE", {68, 116}, chalk);
    f.stroke({{160, 112}, {320, 112}}, chalk).ring({240, 112}, {80, 46}, chalk, 0, 180);
    // The uprights end on the arch, half an ellipse 80 wide to each side and 46 high: at x = 240
    // they are 46 tall, at 176 and 304 only 0.6 of that. x stays within 64 of the middle, so the
    // root never gets a negative number.
    for (double x = 176; x < 320; x += 16)
        f.stroke({{x, 112}, {x, 112 - 46 * std::sqrt(1 - std::pow((x - 240) / 80, 2))}}, chalk);
    caption(s, "FIG. 2: TOO DEAR", {240, 56}, chalk);
    f.ring({318, 44}, 13, Earth[3], 20, 330).ring({318, 44}, 12, Earth[3], 60, 250);  // somebody's mug
    lighting_rig(s, Sea[1]);
});
BACKDROP_LAYER(BlueprintCloth, sprBlueprintCloth, 0.6, 0);

static const WorldLook drawing_board = stage_floor(Ember, {Ember[2], Ember[3], Ember[4], 0x141c44}, girder_stuff);
static const Land Blueprint = land("the blueprint", drawing_board).behind<BlueprintCloth>().letter<obj_demonblock>('x');

// Lays an outline under each glass block already in the plan, so the room has to apply it after
// its map; before the map it would find no blocks from it.
static void plan_the_bridge(RoomPlan& room) {
    for (const Placement& it : room.everything())
        if (it.type == &type_named("obj_demonblock")) room.place<obj_demonblock_blank>(it.x, it.y);
    // Columns 12 to 42 are the whole gap between the two banks in the map. If the banks move,
    // these numbers have to follow.
    stage_fire(room, 12, 42);
    audience(room, 0, 2);
    audience(room, 43, 2);
}

ROOM(roomIllusion_blocktimer, Blueprint) {
    plan.like(trial)
        .map(R"(
                             xxx
                        xxx
   P              xxxx             xxxx
############xxxx                           ############
############                               ############
############                               ############
)")
        .like(plan_the_bridge)
        .place<obj_demonblock_timer>(140, 164)  // in his way, so that he cannot run past it into the fire
        .place<obj_demoncube_door>(832, 150)
        .place<obj_demonbar_blocktimer>(176, title_height);
}
