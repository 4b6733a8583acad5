// Fingers on the glass, and the controls that lie under them.
#include <SDL.h>

#include <filesystem>

#include "runtime/files.h"
#include "runtime/window.h"
#include "state/room_names.h"
#include "state/touch_layout.h"
#include "visit.h"

// Lays fingers on the glass and checks which keys they hold, what they click on the page and how
// the arranged layout is saved. Tablet reports fingers straight to the input over an empty room,
// Page does so on real pages of the game, and the last two cases send SDL events through a window
// without a screen. Places are mostly given on the controls' layer of 740 by 480. Since input
// state outlasts a room, fingers and keys have to be let go before the next case.
class objBigChestEnemy_enemynames;
class objMainControl;
class obj_mobilecontrols;

static const Land Empty("nothing");
ROOM(touch_table, Empty) {}

// The controls over an empty room, and a save folder of their own.
class Tablet {
public:
    // Runs after the members are built, so the room is already there to take the controls.
    Tablet() { create<obj_mobilecontrols>(0, 0); }
    // The room still stands while this runs, so the lift gets a frame of its own.
    ~Tablet() { touch({}); }
    // Lifts all others.
    static void touch(const std::vector<Point>& places) {
        // Four finger ids are reported each time, and those beyond the list as up. A touch thus
        // replaces the one before it, and a finger that stays in the list slides without being
        // lifted.
        for (std::size_t finger = 0; finger < 4; finger++) {
            const bool down = finger < places.size();
            input::finger(static_cast<std::int64_t>(finger), down ? places[finger] : Point{}, down);
        }
        play();
    }
    static void tap(Point place) {
        touch({place});
        touch({});
    }

private:
    // Declared before the room, so the save folder is there first and goes last.
    Saves saves;
    Playground ground{{"touch_table"}};
};

// Names come in the table's order, each with a space after it, whatever was pressed first: stick,
// Z and X together give "Z X right ".
static std::string held() {
    const std::pair<int, const char*> names[] = {{'Z', "Z "},           {'X', "X "},           {'C', "C "},
                                                 {key_up, "up "},       {key_down, "down "},   {key_left, "left "},
                                                 {key_right, "right "}, {key_enter, "enter "}, {key_escape, "escape "}};
    std::string all;
    for (auto [key, name] : names)
        if (key_held(key)) all += name;
    return all;
}

constexpr Point on_z{550, 380}, on_stick{200, 330}, on_cog{25, 25};

TEST_CASE("fingers press what they lie on, several at once") {
    Tablet tablet;
    const struct {
        std::vector<Point> fingers;
        const char* keys;
    } cases[] = {
        {{on_z}, "Z "},
        {{on_stick, on_z, {600, 320}}, "Z X right "},
        {{{200, 250}}, "up right "},  // a corner of the stick
        {{{60, 330}}, ""},            // its middle
        {{{650, 70}}, "enter "},
        {{{100, 60}}, "escape "},
        {{{60, 150}}, "up "},  // the way out lies under the stick's reach, and nobody wants it while he climbs
        {{}, ""},
    };
    for (auto& [fingers, keys] : cases) {
        tablet.touch(fingers);
        CHECK(held() == keys);
    }
    tablet.touch({on_stick});
    // The stick's middle is at 60, so going from 200 to 0 swaps right for left without a lift.
    tablet.touch({{0, 330}});  // it slides across
    CHECK(held() == "left ");
    // Finger and keyboard now hold the same key, and it is let go only when both have let go.
    input::key(key_left, true);
    tablet.touch({});
    CHECK(held() == "left ");  // the keyboard still holds it
    input::key(key_left, false);
    play();
    CHECK(held() == "");
}

TEST_CASE("a layout is dragged, kept and put back") {
    Tablet tablet;
    constexpr Point elsewhere{400, 380};
    // One tap on the cog opens the arranging, and two more lead back to play.
    tablet.tap(on_cog);
    tablet.touch({on_z});
    CHECK(held() == "");  // nobody plays meanwhile
    // The same finger has moved without a lift, which drags the button.
    tablet.touch({elsewhere});
    tablet.touch({});
    tablet.tap({560, 84});  // larger
    // Changes are not written while the arranging is still going on.
    CHECK_FALSE(file_exists("touchconfig.ini"));
    tablet.tap(on_cog);
    tablet.tap(on_cog);
    tablet.touch({elsewhere});
    CHECK(held() == "Z ");
    tablet.touch({});
    // The place follows the finger, not the spot where the button was grabbed: 400 - 19.5 * 3 =
    // 341.5, whereas the finger first lay 40 to the right of zx. The later growth to 3.1 leaves zx
    // alone.
    CHECK(saved_layout().zx == elsewhere.x - 19.5 * 3);
    CHECK(saved_layout().button_scale == 3.1);

    // The place in the middle of the row of taps puts the first layout back, and the two taps
    // after it close and save it.
    for (Point place : {on_cog, Point{320, 424}, on_cog, on_cog}) tablet.tap(place);
    CHECK(saved_layout().zx == 510);
    CHECK(saved_layout().eny == 400);
    tablet.touch({{600, 450}});  // beside Z, where nobody sees a button
    CHECK(held() == "");
    tablet.touch({{650, 70}});
    CHECK(held() == "enter ");
}

