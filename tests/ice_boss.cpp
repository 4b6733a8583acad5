// The ice boss: his round, both ways out of his hall, and that the fight is fair everywhere in it.
#include "dodging.h"
#include "framework/dialogue.h"
#include "runtime/clock.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "worlds/frost/boss/fight.h"

class IceGallery;
class objIceboss_actor;
class objIceboss_snowball;
class objMouth_vunt_ice;
class objiceblow;
class objiceblow_right;
class objPlayer_actor;

namespace {

const Land Anteroom("nothing");
// Neighbours for the hall in the list of rooms, so that leaving it forwards can be told by the
// name of the room.
ROOM(before_the_hall, Anteroom) {}
ROOM(after_the_hall, Anteroom) {}

// Both take the first one without asking whether it exists. Where he may be dead or gone, ask
// exists<>() before calling.
objIceboss_chase_rewrite& boss() { return *first<objIceboss_chase_rewrite>(); }
objPlayer1& me() { return *first<objPlayer1>(); }

struct Hall : Playground {
    explicit Hall(double kills) : Playground({"before_the_hall", roomFrostLevel_10, "after_the_hall"}) {
        // The count is set after the reset and before the level entry is written, so the entry is
        // made with this count in place. The test in which he dies and begins again expects to
        // find it unchanged.
        global.reset_for_new_game();
        kill_counter_set(kills);
        write_level_entry();
        go_to(roomFrostLevel_10);
        play();
    }
    // The fight at once, without the mouth and the roar.
    void begin(double my_place) {
        destroy_all<objMouth_vunt_ice, IceGallery>();
        // 12 is also the mark the tests below compare with: anything less means that he was hit.
        create<objPlayer1>(my_place, hall_floor).hp = 12;
        boss().awake_for = 1000;
    }
};

// Looks only sideways, within 36 to the left or right of him, and at both kinds of wave. Height
// does not matter.
bool a_wave_comes() {
    for (const Type* kind : {&info<objiceblow>, &info<objiceblow_right>})
        for (Instance& wave : all(*kind))
            if (std::abs(wave.x - me().x) < 36) return true;
    return false;
}

// With health to spare, hopping over waves and closing every line.
bool lives_to_see(const std::function<bool()>& done, int frames) {
    for (int frame = 0; frame < frames && !done(); frame++) {
        if (exists<objPlayer1>()) me().hp = 12;
        // Taken from the frames of the whole game and not from this loop, which starts at 0 with
        // each call. So the clock does not jump back when a test calls this several times.
        drive_clock(game::frames_played() * 1000.0 / 60);
        // While a box is open, Z is down on odd frames and X on even ones. Otherwise Z is down as
        // long as a wave is near. The player is asked for first, because a_wave_comes() needs him.
        input::key('Z', is_textbox_active() ? frame % 2 : exists<objPlayer1>() && a_wave_comes());
        input::key('X', is_textbox_active() && frame % 2 == 0);
        play();
    }
    // Asked once more, so that what happens in the very last frame still counts.
    return done();
}

bool has_left() { return room.name == "after_the_hall"; }

bool can_be_escaped(void (*attack)(), double my_place, double his_place) {
    return can_be_dodged<Hall>(320, [&](Hall& hall) {
        hall.begin(my_place);
        boss().x = his_place;
        // Places and health are set before the attack begins, so that it starts from them. At this
        // health his volley has four snowballs.
        boss().health_current = four_snowballs_at;
        attack();
    });
}

}

TEST_CASE("the ice boss's volleys grow as his health goes") {
    // The health, and the frames in which a ball is thrown. From 20 to 19 a second ball is added
    // 50 frames after the first, and from 15 to 14 two more follow at 30 frames each: 1, 51, 81,
    // 111.
    const std::pair<double, std::vector<int>> cases[] = {
        {20, {1}}, {19, {1, 51}}, {15, {1, 51}}, {14, {1, 51, 81, 111}}};
    for (const auto& [health, expected] : cases) {
        Hall hall(1);
        hall.begin(24);
        boss().health_current = health;
        play(200);
        std::vector<int> thrown;
        for (int frame = 1; frame < 160; frame++) {
            play();
            if (exists<objIceboss_snowball>()) thrown.push_back(frame);
            // Emptied after each look, so that a ball is noted in the frame it is thrown and not
            // again in those it flies.
            clear_the_hall();
        }
        CHECK(thrown == expected);
    }
}

