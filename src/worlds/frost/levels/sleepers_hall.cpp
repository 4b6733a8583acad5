// The sleepers' hall, where the leftovers lie on their shelves: out along the lowest, back on the one above, and on the
// uppermost over the crypt to the door. Whoever misses a gap has a shelf to walk again. Somebody stands behind him.
#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/darkness.h"
#include "levels/furnishing.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/about_room.h"
#include "state/room_names.h"
#include "worlds/frost/land.h"
#include "worlds/frost/tombs/furniture.h"

// Builds a tomb room of shelves one over another, with a king lying in state on the lowest and
// sleepwalkers that vanish. The sprites are painted from chilled colours, the land joins a marble
// weave to the tomb look, and the room plan places the king, his snore, a slow-motion zone and
// three ghosts. An unseen watcher counts the ghosts at each step and sounds a breath when there
// are fewer than before. It shares nothing with them but that count.
class GlacierHeart;
class Rime;
class objGhostSpawn;
class objSlowmoZone;
class objTomb;

// The king of the fish fingers, lying in state. He snores.
SPRITE(sprKingInState, standing(180, 112, 1), [](Figure& f, int) {
    constexpr Ramp marble = chilled(far(Bone), 0.5), crumbs = chilled(Gold, 0.42), scales = chilled(Steel, 0.55),
                   velvet = chilled(far(Blood), 0.3);
    f.part([&] { f.block({90, 88}, {72, 20}, far(grave_stone), 14); });
    // Five pillars, 28 apart from x 34 to 146, painted before the foot and the slab so that those
    // cover their ends.
    for (int i = 0; i < 5; i++) {
        const double x = 34 + 28 * i;
        f.limb({x, 86}, {x, 100}, 9, grave_stone[4]);
        draw_snowflake(f, {x - 0.5, 89}, 6, hoar[4]);
    }
    f.part([&] { f.block({90, 108}, {84, 5}, grave_stone, 14); });
    f.part([&] { f.block({90, 68}, {82, 4}, far(grave_stone), 14); });  // darker than what one can stand on
    draw_icicles(f, {10, 72}, 160, 9, far(grave_ice));
    f.part([&] { f.block({38, 59}, {24, 6}, velvet, 3); }).ball({14, 63}, 2.5, crumbs);
    // The tail begins at x 134 and the head below ends at 72, while the breaded middle spans 62 to
    // 142. Painted after them, it hides both joins.
    f.form({{134, 48}, {150, 40}, {166, 16, cusp}, {163, 40}, {176, 58, cusp}, {152, 56}, {134, 60}}, scales);
    f.fold({{148, 46}, {158, 36}, {163, 26}}, 1).fold({{150, 51}, {161, 51}, {169, 55}}, 1);
    f.part([&] {
        f.form({{22, 44, cusp}, {36, 28}, {62, 24}, {72, 42}, {64, 61}, {38, 58}}, scales);
        f.line({{37, 39}, {42, 42}, {48, 39}}, grave_stone[4], 2).line({{24, 46}, {32, 49}, {38, 48}}, grave_stone[4]);
        f.fold({{54, 29}, {59, 42}, {54, 56}});
    });
    f.part([&] {
        f.block({102, 45}, {40, 20}, crumbs, 7);
        // The loop's number goes into both coordinates, so the specks scatter over the breading,
        // and i % 3 takes the three crumb shades in turn.
        for (int i = 0; i < 150; i++)
            f.dot(Point(66 + among(70, i, 0, 1), 28 + among(33, i, 0, 2)), crumbs[1 + i % 3], 2);
    });
    f.form({{84, 22, cusp}, {112, 22, cusp}, {113, 50}, {116, 78, cusp}, {100, 86, cusp}, {83, 78, cusp}, {85, 50}},
           velvet, {.puff = 0.3});
    f.fold({{90, 30}, {91, 52}, {89, 74}}).line({{84, 76}, {100, 83}, {115, 76}}, crumbs[1], 2);
    f.part([&] {  // a slice of lemon, for a wreath
        f.ball({100, 44}, 10, crumbs[1]).ball({100, 44}, 8, marble[1]).ball({100, 44}, 7, crumbs[2]);
        draw_snowflake(f, {99.5, 43.5}, 5, marble[1]);
    });
    // The crown is drawn about its own foot at 0, 0, so where it sits and how it leans can be
    // changed here without touching its points.
    f.group({.at = {42, 28}, .tilt = 24}, [&] {
        f.form({{-12, 1, cusp},
                {-15, -17, cusp},
                {-6, -9, cusp},
                {0, -21, cusp},
                {6, -9, cusp},
                {15, -17, cusp},
                {12, 1, cusp}},
               crumbs, {.puff = 0.3});
        f.ball({0, -4}, 2.5, velvet);
    });
    f.outline(Colour{});
});

