// The last of the queen's evening: a table for one by the sea. The stars go out, then the candle.
#include "art/fonts.h"
#include "art/lettering.h"
#include "levels/land.h"
#include "state/room_names.h"
#include "story/endings/panels.h"
#include "story/endings/tunes.h"

class objMoonCredit;
class objTransition_credits;
class roomrestartend;
class storytimer;

namespace {

constexpr int horizon = 142;
// The candle dies at the age of burns, and the last star goes at that moment. The other age is
// handed to LastEvening as its dusk, 180 frames later, when the smoke has already reached its full
// height.
constexpr int burns = 2800, goes_dark = 2980;  // frames
// The candlestick is painted as part of the table, 22 to the left and 13 up, while the wax and
// flame are drawn live from this second point. Move one and the other has to follow.
constexpr Point table{276, 174}, candlestick{254, 160};

void table_for_one(Figure& f) {
    f.part([&] {
        f.block({14, -22}, {14, 28}, far(Gold), 3).block({14, -21}, {11, 26}, far(far(Blood)), 3);
        for (int horn = -2; horn <= 2; horn++)
            f.limb({14 + 5.0 * horn, -48.0 + horn * horn * 1.6}, {14 + 6.5 * horn, -57.0 + horn * horn * 1.6},
                   {1.8, 0.5}, far(Gold));
        for (Point button : {Point{13, -38}, {8, -30}, {18, -30}, {13, -22}, {8, -14}, {18, -14}})
            f.dot(button, Gold[3], 2, 1);
    });
    for (double x : {3, 25}) f.limb({x, 16}, {x, 29}, {2, 1.4}, far(far(Gold)));
    for (double x : {-26, 30}) f.limb({x, 16}, {x * 1.1, 33}, {2.4, 1.6}, far(Wood));
    f.part([&] {
        f.form({{-38, 0, cusp},
                {38, 0, cusp},
                {42, 21, cusp},
                {28, 24},
                {14, 22},
                {0, 26},
                {-14, 22},
                {-28, 24},
                {-41, 20, cusp}},
               far(Bone), {.puff = 0.4});
        for (double x : {-28, -13, 3, 17, 30}) f.fold({{x, 8}, {x * 1.04, 15}, {x * 1.1, 22}});
    });
    f.ball({0, 0}, {38, 6}, Bone[1]).ball({10, 0.5}, {14, 3.4}, Bone[3]).ball({10, -0.5}, {14, 3}, White);
    f.ball({10, -0.5}, {9, 1.6}, Bone[2]).stroke({{6, 1}, {17, -4}}, Steel[4]).stroke({{10, 1}, {21, -4}}, Steel[3]);
    f.ball({-22, -1}, {6, 2}, Gold).limb({-22, -2}, {-22, -12}, 1.2, Gold).ball({-22, -7}, {2.5, 2}, Gold);
    f.ball({-22, -13}, {5, 1.6}, Gold);
}

void candle(Canvas& canvas, int age) {
    // The wax shrinks from 24 pixels to a stub of 3: its top is at y = 136 when lit and at 157
    // from the age of burns on. The max keeps the stub from shrinking further once age has passed
    // burns.
    const double top = whole(candlestick.y - 3 - 21 * std::max(0.0, 1 - double(age) / burns)), x = candlestick.x;
    canvas.box({x - 2, top, x + 2, candlestick.y}, Cream);
    canvas.box({x + 1, top + 1, x + 2, candlestick.y}, Bone[3]);
    if (age < burns) {
        const double lean = std::sin(age * 0.13) + 0.6 * std::sin(age * 0.31);
        ending::glow(canvas, {x, top - 4}, 30 + lean, Ember[1]);
        canvas.circle({x, top - 3}, 2.4, Gold[2]);
        canvas.triangle({x - 2, top - 4}, {x + 2, top - 4}, {x + lean, top - 11}, Gold[1]);
        canvas.box({x - 1, top - 4, x + 1, top - 1}, White);
        return;
    }
    // The smoke grows by a pixel every two frames up to 40, so 20 frames after the flame dies it
    // is 10 high. Sway and transparency both increase with height, so it is steady and solid at
    // the wick.
    for (int high = 0; high < std::min(40, (age - burns) / 2); high++)
        canvas.point(x + high * 0.12 * std::sin(high * 0.25 - age * 0.06), top - high, Bone[3], 1 - high / 40.0);
}

void night(Canvas& canvas, int age) {
    constexpr int stars = 70;
    // The first star index rises by one every 40 frames: at age 1400 stars 0 to 34 are gone, and
    // from 2800 the loop is empty. Multiplying before dividing matters in whole numbers, as age /
    // burns would stay 0 until the end. Places depend on the index, so the stars that are left do
    // not move.
    for (int star = age * stars / burns; star < stars; star++) {
        const double x = whole(352 * brush::scatter(star, 11)), y = whole(112 * brush::scatter(star, 12));
        // Every 20 frames the brighter colour passes to another fifth of the stars, those for
        // which the sum divides by five.
        canvas.point(x, y, (age / 20 + star) % 5 ? Lilac[1] : Lilac[3]);
        if (star % 7 > 0) continue;
        for (int ray = 0; ray < 360; ray += 90) canvas.point(x + polar(1, ray).x, y + polar(1, ray).y, Lilac[3]);
    }
    ending::glints(canvas, age, {0, horizon + 2, 230, 176}, Blood[4], 30);
    // The moon is created late, so there may be none yet. Its reflection follows its x, and gains
    // glints with its opacity, 22 at one half.
    if (const Instance* moon = first(info<objMoonCredit>))
        ending::glints(canvas, age, {moon->x - 13, horizon + 1, moon->x + 13, 178}, Cream, whole(44 * moon->opacity));
    for (int x = 0; x < 226; x++) {  // the surf
        const double y = 181 + 2.5 * std::sin(age * 0.02 + x * 0.012) + 3 * brush::lumps(x / 14.0, age / 200.0);
        canvas.point(x, y, Bone[3], std::min(1.0, (226 - x) / 40.0) * brush::lumps(x / 5.0, age / 90.0, 2));
    }
    candle(canvas, age);
}

}

