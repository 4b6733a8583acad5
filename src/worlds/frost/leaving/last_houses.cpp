// The last houses of Vuzezerid: a coffee service on a cliff, one street lamp, and a diving board. When the queen comes
// out the whole street takes her colour, and everybody puts out the light. Nearly everybody.
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "cast/queen_head.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"
#include "worlds/frost/scenery.h"

class DivingBoard;
class objBloodController;
class objCamera_icecinema;
class objCamera_icecinema_pass;
class objTransition_1;
class obj_demoncore;
class obj_runaway;

namespace {

constexpr double street = 176;
constexpr Point lamp_foot{590, street};

const WorldLook blue_hour = frost_under({0x141c44, 0x283c78, 0x6468a4, 0xe8a898});

// ---- Houses

constexpr Ramp china{0xa4b0d8, 0x8490c0, 0x6470a8, 0x464c84}, cobalt{0x5068b0, 0x3c509c, 0x2c3c80, 0x202c60};
constexpr Ramp celadon{0x80b4b8, 0x6094a4, 0x487490, 0x345070}, rose{0xc094b0, 0x9c749c, 0x745888, 0x504070};
constexpr Ramp gilt = frosted(Gold, 0.45), timber = frosted(far(Wood), 0.3);

enum Light { lit, out, watched };

// These are measured from the middle of their foot.
void window_at(Figure& f, Point at, Light light, int half = 6) {
    const int tall = half * 5 / 3;
    const double top = -tall;
    f.group({.at = at}, [&] {
        const Colour pane = light == lit ? Gold[1] : light == out ? Colour(0x1c2044) : Wood[3];
        f.ball({0, top}, half + 1.5, timber[3], 0).dot({-half - 1.0, top}, timber[3], 2 * half + 2, tall + 1);
        f.ball({0, top}, half, pane, 0).dot({-1.0 * half, top}, pane, 2 * half, tall);
        if (light == watched) {  // by somebody in a chef's hat, who is not surprised
            f.ball({0, 0}, {7, 3}, Bone, 0).flat({{-3, -9}, {3, -9}, {4.5, -19}, {-4.5, -19}}, Bone[1]);
            f.ball({0, -19.5}, {5.4, 2.8}, Bone[1]).dot({1, -17}, Bone[2], 1, 7).ball({0, -6}, {4.8, 3.8}, Pink[1]);
            f.dot({-4, -10}, Bone[3], 8, 1).dot({-4, -6}, Ink, 2, 1).dot({0, -6}, Ink, 2, 1);
        } else {
            if (light == lit) f.dot({-1.0 * half, -4}, Gold[2], 2 * half, 4);
            f.dot({0, top - half}, timber[3], 1, tall + half).dot({-1.0 * half, top + 2}, timber[3], 2 * half, 1);
        }
        f.limb({-half - 1.0, 1}, {half + 1.0, 1}, 1.4, old_snow);
    });
}
void door_at(Figure& f, double x) {
    f.ball({x, -20}, 10, cobalt[4], 0).dot({x - 10, -20}, cobalt[4], 20, 20);
    f.ball({x, -20}, 8, timber[1], 0).dot({x - 8, -20}, timber[1], 16, 20);
    f.dot({x - 3, -27}, timber[2], 1, 27).dot({x + 2, -27}, timber[2], 1, 27).dot({x + 4, -13}, gilt[1], 2, 2);
}
void band(Figure& f, double top, double height, const Ramp& ramp) {
    f.patch({{-60, top - 2, cusp},
             {0, top + 2},
             {60, top - 2, cusp},
             {60, top + height - 2, cusp},
             {0, top + height + 2},
             {-60, top + height - 2, cusp}},
            ramp);
}
void snowy_lid(Figure& f, double top, double half, const Ramp& ramp) {
    f.part([&] {
        f.ball({0, top}, {half, 14}, ramp, 0).limb({-half, top}, {half, top}, 2, gilt);
        f.patch({{-half, top - 18, cusp},
                 {half, top - 18, cusp},
                 {half, top - 7},
                 {half / 2, top - 5},
                 {2, top - 8},
                 {-half / 2, top - 4},
                 {-half, top - 6}},
                old_snow);
    });
    f.ball({0, top - 17}, 4, gilt).ball({0, top - 19}, {4, 3}, old_snow, 0);
    draw_icicles(f, {-half, top + 2}, 2 * half, 10, whole(top));
}

void coffee_pot(Figure& f, Light light) {
    f.strand({{20, -92}, {42, -94}, {48, -66}, {28, -34}}, 3, gilt);
    f.strand({{-26, -34}, {-42, -52}, {-43, -82}, {-53, -98}}, {8, 3}, china);
    f.part([&] {
        f.form({{-20, -104, cusp},
                {20, -104, cusp},
                {25, -70},
                {34, -24},
                {29, 2, cusp},
                {-29, 2, cusp},
                {-34, -24},
                {-25, -70}},
               china);
        band(f, -62, 7, cobalt);
        for (double x = -21; x < 22; x += 7) f.ball({x, -56.5 - x * x / 300}, 1.3, china[1]);
    });
    snowy_lid(f, -104, 22, china);
    window_at(f, {0, -66}, light, 9);
    window_at(f, {15, -24}, light == lit ? lit : out);
    door_at(f, -10);
}
void teapot(Figure& f, Light light) {
    f.strand({{-30, -56}, {-52, -58}, {-55, -34}, {-36, -16}}, 3.4, gilt);
    f.strand({{32, -20}, {48, -30}, {51, -50}, {59, -60}}, {9, 3.4}, celadon);
    f.part([&] {
        f.form({{-22, -66, cusp},
                {22, -66, cusp},
                {40, -46},
                {41, -20},
                {28, 2, cusp},
                {-28, 2, cusp},
                {-41, -20},
                {-40, -46}},
               celadon);
        band(f, -24, 4, china);
    });
    snowy_lid(f, -66, 24, celadon);
    for (double x : {-13, 13}) window_at(f, {x, -36}, light);
    door_at(f, 0);
    draw_icicles(f, {56, -57}, 8, 14);
}
void milk_jug(Figure& f, Light light) {
    f.strand({{16, -62}, {36, -62}, {39, -40}, {24, -22}}, 2.8, gilt);
    f.part([&] {
        f.form({{-31, -78, cusp},
                {-8, -73},
                {20, -74, cusp},
                {17, -56},
                {27, -24},
                {21, 2, cusp},
                {-21, 2, cusp},
                {-27, -24},
                {-18, -56}},
               rose);
        for (int spot = 0; spot < 15; spot++) f.ball({-18.0 + spot * 23 % 38, -66.0 + spot * 4.3}, 1.8, china[1]);
    });
    draw_snow_cap(f, {-29, -78}, {19, -75}, 3.5);
    window_at(f, {0, -40}, light);
    door_at(f, 2);
}

void sugar_bowl(Figure& f, Light light) {
    for (double side : {-1, 1})
        f.strand({{30 * side, -44}, {47 * side, -48}, {47 * side, -30}, {32 * side, -20}}, 2.6, gilt);
    f.strand({{12, -56}, {24, -80}, {34, -96}}, {1.6, 3}, frosted(Steel));
    for (auto [x, y, tilt] : {std::array{-6, -72, 30}, {-22, -57, 12}, {20, -57, -20}, {-8, -59, -6}, {7, -61, 15}})
        f.group({.at = Point(x, y), .tilt = 1.0 * tilt}, [&] { f.part([&] { f.block({0, 0}, 7, old_snow, 9); }); });
    f.part([&] {
        f.form({{-34, -52, cusp}, {34, -52, cusp}, {38, -30}, {26, 2, cusp}, {-26, 2, cusp}, {-38, -30}}, cobalt);
        band(f, -47, 3, gilt);
    });
    draw_icicles(f, {-33, -52}, 66, 9, 3);
    for (double x : {-21, 21}) window_at(f, {x, -17}, light, 5);
    door_at(f, 0);
}
// A family to each cup.
void stack_of_cups(Figure& f, Light light) {
    auto cup = [&](Point foot, double tilt, double side, const Ramp& ramp) {
        f.group({.at = foot, .tilt = tilt}, [&] {
            f.strand({{24 * side, -29}, {39 * side, -29}, {37 * side, -15}, {21 * side, -10}}, 2.4, gilt);
            f.part([&] {
                f.form({{-29, -35, cusp}, {29, -35, cusp}, {26, -14}, {17, 0, cusp}, {-17, 0, cusp}, {-26, -14}}, ramp);
                band(f, -33, 2, gilt);
            });
            f.part([&] { f.form({{-38, -4, cusp}, {38, -4, cusp}, {22, 2}, {-22, 2}}, china, {.puff = 0.4}); });
            draw_icicles(f, {side > 0 ? -37.0 : 23.0, -2}, 14, 9, whole(tilt) + 9);
        });
    };
    cup({0, 0}, 0, 1, china);
    cup({-3, -37}, 4, -1, celadon);
    cup({1, -74}, -5, 1, rose);
    draw_snow_cap(f, {-24, -112}, {32, -107}, 3.5);
    window_at(f, {-5, -46}, light);
    window_at(f, {3, -83}, light);
    door_at(f, 0);
}

auto house(void (*model)(Figure&, Light)) {
    return [model](Figure& f, int light) {
        f.group({.at = {64, 132}}, [&] {
            model(f, static_cast<Light>(light));
            for (double x : {-30, 30}) f.ball({x, 2}, {16, 7}, frosted(old_snow, 0.3));
        });
        f.outline(Colour{});
    };
}

}

