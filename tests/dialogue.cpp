// Players read for hours: nothing may be lost, hurried past or closed by accident.
#include "framework/dialogue.h"

#include <cctype>
#include <filesystem>
#include <fstream>

#include "art/fonts.h"
#include "art/interface_pictures.h"
#include "cast/portraits.h"
#include "runtime/canvas.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "samples.h"
#include "state/globals.h"

// These tests queue lines as the game does and then act as the player: Talk moves the clock and
// the frames on together, taps keys, and reads the box through its report. Some need no box at all
// and check the functions that take the codes out of a line and break it into rows. One reads the
// game's own sources, picks out the spoken lines and checks that each fits beside a portrait. The
// others follow a line from its first letter to its closing: its pace, its pages, its callbacks,
// its portrait, and a question's answer.
class obj_pausewindow_2;

static const Land Empty("nothing");
ROOM(talk, Empty) {}
ROOM(talk_over, Empty) {}

// A room in which time passes as the test wants it.
class Talk {
public:
    Talk() { wait(2); }

    void wait(int frames = 1, double frames_a_second = 60) {
        for (int i = 0; i < frames; i++) {
            // The clock moves by 1000 / frames_a_second before each frame: 16.7 milliseconds at
            // 60, 50 at 20. So a test can change the frame rate without changing how much time
            // passes in a second.
            drive_clock(clock += 1000 / frames_a_second);
            play();
        }
    }
    // The key is down for one frame and up for the next. A tap therefore costs 2 frames, and
    // another tap of the same key is a new press.
    void tap(int key) {
        input::key(key, true);
        wait();
        input::key(key, false);
        wait();
    }
    // What stands in the box: the text as far as it is typed, "" when there is none.
    static std::string text() {
        auto* box = first<obj_textbox_system>();
        Fields fields;
        if (box) box->report(fields);
        std::size_t text = fields.text.find("text=");
        // 5 is the length of "text=". Everything behind it is returned, so the text has to come
        // last in the report.
        return text == std::string::npos ? "" : fields.text.substr(text + 5);
    }
    static bool full() {
        Fields fields;
        first<obj_textbox_system>()->report(fields);
        return fields.text.find("full=1") != std::string::npos;
    }

private:
    double clock = 1000;
    Playground ground{{"talk", "talk_over"}};
};

TEST_CASE("what is said under the pause lies behind its window") {
    Talk talk;
    textbox_queue_dialog("Leave the forms!");
    talk.wait();
    const Box window = create(info<obj_pausewindow_2>, view.middle().x, view.middle().y).box();
    talk.wait();
    const Picture with_it = game::draw_frame();
    // No play() comes between the two pictures, so hiding the box is all that changes from one to
    // the other.
    first<obj_textbox_system>()->visible = false;
    const Picture without = game::draw_frame();
    int around = 0, inside = 0;  // pixels of it
    for (int y = 0; y < with_it.height; y++)
        for (int x = 0; x < with_it.width; x++) {
            // Two opposite corners are enough for a rectangle. Pixels within 3 of the window's
            // edge count as around it, not as inside.
            const bool lies_inside = window.contains({x - 3.0, y - 3.0}) && window.contains({x + 3.0, y + 3.0});
            (lies_inside ? inside : around) += with_it.at(x, y) != without.at(x, y);
        }
    CHECK(around > 0);
    CHECK(inside == 0);
}

TEST_CASE("codes leave the text and keep their places") {
    using enum TextEffect::Kind;
    // An effect is placed by its index in the cleaned text: "the horror." has 11 characters, so
    // the pause behind it stands at 11. Characters are counted, not bytes, so the pause after
    // "café" stands at 4. An unknown code and a torn one vanish without effect, while a backslash
    // keeps a ^ or another backslash in the text.
    const struct {
        std::string_view written;
        std::u32string_view read;
        std::vector<TextEffect> effects;
    } cases[] = {
        {"the horror.^2 the horror.", U"the horror. the horror.", {{11, pause}}},
        {"^1a^1b^0c", U"abc", {{0, half_speed}, {1, half_speed}, {2, normal_speed}}},
        {"a^9b", U"ab", {}},
        {R"(2\^3 and a\\b, a\bc)", UR"(2^3 and a\b, ac)", {}},
        {"torn^", U"torn", {}},
        {"café^2 ñ", U"café ñ", {{4, pause}}},
    };
    for (auto& c : cases) {
        CAPTURE(c.written);
        auto [text, effects] = string_calculate_effects(c.written);
        CHECK(text == c.read);
        CHECK(effects == c.effects);
    }
}

