// Mouths without a face, which spit gold teeth. The teeth take their time to look round, and then all bite at once.
#include <array>

#include "art/figure.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "worlds/mind/clay/pieces.h"

// Calls up mouths that each spit four homing teeth. A MouthCaller places six mouths at fixed
// points, one every 50 frames, and then runs the go_on() of its kind; objMouthbulletspawn instead
// places them by alarm, at random, for as long as it exists. Each mouth hides behind a Scent,
// swells, and makes the four teeth. A Tooth drifts out, halts while its target is still being
// followed, and then flies at the player.
class objMouth_bullet1;
class objMouth_bullet2;
class objMouth_bullet3;
class objMouth_bullet4;
class objStarblast_headleft;
class objStarblast_headright;
class objclay_head;
class objclay_hurtbox_handbullet;
class objclay_inhale;
class objclay_metspawn;

// ---- Pictures

constexpr Sprite::Shape mouth_shape(int frames) {
    return {.width = 40, .height = 28, .origin = {20, 14}, .frames = frames};
}
constexpr int swelling = 6;  // frames
constexpr Ramp rouge{Pink[2], Pink[2], Pink[3], Pink[4]};

// Both lips, as far apart as that at their middle.
static void draw_lips(Figure& f, double apart, double wide) {
    const double up = 14 - apart, down = 14 + apart;
    f.form({{20 - wide, 14, cusp},
            {20 - wide / 2, up - 4},
            {20, up - 2.5, cusp},
            {20 + wide / 2, up - 4},
            {20 + wide, 14, cusp},
            {20, up + 1.5}},
           rouge);
    f.form({{20 - wide, 14, cusp},
            {20, down - 1},
            {20 + wide, 14, cusp},
            {20 + wide / 2, down + 4},
            {20, down + 5},
            {20 - wide / 2, down + 4}},
           rouge);
    f.dot({20 - wide / 2, up - 2}, Pink[1], 3, 1).dot({18, down + 2}, Pink[1], 5, 1);
}

// Something in there wants out.
SPRITE(sprMouthbullet_spawn, mouth_shape(swelling), [](Figure& f, int frame) {
    // full runs from 0 to 1 over the six pictures, while frame % 2 makes the lips tremble. Picture
    // 0 has them 1 apart and 15 wide to each side; picture 5 has them 2 apart and 15 - 4 + 1 = 12
    // wide.
    const double full = frame / (swelling - 1.0);
    draw_lips(f, 1 + full, 15 - 4 * full + frame % 2);
});
SPRITE(sprMouthbullet_open, mouth_shape(2), [](Figure& f, int frame) {
    f.ball({20, 14}, {14, 8}, Ink).ball({20, 18}, {7, 3}, Blood);
    draw_lips(f, 7 - frame, 16);
});

SPRITE(sprMouth_bullet,
       {.width = 16, .height = 16, .origin = {8, 8}, .frames = 8, .body = {7, 7, 9, 9}, .animation_speed = 0.4},
       [](Figure& f, int frame) {
           // Eight pictures of 45 degrees make one full turn, which takes 20 frames at a speed of
           // 0.4.
           f.group({.at = {8, 8}, .tilt = -45.0 * frame}, [&] {
               f.flat({{-4, 0}, {-3.5, 6.5}, {0, 1}, {3.5, 6.5}, {4, 0}}, Gold[2]).block({0, -2}, {4.4, 3.4}, Gold, 4);
           });
           // Drawn outside the group, so the glint stays put while the tooth turns.
           f.dot({6, 5}, White, 2, 1);
       });

// A corner of what they are about to bite.
SPRITE(sprBiteMark, {.width = 10, .height = 10, .origin = {8, 8}, .frames = 2}, [](Figure& f, int frame) {
    f.flat({{1, 7}, {9, 7}, {9, 9}, {1, 9}}, frame ? White : Gold[1]);
    f.flat({{7, 1}, {9, 1}, {9, 9}, {7, 9}}, frame ? White : Gold[1]);
});

EFFECT(snd_smack, 120, normal, mix(tick(30, 700), hop(ms, 240, 700), 20));

// ---- Teeth

class Tooth : public ClayAttack {
public:
    double way_out = 0;  // degrees
    // Set for one tooth of the four. That one plays the bite and also draws the mark, so neither
    // comes four times over.
    const Sound* sound = nullptr;

