#pragma once
// What touching a thing does to him. The thing's own file says it:
//
//   HE_MEETS(objcrustycat, every_form, dies);
//   HE_MEETS(genoblockstop, him_or_leg, is_replaced_by<class objVuntgenreject>);
//
// Whoever only hurts him sees to that himself.
#include "player/death.h"
#include "player/player.h"
#include "runtime/game.h"

enum Forms { him_alone = 1, on_the_leg = 2, with_juice = 4, him_or_leg = 3, every_form = 7 };
using Outcome = void (*)(objPlayer& him);

bool he_meets(const Type& thing, Forms forms, Outcome outcome);
#define HE_MEETS(thing, forms, ...) \
    [[maybe_unused]] static const bool he_meets_##thing = he_meets(type_named(#thing), forms, __VA_ARGS__)

// ---- Kinds of outcome

inline void dies(objPlayer& him) { him.destroy(); }
inline void waits(objPlayer& him) { put_away(him); }

// An actor goes on in his place, for good. What else has had its day goes, too.
template <class Actor, class... Gone>
void is_replaced_by(objPlayer& him) {
    create<Actor>(him.x, him.y);
    him.destroy();
    take_player_away();
    destroy_all<Gone...>();
}

// An actor plays his part until a scene brings him back, and what was put away with him.
template <class Actor, class... Away>
void makes_way_for(objPlayer& him) {
    create<Actor>(him.x, him.y);
    put_away(him);
    (put_away<Away>(), ...);
}

// Hidden and slow: the mark shows instead, and that alarm ends it.
template <class Mark, std::size_t alarm, int frames>
void is_caught(objPlayer& him) {
    if (!exists<Mark>()) create<Mark>(him.x, him.y);
    him.visible = false;
    him.move_speed = 1;
    him.alarm[alarm] = frames;
}
