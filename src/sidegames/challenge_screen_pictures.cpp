// A dinner in the meadow of the title, after everybody sensible has gone home.
#include "sidegames/challenge_screen_pictures.h"

#include "art/brush.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "cast/observer_pictures.h"
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "runtime/canvas.h"

namespace {

// Paints the pictures of the challenge screen from shapes and single pixels. The doors share one
// path: a scene function paints its evening and figures, and hung() lays the gilded frame and name
// plate over the edges. The locked door runs that path for the second challenge, darkens the
// result and chains it up; two of its broken pieces reuse the chain. The table is built from the
// back to the front, sky first, because later shapes cover earlier ones. Where a sprite moves, its
// frame number alone decides the change.
constexpr Ramp dusk{0xe04a4c, 0xa82c3c, 0x5a1028, 0x2a0a1c};  // the evening, as far as it goes

// ---- Pictures in gilded frames, each with its name below

constexpr int width = 92, height = 62, frame_wide = 5;
constexpr Sprite::Shape framed{.width = width, .height = height, .origin = {width / 2.0, height / 2.0}};

// Returns a painter that runs the scene first and the frame after it. A scene may run past the
// opening, x 5 to 86 and y 5 to 56, because rings 1 to 4 cover it there. The outermost pixel, ring
// 0, is not covered by them.
template <class Paint>
auto hung(const char* name, Paint paint) {
    return [name, paint](Picture& picture, int) {
        {
            Figure f(picture);
            f.outline(Colour{});
            paint(f);
        }
        Figure f(picture);
        const double right = width - 1, bottom = height - 1;
        for (int ring = 1; ring < frame_wide; ring++) {
            // Rings 1 and 4 are a step darker than 2 and 3, so the moulding looks rounded. The
            // shaded sides come later and win the shared corners (90, 1) and (1, 60).
            const Colour lit = Gold[ring == 1 || ring == 4 ? 2 : 1], shaded = Gold[ring == 1 || ring == 4 ? 4 : 3];
            f.dot({ring + 0.0, ring + 0.0}, lit, width - 2 * ring, 1)
                .dot({ring + 0.0, ring + 0.0}, lit, 1, height - 2 * ring);
            f.dot({ring + 0.0, bottom - ring}, shaded, width - 2 * ring, 1);
            f.dot({right - ring, ring + 0.0}, shaded, 1, height - 2 * ring);
        }
        for (double x : {3.0, right - 5})
            for (double y : {3.0, bottom - 5}) f.dot({x, y}, Gold[1], 3, 3).dot({x + 1, y + 1}, Blood[3]);
        // Four pixels stay free on either side of the name: a name 20 wide gets a plate of 28,
        // starting at x 32.
        const double plate = text_size(name, {.font = &fontButtons}).width + 8;
        f.dot({std::floor((width - plate) / 2), bottom - 9}, Gold[3], whole(plate), 9);
        f.dot({std::floor((width - plate) / 2), bottom - 9}, Gold[1], whole(plate), 1);
        Canvas(picture).text(name, width / 2.0, bottom - 4,
                             {.font = &fontButtons, .colour = Ink, .across = 0.5, .down = 0.5});
    };
}

void evening(Figure& f, std::initializer_list<Colour> shades) {
    const std::vector<Colour> from_the_top(shades);
    // Fills the opening only, but measures y against the full height, so the blend runs from 5/62
    // to 56/62 and stops short of both ends.
    for (int y = frame_wide; y < height - frame_wide; y++)
        for (int x = frame_wide; x < width - frame_wide; x++)
            f.dot({x + 0.0, y + 0.0}, brush::shade(from_the_top, double(y) / height, x, y));
}

// The handle fills what is left between tip + 9 and foot, so foot has to lie below that: tip 38
// and foot 58 leave 11 pixels.
void fork_up(Figure& f, double x, double tip, double foot) {
    for (double tine : {-3.0, 0.0, 3.0}) f.dot({x + tine, tip + std::abs(tine) / 3}, Steel[1], 1, 7);
    f.dot({x - 3, tip + 7}, Steel[1], 7)
        .dot({x - 2, tip + 8}, Steel[2], 5)
        .dot({x - 1, tip + 9}, Steel[2], 2, whole(foot - tip - 9));
    f.dot({x + 1, tip + 9}, Steel[3], 1, whole(foot - tip - 9));
}

void first_challenge(Figure& f) {
    evening(f, {dusk[4], dusk[3], dusk[2], dusk[1]});
    f.ball({68, 22}, 9, Ramp{Blood[2], Blood[2], Blood[3], Blood[3]});
    // The sine scatters the tips between 35 and 41: about 38, 40.2 and 35 for the first three. The
    // frame covers the ends of the handles.
    for (int i = 0; i < 11; i++) fork_up(f, 9 + 7.6 * i, 38 + 3 * std::sin(i * 2.3), 58);
    f.group({.at = {38, 42}}, [&] {
        const Pose hangs{.near_foot = {-2, 2},
                         .far_foot = {3, 1},
                         .near_hand = {-2, 17},
                         .far_hand = {4, 17},
                         .perk = 1,
                         .eye = Pose::wide,
                         .slung = true};
        f.limb({0, -28}, {0, -22}, 0.4, Bone).ball({0, -32}, {6, 6.5}, Blood).dot({-3, -35}, White, 2, 2);
        vuntari::draw(f, hangs, vuntari::plain);
    });
}

void second_challenge(Figure& f) {
    evening(f, {Ink, dusk[4], dusk[3]});
    for (int arch = 3; arch >= 0; arch--) {  // a corridor, the nearest arch last
        // Arch 3 reaches 39 to each side with its feet at 56, arch 0 only 12 with its feet at 44.
        // Each step inwards mixes in 15% more Ink, so the corridor sinks into the dark.
        const double half = 12 + 9 * arch, top = 24 - 5.5 * arch, foot = 44 + 4 * arch;
        const Colour stone = mix(dusk[3], Ink, 0.15 * (3 - arch));
        // A dot starts at its left edge, so the left pillar moves out by its own width. For arch 0
        // they begin at 30 and 58.
        for (double side : {-1.0, 1.0})
            f.dot({std::floor(46 + side * half - (side > 0 ? 0 : 4)), top + 8}, stone, 4, whole(foot - top - 8));
        f.ring({46, top + 10}, {half + 1, 10}, stone, 0, 180)
            .ring({46, top + 10}, {half, 9}, stone, 0, 180)
            .ring({46, top + 10}, {half + 2, 11}, mix(stone, dusk[1], 0.3), 0, 180);
    }
    for (double x : {16.0, 75.0})
        f.dot({x, 31}, Wood[2], 2, 7).ball({x + 1, 28}, {2.5, 4}, Ember).ball({x + 1, 29}, {1.2, 2.2}, Gold);
    f.ball({46, 45}, {9, 3}, Blood)
        .dot({43, 33}, Ember[2], 7, 10)
        .dot({43, 33}, Steel[1], 7, 1)
        .dot({43, 42}, Steel[3], 7, 1)
        .dot({44, 34}, Ember[1], 1, 8);
    f.dot({46, 36}, Gold[1], 2, 4).dot({45, 37}, Gold[1], 4, 2);
}

void cast(Figure& f) {
    evening(f, {dusk[3], dusk[2], dusk[1]});
    f.dot({5, 44}, dusk[4], 82, 14).dot({5, 44}, Blood[2], 82, 1);
    f.group({.at = {24, 45}, .scale = 1.1}, [&] { observer::draw(f, observer::waiting[0], observer::picnic); });
    f.group({.at = {46, 46}, .scale = 1.1}, [&] { vuntari::draw(f, vuntari::smile[1], vuntari::plain); });
    f.group({.at = {68, 45}, .scale = 1.1}, [&] { observer::draw(f, observer::taunt[1], observer::pirate); });
    for (double x : {5.0, 80.0})
        f.dot({x, 5}, Blood[3], 7, 40).dot({x + 2, 5}, Blood[2], 2, 38).dot({x + 5, 5}, Blood[4], 1, 39);
}

void sushi(Figure& f) {
    evening(f, {dusk[3], dusk[2], dusk[1]});
    f.ball({46, 46}, {32, 5}, Bone).ball({46, 45}, {28, 3}, far(Bone));
    f.block({46, 38}, {21, 8}, Bone, 3).ball({46, 33}, {25, 13}, Ember, 0);
    for (double x : {28.0, 38.0, 48.0, 58.0}) f.stroke({{x, 31}, {x + 4, 24}}, Cream, 2);
    f.dot({39, 36}, Ink, 2, 3)
        .dot({52, 36}, Ink, 2, 3)
        .dot({45, 39}, Ink, 3, 1)
        .dot({34, 39}, Blood[1], 4, 2)
        .dot({56, 39}, Blood[1], 4, 2);
}

void chain(Figure& f, Point from, Point to) {
    // One link every 5 pixels, beginning at from; the last stops short unless the distance divides
    // evenly. On the locked door a chain is about 96.7 long, which gives links 0 to 19, the last
    // at 95.
    const double links = distance(from, to) / 5;
    for (int i = 0; i <= links; i++) {
        const Point at = from + polar(5 * i, direction_to(from, to));
        f.ring(at, i % 2 ? Radius{2.5, 2} : Radius{1.5, 2}, Steel[i % 2 ? 2 : 1]);
    }
}
void padlock(Figure& f, Point at) {
    f.ring({at.x, at.y - 7}, {7, 8}, Steel[3], 0, 180)
        .ring({at.x, at.y - 7}, {6, 7}, Steel[1], 0, 180)
        .ring({at.x, at.y - 7}, {5, 6}, Steel[3], 0, 180);
    f.block({at.x, at.y + 1}, {10, 8}, Gold, 5).ball({at.x, at.y - 1}, 2.2, Ink).dot({at.x - 1, at.y}, Ink, 2, 5);
}

}

