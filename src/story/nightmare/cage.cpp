/*
 * Paints a cage in two halves and the things around it, and lets two of those things answer to
 * events. draw_bars() makes both halves from one shape, once in a backdrop at depth 500 and once
 * at before_her, so that whatever has her_depth shows between them. The picture and the candle
 * wait to be told: an alarm starts the fall that HisPicture::step() ends on cage_floor, and
 * Candle::draw() follows a strength that its step() moves toward courage.
 */
#include "story/nightmare/cage.h"

#include "art/brush.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/door_pictures.h"
#include "player/doors.h"
#include "runtime/canvas.h"
#include "runtime/game.h"

constexpr Point cage_top{240, 66};

// The half-width swells along a quarter of a sine and is full, 53 pixels, from 57 down. At 28 down
// it is about 37, which gives the dome; below 57 the bars run straight.
static Point on_the_cage(double across, double down) {  // from -1 to 1, and in pixels
    return cage_top + Point{53 * across * std::sin(std::min(down / 57, 1.0) * 1.57), down};
}

// By somebody who would not stop: each line is drawn again and again, and never on the same spot.
static void draw_bars(Canvas& canvas, std::initializer_list<int> bars, Colour colour, double hoops_sag) {
    // Bars count in quarters of the half-width, so -4 and 4 are the outer edges. Fourteen steps of
    // 9 pixels end 126 below cage_top, at y 192, which is cage_floor.
    for (int bar : bars)
        for (double stroke : {-0.8, 0.0, 0.9}) {
            Point last = cage_top;
            for (int step = 1; step <= 14; step++) {
                const Point slip{2 * stroke * brush::scatter(step, bar + 9), 0};
                const Point next = on_the_cage((bar + 0.2 * stroke) / 4, 9 * step) + slip;
                canvas.line(last, next, colour, 0.5);
                last = next;
            }
        }
    for (double down : {28, 84, 124})
        for (double stroke : {-1, 1}) {
            // Agrees with the loop's formula at across -1, where the sag is zero and the tilt is
            // +stroke. The two strokes tilt opposite ways and cross in the middle.
            Point last = on_the_cage(-1, down + stroke);
            for (double across = -0.75; across <= 1; across += 0.25) {
                const Point sag{0, hoops_sag * (1 - across * across) - stroke * across};
                const Point next = on_the_cage(across, down) + sag;
                canvas.line(last, next, colour, 0.5);
                last = next;
            }
        }
}

SPRITE(sprCageOfLines, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour gloom[] = {0x07060f, 0x17112c, 0x3c1438, 0x7a1030};
    constexpr Point head{240, 150};
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const double way = direction_to({double(x), double(y)}, head), out = distance({double(x), double(y)}, head);
            // Cubing thins the rays: a middling 0.5 drops to 0.125, while values near 1 hardly
            // change.
            const double ray = std::pow(brush::lumps(way / 4, 0), 3);
            picture.at(x, y) = brush::shade(gloom, 0.75 * std::exp(-out / 90) + 0.3 * ray * std::exp(-out / 220), x, y);
        }
    Canvas canvas(picture);
    // These bars and those of sprHerBars interleave. A sag of -3 bows the hoops up here and +3
    // bows them down in front, so the two halves read as rings.
    draw_bars(canvas, {-2, 0, 2}, Bone[4], -3);
    canvas.ring({head.x, 62}, 5, Bone[2]);
    whole_picture = brush::with_margin(picture);
});
KIND(CageOfLines, Instance, sprCageOfLines, {}).depth(500);

// The half of it that she looks out through.
SPRITE(sprHerBars, {.width = 120, .height = 140, .origin = {60, 134}}, [](Picture& picture, int) {
    // The offset lets draw_bars() keep its room coordinates: (240, 192) less (180, 58) is the
    // sprite's origin, (60, 134).
    Canvas canvas(picture, 180, 58);
    draw_bars(canvas, {-4, -3, -1, 1, 3, 4}, Bone[2], 3);
});
KIND(HerBars, Instance, sprHerBars, {}).depth(before_her);