SPRITE(sprRoyalSnore, standing(40, 44, 12), [](Figure& f, int pose) {
    for (int i = 0; i < 3; i++) {
        // Each Z climbs one whole unit in twelve poses and ends where the next one began: the
        // first is at 11/12 in pose 11, and in pose 0 the second stands at 1. Place and size both
        // come from risen, so the loop shows no jump. A unit is 12 pixels up and about 7 to the
        // left.
        const double risen = i + pose / 12.0, size = 1.5 + risen;
        const Point at{30 - 7 * risen + 2 * wave(risen, 1.5), 41 - 12 * risen};
        f.stroke({at + Point{-size, -size}, at + Point{size, -size}, at + Point{-size, size}, at + Point{size, size}},
                 hoar[1 + i]);
    }
    f.outline(Colour{});
});
MOVES(sprRoyalSnore, {.poses = 12, .pace = 7});

// Sleepwalkers, with their nightcaps on. Who turns round finds one standing there, well inside the picture: it is gone
// once its place comes into view, and it stands that far to the right of its place.
SPRITE(sprSleepwalker, {.width = 30, .height = 46, .origin = {64, 46}}, [](Figure& f, int) {
    f.form({{15, 11},
            {22, 15},
            {25, 28},
            {28, 42, cusp},
            {21, 39},
            {15, 45, cusp},
            {9, 39},
            {2, 42, cusp},
            {5, 28},
            {8, 15}},
           hoar, {.puff = 0.5});
    f.fold({{9, 24}, {10, 32}, {8, 38}}).fold({{20, 26}, {21, 33}, {20, 38}});
    f.dot({11, 18}, Ink, 2, 4).dot({17, 18}, Ink, 2, 4).dot({13, 25}, Ink, 3, 2);
    f.form({{7, 15, cusp}, {9, 7}, {17, 2}, {27, 9, cusp}, {20, 9}, {23, 15, cusp}}, chilled(Lilac, 0.2));
    f.limb({8, 14}, {22, 14}, 1.6, hoar).ball({27, 10}, 2.2, hoar);
    f.outline(Colour{});
});

// A cold breath where one of them has just stood.
class ColdBreath : public Instance {
    // The count from the step before. It starts at 0, so the first step can only record the ghosts
    // and makes no sound.
    int walkers = 0;

public:
    void end_step() override {
        // Every objGhostSpawn in the room counts, whichever sprite it wears. From 3 to 2 the sound
        // plays once, and from 3 to 1 in a single step also only once. If one goes while another
        // comes, the number is unchanged and nothing is heard.
        const int still = count(info<objGhostSpawn>);
        if (still < walkers) play(snd_icebossvanish, {.gain = 0.35, .pitch = 1.5});
        walkers = still;
    }
};
OBJECT(ColdBreath, Instance).no_sprite();

// Slabs of marble, with veins.
static void weave_marble(Grain& grain) {
    // The bricks come first, so that the veins run on across the joints. A vein is drawn where the
    // swell passes through zero, which gives thin winding lines, and x + y slants them. Lightening
    // by -40 darkens.
    lay_bricks(grain, {16, 32, 32, 130, 14, 40, 40});
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x)
            if (std::abs(swell(x + y, y, 16, 32, 7)) < 0.04) grain.lighten(x, y, -40);
}
// Defined before the land that takes its address: statics in one file are set up from top to
// bottom.
static const Stuff marble_stuff = masonry(weave_marble, chilled(Bone, 0.4));

static const Land SleepersHall =
    tomb_land("the sleepers' hall", tombs_look(), {&marble_stuff}).behind<GlacierHeart, objTomb, Rime>();

