// The dullest beach in the world, and the same beach after a mushroom. Every picture has both: frame 0 is what is
// there, frame 1 what he makes of it.
#include "art/filters.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/window.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/sweets/scenes/close_up.h"
#include "worlds/sweets/scenes/confections.h"

using namespace confections;

// Builds a beach twice over, grey and sugared, and the moment when one turns into the other. Each
// picture takes a flag, passed as its frame number, that picks palette and shapes, and
// draw_shore() stacks the pictures with surf and weather on top. DullShore uses it once with the
// flag off; HalfTurnedShore uses it twice, the second time into a picture of its own, and joins
// the two along a jagged bolt. The room plans at the end place these backdrops with floor,
// mushrooms and triggers.
class midtogood;
class objChuckerSwitch;
class objcursor_destroy;
class objhungovershock_pre;
class objLevel;
class objMushSleep;
class objPlayerSpawnPoint;
class objSolidBlock;
class objTransition_1;
class objTransition_3;

namespace {

// Rows of the room, from the top: the sea meets the sky at 108 and the sand at about 150, and feet
// stand on 176. The pictures below are drawn to fit these rows.
constexpr int horizon = 108, waterline = 150, floor_top = 176, shore_length = 960;
constexpr int trigger = 420, where_he_eats = 535;
constexpr Ramp Slate{0xa8b0b8, 0x8a94a0, 0x6c7686, 0x525a6c}, Driftwood{0x9a9490, 0x7c7678, 0x5e5a62, 0x44424e},
    Chalk{0xd0d4d4, 0xb4babe, 0x969ea8, 0x788290};

// In these tables the first index is the sweet flag: 0 for the dull shore, 1 for the other.
constexpr Colour skies[2][4] = {{0x687284, 0x848e9c, 0xa4acb4, 0xc4c8c4}, {0xf07cb4, 0xff9cc0, 0xffc8c8, 0xfff0d8}};
constexpr Colour seas[2][3] = {{0x5c6c7c, 0x74848e, 0x909e9f}, {0x3fb5a0, 0x74d8b4, 0xb4f4c8}};
constexpr Colour clouds[2][3] = {{0x9ca4b0, 0x747e8e, 0x5c6476}, {0xfffaf4, 0xffd8e4, 0xf8a8cc}};
constexpr Colour sands[2][5] = {{0x84868a, 0xb0aca4, 0xbcb8ac, 0x9c9894, 0x74727a},
                                {0xe08cb0, 0xffd8e0, 0xfff0e8, 0xffc0dc, 0xe080b4}};

SPRITE(sprShoreSky, {.width = 352, .height = 164, .frames = 2}, [](Picture& picture, int sweet) {
    wash(picture, 0, horizon, skies[sweet]);
    wash(picture, horizon, picture.height, seas[sweet]);
    Canvas canvas(picture);
    // A rainbow of filled discs around (200, 154), each 5 smaller than the last and painted over
    // it, so that a stripe of each stays. The seventh, of radius 98, paints the sky back in under
    // the arch. With the flag at 0 the loop does not run.
    for (int band = 0; sweet && band < 7; band++)
        for (int x = 0; x < picture.width; x++) {
            const double radius = 128 - 5 * band, off = x - 200;
            // Outside the disc the root below would be taken of a negative number.
            if (std::abs(off) > radius) continue;
            const int top = horizon + 46 - whole(std::sqrt(radius * radius - off * off));
            for (int y = top; y < horizon; y++)
                picture.at(x, y) = band < 6 ? rainbow[band] : brush::shade(skies[1], y / double(horizon), x, y);
        }
    std::vector<brush::Puff> puffs;
    for (int row = 1; row >= 0; row--)
        for (int i = 0; i < 13; i++)
            puffs.push_back({{i * 30.0 - 14 * row, 24.0 * row - 14 * sweet + 12 * brush::scatter(i, row + 1)},
                             17 + 12 * brush::scatter(i, row + 5) - 6 * sweet});
    brush::heap(picture, puffs, {.shades = clouds[sweet], .flat = 0.55, .grain = 9, .rough = 0.16});
});

void sea_stack(Figure& f, double x, double half, double height, bool sweet) {
    if (sweet) return draw_swirl(f, {x, 82}, half * 1.3, height);
    f.form({{x - half * 1.2, 84, cusp},
            {x - half * 0.8, 80 - height * 0.5, cusp},
            {x - half * 0.5, 80 - height * 0.9},
            {x + half * 0.3, 80 - height, cusp},
            {x + half * 0.7, 80 - height * 0.55, cusp},
            {x + half * 1.2, 84, cusp}},
           hazy(Slate, skies[0][2], 0.25), {.puff = 0.5, .shadow = 0});
    f.fold({{x, 84 - height * 0.8}, {x + 2, 80 - height * 0.4}, {x - 1, 78}}, 1.5);
}

void lighthouse(Figure& f, double x, bool sweet) {
    f.part([&] {
        f.form({{x - 5, 22, cusp}, {x + 5, 22, cusp}, {x + 8, 68, cusp}, {x - 8, 68, cusp}}, sweet ? Whipped : Chalk);
        // The stripes are 18 wide, more than the tower at its foot, so they reach both edges in
        // spite of its taper. The sweet ones hang 4 lower on the left, like those on a candy cane.
        for (double y : {28.0, 42.0, 56.0})
            f.patch({{x - 9, y + 4 * sweet, cusp},
                     {x + 9, y, cusp},
                     {x + 9, y + 6, cusp},
                     {x - 9, y + 6 + 4 * sweet, cusp}},
                    sweet ? Blood : Slate);
    });
    if (sweet) {
        draw_swirl(f, {x, 24}, 9, 12);
        cherry(f, {x, 11}, 4);
    } else {
        f.dot({x - 4, 14}, Slate[4], 8, 7).dot({x - 2, 15}, Chalk[2], 4, 4).dot({x - 7, 21}, Slate[4], 14, 2);
        f.flat({{x - 6, 14}, {x, 8}, {x + 6, 14}}, Slate[3]);
    }
    f.part([&] {
        f.form({{x - 34, 84, cusp}, {x - 22, 68}, {x, 64}, {x + 20, 68}, {x + 32, 84, cusp}}, sweet ? Sponge : Slate);
        if (sweet) f.patch(oval({x, 64}, {26, 9}), Pink);
    });
}

SPRITE(sprShoreStacks, {.width = 440, .height = 80, .origin = {0, 78}, .frames = 2}, [](Figure& f, int sweet) {
    // Middle, half width and height of each stack. Their feet lie at 82 to 84, below the picture's
    // 80 rows, so the lower edge cuts them off level with the sea.
    const double stacks[][3] = {{84, 15, 46}, {108, 10, 24}, {60, 8, 16}, {196, 9, 18}, {322, 12, 30}, {412, 14, 40}};
    for (auto [x, half, height] : stacks) sea_stack(f, x, half, height, sweet);
    lighthouse(f, 362, sweet);
    f.outline(Colour{});
});

// One width of the view, repeated.
SPRITE(sprShoreSand, {.width = 352, .height = 84, .frames = 2}, [](Picture& picture, int sweet) {
    for (int x = 0; x < picture.width; x++) {
        // The periods 176 and 44 both divide 352, so the edge leaves the picture at the height
        // where it came in and copies laid side by side join. The 88 in the ripple is chosen by
        // the same rule. draw_surf() repeats this curve, so change both together.
        const double edge = 5 + 3 * wave(x, 176) + 1.5 * wave(x, 44);
        // Rows above the edge stay unpainted, and the sea in the picture behind shows there.
        for (int y = whole(edge); y < picture.height; y++) {
            const double ripple = y > 32 ? 0.07 * wave(y + 2.5 * wave(x + y * 3, 88), 9) : 0;
            picture.at(x, y) = brush::shade(sands[sweet], (y - edge) / 76 + 0.06 + ripple, x, y);
        }
    }
    lay_on(picture, [&](Figure& f) {
        for (int i = 0; i < 46; i++) {
            // The square of near keeps distant pebbles small: at near 0.5 the size is at most
            // 1.875, at 1 it can reach 4.5. They start at row 32, which is 180 in the room, just
            // below the floor line.
            const double near = brush::scatter(i, 2), size = 1 + 3.5 * near * near * brush::scatter(i, 3);
            const Point at{8 + 336 * brush::scatter(i, 1), 32 + 42 * near};
            const Ramp beans[] = {Mint, Gold, Sea, Blood};
            f.ball(at + Point{1, size * 0.6}, {size * 1.6, size * 0.6}, sands[sweet][4]);
            f.ball(at, {size * 1.4, size}, sweet ? beans[i % 4] : i % 2 ? Slate : Driftwood);
        }
    });
});

SPRITE(sprBeachHut, {.width = 56, .height = 62, .origin = {28, 60}, .frames = 2}, [](Figure& f, int sweet) {
    const Ramp wall = sweet ? Sponge : Chalk, stripe = sweet ? Sponge : Slate, trim = sweet ? Whipped : Driftwood;
    f.dot({9, 52}, trim[4], 3, 8).dot({44, 52}, trim[4], 3, 8);
    f.flat({{8, 24}, {28, 8}, {48, 24}, {48, 55}, {8, 55}}, wall[2]);
    for (double x = 10; x < 46; x += 8) {
        // The boards follow the roof, which falls 16 over 20, or 0.8 a pixel. A board is 4 wide,
        // so the middle one starts at 26 to be centred under the ridge at 28; the one at x = 10
        // starts at 23.8.
        const double top = 11 + std::abs(x - 26) * 0.8;
        // The flag counts as a number here: the sweet hut takes shade 3 and the dull one shade 2.
        f.dot({x, top}, stripe[3 - !sweet], sweet ? 1 : 4, whole(55 - top));
    }
    f.dot({21, 30}, sweet ? Wood[3] : Driftwood[4], 14, 25).dot({22, 31}, sweet ? Wood[2] : Driftwood[3], 11, 24);
    if (sweet) {
        spiral(f, {28, 22}, 4.5, 0, Blood[2], 1.5);
        f.ball({31, 44}, 1.6, Gold).ball({14, 38}, 3, Mint).ball({42, 38}, 3, Sea);
        for (double x = 7; x < 52; x += 7) f.ball({x, 12 + std::abs(x - 28) * 0.8}, {2.5, 4}, Whipped);
    } else {
        f.limb({19, 36}, {37, 42}, 1.5, Driftwood).limb({19, 48}, {37, 45}, 1.5, Driftwood).ball({28, 21}, 3, Slate[4]);
    }
    f.limb({{4, 26}, {28, 7}, {52, 26}}, 2.4 + sweet, trim).dot({5, 55}, trim[3], 46, 2);
    if (sweet) f.ball({28, 4}, 3.5, Blood);
    f.outline(Colour{});
});

SPRITE(sprFurledParasol, {.width = 40, .height = 66, .origin = {18, 65}, .frames = 2}, [](Figure& f, int sweet) {
    f.limb({18, 65}, {21, 8}, 1.2, sweet ? Whipped : Driftwood);
    if (sweet) {
        f.ball({21, 18}, 17, Whipped);
        spiral(f, {21, 18}, 15, 0, Blood[2], 2);
        spiral(f, {21, 18}, 12, 180, Gold[2], 1.6);
    } else {
        f.form({{21, 9, cusp}, {25, 28}, {28, 46, cusp}, {22, 43}, {19, 48, cusp}, {12, 44, cusp}, {17, 28}}, Slate);
        f.fold({{20, 16}, {18, 32}, {16, 43}}, 1)
            .fold({{22, 20}, {22, 32}, {23, 42}}, 1)
            .dot({16, 32}, Chalk[1], 10, 1);
    }
    f.outline(Colour{});
});

// A gull sits on the tallest post, and has for years.
SPRITE(sprGroyne, {.width = 64, .height = 56, .origin = {32, 54}, .frames = 2}, [](Figure& f, int sweet) {
    // From the farthest post to the nearest, so that near ones cover far ones.
    for (int post = 4; post >= 0; post--) {
        // Each post back stands higher, shorter and thinner. Post 0 runs from 22 down to 52 with a
        // half width of 3.6, post 4 from 18 to 30 with 1.6. The gull is drawn to rest on row 22
        // and must move if post 0 does.
        const double x = 9 + post * 12, foot = 52 - post * 5.5, top = foot - 30 + post * 4.5, half = 3.6 - post * 0.5;
        f.block({x, (top + foot) / 2}, {half, (foot - top) / 2}, sweet ? Whipped : Driftwood, 6);
        // On the nearest post this gives two cracks, at 26 and 43, or four stripes, at 26, 32, 38
        // and 44.
        for (double y = top + 4; y < foot - 2; y += sweet ? 6 : 17)
            f.stroke({{x - half + 1, y + 2 * sweet}, {x + half - 2, y}}, sweet ? Blood[2] : Driftwood[4], 1 + sweet);
    }
    const Ramp plumage = sweet ? Gold : Chalk;
    f.ball({9, 17}, {6.5, 5}, plumage)
        .ball({12, 12.0 - 2 * sweet}, 3.5, plumage)
        .ball({7, 17}, {4.5, 2.5}, far(plumage));
    f.limb({15, 13.0 - 3 * sweet}, {19, 16.0 - 8 * sweet}, {1.2, 0.6}, sweet ? Ember : Driftwood);
    f.dot({12, 11.0 - 2 * sweet}, Ink, 2 - sweet, 1).outline(Colour{});
});

// A boat that will not float again; or a banana split.
SPRITE(sprBeachedBoat, {.width = 84, .height = 46, .origin = {42, 42}, .frames = 2}, [](Figure& f, int sweet) {
    f.group({.at = {42, 32}, .tilt = 7}, [&] {
        // Whatever stands in the hull comes before it, so that the hull hides the lower ends.
        if (sweet) {
            f.ball({-16, -10}, 10, Pink).ball({16, -10}, 10, Mint).ball({0, -14}, 10, Whipped);
            cherry(f, {0, -23}, 3);
        } else {
            for (double x = -22; x < 26; x += 9) f.limb({x, 0}, {x + 2, -14 - 5 * wave(x, 23)}, 1.3, far(Driftwood));
        }
        f.part([&] {
            f.form({{-38, -14, cusp}, {-14, -6}, {14, -6}, {39, -16, cusp}, {26, 5}, {0, 9}, {-26, 5}},
                   sweet ? Gold : Driftwood, {.puff = 0.6});
            f.fold({{-32, -6}, {0, 0}, {32, -6}}, 1).fold({{-26, 1}, {0, 5}, {26, 1}}, 1);
            if (!sweet) f.patch({{4, -2, cusp}, {15, -4, cusp}, {12, 4, cusp}, {7, 2, cusp}}, Driftwood[4]);
        });
    });
    f.outline(Colour{});
});

// What hangs below the big head: limp, or flung wide.
SPRITE(sprDanglingBody, {.width = 130, .height = 76, .origin = {65, 18}, .frames = 2}, [](Figure& f, int sweet) {
    // The limbs are drawn before the trunk, which then covers the shoulders and hips where they
    // begin. Only one side is described; the other is its mirror image about the neck.
    for (bool mirrored : {false, true})
        f.group({.at = {65, 18}, .mirrored = mirrored}, [&] {
            // Leg and foot both use this point, so the foot stays on when the pose changes.
            const Point heel = sweet ? Point{34, 38} : Point{11, 47};
            f.strand({{9, 24}, {sweet ? 22.0 : 11.0, 36}, heel}, {6, 4.5}, Lilac);
            f.group({.at = heel, .tilt = sweet ? 60.0 : -40.0}, [&] { f.form(oval({3, 3}, {9, 5}), Wood); });
            if (sweet)
                f.strand({{14, 10}, {32, 16}, {46, 14}}, {4.5, 3.5}, Lilac)
                    .hand({{46, 14}, 20, 1.3}, Lilac, Figure::spread_hand);
            else
                f.strand({{16, 6}, {24, 16}, {25, 27}}, {4.5, 3.5}, Lilac).hand({{25, 27}, -90, 1.1}, Lilac);
        });
    f.group({.at = {65, 18}}, [&] {
        f.part([&] {
            f.form({{-17, -4}, {17, -4}, {19, 16}, {15, 30}, {-15, 30}, {-19, 16}}, Lilac, {.puff = 0.5});
            f.patch({{-12, 0}, {12, 0}, {12, 16}, {0, 25}, {-12, 16}}, sweet ? Pink : Ember);
        });
    });
});

void draw_surf(Canvas& canvas, bool sweet, int time) {
    const Colour foam = sweet ? White : Chalk[1];
    for (int i = 0; i < 54; i++) {
        // Half of the time the wave is negative and the glint is not drawn. The offset of 37 per
        // glint keeps them from coming and going together.
        const double near = brush::scatter(i, 4), half = (2 + 9 * near) * wave(time + i * 37, 220);
        // Far glints slide at 0.2 of the view's speed and near ones at 0.8, which gives the water
        // depth. The 2000 keeps the value positive, since fmod would give a negative remainder,
        // and 380 is wider than the view so that they wrap beyond its right edge.
        const double x = canvas.left +
                         std::fmod(2000 + 380 * brush::scatter(i, 5) - canvas.left * (0.2 + 0.6 * near), 380),
                     y = horizon + 3 + whole(40 * near * near);
        if (half > 0) canvas.box({x - half, y, x + half, y + 1}, mix(foam, seas[sweet][1], 0.5 - 0.4 * near));
    }
    // One column more than the view is wide, because a left edge between two pixels is rounded
    // down and would leave the last column bare.
    for (double x = std::floor(canvas.left); x < canvas.left + 353; x++) {
        // The sand picture is laid at waterline - 2 and its edge begins at 5, so both curves rest
        // on row 153. The last wave moves the water up to 2 rows either way, and the 5 rows of sea
        // colour above it hide the sand left uncovered.
        const double y = waterline + whole(3 + 3 * wave(x, 176) + 1.5 * wave(x, 44) + 2 * wave(time + x / 3, 200));
        canvas.box({x, y - 5, x + 1, y}, seas[sweet][2]);
        // The comparison adds 1 where it holds, so the foam is 2 or 3 rows thick and the thick
        // parts wander along it.
        canvas.box({x, y, x + 1, y + 2 + (wave(x + time / 6.0, 13) > 0)}, foam);
    }
}

void draw_shore(Canvas& canvas, bool sweet) {
    // The game's own clock, not one of the room's, so two calls in the same frame agree and both
    // beaches move as one.
    const int time = game::frames_played();
    const struct {
        const Sprite& picture;
        double x, y;
    } props[] = {{sprGroyne, 24, 166},         {sprBeachedBoat, 214, 170},   {sprFurledParasol, 150, 170},
                 {sprBeachHut, 392, 166},      {sprFurledParasol, 446, 167}, {sprGroyne, 330, 162},
                 {sprFurledParasol, 628, 176}, {sprBeachHut, 676, 168},      {sprBeachedBoat, 790, 170},
                 {sprGroyne, 900, 166}};
    // Sky first, then stacks, sand, surf, props and weather, since each covers the one before. The
    // sky is pinned to the view and does not scroll.
    canvas.sprite(sprShoreSky, sweet, canvas.left, 0);
    // The stacks scroll at 0.15 of the view's speed: with the left edge at 400 they have moved
    // only 60 to the left on the screen.
    canvas.sprite(sprShoreStacks, sweet, canvas.left - whole(canvas.left * 0.15), horizon);
    for (int x = -352; x < shore_length; x += 352) canvas.sprite(sprShoreSand, sweet, x, waterline - 2);
    draw_surf(canvas, sweet, time);
    for (auto& prop : props) canvas.sprite(prop.picture, sweet, prop.x, prop.y);
    for (int i = 0; i < 60; i++) {  // drizzle, or hundreds and thousands
        const double fallen = std::fmod(224 * brush::scatter(i, 6) + time * (sweet ? 0.6 : 2.4 + i % 3 * 0.4), 224);
        // Taking away canvas.left fixes the drops to the room, so they do not travel along with
        // the view. The quarter of the fall makes them drift left, and 2000 again keeps fmod from
        // going negative.
        const Point at{canvas.left + std::fmod(2000 + 352 * brush::scatter(i, 7) - canvas.left - fallen / 4, 352),
                       fallen};
        if (sweet)
            canvas.line(at, at + polar(3, i * 50 + time * 4), rainbow[i % 6], 1, 2);
        else
            canvas.line(at, at + Point{-1, 5}, Chalk[1], 0.45);
    }
}

}

