// How fast the game runs on one core, without a window; tools/measure-window measures with one.
//
//   build/benchmark         a crowd: 3,000 resting walls, 200 bodies that run and jump among them, 1,000 effects
//   build/benchmark ROOM    a room of the game; its player is carried through it and strikes down whom he passes
//   build/benchmark --heaviest-level
//   build/benchmark --every-room    a line each: its entry and its slowest frame
//
// Every run is a process of its own, in which no picture has been drawn and no sound made yet. All runs play the same
// frames, and a frame's time is the middle one of its runs: what other programs on the machine do is hardly seen. It
// counts the processor's time, not the clock's.
#include <sys/mman.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <ctime>
#include <filesystem>
#include <iostream>
#include <map>

#include "effects/effects.h"
#include "enemies/enemy.h"
#include "framework/hud.h"
#include "levels/land.h"
#include "physics/body.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "runtime/chance.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/heap.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "runtime/sound.h"

namespace {

constexpr int wall_count = 3000, body_count = 200, effect_count = 1000;
constexpr int effect_life = 20;
constexpr int frames = 2400;  // forty seconds: what a level takes when all goes well
constexpr int runs = 7, quick_runs = 3;

constexpr Sprite::Shape runner_shape{.width = 12, .height = 16, .origin = {6, 8}, .frames = 4, .animation_speed = 0.2};
SPRITE(sprCrowdRunner, runner_shape, [](Picture& picture, int frame) {
    for (int y = 0; y < 16; y++)
        for (int x = frame % 2; x < 12 - frame % 2; x++) picture.set(x, y, Colour(0x40a0c0 + 0x101010 * frame));
});
constexpr Sprite::Shape puff_shape{.width = 12, .height = 12, .origin = {6, 6}, .frames = 10};
SPRITE(sprCrowdPuff, puff_shape, [](Picture& picture, int frame) {
    for (int y = 0; y < 12; y++)
        for (int x = 0; x < 12; x++)
            if (std::hypot(x - 5.5, y - 5.5) < 6 - frame / 2) picture.set(x, y, 0xe8d8c0);
});

class objCrowdRunner : public objEntity {
public:
    void created() override {
        objEntity::created();
        sprite = &sprCrowdRunner;
        fall_damage = 0;
        move_x = choose({-1, 1});
        animation_speed = 0.2;
    }
    void step() override {
        if (collide_x) move_x = -move_x;
        if (ground && percent_chance(3)) move_jump = true;
    }
};
OBJECT(objCrowdRunner, objEntity).sprite(sprCrowdRunner);

// Keeps as many effects alive as there should be, all of them where the view sees them.
class objCrowdFountain : public Instance {
public:
    void step() override {
        for (int i = 0; i < effect_count / effect_life; i++) {
            objEffect& puff = create_effect(random(352), random(224), sprCrowdPuff, 10.0 / effect_life);
            puff.move(random(0.5, 2), random(360));
            puff.gravity = 0.1;
        }
    }
};
OBJECT(objCrowdFountain, Instance);

// Floors as wide as the room, one above the other, with gaps to fall through.
ROOM(crowd, Nowhere).size(3200, 448);
void furnish_crowd(RoomPlan& room) {
    int walls = 0;
    for (int floor = 0; walls < wall_count; floor++)
        for (int column = 0; column < 200 && walls < wall_count; column++)
            if (floor < 2 || (column + floor * 3) % 10 != 0) {
                room.place<objSolidBlock>(column * 16,
                                          432 - (floor < 2 ? floor * 16 : (floor / 2) * 56 + floor % 2 * 16));
                walls++;
            }
    for (int i = 0; i < body_count; i++) room.place<objCrowdRunner>(24 + i * 15.7, 40 + i % 3 * 8);
    room.place<objCrowdFountain>(0, 0);
}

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

// One visit to a room, in seconds.
struct Run {
    double entry;  // up to the end of its first picture
    double simulation[frames], drawing[frames];
    bool enters[frames];  // this frame has led into another room, or the same anew
    double sprite_bytes;

