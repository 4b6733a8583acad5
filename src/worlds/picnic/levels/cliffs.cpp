// The tea falls: hands. Three shafts, each higher than the last, and puddings for those who let go.
#include "levels/secrets.h"
#include "state/about_room.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/haze.h"
#include "worlds/picnic/land.h"

// Draws a pouring teapot and glowing sugar, and lays out a room of shafts around them. The teapot
// picture is one loop of eight poses in which stream, ripple and splashes are all worked out from
// the pose number, so nothing is remembered between poses. The sugar uses its pose number as a
// choice of shape instead, which the room picks from the column. The room lays its map first and
// then puts walls, a hidden hollow and furniture on it in tile coordinates that have to agree with
// the map.
class objTalkingbutterfly_red_hello;

// Somebody began to pour, a long time ago.
SPRITE(sprDecorTeaFalls, standing(160, 172, 8), [](Figure& f, int frame) {
    constexpr Ramp china = hazy(Bone, 0.65), glaze = hazy(Sea, 0.7), tea = hazy(Gold, 0.55), rock = hazy(Lilac, 0.8);
    f.form({{70, 174, cusp},
            {82, 140},
            {80, 112},
            {88, 84, cusp},
            {134, 76, cusp},
            {144, 108},
            {142, 136},
            {156, 174, cusp}},
           rock, {.puff = 0.5})
        .fold({{98, 96}, {95, 120}, {99, 140}})
        .fold({{126, 104}, {130, 130}, {126, 164}});
    // The tilt brings the end of the spout, (-58, -21), to about (42, 54) in the picture. That is
    // where the stream below starts, so pot and stream have to be moved together.
    f.group({.at = {104, 54}, .tilt = 20}, [&] {
        f.strand({{26, -15}, {44, -19}, {49, -2}, {28, 16}}, 3.5, china);
        f.strand({{-26, 12}, {-42, 4}, {-47, -13}, {-58, -21}}, {9, 3.5}, china).block({0, 28}, {20, 4}, glaze);
        f.part([&] {
            f.ball({0, 0}, {34, 29}, china)
                .patch({{-38, -6, cusp}, {0, 0}, {38, -6, cusp}, {38, 8, cusp}, {0, 15}, {-38, 8, cusp}}, glaze);
            for (int i = -2; i <= 2; i++) f.ball({i * 12.0, 7 - i * i * 0.9}, 2.6, china[1]);
        });
        f.part([&] { f.ball({0, -25}, {18, 9}, glaze, 0).ball({0, -36}, 4, tea); });
    });
    f.ball({38, 168}, {35, 5}, glaze).strand({{18, 140}, {6, 141}, {7, 152}, {22, 158}}, 2.4, china);
    f.form({{13, 134, cusp}, {63, 134, cusp}, {59, 154}, {48, 166, cusp}, {28, 166, cusp}, {17, 154}}, china);
    f.ball({38, 134}, {25, 5}, china[1]).ball({38, 134}, {22, 3.5}, tea[3]);
    // The ripple widens from 5 to about 16 in eight poses, within the tea's radius of 22, and then
    // starts again.
    f.ring({34, 134}, {5 + frame * 1.6, 1 + frame * 0.2}, tea[1]);
    for (int y = 53; y < 135; y++) {
        // The stream leaves the spout sideways and soon drops straight: its left edge is at 39 for
        // y 53, about 33 for y 65, and almost 30 at the cup.
        double x = 30 + 9 * std::exp((53 - y) / 12.0);
        for (int i = 0; i < 6; i++)
            f.dot({x + i, double(y)}, tea[(y + 32 - 4 * frame + i * 11) % 32 < 7 ? 1 : i > 3 ? 3 : 2]);
    }
    for (int i = 0; i < 6; i++) {
        // Six drops share a life of eight poses, each at a different age, so they don't jump all
        // at once.
        double age = (frame + i * 3) % 8;
        // The height is a parabola: 0 at age 0, at most 11.2 at age 4. Drops 0 to 2 drift left and
        // 3 to 5 right, the outer ones faster.
        f.dot({33 + (i - 2.5) * age * 0.8, 132 - age * (8 - age) * 0.7}, tea[1], 2, 2);
    }
    f.outline({});
});
// Eight poses is what the stream's step of 4 in 32 and the drops' remainder by 8 are built on.
MOVES(sprDecorTeaFalls, {.poses = 8, .pace = 4});

