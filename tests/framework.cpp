// What a run keeps and what it gives back: deaths, doors, saves, routes. Players forgive none of it.
#include "player/death.h"

#include <filesystem>
#include <fstream>
#include <optional>

#include "art/interface_pictures.h"
#include "framework/dialogue.h"
#include "framework/hud.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/files.h"
#include "runtime/sound.h"
#include "runtime/window.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "state/saves.h"

class objorb1_drop;
class objMainControl;
class objLevel;
class objPlayerSpawnPoint;
class objGameSaved;
class objExplosion;
class objSolidBlock;
class objTransfer_2;
class objhungovershock;
class storytimer2;

static const Land Empty = Land("floor").letter<objSolidBlock>('#');
constexpr const char* one_screen = R"(
######################
######################
)";
// The player starts at (100, 192), just above the ground. The tests place doors and other things
// by that spot.
static void level(RoomPlan& room) { room.map(one_screen).place<objPlayerSpawnPoint>(100, 192).place<objLevel>(0, 0); }

ROOM(run_start, Empty) { plan.place<objMainControl>(0, 0); }
ROOM(run_level, Empty) { plan.like(level).place<objGameSaved>(0, 0); }
ROOM(run_next, Empty) { plan.like(level).place<objGameSaved>(0, 0); }
// Like run_next but without a save point, for entering a level that saves nothing.
ROOM(run_unsaved, Empty) { plan.like(level); }

// A game from its first room on, with a save folder of its own.
class Run {
public:
    // Five frames lead from run_start into run_level, where the save point has already saved once.
    Run() {
        play(5);
        quiet.reset();
    }
    // The window outlives a run, so a switch to full screen must not reach the next test.
    ~Run() { window.full_screen = was_full_screen; }
    // Looked up on each call, because deaths and new rooms replace the player and a kept reference
    // would dangle. The test stops here if there is none.
    static objPlayer1& him() {
        REQUIRE(exists<objPlayer1>());
        return *first<objPlayer1>();
    }
    static void enter(std::string_view name) {
        go_to(name);
        play(2);
    }
    // Sets all the keys, not just those named, so that hold({}) lets go of everything.
    static void hold(const std::vector<int>& keys, int frames = 1) {
        for (int key = 0; key < key_count; key++) input::key(key, std::ranges::count(keys, key) > 0);
        play(frames);
    }
    static void kill() {
        Console quiet;
        kill_counter_increment();
    }
    // Reads what was written at the level's entry from the file itself; -1 means that nothing was.
    static double entry_kills() {
        return IniFile("savepregamekill.ini").number("savepregamekill", "currentpregamekill", -1);
    }

private:
    // The order of these members matters: they are made from top to bottom, so the save folder is
    // in place before the rooms begin, and they end in reverse, so the rooms are gone before the
    // folder is.
    std::optional<Console> quiet{std::in_place};
    bool was_full_screen = window.full_screen;
    Saves saves;
    Playground ground{{"run_start", "run_level", "run_next"}};
};

TEST_CASE("a death gives back how the level was entered, whatever becomes of the corpse") {
    // A corpse left alone brings the restart after 101 frames. Taken away, it leaves a wait of 101
    // from that moment: 50 + 101 = 151 for the crushed one, 0 + 101 for the spiked one.
    const struct {
        const char* corpse;
        int taken_after;  // frames; -1 never
        int restarts_after;
        bool saved;  // with a save point in the room
    } cases[] = {{"left alone", -1, 101, false},
                 {"left alone", -1, 101, true},
                 {"crushed", 50, 151, false},
                 {"spiked at once", 0, 101, true}};
    for (auto& c : cases) {
        CAPTURE(c.corpse);
        CAPTURE(c.saved);
        Run run;
        // Set before entering, so that five kills and the first orb are what the level records as
        // its entry.
        global.kill_counter = 5;
        global.orb1 = true;
        global.richestrack = true;
        run.enter(c.saved ? "run_next" : "run_unsaved");
        loop(snd_rroverworld);
        // All that changes from here on belongs to the lost attempt: three more kills, the orbs
        // exchanged, health down to 3.
        global.kill_counter = 8;
        global.orb1 = false;
        global.orb2 = true;
        run.him().hp = 3;
        std::string_view here = room.name;

        run.him().destroy();
        // Count and music react within destroy() itself, before another frame is played.
        CHECK(global.kill_counter == 5);
        CHECK_FALSE(playing(snd_rroverworld));
        int frames = 0;
        for (; !exists<objPlayer1>() && frames < 300; frames++) {
            if (frames == c.taken_after) first<obj_deadnew>()->destroy();
            // A kill that comes after the death raises the count to 6, and the restart has to take
            // it back to 5 as well.
            if (frames == 20) Run::kill();  // somebody whom he had struck falls after him
            play();
        }
        CHECK(frames == c.restarts_after + 1);
        CHECK(room.name == here);
        CHECK(global.kill_counter == 5);
        CHECK(exists<objorb1_drop>());  // given back, and with five kills lost again at once
        CHECK_FALSE(global.orb2);
        CHECK(run.him().hp == 12);
        CHECK(playing(snd_rroverworld) == (c.taken_after < 0));  // the timer does not know this theme
        CHECK(run.entry_kills() == 5);
    }
}

