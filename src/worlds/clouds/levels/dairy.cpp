// The dairy, by night. Somebody knocked over the jug from which the Milky Way is poured, and all of it has frozen.
// He starts in the middle of the house: out past the lost property, down with the milk, back under his own feet, up
// behind the moons, and over the roof to where the milk falls, which he has to cross. The second jump is the only
// brake, and most slides end where somebody stands. The cat knows nothing about it.
#include "art/brush.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "physics/ice.h"
#include "state/room_names.h"
#include "worlds/clouds/decor.h"
#include "worlds/clouds/land.h"
#include "worlds/clouds/sky.h"
#include "worlds/frost/land.h"

// Lays out roomCloudLevel_5, from the weave of its floor to the last bottle on its shelves. The
// drawing code makes a sky, the landmarks and the small decor; Dairy ties letters of the map to
// ice blocks and figures and lists the layers that lie behind them. ROOM then reads its map
// through Dairy and adds walls, windows and pictures by column and row, with the walls laid before
// the windows are cut into them. Those positions are bound to the drawing, so a column added to
// the map moves everything to the right of it and the numbers have to follow. The classes declared
// here serve as template arguments, for which a name is enough.
class object699;
class objcrustycat;
class objEnemyActivation_CTH_3_ice;
class objEnemyActivation_CTH_normal;
class objParallaxLayer_CTH_Botclouds;
class objParallaxLayer_CTH_Clouds1;
class objParallaxLayer_CTH_Clouds2;
class objParallaxLayer_CTH_Clouds4;

namespace {
constexpr Ramp milk{0xd0e4fc, 0xa4c0ec, 0x7890d0, 0x4c5ca4}, glaze{0x6c9ce8, 0x4068c4, 0x2c4494, 0x1c2c68},
    china{0xe8dcc8, 0xb8b0c0, 0x8080ac, 0x505488}, tin{0xa4bcdc, 0x7488b8, 0x505c94, 0x343c70};

// Kitchen tiles, every other one painted with a flower.
void weave_tiles(Grain& grain) {
    // A plain and a painted tile take turns both ways, so the pattern comes round again after 32
    // pixels, not after 16.
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            // A tile is 15 pixels of face and one of joint, which puts its middle at 7. A petal
            // needs a sum of distances from 2 to 5 and a difference above 1: (2, 0) is painted and
            // (1, 1) is not, which leaves four petals along the axes round one blue pixel. A plain
            // tile turns blue where the sum passes 11, and that is in the corners: at u = 0, v = 0
            // it is 14.
            const int u = x % 16, v = y % 16, across = std::abs(u - 7), down = std::abs(v - 7);
            const bool painted = (x / 16 + y / 16) % 2, joint = u == 15 || v == 15;
            const bool petal = across + down > 1 && across + down < 6 && std::abs(across - down) > 1;
            const bool blue = painted ? petal || across + down == 0 : across + down > 11;
            // The last two values lead from the pixel back to the middle of its tile, from 7 at
            // the first pixel to -8 in the joint.
            grain.at(x, y) = {0, static_cast<std::int8_t>(7 - u), static_cast<std::int8_t>(7 - v)};
            // The order of the tests decides: joint before blue, blue before the bright upper and
            // left edges. On a plain tile with v = 7 this gives 200 at u = 0, 150 at u = 3 and 80
            // at u = 15.
            grain.light(x, y, joint ? 80 : blue ? (painted ? 60 : 100) : u == 0 || v == 0 || painted ? 200 : 150);
        }
}
// C++ wants designated initialisers in the order in which Stuff declares its members, so a new one
// goes in its proper place and not simply at the end.
const Stuff tile_stuff{.weave = weave_tiles,
                       .bright = 0,
                       .fade = 2,
                       .darkest = 8,
                       .roots = {"0010300002000000", "0000000030100000", Stuff::none, "0000002003010000"},
                       .roots_of_lip = true,
                       .rounding = 3,
                       .rough = 0,
                       .overhang = 2,
                       .built = true,
                       .tallest_hollow = 3,
                       .trailing = 10,
                       .soil = Ramp{0xc4ccec, 0xa4b0e0, 0x5068bc, 0x28387c}};

