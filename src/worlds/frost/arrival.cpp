// The end of the crossing: the foot runs in behind the pier, sets him down, waves and goes under.
#include "cast/foot.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/canvas.h"

class objBoat_InLevel;
class objLevel;
class objPlayerSpawnPoint;

constexpr Point first_step{24, 187};
constexpr double pier = 192;
constexpr Point saddle{-7, -34};  // from the sole of the foot

class boatlegtrans_2 : public Instance {
public:
    void created() override { act(put_in()); }
    void step() override {
        if (speed_x > 0) splash_puff(x + 12, pier, sprDust, 40);
        // The landing sprite doubles as the sign that he has let go. Until put_in() shows it,
        // step() and draw() leave the passenger alone.
        if (sprite != &sprlegboat_land_frost) return;
        passenger.y += falling += 0.2;
        passenger.x = approach(passenger.x, first_step.x, 1.2);
        if (passenger.y < pier) return;
        // Standing, he still gains 0.2 a frame, sinks to 192.2 and is put back on the pier. That
        // stays under 1, so the puff comes with the real landing and not on the frames after it.
        if (falling > 1) landing_puff(passenger.x, pier);
        passenger.y = pier;
        falling = 0;
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        if (sprite != &sprlegboat_land_frost) return;
        if (passenger.y < pier)
            canvas.sprite(sprPlayerJump, falling > 0, passenger.x, passenger.y);
        else
            canvas.sprite(sprPlayerIdle, frame / 4, passenger.x, pier);
    }

private:
    Point passenger{};  // once he has let go
    double falling = 0;

    static void show_the_boats(bool shown) {
        for (Instance& boat : all(info<objBoat_InLevel>)) boat.visible = shown;
    }

    Script put_in() {
        show_the_boats(false);
        move(1, 0);
        animation_speed = 0.2;
        co_await after(128);
        halt();
        show(sprlegboat_land_frost, 0.4);
        passenger = place() + saddle;
        // From -3, with 0.2 added before each move, he rises 21 pixels and then drops. No wait may
        // come between the new sprite and this line, or step() would move a passenger who has not
        // been placed yet.
        falling = -3;
        co_await after(50);
        move(1, 270);
        play(snd_doodadleave);
        stop(snd_happydemonparty);
        co_await after(87);
        halt();
        animation_speed = 0;
        co_await after(1);
        // The drawn passenger drifts toward this same x, so the spawn point takes over where he
        // stands. It is there a frame before objLevel.
        create<objPlayerSpawnPoint>(first_step.x, first_step.y);
        co_await after(1);
        create<objLevel>(-50, -50);
        show_the_boats(true);
        loop(snd_iceworld);
        destroy();
    }
};
OBJECT(boatlegtrans_2, Instance).sprite(sprlegboat_run_vunt).depth(205);
