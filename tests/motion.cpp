// Built-in motion, paths, timelines and animation.
#include "samples.h"

#include "runtime/path.h"
#include "runtime/timeline.h"

// Checks how instances move by themselves: speed and direction, friction and gravity, paths,
// timelines and the frames of a sprite. Most cases are tables: an instance is made in a fresh
// playground, set going, played for some frames, and its place or its words are compared with
// values worked out by hand. The order within a frame matters throughout, such as what step leaves
// for the movement and what a handler may still change. Places are written as text so that a whole
// journey fits into one comparison.
static std::string at(Point place) {
    return std::to_string(whole(place.x)) + ',' + std::to_string(whole(place.y)) + ' ';
}

TEST_CASE("speed with direction, and speed across with speed down, are one vector") {
    struct Case {
        const char* what;
        void (*set)(Instance&);
        double x, y, speed, direction;
    };
    // Angles are in degrees against the clock, while y grows downward: 90 is up and 270 is down.
    // So 3 across and 4 down give a speed of 5 at 360 - 53.13 = 306.87.
    const Case cases[] = {
        {"up", [](Instance& it) { it.move(2, 90); }, 0, -2, 2, 90},
        {"backwards", [](Instance& it) { it.move(-2, 0); }, -2, 0, -2, 0},
        {"the direction outlasts the speed", [](Instance& it) { it.move(2, 180), it.speed = 0, it.speed = 3; }, -3, 0,
         3, 180},
        {"... also when it was stopped across", [](Instance& it) { it.speed_x = -2, it.speed_x = 0; }, 0, 0, 0, 180},
        {"a direction without speed", [](Instance& it) { it.direction = 270, it.speed = 1; }, 0, 1, 1, 270},
        {"one part after the other", [](Instance& it) { it.speed_x = 3, it.speed_y = 4; }, 3, 4, 5, 306.8698976},
        {"turned on", [](Instance& it) { it.speed_x = 2, it.direction += 90; }, 0, -2, 2, 90},
        {"toward a point",
         [](Instance& it) {
             // The target is its own place, so there is no direction to take, and the speed must
             // be 0 instead of 2.
             it.move_toward({100, 50}, 2);
         },
         0, 0, 0, 0},  // it stands there
        {"toward a point below",
         [](Instance& it) {
             it.move_toward({100, 60}, 2);
         },
         0, 2, 2, 270},
    };
    for (const Case& test : cases) {
        CAPTURE(test.what);
        Playground ground;
        Instance& it = create<objPlain>(100, 50);
        test.set(it);
        // Approximate, since sine and cosine do not give an exact 0 at 90 degrees.
        CHECK(it.speed_x == doctest::Approx(test.x));
        CHECK(it.speed_y == doctest::Approx(test.y));
        CHECK(it.speed == doctest::Approx(test.speed));
        CHECK(it.direction == doctest::Approx(test.direction));
        play();
        CHECK(it.x == doctest::Approx(100 + test.x));
        CHECK(it.y == doctest::Approx(50 + test.y));
        // previous holds the place before the frame's movement, start the place where it was made.
        CHECK(it.previous == Point{100, 50});
        CHECK(it.start == Point{100, 50});
    }
}

TEST_CASE("friction stops, gravity pulls, and what step leaves is what moves") {
    Playground ground;
    auto& it = make<objTeller>("it", 100, 100);
    SUBCASE("friction, forwards and backwards") {
        // Friction is taken off before moving. In the third frame only 0.5 is left to take 1 from,
        // and the speed must stop at 0 instead of turning round.
        for (double speed : {2.5, -2.5}) {
            it.x = 100;
            it.move(speed, 0);
            it.friction = 1;
            play(4);
            CHECK(it.x == 100 + sign(speed) * 2);  // 1.5 and 0.5
            CHECK(it.speed == 0);
        }
    }
    SUBCASE("gravity, downward unless told otherwise") {
        it.gravity = 0.5;
        play(3);
        CHECK(it.y == 103);  // 0.5, 1 and 1.5
        // The pull turns to the right, so a first 0.5 across is added while the speed downward
        // remains.
        it.gravity_direction = 0;
        play();
        CHECK(it.x == 100.5);
    }
    SUBCASE("end_step comes too late") {
        // Movement falls between the two events: it uses the 5 from step, and the 0 from end_step
        // is replaced in the next step. Two frames make 10.
        it.on["step"] = [](objTeller& it) { it.speed_x = 5; };
        it.on["end_step"] = [](objTeller& it) { it.speed_x = 0; };
        play(2);
        CHECK(it.x == 110);
    }
}

