// The trials: a game show in hell. Everything comes in red, and in blue for those who said yes.
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "effects/backdrops.h"
#include "effects/fades.h"
#include "runtime/canvas.h"
#include "runtime/clock.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "worlds/dunes/drift_layers.h"

namespace {
Tones red(int near) { return tones(trials_look, near); }
Tones blue(int near) { return tones(trials_yes_look, near); }

// Stars with four points, in three sizes; the whole picture is filled, since they also hang below.
void stars(Scenery& s, int count, int seed, Colour dim, Colour bright) {
    for (int i = 0; i < count; ++i) {
        // The strides 89 and 197 share no factor with 352 and 512, so the stars scatter and no two
        // in a picture share a column. Star 0 of seed 1 stands at (53, 71), and another seed
        // shifts the whole field. The test for 7 comes before that for 3, so star 21 is a big one.
        int x = (i * 89 + seed * 53) % 352, y = (i * 197 + seed * 71) % 512, size = i % 7 == 0 ? 3 : i % 3 == 0 ? 1 : 0;
        s.box(x - size, y, 2 * size + 1, 1, dim).box(x, y - size, 1, 2 * size + 1, dim).speck(x, y, bright);
    }
}

// Smoke that curls up like a question nobody asked.
void swirls(Scenery& s, const Tones& t) {
    for (int i = 0; i < 7; ++i) {
        const Point middle{i * 50.0 + 20, 56 + 30 * std::sin(i * 2.2)};
        for (double turn = 0; turn < 900; turn += 2) {
            // The curl winds two and a half times, 900 degrees, while its reach grows from 3 to
            // 20, 25 or 30 pixels, by i % 3. Past 500 degrees the brush gets thicker.
            double reach = 3 + turn / 900 * (17 + i % 3 * 5);
            Point p = middle + polar(reach, turn + i * 40);
            int thick = turn > 500 ? 3 : 2;
            s.box(whole(p.x), whole(p.y), thick, thick, i % 2 ? t.shade : t.hill);
        }
    }
}

void smoke(Scenery& s, const Tones& t) {
    // The abs folds the sine upwards, so the clouds stay between rows 24 and 84.
    for (int i = 0; i < 9; ++i)
        s.cloud({i * 41.0, 24 + 60 * std::abs(std::sin(i * 1.9))}, 34 + 9 * std::sin(i * 2.6), 5,
                i % 2 ? t.hill : t.nearer);
}

// A horn that curves outward and up to its tip.
void horn(Scenery& s, double x, double foot, double high, int side, const Tones& t) {
    for (double up = 0; up <= 1; up += 0.01) {
        // The bend is greatest at about 0.63 of the height, where up * 2.5 is a quarter turn, and
        // the tip comes part of the way back. A horn 50 high stands out 18 pixels there and 11 at
        // the tip, while its radius shrinks from 8.9 to 0.4.
        double thick = high * 0.17 * (1 - up) + 0.4, out = side * high * 0.36 * std::sin(up * 2.5);
        s.ball({x + out, foot - up * high}, thick, thick, side < 0 ? t.hill : t.shade);
    }
}

// Horned heads of mountains, with lamps along the ridge: a stage seen from far behind it.
void mountains(Scenery& s, const Tones& t, double top, int count) {
    const double step = 352.0 / count;
    for (int i = 0; i < count; ++i)
        for (int side : {-1, 1})
            horn(s, (i + 0.5 + side * 0.16) * step, top + 52, 40 + 12 * std::sin(i * 2.3 + top), side, t);
    // The hills go over the horns and hide their feet, and they have to be there before the lamps,
    // which ask for the ridge.
    s.hills({.top = top + 46, .swing = 7, .waves = count, .form = Scenery::round}, t.hill, t.nearer);
    for (int x = 4; x < 352; x += 11) s.box(x, s.ridge(x) + 2, 2, 2, t.lamp);
}
}

