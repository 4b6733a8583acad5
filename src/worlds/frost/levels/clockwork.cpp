// The clockwork that tells the tombs when to thaw. Its pits are spanned by wheels alone: one, two in step, three
// against each other, two that pass like buckets in a well, and one with a passenger. Only the second pit kills: below
// the later ones runs a gallery, which leads back and nowhere else, past whoever is on duty there. At the end something
// has been watching.
#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/darkness.h"
#include "levels/secrets.h"
#include "physics/platforms.h"
#include "player/doors.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/about_room.h"
#include "state/room_names.h"
#include "worlds/frost/land.h"
#include "worlds/frost/tombs/furniture.h"

// Builds one room of circling platforms, along with the look, the sprites and the two objects it
// needs. The map lays out ground and pits, and wheel adds each platform with its starting angle
// and direction. A single Cog reads the live platforms whenever it is drawn and paints a wheel
// round each hub, so it keeps no state of its own. WatchingEye keeps one number, its glance, which
// step moves towards the player and draw turns into a shift of the iris. The columns and rows
// given after the map have to agree with the map's text.
class GlacierEmbers;
class Rime;
class objLadder;
class objObserverBlueRandomize_tomb;
class objPlayer;

namespace {
constexpr Ramp brass{0xc09c6c, 0x947054, 0x684848, 0x402c3c}, iron{0x6c6890, 0x504c74, 0x383458, 0x221e3c};
// One tooth takes 360 / 16 = 22.5 degrees. The rim looks the same again after each such step, so
// eight poses inside one tooth, 2.8125 degrees apart, are enough for the whole turn.
constexpr int teeth = 16, poses_of_a_tooth = 8;

void weave_basalt(Grain& grain) { lay_bricks(grain, {16, 10, 16, 104, 26, 18, 40, true}); }
const Stuff basalt_stuff = [] {
    Stuff stuff = tombstone_stuff;
    stuff.weave = weave_basalt;
    stuff.rounding = 3;
    stuff.trailing = 12;
    return stuff;
}();

void weave_brass(Grain& grain) { lay_bricks(grain, {8, 16, 16, 130, 10, 30, 50}); }
const Stuff brass_stuff = masonry(weave_brass, {0xe8c478, 0xb88c50, 0x80583c, 0x48302c});

// Globals of one file are initialised from top to bottom, so basalt_stuff has to stay above this
// look, and the look above the Land that uses it. The four colours overwrite the look's soil from
// its first entry on.
const WorldLook clockwork_look = [] {
    WorldLook look = tombs_look().made_of(basalt_stuff);
    std::ranges::copy(std::array<Colour, 4>{0x9484ac, 0x6c5888, 0x483860, 0x281e3c}, look.soil);
    return look;
}();
}

// ---- The wheels

SPRITE(sprCogRim, {.width = 84, .height = 84, .origin = {42, 42}, .frames = poses_of_a_tooth}, [](Figure& f, int pose) {
    constexpr Point hub{42, 42};
    for (int tooth = 0; tooth < teeth; tooth++) {
        // The 1.0 keeps the pose from being lost in an integer division, which would give 0 for
        // all eight. Tooth 2 in pose 4 stands at 2.5 * 22.5 = 56.25 degrees.
        const double turn = (tooth + 1.0 * pose / poses_of_a_tooth) * 360 / teeth;
        // The shade goes by where a tooth stands now and not by its number, so the light keeps its
        // side while the rim turns. The feet, at radius 34, end under the ball of 36 that comes
        // next.
        f.flat({hub + polar(34, turn - 8), hub + polar(41, turn - 4), hub + polar(41, turn + 4),
                hub + polar(34, turn + 8)},
               brass[turn > 45 && turn < 225 ? 2 : 3]);
    }
    f.ball(hub, 36, brass[2]).ring(hub, 35.5, brass[1], 70, 200).ring(hub, 35.5, brass[3], 250, 380);
    // The empty colour cuts the middle out again. Cog::draw paints the spokes first and this rim
    // over them, so without the hole they would be hidden.
    f.ball(hub, 31, brass[4]).ball(hub, 29.5, Colour{}).outline(Colour{});
});

