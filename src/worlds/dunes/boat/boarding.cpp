// He wades out, sinks, and comes up again on a giant foot.
#include "cast/foot.h"
#include "cast/portraits.h"
#include "levels/decor.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "player/contacts.h"
#include "player/player1.h"
#include "scenes/actors.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/dunes/sea.h"

class crushdeathtimer;
class objCamera;
class objChainHitBox_legs;
class objHUD;
class objIceBlock_2;
class objLevel_boatleg;
class objPlayer1_boatleg;
class objPlayerSpawnPoint;
class objShake;

static Line foot(std::string_view text) { return {text, &sprfoottalk, &so_generic}; }
static Line thought(std::string_view text) { return {text, nullptr, &so_vuntarichat}; }
static Line queen(std::string_view text) { return {text, &passhead_right, &so_demonqueenchat}; }

static const Lines all_aboard{
    thought("(I did ask for a boat.#I suppose I never said what kind.)"),
    foot("Leg boat, friend!#I do one leg of the journey."),
    foot("Sole proprietor, too.^2#Sole. No? Long night, was it?"),
    thought("(I am standing on his ankle.#It would be rude not to nod.)"),
    foot("Now, it gets colder from here. Ice ahead,#and me with cold feet already. Foot."),
    foot("You'd never get through it alone.#But I run at it, and it breaks."),
    foot("Thick ice stops me for a moment.#Jump if you'd rather not stub anything."),
    foot("Hold on to the sock, and off to the right!#No running on deck. That's my job."),
};

// For the one who reaches the boat with the kill counter exactly at dunes_total.
static const Lines all_eaten{
    queen("You. Extremity.#We have finished here, and we wish to go on."),
    queen("The next course is served cold,#and I will not have it kept waiting."),
    queen("No, you may not tell your joke.#I ate everyone who had heard it."),
    queen("Why are we not MOVING?"),
    queen("ROW, FOOT! Or I shall have you fitted#for a slightly small shoe!"),
    foot("That's not you talking, is it, friend.#...Right. No charge."),
};

class obj_legboatintro : public Instance {
public:
    // obj_legvuntari2 sets this alarm, one step ahead, as it begins to sink.
    void alarm0() override { act(take_him_aboard()); }
    void alarm4() override {
        // He has been held under the sea all this while; beside him the rider would be a second player.
        for (objPlayer1& held : all<objPlayer1>()) held.remove();
        global.cantpause = false;
        destroy_all<objHUD, objCamera>();
        begin_play(place(), info<objLevel_boatleg>);
        create<objChainHitBox_legs>(x, y);
        // The pieces are scattered from the blocks, so the blocks have to last until this loop is
        // done.
        for (Instance& ice : all(info<objIceBlock_2>)) scatter_pieces(ice, spriceblockpieces);
        destroy_all<objIceBlock_2>();
        play(snd_iceblow);
        destroy();
    }

private:
    // Speed 1 takes the boat 100 pixels down and then 138 up, so it ends 38 above where it was
    // placed: from 198 down to 298, and up to 160. Change one wait and the deck comes to rest at
    // another height.
    Script take_him_aboard() {
        destroy_all<objPlayerSpawnPoint>();
        play(snd_doodadleave);
        move(1, 270);
        co_await after(100);
        halt();
        co_await after(1);
        move(1, 90);
        play(snd_doodadrise);
        // The picture changes while the boat is down, so he is already standing on it when it
        // comes up.
        show(sprlegboat_idle_vunt, 0.1);
        co_await after(138);
        play(snd_fallcrash);
        create<objShake>(x, y);
        halt();
        // The 4 leads on to alarm4, which begins the ride once the talk is over.
        talk(kill_counter_get() == dunes_total ? all_eaten : all_aboard, *this, 4);
    }
};
OBJECT(obj_legboatintro, Instance).sprite(sprlegboat).depth(behind_the_ground);  // it lurks behind the sandbank

// He goes under.
class obj_legvuntari2 : public Instance {
public:
    void created() override { act(sink()); }

private:
    // The one-step wait matches the alarm given to the boat, so the two start down at about the
    // same moment. He sinks for 50 steps, half as long as the boat.
    Script sink() {
        set_alarm<obj_legboatintro>(0, 1);
        co_await after(1);
        move(1, 270);
        show(sprDD_cinema5, 0.2);
        co_await after(50);
        halt();
    }
};
OBJECT(obj_legvuntari2, Instance).sprite(sprDD_cinema1);

class CoastingActor : public SceneActor {
public:
    CoastingActor() { slide_on(); }
};
OBJECT(CoastingActor, SceneActor);

// He comes to the end of the sand, and waits.
class obj_legvuntari : public CoastingActor {
public:
    void created() override {
        CoastingActor::created();
        alarm[0] = 100;
    }
    // The sinking figure takes over at the very spot where this one has stopped.
    void alarm0() override {
        create<obj_legvuntari2>(x, y).depth = layer("Instances_2");
        destroy();
    }
};
OBJECT(obj_legvuntari, CoastingActor).sprite(sprDD_cinema1);

// Stands across his way as a trigger. For as long as it exists it also clears away crushdeathtimer
// at every step, so none is left to run on while he is being held.
class objDDRun_cinema : public Instance {
public:
    void step() override { destroy_all<crushdeathtimer>(); }
    // The spawn points go here as well as in the boat's script, so none of them is left once the
    // scene has begun.
    void stop_him(objPlayer1& him) {
        create<obj_legvuntari>(him.x, him.y);
        destroy_all<objPlayerSpawnPoint>();
    }
};
OBJECT(objDDRun_cinema, Instance).box(0, 0, 16, 16).touches(&objDDRun_cinema::stop_him);

// The two run on out of the picture.
class boatlegtrans : public CoastingActor {
public:
    void created() override {
        CoastingActor::created();
        // Far more than any blow could use up in the 150 steps before the room changes.
        hp = 1e32;
        animation_speed = 0.4;
        move(2, 0);
        alarm[0] = 150;
    }
    void alarm0() override { go_to(roomFrostLevel_1); }
};
OBJECT(boatlegtrans, CoastingActor).sprite(sprlegboat_run_vunt);

// The runner takes its place from the rider, so it is created before the rider is put away.
static void rides_off(objPlayer& him) {
    create(info<boatlegtrans>, him.x, him.y).depth = layer("Instances_2");
    put_away<objPlayer1_boatleg>();
}
HE_MEETS(GOOEYJUMP, on_the_leg, rides_off);
HE_MEETS(objDDRun_cinema, him_alone, [](objPlayer& him) {
    // The cast is unchecked: him_alone must let through nobody but an objPlayer1.
    static_cast<objPlayer1&>(him).passive = true;
    global.cantpause = true;  // or the ride would begin under the pause, which hides him from the foot
});
