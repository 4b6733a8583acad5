// The morning after. Everybody walks out of the prison, and two demons have something to explain.
#include "art/palette.h"
#include "cast/devil.h"
#include "cast/portraits.h"
#include "cast/vuntari.h"
#include "framework/dialogue.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "story/endings/pacifist/figure_pictures.h"
#include "story/endings/pacifist/outro_talk.h"
#include "worlds/picnic/escape/poses.h"

// Runs the scene outside the prison as one coroutine on Object2013. Each stretch of talk is queued
// whole, then the script sleeps on an alarm that the closing cue of that talk sets, so he turns or
// leaves only when the text is done. The queued lines carry callbacks that change the sky and his
// sprite as they come up. The room at the end places the cast and starts the music that the script
// later stops.
class Object2013;
class objdemoncred;
class objofficercred1;
class objofficercred1_1;
class objTransition;
class objvuntaricred4;
class objwall_prison1;
class objwall_prison2;
class PrisonAtSunrise;
class PrisonCorner;

// The first number of each cue has to match the on_alarm after its talk in explain_everything: 3,
// 5, then 7. With a mismatch the script would wait for an alarm that its talk never sets.
static const Closing scr_animation{{cue<Object2013>(3, 1)}};
static const Closing scr_animation_1{{cue<Object2013>(5, 1)}};
static const Closing scr_animation_3{{cue<Object2013>(7, 1)}};

static void scr_animation_2(int, bool) {
    for (Instance& tom : all(info<objofficercred1_1>)) tom.sprite = &sprSheriffIdle;
}

class Object2013 : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        // In any other room he gets the animation speed and no script.
        if (room.name == roomPrison_cell_outside) act(explain_everything());
    }

private:
    Script explain_everything() {
        sprite = &spr_demon_run_mod;
        move(0.3, 0);
        co_await after(950);
        sprite = &spr_demon_idle;
        halt();
        co_await after(50);
        turn_to(to_the_police);
        co_await after(100);
        discuss(how_demons_are_made(), scr_animation);
        co_await on_alarm(3);

        turn_to(to_the_steward);
        co_await after(1);
        discuss(whether_he_rhymes(), scr_animation_1);
        co_await on_alarm(5);

        turn_to(to_the_police);
        co_await after(1);
        // No closing here: these remarks, the silent line and the talk after it form one queue,
        // and the end of the last talk answers the wait on alarm 7.
        say(whose_fault_it_was());
        textbox_queue_dialog("...", &wo_3, scr_animation_2);
        discuss(what_happens_now(), scr_animation_3);
        co_await on_alarm(7);

        // PrisonAtSunrise looks for this very sprite before it lights the lamps over the water,
        // and the pause that follows gives them time to come on.
        for (Instance& he : all(info<objvuntaricred4>)) he.sprite = &sprPlayerIdle_smile;
        co_await after(100);
        stop(pacconclusion);
        go_to(roomPACCREDIT_0);
    }

    enum Side { to_the_police = -1, to_the_steward = 1 };
    void turn_to(Side side) { stretch.x = side; }

    // He grins for as long as he shouts.
    void say(const Remarks& remarks) {
        // Indexed by Devil, so the order must follow the enum. as_before has no sprite, and the
        // null check below then leaves his face alone.
        static constexpr const Sprite* looks[] = {nullptr, &spr_demon_idle, &spr_demon_earnest, &spr_demon_tin};
        textbox_set_alignment(0, -1);
        for (const Remark& remark : remarks) {
            // look and sky are copied into the callback because the remarks are a temporary list
            // that is gone once the discuss statement ends.
            auto change_face = [look = looks[remark.devil], sky = remark.sky](int, bool is_over) {
                if (!is_over) tell_the_sky(sky);
                for (Object2013& devil : all<Object2013>())
                    if (look) devil.sprite = look;
            };
            textbox_queue_dialog(remark.line.text, remark.line.portrait, change_face, remark.line.voice);
        }
    }
    void discuss(const Remarks& remarks, const Closing& closing) {
        say(remarks);
        talk({}, closing);
    }
};
OBJECT(Object2013, Instance).sprite(spr_demon_idle);

ROOM(roomPrison_cell_outside, Nowhere) {
    plan.entry([] {
            stop(snd_prisonamb);
            loop(pacconclusion);
        })
        .place<PrisonAtSunrise>(0, 0)
        .place<CloudGazing>(258, 100)
        .place<PrisonCorner>(0, 0)
        .place<objwall_prison1>(64, 183)
        .place<objwall_prison2>(82, 183)
        .place<objofficercred1>(-150, 184)
        .place<objofficercred1>(-132, 184)
        .place<objofficercred1_1>(-112, 184)
        .place<objvuntaricred4>(-90, 192)
        .place<Object2013>(-41, 170)
        .place<objdemoncred>(9, 168)  // he shows them out, backwards
        .stretched(-1, 1)
        .place<objTransition>(0, 0);
}
