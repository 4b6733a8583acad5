// The fair: whoever keeps the jokers' time walks through. In the big top the way runs to and fro.
#include "levels/secrets.h"
#include "state/about_room.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/haze.h"
#include "worlds/picnic/land.h"

// Draws a big wheel, balloons and a merry-go-round, and lays out the fair they stand in. Wheel and
// merry-go-round are loops computed from the pose number, with colours and lights arranged so that
// the last pose leads back to the first. The balloons use that number to choose colours. The room
// sets down its map, puts the two large rides in as landmarks, and then adds lifts, walls, a
// hidden hollow, lamps and furniture in tile coordinates taken from the map.
class objPotatoBird_attack;

constexpr int wheel_poses = 40, cups = 8;  // the poses take a cup to the place of the next but one

// The big wheel. One rides in teacups.
SPRITE(sprDecorBigWheel, standing(164, 176, wheel_poses), [](Figure& f, int frame) {
    constexpr Ramp iron = hazy(Bone, 0.4), paint = hazy(Ember, 0.3);
    constexpr Point hub{82, 76};
    // A pose turns the wheel by 2.25 degrees, and forty make 90, two cups further. One cup would
    // not do: their colours alternate, and they would swap at the end of the loop.
    const double turn = 2 * 360.0 / cups * frame / wheel_poses;
    f.ring(hub, 68, iron[1])
        .ring(hub, 67, iron[2])
        .ring(hub, 60, iron[2])
        .ring(hub, 30, paint[1])
        .ring(hub, 29, paint[2]);
    // Sixteen spokes, two to a cup, 22.5 degrees apart. In a whole loop they move on by four, an
    // even number, so their alternating tones close as well.
    for (int i = 0; i < 2 * cups; i++) {
        double angle = turn + 180.0 / cups * i;
        f.stroke({hub, hub + polar(67, angle)}, iron[i % 2 ? 3 : 1]);
        f.stroke({hub + polar(60, angle), hub + polar(67, angle + 11), hub + polar(60, angle + 22)}, iron[3]);
        // The bulbs change colour every ten poses, four times in a loop, and so end as they began.
        for (double out : {30, 46, 68}) f.ball(hub + polar(out, angle), 1.5, (i + frame / 10) % 2 ? Gold[1] : Pink[2]);
    }
    f.limb({56, 150}, {108, 150}, 1.5, far(paint))
        .limb(hub, {46, 176}, {2.5, 4}, paint)
        .limb(hub, {118, 176}, {2.5, 4}, paint);
    f.ball(hub, 9, brass).ball(hub, 4, paint);
    for (int i = 0; i < cups; i++) {
        Point hook = hub + polar(68, turn + 360.0 / cups * i);
        const Ramp china = hazy(i % 2 ? Sea : Pink, 0.25);
        // Only the hook's place goes into the group, with no tilt, so the cups stay upright as the
        // wheel turns. Rounding to whole pixels keeps a cup's thin lines from changing shape on
        // the way.
        f.group({.at = Point(whole(hook.x), whole(hook.y))}, [&] {
            f.stroke({{-7, 9}, {0, 0}, {6, 9}}, iron[2]).ring({9, 13}, 3, china[2]);
            f.form({{-9, 9, cusp}, {9, 9, cusp}, {7, 16}, {0, 20}, {-7, 16}}, china)
                .dot({-9, 9}, iron[1], 18, 1)
                .dot({-7, 20}, china[3], 14, 1);
        });
    }
    f.outline({});
});
MOVES(sprDecorBigWheel, {.poses = wheel_poses, .pace = 6});

SPRITE(sprDecorBalloons, standing(28, 46), [](Figure& f, int frame) {
    static const Ramp colours[] = {Sea, Gold, Lilac, Mint};
    static const Point places[] = {{7, 15}, {21, 13}, {14, 7}};
    // All strings meet at one point and are drawn first, so the balloons cover their upper ends.
    for (Point at : places) f.stroke({at, {14, 45}}, cloth[3]);
    // Three of four colours, moved on by the pose: 0 gives Sea, Gold and Lilac; 1 gives Gold,
    // Lilac and Mint.
    for (int i = 0; i < 3; i++) f.ball(places[i], {5, 6}, hazy(colours[(i + frame) % 4], 0.25));
    f.outline({});
});
MOVES(sprDecorBalloons, {.leans = 4});

