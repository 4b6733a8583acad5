// The royal garden, in five: steps, a maze, the jokers' terraces, a butler's walk, and mushrooms over an abyss.
#include "levels/secrets.h"
#include "state/about_room.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/haze.h"
#include "worlds/picnic/land.h"

// Paints the palace and the clipped bushes, and builds the garden room roomLevel7_1_fixed around
// them. The map gives the ground and the walls; back walls, a concealed nook, boards, lamps and
// plants are then laid over it by column and row, and the springs and the observer by pixel. The
// palace is painted from back to front, so the order of its parts matters. Bushes and flowers draw
// their shapes from one running counter, which ties the two lists together.
class objObserver_fast;
class objSpringOther;

// The palace is a cake, and its towers are candles.
SPRITE(sprDecorPalace, standing(184, 172, 4), [](Picture& picture, int frame) {
    constexpr Ramp sponge = hazy(Pink, 0.42), icing = hazy(Bone, 0.25), wax = hazy(Sea, 0.4);
    // Everything about a candle is measured from its wick: the glow, the wax, the stripes and the
    // flame. To move a tower, change its point here.
    static const Point wicks[] = {{18, 78}, {166, 78}, {46, 44}, {138, 44}};
    // A loop of its own, so that all four glows lie behind all four candles. The radius goes
    // between 14 and 15 from frame to frame.
    for (Point wick : wicks) Scenery(picture).glow(wick - Point{0, 6}, 14 + frame % 2, Gold[1]);
    Figure f(picture);
    for (Point wick : wicks) {
        // The wax reaches from 2 to 52 below the wick, and its foot is meant to vanish behind a
        // tier painted later. The outer candles end at 130, where the lowest tier starts at 126;
        // the inner ones end at 96, where the middle tier starts at 88. A candle moved up by more
        // than that overlap would float.
        f.block({wick.x, wick.y + 27}, {5, 25}, wax, 8).ball({wick.x, wick.y + 4}, {5.5, 3}, icing);
        for (double down : {14, 24, 34}) f.stroke({wick + Point{-4, down + 3}, wick + Point{4, down}}, icing[2], 2);
        f.form({{wick.x + 2 * wave(frame + wick.x, 4), wick.y - 14, cusp},
                {wick.x + 4, wick.y - 3},
                {wick.x, wick.y + 1},
                {wick.x - 4, wick.y - 3}},
               Gold[1]);
    }
    f.ball({92, 50}, {20, 22}, hazy(Blood, 0.3), 0);
    f.flat({{82, 30}, {79, 15}, {86, 22}, {92, 12}, {98, 22}, {105, 15}, {102, 30}}, brass[2])
        .dot({82, 28}, brass[1], 20, 2)
        .dot({92, 1}, wood[2], 1, 12);
    pennant(f, {93, 1}, 12, jam, frame);
    // From the top down: each tier is 28 wider on either side and starts 38 lower, but is 46 high,
    // so it covers the last 8 pixels of the one above. The halves are 30, 58 and 86 around the
    // middle at 92, and the lowest therefore runs from 6 to 178.
    for (int tier = 0; tier < 3; tier++) {
        const double half = 30 + 28 * tier, top = 50 + 38 * tier;
        f.dot({92 - half, top}, sponge[2], whole(2 * half), 46)
            .dot({92 - half, top}, sponge[1], 6, 46)
            .dot({80 + half, top}, sponge[3], 12, 46);
        f.dot({92 - half, top + 33}, sponge[4], whole(2 * half), 2);
        // The upper tier gets three windows 18 apart, the middle one five that are 20 apart, and
        // the lowest none, since the test on tier ends the loop at once.
        for (int i = -1 - tier; tier < 2 && i <= 1 + tier; i++)
            lit_window(f, {92 + i * (18.0 + 2 * tier), top + 30}, {4, 14}, sponge[4]);
        // The drips vary with their place and tier but not with the frame, so the icing keeps
        // still while the flames move.
        for (double x = 96 - half; x < 92 + half; x += 7.5)
            f.ball({x, top + 3}, {4.6, 5.0 + among(5, whole(x), tier, 1)}, icing);
        for (double x = 100 - half; x < 92 + half; x += 15) f.ball({x, top - 3}, 2.6, jam);
    }
    // It starts at 6 and is 172 wide, just like the lowest tier; a change to the tier's width has
    // to be made here as well.
    f.dot({6, 155}, jam[3], 172, 4);  // the ground floor is filled: a window there would be taken for a way in
    f.outline({});
});
MOVES(sprDecorPalace, {.poses = 4});

