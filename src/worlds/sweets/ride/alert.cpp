// Before the chase: a peppermint that turns, the skull at full gallop, and three gumdrops that count him in.
#include "worlds/picnic/chase/alert.h"

#include "art/figure.h"
#include "cast/skull_ride.h"
#include "levels/land.h"
#include "runtime/canvas.h"
#include "state/kills.h"

// Draws the screen before the chase and places it in its room. A single frame counter drives
// everything on it: the growing peppermint, the three lights, the moving road and the skull. Each
// draw works its picture out afresh from that count, painting from back to front, so the timings
// have to be kept in step by hand.
class objAlertSystem_water;
class objAlert2_DD_2;

constexpr int first_light = 60, next_light = 75;  // frames

SPRITE(sprStartingLight, {.width = 30, .height = 44, .origin = {15, 0}, .frames = 4}, [](Figure& f, int frame) {
    constexpr Ramp lights[] = {Blood, Gold, Mint, far(far(Lilac))};
    f.dot({14, 0}, Steel[3], 2, 16).block({15, 38}, {13, 3}, far(Steel));
    f.part([&] { f.form({{4, 36, cusp}, {7, 20}, {15, 14}, {23, 20}, {26, 36, cusp}}, lights[frame]); });
    for (int grain = 0; grain < 7; grain++)
        f.dot({9.0 + grain * 5 % 12, 19.0 + grain * 2}, frame < 3 ? White : Lilac[3]);
});

class PeppermintScreen : public Instance {
public:
    static constexpr Point middle{176, 96};
    static constexpr double road = 200;
    int time = 0;

    void step() override { time++; }
    void draw(Canvas& canvas) override {
        const Ramp& sugar = kill_counter_get() >= sweets_total ? Blood : Pink;
        canvas.fill(Ink);
        draw_peppermint(canvas, sugar);
        for (int i = 0; i < 3; i++) {
            const bool lit = time >= first_light + i * next_light;
            if (lit) canvas.circle({136.0 + 40 * i, 27}, 19, Cream, 0.14);
            canvas.sprite(sprStartingLight, lit ? i : 3, 136 + 40 * i, 0);
        }
        draw_road(canvas, sugar);
        // Comes in from -40 and slows down towards 176, the middle of the screen. The lights come
        // on at frames 60, 135 and 210, and from 212 the second term grows and carries the skull
        // off to the right.
        canvas.sprite(sprRunningSushi_Vunt2, time * 0.35,
                      -40 + 216 * (1 - std::pow(0.97, time)) + std::pow(std::max(0, time - 212), 1.65), road);
    }

private:
    void draw_peppermint(Canvas& canvas, const Ramp& sugar) const {
        constexpr double ring = 10, twist = 0.55;  // pixels; degrees a pixel
        // Grows by 2.5 pixels a frame up to 220, just enough to reach the lower corners, about 218
        // from the middle.
        for (double radius = 0; radius < std::min(220.0, time * 2.5); radius += ring) {
            const Colour colour = mix(sugar[4], Ink, 0.15 + radius / 330);
            // Eight arms, 45 degrees apart. Stopping at 359 keeps a ninth from being drawn over
            // the first.
            for (double arm = time * 1.5; arm < time * 1.5 + 359; arm += 45) {
                auto at = [&](double out, double aside) { return middle + polar(out, arm + aside - out * twist); };
                canvas.triangle(at(radius, 0), at(radius + ring, 0), at(radius + ring, 22), colour);
                canvas.triangle(at(radius, 0), at(radius + ring, 22), at(radius, 22), colour);
            }
        }
    }
    void draw_road(Canvas& canvas, const Ramp& sugar) const {
        canvas.box({0, road, 352, 224}, sugar[3]);
        // The remainder of a negative number is never positive, so the first stripe starts between
        // -71 and -24, always off the left edge, and the pattern repeats every 48 pixels without a
        // jump.
        for (double x = -time * 5 % 48 - 24; x < 400; x += 48) {
            canvas.triangle({x + 24, road}, {x + 48, road}, {x, 224}, sugar[1]);
            canvas.triangle({x + 48, road}, {x + 24, 224}, {x, 224}, sugar[1]);
        }
        canvas.box({0, road, 352, road + 2}, White);
        canvas.box({0, 216, 352, 224}, sugar[4], 0.5);
    }
};
OBJECT(PeppermintScreen, Instance).no_sprite().depth(1000);

ROOM(roomAlert_3, Nowhere) {
    plan.place<PeppermintScreen>(0, 0).place<objAlertSystem_water>(0, 0).place<objAlert2_DD_2>(176, 128);
}
ROOM(roomStart_runpink, Nowhere) { plan.like(start_room); }
