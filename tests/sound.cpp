/*
 * Checks sound from three sides: which voices play after a given time, what a recording of them
 * holds, and what a single stream yields when it is read directly. The voice tests push time on by
 * hand, and Silence closes the system before and after them so that nothing carries over. A
 * recording is played into a temporary file and read back as one ear, while streams are read into
 * samples and boiled down to a few figures. The ramp and the short scores are simple enough that
 * the expected values can be worked out beforehand.
 */
#include <unistd.h>
#include <atomic>
#include <cmath>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <set>
#include <string>
#include <thread>
#include <utility>

#include "checks.h"
#include "music/loudness.h"
#include "music/song.h"
#include "music/sounds.h"
#include "music/synth.h"
#include "runtime/sound.h"

using namespace music;

namespace {

// A second of a rising line, so that a sample tells where it was taken from.
Samples ramp() {
    Samples samples(sample_rate);
    // The value is the time in seconds: 0.25 is found a quarter of the way in.
    for (size_t i = 0; i < samples.size(); ++i) samples[i] = static_cast<float>(i) / sample_rate;
    return samples;
}

const Sound beep("test_beep", 1, ramp);
const Sound stream("test_stream", 1, ramp);
const Sound song("test_song", 1, ramp, Sound::theme);

// The second note comes after a second.
constexpr Song two_notes{
    .tempo = 120,
    .form = "A",
    .bars = 1,
    .chords = {"C"},
    .parts = {{ORGAN, {"A4 - - - - - - - |"}}, {ORGAN, {". . . . E5 - - - |"}}},
    .room = 0,
};
// The flag is handed on, so the same score can be had as a single pass or as a loop.
const Sound tune("test_tune", two_notes.seconds(), [](bool looped) { return perform(two_notes, looped); });

// The destructor also runs when a REQUIRE throws, so a failed test leaves no voices to the next.
struct Silence {
    Silence() { sound_system::close(); }
    ~Silence() { sound_system::close(); }
};

// Time moves in steps of a sixtieth of a second, so 60 frames play a sound of one second to its
// end.
void frames(int count) {
    for (int i = 0; i < count; ++i) sound_system::advance(1.0 / 60);
}

// The left ear of what is recorded while something is played.
template <class Session>
Samples recorded(Session session) {
    // The process number keeps two runs at the same time from writing to one file.
    const auto name = std::filesystem::temp_directory_path() / ("vuntari_sound_" + std::to_string(getpid()) + ".wav");
    sound_system::record(name);
    session();
    // The file has to be closed before it is read back, or its end could still be missing.
    sound_system::close();
    std::ifstream file(name, std::ios::binary);
    // The plain WAV header is 44 bytes long; after it the ears alternate, left first, as 16-bit
    // numbers.
    file.ignore(44);
    Samples samples;
    for (int16_t ears[2]; file.read(reinterpret_cast<char*>(ears), sizeof ears);) samples.push_back(ears[0] / 32767.0f);
    std::filesystem::remove(name);
    return samples;
}

size_t samples_in(double seconds) { return static_cast<size_t>(std::lround(seconds * sample_rate)); }

// Cut to what the stream really gave, so a result shorter than was asked for means that the sound
// has ended.
std::vector<Stereo> heard(Stream& stream, double seconds) {
    std::vector<Stereo> sound(samples_in(seconds));
    sound.resize(stream.read(sound));
    return sound;
}

Samples middle_of(const std::vector<Stereo>& sound) {
    Samples samples;
    for (const auto [left, right] : sound) samples.push_back((left + right) / 2);
    return samples;
}

// Here steepest is the largest step between neighbouring samples of the left ear, and joint the
// step from its last sample back to its first, as a loop would take it. Offset is the mean of both
// ears, and sides the mean square of their difference, which is 0 for a sound without width.
struct Look {
    size_t length;
    bool finite = true;
    float highest = 0, steepest = 0, joint;
    double power = 0, offset = 0, sides = 0;
};

// The sound must not be empty, since its first and last samples are read at once.
Look look_at(const std::vector<Stereo>& sound) {
    Look look{.length = sound.size(), .joint = std::fabs(sound.front().left - sound.back().left)};
    const auto count = static_cast<double>(sound.size());
    // One for each ear, kept through the whole loop and fed in order.
    Ear left_ear, right_ear;
    float before = sound.front().left;
    for (const auto [left, right] : sound) {
        look.finite = look.finite && std::isfinite(left + right);
        look.highest = std::max({look.highest, std::fabs(left), std::fabs(right)});
        // The exchange stores this sample for the next turn and returns the one before; the first
        // turn compares the first sample with itself.
        look.steepest = std::max(look.steepest, std::fabs(left - std::exchange(before, left)));
        look.power += (left_ear(left) + right_ear(right)) / count;
        look.offset += (left + right) / 2 / count;
        look.sides += (left - right) * (left - right) / count;
    }
    return look;
}

// How much of a pitch is in some samples.
double strength(const Samples& samples, size_t from, size_t count, double hz) {
    double real = 0, imaginary = 0;
    for (size_t i = 0; i < count; ++i) {
        const double turn = 2 * 3.14159265358979 * hz * static_cast<double>(i) / sample_rate;
        real += samples[from + i] * std::cos(turn);
        imaginary += samples[from + i] * std::sin(turn);
    }
    return std::hypot(real, imaginary);
}

}