TEST_CASE("rows break between words, and only a word longer than a row is cut") {
    const std::u32string texts[] = {
        U"Good evening, sir. Would you mind putting that down? We have had complaints from the sandwiches.",
        U"One#two##three",
        U"Ooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooh! No.",
        U"a Wooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooooow",
        U"Señor, où est l'été? Ça va - très bien; naïve façade/über: éééééééééééé ééééééééééé éééééééééé",
    };
    auto ink = [](std::u32string row) {
        while (row.ends_with(U' ')) row.pop_back();
        std::string plain;
        for (char32_t c : row) plain += c < 128 ? static_cast<char>(c) : 'e';  // accents make no letter wider
        return text_size(plain, {.font = &font_dialogue}).width;
    };
    for (auto& text : texts)
        for (double width = 40; width < 240; width++) {
            CAPTURE(width);
            std::u32string wrapped = string_wrap_format(text, width, font_dialogue), row;
            std::size_t read = 0;  // of the text: nothing may be missing, doubled or in another order
            for (char32_t c : wrapped) {
                // The wrapped text is read alongside the original. Equal characters move both on,
                // and anything else must be an inserted '#'. A '#' of the original is matched like
                // a letter and begins a new row.
                if (read < text.size() && text[read] == c) {
                    read++;
                    row = c == '#' ? U"" : row + c;
                    continue;
                }
                REQUIRE(c == '#');  // a break of its own
                CHECK(ink(row) <= width);
                bool between_words = !row.empty() && std::u32string_view(U"., !?-;:/").find(row.back()) != row.npos;
                // A row may end inside a word only when it is more than 0.6 full: at width 100,
                // more than 60 pixels.
                CHECK((between_words || ink(row) > width * 0.6));
                CHECK(text[read] != ' ');
                row.clear();
            }
            CHECK(read == text.size());
        }
}

// Adjacent ones are one text, as for the compiler.
static std::vector<std::string> texts_in(const std::string& source) {
    std::vector<std::string> texts;
    bool goes_on = false;
    for (std::size_t at = 0; at < source.size(); at++) {
        if (source.compare(at, 2, "//") == 0) {
            // This stops on the line break, which counts as space, so a comment between two
            // literals does not separate them.
            at = source.find('\n', at);
        } else if (source.compare(at, 3, "R\"(") == 0) {
            at = source.find(")\"", at) + 1;
        } else if (source[at] == '\'' && source[at + 2] == '\'') {
            // A quoted character is stepped over whole, or the one in '"' would open a text.
            at += 2;
        } else if (source[at] == '"') {
            if (!goes_on) texts.emplace_back();
            for (at++; source[at] != '"'; at++) {
                const bool escaped = source[at] == '\\';
                // Moving on to the escaped character keeps \" from ending the text. \n becomes a
                // line break, and other escapes merely lose their backslash.
                if (escaped) at++;
                texts.back() += escaped && source[at] == 'n' ? '\n' : source[at];
            }
            goes_on = true;
        } else if (!std::isspace(static_cast<unsigned char>(source[at]))) {
            goes_on = false;
        }
        // The file ended in a comment without a line break. Without this, at++ would turn npos
        // into 0 and the file would be read again from the start.
        if (at == source.npos) break;
    }
    return texts;
}

static std::string text_of(const std::filesystem::path& file) {
    std::ifstream in(file);
    return {std::istreambuf_iterator<char>(in), {}};
}

TEST_CASE("every line of the story fits its box, and breaks only where its writer wants it") {
    const double beside_a_portrait = sprchattextbox.width - 86;
    // It stands there without one.
    const std::string_view needs_the_whole_box = "You will use it to Summon them when it is needed most.";
    const auto sources = std::filesystem::canonical(fixtures).parent_path() / "src";
    int lines = 0;
    for (const char* folder : {"props", "scenes", "sidegames", "story", "worlds"})
        for (auto& file : std::filesystem::recursive_directory_iterator(sources / folder)) {
            if (file.path().extension() != ".cpp") continue;
            for (const std::string& text : texts_in(text_of(file.path()))) {
                // The bytes are passed as unsigned because isalpha() is undefined for negative
                // values, which a plain char may hold in accented letters.
                const bool is_said = std::ranges::any_of(text, [](unsigned char c) { return std::isalpha(c); }) &&
                                     text.find_first_of("|\n") == text.npos;  // not a tune, a pattern or a painted sign
                if (!is_said || text == needs_the_whole_box) continue;
                CAPTURE(text);
                const std::u32string plain = string_calculate_effects(text).text;
                // If the wrapped text is unchanged, no break had to be added. The codes were taken
                // out before, since they take up no room in a row.
                CHECK(string_wrap_format(plain, beside_a_portrait, font_dialogue) == plain);
                // Fewer than 3 breaks make 3 rows at most.
                CHECK(std::ranges::count(plain, U'#') < 3);
                lines++;
            }
        }
    // This catches a scan that finds too little, for which the checks above would pass without
    // having tested anything.
    CHECK(lines > 1000);
}

