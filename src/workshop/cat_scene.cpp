// A cat comes very close, a nose comes by, and the nose is allergic.
#include "art/brush.h"
#include "art/figure.h"
#include "art/sky.h"
#include "cast/crusty_cat.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"

class objexplode;
class objnose;

constexpr double drawn_at = 5;  // its picture is painted for this scale, so that it is sharp when it fills the view

constexpr double second_sneeze = 10;  // frame of the explosion

SPRITE(sprcrustycat_room, {.width = 250, .height = 216, .origin = {125, 116}}, [](Figure& f, int) {
    f.form({{30, 90}, {24, 10, cusp}, {88, 48}}, crust).form({{220, 90}, {226, 10, cusp}, {162, 48}}, crust);
    f.form({{38, 74}, {35, 30, cusp}, {70, 52}}, Pink).form({{212, 74}, {215, 30, cusp}, {180, 52}}, Pink);
    f.part([&] {
        f.form({{125, 38},
                {196, 46},
                {240, 92},
                {236, 150},
                {200, 200},
                {125, 210},
                {50, 200},
                {14, 150},
                {10, 92},
                {54, 46}},
               crust, {.puff = 0.7});
        for (double cut : {84, 125, 166})
            f.patch({{cut - 12, 74, cusp}, {cut + 4, 48}, {cut + 14, 46, cusp}, {cut + 2, 72}},
                    {Cream, Cream, Bone[2], Bone[3]});
        f.fold({{28, 140}, {44, 148}, {40, 160}, {54, 170}}, 3).fold({{222, 104}, {208, 112}, {214, 122}}, 3);
    });
    for (double eye : {74, 176}) {
        f.ball({eye, 112}, {26, 25}, White).ball({eye + 3, 114}, {5, 20}, Ink).dot({eye - 4, 100}, White, 5, 5);
    }
    f.form({{114, 142, cusp}, {136, 142, cusp}, {125, 154, cusp}}, Pink);
    f.line({{125, 154}, {125, 162}, {110, 171}, {96, 164}}, Ink, 3).line({{125, 162}, {140, 171}, {154, 164}}, Ink, 3);
    for (double side : {-1, 1})
        for (double droop : {-12, 0, 12})
            f.line({{125 + 40 * side, 158 + droop / 3}, {125 + 112 * side, 156 + droop}}, Cream, 2);
});

// A kitchen at night, seen from the worktop. The toaster has just let go of something.
SPRITE(sprCatsKitchen, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour tiles[] = {0x14122e, 0x1e1c40, 0x2b2a5e, 0x3c3874, 0x5c4c8c};
    constexpr int worktop = 176;
    constexpr Point toaster{96, 168};
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // The light falls off with the distance from the toaster: 1 at its centre, about 0.37
            // at 110 pixels. On the worktop 2 * glow is down to 1 at about 76 pixels, and the
            // dithering thins out beyond that.
            const double glow = std::exp(-distance({double(x), double(y)}, toaster) / 110);
            const bool joint = x % 22 == 0 || y % 22 == 0, edge = x % 22 == 1 || y % 22 == 1;
            // A row counts for 31 and the view is only 16 tiles wide, so no two tiles share a
            // number.
            const double tile = 0.12 * brush::scatter(x / 22 + 31 * (y / 22), 4);
            picture.at(x, y) = y < worktop
                                   ? brush::shade(tiles, joint ? 0 : 0.16 + tile + 0.6 * glow + 0.1 * edge, x, y)
                                   : mix(Wood[4], Wood[3], dithers(x, y, 2 * glow) ? 0.8 : 0.2);
        }
    Canvas(picture).box({0, worktop, 352, worktop + 2}, Wood[2]);
    {
        Figure f(picture);
        f.block({96, 196}, {46, 20}, far(Steel), 5).block({96, 178}, {34, 2}, Ink, 4);
        f.line({{66, 178}, {126, 178}}, Ember[2], 2).block({146, 190}, {4, 3}, Wood, 5);
        f.strand({{50, 206}, {24, 212}, {-6, 204}}, {1.5, 1.5}, far(Steel));
        f.outline({});
    }
    whole_picture = brush::with_margin(picture);
});
KIND(CatsKitchen, Instance, sprCatsKitchen, {}).depth(500);

