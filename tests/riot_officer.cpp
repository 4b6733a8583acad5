// The riot officer: whom he stops, how he fights, that the platform is fair everywhere; and the special deaths.
#include "dodging.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "player/death.h"
#include "runtime/clock.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "worlds/sunken/boss/fight.h"

class obj_vuntwaterboss;
class objDead_officerboss;
class objGren;
class objroadclosed;
class objwaterbossini;
class vuntpolicebosskill;

namespace {

// The game starts in this bare room, so that Platform can set the count before it enters the room
// under test.
const Land Outside("nothing");
ROOM(before_the_station, Outside) {}

objPoliceBoss& boss() { return *first<objPoliceBoss>(); }
objPlayer1& me() { return *first<objPlayer1>(); }

struct Platform : Playground {
    explicit Platform(double kills, std::string_view where = roomWater_6)
        : Playground({"before_the_station", roomWater_6}) {
        // The count is set before go_to, so the room is entered with it; the last test sets 9
        // afterwards and expects this one back. write_level_entry has to follow kill_counter_set,
        // or it would run with the count of a new game.
        global.reset_for_new_game();
        kill_counter_set(kills);
        write_level_entry();
        go_to(where);
        play();
    }
    // The fight at once, without a word.
    void begin(Point my_place, double his_place = 304) {
        // The result of first() is used unchecked, so begin() needs a room where an
        // objwaterbossini still stands, as in roomWater_6 just after it is entered.
        first(info<objwaterbossini>)->remove();
        destroy_all<obj_vuntwaterboss>();
        create<objPoliceBoss>(his_place, platform_floor - 8);
        create<objPlayer1>(my_place.x, my_place.y).hp = 12;
    }
};

// Closes every line; the frames that it took, or -1.
int read_until(const std::function<bool()>& done, int most = 4000) {
    for (int frame = 0; frame < most; frame++) {
        // Asked before a frame is played, so what holds already gives 0. A check for more than 0
        // thus fails on that as well as on the -1 of giving up.
        if (done()) return frame;
        // The clock follows the frames, not real time: after 90 frames it shows 1500 ms, however
        // fast the test runs.
        drive_clock(game::frames_played() * 1000.0 / 60);
        // Odd frames hold Z and even ones X, so each key is let go between two presses. Without a
        // textbox both are up, and no key disturbs the fight.
        input::key('Z', is_textbox_active() && frame % 2);
        input::key('X', is_textbox_active() && frame % 2 == 0);
        play();
    }
    return -1;
}

bool is_at_the_falls() { return room.name == roomWater_waterfall; }
bool fight_is_on() { return exists<objPoliceBoss>(); }

bool can_go_unhurt(double my_place, double his_place) {
    return can_be_dodged<Platform>(800, [&](Platform& platform) {  // every kind of attack comes in that time
        platform.begin({my_place, platform_floor}, his_place);
    });
}

}

TEST_CASE("the riot officer lets the innocent pass, and has the more to say the worse the count") {
    {
        Platform platform(0);
        // Stops at whichever comes first, so being at the falls means that neither a word nor a
        // fight came before.
        CHECK(read_until([] { return fight_is_on() || is_textbox_active() || is_at_the_falls(); }) > 0);
        CHECK(is_at_the_falls());
    }
    std::map<double, int> talk;
    for (double kills : {1, 2, 3, 259, 260}) {
        Platform platform(kills);
        // Lines are closed at the same pace for every count, so more frames until the officer
        // exists mean more talk.
        talk[kills] = read_until(fight_is_on);
        REQUIRE(exists<objPlayer1>());
        CHECK(me().x == doctest::Approx(room.width / 2).epsilon(0.05));
    }
    CHECK(talk[1] > talk[2]);
    CHECK(talk[3] > talk[2]);
    // 3 and 259 are the two ends of one band, and 260 begins the next.
    CHECK(talk[259] == talk[3]);
    CHECK(talk[260] > talk[259]);
}

