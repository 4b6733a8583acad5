// From the title into the game, and out of it by the pause.
#include "menus/list_menu.h"

#include <filesystem>
#include <set>

#include "cast/vuntari.h"
#include "menus/pointer.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/files.h"
#include "runtime/window.h"
#include "samples.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/saves.h"

// Plays the menus, the title, the pause and the wardrobe as a player would: keys, mouse and pad
// are set, frames are run, and then the room, the globals, the pixels or the recorded sound are
// looked at. Each case works inside an Evening, which brings a playground and a save folder of its
// own, so nothing saved in one run reaches the next. The window and the pad outlive it, which is
// why cases put them back by hand. The game's classes are merely declared here, so they are
// reached through their type info or as a ListMenu.
class CutOfMarzipan;
class obj_menu_costumes;
class obj_menu_options;
class obj_pausewindow_2;
class obj_pausearrow;
class obj_door;
class objMovingPlatform;
class objActivation_RR;
class objPressStart;
class objONEPLAY;
class objPlayer1;
class objDressingRoom;
class objWardrobe;
class objSkyDayNight;
class objSunTitle;
class objMoonTitle;
class objvunt_walk3;
class objvunt_walk3_p;
class objyellowdevil_walk3;
class objWaterSprinklerts;
class objDead;
class objDead_punnititle;
class objvunt_group;
class Parader;

static const Land Empty("nothing");
ROOM(menus_first, Empty) {}
ROOM(menus_level, Empty) {}

// A game with an empty save folder and nothing held.
class Evening {
public:
    // Sets every key there is, so whatever is not listed is let go. An empty list therefore
    // releases everything and then lets the frames pass.
    static void hold(const std::vector<int>& keys, int frames = 1) {
        for (int key = 0; key < key_count; key++) input::key(key, std::ranges::count(keys, key) > 0);
        play(frames);
    }
    // One frame down and one frame up. The second is needed because menus choose when the key is
    // let go, and because the next tap must count as a new press.
    static void tap(int key) {
        hold({key});
        hold({});
    }

private:
    // Declared before the playground, so it is built first and taken down last: the game starts
    // and ends while the empty save folder is in place.
    Saves saves;
    Playground ground{{"menus_first", "menus_level", roomStartAdventure}};
};

// Outside the menu, since its choose function captures nothing and can only reach what is static.
static std::vector<int> chosen;
MENU(
    objFiveDishes, .words = {"soup", "rice", "tofu", "tea", "bill"}, .choose = [](int row) { chosen.push_back(row); });

TEST_CASE("the cursor goes round, however many keys move it at once") {
    Evening evening;
    input::pad(0, true);
    auto& menu = create<objFiveDishes>(0, 0);
    const struct {
        int from;
        std::vector<int> keys;
        std::vector<PadButton> buttons;
        double stick;
        int to;
    } cases[] = {
        {0, {key_down}, {}, 0, 1},         {0, {key_up}, {}, 0, 4},
        {4, {key_down}, {}, 0, 0},         {4, {key_down}, {pad_down}, 0, 0},  // two steps on, but still the first
        {0, {key_up}, {pad_up}, -1, 4},                                        // three back, but still the last
        {2, {key_up, key_down}, {}, 0, 2}, {2, {}, {}, 1, 3},
    };
    for (auto& c : cases) {
        CAPTURE(&c - cases);
        // Each case starts from its own row, so a failure in one does not shift the rows of the
        // next.
        menu.mpos = c.from;
        for (PadButton button : c.buttons) input::pad_button(0, button, true);
        input::pad_axis(0, left_stick_y, c.stick);
        evening.hold(c.keys, 3);  // nothing repeats while it is held
        CHECK(menu.mpos == c.to);
        for (PadButton button : c.buttons) input::pad_button(0, button, false);
        input::pad_axis(0, left_stick_y, 0);
        // Everything must be let go for a frame, or the next case's key would count as still held
        // and move nothing.
        evening.hold({});
    }
    chosen.clear();
    menu.mpos = 3;
    evening.hold({'Z'});
    // Pressing chooses nothing; the row is reported once, on release. The pause relies on the same
    // rule when it opens during a jump.
    CHECK(chosen.empty());
    evening.hold({});
    CHECK(chosen == std::vector{3});
    input::pad(0, false);
}

