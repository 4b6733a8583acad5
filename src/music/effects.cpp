// All that hops, breaks, bursts and rings. One function a family, one line a sound.
#include "music/instruments.h"
#include "music/recipes.h"
#include "music/song.h"
#include "music/sounds.h"

using namespace music;

namespace {

double fade(double t, double speed) { return std::exp(-speed * t) * (1 - t); }

// ---- HOP: a rising pulse that fades in its last third

Samples hop(double ms, double from, double to, double wobble_hz = 0) {
    Oscillator voice(P25);
    return draw(ms, [&](double t) {
        const double wobble = wobble_hz > 0 ? 0.1 * sine(static_cast<float>(wobble_hz * t * ms / 1000)) : 0;
        return voice(sweep(from, to, t) * (1 + wobble)) * std::min(1.0, 3 * (1 - t));
    });
}

// ---- WHOOSH: noise through a narrow band that sweeps

Samples whoosh(double ms, double from, double to) {
    Noise noise;
    Filter band;
    return draw(ms, [&](double t) {
        return band(noise(), sweep(from, to, t), 0.25).band * std::min(1.0, 5 * t) * (1 - t) * (1 - t);
    });
}

Samples tick(double ms, double hz) {
    Oscillator voice(P50);
    return draw(ms, [&](double t) { return voice(hz) * fade(t, 3); });
}

Samples hiss(double ms, double hz, double falls = 3) {
    Noise noise;
    Filter filter;
    return draw(ms, [&](double t) { return filter(noise(), hz).high * fade(t, falls); });
}

// ---- THUD: a falling sine with a noise click in front

Samples thud(double ms, double from, double to) {
    Oscillator body(Sine);
    Noise noise(3);
    Filter dull;
    const Samples low =
        draw(ms, [&](double t) { return pressed(body(sweep(from, to, std::sqrt(t))), 3) * fade(t, 2); });
    return mix(low, draw(15, [&](double t) { return 0.8 * dull(noise(), 2600).low * (1 - t); }));
}

// ---- BREAK: bursts of noise, each coarser than the last

Samples bursts(double ms, int count = 3, double every_ms = 40) {
    Samples all;
    for (int i = 0; i < count; ++i) {
        Noise noise(static_cast<uint32_t>(i + 7));
        const double left = ms - i * every_ms, clock = sweep(4000, 800, count > 1 ? i / (count - 1.0) : 0);
        all = mix(all, draw(left, [&](double t) { return noise(clock * (1 - 0.5 * t)) * fade(t, 7); }), i * every_ms,
                  1 - 0.15 * i);
    }
    return all;
}

Samples tear(double ms, double from, double to) {
    Oscillator saw(Saw);
    Noise noise(5);
    return draw(ms, [&](double t) { return saw(sweep(from, to, t)) * (0.6 + 0.4 * noise(220)) * fade(t, 1.5); });
}

// ---- GLASS: six sines in odd ratios, starting at random

Samples glass(double ms, double bend = 1, double late = 0.25) {
    static const double partials[] = {1800, 2417, 3109, 4021, 5143, 6200};
    Noise chance(11);
    Samples all;
    for (const double hz : partials) {
        const double start = late * ms * std::fabs(chance());
        Oscillator voice(Sine);
        all = mix(all, draw(ms - start, [&](double t) { return voice(hz * std::pow(bend, t)) * fade(t, 5); }), start);
    }
    return all;
}

// ---- SPLAT: wet noise under a closing filter, and a wobbling belly

Samples splat(double ms, double bright = 1, double belly = 1) {
    Noise noise(13);
    Filter wet;
    Oscillator body(Sine);
    return draw(ms, [&](double t) {
        const double wobble = 1 + 0.25 * sine(static_cast<float>(10 * t * ms / 1000));
        return (2 * wet(noise(), bright * sweep(1400, 200, t) * wobble, 0.6).low +
                belly * body(sweep(240, 80, t) * wobble)) *
               fade(t, 2);
    });
}

Samples raspberry(double ms) {
    Oscillator lips(Saw);
    Filter mouth;
    return draw(ms, [&](double t) {
        const double flap = 0.5 + 0.5 * sine(static_cast<float>(30 * t * ms / 1000));
        return mouth(lips(sweep(150, 85, t)), 700, 0.5).low * flap * flap * fade(t, 1);
    });
}

// ---- BLAST: noise under a falling filter over a very low sine, both overdriven

Samples blast(double ms, double weight = 0.7) {
    Noise noise(17);
    Filter air;
    Oscillator body(Sine);
    return draw(ms, [&](double t) {
        const double sample = 1.6 * air(noise(), sweep(6000, 120, std::sqrt(t))).low + weight * body(sweep(80, 28, t));
        return pressed(sample, 3) * fade(t, 2.5);
    });
}

// ---- SHOT: a thin pulse that falls fast

Samples shot(double ms, double from, double to, double grit = 0) {
    Oscillator voice(P12);
    Noise noise(19);
    return draw(
        ms, [&](double t) { return voice(sweep(from, to, std::sqrt(t))) * (1 - grit + grit * noise(1500)) * (1 - t); });
}

// ---- BEAM: two saws a little apart, trembling

Samples beam(double ms, double from, double to) {
    Oscillator one(Saw), two(Saw, 0.4);
    Filter soft;
    return draw(ms, [&](double t) {
        const double hz = sweep(from, to, t), tremble = 0.7 + 0.3 * sine(static_cast<float>(24 * t * ms / 1000));
        const double open = std::min(1.0, 12 * t) * std::min(1.0, 5 * (1 - t));
        return soft(one(hz * 1.0052) + two(hz / 1.0052), std::max(1800.0, 4 * hz)).low * tremble * open;
    });
}

// A chord of beams, from C upward, that rises by `semitones`.
Samples rainbow(double ms, int octaves, double semitones) {
    Samples all;
    for (int octave = 0; octave < octaves; ++octave)
        for (const int tone : {0, 4, 7}) {
            const double hz = 261.63 * std::exp2(octave + tone / 12.0);
            all = mix(all, beam(ms, hz, hz * std::exp2(semitones / 12)));
        }
    return all;
}

// ---- CHIME: bells, 70 ms apart

Samples chime(double ms, std::string_view notes) {
    Samples all;
    for (double at = 0; !notes.empty(); at += 70) {
        const size_t end = std::min(notes.find(' '), notes.size());
        const std::string_view note = notes.substr(0, end);
        if (note != "-") all = mix(all, bell(note_hz(note), (ms - at) / 1000), at);
        notes.remove_prefix(std::min(end + 1, notes.size()));
    }
    return all;
}

// ---- BUZZ: two pulses a semitone apart, chopped

Samples buzz(double ms, double hz) {
    Oscillator one(P50), two(P50);
    return draw(ms, [&](double t) {
        const double chopped = std::fmod(30 * t * ms / 1000, 1) < 0.6 ? 1 : 0.15;
        return (one(hz) + two(hz * 1.0595)) * chopped * std::min(1.0, 8 * (1 - t));
    });
}

// ---- Steel, stone, and things that repeat

Samples steel(double ms) {
    Oscillator one(Sine), two(Sine), three(Sine);
    return draw(ms, [&](double t) { return (one(410) + 0.8 * two(633) + 0.6 * three(977)) * fade(t, 4); });
}

Samples hum(double ms, double hz) {
    Oscillator one(Triangle), two(P25);
    return draw(
        ms, [&](double t) { return (one(hz) + 0.15 * two(hz)) * std::min(1.0, 6 * t) * std::min(1.0, 6 * (1 - t)); });
}

Samples times(int count, double every_ms, const Samples& one, double change = 1) {
    Samples all;
    double gain = 1;
    for (int i = 0; i < count; ++i, gain *= change) all = mix(all, one, i * every_ms, gain);
    return all;
}

Samples grains(double ms, int count, double low, double high) {
    Noise chance(23);
    Samples all;
    const double every = ms / count;
    for (int i = 0; i < count; ++i) {
        const double hz = low + (high - low) * std::fabs(chance());
        all = mix(all, hop(every * 0.9, hz, hz * 1.12), i * every);
    }
    return all;
}

Samples up_and_down(double ms, double from, double top, double to) {
    Oscillator voice(P12);
    return draw(ms, [&](double t) {
        return voice(t < 0.35 ? sweep(from, top, t / 0.35) : sweep(top, to, (t - 0.35) / 0.65)) * (1 - t * t);
    });
}

}

