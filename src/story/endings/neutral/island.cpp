// The four walk up the hill, know the place, and are expected.
#include "cast/officer_pictures.h"
#include "cast/portraits.h"
#include "cast/vuntari.h"
#include "effects/fades.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/game.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "story/endings/neutral/coven.h"
#include "story/endings/neutral/party.h"
#include "worlds/frost/leaving/road_watch.h"
#include "worlds/picnic/escape/poses.h"

class DeadHill;
class objShake;
class objShake_demon;
class objShake_demon_end;
class objShake_demon_island;
class objShake_foot;
class objShake_step;
class objShake_step_mod;
class objShake_step_test;
class objSky_pass;
class objTransition;
class objvunt_beam_island;

// ---- The party. Each stops in his own time, however fast the talk is read.

class objvuntari_island : public Excursionist {
public:
    void created() override { act(look_round()); }
    void alarm2() override { act(flee()); }

private:
    Script look_round() {
        set_out();
        co_await after(990);
        halt();
        wear(sprPlayerIdle, 0.1);
        co_await on_alarm(1);
        sprite = &sprite1629;
    }
    // Begun by alarm 2, which the second officer sets when the flight starts. His 150 frames of
    // running decide when the room ends for all of them.
    Script flee() {
        stretch.x = -1;
        run_for_the_boat(sprPlayerRun);
        co_await after(150);
        go_to(roomPrison_boatride_4);
    }
};
OBJECT(objvuntari_island, Excursionist).sprite(sprPlayerRun).depth(-1);

class objsheriff_island : public Excursionist {
public:
    void created() override { act(look_round()); }

private:
    static Lines recognition() {
        auto officer = [](std::string_view text) { return Line{text, &wo_1, &so_officerchat}; };
        return {officer("Nothing, sir. No birds, no beetles.#Even the grass has stopped."),
                officer("Hold on. I know that tree.#Sir, this is where we found him."),
                {"...", nullptr, &so_officerchat},
                tom_says("So it is. That's his lunch.#Not even the ants have touched it."),
                tom_says("An island full of demons,#and not one's asked what we want."),
                officer("Maybe they were told we were coming, sir.")};
    }
    // Three waits tie him to the others: the talk is given alarm 2, the beam sets 3 when it
    // stands, and the second officer sets 5 when it is time to run. The beam in its turn waits for
    // the alarm 0 he sets here, so the sky opens after the talk, however long that takes.
    Script look_round() {
        set_out();
        co_await after(950);
        halt();
        wear(sprSheriffIdleBlink, 0.1);
        co_await after(50);
        talk(recognition(), *this, 2, 50);
        co_await on_alarm(2);
        set_alarm<objvunt_beam_island>(0, 1);
        co_await on_alarm(3);
        sprite = &sprFlashBackOff_3mouthopen_island;
        quake();
        co_await after(30);
        sprite = &sprFlashBackOff_3mouthopen_island_2;
        co_await on_alarm(5);
        run_for_the_boat(sprFlashBackOff_running_island);
    }
    void quake() {
        for (const Type* shake :
             {&info<objShake>, &info<objShake_step>, &info<objShake_step_mod>, &info<objShake_demon>,
              &info<objShake_demon_end>, &info<objShake_foot>, &info<objShake_step_test>})
            create(*shake, x, y);
    }
};
OBJECT(objsheriff_island, Excursionist).sprite(sprSheriffRun);

// By alarms, since whoever skips the talk brings on the panic before the second one has turned.
class IslandOfficer : public Excursionist {
public:
    // Frames until he stops. created() copies it into the alarm, so a subclass has to set it in
    // its constructor and not later.
    int walks = 0;  // frames
    void created() override {
        set_out();
        alarm[0] = walks;
    }
    void alarm0() override {
        halt();
        wear(sprOfficerIdle, 0.1);
        alarm[1] = 50;
    }
    void alarm1() override { stretch.x = -1; }
};
OBJECT(IslandOfficer, Excursionist).sprite(sprOfficerRun);