TEST_CASE("in every menu the cursor is seen beside the row that would be chosen") {
    constexpr int place = 60;
    for (const Type* kind : all_types()) {
        // Abstract kinds and those that are no list menu are passed over; a menu added later is
        // tested without being named here.
        if (!kind->make || !kind->is(info<ListMenu>)) continue;
        Evening evening;
        auto& menu = static_cast<ListMenu&>(create(*kind, place, place));
        if (!menu.sprite) continue;
        menu.opacity = 1;  // some come slowly
        // Draws the same menu onto a new black picture without playing a frame, so the cursor's
        // row is the one thing that differs between two pictures.
        auto seen_with_cursor_at = [&](int row) {
            Picture picture(352, 224, black);
            Canvas canvas(picture);
            menu.mpos = row;
            menu.draw(canvas);
            return picture;
        };
        const Picture first = seen_with_cursor_at(0), second = seen_with_cursor_at(1);
        // Looks at five full lines of pixels around each row, from y - 2 to y + 2. The first row
        // has the cursor in one picture and the second row in the other, so both must differ.
        for (int y : {place, place + whole(ListMenu::space)})
            CHECK_MESSAGE(!std::equal(first.row(y - 2), first.row(y + 3), second.row(y - 2)), kind->name,
                          " looks the same at y ", y, " with and without the cursor");
    }
}

TEST_CASE("to the right is louder and to the left is quieter, by key, cross and stick") {
    const struct {
        const char* what;
        int key;
        PadButton button;
        double stick;
        int change;
    } cases[] = {{"key right", key_right, pad_button_count, 0, 5}, {"key left", key_left, pad_button_count, 0, -5},
                 {"cross right", no_key, pad_right, 0, 5},         {"cross left", no_key, pad_left, 0, -5},
                 {"stick right", no_key, pad_button_count, 1, 5},  {"stick left", no_key, pad_button_count, -1, -5}};
    for (const auto& it : cases) {
        CAPTURE(it.what);
        Evening evening;
        input::pad(0, true);
        create<obj_menu_options>(0, 0);
        // Must come after the menu is made, because making it reads the stored options and would
        // overwrite the 50.
        global.volume = 50;
        if (it.button != pad_button_count) input::pad_button(0, it.button, true);
        input::pad_axis(0, left_stick_x, it.stick);
        // Volume moves by one in each frame held, unlike the cursor: five frames make 55 or 45.
        evening.hold({it.key}, 5);
        CHECK(global.volume == 50 + it.change);
        input::pad(0, false);
    }
    for (auto [key, end] : {std::pair{key_left, 0}, {key_right, 100}}) {
        Evening evening;
        create<obj_menu_options>(0, 0);
        // More frames than there are steps from 0 to 100, so the volume has to stop at its end:
        // 100 less 110 must give 0, not -10.
        evening.hold({key}, 110);
        CHECK(global.volume == end);
    }
}

TEST_CASE("options last, and a damaged file does no harm") {
    Evening evening;
    window.full_screen = false;
    auto& menu = reinterpret_cast<ListMenu&>(create<obj_menu_options>(0, 0));
    // An empty save folder gives a volume of 100, and 40 frames to the left leave 60.
    evening.hold({key_left}, 40);
    CHECK(global.volume == 60);
    menu.mpos = 1;
    evening.tap('Z');
    CHECK(window.full_screen);
    menu.mpos = 4;
    evening.tap('Z');  // the way out writes how things stand

    // Both are changed behind the menu's back, so that the values found below can only have come
    // from the file.
    global.volume = 100;
    window.full_screen = false;
    create<obj_menu_options>(0, 0);
    CHECK(global.volume == 60);
    CHECK(window.full_screen);

    // Text that is no number must give the full volume again, not 0 and not the 60 from before.
    IniFile("saveoptions.ini").set("Options", "Volume", "loud");
    create<obj_menu_options>(0, 0);
    CHECK(global.volume == 100);
    // The window is shared by all cases and no Evening resets it.
    window.full_screen = false;
}

TEST_CASE("whoever changes an option and quits at once finds full screen or window again") {
    // The way out is never chosen here, so each change has to be written as it is made. The first
    // row shows that a change of volume keeps the screen's mode too.
    const struct {
        int row, key;
        bool before, after;
    } cases[] = {{0, key_left, true, true}, {1, 'Z', false, true}, {2, 'Z', true, false}};
    for (auto& c : cases) {
        CAPTURE(c.row);
        Evening evening;
        window.full_screen = c.before;
        reinterpret_cast<ListMenu&>(create<obj_menu_options>(0, 0)).mpos = c.row;
        evening.tap(c.key);
        // Set to the opposite first, or a menu that read nothing at all would pass.
        window.full_screen = !c.after;
        create<obj_menu_options>(0, 0);
        CHECK(window.full_screen == c.after);
    }
    window.full_screen = false;
}

