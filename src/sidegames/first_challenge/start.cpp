// How the first challenge begins: with a warning, once a program.
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "scenes/actors.h"
#include "state/globals.h"

class kaizointro : public Instance {
public:
    void created() override {
        // On later visits destroy() goes straight to destroyed(), so play begins without the talk.
        if (global.kaizo1intro) return destroy();
        // Set before the talk starts, so a player who leaves halfway does not hear it again.
        global.kaizo1intro = true;
        act(warn());
    }
    // Both ways through created() end here, which makes this the one place that begins play.
    void destroyed() override { begin_play({16, 400}); }

private:
    Script warn();
};
OBJECT(kaizointro, Instance).no_sprite();

// Where nobody waits to begin, it only closes the box.
extern const Closing scr_kaizo1_start;
const Closing scr_kaizo1_start{{cue<kaizointro>(1, 1)}};

Script kaizointro::warn() {
    co_await after(30);
    auto says = [](std::string_view text) { return Line{text, nullptr, &so_chat_low}; };
    talk({says("Five courses tonight.#You are in three of them."), says("Nobody has ever seen the dessert."),
          says("Guests who are hungry, tired or holding#something breakable should leave now."),
          says("Guests who shout at furniture, likewise."),
          says("Complaints are always welcome.#They keep the oven lit.")},
         scr_kaizo1_start);
    // The script sleeps until the closing of the box cues alarm 1.
    co_await on_alarm(1);
    destroy();
}
