/*
 * Runs the frame for a player in another shape: gravity, story, contacts and pad, then the looks
 * of whoever plays on foot beside him.
 */
#include "player/form.h"

#include "player/player1.h"
#include "state/globals.h"

OBJECT(PlayerForm, objPlayer);

void PlayerForm::step() {
    pause_by_pad();
    // Genocide or hungover cancels the parachute's gravity.
    grav = global.para && !global.genocide && !global.hungover ? parachute_gravity : usual_gravity;
    bear_the_story();
    forget_contacts();
    watch_pad();
    if (global.chainsawsprite) move_speed = chainsaw_speed;
}

void PlayerForm::choose_look() { wear(*looks); }

void PlayerForm::end_step() {
    objPlayer::end_step();
    for (objPlayer1& on_foot : all<objPlayer1>()) dress(on_foot);
}

void PlayerForm::dress(objPlayer1& on_foot) const { on_foot.dress_beside_a_form(in_water); }