// size is the reach of one arm, so a twinkle of 2 measures 4 from tip to tip. The white middle
// comes last, or the crossing arms would cover it.
void draw_twinkle(Figure& f, Point at, double size) {
    f.stroke({at - Point{size, 0}, at + Point{size, 0}}, Gold[1])
        .stroke({at - Point{0, size}, at + Point{0, size}}, Gold[1]);
    f.dot(at, White);
}

void draw_drips(Figure& f, Point from, double width, int longest) {
    for (double x = 0; x < width; x += 5) {
        // The pick depends on the offset within the row and on the height of the row, not on
        // from.x. Two rows at one height with the same longest would therefore drip alike. A width
        // of 36 gives eight drips, at 0, 5 and so on up to 35.
        const double length = 4 + among(longest, whole(x), whole(from.y), 1);
        f.limb(from + Point{x, 0}, from + Point{x, length}, {2.4, 0.4}, milk);
    }
}
}

// ---- The sky: what was spilt, and the cow that it came from

class MilkyWay : public Sky {
public:
    // Sky has already filled picture by the time this body runs, and the loop below reads those
    // colours back to mix the milk into them. The hour is the same one that Dairy uses, so sky and
    // land agree.
    MilkyWay() : Sky(look_of_hour(hour_of(roomCloudLevel_5))) {
        for (int y = 0; y < picture.height; y++)
            for (int x = 0; x < picture.width; x++) {
                // The middle of the stream lies where the sum is zero: without the wave that is y
                // = 112 at the left edge and y = 82 at x = 100, so it climbs to the right. The
                // distance is counted in units of 30 pixels. On the middle line thick starts from
                // 0.75 before the lumps are added, and where it drops to zero the sky stays as it
                // was.
                const double off = std::abs(y - 112 + x * 0.3 + 9 * wave(x, 240)) / 30;
                const double thick = 0.75 - off + 0.5 * brush::lumps(x / 19.0, (y + x * 0.3) / 7.0);
                if (thick <= 0) continue;
                const Colour sky = picture.at(x, y);
                // The first shade is the untouched sky, so the thin edge of the stream melts into
                // it instead of ending in a line.
                const Colour shades[] = {sky, mix(sky, 0x8070d8, 0.3), mix(sky, 0xa898e8, 0.42),
                                         mix(sky, milk[1], 0.52)};
                picture.at(x, y) =
                    among(46, x, y, 4) == 0 ? milk[thick > 0.5 ? 1 : 2] : brush::shade(shades, thick / 1.2, x, y);
            }
        Figure f(picture);
        f.group({.at = {92, 34}, .tilt = 8}, [&] {
            const std::vector<Point> lines[] = {{{-22, -8},
                                                 {12, -9},
                                                 {22, -15},
                                                 {33, -6},
                                                 {28, -1},
                                                 {19, -3},
                                                 {14, 7},
                                                 {-20, 8},
                                                 {-22, -8},
                                                 {-32, -13}},
                                                {{14, 7}, {25, 13}},
                                                {{-20, 8}, {-31, 15}},
                                                {{22, -15}, {19, -22}},
                                                {{22, -15}, {28, -21}},
                                                {{-14, 8}, {-10, 13}, {-5, 8}}};
            // All the lines are drawn before the first star, since a later line would otherwise
            // run across a star that is already there. A point shared by several lines gets its
            // twinkle more than once, in the same place.
            for (const auto& line : lines) f.stroke(line, glaze[2]);
            for (const auto& line : lines)
                for (Point star : line) draw_twinkle(f, star, 1);
        });
        f.outline(Colour{});
    }
};
OBJECT(MilkyWay, Instance).depth(1000);

SPECKS(FallingStarlets,
       {.colour = Gold[1], .shape = Drifting::flake, .count = 22, .speed = {-0.1, 0.3}, .opacity = 1, .blinks = true});

// ---- Landmarks

