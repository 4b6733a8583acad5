// The screen on which a trial version ends: how many are dead, and what he says to that.
#include "art/fonts.h"
#include "art/lettering.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "runtime/input.h"
#include "state/globals.h"
#include "state/kills.h"
#include "story/endings/sets.h"

namespace {

// Sets wavering lines of text over a painted meadow and picks one of ten answers by the number of
// kills. EndText holds a place and its rows, and the variants differ only in those. TheWelcomeTY_2
// starts the rest: it makes objEndScreenKills, which creates the answer, writes the number and
// waits for the key that restarts the game. global.fixtext is read at each draw and moves the
// lines sideways between two layouts.
constexpr double blank = 1;        // px: the lines were centred with blanks
constexpr double row_height = 10;  // the lowest row ends on the picture's last line

// A row that gives one number keeps late_blanks at 0 and so starts right at late_x later on.
struct Row {
    std::string_view text;
    int blanks = 0, late_blanks = 0;  // late: once the severed head is beaten
};

// The letters ride up and down, each in its turn.
void draw_riding(Canvas& canvas, std::string_view text, double x, double y, int time) {
    // Each letter is drawn alone, because its height depends on its index and the time. The index
    // counts blanks too, and x moves on by the letter's own advance.
    for (int at = 0; char letter : text) {
        canvas.text({&letter, 1}, x, y + chat_wobble(at++, time), {.font = &f_chat});
        x += f_chat.glyph(letter).advance;
    }
}

}

class EndText : public Instance {
public:
    Point at{110, 200};  // in the room, wherever it was made
    double late_x = 110;
    std::vector<Row> rows;

    void step() override { time++; }
    void draw(Canvas& canvas) override {
        // Only the left edge changes with fixtext, not the height. For TheWelcomeTY_Vunt2 the
        // first row starts at 110 + 22 = 132 and later at 110, while the second stays at 124; they
        // lie at y 200 and 210.
        const double left = global.fixtext ? late_x : at.x;
        for (double down = at.y; const Row& row : rows) {
            draw_riding(canvas, row.text, left + blank * (global.fixtext ? row.late_blanks : row.blanks), down, time);
            down += row_height;
        }
    }

private:
    int time = 0;
};
OBJECT(EndText, Instance).no_sprite();

// ---- The picture behind it: the meadow where it all began, and who is left on it

SPRITE(sprEndOfDemo, ending::view, [](Picture& p, int) {
    constexpr Colour dusk[] = {0x14122e, 0x2b2a5e, 0x54418a, 0x9b5a9c, 0xe08a8a};
    constexpr Colour meadow[] = {0x333d71, 0x241f48, Ink};
    ending::sky(p, {.shades = dusk, .horizon = 118, .clouds = 0.1, .light = {176, 118}, .glow = 0.2});
    ending::slope(p, {{112, 106, 112, 118, 112, 104, 110}, meadow, 14, 3});
    {
        Figure f(p);
        // The shadow goes first, so that he stands on it; it shares the point (176, 193) with the
        // group below, and the two must move together.
        f.ball({176, 193}, {13, 2}, {0x333d71, 0x333d71, 0x241f48, 0x241f48});
        f.group({.at = {176, 193}}, [&] {
            vuntari::draw(f, {.near_hand = {-7, 6}, .far_hand = {8, 5}, .eye = Pose::smile}, vuntari::low);
        });
    }
    draw_tofu_word(p, "VUNTARI", {176, 48}, {.height = 34});
    draw_tofu_word(p, "THE QUIET RAVARI", {176, 82},
                   {.height = 12, .width = 10, .stroke = 2.5, .ramp = Gold, .tilted = 0});
});
KIND(EndOfDemo, EndingSet, sprEndOfDemo, {
    life = [](Canvas& canvas, int age) {
        ending::drift(canvas, age, {.bright = Gold[1], .dim = Gold[3], .speed = {0.2, -0.1}, .count = 16});
    };
}).depth(100);

// ---- His answers

