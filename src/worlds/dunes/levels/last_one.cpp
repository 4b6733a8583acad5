// The foyer of the head's theatre. The lights go out behind him on every tier, and one usher is all that is left of
// Zevarure Dizovi.
#include <set>

#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/darkness.h"
#include "effects/effects.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "state/about_room.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// Builds a theatre foyer from drawing code, and runs one small object that darkens it behind the
// player. The marble weave goes into a stuff, the stuff into a look, and the look into the land
// that the room is made on, with two layers of columns and drifting specks behind. The room then
// lays out the map and sets the door, busts, ropes and clapping hands on it. Snuffer works on the
// torches in two stages, first noting those the player comes close to, then putting them out once
// he has moved away. The torch's own sprite records that it is out, and its light fades from then
// on.
class objBGFire;
// These classes are only named inside info<>, for which a declaration is enough; the code below
// handles the torches and the player as plain Instance.
class objGhostSpawn;
class objPlayer;

namespace {
constexpr Ramp marble{0xa8bcb4, 0x7c9494, 0x546c78, 0x384858}, brass{0xe0b860, 0xb08440, 0x7c5834, 0x4c342c},
    velvet{0xb83c50, 0x8c2040, 0x601434, 0x3c0e28};

void weave_marble(Grain& grain) {
    lay_bricks(grain, {16, 32, 33, 140, 10, 40, 26});
    // A vein runs where the sum of the two waves is close to zero, so a larger 0.035 means thicker
    // veins. This comes after the bricks, so that the veins cross the joints.
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x)
            if (std::abs(swell(x + y, y, 32, 16, 1) + 0.3 * swell(x, y, 8, 8, 2)) < 0.035) grain.lighten(x, y, 56);
}

// Under a carpet with a fringe.
constexpr const char* tassels = "1010101010101010";
const Stuff marble_stuff{.weave = weave_marble,
                         .bright = 4,
                         .fade = 14,
                         .darkest = 60,
                         .fringe = {tassels, tassels, tassels, tassels},
                         .rounding = 1,
                         .rough = 0,
                         .overhang = 1,
                         .built = true,
                         .tallest_hollow = 2};

// The lambda is called on the spot, so the look can be altered step by step and still be const.
// The copies overwrite four colours each in soil and lip, while the fill sets all the hills to one
// colour.
const WorldLook foyer_look = [] {
    WorldLook look = dunes_look.made_of(marble_stuff);
    std::ranges::copy(std::array<Colour, 4>{0x94aca8, 0x5c787c, 0x3c5060, 0x242c40}, look.soil);
    std::ranges::copy(std::array<Colour, 4>{0xffa0a0, 0xf04858, 0xc01c3c, 0xb87a18}, look.lip);
    std::ranges::fill(look.hills, Colour{0x1c343c});
    return look;
}();

void column(Scenery& s, int middle, int half, int top, int foot, const Ramp& stone) {
    for (int x = -half; x < half; x++) {
        // Light falls from the left. With half = 11, integer division gives 8 columns of tone 1, 8
        // of tone 2 and 6 of tone 3. Each fourth column is a step darker, for the fluting, so the
        // index reaches 4 at most; adding half keeps the remainder from going negative.
        const int tone = x < -half / 3 ? 1 : x < half / 2 ? 2 : 3;
        s.box(middle + x, top, 1, foot - top, stone[tone + ((x + half) % 4 == 3)]);
    }
    // Capital and base are three slabs each, 4 high and wider towards the ends. With half = 11
    // they reach 12, 14 and 16 from the middle, and the last pair lies exactly at top and at foot.
    for (int step = 0; step < 3; step++)
        for (int y : {top + 8 - 4 * step, foot - 12 + 4 * step}) {
            const int wide = half + 1 + 2 * step;
            s.box(middle - wide, y, 2 * wide, 4, stone[2]).box(middle - wide, y, wide, 1, stone[1]);
            s.box(middle - wide, y + 3, 2 * wide, 1, stone[4]);
        }
}
}

