// The doctor's poison, the last barricade, and the walls that break.
#include "framework/dialogue.h"
#include "player/player1.h"
#include "prison_visit.h"
#include "state/room_names.h"

// Plays scenes in two prison rooms frame by frame and checks what is there when they end. Each
// test builds a PrisonVisit, which sets the globals and enters the room, and then moves the player
// or creates an object to set things off. Long waits go through frames_until, and its results are
// compared with exact lengths, so a change in the timing of a scene shows up as a wrong count.
class obj_light_2;
class obj_lightcontrol_2;
class objDeathPotion;
class objDoctorCorrupt;
class objgenoblock2;
class objPiece;
class objPoisonCloud;
class objPrisonAlarm;
class objPrisonBaracade2;
class objPrisonDoctorActor;
class objPrisonDoctorCinema;
class objShake_demon_end;
class objwall_prison1;
class objwall_prison2;

namespace {
void put_him_at(Point place) {
    first<objPlayer1>()->x = place.x;
    first<objPlayer1>()->y = place.y;
    play();
}

// He taps the key that closes a line all the while.
template <class T>
int frames_until() {
    // The check comes before the frame is played, so a thing already there gives 0, and 3000 means
    // that it never came. The clock follows the frames played at 60 to the second, so the speed of
    // the machine does not enter into the count.
    int frames = 0;
    for (; frames < 3000 && !exists<T>(); frames++) {
        drive_clock(game::frames_played() * 1000.0 / 60);
        input::key('Z', frames % 8 < 4);
        play();
    }
    return frames;
}
}

TEST_CASE("however he comes into the ward, the flask finds him and no key shortens the scene") {
    for (Point place : {Point{228, 160}, {238, 160}, {230, 92}}) {
        CAPTURE(place.x);
        PrisonVisit ward(roomPrisonLevel_cap9);
        put_him_at(place);
        REQUIRE(!exists<objPlayer1>());
        kill_counter_set(400);
        int frames = frames_until<objPoisonCloud>();
        CHECK(!exists<objDeathPotion>());
        frames += frames_until<objPlayer1>();
        // Both waits are added up, so 505 is the length of the whole scene, from all three
        // starting points.
        CHECK(frames == 505);
        CHECK(!first(info<objPoisonCloud>)->visible);
        CHECK(kill_counter_get() == everybody);
        CHECK(first<obj_textbox_system>() == nullptr);
    }
}

TEST_CASE("a waiting doctor begins when the trigger is gone") {
    PrisonVisit ward(roomPrisonLevel_cap9);
    create<objPrisonDoctorActor>(328, 144);
    play(5);
    CHECK(!exists<objPrisonDoctorCinema>());
    destroy_all<objgenoblock2>();
    play(5);
    CHECK(count<objPrisonDoctorCinema>() == 1);
}

TEST_CASE("after the final warning it is dark, and he is away until the queen has finished") {
    for (double height : {176, 50}) {
        PrisonVisit hall(roomPrisonLevel_cap10);
        CHECK(count<obj_light_2>() == 5);
        create<objPrisonAlarm>(576, 112);
        put_him_at({1230, height});
        REQUIRE(frames_until<objPrisonBaracade2>() < 3000);
        CHECK(!exists<obj_light_2>());
        CHECK(!exists<objPrisonAlarm>());
        CHECK(frames_until<objDoctorCorrupt>() == 610);
        // The doctor appears 610 frames after the barricade and the player returns 528 frames
        // later, 1138 in all.
        CHECK(frames_until<objPlayer1>() == 1138 - 610);
        CHECK(first<objPlayer1>()->x == 1288);
        CHECK(!exists<obj_lightcontrol_2>());
        CHECK(!exists<objPrisonBaracade2>());
        CHECK(kill_counter_get() == everybody);
    }
}

TEST_CASE("prison walls hang where they are put, and only the second kind shakes the view as it breaks") {
    PrisonVisit ward(roomPrisonLevel_cap9);
    Instance &inner = create(info<objwall_prison1>, 120, 146), &outer = create(info<objwall_prison2>, 140, 146);
    play(30);
    CHECK(inner.y == 146);
    inner.destroy();
    CHECK(count<objPiece>() == 8);
    CHECK(!exists<objShake_demon_end>());
    outer.y = 240;
    // Moving the wall down to 240 has its effect only in a step, so a frame is needed here, unlike
    // after the direct destroy above.
    play();
    CHECK(exists<objShake_demon_end>());
}
