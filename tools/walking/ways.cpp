/*
 * Stored ways come before any search: those for the room are replayed one after another in copies
 * of the game, and the first that leads out is taken. Only if none does is a new way searched, and
 * it too must pass a replay. Storing is left to the caller, who learns from is_new that the way is
 * not from a file.
 */
#include "walking/ways.h"

#include <algorithm>
#include <cstdio>
#include <filesystem>

#include "playing/text.h"
#include "runtime/game.h"
#include "runtime/room.h"

namespace {

std::string ways_folder() { return std::filesystem::read_symlink("/proc/self/exe").parent_path() / "fixtures/ways"; }

// With the room's first frame before it, the stage can play the file of a plain level as it is.
const std::string first_frame = "wait 1\n";

// Routes with the same most_kills get the name of the first such route in all_routes, and so share
// a file. Where the advice holds for certain routes only, the file bears the pilot's own route and
// "-only" instead.
std::string file_for(const Pilot& pilot, const std::string& variant = "") {
    std::string route = std::ranges::find(all_routes(), pilot.route.most_kills, &Route::most_kills)->name;
    if (pilot.advice.on != every_route) route = pilot.route.name + std::string("-only");
    return ways_folder() + '/' + std::string(pilot.advice.room) + '.' + route + variant + ".keys";
}

std::string file_for(const Route& route) { return ways_folder() + '/' + route.name + ".rooms"; }

// Files of all routes and variants count: the stem of ROOM.ROUTE.keys is ROOM.ROUTE, and the stem
// of that is ROOM.
std::vector<std::string> stored_for(const Pilot& pilot) {
    std::vector<std::string> files;
    for (auto& entry : std::filesystem::directory_iterator(ways_folder()))
        if (entry.path().extension() == ".keys" && entry.path().stem().stem() == pilot.advice.room)
            files.push_back(entry.path());
    // False sorts before true, so the pilot's own file comes first. The others follow by name,
    // since a directory is listed in no fixed order.
    auto own_first = [&](const std::string& file) { return std::pair(file != file_for(pilot), file); };
    std::ranges::sort(files, {}, own_first);
    return files;
}

// The pilot himself does not move, so the next way can be tried from the same moment.
Answer replay(Pilot& pilot, const Keys& way) {
    return try_out(pilot, [&] {
        pilot.follow(way);
        if (!pilot.is_out()) fail(pilot.why_not_out());
        return "";
    });
}

}

Way way_through(Pilot& pilot, int patience, bool anew) {
    const std::vector<std::string> files = stored_for(pilot);
    for (const std::string& file : files) {
        std::string text = read_text(file);
        // With `anew` no stored way is played, but `files` stays filled, which is why the message
        // below asks for `anew` again.
        if (anew || !text.starts_with(first_frame)) continue;
        Keys stored = read_keys(text.substr(first_frame.size()));
        if (replay(pilot, stored).good) return {stored};
    }
    const std::string room(pilot.advice.room);
    // With any controls but the keyboard no search is begun, however much patience there is.
    if (pilot.run.controls != Run::keyboard) fail("no stored way works on a pad. Does it by keys?");
    const std::string search = "build/walker " + room + " --route " + pilot.route.name + " --anew --store";
    if (patience == only_stored_ways)
        fail("no stored way works any more. Has a move or the level broken? If that was meant, store a new way: " +
             search);
    if (!files.empty() && !anew)
        std::fprintf(stderr, "No stored way through %s works any more. Has a move or the level broken? %s\n",
                     room.c_str(), "In case that was meant, a new way is searched.");
    Keys found = search_way(pilot, patience);
    // The search found its moves by jumping back to kept moments; here they are played in one go
    // from the start.
    Answer confirmed = replay(pilot, found);
    if (!confirmed.good) fail("the way that was found fails when it is played again: " + confirmed.text);
    return {found, true};
}

void store(const Way& way, const Pilot& pilot, const std::string& variant) {
    write_text(file_for(pilot, variant), first_frame + as_text(way.keys));
}

// They come in the order of the rooms, then of the routes, the shared file before the "-only" one.
// Files with another variant in their names are left out. Each result refers to its route and
// views its room's name, without copies of them.
std::vector<StoredWay> stored_ways() {
    std::vector<StoredWay> ways;
    for (std::string_view room : room_order())
        for (const Route& route : all_routes())
            for (const char* only : {"", "-only"}) {
                std::string file = ways_folder() + '/' + std::string(room) + '.' + route.name + only + ".keys";
                if (!std::filesystem::exists(file)) continue;
                ways.push_back({room, route, read_keys(read_text(file).substr(first_frame.size()))});
            }
    return ways;
}

std::vector<std::string> stored_rooms(const Route& route) { return split(read_text(file_for(route)), '\n'); }

void store_rooms(const Route& route, const std::vector<std::string_view>& rooms) {
    std::string text;
    for (std::string_view room : rooms) text += std::string(room) + '\n';
    write_text(file_for(route), text);
}
