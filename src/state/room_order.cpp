// The order of the rooms and the layers that all of them share.
#include "runtime/room.h"
#include "state/room_names.h"

static constexpr Layer layers[] = {{"BG", 1000},        {"Tiles_1", 200},    {"long", 70},        {"Instances_7", 60},
                                   {"Instances_6", 50}, {"Instances_5", 40}, {"Instances_4", 30}, {"Instances_3", 20},
                                   {"Instances_2", 10}, {"enemies", 5},      {"Instances_1", 0},  {"Main", 0},
                                   {"water", -50},      {"Assets_2", -100}};
constinit const std::span<const Layer> room_layers = layers;  // rooms ask for them before the program has begun

[[maybe_unused]] static const bool in_order = [] {
#define COMES_NEXT(name) name,
    set_room_order({EVERY_ROOM(COMES_NEXT)});
#undef COMES_NEXT
    return true;
}();
