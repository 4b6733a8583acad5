// Two things that go with him wherever he goes: what is left of his breath, and the touch that ends his pursuers.
#include "art/fonts.h"
#include "art/palette.h"
#include "runtime/canvas.h"
#include "runtime/instance.h"
#include "runtime/room.h"
#include "state/pause.h"
#include "state/room_names.h"

class objPlayer1;
class objVunt_drown;

constexpr int second = 60, breath = 40 * second, alarming = 10 * second;  // frames

class objdrowningtimer : public Instance {
public:
    int timer = breath;

    void step() override {
        const Instance* player = first(info<objPlayer1>);
        if (!player) return destroy();
        x = player->x;
        y = player->y;
        if (timer > 0)
            timer--;
        else
            create<objVunt_drown>(x, y);
        if (room.is_one_of({roomLevel5_5_fixed, roomLevel6_5_fixed})) destroy();
    }
    // The word stands where he mostly is: small and faint, until there is reason to worry. The number has room.
    void draw_over(Canvas& canvas) override {
        const Point middle = canvas.view().middle();
        const bool is_urgent = timer <= alarming;
        Letters letters{.font = &fnt_options,
                        .colour = is_urgent ? Blood[2] : Sea[1],
                        .opacity = is_urgent ? 0.9 : 0.45,
                        .across = 0.5,
                        .down = 0.5,
                        .outline = Ink};
        canvas.text("AIR:", middle.x, middle.y, letters);
        letters.font = &settings_font;
        letters.opacity = is_urgent ? 1 : 0.75;
        canvas.text(std::to_string((timer + second - 1) / second), middle.x + 60, middle.y, letters);
    }
    void report(Fields& fields) const override { fields("timer", timer); }
};
OBJECT(objdrowningtimer, Instance).no_sprite();
STANDS_STILL(objdrowningtimer);

class objTouchofDeath : public Instance {
public:
    bool collision = false;

    void cling() { collision = true; }
    void step() override {
        const Instance* player = first(info<objPlayer1>);
        if (!collision || !player) return;
        x = player->x;
        y = player->y;
    }
    void end_step() override {
        if (!exists<objPlayer1>()) destroy();
    }
};
OBJECT(objTouchofDeath, Instance).box(-8, -24, 8, 0).hidden().touches<objPlayer1>(&objTouchofDeath::cling);
STANDS_STILL(objTouchofDeath);
