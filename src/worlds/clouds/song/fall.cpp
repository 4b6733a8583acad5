// After the song: his halo leaves, his cloud gives out, and he follows the god's head down to the island.
#include "cast/poses.h"
#include "effects/camera.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "worlds/clouds/song/fall_pictures.h"
#include "worlds/clouds/song/number.h"

class midtogood_songending;
class objChuckerSwitch;
class objGodHead_dead;
class objShake;
class objSolidBlock;
class objTransition_2;

namespace {
// He starts at the perch and ends at the ear, straight below it. The blocks in his way and the
// switch that ends the fall are placed from these two, so they move together.
constexpr Point perch{176, 74}, ear{176, 532};
constexpr int perch_lasts = 190;  // frames
constexpr Point clouds_in_the_way[] = {{160, 200}, {204, 310}, {150, 420}};

const Outfit empty_handed{.tool = Outfit::no_tool};
// Both hands go the same way, and the feet spread by half as much: an up of 7 puts the hands at 20
// and the feet at -6.5 and 6.5.
Pose flapping(double up, Pose::Eye eye) {
    return {.nod = -12,
            .near_foot = {-3 - up / 2, 1},
            .far_foot = {3 + up / 2, 2},
            .near_hand = {-10, 13 + up},
            .far_hand = {11, 13 + up},
            .ears = 3 * up,
            .eye = eye};
}
// Here the limbs work against each other: a flap of 2 puts one hand at 7 and the other at 3.
Pose headlong(double flap) {
    return {.near_foot = {-4 + flap, 1},
            .far_foot = {4 - flap, 0},
            .near_hand = {-8, 5 + flap},
            .far_hand = {9, 5 - flap},
            .perk = 2,
            .scarf = {-6 + flap, -1},
            .eye = Pose::wide};
}
}

// Bows; looks after his halo; looks at what he stands on.
POSES(sprVunt_heavenshock2, empty_handed, {.lean = 40, .near_hand = {2, 6}, .far_hand = {-6, 12}, .eye = Pose::smile},
      {.nod = -28, .far_hand = {8, 17}}, {.lean = 14, .nod = 28, .perk = 2, .eye = Pose::wide},
      flapping(7, Pose::wide));
POSES(sprVunt_heavenshock, empty_handed, flapping(6, Pose::shut), flapping(0, Pose::shut), flapping(-5, Pose::shut),
      flapping(0, Pose::shut));
SPRITE(sprVunt_heavenshock_fall, {.width = 28, .height = 32, .origin = {14, 30}, .frames = 4, .body = {9, 6, 19, 30}},
       [](Figure& f, int frame) {
           // Turned upside down about a point near the top, so his feet are up there and the
           // origin is at his head, the end that lands first.
           f.group({.at = {14, 3}, .tilt = 180},
                   [&] { vuntari::draw(f, headlong(2 * wave(frame, 4)), empty_handed, frame); });
       });
SPRITE(sprVunt_heavenshockHalo1, {.width = 14, .height = 9, .origin = {7, 4}}, [](Figure& f, int) {
    f.ring({7, 4.5}, {5, 2}, Gold[1]);
});
// What shows of him afterwards. The last frame hangs limp.
SPRITE(sprStuckLegs, {.width = 30, .height = 26, .origin = {15, 22}, .frames = 5}, [](Figure& f, int frame) {
    // Frames 0 to 3 kick, one foot going down as the other comes up. In frame 4 the feet sink to
    // the height of the knees and spread to 9 on either side.
    const double kick = frame < 4 ? 3 * wave(frame, 4) : 0, limp = frame == 4 ? 5 : 0;
    for (double side : {-1, 1}) {
        const Point knee{15 + side * (3 + limp / 2), 12},
            foot{15 + side * (4 + limp) + kick, 7 + limp + side * kick / 2};
        f.limb({{15 + side * 1.5, 17}, knee, foot}, {1.7, 1.3}, Lilac).ball(foot + Point{side, -1}, {2.7, 1.7}, Wood);
    }
    f.limb({{17, 22}, {22, 21 + kick / 3}, {26, 23}}, 1.1, Gold);
    f.ball({15, 22}, {4, 6.5}, Lilac, 0.1).ball({14, 22}, {2.2, 3.5}, Ember, 0.1);
});

SPRITE(sprLostFeather, {.width = 12, .height = 10, .origin = {6, 5}, .frames = 5}, [](Figure& f, int frame) {
    f.group({.at = {6, 5}, .tilt = 16.0 * (frame - 2)}, [&] {
        f.limb({{-2, 1}, {1, 0.7}, {4, -1}}, {1.6, 0.7}, Bone).stroke({{-5, 0}, {-2, 1}, {1, 0}}, Bone[2]);
    });
    f.outline(Colour{});
});

