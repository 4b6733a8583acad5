// The wine cellar, where the sea has been laid down to age. A fire burns over every gap; then comes a hall without
// any, where he has to climb by the light of what is spat at him.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/darkness.h"
#include "enemies/activators.h"
#include "levels/secrets.h"
#include "runtime/canvas.h"
#include "state/about_room.h"
#include "state/pause.h"
#include "worlds/dunes/baggage.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// Draws the furniture of a dark cellar, then lays out the room and decides what can be seen in it.
// Big sprites are put together from small ones: the ship, the trestles and the great bottle go
// into the bottled sea, and the first cork goes under the corkscrew. The room starts from a text
// map, to which cellar_level and sad_fires are applied. After that come the moving rafts, the
// spots of light and the scenery, all placed by the map's columns and rows or by pixels.
class Object2131;
class objHealthPotion;
class objPlatformReverse;
class objSoul_heart;
class objsad_fire;
class objsad_fireright;
class objsaddoodad;

namespace {
// Shared by the sprites below, so wood, iron, cork, glass and water look alike wherever they turn
// up.
constexpr Ramp oak = bleached(Wood, 0.12), iron = bleached(far(Steel), 0.15),
               cork{0xe0b480, 0xbc8c60, 0x906448, 0x60403c}, glass{0x8cc8b4, 0x4c8c88, 0x346470, 0x284458},
               brine{0x8cd4e4, 0x4a9ccc, 0x3470ac, 0x284c84};

// Drawn around its own (0, 0), a little above the keel, so the caller can tilt and scale it about
// that point. The hull comes after the masts to cover their feet.
void ship(Figure& f) {
    constexpr Ramp canvas = bleached(Bone, 0.15);
    f.limb({-5, 0}, {-5, -32}, 0.7, oak).limb({8, 0}, {8, -25}, 0.7, oak).limb({14, -5}, {25, -10}, 0.6, oak);
    f.form({{-12, -28, cusp}, {0, -28, cusp}, {3, -18}, {0, -9, cusp}, {-13, -9, cusp}, {-10, -18}}, canvas,
           {.shadow = 0});
    f.form({{9, -24, cusp}, {18, -17}, {22, -10, cusp}, {9, -9, cusp}}, canvas, {.shadow = 0});
    f.flat({{-5, -34}, {3, -32}, {-5, -30}}, Ember[1]);
    f.form({{-20, -9, cusp}, {-10, -5}, {18, -6, cusp}, {11, 4, cusp}, {-15, 4, cusp}}, oak, {.shadow = 0});
    for (double x : {-10, -3, 4}) f.dot({x, -3}, Gold[1], 2, 2);
}

// Seen from its head, and dimmer than what he can stand on.
void cask(Figure& f, Point middle, double size, bool tapped) {
    // Three discs, each smaller than the last: what stays visible is an iron hoop 1.5 wide, then 2
    // of oak rim, then the head.
    f.part([&] {
        f.ball(middle, size, far(far(iron))).ball(middle, size - 1.5, far(oak)).ball(middle, size - 3.5, oak[3]);
        // Joints between the staves, each cut to the length of the chord at its x. With size 15
        // they run from -8 to 8 in steps of 4, within a radius of 11, so half the length is 7.5 at
        // the ends and 11 in the middle. The bounds keep x inside that radius, and the root real.
        for (double x = -size + 7; x < size - 5; x += 4) {
            const double half = std::sqrt(std::pow(size - 4, 2) - x * x);
            f.stroke({middle + Point{x, -half}, middle + Point{x, half - 1}}, oak[4]);
        }
    });
    if (tapped) f.dot(middle + Point{-1, 1}, Gold[3], 2, 5).dot(middle + Point{-2, 0}, Gold[2], 4, 1);
}
}

