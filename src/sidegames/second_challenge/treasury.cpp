// The treasury: all that the other halls have taught, by the light of green fires, and at its end what they worshipped.
// It takes coins.
#include "art/effect_pictures.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "effects/darkness.h"
#include "levels/decor.h"
#include "runtime/canvas.h"
#include "sidegames/second_challenge/dungeon.h"
#include "sidegames/second_challenge/start.h"
#include "state/room_names.h"

class objCasthead;
class objSearingFlameWarlock_cast2;
class objSearingFlameWarlock_cast;
class objRestingObserverLord;
class objRestingObserverLord_grey;
class Crusher;
class Spikes;
class Spring;
class fruitjuicechat;
class objCrossbar;
class objEnemy;
class objPlayer;
class objfruitchat;
class obj_door;
class obj_lightcontrol_green;

// With tiles of 16 this is column 145, on the floor of row twelve. The cushion, the marker, the
// machine, the two that burn and two of the lights are measured from it and move along with it;
// the lord before the gold has fixed numbers and does not.
constexpr Point treasure{2320, 192};  // the foot of its cushion

// All but one of its hooks are empty, and have been for some dynasties.
SPRITE(sprGreatMachine, standing(230, 158, 1), [](Figure& f, int) {
    constexpr Ramp gilt{0xf8dc84, 0xc09844, 0x80602c, 0x483420}, inside{0x50401c, 0x342a1c, 0x20201c, 0x14181c};
    f.part([&] { f.block({115, 84}, {112, 76}, gilt, 16); }).part([&] { f.block({115, 14}, {84, 12}, gilt, 5); });
    for (double x : {10, 220}) f.part([&] { f.block({x, 84}, {7, 76}, far(gilt), 12); });
    f.part([&] { f.block({88, 72}, {66, 40}, inside, 16); }, {.shadow = 0});
    // Three shelves 26 apart, at 56, 82 and 108, which stay inside the dark window. The hooks
    // above them use the same 26, so both must change together.
    for (int shelf = 0; shelf < 3; shelf++) {
        f.dot({24, 56.0 + 26 * shelf}, gilt[3], 128, 3).dot({24, 56.0 + 26 * shelf}, gilt[2], 128);
        for (int hook = 0; hook < 6; hook++) {
            // The first hook hangs at 32, 38. Its shadow is centred 11 lower and reaches 7
            // further, to 56, so it ends on the first shelf.
            const Point at{32.0 + 21 * hook, 38.0 + 26 * shelf};
            // An arc of 220 degrees and not a full circle, so the ring stays open like a hook.
            f.ring(at, 3, gilt[3], 180, 400).stroke({at + Point{0, -6}, at + Point{0, -3}}, gilt[3]);
            f.block(at + Point{0, 11}, {5, 7}, inside[2], 6);  // its shadow on the wall behind it has stayed
        }
    }
    // Two keys in a row and three rows: the remainder gives the column and the quotient the row,
    // so key 5 lands at 196, 76.
    for (int key = 0; key < 6; key++)
        f.part([&] { f.block({178.0 + 18 * (key % 2), 46.0 + 15 * (key / 2)}, {6, 5}, far(gilt), 6); });
    f.part([&] {
         f.block({187, 102}, {14, 8}, far(gilt), 8);
     }).dot({180, 101}, Ink, 14, 3);  // the slot, worn by prayer
    f.part([&] { f.block({115, 136}, {62, 18}, inside, 14); }, {.shadow = 0});
    // Five kites make the star. Each has its tip at radius 10 and its shoulders at radius 4, 36
    // degrees to either side; neighbours are 72 degrees apart, so they share their shoulders and
    // leave no gap.
    for (double star : {0.0, 72.0, 144.0, 216.0, 288.0})
        f.flat({Point{115, 14} + polar(10, star + 90),
                Point{115, 14} + polar(4, star + 126),
                {115, 14},
                Point{115, 14} + polar(4, star + 54)},
               gilt[4]);
    // Taking away 9, half the width of 18, centres the bars 40 to each side of the middle.
    for (double side : {-1, 1}) f.dot({115 + side * 40 - 9, 12}, gilt[4], 18, 3);
    f.outline(Colour{});
});