TEST_CASE("the title leads into a new game, or back to where the player was") {
    Evening evening;
    // doctest runs the whole case anew for each SUBCASE, so only one of the three prepares the
    // saves before the common part below.
    std::string_view leads_to;
    SUBCASE("new") { leads_to = roomStartAdventure; }
    SUBCASE("saved") {
        global.kill_counter = 12;
        global.orb1 = true;
        save_game("menus_level");
        // Cleared after saving, so that 12 and the orb can only return by being loaded.
        global.kill_counter = 0;
        global.orb1 = false;
        leads_to = "menus_level";
    }
    SUBCASE("saved in a room that is gone") {
        // A save with an unknown room still counts as loaded, but the game then begins in the
        // first room of the adventure.
        save_game("roomThatWas");
        leads_to = roomStartAdventure;
    }
    bool saved = file_exists("save.ini");
    go_to(roomMainMenu_clean);
    evening.hold({}, 2);
    for (int round = 0; round < 2; round++) {  // in, out, and in again
        evening.tap(key_enter);
        CHECK(exists<objONEPLAY>());
        if (round == 1) break;
        evening.tap('X');
        evening.hold({}, 3);
        CHECK_FALSE(exists<objONEPLAY>());
        // Coming back must leave exactly one of them, neither none nor a second beside the first.
        CHECK(count<objPressStart>() == 1);
    }
    evening.tap('Z');
    evening.tap('X');  // too late to go back
    int waited = 0;
    while (requested_room().empty() && ++waited < 60) evening.hold({});
    CHECK(requested_room() == leads_to);
    CHECK(global.just_loaded == saved);
    CHECK(global.kill_counter == (leads_to == "menus_level" ? 12 : 0));
    CHECK(global.orb1 == (leads_to == "menus_level"));
}

// A plain inhabitant of the level, to be stopped in different ways.
class objPausedRunner : public objEntity {};
OBJECT(objPausedRunner, objEntity).box(0, 0, 8, 8);

TEST_CASE("the pause stops the world, and wakes only what it has stopped") {
    Evening evening;
    go_to("menus_level");
    evening.hold({});
    Instance &runs = create<objPausedRunner>(0, 0), &far_off = create<objPausedRunner>(0, 0),
             &in_a_scene = create<objPausedRunner>(0, 0);
    Instance &lift = create(info<objMovingPlatform>, 0, 0), &activator = create(info<objActivation_RR>, 500, 0),
             &crumbling = create(info<CutOfMarzipan>, 0, 0), &door = create(info<obj_door>, 0, 0);
    evening.hold({'Z'});  // in the middle of a jump
    // These two are already stopped before the pause comes, one frozen and one put away. The pause
    // must remember what it froze itself, for afterwards runs and far_off are both frozen and look
    // alike.
    freeze(far_off);
    put_away(in_a_scene);
    create<obj_pausewindow_2>(176, 112);
    // The pause freezes as it is made, without a frame being played. Moving platforms, activators
    // and crumbling ground are stopped too, while a door stays awake.
    for (Instance* stopped : {&runs, &lift, &activator, &crumbling}) CHECK(stopped->state_of_being == Instance::frozen);
    CHECK(door.is_awake());

    evening.hold({});  // letting go of the jump chooses nothing
    CHECK(exists<obj_pausewindow_2>());

    SUBCASE("and goes on") {
        activator.remove();  // or it would see to the others itself
        evening.tap('Z');
        CHECK_FALSE(exists<obj_pausewindow_2>());
        CHECK(runs.is_awake());
        CHECK(lift.is_awake());
        CHECK(far_off.state_of_being == Instance::frozen);
        CHECK(in_a_scene.state_of_being == Instance::away);
    }
    SUBCASE("or the game begins anew") {
        // A speed left over from slow motion or the like must not be carried into the new game; it
        // has to be 60 again.
        game_speed = 20;
        evening.tap(key_down);
        evening.tap('Z');
        evening.hold({});
        // The first room on the Evening's list is where a game begins.
        CHECK(room.name == "menus_first");
        CHECK(game_speed == 60);
        CHECK_FALSE(exists<obj_pausearrow>());
        CHECK_FALSE(exists<objPausedRunner>());
    }
    SUBCASE("or Kill Game ends it") {
        evening.tap(key_up);  // from the first row to the last
        evening.tap('Z');
        evening.hold({});
        CHECK(game::ended());
    }
}

