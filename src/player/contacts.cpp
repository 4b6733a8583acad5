// What touching a thing does to him, for those whose own file does not say it: one row for each.
#include "player/contacts.h"

#include <utility>

#include "cast/vuntari.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "player/player1.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/pause.h"

class objBox;
class objLithiumball;
class objPlayer1_boatleg;
class objPlayer1_juice;
class objPlayer_PowerupOver;
class objShake;
class objSpikes_water;
class objVuntarisSoul;
class objWaterbit;
class objhaloitem;
class objsnowbit;
class obj_deadnew;
class player1lithium;

// Places that only his touch gives a meaning
MARKER(objgenoblock);     // while there is one, the saw's power ends by itself; nobody is to reach it
MARKER(objgenoblock3_1);  // who comes here has chosen the upper way, and the saw is gone
MARKER(GOOEYJUMP);        // a cue for whoever is scripted to mind it: the end of the boat ride, a crash, a leap
STANDS_STILL(objgenoblock);

MARKER(crushdeathtimer_damned);  // left outside the room by spikes on walls and ceilings; it does nothing

// ---- Kinds of outcome

static void bursts(objPlayer& him) {
    him.destroy();
    destroy_all<obj_deadnew>();  // no corpse; the room begins again all the same
    break_apart<objEnemyPiece>(him, sprVuntari_DeadExplo);
    dust_puff(him.x, him.y);
    play(snd_cannon);
    bleed(him.place(), 30);
    create<objShake>(him.x, him.y);
    create<objVuntarisSoul>(him.x, him.y);
    drop_chainsaw_look();
}

template <class Drop>
static void splashes(const objPlayer& him) {
    for (int i = 0; i < 5; i++) {
        auto& drop = static_cast<objObject&>(create(info<Drop>, him.x + random(-5, 5), him.y));
        drop.depth = him.depth + choose({1, -1});
        drop.set_speed(percent_chance(90) ? random(1.5, 5) : random(6, 8), random(80, 100));
    }
    splash_puff(him.x, him.y);
}

static void bounces(objPlayer& him) {
    if (!std::exchange(him.springsound_played, true)) play(snd_spring);
}

// ---- Who meets what

template <class... Things>
static std::vector<Type*> these() {
    return {&type_named(name_of<Things>())...};
}

static const struct {
    std::vector<Type*> things;
    Forms forms;
    Outcome outcome;
} contacts[] = {
    // Deaths
    {these<class objCrossbar>(), every_form, dies},
    {these<objSpikes_water>(), every_form, bursts},
    {these<class objSpikesbottom_water, class objSpikesleft_water, class objSpikesright_water>(), every_form,
     [](objPlayer& him) {
         bursts(him);
         create<crushdeathtimer_damned>(-86, 128);
         if (about_this_room().he_drops) create(*about_this_room().he_drops, him.x, him.y);
     }},

    // The chainsaw's end, and the way without it
    {these<objgenoblock>(), every_form, [](objPlayer& him) { create<objPlayer_PowerupOver>(him.x, him.y); }},
    {these<objgenoblock3_1>(), every_form,
     [](objPlayer&) {
         destroy_all<objgenoblock3_1, objgenoblock, objBox>();
         stop(snd_boxbreak);
     }},

    // What holds him for a moment
    {these<objLithiumball>(), every_form,
     [](objPlayer& him) {
         if (him.is<objPlayer1_juice>() && global.poppy) return;
         is_caught<player1lithium, 3, 110>(him);
     }},
    {these<class objSolidBlock>(), every_form,
     [](objPlayer& him) {
         if (exists<player1lithium>()) him.move(0, 0);
     }},

    // Looks
    {these<class objLithiumball2>(), every_form,
     [](objPlayer& him) {
         global.poppy2 = true;
         him.alarm[5] = 700;
         dust_trail(him, sprBubble);
     }},
    {these<objhaloitem>(), him_alone,
     [](objPlayer& him) {
         global.heavensprite = true;
         destroy_all<objhaloitem>();
         dust_burst(him, sprDustGold);
     }},

    // Springs, water and snow
    {these<class objSpringUpPurple>(), every_form, bounces},
    {these<class objSpringOther>(), him_or_leg, bounces},
    {these<class objWaterInvis>(), every_form,
     [](objPlayer& him) {
         if (std::exchange(him.inWater, true)) return;
         if (him.is<objPlayer1>()) play(snd_watersplash);
         splashes<objWaterbit>(him);
         say("Player has entered the water.");
     }},
    {these<class objicepatch1, class objicepatch2, class objicepatch3, class objicepatch4>(), him_or_leg,
     [](objPlayer& him) {
         if (std::exchange(him.snowZoneEntered, true)) return;
         splashes<objsnowbit>(him);
         say("Player has entered the snow zone.");
     }},
};

bool he_meets(const Type& thing, Forms forms, Outcome outcome) {
    const std::pair<Forms, Type*> bodies[] = {{him_alone, these<objPlayer1>()[0]},
                                              {on_the_leg, these<objPlayer1_boatleg>()[0]},
                                              {with_juice, these<objPlayer1_juice>()[0]}};
    for (auto& [form, body] : bodies) {
        if (!(forms & form)) continue;
        // By name, so that no order of files decides what he meets first.
        const auto place =
            std::ranges::upper_bound(body->touches, thing.name, {}, [](auto& it) { return it.kind->name; });
        body->touches.insert(place,
                             {&thing, [outcome](Instance& him, Instance&) { outcome(static_cast<objPlayer&>(him)); }});
    }
    return true;
}

[[maybe_unused]] static const bool in_force = [] {
    for (const auto& contact : contacts)
        for (const Type* thing : contact.things) he_meets(*thing, contact.forms, contact.outcome);
    return true;
}();
