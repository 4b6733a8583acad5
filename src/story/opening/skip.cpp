// Any key leads from the opening to the title, also long after the prompt has said so.
#include "art/interface_pictures.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/room_names.h"

class objSkipIntro : public Instance {
public:
    // Not the triggers: they are pressed by putting the pad down.
    static constexpr PadButton buttons[] = {
        pad_bottom, pad_right_face, pad_left_face,   pad_top, pad_left_shoulder, pad_right_shoulder, pad_select,
        pad_start,  pad_left_stick, pad_right_stick, pad_up,  pad_down,          pad_left,           pad_right};

    void created() override {
        visible = false;
        animation_speed = 0;
        act(offer());
    }
    void step() override {
        frame = pad_connected(0);
        if (room.is_one_of({roomMainMenu_clean, roomCredits_Grave, roomCredits_Space}))
            destroy();
        else if (any_key_pressed() || std::ranges::any_of(buttons, [](PadButton it) { return pad_pressed(0, it); }))
            skip();
    }

private:
    Script offer() {
        co_await after(50);
        fade_in(*this);
        co_await after(fade_frames + 150);
        fade_out(*this);
    }
    void skip() {
        for (const Sound* ringing :
             {&snd_emeraldportal, &snd_lightning, &snd_terror, &snd_demonoriginspawn, &snd_demonhaze})
            stop(*ringing);
        go_to(roomMainMenu_clean);
        destroy();
    }
};
OBJECT(objSkipIntro, Instance).sprite(sprSkipIntro).persistent().depth(-9e13);
