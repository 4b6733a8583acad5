// Two faces that have seen each other.
#include "art/brush.h"
#include "art/figure.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "sidegames/second_challenge/demon.h"
#include "state/room_names.h"

namespace {
constexpr Sprite::Shape close_up(int frames) {
    return {.width = 368, .height = 240, .origin = {184, 120}, .frames = frames};
}
constexpr PartRelief flush{.shadow = 0, .lined = false};

void background(Picture& picture, brush::Shades shades, Point light) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++)
            picture.at(x, y) = brush::shade(shades, distance({x + 0.0, y * 1.3}, {light.x, light.y * 1.3}) / 300, x, y);
}
}

// ---- His. He would rather not be looking.

SPRITE(sprvunt_head_close, close_up(1), [](Picture& picture, int) {
    constexpr Colour dusk[] = {0xd87878, 0xa0506c, 0x683464, 0x3c2454, 0x241a40};
    background(picture, dusk, {330, 70});
    Figure f(picture);
    f.outline(Colour{});
    constexpr Ramp skin{0xc3a6ee, 0x9474cc, 0x5d4490, 0x3b2a5c};
    f.form({{76, 78, cusp}, {40, 20}, {34, -30, cusp}, {70, -30}, {112, 10}, {140, 52, cusp}, {110, 90}}, far(skin));
    f.form({{252, 52, cusp}, {290, 12}, {322, -30, cusp}, {356, -30}, {352, 20}, {318, 80, cusp}, {280, 92}}, skin);
    f.form({{58, 130},
            {70, 72},
            {120, 40},
            {190, 32},
            {262, 40},
            {312, 74},
            {326, 130},
            {316, 190},
            {300, 260, cusp},
            {84, 260, cusp},
            {66, 190}},
           skin, {.puff = 0.7});
    f.part(
         [&] {
             f.ball({160, 122}, {33, 46}, White);
         },
         {.shadow = 4})
        .part(
            [&] {
                f.ball({268, 120}, {25, 43}, White);
            },
            {.shadow = 4});
    for (double x : {112.0, 300.0}) f.ball({x, 186}, {20, 9}, {0xe08aa4, 0xd07898, 0xb06090, 0x905088});
    f.form({{40, 222, cusp}, {120, 208}, {200, 214}, {290, 206}, {350, 222, cusp}, {350, 260, cusp}, {40, 260, cusp}},
           Gold, {.shadow = 5});
    f.fold({{100, 214}, {110, 230}, {106, 250}}, 3).fold({{230, 214}, {222, 232}, {232, 250}}, 3);
});

class obj_vunt_head : public Instance {
public:
    void created() override { alarm[0] = 200; }
    void alarm0() override { go_to(room_Illusion_demonlook); }
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        const Point corner = place() - Point{184, 120};
        const double fright = std::max(0.35, 1 - age / 110.0);  // pupils shrink to pinpricks, and shake
        const Point tremble{std::round(wave(age, 5)), std::round(wave(age, 7))};
        for (auto [eye, size] : {std::pair{Point{168, 120}, 15.0}, {Point{273, 118}, 12.0}}) {
            const Point pupil = corner + eye + tremble;
            for (double up = -1; up <= 1; up += 0.2)
                canvas.circle(pupil + Point{0, up * size * fright * 0.8}, size * fright * 0.8, Ink);
            canvas.circle(pupil - Point{3, 5 * fright + 2}, 2, White);
        }
        constexpr struct {
            Point from;
            int begins;
            double size;
        } drops[] = {{{92, 84}, 20, 5}, {{300, 74}, 60, 6}, {{214, 56}, 96, 4}, {{112, 150}, 130, 5}};
        for (auto& [from, begins, size] : drops) {
            const double run = age - begins;
            if (run < 0) continue;
            const Point at = corner + from + Point{std::round(wave(run, 50)), std::pow(run, 1.35) / 5};
            canvas.triangle(at - Point{0, size * 2.4}, at - Point{size * 0.9, 0}, at + Point{size * 0.9, 0}, Sea[1]);
            canvas.circle(at, size, Sea[1]);
            canvas.circle(at - Point{size * 0.3, 0}, size * 0.35, White);
        }
    }

private:
    int age = 0;
};
OBJECT(obj_vunt_head, Instance).sprite(sprvunt_head_close);

// ---- Its. It leans forward.

