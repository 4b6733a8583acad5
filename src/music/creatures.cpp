// All that has a throat: demons, officers, laughter, and the blips that speak for everybody's letters.
#include "music/recipes.h"
#include "music/sounds.h"

EFFECT(battleroar, 900, loud, growl(ms, 130, 70, AH, OH));
EFFECT(demonpain1, 250, hard, growl(ms, 210, 130, AH, EH));
EFFECT(demonpain2, 320, hard, growl(ms, 180, 105, OH, AH));
EFFECT(demonpain3, 400, hard, growl(ms, 150, 85, EH, OO));
EFFECT(snd_demonhurt2, 250, hard, growl(ms, 200, 140, AH, OH, 45));
EFFECT(snd_demonhurt3, 280, hard, growl(ms, 185, 125, EH, AH, 48));
EFFECT(snd_demonhurt4, 310, hard, growl(ms, 170, 112, OH, AH, 51));
EFFECT(snd_demonhurt5, 340, hard, growl(ms, 156, 100, EE, EH, 54));
EFFECT(snd_demonhurt6, 370, hard, growl(ms, 143, 90, AH, OO, 57));
EFFECT(snd_demonhurt7, 400, hard, growl(ms, 131, 80, OO, AH, 60));
EFFECT(snd_demonhurt8, 425, hard, growl(ms, 120, 72, EH, OH, 65));
EFFECT(snd_demonhurt9, 450, hard, growl(ms, 110, 64, OH, OO, 70));
EFFECT(snd_demondeath, 1600, loud, growl(ms, 190, 38, AH, OO));
EFFECT(snd_icebossdefeat, 900, hard, mix(growl(ms, 150, 60, OH, EE), scrape(ms, 1400, 500), 0, 0.3));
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
SIGNAL(snd_redroom_enter, 1200, normal, mix(swell(ms, {"A2", "E3", "F3"}), bell(note_hz("A4"), 0.9), 250, 1.5));
EFFECT(snd_reddust, 600, normal, swell(ms, {"E3", "F3"}, 1, 1.5));
EFFECT(snd_sulfur, 2000, normal, swell(ms, {"D2", "Eb2"}, 1, 0.8));
SIGNAL(snd_emeraldportal, 6000, normal, swell(ms, {"C3", "G3", "D4", "A4", "E5"}));
EFFECT(snd_doodadrise, 700, normal, scrape(ms, 60, 180));
EFFECT(snd_doodadleave, 700, normal, reversed(scrape(ms, 60, 180)));

// The pitches are steps from the written note to the others that a voice wanders over.
constexpr Pitches steady{};
EFFECT_OF(so_vuntarichat, 30, letter, (Pitches{1, 1.1892f}), blip(ms, Triangle, note_hz("A4"), 2500));
EFFECT_OF(so_demonqueenchat, 45, letter, (Pitches{1, 0.7937f, 1.2599f}),
          mix(blip(ms, P12, note_hz("A3")), blip(ms, P12, note_hz("A2")), 0, 0.7));
EFFECT_OF(so_yellowdevil, 40, letter, (Pitches{1, 1.1892f}), wah(ms, note_hz("E3")));
EFFECT_OF(so_majordomochat, 40, letter, (Pitches{1, 1.1892f}),
          mix(blip(10, P25, note_hz("E4"), 1800, 0.3), blip(30, P25, note_hz("D4"), 1800, 0.3), 10));
EFFECT_OF(so_yellowandmajor, 40, letter, (Pitches{1, 1.1892f}),
          mix(wah(ms, note_hz("E3")), blip(ms, P25, note_hz("D4"), 1800, 0.3)));
EFFECT_OF(so_officerchat, 30, letter, steady, radio(ms, note_hz("G3")));
EFFECT_OF(so_revedarachat, 25, letter, steady, bell(note_hz("E6"), 0.06));
EFFECT_OF(so_chat, 30, letter, steady, blip(ms, P25, note_hz("C5")));
EFFECT_OF(so_chat_low, 40, letter, steady, blip(ms, P25, note_hz("C3")));
EFFECT_OF(so_generic, 30, letter, steady, blip(ms, Sine, 800));
EFFECT_OF(snd_head, 40, letter, steady, mix(blip(ms, P50, note_hz("A2")), blip(5, P50, 2400)));
