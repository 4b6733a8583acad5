// Before the tomb, in the rain. She leaves him for a moment, to tell him what she wants from it.
#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "cast/corruption.h"
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "runtime/canvas.h"
#include "scenes/actors.h"
#include "sidegames/second_challenge/dungeon.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/room_names.h"

// Plays the arrival before the tomb as two scripts that wait for each other, and paints the place
// around them. The waiting figure creates the head that rises from him; she speaks, and the
// closing of her lines rings her alarm 6; she sinks again and rings his alarm 5, and only then
// does he turn to dust and start the play. If one link breaks, the scene stops there. The painted
// front and the room's placements share the same view coordinates. A small second room changes the
// music on the way to the first hall.
class headkailvl2in;
class kailvl2in;
class objBGGreenFire;
class objTransition_1;
class objTransition_2;

static const Lines her_day_off{
    {"It is my day off, little tofu.#I do not conquer today. I collect.", &passhead_idlefrownfloat, &so_chat_low},
    {"In that tomb lies a shard of a very powerful stone.", &passhead_idlefrownfloat, &so_chat_low},
    {"Kings have paid for it with their armies.#I have given up a lie-in.", &passhead_idlefrownfloat, &so_chat_low},
    {"It will look well on my mantelpiece,#once I have chosen whose that is.", &passhead_idlefrownfloat, &so_chat_low},
    {"There are spikes. I would go in myself,#but I have no feet to spare.", &passhead_idlefrownfloat, &so_chat_low},
    {"You have two. Fetch.", &passhead_idlefrownfloat, &so_chat_low},
};

// The 6 must match the on_alarm(6) in rise(). That wait has no time limit, so without this cue she
// would stay and he would never be called.
static const Closing scr_deactivate_challengeintro2{{cue<headkailvl2in>(6, 1)}};

// ---- He

class kailvl2in : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        act(be_left());
    }
    Script be_left() {
        co_await after(50);
        animation_speed = 0.2;
        create<objTransition_2>(x, y);
        create<headkailvl2in>(x, y);
        co_await after(1);
        show(reposs_1, 0);
        co_await after(50);
        animation_speed = 0.2;
        co_await after(85);
        animation_speed = 0;
        // He listens from 136 steps after creating her (1 + 50 + 85). Her own waits come to 180
        // before she calls, even if the talk ends at once, so he is already waiting by then. Keep
        // that margin when changing either script.
        co_await on_alarm(5);  // she comes back
        co_await after(50);
        dust_burst(*this, sprDustred);
        show(reposs_3);
        play(snd_reddust);
        co_await after(50);
        // place() is read while he still exists, so destroy() has to come last.
        begin_play(place());
        destroy();
    }
};
OBJECT(kailvl2in, Instance).sprite(sprPlayerIdle);

// ---- She

class headkailvl2in : public Instance {
public:
    void created() override {
        visible = false;
        animation_speed = 0.3;
        move(2, 90);
        play(snd_origindemonbust);
        act(rise());
    }
    Script rise() {
        co_await after(1);
        visible = true;
        opacity = 0.7;
        move(1, 90);
        co_await after(5 + 50);
        halt();
        co_await after(50);
        show(passhead_middleclose2, 0.3);
        co_await after(7);
        show(passhead_middleclose3, 0.3);
        co_await after(30);
        stretch.x = -1;
        show(passhead_idlefrownfloat, 0.2);
        talk(her_day_off, scr_deactivate_challengeintro2);
        co_await on_alarm(6);
        // No halt() follows, so she sinks for these 30 steps and for the 7 at half opacity, about
        // 37 pixels. She had climbed about 57, one step at 2 and 55 at 1, and so vanishes some 20
        // above where she began.
        move(1, 270);
        co_await after(30);
        opacity = 0.5;
        play(snd_demonoriginspawn);
        co_await after(7);
        set_alarm<kailvl2in>(5, 1);
        destroy();
    }
};
OBJECT(headkailvl2in, Instance).sprite(passhead_middle).depth(-20);

// ---- The place: a front that would like a coin, and a cliff that it has been cut from

