#include "art/fonts.h"
#include "art/palette.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "state/room_names.h"

class objPlayer1;

// The road beyond is not built yet. Whoever takes it is told so before the title comes back.
class RoadAhead : public Instance {
public:
    int night = 0;  // frames since he set out
    void set_out() {
        if (night > 0 || find_room(roomLevel10_1_fixed)) return;
        night = 1;
        global.cantpause = true;
        put_away<objPlayer1>();
    }
    void step() override {
        if (night == 0 || ++night < 300) return;
        global.cantpause = false;
        go_to_next_room();
    }
    void draw(Canvas& canvas) override {
        if (night == 0) return;
        canvas.fill(Ink, night / 60.0);
        Letters words{.font = &font_dialogue, .colour = Cream, .opacity = std::clamp((night - 60) / 40.0, 0.0, 1.0)};
        words.across = words.down = 0.5;
        canvas.text("The picnic went on too late.\n\nTo be continued.", view.middle().x, view.middle().y, words);
    }
};
OBJECT(RoadAhead, Instance).no_sprite().box(0, 0, 16, 224).depth(-1e7).touches<objPlayer>(&RoadAhead::set_out);
