// Watches all scenes of the story: nobody may be missing, stand still, or stay when he should leave.
//
//   build/scenes [--store]
//
// Every room of every ending is played from its first frame until there is somebody to move; what comes after that is
// reached on the stored ways. Who is seen meanwhile must be those of whom tests/scenes.txt tells:
//
//   roomPrison_boatride_4 neutral        a number would tell how often he could be moved before
//       objwarlock x8: 71 to 100 %, ...  eight, in that part of the scene; how far one gets, and in how many pictures
//       objTalkingbutterfly_bluets       the idle: there all the time
//
// A scene that endings share stands there once. Backdrops, decor, crowds and what is up to chance are left out, and
// newcomers do no harm. --store tells everything as it is now.
#include <cstdio>
#include <filesystem>
#include <map>
#include <set>

#include "effects/backdrops.h"
#include "levels/decor.h"
#include "playing/text.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "state/globals.h"
#include "walking/pilot.h"
#include "walking/ways.h"

namespace {

constexpr int shortest_scene = 100, shortest_visit = 30;  // frames; a door takes 56
constexpr int crowd = 17;                                 // so many are dust, blood or snow
constexpr int percent_about = 5, pixels_about = 16;       // whatever is nearer is the same
constexpr unsigned seeds = 5;                             // where their games differ, chance decides

// All of a kind together, as far as they are in the view.
struct Figure {
    int number = 0, comes = 0, goes = 0;     // the last two in percent of the scene
    int across = 0, down = 0, pictures = 0;  // how far one of them gets, and how many it shows
    bool is_idle() const { return comes == 0 && goes == 100 && across == 0 && down == 0 && pictures == 1; }
};
using Figures = std::map<std::string, Figure>;  // by kind

struct Scene {
    std::string room;
    const Route* route;
    int turn;  // how often somebody could be moved before it
    Figures figures{};
};

// ---- What is seen

class Audience {
public:
    int frames = 0;
    std::string trouble;  // why it does not come to its end

    void look() {
        frames++;
        const Box seen(view.x, view.y, view.x + view.width, view.y + view.height);
        for (const Instance& it : all<Instance>()) {
            if (!it.sprite || !it.visible || it.opacity < 0.1) continue;
            const Point corner = it.place() - it.sprite->origin;
            if (!seen.meets({corner.x, corner.y, corner.x + it.sprite->width, corner.y + it.sprite->height})) continue;
            Sight& sight = sights.try_emplace(&it.type, Sight{frames, frames}).first->second;
            sight.goes = frames;
            One& one = sight.all.try_emplace(it.id, One{{it.x, it.y, it.x, it.y}}).first->second;
            one.places = {std::min(one.places.left, it.x), std::min(one.places.top, it.y),
                          std::max(one.places.right, it.x), std::max(one.places.bottom, it.y)};
            one.pictures.insert(it.sprite);
            one.poses.insert(it.sprite->frame_number(it.frame));
        }
    }