SPRITE(sprCoffeePotHouse, standing(128, 132), house(coffee_pot));
SPRITE(sprTeapotHouse, standing(128, 132, 2), house(teapot));
SPRITE(sprSugarBowlHouse, standing(128, 132, 2), house(sugar_bowl));
SPRITE(sprCupHouse, standing(128, 132, 2), house(stack_of_cups));
SPRITE(sprMilkJugHouse, standing(128, 132, 2), house(milk_jug));

SPRITE(sprLastLamp, {.width = 52, .height = 92, .origin = {42, 92}, .frames = 2}, [](Figure& f, int light) {
    constexpr Ramp iron{0x4c5c88, 0x343c68, 0x242850, 0x1c1c3c};
    f.limb({42, 92}, {42, 72}, {4, 2.4}, iron).ball({42, 71}, {3.6, 2}, iron);
    f.strand({{42, 72}, {42, 40}, {41, 16}, {28, 5}, {13, 9}, {9, 16}}, 1.6, iron).ring({35, 18}, 4.5, iron[2]);
    f.flat({{3, 21}, {15, 21}, {13, 32}, {5, 32}}, light == lit ? Cream : iron[1]).dot({9, 21}, iron[2], 1, 11);
    f.ball({9, 21}, {8, 6}, iron, 0).ball({9, 18}, {6, 4}, old_snow, 0).dot({5, 32}, iron[3], 8, 2);
    draw_snow_cap(f, {19, 3.5}, {33, 4.5}, 1.5);
    f.outline(Colour{});
});
SPRITE(sprLastLampLight, {.width = 96, .height = 76, .origin = {81, 76}}, [](Picture& picture, int) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double cone = y < 12 ? 0 : 1 - std::abs(x - 48) / (y * 0.58),
                         halo = 1.6 - distance(Point(x, y), {48, 12}) / 8;
            const double bright = std::clamp(std::max(std::min(cone * 3, 1.0) * (1 - y / 130.0), halo), 0.0, 1.0) * 3;
            const int tone = static_cast<int>(bright) + dithers(x, y, bright - std::floor(bright));
            if (tone > 0) picture.at(x, y) = Colour::with_opacity(0xffe8a0, 28 * tone);
        }
});

