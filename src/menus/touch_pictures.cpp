/*
 * Draws the pictures for the touch controls and for the page that rearranges them, with shapes and
 * text instead of loaded images. Small helpers make what several sprites share, the round and
 * square buttons and the lines of words, and the rest are drawn in place. The second frame means
 * pressed for buttons and cog, the other look for the stick and its base, and the second hint for
 * the page. Sizes and origins here have to agree with the places and touch areas that the controls
 * work with.
 */
#include "menus/touch_pictures.h"

#include "art/figure.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/panels.h"
#include "runtime/canvas.h"

// ---- What lies under the thumbs

namespace {

// Sinks by as much as its rim is high.
template <class Shape>
Sprite button(const char* name, const char* label, const Font& font, const Ramp& rim, Shape shape) {
    return {name, {.width = 29, .height = 29, .origin = {1, 0}, .frames = 2}, [=, &font](Canvas& c, int pressed) {
                // Pressed is the frame number, 0 or 1. At 1 the top comes to 15.5, exactly over
                // the rim's own middle, and the rim disappears beneath it.
                const double top = 12.5 + 3 * pressed;
                {
                    Figure f(c.target);
                    // Three layers: the rim, the top in a single rim colour, and a face one
                    // smaller in radius, which leaves a thin edge of that colour.
                    shape(f, Point{14.5, 15.5}, 12.5, rim);
                    shape(f, Point{14.5, top}, 12.5, rim[3]);
                    shape(f, Point{14.5, top}, 11.5, Ramp{Bone[1], Bone[1], Bone[2], Bone[3]});
                }
                // Follows the top, so that the label sinks with the button.
                c.text(label, 14, top + 0.5, {.font = &font, .colour = Ink, .across = 0.5, .down = 0.5});
            }};
}
auto disc = [](Figure& f, Point middle, double radius, const Ramp& ramp) { f.ball(middle, radius, ramp); };
auto keycap = [](Figure& f, Point middle, double radius, const Ramp& ramp) {
    f.block(middle, {radius + 1, radius - 3}, ramp, 7);
};

void cog(Figure& f, const Ramp& metal) {
    for (int tooth = 0; tooth < 8; tooth++) {
        const Point way = polar(1, 45 * tooth + 22.5);
        f.limb({10 + 5 * way.x, 10 + 5 * way.y}, {10 + 7.5 * way.x, 10 + 7.5 * way.y}, 1.5, metal);
    }
    // The ball hides the inner ends of the teeth, which begin at 5 from the middle, so it has to
    // come after them.
    f.ball({10, 10}, 6.5, metal).ball({10, 10}, 3, Ink);
}

}

const Sprite spr_z_button = button("spr_z_button", "Z", settings_font, Leaf, disc);
const Sprite spr_x_button = button("spr_x_button", "X", settings_font, Blood, disc);
const Sprite spr_c_button = button("spr_c_button", "C", settings_font, Lilac, disc);
const Sprite spr_r_button = button("spr_r_button", "ENTER", fontButtons, Gold, keycap);
SPRITE(spr_settings, {.width = 20, .height = 20, .frames = 2},
       [](Figure& f, int pressed) { cog(f, pressed ? Gold : Steel); });

// ---- The stick: a foot on a ring, or a roll on its plate

SPRITE(spr_joybase, {.width = 59, .height = 59, .frames = 2}, [](Figure& f, int look) {
    constexpr Point middle{29.5, 29.5};
    // The first look is a ring, 4.5 wide, with its middle emptied by the colourless ball; the
    // second is a plate with a rim of 2.5.
    f.ball(middle, 28.5, look == 0 ? Bone : Sea).ball(middle, look == 0 ? 24 : 26, look == 0 ? Colour{} : Bone[1]);
    if (look == 1) f.ring(middle, 23, Sea[3]).ball(middle, 19, Bone[2]).ball(middle + Point{0.5, 0.5}, 18, Bone[1]);
    for (int way = 0; way < 4; way++)
        f.group({.at = middle, .tilt = 90.0 * way}, [&] {
            f.flat({{23, 0}, {18, -4}, {18, 4}}, look == 0 ? Bone[1] : Sea[2]);
        });
});

SPRITE(spr_joystick, {.width = 41, .height = 41, .frames = 2}, [](Figure& f, int look) {
    if (look == 0) {
        f.ball({20.5, 23}, {14, 16}, Wood);
        // The outer toes sit 3 lower than the middle one: 11, 8, 11.
        for (double toe : {-9.0, 0.0, 9.0}) f.ball({20.5 + toe, 8 + std::abs(toe) / 3}, 5.5, Wood);
        f.ball({20.5, 24}, {8, 9}, {Wood[1], Wood[1], Wood[1], Wood[2]});
    } else {
        f.ball({20.5, 20.5}, 17, Mint).ball({20.5, 20.5}, 14.5, Bone).ball({20.5, 20.5}, 6, Ember);
    }
});

// ---- The page

namespace {

// All words begin below each other, though their pictures do not.
Sprite words(const char* name, const char* text, double indent) {
    // The indent makes up for rows that start at different places. At twice the size, 120.5 with
    // 2, 124 with 0 and 106.5 with 9 begin at 124.5, 124 and 124.5.
    return {
        name, {.width = 130, .height = 9}, [=](Canvas& c, int) { c.text(text, indent, 0, {.font = &font_dialogue}); }};
}

}

// The whole page lies on it, or whatever is behind would show between the words.
SPRITE(spr_controls_config, {.width = 241, .height = 120, .origin = {62, 4}, .frames = 2}, [](Canvas& c, int page) {
    draw_panel(c.target, {0, 0, 241, 120});
    draw_tofu_word(c.target, "FIT FOR YOUR FINGERS", {137, 9}, {.height = 9});
    // Page 0 is the first of the two open states, still two taps from being kept; page 1 is one
    // tap away.
    c.text(page == 0 ? "drag them; two taps on the cog keep it" : "one more tap on the cog keeps it", 137, 15,
           {.font = &fnt_options, .colour = Lilac[1], .across = 0.5});
});
const Sprite spr_button_scale = words("spr_button_scale", "SIZE OF THE BUTTONS", 2);
const Sprite spr_analog_scale = words("spr_analog_scale", "SIZE OF THE STICK", 2);
const Sprite spr_analog_type = words("spr_analog_type", "LOOK OF THE STICK", 0);
const Sprite spr_controls_opacity = words("spr_controls_opacity", "OPACITY", 9);

SPRITE(spr_arrow_leftright, {.width = 69, .height = 19, .origin = {14, 5}}, [](Canvas& c, int) {
    // At twice the size and with this origin, the left panel covers 431.5 to 469.5 and the right
    // one 531.5 to 569.5, from 10 above the row to 28 below it. These are the boxes that answer a
    // finger, so change both together.
    for (double left : {0.0, 50.0}) draw_panel(c.target, {left, 0, left + 19, 19});
    Figure f(c.target);
    f.outline(Colour{}).flat({{6, 9.5}, {13, 4}, {13, 15}}, Cream).flat({{63, 9.5}, {56, 4}, {56, 15}}, Cream);
});

SPRITE(spr_reset_config, {.width = 79, .height = 22, .origin = {0, 5}}, [](Canvas& c, int) {
    // Drawn at twice the size from 5 above its place, the panel is 44 high and fills the height of
    // the reset button's touch area, including the 10 added above and below.
    draw_panel(c.target, {0, 0, 79, 22});
    c.text("AS IT WAS", 39.5, 11, {.font = &font_dialogue, .across = 0.5, .down = 0.5});
});