EFFECT(snd_jump, 110, normal, hop(ms, 320, 640));
EFFECT(snd_waterjump, 160, normal,
       mix(mix(hop(ms, 220, 420), hop(35, 900, 1000), 45, 0.5), hop(35, 1250, 1400), 100, 0.5));
EFFECT(snd_jumplow, 200, normal, hop(ms, 110, 240));
EFFECT(snd_spring, 220, normal, hop(ms, 200, 900, 12));
EFFECT(snd_nudge, 160, quiet, times(2, 90, hop(70, 180, 260)));
EFFECT(snd_spitup, 160, normal, mix(hop(ms, 140, 420), whoosh(ms, 900, 2200), 0, 0.8));

EFFECT(snd_dash, 140, normal, whoosh(ms, 900, 3000));
EFFECT(snd_outcast_throw, 180, normal, whoosh(ms, 600, 2200));
EFFECT(snd_tosssnowball, 120, normal, whoosh(ms, 500, 1600));
EFFECT(demonqueenflank2, 260, normal, whoosh(ms, 700, 4000));
EFFECT(demonqueenflee, 500, normal, whoosh(ms, 4000, 300));
EFFECT(snd_fallingdown, 1200, normal, mix(whoosh(ms, 3000, 200), hop(ms, 900, 120), 0, 0.25));
EFFECT(penfall, 500, normal, mix(whoosh(ms, 2500, 600), tick(20, 2100), 470, 0.4));

