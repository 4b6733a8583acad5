// The short rooms round the fight: the way out, and what the sand keeps of whoever loses.
#include "art/brush.h"
#include "art/figure.h"
#include "art/sky.h"
#include "art/worlds.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/globals.h"
#include "state/room_names.h"

// Draws the two short sand rooms, one passed through and one shown to whoever loses. Both use the
// same storm, which paints the dunes behind everything, blows grains across the front and fades
// the picture in and out. The storm ends nothing by itself: in the losing room the grave's alarm
// changes the room, and the storm is given the same number of frames so that both finish together.
class objbase;

constexpr Colour sand[] = {0xffe9a8, 0xf0c068, 0xe0a464, 0xc8864a, 0x8a5642, 0x5a3640};

// Four dunes under a veiled sun: ripples toward the light, a sharp shadow behind each crest.
SPRITE(sprBlownDunes, view_sized(), [](Picture& picture, int) {
    constexpr Colour haze[] = {0xfff3c8, 0xf6dc9a, 0xf6b96a, 0xd99a6c, 0xb0705c};
    for (int x = 0; x < picture.width; x++) {
        for (int y = 0; y < picture.height; y++) {
            double from_sun = distance(Point(x, y), {96, 66});
            picture.at(x, y) = from_sun < 17 ? haze[0] : brush::shade(haze, 0.15 + from_sun / 380, x, y);
        }
        // From the farthest to the nearest, as each dune is painted from its crest down to the
        // bottom edge and covers those before it. Their feet lie at 122, 138, 158 and 182.
        for (int dune = 0; dune < 4; dune++) {
            const double length = 130 + 70 * dune, high = 14 + 5 * dune, foot = 122 + 14 * dune + 2 * dune * dune;
            // The 1.37 keeps the sum positive where the slanted shadow looks a little left of the
            // picture; fmod would otherwise return a negative place.
            auto along = [&](double at) { return std::fmod(at / length + 1.37 + 0.41 * dune, 1); };
            // A long climb over 65 parts in 100 of the length, then a short drop over 35. The
            // curve below rounds it: a rise of 0.5 lifts the crest by only 0.375 of the height, a
            // rise of 1 by all of it.
            double rise = along(x) < 0.65 ? along(x) / 0.65 : (1 - along(x)) / 0.35;
            int crest = whole(foot - high * rise * rise * (2 - rise));
            for (int y = crest; y < picture.height; y++) {
                double below = y - foot + high, ridge = along(x + below * 0.8 - 9 * wave(below, 46));
                // The shadow reaches deepest right behind the ridge, about twice the dune's
                // height, and shrinks to one height at the far end.
                bool lee = ridge > 0.65 && below < high * (1 + 3 * (1 - ridge));
                bool ripple = dune > 1 && wave(y + 7 * brush::lumps(x / 30.0, y / 14.0) + x / 9.0, 2 + 2 * dune) > 0.8;
                double tone = lee ? 0.66 : y == crest ? 0 : 0.16 + below / 260 + 0.14 * ripple;
                // Haze takes 0.66 of the farthest dune, then 0.44 and 0.22, and none of the
                // nearest.
                picture.at(x, y) = mix(brush::shade(sand, tone, x, y), haze[2], 0.66 - 0.22 * dune);
            }
        }
    }
});