TEST_CASE("letters come by the clock, however fast the frames are") {
    // The 52 letters are more than the most allowed after one second, so the end of the text
    // cannot hide a pace that is too fast. With ^2 behind "abc", 3 letters still stand there after
    // 2 seconds, and at least 6 after 2.3.
    const struct {
        const char* text;
        double frames_a_second, seconds;
        std::size_t least, most;  // letters
    } cases[] = {
        {"abcdefghijklmnopqrstuvwxyzabcdefghijklmnopqrstuvwxyz", 60, 1, 29, 32},
        {"abcdefghijklmnopqrstuvwxyzabcdefghijklmnopqrstuvwxyz", 350, 1, 33, 36},
        {"abcdefghijklmnopqrstuvwxyzabcdefghijklmnopqrstuvwxyz", 20, 1, 19, 21},  // one a frame at most
        {"abc^2defghijklmnop", 60, 2, 3, 3},
        {"abc^2defghijklmnop", 60, 2.3, 6, 11},
        {"ab^1cdefghijklmnopqrstuvwxyzabcd", 60, 1, 15, 18},
        {"ab^1^1cd^0efghijklmnopqrstuvwxyz", 60, 1, 19, 27},
    };
    for (auto& c : cases) {
        CAPTURE(c.text);
        CAPTURE(c.seconds);
        Talk talk;
        textbox_queue_dialog(c.text);
        talk.wait(1 + static_cast<int>(c.seconds * c.frames_a_second), c.frames_a_second);
        CHECK(talk.text().size() >= c.least);
        CHECK(talk.text().size() <= c.most);
    }
}

TEST_CASE("a slow line slows no other, whether it is read or hurried through") {
    for (bool is_hurried : {false, true}) {
        CAPTURE(is_hurried);
        Talk talk;
        textbox_queue_dialog("Oh.^1 Oh no.");
        textbox_queue_dialog("abcdefghijklmnopqrstuvwxyzabcdefghijklmnopqrstuvwxyz");
        talk.wait(10);
        if (is_hurried) talk.tap('X');
        talk.wait(60);
        REQUIRE(talk.full());
        talk.tap('Z');
        talk.wait(60);
        // 29 is also the least that the test of the clock accepts after one second at 60 frames.
        CHECK_MESSAGE(talk.text().size() >= 29, "the line after a slow one is slow, too");
    }
}

TEST_CASE("Z turns only what has been read, X hurries, and nothing is skipped") {
    Talk talk;
    std::string_view long_text =
        "First of all, the rules. Nobody eats before the sheriff has eaten, nobody sits on the blanket with his shoes "
        "on, nobody feeds the demon, and nobody, I repeat nobody, asks what is in the pudding. Enjoy your stay.";
    textbox_queue_dialog(long_text);
    textbox_queue_dialog("Second.");
    talk.wait(10);
    std::string before = talk.text();
    talk.tap('Z');
    // The text may have grown meanwhile, but it must still be the same page.
    CHECK(talk.text().starts_with(before));
    CHECK_FALSE(talk.full());

    std::string all;
    int pages = 0;
    for (; talk.text() != "Second." && pages < 10; pages++) {
        talk.tap('X');  // to the end of the page, and no further
        talk.wait(3);
        REQUIRE(talk.full());
        // A full page has to wait for a key, however long it stands there.
        talk.wait(60);
        all += talk.text();
        talk.tap(pages % 2 ? 'X' : 'Z');
        // No page of the long text begins with a capital S, so this is the second line. 30 frames
        // let it be typed to its end, which is what the loop waits for.
        if (talk.text().starts_with("S")) talk.wait(30);
    }
    CHECK(pages > 1);
    std::erase(all, '\n');
    CHECK(all == long_text);
    talk.tap('Z');
    CHECK(talk.text().empty());
    CHECK_FALSE(is_textbox_active());
}

