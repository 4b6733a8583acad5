// Instances, their events, their sleep and their end.
#include "samples.h"

#include "runtime/canvas.h"
#include "runtime/path.h"
#include "runtime/timeline.h"

// Instances are given tasks for a few frames, and what they heard is compared with the order the
// engine promises. An objTeller notes each event under its name, told() hands over the notes and
// starts afresh, and a function put into on[...] lets a test interfere in the middle of an event.
// The other kinds differ in one trait each: a box, a parent, no shape or being at rest. Events go
// by kind of event first and by age second, and most of the expected texts rest on that.
static const Land Grass("the tests' land");
ROOM(playground, Grass) {}

SPRITE(sprTester, {.width = 10, .height = 10, .frames = 2}, [](Picture& picture, int) { picture.set(5, 5, white); });

OBJECT(objTeller, Instance).sprite(sprTester).touches<Instance>(&objTeller::bumped);
OBJECT(objPlain, Instance).box(0, 0, 10, 10);
OBJECT(objPlainChild, objPlain);
OBJECT(objShapeless, Instance);
OBJECT(objWall, Instance).box(0, 0, 16, 16).rests();

static const Timeline one_word{"one_word", {{0, [](objTeller& it) { it.tell("timeline"); }}}};

TEST_CASE("a frame's events come in their order, and each of them for all, oldest first") {
    Playground ground;
    auto &a = make<objTeller>("a"), &b = make<objTeller>("b");
    // Far enough to the left to be outside the room and the view, which brings the two outside
    // events.
    a.x = b.x = -30;
    b.y = 30;  // both outside, so make them touch something of their own
    for (objTeller* it : {&a, &b}) {
        create<objPlain>(it->x, it->y);
        // Two steps a frame run through both pictures of the sprite at once, so animation_end
        // comes in the first frame.
        it->animation_speed = 2;
        // Both alarms are due together, and the one with the lower number must go off first for
        // both instances.
        it->alarm[1] = it->alarm[0] = 1;
        it->perform(one_word);
    }
    play();
    // The draw events come from draw_frame and not from play(), so it has to be called as well.
    game::draw_frame();
    CHECK(told() ==
          "a.begin_step b.begin_step a.timeline b.timeline a.alarm0 b.alarm0 a.alarm1 b.alarm1 a.keys b.keys a.step "
          "b.step a.outside_room b.outside_room a.outside_view b.outside_view a.touch b.touch a.end_step b.end_step "
          "a.animation_end b.animation_end a.draw_begin b.draw_begin a.draw b.draw a.draw_over b.draw_over");
}

TEST_CASE("an alarm set to 3 fires 3 frames later, whoever sets it") {
    // Covers events before the alarms, after them, and alarms on both sides of number 1. An alarm
    // set before its turn in the frame must not lose a count for that same frame.
    for (std::string event : {"begin_step", "timeline", "alarm0", "alarm2", "keys", "step", "end_step", "draw"}) {
        CAPTURE(event);
        Playground ground;
        auto& it = make<objTeller>("it");
        int frame = 0, set = 0, fired = 0;
        it.on[event] = [&](objTeller& it) {
            // Sets the alarm the first time alone. Frames are numbered from 1, so 0 can mean "not
            // yet".
            if (set == 0) {
                it.alarm[1] = 3;
                set = frame;
            }
        };
        it.on["alarm1"] = [&](objTeller&) { fired = frame; };
        // Alarms 0 and 2 go off in frame 2; if one of them sets alarm 1 to 3, that fires in frame
        // 5.
        it.alarm[0] = it.alarm[2] = 2;
        it.perform(one_word);
        for (frame = 1; frame < 10; frame++) {
            play();
            game::draw_frame();
        }
        CHECK(set > 0);
        CHECK(fired == set + 3);
    }
}

