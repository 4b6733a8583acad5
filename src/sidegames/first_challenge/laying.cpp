// Where everything stands that only looks on.
#include "levels/furnishing.h"
#include "levels/land.h"
#include "sidegames/first_challenge/table.h"

// Dresses the banquet room with things to look at: wall coverings, cake candles, landmarks, menu
// cards, boards and kitchenware. furnish() is the way in. The level applies it to its plan, and it
// calls the two helpers first and then sets out the rest. Places are counted in columns and rows
// of the finished map, in which the courses stand side by side, so a course that gets wider or
// narrower shifts all that follows it, and the numbers here must be moved by hand.
static void paper_the_walls(RoomPlan& room) {
    wall_behind(room, {26, 25, 56, 27});  // where it is dark behind the forks, they mean it
    wall_behind(room, {65, 24, 88, 27});
    for (const Tiles& shaft : {Tiles{95, 9, 98, 23}, {113, 2, 117, 12}}) wall_behind(room, shaft, '5');
    wall_behind(room, {123, 13, 166, 15}, '2');
    for (const Tiles& shaft : {Tiles{171, 0, 173, 23}, {217, 4, 221, 23}}) wall_behind(room, shaft, '8');
    for (const Tiles& cake : {Tiles{224, 2, 277, 23}, {278, 8, 296, 13}}) wall_behind(room, cake, '6');
}

// Goes through the cake's three tiers by the row of their floor. Candles take turns between two
// pictures by their column: 232 is even and gets picture 0, 253 is odd and gets picture 1.
static void light_the_cake(RoomPlan& room) {
    const struct {
        double floor;
        std::initializer_list<double> candles, cherries;
    } tiers[] = {{6, {226.5, 232, 253}, {242.5, 263.5}},
                 {13, {247.5, 259, 269}, {234}},
                 {20, {232, 256, 295}, {246, 270, 276, 282}}};
    for (const auto& tier : tiers) {
        for (double column : tier.candles)
            decorate(room, {{sprCakeCandle, column, double(whole(column) % 2), tier.floor}});
        for (double column : tier.cherries) decorate(room, {{sprCherry, column, 0, tier.floor}});
    }
}

void furnish(RoomPlan& room) {
    paper_the_walls(room);
    light_the_cake(room);

    landmark(room, sprTureen, 30, 25);
    landmark(room, sprGumMachine, 74, 24);
    landmark(room, sprChefsTower, 143.5, 13.5);
    landmark(room, sprTallCake, 291, 22);

    // The order is that of the courses and of the pictures on the menu card. These names are used
    // as plain numbers, so a new one in the middle changes the cards after it.
    enum { soup, fish, offal, roast, dessert };
    decorate(room, {{sprMenuCard, 10, soup, 20},
                    {sprMenuCard, 60.5, fish, 20},
                    {sprMenuCard, 91, offal, 20},
                    {sprMenuCard, 120, roast, 4},
                    {sprMenuCard, 222, dessert, 6}});
    put_board(room, sprBoardDash, 63.5, 20);  // a leap from a walk hardly reaches the other side
    put_board(room, sprBoardDash, 98.2, 10);  // the lowest brain waits for nobody who walks

    // Each platter stands one column to the right of a b in the maps: the b in column 107 has its
    // platter at 108.
    for (Point brain : {Point{96, 13}, {100, 8}, {104, 8}, {108, 9}, {114, 9}, {173, 15}, {218, 12}})
        decorate(room, {{sprPlatter, brain.x, 0, brain.y}});

    decorate(room, {{sprCask, 190, 0, 21}, {sprCask, 213.2, 0, 21}});
    decorate(room, {{sprCandelabrum, 3.5, 0, 20},
                    {sprCandelabrum, 22.5, 0, 20},
                    {sprCloche, 24.5, 0, 20},
                    {sprCloche, 89, 0, 20},
                    {sprBrainJar, 102, 1, 10},
                    {sprBrainJar, 111.5, 0, 10},
                    {sprBarrel, 177, 0, 21},
                    {sprBarrel, 179.3, 1, 21},
                    {sprBottles, 182, 0, 21},
                    {sprBottles, 198, 1, 21},
                    {sprBarrel, 201.5, 1, 21},
                    {sprBottles, 209, 0, 21}});
    decorate(room, {{sprTroddenLamp, 133, 0, 8},
                    {sprTroddenLamp, 141.5, 1, 8},
                    {sprTroddenLamp, 152, 0, 8, true},
                    {sprTroddenLamp, 162.5, 0, 8}});
    hang(room, sprNeedles, 57.5, 17);
    for (double column : {98.5, 105.5, 111.0}) hang(room, sprPans, column, 9);
}
