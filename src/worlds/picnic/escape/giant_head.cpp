// He has not fed her once. When he is gone she shows herself to whoever is left: knife and fork at the ready.
#include "cast/queen_head.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "runtime/window.h"
#include "state/room_names.h"
#include "worlds/picnic/escape/poses.h"

class level10fade;
class objTransition_2;

namespace {

// ---- Her face, from the front and four times its size. (0, 0) lies between her eyes and her mouth.

constexpr Ramp flesh{Blood[2], Blood[2], Blood[3], Blood[4]}, lips{Lilac[4], Ink, Ink, Ink},
    enamel{White, Bone[1], Bone[2], Bone[3]}, hair{Blood[3], Blood[4], Blood[4], Earth[4]};
constexpr PartRelief flush{.shadow = 0, .lined = false};
constexpr double widest_gape = 30;
// Flames and faces must have the same number of frames: giant asks for the flames by the face's
// own frame number, and paint_giant_head counts all its sprites in steps of this.
constexpr int flickers = 4;

Figure::Curve oval(Point at, double across, double down) {
    Figure::Curve round;
    for (int angle = 0; angle < 360; angle += 45)
        round.push_back(at + Point{polar(across, angle).x, polar(down, angle).y});
    return round;
}

// Draws the left side mirrored, then the right, both in right-hand coordinates. What must not be
// mirrored, such as a gaze, has to be multiplied by side.
void both_sides(Figure& f, const std::function<void(int side)>& draw) {
    for (int side : {-1, 1}) f.group({.mirrored = side < 0}, [&] { draw(side); });
}

// The coats go from the longest and thickest to the shortest and thinnest, so that each leaves a
// rim of the one before it. The thirteen licks stand 19 degrees apart, from -24 to 204, which is
// even about 90 and leaves a gap of 132 degrees.
void flames(Figure& f, int frame) {
    const struct {
        Colour colour;
        double reach, thick;
    } coats[] = {{Gold[1], 101, 17}, {Ember[1], 96, 15}, {Ember[2], 87, 13}, {Blood[3], 76, 12}, {Blood[4], 66, 10}};
    for (const auto& coat : coats)
        for (int lick = 0; lick < 13; lick++) {
            const double round = -24 + 19.0 * lick, flicker = wave(frame + 1.7 * lick, flickers);
            // Odd licks are 13 shorter and sideways ones lose up to 10. In the outer coat, with
            // the flicker at 0, lick 6 stands at 90 degrees and reaches 101, while lick 5 at 71
            // degrees reaches 101 - 13 - 3.3, about 84.7.
            const double reach = coat.reach - (lick % 2 ? 13 : 0) - 10 * std::abs(polar(1, round).x) + 2 * flicker;
            const Point rise{0, -15 * std::abs(polar(1, round).x)};
            f.limb({polar(44, round), polar(std::lerp(44, reach, 0.35), round + 2 * flicker),
                    polar(std::lerp(44, reach, 0.6), round + 3 * flicker) + Point{0, rise.y / 5},
                    polar(std::lerp(44, reach, 0.82), round + flicker) + Point{0, rise.y / 2},
                    polar(reach, round - 3 * flicker) + rise},
                   {coat.thick, 0.4}, coat.colour);
        }
}

void cutlery(Figure& f, bool is_fork) {  // round its grip
    f.form({{-2, -16, cusp}, {2, -16, cusp}, {3.5, 12}, {0, 17}, {-3.5, 12}}, Steel, {.puff = 0.6});
    if (!is_fork) {
        f.form({{-3, -15, cusp}, {-3, -58, cusp}, {4, -50}, {7, -32}, {6, -17, cusp}}, Steel, {.puff = 0.3});
        f.line({{0, -52}, {3, -42}, {4, -22}}, White);
        return;
    }
    f.part([&] {
        f.form({{-2, -14, cusp},
                {-2, -22},
                {-8, -28},
                {-8, -35, cusp},
                {8, -35, cusp},
                {8, -28},
                {2, -22},
                {2, -14, cusp}},
               Steel, flush);
        for (double tine : {-6.5, 0.0, 6.5}) f.limb({tine, -33}, {tine, -54}, {1.7, 0.8}, Steel);
    });
}

void roots(Figure& f, double drop, int frame) {
    both_sides(f, [&](int side) {
        // The sides are two frames apart, half the cycle of four, so they do not swing as mirror
        // images. Only the hanging strands take the drop; the arms and their cutlery stay where
        // they are while the jaw works.
        const double sway = wave(frame + side, flickers), low = 50 + drop;
        f.strand({{4, low}, {7 + sway, low + 22}, {2 - sway, low + 34}, {6, low + 46}}, {3, 0.5}, far(Blood), flush);
        f.strand({{12, low - 6}, {22 + sway, low + 16}, {20, low + 28}, {30 - sway, low + 38}}, {3, 0.5}, far(Blood),
                 flush);
        const Point grip{104, 24 + 3 * sway};
        f.strand({{18, 40}, {46, 52}, {72, 42 + sway}, {90, 42}, grip + Point{2, 6}}, {4.5, 2.2}, far(Blood), flush);
        f.group({.at = grip, .tilt = -8}, [&] {
            cutlery(f, side < 0);
            for (double coil : {5, 0, -5})
                f.strand({{-5, coil + 2}, {0, coil + 1}, {5, coil - 2}}, 2, flesh, {.shadow = 1});
        });
    });
}

void crown(Figure& f) {
    for (int horn : {-2, 2, -1, 1, 0}) {
        const Point foot{17.0 * horn, -46 + 2.8 * horn * horn};
        const double high = horn ? 36 - 3 * std::abs(horn) : 42;
        f.part([&] {
            f.group({.at = foot, .tilt = -15.0 * horn}, [&] {
                const double curl = 3.0 * horn;
                f.form({{-7, 1, cusp},
                        {-5 + curl / 2, -high / 2},
                        {-curl, -high, cusp},
                        {5 + curl / 2, -high / 2},
                        {7, 1, cusp},
                        {0, 4}},
                       Bone, flush);
                for (double ring : {-4, -10, -16}) f.fold({{-8, ring - 1}, {0, ring + 1}, {8, ring - 1}}, 1.2);
            });
        });
    }
}

void eye(Figure& f, const QueenFace& face, int side) {
    // hem is the edge of the upper lid: -19 with lid at 0, -2 at 1, and about -9.7 for the glare's
    // 0.55. Anger lifts the outer corner by a sixth of its value, 5 for the glare's 30, and lowers
    // the inner end of the brow by as much.
    const double hem = -19 + 17 * face.lid, slant = face.anger / 6;
    // Times side, the gaze survives the mirroring. With look.x at 1 the irises sit at 31 and,
    // mirrored, at 15, so both have moved 8 to the right.
    const Point inner{8, -2}, outer{39, -10 - slant}, iris{23 + 8 * face.look.x * side, -6 + 3 * face.look.y};
    f.shade({{5, -3}, {12, -21}, {32, -27}, {43, -16}, {38, 1}, {22, 7}});
    f.part(
        [&] {
            f.form({{inner, cusp}, {16, -16}, {29, -19}, {outer, cusp}, {33, -1}, {20, 2}}, enamel, {.puff = 0.4});
            const double size = face.jaw > 0 ? 5 : 7.5;
            f.patch(oval(iris, size + 1, size + 1), Ember[3]).patch(oval(iris, size, size), Ember[1]);
            f.patch(oval(iris + Point{0, 2}, size - 2, size - 2.5), Gold[1]).patch(oval(iris, 1.8, size - 0.5), Ink);
            f.patch(oval(iris + Point{-3.5 * side, -1}, 1.5, 1.5), White);
        },
        {.shadow = 0});
    f.form({{inner, cusp}, {12, -16}, {26, -24}, {38, -21}, {outer + Point{3, -2}, cusp}, {29, hem - 1}, {17, hem + 1}},
           Gold, {.puff = 0.7});
    f.line({inner, {17, hem + 1}, {29, hem - 1}, outer, outer + Point{8, -7}}, Ink, 3.5);
    f.line({outer + Point{-2, 1}, outer + Point{4, 1}, outer + Point{8, -1}}, Ink, 2);
    f.line({{14, 6}, {24, 7}, {34, 3}}, Blood[4]);  // she has not slept, either
    const double arch = side > 0 ? 3 * face.smile : 0;
    f.line({{5, -20 + slant}, {15, -25}, {29, -30 - arch}, {42, -28 - slant}}, Ink, 4);
}

// A negative length turns the tooth upwards from the gum; open_mouth uses that for the lower row.
void fang(Figure& f, Point gum, double half, double length) {
    f.form({{gum + Point{-half, 0}, cusp},
            {gum + Point{half, 0}, cusp},
            gum + Point{half * 0.7, length / 2},
            {gum + Point{0, length}, cusp},
            gum + Point{-half * 0.7, length / 2}},
           enamel, {.puff = 0.6, .shadow = 0});
}

// The left corner is fixed and the right one moves 9 for a full smile: it lies at 25 for 1 and at
// 41.2 for the glare's -0.8. The fangs go between lower and upper lip, so that the upper lip
// covers their roots.
void closed_mouth(Figure& f, double smile) {
    const Point left{-21, 35}, right{25, 34 - 9 * smile};
    f.fold({right + Point{0, -5}, right + Point{4, -1}, right + Point{3, 5}});
    f.form({{left, cusp}, {-6, 36}, {10, 35}, {right, cusp}, {14, 41 - smile}, {0, 45}, {-12, 42}}, lips,
           {.shadow = 3});
    f.line({{-8, 41}, {-2, 42}, {5, 41}}, Lilac[2]);
    fang(f, {-12, 34}, 3, 13);
    fang(f, {13, 33 - 2 * smile}, 3, 14);
    f.form({{left, cusp},
            {-11, 31},
            {-4, 28},
            {0, 30, cusp},
            {5, 27.5},
            {14, 29 - 2 * smile},
            {right, cusp},
            {11, 35 - smile},
            {-4, 36}},
           lips, flush);
    f.line({{-12, 33}, {-5, 30}}, Lilac[3]);
}

void open_mouth(Figure& f, double drop) {
    f.form({{-35, 17, cusp},
            {-16, 19},
            {0, 21},
            {16, 18},
            {37, 14, cusp},
            {30, 40 + drop / 3},
            {15, 51 + drop},
            {0, 55 + drop},
            {-15, 51 + drop},
            {-29, 40 + drop / 3}},
           lips, {.puff = 0.3});
    f.part(
        [&] {
            f.form({{-30, 22, cusp},
                    {0, 25},
                    {32, 20, cusp},
                    {25, 40 + drop / 3},
                    {12, 48 + drop},
                    {0, 51 + drop},
                    {-12, 48 + drop},
                    {-24, 40 + drop / 3}},
                   Earth[4], flush);
            f.patch(oval({0, 47}, 22, 23), Ink)
                .patch(oval({0, 51 + drop}, 19, 13), Ember[3])
                .patch(oval({-1, 51 + drop}, 14, 10), Ember[2]);
        },
        flush);
    for (int tooth = -3; tooth <= 3; tooth++) {
        const double out = std::abs(tooth);
        fang(f, {tooth * 7.6, 24.5 - out * 0.9}, 3.8, out == 3 ? 22 : 8);
        if (out > 0 && out < 3) fang(f, {tooth * 6.5, 52 + drop - 2.2 * out * out}, 3, out == 2 ? -13 : -7);
    }
}

// Order matters: roots lie behind the face, hair over its edge, crown over the hair, and the mouth
// comes last. A drop of exactly 0 selects the closed mouth, the hollow cheeks and the lower beauty
// spot.
void giant_head(Figure& f, const QueenFace& face, int frame) {
    const double drop = widest_gape * face.jaw;
    roots(f, drop, frame);
    f.form({{0, -52},
            {31, -45},
            {46, -22},
            {49, 4},
            {40, 30 + drop / 2},
            {20, 53 + drop},
            {0, 64 + drop, cusp},
            {-20, 53 + drop},
            {-40, 30 + drop / 2},
            {-49, 4},
            {-46, -22},
            {-31, -45}},
           flesh, {.puff = 0.7, .shadow = 4});
    both_sides(f, [&](int side) {
        if (drop == 0) f.shade({{46, 10, cusp}, {33, 20}, {28, 40, cusp}, {39, 30}});  // hollow with hunger
        f.form({{0, -33, cusp}, {12, -39}, {30, -37}, {43, -27}, {49, -6, cusp}, {52, -26}, {34, -49}, {0, -55, cusp}},
               hair, {.puff = 0.5, .lined = false});
        eye(f, face, side);
        f.line({{2, 17}, {5, 16}, {7, 14}}, Blood[4], 2);
    });
    f.shade({{2, -8, cusp}, {5, 6}, {8, 14}, {0, 20, cusp}, {3, 11}});
    f.line({{-2, 2}, {-3, 9}, {-2, 13}}, Blood[1], 2).line({{-39, 8}, {-33, 11}, {-26, 12}}, Blood[1], 2.5);
    // Moves up from 21 to 14 when she laughs, because the open lips would cover the lower place.
    f.ball({-29, drop > 0 ? 14.0 : 21.0}, 1.8, Ink);  // her beauty spot
    crown(f);
    if (drop > 0)
        open_mouth(f, drop);
    else
        closed_mouth(f, face.smile);
}

// middle is where the face's (0, 0) falls in the picture. throat is measured from there, and
// serves both as the laugh's origin and as the offset swallow draws it at.
constexpr Point middle{126, 108}, throat{0, 56};

SPRITE(sprGiantQueens_flames, {.width = 252, .height = 240, .origin = middle, .frames = flickers},
       [](Figure& f, int frame) {
           f.outline(Colour{});
           f.group({.at = middle}, [&] { flames(f, frame); });
       });

Sprite giant(const char* name, QueenFace face, Point origin = {}) {
    return {name,
            {.width = 252, .height = 240, .origin = middle + origin, .frames = flickers},
            [face](Picture& picture, int frame) {
                // Has to come before any drawing, since the assignment replaces the whole picture.
                picture = sprGiantQueens_flames.frame(frame);
                Figure f(picture);
                QueenFace now = face;
                // The laugh shakes: two frames at the full drop of 30, two at 25.8. A jaw of 0
                // stays 0, so closed mouths are not touched.
                now.jaw *= frame % flickers < 2 ? 1 : 0.86;
                f.group({.at = middle}, [&] { giant_head(f, now, frame); });
            }};
}

const Sprite sprGiantQueen_glare =
    giant("sprGiantQueen_glare", {.lid = 0.55, .anger = 30, .smile = -0.8, .look = {1, 0.8}});
const Sprite sprGiantQueen_smile = giant("sprGiantQueen_smile", {.lid = 0.35, .look = {0, 0}});
const Sprite sprGiantQueen_laugh =
    giant("sprGiantQueen_laugh", {.lid = 0.08, .anger = 34, .jaw = 1, .look = {0, -0.3}}, throat);

}

