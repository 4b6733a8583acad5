// The pirates' camp, in the last light: two ships that came for the sea. Hold and deck are full; the yards are free,
// but under fire.
#include "art/scenery_kit.h"
#include "levels/secrets.h"
#include "physics/body.h"
#include "state/about_room.h"
#include "worlds/dunes/baggage.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"
#include "worlds/picnic/chase/road_pictures.h"

// Two ships, drawn in parts and put together in one room. The hull, decks and yards come from the
// map; masts, bows, windows and gear are pictures laid over it at matching columns and rows.
// Unlike a room written as a chain, this one has a body and works on plan step by step, with a
// small helper, beat, to fence in certain stretches. Most numbers in the body repeat a position in
// the map, so the two have to be changed together.
class objPirateCannon_idle;
class objMrhappy_pirate2;
class objChuckerSwitch;
class objPurpleSpikeBall;

constexpr Ramp tarred{0x845048, 0x643c44, 0x482c3c, 0x301c34}, sailcloth{0xc8909c, 0x9c6c8c, 0x745078, 0x50385c};

// A patched sail under the pirates' flag: one eye, and that behind a patch.
SPRITE(sprPirateMast, standing(120, 128, 6), [](Figure& f, int frame) {
    // Six frames hold two sails in three gusts, interleaved: the odd ones are the flagship, and
    // halving gives the gust. Frame 5 is the flagship in the third gust. The landmark chooses 0 or
    // 1, and the three poses are counted from there.
    const bool flagship = frame % 2;
    const double gust = 2 * wave(frame / 2, 3);
    f.limb({60, 128}, {60, 2}, {3, 1.6}, tarred);
    for (double side : {-1, 1})
        for (double foot : {46, 57}) f.stroke({{60, 22}, {60 + foot * side, 127}}, tarred[3]);
    f.part([&] {
        // The gust pushes the two sides and the middle of the lower edge, but the corners keep
        // still, as they are tied. The yard is drawn later and covers the upper edge.
        f.form({{24, 26, cusp},
                {96, 26, cusp},
                {107 + gust, 56},
                {101, 88, cusp},
                {62, 80 - gust},
                {21, 88, cusp},
                {29 + gust, 56}},
               flagship ? far(tarred) : sailcloth, {.puff = 0.45});
        for (double seam : {42, 62, 82}) f.fold({{seam, 29}, {seam + 6 + gust, 54}, {seam + 1, 78}}, 1);
    });
    // The emblem is measured from a point that moves with the gust; otherwise the cloth would
    // slide along underneath it.
    const Point middle{66 + gust, 50};
    if (flagship) {
        // The bones cross 14 pixels below the middle, just under a skull with a radius of 12.
        for (double side : {-1, 1}) f.limb(middle + Point{-17 * side, 6}, middle + Point{17 * side, 22}, 2, far(Bone));
        f.ball(middle, 12, far(Bone))
            .stroke({middle + Point{-11, -6}, middle + Point{11, 3}}, Ink)
            .ball(middle + Point{3, 1}, 5.5, Ink);
    } else {
        for (int stripe = 0; stripe < 5; stripe++)
            f.dot(middle + Point{8.0 + 3 * stripe, 4}, stripe % 2 ? Bone[3] : Ember[3], 3, 13);  // a towel
    }
    f.limb({20, 25}, {100, 25}, 1.8, tarred)
        .flat({{61, 2}, {72, 3 + gust}, {84, 6 - gust}, {61, 10}}, Ember[3])
        .outline(Colour{});
});
MOVES(sprPirateMast, {.poses = 3, .pace = 16});

// Laced up: everybody is on watch.
SPRITE(sprPirateTent, standing(70, 52, 2), [](Figure& f, int patched) {
    f.form({{35, 5, cusp}, {50, 32}, {68, 53, cusp}, {2, 53, cusp}, {20, 32}}, sailcloth, {.puff = 0.4});
    f.fold({{30, 18}, {22, 38}, {13, 50}}).fold({{41, 18}, {49, 38}, {58, 50}});
    f.stroke({{35, 10}, {35, 51}}, sailcloth[4]);
    // Five crosses, 7 pixels apart, from y 16 to y 44, over the seam at x 35.
    for (double y = 16; y < 50; y += 7)
        f.stroke({{32, y}, {38, y + 3}}, Bone[3]).stroke({{38, y}, {32, y + 3}}, Bone[3]);
    if (patched) f.flat({{44, 33}, {51, 34}, {54, 43}, {46, 42}}, far(Ember)[2]);
    f.limb({35, 6}, {35, 1}, 1, tarred).outline(Colour{});
});

SPRITE(sprCampTorch, standing(12, 44, 3), [](Figure& f, int pose) {
    const double lick = wave(pose, 3);
    // The outer flame leans one way by twice the lick while the inner one leans the other way, so
    // even three poses look restless.
    f.limb({6, 44}, {6, 14}, 1.1, tarred).limb({6, 11}, {6 + 2 * lick, 2 + lick}, {3, 0.4}, Ember[1]);
    f.limb({6, 11}, {6 - lick, 7}, {1.6, 0.4}, Gold[1]).block({6, 15}, {3, 2}, tarred).outline(Colour{});
});
MOVES(sprCampTorch, {.poses = 3, .pace = 6, .flickers = true});

