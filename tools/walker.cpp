// Plays a level from spawn to exit with the player's own keys, and finds the way by itself.
//
//   build/walker [ROOM...] [--residents] [--seconds N] [--from X Y]      every level, if none is named
//
// Every moment of the game is a process: to look where a key leads, the process splits, and the copy plays on.
// So the search needs no idea of the rules, only of what is nearer to the door. It never strikes, so a level that it
// finishes can be passed without a kill. With --residents it goes everywhere instead, unhurt, and reports the
// residents that it never came near. The keys that it prints can be given to the stage.
#include <semaphore.h>
#include <signal.h>
#include <sys/mman.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <iostream>
#include <map>
#include <queue>
#include <set>
#include <tuple>
#include <utility>

#include "enemies/enemy.h"
#include "framework/hud.h"
#include "player/doors.h"
#include "player/player1.h"
#include "runtime/chance.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/kills.h"

class obj_deadnew;

namespace {

constexpr int step_frames = 8;
constexpr int most_moments = 6000;  // alive at once

struct Keys {
    const char* name;
    int held[2];
};
constexpr Keys moves[] = {
    {"right", {key_right, no_key}}, {"right+z", {key_right, 'Z'}}, {"left", {key_left, no_key}},
    {"left+z", {key_left, 'Z'}},    {"z", {'Z', no_key}},          {"wait", {no_key, no_key}},
    {"up", {key_up, no_key}},       {"down", {key_down, no_key}},
};

// What a moment tells about itself. It lies in memory that all processes share.
struct Moment {
    sem_t go;
    int into[8];  // where the copies that try the moves are to live and report; -1 where one is not wanted
    enum { plays, dead, out } state;
    double x, y, vsp;
    int player_state;
    int near[64];  // the places of residents that are within reach, in order; ends with -1
};
Moment* moments;
sem_t* reported;
std::vector<Point> residents;  // where they began
std::string_view level;
bool visiting = false;
Point from{};  // where the walk begins, if not at the spawn point

void play(int move) {
    static int held = 5;
    auto holds = [](int which, int key) { return std::ranges::count(moves[which].held, key) > 0; };
    for (int key : moves[held].held)  // one that is held on is not pressed anew
        if (!holds(move, key)) input::key(key, false);
    for (int key : moves[move].held)
        if (!holds(held, key)) input::key(key, true);
    held = move;
    for (int i = 0; i < step_frames; i++) {
        drive_clock(game::frames_played() * 1000.0 / 60);
        input::begin_frame();
        if (objPlayer1* player = first<objPlayer1>(); player && visiting) player->invincible = 10;
        game::play_frame();
    }
}

void report(Moment& moment) {
    objPlayer1* player = first<objPlayer1>();
    moment.near[0] = -1;
    if (!visiting && kill_counter_get() > 0) {  // a chainsaw that lay in the way kills whoever he meets
        moment.state = Moment::dead;
    } else if (exists<objDoorVuntari>() || room.name != level) {
        moment.state = Moment::out;
    } else if (!player || exists<obj_deadnew>()) {
        moment.state = Moment::dead;
    } else {
        moment.state = Moment::plays;
        moment.x = player->x;
        moment.y = player->y;
        moment.vsp = player->vsp;
        moment.player_state = player->state;
        int found = 0;
        for (std::size_t i = 0; i < residents.size() && found < 63; i++) {
            Point away = residents[i] - player->place();
            if (std::abs(away.x) < 40 && std::abs(away.y) < 40) moment.near[found++] = static_cast<int>(i);
        }
        moment.near[found] = -1;
    }
}

// The life of a moment: wait, split for each move that is to be tried, and end.
[[noreturn]] void live(int place) {
    std::cout.setstate(std::ios::failbit);  // thousands of games talking at once
    for (;;) {
        sem_wait(&moments[place].go);
        int move = 0, into = -1;
        for (; move < static_cast<int>(std::size(moves)); move++) {
            into = moments[place].into[move];
            if (into >= 0 && fork() == 0) break;
            into = -1;
        }
        if (into < 0) _exit(0);
        place = into;
        play(move);
        report(moments[place]);
        sem_post(reported);
    }
}

void start(std::string_view name) {
    level = name;
    seed_chance(1);
    drive_clock(0);
    game::start(name);
    finish_writing();
    if (objPlayer1* player = first<objPlayer1>(); player && from.x > 0) player->x = from.x, player->y = from.y;
    residents.clear();
    for (objEnemy& enemy : all<objEnemy>()) residents.push_back(enemy.place());
    for (Instance* sleeper : info<objEnemy>.moving)
        if (!sleeper->is_dead() && !sleeper->is_awake()) residents.push_back(sleeper->place());
}

struct Node {
    int place, from, move, steps;
};

class Search {
public:
    // Places that lie within so many pixels of each other count as one.
    double alike = 8;
    std::set<int> met;

