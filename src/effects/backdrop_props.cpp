// Scenery with a clock of its own: hills that drift by, a night that falls, a backdrop that sways.
#include "art/palette.h"
#include "art/scenery.h"
#include "art/sky.h"
#include "effects/backdrops.h"
#include "runtime/canvas.h"
#include "runtime/clock.h"
#include "runtime/room.h"

// ---- Hills that pass, as seen from a boat

class DriftingHill : public Instance {
public:
    explicit DriftingHill(double pace = 2) : pace(pace) {}
    void created() override {
        animation_speed = 0.1;
        move(pace, 180);
    }
    void outside_room() override {
        if (x < 0) remove();  // it starts outside too, on the other side
    }

private:
    double pace;
};
OBJECT(DriftingHill, Instance);

class objHill_paleanim : public DriftingHill {};
class objSmallHill_paleanim : public DriftingHill {  // farther away
public:
    objSmallHill_paleanim() : DriftingHill(1.5) {}
};
class objSmallHill_pale2anim : public DriftingHill {
public:
    objSmallHill_pale2anim() : DriftingHill(1) {}
};
OBJECT(objHill_paleanim, DriftingHill).sprite(sprHill_paleanim);
OBJECT(objSmallHill_paleanim, DriftingHill).sprite(sprSmallHill_paleanim);
OBJECT(objSmallHill_pale2anim, DriftingHill).sprite(sprSmallHill_pale2anim).depth(15);

class HillSpawner : public Instance {
public:
    explicit HillSpawner(const Type& hill = info<DriftingHill>, int period = 100, std::string_view on_layer = {})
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
OBJECT(HillSpawner, Instance).no_sprite();

#define HILL_SPAWNER(name, ...)              \
    class name : public HillSpawner {        \
    public:                                  \
        name() : HillSpawner(__VA_ARGS__) {} \
    };                                       \
    OBJECT(name, HillSpawner)

HILL_SPAWNER(objHillAnim_spawn, info<objHill_paleanim>, 100, "Instances_2");
HILL_SPAWNER(objHillAnim_spawn2, info<objSmallHill_paleanim>, 101, "Instances_2");
HILL_SPAWNER(objHillAnim_spawn3, info<objSmallHill_pale2anim>, 101);

// ---- Night falls; rooms put it away until the moon calls for it

static WorldLook starry_night() {
    WorldLook look = zurodi_vozaz;
    constexpr Colour night[] = {0x0c0a24, 0x17153c, 0x2b2a5e, 0x54418a};
    std::copy(std::begin(night), std::end(night), look.sky);
    look.stars = 70;
    look.body = {};
    return look;
}
SPRITE(sprSky_pass, {.width = 368, .height = 240, .origin = {184, 118}},
       [](Picture& picture, int) { picture = draw_sky(starry_night(), picture.width, picture.height); });

class objSky_pass : public Instance {
public:
    bool fade_out = false;
    void created() override {
        x = 176;
        y = 110;
        depth = layer("Tiles_1") + 1;  // over all other scenery, behind the ground
        opacity = 0;
        alarm[0] = 70;
    }
    void alarm0() override { fade_out = true; }
    void step() override {
        if (fade_out) opacity = std::min(opacity + 0.01, 1.0);
    }
};
OBJECT(objSky_pass, Instance).sprite(sprSky_pass);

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
