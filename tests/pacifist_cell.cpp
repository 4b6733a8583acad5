// She swells over his chair, and what becomes of her hangs on the demon balls that he carries.
#include "music/sounds.h"
#include "pacifist_visit.h"
#include "state/room_names.h"

// Follows the last scenes of the pacifist's way and checks how they branch on the two demon balls
// he may carry. PacifistVisit enters a room with the balls chosen, and until plays on to a
// condition and reports how many lines and frames that took. Chained calls each measure the
// stretch since the last one, so their order matters.
class doomsday_pac;
class objclay_head_prisonroom;
class Object2079;
class goodnightclay;
class goodnightclay_timer;
class rainbowbeam_devil_f;
class rainbowbeam_doom_f;
class yellowdevil_pac;

TEST_CASE("what becomes of her hangs on who answers") {
    const struct {
        bool orb1, orb2;
        int answer, over_the_beams;
        std::string_view next;
    } variants[] = {{true, true, 14, 22, roomIllusion_space_pacboss},
                    {true, false, 1, 1, roomGOODNIGHT},
                    {false, true, 6, 4, roomGOODNIGHT},
                    {false, false, 2, 0, roomGOODNIGHT}};
    for (const auto& now : variants) {
        CAPTURE(now.orb1);
        CAPTURE(now.orb2);
        PacifistVisit visit(roomPrison_cell, now.orb1, now.orb2);
        visit.until(exists<objclay_head_prisonroom>);
        CHECK(playing(demonisland));

        // Worth 1 if he has either ball, and added as one line. With both, 9 + 1 + 14 gives 24
        // lines; with none, 9 + 0 + 2 gives 11.
        const int call = now.orb1 || now.orb2;
        auto rainbow = [] { return exists<rainbowbeam_doom_f>() || exists<rainbowbeam_devil_f>(); };
        auto is_over = [] { return !exists<objclay_head_prisonroom>(); };
        // Without a ball no beam comes, so this stops only when she is gone, and the next stretch
        // has 0 lines.
        auto passage = visit.until([&] { return rainbow() || is_over(); });
        CHECK(passage.lines == 9 + call + now.answer);
        CHECK(exists<doomsday_pac>() == now.orb1);
        CHECK(exists<yellowdevil_pac>() == now.orb2);
        CHECK(visit.until(is_over).lines == now.over_the_beams);

        const bool is_banished = now.orb1 && now.orb2;
        CHECK(exists<Object2079>() == is_banished);
        CHECK(exists<goodnightclay_timer>() != is_banished);
        CHECK(playing(demonisland) == is_banished);
        CHECK_FALSE(rainbow());
        CHECK(visit.until(in(now.next)).frames == 101);
    }
}

TEST_CASE("banished, she bursts in space, and an officer is left with a question") {
    PacifistVisit visit(roomIllusion_space_pacboss, true, true);
    CHECK(visit.until(in(roomPrison_cell_afterspace)).frames == 400);
    CHECK_FALSE(playing(demonisland));
    CHECK(visit.until([] { return !requested_room().empty(); }).lines == 1);
    CHECK(requested_room() == roomPrison_cell_outside);
}

TEST_CASE("the good night is remembered only by who had one friend, and the cell falls silent with the credits") {
    for (int balls = 0; balls < 4; balls++) {
        CAPTURE(balls);
        // The count is read as two bits: 1 is the first ball alone, 2 the second alone, 3 both. So
        // one friend means 1 or 2.
        PacifistVisit visit(roomGOODNIGHT, balls & 1, balls & 2);
        loop(snd_prisonamb);
        const Instance& card = *first(info<goodnightclay>);
        CHECK(global.failedpacifist);
        CHECK(file_exists(lost) == (balls == 1 || balls == 2));
        CHECK(visit.until([&] { return card.visible; }).frames == 199);
        CHECK(playing(snd_prisonamb));
        // Together with the 199 frames before the card shows, the room lasts 400.
        CHECK(visit.until(in(roomMAINCREDITS)).frames == 201);
        CHECK_FALSE(playing(snd_prisonamb));
    }
}

TEST_CASE("the space bar hurries the cell along, for as long as it is down") {
    PacifistVisit visit(roomPrison_cell, false, false);
    // Ends with the key down, so the next room must go at 60 although it is still held.
    for (bool down : {true, false, true}) {
        input::key(key_space, down);
        play(2);
        CHECK(game_speed == (down ? 1120 : 60));
    }
    go_to(roomPrison_cell_afterspace);
    play(2);
    CHECK(game_speed == 60);
}

TEST_CASE("a friend who does not come does not hold up the end") {
    PacifistVisit visit(roomPrison_cell, true, false);
    visit.until(exists<doomsday_pac>);
    // Taken away in the middle of the scene; the wait for the next room must still come to an end.
    first(info<doomsday_pac>)->remove();
    visit.until([] { return !requested_room().empty(); });
    CHECK(requested_room() == roomGOODNIGHT);
}
