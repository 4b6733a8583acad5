/*
 * Draws a jointed puppet from a small pose record and works out where five threads are tied to
 * her. A pose function turns a frame number into a PuppetPose; picture() wraps it in a Sprite and
 * files it by name in acts(). The sprite draws that pose through puppet::draw(), and knot() asks
 * the same function again, so the threads end on the limbs of the frame on show. The geometry of
 * draw() and knot() therefore has to change together. Places are pixels from the middle of her
 * body, with y growing downwards.
 */
#include "worlds/mind/queen/puppet.h"

#include <map>

#include "runtime/canvas.h"

namespace {

constexpr Colour pit = 0x3a0a20;  // inside the gown
constexpr Ramp silk{0xd82844, Blood[3], 0x941434, 0x5c0c28};

Point between(Point a, Point b, double share) { return {std::lerp(a.x, b.x, share), std::lerp(a.y, b.y, share)}; }

// ---- Her parts, the farthest first

void draw_feet(Figure& f, double blown) {
    // The share of the swing grows downwards: 0.6 at the top, 0.9 at the ankle, 1 at the toes.
    // With the hem blown 5 to the right, the tops move 3 and the toes 5. The gown is drawn later
    // and hides the tops.
    for (double side : {-1, 1}) {
        const Point ankle{1.5 * side + 0.9 * blown, 21};
        f.limb({1.5 * side + 0.6 * blown, 16}, ankle, 0.8, far(Bone));
        f.limb(ankle, {0.8 * side + blown, 24}, {0.9, 0.4}, Bone);
    }
}

// A bell, and her feet are its clapper. Light runs down one side of it, for it hangs before the dark.
void draw_gown(Figure& f, double t) {
    // Drawn first, so that the silk lies over it and only a rim below the hem is left to see.
    f.ball({t, 17}, {9.5, 2.2}, pit);
    f.part([&] {
        // Each height takes its own share of the swing t: none down to the waist at y 0, then 0.2,
        // 0.5, and all of it at the hem. A t of 5 moves these by 1, 2.5 and 5, which bends the
        // cloth instead of shifting it.
        f.form({{-3.4, -6, cusp},
                {0, -5},
                {3.4, -6, cusp},
                {2.8, -3},
                {1.9, 0},
                {5 + t * 0.2, 3.6},
                {7 + t * 0.5, 9},
                {10.6 + t, 17, cusp},
                {5 + t, 18.4},
                {t, 18.8},
                {t - 5, 18.4},
                {t - 10.6, 17, cusp},
                {t * 0.5 - 7, 9},
                {t * 0.2 - 5, 3.6},
                {-1.9, 0},
                {-2.8, -3}},
               silk, {.puff = 0.9});
        // The folds use the same shares of t as the outline at about the same heights; with others
        // they would slide over the silk.
        f.line({{t * 0.2 - 0.6, 3}, {t * 0.5 - 1.2, 9}, {t - 2, 18}}, silk[3]);
        f.line({{t * 0.2 + 2.4, 4}, {t * 0.5 + 3.6, 10}, {t + 5, 18}}, silk[4]);
        f.line({{-2.8, -5}, {-1.5, 0}, {t * 0.2 - 4.4, 3.8}, {t * 0.5 - 6.4, 9}, {t - 9.4, 16.6}}, Blood[1]);
    });
}

// Elbow and hand are measured from the middle of the body, not from the shoulder. Moving a
// shoulder in draw() thus stretches the upper arm but leaves the hand where its thread is tied.
void draw_arm(Figure& f, Point shoulder, const PuppetArm& arm) {
    f.limb(shoulder, arm.elbow, 0.9, Bone).limb(arm.elbow, arm.hand, 0.9, Bone);
    f.limb(arm.hand, arm.hand + polar(5, arm.fingers), {1.3, 0.4}, Bone);
    f.stroke({arm.hand, arm.hand + polar(3.2, arm.fingers + 2 * arm.spread)}, Bone[1]);
    for (const Point joint : {shoulder, arm.elbow}) f.ball(joint, 1.6, Gold);
}

// Measured from its middle.
void draw_head(Figure& f, const PuppetPose& pose) {
    // From the side the same outline is skewed: the crown slides 1 to the left and the chin 1.5 to
    // the right.
    const double ahead = pose.aside ? 1 : 0;
    // The horns come before the face, which covers their roots: these lie at y -5.2, while the
    // forehead reaches up to -6.8.
    for (int horn : {-1, 1, 0})
        f.limb({horn * 2.6 - ahead, -5.2}, {horn * 4.4 - ahead, horn ? -9.2 : -10.4}, {1, 0.4}, Gold);
    f.part([&] {
        f.form({{-ahead, -6.8},
                {3.8, -5.2},
                {5.4, -1.4},
                {4 + ahead, 3.2},
                {1.5 * ahead, 7},
                {ahead - 4, 3.2},
                {-5.4, -1.4},
                {-3.8, -5.2}},
               Bone, {.lined = false});
    });
    f.line({{-3 - ahead, -5.4}, {-ahead, -6}, {3 - ahead, -5.4}}, Gold[2]);
    // The line grows from its left end: a wink of 0.5 stops at x -1.4, a full one at 0.6. At 0 it
    // is left out and the face stays blank.
    if (pose.wink > 0) f.line({{-3.4, 0.6}, {1.9 * pose.wink - 3.4, -1}, {4 * pose.wink - 3.4, 0.6}}, Blood[3]);
    if (pose.smiles) f.line({{-2, 3}, {0.4, 3.8}, {2.8, 2}, {3.4, 0.4}}, Blood[3]);
}

// ---- What she does, frame by frame

constexpr int breath = 12;  // frames of one, while she only hangs there
// winking() and regrowing() divide by their length less one, so a new length only changes their
// pace, but it must be above 1. beheading() has fixed turning points at frames 3 and 8 and has to
// stay longer than that.
constexpr int wink_frames = 20, split_frames = 14, return_frames = 24;

// Each arm takes the other's place and is then reflected: the left hand of sweeping_left() at x
// -26, fingers at 178 degrees, becomes the right hand at 26 with fingers at 2.
PuppetPose mirrored(PuppetPose pose) {
    std::swap(pose.left, pose.right);
    for (PuppetArm* arm : {&pose.left, &pose.right}) {
        arm->elbow.x *= -1;
        arm->hand.x *= -1;
        arm->fingers = 180 - arm->fingers;
    }
    pose.lean *= -1;
    pose.tilt *= -1;
    pose.head.x *= -1;
    pose.blown *= -1;
    return pose;
}

// Her hands are lifted by turns.
PuppetPose facing_us(int frame) {
    const double left = wave(frame, breath), right = wave(frame, breath, 4);
    return {.left = {{-10.5, -7 - left}, {-12, 0.5 - 1.5 * left}, 262 - 8 * left},
            .right = {{10.5, -7 - right}, {12, 0.5 - 1.5 * right}, 278 + 8 * right},
            .tilt = 9 + 4 * wave(frame, breath, 2),
            .head = {0.5, 0.5},
            .blown = wave(frame, breath, 5)};
}

PuppetPose spreading(int frame) {
    // The period of 6 is also the frame count of the sprite made from this pose, so the last frame
    // runs into the first without a jump.
    const double beat = wave(frame, 6);
    return {.left = {{-13, -10 - beat}, {-25, -14 - 2 * beat}, 165, 26},
            .right = {{13, -10 - beat}, {25, -14 - 2 * beat}, 15, 26},
            .tilt = -6,
            .blown = wave(frame, 6, 2)};
}

PuppetPose sweeping_left(int frame) {
    const double beat = wave(frame, 6);
    return {.left = {{-15, -11}, {-26, -13 + beat}, 178, 18},
            .right = {{-8, -15}, {-18, -22 + beat}, 160, 18},
            .lean = 8,
            .tilt = -14,
            .blown = 5 + wave(frame, 6, 2)};
}
PuppetPose sweeping_right(int frame) { return mirrored(sweeping_left(frame)); }

PuppetPose calling_down(int frame) {
    // The hands beat every 6 frames but the head sways over 12, so the sprite needs 12 frames to
    // close its loop.
    const double beat = wave(frame, 6);
    return {.left = {{-10.5, -16}, {-12, -28 - beat}, 100, 26},
            .right = {{10.5, -16}, {12, -28 - beat}, 80, 26},
            .tilt = 4 * wave(frame, 12),
            .head = {0, -1},
            .blown = beat};
}

PuppetPose winking(int frame) {
    // One fixed frame of the idle pose, so that her breathing does not mix with the wink.
    PuppetPose pose = facing_us(0);
    // Half a sine wave: 0 on frame 0, highest around frames 9 and 10, and back to 0 on frame 19.
    const double shown = std::sin(frame * std::numbers::pi / (wink_frames - 1));
    pose.tilt += 10 * shown;
    pose.right = {{9, -3}, {5 + 3 * shown, -10 - 2 * shown}, 95 - 40 * shown, 14};
    // The factor makes the line whole early, from frame 5 to frame 14; the limit keeps it from
    // growing past its end.
    pose.wink = std::min(1.0, 1.6 * shown);
    return pose;
}

PuppetPose smiling(int frame) {
    const double sway = wave(frame, breath);
    return {.left = {{-9, 0.5}, {-2.5, -1.5}, 60, 14},
            .right = {{9, 0.5}, {2.5, -1.5}, 120, 14},
            .tilt = 14 + 3 * sway,
            .head = {1, 0},
            .blown = sway,
            .smiles = true};
}

PuppetPose drifting(int frame) {
    const double near = wave(frame, breath), far = wave(frame, breath, 4);
    return {.aside = true,
            .left = {{7, -3 - near}, {14, -1 - 1.5 * near}, 300, 20},
            .right = {{8, -9 - far}, {16, -12 - 1.5 * far}, 300, 20},
            .lean = 8,
            .tilt = 6 + 4 * wave(frame, breath, 2),
            .blown = -4 + wave(frame, breath, 5)};
}

PuppetPose charging(int frame) {
    // Only the near arm and the hem take the beat. The outstretched arm keeps still, since
    // puppet.h gives her palm a fixed place.
    const double beat = wave(frame, 6);
    return {.aside = true,
            .left = {{-8, -3}, {-12, -10 - beat}, 100, 24},
            .right = {{10, -6}, {19, -3}, 20, 30},
            .lean = 4,
            .tilt = 8,
            .blown = -3 + beat};
}

PuppetPose startled(int frame) {
    // Switches between 0 and 1, so the shiver loops only with an even number of frames.
    const double shiver = frame % 2;
    return {.aside = true,
            .left = {{8, -6}, {16 + shiver, -12}, 40, 30},
            .right = {{8, -14}, {13 - shiver, -23}, 70, 30},
            .lean = -14,
            .tilt = -16,
            .head = {-1, -1},
            .blown = 5 + shiver};
}

PuppetPose folded(int frame) {
    const double shiver = frame % 2;
    // The head is drawn inside the leaning body, so the angles add up: -38 and 48 leave it tilted
    // by 10.
    return {.aside = true,
            .left = {{9, -13}, {18, -19 + shiver}, 50, 26},
            .right = {{10, -6}, {20, -7 - shiver}, 10, 26},
            .lean = -38,
            .tilt = 48,
            .head = {2.5, 1.5},
            .blown = 11};
}

// Low over the table, where he stands.
PuppetPose bowling() {
    // The throw ends and the regrowth begins with this pose, and regrowing() arrives at the same
    // lean of 34 on its frame 0. With a head size of 0, draw() leaves the head out and knot() ties
    // its thread to the neck.
    return {.aside = true,
            .left = {{10, -3}, {17, 6}, 320, 30},
            .right = {{11, -7}, {20, 1}, 330, 30},
            .lean = 34,
            .head_size = 0,
            .blown = -9};
}

// She takes it between her hands, lifts it off, swings back and throws.
PuppetPose beheading(int frame) {
    if (frame == split_frames - 1) return bowling();
    // The hands close on the head by frame 3, then it rises until frame 8. On frame 5 the grip is
    // 1 and the lift 0.4, so the head is 3.2 up.
    const double lift = std::clamp((frame - 3) / 5.0, 0.0, 1.0), grip = std::min(frame / 3.0, 1.0);
    PuppetPose pose = drifting(0);
    pose.head = {-3.0 * std::max(0, frame - 8), -8 * lift};
    // The goal includes pose.head, which must be set before this. Once the grip is 1, the hands go
    // wherever the head goes, back to x -12 on frame 12.
    for (PuppetArm* arm : {&pose.left, &pose.right})
        *arm = {between(arm->elbow, {6, -10}, grip), between(arm->hand, Point{4, -15} + pose.head, grip), 100, 20};
    pose.lean = 8 - 16 * lift;
    pose.tilt = 6 - 3.0 * std::max(0, frame - 8);
    return pose;
}

// She straightens up, and it swells a little too far before it sits.
PuppetPose regrowing(int frame) {
    const double grown = frame / (return_frames - 1.0), bent = std::max(0.0, 1 - 2 * grown);
    // The arms change over after frame 6, where bent falls from 0.48 to 0.39.
    PuppetPose pose = bent > 0.4 ? bowling() : drifting(0);
    // Both formulas give 1.2 at a grown of 0.8, so the size does not jump there. It comes down to
    // exactly 1 on the last frame.
    pose.head_size = grown < 0.8 ? 1.5 * grown : 1 + (1 - grown);
    // A small head sits up to 5 lower, close to the neck, and rises as it fills out.
    pose.head = {0, 5 * std::max(0.0, 1 - pose.head_size)};
    pose.tilt = 6 + 30 * wave(frame, 8) * (1 - grown);
    pose.lean = 8 * grown - 4 + 38 * bent;
    return pose;
}

// ---- Her pictures remember their poses, for the threads

using Act = PuppetPose (*)(int frame);

// The map is built on the first call, so it is there when the sprites below file themselves at
// start-up. Its keys only view the names, which must outlive it, as string literals do.
std::map<std::string_view, Act>& acts() {
    static std::map<std::string_view, Act> acts;
    return acts;
}

// Lower than the centre of the 66 by 66 picture, because raised hands reach further from her
// middle than her toes do: 28 and more against 24.
constexpr Point middle{33, 38};

// Names must be unique. A second picture of the same name would replace the first one's pose
// function, and the threads of the first would follow the wrong pose.
Sprite picture(const char* name, int frames, Act act) {
    acts()[name] = act;
    // The group moves the pose's (0, 0) onto the sprite's origin. act is captured by value, since
    // the sprite keeps the function after this call has returned.
    return {name,
            {.width = 66,
             .height = 66,
             .origin = middle,
             .frames = frames,
             .body = {middle.x - 6, middle.y - 20, middle.x + 6, middle.y + 20},
             .animation_speed = 0.25},
            [act](Figure& f, int frame) { f.group({.at = middle}, [&] { puppet::draw(f, act(frame)); }); }};
}

}

