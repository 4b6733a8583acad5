// Feast day in the capital, and everybody is out. It is one street from the city gate to the door on the last roof. The
// roofs are the peaceful road, though not an empty one; only the pudding hall is let in from above, by a gap in the
// floor of its balcony.
#include "art/ground_plan.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "state/room_names.h"
#include "worlds/clouds/decor.h"
#include "worlds/clouds/land.h"
#include "worlds/clouds/sky.h"

// Lays out roomCloudLevel_3, a long street of painted houses with a feast going on in it. The
// sprites are built from a few shared shapes and from two lists of colours, which their frame
// numbers index. ROOM draws the map first; build_the_houses then sets a house under each roof in
// its own list, and expect searches the finished map for ground on which to put platforms. Both
// rely on the drawing: the roofs are listed a second time by column and row, and a wall added
// after expect has run gets no platform. The hall, its furniture and the street decor come last.
class objSky_CTH;
class Thunderheads;
class objParallaxLayer_CTH_MainBG;
class objParallaxLayer_CTH_Botclouds;
class objEnemyActivation_CTH_normal;
class SkyWorldGlobal;
class objExtraHeart_1;
class objPlatforminvis;
class objSkyParaserver;
class objSpikeBall_sky;
class object696;

namespace {
constexpr Ramp jade{0x78c8b0, 0x409890, 0x2c6c78, 0x24446c}, plum{0xb888c0, 0x8860a4, 0x604484, 0x40306c};
// The sizes of these lists are written out again where they are used: three paints in the % 3 of
// the houses and in the nine frames of sprTownHouse, four silks in each % 4 and in the window
// panes. Add a colour and those numbers have to change too.
constexpr Ramp paints[] = {lapis, jade, plum}, silks[] = {velvet, brass, lapis, jade};

void weave_tiles(Grain& grain) { lay_bricks(grain, {8, 8, 8, 128, 26, 50, 30, true}); }
// constinit makes the compiler refuse an initialiser that would have to run at start-up, so
// whatever is named here must stay a constant.
constinit const Stuff glazed_stuff{.weave = weave_tiles,
                                   .bright = 24,
                                   .fade = 12,
                                   .darkest = 60,
                                   .rounding = 1,
                                   .rough = 0,
                                   .built = true,
                                   .timber = Gold,
                                   .soil = lapis,
                                   .lip = Gold};

// foot is the middle of the sill, and height includes the round top, so it must not be less than
// half. With half 12 and height 36 on y = 112 the circle is centred at 88 and the straight part
// runs from there to 112. Take the same amount off both numbers and the smaller arch keeps that
// centre, which leaves a rim of even width.
void draw_arch(Figure& f, Point foot, double half, double height, Colour colour) {
    f.ball(foot - Point{0, height - half}, half, colour)
        .dot(foot - Point{half, height - half}, colour, whole(2 * half), whole(height - half));
}

void draw_onion(Figure& f, Point foot, double size, const Ramp& ramp) {
    // The shape is drawn for a size of 20, with its foot at the origin and its spire reaching up
    // to 41. For the cupolas, with size 22 on y = 48, that makes a scale of 1.1 and puts the top
    // at about 3, just inside the picture.
    f.group({.at = foot, .scale = size / 20}, [&] {
        f.limb({0, -30}, {0, -41}, 0.8, brass).ball({0, -38}, 2.2, brass);
        f.form({{0, -34, cusp},
                {6, -26},
                {19, -16},
                {19, -6},
                {14, 0, cusp},
                {-14, 0, cusp},
                {-19, -6},
                {-19, -16},
                {-6, -26}},
               ramp);
        // Each rib is one curve multiplied sideways: 1 gives 2, 13 and 10 from the tip down to the
        // foot, 0.35 gives 0.7, 4.55 and 3.5. The ribs meet near the tip and spread over the
        // belly.
        for (double rib : {-1.0, -0.35, 0.35, 1.0}) f.fold({{2 * rib, -27}, {13 * rib, -13}, {10 * rib, -1}}, 1.3);
        f.block({0, 0}, {16, 2}, brass, 6);
    });
}
}