SPRITE(background143, whole_layer, [](Scenery& s, int) { swirls(s, red(1)); });
SPRITE(background144, whole_layer, [](Scenery& s, int) { smoke(s, red(0)); });
SPRITE(background144_blue, whole_layer, [](Scenery& s, int) { smoke(s, blue(0)); });
// Red and blue take the same seed and count, so their stars stand in the same places and only the
// colours differ. The other star pictures each have a seed of their own, so that they do not
// coincide when one lies over another.
SPRITE(background145, whole_layer, [](Scenery& s, int) { stars(s, 70, 1, red(0).hill, Blood[1]); });
SPRITE(background145_blue, whole_layer, [](Scenery& s, int) { stars(s, 70, 1, blue(0).hill, Sea[1]); });
SPRITE(background145_cube, whole_layer, [](Scenery& s, int) { stars(s, 60, 2, Gold[3], Gold[1]); });
SPRITE(background145_cube2, whole_layer, [](Scenery& s, int) { stars(s, 60, 3, Lilac[3], Lilac[1]); });
SPRITE(background145_cube3, whole_layer, [](Scenery& s, int) { stars(s, 40, 4, Gold[4], Gold[2]); });
SPRITE(background145_cube4, whole_layer, [](Scenery& s, int) { stars(s, 40, 5, Lilac[4], Lilac[2]); });
SPRITE(bg_star1, whole_layer, [](Scenery& s, int) { stars(s, 90, 6, Lilac[4], Lilac[2]); });
SPRITE(bg_star2, whole_layer, [](Scenery& s, int) { stars(s, 50, 7, Lilac[3], Lilac[1]); });
SPRITE(bg_star3, whole_layer, [](Scenery& s, int) { stars(s, 26, 8, Lilac[2], Cream); });
SPRITE(spr_demonmountain, whole_layer, [](Scenery& s, int) { mountains(s, red(1), 104, 6); });
SPRITE(spr_demonmountain2, whole_layer, [](Scenery& s, int) { mountains(s, red(0), 84, 4); });

// Hills and tombs of the two colours of the game; both hang lower in their rooms.
SPRITE(background270, whole_layer, [](Scenery& s, int) {
    s.hills({.top = 14, .swing = 10, .waves = 2, .form = Scenery::peaked}, Mint[3], Mint[4]);
});
SPRITE(background272, whole_layer, [](Scenery& s, int) {
    s.hills({.top = 14, .swing = 10, .waves = 2, .form = Scenery::peaked}, Blood[3], Blood[4]);
});
static void tombs(Scenery& s, const Ramp& ramp) {
    const double places[][2] = {{60, 46}, {150, 30}, {250, 52}, {330, 26}};
    for (auto& p : places) {
        // A place is a middle and a half width, which is also the height. The whole face is
        // painted first, then its right part in the next shade, from a fifth of the half width
        // past the middle: for {250, 52} the tip is at row 8 and the shaded foot runs from 260.4
        // to 302.
        s.flat({{p[0], 60 - p[1]}, {p[0] + p[1], 60}, {p[0] - p[1], 60}}, ramp[2]);
        s.flat({{p[0], 60 - p[1]}, {p[0] + p[1], 60}, {p[0] + p[1] * 0.2, 60}}, ramp[3]);
    }
    s.hills({.top = 58, .swing = 2, .waves = 2}, ramp[3], ramp[4]);
}
SPRITE(background271, whole_layer, [](Scenery& s, int) { tombs(s, Mint); });
SPRITE(background273, whole_layer, [](Scenery& s, int) { tombs(s, Blood); });

// Stars that twinkle one by one: a dot, a plus, a star, a plus.
static void twinkle(Scenery& s, int frame, int most, const Ramp& ramp) {
    // The frames reach 0, 3, 4 and 3 pixels when most is 4. One middle serves for both directions,
    // so the picture has to be square, with an odd side of 2 * most + 1, as the three sprites
    // below are.
    const int middle = s.picture.width / 2, reach = frame == 0 ? 0 : frame == 2 ? most : most / 2 + 1;
    s.box(middle - reach, middle, 2 * reach + 1, 1, ramp[2]).box(middle, middle - reach, 1, 2 * reach + 1, ramp[2]);
    if (frame == 2) s.box(middle - 1, middle - 1, 3, 3, ramp[1]);
    s.speck(middle, middle, White);
}
SPRITE(sprIceStar, {.width = 9, .height = 9, .origin = {4, 4}, .frames = 4},
       [](Scenery& s, int frame) { twinkle(s, frame, 4, Sea); });
SPRITE(sprIceStar2, {.width = 7, .height = 7, .origin = {3, 3}, .frames = 4},
       [](Scenery& s, int frame) { twinkle(s, frame, 3, Lilac); });
SPRITE(sprIceStar3, {.width = 5, .height = 5, .origin = {2, 2}, .frames = 4},
       [](Scenery& s, int frame) { twinkle(s, frame, 2, Bone); });

// ---- How far away each stands

SKY(objSky_Trial, trials_look);
SKY(objSky_Trial_blue, trials_yes_look);

