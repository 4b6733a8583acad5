// Vadiro da Rovire, the last memory and the thinnest: a white sky, a stair that leads nowhere, and a chair from which
// the god has got up. Out over the ink, up beside the stair, and on along the top; whoever falls there finds a stair up
// at the next wall. No weapon wears the ghosts down: the first has a roof, the others lie in troughs that one jump
// crosses. The bats keep to the secret and to the last floor: those whom they wake for can never be rid of them.
#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/furnishing.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "worlds/clouds/decor.h"
#include "worlds/clouds/land.h"
#include "worlds/mind/land.h"
#include "worlds/mind/levels/greys.h"

class objCircularPlatformHeaven;
class objEnemyActivation_CTH_normal;
class objMrUpchuckSkull_2;
class objMrUpchuck_Sky2;
class objSkyBat;
class objSkyChest;
class objTalkingbutterfly_white;
class object1201;

// Ruled like a page of the ledger, on which the clouds have only been sketched.
SPRITE(sprLedgerSky, {.width = 352, .height = 224}, [](Scenery& s, int) {
    s.box(0, 0, 352, 224, greys[7]);
    for (int y = 12; y < 224; y += 12) s.box(0, y, 352, 1, greys[6]);
    // From the far bank to the near one. They are set at 126, 160 and 194, and their fills darken
    // from greys[7] to greys[5], so each stands out against the one it covers.
    for (int bank = 0; bank < 3; bank++) {
        const Colour line = greys[bank ? 4 : 5], fill = greys[bank == 0 ? 7 : bank == 1 ? 6 : 5];
        const double top = 126 + 34 * bank;
        // First every puff of the bank in the colour of the line, then every puff again, 1.2
        // smaller, in the fill. The second pass wipes out the lines where puffs overlap and leaves
        // only the outer edge of the bank.
        for (auto [colour, inward] : {std::pair{line, 0.0}, {fill, 1.2}})
            for (int puff = 0; puff < 11; puff++) {
                const double size = 19 + 11 * brush::scatter(puff, bank) - inward;
                s.ball({32.0 * puff + 13 * bank, top + (20 - 6 * bank) * wave(puff + 4 * bank, 11)}, size, size * 0.8,
                       colour);
                s.box(32 * puff, whole(top + (20 - 6 * bank) * wave(puff + 4 * bank, 11) + 8), 32, 40, fill);
            }
    }
    s.box(0, 208, 352, 16, greys[5]);
});
BACKDROP_LAYER(LedgerSky, sprLedgerSky, 0.7, 0);
SPECKS(
    BlackFeathers,
    {.colour = 0x303030, .shape = Drifting::feather, .count = 9, .speed = {-0.15, 0.2}, .wanders = 18, .opacity = 1});

// He has left his halo on the back of it. As pale as the clouds, or somebody would try to take his seat.
SPRITE(sprVacantChair, standing(150, 200, 1), [](Figure& f, int) {
    constexpr Ramp leather{greys[6], greys[6], greys[6], greys[5]}, tube(greys[6]);
    for (double foot : {-52, 52, -22, 24}) {
        const double y = std::abs(foot) > 30 ? 186 : 190;
        f.limb({75, 172}, {75 + foot, y}, {4, 3}, tube).part([&] { f.ball({75 + foot, y + 4}, 5, leather); });
    }
    f.part([&] { f.limb({75, 130}, {75, 172}, {4, 6}, tube); });
    f.form({{75, 18}, {108, 26}, {116, 62}, {108, 122, cusp}, {42, 122, cusp}, {34, 62}, {42, 26}}, leather,
           {.puff = 0.5});
    for (int row = 0; row < 4; row++)
        for (double x = 53 + 11 * (row % 2); x < 100; x += 22) {
            const Point button{x, 40.0 + 19 * row};
            // Odd rows are moved by 11, so buttons sit at 53, 75 and 97, then at 64 and 86, and
            // each seam leads to one in the row below. The limit of 25 leaves out seams to where
            // no button is: from 53 the left one would end at 42, which is 33 from the middle.
            for (double side : {-1, 1})
                if (row < 3 && std::abs(x + 11 * side - 75) < 25)
                    f.stroke({button, button + Point{11 * side, 19}}, leather[4]);
            f.ball(button, 2, leather[4]);
        }
    f.form({{32, 118}, {75, 116}, {118, 118}, {124, 134}, {75, 140}, {26, 134}}, leather, {.puff = 0.7});
    f.fold({{52, 121}, {75, 127}, {98, 121}});
    for (double side : {-1, 1}) {
        f.strand({{75 + side * 46, 132}, {75 + side * 58, 122}, {75 + side * 57, 98}}, 2.5, tube);
        f.part([&] { f.block({75 + side * 55, 96}, {12, 5}, leather, 3); });
    }
    f.group({.at = {107, 28}, .tilt = -38}, [&] {
        // Five thin rings, each 0.7 larger than the last, look like one thick one. They run from
        // 130 to 410, which leaves 80 degrees open.
        for (double size : {0.0, 0.7, 1.4, 2.1, 2.8}) f.ring({0, 0}, {22 + size, 7 + size}, greys[4], 130, 410);
    });
    f.outline(greys[5]);
});

