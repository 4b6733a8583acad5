/*
 * Works out the theatre's pictures by arithmetic, giving each pixel of the large ones a colour
 * from its place in the view. The painters for boxes, seats and curtains answer with an empty
 * Colour where they have nothing, and the caller then turns to what lies behind. House and
 * curtains are painted in plain colours first, then in_light() recolours them for the frame, whose
 * number is a Lighting value. Boxes and eyes share OnWall's flattened coordinates, so a change
 * there moves both. The smaller props are drawn as shapes at fixed places.
 */
#include "worlds/dunes/boss/theatre_pictures.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/sky.h"
#include "runtime/canvas.h"

namespace {

// View coordinates: half the width of 352, the row where the wall meets the seats, and the stage
// floor. theatre.cpp keeps its own `boards`, which has to stay equal to this one.
constexpr int middle = 176, stalls = 150, boards = 192;

// These ramps run from light to dark, so a higher index is a deeper shade.
constexpr Colour plush[] = {0xd0524a, 0xa8323c, 0x7c2036, 0x54162e, 0x341028, 0x1c0c1c};
constexpr Colour gilt[] = {0xf4d488, 0xd0a050, 0x9c6c3c, 0x68422e, 0x40282a};
constexpr Colour stone[] = {0xd8b48c, 0xb48c70, 0x886058, 0x5c3c44, 0x382434};
constexpr Colour timber = 0x3a2430, edge = 0x54343a;

// Everything is painted with the house lights on. Other light keeps a little of each colour, and much of its own.
Colour in_light(Colour colour, int lighting) {
    // An empty pixel stays empty, or the gaps in the curtains would fill with coloured light.
    if (!colour.opacity()) return colour;
    if (lighting == house_lights) return mix(colour, 0x40243c, 0.25);
    // The weights add up to 1. Plush 0xd0524a gives (83.2 + 41 + 7.4) / 230, about 0.57, so in the
    // gloom it lies a little over halfway from near black to green before 13% of its own red
    // returns.
    double bright = (colour.red() * 0.4 + colour.green() * 0.5 + colour.blue() * 0.1) / 230;
    if (lighting == green_gloom) return mix(mix(0x060c16, 0x1f6c60, bright), colour, 0.13);
    return mix(mix(0x0c0410, 0x741430, bright), colour, 0.06);
}

// Paints the view and its margin, pixel by pixel.
template <class Paint>
void all_over(Picture& picture, Paint paint) {
    // Pixel (0, 0) is handed over as (-8, -8), so painters think in view coordinates and must cope
    // with negative ones.
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) picture.at(x, y) = paint(x - 8, y - 8);
}

// ---- The house: three tiers of boxes in a horseshoe

constexpr double tier = 33, bay = 27, royal = bay / 2 + 11;  // a box's height and width; half the width of the queen's

// A place on the horseshoe, as if it were rolled out flat: from its middle, and up from the stalls.
struct OnWall {
    // `side` is 0 in the middle and 1 at the view's edge, where `nearness` reaches 1.64. The slope
    // of the arctangent is exactly 1 / nearness, so boxes grow in width as they grow in height and
    // keep their proportions. The view's edge lies about 148 along.
    double along, up, nearness;
    OnWall(double x, double y) {
        double side = std::abs(x + 0.5 - middle) / middle;
        nearness = 1 + 0.64 * side * side;
        along = std::atan(0.8 * side) / 0.8 * middle;
        up = (stalls - y - 0.5) / nearness;
    }
};

// `across` runs from -1 to 1 over one box; `up` from the foot of its parapet.
Colour parapet(double across, double up, int x, int y) {
    // Raising `up` makes every band sit lower in the middle: the front ends at 11 there and at
    // 12.6 by the columns. The empty answer above it tells the caller to paint the inside of the
    // box.
    up += 1.6 * (1 - across * across);  // it bellies out
    if (up > 12.6) return {};
    if (up > 10.6) return plush[up > 11.6 ? 1 : 2];
    if (up > 9.4) return gilt[1];
    if (up < 2.8) return gilt[up > 1.8 ? 2 : 4];
    // Two loops to a box: the garland hangs down to 4.6 halfway to each side and climbs to 8.2 at
    // the middle and the columns.
    double garland = 4.6 + 3.6 * std::pow(2 * std::abs(across) - 1, 2);
    if (std::hypot(across * 12, up - 6.4) < 2) return gilt[0];
    if (std::abs(up - garland) < 0.7) return gilt[1];
    return brush::shade(stone, 0.38 + 0.4 * across * across, x, y);
}

