// Stands in every level: entering saves, a death takes the saved values back, a continue only says so.
#include "art/interface_pictures.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/saves.h"

class objGameSaved : public Instance {
public:
    int fade_in_duration = 30, fade_in_timer = 30, life_timer = 250;

    void created() override {
        // After a reset the saved values are taken up and the object goes without saving or
        // showing a message. Clearing the flag lets the next entry save again.
        if (global.is_room_reset) {
            global.is_room_reset = false;
            take_up(saved_game());
            return destroy();
        }
        // The flag is copied before it is cleared, because the choice of picture still needs it.
        bool loaded = global.just_loaded;
        if (!loaded) save_game(room.name);
        global.just_loaded = false;
        show(loaded ? sprGameLoaded : sprGameSaved, 1);
        opacity = 0;
        stay_in_corner();
    }

    void step() override {
        // Asked anew at each step, so a failure that becomes known late still changes the message.
        if (sprite != &sprGameLoaded) sprite = save_has_failed() ? &sprGameNotSaved : &sprGameSaved;
        if (fade_in_timer > 0) opacity = 1 - --fade_in_timer / double(fade_in_duration);
        // This comes second so that the last 30 steps override the fade in: 15 steps left give
        // 0.5.
        if (--life_timer <= fade_in_duration) opacity = life_timer / double(fade_in_duration);
        if (life_timer <= 0) destroy();
        stay_in_corner();
    }

    // The picture rests on its first frame for 100 steps between two runs.
    void animation_end() override {
        animation_speed = 0;
        frame = 0;
        alarm[0] = 100;
    }
    void alarm0() override { animation_speed = 1; }

private:
    void stay_in_corner() {
        x = view.x;
        y = view.y + view.height;
    }
};
OBJECT(objGameSaved, Instance).depth(-1e10);  // even before the nearest clouds of heaven
