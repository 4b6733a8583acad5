// What stands about in corners and does next to nothing, each in its own way.
#include "art/figure.h"
#include "art/lettering.h"
#include "cast/vuntari.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/instance.h"

// Small independent props, each a picture and at most a line or two of behaviour. Several stand
// still or merely loop; others choose a frame at random on creation, so that copies differ. The
// tea desk and the running word each set an alarm on creation, one to change its picture and the
// other to vanish. Only the figure on the swing works out its place at each step, from the view.
// Nothing here shares state with its neighbours beyond drawing helpers such as spikes() and
// tea_desk().
class objSemiSolidBlock;

// ---- He has a swing of his own somewhere far behind the road.

SPRITE(sprVuntari_bg, {.width = 84, .height = 92, .origin = {42, 46}, .frames = 16}, [](Figure& f, int frame) {
    const double swing = wave(frame, 16);
    f.outline(Colour{});
    // The group turns about the point where the ropes begin, so ropes, seat and rider swing as
    // one, up to 24 degrees to a side.
    f.group({.at = {42, 10}, .tilt = 24 * swing}, [&] {
        for (double rope : {-7, 7}) f.stroke({{rope, 0}, {rope, 62}}, Wood[2]);
        f.limb({-11, 63}, {11, 63}, 1.5, Wood);
        f.group({.at = {-1, 69}}, [&] {
            const double kick = 3 * swing;
            vuntari::draw(f,
                          {.lean = -8 * swing,
                           .near_foot = {7 + kick, 4 + kick},
                           .far_foot = {9 + kick, 4 + kick},
                           .near_toe = 20,
                           .far_toe = 20,
                           .near_hand = {-6, 15},
                           .far_hand = {8, 15},
                           .ears = 16 * swing,
                           .scarf = {-8 - 3 * swing, 7},
                           .eye = Pose::smile},
                          vuntari::unarmed);
        });
    });
    // The clouds are drawn last and outside the group: they stay still and hide the upper ends of
    // the ropes at y 10.
    for (Point puff : {Point{28, 9}, {56, 9}, {36, 6}, {48, 5}, {42, 10}})
        f.ball(puff, {11, 5}, {White, Bone[1], Bone[2], Bone[2]});
});

class objVuntari_bg : public Instance {
public:
    void created() override {
        opacity = 0.5;
        animation_speed = 0.1;
        // Starts somewhere in the loop, so that several of them do not swing in step.
        frame = random_whole(0, sprite->frames - 1);
    }
    // He gives way by a fifth of his distance from the middle of the view. With start.x 500 and
    // the view's middle at 300 the shift is 40, so he stands at 460. When the view moves 100
    // pixels he slides only 80 across the screen, which makes him look far off. The clamp limits
    // the shift to one view width, and starting from start.x keeps it from adding up.
    void step() override {
        constexpr double share = 0.2;
        x = start.x - std::clamp((start.x - view.middle().x) * share, -view.width, view.width);
    }
};
OBJECT(objVuntari_bg, Instance).sprite(sprVuntari_bg).depth(400);

// ---- Things with spikes that hurt nobody: a sea mine on its day off, a chestnut, pins, party food, an orange with
// cloves

static void spikes(Figure& f, double reach, int count, double radius, const Ramp& ramp) {
    for (int spike = 0; spike < count; spike++) {
        // Spreads the spikes evenly round the circle; with 8 of them they stand at 12, 57, 102
        // degrees and so on.
        const double way = 360.0 / count * spike + 12;
        // Spikes start 6 from the middle, inside the ball of radius 7 that the callers draw
        // afterwards, so their roots are hidden.
        f.limb(Point{12, 13} + polar(6, way), Point{12, 13} + polar(reach, way), {radius, 0.3}, ramp);
    }
}

