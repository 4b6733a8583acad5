#pragma once
// What the sets of the show are made of: a painted cloth under a rig of lamps, a floor, an audience, stage fire.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/decor.h"
#include "physics/body.h"
#include "worlds/trials/land.h"

// A cloth is opaque and repeats sideways: BACKDROP_LAYER(MoonCloth, sprMoonCloth, 0.7, 0);
constexpr Sprite::Shape backcloth{.width = 352, .height = 232};
void wash(Scenery& s, std::initializer_list<Colour> from_the_top, int top = 0, int bottom = backcloth.height);
void light_cone(Scenery& s, Point lamp, Point lit, double half_width, Colour light, double strength = 0.2);
void lighting_rig(Scenery& s, Colour light);  // four lamps, and their cones
void caption(Scenery& s, std::string_view text, Point middle, Colour colour);

// A modelled thing, sunk so far into the haze that it stays scenery. It is drawn from the upper left of its place.
void set_piece(Scenery& s, const Box& place, Colour haze, double share, const std::function<void(Figure&)>& draw);

extern const Stuff bath_tile_stuff, cheese_stuff, chequered_stuff, crash_barrier_stuff, girder_stuff, panelled_stuff,
    padded_stuff;
WorldLook stage_floor(const Ramp& lip, const Ramp& soil, const Stuff& stuff = *trials_look.stuff);

// After the map. Stands are three tiles wide each, and their foot is the top of that row.
void audience(RoomPlan& room, double column, int stands, double row = 11);

// Along the bottom of the room. Whoever touches it has lost, in the trials that can be lost that way.
void stage_fire(RoomPlan& room, int first_column, int last_column);
extern const Sprite sprStageFire;

// Hangs in the air, shoves whoever touches it, and can be broken. It is nobody's kill.
class objPlayer;
class StageProp : public objEntity {
public:
    double damage = 0, knockback = 3;
    StageProp();
    virtual void touch(objPlayer& player);
};