// ---- The town

SPRITE(sprSkyline, view_sized(), [](Scenery& s, int) {
    const WorldLook& look = look_of_hour(hour_of(roomCloudLevel_3));
    const Colour wall = mix(look.hills[1], look.hills[0], 0.1), lit = mix(wall, Cream, 0.3),
                 shade = mix(wall, look.hills[2], 0.4);
    for (int house = 0; house < 11; house++) {
        // A wider house has a bigger dome, so its wall starts 3 lower for each step of half. The
        // spike ends 1.5 * half + 10 above the wall; with half = 7 and nothing added the wall
        // begins at 91 and the spike at 70.5.
        const int x = house * 32, half = 7 + among(8, house, 0, 1), top = 70 + 3 * half + among(30, house, 0, 2);
        const Colour dome = house % 3 ? mix(wall, Gold[1], 0.6) : mix(wall, plum[2], 0.6);
        s.ball({double(x), top - half * 0.5}, half, half, mix(dome, shade, 0.5))
            .ball({x - 1.5, top - half * 0.5 - 1}, half - 2, half - 1.5, dome);
        s.flat({{x - 4.0, top - half * 1.4}, {x + 0.5, top - half * 1.5 - 10}, {x + 4.0, top - half * 1.4}}, dome);
        s.box(x - half, top, 2 * half, 224, wall)
            .box(x + half - 4, top, 4, 224, shade)
            .box(x - half - 1, top, 2 * half + 2, 2, lit);
        for (int y = top + 6; y < 170; y += 13)
            for (int i = x - half + 3; i < x + half - 6; i += 5) s.box(i, y, 2, 6, among(5, i, y, 3) ? shade : Gold[1]);
        // The low building runs from this house to the middle of the next one, 32 further on. The
        // next house is painted later and covers the overlap, so no sky shows between them.
        s.box(x + half, 140 + among(12, house, 0, 4), 32 - half, 224, shade);
    }
});
BACKDROP_LAYER(Skyline, sprSkyline, 0.55, 0);
SPECKS(ShreddedTickets,
       {.colour = Blood[2], .shape = Drifting::flake, .count = 22, .speed = {-0.2, 0.35}, .wanders = 12, .opacity = 1});
SPECKS(ShreddedForms,
       {.colour = Gold[1], .shape = Drifting::flake, .count = 26, .speed = {0.15, 0.45}, .wanders = 9, .opacity = 1});

// Three paints, each with one, two and three floors.
SPRITE(sprTownHouse, standing(96, 112, 9), [](Figure& f, int variant) {
    // The frame number holds two things: the remainder by three is the paint, the quotient the
    // number of floors above the doors. Variant 7 is jade with two floors, and its top is 64 - 64
    // = 0; with no upper floor the top is at 64. build_the_houses puts the number together in the
    // same way.
    const Ramp& paint = paints[variant % 3];
    const int floors = variant / 3, top = 64 - 32 * floors;
    f.dot({4, double(top)}, paint[2], 88, 112)
        .dot({4, double(top)}, paint[1], 3, 112)
        .dot({85, double(top)}, paint[3], 7, 112);
    for (int x = 4; x < 92; x++) f.dot({double(x), double(top)}, paint[4], 1, x % 8 < 4 ? 6 : 3);
    for (int bay = 0; bay < 3; bay++) {
        const double x = 20 + 27 * bay;
        // Three arches on one centre, 24 above the street: 36 - 12, 34 - 10 and 33 - 9. Change one
        // of the pairs and the rims are no longer even.
        draw_arch(f, {x, 112}, 12, 36, paint[1]);
        draw_arch(f, {x, 112}, 10, 34, paint[4]);
        draw_arch(f, {x, 112}, 9, 33, paint[3]);
        f.dot({x, 79}, paint[4], 1, 33).dot({x - 3, 98}, brass[3], 2, 3).dot({x + 2, 98}, brass[3], 2, 3);
        f.dot({x - 2, 75}, brass[2], 4, 4).dot({x, 79}, paint[3], 1, 5).ball({x + 0.5, 86}, 2.5, brass);
        for (int floor = 0; floor < floors; floor++) {
            const double sill = 62 - 32 * floor;
            // One pick settles both the light and the rug. 0 and 3 light the window, and 0, 1 and
            // 2 hang out a rug, so 0 has both and 4 has neither. The rug is velvet for 0 and 2 and
            // brass for 1, with a dark spot on the brass and a light one on the velvet.
            const int pick = among(6, bay, floor, variant);
            draw_arch(f, {x, sill}, 7, 20, paint[1]);
            draw_arch(f, {x, sill}, 5, 18, pick % 3 ? paint[4] : brass[1]);
            f.dot({x, sill - 18}, paint[2], 1, 18)
                .dot({x - 5, sill - 11}, paint[2], 10, 1)
                .dot({x - 9, sill}, brass[2], 18, 2);
            if (pick > 2) continue;
            const Ramp& rug = silks[pick % 2];
            f.flat({{x - 6, sill}, {x + 6, sill}, {x + 6, sill + 8}, {x, sill + 12}, {x - 6, sill + 8}}, rug[2])
                .ball({x, sill + 5}, 2, rug[pick % 2 ? 4 : 1]);
        }
    }
    f.outline(soft_ink);
});

