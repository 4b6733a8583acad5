#pragma once
// Where the touch controls lie, how large they are and how much shows through them: no two hands are alike.

// All places are upper left corners on a screen layer of 740 x 480.
struct TouchLayout {
    double zx = 510, zy = 340, xx = 560, xy = 280, cx = 610, cy = 220, rx = 610, ry = 30;  // the buttons
    double enx = 610, eny = 30, ex = 5, ey = 30;    // where a finger means Enter and Escape
    double analog_posx = -42, analog_posy = 232.5;  // the stick's base
    double button_scale = 3, analog_scale = 3.3;
    double joystick_type = 0;  // 0 or 1: what it looks like
    double controls_opacity = 0.5;
};

constexpr TouchLayout reset_layout{.enx = 510, .eny = 400};

TouchLayout saved_layout();  // as far as the file makes sense
void save(const TouchLayout& layout);