// What carries a platform round, and shows its way beforehand.
class Cog : public Instance {
public:
    void draw(Canvas& canvas) override {
        // One Cog serves the whole room. It takes each wheel's place from platform.start, so its
        // own position plays no part.
        for (const CirclingPlatform& platform : all<CirclingPlatform>()) {
            const Point hub = platform.start;
            // The rim's sprite reaches 42 pixels from the hub, so with a margin of 48 a wheel is
            // skipped only when none of its rim can show.
            if (!canvas.view().grown(48).contains(hub)) continue;
            canvas.box({hub.x - 3, 0, hub.x + 3, hub.y}, iron[3]);
            canvas.box({hub.x - 2, 0, hub.x, hub.y}, iron[1]);
            // Four spokes, a quarter turn apart. The first lies at the platform's own angle and
            // gets the lightest brass, which tells the platform's arm from the other three.
            for (int spoke = 0; spoke < 360; spoke += 90)
                canvas.line(hub, hub + polar(31, platform.angle + spoke), brass[spoke ? 3 : 1], 1, spoke ? 3 : 4);
            // The angle becomes a count of teeth, and the fraction of that picks the pose: 50
            // degrees are 2.22 teeth, and 0.22 * 8 gives about 1.78. floor rounds down below zero
            // too, so -10 degrees give 0.56 of a tooth and not a negative pose.
            const double turned = platform.angle * teeth / 360;
            canvas.sprite(sprCogRim, (turned - std::floor(turned)) * poses_of_a_tooth, hub.x, hub.y);
            canvas.circle(hub, 7, brass[2]);
            canvas.circle(hub, 3, iron[4]);
        }
    }
};
OBJECT(Cog, Instance).no_sprite().depth(behind_the_ground + 10);

// The values are signs that wheel multiplies into acc. They have to stay 1 and -1, or the size of
// acc would change along with its direction.
enum Turning { to_the_left = 1, to_the_right = -1 };  // of its top
// The tile is the hub and may hold halves. The angle is in degrees, and the default of 360 points
// the same way as 0. The size of acc is left alone, so wheels that turn the same way keep the
// difference between their starting angles.
static void wheel(RoomPlan& room, Point tile, double angle = 360, Turning turning = to_the_left) {
    // Captured by value, since the parameters are gone once wheel returns and the plan may hold on
    // to the function for longer.
    room.place<objCircularPlatformIce>(tile.x * tile_size, tile.y * tile_size, [=](CirclingPlatform& it) {
        it.angle = angle;
        it.acc *= int(turning);
    });
}

// ---- Landmarks

// A kitchen timer in the shape of an egg. It has nearly run down, and has had for a long time.
SPRITE(sprEggTimer, standing(140, 186, 1), [](Figure& f, int) {
    constexpr Ramp shell{0x9484ac, 0x6c5c90, 0x504070, 0x342850};
    f.form({{70, 3}, {104, 22}, {128, 72}, {135, 122}, {116, 168}, {70, 184}, {24, 168}, {5, 122}, {12, 72}, {36, 22}},
           shell);
    f.line({{6, 112}, {36, 121}, {70, 124}, {104, 121}, {134, 112}}, shell[4], 3);
    // The marks run from -8 to 8, with 0 right above the red pointer, and climb with the seam: at
    // 8 the foot is at 121 - 64 * 0.14, about 112, the height of the seam's ends. Every fourth is
    // long, on the negative side too, since -8 % 4 is 0. Those up to 0 are red.
    for (int minute = -8; minute <= 8; minute++) {
        const double x = 70 + 66 * wave(minute, 40), y = 121 - minute * minute * 0.14, length = minute % 4 ? 4 : 9;
        f.dot({x - 1, y - length}, minute > 0 ? shell[4] : Blood[4], 2, whole(length));
    }
    f.flat({{70, 128}, {78, 141}, {62, 141}}, Blood[3]);
    f.part([&] { f.ball({70, 64}, 31, brass).ball({70, 64}, 27, iron[4]); });
    // Twelve marks, one for each pose of sprTimerHand. The hand is 22 long and so reaches just to
    // where they begin.
    for (int hour = 0; hour < 360; hour += 30)
        f.stroke({Point{70, 64} + polar(22, hour), Point{70, 64} + polar(25, hour)}, brass[1]);
    f.stroke({{96, 18}, {92, 26}, {99, 30}, {96, 37}}, shell[4])
        .stroke({{20, 140}, {30, 146}, {28, 154}, {38, 160}}, shell[4]);
    f.part([&] { f.ball({68, 16}, {27, 14}, far(hoar), 0); });
    draw_icicles(f, {42, 16}, 54, 12, far(hoar));
    f.outline(Colour{});
});

