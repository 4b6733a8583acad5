// The cube is a real one, turned in space, so it can be drawn at any size and from any side.
#include "worlds/trials/cube.h"

// Draws a cube from a pose as flat outlines, so a turn, a gape or a hinged lid is worked out anew
// for the picture. Side maps coordinates on an upright face to pixels; slab, eye and teeth build
// on it, and cube::draw joins them into one closed block or a jaw with an upper part. cube::sprite
// then makes one frame of each pose in a list. Nothing is sorted by depth: what is drawn later
// covers what came before.
constexpr double degree = std::numbers::pi / 180;
constexpr double jaw_line = 0.55;  // from -1 at its top to 1 at its bottom

namespace {

// One of the four upright faces. Across and down both run from -1 to 1.
struct Side {
    const CubePose& pose;
    double angle;
    double toward_us() const { return std::cos(angle); }
    // Turns the point about the upright axis, then tips it by the pitch. The face lies 1 from the
    // axis, so angle 0 and across 1 give x and near of 1, a near corner. With a positive pitch
    // nearer points land lower, which brings the top into view.
    Point at(double across, double down) const {
        double x = std::sin(angle) + across * std::cos(angle), near = std::cos(angle) - across * std::sin(angle);
        double tip = pose.pitch * degree;
        return {x * pose.half, (down * std::cos(tip) + near * std::sin(tip)) * pose.half};
    }
    // A face turned left has a negative sine and keeps glass[2]; one turned right passes to
    // glass[3] at about 22 degrees and to glass[4] at about 64.
    Colour tone() const { return pose.glass[std::sin(angle) < 0.38 ? 2 : std::sin(angle) < 0.9 ? 3 : 4]; }
};

std::vector<Side> sides(const CubePose& pose) {
    std::vector<Side> all;
    for (int i = 0; i < 4; i++) all.push_back({pose, (90 * i - pose.yaw) * degree});
    return all;
}

std::vector<Point> level(const CubePose& pose, double down, double share = 1) {
    std::vector<Point> corners;
    double middle = down * std::cos(pose.pitch * degree) * pose.half;
    // The left edge of each face gives one corner, so the corners come in order round the cube.
    // share pulls them towards the centre without moving the height of the cut.
    for (const Side& side : sides(pose))
        corners.push_back({side.at(-1, 0).x * share, side.at(-1, 0).y * share + middle});
    return corners;
}

// An oval on a face, cut off above `from`.
std::vector<Point> oval(const Side& side, Point middle, Radius radius, double from = -2) {
    std::vector<Point> points;
    for (int i = 0; i < 16; i++)
        points.push_back(
            side.at(middle.x + radius.first * wave(i, 16), std::max(from, middle.y + radius.second * wave(i, 16, 4))));
    return points;
}

void eye(Figure& f, const Side& side, double height) {
    const CubePose& pose = side.pose;
    if (pose.lid >= 1) {
        // Face units are multiplied by half, so this keeps the shut lid about 1.1 pixels thick on
        // a small cube: 0.157 at half 7.
        double thick = std::max(0.12, 1.1 / pose.half);
        f.flat({side.at(-0.65, height - 0.1), side.at(0, height + 0.2), side.at(0.65, height - 0.1),
                side.at(0.65, height - 0.1 + thick), side.at(0, height + 0.25 + thick),
                side.at(-0.65, height - 0.1 + thick)},
               Ink);
        return;
    }
    // The lid's edge runs from height - 0.52 at lid 0 to height + 0.52 at lid 1. White and pupil
    // are cut at this same edge; the rim is not, and still shows above it.
    double lid = height - 0.52 + 1.04 * pose.lid;
    Point pupil{pose.look.x * 0.3, height + pose.look.y * 0.15};
    f.flat(oval(side, {0, height + 0.04}, {0.8, 0.64}), pose.glass[side.tone() == pose.glass[2] ? 3 : 4]);
    f.flat(oval(side, {0, height}, {0.72, 0.52}, lid), side.tone() == pose.glass[2] ? White : Bone[2]);
    f.flat(oval(side, pupil, {0.27 * pose.pupil, 0.42 * pose.pupil}, lid), Ink);
}

void slab(Figure& f, const CubePose& pose, double top, double bottom) {
    for (const Side& side : sides(pose)) {
        if (side.toward_us() <= 0) continue;
        f.flat({side.at(-1, top), side.at(1, top), side.at(1, bottom), side.at(-1, bottom)}, side.tone());
        // A top of exactly -1 marks the part that carries the eyes. A narrow face goes without: at
        // yaw 14 the second face has a cosine of 0.24, at 18 it has 0.31 and gets one.
        if (top == -1 && side.toward_us() > 0.3) eye(f, side, (top + bottom) / 2);
    }
    f.flat(level(pose, top), pose.glass[1]);
    if (top == -1)
        f.flat(level(pose, top, 0.45), mix(pose.glass[1], White, 0.6));
    else
        f.flat(level(pose, top, 0.8), Ink);
}

void teeth(Figure& f, const CubePose& pose, double length) {
    for (const Side& side : sides(pose)) {
        if (side.toward_us() < 0.3) continue;
        // Three teeth, 0.64 wide, stand side by side from -0.96 to 0.96. The sign of length turns
        // them: -0.4 points up from the jaw, 0.5 hangs down.
        for (double at : {-0.64, 0.0, 0.64})
            f.flat({side.at(at - 0.32, jaw_line), side.at(at + 0.32, jaw_line), side.at(at, jaw_line + length)}, White);
    }
}

}