TEST_CASE("alarms look at their number when their turn comes") {
    Playground ground;
    auto &a = make<objTeller>("a"), &b = make<objTeller>("b");
    // Plays four frames and keeps the words about alarms, with a bar after each frame, so the
    // position in the text tells the time.
    auto alarms = [&] {
        std::string all;
        for (int i = 0; i < 4; i++) {
            play();
            std::istringstream words(told());
            for (std::string word; words >> word;)
                if (word.find("alarm") != word.npos) all += word + ' ';
            all += "| ";
        }
        return all;
    };
    SUBCASE("one that a lower one sets anew waits") {
        a.alarm[0] = a.alarm[1] = b.alarm[1] = 1;
        // Alarm 1 of a was due in this frame as well. Set to 2 before its turn, it skips this
        // frame and goes off in the third.
        a.on["alarm0"] = [&](objTeller&) { a.alarm[1] = 2; };
        CHECK(alarms() == "a.alarm0 b.alarm1 | | a.alarm1 | | ");
    }
    SUBCASE("one that a lower one turns off keeps still") {
        a.alarm[0] = b.alarm[11] = 1;
        // Alarm 0 comes before alarm 11 for everybody, so a can still silence b within the same
        // frame.
        a.on["alarm0"] = [&](objTeller&) { b.alarm[11] = -1; };
        CHECK(alarms() == "a.alarm0 | | | | ");
    }
    SUBCASE("one that sets itself anew goes on") {
        a.alarm[0] = 1;
        a.on["alarm0"] = [&](objTeller&) { a.alarm[0] = 2; };
        CHECK(alarms() == "a.alarm0 | | a.alarm0 | | ");
    }
}

TEST_CASE("a newcomer takes part from the next event on") {
    // Each row names the event in which the newcomer is made and the first one it hears. It has no
    // timeline or alarms of its own, so after those three it hears the keys first; made while
    // drawing, it waits for the next frame.
    const std::pair<std::string, std::string> cases[] = {
        {"begin_step", "new.keys"},     {"timeline", "new.keys"},   {"alarm0", "new.keys"},
        {"keys", "new.step"},           {"step", "new.touch"},      {"touch", "new.end_step"},
        {"end_step", "new.draw_begin"}, {"draw_begin", "new.draw"}, {"draw", "new.begin_step"},
    };
    for (auto& [event, first] : cases) {
        CAPTURE(event);
        Playground ground;
        auto& it = make<objTeller>("it");
        // Something for the newcomer to touch, so that the touch event can be its first.
        create<objPlain>(0, 0);
        it.alarm[0] = 1;
        it.perform(one_word);
        bool made = false;
        it.on[event] = [&](objTeller&) {
            // The exchange lets one newcomer be made, though the event comes in both frames. With
            // its animation stopped, no animation_end can slip in before the drawing.
            if (!std::exchange(made, true)) make<objTeller>("new").animation_speed = 0;
        };
        for (int i = 0; i < 2; i++) {
            play();
            game::draw_frame();
        }
        std::string all = told();
        // Cuts out the first word that begins with "new.", up to the next blank.
        std::size_t at = all.find("new.");
        REQUIRE(at != all.npos);
        CHECK(all.substr(at, all.find(' ', at) - at) == first);
    }
}

TEST_CASE("whoever is destroyed hears it once, ends its handler, and is gone after the frame") {
    Playground ground;
    auto& it = make<objTeller>("it");
    std::string how;
    SUBCASE("by its own hand, twice") {
        it.on["step"] = [](objTeller& it) {
            // The first call sends the destroyed event and the second does nothing. The handler
            // still runs to its end, and the instance is gone after the frame.
            it.destroy();
            it.destroy();
            it.tell("goes_on");
        };
        how = "it.destroyed it.goes_on it.gone";
    }
    SUBCASE("and destroys itself again when told") {
        it.on["step"] = [](objTeller& it) { it.destroy(); };
        // Calling destroy() from inside the event would go round for ever if it were sent again.
        it.on["destroyed"] = [](objTeller& it) {
            it.destroy();
            it.remove();
        };
        how = "it.destroyed it.gone";
    }
    SUBCASE("removed, without a word") {
        it.on["step"] = [](objTeller& it) {
            // remove() sends no destroyed event, and a destroy() after it cannot bring the event
            // back.
            it.remove();
            it.destroy();
        };
        how = "it.gone";
    }
    // The second frame shows that nothing more is heard from it.
    play(2);
    CHECK(told() == "it.begin_step it.keys it.step " + how);
}

// Dies inside created(), that is, before create has returned.
class objShortLived : public Instance {
public:
    int field = 0;
    void created() override { destroy(); }
};
OBJECT(objShortLived, Instance);

TEST_CASE("one that destroys itself as it is made can still be set up") {
    Playground ground;
    auto& it = create<objShortLived>(1, 2);
    // The reference is still good here, because a dead instance keeps its place until the frame is
    // over.
    it.field = 7;
    CHECK(it.is_dead());
    CHECK_FALSE(exists<objShortLived>());
    play();
}