// Aisle behind aisle, over a chequered floor.
SPRITE(sprFoyerAisles, whole_layer, [](Scenery& s, int) {
    constexpr Ramp stone{0x28484c, 0x203c44, 0x1a303c, 0x162834};
    constexpr int horizon = 146;
    s.box(0, 0, 352, s.foot, stone[3]);
    for (int x = 0; x < 352; x += 44)
        s.ball({x + 22.0, 78}, 17, 20, 0x0e1826).box(x + 5, 78, 34, horizon - 78, 0x0e1826);
    // Drawn after the dark arches, since the slabs reach 9 from the middle and cover the arch
    // edges, which start at 5.
    for (int x = 0; x < 352; x += 44) column(s, x, 4, 76, horizon, stone);
    // The body and the step both use rank before it goes up, so the rows meet without gaps: they
    // start at 146, 149, 153, 158 and so on, growing deeper towards the viewer.
    for (int y = horizon, rank = 0; y < s.foot; y += 3 + rank++)
        for (int x = 0; x < 352; x += 22) s.box(x, y, 22, 3 + rank, stone[(x / 22 + rank) % 2 ? 1 : 4]);
});
BACKDROP_LAYER(FoyerAisles, sprFoyerAisles, 0.5, 0);

SPRITE(sprFoyerColumns, whole_layer, [](Scenery& s, int) {
    for (int x : {58, 175, 293}) column(s, x, 11, 30, 178, {0x44686c, 0x345460, 0x284050, 0x1e3040});
});
BACKDROP_LAYER(FoyerColumns, sprFoyerColumns, 0.2, 0);
SPECKS(StageDraught, {.colour = 0x9cf0b0, .count = 14, .speed = {-0.4, -0.03}, .opacity = 0.5, .blinks = true});

// A door for a very great artist, with the audience's in its foot.
SPRITE(sprGreatDoor, standing(176, 148, 1), [](Figure& f, int) {
    // Top plus half is 76 in all three calls (70 + 6, 63 + 13, 52 + 24), which keeps the arches
    // concentric. Change one number and the other must make up for it.
    auto arch = [](double half, double top) {
        return Figure::Curve{{88 - half, 150, cusp},
                             {88 - half, top + half, cusp},
                             {88 - half * 0.7, top + half * 0.3},
                             {88, top},
                             {88 + half * 0.7, top + half * 0.3},
                             {88 + half, top + half, cusp},
                             {88 + half, 150, cusp}};
    };
    f.form(arch(70, 6), marble, {.puff = 0.3}).form(arch(63, 13), far(brass), {.puff = 0.2});
    f.part([&] {
        f.form(arch(52, 24), {0x2c7c6c, 0x1f5c58, 0x174448, 0x102c34}, {.puff = 0.2});
        for (int ray = 15; ray < 180; ray += 15)
            f.stroke({Point{88, 78} + polar(14, ray), Point{88, 78} + polar(47, ray)}, brass[3]);
        f.ball({88, 78}, 12, brass, 0).dot({37, 78}, brass[2], 102, 2).dot({87, 80}, Mint[1], 2, 68);
        for (double x : {44, 96})
            for (double y : {86, 118})
                f.dot({x, y}, 0x102c34, 36, 26)
                    .dot({x + 1, y + 1}, 0x2c7c6c, 35, 25)
                    .dot({x + 2, y + 2}, 0x174448, 33, 23);
        for (double x : {76, 100}) f.ball({x, 94}, 2.5, brass).ring({x, 100}, 5, brass[1]);
    });
    // One curtain is drawn to the left of the middle, x 88, and the second is its mirror image.
    // Both come after the door and so hang in front of it.
    for (bool right : {false, true})
        f.group({.at = {88, 0}, .mirrored = right}, [&] {
            f.form({{-86, 2, cusp}, {-34, 2, cusp}, {-52, 44}, {-74, 92, cusp}, {-62, 149, cusp}, {-86, 149, cusp}},
                   velvet);
            for (double top : {-76, -62, -48}) f.fold({{top, 6}, {top * 0.6 - 32, 50}, {-80, 90}});
            f.fold({{-79, 98}, {-77, 124}, {-73, 147}})
                .limb({-86, 90}, {-73, 94}, 1.6, brass)
                .limb({-73, 96}, {-73, 106}, {1, 2.5}, brass);
        });
    f.outline(Colour{});
});

