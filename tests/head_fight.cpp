// The fight against the severed head, played by keys.
#include <set>

#include "dodging.h"
#include "effects/effects.h"
#include "framework/dialogue.h"
#include "player/player1.h"
#include "runtime/clock.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "worlds/dunes/boss/head.h"

namespace {

// A land without any letters, for the room in which Playground starts before the arena is entered.
const Land Bare("nothing");

Instance* the(std::string_view name) { return first(type_named(name)); }

// Enters the arena, or the room after it, with a given kill count. The count is set after the
// reset and before the level entry is written, and the room is entered last. Cases that wait for
// boss_death_count to leave 0 rely on that reset.
struct Arena : Playground {
    explicit Arena(double kills, std::string_view where = roomLevel_Head_Boss)
        : Playground({"head_test", roomLevel_Head_Boss, roomLevel_Head_Boss_phase3, roomTransition_Sand}) {
        global.reset_for_new_game();
        kill_counter_set(kills);
        write_level_entry();
        go_to(where);
        play();
    }
};

// Keeps an axe's length from the head and swings. The one that bites is first lured down to the floor.
void choose_keys(const objPlayer1& me, const Head& head, bool may_press) {
    // Positive across means that the head is to the right. As y grows downwards, positive above
    // means that its lower edge is higher than his feet: with feet at 192 and an edge at 150 it is
    // 42.
    double across = head.x - me.x, above = me.y - head.box().bottom;
    bool bites = head.is(type_named("objHead_finale"));
    bool in_reach = std::abs(across) < (bites ? 50 : 40) && sign(across) == me.facing;
    // Returns before any blow is tried. The head that bites is led sideways until its lower edge
    // is within 8 pixels of his feet.
    if (bites && above > 8) return input::key(head.y < 80 ? key_left : key_right, true);
    // Walks up to other heads, but to the biting one only turns round. Facing it from too far away
    // he falls through to the lines below, which press nothing, and waits for it to come.
    if (!in_reach && (!bites || sign(across) != me.facing)) return input::key(across < 0 ? key_left : key_right, true);
    input::key('X', in_reach && may_press && above < 50);
    // A jump starts only on a frame that may press, yet the key stays down while he is in the air;
    // otherwise the release in fight() would cut it off after 8 frames.
    input::key('Z', in_reach && above > 16 && (may_press || !me.on_ground()));
}

void fight(int frame) {
    // Keys change on every eighth frame, and new presses are allowed only on every sixteenth.
    // Frame 0 may swing, frame 8 lets go, frame 16 may swing again.
    if (frame % 8 == 0) {  // no faster than a hand can
        input::release_all();
        if (exists<objPlayer1>() && exists<Head>()) choose_keys(*first<objPlayer1>(), *first<Head>(), frame % 16 == 0);
    }
    play();
}

constexpr std::string_view stages[] = {"objHead",       "objhuman_spawner",   "objHead_multishot",
                                       "objhead_trans", "objHead_multishot2", "objHead_finale"};

// Fights with health to spare until `done`, and tells the stages that it has met.
std::string fight_until(const std::function<bool()>& done) {
    std::string met;
    for (int frame = 0; frame < 20000 && !done(); frame++) {
        if (objPlayer1* me = first<objPlayer1>()) me->hp = 12;
        fight(frame);
        // Each stage is noted once, when first met. The blank after the name is part of the
        // search, so "objHead " is not found inside "objHead_multishot ".
        for (std::string_view stage : stages)
            if (std::string word = std::string(stage) + ' '; the(stage) && met.find(word) == met.npos) met += word;
    }
    input::release_all();
    return met;
}

// Counts the frames until `done` holds: 0 if it already does, 3000 if it never does. Health is
// filled before each frame, so his death does not cut the count short.
int unhurt_until(const std::function<bool()>& done) {
    int frames = 0;
    for (; frames < 3000 && !done(); frames++) {
        if (objPlayer1* me = first<objPlayer1>()) me->hp = 12;
        play();
    }
    return frames;
}

}