    // All of them, or those who are worth telling of.
    Figures figures(bool all_of_them) const {
        Figures figures;
        for (const auto& [kind, it] : sights) {
            Figure figure{static_cast<int>(it.all.size()), 100 * (it.comes - 1) / frames, 100 * it.goes / frames};
            std::size_t poses = 0;
            for (const auto& [id, one] : it.all) {
                figure.across = std::max(figure.across, whole(one.places.width()));
                figure.down = std::max(figure.down, whole(one.places.height()));
                figure.pictures = std::max(figure.pictures, static_cast<int>(one.pictures.size()));
                poses = std::max(poses, one.poses.size());
            }
            const bool is_scenery = kind->is(info<Decor>) || kind->is(info<BackdropLayer>) ||
                                    kind->is(info<BackdropFigure>) || (figure.is_idle() && poses == 1);
            const bool tells_little =
                is_scenery || frames < shortest_scene || it.goes - it.comes < shortest_visit || figure.number >= crowd;
            if (all_of_them || !tells_little) figures[std::string(kind->name)] = figure;
        }
        return figures;
    }

private:
    struct One {
        Box places;
        std::set<const Sprite*> pictures{};
        std::set<int> poses{};
    };
    struct Sight {
        int comes, goes;  // frames
        std::map<unsigned, One> all{};
    };
    std::map<const Type*, Sight> sights;
};

Keys way_through(const Scene& scene) {
    static const std::vector<StoredWay> ways = stored_ways();
    for (const StoredWay& way : ways)
        if (way.room == scene.room && &way.route == scene.route) return way.keys;
    return {};
}

// Chance has its say only in the scene itself, so that the way there always works.
Audience watch(const Scene& scene, const std::string& saves, unsigned seed = 1) {
    Pilot pilot(*scene.route, saves);
    pilot.run.draws = false;
    Audience audience;
    const char* const its_end = "it is over";
    int turn = 0;
    bool goes_on = true, follows_way = false;
    pilot.after_frame = [&](const Chord& chord) {
        if (chord.frames == 0 || room.name != scene.room) return;
        const bool went_on = std::exchange(goes_on, !follows_way || !hero());
        if (!went_on && goes_on) turn++;
        if (turn != scene.turn) return;
        if (!goes_on) {
            if (audience.frames > 0) pilot.trouble = its_end;
            return;
        }
        if (audience.frames == 0) seed_chance_by_file(seed);
        audience.look();
    };
    pilot.start(scene.room);
    pilot.press(read_keys(pilot.advice.keys));
    pilot.read_on();
    follows_way = true;
    if (scene.turn > 0) pilot.follow(way_through(scene));
    if (pilot.trouble && pilot.trouble != its_end)
        audience.trouble = (scene.turn > 0 ? "on the stored way " : "") + std::string(pilot.trouble);
    else if (audience.frames == 0)
        audience.trouble = "the stored way does not lead there";
    game::end();
    input::release_all();
    stop_all_sounds();
    global.reset_for_new_game();
    return audience;
}

// ---- What is wrong

std::string difference(const Figure& now, const Figure& told) {
    if (told.is_idle()) return "";
    std::string all;
    auto complain = [&](const std::string& what, const std::string& instead) {
        all += (all.empty() ? "" : "; ") + what + ", not " + instead;
    };
    auto differ = [](int a, int b, int about) { return std::abs(a - b) > about; };
    auto percent = [](int value) { return std::to_string(value) + " %"; };
    auto way = [](const Figure& it) { return std::to_string(it.across) + ',' + std::to_string(it.down); };
    if (now.number != told.number)
        complain("is seen " + std::to_string(now.number) + " times", std::to_string(told.number));
    if (differ(now.comes, told.comes, percent_about))
        complain("comes after " + percent(now.comes), percent(told.comes));
    if (differ(now.goes, told.goes, percent_about))
        complain(now.goes == 100 ? "is still there at the end" : "is gone after " + percent(now.goes),
                 "gone after " + percent(told.goes));
    if (differ(now.across, told.across, pixels_about) || differ(now.down, told.down, pixels_about))
        complain(now.across + now.down == 0 ? "stands still" : "moves by " + way(now), "by " + way(told));
    if (now.pictures != told.pictures)
        complain("shows " + std::to_string(now.pictures) + " pictures", std::to_string(told.pictures));
    return all;
}

// A line for each figure that is told of.
std::string differences(const Figures& now, const Figures& told) {
    std::string lines;
    for (const auto& [kind, figure] : told) {
        const auto found = now.find(kind);
        const std::string what = found == now.end() ? "is not seen" : difference(found->second, figure);
        if (!what.empty()) lines += kind + ' ' + what + '\n';
    }
    return lines;
}

// ---- What is told

std::string file() { return std::filesystem::read_symlink("/proc/self/exe").parent_path() / "fixtures/scenes.txt"; }

std::string title(const Scene& scene) {
    return scene.room + ' ' + scene.route->name + (scene.turn > 0 ? ' ' + std::to_string(scene.turn) : "");
}

std::string as_text(const std::vector<Scene>& scenes) {
    std::string text;
    for (const Scene& scene : scenes) {
        text += title(scene) + '\n';
        for (const auto& [kind, it] : scene.figures) {
            char line[200];
            std::snprintf(line, sizeof line, " x%d: %d to %d %%, moves by %d,%d, pictures: %d", it.number, it.comes,
                          it.goes, it.across, it.down, it.pictures);
            text += "    " + kind + (it.is_idle() ? "" : line) + '\n';
        }
    }
    return text;
}

std::vector<Scene> stored() {
    std::vector<Scene> scenes;
    for (const std::string& line : split(read_text(file()), '\n')) {
        if (!line.starts_with(' ')) {
            const std::vector<std::string> words = split(line, ' ');
            scenes.push_back(
                {words.at(0), &route_named(words.at(1)), words.size() > 2 ? whole_number(words[2], line) : 0});
            continue;
        }
        char kind[100];
        Figure it{1, 0, 100, 0, 0, 1};
        std::sscanf(line.c_str(), " %99s x%d: %d to %d %%, moves by %d,%d, pictures: %d", kind, &it.number, &it.comes,
                    &it.goes, &it.across, &it.down, &it.pictures);
        scenes.back().figures[kind] = it;
    }
    return scenes;
}

void store(const std::string& saves) {
    std::vector<Scene> scenes;
    auto add = [&](Scene scene) {
        const Audience audience = watch(scene, saves);
        if (audience.trouble.empty()) scene.figures = audience.figures(false);
        for (unsigned seed = 2; seed <= seeds && !scene.figures.empty(); seed++) {
            const Figures again = watch(scene, saves, seed).figures(true);
            std::erase_if(scene.figures, [&](const auto& it) { return !differences(again, {it}).empty(); });
        }
        const bool is_known = std::ranges::any_of(scenes, [&](const Scene& it) {
            return it.room == scene.room && it.turn == scene.turn && differences(scene.figures, it.figures).empty() &&
                   differences(it.figures, scene.figures).empty();
        });
        if (!scene.figures.empty() && !is_known) scenes.push_back(scene);
        return audience.trouble.empty();
    };
    for (const Route& route : all_routes())
        for (const std::string& room : stored_rooms(route))
            if (room != room_order().front()) add({room, &route, 0});
    for (const StoredWay& way : stored_ways())
        for (int turn = 1; add({std::string(way.room), &way.route, turn});) turn++;
    for (const Scene& before : stored())
        if (!std::ranges::count(scenes, title(before), title))
            std::printf("%s: nothing is told of it any more\n", title(before).c_str());
    write_text(file(), as_text(scenes));
}

bool check(const std::string& saves) {
    constexpr std::size_t jobs = 4;
    const std::vector<Scene> scenes = stored();
    std::vector<Copy> watchers;
    for (std::size_t job = 0; job < jobs; job++)
        watchers.emplace_back([&, job] {
            std::string lines;
            for (std::size_t i = job; i < scenes.size(); i += jobs) {
                const Audience audience = watch(scenes[i], saves);
                const std::string wrong = audience.trouble.empty()
                                              ? differences(audience.figures(true), scenes[i].figures)
                                              : audience.trouble + '\n';
                for (const std::string& line : split(wrong, '\n')) lines += title(scenes[i]) + ": " + line + '\n';
            }
            return lines;
        });
    std::string lines;
    for (Copy& watcher : watchers) lines += watcher.answer().text;
    if (!lines.empty()) std::printf("%sOnly if that is meant, store it: build/scenes --store\n", lines.c_str());
    return lines.empty();
}

}

int main(int count, char** words) try {
    FreshFolder folder;
    if (count == 1) return check(folder.path) ? 0 : 1;
    if (count != 2 || words[1] != std::string("--store")) fail("build/scenes [--store]");
    store(folder.path);
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
