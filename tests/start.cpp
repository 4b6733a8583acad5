// The game as it is started from the desktop: from its own first room on, with its options, a window that nobody sees
// and a pad that nobody holds.
#include <SDL.h>

#include <set>

#include "menus/list_menu.h"
#include "player/player1.h"
#include "player/weapons.h"
#include "runtime/window.h"
#include "samples.h"
#include "state/room_names.h"

// Runs the game through the real desktop layer, with SDL's dummy video driver in place of a
// screen. Desktop stores the options, opens the window and starts the game, and its destructor
// undoes this for the next test. The tests put SDL events in the queue or press buttons of a
// virtual pad, then call go_on(), which reads that input and plays on. What they check is the
// state of the game, the window and the recorded sound.
class obj_menu_options;
class obj_pausewindow_2;

namespace {

class Desktop {
public:
    explicit Desktop(const std::string& options = "") {
        // The options have to be stored before the game starts, or it would start without them. An
        // empty text stores no file at all, which is the case of a first start.
        if (!options.empty()) saves.put("saveoptions.ini", options);
        // SDL looks at these variables when it is initialised, so they are set before the desktop
        // is opened.
        setenv("SDL_VIDEODRIVER", "dummy", 1);
        setenv("SDL_JOYSTICK_ALLOW_BACKGROUND_EVENTS", "1", 1);  // nobody turns to such a window
        REQUIRE(desktop::open());
        game::start();
        go_on(3);
    }
    // Volume and window are global and would carry over into the next test, so both are put back.
    // The member saves is destroyed after this body, so the stored files outlast the closing of
    // the game.
    ~Desktop() {
        leave_the_game();
        set_master_volume(1);
        desktop::close();
        window = {};
    }
    // Plays whole frames in the order input, game, picture, sound. Events pushed beforehand
    // therefore count in the first of these frames, and the sound moves on by exactly one frame's
    // time, 1 / game_speed.
    static void go_on(int frames) {
        for (int i = 0; i < frames; i++) {
            desktop::read_events();
            play();
            desktop::show(game::draw_frame(), screen_layer);
            sound_system::advance(1 / game_speed);
        }
    }
    // Queues a key event, a release as well when the type is SDL_KEYUP. Nothing happens until
    // go_on() reads the queue, and a key stays down until its release is pushed.
    static void press(Uint32 type, SDL_Keycode key) {
        SDL_Event event{.key = {.type = type, .keysym = {.sym = key}}};
        SDL_PushEvent(&event);
    }

private:
    Saves saves;
};

}

TEST_CASE("the game starts with the options that were stored, and without any in full screen and aloud") {
    const struct {
        const char* stored;
        double volume;
        bool full_screen;
    } cases[] = {
        {"", 100, true},
        {"[Options]\nVolume = 0\nFullscreen = 0\n", 0, false},
        {"[Options]\nVolume = 30\nFullscreen = 1\n", 30, true},
    };
    for (const auto& it : cases) {
        CAPTURE(it.stored);
        const std::string sound = std::filesystem::temp_directory_path() / "start.wav";
        // Recording begins before the game does and is closed after the inner block has ended it,
        // so the file is complete when it is read below.
        sound_system::record(sound);
        {
            Desktop desktop(it.stored);
            desktop.go_on(30);  // the sea
            CHECK(global.volume == it.volume);
            CHECK(window.full_screen == it.full_screen);
            CHECK(window.cursor != it.full_screen);
        }
        sound_system::close();
        std::ifstream file(sound, std::ios::binary);
        // A plain WAV header is 44 bytes long and not all zero, so it would pass for sound if it
        // were not skipped.
        file.ignore(44);
        const bool is_heard =
            std::any_of(std::istreambuf_iterator<char>(file), {}, [](char byte) { return byte != 0; });
        CHECK(is_heard == (it.volume > 0));
    }
}

TEST_CASE("WINDOW MODE and FULLSCREEN do what they say") {
    Desktop desktop("[Options]\nVolume = 0\nFullscreen = 1\n");
    go_to(roomOptions);
    desktop.go_on(3);
    SDL_Window* on_desktop = SDL_GetWindowFromID(1);
    REQUIRE(on_desktop);
    auto is_full_screen = [&] { return (SDL_GetWindowFlags(on_desktop) & SDL_WINDOW_FULLSCREEN) != 0; };
    CHECK(is_full_screen());
    // It begins in full screen, so each of the three choices is a change. The last one is the
    // window, whose size is compared below.
    for (bool full_screen : {false, true, false}) {
        reinterpret_cast<ListMenu&>(*first(info<obj_menu_options>)).mpos = full_screen ? 1 : 2;
        // One full keystroke for each choice: without the release, the key would still be down
        // when the next choice is made.
        for (Uint32 type : {SDL_KEYDOWN, SDL_KEYUP}) {
            desktop.press(type, SDLK_z);
            desktop.go_on(2);
        }
        CHECK_MESSAGE(is_full_screen() == full_screen, "after ", full_screen ? "FULLSCREEN" : "WINDOW MODE");
    }
    SDL_Point size;
    SDL_GetWindowSize(on_desktop, &size.x, &size.y);
    CHECK_MESSAGE(size.x == Window{}.width, "the window is not as wide as it was");
    CHECK(size.y == Window{}.height);
}

