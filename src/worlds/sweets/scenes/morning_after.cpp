// He sleeps it off under a mushroom. The golden one has survived, less a bite, and has brought the bill.
#include "art/fonts.h"
#include "cast/bust.h"
#include "framework/banners.h"
#include "state/room_names.h"
#include "worlds/sweets/land.h"
#include "worlds/sweets/scenes/close_up.h"
#include "worlds/sweets/scenes/confections.h"

using namespace confections;

class next200;
class objGameSaved;
class objTransition_1;

namespace {

constexpr int meadow = 164, one_breath = 96;

// Everything is painted from far to near straight onto the picture. The sky ends at meadow, and
// the sun's glow, 32 pixels round a middle at 132, just touches that line.
void dawn(Picture& picture) {
    static constexpr Colour sky[] = {0x6c54a4, 0xb474b8, 0xff9cc0, 0xffc8c8, 0xfff0d8},
                            grass[] = {0xb4f0c0, 0x74d0a4, 0x3fa08c, 0x2c6c74},
                            floss[] = {0xfff0d8, 0xffc8c8, 0xf4a0c4};
    wash(picture, 0, meadow, sky);
    Canvas canvas(picture);
    canvas.circle({44, 132}, 32, Cream, 0.35);
    canvas.circle({44, 132}, 23, Whipped[1]);
    brush::heap(picture, {{{20, 74}, 22}, {{50, 70}, 18}, {{72, 77}, 20}, {{326, 112}, 22}, {{348, 104}, 20}},
                {.shades = floss, .flat = 0.35, .grain = 9, .rough = 0.15});
    lay_on(picture, [](Figure& f) {
        const double peaks[][3] = {{100, 26, 48}, {8, 24, 34}, {150, 20, 28}, {330, 28, 42}, {64, 18, 20}};
        for (auto [x, half, height] : peaks) draw_swirl(f, {x, meadow + 2}, half, height, hazy(Whipped, sky[3], 0.3));
    });
    // The grass comes after the peaks because they stand two pixels below the horizon; this wash
    // cuts their feet off in a straight line.
    wash(picture, meadow, picture.height, grass);
    // Two flat dark patches, one under the big toadstool and one under the creditor, who stands at
    // x 62. The blades come later and grow over them.
    lay_on(picture, [](Figure& f) { f.ball({228, 188}, {118, 14}, grass[2]).ball({66, 190}, {22, 4}, grass[2]); });
    for (int i = 0; i < 150; i++) {
        // The power of 1.5 crowds the blades towards the horizon: a scatter of 0.25 lands 7.5
        // pixels below it instead of 15. Blades further down are longer and darker, from 2 pixels
        // at the horizon to 5 at the lowest.
        const Point at{352 * brush::scatter(i, 1), meadow + 60 * std::pow(brush::scatter(i, 2), 1.5)};
        canvas.line(at, at + Point{i % 3 - 1.0, -2 - (at.y - meadow) / 20}, grass[at.y < 180 ? i % 2 : 1 + i % 2]);
    }
}

// Runs in a layer of its own with an ink outline, unlike the scenery behind it. The running number
// picks both the wrapper and the tilt, so adding a sweet at the end leaves the others as they are;
// the fifth starts again with the first wrapper.
void litter(Figure& f) {
    const Ramp wrappers[] = {Blood, Gold, Sea, Pink};
    const Point places[] = {{292, 196}, {312, 186}, {268, 210}, {330, 206}, {206, 212}, {302, 177}, {164, 208}};
    int number = 0;
    for (Point at : places) {
        wrapped_sweet(f, {.at = at, .tilt = 70 * brush::scatter(number, 5) - 35, .scale = 0.9}, wrappers[number % 4]);
        number++;
    }
    // His axe has found work.
    f.limb({318, 176}, {330, 136}, 1.6, Wood);
    f.form({{326, 138, cusp},
            {332, 139, cusp},
            {344, 136, cusp},
            {343, 148},
            {337, 157, cusp},
            {333, 147},
            {324, 145, cusp}},
           Steel, {.puff = 0.3});
    // A ring of cake stuck on the upper end of the haft, drawn last so that it covers the tip.
    f.group({.at = {329, 135}, .tilt = -16}, [&] {
        f.ball({0, -2}, {9, 5}, Sponge).ball({0, -4}, {8, 3.2}, Pink).ball({0, -4}, {2.5, 1.2}, Wood[3]);
    });
}

}

SPRITE(sprMorningAfter, view_sized(), [](Picture& picture, int) {
    dawn(picture);
    lay_on(picture, [](Figure& f) {
        toadstool(f, {{268, 180}, {228, 74}, 104, 9, {0xf86c74, Blood[2], Blood[3], Blood[4]}, Stalk, 0.17});
    });
    lay_on(picture, litter, Ink);
});

