// Going from room to room, the view, and the picture.
#include "samples.h"

#include "runtime/canvas.h"
#include "runtime/sound.h"

// left and top say where the piece begins, so subtracting them puts the speck at 20,30 of the
// whole room, whichever piece holds that point.
static Land::Ground one_speck(const RoomPlan&) {
    return {PiecedPicture([](Picture& piece, int left, int top) { piece.set(20 - left, 30 - top, 0x123456); })};
}
// The 3, 4 is an offset within the tile: an 'o' in column 3 of the lowest row but one stands at 48
// + 3, 192 + 4.
static const Land Meadow =
    Land("a meadow").letter<objWall>('#').letter<objPlain>('o', 3, 4).ground(one_speck, "Tiles_1");

static int entries;
static std::function<void()> on_entry;  // what a test wants the entry code of room_b to do
static std::function<void(objTeller&)> on_setup;
static void name_it(objTeller& it) {
    it.name = it.name == "it" ? std::string(room.name) + std::to_string(whole(it.x)) : it.name;
    it.tell("setup");
    if (on_setup) on_setup(it);
}

ROOM(test_a, Meadow) { plan.place<objTeller>(1, 0, name_it); }
ROOM(test_b, Meadow) {
    plan.entry([] {
            entries++;
            story += "entry ";
            if (on_entry) on_entry();
        })
        .place<objTeller>(1, 0, name_it)
        .place<objTeller>(2, 0, name_it);
}
// Larger than the view of 352 x 224, so that the view has somewhere to go: at most 648 to the
// right and 276 down.
ROOM(test_c, Meadow) { plan.size(1000, 500); }
ROOM(test_map, Meadow) {
    plan.map(R"(
   o
  ####
)")
        .place<objPlain>(1, 1)
        .stretched(2, 3)
        .turned(90)
        .on("Instances_7");
}

class objTestMeter : public Instance {  // measures down to the next wall as it is made
public:
    int height = 0;
    // Gives up at 200, so a wall that is not there yet shows as a wrong height and not as an
    // endless loop.
    void created() override {
        while (height < 200 && !first_in<objWall>(Point{x, y + height})) height++;
    }
};
OBJECT(objTestMeter, Instance);
ROOM(test_meter, Meadow) { plan.place<objTestMeter>(20, 10).place<objWall>(16, 50).stretched(1, 2); }

// Lasts for one test: what the rooms above are to do meanwhile.
struct Wishes {
    // The hooks are global and capture locals of a test by reference, so they must not outlive it.
    // Where the Wishes are declared before the Playground, the hooks last until the game has been
    // left.
    ~Wishes() {
        on_entry = {};
        on_setup = {};
    }
};

TEST_CASE("a room begins: all are made, the entry code runs, then all hear of the start") {
    Playground ground({"test_a"});
    // Carries the teller of test_a over into test_b, where it is the oldest and so hears
    // room_start before the two new ones.
    first<objTeller>()->persistent = true;
    go_to("test_b");
    play();
    CHECK(told().starts_with(
        "test_a1.room_end it.created test_b1.setup it.created test_b2.setup entry test_a1.room_start "
        "test_b1.room_start test_b2.room_start test_a1.begin_step"));
    CHECK(count<objTeller>() == 3);
    go_to("test_a");
    play();
    // The story was emptied by the first check, so this is the second change alone: the tellers of
    // test_b go before the new one of test_a is made. The persistent one stays, which makes two.
    CHECK(told().find("test_b1.gone test_b2.gone it.created") != std::string::npos);
    CHECK(count<objTeller>() == 2);
}

TEST_CASE("all stand, with their shapes, before the first is made") {
    Playground ground({"test_meter"});
    // From the meter at y 10 down to the top of the wall at y 50. The meter is placed first, so
    // this fails if the wall is made only when its turn comes.
    CHECK(first<objTestMeter>()->height == 40);
    CHECK(first_in<objWall>(Point{20, 80}));
}

