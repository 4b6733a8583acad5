// Once the heart is broken somebody comes for Vuntari: a hand that has learnt how one picks up a canape.
#include "art/figure.h"
#include "art/sculpture.h"
#include "cast/vuntari.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "worlds/mind/clay/inside.h"

// Lets a clay hand appear, close on the player and carry him into the next room. objHandGrab runs
// on a script: it waits hidden, fades in, sticks to him once touched, and at the end swaps him and
// itself for an objHandMark. That one draws him dangling, fades out and changes the room. Both
// pick their colour by phase_inside, and the pictures of the closing hand are timed to the script.
class objSolidBlock;

// ---- How it looks: thumb and forefinger only, and the little one well out of the way

namespace {

constexpr int closing = 10;       // pictures
// The sum of the waits in take_him, 50 + 7 + 50. Change one of them and this has to follow, or the
// fingers close too early or too late.
constexpr double it_takes = 107;  // frames until it has him
constexpr Sprite::Shape hand_shape{.width = 90, .height = 92, .origin = {38, 86}};

constexpr ClayColour fresh = clay_of(Earth), grey = clay_of({0xc8bcb4, 0x958a8c, 0x665c66, 0x3c3440});
constexpr ClayColour glowing = clay_of({Ember[1], Blood[2], Blood[3], Blood[4]});
constexpr ClayColour lace = clay_of(Bone), nail = clay_of(Blood[3]);

// open runs from 1, spread, to 0, pinched. The tip of the thumb goes from {24, 70} to {31, 75} and
// that of the last finger from {53, 70} to {46, 75}, so the gap between them shrinks from 29 to
// 15.
Picture hand(const ClayColour& clay, double open) {
    const double out = 7 * open, up = 5 * open;
    const Sculpture::Curve thumb{{26, 36}, {19 - out, 50 - up}, {21 - out, 64 - up}, {31 - out, 75 - up}};
    const Sculpture::Curve fingers[] = {{{50, 25}, {64, 24 - up / 2}, {73, 18 - up}, {79, 9 - up / 2}},
                                        {{50, 30}, {64, 33}, {75, 33 - up / 2}, {84, 28 - up / 2}},
                                        {{48, 36}, {62, 43}, {72, 47}, {82, 46}},
                                        {{44, 38}, {55 + out, 50 - up}, {55 + out, 64 - up}, {46 + out, 75 - up}}};
    Sculpture s(hand_shape.width, hand_shape.height);
    s.horn({{16, 8}, {36, 3}}, 9, 0, lace);
    for (int fold = 0; fold < 5; fold++)
        s.horn({{14.0 + 7.5 * fold, 14.0 - 2 * fold}, {15.0 + 7.5 * fold, 20.0 - 2 * fold}}, {4, 5}, 4 + fold % 2,
               lace);
    s.horn({{28, 14}, {36, 26}}, {10, 15}, 3, clay).mass({38, 32}, {19, 15}, 17, clay, 30);
    auto paint = [&](const Sculpture::Curve& finger) {
        // Needs a curve of two points or more: the nail is laid from the tip 5 back toward the
        // point before it.
        const Point tip = finger.back(), before = finger[finger.size() - 2];
        s.colour({tip + polar(5, direction_to(tip, before)), tip}, 2.4, nail);
    };
    for (const Sculpture::Curve& finger : fingers) {
        // The difference of the addresses is the finger's index, so the heights are 7, 9, 11 and
        // 13. This works only while the loop takes its fingers by reference from the array.
        s.horn(finger, {6.5, 3.6}, 7 + 2 * (&finger - fingers), clay);
        paint(finger);
    }
    s.horn(thumb, {8, 4.8}, 13, clay);
    paint(thumb);
    s.unevenness(2, 8, 4).thumb({35, 28}, 6, 20);
    return s.fired();
}

}