// It swells and shrinks, trembling, until the nose touches it and an explosion takes its place.
// From 0.5 to 5 at 0.2 a step takes 23 steps. The direction turns only after the new size is
// computed, so the size may pass a limit by less than one step, for instance to 5.1.
class objcrustycat_room : public Instance {
public:
    double scale_speed = 0.2, max_scale = 5, min_scale = 0.5;
    bool scaling_up = true;
    double jiggle_intensity = 2;

    void step() override {
        const double scale = stretch.x + (scaling_up ? scale_speed : -scale_speed);
        if (scale >= max_scale) scaling_up = false;
        if (scale <= min_scale) scaling_up = true;
        stretch = {scale, scale};
        // Counted from start and not from the last place, so the trembling cannot add up to a
        // drift.
        x = start.x + random(-jiggle_intensity, jiggle_intensity);
        y = start.y + random(-jiggle_intensity, jiggle_intensity);
    }
    void draw(Canvas& canvas) override {
        // The picture is painted larger than the cat's plain size, so the stretch is divided by
        // the scale it was painted for: at 5 it is drawn one to one, at 0.5 at a tenth.
        canvas.sprite(*sprite, frame, x, y, {.xscale = stretch.x / drawn_at, .yscale = stretch.y / drawn_at});
    }
    // The explosion gets the cat's place of this moment, trembling included. With the cat
    // destroyed, a nose still in the same spot has nothing left to set off.
    void sets_it_off() {
        create<objexplode>(x, y);
        destroy();
    }
};
OBJECT(objcrustycat_room, Instance)
    .sprite(sprcrustycat_room)
    .box(-22, -18, 22, 18)
    .touches<objnose>(&objcrustycat_room::sets_it_off);

// ---- The nose

SPRITE(sprnose,
       {.width = 64, .height = 84, .origin = {32, 42}, .frames = 8, .body = {8, 10, 60, 76}, .animation_speed = 0.15},
       [](Figure& f, int frame) {
           // Frames 0 to 3 sniff and 4 to 7 are a rest. The factors by which sniff lifts the
           // points grow from 1 at the right to 4 at the lower left, and the nostrils take factors
           // close to those of the edge beside them, so that they move with it.
           const double sniff = frame < 4 ? std::abs(wave(frame, 4)) : 0;
           f.part([&] {
               f.form({{44, 2, cusp},
                       {58, 6},
                       {58, 40},
                       {62, 60 - sniff},
                       {50, 74 - 2 * sniff},
                       {30, 72 - 3 * sniff},
                       {10, 72 - 4 * sniff},
                       {3, 58 - 3 * sniff},
                       {14, 44 - 2 * sniff},
                       {30, 24}},
                      Pink, {.puff = 0.9});
               f.patch({{14, 66 - 4 * sniff}, {24, 62 - 4 * sniff}, {32, 68 - 3 * sniff}, {22, 72 - 3 * sniff}},
                       {Pink[4], Pink[4], Ink, Ink});
               f.patch({{40, 68 - 3 * sniff}, {48, 64 - 3 * sniff}, {54, 69 - 2 * sniff}, {46, 73 - 2 * sniff}},
                       {Pink[4], Pink[4], Ink, Ink});
               f.fold({{40, 50}, {32, 56 - 2 * sniff}, {34, 66 - 3 * sniff}}, 3);
           });
           f.form({{34, 73 - 3 * sniff},
                   {20, 76 - 3 * sniff},
                   {4, 82, cusp},
                   {22, 83},
                   {34, 79 - sniff},
                   {48, 83},
                   {62, 80, cusp},
                   {50, 76 - 2 * sniff}},
                  Wood);
       });

class objnose : public Instance {
public:
    void created() override { move(0.3, 180); }
    void step() override {  // thrown back by each sneeze
        const Instance* sneeze = first(info<objexplode>);
        // The explosion's frame serves as the clock: a sneeze turns the nose to -35 at once, to
        // -17.5 after 0.75 of a frame and back to 0 after 1.5, which is 15 steps. The remainder
        // starts this anew at the second sneeze.
        turn = sneeze ? -35 * std::max(0.0, 1 - std::fmod(sneeze->frame, second_sneeze) / 1.5) : 0;
    }
};
OBJECT(objnose, Instance).sprite(sprnose).depth(-1);

// ---- What is left of a loaf after a sneeze, and after the second one

