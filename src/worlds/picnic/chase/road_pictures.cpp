// What stands beside the road of the chase, stretch by stretch. It is dim, so that what he can hit stands out.
#include "worlds/picnic/chase/road_pictures.h"

#include "art/figure.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/panels.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "cast/vuntari.h"
#include "levels/decor.h"
#include "runtime/canvas.h"

namespace {

constexpr Colour night = 0x241c44;
constexpr Ramp sugar = dimmed(Bone, 0.62), timber = dimmed(Wood, 0.3), dark_sugar = dimmed(Bone, 0.8, night);

// Repeated sideways, and placed by the left end of its ground.
constexpr Sprite::Shape frieze(int width, int height, double ground, int frames = 1) {
    return {.width = width, .height = height, .origin = {0, ground}, .frames = frames, .animation_speed = 0.06};
}

// Neighbours take turns: in frame 0 lights 1, 3 and 5 glow, in frame 1 lights 0, 2 and 4. The bulb
// is drawn either way. number must not be negative, as it also picks the colour.
void fairy_light(Scenery& s, int x, int y, int number, int frame) {
    constexpr Colour colours[] = {Gold[1], Ember[1], Pink[2], Mint[1]};
    if ((number + frame) % 2) s.glow({x + 1.0, y + 1.0}, 5, colours[number % 4]);
    s.box(x, y, 2, 3, colours[number % 4]);
}

// The curve of a hanging string, as a share of its depth: 0 at both ends, 0.75 at a quarter, 1 in
// the middle. Level ends let a repeated frieze meet itself.
double sag(double share) { return 4 * share * (1 - share); }

}

// ---- The lawn

SPRITE(sprParkRailings, frieze(160, 60, 60, 2), [](Scenery& s, int frame) {
    const Ramp hedge = dimmed(Mint, 0.72, night);
    for (int x = 0; x < 160; x += 10) {
        // The two sines go round almost exactly 14 and 3 times in 160 pixels, so the hedge is as
        // high at the right edge as at the left. Another width needs other factors.
        const double size = 10 + 3 * std::sin(x * 0.55) + 2 * std::sin(x * 0.118);
        s.ball({x + 0.0, 52}, 9, size + 4, hedge[3]).ball({x - 2.0, 52 - size}, 4.5, 3, hedge[2]);
    }
    for (int x = 2; x < 160; x += 8) s.box(x, 46, 2, 14, sugar[3]).speck(x, 45, sugar[2]);
    s.box(0, 50, 160, 1, sugar[3]).box(0, 4, 2, 56, timber[4]);
    for (int x = 0; x < 160; x++) s.speck(x, whole(5 + 12 * sag(x / 160.0)), night);
    // Eight lights, numbered 0 to 7: an even count, so the turn-taking carries on over the seam
    // from 7 to the next picture's 0.
    for (int x = 10; x < 160; x += 20) fairy_light(s, x, whole(6 + 12 * sag(x / 160.0)), x / 20, frame);
});

// Where the park ends, and what carries the last string.
SPRITE(sprParkGatepost, frieze(22, 60, 60), [](Figure& f, int) {
    f.dot({0, 4}, timber[4], 2, 56).block({11, 46}, {7, 15}, sugar, 9).block({11, 30}, {9, 2.5}, sugar, 9);
    f.dot({4, 44}, sugar[4], 14).ball({11, 24}, 4.5, sugar).outline(Colour{});
});