SPRITE(sprGreatBottle, standing(212, 116, 1), [](Figure& f, int) {
    // The cork goes in first. The neck and then the lip are laid over its left end, so it looks
    // pushed in.
    f.part([&] { f.block({198, 53}, {12, 9}, cork); });
    f.part([&] {
        f.form({{14, 10},
                {70, 8},
                {126, 10},
                {148, 24},
                {164, 40},
                {194, 42, cusp},
                {194, 64, cusp},
                {164, 66},
                {148, 82},
                {126, 95},
                {70, 97},
                {14, 95},
                {5, 78},
                {9, 53},
                {5, 27}},
               glass, {.puff = 0.6});
        // The same outline some four pixels further in and darker. What stays uncovered reads as
        // the thickness of the glass.
        f.patch({{18, 14},
                 {70, 12},
                 {125, 14},
                 {146, 28},
                 {163, 44},
                 {190, 46, cusp},
                 {190, 60, cusp},
                 {160, 64},
                 {130, 88},
                 {18, 88},
                 {13, 53}},
                glass[3]);
        // The second ball bites into the first and leaves a crescent of Cream at the lower right.
        f.ball({122, 34}, 7, Cream).ball({119, 32}, 6, glass[3]);
        f.line({{20, 22}, {34, 17}, {62, 16}}, glass[1], 3).line({{136, 22}, {148, 34}, {160, 45}}, glass[1], 2);
    });
    f.part([&] { f.block({191, 53}, {4, 14}, glass); }).outline(Colour{});
});

// The top dips between two horns, for the round of the bottle to lie in.
SPRITE(sprBottleTrestle, standing(38, 32, 1), [](Figure& f, int) {
    f.form({{4, 2, cusp}, {19, 10}, {34, 2, cusp}, {28, 20}, {37, 33, cusp}, {1, 33, cusp}, {10, 20}}, oak,
           {.puff = 0.4});
    f.outline(Colour{});
});

SPRITE(sprBottledShip, {.width = 64, .height = 56, .origin = {28, 47}, .frames = 3}, [](Figure& f, int tilt) {
    // Frames 0, 1 and 2 tilt by -6, 0 and 6, about the point that is also the sprite's origin.
    f.group({.at = {28, 47}, .tilt = 6.0 * (tilt - 1), .scale = 1.25}, [&] { ship(f); }).outline(Colour{});
});

// So that is where it went. It still has its tides.
SPRITE(sprBottledSea, standing(212, 116, 6), [](Picture& picture, int pose) {
    const Picture& bottle = sprGreatBottle.frame(0);
    // Painted on a copy. The untouched bottle is still needed below, to tell where there is glass
    // once water covers it.
    picture = bottle;
    constexpr int thick = 4;  // the glass
    // The row of the surface at column x, smaller being higher. The first wave runs along the
    // water; the second tips the whole surface about column 80, so the two ends rise and fall in
    // turn. A larger late shifts the ripple.
    auto level = [&](double x, double late) {
        return 64 + 3 * wave(pose, 6, x / 8 + late) + 2 * wave(pose, 6) * (x - 80) / 80;
    };
    // Fills from the surface, moved down by lower, to row 97. A pixel counts only if the bottle is
    // also there four to the left and four below, which leaves the glass free at the side and the
    // bottom. Starting at x 4 keeps the first test inside the picture.
    auto water = [&](double late, double lower, Colour colour) {
        for (int x = 4; x < 174; x++)
            for (int y = whole(level(x, late) + lower); y < 98; y++)
                if (bottle.at(x - thick, y).opacity() && bottle.at(x, y + thick).opacity()) picture.at(x, y) = colour;
    };
    // The order makes the depth. A dark swell stands five rows higher at the back, the ship goes
    // before it, and the front water then covers the ship's keel. The next two fills start 2 and 8
    // rows lower, so the lightest colour is left only as a crest.
    water(4, -5, brine[4]);
    // The sign is -1, 0 or 1, so the frame is 0, 1 or 2. The height is read from level at the
    // ship's own column, so it rides the ripple that is painted there.
    Canvas(picture).sprite(sprBottledShip, 1 + sign(whole(wave(pose, 6, 1))), 76, level(76, 0) - 2);
    water(0, 0, brine[1]);
    water(0, 2, brine[2]);
    water(1, 8, brine[3]);
    for (double x : {34, 122}) Canvas(picture).sprite(sprBottleTrestle, 0, x, 116);
    Figure f(picture);
    for (Point fish : {Point{40, 80}, {56, 85}, {102, 79}}) {
        // Its own column is the phase. Over six, 40, 56 and 102 leave 4, 2 and 0, so the fish sway
        // out of step.
        const Point at = fish + Point{2 * wave(pose, 6, fish.x), 0};
        f.ball(at, {3, 1.5}, brine[4]).flat({at, at + Point{-6, -2}, at + Point{-6, 2}}, brine[4]);
    }
    f.outline(Colour{});
});
// Six here, six frames in the sprite and six as the period of its waves belong together; otherwise
// the tide would jump when the loop begins again.
MOVES(sprBottledSea, {.poses = 6, .pace = 14});

