#include "worlds/mind/queen/puppet.h"

#include <map>

#include "runtime/canvas.h"

namespace {

constexpr Colour pit = 0x3a0a20;  // inside the gown
constexpr Ramp silk{Blood[2], Blood[3], Blood[4], pit};
constexpr Ramp lining{Pink[3], Pink[4], 0x4a1848, 0x2e1030};

Point between(Point a, Point b, double share) { return {std::lerp(a.x, b.x, share), std::lerp(a.y, b.y, share)}; }

// ---- Her parts, the farthest first

void draw_collar(Figure& f, bool aside) {
    if (aside) {
        f.form({{2, -6, cusp}, {-4, -9}, {-10, -13, cusp}, {-7, -14}, {-9, -21, cusp}, {-4, -17}, {2, -15, cusp}},
               lining, {.puff = 0.3});
        f.shade({{2, -6}, {-3, -17}, {4, -17}});
        return;
    }
    f.form({{-3, -6, cusp},
            {-8, -9},
            {-12, -15, cusp},
            {-8, -14.5},
            {-9, -22, cusp},
            {-4, -17},
            {0, -16},
            {4, -17},
            {9, -22, cusp},
            {8, -14.5},
            {12, -15, cusp},
            {8, -9},
            {3, -6, cusp}},
           lining, {.puff = 0.3});
    f.shade({{-2, -6}, {-5, -17}, {5, -17}, {2, -6}});
}

void draw_feet(Figure& f, double blown) {
    for (double side : {-1, 1}) {
        const Point ankle{1.4 * side + 0.9 * blown, 21.2};
        f.limb({1.7 * side + 0.6 * blown, 18}, ankle, {1.1, 0.8}, far(Bone));
        f.limb(ankle, {0.7 * side + blown, 24}, {0.9, 0.4}, Bone);
    }
}

void draw_gown(Figure& f, double t) {
    f.form({{t - 7, 15}, {t + 7, 15}, {t + 5, 18, cusp}, {t + 2, 16.5}, {t - 1, 18.5, cusp}, {t - 4, 16.5}},
           Ramp(pit, 0x220a18, Ink, Ink), {.lined = false});
    f.part([&] {
        f.form({{-4.4, -8.4},
                {0, -9},
                {4.4, -8.4},
                {3.8, -4},
                {2.4, 0},
                {3.4, 4},
                {5.4 + t * 0.4, 10},
                {9.4 + t, 17.5, cusp},
                {6.6 + t, 16},
                {5 + t, 20.5, cusp},
                {2.4 + t, 17},
                {t, 21, cusp},
                {t - 2.6, 17},
                {t - 5, 20.5, cusp},
                {t - 6.6, 16},
                {t - 9.4, 17.5, cusp},
                {t * 0.4 - 5.4, 10},
                {-3.4, 4},
                {-2.4, 0},
                {-3.8, -4}},
               silk, {.puff = 0.9});
        f.shade({{-1.4, -9},
                 {5, -9},
                 {4, 0},
                 {9 + t / 2, 12},
                 {12 + t, 19},
                 {t, 22},
                 {t - 3.4, 20},
                 {t / 2 - 2.6, 10},
                 {-1, 2},
                 {-1.4, -4}});
        f.shade({{2, -9},
                 {5, -9},
                 {4, 0},
                 {9 + t / 2, 12},
                 {12 + t, 19},
                 {3 + t, 22},
                 {3 + t * 0.6, 12},
                 {1.4, 2},
                 {1.4, -4}});
        f.line({{0, 3}, {t / 2 - 0.6, 10}, {t - 1, 18}}, Blood[2]);
        f.line({{2.6, 4}, {4.6 + t * 0.4, 11}, {6.2 + t, 16}}, Blood[3]);
    });
    f.line({{-3.6, -8}, {0, -5.2}, {3.6, -8}}, Gold[2]).line({{-2.4, 0.5}, {0, 1.3}, {2.4, 0.5}}, Gold[2]);
}

// The sleeve is open, and hangs from the forearm down to a torn hem.
void draw_arm(Figure& f, Point shoulder, const PuppetArm& arm) {
    const Point cuff = between(arm.elbow, arm.hand, 0.5);
    const double out = cuff.x < shoulder.x ? -1 : 1;
    const Point upper = between(shoulder, arm.elbow, 0.6);
    const Point tip{between(arm.elbow, cuff, 0.8).x, std::max(arm.elbow.y, cuff.y) + 13};
    const Point armpit = shoulder + Point{-2 * out, 7};
    const Point opening = between(cuff, tip, 0.5) + Point{-1.5 * out, 0};
    const Point rag = between(tip, armpit, 0.45) + Point{0, 0.5};

    f.limb(cuff, arm.hand, {1.2, 0.8}, Bone);
    f.part(
        [&] {
            f.form({{shoulder + Point{-out, -1.5}, cusp},
                    upper + Point{0, -1.8},
                    arm.elbow + Point{out / 2, -1.5},
                    {cuff + Point{0, -1.5}, cusp},
                    opening,
                    {tip, cusp},
                    between(tip, armpit, 0.25) + Point{0, -3},
                    {rag, cusp},
                    between(tip, armpit, 0.7) + Point{0, -2},
                    {armpit, cusp}},
                   silk, {.puff = 0.5, .shadow = 0});
            f.shade({shoulder + Point{-2 * out, 1}, upper + Point{0, 0.5}, arm.elbow + Point{0, 1},
                     cuff + Point{out, 1}, tip + Point{2 * out, 3}, rag + Point{0, 3}, armpit + Point{0, 3}});
            f.shade({upper + Point{0, 2}, between(tip, armpit, 0.25) + Point{0, -1}, rag + Point{0, 3}});
            f.line({cuff, opening, tip}, Pink[3]);
        },
        {.shadow = 1, .root = shoulder, .joint = 3});
    for (int finger : {-1, 0, 1})
        f.stroke({arm.hand, arm.hand + polar(finger ? 4.8 : 5.6, arm.fingers + finger * arm.spread)},
                 finger < 0 ? Bone[2] : Bone[1]);
    f.ball(arm.hand, 1.4, Bone);
}

// Measured from its middle.
void draw_head(Figure& f, const PuppetPose& pose) {
    const double ahead = pose.aside ? 0.8 : 0;
    for (int horn : {-2, 2, -1, 1, 0}) {
        const double foot = -4.4 + 0.35 * horn * horn, tall = horn ? 5.6 - 0.6 * std::abs(horn) : 6.2;
        f.limb({{horn * 1.5 - ahead, foot}, {horn * 2.2 - ahead, foot - 2.4}, {horn * 2.3 - ahead, foot - tall}},
               {0.9, 0.35}, Gold);
    }
    f.part(
        [&] {
            f.form({{0, -5.2},
                    {2.9, -3.8},
                    {3.5, -0.5},
                    {2.2 + ahead, 3.6},
                    {1.4 * ahead, 5.8},
                    {ahead - 2.2, 3.6},
                    {-3.5, -0.5},
                    {-2.9, -3.8}},
                   Bone, {.lined = false});
        },
        {.shadow = 1});
    f.line({{-3 - ahead, -3.6}, {-ahead, -4.4}, {3 - ahead / 2, -3.6}}, Gold[3]);
    if (pose.wink > 0) f.line({{-2.6, 0.6}, {1.4 * pose.wink - 2.6, -0.8}, {3.2 * pose.wink - 2.6, 0.6}}, Blood[3]);
    if (pose.smiles) f.line({{-1.6, 2.6}, {0.4, 3.2}, {2.2, 1.6}, {2.6, 0.4}}, Blood[3]);
}

// ---- What she does, frame by frame

constexpr int breath = 12;  // frames of one, while she only hangs there
constexpr int wink_frames = 20, split_frames = 14, return_frames = 24;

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
    return {.left = {{-8, -2 - left}, {-12.5, -5.5 - 1.5 * left}, 262 - 8 * left},
            .right = {{8, -2 - right}, {12.5, -5.5 - 1.5 * right}, 278 + 8 * right},
            .tilt = 9 + 4 * wave(frame, breath, 2),
            .head = {0.5, 0.5},
            .blown = wave(frame, breath, 5)};
}

