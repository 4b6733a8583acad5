// What touches what, and how it is found.
#include "samples.h"

// Opaque only below the line from its upper right to its lower left corner.
static const Sprite::Shape slope{.width = 10, .height = 10, .exact = true};
// Row y is filled from x = 9 - y onwards: row 0 has just its last pixel, row 9 all ten. So (8, 8)
// is opaque and (1, 1) is air, although both lie in the box.
SPRITE(sprTestSlope, slope, [](Picture& picture, int) {
    for (int y = 0; y < 10; y++)
        for (int x = 9 - y; x < 10; x++) picture.set(x, y, white);
});
// The origin is the middle, so a turn swings both ends, 20 pixels to either side.
SPRITE(sprTestBar, {.width = 40, .height = 4, .origin = {20, 2}, .exact = true},
       [](Picture& picture, int) { std::ranges::fill(picture.pixels, white); });

class objTestSlope : public Instance {};
OBJECT(objTestSlope, Instance).sprite(sprTestSlope);
class objTestBar : public Instance {};
OBJECT(objTestBar, Instance).sprite(sprTestBar);
// The box begins 2 pixels right of its place and is taller than wide, so a mirrored or turned one
// cannot be mistaken for the plain one.
class objTestZone : public Instance {};
OBJECT(objTestZone, Instance).box(2, 0, 10, 20);
MARKER(objTestMarker);

TEST_CASE("boxes follow place, stretch and turn, on whole pixels") {
    struct Case {
        double x, y, across, down, turn;
        Box box;
    };
    // Edges are rounded after the place is added, and halves go up, below zero too: -3.5 + 2 =
    // -1.5 becomes -1, and 6.5 becomes 7. A positive turn is anticlockwise on the screen, so at 90
    // the 2 to 10 on the right become 10 to 2 above: 40 to 48. 450 counts as 90.
    const Case cases[] = {
        {100, 50, 1, 1, 0, {102, 50, 110, 70}},    {100.4, 49.5, 1, 1, 0, {102, 50, 110, 70}},
        {-3.5, 0.5, 1, 1, 0, {-1, 1, 7, 21}},      {100, 50, -1, 1, 0, {90, 50, 98, 70}},
        {100, 50, 2, 0.5, 0, {104, 50, 120, 60}},  {100, 50, 1, 1, 90, {100, 40, 120, 48}},
        {100, 50, 1, 1, 180, {90, 30, 98, 50}},    {100, 50, 1, 1, -90, {80, 52, 100, 60}},
        {100, 50, -1, 1, 450, {100, 52, 120, 60}},
    };
    Playground ground;
    for (const Case& test : cases) {
        CAPTURE(test.x);
        CAPTURE(test.across);
        CAPTURE(test.turn);
        Instance& it = create<objTestZone>(test.x, test.y);
        it.stretch = {test.across, test.down};
        it.turn = test.turn;
        CHECK(it.box() == test.box);
    }
}

TEST_CASE("exact shapes, mirrored, stretched and turned") {
    struct Case {
        double across, turn, x, y;  // where a point is asked for, from its place
        bool there;
    };
    // A point is taken back through turn and stretch to a pixel of the picture. At 45 degrees (13,
    // 0) comes to about (9.2, 9.2), which is opaque, and (5, -4) to about (6.4, 0.7), which is air
    // since row 0 starts at 9. At double width (18, 8) is pixel (9, 8). The right edge, x = 10, is
    // already outside.
    const Case cases[] = {
        {1, 0, 8, 8, true},   {1, 0, 1, 1, false},   {1, 0, 0.5, 9.5, true}, {1, 0, 10, 5, false},
        {-1, 0, -8, 8, true}, {-1, 0, -1, 1, false}, {-1, 0, 8, 8, false},   {2, 0, 18, 8, true},
        {2, 0, 3, 2, false},  {1, 90, 8, -8, true},  {1, 90, 1, -1, false},  {1, 180, -8, -8, true},
        {1, 45, 13, 0, true}, {1, 45, 1, 0, false},  {1, 45, 5, -4, false},
    };
    Playground ground;
    Instance& it = create<objTestSlope>(100, 100);
    for (const Case& test : cases) {
        CAPTURE(test.across);
        CAPTURE(test.turn);
        CAPTURE(test.x);
        CAPTURE(test.y);
        it.stretch.x = test.across;
        it.turn = test.turn;
        CHECK(it.covers({100 + test.x, 100 + test.y}) == test.there);
        // The search must agree with covers() and return this very instance, or nothing.
        CHECK((first_in<objTestSlope>(Point{100 + test.x, 100 + test.y}) == &it) == test.there);
    }
}

