#pragma once
// What the engine's tests share: a playground of their own, and an actor that tells what happens to it.
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <functional>
#include <iostream>
#include <map>
#include <sstream>
#include <string>
#include <utility>

#include "checks.h"
#include "runtime/chance.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "state/kills.h"
#include "state/room_entry.h"

inline const std::filesystem::path fixtures =
    std::filesystem::read_symlink("/proc/self/exe").parent_path() / "fixtures";

inline std::string story;  // what was told since somebody last asked

inline std::string told() {
    std::string all = std::exchange(story, {});
    return all.empty() ? all : all.substr(0, all.size() - 1);
}

// Tells its events as "name.event", and does in them what a test wants.
class objTeller : public Instance {
public:
    std::string name = "it";
    std::map<std::string, std::function<void(objTeller&)>> on;

    void tell(const std::string& event) {
        story += name + '.' + event + ' ';
        if (auto wish = on[event]) wish(*this);
    }
    void created() override { tell("created"); }
    void destroyed() override { tell("destroyed"); }
    void begin_step() override { tell("begin_step"); }
    void alarm0() override { tell("alarm0"); }
    void alarm1() override { tell("alarm1"); }
    void alarm2() override { tell("alarm2"); }
    void alarm11() override { tell("alarm11"); }
    void keys() override { tell("keys"); }
    void clicked() override { tell("clicked"); }
    void released() override { tell("released"); }
    void step() override { tell("step"); }
    void outside_room() override { tell("outside_room"); }
    void outside_view() override { tell("outside_view"); }
    void end_step() override { tell("end_step"); }
    void animation_end() override { tell("animation_end"); }
    void draw_begin(Canvas&) override { tell("draw_begin"); }
    void draw(Canvas&) override { tell("draw"); }
    void draw_over(Canvas&) override { tell("draw_over"); }
    void room_start() override { tell("room_start"); }
    void room_end() override { tell("room_end"); }
    void game_start() override { tell("game_start"); }
    void game_end() override { tell("game_end"); }
    void bumped(Instance&) { tell("touch"); }
    ~objTeller() override { story += name + ".gone "; }
};

class objPlain : public Instance {};  // has nothing to tell, and a box of 10 x 10
class objPlainChild : public objPlain {};
class objShapeless : public Instance {};
class objWall : public Instance {  // rests
public:
    int rang = 0;
    void alarm0() override { rang++; }
};

template <class T>
T& make(const std::string& name, double x = 0, double y = 0) {
    std::string before = std::exchange(story, {});
    T& it = create<T>(x, y);
    it.name = name;
    story = before;  // being made is seldom of interest
    return it;
}

// An empty save folder, for as long as it lives.
class Saves {
public:
    Saves() {
        std::filesystem::remove_all(folder);
        set_save_folder(folder);
    }
    ~Saves() {
        set_save_folder(before);
        std::filesystem::remove_all(folder);
    }
    void restart() const { set_save_folder(folder); }  // as a new start of the game: nothing is left in memory
    void put(const std::string& name, const std::string& content) const {
        std::filesystem::create_directories(folder);
        std::ofstream(folder + "/" + name, std::ios::binary) << content;
        restart();
    }

    std::string before = save_folder();
    std::string folder = std::filesystem::temp_directory_path() / ("vuntari-test-" + std::to_string(getpid()));
};

// The next test finds everything as if the program had just begun.
inline void leave_the_game() {
    game::end();
    input::release_all();
    input::pad(0, false);
    drive_clock(0);
    global.reset_for_new_game();
    kill_counter_set(0);
    write_level_entry();
    stop_all_sounds();
}

// The rooms named here, in this order, and nothing else of the game, for as long as it lives.
class Playground {
public:
    explicit Playground(std::vector<std::string_view> rooms = {"playground"}) : games_order(room_order()) {
        set_room_order(std::move(rooms));
        input::release_all();
        for (int i = 0; i < 3; i++) input::begin_frame();
        seed_chance(1);
        game::start();
        story.clear();
    }
    ~Playground() {
        leave_the_game();
        set_room_order(games_order);
        story.clear();
    }

private:
    std::vector<std::string_view> games_order;
};

inline void play(int frames = 1) {
    for (int i = 0; i < frames; i++) {
        input::begin_frame();
        game::play_frame();
    }
}

inline void hold(int key, int frames) {
    input::key(key, true);
    play(frames);
    input::key(key, false);
}

inline void tap(int key) {
    hold(key, 1);
    play();
}

inline void click(Point at) {
    input::mouse_moved(at);
    input::mouse_button(mouse_left, true);
    play();
    input::mouse_button(mouse_left, false);
    play();
}

// Plays until something holds, and tells after how many frames; at last it gives up.
inline int frames_until(const std::function<bool()>& done, int patience = 9000) {
    int frames = 0;
    for (; frames < patience && !done(); frames++) play();
    return frames;
}

// What the console shows meanwhile.
class Console {
public:
    Console() : screen(std::cout.rdbuf(text.rdbuf())) {}
    ~Console() { std::cout.rdbuf(screen); }
    std::string shown() const { return text.str(); }

private:
    std::ostringstream text;
    std::streambuf* screen;
};
