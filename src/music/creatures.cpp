// All that has a throat: demons, officers, laughter, and the blips that speak for everybody's letters.
#include "music/recipes.h"
#include "music/sounds.h"

// Turns short recipes into named sounds. Each entry gives a name, a length in milliseconds, a
// level and the expression that makes the samples; ms inside that expression stands for the
// entry's own length. Larger sounds are nested: mix lays a second sound over a first, at an offset
// in milliseconds and with a strength of its own, and echoing spreads a short sound over a longer
// time. The entries for letters also carry a set of pitch ratios, which notes() works out from
// semitones.
EFFECT(battleroar, 900, loud, growl(ms, 130, 70, AH, OH));
EFFECT(demonpain1, 250, hard, growl(ms, 210, 130, AH, EH));
EFFECT(demonpain2, 320, hard, growl(ms, 180, 105, OH, AH));
EFFECT(demonpain3, 400, hard, growl(ms, 150, 85, EH, OO));
// From here to snd_demonhurt9 the pitches fall while the length and the last number rise. A new
// one belongs in its place in that order.
EFFECT(snd_demonhurt2, 250, hard, growl(ms, 200, 140, AH, OH, 45));
EFFECT(snd_demonhurt3, 280, hard, growl(ms, 185, 125, EH, AH, 48));
EFFECT(snd_demonhurt4, 310, hard, growl(ms, 170, 112, OH, AH, 51));
EFFECT(snd_demonhurt5, 340, hard, growl(ms, 156, 100, EE, EH, 54));
EFFECT(snd_demonhurt6, 370, hard, growl(ms, 143, 90, AH, OO, 57));
EFFECT(snd_demonhurt7, 400, hard, growl(ms, 131, 80, OO, AH, 60));
EFFECT(snd_demonhurt8, 425, hard, growl(ms, 120, 72, EH, OH, 65));
EFFECT(snd_demonhurt9, 450, hard, growl(ms, 110, 64, OH, OO, 70));
// The growl itself takes 1600 ms, which leaves 800 for the echo to die away.
EFFECT(snd_demondeath, 2400, loud, echoing(growl(1600, 190, 38, AH, OO), ms));
EFFECT(snd_icebossdefeat, 1500, hard, echoing(mix(growl(900, 150, 60, OH, EE), scrape(900, 1400, 500), 0, 0.3), ms));
// Two syllables: the first ends at 190 ms, the second starts at 200 and fills the rest. The first
// rises from 330 to 360, the second falls from 275 to 260.
EFFECT(snd_taunt, 400, normal, mix(growl(190, 330, 360, EE, AH, 20, 0), growl(200, 275, 260, EE, AH, 20, 0), 200));
EFFECT(snd_demonbosslaugh, 1000, normal, laugh(5, 200, 130, 0.95));
EFFECT(snd_vuntgenolaugh, 750, normal, laugh(5, 150, 620, 0.97, EH));
EFFECT(snd_brokelaugh, 800, normal, laugh(5, 160, 620, 0.78, EH));
EFFECT(officerdamage1, 130, hard, growl(ms, 230, 150, OO, OH, 25, 0.3));
EFFECT(officerdamage2, 140, hard, growl(ms, 205, 140, OH, OO, 25, 0.3));
EFFECT(officerdamage3, 150, hard, growl(ms, 250, 160, OH, OH, 25, 0.3));
EFFECT(officerdamage4, 160, hard, growl(ms, 190, 120, OO, OO, 25, 0.3));
EFFECT(snd_sheriffdeath, 1300, normal, mix(whisper(ms, AH, OO), growl(700, 150, 80, AH, OO, 20, 0), 0, 0.5));
EFFECT(snd_thirsty, 1500, normal, whisper(ms, EE, EH, 5));
EFFECT(snd_earra, 1000, loud, growl(ms, 170, 110, EH, AH, 70));
EFFECT(snd_bluedemonfly, 600, normal, wing_beats(ms, 3));