TEST_CASE("a path's four ends, both ways") {
    struct Case {
        Path::End end;
        double speed;
        std::string places;
    };
    const Path corner{"corner", {{50, 50}, {60, 50}, {60, 60}}};  // 20 long
    // After three frames at 8 the way is 24, which is 4 too far. stop stays at the end, again is 4
    // past the beginning, go_on is 4 into a second path laid at the end, and back is 4 before the
    // end.
    const Case cases[] = {
        {Path::stop, 8, "108,100 110,106 110,110 110,110 110,110 "},
        {Path::stop, -8, "100,92 94,90 90,90 90,90 90,90 "},  // backwards it starts at the end
        {Path::again, 8, "108,100 110,106 104,100 110,102 100,100 "},
        {Path::again, -8, "100,92 94,90 100,96 98,90 100,100 "},
        {Path::go_on, 8, "108,100 110,106 114,110 120,112 120,120 "},
        {Path::back, 8, "108,100 110,106 110,106 108,100 100,100 "},
        {Path::back, -8, "100,92 94,90 94,90 100,92 100,100 "},
        {Path::again, 50, "110,100 100,100 110,100 100,100 110,100 "},  // faster than it is long
    };
    for (const Case& test : cases) {
        CAPTURE(test.end);
        CAPTURE(test.speed);
        Playground ground;
        Instance& it = create<objPlain>(100, 100);
        it.follow(corner.then(test.end), test.speed);
        std::string places;
        for (int i = 0; i < 5; i++) {
            play();
            places += at(it.place());
        }
        CHECK(places == test.places);
    }
}

TEST_CASE("a path in the room's coordinates, closed, left on the way") {
    Playground ground;
    Instance& it = create<objPlain>(0, 0);
    // The square is closed and 40 round. From its first corner 35 leads along three sides and 5 up
    // the fourth, to 10, 15.
    it.follow(Path{"square", {{10, 10}, {20, 10}, {20, 20}, {10, 20}}, true}.in_room().then(Path::again), 35);
    // In the room's coordinates the instance is set on the first point at once, before any frame.
    CHECK(it.place() == Point{10, 10});
    play();
    CHECK(it.place() == Point{10, 15});
    it.leave_path();
    it.speed_x = 1;
    play();
    CHECK(it.place() == Point{11, 15});
    // A path of no length: taking its length off what is left to go would never come to an end, so
    // each kind of end has to cope with it.
    for (Path::End end : {Path::stop, Path::again, Path::go_on, Path::back}) {  // nowhere to go
        it.follow(Path{"a point", {{3, 3}}}.then(end), 2);
        // Stops the speed across from above, which would otherwise carry it off 11, 15.
        it.halt();
        play(3);
        CHECK(it.place() == Point{11, 15});
    }
}

