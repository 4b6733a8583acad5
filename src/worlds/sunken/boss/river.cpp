// Below the falls: foam, dark, and a river that carries him toward a pink light on a sign from the station.
#include "art/brush.h"
#include "cast/vuntari.h"
#include "framework/banners.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/sunken/boss/station_pictures.h"

class objCinemaHold_pink;
class object2047;
class objGameSaved;
class objTransition_1;

using brush::lumps;
using brush::scatter;

// The pool from within, from the foam on it down to where no light comes.
SPRITE(sprUndertow, {.width = 352, .height = 500}, [](Picture& picture, int) {
    constexpr Colour depths[] = {0x7cc8d4, 0x4c9cb8, 0x1f7c8a, 0x12506c, 0x0c2440, Ink},
                     foam[] = {0xf0fcfc, 0xb8e8ec, 0x7cc8d4};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const bool in_a_ray = y < 330 && lumps((x - 176) / (14 + y / 14.0), 0) > 0.55;
            picture.at(x, y) = y >= 330 ? Ink : brush::shade(depths, y / 290.0 - 0.12 * in_a_ray, x, y);
        }
    std::vector<brush::Puff> puffs;
    for (int i = 0; i < 60; i++) {  // it reaches deepest where he went in
        const double x = 352 * scatter(i, 1), reach = 30 + 66 * std::exp(-std::pow((x - 176) / 60, 2));
        puffs.push_back({{x, reach * (1 - i / 60.0)}, 8 + i / 3.0});
    }
    brush::heap(picture, puffs, {.shades = foam});
});

class Undertow : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        const double sunk = std::min(1.0, age / 66.0);
        canvas.sprite(sprUndertow, 0, 0, -sunk * (sprUndertow.height - room.height));
        canvas.sprite(sprPlayerDead_New, 2, 176, 110 + age / 2.0, {.opacity = 1 - std::pow(sunk, 4)});
        for (int bubble = 0; bubble < 90; bubble++) {
            const double size = 1.5 + 7 * std::pow(scatter(bubble, 3), 4), aside = 2 * scatter(bubble, 2) - 1;
            const Point at{176 + 170 * aside * std::abs(aside) + 3 * std::sin(bubble + age / 6.0),
                           380 * scatter(bubble, 1) - age * (3 + size / 3)};
            canvas.ring(at, size, Sea[1], 1 - sunk);
            if (size > 3) canvas.circle(at - Point{size / 2.5, size / 2.5}, size / 4, White, 1 - sunk);
        }
    }
    void room_end() override { stop(snd_windblow); }

private:
    int age = 0;
};
OBJECT(Undertow, Instance).no_sprite().depth(500);

ROOM(roomCheckPoint_3, Nowhere)
    .entry([] { world_is_over(WorldNumber::frost); })
    .place<Undertow>(0, 0)
    .place<objCinemaHold_pink>(0, 0);

namespace {

constexpr int horizon = 112;
constexpr Point sun{268, 104};
constexpr Colour sky[] = {0xfff0d8, 0xffc8c8, 0xff9cc0, 0xd878a8, 0x8a6ca8, 0x3c5488, 0x12506c, 0x0c2440};

// Night still has the left; the farther from the sun, the deeper.
double dusk(double x, double y) { return std::hypot((x - sun.x) / 330, (y - sun.y) / 170); }

double river_middle(double y) {
    return sun.x - 150 * std::pow((y - horizon) / 112, 0.8) + 26 * std::sin((y - horizon) / 11) * (224 - y) / 112;
}
double river_half(double y) { return 7 + 175 * std::pow((y - horizon) / 112, 1.25); }

void valley(Picture& view) {
    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < view.width; x++) {
            const double aside = std::abs(x - sun.x);
            const double far_hills =
                horizon - std::min(aside / 3, 12.0) - 14 * lumps(x / 17.0, 1) * std::min(1.0, aside / 50);
            const double cliff = 34 + 10 * lumps(x / 14.0, 4) + std::pow(std::max(0, x - 62) / 7.0, 2);
            double tone = dusk(x, y) - 0.1 * (lumps(x / 50.0, y / 6.0, 3) > 0.68);
            if (y > far_hills) tone = dusk(x, far_hills) + 0.22;
            if (y > cliff) tone = 0.82 + 0.2 * (lumps(x / 6.0, y / 22.0) > 0.5);
            if (y >= horizon) {
                const double ashore =
                    std::abs(x - river_middle(y)) - river_half(y) + 8 * lumps(0, y / 2.0) * (y - horizon) / 60;
                tone = ashore < 0
                           ? 0.9 * dusk(x, horizon - (y - horizon) * 0.6) + 0.12 * (lumps(x / 26.0, y / 1.3) - 0.5)
                           : 0.3 + dusk(x, y) * 0.8 + (ashore < 4 ? 0.2 : 0.1 * (lumps(x / 18.0, y / 3.0) > 0.55));
            }
            const bool is_sun = y < far_hills && y < horizon && std::hypot(x - sun.x, y - sun.y) < 17;
            view.at(x, y) = is_sun ? Colour(White) : brush::shade(sky, tone, x, y);
            const bool is_falls =
                y > cliff && y < horizon + 2 && std::abs(x - 44) < 5 + y / 20.0 + std::max(0, y - 104) * scatter(x, y);
            if (is_falls) view.at(x, y) = mix(0x4c9cb8, 0xe0d8f0, scatter(x, (y + 7 * x) / 18));
            if (y < std::min(cliff, far_hills) && tone > 0.68 && scatter(x + 400 * y, 8) > 0.992)
                view.at(x, y) = Sea[1];
        }
}

