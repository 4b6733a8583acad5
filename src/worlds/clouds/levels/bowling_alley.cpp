// The staff's bowling night, which those below know as thunder. Whoever takes a star is the ball; whoever means no harm
// walks under both pedestals. The two stars lie so far apart that the first has always run out before the second is
// reached, and whichever comes second lasts: so the ghosts in the last lane can always be had. In the lower lane the
// roof is low, and only a hop in time leads over its guests. Arrows in the boards hurry everybody along. Only the first
// gap is deep: under all others runs the gutter.
#include "framework/hud.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "physics/platforms.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/room_names.h"
#include "worlds/clouds/decor.h"
#include "worlds/clouds/land.h"
#include "worlds/clouds/levels/bowling_alley_pictures.h"
#include "worlds/clouds/sky.h"

class objChainHitBox;
class objFastZone;
class objPlayer1;
class object1200;
class objEnemyActivation_CTH_2_obsevers;
class objgenoblock;
class obj_CircularPlatformHeaven_2;
class objParallaxLayer_CTH_Botclouds;
class objParallaxLayer_CTH_Clouds4;
class objPowerup;
class objSkyWingedObserver2;
class objSky_CTH;
class object698;
class Thunderheads;

// A pin for each who lives here, and a cross for each who did.
class Scoreboard : public Instance {
    static constexpr int pins_in_a_row = 13;

public:
    void draw(Canvas& canvas) override {
        if (!canvas.view().meets(box())) return;
        draw_self(canvas);
        const objHUD* hud = first<objHUD>();
        for (int pin = 0; pin < about_this_room().residents; pin++) {
            const int row = pin / pins_in_a_row, place = pin % pins_in_a_row;
            canvas.sprite(sprScoreMark, hud && pin < hud->kill_count, x + 9 + 10 * place + 5 * row, y + 32 + 16 * row);
        }
    }
};
OBJECT(Scoreboard, Instance).sprite(sprScoreboard).depth(behind_the_ground + 10);

// It turns him back into the hall at its foot, and shows him on when he comes out below.
class TurningArrows : public Decor {
public:
    void created() override {
        Decor::created();
        depth = layer("Tiles_1") - 1;
    }
    void step() override {
        const Instance* he = first(info<objPlayer1>);
        frame = he && he->y < 9.5 * tile_size;
    }
};
OBJECT(TurningArrows, Decor).sprite(sprNeonArrows);

// Somebody in another lane has scored, many miles away: one breath of light low behind the clouds, and a thread in it.
class FarLightning : public Instance {
    static constexpr int every = 260, lasts = 40;  // frames

public:
    void draw(Canvas& canvas) override {
        const int time = int(game::frames_played()), bolt = time / every, age = time % every;
        if (age >= lasts) return;
        const double light = 1 - std::abs(2.0 * age / lasts - 1);
        const Colour glow = look_of_hour(hour_now()).sky[3];
        Point from{canvas.view().left + 40 + among(270, bolt, 0, 1), 74};
        for (int halo = 3; halo > 0; halo--) canvas.circle(from + Point{0, 22}, 12 * halo, glow, 0.06 * light);
        for (int joint = 0; joint < 6; joint++) {
            const Point to = from + Point{among(7, bolt, joint, 2) - 3.0, 6};
            canvas.line(from, to, glow, 0.7 * light);
            from = to;
        }
    }
};
OBJECT(FarLightning, Instance).no_sprite().depth(990);

// The arrows in the boards are not painted on: whoever runs over them, runs twice as fast.
static void fast_lane(RoomPlan& room, int from, int to, int floor, int headroom = 3) {
    room.place<objFastZone>(from * tile_size, (floor - headroom) * tile_size).stretched(to - from, headroom);
    for (int column = from; column + 2 <= to; column += 3) on_the_wall(room, sprLaneArrows, column, floor + 0.35);
}

static void circling_cloud(RoomPlan& room, Point tile, double angle) {
    on_the_wall(room, sprNeonOrbit, tile.x, tile.y);
    room.place<obj_CircularPlatformHeaven_2>(tile.x * tile_size, tile.y * tile_size).set_up(circles_from(angle));
}

// Nothing but a star harms the ghosts. So the one beside their pen falls again when the power of both is spent.
class WishingPlace : public Instance {
public:
    void step() override {
        if (exists<objPlayer1>() && !exists<objPowerup>() && !exists<objChainHitBox>()) create<objPowerup>(x, y);
    }
};
OBJECT(WishingPlace, Instance).no_sprite();

