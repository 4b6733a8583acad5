/*
 * Draws the reapers and the observer lords from a few numbers, instead of picture by picture. A
 * small function gives a reaper's pose for the frame, and one routine draws any such pose;
 * mirroring yields the left-handed set. The lords share a routine too, and differ in how far the
 * eye is open. Each finished sprite keeps its pose function or opening inside it and draws from
 * that when a frame is wanted.
 */
#include "props/ambient_pictures.h"

#include "art/figure.h"
#include "art/filters.h"

// ---- Reapers

namespace {

// What sets one reaper picture apart from another. With steam at 0 no puffs are drawn.
struct Ladling {
    Point hand{14, -18};
    double ladle = 60;  // its direction, 90 upright
    double lean = 0, steam = 0;
    bool tastes = false;
};

// (0, 0) lies on the ground below him, who looks to the right.
void reaper(Figure& f, const Ladling& pose, int frame) {
    // The bowl hangs on the hand, 19 along the ladle's direction, and the handle sticks out 8
    // behind. For tasting, 152 degrees from a hand at 24 brings the bowl back to about 7, just
    // under his mouth.
    const Point bowl = pose.hand + polar(19, pose.ladle);
    f.limb(pose.hand - polar(8, pose.ladle), bowl, 1, Wood);
    f.group({.at = {0, -2}, .tilt = -pose.lean}, [&] {
        // Only points along the hem take the sway. The shoulders stay put, so the sheet swings and
        // he does not slide.
        const double sway = wave(frame, 8);
        f.form({{-4, -38},
                {3, -39},
                {10, -34},
                {11, -24},
                {12, -12},
                {14 + sway, 0, cusp},
                {9 + sway, -3},
                {5 + sway, 1, cusp},
                {0 + sway, -3},
                {-5 + sway, 1, cusp},
                {-9, -3},
                {-14 + sway, 0, cusp},
                {-12, -14},
                {-10, -30}},
               Bone, {.puff = 0.7});
        f.fold({{-3, -18}, {-5, -8}, {-4, 0}}, 1.5).fold({{6, -16}, {7, -8}, {9, -1}}, 1.5);
        f.ball({3, -29}, {1.6, pose.tastes ? 0.6 : 2.4}, Ink).ball({9, -29}, {1.3, pose.tastes ? 0.6 : 2.2}, Ink);
        if (pose.tastes) f.line({{4, -23}, {6, -22}, {9, -23}}, Ink);
    });
    // The sleeve comes after ladle and robe and covers the grip. The bowl follows later still, in
    // front of everything.
    f.part([&] { f.limb({4, -20}, pose.hand, {4, 2.6}, Bone); }, {.root = {4, -20}});
    f.ball(bowl + Point{0, 1}, {4.5, 3.5}, Steel).ball(bowl + Point{0, -0.5}, {4, 1.4}, Mint[2]);
    f.outline();
    for (int puff = 0; puff < 3 && pose.steam > 0; puff++) {
        // The puffs are a third of a round apart: at frame 0 they stand at 0, 0.33 and 0.67 of
        // their way. Eight frames make one full round, so the 8 here has to agree with
        // reaper_frames.
        const double up = std::fmod(frame / 8.0 + puff / 3.0, 1);
        f.ball(bowl + Point{2 * wave(8 * up, 5), -3 - 9 * up * pose.steam}, {2.2 * (1 - up / 2), 1.8 * (1 - up / 2)},
               Mint[up < 0.5 ? 1 : 2]);
    }
}

constexpr int reaper_frames = 8;
Ladling waits(int frame) { return {.hand = {12, -16 + wave(frame, reaper_frames) / 2}, .ladle = 80}; }
Ladling stirs(int frame) {
    return {.hand = {14 + 3 * wave(frame, reaper_frames), -24 + 2 * wave(frame, reaper_frames, 2)},
            .ladle = 52 + 18 * wave(frame, reaper_frames),
            .lean = 6,
            .steam = 1};
}
Ladling tastes(int frame) {
    return {.hand = {24, -10 + wave(frame, reaper_frames) / 2}, .ladle = 152, .lean = 3, .steam = 0.3, .tastes = true};
}

Sprite reaping(const char* name, Ladling (*pose)(int frame), bool to_the_left = false) {
    return {name,
            {.width = 62, .height = 54, .origin = {31, 45}, .frames = reaper_frames, .animation_speed = 0.1},
            [=](Figure& f, int frame) {
                // He is drawn around the middle of the 62 columns, so the mirrored one stands on
                // the same spot.
                f.group({.at = {31, 52}, .mirrored = to_the_left}, [&] { reaper(f, pose(frame), frame); });
            }};
}

}

const Sprite sprReaper = reaping("sprReaper", waits);
const Sprite sprReaper_cast = reaping("sprReaper_cast", stirs);
const Sprite sprReaper_finish = reaping("sprReaper_finish", tastes);
const Sprite sprReaperleft = reaping("sprReaperleft", waits, true);
const Sprite sprReaper_castleft = reaping("sprReaper_castleft", stirs, true);
const Sprite sprReaper_finishleft = reaping("sprReaper_finishleft", tastes, true);

