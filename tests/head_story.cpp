// Round the fight against the severed head: his introduction, his mercy, the retry, and the demon ball.
#include "framework/dialogue.h"
#include "player/player1.h"
#include "runtime/clock.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"

namespace {

// Has no letters, so the foyer in which Playground starts is empty.
const Land Bare("nothing");

Instance* the(std::string_view name) { return first(type_named(name)); }

// Enters one of the rooms round the fight with a given kill count. The count is set before the
// level entry is written and before the room is entered.
struct Evening : Playground {
    Evening(double kills, std::string_view where)
        : Playground({"foyer", roomTransition_Headboss, roomLevel_Head_intro, roomLevel_Head_Boss, roomBossFail_sand}) {
        kill_counter_set(kills);
        write_level_entry();
        go_to(where);
        play();
    }
};

// Nothing that hits him meanwhile counts.
int unhurt_until(const std::function<bool()>& done, int at_most = 6000) {
    int frames = 0;
    for (; frames < at_most && !done(); frames++) {
        // Renewed before every frame, so it cannot run out while waiting.
        if (objPlayer1* me = first<objPlayer1>()) me->invincible = 9;
        play();
    }
    return frames;
}

// Waits for a talk and reads it to its end. Tells how many pages it had.
int read_talk() {
    unhurt_until(is_textbox_active);
    int pages = 0;
    for (; pages < 99 && is_textbox_active(); pages++) {
        // 115 frames of 100 milliseconds give each page 11.5 seconds on the clock, so it is fully
        // written before Z turns it. The 2 frames after the tap let the next page open or the talk
        // close, which the loop then asks about.
        for (int letter = 0; letter < 115; letter++) {
            drive_clock(milliseconds() + 100);
            play();
        }
        tap('Z');
        play(2);
    }
    return pages;
}

}

ROOM(foyer, Bare) {}

TEST_CASE("the head introduces himself, a page to a couplet, and the fight begins") {
    const struct {
        double kills;
        // Bridge is the number of frames from the start of the fight's lead-in to the request for
        // the arena. It is 28 at 82 kills and 177 in the other rows.
        int pages, bridge;
    } cases[] = {{0, 12, 177}, {82, 12, 28}, {148, 12, 177}, {dunes_total, 23, 177}};
    for (auto [kills, pages, bridge] : cases) {
        CAPTURE(kills);
        Evening evening(kills, roomTransition_Headboss);
        CHECK(read_talk() == pages);
        unhurt_until([] { return the("objHeadintro_startfight"); });
        CHECK(unhurt_until([] { return !requested_room().empty(); }) == bridge);
        CHECK(requested_room() == roomLevel_Head_Boss);
    }
}

TEST_CASE("only who has killed nobody is told that he may sit it through") {
    for (double kills : {0, 1, 148}) {
        CAPTURE(kills);
        Evening evening(kills, roomLevel_Head_intro);
        unhurt_until(is_textbox_active);
        const auto offers = [](const auto& line) { return line.text.find("sit it through") != line.text.npos; };
        // Looks through the whole queue as soon as the talk opens, so no page has to be read. One
        // kill is already enough to lose the offer.
        CHECK(std::ranges::any_of(first<obj_textbox_system>()->text_queue, offers) == (kills == 0));
    }
}

TEST_CASE("his story can be skipped after a death, but not before, and he is ready to spare again") {
    Evening evening(7, roomLevel_Head_intro);
    // The same key is tapped again after the death, where it leads to the arena. Here it must
    // change nothing.
    tap(key_enter);
    CHECK(room.name == roomLevel_Head_intro);
    go_to(roomLevel_Head_Boss);
    play(2);
    // Set by hand, so that finding it false after the retry shows that it was cleared on the way.
    global.takedamage = true;
    first<objPlayer1>()->destroy();
    unhurt_until([] { return room.name == roomBossFail_sand; });
    CHECK(unhurt_until([] { return room.name == roomLevel_Head_intro; }) == 100);
    CHECK_FALSE(global.takedamage);
    CHECK(kill_counter_get() == 7);
    unhurt_until(is_textbox_active);
    tap(key_enter);
    CHECK(room.name == roomLevel_Head_Boss);
    CHECK_FALSE(is_textbox_active());
}

TEST_CASE("whoever sits through the whole show is spared, and leaves with the demon ball") {
    Evening evening(0, roomLevel_Head_Boss);
    // The tolerance of 0.002 allows about 10 frames either way.
    CHECK(unhurt_until([] { return the("objHead_pass"); }) == doctest::Approx(4909).epsilon(0.002));
    CHECK(read_talk() == 24);
    play(100);
    REQUIRE(exists<objPlayer1>());
    CHECK(global.cantpause);
    // The key stays down while read_talk waits, and so he walks into the ball. If the ball is not
    // there, no key is pressed.
    if (the("objorb1")) input::key(first<objPlayer1>()->x < the("objorb1")->x ? key_right : key_left, true);
    CHECK(read_talk() == 3);
    CHECK(global.orb1);
    unhurt_until([] { return !requested_room().empty(); }, 110);
    CHECK(requested_room() == roomLevel8_2);
}

TEST_CASE("a kill, a blow at any time or a death ends the way to his mercy") {
    const struct {
        // Names the instance whose appearance starts the row. The blows thus fall in the first
        // stage, in the second and in the third.
        const char* until;
        void (*then)();
    } cases[] = {{"objHead", [] { kill_counter_set(1); }},
                 {"objHead", [] { static_cast<objEntity*>(the("objHead"))->take_damage = 2; }},
                 {"objHead_timer_2", [] { static_cast<objEntity*>(the("objHead_multishot"))->take_damage = 2; }},
                 {"objHead_timer_3", [] { static_cast<objEntity*>(the("objHead_multishot2"))->take_damage = 2; }},
                 {"objHead_timer_3", [] { first<objPlayer1>()->destroy(); }}};
    for (auto& it : cases) {
        CAPTURE(&it - cases);
        Evening evening(0, roomLevel_Head_Boss);
        unhurt_until([&] { return the(it.until); });
        REQUIRE(the(it.until));
        // Turns empty once the timer is gone, which can be asked without touching a dead instance.
        Ref<Instance> running;
        for (Instance& timer : all(type_named("Patience"))) running = timer;
        it.then();
        play(3);
        CHECK_FALSE(running);
    }
}

TEST_CASE("the first kill knocks both demon balls off him, and a summoned one hatches where it has drifted") {
    Evening evening(0, roomLevel_Head_Boss);
    global.orb1 = global.orb2 = true;
    // Five frames without a kill leave the ball with him, so its loss below comes from the kill.
    play(5);
    CHECK(global.orb1);
    kill_counter_increment();
    play(2);
    CHECK_FALSE(global.orb1);
    CHECK_FALSE(global.orb2);
    CHECK(static_cast<objEntity*>(the("objorb1_drop"))->hsp == 0);
    CHECK(static_cast<objEntity*>(the("objorb2_drop"))->hsp == doctest::Approx(-3).epsilon(0.02));

    Ref<Instance> ball = create(type_named("objorb2_TRUE"), 100, 100);
    // A condition that never holds plays exactly 249 frames, with him invincible throughout.
    unhurt_until([] { return false; }, 249);
    REQUIRE(ball);
    // It has drifted 20 pixels to the right and 20 up. The next frame is number 250, in which it
    // hatches.
    CHECK(distance(ball->place(), {120, 80}) < 0.2);
    play();
    CHECK_FALSE(ball);
}
