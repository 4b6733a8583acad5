/*
 * Draws the brother from a list of numbers, a BrotherPose for each frame, and makes all his
 * sprites that way. The pose functions turn a frame number into a pose, round_of collects a whole
 * round of them, and brother::sprite keeps the list and hands one pose to brother::draw whenever a
 * frame is wanted. draw works out the joints and paints from back to front with the small helpers
 * above it, so the order of its calls decides what covers what.
 */
#include "worlds/trials/older_arena/brother.h"

namespace {

constexpr Ramp Hide{Sea[3], Sea[3], Sea[4], Sea[4]}, Shoe{Steel[3], Steel[4], Ink, Ink};

// Poses count upwards from the ground and figures downwards, so every hand and foot passes through
// here once before it is drawn.
Point up(Point p) { return {p.x, -p.y}; }

void leg(Figure& f, Point hip, Point sole, const Ramp& hide) {
    // The knee sits six tenths of the way across and 1.5 pixels further forward, which keeps it
    // bent even when hip and sole are in line. The shin ends 3 pixels above the sole to leave room
    // for the shoe.
    f.limb({hip, {std::lerp(hip.x, sole.x, 0.6) + 1.5, std::lerp(hip.y, sole.y, 0.5)}, sole + Point{0, -3}}, {2, 1.4},
           hide);
    f.group({.at = sole}, [&] {
        f.form({{-3, 0, cusp}, {-3, -4}, {1, -4}, {8, -0.5, cusp}, {7, 0, cusp}}, Shoe, {.shadow = 0});
    });
}

// Both halves of an arm are equally long, and the elbow points away from him.
void arm(Figure& f, Point shoulder, Point hand, int side, const Ramp& hide) {
    constexpr double half = 7.5;
    // Half the reach and the upper arm make a right-angled triangle, and bend is its third side.
    // With a shoulder at (9, -24) and a hand at (15, -17) the squared reach is 85, so bend is the
    // root of 56.25 - 21.25, about 5.9. From a reach of 15 on it is held at 0: the arm is then
    // straight and simply stretches to the hand.
    const double reach = std::max(1.0, distance(shoulder, hand)),
                 bend = std::sqrt(std::max(0.0, half * half - reach * reach / 4));
    const Point across = polar(bend, direction_to(shoulder, hand) + 90),
                middle{(shoulder.x + hand.x) / 2, (shoulder.y + hand.y) / 2};
    // Of the two possible elbows this takes the one on the given side: 1 sends it right, -1 left.
    // If the hand is exactly above or below the shoulder the sign still decides; if both are
    // level, either side gets the same elbow.
    const Point elbow = across.x * side >= 0 ? middle + across : middle - across;
    f.strand({shoulder, {elbow, cusp}, hand}, {2, 1.4}, hide, {.shadow = 1, .root = shoulder});
    const double way = direction_to(elbow, hand);
    f.group({.at = hand, .tilt = way}, [&] {
        // The near arm is recognised by its second colour being that of Hide, and gets the lighter
        // cuff. A new hide for the near arm would have to be added here.
        f.flat({{-3, -2.6}, {0, -2.2}, {0, 2.2}, {-3, 2.6}}, Bone[hide[1] == Hide[1] ? 1 : 2]);  // a clean cuff
        f.form({{0, -2, cusp}, {4, -2.5}, {7, -1, cusp}, {5, 0}, {7, 1.5, cusp}, {3, 2.5}, {0, 2, cusp}}, hide,
               {.shadow = 0});
    });
}

void wing(Figure& f, Point root, double beat, const Ramp& hide) {
    // A beat of 0 gives a tilt of 38 degrees, 0.5 gives 7 and 1 gives -24, all about the root,
    // which therefore stays on his back.
    f.group({.at = root, .tilt = 38 - 62 * beat}, [&] {
        f.form({{2, 3, cusp},
                {-4, -10, cusp},
                {-12, -16, cusp},
                {-26, -9, cusp},
                {-18, -7, cusp},
                {-20, 1, cusp},
                {-11, -2, cusp},
                {-10, 6, cusp}},
               hide, {.puff = 0.25});
        for (Point tip : {Point{-25, -9}, {-19, 0}, {-10, 5}}) f.line({{-12, -15}, tip}, hide[4]);
    });
}

// A traveller, up to his ears.
void mouthful(Figure& f, double side) {
    f.part(
        [&] {
            // The cheek changes sides at once when the sign turns, but swells gradually: its first
            // radius is 5.3 at a side of 0.3 and 6 at a full 1.
            f.ball({side < 0 ? -6.0 : 9.0, -7}, {5 + std::abs(side), 4.5}, Sea[3]);
        },
        {.shadow = 1, .root = {2, -12}});
    f.ball({2.5, -7}, {3.5, 2}, Blood[4]);
    f.group({.at = {2.5, -7}, .tilt = 25 * side}, [&] {
        f.form({{-3, 0, cusp}, {0, 0, cusp}, {-2, 7, cusp}}, Mint, {.shadow = 1});
        f.form({{0.5, 0, cusp}, {3.5, 0, cusp}, {4, 7, cusp}}, Mint, {.shadow = 1});
    });
}

// All of him that is not limbs: a blade with a face on it, a collar, and a tie.
void blade(Figure& f, const BrotherPose& pose) {
    // The left horn is the right one mirrored, so its tilt takes the opposite sign to make both
    // lean the same way. They come before the face, which covers their roots.
    for (bool left : {true, false})
        f.group({.at = {left ? -8.0 : 8.0, -24}, .tilt = left ? pose.lowered : -pose.lowered, .mirrored = left}, [&] {
            f.strand({{0, 3}, {5, -3}, {5, -15}}, {2.8, 0.5}, Bone);
        });
    f.part([&] {
        f.form({{-13, -25, cusp},
                {-5, -27},
                {0, -24, cusp},
                {5, -27},
                {13, -25, cusp},
                {11, -12},
                {6, -1},
                {0, 5, cusp},
                {-6, -1},
                {-11, -12}},
               Sea, {.puff = 0.6});
        f.shade({{-10, -23, cusp},
                 {-5, -25},
                 {0, -22, cusp},
                 {7, -25},
                 {14, -25, cusp},
                 {11, -12},
                 {6, -1},
                 {0, 6, cusp},
                 {-4, -1},
                 {-8, -12}});
        LiddedEye eye{.skin = Hide, .iris = Ink, .look = {0.4, 0.1}, .pupil = 0.35, .lid = pose.lid};
        // One eye serves for both: the slant has to be set anew before each call, or the two would
        // slope alike instead of towards each other.
        eye.slant = 14;
        f.eye({-2.5, -15}, {3.4, 2.6}, eye);
        eye.slant = -14;
        f.eye({7, -15}, {2.8, 2.6}, eye);
        f.line({{-7, -19.5}, {2.5, -17.5}, {11, -19.5}}, Ink, 2.4);  // one brow is enough
        // An open jaw wins over everything else, and the plain line is only for a mouth that is
        // shut and empty. The teeth reach 3 pixels down, so a gape of 4 leaves them one to spare;
        // below 3 they would stick out under the jaw.
        if (pose.gape > 0) {
            f.patch({{-3, -8, cusp}, {8, -8, cusp}, {7, -8 + pose.gape, cusp}, {-1, -8 + pose.gape, cusp}}, Blood[4]);
            f.flat({{-3, -8}, {0, -8}, {-1.5, -5}}, White).flat({{5, -8}, {8, -8}, {6.5, -5}}, White);
        } else if (pose.mouthful == 0) {
            f.line({{-3, -8}, {8, -8}}, Ink);
        }
    });
    if (pose.mouthful != 0) mouthful(f, pose.mouthful);
    f.group({.at = {2, -2}, .tilt = -pose.tie}, [&] {
        f.flat({{-1, 0}, {-3, 5}, {0, 12}, {3, 5}, {1, 0}}, Blood[3]).flat({{-1, 0}, {-3, 5}, {0, 12}}, Blood[2]);
    });
    // The collar comes after the tie because it has to hide the point at which the tie swings.
    f.flat({{2, -1}, {-7, -4}, {-4, 2}}, Bone[1]).flat({{2, -1}, {8, -4}, {7, 1.5}}, Bone[2]);
}

void ledger(Figure& f, Point at) {
    f.group({.at = at, .tilt = 12}, [&] {
        f.flat({{-5, -6}, {5, -6}, {5, 6}, {-5, 6}}, Blood[4]).flat({{-4, -5}, {5, -5}, {5, 5}, {-4, 5}}, Bone[2]);
        // The front cover ends 2 pixels short of the pages, which is what lets them show along the
        // right edge.
        f.flat({{-5, -6}, {3, -6}, {3, 6}, {-5, 6}}, Blood[3]).dot({-2, -3}, Gold[2], 3, 1);
    });
}

void pen(Figure& f, Point hand, double way) {
    f.group({.at = hand, .tilt = way}, [&] {
        f.limb({-9, 0}, {8, 0}, {0.9, 1.3}, Wood)
            .flat({{8, -2.2}, {16, 0}, {8, 2.2}}, Gold[1])
            .flat({{8, 0}, {16, 0}, {8, 2.2}}, Gold[3]);
    });
}

std::vector<BrotherPose> round_of(int frames, BrotherPose (*pose)(int frame)) {
    std::vector<BrotherPose> poses;
    // The frame number is all that a pose function gets, so a round closes only if its length fits
    // the period used inside: 6 for charging, 4 for the waves of the others.
    for (int frame = 0; frame < frames; frame++) poses.push_back(pose(frame));
    return poses;
}

BrotherPose charging(int frame) {
    const double ahead = wave(frame, 6), raised = wave(frame, 6, -1.5);
    return {.lift = std::abs(raised) - 6,
            .tilt = 24,
            .near_foot = {-5 + 12 * ahead, std::max(0.0, 5 * raised)},
            .far_foot = {-3 - 12 * ahead, std::max(0.0, -5 * raised)},
            .near_hand = {-15, 13 + ahead},
            .far_hand = {13, 10 - ahead},
            .pen = 0,
            .lowered = 55,
            .tie = 75};
}

BrotherPose settling(int frame) {
    const double tug = wave(frame, 4);
    return {.near_hand = {-1, 13 + tug}, .far_hand = {15, 14}, .pen = 88, .lid = 0.8, .has_ledger = false};
}

BrotherPose hovering(int frame) {
    const double beat = wave(frame, 4), late = wave(frame, 4, 1);
    // Body and wings go against each other: with beat at 1 the wings are at the top and lift is 1,
    // with -1 they are down and lift is 5. The feet use the shifted wave and so do not move in
    // step with the body.
    return {.lift = 3 - 2 * beat,
            .near_foot = {-7, 5 - 2 * late},
            .far_foot = {3, 3 - 2 * late},
            .near_hand = {-14, 20},
            .far_hand = {14, 21},
            .wings = 0.5 + 0.5 * beat};
}

BrotherPose aiming(int frame) {
    return {.lift = 2,
            .tilt = 24,
            .near_foot = {-14, 8},
            .far_foot = {-9, 5},
            .near_hand = {-15, 22},
            .far_hand = {16, 17},
            .pen = frame % 2 ? -24.0 : -27.0,
            .wings = 0.8 + 0.2 * wave(frame, 4),
            .tie = 40,
            .lid = 0.45};
}

// He does it thoroughly, and stops where the bill says nothing of ears.
BrotherPose dining(int frame) {
    // This frame stands outside the chewing rhythm and is reached only because the sprite asks for
    // ten frames.
    if (frame == 9)
        return {.tilt = -4,
                .near_hand = {-15, 17},
                .far_hand = {16, 19},
                .pen = 85,
                .lid = 0,
                .has_ledger = false,
                .mouthful = 1};
    // The side changes every two frames and the even ones are only on their way: mouthful runs
    // 0.3, 1, -0.3, -1 and then from the start. It must not become 0, which would mean an empty
    // mouth.
    const double chew = frame / 2 % 2 ? -1 : 1;
    return {.lift = frame % 2 - 1.0,
            .tilt = 3 * chew,
            .near_hand = {-15, 13.0 + frame % 2},
            .far_hand = {15, 15.0 - frame % 2},
            .pen = 85,
            .lid = 0.65,
            .has_ledger = false,
            .mouthful = chew * (frame % 2 ? 1.0 : 0.3)};
}

BrotherPose beaten(int frame) {
    const double beat = wave(frame, 4);
    return {.lift = 3 - 2 * beat,
            .tilt = -8,
            .near_foot = {-7, 3},
            .far_foot = {5, 5},
            .near_hand = {-17, 36 + 2 * beat},
            .far_hand = {18, 34 - 2 * beat},
            .wings = 0.5 + 0.5 * beat,
            .tie = -25,
            .lid = 0,
            .gape = 4,
            .has_pen = false,
            .has_ledger = false};
}

}

