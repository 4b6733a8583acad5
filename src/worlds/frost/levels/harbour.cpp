// The harbour at noon, which here is a red edge to the night. Floes sag, ice slides, and the only way inland leads
// through a ship that has been about to sail for years.
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "state/kills.h"
#include "state/saves.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"
#include "worlds/frost/scenery.h"
#include "worlds/frost/water.h"

// Paints a view out to sea and a ship in two versions, and builds the room that lies before them.
// draw_ship does the whole ship and calls mast three times; one sprite shows it as it is, and the
// other adds blocks of ice and a haze. On the way into the room, enter stops the sound of the sea,
// sets two global flags and brings back a saved kill count. by_boat edits a plan that is already
// filled, so the order of the like calls matters. The numbers after the map are its columns and
// rows and have to follow it when it changes.
class boatlegtrans_2;
class objLevel;

namespace {
constexpr Ramp wood = frosted(Wood), tar = frosted(Earth, 0.4), canvas_cloth{0xf4e4e4, 0xd0c8dc, 0xa4a8cc, 0x7c88b8};

const WorldLook noon_look = frost_under({0x24407c, 0x5c78b4, 0xe8a8b0, 0xffe0b0}, 14, {{236, 112}, 17, Cream});
}

// ---- The view out to sea

SPRITE(sprHeadlands, whole_layer, [](Scenery& s, int) {
    s.foot = 110;
    draw_range(s, {{60, 14}, {128, 44}, {4, 40}}, {0x9c94c4, 0x9c94c4, 0xf0b8c0, 0x7c80b8, Cream});
});

SPRITE(sprPackIce, whole_layer, [](Scenery& s, int) {
    constexpr Colour water[] = {0xc8a8c0, 0x8c8cbc, 0x5c74ac, 0x3c5890, 0x2c4478};
    // The bands start at 0, 6, 16, 30 and 48, so they grow wider towards the viewer. Each box runs
    // on far below its band and the next one paints over the rest, which is why they have to go
    // from top to bottom.
    for (int band = 0; band < 5; band++) s.box(0, band * (band + 2) * 2, 352, 130, water[band]);
    // i % 3 / 2 is 0, 0, 1, so two glints in three take the lightest water and the third the next
    // shade.
    for (int i = 0; i < 90; i++) s.box(among(352, i, 0, 1), among(44, i, 0, 2), 3 + i % 9, 1, water[i % 3 / 2]);
    // The square of i crowds the floes near the horizon: the first lies at 2 and the last at 2 +
    // 1225 / 40, about 32.6. Width and thickness grow with y, and the near ones come last and
    // cover those behind.
    for (int i = 0; i < 36; i++) {
        const double y = 2 + i * i / 40.0, x = among(352, i, 0, 3), half = 3 + y / 4 + among(6, i, 0, 4),
                     tall = 1 + y / 22;
        s.flat({{x - half, y}, {x + half, y}, {x + half - 2, y + tall + 1}, {x - half + 2, y + tall + 1}}, 0x6c84b8);
        // The top turns bluer the nearer it is. With y up to about 32.6 the share gets to 0.65, so
        // the limit of 1 only matters if the floes are taken further down.
        s.flat({{x - half - 1, y + 0.6}, {x - half / 2, y - tall}, {x + half * 0.7, y - tall}, {x + half + 1, y + 0.6}},
               mix(0xe8c8d0, 0x94acd4, std::min(y / 50, 1.0)));
    }
});

SKY(PolarNoon, noon_look);
BACKDROP_LAYER(Headlands, sprHeadlands, 0.93, 66);
BACKDROP_LAYER(PackIce, sprPackIce, 0.75, 138);
SPECKS(SunlitRime, {.colour = Cream, .count = 22, .speed = {-0.15, 0.12}, .opacity = 1, .blinks = true});

static const Land Harbour =
    frost_land("the harbour", noon_look, {&snowy_plank_stuff}).behind<PolarNoon, Headlands, PackIce, SunlitRime>();

// ---- What is frozen in

