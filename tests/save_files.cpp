// What is forgotten when, and where a new start leads after an ending. Players lose their game by a fault in here.
#include "state/save_files.h"

#include "menus/list_menu.h"
#include "state/room_names.h"
#include "state/saves.h"
#include "story/endings/ending_files.h"
#include "visit.h"

class objDelbombexplo;
class objworlddisplay;

namespace {

// restart_game() only asks; the frame after it does the work. The same goes for go_to below.
void start_the_game_again() {
    restart_game();
    play();
}

void come_to_the_title() {
    go_to(roomMainMenu_clean);
    play();
}

// Goes through the menu with keys as a player does, then waits up to 600 frames for
// objDelbombexplo.
void delete_data() {
    go_to(roomDeleteData);
    play(2);
    tap(key_down);
    tap('Z');
    frames_until([] { return exists<objDelbombexplo>(); }, 600);
}

void hold_escape() {
    input::key(key_escape, true);
    play(60);
}

}

TEST_CASE("whatever ends a run forgets its own files, and only those") {
    const struct {
        void (*happens)();
        bool goes;  // these files, and all others stay; or these stay, and all others go
        // In the order of saved::files, each name followed by a blank, as the loop below builds
        // it. A new file there that outlives delete_data or start_over has to be added to their
        // lists.
        std::string files;
    } cases[] = {
        {start_the_game_again, true, "temp "},
        {game::end, true, "savepregamekill.ini temp postsuicide.ini postgenocide.ini "},
        {hold_escape, true, "savepregamekill.ini temp postsuicide.ini savedata.ini postgenocide.ini "},
        {come_to_the_title, true, "temp postsuicide.ini savedata.ini postgenocide.ini "},
        {delete_data, false,
         "saveoptions.ini touchconfig.ini failedpacifist.ini postsuicide.ini count.ini grids.ini postgenocide.ini "},
        {start_over, false,
         "saveoptions.ini touchconfig.ini savepregameorb1.ini savepregameorb2.ini rrsaveworlddisplay.ini "
         "ddsaveworlddisplay.ini fbsaveworlddisplay.ini unknownsaveworlddisplay.ini pinksaveworlddisplay.ini "
         "cloudssaveworlddisplay.ini prisonsaveworlddisplay.ini shadowsaveworlddisplay.ini postpacifist.ini "
         "postsuicide.ini keycostume1.ini keycostume2.ini keycostume3.ini count.ini grids.ini postgenocide.ini "},
    };
    for (const auto& it : cases) {
        CAPTURE(&it - cases);
        // Comes before the Visit, so that the game starts on the empty folder and has ended before
        // the folder is removed.
        Saves saves;
        Visit visit(roomBrand);
        // Every file exists beforehand, so one that is missing afterwards was deleted by the
        // event.
        for (const saved::File& file : saved::files) IniFile(file.name).set("a section", "a key", 1.0);
        it.happens();
        std::string files;
        // With goes true this gathers the files that are no longer there; with goes false, those
        // that still are.
        for (const saved::File& file : saved::files)
            if (file_exists(file.name) != it.goes) files += std::string(file.name) + ' ';
        CHECK(files == it.files);
    }
}

TEST_CASE("no way leads from an ending that locks him out to the title, and no damaged file locks him out") {
    // The beginnings of two marks: with "1" after them they are whole, and used alone they stand
    // for a file cut off before its value.
    const std::string failed = "[savefailedpacifist]\ncurrentfailedpacifist = ", left = "[flags]\npostsuicide = ";
    const struct {
        std::string file, holds;
        std::string_view leads_to;
    } marks[] = {
        {"welcometohell.ini", "[flags]\npostgenocide = 1\n", roomGenoEmpty},
        {"welcometothegrave.ini", left + "1\n", roomCredits_Grave},
        {"failedpacifist.ini", failed + "1\n", roomCredits_Space},
        {"postpacifist.ini", "[savepostpacifist]\ncurrentpostpacifist = 1\n", roomMainMenu_clean},
        {"welcometohell.ini", "", roomMainMenu_clean},
        {"welcometothegrave.ini", left, roomMainMenu_clean},
        {"failedpacifist.ini", std::string(60, '\0'), roomMainMenu_clean},
        {"failedpacifist.ini", failed, roomMainMenu_clean},
        {"postpacifist.ini", "[savepostpa", roomMainMenu_clean},
    };
    // What he presses on the way, from nothing at all to five keys; each mark must lead to the
    // same room by all three.
    const std::vector<int> ways[] = {{}, {key_enter, 'Z'}, {key_enter, key_down, 'Z', key_up, 'Z'}};
    for (const auto& mark : marks)
        for (const std::vector<int>& way : ways) {
            CAPTURE(mark.file);
            CAPTURE(mark.holds);
            CAPTURE(way.size());
            Saves saves;
            saves.put("save.ini", "[SaveData]\nkill_counter = 7\ncurrent_room = roomLevel3_1_fixed\n");
            // put() also sets the save folder anew, so the Visit reads the mark from the file and
            // not from memory.
            saves.put(mark.file, mark.holds);
            Visit visit(roomBrand);
            for (int key : way) {
                play(2);
                tap(key);
            }
            frames_until([] {
                // Waits for any of the four places, so a wrong turn ends the wait at once and
                // shows in the check of the name.
                return room.is_one_of({roomMainMenu_clean, roomGenoEmpty, roomCredits_Grave, roomCredits_Space});
            });
            CHECK(room.name == mark.leads_to);
            // True for the one undamaged postpacifist mark alone; the one cut off in its section
            // name must read as not set.
            CHECK(global.postpacifist == mark.holds.ends_with("currentpostpacifist = 1\n"));
            CHECK(saved_game().kill_counter == 7);
        }
}

TEST_CASE("wherever he continues, the pause knows in which world that is") {
    // The frames of objworlddisplay, one for each world.
    constexpr int dunes = 1, frost = 2, sunken = 3, clouds = 5, prison = 6;
    const std::pair<std::string_view, int> cases[] = {
        {roomLevel5_2_FIXED, dunes}, {roomLevel_Head_intro, dunes}, {roomFrostLevel_5, frost},
        {roomDemonBoss_1, frost},    {roomIllusion_whisper, frost}, {roomWater_3_fixed, sunken},
        {roomCheckPoint_4, sunken},  {roomCloudLevel_4, clouds},    {room_prisonbasement, prison},
    };
    for (const auto& [where, world] : cases) {
        CAPTURE(where);
        Saves saves;
        save_game(where);
        Visit visit(roomMainMenu_clean);
        take_up_the_game();
        play(3);
        // The display below is judged by the room he is in, so a wrong room would make its frame
        // meaningless.
        REQUIRE(room.name == where);
        // Read straight after creation, without a frame played: the picture has to be chosen as
        // the display is made.
        CHECK(create(info<objworlddisplay>, 0, 0).frame == world);
    }
}
