// Another way to begin: she has a word first, and his soul walks in.
#include "cast/vuntari.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "worlds/frost/boss/fridge.h"

// Queues a spoken scene of twelve lines in one go and lets two of them trigger events.
// objPassboss_intro hands each line to the text box with a face, a voice and perhaps a callback;
// the callbacks then make objSubcon_intro, who walks in, and objShake when their lines come up.
class objShake;
class objSubcon_intro;

// A callback is told whether its line is closing. Acting just when it is not keeps one line from
// bringing in two of him.
static void scr_spawnsubintro(int, bool closing) {
    if (!closing) create<objSubcon_intro>(16, 176);
}
static void scr_shake(int, bool closing) {
    if (!closing) create<objShake>(176, 112);
}

class objPassboss_intro : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        textbox_set_alignment(0, -1);
        const struct {
            std::string_view text;
            // Lines without a callback of their own pass this empty one.
            LineCallback callback = {};
        } lines[] = {{"So it has come to this.#My soul, in somebody else's head, with the light on."},
                     {"Do not look. I have nothing on but clay."},
                     {"I was promised souls. One grows on them, you know.#I have been living on hope."},
                     {"Hope is mostly water."},
                     {"...", scr_spawnsubintro},
                     {"Who is that? I had the body put to sleep.#I paralysed it myself."},
                     {"Oh. I see. With the body out of the way,#somebody had to mind the shop."},
                     {"So you are what was underneath.#You are thinner than I thought."},
                     {"Then hear me, underneath."},
                     {"That body shall not sit in a prison.#I have plans for it, and one is a hat."},
                     {"I SWEAR IT BY MY FIVE HORNS!", scr_shake},
                     {"And you I shall harvest by hand."}};
        for (const auto& line : lines) {
            textbox_queue_dialog(line.text, &spr_face_iceboss, line.callback, &so_chat);
            for (obj_textbox_system& box : all<obj_textbox_system>()) box.text_speed = 30;
        }
    }
};
OBJECT(objPassboss_intro, Instance).no_sprite();

class objSubcon_intro : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        // One pixel a frame for 120 frames takes him from x 16 to 136, where alarm0 stops him and
        // swaps the walking picture for the standing one.
        move(1, 0);
        alarm[0] = 120;
    }
    void alarm0() override {
        halt();
        sprite = &sprPlayerIdle_sub;
    }
};
OBJECT(objSubcon_intro, Instance).sprite(sprPlayerRun_sub);