SPRITE(sprChLvl1, framed, hung("I", first_challenge));
SPRITE(sprChLvl2, framed, hung("II", second_challenge));
SPRITE(sprCastDoor, framed, hung("CAST", cast));
SPRITE(sprSushiDoor, framed, hung("SUSHI", sushi));
SPRITE(sprChLvlLocked, framed, [](Picture& picture, int) {
    hung("II", second_challenge)(picture, 0);
    // The dimming has to come before the chains and the padlock, which keep their full brightness.
    // Clear pixels are passed over so that Ink does not tint them.
    for (Colour& pixel : picture.pixels)
        if (pixel.opacity() > 0) pixel = mix(pixel, Ink, 0.55);
    Figure f(picture);
    chain(f, {4, 6}, {88, 54});
    chain(f, {88, 6}, {4, 54});
    padlock(f, {46, 32});
});

// ---- What is left of the lock

static constexpr Sprite::Shape scrap{.width = 20, .height = 18, .origin = {10, 9}, .frames = 2, .body = {4, 4, 16, 15}};
SPRITE(sprChLvlLocked_piece1, scrap, [](Figure& f, int frame) {  // the body, with its door open
    f.group({.at = {10, 9}, .tilt = frame * 70.0}, [&] {
        f.block({0, 0}, {7, 5.5}, Gold, 5)
            .ball({0, -1}, 1.8, Ink)
            .dot({-1, 0}, Ink, 2, 3)
            .stroke({{-6, 3}, {-2, 1}, {-1, 5}}, Ink);
    });
});
SPRITE(sprChLvlLocked_piece2, scrap, [](Figure& f, int) {
    f.ring({10, 11}, {6, 7}, Steel[1], 20, 180).ring({10, 11}, {5, 6}, Steel[3], 20, 180);
});
// The level chain is 14 pixels long and has three links; tipped in the second frame it is 15.2 and
// gains a fourth.
SPRITE(sprChLvlLocked_piece3, scrap, [](Figure& f, int frame) {
    chain(f, {3, 9.0 - 3 * frame}, {17, 9.0 + 3 * frame});
});
SPRITE(sprChLvlLocked_piece4, scrap, [](Figure& f, int frame) { chain(f, {6, 5}, {12, 13.0 - frame}); });

