// The prison, where it is always three o'clock.
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "worlds/prison/decor.h"

namespace {
// Courses of bricks, darker toward floor and ceiling.
void bricks(Scenery& s, const Tones& t) {
    for (int y = 0; y < 300; ++y)
        for (int x = 0; x < 352; ++x) {
            // Odd courses shift by half a brick. In course 0 the upright joint falls at x 15, in
            // course 1 at x 7, where along is again 15.
            int course = y / 8, along = x + course % 2 * 8;
            // No gloom at y 100, two thirds at the ceiling, and past 1 from y 250 down.
            double gloom = std::abs(y - 100) / 150.0;
            // One brick in eleven along a course is worn: 0 and 11 in course 0, 4 and 15 in course
            // 1. Brick 22, cut by the right edge, gets the same answer as brick 0, since 22 * 7
            // divides by 11, so the halves match where the wall meets itself.
            bool joint = y % 8 == 7 || along % 16 == 15, worn = (along / 16 * 7 + course * 5) % 11 == 0;
            s.speck(x, y,
                    joint                  ? t.nearer
                    : dithers(x, y, gloom) ? mix(t.hill, t.nearer, 0.55)
                    : worn                 ? t.lit
                                           : t.hill);
        }
}

// The sunset of Zadave Vazu, behind bars.
void window(Scenery& s, int left, int top, const Tones& t) {
    for (int y = 0; y < 34; ++y)
        for (int x = 0; x < 40; ++x) {
            double band = y / 9.0;
            // Four bands of sky, nine rows to a band. Both numbers stop at 3, because the window's
            // 34 rows run on into the last band and there is no fifth colour to blend with.
            int upper = std::min(static_cast<int>(band), 3), lower = std::min(upper + 1, 3);
            // The first 0.4 of a band gives a negative amount and stays plain; after that the next
            // colour is sprinkled in, up to 0.78 at y 8.
            Colour sky = picnic_look.sky[dithers(x, y, (band - upper - 0.4) * 1.6) ? lower : upper];
            if (y > 25 + 2 * std::sin(x * 0.3)) sky = picnic_look.hills[y > 30 ? 1 : 0];
            s.speck(left + x, top + y, mix(sky, t.hill, 0.15));
        }
    // The fifth bar starts at 39 and is two wide, so one column of it lands on the frame. The
    // frame is drawn afterwards and covers it.
    for (int x = 7; x < 40; x += 8)
        s.box(left + x, top, 2, 34, tones(prison_look, 2).hill).box(left + x, top, 1, 34, t.lit);
    const Colour stone = mix(prison_look.lip[3], t.hill, 0.4);
    s.box(left - 3, top - 3, 46, 3, t.nearer)
        .box(left - 3, top, 3, 34, t.nearer)
        .box(left + 40, top, 3, 34, stone)
        .box(left - 4, top + 34, 48, 3, stone);
}
}

SPRITE(sprPrisonWall, whole_layer, [](Scenery& s, int) {
    const Tones t = tones(prison_look, 0);
    bricks(s, t);
    for (int x : {42, 218}) window(s, x, 62, t);
    for (int x : {112, 288}) {  // a tube lamp, and what it lights
        // The light widens by one pixel a side for every two rows. It weakens in steps of 30 rows,
        // from 0.1 at the top to 0.02 at the bottom, and the outer five pixels on both sides get
        // half of that.
        for (int y = 36; y < 180; ++y)
            for (int i = -y / 2; i < 16 + y / 2; ++i)
                s.shine(x + i, y, Cream,
                        0.12 * (1 - std::floor(y / 30.0) / 6) * (i < 5 - y / 2 || i > 10 + y / 2 ? 0.5 : 1));
        s.box(x - 2, 30, 20, 2, t.nearer).box(x, 32, 16, 3, Cream).box(x + 2, 35, 12, 1, mix(Cream, t.hill, 0.5));
    }
});

SPRITE(sprPrisonPipes, whole_layer, [](Scenery& s, int) {
    const Tones t = tones(prison_look, 1);
    // The longer side decides where the light falls: on top of a pipe that lies, on the left of
    // one that stands. The collars, 10 by 4, count as lying.
    auto pipe = [&](int x, int y, int width, int height) {
        s.box(x, y, width, height, t.hill);
        if (width > height)
            s.box(x, y, width, 1, t.lit).box(x, y + height - 1, width, 1, t.nearer);
        else
            s.box(x, y, 1, height, t.lit).box(x + width - 1, y, 1, height, t.nearer);
    };
    pipe(0, 14, 352, 6);
    pipe(0, 23, 352, 3);
    for (int x : {20, 196, 330}) {
        pipe(x, 20, 6, 280);
        pipe(x - 2, 18, 10, 4);
        pipe(x - 2, 120, 10, 4);
    }
    // Straps, drawn last so that they cross in front of both long pipes, which lie between y 14
    // and 26.
    for (int x = 60; x < 352; x += 88) pipe(x, 10, 4, 18);
});