// The frames are five different things, not an animation, and the variant is the frame number.
SPRITE(sprSPIKEDABALL, {.width = 24, .height = 24, .origin = {12, 15}, .frames = 5}, [](Figure& f, int variant) {
    switch (variant) {
        case 0:
            spikes(f, 10.5, 8, 1.5, Steel);
            f.ball({12, 13}, 7, far(Steel)).dot({9, 11}, Ink, 2, 1).dot({13, 11}, Ink, 2, 1).dot({11, 15}, Ink, 2, 1);
            break;
        case 1:
            spikes(f, 10, 18, 0.8, Leaf);
            f.ball({12, 13}, 7, Leaf).form({{7, 12, cusp}, {12, 9}, {17, 12, cusp}, {12, 18}}, Wood);
            f.dot({10, 11}, Wood[1], 2, 1);
            break;
        case 2:
            f.ball({12, 16}, {9, 6}, Blood)
                .fold({{12, 10}, {12, 21}}, 1)
                .fold({{6, 11}, {5, 19}}, 1)
                .fold({{18, 11}, {19, 19}}, 1);
            for (int pin = 0; pin < 5; pin++) {
                // The heads stand 4 apart at heights 4, 7, 4, 7, 4, while the points are only 2.5
                // apart, so the pins lean together towards the cushion.
                const Point head{4.0 + 4 * pin, 4.0 + pin % 2 * 3};
                f.stroke({head, {7.0 + 2.5 * pin, 13}}, Steel[1])
                    .ball(head, 1.6,
                          pin % 3 == 0   ? Gold
                          : pin % 3 == 1 ? Sea
                                         : Leaf);
            }
            break;
        case 3:
            f.ball({12, 22}, {9.5, 9}, Leaf, 0);
            for (int stick = 0; stick < 6; stick++) {
                // Six sticks at 165, 135, 105, 75, 45 and 15 degrees, a fan that is even on both
                // sides of upright.
                const double way = 165 - 30 * stick;
                const Point end = Point{12, 20} + polar(15, way);
                f.stroke({Point{12, 20} + polar(8, way), end}, Wood[1]).block(end, 2, stick % 2 ? Gold : Pink, 4);
            }
            break;
        default:
            // These cloves reach about 9 from the middle and the orange drawn over them has a
            // radius of 8, so only their heads stick out at the rim. The ones further down are
            // dotted on its face.
            for (Point clove : {Point{5, 7}, {3, 13}, {6, 19}, {19, 7}, {21, 13}, {18, 19}})
                f.limb({12, 13}, clove, {1, 0.6}, Wood);
            f.ball({12, 13}, 8, {Gold[1], Ember[1], Ember[1], Ember[2]}).dot({11, 6}, Blood[3], 2, 15);
            f.ball({8.5, 3.5}, {2.6, 1.8}, Blood).ball({15.5, 3.5}, {2.6, 1.8}, Blood).dot({11, 3}, Blood[3], 2, 2);
            for (Point clove : {Point{7, 10}, {8, 15}, {15, 9}, {16, 15}})
                f.dot(clove, Wood[4], 2, 2).dot(clove, Wood[2]);
    }
});

class SPIKEDABALL : public Instance {
public:
    void created() override {
        // The frame chosen below must stay put, or the chestnut would turn into the pins.
        animation_speed = 0;
        // Chooses from frames 1 to 4 and leaves out frame 0, the mine.
        frame = random_whole(1, 4);
    }
};
OBJECT(SPIKEDABALL, Instance).sprite(sprSPIKEDABALL);

// ---- Tea is served. Whoever looks away for four seconds comes too late, and nobody was here.

constexpr int tea_time = 240;  // frames

// Drawn by both desk pictures, which also share size and origin, so the table does not jump when
// the picture changes.
static void tea_desk(Figure& f) {
    for (double leg : {6, 45}) f.limb({leg, 24}, {leg, 37}, 1.8, Wood);
    f.block({26, 24}, {24, 3}, Wood, 9).block({26, 29}, {17, 3}, far(Wood), 9).dot({24, 28}, Gold[2], 4, 1);
    f.ring({43, 22}, {2.5, 1}, Wood[3]);
}
SPRITE(sprTeaDesk, {.width = 52, .height = 40, .origin = {26, 31}, .frames = 8, .animation_speed = 0.12},
       [](Figure& f, int frame) {
           tea_desk(f);
           f.ball({14, 15}, {7, 6}, Sea)
               .limb({20, 15}, {24, 11}, {1.8, 1}, Sea)
               .ring({6, 15}, {3, 3.5}, Sea[2], 90, 270)
               .ball({14, 9}, {3, 1.3}, Sea)
               .ball({14, 7}, 1.2, Gold);
           f.ball({33, 20.5}, {6.5, 1.4}, Bone)
               .block({33, 17}, {4, 3.5}, Bone, 3)
               .ring({38, 17}, {2, 2}, Bone[2], -90, 90)
               .dot({30, 14}, Wood[2], 6, 1);
           f.outline();
           // Steam of two wisps, each rising through y 10, 9, 8, 7 twice in a loop of 8 frames.
           // The phase of 3 keeps them from swaying together, and whole() keeps them on whole
           // pixels.
           for (int wisp = 0; wisp < 2; wisp++)
               f.dot({31 + 3.0 * wisp + whole(wave(frame, 8, 3 * wisp)), 10.0 - frame % 4}, Bone[1], 1, 2);
       });