class objoff1_island : public IslandOfficer {
public:
    objoff1_island() { walks = 1030; }
    // The same alarm starts the second officer's panic; it is set for both through their common
    // class. The sounds are in one of the two, so that they start once.
    void alarm2() override {
        stretch.x = 1;
        sprite = &sprOfficeridle_lookupl3;
        loop(auracharge);
        play(vuntarirainbowbeam);
        play(supervuntaribreak);
        loop(demonisland);
    }
    void alarm3() override { run_for_the_boat(sprOfficer_ending_runl); }
};
OBJECT(objoff1_island, IslandOfficer);

class objoff2_island : public IslandOfficer {
public:
    objoff2_island() { walks = 1080; }
    void alarm2() override { act(panic()); }

private:
    // Leads the flight. After 130 frames he cries out, waits for alarm 5 and runs; the sheriff and
    // the first officer follow after 30 frames, objvuntari_island after 70. That one changes the
    // room 150 frames later, so about 220 after this officer set off.
    Script panic() {
        sprite = &sprOfficerIdlesurprised3;
        co_await after(30);
        sprite = &sprOfficerIdlesurprised4;
        co_await after(100);
        const Lines cry{{"THE SKY HAS TEETH!#BACK TO THE BOAT! IN AN ORDERLY FASHION!", &wo_2, &so_officerchat}};
        talk(cry, spr_islandflee_1);
        co_await on_alarm(5);
        stretch.x = 1;
        run_for_the_boat(sprWalk_142303);
        set_alarm<objsheriff_island>(5, 30);
        set_alarm<objoff1_island>(3, 30);
        set_alarm<objvuntari_island>(2, 70);
    }
};
OBJECT(objoff2_island, IslandOfficer);

// ---- Their welcome

class OriginMouth : public Instance {
public:
    double pace = 0, amplitude = 0;
    int hidden_for = 0;  // frames
    void created() override { fade_in(*this, hidden_for); }
    void step() override {
        phase += pace;
        y = start.y + std::sin(phase) * amplitude;
        // Sideways it goes at half the phase, one sway to two bobs: at pace 0.06 a bob takes about
        // 105 frames and a sway about 209.
        x = start.x + std::cos(phase * 0.5) * 2;
    }

private:
    double phase = 0;
};
OBJECT(OriginMouth, Instance).depth(20);
KIND(objMouth_origin_red, OriginMouth, sprMouth_origin_red, { pace = 0.06, amplitude = 8, hidden_for = 100; });
KIND(objMouth_origin, OriginMouth, sprMouth_origin, { pace = 0.07, amplitude = 9, hidden_for = 150; });

class objvunt_beam_island : public Instance {
public:
    // Holds its first frame until the sheriff sets alarm 0.
    void created() override { animation_speed = 0; }
    void alarm0() override { animation_speed = 4; }
    void animation_end() override {
        // Without this the animation would start over; stopped at beam_stands, the beam stays up
        // for the rest of the scene.
        animation_speed = 0;
        frame = beam_stands;
        if (const Instance* witness = first<objvuntari_island>()) create<objShake_demon_island>(witness->x, witness->y);
        set_alarm<objsheriff_island>(3, 1);
        // Named by the base class, this reaches both officers. All three alarms are set to 1, so
        // the party reacts together.
        set_alarm<IslandOfficer>(2, 1);
        set_alarm<objvuntari_island>(1, 1);
        create<objMouth_origin_red>(1011, 97);
        // Its existence is what DeadHill's draw() takes as the sign for the red sky and for
        // lighting all the candles.
        create<objMouth_origin>(888, 116);
    }
};
OBJECT(objvunt_beam_island, Instance).sprite(sprvunt_beam_island).depth(30);

// The party starts off the left edge with the sheriff last, at -88, and the hill counts on that
// order for its candles.
ROOM(roomPrison_boatride_3, Nowhere) {
    plan.size(1200, 224)
        .entry([] {
            put_away<objSky_pass>();
            stop(snd_seawaves);
            view.follows = &info<objvuntari_island>;
            // A border of half the view's width keeps the one it follows in the middle.
            view.border_x = view.width / 2;
        })
        .place<DeadHill>(952, 182)
        .place<objvunt_beam_island>(952, 168)
        .place<objsheriff_island>(-88, 184)
        .place<objvuntari_island>(-64, 192)
        .place<objoff1_island>(-36, 184)
        .place<objoff2_island>(-12, 184)
        .place<objTransition>(0, 0);
}
