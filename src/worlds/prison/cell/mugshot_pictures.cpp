// What he sees when his picture is taken, and what the camera saw.
#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "runtime/canvas.h"
#include "worlds/prison/cell/booking_pictures.h"
#include "worlds/prison/cell/sets.h"
#include "worlds/prison/decor.h"

namespace {

constexpr Ramp uniform{Sea[3], mix(Sea[3], Sea[4], 0.5), Sea[4], 0x1a2a54};
constexpr Ramp dough{Bone[1], Bone[1], Bone[2], Bone[3]};

// It looks straight at us.
void camera(Figure& f) {
    // The legs leave the camera a quarter as far apart as they stand on the ground: the feet at
    // 128, 176 and 224 give tops at 164, 176 and 188.
    for (double foot : {128, 176, 224}) f.strand({{176 + (foot - 176) / 4, 160}, {foot, 232}}, {5, 4}, far(Wood));
    f.part([&] { f.block({176, 116}, {48, 46}, Wood, 14); });
    // Three blocks on one middle, each 5 smaller than the last in both directions, read as a
    // bellows seen from the front. The 41.0 and 39.0 keep the sums floating, as a whole number
    // worked out at run time may not be narrowed into a Point inside braces.
    for (int pleat = 0; pleat < 3; pleat++)
        f.part([&] { f.block({176, 116}, {41.0 - 5 * pleat, 39.0 - 5 * pleat}, far(Earth), 10); });
    for (double x : {133, 219})
        for (double y : {75, 157}) f.ball({x, y}, 2.5, Gold);
    // The lens is built from the outside in, from radius 26 down to 8. Each ball covers the middle
    // of the one before, so the order of the calls makes the rings.
    f.part([&] { f.ball({176, 116}, 26, Gold).ball({176, 116}, 21, Gold[4]).ball({176, 116}, 19, Ink); });
    f.ball({176, 116}, 16, {Sea[4], Sea[4], Lilac[4], Ink}).ball({176, 116}, 8, Ink);
    f.line({{164, 113}, {167, 107}, {173, 104}}, Sea[1], 2.5);
    // Heights grow downward here, so the ears at 124 hang below the head at 121.
    f.ball({179, 121}, {4, 3.5}, Lilac[2])
        .dot({176, 124}, Lilac[2], 2, 3)
        .dot({181, 124}, Lilac[2], 2, 3);  // he, upside down
    f.part([&] { f.block({176, 165}, {54, 4}, Wood, 12); });
    // The arm is drawn before the pan, which then covers the end of it at {288, 66}.
    f.strand({{222, 100}, {262, 102}, {284, 90}, {288, 66}}, 2.2, far(Steel));
    f.part([&] { f.ball({288, 56}, 27, Steel).ball({288, 56}, 22, Steel[3]).ball({290, 58}, 19, Steel[2]); });
    f.part([&] { f.ball({288, 56}, 9, {White, Cream, Gold[1], Gold[2]}); });
    f.line({{285, 59}, {286, 54}, {288, 58}, {290, 54}, {291, 59}}, Gold[3]);
}

// He holds up the birdie.
void officer_behind_it(Figure& f) {
    f.part([&] {
        f.form({{26, 232, cusp}, {26, 170}, {42, 144}, {72, 138}, {104, 146}, {118, 176}, {116, 232, cusp}}, uniform,
               {.puff = 0.5});
        f.fold({{76, 150}, {78, 190}, {77, 228}}).fold({{90, 200}, {100, 198}, {110, 191}});
    });
    f.form({{46, 174, cusp}, {66, 174, cusp}, {66, 190}, {56, 194, cusp}, {46, 190}}, uniform,
           {.puff = 0.3, .shadow = 1});
    f.strand({{52, 175}, {51, 166}}, 1.5, Blood, {.shadow = 1})
        .strand({{58, 175}, {59, 168}}, 1.5, Bone, {.shadow = 1});
    f.form({{24, 206, cusp}, {72, 211}, {118, 206, cusp}, {118, 216, cusp}, {72, 221}, {24, 216, cusp}}, far(Earth),
           {.puff = 0.3});
    f.part([&] { f.block({77, 215}, {8, 7}, Gold, 8).dot({73, 212}, Earth[4], 8, 6); });
    f.form({{73, 152}, {80, 152}, {84, 186}, {79, 195, cusp}, {72, 187}}, {Steel[4], Ink, Ink, Ink}, {.puff = 0.4});
    f.form({{92, 162, cusp}, {99, 160}, {106, 162, cusp}, {105, 172}, {99, 178, cusp}, {93, 172}}, Gold, {.shadow = 1});
    f.form({{52, 140, cusp}, {76, 150, cusp}, {64, 162, cusp}}, uniform)
        .form({{98, 140, cusp}, {76, 150, cusp}, {88, 161, cusp}}, uniform);
    f.strand({{40, 160}, {20, 150}, {15, 122}}, {10, 7}, uniform, {.root = {44, 162}, .joint = 12});
    f.part([&] { f.block({15, 122}, {8, 3.5}, uniform, 5).dot({8, 122}, Gold[2], 14, 1); });
    // The stick reaches up to 70, the lowest point of the bird. If one of them moves, the other
    // and the fist have to follow.
    f.strand({{16, 112}, {17, 70}}, 1.2, Wood);
    f.hand({.at = {15, 118}, .tilt = 88, .scale = 1.9}, Bone, Figure::clenched);
    f.form({{4, 54, cusp}, {12, 58}, {18, 57}, {20, 49}, {27, 49}, {29, 57}, {25, 68}, {14, 70}, {7, 64}}, Gold);
    f.flat({{28, 51}, {35, 54}, {28, 56}}, Ember[1]).dot({24, 52}, Ink, 2, 2).fold({{11, 62}, {16, 65}, {21, 62}}, 1);
    // The head gets its creases but no eyes or mouth, because sprPhotographer lays those over it.
    // A change to the shape or place of this head has to be matched there.
    f.part(
        [&] {
            f.form({{74, 84}, {100, 92}, {114, 116}, {106, 140}, {74, 148}, {42, 140}, {34, 116}, {48, 92}}, dough,
                   {.puff = 0.6});
            f.fold({{44, 100}, {41, 108}, {41, 116}}, 1.5).fold({{105, 100}, {108, 108}, {108, 116}}, 1.5);
        },
        {.shadow = 3});
    // The cap is as wide as the head, from 34 to 114, and comes after it to cover the brow. The
    // peak comes after the cap, and the badge last.
    f.form({{34, 80}, {48, 66}, {74, 60}, {100, 66}, {114, 80}, {104, 94, cusp}, {44, 94, cusp}}, uniform,
           {.puff = 0.5});
    f.form({{42, 90, cusp}, {74, 87}, {106, 90, cusp}, {102, 99}, {76, 103}, {48, 99}}, {Steel[3], Steel[4], Ink, Ink},
           {.puff = 0.4, .shadow = 3});
    f.form({{69, 71, cusp}, {75, 69}, {81, 71, cusp}, {80, 79}, {75, 84, cusp}, {70, 79}}, Gold, {.shadow = 1});
}

// ---- The photograph

constexpr Box print{9, 9, 135, 149};
// Shared by sitter() and mugshot(), so that the face, which is drawn in a separate step, sits and
// tilts exactly with the head.
constexpr Figure::Place neck{.at = {72, 105}, .tilt = -3};

// Everything but the face, so that either smile can be put on the same body. Inside the neck
// group, heights count from the neck and are negative going up: the ear tips are at -76 and -68.
void sitter(Figure& f) {
    f.form({{32, 156, cusp}, {36, 122}, {52, 104}, {92, 104}, {108, 122}, {112, 156, cusp}}, Lilac, {.puff = 0.45});
    f.form({{56, 108}, {88, 108}, {90, 130}, {72, 140}, {54, 130}}, Ember, {.puff = 0.4, .shadow = 1});
    f.group(neck, [&] {
        f.part(
            [&] {
                f.form({{-36, -76, cusp},
                        {-24, -70},
                        {-14, -60},
                        {0, -60},
                        {14, -60},
                        {26, -66},
                        {42, -68, cusp},
                        {39, -55},
                        {35, -42},
                        {37, -20},
                        {30, -3},
                        {0, 3},
                        {-30, -3},
                        {-37, -20},
                        {-35, -42},
                        {-37, -60}},
                       Lilac, {.puff = 0.38});
                f.shade({{-33, -70, cusp}, {-26, -64}, {-21, -57, cusp}, {-31, -52, cusp}});
                f.shade({{36, -64, cusp}, {33, -56}, {30, -49, cusp}, {22, -56, cusp}});
                f.patch({{-34, -30}, {-8, -42}, {26, -42}, {29, -20}, {20, -6}, {0, -2}, {-28, -8}}, Lilac[1]);
                f.line({{-14, -55}, {-6, -54}, {3, -55}}, Bone[1], 1.6);
            },
            {.shadow = 3});
        f.line({{-32, -66}, {-40, -62}, {-43, -54}}, Bone[4]);
        f.form({{-46, -55, cusp}, {-39, -54, cusp}, {-38, -41, cusp}, {-49, -42, cusp}}, Cream, {.shadow = 1});
        f.dot({-46, -50}, Ink, 6, 1).dot({-46, -46}, Ink, 4, 1);
    });
}

// Drawn in the neck's coordinates. Place, slant and cheeks mirror by the sign of side, while the
// lids differ on purpose: 0.1 on one eye and 0.32 on the other.
void his_own_smile(Figure& f) {
    for (double side : {-1, 1}) {
        f.eye({15 * side, -31}, {8, 8.5},
              {.skin = Lilac,
               .iris = {Lilac[1], Lilac[2], Lilac[4], Ink},
               .look = {0, 0},
               .pupil = 0.76,
               .lid = side < 0 ? 0.1 : 0.32,
               .slant = 8 * side,
               .brow = Lilac[3],
               .brow_lift = 4.5});
        f.ball({25 * side, -18}, {5.5, 2.5}, Pink[2]);
    }
    f.part(
        [&] {
            f.form({{-11, -17, cusp}, {0, -15}, {11, -17, cusp}, {7, -8}, {0, -5}, {-7, -8}}, Ink, {.shadow = 0});
            f.patch({{-6, -6}, {0, -10}, {6, -6}, {0, -3}}, Blood[1]);
        },
        {.shadow = 0, .lined = false});
}

// Set in the same neck coordinates as his smile, over the same blank head. The slant turns the
// other way from his, one brow is lifted to 5.5 against 2, and the mouth climbs to a corner at
// {26, -25}.
void her_smile(Figure& f) {
    for (double side : {-1, 1})
        f.eye({15 * side, -32}, {9.5, 7},
              {.skin = Gold,
               .iris = Blood,
               .look = {0, 0.2},
               .pupil = 0.55,
               .lid = 0.42,
               .slant = -14 * side,
               .brow = Ink,
               .brow_lift = side < 0 ? 2.0 : 5.5});
    f.form({{-17, -14, cusp}, {-2, -14}, {13, -17}, {26, -25, cusp}, {19, -12}, {5, -5}, {-8, -7}}, Ink, {.shadow = 0});
    // Six teeth, from -11 to 16.5. Steps of 5.5 are exact in binary, so comparing with -11 and 11
    // by equality works; a step such as 5.4 would need another test for the fangs.
    for (double tooth = -11; tooth < 20; tooth += 5.5) {
        // Left of the middle the gum stays level at -13, as the maximum is then 0. To the right it
        // rises with the square to follow the crooked mouth: 11 gives -13 - 121 / 55 = -15.2, and
        // 16.5 gives about -17.95.
        const double gum = -13 - std::max(0.0, tooth) * tooth / 55, fang = tooth == -11 || tooth == 11 ? 9 : 4.5;
        f.flat({{tooth - 2.4, gum + 0.4}, {tooth + 2.4, gum - 0.6}, {tooth, gum + fang}}, White);
    }
    f.dot({-25, -19}, Ink, 2, 2);  // her beauty spot
}

// Returns the drawing function for one of the two cards, with the choice copied into it. The
// photograph is first made at the card's full size, then its middle is cut out and mounted on the
// card.
auto mugshot(bool hers) {
    return [hers](Picture& card, int) {
        // He gets a picture of his own, apart from the background, so that his outline can be used
        // again as his shadow.
        Picture taken(card.width, card.height, 0xd0c9cc), him(card.width, card.height);
        {
            Figure f(him);
            sitter(f);
            f.group(neck, [&] { hers ? her_smile(f) : his_own_smile(f); });
            // The board goes over his chest, and the fingers go over the board. They run from 40
            // to 32 either side of the middle, across its edge at 36, so that he seems to hold it.
            f.part([&] { f.block({72, 134}, {36, 13}, Steel[4], 16).block({72, 134}, {34, 11}, Ink, 16); });
            for (double side : {-1, 1})
                for (double y : {140, 135, 130})
                    f.strand({{72 + 40 * side, y + 1}, {72 + 32 * side, y}}, 2.6, Lilac, {.shadow = 1});
        }
        Canvas canvas(taken);
        for (int mark = 0; mark < 12; mark++) {
            // Marks climb by 11, from 138 to 17. The odd ones are numbered: mark 1 at 127 gets a
            // 1, and mark 11 at 17 gets a 6.
            const double y = 138 - 11 * mark;
            canvas.box({0, y, 144, y + 1}, mark % 2 ? Bone[4] : Bone[3]);
            if (mark % 2)
                canvas.text(std::to_string(mark / 2 + 1), 12, y - 1,
                            {.font = &fontButtons, .colour = Bone[4], .down = 1});
        }
        // A copy, so that the crown lands on the shadow and not on him.
        Picture shadow = him;
        // Having hers in the condition skips the loop altogether for his own picture. The five
        // spikes stand 13 apart, from 44 to 96; the middle one reaches up to 10, and the outer
        // ones reach 18 and lean 8 outward.
        for (int horn = -2; hers && horn <= 2; horn++) {  // it wears a crown
            const double x = 70 + 13 * horn;
            Scenery(shadow).flat({{x - 7, 50}, {x + 4 * horn, 10.0 + 4 * std::abs(horn)}, {x + 7, 50}}, Ink);
        }
        // Put down before him and moved by 9 and 3, so that it shows past him on one side as if
        // cast on the wall.
        canvas.picture(shadow, 9, 3, {.opacity = 0.55, .tint = hers ? Blood[4] : Bone[4], .silhouette = true});
        canvas.picture(him, 0, 0);
        canvas.text("VUNTARI", 72, 129, {.font = &fontButtons, .colour = Cream, .across = 0.5, .down = 0.5});
        canvas.text("TOFU, FIRM", 72, 139, {.font = &fontButtons, .colour = Bone[3], .across = 0.5, .down = 0.5});

        Canvas on_card(card);
        // The shadow lies 4 right and 4 down and comes first. The cream box is one pixel smaller
        // all round than the ink one, which leaves a thin dark edge.
        on_card.box({4, 4, 148, 180}, gloom_line, 0.5);
        on_card.box({0, 0, 144, 176}, Ink);
        on_card.box({1, 1, 143, 175}, Cream);
        // The piece is cut from the same place that it is put, so positions in the photograph are
        // positions on the card as well. What lies outside print is lost.
        on_card.part(taken, print, print.left, print.top);
        on_card.frame(print, Bone[4]);
        on_card.text(hers ? "Was asked not to smile." : "Said thank you.", 72, 162,
                     {.font = &fnt_options, .colour = Sea[4], .across = 0.5, .down = 0.5});
    };
}
// Four pixels wider and higher than the paper, to leave room for its shadow. The origin is the
// middle of the 144 by 176 paper, not of the whole picture.
constexpr Sprite::Shape card{.width = 148, .height = 180, .origin = {72, 88}};

}

