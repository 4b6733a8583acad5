/*
 * Paints two side-scrolling stretches of road at daybreak and plans the rooms that show them. The
 * pictures are built as sprites; a backdrop object for each room then lays them from back to
 * front: sky, sea and capes through draw_far_off, distant things, setts and shadows through
 * draw_road, and near things on top. Depth comes from moving the layers by different fractions of
 * canvas.left. The backdrops keep nothing between frames, as places and movement follow from
 * canvas.left and game::frames_played().
 */
#include "story/endings/causeway.h"

#include "art/fonts.h"
#include "cast/officer_pictures.h"
#include "runtime/game.h"
#include "story/endings/sets.h"

using brush::lumps;
using brush::scatter;

// These four kinds are the ones draw_road gives a shadow. It looks them up by type, so their
// declarations are enough here.
class objPlayer1;
class objPrison_shot2;
class sherifffinalegeno;
class vuntfinalegeno;

namespace {

constexpr int horizon = 148, kerb = 184;
constexpr double road = 187;  // what stands beside the road stands here

// All of it has the light behind it.
constexpr Ramp iron{0x9c7484, 0x443a5c, 0x302a48, 0x221c38}, masonry{0x8c7488, 0x5c5070, 0x463e5e, 0x302a48},
    timber{0xa87868, 0x5c3c4c, 0x422c40, 0x2c2034}, whitewash{0xf0d0b8, 0xb49ca4, 0x8c7890, 0x5c5070},
    stripe{0xd8605c, 0x9c3448, 0x74283c, 0x4c1c34};

// Frame 0 is for the yard and frame 1 for the quay. The sun has a radius of 34: at y = 160 its
// centre is 12 below the horizon and the top 22 pixels show, while at 138 it stands 10 above.
SPRITE(sprDaybreak, {.width = 352, .height = kerb + 2, .frames = 2}, [](Picture& p, int risen) {
    constexpr Colour air[] = {0x1e2240, 0x2c3458, 0x444a74, 0x6c5c88, 0xa06c88, 0xd8887c, 0xf6b480, 0xffe0a8};
    constexpr Colour water[] = {0xffe8b8, 0xf6b480, 0xd8887c, 0xa06c88, 0x6c5c88, 0x444a74, 0x343a64};
    constexpr Colour cloud[] = {0x3a3c68, 0x54487c, 0x7c5880, 0xc87c80, 0xf6b480};
    const Point sun{risen ? 176.0 : 286.0, risen ? 138.0 : 160.0};
    ending::sky(p, {.shades = air, .horizon = 205, .clouds = 0.035, .light = sun, .glow = 0.42});
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            const double aside = std::abs(x - sun.x);
            if (y >= horizon) {
                const double near = (y - horizon) / 36.0, swell = lumps(x / (7 + 20 * near), y / (0.8 + near / 2), 5);
                // path is 1 straight below the sun and falls to a half 44 pixels aside at the
                // horizon, or 78 at the kerb, so the lit strip widens toward us. A low position in
                // water is bright: at the horizon, before the swell, it is -0.06 under the sun and
                // nearly 0.72 far from it.
                const double path = 1 / (1 + std::pow(aside / (44 + 34 * near), 2));
                p.at(x, y) = brush::shade(water, 0.72 + 0.2 * near - 0.78 * path + 0.36 * (swell - 0.5), x, y);
                continue;
            }
            if (distance({x + 0.5, y + 0.5}, sun) < 34) p.at(x, y) = y < 132 ? Colour(0xfffbe8) : Cream;
            auto thick = [&](int row) {
                return lumps(x / 64.0, row / 10.0, 7) + 0.22 * lumps(x / 11.0, row / 4.0, 2) - row / 520.0;
            };
            if (thick(y) < 0.66) continue;
            // Light strikes the clouds from below. Where the cloud ends within two rows beneath
            // this pixel it gets the full 0.45, within five rows 0.2, and deeper inside nothing.
            // The sun's disc is painted before this, so clouds pass in front of it.
            const double lit = thick(y + 2) < 0.66 ? 0.45 : thick(y + 5) < 0.66 ? 0.2 : 0;
            p.at(x, y) = brush::shade(cloud, y / 190.0 + lit - aside / 900, x, y);
        }
});