EFFECT(snd_boxhit1, 80, normal, thud(ms, 180, 70));
EFFECT(snd_boxhit2, 95, normal, thud(ms, 150, 60));
EFFECT(snd_iceblow, 300, normal, mix(thud(ms, 120, 40), glass(260), 20, 0.25));
EFFECT(snd_fallcrash, 700, loud, mix(thud(ms, 90, 30), bursts(350), 0, 0.5));
EFFECT(snd_bluedemonland, 400, normal, thud(ms, 110, 35));
EFFECT(vuntpunch, 110, loud, thud(ms, 200, 60));
EFFECT(snd_walk, 40, quiet, thud(ms, 90, 60));
EFFECT(micdrop, 320, normal, mix(thud(120, 160, 50), hum(200, 2400), 120, 0.3));

EFFECT(snd_boxbreak, 260, normal, bursts(ms));
EFFECT(snd_mrhappy_skullbreak, 180, normal, mix(bursts(ms, 3, 25), tick(15, 700), 0, 0.8));
EFFECT(snd_breakvunt1, 300, normal, bursts(ms));
EFFECT(snd_breakvunt2, 600, normal, mix(bursts(350), tear(ms, 130, 45), 0, 0.8));
EFFECT(snd_hammer, 120, normal, mix(bursts(ms, 1), thud(ms, 260, 120)));
EFFECT(snd_chainsawbreak, 900, loud, mix(bursts(500, 5, 60), tear(ms, 90, 40)));

EFFECT(snd_glassbreak, 450, normal, mix(glass(ms), hiss(60, 3000), 0, 0.8));
EFFECT(snd_snowballhit, 160, quiet, mix(glass(ms), splat(ms, 1.5, 0), 0, 1.5));
SIGNAL(snd_cameraflash, 250, normal, mix(glass(220, 1.6, 0), tick(20, 1500), 225, 2));
EFFECT(snd_icebossvanish, 900, normal, glass(ms, 0.35, 0.5));