// Round its arch.
SPRITE(sprRunningLights, standing(128, 136, 3), [](Figure& f, int pose) {
    for (int i = 0; i < 14; i++)
        for (double side : {-1, 1}) {
            // Bulbs 0 to 5 climb the straight side, 11 apart, and 6 to 13 follow the arch in steps
            // of 12 degrees. The last is at 84, not 90, so the two sides do not meet in one bulb
            // at the crown.
            const Point out = i < 6 ? Point{57.5, 128.0 - 11 * i} : Point{0, 64} + polar(57.5, 12.0 * (i - 6));
            const Point bulb{64 + side * out.x, out.y};
            // Every third bulb is lit, and the lit ones move up both sides together as the pose
            // rises. The 3 here must match the sprite's frame count and the poses given to MOVES.
            if (i % 3 == pose)
                f.ball(bulb, 3, Mint[1]).ball(bulb, 1.6, Cream);
            else
                f.ball(bulb, 2, far(Mint));
        }
    f.outline(Colour{});
});
MOVES(sprRunningLights, {.poses = 3, .pace = 12});

// Great actors of the past. He could not bear the competition.
SPRITE(sprBeheadedBust, standing(36, 58), [](Figure& f, int variant) {
    f.part([&] { f.block({18, 42}, {7, 15}, far(marble), 12).block({18, 56}, {11, 3}, far(marble), 9); });
    f.part([&] { f.block({18, 27}, {11, 2.5}, marble, 9); }).dot({15, 35}, brass[2], 6, 3);
    f.form({{15, 2, cusp},
            {21, 3, cusp},
            {22, 7},
            {28, 9},
            {26, 18},
            {24, 25, cusp},
            {12, 25, cusp},
            {10, 18},
            {8, 9},
            {14, 7}},
           marble);
    for (double side : {-1, 1})
        f.strand({{18 + 9 * side, 11}, {18 + 12 * side, 14}, {18 + 13 * side, 20}}, {3, 2.2}, marble, {.shadow = 1});
    if (variant == 0) f.line({{25, 9}, {19, 17}, {12, 22}}, velvet[2], 4);
    if (variant == 1)
        f.dot({17, 12}, brass[1], 2)
            .dot({17, 16}, brass[1], 2)
            .dot({6, 8}, brass[2], 6, 2)
            .dot({24, 8}, brass[2], 6, 2);
    // The corners are listed crosswise, so the shape folds over itself into two triangles that
    // meet in the middle: a bow tie.
    if (variant == 2) f.flat({{13, 7}, {23, 12}, {23, 7}, {13, 12}}, velvet[2]);
    f.ball({18, 2.5}, {3.2, 1.4}, marble[1]).outline(Colour{});
});

SPRITE(sprRopePost, standing(8, 22, 1), [](Figure& f, int) {
    f.limb({4, 4}, {4, 20}, 1, brass).ball({4, 3}, 2.5, brass).ball({4, 22}, {4, 3}, brass, 0).outline(Colour{});
});
SPRITE(sprVelvetRope, {.width = 48, .height = 12}, [](Figure& f, int) {
    f.strand({{1, 1}, {12, 7}, {24, 9}, {36, 7}, {47, 1}}, 1.3, velvet).outline(Colour{});
});
MOVES(sprVelvetRope, {.billows = 1});
static const Garland queue{sprRopePost, sprVelvetRope, {0, -17}, 3};

// He hires his applause. By the pair it is cheaper.
SPRITE(sprHiredHands, standing(22, 30, 4), [](Figure& f, int pose) {
    // The gap goes 6, 4, 2, 4, so the cycle closes and opens without a jump. At 2 the palms, each
    // 5 wide, share the column at x 11.
    const double apart = pose == 0 ? 6 : pose == 2 ? 2 : 4;
    f.dot({4, 17}, velvet[2], 15, 12).dot({5, 16}, velvet[1], 13, 2).dot({16, 18}, velvet[3], 3, 10);
    f.dot({3, 25}, velvet[1], 17, 3).dot({3, 28}, brass[2], 17, 1).dot({4, 29}, brass[3], 2).dot({17, 29}, brass[3], 2);
    f.limb({11, 17}, {11, 13}, 0.8, brass);
    for (double side : {-1, 1}) {
        const Point palm{11 + side * apart, 8};
        f.limb({11, 13}, palm, 0.8, brass).dot({palm.x - 2, palm.y - 2}, Bone[2], 5, 4);
        for (int finger : {-2, 0, 2}) f.dot({palm.x + finger, palm.y - (finger ? 5.0 : 6.0)}, Bone[2], 1, 4);
        f.dot({palm.x - side * 3, palm.y - 2}, Bone[3], 1, 2);  // a thumb
    }
    f.outline(Colour{});
});
MOVES(sprHiredHands, {.poses = 4, .pace = 7});

