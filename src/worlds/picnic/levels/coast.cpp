// The coast: high and low. Trays lead over the first pits and up to the cook, the ground to what she was going to cook.
#include "effects/backdrops.h"
#include "levels/secrets.h"
#include "state/about_room.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/haze.h"
#include "worlds/picnic/land.h"

// Paints an evening sea and a lighthouse, and lays out the room that has a high and a low way. The
// sea is a looping picture handed to a backdrop layer, while the lighthouse is set into the room
// as a landmark. Both take their motion from the pose number alone, with a wave whose period
// equals their number of poses. In the room the map comes first; turning points, ferries and lifts
// are then fitted into its gaps by column and row, and have to move with it.
class objPlatformReverse;
class objTwoTrigger;

SPRITE(sprEveningSea, {.width = 352, .height = 300, .frames = 4}, [](Scenery& s, int frame) {
    constexpr int horizon = 138;
    constexpr Colour glow = 0xc880a0, shallow = 0x6a5a9c, deep = 0x2c3670;
    // These lie across the horizon and are painted before the water, which covers their lower
    // halves.
    s.ball({60, horizon + 2}, 44, 12, 0x825a94)
        .ball({98, horizon + 2}, 26, 7, 0x74548e)
        .ball({250, horizon + 1}, 18, 5, 0x825a94);
    // Strips two pixels high, so the step is 2. The colour goes from glow to shallow in the first
    // 14 pixels and from shallow to deep in the next 50; the limit of 1 holds it at deep from 64
    // down.
    for (int down = 0; down < 110; down += 2)
        s.box(0, horizon + down, 352, 2,
              down < 14 ? mix(glow, shallow, down / 14.0) : mix(shallow, deep, std::min(1.0, (down - 14) / 50.0)));
    for (int i = 0; i < 130; i++) {
        // Glints lengthen towards the viewer, from about 3 at the horizon to 12 near the bottom,
        // and breathe by up to 2. The period of 4 matches the four frames, and adding i keeps them
        // out of step.
        int down = among(80, i, 0, 1), length = 3 + down / 8 + whole(2 * wave(frame + i, 4));
        s.box(among(352, i, 0, 2) - length / 2, horizon + 1 + down, length, 1,
              mix(0xf0b0b0, shallow, 0.2 + down / 100.0));
    }
});
BACKDROP_LAYER(EveningSea, sprEveningSea, 0.6, 0, 0, 0.06);

// Used for the pose count, the period of the beam's swing and the motion, which must agree for the
// loop to close.
constexpr int beam_poses = 32;

// A pepper mill keeps the ships off the rocks.
SPRITE(sprDecorLighthouse, standing(200, 196, beam_poses), [](Picture& picture, int frame) {
    constexpr Ramp white_band = hazy(Bone, 0.3), red_band = hazy(Ember, 0.3), rock = hazy(Lilac, 0.75);
    {
        // The inner block ends the figure before the beam is painted. The beam asks the picture
        // which pixels are taken, so the tower has to be in it by then.
        Figure f(picture);
        f.part([&] {
            f.form({{82, 54, cusp},
                    {118, 54, cusp},
                    {112, 84},
                    {116, 116},
                    {125, 140},
                    {122, 160, cusp},
                    {78, 160, cusp},
                    {75, 140},
                    {84, 116},
                    {88, 84}},
                   white_band);
            for (double y : {66, 98, 130})
                f.patch({{70, y, cusp},
                         {100, y + 3},
                         {130, y, cusp},
                         {130, y + 15, cusp},
                         {100, y + 18},
                         {70, y + 15, cusp}},
                        red_band);
        });
        for (double y : {96, 128}) lit_window(f, {100, y}, {3, 9}, rock[4]);
        f.form(
            {{50, 198, cusp}, {62, 172}, {72, 157, cusp}, {104, 160}, {130, 156, cusp}, {138, 176}, {152, 198, cusp}},
            rock, {.puff = 0.5});
        f.dot({89, 32}, brass[2], 22, 18).ball({100, 41}, 7, Cream).block({100, 52}, {22, 3}, red_band);
        for (double x : {88, 95, 104, 111}) f.dot({x, 32}, rock[4], 1, 18);
        f.ball({100, 32}, {17, 14}, red_band, 0)
            .limb({{100, 18}, {100, 11}, {116, 9}}, 1.4, brass)
            .ball({117, 5}, {3, 4}, wood);
        f.outline({});
    }
    // The beam's length swings between 99 to the right and 99 to the left, which looks like a
    // light turning. From the lamp at x 100 that stays within the width of 200.
    const double reach = 99 * wave(frame, beam_poses);
    // Starting at 11 skips the lamp house, which is 22 wide. When the light points nearly at the
    // viewer and the reach is 11 or less, the loop doesn't run, and so a reach of 0 is never
    // divided by.
    for (int out = 11; out < std::abs(reach); out++) {
        const double share = out / std::abs(reach);
        // The half height grows from 5 at the lamp to about 18 at the far end; the sign picks the
        // side.
        const int half = whole(5 + 13 * share), x = 100 + sign(reach) * out;
        for (int y = 41 - half; y <= 41 + half; y++)
            if (!picture.get(x, y).opacity())
                picture.set(x, y, Colour::with_opacity(0xfff3c8, 30 * whole(5 * (1 - share))));
    }
});
MOVES(sprDecorLighthouse, {.poses = beam_poses, .pace = 6});