// The tests run from front to back and the first that fits wins: parapet, lamp, column, lintel,
// curtains, chairs, then the back wall.
Colour private_box(double across, double up, int x, int y) {
    if (Colour front = parapet(across, up, x, y); front.opacity()) return front;
    double out = std::abs(across);
    if (std::hypot((1 - out) * bay / 2, (up - 22) * 0.8) < 1.7) return Cream;  // a lamp on each column
    if (out > 0.86 || (up > 29 && out > 0.76)) return gilt[out > 0.94 ? 2 : 3];
    if (up > 31) return gilt[4];
    // Half the opening between the curtains: 0.68 up to height 17, 0.51 at 23.5, and nothing at
    // 30, where they meet.
    double tied_back = 0.68 - 0.68 * std::pow(std::max(0.0, up - 17) / 13, 2);
    if (out > tied_back) return plush[2 + int((out - tied_back) * 9) % 2];
    if (std::hypot((out - 0.27) * 16, up - 13) < 3.4) return plush[3];  // two chairs
    return brush::shade(plush, 0.8 + (up - 12) / 70, x, y);
}

// Nobody has ever sat in it. Nothing, where it is not.
Colour queens_box(double along, double up, int x, int y) {
    // `along` is a distance from the middle and never negative, so one half is described and the
    // other mirrors it.
    if (along > royal || up < -2) return {};
    if (Colour front = parapet(along / royal, up, x, y); front.opacity()) return front;
    // Straight sides up to 34, then a half circle of radius 24.5 about that height, so the arch
    // tops out at 58.5.
    double out = up < 34 ? along : std::hypot(along, up - 34);
    if (out > royal) return up < 63 + 3 * std::cos(along * 1.4) && along < 10 ? gilt[1] : Colour{};  // her crown
    if (out > royal - 4) return gilt[out > royal - 1.2 ? 3 : out > royal - 2.6 ? 1 : 2];
    double tied_back = 16 - 16 * std::pow(std::max(0.0, up - 22) / 31, 2);
    if (along > tied_back) return plush[2 + int((along - tied_back) / 2) % 2];
    double throne = up < 26 ? along : std::hypot(along, up - 26);
    if (throne < 7) return throne > 5.8 ? gilt[3] : plush[3];
    return plush[5];
}

// The queen's box comes first because it starts on the second tier and rises through the third,
// over boxes that would otherwise be painted there.
Colour wall(int x, int y) {
    OnWall at(x, y);
    if (Colour hers = queens_box(at.along, at.up - tier, x, y); hers.opacity()) return hers;
    // Bays are counted from the edge of the queen's box. At 38 along, (38 - 24.5) / 27 is 0.5, so
    // `across` is 0: the middle of the first private box.
    double bays = (at.along - royal) / bay, across = 2 * (bays - std::floor(bays)) - 1;
    if (at.up < 3 * tier) return private_box(across, std::fmod(at.up + tier, tier), x, y);
    double above = at.up - 3 * tier;
    if (above < 6) return gilt[above > 4.6 ? 1 : above > 2 && int(at.along / 2) % 2 ? 4 : 2];
    // The dome is bare rock, with ribs that meet overhead.
    double rib = std::fmod(at.along / (1 - above / 75), bay);
    // Dividing by 1 - above / 75 draws the ribs together with height. The divisor would be zero at
    // 75, but the top row, y = -8, gets no higher than 58.5, where a bay has shrunk from 27 to
    // about 6.
    return brush::shade(stone, (rib < 3 ? 0.5 : 0.68) + above / 130 + 0.16 * brush::lumps(x / 9.0, y / 5.0), x, y);
}