// The merry-go-round. It rises and sinks, but has never gone round: the carrots were sold as fresh.
constexpr int ride_poses = 24;
SPRITE(sprDecorCarousel, standing(296, 184, ride_poses), [](Figure& f, int frame) {
    constexpr Ramp white = hazy(Bone, 0.3), red = hazy(Ember, 0.35), gilt = hazy(Gold, 0.3), green = hazy(Leaf, 0.4);
    constexpr Ramp carrot = hazy({0xffb070, 0xf08a48, 0xc05c3c, 0x80383c}, 0.3);
    constexpr double middle = 148, eaves = 46;
    // The pillar comes first; mirrors, roof and mounts are laid over it.
    f.dot({middle - 26, eaves}, red[3], 52, 138).dot({middle - 26, eaves}, red[2], 14, 138);
    for (int mirror = 0; mirror < 3; mirror++)
        f.ball({middle - 17 + 17 * mirror, 96}, {6.5, 15}, gilt).ball({middle - 17 + 17 * mirror, 96}, {4.5, 12}, haze);
    // Sixteen panels fan out from one pixel each at the peak to 17 at the eaves, from x 12 to 284.
    // Light falls from the left: panels -8 to -4 get tone 1, -3 to 3 tone 2, the rest tone 3.
    for (int panel = -8; panel < 8; panel++) {
        // An odd negative number leaves -1, which still counts as true, so the stripes alternate
        // across the middle. The local name hides the shared cloth colours inside this loop.
        const Ramp& cloth = panel % 2 ? red : white;
        const int tone = panel < -3 ? 1 : panel < 4 ? 2 : 3;
        f.flat({{middle + panel, 6},
                {middle + panel + 1, 6},
                {middle + 17 * (panel + 1), eaves},
                {middle + 17 * panel, eaves}},
               cloth[tone]);
        f.ball({middle + 17 * panel + 8.5, eaves}, {8.5, 9}, cloth[tone]);
    }
    f.dot({middle - 137, eaves - 3}, gilt[2], 274, 3).dot({middle - 137, eaves - 3}, gilt[1], 274, 1);
    // Eighteen bulbs, 16 pixels apart, swap colours every six poses. Four swaps fill the 24 poses,
    // so the loop closes.
    for (int bulb = 0; bulb < 18; bulb++)
        f.ball({middle - 136 + 16.0 * bulb, eaves - 2}, 1.8, (bulb + frame / 6) % 2 ? Cream : brass[3]);
    pennant(f, {middle, 0}, 12, hazy(Sea, 0.2), frame);
    for (int mount = 0; mount < 6; mount++) {
        // Three mounts on either side, at 46, 84 and 122 from the middle, which leaves the pillar
        // and its mirrors in view.
        const double x = middle + (mount < 3 ? -122 + 38 * mount : 46 + 38 * (mount - 3));
        // A mount moves between 102 and 134. Steps of 8 in a cycle of 24 make three phases, so
        // mounts 0 and 3 rise together, as do 1 and 4, and 2 and 5.
        const double y = 118 + 16 * wave(frame + 8 * mount, ride_poses);
        // The pole is drawn before the carrot, which then appears threaded on it.
        f.dot({x, eaves + 8}, gilt[3], 3, 130).dot({x, eaves + 8}, gilt[1], 1, 130);
        f.part([&] {
            f.limb({x - 13, y - 4}, {x + 17, y + 6}, {8, 2}, carrot);
            for (double ring : {-6, 1, 8}) f.line({{x + ring, y - 5}, {x + ring + 1, y + 1}}, carrot[4]);
            f.patch({{x - 5, y - 14}, {x + 8, y - 14}, {x + 6, y + 1}, {x - 3, y + 1}},
                    hazy(mount % 2 ? Sea : Pink, 0.25));
        });
        for (double leaf : {-5, 0, 5}) f.limb({x - 19, y - 6}, {x - 29, y - 9 + leaf}, {1.6, 0.8}, green);
    }
    f.dot({8, 176}, white[2], 280, 8).dot({8, 176}, white[1], 280, 2);
    for (int stripe = 0; stripe < 20; stripe++) f.dot({12.0 + 14 * stripe, 180}, red[2], 7, 3);
    f.outline({});
});
MOVES(sprDecorCarousel, {.poses = ride_poses, .pace = 6});