SPRITE(sprMugshot, card, mugshot(false));
SPRITE(sprMugshot_smirk, card, mugshot(true));

SPRITE(sprDarkroom, brush::whole_view(), [](Picture& whole_set, int) {
    Picture picture = sets::empty_room({.left = -200,
                                        .right = 560,
                                        .ceiling = -20,
                                        .floor = 240,
                                        .dado = 168,
                                        .stone = 0xc8c4b4,
                                        .paint = 0x6fa090,
                                        .tiles = 0xa89c8c});
    sets::furnish(picture, sprPrisonDecor, 4, {304, 132});
    sets::sign(picture, "DO NOT SMILE", {176, 40}, Blood[3], Bone[1]);
    // The light is laid on while the picture holds just the room, its furnishing and the sign. The
    // officer and the camera are put in afterwards, the camera last because it stands in front
    // where the two boxes overlap, from 118 to 124.
    sets::light(picture, 0x20243a, {{0xffd890, 0.5, [](int x, int y) {
                                         return sets::pool(x, y, {176, 90}, {220, 160});
                                     }}});
    sets::prop(picture, {0, 44, 124, 224}, officer_behind_it);
    sets::prop(picture, {118, 26, 320, 224}, camera);
    whole_set = brush::with_margin(picture);
});

// Only his face; the rest of him is part of the set.
SPRITE(sprPhotographer, {.width = 60, .height = 44, .origin = {-46, -100}, .frames = 3}, [](Figure& f, int frame) {
    // By frame: half closed, shut, and wide open. The last also has larger eyes, smaller pupils
    // and a round open mouth.
    constexpr double lids[] = {0.5, 1, 0};
    for (double side : {-1, 1}) {
        // The origin is negative, so the picture lies 46 right and 100 down from where it is
        // placed. Placed at {0, 0}, the eyes fall at 62 and 90 across and 116 down, inside the
        // head that officer_behind_it() draws.
        const Point at{30 + 14 * side, 16};
        f.eye(at, {7, frame == 2 ? 8.0 : 6.0},
              {.skin = Bone,
               .look = {frame == 2 ? 0.9 : 0, 0.2},
               .pupil = frame == 2 ? 0.35 : 0.55,
               .lid = lids[frame],
               .slant = 8 * side});
        f.line({at + Point{-5, 9}, at + Point{0, 11}, at + Point{5, 9}}, Bone[3]);
    }
    if (frame == 2)
        f.ball({32, 36}, {3, 4}, Ink);
    else
        f.line({{24, 36}, {30, 35.0 - frame}, {37, 36}}, Bone[4], 2);
    f.outline({});
});
