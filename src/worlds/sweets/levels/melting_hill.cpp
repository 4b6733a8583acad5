// The long walk to the hill on which the sun has sat down. All that was learnt comes in pairs here. Before the hill
// the ice cream melts; behind it, it has got the direction wrong.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"
#include "worlds/sweets/macaroons.h"
#include "worlds/sweets/syrup.h"

// Draws and lays out one whole level: the colours it runs in, the pictures standing in it, and the
// map they are set upon. The colour ramps and the two drawing helpers at the top are shared by the
// sprites below them, which mostly build a figure from back to front and close with an outline.
// The land, with its own melting variety of chocolate and specks drifting behind it, has to exist
// before the room that names it. The room reads its tiles from a text map and then puts water,
// hidden places and sprites on top by column and row.
class objgenoblock;
class objPowerup;
class objEnemyActivation_PP;
class objEnemyActivation_PP_3;

namespace {
constexpr Ramp yolk{0xfff4b8, 0xffe080, 0xf4bc5c, 0xdc9058}, rays{0xffe8a0, 0xffcc78, 0xf0a864, 0xd88460};
constexpr Ramp wafer{0xf8dcac, 0xe4b890, 0xc49480, 0xa07478}, maroon{0xb86068, 0x984860, 0x783858, 0x603050};
// The order counts: cornet steps through these with a remainder of 4, so a fifth ramp would never
// turn up there until that number is raised. sprDroppedIce takes its frame number as the index
// directly, and sprFilling uses the first two.
constexpr Ramp ices[] = {{0xffdce4, 0xf8b0cc, 0xdc88b4, 0xb468a0},
                         {0xdcf8d4, 0xb0e0b8, 0x88bca8, 0x6c949c},
                         {0xfffce8, 0xf8e8cc, 0xdcc0b8, 0xb498a8},
                         {0xdcccf4, 0xbca4e0, 0x9880c4, 0x7c64a8}};

// It runs, and so does the white chocolate on top.
const Stuff melting_chocolate_stuff = [] {
    // Works on a copy, so the ordinary chocolate stays as it is. Whatever is not set below carries
    // over from it.
    Stuff stuff = chocolate_stuff;
    // The array is a temporary, but the literals in it last as long as the program, so the rows
    // stay valid after the copy. The copy checks no bounds: the fringe must have room for all four
    // rows.
    std::ranges::copy(std::array{"0027720003300000", "0330000288820020", "2000550000027720", "0002882000440000"},
                      stuff.fringe);
    std::ranges::copy(std::array{"0002420000000100", "0000000013531000", "0110000000002420", "0000035300000000"},
                      stuff.roots);
    stuff.rounding = 6;
    stuff.lip = Ramp{0xfffce8, 0xf8e8c0, 0xe0c090, 0xb88c68};
    return stuff;
}();

void run_of(Figure& f, Point from, double length, double thick, const Ramp& ramp) {
    f.part(
        [&] {
            // The thread thins to six tenths on its way down, and the drop at its end has the full
            // thickness again, so it looks heavy. With length 36 and thick 4.5 the thread ends 2.7
            // thick in a drop of 4.5.
            f.limb(from, from + Point{0, length}, {thick, thick * 0.6}, ramp)
                .ball(from + Point{0, length}, thick, ramp);
        },
        {.shadow = 1, .root = from, .joint = 9});
}

// From its tip upward.
void cornet(Figure& f, int scoops, int flavour) {
    f.part([&] {
        // The tip lies at the origin and up is negative, so a caller places a cornet by its tip
        // and may turn it about that point. The rim is at -66 and 38 wide.
        f.form({{0, 0, cusp}, {-19, -66, cusp}, {19, -66, cusp}}, wafer, {.puff = 0.7});
        // The waffle pattern: ten slanting bands, 9 apart, each drawn once for either side so that
        // the two sets cross. A band falls by 30 over its width, which is why the first starts at
        // -84, well above the rim.
        for (double y = -84; y < 0; y += 9)
            for (double side : {-1, 1})
                f.shade({{-22 * side, y, cusp},
                         {22 * side, y + 30, cusp},
                         {22 * side, y + 31.4, cusp},
                         {-22 * side, y + 1.4, cusp}});
    });
    // From the bottom up, each scoop drawn over the one below and taking the next flavour: two
    // scoops of flavour 3 give ices[3] and ices[0]. The flavour must not be negative, or the index
    // would be too.
    for (int scoop = 0; scoop < scoops; scoop++) {
        const Ramp& ice = ices[(flavour + scoop) % 4];
        // The centres go -2, 4, -2 sideways, so the pile looks unsteady. They are 23 apart while a
        // scoop reaches 18 up and down, so neighbours overlap by 13 and no gap can show.
        const Point at{scoop % 2 * 6 - 2.0, -74.0 - scoop * 23};
        f.part([&] {
            f.ball(at, {20.0 - scoop, 18}, ice, 0.5);
            for (int lobe = -2; lobe <= 2; lobe++) {
                const Point rim = at + Point{lobe * 8.5, 9.0 - std::abs(lobe)};
                // Five beads make the lower edge, and a bead runs only where among gives 0;
                // otherwise its limb has no length and hides behind the ball. Scoop and flavour go
                // into the choice so that the runs need not fall in the same places each time.
                f.limb(rim, rim + Point{0, among(3, lobe, scoop, flavour) ? 0.0 : 17.0}, {3.5, 2}, ice)
                    .ball(rim, {5.5, 4.5}, ice);
            }
        });
    }
}
}