// He remembers the banister. Of the steps he only knows where they were, and further up not even that.
SPRITE(sprStairToNowhere, standing(220, 170, 1), [](Figure& f, int) {
    for (int step = 0; step < 13; step++) {
        // The squared term draws the steps apart as they climb: the first two are about 14 from
        // each other, the last two almost 17.
        const double x = 4 + 14 * step + step * step / 9.0, y = 156 - 11 * step;
        // Up to step 7 they are level. After that the tilt grows by 9 for each step and changes
        // sides: 9 for step 8, -18 for step 9, 45 for step 12.
        f.group({.at = {x, y}, .tilt = step > 7 ? 9.0 * (step - 7) * (step % 2 ? 1 : -1) : 0}, [&] {
            const Colour line = greys[step > 7 ? 5 : 4];
            f.stroke({{0, 10}, {0, 7}}, line).stroke({{0, 3}, {0, 0}, {3, 0}}, line).stroke({{7, 0}, {11, 0}}, line);
            if (step < 7) f.limb({6, -1}, {6, -22}, 1, greys[4]).ball({6, -9}, {2.2, 4}, greys[4]);
        });
    }
    // The rail's points are written out by hand to meet the tops of the posts: the post of step 6
    // ends at 98, 68, the third point here. If the steps are moved, these have to be moved with
    // them.
    f.strand({{6, 136}, {52, 100}, {98, 68}, {108, 56}, {100, 52}}, 1.8, greys[4], {.shadow = 0, .lined = false});
    f.outline({});
});

// Somebody is tidying up the horizon.
SPRITE(sprGreatRubber, standing(240, 190, 1), [](Figure& f, int) {
    constexpr Ramp rubber = greys_from(6), sleeve = greys_from(5);
    for (int stroke = 0; stroke < 7; stroke++) {
        const double y = 100 + 12 * stroke, from = 10 + 17 * brush::scatter(stroke, 1),
                     to = 168 + 30 * brush::scatter(stroke, 2);
        f.limb({from, y + 14}, {to, y - 16}, {7, 8}, greys[7]);
    }
    f.outline({});
    // The rubber comes first and the sleeve over it from -22 on, so it seems to stick out of the
    // sleeve. Both are drawn upright about 0, 0, and the group turns and shrinks them together.
    f.group({.at = {170, 106}, .tilt = 28, .scale = 0.85}, [&] {
        f.form({{-66, -25}, {-54, -29}, {30, -29, cusp}, {30, 29, cusp}, {-42, 29}, {-58, 22}, {-69, 2}}, rubber,
               {.puff = 0.35});
        f.form({{-22, -32, cusp}, {76, -32, cusp}, {76, 32, cusp}, {-22, 32, cusp}}, sleeve, {.puff = 0.25});
        for (double x : {-12, 62})
            f.patch({{x, -40, cusp}, {x + 6, -40, cusp}, {x + 6, 40, cusp}, {x, 40, cusp}}, greys_from(7));
        f.ring({28, 0}, {19, 15}, greys[7]).ring({28, 0}, {16, 12}, greys[6]);
        for (double x : {20, 28, 36}) f.stroke({{x, -6}, {x, 6}}, greys[7], 2);  // sorted out, crossed out, gone
        f.stroke({{16, 3}, {40, -3}}, greys[7], 2);
    });
    for (int crumb = 0; crumb < 26; crumb++) {
        const Point at{30 + 120 * brush::scatter(crumb, 3), 100 + 80 * brush::scatter(crumb, 4)};
        f.stroke({at, at + Point{3, crumb % 3 - 1.0}}, greys[3 + crumb % 2], 1 + crumb % 2);
    }
});