SPRITE(sprSpiltJug, standing(236, 206, 1), [](Figure& f, int) {
    f.form({{104, 178, cusp}, {234, 178, cusp}, {212, 196}, {170, 203}, {126, 196}}, china, {.puff = 0.6});
    f.part([&] { f.ball({169, 178}, {65, 9}, glaze).ball({169, 177}, {58, 6.5}, milk); });
    f.part([&] {  // the milking stool from which it is falling
        constexpr Ramp oak{0x8c7ca8, 0x645890, 0x444078, 0x2c2c5c};
        f.limb({62, 130}, {66, 204}, 4.5, far(oak)).limb({30, 174}, {92, 172}, 2.5, far(oak));
        f.limb({44, 124}, {20, 202}, {5, 4}, oak).limb({80, 132}, {98, 202}, {5, 4}, oak);
        f.group({.at = {62, 121}, .tilt = -12}, [&] {
            f.ball({0, 4}, {40, 12}, far(oak)).ball({0, 0}, {40, 11}, oak);
        });
    });
    // Inside the group the jug stands upright round its own middle, with its mouth near (0, -52).
    // The turn of 58 degrees carries that point to about (74 + 44, 72 - 28), which is (118, 44),
    // where the frozen milk begins.
    f.group({.at = {74, 72}, .tilt = -58}, [&] {
        f.strand({{-24, -32}, {-52, -34}, {-60, -8}, {-50, 16}, {-34, 24}}, {6, 4.5}, china);
        f.part([&] {
            f.form({{-30, -50, cusp},
                    {0, -48},
                    {26, -52},
                    {42, -58, cusp},
                    {28, -30},
                    {40, 8},
                    {36, 36},
                    {26, 50, cusp},
                    {-26, 50, cusp},
                    {-36, 36},
                    {-40, 8},
                    {-26, -28}},
                   china, {.puff = 0.9});
            // Each band runs from -46 to 46, wider than the points of the body, which lie between
            // -40 and 42, so that no bare china is left at the sides.
            for (double y : {-34, -10, 14, 38})
                f.patch({{-46, y - 4, cusp},
                         {0, y + 2},
                         {46, y - 4, cusp},
                         {46, y + 7, cusp},
                         {0, y + 13},
                         {-46, y + 7, cusp}},
                        glaze);
            f.stroke({{-14, -48}, {-10, -38}, {-16, -30}, {-12, -22}}, china[4]);
        });
        f.form({{-30, -51, cusp}, {-4, -58}, {26, -56}, {42, -58, cusp}, {24, -46}, {-4, -44}}, glaze[4],
               {.shadow = 0});
        f.line({{-30, -50}, {-4, -43}, {24, -45}, {42, -57}}, china[1], 2);
    });
    // The stream is drawn outside the group, in the coordinates of the whole picture. It does not
    // follow when the jug is moved or tilted; its upper points have to be brought back to the
    // mouth by hand.
    f.part([&] {
        f.form({{118, 44, cusp},
                {142, 54},
                {164, 80},
                {176, 124},
                {180, 164},
                {194, 178, cusp},
                {144, 178, cusp},
                {156, 162},
                {154, 124},
                {146, 90},
                {132, 68, cusp}},
               milk, {.puff = 0.7});
        f.fold({{134, 58}, {153, 84}, {162, 126}})
            .fold({{168, 112}, {171, 146}, {174, 172}})
            .fold({{161, 140}, {162, 160}, {156, 174}});
    });
    // Six spikes, three to a side. The inner ones are the highest: with out = 20 on the right the
    // tip is at (195, 157), with out = 42 at about (217, 165).
    for (double side : {-1, 1})  // even the splash has frozen
        for (double out : {20, 32, 42}) {
            const Point tip{169 + side * (out + 6), 150 + out * 0.35};
            f.strand({{169 + side * out * 0.6, 177}, {169 + side * out * 0.8, 166}, tip}, {3.5, 1}, milk)
                .ball(tip, 2.8, milk);
        }
    // The two rows start at different heights, 184 and 185, which also gives them different picks
    // for their lengths.
    draw_drips(f, {112, 184}, 36, 14);
    draw_drips(f, {196, 185}, 30, 12);
    for (Point star : {Point{146, 68}, {158, 96}, {168, 122}, {160, 134}, {173, 154}, {136, 176}, {206, 177}})
        draw_twinkle(f, star, 2);
    f.outline(Colour{});
});