TEST_CASE("a sound ends after its length, sooner when it is played higher") {
    const Silence silence;
    const Voice normal = play(beep);
    // Started within the same frame, the two would be one voice. The high one begins at frame 1
    // and lasts 30 frames, so it ends at 31, and the normal one at 60.
    frames(1);
    const Voice high = play(beep, {.pitch = 2});
    frames(29);
    CHECK(playing(high));
    frames(1);
    CHECK_FALSE(playing(high));
    frames(28);
    CHECK(playing(normal));
    frames(1);
    CHECK_FALSE(playing(beep));
}

TEST_CASE("a sound is one voice within a frame, and several over time") {
    const Silence silence;
    const Voice first = play(beep), same = play(beep);
    CHECK(first.id == same.id);
    frames(1);
    const Voice later = play(beep);
    // Stopping a voice ends that one alone; stopping the sound, as below, ends whatever is left of
    // it.
    stop(first);
    CHECK_FALSE(playing(first));
    CHECK(playing(later));
    stop(beep);
    CHECK_FALSE(playing(beep));
}

TEST_CASE("a loop lasts as long as one of its owners wants it") {
    const Silence silence;
    const Voice one = loop(stream);
    // Longer than the sound itself, so the second owner joins a loop that has already gone round.
    frames(90);
    const Voice two = loop(stream);
    stop(one);
    stop(one);  // who stops twice takes nothing from the others
    CHECK(playing(stream));
    // A voice that was stopped no longer counts as playing, even while the loop sounds on for
    // another owner.
    CHECK_FALSE(playing(one));
    stop(two);
    CHECK_FALSE(playing(stream));

    loop(stream);
    loop(stream);
    // Stopping the sound instead of a voice takes it from both owners at once.
    stop(stream);
    CHECK_FALSE(playing(stream));
}

TEST_CASE("only what was paused is resumed, from where it stood") {
    const Silence silence;
    play(beep);
    loop(stream);
    frames(30);
    pause_all_sounds();
    // Started during the pause, this is not held back by it, and its one second is long over after
    // 600 frames. The beep keeps the 30 frames it had left.
    play(song);
    frames(600);
    CHECK_FALSE(playing(song));
    // A paused voice still counts as playing.
    CHECK(playing(beep));
    resume_all_sounds();
    frames(29);
    CHECK(playing(beep));
    frames(1);
    CHECK_FALSE(playing(beep));

    pause_all_sounds();
    loop(stream);  // a paused loop that is wanted again sounds again
    stop_all_sounds();
    CHECK_FALSE(playing(stream));
}

TEST_CASE("when voices run out, effects make room for music and never the other way round") {
    const Silence silence;
    const Voice theme = loop(song);
    const Voice wind = loop(stream);
    Voice shots[200];
    for (auto& shot : shots) {
        shot = play(beep);
        // The small step makes each shot a voice of its own. All 200 take only 0.2 seconds, so the
        // first cannot have ended by itself: it had to make room.
        sound_system::advance(0.001);
    }
    CHECK(playing(theme));
    CHECK(playing(wind));
    CHECK_FALSE(playing(shots[0]));
    CHECK(playing(shots[199]));
}

