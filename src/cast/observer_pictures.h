#pragma once
// Observers: a big happy eye on two quick legs. One model, seven kinds of dress.
#include "art/figure.h"
#include "runtime/sprite.h"

// Pixels right and up from the point between the soles.
struct ObserverPose {
    double lift = 0, tilt = 0;  // of all above the legs; degrees forward
    Point near_foot{-2, 0}, far_foot{3, 0};
    double points = -30;  // the steel points he has for arms: -90 hang, 90 stand up
    Point gaze{0, 0};     // where the iris went
    enum Eye { happy, tiny, crossed, shut, bare } eye = happy;
    double swollen = 0;  // pixels
};

struct ObserverLook {
    Ramp legs = Leaf;
    void (*dress)(Figure&) = nullptr;  // measured from the middle of the eyeball
    bool winged = false;
};

namespace observer {

void draw(Figure& f, const ObserverPose& pose, const ObserverLook& look);

extern const ObserverPose walk[4], scared[2], bump[1], waiting[4], taunt[4], pop[4], pop_more[4], limp[1];
extern const ObserverLook picnic, sand, pirate, underground, tomb, blue, purple, sky, sky_winged, blue_winged;

// Wings need room.
constexpr Sprite::Shape shape(int frames, const ObserverLook& look, double half_width = 10) {
    double x = half_width + (look.winged ? 6 : 0);
    return {.width = static_cast<int>(2 * x),
            .height = 23,
            .origin = {x, 14},
            .frames = frames,
            .body = {x - 5, 4, x + 5, 22}};
}

template <std::size_t count>
Sprite sprite(const char* name, const ObserverPose (&poses)[count], const ObserverLook& look) {
    return {name, shape(count, look), [&poses, &look](Figure& f, int frame) {
                f.group({.at = shape(1, look).origin + Point{0, 8}}, [&] { draw(f, poses[frame], look); });
            }};
}
Sprite corpse(const char* name, const ObserverLook& look);
Sprite pieces(const char* name, const ObserverLook& look, const Ramp& jelly = Blood);

}

#define OBSERVER(name, poses, look) const Sprite name = observer::sprite(#name, poses, look)
#define OBSERVER_CORPSE(name, look) const Sprite name = observer::corpse(#name, look)
#define OBSERVER_PIECES(name, ...) const Sprite name = observer::pieces(#name, __VA_ARGS__)

// Zadave Vazu
extern const Sprite sprObserver, sprObserver_scared, sprObserver_bump, sprObserverDead, sprObserverDead2,
    sprObserver_fast, sprObserver_idlefix, sprObserverDead_clean, sprite537;
// Zevarure Dizovi, below it, and its pirates
extern const Sprite sprObserverSand, sprObserver_scared_sand, sprObserverSand_bump, sprObserverSandDead,
    sprObserverSandDead2, sprObserver_pirate, sprObserverSandP_bump, sprObserverDead_pirate, sprObserver_underground,
    sprObserver_pop, sprObserver_pop2, sprObserverDead_underground, sprObserverDead2_underground,
    sprObserverDead2_juice, sprObserverBlue_tomb, sprObserverBlue_tomb2, sprObserverBlueDead_tomb;
// Vuzezerid
extern const Sprite sprObserverBlue, sprObserver_scared_blue, sprObserver_bump_blue, sprObserverBlueDead,
    sprObserverBlueDead2, sprite679, sprite679_bump;
// Ruzu Zadororo
extern const Sprite sprObserverPurple, sprObserver_scared_pink, sprObserver_bump_purple, sprObserverDeadPurple,
    sprObserverDead2Purple;
// Vadiro da Rovire
extern const Sprite sprSkyObserver, sprObserver_scared_sky, sprObserver_bump_sky, sprSkyObserverDead,
    sprSkyObserverDead2, sprSkyWingedObserver, sprSkyWingedObserver_bump, sprSkyWingedObserverDead, sprObserver_wing,
    sprObserver_wing1, sprObserver_wing2;
// The giant, and the one who wants a hug
extern const Sprite sprObserver_large, sprObserver_large_pause, spr_observerhugme1, spr_observerhug1,
    spr_observerhugcomplete, spr_observerhugcomplete2;
