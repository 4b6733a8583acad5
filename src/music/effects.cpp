// All that hops, breaks, bursts and rings in more than one place.
#include "music/recipes.h"
#include "music/sounds.h"

// Builds the short sounds of movement, impact, weapons and menus out of a few common recipes. mix
// takes the offset of its second sound in milliseconds and then its strength; times repeats a
// sound at a fixed distance; echoing lets a shorter sound ring on until the entry's length is
// reached. The offsets, the lengths of the parts and the length of the entry therefore depend on
// one another: whoever shortens an entry has to check that its last part still fits.
EFFECT(snd_jump, 110, normal, hop(ms, 320, 640));
EFFECT(snd_waterjump, 160, normal,
       mix(mix(hop(ms, 220, 420), hop(35, 900, 1000), 45, 0.5), hop(35, 1250, 1400), 100, 0.5));
EFFECT(snd_jumplow, 200, normal, hop(ms, 110, 240));
EFFECT(snd_spring, 220, normal, hop(ms, 200, 900, 12));
// Two hops of 70 ms, 90 apart: the second ends at 160, exactly the length of the entry.
EFFECT(snd_nudge, 160, quiet, times(2, 90, hop(70, 180, 260)));
EFFECT(snd_spitup, 160, normal, mix(hop(ms, 140, 420), whoosh(ms, 900, 2200), 0, 0.8));

EFFECT(snd_dash, 140, normal, whoosh(ms, 900, 3000));
EFFECT(snd_outcast_throw, 180, normal, whoosh(ms, 600, 2200));
EFFECT(snd_tosssnowball, 120, normal, whoosh(ms, 500, 1600));
EFFECT(demonqueenflank2, 260, normal, whoosh(ms, 700, 4000));
EFFECT(demonqueenflee, 500, normal, whoosh(ms, 4000, 300));
EFFECT(snd_fallingdown, 1200, normal, mix(whoosh(ms, 3000, 200), hop(ms, 900, 120), 0, 0.25));
// The tick comes at 470 ms, when the whoosh is nearly over, and is done at 490.
EFFECT(penfall, 500, normal, mix(whoosh(ms, 2500, 600), tick(20, 2100), 470, 0.4));

EFFECT(snd_boxhit1, 80, hard, thud(ms, 180, 70));
EFFECT(snd_boxhit2, 95, hard, thud(ms, 150, 60));
// Thud and glass are over after 300 ms; the other 400 belong to the echo.
EFFECT(snd_iceblow, 700, hard, echoing(mix(thud(300, 120, 40), glass(260), 20, 0.25), ms));
EFFECT(snd_fallcrash, 1300, loud, echoing(mix(thud(700, 90, 30), bursts(350), 0, 0.5), ms));
EFFECT(snd_bluedemonland, 900, hard, echoing(thud(400, 110, 35), ms));
EFFECT(vuntpunch, 500, loud, echoing(thud(110, 200, 60), ms));
EFFECT(snd_walk, 60, quiet, mix(thud(ms, 180, 80), splat(ms, 0.8, 0), 0, 0.7));  // he is soft, and a little moist
// The hum takes over at the moment the thud ends, and runs to 120 + 200 = 320.
EFFECT(micdrop, 320, normal, mix(thud(120, 160, 50), hum(200, 2400), 120, 0.3));

EFFECT(snd_boxbreak, 260, hard, bursts(ms));
EFFECT(snd_mrhappy_skullbreak, 180, hard, mix(bursts(ms, 3, 25), tick(15, 700), 0, 0.8));
EFFECT(snd_breakvunt1, 300, hard, bursts(ms));
EFFECT(snd_breakvunt2, 600, hard, mix(bursts(350), tear(ms, 130, 45), 0, 0.8));
EFFECT(snd_hammer, 120, hard, mix(bursts(ms, 1), thud(ms, 260, 120)));
EFFECT(snd_chainsawbreak, 1400, loud, echoing(mix(bursts(500, 5, 60), tear(900, 90, 40)), ms));

