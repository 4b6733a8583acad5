// The head of the house, asleep at his desk. Only a killer is loud enough to wake him, and then he would rather not be
// here.
#include "worlds/clouds/god.h"

#include "art/filters.h"
#include "art/scenery_kit.h"
#include "effects/backdrops.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_names.h"

class objPlayer1;

using namespace god;

namespace {
// Taken between the edges of the two boxes, not their middles; a gap of exactly 64 is still heard.
constexpr double hearing = 64;  // pixels
constexpr int stare = 150;      // frames

constexpr Ramp wool{0xe4ecfc, 0xbccaf0, 0x8c9cd8, 0x6070b4}, gown{0x58849c, 0x385878, 0x283854, 0x1c203c},
    gilt{Gold[1], Gold[2], Gold[3], 0x84584c};

// side is -1 or 1 and mirrors the eye's place and slant. The look is not multiplied by it, so both
// eyes turn the same way and tremble shifts them together.
void draw_eye(Figure& f, double side, bool awake, double tremble) {
    const double x = 19 * side;
    f.shade({{x - 14, -5}, {x, -13}, {x + 14, -5}, {x + 10, 8}, {x - 10, 8}});
    if (awake) {
        f.eye({x, -2}, {11, 9},
              {.skin = marble,
               .iris = gilt,
               .look = {tremble - 0.2, 0.3},
               .pupil = 0.45,
               .lid = 0.05,
               .slant = -12 * side});
    } else {
        f.ball({x, -3}, {11, 7}, marble).line({{x - 11, -2}, {x - 5, 3}, {x + 5, 3}, {x + 11, -2}}, groove, 2.5);
        for (double lash : {-6, 0, 6}) f.line({{x + lash, 3}, {x + lash * 1.3, 6}}, groove);
    }
    f.fold({{x - 9, 10}, {x + side, 13}, {x + 11, 9}}, 1.5);
}

void draw_brow(Figure& f, double side, bool awake) {
    f.part([&] {
        for (int tuft = 3; tuft >= 0; tuft--) {
            // y grows downwards. Awake, the tufts climb outwards from -14 to -23.6; asleep, they
            // sag from -20 to -11.9, faster towards the temples because the tuft's number is
            // squared.
            const double y = awake ? -14 - 3.2 * tuft : -20 + 0.9 * tuft * tuft;
            f.ball({side * (10 + 7.5 * tuft), y}, {6, 4.6}, wool);
        }
    });
}

void draw_beard(Figure& f, bool awake, double breath) {
    f.part([&] {
        for (int curl = 0; curl < 6; curl++)
            for (double side : {-1, 1}) {
                // Angles below 0 lie under the horizontal: the curls run from -4 degrees, beside
                // the cheek, to -81.5, beneath the chin, and side repeats them on the other cheek.
                const Point at = polar(45 + curl, -4 - curl * 15.5);
                f.ball({at.x * side, at.y + 2}, 8 + curl * 1.1, wool);
            }
        for (double x : {-22, 22, -9, 9}) f.ball({x, 44 - std::abs(x) * 0.4}, 10, wool);
    });
    f.ball({0, 34}, awake ? Radius{8, 8} : Radius{5 + breath, 4.5 + breath}, groove);
    f.ball({0, awake ? 39.0 : 37 + breath}, {3.5, 2}, far(Pink));
    for (double side : {-1, 1})
        f.form({{0, 19, cusp},
                {12 * side, 18},
                {24 * side, 24 - breath},
                {35 * side, 21 - 2 * breath, cusp},
                {26 * side, 32 - breath},
                {10 * side, 31},
                {0, 26, cusp}},
               wool, {.puff = 0.8});
}

}

// Painted from back to front: ears, face with eyes, beard, nose, brows. The nose must follow the
// beard, since it reaches down to 23 and the moustache, which would cover it, starts at 19.
void god::draw_head(Figure& f, bool awake, double breath) {
    for (double side : {-1, 1}) f.form({{42 * side, -10}, {53 * side, -13}, {55 * side, -1}, {46 * side, 10}}, marble);
    f.part([&] {
        f.form({{0, -48}, {33, -36}, {47, -2}, {36, 32}, {0, 46}, {-36, 32}, {-47, -2}, {-33, -36}}, marble,
               {.puff = 0.7});
        f.fold({{-20, -30}, {0, -33}, {20, -30}}, 1.5).fold({{-12, -37}, {0, -39}, {12, -37}}, 1.2);
        for (auto [at, size] : {std::pair{Point{-29, -31}, 3.5}, {{-22, -39}, 2}, {{37, -13}, 2.5}})
            f.ball(at, size, marble[3]).ball(at + Point{0.8, 0.8}, size - 0.8, marble[2]);
        f.stroke({{22, -43}, {24, -37}, {29, -35}, {28, -29}}, marble[4]).stroke({{29, -35}, {33, -35}}, marble[4]);
        for (double side : {-1, 1}) draw_eye(f, side, awake, breath * 0.08);
    });
    draw_beard(f, awake, breath);
    f.form({{-4, -6}, {4, -6}, {6, 8}, {11, 16}, {6, 21}, {0, 23}, {-6, 21}, {-11, 16}, {-6, 8}}, marble,
           {.root = {0, -6}, .joint = 11});
    for (double side : {-1, 1}) draw_brow(f, side, awake);
}

