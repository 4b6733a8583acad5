// In the tunnel. Tom runs out of breath here and lets two younger men go ahead, which is why he is still alive.
#include "art/brush.h"
#include "art/figure.h"
#include "art/soil.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/picnic/chase/pictures.h"

class next;

constexpr Point lit_spot{176, 144};

constexpr int footing = 144;

// The nearest and the second nearest of points that stand about 26 pixels apart: ice breaks along the seams.
struct Facet {
    double tone, seam;
};
static Facet facet(double x, double y) {
    constexpr int size = 26;
    double nearest = 1e9, second = 1e9, tone = 0;
    const int column = static_cast<int>(std::floor(x / size)), row = static_cast<int>(std::floor(y / size));
    for (int down = row - 1; down <= row + 1; down++)
        for (int across = column - 1; across <= column + 1; across++) {
            const Point middle{size * (across + among(100, across, down, 1) / 100.0),
                               size * (down + among(100, across, down, 2) / 100.0)};
            const double away = std::hypot((x - middle.x) * 1.3, y - middle.y);
            if (away < nearest) {
                second = std::exchange(nearest, away);
                tone = among(100, across, down, 3) / 100.0;
            } else
                second = std::min(second, away);
        }
    return {tone, second - nearest};
}

static double tunnel_light(double x, double y) {
    const double shaft = 1 - std::abs(x - lit_spot.x + 44 - y * 0.3) / (7 + y * 0.28);
    return 0.62 * std::exp(-std::hypot((x - lit_spot.x) / 120, (y - 120) / 90.0)) +
           (y < footing ? 0.3 * std::clamp(2 * shaft, 0.0, 1.0) : 0);
}

// Ice as far as the light from a crack in the roof reaches. Others have come this way, and have not hurried enough.
SPRITE(sprTunnel, view_sized(), [](Picture& picture, int) {
    constexpr Colour ice[] = {0x04060f, 0x0a1228, 0x142246, 0x244270, 0x42709c, 0x7cb4d0, 0xc4ecf4, White};
    auto paint = [&](int x, int y, double light) { picture.at(x, y) = brush::shade(ice, light, x, y); };
    for (int x = 0; x < picture.width; x++) {
        const double tooth = std::abs(x % 22 - 11) / 11.0;  // icicles, each of its own length
        const double roof = 30 + 14 * swell(x, 0, 64, 1, 3) + 30 * std::max(0.0, 0.5 - tooth) * (0.5 + x / 22 % 3);
        for (int y = 0; y < picture.height; y++) {
            const double light = tunnel_light(x, y);
            const auto [tone, seam] = y < footing && light > 0.06 ? facet(x, y) : Facet{0.5, 9};
            if (y < roof)
                paint(x, y, light * (roof - y < 2 ? 1.5 : 0.45));
            else if (y < footing)
                paint(x, y, light * (seam < 1.2 ? 1.35 : 0.65 + 0.45 * tone));
            else {  // one can see some way down into the floor
                const double crack = facet(x * 0.4, y * 1.6).seam < 0.8 ? 0.12 : 0;
                paint(x, y,
                      y < footing + 3 ? light + 0.25 * std::exp(-std::abs(x - lit_spot.x) / 60)
                                      : light * (0.72 - (y - footing) / 130.0 + crack));
            }
        }
    }
    Canvas canvas(picture);
    // He has been after somebody since last winter
    Picture block(picture.width, picture.height);
    {
        Figure f(block);
        f.outline(0xa4dcec).flat({{237, 100}, {262, 98}, {270, 108}, {269, 143}, {231, 143}, {230, 112}}, 0x6ca8cc);
    }
    canvas.picture(block, 0, 0, {.opacity = 0.55});
    canvas.sprite(sprOfficer_run, 2, 250, 142, {.tint = 0x90c4e4});
    canvas.picture(block, 0, 0, {.opacity = 0.25});
    for (double glint : {0.0, 5.0}) canvas.line({235 + glint, 122}, {247 + glint, 105}, White, 0.5);
    // And that has not been after anybody for much longer
    Picture fish(picture.width, picture.height);
    {
        constexpr Ramp bones{0x6898b8, 0x4c7ca4, 0x38608c, 0x2c4c78};
        Figure f(fish);
        f.outline(Colour{});
        f.form({{66, 178, cusp}, {80, 164}, {104, 164}, {116, 178}, {108, 192}, {84, 196}, {70, 190, cusp}, {84, 184}},
               bones);
        f.ball({92, 174}, 4, Ramp(0x0a1228)).strand({{114, 179}, {170, 176}, {232, 182}}, {2.4, 1.4}, bones);
        for (int rib = 0; rib < 9; rib++) {
            const double x = 126 + 11 * rib, high = 15 - 1.2 * rib;
            f.limb({x, 178}, {x + 5, 178 - high}, 0.9, bones).limb({x, 179}, {x + 5, 179 + high}, 0.9, bones);
        }
        f.flat({{230, 182}, {250, 168}, {244, 182}, {252, 197}}, bones[2]);
    }
    canvas.picture(fish, 0, 4, {.opacity = 0.55});
});
KIND(Tunnel, Instance, sprTunnel, {}).depth(100);

// Heard all the way, and seen only where the light falls.
class Footsteps : public Instance {
public:
    double gives_up_at = 1e9;
    int time = 0;

    void created() override {
        move(5, 0);
        animation_speed = 0.35;
    }
    void step() override {
        if (speed == 0) return;
        if (++time % 9 == 0 && x > 0 && x < room.width) play(snd_walk, {.pitch = 1.2 + start.x / 400});
        if (x < gives_up_at) return;
        halt();
        show(sprSheriff_tired, 0.15);
        depth = 10;
    }
    void draw(Canvas& canvas) override {
        const double light = std::clamp(1.2 - std::abs(x - lit_spot.x) / 110, 0.0, 1.0);
        canvas.sprite(*sprite, frame, x, y, {.tint = mix(black, Sea[1], light)});
    }
};
OBJECT(Footsteps, Instance).sprite(sprOfficer_run);

ROOM(roomwater_black, Nowhere) {
    plan.place<next>(0, 0)
        .place<Tunnel>(0, 0)
        .place<Footsteps>(30, lit_spot.y, [](Footsteps& him) { him.sprite = &sprPlayerRun_dash; })
        .place<Footsteps>(-50, lit_spot.y,
                          [](Footsteps& tom) {
                              tom.sprite = &sprSheriff_run;
                              tom.gives_up_at = lit_spot.x - 8;
                          })
        .place<Footsteps>(-130, lit_spot.y)
        .place<Footsteps>(-175, lit_spot.y);
}