void brother::draw(Figure& f, const BrotherPose& pose) {
    // Lift moves the hips and all that hangs on them. Feet and hands are measured from the ground
    // instead, so they stay put while the body rises or leans, and the limbs make up the
    // difference.
    const Point hips{0, -12 - pose.lift};
    // The shoulders turn by tilt here and the blade by -tilt in its group below. Both must
    // describe the same lean, or the arms come away from the body.
    auto placed = [&](Point p) { return hips + turned(p, pose.tilt); };  // from the hips, as the body leans
    if (pose.wings >= 0) {
        wing(f, placed({4, -16}), pose.wings, {Sea[4], Sea[4], Ink, Ink});
        wing(f, placed({-7, -13}), pose.wings, Hide);
    }
    f.strand({hips, hips + Point{-9, 3}, hips + Point{-17, -4}}, {1.4, 0.8}, far(Hide));
    f.flat({hips + Point{-15, -6}, hips + Point{-22, -9}, hips + Point{-18, -1}}, Sea[4]);
    // The pen goes before the far arm and the ledger before the near one, so that each hand closes
    // over what it holds.
    if (pose.has_pen) pen(f, up(pose.far_hand) + polar(3, pose.pen), pose.pen);
    arm(f, placed({9, -12}), up(pose.far_hand), 1, far(Hide));
    leg(f, hips + Point{3, 0}, up(pose.far_foot), far(Hide));
    leg(f, hips + Point{-3, 0}, up(pose.near_foot), Hide);
    f.group({.at = hips, .tilt = -pose.tilt}, [&] { blade(f, pose); });
    if (pose.has_ledger) ledger(f, up(pose.near_hand) + Point{2, 1});
    arm(f, placed({-9, -12}), up(pose.near_hand), -1, Hide);
}