// Brick under the green that every office has, up to where hands reach; it flakes.
SPRITE(sprPaintedWall, whole_layer, [](Scenery& s, int) {
    constexpr int dado = 152;
    const Tones t = tones(prison_look, 0);
    bricks(s, t);
    // Two sizes of noise are added, the finer at half weight, and where the sum reaches 0.95 the
    // paint is left off and the brick shows. The first three rows are tinted twice as strongly, as
    // the paint's upper edge.
    for (int y = dado; y < 300; ++y)
        for (int x = 0; x < 352; ++x)
            if (swell(x, y, 16, 8, 1) + 0.5 * swell(x, y, 4, 4, 2) < 0.95)
                s.shine(x, y, Mint[3], y < dado + 3 ? 0.6 : 0.3);
    s.box(0, dado - 1, 352, 1, t.nearer);
});

// Eleven separate pictures and no animation: the frame number chooses the object. The levels ask
// for them by number, so a new one belongs at the end.
SPRITE(sprPrisonDecor, {.width = 24, .height = 28, .origin = {12, 14}, .frames = 11, .animation_speed = 0},
       [](Scenery& s, int frame) {
           const Tones t = tones(prison_look, 0);
           const Colour light = mix(t.lit, Bone[2], 0.35), dark = tones(prison_look, 2).hill,
                        paper = mix(Cream, t.hill, 0.35);
           auto ring = [&](double size, Colour colour) {
               // Steps of 6 degrees make 60 specks, more than the 38 or so pixels round a ring of
               // radius 6, so it closes.
               for (int turn = 0; turn < 360; turn += 6)
                   s.speck(whole(12 + polar(size, turn).x), whole(14 + polar(size, turn).y), colour);
           };
           switch (frame) {
               case 0:
                   s.box(2, 4, 20, 20, dark);
                   for (int x = 4; x < 22; x += 5) s.box(x, 4, 2, 20, light);
                   break;
               case 1:
                   s.box(9, 0, 6, 28, t.lit)
                       .box(9, 0, 1, 28, light)
                       .box(14, 0, 1, 28, dark)
                       .box(7, 11, 10, 4, light)
                       .box(7, 14, 10, 1, dark);
                   break;
               case 2:
                   s.box(2, 4, 20, 20, dark);
                   // Four blades, at 20, 110, 200 and 290 degrees, each 40 wide. The hub goes on
                   // last to hide where their points meet.
                   for (int turn = 20; turn < 380; turn += 90)
                       s.flat({{12, 14}, Point{12, 14} + polar(9, turn), Point{12, 14} + polar(9, turn + 40)}, light);
                   s.box(11, 13, 2, 2, dark);
                   break;
               case 3:
                   s.box(4, 3, 16, 22, paper)
                       .ball({12, 11}, 5, 5, mix(Lilac[2], t.hill, 0.3))
                       .box(9, 4, 2, 4, mix(Lilac[2], t.hill, 0.3))
                       .box(14, 4, 2, 4, mix(Lilac[2], t.hill, 0.3))
                       .box(13, 10, 1, 2, dark)
                       .box(6, 19, 12, 1, dark)
                       .box(8, 21, 8, 1, dark);
                   break;
               case 4:
                   // One hand goes straight up and the other to the right, which makes it three.
                   s.ball({12, 14}, 9, 9, dark)
                       .ball({12, 14}, 7.5, 7.5, paper)
                       .box(12, 8, 1, 7, dark)
                       .box(12, 14, 5, 1, dark);
                   break;
               case 5:
                   s.box(11, 0, 2, 8, dark).flat({{8, 8}, {16, 8}, {21, 15}, {3, 15}}, t.lit).box(7, 15, 10, 2, Cream);
                   break;
               case 6:
                   s.box(6, 5, 12, 18, dark).box(7, 6, 10, 4, light).box(6, 6, 3, 6, light).box(15, 6, 3, 6, light);
                   for (int i = 0; i < 9; ++i) s.speck(9 + i % 3 * 3, 13 + i / 3 * 3, light);
                   break;
               case 7:
                   s.flat({{7, 19}, {17, 19}, {15, 27}, {9, 27}}, mix(Ember[3], t.hill, 0.4));
                   for (int turn = 30; turn < 160; turn += 30)
                       s.flat(
                           {{11, 19}, Point{12, 19} + polar(13, turn - 8), Point{12, 19} + polar(15, turn), {13, 19}},
                           mix(Leaf[3], t.hill, 0.35));
                   break;
               case 8:
                   ring(6, mix(Wood[2], t.hill, 0.45));
                   s.box(14, 20, 2, 3, mix(Wood[2], t.hill, 0.55));
                   break;
               case 9:
                   s.box(4, 4, 16, 20, paper).box(4, 4, 16, 5, mix(Blood[3], t.hill, 0.3));
                   // Five days to a row, four rows; the first 17 are dark and the last three red.
                   for (int i = 0; i < 20; ++i)
                       s.speck(6 + i % 5 * 3, 11 + i / 5 * 3, i < 17 ? dark : mix(Blood[2], t.hill, 0.2));
                   break;
               default:
                   s.flat({{12, 0}, {14, 8}, {11, 13}, {15, 20}, {13, 28}, {12, 20}, {9, 13}, {12, 8}}, dark)
                       .flat({{11, 13}, {4, 18}, {10, 15}}, dark);
                   break;
           }
       });

// ---- How far away each stands

BACKDROP_LAYER(objPrisonWall, sprPrisonWall, 0.2, 0);
BACKDROP_LAYER(objPrisonPipes, sprPrisonPipes, 0.1, 0);
BACKDROP_LAYER(PaintedWall, sprPaintedWall, 0, 0);