// Puts out each torch that he has passed, whichever way.
class Snuffer : public Instance {
public:
    // The box for noting a torch is much narrower than the distance at which it goes out, so
    // between 24 and 56 nothing changes and no torch dies right beside him. The second distance
    // counts sideways only: climbing away does not put a torch out.
    static constexpr Point passing{24, 72};  // so far from him, and on his storey
    static constexpr double behind = 56, dies_by = 0.04;
    void step() override {
        // With no player, nothing is noted or put out, but torches already cold go on fading.
        const Instance* player = first(info<objPlayer>);
        for (Instance& torch : all(info<objBGFire>)) {
            if (player) {
                const Point away{std::abs(torch.x - player->x), std::abs(torch.y - player->y)};
                // A cold torch is not noted again, or the dust and the sound would come back
                // whenever he returned.
                if (torch.sprite != &sprColdTorch && away.x < passing.x && away.y < passing.y) passed.insert(&torch);
                // The distance is tested first, so a torch stays noted until he is far enough
                // away. erase then reports whether it was there, so this happens once for each
                // torch.
                if (away.x > behind && passed.erase(&torch)) {
                    torch.sprite = &sprColdTorch;
                    dust_puff(torch.x, torch.y - 6);
                    play(snd_doodadleave, {.gain = 0.25, .pitch = 1.6});
                }
            }
            // A reference, so that the new strength is written back to the torch. The cast throws
            // if a torch is not a Light. From 1.0 the fade takes about 25 steps, and max stops it
            // at 0.
            double& strength = dynamic_cast<Light&>(torch).lightStrength;
            if (torch.sprite == &sprColdTorch) strength = std::max(0.0, strength - dies_by);
        }
    }

private:
    // Holds addresses for comparison only; it does not own the torches.
    std::set<const Instance*> passed;  // and still burning
};
OBJECT(Snuffer, Instance).no_sprite();

// foyer_look has to stay above this line, because objects in one file are initialised in the order
// they are defined.
static const Land Foyer = cellar_land("the foyer", foyer_look, {}).behind<FoyerAisles, FoyerColumns, StageDraught>();

ROOM(roomLevel7_2_FIXED, Foyer) {
    about(plan).residents = 1;
    plan.map(R"(
##################################################################################################################################
#                                   #############      F       F        F         F                                              #
#                                   ##                                                                                           #
#                                   ## C S *  *      *            #     *     #                                                  #
#                                   ###############L###  ##################################                                      #
#                                          ######  L     F           F            F     ###                                      #
#                                          ######  L                                    ###                                      #
#    F       F       F       F       F     ######  L               #                    ###  F       F                           #
#                                          ####################################  ####L#####                                      #
#                                                    F         F         F         F L  ###                               D      #
#  P                                                                                 L  ###             /##     o    #############
#############################################\                                       L  ##########################################
##################################################################################################################################
##################################################################################################################################
)")
        .like(cellar_level)
        .place<Snuffer>(0, 0)
        .place<objGhostSpawn>(34 * tile_size, 60);
    glimmer(plan, info<objGhostSpawn>, {1.6, 0.8});
    // Hides the chamber with the C and the S, which is open on its right-hand side.
    conceal(plan, {38, 2, 48, 3});
    landmark(plan, sprGreatDoor, 122.5, 10);
    // Placed at the same point as the door so that the bulbs fit it: both arches are centred 72
    // above the sprite's foot (148 - 76 and 136 - 64), and the radius of 57.5 is halfway between
    // the door's arches of 52 and 63.
    hang(plan, sprRunningLights, 122.5, 10);
    glimmer(plan, {122.5 * tile_size, 100}, {8, 1});
    glimmer(plan, {112 * tile_size, 150}, {5, 0.8});
    lamps(plan, queue, 6, 3, 8);
    lamps(plan, queue, 96, 3, 8);
    // The third value runs 0, 1, 2, 0. Multiplying by 1.0 makes it a double, as braces do not
    // allow an int variable to be narrowed into one.
    for (int i = 0; i < 4; i++) decorate(plan, {{sprBeheadedBust, 18.5 + 7 * i, i % 3 * 1.0, 8}});
    // Dividing by 9 shifts the rows by 0.11, 0.56 and 1 column, so that the hands do not stand
    // exactly above one another.
    for (double row : {1, 5, 9})
        for (double column : {61.5, 63.2, 64.9, 72.5, 74.2, 75.9})
            decorate(plan, {{sprHiredHands, column + row / 9, 0, row}});
}