EFFECT(snd_glassbreak, 450, hard, mix(glass(ms), hiss(60, 3000), 0, 0.8));
EFFECT(snd_snowballhit, 160, quiet, mix(glass(ms), splat(ms, 1.5, 0), 0, 1.5));
// The tick waits until the glass has ended at 220 ms.
SIGNAL(snd_cameraflash, 250, normal, mix(glass(220, 1.6, 0), tick(20, 1500), 225, 2));
EFFECT(snd_icebossvanish, 900, normal, glass(ms, 0.35, 0.5));

// Heard more often than anything else, so there are three takes of it.
static Samples hits() {
    using namespace music;
    // The length of one take. It has to agree with the 0.16 seconds given to snd_damage below.
    constexpr double ms = 160;
    const Samples takes[] = {mix(splat(ms), thud(70, 260, 100), 0, 0.8),
                             mix(splat(ms, 0.7, 1.2), thud(80, 220, 90), 8, 0.9),
                             mix(mix(splat(ms, 1.4, 0.8), splat(90, 2, 0), 50, 0.5), thud(60, 300, 120), 0, 0.7)};
    Samples all;
    // Each take is finished on its own, before they are joined, so that one loud take does not
    // affect the level of the others, and all get the same length.
    for (const Samples& take : takes) std::ranges::copy(finished(take, ms, hard), std::back_inserter(all));
    return all;
}
// The length is in seconds here and means a single take, though hits returns three of them end to
// end.
const Sound snd_damage("snd_damage", 0.16, hits, Sound::effect, music::slightly_varied);
EFFECT(snd_headball, 220, hard, splat(ms, 0.8, 1.3));
EFFECT(snd_cloudimpact, 200, normal, splat(ms, 2.2, 0.2));
EFFECT(snd_poofaloofdead, 350, hard, mix(splat(ms), raspberry(ms), 0, 2));
// Three gulps at 0, 130 and 260 ms; the last ends at 350.
EFFECT(snd_drink, 350, normal, times(3, 130, mix(splat(90, 0.6), hop(80, 160, 330), 0, 0.4)));
EFFECT(snd_watersplash, 320, normal, mix(splat(ms, 3, 0.4), hiss(250, 4000), 10, 0.4));
EFFECT(vuntaridamage, 160, hard, mix(splat(ms), shot(120, 600, 300), 0, 0.9));
EFFECT(snd_death, 500, hard, mix(splat(ms), shot(420, 500, 90), 40, 0.5));

EFFECT(snd_cannon, 1100, loud, echoing(blast(500), ms));
// The three cracks start 22 ms apart and overlap. The blast sets in at 40, under the last of them,
// and ends at 900, which leaves half of the entry to the echo.
EFFECT(snd_lightning, 1800, loud, echoing(mix(times(3, 22, hiss(60, 2500), 0.7), blast(860, 0.5), 40), ms));
EFFECT(snd_gunshot, 600, loud, echoing(mix(blast(180), hiss(40, 2500), 0, 0.8), ms));
EFFECT(snd_officergunfire, 130, normal, blast(ms, 0.4));
EFFECT(snd_origindemonbust, 1300, hard, echoing(mix(blast(800), splat(500), 0, 0.5), ms));
// The second blast starts 180 ms late but ends at 1280, before the first, so it thickens the sound
// without making it longer.
EFFECT(snd_demonexplode, 2600, huge, echoing(mix(blast(1400), blast(1100), 180, 0.7), ms));
// Two motifs that break off: hers, and his on the way home.
SIGNAL(demonqueenexplode, 3200, huge,
       mix(echoing(mix(blast(1800), blast(1400), 220, 0.8), ms), chime(1500, "A5 F5 C#5 - D5 E5 Bb5"), 300, 0.6));
// The chime lies outside echoing, so the motif stays clear above the ringing blast.
SIGNAL(supervuntaribreak, 2400, huge,
       mix(echoing(mix(blast(1200), glass(1000, 1.2, 0.5), 60, 0.2), ms), chime(1000, "A5 C6 E6 - D6 C6 G5"), 180,
           0.6));
// A blast played backwards swells towards its end, and the thud lands there, 5 ms before it stops.
EFFECT(snd_entercannon, 420, normal, mix(reversed(blast(300)), thud(120, 150, 60), 295));