// It has his ears. His axe marks the place, and his scarf has caught on it.
SPRITE(sprDeathatBoss_sand, {.width = 128, .height = 84, .origin = {56, 76}, .frames = 8}, [](Figure& f, int frame) {
    f.limb({76, 76}, {84, 18}, 2, Wood);
    f.form({{85, 21, cusp}, {77, 19}, {68, 12, cusp}, {64, 24}, {66, 37, cusp}, {75, 30}, {84, 30, cusp}}, Steel,
           {.puff = 0.3});
    auto flutter = [=](double out, double down) {
        // The swing grows with the distance from the knot: none at 0, about 3.7 pixels at 41. Its
        // period of 8 equals the number of frames, so the loop closes without a jerk.
        return Point{81 + out, 42 + down + out / 11 * wave(frame, 8, out / 5)};
    };
    f.form({{flutter(0, -3), cusp},
            flutter(12, -4),
            flutter(24, -6),
            {flutter(41, -8), cusp},
            {flutter(34, -2), cusp},
            {flutter(40, 3), cusp},
            flutter(24, 4),
            flutter(12, 4),
            {flutter(0, 3), cusp}},
           Gold, {.puff = 0.3});
    for (double out : {14, 27}) f.fold({flutter(out, -4), flutter(out + 1, 0), flutter(out - 1, 4)}, 1.5);
    f.part([&] { f.ball({80.5, 42}, {4, 3.5}, Gold); });
    f.group({.at = {42, 60}, .tilt = 12}, [&] {
        f.form({{-17, -34, cusp},
                {-7, -19},
                {7, -19},
                {17, -34, cusp},
                {20, -10},
                {19, 5},
                {12, 10, cusp},
                {11, 19, cusp},
                {-9, 19, cusp},
                {-11, 10, cusp},
                {-19, 5},
                {-20, -10}},
               Bone, {.puff = 0.6});
        f.ball({-7, -3}, {5, 6}, Ink).ball({10, -3}, {4.5, 6}, Ink).flat({{2, 4}, {4.5, 9}, {-0.5, 9}}, Ink);
        f.stroke({{-3, -18}, {0, -14}, {-2, -11}}, Bone[4]);
        for (double x : {-5, -1, 3, 7}) f.stroke({{x, 13}, {x, 18}}, Bone[4]);
    });
    // The sand comes last, to bury the foot of the shaft and the lower edge of the skull.
    f.outline().ball({58, 82}, {50, 7}, sand[3]).ball({50, 80}, {48, 6}, sand[1]).ball({26, 77}, {17, 5}, sand[1]);
});

// Sand that blows through the picture, which comes out of the dark and goes back into it.
class SandStorm : public Instance {
public:
    int frames = 150;

    void created() override { play(snd_windblow); }
    void room_end() override { stop(snd_windblow); }
    void step() override { time++; }
    void draw_begin(Canvas& canvas) override { canvas.sprite(sprBlownDunes, 0, 0, 0); }
    void draw(Canvas& canvas) override {
        for (int grain = 0; grain < 260; grain++) {
            double near = brush::scatter(grain, 1), pace = 3 + 7 * near;
            // Grains wrap over 400 pixels and start at -40, out of sight. A fast streak can be
            // about 40 long, so it needs that whole margin to slip in unseen.
            double across = std::fmod(brush::scatter(grain, 2) * 400 + time * pace, 400) - 40;
            // The root crowds the grains toward the ground: a scatter of 0.25 already lands
            // halfway down, at 112.
            double down = 224 * std::sqrt(brush::scatter(grain, 3)) + 5 * wave(across + 9 * grain, 240);
            canvas.box({across, down, across + pace * (grain % 7 ? 0.6 : 4), down + 1}, sand[grain % 4 ? 0 : 3],
                       0.3 + 0.4 * near);
        }
        // Fully dark at time 0, half at 8, clear at 16, and the same backwards before the last
        // frame.
        canvas.fill(Ink, 1 - std::min(time, frames - time) / 16.0);
    }

private:
    int time = 0;
};
OBJECT(SandStorm, Instance).depth(-100);

class objDeathatBoss_sand : public Instance {
public:
    // Shared with the storm in roomBossFail_sand; change the stay here and the fade follows.
    static constexpr int frames = 100;
    void created() override {
        animation_speed = 0.3;
        alarm[0] = frames;
    }
    void alarm0() override { go_to(roomLevel_Head_intro); }
};
OBJECT(objDeathatBoss_sand, Instance).sprite(sprDeathatBoss_sand);

ROOM(roomTransition_Sand, Nowhere) {
    plan.entry([] { global.fixtext = true; }).place<SandStorm>(0, 0).place<objbase>(0, 0);
}

ROOM(roomBossFail_sand, Nowhere) {
    plan.entry([] {
            stop(snd_mainmenu);
            stop(snd_storyintro);
        })
        .place<objDeathatBoss_sand>(176, 190)
        .place<SandStorm>(0, 0, [](SandStorm& storm) { storm.frames = objDeathatBoss_sand::frames; });
}
