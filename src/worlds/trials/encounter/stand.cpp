// In the ice before his door stands a corn dog stand, from a fair long ago. It has just called number 40.
#include "art/brush.h"
#include "art/figure.h"
#include "art/fonts.h"
#include "cast/corn_dog.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"

// Shows the stand for a short stay between two fades. The ice, the stand and its ticket are
// painted once into a sprite, the ice pixel by pixel and the rest as shapes on a second picture
// laid over it. FrozenStand draws that sprite and adds what moves: the flickering number, its glow
// and the snow, worked out from age alone.
class next;

constexpr double floor_line = 190;

SPRITE(sprFrozenStand, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour ice[] = {0x060818, 0x0c1430, 0x16244c, 0x243c70, 0x3c6498, 0x70a8cc, 0xc0e8f4};
    Picture p(352, 224);
    auto glow = [](double x, double y) { return std::exp(-std::hypot((x - 176) / 100, (y - 120) / 74)); };
    for (int x = 0; x < p.width; x++) {
        // 0 in the middle of an 18-pixel strip and 1 at its left edge. Below, 0.6 - tooth is
        // positive just for the middle of the strip, and scatter takes x / 18, so the whole strip
        // shares one length and forms one icicle.
        const double tooth = std::abs(x % 18 - 9) / 9.0;
        const double roof =
            10 + 12 * brush::lumps(x / 40.0, 0, 3) + 30 * std::max(0.0, 0.6 - tooth) * brush::scatter(x / 18, 5);
        for (int y = 0; y < p.height; y++) {
            // The ice lies in layers about 15 pixels deep, which bend upwards to both sides. The
            // first tenth of a layer is brighter and reads as its edge.
            const double layer = y / 15.0 + 1.4 * brush::lumps(x / 34.0, y / 40.0, 1) + std::abs(x - 176) / 90.0;
            const double edge = layer - std::floor(layer);
            double light = 0.8 * glow(x, y) * (edge < 0.1 ? 1.25 : 0.6 + 0.3 * edge) + 0.03;
            // Roof and floor replace the light of the layers, so they have to come after it. The
            // floor has a bright lip of 3 pixels and darkens below.
            if (y < roof) light = glow(x, y) * (roof - y < 2 ? 1 : 0.3);
            if (y > floor_line) light = glow(x, floor_line) * (y < floor_line + 3 ? 1.5 : 0.8 - (y - floor_line) / 60);
            p.at(x, y) = brush::shade(ice, light, x, y);
        }
    }
    Picture things(p.width, p.height);
    {
        Figure f(things);
        constexpr Ramp frosted{0xd8a0a8, 0xa85870, 0x743c60, 0x4a2c54}, rime{0xe8f8fc, 0xb0d0e4, 0x7c9cc4, 0x506c9c};
        f.form({{120, 110, cusp}, {232, 110, cusp}, {230, 190, cusp}, {122, 190, cusp}},
               {0x58608c, 0x404874, 0x30345c, 0x242648}, {.puff = 0.2});
        f.form({{130, 112, cusp}, {222, 112, cusp}, {222, 146, cusp}, {130, 146, cusp}}, Ramp(0x0c0e24), {.puff = 0.1});
        for (int stripe = 0; stripe < 8; stripe++)  // the counter's front
            f.flat({{124.0 + 13.2 * stripe, 152},
                    {137.2 + 13.2 * stripe, 152},
                    {137.2 + 13.2 * stripe, 189},
                    {124.0 + 13.2 * stripe, 189}},
                   stripe % 2 ? rime[3] : frosted[3]);
        f.block({176, 149}, {60, 3.5}, rime, 8);
        for (int stripe = 0; stripe < 8; stripe++) {  // the awning, and what hangs from it since
            // The stripes are 15.5 apart at the bottom, but their upper ends slip back by 0.7 more
            // each time. So the awning narrows from 124 pixels at its lower edge to about 116 at
            // the top.
            const double x = 114 + 15.5 * stripe;
            f.form({{x + 3 - stripe * 0.7 + 2, 80, cusp},
                    {x + 17 - stripe * 0.7, 80, cusp},
                    {x + 15.5, 104, cusp},
                    {x + 8, 110},
                    {x, 104, cusp}},
                   stripe % 2 ? rime : frosted, {.puff = 0.3, .shadow = 1});
            f.limb({x + 5, 108}, {x + 5, 114 + 9 * brush::scatter(stripe, 2)}, {1.6, 0.4}, rime);
        }
        f.group({.at = {152, 70}, .tilt = -72, .scale = 2.3}, [&] { corn_dog::draw(f); });
        f.form({{112, 82, cusp}, {130, 75}, {176, 77}, {216, 74}, {238, 82, cusp}, {210, 84}, {150, 83}},
               rime);  // snow
        // Number 42 has never been torn off
        f.limb({262, 190}, {262, 158}, 1.6, rime).block({262, 150}, {8, 9}, frosted, 5).dot({257, 153}, Ink, 10, 1);
        f.flat({{258, 154}, {267, 154}, {268, 166}, {259, 167}}, Cream);
        for (double x : {84.0, 104.0})
            f.limb({x, 190}, {x, 168}, 1.4, Gold).ball({x, 189}, {5, 2}, Gold).ball({x, 166}, 2.2, Gold);
        f.line({{84, 169}, {94, 177}, {104, 169}}, frosted[2], 2);
    }
    Canvas canvas(p);
    canvas.picture(things, 0, 0);
    canvas.text("42", 262.5, 156, {.font = &fontButtons, .colour = Ink, .across = 0.5});
    whole_picture = brush::with_margin(p);
});

