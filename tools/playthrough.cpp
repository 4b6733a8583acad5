// Plays the game from its start to one of its endings by keys alone: the proof that the story can be finished.
//
//   build/playthrough ENDING [--shots DIR] [--lines FILE] [--keys FILE] [--from ROOM] [--patience N] [--check]
//   [--store] [--pad | --d-pad]
//
// ENDING is pacifist, failed-pacifist, neutral, lost-neutral, genocide or suicide. It prints each room that is entered,
// and fails with the room and the reason. Stored ways are replayed; where none works, a new one is found and stored,
// or with --check it fails. In every room a copy of the game dies, and at every save point one quits, to be continued
// afterwards.
//
// The rooms must be those that are stored for the ending, one after the other. --store takes them as they come now.
// --shots writes a storyboard, --lines all that is said. --keys writes all presses: `build/stage roomStartUp --keys
// @FILE` plays the same game.
// --pad takes the stored ways on a pad, with its left stick; --d-pad with its d-pad alone.
// --from begins in a room with what the route has gathered by then.
#include <cstdio>
#include <filesystem>
#include <optional>

#include "framework/hud.h"
#include "playing/text.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "walking/side_trips.h"
#include "walking/storyboard.h"
#include "walking/transcript.h"
#include "walking/ways.h"

class objGameSaved;

namespace {

namespace fs = std::filesystem;

constexpr int most_rooms = 1000;  // more are a circle

struct Wishes {
    const Route* route;
    std::string shots, keys, lines;
    std::string_view from = roomStartUp;
    int patience = usual_patience;
    bool stores = false;
    Run::Controls controls = Run::keyboard;
};

Wishes read_wishes(const std::vector<std::string>& arguments) {
    if (arguments.empty()) fail("Which ending? For example: build/playthrough pacifist --shots storyboard");
    Wishes wishes{&route_named(arguments[0])};
    std::size_t at = 1;
    auto next = [&] {
        if (at >= arguments.size()) fail(arguments.back() + " needs something after it.");
        return arguments[at++];
    };
    while (at < arguments.size()) {
        std::string option = next();
        if (option == "--shots") {
            wishes.shots = next();
        } else if (option == "--lines") {
            wishes.lines = next();
        } else if (option == "--keys") {
            wishes.keys = next();
        } else if (option == "--from") {
            std::string name = next();
            if (!find_room(name)) fail("There is no room " + name + ".");
            wishes.from = find_room(name)->name;
        } else if (option == "--patience") {
            wishes.patience = whole_number(next(), option);
        } else if (option == "--check") {
            wishes.patience = only_stored_ways;
        } else if (option == "--store") {
            wishes.stores = true;
        } else if (option == "--pad") {
            wishes.controls = Run::pad;
        } else if (option == "--d-pad") {
            wishes.controls = Run::d_pad;
        } else {
            fail("There is no option " + option + ".");
        }
    }
    if (wishes.stores && wishes.from != roomStartUp) fail("A road that begins with --from cannot be stored.");
    return wishes;
}

// One start of the program. Each happens in a copy of the tool that has not played yet.
class Sitting {
public:
    Sitting(const Wishes& wishes, const std::string& saves)
        : wishes(wishes), route(*wishes.route), pilot(*new Pilot(route, saves)) {
        pilot.run.controls = wishes.controls;
    }

    void play_the_story(const fs::path& desk);
    void go_on_from(const std::string& stood);
    void see_what_the_ending_changed();
    void answer_the_question();

private:
    const Wishes& wishes;
    const Route& route;
    Pilot& pilot;  // on the heap, where he is rewound with the game; he lives as long as this copy
    std::vector<std::string_view> visited;
    std::vector<std::string> road;  // what is to be visited
    int save_points = 0;

