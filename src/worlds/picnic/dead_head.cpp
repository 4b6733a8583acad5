// A head on a plate, with an apple in its mouth. It is not done, and it does not like to be touched: that ends the
// visit, so it stands off the road, and beside a save point.
#include "art/figure.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "state/room_names.h"

class objPlayer1;

// One drawing for both moods: plate and head are shared, and the flag changes the eyes and the
// mouth and takes the leaves away. With the one shape below for both sprites, the picture can
// change in place without a jump.
static void roast_head(Figure& f, bool angry) {
    f.ball({25, 36}, {23, 4}, Steel).ball({25, 35}, {19, 2.6}, Steel[3]);
    if (!angry)
        for (double leaf : {6, 13, 37, 44}) f.ball({leaf, 34}, {4.5, 2.6}, Leaf);
    f.strand({{14, 12}, {8, 9}, {7, 2}}, {3.5, 0.8}, Bone).strand({{36, 12}, {42, 9}, {43, 2}}, {3.5, 0.8}, Bone);
    f.part([&] {
        f.form({{25, 7}, {36, 9}, {41, 18}, {40, 29}, {32, 35}, {18, 35}, {10, 29}, {9, 18}, {14, 9}}, Ember);
        for (double cut : {18, 25, 32}) f.fold({{cut - 2, 10}, {cut + 2, 14}}, 1);
    });
    if (angry) {
        for (double side : {-1, 1})
            f.eye({25 + 8 * side, 19}, {5, 4.5},
                  {.skin = Ember, .pupil = 0.3, .lid = 0, .slant = -20 * side, .brow = Ink});
        f.flat({{15, 27}, {35, 27}, {33, 33}, {17, 33}}, Ink);
        for (double tooth : {17, 21, 25, 29}) f.dot({tooth, 27}, Bone[1], 3, 2).dot({tooth + 1, 31}, Bone[1], 3, 2);
    } else {
        for (double eye : {13, 29}) f.line({{eye, 20}, {eye + 4, 22}, {eye + 8, 20}}, Ink);
        f.ball({25, 29}, {5.5, 5}, Blood).limb({25, 24.5}, {27, 22}, 0.6, Wood).dot({22, 26}, Blood[1], 2, 2);
    }
}
constexpr Sprite::Shape plate{.width = 50, .height = 42, .origin = {25, 33}, .body = {8, 6, 42, 41}};
SPRITE(deadhead, plate, [](Figure& f, int) { roast_head(f, false); });
SPRITE(deadhead_1, plate, [](Figure& f, int) { roast_head(f, true); });

class o_deadhead : public Instance {
public:
    bool anger = false;
    void is_touched() {
        // Tested before anger is set, so the sound belongs to the first touch. A later touch
        // repeats the move and sets the count to 30 again.
        if (!anger) play(snd_spitup);
        anger = true;
        move(5, 90);
        alarm[0] = 30;
    }
    void step() override {
        // Idle until the first touch; from then on the angry picture is kept and dust follows it,
        // until alarm 0 leaves the room.
        if (!anger) return;
        sprite = &deadhead_1;
        dust_trail(*this);
    }
    void alarm0() override { go_to(roomDenied); }
};
// The shape's origin, {25, 33}, lies on the plate, so the head is placed by its plate.
OBJECT(o_deadhead, Instance).sprite(deadhead).depth(1).touches<objPlayer1>(&o_deadhead::is_touched);