TEST_CASE("every way on counts as entering a level, the one that a death opens does not") {
    // Each way comes with the exact number of frames that it may take before the room changes.
    const struct {
        const char* way;
        std::function<void()> go;
        int frames;
    } ways[] = {
        {"a door", [] { create<obj_door>(300, 184).alarm[0] = 55; }, 55},
        {"a timer", [] { create(info<storytimer2>, 0, 0); }, 10},
        {"a touch", [] { create(info<objTransfer_2>, 96, 180); }, 1},
        {"a scene", [] { go_to("run_next"); }, 0},
    };
    for (auto& way : ways) {
        CAPTURE(way.way);
        Run run;
        global.kill_counter = 9;
        run.him().hp = 7;
        way.go();
        // Of these ways only the door has to be told where it leads.
        if (auto* door = first<obj_door>()) door->myroom = obj_door::to_next;
        play(way.frames);
        // Still the old room after the given frames and the new one a frame later, so being early
        // fails as much as being late.
        CHECK(room.name == "run_level");
        play();
        CHECK(room.name == "run_next");
        // The way on records the nine kills as the new entry and carries his health of 7 along
        // unhealed.
        CHECK(run.entry_kills() == 9);
        CHECK(run.him().hp == 7);
    }
    Run run;
    Run::kill();
    run.him().destroy();
    play(50);
    Run::kill();
    // Only the name is changed. It is looked at when the corpse's time is up, and turns the
    // restart into a way to another room.
    room.name = roomWater_6;  // from here a death leads elsewhere
    while (requested_room().empty()) play();
    CHECK(requested_room() == WaterBossPrototype);
    // Takes the place of the room just asked for. The count is then 0, the value at entry, and
    // neither the kill before the death nor the one after it remains.
    go_to("run_next");
    play();
    CHECK(global.kill_counter == 0);
    CHECK(run.entry_kills() == 0);
}

TEST_CASE("a save point saves who comes, greets who continues, and does neither after a death") {
    enum Step { by_door, to_unsaved, by_continue, by_continue_elsewhere, death };
    // Worked through for door, death, door: 10 kills are saved, 10 more make 20, the death goes
    // back to 10, and the last door saves 20. After a continue the count starts from the saved 0.
    const struct {
        std::vector<Step> steps;
        const Sprite* notice;
        double saved;  // kills in the file; 10 more are killed before each step
    } cases[] = {
        {{by_door}, &sprGameSaved, 10},
        {{by_continue}, &sprGameLoaded, 0},
        {{by_door, death}, nullptr, 10},
        {{by_door, death, by_door}, &sprGameSaved, 20},
        {{by_continue, by_door}, &sprGameSaved, 10},
        {{by_continue, death}, nullptr, 0},
        {{by_continue, death, by_door}, &sprGameSaved, 10},
        {{to_unsaved, death, by_door}, &sprGameSaved, 20},
        {{by_continue_elsewhere, by_door}, &sprGameSaved, 10},  // its room is gone, or holds no save point
    };
    for (auto& c : cases) {
        CAPTURE(&c - cases);
        Run run;
        // The start of the run has saved already, so there is a game to continue before the first
        // step.
        CHECK(saved_game().room == "run_level");
        for (Step step : c.steps) {
            bool continues = step == by_continue || step == by_continue_elsewhere;
            if (!continues) global.kill_counter += 10;
            // Assigned at each step, so that a continue does not colour the steps after it.
            global.just_loaded = continues;
            if (continues) take_up(saved_game());
            if (step == death) {
                run.him().destroy();
                // Covers the 101 frames until the restart and a few more for the room to begin
                // again.
                play(104);
            } else {
                // A door has to lead to another room that has a save point, so the steps alternate
                // between the two.
                bool leaves = room.name == "run_next";
                run.enter(step == to_unsaved || step == by_continue_elsewhere ? "run_unsaved"
                          : leaves                                            ? "run_level"
                                                                              : "run_next");
            }
        }
        Instance* notice = first(info<objGameSaved>);
        // After a death there is no notice at all, which counts as a null picture here.
        CHECK((notice ? notice->sprite : nullptr) == c.notice);
        CHECK(saved_game().kill_counter == c.saved);
        CHECK(global.kill_counter == c.saved);
        play(250);
        CHECK_FALSE(exists<objGameSaved>());
    }
}