SPRITE(sprLifebuoy, standing(26, 44, 1), [](Figure& f, int) {
    f.limb({13, 44}, {13, 6}, 1.6, frosted(Wood)).ball({13, 5}, {3.4, 3}, old_snow);
    for (int step = 0; step < 32; step++) {
        const Ramp& stripe = step / 4 % 2 ? Bone : far(Blood);
        f.ball(Point{13, 20} + polar(7.5, step * 11.25 + 22), 2.6, stripe[step < 18 ? 1 : 2]);
    }
    f.outline(Colour{});
});

// ---- The sea

SKY(BlueHour, blue_hour);
SPRITE(sprCoastRange, whole_layer, [](Scenery& s, int) {
    s.foot = 108;
    draw_range(s, {{84, 44}, {130, 70}, {52, 72}}, {0x5c609c, 0x5c609c, 0x9c88b0, 0x484c88, White});
});
// The town down there has left its lamps on.
SPRITE(sprDrownedBay, whole_layer, [](Scenery& s, int) {
    constexpr Colour water[] = {0xa888a4, 0x6470a4, 0x3c5890, 0x284878, 0x183860, 0x102c4c};
    for (int y = 0; y < 100; y++)
        for (int x = 0; x < 352; x++) {
            const double deep = std::min(std::sqrt(y / 70.0) * 5, 4.99);
            s.speck(x, y, water[static_cast<int>(deep) + dithers(x, y, deep - std::floor(deep))]);
        }
    for (int i = 0; i < 150; i++) {
        const int y = 1 + among(80, i, 0, 1) * among(80, i, 1, 1) / 76;
        s.box(among(352, i, 2, 1), y, 3 + y / 5 + among(5, i, 3, 1), 1, y < 10 ? Colour(0xe8b8a4) : water[y / 24]);
    }
    for (auto [x, y, tall] : {std::array{296, 22, 20}, {328, 44, 32}, {8, 50, 18}, {24, 24, 13}}) {
        constexpr Colour slate = 0x1c2c54;
        const int half = 2 + tall / 8;
        s.glow(Point(x, y + 9), 4 + tall / 3, 0x5cb8a8).box(x - half, y - tall / 2, 2 * half, tall / 2, slate);
        s.flat({Point(x, y - tall - 4), Point(x + half + 2, y - tall / 2), Point(x - half - 2, y - tall / 2)}, slate);
        s.box(x - 1, y - tall / 2 + 2, 2, 3, Ember[1]).box(x - half - 2, y, 2 * half + 4, 1, water[1]);
        for (int ripple = 1; ripple < 5; ripple++)
            s.box(x - 1 - ripple % 2, y + 3 * ripple, 3, 1, mix(Ember[1], water[3], ripple / 5.0));
    }
});
BACKDROP_LAYER(CoastRange, sprCoastRange, 0.95, 44);
BACKDROP_LAYER(DrownedBay, sprDrownedBay, 0.9, 146);
SPECKS(LastSnow, {.colour = white, .shape = Drifting::flake, .count = 36, .speed = {-0.08, 0.25}, .opacity = 0.9});

