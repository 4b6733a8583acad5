// Vuntari, spat out: he tumbles for a while, and then gets up and is played.
#include "art/remains.h"
#include "cast/vuntari.h"
#include "effects/blood.h"
#include "music/sounds.h"
#include "physics/tumbler.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_names.h"

class GOOEYJUMP;
class objBox_intro;
class objLevel;
class objPlayer1;
class objPlayerSpawnPoint;
class objShake;
class objSpikes_water;
class objSpikesleft_water;
class objSpikesright_water;
class obj_iceencounter_intro;

static void dazed(Figure& f) {
    Pose pose = vuntari::limp[0];
    pose.eye = Pose::wide;
    Outfit look = vuntari::plain;
    look.tool = Outfit::no_tool;
    vuntari::draw(f, pose, look);
}
SPRITE(spr_mouthvunt_fall, vuntari::shape(3), corpse(dazed));

class SpatOut : public Tumbler {
public:
    void created() override {
        Tumbler::created();
        hp = 1e21;
        act(fall());
    }
    void meet_spikes() { bleed(place(), 30); }

protected:
    static constexpr double high_floor = 125, low_floor = 173;  // he gets up a little above these rooms' ground
    int lies_for = 100;

    virtual void get_up() { create<objPlayer1>(x, room.name == roomFrostLevel_11 ? low_floor : high_floor); }

private:
    Script fall() {
        co_await after(1);
        tumble();
        co_await after(lies_for);
        get_up();
    }
};
OBJECT(SpatOut, Tumbler)
    .sprite(spr_mouthvunt_fall)
    .touches<objSpikes_water>(&SpatOut::meet_spikes)
    .touches<objSpikesleft_water>(&SpatOut::meet_spikes)
    .touches<objSpikesright_water>(&SpatOut::meet_spikes);

// Out of a demon mouth.
class obj_mouthvunt_fall : public SpatOut {
public:
    void created() override {
        SpatOut::created();
        play(snd_damage);
    }
    void get_up() override {
        SpatOut::get_up();
        destroy();
    }
};
OBJECT(obj_mouthvunt_fall, SpatOut);

// Out of the cube, for another try at a trial.
class obj_mouthvunt_fall_ice : public obj_mouthvunt_fall {
    void get_up() override {
        create<objPlayer1>(x, low_floor);
        destroy();
    }
};
OBJECT(obj_mouthvunt_fall_ice, SpatOut);

// Out of the sky over Zevarure Dizovi, unless he has harmed nobody and may come on foot.
class obj_mouthvunt_fallLevel2 : public SpatOut {
public:
    obj_mouthvunt_fallLevel2() { lies_for = 200; }
    void created() override {
        SpatOut::created();
        if (room.name != roomLevel_2_FIXED || kill_counter_get() != 0) return;
        create<obj_iceencounter_intro>(-100, 128);
        destroy();
    }
    void crash() {
        create<objShake>(x, y);
        destroy_all<GOOEYJUMP, objBox_intro>();
        bleed(place(), 40);
    }
    void get_up() override {
        if (room.name != roomLevel_2_FIXED) return SpatOut::get_up();
        play(snd_nudge);
        create<objPlayerSpawnPoint>(x, 123);
        create<objLevel>(-16, 0);
        loop(snd_desolatedemise);
        destroy();
    }
};
OBJECT(obj_mouthvunt_fallLevel2, SpatOut).touches<GOOEYJUMP>(&obj_mouthvunt_fallLevel2::crash);