SPRITE(sprWeeds, standing(130, 70, 3), [](Figure& f, int frame) {
    constexpr Ramp shadow = Colour(0x161230);
    for (int i = 0; i < 22; i++) {
        // Remainders scatter the heights, the same way at each drawing. The sine rises from 0.25
        // to 1 near the middle and falls again, which makes a mound: in frame 0 the first blade is
        // 5 high, the eleventh 28.
        const double x = 14 + i * 4.8, tall = (22 + (i * 37 + frame * 19) % 26) * std::sin((i + 2) * 0.125);
        const double lean = (i * 13 + frame * 7) % 17 - 10;
        f.line({{x, 76}, {x + lean / 3, 70 - tall / 2}, {x + lean, 68 - tall}}, shadow[1], 5);
    }
    const Point clock{40.0 + 24 * frame, 12.0 + 5 * frame};  // a dandelion's
    f.line({{clock.x + 8, 72}, {clock.x + 5, 40}, clock}, shadow[1], 2).ball(clock, 2.5, shadow);
    for (int seed = 0; seed < 14; seed++) {
        const Point tip = clock + polar(9, seed * 360.0 / 14);
        f.line({clock, tip}, sugar[4]).dot(tip, sugar[1]);
    }
    f.outline(Colour{});
});

// ---- The marquee

SPRITE(sprMarqueeWall, frieze(96, 288, 0, 2), [](Scenery& s, int frame) {
    const Ramp stripes[] = {dimmed(Blood, 0.68, night), dimmed(Bone, 0.74, night)};
    const Ramp valance[] = {dimmed(Blood, 0.3, night), dimmed(Bone, 0.36, night)};
    for (int x = 0; x < 96; x++) {
        const int stripe = x / 24 % 2, inside = x % 24;
        // A rounded scallop under each stripe, from about 70.6 at its sides to 77 in the middle.
        // The added half keeps left and right alike.
        const double hem = 68 + 9 * std::sqrt(sag((inside + 0.5) / 24));
        for (int y = 0; y < 288; y++) {
            const int fold = inside > 18 || (inside > 15 && dithers(x, y, 0.5));
            Colour colour = stripes[stripe][2 + fold + (y < hem + 6)];
            // Two steps into night, each dithered in: the first between rows 150 and 174, the
            // second between 170 and 210. The last term takes the first step back where its dither
            // hasn't reached yet. From row 210 on the mix stays at 0.4.
            colour = mix(colour, night,
                         0.2 * (y > 150) + 0.2 * dithers(x, y, (y - 170) / 40.0) -
                             0.2 * (y > 150 && !dithers(x, y, (y - 150) / 24.0)));
            // Covers the shading above the hem, so it has to come after it. Rows 58 and 59 become
            // braid, where y - 56 gives tones 2 and 3.
            if (y < hem) colour = valance[stripe][y > hem - 2 ? 1 : y < 58 ? 3 : 2];
            s.speck(x, y, y == 58 || y == 59 ? dimmed(Gold, 0.3)[y - 56] : colour);
        }
        s.speck(x, whole(88 + 14 * sag(x / 96.0)), night);
    }
    for (int x = 11; x < 96; x += 24) fairy_light(s, x, whole(89 + 14 * sag(x / 96.0)), x / 24, frame);
});

SPRITE(sprMarqueePole, standing(12, 288, 1), [](Figure& f, int) {
    f.limb({6, -8}, {6, 296}, 4, timber);
    for (double y = 8; y < 288; y += 24) f.line({{2, y + 5}, {10, y}}, dimmed(Gold, 0.3)[2], 3);
    f.outline(Colour{});
});

SPRITE(sprTieredCake, {.width = 120, .height = 108, .origin = {60, 108}, .frames = 2}, [](Figure& f, int frame) {
    constexpr Ramp sponge = dimmed(Gold, 0.5, night), icing = dimmed(Pink, 0.35, night), jam = dimmed(Blood, 0.3);
    f.block({60, 106}, {58, 2.5}, sugar);
    for (int tier = 0; tier < 3; tier++) {
        // From the bottom up: half widths 50, 36 and 22, tops at 78, 53 and 28. The middle sponge
        // reaches down to 79.5 and so stands in the icing below it, which has to be drawn first.
        const double half = 50 - 14 * tier, top = 78 - 25 * tier;
        f.block({60, top + 13}, {half, 13.5}, sponge, 9).dot({61 - half, top + 17}, jam[3], whole(2 * half - 2), 2);
        f.block({60, top + 3}, {half + 1.5, 4.5}, icing, 6);
        for (double x = 63 - half; x < 60 + half; x += 8)
            f.limb({x, top + 4}, {x, top + 7 + whole(x * 5) % 7}, 2.6, icing);
        for (double side : {-1, 1}) f.ball({60 + side * (half - 7), top - 3}, 3.5, jam);
    }
    for (double x : {52, 60, 68})
        f.limb({x, 27}, {x, 14}, 1.4, sugar).ball({x, 9}, {1.6, 3 - (frame + whole(x / 8)) % 2 * 0.8}, Gold[1]);
    f.outline(Colour{});
});