TEST_CASE("the riot officer begins with pistol, grenades, pistol; no blow passes his shield; he needs a rest") {
    Platform platform(1);
    platform.begin({20, platform_floor}, 176);
    me().can_damage = false;
    std::vector<objPoliceBoss::Doing> attacks;
    for (int frame = 0; frame < 1800 && !boss().is_fatigued; frame++) {
        // One entry for each time he leaves stand, found by comparing the states around a frame.
        // The > relies on the order of Doing: whatever he can begin from stand must be declared
        // after it.
        const auto before = boss().state_current;
        const bool shielded = before == objPoliceBoss::shield_up || before == objPoliceBoss::charge;
        // Damage is laid on him before every shielded frame; health still at 30 in the end shows
        // that none of it counted.
        if (shielded) boss().take_damage = 2;
        play();
        if (before == objPoliceBoss::stand && boss().state_current > before) attacks.push_back(boss().state_current);
    }
    // Has to stop the test, as begin() + 3 below would run past the end of a shorter list.
    REQUIRE(attacks.size() >= 3);
    CHECK(attacks.size() <= 8);  // a walk to the end of the platform counts as well
    CHECK(std::vector(attacks.begin(), attacks.begin() + 3) ==
          std::vector{objPoliceBoss::draw_gun, objPoliceBoss::pull_pin, objPoliceBoss::draw_gun});
    CHECK(std::ranges::count(attacks, objPoliceBoss::shield_up) > 0);
    CHECK(boss().health_current == 30);
    CHECK(read_until([] { return !boss().is_fatigued; }) == 120);
}

TEST_CASE("no place on the platform is safe for good, and from each a nimble player goes unhurt") {
    for (Point place : {Point{5, 176}, {347, 176}, {176, 176}, {120, 144}, {232, 144}, {176, 112}}) {
        CAPTURE(place.x);
        CAPTURE(place.y);
        Platform platform(1);
        platform.begin(place);
        // read_until presses nothing while no textbox is open, so the player stays where he was
        // put and must be hit within 900 frames, fifteen seconds.
        CHECK(read_until([] { return me().hp < 12; }, 900) > 0);
    }
    for (auto [mine, his] : {std::pair{180, 304}, {5, 80}, {347, 270}, {5, 304}}) {
        CAPTURE(mine);
        CHECK(can_go_unhurt(mine, his));
    }
}

TEST_CASE("wherever the two stand when the riot officer falls, his march ends, and the scene leads to the falls") {
    const std::pair<Point, double> cases[] = {{{176, 112}, 180}, {{5, 176}, 12}, {{347, 176}, 8}, {{200, 176}, 200}};
    for (const auto& [mine, his] : cases) {
        CAPTURE(his);
        Platform platform(7);
        platform.begin(mine, his);
        create<objGren>(mine.x, mine.y - 10);
        // As much as his whole health, so a single blow ends the fight.
        boss().take_damage = 30;
        CHECK(playing(snd_slaytheevil));
        CHECK(read_until([] { return !fight_is_on(); }) > 0);
        CHECK_FALSE(playing(snd_slaytheevil));
        REQUIRE(read_until(is_textbox_active) > 0);
        CHECK(std::abs(first(info<vuntpolicebosskill>)->x - first(info<objDead_officerboss>)->x) > 30);
        CHECK(read_until(is_at_the_falls) > 0);
        CHECK(kill_counter_get() == 7);
        CHECK(read_until([] { return room.name == roomCheckPoint_4; }) == 281 + 70);
    }
}

TEST_CASE("who falls on the platform meets the riot officer anew, even if they fell together") {
    for (bool together : {false, true}) {
        Platform platform(3);
        platform.begin({100, platform_floor});
        // Together means that the officer goes first and the player 120 frames later, while the
        // aftermath runs; otherwise the player falls after one frame, with the officer still
        // there.
        if (together) boss().destroy();
        play(together ? 120 : 1);
        me().destroy();
        CHECK(read_until([] { return room.name == WaterBossPrototype; }) > 0);
        CHECK(read_until(fight_is_on) > 230);
        CHECK(kill_counter_get() == 3);
    }
}

TEST_CASE("the ball of ice opens the road to the station") {
    Platform platform(0, roomTransition_Water);
    REQUIRE(exists<objroadclosed>());
    play(50);
    CHECK_FALSE(exists<objroadclosed>());
    // Counted from after the 50 frames above, so 220 frames from the entry.
    CHECK(read_until([] { return room.name == roomWater_Fight; }) == 170);
}

TEST_CASE("the special deaths begin the room again once, at their time, with the count that he came in with") {
    const std::pair<std::string_view, int> cases[] = {{"objVunt_drown", 340},
                                                      {"crushtimer_vuntariexplo", 151},
                                                      {"objPlayer_Dead_Poison", 151},
                                                      {"objPlayer_Dead_Poison_2", 120}};
    for (const auto& [name, frames] : cases) {
        CAPTURE(name);
        Platform platform(4, roomWater_Fight);
        kill_counter_set(9);
        create(*find_type(name), me().x, me().y);
        // The room asked for is the one he is already in, so room.name would tell nothing; only
        // the request shows the moment, and the play() below carries it out.
        CHECK(read_until([] { return requested_room() == roomWater_Fight; }) == frames);
        play();
        CHECK(exists<objPlayer1>());
        CHECK_FALSE(exists<crushdeathtimer>());
        CHECK(kill_counter_get() == 4);
    }
}
