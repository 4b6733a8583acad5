/*
 * Keeps a list of playing copies, which callers change by sound or by handle. play() and loop()
 * join a matching copy or start a new one; stopping, pausing and gain changes merely mark copies.
 * advance() then moves the positions on, hands the output one cue for each copy and drops those
 * that have ended. A copy stopped between two frames stays in the list until then, so the output
 * hears of its end. The list is shared without a lock, so all calls belong on one thread.
 */
#include "runtime/sound.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <iostream>

#include "runtime/sound_output.h"

// What plays is decided by the books below, which only advance() moves on. The outputs, a sound device
// or a file, follow the books once a frame and never answer back: so a game without ears plays the same.

namespace {

constexpr int voices_at_once = 48;

struct Copy {
    using enum SoundCue::State;

    // The first handle given out for this copy. It stays the same when owners come and go, so an
    // output can tell by it which copy a cue is about.
    unsigned number;
    const Sound* sound;
    std::vector<unsigned> owners;  // the handles given out for it: one, or one for each owner of a loop
    bool looped;
    double gain, pitch;
    double varied;        // the pitch chosen for this copy
    unsigned long frame;  // in which it was started
    SoundCue::State state = running;
    double position = 0;  // in seconds

    bool alive() const { return state == running || state == paused; }
    bool owned_by(Voice voice) const { return std::find(owners.begin(), owners.end(), voice.id) != owners.end(); }
    // Two copies of a theme would be a muddle. Its last second is no use, though: the outputs have read to the end.
    bool may_go_round() const { return sound->kind == Sound::theme && position < sound->seconds - 1; }
    // The floor keeps a copy moving when its pitch is zero or below.
    double whole_pitch() const { return std::max(0.01, pitch * varied); }
};

std::vector<Copy> copies;  // the oldest first
unsigned last_voice = 0;
unsigned long frame = 0;
double master_volume = 1;

// Sounds may enter themselves while globals are being built, in no fixed order between source
// files. A static inside the function exists from the first call on, whoever makes it.
std::vector<const Sound*>& registry() {
    static std::vector<const Sound*> sounds;
    return sounds;
}

// A generator of its own: what is heard must not change what happens in the game.
double varied_pitch(const Sound& sound, int note) {
    static uint32_t dice = 1;
    // Positive pitches have to stand in front, for the index runs over the first `count` entries:
    // {1, 1.1, 0, 0} counts 2, so entry 0 or 1 is taken.
    const auto count = std::count_if(sound.pitches.begin(), sound.pitches.end(), [](float p) { return p > 0; });
    if (count == 0) return 1;
    if (note >= 0) return sound.pitches[std::min<size_t>(note, count - 1)];
    dice = dice * 1664525 + 1013904223;
    // The low bits of such a generator repeat after a few steps, so the upper half chooses.
    return sound.pitches[(dice >> 16) % static_cast<uint32_t>(count)];
}

std::unique_ptr<SoundOutput> output;

// Effects make room for whatever comes; only a theme may push a loop out; nothing pushes a theme out.
bool make_room(const Sound& newcomer) {
    if (std::count_if(copies.begin(), copies.end(), [](auto& c) { return c.alive(); }) < voices_at_once) return true;
    const auto oldest = [](bool looped) {
        return std::find_if(copies.begin(), copies.end(), [&](auto& copy) {
            return copy.alive() && copy.sound->kind == Sound::effect && copy.looped == looped;
        });
    };
    auto leaves = oldest(false);
    if (leaves == copies.end() && newcomer.kind == Sound::theme) leaves = oldest(true);
    if (leaves == copies.end()) return false;
    // Marked, not erased, so that the next advance() can still tell the output.
    leaves->state = Copy::stopped;
    return true;
}

Voice start(const Sound& sound, Playing how, bool looped) {
    // Numbers start at 1, so a default Voice matches nothing. Without room the handle is still
    // given out, but playing() is false for it.
    const Voice voice{++last_voice};
    if (make_room(sound))
        copies.push_back(
            {voice.id, &sound, {voice.id}, looped, how.gain, how.pitch, varied_pitch(sound, how.note), frame});
    return voice;
}

template <class Matches, class Action>
void each(Matches matches, Action action) {
    for (auto& copy : copies)
        if (copy.alive() && matches(copy)) action(copy);
}

auto is(const Sound& sound) {
    return [&sound](const Copy& copy) { return copy.sound == &sound; };
}

auto is(Voice voice) {
    return [voice](const Copy& copy) { return copy.owned_by(voice); };
}

auto any = [](const Copy&) { return true; };

template <class Matches>
bool alive(Matches matches) {
    return std::any_of(copies.begin(), copies.end(), [&](auto& copy) { return copy.alive() && matches(copy); });
}

}

Sound::Sound(const char* name, double seconds, Samples (*make)(), Kind kind, Pitches pitches)
    : name(name), seconds(seconds), kind(kind), pitches(pitches), make(make) {
    registry().push_back(this);
}

