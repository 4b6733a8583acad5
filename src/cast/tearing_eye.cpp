#include "cast/tearing_eye.h"

#include "art/remains.h"

// Round (0, 0). `welling` is the size of the tear on its lower lid.
static void tearing_eye(Figure& f, double lid, double flutter, double welling) {
    for (double angle : {40, 65, 90, 115, 140}) f.stroke({polar(7, angle), polar(9.5, angle + 7 * flutter)}, Lilac[4]);
    f.ball({0, 0}, {10, 7.5}, Lilac);
    f.eye({0, 0}, {8, 5.5}, {.skin = Lilac, .iris = Sea, .look = {0, 0.7}, .lid = lid});
    f.dot({-6, 4}, Lilac[4], 1, 5).dot({-3, 6}, Lilac[4], 1, 3).dot({5, 5}, Lilac[4], 1, 4);
    if (welling > 0) f.ball({1, 6 + welling / 2}, {welling * 0.8, welling}, Blood[1]);
}

// It shows one frame a step, so each movement has many.
static constexpr Sprite::Shape eye_shape(int frames) {
    return {.width = 24, .height = 22, .origin = {12, 11}, .frames = frames};
}

SPRITE(sprTearingEye, eye_shape(32), [](Figure& f, int frame) {
    f.group({.at = {12, 11}}, [&] { tearing_eye(f, 0.22 + 0.08 * wave(frame, 32), wave(frame, 16), 0); });
});
SPRITE(sprTearingEye_Cry, eye_shape(32), [](Figure& f, int frame) {
    f.group({.at = {12, 11}},
            [&] { tearing_eye(f, std::min(1.0, 0.3 + frame / 10.0), wave(frame, 4), 0.8 + frame / 18.0); });
});
SPRITE(sprTearingEye_Die, eye_shape(3), corpse([](Figure& f) { tearing_eye(f, 1, 0, 0); }));