// The speed is negative in y, so these go up.
SPECKS(RisingDrops, {.colour = 0xfff4b8, .shape = Drifting::glow, .count = 9, .speed = {0, -0.35}, .wanders = 1});
// The land is handed the address of the chocolate, which therefore has to outlive it. It also has
// to stay further up in the file, because objects of one file are set up from top to bottom.
static const Land MeltingHill = sweets_land(roomLevel6_5_fixed, {&melting_chocolate_stuff}).behind<RisingDrops>();

// It only meant to sit down for a moment. Its rays have gone limp.
SPRITE(sprSatDownSun, standing(250, 168, 1), [](Figure& f, int) {
    const Point middle{125, 100};
    // From the outermost pair inwards, so that the upright ray, number 4, is drawn last and lies
    // over its neighbours.
    for (int ray : {0, 8, 1, 7, 2, 6, 3, 5, 4}) {
        // The rays stand 24 degrees apart, and limp counts the steps from the upright one. Ray 4
        // has way 90 and limp 0, and its end drops by 2. Ray 0 has way -6 and limp 4; its tip is
        // turned a further 13 degrees and the end drops by 14. Side mirrors this for rays 5 to 8.
        const double way = 90 + (ray - 4) * 24, side = ray <= 4 ? 1 : -1, limp = std::abs(ray - 4);
        const Point bend = middle + polar(86, way), tip = middle + polar(98 + 2 * limp, way - side * (7 + limp * 1.5));
        f.strand({middle + polar(62, way), bend, tip, tip + Point{side * (6 - limp), 2 + limp * 3}}, {14, 0.8}, rays);
    }
    f.part([&] {
        // The two lower corners lie at 170, below the sprite's height of 168, so the body is cut
        // off flat where it meets the ground.
        f.form({{125, 28},
                {176, 46},
                {198, 96},
                {203, 136},
                {226, 156},
                {247, 170, cusp},
                {3, 170, cusp},
                {26, 155},
                {47, 134},
                {52, 96},
                {74, 46}},
               yolk, {.puff = 0.6});
        f.fold({{34, 158}, {58, 150}, {76, 152}}).fold({{176, 150}, {198, 149}, {218, 160}});
        f.ball({76, 104}, {11, 6}, ices[0][2]).ball({175, 108}, {11, 6}, ices[0][2]);
        f.line({{82, 56}, {94, 44}, {110, 38}}, White, 4);
    });
    const LiddedEye heavy{.skin = rays,
                          .iris = maroon,
                          .look = {-0.2, 0.5},
                          .pupil = 0.7,
                          .lid = 0.55,
                          .slant = -8,
                          .brow = rays[4],
                          .brow_lift = 6};
    // A copy, so that lid, pupil and brow stay alike in both eyes. Only gaze and slant differ: one
    // eye looks to -0.2 and the other to 0.6, so they drift apart.
    LiddedEye slipping = heavy;
    slipping.look = {0.6, 0.5};
    slipping.slant = 18;
    f.eye({98, 80}, {16, 12}, heavy).eye({153, 88}, {16, 13}, slipping);
    f.fold({{84, 95}, {98, 99}, {112, 95}}).fold({{139, 103}, {153, 108}, {166, 104}});
    // The dark opening comes first, then the band of teeth, the tongue, and last the six gaps
    // between the teeth, at 100, 111 and so on to 155. Another order would bury the later ones.
    f.part(
        [&] {
            f.form({{88, 108, cusp}, {106, 114}, {136, 116}, {162, 116, cusp}, {152, 136}, {128, 141}, {102, 130}},
                   maroon[3]);
            f.patch({{84, 104, cusp}, {166, 110, cusp}, {166, 121, cusp}, {132, 123}, {104, 120}, {84, 112, cusp}},
                    ices[2][1]);
            f.patch({{116, 142}, {124, 130}, {146, 129}, {152, 142}}, ices[0][3]);
            for (double tooth = 100; tooth < 156; tooth += 11) f.line({{tooth, 115}, {tooth, 121}}, ices[2][3]);
        },
        {.shadow = 0});
    // These come after the face so that they run over it. Starts, lengths and thicknesses all
    // differ, or they would look like a pattern.
    run_of(f, {62, 112}, 22, 4, yolk);
    run_of(f, {188, 92}, 36, 4.5, yolk);
    run_of(f, {170, 120}, 24, 3.5, yolk);
    f.outline(Colour{});
});