EFFECT(snd_damage, 160, normal, splat(ms));
EFFECT(snd_headball, 220, normal, splat(ms, 0.8, 1.3));
EFFECT(snd_cloudimpact, 200, normal, splat(ms, 2.2, 0.2));
EFFECT(snd_poofaloofdead, 350, normal, mix(splat(ms), raspberry(ms), 0, 2));
EFFECT(snd_drink, 350, normal, times(3, 130, mix(splat(90, 0.6), hop(80, 160, 330), 0, 0.4)));
EFFECT(snd_watersplash, 320, normal, mix(splat(ms, 3, 0.4), hiss(250, 4000), 10, 0.4));
EFFECT(vuntaridamage, 160, normal, mix(splat(ms), shot(120, 600, 300), 0, 0.9));
EFFECT(snd_death, 500, normal, mix(splat(ms), shot(420, 500, 90), 40, 0.5));

EFFECT(snd_cannon, 500, loud, blast(ms));
EFFECT(snd_lightning, 900, loud, mix(times(3, 22, hiss(60, 2500), 0.7), blast(860, 0.5), 40));
EFFECT(snd_gunshot, 180, loud, mix(blast(ms), hiss(40, 2500), 0, 0.8));
EFFECT(snd_officergunfire, 130, normal, blast(ms, 0.4));
EFFECT(snd_origindemonbust, 800, normal, mix(blast(ms), splat(500), 0, 0.5));
EFFECT(snd_demonexplode, 1400, loud, mix(blast(ms), blast(1100), 180, 0.7));
EFFECT(demonqueenexplode, 1800, loud, mix(mix(blast(ms), blast(1400), 220, 0.8), glass(1200, 0.5, 0.6), 300, 0.15));
EFFECT(supervuntaribreak, 1200, loud, mix(blast(ms), glass(1000, 1.2, 0.5), 60, 0.25));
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

SIGNAL(snd_extraheart, 700, normal, chime(ms, "C5 E5 G5 C6"));
SIGNAL(snd_orbcollect, 1150, normal, chime(ms, "A4 C5 E5 - D5 C5 G4 - A4"));
SIGNAL(snd_pacify, 750, normal, chime(ms, "F5 A5 C6 E6"));
SIGNAL(snd_axe_get, 550, normal, chime(ms, "E5 B5"));
SIGNAL(snd_axe_loss, 650, normal, chime(ms, "B4 E4"));
SIGNAL(snd_menuselect, 250, quiet, chime(ms, "A5"));
SIGNAL(snd_menuconfirm, 450, normal, chime(ms, "E5 A5"));
SIGNAL(snd_tempconfirm, 520, normal, chime(ms, "A4 E5 A5"));
SIGNAL(snd_microdone, 600, normal, chime(ms, "C6 - C6 - C6"));
SIGNAL(guncollect, 700, normal, chime(ms, "A3 Eb4"));

EFFECT(snd_lockopen, 70, normal, mix(tick(20, 600), tick(20, 950), 48));
EFFECT(snd_lockclosed, 70, normal, mix(tick(20, 950), tick(20, 600), 48));
EFFECT(snd_opencan, 230, normal, mix(tick(15, 1300), hiss(200, 4500, 2), 25));
EFFECT(snd_draweapon, 110, normal, mix(tick(12, 800), whoosh(90, 1200, 2600), 18, 1.5));
SIGNAL(snd_microstart, 530, normal, mix(tick(15, 900), hum(500, 100), 25, 0.7));
EFFECT(snd_enterdoor, 170, normal, mix(mix(tick(10, 1100), tick(10, 800), 28), thud(120, 140, 60), 48, 1.4));
EFFECT(snd_riotshield, 300, normal, mix(thud(120, 180, 70), steel(ms), 0, 0.5));

EFFECT(snd_error, 250, normal, buzz(ms, 140));
EFFECT(snd_twitch, 260, normal, times(3, 100, buzz(60, 300)));

EFFECT(snd_butterflychat, 180, quiet, grains(ms, 5, 1200, 1900));
EFFECT(snd_butterflychatlow, 180, quiet, grains(ms, 5, 600, 950));