TEST_CASE("a turning bar reaches where it points, not all round") {
    Playground ground;
    Instance& bar = create<objTestBar>(100, 100);
    Instance& thing = create<objPlain>(110, 80);  // up and right of its middle
    for (int turn = 0; turn < 360; turn += 15) {
        bar.turn = turn;
        // The thing lies 10 to 20 pixels right of the middle and as far above it, so the bar
        // reaches it around 45 degrees: at 30, 45 and 60. Half a turn brings the other end there,
        // hence the remainder by 180.
        bool met = turn % 180 >= 30 && turn % 180 <= 60;
        CAPTURE(turn);
        CHECK(bar.overlaps(thing) == met);
        // Asked from both sides, since the answer must not depend on which of the two has the
        // turned shape.
        CHECK(thing.overlaps(bar) == met);
        CHECK((thing.meets<objTestBar>() != nullptr) == met);
    }
}

TEST_CASE("meeting at another place, by the same rule for fractions") {
    struct Case {
        double x, y;
        bool met;
    };
    // Both are 10 wide, and a shared edge is no meeting. At 90.4 the asker rounds to 90 and ends
    // at 100, just beside; at 90.5 it rounds to 91 and overlaps by one pixel. On the far side
    // 109.4 still meets and 109.5 does not.
    const Case cases[] = {{90, 100, false},   {90.4, 100, false},  {90.5, 100, true}, {110, 100, false},
                          {109.4, 100, true}, {109.5, 100, false}, {100, 90, false},  {100, 91, true}};
    Playground ground;
    // It stays at -50, -50 throughout; the places are passed to meets() and it never moves there.
    auto& it = make<objTeller>("it", -50, -50);
    for (bool resting : {false, true}) {
        Instance& other = resting ? create(info<objWall>, 100, 100) : create(info<objPlain>, 100, 100);
        // A wall is 16 wide, so 10/16 brings it to the size of the plain box and one table serves
        // both kinds.
        other.stretch = resting ? Point{10 / 16.0, 10 / 16.0} : Point{1, 1};
        play();
        for (const Case& test : cases) {
            CAPTURE(test.x);
            CAPTURE(test.y);
            CAPTURE(resting);
            CHECK((it.meets<Instance>(test.x, test.y) == &other) == test.met);
        }
        CHECK_FALSE(it.meets<Instance>());  // and never itself
        other.destroy();
    }
}

TEST_CASE("areas") {
    Playground ground;
    // All three share one place, and the order in which they are made is the order expected in the
    // found strings.
    Instance &box = create<objPlain>(100, 100), &wall = create<objWall>(100, 100),
             &slope = create<objTestSlope>(100, 100);
    struct Case {
        const char* what;
        Area area;
        const char* found;  // b the box of 10, w the wall of 16, s the slope
    };
    // Right and lower edges are outside, so (110, 110) misses the box and hits the wall. From (96,
    // 96) the corner is about 5.66 away: a radius of 5 falls short, 6 reaches it. The slope is
    // judged by its pixels: the line from (99, 107) to (107, 99) keeps to x + y = 6 from its
    // corner, where opaque pixels begin at 9.
    const Case cases[] = {
        {"its upper left corner", Point{100, 100}, "bw"},
        {"its lower right", Point{110, 110}, "w"},
        {"beyond the wall", Point{116, 105}, ""},
        {"a box that shares an edge", Box{80, 80, 100, 120}, ""},
        {"a box over the corner", Box{80, 80, 101, 101}, "bw"},
        {"a box over all", Box{0, 0, 300, 200}, "bws"},
        {"a circle whose box reaches", Area::circle({96, 96}, 5), ""},
        {"a circle that reaches", Area::circle({96, 96}, 6), "bw"},
        {"a circle inside", Area::circle({108, 108}, 1), "bws"},
        {"a line through", Area::line({90, 105}, {200, 105}), "bws"},
        {"a line past the corner", Area::line({90, 105}, {105, 89}), ""},
        {"a line that ends before", Area::line({50, 105}, {99, 105}), ""},
        {"a line straight down", Area::line({112, 50}, {112, 150}), "w"},
        {"a line through the slope's air", Area::line({99, 107}, {107, 99}), "bw"},
    };
    for (const Case& test : cases) {
        CAPTURE(test.what);
        std::string found;
        for (Instance* it : all_in<Instance>(test.area)) found += it == &box ? 'b' : it == &wall ? 'w' : 's';
        CHECK(found == test.found);
        Instance* first = first_in<Instance>(test.area);
        CHECK(first == (found.empty() ? nullptr : found[0] == 'b' ? &box : found[0] == 'w' ? &wall : &slope));
        // Given the previous find, first_in goes on behind it, so this must be the second letter,
        // or nothing if fewer than two were found.
        CHECK(first_in<Instance>(test.area, first) == (found.size() < 2 ? nullptr : found[1] == 'w' ? &wall : &slope));
    }
}