SPRITE(sprCupola, standing(56, 60), [](Figure& f, int variant) {
    // The variant is used as an index without a remainder, so it has to be 0, 1 or 2. It is the
    // paint number of the house below, which keeps the drum in the colour of its walls.
    const Ramp& drum = paints[variant];
    f.dot({13, 48}, drum[2], 30, 12).dot({38, 48}, drum[3], 5, 12);
    for (double x : {18, 26, 34}) draw_arch(f, {x, 60}, 2, 7, drum[4]);
    draw_onion(f, {28, 48}, 22, variant == 1 ? velvet : brass);
    f.outline(soft_ink);
});

SPRITE(sprGreatOrgan, standing(220, 184, 1), [](Figure& f, int) {
    constexpr Ramp tin{0xd8d0e8, 0x9c94c0, 0x6c649c, 0x484078};
    for (bool left : {true, false}) {
        const double side = left ? -1 : 1;
        draw_wing(f, {.at = {110 + 40 * side, 62}, .tilt = 18, .scale = 3.3, .mirrored = left}, plum);
    }
    // From the outside inwards, so that the inner pipes stand in front. The tops fall from 8 in
    // the middle to 74 at pipe 6 and rise again to 60 at pipe 9, while the lips sink from 93.5 to
    // 116. Pipe 0 is drawn twice in the same place, as side makes no difference to it.
    for (int pipe = 9; pipe >= 0; pipe--)
        for (double side : {-1, 1}) {
            const double x = 110 + side * pipe * 9.5, top = pipe < 7 ? 8 + pipe * 11 : 84 - (pipe - 6) * 8,
                         lip = 116 - (9 - pipe) * 2.5;
            const Ramp& metal = pipe % 3 ? tin : brass;
            f.limb({x, lip}, {x, 136}, {4, 1.5}, far(metal));
            f.dot({x - 4, top}, metal[2], 9, whole(lip - top)).dot({x - 3, top}, metal[1], 2, whole(lip - top));
            f.dot({x + 2, top}, metal[3], 2, whole(lip - top)).dot({x + 4, top}, metal[4], 1, whole(lip - top));
            f.ball({x + 0.5, top}, {4.5, 1.6}, metal[4]).ball({x, lip}, {3, 5}, soft_ink, 0);
        }
    // Drawn after the pipes, whose feet go down to 136, so that the case and its brass ledge hide
    // where they end.
    f.dot({18, 134}, velvet[4], 184, 50).block({110, 135}, {96, 3}, brass, 12);
    for (double x : {32, 56, 164, 188}) {
        draw_arch(f, {x, 184}, 9, 40, velvet[3]);
        f.ring({x, 154}, 4, brass[3]).dot({x - 1, 158}, brass[3], 1, 20);
    }
    f.block({110, 164}, {38, 24}, far(velvet), 8).block({110, 143}, {12, 6}, Cream, 8).dot({110, 138}, brass[3], 1, 11);
    for (double y : {153, 160}) {
        f.dot({84, y}, alabaster[1], 52, 5);
        // Leaving out 2 and 6 of every seven gives the black keys of a real keyboard, two and then
        // three. The last one drawn is key 15, at 131, well inside the white strip that ends at
        // 136.
        for (int key = 0; key < 17; key++)
            if (key % 7 != 2 && key % 7 != 6) f.dot({86.0 + 3 * key, y}, soft_ink, 2, 3);
        for (double x : {78, 142}) f.ball({x, y + 2}, 2, brass);
    }
    f.ball({110, 58}, 15, brass).ball({110, 58}, 11, lapis);
    // Long and short rays take turns, and even the long ones, at 10, stay within the blue disc of
    // 11.
    for (int ray = 0; ray < 8; ray++)
        f.limb({110, 58}, Point{110, 58} + polar(ray % 2 ? 6 : 10, ray * 45), {1.8, 0.5}, Cream);
    f.outline(soft_ink);
});

