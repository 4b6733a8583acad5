// Who else might be met round the cell, in rooms that have not been made.
#include "art/fonts.h"
#include "cast/devil.h"
#include "cast/officer_pictures.h"
#include "cast/poses.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "worlds/prison/cell/booking_pictures.h"

// ---- The police. Two have been caught running, and one climbs out of the water world.

VARIANT(OFF1, Instance, { frame = 4, animation_speed = 0; }).sprite(sprOfficerRun);
// Speed 0 holds the running picture on the frame chosen here, as it does for the officer above.
VARIANT(SHERUN, Instance, { frame = 2, animation_speed = 0; }).sprite(sprSheriffRun);

static const OfficerPose looks_up[] = {{.tilt = -4, .nod = -20}, {.tilt = -4, .nod = -22, .far_hand = {8, 20}}};
// Four poses that close a loop: the first and third swap the heights of the limbs, near foot 5 and
// far foot 0 against 0 and 5, and the second and fourth pass between them. The heights of the two
// hands add up to 41 in every pose, so one gives what the other takes.
static const OfficerPose climbs[] = {
    {.tilt = 3, .nod = -12, .near_foot = {3, 5}, .far_foot = {4, 0}, .near_hand = {7, 17}, .far_hand = {8, 24}},
    {.tilt = 3, .nod = -12, .near_foot = {3, 3}, .far_foot = {4, 3}, .near_hand = {7, 20}, .far_hand = {8, 21}},
    {.tilt = 3, .nod = -12, .near_foot = {3, 0}, .far_foot = {4, 5}, .near_hand = {7, 24}, .far_hand = {8, 17}},
    {.tilt = 3, .nod = -12, .near_foot = {3, 3}, .far_foot = {4, 3}, .near_hand = {7, 21}, .far_hand = {8, 20}}};
OFFICER(sproff_lookup, looks_up);
OFFICER(sproff_climb, climbs);

class objofficer_water : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        act(come_ashore());
    }

private:
    // Each wait counts from the one before: he sets off at 50, halts at 635, looks up at 660 and
    // climbs from 700. At speed 1 the walk covers 585 pixels, so a change of speed or wait moves
    // the place where he climbs. Nothing in the script ends the climb.
    Script come_ashore() {
        co_await after(50);
        move(1, 0);
        co_await after(585);
        halt();
        show(sproff_land3, 0.2);
        co_await after(25);
        sprite = &sproff_lookup;
        co_await after(40);
        show(sproff_climb, 0.2);
        move(0.2, 90);
    }
};
OBJECT(objofficer_water, Instance).sprite(sproff_run);

// ---- The devil, in the cell next door

class obj_cell2demon : public objEntity {
public:
    obj_cell2demon() { slide_on(); }
    // The base goes first, so that the speed and the mirroring set below it have the last word.
    void created() override {
        objEntity::created();
        animation_speed = 0.2;
        stretch.x = -1;
    }
    void draw(Canvas& canvas) override { draw_self(canvas); }
};
OBJECT(obj_cell2demon, objEntity).sprite(spr_demon_idle);

// ---- He, with a ball and chain, on his way down. It does not agree with him, but it cannot kill him.

SPRITE(sprvuntchainfall, {.width = 46, .height = 62, .origin = {22, 30}, .frames = 3, .body = {17, 16, 27, 40}},
       [](Figure& f, int frame) {
           // Frames 0, 1 and 2 become -1, 0 and 1, and this one number moves the whole picture: he
           // leans by -10, 0 or 10, and his near hand stands at 3, 10 or 17.
           const double falls = frame - 1;  // -1 rises
           const Pose pose{.lean = 10 * falls,
                           .near_foot = {-3, 1},
                           .far_foot = {3, 2},
                           .near_toe = -40,
                           .far_toe = -40,
                           .near_hand = {-6, 10 + 7 * falls},
                           .far_hand = {8, 11 + 7 * falls},
                           .perk = 1 + falls,
                           .eye = Pose::wide};
           // The ball lags behind him: it hangs at 53, below the ankle, while he rises, is at 33
           // when he is level and at 13, above him, while he falls.
           const Point ball{34, 33 - 20 * falls}, ankle{25, 37};
           for (int link = 1; link < 5; link++) {
               // Links 1 to 4 lie at 0.2 to 0.8 of the way, which leaves both ends free for the
               // ankle and the ball. The divisor has to be 5.0, as whole numbers would give 0 for
               // every link.
               const double share = link / 5.0;
               f.ring({std::lerp(ankle.x, ball.x, share), std::lerp(ankle.y, ball.y, share)}, 1.5, Steel[3]);
           }
           // Drawn between the chain and the ball: the links pass behind him, while the ball and
           // the shackle lie over him.
           f.group({.at = {22, 40}}, [&] { vuntari::draw(f, pose, vuntari::low); });
           f.ball(ball, 5, far(Steel)).limb({24, 37}, {26, 37}, 1.1, Steel);
       });