// A light that runs down a thread; once there, all of it burns.
static void light_up(Canvas& canvas, Point top, Point knot, double lit) {
    const Point end{std::lerp(top.x, knot.x, lit), std::lerp(top.y, knot.y, lit)};
    const bool is_there = lit >= 1;
    // The wide, faint line goes under the thin, bright one and makes its glow.
    canvas.line(top, end, Gold[2], is_there ? 0.5 : 0.2, is_there ? 5 : 3);
    canvas.line(top, end, is_there ? White : Gold[1], 1, is_there ? 2 : 1);
    canvas.circle(end, is_there ? 7 : 4, Gold[2], 0.5, Blend::add);
    canvas.circle(end, is_there ? 3 : 2, White);
}

// Later parts cover earlier ones. From the side, the far arm goes behind the gown and the near one
// over everything; facing us, both lie over the gown but under the head. The outer group leans all
// of it about the middle of her body.
void puppet::draw(Figure& f, const PuppetPose& pose) {
    f.group({.tilt = -pose.lean}, [&] {
        draw_feet(f, pose.blown);
        if (pose.aside) draw_arm(f, {2, -5}, pose.right);
        f.limb({0, -10.5}, {0, -5}, 0.9, far(Bone));
        draw_gown(f, pose.blown);
        if (!pose.aside) draw_arm(f, {4.2, -5}, pose.right);
        if (!pose.aside) draw_arm(f, {-4.2, -5}, pose.left);
        if (pose.head_size > 0)
            f.group({.at = Point{0, -15.8} + pose.head, .tilt = -pose.tilt, .scale = pose.head_size},
                    [&] { draw_head(f, pose); });
        if (pose.aside) draw_arm(f, {-0.5, -5}, pose.left);
    });
}