TEST_CASE("the arrow on the left makes less of each value, and the one on the right more") {
    const struct {
        const char* what;
        double TouchLayout::*value;
        double row;
    } cases[] = {{"size of the buttons", &TouchLayout::button_scale, 84},
                 {"size of the stick", &TouchLayout::analog_scale, 130},
                 {"kind of the stick", &TouchLayout::joystick_type, 176},
                 {"opacity", &TouchLayout::controls_opacity, 222}};
    Tablet tablet;
    // A whole round for each step: open, tap one arrow, close, and read the value back from the
    // save.
    auto after = [&](double TouchLayout::*value, Point arrow) {
        for (Point place : {on_cog, arrow, on_cog, on_cog}) tablet.tap(place);
        return saved_layout().*value;
    };
    for (const auto& [what, value, row] : cases) {
        CAPTURE(what);
        const Point less{464, row}, more{536, row};
        // This step goes unchecked. It makes room for the step down, even if the value began at
        // its lowest.
        after(value, more);
        const double smaller = after(value, less);
        CHECK(after(value, more) > smaller);
        CHECK(after(value, less) == doctest::Approx(smaller));
    }
}

TEST_CASE("whatever a finger can press is seen there, and the stick follows it") {
    Tablet tablet;
    // Draws a new frame and takes the 25 by 25 pixels around the place.
    auto around = [](Point at) {
        game::draw_frame();
        std::vector<Colour> pixels;
        for (int y = -12; y < 13; y++)
            for (int x = -12; x < 13; x++) pixels.push_back(screen_layer.at(whole(at.x) + x, whole(at.y) + y));
        return pixels;
    };
    auto check = [&](const char* what, Point at) {
        const std::vector<Colour> pixels = around(at);
        // A thing counts as seen if at least one pixel differs from the first; an even patch would
        // give all 625 alike.
        CHECK_MESSAGE(std::ranges::count(pixels, pixels[0]) < std::ssize(pixels), what, " cannot be seen");
    };
    // A sum of opacity over the same patch, which grows when something more is drawn there.
    auto cover = [&](Point at) {
        int opacity = 0;
        for (Colour pixel : around(at)) opacity += pixel.opacity();
        return opacity;
    };
    check("Z", on_z);
    check("X", {600, 320});
    check("C", {650, 260});
    check("R", {650, 70});
    check("the cog", on_cog);

    constexpr Point at_its_edge{140, 330};
    check("the stick's base", at_its_edge);
    // Measured before the finger comes down, so that the two sums differ only by what the touch
    // has moved.
    const int at_rest = cover(at_its_edge);
    tablet.touch({at_its_edge});
    CHECK_MESSAGE(cover(at_its_edge) > at_rest, "the stick does not come to the finger");
    tablet.touch({});

    tablet.tap(on_cog);
    for (double row : {84, 130, 176, 222})
        for (double arrow : {464, 536}) check("an arrow", {arrow, row});
    check("the way back to the first layout", {320, 424});
}

TEST_CASE("a damaged layout is as good as it can be") {
    Tablet tablet;
    {
        // Each value is spoilt in its own way and mended on its own: a word gives the first value,
        // a number out of range the nearest limit, and 0.7 is rounded to 1. The sound cy of 100
        // survives among them.
        IniFile file("touchconfig.ini");
        file.set("CONFIG", "zx", "over there");
        file.set("CONFIG", "analog_posx", -1e300);
        file.set("CONFIG", "button_scale", 0.0);
        file.set("CONFIG", "controls_opacity", -3.0);
        file.set("CONFIG", "joystick_type", 0.7);
        file.set("CONFIG", "cy", 100.0);
    }
    const TouchLayout layout = saved_layout();
    CHECK(layout.zx == 510);
    CHECK(layout.analog_posx == -150);
    CHECK(layout.button_scale == 1);
    CHECK(layout.controls_opacity == 0.05);
    CHECK(layout.joystick_type == 1);
    CHECK(layout.cy == 100);
}