// A porthole with the evening in it; a hammock.
SPRITE(sprBelowDeck, {.width = 48, .height = 20, .origin = {24, 0}, .frames = 2}, [](Figure& f, int hammock) {
    // The origin is at the top of the picture, and the ropes begin at y 0, so the hammock hangs
    // from whatever it is placed under.
    if (hammock)
        f.line({{1, 0}, {10, 11}}, Bone[4])
            .line({{46, 0}, {38, 11}}, Bone[4])
            .form({{9, 10, cusp}, {24, 13}, {39, 10, cusp}, {24, 19}}, sailcloth);
    else
        f.ball({24, 11}, 8, far(Gold)).ball({24, 11}, 5.5, Ember[2]).ball({24, 11}, 5.5, Lilac[4], 0);
    f.outline(Colour{});
});

// The bow, from where it meets the deck. Its figurehead has been in more water than the ship.
SPRITE(sprPirateBow, {.width = 112, .height = 108, .origin = {104, 40}, .frames = 2}, [](Figure& f, int flagship) {
    const Ramp rubber = bleached(flagship ? far(Pink) : far(Gold), 0.15);
    f.limb({100, 40}, {6, 8}, {3, 1.2}, tarred).line({{8, 9}, {56, 14}, {109, 2}}, tarred[2]);
    f.limb({109, 42}, {109, 1}, 1, tarred);
    f.part([&] {
        f.form({{42, 26, cusp}, {76, 36}, {112, 38, cusp}, {112, 108, cusp}, {88, 108, cusp}, {58, 74}}, tarred,
               {.puff = 0.4});
        // Six seams for the planks. Each starts half a pixel further right for every pixel further
        // down, from {46, 36} to {73.5, 91}, because the stem falls back towards the keel.
        for (double down = 0; down < 60; down += 11)
            f.fold({{46 + down * 0.5, 36 + down}, {80, 45 + down}, {112, 47 + down}}, 1);
    });
    f.form({{24, 52}, {40, 46}, {56, 48}, {58, 64}, {42, 70}, {27, 65}}, rubber).fold({{38, 55}, {45, 62}, {54, 56}});
    // Beak and head come after the body, so that the neck needs no drawing of its own.
    f.part([&] { f.limb({24, 41}, {14, 42}, {3.5, 2}, far(Ember)).ball({31, 38}, 9.5, rubber); });
    f.stroke({{23, 33}, {39, 38}}, tarred[4]).ball({28, 36}, 2.8, tarred[4]).outline(Colour{});
});

// The captain's windows, on the planks of the stern.
SPRITE(sprCabinWindow, {.width = 26, .height = 26, .origin = {13, 13}}, [](Figure& f, int) {
    f.block({13, 13}, {11, 12}, tarred, 4).block({13, 13}, {8.5, 9.5}, {Cream, Gold[1], Gold[2], Ember[1]}, 4);
    f.dot({12, 3}, tarred[3], 2, 20).dot({4, 10}, tarred[3], 18, 1).dot({4, 16}, tarred[3], 18, 1);
    f.dot({0, 24}, Wood[1], 26, 1).outline(Colour{});
});

// Oars, a cannon with a cork in it, the wheel.
SPRITE(sprShipsGear, standing(40, 32), [](Figure& f, int kind) {
    const Ramp oak = bleached(far(Wood), 0.12);
    if (kind == 0)
        for (double side : {-1, 1})
            f.limb({20 - 9 * side, 33}, {20 + 4 * side, 14}, 0.9, oak)
                .limb({20 + 5 * side, 13}, {20 + 11 * side, 4}, {2, 3}, bleached(Wood));
    if (kind == 1) {
        // The cork goes first, and the barrel then covers its inner end.
        f.limb({6, 13}, {3, 12}, 2.4, Wood).limb({30, 21}, {9, 14}, {6, 4}, far(Steel));
        f.part([&] { f.block({25, 26}, {10, 3}, oak, 8).ball({18, 28}, 4, oak).ball({32, 28}, 4, oak); });
    }
    if (kind == 2) {
        f.limb({20, 32}, {20, 14}, 2.5, tarred);
        // Turned by 10 degrees so that no spoke stands upright in line with the post. At 12 pixels
        // they reach 3 beyond the rim, which gives the handles.
        for (int spoke = 0; spoke < 8; spoke++) f.limb({20, 14}, Point{20, 14} + polar(12, 45 * spoke + 10), 0.8, oak);
        f.ring({20, 14}, 9, oak[1]).ring({20, 14}, 8, oak[2]).ball({20, 14}, 2.4, far(Gold));
    }
    f.outline(Colour{});
});

// Outcasts mind no walls. With markers inside these posts and up to the next storey, no blow carries one past them.
static void beat(RoomPlan& room, int left_post, int right_post, int floor) {
    // A post fills the four rows directly above its floor: for floor 8 these are rows 4 to 7, for
    // floor 13 rows 9 to 12, right up to the deck in row 8.
    for (int post : {left_post, right_post})
        room.place<objChuckerSwitch>(post * tile_size, (floor - 4) * tile_size).stretched(1, 4);
}