#define HAND(name, clay, pictures, how_open)        \
    SPRITE(name,                                    \
           {.width = hand_shape.width,              \
            .height = hand_shape.height,            \
            .origin = hand_shape.origin,            \
            .frames = pictures,                     \
            .animation_speed = closing / it_takes}, \
           [](Picture& picture, int frame) { picture = hand(clay, how_open(frame)); })
// Pictures 0 to 3 are fully open, since 1.5 - 3 / 6 is 1; picture 6 gives 0.5 and picture 9, the
// last one, gives 0.
static double still_open(int frame) { return std::clamp(1.5 - frame / 6.0, 0.0, 1.0); }
static double no_longer(int) { return 0; }
HAND(sprclay_handgrab1, fresh, closing, still_open);
HAND(sprclay_handgrab1grey, grey, closing, still_open);
HAND(sprclay_handgrab1red, glowing, closing, still_open);
HAND(sprclay_handgrab2, fresh, 1, no_longer);
HAND(sprclay_handgrab2grey, grey, 1, no_longer);
HAND(sprclay_handgrab2red, glowing, 1, no_longer);

// ---- What it does

static const Sprite* of_the_room(const Sprite& plain, const Sprite& grey, const Sprite& red) {
    const int phase = phase_inside();
    return phase >= 4 ? &red : phase >= 2 ? &grey : &plain;
}

class objHandMark : public Instance {
public:
    void created() override {
        sprite = of_the_room(sprclay_handgrab2, sprclay_handgrab2grey, sprclay_handgrab2red);
        act(carry_him_off());
    }
    void draw(Canvas& canvas) override {
        // Time moves on only while the mark is opaque, so his legs stop kicking as soon as the
        // script sets the opacity to 0.5.
        const double kicks = opacity == 1 ? 8 * wave(++time, 18) : 0;
        canvas.sprite(sprPlayerJump_sub, 1, x, y, {.turn = kicks, .opacity = opacity});
        draw_self(canvas);
    }

private:
    int time = 0;

    Script carry_him_off() {
        // He hangs for 50 frames, fades for 7, and the room changes after 30 more with nothing to
        // be seen: 87 in all.
        co_await after(50);
        opacity = 0.5;
        co_await after(7);
        visible = false;
        co_await after(30);
        go_to_next_room();
    }
};
OBJECT(objHandMark, Instance).sprite(sprclay_handgrab2).depth(-300);

class objHandGrab : public Instance {
public:
    bool collision = false;  // has found him, and stays with him

    void created() override {
        sprite = of_the_room(sprclay_handgrab1, sprclay_handgrab1grey, sprclay_handgrab1red);
        // Without animation the hand does not close on its way; the pinched picture comes only
        // with objHandMark.
        if (phase_inside() == 4) animation_speed = 0;  // too dry
        act(take_him());
    }
    void step() override {
        const objPlayer1* player = first<objPlayer1>();
        // Following needs a player and end_step acts only without one, so the two do not fight
        // over the place.
        if (!collision || !player) return;
        x = player->x;
        y = player->y;
    }
    void touch() { collision = true; }
    void end_step() override {  // with nobody to take, it withdraws into the clay
        const Instance* wall = first(info<objSolidBlock>);
        if (!wall || exists<objPlayer1>()) return;
        x = wall->x;
        y = wall->y;
    }

private:
    Script take_him() {
        co_await after(50);
        visible = true;
        opacity = 0.5;
        play(snd_demonoriginspawn);
        co_await after(7);
        opacity = 1;
        co_await after(50);
        if (exists<objPlayer>()) {
            // His health has to be carried over before put_away takes the players out of the room.
            for (objPlayer& player : all<objPlayer>()) player.carry_health();
            put_away<objPlayer>();
            play(snd_walk);
            create<objHandMark>(x, y);
        }
        // Goes in either case. If there was nobody to take, no mark is left behind and the room
        // does not change from here.
        destroy();
    }
};
OBJECT(objHandGrab, Instance).sprite(sprclay_handgrab1).depth(-300).hidden().touches<objPlayer1>(&objHandGrab::touch);
