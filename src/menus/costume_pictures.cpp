/*
 * Paints the wardrobe menu in code: the wardrobe on the title with its opening door, the costumes
 * at double size, their niches and the room around them. A sprite pairs a shape with a painter,
 * which is handed a Figure, Picture or Canvas and a frame number. For the niches that number is
 * the costume's, so views and costumes have to keep the same order. Open and locked niche share
 * one shape and one arch formula, which lets the darkness lie exactly over the view. The dressing
 * room is built from back to front: walls, dresser, shadow, furniture, word.
 */
#include "menus/costume_pictures.h"

#include <span>

#include "art/brush.h"
#include "art/lettering.h"
#include "art/panels.h"
#include "art/sky.h"
#include "cast/vuntari.h"
#include "runtime/canvas.h"

// ---- From outside: it stands in the meadow, and is larger within

SPRITE(sprWardrobe, {.width = 40, .height = 40, .origin = {20, 39}, .frames = 4, .body = {5, 0, 35, 39}},
       [](Figure& f, int frame) {
           // The gold inside and its two garments come before the doors, since the right-hand door
           // has to cover as much of them as the frame says.
           f.ball({10, 37}, 2, far(Wood)).ball({30, 37}, 2, far(Wood));
           f.ball({20, 6}, {8, 5}, Wood, 0).dot({19, 3}, Gold[1], 2, 2);
           f.dot({7, 7}, Wood[3], 26, 29).dot({5, 5}, Wood[1], 30, 2).dot({6, 7}, Wood[4], 28, 1);
           f.dot({6, 34}, Wood[2], 28, 2).dot({20, 9}, Gold[1], 11, 24).dot({20, 11}, Wood[3], 11, 1);
           f.block({23, 19}, {2.5, 6}, Leaf, 4).block({28, 20}, {2.5, 7}, Blood, 4);
           // swung makes the leaf longer by that many pixels above and below. A leaf narrower than
           // 6 gets no panels: at width 4 the inner boxes would be width - 5 = -1 wide.
           auto door = [&](double left, int width, int swung) {
               f.dot({left, 9.0 - swung}, Wood[2], width, 24 + 2 * swung).dot({left, 9.0 - swung}, Wood[1], 1, 24);
               if (width < 6) return;
               f.dot({left + 2, 11}, Wood[3], width - 4, 12).dot({left + 3, 12}, Wood[1], width - 5, 11);
               f.dot({left + 2, 26}, Wood[3], width - 4, 5).dot({left + 3, 27}, Wood[1], width - 5, 4);
           };
           door(9, 11, 0);
           f.dot({12, 12}, Sea[1], 6, 11).stroke({{13, 17}, {16, 13}}, White).dot({18, 24}, Gold[1], 1, 2);
           // Frames 0 to 3 give left 21, 24, 27, 30 and width 10, 8, 6, 4, so the leaf narrows
           // while its outer edge creeps from 31 to 34. frame / 2 is a whole division: swung is 0,
           // 0, 1, 1. The knob has to move by the same 3 pixels a frame.
           door(21 + 3.0 * frame, 10 - 2 * frame, frame / 2);
           f.dot({22 + 3.0 * frame, 24}, Gold[1], 1, 2);
           if (frame == 0) f.limb({{20.5, 29}, {20, 33}, {22, 37}}, 1.2, Gold);  // a spare scarf is caught in the door
       });

SPRITE(sprWardrobeHint, {.width = 70, .height = 13, .origin = {30, 4}, .frames = 2}, [](Picture& p, int pad) {
    draw_hints(p, {35, 6}, {{"V", FaceButton::right, "costumes"}}, pad);
});

// ---- The costumes

static Sprite preview(const char* name, std::span<const Pose> poses, const Outfit& outfit) {
    // The painter keeps a view of the poses and a reference to the outfit, not copies, so both
    // must live as long as the sprite. One frame for each pose keeps the index in range.
    return {name,
            {.width = 64, .height = 64, .origin = {32, 32}, .frames = static_cast<int>(poses.size())},
            [poses, &outfit](Figure& f, int frame) {
                f.group({.at = {30, 59}, .scale = 2},
                        [&] { vuntari::draw(f, poses[static_cast<std::size_t>(frame)], outfit, frame); });
            }};
}
#define PREVIEW(name, poses, outfit) const Sprite name = preview(#name, vuntari::poses, vuntari::outfit)