// The front gate, of which he still knows one half.
SPRITE(sprHalfAGate, standing(190, 170, 1), [](Figure& f, int) {
    constexpr Colour line = greys[3], faint = greys[5];
    // A known bar is solid and carries a knob; the others are only dashes, 4 long in every 9.
    auto bar = [&](double x, double top, bool known) {
        if (known)
            f.limb({x, top}, {x, 168}, 1.6, greys_from(5)).ball({x, top - 3}, {2.4, 4}, greys_from(5));
        else
            for (double y = top; y < 168; y += 9) f.stroke({{x, y}, {x, y + 4}}, faint);
    };
    // The bars stand at 30 to 160, and the gate divides at 95, between the seventh and the eighth.
    // The tops make an arch: 46.2 beside the middle, 79.8 at the ends. The rails and rings below
    // repeat the division in their own numbers, so it has to be changed there too.
    for (int i = 0; i < 14; i++) {
        const double out = std::abs(i - 6.5);
        bar(30 + 10.0 * i, 46 + 0.8 * out * out, i < 7);
    }
    for (double y : {84, 140}) f.limb({26, y}, {95, y}, 2, greys_from(5));
    for (double y : {84, 140})
        for (double x = 100; x < 164; x += 9) f.stroke({{x, y}, {x + 4, y}}, faint);
    f.part([&] { f.block({16, 112}, {9, 58}, greys_from(6), 8); });
    f.part([&] { f.ball({16, 44}, 11, greys_from(6)); });
    f.stroke({{168, 54}, {168, 168}}, faint).stroke({{184, 54}, {184, 168}}, faint).ring({176, 44}, 11, faint);
    f.ring({95, 112}, 14, line, 90, 270).ring({95, 112}, 14, faint, -90, 90).ring({95, 112}, 10, line, 90, 270);
    f.outline({});
});

// Drawn with compasses, so that a platform's way is seen before it takes it.
SPRITE(sprCompassCircle, {.width = 68, .height = 68, .origin = {34, 34}}, [](Figure& f, int) {
    // Eighteen arcs of 10 degrees, with gaps as wide. The cross that follows is 7 long each way
    // about 34, 34, which is also the origin, so the circle is centred on the place it is given.
    for (double angle = 0; angle < 360; angle += 20) f.ring({34, 34}, 32, greys[3], angle, angle + 10);
    f.dot({31, 34}, greys[3], 7).dot({34, 31}, greys[3], 1, 7).outline({});
});

// Where nothing is left, it is the ink that was spilt, not the paper: nobody has ever come back out of it.
class SpiltInk : public Instance {
public:
    // In pixels, and set by spill_ink when it places the ink. At 0 neither loop in draw has
    // anything to do.
    double width = 0;

    void draw(Canvas& canvas) override {
        constexpr double fumes = 30;
        const double bottom = room.height;
        if (!canvas.view().meets({x, y - fumes, x + width, bottom})) return;
        for (double across = 0; across < width; across += 4) {  // they rise from its middle, and curl
            // The first wave goes through half its period over the width, so the haze is almost
            // nothing at both ends and about 30 high in the middle; the 2 measures each column of
            // 4 at its centre. The second adds or takes up to 3, which is the curl.
            const double height =
                fumes * wave(across + 2, 2 * width) + 3 * wave(game::frames_played() + 9 * across, 190);
            // All three boxes stand on the surface, so the haze is three layers thick at its foot
            // and one at its top. Near the ends the curl can bring height below 0, and max keeps
            // the box from turning over.
            for (double share : {0.3, 0.65, 1.0})
                canvas.box({x + across, y - std::max(0, whole(height * share)), x + across + 4, y}, greys[0], 0.2);
        }
        for (double across = 0; across < width; across += 4) {
            const double top = y + whole(2 * wave(game::frames_played() + 5 * across, 160));
            canvas.box({x + across, top, x + across + 4, bottom}, greys[0]);
            canvas.box({x + across, top, x + across + 4, top + 1}, greys[4]);
        }
    }
};
OBJECT(SpiltInk, Instance).no_sprite().depth(behind_the_ground + 1);