SPRITE(sprHushSign, standing(40, 46, 1), [](Picture& picture, int) {
    {
        // The inner braces end the figure's life before Canvas writes on the same picture, so the
        // lettering comes last. The text is centred on 20, 13, the middle of the board. The post
        // runs to y 48 in a picture 46 high, and its end is cut off level with the ground.
        Figure f(picture);
        f.limb({20, 20}, {20, 48}, 1.4, chilled(Wood, 0.4)).block({20, 13}, {17, 9}, chilled(Wood, 0.4), 6);
    }
    Canvas(picture).text("PSST", 20, 13, {.font = &fontButtons, .colour = Cream, .across = 0.5, .down = 0.5});
});

ROOM(roomFrostLevel_12, SleepersHall) {
    about(plan).residents = 6;
    plan.map(R"(
##############                                                                       6666                           #
##############                                              F            F  N       F b       F     F         F     #
##############    F        F                        F   *      *   N                           *                    #
##############                                              o          #########L          c                     D  #
#                                                ======  ======  ======      ###L  ===   7777L   ==   ###############
#                                                                            ###L         7  L             ##########
#                                           ===   F *   n    N  F   *    N   ###L         7  L             ##########
#       F                                        o                          S###L         7  L             ##########
#  n       N                        F   =============  =============  =======###L      F  7  L       F     ##########
#                                                                            ###L         7  L                   ####
#   P                   *                      F    N     F      n    F   ===###L   n     7  L   N  N            ####
##############                       o          p            7  c   7        ###L     p   7  L           * *  CS ####
###############################   ###################################################################################
###############################   ###################################################################################
)")
        .like(tomb_level)
        .place<ColdBreath>(0, 0)
        .place<objSlowmoZone>(18 * tile_size, 8 * tile_size)  // one tiptoes past a sleeping king
        .stretched(8, 4);
    for (Point shelf : {Point{61, 8}, {47, 8}, {38.5, 12}})  // where the road back leads him to look
        plan.place<objGhostSpawn>(shelf.x * tile_size, shelf.y * tile_size).set_up([](Instance& ghost) {
            // Set on these three alone; the object's own sprite is left as it is for others of its
            // kind.
            ghost.sprite = &sprSleepwalker;
        });
    keep_in_view(plan);
    conceal(plan, {107, 9, 112, 11});
    landmark(plan, sprKingInState, 22.5, 12.1);
    // His head is at the left end of the picture, so the snore hangs left of his middle: column
    // 17.4 against 22.5.
    hang(plan, sprRoyalSnore, 17.4, 7.4);
    glimmer(plan, {23 * tile_size, 140}, {6, 0.7});
    // The column chooses the tag's look: 5 gives 2 and 12.3 gives 0. A tag that is moved may
    // therefore change its face.
    for (Point hook : {Point{5, 4}, {12.3, 4}, {41.6, 8.4}, {75.7, 4}, {83.3, 4.4}, {105, 5}})
        hang(plan, sprDateTag, hook.x, hook.y, whole(hook.x) % 3);
    // Shelves lie over one another here, so the last figure, a row, has to tell them apart: the
    // urn at 58.5 has 9, while the headstone at 58.7, almost in line with it, has 5.
    decorate(plan, {{sprHushSign, 13.2, 0, 6},
                    {sprLollyHeadstone, 1.8, 0, 6},
                    {sprLeftoverTub, 6.4, 0, 6},
                    {sprConeUrn, 15.5, 2, 6},
                    {sprConeUrn, 29.4, 1, 6},
                    {sprLeftoverTub, 44, 2, 9},
                    {sprLollyHeadstone, 55, 1, 9},
                    {sprConeUrn, 58.5, 0, 9},
                    {sprRimeCrystals, 71, 0, 9},
                    {sprLollyHeadstone, 58.7, 2, 5},
                    {sprConeUrn, 51.8, 1, 1},
                    {sprLeftoverTub, 73, 1, 1},
                    {sprLollyHeadstone, 82.5, 1, 6},
                    {sprRimeCrystals, 88.5, 1, 6},
                    {sprLeftoverTub, 95.5, 2, 6},
                    {sprConeUrn, 102.5, 2, 6},
                    {sprLollyHeadstone, 105, 2},
                    {sprConeUrn, 110.5, 2}});
}
