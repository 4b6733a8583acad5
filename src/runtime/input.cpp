#include "runtime/input.h"

#include <algorithm>
#include <bitset>
#include <cmath>
#include <optional>
#include <utility>

#include "runtime/game.h"

namespace {

// Something that goes down and up. In one frame it can go down and then up, but not up and then down again:
// what comes after waits for the next frame, so each press and each release is seen exactly once.
class Button {
public:
    bool held = false, pressed = false, released = false;

    void set(bool new_down) {
        bool last = down != (changes % 2 == 1);
        if (new_down == last) return;     // a key that repeats itself
        if (++changes > 5) changes -= 2;  // after a long frame nobody wants to see ten old presses
    }
    void begin_frame() {
        pressed = !down && take_change();
        released = down && take_change();
        held = pressed || down;
    }

private:
    bool down = false;  // as it stood at the end of the frame
    int changes = 0;    // not yet shown

    bool take_change() {
        if (changes == 0) return false;
        --changes;
        down = !down;
        return true;
    }
};

struct Pad {
    bool connected = false, still_connected = false;  // in this frame; by now
    Button buttons[pad_button_count];
    double axes[pad_axis_count] = {}, latest_axes[pad_axis_count] = {};
    double dead_zone = 0.22, threshold = 0.5;

    void let_go() {
        for (Button& button : buttons) button.set(false);
        std::fill(std::begin(latest_axes), std::end(latest_axes), 0);
    }
};

Button keys[key_count], mouse_buttons[3];
std::bitset<key_count> typed, touched;  // what holds the keys down
Pad pads[pad_count];
int leading = 0;  // which of them the game knows as pad 0
Point mouse, latest_mouse;

struct Finger : Touch {
    bool lifted = false;    // sooner than any frame has seen it: it counts for one
    bool outdated = false;  // it has touched what is no longer there
};
std::vector<Finger> fingers;
std::optional<std::int64_t> pointing;  // the finger that is the mouse
std::vector<Touch> seen_touches;
std::vector<const TouchKey*> touch_keys;
bool fingers_were_last = false;

// What lies beyond the ends was never pressed.
const Button& key_at(int key) { return keys[key > no_key && key < key_count ? key : no_key]; }
int place_of(int pad) { return pad == 0 ? leading : pad == leading ? 0 : pad; }
const Pad& pad_at(int pad) {
    static const Pad none;
    return pad >= 0 && pad < pad_count ? pads[place_of(pad)] : none;
}

// The next one takes over a frame late, so that the loss is noticed. Whoever wakes the old one leads again with its
// first press.
void choose_leading_pad(bool was_lost) {
    const bool is_lost = was_lost && !pads[leading].connected;
    auto takes_over = [&](const Pad& pad) {
        const bool is_earlier = &pad < &pads[leading];
        return pad.connected && (is_lost || (is_earlier && std::ranges::any_of(pad.buttons, &Button::pressed)));
    };
    if (const Pad* next = std::ranges::find_if(pads, takes_over); next != std::end(pads))
        leading = static_cast<int>(next - pads);
}

bool on_control(Point at) { return is_control && is_control(at); }

void point_with_finger() {
    constexpr Point nowhere{-1000, -1000};
    bool stays = false;
    for (const Finger& finger : fingers) {
        const bool points = finger.outdated || !on_control(finger.at);
        if (finger.begins && points && !pointing) {
            pointing = finger.finger;
            mouse_buttons[mouse_left].set(true);
        }
        if (pointing != finger.finger) continue;
        latest_mouse = points ? finger.at : nowhere;  // who slides onto a control clicks nothing
        stays = points && !finger.lifted;
    }
    if (stays || !pointing) return;
    pointing.reset();
    mouse_buttons[mouse_left].set(false);
}

// What the mouse itself presses on a control is no click either.
void spare_what_lies_beneath() {
    static bool spared = false;
    Button& left = mouse_buttons[mouse_left];
    if (left.pressed) spared = on_control(mouse);
    if (spared) left.held = left.pressed = left.released = false;
}

void look_for_touches() {
    seen_touches.clear();
    for (const Finger& finger : fingers)
        if (!finger.outdated) seen_touches.push_back(finger);
    std::erase_if(fingers, [](const Finger& finger) { return finger.lifted; });
    for (Finger& finger : fingers) finger.begins = false;
    if (seen_touches.empty() && !pointing && mouse_held()) seen_touches.push_back({-1, mouse, mouse_pressed()});

    std::bitset<key_count> before = std::exchange(touched, {});
    for (const TouchKey* area : touch_keys) touched[area->key] = touched[area->key] || area->touched();
    if (before == touched) return;
    for (std::size_t key = 0; key < key_count; key++)
        if (before[key] != touched[key]) keys[key].set(touched[key] || typed[key]);
}

}