// Rows of seats, the nearer the larger, with an aisle down the middle.
Colour seats(int x, int y) {
    double out = std::abs(x + 0.5 - middle);
    // Nearest row first, and the first hit returns, so near seats hide those behind. A gap between
    // two seats falls through to the next row back.
    for (int row = 4; row >= 0; row--) {
        // Seats widen from 7 in row 0 to 15.8 in row 4, and their tops go from 149 down to 177.
        // The last term lifts the ends of a row by over 3 pixels, which bends it like the house.
        double wide = 7 + 2.2 * row, top = stalls - 1 + 4.2 * row + 0.7 * row * row - out * out / 9000;
        double seat = (out - 7 - 2.5 * row) / wide, across = 2 * (seat - std::floor(seat)) - 1;
        // The fourth power leaves the middle of a seat back flat and rounds off its shoulders.
        double below = y - top - std::pow(across, 4) * wide * 0.3;
        if (seat < 0 || below < 0 || std::abs(across) > 0.88) continue;
        if (below < 1) return gilt[row > 2 ? 2 : 3];
        return brush::shade(plush, 0.45 - 0.07 * row + below / wide * 0.7 + 0.15 * across * across, x, y);
    }
    // Above the stalls the wall has to show through; from there down, carpet or bare floor fills
    // every gap.
    if (y < stalls) return {};
    return out < 5 + (y - stalls) * 0.3 ? plush[(y - stalls) % 6 ? 3 : 4] : plush[5];
}

// ---- The curtains

Colour velvet(double folds, double deeper, int x, int y) {
    double fold = std::sin(folds * 2 * std::numbers::pi);
    return brush::shade(plush, 0.4 + 0.27 * fold + deeper, x, y);
}

// Swags of 88 columns with seams at x = 0, 88, 176 and so on. Adding 8 * 44 keeps the remainder
// positive in the left margin, and the half keeps `across` short of 1 at either end. The hem drops
// from about 9 at a seam to 22 between seams.
Colour valance(int x, int y) {
    double across = std::fmod(x + 8 * 44 + 0.5, 88) / 44 - 1, hem = 9 + 13 * std::sqrt(1 - across * across);
    // At each seam hangs a tassel six columns wide on a cord of two; beside the cord the cloth is
    // left open.
    if (std::abs(across) > 0.94 && y < 24 && y > 8)
        return y > 17 ? gilt[1 + (x & 1)] : std::abs(across) > 0.98 ? gilt[2] : Colour{};
    if (y > hem + 3) return {};
    if (y > hem) return x % 2 && y > hem + 1 ? Colour{} : gilt[y > hem + 1 ? 2 : 1];
    // Folds are measured as a share of the way to the hem, so they crowd together towards the
    // seams.
    return velvet(3.2 * (y + 4) / (hem + 4), 0.12, x, y);
}

Colour side_curtain(int x, int y, bool torn) {
    constexpr double cord = 128;
    // Distance from the nearer outer edge of the picture, 0 at both x = -8 and x = 359, which
    // makes the two curtains mirror images.
    double in = std::min(x, 351 - x) + 8;
    // 64 wide at the top, 22 at the cord, nearly 35 at the boards. TheatreCurtains cuts strips of
    // 72 columns, so a wider curtain would be clipped. A negative y is raised to 0 because a
    // negative base with the power 1.6 gives no number.
    double wide =
        y < cord ? 22 + 42 * std::sqrt(1 - std::pow(std::max(y, 0) / cord, 1.6)) : 22 + 1.6 * std::sqrt(y - cord);
    if (in > wide || y >= boards) return {};
    if (std::abs(y - cord + in / 8 - 2) < 2) return gilt[1 + (x + y) / 2 % 2];
    // The weight grows from 0.45 at the outer edge to 1.05 at the free one, so that is where holes
    // gather. The cord was painted before this and cannot burn.
    double burnt = torn ? brush::lumps(x / 7.0, y / 19.0, 3) * (0.45 + 0.6 * in / wide) : 0;
    if (burnt > 0.62) return {};
    if (burnt > 0.55) return plush[5];
    if (in > wide - 2) return gilt[in > wide - 1 ? 3 : 1];
    return velvet(4.4 * in / wide, 0.2 * (1 - in / wide) + std::max(0.0, 0.25 - y / 160.0), x, y);
}

}

SPRITE(sprTheatreUnlit, brush::whole_view(), [](Picture& picture, int) {
    all_over(picture, [=](int x, int y) {
        // The highest seat back, at the ends of row 0, reaches about y = 145, so no seat is lost
        // by starting below 142.
        Colour seat = y > stalls - 8 ? seats(x, y) : Colour{};
        return mix(seat.opacity() ? seat : wall(x, y), plush[5], 0.22);
    });
});

// Frames are indexed by Lighting, so the enum's order and this frame count belong together.
SPRITE(sprTheatreHouse, brush::whole_view(3), [](Picture& picture, int lighting) {
    picture = sprTheatreUnlit.frame(0);
    for (Colour& pixel : picture.pixels) pixel = in_light(pixel, lighting);
});