// The tip is at 150 in a picture 146 high, so it sticks in the ground. The frames lean by -3, 0
// and 3 degrees and carry 3, 2 and 3 scoops.
SPRITE(sprCornet, standing(72, 146), [](Figure& f, int variant) {
    f.group({.at = {36, 150}, .tilt = 3.0 * variant - 3}, [&] {
         cornet(f, 3 - variant % 2, variant);
     }).outline(Colour{});
});
SPRITE(sprHangingCornet, {.width = 56, .height = 130, .origin = {28, 0}, .frames = 3}, [](Figure& f, int variant) {
    // The same drawing upside down, its tip 8 above the upper edge and so out of sight in the
    // ceiling. Because the whole group is turned, the runs on the scoops point upward.
    f.group({.at = {28, -8}, .tilt = 180}, [&] { cornet(f, 1 + variant % 2, variant + 1); }).outline(Colour{});
});
MOVES(sprHangingCornet, {.swings = 2});

// In their paper cups, along the back of the box.
SPRITE(sprPraline, standing(52, 50), [](Figure& f, int variant) {
    constexpr Ramp dim{0x84585c, 0x6c4450, 0x583848, 0x482c3c}, paper{0x98745c, 0x806050, 0x684c48, 0x543c40};
    const Ramp filling = variant == 1 ? Ramp{0xa06078, 0x884c68, 0x703c58, 0x583048} : dim;
    // One shape for each frame from 0 to 2; any other number would leave the cup empty.
    if (variant == 0)
        f.ball({26, 26}, 20, dim).line({{9, 22}, {18, 10}, {20, 26}, {30, 8}, {33, 25}, {43, 18}}, paper[1], 2);
    if (variant == 1) f.form({{26, 16, cusp}, {37, 7}, {48, 18}, {26, 48, cusp}, {4, 18}, {15, 7}}, filling);
    if (variant == 2) f.block({26, 28}, {19, 16}, dim).part([&] { f.ball({26, 12}, {8, 5}, paper); });
    // The cup is drawn after the sweet and hides its lower part.
    f.form({{2, 32, cusp}, {50, 32, cusp}, {44, 51, cusp}, {8, 51, cusp}}, paper, {.puff = 0.4});
    // Eleven pleats, drawn together to three quarters at the foot: the outermost go from 21 beside
    // the middle to 15.75. The limit is 22 rather than 21 so that rounding in the steps cannot
    // lose the last one.
    for (double pleat = -21; pleat < 22; pleat += 4.2) f.line({{26 + pleat, 33}, {26 + pleat * 0.75, 50}}, paper[4]);
    f.outline(Colour{});
});