TEST_CASE("a save that cannot be written says so, and is tried again") {
    Run run;
    // The outcome of a save is known once the writing has finished, and the notice needs one more
    // frame to show it.
    auto notice = [] {
        finish_writing();
        play();
        return first(info<objGameSaved>)->sprite;
    };
    CHECK(notice() == &sprGameSaved);
    std::string file = save_folder() + "/save.ini";
    std::filesystem::remove(file);
    // A folder under the name of the save cannot be replaced by a file, so the write fails.
    std::filesystem::create_directory(file);
    run.enter("run_next");
    CHECK(notice() == &sprGameNotSaved);

    std::filesystem::remove(file);
    // Nothing has changed since the failed attempt. Skipping equal values would leave the player
    // without a save.
    run.enter("run_next");  // with the very same values
    CHECK(notice() == &sprGameSaved);
    CHECK(std::filesystem::is_regular_file(file));
}

TEST_CASE("the count and the pact choose the route") {
    // One kill ends the pacifist route. The last route needs both 428 kills and the pact: 427 with
    // it and 428 without it stay neutral.
    const struct {
        double kills;
        bool pact;
        // A reference, so that the check further down reads the flag as it stands after the frame
        // and not as it was when the table was made.
        const Named<bool>& route;
    } cases[] = {
        {0, false, global.pacifist},  {0, true, global.pacifist},   {1, false, global.neutral},
        {427, true, global.neutral},  {428, false, global.neutral}, {428, true, global.genocide},
        {429, true, global.genocide},
    };
    Run run;
    for (auto& c : cases) {
        CAPTURE(c.kills);
        global.kill_counter = c.kills;
        global.happysatan = c.pact;
        play();
        CHECK(c.route);
        // The flags add up as numbers, so 1 means that exactly one route is chosen.
        CHECK(global.pacifist + global.neutral + global.genocide == 1);
    }
}

TEST_CASE("whatever the save files hold, the game can be played") {
    // Five thousand zero bytes and then a header that is cut short.
    std::string half_written(5000, '\0');
    half_written += "\xff\xfe[SaveData";
    // Expected results: a negative or unreadable count becomes 0, 12.9 becomes 12, and a room that
    // cannot be continued in gives way to the first one. Health of -5 becomes 1, while unreadable
    // health counts as the full 12.
    const struct {
        const char* file;
        std::string content;
        double kills, hp;
        std::string_view room;
    } cases[] = {
        {"save.ini", "", 0, 12, roomStartAdventure},
        {"save.ini", half_written, 0, 12, roomStartAdventure},
        {"save.ini", "[SaveData]\nkill_counter = -7\norb_count1 = -7\ncurrent_room = ../../etc\n", 0, 12,
         roomStartAdventure},
        {"save.ini", "[SaveData]\nkill_counter = 12.9\norb_count1 = yes\ncurrent_room = run_next\n", 12, 12,
         "run_next"},
        {"save.ini", "[SaveData]\nkill_counter = nan\ncurrent_room = run_next", 0, 12, "run_next"},
        {"save.ini", "[SaveData]\ncurrent_room = 17\nkill_counter = 3", 3, 12, roomStartAdventure},
        {"save.ini", "[SaveData]\ncurrent_room = run_start", 0, 12, roomStartAdventure},  // a second controller
        {"temp", "[player]\nhp = -5", 0, 1, roomStartAdventure},
        {"temp", "[player]\nhp = many", 0, 12, roomStartAdventure},
        {"savepregamekill.ini", "[savepregamekill]\ncurrentpregamekill = 1e999", 0, 12, roomStartAdventure},
        {"savepregameorb1.ini", "[savepregameorb1]\ncurrentpregameorb1 = 0x1", 0, 12, roomStartAdventure},
    };
    for (auto& c : cases) {
        CAPTURE(c.file);
        CAPTURE(c.content);
        Run run;
        delete_file("save.ini");
        std::string folder = save_folder();
        // The same folder spelled differently, with a slash at its end.
        set_save_folder(folder + "/");  // read anew from the disk
        std::ofstream(folder + "/" + c.file, std::ios::binary) << c.content;
        // Has to give zero kills and no orb even where the entry files hold 1e999 or 0x1.
        restore_level_entry();
        CHECK(global.kill_counter == 0);
        CHECK_FALSE(global.orb1);
        SavedGame saved = saved_game();
        CHECK(saved.kill_counter == c.kills);
        CHECK_FALSE(saved.orb1);
        CHECK(saved.room == c.room);
        // A new player takes his health from temp, and starts with 12 where that gives no number.
        CHECK(create<objPlayer1>(50, 100).hp == c.hp);
    }
}