TEST_CASE("whoever turns to another window in the middle of a run leaves him standing") {
    Desktop desktop;
    go_to(roomLevel_1_fixed);
    desktop.go_on(60);
    desktop.press(SDL_KEYDOWN, SDLK_RIGHT);
    desktop.go_on(10);
    REQUIRE(first<objPlayer1>()->hsp > 0);
    // No release of the right key is ever pushed, so the loss of focus alone has to stop him.
    SDL_Event turns_away{.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_FOCUS_LOST}};
    SDL_PushEvent(&turns_away);
    desktop.go_on(30);
    CHECK_MESSAGE(first<objPlayer1>()->hsp == 0, "he runs on while nobody looks");
}

TEST_CASE("each button of a pad does what the table of controls says") {
    Desktop desktop;
    const int device = SDL_JoystickAttachVirtual(SDL_JOYSTICK_TYPE_GAMECONTROLLER, SDL_CONTROLLER_AXIS_MAX,
                                                 SDL_CONTROLLER_BUTTON_MAX, 0);
    REQUIRE_MESSAGE(device == 0, "It has to be the only one: unplug yours. ", SDL_GetError());
    SDL_Joystick* pad = SDL_JoystickOpen(device);
    desktop.go_on(1);
    go_to(roomLevel_1_fixed);
    desktop.go_on(60);
    // START comes last, because nothing here ends the pause that it begins.
    const struct {
        SDL_GameControllerButton button;
        const char* does;
        std::function<bool()> happens;
    } cases[] = {
        {SDL_CONTROLLER_BUTTON_A, "jump", [] { return first<objPlayer1>()->vsp < 0; }},
        {SDL_CONTROLLER_BUTTON_X, "swing the axe", [] { return first<objAxe>()->attacking; }},
        {SDL_CONTROLLER_BUTTON_Y, "stand still while swinging", [] { return !global.keepMomentum; }},
        {SDL_CONTROLLER_BUTTON_DPAD_RIGHT, "walk", [] { return first<objPlayer1>()->hsp > 0; }},
        {SDL_CONTROLLER_BUTTON_START, "pause", [] { return exists<obj_pausewindow_2>(); }},
    };
    for (const auto& it : cases) {
        CAPTURE(it.does);
        CHECK_FALSE(it.happens());
        SDL_JoystickSetVirtualButton(pad, it.button, SDL_PRESSED);
        desktop.go_on(3);
        CHECK(it.happens());
        SDL_JoystickSetVirtualButton(pad, it.button, SDL_RELEASED);
        // Gives a jump or a swing time to end, so that the next case finds its effect absent
        // before its button is pressed.
        desktop.go_on(60);
    }
}

TEST_CASE("a run begins like the first one, whatever the last one was left in") {
    Desktop desktop;
    // Starts a run from the main menu and copies every named bool as it stands in the run's first
    // room.
    auto flags = [&] {
        go_to(roomMainMenu_clean);
        desktop.go_on(3);
        take_up_the_game();
        desktop.go_on(3);
        REQUIRE(room.name == roomStartAdventure);
        std::map<std::string, bool> all;
        for (const NamedBase* each : all_named())
            if (auto* flag = dynamic_cast<const Named<bool>*>(each)) all[flag->name] = *flag;
        return all;
    };
    const auto first = flags();
    // A flag that a run should begin with as false shows itself if it is still true after the
    // restart.
    for (NamedBase* each : all_named())
        if (auto* flag = dynamic_cast<Named<bool>*>(each)) *flag = true;
    restart_game();
    desktop.go_on(3);
    // Whoever reads these sets them before, or they outlast a run.
    // clang-format off
    const std::set<std::string_view> elsewhere{
        "eyefire", "headboss", "skullbreak", "heavensprite", "juicecansprite", "genocidetrack", "gameloaded",
        "unlocked1", "unlocked2", "unlocked3", "richeslocationdisplay", "unknownlocationdisplay",
        "cloudstoheavenlocationdisplay", "prisonlevellocationdisplay", "shadowlandslevellocationdisplay",
        "has_visited_roomLevel_Head_intro", "hardcore", "hardcorecomplete", "hardcoreunlocked", "store_active"};
    // clang-format on
    for (const auto& [name, is_set] : flags()) {
        if (elsewhere.contains(name)) continue;
        CAPTURE(name);
        CHECK(is_set == first.at(name));
    }
}