TEST_CASE("the game may end while its music is still being made") {
    // This has to be set before the system is opened, as the library reads it when it starts.
    setenv("ALSOFT_DRIVERS", "null", 1);  // a device that nobody hears
    const Silence silence;
    sound_system::open();
    const Voice theme = loop(snd_storyintro);
    play(snd_jump);
    frames(3);
    CHECK(playing(theme));
    CHECK(playing(snd_jump));
    sound_system::close();
    CHECK_FALSE(playing(theme));
}

TEST_CASE("the recording holds what was heard") {
    const auto session = [] {
        const Voice voice = loop(stream);
        frames(90);
        pause_all_sounds();
        frames(30);
        resume_all_sounds();
        frames(60);
        loop(stream, {.pitch = 0.5});  // the one copy goes on, slower
        set_gain(voice, 0.5);
        frames(60);
    };
    const Samples samples = recorded(session);
    REQUIRE(samples.size() == 4 * sample_rate);
    // The first 90 frames end at 1.5 seconds, and the pause lasts until 2. At 2.25 the loop has
    // therefore played 1.75 seconds, which is 0.75 on the ramp. By 3 it has played 2.5; at half
    // speed 3.5 finds it at 2.75, and half the gain turns 0.75 into 0.375.
    const auto at = [&](double seconds) { return samples[samples_in(seconds)]; };
    CHECK(at(0.5) == doctest::Approx(0.5).epsilon(0.001));
    CHECK(at(1.25) == doctest::Approx(0.25).epsilon(0.001));  // round once, without a gap
    CHECK(at(1.75) == 0);
    CHECK(at(2.25) == doctest::Approx(0.75).epsilon(0.001));  // half a second was lost to the pause
    CHECK(at(3.5) == doctest::Approx(0.375).epsilon(0.001));
    // A second run has to match to the last sample, so nothing in a recording may depend on the
    // real clock.
    CHECK(recorded(session) == samples);
}

TEST_CASE("a theme that is looped while it plays goes on as the one copy") {
    const auto taken_over = recorded([] {
        play(snd_yearstart);
        frames(100);
        loop(snd_yearstart);
        frames(400);
    });
    // The samples are compared exactly, so taking over the voice may not leave even a click.
    CHECK(taken_over == recorded([] {
              loop(snd_yearstart);
              frames(500);
          }));
}

TEST_CASE("music that is stopped begins no more notes and rings out, unless it was cut off or paused") {
    const auto rest = [](auto end) {
        const Samples samples = recorded([&] {
            loop(tune);
            // 54 frames are 0.9 seconds, just before the second note is due. What is returned
            // begins there, so 0.2 in it is 1.1 in the tune, when E5 would be sounding.
            frames(54);
            end();
            CHECK_FALSE(playing(tune));
            frames(60);
        });
        return Samples(samples.begin() + static_cast<long>(samples_in(0.9)), samples.end());
    };
    const auto is_silent = [](const Samples& samples, double from) {
        return std::ranges::all_of(samples.begin() + static_cast<long>(samples_in(from)), samples.end(),
                                   [](float sample) { return std::fabs(sample) < 0.0001; });
    };
    const auto check = [&](const Samples& samples) {
        const auto strength_of = [&](const char* note) {
            return strength(samples, samples_in(0.2), samples_in(0.2), note_hz(note));
        };
        CHECK(strength_of("A4") > 50);
        // The first note still rings, and the second must be missing although its time has come.
        CHECK(strength_of("A4") > 50 * strength_of("E5"));
        CHECK(is_silent(samples, 0.7));
    };
    check(rest([] { stop(tune); }));
    CHECK(is_silent(rest([] { cut_off(tune); }), 0.02));
    // Unlike a tune stopped while it sounds, one stopped during a pause has no ringing left to
    // give.
    CHECK(is_silent(rest([] {
                        pause_all_sounds();
                        frames(6);
                        stop(tune);
                    }),
                    0.02));

    // A device has read on by then.
    const auto stream = perform(two_notes, true);
    const auto read = middle_of(heard(*stream, 1.3));
    // Of the 1.3 seconds read, the last 0.4 are taken back, so the stream goes on from 0.9. E5 was
    // already among what was read, and must not be heard now.
    REQUIRE(stream->ring_out(samples_in(0.4)));
    Samples samples = middle_of(heard(*stream, 2));
    // The new ending has to join without a step what was read before from the same place.
    for (size_t i = 0; i < 100; ++i) CHECK(samples[i] == doctest::Approx(read[samples_in(0.9) + i]).epsilon(0.01));
    samples.resize(samples_in(1));
    check(samples);

    // Stopped before its first sound, not even the room answers what was read ahead.
    const auto unheard = snd_mainmenu.open(true);
    heard(*unheard, 0.3);
    // All that was read is taken back, so this one is stopped at its very start.
    REQUIRE(unheard->ring_out(samples_in(0.3)));
    CHECK(is_silent(middle_of(heard(*unheard, 1)), 0));
}