TEST_CASE("the nearest, the gap, and what has no shape") {
    Playground ground;
    CHECK(nearest<objPlain>(0, 0) == nullptr);
    create<objPlain>(50, 0);
    objPlain &near = create<objPlain>(0, 20), &asleep = create<objPlain>(0, 0);
    // The sleeper stands exactly at the point asked for, yet the search must pass it over and
    // return the one 20 away.
    freeze(asleep);
    CHECK(nearest<objPlain>(0, 0) == &near);
    // The gap is 3 across and 4 down, which makes 5 in a straight line. Boxes that share an edge
    // have a gap of 0.
    CHECK(gap({0, 0, 10, 10}, {13, 14, 20, 20}) == 5);
    CHECK(gap({0, 0, 10, 10}, {10, 0, 20, 20}) == 0);

    // It stands in the middle of near's box, and still neither finds the other, nor does a search
    // by area.
    Instance& shapeless = create<objShapeless>(5, 25);
    CHECK_FALSE(shapeless.meets<objPlain>());
    CHECK_FALSE(near.meets<objShapeless>());
    CHECK_FALSE(first_in<objShapeless>(Box{0, 0, 100, 100}));
    CHECK(create<objTestMarker>(0, 20).meets<objPlain>() == &near);
}

TEST_CASE("walls are found where they stand, whatever became of them") {
    Playground ground;
    Box place{96, 96, 100, 100}, beside{300, 96, 310, 100};
    auto finds = [](const Box& place) { return all_in<objWall>(place).size(); };
    objWall& wall = create<objWall>(90, 90);
    CHECK(finds(place) == 1);  // at once, and once though it lies in four squares
    SUBCASE("stretched by its maker") {
        // 16 * 20 = 320 pixels, so the wall now runs from 90 to 410 and covers the box at 300,
        // where it did not stand when it was made.
        wall.stretch.x = 20;
        play();
        CHECK(finds(beside) == 1);
    }
    // A change of size must not move a wall behind younger ones: the order goes by making.
    SUBCASE("and the oldest first, though it has grown since") {
        create<objWall>(92, 90);
        wall.stretch.x = 2;
        play();
        CHECK(first_in<objWall>(place) == &wall);
    }
    SUBCASE("asleep and back") {
        freeze(wall);
        CHECK(finds(place) == 0);
        play(2);
        // The waking goes by area too, so a sleeping wall has to be found by its place even though
        // ordinary searches skip it.
        wake_inside(place);
        CHECK(finds(place) == 1);
    }
    SUBCASE("broken") {
        wall.destroy();
        CHECK(finds(place) == 0);
        play();
        CHECK(finds(place) == 0);
        // A new wall on the same spot must count once, with no trace of the broken one.
        create<objWall>(90, 90);
        play();
        CHECK(finds(place) == 1);
    }
    SUBCASE("far outside the room") {
        // 1e12 is beyond a 32-bit integer and -40 is left of the room; both walls must still be
        // found at their own place.
        create<objWall>(1e12, -1e12);
        create<objWall>(-40, 90);
        CHECK(finds({1e12, -1e12, 1e12 + 5, -1e12 + 5}) == 1);
        CHECK(finds({-30, 90, -20, 100}) == 1);
    }
    SUBCASE("its alarm rings once, and it rests for ever") {
        wall.alarm[0] = 2;
        play();
        CHECK(wall.rang == 0);
        // Six frames in all pass for an alarm of 2, and rang must stay at 1, so it neither repeats
        // nor is lost because walls rest.
        play(5);
        CHECK(wall.rang == 1);
    }
}

// ---- Touches

