// What else can be poked on the title: a butterfly, a sprinkler, flowers.
#include "art/figure.h"
#include "menus/teased.h"
#include "props/butterfly_pictures.h"
#include "runtime/chance.h"
#include "runtime/clock.h"
#include "runtime/game.h"
#include "runtime/path.h"
#include "runtime/room.h"
#include "state/new_run.h"
#include "worlds/picnic/sprinkler.h"

// Gives the title's butterflies, sprinkler and flower their answers to a click. The butterflies
// and the sprinkler count clicks through Teased, which needs jiggle in each step for the shake
// that poke starts. A butterfly may also greet by alarm, but it waits while objPressStart is
// absent, and messages are cleared then. The blue one gives way to the red as soon as
// objvunt_walk3_observer exists.
class Message;
class objPressStart;
class objvunt_walk3_observer;
class objTalkingbutterfly_blankbubble_welcomeback;
class objTalkingbutterfly_blankbubble_hello;
class objTalkingbutterfly_blankbubble_hi;
class objTalkingbutterfly_blankbubble_hot;
class objTalkingbutterfly_blankbubble_hotnight;
class objTalkingbutterfly_blankbubble_STOP;

// ---- The butterfly greets on every second visit, and has its limits

// A loop of indignation, and off over the logo.
static const Path bird{"bird",
                       {{0, 0},
                        {14, -4},
                        {28, -14},
                        {32, -28},
                        {22, -36},
                        {12, -28},
                        {18, -16},
                        {40, -14},
                        {66, -28},
                        {84, -56},
                        {112, -70},
                        {130, -104},
                        {160, -150},
                        {170, -240}}};

class TitleButterfly : public Instance, public Teased {
public:
    // Each kind must set this before the alarm fires: alarm0 dereferences it when the pick is 3.
    const Type* about_the_weather = nullptr;

    void created() override {
        animation_speed = 0.4;
        if (opening_count() >= 2) alarm[0] = 50;
    }
    void alarm0() override {
        // Tries again every 50 frames, so an open panel delays the greeting and does not cancel
        // it.
        if (is_interrupted()) {
            alarm[0] = 50;
            return;
        }
        const Type* bubbles[] = {&info<objTalkingbutterfly_blankbubble_welcomeback>,
                                 &info<objTalkingbutterfly_blankbubble_hello>,
                                 &info<objTalkingbutterfly_blankbubble_hi>, about_the_weather};
        seed_chance(static_cast<std::uint64_t>(milliseconds() * 1000));
        // Both ends count, so 0 to 3 covers the four entries; a fifth bubble needs a larger bound.
        int pick = random_whole(0, 3);
        say("Random Index: " + std::to_string(pick));
        say("Selected Object: " + std::string(bubbles[pick]->name));
        create(*bubbles[pick], x, y).depth = layer("Main");
        ::greeted();
    }
    void step() override {
        jiggle(*this);
        if (is_interrupted()) hush();
    }
    void clicked() override {
        poke(*this);
        // Equality, so each answer comes once: the fifth click brings the bubble, the tenth clears
        // all messages and sends the butterfly along the path. Later clicks do no more than poke.
        if (click_count == 5) create<objTalkingbutterfly_blankbubble_STOP>(x, y);
        if (click_count != 10) return;
        hush();
        follow(bird, 2);
    }

private:
    static void hush() {
        for (Instance& bubble : all(info<Message>)) bubble.remove();
    }
    static bool is_interrupted() { return !exists<objPressStart>(); }  // by the panel, which comes in front of it
};
OBJECT(TitleButterfly, Instance);

KIND(objTalkingbutterfly_redts, TitleButterfly, sprTalkingbutterfly_red, {
    about_the_weather = &info<objTalkingbutterfly_blankbubble_hotnight>;
}).depth(99);

class objTalkingbutterfly_bluets : public TitleButterfly {
public:
    objTalkingbutterfly_bluets() { about_the_weather = &info<objTalkingbutterfly_blankbubble_hot>; }
    // The red butterfly is a new instance: its click count starts at 0, and its own created
    // decides anew about a greeting.
    void step() override {
        TitleButterfly::step();
        if (!exists<objvunt_walk3_observer>()) return;
        create<objTalkingbutterfly_redts>(x, y);
        destroy();
    }
};
OBJECT(objTalkingbutterfly_bluets, TitleButterfly).sprite(sprTalkingbutterfly_blue);

// ---- The police do not count this one

class objWaterSprinklerts : public Sprinkler, public Teased {
public:
    // Takes the place of the inherited step and does not call it, so the jiggle is all that
    // happens here.
    void step() override { jiggle(*this); }
    void clicked() override {
        poke(*this);
        if (click_count >= 5) destroy();
    }
};
OBJECT(objWaterSprinklerts, Sprinkler);

// ---- A flower that holds its breath when it is touched

SPRITE(sprFlower_blue_ts, {.width = 15, .height = 19, .origin = {7, 18}, .frames = 8}, [](Figure& f, int frame) {
    const Point head{7.5 + whole(1.3 * wave(frame, 8)), 6.5};
    f.stroke({{7, 17}, {7, 12}, head}, Leaf[4]).limb({8, 16}, {11, 13.5}, {0.6, 1.2}, Leaf[4]);
    for (int petal = 0; petal < 5; petal++) f.ball(head + polar(3.2, 90 + 72 * petal), 2.1, Sea);
    f.ball(head, 1.6, Cream).outline(Colour{});
});

class objFlower_blue_ts : public Instance {
public:
    void created() override {
        // The starting frame comes from the position, so that neighbours sway out of step: x 14
        // starts at frame 2, x 35 at 5.
        frame = x / 7;
        sway();
    }
    // Another click during the pause sets the alarm back to 50 and so prolongs it.
    void clicked() override {
        animation_speed = 0;
        alarm[0] = 50;
    }
    void alarm0() override { sway(); }

private:
    void sway() { animation_speed = 0.1; }
};
OBJECT(objFlower_blue_ts, Instance).sprite(sprFlower_blue_ts).depth(-4);
