#pragma once
// The sights of the road out of Zadave Vazu.
#include "art/palette.h"
#include "runtime/sprite.h"

// The same stuff, further into the dusk.
constexpr Ramp dimmed(const Ramp& ramp, double share, Colour air = 0x3a3470) {
    return {mix(ramp[1], air, share), mix(ramp[2], air, share), mix(ramp[3], air, share), mix(ramp[4], air, share)};
}
constexpr Colour cloud_depths = 0x2c325e;

// On the horizon, one for each stretch that has a view
extern const Sprite sprChaseHills, sprTeacupWheel, sprSpoonMill, sprTeapotKeep, sprSaltLighthouse, sprOnionBalloon;

// Beside the road
extern const Sprite sprParkRailings, sprParkGatepost, sprWeeds, sprMarqueeWall, sprMarqueePole, sprTieredCake,
    sprHamper, sprKeepWall, sprSugarColumn, sprBridgeRopes, sprChopstickPylon, sprViaductPier, sprWayOut,
    sprWantedHoarding, sprCloudShelf;
extern const Sprite sprSign_jump, sprSign_drop, sprSign_kick;  // frame 0 for keys, 1 for a pad
extern const Sprite sprClue;                                   // two of them