// ---- The dinner

namespace {

void candles(Figure& f, double x, double foot) {
    f.ball({x, foot - 1}, {6, 2}, Gold).limb({x, foot - 2}, {x, foot - 24}, {1.4, 1}, Gold);
    f.limb({{x - 9, foot - 24}, {x - 8, foot - 18}, {x, foot - 16}, {x + 8, foot - 18}, {x + 9, foot - 24}}, 1, Gold);
    for (double arm : {-9.0, 0.0, 9.0}) {
        // The middle candle stands two pixels higher. With foot at 205 its top is 178, the wax
        // fills rows 171 to 177 and the flame centres on 168.
        const double top = foot - (arm == 0 ? 27 : 25);
        f.ball({x + arm, top + 1}, {2.6, 1.2}, Gold)
            .dot({x + arm - 1, top - 7}, Bone[1], 2, 7)
            .dot({x + arm, top - 7}, Bone[3], 1, 7);
        f.ball({x + arm, top - 10}, {1.5, 2.8}, {Cream, Gold[1], Gold[2], Ember[1]});
    }
}

void setting(Figure& f, double x, double y, bool covered) {
    f.ball({x, y}, {13, 2.5}, Bone).ball({x, y - 0.5}, {9, 1.2}, far(Bone));
    if (covered) f.ball({x, y - 1}, {10, 9}, Steel, 0).ball({x, y - 11}, 1.4, Gold).dot({x - 5, y - 7}, White, 2, 3);
    for (double tine : {-19.0, -17.0, -15.0}) f.dot({x + tine, y - 2}, Steel[1], 1, 2);
    f.dot({x - 19, y}, Steel[2], 5)
        .dot({x - 17, y + 1}, Steel[2], 1, 2)
        .dot({x + 16, y - 2}, Steel[1], 1, 3)
        .dot({x + 16, y + 1}, Wood[2], 1, 2);
}

}

