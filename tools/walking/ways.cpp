#include "walking/ways.h"

#include <algorithm>
#include <filesystem>

#include "playing/text.h"
#include "runtime/game.h"
#include "walking/copies.h"

namespace {

// With the room's first frame before it, the stage can play the file of a plain level as it is.
const std::string first_frame = "wait 1\n";

std::vector<std::string> stored_for(std::string_view room, const Route& route) {
    std::vector<std::string> files;
    for (auto& entry : std::filesystem::directory_iterator(ways_folder()))
        if (entry.path().extension() == ".keys" && entry.path().stem().stem() == room) files.push_back(entry.path());
    auto own_first = [&](const std::string& file) {
        return std::pair(!file.ends_with(std::string(".") + route.name + ".keys"), file);
    };
    std::ranges::sort(files, {}, own_first);
    return files;
}

Answer replay(Pilot& pilot, const Keys& way) {
    return in_a_copy([&] {
        pilot.run.draws = false;
        pilot.after_frame = nullptr;
        pilot.follow(way);
        if (!pilot.is_out()) fail(pilot.why_not_out());
        return "";
    });
}

}

std::string ways_folder() { return std::filesystem::read_symlink("/proc/self/exe").parent_path() / "fixtures/ways"; }

Way way_through(Pilot& pilot, int patience, bool anew) {
    for (const std::string& file : stored_for(pilot.advice.room, pilot.route)) {
        std::string text = read_text(file);
        if (anew || !text.starts_with(first_frame)) continue;
        Keys stored = read_keys(text.substr(first_frame.size()));
        if (replay(pilot, stored).good) return {stored};
    }
    Keys found = search_way(pilot, patience);
    Answer confirmed = replay(pilot, found);
    if (!confirmed.good) fail("the way that was found fails when it is played again: " + confirmed.text);
    return {found, true};
}

void store(const Way& way, std::string_view room, const std::string& finder) {
    write_text(ways_folder() + '/' + std::string(room) + '.' + finder + ".keys", first_frame + as_text(way.keys));
}
