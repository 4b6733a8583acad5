// The queen's thorns: teeth of flesh that break out of a corner of the floor and plough through it to the other side.
#include "art/figure.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/player.h"
#include "runtime/canvas.h"

class objclay_hurtbox_handbullet;

namespace {

constexpr double floor_level = 192;
constexpr int rising = 10, between_thorns = 32, hanging = 10;  // frames
constexpr double rise_speed = 2, run_speed = 3, sink_speed = 3;
constexpr double thorn_height = rise_speed * rising;

// ---- Pictures. When up, they stand 20 px out of the floor, and leans the way it runs.

constexpr Sprite::Shape thorn_shape{
    .width = 28, .height = 26, .origin = {14, 4}, .frames = 4, .body = {10, 10, 18, 24}};

void thorn(Figure& f, int frame, bool leftward) {
    const double sway = wave(frame, 4);
    f.group({.at = {14, 0}, .mirrored = leftward}, [&] {
        f.form({{-9, 26, cusp}, {-7 + sway, 14}, {-1, 6}, {11 + sway, 2, cusp}, {6, 10}, {6 - sway, 17}, {8, 26, cusp}},
               Blood);
        f.patch({{3, 0}, {14, 0}, {14, 8}, {5, 9}, {2, 6}}, Bone);
        f.line({{-3, 24}, {-3 + sway, 17}, {0, 11}}, Pink[1]).line({{3, 25}, {2 + sway, 19}}, Pink[1]);
        for (double y : {9, 15}) f.flat({{-5 + (12 - y) / 2, y}, {-11 + (12 - y) / 2, y - 2}, {-6, y + 4}}, Bone[1]);
    });
}

void wilted(Figure& f, int frame, bool leftward) {
    f.group({.at = {14, 0}, .mirrored = leftward}, [&] {
        f.form(
            {{-8, 26, cusp}, {-6, 13}, {0, 7}, {8, 9}, {11, 18.0 + frame % 2, cusp}, {5, 14}, {4, 18}, {7, 26, cusp}},
            far(far(Blood)));
    });
}

}

SPRITE(sprfleshthorn_dq, thorn_shape, [](Figure& f, int frame) { thorn(f, frame, false); });
SPRITE(sprfleshthorn_l_dq, thorn_shape, [](Figure& f, int frame) { thorn(f, frame, true); });
SPRITE(sprfleshthorn_down_dq, thorn_shape, [](Figure& f, int frame) { wilted(f, frame, false); });
SPRITE(sprfleshthorn_downl_dq, thorn_shape, [](Figure& f, int frame) { wilted(f, frame, true); });

// A gum in the corner, which swells until the next one comes through it.
SPRITE(sprfleshthornspawn_dq, {.width = 44, .height = 20, .origin = {22, 17}, .frames = 8}, [](Figure& f, int frame) {
    const double top = 10 - 5 * std::pow(frame / 7.0, 1.5);
    f.form({{2, 19, cusp}, {5, 13}, {12, 12}, {17, top}, {27, top}, {32, 12}, {39, 13}, {42, 19, cusp}}, Pink);
    for (double x : {12, 32}) f.fold({{x, 12}, {x + (x < 22 ? 2 : -2), 16}, {x, 19}}, 2);
    if (frame < 4) return;
    f.patch({{18, top - 2}, {26, top - 2}, {24, top + 3}, {20, top + 3}}, Blood);
    f.flat({{20, top + 1}, {22, top - (frame - 3) * 1.2}, {24, top + 1}}, White);
});

// ---- In the floor

class InTheFloor : public Instance {
public:
    void draw(Canvas& canvas) override {
        const Point corner = place() - sprite->origin;
        canvas.part(sprite->frame(frame), {0, 0, double(sprite->width), floor_level - corner.y}, corner.x, corner.y);
    }
    void outside_room() override { destroy(); }
};
OBJECT(InTheFloor, Instance).depth(100);

class Remnant : public InTheFloor {
public:
    Remnant() { animation_speed = 0.1; }
    void created() override { alarm[0] = hanging; }
    void alarm0() override { move(sink_speed, 270); }
};
OBJECT(Remnant, InTheFloor);
KIND(objfleshthorn_down_dq, Remnant, sprfleshthorn_down_dq, {});
KIND(objfleshthorn_downl_dq, Remnant, sprfleshthorn_downl_dq, {});

class Thorn : public InTheFloor {
public:
    double way = 0;
    const Type* remnant = &info<objfleshthorn_down_dq>;

    Thorn() { animation_speed = 0.2; }
    void created() override {
        move(rise_speed, 90);
        alarm[0] = rising;
        y -= thorn_height;  // it breaks out above him, not in the ground
        dust_burst(*this, sprDustred);
        y += thorn_height;
        play(snd_outcast_throw);
    }
    void alarm0() override { move(run_speed, way); }
    void touch() {
        create<objclay_hurtbox_handbullet>(x, y);
        bleed(place(), 40);
        destroy();
    }
    void destroyed() override { create(*remnant, x, y); }
};
OBJECT(Thorn, InTheFloor).touches<objPlayer>(&Thorn::touch);
KIND(objfleshthorn_dq, Thorn, sprfleshthorn_dq, {});
KIND(objfleshthorn_l_dq, Thorn, sprfleshthorn_l_dq, { way = 180, remnant = &info<objfleshthorn_downl_dq>; });

// ---- Where they come from, until she has had enough

class ThornSpawner : public Instance {
public:
    const Type* thorn = &info<objfleshthorn_dq>;

    ThornSpawner() {
        alarm[0] = 1;
        animation_speed = sprfleshthornspawn_dq.frames / double(between_thorns);
    }
    void alarm0() override {
        create(*thorn, x, y);
        alarm[0] = between_thorns;
    }
};
OBJECT(ThornSpawner, Instance).sprite(sprfleshthornspawn_dq);
VARIANT(objfleshthornspawn_dq, ThornSpawner, {});
VARIANT(objfleshthornspawn_l_dq, ThornSpawner, { thorn = &info<objfleshthorn_l_dq>; });
