// Random hands in every level. They must not find what no player deserves: that something holds him for good, or that
// a resident is gone uncounted or counts twice.
//
//   build/hands [ROOM...] [--lives N] [--brawls N] [--seed N] [--jobs N]
//
// Along each stored way begin N lives. After half a minute he must still be able to move, unless he has died or left,
// or a scene has taken over. In each level there are N brawls: nothing hurts him, and he is put beside one resident
// after another. In the end the rest is struck down, and the count must be the level's.
//
// What it prints repeats a failure.
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <map>
#include <random>
#include <thread>

#include "enemies/enemy.h"
#include "player/player.h"
#include "playing/text.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/kills.h"
#include "walking/aim.h"
#include "walking/ways.h"

class Door;
class objSolid;
class objdrowningtimer;

namespace {

// All in frames
constexpr int life = 30 * 60, brawl = 150 * 60;
constexpr int struggle = 60 * 60;   // without getting anywhere, until he is given up
constexpr int last_blows = 5 * 60;  // with him at either end of the level

constexpr double far_out = 100;  // pixels from there

struct Wishes {
    std::vector<std::string_view> rooms;
    int lives = 2, brawls = 1, jobs = static_cast<int>(std::thread::hardware_concurrency());
    unsigned seed = 1;
    std::string saves;
};

// Somebody who plays, but not for anything: one hand on the arrows, the other on the buttons.
class Hands {
public:
    explicit Hands(unsigned seed) : chance(seed) {}

    int any(int least, int most) { return least + static_cast<int>(chance() % unsigned(most - least + 1)); }

    Chord next() {
        constexpr int ways[] = {key_right, key_right, key_right, key_left, key_left, key_up, key_down, no_key};
        constexpr int buttons[] = {'Z', 'Z', 'X', no_key, no_key, no_key};
        if (way_for-- == 0) {
            way = ways[any(0, std::size(ways) - 1)];
            way_for = any(8, 100);
        }
        if (button_for-- == 0) {
            button = buttons[any(0, std::size(buttons) - 1)];
            button_for = any(8, 24);
        }
        return hold({way, button});
    }

private:
    std::mt19937 chance;  // not the game's own
    int way = no_key, way_for = 0, button = no_key, button_for = 0;
};

std::string told(Point place) { return std::to_string(whole(place.x)) + ',' + std::to_string(whole(place.y)); }

void enter(std::string_view room, Pilot& pilot) {
    pilot.run.draws = false;
    pilot.start(room);
    pilot.press(read_keys(pilot.advice.keys));
    pilot.read_on();
}

// ---- Can he still move?

class Life {
public:
    Life(Run& run, const Keys& before, unsigned seed) : run(run), pressed(before), hands(seed) {}

    // The keys that led to where he is held for good; none if he is not.
    Keys end() {
        for (int frame = 0; frame < life; frame++)
            if (!play()) return {};
        const Keys led_there = pressed;
        const Point spot = hero()->place();
        for (int frame = 0; frame < struggle; frame++)
            if (!play() || distance(hero()->place(), spot) > tile_size) return {};
        return led_there;
    }

private:
    Run& run;
    Keys pressed;
    Hands hands;

    bool play() {
        append(pressed, hands.next());
        run.play({pressed.back().held});
        return hero() && run.entered.empty();
    }
};

std::string live_along(const StoredWay& way, const Wishes& wishes) {
    Pilot pilot(way.route, wishes.saves);
    Keys pressed;
    pilot.after_frame = [&](const Chord& frame) { append(pressed, frame); };
    enter(way.room, pilot);
    std::string failures;
    int frame = 0, lives = 0;
    for (const Chord& chord : way.keys)
        for (int i = 0; i < chord.frames && pilot.plays() && lives < wishes.lives; i++) {
            pilot.follow({{chord.held}});
            if (++frame < (lives + 0.5) / wishes.lives * length(way.keys)) continue;
            const unsigned seed = wishes.seed + lives++;
            const std::string end = in_a_copy([&]() -> std::string {
                                        const Keys keys = Life(pilot.run, pressed, seed).end();
                                        if (keys.empty()) return "";
                                        return "held for good at " + told(hero()->place()) + ": build/stage " +
                                               std::string(way.room) + " --watch objPlayer " +
                                               for_the_stage(way.room, way.route, keys);
                                    }).text;
            if (!end.empty()) failures += end + '\n';
        }
    return failures;
}

// ---- Does the count come out?

class Brawl {
public:
    Brawl(Run& run, unsigned seed) : run(run), hands(seed) {}

    std::string end(double residents) {
        const std::string_view level = room.name;
        for (int frame = 0; frame < brawl && room.name == level; frame++) {
            destroy_all<Door, objdrowningtimer>();
            if (objPlayer* he = first<objPlayer>()) {
                he->can_damage = false;
                if (hands.any(1, 100) == 1 || he->y + he->vsp_max >= abyss()) put_beside_somebody(*he);
            }
            play(hands.next());
        }
        for (int frame = 0; frame < 2 * last_blows; frame++) {  // whoever was lost comes back where nobody looks
            if (objPlayer* he = first<objPlayer>()) {
                he->x = frame < last_blows ? far_out : room.width - far_out;
                he->y = he->vsp = 0;
            }
            for (Instance* it : even_asleep(info<objEnemy>)) {
                static_cast<objEnemy*>(it)->is_attacked = true;
                it->destroy();
            }
            play({});
        }
        const bool has_died_or_left = !hero() || room.name != level;
        if (has_died_or_left || kill_counter_get() == residents) return "";
        return std::to_string(whole(kill_counter_get())) + " counted and not " + std::to_string(whole(residents)) +
               "; gone oddly:" + suspects;
    }

private:
    Run& run;
    Hands hands;
    std::string suspects;

