// After LEAVE. He is seen from far off and from behind, and then he is not there. One shot is heard, and the birds
// leave the tree.
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/game.h"
#include "state/room_names.h"
#include "story/endings/ending_files.h"
#include "story/endings/mourning.h"
#include "story/endings/props.h"
#include "story/endings/verdict_poses.h"

class objTransition_3;

using brush::lumps;
using brush::scatter;
using mourning::greys;

namespace {

constexpr Point seat{176, 176};
constexpr int horizon = 118;
constexpr Ramp weathered{greys[6], greys[4], greys[3], greys[2]};

// ---- The shore

void bent_tree(Figure& f) {
    constexpr Ramp bark{greys[4], greys[2], greys[1], greys[1]};
    const struct {
        Figure::Curve spine;
        double thick;
    } boughs[] = {{{{44, 122}, {40, 96}, {52, 70}, {76, 52}}, 3.4},
                  {{{46, 84}, {66, 78}, {92, 68}, {118, 69}}, 2},
                  {{{52, 112}, {80, 100}, {108, 100}, {134, 92}}, 2.6},
                  {{{60, 62}, {64, 48}, {80, 36}}, 1.4},
                  {{{76, 52}, {94, 48}, {114, 39}}, 1.2},
                  {{{84, 71}, {98, 58}, {124, 53}}, 1.1},
                  {{{92, 99}, {106, 86}, {126, 80}}, 1.2},
                  {{{108, 100}, {124, 105}, {142, 103}}, 0.9}};
    for (const auto& bough : boughs) f.strand(bough.spine, {bough.thick, 0.5}, bark, {.shadow = 0, .lined = false});
    f.form({{20, 188, cusp},
            {29, 168},
            {30, 142},
            {41, 116},
            {54, 106, cusp},
            {47, 126},
            {42, 148},
            {43, 172},
            {54, 189, cusp}},
           bark, {.shadow = 0, .lined = false});
    f.fold({{35, 180}, {35, 156}, {40, 132}}, 1.5).outline({});
}

// The pales recede because near runs from 0 at the far end to 1 at the close one, and its square
// is added in. The first two pales stand 4.6 pixels apart and the last two 12; the feet drop from
// 171 to 201, and the height grows from 10 to 34.
void dune_fence(Figure& f) {
    for (int pale = 0; pale < 15; pale++) {
        const double near = pale / 14.0, x = 236 + 60 * near + 56 * near * near, foot = 171 + 30 * near * near;
        if (pale == 9) continue;
        f.limb({x, foot}, {x + 5 * scatter(pale, 2) - 1, foot - 10 - 24 * near}, 0.7 + 1.3 * near, weathered);
    }
    f.line({{236, 164}, {280, 164}, {322, 170}, {352, 176}}, greys[2]).outline({});
}

}

SPRITE(sprGreyShore, ending::view, [](Picture& p, int) {
    constexpr Colour cape[] = {greys[7], greys[6], greys[5]}, sand[] = {greys[10], greys[8], greys[7]};
    constexpr Colour dune[] = {greys[6], greys[5], greys[4], greys[3], greys[2]};
    mourning::paint_coast(p, horizon);
    for (int x = 250; x < p.width; x++) {
        const int top = horizon - whole(std::min(17.0, (x - 250) * 0.4) * (0.7 + 0.5 * lumps(x / 13.0, 0)));
        for (int y = top; y <= horizon; y++) p.at(x, y) = brush::shade(cape, (y - top) / 14.0 + 0.2, x, y);
    }
    ending::slope(p, {{150, 156, 163, 165, 162, 158}, sand, 14});
    ending::slope(p, {{168, 177, 174, 173, 168, 176}, dune, 44, 4});
    ending::lay(p, {0, 24, 150, 194}, bent_tree);
    constexpr Colour needles[] = {greys[5], greys[3], greys[2], greys[1]};
    std::vector<brush::Puff> crown;
    // Puffs are pushed from right to left along a bough and grow from size 10 to 19. For the bough
    // at {104, 96}, puff 6 is centred on x = 140 and puff 0 on x = 80. The tree is laid before the
    // heap, so the needles cover its boughs.
    for (Point bough : {Point{104, 96}, {92, 68}, {70, 44}})
        for (int puff = 6; puff >= 0; puff--)
            crown.push_back(
                {bough + Point{puff * 10.0 - 24, 7 * scatter(puff, whole(bough.y)) - puff}, 19 - 1.5 * puff});
    brush::heap(p, crown, {.shades = needles, .flat = 0.42, .grain = 4, .rough = 0.35});
    ending::lay(p, {228, 150, 352, 206}, dune_fence);
    for (int step = 0; step < 13; step++) {  // the way he came
        const double near = step / 12.0;
        const Point print{168 - 52 * near * near + (step % 2 ? 2 : -2) * (1 + near), 181 + 40 * near};
        Canvas(p).box(Box{0, 0, 2 + 2 * near, 1 + near}.moved(print.x, print.y), greys[1]);
    }
});