// The moons for the rest of the month, washed and put up to dry.
SPRITE(sprMoonRack, standing(192, 92, 1), [](Figure& f, int) {
    constexpr Ramp moon{0xf0e8b8, 0xc8c0a0, 0x8c90a0, 0x545c90};
    for (int phase = 0; phase < 4; phase++) {
        const Point at{32 + phase * 42.0, 26};
        f.part([&] {
            f.ball(at, 24, moon);
            // The first entry spells out its type because the list is deduced from it; the bare
            // braces after it could not be deduced alone.
            for (auto [crater, size] : {std::pair{Point{-15, -5}, 4.0}, {{-9, 12}, 3}, {{2, -13}, 3.5}, {{9, 5}, 5}})
                f.ball(at + crater, size, moon[3]).ball(at + crater + Point{1, 1}, size - 1, moon[2]);
            // The covering disc moves 9 further to the right with each phase, at 10, 19 and 28
            // from the middle, and so bares more of the moon each time. The fourth moon gets no
            // disc and is full.
            if (phase < 3) f.ball(at + Point{10 + phase * 9.0, -4}, 22, Colour{});
        });
    }
    // The pegs and bars come after the moons and in front of them, and the towel after the bars,
    // so that it hangs over the upper one.
    for (double x = 17; x < 180; x += 14.3) f.limb({x, 42}, {x, 54}, 1.1, tin);
    f.limb({6, 43}, {186, 43}, 1.1, tin).limb({6, 54}, {186, 54}, 2.2, tin);
    for (double x : {6, 186}) f.limb({x, 34}, {x, 91}, 2.5, tin).ball({x, 32}, 4, brass);
    draw_drips(f, {14, 57}, 66, 13);
    f.part([&] {  // the tea towel
        f.form({{100, 41, cusp}, {130, 41, cusp}, {132, 78, cusp}, {116, 75}, {98, 80, cusp}}, china, {.puff = 0.3});
        for (double y : {64, 70})
            f.patch({{94, y, cusp}, {136, y - 1, cusp}, {136, y + 2, cusp}, {94, y + 3, cusp}}, velvet);
        f.fold({{110, 46}, {108, 60}, {110, 75}}).fold({{121, 46}, {123, 60}, {122, 72}});
    });
    f.outline(Colour{});
});

// ---- Decor

// Painted on the tiles, six by five of them: the founder of the dairy, and the first customer.
SPRITE(sprTilePicture, {.width = 96, .height = 80, .frames = 2}, [](Figure& f, int variant) {
    constexpr Ramp enamel{0xf0f4fc, 0xd0dcf8, 0x9cb4e8, 0x6884d0};
    constexpr Colour blue = 0x3450a8, pale = 0x7c98dc;
    f.dot({0, 0}, enamel[2], 96, 80);
    if (variant == 0) {  // she is a cow, and a saint
        for (Point puff : {Point{16, 66}, {32, 63}, {50, 65}, {68, 63}, {82, 67}}) f.ball(puff, {12, 7}, enamel);
        f.part([&] {
            for (double x : {34, 42, 62, 69}) f.limb({x, 46}, {x, 61}, {3, 2}, enamel).dot({x - 2, 60}, blue, 4, 3);
            f.strand({{74, 36}, {82, 40}, {80, 52}}, {1.5, 1}, enamel);
            f.form({{30, 34}, {44, 30}, {62, 31}, {75, 34}, {75, 47}, {62, 52}, {42, 51}, {31, 46}}, enamel,
                   {.puff = 0.6});
            f.ball({60, 53}, {5, 3.5}, Ramp{pale, pale, blue, blue});
            f.ball({47, 38}, {6, 4.5}, blue).ball({66, 43}, {5, 4}, blue).ball({57, 34}, {3, 2}, blue);
        });
        f.part([&] {
            for (double side : {-1, 1})
                f.limb({24 + 5 * side, 26}, {24 + 9 * side, 20}, {1.6, 0.6}, Ramp{pale, pale, blue, blue})
                    .ball({24 + 10 * side, 28}, {4, 2}, enamel);
            f.ball({24, 31}, {7, 9}, enamel).ball({23, 38}, {6, 4}, pale);
            f.dot({20, 29}, blue, 2, 2).dot({26, 29}, blue, 2, 2).dot({20, 38}, blue, 1, 2).dot({25, 38}, blue, 1, 2);
        });
        f.ring({24, 15}, {9, 3}, blue).ring({24, 15}, {8, 2}, pale);
        f.strand({{50, 32}, {56, 18}, {72, 12}}, {5, 1.5}, enamel)
            .strand({{52, 34}, {62, 24}, {78, 20}}, {4, 1.2}, enamel);
    } else {  // the moon, with a moustache of milk
        f.part([&] {
            f.ball({48, 46}, 23, enamel).ball({38, 42}, {3, 4}, blue).ball({56, 42}, {3, 4}, blue);
            f.ball({62, 58}, 4, pale).ball({34, 31}, 3, pale).ball({60, 31}, 2, pale);
            f.stroke({{36, 58}, {47, 62}, {58, 57}}, blue);
        });
        f.strand({{36, 53}, {42, 51}, {47, 53}, {52, 51}, {58, 53}}, 2.4, Ramp{White, White, enamel[1], enamel[2]});
        for (Point star : {Point{12, 30}, {84, 26}, {14, 62}, {82, 60}})
            f.line({star - Point{3, 0}, star + Point{3, 0}}, blue).line({star - Point{0, 3}, star + Point{0, 3}}, blue);
    }
    f.outline({});
    // The last pixel column and row, 95 and 79, are joints, so the picture is centred on what
    // remains. The outer frame runs from 1 to 93 and from 1 to 77, the inner one from 4 to 90 and
    // from 4 to 74.
    for (int inset : {1, 4})
        f.line({{double(inset), double(inset)},
                {94.0 - inset, double(inset)},
                {94.0 - inset, 78.0 - inset},
                {double(inset), 78.0 - inset},
                {double(inset), double(inset)}},
               inset == 1 ? blue : pale);
    // The joints are drawn last, straight through the painting and its frame. They fall at 15, 31
    // and so on, as in weave_tiles, with five upright and four level ones for six tiles by five.
    for (double joint = 15; joint < 95; joint += 16) f.dot({joint, 0}, enamel[4], 1, 80);
    for (double joint = 15; joint < 79; joint += 16) f.dot({0, joint}, enamel[4], 96, 1);
});