ROOM(head_test, Bare) {}

TEST_CASE("the axe takes the head through all his stages, and none of it counts as a kill") {
    // The expected words are the stages in the order met, each followed by a blank as fight_until
    // writes them. At the second count no stage is met at all, but the way still leads to the same
    // next room.
    const std::pair<double, const char*> routes[] = {
        {7, "objHead objhuman_spawner objHead_multishot objhead_trans objHead_multishot2 objHead_finale "},
        {first_level_emptied, "objHead_multishot objhead_trans objHead_multishot2 objHead_finale "},
        {second_level_emptied, ""},
        {dunes_total, "objHead_multishot objhead_trans objHead_multishot2 objHead_finale "}};
    for (auto [kills, expected] : routes) {
        Arena arena(kills);
        CHECK(fight_until([] { return room.name != roomLevel_Head_Boss; }) == expected);
        CHECK(room.name == roomLevel_Head_Boss_phase3);
        CHECK(kill_counter_get() == kills);
    }
}

// Where one hides the other, every blow of theirs would be two.
TEST_CASE("of two heads at once, each goes his own way") {
    Arena arena(first_level_emptied);
    play(3);
    std::vector<Ref<Instance>> heads;
    for (Instance& head : all(type_named("objHead_multishot"))) heads.push_back(head);
    REQUIRE(heads.size() == 2);
    int hidden = 0;
    for (int frame = 0; frame < 2400; frame++) {
        first<objPlayer1>()->hp = 12;
        play();
        // Adds 1 for each frame in which the two are less than 24 pixels apart. Up to a quarter of
        // the 2400 frames may be spent so, since their paths are allowed to cross.
        hidden += distance(heads[0]->place(), heads[1]->place()) < 24;
    }
    CHECK(hidden < 600);
}

TEST_CASE("a death in any stage of the head's fight leads out of the arena, with the count as it was") {
    for (std::string_view stage : stages) {
        CAPTURE(stage);
        Arena arena(7);
        fight_until([&] { return the(stage); });
        REQUIRE(the(stage));
        // The fight up to here may have left him invincible for a moment, which would swallow the
        // blow.
        first<objPlayer1>()->invincible = 0;
        if (stage != "objHead_finale") first<objPlayer1>()->take_damage = 99;  // the last one needs no help
        for (int i = 0; i < 900 && global.boss_death_count == 0; i++) play();
        CHECK(global.boss_death_count == 1);
        CHECK(kill_counter_get() == 7);
        CHECK_FALSE(playing(snd_jesterbattle));
    }
}

TEST_CASE("whatever his health comes to, a first-phase head hands the fight on") {
    const struct {
        const char* head;
        double kills;
        // Sums matter less than steps. Blows of 20 and 2 make 22 and lead to the first fade; 18
        // and 4 also make 22 but step over the mark at 20, and the 8 that follows brings 30 and
        // the second fade. A blow of 0 only waits.
        std::vector<double> blows;
        const char* next;
        int how_many;
    } cases[] = {
        {"objHead", 7, {20, 2}, "objHead_fade", 1},
        {"objHead", 7, {18, 4, 8}, "objhead_fade_2", 1},  // 15 is skipped
        {"objHead", 7, {34, 2}, "objhead_fade_2", 1},     // and so is 5
        {"objHead_3", 7, {31}, "objhead_fade_2", 1},
        {"objHead_3", 7, {36}, "objhead_fade_2", 1},
        {"objHead_sleep", 7, {2}, "objHead_IGNORE", 1},
        {"objHead_sleep", 83, {0}, "objHead_multishot", 2},
        {"objHead_1", 92, {2}, "objhead_fade_2", 0},  // the flash ends the fight instead
    };
    for (const auto& it : cases) {
        CAPTURE(it.head);
        CAPTURE(it.blows.front());
        Arena arena(it.kills);
        // The arena's own head is replaced by the one under test, at a known place. At 83 and 92
        // kills there is no objHead to replace, and the head that the room brought is used.
        if (Instance* lead = the("objHead")) {  // at two counts somebody else plays him
            lead->remove();
            create(type_named(it.head), 176, 112);
        }
        // A Ref, because it turns empty when the head goes, and that is what the check after the
        // blows reads.
        Ref<Head> head;
        if (Instance* he = the(it.head)) head = static_cast<Head&>(*he);
        for (double blow : it.blows) {
            if (blow > 0) {
                REQUIRE(head);
                head->take_damage = blow;
            }
            // The damage has to be taken in before the next blow overwrites the field.
            play(3);
        }
        CHECK_FALSE(head);
        CHECK(count(type_named(it.next)) == it.how_many);
    }
}

