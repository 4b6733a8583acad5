/*
 * Shows the closing picture of an ending and, after 240 frames, fades in a prompt over 60 more. A
 * separate black object restarts the game when its alarm, set to 100, runs out.
 */
#include "story/endings/panels.h"

#include "art/fonts.h"
#include "runtime/room.h"

void EndPanel::draw(Canvas& canvas) {
    constexpr int looked_at = 240;
    EndingSet::draw(canvas);
    if (!waits || age < looked_at) return;
    const double shown = std::min(1.0, (age - looked_at) / 60.0);
    canvas.text(pad_connected(0) ? "press a button" : "press any key", 176, 210,
                {.font = &fnt_options, .colour = Bone[2], .opacity = shown, .across = 0.5, .outline = Ink});
}
OBJECT(EndPanel, EndingSet);

bool anything_pressed(PadButton before) {
    // The bound itself is left out: with pad_up, neither pad_up nor any button after it counts.
    for (int button = 0; button < before; button++)
        if (pad_pressed(0, static_cast<PadButton>(button))) return true;
    return any_key_pressed();
}

// ---- After the last picture

class roomrestartend : public Instance {
public:
    void created() override { alarm[0] = 100; }
    void alarm0() override { restart_game(); }
    void draw(Canvas& canvas) override { canvas.fill(Ink); }
};
OBJECT(roomrestartend, Instance).no_sprite();
