// Plays a room without window and sound device, with keys given beforehand, as fast as it can.
//
//   build/stage ROOM [--map FILE] [--place TYPE,X,Y]... [--set NAME=VALUE]... [--keys "right 60, right+z 20, wait 30"]
//               [--frames N] [--seed N] [--saves DIR] [--watch TYPE]... [--global NAME]... [--hear]
//               [--shot FILE.png] [--strip N FILE.png] [--sound FILE.wav] [--until ROOM] [--god] [--pad]
//
// --keys @FILE reads them from a file; playing/keys.h has the notation, clicks included.
// --global room tells of every room that is entered.
// --hear tells when a sound begins and ends.
// --until ROOM ends the run there, however many keys are left or lacking, and fails if he never arrives.
// --pad plugs one in: the hints name its buttons.
// --god keeps blows off him, and puts him back to where he last stood when he falls into a pit.
//
// Two runs with the same arguments print the same.
#include <algorithm>
#include <iostream>
#include <map>
#include <optional>
#include <set>

#include "player/player.h"
#include "playing/run.h"
#include "playing/text.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/named.h"
#include "runtime/room.h"
#include "runtime/sound.h"

namespace {

constexpr int longest_wait = 5 * 60 * 60;  // frames that --until waits after the last key

class Guardian {
public:
    void watch() {
        objPlayer* player = first<objPlayer>();
        if (!player) return;
        player->can_damage = false;
        if (player->y + player->vsp_max < abyss()) {
            if (player->on_ground()) footing = player->place();
            return;
        }
        player->x = footing.x;
        player->y = footing.y;
        player->hsp = player->vsp = 0;
    }

private:
    Point footing{};
};

class Watcher {
public:
    std::vector<const Type*> types;
    std::vector<NamedBase*> globals;
    bool tells_rooms = false, hears = false;