// ---- Its feast

SPRITE(sprFeastFlags, {.width = 112, .height = 24, .origin = {0, 2}, .frames = 2}, [](Figure& f, int longer) {
    const int flags = longer ? 11 : 9;
    const double span = longer ? 112 : 96;
    // The string hangs at 2 at both ends and at 12 in the middle. The origin of the sprite is at
    // (0, 2), so it is placed by the left end of the string itself. A flag reaches 10 below the
    // string, to 22 at the deepest, which fits the height of 24.
    auto sag = [span](double x) { return 2 + 10 * std::sin(x / span * std::numbers::pi); };
    for (int flag = 0; flag < flags; flag++) {
        const double x = 4 + flag * 10;
        f.flat({{x, sag(x)}, {x + 8, sag(x + 8)}, {x + 4, sag(x + 4) + 10}}, silks[flag % 4][1]);
        f.flat({{x + 5, sag(x + 5)}, {x + 8, sag(x + 8)}, {x + 4, sag(x + 4) + 10}}, silks[flag % 4][2]);
    }
    for (double x = 0; x < span; x++) f.dot({x, sag(x)}, soft_ink);
    f.outline(Colour{});
});
MOVES(sprFeastFlags, {.billows = 1.5});

SPRITE(sprFeastStall, standing(54, 48), [](Figure& f, int variant) {
    // Every other stripe of the awning is brass, and silks[1] is brass as well. Variant 1 takes
    // jade instead, or its awning would have no stripes.
    const Ramp& silk = silks[variant == 1 ? 3 : variant];
    for (double x : {7, 47}) f.limb({x, 48}, {x, 14}, 1, brass);
    f.dot({6, 36}, silk[3], 42, 12).block({27, 36}, {23, 1.6}, brass, 9);
    for (int stripe = 0; stripe < 7; stripe++) {
        // Seven stripes of 7 fill the awning from 3 to 52. Their upper ends are drawn in to 0.4 of
        // the distance from the middle at 27, so the first starts at 17.4 on top and at 3 below,
        // which gives the cloth its slope.
        const double x = 3 + stripe * 7;
        const Ramp& cloth = stripe % 2 ? brass : silk;
        f.flat({{27 + (x - 27) * 0.4, 3}, {27 + (x - 20) * 0.4, 3}, {x + 7, 15}, {x, 15}}, cloth[1])
            .ball({x + 3.5, 16}, 3.5, cloth[2]);
        f.dot({x + 3, 39}, silk[4], 1, 9);
    }
    for (double x : {15, 27, 39}) {
        if (variant == 0) f.limb({x - 3, 32}, {x + 3, 27}, 2.2, Wood);
        if (variant == 1) f.block({x, 30}, {3, 4}, velvet, 3).limb({x, 27}, {x, 23}, 1, velvet);
        if (variant == 2) f.block({x, 32}, {5, 2.5}, Pink, 5).block({x, 28}, {3, 2}, Pink, 5);
    }
    f.outline(soft_ink);
});