TEST_CASE("a kind that nobody has built cannot be made") {
    Playground ground;
    // It has a name but was not set up by OBJECT; the error must say which kind it was.
    const Type unbuilt("objUnbuilt");
    CHECK_THROWS_WITH(create(unbuilt, 1, 2), doctest::Contains("objUnbuilt"));
}

TEST_CASE("a loop over a kind stays right, whatever it does") {
    Playground ground;
    std::vector<Ref<objPlain>> all_five;
    // Children at 1 and 3, plain ones at 0, 2 and 4; a loop over objPlain covers both.
    for (int i = 0; i < 5; i++) all_five.push_back(i % 2 ? create<objPlainChild>(i, 0) : create<objPlain>(i, 0));
    create<objWall>(0, 0);
    std::string seen;
    for (objPlain& it : all<objPlain>()) {
        seen += std::to_string(whole(it.x));
        // Newcomers are not visited. If they were, each would make another and the loop would not
        // end.
        create<objPlain>(9, 0);
        // While 0 is visited, 1 dies; while 2 is visited, 3 falls asleep and 2 itself goes. None
        // of the three may upset the loop, which leaves 0, 2 and 4.
        if (it.x == 0) all_five[1]->destroy();
        if (it.x == 2) {
            freeze(*all_five[3]);
            it.remove();
        }
    }
    CHECK(seen == "024");
    CHECK(count<objPlain>() == 5);  // 0, 4 and the three new ones
    // Of the two children one is dead and one asleep, and neither is counted.
    CHECK(count<objPlainChild>() == 0);
    CHECK(count<Instance>() == 6);
}

TEST_CASE("kinds in which some move and some rest come in order of creation") {
    Playground ground;
    std::vector<unsigned> ids;
    // Walls rest and plain ones do not, so the two sorts alternate; listing one sort after the
    // other would give a different order.
    for (int i = 0; i < 3; i++) {
        ids.push_back(create<objWall>(i, 0).id);
        ids.push_back(create<objPlain>(i, 0).id);
    }
    std::vector<unsigned> seen;
    for (Instance& it : all<Instance>()) seen.push_back(it.id);
    CHECK(seen == ids);
}

TEST_CASE("a reference is empty while its instance sleeps, and for ever when it has gone") {
    Playground ground;
    Ref<objPlain> ref = create<objPlain>(0, 0);
    CHECK(ref);
    using Call = void (*)(Instance&);
    for (auto [sleep, rise] : {std::pair<Call, Call>(freeze, wake), std::pair<Call, Call>(put_away, bring_back)}) {
        // The way through even_asleep() is needed because the Ref itself is empty as long as the
        // instance sleeps.
        sleep(*ref.even_asleep());
        CHECK_FALSE(ref);
        CHECK(ref.even_asleep());
        rise(*ref.even_asleep());
        CHECK(ref);
    }
    unsigned slot = ref->slot;
    ref->destroy();
    CHECK_FALSE(ref.even_asleep());
    // The slot is freed at the end of the frame, so without this the next instance could not get
    // it.
    play();
    Ref<objPlain> next = create<objPlain>(0, 0);
    CHECK(next->slot == slot);  // the place is used again
    CHECK(next);
    // The slot is in use again, yet the old reference must not point to its new owner.
    CHECK_FALSE(ref);
    CHECK_FALSE(Ref<objPlain>());
}

TEST_CASE("frozen, put away, awake") {
    enum { f = Instance::frozen, p = Instance::away, w = Instance::awake };
    struct Case {
        const char* calls;  // f freeze, w wake, p put away, b bring back, a wake the place
        int state;
    };
    // Being put away outweighs being frozen, in whichever order they come: "pf" and "fp" both end
    // away, and neither wake nor wake_inside lifts it. Bringing back lifts both, so "fpb" ends
    // awake and not frozen. Freezing twice counts once, as "ffw" shows.
    const Case cases[] = {{"f", f},  {"fw", w}, {"fa", w}, {"fb", w}, {"p", p},   {"pw", p},  {"pa", p},
                          {"pb", w}, {"pf", p}, {"fp", p}, {"w", w},  {"fpw", p}, {"fpb", w}, {"ffw", w}};
    for (const Case& test : cases) {
        CAPTURE(test.calls);
        Playground ground;
        // The child gets its calls through its parent's kind alone, which proves that these reach
        // derived kinds too.
        objPlain &it = create<objPlain>(0, 0), &child = create<objPlainChild>(0, 0);
        for (const char* call = test.calls; *call; call++) {
            if (*call == 'a') wake_inside({0, 0, 5, 5});
            if (*call == 'f') {
                freeze(it);
                freeze<objPlain>();
            }
            if (*call == 'w') {
                wake(it);
                wake<objPlain>();
            }
            if (*call == 'p') {
                put_away(it);
                put_away<objPlain>();
            }
            if (*call == 'b') {
                bring_back(it);
                bring_back<objPlain>();
            }
        }
        CHECK(it.state_of_being == test.state);
        CHECK(child.state_of_being == test.state);
        // None of the calls may revive the dead.
        it.destroy();
        bring_back(it);
        CHECK(it.is_dead());
    }
}