class FrozenStand : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        constexpr int stays = 100;
        draw_self(canvas);
        canvas.sprite(sprPlayerDoor, 0, 150, 204, {.tint = 0xb0c8e8});
        // The one light that still works, now and then
        const bool is_lit = age % 47 > 3 && age % 61 > 2;
        const Box plate{158, 118, 194, 140};
        canvas.box(plate, Ink);
        canvas.frame(plate, Steel[4]);
        canvas.text("40", 177, 129,
                    {.font = &settings_font, .colour = is_lit ? Gold[1] : Ember[4], .across = 0.5, .down = 0.5});
        // Eight circles, from radius 46 down to about 9.6, add up towards the middle: one layer of
        // 0.06 at the rim, eight at the centre.
        if (is_lit)
            for (double radius = 46; radius > 8; radius *= 0.8)
                canvas.circle({176, 129}, radius, Gold[3], 0.06, Blend::add);
        for (int flake = 0; flake < 40; flake++) {
            // scatter gives a flake its own start, speed and column from its number, so no
            // positions need to be stored. fmod brings it back to the top after 224 pixels.
            const double y =
                std::fmod(224 * brush::scatter(flake, 1) + age * (0.3 + 0.4 * brush::scatter(flake, 2)), 224);
            canvas.point(352 * brush::scatter(flake, 3) + 5 * wave(age + 9 * flake, 120), y, Steel[1], 0.8);
        }
        // Drawn last, to cover everything above. The black is half gone at age 8, gone from 16 to
        // 84, and full again from 100 on, where the clamp holds it.
        canvas.fill(Ink, 1 - std::clamp(std::min(age, stays - age) / 16.0, 0.0, 1.0));
    }

private:
    int age = 0;
};
OBJECT(FrozenStand, Instance).sprite(sprFrozenStand).depth(500);

ROOM(roomTransition_DemonBoss, Nowhere) {
    plan.entry([] {
            for (const Sound* theme : {&snd_desolatedemise, &snd_genocide, &snd_storyintro}) stop(*theme);
        })
        .place<FrozenStand>(0, 0)
        .place<next>(0, 0);
}