SPRITE(sprFeastBalloons, standing(30, 56), [](Figure& f, int variant) {
    const Point balloons[] = {{8, 16}, {22, 13}, {15, 8}, {16, 22}};
    // Four balloons and four silks: the variant shifts the colours round, and no two balloons in a
    // bunch are the same.
    for (int i = 0; i < 4; i++) f.ball(balloons[i], {5.5, 6.5}, silks[(i + variant) % 4]);
    f.block({15, 54}, {3, 2.5}, brass, 4).outline(soft_ink);
    // The strings come after the outline, which would otherwise put an edge round them too.
    for (Point knot : {Point{9, 23}, {16, 29}, {22, 23}}) f.stroke({knot, {15, 51}}, soft_ink);
});
MOVES(sprFeastBalloons, {.leans = 3});

SPRITE(sprHallWindow, standing(32, 60, 1), [](Figure& f, int) {
    draw_arch(f, {16, 60}, 14, 58, brass[3]);
    for (int y = 4; y < 57; y++)
        for (int x = 4; x < 28; x++) {
            // Keeps the glass inside the round top. Columns 4 to 27 have their middle at 15.5, and
            // the radius of 12 reaches just to both sides.
            if (y < 16 && std::hypot(x - 15.5, y - 16) > 12) continue;
            // Two sets of slanting lines, 8 apart, cut the glass into lozenges, and each takes one
            // silk for its pair of numbers. The 65 keeps down above zero: the lowest value, at x =
            // 4 and y = 56, is 13. Below zero, division in C++ rounds towards zero and two
            // neighbouring strips would run into one.
            const int across = x + y, down = x - y + 65;
            const Ramp& pane = silks[among(4, across / 8, down / 8, 2)];
            f.dot({double(x), double(y)}, across % 8 && down % 8 ? pane[y < 30 ? 2 : 3] : soft_ink);
        }
    f.outline(soft_ink);
});

SPRITE(sprFeastChandelier, {.width = 48, .height = 44, .origin = {24, 0}, .frames = 3}, [](Figure& f, int pose) {
    f.limb({24, 0}, {24, 36}, 0.8, far(brass));
    for (double reach : {-19, 19, -9, 9}) {
        f.strand({{24, 34}, {24 + reach * 0.6, 39}, {24 + reach, 31}}, 1.1, brass, {.shadow = 0});
        f.dot({23 + reach, 23}, Cream, 2, 7).block({24 + reach, 30}, {3, 1}, brass, 4);
    }
    f.ball({24, 36}, {3.5, 5}, brass).outline(soft_ink);
    // The added 19 keeps the remainder from going negative. In pose 0 the outer flames get 2.4 and
    // 3.6 and the inner two 3.0, and each pose moves every flame on by one step, so they do not
    // all jump together. Drawn after the outline, the flames have no ink round them.
    for (int reach : {-19, 19, -9, 9})
        f.ball({24.0 + reach, 19}, {1.6, 2.4 + 0.6 * ((pose + reach + 19) % 3)}, Gold[1]);
});
MOVES(sprFeastChandelier, {.poses = 3, .pace = 7, .flickers = true});

// The puddings have got down.
SPRITE(sprFeastTable, standing(112, 34, 1), [](Figure& f, int) {
    for (double x : {10, 56, 102}) f.limb({x, 20}, {x, 34}, 2, far(brass));
    f.dot({3, 16}, velvet[3], 106, 6).dot({3, 16}, velvet[2], 106, 2);
    for (double x = 8; x < 108; x += 12) f.ball({x, 22}, {6, 4}, velvet[3]).ring({x, 22}, {6, 4}, brass[3], 180, 360);
    for (double x : {18, 56, 94}) {
        f.limb({x, 15}, {x, 11}, 1, far(alabaster)).block({x, 10}, {9, 1}, far(alabaster), 6);
        f.dot({x + 3, 10}, brass[2], 2, 4);
    }
    for (double x : {37, 75}) f.ball({x, 15}, {8, 8}, far(brass), 0).ball({x, 6}, 1.5, brass);
    f.outline(soft_ink);
});

