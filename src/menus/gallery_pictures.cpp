/*
 * Paints in code what the gallery shows: eight small homes, the hall they hang in, and the queen's
 * head on a stalk. The frame number of the showcase picks a home, whose painter fills a 64 x 48
 * picture; this is then lit, shaded, framed and given a lamp and a name plate. The hall grows in
 * layers, from wall and floor to lettering, laurels and rope. Canvas and Figure objects write into
 * one shared picture, so the order of calls decides what covers what.
 */
#include "menus/gallery_pictures.h"

#include "art/figure.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/panels.h"
#include "art/sky.h"
#include "cast/queen_head.h"
#include "menus/framed_views.h"
#include "runtime/canvas.h"

// ---- Where each of them is at home, 64 x 48, the floor from row 40 on

namespace {

// The places depend on the index and the seed alone, so a scene gets the same stars each time it
// is painted. The second seed keeps the height independent of the side position.
void stars(Picture& p, int below, int seed) {
    for (int i = 0; i < 14; i++)
        p.set(whole(63 * brush::scatter(i, seed)), whole(below * brush::scatter(i, seed + 1)),
              mix(Cream, Lilac[2], i % 3 / 3.0));
}

void hell(Picture& p) {
    constexpr Colour glow[] = {0x12060e, 0x2a0a1c, 0x5a1028, 0xa82c3c, Ember[1]};
    paint_sky(p, glow, 46);
    Figure f(p);
    f.outline(Colour{});
    // The spikes nearer the middle stand taller: the tip is at 14 + 30 / 4 = 21.5 for x = 2, and
    // at 19 for x = 52.
    for (double x : {2.0, 11.0, 52.0, 61.0})
        f.flat({{x - 7, 44}, {x + 1, 14 + std::abs(x - 32) / 4}, {x + 6, 44}}, 0x2a0a1c);
    paint_land(p, 42, 3, 0x3a1026, Ember[2], 4);
    for (int i = 0; i < 9; i++) p.set(whole(63 * brush::scatter(i, 8)), whole(38 * brush::scatter(i, 9)), Ember[1]);
}

void eaves(Picture& p) {
    constexpr Colour night[] = {0x1c1c46, 0x2b2a5e, 0x54418a, 0x9b5a9c};
    paint_sky(p, night, 40);
    stars(p, 26, 3);
    Canvas c(p);
    c.circle({49, 17}, 6, Cream);
    // Bites a crescent out of the moon with the second colour of the night. If the sky changes,
    // this has to change with it.
    c.circle({46.5, 15.5}, 5, 0x2b2a5e);
    paint_land(p, 37, 7, 0x333d71, 0x4e4c8c, 5);
    c.box({0, 40, 64, 48}, Wood[4]);
    for (double y : {40, 44}) c.box({0, y, 64, y + 1}, Wood[3]);
    c.box({0, 0, 64, 3}, Wood[3]);
    c.box({0, 3, 64, 4}, Wood[4]);
    for (double x : {5.0, 55.0}) c.box({x, 4, x + 4, 41}, Wood[4]);
}

void big_top(Picture& p) {
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            // Stripes fan out from a point 16 pixels above the picture, each a fourteenth of a
            // radian wide.
            const double round = std::atan2(x - 31.5, y + 16.0) * 14;
            // Rounding down matters left of the middle: -0.5 becomes -1 and is coloured, 0.5
            // becomes 0 and is cream. A plain cast would make both 0 and the middle stripe twice
            // as wide.
            const bool light = static_cast<int>(std::floor(round)) % 2 == 0;
            p.at(x, y) = mix(light ? Cream : Sea[2], Ink, 0.35 + (dithers(x, y, y / 48.0) ? 0.0 : 0.15));
        }
    Figure f(p);
    f.outline(Colour{}).ball({32, 48}, {36, 8}, {Gold[3], Gold[3], Gold[4], Gold[4]});
    // The flags are 8 apart, so the remainder by 16 alternates: 3 is red, 11 gold, 19 red again.
    for (double x = 3; x < 64; x += 8)
        f.flat({{x - 3, 3}, {x + 4, 3}, {x + 0.5, 9}}, whole(x) % 16 < 8 ? Blood[2] : Gold[2]);
    f.stroke({{0, 2}, {63, 2}}, Wood[4]);
}

