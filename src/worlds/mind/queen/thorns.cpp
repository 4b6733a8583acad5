// The queen's thorns: teeth of flesh that break out of a corner of the floor and plough through it to the other side.
#include "worlds/mind/thorns.h"
#include "art/figure.h"
#include "effects/blood.h"
#include "effects/effects.h"

namespace {

// ---- Pictures. A thorn that is up stands 20 px out of the floor, and leans the way it runs. Only its foot hurts: they
// follow each other faster than a whole jump, so a short hop must be enough.

constexpr Sprite::Shape thorn_shape{
    .width = 28, .height = 26, .origin = {14, 4}, .frames = 4, .body = {11, 17, 17, 24}};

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

// ---- What they do

KIND(objfleshthorn_down_dq, ThornRemnant, sprfleshthorn_down_dq, {});
KIND(objfleshthorn_downl_dq, ThornRemnant, sprfleshthorn_downl_dq, {});

class FleshThorn : public Thorn {
public:
    FleshThorn() { remnant = &info<objfleshthorn_down_dq>; }
    void created() override {
        Thorn::created();
        y -= height;  // the dust lies on the floor, not in it
        dust_burst(*this, sprDustred);
        y += height;
    }
    void touch() override {
        bleed(place(), 40);
        Thorn::touch();
    }
};
OBJECT(FleshThorn, Thorn);
KIND(objfleshthorn_dq, FleshThorn, sprfleshthorn_dq, {});
KIND(objfleshthorn_l_dq, FleshThorn, sprfleshthorn_l_dq, { way = 180, remnant = &info<objfleshthorn_downl_dq>; });

KIND(objfleshthornspawn_dq, ThornSpawner, sprfleshthornspawn_dq, { thorn = &info<objfleshthorn_dq>; });
KIND(objfleshthornspawn_l_dq, ThornSpawner, sprfleshthornspawn_dq, { thorn = &info<objfleshthorn_l_dq>; });
