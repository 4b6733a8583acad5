// What touching a thing does to him: one row for each. Whoever only hurts him sees to that himself.
#include <utility>

#include "cast/vuntari.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "player/death.h"
#include "player/player1.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/themes.h"

class boatlegtrans;
class objBox;
class objCamera;
class objLithiumball;
class objPlayer1_boatleg;
class objPlayer1_juice;
class objPlayer_PowerupOver;
class objShake;
class objSpikes_water;
class objVuntarisSoul;
class objWaterbit;
class objhaloitem;
class objorb1;
class objorb2;
class objsnowbit;
class objvuntorb1;
class objvuntorb2;
class obj_dead_balloon;
class obj_deadnew;
class obj_demoncube_door;
class obj_demontrans_fail;
class lithiumkaizotrigger;
class player1electric;
class player1lithium;
class prisonstandin_2;
class sushikaizotrigger;

// Places that only his touch gives a meaning
MARKER(objgenoblock);     // while there is one, the saw's power ends by itself; nobody is to reach it
MARKER(objgenoblock3_1);  // who comes here has chosen the upper way, and the saw is gone
MARKER(objgenoblock2);
MARKER(objgenoblock3);
MARKER(fruitjuicechat);
MARKER(objhungovershock);
MARKER(objhungovershock2);
MARKER(objhungovershock3);
MARKER(objhungovershock4);
MARKER(objhungovershock_pre);
MARKER(objSolidBlock_Cauldron);
MARKER(GOOEYJUMP);  // a cue for whoever is scripted to mind it: the end of the boat ride, a crash, a leap

MARKER(crushdeathtimer_damned);  // left outside the room by spikes on walls and ceilings; it does nothing

// ---- Kinds of outcome

static void dies(objPlayer& him) { him.destroy(); }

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

// A spike's points stand below its place, and his place is his soles: from there it would miss him.
static void is_speared(objPlayer& him) { create<objSpikes_water>(him.x, him.box().middle().y - 4); }

// An actor goes on in his place, for good. What else has had its day goes, too.
template <class Actor, class... Gone>
static void is_replaced_by(objPlayer& him) {
    create<Actor>(him.x, him.y);
    him.destroy();
    take_player_away();
    destroy_all<Gone...>();
}

// An actor plays his part until a scene brings him back, and what was put away with him.
template <class Actor, class... Away>
static void makes_way_for(objPlayer& him) {
    create<Actor>(him.x, him.y);
    put_away(him);
    (put_away<Away>(), ...);
}

static void rides_off(objPlayer& him) {
    create(info<boatlegtrans>, him.x, him.y).depth = layer("Instances_2");
    put_away<objPlayer1_boatleg>();
}

static void waits(objPlayer& him) { put_away(him); }

template <class Orb, class Scene>
static void takes_orb(objPlayer& him) {
    play(snd_orbcollect);
    makes_way_for<Scene, Orb>(him);
}