#define ANSWER(name, ...) VARIANT(name, EndText, { rows = __VA_ARGS__; })
VARIANT(TheWelcomeTY_Vunt1, EndText, {
    at.x = 150;
    rows = {{"see you on a dark night.", 14}};
});
ANSWER(TheWelcomeTY_Vunt2, {{"Getting the hang of it huh?", 22}, {"Not bad at all!", 14, 14}});
ANSWER(TheWelcomeTY_Vunt3, {{"welcome to a fun new", 27}, {"family friendly game", 12, 7}});
ANSWER(TheWelcomeTY_Vunt4, {{"Strangely beautiful in its", 25}, {"own twisted way.", 13, 8}});
ANSWER(TheWelcomeTY_Vunt5, {{"If this was a video game that", 23}, {"would be a new high score !", 21}});
ANSWER(TheWelcomeTY_Vunt6, {{"Every mortal burns out", 19}, {"beneath our eternal night.", 22}});
ANSWER(TheWelcomeTY_Vunt7, {{"Behold, we turn this foraken", 22}, {"land into a crimson canvas.", 20}});
ANSWER(TheWelcomeTY_Vunt8, {{"APOCALYPSE.", 12, 12}});
ANSWER(TheWelcomeTY_Vunt9, {{"A score of souls now", 25, 3}, {"lies in silence.", 16, 4}});
ANSWER(TheWelcomeTY_Vunt11, {{"nice.", 12, 12}});

// Takes the first row whose number is reached, so the rows must run from high to low: 75 gives the
// answer for 70, exactly 69 has its own, and 84 or more gives null, no answer. The row for 0
// ensures a match as long as kills is not negative; the result is read without a test for the end.
static const Type* answer_to(double kills) {
    const std::pair<double, const Type*> from[] = {
        {84, nullptr},
        {80, &info<TheWelcomeTY_Vunt8>},
        {70, &info<TheWelcomeTY_Vunt7>},
        {69, &info<TheWelcomeTY_Vunt11>},
        {60, &info<TheWelcomeTY_Vunt6>},
        {50, &info<TheWelcomeTY_Vunt5>},
        {40, &info<TheWelcomeTY_Vunt4>},
        {30, &info<TheWelcomeTY_Vunt3>},
        {20, &info<TheWelcomeTY_Vunt9>},
        {10, &info<TheWelcomeTY_Vunt2>},
        {0, &info<TheWelcomeTY_Vunt1>},
    };
    return std::ranges::find_if(from, [&](auto& row) { return kills >= row.first; })->second;
}

// ---- The count and the labels

class objEndScreenKills : public Instance {
public:
    void created() override {
        // The answer is chosen once, here. The x and y passed on do not place it, since EndText
        // draws from its own at.
        if (const Type* answer = answer_to(kill_counter_get())) create(*answer, x, y);
    }
    void keys() override {
        if (key_pressed(key_enter) || pad_pressed(0, pad_bottom) || pad_pressed(0, pad_start)) restart_game();
    }
    void draw(Canvas& canvas) override { canvas.text(global.kill_counter.text(), x, y, {.font = &f_chat}); }
};
OBJECT(objEndScreenKills, Instance).no_sprite();

VARIANT(TheWelcomeTY, EndText, {
    at = {20, 131};
    late_x = 20;
    rows = {{"development is ongoing, this is the end for now!", 52, 2}};
});
VARIANT(TheWelcomeTY_3, EndText, {
    at.x = 50;
    late_x = 30;
    rows = {{"vuntaris"}, {"response:"}};
});
// Both edges are 300, so these rows stay put when fixtext changes.
VARIANT(TheWelcomeTY_Vunt10, EndText, {
    at.x = late_x = 300;
    rows = {{"PRESS"}, {"ENTER."}};
});

class TheWelcomeTY_2 : public EndText {
public:
    TheWelcomeTY_2() {
        at = {50, 151};
        late_x = 50;
        rows = {{"number of residents killed:", 15}};
    }
    // The count has a fixed place of its own and does not follow the label, which starts at 50 +
    // 15 = 65 and later at 50.
    void created() override { create<objEndScreenKills>(234, 153); }
};
OBJECT(TheWelcomeTY_2, EndText);