TEST_CASE("whoever is sent away before its turn") {
    Wishes wishes;
    Playground ground({"test_a", "test_b"});
    SUBCASE("is made, and sleeps on with its alarm") {
        on_setup = [](objTeller& it) {
            it.alarm[0] = 2;
            // The first teller sends all of them to sleep, itself and the second, whose created()
            // and setup are still to come.
            if (it.x == 1) put_away<objTeller>();
        };
        go_to("test_b");
        // Three frames would be enough for an alarm set to 2; asleep, neither rings. Once they are
        // back, two frames suffice, so the alarm kept its count.
        play(3);
        std::string all = told();
        CHECK(all.find("test_b2.setup") != std::string::npos);
        CHECK(all.find("test_b2.room_start") == std::string::npos);
        CHECK(all.find("alarm") == std::string::npos);
        bring_back<objTeller>();
        play(2);
        CHECK(told().find("test_b2.alarm0") != std::string::npos);
    }
    SUBCASE("gets no event at all when it is destroyed") {
        on_setup = [](objTeller& it) {
            for (objTeller& other : all<objTeller>())
                if (&other != &it) other.destroy();
        };
        told();
        go_to("test_b");
        play();
        std::string all = told();
        // The second goes as "it", since its setup never ran to name it, and it tells neither
        // created nor destroyed. It is gone only after the room_start of the first.
        CHECK(all.find("it.created test_b1.setup entry test_b1.room_start it.gone") != std::string::npos);
    }
}

TEST_CASE("a room change asked for while a room begins comes at once") {
    Wishes wishes;
    for (const char* moment : {"created", "entry", "room_start"}) {
        CAPTURE(moment);
        Playground ground({"test_a", "test_b", "test_c"});
        // The hook of the round before would otherwise still fire in the rounds that test another
        // moment.
        on_entry = {};
        auto leave = [] { go_to_next_room(); };
        on_setup = [&](objTeller& it) {
            // The hook of the last round is still set while the next Playground starts test_a.
            // Leaving here first keeps it from touching the locals of a round that is over.
            if (room.name != "test_b") return;
            if (moment == std::string("created")) leave();
            if (moment == std::string("room_start")) it.on["room_start"] = [&](objTeller&) { leave(); };
        };
        if (moment == std::string("entry")) on_entry = leave;
        told();
        go_to("test_b");
        play();
        CHECK(room.name == "test_c");
        // One search covers begin_step, step and end_step: neither test_a nor test_b may play any
        // part of the frame in which the rooms change.
        CHECK(told().find("step") == std::string::npos);
    }
}

TEST_CASE("rooms that lead round in a circle are reported, not played for ever") {
    Wishes wishes;
    Playground ground({"test_b"});
    // Set only after the Playground has started, or its constructor would already go round in the
    // circle.
    on_entry = restart_room;
    restart_room();
    CHECK_THROWS_WITH(play(), doctest::Contains("test_b"));
}

TEST_CASE("room_end knows where it goes, and may change it") {
    Playground ground({"test_a", "test_b", "test_c"});
    objTeller& it = *first<objTeller>();
    std::string_view leads_to;
    it.on["room_end"] = [&](objTeller&) { leads_to = requested_room(); };
    create<objPlain>(0, 0);
    auto& sleeper = make<objTeller>("sleeper");
    freeze(sleeper);
    told();
    go_to("test_b");
    go_to("test_c");  // the last one counts
    // The test runs from its top once for each SUBCASE, so each begins with test_c requested and
    // the first room_end hook in place.
    SUBCASE("") {
        play();
        CHECK(room.name == "test_c");
    }
    SUBCASE("") {
        it.on["room_end"] = [&](objTeller&) {
            leads_to = requested_room();
            // Asked for during room_end, this replaces the request for test_c that led here.
            go_to("test_b");
        };
        play();
        CHECK(room.name == "test_b");
    }
    SUBCASE("") {
        it.on["room_end"] = [&](objTeller&) {
            leads_to = requested_room();
            end_game();
        };
        play();
        CHECK(game::ended());
    }
    // Holds in all three runs, as each hook reads the destination before it changes it.
    CHECK(leads_to == "test_c");
    CHECK(told().find("sleeper.room_end") == std::string::npos);
}

TEST_CASE("next and previous, and nothing beyond the ends") {
    Playground ground({"test_a", "test_b"});
    Console console;
    go_to_previous_room();
    play();
    CHECK(room.name == "test_a");
    go_to_next_room();
    play();
    CHECK(room.name == "test_b");
    go_to_next_room();
    play();
    CHECK(room.name == "test_b");
    CHECK(console.shown().find("after test_b") != std::string::npos);
    go_to_previous_room();
    play();
    CHECK(room.name == "test_a");
}

