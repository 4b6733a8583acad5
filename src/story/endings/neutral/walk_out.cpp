// Out of the station, free; and at the gate somebody is waiting with a suggestion.
#include "cast/officer_pictures.h"
#include "framework/dialogue.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "props/chef_pictures.h"
#include "runtime/game.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "story/endings/neutral/party.h"
#include "story/endings/neutral/station.h"
#include "story/endings/neutral/station_talk.h"
#include "worlds/picnic/escape/poses.h"

// Runs two rooms in a row: a walk down the corridor, and the meeting at the gate. In the first,
// two walkers keep an even pace under a following view until the alarm of objVuntWalk_dummy
// changes the room. In the second, the escort's script walks in, starts the invitation and waits
// for an alarm from its closing, while the chef watches the textbox by herself and leaves when it
// has gone. The escort then goes on to the boat ride.
class Bucketeer;
class CellMate;
class CloseView;
class CupBearer;
class FondCellMate;
class FreedVuntari;
class LostProperty;
class NightMopper;
class NoticeReader;
class objTransition;
class PrisonGateByDay;

class objSheriffWalk_dummy : public Instance {
public:
    void created() override {
        animation_speed = 0;
        move(0.7, 0);
        // He is already moving, but his picture stands still for these first five steps.
        alarm[0] = 5;
    }
    void alarm0() override { animation_speed = 0.2; }
};
OBJECT(objSheriffWalk_dummy, Instance).sprite(sprSheriffRun);

class objVuntWalk_dummy : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        move(0.7, 0);
        // The length of the whole walk: 1230 steps at 0.7 make 861 pixels, from 64 to 925, well
        // short of the room's end at 1216. A change of speed needs a change here too.
        alarm[0] = 1230;
    }
    void alarm0() override { go_to(roomPrison_cleanend); }
};
OBJECT(objVuntWalk_dummy, Instance).sprite(sprVuntariPas_sitwalk);

ROOM(roomPrison_conclusion3, Nowhere) {
    plan.size(1216, 224)
        .entry([] {
            view.follows = &info<objVuntWalk_dummy>;
            // A border of half the view keeps him in the middle of it.
            view.border_x = view.width / 2;
        })
        .place<LastCorridor>(0, 0)
        .place<CellMate>(292, 152)
        .place<CellMate>(532, 152)
        .place<FondCellMate>(772, 152)
        .place<Bucketeer>(500, 180)
        .place<Bucketeer>(548, 180)
        .place<CupBearer>(1490, 180)
        .place<NoticeReader>(364, 174)
        .place<NightMopper>(886, 178)
        .place<objSheriffWalk_dummy>(120, 184)
        .place<objVuntWalk_dummy>(64, 192)
        .place<objTransition>(0, 0);
}

class objTom_ending_escort : public Instance {
public:
    void created() override { act(meet_the_chef()); }

private:
    Script meet_the_chef() {
        animation_speed = 0;
        move(1, 0);
        co_await after(10);
        animation_speed = 0.2;
        // With the ten steps before, he walks 280 pixels, from -56 to 224, and stops 40 short of
        // the chef at 264.
        co_await after(270);
        halt();
        sprite = &sprSheriffIdle;
        co_await after(30);
        // The cue in the closing and the wait below must name the same alarm, or the script never
        // reaches the boat.
        tell(the_invitation(), Closing{{cue<objTom_ending_escort>(3, 250)}});
        co_await on_alarm(3);
        go_to(roomPrison_boatride);
    }
};
OBJECT(objTom_ending_escort, Instance).sprite(sprSheriffRun);

// Unlike the chef in the levels, she does not wave and vanish. When all is said she leads the way to the boat.
class ChefAtTheGate : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        stretch.x = -1;
    }
    void step() override {
        const bool they_talk = is_textbox_active();
        // True on the first step without a textbox after one has been seen. Her own speed then
        // keeps it from happening twice.
        if (has_met_them && !they_talk && speed_x == 0) {
            stretch.x = 1;
            show(sprTwo_RUN, 0.6);
            move(1, 0);
            // Gives FreedVuntari his sign in the same step as she sets off.
            set_alarm<FreedVuntari>(0, 1);
        }
        has_met_them |= they_talk;
    }

private:
    bool has_met_them = false;
};
OBJECT(ChefAtTheGate, Instance).sprite(sprTwo_Idle);

ROOM(roomPrison_cleanend, Nowhere) {
    plan.entry([] {
            stop(snd_prisonamb);
            loop(snd_windblow);
        })
        .place<PrisonGateByDay>(0, 0)
        .place<LostProperty>(40, 182)
        .place<FreedVuntari>(-100, 192)
        .place<ChefAtTheGate>(264, 192)
        .place<CloseView>(176, 110)
        .place<objTom_ending_escort>(-56, 184)
        .place<objTransition>(0, 0);
}