SPRITE(sprFirstCork, standing(56, 40, 1), [](Figure& f, int) {
    f.form({{5, 6}, {28, 3}, {51, 6}, {53, 20}, {50, 42, cusp}, {6, 42, cusp}, {3, 20}}, cork, {.puff = 0.2});
    f.ball({28, 8}, {22, 4}, cork[1]).ball({28, 8}, {12, 2}, cork[4]).dot({6, 33}, brine[3], 45, 9);
    for (int i = 0; i < 40; i++) f.dot(Point(7 + among(42, i, 0, 1), 13 + among(19, i, 0, 2)), cork[3], 1 + i % 3);
    f.outline(Colour{});
});

// To open it with. It has been at the first cork for years.
SPRITE(sprCorkscrew, standing(96, 150, 12), [](Picture& picture, int pose) {
    Figure f(picture);
    // Draws one half of the spiral, the far or the near one, as a row of small balls half a pixel
    // apart.
    auto coil = [&](bool in_front) {
        for (double y = 46; y < 122; y += 0.5) {
            // A turn is 12 long, so the wire goes round about every 18 rows, and each pose moves
            // it on by a twelfth. The width grows from nothing to 13 over the first ten rows, so
            // the spiral starts from the shaft.
            const double turned = y * 0.66 + pose, wide = 13 * std::min(1.0, (y - 46) / 10);
            // A quarter turn away from the sideways swing, this is the depth: it tells near wire
            // from far.
            if ((wave(turned, 12, -3) > 0) != in_front) continue;
            const Point at{48 + wide * wave(turned, 12), y};
            f.ball(at, 3, in_front ? Steel[3] : Steel[4]);
            if (in_front) f.dot(at + Point{-1, -2}, Steel[2], 2, 2);
        }
    };
    coil(false);
    // After the far half, so that the near wire crosses over it.
    coil(true);
    f.part([&] { f.limb({48, 8}, {48, 46}, 3.5, iron).block({48, 34}, {7, 3}, bleached(Gold)); });
    // Half of the handle, as seen while it turns: 36 long when broadside, 4 up or down when it
    // points at us. The period is 24 for twelve poses. Half a turn is enough, as the two ends are
    // alike and simply change places.
    const Point end{36 * wave(pose, 24, -6), 4 * wave(pose, 24)};
    f.strand({Point{48, 18} - end, {48, 18}, Point{48, 18} + end}, 9, oak);
    f.outline(Colour{});
    // Last of all, so the cork covers the tip of the screw, which reaches row 122.
    Canvas(picture).sprite(sprFirstCork, 0, 48, 150);
});
MOVES(sprCorkscrew, {.poses = 12, .pace = 8});

// One, two and a stack.
SPRITE(sprCasks, standing(52, 46), [](Figure& f, int variant) {
    if (variant == 0) cask(f, {26, 30}, 15, true);
    // Two casks of radius 12 with centres 24 apart, so they just touch; only the right one has a
    // tap. Variant 2 sets a third in the dip between them.
    if (variant > 0)
        for (double x : {14, 38}) cask(f, {x, 33}, 12, x > 20);
    if (variant == 2) cask(f, {26, 13}, 12, false);
    f.dot({variant ? 4.0 : 14, 43}, oak[4], variant ? 44 : 24, 3).outline(Colour{});
});