MOVES(sprTieredCake, {.poses = 2});

SPRITE(sprHamper, {.width = 16, .height = 16, .frames = 3}, [](Figure& f, int frame) {
    f.dot({0, 0}, Ink, 16, 16).dot({1, 1}, Wood[2], 14, 14).dot({1, 1}, Gold[2], 14, 3).dot({1, 1}, Gold[1], 14, 1);
    for (int row = 0; row < 5; row++)
        for (int x = 1 + row % 2 * 2; x < 14; x += 4) f.dot({x + 0.0, 5.0 + 2 * row}, Wood[1], 2, 1);
    f.dot({1, 4}, Wood[4], 14, 1).dot({7, 3}, Steel[1], 2, 3);
    if (frame == 1) f.flat({{2, 4}, {7, 4}, {4, 11}}, Blood[2]).dot({3, 5}, Bone[1], 2, 2);  // a napkin hangs out
});

// ---- The keep

SPRITE(sprKeepWall, frieze(112, 216, 0, 2), [](Scenery& s, int frame) {
    for (int y = 0; y < 216; y++)
        for (int x = 0; x < 112; x++) {
            if (y < 8 && x % 28 >= 16) continue;
            // Odd courses are moved by half a brick of 14. The remainder lets a brick that the
            // right edge cuts go on at the left in the same tone, so no seam shows.
            const int course = (y + 2) / 10, along = (x + course % 2 * 7) % 112;
            const bool joint = (y + 2) % 10 == 9 || along % 14 == 13;
            // A remainder of 0 picks the odd brick out: numbers 0 and 5 in course 0, number 3 in
            // course 2, where 21 + 4 makes 25.
            const int tone = joint ? 4 : (along / 14 * 7 + course * course) % 5 ? 3 : 2;
            s.speck(x, y, y == 0 || (y == 8 && x % 28 >= 16) ? sugar[2] : dark_sugar[tone]);
        }
    const Ramp cloth = dimmed(Sea, 0.55, night);
    s.flat({{14, 18}, {34, 18}, {34, 66}, {24, 58}, {14, 66}}, cloth[3])
        .box(12, 17, 24, 2, timber[3])
        .box(14, 19, 2, 45, cloth[2]);
    s.ball({23, 38}, 5, 4, sugar[2])
        .box(18, 33, 11, 3, cloth[3])
        .box(28, 37, 2, 3, sugar[2])
        .box(18, 43, 12, 1, sugar[2]);
    s.glow({80, 78}, 19 + frame, Ember[1]).box(79, 80, 3, 11, timber[4]);
    s.ball({80.5, 76}, 3, 5 - frame, Ember[1]).ball({80.5, 77}, 1.5, 2 + frame, Gold[1]);
});

// Carries what hangs over the road.
SPRITE(sprSugarColumn, standing(20, 130, 1), [](Figure& f, int) {
    constexpr Ramp stone = dimmed(Lilac, 0.68, night);
    f.limb({10, 4}, {10, 134}, 4, stone);
    for (double y = 10; y < 130; y += 16) f.dot({6, y}, stone[4], 8, 1);
    f.outline(Colour{});
});

// ---- The bridge

