#include <doctest/doctest.h>

#include <atomic>
#include <cmath>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <set>
#include <string>
#include <thread>

#include "music/song.h"
#include "music/sounds.h"
#include "music/synth.h"
#include "runtime/sound.h"

using namespace music;

namespace {

// A second of a rising line, so that a sample tells where it was taken from.
Samples ramp() {
    Samples samples(sample_rate);
    for (size_t i = 0; i < samples.size(); ++i) samples[i] = static_cast<float>(i) / sample_rate;
    return samples;
}

const Sound beep("test_beep", 1, ramp);
const Sound stream("test_stream", 1, ramp);
const Sound song("test_song", 1, ramp, Sound::theme);

struct Silence {
    Silence() { sound_system::close(); }
    ~Silence() { sound_system::close(); }
};

void frames(int count) {
    for (int i = 0; i < count; ++i) sound_system::advance(1.0 / 60);
}

std::vector<int16_t> recorded(const std::string& name) {
    std::ifstream file(name, std::ios::binary);
    const std::string bytes((std::istreambuf_iterator<char>(file)), {});
    std::vector<int16_t> samples;
    for (size_t i = 44; i + 1 < bytes.size(); i += 2)
        samples.push_back(
            static_cast<int16_t>(static_cast<unsigned char>(bytes[i]) | static_cast<unsigned char>(bytes[i + 1]) << 8));
    return samples;
}

struct Look {
    size_t length;
    bool finite = true;
    float highest = 0, steepest = 0, joint;
};

Look look_at(const Samples& samples) {
    Look look{.length = samples.size(), .joint = std::fabs(samples.front() - samples.back())};
    for (size_t i = 0; i < samples.size(); ++i) {
        look.finite = look.finite && std::isfinite(samples[i]);
        look.highest = std::max(look.highest, std::fabs(samples[i]));
        if (i > 0) look.steepest = std::max(look.steepest, std::fabs(samples[i] - samples[i - 1]));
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
    stop(first);
    CHECK_FALSE(playing(first));
    CHECK(playing(later));
    stop(beep);
    CHECK_FALSE(playing(beep));
}

TEST_CASE("a loop lasts as long as one of its owners wants it") {
    const Silence silence;
    const Voice one = loop(stream);
    frames(90);
    const Voice two = loop(stream);
    stop(one);
    stop(one);  // who stops twice takes nothing from the others
    CHECK(playing(stream));
    CHECK_FALSE(playing(one));
    stop(two);
    CHECK_FALSE(playing(stream));

    loop(stream);
    loop(stream);
    stop(stream);
    CHECK_FALSE(playing(stream));
}

TEST_CASE("only what was paused is resumed, from where it stood") {
    const Silence silence;
    play(beep);
    loop(stream);
    frames(30);
    pause_all_sounds();
    play(song);
    frames(600);
    CHECK_FALSE(playing(song));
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
        sound_system::advance(0.001);
    }
    CHECK(playing(theme));
    CHECK(playing(wind));
    CHECK_FALSE(playing(shots[0]));
    CHECK(playing(shots[199]));
}

TEST_CASE("the game may end while its music is still being made") {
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
    const std::string name = std::filesystem::temp_directory_path() / "vuntari_sound_test.wav";
    const auto session = [&] {
        sound_system::record(name);
        loop(stream);
        frames(90);
        pause_all_sounds();
        frames(30);
        resume_all_sounds();
        frames(60);
        sound_system::close();
        return recorded(name);
    };
    const auto samples = session();
    REQUIRE(samples.size() == 3 * sample_rate);
    const auto at = [&](double seconds) {
        return samples[static_cast<size_t>(std::lround(seconds * sample_rate))] / 32767.0;
    };
    CHECK(at(0.5) == doctest::Approx(0.5).epsilon(0.001));
    CHECK(at(1.25) == doctest::Approx(0.25).epsilon(0.001));  // round once, without a gap
    CHECK(at(1.75) == 0);
    CHECK(at(2.25) == doctest::Approx(0.75).epsilon(0.001));  // half a second was lost to the pause
    CHECK(session() == samples);
    std::filesystem::remove(name);
}

TEST_CASE("every sound of the game can be heard, has its length and hurts no ear") {
    // Side by side, as the game may render them.
    const auto sounds = all_sounds();
    std::vector<Look> looks(sounds.size());
    std::atomic<size_t> next = 0;
    std::vector<std::jthread> workers;
    for (int i = 0; i < 8; ++i)
        workers.emplace_back([&] {
            for (size_t k = next++; k < sounds.size(); k = next++) looks[k] = look_at(sounds[k]->make());
        });
    workers.clear();

    std::set<std::string> names;
    for (size_t i = 0; i < sounds.size(); ++i) {
        const std::string name = sounds[i]->name;
        if (name.starts_with("test_")) continue;
        CAPTURE(name);
        CHECK(names.insert(name).second);
        CHECK(find_sound(name) == sounds[i]);
        CHECK(looks[i].length == static_cast<size_t>(std::lround(sounds[i]->seconds * sample_rate)));
        CHECK(looks[i].finite);
        CHECK(looks[i].highest > 0.1);
        CHECK(looks[i].highest < (sounds[i]->kind == Sound::theme ? 0.502 : 0.57));  // -6 and -5 dB
        CHECK(looks[i].joint <= looks[i].steepest);  // starting over is as smooth as going on
    }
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
    const Samples samples = perform(scale);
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

    static constexpr Song slip{
        .tempo = 120, .form = "A", .bars = 1, .chords = {"C"}, .parts = {{SOFT, {"A4 - - - - - -"}}}};
    CHECK_THROWS(perform(slip));
}
