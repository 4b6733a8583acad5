/*
 * Builds the sprites of Tom and his men from small functions that turn a frame number into an
 * OfficerPose. Through POSED, posed() joins such a function to a look, a direction and a frame
 * count, draws the officer and then calls an optional hold for what he has in his hand. The holds
 * that draw the gun call the same pose function again with the same frame, so those functions must
 * depend on nothing but the frame, or gun and hand would part. Witness shows these sprites in the
 * cell and adds the shadow.
 */
#include "story/endings/witnesses.h"

#include "cast/officer_pictures.h"
#include "runtime/canvas.h"
#include "story/endings/verdict_poses.h"
#include "worlds/prison/cell/cell.h"

namespace {

constexpr OfficerLook tom{.rank = OfficerLook::tom}, pale{.dough = {White, Sea[1], Steel[2], Steel[3]}};
constexpr OfficerPose::Eye wide = OfficerPose::wide, shut = OfficerPose::shut;
enum Looks { to_the_right, to_the_left };

// One size and origin for the sprites built here, so they can replace one another without a jump.
// The origin at 37 is 8 pixels above the soles at 45, and Witness::draw counts on those 8.
constexpr Sprite::Shape shape(int frames) {
    return {.width = 58, .height = 46, .origin = {29, 37}, .frames = frames, .body = {24, 19, 34, 45}};
}

using Extra = void (*)(Figure&, int frame);

// The painter outlives this call, so it captures by copy, and that includes the look behind the
// reference. Poses are written facing right; to_the_left mirrors them about x 29, the middle of
// the canvas. The hold runs inside the same group, after the officer, so it is mirrored with him
// and lies on top.
Sprite posed(const char* name, Looks looks, const OfficerLook& look, int frames, OfficerPose (*pose)(int frame),
             Extra hold = nullptr) {
    return {name, shape(frames), [=](Figure& f, int frame) {
                f.group({.at = {29, 45}, .mirrored = looks == to_the_left}, [&] {
                    officer::draw(f, pose(frame), look);
                    if (hold) hold(f, frame);
                });
            }};
}
#define POSED(name, ...) const Sprite name = posed(#name, __VA_ARGS__)

// ---- Tom

// A stool, a wall to lean on, and the hat to keep the light out.
OfficerPose dozes(int frame) {
    const double breath = wave(frame, 16);
    return {.lift = -0.5 + 0.5 * breath,
            .tilt = -5,
            .nod = 22 + 3 * breath,
            .near_foot = {6, 0},
            .far_foot = {8, 0.5},
            .near_hand = {4, 9},
            .far_hand = {5, 10},
            .eye = shut};
}
OfficerPose hurries(int frame) {
    // The frame is a bare index into the run cycle, so the sprite must not be given more frames
    // than the table has.
    OfficerPose pose = officer::run_with_hat[frame];
    pose.eye = wide;
    return pose;
}
OfficerPose takes_it_in(int frame) {
    return {.lift = frame < 2 ? 0.0 : -1.0, .tilt = -3, .near_foot = {-4, 0}, .eye = frame == 3 ? shut : wide};
}
OfficerPose gapes(int frame) {
    return {.tilt = -7,
            .nod = -4,
            .near_foot = {-5, 0},
            .near_hand = {-6, 10},
            .far_hand = {7, 11.0 + frame},
            .eye = wide,
            .mouth_open = true};
}
OfficerPose looks_down(int frame) {
    return {.tilt = 9, .nod = 22, .near_foot = {-4, 0}, .far_foot = {4, 0}, .near_hand = {3, 8.0 + frame}};
}
// It takes a while to believe: he looks up, to the side, wipes his eyes, and it is still there.
OfficerPose looks_up(int frame) {
    // Thirty frames in four stretches: 0 to 7 he looks up, 8 to 13 the head comes down to -6, 14
    // to 19 the hands are at his shut eyes and one of them rubs, and from 20 on he looks up
    // further than before, mouth open.
    OfficerPose pose{.tilt = -5, .nod = -18, .near_foot = {-4, 0}, .far_foot = {4, 0}, .eye = wide};
    if (frame >= 8 && frame < 14) pose.nod = -6;
    if (frame >= 14 && frame < 20) {
        pose.nod = 10;
        pose.near_hand = {5, 20};
        pose.far_hand = {8.0 + frame % 2, 20};
        pose.eye = shut;
    }
    if (frame >= 20) {
        pose.nod = -22;
        pose.mouth_open = true;
    }
    return pose;
}
OfficerPose shouts(int frame) {
    return {.tilt = -8,
            .nod = -8,
            .near_foot = {-5, 0},
            .far_foot = {5, 0},
            .near_hand = {-12, 17.0 - frame},
            .far_hand = {6, 11},
            .eye = wide,
            .mouth_open = true};
}

// From under his coat, up to the eye.
constexpr Point hip{3, 9}, aimed{12, 17};
// Moves the far hand along the line from hip to aimed: raised 0.35 gives 6.15, 11.8. A full kick
// then pulls it back by 3 and up by 4. Whenever kick is above 0 the eyes are shut, which holds for
// the whole of fires, since its kick never drops below 0.4.
OfficerPose aims(double raised, double kick = 0) {
    return {.tilt = -3 - 7 * kick,
            .near_foot = {-5, 0},
            .far_foot = {5, 0},
            .near_hand = {-5, 9},
            .far_hand = {hip.x + (aimed.x - hip.x) * raised - 3 * kick, hip.y + (aimed.y - hip.y) * raised + 4 * kick},
            .eye = kick > 0 ? shut : OfficerPose::open};
}
// Puts the grip where the officer's hand is. Heights in a pose count upward, so both the hand's
// height and the lift are subtracted.
void gun(Figure& f, const OfficerPose& pose, double up) {
    f.group({.at = Point{pose.far_hand.x, -pose.far_hand.y - pose.lift}, .tilt = up}, [&] { draw_gun(f); });
}
OfficerPose draws(int frame) { return aims(std::min(1.0, frame / 4.0)); }
OfficerPose fires(int frame) { return aims(1, frame % 4 == 0 ? 1 : 0.4); }
OfficerPose steadies(int) { return aims(1); }
OfficerPose lowers(int) {
    OfficerPose pose = aims(0.35);
    pose.nod = -4;
    pose.mouth_open = true;
    return pose;
}
OfficerPose will_not_look(int) {
    OfficerPose pose = aims(0.1);
    pose.tilt = 6;
    pose.nod = 18;
    pose.eye = shut;
    return pose;
}
OfficerPose has_to_look(int) {
    OfficerPose pose = aims(0.05);
    pose.nod = 4;
    pose.eye = wide;
    return pose;
}

OfficerPose leans_in(int frame) {
    return {.tilt = 12.0 + frame,
            .nod = -4,
            .near_foot = {-4, 0},
            .far_foot = {5, 0},
            .near_hand = {-7, 12},
            .far_hand = {6, 20},
            .eye = wide};
}

// ---- His men

OfficerPose backs_away(int frame) {
    // Legs come from the run cycle; the lines after it replace the upper body, so he runs with his
    // hands held up before him.
    OfficerPose pose = officer::run[frame];
    pose.tilt = -9;
    pose.near_hand = {6, 17};
    pose.far_hand = {11, 19.0 + frame % 2};
    pose.eye = wide;
    pose.mouth_open = true;
    return pose;
}
OfficerPose stuck_in_mid_air(int) {
    return {.lift = 3,
            .tilt = 14,
            .nod = -16,
            .near_foot = {-9, 5},
            .far_foot = {9, 3},
            .near_hand = {9, 19},
            .far_hand = {-9, 17},
            .eye = wide,
            .mouth_open = true};
}
OfficerPose eats_his_nails(int frame) {
    return {.lift = -1.0 - frame % 2,
            .tilt = 4,
            .nod = 6,
            .near_foot = {-1, 0},
            .far_foot = {1, 0},
            .near_hand = {6, 18.0 + frame % 2},
            .far_hand = {8, 19.0 - frame % 2},
            .eye = wide};
}
OfficerPose pants(int frame) {
    return {.lift = -2.0 - frame % 2,
            .tilt = 22,
            .nod = -8,
            .near_foot = {-4, 0},
            .far_foot = {4, 0},
            .near_hand = {4, 8},
            .far_hand = {7, 8},
            .mouth_open = true};
}
OfficerPose cranes(int frame) {
    return {
        .lift = 1, .tilt = 8.0 + frame, .near_foot = {-2, 1}, .far_foot = {2, 1}, .near_hand = {5, 13}, .eye = wide};
}
OfficerPose at_attention(int) {
    return {.lift = 1, .near_foot = {-1.5, 0}, .far_foot = {1.5, 0}, .near_hand = {-4, 8}, .far_hand = {4, 8}};
}
OfficerPose starts(int frame) {
    return {.tilt = -8.0 - frame, .near_foot = {-4, 0}, .near_hand = {-8, 13}, .far_hand = {8, 14}, .eye = wide};
}
OfficerPose covers_his_mouth(int frame) {
    return {.tilt = -4, .near_foot = {-3, 0}, .near_hand = {5, 18}, .far_hand = {8, 18.0 + frame}, .eye = wide};
}
OfficerPose holds_his_cap(int frame) {
    return {.lift = -2,
            .tilt = -5,
            .near_foot = {-5, 0},
            .far_foot = {3, 0},
            .near_hand = {-6, 25.0 - frame},
            .far_hand = {8, 25.0 - frame},
            .eye = wide,
            .mouth_open = true};
}
OfficerPose knocks_his_knees(int frame) {
    // The feet move in opposite ways: at 2 they stand at -1 and 1, at -1 they stand at -4 and 4.
    const double knock = frame % 2 ? 2 : -1;
    return {.lift = -1,
            .near_foot = {-3 + knock, 0},
            .far_foot = {3 - knock, 0},
            .near_hand = {-5 + knock, 14},
            .far_hand = {7, 14 + knock},
            .eye = wide,
            .mouth_open = true};
}
OfficerPose is_not_here(int frame) {
    return {.lift = -5.0 + frame % 2 * 0.5,
            .tilt = 16,
            .nod = 26,
            .near_foot = {-5, 0},
            .far_foot = {4, 0},
            .near_hand = {0, 21},
            .far_hand = {8, 19},
            .eye = shut};
}

}

