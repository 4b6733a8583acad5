// Whoever holds a pad needs nothing else: its cross does what its stick does, whenever it is plugged in.
#include <SDL.h>

#include "framework/dialogue.h"
#include "physics/terrain.h"
#include "player/doors.h"
#include "player/player1.h"
#include "player/weapons.h"
#include "runtime/files.h"
#include "runtime/window.h"
#include "state/room_names.h"
#include "story/endings/ending_files.h"
#include "visit.h"
#include "worlds/picnic/chase/runner.h"

class objControlDiscon;
class objLadder;
class objPlayer1_boatleg;
class objPlayer1_corndog;
class objPlayer1_juice;
class obj_pausewindow_2;

// An L stands 8 pixels into its tile, so the ladder in the fourth column of this map is at x = 3 *
// 16 + 8 = 56, where the climbing case puts him.
static const Land Yard =
    Land("a yard").letter<objSolidBlock>('#').letter<objSemiSolidBlock>('=').letter<objLadder>('L', 8, 0);
ROOM(pad_yard, Yard) {
    plan.map(R"(






   L
   L
   L    ======
   L
   L
   L
######################
######################
)")
        .place<objPlayer1>(200, 144);
}

namespace {

// The room runs for two frames before any pad is there, so each test plugs one in during play.
// Directions go through push(), which turns them into a cross or a stick; hold() and tap() build
// on it.
struct PadVisit : Visit {
    explicit PadVisit(std::string_view where, bool by_stick = false) : Visit(where), by_stick(by_stick) { go_on(2); }
    // Pads outlive the visit, since the input belongs to no room. Unplugging them here keeps them
    // out of the next test, also after a failed REQUIRE.
    ~PadVisit() {
        for (int pad = 0; pad < pad_count; pad++) input::pad(pad, false);
        input::begin_frame();
    }

    void push(PadButton button, bool down, int pad = 0) {
        // Left and up are the negative ends of their axes. By stick, pad_left pressed gives 1 * (1
        // - 2) = -1, pad_right gives 1, and letting go gives 0 for both. Other buttons stay
        // buttons either way.
        const int back = button == pad_up || button == pad_left;
        if (by_stick && (button == pad_left || button == pad_right))
            input::pad_axis(pad, left_stick_x, down * (1 - 2 * back));
        else if (by_stick && (button == pad_up || button == pad_down))
            input::pad_axis(pad, left_stick_y, down * (1 - 2 * back));
        else
            input::pad_button(pad, button, down);
    }
    // The button stays down afterwards, so whatever follows happens with it still held.
    void hold(PadButton button, int frames = 2) {
        push(button, true);
        go_on(frames);
    }
    // Two frames down and two up, so that the game sees both the press and the release before the
    // next tap.
    void tap(PadButton button, int pad = 0) {
        for (bool down : {true, false}) {
            push(button, down, pad);
            go_on(2);
        }
    }

    const bool by_stick;
};

// The second press begins four frames after the first. An ordinary run has a move_speed of 2, so
// 2.5 can only come from the dash.
bool dashes(PadVisit& visit) {
    visit.tap(pad_right);
    visit.hold(pad_right);
    return first<objPlayer>()->move_speed == 2.5;
}
// One step down and a confirmation must end the game and leave the file where it is.
bool answers_no(PadVisit& visit) {
    remember_genocide();
    visit.go_on(90);
    visit.tap(pad_down);
    visit.tap(pad_bottom);
    // Looked up before the deletion, which clears the file away for the next case.
    const bool keeps_all = file_exists("welcometohell.ini");
    delete_file("welcometohell.ini");
    return game::ended() && keeps_all;
}
// The answer stays empty if the question is not settled by these two taps, and then it matches
// neither "kill" nor "leave".
std::string answer_to(PadVisit& visit, PadButton side) {
    std::string answer;
    textbox_queue_question([&](int, bool kill) { answer = kill ? "kill" : "leave"; });
    visit.go_on(2);
    visit.tap(side);
    visit.tap(pad_bottom);
    return answer;
}

}