// Repeats the steps of draw() for a single point: the head's place and tilt, the lean, and last
// the scale of the drawn sprite. The thread must be 0 to 4 and the picture one that picture()
// made, for at() throws on an unknown name.
Point puppet::knot(int thread, const Sprite& picture, double frame, Point place, Point scale) {
    const PuppetPose pose = acts().at(picture.name)(picture.frame_number(frame));
    const Point neck{0, -10}, crown = Point{0, -15.8} + pose.head + turned({0, -5.2}, pose.tilt);
    // The order here is the order of cutting. With two cut, both hands hang free and the crown is
    // next; the elbows come after the three that can go.
    const Point ties[] = {pose.left.hand, pose.right.hand, pose.head_size > 0 ? crown : neck, pose.left.elbow,
                          pose.right.elbow};
    const Point leaning = turned(ties[thread], pose.lean);
    // Scaled after the lean, as the finished sprite is. A scale.x of -1 puts the knot on her other
    // side.
    return place + Point{leaning.x * scale.x, leaning.y * scale.y};
}

void puppet::draw_threads(Canvas& canvas, const Sprite& picture, double frame, Point place, Point scale, double opacity,
                          const Threads& threads) {
    // The loose heads, for one, have no pose on file. They get no threads, and knot() is not asked
    // for a name it would throw on.
    if (!acts().contains(picture.name)) return;
    for (int thread = 0; thread < 5; thread++) {
        const Point tied = knot(thread, picture, frame, place, scale);
        // A knot 20 to the right of her place has its top 12 to the right, so the threads draw
        // together upwards. The top lies a pixel above the view, which hides where it ends.
        const Point top{std::lerp(place.x, tied.x, 0.6), canvas.view().top - 1};
        if (thread < threads.cut) {
            canvas.line(tied, tied + Point{1.5 * wave(frame, breath), 7}, Pink[1], 0.6 * opacity);  // its end
            continue;
        }
        canvas.line(tied, top, Pink[1], 0.35 * opacity);
        // Only the first thread still whole can carry the light, which is painted over the thread
        // just drawn.
        if (thread == threads.cut && threads.lit > 0) light_up(canvas, top, tied, threads.lit);
    }
}