PREVIEW(sprPlayerIdle_pac_mid, idle, summer);
PREVIEW(sprPlayerRun_pac_mid, run, summer);
PREVIEW(sprObserver_Idle_cos_mid, idle, suit);
PREVIEW(sprObserver_run_cos_mid, run, suit);
PREVIEW(sprPlayerIdle_geno_mid, idle, red);
PREVIEW(sprPlayerRun_geno_mid, run, red);

// ---- Their niches: each is painted with the place where it is worn

namespace {

// The arch below is measured for 92 by 100. Both niche sprites need this same origin to coincide
// when drawn at one point.
constexpr Sprite::Shape niche_shape(int frames) {
    return {.width = 92, .height = 100, .origin = {46, 48}, .frames = frames};
}

// How far a pixel lies inside the arch; below 0 it is in the frame.
double within_arch(int x, int y) {
    // Above y = 36 the arch is half an ellipse, 41 to each side and 31 high; stretching the height
    // by 41 / 31 lets hypot treat it as a circle. Below, the sides are straight. x + 0.5 measures
    // from the pixel's centre and makes the sides equal: at y = 50, x = 5 and x = 86 both give 41
    // - 40.5 = 0.5. From the sill down, -99 lies outside even the frame.
    constexpr double middle = 46, spring = 36, half = 41, rise = 31, sill = 94;
    double aside = std::abs(x + 0.5 - middle);
    double within = y < spring ? half - std::hypot(aside, (spring - y) * half / rise) : half - aside;
    return y < sill ? within : -99;
}

// Tested from near to far, and the first hit returns: near hill, far hill, disc, stars, sky.
// costume indexes the tables and must be 0 to 2.
Colour view_in_niche(int costume, int x, int y) {
    constexpr Colour skies[][4] = {{0x2f6ab4, 0x4a94cc, 0x8cc4dc, 0xf6d8a0},
                                   {0x2b2a5e, 0x54418a, 0x9b5a9c, 0xe08a8a},
                                   {0x241a2c, 0x4a3448, 0x8a5650, 0xe0a070}};
    constexpr Colour hills[][2] = {{0x3c8cc8, 0xe8c078}, {0x4e4c8c, 0x2f6a5a}, {0x5c1a32, 0x3a1026}};
    double far_crest = costume == 0 ? 70 : 70 + 4 * std::sin(x * 0.09 + costume * 2);
    double near_crest = 83 + 3 * std::sin(x * 0.06 + costume * 4);
    // y is whole, so one pixel in a column falls between the crest and the crest + 1: a light rim.
    if (y > near_crest) return mix(hills[costume][1], Cream, y < near_crest + 1 ? 0.3 : 0);
    if (y > far_crest) return mix(hills[costume][0], Cream, costume == 0 && (x / 5 + y * 7) % 9 == 0 ? 0.5 : 0);
    if (std::hypot(x - 70, y - 62) < 8) return costume == 2 ? Blood[2] : Cream;
    // 92 is the niche's width, so x + 92 * y gives each pixel a number of its own.
    if (costume > 0 && y < 48 && brush::scatter(x + 92 * y, costume) < 0.008) return Cream;
    return brush::shade(skies[costume], (y - 5) / 66.0, x, y);
}

}

SPRITE(sprNiche, niche_shape(3), [](Picture& p, int costume) {
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            double within = within_arch(x, y);
            if (within < -4) continue;
            bool lit_side = x < 46;
            Colour view = view_in_niche(costume, x, y);
            // A cone of light that widens downwards: at y = 56 it reaches 21 pixels to each side.
            if (std::abs(x - 45.5) < (y - 6) * 0.42 && dithers(x, y, 1.5 - y / 60.0)) view = mix(view, Cream, 0.16);
            if (within < (lit_side ? 4 : 1.5)) view = mix(view, Ink, 0.45);
            // At y = 50 on the left, x = 1, 2, 3, 4 lie at -3.5, -2.5, -1.5, -0.5 and become Ink,
            // Gold[1], Gold[2], Gold[4]. lit_side counts as 1 in the subtraction, so on the right
            // the second ring is Gold[2] as well.
            p.at(x, y) = within >= 0   ? view
                         : within < -3 ? Ink
                                       : Gold[within < -2   ? 2 - lit_side
                                              : within < -1 ? 2
                                                            : 4];
        }
    Canvas c(p);
    c.box({0, 93, 92, 100}, Ink);
    c.box({1, 94, 91, 96}, Wood[1]);
    c.box({2, 96, 90, 99}, Wood[3]);
    Figure f(p);
    f.outline(Colour{}).ball({46, 11}, 3, Cream).ball({46, 10}, {7, 5}, Gold, 0).dot({39, 10}, Gold[4], 14, 1);
});