    void play(std::string_view name) {
        seed_chance(1);
        std::cout.setstate(std::ios::failbit);  // what the game says is of no interest here
        setenv("ALSOFT_DRIVERS", "null", true);
        sound_system::open();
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
            heap::tidy();
            double played = processor_seconds();
            game::draw_frame();
            simulation[frame] = played - start;
            drawing[frame] = processor_seconds() - played;
        }
        sprite_bytes = static_cast<double>(SpriteStore::bytes());
    }

    static Run in_new_process(std::string_view name) {
        void* shared = mmap(nullptr, sizeof(Run), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
        if (shared == MAP_FAILED) fail("There is no memory left.");
        std::fflush(stdout);
        pid_t child = fork();
        if (child == 0) {
            static_cast<Run*>(shared)->play(name);
            _exit(0);
        }
        int result = 1;
        waitpid(child, &result, 0);
        if (result != 0) fail("The game did not get through " + std::string(name) + ".");
        Run run = *static_cast<Run*>(shared);
        munmap(shared, sizeof(Run));
        return run;
    }
};

struct Times {
    double entry = 0, simulation = 0, drawing = 0, slowest = 0, sprite_bytes = 0;
    int counted = 0, slowest_frame = 0;

    Times(std::string_view name, int run_count) {
        std::vector<Run> all;
        for (int i = 0; i < run_count; i++) all.push_back(Run::in_new_process(name));
        auto middle_of = [&](auto figure) {
            std::vector<double> values;
            for (const Run& run : all) values.push_back(figure(run));
            return middle(values);
        };
        entry = middle_of([](const Run& run) { return run.entry; });
        sprite_bytes = all[0].sprite_bytes;
        for (int frame = 0; frame < frames && !all[0].enters[frame]; frame++) {
            double simulated = middle_of([&](const Run& run) { return run.simulation[frame]; });
            double drawn = middle_of([&](const Run& run) { return run.drawing[frame]; });
            counted++;
            simulation += simulated;
            drawing += drawn;
            if (simulated + drawn <= slowest) continue;
            slowest = simulated + drawn;
            slowest_frame = frame;
        }
    }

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

std::string heaviest_level() {
    std::map<double, std::string_view> levels;
    for (std::string_view name : room_order()) {
        if (residents_in(name) == 0) continue;
        Times times(name, quick_runs);
        levels[(times.simulation + times.drawing) / times.counted] = name;
    }
    return std::string(levels.rbegin()->second);
}

void measure_every_room() {
    std::printf("%-34s %9s %11s %9s %11s\n", "", "entry, ms", "slowest, ms", "at frame", "sprites, MB");
    for (std::string_view name : room_order()) {
        if (name == room_order().front()) continue;
        Times times(name, quick_runs);
        std::printf("%-34s %9.1f %11.2f %9d %11.1f\n", std::string(name).c_str(), times.entry * 1000,
                    times.slowest * 1000, times.slowest_frame, times.sprite_bytes / (1 << 20));
    }
}

void measure(std::string room) {
    if (RoomPlan* crowd = find_room("crowd"); room == "crowd") furnish_crowd(*crowd);
    if (room == "--heaviest-level") std::printf("%s\n", (room = heaviest_level()).c_str());
    if (!find_room(room)) fail("There is no room " + room + ".");
    Times(room, runs).print();
    measure_first_picture();
}

void run(const std::string& room) {
    // Saves of its own, or the player's would be written to.
    std::filesystem::path saves = std::filesystem::temp_directory_path() / "vuntari-benchmark";
    set_save_folder(saves);
    if (room == "--first-picture") {
        show_first_picture();
        _exit(0);  // the picture is what counts, not the tidying up
    }
    if (room == "--every-room")
        measure_every_room();
    else
        measure(room);
    std::filesystem::remove_all(saves);
}

}

int main(int count, char** words) {
    heap::prepare();
    try {
        run(count > 1 ? words[1] : "crowd");
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