SPRITE(sprBridgeRopes, frieze(464, 100, 90), [](Scenery& s, int) {
    for (int x = 0; x < 464; x++) {
        // Highest at the ends, row 8, and lowest in the middle, row 66. The picture is as wide as
        // the pylons stand apart in road.cpp, 29 columns, so the two change together.
        const int y = whole(8 + 58 * sag(x / 464.0));
        s.speck(x, y, timber[1]).speck(x, y + 1, timber[3]).speck(x, 92, timber[3]);
        if (x % 16 != 8) continue;
        s.box(x, y, 1, 92 - y, timber[3]);
        // There is one frame only, so a made-up one is handed on: x / 32 twice plus 1 is odd, and
        // each light glows.
        if (x % 32 == 8) fairy_light(s, x, y + 2, x / 32, x / 32 + 1);
    }
});

SPRITE(sprChopstickPylon, {.width = 48, .height = 260, .origin = {24, 100}}, [](Figure& f, int) {
    constexpr Ramp lacquer = dimmed(Blood, 0.4);
    for (double side : {-1, 1}) f.limb({24 - side * 3, 2}, {24 + side * 19, 262}, {1.4, 4}, lacquer);
    for (double y : {16, 19, 22}) f.limb({20, y}, {28, y + 1}, 1, dimmed(Gold, 0.3));
    f.limb({16, 60}, {32, 60}, 1.5, timber).outline(Colour{});
});

// ---- The cliff

SPRITE(sprViaductPier, standing(44, 88, 1), [](Figure& f, int) {
    constexpr Ramp rock = dimmed(Earth, 0.5, night);
    f.form({{1, 0, cusp},
            {43, 0, cusp},
            {33, 20},
            {29, 50},
            {32, 76},
            {39, 90, cusp},
            {6, 90, cusp},
            {14, 70},
            {15, 44},
            {11, 20}},
           rock, {.puff = 0.6});
    f.fold({{18, 12}, {21, 30}, {20, 46}}).fold({{26, 54}, {24, 68}, {27, 84}}).outline(Colour{});
});

SPRITE(sprWayOut, standing(64, 62, 1), [](Picture& picture, int) {
    {
        Figure f(picture);
        for (double x : {8, 56}) f.limb({x, 10}, {x, 64}, 2, Wood);
        f.flat({{2, 3}, {54, 3}, {62, 11}, {54, 19}, {2, 19}}, Mint[3]).dot({2, 3}, Mint[2], 52, 1);
    }
    Canvas(picture).text("WAY OUT", 30, 11, {.font = &fontButtons, .colour = Cream, .across = 0.5, .down = 0.5});
});

SPRITE(sprWantedHoarding, standing(112, 136, 1), [](Picture& picture, int) {
    {
        Figure f(picture);
        for (double x : {20, 92}) f.limb({x, 90}, {x, 138}, 2.5, timber);
        f.limb({20, 130}, {92, 102}, 1.2, far(timber)).block({56, 52}, {54, 49}, timber, 14).outline(Colour{});
        f.dot({7, 8}, mix(Cream, Wood[1], 0.3), 98, 88).flat({{105, 84}, {105, 96}, {93, 96}}, timber[3]);
    }
    // A picture of its own, so that its edges crop the figure, drawn at scale 3. Placed at 19, 38,
    // its 76 by 56 pixels stay inside the paper.
    Picture likeness(76, 56);
    {
        Figure f(likeness);
        f.group({.at = {36, 78}, .scale = 3},
                [&] { vuntari::draw(f, {.eye = Pose::wide}, {.tool = Outfit::no_tool}); });
    }
    Canvas canvas(picture);
    canvas.picture(likeness, 19, 38);
    draw_tofu_word(picture, "Wanted", {56, 17}, {.height = 13, .ramp = Ember});
    // High up, for what he says as he runs past hides the lower half.
    canvas.text("FOR A QUICK WORD", 56, 32, {.font = &fontButtons, .colour = Earth[4], .across = 0.5, .down = 0.5});
});

