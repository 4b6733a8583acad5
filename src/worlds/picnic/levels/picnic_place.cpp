// The picnic place. The first quiet minute, and the last.
#include "art/fonts.h"
#include "framework/banners.h"
#include "framework/timers.h"
#include "runtime/canvas.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/picnic/decor.h"
#include "worlds/picnic/haze.h"
#include "worlds/picnic/land.h"

// Builds the room where the picnic world ends, and the bare room with a timer that leads to it.
// Entering roomCheckPoint_1 reports the world as over. Behind its walls PicnicGuests draws a long
// table on a knoll and works out from the kill counter, afresh at each draw, how many chairs are
// empty; it stores nothing, so there is nothing to reset. The guests' picture and the constants
// for the table must agree, since the table is pieced together from one strip per seat.
class o_deadhead;
class objGameSaved;
class objLevel;
class objSemiSolidBlock;
class objSushi;
class objTransfer_2;
class objTransition_1;

constexpr int guests = 9;
constexpr Point far_table{136, 144};  // the foot of its first chair
constexpr double seat_width = 14;

SPRITE(sprDecorLaidTable, standing(68, 42, 3), [](Picture& picture, int frame) {
    // The glow goes in before the figure, so the table is painted over it. Over the three frames
    // its radius runs 10, 11, 10, in step with the height of the flame below.
    Scenery(picture).glow({34, 11}, 10 + frame % 2, Gold[1]);
    Figure f(picture);
    f.dot({8, 34}, wood[3], 3, 8).dot({57, 34}, wood[3], 3, 8);
    // Sixteen columns of three squares; the odd number of rows makes the colours alternate both
    // ways. The top row takes shade 1 and the two below it shade 2, which sets the table's edge
    // off from the hanging cloth.
    for (int check = 0; check < 48; check++)
        f.dot({2.0 + check / 3 * 4, 26.0 + check % 3 * 3},
              check % 2 ? jam[1 + (check % 3 > 0)] : cloth[1 + (check % 3 > 0)], 4, 3);
    f.ring({18, 21}, 3, cloth[2])
        .ball({13, 21.5}, {5, 4.5}, cloth)
        .limb({9, 22}, {5, 18}, 1, cloth)
        .ball({13, 16}, 1.2, jam);
    f.dot({23, 22}, cloth[1], 4, 4).dot({58, 22}, cloth[1], 4, 4).dot({39, 25}, cloth[2], 17, 1);
    f.block({47.5, 21.5}, {7, 3.5}, wood)
        .block({47.5, 16}, {4.5, 2.5}, wood)
        .dot({41, 18}, Lilac[1], 13, 1)
        .dot({44, 13}, Lilac[1], 7, 2);
    f.dot({31, 24}, brass[2], 6, 2)
        .dot({33, 14}, cloth[1], 2, 10)
        .ball({33.6 + 0.4 * frame, 11}, {1.4, 2.0 + frame % 2}, Gold[1])
        .outline({});
});
MOVES(sprDecorLaidTable, {.poses = 3, .pace = 7, .flickers = true});

// The knoll where the others sit, at one long table.
SPRITE(sprGuestsKnoll, standing(260, 60, 1), [](Figure& f, int) {
    constexpr Colour lawn = mix(Leaf[4], haze, 0.45), rim = mix(Leaf[3], haze, 0.35);
    // Both centres lie below the picture, which is 60 high, so only the top of each ellipse shows.
    // The lawn sits two pixels lower than the rim and leaves a thin edge of it along the crest.
    f.ball({130, 62}, {130, 50}, rim).ball({131, 64}, {130, 50}, lawn);
    f.flat({{56, 12}, {204, 12}, {226, 30}, {34, 30}}, lawn).dot({56, 12}, rim, 148, 1).outline({});
});

// A guest who raises his cup; or his chair, with the paper hat left on it.
SPRITE(sprGuest, standing(14, 28, 2 * 4), [](Figure& f, int frame) {
    constexpr Ramp guest = hazy(Bone, 0.4), chair = hazy(Wood, 0.45), hat = hazy(Pink, 0.3), linen = hazy(Ember, 0.4);
    // The lowest bit of the frame tells guest from empty chair, and the rest is the pose: frame 5
    // is the empty chair in pose 2.
    const bool gone = frame % 2;
    // Poses 0 to 3 give 0, 2, 3, 0, so the cup stands at 17, 13, 11 and 17 while the head lifts by
    // one pixel at most.
    const double cheer = frame / 2 == 1 ? 2 : frame / 2 == 2 ? 3 : 0;
    f.dot({3, 11}, chair[2], 1, 12)
        .dot({9, 11}, chair[3], 1, 12)
        .dot({3, 12}, chair[2], 7, 1)
        .dot({3, 15}, chair[3], 7, 1);
    if (gone) {
        f.flat({{1, 12}, {2, 6}, {6, 11}}, hat[3]);
    } else {
        f.ball({6.5, 19}, 3, hazy(Leaf, 0.45))
            .ball({6.5, 13 - cheer / 3}, 4.5, guest)
            .dot({7, 12 - cheer / 3}, Sea[4], 2, 3);
        f.flat({{3, 10}, {5, 3 - cheer / 3}, {9, 9}}, hat[2]).dot({11, 17 - 2 * cheer}, brass[1], 2, 3);
    }
    // The cloth is drawn over chair and guest and fills the whole width of 14. That equals
    // seat_width, so neighbouring strips join into one table; wider seats would leave gaps.
    f.dot({0, 20}, guest[1], 14, 1)
        .dot({0, 21}, linen[2], 7, 3)
        .dot({7, 21}, guest[2], 7, 3)
        .dot({6, 24}, chair[4], 2, 4)
        .outline({});
});
MOVES(sprGuest, {.poses = 4, .pace = 22});

