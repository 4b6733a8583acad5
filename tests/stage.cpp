// The stage's call is used by other checks, so it must not change.
#include "stage.h"

// Runs the stage as a separate program and judges it by its exit code and by the text it prints.
// Each test builds a command line, passes it to stage() and compares the output with fixed text or
// with that of a second call. Error messages are part of that text, because run_program() joins
// both output streams.
TEST_CASE("the stage plays a room and tells what happens, the same each time") {
    std::string call =
        "empty --place objPlayer1,100,100 --set kill_counter=7 --keys 'right 20, right+z 20, wait 10' "
        "--watch objPlayer1 --global kill_counter";
    auto [code, printed] = stage(call);
    CHECK(code == 0);
    CHECK(printed.starts_with("0 kill_counter=7\n0 objPlayer1#1 x=100 y=100 "));
    // The keys last 20 + 20 + 10 = 50 frames, so the last line is numbered 50; the + 1 skips the
    // newline before it.
    std::string last = printed.substr(printed.find("\n50 ") + 1);
    for (const char* field : {"50 objPlayer1#1 x=", " y=", " hsp=", " vsp=", " sprite=sprPlayer",
                              " frame=", " hp=", " state=", " facing=1", " ground="})
        CHECK(last.find(field) != last.npos);
    CHECK(stage(call).printed == printed);
    // Frames 0 to 3 remain: the text is cut before the line of frame 4, and the + 1 keeps the
    // newline that ends frame 3.
    CHECK(stage(call + " --frames 3").printed == printed.substr(0, printed.find("\n4 ") + 1));
}

TEST_CASE("the stage starts the game as a player does, and stops in the room that is asked for") {
    auto [code, printed] = stage("roomStartUp --keys 'wait 5000' --global room --until roomBrand");
    CHECK(code == 0);
    CHECK(printed == "0 room=roomStartUp\n0 room=roomBrand\n");
}

TEST_CASE("who falls out of a room enters it again, unless a god holds him") {
    auto falls = [](const std::string& more) {
        std::string printed = stage("empty --place objPlayer1,100,280 --frames 200 --global room" + more).printed;
        // The room is printed again when it is entered again, so a first and a last mention at
        // different places mean that he fell.
        return printed.find(" room=empty") != printed.rfind(" room=empty");
    };
    CHECK(falls(""));
    CHECK(!falls(" --god"));
}

TEST_CASE("a click reaches what lies under it, and pointing does not") {
    auto count = [](const std::string& keys) {
        // Watching Instance prints a line for whatever exists, so anything that a click brings
        // forth raises the number of lines.
        std::string printed = stage("empty --place objtuveko2,100,100 --watch Instance --keys '" + keys + "'").printed;
        return std::ranges::count(printed, '\n');
    };
    CHECK(count("point 100 98, wait") == count("wait 2"));
    CHECK(count("click 300 20, wait") == count("wait 2"));
    CHECK(count("click 100 98, wait") > count("wait 2"));
}

// Stored ways would go stale with every new sparkle.
TEST_CASE("on the stage, what is only for the eye leaves the enemies' chances as they were") {
    std::string call = "empty --place objSlime,100,100 --place objBat,200,60 --frames 600 --watch objEnemy";
    CHECK(stage(call + " --place objBlood,300,100").printed == stage(call).printed);
    // Another seed has to change the run, or the check above would also pass for a fight without
    // any chance in it.
    CHECK(stage(call + " --seed 2").printed != stage(call).printed);
}

TEST_CASE("the stage names what it does not know") {
    const std::pair<const char*, const char*> cases[] = {
        {"roomNowhere", "roomNowhere"},
        {"empty --place objNope,1,2", "objNope"},
        {"empty --place objPlayer1,1", "TYPE"},
        {"empty --set nope=1", "nope"},
        {"empty --keys 'hop 3'", "hop"},
        {"empty --keys 'right fast'", "fast"},
        {"empty --map nope.txt", "nope.txt"},
        {"empty --watch objNope", "objNope"},
        {"empty --shot /nope/a.png", "a.png"},
        {"empty --keys @nope.keys", "nope.keys"},
        {"empty --keys 'click 3'", "click"},
        {"empty --until roomNowhere", "roomNowhere"},
        {"empty --until roomBrand --frames 9", "not in roomBrand"},
        {"empty --frames", "--frames"},
        {"empty --nope", "--nope"},
    };
    for (auto& [call, name] : cases) {
        CAPTURE(call);
        auto [code, printed] = stage(call);
        CHECK(code == 1);
        CHECK(printed.find(name) != std::string::npos);
    }
}
