// Plays a room without window and sound device, with keys given beforehand, as fast as it can.
//
//   build/stage ROOM [--map FILE] [--place TYPE,X,Y]... [--set NAME=VALUE]... [--keys "right 60, right+z 20, wait 30"]
//               [--frames N] [--seed N] [--saves DIR] [--watch TYPE]... [--global NAME]...
//               [--shot FILE.png] [--strip N FILE.png] [--sound FILE.wav]
//
// Two runs with the same arguments print the same.
#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <map>
#include <optional>
#include <sstream>

#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/named.h"
#include "runtime/room.h"
#include "runtime/sound.h"

namespace {

struct Chord {
    std::vector<int> keys;
    int frames;
};

int key_named(const std::string& name) {
    static const std::map<std::string, int> names{{"left", key_left},   {"right", key_right}, {"up", key_up},
                                                  {"down", key_down},   {"enter", key_enter}, {"escape", key_escape},
                                                  {"space", key_space}, {"wait", no_key}};
    if (auto found = names.find(name); found != names.end()) return found->second;
    if (name.size() == 1 && std::isalnum(static_cast<unsigned char>(name[0]))) return std::toupper(name[0]);
    fail("There is no key \"" + name + "\".");
}

std::vector<std::string> split(const std::string& text, char by) {
    std::vector<std::string> parts;
    std::istringstream stream(text);
    for (std::string part; std::getline(stream, part, by);) parts.push_back(part);
    return parts;
}

double number(const std::string& text, const std::string& what) {
    char* end = nullptr;
    double value = std::strtod(text.c_str(), &end);
    if (text.empty() || *end) fail(what + " needs a number, not \"" + text + "\".");
    return value;
}

int whole_number(const std::string& text, const std::string& what) { return static_cast<int>(number(text, what)); }

// "right+z 20, wait 30"; without a number a key is held for one frame.
std::vector<Chord> read_keys(const std::string& script) {
    std::vector<Chord> chords;
    for (const std::string& part : split(script, ',')) {
        std::istringstream words(part);
        std::string keys, frames, more;
        if (!(words >> keys)) continue;
        Chord chord{{}, words >> frames ? whole_number(frames, keys) : 1};
        if (words >> more) fail("Between \"" + frames + "\" and \"" + more + "\" a comma is missing.");
        for (const std::string& key : split(keys, '+')) chord.keys.push_back(key_named(key));
        if (chord.frames > 0) chords.push_back(chord);
    }
    return chords;
}

// The picture with the screen layer over it, as the player sees it.
Picture seen(Picture picture) {
    Canvas(picture).stretched(screen_layer, {0, 0, double(picture.width), double(picture.height)});
    return picture;
}

class Watcher {
public:
    std::vector<const Type*> types;
    std::vector<NamedBase*> globals;