class DullShore : public Instance {
public:
    void draw(Canvas& canvas) override { draw_shore(canvas, false); }
};
OBJECT(DullShore, Instance).no_sprite().depth(1000);

// A bolt runs through the beach and through him. What lies to its right has turned.
class HalfTurnedShore : public Instance {
public:
    static constexpr int glum = 0, overjoyed = 3;
    int time = 0;
    // The grey copies are made once, when the instance is built, and not again in each draw. The
    // turned picture is refilled in each draw and is the size of the view.
    Picture turned{352, 224}, grey_face = monochrome(sprRandoVunt.frame(glum)),
                              grey_body = monochrome(sprDanglingBody.frame(0));

    double bolt_at(int row) const {
        // 224 rows make 8 rungs of 28, and a rung runs from its own kink to the next, so kinks 0
        // to 8 are used.
        const int rung = row / 28;
        const double along = row % 28 / 28.0;
        auto kink = [&](int i) {
            // Odd kinks go left and even ones right: 15 pixels near the top and at the very
            // bottom, but only 4 from kink 2 to kink 7, where the bolt crosses him and must leave
            // both halves of the face readable. Dividing time by 6 holds the jitter still for six
            // steps, so it crackles and does not blur.
            return (i % 2 ? -1 : 1) * (i > 1 && i < 8 ? 4 : 15) + 3 * brush::scatter(i, time / 6);
        };
        return 176 + (112 - row) * 0.03 + std::lerp(kink(rung), kink(rung + 1), along);
    }
    void step() override { time++; }
    void draw(Canvas& canvas) override {
        // 535 - 176 = 359 puts the spot where he ate in the middle of the view, wherever the
        // room's own view may be.
        constexpr double left = where_he_eats - 176;
        // Division of whole numbers: the face rises one full pixel every ten steps, and the neck
        // hangs 48 below it.
        const Point face{left + 176, double(88 - time / 10)}, neck = face + Point{0, 48};
        // The dull half goes straight to the screen, the sweet one into the spare picture. Both
        // count from the same left edge, so everything lines up across the bolt.
        Canvas dull(canvas.target, left), sweet(turned, left);
        draw_shore(dull, false);
        dull.picture(grey_body, neck.x, neck.y, {}, sprDanglingBody.origin);
        dull.picture(grey_face, face.x, face.y, {}, sprRandoVunt.origin);
        draw_shore(sweet, true);
        sweet.sprite(sprDanglingBody, 1, neck.x, neck.y);
        sweet.sprite(sprRandoVunt, overjoyed, face.x, face.y);
        for (int i = 0; i < 7; i++)
            star(sweet, face + polar(74 + i % 2 * 14, 75 - i * 22), whole(3 + 2 * wave(time + i * 7, 24)), White);
        for (int row = 0; row < turned.height; row++) {
            // Also a division of whole numbers: the half width is 1 within 43 rows of the middle,
            // 2 from 44 rows away and 3 from 88.
            const double split = whole(bolt_at(row)), y = row, half = 1 + std::abs(row - 112) / 44;
            // Only the part from the bolt to the right edge is copied; the dull beach stays on the
            // left. Gold and then white follow, so they cover the seam and leave a rim 2 wide on
            // either side.
            canvas.part(turned, {split, y, 352, y + 1}, split, y);
            canvas.box({split - half - 2, y, split + half + 2, y + 1}, Gold[1]);
            canvas.box({split - half, y, split + half, y + 1}, White);
        }
    }
};
OBJECT(HalfTurnedShore, Instance).no_sprite().depth(1000);

