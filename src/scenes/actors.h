#pragma once
// What all scenes share. An actor is any instance: it acts a script (runtime/script.h) or performs a timeline
// (runtime/timeline.h), and walks by its built-in motion. How actors come and go stands in effects/fades.h, their dust,
// trails and easing in effects/effects.h, their corpses in enemies/corpse.h, the player's end in player/death.h.
#include <functional>
#include <string_view>
#include <vector>

#include "physics/body.h"
#include "runtime/timeline.h"

class Sound;
class objLevel;

// An actor with a body. Neither a blow nor a fall can end him: nobody else would take the story on.
class SceneActor : public objEntity {
public:
    SceneActor() { can_damage = false; }
};

// ---- Talk, at the top of the view

struct Line {
    std::string_view text;
    const Sprite* portrait = nullptr;
    const Sound* voice = nullptr;
};
using Lines = std::vector<Line>;
void talk(const Lines& lines);

// For whoever acts to it: told of each line, by its number, when it begins and when it is over.
using Listener = std::function<void(int line, bool is_over)>;
void talk(const Lines& lines, const Listener& listener);

// When the player has closed the last line, the box is gone and the scene goes on with that alarm.
void talk(const Lines& lines, Instance& scene, int alarm, int frames = 1);

// The same for closing lines that have a name, or move somebody else on: each cue sets an alarm of every instance of
// a kind.
//
//   const Closing spr_deactivate_picnic{{cue<objHost>(5, 30), cue<objGuest>(1, 1)}};
//   talk(toast, spr_deactivate_picnic);
struct Cue {
    const Type* kind;
    int alarm, frames;
};
template <class T>
Cue cue(int alarm, int frames) {
    return {&type_named(name_of<T>()), alarm, frames};
}
struct Closing {
    std::vector<Cue> cues;
    void (*also)() = nullptr;
    void operator()() const;  // the box goes first
};
void talk(const Lines& lines, const Closing& closing);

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