TEST_CASE("only a whole second of holding on ends the game") {
    // The limit lies at 60 frames: 59 do nothing. Select works on the first pad alone, since even
    // 90 frames on the second end nothing.
    const struct {
        int key, pad, frames;
        bool ends;
    } cases[] = {
        {key_escape, -1, 59, false}, {key_escape, -1, 60, true}, {no_key, 0, 59, false},
        {no_key, 0, 60, true},       {no_key, 1, 90, false},
    };
    for (auto& c : cases) {
        CAPTURE(&c - cases);
        Run run;
        for (int pad : {0, 1}) input::pad(pad, true);
        // Writes the temp file, which must be gone once the game has ended and still be there
        // otherwise.
        run.him().carry_health();
        // Twice 59 frames add up to 118, so this fails if the frame without the key does not start
        // the count afresh.
        for (int press = 0; press < 2; press++) {  // two short ones are not a long one
            if (c.key != no_key) input::key(c.key, true);
            if (c.pad >= 0) input::pad_button(c.pad, pad_select, true);
            play(c.frames);
            if (c.key != no_key) input::key(c.key, false);
            if (c.pad >= 0) input::pad_button(c.pad, pad_select, false);
            play();
            CHECK(game::ended() == c.ends);
        }
        CHECK(file_exists("temp") != c.ends);
        // The pads are unplugged again for the tests that follow.
        for (int pad : {0, 1}) input::pad(pad, false);
    }
}

TEST_CASE("the hearts flash for four frames, empty at a death, and go in through the door with him") {
    Run run;
    play(10);
    // A point inside the first heart, taken from the finished frame.
    auto heart = [] { return game::draw_frame().at(8, 8); };
    Colour full = heart();
    // A whole heart's worth. The two that are left keep the first one full, so after the flash it
    // must look as before.
    run.him().hp -= 4;
    for (int frame = 1; frame <= 6; frame++) {
        play();
        CHECK((heart() == white) == (frame <= 4));
    }
    CHECK(heart() == full);
    objHUD& hud = *first<objHUD>();
    hud.kill_count += 2;  // two at once make the counter swell once
    play();
    CHECK(hud.kill_scale == doctest::Approx(1.225));
    // A kill in each of twenty frames keeps pushing the counter before it can shrink back, and it
    // must still stop at twice its size.
    for (int i = 0; i < 20; i++, play()) hud.kill_count++;
    CHECK(hud.kill_scale <= 2);
    play(100);
    CHECK(hud.kill_scale == 1);

    // Text at the upper edge hides the hearts, text at the lower edge leaves them.
    for (int edge : {-1, 1}) {  // lines at the top would leave one heart beside them
        textbox_set_alignment(0, edge);
        textbox_queue_dialog("...");
        play();
        CHECK((heart() == full) == (edge == 1));
        textbox_put_away();
    }

    create<obj_door>(run.him().x, 184).myroom = obj_door::to_next;
    // He needs the key to go in. From then on no player exists, and the hearts must not be drawn
    // without him.
    run.hold({key_up}, 2);
    CHECK_FALSE(exists<objPlayer1>());
    CHECK(heart() == black);  // nothing stands behind it here
}