BACKDROP_LAYER(objParallaxLayer_GreenMountain, background270, 0.1, 148);
BACKDROP_LAYER(objParallaxLayer_GreenPyramid, background271, 0.2, 90);
BACKDROP_LAYER(objParallaxLayer_RedMountain, background272, 0.1, 120);
BACKDROP_LAYER(objParallaxLayer_RedPyramid, background273, 0.2, 65);
BACKDROP_LAYER(objParallaxLayer_demonmountain, spr_demonmountain, 0.1, 0);
BACKDROP_LAYER(objParallaxLayer_demonmountain2, spr_demonmountain2, 0.2, 0);
BACKDROP_LAYER(objLayer_redclouds, background144, 0.4, 0, -0.1);
BACKDROP_LAYER(objLayer_redclouds_blue, background144_blue, 0.4, 0, -0.2);
BACKDROP_LAYER(objLayer_redswirls, background143, 0.4, 0, -0.3);
BACKDROP_LAYER(objLayer_demonstars, background145, 0.4, 0, -0.7);
BACKDROP_LAYER(objLayer_demonstars_blue, background145_blue, 0.4, 0, -0.7);

// Stars that the cube calls up. Whoever beats it sets their alarm 2, and they leave.
class CubeStars : public BackdropLayer {
public:
    using BackdropLayer::BackdropLayer;
    // They wait unseen for 100 counts of alarm 0, then show faintly at 0.1, and alarm 1 brings
    // them to 0.5 after 7 more. Leaving runs the other way: alarm 2 drops them to 0.1 and alarm 3
    // destroys them 7 counts later.
    void created() override {
        opacity = 0.1;
        visible = false;
        alarm[0] = 100;
    }
    void alarm0() override {
        visible = true;
        alarm[1] = 7;
    }
    void alarm1() override { opacity = 0.5; }
    void alarm2() override {  // also while they are still to come
        opacity = 0.1;
        alarm[3] = 7;
    }
    void alarm3() override { destroy(); }
};
BACKDROP_LAYER_LIKE(CubeStars, objLayer_demonstars_cube2, Kind{background145_cube2, 0.4, 0, 0.9});
BACKDROP_LAYER_LIKE(CubeStars, objLayer_demonstars_cube3, Kind{background145_cube3, 0.4, 0, -0.9});
BACKDROP_LAYER_LIKE(CubeStars, objLayer_demonstars_cube4, Kind{background145_cube4, 0.4, 0, 1});

class objIceStar;
class objIceStar2;
class objIceStar3;
class objStar_1;
class objStar_2;
class objStar_3;
class objLayer_demonstars_cube : public CubeStars {  // the first, which sweeps away the stars that were there
public:
    objLayer_demonstars_cube() : CubeStars({background145_cube, 0.4, 0, -1}) {}
    void alarm0() override {
        // The shared alarm makes the layer visible and sets alarm 1, so without this call it would
        // stay hidden. The new drifting stars are made before the single ones are destroyed,
        // within the same alarm.
        CubeStars::alarm0();
        create<objStar_1>(x, y);
        create<objStar_2>(x, y);
        create<objStar_3>(x, y);
        destroy_all<objIceStar, objIceStar2, objIceStar3>();
    }
};
OBJECT(objLayer_demonstars_cube, Instance).depth(500);

DRIFT_LAYER(objStar_1, bg_star1, 0.3, 0.1, 2, DriftKind::under_the_floor, 0.7);
DRIFT_LAYER(objStar_2, bg_star2, 0.3, 0.2, 3, DriftKind::under_the_floor, 0.8);
DRIFT_LAYER(objStar_3, bg_star3, 0.3, 0.3, 4, DriftKind::under_the_floor, 0.9);

// ---- Single stars

class IceStar : public BackdropFigure {
public:
    // Only created() hands this on to animation_speed, so the kinds below can set their own value
    // first: 0.2 for objIceStar2.
    double plays = 0.1;
    int delay = 30;  // frames until it is seen
    IceStar() : BackdropFigure({.share = 0.1}) {}
    void created() override {
        BackdropFigure::created();
        animation_speed = plays;
        // Not the painter of frames above but another twinkle, which takes the star itself. The
        // class reads delay nowhere else, so 30, 40 and 50 matter only in this room, where the
        // three kinds take their turns.
        if (room.name == roomIllusion_finale) twinkle(*this, delay);
    }
};
OBJECT(IceStar, Instance).depth(400);

KIND(objIceStar, IceStar, sprIceStar, {});
KIND(objIceStar2, IceStar, sprIceStar2, { plays = 0.2, delay = 40; });
KIND(objIceStar3, IceStar, sprIceStar3, { delay = 50; });

// Sways by the clock, so that all of them sway together.
class objdemobg : public Instance {
public:
    // The swing is 10 pixels to either side of start.x, and one full sway takes 2 pi / 0.001
    // milliseconds, about 6.3 seconds.
    double sway_amplitude = 10, sway_speed = 0.001;  // pixels; radians a millisecond
    void step() override { x = start.x + std::sin(milliseconds() * sway_speed) * sway_amplitude; }
    void draw(Canvas& canvas) override { canvas.tiled(sprite->frame(frame), x, y, {.opacity = opacity}, false); }
};
OBJECT(objdemobg, Instance).sprite(background143).depth(900);
