#pragma once
#include "runtime/sprite.h"

// Each with a frame for when it is pressed.
extern const Sprite spr_z_button, spr_x_button, spr_c_button, spr_r_button, spr_settings;
extern const Sprite spr_joybase, spr_joystick;  // a frame for each of the stick's two looks

// The page for whoever wants them elsewhere. It is shown at twice this size.
extern const Sprite spr_controls_config, spr_reset_config, spr_arrow_leftright;
extern const Sprite spr_button_scale, spr_analog_scale, spr_analog_type, spr_controls_opacity;