    void created() override {
        // The pictures turn by 45 degrees each, so the four teeth start at different tilts: 90
        // gives picture 2, 270 gives picture 6. way_out must be set before created() runs.
        frame = way_out / 45;
        grow();
        act(bite());
    }
    void step() override {
        const objPlayer1* player = first<objPlayer1>();
        if (!player) return destroy();
        // The target follows him up to age 30 and is then left where it was, so the mark stays
        // behind when he moves on.
        if (++age <= leaves_for + looks_for) target = player->place();
        grow();
    }
    // Up to age 20 a tooth passes through him. Later, a tooth that meets him while a hurtbox
    // exists does nothing and is not used up: it flies on.
    void touch() {
        // Milk teeth are blunt. And of those that reach him together one bites first: the others find him on his guard.
        if (age <= leaves_for || exists<objclay_hurtbox_handbullet>()) return;
        create<objclay_hurtbox_handbullet>(x, y);
        destroy();
    }
    void draw(Canvas& canvas) override {
        if (sound && age < leaves_for + looks_for + mark_stays) draw_mark(canvas);
        draw_self(canvas);
    }

private:
    static constexpr int leaves_for = 20, looks_for = 10, mark_stays = 16;  // frames
    int age = 0;
    Point target{};

    // Grows from 0.4 of full size to all of it by age 20, with 0.7 at age 10; the minimum holds it
    // there afterwards.
    void grow() { stretch.x = stretch.y = std::min(1.0, 0.4 + 0.6 * age / leaves_for); }

    // All four go for one place. It closes on that like a mouth, and he had better not be there any more.
    void draw_mark(Canvas& canvas) const {
        // The four corners close from 28 pixels away to 11: at age 15 near is 0.5 and out is 19.5.
        // From age 30 near is exactly 1, which also switches to the white picture.
        const double near = std::min(1.0, age / double(leaves_for + looks_for)), out = 28 - 17 * near;
        for (double across : {-1, 1})
            for (double down : {-1, 1})
                canvas.sprite(sprBiteMark, near == 1, target.x + out * across, target.y - 9 + out * down,
                              {.xscale = across, .yscale = down, .opacity = near});
    }
    // Goes 2 x 20 = 40 pixels out, halts for 10 frames, and aims once, at where he is then. It
    // does not steer afterwards, and is gone after 300 frames if it has met nobody.
    Script bite() {
        move(2, way_out);
        co_await after(leaves_for);
        halt();
        co_await after(looks_for);
        if (const objPlayer* player = first<objPlayer>()) {
            move_toward(player->place(), 6);
            if (sound) play(*sound);
            co_await after(300);
        }
        destroy();
    }
};
OBJECT(Tooth, ClayAttack).sprite(sprMouth_bullet).depth(-500).touches<objPlayer>(&Tooth::touch);

VARIANT(objMouth_bullet1, Tooth, { way_out = 90, sound = &redcrossspawn; });  // one sound for all four
VARIANT(objMouth_bullet2, Tooth, { way_out = 0; });
VARIANT(objMouth_bullet3, Tooth, { way_out = 270; });
VARIANT(objMouth_bullet4, Tooth, { way_out = 180; });

// ---- Mouths

// Until one is seen, a breath of scent gathers where it will be.
class Scent : public ClayAttack {
public:
    void step() override {
        if (++age == gathers_for) destroy();
    }
    void draw(Canvas& canvas) override {
        const double near = age / double(gathers_for);
        for (int whiff = 0; whiff < 6; whiff++) {
            // Six whiffs, 60 degrees apart, turn by 3 degrees a frame while their ring shrinks
            // from 30 pixels to 4. Halfway, at age 25, it is 17 wide from the middle.
            const Point off = polar(4 + 26 * (1 - near), 60 * whiff + 3 * age);
            canvas.circle(place() + off, 1 + 1.5 * near, Pink[2], 0.2 + 0.6 * near);
        }
    }
    // The mouth waits for this same number before it shows itself, so the scent ends as the lips
    // appear.
    static constexpr int gathers_for = 50;  // frames

private:
    int age = 0;
};
OBJECT(Scent, ClayAttack).no_sprite().depth(-100);

