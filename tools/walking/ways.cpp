#include "walking/ways.h"

#include <algorithm>
#include <filesystem>

#include "playing/text.h"
#include "runtime/game.h"

namespace {

// With the room's first frame before it, the stage can play the file of a plain level as it is.
const std::string first_frame = "wait 1\n";

std::string file_for(const Pilot& pilot, const std::string& variant = "") {
    std::string route = std::ranges::find(all_routes(), pilot.route.most_kills, &Route::most_kills)->name;
    if (pilot.advice.on != every_route) route = pilot.route.name + std::string("-only");
    return ways_folder() + '/' + std::string(pilot.advice.room) + '.' + route + variant + ".keys";
}

std::vector<std::string> stored_for(const Pilot& pilot) {
    std::vector<std::string> files;
    for (auto& entry : std::filesystem::directory_iterator(ways_folder()))
        if (entry.path().extension() == ".keys" && entry.path().stem().stem() == pilot.advice.room)
            files.push_back(entry.path());
    auto own_first = [&](const std::string& file) { return std::pair(file != file_for(pilot), file); };
    std::ranges::sort(files, {}, own_first);
    return files;
}

Answer replay(Pilot& pilot, const Keys& way) {
    return try_out(pilot, [&] {
        pilot.follow(way);
        if (!pilot.is_out()) fail(pilot.why_not_out());
        return "";
    });
}

}

std::string ways_folder() { return std::filesystem::read_symlink("/proc/self/exe").parent_path() / "fixtures/ways"; }

Way way_through(Pilot& pilot, int patience, bool anew) {
    for (const std::string& file : stored_for(pilot)) {
        std::string text = read_text(file);
        if (anew || !text.starts_with(first_frame)) continue;
        Keys stored = read_keys(text.substr(first_frame.size()));
        if (replay(pilot, stored).good) return {stored};
    }
    if (patience == only_stored_ways) fail("no stored way works any more");
    Keys found = search_way(pilot, patience);
    Answer confirmed = replay(pilot, found);
    if (!confirmed.good) fail("the way that was found fails when it is played again: " + confirmed.text);
    return {found, true};
}

void store(const Way& way, const Pilot& pilot, const std::string& variant) {
    write_text(file_for(pilot, variant), first_frame + as_text(way.keys));
}