// ---- Observer lords

namespace {

constexpr Sprite::Shape lord_shape{
    .width = 160, .height = 110, .origin = {80, 44}, .frames = 8, .animation_speed = 0.06};

// What the sun shows of itself above the lower lid, column by column. `open` is how high the upper one is.
void sunrise(Figure& f, double seam, double open) {
    // The sun climbs as the lid opens: its middle is at 71 with the eye shut, about 64 at 17 and
    // about 57 at 34.
    const Point sun{80, seam + 5 - 0.42 * open};
    auto column = [&](double x, double top, double bottom, Colour colour) {
        // The upper lid is a parabola that meets the seam at 24 and 136. Open by 34, it reaches up
        // to 32 in the middle and to 40.5 halfway out. Whatever would stick out above it is cut
        // off, and a column with nothing left is skipped.
        const double lid = seam - open * (1 - std::pow((x - 80) / 56, 2));
        top = std::max(top, lid);
        if (whole(bottom - top) > 0) f.dot({x, top}, colour, 1, whole(bottom - top));
    };
    // Largest first, since each smaller disc is painted over the one before. The pupil has to stay
    // last.
    const std::pair<double, Colour> rings[] = {{20, Gold[3]}, {18, Gold[2]}, {12, Gold[1]}, {7, Ink}};
    for (double x = 24; x < 137; x++) {
        column(x, 0, seam, White);
        for (const auto& [radius, colour] : rings)
            if (const double out = x + 0.5 - sun.x; std::abs(out) < radius) {
                // Half the height of the disc in this column. The test on the radius keeps the
                // root from going negative.
                const double half = std::sqrt(radius * radius - out * out);
                column(x, sun.y - half, std::min(seam, sun.y + half), colour);
            }
        const double lid = seam - open * (1 - std::pow((x - 80) / 56, 2));
        // Towards the corners, where the gap is 4 or less, the lid's edge is left out, or it would
        // fill the whole opening.
        if (seam - lid > 4) column(x, lid, lid + 2, Lilac[4]);
    }
}

void lord(Figure& f, double open, int frame) {
    const double breath = wave(frame, 8), seam = 66;
    f.form({{14, 106, cusp}, {60, 80}, {104, 90, cusp}, {56, 92}}, Steel, {.puff = 0.5});  // folded over his stomach
    f.form({{146, 106, cusp}, {100, 80}, {56, 90, cusp}, {104, 92}}, Steel, {.puff = 0.5});
    f.part([&] {
        f.ball({80, 58}, {57, 41 + breath / 2}, Lilac);
        f.patch({{10, seam, cusp},
                 {38, seam - 3},
                 {62, seam + 1},
                 {96, seam - 4},
                 {124, seam},
                 {150, seam, cusp},
                 {150, 110, cusp},
                 {10, 110, cusp}},
                Leaf);
        f.fold({{34, 40 - open / 4}, {80, 28 - open / 4}, {126, 40 - open / 4}}, 2);
        for (Point star : {Point{52, 24}, {106, 22}, {122, 38}, {38, 36}}) f.dot(star, Cream);
        if (open > 0) sunrise(f, seam, open);
        f.line({{23, seam}, {52, seam - 1}, {80, seam}, {108, seam - 2}, {137, seam}}, Leaf[4]);
    });
    for (double x = 30; x < 134; x += 8) {
        // The same curve as in sunrise(), so the lashes stay on the lid's edge; change one and the
        // other must follow. They hang down by 7 when the eye is shut and stand up by 6 when it is
        // open.
        const double along = (x - 80) / 56, foot = seam - open * (1 - along * along);
        f.line({{x, foot}, {x + 5 * along, foot + (open > 0 ? -6 : 7)}}, Lilac[4]);
    }
    // The crown moves against the breath that swells the body, and rises as he fills out.
    f.group({.at = {88, 18 - breath}, .tilt = -9}, [&] {
        f.form({{-22, 5, cusp},
                {-25, -12, cusp},
                {-12, -3, cusp},
                {0, -16, cusp},
                {12, -3, cusp},
                {25, -12, cusp},
                {22, 5, cusp},
                {0, 8}},
               Gold, {.puff = 0.5});
        for (double x : {-13, 0, 13}) f.ball({x, 1.5}, 2, Blood);
    });
}

Sprite lordly(const char* name, double open) {
    return {name, lord_shape, [open](Figure& f, int frame) { lord(f, open, frame); }};
}

}

const Sprite spr_restinglordobserver = lordly("spr_restinglordobserver", 0);
const Sprite spr_restinglordobserver_2 = lordly("spr_restinglordobserver_2", 17);
const Sprite spr_restinglordobserver_3 = lordly("spr_restinglordobserver_3", 34);
MONOCHROME(spr_restinglordobservergrey, spr_restinglordobserver);
