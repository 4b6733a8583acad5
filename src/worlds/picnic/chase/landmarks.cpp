// What stands on the horizon of the chase: the park's attractions, all of them made from a picnic.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "worlds/picnic/chase/road_pictures.h"

namespace {

// Shared by china, red, blue and timber, so a change here shifts those four together; iron and
// brass have amounts of their own.
constexpr double haze = 0.5;
constexpr Colour air = 0x5c4590;
constexpr Ramp china = dimmed(Bone, haze, air), iron = dimmed(Steel, 0.6, air), red = dimmed(Blood, haze, air),
               blue = dimmed(Sea, haze, air), timber = dimmed(Wood, haze, air), brass = dimmed(Gold, 0.4, air);
// Taken from Gold itself and not from a dimmed ramp, so that lit windows stand out against the
// hazy walls.
constexpr Colour lamp = Gold[1];

constexpr Sprite::Shape landmark(int width, int height, int frames, double pace) {
    Sprite::Shape shape = standing(width, height, frames);
    // Pictures per game frame: 24 pictures at a pace of 0.2 make a loop of 120 frames.
    shape.animation_speed = pace;
    return shape;
}

void window(Figure& f, Point at) {
    // A pane three wide and four high with its top left corner at the given point, one dot above
    // its middle to round it, and a darker sill below.
    f.dot(at, lamp, 3, 4).dot(at + Point{1, -1}, lamp).dot(at + Point{0, 4}, Gold[3], 3, 1);
}

}

SPRITE(sprChaseHills, {.width = 352, .height = 136}, [](Scenery& s, int) {
    const Tones far_away = tones(picnic_look, 0), midway = tones(picnic_look, 1);
    const Colour pale = mix(far_away.hill, air, 0.6);
    s.hills({.top = 82, .swing = 14, .waves = 2, .phase = 0.1, .form = Scenery::round}, pale, midway.hill);
    // The trees stand on the ridge of the far range, so they are placed before the nearer hills
    // are laid over it.
    for (int x : {24, 31, 150, 197, 204, 305})
        s.ball({x + 0.0, s.ridge(x) - 3.0}, 3.5, 3, pale).box(x, s.ridge(x) - 1, 1, 2, pale);
    s.hills({.top = 98, .swing = 9, .waves = 3, .phase = 0.45, .form = Scenery::round}, midway.hill, midway.nearer);
    // Uneven but fixed gaps: x goes 9, 41, 71, 97, and the specks lie 3 to 7 pixels below the
    // ridge.
    for (int x = 9; x < 352; x += 23 + x % 17) s.speck(x, s.ridge(x) + 3 + x % 5, midway.lamp);
});

SPRITE(sprTeacupWheel, landmark(116, 112, 24, 0.2), [](Figure& f, int frame) {
    constexpr Point hub{58, 52};
    constexpr double radius = 45;
    // 3.75 degrees a picture, 90 in the whole loop. The cups sit 45 degrees apart with stripes of
    // alternating colour, so 90 is the smallest turn after which the last picture runs into the
    // first without a jump.
    const double turned = frame * 90.0 / 24;
    f.ring(hub, radius, iron[1]).ring(hub, radius - 4, iron[2]).ring(hub, 20, iron[2]);
    for (int i = 0; i < 16; i++) f.line({hub, hub + polar(radius, i * 22.5 - turned)}, iron[i % 2 ? 3 : 2]);
    // One lamp in four is lit, and the lit ones shift by one place every six pictures, on top of
    // the turning. After 24 pictures the pattern is back where it began.
    for (int i = 0; i < 32; i++)
        f.dot(hub + polar(radius - 2, i * 11.25 - turned), (i + frame / 6) % 4 ? brass[2] : lamp);
    f.limb(hub, {34, 114}, {1.5, 2.5}, iron).limb(hub, {82, 114}, {1.5, 2.5}, iron).limb({45, 88}, {71, 88}, 1, iron);
    f.ball(hub, 5.5, brass).ball(hub, 2, lamp);
    for (int i = 0; i < 8; i++) {
        // The turn goes into the place of the hook and not into a tilt of the group, so the cups
        // hang upright all the way round.
        const Point hook = hub + polar(radius, i * 45 - turned);
        f.group({.at = hook}, [&] {
            f.line({{-4, 5}, {0, 0, cusp}, {4, 5}}, iron[1]).ring({7, 8}, 2.5, china[2]);
            f.form({{-6, 5, cusp}, {6, 5, cusp}, {4.5, 10}, {0, 12}, {-4.5, 10}}, china, {.shadow = 0, .lined = false});
            f.dot({-5, 7}, i % 2 ? red[2] : blue[2], 10, 1).dot({-6, 12}, china[2], 12, 1).dot({-1, 3}, lamp, 2, 2);
        });
    }
    f.outline(Colour{});
});