TEST_CASE("a sleeper does nothing, and goes on where it stood") {
    Playground ground;
    auto &old = make<objTeller>("old"), &young = make<objTeller>("young");
    const Timeline later{"later", {{3, [](objTeller& it) { it.tell("timeline"); }}}};
    const Path way{"way", {{0, 0}, {100, 0}}};
    // The alarm, the timeline, the path and the animation each have a clock of their own, and all
    // of them must stop together.
    old.alarm[0] = 3;
    old.perform(later);
    old.follow(way, 2);
    old.animation_speed = 0.5;
    old.on["step"] = [](objTeller& it) {
        it.tell("before");
        // Sleep begins at once, but the handler that asked for it still finishes. Moving and
        // animating come later in the frame, so x and frame stay at 0.
        freeze(it);
        it.tell("after");
    };
    play();
    CHECK(told().find("old.before old.after young.step old") == std::string::npos);
    CHECK(old.x == 0);
    CHECK(old.frame == 0);
    // Cleared before waking, or it would put itself to sleep again in its next step.
    old.on["step"] = {};
    young.on["touch"] = [](objTeller&) { FAIL("met a sleeper"); };
    play(5);
    game::draw_frame();
    CHECK(told().find("old") == std::string::npos);
    CHECK_FALSE(young.meets<objTeller>());
    young.remove();
    make<objTeller>("new");
    wake(old);
    // One frame had passed before the sleep, so the alarm at 3 goes off in the second of these.
    // Two frames along the path at speed 2 make x 4, and two at 0.5 make frame 1. The timeline's
    // moment 3 needs one frame more.
    play(2);
    CHECK(old.x == 4);
    CHECK(old.frame == 1);
    std::string all = told();
    // The sleeper keeps its place by age and comes before the one made while it slept.
    CHECK(all.find("old.begin_step new.begin_step old.alarm0") != std::string::npos);
    CHECK(all.find("timeline") == std::string::npos);
    play();
    CHECK(told().find("old.timeline") != std::string::npos);
}

TEST_CASE("an activator sleeps what is outside and wakes what is inside") {
    Playground ground;
    Box view{100, 0, 200, 100};
    struct Case {
        double x, y;
        bool inside;
    };
    // The box is 10 wide from x on. At 90 it ends at 100 and merely meets the view's edge, which
    // counts as outside; at 91 it reaches in by one pixel.
    const Case cases[] = {{90, 0, false},  {91, 0, true},   {150, 50, true},
                          {199, 99, true}, {200, 0, false}, {-500, 1e12, false}};
    for (const Case& test : cases) {
        CAPTURE(test.x);
        auto& it = create<objPlain>(test.x, test.y);
        auto& shapeless = create<objShapeless>(test.x, test.y);
        auto& other = create<objTeller>(test.x, test.y);
        freeze_outside(view, {&info<objPlain>, &info<objShapeless>});
        CHECK(it.is_awake() == test.inside);
        // Without a box the point itself decides, so at 91 the shapeless one is outside while the
        // plain one is inside.
        CHECK(shapeless.is_awake() == (test.inside && test.x >= 100));
        // Its kind is not on the list, so it stays awake wherever it stands. wake_inside takes no
        // list and treats it like the rest.
        CHECK(other.is_awake());
        freeze<Instance>();
        wake_inside(view);
        CHECK(it.is_awake() == test.inside);
        CHECK(other.is_awake() == test.inside);
        CHECK(shapeless.is_awake() == (test.inside && test.x >= 100));
        // Clears the room for the next case, as all cases share one playground.
        destroy_all<Instance>();
        play();
    }
}