void cube::draw(Figure& f, Point middle, const CubePose& pose) {
    if (pose.gape == 0 && pose.open == 0) {
        f.group({.at = middle}, [&] { slab(f, pose, -1, 1); });
        return;
    }
    // Each part moves half the gape away from middle: at a gape of 8 the jaw sits 4 lower and the
    // upper part 4 higher.
    Point jaw = middle + Point{0, pose.gape / 2}, hinge{-1.2 * pose.half, jaw_line * pose.half};
    f.group({.at = jaw}, [&] {
        slab(f, pose, jaw_line, 1);
        if (pose.gape == 0) return;
        double wide = 1.05 * pose.half, low = jaw_line * pose.half;
        f.flat({{-wide, low - pose.gape}, {wide, low - pose.gape}, {wide, low}, {-wide, low}}, Ink);
        if (pose.gape > 5) f.ball({0, low + 0.5}, {0.6 * pose.half, 0.35 * pose.half}, Pink, 0);
        teeth(f, pose, -0.4);
    });
    // The outer group tilts about the hinge, left of the cube at the jaw line, and the inner one
    // moves the cube back by the same amount. At open 0 the two shifts cancel, leaving just the
    // rise by the gape.
    f.group({.at = jaw + hinge - Point{0, pose.gape}, .tilt = pose.open}, [&] {
        f.group({.at = Point{} - hinge}, [&] {
            slab(f, pose, -1, jaw_line);
            if (pose.gape > 0) teeth(f, pose, 0.5);
        });
    });
}

std::vector<CubePose> cube::spin(CubePose pose) {
    // With four like faces a quarter turn closes the loop: after 102 comes 14, which looks the
    // same as 104. The yaw of the given pose is overwritten.
    std::vector<CubePose> poses;
    // It lingers on a face, so that the eye can be met, and hurries over the edge.
    for (double yaw : {14, 18, 24, 34, 48, 62, 74, 84, 91, 96, 99, 102}) {
        pose.yaw = yaw;
        poses.push_back(pose);
    }
    return poses;
}

static Sprite::Shape square(int size, int frames) {
    double middle = size / 2;
    return {size, size, {middle, middle}, frames, {middle - 10, middle - 10, middle + 10, middle + 10}};
}

Sprite cube::sprite(const char* name, std::vector<CubePose> poses, int size) {
    return Sprite(name, square(size, poses.size()), [poses, size](Figure& f, int frame) {
        draw(f, {size / 2.0, size / 2.0}, poses[frame]);
    });
}