    bool walk(double seconds) {
        auto began = std::chrono::steady_clock::now();
        for (int i = most_moments - 1; i > 0; i--) free_places.push_back(i);
        nodes.push_back({0, -1, 5, 0});
        open.push({0, 0});
        int expanded = 0;
        while (!open.empty()) {
            int node = open.top().second;
            open.pop();
            expanded++;
            if (expand(node)) return true;
            if (std::chrono::steady_clock::now() - began > std::chrono::duration<double>(seconds)) break;
        }
        std::cout << level << ": " << (open.empty() ? "no way on" : "no time left") << " after " << expanded
                  << " moments; came as far as (" << farthest.x << ", " << farthest.y << ")\n";
        return false;
    }

private:
    std::vector<Node> nodes;
    std::vector<int> free_places;
    std::vector<double> sought = std::vector<double>(residents.size());
    std::priority_queue<std::pair<double, int>, std::vector<std::pair<double, int>>, std::greater<>> open;
    std::set<std::tuple<int, int, int, int>> seen;
    Point farthest{};
    double nearest_to_door = 1e9;

    // Tries all keys at once, one a core, and ends the moment.
    bool expand(int node) {
        int place = nodes[static_cast<std::size_t>(node)].place;
        std::vector<int> places;
        while (places.size() < std::size(moves) && !free_places.empty()) {
            places.push_back(free_places.back());
            free_places.pop_back();
        }
        go_on(place, places);
        for (std::size_t i = 0; i < places.size(); i++) sem_wait(reported);
        free_places.push_back(place);

        bool out = false, has_met = false;
        for (std::size_t move = 0; move < places.size(); move++) {
            const Moment& moment = moments[places[move]];
            if (moment.state == Moment::out && !visiting && !out) {
                out = true;
                tell(node, static_cast<int>(move));
            }
            for (const int* it = moment.near; *it >= 0; it++) has_met |= met.insert(*it).second;
            bool is_new =
                moment.state == Moment::plays && seen.insert({whole(moment.x / alike), whole(moment.y / alike),
                                                              sign(whole(moment.vsp)), moment.player_state})
                                                     .second;
            if (!is_new) {
                go_on(places[move], {});
                free_places.push_back(places[move]);
                continue;
            }
            int steps = nodes[static_cast<std::size_t>(node)].steps + 1;
            nodes.push_back({places[move], node, static_cast<int>(move), steps});
            open.push({urgency(moment, steps), static_cast<int>(nodes.size()) - 1});
        }
        if (visiting) way_to_next_resident(moments[place], true);
        if (has_met || (visiting && nodes.size() % 20 == 0)) ask_again();
        return out || (visiting && met.size() == residents.size());
    }

    double urgency(const Moment& moment, int steps) {
        return visiting ? steps + way_to_next_resident(moment) : steps * step_frames + 1.5 * way_left(moment);
    }

    // Whoever was met attracts nobody any more.
    void ask_again() {
        auto before = std::exchange(open, decltype(open)());
        for (; !before.empty(); before.pop()) {
            const Node& node = nodes[static_cast<std::size_t>(before.top().second)];
            open.push({urgency(moments[node.place], node.steps), before.top().second});
        }
    }

    // The longer one is sought in vain, the farther he seems, so that nobody keeps the search from all others.
    double way_to_next_resident(const Moment& moment, bool seek = false) {
        double nearest = 1e9;
        std::size_t next = 0;
        for (std::size_t i = 0; i < residents.size(); i++) {
            double way = distance({moment.x, moment.y}, residents[i]) + sought[i];
            if (!met.contains(static_cast<int>(i)) && way < nearest) nearest = way, next = i;
        }
        if (seek) sought[next] += 8;
        return nearest;
    }