SPRITE(sprSneeze, {.width = 240, .height = 240, .origin = {120, 120}}, [](Figure& f, int) {
    f.outline(Colour{});
    // Each ray is 24 degrees wide at a radius of 60, a base that the ball of 72 covers afterwards.
    // The tips alternate between 96 and 118 and stay within the picture's 120.
    for (int ray = 0; ray < 14; ray++) {
        const double way = 360.0 / 14 * ray;
        f.flat({Point{120, 120} + polar(60, way - 12), Point{120, 120} + polar(ray % 2 ? 118 : 96, way),
                Point{120, 120} + polar(60, way + 12)},
               Gold[1]);
    }
    f.ball({120, 120}, 72, {White, White, Cream, Gold[1]});
});

// One slice.
SPRITE(sprexplode, {.width = 58, .height = 56, .origin = {29, 29}, .frames = 11}, [](Figure& f, int frame) {
    f.part([&] {
        f.form({{7, 25}, {5, 3, cusp}, {21, 11}, {37, 11}, {53, 3, cusp}, {51, 25}, {49, 50, cusp}, {9, 50, cusp}},
               crust, {.puff = 0.3});
        f.patch(
            {{11, 25}, {11, 13, cusp}, {23, 17}, {35, 17}, {47, 13, cusp}, {47, 25}, {45, 46, cusp}, {13, 46, cusp}},
            {Cream, Cream, crust[1], crust[1]});
    });
    const bool looks_up = frame > 6;  // it has heard something
    for (double eye : {16, 36}) f.dot({eye, looks_up ? 22.0 : 25.0}, Ink, 6, looks_up ? 6 : 2);
    if (looks_up) f.dot({18, 23}, White, 2, 2).dot({38, 23}, White, 2, 2);
    f.dot({27, 33}, Ink, 4, 4);
});

class objexplode : public Instance {
public:
    void created() override {
        // This speed hangs together with the script: 100 steps at 0.1 bring the frame to
        // second_sneeze just when the second sound plays, and 10 more reach 11, the number of
        // frames, as the game ends. With another speed, picture and sound would part.
        animation_speed = 0.1;
        act(sneeze_twice());
    }
    void draw(Canvas& canvas) override {
        // The pieces fly fast and then slow down, 0.4 of the way after one frame and 0.64 after
        // two, while the fall grows with the square, 2 and then 8.
        const double flung = 1 - std::pow(0.6, frame), fall = 2 * frame * frame;
        for (int crumb = 0; crumb < 50; crumb++) {
            // The remainder by 11 spreads the crumbs over eleven distances from 50 to 170, and
            // turns of 137.5 degrees keep neighbours from lining up in rays. They fall 0.8 as far
            // as the slices.
            const Point at = place() + polar((50 + crumb * 7 % 11 * 12) * flung, 137.5 * crumb) + Point{0, fall * 0.8};
            const double size = std::max(1.0, 4 - 0.4 * frame - crumb % 3);
            canvas.circle(at, size, crumb % 4 ? crust[1 + crumb % 3] : Cream);
        }
        for (int slice = 0; slice < 7; slice++) {
            const Point at = place() + polar(130 * flung, 360.0 / 7 * slice + 20) + Point{0, fall};
            canvas.sprite(*sprite, 0, at.x, at.y,
                          {.xscale = 0.6, .yscale = 0.6, .turn = 40 * frame * (slice % 2 ? 1 : -1)});
        }
        const double since = std::fmod(frame, second_sneeze), blast = frame < second_sneeze ? 1 : 0.6;
        // The slice in the middle is drawn only up to the second sneeze, and the flash that comes
        // over it then hides its going.
        if (frame < second_sneeze) canvas.sprite(*sprite, frame, x, y, {.turn = 8 * wave(frame, 3)});
        // The opacity is 2 at the start, 1 half way and 0 after a whole frame, so the flash is
        // over within 10 steps. The second one is drawn at 0.6 of the size.
        if (since < 1) canvas.sprite(sprSneeze, 0, x, y, {.xscale = blast, .yscale = blast, .opacity = 2 - 2 * since});
    }

private:
    Script sneeze_twice() {
        play(snd_chainsawbreak);
        co_await after(100);
        play(snd_chainsawbreak);
        co_await after(10);
        end_game();
    }
};
OBJECT(objexplode, Instance).sprite(sprexplode).depth(-2);