// Lumps of sugar that grow in the dark.
SPRITE(sprDecorSugar, standing(30, 26), [](Picture& picture, int frame) {
    Scenery(picture).glow({15, 17}, 13, Lilac[1]);
    Figure f(picture);
    constexpr Ramp sugar = hazy(Lilac, 0.15);
    // The middle crystal comes last and overlaps its neighbours. It is also five pixels taller,
    // and the outer two lean away by 26 degrees. Poses 0, 1 and 2 add a lean of -5, 0 and 5 to the
    // whole cluster.
    for (int i : {-1, 1, 0})
        f.group({.at = {15.0 + 4 * i, 27}, .tilt = -26.0 * i + 5 * frame - 5}, [&] {
            double top = -17 + 5 * std::abs(i) + among(4, i + 1, frame, 1);
            f.flat({{-3, 0}, {-3, top + 3}, {0, top}, {0, 0}}, sugar[1])
                .flat({{0, 0}, {0, top}, {3, top + 3}, {3, 0}}, sugar[2]);
        });
    f.outline({});
});

ROOM(roomLevel2_1_fixed, Picnic) {
    // Equal to the marks o and s in the map, five and three.
    about(plan).residents = 8;
    // In a raw string a backslash is an ordinary character, so the slopes need no doubling. Keep
    // the columns aligned, as the calls below count them.
    plan.map(R"(
                                                              666666666666666666                                       66666666666
                                                                  66666666666                                             66666666
                                                                     6666666                                                666666
                                                                        666                               *                 666666
                        *                                               666                              666    *           666666
                       666                             66               666  D     o          o          666   666          666666
                       666       o                     66       o       666666666666666   666666666  6666666   666  66666   666666
                       666   66666666\                 66   666666666   666666666666666   666666666  6666666   666  66666   666666
             66666\    666   66666666#\                66   666666666*  6666666666666666666666666666666666666666666666666   666666
             66666#\         66666666##\               66   666                                              666            666666
   P         66666##\        66666666###\                   666 C  *                                                       -666666
#############66666###########66666666#######      o         666666666                                    666                666666
#############66666###########66666666#################### s 666666666      s    666       666    s    666666     666        666666
#############66666###########66666666#######################6666666666666666666666666666666666666666666666666666666666666666666666
)")
        .like(picnic_level);
    landmark(plan, sprDecorTeaFalls, 48.6, 12.1);
    wall_behind(plan, {69, 3, 71, 12}, '6');
    wall_behind(plan, {72, 8, 123, 12}, '6');
    wall_behind(plan, {121, 2, 123, 7}, '6');
    // The hollow holds C and * in row 10. It is shut on the left by the 6s at columns 60 to 62 and
    // meets the shaft at column 69, where the wall behind begins.
    conceal(plan, {63, 9, 68, 10}, '6');
    put_board(plan, sprBoardLedge, 9.4);
    put_board(plan, sprBoardWall, 27.3);
    decorate(plan, {{sprDecorTree, 1.6, 1},
                    {sprDecorBush, 5.8, 2},
                    {sprDecorBush, 15, 0},
                    {sprDecorLantern, 21.8},
                    {sprDecorTree, 32.6, 2},
                    {sprDecorBush, 35, 1},
                    {sprDecorPicnic, 42, 5},
                    {sprDecorChair, 53.4, 2},
                    {sprDecorLantern, 61, 1, 4},
                    {sprDecorBush, 66, 3, 4},
                    {sprDecorSign, 73, 2, 10},
                    {sprDecorLantern, 79.4, 0, 4},
                    {sprDecorPicnic, 81.6, 2, 4},
                    {sprDecorTree, 92.6, 2, 4},
                    {sprDecorSign, 117.6, 2, 4, true},
                    {sprDecorTree, 103, 1, 4},
                    {sprDecorBush, 112.6, 2, 3},
                    {sprDecorBush, 85, 1, 4}});
    // The shape comes from the column: 81.5 becomes 81 and gives 0, 77.5 gives 2, 70 gives 1. The
    // outer double is needed because a brace list won't quietly turn a computed int into one.
    for (double column : {70.0, 77.5, 81.5, 85.0, 88.5, 94.5, 100.0, 107.5, 112.0, 118.0, 122.0})
        decorate(plan, {{sprDecorSugar, column, double(int(column) % 3), 10}});

    // These are pixels, not tiles.
    plan.place<objTalkingbutterfly_red_hello>(340, 130);
}
