// What follows a player's death: the corpse, the notice, and the room from its beginning.
#include "player/death.h"

#include "art/interface_pictures.h"
#include "cast/vuntari.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/player.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "state/themes.h"

class objPlayer1;
class objShake;
class objBaked;
class objHead_finale;
class objVunt_drown;
class objPlayer_Dead_Poison;
class obj_demoncube_door;
class objorb1_drop;
class objorb2_drop;

namespace {

constexpr int frames_to_restart = 100;

void hide_notices() {
    for (objImdonefor& notice : all<objImdonefor>()) notice.visible = false;
}

}

// Two stages of one death: the corpse, or the timer that player 1's corpse leaves when it is
// destroyed early.
bool he_is_dead() { return exists<obj_deadnew>() || exists<crushdeathtimer>(); }

// The timer has to go along with the corpse: obj_deadnew::destroyed() creates one for player 1,
// and its alarm1() would begin the room anew.
void take_player_away() { destroy_all<objPlayer1, obj_deadnew, crushdeathtimer, objImdonefor>(); }

void spare_the_winner() {
    for (objPlayer& winner : all<objPlayer>()) winner.can_damage = false;
}

OBJECT(obj_deadnew, Tumbler)
    .sprite(sprPlayerDamage)
    .depth(-9000)
    .touches<objPlayer_Dead_Poison>(&obj_deadnew::poisoned);
OBJECT(crushdeathtimer, Instance).no_sprite();
OBJECT(FatalScene, Instance).no_sprite();
OBJECT(objImdonefor, Instance).sprite(sprImdonefor).depth(-1e8);

// player_id still has its default of 1 here, whoever died, because a creator can set it only
// afterwards. What depends on the player therefore waits for alarm0(), one frame later.
void obj_deadnew::created() {
    Tumbler::created();
    hp = 1e21;
    global.is_room_reset = false;
    alarm[0] = 1;

    create<objShake>(x, y);
    create<objImdonefor>(view.middle().x, view.middle().y);
    // Both values are read first because the lines below spoil them: snd_genocide is among the
    // sounds cut off, and restore_level_entry() may change the count.
    const bool emptied = playing(snd_genocide);
    const double felled = kill_counter_get();
    for (const Track& world : every_track) cut_off(world.theme);
    for (const Sound* sound : {&snd_genocide, &snd_chainsawpower, &snd_jesterstart, &snd_jesterbattle, &snd_slaytheevil,
                               &yellowdevilfight, &demonqueenfight, &snd_heartbeat, &snd_rumblebeta})
        cut_off(*sound);

    restore_level_entry();
    // True if the track was playing and going back to the level's entry left the count alone. With
    // 20 before and 20 after, nobody_is_left is set; with 20 before and 17 after it is not, and
    // the room's own themes resume.
    nobody_is_left = emptied && kill_counter_get() == felled;
    if (about_this_room().he_drops) create(*about_this_room().he_drops, x, y);
    if (exists<objPlayer_Dead_Poison>()) {
        visible = false;
        hide_notices();
    }
    if (exists<FatalScene>()) hide_notices();
    if (about_this_room().when_he_dies) about_this_room().when_he_dies(*this);
    destroy_all<obj_demoncube_door>();
}

void obj_deadnew::alarm0() {
    game_speed = 60;
    sprite = &sprPlayerDead_New;
    if (!exists<objPlayer_Dead_Poison>()) bleed(place(), 30);
    tumble();
    // Player 1's restart comes 100 frames from here, 101 after the corpse was created; a fellow
    // player's return is armed for 120 frames from here.
    if (player_id == 1)
        alarm[1] = frames_to_restart;
    else
        alarm[4] = 120;
}

void obj_deadnew::step() {
    // Holds the damage sprite until alarm0() has replaced it. Sub is tested last, so it wins over
    // genocide.
    if (sprite != &sprPlayerDamage) {
        if (global.genocide) sprite = &sprPlayerDead_New_geno;
        if (global.sub) sprite = &sprPlayerDead_New_sub;
    }
    Tumbler::step();
    if (player_id > 1) tint = fellow_players;
    if (exists<objHead_finale>()) visible = false;
    stop(snd_bloodclot);
}

void obj_deadnew::poisoned() {
    // For player 1, destroyed() hands over to a crushdeathtimer, so the restart still comes though
    // this corpse is gone.
    destroy();
    visible = false;
}

void obj_deadnew::alarm1() {
    global.is_room_reset = true;
    global.just_loaded = false;
    if (exists<objorb1_drop>()) global.orb1_spawned = false;
    if (exists<objorb2_drop>()) global.orb2_spawned = false;
    // The flags above are set even in a fatal scene; the restart and the music are what it holds
    // back.
    if (exists<FatalScene>()) return;

    begin_anew(after_death);
    if (nobody_is_left)
        loop(snd_genocide);
    else
        resume_themes();
    if (about_this_room().after_death) about_this_room().after_death();
}

// Only a second player's corpse: he comes back beside the first.
void obj_deadnew::alarm4() {
    destroy();
    // If no objPlayer1 exists, first() gives null and the alarm is armed on nobody.
    if (Instance* player = first(info<objPlayer1>)) player->alarm[11] = 60;
}

void obj_deadnew::destroyed() {
    global.is_room_reset = true;
    global.just_loaded = false;
    dust_burst(*this);
    if (player_id != 1) return;
    // The corpse's own alarms end with it, so the timer counts afresh. A corpse destroyed 60
    // frames after the death means a restart at about frame 161: 60, then 1, then 100.
    create<crushdeathtimer>(0, 0).nobody_is_left = nobody_is_left;
    destroy_all<objImdonefor>();
}

// ---- A corpse that was taken away cannot restart the room itself

void crushdeathtimer::created() {
    global.head_boss_helper_spawned = global.head_yellowboss_helper_spawned = false;
    alarm[0] = 1;
}

void crushdeathtimer::alarm0() {
    game_speed = 60;
    alarm[1] = frames_to_restart;
}

void crushdeathtimer::alarm1() {
    begin_anew(after_death);
    if (nobody_is_left)
        loop(snd_genocide);
    else
        resume_themes({&global.pinktrack, &global.desolatetrack, &global.undergroundtrack, &global.underwatertrack,
                       &global.icetrack});
    if (about_this_room().after_death_without_corpse) about_this_room().after_death_without_corpse();
}

void crushdeathtimer::step() {
    // Drowning calls off the pending restart, since alarm1() goes with the timer.
    if (exists<objVunt_drown>()) destroy();
}

// ---- The notice

void objImdonefor::created() { play(snd_error); }

void objImdonefor::step() {
    if (exists<objBaked>()) destroy();
}

// ---- A corpse that only rooms place

class obj_deadnew_dele : public Felled {
public:
    void alarm0() override {
        bleed(place(), 30);
        tumble();
        alarm[1] = 150;
    }
    void alarm1() override { go_to(roomControls); }
    void destroyed() override { dust_burst(*this); }
};
OBJECT(obj_deadnew_dele, Tumbler).sprite(sprPlayerDead_New);