static void mast(Figure& f, double x, double high) {
    f.limb({x, -24}, {x, -high}, {2, 1}, tar);
    for (double side : {-14, -8, 9, 15}) f.stroke({{x, -high * 0.6}, {x + side, -28}}, tar[3]);
    // Sails go up from the lowest yard, at 0.52 of the height, in steps of 0.2, each with 0.76 of
    // the width below it. A mast of 158 has yards at about -82, -114 and -145; the next would be
    // at -177, past the limit of 6 - 158 = -152. The two shorter masts get three as well.
    double half = high / 5.6;
    for (double yard = -high * 0.52; yard > 6 - high; yard -= high * 0.2, half *= 0.76) {
        // A sail takes 0.16 of the height and the yards are 0.2 apart, so a little sky is left
        // between one hem and the next yard.
        const double hem = yard + high * 0.16;
        f.form({{x - half, yard, cusp},
                {x + half, yard, cusp},
                {x + half + 5, (yard + hem) / 2},
                {x + half + 1, hem, cusp},
                {x + 2, hem - 4},
                {x - half + 1, hem, cusp},
                {x - half + 3, (yard + hem) / 2}},
               canvas_cloth, {.puff = 0.7, .shadow = 1});
        for (double seam : {-0.4, 0.3})
            f.fold({{x + half * seam, yard + 2}, {x + half * seam + 3, hem - 8}, {x + half * seam + 2, hem - 4}}, 1);
        f.limb({x - half - 3, yard}, {x + half + 3, yard}, 1, tar);
        draw_icicles(f, {x - half, yard + 1}, 2 * half, 8, whole(yard));
    }
    f.flat({{x, -high}, {x + 14, 3 - high}, {x, 6 - high}}, frosted(Ember)[2]);
}

// Under full sail.
static void draw_ship(Figure& f) {
    // The whole ship is drawn round a point near its keel, with negative y going up, and the group
    // tilts it as one. Anything added to it belongs inside, or it would stand straight beside a
    // leaning ship.
    f.group({.at = {98, 166}, .tilt = 7}, [&] {
        f.stroke({{-74, -48}, {-44, -112}, {0, -152}, {44, -122}, {104, -54}}, tar[3]);
        f.form({{52, -110, cusp}, {80, -76}, {98, -56, cusp}, {78, -52}, {68, -46, cusp}}, canvas_cloth, {.puff = 0.5});
        mast(f, -44, 118);
        mast(f, 44, 128);
        // The tallest mast comes last, so its sails lie in front of those of the other two.
        mast(f, 0, 158);
        f.limb({70, -36}, {106, -54}, {2, 1}, tar);
        // The hull comes after the masts. Their feet are at -24 and the deck amidships is at about
        // -27, so it covers where they end.
        f.part([&] {
            f.form({{-80, -48, cusp},
                    {-50, -45, cusp},
                    {-48, -31, cusp},
                    {0, -27},
                    {50, -31},
                    {80, -40, cusp},
                    {70, -12},
                    {52, 10, cusp},
                    {-62, 10, cusp},
                    {-74, -18}},
                   tar, {.puff = 0.5});
            // The band runs from -90 to 90 and the hull only from -80 to 80, so the paint goes
            // right to both ends without a gap.
            f.patch({{-90, -28, cusp}, {0, -22}, {90, -34, cusp}, {90, -25, cusp}, {0, -14}, {-90, -20, cusp}},
                    frosted(Ember, 0.4));
            for (double y : {-8, -2}) f.line({{-72, y - 5}, {0, y}, {70, y - 8}}, tar[4]);
            // Six balls from -36 to 44. The square lifts the outer ones, by 36 * 36 / 800 = 1.6
            // pixels at the first, to follow the curve of the deck.
            for (double x = -36; x < 50; x += 16) f.ball({x, -18.5 - x * x / 800}, 2.2, tar[4]);
            for (double x : {-73, -66, -59}) f.dot({x, -40}, Gold[1], 4, 6);
        });
        draw_snow_cap(f, {-80, -48}, {-50, -46});
        draw_snow_cap(f, {-47, -31}, {10, -28});
        draw_snow_cap(f, {10, -28}, {79, -39});
        draw_icicles(f, {78, -42}, 18, 16);
    });
}
// How he will remember it.
SPRITE(sprThawedShip, standing(210, 196, 1), [](Figure& f, int) {
    draw_ship(f);
    f.outline(Colour{});
});
// As far out as the headlands, or somebody would try to go aboard.
SPRITE(sprIceboundShip, standing(210, 176, 1), [](Picture& picture, int) {
    Figure f(picture);
    draw_ship(f);
    // Eleven blocks, 17 apart, painted over the foot of the hull so that it seems to stand in the
    // ice. Their peaks lie between 154 and 165, and the second shape gives each one a lighter left
    // side.
    for (int x = 14; x < 190; x += 17) {
        const double peak = 154 + among(12, x, 0, 5);
        f.flat({{x - 14.0, 176}, {x - 2.0, peak}, {x + 7.0, peak + 4}, {x + 16.0, 176}}, old_snow[3]);
        f.flat({{x - 14.0, 176}, {x - 2.0, peak}, {x + 1.0, 176}}, old_snow[2]);
    }
    f.outline(Colour{});
    // Mixes each painted pixel 55 parts in a hundred with a colour that the headlands use too,
    // which sets the ship back to their distance. It has to come last, so that the ice and the
    // outline fade as well. Empty pixels are left out, or the haze would fill the whole rectangle.
    for (Colour& paint : picture.pixels)
        if (paint.opacity()) paint = mix(paint, 0x9c94c4, 0.55);
});