TEST_CASE("standing still does not get him through the first phase untouched") {
    // Twenty places, from 5 to 347.
    for (double x = 5; x < 352; x += 18) {
        CAPTURE(x);
        Arena arena(0);
        objPlayer1& me = *first<objPlayer1>();
        me.x = x;
        const double unhurt = me.hp;
        while (the("objHead") && me.hp == unhurt) play();
        // The wait also ends when the head leaves, so a spot that he never hits shows up here as
        // full health.
        CHECK(me.hp < unhurt);
    }
}

TEST_CASE("he spares nobody who just stands there") {
    for (double x : {5, 40, 176, 347})
        for (unsigned luck : {1, 2}) {
            CAPTURE(x);
            CAPTURE(luck);
            Arena arena(0);
            // Seeded after the arena is built, so that each run can be repeated exactly.
            seed_chance(luck);
            first<objPlayer1>()->x = x;
            // Being spared ends the wait too, with no death counted, and so fails the check. The
            // mercy comes at about frame 4909 in head_story.cpp, which 5000 leaves room for.
            for (int frame = 0; frame < 5000 && global.boss_death_count == 0 && !the("objHead_pass"); frame++) play();
            CHECK(global.boss_death_count == 1);
        }
}

TEST_CASE("he holds nobody in a corner") {
    // Both corners are 163 pixels from the middle at 176.
    for (const double corner : {13, 339}) {
        CAPTURE(corner);
        Arena arena(first_level_emptied);  // which begins with the head that glides
        first<objPlayer1>()->x = corner;
        for (int frame = 0; frame < 900; frame++) {
            first<objPlayer1>()->hp = 12;
            play();
        }
        input::key(corner < 100 ? key_right : key_left, true);
        // Health is still filled here, so only being held or pushed back can keep him from
        // covering 80 pixels in 90 frames.
        for (int frame = 0; frame < 90; frame++) {
            first<objPlayer1>()->hp = 12;
            play();
        }
        input::release_all();
        CHECK(std::abs(first<objPlayer1>()->x - corner) > 80);
    }
}

TEST_CASE("a slow hand can dodge all that the head does") {
    const std::pair<std::string_view, double> heights[] = {
        {"objHead", 120}, {"objHead_multishot", 112}, {"objHead_multishot2", 64}};
    for (auto [stage, y] : heights) {
        CAPTURE(stage);
        CHECK(can_be_dodged<Arena>(700, [&](Arena&) {  // three volleys, and as many glides
            // The arena's own head makes way, so that the dodging begins with the stage under test
            // at its own height.
            the("objHead")->remove();
            create(type_named(stage), 176, y);
        }));
    }
}

TEST_CASE("from the floor the axe rings off the lowest dummies, once a blow, as soon as they are wholly there") {
    for (auto [pressed_at, sparks] : {std::pair{20, 0}, {60, 5}}) {
        CAPTURE(pressed_at);
        Arena arena(7);
        const objPlayer1& me = *first<objPlayer1>();
        // 20 pixels in front of him, whichever way he faces.
        create(type_named("objhuman_shoot"), me.x + 20 * me.facing, 160);
        play(pressed_at);
        input::key('X', true);
        // A spark is seen in several frames, so its id is kept and counts once. X stays down for
        // all 30 frames, yet that is one blow: a second ring would add to the five.
        std::set<unsigned> seen;
        for (int frame = 0; frame < 30; frame++, play())
            for (const objEffect& effect : all<objEffect>())
                if (effect.sprite == &sprSparkle_gold) seen.insert(effect.id);
        CHECK(seen.size() == sparks);
        input::release_all();
    }
}