// Hangs in the air for a moment longer than he should, and then makes up for it.
class Faller : public Instance {
public:
    // How long it hangs before falling. The script reads it only after the rise, so a constructor
    // can still change it.
    int rest = 10;
    void created() override { act(rise_and_fall()); }
    // Called once, at the end of the rest and just before the fall, for whatever should change at
    // that moment.
    virtual void give_up() {}
    // Rises 6, 4.5, 3 and 1.5 pixels, 15 in 60 steps, then rests, then falls at 0.9, 3, 5 and at
    // last 8 a step. The script sets no end to the fall; something else has to stop it.
    Script rise_and_fall() {
        for (int tenths = 4; tenths > 0; tenths--) {
            move(tenths / 10.0, 90);
            co_await after(15);
        }
        halt();
        co_await after(rest);
        give_up();
        move(0.9, 270);
        co_await after(10);
        speed = 3;
        co_await after(5);
        speed = 5;
        co_await after(30);
        speed = 8;
    }
};
OBJECT(Faller, Instance);

class objVunt_heavenshock : public Faller {
public:
    objVunt_heavenshock() { animation_speed = 0.4; }
    void give_up() override {
        show(sprVunt_heavenshock_fall, 0.3);
        play(snd_fallingdown);
    }
    void step() override {
        if (meets<objSolidBlock>()) dust_burst(*this);
    }
    // Removes the switch, so it can be set off no more. The halo's strike leaves it standing,
    // because the halo starts to fall while he is still on his cloud, and his own crash needs it
    // later.
    void crash() {
        play(snd_fallcrash);
        destroy_all<objChuckerSwitch>();
        destroy();
    }
    // Wakes each head one step later. This runs however he is destroyed, not only in a crash.
    void destroyed() override {
        for (Instance& head : all(info<objGodHead_dead>)) {
            create<objShake>(head.x, head.y);
            head.alarm[0] = 1;
        }
    }
};
OBJECT(objVunt_heavenshock, Faller).sprite(sprVunt_heavenshock).touches<objChuckerSwitch>(&objVunt_heavenshock::crash);

class objVunt_heavenshockHalo1 : public Faller {
public:
    objVunt_heavenshockHalo1() { rest = 20; }
    void strike() { create<objShake>(x, y); }
};
OBJECT(objVunt_heavenshockHalo1, Faller)
    .sprite(sprVunt_heavenshockHalo1)
    .depth(-1)
    .touches<objChuckerSwitch>(&objVunt_heavenshockHalo1::strike);

// He, for as long as he has something to stand on.
class objVunt_heavenshock2 : public objEntity {
public:
    void created() override {
        // The base goes first, so that what it sets up cannot overwrite the values below.
        objEntity::created();
        hp = 1000000000;
        animation_speed = 0;
        act(notice());
    }
    // Frames 1 and 2 come at 50 and 100, well before the cloud gives out at 190, so the look down
    // is seen before the fall.
    Script notice() {
        co_await after(50);
        frame = 1;
        co_await after(50);
        frame = 2;
    }
    void keys() override {
        if (key_pressed(key_enter)) begin_anew();
    }
    void step() override {
        // Falling shows in his downward speed, which sets the flapping frame whatever the script
        // chose.
        if (vsp > 0.5) frame = 3;
        if (box().top > room.height) destroy();
    }
    // Once he has dropped out of the room, the falling version starts again from the perch.
    // LongWayDown takes its appearance as the sign to cut to the second shot.
    void destroyed() override { create<objVunt_heavenshock>(176, 74); }
};
OBJECT(objVunt_heavenshock2, objEntity).sprite(sprVunt_heavenshock2);

// Two shots: he drops out of the first, and the second follows him down. The camera looks at this.
class LongWayDown : public Instance {
public:
    void created() override {
        // The camera follows this object and not him, so step() frames the picture by setting y
        // alone.
        create<objCamera_run_fixed>(0, 0).target = *this;
        play(snd_ovation);
    }
    void step() override {
        time++;
        // Exactly once, and before the cut. The blocks destroyed are those of the first shot; the
        // ones on the way down do not exist yet.
        if (time == perch_lasts) {
            destroy_all<objSolidBlock>();
            dust_puff(perch.x, perch.y + 4);
            play(snd_cloudimpact);
        }
        if (const Instance* he = first<objVunt_heavenshock>()) {
            if (!second_shot) cut();
            // Looks 40 below him, so that one sees where he is going.
            y = he->y + 40;
        } else if (second_shot && since_crash++ == 0) {
            y = room.height;
            // The dust leaves in a fan from 0 to 184 degrees, at four speeds from 0.5 to 1.7.
            for (int i = 0; i < 24; i++) create_effect(ear.x, ear.y, sprDust, 0.12).move(0.5 + i % 4 * 0.4, 8 * i);
        }
    }
    void draw(Canvas& canvas) override {
        canvas.sprite(second_shot ? sprShaft : sprAfterTheShow, 0, 0, 0);
        if (time < perch_lasts) {
            // Full size until 124, smaller from 125, smallest from 160, and gone at 190. Once it
            // has shrunk it also trembles by a pixel, changing every 3 steps.
            const int shrunk = std::clamp((time - 90) / 35, 0, 2);
            canvas.sprite(sprLastCloud, shrunk, perch.x + (shrunk ? time / 3 % 2 : 0), perch.y);
        }
        if (since_crash > 0) draw_police_boat(canvas);
    }