// On runners, with a line through the ice. Its door is on the far side, or somebody would try to go in.
SPRITE(sprFishingHut, standing(58, 54), [](Figure& f, int variant) {
    // Variant 0 is Ember, 1 is Gold, and whatever else comes is Mint.
    const Ramp paint = frosted(variant == 0 ? Ember : variant == 1 ? Gold : Mint, 0.3);
    f.dot({32, 5}, Steel[3], 4, 14).dot({31, 4}, Steel[4], 6, 2);
    f.flat({{7, 25}, {24, 11}, {41, 25}, {41, 52}, {7, 52}}, paint[2]).dot({37, 24}, paint[3], 4, 28);
    for (double x = 11; x < 38; x += 5) f.dot({x, 23}, paint[3], 1, 29);
    f.dot({10, 29}, old_snow[1], 12, 11)
        .dot({11, 30}, Gold[1], 10, 9)
        .dot({15, 30}, wood[3], 1, 9)
        .dot({11, 34}, wood[3], 10, 1);
    f.limb({4, 52.5}, {45, 52.5}, 1.2, far(wood));
    f.limb({{4, 28}, {24, 12}, {44, 28}}, 1.6, paint[4]);
    draw_snow_cap(f, {3, 25}, {24, 9}, 2.4);
    draw_snow_cap(f, {24, 9}, {45, 25}, 2.4);
    f.line({{41, 40}, {48, 33}, {54, 31}}, wood[2]).stroke({{54, 32}, {54, 53}}, old_snow[2]).outline(Colour{});
});

// The day's catch, hung up to stay as it is.
SPRITE(sprFishRack, standing(44, 34, 2), [](Figure& f, int variant) {
    for (double x : {5, 39}) f.limb({x - 3, 34}, {x + 2, 3}, 1, wood).limb({x + 3, 34}, {x - 2, 3}, 1, far(wood));
    // Four fish, 6.5 apart and 13, 15 or 17 long. The variant goes into the choice, so the two
    // racks need not carry the same catch.
    for (int i = 0; i < 4; i++) {
        const double x = 12 + 6.5 * i, length = 13 + 2 * among(3, i, variant, 1);
        // The tail is at the top and the body widens downwards from 0.8 to 2.4, so the fish hang
        // head down.
        f.flat({{x - 2.5, 10}, {x + 2.5, 10}, {x, 14}}, Steel[3])
            .limb({x, 13}, {x, 9 + length}, {0.8, 2.4}, frosted(Steel));
    }
    // The pole comes after the fish and so passes in front of their tails.
    f.limb({2, 9}, {42, 9}, 1, wood);
    draw_snow_cap(f, {9, 7}, {35, 7}, 1.1);
    f.outline(Colour{});
});