class objTestPrey;
class objTestCatcher : public Instance {
public:
    void created() override { sprite = find_sprite("sprTester"); }
    void catch_it(Instance& prey);
};
// The hook runs inside the reaction, after the prey has told its part, so a case can destroy it or
// put it to sleep while its pair is still being handled.
class objTestPrey : public Instance {
public:
    void (*then)(objTestPrey&) = [](objTestPrey&) {};
    void caught() {
        story += "caught ";
        then(*this);
    }
};
void objTestCatcher::catch_it(Instance&) { story += "catches "; }
OBJECT(objTestCatcher, Instance).touches<objTestPrey>(&objTestCatcher::catch_it);
OBJECT(objTestPrey, Instance).box(0, 0, 10, 10).touches<objTestCatcher>(&objTestPrey::caught);

TEST_CASE("of a touching pair both react, and three catchers at once make one capture") {
    struct Case {
        const char* what;
        void (*then)(objTestPrey&);
        std::string prey_first, prey_last;
    };
    // In a pair the one made first reacts first. When the prey dies or sleeps in its reaction, the
    // catcher of that pair still gets its turn, but the other two find nothing to catch: one
    // "caught catches" instead of three.
    const Case cases[] = {
        {"stays", [](objTestPrey&) {}, "caught catches caught catches caught catches",
         "catches caught catches caught catches caught"},
        {"dies", [](objTestPrey& it) { it.destroy(); }, "caught catches", "catches caught"},
        {"sleeps", [](objTestPrey& it) { put_away(it); }, "caught catches", "catches caught"},
    };
    for (const Case& test : cases)
        for (bool prey_first : {true, false}) {
            CAPTURE(test.what);
            CAPTURE(prey_first);
            Playground ground;
            if (prey_first) create<objTestPrey>(5, 5).then = test.then;
            for (int i = 0; i < 3; i++) create<objTestCatcher>(i, 0);
            if (!prey_first) create<objTestPrey>(5, 5).then = test.then;
            play();
            CHECK(told() == (prey_first ? test.prey_first : test.prey_last));
        }
}

class objTestSaw : public Instance {};
class objTestBigSaw : public objTestSaw {};
class objTestFoe : public Instance {
public:
    void sawn() { story += "sawn "; }
    void walled(objWall&) { story += "walled "; }
};
// Its own reaction to saws takes the place of the inherited one, while the one to walls stays in
// force.
class objTestToughFoe : public objTestFoe {
public:
    void laughs() { story += "laughs "; }
};
class objTestSpikes : public Instance {
public:
    void stab(Instance&) { story += "stabs "; }
};
OBJECT(objTestSaw, Instance).box(0, 0, 4, 4);
OBJECT(objTestBigSaw, objTestSaw);
// The second touches() names no kind, because it follows from the parameter of walled(), an
// objWall&.
OBJECT(objTestFoe, Instance).box(0, 0, 10, 10).touches<objTestSaw>(&objTestFoe::sawn).touches(&objTestFoe::walled);
OBJECT(objTestToughFoe, objTestFoe).touches<objTestSaw>(&objTestToughFoe::laughs);
OBJECT(objTestSpikes, Instance).box(0, 0, 10, 10).rests().touches<objTestFoe>(&objTestSpikes::stab);

TEST_CASE("reactions are inherited, each for its touched kind, and walls take part") {
    Playground ground;
    // Both are removed after their one frame together, so the next pair meets alone.
    auto meet = [](const Type& a, const Type& b) {
        Instance &first = create(a, 0, 0), &second = create(b, 2, 2);
        play();
        first.remove();
        second.remove();
        return told();
    };
    // The reaction is registered for objTestSaw and must answer to a kind derived from it.
    CHECK(meet(info<objTestFoe>, info<objTestBigSaw>) == "sawn");
    CHECK(meet(info<objTestToughFoe>, info<objTestBigSaw>) == "laughs");
    CHECK(meet(info<objTestToughFoe>, info<objWall>) == "walled");
    // The wall is made first and has no reaction here, yet the foe must still notice it.
    CHECK(meet(info<objWall>, info<objTestFoe>) == "walled");
    CHECK(meet(info<objTestSpikes>, info<objTestToughFoe>) == "stabs");
    CHECK(meet(info<objTestFoe>, info<objTestSpikes>) == "stabs");
    // Neither has a reaction for the other's kind, so their overlap passes in silence.
    CHECK(meet(info<objTestSpikes>, info<objTestSaw>) == "");
}