ROOM(roomLevel4_2_FIXED, EveningDunes) {
    about(plan).residents = 15;
    plan.map(R"(
                                                                  333333333                                                                                        3333333
                                                                     33333                                                                                            3333
                                                                      333                                                                                              333
                                                  *                   333                                                                  S                           333
                               ---  --------   -------   --------     333                                    ---  --------   ---------   ------   -----   -------      333
                                L                                     333                                     L                          L                             333
                                L                                     333                                     L                          L                             333
                                L X    k     X   XhX   X   a   X      333                                     L  X     k     X   XhX  X  La   X   X X  X      l X      333
                          333---33333333333333333333333333333333------333                                  33333333333333333333333333333333333333333333333333333333----333
                          33                                          333       ----                       33                                                          333
                       ---33   -                                  --                                    ---33                                         ---            --  3
  P          X   a   X    33 --                                 --           X        X  XtX  X   a   X    33                                                      --    3
##########################33      X   a   X  S  X        l X           /###############################   333   D         p p   X   a    X   p   X     k      X      * CS3
##########################33333333333333333333333333333333333333333333333##############################   3333333333333333333333333333333333333333333333333333333333333333
)")
        .like(dunes_level)
        .place<objPurpleSpikeBall>(82 * tile_size, 182)
        .place<objMrhappy_pirate2>(147.5 * tile_size, 120)
        .place<objPirateCannon_idle>(158.5 * tile_size, 56);  // the quick way out, for whoever has kept to the yards
    baggage(plan, sprShipsCargo);
    // Each pair of posts stands on the two X to either side of a k in the map: here 34 and 45,
    // with the k at 39. When the map is moved these columns must move as well, or the k ends up
    // outside its fence.
    beat(plan, 34, 45, 8);
    beat(plan, 113, 125, 8);
    beat(plan, 145, 158, 13);
    // Row 4 of the map already has the '-' of the yards at these places and the L begin below it,
    // so the top of each ladder is added by hand, half a tile in to be centred.
    for (double column : {32.5, 110.5, 137.5}) plan.place<objLadder>(column * tile_size, 4 * tile_size);
    // The last two columns before the stern. The wall behind the second hold stops at 166, so the
    // two areas meet without overlapping.
    conceal(plan, {167, 10, 168, 12}, '3');
    wall_behind(plan, {28, 9, 70, 12}, '3');
    wall_behind(plan, {109, 9, 166, 12}, '3');
    int masts = 0;
    // The count before the increase is what matters: masts 1 and 4, at 50.5 and 129.5, get the
    // flagship's sail, the second on each ship. A mast added in front would hand the sail to a
    // different one.
    for (double column : {40.0, 50.5, 61.0, 118.0, 129.5, 140.0, 157.5})
        landmark(plan, sprPirateMast, column, 8, masts++ % 3 == 1);
    // Only the tent at column 18 has no patch.
    for (double column : {8.0, 18.0, 82.0, 98.0}) landmark(plan, sprPirateTent, column, 12, column != 18);
    // Row 9 is the underside of the deck. Odd columns get a hammock and even ones a porthole: 33 a
    // hammock, 38 a porthole. Shifting one by a single tile changes what it is.
    for (double column : {33.0, 38.0, 44.0, 53.0, 62.0, 116.0, 120.0, 126.0, 133.0, 140.0, 147.0, 156.0, 161.0})
        hang(plan, sprBelowDeck, column, 9, whole(column) % 2);
    decorate(plan, {{sprCampTorch, 5},
                    {sprCampTorch, 11.5},
                    {sprCampTorch, 27},
                    {sprCampTorch, 47.5, 0, 6},
                    {sprCampTorch, 75},
                    {sprCampTorch, 92.8},
                    {sprCampTorch, 107.8},
                    {sprCampTorch, 144.2, 0, 6}});
    // The picture's origin is near its right-hand end, 104 pixels in, so the bow juts out to the
    // left of the first deck tile at column 26. The second ship begins at 107 and takes the
    // flagship's figurehead.
    landmark(plan, sprPirateBow, 26, 8);
    landmark(plan, sprPirateBow, 107, 8, 1);
    // Two windows one above the other in each stern, on the middle of its three planks' width.
    for (double column : {71.5, 168.5})
        for (double row : {3.2, 6.2}) on_the_wall(plan, sprCabinWindow, column, row);
    // Row 6 puts a piece on deck, above the planks in row 8; row 10 puts it in the hold below
    // them.
    decorate(plan, {{sprShipsGear, 29.5, 1, 6},
                    {sprShipsGear, 65.4, 2, 6},
                    {sprShipsGear, 164.6, 2, 6},
                    {sprShipsGear, 61.5, 0, 10},
                    {sprShipsGear, 117.5, 0, 10},
                    {sprShipsGear, 154.5, 1, 10}});
    put_board(plan, sprBoardDrop, 68, 6);
    landmark(plan, sprWayOut, 148.4, 4);  // for whoever has not finished here
}
