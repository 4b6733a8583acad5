// The dark before the credits, and somebody who carries lunch through it. Whoever smells it gets up.
#include "art/brush.h"
#include "art/figure.h"
#include "art/sky.h"
#include "levels/land.h"
#include "runtime/canvas.h"
#include "state/room_names.h"

// Takes a lantern along a dark road and goes on to the next room when an alarm set to 200 runs
// out. The road comes as two matching pictures, by night and by lantern; Object2078 draws the
// first whole and then a ragged-edged circle of the second around the lamp. The lamp's place
// follows from the running revedararuncred, so without her the road stays dark. The eyes that open
// behind her are worked out afresh from the lamp's position at each draw, with nothing remembered
// between frames.
class objTransition;
class revedararuncred;

constexpr double road = 200, sundial = 252;

// The same stretch of road by night and by her lantern.
SPRITE(sprRoadToLunch, view_sized(2), [](Picture& p, int by_lantern) {
    // Both frames go through the same steps with the same seeds and differ in their shades, so
    // hedge and road match pixel for pixel. A change made to one alone would show as a jump at the
    // edge of the light.
    constexpr Colour hedge[] = {0xe4cc60, 0xa09c40, 0x5c7038, 0x2c4434, 0x1c2830},
                     earth[] = {0xe0a468, 0xa86c50, 0x704044, 0x3a2338, Ink},
                     night[] = {0x241c40, 0x1c1632, 0x161028, 0x120c20, 0x100a1c},
                     sky[] = {Ink, 0x1e1838, 0x2c2450, 0x4c3868, 0x7c5078};
    const brush::Shades leaf = by_lantern ? hedge : night, soil = by_lantern ? earth : night;
    for (int y = 0; y < 200; y++)
        for (int x = 0; x < p.width; x++)
            p.at(x, y) = brush::shade(sky, y / 150.0 - 0.25 + x / 1400.0 + 0.1 * brush::lumps(x / 60.0, y / 8.0), x, y);
    for (int star = 0; star < 60; star++)
        p.at(whole(351 * brush::scatter(star, 11)), whole(100 * brush::scatter(star, 12))) =
            star % 5 ? Lilac[3] : Cream;
    Canvas(p).box({0, 150, 352, road}, leaf[4]);
    std::vector<brush::Puff> leaves;
    for (double x = 0; x <= 352; x += 16) leaves.push_back({{x, 142}, 16});  // so that no gap shows the sky
    for (int puff = 0; puff < 110; puff++)
        leaves.push_back({{360 * brush::scatter(puff, 1) - 4, 126 + puff * 0.55 + 14 * brush::scatter(puff, 2)},
                          13 + 8 * brush::scatter(puff, 3)});
    brush::heap(p, leaves, {.shades = leaf, .grain = 4, .rough = 0.3});
    for (int y = whole(road) - 6; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            const double rough = brush::lumps(x / 9.0, y / 2.5, 5);
            p.at(x, y) = brush::shade(soil, (y - road + 8) / 30 + (rough > 0.7 ? -0.15 : rough < 0.2 ? 0.2 : 0), x, y);
        }
    for (int tuft = 0; tuft < 150; tuft++) {
        const double x = 352 * brush::scatter(tuft, 6), high = 3 + 6 * brush::scatter(tuft, 7);
        Canvas(p).line({x, road - 5}, {x + 2 * brush::scatter(tuft, 8), road - 5 - high}, leaf[tuft % 3u]);
    }
    // Sign and sundial belong to the lit frame alone: in the dark there is no trace of them.
    if (!by_lantern) return;
    // A picture of their own, so that the outline goes round these things and not round the hedge.
    Picture things(p.width, p.height);
    Figure f(things);
    // The sign needs no words
    f.limb({92, 158}, {92, 197}, 2.5, Wood);
    f.part([&] {
        f.form({{68, 138, cusp}, {112, 135, cusp}, {125, 148, cusp}, {113, 161, cusp}, {69, 162, cusp}}, Wood,
               {.puff = 0.3});
        f.ball({92, 148.5}, {9, 9}, Bone).ring({92, 148.5}, {5.5, 5.5}, Bone[3]);
        f.stroke({{78, 142}, {78, 155}}, Cream, 2).dot({76, 141}, Cream, 1, 4).dot({80, 141}, Cream, 1, 4);
        f.stroke({{106, 142}, {106, 155}}, Cream, 2).dot({107, 142}, Cream, 2, 7);
    });
    // For telling the time at night, one brings one's own sun
    f.form({{sundial - 9, 199, cusp},
            {sundial - 5, 194},
            {sundial - 4, 178},
            {sundial + 4, 178},
            {sundial + 5, 194},
            {sundial + 9, 199, cusp}},
           Steel);
    f.ball({sundial, 176}, {19, 6}, far(Steel)).ball({sundial, 174}, {19, 6}, Bone);
    for (int hour = 0; hour < 12; hour++) {
        const Point mark = polar(16, 30.0 * hour);
        f.dot({sundial + mark.x, 174 + mark.y * 0.3}, Steel[4]);
    }
    f.outline();
    Canvas(p).picture(things, 0, 0);
});