SPRITE(sprDawnCapes, {.width = 560, .height = 50, .origin = {0, 48}}, [](Picture& p, int) {
    constexpr struct {
        double middle, half, height;
        Colour colour;
    } capes[] = {{70, 110, 24, 0x7c5c84}, {10, 100, 38, 0x584a78}, {470, 84, 17, 0x8c6488}, {540, 100, 32, 0x64507c}};
    for (const auto& cape : capes)
        for (int x = 0; x < p.width; x++) {
            // in is 1 at the middle of a cape and 0 at its ends. Times 1.7 it reaches the cap at
            // about 0.59, so the inner two fifths stand at full height and the rest slopes to the
            // water. Capes later in the table cover earlier ones.
            const double in = 1 - std::abs(x - cape.middle) / cape.half;
            if (in <= 0) continue;
            const int top = whole(49 - cape.height * std::min(1.0, in * 1.7) * (0.65 + 0.45 * lumps(x / 15.0, 0, 3)));
            for (int y = std::max(top, 0); y < p.height; y++)
                p.at(x, y) = mix(cape.colour, 0xf6b480, y == top ? 0.3 : lumps(x / 5.0, y / 4.0) > 0.7 ? 0.08 : 0);
        }
});

// The quay and Tom, as they are seen from the yard.
SPRITE(sprFarQuay, {.width = 190, .height = 40, .origin = {130, 32}}, [](Figure& f, int) {
    f.dot({0, 30}, iron[3], 190, 4);
    for (double x = 2; x < 190; x += 9) f.dot({x, 34}, iron[2], 2, 4).dot({x, 27}, iron[3], 1, x < 110 ? 3 : 0);
    f.dot({150, 8}, iron[3], 1, 22)
        .dot({149, 5}, iron[3], 3, 4)
        .dot({90, 8}, iron[3], 1, 22)
        .dot({89, 5}, iron[3], 3, 4);
    f.dot({128, 22}, Ink, 5, 6).dot({128, 28}, Ink, 2, 2).dot({131, 28}, Ink, 2, 2).dot({133, 25}, Ink, 1, 3);
    f.dot({129, 16}, Ink, 3, 6).dot({126, 18}, Ink, 9, 1).outline({});
});

SPRITE(sprSetts, {.width = 192, .height = 48}, [](Picture& p, int) {
    constexpr Colour stone[] = {0xe0a088, 0xa87884, 0x7c5c7c, 0x5c4a6c, 0x443a5c, 0x302a48, 0x221c38};
    // The courses grow from 3 rows to 12, which lays the road flat. Each width divides the 192
    // pixels of the picture, so no stone is cut where draw_road sets one tile beside the next; a
    // new width has to do the same.
    constexpr int courses[] = {0, 3, 7, 12, 18, 26, 36, 48}, widths[] = {48, 12, 16, 16, 24, 24, 32};
    for (int course = 0; course < 7; course++)
        for (int y = courses[course]; y < courses[course + 1]; y++)
            for (int x = 0; x < p.width; x++) {
                const int along = (x + course * 7) % p.width, width = widths[course];
                const bool joint = along % width == 0 || y == courses[course + 1] - 1;
                const double own = 0.16 * scatter(along / width, course) - (y == courses[course] ? 0.13 : 0);
                p.at(x, y) = brush::shade(stone, 0.12 + y / 52.0 + (joint ? 0.26 : own), x, y);
            }
});

// ---- Beside the road

void chain(Figure& f, Point from, Point to, double sag) {
    f.line({from, {(from.x + to.x) / 2, (from.y + to.y) / 2 + sag}, to}, iron[3]);
}

// Tom has gathered their caps, and hung one on each post. They have to go back.
SPRITE(sprCapPost, {.width = 48, .height = 32, .origin = {10, 31}, .frames = 4}, [](Figure& f, int post) {
    // The chain spans 36 pixels, the distance at which LastQuay sets its posts, so it ends on the
    // next one. Frame 3 is the last post and has no chain.
    if (post < 3) chain(f, {10, 21}, {46, 21}, 5);
    f.block({10, 24}, {3, 8}, far(iron), 4).dot({6, 29}, iron[3], 8, 2);
    f.group({.at = {10, 16}, .tilt = 9.0 * (post % 3 - 1), .mirrored = post == 1}, [&] { officer::draw_cap(f); });
    f.outline({});
});