// What is left of the wrapper of a bar six tiles wide, by its upper left corner.
SPRITE(sprWrapper, {.width = 98, .height = 82, .origin = {1, 0}, .frames = 2}, [](Figure& f, int variant) {
    constexpr Ramp foil{0xf0f0f4, 0xc8c8dc, 0x9c98b8, 0x706c90};
    const Ramp paper = variant ? far(Blood) : far(Lilac);
    // Column by column, 96 of them. The foil hangs 40 down from its torn edge, thus to 46 at
    // least, while the sleeve starts no lower than 39, so nothing shows between them. The sleeve,
    // 60 long, always reaches past the lower edge of the picture.
    for (int x = 1; x < 97; x++) {
        const double torn = 6 + x / 9.0 + std::abs(x % 14 - 7) + among(4, x / 7, variant, 1);
        const double sleeve = 34 - x / 12.0 + std::abs(x % 10 - 5);
        f.dot({double(x), torn}, foil[x % 14 < 7 ? 2 : 3], 1, 40).dot({double(x), torn}, foil[1], 1, 2);
        f.dot({double(x), sleeve}, paper[x > 88 ? 2 : 1], 1, 60).dot({double(x), sleeve}, foil[1]);
    }
    f.dot({1, 56}, rays[2], 96, 2)
        .dot({1, 61}, rays[3], 96, 1)
        .ball({49, 58}, {19, 13}, rays[2])
        .ball({49, 58}, {17, 11}, paper[2]);
    f.ball({49, 58}, 5, rays[1]);
    for (int ray = 0; ray < 8; ray++)
        f.line({Point{48.5, 57.5} + polar(7, ray * 45), Point{48.5, 57.5} + polar(9, ray * 45)}, rays[1]);
});

// Where a piece has broken off: wafer, caramel, and a cream with whole nuts in it.
SPRITE(sprFilling, {.width = 96, .height = 44, .origin = {48, 22}, .frames = 2}, [](Figure& f, int variant) {
    constexpr Ramp caramel{0xf0b468, 0xd08c4c, 0xa4643c, 0x74442c}, nut{0xf4d0a0, 0xd0a070, 0xa07450, 0x744c3c};
    const Ramp& cream = ices[variant ? 1 : 0];
    constexpr int inside[] = {9, 17, 33, 38};  // where a layer ends, from the top
    for (int x = 0; x < 96; x++) {
        // Whole-number division makes the breaks come in steps, five columns wide above and seven
        // below. Column 12 gives 2 + 14 % 5 = 6 for the top and 42 - 5 % 4 = 41 for the foot. The
        // last columns at either end are cut lower to round the corners.
        const int torn = 2 + x / 5 * 7 % 5 + (x < 10 ? 10 - x : x > 85 ? x - 85 : 0), foot = 42 - x / 7 * 5 % 4;
        const int sag = whole(2 * std::sin(x / 14.0 + variant));
        for (int y = torn; y < foot; y++) {
            // Subtracting the sag bends all layers together in one wave. Row 18 with a sag of 2
            // counts as layer 16 and is still caramel, though without it the cream would have
            // begun at 17.
            const int layer = y - sag;
            const bool is_wafer = layer < inside[0] || layer >= inside[3];
            Colour colour = is_wafer ? wafer[(x + y) % 4 == 0 || layer % 4 == 0 ? 3 : 2]
                            : layer < inside[1] || layer >= inside[2]
                                ? caramel[layer == inside[0] || layer == inside[2] ? 1 : 2]
                                : cream[layer == inside[1] ? 1 : 2];
            if (y < torn + 2) colour = mix(colour, 0x3a2028, 0.6);  // under the edge it is dark
            f.dot({double(x), double(y)}, colour);
        }
        f.dot({double(x), double(foot)}, 0xc08868);
    }
    // The middles lie between 25 and 29, which is inside the cream whichever way it sags, by up to
    // 2.
    for (int i = 0; i < 5; i++) f.part([&] { f.ball({14.0 + 17 * i, 25.0 + i * 3 % 5}, {5.5, 3.8 + i % 2}, nut); });
    f.outline(Colour{});
});