SPRITE(sprCloudShelf, frieze(96, 34, 4, 4), [](Scenery& s, int frame) {
    constexpr Ramp cloud = dimmed(Bone, 0.22, 0x9b5a9c);
    for (int tone = 3; tone >= 1; tone--)
        for (int x = 8; x < 96; x += 16) {
            const double size = 9 + 2 * std::sin(x * 0.9) + 0.6 * wave(frame + x / 16, 4);
            // The factors give all three tones the same top, 3 - 0.05 * size; the higher tones
            // only reach further down, so they must be drawn first. With size 10, tone 1 spans 2.5
            // to 14.1 and tone 3 spans 2.5 to 25.3.
            s.ball({x + tone - 2.0, 3 + size * (0.25 + 0.28 * tone)}, 7 + 2 * tone, size * (0.3 + 0.28 * tone),
                   cloud[tone]);
        }
});

// ---- Signs, large enough to be read at a run

static auto sign(void (*show)(Figure&), bool by_jumping) {
    // Captured by value, since the function outlives the call to sign. pad is the frame: 0 shows
    // the keyboard, 1 the pad. What show draws keeps left of 27, where the key begins.
    return [=](Picture& picture, int pad) {
        {
            Figure f(picture);
            f.limb({22, 24}, {22, 60}, 1.4, Wood).block({22, 14}, {20.5, 12.5}, Wood, 9);
            f.dot({4, 4}, Wood[3], 36, 20);
            show(f);
        }
        if (by_jumping) {
            // These have to match jump_key and pad_bottom in player.cpp, or the sign teaches the
            // wrong button.
            pad ? draw_button(picture, 27, 8, FaceButton::bottom) : draw_key(picture, 27, 8, "Z");
        } else {
            // A blank key, onto which the arrow is drawn afterwards. Both frames come out alike,
            // as pad isn't asked here.
            draw_key(picture, 27, 8, " ");
            Figure(picture).stroke({{32, 10}, {32, 14}}, Ink).stroke({{30, 12}, {32, 14}, {34, 12}}, Ink).outline({});
        }
    };
}

static void over(Figure& f) {
    f.line({{7, 21}, {10, 10}, {15, 7}, {20, 10}, {22, 17}}, Cream, 2).flat({{18, 16}, {26, 16}, {22, 22}}, Cream);
    f.dot({12, 18}, Ember[1], 5, 4);
}

static void through(Figure& f) {
    f.dot({6, 10}, Gold[2], 6, 2).dot({18, 10}, Gold[2], 6, 2).dot({14, 6}, Cream, 2, 11);
    f.flat({{9, 16}, {21, 16}, {15, 23}}, Cream);
}

static void wall_to_wall(Figure& f) {
    // The left wall ends five rows above the right one, and the track comes in beneath it.
    f.dot({6, 5}, Bone[2], 3, 13).dot({22, 5}, Bone[2], 3, 18);
    f.stroke({{11, 22}, {20, 17}, {10, 12}, {18, 8}}, Gold[1]).flat({{15, 5}, {21, 6}, {19, 12}}, Gold[1]);
}

SPRITE(sprSign_jump, standing(44, 58, 2), sign(over, true));
SPRITE(sprSign_drop, standing(44, 58, 2), sign(through, false));
SPRITE(sprSign_kick, standing(44, 58, 2), sign(wall_to_wall, true));

// His footprints, and the card that says which of them he is to look at.
SPRITE(sprClue, standing(34, 14, 2), [](Figure& f, int number) {
    for (double x : {3, 11})
        f.ball({x + 1.5, 12}, {2.6, 1.4}, Ramp(Ink)).dot({x + 4, 10}, Ink, 1, 1).dot({x + 5, 12}, Ink, 1, 1);
    f.form({{19, 13, cusp}, {23, 3, cusp}, {29, 3, cusp}, {32, 13, cusp}}, Gold, {.puff = 0});
    // number counts from 0, as mark_road sets the frame to one less than the clue's number. For 0
    // the five rows are one dot each, a 1; for 1 they are 3, 1, 3, 1 and 3 wide, a 2.
    f.dot({25, 6}, Ink, number ? 3 : 1, 1).dot({number ? 27.0 : 25.0, 7}, Ink).dot({25, 8}, Ink, number ? 3 : 1, 1);
    f.dot({25, 9}, Ink).dot({25, 10}, Ink, number ? 3 : 1, 1).outline(Colour{});
});
