// What shows in his place, or over his head, for a moment: the shock of a jellyfish, a bubble of gum, the lock on his
// momentum.
#include "art/interface_pictures.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "state/globals.h"
#include "state/pause.h"

// Pairs drawing functions with the short-lived instances that wear what they draw. bones() and
// gum() each return a function that paints one numbered frame, which SPRITE ties to a shape and a
// name. The StatusMark classes copy the position of the first objPlayer1 in step() and go when
// none is left, or earlier when objPlayer's alarm3() or alarm4() destroys them. objLock stands
// apart: it trails him with a lag and takes its picture from global.keepMomentum.
class objPlayer1_juice;

// ---- Shocked: his bones shine through

static auto bones(const Ramp& flash) {
    return [flash](Figure& f, int frame) {
        bool dark = frame % 2 == 0;
        const Ramp flesh = dark ? Ramp(Ink) : flash;
        const Outfit look{.skin = flesh,
                          .head = flesh,
                          .feet = flesh,
                          .neck = Outfit::no_scarf,
                          .tool = Outfit::no_tool,
                          .has_bib = false};
        // The division is between whole numbers, so frames 0 to 3 give 0, 0, 1, 1. The limbs move
        // at half the pace of the colours, and so no two of the four frames are alike.
        double jerk = frame / 2;
        const Pose pose{.hips = {0, 1},
                        .near_foot = {-5, jerk},
                        .far_foot = {5, 1 - jerk},
                        .near_hand = {-8, 14 - jerk},
                        .far_hand = {9, 13 + jerk},
                        .perk = 2,
                        .eye = Pose::shut};
        f.group({.at = {18, 34}}, [&] {
            vuntari::draw(f, pose, look, frame);
            const Colour bone = dark ? White : Ink;
            f.dot({-3, -21}, bone, 8, 5).dot({-2, -16}, bone, 6, 2);         // skull
            f.dot({-1, -20}, flesh[1], 2, 2).dot({3, -20}, flesh[1], 2, 2);  // ... that looks at us
            for (double gap : {0.0, 2.0}) f.dot({gap, -15}, flesh[1]);       // ... and grins
            f.dot({0, -14}, bone, 1, 6).dot({-2, -12}, bone, 5, 1).dot({-2, -10}, bone, 5, 1).dot({-1, -8}, bone, 3, 1);
            f.stroke({{-3, -12}, {-8, -14 + jerk}}, bone).stroke({{3, -12}, {9, -13 - jerk}}, bone);
            f.stroke({{-1, -7}, {-4, -2 - jerk}}, bone).stroke({{1, -7}, {5, -3 + jerk}}, bone);
        });
        f.outline(dark ? flash[1] : flash[3]);
        // Four bolts stand 90 degrees apart and each frame turns them by 45, so frame 2 falls on
        // the places of frame 0 and the ring flickers between two positions.
        f.group({.at = {18, 21}, .tilt = 45.0 * frame}, [&] {
            for (int bolt = 0; bolt < 4; bolt++)
                f.group({.tilt = 90.0 * bolt}, [&] { f.stroke({{12, 0}, {14, -2}, {14, 1}, {17, -1}}, White); });
        });
    };
}
static constexpr Sprite::Shape shock{
    .width = 36, .height = 38, .origin = {18, 34}, .frames = 4, .body = {13, 10, 23, 34}};
SPRITE(sprplayer1electric, shock, bones(Sea));
SPRITE(sprplayer1shocked, shock, bones(Lilac));

// ---- In a bubble of gum: he runs and gets nowhere