// ---- Her presence

// Her shadow on the sky.
SPRITE(sprQueenOnTheSky, {.width = 200, .height = 190, .origin = {100, 104}}, [](Figure& f, int) {
    f.group({.at = {100, 104}, .scale = 4, .mirrored = true}, [&] {
        queen::draw_head(f, {.lid = 0.3, .anger = 30, .look = {0.8, 1}}, 0);
    });
    f.outline(Colour{});
});

// All that is drawn before it turns to jam, as far as she has come out.
class RedHour : public Instance {
public:
    double share = 0;
    int frames_out = 0;  // stays, once she is back

    void step() override {
        const Instance* queen = first(info<obj_demoncore>);
        if (queen) frames_out++;
        share = approach(share, queen ? std::clamp((street - queen->y) / 70, 0.0, 1.0) : 0, 0.02);
    }
    void draw(Canvas& canvas) override {
        if (share == 0) return;
        static const auto jam = [] {
            constexpr Colour tones[] = {0x0c0410, 0x300818, Blood[4], Blood[3], Blood[2], 0xffd8b8};
            std::array<Colour, 256> all;
            for (int light = 0; light < 256; light++) {
                const double at = std::pow(light / 256.0, 1.35) * 5;
                all[light] = mix(tones[static_cast<int>(at)], tones[static_cast<int>(at) + 1], at - std::floor(at));
            }
            return all;
        }();
        auto reddened = [](Colour c) { return jam[(77 * c.red() + 150 * c.green() + 29 * c.blue()) >> 8]; };
        std::vector<Colour>& pixels = canvas.target.pixels;
        if (share == 1) {  // most of the time, and much faster
            std::ranges::transform(pixels, pixels.begin(), reddened);
            return;
        }
        const unsigned hers = whole(share * 256), own = 256 - hers;
        for (Colour& pixel : pixels) {
            const std::uint32_t was = pixel.argb, red = reddened(pixel).argb;
            auto blend = [&](std::uint32_t mask) { return ((was & mask) * own + (red & mask) * hers) >> 8 & mask; };
            pixel = blend(0xff00ff) | blend(0x00ff00);
        }
    }
};
OBJECT(RedHour, Instance).no_sprite().depth(150);