    void put_beside_somebody(objPlayer& he) {
        const std::vector<Instance*> residents = even_asleep(info<objEnemy>);
        if (residents.empty()) return;
        const Instance& it = *residents[hands.any(0, std::ssize(residents) - 1)];
        const Point there{it.x + hands.any(-24, 24), it.box().bottom - hands.any(0, 16)};
        if (he.meets<objSolid>(there.x, there.y)) return;
        he.x = there.x;
        he.y = there.y;
        he.hsp = he.vsp = 0;
        he.state = objEntity::normal;
    }

    // Each frame in which somebody goes and the count does not follow is suspicious.
    void play(const Chord& chord) {
        auto everybody = [] {
            std::map<unsigned, std::pair<const Type*, Point>> there;
            for (const Instance* it : even_asleep(info<objEnemy>)) there[it->id] = {&it->type, it->place()};
            return there;
        };
        const auto before = everybody();
        const double kills = kill_counter_get();
        run.play(chord);
        const auto now = everybody();
        if (!run.entered.empty()) return suspects.clear();  // he has died, and all begins anew
        if (before.size() + kills == now.size() + kill_counter_get()) return;
        for (const auto& [id, it] : before)
            if (!now.contains(id)) suspects += ' ' + std::string(it.first->name) + " at " + told(it.second);
    }
};

std::string brawl_in(std::string_view level, const Wishes& wishes) {
    Pilot pilot(route_named("pacifist"), wishes.saves);
    enter(level, pilot);
    const double residents = kills_in(level, route_named("genocide"));
    std::string failures;
    for (int i = 0; i < wishes.brawls; i++) {
        const unsigned seed = wishes.seed + i;
        const std::string wrong = in_a_copy([&] { return Brawl(pilot.run, seed).end(residents); }).text;
        if (wrong.empty()) continue;
        failures += wrong + ": build/hands " + std::string(level) + " --lives 0 --brawls 1 --seed " +
                    std::to_string(seed) + '\n';
    }
    return failures;
}

// ---- All of them

struct Work {
    std::string_view room;
    std::function<std::string()> failures;
};

// Whoever is done takes the next from the queue.
std::vector<std::string> failures_of(const std::vector<Work>& works, int jobs) {
    int queue[2];
    if (pipe(queue) != 0) fail("There is no room for a queue.");
    for (const Work& work : works) {
        const Work* next = &work;
        if (write(queue[1], &next, sizeof next) < 0) fail("The queue is full.");
    }
    close(queue[1]);
    std::vector<Copy> workers;
    for (int job = 0; job < jobs; job++)
        workers.emplace_back([&] {
            std::string lines;
            for (const Work* next; read(queue[0], &next, sizeof next) > 0;)
                for (const std::string& line : split(in_a_copy(next->failures).text, '\n'))
                    lines += std::string(next->room) + ": " + line + '\n';
            return lines;
        });
    std::vector<std::string> lines;
    for (Copy& worker : workers)
        for (const std::string& line : split(worker.answer().text, '\n')) lines.push_back(line);
    std::ranges::sort(lines);
    return lines;
}

Wishes read_wishes(const std::vector<std::string>& arguments) {
    Wishes wishes;
    for (std::size_t at = 0; at < arguments.size(); at++) {
        const std::string& word = arguments[at];
        auto value = [&] { return whole_number(++at < arguments.size() ? arguments[at] : "", word); };
        if (word == "--lives")
            wishes.lives = value();
        else if (word == "--brawls")
            wishes.brawls = value();
        else if (word == "--seed")
            wishes.seed = static_cast<unsigned>(value());
        else if (word == "--jobs")
            wishes.jobs = std::max(1, value());
        else if (const RoomPlan* plan = find_room(word))
            wishes.rooms.push_back(plan->name);
        else
            fail("There is no room or option " + word + ".");
    }
    return wishes;
}

}

int main(int count, char** arguments) try {
    Wishes wishes = read_wishes({arguments + 1, arguments + count});
    FreshFolder folder;
    wishes.saves = folder.path;
    auto is_wanted = [&](std::string_view room) {
        return wishes.rooms.empty() || std::ranges::count(wishes.rooms, room) > 0;
    };
    std::vector<Work> works;
    const std::vector<StoredWay> ways = stored_ways();
    for (const StoredWay& way : ways)
        if (wishes.lives > 0 && is_wanted(way.room))
            works.push_back({way.room, [&] { return live_along(way, wishes); }});
    const std::size_t walked = works.size();
    for (std::string_view level : room_order())
        if (wishes.brawls > 0 && about_room(level).residents > 0 && is_wanted(level))
            works.push_back({level, [&, level] { return brawl_in(level, wishes); }});

    const std::vector<std::string> failures = failures_of(works, wishes.jobs);
    for (const std::string& line : failures) std::printf("%s\n", line.c_str());
    std::printf("%zu ways and %zu levels with seed %u, %zu failures\n", walked, works.size() - walked, wishes.seed,
                failures.size());
    return failures.empty() ? 0 : 1;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
