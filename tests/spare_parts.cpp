// Tools of the workshop: tagged text, lists, old saves, and the machine that turns pictures into numbers.
#include "workshop/spare_parts.h"

#include "runtime/files.h"
#include "samples.h"
#include "state/kills.h"
#include "workshop/tagged_text.h"

class TheWelcomeTY_2;
class TheWelcomeTY_Vunt7;
class TheWelcomeTY_Vunt8;
class TheWelcomeTY_Vunt11;
class objGridCreator;

// Counts exact matches only, so a blended shade of the colour is left out.
static int inked(const Picture& picture, Colour colour) {
    return static_cast<int>(std::ranges::count(picture.pixels, colour));
}

TEST_CASE("tagged text types up to its count, in the colours of its tags") {
    // A tag or a pause takes one place in the count: "I<blue>I" needs 3, and at 2 its second
    // letter is still missing.
    const struct {
        const char* text;
        int count;
        bool done;
        Colour shown, hidden;
    } cases[] = {
        {"I<blue>I", 2, false, white, 0x0000ff},
        {"I<blue>I", 3, true, white, 0xff0000},
        {"<colour=FF0A80>I", 2, true, 0xff0a80, white},
        {"<shout>^2I", 2, false, black, white},
        {"", 0, true, black, white},
    };
    for (const auto& it : cases) {
        Picture picture(60, 40);
        Canvas canvas(picture);
        CHECK(draw_string(canvas, 2, 2, it.text, it.count) == it.done);
        // Black stands for nothing to look for; in those rows the check for white shows that no
        // letter was drawn.
        if (it.shown != black) CHECK(inked(picture, it.shown) > 0);
        CHECK(inked(picture, it.hidden) == 0);
    }
    Picture picture(60, 40);
    Canvas canvas(picture);
    // A tag that is never closed is an error, not text.
    CHECK_THROWS(draw_string(canvas, 0, 0, "a<blue", 9));
    Typist typist;
    draw_string(canvas, 0, 0, "ab^2c", 2, &typist);
    CHECK(typist.waittime == 30);
    CHECK(typist.pos == 1);
}

TEST_CASE("a text is split at its separators, and an empty piece is a piece") {
    CHECK(string_split("a,b,,c", ",") == std::vector<std::string>{"a", "b", "", "c"});
    // The separator may be longer than one character and is matched as a whole.
    CHECK(string_split("one, two", ", ") == std::vector<std::string>{"one", "two"});
    CHECK(string_split("whole", ";") == std::vector<std::string>{"whole"});
}

TEST_CASE("rounding by chance keeps the average") {
    double sum = 0;
    // Plain rounding would give 2 each time and miss the average by 0.25, far more than is allowed
    // here.
    for (int i = 0; i < 4000; i++) sum += round_chance(2.25);
    CHECK(sum / 4000 == doctest::Approx(2.25).epsilon(0.02));
    CHECK(round_chance(3) == 3);
}

TEST_CASE("an old count is kept and taken up again, and a damaged one is 0") {
    Playground playground;
    kill_counter_set(41);
    scr_savek();
    // Another number in between, so that a load that does nothing would be noticed.
    kill_counter_set(2);
    scr_loadk();
    CHECK(kill_counter_get() == 41);
    // A word where a number belongs; the 41 still in memory must not survive it either.
    IniFile("count.ini").set("killcount", "kill", "many");
    scr_loadk();
    CHECK(kill_counter_get() == 0);
}

TEST_CASE("the last screen of a trial version answers to the count") {
    // The cases sit at the edges: 68 and 84 get no answer, 69 has one of its own, and 70 and 83
    // get two different ones.
    const std::pair<double, const Type*> cases[] = {{68, nullptr},
                                                    {69, &info<TheWelcomeTY_Vunt11>},
                                                    {70, &info<TheWelcomeTY_Vunt7>},
                                                    {83, &info<TheWelcomeTY_Vunt8>},
                                                    {84, nullptr}};
    for (auto [kills, answer] : cases) {
        Playground playground;
        kill_counter_set(kills);
        create<TheWelcomeTY_2>(0, 0);
        // All three are looked for each time, so a wrong answer beside the right one fails too;
        // the null matches none of them.
        for (const Type* one : {&info<TheWelcomeTY_Vunt11>, &info<TheWelcomeTY_Vunt7>, &info<TheWelcomeTY_Vunt8>})
            CHECK((count(*one) == 1) == (one == answer));
    }
}

TEST_CASE("every frame of a picture becomes a row of numbers") {
    Playground playground;
    Instance& machine = create(info<objGridCreator>, 0, 0);
    // After the first 40 frames, one more is allowed for each frame of the picture.
    play(40 + machine.sprite->frames);
    IniFile file("grids.ini");
    CHECK(file.number("grids", "total", 0) == machine.sprite->frames);
    // Each pixel takes nine characters, so a picture of 10 by 10 would give a row of 900.
    CHECK(file.text("grids", "g0", "").size() == std::size_t(9 * machine.sprite->width * machine.sprite->height));
}