// Whoever touches that head has been told.
SPRITE(sprHandsOff, standing(40, 40, 1), [](Picture& picture, int) {
    Figure f(picture);
    f.limb({20, 40}, {20, 20}, 1.3, wood).flat({{1, 2}, {39, 1}, {39, 23}, {1, 24}}, wood[4]);
    f.flat({{2, 3}, {38, 2}, {38, 22}, {2, 23}}, cloth[1]).outline({});
    // The letters follow the outline, so they get none of their own.
    for (auto [line, y] : {std::pair{"HANDS", 8}, {"OFF", 18}})
        Canvas(picture).text(line, 20, y, {.font = &fontButtons, .colour = jam[4], .across = 0.5, .down = 0.5});
});

// The first kill empties a chair, and only the last one the last.
class PicnicGuests : public Instance {
public:
    void draw(Canvas& canvas) override {
        const double kills = kill_counter_get();
        // Whoever has killed at all gets at least one empty chair, and the fraction stays below 8
        // until the total is reached. With a total of 100, one kill gives 1, fifty give 5 and
        // ninety-nine give 8. The counter is held as a double, so the division keeps its fraction
        // until int cuts it. Zero kills are caught first, so a total of zero is never divided by.
        const int missing = kills <= 0              ? 0
                            : kills >= picnic_total ? guests
                                                    : 1 + int((guests - 1) * kills / picnic_total);
        // Half the distance from first to last seat, 14 * 8 / 2 = 56, centres the knoll under the
        // row. It is drawn first, or it would cover the guests.
        draw_decor(canvas, sprGuestsKnoll, 0, far_table + Point{seat_width * (guests - 1) / 2, 48}, 0);
        // Multiplying by 4 modulo 9 gives each seat its own number from 0 to 8, so exactly as many
        // chairs are empty as are missing, and they are scattered: seat 4 goes first, then 2, 0
        // and 7. This needs a number of guests that shares no factor with 4.
        for (int seat = 0; seat < guests; seat++)
            draw_decor(canvas, sprGuest, (seat * 4 + 2) % guests < missing, far_table + Point{seat * seat_width, 0},
                       seat);
    }
};
OBJECT(PicnicGuests, Instance).no_sprite().depth(behind_the_back_walls);

// The hardcore flag decides the way out: with it set, the timer leads past the picnic place.
VARIANT(objAlertSystem_2, RoomTimer, { frames = 1, leads_to = global.hardcore ? roomRestarea_DD : roomCheckPoint_1; });

// Nobody ever sees it.
ROOM(roomTransfer_DD2, Nowhere) { plan.place<objAlertSystem_2>(0, 0); }

// The bench is mere decoration at column 13.25, which is pixel 212; what holds a player is the
// pair of blocks at 196 and 212. Move them together, and the dinner with them.
ROOM(roomCheckPoint_1, Picnic) {
    plan.entry([] { world_is_over(WorldNumber::picnic); })
        .map(R"(
##
##\.
####\.
######\ P
######################
######################
######################
)")
        .like(picnic_theme)
        .place<objLevel>(0, 0)
        .place<objGameSaved>(0, 0)
        .place<objTransition_1>(0, 0)
        .place<objTransfer_2>(340, 0)
        .stretched(1, 14)
        // A seat that can be stood on, with somebody's dinner
        .place<objSemiSolidBlock>(196, 165)
        .place<objSemiSolidBlock>(212, 165)
        .place<objSushi>(212, 150)
        .place<o_deadhead>(25, 107)  // off the road
        .place<PicnicGuests>(0, 0);
    landmark(plan, sprHandsOff, 6.1, 10.3);
    // The guests sit between two masts, and the lights go on beyond the picture.
    lamps(plan, fair_masts, 2.4, 1);
    hang(plan, fair_masts.string, -2.6, 3.9);
    lamps(plan, fair_masts, 17.3, 2);
    decorate(plan, {{sprDecorTree, 4.6},
                    {sprDecorBench, 13.25},
                    {sprDecorLaidTable, 17.6},
                    {sprDecorChair, 15},
                    {sprDecorChair, 20.3, 2},
                    {sprDecorPicnic, 10.4},
                    {sprDecorFlower, 11.6, 4},
                    {sprDecorFlower, 21.4, 2}});
}
