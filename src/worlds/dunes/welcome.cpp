// The way into Zevarure Dizovi: its name over an ocean of cloud. Whoever was chased off the end of the first world
// arrives from above; the clouds rise past us until we see the desert, and he overtakes us.
#include "art/brush.h"
#include "art/lettering.h"
#include "cast/poses.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/input.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"

class objChuckerSwitch;
class objGodHead_dead;
class objShake;
class objSolidBlock;
class objTransition_1;

namespace {

using brush::scatter;

constexpr int still_frames = 300, rising_frames = 100, rising_speed = 5;
// Rising gives 100 * 5 = 500. Braking takes 1/24 off the speed before each move, so its 120 steps
// add 119 * 120 / 2 / 24 = 297.5. Together that is 797.5, rounded up. A change to the rising or to
// deceleration_rate needs this sum done again.
constexpr int way_down = 798;  // what rising and braking add up to: the desert is painted so far below the ocean
constexpr int wide = 368;      // the view, and room to sway

// ---- Pictures

constexpr Colour sunlit[] = {0xfff3c8, 0xffe0a0, 0xf6b96a, 0xe8965c, 0xc87458},
                 hazy[] = {0xfff3c8, 0xffe9a8, 0xf8d08c, 0xf6b96a},
                 shaded[] = {0xf6b96a, 0xe8965c, 0xc87458, 0xa05a58, 0x7c4a54};

// A row of clouds with smaller ones heaped on them. `hanging` turns it upside down.
void bank(Picture& picture, double y, double size, brush::Shades shades, int seed, bool hanging = false) {
    std::vector<brush::Puff> puffs;
    // Puffs stand a little over half their size apart until they pass the right edge: at size 46
    // that is 25.3 pixels and 17 puffs. Since x is divided by size again, the swell depends on the
    // puff's number, and the rows differ through the seed.
    for (int puff = 0; puff * size * 0.55 < wide + size; puff++) {
        const double x = puff * size * 0.55,
                     swell = size * (0.5 * std::sin(x / size * 0.9 + seed) + 0.5 * scatter(puff, seed));
        puffs.push_back({{x, y + (hanging ? swell : -swell) * 0.7}, size * (0.45 + 0.5 * scatter(puff, seed + 1))});
    }
    // The top of the heap goes first, so that the lower puffs cover it; upside down, the order
    // turns as well.
    std::ranges::sort(puffs, {}, [hanging](const brush::Puff& it) { return hanging ? -it.middle.y : it.middle.y; });
    brush::heap(
        picture, puffs,
        {.shades = shades, .flat = 0.62, .grain = size / 4 + 1, .rough = 0.16, .light = {-0.4, hanging ? 0.7 : -0.9}});
}

void pyramid(Canvas& canvas, Point foot, double size) {
    const Point top = foot - Point{0, size}, corner = foot + Point{size * 0.25, size * 0.08};
    canvas.triangle(foot + Point{size, 0}, corner, foot + Point{size * 2, size * 0.12}, 0xc8864a);
    canvas.triangle(top, foot - Point{size, 0}, corner, 0xffe9a8);
    canvas.triangle(top, foot + Point{size, 0}, corner, 0xb0705c);
    // The courses on the lit face. Their ends run along its two edges: at down = size they would
    // reach the left foot and the corner, which lie at (-1, 1) and (0.25, 1.08) times size from
    // the top.
    for (double down = 4; down < size; down += 4)
        canvas.line(top + Point{-down, down}, top + Point{down * 0.25, down * 1.08}, 0xf0c068);
}

Picture desert_from_above() {
    constexpr Colour air[] = {0x3f8fa8, 0x5ca8ac, 0x7fbfae, 0xb0cca4, 0xdcd69a, 0xf6d08a},
                     sand[] = {0xffe9a8, 0xf8d488, 0xf0c068, 0xe0a464, 0xc8864a, 0xb0705c};
    constexpr int horizon = 138;
    Picture view(wide, 232);
    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < wide; x++) {
            const double shaft = brush::lumps((x - y * 0.45) / 16, 0, 2) > 0.62 ? 0.13 : 0;
            view.at(x, y) = brush::shade(air, y / double(horizon) + shaft, x, y);
        }
    // From the horizon forward: each dune fills its columns to the bottom of the picture, and the
    // next covers it. The gaps grow on the way, from 138 for dune 0 to about 224 for dune 8,
    // before the swell.
    for (int dune = 0; dune < 9; dune++)
        for (int x = 0; x < wide; x++) {
            const double along = x / (13.0 + 6 * dune) + dune * 2.1, high = 1 + dune * 0.9;
            const double crest =
                horizon + dune * dune * 1.1 + 2 * dune - high * std::sin(along + 0.5 * std::sin(along));
            for (int y = whole(crest); y < view.height; y++) {
                const double below = y - crest, lee = -std::cos(along) - below / (3 * high);
                view.at(x, y) =
                    brush::shade(sand, 0.05 + dune * 0.03 + std::min(below / 50, 0.25) + (lee > 0 ? 0.35 : 0), x, y);
            }
        }
    Canvas canvas(view);
    pyramid(canvas, {250, 150}, 12);
    pyramid(canvas, {292, 164}, 30);
    pyramid(canvas, {70, 158}, 20);
    return view;
}

}

