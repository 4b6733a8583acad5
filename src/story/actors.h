#pragma once
// What all scenes share. An actor is any instance: it performs a timeline (runtime/timeline.h) or goes from alarm to
// alarm, and walks by its built-in motion. How actors come and go stands in effects/fades.h, their dust, trails and
// easing in effects/effects.h, their corpses in enemies/common/corpse.h, the player's end in framework/death.h.
#include <initializer_list>
#include <string_view>

#include "runtime/instance.h"
#include "runtime/timeline.h"

class Sound;
class objLevel;

// ---- Talk, at the top of the view

struct Line {
    std::string_view text;
    const Sprite* portrait = nullptr;
    const Sound* voice = nullptr;
};
void talk(std::initializer_list<Line> lines);

// When the player has closed the last line, the box is gone and the scene goes on with that alarm.
void talk(std::initializer_list<Line> lines, Instance& scene, int alarm, int frames = 1);

// ---- The player out of play, and back

// An actor takes his place; he and his camera sleep until back_in_play().
Instance& stand_in(const Type& actor, Instance& player);
template <class Actor>
Actor& stand_in(Instance& player) {
    return reinterpret_cast<Actor&>(stand_in(info<Actor>, player));
}
void back_in_play();

// A player begins here, with all that a level gives him; forms have levels of their own.
void begin_play(Point place, const Type& level = info<objLevel>);
