/*
 * Takes the game from room to room, through the events of a frame and onto the picture. A room
 * change is only noted as a wish; fulfil_wishes() carries it out at the start of the next
 * play_frame(), or within game::start(), so the room is not changed while instances are still
 * handling a frame's events. play_frame() then runs the events, lets the view follow and tidies
 * the world, and draw_frame() paints what stands there.
 */
#include "runtime/game.h"

#include <iostream>
#include <set>
#include <stdexcept>
#include <utility>

#include "runtime/canvas.h"
#include "runtime/heap.h"
#include "runtime/input.h"
#include "runtime/onlooker.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "runtime/world.h"

void say(const std::string& message) { std::cout << message << std::endl; }

void say_once(const std::string& message) {
    static std::set<std::string> said;
    if (said.insert(message).second) say(message);
}

void fail(const std::string& message) { throw std::runtime_error(message); }

// ---- Going from room to room

namespace {

// A single wish is kept, so the last one asked for wins: go_to() after end_game() lets the game go
// on.
enum class Wish { none, room, new_game, end } wish;
// Only a view of the name: its characters must stay alive until fulfil_wishes() has entered the
// room.
std::string_view wished_room;
bool beginning;  // the next room to be entered is the game's first
bool over;

void wish_for(std::string_view name) {
    wish = Wish::room;
    wished_room = name;
}

// Signed, since the sum may fall below 0. From the last of three rooms one step on gives 2 + 1 =
// 3, which is no index, so there is only a message. A room missing from the order counts as
// order.size() and ends there too.
void go_by(long steps) {
    auto& order = room_order();
    long here = std::find(order.begin(), order.end(), room.name) - order.begin();
    long there = here + steps;
    if (here < static_cast<long>(order.size()) && there >= 0 && there < static_cast<long>(order.size()))
        wish_for(order[static_cast<std::size_t>(there)]);
    else
        say("There is no room " + std::string(steps > 0 ? "after " : "before ") + std::string(room.name) + ".");
}

void paint_ground(const RoomPlan& plan) {
    Land::Ground ground;
    // Without a painter or tiles the ground stays empty, and moving it into the room still wipes
    // out the terrain of the room before.
    if (plan.land->paint_ground && plan.tiles.columns > 0) ground = plan.land->paint_ground(plan);
    room.ground = std::move(ground.terrain);
    room.behind_ground = std::move(ground.behind);
}

// Everybody stands before the first one's created() runs, so all can find each other.
void furnish(const RoomPlan& plan) {
    std::vector<Placement> placements = plan.everything();
    // References, since created() or a setup may remove somebody further down the list. The index
    // ties each one to its placement.
    std::vector<Ref<Instance>> placed;
    for (const Placement& it : placements) {
        placed.push_back(World::make({it.type, it.x, it.y, it.stretch, it.turn}));
        if (!it.layer.empty()) placed.back()->depth = layer(it.layer);
    }
    for (std::size_t i = 0; i < placed.size(); i++) {
        Instance* instance = placed[i].even_asleep();
        if (!instance) continue;  // somebody before it has removed it
        World::greet(*instance);
        if (placements[i].setup) placements[i].setup(*instance);
    }
}

// The order matters: the old instances go before the room's data change, and the new measures and
// ground are there before anybody is created. Then come created() and setup for one after another,
// game_start in the game's first room, the entry code, and room_start for all.
void enter(std::string_view name) {
    const RoomPlan* plan = find_room(name);
    if (!plan) fail("There is no room " + std::string(name) + ".");
    World::clear(false);
    if (onlooker::entering) onlooker::entering(plan->name);
    // Restarting the same room does not count as a next room for the sprites.
    if (plan != room.plan) SpriteStore::next_room();
    heap::tidy();
    room.name = plan->name;
    room.width = plan->width;
    room.height = plan->height;
    room.plan = plan;
    room.sounded_before = lasting_sounds();
    // Reset before furnish(), so that what created() or the entry code sets for speed and view
    // lasts. The view also forgets whom it followed.
    game_speed = 60;
    view = View{};
    resume_all_sounds();
    World::lay_out(room.width, room.height);
    paint_ground(*plan);
    furnish(*plan);
    if (std::exchange(beginning, false))
        for (Instance& each : all<Instance>()) each.game_start();
    if (plan->entry_code) plan->entry_code();
    for (Instance& each : all<Instance>()) each.room_start();
    World::tidy();
}

// Always passes through the first room of the order, which must not be empty, so that its
// instances stand before `prepare` runs. The old wish is dropped before enter(), because that may
// bring new ones; a given first_room replaces these.
void start_over(std::string_view first_room, const std::function<void()>& prepare) {
    World::clear(true);
    wish = Wish::none;
    wished_room = {};
    beginning = true;
    enter(room_order().front());
    if (prepare) prepare();
    if (!first_room.empty()) wish_for(first_room);
}

void fulfil_wishes() {
    for (int rooms = 0; wish != Wish::none; rooms++) {
        // A change asked for while a room begins comes at once: that room is never shown.
        if (rooms == 100) fail("The rooms lead round in a circle at " + std::string(room.name) + ".");
        if (wish != Wish::end)
            for (Instance& each : all<Instance>()) each.room_end();  // which may still wish for something else
        // Emptied before the room is entered, so that a wish made while it begins survives and is
        // met in the next round.
        switch (std::exchange(wish, Wish::none)) {
            case Wish::room: enter(std::exchange(wished_room, {})); break;
            case Wish::new_game:
                stop_all_sounds();
                start_over({}, {});
                break;
            case Wish::end: over = true; return;
            case Wish::none: break;
        }
    }
}

}