Sprite brother::sprite(const char* name, std::vector<BrotherPose> poses, double tall) {
    const Sprite::Shape room = shape(static_cast<int>(poses.size()), 20, tall);
    // The function keeps its own copy of the poses, as the argument is gone by the time a frame is
    // painted. Adding 16 to the origin undoes the 16 that shape takes off and puts (0, 0) between
    // his soles.
    return {name, room, [poses, room](Figure& f, int frame) {
                f.group({.at = room.origin + Point{0, 16}}, [&] { draw(f, poses[static_cast<std::size_t>(frame)]); });
            }};
}

// A height of 24 instead of 30 lowers only the top of his body box, from y 57 - 30 = 27 to 33. The
// picture itself does not change.
const Sprite sprDemonBoss = brother::sprite("sprDemonBoss", round_of(6, charging), 24);
const Sprite sprDemonboss_attack = brother::sprite("sprDemonboss_attack", round_of(4, settling));
const Sprite sprDemonboss_fly = brother::sprite("sprDemonboss_fly", round_of(4, hovering));
const Sprite sprDemonboss_charge = brother::sprite("sprDemonboss_charge", round_of(4, aiming));
// The macro also makes the name into the sprite's text name. Fields can be left out of a pose, but
// those given must keep the order of BrotherPose.
BROTHER(sprDemonbossfly_xy,
        {.lift = -5,
         .tilt = 20,
         .near_foot = {-11, 0},
         .far_foot = {10, 0},
         .near_hand = {-17, 8},
         .far_hand = {17, 6},
         .pen = -60,
         .wings = 0.2},
        {.lift = -4,
         .tilt = 16,
         .near_foot = {-11, 0},
         .far_foot = {10, 0},
         .near_hand = {-17, 8},
         .far_hand = {17, 6},
         .pen = -60,
         .wings = 0.1});
const Sprite sprDemonBoss_Defeat = brother::sprite("sprDemonBoss_Defeat", round_of(4, beaten));
const Sprite sprDemonBoss_eat = brother::sprite("sprDemonBoss_eat", round_of(10, dining));
BROTHER(sprDemonBoss_Thow, {.tilt = 24,
                            .near_foot = {-10, 0},
                            .far_foot = {9, 0},
                            .near_hand = {-20, 24},
                            .far_hand = {10, 20},
                            .pen = 100,
                            .tie = 60,
                            .lid = 0.7,
                            .gape = 9,
                            .has_ledger = false});