SPRITE(sprWelcomeSky, view_sized(), [](Picture& picture, int) {
    constexpr Colour air[] = {0x2f6a98, 0x3f8fa8, 0x5ca8ac, 0x7fbfae, 0xb0cca4, 0xdcd69a, 0xffe9a8, 0xfff3c8};
    constexpr Point sun{62, 128};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const Point at{x + 0.0, y + 0.0};
            // near falls from 1 at the sun to 0 at 260 pixels. The rays, nine degrees out of each
            // twenty, are multiplied by it and die away with it.
            const double near = std::max(0.0, 1 - distance(at, sun) / 260),
                         ray = std::fmod(direction_to(sun, at), 20) < 9;
            picture.at(x, y) = distance(at, sun) < 21
                                   ? White
                                   : brush::shade(air, y / 200.0 + 0.4 * std::pow(near, 4) + 0.1 * ray * near, x, y);
        }
});

SPRITE(sprWelcomeName, {.width = 260, .height = 92, .origin = {130, 0}}, [](Picture& picture, int) {
    draw_tofu_word(picture, "WELCOME TO", {130, 8}, {.height = 10, .ramp = Bone});
    draw_tofu_word(picture, "ZEVARURE", {130, 36}, {.height = 26, .ramp = Gold});
    draw_tofu_word(picture, "DIZOVI", {130, 69}, {.height = 26, .ramp = Gold});
});

// From top to bottom: the ocean, its inside, its ceiling over the desert.
SPRITE(sprbrandcloud, {.width = wide, .height = way_down + 232, .origin = {8, 0}}, [](Picture& picture, int) {
    for (int y = 146; y < way_down; y++)
        for (int x = 0; x < wide; x++)
            picture.at(x, y) =
                brush::shade(shaded, std::sqrt((y - 146) / 900.0) + 0.25 * brush::lumps(x / 40.0, y / 12.0), x, y);
    // The desert goes in before the banks, because the three hanging rows at the end have to lie
    // over its upper edge.
    Canvas(picture).picture(desert_from_above(), 0, way_down);
    bank(picture, 143, 9, hazy, 1);
    bank(picture, 152, 14, hazy, 2);
    bank(picture, 169, 21, sunlit, 3);
    bank(picture, 196, 30, sunlit, 4);
    for (int row = 0; row < 11; row++) bank(picture, 238 + 51 * row, 46, row < 4 ? sunlit : shaded, 5 + row);
    bank(picture, way_down + 18, 18, sunlit, 14, true);
    bank(picture, way_down + 6, 24, sunlit, 16, true);
    bank(picture, way_down - 4, 32, shaded, 15, true);
});

// Nearer rags, and the one that he comes through.
SPRITE(sprbrandcloud_2, {.width = wide, .height = way_down + 60, .origin = {8, 0}}, [](Picture& picture, int) {
    std::vector<brush::Puff> puffs;
    // The last rag is the one he comes through: 184 less the origin's 8 is his x, 176, and once
    // the cloud has risen by way_down it lies at the top of the view.
    for (Point rag : {Point{20, 222}, {350, 214}, {90, 350}, {290, 470}, {60, 590}, {300, 700}, {184, way_down}})
        for (int puff = 0; puff < 9; puff++) {
            // Outermost first, by turns left and right: -60, 60, -45, 45 and so on to 0, with
            // sizes from 15 to 30, so the biggest puff comes last, in the middle.
            const double aside = (4 - puff / 2) * (puff % 2 ? 15 : -15);
            puffs.push_back({rag + Point{aside, 10 * scatter(puff, whole(rag.y))}, 30 - std::abs(aside) / 4});
        }
    brush::heap(picture, puffs, {.shades = hazy, .flat = 0.65, .grain = 7, .rough = 0.16});
});

static Pose plummeting(double flap) {
    return {.lean = -10,
            .nod = 24,
            .near_foot = {-5, 3 + flap},
            .far_foot = {6, 3 - flap},
            .near_hand = {-9, 17 - flap},
            .far_hand = {8, 18 + flap},
            .perk = 3,
            .scarf = {-8 + flap, 26},
            .axe = 85,
            .eye = Pose::wide};
}
POSES(sprVunt_heavenshock_brand, vuntari::plain, plummeting(2), plummeting(0), plummeting(-2), plummeting(0));

// ---- What happens

