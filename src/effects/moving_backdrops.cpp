// Scenery with a clock of its own: hills that drift by, a night that falls, a backdrop that sways.
#include "art/palette.h"
#include "art/scenery.h"
#include "art/sky.h"
#include "effects/chrome.h"
#include "runtime/canvas.h"
#include "runtime/clock.h"
#include "runtime/room.h"

// ---- What drifts by: hills, as seen from a boat, and ripples on the sea's floor

class DriftingBy : public Instance {
public:
    double pace = 2, plays = 0.1;  // pixels a frame; frames of its picture
    void created() override {
        animation_speed = plays;
        move(pace, 180);
    }
    void outside_room() override {
        if (x < 0) remove();  // it starts outside too, on the other side
    }
};
OBJECT(DriftingBy, Instance);

KIND(objHill_paleanim, DriftingBy, sprHill_paleanim, {});
KIND(objSmallHill_paleanim, DriftingBy, sprSmallHill_paleanim, { pace = 1.5; });  // farther away
KIND(objSmallHill_pale2anim, DriftingBy, sprSmallHill_pale2anim, { pace = 1; }).depth(15);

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

KIND(objWaterFlooranim, DriftingBy, sprWaterFlooranim, { pace = drift, plays = 0.2; }).depth(300);

class DriftSource : public Instance {
public:
    const Type* sends = &info<DriftingBy>;
    int period = 101;
    std::string_view on_layer;  // its own depth when not given
    void created() override { alarm[0] = 1; }
    void alarm0() override {
        Instance& next = create(*sends, x, y);
        if (!on_layer.empty()) next.depth = layer(on_layer);
        alarm[0] = period;
    }
};
OBJECT(DriftSource, Instance).no_sprite();

VARIANT(objHillAnim_spawn, DriftSource, { sends = &info<objHill_paleanim>, period = 100, on_layer = "Instances_2"; });
VARIANT(objHillAnim_spawn2, DriftSource, { sends = &info<objSmallHill_paleanim>, on_layer = "Instances_2"; });
VARIANT(objHillAnim_spawn3, DriftSource, { sends = &info<objSmallHill_pale2anim>; });
VARIANT(objWaterFloor, DriftSource, { sends = &info<objWaterFlooranim>, period = between; });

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