    void look(const Run& run) {
        int frame = run.frame;
        if (tells_rooms)
            for (std::string_view name : run.entered) std::cout << frame << " room=" << name << '\n';
        if (hears)
            for (const Sound* sound : all_sounds())
                if (playing(*sound) != heard.contains(sound)) {
                    const bool begins = heard.insert(sound).second;
                    if (!begins) heard.erase(sound);
                    std::cout << frame << ' ' << sound->name << (begins ? " begins\n" : " ends\n");
                }
        for (NamedBase* global : globals) {
            auto [known, is_new] = last_values.try_emplace(global, "");
            std::string value = global->text();
            if (is_new || known->second != value) std::cout << frame << ' ' << global->name << '=' << value << '\n';
            known->second = value;
        }
        for (const Type* type : types) {
            std::map<unsigned, std::string> now;
            for (Instance& it : all(*type)) {
                Fields fields;
                fields("x", it.x)("y", it.y);
                it.report(fields);
                std::string name = std::string(it.type.name) + '#' + std::to_string(number(it));
                std::cout << frame << ' ' << name << ' ' << fields.text << '\n';
                alive[type][it.id] = {name, it.slot};
            }
            std::erase_if(alive[type], [&](auto& known) {
                if (instance_in(known.second.slot, known.first)) return false;
                std::cout << frame << ' ' << known.second.name << " gone\n";
                return true;
            });
        }
    }

private:
    // Counted from 1 for each type, so that a new object elsewhere does not rename everybody.
    unsigned number(const Instance& it) {
        auto [known, is_new] = numbers.try_emplace(it.id, 0);
        if (is_new) known->second = ++last_number[&it.type];
        return known->second;
    }
    struct Known {
        std::string name;
        unsigned slot;
    };
    std::set<const Sound*> heard;
    std::map<const NamedBase*, std::string> last_values;
    std::map<const Type*, std::map<unsigned, Known>> alive;
    std::map<unsigned, unsigned> numbers;
    std::map<const Type*, unsigned> last_number;
};

const Type& known_type(const std::string& name) {
    const Type* type = find_type(name);
    if (!type) fail("There is no object type " + name + ".");
    return *type;
}

NamedBase& known_global(const std::string& name) {
    NamedBase* global = find_named(name);
    if (!global) fail("There is no global " + name + ".");
    return *global;
}

struct Performance {
    RoomPlan* plan;
    Keys keys{};
    std::vector<std::pair<NamedBase*, std::string>> settings{};
    Watcher watcher{};
    std::optional<Guardian> guardian{};
    std::uint64_t seed = 1;
    int frames = -1, strip_every = 0;
    std::string shot{}, strip{}, sound{}, saves{}, until{};
};

Performance read_arguments(const std::vector<std::string>& arguments) {
    if (arguments.empty()) fail("Which room? For example: build/stage empty --place objPlayer1,100,100 --shot out.png");
    Performance it{.plan = find_room(arguments[0])};
    if (!it.plan) fail("There is no room " + arguments[0] + ".");

    std::size_t at = 1;
    auto next = [&]() -> std::string {
        if (at >= arguments.size()) fail(arguments.back() + " needs something after it.");
        return arguments[at++];
    };
    while (at < arguments.size()) {
        std::string option = next();
        if (option == "--map") {
            std::string text = read_text(next());
            it.plan->lay_over(TileMap('\n' + text));  // a first line that is empty is a row of air
        } else if (option == "--place") {
            std::string text = next();
            std::vector<std::string> parts = split(text, ',');
            if (parts.size() != 3) fail("--place wants TYPE,X,Y, not " + text + ".");
            it.plan->placements.push_back({&known_type(parts[0]), number(parts[1], text), number(parts[2], text)});
        } else if (option == "--set") {
            std::string text = next();
            std::size_t equals = text.find('=');
            if (equals == std::string::npos) fail("--set wants NAME=VALUE, not " + text + ".");
            it.settings.push_back({&known_global(text.substr(0, equals)), text.substr(equals + 1)});
        } else if (option == "--keys") {
            std::string text = next();
            it.keys = read_keys(text.starts_with('@') ? read_text(text.substr(1)) : text);
        } else if (option == "--frames") {
            it.frames = whole_number(next(), option);
        } else if (option == "--seed") {
            it.seed = static_cast<std::uint64_t>(number(next(), option));
        } else if (option == "--saves") {
            it.saves = next();
        } else if (option == "--watch") {
            it.watcher.types.push_back(&known_type(next()));
        } else if (option == "--global") {
            std::string name = next();
            if (name == "room")
                it.watcher.tells_rooms = true;
            else
                it.watcher.globals.push_back(&known_global(name));
        } else if (option == "--hear") {
            it.watcher.hears = true;
        } else if (option == "--until") {
            it.until = next();
            if (!find_room(it.until)) fail("There is no room " + it.until + ".");
        } else if (option == "--god") {
            it.guardian.emplace();
        } else if (option == "--pad") {
            input::pad(0, true);
        } else if (option == "--shot") {
            it.shot = next();
        } else if (option == "--strip") {
            it.strip_every = whole_number(next(), option);
            it.strip = next();
        } else if (option == "--sound") {
            it.sound = next();
        } else {
            fail("There is no option " + option + ".");
        }
    }
    if (it.frames < 0) it.frames = std::max(length(it.keys), 1) + (it.until.empty() ? 0 : longest_wait);
    return it;
}

void play(Performance it) {
    std::optional<FreshFolder> own_folder;
    if (it.saves.empty()) it.saves = own_folder.emplace().path;
    set_save_folder(it.saves);
    if (!it.sound.empty()) sound_system::record(it.sound);
    Run run(it.seed);
    run.start(it.plan->name, [&] {
        for (auto& [global, value] : it.settings) global->set_text(value);
    });
    it.watcher.look(run);

    std::vector<Picture> pictures;
    auto is_there = [&] { return std::ranges::count(run.entered, it.until) > 0; };
    bool arrived = is_there();
    it.keys.push_back({.frames = it.frames});
    for (const Chord& chord : it.keys) {
        for (int i = 0; i < chord.frames && run.frame < it.frames && !arrived && !game::ended(); i++) {
            if (it.guardian) it.guardian->watch();
            run.play(chord, i == 0);
            if (game::ended()) break;
            it.watcher.look(run);
            if (it.strip_every > 0 && run.frame % it.strip_every == 0) pictures.push_back(run.seen());
            arrived = is_there();
        }
    }

    if (!it.shot.empty() && !save_png(run.seen(), it.shot)) fail("Could not write " + it.shot + ".");
    if (!it.strip.empty()) save_strip(pictures, it.strip);
    finish_writing();
    sound_system::close();
    if (!it.until.empty() && !arrived)
        fail("After " + std::to_string(run.frame) + " frames he is in " + std::string(room.name) + ", not in " +
             it.until + ".");
}

}

int main(int count, char** arguments) {
    try {
        play(read_arguments({arguments + 1, arguments + count}));
        return 0;
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