SPRITE(sprTeaDesk_2, {.width = 52, .height = 40, .origin = {26, 31}}, [](Figure& f, int) {
    tea_desk(f);
    f.ball({14, 15}, {7, 6}, Sea).limb({20, 15}, {24, 11}, {1.8, 1}, Sea).ring({6, 15}, {3, 3.5}, Sea[2], 90, 270);
    f.ball({11, 20}, {3, 1.3}, Sea).ball({33, 20.5}, {6.5, 1.4}, Bone);  // the lid was left off
    f.group({.at = {33, 18}, .tilt = 90}, [&] { f.block({0, 0}, {3.5, 3.5}, Bone, 3).ball({0, -3}, {3, 1}, Wood[4]); });
    f.dot({38, 20}, Gold[2], 3, 2).dot({42, 21}, Gold[1]).dot({44, 20}, Gold[1]);
});

class objTeaDesk : public Instance {
public:
    void created() override {
        alarm[0] = tea_time;
        // Fits the table top in the picture: its left edge at 26 - 24 = 2 is 24 left of the origin
        // at 26, and its upper edge at 24 - 3 = 21 is 10 above the origin at 31. Moving the table
        // top in tea_desk() means changing these numbers too.
        create(info<objSemiSolidBlock>, x - 24, y - 10).stretch.x = 3;  // the table bears him
    }
    // The alarm is set once, on creation, and not again, so the desk stays in this state.
    void alarm0() override { show(sprTeaDesk_2); }
};
OBJECT(objTeaDesk, Instance).sprite(sprTeaDesk).depth(2);

// ---- One of an audience, from behind. He claps.

SPRITE(spr_aud1, {.width = 26, .height = 26, .origin = {13, 17}, .frames = 4}, [](Figure& f, int frame) {
    // The hands move between 1 and 8 pixels from the middle, which makes the clap, while the head
    // drops a pixel on odd frames.
    const double bob = frame % 2, apart = 4.5 + 3.5 * wave(frame, 4);
    for (double side : {-1, 1})
        f.limb({{13 + 7 * side, 20}, {13 + 10 * side, 12}, {13 + apart * side, 3}}, 1.4, far(Ember));
    f.ball({13, 25}, {9, 7}, Ember, 0).ball({13, 14 + bob}, 5.5, Ember);
    for (double side : {-1, 1}) f.limb({13 + 3 * side, 10 + bob}, {13 + 5 * side, 6 + bob}, {1.4, 0.5}, Bone);
});
KIND(obj_aud1, Instance, spr_aud1, { animation_speed = 0.2; });

// ---- Somebody has lost a notice like this one. It waits, and nobody comes.

static void notice(Figure& f, Point corner, double width) {
    // The sheet is 1.3 times as tall as it is wide: a width of 22 gives 28.6.
    const double tall = width * 1.3;
    f.block(corner + Point{width / 2, tall / 2}, {width / 2, tall / 2}, {Cream, Cream, Cream, Bone[2]}, 12);
}
SPRITE(sprLost, {.width = 28, .height = 46, .origin = {14, 37}}, [](Figure& f, int) {
    f.limb({14, 44}, {14, 6}, 1.5, Wood);
    notice(f, {3, 2}, 22);
    f.dot({13, 3}, Blood[2], 2, 2);
    for (Point stroke : {Point{6, 6}, {6, 7}, {6, 8}, {6, 9}}) f.dot(stroke, Ink);  // LOST
    // The other letters are 3 wide and start at x 10, 14 and 18. The O is a full block of ink with
    // a Cream hole dotted into it, so the order of those two matters.
    f.dot({6, 10}, Ink, 3, 1)
        .dot({10, 6}, Ink, 3, 5)
        .dot({11, 7}, Cream, 1, 3)
        .dot({14, 6}, Ink, 3, 1)
        .dot({14, 7}, Ink)
        .dot({14, 8}, Ink, 3, 1)
        .dot({16, 9}, Ink)
        .dot({14, 10}, Ink, 3, 1)
        .dot({18, 6}, Ink, 3, 1)
        .dot({19, 7}, Ink, 1, 4);
    // A dark 10 by 12 block under a light 8 by 10 one leaves a frame one pixel wide, and the face
    // goes on top of both.
    f.dot({9, 13}, Ink, 10, 12)
        .dot({10, 14}, Bone[1], 8, 10)
        .dot({11, 15}, Ink, 6, 1)
        .dot({12, 17}, Ink, 4, 5)
        .dot({13, 18}, Bone[1], 2, 3);
    for (double strip : {6, 10, 14, 18}) f.dot({strip, 27}, Bone[3], 1, 4);
});
class objLost : public Instance {};
OBJECT(objLost, Instance).sprite(sprLost).depth(2);

