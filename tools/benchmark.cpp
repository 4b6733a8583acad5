// How fast the game runs on one core, without a window; tools/measure-window measures with one.
//
//   build/benchmark         a crowd: 3,000 resting walls, 200 bodies that run and jump among them, 1,000 effects
//   build/benchmark ROOM    a room of the game; its player is carried through it and strikes down whom he passes
//   build/benchmark --every-room    a line each: its speed, its entry and its slowest frame
//   build/benchmark --worst         the heaviest rooms of each kind; fails if one is far below its aim
//   build/benchmark --keys FILE     a whole playthrough, as build/playthrough wrote it down: what was slow, and memory.
//                                   Fails if a room of it was too slow, or if it took too much memory
//
// Every run is a process of its own, in which no picture has been drawn and no sound made yet. All runs play the same
// frames, and a frame's time is the middle one of its runs: what other programs on the machine do is hardly seen. It
// counts the processor's time, not the clock's. Memory has been used before, as it is once the first rooms are played.
#include <sys/mman.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <ctime>
#include <fstream>
#include <iostream>
#include <map>

#include "enemies/enemy.h"
#include "framework/hud.h"
#include "player/player1.h"
#include "playing/run.h"
#include "playing/text.h"
#include "runtime/chance.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/heap.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "state/room_names.h"