TEST_CASE("what does not exist is named: without a room the game cannot go on, without a layer it does") {
    Playground ground({"test_a"});
    Console console;
    layer("no such layer");
    CHECK(console.shown().find("no such layer") != std::string::npos);
    go_to("test_nowhere");
    // go_to with an unknown name only notes the request; the error comes when the next frame tries
    // to carry it out.
    CHECK_THROWS_WITH(play(), doctest::Contains("test_nowhere"));
}

TEST_CASE("restarting the room, restarting the game, ending it") {
    Playground ground({"test_a", "test_b"});
    go_to("test_b");
    play();
    first<objTeller>()->persistent = true;
    game_speed = 20;
    view.x = 30;
    told();
    restart_room();
    play();
    CHECK(room.name == "test_b");
    // The persistent one and two newly placed, as a restart places everything again beside whoever
    // stays.
    CHECK(count<objTeller>() == 3);
    CHECK(game_speed == 60);
    CHECK(view.x == 0);
    CHECK(told().find("game_start") == std::string::npos);

    restart_game();
    play();
    CHECK(room.name == "test_a");
    // Unlike a restart of the room, this lets even the persistent teller go, and the first room in
    // the order begins. It goes without a destroyed event.
    CHECK(count<objTeller>() == 1);
    std::string all = told();
    CHECK(all.find("test_b1.room_end") != std::string::npos);
    CHECK(all.find("it.created test_a1.setup test_a1.game_start test_a1.room_start") != std::string::npos);
    CHECK(all.find("destroyed") == std::string::npos);

    end_game();
    play();
    CHECK(game::ended());
    game::end();
    // Nothing but the end is told: the frame that takes up end_game() plays no steps, and
    // game::end() tells game_end before anyone is gone.
    CHECK(told() == "test_a1.game_end test_a1.gone");
}

TEST_CASE("maps stand on the floor and place what their letters mean") {
    Playground ground({"test_map"});
    std::string places;
    for (Instance& it : all<Instance>())
        places += std::to_string(whole(it.x)) + ',' + std::to_string(whole(it.y)) + ' ';
    // In order of placing, the map first. Its last line stands on the lowest row, 13 * 16 = 208,
    // and the line above at 192; the '#' begin in column 2, at 32.
    CHECK(places == "51,196 32,208 48,208 64,208 80,208 1,1 ");
    Instance* last = all_in<objPlain>(Box{0, -50, 45, 30}).front();
    CHECK(last->stretch == Point{2, 3});
    CHECK(last->turn == 90);
    // The box of 10 x 10 becomes 20 x 30 when stretched, and the quarter turn about 1,1 lays it 30
    // to the right and 20 upwards.
    CHECK(last->box() == Box{1, -19, 31, 1});
    CHECK(last->depth == layer("Instances_7"));
    CHECK(layer("Instances_7") > layer("Instances_1"));
    CHECK(game::draw_frame().at(20, 30) == Colour(0x123456));

    Wishes wishes;
    Console console;
    RoomPlan odd("odd", Meadow);
    // Only the '#' is placed; the unknown letter is reported and skipped.
    CHECK(odd.map("#?").everything().size() == 1);
    CHECK(console.shown().find('?') != std::string::npos);
}

TEST_CASE("the view follows a kind, up to its borders and the room's") {
    struct Case {
        double x, y, view_x, view_y;
    };
    // With a border of 100 the view moves when x passes view.x + 252 or falls below view.x + 100:
    // 300 gives 48, 320 gives 68, 200 lies between and changes nothing, 150 gives 50. The later
    // steps run into the edges of the room, except for y 300, which gives 300 - 50 = 250.
    const Case walk[] = {{300, 100, 48, 0}, {320, 100, 68, 0},    {200, 100, 68, 0}, {150, 100, 50, 0},
                         {10, 499, 0, 276}, {999, 300, 648, 250}, {5000, 0, 648, 0}};
    Playground ground({"test_c"});
    Instance& it = create<objPlain>(0, 0);
    view.follows = &info<objPlain>;
    view.border_x = 100;
    view.border_y = 50;
    for (const Case& step : walk) {
        CAPTURE(step.x);
        it.x = step.x;
        it.y = step.y;
        play();
        CHECK(view.x == step.view_x);
        CHECK(view.y == step.view_y);
    }
    freeze(it);  // without anybody to follow it stays
    play();
    CHECK(view.x == 648);
}

