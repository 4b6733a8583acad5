/*
 * The kill count lives in the globals beside a second value to which it can return. Kills move the
 * count alone, setting moves both, and resetting goes back to the second. The route flags are
 * worked out from the count when choose_route is called, not at each kill. The markers watch the
 * same count and turn a room silent and empty once it equals the total of their world.
 */
#include "framework/kills.h"

#include "art/fonts.h"
#include "art/palette.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"

class objPlayer1;
class objTwoTrigger;
class objTwoTrigger_2;
class objTwo_jump;
class objTwo_jump2;
class objTwo_fall;

// The static flag lasts from call to call. A second call does no more than report itself; the
// count is untouched either way.
void kill_counter_init() {
    static bool exists = false;
    if (exists) say("ERR: Cannot initialize kill counter more than once!");
    exists = true;
}

double kill_counter_get() { return global.kill_counter; }

// The value to return to is left alone here, which is what lets a reset undo the kill.
double kill_counter_increment() {
    if (global.debug) play(snd_headball);
    global.kill_counter_has_updated = true;
    global.kill_counter += 1;
    say("DEBUG: Killcount set to: " + global.kill_counter.text());
    return global.kill_counter;
}

// Nothing stops the count at 0, and a negative one makes choose_route keep the flags it finds.
double kill_counter_decrement() {
    global.kill_counter_has_updated = true;
    global.kill_counter -= 1;
    return global.kill_counter;
}

void kill_counter_set(double count) {
    global.kill_counter = global.kill_counter_last = count;
    global.kill_counter_has_updated = false;
}

// After a set to 5 and two kills the count is 7; this makes it 5 again and clears the updated flag
// too.
void kill_counter_reset() { kill_counter_set(global.kill_counter_last); }

bool kill_counter_is_updated() { return global.kill_counter_has_updated; }

void choose_route() {
    double count = global.kill_counter;
    if (count < 0) return;
    // Reaching the full number without happysatan is still neutral, since the next line asks just
    // for one kill and no genocide.
    global.genocide = count >= everybody && global.happysatan;
    global.neutral = count >= 1 && !global.genocide;
    global.pacifist = count < 1;
}

// ---- A world in which nobody is left

// High up: he walks on beneath it.
SPRITE(sprthereisnothingleft, {.width = 200, .height = 34, .origin = {100, 76}}, [](Canvas& c, int) {
    c.fill(Ink);
    c.box({0, 2, 200, 3}, Blood[2]);
    c.box({0, 31, 200, 32}, Blood[2]);
    c.text("There is nothing left.", 100, 17, {.font = &font_dialogue, .colour = Blood[1], .across = 0.5, .down = 0.5});
});

// The sky winces.
SPRITE(sprgenobgflash, {.width = 352, .height = 224, .frames = 8}, [](Canvas& c, int frame) {
    // Odd frames begin one band lower, and the gaps widen as the colour fades: frame 0 fills bands
    // 0, 2, 4 and so on at 0.5, frame 7 only bands 1, 6 and 11 at 0.08.
    for (int band = frame % 2; band < 14; band += 2 + frame / 2)
        c.box({0, band * 16.0, 352, band * 16.0 + 12}, Blood[3], 0.5 - frame * 0.06);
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
        // Without a player the caption goes at once, with no fade and before its alarm.
        if (!exists<objPlayer1>()) return destroy();
        x = view.middle().x;
        y = view.middle().y;
    }
};
OBJECT(objthereisnothingleft, Instance).sprite(sprthereisnothingleft).depth(-500);

// Waits in the rooms of its world until the last resident has fallen.
class GenocideMarker : public Instance {
public:
    double total = 0;
    std::vector<const Sound*> themes;
    std::vector<const Type*> visits;  // nobody comes to see an empty world

    void end_step() override {
        if (kill_counter_get() != total) return;
        for (const Sound* theme : themes) stop(*theme);
        loop(snd_genocide);
        // The player's place is just a start, as the caption's own step moves it to the middle of
        // the view. With no player there is no caption, but the rest still happens.
        if (Instance* player = first(info<objPlayer1>)) create<objthereisnothingleft>(player->x, player->y);
        for (const Type* visit : visits)
            for (Instance& each : all(*visit)) each.destroy();
        destroy();
    }
};
OBJECT(GenocideMarker, Instance).no_sprite();

// From here on the markers differ in data alone: the total to wait for, the music to silence and
// the types to remove.
VARIANT(objGeno_RR, GenocideMarker, {
    total = reef_total, themes = {&snd_rroverworld}, visits = {&info<objTwoTrigger>, &info<objTwo_jump>};
});
VARIANT(objGeno_DD, GenocideMarker, {
    total = desolate_total, themes = {&snd_desolatedemise, &snd_storyintro};
    visits = {&info<objTwo_fall>, &info<objTwo_jump2>, &info<objTwoTrigger_2>};
});
VARIANT(objGeno_Frost, GenocideMarker, {
    total = frost_total, themes = {&snd_storyintro}, visits = {&info<objTwoTrigger>, &info<objTwo_jump>};
});
VARIANT(objGeno_Water, GenocideMarker, {
    total = water_total, themes = {&snd_underwatertrack}, visits = {&info<objTwoTrigger>, &info<objTwo_jump>};
});
VARIANT(objGeno_PP, GenocideMarker, { total = pink_total, themes = {&snd_pinkparadise}; });
// It waits for the same number that choose_route demands for genocide. With no visits listed, the
// clearing loop has nothing to do.
VARIANT(objGeno_H, GenocideMarker, { total = everybody, themes = {&snd_pinkparadise, &cloudstrack}; });

class objgenobgflash : public Instance {
public:
    void created() override { animation_speed = 0.6; }
};
OBJECT(objgenobgflash, Instance).sprite(sprgenobgflash);
