// The cast behind glass, and the pictures that lead into worlds.
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/window.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"

// Walks a pointer over the exhibits of roomEnemyNames and over pictures on a bare wall, by mouse
// and by pad, and checks what disappears, what is left behind and which room comes next. Tour
// prepares the room and the input devices, and its destructor puts the devices back. The pointing
// helpers play the frames themselves, so each step of the hand is seen by the game before the next
// one is made.
class objBat_enemynames;
class objBigChestEnemy_enemynames;
class objConfetti;
class objDead;
class objJoker_cast;
class objObserver2_enemynames;
class objEnemyPiece;
class objSlimePiece;
class objSlime_enemynames;
class objSoul;
class objTwo_Idle_cast;
class objTwo_leave;
class objcursor;
class objDD;
class objRR;
class obj_hardcoremenu;
class obj_headstalk_1;
class obj_headstalk_2;
class objvuntbomb_cast;

static const Land Empty("nothing");
// A wall with nothing but the cursor, so that a picture created by a test has no exhibit to
// compete with.
ROOM(gallery_wall, Empty) { plan.place<objcursor>(0, 0); }

static void point_at(Point place) {
    input::mouse_moved(place);
    play();
}
static void point_and_click(Point place) {
    point_at(place);
    // Press and release get a frame each; within a single frame the game might see no click at
    // all.
    for (bool down : {true, false}) {
        input::mouse_button(mouse_left, down);
        play();
    }
}
// A spot with no exhibit under it. Tests return here to let go of whatever was pointed at.
constexpr Point nobody{176, 112};

class Tour {
public:
    // The room given comes first in the list and is the one the tour starts in; the others are
    // places that the tests are led to. The playground is built before the body runs, which
    // point_at() needs since it plays a frame.
    explicit Tour(std::string_view room = roomEnemyNames)
        : ground({room, roomControls, roomDenied, roomFrostLevel_1, roomYear, roomIntroduction2}) {
        input::pad(0, true);
        point_at(nobody);
        kill_counter_set(0);
    }
    // Input state is not part of the Tour and would outlast it, so a pad left connected or a
    // pointer left on an exhibit would reach the next test.
    ~Tour() {
        input::pad(0, false);
        input::mouse_moved({});
        input::begin_frame();
    }

private:
    Playground ground;
};

TEST_CASE("all eight stand in their places, and go on standing") {
    Tour tour;
    play(600);
    for (const Type* type : {&info<obj_headstalk_1>, &info<objBat_enemynames>, &info<objJoker_cast>,
                             &info<objSlime_enemynames>, &info<objBigChestEnemy_enemynames>,
                             &info<objObserver2_enemynames>, &info<objvuntbomb_cast>, &info<objTwo_Idle_cast>}) {
        CAPTURE(std::string(type->name));
        const Instance* it = first(*type);
        REQUIRE(it);
        // Compared with its own starting place, so a sway of less than 2 pixels passes but a slow
        // drift over 600 frames does not.
        CHECK(distance(it->place(), it->start) < 2);
    }
}

TEST_CASE("whoever is pointed at is alone, and the way back is shut as long") {
    Tour tour;
    Instance &observer = *first(info<objObserver2_enemynames>), &joker = *first(info<objJoker_cast>);
    point_at(observer.box().middle());
    // This object stands for the way back: it is gone while an exhibit is pointed at, and after
    // the hand has left, Z leads to roomControls.
    CHECK_FALSE(exists<obj_hardcoremenu>());
    play(20);
    CHECK(observer.visible);
    CHECK_FALSE(joker.visible);
    CHECK(first(info<objcursor>)->visible);  // or nobody finds the way off the exhibit
    point_at(nobody);
    CHECK(joker.visible);
    hold('Z', 1);
    play(2);
    CHECK(room.name == roomControls);
}