TEST_CASE("drawing goes from far to near, ties by age, the ground on its layer") {
    Playground ground({"test_a"});
    first<objTeller>()->destroy();
    // A greater depth is farther off and drawn earlier. c and d share a depth to test ties, and
    // the order of making differs from that of the depths.
    for (auto [name, depth] : {std::pair("c", 0.0), {"d", 0.0}, {"a", 1e6}, {"b", 5.0}, {"e", -1e22}, {"hidden", 3.0}})
        make<objTeller>(name).depth = depth;
    auto named = [](const std::string& name) -> objTeller& {
        for (objTeller& it : all<objTeller>())
            if (it.name == name) return it;
        return *first<objTeller>();
    };
    named("hidden").visible = false;
    auto drawn = [&](const std::string& event) {
        told();
        game::draw_frame();
        std::istringstream said(told());
        std::string names;
        // The dot in front of the event keeps "draw" from matching anything but the plain draw
        // event.
        for (std::string word; said >> word;)
            if (word.ends_with('.' + event)) names += word.substr(0, word.find('.'));
        return names;
    };
    CHECK(drawn("draw_begin") == "cdabe");  // in order of creation
    CHECK(drawn("draw_over") == "abcde");
    // The order is settled before drawing begins, so a depth changed in draw() counts only from
    // the next picture: c moves behind d in the second.
    named("c").on["draw"] = [](objTeller& it) { it.depth = -1; };
    CHECK(drawn("draw") == "abcde");
    CHECK(drawn("draw") == "abdce");
    named("a").on["draw"] = [&](objTeller&) {
        named("b").destroy();
        freeze(named("d"));
    };
    // b and d are left out though they were due in this very picture: whoever is destroyed or
    // frozen meanwhile is passed over.
    CHECK(drawn("draw") == "ace");
}

TEST_CASE("a click finds what lies under the mouse, as it is stretched") {
    Playground ground({"test_c"});
    auto &under = make<objTeller>("under", 100, 100), &beside = make<objTeller>("beside", 140, 100);
    under.stretch = {2, 2};
    beside.name = "beside";
    view.x = 10;
    // All presses and releases given are fed in before one single frame, so true, false is a whole
    // click within it.
    auto clicks = [&](Point mouse, auto... downs) {
        input::mouse_moved(mouse);
        (input::mouse_button(mouse_left, downs), ...);
        told();
        play();
        std::istringstream said(told());
        std::string words;
        for (std::string word; said >> word;)
            if (word.ends_with("clicked") || word.ends_with("released")) words += word + ' ';
        return words;
    };
    // The mouse is in the view, which begins at 10, so this is 119,119 in the room: inside "under"
    // only because it is stretched to 120. Mouse 111 gives 121 and misses.
    CHECK(clicks({109, 119}, true) == "under.clicked ");
    CHECK(clicks({109, 119}) == "");
    CHECK(clicks({135, 105}, false) == "beside.released ");
    CHECK(clicks({111, 119}, true, false) == "");
    CHECK(clicks({91, 101}, true, false) == "under.clicked under.released ");
    under.on["clicked"] = [](objTeller& it) { it.destroy(); };
    // Destroyed by the press, it no longer hears the release of the same frame.
    CHECK(clicks({91, 101}, true, false) == "under.clicked ");
}

SPRITE(sprTestWater, {.width = 16, .height = 16}, [](Picture& picture, int) { picture = Picture(16, 16, 0x0000ff); });
static const Land Pond = Land("a pond").picture('~', sprTestWater).ground(nullptr, "Tiles_1");
ROOM(test_pond, Pond) { plan.map("~ ~\n"); }
ROOM(test_lake, Pond) { plan.map(" ~~\n"); }

TEST_CASE("repainting a tile's picture changes all its tiles, in every room") {
    constexpr int last_row = 13 * tile_size;
    game::start("test_pond");
    CHECK(game::draw_frame().at(2 * tile_size, last_row) == Colour(0x0000ff));
    sprTestWater.repaint(Picture(16, 16, 0x00ffff));
    // test_pond was drawn before the repainting and test_lake was not. Both have water in column 2
    // and none in column 3, so the same two points serve for each.
    for (std::string_view pond : {"test_pond", "test_lake"}) {
        go_to(pond);
        game::play_frame();
        const Picture& picture = game::draw_frame();
        CHECK(picture.at(2 * tile_size, last_row) == Colour(0x00ffff));
        CHECK(picture.at(3 * tile_size, last_row) == black);
    }
}