PuppetPose spreading(int frame) {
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
    const double beat = wave(frame, 6);
    return {.left = {{-9, -16}, {-11, -28 - beat}, 100, 26},
            .right = {{9, -16}, {11, -28 - beat}, 80, 26},
            .tilt = 4 * wave(frame, 12),
            .head = {0, -1},
            .blown = beat};
}

PuppetPose winking(int frame) {
    PuppetPose pose = facing_us(0);
    const double shown = std::sin(frame * std::numbers::pi / (wink_frames - 1));
    pose.tilt += 10 * shown;
    pose.right = {{9, -3}, {5 + 3 * shown, -10 - 2 * shown}, 95 - 40 * shown, 14};
    pose.wink = std::min(1.0, 1.6 * shown);
    return pose;
}

PuppetPose smiling(int frame) {
    const double sway = wave(frame, breath);
    return {.left = {{-8, -1}, {-2.5, -7}, 70, 14},
            .right = {{8, -1}, {2.5, -7}, 110, 14},
            .tilt = 14 + 3 * sway,
            .head = {1, 0},
            .blown = sway,
            .smiles = true};
}

PuppetPose drifting(int frame) {
    const double near = wave(frame, breath), far = wave(frame, breath, 4);
    return {.aside = true,
            .left = {{4, -3 - near}, {11, -6 - 1.5 * near}, 290, 20},
            .right = {{7, -7 - far}, {14, -12 - 1.5 * far}, 290, 20},
            .lean = 8,
            .tilt = 6 + 4 * wave(frame, breath, 2),
            .blown = -4 + wave(frame, breath, 5)};
}

PuppetPose charging(int frame) {
    const double beat = wave(frame, 6);
    return {.aside = true,
            .left = {{-8, -3}, {-12, -10 - beat}, 100, 24},
            .right = {{10, -6}, {19, -3}, 20, 30},
            .lean = 4,
            .tilt = 8,
            .blown = -3 + beat};
}

