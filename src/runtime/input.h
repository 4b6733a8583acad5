#pragma once
// Keys, mouse and pads, as they stand in this frame. A press shorter than a frame counts as pressed and released in it.
#include <cstdint>
#include <functional>
#include <vector>

#include "runtime/geometry.h"

// Letters and digits are their own codes: key_held('Z').
enum Key : int {
    no_key = 0,  // never held
    key_backspace = 8,
    key_tab = 9,
    key_enter = 13,
    key_shift = 16,
    key_control = 17,
    key_escape = 27,
    key_space = 32,
    key_left = 256,
    key_right,
    key_up,
    key_down,
    key_f1,
    key_f2,
    key_f3,
    key_f4,
    key_f5,
    key_f6,
    key_f7,
    key_f8,
    key_f9,
    key_f10,
    key_f11,
    key_f12,
    key_count,
};

bool key_held(int key);
bool key_pressed(int key);
bool key_released(int key);
bool any_key_pressed();

// A finger is the mouse, too, until it lifts or gets onto a control.
enum MouseButton { mouse_left, mouse_middle, mouse_right };
bool mouse_held(MouseButton button = mouse_left);
bool mouse_pressed(MouseButton button = mouse_left);
bool mouse_released(MouseButton button = mouse_left);
Point mouse_on_screen();  // on the screen layer
Point mouse_in_room();

// Fingers on the screen. Where there are none, the mouse is one while its left button is down.
struct Touch {
    std::int64_t finger;
    Point at;  // on the screen layer
    bool begins;
};
const std::vector<Touch>& touches();
bool fingers_lead();  // since the last finger, neither key nor pad was used

// A part of the screen layer that holds a key down while a finger is on it; where several lie over each other, all of
// them do. It ends with its owner.
class TouchKey {
public:
    TouchKey(int key, const Box& area, std::vector<Box> but_not = {});
    ~TouchKey();
    TouchKey(const TouchKey&) = delete;

    bool touched() const;

    const int key;

private:
    const Box area;
    const std::vector<Box> but_not;
};

// Whether a control lies there: touches on it are for the control alone, and click nothing beneath it.
inline std::function<bool(Point on_screen_layer)> is_control;

// The mouse stays where it is on the screen. A finger that is down meanwhile has touched what was there before, and is
// only seen again when it comes anew.
void resize_screen_layer(int width, int height);

// The four face buttons come first, the d-pad last: some screens ask for any button but the d-pad.
enum PadButton {
    pad_bottom,
    pad_right_face,
    pad_left_face,
    pad_top,
    pad_left_shoulder,
    pad_right_shoulder,
    pad_left_trigger,
    pad_right_trigger,
    pad_select,
    pad_start,
    pad_left_stick,
    pad_right_stick,
    pad_up,
    pad_down,
    pad_left,
    pad_right,
    pad_button_count,
};
enum PadAxis { left_stick_x, left_stick_y, right_stick_x, right_stick_y, pad_axis_count };

constexpr int pad_count = 4;
bool pad_connected(int pad);  // the game listens to pad 0; when that is unplugged, the next one becomes it
bool pad_held(int pad, PadButton button);
bool pad_pressed(int pad, PadButton button);
bool pad_released(int pad, PadButton button);
double pad_axis(int pad, PadAxis axis);            // -1 to 1; exactly 0 inside the dead zone
void set_dead_zone(int pad, double share);         // 0.22 when nobody sets it
void set_button_threshold(int pad, double share);  // from where on a trigger counts as pressed; 0.5

// For whoever runs the game: what happened since the last frame. begin_frame() makes it the state of the new one.
namespace input {
void key(int key, bool down);
void mouse_button(MouseButton button, bool down);
void mouse_moved(Point on_screen_layer);
void finger(std::int64_t finger, Point on_screen_layer, bool down);  // comes, moves, or goes
void pad(int pad, bool connected);
void pad_button(int pad, PadButton button, bool down);
void pad_axis(int pad, PadAxis axis, double value);
void pad_trigger(int pad, PadButton trigger, double value);
void begin_frame();
void release_all();
}