static auto gum(const Outfit& outfit) {
    // The outfit is held by reference and read when a frame is painted, after gum() has returned.
    // It must live as long as the sprite does, like the two static outfits below.
    return [&outfit](Picture& picture, int frame) {
        double swing = 4 * wave(frame, 4), wide = 14.8;
        constexpr Point middle{19, 18};
        const Pose pose{.lean = 8,
                        .near_foot = {-1 + swing, 1},
                        .far_foot = {1 - swing, 1},
                        .near_hand = {-7, 12 + swing},
                        .far_hand = {8, 12 - swing},
                        .ears = 10,
                        .scarf = {-9, 13},
                        .eye = Pose::wide};
        {
            // He is painted first, in a Figure that ends with this block; the gum then goes over
            // him, and a second Figure sets rim and highlights on top.
            Figure f(picture);
            f.group({.at = {19, 31}, .scale = 0.92}, [&] { vuntari::draw(f, pose, outfit, frame); });
        }
        Canvas(picture).circle(middle, wide, Pink[2], 0.42);
        Figure f(picture);
        f.ring(middle, wide, Pink[1]).ring(middle, {wide - 1, wide - 1}, Pink[2], 200, 20);
        f.ring(middle, wide - 3.5, White, 110, 160).dot({10, 7}, White, 2, 2).ring(middle, wide - 3, Pink[1], 300, 330);
    };
}
static constinit const Outfit unarmed{.tool = Outfit::no_tool};
static const Outfit unarmed_eye = [] {
    Outfit look = vuntari::eye_mask;
    look.tool = Outfit::no_tool;
    return look;
}();
static constexpr Sprite::Shape bubble{.width = 38, .height = 36, .origin = {19, 32}, .frames = 4};
SPRITE(sprPlayerLithium, bubble, gum(unarmed));
SPRITE(sprPlayerLithium2, bubble, gum(unarmed_eye));

// Stands in for him while he is hidden; his alarms end it.
class StatusMark : public Instance {
public:
    explicit StatusMark(const Sprite* leaves = nullptr) : leaves(leaves) { animation_speed = 0.3; }
    void step() override {
        if (const objPlayer1* him = first<objPlayer1>()) {
            x = him->x;
            y = him->y;
        }
        if (leaves) dust_trail(*this, *leaves);
    }
    void end_step() override {
        if (!exists<objPlayer1>()) destroy();
    }

private:
    const Sprite* leaves;
};
class player1electric : public StatusMark {};
class player1shocked : public StatusMark {
public:
    player1shocked() : StatusMark(&sprPurpleDust) {}
};
class player1lithium : public StatusMark {
public:
    player1lithium() : StatusMark(&sprBubble) {}
    void step() override {
        // Chosen again in each step, because objPlayer::alarm5() can clear poppy2 while the bubble
        // is still there.
        sprite = global.poppy2 ? &sprPlayerLithium2 : &sprPlayerLithium;
        StatusMark::step();
    }
    void end_step() override {  // it rolls, whatever he wants
        StatusMark::end_step();
        // objPlayer::steer() keeps rewriting move_x from the controls, so a single assignment
        // would not last. Each objPlayer1 is pushed, not just the one the bubble follows.
        for (objPlayer1& him : all<objPlayer1>()) him.move_x = -0.5;
    }
};
OBJECT(StatusMark, Instance);
OBJECT(player1electric, StatusMark).sprite(sprplayer1electric);
STANDS_STILL(player1electric);
OBJECT(player1shocked, StatusMark).sprite(sprplayer1shocked);
STANDS_STILL(player1shocked);
OBJECT(player1lithium, StatusMark).sprite(sprPlayerLithium);
STANDS_STILL(player1lithium);

// ---- Shows whether he may run on while he swings

class objLock : public Instance {
public:
    void created() override {
        animation_speed = 0;
        fade_away(*this, 101);
    }
    void step() override {
        const Instance* him = first(info<objPlayer1>);
        if (!him) him = first(info<objPlayer1_juice>);
        if (!him) return destroy();
        constexpr double above_him = 20;
        // A fifth of the remaining way each step. Created at his y of 200 while he stands still,
        // it goes to 196, then 192.8, and so on towards 180.
        x += (him->x - x) * 0.2;
        y += (him->y - above_him - y) * 0.2;
        frame = !global.keepMomentum;
        // Clicks into place
        constexpr double shake[] = {2, -2, 0};
        // On every second of the first six steps this overrides the glide in x: start.x + 2 at age
        // 2, start.x - 2 at age 4, start.x at age 6. The index thus runs 0, 1, 2 and stays within
        // the array.
        if (++age <= 6 && age % 2 == 0) x = start.x + shake[age / 2 - 1];
    }

private:
    int age = 0;
};
OBJECT(objLock, Instance).sprite(sprLock).depth(-500);
