#pragma once
// The police in the cell, on the night they first see a demon.
#include "runtime/instance.h"
#include "runtime/timeline.h"

// Tom, looking left: on his night watch; at his leisure, and then not
extern const Sprite sprTom_nightwatch, sprTom_walkleftsurprised, sprFlashBackOff_3, sprFlashBackOff_3mouthopen,
    sprFlashBackOff_3lookdown, sprFlashBackOff_3lookup, sprFlashBackOff_3lookback;
// He draws, fires, aims again, lowers the gun; does not want to see it; has to.
extern const Sprite sprFlashBackOff_3getgun, sprFlashBackOff_3gunfire, sprFlashBackOff_3gunidle,
    sprFlashBackOff_3holddown, sprFlashBackOff_3closeeyes, sprFlashBackOff_3copeneyes;
// The same man looking right: at ease, starts back, leans in, hides
extern const Sprite sprTom_ending_watch, sprite1704, sprite1704right, sprTom_ending_block;

// An officer who looks right: points up, backs away, has stopped half way, eats his nails
extern const Sprite sprite1515, sprOfficerRunsurprised, sprOfficerRunSur, sprOfficerIdlesurprised5;
// One who looks left: out of breath, cranes his neck, does it by the book; then five steps of shock
extern const Sprite sprWalk_stand, sprWalk_stand2, sprWalk_stand3, sprWalk_standshocked, sprWalk_standshocked1,
    sprWalk_standshocked2, sprWalk_standshocked3, sprWalk_standshocked4;

// The lamp throws the shadow of each of them on the wall.
class Witness : public Instance {
public:
    Witness() { animation_speed = 0.1; }
    void draw(Canvas& canvas) override;
};

// Moments that are only a pose. Without a speed the frame and the pace stay as they are.
inline Moment pose(int frame, const Sprite& picture) {
    return {frame, [&picture](Instance& actor) { actor.sprite = &picture; }};
}
inline Moment pose(int frame, const Sprite& picture, double speed) {
    return {frame, [&picture, speed](Instance& actor) { actor.show(picture, speed); }};
}