TEST_CASE("while he stumbles his hearts stay as they are") {
    Run run;
    play(10);
    auto heart = [] { return game::draw_frame().at(8, 8); };
    const Colour full = heart();
    // Appears right above him and takes his place at once, so for a while the hearts have no
    // player to read the health from.
    create<objhungovershock>(run.him().x, run.him().y - 16);
    play();
    REQUIRE_FALSE(exists<objPlayer1>());
    // REQUIRE ends the test at the first wrong frame instead of reporting up to two hundred.
    for (int frame = 0; frame < 200; frame++, play()) REQUIRE(heart() == full);
    CHECK(exists<objPlayer1>());
}

TEST_CASE("the hearts show all the health that he has, and no more") {
    Run run;
    for (int health = 12; health > 0; health--) {
        run.him().hp = health;
        play(10);  // they flash first
        const Picture seen = game::draw_frame();
        for (int heart = 0; heart < 3; heart++) {
            // Each heart holds four quarters. A health of 6 gives 4, 2 and 0 for the three hearts.
            const int quarters = std::clamp(health - 4 * heart, 0, 4);
            Picture painted_over = seen;
            // Paints the expected heart over the one in the frame; if no pixel changes, it was
            // there already. The pictures run from full at 0 to empty at 4, hence 4 - quarters.
            Canvas(painted_over).sprite(sprHeartIcon, 4 - quarters, 2 + heart * sprHeartIcon.width, 2);
            CHECK_MESSAGE((painted_over.pixels == seen.pixels), "with a health of ", health, ", heart ", heart + 1,
                          " does not show ", quarters, " quarters");
        }
    }
}

TEST_CASE("a door lets in who may go in, also where he covers only half of it, and leads where it says") {
    // The first two doors stand 12 to either side of him. One that leads nowhere in particular
    // goes to a room of its own, and an invisible one does not open.
    const struct {
        int beside;
        int leads;
        bool visible;
        int state;
        std::string_view to;
    } cases[] = {
        {12, obj_door::to_next, true, objEntity::normal, "run_next"},
        {-12, obj_door::to_previous, true, objEntity::normal, "run_start"},
        {0, 0, true, objEntity::normal, roomLevel_FBWB_endJumpOff},
        {0, obj_door::to_next, false, objEntity::normal, ""},
    };
    for (auto& c : cases) {
        CAPTURE(&c - cases);
        Run run;
        obj_door& door = create<obj_door>(run.him().x + c.beside, 184);
        door.myroom = c.leads;
        door.visible = c.visible;
        run.hold({key_up});
        // This figure takes the player's place while he goes in, so it shows whether the door has
        // let him.
        CHECK(exists<objDoorVuntari>() != c.to.empty());
        CHECK_FALSE(exists<obj_deadnew>());
        // With the frame that held the key these make 55. The next room is asked for in the one
        // after, and not earlier.
        run.hold({}, 54);
        CHECK(requested_room().empty());
        play();
        CHECK(requested_room() == c.to);
        go_to("run_next");
    }
}

TEST_CASE("broken ground leaves a hole until the room begins anew") {
    Run run;
    run.enter("empty");
    // Asks whether the ground is still solid colour just below the place of the explosion.
    auto ground = [] { return room.ground.get(104, 205).opacity() > 0; };
    CHECK(ground());
    create(info<objExplosion>, 104, 195);
    play(3);
    CHECK_FALSE(ground());
    // The hole must stay local: ground about 200 to the right is untouched.
    CHECK(room.ground.get(300, 205).opacity() > 0);
    restart_room();
    play();
    CHECK(ground());
}

TEST_CASE("a restart forgets orbs and costume, but leaves the count, his looks and the themes to the new run") {
    Run run;
    Run::kill();
    // All five are set alike, so that any difference after the restart comes from the restart
    // itself.
    global.orb1 = global.costume1 = global.cantpause = global.sub = global.icetrack = true;
    Console quiet;
    restart_game();
    play(5);
    // These three belong to the old run and are cleared, while the two below pass over into the
    // new one.
    for (const Named<bool>* flag : {&global.orb1, &global.costume1, &global.cantpause}) CHECK(!*flag);
    for (const Named<bool>* flag : {&global.sub, &global.icetrack}) CHECK(*flag);
    // The kill made before the restart still counts.
    CHECK(kill_counter_get() == 1);
}