static void surf(Canvas& canvas, int age) {
    for (int breaker = 0; breaker < 3; breaker++) {
        // Each breaker takes 420 frames to come in, and the three are a third of that apart. The
        // sine is 0 at both ends of the run, so the jump of come from 1 back to 0 happens while
        // the breaker is clear. The gaps don't depend on age, so they travel with it.
        const double come = std::fmod(age / 420.0 + breaker / 3.0, 1), clear = std::sin(come * std::numbers::pi);
        for (double x = 60; x < 352; x += 4) {
            const double y = whole(128 + 26 * come * come + 4 * lumps(x / 46, breaker * 3));
            if (lumps(x / 21, breaker, 4) > 0.36) canvas.box({x, y, x + 4, y + 1}, greys[10], clear);
        }
    }
    mourning::wind(canvas, age);
}
KIND(GreyShore, EndingSet, sprGreyShore, { life = surf; });

// ---- The bench

namespace {

// One shape for all six pictures keeps the bench on the same pixels when sit() swaps the sprite.
// The four frames match the scarf's wave, which has a period of 4.
constexpr Sprite::Shape bench_shape{.width = 78, .height = 40, .origin = {32, 37}, .frames = 4};

void bench(Figure& f) {  // with his axe against it
    f.group({.at = {-25, -1}, .tilt = 58, .scale = 1.15}, [&] {
        f.limb({-1, 0}, {13, 0}, 0.7, Wood);
        f.flat({{9, 1.8}, {12, 1.8}, {12, -1.5}, {14.4, -5}, {10.3, -6}, {6, -5}, {9, -1.8}}, Steel[2]);
        f.stroke({{13.4, -4.6}, {10.3, -5.4}, {7, -4.6}}, Steel[1]);
    });
    for (double x : {-15, 13}) f.dot({x, -7}, weathered[3], 3, 8);
    f.dot({-19, -9}, weathered[1], 39, 1).dot({-19, -8}, weathered[2], 39, 2);
}

// It lies beside him from the first, well away from where he sits: it must not be taken for what is left of him.
void sushi(Figure& f, double faded) {
    const Ramp fish{mix(Ember[1], greys[8], faded), mix(Ember[2], greys[6], faded), Ember[3], Ember[3]};
    f.block({14, -11}, {4, 2}, Bone[1], 3).limb({{10, -12.5}, {14, -14}, {18, -12.5}}, 1.3, fish);
    f.dot({12, -15}, Cream, 1, 2).dot({15, -15}, Cream, 1, 2);
}

auto with_him(Point feet, Pose pose) {
    return [=](Figure& f, int frame) {
        Pose blown = pose;
        blown.turn = Pose::away;
        blown.scarf = {-9, 10 + wave(frame, 4)};
        f.group({.at = bench_shape.origin}, [&] {
            // He is drawn before the bench, so that the planks cover what is behind them. The
            // mirroring is confined to his own group and leaves the bench as it is.
            f.group({.at = feet, .scale = 0.9, .mirrored = true}, [&] { vuntari::draw(f, blown, ashen, frame); });
            bench(f);
            sushi(f, 0);
        });
    };
}

// What he has put down. It pales with all the rest.
auto left_behind(double faded) {
    return [=](Figure& f, int) {
        f.group({.at = bench_shape.origin}, [&] {
            bench(f);
            sushi(f, faded);
        });
    };
}

constexpr Pose seated(double nod) {
    return {.hips = {0, -2},
            .nod = nod,
            .near_foot = {-2, 1},
            .far_foot = {2, 1},
            .near_hand = {-5, 7},
            .far_hand = {6, 7}};
}

}

SPRITE(sprvuntarisuicide, bench_shape, with_him({28, 0}, {.far_hand = {5, 6}}));
SPRITE(sprvuntarisuicide_2, bench_shape, with_him({-6, -5}, seated(16)));
SPRITE(sprvuntarisuicide_3, bench_shape, with_him({-6, -6}, seated(-5)));
SPRITE(sprvuntarisuicide_4, bench_shape, left_behind(0));
SPRITE(sprvuntarisuicide_5, bench_shape, left_behind(0.1));
SPRITE(sprvuntarisuicide_6, bench_shape, left_behind(0.25));

