// What comes after what. A step either waits or begins an attack, and the next one follows when that is over.
#include "music/recipes.h"
#include "music/sounds.h"
#include "worlds/mind/queen/puppet.h"
#include "worlds/mind/queen/queen.h"

class objmouthtimer;

namespace {

// As long as the light takes to run down, and a ring when it is there.
SIGNAL(snd_threadtightens, 2300, normal, mix(scrape(1950, 160, 900), bell(1760, 0.35), 1950, 1.4));

constexpr int lead_in[] = {180, 60, 0, 0, 0};  // frames before the first step of each phase
constexpr int long_rest = 120, short_rest = 60;
enum { hands_and_crosses, beams_and_copies, thorns_and_meteors, interlude, finale };

}

using Queen = objdemonqueenboss;
const std::vector<Queen::Step> Queen::phases[] = {
    {&Queen::hands, &Queen::rest, &Queen::crosses, &Queen::pull, &Queen::rest, &Queen::flank_or_go_on},
    {&Queen::beam, &Queen::mouth, &Queen::beam_after_the_mouths, &Queen::copies, &Queen::rest, &Queen::pull,
     &Queen::rest, &Queen::flank_or_go_on},
    {&Queen::thorns_from_the_left, &Queen::thorns_from_the_right, &Queen::meteors, &Queen::thorns_from_the_left,
     &Queen::mouths, &Queen::rest, &Queen::pull, &Queen::rest, &Queen::flank_or_go_on},
    {&Queen::rest_shortly, &Queen::wink, &Queen::wait_for_the_wink, &Queen::once_more},
    {&Queen::end},
};

void Queen::follow_the_phase() {
    if (disable_autonomous) return;
    if (phase_timer > 0) {
        phase_timer--;
        return;
    }
    const std::vector<Step>& steps = phases[phase_current];
    if (static_cast<std::size_t>(sequence_step) < steps.size()) (this->*steps[sequence_step++])();
}

void Queen::begin_phase(int phase) {
    phase_current = phase;
    phase_timer = lead_in[phase];
    sequence_step = 0;
}

// Once she is back where her phases run: without a blow she tries the same phase again.
void Queen::judge_the_flank() {
    const State back = phase_current < thorns_and_meteors ? glide : hold;
    if (!in_flank_phase || phase_current > thorns_and_meteors || state_current != back || last_state == back) return;
    in_flank_phase = false;
    begin_phase(phase_current + damage_during_flank);
}

void Queen::flank_or_go_on() {
    if (!thefinaltest) return flank_him();
    begin_phase(phase_current == thorns_and_meteors ? finale : phase_current + 1);
}

Threads Queen::threads() const {
    if (thefinaltest || phase_current > thorns_and_meteors) return {.cut = 3};
    if (in_flank_phase)
        return {.cut = phase_current + damage_during_flank, .lit = steals_up() && !damage_during_flank ? 1.0 : 0.0};
    const bool is_next = !disable_autonomous && phases[phase_current][sequence_step] == &Queen::flank_or_go_on;
    return {.cut = phase_current, .lit = is_next ? 1 - phase_timer / (long_rest + 1.0) : 0};
}

int Queen::courses_survived() const {
    if (phase_current == finale) return 3;
    if (!thefinaltest) return 0;
    return phase_current + (phases[phase_current][sequence_step] == &Queen::flank_or_go_on);  // or resting after it
}

Queen::State Queen::what_follows() const {
    const Step next = phases[phase_current][sequence_step];
    return next == &Queen::thorns_from_the_left    ? thorns_left
           : next == &Queen::thorns_from_the_right ? thorns_right
                                                   : hold;
}

// The light sets out when the last rest before a flank begins.
void Queen::rest() {
    phase_timer = long_rest;
    if (threads().lit > 0) play(snd_threadtightens);
}
void Queen::rest_shortly() { phase_timer = short_rest; }

void Queen::beam_after_the_mouths() {
    if (exists<objmouthtimer>())
        sequence_step--;
    else
        beam();
}

void Queen::wink() {
    squash();
    show(demonqueen_idle_faceforward_wink, 0.4);
    play(snd_demoniccharge);
}

void Queen::wait_for_the_wink() {
    if (frame < sprite->frames - 1) {
        sequence_step--;
        return;
    }
    show(demonqueen_idle_faceforward);
    rest_shortly();
}

void Queen::once_more() {
    thefinaltest = true;
    begin_phase(hands_and_crosses);
    glide_off();
}