TEST_CASE("the pad's cross alone does all that its stick does") {
    const struct {
        const char* what;
        std::string_view room;
        // A plain function pointer: the lambdas can capture nothing and get at the game through
        // the visit or the globals.
        bool (*works)(PadVisit&);
    } cases[] = {
        {"he walks", "pad_yard",
         [](PadVisit& visit) {
             visit.hold(pad_left, 10);
             return first<objPlayer1>()->x < 195;
         }},
        {"he drops through a board", "pad_yard",
         [](PadVisit& visit) {
             // The ground is at 12 * 16 = 192, so beyond 180 he is nearly down on it.
             visit.hold(pad_down, 30);
             return first<objPlayer1>()->y > 180;
         }},
        {"he climbs", "pad_yard",
         [](PadVisit& visit) {
             first<objPlayer1>()->x = 56;
             first<objPlayer1>()->y = 192;
             visit.hold(pad_up, 40);
             return first<objPlayer1>()->y < 180;
         }},
        {"he goes in at a door that he reaches with up held", "pad_yard",
         [](PadVisit& visit) {
             // Up is down before the door exists, so the door must heed a held direction and not
             // just a fresh press.
             visit.hold(pad_up, 10);
             create<obj_door>(200, 144);
             visit.go_on(2);
             return !exists<objPlayer1>();
         }},
        {"he dashes", "pad_yard", dashes},
        {"... with juice, too", roomLevel_IllusionRUN, dashes},
        {"he drops on the skull ride", roomPink_run,
         [](PadVisit& visit) {
             visit.hold(pad_down);
             return first<objPlayer_run>()->fallthrough;
         }},
        {"he kills", "pad_yard", [](PadVisit& visit) { return answer_to(visit, pad_left) == "kill"; }},
        {"he leaves", "pad_yard", [](PadVisit& visit) { return answer_to(visit, pad_right) == "leave"; }},
        {"he keeps his game after KILL", roomGenoEmpty, answers_no},
        {"... after LEAVE", roomCredits_Grave, answers_no},
        {"... after the end of the world", roomCredits_Space, answers_no},
        {"he pauses the crane", roomIllusion_cranegame,
         [](PadVisit& visit) {
             visit.tap(pad_start);
             return exists<obj_pausewindow_2>();
         }},
    };
    // Each case runs twice in a fresh room, first by cross and then by stick, so a failure tells
    // which of the two is at fault.
    for (const auto& [what, room, works] : cases)
        for (bool by_stick : {false, true}) {
            INFO(what, by_stick ? " by stick" : " by cross");
            PadVisit visit(room, by_stick);
            input::pad(0, true);
            CHECK(works(visit));
        }
}

TEST_CASE("a pad that is plugged in while he plays moves him at once, whatever he has become") {
    for (const Type* form :
         {&info<objPlayer1>, &info<objPlayer1_boatleg>, &info<objPlayer1_juice>, &info<objPlayer1_corndog>}) {
        CAPTURE(form->name);
        PadVisit visit("pad_yard");
        // The room's own player goes first, or first<>() and the keys could reach two of them.
        first<objPlayer1>()->remove();
        // The form is known only by its Type here, so the cast needs each one in the list to
        // derive from objPlayer.
        auto& him = static_cast<objPlayer&>(create(*form, 100, 192));
        visit.go_on(10);
        input::pad(0, true);
        visit.go_on();
        visit.hold(pad_bottom);
        // Down is positive, so a negative speed means that he has left the ground.
        CHECK(him.vsp < 0);
        // Forms that come without an axe skip the blow and are tested for jump and pause only.
        if (exists<objAxe>()) {
            visit.hold(pad_left_face);
            CHECK(him.weapon_active());
        }
        visit.tap(pad_start);
        CHECK(exists<obj_pausewindow_2>());
    }
    // The ride has a player class of its own, with vy for vsp, and so can't join the loop above.
    PadVisit chase(roomPink_run);
    chase.go_on(60);  // he runs in
    input::pad(0, true);
    chase.go_on();
    chase.hold(pad_bottom);
    CHECK(first<objPlayer_run>()->vy < 0);
}

TEST_CASE("when a pad dies the next one goes on, until somebody wakes the first") {
    PadVisit visit("pad_yard");
    objPlayer1& him = *first<objPlayer1>();
    // The 60 frames let an earlier jump end, as a held one takes 37. The speed is read before the
    // release, and the button is up again for the next call.
    auto jumps_by = [&](int pad) {
        visit.go_on(60);
        visit.push(pad_bottom, true, pad);
        visit.go_on(2);
        const bool jumps = him.vsp < 0;
        visit.push(pad_bottom, false, pad);
        return jumps;
    };
    for (int pad : {0, 1}) input::pad(pad, true);
    CHECK(jumps_by(0));
    CHECK_FALSE(jumps_by(1));
    input::pad(0, false);
    visit.go_on(2);
    CHECK(exists<objControlDiscon>());
    // The next tap is meant to close this window, so without it the rest would prove nothing.
    REQUIRE(exists<obj_pausewindow_2>());
    visit.tap(pad_bottom, 1);
    CHECK_FALSE(exists<obj_pausewindow_2>());
    CHECK(jumps_by(1));
    // Plugging pad 0 in again changes nothing yet: pad 1 still jumps. Pad 0 takes over with its
    // own first press, and from then on pad 1 is ignored.
    input::pad(0, true);
    CHECK(jumps_by(1));
    CHECK(jumps_by(0));
    CHECK_FALSE(jumps_by(1));
}