class objMouthbullet_spawn : public ClayAttack {
public:
    void created() override {
        create<Scent>(x, y);
        act(spit());
    }

private:
    // Unseen for 50 frames, then swelling for 7 + 30 = 37. The six pictures are spread over just
    // those 37, so they run through once before the teeth come out. The open mouth stays 17 frames
    // more, the last 7 of them faint.
    Script spit() {
        visible = false;
        co_await after(Scent::gathers_for);
        visible = true;
        opacity = 0.5;
        show(sprMouthbullet_spawn, swelling / 37.0);
        play(snd_smack);
        co_await after(7);
        opacity = 1;
        co_await after(30);
        create<objMouth_bullet1>(x, y);
        create<objMouth_bullet2>(x, y);
        create<objMouth_bullet3>(x, y);
        create<objMouth_bullet4>(x, y);
        show(sprMouthbullet_open, 0.1);
        play(snd_riotshield);
        co_await after(10);
        opacity = 0.5;
        co_await after(7);
        destroy();
    }
};
OBJECT(objMouthbullet_spawn, ClayAttack).sprite(sprMouthbullet_spawn).depth(-100);

// ---- Who calls them: six in turn, and then the rest of the phase

class MouthCaller : public ClayAttack {
public:
    void created() override { act(call()); }

protected:
    // To be filled in the constructor of each kind, since created() already starts the calls.
    std::array<Point, 6> places;
    virtual Script go_on() { co_return; }

private:
    // The wait follows the sixth mouth as well, so go_on() begins 50 frames after it was placed,
    // while it is still swelling. The caller lives until go_on() has finished.
    Script call() {
        co_await after(1);
        for (Point place : places) {
            create<objMouthbullet_spawn>(place.x, place.y);
            co_await after(50);
        }
        co_await go_on();
        destroy();
    }
};
OBJECT(MouthCaller, ClayAttack).no_sprite();

class objMouthbullet_spawner : public MouthCaller {
public:
    objMouthbullet_spawner() { places = {{{64, 81}, {304, 63}, {128, 113}, {208, 102}, {96, 116}, {48, 116}}}; }

private:
    Script go_on() override {
        // throw_knives spends its first glance_lasts frames on the glance, so taking them off here
        // makes the knives themselves start after 100.
        co_await after(100 - glance_lasts);
        co_await throw_knives(130);
        co_await after(50);
        for (Instance& head : all(info<objclay_head>)) {
            // The cast is unchecked: objclay_head has to be a ClayPiece.
            static_cast<ClayPiece&>(head).frequency = 2;
            create<objclay_inhale>(272, 142);
        }
    }
};
OBJECT(objMouthbullet_spawner, MouthCaller);

class objMouthbullet_spawner2 : public MouthCaller {
public:
    objMouthbullet_spawner2() { places = {{{240, 113}, {64, 160}, {176, 109}, {304, 111}, {112, 114}, {48, 116}}}; }

private:
    Script go_on() override {
        co_await throw_knives(100);
        co_await after(35);
        create<objStarblast_headleft>(384, 176);
        co_await after(25);
        create<objStarblast_headright>(-32, 176);
        co_await after(25);
        create<objclay_metspawn>(0, 0);
    }
};
OBJECT(objMouthbullet_spawner2, MouthCaller);

// One after another anywhere, to the right and to the left in turn.
class objMouthbulletspawn : public Instance {
public:
    double xmin = 0, xmax = room.width;
    int ready = 1;  // or -1: the side of the next

    void created() override { alarm[0] = 200; }
    // With him outside xmin and xmax no mouth comes, but the side still changes and the alarm is
    // set again, so the rhythm of 400 frames goes on.
    void alarm0() override {
        const auto* player = first<objPlayer1>();
        if (player && player->x > xmin && player->x < xmax) {
            const Point place = beside(player->box().middle());
            create<objMouthbullet_spawn>(place.x, place.y);
        }
        ready = -ready;
        alarm[0] = 400;
    }

private:
    static constexpr double reach = 60;  // of the teeth, before they look round

    // Draws places until one is at least 60 pixels from him. For ready 1 x lies 192 to 280 into
    // the view, for -1 it lies 8 to 96. The strip is 208 high and a circle of that reach covers
    // 120 at most, so there is room left to find.
    Point beside(Point him) const {
        Point place;
        do place = {view.x + 100 + 92 * ready + random(88), view.y + random(208)};
        while (distance(place, him) < reach);
        return place;
    }
};
OBJECT(objMouthbulletspawn, Instance).no_sprite();