class WelcomeSky : public Instance {
public:
    int time = 0;
    void step() override { time++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // The name rises from 154 to 24 in 110 steps, fast at first and gently at the end, with a
        // bob of two pixels on top.
        const double early = std::max(0.0, 1 - time / 110.0);
        canvas.sprite(sprWelcomeName, 0, 190, 24 + 130 * std::pow(early, 3) + 2 * wave(time, 190));
        for (int bird = 0; bird < 5; bird++) {
            const Point at{20 + time * 0.45 - 9 * std::abs(bird - 2), 118.0 + 4 * bird - time * 0.02};
            const double beat = 2 * wave(time + 7 * bird, 32);
            for (double side : {-3, 3}) canvas.line(at, at + Point{side, beat}, Earth[3]);
        }
    }
};
OBJECT(WelcomeSky, Instance).sprite(sprWelcomeSky).depth(1000);

// Outlasts whoever has made it.
class WelcomeIsOver : public Instance {
public:
    void alarm0() override { go_to(roomIntroduction2); }
};
OBJECT(WelcomeIsOver, Instance).no_sprite();

static void move_on_in(int frames) { create<WelcomeIsOver>(0, 0).alarm[0] = frames; }

class objVunt_heavenshock_brand : public Instance {
public:
    void created() override {
        animation_speed = 0.4;
        move(7, 270);
        play(snd_cloudimpact);
        // The way to the next room hangs on an object of its own, since crash() may destroy him
        // before the eighty steps are over.
        move_on_in(80);
    }
    void step() override {
        if (meets<objSolidBlock>()) dust_burst(*this);
        trail.follow(*this);
    }
    void crash() {
        play(snd_fallcrash);
        destroy_all<objChuckerSwitch>();
        destroy();
    }
    void destroyed() override {
        // crash() ends in destroy(), and the shake is added from here, at the head if there is
        // one. The head's class is only declared in these lines, so it is looked up through info
        // and used as a plain Instance.
        if (const Instance* head = first(info<objGodHead_dead>)) create<objShake>(head->x, head->y);
    }
    void draw(Canvas& canvas) override {
        trail.draw(canvas, 0.4);
        draw_self(canvas);
    }

private:
    PoseTrail trail{4};
};
OBJECT(objVunt_heavenshock_brand, Instance)
    .sprite(sprVunt_heavenshock_brand)
    .touches<objChuckerSwitch>(&objVunt_heavenshock_brand::crash);

class RisingCloud : public Instance {
public:
    bool slowing_down = false;
    double deceleration_rate = 1 / 24.0;

    void created() override { act(rise()); }
    void step() override {
        time++;
        if (!slowing_down) return;
        speed = speed - deceleration_rate;
        // 120 subtractions of 1/24 need not end at exactly 0, and the small margin ends the
        // braking on that step. The flag is cleared before has_stopped() is called, so the next
        // step does not come here again.
        if (speed > 1e-9) return;
        halt();
        slowing_down = false;
        has_stopped();
    }
    // The sway is added while drawing and leaves x alone. At 7 pixels it stays within the 8 that
    // the cloud pictures have to spare on each side.
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, 0, x + sway * wave(time, 700), y); }

protected:
    double sway = 7;
    virtual void has_stopped() {}

private:
    int time = 0;
    Script rise() {
        co_await after(still_frames);
        move(rising_speed, 90);
        co_await after(rising_frames);
        slowing_down = true;
    }
};
OBJECT(RisingCloud, Instance);

class objbrandcloud_2 : public RisingCloud {
public:
    objbrandcloud_2() { sway = -7; }
    void keys() override {
        if (key_pressed(key_space)) begin_anew();
    }
};
OBJECT(objbrandcloud_2, RisingCloud).sprite(sprbrandcloud_2).depth(5);

class objbrandcloud : public RisingCloud {
public:
    void created() override {
        // With a count of 0 the base's created() is not called: no script runs, this cloud stays
        // where it is, and after 450 steps the timer leaves the room. Otherwise the base starts
        // the rise, and has_stopped() later sends him in.
        if (kill_counter_get() != 0) return RisingCloud::created();
        destroy_all<objbrandcloud_2>();  // he comes on foot
        move_on_in(450);
    }
    void has_stopped() override { create<objVunt_heavenshock_brand>(176, 13).depth = layer("Instances_2"); }
};
OBJECT(objbrandcloud, RisingCloud).sprite(sprbrandcloud).depth(100);

ROOM(roomBrandWelcome, Nowhere) {
    plan.place<WelcomeSky>(0, 0)
        .place<objbrandcloud>(0, 0)
        .place<objbrandcloud_2>(0, 0)
        .place<objSolidBlock>(0, 24)
        .stretched(22, 1)
        .place<objTransition_1>(0, 0);
}

ROOM(roomIntroduction2, Nowhere) {
    // Whoever enters is sent straight on, so the way out of the welcome ends in roomLevel_2_FIXED.
    plan.entry([] { go_to(roomLevel_2_FIXED); });
}