TEST_CASE("the pause shows its window and its words wherever the level has scrolled to") {
    // Gives the pixels as a copy, so they outlast the Evening and can be compared with those of
    // another. The level is empty, so scrolling cannot change what lies behind the window.
    auto pause_at = [](Point corner, bool with_words) {
        Evening evening;
        go_to("menus_level");
        evening.hold({});
        view.x = corner.x;
        view.y = corner.y;
        create<obj_pausewindow_2>(view.middle().x, view.middle().y);
        if (!with_words) destroy_all<obj_pausearrow>();
        return game::draw_frame().pixels;
    };
    const auto at_the_start = pause_at({0, 0}, true);
    // Proves first that the words can be seen at all; otherwise two pictures without any would
    // agree in the next check.
    CHECK_MESSAGE((at_the_start != pause_at({0, 0}, false)), "it has no words");
    CHECK_MESSAGE((at_the_start == pause_at({800, 300}, true)), "it looks otherwise once the view has scrolled");
}

TEST_CASE("what was heard before a pause is silent during it, and heard again afterwards") {
    for (const Sound* sound : {&snd_rroverworld, &snd_seawaves}) {
        const std::string file = std::filesystem::temp_directory_path() / "pause.wav";
        // Counted in frames. The sound is moved on by a sixtieth for each of them, so the
        // recording has 1 second of level, 2 of pause and 1 of level.
        constexpr int second = 60;
        sound_system::record(file);
        {
            Evening evening;
            auto pass = [&](int frames) {
                for (int frame = 0; frame < frames; frame++) {
                    play();
                    sound_system::advance(1.0 / second);
                }
            };
            loop(*sound);
            pass(second);
            create<obj_pausewindow_2>(176, 112);
            pass(2 * second);
            // Takes the pause away without choosing a row, so the sound must return by the
            // window's going alone.
            destroy_all<obj_pausewindow_2, obj_pausearrow>();
            pass(second);
        }
        // The recording has to be closed before it is read, or its end might not be in the file
        // yet.
        sound_system::close();
        std::ifstream recording(file, std::ios::binary);
        auto is_heard_in = [&](double from, double to) {  // seconds
            // Rounds to a whole sample before multiplying by 4, so each offset falls on the
            // beginning of a sample.
            const auto byte = [](double seconds) { return 44 + 4 * std::lround(seconds * sample_rate); };
            std::string part(byte(to) - byte(from), 0);
            recording.seekg(byte(from));
            REQUIRE(recording.read(part.data(), part.size()));
            // Silence is a run of zero bytes, so one other byte is enough to count as heard.
            return part.find_first_not_of('\0') != part.npos;
        };
        CHECK_MESSAGE(is_heard_in(0.5, 1), sound->name, " is not heard before the pause");
        CHECK_MESSAGE(!is_heard_in(2, 3), sound->name, " goes on under the pause");  // whose own sound is over by then
        CHECK_MESSAGE(is_heard_in(3.5, 4), sound->name, " stays silent after the pause");
    }
}

// ---- The wardrobe

static void press(PadButton button) {
    // What tap is for keys: one frame down and one up. The keys are left as they are.
    for (bool down : {true, false}) {
        input::pad_button(0, button, down);
        play();
    }
}

TEST_CASE("a costume is worn only with its key, and then all the way into a level") {
    // Without a file, or with anything but the right number in it, the costume stays locked. "nan"
    // is a number to some readers and still must not fit.
    const struct {
        const char* key;  // of the third costume
        bool fits;
    } cases[] = {{nullptr, false}, {"1", true}, {"2", false}, {"yes, please", false}, {"nan", false}};
    for (auto& [key, fits] : cases) {
        Evening evening;
        if (key) IniFile("keycostume3.ini").set("Unlock", "Costume", key);
        go_to(roomCostumes);
        evening.hold({}, 2);
        // Tries the first costume, goes two rows down to the third and tries that, then two more
        // to the way out.
        for (int each : std::initializer_list<int>{'Z', key_down, key_down, 'Z', key_down, key_down, 'Z'})
            evening.tap(each);
        play();
        CHECK(room.name == roomMainMenu_clean);
        // No key was written for the first costume, so trying it must have changed nothing.
        CHECK_FALSE(bool(global.costume1));
        go_to(roomLevel_1_fixed);
        evening.hold({}, 200);
        REQUIRE(first(info<objPlayer1>));
        CHECK((first(info<objPlayer1>)->sprite == &sprPlayerIdle_geno) == fits);
    }
}