constexpr double reach = 100;
SPRITE(sprLanternLight, {.width = 200, .height = 180, .origin = {100, 98}}, [](Picture& p, int) {
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++)
            if (dithers(x, y, (reach - std::hypot(x - 100, (y - 90) * 1.15)) / 30)) p.at(x, y) = White;
});

SPRITE(sprPaperLantern, {.width = 22, .height = 30, .origin = {1, 21}}, [](Figure& f, int) {
    f.strand({{1, 21}, {8, 7}, {16, 6}}, {1.2, 0.8}, Wood).stroke({{16, 7}, {16, 10}}, Wood[3]);
    f.ball({16, 16}, {4.5, 5.5}, {White, Cream, Gold[1], Gold[2]})
        .dot({14, 10}, Ember[2], 4, 1)
        .dot({14, 21}, Ember[2], 4, 1);
});

class Object2078 : public Instance {
public:
    void created() override {
        alarm[0] = 200;
        for (int light : {0, 1}) sprRoadToLunch.frame(light);
    }
    void step() override { age++; }
    void alarm0() override { go_to(roomPACCREDIT_1); }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprRoadToLunch, 0, 0, 0);
        // Her class is merely declared here, so she is looked up through its info and handled as a
        // plain Instance.
        const Instance* she = first(info<revedararuncred>);
        if (!she) return;
        const Point hand{she->x + 4, she->y - 3 + std::round(wave(age, 16))}, lamp = hand + Point{15, -4};
        show_lit(canvas, lamp);
        for (int sleeper = 0; sleeper < 7; sleeper++) follow(canvas, sleeper, lamp.x);
        for (double radius : {26, 17, 10}) canvas.circle(lamp, radius, Gold[1], 0.1);
        canvas.sprite(sprPaperLantern, 0, hand.x, hand.y);
    }

private:
    int age = 0;
    Picture lit{sprLanternLight.width, sprLanternLight.height};

    void show_lit(Canvas& canvas, Point lamp) {
        const Point corner{std::round(lamp.x) - sprLanternLight.origin.x, lamp.y - sprLanternLight.origin.y};
        // The offset lets the small picture be painted in room coordinates. The order is fixed:
        // clear last frame's light, lay down the white shape, then paint the lit road inside it.
        Canvas circle(lit, corner.x, corner.y);
        circle.clear();
        circle.sprite(sprLanternLight, 0, corner.x + sprLanternLight.origin.x, lamp.y);
        circle.sprite(sprRoadToLunch, 1, 0, 0, {.blend = Blend::inside});
        canvas.picture(lit, corner.x, corner.y);
        if (std::abs(sundial - lamp.x) > reach - 25) return;
        // The shadow points away from the lamp: with the lamp 40 pixels to the left it reaches 8
        // to the right. It is full length, 14, from 70 pixels on.
        const double shadow = std::clamp((sundial - lamp.x) / 5, -14.0, 14.0);
        canvas.line({sundial, 174}, {sundial + shadow, 175}, Steel[4], 1, 2);
        canvas.triangle({sundial - 1, 174}, {sundial + 2, 174}, {sundial + 1, 164}, Gold[3]);
    }

    // Eyes open in the dark behind her, look after her, and come along.
    void follow(Canvas& canvas, int sleeper, double light) const {
        constexpr double out_of_the_light = 104, pace = 2;
        // Distance turned into time: the light moves 2 pixels a frame, so dividing by pace gives
        // the frames since it left this bed 104 behind. The third sleeper, at 72, wakes when the
        // lamp is at 176. If her speed changes, pace must follow.
        const double bed = 12 + 30 * sleeper, awake = (light - out_of_the_light - bed) / pace;  // frames
        if (awake < 0) return;
        const double run = std::max(0.0, awake - 14 - 10 * sleeper);
        const bool is_shut = awake < 3 || (awake > 9 && awake < 12);
        const double size = sleeper == 1 ? 5 : sleeper == 3 ? 2 : 3, hop = std::abs(std::round(3 * wave(run, 18)));
        // Once running, a sleeper is as fast as the lamp and keeps its distance, 132 pixels for
        // the first and 20 more for each one after.
        const Point at{std::round(bed + pace * run), road - 5 * size - 2 - hop};
        for (int eye = 0; eye < (sleeper == 2 ? 1 : 2); eye++) {
            const double wide = 2 * size - 1, left = at.x + (wide + 2) * eye, right = left + wide;
            if (is_shut) {
                canvas.box({left, at.y + size, right, at.y + size + 1}, Cream);
                continue;
            }
            canvas.box({left, at.y + 1, right, at.y + 2 * size - 1}, Cream);
            // Narrower by a pixel on both sides and taller by one at top and bottom, this second
            // box rounds the corners of the eye.
            canvas.box({left + 1, at.y, right - 1, at.y + 2 * size}, Cream);
            const double pupil = std::floor(size / 2);
            // The pupil sits at the right edge, looking the way she went.
            canvas.box({right - 1 - pupil, at.y + pupil, right - 1, at.y + pupil + size}, Ink);
        }
    }
};
OBJECT(Object2078, Instance).no_sprite().depth(1000);

ROOM(roomPACCREDIT_0, Nowhere) {
    plan.place<Object2078>(0, 0).place<revedararuncred>(-14, 192).place<objTransition>(0, 0);
}
