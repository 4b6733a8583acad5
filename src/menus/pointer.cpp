/*
 * The pointer takes its place from the mouse or from the first pad's stick, and the device that
 * moved last keeps the say. Each step first lets keys hide it, then lets the mouse and after it
 * the stick claim it, and finally publishes the position in cursor_x and cursor_y.
 */
#include "menus/pointer.h"

#include "art/interface_pictures.h"
#include "effects/effects.h"
#include "runtime/input.h"
#include "runtime/named.h"
#include "runtime/room.h"
#include "runtime/window.h"

constexpr double top_speed = 5, takes_over = 0.1;  // pixels a frame; the tilt from which the stick has the say

static NAMED(double, cursor_x, 0);
static NAMED(double, cursor_y, 0);

OBJECT(objcursor, Instance).sprite(sprcursor).depth(-9e19);

// Kept outside the object, so a new cursor in the next room is drawn or hidden as the last one
// was.
static bool in_use = false;
bool objcursor::is_in_use() { return in_use; }

void objcursor::created() {
    window.cursor = false;
    prev_mouse = mouse_in_room();
    x = prev_mouse.x;
    y = prev_mouse.y;
}

void objcursor::step() {
    constexpr PadButton d_pad[] = {pad_up, pad_down, pad_left, pad_right};
    // Tested before the mouse and the stick, so a movement in the same step brings the pointer
    // straight back.
    if (any_key_pressed() || std::ranges::any_of(d_pad, [](PadButton way) { return pad_pressed(0, way); }))
        in_use = false;
    if (mouse_in_room() != prev_mouse || mouse_pressed()) take_up(mouse);
    prev_mouse = mouse_in_room();
    Point tilt{pad_axis(0, left_stick_x), pad_axis(0, left_stick_y)};
    // Comes last, so a stick tilted beyond 0.1 wins over a mouse moved in the same step.
    if (std::abs(tilt.x) > takes_over || std::abs(tilt.y) > takes_over) take_up(controller);

    // With the stick half over, a tilt of 0.5, it moves 2.5 pixels a frame and stops at the room's
    // edges.
    cursor_x = x = mode == mouse ? prev_mouse.x : std::clamp(x + top_speed * tilt.x, 0.0, room.width);
    cursor_y = y = mode == mouse ? prev_mouse.y : std::clamp(y + top_speed * tilt.y, 0.0, room.height);
    visible = true;
    window.cursor = false;  // also after a change to or from the full screen
}

void objcursor::take_up(Mode by) {
    mode = by;
    in_use = true;
}

void objcursor::draw(Canvas& canvas) {
    if (in_use) draw_self(canvas);
}

void objcursor::destroyed() {
    dust_burst(*this);
    window.cursor = true;
}

void objcursor::room_end() { window.cursor = !window.full_screen; }

// The mitten's last puff, in a room that it did not get into.
class objcursor_destroy : public Instance {
public:
    void created() override { destroy(); }
    void destroyed() override { dust_burst(*this, sprDustred); }
};
OBJECT(objcursor_destroy, Instance).sprite(sprcursor);
