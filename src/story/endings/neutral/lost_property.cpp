// Where the lost property chute comes out: beside the gate. He has come for his axe.
#include "art/figure.h"
#include "cast/poses.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "story/endings/neutral/party.h"
#include "worlds/prison/cell/sets.h"

namespace {

// Draws the chute with its pile of belongings, and plays the scene in which he fetches his axe
// from it. The picture has two frames, alike but for the scarf and axe, and LostProperty holds
// still on the first. FreedVuntari runs one script: he walks in, bends down, turns the pile to its
// second frame, puts on the smiling sprite and runs off. That frame number is all the two objects
// share.
constexpr Point mouth{48, 32}, ground{48, 74};  // of the chute; and below it

// The axe is laid out around ground but the scarf in whole-picture coordinates, so moving ground
// takes only the axe along.
void scarf_and_axe(Figure& f) {
    f.group({.at = ground + Point{17, -4}, .tilt = -24}, [&] {
        f.limb({0, 3}, {0, -15}, 1, Wood);
        f.flat({{-1, -17}, {4, -19}, {8, -16}, {8, -9}, {1, -11}}, Steel[2])
            .stroke({{8, -17}, {9, -13}, {8, -9}}, White);
    });
    f.strand({{54, 66}, {60, 63}, {65, 66}, {64, 72}, {69, 74}}, {1.8, 1.2}, Gold);
}

// A suitcase, one boot, and a trombone that somebody never ordered.
void other_things(Figure& f) {
    f.group({.at = ground + Point{-14, 0}}, [&] {
        f.block({0, -7}, {11, 7}, Earth, 6).dot({-11, -9}, Earth[3], 22, 1).ring({0, -15}, 3, Wood[3], 0, 180);
        for (double x : {-7, 6}) f.dot({x, -14}, Gold[2], 2, 13);
        f.flat({{-4, -6}, {2, -7}, {3, -3}, {-3, -2}}, Cream);
    });
    f.group({.at = ground + Point{-15, -16}, .tilt = -12}, [&] {
        f.limb({-15, -1}, {10, -1}, 0.8, Gold)
            .limb({-15, -5}, {10, -5}, 0.8, Gold)
            .limb({-15, -5}, {-15, -1}, 0.8, Gold);
        f.flat({{9, -5}, {14, -7}, {18, -11}, {18, 1}, {14, -3}}, Gold[2]).ball({18, -5}, {2, 6}, far(Gold));
    });
    f.group({.at = ground + Point{4, 0}}, [&] {
        f.form({{-4, -14, cusp}, {3, -14, cusp}, {3, -6}, {8, -4}, {9, 0, cusp}, {-4, 0, cusp}}, far(Leaf),
               {.puff = 0.5});
        f.dot({-4, -14}, Leaf[1], 7, 2).dot({-4, -1}, Leaf[4], 13, 1);
    });
}

}

SPRITE(sprLostProperty, {.width = 96, .height = 78, .origin = {48, 74}, .frames = 2}, [](Picture& picture, int taken) {
    Figure f(picture);
    // The dark hole leaves a steel rim of 2 pixels all round: 28 by 22 from (34, 20), then 24 by
    // 18 from (36, 22).
    f.dot(mouth + Point{-14, -12}, Steel[4], 28, 22).dot(mouth + Point{-12, -10}, Ink, 24, 18);
    f.flat({mouth + Point{-12, 8}, mouth + Point{12, 8}, mouth + Point{15, 18}, mouth + Point{-15, 18}}, Steel[2])
        .flat({mouth + Point{-12, 8}, mouth + Point{12, 8}, mouth + Point{12, 10}, mouth + Point{-12, 10}}, Steel[1]);
    f.flat({mouth + Point{-12, -10}, mouth + Point{12, -10}, mouth + Point{14, -4}, mouth + Point{-14, -4}}, Steel[3]);
    other_things(f);
    // The boot reaches x 61 and the scarf starts at 54, so the scarf has to come later to lie over
    // it.
    if (!taken) scarf_and_axe(f);
    f.outline();
    sets::sign(picture, "LOST PROPERTY", mouth + Point{0, -22}, Sea[4], Bone[1]);
});

class LostProperty : public Instance {
public:
    void created() override { animation_speed = 0; }
};
OBJECT(LostProperty, Instance).sprite(sprLostProperty).depth(20);

POSES(sprVuntariFindsHisAxe, vuntari::low,
      {.hips = {0, -2}, .lean = 34, .nod = 12, .near_hand = {8, 4}, .far_hand = {10, 4}});

// He follows Tom out, but not without his axe.
class FreedVuntari : public Instance {
public:
    void created() override { act(come_out()); }

private:
    Script come_out() {
        show(sprVuntariPas_sitwalk, 0.2);
        // Speed times wait gives the distance, 150 here and 1.5 * 76 = 114 for the run; change one
        // alone and he halts somewhere else.
        move(1, 0);
        co_await after(150);
        halt();
        show(sprVuntariFindsHisAxe, 0);
        co_await after(30);
        for (LostProperty& things : all<LostProperty>()) things.frame = 1;
        play(snd_axe_get);
        show(sprPlayerIdle_smile, 0.1);
        co_await after(30);
        show(sprPlayerRun, 0.25);
        move(1.5, 0);
        co_await after(76);
        halt();
        show(sprPlayerIdle, 0.1);
        // This class does not set alarm 0 itself, so he idles until something else does.
        co_await on_alarm(0);
        co_await after(50);
        show(sprPlayerRun, 0.2);
        // No halt() follows: the script ends and he keeps walking.
        move(1, 0);
    }
};
OBJECT(FreedVuntari, Instance).sprite(sprVuntariPas_sitwalk);