void tea_table(Picture& p) {
    constexpr Colour evening[] = {0x5c3646, 0x8a5650, Ember[1], Cream};
    paint_sky(p, evening, 46);
    Figure f(p);
    f.outline(Colour{});
    f.ball({13, 33}, {8, 7}, far(Sea))
        .limb({19, 34}, {24, 28}, {2, 1}, far(Sea))
        .ball({13, 26}, {4, 1.6}, Sea)
        .ball({13, 24}, 1.2, Sea);
    f.block({50, 35}, {5, 4.5}, far(Bone), 4).ring({56, 35}, 3, Bone[3]).limb({42, 39.5}, {58, 39.5}, 0.8, Bone);
    for (int i = 0; i < 3; i++)
        f.line({{48.0 + i, 29}, {50.0 + i, 25}, {48.0 + i, 21}}, mix(Cream, Ember[1], 0.3 + 0.2 * i));
    for (int y = 40; y < 48; y++)
        for (int x = 0; x < 64; x++) {
            // Squares widen from 5 pixels at row 40 to 8.5 at row 47, as if coming closer. Adding
            // 40 keeps the number positive, for the remainder, and the last term shifts the
            // pattern by one for the nearer row.
            const int square = whole((x - 32) / (5.0 + (y - 40) * 0.5) + 40) + (y > 43);
            p.at(x, y) = mix(square % 2 ? Blood[2] : Cream, Ink, 0.15);
        }
    f.ball({32, 45}, {15, 2.6}, Bone);
}

void throne_room(Picture& p) {
    constexpr Colour wall[] = {0x241a44, 0x3b2a5c, 0x5d4490, 0x3b2a5c};
    paint_sky(p, wall, 40);
    Figure f(p);
    f.outline(Colour{});
    f.block({32, 25}, {11, 18}, far(Gold), 4).block({32, 27}, {8, 15}, far(Blood), 4);
    for (double x : {15.0, 49.0})
        f.limb({x, 6}, {x, 40}, 2.5, far(Bone)).block({x, 6}, {4, 1.5}, Bone, 8).block({x, 39}, {4, 1.5}, Bone, 8);
    for (int y = 40; y < 48; y++)
        for (int x = 0; x < 64; x++) {
            // The same perspective as on the tea table, with tiles from 6 to 10.9 pixels wide.
            const int tile = whole((x - 32) / (6.0 + (y - 40) * 0.7) + 40) + (y > 43);
            p.at(x, y) = tile % 2 ? Bone[3] : Lilac[4];
        }
    f.strand({{-2, -2}, {6, 12}, {1, 30}, {0, 48}}, {7, 4}, far(Blood))
        .strand({{66, -2}, {57, 12}, {63, 30}, {64, 48}}, {7, 4}, far(Blood));
}

void meadow(Picture& p) {
    constexpr Colour evening[] = {0x2b2a5e, 0x54418a, 0x9b5a9c, 0xe08a8a};
    paint_sky(p, evening, 36);
    Canvas(p).circle({15, 22}, 7, Cream);
    // Three ranges from far to near; each covers the lower part of the one before.
    paint_land(p, 34, 8, 0x825a94, 0x9b6aa4, 1);
    paint_land(p, 39, 7, 0x4e4c8c, 0x5d5a9c, 2);
    paint_land(p, 43, 3, Leaf[3], Leaf[1], 3);
    for (int i = 0; i < 18; i++) {
        const int x = whole(63 * brush::scatter(i, 12));
        // Counts down from the tip: a blade of 3 sets rows 40, 41 and 42.
        for (int high = whole(1 + 3 * brush::scatter(i, 13)); high > 0; high--) p.set(x, 43 - high, Leaf[2]);
    }
}

