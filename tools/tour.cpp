// Visits every room for some seconds, with keys and clicks at random. Nothing may fail, hang or grow without end.
//
//   build/tour [--seconds N] [--seed N] [ROOM...]
//
// Each room is played in a process of its own, so the tour goes on after a crash. What it prints repeats a failure.
#include <signal.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <cstring>
#include <ctime>
#include <iostream>
#include <random>

#include "playing/run.h"
#include "runtime/chance.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "runtime/sound.h"

namespace {

#ifdef __SANITIZE_ADDRESS__
constexpr double slowness = 20;
#else
constexpr double slowness = 1;
#endif
constexpr double longest_frame = 0.5 * slowness;   // seconds; the first ones draw all that is new
constexpr int longest_visit = 60 * int(slowness);  // seconds that the processor may take for a room
constexpr int most_newcomers = 5000;               // since the room's first frame

double processor_seconds() {
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

// Somebody who presses this and that, mostly to the right.
class Visitor {
public:
    explicit Visitor(unsigned seed) : chance(seed) {}

    void act() {
        constexpr int keys[] = {key_right, key_right, key_right, key_left, key_up, key_down,  'Z',
                                'Z',       'Z',       'X',       'X',      'C',    key_enter, key_space};
        if (one_in(6)) {
            int key = keys[chance() % std::size(keys)];
            input::key(key, !one_in(3));
        }
        if (one_in(20)) input::mouse_moved({double(chance() % 352), double(chance() % 224)});
        if (one_in(40)) input::mouse_button(mouse_left, one_in(2));
    }

private:
    std::mt19937 chance;  // not the game's own, so that both stay as they are when the other changes
    bool one_in(unsigned count) { return chance() % count == 0; }
};

void play(std::string_view name, int frames, unsigned seed) {
    std::cout.setstate(std::ios::failbit);  // what the game has to say is not the tour's business
    seed_chance(seed);
    drive_clock(0);
    game::start(name);
    Visitor visitor(seed);
    int residents = 0;
    for (int frame = 1; frame <= frames && !game::ended(); frame++) {
        auto complain = [&](const std::string& what) { fail("frame " + std::to_string(frame) + ": " + what); };
        double start = processor_seconds();
        drive_clock(frame * 1000.0 / 60);
        visitor.act();
        input::begin_frame();
        game::play_frame();
        if (game::ended()) break;
        game::draw_frame();
        sound_system::advance(1.0 / 60);
        double seconds = processor_seconds() - start;
        if (seconds > longest_frame) complain("took " + std::to_string(seconds) + " seconds");
        int now = count<Instance>();
        if (frame == 1) residents = now;
        if (room.name == name && now > residents + most_newcomers)
            complain(std::to_string(now) + " instances, " + std::to_string(residents) + " at first");
        if (room.name != name) go_to(name);  // found a door
    }
    game::end();
    finish_writing();
    sound_system::close();
}

// How the visit ended; empty when all went well.
std::string visit(std::string_view name, int frames, unsigned seed) {
    FreshFolder folder;
    std::fflush(nullptr);
    pid_t visitor = fork();
    if (visitor == 0) {
        rlimit limit{rlim_t(longest_visit), rlim_t(longest_visit)};
        setrlimit(RLIMIT_CPU, &limit);
        set_save_folder(folder.path);
        try {
            play(name, frames, seed);
        } catch (const std::exception& error) {
            std::fprintf(stderr, "%s\n", error.what());
            std::exit(1);
        }
        std::exit(0);
    }
    int status = 0;
    waitpid(visitor, &status, 0);
    if (WIFSIGNALED(status) && (WTERMSIG(status) == SIGXCPU || WTERMSIG(status) == SIGKILL)) return "hangs";
    if (WIFSIGNALED(status)) return strsignal(WTERMSIG(status));
    return WEXITSTATUS(status) ? "fails" : "";
}

}

int main(int count, char** words) {
    int seconds = 5;
    unsigned seed = 1;
    std::vector<std::string_view> rooms;
    for (int i = 1; i < count; i++) {
        std::string_view word = words[i];
        if (word.starts_with("--")) {
            int value = i + 1 < count ? std::atoi(words[++i]) : 0;
            if (word == "--seconds" && value > 0) {
                seconds = value;
            } else if (word == "--seed") {
                seed = static_cast<unsigned>(value);
            } else {
                std::fprintf(stderr, "tour [--seconds N] [--seed N] [ROOM...]\n");
                return 1;
            }
        } else if (find_room(word)) {
            rooms.push_back(word);
        } else {
            std::fprintf(stderr, "There is no room %s.\n", words[i]);
            return 1;
        }
    }
    if (rooms.empty())
        for (const RoomPlan* plan : all_rooms()) rooms.push_back(plan->name);

    int failures = 0;
    for (std::string_view name : rooms) {
        std::string problem = visit(name, seconds * 60, seed);
        if (problem.empty()) continue;
        failures++;
        std::printf("%.*s: %s (build/tour --seconds %d --seed %u %.*s)\n", int(name.size()), name.data(),
                    problem.c_str(), seconds, seed, int(name.size()), name.data());
    }
    std::printf("%zu rooms visited with seed %u, %d of them failed\n", rooms.size(), seed, failures);
    return failures ? 1 : 0;
}