// The bar is hollow, and somebody in it is making more.
SPRITE(sprKitchenWindow, {.width = 46, .height = 50, .origin = {23, 25}}, [](Figure& f, int) {
    constexpr Ramp lit{0xfff0b8, 0xfcd080, 0xe89c5c, 0xb06848}, copper{0xf4a070, 0xc86c50, 0x904448, 0x60303c};
    f.flat({{3, 46}, {3, 16}, {10, 6}, {23, 2}, {36, 6}, {43, 16}, {43, 46}}, 0x3a2028);
    // The same outline about 3 further in, so that the dark one stays visible as a frame.
    f.flat({{6, 46}, {6, 17}, {12, 9}, {23, 5}, {34, 9}, {40, 17}, {40, 46}}, lit[2]);
    f.ball({23, 22}, {13, 12}, lit[1]);
    f.stroke({{9, 14}, {37, 14}}, copper[4]);
    for (int pan = 0; pan < 3; pan++)
        f.limb({13.0 + 10 * pan, 14}, {13.0 + 10 * pan, 18}, 0.6, copper)
            .ball({13.0 + 10 * pan, 20}, {3.6, 2.6}, copper);
    // The spoon goes first and the pot over it, so its lower end disappears into the pot.
    f.limb({30, 24}, {25, 36}, 1, wafer)
        .form({{12, 34, cusp}, {34, 34, cusp}, {32, 45}, {14, 45}}, copper, {.puff = 0.7});
    f.ball({23, 34}, {11, 2.5}, maroon[4]);
    for (double x : {18, 27}) f.stroke({{x, 31}, {x + 2, 28}, {x - 1, 25}}, White);
    f.block({23, 47}, {22, 2.5}, wafer, 6).outline(Colour{});
});

// Dropped, and left.
SPRITE(sprDroppedIce, standing(36, 32), [](Figure& f, int variant) {
    const Ramp& ice = ices[variant];
    f.ball({18, 32}, {17, 3.5}, ice, 0).ball({17, 28}, {9, 8}, ice, 0.5);
    if (variant == 1) {
        f.limb({19, 22}, {25, 8}, 1.5, wafer);
    } else {
        // The tip is at 14 for frame 0 and at 24 for frame 2, over a rim whose middle is 17, so
        // one cone leans left and the other right.
        f.form({{11, 23, cusp}, {23, 24, cusp}, {14.0 + 5 * variant, 3, cusp}}, wafer);
        f.fold({{14, 21}, {19, 14}}, 1).fold({{20, 22}, {15, 14}}, 1);
    }
    f.outline(Colour{});
});

// Two sweets stand on these.
SPRITE(sprSugarStick, standing(8, 52, 1), [](Figure& f, int) {
    draw_twist(f, {{4, 52}, {4, 1}}, 2, flavours[0]);
    f.outline(Colour{});
});

