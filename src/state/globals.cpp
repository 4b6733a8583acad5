/*
 * Puts global values back to their defaults, in two widths. A restart goes by a fixed list, and
 * what is not on it keeps its value. A new game goes the other way: it walks through whatever
 * all_named() yields and spares three values of the kill count. Both leave the default itself to
 * each value's own reset().
 */
#include "state/globals.h"

// A field added to Globals outlasts a restart until it is listed here as well. Going back does not
// always mean false or zero: keepMomentum returns to true and volume to 100.
void Globals::reset_for_restart() {
    // clang-format off
    NamedBase* const forgotten[] = {
        &pacifist, &neutral, &genocide, &happysatan, &postgenocide, &postsuicide, &postpacifist, &failedpacifist,
        &gamecomplete,
        &volume, &debug, &storeless, &is_multiplayer, &cantpause, &disable_inputs, &textbox_input_disabled,
        &keepMomentum, &fixtext,
        &is_room_reset, &just_loaded, &finalfateobject, &boss_death_count, &takedamage, &bossIntroSeen,
        &head_boss_helper_spawned, &head_yellowboss_helper_spawned,
        &orb1, &orb2, &orb1_spawned, &orb2_spawned, &sprinkler_destroyed, &sprinkler_text,
        &costume1, &costume2, &costume3, &chainsawspritecostume1, &chainsawspritecostume2, &chainsawspritecostume3,
        &hungover,
        &richesreeflocationdisplay, &desolatedemiselocationdisplay, &frostbitelocationdisplay, &world4locationdisplay,
        &pinkparadiselocationdisplay, &world6locationdisplay, &world7locationdisplay, &world8locationdisplay,
        &kaizomainmenu, &kaizo1intro};
    // clang-format on
    for (NamedBase* each : forgotten) each->reset();
}

void Globals::reset_for_new_game() {
    for (NamedBase* each : all_named()) {
        // Compared by address, so a renamed field is still spared. The three stay together because
        // the count, the value it falls back to and the mark of a change describe one state.
        // kill_counter_hc is not among them and is reset.
        bool belongs_to_count =
            each == &kill_counter || each == &kill_counter_last || each == &kill_counter_has_updated;
        if (!belongs_to_count) each->reset();
    }
}