// Paints one frame per step, so the work can be spread out: step 6 is frame 2 of the glare. Flames
// come first because the faces are painted on them, and steps from 16 on do nothing.
void paint_giant_head(int step) {
    const Sprite* const parts[] = {&sprGiantQueens_flames, &sprGiantQueen_glare, &sprGiantQueen_smile,
                                   &sprGiantQueen_laugh};
    if (step < flickers * static_cast<int>(std::size(parts))) parts[step / flickers]->frame(step % flickers);
}

// Her sprite tells which face she makes; it is the giant's that is drawn.
class objvunt_headstand : public Instance {
public:
    double scale_speed = 0.5, max_scale = 300;
    bool scaling = false;

    void created() override {
        animation_speed = 0.1;
        visible = false;
        act(loom());
    }
    void step() override {
        // Runs on whether or not she grows, because the flicker, the dark and the rise in draw
        // hang on it.
        time++;
        if (!scaling) return;
        const double scale = std::min(stretch.x + scale_speed, max_scale);
        stretch = {scale, scale};
        scaling = scale < max_scale;
    }
    void draw(Canvas& canvas) override {
        const double flicker = time / 6.0;
        // The dark starts after step 20 and deepens by 1/120 a step until it stops at 0.62, from
        // step 95 on.
        canvas.fill(mix(Ink, Blood[4], 0.3), std::clamp((time - 20) / 120.0, 0.0, 0.62));
        if (sprite == &passhead_middle) return swallow(canvas, flicker);
        // She comes up from below: 14 too low at step 20, about 7 at step 33, then nearly still
        // but for a slow bob of 150 steps.
        const double risen = 14 * std::pow(0.95, time - 20) + 1.5 * wave(time, 150);
        canvas.sprite(sprite == &passhead_middleclose3 ? sprGiantQueen_smile : sprGiantQueen_glare, flicker, x,
                      y + risen, {.opacity = opacity});
    }

private:
    int time = 0;