SPRITE(sprChallengeTable, view_sized(), [](Picture& picture, int) {
    // A copy, so trials_look keeps its own body and stars. draw_sky then replaces the whole
    // picture, so it has to run before any other painting.
    WorldLook look = trials_look;
    look.body = {{176, 94}, 50, Blood[2]};
    look.stars = 30;
    picture = draw_sky(look);
    {
        Scenery s(picture);
        s.hills({.top = 132, .swing = 9, .waves = 3, .form = Scenery::peaked}, look.hills[0], look.hills[1]);
        s.hills({.top = 150, .swing = 7, .waves = 2, .phase = 0.3}, look.hills[1], look.hills[2]);
        s.hills({.top = 172, .swing = 4, .waves = 1, .phase = 0.6}, look.hills[2], Ink);
        for (int i = 0; i < 130; i++) {  // the grass of the title, without its colours
            // 61 shares no factor with 352, so the 130 blades land in different columns. Each
            // stands 2 to 5 pixels high and sinks one more into the ridge, so none floats.
            const int x = (i * 61) % 352, high = 2 + i % 4;
            s.box(x, s.ridge(x) - high, 1, high + 1, look.hills[2]);
        }
    }
    Figure f(picture);
    f.outline(Colour{});
    for (double x : {80.0, 272.0})
        for (double side : {-30.0, 30.0}) f.dot({x + side, 0}, Gold[4], 1, 58).dot({x + side, 118}, Gold[4], 1, 12);

    // The cloth is white where the candles reach. They stand beside the pictures: between them is the way back.
    constexpr double candles_aside = 159;
    for (int x = 0; x < 352; x++) {
        // Full light falls at x 17 and 335, where the candles stand, and fades out over 90 pixels.
        // Between 107 and 245 the result would be negative and is held at 0.
        const double lit = std::max(0.0, 1 - std::abs(std::abs(x - 176.0) - candles_aside) / 90);
        for (int y = 203; y < 224; y++) {
            // From row 213 down the folds shift by four pixels, which breaks their straight lines.
            // Rows above 209 ignore them and take the candlelight instead.
            const int fold = (x + 4 * (y > 212)) % 22;
            const Colour cloth = y < 209    ? mix(Blood[3], Blood[1], lit)
                                 : fold < 3 ? Blood[4]
                                 : fold < 8 ? mix(Blood[4], Blood[3], 0.5)
                                            : Blood[3];
            picture.at(x, y) = dithers(x, y, 0.5) ? cloth : mix(cloth, Ink, y < 209 ? 0.05 : 0.12);
        }
        // The hem dips every 8 pixels: x % 8 from 0 to 7 gives 209, 210, 211, 212, 212, 211, 210,
        // 209.
        const int lace = 209 + (x % 8 < 4 ? x % 8 : 7 - x % 8);
        for (int y = 208; y <= lace; y++) picture.at(x, y) = y == lace ? Blood[1] : mix(Bone[1], Blood[1], 0.3);
    }
    candles(f, 176 - candles_aside, 205);
    candles(f, 176 + candles_aside, 205);
    for (double x : {124.0, 176.0, 228.0}) setting(f, x, 205, x != 176);
    draw_tofu_word(picture, "CHALLENGES", {176, 20}, {.height = 17, .ramp = Blood, .bitten = 4});
});