// A page of the game, held in both hands. Places are those of the controls' layer, as it is or will be.
class Page : Saves, public Visit {
public:
    // Saves is the first base and is therefore built before Visit opens the page.
    explicit Page(std::string_view name) : Visit(known(name)) {
        input::key('Z', false);  // the last to be used was the keyboard
        go_on(10);
    }
    void finger(int finger, Point at, bool down = true) {
        // The layer changes its size when the controls come or go, so the place is scaled to the
        // present one. With a layer 352 wide, 370 becomes 176, the same spot on the glass.
        input::finger(finger, {at.x * screen_layer.width / 740, at.y * screen_layer.height / 480}, down);
        go_on();
    }
    void tap(Point at, int finger = 1) {
        for (bool down : {true, false}) {
            this->finger(finger, at, down);
            go_on(3);
        }
    }
    void call_controls() {
        tap({400, 20});
        // The places used after this are those of the controls, so a case without them ends here.
        REQUIRE(exists<obj_mobilecontrols>());
    }

private:
    std::string_view known(std::string_view name) const {
        put("kaizomenuintro.ini", "[KaizoMenuGame]");  // no talk on the challenges' page
        return name;
    }
};

TEST_CASE("the first finger touches what it sees, and none of the controls that it brings") {
    constexpr Point logo{370, 110}, wardrobe{110, 440}, challenges{425, 400}, on_x{600, 320};
    const struct {
        std::string_view page;
        Point at;
        std::string_view leads_to;
    } cases[] = {
        {roomMainMenu_clean, logo, roomMainMenu_clean},        {roomMainMenu_clean, wardrobe, roomCostumes},
        {roomMainMenu_clean, challenges, roomChallengeLevels}, {roomChallengeLevels, on_z, roomSushiClicker},
        {roomLevel_1_fixed, on_x, roomLevel_1_fixed},          {roomLevel_1_fixed, {60, 60}, roomLevel_1_fixed},
    };
    for (const auto& it : cases) {
        CAPTURE(it.page);
        CAPTURE(it.at.x);
        // A new page for each row, so that its finger is again the first.
        Page page(it.page);
        for (int frame = 0; frame < 90; frame++) {
            // The finger stays down while the controls appear beneath it. Even on the spots of Z
            // and X it must not press them in any of the 90 frames.
            page.finger(1, it.at);
            REQUIRE(held() == "");
        }
        CHECK(exists<obj_mobilecontrols>());
        page.finger(1, it.at, false);
        page.go_on(30);
        CHECK_FALSE(game::ended());
        CHECK(room.name == it.leads_to);
    }
}

TEST_CASE("a finger on a control clicks nothing beneath it, and one beside them does") {
    constexpr Point as_it_was{370, 424}, stick_on_wardrobe{100, 395}, wardrobe{110, 440}, sushi{500, 320};
    {
        Page page(roomMainMenu_clean);
        page.call_controls();
        page.tap(stick_on_wardrobe);
        page.tap(on_cog);
        page.tap(as_it_was);  // over the way to the challenges
        // Leaving a page takes some frames, so a click that slipped through has time to show.
        page.go_on(30);
        CHECK(room.name == roomMainMenu_clean);
        page.tap(on_cog);
        page.tap(on_cog);
        // Finger 1 stays down while finger 2 taps beside the stick, and the page still takes the
        // second one.
        page.finger(1, {20, 330});  // the other hand still holds the stick
        page.tap(wardrobe, 2);
        CHECK(room.name == roomCostumes);
    }
    Page page(roomChallengeLevels);
    page.call_controls();
    click(on_z);  // by mouse
    // It comes down on the way to the sushi and is lifted on Z. Neither takes effect, though a
    // plain tap on either leads away, as the steps below show.
    page.finger(1, sushi);
    page.finger(1, on_z);  // it slides away
    page.finger(1, on_z, false);
    page.go_on(60);
    CHECK(room.name == roomChallengeLevels);
    page.tap(on_z);
    CHECK(room.name == roomMainMenu_clean);
    go_to(roomChallengeLevels);
    page.go_on(10);
    page.tap(sushi);
    CHECK(room.name == roomSushiClicker);
}

TEST_CASE("what has been arranged is kept, however its page ends") {
    constexpr Point larger{560, 84}, edge_of_z{592.5, 400};  // which it reaches only then
    enum End { by_key, by_new_title, with_the_game };
    // The cog has been tapped only once, so the page ends each time with the arranging still open.
    for (End end : {by_key, by_new_title, with_the_game}) {
        CAPTURE(end);
        Page page(roomMainMenu_clean);
        page.call_controls();
        page.tap(on_cog);
        page.tap(larger);
        // No page is left to try the button on, so the save is read directly.
        if (end == with_the_game) {
            game::end();
            CHECK(saved_layout().button_scale == 3.1);
            continue;
        }
        end == by_key ? input::key('X', true) : restart_game();
        page.go_on(2);
        // Lets go of X, which would otherwise stand beside Z in what is held.
        input::release_all();
        page.call_controls();
        page.finger(1, edge_of_z);
        // Z reaches this place only at the larger size, so this shows that the new controls have
        // read the saved layout.
        CHECK(held() == "Z ");
        page.finger(1, edge_of_z, false);
    }
}