TEST_CASE("what is pressed and tilted on a plugged pad is that in the game") {
    Playground ground;
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    // SDL drops joystick events while no window has the focus, which can't be counted on here.
    SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
    REQUIRE(desktop::open());
    // Attaching yields a device index, which opening turns into the handle that the setters below
    // need.
    SDL_Joystick* device = SDL_JoystickOpen(SDL_JoystickAttachVirtual(
        SDL_JOYSTICK_TYPE_GAMECONTROLLER, SDL_CONTROLLER_AXIS_MAX, SDL_CONTROLLER_BUTTON_MAX, 0));
    REQUIRE(device);
    auto frame = [] {
        desktop::read_events();
        play();
    };
    frame();
    frame();
    REQUIRE(pad_connected(0));

    const struct {
        const char* what;
        int pressed;
        PadButton arrives;
    } buttons[] = {{"the lower button", SDL_CONTROLLER_BUTTON_A, pad_bottom},
                   {"the right one", SDL_CONTROLLER_BUTTON_B, pad_right_face},
                   {"the left one", SDL_CONTROLLER_BUTTON_X, pad_left_face},
                   {"the upper one", SDL_CONTROLLER_BUTTON_Y, pad_top},
                   {"the left shoulder", SDL_CONTROLLER_BUTTON_LEFTSHOULDER, pad_left_shoulder},
                   {"the right shoulder", SDL_CONTROLLER_BUTTON_RIGHTSHOULDER, pad_right_shoulder},
                   {"select", SDL_CONTROLLER_BUTTON_BACK, pad_select},
                   {"start", SDL_CONTROLLER_BUTTON_START, pad_start},
                   {"up", SDL_CONTROLLER_BUTTON_DPAD_UP, pad_up},
                   {"down", SDL_CONTROLLER_BUTTON_DPAD_DOWN, pad_down},
                   {"left", SDL_CONTROLLER_BUTTON_DPAD_LEFT, pad_left},
                   {"right", SDL_CONTROLLER_BUTTON_DPAD_RIGHT, pad_right}};
    for (const auto& [what, pressed, arrives] : buttons) {
        SDL_JoystickSetVirtualButton(device, pressed, 1);
        frame();
        // Looks at all buttons each time, so one that arrives twice or in the wrong place fails as
        // well.
        for (int button = 0; button < pad_button_count; button++)
            CHECK_MESSAGE(pad_held(0, PadButton(button)) == (button == arrives), what, " is another button");
        // Let go and played for a frame, or this button would still be held when the next is
        // checked.
        SDL_JoystickSetVirtualButton(device, pressed, 0);
        frame();
    }

    const struct {
        const char* what;
        int tilted;
        PadAxis arrives;
    } sticks[] = {{"the left stick to the right", SDL_CONTROLLER_AXIS_LEFTX, left_stick_x},
                  {"the left stick down", SDL_CONTROLLER_AXIS_LEFTY, left_stick_y},
                  {"the right stick to the right", SDL_CONTROLLER_AXIS_RIGHTX, right_stick_x},
                  {"the right stick down", SDL_CONTROLLER_AXIS_RIGHTY, right_stick_y}};
    for (const auto& [what, tilted, arrives] : sticks) {
        SDL_JoystickSetVirtualAxis(device, tilted, 32767);
        frame();
        // Full tilt must arrive as exactly 1 and the other axes as exactly 0, since the bool is
        // compared as a number.
        for (int axis = 0; axis < pad_axis_count; axis++)
            CHECK_MESSAGE(pad_axis(0, PadAxis(axis)) == (axis == arrives), what, " goes another way");
        SDL_JoystickSetVirtualAxis(device, tilted, 0);
        frame();
    }
    // SDL reports triggers as axes, while the game asks for them as buttons. At rest they are at
    // -32768 and not at 0, which would be half pulled.
    for (auto [pulled, arrives] : {std::pair(SDL_CONTROLLER_AXIS_TRIGGERLEFT, pad_left_trigger),
                                   std::pair(SDL_CONTROLLER_AXIS_TRIGGERRIGHT, pad_right_trigger)}) {
        SDL_JoystickSetVirtualAxis(device, pulled, 32767);
        frame();
        CHECK_MESSAGE(pad_held(0, arrives), "a trigger is not felt");
        SDL_JoystickSetVirtualAxis(device, pulled, -32768);
        frame();
    }
    SDL_JoystickClose(device);
    desktop::close();
    // There is no PadVisit here to unplug the pad at the end.
    input::pad(0, false);
}
