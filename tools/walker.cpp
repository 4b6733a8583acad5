// Takes a room from its beginning to its exit with the player's own keys, and finds the way by itself.
//
//   build/walker [ROOM...] [--residents | --route ENDING] [--store] [--anew] [--check] [--via COLUMN,ROW]...
//                [--toward TYPE] [--from X Y] [--patience N] [--jobs N]
//
// He kills nobody; with --residents he strikes every one first; with --route he does what that ending needs here.
// Without a room it is every one that has residents. A stored way is tried first, unless --anew; --store keeps a new
// one, and --check fails instead of looking for one. --via and --toward stand in for the room's advice in
// walking/worlds/, and --from puts him somewhere else, to try one passage. --jobs rooms are walked at once. What it
// prints can be given to the stage.
#include <cstdio>
#include <deque>
#include <memory>

#include "framework/hud.h"
#include "playing/text.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/kills.h"
#include "walking/copies.h"
#include "walking/ways.h"

namespace {

struct Wishes {
    std::vector<std::string_view> rooms;
    const Route* route = &route_named("pacifist");
    bool stores = false, anew = false;
    std::vector<Point> via;
    std::string toward;
    std::optional<Point> from;
    int patience = usual_patience, jobs = 1;
};

Wishes read_wishes(const std::vector<std::string>& arguments) {
    Wishes wishes;
    std::size_t at = 0;
    auto next = [&] {
        if (at >= arguments.size()) fail(arguments.back() + " needs something after it.");
        return arguments[at++];
    };
    while (at < arguments.size()) {
        std::string word = next();
        if (word == "--residents") {
            wishes.route = &route_named("genocide");
        } else if (word == "--route") {
            wishes.route = &route_named(next());
        } else if (word == "--store") {
            wishes.stores = true;
        } else if (word == "--anew") {
            wishes.anew = true;
        } else if (word == "--check") {
            wishes.patience = only_stored_ways;
        } else if (word == "--via") {
            std::vector<std::string> parts = split(next(), ',');
            if (parts.size() != 2) fail("--via wants COLUMN,ROW.");
            wishes.via.push_back({number(parts[0], word), number(parts[1], word)});
        } else if (word == "--toward") {
            wishes.toward = next();
            if (!find_type(wishes.toward)) fail("There is no object type " + wishes.toward + ".");
        } else if (word == "--from") {
            wishes.from = Point{number(next(), word), number(next(), word)};
        } else if (word == "--patience") {
            wishes.patience = whole_number(next(), word);
        } else if (word == "--jobs") {
            wishes.jobs = std::max(1, whole_number(next(), word));
        } else if (const RoomPlan* plan = find_room(word)) {
            wishes.rooms.push_back(plan->name);
        } else {
            fail("There is no room or option " + word + ".");
        }
    }
    if (wishes.from && wishes.stores) fail("A way that begins with --from cannot be stored.");
    wishes.anew |= wishes.from || !wishes.via.empty() || !wishes.toward.empty();
    if (wishes.rooms.empty())
        for (std::string_view name : room_order())
            if (about_room(name).residents > 0) wishes.rooms.push_back(name);
    return wishes;
}

std::string walk(std::string_view name, const Wishes& wishes, const std::string& save_folder) {
    auto pilot = std::make_unique<Pilot>(*wishes.route, save_folder);
    Keys pressed;
    pilot->after_frame = [&](const Chord& frame) { append(pressed, frame); };
    pilot->start(name);
    if (!wishes.via.empty()) pilot->advice.via = wishes.via;
    if (!wishes.toward.empty()) {
        pilot->advice.toward = wishes.toward;
        pilot->advice.to = {};
    }
    pilot->press(read_keys(pilot->advice.keys));
    pilot->read_on();
    if (pilot->plays()) {
        if (wishes.from) {
            hero()->x = wishes.from->x;
            hero()->y = wishes.from->y;
        }
        Way way = way_through(*pilot, wishes.patience, wishes.anew);
        pilot->follow(way.keys);
        if (!pilot->is_out()) fail("drawing changes the game: when it is drawn, " + pilot->why_not_out());
        if (way.is_new && wishes.stores) store(way, *pilot);
    }
    if (!pilot->is_out()) fail(pilot->why_not_out());

    append(pressed, {});  // the next room's first frame
    char report[100];
    std::snprintf(report, sizeof report, "out after %.1f s with %d kills. ", length(pressed) / 60.0,
                  whole(kill_counter_get() - kills_before(name, *wishes.route)));
    return report + for_the_stage(name, *wishes.route, pressed);
}

}

int main(int count, char** arguments) try {
    Wishes wishes = read_wishes({arguments + 1, arguments + count});
    FreshFolder saves;
    std::deque<Copy> walks;
    std::size_t begun = 0;
    bool all_done = true;
    for (std::string_view name : wishes.rooms) {
        for (; begun < wishes.rooms.size() && std::ssize(walks) < wishes.jobs; begun++)
            walks.emplace_back([&] { return walk(wishes.rooms[begun], wishes, saves.path); });
        Answer answer = walks.front().answer();
        walks.pop_front();
        std::printf("%s: %s%s\n", std::string(name).c_str(), answer.good ? "" : "NO WAY: ", answer.text.c_str());
        all_done &= answer.good;
    }
    return all_done ? 0 : 1;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