// What she left with. It did not help.
SPRITE(sprBittenDoor, {.width = 34, .height = 38, .origin = {17, 36}}, [](Picture& picture, int) {
    Picture left(sprDoor.width, sprDoor.height);
    Canvas(left).picture(sprDoor.frame(garden_gate), 0, 0, {.tint = 0xffb0a8});
    constexpr Point mouthful{22, 11};
    for (int y = 0; y < left.height; y++)
        for (int x = 0; x < left.width; x++) {
            const Point at{double(x), double(y)};
            // Six scallops round the bite, its radius going from 7.5 to 9.5. Where it is 7.5, a
            // pixel 9 away has out = 1.5 and becomes bare wood, if there was door at that spot.
            const double teeth = 7.5 + 2 * std::abs(std::sin(radians(direction_to(mouthful, at) * 3)));
            const double out = distance(at, mouthful) - teeth;
            if (out < 0)
                left.at(x, y) = {};
            else if (out < 2.2 && left.at(x, y).opacity() > 0)
                left.at(x, y) = out < 1.1 ? Ink : Wood[1];
        }
    Canvas(picture).picture(left, 17, 36, {}, {12, 32});
});
KIND(BittenDoor, Instance, sprBittenDoor, {}).depth(40);

SPRITE(sprHisPicture, {.width = 36, .height = 40, .origin = {18, 39}, .frames = 2}, [](Figure& f, int broken) {
    f.dot({5, 8}, Lilac[4], 27, 29).ball({17, 24}, {12, 12}, Lilac[3], 0);
    f.group({.at = {17, 42}}, [&] { vuntari::draw(f, {.eye = broken ? Pose::wide : Pose::smile}, vuntari::unarmed); });
    for (double x : {4, 32}) f.limb({x, 8}, {x, 38}, 1.6, Gold);
    for (double y : {7, 38}) f.limb({4, y}, {32, y}, 2, Gold);
    if (broken) f.stroke({{8, 12}, {19, 22}, {30, 18}}, White).stroke({{19, 22}, {15, 34}}, White);
    f.outline();
});
OBJECT(HisPicture, Instance).sprite(sprHisPicture).depth(60);

void HisPicture::step() {
    // Frame 1 doubles as the mark that it has broken, so the crash happens once. That relies on
    // the animation speed of 0 set in the constructor.
    if (y < cage_floor || frame == 1) return;
    halt();
    gravity = 0;
    // The last step of the fall can carry it past the floor.
    y = cage_floor;
    frame = 1;
    turn = 8;
    play(snd_glassbreak);
    dust_burst(*this);
}

OBJECT(Candle, Instance).no_sprite().depth(50);

void Candle::draw(Canvas& canvas) {
    const int time = game::frames_played();
    const double flicker = wave(time, 23) * wave(time, 61);
    canvas.box({x - 3, y - 16, x + 3, y}, Bone[2]);
    canvas.box({x - 3, y - 16, x - 1, y}, Bone[1]);
    canvas.box({x - 6, y - 2, x + 6, y}, Gold[3]);
    // The wax is drawn before this, so a candle that is out still stands there.
    if (burns <= 0) return;
    for (double reach : {14, 24, 38})
        canvas.circle({x, y - 20}, reach * burns + 2 * flicker, Ember[3], 0.12, Blend::add);
    // As burns sinks, the tip drops and leans left, away from the cage: at 0.3 it is 2.8 pixels
    // aside and 21.3 up, against 29 up at full strength.
    canvas.triangle({x - 3, y - 17}, {x + 2, y - 17}, {x - 4 * (1 - burns) + 2 * flicker, y - 18 - 11 * burns},
                    Ember[1]);
    canvas.circle({x, y - 18}, 1 + burns, Gold[1]);
}