bool key_held(int key) { return key_at(key).held; }
bool key_pressed(int key) { return key_at(key).pressed; }
bool key_released(int key) { return key_at(key).released; }
bool any_key_pressed() {
    return std::any_of(std::begin(keys), std::end(keys), [](const Button& key) { return key.pressed; });
}

bool mouse_held(MouseButton button) { return mouse_buttons[button].held; }
bool mouse_pressed(MouseButton button) { return mouse_buttons[button].pressed; }
bool mouse_released(MouseButton button) { return mouse_buttons[button].released; }
Point mouse_on_screen() { return mouse; }
Point mouse_in_room() {
    return {view.x + mouse.x * view.width / screen_layer.width, view.y + mouse.y * view.height / screen_layer.height};
}

bool pad_connected(int pad) { return pad_at(pad).connected; }
bool pad_held(int pad, PadButton button) { return pad_at(pad).buttons[button].held; }
bool pad_pressed(int pad, PadButton button) { return pad_at(pad).buttons[button].pressed; }
bool pad_released(int pad, PadButton button) { return pad_at(pad).buttons[button].released; }

const std::vector<Touch>& touches() { return seen_touches; }
bool fingers_lead() { return fingers_were_last; }

TouchKey::TouchKey(int key, const Box& area, std::vector<Box> but_not)
    : key(key), area(area), but_not(std::move(but_not)) {
    touch_keys.push_back(this);
}
TouchKey::~TouchKey() { std::erase(touch_keys, this); }

bool TouchKey::touched() const {
    return std::ranges::any_of(seen_touches, [&](const Touch& touch) {
        auto holds = [&](const Box& box) { return box.contains(touch.at); };
        return holds(area) && std::ranges::none_of(but_not, holds);
    });
}

void resize_screen_layer(int width, int height) {
    const double across = double(width) / screen_layer.width, down = double(height) / screen_layer.height;
    for (Point* at : {&mouse, &latest_mouse}) *at = {at->x * across, at->y * down};
    for (Finger& finger : fingers) {
        finger.at = {finger.at.x * across, finger.at.y * down};
        finger.outdated = true;
    }
    screen_layer = Picture(width, height);
}

// Starts from 0 at the edge of the dead zone, so that a figure can also walk slowly.
double pad_axis(int pad, PadAxis axis) {
    double value = pad_at(pad).axes[axis], dead_zone = pad_at(pad).dead_zone;
    if (std::abs(value) <= dead_zone) return 0;
    return std::copysign((std::abs(value) - dead_zone) / (1 - dead_zone), value);
}

void set_dead_zone(int pad, double share) {
    if (pad >= 0 && pad < pad_count) pads[place_of(pad)].dead_zone = std::clamp(share, 0.0, 0.99);
}
void set_button_threshold(int pad, double share) {
    if (pad >= 0 && pad < pad_count) pads[place_of(pad)].threshold = share;
}

namespace input {

void key(int key, bool down) {
    if (key <= no_key || key >= key_count) return;
    typed[key] = down;
    keys[key].set(down || touched[key]);
    fingers_were_last = false;
}

void mouse_button(MouseButton button, bool down) { mouse_buttons[button].set(down); }
void mouse_moved(Point on_screen_layer) { latest_mouse = on_screen_layer; }

void finger(std::int64_t id, Point on_screen_layer, bool down) {
    fingers_were_last = true;
    auto known = std::ranges::find(fingers, id, &Finger::finger);
    if (known == fingers.end()) {
        if (down) fingers.push_back({{id, on_screen_layer, true}});
    } else if (down || known->begins) {
        known->at = on_screen_layer;
        known->lifted = !down;
    } else {
        fingers.erase(known);
    }
}

void pad(int pad, bool connected) {
    pads[pad].still_connected = connected;
    if (!connected) pads[pad].let_go();
}
void pad_button(int pad, PadButton button, bool down) {
    pads[pad].buttons[button].set(down);
    fingers_were_last = false;
}
void pad_axis(int pad, PadAxis axis, double value) { pads[pad].latest_axes[axis] = std::clamp(value, -1.0, 1.0); }
void pad_trigger(int pad, PadButton trigger, double value) {
    pads[pad].buttons[trigger].set(value > 0 && value >= pads[pad].threshold);
}

void begin_frame() {
    point_with_finger();
    for (Button& button : mouse_buttons) button.begin_frame();
    mouse = latest_mouse;
    look_for_touches();
    spare_what_lies_beneath();
    for (Button& key : keys) key.begin_frame();
    const bool was_lost = !pads[leading].connected;
    for (Pad& pad : pads) {
        pad.connected = pad.still_connected;
        for (Button& button : pad.buttons) button.begin_frame();
        std::copy(std::begin(pad.latest_axes), std::end(pad.latest_axes), pad.axes);
    }
    choose_leading_pad(was_lost);
}

void release_all() {
    for (Button& key : keys) key.set(false);
    typed.reset();
    fingers.clear();
    pointing.reset();
    for (Button& button : mouse_buttons) button.set(false);
    for (Pad& pad : pads) pad.let_go();
}

}