SPRITE(sprTombGate, brush::whole_view(), [](Picture& picture, int) {
    constexpr Colour night[] = {0x0a141c, 0x10222c, 0x1a343c, 0x2c5050, 0x4c7464},
                     rock[] = {0x3c6458, 0x2c4c48, 0x1e383a, 0x14282e, 0x0c1a22},
                     ridge[] = {0x2c4c50, 0x203c44, 0x162c36};
    constexpr Ramp front{0x84a488, 0x587c6c, 0x385850, 0x203a3a};
    constexpr int middle = 304, ground = 192;
    // The size of the view, 22 by 14 tiles of 16, so ground at 192 is the top of floor row 12. The
    // margin is added at the very end, and until then these numbers are view coordinates.
    Picture view(352, 224);
    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < view.width; x++) {
            const double cloud =
                brush::lumps(x / 46.0 + 3, y / 11.0, 4) * 0.5 + brush::lumps(x / 17.0, y / 6.0, 9) * 0.25;
            const double moon = std::max(0.0, 1 - distance({x + 0.0, y * 1.2}, {112, 62 * 1.2}) / 92);
            Colour& pixel = view.at(x, y);
            pixel = brush::shade(night, y / 330.0 + 0.55 * moon * (1.1 - cloud) + 0.1 * cloud, x, y);
            // Two discs of radius 17, shifted by four pixels each way: where only the first one
            // covers, the darker rim shows. The wavy bar around y 66 is left as sky, like a strip
            // of cloud across the face.
            if (distance({x + 0.5, y + 0.5}, {112, 62}) < 17 && std::abs(y - 66 - 3 * std::sin(x / 6.0)) > 2)
                pixel = distance({x + 0.5, y + 0.5}, {108, 58}) < 17 ? Cream : Colour(0xd4e4b8);
            // A smaller y is higher. Left of x 70 the near ground climbs 1.3 pixels for each
            // pixel, so at x 0 it has come up by 91, from about 152 to 61. The tests below paint
            // over one another, which fixes their order from far to near.
            const double far = 128 + 16 * std::sin(x / 41.0 + 1) + 7 * std::sin(x / 13.0),
                         near = 160 + 10 * std::sin(x / 29.0 + 4) - std::max(0.0, (70 - x) * 1.3);
            if (y > far) pixel = brush::shade(ridge, 0.2 + (y - far) / 90, x, y);
            if (y > near)
                pixel = brush::shade(rock, 0.45 + (y - near) / 120 + 0.2 * brush::lumps(x / 9.0, y / 6.0, 3), x, y);
            const double cliff = 214 + 8 * brush::lumps(y / 13.0, 2, 5) + y * 0.04;
            if (x > cliff && y < ground) {
                const double bed = brush::lumps((x + y / 3) / 22.0, (y + 5 * std::sin(x / 19.0)) / 7.0, 6);
                // The shades of rock run from light to dark, so the first four pixels, starting at
                // 0.05, give the cliff a light edge.
                pixel = brush::shade(rock, (x < cliff + 4 ? 0.05 : 0.3) + 0.45 * bed + (x - cliff) / 700, x, y);
            }
        }
    Figure f(picture = view);
    f.outline(Colour{});
    auto column = [&](double x) {  // a bottle
        f.part([&] {
            f.limb({x, 74}, {x, 98}, {5, 5}, front)
                .ball({x, 106}, {11, 14}, front)
                .block({x, 150}, {11, 44}, front, 14);
        });
        f.dot({x - 6, 66}, front[2], 12, 5).dot({x - 6, 66}, front[1], 12);
        f.dot({x - 11, 128}, front[1], 22, 2)
            .dot({x - 11, 158}, front[3], 22, 2)
            .dot({x - 5, 136}, front[1], 10, 14)
            .dot({x - 3, 138}, front[3], 6, 10);
    };
    f.part([&] { f.block({middle, 132}, {44, 62}, front, 20); });
    f.part([&] { f.block({middle, 62}, {56, 9}, front, 9); }).part([&] { f.block({middle, 46}, {38, 8}, front, 9); });
    column(middle - 37);
    column(middle + 37);
    for (int row = 0; row < 2; row++)  // hooks, as over any shop window
        for (int i = 0; i < 4; i++) {
            f.block({middle - 18.0 + 12 * i, 90.0 + 22 * row}, {4.5, 8}, front[4], 8)
                .dot({middle - 21.0 + 12 * i, 82.0 + 22 * row}, front[3], 7, 2);
        }
    f.part([&] { f.block({middle, 145}, {22, 7}, front, 9); }).dot({middle - 9, 144}, Ink, 18, 3);  // the slot
    f.block({middle, 178}, {17, 20}, front[4], 9);
    // Five kites make the star: each has its tip at 6 pixels, two inner corners at 2.5 and 36
    // degrees to either side of the tip, and the centre.
    for (double star : {0.0, 72.0, 144.0, 216.0, 288.0})
        f.flat({Point{middle, 46} + polar(6, star + 90),
                Point{middle, 46} + polar(2.5, star + 126),
                {middle, 46},
                Point{middle, 46} + polar(2.5, star + 54)},
               brass[2]);
    for (int y = 30; y < ground; y++)  // wet stone, away from the moon
        for (int x = 244; x < picture.width; x++) {
            const double run = brush::lumps(x / 3.0, y / 40.0, 8),
                         dark = 0.22 + (x - 244) / 300.0 + (run > 0.6 ? 0.2 : 0) + (y - 60) / 700.0;
            // Rounding down to eighths gives flat bands. At x 304, y 130 the sum is 0.22 + 0.2 +
            // 0.1 = 0.52, which becomes 0.5; in a wet streak 0.72 becomes 0.625. Bowls and steps
            // are drawn after this and keep their full colours.
            picture.at(x, y) = mix(picture.at(x, y), 0x10242c, std::clamp(std::floor(dark * 8) / 8, 0.0, 0.7));
        }
    Canvas c(picture);
    // These come to 246 and 346. The room places its green fires at the same x and at y 176, the
    // upper edge of the bowls, so move them together.
    for (double x : {middle - 58.0, middle + 42.0}) {  // bowls for the fires
        c.box({x - 7, 176, x + 7, 180}, brass[3]);
        c.box({x - 7, 176, x + 7, 177}, brass[1]);
        c.box({x - 3, 180, x + 3, ground}, front[4]);
    }
    for (int step = 0; step < 3; step++) {
        const double y = ground - 4.0 * step;
        c.box({middle - 60.0 + 8 * step, y - 4, middle + 60.0 - 8 * step, y}, front[3]);
        c.box({middle - 60.0 + 8 * step, y - 4, middle + 60.0 - 8 * step, y - 3}, front[1]);
    }
    picture = brush::with_margin(picture);
});
class TombGate : public Instance {};
OBJECT(TombGate, Instance).sprite(sprTombGate).depth(900);