#define SPINNING(name, ...) const Sprite name = cube::sprite(#name, cube::spin(__VA_ARGS__))
#define WIDE_OPEN(name, ...) const Sprite name = cube::sprite(#name, {__VA_ARGS__}, 40)

SPINNING(spr_demoncube_idle, {});
SPINNING(spr_demoncube_idle_blue, {.glass = Sea, .pupil = 1.25});
SPINNING(spr_demoncube_idle_green, {.glass = Leaf, .lid = 0.5, .look = {0, 1}});
SPINNING(spr_demoncube_idle_yellow, {.glass = Gold, .pupil = 0.7, .look = {0, 1}});
SPINNING(spr_demoncube_idle_purple, {.glass = Lilac, .lid = 0.25, .pupil = 0.7});
CUBE(spr_demoncube_content, {.lid = 1});
WIDE_OPEN(spr_demoncube_idleretry, {.half = 7, .lid = 1, .gape = 9}, {.half = 7, .yaw = 14, .lid = 1, .gape = 7},
          {.half = 7, .lid = 1, .gape = 8}, {.half = 7, .yaw = 26, .lid = 1, .gape = 6});
WIDE_OPEN(spr_demoncube_break, {.pupil = 0.7}, {.yaw = 10, .lid = 1}, {.half = 6.5, .yaw = 28, .lid = 1},
          {.half = 7, .yaw = 10, .lid = 1}, {.half = 7, .pupil = 0.6, .gape = 2},
          {.half = 7.5, .pupil = 0.6, .gape = 5}, {.half = 8, .pupil = 0.6, .gape = 8},
          {.half = 8.5, .pupil = 0.6, .gape = 11});
// Takes up where spr_demoncube_break ends, at half 8.5, with the gape going on from 11 to 12.
WIDE_OPEN(spr_demoncube_break2, {.half = 8.5, .pupil = 0.6, .gape = 12},
          {.half = 9, .yaw = 16, .pupil = 0.5, .gape = 11}, {.half = 8.5, .pupil = 0.6, .gape = 13},
          {.half = 9, .yaw = 24, .pupil = 0.5, .gape = 11});
WIDE_OPEN(spr_demoncube_lunchbox, {}, {.open = 12}, {.open = 30}, {.open = 55}, {.open = 80}, {.open = 70});

// He goes in feet first; it bites, chews twice, and is left with the end of his scarf in the corner of its mouth.
static void swallow(Figure& f, int frame, const Ramp& glass) {
    // One entry per frame, so both tables must cover the 14 frames given to square below. The gape
    // of 2 at frames 8 and 10, between closed ones, makes the two chews.
    constexpr double half[] = {7, 8.5, 9, 9, 9, 8.5, 9, 8.5, 7.5, 8.5, 7.5, 7, 6.5, 6.5};
    constexpr double gape[] = {6, 12, 14, 13, 9, 4, 0, 0, 2, 0, 2, 0, 0, 0};
    cube::draw(f, {20, 20}, {.glass = glass, .half = half[frame], .lid = frame < 6 ? 0.0 : 1.0, .gape = gape[frame]});
    if (frame < 5) {
        double size = 5.5 - 0.7 * frame;
        f.group({.at = {20, 25}, .tilt = 25.0 * frame, .scale = size / 5}, [&] {
            f.limb({-3, -3}, {-4, -8}, 1.5, Lilac).limb({3, -3}, {4, -8}, 1.5, Lilac).block({0, 0}, {5, 4.5}, Lilac, 3);
            f.dot({-2, -1}, Ink, 1, 2).dot({2, -1}, Ink, 1, 2).limb({-4, 4}, {4, 4}, 1.2, Gold);
        });
    } else {
        f.limb({{22, 25}, {25, 27}, {26 + (frame < 12 ? wave(frame, 4) : 0), 31}}, 1.3, Gold);
    }
}
SPRITE(spr_demoncube_enter, square(40, 14), [](Figure& f, int frame) { swallow(f, frame, Blood); });
SPRITE(spr_demoncube_enter_blue, square(40, 14), [](Figure& f, int frame) { swallow(f, frame, Sea); });