SPRITE(sprMilkChurn, standing(20, 30), [](Figure& f, int variant) {
    // The variant chooses the band, velvet for 0 and brass for the others. Variant 2 also has its
    // lid at 3 instead of 7, with a plug of milk to fill the gap.
    f.block({10, 22}, {7, 8}, tin, 6)
        .limb({10, 16}, {10, 10}, {6, 3.5}, tin)
        .dot({3, 19}, variant ? brass[2] : velvet[2], 14, 2);
    f.ring({3.5, 13}, 2, tin[2]).ring({16.5, 13}, 2, tin[3]);
    if (variant == 2) f.limb({10, 8}, {10, 5}, 2.6, milk);  // frozen, it has lifted its lid
    f.block({10, variant == 2 ? 3.0 : 7.0}, {5.5, 1.6}, tin).outline(soft_ink);
});
SPRITE(sprMilkBottles, standing(26, 19), [](Figure& f, int variant) {
    for (int bottle = 0; bottle <= variant; bottle++) {
        // The row stays centred on 13 however many bottles there are: one stands at 13, two at
        // 9.25 and 16.75, three at 5.5, 13 and 20.5.
        const double x = 13 + 7.5 * bottle - 3.75 * variant;
        f.block({x, 14}, {3.2, 5}, milk, 5)
            .limb({x, 10}, {x, 5}, {2.6, 1.5}, milk)
            .block({x, 3}, {2.4, 1}, bottle == 1 ? velvet : brass);
    }
    f.outline(soft_ink);
});

// An enamel plate. Deliveries go round by the back, and then up.
SPRITE(sprDeliveries, {.width = 30, .height = 30, .origin = {15, 15}, .frames = 2}, [](Figure& f, int up) {
    constexpr Colour blue = 0x2c3c9c, red = 0xd04468;
    f.block({15, 15}, {14, 13}, blue, 7).block({15, 15}, {12, 11}, White, 7);
    // The plate is already drawn and keeps still; the group turns the arrow alone, about the
    // middle of the plate. Unturned, its tip is at (-10, 0) and points left.
    f.group({.at = {15, 15}, .tilt = up ? -90.0 : 0}, [&] {
        f.flat({{-10, 0}, {-1, -8}, {-1, -3}, {9, -3}, {9, 3}, {-1, 3}, {-1, 8}}, red);
    });
    f.outline(soft_ink);
});

// Turns off the block's own picture and nothing else, so the block is still there under the woven
// ground.
static void painted_with_the_ground(Instance& block) { block.visible = false; }

