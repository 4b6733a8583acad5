// The water world: how he wakes up there, and what grows and watches.
#include "art/figure.h"
#include "art/filters.h"
#include "art/pixels.h"
#include "art/worlds.h"
#include "cast/vuntari.h"
#include "effects/chrome.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "physics/gaits.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/sunken/scenery.h"

class objEntity_run;
class objLevel;
class objPlayerSpawnPoint;
class objTransition;
class obj_vuntwaterboss;
class obj_vuntwaterboss_bosscomplete;

// ---- The sleeper. Something small nudges him until he gives up.

namespace {

constexpr Sprite::Shape lying{.width = 34, .height = 24, .origin = {17, 23}, .frames = 4, .body = {4, 12, 30, 23}};

// Both sprites come from this one pose. The sleeper only breathes, half a pixel up on two frames
// of four; the nudged one is jolted.
auto asleep(bool nudged) {
    return [nudged](Figure& f, int frame) {
        Pose pose{.nod = 35,  // the head on its cheek, or the ears look like a beak
                  .near_foot = {-2.5, 0},
                  .far_foot = {2.5, 1},
                  .near_hand = {3, 9},
                  .far_hand = {5, 6},
                  .scarf = {-5, 20},
                  .eye = Pose::shut};
        double breath = frame % 4 > 1 ? 0.5 : 0;
        if (nudged) {
            // One entry for each of the four frames in `lying`. The nod becomes 27, 47, 31, 35,
            // and the largest jolt falls on frame 1, together with the wide eyes and the hop of 2
            // pixels.
            constexpr double jolt[] = {-2, 3, -1, 0};
            pose.nod += 4 * jolt[frame];
            pose.far_foot = {4, 2.0 + frame % 2};
            pose.eye = frame == 1 ? Pose::wide : Pose::half;
            breath = frame == 1 ? 2 : 0;
        }
        Outfit look = vuntari::plain;
        look.tool = Outfit::no_tool;
        // The figure is posed as if standing and then tipped over by 98 degrees, so the offsets of
        // hands and feet above are those of an upright body.
        f.group({.at = {29, 17 - breath}, .tilt = 98}, [&] { vuntari::draw(f, pose, look); });
    };
}

}
SPRITE(spr_awake, lying, asleep(false));
SPRITE(spr_awake_nudge, lying, asleep(true));

class obj_awake : public objEntity {
public:
    obj_awake() {
        amble(*this);
        hp = 2;
    }
    void created() override {
        objEntity::created();
        animation_speed = 0.2;
        act(sleep());
    }
    void step() override {
        // When the flag is already set on arrival, the whole sleep is skipped.
        if (global.hawake) wake_up(true);  // once in a run is enough
    }

private:
    // Three nudges with shorter and shorter rests, 390 frames in all.
    Script sleep() {
        co_await after(180);
        co_await be_nudged(25);
        co_await after(120);
        co_await be_nudged(25);
        co_await after(20);
        co_await be_nudged(20);
        // Flag and waking must stay together with no wait between them, or step() would see the
        // flag first and wake him as if it were a repeat.
        global.hawake = true;
        wake_up(false);
    }
    Script be_nudged(int frames) {
        show(spr_awake_nudge, 0.2);
        play(snd_nudge);
        co_await after(frames);
        show(spr_awake, 0.2);
    }
    // Puts the player's spawn point where he lay and then takes him away. The transition is made
    // only on a repeat.
    void wake_up(bool again) {
        play(snd_nudge);
        create<objPlayerSpawnPoint>(x, y);
        if (again) create<objTransition>(-16, 0);
        create<objLevel>(-16, 0);
        remove();
    }
};
OBJECT(obj_awake, objEntity).sprite(spr_awake);

class watertimer : public Instance {
public:
    void created() override { alarm[0] = 200; }
    void alarm0() override { go_to(roomWater_1_fixed); }
};
OBJECT(watertimer, Instance).no_sprite();

// ---- Grass leans away from whoever walks through it

SPRITE(sprGrass, {.width = 16, .height = 14, .origin = {8, 14}, .frames = 4, .animation_speed = 0.06},
       [](Picture& picture, int frame) {
           const Colour(&green)[4] = sunken_look.lip;
           for (int blade = 0; blade < 7; blade++) {
               // The product is taken modulo 8, which gives the uneven heights 5, 10, 7, 12, 9, 6,
               // 11 without any chance, so the tuft is the same each time.
               int height = 5 + blade * 5 % 8, foot = 1 + 2 * blade;
               for (int up = 0; up < height; up++) {
                   // The swing grows with the square of the height, so roots hold still while tips
                   // move by a pixel or so. Neighbours are a quarter turn apart, and four frames
                   // close the loop. The second term spreads the outer blades.
                   double sway =
                       std::sin((frame + blade) * std::numbers::pi / 2) * up * up / 90.0 + (blade - 3) * up * 0.06;
                   Colour tone = up > height - 3 ? green[0] : up > height / 2 ? green[1] : green[2];
                   picture.set(whole(foot + sway), 13 - up, tone);
                   if (up < height / 2) picture.set(whole(foot + sway) + 1, 13 - up, green[3]);
               }
           }
       });
MONOCHROME(sprGrass_mono, sprGrass);

class objGrass_water : public Instance {
public:
    double xVar = 0, yVar = 0;  // how far its top leans