SPRITE(sprTheatreEyes, brush::whole_view(3), [](Picture& picture, int third) {
    int number = 0;
    for (int x = 0; x < 352; x++) {
        auto seat = [](int x) { return std::floor((OnWall(x, 0).along - royal) / bay + 0.5); };
        // The rounded bay number changes in the middle of a box, which is where a pair of eyes
        // belongs.
        if (seat(x) == seat(x + 1)) continue;
        for (double up : {tier + 18, 2 * tier + 18}) {
            // The count goes up before anything is skipped, so all three frames number the pairs
            // alike and none turns up in two of them. The queen's box stays empty.
            if (number++ % 3 != third || std::abs(x - middle) < royal) continue;
            // OnWall's sum for `up` turned round, plus the margin of 8.
            double y = 8 + stalls - up * OnWall(x, 0).nearness;
            Figure(picture).outline({}).dot({x + 5.0, y}, Gold[2], 2, 2).dot({x + 10.0, y}, Gold[2], 2, 2);
        }
    }
});

// The valance hangs in front, so it is asked first. Only the green frame has whole curtains; the
// burns remain under the house lights.
SPRITE(sprTheatreCurtains, brush::whole_view(3), [](Picture& picture, int lighting) {
    all_over(picture, [=](int x, int y) {
        Colour colour = valance(x, y);
        if (!colour.opacity()) colour = side_curtain(x, y, lighting != green_gloom);
        // They hang close to the lamps, and keep more of their red than the house.
        return colour.opacity() ? mix(in_light(colour, lighting), colour, 0.3) : colour;
    });
});

// A rail along the edge of the stage, and shells that throw their light at the actors.
SPRITE(sprTheatreFootlights, {.width = 368, .height = 28, .origin = {8, 28}, .frames = 3},
       [](Picture& picture, int lighting) {
           // In the order of Lighting: green, red, house.
           const Colour lamp = std::array{Mint[2], Ember[2], Gold[1]}[static_cast<std::size_t>(lighting)];
           for (int y = 0; y < picture.height; y++) {
               for (int x = 0; x < picture.width; x++) {
                   // One shell to 32 columns. floor() matters in the left margin, where x - 8 is
                   // negative and truncation would pick the wrong foot.
                   const Point foot{std::floor((x - 8) / 32.0) * 32 + 24, 25}, here{x + 0.5, y + 0.5};
                   double out = distance(foot, here), rib = std::abs(std::sin(radians(direction_to(foot, here) * 5)));
                   Colour& pixel = picture.at(x, y);
                   // Front to back: rail, lamp, shell, glow. Pixels that match none stay clear.
                   if (y >= 24)
                       pixel = in_light(gilt[y == 24 ? 2 : 4], lighting);
                   else if (std::hypot(here.x - foot.x, (y - 22) * 0.6) < 1.7)
                       pixel = mix(lamp, Cream, 0.5);
                   else if (out < 7 + 1.5 * rib)
                       pixel = mix(in_light(gilt[rib < 0.45 ? 4 : 2], lighting), lamp, std::max(0.0, 0.75 - out / 11));
                   else if (std::hypot(here.x - foot.x, (here.y - foot.y) * 0.66) < 16)
                       pixel = Colour::with_opacity(lamp.argb, out < 13 ? 40 : 18);
               }
           }
       });

SPRITE(sprTheatreChandelier, {.width = 56, .height = 66, .origin = {28, 0}}, [](Picture& picture, int) {
    {
        // The inner block ends the Figure before the loop below recolours the pixels.
        Figure f(picture);
        f.outline({}).dot({27, 0}, Gold[3], 2, 36).ball({28, 37}, {3, 5}, Gold).ball({28, 51}, {6, 4}, Gold);
        for (double reach : {-24, -15, -6, 6, 15, 24}) {
            // TheatreHouse::draw_chandelier() lists the same reaches and slope for its flames. At
            // reach 24 the cup is at 43, the candle starts at 38 and the flame is centred on 36,
            // so move them together.
            const Point cup{28 + reach, 47 - std::abs(reach) / 6};
            f.line({{28, 31}, {28 + reach * 0.4, 41}, cup}, Bone[3]);
            f.line({{28, 50}, {28 + reach * 0.7, 54}, cup}, Gold[2], 2);
            f.dot(cup + Point{-2, 0}, Gold[1], 4).dot(cup + Point{-1, -5}, Bone[1], 2, 5);
            f.dot({cup.x, 58 - std::abs(reach) / 5}, Bone[1], 1, 3);
        }
        f.ball({28, 59}, {2, 4}, Bone);
    }
    for (Colour& pixel : picture.pixels)
        if (pixel.opacity()) pixel = mix(in_light(pixel, green_gloom), pixel, 0.25);
});