TEST_CASE("DEFAULT takes each costume off, before the mirror and in the level") {
    for (int row = 0; row < 3; row++) {
        CAPTURE(row);
        Evening evening;
        IniFile("keycostume" + std::to_string(row + 1) + ".ini").set("Unlock", "Costume", 1.0);
        auto before_the_mirror = [] {
            // The frame is set back to 0 so that two pictures differ by the costume and not by the
            // animation. Then 25 lines of 20 pixels are copied out before another frame is drawn.
            first(info<objDressingRoom>)->frame = 0;
            const Picture& seen = game::draw_frame();
            std::vector<Colour> figure;
            for (int y = 186; y < 211; y++) figure.insert(figure.end(), seen.row(y) + 40, seen.row(y) + 60);
            return figure;
        };
        auto choose = [&](int wanted) {
            // Looks the menu up each time, because every visit to the level and back makes a new
            // one.
            reinterpret_cast<ListMenu&>(*first(info<obj_menu_costumes>)).mpos = wanted;
            evening.tap('Z');
        };
        auto in_a_level = [&] {
            go_to(roomLevel_1_fixed);
            evening.hold({}, 5);
            REQUIRE(first(info<objPlayer1>));
            const Sprite* figure = first(info<objPlayer1>)->sprite;
            go_to(roomCostumes);
            evening.hold({}, 2);
            return figure;
        };
        go_to(roomCostumes);
        evening.hold({}, 2);
        const auto plain = before_the_mirror();
        choose(row);
        CHECK((before_the_mirror() != plain));
        CHECK(in_a_level() != &sprPlayerIdle);
        // The row below the three costumes is DEFAULT.
        choose(3);
        CHECK_MESSAGE((before_the_mirror() == plain), "he still wears it before the mirror");
        CHECK_MESSAGE(in_a_level() == &sprPlayerIdle, "he still wears it in the level");
    }
}

TEST_CASE("the wardrobe opens to key, mouse and pad, but not behind the panel") {
    Evening evening;
    window.full_screen = false;
    // The pointer's walk further down is reckoned from this corner.
    input::mouse_moved({0, 0});
    input::pad(0, true);
    go_to(roomMainMenu_clean);
    evening.hold({}, 2);
    CHECK_FALSE(window.cursor);
    const Point wardrobe = first(info<objWardrobe>)->box().middle();
    std::string_view leads_to = roomCostumes;
    SUBCASE("key") { evening.tap('V'); }
    SUBCASE("mouse") { click(wardrobe); }
    SUBCASE("the pad's pointer") {
        press(pad_bottom);
        // The pointer is not on the wardrobe yet, so the press must open nothing.
        CHECK(room.name == roomMainMenu_clean);
        for (auto [axis, way] : {std::pair(left_stick_x, wardrobe.x), std::pair(left_stick_y, wardrobe.y)}) {
            input::pad_axis(0, axis, 1);
            // The pointer goes 5 pixels a frame with the stick fully over: 100 pixels take 20
            // frames. Across comes first, then down.
            play(whole(way / 5));
            input::pad_axis(0, axis, 0);
        }
        press(pad_bottom);
    }
    SUBCASE("behind the panel") {
        // Opens the panel; from here neither the click nor the key may reach the wardrobe.
        press(pad_start);
        click(wardrobe);
        evening.tap('V');
        leads_to = roomMainMenu_clean;
    }
    CHECK(room.name == leads_to);
    CHECK(window.cursor == (leads_to == roomCostumes));
    input::pad(0, false);
}

