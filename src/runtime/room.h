#pragma once
// A room is a page of text.
//
//   ROOM(roomLevel_1_fixed, Picnic) {             // Picnic says what all rooms of that world share
//       plan.map(R"(
//                  o
//     P        ########      ^^         D
//   ########################################
//   )");
//       plan.entry([] { loop(snd_storyintro); });
//       plan.place<objSign>(412, 160, [](objSign& sign) { sign.frame = 2; });
//   }
//
// It is read when the room is first asked for, so it may use whatever other files hold.
#include <algorithm>
#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/instance.h"
#include "runtime/pieced_picture.h"
#include "runtime/sound.h"
#include "runtime/tilemap.h"

class RoomPlan;

struct Placement {
    const Type* type;
    double x, y;
    Point stretch{1, 1};
    double turn = 0;
    std::string_view layer{};  // its type's own depth when not given
    std::function<void(Instance&)> setup{};
};

// What the rooms of one world share: what the letters of their maps stand for, how the ground is painted, and what
// stands behind it.
class Land {
public:
    explicit Land(const char* name) : name(name) {}

    // (x, y) is where the thing stands within the letter's tile. A letter given again takes the new meaning.
    template <class T>
    Land& letter(char sign, double x = 0, double y = 0) {
        legend.insert(legend.begin(), {sign, {&type_named(name_of<T>()), x, y}});
        return *this;
    }
    template <class T, class Setup>
    Land& letter(char sign, double x, double y, Setup setup) {
        letter<T>(sign, x, y).legend.front().placement.setup = [setup](Instance& it) { setup(static_cast<T&>(it)); };
        return *this;
    }
    // A tile that is only seen. It is drawn anew each time, so that its sprite can be repainted: water moves that way.
    Land& picture(char sign, const Sprite& tile) {
        pictures.push_back({sign, &tile});
        return *this;
    }
    struct Ground {
        PiecedPicture terrain, behind{};  // what is walked on; back walls and whatever holds it up
    };
    using Painter = std::function<Ground(const RoomPlan& plan)>;
    Land& ground(Painter paint, std::string_view layer) {
        paint_ground = std::move(paint);
        ground_layer = layer;
        return *this;
    }
    template <class... Backdrops>
    Land& behind() {  // the farthest first
        (backdrops.push_back({&type_named(name_of<Backdrops>()), 0, 0}), ...);
        return *this;
    }

    const char* name;
    struct Letter {
        char sign;
        Placement placement;
    };
    std::vector<Letter> legend;
    Painter paint_ground;
    std::string_view ground_layer;
    struct PictureTile {
        char sign;
        const Sprite* tile;
    };
    std::vector<PictureTile> pictures;
    const Sprite* picture_of(char sign) const;
    std::vector<Placement> backdrops;
    const Placement* meaning(char sign) const;
};

class RoomPlan {
public:
    RoomPlan(std::string_view name, const Land& land) : name(name), land(&land) {}

    RoomPlan& size(int new_width, int new_height) {
        width = new_width;
        height = new_height;
        return *this;
    }
    RoomPlan& entry(std::function<void()> code) {
        entry_code = std::move(code);
        return *this;
    }
    RoomPlan& map(std::string_view text);  // also sets the size; lines may be shorter than the longest
    // Holds what such rooms hold.
    RoomPlan& like(void (*standard)(RoomPlan&)) {
        standard(*this);
        return *this;
    }
    // Without what stands behind its land's other rooms.
    RoomPlan& bare() {
        has_backdrops = false;
        return *this;
    }
    RoomPlan& lay_over(const TileMap& map);  // more of it, over what is there; blanks and dots leave it as it is
    template <class T>
    RoomPlan& place(double x, double y) {
        placements.push_back({&type_named(name_of<T>()), x, y});
        return *this;
    }
    template <class T, class Setup>
    RoomPlan& place(double x, double y, Setup setup) {
        return place<T>(x, y).set_up([setup](Instance& instance) { setup(static_cast<T&>(instance)); });
    }
    // These speak of the thing placed last.
    RoomPlan& set_up(std::function<void(Instance&)> setup) {
        placements.back().setup = std::move(setup);
        return *this;
    }
    RoomPlan& stretched(double across, double down) {
        placements.back().stretch = {across, down};
        return *this;
    }
    RoomPlan& turned(double degrees) {
        placements.back().turn = degrees;
        return *this;
    }
    RoomPlan& on(std::string_view layer) {
        placements.back().layer = layer;
        return *this;
    }

    std::string_view name;
    const Land* land;
    int width = screen_width, height = screen_height;
    TileMap tiles;
    TileMap backing;  // for the land's painter: what stands behind a tile, where the room has a wish
    bool has_backdrops = true;
    std::vector<Placement> placements;
    std::function<void()> entry_code;
    std::vector<Placement> everything() const;  // backdrops, what the map's letters stand for, then the placements
};

RoomPlan* find_room(std::string_view name);  // null when there is none
std::vector<const RoomPlan*> all_rooms();    // by name

bool add_room(std::string_view name, const Land& land, void (*describe)(RoomPlan&));
#define ROOM(name, land)                                                  \
    void describe_##name(RoomPlan& plan);                                 \
    const bool announces_##name = add_room(#name, land, describe_##name); \
    void describe_##name([[maybe_unused]] RoomPlan& plan)

// The rooms in the order of "next" and "previous". The game starts in the first; its persistent instances are
// there in all others too.
void set_room_order(std::vector<std::string_view> names);
const std::vector<std::string_view>& room_order();

// Layers are depths with a name, the same in every room; the game names them. An unknown one is reported and lies at
// depth 0.
struct Layer {
    std::string_view name;
    double depth;
};
extern const std::span<const Layer> room_layers;
double layer(std::string_view name);

// The room that is played.
class Room {
public:
    std::string_view name;
    double width = screen_width, height = screen_height;
    const RoomPlan* plan = nullptr;
    PiecedPicture ground, behind_ground;
    std::vector<Lasting> sounded_before;  // as it was entered, and nobody in it had begun

    bool is_one_of(std::initializer_list<std::string_view> names) const {
        return std::find(names.begin(), names.end(), name) != names.end();
    }
};
inline Room room;

// Requests: the change comes at the end of the frame; of several, the last one counts.
void go_to(std::string_view room);
void go_to_next_room();
void go_to_previous_room();
void restart_room();
void restart_game();  // back to the first room, persistent instances gone, all sounds stopped; globals stay
void end_game();
std::string_view requested_room();  // empty when none is; while room_end() runs, where it leads