SPRITE(sprQuayLamp, {.width = 26, .height = 98, .origin = {13, 97}}, [](Figure& f, int) {
    f.limb({13, 96}, {13, 22}, {2, 1.1}, iron)
        .limb({13, 96}, {13, 82}, {4, 2.4}, iron)
        .ball({13, 79}, {3.4, 1.6}, iron);
    f.limb({6, 28}, {20, 28}, 0.8, iron).ball({13, 22}, {3, 2}, iron);
    f.flat({{6, 9}, {20, 9}, {17, 22}, {9, 22}}, iron[3]).flat({{8, 10}, {18, 10}, {16, 20}, {10, 20}}, Sea[2]);
    f.dot({11, 12}, Sea[1], 4, 6).flat({{4, 10}, {13, 2}, {22, 10}}, iron[3]).dot({12, 0}, iron[3], 2, 3).outline({});
});

// His post: the barrier is up, and his tea stands on the sill.
SPRITE(sprSentryBox, {.width = 76, .height = 92, .origin = {50, 91}}, [](Figure& f, int) {
    f.part([&] {
        f.limb({22, 78}, {5, 6}, {2.2, 1.6}, whitewash);
        for (double y = 10; y < 72; y += 16)
            f.patch({{0, y, cusp}, {30, y - 4, cusp}, {30, y + 4, cusp}, {0, y + 8, cusp}}, stripe);
    });
    f.block({22, 83}, {4, 8}, iron, 6).ball({22, 77}, 2, iron[1]).dot({34, 40}, timber[2], 34, 51);
    for (double x = 34; x < 68; x += 6) f.dot({x, 40}, timber[3], 1, 51);
    f.dot({34, 40}, timber[1], 1, 51).dot({34, 40}, timber[4], 34, 5).dot({34, 87}, timber[4], 34, 4);
    f.dot({40, 49}, timber[4], 22, 20).dot({42, 51}, Gold[2], 18, 16).dot({42, 51}, Gold[1], 18, 6);
    f.dot({50, 51}, timber[4], 1, 16).dot({38, 68}, timber[1], 26, 1).dot({38, 69}, timber[4], 26, 2);
    f.dot({43, 63}, timber[4], 5, 5).dot({48, 64}, timber[4], 1, 2).dot({53, 64}, timber[3], 7, 4);
    f.flat({{28, 42}, {51, 26}, {74, 42}}, iron[3]).stroke({{28, 41}, {50, 26}}, iron[1]).outline({});
});

// Tom could have taken it.
SPRITE(sprMooredLaunch, {.width = 136, .height = 84, .origin = {68, 78}}, [](Figure& f, int) {
    constexpr Ramp hull{0x54548c, 0x3c4070, 0x2c3260, 0x221c40};
    f.dot({92, 6}, iron[3], 2, 52).stroke({{93, 8}, {130, 49}}, iron[3]).stroke({{92, 8}, {8, 55}}, iron[2]);
    f.flat({{94, 8}, {108, 13}, {94, 17}}, stripe[2]).flat({{53, 38}, {50, 22}, {65, 22}, {67, 38}}, stripe[2]);
    f.flat({{50, 26}, {49, 21}, {66, 21}, {66, 26}}, iron[3]).stroke({{64, 27}, {66, 36}}, stripe[1]);
    f.ring({38, 52}, 5, stripe[1]).ring({38, 52}, 4, whitewash[1]).ring({38, 52}, 3.2, stripe[2]);
    f.block({68, 50}, {20, 13}, far(whitewash), 8).dot({46, 36}, iron[3], 45, 3);
    for (double x : {53, 64, 75}) f.dot({x, 42}, Ember[1], 8, 7).dot({x, 42}, Cream, 8, 2);
    f.part([&] {
        f.form({{4, 56, cusp}, {70, 57}, {132, 48, cusp}, {122, 70}, {108, 84, cusp}, {12, 84, cusp}}, hull,
               {.puff = 0.4});
        f.line({{4, 60}, {70, 61}, {130, 52}}, whitewash[3], 2);
    });
    f.outline({});
});