void go_to(std::string_view name) { wish_for(name); }
void go_to_next_room() { go_by(1); }
void go_to_previous_room() { go_by(-1); }
void restart_room() { wish_for(room.name); }
void restart_game() {
    wish = Wish::new_game;
    wished_room = {};
}
void end_game() {
    wish = Wish::end;
    wished_room = {};
}
std::string_view requested_room() { return wished_room; }

// ---- Frames

namespace {

void follow_with_view() {
    Instance* it = view.follows ? first(*view.follows) : nullptr;
    if (!it) return;
    // With size 640, border 200 and the place at 500, a view at 0 moves to 500 + 200 - 640 = 60.
    // The border is at most half the size, or the two edges would pull against each other. In a
    // room smaller than the view the result is 0.
    auto follow = [](double& from, double size, double place, double border, double end) {
        border = std::min(border, size / 2);
        from = std::min(from, place - border);
        from = std::max(from, place + border - size);
        from = std::clamp(from, 0.0, std::max(0.0, end - size));
    };
    follow(view.x, view.width, it->x, view.border_x, room.width);
    follow(view.y, view.height, it->y, view.border_y, room.height);
}

void mouse_events() {
    bool pressed = mouse_pressed(), released = mouse_released();
    if (!pressed && !released) return;
    Point mouse = mouse_in_room();
    World::each(handles_mouse, [&](Instance& it) {
        if (!it.covers(mouse)) return;
        if (pressed) it.clicked();
        // Both can fall into one frame, and clicked() may have removed the instance.
        if (released && it.is_awake()) it.released();
    });
}

int frames;

}

void game::start(std::string_view first_room, const std::function<void()>& prepare) {
    over = false;
    start_over(first_room, prepare);
    fulfil_wishes();
}

void game::play_frame() {
    fulfil_wishes();
    if (over) return;
    frames++;
    World::begin_frame();
    World::each(handles_begin_step, [](Instance& it) { it.begin_step(); });
    World::run_timelines();
    World::fire_alarms();
    World::each(handles_keys, [](Instance& it) { it.keys(); });
    mouse_events();
    World::each(handles_step, [](Instance& it) { it.step(); });
    World::move();
    Box whole_room{0, 0, room.width, room.height};
    World::each(handles_outside_room, [&](Instance& it) {
        if (!lies_in(whole_room, it)) it.outside_room();
    });
    World::each(handles_outside_view, [&](Instance& it) {
        if (!lies_in(view.box(), it)) it.outside_view();
    });
    World::touch();
    World::each(handles_end_step, [](Instance& it) { it.end_step(); });
    World::animate();
    // After motion, touches and end_step, so that the view follows the place that will be drawn.
    follow_with_view();
    World::tidy();
}