static void spill_ink(RoomPlan& room) {
    constexpr double surface = 194;  // level with the lower bank, but for its lip
    // A column is open when its last three rows hold no '#'; letters do not count as ground. The
    // first gap in the lower bank still has ground in the last row, so no ink gets into it.
    auto open = [&](int column) {
        for (int row = room.tiles.rows - 3; row < room.tiles.rows; row++)
            if (room.tiles.at(column, row) == '#') return false;
        return true;
    };
    // The inner loop runs to the end of an open stretch. With columns 42 to 52 open, from is 42,
    // column stops at 53 and the pool is 11 tiles wide. The outer loop then steps over 53, which
    // is known to be closed. The bound is tested before open is called, or a pool at the edge
    // would read beyond the map.
    for (int column = 0; column < room.tiles.columns; column++) {
        const int from = column;
        while (column < room.tiles.columns && open(column)) column++;
        // The width is copied into the function it hands over, so the value holds whenever that is
        // run, whatever column has become.
        if (column > from)
            room.place<SpiltInk>(from * tile_size, surface,
                                 [width = (column - from) * tile_size](SpiltInk& it) { it.width = width; });
    }
}

static const WorldLook look = chromed(clouds_look);

// Of the residents only U, b and h have a grey self.
static const Land Remembered = chrome_land(cloud_letters("Vadiro da Rovire, remembered", look))
                                   .letter<objCircularPlatformHeaven>('O', 8, 8)
                                   .behind<LedgerSky, BlackFeathers>();

// enter_chrome_stage finds this room in the last row of its table: snd_pinkparadise ends, and
// cloudstrack is played once, not looped.
ROOM(roomChromeStage_6, Remembered) {
    in_grey<objSkyBat, objSkyChest, objMrUpchuck_Sky2, objMrUpchuckSkull_2>(plan);
    about(plan).floats = true;
    plan.map(R"(
                                                            ########                                                                                                        #######           #
                                                               b b #                                                                                                         b  b             #
                                                           *  * S *#                                                                                                                          #
                                                           #########                 U         ##                                ##           U                           ##       ##    D    #
                                                            #######                ##############         #  h   #            #####         #######         ##           ##################   #
                                                          * #######                                  O    ########    O       ##                                                              #
                                                          #########                                                         ####                     ###          ###                       ###
                                                            #######           ###                                             ##        ###                                                   #
                                O              O                                                                          ##  ##                                                              #
      H                                                ##            ##  ###                                                  ##    ###                                                 ###   #
  P                      U                             ##      h     ##                                 ##              ##    ##                                                              #
#################      #####                         ##################                                 ##              ##    ##                                           ## h  ##  ##     ###
#################      #####          ####           ##########################################################################################################################################
##########################################           ##########################################################################################################################################
)")
        .like(chrome_level)
        .place<objEnemyActivation_CTH_normal>(0, 0)
        .place<object1201>(240, 128)
        .place<objTalkingbutterfly_white>(72, 132);
    nothing_behind(plan, {0, 0, 190, 13});
    // It reads the tiles, so it can only come after the map.
    spill_ink(plan);
    conceal(plan, {61, 1, 66, 2});
    landmark(plan, sprVacantChair, 25, 13.3);
    landmark(plan, sprStairToNowhere, 78, 12.2);
    landmark(plan, sprGreatRubber, 110, 12.6);
    landmark(plan, sprHalfAGate, 174, 13);
    // The circles are taken from the platforms already placed, so this too needs the map first.
    // Each O gets its own circle, and one that is moved in the map takes its circle along.
    // Placements are in pixels and landmarks in tiles, hence the division.
    for (const Placement& it : plan.everything())
        if (it.type->name == name_of<objCircularPlatformHeaven>())
            landmark(plan, sprCompassCircle, it.x / tile_size, it.y / tile_size);
    decorate(plan, {{sprHaloLamp, 1},
                    {sprWaitingSeats, 13},
                    {sprFilingCabinet, 59, 0, 8},
                    {sprOldColumn, 89, 0, 8},
                    {sprHolyWaterCooler, 130, 0, 8},
                    {sprOldColumn, 146, 0, 8},
                    {sprHaloLamp, 183, 1}});
}