    void created() override { sprite = as_the_room_has_it(sprite); }
    void lean(Instance& from) {
        // Positive when the walker is to the left, so the top goes right: grass at 100 and a
        // walker at 92 give 8, and 2.4 downwards.
        xVar = x - from.x;
        yVar = xVar * 0.3;
    }
    void end_step() override {
        // Contact renews the lean and this wears it off. From 8 it takes 13 frames to fall under
        // the half pixel at which draw() returns to the plain sprite.
        xVar *= 0.8;
        yVar *= 0.8;
    }
    void draw(Canvas& canvas) override {
        if (std::abs(xVar) < 0.5) return draw_self(canvas);
        Box b = box();
        // Only the two upper corners move; the lower two stay put, as roots should.
        canvas.quad(sprite->frame(frame), {{b.left + xVar, b.top + yVar},
                                           {b.right + xVar, b.top + yVar},
                                           {b.right, b.bottom + 1},
                                           {b.left, b.bottom + 1}});
    }
};
OBJECT(objGrass_water, Instance)
    .sprite(sprGrass)
    .depth(-1)
    .touches<objEntity>(&objGrass_water::lean)
    .touches<objEntity_run>(&objGrass_water::lean)
    .touches<obj_vuntwaterboss>(&objGrass_water::lean)
    .touches<obj_vuntwaterboss_bosscomplete>(&objGrass_water::lean);

// ---- What is only looked at

SPRITE(sprsmallwalleye, {.width = 10, .height = 8, .origin = {5, 4}, .frames = 24}, [](Pixels& p, int frame) {
    // Picks one of the three drawings side by side: half shut, shut, half shut on the first three
    // frames, then open.
    int lid = frame == 0 || frame == 2 ? 1 : frame == 1 ? 2 : 0;  // blinks now and then, and looks about
    p.draw(R"(
...####... ...####... ..........
.##6666##. .##6666##. ...####...
#66wwww66# #666666666 .##6666##.
#6wwwwww6# #6wwwwww6# #66666666#
#6wwwwww6# #6wwwwww6# #6######6#
.#6wwww6#. .#6wwww6#. .#666666#.
..######.. ..######.. ..######..
.......... .......... ..........
)",
           lid, {Bone, Steel});
    // A shut eye has no white to put a pupil on.
    if (lid == 2) return;
    // The pupil is two pixels wide and the white runs from column 2 to 7, so 2 to 6 are the values
    // that fit.
    int gaze = frame < 9 ? 4 : frame < 14 ? 2 : frame < 19 ? 5 : 4;
    for (int y = 3; y < 5; y++) {
        p.picture.set(gaze, y, Sea[3]);
        p.picture.set(gaze + 1, y, Ink);
    }
});
SPRITE(watertoptiny2, {.width = 16, .height = 5, .frames = 8}, [](Picture& picture, int frame) {
    for (int x = 0; x < 16; x++) {
        // One wave is 16 long, the width of the picture, so tiles join. Eight frames of 2 pixels
        // bring it round to the start.
        int top = whole(1.5 + 1.3 * std::sin((x + 2 * frame) * std::numbers::pi / 8));
        picture.set(x, top, Sea[1]);
        for (int y = top + 1; y < 5; y++) picture.set(x, y, Colour::with_opacity(Sea[2].argb, 77));
    }
});
MONOCHROME(watertoptiny2_mono, watertoptiny2);
SPRITE(sprWaterBlock, {.width = 16, .height = 16}, [](Picture& picture, int) {
    // Same colour and opacity as the water under the surface strip, so no seam shows between them.
    std::fill(picture.pixels.begin(), picture.pixels.end(), Colour::with_opacity(Sea[2].argb, 77));
});
// A sea that is always as far away as before: the desert's favourite joke.
SPRITE(sprWaterDistance, {.width = 176, .height = 40}, [](Canvas& c, int) {
    for (int y = 0; y < 40; y++) {
        for (int x = 0; x < 176; x++) {
            // The checkerboard of 0.2 either way blurs the edges between the three bands: rows 11
            // to 15 mix the first two.
            double depth = y / 13.0 + ((x + y) % 2 ? 0.2 : -0.2);
            c.point(x, y, depth > 2 ? 0x5f9fb4 : depth > 1 ? 0x7fbfae : 0xa9cba6);
        }
    }
    for (int i = 0; i < 26; i++) {  // the nearer a wave, the longer its glint
        // Scattered by arithmetic rather than chance, with y between 2 and 37. The glint is 2 long
        // at the top and 8 at the bottom.
        int x = i * 53 % 170, y = 2 + i * i * 7 % 36;
        c.box({double(x), double(y), x + 2.0 + y / 6, y + 1.0}, 0xdcd69a);
    }
});
MONOCHROME(sprWaterDistance_mono, sprWaterDistance);

class WaterView : public Instance {
public:
    // Still by default; kinds that move set their own speed.
    WaterView() { animation_speed = 0; }
    void created() override { sprite = as_the_room_has_it(sprite); }
};
OBJECT(WaterView, Instance);

KIND(objWaterBlock, WaterView, sprWaterBlock, {}).depth(-1);
KIND(objWaterDistance, WaterView, sprWaterDistance, {}).depth(500);
KIND(objwatertoptiny2, WaterView, watertoptiny2, { animation_speed = 0.2; });

class objsmallwalleye : public WaterView {
public:
    void created() override {
        // The base goes first because it may exchange the sprite whose frames are counted below.
        WaterView::created();
        animation_speed = 0.2;
        // Each eye starts somewhere else in its round, or a row of them would blink together.
        frame = random_whole(0, sprite->frames - 1);
    }
};
OBJECT(objsmallwalleye, WaterView).sprite(sprsmallwalleye).depth(100);