SPRITE(sprBottleRack, standing(38, 44), [](Figure& f, int variant) {
    f.dot({1, 0}, oak[3], 36, 44).dot({0, 0}, oak[2], 38, 2);
    for (int row = 0; row < 5; row++)
        for (int i = 0; i < 4; i++) {
            const Point cell(3 + 8 * i, 3 + 8 * row);
            f.dot(cell, 0x24162a, 7, 7);
            // Nought leaves the hole empty, 1 puts in a blue bottle and anything higher a green
            // one. The variant is part of the pick, so each rack is filled differently.
            if (int drunk = among(4, i, row, variant))
                f.ball(cell + Point{3.5, 4}, 3, drunk > 1 ? glass : far(brine)).dot(cell + Point{3, 3}, cork[1], 2, 2);
        }
    f.outline(Colour{});
});

// Staves of a cask that has run dry.
SPRITE(sprStaveRaft, {.width = 50, .height = 16, .origin = {1, 1}, .body = {1, 1, 49, 9}}, [](Figure& f, int) {
    // Read from the sprite's own measures, so a raft of another width or body keeps its deck and
    // hoops in place. With 50 wide, the hoops start at 9 and 39.
    const double half = sprStaveRaft.width / 2.0, top = sprStaveRaft.body.top;
    f.block({half, top + 3}, {half - 1, 3}, Wood, 6).dot({2, top}, cork[1], whole(2 * half) - 4);
    for (double side : {-1, 1}) f.dot({half - 1 + side * half * 0.6, top}, Steel[2], 3, 6);
});

// Garlic, herring and sausages, by their hook.
SPRITE(sprLarderString, {.width = 16, .height = 40, .origin = {8, 0}, .frames = 3}, [](Figure& f, int variant) {
    f.dot({8, 0}, cork[3], 1, 32);
    for (int i = 0; i < 4; i++) {
        // Left and right of the string by turns, six rows apart: (6, 13), (10, 19), (6, 25), (10,
        // 31).
        const Point at{i % 2 ? 10.0 : 6.0, 13.0 + 6 * i};
        if (variant == 0) f.ball(at, 3.2, far(bleached(Bone))).dot(at + Point{0, -4}, cork[2], 1, 2);
        if (variant == 1)
            f.limb(at + Point{0, -3}, at + Point{0, 5}, {0.8, 2}, iron).dot(at + Point{-2, -4}, iron[2], 4);
        if (variant == 2) f.limb({8, at.y - 3}, at + Point{0, 1}, 2, far(bleached(Ember)));
    }
    f.outline(Colour{});
});
MOVES(sprLarderString, {.swings = 2});

// What the wet candle would rather have been. It waits in the dark until he comes.
class SadFires : public EarlyActivator<objsad_fire, objsad_fireright> {};
OBJECT(SadFires, Instance).no_sprite();
STANDS_STILL(SadFires);
// Handed to the room by name and applied there to its plan. The single SadFires names the same two
// fire types as the places and the lights below; a third type would have to be added in each of
// them.
static void sad_fires(RoomPlan& room) {
    room.place<SadFires>(0, 0)
        .place<objsad_fire>(86 * tile_size, 178)
        .place<objsad_fireright>(111 * tile_size, 82)
        .place<objsad_fireright>(108 * tile_size, 62);
    // The light is tied to the type, not to a spot, so both objsad_fireright are covered by one
    // call.
    for (std::string_view fire : {name_of<objsad_fire>(), name_of<objsad_fireright>()})
        glimmer(room, type_named(fire), {2.5, 0.9});
}