ROOM(roomLevel3_1_fixed, Picnic) {
    about(plan).residents = 15;
    // Slashes and backslashes are both plain map characters here, since the string is raw. The row
    // and column numbers further down count from the first row of characters.
    plan.map(R"(
                                                           /777777777777777777777777\                     7777777777
                                                         /7777                   7777                          77
                                                        /777                                                   77
                                                        77                                                     77
                                                        77             j                                       77                    *
                                                        77    ----  ------333333777                            77
                              j            *            77 *                    777                 o          77
                           333333         ---           77---                   777333333333333333333333333----77          33                  33
                        j  333333    ---       ---      77                      77733333333    b       b                   33                  33
                     33333333333333                       ----------------------77733333333                                33                  3333
   P                 33333333333333                                             77733            ---                       33                  3333        D
###################################      o        o                          ---77733 C S   * * o     o                    33      j     j     3333###############
#########################################################       j      o        77733333333#######################################################################
#########################################################33333333333333333333333777###############################################################################
)")
        .like(picnic_level)
        .place<objPotatoBird_attack>(2410, 60)  // over the last stretch: through boards it would bite from below
        .entry([] { freeze<objPotatoBird_attack>(); });  // until somebody sees it
    landmark(plan, sprDecorBigWheel, 46, 12.1);
    landmark(plan, sprDecorCarousel, 134, 12.1);
    // Where carrots sink, trays rise.
    lift(plan, 119.8, 7);
    lift(plan, 127, 7);
    lift(plan, 132.6, 5);
    lift(plan, 138.6, 7);
    wall_behind(plan, {57, 1, 81, 12}, '7');
    // Starts at column 91, just past the hollow, and stops at 112, where the strip of 7s at 113
    // and 114 takes over.
    wall_behind(plan, {91, 8, 112, 11}, '3');
    wall_behind(plan, {107, 1, 114, 7}, '7');
    wall_behind(plan, {113, 8, 114, 11}, '7');
    // The hollow with C and S, shut on the left by the 3s at columns 83 and 84 and open to the
    // right.
    conceal(plan, {85, 10, 90, 11}, '3');
    put_board(plan, sprBoardDrop, 109, 5);
    decorate(plan, {{sprDecorTent, 8.5},
                    {sprDecorFence, 12.2},
                    {sprDecorFence, 13.2, 3},
                    {sprDecorBalloons, 19},
                    {sprDecorLantern, 22},
                    {sprDecorBalloons, 28, 1},
                    {sprDecorPicnic, 53, 1},
                    {sprDecorBalloons, 54.6, 2},
                    {sprDecorChair, 60, 0, 11},
                    {sprDecorChair, 61, 0, 11},
                    {sprDecorChair, 67, 1, 11},
                    {sprDecorChair, 74, 2, 11},
                    {sprDecorSign, 76, 2, 8, true},
                    {sprDecorSign, 63, 2, 3},
                    {sprDecorTent, 94.5, 1},
                    {sprDecorBalloons, 104.5},
                    {sprDecorBalloons, 116, 2},
                    {sprDecorTent, 150.5, 1},
                    {sprDecorTree, 159.4, 1}});
    lamps(plan, fair_masts, 6, 3);
    lamps(plan, fair_masts, 148.5, 3);
    // The casts drop the fraction before the remainder is taken: 76.5 becomes 76 and gives 0, as
    // 62 and 72 do; only 67 gives 1.
    for (double column : {62.0, 67.0, 72.0, 76.5}) hang(plan, sprDecorLampString, column, 1, int(column) % 2);
    for (double column : {60.0, 66.0, 72.0}) hang(plan, sprDecorLampString, column, 9.4, 1);
    // The six beds round the gate
    for (double column : {152.6, 153.3, 154.0, 157.0, 157.7, 158.4}) decorate(plan, {{sprDecorFlower, column}});
}