    Script loom() {
        fade_in(*this, 20);
        co_await after(74);
        halt();
        co_await after(100);
        show(passhead_middleclose3, 0.7);
        co_await after(50);
        // This sprite sends draw to swallow, the only drawing here that uses stretch, so scaling
        // is turned on in the same go, before the next wait.
        show(passhead_middle, 0.5);
        create<objTransition_2>(x, y);
        play(snd_vuntgenolaugh);
        window.caption = "YOU ARE NOT SAFE";
        scaling = true;
        stop(snd_walk);
        cut_off(snd_wait);
        co_await after(50);
        create<level10fade>(0, 0);
        co_await after(200);
        go_to(roomBrandWelcome);
    }

    // She grows so fast that we are down her throat at once. There she waits again, and in that throat too.
    void swallow(Canvas& canvas, double flicker) const {
        // Each laugh holds another a seventh its size. At a stretch of 14 the view is filled with
        // ink, 14 is skipped, 2 and 0.29 are drawn, and 0.04 ends the loop.
        constexpr double inner = 1 / 7.0, fills_the_view = 12, too_small = 0.05;
        if (stretch.x > fills_the_view) canvas.fill(Ink);
        for (double scale = stretch.x; scale > too_small; scale *= inner) {
            if (scale > fills_the_view) continue;
            // A new head fades in while it grows from 0.05 to 0.15, or it would pop up in the
            // throat.
            const Look look{.xscale = scale, .yscale = scale, .opacity = std::min(1.0, (scale - too_small) * 10)};
            canvas.sprite(sprGiantQueen_laugh, flicker, x, y + throat.y, look);
        }
    }
};
OBJECT(objvunt_headstand, Instance).sprite(passhead_idle).depth(-100);