SPRITE(sprBrokenWall, {.width = 200, .height = 190, .origin = {0, 187}}, [](Picture& p, int) {
    constexpr Colour stone[] = {masonry[1], masonry[2], masonry[3], masonry[4], iron[4]};
    for (int y = 30; y < 188; y++)
        for (int x = 0; x < 150; x++) {
            // Odd courses are shifted by 9, half a block. The tests below use the middle of the
            // block and not the pixel, so that stones are missing or present as a whole.
            const int course = y / 9, along = x + course % 2 * 9, block = along / 18;
            const Point middle{block * 18.0 + 9 - course % 2 * 9, course * 9.0 + 4};
            // Squeezing y by 0.62 makes the hole taller than it is wide: its centre is at x = 62,
            // y = 174. Each block's own scatter moves the limit by up to 9 or so, which gives a
            // ragged edge; blocks in the last 3 units before the limit become the pale rim.
            const double own = scatter(block, course), gap = distance({middle.x, middle.y * 0.62}, {62, 108});
            // The first test breaks off the right end, which reaches further out in lower courses.
            // The second drops alternate blocks from the courses above 5 and leaves battlements.
            if (middle.x > 112 + course * own * 1.2 || (course < 5 && block % 2)) continue;
            const bool joint = along % 18 == 0 || y % 9 == 8;
            p.at(x, y) = brush::shade(stone, joint ? 0.85 : 0.6 - x / 400.0 + 0.2 * own - 0.2 * (y % 9 == 0), x, y);
            if (gap < 32 + 9 * own) p.at(x, y) = gap < 29 + 9 * own ? Colour(0x0c0814) : masonry[1];
        }
    ending::lay(p, {0, 160, 200, 190}, [](Figure& f) {
        for (int i = 0; i < 13; i++) {
            // The rubble is heaped against the wall: at x = 96 a stone may lie almost 13 pixels
            // up, at x = 188 none at all.
            const double x = 96 + 92 * scatter(i, 3), y = 184 - (188 - x) * 0.14 * scatter(i, 4);
            f.group({.at = {x, y}, .tilt = 70 * scatter(i, 5) - 35}, [&] { f.block({}, {7, 4}, masonry, 8); });
        }
        f.outline(iron[4]);
    });
    Canvas(p).box({18, 76, 106, 93}, iron[4]);
    Canvas(p).text("PRISON", 62, 85, {.font = &fnt_options, .colour = whitewash[1], .across = 0.5, .down = 0.5});
});

SPRITE(sprWatchtower, {.width = 70, .height = 156, .origin = {35, 155}}, [](Figure& f, int) {
    for (double y = 56; y < 150; y += 25) {
        // A brace is 3 wider below than above, and 25 rows times 0.12 is also 3, so it meets the
        // next brace exactly: the half-widths above are 13, 16, 19 and 22.
        const double above = 13 + (y - 56) * 0.12, below = above + 3;
        f.stroke({{35 - above, y}, {35 + below, y + 25}, {35 - below, y + 25}, {35 + above, y}}, iron[3]);
    }
    f.limb({22, 52}, {10, 154}, 1.8, iron).limb({48, 52}, {60, 154}, 1.8, iron).dot({13, 38}, timber[3], 44, 17);
    for (double x = 13; x < 57; x += 6) f.dot({x, 39}, timber[4], 1, 16);
    f.dot({11, 37}, timber[1], 48, 1).dot({15, 18}, iron[3], 2, 19).dot({53, 18}, iron[3], 2, 19);
    f.flat({{5, 20}, {35, 4}, {65, 20}}, iron[3]).stroke({{35, 4}, {64, 19}}, iron[1]);
    f.limb({38, 33}, {44, 35}, {3, 4.5}, iron).outline({});
});

// Whole, or burst where he came through.
SPRITE(sprYardFence, {.width = 66, .height = 66, .origin = {1, 65}, .frames = 2}, [](Figure& f, int burst) {
    for (int y = 16; y < 64; y++)
        for (int x = 1; x < 65; x++) {
            const Point at{double(x), double(y)};
            const bool torn = burst && distance(at, {34, 52}) < 22 + 8 * scatter(x / 3 + y / 3, 2);
            // The mesh repeats every 8 pixels and PrisonYard sets the panels 64 apart, so the
            // wires run on from one panel into the next.
            if (!torn && ((x + y) % 8 == 0 || (x - y) % 8 == 0)) f.dot(at, iron[2]);
        }
    for (double x = 7; x < 64 - 34 * burst; x += 7) f.ring({x, 10}, {5, 5.5}, iron[3]);
    f.limb({2, 64}, {2, 6}, 1.4, iron).dot({1, 15}, iron[3], 64, 1).outline({});
});

