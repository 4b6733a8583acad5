/*
 * Each frame a marker compares the kill count with its total, and on a match it changes the music,
 * hangs a caption over the player, removes the visitors and destroys itself, so the change happens
 * once. The caption then lives by its own alarm and follows the view. The flashing sky is an
 * independent object that no code here creates.
 */
#include "framework/empty_world.h"

#include "art/figure.h"
#include "art/fonts.h"
#include "art/palette.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/pause.h"

class objPlayer1;

// High up: he walks on beneath it.
SPRITE(sprthereisnothingleft, {.width = 200, .height = 34, .origin = {100, 76}}, [](Canvas& c, int) {
    c.fill(Ink);
    c.box({0, 2, 200, 3}, Blood[2]);
    c.box({0, 31, 200, 32}, Blood[2]);
    c.text("There is nothing left.", 100, 17, {.font = &font_dialogue, .colour = Blood[1], .across = 0.5, .down = 0.5});
});

// The sky winces, no more often than every two seconds.
constexpr int wince = 24, calm = 48;  // frames of the picture
SPRITE(sprgenobgflash, view_sized(wince + calm), [](Canvas& c, int frame) {
    if (frame >= wince) return;
    // The factors 1, 2 and 3 repeat down the 14 bands, so neighbours differ in strength: band 4
    // gets 0.2 times the wave, band 5 gets 0.3.
    for (int band = 0; band < 14; band++)
        c.box({0, band * 16.0, 352, band * 16.0 + 15}, Blood[3], 0.1 * wave(frame, 2 * wince) * (band % 3 + 1));
});

class objthereisnothingleft : public Instance {
public:
    void created() override {
        play(snd_butterflychat);
        fade_in(*this, 7, 0.7);
        alarm[0] = 514;
    }
    void alarm0() override { fade_out(*this); }
    void step() override {
        if (!exists<objPlayer1>()) return destroy();
        // The origin lies 76 below the picture's top, so its 34 rows hang from 76 to 42 above the
        // middle of the view.
        x = view.middle().x;
        y = view.middle().y;
    }
};
OBJECT(objthereisnothingleft, Instance).sprite(sprthereisnothingleft).depth(-500);
STANDS_STILL(objthereisnothingleft);

void GenocideMarker::end_step() {
    // This is a test for equality: a marker left at the default total of 0 goes off at once while
    // the count is 0.
    if (kill_counter_get() != total) return;
    for (const Sound* theme : themes) stop(*theme);
    stop(snd_chainsawpower);
    loop(snd_genocide);
    if (Instance* player = first(info<objPlayer1>)) create<objthereisnothingleft>(player->x, player->y);
    for (const Type* visit : visits)
        for (Instance& each : all(*visit)) each.destroy();
    destroy();
}
OBJECT(GenocideMarker, Instance).no_sprite();

class objgenobgflash : public Instance {
public:
    // At this speed the 72 pictures last 120 frames of the game.
    void created() override { animation_speed = 0.6; }
};
OBJECT(objgenobgflash, Instance).sprite(sprgenobgflash);
