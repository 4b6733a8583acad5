// The cell when all is over. Everybody has gone home, and somebody comes out from under his cap.
#include "art/brush.h"
#include "art/figure.h"
#include "art/rainbow.h"
#include "cast/portraits.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "story/endings/pacifist/chair.h"
#include "story/endings/witnesses.h"
#include "worlds/prison/cell/cell.h"

// Plays the quiet end in the cell: one witness comes round, turns about, asks his question and
// leaves, while coloured dust settles around an empty chair. The script waits for the alarm that
// this closing carries, so talk and change of room hang together by its number. The dust runs on
// its own count of steps and takes no part in that.
static const Closing spr_deactivate_head_intro2{{cue<class objPrison_passending_tomconc>(1, 200)}};

class objPrison_passending_tomconc : public Witness {
public:
    void created() override { act(come_to()); }

private:
    Script come_to() {
        co_await after(110);
        sprite = &sprWalk_standshocked1;
        stretch.x = -1;
        co_await after(50);
        stretch.x = 1;
        co_await after(40);
        stretch.x = -1;
        sprite = &sprWalk_stand2;
        co_await after(50);
        talk({{"What just happened?^2#And is there a form for it?", &wo_4, &so_officerchat}},
             spr_deactivate_head_intro2);
        // Must be the alarm named in the closing above, or he stays in the cell for good.
        co_await on_alarm(1);
        go_to(roomPrison_cell_outside);
    }
};
OBJECT(objPrison_passending_tomconc, Witness).sprite(sprWalk_standshocked4);

// What is left of a rainbow, as it settles.
class RainbowDust : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // No grain is stored. Each place is worked out anew from the grain's number and the age,
        // with a different second number for each trait so that they do not go together.
        for (int grain = 0; grain < 90; grain++) {
            const double from = 190 * brush::scatter(grain, 1) - 10, lands = 186 + 22 * brush::scatter(grain, 2);
            // The floor for this grain: it falls at its own speed and stays where it lands.
            const double fallen = std::min(lands, from + age * (0.12 + 0.2 * brush::scatter(grain, 3)));
            // Swaying ends on landing, or the dust would slide about on the floor. The 31 per
            // grain keeps them from swaying in step.
            const double aside = fallen < lands ? 5 * wave(age + 31 * grain, 170) : 0;
            canvas.point(60 + 230 * brush::scatter(grain, 4) + aside, fallen, rainbow_colours[grain % 6], 0.8);
        }
    }

private:
    int age = 0;
};
OBJECT(RainbowDust, Instance).sprite(sprEmptyChair).depth(1);

ROOM(roomPrison_cell_afterspace, Nowhere) {
    plan.like(holding_cell)
        .entry([] {
            // The cell has to look as the earlier events left it, dents included, so this is set
            // on entering.
            the_cell().mood = HoldingCell::lamplit;
            the_cell().show_old_dents();
            the_cell().struck({236, 58});
        })
        .place<RainbowDust>(176, HoldingCell::floor)
        .place<objPrison_passending_tomconc>(84, 184);
}