// On his back, with his head against the stalk and all that he has eaten on top. Only the belly moves.
SPRITE(sprSleeperHead, {.width = 100, .height = 96, .origin = {46, 52}}, [](Figure& f, int) {
    // The face is drawn round (0, 0), so placing the group on the sprite's origin makes that
    // origin the middle of his head. At this scale the 84 pixels of the close-up come to about 52.
    f.group({.at = {46, 52}, .tilt = -38, .scale = 0.62},
            [&] { draw_close_up(f, {.eyes = CloseUp::asleep, .droop = 28, .grin = 0.3}); });
});
// Breath is the frame, 0 to 3, and lifts the upper edge of the belly by one pixel each. The lower
// points are fixed, so he swells without sliding about. The far leg is drawn before the body, the
// near leg and the arm after it.
SPRITE(sprSleeperBelly, {.width = 124, .height = 72, .origin = {70, 66}, .frames = 4}, [](Figure& f, int breath) {
    auto leg = [&](Point hip, Point heel, const Ramp& skin) {
        f.strand({hip, heel}, {7, 5.5}, skin);
        f.form(oval(heel + Point{-3, -6}, {6.5, 11}), Wood).fold({heel + Point{-5, -15}, heel + Point{-4, -10}}, 1);
    };
    leg({50, 52}, {22, 48}, far(Lilac));
    f.part([&] {
        const double top = 19.0 - breath;
        f.form({{40, 52}, {48, top + 10}, {70, top}, {94, top + 10}, {110, 46}, {104, 64}, {70, 67}, {46, 64}}, Lilac);
        f.patch({{66, top - 2}, {98, top + 4}, {106, 44}, {86, 42}, {70, 32}}, Ember);
        for (double x : {74, 83, 92})
            f.line({{x + 3, top + (x - 66) * 0.3}, {x - 1, top + 9 + (x - 74) * 0.4}, {x + 3, 34 + (x - 74) * 0.45}},
                   Blood[1]);
        f.fold({{54, top + 14}, {56, top + 17}, {59, top + 16}}, 1.5);
    });
    leg({52, 60}, {18, 62}, Lilac);
    f.strand({{104, 50}, {96, 62}, {82, 64}}, {5.5, 4}, Lilac, {.root = {106, 48}});
    f.hand({.at = {82, 64}, .scale = 1.2, .mirrored = true}, Lilac);
    // It has to use the same breath as the belly: its lower edge is at 20 when the belly's top is
    // at 19, and both rise together.
    cherry(f, {68, 16.0 - breath}, 4);
});

SPRITE(sprCreditor, {.width = 62, .height = 58, .origin = {28, 56}, .frames = 2}, [](Figure& f, int taps) {
    f.limb({23, 48}, {22, 54}, 2.2, far(Stalk)).ball({22, 54}, {4.5, 2.2}, Wood).limb({32, 48}, {33, 53}, 2.2, Stalk);
    // Only this foot taps. The group sits at the heel, so that the second frame turns the toe by
    // 28 degrees and leaves the heel down.
    f.group({.at = {32, 55}, .tilt = 28.0 * taps}, [&] { f.ball({3, -1}, {5, 2.2}, Wood); });
    f.form({{19, 24}, {37, 24}, {40, 40}, {36, 50}, {20, 50}, {16, 40}}, fair(Stalk));
    f.strand({{18, 38}, {11, 42}, {17, 46}}, 1.8, Stalk).strand({{38, 40}, {46, 38}, {53, 30}}, 1.9, Stalk);
    f.part([&] {
        f.form({{3, 25}, {9, 11}, {27, 3}, {45, 10}, {52, 23}, {28, 27}}, Gold);
        for (Point spot : {Point{21, 9}, {44, 21}}) f.patch(oval(spot, {4.5, 3}), Stalk);
        f.limb({11, 21}, {21, 16}, 1.7, Ember).limb({12, 15}, {20, 22}, 1.7, Ember);
    });
    const Point teeth[] = {{32, 5}, {37, 10}, {44, 9}, {39, 3}};
    for (Point tooth : teeth) f.patch(oval(tooth, 6), Whipped);
    // A second loop, because the bites overlap: all the pale rims have to be there before the
    // first hollow, or a later rim would run across it. The radii 6 and 4.2 leave an edge of 1.8.
    for (Point tooth : teeth) f.ball(tooth, 4.2, Colour{});
    for (double side : {-1, 1})
        f.eye({30 + side * 5, 35}, {3.5, 3}, {.skin = Stalk, .look = {0.8, 0.2}, .lid = 0.4, .slant = -side * 20});
    f.line({{27, 44}, {30, 42}, {34, 44}}, Ink);
});

