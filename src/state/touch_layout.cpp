/*
 * Loads and stores the touch layout through one table, whose rows join a key, a member of
 * TouchLayout and a range. Both directions walk the same rows, so a new member needs a row here or
 * it is neither saved nor read.
 */
#include "state/touch_layout.h"

#include "runtime/files.h"
#include "runtime/geometry.h"
#include "state/save_files.h"

namespace {

struct Range {
    double least, most;
};
constexpr Range across{-150, 740}, down{-150, 480}, scale{1, 4};

// clang-format off
const struct Entry {
    const char* key;
    double TouchLayout::* value;
    Range range;

    saved::Number saved() const {
        // The default is the member's own initial value, not the one in reset_layout: without a
        // key, enx is 610, not 510.
        return {{"touchconfig.ini", "CONFIG", key}, TouchLayout{}.*value, range.least, range.most};
    }
} entries[] = {
    {"zx", &TouchLayout::zx, across},   {"zy", &TouchLayout::zy, down},
    {"xx", &TouchLayout::xx, across},   {"xy", &TouchLayout::xy, down},
    {"cx", &TouchLayout::cx, across},   {"cy", &TouchLayout::cy, down},
    {"rx", &TouchLayout::rx, across},   {"ry", &TouchLayout::ry, down},
    {"enx", &TouchLayout::enx, across}, {"eny", &TouchLayout::eny, down},
    {"ex", &TouchLayout::ex, across},   {"ey", &TouchLayout::ey, down},
    {"analog_posx", &TouchLayout::analog_posx, across},
    {"analog_posy", &TouchLayout::analog_posy, down},
    {"button_scale", &TouchLayout::button_scale, scale},
    {"analog_scale", &TouchLayout::analog_scale, scale},
    {"joystick_type", &TouchLayout::joystick_type, {0, 1}},
    {"controls_opacity", &TouchLayout::controls_opacity, {0.05, 1}},
};
// clang-format on

}

TouchLayout saved_layout() {
    TouchLayout layout;
    for (const Entry& entry : entries) layout.*entry.value = entry.saved().get();
    // The range 0 to 1 lets a 0.4 through, so the value is made whole here.
    layout.joystick_type = whole(layout.joystick_type);  // there is nothing between the two
    return layout;
}

void save(const TouchLayout& layout) {
    // Keeps the file open across the loop, so that eighteen values make one write.
    const IniFile at_once("touchconfig.ini");
    for (const Entry& entry : entries) entry.saved().set(layout.*entry.value);
}
