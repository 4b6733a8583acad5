// On a touch screen the game is played with these: four buttons and a stick that press a keyboard's keys.
#include <cstdio>
#include <deque>
#include <optional>

#include "art/fonts.h"
#include "menus/touch_pictures.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/instance.h"
#include "state/touch_layout.h"

namespace {

// In the pictures' own pixels, before they are enlarged.
constexpr double button_width = 27, button_height = 29, corner_size = 60, cog_size = 20;
constexpr double stick_size = 59, knob_size = 41, reach = 45;   // it feels fingers that far outside its base
constexpr double arrow_edge = 19.675;                           // ... and this far inside for the nearer arrow
constexpr Point button_grip{19.5, 18}, stick_grip{29.5, 29.5};  // where a finger drags them by
constexpr Point cog{5, 5};
constexpr int tap = 20;         // frames; whoever stays longer on the cog wants to leave the game
constexpr int edit_key = '\\';  // the same as such a tap

struct Control {
    const Sprite* picture;
    int key, shown_key;  // pressed; shown as pressed
    double TouchLayout::*x, TouchLayout::*y;
};
constexpr Control buttons[] = {
    {&spr_z_button, 'Z', 'Z', &TouchLayout::zx, &TouchLayout::zy},
    {&spr_r_button, key_f2, key_enter, &TouchLayout::rx, &TouchLayout::ry},
    {&spr_x_button, 'X', 'X', &TouchLayout::xx, &TouchLayout::xy},
    {&spr_c_button, 'C', 'C', &TouchLayout::cx, &TouchLayout::cy},
};
constexpr std::size_t button_count = std::size(buttons);

// A row of the page on which all this is changed: a value between two arrows.
struct Row {
    double y;
    const Sprite* words;
    double x;
    double TouchLayout::*value;
    double step, least, most;
};
constexpr Row rows[] = {
    {75, &spr_button_scale, 120.5, &TouchLayout::button_scale, 0.1, 1, 4},
    {121, &spr_analog_scale, 120.5, &TouchLayout::analog_scale, 0.1, 1, 4},
    {167, &spr_analog_type, 124, &TouchLayout::joystick_type, 1, 0, 1},
    {213, &spr_controls_opacity, 106.5, &TouchLayout::controls_opacity, 0.05, 0.1, 1},
};
constexpr double row_height = 18, arrow_width = 10, left_arrow = 459.5, right_arrow = 531.5;
constexpr Box reset_button{241, 412.25, 399, 436.25};
constexpr double beside = 28, above = 10;  // what is smaller than a fingertip answers that far around it

std::string as_text(double value) {
    char digits[16];
    std::snprintf(digits, sizeof digits, value == std::floor(value) ? "%.0f" : "%.2f", value);
    return digits;
}

}

class obj_mobilecontrols : public Instance {
public:
    TouchLayout layout = saved_layout();
    int edit = 0;  // 1 and 2: the page is open

    void created() override {
        resize_screen_layer(740, 480);
        is_control = [this](Point at) { return shows_at(at); };
        scr_add_keys();
    }
    ~obj_mobilecontrols() override {
        if (edit > 0) save(layout);  // a key or a new title has closed the page
        is_control = {};
        resize_screen_layer(352, 224);
    }
    void step() override;
    void draw_over(Canvas& canvas) override;

private:
    std::deque<TouchKey> areas;
    Point knob = knob_at_rest();
    std::optional<std::int64_t> dragged[button_count + 1];  // each by which finger; the last is the stick
    std::optional<std::int64_t> on_cog;
    int time_on_cog = 0;
    const bool called_by_finger = fingers_lead();

    Box button_box(const Control& button) const;
    Box corner_box(double x, double y) const;
    Box cog_box() const;
    Box stick_box() const;
    Box stick_reach() const;
    Point knob_at_rest() const;
    bool shows_at(Point place) const;