// Hidden and slow: the mark shows instead, and that alarm ends it.
template <class Mark>
static void is_caught(objPlayer& him, std::size_t alarm, int frames) {
    if (!exists<Mark>()) create<Mark>(him.x, him.y);
    him.visible = false;
    him.move_speed = 1;
    him.alarm[alarm] = frames;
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

enum Forms { him_alone = 1, on_the_leg = 2, with_juice = 4, him_or_leg = 3, every_form = 7 };

static const struct {
    std::vector<Type*> things;
    Forms forms;
    void (*outcome)(objPlayer& him);
} contacts[] = {
    // Deaths
    {these<class objHead_finale, class objcrustycat, class objCrossbar>(), every_form, dies},
    {these<objSpikes_water>(), every_form, bursts},
    {these<class objSpikesbottom_water, class objSpikesleft_water, class objSpikesright_water>(), every_form,
     [](objPlayer& him) {
         bursts(him);
         create<crushdeathtimer_damned>(-86, 128);
         if (room.name == room176_FIXED) create<obj_dead_balloon>(him.x, him.y);
     }},
    {these<class objRainbowBlast, class objRainbowBlast2, class objRainbowBlastnose, class objRainbowBlastnose2>(),
     him_alone, is_speared},

    // Scenes that he does not come back from
    {these<objgenoblock2>(), him_or_leg, is_replaced_by<class objVuntgenpoison, objgenoblock2>},
    {these<objgenoblock3>(), him_or_leg, is_replaced_by<class objVuntgenspawnhead, objgenoblock3>},
    {these<objgenoblock2, objgenoblock3>(), with_juice, dies},  // nobody goes on in that one's place
    {these<class genoblockstop>(), him_or_leg, is_replaced_by<class objVuntgenreject>},
    {these<class objguardianoftuvek>(), every_form, is_replaced_by<class objDevReject>},
    {these<class objdrinkme>(), him_or_leg, is_replaced_by<class objDevReject_drinkme>},
    {these<class obj_observerhugme1>(), him_or_leg, is_replaced_by<class obj_observerhug1, objShake>},
    {these<class objPrisonOfficer, class objPrisonOfficerAlarm, class objPrisonOfficer_4>(), him_or_leg,
     is_replaced_by<class objVuntDetain>},
    {these<class objPrisonOfficer_4_fast>(), him_alone, is_replaced_by<class objVuntDetain>},
    {these<class objPrisonOfficerTEST>(), him_or_leg, is_replaced_by<class objVuntDetain2>},

    // Scenes that he does come back from, or that lead elsewhere
    {these<fruitjuicechat>(), him_or_leg, makes_way_for<class objfruitchat>},
    {these<class objheavensongtransfer>(), him_or_leg, waits},
    {these<class objicefall>(), him_alone, waits},
    {these<objhungovershock, objhungovershock2, objhungovershock3>(), him_or_leg,
     makes_way_for<class objVunt_hungover, objCamera>},
    {these<objhungovershock4>(), him_or_leg, makes_way_for<class objVunt_hungover_fall, objCamera>},
    {these<objhungovershock_pre>(), him_alone, makes_way_for<class objVunt_hungover_fall_pre, objCamera>},
    {these<objSolidBlock_Cauldron>(), him_alone,
     [](objPlayer& him) {
         if (room.name == roomPrisonLevel_cap1) makes_way_for<prisonstandin_2>(him);
     }},
    {these<objorb1>(), him_alone, takes_orb<objorb1, objvuntorb1>},
    {these<objorb2>(), him_alone, takes_orb<objorb2, objvuntorb2>},
    {these<class corndog_ingame>(), him_alone, makes_way_for<class corndogencounter>},
    {these<class beginsushidrop>(), every_form, makes_way_for<class sushiswallowactor>},
    {these<GOOEYJUMP>(), on_the_leg, rides_off},
    {these<class objDDRun_cinema>(), him_alone, [](objPlayer& him) { static_cast<objPlayer1&>(him).passive = true; }},

    // The chainsaw's end, and the way without it
    {these<objgenoblock>(), every_form,
     [](objPlayer& him) {
         create<objPlayer_PowerupOver>(him.x, him.y);
         drop_chainsaw_look();
         resume_themes({&global.richestrack, &global.desolatetrack});
     }},
    {these<objgenoblock3_1>(), every_form,
     [](objPlayer&) {
         destroy_all<objBox, objgenoblock, objgenoblock3_1>();
         stop(snd_boxbreak);
     }},

    // What holds him for a moment
    {these<objLithiumball>(), every_form,
     [](objPlayer& him) {
         if (him.is<objPlayer1_juice>() && global.poppy) return;
         is_caught<player1lithium>(him, 3, 110);
     }},
    {these<class objSolidBlock>(), every_form,
     [](objPlayer& him) {
         if (exists<player1lithium>()) him.move(0, 0);
     }},
    {these<class objJelly>(), him_or_leg, [](objPlayer& him) { is_caught<player1electric>(him, 4, 30); }},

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
    {these<lithiumkaizotrigger>(), every_form,
     [](objPlayer&) {
         destroy_all<lithiumkaizotrigger>();
         global.para = false;
     }},
    {these<sushikaizotrigger>(), every_form, [](objPlayer&) { destroy_all<sushikaizotrigger>(); }},

    // A trial is lost
    {these<class objChuckerSwitch>(), him_or_leg,
     [](objPlayer& him) {
         if (him.is<objPlayer1>()) stop(yellowdevilbossbattle);
         for (std::string_view trial :
              {roomIllusion_space, roomIllusion_bubblebounce, roomIllusion_blocktimer, roomIllusion_hugthem})
             if (room.name == trial) set_alarm<obj_demontrans_fail>(0, 10);
         destroy_all<obj_demoncube_door>();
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

[[maybe_unused]] static const bool in_force = [] {
    const std::pair<Forms, Type*> bodies[] = {{him_alone, these<objPlayer1>()[0]},
                                              {on_the_leg, these<objPlayer1_boatleg>()[0]},
                                              {with_juice, these<objPlayer1_juice>()[0]}};
    for (const auto& contact : contacts)
        for (auto& [form, body] : bodies)
            for (const Type* thing : contact.things)
                if (contact.forms & form)
                    body->touches.push_back({thing, [outcome = contact.outcome](Instance& him, Instance&) {
                                                 outcome(static_cast<objPlayer&>(him));
                                             }});
    return true;
}();