SPRITE(sprTimerHand, {.width = 48, .height = 48, .origin = {24, 24}, .frames = 12}, [](Figure& f, int pose) {
    f.group({.at = {24, 24}, .tilt = -30.0 * pose}, [&] { f.flat({{0, -22}, {3, 0}, {0, 7}, {-3, 0}}, Blood[2]); });
    f.ball({24, 24}, 3, brass).outline(Colour{});
});
MOVES(sprTimerHand, {.poses = 12, .pace = 20});  // once round with the wheels

// The white of it, with a hole for the lids to leave open; and the iris, which is drawn between the two.
SPRITE(sprWatchingEye, {.width = 168, .height = 104, .origin = {84, 52}, .frames = 2}, [](Figure& f, int lids) {
    // One curve serves both as the drawn edge of the lids and as the hole cut into them, so the
    // two cannot drift apart.
    const Figure::Curve opening{{14, 54, cusp},  {44, 28},  {84, 20}, {124, 28},
                                {154, 54, cusp}, {124, 76}, {84, 84}, {44, 76}};
    if (lids) {
        f.form({{1, 54, cusp}, {36, 14}, {84, 2}, {132, 14}, {167, 54, cusp}, {130, 90}, {84, 102}, {38, 90}},
               {0x9c4468, 0x743460, 0x502c5c, 0x342650}, {.puff = 0.5});
        f.fold({{24, 34}, {50, 15}, {84, 10}, {118, 15}, {144, 34}}).line(opening, Ink, 3).patch(opening, Colour{});
        // Comes after the hole has been cut, because the icicles hang down into it; cutting later
        // would clip them.
        draw_icicles(f, {56, 19}, 58, 9, far(hoar));
    } else {
        // Larger than the opening, 8 to 160 across against 14 to 154, so no gap shows between the
        // white and the lids.
        f.ball({84, 52}, {76, 38}, {0xf0c0b0, 0xe09c98, 0xb86878, 0x7c3c58});
        for (double side : {-1, 1})
            for (double y : {-10, 2, 12})
                f.line({{84 + side * 68, 54 + y / 3},
                        {84 + side * 55, 52 + y},
                        {84 + side * 46, 55 + y},
                        {84 + side * 36, 51 + y * 1.4}},
                       Blood[3]);
    }
    f.outline(Colour{});
});
SPRITE(sprWatchingIris, {.width = 64, .height = 64, .origin = {32, 32}}, [](Figure& f, int) {
    f.ball({32, 32}, 31, Blood[4]).ball({32, 32}, 28, Blood[3]);
    // ray % 7 makes the lengths uneven without random numbers: the rays at 0, 12 and 24 degrees
    // end at 20, 25 and 23. The colours alternate, as every second ray is a multiple of 24.
    for (int ray = 0; ray < 360; ray += 12)
        f.stroke({Point{32, 32} + polar(10, ray), Point{32, 32} + polar(20 + ray % 7, ray)},
                 ray % 24 ? Blood[2] : Ember[1]);
    f.form({{32, 8, cusp}, {40, 32}, {32, 56, cusp}, {24, 32}}, Ink, {.shadow = 0, .lined = false});
    f.ball({21, 19}, {4, 3}, Cream).outline(Colour{});
});