SPRITE(sprLastEvening, ending::view, [](Picture& p, int) {
    constexpr Colour sky[] = {0x120c1e, Ink, 0x241230, 0x34143a, 0x52163c, Blood[4], 0xa4203c};
    constexpr Colour sea[] = {0x640e2e, 0x3c1030, 0x28102c, Ink}, cape[] = {0x3c1030, 0x28102c, 0x201028};
    constexpr Colour sand[] = {0x5c2c44, 0x42203c, 0x30183a, 0x241430, Ink};
    ending::sky(p, {.shades = sky, .horizon = horizon + 6, .clouds = 0.05});
    // The middle of the cape's outline, at 160, lies below the horizon at 142. The sea painted
    // next covers that part, which leaves land at the two sides, so the order of the two matters.
    ending::slope(p, {{122, 130, 141, 160, 160, 160, 160, 160, 160, 140, 134}, cape, 14});
    ending::sea(p, sea, horizon);
    ending::slope(p, {{194, 192, 188, 180, 176}, sand, 40});
    Canvas(p).box({table.x - 44, table.y + 31, table.x + 50, table.y + 35}, Ink, 0.6);
    ending::lay(
        p, {228, 112, 324, 212}, [](Figure& f) { f.group({.at = table}, [&] { table_for_one(f); }); }, 0xd8b0b8);
});
KIND(LastEvening, EndingSet, sprLastEvening, { life = night, dusk = goes_dark; });

// ---- The words, and the moon. She has been at both.

SPRITE(sprtheend, {.width = 200, .height = 60, .origin = {100, 40}}, [](Picture& p, int) {
    draw_tofu_word(p, "THE END", {100, 20}, {.height = 26, .ramp = Blood, .bitten = 6});
    Canvas(p).text("There will be no seconds.", 100, 42,
                   {.font = &f_chat, .colour = Cream, .across = 0.5, .outline = Ink});
});

SPRITE(sprMoonCredit, {.width = 64, .height = 64, .origin = {32, 32}, .frames = 2}, [](Picture& p, int bitten) {
    constexpr Colour shade = mix(Cream, Blood[3], 0.3);
    ending::lay(p, {0, 0, 64, 64}, [&](Figure& f) {
        f.ball({32, 32}, 19, Ramp{Cream, Cream, mix(Cream, shade, 0.5), shade});
        f.ball({23, 22}, {3, 2.5}, shade).ball({41, 42}, {3, 2.5}, shade).ball({20, 39}, 1.6, shade);
        for (double x : {23, 34}) f.line({{x, 32}, {x + 2.5, bitten ? 33.0 : 34.0}, {x + 5, 32}}, Blood[4]);
        // Larger y is lower, so the whole moon's mouth dips in the middle, 42 against 41 at the
        // ends, and smiles. The bitten one rises to 39.5 and frowns.
        f.line({{28, 41}, {31, bitten ? 39.5 : 42}, {34, 41}}, Blood[4]);
        if (bitten)
            for (Point tooth : {Point{38, 15}, {43, 20}, {49, 25}, {48, 15}}) f.ball(tooth, 5.5, Colour{});
        f.outline(Colour{});
    });
});

// Both come slowly out of the night, and go dark with it.
class NightPicture : public Instance {
public:
    void created() override {
        animation_speed = 0;
        opacity = 0;
    }
    void end_step() override {
        const Instance* evening = first(info<LastEvening>);
        // Fades in by 0.01 a frame, 100 frames in full, but never above the opacity of the
        // evening, which therefore pulls the picture down as it goes dark. Without a LastEvening
        // the limit is 1.
        opacity = std::min(opacity + 0.01, evening ? evening->opacity : 1);
    }
};
OBJECT(NightPicture, Instance);

// The base class stops the animation, so frame 1, the bitten moon, stays.
KIND(objMoonCredit, NightPicture, sprMoonCredit, { frame = 1; }).depth(99);

class objtheend : public NightPicture {
public:
    // The moon follows the words after 1320 frames, when 33 of the 70 stars have gone out and the
    // candle is not quite half burnt.
    objtheend() { alarm[0] = 1320; }
    void alarm0() override { create<objMoonCredit>(128, 48); }
};
OBJECT(objtheend, NightPicture).sprite(sprtheend).depth(-100);

// The same words, for a room that leads back to the queen's talk.
class objTheEndStore : public Instance {
public:
    void created() override { animation_speed = 0.4; }
    void step() override {
        if (anything_pressed()) act(leave());
    }

private:
    Script leave() {
        visible = false;
        co_await after(100);
        go_to(roomGenoVuntEnd);
    }
};
OBJECT(objTheEndStore, Instance).sprite(sprtheend);

ROOM(roomGenoVuntEnd_wait, Nowhere) {
    plan.entry([] { play(snd_leftovers); })
        .place<LastEvening>(176, 112)
        .place<objtheend>(176, 112)
        .place<storytimer>(0, 0)
        .place<objTransition_credits>(0, 0);
}

ROOM(roomgamerestartend, Nowhere) { plan.place<roomrestartend>(0, 0); }