// Nine points on an ellipse, whatever the length of the arc. The unit circle is stretched to 38
// across and 8 down, and since angles run anticlockwise, 0 to 180 is the upper half, the one that
// passes behind the head.
void god::draw_ring(Figure& f, double from, double to) {
    Figure::Curve arc;
    for (int i = 0; i <= 8; i++) {
        const Point at = polar(1, from + (to - from) * i / 8);
        arc.push_back({at.x * 38, at.y * 8});
    }
    f.strand(arc, 2.6, gilt, {.shadow = 1});
}

namespace {
auto at_his_desk(bool awake) {
    return [=](Figure& f, int frame) {
        const double breath = wave(frame, 4);
        f.form({{100, 88}, {152, 98}, {178, 122}, {184, 150, cusp}, {16, 150, cusp}, {22, 122}, {48, 98}}, gown,
               {.puff = 0.6});
        f.fold({{42, 108}, {37, 120}, {38, 130}}, 3).fold({{158, 108}, {164, 120}, {162, 130}}, 3);
        // Head and ring have places of their own because the ring is painted both before and after
        // the head. In sleep the head sinks by 6, and the ring slips 16 to the right and 13 down.
        const Figure::Place head{.at = {100, awake ? 66.0 : 72.0}, .tilt = awake ? 0.0 : -9.0};
        const Figure::Place ring{.at = {awake ? 100.0 : 116.0, awake ? 12.0 : 25.0}, .tilt = awake ? 0.0 : -20.0};
        f.group(ring, [&] { draw_ring(f, 0, 180); });
        f.group(head, [&] { draw_head(f, awake, breath); });
        // The near half, over the forehead. It stays open between 296 and 310 degrees, which
        // leaves the ring with a break.
        f.group(ring, [&] {
            draw_ring(f, 180, 296);
            draw_ring(f, 310, 360);
        });
        // The same arm twice, mirrored about 100, so the hands lie at 58 and 142. The sleeve
        // follows the hand to cover its wrist.
        for (bool right : {true, false})
            f.group({.at = {100, 134}, .mirrored = right}, [&] {
                f.hand({.at = {-42, 1}, .tilt = awake ? 12.0 : -4.0, .scale = 3.2}, marble,
                       awake ? Figure::clawing : Figure::open_hand);
                f.form({{-82, -4}, {-66, -12}, {-44, -11, cusp}, {-42, 14, cusp}, {-78, 15}}, gown, {.puff = 0.8});
                f.fold({{-68, -9}, {-63, 0}, {-66, 10}}).strand({{-44, -10}, {-42, 1}, {-43, 12}}, 2.6, gilt);
            });
        f.part([&] {
            for (int puff = 0; puff < 11; puff++)
                f.ball({14 + puff * 17.2, 152.0 - puff % 2 * 2}, {13, 7.5}, far(wool));
        });
        f.outline(groove);
    };
}

// Shared by both pictures, so that waking changes neither his place nor his body.
constexpr Sprite::Shape god_shape{
    .width = 200, .height = 160, .origin = {100, 80}, .frames = 4, .body = {60, 24, 140, 130}};
}

SPRITE(sprGod, god_shape, at_his_desk(false));
SPRITE(sprGod_awake, god_shape, at_his_desk(true));
MONOCHROME(sprGod_awake_mono, sprGod_awake);

// Asleep.
class object1200 : public BackdropFigure {
public:
    bool triggered = false;
    int fade_timer = 0;
    double fade_speed = 0.05;

    object1200() : BackdropFigure({.share = 0.1, .pace = 0.1, .any_frame = false}) {}
    void created() override {
        BackdropFigure::created();
        if (room.name == roomChromeStage_6) destroy();
    }
    void step() override {
        BackdropFigure::step();
        // Hiding stops nothing else: the rest of the step still runs, and nothing here makes him
        // visible again.
        if (kill_counter_get() == sweets_total) visible = false;  // from one who has missed nobody, he hides
        if (!triggered) return listen();
        // The step in which he wakes does not count. From an opacity of 1, fading starts on the
        // 150th step after it and takes 20 steps of 0.05.
        if (++fade_timer < stare) return;
        opacity -= fade_speed;
        // Twenty subtractions of 0.05 need not end at exactly 0. Half a step as the limit catches
        // the remainder, while the 0.05 left one step earlier still passes.
        if (opacity < fade_speed / 2) destroy();
    }

private:
    void listen() {
        const Instance* player = first(info<objPlayer1>);
        // A missing player must be ruled out first, as the gap needs his box.
        if (!player || gap(box(), player->box()) > hearing || kill_counter_get() <= 0) return;
        show(sprGod_awake, 0.1);
        triggered = true;
    }
};
OBJECT(object1200, Instance).sprite(sprGod).depth(400);

// Awake from the start.
class object1201 : public Instance {
public:
    void created() override { act(watch()); }
    // Stands for 500 frames, is faint for another 7 and goes.
    Script watch() {
        show(room.name == roomChromeStage_6 ? sprGod_awake_mono : sprGod_awake, 0.1);
        co_await after(500);
        opacity = 0.3;
        co_await after(7);
        destroy();
    }
};
OBJECT(object1201, Instance).sprite(sprGod_awake).depth(400);