TEST_CASE("a line tells its beginning and its end; a scene's last one takes the box away unseen") {
    Talk talk;
    std::string heard;
    auto tell = [&](int id, bool closing) { heard += std::to_string(id) + (closing ? "-" : "+"); };
    textbox_set_alignment(0, -1);
    textbox_queue_dialog("Hi", nullptr, tell);
    textbox_queue_dialog("", nullptr, tell);
    // This callback puts away the very box that is calling it. The new talk starts again at number
    // 1 and has alignment 1, not the -1 set above, so neither is taken over from the old box.
    textbox_queue_dialog("...", nullptr, [&](int id, bool closing) {
        tell(id, closing);
        textbox_put_away();
        CHECK(textbox_queue_dialog("Another talk") == 1);  // in a box of its own, where it belongs
        CHECK(first<obj_textbox_system>()->display_yalign == 1);
    });
    textbox_queue_dialog("Nobody hears this", nullptr, tell);
    for (int i = 0; i < 40 && talk.text() != "Another talk"; i++) {
        talk.wait(10);
        CHECK(talk.text() != "...");
        // The empty line shows nothing to go by, so it is recognised by what was heard: after
        // 1+1-2+ it has begun and waits for its key.
        if (talk.text() != "" || heard == "1+1-2+") talk.tap('Z');
    }
    CHECK(heard == "1+1-2+2-3+");
    CHECK(count<obj_textbox_system>() == 1);
    go_to("talk_over");
    talk.wait();
    CHECK(info<obj_textbox_system>.moving.empty());  // those that were put away are gone too
}

TEST_CASE("a portrait speaks while its line is typed, and no longer") {
    Talk talk;
    textbox_queue_dialog("Good evening.^2 Sir.", &wo_7);
    CHECK(!textbox_speaker());
    talk.wait(10);
    CHECK(textbox_speaker() == &wo_7);
    // At about 30 letters a second, the 13 before the code take some 26 frames. After 70 frames
    // the line is in its pause, and 100 later the rest has been typed too.
    talk.wait(60);  // he pauses
    CHECK(!textbox_speaker());
    talk.wait(100);
    CHECK(talk.full());
    CHECK(!textbox_speaker());
    textbox_queue_dialog("And another thing.", &wo_7);
    talk.tap('Z');
    talk.wait(4);
    CHECK(textbox_speaker() == &wo_7);
    textbox_put_away();
    CHECK(!textbox_speaker());
}

TEST_CASE("the question waits for a choice, and for that alone") {
    // The choice moves one step at a time and stops at either side. Right, right, left goes 1, 1,
    // 0, so Z finds nothing chosen. Left, left, right, right goes -1, -1, 0, 1, which means leave.
    const struct {
        std::vector<int> keys;
        bool locked;
        const char* answer;
    } cases[] = {
        {{'Z', 'Z'}, false, ""},
        {{key_left, 'X'}, false, ""},
        {{key_left, 'Z'}, false, "kill"},
        {{key_right, 'Z'}, false, "leave"},
        {{key_right, key_right, key_left, 'Z'}, false, ""},  // back in the middle
        {{key_left, key_left, key_right, key_right, 'Z'}, false, "leave"},
        {{key_left, 'Z'}, true, ""},
    };
    for (auto& c : cases) {
        CAPTURE(&c - cases);
        Talk talk;
        std::string answer;
        textbox_queue_question([&](int id, bool kill) {
            CHECK(id == 1);
            answer += kill ? "kill" : "leave";
        });
        // Nothing can be queued behind an open question. Once it is answered, the next line is
        // accepted again, as number 2.
        CHECK_THROWS(textbox_queue_dialog("Too late"));
        CHECK_THROWS(textbox_queue_question({}));
        talk.wait(2);
        global.textbox_input_disabled = c.locked;
        for (int key : c.keys) talk.tap(key);
        // global outlives this Talk, so the lock has to be lifted before the next case.
        global.textbox_input_disabled = false;
        CHECK(answer == c.answer);
        CHECK(is_textbox_active() == answer.empty());
        if (!answer.empty()) CHECK(textbox_queue_dialog("And then?") == 2);
    }
}

TEST_CASE("a line without keys stays, and a second box gives way") {
    Talk talk;
    textbox_queue_dialog("Señor, stay.");
    first<obj_textbox_system>()->key_next = first<obj_textbox_system>()->key_skip = no_key;
    // The box that was there first stays and keeps its line, and the newcomer goes at once.
    create<obj_textbox_system>(0, 0);
    CHECK(count<obj_textbox_system>() == 1);
    talk.wait(60);
    talk.tap('Z');
    talk.tap('X');
    CHECK(talk.text() == "Señor, stay.");
}