EFFECT(snd_budshot, 90, normal, shot(ms, 900, 300));
EFFECT(snd_human_shot, 130, normal, shot(ms, 1400, 200));
EFFECT(snd_mrhappy_shoot, 120, normal, shot(ms, 500, 180));
EFFECT(snd_stone_shoot, 140, normal, shot(ms, 300, 120, 0.6));
EFFECT(snd_greenmeteor, 350, normal, up_and_down(ms, 240, 900, 200));
EFFECT(redcrossdie, 300, normal, shot(ms, 700, 90));

SIGNAL(demonqueenbeam, 1300, normal, beam(ms, 110, 110));
SIGNAL(vuntarirainbowbeam, 1200, normal, rainbow(ms, 1, 4));
SIGNAL(snd_teamrainbow, 1800, normal, rainbow(ms, 2, 4));
EFFECT(callmeteor, 900, normal, beam(ms, 60, 240));
EFFECT(demonqueencut, 500, normal, beam(ms, 1800, 120));

// A heart beats twice, and he hums the beginning of his tune.
SIGNAL(snd_extraheart, 700, normal,
       mix(mix(mix(mix(hum(100, note_hz("C5")), hum(100, note_hz("E5")), 90), hum(300, note_hz("G5")), 180),
               times(2, 180, thud(120, 150, 70)), 0, 0.8),
           chime(500, "G5 - C6"), 180, 0.8));
SIGNAL(snd_orbcollect, 1150, normal, chime(ms, "A4 C5 E5 - D5 C5 G4 - A4"));
SIGNAL(snd_pacify, 750, normal, chime(ms, "F5 A5 C6 E6"));
// Up a fifth for the gain; snd_axe_loss goes down a fifth from B4.
SIGNAL(snd_axe_get, 550, normal, chime(ms, "E5 B5"));
SIGNAL(snd_axe_loss, 650, normal, chime(ms, "B4 E4"));
SIGNAL(snd_menuselect, 250, quiet, chime(ms, "A5"));
SIGNAL(snd_menuconfirm, 450, normal, chime(ms, "E5 A5"));
SIGNAL(snd_tempconfirm, 520, normal, chime(ms, "A4 E5 A5"));
SIGNAL(snd_microdone, 600, normal, chime(ms, "C6 - C6 - C6"));
SIGNAL(guncollect, 700, normal, chime(ms, "A3 Eb4"));

// The same two ticks as in snd_lockclosed, in the opposite order: opening goes up, closing goes
// down.
EFFECT(snd_lockopen, 70, normal, mix(tick(20, 600), tick(20, 950), 48));
EFFECT(snd_lockclosed, 70, normal, mix(tick(20, 950), tick(20, 600), 48));
EFFECT(snd_opencan, 230, normal, mix(tick(15, 1300), whoosh(200, 5200, 2600), 25, 2));
EFFECT(snd_draweapon, 110, normal, mix(tick(12, 800), whoosh(90, 1200, 2600), 18, 1.5));
SIGNAL(snd_microstart, 530, normal, mix(tick(15, 900), hum(500, 100), 25, 0.7));
// Two ticks at 0 and 28 ms, then the thud at 48, the strongest of the three; it ends at 168, just
// within the entry.
EFFECT(snd_enterdoor, 170, normal, mix(mix(tick(10, 1100), tick(10, 800), 28), thud(120, 140, 60), 48, 1.4));
EFFECT(snd_riotshield, 300, hard, mix(thud(120, 180, 70), steel(ms), 0, 0.5));

// The second buzz is lower and longer, and starts 10 ms after the first has stopped, so that two
// separate tones are heard.
SIGNAL(snd_error, 330, normal, mix(buzz(110, note_hz("E3")), buzz(210, note_hz("B2")), 120));  // "No."
EFFECT(snd_twitch, 260, normal, times(3, 100, buzz(60, 300)));

EFFECT(snd_butterflychat, 180, quiet, grains(ms, 5, 1200, 1900));
// Half the frequencies of snd_butterflychat, hence an octave lower; keep the two in step.
EFFECT(snd_butterflychatlow, 180, quiet, grains(ms, 5, 600, 950));
