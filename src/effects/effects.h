#pragma once
// Short-lived decoration: what plays its animation once and is gone, and the ways in which it bursts out.
#include "effects/effect_pictures.h"
#include "runtime/instance.h"

// A change of tune in these numbers is a change of its whole look, so they stand where the burst is made.
class objEffect : public Instance {
public:
    int hp = 1;  // how often it still plays
    objEffect() { animation_speed = 0.5; }
    void animation_end() override;
};

// The creator goes on to set motion, opacity, depth or tint.
objEffect& create_effect(double x, double y, const Sprite& sprite, double animation_speed);

// A cloud over the whole of an instance that drifts outward. The wider the sprite, the more there is of it;
// one that is mirrored by its stretch gives none.
void dust_burst(const Instance& over, const Sprite& sprite = sprDust, double share = 0.75);

// A few motionless puffs round a point.
void dust_puff(double x, double y, const Sprite& sprite = sprDust, double reach = 4);

void landing_puff(double x, double y);  // at the feet
void hit_flash(Point place);

// How many times "width x share" repeats something.
int burst_count(const Instance& over, double share);