    // In frames, were there nothing in the way.
    double way_left(const Moment& moment) {
        double nearest = room.width;
        for (obj_door& door : all<obj_door>())
            nearest = std::min(nearest, distance({moment.x, moment.y}, door.place()));
        if (nearest < nearest_to_door) {
            nearest_to_door = nearest;
            farthest = {moment.x, moment.y};
        }
        return nearest / 2;
    }

    static void go_on(int place, const std::vector<int>& places) {
        for (std::size_t move = 0; move < std::size(moves); move++)
            moments[place].into[move] = move < places.size() ? places[move] : -1;
        sem_post(&moments[place].go);
    }

    void tell(int node, int last_move) const {
        std::vector<int> way{last_move};
        for (int at = node; nodes[static_cast<std::size_t>(at)].from >= 0;
             at = nodes[static_cast<std::size_t>(at)].from)
            way.push_back(nodes[static_cast<std::size_t>(at)].move);
        std::cout << level << ": out after " << way.size() * step_frames / 60.0 << " s. --keys \"";
        for (std::size_t i = way.size(); i > 0;) {
            int move = way[i - 1], frames = 0;
            for (; i > 0 && way[i - 1] == move; i--) frames += step_frames;
            std::cout << moves[move].name << ' ' << frames << (i > 0 ? ", " : "\"\n");
        }
    }
};

}

int main(int count, char** arguments) try {
    double seconds = 120;
    std::vector<std::string> levels;
    for (int i = 1; i < count; i++) {
        std::string argument = arguments[i];
        if (argument == "--residents")
            visiting = true;
        else if (argument == "--from" && i + 2 < count) {
            from.x = std::stod(arguments[++i]);
            from.y = std::stod(arguments[++i]);
        } else if (argument == "--seconds" && i + 1 < count)
            seconds = std::stod(arguments[++i]);
        else
            levels.push_back(argument);
    }
    if (levels.empty())
        for (std::string_view name : room_order())
            if (find_room(name) && residents_in(name) > 0) levels.emplace_back(name);

    signal(SIGCHLD, SIG_IGN);
    bool all_done = true;
    for (const std::string& name : levels) {
        // Each level is walked by a process of its own, whose moments end with it.
        std::cout.flush();
        int result[2];
        if (pipe(result) != 0) fail("No pipe.");
        if (fork() == 0) {
            setpgid(0, 0);
            std::string folder =
                (std::filesystem::temp_directory_path() / ("vuntari-walker-" + std::to_string(getpid()))).string();
            set_save_folder(folder);
            void* shared = mmap(nullptr, sizeof(Moment) * most_moments + sizeof(sem_t), PROT_READ | PROT_WRITE,
                                MAP_SHARED | MAP_ANONYMOUS, -1, 0);
            if (shared == MAP_FAILED) _exit(1);
            moments = static_cast<Moment*>(shared);
            reported = reinterpret_cast<sem_t*>(moments + most_moments);
            for (int i = 0; i < most_moments; i++) sem_init(&moments[i].go, 1, 0);
            sem_init(reported, 1, 0);
            start(find_room(name) ? find_room(name)->name : std::string_view(name));
            Search search;
            if (fork() == 0) live(0);
            if (visiting) search.alike = 16;  // residents are not as narrow as doors
            bool done = search.walk(seconds);
            if (visiting && !done) {  // whoever stands out of the way is sought once more, with more care
                Search careful;
                careful.met = search.met;
                if (fork() == 0) live(0);
                careful.walk(seconds);
                search.met = careful.met;
            }
            if (visiting) {
                done = search.met.size() == residents.size();
                std::cout << level << ": " << search.met.size() << " of " << residents.size()
                          << " residents within reach\n";
                for (std::size_t i = 0; i < residents.size(); i++)
                    if (!search.met.contains(static_cast<int>(i)))
                        std::cout << "  out of reach: (" << residents[i].x << ", " << residents[i].y << ")\n";
            }
            std::cout.flush();
            char answer = done;
            [[maybe_unused]] auto written = write(result[1], &answer, 1);
            std::filesystem::remove_all(folder);
            kill(0, SIGKILL);  // all moments of this level, and itself
        }
        close(result[1]);
        char answer = 0;
        if (read(result[0], &answer, 1) != 1 || !answer) all_done = false;
        close(result[0]);
    }
    return all_done ? 0 : 1;
} catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
}
