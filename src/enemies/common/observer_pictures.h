#pragma once
// Observers: a big happy eye on two quick legs. One model, seven kinds of dress.
#include <iterator>

#include "art/figure.h"
#include "art/remains.h"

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

extern const ObserverPose walk[4], scared[2], bump[1], waiting[4], taunt[4], toss[6], pop[4], pop_more[4], limp[1];
extern const ObserverLook reef, sand, pirate, underground, tomb, blue, purple, sky, sky_winged, blue_winged;

Sprite::Shape shape(int frames);
constexpr Sprite::Shape corpse_shape{
    .width = 24, .height = 23, .origin = {12, 14}, .frames = 3, .body = {7, 4, 17, 22}};

template <std::size_t count>
auto frames_of(const ObserverPose (&poses)[count], const ObserverLook& look) {
    return [&poses, &look](Figure& f, int frame) {
        f.group({.at = shape(1).origin + Point{0, 8}}, [&] { draw(f, poses[frame], look); });
    };
}
inline Model dead(const ObserverLook& look) {
    return [&look](Figure& f) { draw(f, limp[0], look); };
}

}

#define OBSERVER(name, poses, look) \
    const Sprite name { #name, observer::shape(std::size(poses)), observer::frames_of(poses, look) }
#define OBSERVER_CORPSE(name, look) \
    const Sprite name { #name, observer::corpse_shape, corpse(observer::dead(look)) }
#define OBSERVER_PIECES(name, look, jelly) \
    const Sprite name { #name, fragment_shape, fragments(observer::dead(look), jelly) }

extern const Sprite
    // Zadave Vazu
    sprObserver, sprObserver_scared, sprObserver_bump, sprObserverDead, sprObserverDead2, sprObserver_fast,
    sprObserver_idlefix, sprObserverDead_clean,
    // its replay in chrome
    sprObserver_mono, sprObserver_scared_mono, sprObserver_bump_mono, sprObserverDead_mono, sprObserverDead2_mono,
    // Zevarure Dizovi, below it, and its pirates
    sprObserverSand, sprObserver_scared_sand, sprObserverSand_bump, sprObserverSandDead, sprObserverSandDead2,
    sprObserverSandDead2_mono, sprObserver_pirate, sprObserverSandP_bump, sprObserverDead_pirate,
    sprObserver_underground, sprObserver_pop, sprObserver_pop2, sprObserverDead_underground,
    sprObserverDead2_underground, sprObserverDead2_juice, sprObserverBlue_tomb, sprObserverBlue_tomb2,
    sprObserverBlueDead_tomb,
    // Vuzezerid
    sprObserverBlue, sprObserver_scared_blue, sprObserver_bump_blue, sprObserver_bump_blue_mono, sprObserverBlueDead,
    sprObserverBlueDead2, sprite679, sprite679_bump,
    // Ruzu Zadororo
    sprObserverPurple, sprObserver_scared_pink, sprObserver_bump_purple, sprObserverDeadPurple, sprObserverDead2Purple,
    // Vadiro da Rovire
    sprSkyObserver, sprObserver_scared_sky, sprObserver_bump_sky, sprSkyObserverDead, sprSkyObserverDead2,
    sprSkyWingedObserver, sprSkyWingedObserver_bump, sprSkyWingedObserverDead, sprObserver_wing, sprObserver_wing1,
    sprObserver_wing2,
    // the giant, and the one who wants a hug
    sprObserver_large, sprObserver_large_pause, spr_observerhugme1, spr_observerhug1, spr_observerhugcomplete,
    spr_observerhugcomplete2, spr_observertoss;
