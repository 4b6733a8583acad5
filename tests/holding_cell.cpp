// The booking, the photograph, and the cell in which the three stories part.
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/clock.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"

class obj_pausearrow;
class obj_pausewindow_2;
class objCapture1_pissed;
class objChuckerSwitch;
class objDead;
class objfloat_h;
class objpassend_afterimage;
class objPlayer1;
class objPrison_passend2;
class objPrison_transform;
class prisonstandin_2;
class prisonstandin_actor_hurt;

namespace {

// Takes the room to begin in and the kill count. Count and flag are set before choose_route() and
// go_to(), so the route is chosen and the room entered with both in place. The flag is true only
// for a start in roomPrisonLevel_cap5.
struct InCustody : Playground {
    InCustody(std::string_view first, double kills)
        : Playground({"playground", roomPrisonLevel_cap1, roomPrisonLevel_cap2}) {
        kill_counter_set(kills);
        global.happysatan = first == roomPrisonLevel_cap5;
        choose_route();
        go_to(first);
        play();
    }
};

// Counts from the call, not from when the room was entered: the name is captured here, and the
// count ends at the first different one.
int frames_in_room() {
    return frames_until([here = room.name] { return room.name != here; });
}

// How many lines were shown: the closing one never is.
int sit_through_the_talk() {
    frames_until(is_textbox_active);
    int lines = 0;
    // The limit of 9000 frames is 150 seconds at 60 a second, so a talk that hangs ends in a wrong
    // count and not in an endless loop.
    for (int frame = 0; frame < 9000 && is_textbox(); frame++) {
        // The highest index is kept while the box stands, because there is no box left to ask once
        // the talk is over.
        lines = std::max(lines, first<obj_textbox_system>()->text_index - 1);
        drive_clock(frame * 1000.0 / 60);
        // Down for one frame in ten, so that the key is let go in between and each time counts as
        // a new press.
        input::key('Z', frame % 10 == 0);
        play();
    }
    input::release_all();
    return lines;
}

}

TEST_CASE("who goes to the camera is photographed and locked in, with more words if he has killed nobody") {
    const struct {
        // 1 and 428 share their numbers, so the change lies between none and one.
        double kills;
        int booking, remark;
    } cases[] = {{0, 14, 6}, {1, 2, 2}, {428, 2, 2}};
    for (const auto& [kills, booking, remark] : cases) {
        InCustody he(roomPrisonLevel_cap1, kills);
        CHECK(sit_through_the_talk() == booking);
        // Stays held through the walk and into the next room, until the release at the end of the
        // second talk.
        input::key(key_right, true);
        frames_until(exists<prisonstandin_2>);
        CHECK(frames_in_room() == 392);
        CHECK(room.name == roomPrisonLevel_cap2);
        CHECK(frames_in_room() == 350);
        CHECK(sit_through_the_talk() == remark);
        CHECK(frames_in_room() == 386);
        CHECK(kill_counter_get() == kills);
    }
}

TEST_CASE("who dawdles is thrown at the wall, wherever he stands") {
    for (double x : {22, 128, 236}) {
        InCustody he(roomPrisonLevel_cap1, 3);
        sit_through_the_talk();
        frames_until(exists<objPlayer1>);
        first(info<objPlayer1>)->x = x;
        // A full minute at 60 frames a second, counted from the frame in which he appeared.
        CHECK(frames_until(exists<objCapture1_pissed>) == 3600);
        frames_until(exists<prisonstandin_actor_hurt>);
        play(150);
        REQUIRE(count<prisonstandin_actor_hurt>() == 1);
        const Box body = first(info<prisonstandin_actor_hurt>)->box();
        CHECK(body.right <= 336);
        CHECK(body.bottom == 176);
        // The room changes within these two frames, so the body was measured just before the end
        // of the throw.
        play(2);
        CHECK(room.name == roomPrisonLevel_cap2);
    }
}

TEST_CASE("the officer's patience does not run out under the pause") {
    InCustody he(roomPrisonLevel_cap1, 3);
    sit_through_the_talk();
    frames_until(exists<objPlayer1>);
    play(3500);
    create(info<obj_pausewindow_2>, 176, 112);
    // 3500 of the 3600 frames are gone, and 200 more would pass the limit if they counted. The 100
    // left over are found below.
    play(200);
    destroy_all<obj_pausewindow_2, obj_pausearrow>();
    CHECK(frames_until(exists<objCapture1_pissed>) == 100);
}

TEST_CASE("who reaches the camera at the last moment is not thrown") {
    InCustody he(roomPrisonLevel_cap1, 3);
    sit_through_the_talk();
    frames_until(exists<objPlayer1>);
    play(3598);
    first(info<objPlayer1>)->x = 262;
    // 3598 and 10 make 3608, so the officer's 3600 frames run out while he is already at the
    // camera.
    play(10);
    CHECK(exists<prisonstandin_2>());
    CHECK_FALSE(exists<objCapture1_pissed>());
}

TEST_CASE("short of everybody, the cell leads into his mind") {
    for (double kills : {0, 60, 427}) {
        InCustody he(roomPrisonLevel_cap5, kills);
        frames_until(exists<objPrison_passend2>);
        const Instance& twin = *first(info<objPrison_passend2>);
        double longest_move = 0;
        // The condition is also the measure: it is asked frame after frame and notes how far the
        // twin moved before it tells whether to stop.
        frames_until([&] {
            longest_move = std::max(longest_move, distance(twin.previous, twin.place()));
            return exists<objChuckerSwitch>();
        });
        CHECK(longest_move < 16.01);  // each fling begins where the last one ended
        frames_until(exists<objfloat_h>);
        CHECK(twin.place() == first(info<objfloat_h>)->place());
        CHECK_FALSE(exists<objpassend_afterimage>());
        CHECK_FALSE(exists<objPlayer1>());
        CHECK(frames_in_room() < 400);
        CHECK(kill_counter_get() == kills);
    }
}

TEST_CASE("with everybody dead he fells the officer, who is not counted, and comes down as hers") {
    InCustody he(roomPrisonLevel_cap5, everybody);
    frames_until(exists<objDead>);
    play(40);
    // Without a body the loop below would check nothing and pass.
    REQUIRE(exists<objDead>());
    for (const Instance& fallen : all(info<objDead>)) CHECK(fallen.x > 185);  // not stuck in the floor
    CHECK(sit_through_the_talk() == 20);
    CHECK(frames_until(exists<objPlayer1>) == 361);
    CHECK(first(info<objPlayer1>)->x == 190);
    CHECK_FALSE(exists<objPrison_transform>());
    CHECK(kill_counter_get() == everybody);
}