ROOM(roomLevel5_2_FIXED, Cellars) {
    about(plan).residents = 11;
    plan.map(R"(
############################################################################################################################################
############################################################################################################################################
###            #####                ####                            ################                    ##           b                     #
#                                   ####                                    ########                    ##      F        F                 #
#                                                                 F    * C S########                  F ##                         F       #
#                                             F        F    F       ################                    ## D      o         o              #
#                                  F     F                         *################          *  ####   #########################          #
#     F      F       F                                            --################         --     #                                     F#
#                                               ##L ---  ##                   b            *        #       F    F    F      F     F       #
#    P                              ####   ##   ##L      ##   ####        F       F    *  --        #                                      #
############   #####              --####   ##   ##L      ##   ####                    --            #S               -###       X         p#
############   #####         o      ####   ##   ##L  r   ##   ####     o                     r      ########-         ### r   O ############
########################################   ##   ###########   ##############################################          ######################
########################################   ##   ###########   ##############################################          ######################
)")
        .like(cellar_level)
        .like(sad_fires)
        .place<objsaddoodad>(80 * tile_size + 8, 184)
        .place<objSoul_heart>(68 * tile_size + 8, 72)
        .place<Object2131>(86, 118);  // a moth, by the first fire
    // Halves are the middle of a tile: 8.5 is the middle of row 8, over the floor that begins on
    // row 9 at column 38.
    for (Point potion : {Point{38, 8.5}, {72.6, 11.5}, {84.3, 11.5}})
        plan.place<objHealthPotion>(potion.x * tile_size, potion.y * tile_size);
    baggage(plan, sprCellarStock);
    // The pocket under the thick roof, with the star, C and S of row 4.
    conceal(plan, {68, 3, 75, 4});
    // It turns at boards: a wall would hold whoever hangs from it.
    for (double column : {108, 117}) plan.place<objPlatformReverse>(column * tile_size, 11 * tile_size);
    // The gap on row 11 lies between the two turning points just placed, at columns 108 and 117.
    // The ferry has to start between them.
    ferry(plan, 109, 11, &sprStaveRaft);
    lift(plan, 130, 6, &sprStaveRaft);
    glimmer(plan, {53 * tile_size, 180}, {4, 0.7});
    glimmer(plan, info<objsaddoodad>, {2.2, 0.8});
    // Each x is the seam of a board two tiles wide: 87 is the middle of columns 86 and 87 on row
    // 10.
    for (Point board : {Point{87, 10}, {91, 9}, {94, 7}})  // the way up is seen when nobody spits any more
        glimmer(plan, {board.x * tile_size, board.y * tile_size}, {2, 0.5});
    glimmer(plan, {13.5 * tile_size, 185}, {3, 0.8});
    // The weakest lights of the room, in both their numbers, all at one height.
    for (double floor : {34.0, 67.0, 70.0, 87.0, 90.0, 93.0, 96.0, 99.0})  // only a hole is quite black
        glimmer(plan, {floor * tile_size, 198}, {1.4, 0.4});
    // Column 28 is the middle of the gap between the blocks at 19 and 36, and row 12 is its floor.
    landmark(plan, sprBottledSea, 28, 12);
    glimmer(plan, {27 * tile_size, 128}, {6, 0.8});
    landmark(plan, sprCorkscrew, 135.5, 11.2);
    nothing_behind(plan, {106, 2, 128, 11});
    // The second number is the row just under a ceiling. The column picks what hangs there, so
    // neighbours differ: 63 gives garlic and 64.2 herring.
    for (Point hook :
         {Point{8, 2}, {9.2, 2}, {17, 3}, {43.5, 2}, {57, 2}, {63, 2}, {64.2, 2}, {99, 2}, {106.5, 7}, {119, 7}})
        hang(plan, sprLarderString, hook.x, hook.y, whole(hook.x) % 3);
    // The last number is not the row of the floor. At column 2.4 the floor begins on row 10 and
    // the entry says 3, just under the roof blocks of row 2; at 88 it says 11, one row below the
    // board that ends at column 87.
    decorate(plan, {{sprBottleRack, 2.4, 0, 3},
                    {sprCasks, 8.5, 2, 3},
                    {sprCasks, 17.5, 0, 4},
                    {sprBottleRack, 38, 1, 4},
                    {sprCasks, 64.5, 0, 8},
                    {sprBottleRack, 70, 2, 9},
                    {sprBottleRack, 72.4, 0, 9},
                    {sprCasks, 76.8, 2, 9},
                    {sprCasks, 84.5, 1, 9},
                    {sprCasks, 88, 2, 11},
                    {sprBottleRack, 97, 1, 9},
                    {sprCasks, 103, 1, 8},
                    {sprBottleRack, 115, 2, 3},
                    {sprCasks, 123.5, 1, 3},
                    {sprBottleRack, 126, 0, 8}});
}