SPRITE(sprBollard, standing(14, 13, 1), [](Figure& f, int) {
    f.block({7, 9}, {3.5, 6}, wood, 6).limb({3, 8}, {11, 7}, 1, frosted(Bone)).limb({3, 10}, {11, 9}, 1, frosted(Bone));
    f.ball({7, 3}, {5, 2.6}, old_snow).outline(Colour{});
});

// The panes take their colours from noon_look, so a change to the sky of this room shows in the
// portholes too.
SPRITE(sprPorthole, standing(20, 20, 1), [](Figure& f, int) {
    f.ball({10, 10}, 8.5, frosted(far(Gold)))
        .ball({10, 10}, 6, noon_look.sky[2])
        .ball({10, 11}, {6, 5}, noon_look.sky[3]);
    f.ball({10, 14}, {4.6, 2.2}, noon_look.sky[1]).stroke({{6, 9}, {9, 6}}, White).outline(Colour{});
});

SPRITE(sprBarrels, standing(34, 34, 2), [](Figure& f, int variant) {
    // The first point is written out as Point because the list takes its type from it. The barrel
    // at 10 comes last and rests on the lower two, whose tops are at 26 - 8.5 = 17.5.
    for (Point at : {Point{9, 26}, {24, 26}, {16, 10}}) {
        // Variant 1 leaves out the barrel on top, the only one with a y below 20.
        if (variant == 1 && at.y < 20) continue;
        f.part([&] {
            f.block(at, {7, 8.5}, tar, 3.4);
            for (double hoop : {-5, 4}) f.dot(at + Point{-6, hoop}, Steel[3], 13, 1);
        });
    }
    f.outline(Colour{});
});

SPRITE(sprAnchor, standing(30, 76, 1), [](Figure& f, int) {
    // Links are seen by turns from the front, 2.2 wide, and from the edge, 0.8. They are 5 apart
    // but 3 high to either side of the middle, so each overlaps the next by a pixel.
    for (int link = 0; link < 8; link++) f.ring({15, 3.0 + 5 * link}, {link % 2 ? 0.8 : 2.2, 3}, Steel[2 + link % 2]);
    const Ramp iron = far(Steel);
    f.ring({15, 43}, 3.5, Steel[2]).limb({15, 47}, {15, 71}, 1.8, iron).limb({7, 51}, {23, 51}, 1.4, iron);
    f.limb({{4, 62}, {7, 68}, {15, 72}, {23, 68}, {26, 62}}, 1.8, iron);
    for (double x : {4, 26}) f.flat({{x, 57}, {x + 3.5, 64}, {x - 3.5, 64}}, Steel[2]);
    draw_snow_cap(f, {7, 49}, {23, 49}, 1);
    f.outline(Colour{});
});

// Its sail is furled, and the rest of it above the view.
SPRITE(sprMastFoot, standing(84, 72, 1), [](Figure& f, int) {
    for (double side : {-1, 1})  // no ropes across, or somebody would try to climb them
        for (double out : {24, 32, 40}) f.stroke({{42 + side * out / 5, 0}, {42 + side * out, 72}}, tar[2]);
    // The mast goes from 76 up to -6 in a picture only 72 high, so its ends are cut off by the
    // edges and it seems to run on.
    f.limb({42, 76}, {42, -6}, {4.5, 3.5}, wood).limb({6, 18}, {78, 18}, 1.6, wood);
    for (double y : {40, 58}) f.dot({37, y}, Steel[3], 10, 2);
    for (double x = 12; x < 78; x += 10) f.ball({x, 20}, {6.5, 4}, frosted(Bone)).dot({x + 5, 16}, tar[3], 1, 7);
    f.outline(Colour{});
});

// ---- The level

static void enter() {
    stop(snd_seawaves);
    global.desolatedemiselocationdisplay = false;
    global.frostbitelocationdisplay = true;
    // A kill count is taken over only if there is a save to read it from. Without one the counter
    // stays as it is.
    if (has_saved_game()) kill_counter_set(saved_game().kill_counter);
}

