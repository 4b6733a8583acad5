// What she has to say to whoever lets a chance pass. It is stitched into the hem, below everything that moves, and
// takes no key from him.
#include "art/fonts.h"
#include "framework/speech.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/font.h"
#include "runtime/instance.h"
#include "runtime/room.h"
#include "state/globals.h"
#include "worlds/mind/queen/arena_pictures.h"
#include "worlds/mind/queen/queen.h"

using Mocks = std::vector<std::string_view>;
static const Mocks to_one_who_dawdles = {"I was within reach, little tofu. You were polite.",
                                         "I lit a thread for you. You let it go out.",
                                         "No? Then you shall have the same course again.",
                                         "You carry an axe. Is it a keepsake?",
                                         "One thread, little tofu. It does not cut itself.",
                                         "So close, and so shy. I shall not tell the others.",
                                         "I bent down to you. In THIS gown."};
static const Mocks to_one_who_returns = {"Back already? Your plate is still warm.",
                                         "Again, little tofu? Do mind my threads this time.",
                                         "All my threads are mended. Do not touch them."};

// Holds one line at a time: say() picks it and sets age back to 0, and both the typing and the
// fading are worked out from age alone. A new line therefore cuts off the old one.
class Mockery : public Instance {
public:
    void created() override {
        if (global.finalfateobject) say(to_one_who_returns);
    }
    void step() override {
        const objdemonqueenboss* puppet = first<objdemonqueenboss>();
        // Keeps the last answer so that she speaks only when the immunity begins, not in each step
        // it lasts. Without a puppet it counts as over, and the next one can set her off again.
        const bool had_missed = std::exchange(has_missed, puppet && puppet->immune_to_damage);
        if (has_missed && !had_missed) say(to_one_who_dawdles);
        if (text.empty() || ++age > typing() + stays) return;
        // A sound for each letter as it appears: age 2 gives index 0, age 4 index 1. The count is
        // of bytes, which matches the letters only while the lines are plain ASCII.
        if (age <= typing() && age % frames_a_letter == 0)
            play(so_demonqueenchat, spoken(letters_of(text), static_cast<std::size_t>(age / frames_a_letter - 1)));
    }
    void draw(Canvas& canvas) override {
        // Above 1 until 30 frames before the end, then it serves as the opacity: 15 frames left
        // give 0.5.
        const double left = (typing() + stays - age) / 30.0;
        if (text.empty() || left <= 0) return;
        // Centred by the width of the whole line, so that it does not slide while it is being
        // typed.
        canvas.text(text.substr(0, static_cast<std::size_t>(age / frames_a_letter)),
                    room.width / 2 - text_size(text, {.font = &font_dialogue}).width / 2, her_table::near_edge + 9,
                    {.font = &font_dialogue, .colour = Cream, .opacity = std::min(left, 1.0), .outline = Ink});
    }

    void report(Fields& fields) const override {
        Instance::report(fields);
        fields("says", text);
    }

private:
    static constexpr int frames_a_letter = 2, stays = 150;
    std::string_view text;
    int age = 0;
    bool has_missed = false;

    int typing() const { return frames_a_letter * static_cast<int>(text.size()); }
    // The last line is static, so it outlives this object and the room. Each list needs at least
    // two different lines, or the search for another would never end.
    void say(const Mocks& mocks) {  // never the same twice in a row, nor in the next try
        static std::string_view last;
        do text = mocks[static_cast<std::size_t>(random_whole(0, static_cast<int>(mocks.size()) - 1))];
        while (text == last);
        last = text;
        age = 0;
    }
};
OBJECT(Mockery, Instance).no_sprite().depth(45);