// The extern declarations in puppet.h give these constants external linkage; without them each
// const would be visible in this file alone.
const Sprite demonqueen_idle_faceforward = picture("demonqueen_idle_faceforward", breath, facing_us);
const Sprite demonqueen_idle_faceforward_cast = picture("demonqueen_idle_faceforward_cast", 6, spreading);
const Sprite demonqueen_idle_faceforward_cast_left = picture("demonqueen_idle_faceforward_cast_left", 6, sweeping_left);
const Sprite demonqueen_idle_faceforward_cast_right =
    picture("demonqueen_idle_faceforward_cast_right", 6, sweeping_right);
const Sprite demonqueen_idle_faceforward_cast_air = picture("demonqueen_idle_faceforward_cast_air", 12, calling_down);
const Sprite demonqueen_idle_faceforward_wink = picture("demonqueen_idle_faceforward_wink", wink_frames, winking);
const Sprite demonqueen_idle_faceforward_smile = picture("demonqueen_idle_faceforward_smile", breath, smiling);

const Sprite demonqueen_idle = picture("demonqueen_idle", breath, drifting);
const Sprite demonqueen_charge = picture("demonqueen_charge", 6, charging);
const Sprite demonqueen_idle_sur = picture("demonqueen_idle_sur", 4, startled);
const Sprite demonqueen_idle_sur2 = picture("demonqueen_idle_sur2", 4, folded);
const Sprite demonqueen_idle_split = picture("demonqueen_idle_split", split_frames, beheading);
const Sprite demonqueen_idle_returnsplit = picture("demonqueen_idle_returnsplit", return_frames, regrowing);