TEST_CASE("timelines") {
    Playground ground;
    auto& it = make<objTeller>("it");
    const Timeline other{
        "other", {{0, [](objTeller& it) { it.tell("other0"); }}, {2, [](objTeller& it) { it.tell("other2"); }}}};
    const Timeline words{"words",
                         {{1, [](objTeller& it) { it.tell("one"); }},
                          {1, [](objTeller& it) { it.tell("and"), it.tell("on"); }},
                          {3, [](objTeller& it) { it.tell("three"); }}}};
    // Plays frame by frame and gives the words of each, closed by a bar. Only words from the list
    // are kept, without their "it.", since the teller reports other events as well.
    auto frames = [&](int count) {
        std::string all;
        for (int i = 0; i < count; i++) {
            play();
            std::istringstream said(told());
            for (std::string word; said >> word;)
                if (std::string("it.one it.and it.on it.three it.other0 it.other2 it.destroyed").find(word) !=
                    word.npos)
                    all += word.substr(3) + ' ';
            all += "| ";
        }
        return all;
    };
    it.perform(words);
    // The first bar is frame 0, which has no moment.
    SUBCASE("each moment at its frame") { CHECK(frames(5) == "| one and on | | three | | "); }
    SUBCASE("a moment ends, though its actor has destroyed itself") {
        it.on["and"] = [](objTeller& it) { it.destroy(); };
        CHECK(frames(5) == "| one and destroyed on | | | | ");
    }
    SUBCASE("another takes over") {
        it.on["one"] = [&](objTeller& it) { it.perform(other); };
        // The rest of the old timeline's frame is dropped, and the new one begins with its 0 in
        // the frame after.
        CHECK(frames(5) == "| one | other0 | | other2 | ");
    }
    SUBCASE("it begins anew") {
        it.on["on"] = [&](objTeller& it) {
            // Taken away first, or it would begin anew each time and never reach "three".
            it.on["on"] = {};
            it.perform(words);
        };
        CHECK(frames(6) == "| one and on | | one and on | | three | ");
    }
    SUBCASE("stopped from outside") {
        play(2);
        // Throws away what was said so far, so that the frames below start out silent.
        told();
        for (objTeller& each : all<objTeller>()) each.stop_timeline();
        CHECK(frames(3) == "| | | ");
    }
    SUBCASE("asleep in the middle of a moment's frame") {
        it.on["one"] = [](objTeller& it) { put_away(it); };
        CHECK(frames(3) == "| one | | ");
        it.on["one"] = {};
        bring_back(it);
        // What was cut off in frame 1 is made up for in the first frame awake. That one counts as
        // frame 2, so "three" follows directly.
        CHECK(frames(3) == "and on | three | | ");
    }
    SUBCASE("one without moments") {
        const Timeline nothing{"nothing", {}};
        it.perform(nothing);
        CHECK(frames(2) == "| | ");
    }
}

SPRITE(sprTester4, {.width = 10, .height = 10, .frames = 4, .animation_speed = 0.5}, [](Picture&, int) {});
SPRITE(sprTester1, {.width = 10, .height = 10}, [](Picture&, int) {});

TEST_CASE("frames wrap both ways and say so once a frame") {
    struct Case {
        const Sprite& sprite;
        double speed, from;
        int steps;
        double frame;
        int ends;
    };
    // However often a step goes round, it is one end: 16 steps over 4 frames make one each time,
    // three in all. A speed of 0 leaves even a 9 alone. In the last case -1e-17 + 4 rounds to 4,
    // which is no frame, so it must become 0.
    const Case cases[] = {
        {sprTester4, 1, 0, 3, 3, 0},      {sprTester4, 1, 0, 4, 0, 1},
        {sprTester4, 1.5, 0, 3, 0.5, 1},  {sprTester4, 16, 1, 3, 1, 3},
        {sprTester4, -1, 1, 1, 0, 0},     {sprTester4, -1, 0, 1, 3, 1},
        {sprTester4, 0, 9, 3, 9, 0},      {sprTester4, sprites_own, 0, 3, 1.5, 0},  // 0.5 is the sprite's own speed
        {sprTester1, 1, 0, 3, 0, 3},      {sprTester1, 0.25, 0, 8, 0, 2},
        {sprTester4, -1e-17, 0, 1, 0, 1},
    };
    for (const Case& test : cases) {
        CAPTURE(test.speed);
        CAPTURE(test.steps);
        Playground ground;
        auto& it = make<objTeller>("it");
        int ends = 0;
        it.on["animation_end"] = [&](objTeller&) { ends++; };
        it.show(test.sprite, test.speed);
        it.frame = test.from;
        play(test.steps);
        CHECK(it.frame == test.frame);
        CHECK(ends == test.ends);
    }
}

TEST_CASE("a frame set at the animation's end stays") {
    Playground ground;
    auto& it = make<objTeller>("it");
    it.show(sprTester4, 1);
    // The frame has to be wrapped before this is called, or the 2 would be overwritten. It comes
    // in the fourth frame, and five more must not change it.
    it.on["animation_end"] = [](objTeller& it) {
        it.frame = 2;
        it.animation_speed = 0;
    };
    play(9);
    CHECK(it.frame == 2);
    // The new sprite has a single frame, and still the 2 is not brought into its range.
    it.sprite = &sprTester1;  // changing only the sprite keeps the frame
    CHECK(it.frame == 2);
}