void beach(Picture& p) {
    constexpr Colour noon[] = {0x4a94cc, 0x7cccf0, 0xb8e4f4, 0xfff0d8};
    paint_sky(p, noon, 30);
    Canvas c(p);
    c.box({0, 29, 64, 41}, Sea[3]);
    c.box({0, 29, 64, 30}, Sea[1]);
    for (int i = 0; i < 12; i++) {
        const double x = 60 * brush::scatter(i, 21), y = 31 + whole(8 * brush::scatter(i, 22));
        c.box({x, y, x + 4, y + 1}, Sea[2]);
    }
    // After the water, so that the sand's uneven edge laps over it.
    paint_land(p, 41, 3, 0xf0c068, 0xffe9a8, 7);
    Figure f(p);
    f.outline(Colour{});
    f.limb({55, 42}, {53, 18}, 1, Wood).ball({53, 20}, {13, 7}, Blood, 0);  // his parasol, for the nap
    f.flat({{49, 13}, {53, 13}, {52, 22}, {46, 21}}, Cream).flat({{57, 14}, {61, 17}, {62, 21}, {57, 22}}, Cream);
}

void sushi_bar(Picture& p) {
    constexpr Colour lamplight[] = {Wood[4], 0x6a3a24, Wood[2], 0xb86a3c};
    paint_sky(p, lamplight, 44);
    Canvas c(p);
    for (double x = 0; x < 64; x += 8) c.box({x, 0, x + 1, 40}, Wood[4], 0.6);
    c.box({3, 21, 22, 23}, Wood[4]);
    c.box({44, 21, 61, 23}, Wood[4]);
    Figure f(p);
    f.outline(Colour{});
    for (double x : {6.0, 11.0, 17.0, 47.0, 53.0, 58.0})
        f.block({x, 18}, {1.8, 3}, x < 20 ? far(Mint) : far(Sea), 4).dot({x - 0.5, 13}, Bone[2], 1, 2);
    // Four strips of 15 pixels at a distance of 16, which leaves a slit of one pixel between them.
    for (double x = 1; x < 60; x += 16) {  // the curtain over the door
        f.dot({x, 0}, Blood[3], 15, 9).dot({x, 0}, Blood[4], 1, 9).dot({x + 14, 0}, Blood[4], 1, 8);
        f.ball({x + 7.5, 4.5}, 2.5, Cream);
    }
    c.box({0, 40, 64, 48}, Wood[2]);
    c.box({0, 40, 64, 41}, Wood[1]);
    c.box({0, 45, 64, 46}, Wood[3]);
}

struct Home {
    const char* name;
    void (*paint)(Picture&);
};
// The size of this list gives sprShowcase its number of frames, so each home added here is one
// more frame.
constexpr Home homes[] = {
    {"HER HIGHNESS", hell},       {"LANTERN", eaves},   {"JOKER", big_top}, {"PUDDING", tea_table},
    {"ROYAL BLOOD", throne_room}, {"OBSERVER", meadow}, {"VUNTARI", beach}, {"ZID", sushi_bar}};

// With 5 pixels of frame on both sides, 64 becomes the sprite's 74. The 12 above leave 7 rows for
// the lamp before the frame begins; below, the frame ends at 65 and the name plate starts at 66.
constexpr Point corner{frame_width, 12};  // of what is painted, within the frame

}