SPRITE(sprNicheLocked, niche_shape(1), [](Picture& p, int) {
    {
        // The inner scope ends the Figure before the loop reads the picture. Darkness goes only
        // into pixels that are still empty, so chain and lock have to be there first.
        Figure f(p);
        for (double x = 6; x < 88; x += 4) {
            // The chain hangs in a parabola: 78 at x = 46, and 78 - 14 = 64 at both ends, x = 6
            // and x = 86.
            double sag = 78 - 14 * std::pow((x - 46) / 40, 2);
            f.ball({x, sag}, {2.4, whole(x / 4) % 2 ? 1.0 : 2.0}, far(Steel));
        }
        f.ring({46, 79}, {3.5, 4}, Steel[1]).block({46, 86}, {6, 5}, Gold, 6).dot({45, 84}, Ink, 2, 4);
    }
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++)
            if (within_arch(x, y) >= 0 && p.at(x, y).opacity() == 0) p.at(x, y) = Colour::with_opacity(0x120c1e, 222);
});

// ---- The room

namespace {

constexpr int wainscot = 124, floor_line = 200;

void walls(Canvas& c) {
    constexpr Colour paper[] = {0x6a3f78, 0x542f66, 0x3e2452, 0x2a1a3c};
    for (int y = 0; y < wainscot; y++)
        for (int x = 0; x < 352; x++) {
            Colour tone = brush::shade(paper, std::hypot((x - 176) / 210.0, (y - 70) / 110.0), x, y);
            // A plus of five pixels in each cell of 16 by 16. x / 16 has to be a whole division
            // before the * 8: it shifts every other column by half a cell, so sprigs sit at y = 8,
            // 24 in the first and at y = 0, 16 in the second.
            bool sprig = std::abs(x % 16 - 4) + std::abs((y + x / 16 * 8) % 16 - 8) < 2;
            c.target.at(x, y) = sprig ? mix(tone, Pink[2], 0.3) : mix(tone, Ink, x % 16 > 8 ? 0.2 : 0);
        }
    c.box({0, wainscot, 352, floor_line}, Earth[4]);
    for (double x = 3; x < 352; x += 35) {
        c.frame({x, wainscot + 9.0, x + 30, floor_line - 9.0}, Earth[3]);
        c.frame({x - 1, wainscot + 8.0, x + 29, floor_line - 10.0}, Ink, 0.7);
    }
    c.box({0, wainscot, 352, wainscot + 2}, Earth[2]);
    c.box({0, floor_line - 4, 352, floor_line}, Earth[3]);
    constexpr Colour boards[] = {Wood[2], Wood[3], Wood[4]};
    for (int y = floor_line; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            // Dividing by the depth spreads the seams towards the viewer: 22 apart at y = 200,
            // about 29 at y = 223. The 440 is 20 * 22, so one seam stays at x = 176, and it keeps
            // the sum positive; a negative fmod would count as a gap everywhere.
            bool gap = std::fmod((x - 176) * 70.0 / (y - floor_line + 70) + 440, 22) < 1 || y == floor_line;
            c.target.at(x, y) =
                gap ? mix(Wood[4], Ink, 0.5) : brush::shade(boards, std::abs(x - 176) / 200.0 + 0.2, x, y);
        }
}

// A drawer for each row of the menu.
void dresser(Canvas& c) {
    c.box({76, 124, 276, 209}, Ink);
    c.box({77, 127, 275, 208}, Wood[3]);
    c.box({73, 123, 279, 130}, Ink);
    c.box({74, 124, 278, 126}, Wood[1]);
    c.box({75, 126, 277, 129}, Wood[2]);
    // Five drawers, from y = 131 to 191. The first has its middle at 131 + 7 = 138, the height at
    // which the room places the menu, so the step of 15 must agree with the menu's row spacing.
    for (double y = 131; y < 200; y += 15) {
        c.box({81, y - 1, 271, y + 15}, Ink);
        c.box({82, y, 270, y + 14}, mix(Wood[4], Ink, 0.45));
        c.box({82, y, 270, y + 1}, Wood[4]);
        c.box({86, y + 6, 89, y + 9}, Gold[3]);
        c.point(86, y + 6, Gold[2]);
    }
}

void curtain(Figure& f) {
    f.part([&] {
        f.form({{-4, -4, cusp},
                {40, -4, cusp},
                {32, 30},
                {19, 66},
                {11, 88, cusp},
                {17, 112},
                {19, 136, cusp},
                {8, 139},
                {-4, 136, cusp}},
               far(Blood), {.puff = 0.5});
        f.fold({{28, 0}, {21, 40}, {9, 84}}, 3).fold({{15, 0}, {12, 44}, {5, 84}}, 3).fold({{4, 2}, {3, 70}}, 2);
        f.fold({{7, 94}, {11, 116}, {12, 136}}).fold({{2, 94}, {3, 136}});
    });
    f.strand({{-2, 85}, {6, 90}, {13, 87}}, 1.8, Gold).limb({13, 90}, {14, 99}, {1, 2.4}, Gold);
}

void mirror(Figure& f) {
    f.limb({13, 176}, {11, 210}, 1.5, Wood).limb({37, 176}, {39, 210}, 1.5, Wood).limb({12, 206}, {38, 206}, 1.2, Wood);
    f.part([&] {
        f.block({25, 177}, {14, 28}, Gold, 2.6).block({25, 177}, {11, 25}, Sea[3], 2.6);
        f.patch({{13, 176, cusp}, {30, 153, cusp}, {34, 157, cusp}, {14, 185, cusp}}, Sea[2]);
        f.stroke({{16, 191}, {35, 164}}, Sea[2]);
    });
}

void hat_stand(Figure& f) {
    f.limb({312, 148}, {312, 206}, 1.5, Wood).limb({{302, 211}, {312, 204}, {322, 211}}, 1.5, Wood);
    f.limb({{301, 148}, {304, 155}, {312, 158}, {320, 155}, {323, 148}}, 1, Wood).ball({312, 146}, 2.5, Wood);
    f.strand({{303, 154}, {299, 165}, {301, 178}, {298, 190}}, {2, 3}, Gold).dot({296, 185}, Ember[2], 6, 2);
    f.strand({{304, 154}, {306, 164}, {305, 176}}, {2, 3}, far(Gold));
    f.group({.at = {324, 149}, .tilt = -22}, [&] {  // an officer will be missing this
        f.ball({0, 0}, {7, 6}, far(Sea), 0).limb({-7, 0.5}, {10, 0.5}, 1.2, Steel[4]).dot({0, -4}, Gold[1], 2, 2);
    });
    f.part([&] { f.block({338, 205}, {11, 7}, Pink, 9).dot({336, 198}, Cream, 3, 14); });
    f.part([&] { f.block({338, 197}, {12, 2.5}, far(Pink), 9).ball({335, 193}, 2, Cream).ball({340, 193}, 2, Cream); });
}

}