TEST_CASE("the pointer is seen from the first movement of the mouse or the stick until the next key") {
    Evening evening;
    // Set before the room is entered, so that the later step to 61 is a movement of a single
    // pixel.
    input::mouse_moved({60, 200});
    go_to(roomMainMenu_clean);
    evening.hold({}, 2);
    evening.tap(key_up);
    CHECK_FALSE(objcursor::is_in_use());
    input::mouse_moved({61, 200});
    play();
    CHECK(objcursor::is_in_use());
    evening.tap(key_up);
    CHECK_FALSE(objcursor::is_in_use());
    input::pad(0, true);
    input::pad_axis(0, left_stick_x, 1);
    play();
    CHECK(objcursor::is_in_use());
    // Let go first, or the stick would go on moving the pointer while the button is to hide it.
    input::pad_axis(0, left_stick_x, 0);
    press(pad_down);
    CHECK_FALSE(objcursor::is_in_use());
    input::pad(0, false);
}

TEST_CASE("a pad alone finds its way through controls, options and wardrobe") {
    Evening evening;
    input::pad(0, true);
    IniFile("keycostume1.ini").set("Unlock", "Costume", 1.0);
    go_to(roomControls);
    play(2);
    // Each row starts in the room where the one before ended. Up from the first row goes round to
    // the last, which is the way out; in the wardrobe the first press puts on the costume and the
    // other two leave.
    const struct {
        std::vector<PadButton> buttons;
        std::string_view lead_to;
    } way[] = {{{pad_down, pad_bottom}, roomOptions}, {{pad_up, pad_up, pad_bottom}, roomDeleteData},
               {{pad_bottom}, roomOptions},           {{pad_up, pad_bottom}, roomMainMenu_clean},
               {{pad_right_face}, roomCostumes},      {{pad_bottom, pad_up, pad_bottom}, roomMainMenu_clean}};
    for (auto& [buttons, lead_to] : way) {
        for (PadButton button : buttons) press(button);
        CHECK(room.name == lead_to);
    }
    CHECK(bool(global.costume1));
    input::pad(0, false);
}

// ---- Life on the title

TEST_CASE("the fifth poke is one too many") {
    // The last victim leaves nothing, because it must survive all five pokes.
    const struct {
        const Type &victim, *leaves;
    } cases[] = {{info<objvunt_walk3>, &info<objDead>},
                 {info<objvunt_walk3_p>, &info<objDead_punnititle>},
                 {info<objWaterSprinklerts>, &info<objDead>},
                 {info<objyellowdevil_walk3>, nullptr}};
    for (auto& [victim, leaves] : cases) {
        Evening evening;
        Ref<Instance> it = create(victim, 100, 100);
        for (int poke = 0; poke < 5; poke++) {
            // Checked before each poke, so it must live through four of them. The reference turns
            // empty once its instance is gone.
            REQUIRE(it);
            // The box is asked for anew each time, since the victim may have walked on.
            click(it->box().middle());
        }
        CHECK(bool(it) == !leaves);
        if (leaves) CHECK((first(*leaves) && first(*leaves)->sprite));
        // The level's count must stay at 0, even for the sprinkler poked to pieces here.
        CHECK(global.sprinkler_destroyed == 0);
    }
}

TEST_CASE("by night the moon is up, and somebody else strolls about") {
    // The hours on both sides of each change: 18 is day and 19 is night, 4 is night and 5 is day.
    for (const int hour : {12, 18, 19, 4, 5}) {
        CAPTURE(hour);
        const bool night = hour == 19 || hour == 4;
        Evening evening;
        // The driven clock has its zero at noon: 12 gives 5000 milliseconds, 19 gives 25,205,000
        // and 4 gives 57,605,000.
        drive_clock((hour + 12) % 24 * 3600'000.0 + 5000);  // it strikes for the first two seconds
        create<objSkyDayNight>(0, 0);
        create<objvunt_walk3>(100, 168);
        play(2);
        CHECK(exists<objMoonTitle>() == night);
        CHECK(exists<objSunTitle>() != night);
        CHECK(exists<objvunt_walk3>() != night);
    }
}

TEST_CASE("the parade passes one at a time, each across the whole view, and ends") {
    Evening evening;
    create<objvunt_group>(-15, 176);
    std::set<const Type*> seen_in_the_middle;
    for (int frame = 0; frame < 15'100; frame++) {
        play();
        REQUIRE(count<Parader>() <= 1);
        // The middle of a view 352 wide. Kinds are collected in a set, so one that spends several
        // frames on this pixel counts once.
        if (Instance* it = first(info<Parader>); it && whole(it->x) == 176) seen_in_the_middle.insert(&it->type);
    }
    CHECK(seen_in_the_middle.size() == 8);
    CHECK_FALSE(exists<Parader>());
}