// Clipped to balls, to a cone, to a fork.
SPRITE(sprDecorTopiary, standing(24, 44), [](Figure& f, int frame) {
    // Trunk and pot are common to the three shapes. The trunk goes first and disappears into the
    // leaves, the pot goes last and covers its lower end.
    f.dot({11, 14}, wood[3], 2, 24);
    if (frame == 0) f.ball({12, 26}, {9, 7}, leaves).ball({12, 14}, {6.5, 5}, leaves).ball({12, 5}, 4, leaves);
    if (frame == 1) f.form({{12, 1, cusp}, {21, 30}, {12, 34}, {3, 30}}, leaves).fold({{6, 24}, {12, 22}, {17, 17}});
    // Three prongs end at 16 and the handle starts at 20; the flat ball around 18 bridges the gap
    // and makes one fork of them.
    if (frame == 2) {
        for (double x : {5, 12, 19}) f.limb({x, 4}, {x, 16}, 2.4, leaves);
        f.limb({12, 20}, {12, 32}, 3, leaves).ball({12, 18}, {9.5, 4.5}, leaves);
    }
    f.flat({{6, 37}, {18, 37}, {16, 44}, {8, 44}}, cloth[3]).dot({5, 36}, cloth[2], 14, 2).outline({});
});
MOVES(sprDecorTopiary, {.leans = 1.4});

// Here the first line of the map is row 0 and already holds walls. P stands in row 10 and the
// ground beside it in row 11.
ROOM(roomLevel7_1_fixed, Picnic) {
    about(plan).residents = 11;
    plan.map(R"(
                                 1111111111111111111111111                                                  111111111
                                  11                                                                            11
                                  11                                                                            11
                                  11                                                                            11
                            *     11          p       w                                                         11                    *
                                  11    1111111111111111                                       11               11                   ---
                           11     11  --             111    j                                  11       c       11                                                              11
11                         11     11        *        11144444444                               1111111111111----11                                 11                           11
11                         11     1111111111111111   11122222222   j                           11                                                  11                           11
11                         11                        111222222224444444                        11                                                  11                        D  11
11  P   w  4444444444    ^ 11                        111222222222                              11                                                  11 w 1   1   o    g   444444444
###############################                    --111222222222 C S    *    o      j   w   ^ 11           11   o   ########   #####   #####   #########   ######################
##################################      1     s      111222222222222222###########################1  r      #################   #####   #####   ######### s ######################
########################################################222222222222222######################################################   #####   #####   ##################################
)")
        .like(picnic_level)
        .place<objObserver_fast>(264, 152);  // late for the queen's breakfast
    // Columns are turned into pixels, and 8 is half a tile: column 122 becomes 1960.
    for (int column : {122, 130, 139}) plan.place<objSpringOther>(column * tile_size + 8, 168);  // hers are violet
    // In this stretch the ground lies in row 12, one lower than at the start, and the extra tenth
    // sinks the foot of the palace a little into it.
    landmark(plan, sprDecorPalace, 82.5, 12.1);
    wall_behind(plan, {35, 1, 53, 12}, '1');
    wall_behind(plan, {97, 8, 112, 12}, '1');
    wall_behind(plan, {109, 1, 115, 11}, '1');
    // The nook with C and S lies in row 11, just to the right of a block of 2s, and the cover
    // takes the same letter.
    conceal(plan, {65, 10, 70, 11}, '2');
    put_board(plan, sprBoardDrop, 110, 5);
    lamps(plan, garden_lamps, 158.5, 3);
    lamps(plan, garden_lamps, 13, 2);
    // One counter serves both loops below. Ten bushes use up 0 to 9 and take the shapes 0, 1, 2 in
    // turn.
    int shape = 0;
    for (double column : {6.5, 22.5, 32.5, 57.5, 75.0, 91.0, 118.5, 145.0, 170.5, 175.2})
        decorate(plan, {{sprDecorTopiary, column, double(shape++ % 3), 6}});
    // The flowers go on from 10, so the first has frame 4, the next 5, and then 0. Adding or
    // removing a bush above changes all the flowers too.
    for (double column : {3.2, 9.6, 21.4, 29.6, 30.3, 72.0, 80.5, 87.0, 129.0, 137.0, 162.0, 166.6})
        decorate(plan, {{sprDecorFlower, column, double(shape++ % 6), 9}});
    decorate(plan, {{sprDecorSign, 48.5, 2, 7, true},
                    {sprDecorSign, 42, 2, 3},
                    {sprDecorChair, 99, 1, 5},
                    {sprDecorPicnic, 101, 1, 5},
                    {sprDecorWarning, 120.4},
                    {sprDecorSign, 164, 1},
                    {sprDecorSign, 167.6, 1}});
    for (double column : {37.0, 43.0}) hang(plan, sprDecorLampString, column, 9);
    hang(plan, sprDecorLampString, 99, 8);
}
