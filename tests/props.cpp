// What breaks and what it leaves, who talks to whom, and when Zid comes.
#include "physics/pieces.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "runtime/named.h"
#include "samples.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"

// Sets up small scenes in an empty room, plays a number of frames and counts which objects are
// left. A blow is dealt by writing take_damage on an entity, and the next frame lets the entity
// act on it. Where the number of kills decides the outcome, the test sets the counter before it
// creates the objects. Loops build a fresh Playground for each case, except where a test is about
// something that has to last from one round to the next.
class objBigChest;
class objBigChestOpen;
class objBlockWater;
class objBlockWater_med;
class objBlockWater_small;
class objBox;
class objBox_intro;
class objGem;
class objPowerup;
class objSolidBlock_2;
class objSushi;
class objSushi2;
class objTalkingbutterfly_blue;
class objTalkingbutterfly_hello;
class objTalkingbutterfly_icejoke;
class objTalkingbutterfly_icejoke2;
class objTalkingbutterfly_icejokecool;
class objTalkingbutterfly_leave;
class objTalkingbutterfly_ohno;
class objTalkingbutterfly_purple;
class objTalkingbutterfly_red_hello;
class objTalkingbutterfly_welcome;
class objTwoTrigger;
class objTwoTrigger_2;
class objTwoTrigger_3;
class objTwo_Idle;
class objTwo_fall;
class objTwo_fallidle;
class objTwo_jump;
class objWaterSprinkler;
class obj_awake;
class Treasure;

// The cast is unchecked, so the type passed in must be one that derives from objEntity.
static objEntity& entity(const Type& type, double x, double y) { return static_cast<objEntity&>(create(type, x, y)); }

TEST_CASE("a crate breaks at the second blow and leaves one chainsaw, but not where the story has none") {
    struct Case {
        const char* what;
        const Type& crate;
        // With 0 blows the crate has to break by its position alone, and the test still plays one
        // frame for it.
        double x, y;
        int blows, pieces, chainsaws;
        std::string_view place = "empty";
    };
    const Case cases[] = {
        {"one blow", info<objBox>, 100, 184, 1, 0, 0},
        {"two blows", info<objBox>, 100, 184, 2, 8, 1},
        {"in the second world", info<objBox>, 100, 184, 2, 8, 0, roomLevel_2_FIXED},
        {"the one that falls to dust", info<objBox_intro>, 100, 184, 2, 0, 1},
        {"fallen out of the room", info<objBox>, -100, 236, 0, 8, 1},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        Playground ground({"empty"});
        Console console;
        // The name is changed before the crate is created and broken, so the same empty room can
        // pass for one of the second world, where no chainsaw is left.
        room.name = c.place;
        objEntity& crate = entity(c.crate, c.x, c.y);
        for (int blow = 0; blow < c.blows; blow++) {
            // Each blow gets a frame of its own. Adding 4 at once would be one blow of double
            // strength, not two blows.
            crate.take_damage += 2;
            play();
        }
        if (c.blows == 0) play();
        CHECK(count<objPiece>() == c.pieces);
        CHECK(count<objPowerup>() == c.chainsaws);
    }
}

TEST_CASE("a chest holds four to eight treasures, and lies open for a while") {
    // The number of treasures is drawn by chance, so nineteen different seeds are tried, and each
    // has to stay within the limits.
    for (int seed = 1; seed < 20; seed++) {
        Playground ground({"empty"});
        Console console;
        seed_chance(seed);
        entity(info<objBigChest>, 170, 180).take_damage = 2;
        play();
        int treasures = count<Treasure>();
        CHECK(treasures >= 4);
        CHECK(treasures <= 8);
        CHECK(count<objBigChestOpen>() == 1);
        // One frame has already opened the chest, so this checks frame 99. Two more frames make
        // 101, by which time the open chest must be gone.
        play(98);
        CHECK(count<objBigChestOpen>() == 1);
        play(2);
        CHECK(count<objBigChestOpen>() == 0);
    }
}

TEST_CASE("treasure can be taken") {
    Playground ground({"empty"});
    Console console;
    create<objPlayer1>(100, 190);
    create<objGem>(100, 180);
    play(60);
    CHECK(count<Treasure>() == 0);
}

TEST_CASE("one water cube holds all the walls, and the clasped one cannot be broken") {
    for (const Type* cube : {&info<objBlockWater_med>, &info<objBlockWater_small>}) {
        Playground ground({"empty"});
        Console console;
        for (int y : {144, 160, 176}) create<objSolidBlock_2>(200, y);
        objEntity& clasped = entity(info<objBlockWater>, 60, 100);
        objEntity& other = entity(*cube, 100, 100);
        // Both cubes are struck in the same frame. The clasped one has to survive even 666, while
        // the other needs a second blow of 2 before it goes and takes the three walls with it.
        clasped.take_damage = 666;
        other.take_damage = 2;
        play();
        CHECK(count<objSolidBlock_2>() == 3);
        other.take_damage = 2;
        play();
        CHECK(count(*cube) == 0);
        CHECK(count<objSolidBlock_2>() == 0);
        CHECK(!clasped.is_dead());
        CHECK(!game::ended());
    }
}

