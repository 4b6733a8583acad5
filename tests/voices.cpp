// What the ear notices when it is missing: speech with a tune, letters that flow, impacts that ring on, music that
// never rasps.
#include <algorithm>
#include <cmath>
#include <set>

#include "framework/dialogue.h"
#include "framework/speech.h"
#include "music/loudness.h"
#include "music/sounds.h"
#include "music/synth.h"
#include "runtime/clock.h"
#include "samples.h"

using namespace music;

namespace {

// Turns voices, impacts and music into numbers that can be compared: notes and pitches from
// spoken, and loudness from the samples of a sound. The helpers render a sound in full and cut it
// into hundredths of a second, and the tests compare the softest, middle, last and loudest of
// these. The limits are mostly ratios within one sound, so they do not depend on how loud it is as
// a whole.
Samples samples_of(const Sound& sound) {
    std::vector<Stereo> heard(static_cast<size_t>(std::lround(sound.seconds * sample_rate)));
    sound.open()->read(heard);
    Samples samples;
    // One channel is enough here, so the right one is dropped.
    for (const Stereo both : heard) samples.push_back(both.left);
    return samples;
}

// How loud each hundredth of a second is.
std::vector<double> envelope(const Samples& samples) {
    constexpr size_t window = sample_rate / 100;
    std::vector<double> loudness;
    // A rest shorter than a window is left out, and a sound shorter than one window gives an empty
    // list.
    for (size_t at = 0; at + window <= samples.size(); at += window) {
        double power = 0;
        for (size_t i = at; i < at + window; ++i) power += samples[i] * samples[i];
        loudness.push_back(std::sqrt(power / window));
    }
    return loudness;
}

}

TEST_CASE("a statement falls to its end and a question rises") {
    const struct {
        std::u32string_view line;
        std::u32string_view first, last;  // words
        bool rises;
    } cases[] = {
        {U"Mind the cap. It has to go back.", U"It", U"back.", false},
        {U"That's my hand. Is this seat taken?", U"Is", U"taken?", true},
        {U"ROW, FOOT! Or I shall have you#fitted for a small shoe!", U"Or", U"shoe!", false},
        {U"Whichever side is the face", U"Whichever", U"face", false},
        {U"Not one bite?", U"Not", U"bite?", true},
    };
    for (const auto& c : cases) {
        const auto note_at_end_of = [&](std::u32string_view word) {
            // Finds the first place where the word occurs, so a word must not turn up earlier in
            // its line. The last character is asked for, which for "back." is the full stop and
            // for "It" the t.
            return spoken(c.line, c.line.find(word) + word.size() - 1).note;
        };
        CAPTURE(c.last.size());
        if (c.rises)
            CHECK(note_at_end_of(c.last) > note_at_end_of(c.first));
        else
            CHECK(note_at_end_of(c.last) < note_at_end_of(c.first));
    }
}

TEST_CASE("a long talk does not end each sentence on the same pitch") {
    constexpr std::u32string_view talk =
        U"Leave the forms! I signed for that boat. Nobody asked me. It was blue. It had a little flag. Now look at it.";
    std::set<double> pitches;
    for (std::size_t at = 0; (at = talk.find_first_of(U".!", at)) != talk.npos; ++at)
        pitches.insert(spoken(talk, at - 1).pitch);
    // The talk has six sentences, so some may share a pitch, but not more than this allows.
    CHECK(pitches.size() >= 4);
    CHECK(*pitches.rbegin() / *pitches.begin() < 1.1);  // and it is still the same person
}

TEST_CASE("who speaks takes no chance from the game") {
    Playground stage;
    seed_chance(5);
    const double next = random(1);
    // The same seed puts chance back to where it was before the draw. If the voice took a number
    // from it, the draw at the end would differ from the one kept in next.
    seed_chance(5);
    textbox_queue_dialog("Face the camera, please.", nullptr, {}, &so_officerchat);
    for (int frame = 0; frame < 60; ++frame) {
        drive_clock(1000 + 17 * frame);
        play();
    }
    // Without this the test would also pass if nobody had spoken at all.
    CHECK(playing(so_officerchat));
    CHECK(random(1) == next);
}

TEST_CASE("letters flow into each other, in at least three notes") {
    for (const Sound* voice :
         {&so_vuntarichat, &so_demonqueenchat, &so_yellowdevil, &so_majordomochat, &so_yellowandmajor, &so_officerchat,
          &so_revedarachat, &so_chat, &so_chat_low, &so_generic, &snd_head}) {
        CAPTURE(voice->name);
        CHECK(std::set<float>(voice->pitches.begin(), voice->pitches.end()).size() >= 3);
        const Samples letter = samples_of(*voice);
        Samples line;
        // Thirty letters in a second, each begun about 33 milliseconds after the one before,
        // whether or not that has faded.
        for (int i = 0; i < 30; ++i) line = mix(line, letter, i * 1000 / 30.0);
        auto loudness = envelope(line);
        // Leaves out the first 50 milliseconds, where the voice sets in, and what follows 950. The
        // last letter starts at about 967, so the stretch between has letters coming all the way.
        const auto [softest, loudest] = std::minmax_element(loudness.begin() + 5, loudness.begin() + 95);
        CHECK(*softest > 0.2 * *loudest);
    }
}

TEST_CASE("a great impact rings on and is not cut off") {
    for (const Sound* impact : {&snd_cannon, &snd_lightning, &snd_gunshot, &snd_fallcrash, &snd_demonexplode,
                                &demonqueenexplode, &supervuntaribreak, &snd_bluedemonland}) {
        CAPTURE(impact->name);
        const auto loudness = envelope(samples_of(*impact));
        const double loudest = *std::ranges::max_element(loudness);
        // Halfway through, the sound must still have more than a hundredth of its greatest
        // loudness, which is what -40 decibels come to. The last window must lie below -45, so
        // that the end is not heard as a cut.
        CHECK(loudness[loudness.size() / 2] > from_db(-40) * loudest);
        CHECK(loudness.back() < from_db(-45) * loudest);
    }
}

TEST_CASE("music that grows too loud is turned down, and keeps the shape of its wave") {
    constexpr size_t block_length = 64, blocks = 400;
    Limiter limit;
    // 400 blocks of 64 are 25600 samples, the first 12800 of them loud. The two rounds compared
    // below start at 10584, within the loud half, and at 25137, which ends at 25578 and just fits.
    std::vector<Stereo> sound(blocks * block_length);
    for (size_t i = 0; i < sound.size(); ++i) {
        const float loud = i < sound.size() / 2 ? 0.9f : 0.1f;
        sound[i].left = sound[i].right = loud * sine(static_cast<float>(i % 441) / 441);
    }
    // The same limiter takes one block after another, so what it has learnt from one must carry
    // over to the next.
    for (size_t at = 0; at < sound.size(); at += block_length) limit(std::span(sound).subspan(at, block_length));
    float highest = 0;
    for (const Stereo both : sound) highest = std::max(highest, std::fabs(both.left));
    CHECK(highest < 0.5);
    // One round of the wave, once it has been turned down and once it has recovered.
    for (const auto& [from, loud] : {std::pair{24 * 441, 0.45f}, {57 * 441, 0.1f}})
        for (size_t i = 0; i < 441; ++i)
            CHECK(std::fabs(sound[from + i].left - loud * sine(static_cast<float>(i) / 441)) < 0.05 * loud);
}