// Each stands under a roof of the map, six tiles wide.
static void build_the_houses(RoomPlan& room) {
    struct Roof {
        int column, row;
        bool cupola = true;
    };
    // These repeat the roofs drawn in the map and must be changed together with them. Rows have to
    // be 4, 6 or 8, because the floors are counted from them. The paint goes by the place in the
    // list, so a roof put in halfway repaints the houses after it.
    constexpr Roof roofs[] = {{60, 6},  {72, 8},  {83, 6},  {95, 8},  {146, 8},       {192, 8},
                              {210, 4}, {222, 6}, {234, 4}, {246, 6}, {258, 4, false}};  // there stands the door
    int house = 0;
    for (auto [column, row, cupola] : roofs) {
        // Row 8 gives no upper floor, row 6 one and row 4 two. The third roof, {83, 6}, has paint
        // 2 and one floor, which makes frame 5.
        const int paint = house++ % 3, floors = (8 - row) / 2;
        // One column more than the roof on either side is cleared, from column - 1 to column + 6.
        nothing_behind(room, {column - 1, row, column + 6, 11});
        landmark(room, sprTownHouse, column + 3, 12, 3 * floors + paint);
        if (cupola) landmark(room, sprCupola, column + 3, row, paint);
    }
    // Each string spans a gap between two roofs and hangs just under the top of the lower one. The
    // first roof ends with column 65 and the second begins at 72, so the string starts at 66 and
    // is six tiles long. Where the gap is only five, as after 77, it starts half a tile early and
    // overlaps both roofs.
    for (auto [column, row] :
         {std::pair{54.0, 6.3}, {66, 8.3}, {77.5, 8.3}, {89, 8.3}, {216, 6.3}, {228, 6.3}, {240, 6.3}, {252, 6.3}})
        hang(room, sprFeastFlags, column, row);
}

// Guests from above land on whatever is below them, wherever they have been pushed.
template <class Arriving>
static void expect(RoomPlan& room, int column, double row) {
    // Covers 41 columns, the arrival's own and 20 to each side. The arrivals at 80, 171 and 218
    // are far enough apart for their stretches not to meet; two of them closer than 41 would get
    // platforms twice over in the columns they share.
    constexpr int reach = 20;
    room.place<Arriving>(column * tile_size, row * tile_size);
    for (int x = column - reach; x <= column + reach; x++)
        for (int y = 4; y <= 12; y++)
            if (is_wall(room.tiles.at(x, y)) && !is_wall(room.tiles.at(x, y - 1)))
                room.place<objPlatforminvis>(x * tile_size, y * tile_size - 4);
}

static const Land Capital = cloud_letters("Vadiro da Rovire", look_of_hour(hour_of(roomCloudLevel_3)), {&glazed_stuff})
                                .behind<objSky_CTH, Thunderheads, Skyline, objParallaxLayer_CTH_MainBG,
                                        objParallaxLayer_CTH_Botclouds, ShreddedTickets, ShreddedForms>();