class WatchingEye : public Instance {
public:
    static constexpr double widest_glance = 26;
    double glance = -widest_glance;
    void step() override {
        // With no player in the room the glance stays where it was. Otherwise the target is a
        // fifth of the distance, so the limit of 26 is reached at 130 pixels, and the iris moves
        // there in steps of 1 instead of jumping.
        if (const Instance* he = first(info<objPlayer>))
            glance = approach(glance, std::clamp((he->x - x) / 5, -widest_glance, widest_glance), 1);
    }
    // The order makes the eye: white, iris, then the lids, whose hole lets the other two show. At
    // a full glance the iris reaches past the edge of the slit, and the lids cover that part.
    void draw(Canvas& canvas) override {
        canvas.sprite(sprWatchingEye, 0, x, y);
        canvas.sprite(sprWatchingIris, 0, x + whole(glance), y);
        canvas.sprite(sprWatchingEye, 1, x, y);
    }
};
OBJECT(WatchingEye, Instance).no_sprite().depth(behind_the_back_walls);

// ---- Below the wheels runs a gallery for those who oil them, and whoever drops in

SPRITE(sprOilersRail, standing(98, 44, 1), [](Figure& f, int) {
    for (double y : {26, 34}) f.dot({0, y}, iron[3], 98, 2).dot({0, y}, iron[2], 98);
    for (double x : {2, 49, 95}) f.dot({x - 1, 25}, iron[2], 3, 19).dot({x + 1, 25}, iron[4], 1, 19);
    f.dot({48, 12}, iron[2], 3, 14).ball({49, 9}, {5, 6}, {Cream, Gold[1], Gold[2], Gold[3]});
    f.dot({44, 3}, brass[2], 11, 2).dot({44, 14}, brass[3], 11, 2);
    for (double x : {45, 49, 53}) f.dot({x, 5}, brass[4], 1, 9);
    f.outline(Colour{});
});

SPRITE(sprSpareCogs, standing(58, 44, 2), [](Figure& f, int oiled) {
    // The hubs of the two cogs lie 25 pixels apart. That is more than their bodies, 14 + 8 = 22,
    // and less than the 28 they measure with 3 pixels of teeth each, so the teeth reach in between
    // each other.
    auto cog = [&](Point hub, double size) {
        for (int tooth = 0; tooth < 360; tooth += 30)
            f.limb(hub, hub + polar(size + 3, tooth + size), {size / 4, 1.6}, far(brass));
        f.part([&] { f.ball(hub, size, brass); }).ball(hub, size * 0.62, iron[4]).ball(hub, 2.5, brass);
        for (int spoke : {20, 110, 200, 290}) f.limb(hub, hub + polar(size * 0.7, spoke), 1, far(brass));
    };
    cog({40, 26}, 14);
    cog({16, 33}, 8);
    if (oiled) {
        f.ring({21, 37}, 3.5, Steel[4]).limb({{28, 33}, {31, 26}, {38, 24}, {43, 26}}, {1.4, 0.6}, far(Steel));
        f.form({{20, 43, cusp}, {23, 36}, {28, 31, cusp}, {33, 36}, {36, 43, cusp}}, far(Steel), {.puff = 0.4});
        f.ball({44, 30}, {1, 1.5}, iron[4]).ball({44, 43}, {5, 1.5}, iron[4]);
    }
    f.outline(Colour{});
});

SPRITE(sprAccidentBoard, standing(68, 48), [](Picture& picture, int variant) {
    {
        // The inner block ends the Figure before a Canvas opens the same picture. The outline is
        // thus finished before there are words that it could run round.
        Figure f(picture);
        for (double x : {12, 56}) f.limb({x, 20}, {x, 48}, 1.4, iron);
        f.dot({1, 1}, brass[3], 66, 30).dot({2, 2}, Bone[2], 64, 28).outline(Colour{});
    }
    // The variant is the row here and is not checked, so another variant needs another pair of
    // words.
    constexpr const char* words[][2] = {{"DAYS SINCE", "A FALL: 0"}, {"STILL", "0"}, {"TAKE YOUR", "TIME"}};
    for (int line : {0, 1})
        Canvas(picture).text(words[variant][line], 34, 11 + 10 * line,
                             {.font = &fontButtons, .colour = iron[4], .across = 0.5, .down = 0.5});
});

static const Land Clockwork = tomb_land("the clockwork", clockwork_look, {&brass_stuff})
                                  .letter<obj_door>('D', 8, 8, exit_door(frozen_shop))
                                  .behind<GlacierEmbers, Rime>();

