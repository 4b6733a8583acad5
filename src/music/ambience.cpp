// What never ends: sea, wind, cells, hearts. Whatever changes slowly does so in whole rounds of the loop.
#include "music/recipes.h"
#include "music/sounds.h"

using namespace music;

namespace {

// 0 to 1 and back, once every so many seconds.
double breath(double seconds, double every) { return 0.5 - 0.5 * sine(static_cast<float>(seconds / every + 0.25)); }

// One noise feeds both filters, so the distant and the near water move together. The swell takes 5
// seconds, two rounds in the loop of 10. Its square keeps the near water low for longer: at half
// swell it has a quarter of its strength and a cutoff of 500 + 2200 * 0.25 = 1050.
Samples waves(double ms) {
    Noise noise;
    Filter far, near;
    return draw(ms, [&](double t) {
        const double swell = breath(t * ms / 1000, 5), water = noise();
        return far(water, 350).low * 0.5 + near(water, 500 + 2200 * swell * swell).low * swell * swell;
    });
}

Samples wind(double ms) {
    Noise noise(2);
    Filter one, two;
    return draw(ms, [&](double t) {
        const double s = t * ms / 1000, air = noise();
        // The weights add up to 1, so wander stays between 0 and 1. Periods of 6, 4 and 2.4
        // seconds go into 12 exactly 2, 3 and 5 times; another loop length needs other periods.
        const double wander = 0.5 * breath(s, 6) + 0.3 * breath(s, 4) + 0.2 * breath(s, 2.4);
        return one(air, 300 + 600 * wander, 0.12).band * (0.4 + wander) + 0.3 * two(air, 250).low;
    });
}

Samples prison(double ms) {
    Oscillator tube(Triangle), over(P12), drop(Sine), door(Saw);
    Noise noise(3);
    Filter dull, far;
    return draw(ms, [&](double t) {
        // The shift of 1.5 puts the drips at 1.5, 4.5, 7.5 and 10.5 seconds, well away from the
        // joint. The door slams once, at 7.2.
        const double s = t * ms / 1000, since_drip = std::fmod(s + 1.5, 3), since_door = s - 7.2;
        const double lamp = tube(50) + 0.6 * dull(over(100), 900).low * (noise(8) > 0.8 ? 0.4 : 1);
        // Over its quarter of a second the drop rises from 1300 to 2200 Hz while it dies away.
        const double drip = since_drip < 0.25 ? drop(1300 + 900 * since_drip * 4) * std::exp(-25 * since_drip) : 0;
        // The last factor opens the slam within 5 ms, so that it does not start with a click. By
        // 1.5 seconds the decay has reached exp(-6), and cutting it off there goes unnoticed.
        const double slam =
            since_door > 0 && since_door < 1.5
                ? far(door(62) + 2 * noise(), 220).low * std::exp(-4 * since_door) * std::min(1.0, 200 * since_door)
                : 0;
        return 0.35 * lamp + 0.5 * drip + 1.2 * slam;
    });
}

// At 72 beats a minute, 5 seconds hold exactly six beats. The second knock follows the first by
// 0.26 seconds.
Samples heart(double ms) {
    Oscillator lub(Sine), dub(Sine);
    return draw(ms, [&](double t) {
        const double beat = std::fmod(t * ms / 1000 + 0.4, 60.0 / 72);  // the first beat stands clear of the joint
        // Each knock begins an octave higher, where a small speaker hears it too.
        const auto knock = [](Oscillator& skin, double hz, double since) {
            // Until the second knock is due, its time is negative, and the exponentials below
            // would grow instead of fading.
            if (since <= 0) return 0.0;
            return skin(hz * (1 + 1.2 * std::exp(-18 * since))) * std::exp(-14 * since) * std::min(1.0, 80 * since);
        };
        return pressed(knock(lub, 55, beat) + 0.75 * knock(dub, 45, beat - 0.26), 4);
    });
}

Samples rumble(double ms) {
    Noise noise(5);
    Filter one, two;
    return draw(ms, [&](double) { return pressed(two(one(noise(), 100).low, 140).low, 6); });
}

// Speed stretches the time by which both breaths run, so ms / 1000 * speed must be a whole number:
// 4 seconds at 1 and 8 seconds at 0.5 both give 4. Depth scales the frequencies alone.
Samples churn(double ms, double speed, double depth) {
    Noise noise(7);
    Filter wet;
    Oscillator belly(Sine);
    return draw(ms, [&](double t) {
        const double s = t * ms / 1000 * speed, roll = breath(s, 1), gulp = breath(s, 0.5);
        return 2 * wet(noise(), depth * (250 + 900 * gulp * roll), 0.2).band * (0.3 + roll) +
               0.7 * belly(depth * (60 + 70 * gulp)) * roll;
    });
}

Samples suck(double ms) {
    Noise noise(11);
    Filter band;
    return draw(ms, [&](double t) {
        const double pull = std::fmod(t * ms / 1000, 1.2) / 1.2;
        // Each pull lasts 1.2 seconds, four to the loop. The last factor closes it within its
        // final 0.1 seconds, since pull itself falls from 1 to 0 at once.
        return band(noise(), sweep(200, 1200, pull), 0.2).band * pull * std::min(1.0, 12 * (1 - pull));
    });
}

Samples aura(double ms) {
    Oscillator voices[] = {Oscillator(P12), Oscillator(P12), Oscillator(P12)};
    constexpr double notes[] = {220, 277, 330};  // whole periods in a second: the loop closes by itself
    Filter soft;
    return draw(ms, [&](double t) {
        double sum = 0;
        // Each voice throbs eight times a second. The shift of i / 24 is a third of that period,
        // so the three take turns in being loudest.
        for (int i = 0; i < 3; ++i) sum += voices[i](notes[i]) * breath(t * ms / 1000 + i / 24.0, 0.125);
        return soft(sum, 2500).low;
    });
}

Samples fire(double ms, uint32_t seed, double crackles) {
    // Two seeds, so that the crackling does not follow the noise of the flames.
    Noise noise(seed), chance(seed + 1);
    Filter flames, snap;
    double spark = 0;
    return draw(ms, [&](double t) {
        const double air = noise();
        if (std::fabs(chance()) < crackles / sample_rate) spark = 1;
        // Counted in samples, not in seconds: a spark is down to half after about 115 of them.
        spark *= 0.994;
        return flames(air, 300 + 150 * breath(t * ms / 1000, 1)).low + 1.2 * snap(air * spark, 2600, 0.5).band;
    });
}

Samples rain(double ms) {
    Noise noise(13), chance(17);
    Filter air, drops;
    double drop = 0;
    return draw(ms, [&](double t) {
        if (std::fabs(chance()) < 90.0 / sample_rate) drop = 1;
        drop *= 0.99;
        const double water = noise();
        // It fades in over the first eighth, 2.5 of 20 seconds, and out over the last fifth, 4
        // seconds. That is why it is a SIGNAL and not a LOOP: repeated, it would fall silent at
        // each joint.
        return (0.5 * air(water, 1100).band + drops(water * drop, 2800, 0.4).band) * std::min(1.0, 8 * t) *
               std::min(1.0, 5 * (1 - t));
    });
}

}

LOOP(snd_seawaves, 10000, normal, waves(ms));
LOOP(snd_windblow, 12000, normal, wind(ms));
LOOP(snd_prisonamb, 12000, normal, prison(ms));
LOOP(snd_heartbeat, 5000, normal, heart(ms));
LOOP(snd_rumblebeta, 4000, normal, rumble(ms));
LOOP(snd_bloodclot, 4000, normal, churn(ms, 1, 1));
LOOP(snd_finalbosssplat, 8000, normal, churn(ms, 0.5, 0.6));
LOOP(SUCK, 4800, normal, suck(ms));
LOOP(auracharge, 4000, normal, aura(ms));
LOOP(burningboat, 6000, normal, fire(ms, 19, 14));
LOOP(filesburning, 5000, normal, fire(ms, 23, 30));
SIGNAL(rainfromabove, 20000, normal, rain(ms));