    void scr_add_keys();
    void follow_finger();
    bool cog_tapped();
    void turn_page();
    void drag();
    void change_values();
    void draw_page(Canvas& layer) const;
};
OBJECT(obj_mobilecontrols, Instance).no_sprite().persistent().depth(-2e30);

// ---- What lies where

Box obj_mobilecontrols::button_box(const Control& button) const {
    const double x = layout.*button.x, y = layout.*button.y, scale = layout.button_scale;
    return {x, y, x + button_width * scale, y + button_height * scale};
}

Box obj_mobilecontrols::corner_box(double x, double y) const {
    const double size = corner_size * layout.button_scale;
    return {x, y, x + size, y + size};
}

Box obj_mobilecontrols::cog_box() const {
    const double size = cog_size * layout.button_scale;
    return {cog.x, cog.y, cog.x + size, cog.y + size};
}

Box obj_mobilecontrols::stick_box() const {
    const double x = layout.analog_posx, y = layout.analog_posy, size = stick_size * layout.analog_scale;
    return {x, y, x + size, y + size};
}

Box obj_mobilecontrols::stick_reach() const { return stick_box().grown(reach * layout.analog_scale); }

Point obj_mobilecontrols::knob_at_rest() const {
    const double aside = (stick_size - knob_size) / 2 * layout.analog_scale;
    return {layout.analog_posx + aside, layout.analog_posy + aside};
}

// Without the stick's reach and the like: what can be seen through them can also be touched.
bool obj_mobilecontrols::shows_at(Point place) const {
    const Box base = stick_box();
    return edit > 0 || distance(place, base.middle()) < base.width() / 2 || cog_box().contains(place) ||
           std::ranges::any_of(buttons, [&](const Control& it) { return button_box(it).contains(place); });
}

// Escape and Enter have no picture of their own. Where something lies over them that has one, that is what is meant:
// nobody who climbs a ladder wants to leave the game. And without its button, nobody would know where Enter lies.
void obj_mobilecontrols::scr_add_keys() {
    areas.clear();
    if (edit > 0) return;
    const Box base = stick_box(), stick = stick_reach();
    const double edge = arrow_edge * layout.analog_scale;
    areas.emplace_back(key_up, Box{stick.left, stick.top, stick.right, base.top + edge});
    areas.emplace_back(key_down, Box{stick.left, base.bottom - edge, stick.right, stick.bottom});
    areas.emplace_back(key_left, Box{stick.left, stick.top, base.left + edge, stick.bottom});
    areas.emplace_back(key_right, Box{base.right - edge, stick.top, stick.right, stick.bottom});

    std::vector<Box> seen{stick};
    for (const Control& button : buttons) {
        seen.push_back(button_box(button));
        areas.emplace_back(button.key, seen.back());
        if (button.shown_key != button.key) areas.emplace_back(button.shown_key, seen.back());
    }
    areas.emplace_back(key_escape, corner_box(layout.ex, layout.ey), seen);
    const Box enter = corner_box(layout.enx, layout.eny);
    if (enter.contains({layout.rx, layout.ry})) areas.emplace_back(key_enter, enter, seen);
}

// ---- Playing

void obj_mobilecontrols::step() {
    if (called_by_finger && !fingers_lead()) return destroy();  // whoever has found the keyboard needs no buttons
    if (cog_tapped() || key_pressed(edit_key)) turn_page();
    if (edit > 0) {
        drag();
        change_values();
    }
    follow_finger();
}

void obj_mobilecontrols::follow_finger() {
    const Box base = stick_box(), stick = stick_reach();
    auto on_stick = std::ranges::find_if(touches(), [&](const Touch& touch) { return stick.contains(touch.at); });
    if (edit > 0 || on_stick == touches().end()) {
        knob = knob_at_rest();
        return;
    }
    const Point finger = on_stick->at;
    const double middle = 21 * layout.analog_scale;
    if (finger.x >= base.left && finger.x <= base.right) knob.x = finger.x - middle;
    if (finger.y >= base.top && finger.y <= base.bottom) knob.y = finger.y - middle;
}