bool game::ended() { return over; }
int game::frames_played() { return frames; }

void game::end() {
    for (Instance& each : all<Instance>()) each.game_end();
    World::clear(true);
}

// ---- Drawing

constexpr double back_walls_behind_ground = 50;  // in depth: room for what stands in a cave

// enter() sets room.plan before it paints the ground, so draw_frame() can ask the plan for the
// ground's layer when this is true.
static bool has_ground() { return !room.ground.empty() || (room.plan && !room.plan->land->pictures.empty()); }

void draw_ground(Canvas& canvas) {
    Box seen = canvas.view();
    room.ground.draw(canvas);
    if (!room.plan || room.plan->land->pictures.empty()) return;
    const TileMap& tiles = room.plan->tiles;
    // Only tiles in sight are visited. Were a tile 32 wide, a left edge at 70 would start at
    // column 2, which is cut by the edge.
    int left = std::max(0, whole(std::floor(seen.left / tile_size))),
        top = std::max(0, whole(std::floor(seen.top / tile_size)));
    for (int row = top; row < tiles.rows && row * tile_size < seen.bottom; row++)
        for (int column = left; column < tiles.columns && column * tile_size < seen.right; column++)
            if (const Sprite* tile = room.plan->land->picture_of(tiles.at(column, row)))
                canvas.sprite(*tile, 0, column * tile_size, row * tile_size);
}

static void draw_screen_layer(const std::vector<World::Seen>& order) {
    static bool used;  // most of the time nobody draws there, and it stays clear by itself
    // However fine the layer is, a view of the usual size fills it.
    constexpr double width = screen_width, height = screen_height;
    double zoom = std::max(screen_layer.width / width, screen_layer.height / height);
    Canvas over(screen_layer, (width - screen_layer.width / zoom) / 2, (height - screen_layer.height / zoom) / 2, zoom);
    // Wipes what the last call drew, even if nobody draws this time.
    if (std::exchange(used, false)) over.clear();
    for (auto& [depth, it] : order) {
        if (!it->is_awake() || !it->visible || !(it->type.handles & handles_draw_over)) continue;
        it->draw_over(over);
        used = true;
    }
}

const Picture& game::draw_frame() {
    static Picture frame{screen_width, screen_height};
    // With a frame of 640 and a view of 320 the zoom is 2, and a view at 10.3 is drawn from
    // floor(20.6 + 0.5) / 2 = 10.5.
    double zoom = frame.width / view.width;
    // Rounded once, to the frame's own pixels, or things would tremble against each other.
    Canvas canvas(frame, std::floor(view.x * zoom + 0.5) / zoom, std::floor(view.y * zoom + 0.5) / zoom, zoom);
    canvas.clear(black);

    World::each(handles_draw_begin, [&](Instance& it) {
        if (it.visible) it.draw_begin(canvas);
    });
    const std::vector<World::Seen>& order = World::far_to_near();
    // Without a ground the depth is so low that the first call below draws practically everybody.
    double ground_depth = has_ground() ? layer(room.plan->land->ground_layer) : -1e300;
    auto next = order.begin();
    // Goes on where the last call stopped, which relies on the order falling in depth. With the
    // ground at 100, those above 150 come first, then the back walls, those down to just above
    // 100, the ground, and the rest. Whoever stands at exactly 100 is in front of it.
    auto draw_all_behind = [&](double depth) {
        for (; next != order.end() && next->depth > depth; ++next)
            if (next->instance->is_awake() && next->instance->visible) next->instance->draw(canvas);
    };
    draw_all_behind(ground_depth + back_walls_behind_ground);
    room.behind_ground.draw(canvas);
    draw_all_behind(ground_depth);
    draw_ground(canvas);
    draw_all_behind(-std::numeric_limits<double>::infinity());
    draw_screen_layer(order);
    World::tidy();
    return frame;
}