SPRITE(sprShowcase, {.width = 74, .height = 76, .origin = {37, corner.y + showcase_height}, .frames = std::size(homes)},
       [](Canvas& c, int number) {
           const Home& home = homes[number];
           Picture view(64, 48);
           home.paint(view);
           for (int y = 0; y < 48; y++)
               for (int x = 0; x < 64; x++) {
                   Colour& colour = view.at(x, y);
                   // A cone of light, 12 pixels to each side at the top and about 35 at the floor.
                   // The dithering thins it out on the way down, from 1.2 to 0.13.
                   if (std::abs(x - 31.5) < 12 + y * 0.5 && dithers(x, y, 1.2 - y / 44.0))
                       colour = mix(colour, Cream, 0.14);
                   // The frame's shadow falls on the upper and left edge, and comes after the
                   // light so that it dims the lit pixels as well.
                   if (x < 2 || y < 2) colour = mix(colour, Ink, 0.5);
               }
           hang(c, view, corner);
           {  // the lamp over it
               Picture brass(74, 76);
               Figure f(brass);
               f.limb({37, 1}, {37, 5}, 0.8, Gold).limb({29, 5}, {45, 5}, 1.6, Gold);
               f.outline();
               c.picture(brass, 0, 0);
               c.box({29, 7, 46, 8}, Cream);
           }
           // The plate follows the name: 40 pixels of text give 24 to each side, ink from 13 to 61
           // and gold from 14 to 60. Beyond 66 pixels of text it would no longer fit the sprite.
           const double half = text_size(home.name, {.font = &fontButtons}).width / 2 + 4;
           c.box({37 - half, 66, 37 + half, 75}, Ink);
           c.box({38 - half, 67, 36 + half, 74}, Gold[2]);
           c.box({38 - half, 73, 36 + half, 74}, Gold[3]);
           c.text(home.name, 36.5, 68, {.font = &fontButtons, .colour = Ink, .across = 0.5});
       });

// ---- The hall

namespace {

constexpr int skirting = 203, floor_from = skirting + 5;

// Lit by the lamps over the pictures.
void wall(Picture& hall) {
    constexpr Colour paper[] = {0x4a9a80, 0x2f7468, 0x205450, 0x163c42, 0x112836};
    for (int y = 0; y < skirting; y++)
        for (int x = 0; x < hall.width; x++) {
            double dark = 1;
            // The columns are those of floor_of() in gallery.cpp; if the showcases move, the light
            // has to follow.
            for (double lamp : {56.0, 136.0, 216.0, 296.0})
                for (double high : {12.0, 136.0}) {
                    const double down = y - high;
                    // The nearest lamp wins, from 0.1 beside it up to 1. Light reaches further
                    // down than up: 88 pixels below a lamp are as dark, at 0.9, as 28 above it.
                    dark = std::min(dark, 0.1 + 0.8 * std::hypot((x - lamp) / 64, down / (down < 0 ? 28 : 88)));
                }
            // Distances from the middle of a 16 x 16 tile. Every second column is shifted by half
            // a tile, so that the ornaments do not line up.
            const int u = std::abs(x % 16 - 8), v = std::abs((y + x / 16 % 2 * 8) % 16 - 8);
            const bool damask = u + v < 3 || (u == 4 && v < 2) || (v == 5 && u < 2);
            // Right at a lamp the ornament brings the shade down to about -0.02, so brush::shade()
            // has to accept values slightly below 0.
            hall.at(x, y) = brush::shade(paper, dark - (damask ? 0.12 : 0), x, y);
        }
}

void parquet(Picture& hall) {
    for (int y = floor_from; y < hall.height; y++)
        for (int x = 0; x < hall.width; x++) {
            const int row = (y - floor_from) / 5;
            // Boards are 18 long and drawn larger towards the viewer; odd rows start half a board
            // later. The 403 keeps the value positive out to the left wall, about 192 at the
            // least, since a negative remainder would turn everything there into gaps.
            const double along = (x - 176) * 60.0 / (y - floor_from + 50) + 403 + 9 * (row % 2);
            const bool gap = std::fmod(along, 18) < 1 || (y - floor_from) % 5 == 4;
            const Colour board = Wood[whole(along / 18) % 3 == 0 ? 3 : 2];
            hall.at(x, y) = gap ? Wood[4] : mix(board, Ink, 0.12 + 0.2 * std::abs(x - 176) / 176);
        }
}

void laurel(Figure& f) {
    auto stem = [](double along) { return Point{80 * along, 5 * std::sin(along * 5)}; };
    // Twelve pairs of leaves along 80 pixels of a curved stem, shrinking from about 4.1 to 2.6.
    // The stem is drawn last and covers where they join.
    for (double along = 0.04; along < 1; along += 0.085)
        for (int side : {-1, 1})
            f.group({.at = stem(along) + Point{2, side * 3.4}, .tilt = side * -32.0}, [&] {
                f.ball({0, 0}, {4.2 - 1.6 * along, 1.5}, side < 0 ? Gold : far(Gold));
            });
    f.stroke({stem(0), stem(0.25), stem(0.5), stem(0.75), stem(1)}, Gold[3]);
}

// A rope that asks politely. It leaves the way out free.
void rope(Figure& f) {
    constexpr double posts[] = {14, 78, 142, 206, 270};
    // One strand fewer than posts, as each hangs between a post and the next. The posts follow in
    // a loop of their own and hide the ends.
    for (std::size_t i = 0; i + 1 < std::size(posts); i++) {
        const double from = posts[i], to = posts[i + 1];
        f.strand({{from, 208}, {(from + to) / 2, 216}, {to, 208}}, 1.6, Blood, {.lined = false});
    }
    for (double x : posts)
        f.limb({x, 206}, {x, 219}, 1, Gold).ball({x, 205.5}, 2, Gold).ball({x, 219.5}, {4, 1.6}, Gold);
}

}