// ---- Moving them about

// A finger that comes and soon goes again. One that stays is on Escape.
bool obj_mobilecontrols::cog_tapped() {
    bool stays = false;
    for (const Touch& touch : touches()) {
        if (touch.begins && cog_box().contains(touch.at)) {
            on_cog = touch.finger;
            time_on_cog = 0;
        }
        stays |= on_cog == touch.finger;
    }
    time_on_cog++;
    return !stays && std::exchange(on_cog, {}) && time_on_cog <= tap;
}

// Opened, read, and at the third touch closed and kept.
void obj_mobilecontrols::turn_page() {
    edit = (edit + 1) % 3;
    if (edit == 0) save(layout);
    scr_add_keys();
}

void obj_mobilecontrols::drag() {
    auto pull = [&](std::size_t number, const Box& area, Point grip, double& x, double& y) {
        std::optional<std::int64_t> before = std::exchange(dragged[number], {});
        for (const Touch& touch : touches()) {
            if (touch.begins ? !area.contains(touch.at) : before != touch.finger) continue;
            dragged[number] = touch.finger;
            x = touch.at.x - grip.x;
            y = touch.at.y - grip.y;
        }
    };
    auto times = [](Point point, double scale) { return Point{point.x * scale, point.y * scale}; };
    for (std::size_t i = 0; i < button_count; i++)
        pull(i, button_box(buttons[i]), times(button_grip, layout.button_scale), layout.*buttons[i].x,
             layout.*buttons[i].y);
    pull(button_count, stick_box(), times(stick_grip, layout.analog_scale), layout.analog_posx, layout.analog_posy);
}

void obj_mobilecontrols::change_values() {
    for (const Touch& touch : touches()) {
        if (!touch.begins) continue;
        for (const Row& row : rows) {
            double& value = layout.*row.value;
            const double top = row.y - above, bottom = row.y + row_height + above;
            const Box less{left_arrow - beside, top, left_arrow + arrow_width, bottom};
            const Box more{right_arrow, top, right_arrow + arrow_width + beside, bottom};
            if (less.contains(touch.at) && value > row.least) value -= row.step;
            if (more.contains(touch.at) && value < row.most) value += row.step;
        }
        if (reset_button.grown(above).contains(touch.at)) layout = reset_layout;
    }
}

// ---- Drawing

void obj_mobilecontrols::draw_over(Canvas& canvas) {
    Canvas layer(canvas.target);
    if (edit > 0) draw_page(layer);

    const double scale = layout.button_scale;
    const Look look{.xscale = scale, .yscale = scale, .opacity = layout.controls_opacity};
    for (const Control& button : buttons)
        layer.sprite(*button.picture, key_held(button.shown_key), layout.*button.x, layout.*button.y, look);
    const Look stick{.xscale = layout.analog_scale, .yscale = layout.analog_scale, .opacity = layout.controls_opacity};
    layer.sprite(spr_joybase, layout.joystick_type, layout.analog_posx, layout.analog_posy, stick);
    layer.sprite(spr_joystick, layout.joystick_type, knob.x, knob.y, stick);
    layer.sprite(spr_settings, key_held(key_escape), cog.x, cog.y, look);
}

void obj_mobilecontrols::draw_page(Canvas& layer) const {
    const Look large{.xscale = 2, .yscale = 2, .opacity = 0.9};
    layer.fill(black, 0.4);
    layer.sprite(spr_controls_config, edit - 1, 220, 22.5, large);
    for (const Row& row : rows) {
        layer.sprite(*row.words, 0, row.x, row.y, large);
        layer.sprite(spr_arrow_leftright, 0, left_arrow, row.y, large);
        layer.text(as_text(layout.*row.value), (left_arrow + right_arrow + arrow_width) / 2, row.y + row_height / 2,
                   {.font = &settings_font, .opacity = 0.9, .across = 0.5, .down = 0.5});
    }
    layer.sprite(spr_reset_config, 0, reset_button.left, reset_button.top, large);
}
