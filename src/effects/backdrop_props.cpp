// Scenery with a clock of its own: hills that drift by, a night that falls, a backdrop that sways.
#include "art/palette.h"
#include "art/scenery.h"
#include "art/sky.h"
#include "effects/backdrops.h"
#include "runtime/canvas.h"
#include "runtime/clock.h"
#include "runtime/room.h"

// ---- What drifts by: hills, as seen from a boat, and ripples on the sea's floor

class DriftingBy : public Instance {
public:
    explicit DriftingBy(double pace = 2, double plays = 0.1) : pace(pace), plays(plays) {}
    void created() override {
        animation_speed = plays;
        move(pace, 180);
    }
    void outside_room() override {
        if (x < 0) remove();  // it starts outside too, on the other side
    }

private:
    double pace, plays;
};
OBJECT(DriftingBy, Instance);

class objHill_paleanim : public DriftingBy {};
class objSmallHill_paleanim : public DriftingBy {  // farther away
public:
    objSmallHill_paleanim() : DriftingBy(1.5) {}
};
class objSmallHill_pale2anim : public DriftingBy {
public:
    objSmallHill_pale2anim() : DriftingBy(1) {}
};
OBJECT(objHill_paleanim, DriftingBy).sprite(sprHill_paleanim);
OBJECT(objSmallHill_paleanim, DriftingBy).sprite(sprSmallHill_paleanim);
OBJECT(objSmallHill_pale2anim, DriftingBy).sprite(sprSmallHill_pale2anim).depth(15);

// Each stretch is as long as the way to the next.
static constexpr int drift = 2, between = 101;  // pixels a frame, frames
SPRITE(sprWaterFlooranim, {.width = drift * between, .height = 14, .frames = 8}, [](Picture& picture, int frame) {
    for (int x = 0; x < picture.width; x++) {
        double around = x * 2 * std::numbers::pi / picture.width, time = frame * std::numbers::pi / 4;
        for (int line = 0; line < 3; line++) {
            double height =
                3 + 4 * line + 1.6 * std::sin(around * (9 - 2 * line) + time) + std::sin(around * 4 - time + line);
            double bright = std::sin(around * (5 + line) + line * 2 - time);  // broken light, not a line
            if (bright > -0.2)
                picture.set(x, whole(height), Colour::with_opacity(Sea[1].argb, bright > 0.5 ? 150 : 80));
        }
    }
});

class objWaterFlooranim : public DriftingBy {
public:
    objWaterFlooranim() : DriftingBy(drift, 0.2) {}
};
OBJECT(objWaterFlooranim, DriftingBy).sprite(sprWaterFlooranim).depth(300);

class DriftSource : public Instance {
public:
    explicit DriftSource(const Type& hill = info<DriftingBy>, int period = 100, std::string_view on_layer = {})
        : hill(hill), period(period), on_layer(on_layer) {}
    void created() override { alarm[0] = 1; }
    void alarm0() override {
        Instance& next = create(hill, x, y);
        if (!on_layer.empty()) next.depth = layer(on_layer);
        alarm[0] = period;
    }

private:
    const Type& hill;
    int period;
    std::string_view on_layer;
};
OBJECT(DriftSource, Instance).no_sprite();

#define DRIFT_SOURCE(name, ...)              \
    class name : public DriftSource {        \
    public:                                  \
        name() : DriftSource(__VA_ARGS__) {} \
    };                                       \
    OBJECT(name, DriftSource)

DRIFT_SOURCE(objHillAnim_spawn, info<objHill_paleanim>, 100, "Instances_2");
DRIFT_SOURCE(objHillAnim_spawn2, info<objSmallHill_paleanim>, 101, "Instances_2");
DRIFT_SOURCE(objHillAnim_spawn3, info<objSmallHill_pale2anim>, 101);
DRIFT_SOURCE(objWaterFloor, info<objWaterFlooranim>, between);

// ---- Single ones

// Sways by the clock, so that all of them sway together.
class objdemobg : public Instance {
public:
    double sway_amplitude = 10, sway_speed = 0.001;  // pixels; radians a millisecond
    void step() override { x = start.x + std::sin(milliseconds() * sway_speed) * sway_amplitude; }
    void draw(Canvas& canvas) override { canvas.tiled(sprite->frame(frame), x, y, {.opacity = opacity}, false); }
};
OBJECT(objdemobg, Instance).sprite(background143).depth(900);

// Lightning without thunder.
SPRITE(sprsolidbg1718, {.width = 368, .height = 240, .origin = {8, 8}},
       [](Picture& picture, int) { std::fill(picture.pixels.begin(), picture.pixels.end(), Blood[4]); });

class objsolidbg1718 : public Instance {
public:
    void created() override {
        visible = false;
        alarm[0] = 1;
    }
    void alarm0() override {
        visible = true;
        alarm[1] = 5;
    }
    void alarm1() override {
        visible = false;
        alarm[0] = 20;
    }
};
OBJECT(objsolidbg1718, Instance).sprite(sprsolidbg1718).depth(900);

class objLayer_stonersun : public Instance {
public:
    void created() override { sprite = as_the_room_has_it(sprite); }
};
OBJECT(objLayer_stonersun, Instance).sprite(sprStonersun).depth(900);