TEST_CASE("in the gallery a finger reaches whoever stands beneath the stick, by his frame") {
    Page page(roomEnemyNames);
    page.call_controls();
    REQUIRE(exists<objBigChestEnemy_enemynames>());
    // Here the one beneath gets the touch, unlike the menu's wardrobe under the same stick.
    page.tap({175, 390});
    CHECK_FALSE(exists<objBigChestEnemy_enemynames>());
}

TEST_CASE("the first finger on the window brings the controls, and a key sends them away") {
    Playground ground({"touch_table"});
    create<objMainControl>(0, 0);
    input::key('Z', false);  // the last to be used was the keyboard
    // SDL's dummy driver opens a window without a screen.
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    REQUIRE(desktop::open());
    // Events are read before the game plays, so whatever is pushed beforehand counts in the same
    // frame.
    auto frame = [] {
        desktop::read_events();
        play();
        desktop::show(game::draw_frame(), screen_layer);
    };
    auto finger = [](Uint32 type, SDL_FingerID id, Point place) {
        SDL_Event event{};
        // SDL gives the places of fingers as shares of the window from 0 to 1, hence the division
        // by the layer's size.
        event.tfinger = {.type = type, .fingerId = id, .x = float(place.x / 740), .y = float(place.y / 480)};
        SDL_PushEvent(&event);
    };
    frame();
    frame();
    CHECK_FALSE(exists<obj_mobilecontrols>());
    CHECK(screen_layer.width == 352);
    finger(SDL_FINGERDOWN, 7, {400, 100});
    finger(SDL_FINGERUP, 7, {400, 100});
    frame();
    frame();
    CHECK(exists<obj_mobilecontrols>());
    // 400 / 740 * 352 is 190.27, the same share of the narrower room.
    CHECK(whole(mouse_in_room().x) == 190);  // it has clicked there, whatever the mouse itself says

    finger(SDL_FINGERDOWN, 8, on_stick);
    finger(SDL_FINGERDOWN, 9, on_z);
    finger(SDL_FINGERUP, 9, on_z);  // a jump shorter than a frame
    frame();
    // Down and up arrived together, yet the key is held for this one frame, or the game would
    // never see the jump.
    CHECK(held() == "Z right ");
    frame();
    CHECK(held() == "right ");

    SDL_Event key{.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_x}}};
    SDL_PushEvent(&key);
    frame();
    frame();
    CHECK_FALSE(exists<obj_mobilecontrols>());
    CHECK(screen_layer.width == 352);
    // Finger 8 has not been lifted, but its "right" goes with the controls.
    CHECK(held() == "X ");
    input::release_all();
    desktop::close();
}

TEST_CASE("finger and mouse touch what they point at, whatever the window's shape") {
    // The picture is 704 by 448 and lies in the middle: (1056 - 704) / 2 = 176 leaves the bars at
    // the sides, and (800 - 448) / 2 = 176 those above and below.
    const struct {
        const char* what;
        int width, height;
        Box picture;  // where it lies in the window
    } cases[] = {{"black bars at the sides", 1056, 448, {176, 0, 880, 448}},
                 {"black bars above and below", 704, 800, {0, 176, 704, 624}}};
    constexpr Point spot{40, 60};
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    for (const auto& it : cases) {
        CAPTURE(it.what);
        Playground ground({"touch_table"});
        window.full_screen = false;
        window.width = it.width;
        window.height = it.height;
        REQUIRE(desktop::open());
        auto frame = [] {
            desktop::read_events();
            play();
            desktop::show(game::draw_frame(), screen_layer);
        };
        frame();
        // The room is shown at twice its size, so the spot at 40 lies 80 into the picture. In the
        // wide window that is (176 + 80) / 1056, about 0.242.
        const Point share{(it.picture.left + spot.x * 2) / it.width, (it.picture.top + spot.y * 2) / it.height};
        window.pointer = share;
        frame();
        frame();
        CHECK_MESSAGE(distance(mouse_in_room(), spot) < 1, "the mouse misses");

        SDL_Event event{};
        event.tfinger = {.type = SDL_FINGERDOWN, .fingerId = 7, .x = float(share.x), .y = float(share.y)};
        SDL_PushEvent(&event);
        frame();
        REQUIRE(touches().size() == 1);
        CHECK_MESSAGE(distance(touches()[0].at, spot) < 1, "the finger misses");
        input::release_all();
        desktop::close();
        // No lift was sent through SDL, so it is reported here. The next pass uses the same id and
        // expects exactly one touch.
        input::finger(7, {}, false);
    }
    // The window is shared by the cases, so it gets its usual size back.
    window.width = 704;
    window.height = 448;
}
