// Twenty knocks within a minute, or she has him.
#include "art/pixels.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/chance.h"
#include "runtime/input.h"
#include "worlds/mind/queen/loss.h"

class objDemonQueenCopy_final;

// ---- What he would miss

// Small, since twenty of them may have to share the glass; each bears the mark of what is struck off the menu.
static auto struck_off(const char* nigiri) {
    return [nigiri](Pixels& p, int) { p.draw(nigiri, 0, {Ember, Bone, Blood}); };
}
constexpr Sprite::Shape thought_shape{.width = 11, .height = 8, .origin = {5.5, 4}};
SPRITE(sprSushi_1_x, thought_shape, struck_off(R"(
..#######..
.#1151152#.
#115115112#
#22#####22#
.#5b555b6#.
.#55b5b56#.
.#5b555b6#.
..#######..
)"));
SPRITE(sprSushi_2_x, thought_shape, struck_off(R"(
..######.##
.#151515#1#
#151515152#
#22#####22#
.#5b555b6#.
.#55b5b56#.
.#5b555b6#.
..#######..
)"));

class objnosushi : public Instance {
public:
    void created() override {
        sprite = choose({&sprSushi_1_x, &sprSushi_2_x});
        move(0.2, random(360));
    }
    void step() override {
        if (fade_timer > 0) {
            fade_timer--;
            return;
        }
        opacity -= 0.05;
        if (opacity <= 0) destroy();
    }

private:
    int fade_timer = 60;
};
OBJECT(objnosushi, Instance).sprite(sprSushi_1_x).depth(-1e5);

// ---- The test

void BUTTONMASHCONTROLLER::step() {
    if (timer == 0) {
        if (Instance* queen = first(info<objDemonQueenCopy_final>)) queen->alarm[2] = 1;
        return destroy();
    }
    timer--;
    if (!key_pressed('Z') && !(pad_connected(0) && pad_pressed(0, pad_bottom))) return;
    press_count++;
    auto* soul = first<objvuntdeadqueen_2>();
    if (soul) {
        soul->knock();
        create<objnosushi>(soul->x, soul->y);
    }
    play(snd_error, {.pitch = 1 + (press_count - 1) / (max_presses - 1.0)});
    if (press_count < max_presses) return;
    if (soul) soul->alarm[4] = 1;
    destroy();
}
OBJECT(BUTTONMASHCONTROLLER, Instance).no_sprite();