    enum Start { first_start, continued };
    bool has_seen(std::string_view name) const { return std::ranges::count(visited, name) > 0; }
    bool story_is_over() const;
    void check_the_road(std::string_view next) const;
    void check_the_count() const;
    void leave_a_save(const fs::path& desk);
    void pass_the_room(Start start = first_start);
    void pass_the_opening();
};

void Sitting::pass_the_room(Start start) {
    pilot.press(read_keys(pilot.advice.keys));
    pilot.read_on();
    if (pilot.plays()) {
        Way way = way_through(pilot, wishes.patience);
        if (way.is_new) {
            store(way, pilot, start == continued ? "-continued" : "");
            std::fprintf(stderr, "A new way through %s is stored.\n", std::string(room.name).c_str());
        }
        if (start == first_start) die_on(pilot, way.keys);
        pilot.follow(way.keys);
        if (!pilot.is_out()) fail("drawing changes the game: when it is drawn, " + pilot.why_not_out());
    }
    if (!pilot.is_out()) fail(pilot.why_not_out());
}

// A wrong door may skip half a world, and still lead to the ending.
void Sitting::check_the_road(std::string_view next) const {
    if (road.empty()) return;
    const std::size_t here = visited.size();
    const std::string comes(next.empty() ? "the end" : next), wanted = here < road.size() ? road[here] : "the end";
    if (comes != wanted)
        fail("after " + (here == 0 ? "the start" : std::string(visited[here - 1])) + " comes " + comes + ", not " +
             wanted + ". Only if that is meant, store the new road: build/playthrough " + route.name + " --store");
}

void Sitting::check_the_count() const {
    double wanted = kill_counter_get();
    if (about_this_room().residents > 0) wanted = kills_before(room.name, route);
    if (pilot.advice.total > 0) wanted = std::min(pilot.advice.total, route.most_kills);
    if (kill_counter_get() != wanted)
        fail("he arrives with " + global.kill_counter.text() + " kills, not with " + std::to_string(whole(wanted)));
}

void Sitting::leave_a_save(const fs::path& desk) {
    fs::path folder = desk / std::to_string(++save_points);
    quit_into(pilot, folder);
    write_text(folder / "standing", standing(pilot));
}

// The game has ended, or is back at its beginning.
bool Sitting::story_is_over() const {
    auto title = std::ranges::find(room_order(), roomMainMenu_clean);
    if (game::ended()) return true;
    auto is_story = [&](std::string_view name) { return std::find(room_order().begin(), title + 1, name) > title; };
    return !is_story(room.name) && std::ranges::any_of(visited, is_story);
}

void Sitting::play_the_story(const fs::path& desk) {
    std::optional<Storyboard> storyboard;
    if (!wishes.shots.empty()) storyboard.emplace(wishes.shots);
    Transcript transcript;
    Keys pressed;
    pilot.after_frame = [&](const Chord& frame) {
        append(pressed, frame);
        transcript.look();
        if (storyboard) storyboard->look(pilot.run);
        for (std::string_view name : pilot.run.entered) {
            std::printf("%d %s kills=%s\n", pilot.run.frame, std::string(name).c_str(),
                        global.kill_counter.text().c_str());
            check_the_road(name);
            visited.push_back(name);
        }
    };
    auto write_down = [&] {
        if (storyboard) storyboard->finish_sheet();
        if (!wishes.keys.empty()) write_text(wishes.keys, as_text(pressed));
        if (!wishes.lines.empty()) write_text(wishes.lines, transcript.text);
    };

    if (!wishes.stores) road = stored_rooms(route);
    road.erase(road.begin(), std::ranges::find(road, wishes.from));  // all of it for one who begins beside it
    std::string_view last;
    try {
        for (pilot.start(wishes.from); !story_is_over(); pilot.go_on()) {
            if (visited.size() > most_rooms) fail("the rooms lead round in a circle");
            last = room.name;
            check_the_count();
            if (exists<objGameSaved>()) leave_a_save(desk);
            pass_the_room();
        }
    } catch (const std::exception& error) {
        write_down();  // how it came to this is worth most now
        fail(std::string(room.name) + ": " + error.what());
    }
    write_down();

    if (!transcript.cut_off.empty()) fail("nobody can read this line to its end: " + transcript.cut_off);
    if (!has_seen(route.ends_in))
        fail(std::string(last) + ": the road ends here, and never led to " + std::string(route.ends_in));
    check_the_road({});
    if (wishes.stores) store_rooms(route, visited);
    game::end();
    write_files(pilot, desk / "ending");
}

void Sitting::pass_the_opening() {
    pilot.run.draws = false;
    for (pilot.start(roomStartUp); room.name != roomMainMenu_clean && room.name != route.comes_back; pilot.go_on())
        pass_the_room();
}

void Sitting::go_on_from(const std::string& stood) {
    pass_the_opening();
    pass_the_room();
    pilot.go_on();
    // Whoever began on the way came in silence.
    auto lacks_only_music = [&](const std::string& stands) {
        return wishes.from != roomStartUp && stands.starts_with(stood + " loop=");
    };
    if (std::string stands = standing(pilot); stands != stood && !lacks_only_music(stands))
        fail("he left as " + stood + " and is back as " + stands);
    pass_the_room(continued);
}

void Sitting::see_what_the_ending_changed() {
    for (const Route& other : all_routes())
        if (other.leaves && file_exists(other.leaves) != (&other == &route))
            fail(std::string(other.leaves) + (&other == &route ? " is missing" : " should not be there"));
    pass_the_opening();
    if (room.name != route.comes_back) fail("the next start does not lead to " + std::string(route.comes_back));
    if (route.comes_back != roomMainMenu_clean) answer_the_question();
}

// NO closes the game and changes nothing; YES leads to a title that offers a new one.
void Sitting::answer_the_question() {
    Answer no = try_out(pilot, [&] {
        pilot.press(read_keys("wait 90, down 8, wait 8, z 8, wait 8"));
        if (!game::ended()) fail("NO does not close the game");
        if (!file_exists(route.leaves)) fail("NO forgets the ending");
        return "";
    });
    if (!no.good) fail(no.text);

    bool had_costume = file_exists("keycostume3.ini");
    if (had_costume != (route.is == suicide)) fail("the third costume belongs to the suicide ending, and to no other");
    pilot.press(read_keys("wait 90, z 8, wait 8"));
    for (pilot.go_on(); room.name != roomMainMenu_clean; pilot.go_on()) {
        if (room.name == route.comes_back) fail("YES does not lift the lock-out");
        pass_the_room();
    }
    if (file_exists("save.ini")) fail("YES keeps the saved game");
    if (file_exists("keycostume3.ini") != had_costume) fail("YES takes the costume away");
}

void sit_down(const Wishes& wishes, const fs::path& saves, const std::string& where,
              const std::function<void(Sitting&)>& play) {
    Answer answer = in_a_copy([&] {
        Sitting sitting(wishes, saves);
        play(sitting);
        return "";
    });
    if (!answer.good) fail(std::string(wishes.route->name) + " FAILS in " + where + answer.text);
}

}

int main(int count, char** arguments) try {
    std::setvbuf(stdout, nullptr, _IOLBF, 0);
    Wishes wishes = read_wishes({arguments + 1, arguments + count});
    FreshFolder folder;
    fs::path desk = folder.path;  // each sitting leaves its save folders here for the later ones
    sit_down(wishes, desk / "empty", "", [&](Sitting& sitting) { sitting.play_the_story(desk); });

    int saves = 0;
    for (fs::path save; fs::exists(save = desk / std::to_string(saves + 1)); saves++) {
        std::string stood = read_text(save / "standing");
        sit_down(wishes, save,
                 split(stood, ' ')[0] + ", after a continue: ", [&](Sitting& sitting) { sitting.go_on_from(stood); });
    }
    sit_down(wishes, desk / "ending", "its ending: ", &Sitting::see_what_the_ending_changed);
    std::printf("%s: played to its ending, and continued from %d saves.\n", wishes.route->name, saves);
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