SPRITE(sprUpturnedVan, {.width = 100, .height = 62, .origin = {50, 60}}, [](Figure& f, int) {
    constexpr Ramp paint{0x7c7ca8, 0x3c4478, 0x2c3260, 0x221c40};
    f.group({.at = {50, 38}, .tilt = 173}, [&] {
        for (double x : {-24, 24}) f.ball({x, 19}, 8.5, iron[4]).ball({x, 19}, 4, whitewash);
        f.part([&] {
            f.form({{-40, 16, cusp}, {-40, -12}, {-32, -18}, {14, -18, cusp}, {26, -2, cusp}, {40, 2}, {42, 16, cusp}},
                   paint, {.puff = 0.35});
            f.patch({{-44, 3, cusp}, {44, 3, cusp}, {44, 8, cusp}, {-44, 8, cusp}}, whitewash);
        });
        f.flat({{2, -14}, {12, -14}, {21, -2}, {2, -2}}, whitewash[1]);
        f.flat({{-30, -13}, {-10, -13}, {-10, -4}, {-30, -4}}, whitewash[1]).ball({39, 6}, 2.5, Cream);
        for (double x : {-26, -20, -14}) f.limb({x, -13}, {x, -4}, 0.7, paint[4]);
    });
    f.outline({});
});

SPRITE(sprVisitorsSign, {.width = 92, .height = 62, .origin = {46, 61}}, [](Canvas& c, int) {
    for (double x : {14, 75}) c.box({x, 30, x + 3, 62}, iron[3]);
    c.box({0, 4, 92, 34}, iron[4]);
    c.frame({2, 6, 90, 32}, whitewash[3]);
    for (auto [row, y] : {std::pair{"VISITING HOURS", 14.0}, {"3:00 TO 3:00", 25.0}})
        c.text(row, 46, y, {.font = &fontButtons, .colour = whitewash[1], .across = 0.5, .down = 0.5});
});

SPRITE(sprMarram, {.width = 60, .height = 44, .origin = {26, 43}, .frames = 6}, [](Figure& f, int frame) {
    for (int blade = 0; blade < 13; blade++) {
        const double x = 14 + 2 * blade, high = 18 + 22 * scatter(blade, 3);
        const double lean = (blade - 5) * 2.2 + 2 * wave(frame + blade / 4, 6);
        f.limb({{x, 44}, {x + lean * 0.3, 44 - high * 0.6}, {x + lean, 44 - high}}, {1.5, 0.4}, Colour(0x1e141c));
    }
    f.outline({});
});

void draw_far_off(Canvas& canvas, bool risen, double headlands) {
    canvas.sprite(sprDaybreak, risen, canvas.left, 0);
    // The yard scrolls by up to 704, which moves the capes 28 pixels, and the quay starts them at
    // 30, so they seem to carry on between the rooms. At the quay's end they have moved about 144,
    // which leaves 416 of their 560 pixels to fill a view of 352.
    canvas.sprite(sprDawnCapes, 0, canvas.left - whole(headlands), horizon);
    // A canvas without the scroll, since the glints are placed on the screen. Their 176 and 286
    // repeat the sun's x from sprDaybreak and have to change with it.
    Canvas screen(canvas.target);
    ending::glints(screen, game::frames_played(), Box{-50, horizon + 2, 50, kerb}.moved(risen ? 176 : 286, 0), Cream,
                   26);
}

// Shadows fall toward us, and away from the sun.
void draw_road(Canvas& canvas) {
    for (double x = -sprSetts.width; x < room.width; x += sprSetts.width) canvas.sprite(sprSetts, 0, x, kerb);
    for (const Type* kind :
         {&info<objPlayer1>, &info<objPrison_shot2>, &info<sherifffinalegeno>, &info<vuntfinalegeno>})
        for (const Instance& it : all(*kind)) {
            const Picture& pose = it.sprite->frame(it.frame);
            // spread is how far the shadow leans for each pixel of height, by the actor's distance
            // from the middle of the view. For one standing 60 pixels to the right it is 1, so a
            // row 20 above the floor is drawn 20 below it and 20 further right.
            const double side = it.drawn_scale().x < 0 ? -1 : 1, spread = (it.x - canvas.left - 176) / 60;
            for (int y = 0; y < pose.height; y++) {
                const double high = causeway_floor - (it.y - it.sprite->origin.y + y) - 1;
                // Rows are taken from the top down, so once one is below the floor the rest are
                // too.
                if (high < 0) break;
                canvas.part(pose, {0, double(y), double(pose.width), y + 1.0},
                            it.x - side * it.sprite->origin.x + high * spread, causeway_floor + high,
                            {.xscale = side, .opacity = 0.55, .tint = Ink, .silhouette = true});
            }
        }
}

}

