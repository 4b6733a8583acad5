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

void objcursor::created() {
    window.cursor = false;
    prev_mouse = mouse_in_room();
    x = prev_mouse.x;
    y = prev_mouse.y;
}

void objcursor::step() {
    if (mouse_in_room() != prev_mouse) mode = mouse;
    prev_mouse = mouse_in_room();
    Point tilt{pad_axis(0, left_stick_x), pad_axis(0, left_stick_y)};
    if (std::abs(tilt.x) > takes_over || std::abs(tilt.y) > takes_over) mode = controller;

    cursor_x = x = mode == mouse ? prev_mouse.x : std::clamp(x + top_speed * tilt.x, 0.0, room.width);
    cursor_y = y = mode == mouse ? prev_mouse.y : std::clamp(y + top_speed * tilt.y, 0.0, room.height);
    visible = true;
    window.cursor = false;  // also after a change to or from the full screen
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
