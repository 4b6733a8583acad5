// Who made this: a dark shore, and somebody on it who should not be poked.
#include "menus/menu_pictures.h"
#include "menus/stages.h"
#include "music/sounds.h"
#include "runtime/chance.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/room_names.h"

// The splash runs by itself through one script, which fades the picture in and out and then moves
// on to the next room. Start on the pad ends it early by the same way out, while Enter goes to the
// controls instead. A second figure on the shore answers clicks by dropping random things into the
// room.
class objSoul;
class objBox;
class objParaback;
class objSushi;
class objHead;
class objPowerup;
class objBaked_dead;
class objtransblack2;

KIND(objBrandShore, Instance, sprBrandShore, {}).depth(1100);

class objtuveko : public Staged {
public:
    void created() override {
        visible = false;
        animation_speed = 0;
        play(snd_yearstart);
        act(come_and_go());
    }
    void step() override {
        if (pad_pressed(0, pad_start)) leave();
        if (!key_pressed(key_enter)) return;
        stop(snd_yearstart);
        go_to(roomControls);
    }

private:
    // 120 frames unseen, 7 at half, 150 in full, 7 at half and 100 unseen again: 384 in all unless
    // someone leaves sooner.
    Script come_and_go() {
        co_await after(120);
        co_await show_at(0.5, 7);
        co_await show_at(1, 150);
        co_await show_at(0.5, 7);
        visible = false;
        create<objtransblack2>(0, 0);  // closed just as the splash ends
        co_await after(100);
        leave();
    }
    void leave() {
        stop(snd_yearstart);
        go_to_next_room();
    }
};
OBJECT(objtuveko, Instance).sprite(sprtuveko);

class objtuveko2 : public Instance {
public:
    void clicked() override {
        // The list holds the types' descriptions, not objects, so one thing is created, after the
        // choice.
        const Type& thing = *choose({&info<objSoul>, &info<objBox>, &info<objParaback>, &info<objSushi>, &info<objHead>,
                                     &info<objPowerup>, &info<objBaked_dead>});
        double across = random_whole(0, static_cast<int>(room.width)),
               down = random_whole(0, static_cast<int>(room.height));
        create(thing, across, down).depth = layer("Instances_1");
    }
};
OBJECT(objtuveko2, Instance).sprite(sprtuveko2).depth(-1);