class obj_vuntchainfall : public objEntity {
public:
    void created() override {
        objEntity::created();
        hp = 1e9;
        feel_every_fall();
        // step() picks the frame from the vertical speed, so the animation must not move it on as
        // well.
        animation_speed = 0;
        // The room is left after 100 frames, whether he has landed or not.
        alarm[0] = 100;
    }
    // Chooses among the three frames drawn above: a vsp of -3 gives 0, rising, and 3 gives 2,
    // falling. Anything from -1 to 1 counts as level, so small changes of speed don't make the
    // picture flicker.
    void step() override { frame = vsp < -1 ? 0 : vsp > 1 ? 2 : 1; }
    void alarm0() override { go_to_next_room(); }
};
OBJECT(obj_vuntchainfall, objEntity).sprite(sprvuntchainfall);

// ---- What somebody has written on the wall, and what he has left on the shelf below it

SPRITE(sprYOUARENOTSAFE, {.width = 64, .height = 56, .origin = {32, 55}}, [](Picture& picture, int) {
    Canvas canvas(picture);
    constexpr Letters chalk{.font = &fontButtons, .colour = Bone[1], .across = 0.5, .down = 0.5};
    canvas.text("YOU ARE", 30, 5, chalk);
    canvas.text("NOT", 34, 15, chalk);
    canvas.text("SAFE", 30, 26, chalk);
    // Two strokes under the words, each a pixel higher at its right end. The eighth of the row
    // makes the lower one slightly shorter: from 21.125 to 41.875, against 20.875 to 42.125.
    for (double row : {31, 33}) canvas.line({17 + row / 8, row}, {46 - row / 8, row - 1}, Bone[2]);
});
SPRITE(spryour_soul, {.width = 16, .height = 22, .origin = {8, 21}, .frames = 8, .animation_speed = 0.15},
       [](Figure& f, int frame) {  // a flame with his ears, in a jam jar
           // The wave is given the same 8 as .frames, so that the last picture leads back to the
           // first; change them together.
           const double lick = wave(frame, 8);
           // Side mirrors the ears, but lick is added without it, so both tips sway the same way
           // while their roots stay put.
           for (double side : {-1, 1}) f.limb({8 + 2 * side, 14}, {8 + 2.4 * side + lick / 2, 8}, {1.2, 0.3}, Mint);
           f.ball({8, 15.5}, {3.2, 3}, Mint).dot({8, 15}, White, 1, 2).dot({10, 15}, White, 1, 2);
           // Comes before the jar, so that the faint edge belongs to the flame and not to the
           // glass.
           f.outline(Colour::with_opacity(Mint[1].argb, 90));
           // The glass is an open line from one side of the neck to the other; the golden lid
           // drawn next closes the top.
           f.stroke({{3, 6}, {2, 9}, {2, 20}, {13, 20}, {13, 9}, {12, 6}}, Sea[1]);
           f.dot({3, 3}, Gold[2], 10, 3).dot({3, 3}, Gold[1], 9, 1).dot({4, 10}, White, 1, 5);
       });

class your_soul : public Instance {};
OBJECT(your_soul, Instance).sprite(spryour_soul);

class YOUARENOTSAFE : public Instance {
public:
    // Both sprites have their origin at the middle of the bottom row, so the same place sets the
    // jar on the lower edge of the writing's picture. It fills rows 34 to 55 there, just clear of
    // the strokes, which end at 33.
    void created() override { create<your_soul>(x, y); }
};
OBJECT(YOUARENOTSAFE, Instance).sprite(sprYOUARENOTSAFE);