void draw_demon_face(Figure& f, DemonMood mood) {
    constexpr Ramp hide{0x3c2850, 0x2a1c3c, Ink, 0x100a18};
    for (double side : {-1, 1}) {
        f.strand({{184 + side * 50, 52}, {184 + side * 92, 6}, {184 + side * 150, 4}, {184 + side * 160, 40}}, {7, 4},
                 hide, flush);
        f.ball({184 + side * 160, 42}, 8, hide);
    }
    f.form({{40, 140},
            {52, 78},
            {110, 38},
            {184, 30},
            {258, 38},
            {316, 78},
            {328, 140},
            {300, 214},
            {250, 262, cusp},
            {118, 262, cusp},
            {68, 214}},
           hide, {.puff = 0.7, .shadow = 0});
    for (double side : {-1, 1}) {
        auto at = [side](double x, double y, bool sharp = false) { return CurvePoint{184 + side * x, y, sharp}; };
        if (mood == is_full)
            f.line({at(104, 108), at(70, 122), at(30, 114)}, White, 5);
        else
            f.form({at(112, 78, true), at(70, 88), at(26, 116, true), at(46, 130), at(84, 128), at(110, 106)}, White,
                   flush);
    }
    const double jaw = mood == is_thirsty ? 34 : mood == is_full ? -16 : 0;
    f.form({{64, 146, cusp},
            {120, 168},
            {184, 174},
            {248, 168},
            {304, 146, cusp},
            {284, 190 + jaw * 0.6},
            {236, 212 + jaw},
            {184, 218 + jaw},
            {132, 212 + jaw},
            {84, 190 + jaw * 0.6}},
           mood == is_thirsty ? Blood[4] : White, flush);
    for (int tooth = -6; tooth <= 6; tooth++) {
        const double x = 184 + tooth * 17.5, gum = 174 - 0.75 * tooth * tooth, floor = 218 + jaw - 1.1 * tooth * tooth;
        if (mood == is_thirsty)
            f.flat({{x - 9, gum - 2}, {x + 9, gum - 2}, {x + 1, gum + 20}}, White)
                .flat({{x - 8, floor + 1}, {x + 8, floor + 1}, {x, floor - 17}}, White);
        else
            f.line({{x, gum}, {x + tooth * 0.6, (gum + floor) / 2}, {x, floor}}, Ink, 3);
    }
}
SPRITE(spr_demon_head_close, close_up(3), [](Picture& picture, int mood) {
    constexpr Colour furnace[] = {0xe05848, 0xa0243c, 0x5c1430, 0x2c0c20, 0x12060e},
                     night[] = {0x483468, 0x302450, 0x201a3c, 0x14122a, 0x0a0a18};
    background(picture, mood == is_full ? brush::Shades(night) : brush::Shades(furnace), {40, 60});
    Figure f(picture);
    f.outline(Colour{});
    draw_demon_face(f, static_cast<DemonMood>(mood));
});

class obj_demon_head : public Instance {
public:
    void created() override {
        animation_speed = 0;
        asleep = room.name == room_Illusion_waitperiod;
        frame = asleep ? is_full : sees_him;
        if (!asleep) sprite->frame(is_thirsty);  // large pictures are drawn before anybody waits for them
        act(look());
    }
    Script look() {
        co_await after(50);
        if (asleep) {
            go_to(roomLevel_Illusion3);
            co_return;
        }
        play(snd_thirsty);
        co_await after(300);
        go_to(roomLevel_IllusionRUN);
    }
    void step() override {
        age++;
        if (asleep) return;
        frame = age >= 50 && age < 170 ? is_thirsty : sees_him;
        const double nearer = 1 + 0.0006 * age;
        stretch = {nearer, nearer};
    }

private:
    int age = 0;
    bool asleep = false;
};
OBJECT(obj_demon_head, Instance).sprite(spr_demon_head_close);

// clang-format off
ROOM(room_Illusion_vuntlook, Nowhere)
    .entry([] {
        stop(snd_kaizo2creep);
        loop(snd_heartbeat);
    })
    .place<obj_vunt_head>(176, 112);
ROOM(room_Illusion_demonlook, Nowhere).place<obj_demon_head>(176, 112);
ROOM(room_Illusion_waitperiod, Nowhere).place<obj_demon_head>(176, 112);
// clang-format on