class QueenOnTheSky : public Instance {
public:
    void created() override { sprite->frame(0); }  // takes longer to paint than a frame may, and she comes later
    void draw(Canvas& canvas) override {
        const Instance* queen = first(info<obj_demoncore>);
        if (queen) canvas.sprite(*sprite, 0, queen->x, queen->y + 36, {.opacity = 0.5 * first<RedHour>()->share});
    }
};
OBJECT(QueenOnTheSky, Instance).sprite(sprQueenOnTheSky).depth(600);

// A house or the lamp. Its light goes out so many frames after she has come.
class StreetLight : public Instance {
public:
    int nerve = 0;
    Light then = out;

    void created() override { animation_speed = 0; }
    void step() override {
        if (whole(frame) != lit || first<RedHour>()->frames_out <= nerve) return;
        frame = then;
        play(snd_lockclosed, {.gain = 0.5});
    }
    void draw(Canvas& canvas) override {
        if (sprite == &sprLastLamp && whole(frame) == lit) canvas.sprite(sprLastLampLight, 0, x, y);
        draw_self(canvas);
    }
};
OBJECT(StreetLight, Instance).depth(behind_the_back_walls);

static void build_street(RoomPlan& room) {
    auto light = [&](const Sprite& picture, double x, int nerve, Light then = out) {
        room.place<StreetLight>(x, street + 1, [&picture, nerve, then](StreetLight& it) {
            it.sprite = &picture;
            it.nerve = nerve;
            it.then = then;
        });
    };
    light(sprMilkJugHouse, 96, 0);
    light(sprCupHouse, 214, 0);
    light(sprSugarBowlHouse, 338, 70);
    light(sprTeapotHouse, 450, 110);
    light(sprCoffeePotHouse, 684, 150, watched);
    light(sprLastLamp, lamp_foot.x, 20);
    decorate(room, {{sprFir, 1.5},
                    {sprYoungFir, 9.2},
                    {sprSnowman, 17.6, 1},
                    {sprSledge, 39.4},
                    {sprSnowFence, 47},
                    {sprLifebuoy, 50}});
    nothing_behind(room, {50, 0, 71, 13});
}

static const Land Clifftop =
    frost_land("the last houses", blue_hour).behind<BlueHour, CoastRange, DrownedBay, LastSnow>();

ROOM(roomwater_house, Clifftop) {
    plan.map(R"(
####################################################
###################################################
##################################################                     .
)")
        .entry([] {
            stop(snd_running);
            stop(snd_runningcut);
            stop(snd_terror);
            loop(snd_kaizo2level);
        })
        .place<RedHour>(0, 0)
        .place<QueenOnTheSky>(0, 0)
        .like(build_street)
        .place<DivingBoard>(832, street)
        .place<objBloodController>(0, 0)
        .place<objTransition_1>(0, 0)
        .place<obj_runaway>(-92, street)  // he stops under the lamp, and later on the very end of the board
        .place<objCamera_icecinema>(0, 0)
        .place<objCamera_icecinema_pass>(0, 0);
}
