// Random hands in every room. They must not find what no player deserves: that something holds him for good, that a
// scene never goes on, or that a resident is gone uncounted or counts twice.
//
//   build/hands [ROOM...] [--visits N] [--lives N] [--brawls N] [--seed N] [--jobs N]
//
// N visits begin with each room, and N lives along each stored way. After half a minute he must still be able to move,
// or something must come of waiting, unless he has died or left. In each level there are N brawls: nothing hurts him,
// and he is put beside one resident after another. In the end the rest is struck down, and the count must be the
// level's.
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
constexpr int silence = 120 * 60;   // with nobody to move, until a scene is; the credits take nearly as long
constexpr int last_blows = 5 * 60;  // with him at either end of the level

constexpr double far_out = 100;  // pixels from there

struct Wishes {
    std::vector<std::string_view> rooms;
    int visits = 1, lives = 2, brawls = 1, jobs = static_cast<int>(std::thread::hardware_concurrency());
    unsigned seed = 1;
    std::string saves;
};

// Somebody who plays, but not for anything: one hand on the arrows, the other on the buttons. He strikes to either side
// in the middle of a run, and so hits also what he has just passed.
class Hands {
public:
    explicit Hands(unsigned seed) : chance(seed) {}

    int any(int least, int most) { return least + static_cast<int>(chance() % unsigned(most - least + 1)); }

    Chord next() {
        constexpr int ways[] = {key_right, key_right, key_right, key_left, key_left, key_up, key_down, no_key};
        constexpr int buttons[] = {'Z', 'Z', 'X', 'X', no_key, no_key};
        if (way_for-- == 0) {
            way = ways[any(0, std::size(ways) - 1)];
            way_for = any(8, 100);
        }
        if (button_for-- == 0) {
            button = buttons[any(0, std::size(buttons) - 1)];
            button_for = any(8, 24);
            side = any(0, 1) ? key_left : key_right;
            side_for = button == 'X' ? 2 : 0;
        }
        return hold({side_for-- > 0 ? side : way, button});
    }

private:
    std::mt19937 chance;  // not the game's own
    int way = no_key, way_for = 0, button = no_key, button_for = 0, side = no_key, side_for = 0;
};

std::string told(Point place) { return std::to_string(whole(place.x)) + ',' + std::to_string(whole(place.y)); }

void enter(std::string_view room, Pilot& pilot) {
    pilot.run.draws = false;
    pilot.start(room);
    pilot.press(read_keys(pilot.advice.keys));
    pilot.read_on();
}

// ---- Does it go on?

// Something has come of it when he gets away from here, or somebody else speaks or plays.
class Standstill {
public:
    const Instance* const he = hero();

    bool is_over() const {
        return hero() != he || (he && distance(he->place(), spot) > tile_size) || full_page() != page;
    }

private:
    const Point spot = he ? he->place() : Point{};
    const std::string page = full_page();
};

class Life {
public:
    Life(Run& run, const Keys& before, unsigned seed) : run(run), pressed(before), hands(seed) {}

    // The keys after which nothing goes on any more; none if it does.
    Keys end() {
        for (int frame = 0; frame < life; frame++)
            if (!play(hands.next())) return {};
        const Keys led_there = pressed;
        const Standstill standstill;
        for (int frame = 0; frame < (standstill.he ? struggle : silence); frame++) {
            Chord chord = hands.next();
            // Some pages wait for Enter, and some for keys left alone.
            if (const int pause = frame % 512; !standstill.he && pause < 128)
                chord = hold({pause < 8 ? key_enter : no_key});
            if (!play(chord) || standstill.is_over()) return {};
        }
        return led_there;
    }

private:
    Run& run;
    Keys pressed;
    Hands hands;

    bool play(const Chord& chord) {
        append(pressed, chord);
        run.play(chord);
        return !game::ended() && run.entered.empty();
    }
};

// What is wrong at its end, in a line.
std::string live(Pilot& pilot, std::string_view room, const Keys& before, unsigned seed) {
    const std::string end = in_a_copy([&]() -> std::string {
                                const Keys keys = Life(pilot.run, before, seed).end();
                                if (keys.empty()) return "";
                                return (hero() ? "held for good at " + told(hero()->place()) : "nothing goes on") +
                                       ": build/stage " + std::string(room) + " --watch objPlayer " +
                                       for_the_stage(room, pilot.route, keys);
                            }).text;
    return end.empty() ? "" : end + '\n';
}

std::string visit(std::string_view room, const Route& route, const std::vector<unsigned>& seeds, const Wishes& wishes) {
    Pilot pilot(route, wishes.saves);
    pilot.run.draws = false;
    pilot.start(room);
    std::string failures;
    for (unsigned seed : seeds) failures += live(pilot, room, {hold({})}, seed);
    return failures;
}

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
            failures += live(pilot, way.room, pressed, wishes.seed + lives++);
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

// The seeds of a room's visits, shared out among the routes that lead there.
std::map<const Route*, std::vector<unsigned>> guests(std::string_view room, const Wishes& wishes) {
    std::vector<const Route*> routes;
    for (const Route& route : all_routes())
        if (std::ranges::count(stored_rooms(route), room) > 0) routes.push_back(&route);
    if (routes.empty()) routes.push_back(&all_routes().front());
    std::map<const Route*, std::vector<unsigned>> seeds;
    for (unsigned seed = wishes.seed; seed < wishes.seed + wishes.visits; seed++)
        seeds[routes[seed % routes.size()]].push_back(seed);
    return seeds;
}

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
        if (word == "--visits")
            wishes.visits = value();
        else if (word == "--lives")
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
    for (std::string_view room : room_order())
        if (is_wanted(room))
            for (const auto& [route, seeds] : guests(room, wishes))
                works.push_back({room, [&, room, route, seeds] { return visit(room, *route, seeds, wishes); }});
    const std::vector<StoredWay> ways = stored_ways();
    for (const StoredWay& way : ways)
        if (wishes.lives > 0 && is_wanted(way.room))
            works.push_back({way.room, [&] { return live_along(way, wishes); }});
    for (std::string_view level : room_order())
        if (wishes.brawls > 0 && about_room(level).residents > 0 && is_wanted(level))
            works.push_back({level, [&, level] { return brawl_in(level, wishes); }});

    const std::vector<std::string> failures = failures_of(works, wishes.jobs);
    for (const std::string& line : failures) std::printf("%s\n", line.c_str());
    std::printf("%d visits, %d lives and %d brawls in each place with seed %u, %zu failures\n", wishes.visits,
                wishes.lives, wishes.brawls, wishes.seed, failures.size());
    return failures.empty() ? 0 : 1;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
