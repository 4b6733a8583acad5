// She is let down on her threads, while he stands there and looks up.
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "runtime/canvas.h"
#include "scenes/actors.h"
#include "worlds/mind/queen/puppet.h"

class objdemonqueenboss;

constexpr double lowered_at = 0.2;  // pixels a frame
// With the speed above, this lowers her by 0.2 * 640 = 128 pixels, so she has to be placed that
// much higher than she is to hang.
constexpr int lowering = 640, stillness = 100, before_he_turns = 100;

class actorqueenintro : public Instance {
public:
    void created() override { act(turn_round()); }
    // Runs on its own clock beside her descent: if both are created together, she still has 540
    // frames to come down when he turns.
    Script turn_round() {
        co_await after(before_he_turns);
        sprite = &sprPlayerIdle_back;
    }
};
OBJECT(actorqueenintro, Instance).sprite(sprPlayerIdle_sub);

class objdemonqueenfightintro : public Instance {
public:
    void created() override { act(come_down()); }
    Script come_down() {
        move(lowered_at, 270);
        co_await after(lowering);
        halt();
        co_await after(stillness);
        destroy();
    }
    // He has to be found before destroy_all takes him away, since begin_play needs his place.
    // Without him that call is left out, but the boss still appears where she hangs.
    void destroyed() override {
        if (const Instance* he = first(info<actorqueenintro>)) begin_play(he->place());
        create<objdemonqueenboss>(x, y);
        destroy_all<actorqueenintro>();
    }
    void draw(Canvas& canvas) override {
        puppet::draw_threads(canvas, *sprite, frame, place());
        draw_self(canvas);
    }
};
OBJECT(objdemonqueenfightintro, Instance).sprite(demonqueen_idle_faceforward);

// Waits for something that has been cut.
class NEUTRALBOSSTEMP : public Instance {
public:
    NEUTRALBOSSTEMP() { alarm[0] = 100; }
};
OBJECT(NEUTRALBOSSTEMP, Instance).no_sprite();