POSED(sprTom_nightwatch, to_the_left, tom, 16, dozes);
POSED(sprTom_walkleftsurprised, to_the_left, tom, 6, hurries);
POSED(sprFlashBackOff_3, to_the_left, tom, 4, takes_it_in);
POSED(sprFlashBackOff_3mouthopen, to_the_left, tom, 2, gapes);
POSED(sprFlashBackOff_3lookdown, to_the_left, tom, 2, looks_down);
POSED(sprFlashBackOff_3lookup, to_the_left, tom, 30, looks_up);
POSED(sprFlashBackOff_3lookback, to_the_right, tom, 2, shouts);
// Arm and gun both stop at frame 4. The tilt is then -60 + 72 = 12, the same as in
// sprFlashBackOff_3gunidle, and steadies is the same full aim, so the change from one sprite to
// the other does not show.
POSED(sprFlashBackOff_3getgun, to_the_left, tom, 6, draws,
      [](Figure& f, int frame) { gun(f, draws(frame), -60 + 18 * std::min(frame, 4)); });
POSED(sprFlashBackOff_3gunfire, to_the_left, tom, 4, fires,
      [](Figure& f, int frame) { gun(f, fires(frame), frame ? 24 : 45); });
POSED(sprFlashBackOff_3gunidle, to_the_left, tom, 1, steadies, [](Figure& f, int) { gun(f, steadies(0), 12); });
POSED(sprFlashBackOff_3holddown, to_the_left, tom, 1, lowers, [](Figure& f, int) { gun(f, lowers(0), -50); });
POSED(sprFlashBackOff_3closeeyes, to_the_left, tom, 1, will_not_look,
      [](Figure& f, int) { gun(f, will_not_look(0), -70); });
