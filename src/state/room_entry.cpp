#include "state/room_entry.h"

#include <algorithm>
#include <utility>

#include "runtime/room.h"
#include "state/globals.h"
#include "state/save_files.h"

static Restart kind_of_restart = wished_for;
static bool was_continued = false;

// What scenes set lasts into the rooms that follow, but not into another try at this one.
static struct {
    Named<bool>& flag;
    bool at_entry = false;
} set_by_scenes[] = {{global.cantpause}, {global.textbox_input_disabled}, {global.takedamage}};

void begin_anew(Restart restart) {
    kind_of_restart = restart;
    restore_level_entry();  // and once more as the room ends, if somebody falls in this last frame
    restart_room();
}

void write_level_entry() {
    saved::entry_kill_counter.set(global.kill_counter);
    saved::entry_orb1.set(global.orb1);
    saved::entry_orb2.set(global.orb2);
}

void restore_level_entry() {
    global.poppy = global.poppy2 = global.para = false;  // what gives him these lies there again
    global.orb1_spawned = global.orb2_spawned = false;
    global.head_boss_helper_spawned = global.head_yellowboss_helper_spawned = false;
    global.kill_counter = saved::entry_kill_counter.get();
    global.orb1 = saved::entry_orb1.get();
    global.orb2 = saved::entry_orb2.get();
}

void carry_hp(double hp) { saved::hp.set(hp); }

double carried_hp(double otherwise) {
    const double hp = saved::hp.get(otherwise);
    saved::hp.forget();
    return hp;
}

void note_room_entry() {
    write_level_entry();
    for (auto& it : set_by_scenes) it.at_entry = it.flag;
    was_continued = global.just_loaded;
    kind_of_restart = wished_for;
}

void give_back_room_entry() {
    restore_level_entry();
    for (auto& it : set_by_scenes) it.flag = it.at_entry;

    const bool he_died = std::exchange(kind_of_restart, wished_for) == after_death;
    const auto& before = room.sounded_before;
    for (const Lasting& it : lasting_sounds())
        if ((!he_died || it.sound->kind == Sound::effect) && !std::ranges::count(before, it.sound, &Lasting::sound))
            stop(*it.sound);
    if (he_died) return;
    for (const Lasting& it : before)
        if (it.looped)
            loop(*it.sound, it.how);
        else if (!playing(*it.sound))
            play(*it.sound, it.how);
    global.just_loaded = was_continued;  // which begins a world's music
    global.is_room_reset = false;
}