// What a bowl of fire stands on.
SPRITE(sprTheatreCandlestand, {.width = 18, .height = 55, .origin = {9, 55}}, [](Figure& f, int) {
    constexpr Ramp brass{gilt[2], gilt[3], gilt[4], gilt[4]};
    f.outline({}).limb({9, 6}, {9, 49}, {1.2, 2}, brass).ball({9, 19}, {3, 2}, brass).ball({9, 37}, {3.5, 4}, brass);
    f.ball({9, 55}, 7, brass, 0).flat({{0, 0}, {18, 0}, {16, 4}, {11, 7}, {7, 7}, {2, 4}}, brass[2]);
    f.dot({0, 0}, brass[1], 18);
});

// Under the stage: trestles, the winch of the trap, and a moon that nobody has needed since.
SPRITE(sprTheatreCellar, {.width = 384, .height = 48, .origin = {16, 0}}, [](Picture& picture, int) {
    Canvas canvas(picture);
    const Colour dark = 0x140c1a;
    canvas.clear(dark);
    canvas.circle({104, 25}, 9, 0x6c6048);
    // A dark disc laid over the lit one leaves a crescent.
    canvas.circle({109, 22}, 8, dark);
    for (int spoke = 0; spoke < 360; spoke += 45) canvas.line({192, 25}, Point{192, 25} + polar(12, spoke), edge);
    for (double radius : {10, 9, 2}) canvas.ring({192, 25}, radius, edge);
    for (double x : {182, 201}) canvas.line({x, 10}, {x, 24}, gilt[3]);
    canvas.box({268, 20, 294, 34}, plush[4]);
    for (double x : {272, 288}) canvas.box({x, 20, x + 2, 34}, gilt[4]);
    // The first and last posts fall outside the picture; only the tips of their braces show.
    for (double x = -16; x < 400; x += 83) {
        for (double side : {-18, 18}) canvas.line({x + 1, 28}, {x + side, 10}, timber, 1, 3);
        canvas.box({x - 3, 10, x + 4, 48}, timber);
        canvas.box({x - 3, 10, x - 2, 48}, edge);
    }
});

SPRITE(sprTheatreBoards, {.width = 384, .height = 12, .origin = {16, 0}}, [](Picture& picture, int) {
    for (int x = 0; x < picture.width; x++) {
        for (int y = 0; y < picture.height; y++) {
            // Joints come every 46 columns, the first at 37, with a nail three columns to either
            // side.
            bool joint = y < 6 && (x + 9) % 46 == 0, nail = y == 3 && ((x + 12) % 46 == 0 || (x + 6) % 46 == 0);
            bool grain = brush::lumps(x / 14.0, y, 5) > 0.68;
            picture.at(x, y) = joint || nail || y == 6 ? Wood[4]
                               : y == 0                ? Wood[1]
                               : y < 6                 ? Wood[y < 5 && !grain ? 2 : 3]
                               : y == 11 || grain      ? timber
                                                       : edge;
        }
    }
});

// Darkness, but for one beam from the gallery and its pool. The origin is the middle of the pool.
SPRITE(sprTheatreSpotlight, {.width = 368, .height = 240, .origin = {104, 200}}, [](Picture& picture, int) {
    all_over(picture, [](int x, int y) {
        // 1 on the axis, 0 at the edge, negative outside. The axis runs from x = 38.4 at the top
        // to 96 at the boards, and TheatreSpotlight's motes follow the same slope of 0.3.
        double beam = 1 - std::abs(x - 96 + (boards - y) * 0.3) / (7 + y * 0.13);
        double pool = 1 - std::hypot((x - 96) / 38.0, (y - boards) / 9.0);
        if (y >= boards && dithers(x, y, pool * 4)) return Colour::with_opacity(Cream.argb, 40);
        if (y < boards && dithers(x, y, beam * 5)) return Colour::with_opacity(Cream.argb, beam > 0.45 ? 62 : 40);
        return Colour::with_opacity(0x040810, 120);
    });
});