ROOM(roomCloudLevel_3, Capital) {
    about(plan).floats = true;
    about(plan).residents = 32;
    // This has to come before everything that reads or covers the tiles. The six-wide roofs of 5s
    // are the ones listed in build_the_houses, and the street runs along row 12.
    plan.map(R"(
                                                                                                         7777777777777777777777777777777777777                                                                                                                                       777
                                                                                            v            7777777777777777777777777777777777777                                                                                                     v                                 777
                                                                    v                                    7777777777777777777777777777777777777            v                         v                                                                                                777
                                                                                                                   77  b  77       b        77                                                                                                                       D               777
                                    ===    555555555555                                                            77     77                77                                                                    555555                  555555                  555555   ===       777
                                               7777777                               o                             77                       77                                                                ==                o                        o                           777
                                                  7777      555555                 555555              777777777==777                                        ==      ==          ==      ==              ==                   555555                  555555                   ===== 777
                                ===      ==       7777                     o                             77                                    S                           ==                                                                                                        777
                                                  7777                  555555                 555555    77                        ==             555555                                        555555                                                                               777
                                       ===        7777                                               ==  77             777777            777777                U                      U                                                                                          ===777
   P   H                            ==            7777                                                   77             777777            7                    555                    555                                                                                            777
##################      #####       o       o     7777    o                     u          o             77  s       s  777777  s   s  s  7 C p * *      o     555   o           o    555    o                                        5      u                5       u              777
##################      ##########################77775555555555555555555555555555555555555555555555555557777777777777777777777777777777777777775555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555
################          ########################77775555555555555555555555555555555555555555555555555557777777777777777777777777777777777777775555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555555
)")
        .like(cloud_level)
        .place<objEnemyActivation_CTH_normal>(0, 0)
        .place<SkyWorldGlobal>(0, 0)
        .place<objExtraHeart_1>(141.5 * tile_size, 180)
        .like(build_the_houses);
    // Placed after the map, since expect reads the tiles as they are at that moment.
    for (int column : {80, 218}) expect<objSkyParaserver>(plan, column, 3);
    expect<object696>(plan, 171, 1);
    for (double column : {171, 219, 242}) plan.place<objSpikeBall_sky>(column * tile_size, 184);
    keep_in_view(plan);  // a parachutist who is bumped from below would never come down
    wall_behind(plan, {106, 3, 140, 11}, '7');
    // A closet at the end of the hall, shut on the left by the wall at column 137 and roofed by
    // the ledge in row 9. It hides C, p and the first star, while the star at 145 stays outside in
    // the street as a hint.
    conceal(plan, {139, 10, 143, 11}, '7');
    landmark(plan, sprGreatOrgan, 172, 12);
    landmark(plan, sprCupola, 51.5, 4, 1);
    for (double column : {119.5, 126.0, 137.0}) hang(plan, sprHallWindow, column, 7.6);
    // These hang by the top of the chain, where the sprite has its origin, so row 3 is the
    // ceiling; the tables below are made to stand, and row 12 is their floor.
    for (double column : {128.8, 134.0}) hang(plan, sprFeastChandelier, column, 3);
    for (double column : {115, 132}) hang(plan, sprFeastTable, column, 12);
    lamps(plan, queue_ropes, 106, 2, 3);
    put_board(plan, sprBoardDrop, 113, 3);
    // The fourth number is needed where something else lies above the ground that is meant. The
    // stall at column 33 is given 9, under the little platform in row 7, and so belongs to the
    // street.
    decorate(plan, {{sprOfficeCypress, 1},
                    {sprFeastBalloons, 11},
                    {sprHaloLamp, 15},
                    {sprOldColumn, 26},
                    {sprFeastStall, 33, 0, 9},
                    {sprFeastBalloons, 47.5, 1, 9},
                    {sprFeastBalloons, 45, 2},
                    {sprFeastStall, 56.5, 1, 9},
                    {sprFeastStall, 69, 2, 9},
                    {sprStandingHarp, 80.5, 0, 9},
                    {sprFeastStall, 92, 0, 9},
                    {sprOfficeCypress, 104, 1, 5},
                    {sprFeastBalloons, 103, 0, 7},
                    {sprStandingHarp, 123, 0, 6},
                    {sprWaitingSeats, 155.5, 0, 9},
                    {sprFeastBalloons, 163, 1, 8},
                    {sprWaitingSeats, 188.5, 1, 9},
                    {sprHaloLamp, 200, 0, 7},
                    {sprFeastBalloons, 206, 2, 7},
                    {sprFeastStall, 219, 1, 9},
                    {sprOfficeCypress, 232, 0, 7},
                    {sprFeastStall, 243.5, 2, 9},
                    {sprFeastBalloons, 256, 0, 7},
                    {sprFeastStall, 267, 0, 9},
                    {sprHaloLamp, 272, 2, 7}});
}