TEST_CASE("a hand that goes from one exhibit straight to another leaves the light to that one, whichever way") {
    const Type* const exhibits[] = {&info<objBat_enemynames>, &info<objJoker_cast>, &info<objObserver2_enemynames>,
                                    &info<objTwo_Idle_cast>};
    // Sixteen ordered pairs, including an exhibit to itself, so that both directions between two
    // are covered. Each pair gets a fresh Tour.
    for (const Type* from : exhibits)
        for (const Type* to : exhibits) {
            CAPTURE(std::string(from->name) + " to " + std::string(to->name));
            Tour tour;
            point_at(first(*from)->box().middle());
            // Follows with no frame in between on empty ground, so one exhibit is let go and the
            // other taken within the same frame.
            point_at(first(*to)->box().middle());
            CHECK_FALSE(exists<obj_hardcoremenu>());
        }
}

TEST_CASE("touching the exhibits has its price, but counts as nobody's death") {
    const struct {
        const Type& exhibit;
        // True where the exhibit goes while the button is still down, false where it waits for the
        // release.
        bool by_press;
        const Type& leaves;
    } cases[] = {{info<obj_headstalk_1>, true, info<obj_headstalk_2>},
                 {info<objBat_enemynames>, false, info<objConfetti>},
                 {info<objJoker_cast>, false, info<objDead>},
                 {info<objSlime_enemynames>, false, info<objSlimePiece>},
                 {info<objBigChestEnemy_enemynames>, false, info<objSoul>},
                 {info<objObserver2_enemynames>, false, info<objEnemyPiece>},
                 {info<objTwo_Idle_cast>, false, info<objTwo_leave>}};
    for (auto& [exhibit, by_press, leaves] : cases) {
        CAPTURE(std::string(exhibit.name));
        for (bool by_mouse : {true, false}) {
            Tour tour;
            const Point place = first(exhibit)->box().middle();
            if (by_mouse) {
                point_and_click(place);
            } else {
                // A press by pad counts 3 to the right of and 4 below the pointer: to touch (100,
                // 80) the pointer goes to (97, 76).
                point_at(place - Point{3, 4});  // the mitten's fingertip
                input::pad_button(0, pad_bottom, true);
                play();
                // Reads as "gone equals by_press", checked with the button still down. The mouse
                // branch cannot check this, because point_and_click() has already released.
                CHECK(!first(exhibit) == by_press);
                input::pad_button(0, pad_bottom, false);
                play();
            }
            CHECK_FALSE(first(exhibit));
            CHECK(first(leaves));
            CHECK(exists<obj_hardcoremenu>());
            CHECK(kill_counter_get() == 0);
        }
    }
}

TEST_CASE("whoever touches the bomb is shown the door, and let in again after a while") {
    Tour tour;
    point_and_click(first(info<objvuntbomb_cast>)->box().middle());
    // Started after the click, so that the silence checked below shows the sound being cut off on
    // the way to roomDenied.
    loop(snd_rroverworld);
    play();
    CHECK(room.name == roomDenied);
    CHECK_FALSE(playing(snd_rroverworld));
    CHECK(window.caption == "illegal instruction");
    play(1001);
    CHECK(room.name == roomEnemyNames);  // the first room of this game
}

TEST_CASE("a world's picture leads there") {
    const struct {
        const Type& picture;
        bool by_mouse;
        std::string_view world;
    } cases[] = {{info<objRR>, true, roomFrostLevel_1},
                 {info<objRR>, false, roomYear},
                 {info<objDD>, true, roomIntroduction2},
                 {info<objDD>, false, roomIntroduction2}};
    // With objRR the device decides the world, mouse and pad leading to different rooms; with
    // objDD both lead to the same one.
    for (auto& [picture, by_mouse, world] : cases) {
        Tour tour("gallery_wall");
        create(picture, 100, 100);
        point_at({100, 100});
        if (by_mouse) {
            point_and_click({100, 100});
        } else {
            for (bool down : {true, false}) {
                input::pad_button(0, pad_bottom, down);
                play();
            }
        }
        // Looks at the room asked for rather than room.name, so the test does not depend on the
        // world having been entered yet.
        CHECK(requested_room() == world);
        CHECK_FALSE(exists<objcursor>());
    }
}