// Downstream the reeds turn into lollipops.
void banks(Canvas& c) {
    constexpr double lollipops[][3] = {{196, 122, 4}, {178, 126, 6},  {318, 122, 4},
                                       {334, 140, 8}, {312, 164, 11}, {342, 204, 19}};
    for (const auto& [x, foot, size] : lollipops) {
        const Point head{x, foot - 3.4 * size};
        const Colour colour = mix(0xc4529a, 0x4a2860, size / 19);
        c.box({x - size / 10 - 0.5, head.y, x + size / 10 + 0.5, foot}, colour);
        c.circle(head - Point{1, 0}, size, sky[1]);
        c.circle(head, size, colour);
        for (double turn = 0; turn < 900; turn += 5) {
            const Point at = head + polar(size * turn / 1020, turn);
            c.circle(at, std::max(0.6, size / 14), mix(colour, sky[2], 0.6));
        }
    }
    for (int reed = 0; reed < 26; reed++) {
        const double x = reed * 2.6, height = (74 - 2.2 * reed) * (0.5 + 0.5 * scatter(reed, 5));
        const Point tip{x + 12 * scatter(reed, 6) - 3, 224 - height};
        c.triangle({x - 1.5, 224}, {x + 1.5, 224}, tip, 0x0a1428);
        if (reed % 4 == 1) c.line(tip, tip + Point{-0.5, 9}, 0x0a1428, 1, 3);
    }
}

}

SPRITE(sprRiverCard, {.width = 352, .height = 224}, [](Picture& view, int) {
    valley(view);
    Canvas c(view);
    banks(c);
});

class RiverCard : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        for (int glint = 0; glint < 44; glint++) {
            const double row = horizon + 2 + 108 * std::pow(scatter(glint, 1), 1.5),
                         half = (1 + (row - horizon) / 16) * std::sin(glint + age / 14.0);
            const double middle = river_middle(row) + river_half(row) * (1.4 * scatter(glint, 2) - 0.6);
            if (half > 0) canvas.box({middle - half, row, middle + half, row + 1}, sky[middle > 200 ? 0 : 2], 0.8);
        }
        const Point raft{104 + age * 0.36, 190 - age * 0.09 + std::sin(age / 16.0)};
        for (int ripple = 0; ripple < 4; ripple++) {
            const double half = 28 - 5 * ripple + 2 * std::sin(age / 9.0 + ripple), row = raft.y + 10 + 2 * ripple;
            canvas.box({raft.x - half - 2 * ripple, row, raft.x + half - 2 * ripple, row + 1},
                       ripple ? sky[5] : sky[1]);
        }
        canvas.sprite(sprPlayerDead_New, 1, raft.x, raft.y + 1);
        canvas.sprite(sprStationSign, 1, raft.x - 24, raft.y);
    }
    void room_end() override { stop(snd_seawaves); }

private:
    int age = 0;
};
OBJECT(RiverCard, Instance).sprite(sprRiverCard).depth(500);

ROOM(roomCheckPoint_4, Nowhere)
    .entry([] {
        world_is_over(WorldNumber::sunken);
        loop(snd_seawaves);
    })
    .place<RiverCard>(0, 0)
    .place<objTransition_1>(0, 0)
    .place<objGameSaved>(0, 0)
    .place<object2047>(0, 0);