SPRITE(sprSpoonMill, landmark(104, 112, 18, 0.25), [](Figure& f, int frame) {
    constexpr Point hub{52, 46};
    // A pepper mill.
    f.form({{43, 50, cusp}, {61, 50, cusp}, {61, 64}, {66, 88}, {71, 114, cusp}, {33, 114, cusp}, {38, 88}, {43, 64}},
           timber);
    f.block({52, 54}, {13, 2.5}, brass).block({52, 82}, {17, 2}, brass).ball({52, 41}, {14, 12}, timber);
    f.ball({52, 27}, 3.5, brass);
    window(f, {50, 68});
    window(f, {44, 90});
    window(f, {57, 90});
    // Five degrees a picture over 18 pictures make 90, which puts each of the four sails where the
    // next one was. A new number of pictures needs a new step.
    for (int i = 0; i < 4; i++)
        f.group({.at = hub, .tilt = i * 90 - frame * 5.0}, [&] {
            f.strand({{0, 0}, {14, 0}, {28, 0}}, {2, 1.2}, china, {.shadow = 1, .lined = false});
            // The bowl ends 45 from the hub, which keeps the turning sails inside the picture: the
            // highest tip reaches y = 1.
            f.ball({35, 0}, {10, 6.5}, china).ball({35.5, 0}, {7, 4}, far(china));
        });
    f.ball(hub, 3.5, brass).outline(Colour{});
});

SPRITE(sprTeapotKeep, landmark(170, 112, 12, 0.1), [](Figure& f, int frame) {
    // Handle and spout come before the body, which then covers their roots.
    f.strand({{120, 44}, {146, 40}, {154, 62}, {128, 86}}, {4.5, 4}, china);
    f.strand({{52, 82}, {34, 68}, {30, 46}, {18, 34}}, {10, 4}, china);
    f.part([&] {
        f.form({{64, 32, cusp},
                {110, 32, cusp},
                {130, 56},
                {130, 90},
                {116, 114, cusp},
                {58, 114, cusp},
                {44, 90},
                {44, 56}},
               china);
        // The band runs from 40 to 134, past the body's 44 to 130, so no gap shows at either side.
        f.patch({{40, 60, cusp}, {87, 66}, {134, 60, cusp}, {134, 67, cusp}, {87, 73}, {40, 67, cusp}}, blue);
    });
    f.ball({87, 30}, {19, 13}, blue, 0).ball({87, 15}, 4, brass).block({87, 32}, {27, 3}, china);
    for (double x = 62; x <= 112; x += 10) f.block({x, 27}, {3, 3.5}, china);
    for (Point at : {Point{62, 48}, {78, 51}, {94, 51}, {110, 48}, {70, 80}, {102, 80}}) window(f, at);
    f.dot({87, 0}, iron[1], 1, 12).flat({{88, 0}, {100, 3 + 1.5 * wave(frame, 4)}, {88, 7}}, red[2]);
    for (int puff = 0; puff < 3; puff++) {  // somebody is in
        // Three puffs a third of the loop apart: in picture 0 their ages are 0, 1/3 and 2/3. Each
        // rises and drifts left, swelling from 1.5 to 4.5 about halfway and then shrinking.
        const double age = (frame + 4 * puff) % 12 / 12.0;
        f.ball({16 - 7 * age + 2 * wave(age, 1), 28 - 23 * age}, 1.5 + 3 * std::sin(age * 3), dimmed(Bone, 0.62, air));
    }
    f.outline(Colour{});
});