SPRITE(sprDressingRoom, view_sized(), [](Canvas& c, int) {
    walls(c);
    dresser(c);
    // The furniture gets a picture of its own so that it can be printed twice: first as a dark
    // silhouette 3 right and 2 down, its shadow on the wall, then as itself.
    Picture furniture(352, 224);
    {
        Figure f(furniture);
        curtain(f);
        f.group({.at = {352, 0}, .mirrored = true}, [&] { curtain(f); });
        mirror(f);
        hat_stand(f);
    }
    c.picture(furniture, 3, 2, {.opacity = 0.4, .tint = Ink, .silhouette = true});
    c.picture(furniture, 0, 0);
    draw_tofu_word(c.target, "WARDROBE", {176, 13}, {.height = 15, .ramp = Gold});
});

// The one under the cursor is pulled out.
SPRITE(sprCostumeDrawer, {.width = 194, .height = 17, .origin = {1, 8}}, [](Canvas& c, int) {
    // With origin {1, 8} and the menu at {80, 138}, the first row covers x 79 to 273 and y 130 to
    // 147, enough to hide the painted drawer beneath.
    c.fill(Ink);
    c.box({1, 1, 193, 16}, Lilac[4]);
    c.box({1, 1, 193, 2}, Lilac[2]);
    c.box({1, 2, 2, 16}, Lilac[3]);
    c.box({6, 6, 10, 10}, Gold[2]);
    c.box({6, 6, 8, 8}, Gold[1]);
});