SPRITE(sprGalleryHall, brush::whole_view(2), [](Picture& whole_picture, int pad) {
    Picture hall(352, 224);
    wall(hall);
    parquet(hall);
    Canvas c(hall);
    c.box({0, 0, 352, 3}, Wood[4]);
    c.box({0, 3, 352, 4}, Gold[3]);
    c.box({0, skirting, 352, floor_from}, Wood[3]);
    c.box({0, skirting, 352, skirting + 1}, Wood[1]);
    c.box({0, floor_from - 1, 352, floor_from}, Ink);
    draw_tofu_word(hall, "THE CAST", {176, 98}, {.height = 20, .ramp = Gold});
    c.box({122, 114, 230, 125}, Ink);
    c.box({123, 115, 229, 124}, Cream);
    c.text("PLEASE DO NOT TOUCH", 176.5, 117, {.font = &fontButtons, .colour = Blood[3], .across = 0.5});
    // Laurels and rope get a picture of their own, so that it can be laid down twice: first as a
    // dark silhouette shifted by (1, 2) for the shadow, then as it is. Wall and lettering cast
    // none.
    Picture things(352, 224);
    {
        Figure f(things);
        f.group({.at = {248, 97}}, [&] { laurel(f); });
        f.group({.at = {104, 97}, .mirrored = true}, [&] { laurel(f); });
        rope(f);
    }
    c.picture(things, 1, 2, {.opacity = 0.45, .tint = Ink, .silhouette = true});
    c.picture(things, 0, 0);
    pad ? draw_button(hall, 328, 211, FaceButton::bottom) : draw_key(hall, 328, 211, "Z");
    whole_picture = brush::with_margin(hall);
});

// ---- The queen has sent a head

namespace {

constexpr Sprite::Shape stalk_shape(double speed) {
    return {
        .width = 46, .height = 46, .origin = {23, 45}, .frames = 8, .body = {8, 4, 38, 45}, .animation_speed = speed};
}
auto stalk(const QueenFace& face, double wild) {
    // Captures by copy, because the painter outlives this call and the face passed in is a
    // temporary.
    return [=](Figure& f, int frame) {
        // Periods of 8 and 4 both fit into the 8 frames, so the last leads smoothly into the
        // first. With wild at 0 the height stays at 21 and the head just sways; at 1 it sways
        // twice as far and bobs as well.
        const double sway = (1 + wild) * wave(frame, 8), up = 21 + wild * wave(frame, 4);
        f.strand({{23, 46}, {17 + sway, 38}, {25, 32}, {22 + sway, 45 - up}}, {3.5, 2.5}, Blood);
        f.group({.at = {22 + sway, 44 - up}, .tilt = 3 * sway, .scale = 0.85},
                [&] { queen::draw_head(f, face, frame); });
    };
}

}

SPRITE(spr_headstalk_1, stalk_shape(0.1), stalk({.look = {0.2, 0.3}}, 0));
SPRITE(spr_headstalk_2, stalk_shape(0.4), stalk({.lid = 0, .anger = 38, .jaw = 1, .look = {0, 0}}, 1));