// Drop by drop from their numbers and the frame count, so that there is nothing to keep.
class TombRain : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        for (int drop = 0; drop < 90; drop++) {
            const double fall = 5 + 3 * brush::scatter(drop, 1), way = brush::scatter(drop, 2) * 260 + age * fall;
            // fmod keeps the sign of its first argument, so 400 is added to outweigh the leftward
            // drift, which is at most 55. Each new fall, counted by floor(way / 240), starts 37
            // pixels further on, so a drop does not come down twice running in the same track.
            const double y = std::fmod(way, 240) - 20,
                         x = std::fmod(brush::scatter(drop, 3) * 400 + 37 * std::floor(way / 240) + 400 - y * 0.25,
                                       400) -
                             20;
            if (y + 4 + fall < 192) canvas.line({x, y}, {x - 1.5 - fall / 4, y + 4 + fall}, 0xa4d0cc, 0.14 + fall / 34);
            const double hit = std::fmod(way, 240);
            // The window is two falls deep and way grows by one fall a frame, so a splash lasts
            // about two frames. At a fall of 6 the streak is last drawn above y 182 and the splash
            // begins past 185.
            if (hit > 205 && hit < 205 + 2 * fall) canvas.line({x - 2, 191}, {x + 2, 191}, 0xc4e8dc, 0.5);
        }
    }

private:
    int age = 0;
};
OBJECT(TombRain, Instance).no_sprite().depth(-40);

static const Land Forecourt = dungeon_land("the tomb's forecourt");

ROOM(roomkaizo_dungeon_intro, Forecourt) {
    about(plan).banner = AboutRoom::no_banner;
    plan.bare()
        .entry([] { loop(snd_kaizo2intro); })
        .map(R"(












######################
######################
)")
        .place<TombGate>(0, 0)
        .place<TombRain>(0, 0)
        .place<objBGGreenFire>(246, 176)
        .place<objBGGreenFire>(346, 176)
        .place<kailvl2in>(80, 192)
        .place<obj_door>(304, 184, exit_door(cellar_grille))
        .place<objTransition_1>(0, 0);
}

// Nobody ever sees it.
class SwitchOfMusic : public Instance {
public:
    // Leaves as soon as it is created; the room is there for what its entry does to the music.
    void created() override { go_to(roomkaizo_dungeon); }
};
OBJECT(SwitchOfMusic, Instance).no_sprite();
ROOM(challengeroom2waitintroduction, Nowhere) {
    plan.entry([] {
            loop(snd_kaizo2level);
            global.kaizo2track = true;
            stop(snd_kaizo2intro);
        })
        .place<SwitchOfMusic>(0, 0);
}