class PrisonYard : public Instance {
public:
    void draw(Canvas& canvas) override {
        draw_far_off(canvas, false, canvas.left * 0.04);
        // A share of canvas.left added to x slows a layer down: with 0.6 the quay crosses the
        // screen at 0.4 of the road's speed. It stands at screen x = 520 at first, out of view,
        // and at about 238 when the yard has scrolled its full 704.
        canvas.sprite(sprFarQuay, 0, whole(canvas.left * 0.6) + 520, horizon + 6);
        canvas.sprite(sprWatchtower, 0, whole(canvas.left * 0.2) + 250, road);
        for (int panel = 0; panel < 5; panel++) canvas.sprite(sprYardFence, panel == 3, 130 + 64 * panel, road);
        draw_road(canvas);
        canvas.sprite(sprBrokenWall, 0, 0, road);
        canvas.sprite(sprUpturnedVan, 0, 490, road - 1);
        canvas.sprite(sprVisitorsSign, 0, 596, road);
    }
};
OBJECT(PrisonYard, Instance).no_sprite().depth(1000);

class LastQuay : public Instance {
public:
    void draw(Canvas& canvas) override {
        constexpr int posts = 28;
        draw_far_off(canvas, true, 30 + canvas.left * 0.11);
        // The hull reaches 6 pixels below the picture's origin, down past the kerb. It has to be
        // drawn before the road, which hides its foot.
        canvas.sprite(sprMooredLaunch, 0, 500 + whole(canvas.left * 0.15),
                      kerb + whole(wave(game::frames_played(), 190)));
        draw_road(canvas);
        for (int post = 0; post < posts; post++)
            canvas.sprite(sprCapPost, post + 1 < posts ? post % 3 : 3, 14 + 36 * post, road);
        // Lamps are 252 pixels apart, seven posts, and each stands midway between two of them: 104
        // lies between the posts at 86 and 122.
        for (double x : {104, 356, 608, 860}) {
            canvas.sprite(sprQuayLamp, 0, x, road);
            ending::glow(canvas, {x, road - 82}, 15, Sea[1]);
        }
        canvas.sprite(sprSentryBox, 0, end_of_the_quay + 112, road);
    }
};
OBJECT(LastQuay, Instance).no_sprite().depth(1000);

// In front of everybody: grass, and the prison's paperwork on the wind.
class Verge : public Instance {
public:
    void draw(Canvas& canvas) override {
        const int age = game::frames_played();
        // Taking 0.4 of the scroll away makes the grass pass 1.4 times as fast as the road, and so
        // seem nearer than it. The row therefore has to start out longer than the room: the last
        // tuft begins at x = 2012.
        for (int tuft = 0; tuft < 13; tuft++)
            canvas.sprite(sprMarram, age / 10 + tuft, 20 + tuft * 166 - whole(canvas.left * 0.4), 226 + tuft % 3 * 4);
        Canvas screen(canvas.target);
        ending::drift(screen, age, {whitewash[1], whitewash[3], {0.7, 0.12}, 22});
    }
};
OBJECT(Verge, Instance).no_sprite().depth(-50);

void prison_yard(RoomPlan& room) { room.size(1056, 224).place<PrisonYard>(0, 0).place<Verge>(0, 0); }

class objSolidBlock;
void quay(RoomPlan& room) {
    room.size(end_of_the_quay + 288, 224).place<LastQuay>(0, 0).place<Verge>(0, 0);
    // The backdrop is just a picture. These blocks, one to a tile along the whole width, are the
    // floor itself, at the same height from which draw_road measures its shadows.
    for (int x = 0; x < room.width; x += tile_size) room.place<objSolidBlock>(x, causeway_floor);
}
