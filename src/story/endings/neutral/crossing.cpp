// Over the sea in the new boat, and up to the island's jetty.
#include "cast/portraits.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "story/endings/neutral/boat.h"
#include "story/endings/neutral/party.h"
#include "story/endings/sets.h"

class DuskLanding;
class NearWaves;
class objSolidBlock;
class objTransition;
class SunsetSea;

// What both boats share: they sail to the right, stop at a block, sway and smoke. The speed is set
// again in every step, so a boat that was held moves on by itself once the block is gone.
class PoliceBoat : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        move(knots, 0);
    }
    void step() override {
        age++;
        move(meets<objSolidBlock>() ? 0 : knots, 0);
        sway(*this);
    }
    void draw(Canvas& canvas) override {
        for (int puff = 0; puff < 6; puff++) {
            // Six puffs, 25 steps apart in a life of 150, so the trail is complete from the first
            // frame. The square makes a puff rise first and drift back later, while it grows and
            // fades.
            const double old = (age + 25 * puff) % 150 / 150.0;
            canvas.circle(place() + boats_funnel + Point{-44 * old * old, -30 * old}, 2 + 6 * old, Bone[1],
                          0.5 * (1 - old));
        }
        draw_self(canvas);
        ending::glow(canvas, place() + boats_lamp, 15 + std::sin(age * 0.1), Gold[1]);
    }

private:
    static constexpr double knots = 0.3;
    int age = 0;
};
OBJECT(PoliceBoat, Instance).sprite(sprboat_police);

class objboat_police : public PoliceBoat {
public:
    // Set off by the cue that closes the talk in objboat_text. Nothing in the boat itself starts
    // this alarm.
    void alarm0() override { act(sail_on()); }

private:
    Script sail_on() {
        // This is what lets the boat go: its next step meets no block and it sails on during the
        // wait, before the room changes.
        destroy_all<objSolidBlock>();
        co_await after(300);
        go_to(roomPrison_boatride_2);
    }
};
OBJECT(objboat_police, PoliceBoat);

class objboat_text : public Instance {
public:
    // A short stretch of quiet sailing before anybody speaks.
    void created() override { alarm[0] = 100; }
    void alarm0() override {
        auto groans = [](std::string_view text) { return Line{text, &wo_5, &so_officerchat}; };
        talk({groans("Sir, my shift ended on Tuesday.#Is this overtime, or is it abroad?"),
              groans("Only I joined the LAND police, sir.#It said so on the leaflet."),
              groans("And we've all gone soggy underneath.#Permission to be sick, sir."),
              tom_says("Denied."),
              tom_says("This boat has done nine miles in her life,#and I've signed for every plank."),
              tom_says("She goes back the way she came out.#Clean, dry and in one piece."),
              tom_says("That boy had a demon in him for six worlds,#and I haven't heard him complain."),
              tom_says("So we'll have some quiet.#Watch how he does it."),
              {"..."},
              zid_says("It is not much further."),
              zid_says("Dry, you said, Sheriff.#I will remember that.")},
             Closing{{cue<objboat_police>(0, 1)}});
    }
};
OBJECT(objboat_text, Instance).no_sprite();

class objboat_police_2 : public PoliceBoat {
public:
    bool dialog_shown = false;
    void step() override {
        // Checked before the ordinary step. The boat goes on touching the block while it is
        // moored, so without dialog_shown the talk would start anew in each step.
        if (!dialog_shown && meets<objSolidBlock>()) tie_up();
        PoliceBoat::step();
    }
    void alarm0() override { go_to(roomPrison_boatride_3); }

private:
    void tie_up() {
        dialog_shown = true;
        play(snd_walk);
        // The boat names itself with alarm 0 and a delay of 100, and that alarm leads to the next
        // room. The block stays, so the boat lies still until then.
        talk({zid_says("Here we are. Mind the step."),
              zid_says("You four go and look round.#Follow the path up. Take your time."),
              zid_says("I will stay and see to the boat."),
              zid_says("Does anybody have a match?^2#Thank you, officer.")},
             *this, 0, 100);
    }
};
OBJECT(objboat_police_2, PoliceBoat);

ROOM(roomPrison_boatride, Nowhere) {
    plan.entry([] {
            stop(snd_windblow);
            loop(snd_seawaves);
            play(searide);
        })
        .place<SunsetSea>(176, 112)
        .place<objboat_police>(60, 140)
        .place<objSolidBlock>(224, 0)
        .stretched(1, 14)
        .place<NearWaves>(0, 177)
        .place<objboat_text>(0, 0)
        .place<objTransition>(0, 0);
}

// There is no separate object for the talk here; the boat opens it on reaching the block.
ROOM(roomPrison_boatride_2, Nowhere) {
    plan.place<DuskLanding>(176, 112)
        .place<objboat_police_2>(84, 154)
        .place<objSolidBlock>(218, 0)
        .stretched(1, 14)
        .place<NearWaves>(0, 191)
        .place<objTransition>(0, 0);
}