ROOM(roomLevel6_5_fixed, MeltingHill) {
    about(plan).residents = 19;
    // Columns and rows in the calls below are those of this map, counted from 0; the ground at the
    // left begins in row 11. Nothing ties the two together: a column inserted here moves the
    // tiles, but not the pond, the crystals or the sprites.
    plan.entry([] { global.pinksprite = true; })
        .map(R"(
              77777777                7777777777777        77777                                                                                                       77                                                       7777777
                 K                       K     K           77777                                                                                                       77                                                          K
                                                           77777                                                                                                       77       >           >           X
                                                           77777                                                                                                       77    7777777777777777777777777777
                                                           77777                                                                                                       77  ==                          77
                             XX                            77777                                                                                X  l X        X  l X   77                              77
                                                      o    77777                               c   77                                           777777        777777   77==                            777                            X   o   g X D
                    7777                           777777  77777                c    X uX  c       77                                           777777        777777   77    X   f   X    o   o    X   777L                           77777777777777
                    7777  o      u 77              777777         7   U 7  c         7777          77                                           777777        777777   77777777777777777777777777777   777L              777          77777777777777
                    77777777777777777              777777=        7#####7            7777          77                       S                   777777        777777                                   777L          c     7          77777777777777
   P                77777777777777777              777777        =7#####7            7777          77   m   X  /##############\                 777777        777777                                   777L                7    7     77777777777777
##############   ^  77777777777777777    ^     ^   777777    f    7#####7            7777          77###################                     ^  777777 o o X^ 777777                                   777L                7  U 7  ^  77777777777777
####################77777777777777777    77    7777777777#########7#####7            7777          77###################      *  *  * ##########777777########777777###    X    m    X       u X     ^ 777L                7##########77777777777777
####################77777777777777777    77    7777777777#########7#####7############7777##########77###########################################777777########777777###77777777777777777777777777777777777#################7##########77777777777777
)")
        .like(sweets_level)
        .place<objEnemyActivation_PP_3>(0, 0)
        .place<objEnemyActivation_PP>(0, 0)  // for the pitcher at the door, who would throw from the first minute on
        .place<objPowerup>(123 * tile_size, 200)
        .place<objgenoblock>(0, -100);
    keep_in_view(plan);
    // It fills the two gaps on either side of the pillar in columns 85 to 88, down to the floor in
    // row 13. The crystals lie in the lowest open row, 12, one group in each gap.
    pond(plan, {73, 10, 98, 12});
    crystals(plan, 76, 83, 12);
    crystals(plan, 89, 97, 12);
    macaroon(plan, 207, 8.5);
    // Row 10 goes on to column 126 while the ground beneath it ends at 119. This is the hollow
    // that is left under the hill.
    conceal(plan, {120, 11, 126, 12});
    landmark(plan, sprSatDownSun, 119, 10.2);
    // The column also chooses the frame: 7 gives 1, 27 gives 0 and 68 gives 2. Moving a cornet can
    // therefore change its look.
    for (auto [column, row] : {Point{7, 11.5}, {27, 9.4}, {33.5, 9.4}, {68, 9.4}, {103, 11.4}})
        landmark(plan, sprCornet, column, row, whole(column) % 3);
    for (double column : {134.0, 139.5, 153.5, 165.0, 213.0, 220.5})
        landmark(plan, sprHangingCornet, column, 0, whole(column) % 3);
    wall_behind(plan, {173, 4, 198, 12}, '7');
    // Six to a storey, 3.6 columns apart, on the floors in rows 8 and 13. Adding the storey shifts
    // the sequence by one, so no sweet stands above another of its kind.
    for (int i = 0; i < 6; i++)
        for (int storey : {0, 1}) hang(plan, sprPraline, 175.5 + i * 3.6, 8 + 5 * storey, (i + storey) % 3);
    for (double column : {176.2, 188.2}) hang(plan, sprBentStalk, column, 3);
    for (double column : {29.5, 30.5}) hang(plan, sprSugarStick, column, 9);
    // The second number of the Point is a frame here, not a row. The first two columns, 144 and
    // 158, are the left edges of bars in the map and have to move with them.
    for (auto [column, variant] : {Point{144, 0}, {158, 1}, {230, 0}})
        on_the_wall(plan, sprWrapper, column, 9, variant);
    for (auto [column, row, cream] : {std::tuple{25.0, 11.6, 0}, {240.0, 11.4, 1}})
        on_the_wall(plan, sprFilling, column, row, cream);
    for (auto [column, row] : {Point{32.5, 11.6}, {55.0, 9.6}, {61.6, 3.2}})
        on_the_wall(plan, sprKitchenWindow, column, row);
    decorate(plan, {{sprDroppedIce, 10},
                    {sprDroppedIce, 22, 1},
                    {sprDroppedIce, 54.5, 2},
                    {sprDroppedIce, 129, 1},
                    {sprDroppedIce, 136, 2},
                    {sprSoftIce, 152, 1},
                    {sprDroppedIce, 165},
                    {sprDroppedIce, 214, 2},
                    {sprDroppedIce, 236, 1}});
}