// The boat brings the level with it.
static void by_boat(RoomPlan& room) {
    // This removes only what is in the plan by now, so by_boat has to come after whatever places
    // an objLevel. One added later would stay, next to the one that the boat brings.
    std::erase_if(room.placements, [](const Placement& it) { return it.type == &info<objLevel>; });
    // The x is negative, so the boat starts outside the left edge of the room.
    room.place<boatlegtrans_2>(-54, 194);
}

ROOM(roomFrostLevel_1, Harbour) {
    about(plan).residents = 11;
    plan.entry(enter)
        .map(R"(
                                                                                                                             6666666666
                                                                                                                             6666666666
                                                                                                                             6666666666
                                                                                                  7       o        o    7    6666666666
                                                                                              L777777555555555555555555777   66666666666
                                                                                              L77                            66666666666
                                                                                              L77                            666666666666
                                                                                              L77                                 6666666
                                                                                              L77   3   c     o     c   3  *   S C666666
                                                                                              L77   33333333333333333333333336666666666                                      D
                      ~                                        ##               ##            L77                                                                        #########
        ~ ##        ####         #  +    c   ##                ##    o    c   o ##            L77                                                 #  u  #        #     u #########
7777777#####55555555####       ################            ######555555555555555###        ####77 p                                     ###       #######       ##################
       #####55555555####55   55################            ######555555555555555###55   555####7755555777    555557777   55555555555555####       #######5555555##################
)")
        .like(frost_level)
        .like(by_boat)
        .like(cold_water);
    keep_in_view(plan);
    soup_bowl(plan, 26);
    // Each of these columns is open in the map's last row: 49 and 54 share the gap from 47 to 58,
    // and 85 is the first of three free tiles. If a gap moves, its floe has to move too.
    for (int column : {49, 54, 85, 106, 118, 141}) floe(plan, column);
    // The pocket with the map's S and C, under the 6s and just right of the ship's inside.
    conceal(plan, {125, 7, 129, 8}, '6');
    // Starts right of the ship's side at columns 95 and 96 and stops at 124, where the pocket
    // begins one column further on.
    wall_behind(plan, {97, 5, 124, 13}, '7');
    landmark(plan, sprIceboundShip, 72, 12.2);
    for (double column : {104.0, 115.0}) landmark(plan, sprMastFoot, column, 4.2);
    // Seven portholes, from 99.5 to 123.5.
    for (double column = 99.5; column < 124; column += 4) hang(plan, sprPorthole, column, 7.2);
    // Row 10 is directly under the floor that the map has in row 9.
    for (double column : {103.0, 112.0, 121.0}) hang(plan, sprIcicles, column, 10, 1);
    on_the_wall(plan, sprAnchor, 96, 9.5);
    // The rows tell the decks apart, where one column has several floors. The lantern at 96 gives
    // 2, above the deck in row 4, and the pieces in the hold give 6, between that deck and the
    // floor in row 9.
    decorate(plan, {{sprBollard, 0.5},
                    {sprSnowLantern, 6.4, 1},
                    {sprSnowSignpost, 8.6},
                    {sprFishRack, 15.5},
                    {sprBollard, 23},
                    {sprPennant, 21},
                    {sprFishingHut, 37},
                    {sprFishRack, 41, 1},
                    {sprSledge, 43.4},
                    {sprSnowLantern, 45.5, 2},
                    {sprPennant, 64, 1},
                    {sprPennant, 81, 2},
                    {sprBollard, 92},
                    {sprSnowLantern, 96, 1, 2},
                    {sprBarrels, 105.5, 0, 6},
                    {sprBarrels, 113.5, 1, 6},
                    {sprBarrels, 117.5, 0, 6},
                    {sprSnowLantern, 109.5, 2, 6},
                    {sprIceCrystals, 129, 1, 11},
                    {sprIceCrystals, 132, 2, 11},
                    {sprSnowSignpost, 137, 2, 11},
                    {sprFishingHut, 165, 1},
                    {sprYoungFir, 170},
                    {sprSnowLantern, 171.6},
                    {sprFir, 176, 1}});
}