static void beach(RoomPlan& room) {
    // As high as the view, so the beach scrolls only sideways.
    room.size(shore_length, 224).place<DullShore>(0, 0);
    for (int x = 0; x < shore_length; x += tile_size) room.place<objSolidBlock>(x, floor_top);
    room.place<objPlayerSpawnPoint>(56, floor_top).place<objLevel>(0, 0).place<objTransition_1>(0, 0);
    room.place<objhungovershock_pre>(trigger, -208).stretched(1, 24);  // no jump clears it
    // Three on either side of the trigger, at 376, 395, 413, 444, 462 and 481, unevenly spaced so
    // that they look grown and not planted.
    for (int off : {-44, -25, -7, 24, 42, 61}) room.place<objMushSleep>(trigger + off, floor_top - 8);
    room.place<objChuckerSwitch>(where_he_eats - 32, 158).stretched(4, 1);  // his mouth: the mushroom ends here
}

ROOM(roomIntroduction4_bad, Nowhere) {
    plan.like(beach).entry([] {
        stop(snd_mainmenu);
        global.pinktrack = true;
        loop(snd_pinkparadise);
        create<objcursor_destroy>(mouse_in_room().x, mouse_in_room().y);
        // The pointer is hidden only in full screen; in a window it is left as it was.
        if (window.full_screen) window.cursor = false;
    });
}

ROOM(roomIntroduction4_mid, Nowhere) {
    plan.entry([] {
            play(snd_lightning);
            stop(snd_windblow);
        })
        .place<HalfTurnedShore>(0, 0)
        .place<objTransition_3>(0, 0)
        .place<midtogood>(0, 0);
}