TEST_CASE("too much at once is turned down, not clipped") {
    const Samples samples = recorded([] {
        loop(snd_running);
        for (int i = 0; i < 20; ++i) {
            for (const Sound* sound : {&snd_cannon, &snd_demonexplode, &snd_damage}) play(*sound);
            frames(1);
        }
    });
    // The peak may lie on either side of zero, so both ends are looked at.
    const auto [lowest, highest] = std::ranges::minmax(samples);
    CHECK(std::max(-lowest, highest) > 0.9);
    CHECK(std::max(-lowest, highest) < 0.99);
}

TEST_CASE("every sound of the game can be heard, has its length and hurts no ear") {
    // A score with a slip does not even begin, so the opening of a long theme will do.
    const auto seconds_of = [](const Sound& sound) {
        // Reading a second more than the length shows whether a sound really ends where it says;
        // only the first 8 seconds of a theme above 25 are read.
        return sound.kind == Sound::theme && sound.seconds > 25 ? 8 : sound.seconds + 1;
    };
    const auto sounds = all_sounds();
    std::vector<Look> looks(sounds.size());
    // Each worker draws the next number from here, so no sound is taken twice, and each result
    // goes to a place of its own in a vector that no longer grows. No lock is needed.
    std::atomic<size_t> next = 0;
    std::vector<std::jthread> workers;
    for (int i = 0; i < 8; ++i)
        workers.emplace_back([&] {
            for (size_t k = next++; k < sounds.size(); k = next++)
                looks[k] = look_at(heard(*sounds[k]->open(), seconds_of(*sounds[k])));
        });
    // Destroying the threads waits for them, so the looks are complete before they are read below.
    workers.clear();

    std::set<std::string> names;
    for (size_t i = 0; i < sounds.size(); ++i) {
        const Sound& sound = *sounds[i];
        const std::string name = sound.name;
        // The sounds made for these tests are in the list too, and need not meet the rules for the
        // game.
        if (name.starts_with("test_")) continue;
        CAPTURE(name);
        CHECK(names.insert(name).second);
        CHECK(find_sound(name) == &sound);
        CHECK(looks[i].length == samples_in(std::min(sound.seconds, seconds_of(sound))));
        CHECK(looks[i].finite);
        CHECK(looks[i].highest > 0.03);
        CHECK(looks[i].highest < (sound.kind == Sound::theme ? 0.502 : 0.71));              // -6 and -3 dB
        // Checked only for sounds that were read to the end; in the opening of a theme the last
        // sample is no seam.
        if (seconds_of(sound) > sound.seconds) CHECK(looks[i].joint <= looks[i].steepest);  // as smooth as going on
        if (sound.kind == Sound::effect) continue;
        CHECK(std::fabs(looks[i].offset) < 0.002);
        CHECK(looks[i].sides > 0.0001);
    }
}

TEST_CASE("a theme is as loud as its song wants, a jump is level with most, a hit above and a step below") {
    for (const auto& [theme, song] : all_songs()) {
        const Sound& sound = *find_sound(theme);
        if (&sound != &snd_runningcut && &sound != &snd_jesterstart && &sound != &demonisland) continue;
        CAPTURE(theme);
        // What is left is the distance from the common loudness of music, which may miss the
        // song's own level by less than 1.
        const double level = lufs(look_at(heard(*sound.open(), sound.seconds)).power) - music_loudness;
        CHECK(std::fabs(level - song->level) < 1);
    }
    for (const auto& [effect, above] : {std::pair{&snd_jump, 0}, {&snd_damage, 5}, {&snd_walk, -7}}) {
        CAPTURE(effect->name);
        CHECK(std::fabs(loudest_moment(middle_of(heard(*effect->open(), 1))) - music_loudness - above) < 1);
    }
}