SPRITE(sprTreasureCushion, standing(34, 12, 1), [](Figure& f, int) {
    f.block({17, 7}, {14, 4.5}, Blood, 3).dot({7, 4}, Blood[1], 16);
    for (double x : {3.0, 31.0}) f.ball({x, 9}, 2, Gold);
});

class TreasureCushion : public Instance {
public:
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // The cushion holds no state of its own: it shows the treasure for as long as a marker
        // exists, and objfruitchat destroys the marker when he is created. The marker must
        // therefore be placed along with the cushion.
        if (exists<fruitjuicechat>()) canvas.sprite(sprPowerup2, 0, x, y - 15);
    }
};
OBJECT(TreasureCushion, Instance).sprite(sprTreasureCushion).depth(behind_the_ground - 10);

static const Land Treasury = dungeon_land("the tomb's treasury");

// The last wall, at column 134, ends above row nine, so the treasure's hall is entered through a
// gap three tiles high. Whatever is to follow him in has to fit below it.
ROOM(roomkaizo_dungeon_4, Treasury) {
    plan.map(R"(
################################################################################################################################################################
#                                   55              K             55                             K      K                    55       #555555555555555555555555#
#                                   b                             b                                                          b        #                        #
#                                                                                                                                     #                        #
#                                                                                                                                     #                        #
#                                                        F         F  F        F         F            F           F                   #                        #
#                                                                                                                                     #                        #
#                                                                                                                                     #                        #
#    F         F         F         F         F           ###############xxx#xxx#xxx#xxx######x>      #      ##          F         F   #                        #
#                                               F        #####################################>   F  #      ##     F                       F          F        #
#                                                        #####################################>      #      ##                                                 #
#  P                                                ^    #####################################>  ^   #  ^   ##                                             D   #
###########xxx#xxx##xxxx#xxx#xx#xxxx###############x###########################################xx#xxx#xx#xxx######xxx#xxx#xxx#xxx#xx############################
################################################################################################################################################################
)")
        .like(begin_on_foot)
        .place<obj_lightcontrol_green>(0, 0)
        .place<TreasureCushion>(treasure.x, treasure.y)
        .place<fruitjuicechat>(treasure.x, treasure.y - 8)
        // His likeness hangs over the entrance, he himself before the gold, and two burn for it.
        .place<objRestingObserverLord_grey>(300, 40)
        .place<objRestingObserverLord>(1772, 90)
        .place<objSearingFlameWarlock_cast>(treasure.x - 140, 110)
        .place<objSearingFlameWarlock_cast2>(treasure.x + 140, 110)
        .place<objCasthead>(640, 185);
    spoon(plan, 29, 7);
    spoon(plan, 126.5, 7);
    // landmark counts in tiles and glimmer in pixels, so the point is divided here and used as it
    // is in the next two lines: 2320 and 192 become 145 and 12.
    landmark(plan, sprGreatMachine, treasure.x / tile_size, treasure.y / tile_size);
    glimmer(plan, {treasure.x - 40, 90}, {8, 1});
    glimmer(plan, {treasure.x + 50, 90}, {8, 1});
    // These lights go by kind and not by place, so objfruitchat can be named before there is one.
    // He has the same numbers as objPlayer, and the light about him stays alike when one takes the
    // place of the other.
    for (const Type* kind : {&info<objPlayer>, &info<objfruitchat>, &info<objCrossbar>, &info<Crusher>})
        glimmer(plan, *kind, {2.6, 0.7});
    // The smallest numbers in the room, for what he has to look out for himself.
    for (const Type* kind : {&info<Spikes>, &info<Spring>, &info<objEnemy>}) glimmer(plan, *kind, {1, 0.5});
    glimmer(plan, info<obj_door>, {2, 0.8});
    // The likeness and the lord share one pair of numbers, so a change to one light changes both.
    for (const Type* kind : {&info<objRestingObserverLord_grey>, &info<objRestingObserverLord>})
        glimmer(plan, *kind, {4, 0.6});
    for (const Type* kind : {&info<objSearingFlameWarlock_cast>, &info<objSearingFlameWarlock_cast2>})
        glimmer(plan, *kind, {3, 0.8});
}