// It flies below its place, as high as his chest.
SPRITE(sprDemonQueenHead, {.width = 28, .height = 16, .origin = {15, -22}, .frames = 4, .body = {7, 3, 25, 13}},
       [](Figure& f, int frame) {
           const double lash = wave(frame, 4);
           // The loose end swings by 3 and the middle by 2 the other way, while the end at the
           // neck keeps still.
           f.line({{1, 8 + 3 * lash}, {5, 8 - 2 * lash}, {11, 8}}, Blood[2], 2);
           f.ball({9, 8}, 1.5, far(Bone));
           // The quarter turn lays the crown to the right, in front as it flies.
           f.group({.at = {15, 8}, .tilt = -90 + 6 * lash}, [&] { draw_head(f, {}); });
       });

// Enlarged by 1.2 about y 16, the head runs from about 3.5 at the tallest horn to 24.4 at the
// chin, which fits the height of 26.
constexpr Sprite::Shape loose_head{.width = 20, .height = 26, .origin = {10, 14}, .body = {4, 8, 16, 20}};
SPRITE(sprdemonqueenball, loose_head, [](Figure& f, int) {
    f.group({.at = {10, 16}, .scale = 1.2}, [&] { draw_head(f, {}); });
});
// Only the smile differs. With the shape shared, one picture can take the other's place without a
// jump.
SPRITE(sprdemonqueenball_final, loose_head, [](Figure& f, int) {
    f.group({.at = {10, 16}, .scale = 1.2}, [&] { draw_head(f, {.smiles = true}); });
});
