/*
 * Runs the exits of a level and the figure that stands in for the player as he goes in. A door
 * changes the room on alarm 0, by the value of myroom; nothing here arms that alarm, so whoever
 * sends him in must. obj_door can also bob, appear on alarm 1 and rise on alarm 2. The figure
 * drops what he carried, picks its sprite and begins to fade 17 frames later.
 */
#include "player/doors.h"

#include "cast/vuntari.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "player/door_pictures.h"
#include "player/powers.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/kills.h"
#include "state/room_names.h"

class objPlayer_PowerdrinkStart;
class obj_dead_popcan;
class objChainHitBox;
class obj_dead_chainsaw;
class obj_dead_balloon;

OBJECT(Door, Instance).sprite(sprDoor).depth(30);
OBJECT(obj_door, Door);
OBJECT(obj_door_kaizo, Door);
MARKER(objDoorVuntari_dummy);  // keeps his place while he changes into the figure that goes in
OBJECT(objDoorVuntari, Instance).sprite(sprDoorVuntari);
OBJECT(objDoorVuntari_juice, objDoorVuntari).sprite(sprDoorVuntari_juice);

// ---- The door

void Door::alarm0() {
    if (myroom == to_next)
        go_to_next_room();
    else if (myroom == to_previous)
        go_to_previous_room();
    else
        go_to(roomLevel_FBWB_endJumpOff);
}

void Door::animation_end() {
    animation_speed = 0;
    frame = 0;
}

void obj_door::step() {
    // The timer advances inside the call. The place is worked out from start.x and start_y, not
    // from where the door is now, so the bobbing does not drift.
    if (about_this_room().floats) hover(*this, {start.x, start_y}, bob_timer += bob_speed, bob_amplitude);
}

void obj_door::alarm1() {
    visible = true;
    dust_burst(*this, sprDustblue);
}

void obj_door::alarm2() { act(rise()); }

Script obj_door::rise() {
    // A speed of 2 held for 17 frames carries the door about 34 pixels; without halt() it would go
    // on.
    move(2, 90);
    co_await after(17);
    halt();
    dust_burst(*this, sprDustblue);
}

// ---- The figure that goes in

void objDoorVuntari::created() {
    global.poppy = false;
    animation_speed = 0.8;
    alarm[0] = 17;
    kill_counter_set(kill_counter_get());  // what he did in this room is done

    // Whatever he was carrying stays behind.
    if (exists<objPlayer_PowerdrinkStart>() && !exists<obj_dead_popcan>()) create<obj_dead_popcan>(x, y);
    if (exists<objChainHitBox>() && !exists<obj_dead_chainsaw>()) create<obj_dead_chainsaw>(x, y);
    lose_chainsaw();
    if (global.para) create<obj_dead_balloon>(x, y);
    if (global.poppy2) dust_burst(*this, sprBubble);
    global.poppy2 = false;

    // The juice figure keeps its own sprite, whatever costume is set.
    if (is<objDoorVuntari_juice>()) return;
    const std::pair<bool, const Sprite*> looks[] = {{global.heavensprite, &sprPlayerDoor_halo},
                                                    {global.sub, &sprPlayerDoor_sub},
                                                    {global.costume1, &sprPlayerDoor_pac},
                                                    {global.costume2, &sprObserver_door},
                                                    {global.costume3 || global.genocide, &sprPlayerDoor_geno}};
    for (auto& [worn, look] : looks)
        if (worn) sprite = look;  // the last one wins
}

void objDoorVuntari::alarm0() {
    depth = 100;
    fade_out(*this);
}