    void look(int frame) {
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
    std::map<const NamedBase*, std::string> last_values;
    std::map<const Type*, std::map<unsigned, Known>> alive;
    std::map<unsigned, unsigned> numbers;
    std::map<const Type*, unsigned> last_number;
};

// A save folder of its own, empty at the start, so that no run sees another's saves.
class FreshFolder {
public:
    FreshFolder() {
        if (!mkdtemp(path.data())) fail("There is no room for a save folder.");
    }
    ~FreshFolder() {
        finish_writing();
        std::filesystem::remove_all(path);
    }
    std::string path = (std::filesystem::temp_directory_path() / "vuntari-stage-XXXXXX").string();
};

const Type& known_type(const std::string& name) {
    const Type* type = find_type(name);
    if (!type || !type->make) fail("There is no object type " + name + ".");
    return *type;
}

NamedBase& known_global(const std::string& name) {
    NamedBase* global = find_named(name);
    if (!global) fail("There is no global " + name + ".");
    return *global;
}

int run(std::vector<std::string> arguments) {
    if (arguments.empty()) fail("Which room? For example: build/stage empty --place objPlayer1,100,100 --shot out.png");
    RoomPlan* plan = find_room(arguments[0]);
    if (!plan) fail("There is no room " + arguments[0] + ".");

    std::vector<Chord> chords;
    std::vector<std::pair<NamedBase*, std::string>> settings;
    Watcher watcher;
    int frames = -1, strip_every = 0;
    std::uint64_t seed = 1;
    std::string shot, strip, sound, saves;
    std::size_t at = 1;
    auto next = [&]() -> std::string {
        if (at >= arguments.size()) fail(arguments.back() + " needs something after it.");
        return arguments[at++];
    };
    while (at < arguments.size()) {
        std::string option = next();
        if (option == "--map") {
            std::string file = next();
            std::ifstream stream(file);
            if (!stream) fail("There is no map " + file + ".");
            std::string text(std::istreambuf_iterator<char>(stream), {});
            std::erase(text, '\r');
            plan->lay_over(TileMap('\n' + text));  // a first line that is empty is a row of air
        } else if (option == "--place") {
            std::string text = next();
            std::vector<std::string> parts = split(text, ',');
            if (parts.size() != 3) fail("--place wants TYPE,X,Y, not " + text + ".");
            plan->placements.push_back({&known_type(parts[0]), number(parts[1], text), number(parts[2], text)});
        } else if (option == "--set") {
            std::string text = next();
            std::size_t equals = text.find('=');
            if (equals == std::string::npos) fail("--set wants NAME=VALUE, not " + text + ".");
            settings.push_back({&known_global(text.substr(0, equals)), text.substr(equals + 1)});
        } else if (option == "--keys") {
            chords = read_keys(next());
        } else if (option == "--frames") {
            frames = whole_number(next(), option);
        } else if (option == "--seed") {
            seed = static_cast<std::uint64_t>(number(next(), option));
        } else if (option == "--saves") {
            saves = next();
        } else if (option == "--watch") {
            watcher.types.push_back(&known_type(next()));
        } else if (option == "--global") {
            watcher.globals.push_back(&known_global(next()));
        } else if (option == "--shot") {
            shot = next();
        } else if (option == "--strip") {
            strip_every = whole_number(next(), option);
            strip = next();
        } else if (option == "--sound") {
            sound = next();
        } else {
            fail("There is no option " + option + ".");
        }
    }
    if (frames < 0) {
        frames = 0;
        for (const Chord& chord : chords) frames += chord.frames;
        frames = std::max(frames, 1);
    }

    std::optional<FreshFolder> own_folder;
    if (saves.empty()) saves = own_folder.emplace().path;
    set_save_folder(saves);
    seed_chance(seed);
    drive_clock(0);
    if (!sound.empty()) sound_system::record(sound);
    game::start(plan->name, [&] {
        for (auto& [global, value] : settings) global->set_text(value);
    });
    watcher.look(0);

    const Picture* picture = nullptr;
    std::vector<Picture> pictures;
    std::size_t chord = 0;
    int held_for = 0;
    for (int frame = 1; frame <= frames; frame++) {
        if (chord < chords.size() && held_for == chords[chord].frames) {
            // A key held on into the next chord is not released in between.
            for (int key : chords[chord].keys) {
                bool goes_on = chord + 1 < chords.size() && std::ranges::count(chords[chord + 1].keys, key);
                if (!goes_on) input::key(key, false);
            }
            chord++;
            held_for = 0;
        }
        if (chord < chords.size() && held_for++ == 0)
            for (int key : chords[chord].keys) input::key(key, true);
        drive_clock(frame * 1000.0 / 60);
        input::begin_frame();
        game::play_frame();
        if (game::ended()) break;
        picture = &game::draw_frame();  // always, since some things act while they are drawn
        sound_system::advance(1.0 / 60);
        watcher.look(frame);
        if (strip_every > 0 && frame % strip_every == 0) pictures.push_back(seen(*picture));
    }

    if (!shot.empty() && !save_png(seen(picture ? *picture : game::draw_frame()), shot))
        fail("Could not write " + shot + ".");
    if (!strip.empty()) {
        constexpr int across = 4;
        int rows = (static_cast<int>(pictures.size()) + across - 1) / across;
        Picture sheet(across * 356 - 4, std::max(1, rows * 228 - 4), 0x808080);
        for (std::size_t i = 0; i < pictures.size(); i++)
            Canvas(sheet).picture(pictures[i], static_cast<int>(i) % across * 356, static_cast<int>(i) / across * 228);
        if (!save_png(sheet, strip)) fail("Could not write " + strip + ".");
    }
    finish_writing();
    sound_system::close();
    return 0;
}

}

int main(int count, char** arguments) {
    try {
        return run({arguments + 1, arguments + count});
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