EFFECT(snd_demonhaze, 1800, normal, swell(ms, {"A2", "Bb2", "E3", "F3"}));
EFFECT(snd_demoniccharge, 1200, normal, swell(ms, {"A2", "C3", "E3"}, 1.4142));
EFFECT(snd_demonoriginspawn, 1400, normal, swell(ms, {"D2", "A2", "Bb2", "C#3"}, 0.94));
EFFECT(redcrossspawn, 500, normal, swell(ms, {"F3", "B3", "C4"}, 1.2));
EFFECT(redauracapture, 1600, normal, swell(ms, {"A2", "Eb3", "E3", "Bb3"}, 1.12, 0.1));
// The bell enters 250 ms after the swell has begun, and stronger than it.
SIGNAL(snd_redroom_enter, 1200, normal, mix(swell(ms, {"A2", "E3", "F3"}), bell(note_hz("A4"), 0.9), 250, 1.5));
EFFECT(snd_reddust, 600, normal, swell(ms, {"E3", "F3"}, 1, 1.5));
EFFECT(snd_sulfur, 2000, normal, swell(ms, {"D2", "Eb2"}, 1, 0.8));
// A stack of fifths, each note seven semitones above the last.
SIGNAL(snd_emeraldportal, 6000, normal, swell(ms, {"C3", "G3", "D4", "A4", "E5"}));
EFFECT(snd_doodadrise, 700, normal, scrape(ms, 60, 180));
// The same scrape as snd_doodadrise, run backwards; change the numbers in both, or they no longer
// mirror each other.
EFFECT(snd_doodadleave, 700, normal, reversed(scrape(ms, 60, 180)));

// The four notes over which a voice moves, from low to high, in semitones from the written one.
static Pitches notes(std::initializer_list<int> steps) {
    // transform does not look at the size of its target, so steps must never hold more than
    // Pitches has room for. Each call below passes four.
    Pitches pitches{};
    // Semitones become factors: 0 gives 1, 12 would give 2, and -5 gives about 0.75.
    std::ranges::transform(steps, pitches.begin(), [](int step) { return std::exp2(static_cast<float>(step) / 12); });
    return pitches;
}

// The written A4 is the step 0; the step 3 above it is C5.
EFFECT_OF(so_vuntarichat, 70, letter, notes({-2, 0, 3, 5}), blip(ms, Triangle, note_hz("A4"), 2500));
EFFECT_OF(so_demonqueenchat, 80, letter, notes({-4, 0, 1, 4}),
          mix(blip(ms, P12, note_hz("A3")), blip(ms, P12, note_hz("A2")), 0, 0.7));
EFFECT_OF(so_yellowdevil, 75, letter, notes({0, 3, 7, 10}), wah(ms, note_hz("E3")));
// Two blips that overlap: the second starts at 10 ms and ends at 75, just as the entry does.
EFFECT_OF(so_majordomochat, 75, letter, notes({-1, 0, 3, 7}),
          mix(blip(30, P25, note_hz("E4"), 1800, 0.3), blip(65, P25, note_hz("D4"), 1800, 0.3), 10));
// Both voices at once: the wah of so_yellowdevil and the longer blip of so_majordomochat. A change
// to either should be made here too.
EFFECT_OF(so_yellowandmajor, 75, letter, notes({-2, 0, 3, 7}),
          mix(wah(ms, note_hz("E3")), blip(ms, P25, note_hz("D4"), 1800, 0.3)));
EFFECT_OF(so_officerchat, 70, letter, notes({-2, 0, 2, 3}), radio(ms, note_hz("G3")));
// The upper tone lies slightly off the third partial, so the two do not melt into one.
EFFECT_OF(so_revedarachat, 80, quiet, notes({-5, -2, 0, 3}),
          mix(blip(ms, Sine, note_hz("E6")), blip(40, Sine, 3.01 * note_hz("E6")), 0, 0.3));
EFFECT_OF(so_chat, 70, letter, notes({-3, 0, 2, 4}), blip(ms, P25, note_hz("Bb4")));
EFFECT_OF(so_chat_low, 80, letter, notes({-1, 0, 3, 6}), blip(ms, P25, note_hz("C3")));
EFFECT_OF(so_generic, 65, letter, notes({-5, -2, 0, 2}),
          mix(blip(ms, Sine, note_hz("G5")), blip(25, Sine, 2130), 0, 0.3));
EFFECT_OF(snd_head, 70, letter, notes({-1, 0, 1, 3}), mix(blip(ms, P50, note_hz("A2")), blip(10, P50, 2400)));
