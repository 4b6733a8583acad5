#pragma once
// What holds for the whole run, whatever the room. Tools find each by its name; a restart of the game sets most
// back to these values, but not the kill count, his looks or the themes: a new run or a continue sees to those.
#include "runtime/named.h"

constexpr const char* title_of_the_game = "Vuntari the Quiet Ravari";  // the window's caption, but for a few scenes

struct Globals {
    // The story's route (exactly one is true) and what earlier runs ended in
    NAMED(double, kill_counter, 0);
    NAMED(double, kill_counter_last, 0);
    NAMED(bool, kill_counter_has_updated, false);
    NAMED(bool, pacifist, false);
    NAMED(bool, neutral, false);
    NAMED(bool, genocide, false);
    NAMED(bool, happysatan, false);  // the pact without which nobody is genocidal
    NAMED(bool, postgenocide, false);
    NAMED(bool, postsuicide, false);
    NAMED(bool, postpacifist, false);
    NAMED(bool, failedpacifist, false);
    NAMED(bool, gamecomplete, false);

    // Settings and locks
    NAMED(double, volume, 100);
    NAMED(bool, debug, false);
    NAMED(bool, storeless, false);
    NAMED(bool, store_active, false);  // a store's layer runs, and knows achievements
    NAMED(bool, is_multiplayer, false);
    NAMED(bool, cantpause, false);
    NAMED(bool, disable_inputs, false);
    NAMED(bool, textbox_input_disabled, false);
    NAMED(bool, keepMomentum, true);  // the axe lets its holder run on
    NAMED(bool, fixtext, false);

    // Death and return
    NAMED(bool, is_room_reset, false);
    NAMED(bool, just_loaded, false);
    NAMED(bool, gameloaded, false);  // by the older continue menu
    NAMED(bool, finalfateobject, false);
    NAMED(double, boss_death_count, 0);
    NAMED(bool, takedamage, false);
    NAMED(bool, headboss, false);  // the head will call for his dummies
    NAMED(bool, bossIntroSeen, false);
    NAMED(bool, has_visited_roomLevel_Head_intro, false);
    NAMED(bool, head_boss_helper_spawned, false);
    NAMED(bool, head_yellowboss_helper_spawned, false);
    NAMED(bool, eyefire, false);  // the clay head's eyes flash

    // Collected, broken and seen
    NAMED(bool, orb1, false);
    NAMED(bool, orb2, false);
    NAMED(bool, orb1_spawned, false);
    NAMED(bool, orb2_spawned, false);
    NAMED(double, sprinkler_destroyed, 0);
    NAMED(bool, sprinkler_text, false);
    NAMED(bool, hawake, false);  // the wake-up under water has been seen

    // How he looks and what it does to him
    NAMED(bool, costume1, false);
    NAMED(bool, costume2, false);
    NAMED(bool, costume3, false);
    NAMED(bool, chainsawsprite, false);
    NAMED(bool, chainsawspritecostume1, false);
    NAMED(bool, chainsawspritecostume2, false);
    NAMED(bool, chainsawspritecostume3, false);
    NAMED(bool, juicecansprite, false);
    NAMED(bool, hungover, false);
    NAMED(bool, vuntlow, false);
    NAMED(bool, heavensprite, false);
    NAMED(bool, para, false);
    NAMED(bool, pinksprite, false);
    NAMED(bool, poppy, false);
    NAMED(bool, poppy2, false);
    NAMED(bool, sub, false);

    // The theme that a death's restart takes up again
    NAMED(bool, richestrack, false);
    NAMED(bool, desolatetrack, false);
    NAMED(bool, undergroundtrack, false);
    NAMED(bool, icetrack, false);
    NAMED(bool, underwatertrack, false);
    NAMED(bool, pinktrack, false);
    NAMED(bool, cloudstrack, false);
    NAMED(bool, kaizo2track, false);
    NAMED(bool, genocidetrack, false);

    // The world whose banner shows
    NAMED(bool, richesreeflocationdisplay, false);
    NAMED(bool, desolatedemiselocationdisplay, false);
    NAMED(bool, frostbitelocationdisplay, false);
    NAMED(bool, world4locationdisplay, false);
    NAMED(bool, pinkparadiselocationdisplay, false);
    NAMED(bool, world6locationdisplay, false);
    NAMED(bool, world7locationdisplay, false);
    NAMED(bool, world8locationdisplay, false);

    // Hard mode. Nothing in the game switches it on.
    NAMED(bool, hardcore, false);
    NAMED(bool, hardcoreunlocked, false);
    NAMED(bool, hardcorecomplete, false);
    NAMED(double, kill_counter_hc, 0);  // those whom the chainsaw got

    // Side games
    NAMED(bool, kaizomainmenu, false);
    NAMED(bool, kaizo1intro, false);
    NAMED(double, sushiCount, 0);
    NAMED(double, sushiPerClick, 1);
    NAMED(double, sushiPerSecond, 0);

    void reset_for_restart();
    void reset_for_new_game();  // all but the kill count, as in a program that has just begun
};
inline Globals global;