TEST_CASE("the police remember the fifth sprinkler") {
    Playground ground({"empty"});
    Console console;
    // Both globals are reset once, outside the loop, because the count has to grow from one
    // sprinkler to the next.
    global.sprinkler_destroyed = 0;
    global.sprinkler_text = false;
    for (int broken = 1; broken <= 6; broken++) {
        entity(info<objWaterSprinkler>, 100, 170).take_damage = 4;
        play();
        CHECK(global.sprinkler_destroyed == broken);
        // The text flag turns true at the fifth sprinkler and has to stay true at the sixth.
        CHECK(global.sprinkler_text == (broken >= 5));
    }
}

// ---- Butterflies

TEST_CASE("a butterfly speaks to whoever is nearer than forty pixels, once") {
    for (auto [away, speaks] : {std::pair{39, true}, {40, false}}) {
        Playground ground({"empty"});
        Console console;
        Instance& speaker = create(info<objTalkingbutterfly_red_hello>, 200, 184);
        auto& player = create<objPlayer1>(100, 192);
        // The distance is measured between the boxes, not between the positions. If the player's
        // box ended at 106 and the speaker's began at 190, a distance of 39 would move him by 190
        // - 106 - 39 = 45, so that his box ends at 151.
        player.x += speaker.box().left - player.box().right - away;
        play(10);
        CHECK(exists<objTalkingbutterfly_hello>() == speaks);
        play(300);
        CHECK(!exists<objTalkingbutterfly_hello>());
    }
}

TEST_CASE("the greeting is taken back as soon as he has killed somebody") {
    Playground ground({"empty"});
    Console console;
    kill_counter_set(0);
    create(info<objTalkingbutterfly_blue>, 120, 170);
    create<objPlayer1>(100, 192);
    play(60);
    CHECK(exists<objTalkingbutterfly_welcome>());
    // The counter changes while the welcome is still showing, so the butterfly has to notice a
    // kill in the middle of its speech and not just at the start.
    kill_counter_set(1);
    play(12);
    CHECK(!exists<objTalkingbutterfly_welcome>());
    CHECK(exists<objTalkingbutterfly_ohno>());
    play(300);
    CHECK(!exists<objTalkingbutterfly_ohno>());
}

TEST_CASE("whoever strikes the comedian hears no more jokes") {
    Playground ground({"empty"});
    Console console;
    create<objPlayer1>(100, 192);
    objEntity& comedian = entity(info<objTalkingbutterfly_purple>, 120, 170);
    play(30);
    REQUIRE(exists<objTalkingbutterfly_icejoke>());
    // The blow falls during the first joke. After 20 frames neither that joke nor its follow-up
    // may show, and the answer to the blow is there by frame 35.
    comedian.take_damage = 2;
    play(20);
    CHECK(!exists<objTalkingbutterfly_icejoke>());
    CHECK(!exists<objTalkingbutterfly_icejokecool>());
    play(15);
    CHECK(exists<objTalkingbutterfly_icejoke2>());
    play(400);
    CHECK(!exists<objTalkingbutterfly_leave>());
}

// ---- Zid

TEST_CASE("Zid comes to those who have killed few") {
    for (auto [trigger, gone_at] :
         {std::pair{&info<objTwoTrigger>, 428}, {&info<objTwoTrigger_2>, 140}, {&info<objTwoTrigger_3>, 168}}) {
        for (int more : {-1, 0}) {
            Playground ground({"empty"});
            Console console;
            // Each trigger is tried one kill below its limit and exactly on it. For the second one
            // that means 139, where it stays, and 140, where it is gone as soon as it is created,
            // since no frame is played before the check.
            kill_counter_set(gone_at + more);
            create(*trigger, 100, 100);
            bool stays = more < 0 || gone_at == 428;  // nothing drives the first one away
            CHECK((first(*trigger) != nullptr) == stays);
        }
    }
}

TEST_CASE("a visit ends with a sushi and a wave") {
    Playground ground({"empty"});
    Console console;
    kill_counter_set(0);
    create<objTwoTrigger>(92, 176);
    create<objPlayer1>(100, 192);
    play(2);
    CHECK(!exists<objTwoTrigger>());
    REQUIRE(exists<objTwo_jump>());
    play(130);
    CHECK(!exists<objTwo_jump>());
    CHECK(exists<objTwo_Idle>());
    CHECK(exists<objSushi>());
    play(120);
    CHECK(!exists<objTwo_Idle>());
}

TEST_CASE("from 104 kills on she still waves, but brings nothing") {
    for (int kills : {103, 104}) {
        Playground ground({"empty"});
        Console console;
        kill_counter_set(kills);
        create<objTwo_fall>(120, 100);
        // No frame has been played yet. At 104 kills she is put straight on the floor at 192,
        // although she was created at 100, while at 103 the falling object has not yet been
        // replaced.
        CHECK(exists<objTwo_fallidle>() == (kills == 104));
        if (kills == 104) CHECK(first(info<objTwo_fallidle>)->y == 192);
        play(140);
        CHECK(exists<objSushi2>() == (kills == 103));
    }
}

TEST_CASE("he is nudged awake once in a run") {
    Playground ground({"empty"});
    // Both rounds share one Playground, since the second has to know that the first took place.
    // The first waking takes 390 frames and the second just 1, for which the play before the
    // checks runs no frame at all.
    for (int frames : {390, 1}) {
        create<obj_awake>(170, 192);
        play(frames - 1);
        CHECK(exists<obj_awake>());
        CHECK(!exists<objPlayer1>());
        play();
        CHECK(!exists<obj_awake>());
        CHECK(exists<objPlayer1>());
        // The player made by the first waking has to go, or the check that nobody is there yet
        // would fail in the second round.
        destroy_all<objPlayer1>();
    }
}