// ---- A pillar of a house that the devil once had. He sat for it himself, and would not keep still.

SPRITE(sprDevilPillar2, {.width = 44, .height = 112, .origin = {22, 103}}, [](Figure& f, int) {
    constexpr Ramp marble{Bone[1], Bone[2], Bone[3], Bone[4]};
    f.part([&] { f.block({22, 107}, {19, 4}, marble, 12); }).part([&] { f.block({22, 101}, {15, 3}, marble, 12); });
    f.part([&] {
        f.block({22, 70}, {11, 30}, marble, 12);
        for (double flute : {15, 20, 25, 30}) f.fold({{flute, 44}, {flute, 97}}, 2);
    });
    // Horns and arms come before the head and the capital. The head hides their lower ends and the
    // capital, between y 2 and 12, their tips at 9 and 10.
    f.strand({{10, 24}, {4, 18}, {5, 9}}, {4, 0.8}, marble).strand({{34, 24}, {40, 18}, {39, 9}}, {4, 0.8}, marble);
    f.strand({{9, 36}, {3, 26}, {8, 10}}, {3, 2.5}, marble).strand({{35, 36}, {41, 26}, {36, 10}}, {3, 2.5}, marble);
    f.part([&] {
        f.ball({22, 30}, {15, 14}, marble);
        f.patch({{11, 33, cusp}, {22, 36}, {33, 33, cusp}, {28, 41}, {16, 41}}, {Bone[4], Bone[4], Steel[4], Steel[4]});
        f.fold({{14, 26}, {17, 24}, {20, 26}}, 2).fold({{24, 26}, {27, 24}, {30, 26}}, 2);
        f.fold({{36, 20}, {31, 25}, {34, 31}, {29, 36}}, 1);
    });
    f.dot({14, 34}, Bone[1], 3, 2).dot({19, 35}, Bone[1], 3, 2).dot({24, 35}, Bone[1], 3, 2);
    f.part([&] { f.block({22, 7}, {20, 5}, marble, 12); });
});
class objDevilPillar2 : public Instance {
public:
    void created() override { animation_speed = 0; }
};
OBJECT(objDevilPillar2, Instance).sprite(sprDevilPillar2).depth(5);

// ---- A piece of advice, which takes itself.

struct WordOnLegs : Figure {
    explicit WordOnLegs(Picture& picture) : Figure(picture), picture(picture) {}
    Picture& picture;
};
SPRITE(sprdemonRUN, {.width = 54, .height = 38, .origin = {27, 29}, .frames = 6}, [](WordOnLegs& f, int frame) {
    for (int leg = 0; leg < 3; leg++) {
        // Three pairs of legs with hips at 12, 27 and 42, each pair two frames, a third of the
        // loop, apart from the next. Within a pair, side turns the stride round, so one foot goes
        // forward as the other goes back.
        const double stride = wave(frame + 2 * leg, 6), hip = 12 + 15 * leg;
        for (int side : {-1, 1}) {
            // The lift is a quarter of the loop, 1.5 of 6 frames, out of step with the stride, so
            // a foot rises while it swings across and not at the end of its step. max() keeps it
            // from sinking below the ground at 35.
            const Point foot{hip + 5 * stride * side, 35 - std::max(0.0, 3 * wave(frame + 2 * leg, 6, -1.5) * side)};
            f.limb({{hip, 22}, {hip + 2 + 2 * stride * side, 28}, foot}, 1.3, side < 0 ? far(Blood) : Blood)
                .limb(foot, foot + Point{3, 0}, 1.5, Wood);
        }
    }
    f.outline();
    // The word hops through y 14, 13 and 12 twice in a loop.
    draw_tofu_word(f.picture, "RUN", {27, 14.0 - frame % 3}, {.height = 18, .ramp = Blood});
});

class objdemonRUN : public Instance {
public:
    void created() override {
        animation_speed = 0.4;
        // At 0.4 a loop of 6 frames takes 15 steps, so the word runs on the spot for between six
        // and seven loops before it goes.
        alarm[0] = 100;
    }
    void alarm0() override { destroy(); }
};
OBJECT(objdemonRUN, Instance).sprite(sprdemonRUN);