TEST_CASE("his last bite is shown on a doll, in silence and long before it can reach anybody") {
    for (double kills : {7.0, first_level_emptied}) {
        Arena arena(kills);
        // Destroying this stage after one frame leads straight to the last one without a fight.
        // The music is started by hand so that its end at the bite can be noticed.
        Instance& head = create(type_named("objHead_multishot2"), 176, 120);
        loop(snd_jesterbattle);
        play();
        head.destroy();
        int bitten_at = 0, dead_at = 0;
        for (int frame = 1; frame < 900 && !dead_at; frame++) {
            if (objPlayer1* me = first<objPlayer1>()) {  // he leaps into its jaws
                me->hp = 12;
                me->x = 176;
            }
            input::key('Z', frame % 40 < 30);
            play();
            // Only the first bite heard is noted, and that is the one shown on the doll.
            if (!bitten_at && playing(*find_sound("snd_headbitesthrough"))) {
                bitten_at = frame;
                CHECK_FALSE(playing(snd_jesterbattle));
            }
            if (!first<objPlayer1>()) dead_at = frame;
        }
        input::release_all();
        CHECK(bitten_at > 0);
        // He must live for at least 60 frames after that bite. Had he not died, dead_at would be 0
        // and the difference negative.
        CHECK(dead_at - bitten_at >= 60);
    }
}

TEST_CASE("the stages that nobody can shorten last as long as the spare path expects") {
    Arena arena(7);
    // Sets off the head's own alarm in the next frame, in place of waiting for it.
    the("objHead")->alarm[4] = 1;
    play();
    CHECK(unhurt_until([] { return the("objhuman_spawner"); }) == 30);
    CHECK(unhurt_until([] { return the("topleft"); }) == 147);
    // Each call counts from where the last one stopped. The stage lasts 890 frames, of which 147
    // went by before the check above, so 743 remain.
    CHECK(unhurt_until([] { return the("objHead_multishot"); }) == 890 - 147);
    CHECK(unhurt_until([] { return the("objHead_guts"); }) == 58);
    the("objHead_multishot")->destroy();
    CHECK(unhurt_until([] { return the("objhead_trans"); }) == 31 + 50);
    CHECK(unhurt_until([] { return the("objBlast"); }) == 188 + 50);
    // Likewise 808 frames in all, less the 188 + 50 = 238 already counted.
    CHECK(unhurt_until([] { return the("objHead_multishot2"); }) == 808 - 238);
    CHECK(unhurt_until([] { return !the("objtransblack3"); }) < 20);
}

TEST_CASE("his last words cannot be keyed away, and then Vuntari finds the door") {
    for (double kills : {7.0, dunes_total}) {
        Arena arena(kills, roomLevel_Head_Boss_phase3);
        int spoken = 0;
        for (int frame = 0; frame < 1500 && room.name == roomLevel_Head_Boss_phase3; frame++) {
            // The clock follows the frames at 60 to the second, so frame 60 is 1000 milliseconds
            // and the speed of the text does not depend on the machine.
            drive_clock(frame * 1000.0 / 60);
            for (int key : {'Z', 'X'}) input::key(key, frame % 4 < 2);
            // Unequal truth values mean that exactly one of the two forms is there.
            if (frame == 200) CHECK(bool(the("objHead_dead_genocide")) != bool(the("objHead_dead")));
            spoken += is_textbox() && is_textbox_active();
            play();
        }
        // Z and X were pressed anew every 4 frames all along. If a press could hurry the words,
        // the box would be active for fewer frames.
        CHECK(spoken == 225);
        CHECK(room.name != roomLevel_Head_Boss_phase3);
    }
}