ROOM(roomLevel5_1_fixed, PicnicCoast) {
    about(plan).residents = 12;
    plan.map(R"(
                                                                       66666666666666666666666666
                                                                        6666666666666666666666666
                                                                         666666666   b    b   b
                                                                         666666666
                                                                         666666666                                                                                     666
                                                                         666                                            * p                                            666
                    o  w                                                 666 C S   *  o     o        66666-         -9999999  ----          ---    666666666666666-----666
               6666666666\                                               6666666666666666666666666                                                 666666666666666     666
               66666666666\                                                                                                                        66                --666
               666666666666\                          w                                                                                            66                  666
    P          66666666666666666666   66669-       -966666-         -66666                                           9     9                       66             --   666
###############66666666666666666666   66669         966666           66666666          66        666666666   66666   9     9  66666666      666666666  D    s   s      666
###############66666666666666666666   66669    o    966666           66666666     c    66   c    666666666   66666   9  o  9  66666666  r   666666666##################666
###############66666666666666666666   66669999999999966666           6666666666666666666666666666666666666   66666   9999999  66666666666666666666666##################666
)")
        .like(picnic_level)
        .place<objTwoTrigger>(145 * tile_size, 16)
        .stretched(2, 6);
    landmark(plan, sprDecorLighthouse, 63.5, 13.6);
    wall_behind(plan, {75, 2, 95, 12}, '6');
    // Hides C and S behind the same mark as the block above them.
    conceal(plan, {76, 5, 81, 6}, '6');
    lift(plan, 11.9, 7);
    // Ferries turn at boards: one that went on to a wall would hold whoever hangs from it.
    for (Point board : {Point{43, 10}, {51, 10}, {58, 10}, {68, 10}, {106, 6}, {116, 6}, {129, 6}, {140, 6}})
        plan.place<objPlatformReverse>(board.x * tile_size, board.y * tile_size);
    // A ferry has to start in the open between its two boards: 44 lies between 43 and 51, 59
    // between 58 and 68. The two in row 6 do the same, 107 between 106 and 116 and 131 between 129
    // and 140.
    ferry(plan, 44, 10);
    ferry(plan, 59, 10);
    lift(plan, 98, 6);
    ferry(plan, 107, 6);
    ferry(plan, 131, 6);
    lift(plan, 143.9, 6);
    // Column 88 is used twice, with 4 and with 9 as the last number: one for the high floor in row
    // 7, one for the ground beneath it.
    decorate(plan, {{sprDecorBush, 1.6, 1},      {sprDecorTree, 7.5, 1},         {sprDecorFlower, 10.3, 2},
                    {sprDecorTree, 17, 2},       {sprDecorFence, 29.5},          {sprDecorFence, 30.5, 1},
                    {sprDecorFence, 31.5, 3},    {sprDecorWarning, 33.4},        {sprDecorPicnic, 39.6, 5},
                    {sprDecorWarning, 56.6},     {sprDecorLantern, 70.4, 1, 8},  {sprDecorLantern, 88, 0, 4},
                    {sprDecorPicnic, 88, 4, 9},  {sprDecorWarning, 104.6, 0, 9}, {sprDecorSign, 103, 0, 4},
                    {sprDecorBush, 111, 3, 9},   {sprDecorPicnic, 118.6, 0},     {sprDecorTree, 130.6, 2, 9},
                    {sprDecorSign, 141.5, 0, 9}, {sprDecorChair, 148.6},         {sprDecorPicnic, 156, 1},
                    {sprDecorPicnic, 158, 2},    {sprDecorLantern, 160},         {sprDecorLantern, 153.6, 0, 9},
                    {sprDecorBush, 158, 1, 9}});
    put_board(plan, sprBoardDrop, 163.6, 4);
    // Row 8 is right under the high floor, within the backed columns 75 to 95.
    for (double column : {79.0, 90.0}) hang(plan, sprDecorLampString, column, 8, 1);
}