TEST_CASE("the ice boss spares only whoever has killed nobody and leaves him alone") {
    struct Case {
        double kills;
        bool pesters, spared;
    };
    for (Case c : {Case{0, false, true}, {0, true, false}, {1, false, false}}) {
        Hall hall(c.kills);
        // Up to six rounds of 700 frames, cut short when the peaceful scene begins. The one who
        // pesters him deals 2 after each round, 12 at the most.
        for (int round = 0; round < 6 && !exists<objIceboss_actor>(); round++) {
            lives_to_see(exists<objIceboss_actor>, 700);
            if (c.pesters) boss().take_damage = 2;
        }
        REQUIRE(exists<objIceboss_actor>() == c.spared);
        if (!c.spared) continue;
        play(5);
        CHECK(count<objIceboss_actor>() + count<objPlayer_actor>() == 2);
        CHECK(lives_to_see(has_left, 9000));
        CHECK(kill_counter_get() == 0);
    }
}

TEST_CASE("peace with the ice boss is for those who dodge: slow hands get it unhurt, idle ones die") {
    bool peace = false;
    // Notes the answer as well as giving it, because the hall in which it was seen is gone once
    // can_be_dodged() returns.
    auto is_over = [&] { return peace = exists<objIceboss_actor>(); };
    auto begin = [](Hall& hall) {
        hall.begin(66);
        // The hall is made inside can_be_dodged(), so the count for this fight has to be set here.
        kill_counter_set(0);
    };
    CHECK(can_be_dodged<Hall>(2600, begin, is_over));
    CHECK(peace);

    for (double place = 21; place <= 331; place += 31) {
        CAPTURE(place);
        Hall hall(0);
        hall.begin(place);
        // No key is pressed and no health given back, unlike in lives_to_see(). The first
        // is_over() also overwrites the peace left from the fight above.
        for (int frame = 0; frame < 6000 && exists<objPlayer1>() && !is_over(); frame++) play();
        CHECK(!exists<objPlayer1>());
        CHECK(!peace);
    }
}

TEST_CASE("the beaten ice boss lets him go on from anywhere, and nothing in the hall is a kill") {
    const Point places[] = {{21, 100}, {331, 252}, {21, 252}, {176, 176}};  // his, and the boss's
    for (Point at : places) {
        Hall hall(0);
        hall.begin(at.x);
        boss().x = at.y;
        // at.y is a place from left to right here, the boss's own, so the ball hangs above him.
        create<objIceboss_snowball>(at.y, 100);
        // The blow that fells the boss is dealt to everything but the player, the snowball too,
        // and the count must still be 0.
        for (objEntity& it : all<objEntity>()) {
            if (it.is<objPlayer>()) continue;
            it.is_attacked = true;
            it.take_damage = IceBossTemper::full_health;
        }
        CHECK(lives_to_see(has_left, 9000));
        CHECK(kill_counter_get() == 0);
    }
}

TEST_CASE("who dies while the ice boss melts begins again") {
    Hall hall(3);
    hall.begin(24);
    boss().take_damage = IceBossTemper::full_health;
    play(170);
    me().destroy();
    // Both must be there again, which means that the fight has been set up anew and not merely
    // that he lives.
    CHECK(lives_to_see([] { return exists<objPlayer1>() && exists<objIceboss_chase_rewrite>(); }, 1000));
    CHECK(kill_counter_get() == 3);
}

TEST_CASE("no place in the ice boss's hall is safe for good") {
    for (double place = 21; place <= 331; place += 31) {
        CAPTURE(place);
        Hall hall(1);
        hall.begin(place);
        for (int frame = 0; frame < 800 && me().hp == 12; frame++) play();
        CHECK(me().hp < 12);
    }
    for (Point high : {Point{21, 24}, {21, 90}, {331, 24}, {331, 130}}) {  // nor a wall, however well he holds on
        Hall hall(1);
        hall.begin(high.x);
        for (int frame = 0; frame < 300 && me().hp == 12; frame++) {
            // Put back each frame with no fall speed, which pins him to one height at the wall.
            me().y = high.y;
            me().vsp = 0;
            play();
        }
        CHECK(me().hp < 12);
    }
}

TEST_CASE("each attack of the ice boss can be escaped from everywhere, without the axe and with slow hands") {
    struct Attack {
        std::string name;
        void (*begin)();
    };
    // Each sets a timer so that the attack comes at once or soon. The lambdas capture nothing, as
    // they must to be plain function pointers, and find the boss through boss().
    const Attack attacks[] = {
        {"four snowballs", [] { boss().timer_throw_snow = 32; }},
        {"slam", [] { boss().timer_throw_snow = 1, boss().attack_mode = 2; }},
        {"charge", [] { boss().timer_chase_hurt = boss().delay_chase_hurt; }},
    };
    // Near and far, from both sides: 71 and 26 apart at the left, 71 at the right, 239 across the
    // hall, then 66 and 26 with the boss in the middle.
    const Point places[] = {{21, 92}, {66, 92}, {331, 260}, {21, 260}, {110, 176}, {202, 176}};  // his, and the boss's
    for (const Attack& attack : attacks)
        for (Point at : places)
            CHECK_MESSAGE(can_be_escaped(attack.begin, at.x, at.y), attack.name, " at ", at.x, " from ", at.y);
}