Sound::Sound(const char* name, double seconds, std::unique_ptr<Stream> (*perform)(bool))
    : name(name), seconds(seconds), kind(theme), pitches{}, perform(perform) {
    registry().push_back(this);
}

Voice play(const Sound& sound, Playing how) {
    // A second call before the next advance() shares the copy and its handle: the louder gain
    // wins, 0.4 and 0.7 giving 0.7, and the second pitch and note are ignored.
    for (auto& copy : copies)
        if (copy.sound == &sound && copy.state == Copy::running && !copy.looped && copy.frame == frame) {
            copy.gain = std::max(copy.gain, how.gain);
            return {copy.owners.front()};
        }
    return start(sound, how, false);
}

Voice loop(const Sound& sound, Playing how) {
    for (auto& copy : copies)
        if (copy.sound == &sound && copy.alive() && (copy.looped || copy.may_go_round())) {
            // The handle from play() loses its hold here. As an owner it would keep the loop going
            // after the last loop() handle was stopped.
            if (!copy.looped) copy.owners.clear();
            copy.looped = true;
            copy.state = Copy::running;
            copy.gain = how.gain;
            copy.pitch = how.pitch;
            copy.owners.push_back(++last_voice);
            return {last_voice};
        }
    return start(sound, how, true);
}

void stop(const Sound& sound) {
    each(is(sound), [](Copy& copy) { copy.state = Copy::stopped; });
}

void cut_off(const Sound& sound) {
    each(is(sound), [](Copy& copy) { copy.state = Copy::cut; });
}

void stop(Voice voice) {
    each(is(voice), [&](Copy& copy) {
        // With two owners, the first stop leaves the loop running and the second ends it. A handle
        // stopped twice matches no copy.
        std::erase(copy.owners, voice.id);
        if (copy.owners.empty()) copy.state = Copy::stopped;
    });
}

void stop_all_sounds() {
    each(any, [](Copy& copy) { copy.state = Copy::stopped; });
}

bool playing(const Sound& sound) { return alive(is(sound)); }
bool playing(Voice voice) { return alive(is(voice)); }

void set_gain(const Sound& sound, double gain) {
    each(is(sound), [&](Copy& copy) { copy.gain = std::max(0.0, gain); });
}

void set_gain(Voice voice, double gain) {
    each(is(voice), [&](Copy& copy) { copy.gain = std::max(0.0, gain); });
}

void pause_all_sounds() {
    each(any, [](Copy& copy) { copy.state = Copy::paused; });
}

void resume_all_sounds() {
    each(any, [](Copy& copy) { copy.state = Copy::running; });
}

void set_master_volume(double volume) { master_volume = std::clamp(volume, 0.0, 1.0); }

const Sound* find_sound(std::string_view name) {
    const auto& sounds = registry();
    const auto found = std::find_if(sounds.begin(), sounds.end(), [&](auto* sound) { return sound->name == name; });
    return found == sounds.end() ? nullptr : *found;
}

std::vector<const Sound*> all_sounds() { return registry(); }

std::vector<Lasting> lasting_sounds() {
    std::vector<Lasting> lasting;
    each([](const Copy& copy) { return copy.looped || copy.sound->kind == Sound::theme; },
         [&](const Copy& copy) {
             // The gain is the caller's own, without the master volume, which advance() multiplies
             // in later.
             lasting.push_back({copy.sound, copy.looped, {copy.gain, copy.pitch}});
         });
    std::ranges::sort(lasting, {}, [](const Lasting& it) { return std::string_view(it.sound->name); });
    return lasting;
}

void sound_system::open() {
    close();
    output = open_sound_device();
    if (!output) std::cerr << "No sound device found: the game plays on silently.\n";
}

void sound_system::record(const std::string& wav_file) {
    close();
    output = open_sound_file(wav_file);
}

void sound_system::close() {
    // The output goes first, which completes a recording. last_voice counts on, so older handles
    // match no later copy.
    output.reset();
    copies.clear();
}

void sound_system::advance(double seconds) {
    for (auto& copy : copies) {
        if (copy.state != Copy::running) continue;
        // Frame times rarely add up exactly. Without this, a sum a hair under the length would
        // make the copy last a frame longer.
        constexpr double rounding = 1e-9;
        copy.position += seconds * copy.whole_pitch();
        if (copy.position < copy.sound->seconds - rounding) continue;
        // A loop keeps what it ran over: a length of 2 s and a position of 2.1 leave 0.1, so no
        // time is lost from round to round.
        if (copy.looped)
            copy.position = std::fmod(copy.position, copy.sound->seconds);
        else
            copy.state = Copy::finished;
    }
    if (output) {
        std::vector<SoundCue> cues;
        // Copies that have ended are included: they are erased below, so this is their last cue.
        for (const auto& copy : copies)
            cues.push_back(
                {copy.number, copy.sound, copy.looped, copy.state, copy.gain * master_volume, copy.whole_pitch()});
        output->follow(cues, seconds);
    }
    std::erase_if(copies, [](const Copy& copy) { return !copy.alive(); });
    ++frame;
}