// Whatever slept in the tree leaves it.
class FrightenedBirds : public Instance {
public:
    void step() override {
        if (age++ == rise) play(snd_bluedemonfly, {.gain = 0.3, .pitch = 1.7});
    }
    void draw(Canvas& canvas) override {
        for (int bird = 0; bird < 17; bird++) {
            const double flown = age - rise - 44 * scatter(bird, 3);
            if (flown < 0) continue;
            // The exponential makes a steep climb that flattens out: after 40 frames a bird has 63
            // percent of its share of the 30 pixels, and in the long run just the 0.1 a frame
            // still lifts it.
            const double ahead = flown * (0.9 + 0.7 * scatter(bird, 1)),
                         up = 30 * (1 - std::exp(-flown / 40)) * (0.4 + scatter(bird, 2)) + flown * 0.1;
            const Point at{std::round(60 + 76 * scatter(bird, 5) + ahead), std::round(66 + 40 * scatter(bird, 4) - up)};
            const int wings = (age / 4 + bird) % 4 - 1;  // up, level, down, level
            // The cycle gives -1, 0, 1, 2, where 2 is the second level position. Used as it is, it
            // would drop the tips twice as far as 1 does.
            const double tips = wings == 2 ? 0 : wings;
            canvas.box({at.x - 1, at.y, at.x + 2, at.y + 2}, Ink);
            for (double side : {-1, 1}) {
                canvas.point(at.x + 2 * side, at.y + tips, Ink);
                canvas.point(at.x + 3 * side, at.y + 2 * tips, Ink);
            }
        }
    }

private:
    static constexpr int rise = 40;  // frames: not before the light lets them be seen
    int age = 0;
};
OBJECT(FrightenedBirds, Instance).no_sprite().depth(-5);

class objvuntarisuicide : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        act(sit());
    }
    void draw_over(Canvas& canvas) override {
        if (whiteness > 0) canvas.fill(White, whiteness);
    }
    void end_step() override { whiteness = approach(whiteness, 0, 1.0 / 60); }

private:
    double whiteness = 0;  // outlasts the flash; nothing is seen above 1

    Script sit() {
        co_await after(90);
        sprite = &sprvuntarisuicide_2;
        co_await after(90);
        sprite = &sprvuntarisuicide_3;
        co_await after(90);
        // Nothing waits between here and the next co_await, so the empty bench, the flash, the
        // shot and the birds' countdown share one frame. With a wait among them he could be seen
        // to vanish before the white.
        sprite = &sprvuntarisuicide_4;
        create<objTransition_3>(0, 0);
        // Starting above 1 holds the white: at 1/60 a frame it needs 36 frames to fall to 1 and 60
        // more to clear.
        whiteness = 1.6;
        play(snd_gunshot);
        stop(snd_windblow);
        create<FrightenedBirds>(0, 0);
        co_await after(35);
        // After 35 frames whiteness is still about 1.02, which hides this change. The next one
        // comes at about 0.52 and shows through.
        sprite = &sprvuntarisuicide_5;
        co_await after(30);
        sprite = &sprvuntarisuicide_6;
        co_await after(200);
        go_to(room184su);
    }
};
OBJECT(objvuntarisuicide, Instance).sprite(sprvuntarisuicide);

// Sea mist, thinner with each frame.
SPRITE(sprvuntarisuicidetrans, {.width = 352, .height = 224, .origin = {176, 112}, .frames = 10},
       [](Picture& p, int frame) {
           // The mist is worked out once for a block of 4 by 2 pixels. Width and height must stay
           // multiples of 4 and 2, or fill_n and row y + 1 would run outside the picture.
           for (int y = 0; y < p.height; y += 2)
               for (int x = 0; x < p.width; x += 4) {
                   const double thick = (0.55 + 0.4 * lumps(x / 90.0, y / 14.0, 9)) * (1 - frame / 9.0);
                   // Opacity goes in steps of 16: a thickness of 0.75 gives 192. While lumps stays
                   // within 1, the thickest is 0.95, which gives 240 and still fits a byte.
                   const Colour mist = Colour::with_opacity(greys[9].argb, whole(thick * 16) * 16);
                   for (int row : {y, y + 1}) std::fill_n(p.row(row) + x, 4, mist);
               }
       });

class objvuntarisuicidetrans : public Instance {
public:
    void created() override {
        animation_speed = 0;
        put_away<objvuntarisuicide>();
        remember_suicide();
        act(lift());
    }
    void draw(Canvas& canvas) override {
        // The man himself is put away by created(), so his picture is drawn here, under the mist.
        // Dividing by 10 keeps the pace of his own animation_speed of 0.1.
        canvas.sprite(sprvuntarisuicide, game::frames_played() / 10, seat.x, seat.y);  // until he takes over
        draw_self(canvas);
    }

private:
    Script lift() {
        co_await after(100);
        // 30 frames at 0.3 come to 9, which takes the mist from frame 0, the thickest, to frame 9,
        // which is clear. The object can then go unnoticed; a longer run would pass the last
        // frame.
        animation_speed = 0.3;
        co_await after(30);
        animation_speed = 0;
        bring_back<objvuntarisuicide>();
        remove();
    }
};
OBJECT(objvuntarisuicidetrans, Instance).sprite(sprvuntarisuicidetrans).depth(-10);

// The man is placed ahead of the mist, because the mist puts him away as soon as it is created and
// has to find him there.
ROOM(room413, Nowhere) {
    plan.entry([] {
            stop(snd_prisonamb);
            loop(snd_windblow, {.gain = 0.5});
        })
        .place<GreyShore>(176, 112)
        .place<objvuntarisuicide>(seat.x, seat.y)
        .place<objvuntarisuicidetrans>(176, 112);
}