POSED(sprFlashBackOff_3copeneyes, to_the_left, tom, 1, has_to_look,
      [](Figure& f, int) { gun(f, has_to_look(0), -70); });
POSED(sprite1704right, to_the_right, tom, 2, leans_in);

POSED(sprOfficerRunsurprised, to_the_right, pale, 6, backs_away);
POSED(sprOfficerRunSur, to_the_right, pale, 1, stuck_in_mid_air);
POSED(sprOfficerIdlesurprised5, to_the_right, pale, 2, eats_his_nails);

// The empty braces give a default OfficerLook; the shocked poses further down go over to pale.
POSED(sprWalk_stand, to_the_left, {}, 2, pants);
POSED(sprWalk_stand2, to_the_left, {}, 2, cranes);
POSED(sprWalk_stand3, to_the_left, {}, 1, at_attention);
POSED(sprWalk_standshocked, to_the_left, pale, 2, starts);
POSED(sprWalk_standshocked1, to_the_left, pale, 2, covers_his_mouth);
POSED(sprWalk_standshocked2, to_the_left, pale, 2, holds_his_cap);
POSED(sprWalk_standshocked3, to_the_left, pale, 4, knocks_his_knees);
POSED(sprWalk_standshocked4, to_the_left, pale, 2, is_not_here);

OBJECT(Witness, Instance).sprite(sprTom_nightwatch);

void Witness::draw(Canvas& canvas) {
    // The shadow is pushed away from the lamp by a seventh of his distance to it: 70 pixels to the
    // right of the hook moves it 10 further right. Its height follows him while he is in the air
    // but goes no lower than foot. Using stretch.x keeps it turned the way he is, and drawing it
    // first leaves it behind him.
    const double off = x - HoldingCell::lamp_hook.x, foot = HoldingCell::floor - 8;
    canvas.sprite(*sprite, frame, x + off / 7, std::min(y, foot) - 4,
                  {.xscale = 1.25 * stretch.x, .yscale = 1.3, .opacity = 0.3, .tint = Ink, .silhouette = true});
    draw_self(canvas);
}