// The picture is still; all that moves is worked out from time, which counts steps. The two
// constants place the sprites and also what hangs on them: the bubble and the letters on head, the
// bill on creditor.
class MorningAfter : public Instance {
public:
    static constexpr Point creditor{62, 190}, head{246, 160};
    int time = 0;

    void step() override { time++; }
    void draw(Canvas& canvas) override {
        // Runs from 0 to 1 and back. Three times that, rounded, picks one of the four belly
        // frames, and the bubble takes the opposite: radius 10 when the belly is flat, 2 when it
        // is full.
        const double breath = 0.5 + 0.5 * wave(time, one_breath);
        draw_self(canvas);
        canvas.sprite(sprSleeperBelly, whole(3 * breath), 186, 192);
        canvas.sprite(sprSleeperHead, 0, head.x, head.y);
        draw_bubble(canvas, 2 + 8 * (1 - breath));
        for (int i = 0; i < 3; i++) {
            // Three letters share one climb of 150 steps, a third of it apart. Their opacity stays
            // at 1 or more until 0.75 of the way and then runs out, so that the jump back to the
            // start is not seen.
            const double risen = (time + i * 50) % 150 / 150.0;
            canvas.text("Z", head.x - 26 - 56 * risen, head.y - 34 - 26 * risen + 3 * wave(risen, 0.5),
                        {.font = &settings_font, .opacity = 4 - 4 * risen, .outline = Lilac[3]});
        }
        draw_bill(canvas);
        canvas.sprite(sprCreditor, time / 12, creditor.x, creditor.y);
    }
    // The middle lies exactly one radius away from a fixed point at the mouth, so the bubble
    // touches that point at every size.
    static void draw_bubble(Canvas& canvas, double radius) {  // of gum
        const Point middle = head + Point{-7, 9} + polar(radius, 200);
        canvas.circle(middle, radius + 1, Pink[4]);
        canvas.circle(middle, radius, Pink[2]);
        canvas.circle(middle - Point{radius * 0.35, radius * 0.35}, radius * 0.3, Pink[1]);
    }
    // It unrolls for as long as we watch: down from the hand, and away across the grass.
    void draw_bill(Canvas& canvas) const {
        // Three pixels in four steps, until the full 190 are out at step 238.
        const int length = std::min(12 + time * 3 / 4, 190);
        // The first 30 pixels hang straight down from his hand. After that the sideways part
        // starts from nothing and takes over gradually while the drop levels off at 13, so the
        // paper bends without a corner. At 190 it has reached about x 233.
        auto along = [](int way) {
            const double rolled = std::max(0, way - 30);
            return Point{
                creditor.x + 24 + rolled * rolled / (rolled + 14),
                creditor.y - 28 + std::min(way, 30) + 13 * (1 - std::exp(-rolled / 14)) + 2 * wave(rolled, 46)};
        };
        // Half the width of the paper at this place. It lies level while the bill hangs, and turns
        // to 62 degrees between 26 and 47 pixels along.
        auto across = [](int way) { return polar(5, std::clamp((way - 26) * 3, 0, 62)); };
        for (int way = 0; way < length; way++)
            canvas.line(along(way) - across(way), along(way) + across(way), Ink, 1, 4);
        // A second pass over the whole length. In a single loop each dark line would cover the
        // cream of the one before it.
        for (int way = 0; way < length; way++)
            canvas.line(along(way) - across(way), along(way) + across(way), Cream, 1, 2);
        for (int way = 4; way < length - 3; way += 4) {
            const Point half{across(way).x * 0.6, across(way).y * 0.6};
            // Every third entry, at 12, 24 and so on, stops in the middle of the paper.
            canvas.line(along(way) - half, way % 12 ? along(way) + half : along(way), Stalk[4]);
        }
        // The part still rolled up sits at the growing end and hides the edge there.
        canvas.circle(along(length), 5.5, Ink);
        canvas.circle(along(length), 4.5, Cream);
        canvas.ring(along(length), 2, Stalk[3]);
    }
};
OBJECT(MorningAfter, Instance).sprite(sprMorningAfter).depth(500);

ROOM(roomCheckPoint_5, Nowhere) {
    plan.entry([] { world_is_over(WorldNumber::sweets); })
        .like(sweets_theme)
        .place<MorningAfter>(0, 0)
        .place<objTransition_1>(0, 0)
        .place<objGameSaved>(0, 0)
        .place<next200>(0, 0);
}