ROOM(roomFrostLevel_14, Clockwork) {
    about(plan).residents = 7;
    plan.map(R"(
#######################################################################################################################################################
###################################                   666                                                            666                              #
###########                                           666                                                            666                              #
###########           F   N  N  N F        F          666                                                          N 666                              #
########     F                        F         F   N 666 N   F     F        F     F              F      F     F     666   F      F  R             R  #
#                       * N  N  N                                                              F                   N    F                             #
#     F                      o 7777                  N   N                                                                                            #
#  N    N              ############                                                    o  7                        u   *              *    D       S  #
#                      ############                7##=####7                         7#########7L                7######7L          ###################
# p P                    F  #######                ## LF                              F    F ###L                   F ###L             ################
##############                    #                ## L   N                                  ###L                     ###L             ################
##############            * *NC  S#                ## L   *                                  ###L                     ###L             ################
###################################                ######### u                           * * ###L           c         ###L      o      ################
###################################                ####################################################################################################
)")
        .like(tomb_level)
        .place<Cog>(0, 0)
        .place<WatchingEye>(141 * tile_size, 84);
    wheel(plan, {17.5, 7.5});
    wheel(plan, {40, 8});
    wheel(plan, {46, 8});
    wheel(plan, {64, 7});
    wheel(plan, {72, 7}, 180, to_the_right);
    wheel(plan, {80, 7});
    wheel(plan, {100.5, 7});
    wheel(plan, {108.5, 7}, 180);
    // Two platforms share this hub, 180 degrees apart. Cog draws the wheel once for each, but half
    // a turn is exactly eight teeth, so both rims get the same pose and cover each other.
    wheel(plan, {126.5, 7}, 360, to_the_right);
    wheel(plan, {126.5, 7}, 180, to_the_right);
    plan.place<objObserverBlueRandomize_tomb>(124.5 * tile_size, 74);  // he has missed his stop
    // Column 54 has the = in the floor of row 8 and the L tiles below it; the half puts the ladder
    // in the middle of that column.
    plan.place<objLadder>(54.5 * tile_size, 8 * tile_size);            // through the hatch
    glimmer(plan, info<objCircularPlatformIce>, {2.6, 0.8});
    glimmer(plan, {141 * tile_size, 80}, {6, 1});
    glimmer(plan, {90 * tile_size, 100}, {7, 0.8});
    // These tiles are the pocket left of the wall at column 34, with the map's C and S in it.
    conceal(plan, {28, 10, 33, 11});
    wall_behind(plan, {114, 1, 120, 7});
    landmark(plan, sprEggTimer, 90, 13);
    // The dial's centre is at 64 in a sprite 186 high, so 122 pixels above its foot. With tiles of
    // 16 pixels that is 7.625 tiles, and 13 - 7.625 = 5.375. If the timer moves, the hand has to
    // move with it.
    landmark(plan, sprTimerHand, 90, 5.375);
    // Each rail brings its own light. The foot is at 13 * 16 = 208, and 174 is 34 pixels higher,
    // where the sprite has its lamp.
    for (double lamp : {63.0, 75.0, 82.0, 99.0, 108.5, 124.5, 130.5}) {
        hang(plan, sprOilersRail, lamp, 13);
        glimmer(plan, {lamp * tile_size, 174}, {5, 0.9});
    }
    glimmer(plan, {56 * tile_size, 168}, {4.5, 0.9});
    // The last number is a row, but not that of the floor: column 9 gives 6, and its floor in the
    // map is row 10. The pieces for the gallery give 12, which is below the ledges of row 8.
    decorate(plan, {{sprRimeCrystals, 9, 0, 6},
                    {sprLollyHeadstone, 15, 2, 6},
                    {sprLeftoverTub, 20.5, 2, 6},
                    {sprAccidentBoard, 78.5, 0, 12},
                    {sprSpareCogs, 72.5, 1, 12},
                    {sprAccidentBoard, 103.5, 1, 12},
                    {sprSpareCogs, 115.5, 0, 12},
                    {sprAccidentBoard, 127.5, 2, 12}});
}