namespace {

constexpr int frames = 2400;  // forty seconds: what a level takes when all goes well
constexpr int runs = 7, quick_runs = 3;

// What a player may wait for, in seconds; how many times real time the game must run; megabytes.
constexpr double longest_frame = 0.008, longest_entry = 0.033;
constexpr double level_speed = 100, least_speed = 30;
constexpr double slower_machines = 0.5;  // the marks are for one like ours, and a check fails below half of them
constexpr long most_memory = 100;

// The heaviest of each kind, found by --every-room.
constexpr struct {
    const char* what;
    std::string_view room;
    double least;
} heaviest[] = {
    {"level", "roomWater_1_fixed", level_speed},
    {"dark level", "roomFrostLevel_12", level_speed},
    {"perspective floor", "roomBossPrototype_finale", least_speed},
    {"3D", "room3D_box", least_speed},
    {"boss: the severed head", "roomLevel_Head_Boss", least_speed},
    {"boss: the ice", "roomFrostLevel_10", least_speed},
    {"boss: the devil", "roomDemonBoss_1", least_speed},
    {"boss: the riot officer", "roomWater_Fight", least_speed},
    {"boss: the clay head", "roomPasFinale_phase3", least_speed},
    {"boss: the queen", "roomShadowLevel_neutralfinalboss", least_speed},
    {"3,000 golden sparks", "roomShadowLevel_neutralfinalboss_Final2", least_speed},
};

double processor_seconds() {
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

double middle(std::vector<double> values) {
    std::ranges::nth_element(values, values.begin() + static_cast<long>(values.size() / 2));
    return values[values.size() / 2];
}

void carry_player(int frame) {
    objPlayer1* player = first<objPlayer1>();
    if (!player) return;
    player->x = room.width * frame / frames;
    player->y = 40;
    player->vsp = 0;
    player->invincible = 10;
    input::key('X', frame % 40 < 2);
    for (objEnemy& it : all<objEnemy>()) {
        if (std::abs(it.x - player->x) > 16) continue;
        it.is_attacked = true;
        it.take_damage = it.hp;
    }
}

void use_memory_once() {
    std::vector<std::vector<char>> blocks(24);
    for (std::vector<char>& block : blocks) block.assign(1 << 20, 1);
}

// How many times real time the slowest second of these frames ran.
double slowest_second(const std::vector<double>& frame_times) {
    constexpr std::size_t second = 60;
    double sum = 0, longest = 1e-9;
    for (std::size_t i = 0; i < frame_times.size(); i++) {
        sum += frame_times[i] - (i >= second ? frame_times[i - second] : 0);
        longest = std::max(longest, sum);
    }
    return 1 / longest;
}

// One visit to a room, in seconds.
struct Visit {
    double entry;  // up to the end of its first picture
    double simulation[frames], drawing[frames];
    bool enters[frames];  // this frame has led into another room, or the same anew
    double sprite_bytes;

    void play(std::string_view name) {
        seed_chance(1);
        std::cout.setstate(std::ios::failbit);  // what the game says is of no interest here
        setenv("ALSOFT_DRIVERS", "null", true);
        sound_system::open();
        use_memory_once();
        double start = 0;
        game::start(name, [&] { start = processor_seconds(); });
        game::draw_frame();
        entry = processor_seconds() - start;
        for (int frame = 0; frame < frames && !game::ended(); frame++) {
            drive_clock(frame * 1000.0 / 60);
            carry_player(frame);
            input::begin_frame();
            enters[frame] = !requested_room().empty();
            start = processor_seconds();
            game::play_frame();
            sound_system::advance(1 / game_speed);
            double played = processor_seconds();
            game::draw_frame();
            simulation[frame] = played - start;
            drawing[frame] = processor_seconds() - played;
        }
        sprite_bytes = static_cast<double>(SpriteStore::bytes());
    }

    static Visit in_new_process(std::string_view name) {
        void* shared = mmap(nullptr, sizeof(Visit), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
        if (shared == MAP_FAILED) fail("There is no memory left.");
        std::fflush(stdout);
        pid_t child = fork();
        if (child == 0) {
            static_cast<Visit*>(shared)->play(name);
            _exit(0);
        }
        int result = 1;
        waitpid(child, &result, 0);
        if (result != 0) fail("The game did not get through " + std::string(name) + ".");
        Visit visit = *static_cast<Visit*>(shared);
        munmap(shared, sizeof(Visit));
        return visit;
    }
};

struct Times {
    double entry = 0, simulation = 0, drawing = 0, slowest = 0, sprite_bytes = 0;
    int counted = 0, slowest_frame = 0;
    std::vector<double> frame_times;

    Times(std::string_view name, int run_count) {
        std::vector<Visit> all;
        for (int i = 0; i < run_count; i++) all.push_back(Visit::in_new_process(name));
        auto middle_of = [&](auto figure) {
            std::vector<double> values;
            for (const Visit& visit : all) values.push_back(figure(visit));
            return middle(values);
        };
        entry = middle_of([](const Visit& visit) { return visit.entry; });
        sprite_bytes = all[0].sprite_bytes;
        for (int frame = 0; frame < frames && !all[0].enters[frame]; frame++) {
            double simulated = middle_of([&](const Visit& visit) { return visit.simulation[frame]; });
            double drawn = middle_of([&](const Visit& visit) { return visit.drawing[frame]; });
            counted++;
            frame_times.push_back(simulated + drawn);
            simulation += simulated;
            drawing += drawn;
            if (simulated + drawn <= slowest) continue;
            slowest = simulated + drawn;
            slowest_frame = frame;
        }
    }

    double speed() const { return counted / (simulation + drawing) / 60; }

    void print() const {
        auto line = [&](const char* what, double seconds) {
            std::printf("%-13s %8.0f frames a second, %5.0f times real time\n", what, counted / seconds,
                        counted / seconds / 60);
        };
        line("simulation", simulation);
        line("drawing", drawing);
        line("both", simulation + drawing);
        std::printf("%-13s %8.2f ms, frame %d\n", "slowest", slowest * 1000, slowest_frame);
        std::printf("%-13s %8.1f ms\n", "room entry", entry * 1000);
        std::printf("%-13s %8.1f MB\n", "sprites", sprite_bytes / (1 << 20));
    }
};

void show_first_picture() {
    std::cout.setstate(std::ios::failbit);
    game::start();
    input::begin_frame();
    game::play_frame();
    game::draw_frame();
}

// Starts the game in new processes, up to the end of its first frame.
void measure_first_picture() {
    std::vector<double> by_clock, by_processor;
    for (int i = 0; i < runs; i++) {
        auto start = std::chrono::steady_clock::now();
        pid_t child = fork();
        if (child == 0) {
            execl("/proc/self/exe", "benchmark", "--first-picture", nullptr);
            _exit(1);
        }
        int result = 0;
        rusage used{};
        wait4(child, &result, 0, &used);
        if (result != 0) fail("The first picture did not come.");
        by_clock.push_back(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        by_processor.push_back(static_cast<double>(used.ru_utime.tv_sec + used.ru_stime.tv_sec) +
                               static_cast<double>(used.ru_utime.tv_usec + used.ru_stime.tv_usec) * 1e-6);
    }
    std::printf("%-13s %8.0f ms after the program's start, %.0f ms of them at work\n", "first picture",
                middle(by_clock) * 1000, middle(by_processor) * 1000);
}

void measure_every_room() {
    std::printf("%-40s %6s %8s %9s %11s %9s %11s\n", "", "times", "at worst", "entry, ms", "slowest, ms", "at frame",
                "sprites, MB");
    for (std::string_view name : room_order()) {
        if (name == room_order().front()) continue;
        Times times(name, quick_runs);
        std::printf("%-40s %6.0f %8.0f %9.1f %11.2f %9d %11.1f\n", std::string(name).c_str(), times.speed(),
                    slowest_second(times.frame_times), times.entry * 1000, times.slowest * 1000, times.slowest_frame,
                    times.sprite_bytes / (1 << 20));
    }
}

bool measure_the_worst() {
    bool fast_enough = true;
    std::printf("%-40s %6s %8s %9s\n", "times real time", "whole", "aim", "entry, ms");
    for (const auto& [what, room, least] : heaviest) {
        Times times(room, quick_runs);
        bool fast = times.speed() >= least * slower_machines;
        std::printf("%-40s %6.0f %8.0f %9.1f%s\n", what, times.speed(), least, times.entry * 1000,
                    fast ? "" : "  TOO SLOW");
        fast_enough &= fast;
    }
    return fast_enough;
}

long megabytes_in_memory() {
    long reserved = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> reserved >> resident;
    return resident * sysconf(_SC_PAGESIZE) >> 20;
}

// In one process, so that pictures and memory are as they would be.
bool measure_playthrough(const Keys& keys) {
    std::cout.setstate(std::ios::failbit);
    setenv("ALSOFT_DRIVERS", "null", true);
    sound_system::open();
    Run run;
    run.start(roomStartUp);
    double whole_time = 0;
    int frames_played = 0, slow_frames = 0, slow_entries = 0;
    long memory = 0;
    bool fast_enough = true;
    double in_room = 0, time_in_room = 0;  // frames, seconds
    std::string room_now = roomStartUp.data();
    auto leave_room = [&] {
        constexpr std::size_t too_short = 120;  // one picture would decide
        const double speed = in_room / std::max(time_in_room, 1e-9) / 60;
        if (in_room >= too_short && speed < least_speed * slower_machines) {
            std::printf("%-40s %6.0f times real time\n", room_now.c_str(), speed);
            fast_enough = false;
        }
        in_room = time_in_room = 0;
    };
    for (const Chord& chord : keys)
        for (int i = 0; i < chord.frames && !game::ended(); i++) {
            double time = processor_seconds();
            run.play(chord, i == 0);
            time = processor_seconds() - time;
            whole_time += time;
            heap::warm_up();
            if (frames_played++ % 30 == 0) memory = std::max(memory, megabytes_in_memory());
            const bool enters = !run.entered.empty();
            if (enters) {
                leave_room();
                room_now = room.name;
            } else {
                in_room++;
                time_in_room += time;
            }
            if (time < (enters ? longest_entry : longest_frame)) continue;
            (enters ? slow_entries : slow_frames)++;
            std::printf("%-40s %6.1f ms, %s %.0f\n", room_now.c_str(), time * 1000, enters ? "entry" : "frame",
                        in_room);
        }
    leave_room();
    std::printf("%d frames at %.0f times real time, %d of them slow; %d slow entries; %ld MB at most\n", frames_played,
                frames_played / whole_time / 60, slow_frames, slow_entries, memory);
    return fast_enough && memory <= most_memory;
}

void measure(const std::string& room) {
    if (!find_room(room)) fail("There is no room " + room + ".");
    Times(room, runs).print();
    measure_first_picture();
}

bool run(const std::vector<std::string>& words) {
    const std::string what = words.empty() ? "crowd" : words[0];
    FreshFolder saves;  // or the player's would be written to
    set_save_folder(saves.path);
    if (what == "--first-picture") {
        show_first_picture();
        _exit(0);  // the picture is what counts, not the tidying up
    }
    if (what == "--worst") return measure_the_worst();
    if (what == "--keys" && words.size() > 1) return measure_playthrough(read_keys(read_text(words[1])));
    if (what == "--every-room")
        measure_every_room();
    else
        measure(what);
    return true;
}

}

int main(int count, char** words) {
    heap::prepare();
    try {
        return run({words + 1, words + count}) ? 0 : 1;
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