TEST_CASE("what is heard all the time has several takes, all of one length") {
    // The set compares the samples themselves, so equal takes fall together, and six openings must
    // leave exactly three.
    std::set<Samples> takes;
    for (int i = 0; i < 6; ++i) takes.insert(middle_of(heard(*snd_damage.open(), 1)));
    CHECK(takes.size() == 3);
    for (const Samples& take : takes) CHECK(take.size() == samples_in(snd_damage.seconds));
}

TEST_CASE("whoever talks fast does not drown the music") {
    constexpr double letters_a_second = 35;
    int voices = 0;
    for (const Sound* sound : all_sounds()) {
        const std::string name = sound->name;
        if (!name.starts_with("so_")) continue;
        ++voices;
        CAPTURE(name);
        const Samples letter = middle_of(heard(*sound->open(), 1));
        Samples line;
        // The letters start about 29 milliseconds apart, the last one at 971, and are laid over
        // each other where they are longer.
        for (int i = 0; i < letters_a_second; ++i) line = mix(line, letter, i * 1000 / letters_a_second);
        const double above = loudest_moment(line) - music_loudness;
        CHECK(above < -1);
        CHECK(above > -6);
    }
    // Without this the test would pass if no name began with the prefix any more.
    CHECK(voices > 0);
}

TEST_CASE("a looped song rings on into its next round, however it is read") {
    // A round lasts 2 seconds in eight steps of 0.25: A4 comes at 0.5 and E5 at 1.75, so close to
    // the end that it has to ring across the seam.
    static constexpr Song round{
        .tempo = 120, .form = "A", .bars = 1, .chords = {"C"}, .parts = {{BELL, {". . A4 . . . . E5 |"}}}, .room = 0};
    const Samples samples = middle_of(heard(*perform(round, true), 3));
    const auto has = [&](double second, const char* note) {
        return strength(samples, samples_in(second), samples_in(0.2), note_hz(note)) > 50;
    };
    CHECK_FALSE(has(0, "E5"));
    CHECK(has(2, "E5"));
    // The stretch looked at ends at 2.49, just before A4 comes again, so A4 from the first round
    // must have died away.
    CHECK_FALSE(has(2.29, "A4"));
    CHECK(has(2.5, "A4"));

    const auto in_pieces = perform(round, true);
    Samples joined;
    // 180 pieces of a sixtieth make the same 3 seconds, with the seam between two rounds among
    // them.
    for (int i = 0; i < 180; ++i) std::ranges::copy(middle_of(heard(*in_pieces, 1.0 / 60)), std::back_inserter(joined));
    CHECK(joined == samples);
}

TEST_CASE("a score sounds as it is written") {
    static constexpr Song scale{
        .tempo = 120,
        .form = "AB",
        .bars = 1,
        .chords = {"C", "Am/E"},
        .parts = {{SOFT, {"A4 - - - C5 - - - |", "1 - - - Eb5+G5 - - - |"}}},
        .room = 0,
        .once = true,
        .ring = 0.5,
    };
    const Samples samples = middle_of(heard(*perform(scale), 5));
    // Two bars of 2 seconds and 0.5 of ringing: 5 seconds were asked for, and 4.5 must come.
    CHECK(samples.size() == static_cast<size_t>(4.5 * sample_rate));
    const struct {
        double second;
        const char* heard;
        const char* silent;
    } moments[] = {{0.2, "A4", "C5"}, {1.2, "C5", "A4"}, {2.2, "A3", "C4"}, {3.2, "Eb5", "C5"}, {3.2, "G5", "A4"}};
    for (const auto& moment : moments) {
        CAPTURE(moment.heard);
        const auto from = static_cast<size_t>(moment.second * sample_rate);
        CHECK(strength(samples, from, sample_rate / 2, note_hz(moment.heard)) >
              10 * strength(samples, from, sample_rate / 2, note_hz(moment.silent)));
    }

    // The bar has seven steps instead of eight and no closing stroke.
    static constexpr Song slip{
        .tempo = 120, .form = "A", .bars = 1, .chords = {"C"}, .parts = {{SOFT, {"A4 - - - - - -"}}}};
    CHECK_THROWS(perform(slip));
}