// A salt cellar. Its beam goes round once in the twenty-four frames.
SPRITE(sprSaltLighthouse, landmark(260, 112, 24, 0.2), [](Picture& picture, int frame) {
    constexpr Point light{130, 31};
    // Signed: the beam points right when positive and left when negative, and its changing length
    // makes it seem to circle.
    const double reach = 128 * wave(frame, 24);
    for (int x = 0; x < picture.width; x++) {
        const double share = (x - light.x) / reach;
        // Written as a negation so that it also drops the NaN of 0 / 0, which arises at the
        // light's own column when reach is 0.
        if (!(share > 0 && share < 1)) continue;
        // The beam widens from 3 pixels either side at the light to 16 at its tip, while its
        // opacity falls in steps of 22; at a share of 0.2 it is 88.
        for (int y = whole(light.y - 3 - 13 * share); y < light.y + 3 + 13 * share; y++)
            picture.set(x, y, Colour::with_opacity(0xfff3c8, 22 * whole(5 * (1 - share))));
    }
    // Begun after the beam, so the tower stands in front of it.
    Figure f(picture);
    f.part([&] {
        f.form({{119, 40, cusp}, {141, 40, cusp}, {144, 76}, {151, 114, cusp}, {109, 114, cusp}, {116, 76}}, china);
        for (double y : {50, 74, 98})
            f.patch({{100, y + 6, cusp}, {160, y - 6, cusp}, {160, y + 5, cusp}, {100, y + 17, cusp}}, red);
    });
    f.dot({121, 24}, lamp, 18, 14).ball(light, 4, Cream);
    for (double bar : {120, 125, 134, 139}) f.dot({bar, 24}, iron[3], 1, 14);
    f.block({130, 39}, {15, 2.2}, iron).ball({130, 23}, {13, 13}, iron, 0).block({130, 23}, {14, 1.8}, iron);
    for (Point hole : {Point{124, 17}, {129, 18}, {134, 17}, {127, 13}, {132, 13}}) f.dot(hole, iron[4], 2, 2);
    window(f, {128, 65});
    f.outline(Colour{});
});

SPRITE(sprOnionBalloon, landmark(70, 92, 16, 0.1), [](Figure& f, int frame) {
    // Bobbing and tilting share the period of 16 pictures, so both close with the loop.
    f.group({.at = {35, 34 + 1.5 * wave(frame, 16)}, .tilt = 3 * wave(frame, 16, 4)}, [&] {
        for (double side : {-1, 1}) f.line({{side * 9, 30}, {side * 6, 46}}, iron[1]);
        f.part([&] {
            f.form({{0, -32, cusp},
                    {10, -22},
                    {27, -9},
                    {28, 12},
                    {9, 31, cusp},
                    {-9, 31, cusp},
                    {-28, 12},
                    {-27, -9},
                    {-10, -22}},
                   brass);
            for (double side : {-1, 1})
                f.patch({{0, -32, cusp},
                         {side * 20, -4},
                         {side * 19, 14},
                         {side * 6, 32, cusp},
                         {side * 2, 32, cusp},
                         {side * 8, 10},
                         {side * 7, -8}},
                        red);
        });
        // The flame is 3 or 4 high on alternate pictures, and with an even number of them the
        // flicker carries on across the loop.
        f.ball({0, 36}, {2, 3.0 + frame % 2}, lamp).block({0, 49}, {8, 5}, timber).dot({-8, 46}, timber[1], 16, 1);
    });
    f.outline(Colour{});
});