SPRITE(sprHostess, {.width = 124, .height = 120, .origin = {62, 64}, .frames = 12}, [](Figure& f, int frame) {
    // Whole-number division picks the glance and the remainder picks the hair: frame 9 gives
    // glance 1 and hair 1.
    const int glance = frame / 4 - 1;
    f.group({.at = {62, 64}, .scale = 2}, [&] {
        queen::draw_head(f, {.lid = 0.45, .smile = 1, .look = {0.8 * glance, 0.3}}, frame % 4);
    });
});

// ---- The sign on the title: today's menu, on an easel

SPRITE(sprChallengeLevels, {.width = 32, .height = 36, .origin = {16, 18}}, [](Figure& f, int) {
    f.limb({8, 34}, {12, 6}, 1.2, Wood).limb({24, 34}, {20, 6}, 1.2, Wood);
    f.block({16, 16}, {11, 12}, Wood, 9).dot({7, 6}, Ink, 18, 20).dot({7, 6}, mix(Ink, Blood[4], 0.6), 18, 1);
    for (double tine : {10.0, 12.0, 14.0}) f.dot({tine, 9}, Steel[1], 1, 5);
    f.dot({10, 13}, Steel[1], 5)
        .dot({12, 14}, Steel[2], 1, 8)
        .ball({20, 13}, {2.6, 4}, Blood)
        .ball({20, 14}, {1.2, 2}, Gold);
    f.dot({18, 19}, Bone[2], 5).dot({18, 21}, Bone[2], 4);
});

// ---- In the dark between

SPRITE(sprChallengeWait, {.width = 120, .height = 80, .origin = {60, 40}, .frames = 2},
       [](Picture& picture, int frame) {
           {
               // This Figure ends before the word goes onto the picture, so the number is painted
               // last.
               Figure f(picture);
               fork_up(f, 14, 14, 66);
               f.limb({105, 18}, {105, 40}, {2.6, 2}, Steel).limb({106, 42}, {106, 64}, 1.4, Steel);
           }
           draw_tofu_word(picture, frame ? "2" : "1", {60, 40}, {.height = 44, .ramp = Blood});
       });