    // Read by LongWayDownFront, which keeps no time of its own.
    bool second_shot = false;
    int time = 0, since_crash = 0;

private:
    void cut() {
        second_shot = true;
        // The blocks stand on his line of fall, not at the clouds' own x, so that he meets each
        // one and raises dust.
        for (Point cloud : clouds_in_the_way) create<objSolidBlock>(perch.x - 8, cloud.y - 12);
    }
    // Far out, somebody has seen it. His searchlight goes over the sky, and finds the legs.
    void draw_police_boat(Canvas& canvas) const {
        // Starts at 374, beyond the right edge of a room 352 wide, and stops at 284 after 282
        // steps, shortly before the light goes on at 300.
        const Point at{std::max(284.0, 374 - since_crash * 0.32), 596 + wave(since_crash, 80)},
            lens = at + Point{-9, -8};
        canvas.sprite(sprFarPoliceBoat, since_crash / 18, at.x, at.y);
        if (since_crash < 300) return;
        // Goes from 1 at step 300 to 0 at 400. The swing shrinks with it, so the beam comes to
        // rest on the legs, 12 above the ear.
        const double searching = std::max(0, 400 - since_crash) / 100.0;
        const double way = direction_to(lens, ear + Point{0, -12}) - 70 * searching * std::abs(wave(searching, 1.3));
        canvas.triangle(lens, lens + polar(340, way - 6), lens + polar(340, way + 6), Cream, 0.25);
    }
};
OBJECT(LongWayDown, Instance).no_sprite().depth(1000);

// All that lies before him and the head.
class LongWayDownFront : public Instance {
public:
    void draw(Canvas& canvas) override {
        const LongWayDown* scene = first<LongWayDown>();
        // Shows nothing in the first shot, nor when there is no scene.
        if (!scene || !scene->second_shot) return;
        for (int i = 0; i < 3; i++) canvas.sprite(sprShaftCloud, i > 0, clouds_in_the_way[i].x, clouds_in_the_way[i].y);
        canvas.sprite(sprIslandTurf, 0, 0, shore);
        const int after = scene->since_crash;
        if (after == 0) return;
        // He kicks from 71 to 189, hangs limp, and tries again from 271 to 299. The searchlight
        // comes on at 300, when he has just given up.
        const bool kicks = (after > 70 && after < 190) || (after > 270 && after < 300);
        canvas.sprite(sprStuckLegs, kicks ? after / 4 % 4 : after < 190 ? 0 : 4, ear.x, ear.y - 1);
        for (int i = 0; i < 9; i++) {  // his wings arrive later, one feather at a time
            // Each feather starts 14 higher than the one before, and they fall at four speeds. The
            // min below stops them at the shore, each one pixel lower than the last.
            const double drop = after * (0.42 + 0.05 * (i % 4)) - 14 * i, rock = wave(after + 31 * i, 90);
            const Point at{110 + i * 53 % 140 + 9 * rock, std::min(440 + drop, shore + i)};
            // With a rock from -1 to 1 the frame runs from 0.1 to 4.9, within the five there are,
            // so the tilt goes with the sideways drift.
            canvas.sprite(sprLostFeather, 2.5 + 2.4 * rock, at.x, at.y);
        }
        // Drawn last, over everything above. Half dark at 480, and fully dark at 500.
        if (after > 460) canvas.fill(Ink, (after - 460) / 40.0);
    }
};
OBJECT(LongWayDownFront, Instance).no_sprite().depth(-10);

class WhiteOut : public Instance {
public:
    void draw(Canvas& canvas) override { canvas.fill(White); }
};
OBJECT(WhiteOut, Instance).no_sprite();

ROOM(roomCloudLevel_9, Nowhere) { plan.place<WhiteOut>(0, 0).place<midtogood_songending>(0, 0); }

// The block under his feet has to be here from the start, or he would fall at once. The switch
// lies 8 below the ear, in line with the perch, so the falling version runs into it.
ROOM(roomCloudLevel_10, Nowhere) {
    plan.size(352, shaft_height)
        .place<LongWayDown>(176, 0)
        .place<LongWayDownFront>(0, 0)
        .place<objSolidBlock>(perch.x - 8, perch.y)
        .place<objVunt_heavenshock2>(perch.x, perch.y)
        .place<objVunt_heavenshockHalo1>(perch.x + 13, perch.y - 25)
        .place<objGodHead_dead>(176, shore + 4)
        .set_up([](Instance& head) { head.tint = 0xf0b8a8; })  // it lies in the last of the sun
        .place<objChuckerSwitch>(ear.x - 8, ear.y + 8)
        .place<objTransition_2>(0, 0);
}
