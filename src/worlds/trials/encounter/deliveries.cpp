// While his owner talks, the cube fetches what it has understood. By the end the stage is full, and one chair is taken.
#include "effects/effects.h"
#include "effects/shake.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "worlds/trials/cube.h"
#include "worlds/trials/encounter/encounter.h"

// Turns a word that the cube has caught into a thing that flies out of it and stays on the stage.
// fetch picks the next free row of landings for the order and creates a Delivery at the cube; the
// Delivery flies to its place, lands once and is then drawn there. The deliveries already on the
// stage are the record of which rows are taken.
class obj_demoncube_idle;

namespace {

constexpr double on_the_floor = 165, in_the_front_row = 187;  // the sprite's origin stands 12 above its foot

struct Landing {
    WrongOrder order;
    Point at;
    double turn = 0;
    bool is_heavy = false, mirrored = false;
};
constexpr Landing landings[] = {
    {doormat, {122, on_the_floor + 3}},
    {left_boot, {306, on_the_floor}},
    {ear_of_corn, {158, on_the_floor}},
    {billiard_cue, {34, on_the_floor}},
    {traffic_cone, {284, on_the_floor}},
    {trombone, {64, on_the_floor + 1}},
    {bread_roll, {180, on_the_floor + 2}},
    {lighthouse, {334, on_the_floor}, 0, true},
    {half_a_piano, {290, on_the_floor}, 0, true},
    {half_a_piano, {318, on_the_floor}, 0, true, true},  // and the other half
    {ruler, {14, on_the_floor}, 8},
    {teapot, {196, on_the_floor}},
    {cactus, {140, on_the_floor}},
    {tall_clock, {112, on_the_floor}, 0, true},
    {rubber_duck, {178, in_the_front_row}},
    {white_flag, {196, on_the_floor}},
};

}

class Delivery : public Instance {
public:
    // Points into the fixed table above. fetch sets it right after creation, before step or draw
    // needs it.
    const Landing* landing = nullptr;
    bool is_news = true;  // until the next one comes

    void step() override {
        if (Instance* cube = first(info<obj_demoncube_idle>)) spit.step(*cube);
        // True once, at frame 40. age runs on afterwards, and draw holds way and out at 1.
        if (++age != flight) return;
        play(landing->is_heavy ? snd_boxhit2 : snd_boxhit1, {.gain = 0.5});
        landing_puff(landing->at.x, landing->at.y + 12);
        if (landing->is_heavy) screen_shake();
    }
    void leave(Instance& cube) {
        spit.start(cube);
        play(snd_spitup, {.gain = 0.4});
    }
    void draw(Canvas& canvas) override {
        const double way = std::min(1.0, double(age) / flight), out = std::min(1.0, 0.3 + age / 12.0);
        // A straight line with an arc taken off its height: halfway, 4 * 26 * 0.5 * 0.5 lifts it
        // by 26 pixels. The single whole turn runs out as way reaches 1, leaving the turn of the
        // landing.
        const Point at{std::lerp(start.x, landing->at.x, way),
                       std::lerp(start.y, landing->at.y, way) - 4 * height * way * (1 - way)};
        const double turn = landing->turn + 360 * (1 - way) * sign(start.x - landing->at.x);
        const double across = landing->mirrored ? -out : out;
        canvas.sprite(sprWrongOrders, landing->order, at.x, at.y, {.xscale = across, .yscale = out, .turn = turn});
        if (!is_news)
            canvas.sprite(sprWrongOrders, landing->order, at.x, at.y,
                          {.xscale = across, .turn = turn, .opacity = 0.45, .tint = 0x4c1838, .silhouette = true});
    }

private:
    static constexpr int flight = 40;  // frames
    static constexpr double height = 26;
    Jiggle spit;
    int age = 0;
};
OBJECT(Delivery, Instance).no_sprite().depth(500);

void fetch(WrongOrder order) {
    Instance* cube = first(info<obj_demoncube_idle>);
    if (!cube) return;
    int earlier = 0;
    for (Delivery& delivery : all<Delivery>()) {
        delivery.is_news = false;
        earlier += delivery.landing->order == order;
    }
    for (const Landing& landing : landings) {
        // Rows with another order are skipped without using up the count. A second half_a_piano
        // finds earlier at 1, passes the row at 290 and takes the mirrored one at 318. When the
        // rows for an order run out, nothing new comes, though the older things have already been
        // dimmed.
        if (landing.order != order || earlier-- > 0) continue;
        Delivery& delivery = create<Delivery>(cube->x, cube->y);
        delivery.landing = &landing;
        delivery.leave(*cube);
        return;
    }
}