static const Land BowlingAlley =
    cloud_letters("Vadiro da Rovire", look_of_hour(hour_of(roomCloudLevel_6)), {&lane_stuff, &carpet_stuff})
        .letter<objPowerup>('X', 8, 8)
        .letter<objSkyWingedObserver2>('W', 8, 8)
        .letter<object698>('V', 8, 8)  // his twin
        .behind<objSky_CTH, FarLightning, Thunderheads, objParallaxLayer_CTH_Clouds4, objParallaxLayer_CTH_Botclouds>();

ROOM(roomCloudLevel_6, BowlingAlley) {
    about(plan).has_star_saws = true;
    about(plan).floats = true;
    about(plan).residents = 25;
    plan.entry([] { global.heavensprite = true; })
        .map(R"(
                                          888888888                 88                                        8888                                           8888888888888                                    8888888888
                                          888888888                 88                                        8888                                           8888888888888                                    8888888888
                                          888888888                 88                                        8888                                           8888888888888                                    8888888888
                                          888888888                 88             8    U 8       8  U    8   8888                                           88         88                           X        8888888888
                                          888888888                 88          888777777777777777777777777   8888                                           88    S    88                          555       8888888888
                                          888888888                 88          888777777777777777777777777   8888                                           88  =====  88                                    8888888888
                X                         888888888                 88        88888                           8888                                                                                            8888888888
               555                                            o               88888                           8888                                     88                     88              o        88     8888888888     88
                                                             6666        8888888888   8    o      o      o    8888                                     88                     88           66666666    88     8888888888     88  8             8      D
   P               8                               8888      6666        8888888888   7777777777777777777777778888             6   U 6  6  l  6        88         ===         88           66666666  l 88                    88666  o     o    66666666666
66666666666666666668       o             o    h    8888      6666        8                                                     6666666  6666666        88                     88           66666666666688                   88866666666  6666  66666666666
6666666666666666666877777777777777777777777777777778888      6666 s    s 8 CS * *  *               *          *       8        6666666  6666666        88   W      w      V   88   s    s  66666666666688        h   h   h  888666             66666666666
6666666666666666666877777777777777777777777777777778888      6666666666668888888888777777777777777777777777777777777777                 6666666        887777777777777777777778866666666666666666666666887777777777777777777788666             66666666666
66666666666666666666666666666666666666666666666666666666666666666666666668888888888777777777777777777777777777777777777               77777777777777777887777777777777777777778866666666666666666666666887777777777777777777788666777777777777766666666666
)")
        .like(cloud_level)
        .place<objEnemyActivation_CTH_2_obsevers>(0, 0)
        .place<objgenoblock>(0, -100)
        .place<WishingPlace>(197 * tile_size + 8, 4 * tile_size + 8)
        .place<Scoreboard>(4.5 * tile_size, 0)
        .place<Scoreboard>(223 * tile_size, 0)
        .place<object1200>(246 * tile_size, 84);
    keep_in_view(plan);
    circling_cloud(plan, {123, 9.5}, 0);
    circling_cloud(plan, {147, 8.5}, 180);  // no nearer: it would sweep him off the ledge
    fast_lane(plan, 24, 46, 11);
    fast_lane(plan, 84, 105, 12, 2);
    fast_lane(plan, 156, 171, 12);
    fast_lane(plan, 202, 218, 12);
    conceal(plan, {74, 10, 79, 11}, '8');
    landmark(plan, sprGreatStrike, 32, 11.6);
    landmark(plan, sprLeagueCup, 181.5, 12.1);
    landmark(plan, sprThunderSign, 134, 6);
    wall_behind(plan, {159, 3, 167, 5}, '8');
    nothing_behind(plan, {206, 8, 215, 11});
    nothing_behind(plan, {231, 9, 232, 12});
    for (double column : {89, 97, 105}) hang(plan, sprLaneLamp, column, 6);
    for (double column : {44.5, 48.5}) hang(plan, sprLaneLamp, column, 7, 1);
    on_the_wall(plan, sprNeonArrows, 46.5, 5.7);
    plan.place<TurningArrows>(112 * tile_size, 6.5 * tile_size);
    on_the_wall(plan, sprNeonArrows, 211, 6.7);
    on_the_wall(plan, sprNeonArrows, 163.5, 1.7);
    decorate(plan, {{sprBowlRack, 8, 1},
                    {sprWaitingSeats, 11.5},
                    {sprSparePins, 52.5, 1, 8},
                    {sprBowlRack, 48.5, 2, 8},
                    {sprBowlRack, 93, 1, 10},
                    {sprBowlRack, 104, 2, 10},
                    {sprBowlRack, 116, 0, 9},
                    {sprBowlRack, 178, 1, 9},
                    {sprSparePins, 224, 2, 5},
                    {sprHolyWaterCooler, 249.2}});
}