PuppetPose startled(int frame) {
    const double shiver = frame % 2;
    return {.aside = true,
            .left = {{8, -6}, {16 + shiver, -12}, 40, 30},
            .right = {{5, -14}, {10 - shiver, -23}, 70, 30},
            .lean = -14,
            .tilt = -16,
            .head = {-1, -1},
            .blown = 5 + shiver};
}

PuppetPose folded(int frame) {
    const double shiver = frame % 2;
    return {.aside = true,
            .left = {{9, -13}, {19, -17 + shiver}, 40, 26},
            .right = {{9, -9}, {20, -10 - shiver}, 10, 26},
            .lean = -38,
            .tilt = 48,
            .head = {2.5, 1.5},
            .blown = 11};
}

// Low over the table, where he stands.
PuppetPose bowling() {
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
    const double lift = std::clamp((frame - 3) / 5.0, 0.0, 1.0), grip = std::min(frame / 3.0, 1.0);
    PuppetPose pose = drifting(0);
    pose.head = {-3.0 * std::max(0, frame - 8), -8 * lift};
    for (PuppetArm* arm : {&pose.left, &pose.right})
        *arm = {between(arm->elbow, {6, -10}, grip), between(arm->hand, Point{4, -15} + pose.head, grip), 100, 20};
    pose.lean = 8 - 16 * lift;
    pose.tilt = 6 - 3.0 * std::max(0, frame - 8);
    return pose;
}

// She straightens up, and it swells a little too far before it sits.
PuppetPose regrowing(int frame) {
    const double grown = frame / (return_frames - 1.0), bent = std::max(0.0, 1 - 2 * grown);
    PuppetPose pose = bent > 0.4 ? bowling() : drifting(0);
    pose.head_size = grown < 0.8 ? 1.5 * grown : 1 + (1 - grown);
    pose.head = {0, 5 * std::max(0.0, 1 - pose.head_size)};
    pose.tilt = 6 + 30 * wave(frame, 8) * (1 - grown);
    pose.lean = 8 * grown - 4 + 38 * bent;
    return pose;
}

// ---- Her pictures remember their poses, for the threads

using Act = PuppetPose (*)(int frame);

std::map<std::string_view, Act>& acts() {
    static std::map<std::string_view, Act> acts;
    return acts;
}

constexpr Point middle{33, 38};

Sprite picture(const char* name, int frames, Act act) {
    acts()[name] = act;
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

void puppet::draw(Figure& f, const PuppetPose& pose) {
    f.group({.tilt = -pose.lean}, [&] {
        draw_collar(f, pose.aside);
        draw_feet(f, pose.blown);
        if (pose.aside) draw_arm(f, {2, -7}, pose.right);
        draw_gown(f, pose.blown);
        if (!pose.aside) draw_arm(f, {4.4, -7}, pose.right);
        if (!pose.aside) draw_arm(f, {-4.4, -7}, pose.left);
        f.limb({0, -10.5}, {0, -8}, 1, far(Bone)).ball({0, -9.5}, 1.4, Bone);
        if (pose.head_size > 0)
            f.group({.at = Point{0, -15.5} + pose.head, .tilt = -pose.tilt, .scale = pose.head_size},
                    [&] { draw_head(f, pose); });
        if (pose.aside) draw_arm(f, {-0.5, -7}, pose.left);
    });
}

void puppet::draw_threads(Canvas& canvas, const Sprite& picture, double frame, Point place, Point scale,
                          double opacity) {
    const auto act = acts().find(picture.name);
    if (act == acts().end()) return;
    const PuppetPose pose = act->second(picture.frame_number(frame));
    const Point crown = Point{0, -21} + pose.head;
    for (const Point tied : {pose.left.elbow, pose.right.elbow, pose.left.hand, pose.right.hand, crown}) {
        const double lean = pose.lean * std::numbers::pi / 180;
        const Point leaning{tied.x * std::cos(lean) - tied.y * std::sin(lean),
                            tied.x * std::sin(lean) + tied.y * std::cos(lean)};
        const Point knot = place + Point{leaning.x * scale.x, leaning.y * scale.y};
        canvas.line(knot, {place.x + 0.6 * leaning.x * scale.x, canvas.view().top - 1}, Pink[1], 0.35 * opacity);
    }
}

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
           f.line({{1, 8 + 3 * lash}, {5, 8 - 2 * lash}, {11, 8}}, Blood[2], 2);
           f.ball({9, 8}, 1.5, far(Bone));
           f.group({.at = {15, 8}, .tilt = -90 + 6 * lash}, [&] { draw_head(f, {}); });
       });

constexpr Sprite::Shape loose_head{.width = 20, .height = 26, .origin = {10, 14}, .body = {4, 8, 16, 20}};
SPRITE(sprdemonqueenball, loose_head, [](Figure& f, int) {
    f.group({.at = {10, 16}, .scale = 1.35}, [&] { draw_head(f, {}); });
});
SPRITE(sprdemonqueenball_final, loose_head, [](Figure& f, int) {
    f.group({.at = {10, 16}, .scale = 1.35}, [&] { draw_head(f, {.smiles = true}); });
});