static const Land Dairy =
    cloud_letters("Vadiro da Rovire", look_of_hour(hour_of(roomCloudLevel_5)), {&glare_ice_stuff, &tile_stuff})
        .letter<objIceBlock_2_1>('7', 0, 0, painted_with_the_ground)
        .letter<objIceBlock_2>('8', 0, 0, painted_with_the_ground)
        .letter<objcrustycat>('K', 8, 8)
        .letter<object699>('M', 8, 8)
        .behind<MilkyWay, objParallaxLayer_CTH_Clouds2, objParallaxLayer_CTH_Clouds4, objParallaxLayer_CTH_Clouds1,
                objParallaxLayer_CTH_Botclouds, FallingStarlets>();

ROOM(roomCloudLevel_5, Dairy) {
    about(plan).floats = true;
    about(plan).residents = 9;
    // Columns and rows are counted from 0, and row 0 is the first line below the opening bracket.
    // The gap in row 12 at columns 44 to 52 has ice under it in row 13, while the one at 73 to 77
    // is open in both rows and goes all the way through.
    plan.map(R"(
888
888
888                                                      k
888                                       f      88888888888888888                                    f   8
888      888888888888888877777777777777777777778888             888887777777777778888888   8888888888888888                       D     K    S
888===                         88                                                                   88             c    888888888888888888888888
888                            88                                                        c          88        c         888888888888888888888888
888                            88  P   H          8      M      8                                   88                  888888888888888888888888
888             f              88888888888888888888888888888888888777777777788888                   88                  888888888888888888888888
888          888888                           A                              A                      88                        888888888888888888
888                                                                                                 88                ==      888888888888888888
888                                                                                                 88          k    *  * S C 888888888888888888
88888888888888888888888888888888888888888888    q    88888777777777888888c  c 888777777777777777777888888877777777777778888888888888888888888888
8888888888888888888888888888888888888888888877777777788888888888888888888     888888888888888888888888888888888888888888888888888888888888888888
)")
        .like(cloud_level)
        .place<objEnemyActivation_CTH_3_ice>(0, 0)
        .place<objEnemyActivation_CTH_normal>(0, 0);
    keep_in_view(plan);
    // Each rectangle gives left, top, right and bottom, with both ends included. The third room
    // begins at row 4 and not 5, because the roof over it is a step higher, in row 3.
    for (const Tiles& room :
         {Tiles{3, 5, 30, 11}, {33, 5, 49, 7}, {50, 4, 64, 7}, {65, 5, 74, 7}, {31, 9, 43, 11}, {53, 9, 69, 11}})
        wall_behind(plan, room, '8');
    // This has to follow the walls, as both windows are cut out of rooms that were just given one.
    for (const Tiles& window : {Tiles{10, 6, 25, 10}, {54, 5, 60, 6}}) nothing_behind(plan, window);
    // The pocket under the overhang on the right, up to the solid ground at column 126. It covers
    // S, C and the star at 120; the star at 117 stays in sight and leads there.
    conceal(plan, {120, 9, 125, 11}, '8');
    for (Point sign : {Point{101, 11.3}, {67, 10.3}}) on_the_wall(plan, sprDeliveries, sign.x, sign.y);
    on_the_wall(plan, sprDeliveries, 1.5, 9.5, 1);
    // Set 0.9 below the top of the floor in row 12, so that the puddle and its drips, in the
    // lowest 28 of the 206 pixel rows, lie across the front of the ground.
    landmark(plan, sprSpiltJug, 85.8, 12.9);
    landmark(plan, sprMoonRack, 17.5, 12);
    on_the_wall(plan, sprTilePicture, 128, 7);
    on_the_wall(plan, sprTilePicture, 136, 7, 1);
    // The fourth number tells storeys apart. Column 56 has floors in rows 3, 8 and 12, and the
    // churn there is given 10, between the last two; the bottles at 42 are given 6, above the
    // floor in row 8.
    decorate(plan, {{sprMilkChurn, 4.2, 0, 9},
                    {sprMilkChurn, 5.6, 1, 9},
                    {sprMilkBottles, 28, 2, 9},
                    {sprMilkBottles, 42, 1, 6},
                    {sprMilkChurn, 45, 2, 6},
                    {sprMilkBottles, 68, 2, 6},
                    {sprMilkChurn, 56, 1, 10},
                    {sprHaloLamp, 12},
                    {sprMilkChurn, 48, 0},
                    {sprMilkBottles, 66, 1},
                    {sprHaloLamp, 75, 1},
                    {sprMilkBottles, 94, 0},
                    {sprHaloLamp, 122},
                    {sprMilkChurn, 133, 1}});
}
