// Slimes, bats, chargers, turrets: who counts, who stays, who wakes, and whether their shots arrive.
#include "enemies/corpse.h"
#include "enemies/enemy.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "samples.h"
#include "state/about_room.h"
#include "state/kills.h"
#include "state/room_names.h"

// Checks the enemies by putting them into small rooms, playing a fixed number of frames and then
// reading positions, health, pictures or the kill counter. Each test builds a fresh Playground
// from one of the maps below, and many stage a blow by writing is_attacked and take_damage instead
// of fighting. Tests that read the counter set it first. An enemy may be asleep rather than gone,
// and a search overlooks sleepers, so some tests wake the room before they look.
class objActivation_FBWB2;
class objActivation_RR;
class objBigBlock;
class objbudbusta;
class objChainHitBox;
class objPara;
class objParaserver;
class objPlatforminvis;

static const Land Garden = Land("a garden").letter<objSolidBlock>('#');
ROOM(lawn, Garden) {
    plan.map(R"(
######################
######################
)");
}
// The walls are columns 6 and 15. With blocks of 16 pixels the space between them runs from 7 * 16
// = 112 to 15 * 16 = 240, the limits in the test of the chargers.
ROOM(pen, Garden) {
    plan.map(R"(
      #        #
      #        #
######################
######################
)");
}
// The upper floor has one hole, column 10, from x = 160 to 176.
ROOM(loft, Garden) {
    plan.map(R"(
      #        #
      #        #
      #### #####


######################
######################
)");
}
ROOM(hamlet, Garden) {  // wider than the picture, with a pit, and the story counts who lives here
    about(plan).residents = 1;
    // The pit is columns 10 to 15, from x = 160 to 256, and the tests drop people at its middle,
    // 208.
    plan.map(R"(
                                                            #
##########      #############################################
##########      #############################################
)");
}

// A name that is not found stops the test here. The cast is not checked, so the name must be that
// of a kind of objEnemy. The reference serves only while he exists: after frames that may end him,
// look him up again by type.
static objEnemy& place(std::string_view name, double x, double y) {
    const Type* type = find_type(name);
    REQUIRE(type);
    return static_cast<objEnemy&>(create(*type, x, y));
}

TEST_CASE("a killed resident counts once, whatever kind it is; what only looks like one never does") {
    struct Case {
        int counted;
        std::vector<const char*> kinds;
    };
    // All of them must die of the blow, but only those in the first group may raise the counter.
    const Case cases[] = {
        {1,
         {"objSlime",
          "objSlime_Green",
          "objSlimeBlue",
          "objSkySlime",
          "objBat",
          "objBat_Sand",
          "objBat_Ice",
          "objBat_tomb",
          "objBat_Reality",
          "objBatPurple",
          "objSkyBat",
          "objJoker",
          "objGreenVuntari",
          "objFetus",
          "objMushruption",
          "objMushruption_1",
          "objBigChestEnemy",
          "objbudbusta",
          "objsaddoodad",
          "objLithium",
          "objLithium2",
          "objLithium_1",
          "objMrUpchuck_Green",
          "objMrUpchuck_red",
          "objMrUpchuck_Blue",
          "objMrUpchuck_Purple",
          "objMrUpchuck_Sky2",
          "objMrhappy_pirate2",
          "objMrSquid",
          "objObserver_fall",
          "objObserver_fall_sky",
          "objParaserver",
          "objPotatoBird_attack"}},
        {0,
         {"objRunningSushi", "objPurpleSpikeBall", "objSpikeBall_sky", "objLithium_kaizo", "objsad_fire", "objbudbud",
          "objMrUpchuckSkull", "objMrHead_dot", "objmrup_red_bolt3", "objLithiumball2", "objPara", "objSkyPara",
          "objDybbukbox"}},
    };
    for (const Case& c : cases) {
        for (const char* name : c.kinds) {
            CAPTURE(name);
            Playground ground({"lawn"});
            Console console;
            kill_counter_set(0);
            create<objPlayer1>(40, 192);
            // Only health and the blow are used here, so objEntity is enough, and the lists may
            // name kinds that are no objEnemy.
            auto& it = static_cast<objEntity&>(create(*find_type(name), 200, 180));
            it.is_attacked = true;
            // Damage equal to his health kills at one blow, however much a kind has.
            it.take_damage = it.hp;
            play(2);
            CHECK(!first(*find_type(name)));
            CHECK(kill_counter_get() == c.counted);
        }
    }
}

TEST_CASE("in their own chrome stage they are grey and no blow kills them; in another they are as ever") {
    const std::string_view stages[] = {roomChromeStage_1, roomChromeStage_2, roomChromeStage_3, roomChromeStage_4,
                                       roomChromeStage_5};
    const struct {
        const char* name;
        int stage;
        bool grey;
    } cases[] = {{"objSlime_Green", 2, true},      {"objBat_Sand", 2, true},
                 {"objGreenVuntari", 1, true},     {"objFetus", 5, true},
                 {"objMushruption", 5, true},      {"objMrUpchuck_Green_2", 2, true},
                 {"objMrUpchuck_Purple", 5, true}, {"objObserver_fall", 3, true},
                 {"objObserver_Sand2", 2, true},   {"objObserver", 2, false},
                 {"objSlime", 1, false},           {"objMushruption_1", 5, false}};
    for (auto [name, stage, grey] : cases) {
        CAPTURE(std::string(name));
        Playground ground({"lawn"});
        // The stage must be named before he is made: his sprite is checked right after that, with
        // no frame in between.
        room.name = stages[stage - 1];
        create<objSolidBlock>(192, 100);
        objEnemy& it = place(name, 200, 124);
        CHECK(std::string(it.sprite->name).ends_with("_mono") == grey);
        it.take_damage = 2;
        play();
        // One frame is enough for the blow to kill whoever is not grey. He is looked up by type,
        // since the reference may no longer hold.
        CHECK((first(*find_type(name)) != nullptr) == grey);
    }
}

// The story waits for a full count, so nobody may run out of his pen and fall off the world.
TEST_CASE("chargers turn at walls, on whichever side the player waits") {
    for (const char* name : {"objFetus", "objBigChestEnemy"}) {
        for (double player_at : {30.0, 320.0}) {
            CAPTURE(name);
            CAPTURE(player_at);
            Playground ground({"pen"});
            create<objPlayer1>(player_at, 192);
            objEnemy& it = place(name, 180, 184);
            // Each starts at the opposite edge of the room, so the first frame already replaces
            // it.
            double left = 352, right = 0;
            for (int i = 0; i < 1200; i++) {
                play();
                left = std::min(left, it.box().left);
                right = std::max(right, it.box().right);
            }
            CHECK(left >= 112);
            CHECK(right <= 240);
            // For a player at 30 he must come within 18 pixels of the left wall, 112 + 18 = 130;
            // for one at 320, as near to the right one, 240 - 18 = 222. Standing still would pass
            // the two checks above.
            CHECK((player_at < 100 ? left < 130 : right > 222));  // it does try
        }
    }
}

TEST_CASE("a bat wakes for whoever strikes it, and for killers whom it sees") {
    struct Case {
        const char* what;
        double kills, away;
        bool wall, struck, wakes;
    };
    // The cases at 99 and 101 pixels close in on the end of his sight from both sides.
    for (const Case& c :
         {Case{"nobody has died yet", 0, 60, false, false, false}, Case{"a killer, near", 1, 99, false, false, true},
          Case{"a killer, too far", 1, 101, false, false, false},
          Case{"a killer behind a wall", 1, 60, true, false, false},
          Case{"a blow that does not kill", 0, 60, false, true, true}}) {
        CAPTURE(c.what);
        Playground ground({"lawn"});
        Console console;
        kill_counter_set(c.kills);
        create<objSolidBlock>(192, 100);
        objEnemy& bat = place("objBat", 200, 124);
        // With 5 points of health he outlives the blow of 1, and only a living bat can show that
        // he woke.
        bat.hp = 5;
        auto& player = create<objPlayer1>(200, 124);
        // The player is lined up by the middle of his box, not by his origin, so that he is level
        // with the bat and away is the distance across. Without gravity he stays there.
        player.y += 124 - player.box().middle().y;
        player.x -= c.away;
        player.grav = 0;
        // At 60 away the player is at 140. This block fills 160 to 176 across and 116 to 132 down,
        // so it cuts the line between them at height 124.
        if (c.wall) create<objSolidBlock>(160, 116);
        if (c.struck) {
            bat.take_damage = 1;
            bat.damager = player;
        }
        play(10);
        CHECK((bat.x != 200) == c.wakes);
    }
}

// The third route needs every single one of them.
TEST_CASE("whoever is lost without a blow comes back to his first place, once nobody can see it") {
    enum Way { falls, is_crushed, falls_after_a_blow };
    // The defaults tell the plain story: he falls without a blow, comes back, and counts once when
    // he is killed after that.
    struct Case {
        const char* who;
        Way way = falls;
        bool comes_back = true;
        int counted = 1, residents = 1;
    };
    for (const Case& c : {Case{"objObserver2"},
                          {"objSlime"},
                          {"objSkyBat"},
                          {"objWingedObserver"},
                          {"objBigChestEnemy"},
                          {"objPotatoBird_attack"},
                          {"obj642"},
                          {"objObserver_fall"},
                          {"objObserver2", is_crushed},
                          {"objObserver2", falls_after_a_blow, false},
                          {"objObserver2", falls, false, 0, 0},
                          {"objRunningSushi", falls, false, 0}}) {
        CAPTURE(c.who);
        CAPTURE(c.way);
        CAPTURE(c.residents);
        // This is set before the playground is built, and anew for each case, since the last
        // case's number would otherwise still be in the plan.
        about(*find_room("hamlet")).residents = c.residents;
        Playground ground({"hamlet"});
        Console console;
        kill_counter_set(1);  // a para stays only with killers
        const Type& kind = *find_type(c.who);
        const Point home{312, 184};
        create<objPlayer1>(30, 192).can_damage = false;
        create<objSolidBlock>(304, 152);  // for who hangs from it
        objEnemy& it = place(c.who, home.x, kind.name == "objSkyBat" ? 176 : home.y);
        play(3);
        // Taken from him after three frames, not from home, since a kind may first settle at
        // another height.
        const double height = it.start.y;
        const int paras = count(info<objPara>);
        // Without a blow the fall is nobody's kill, and a resident has to come back. After a blow
        // the fall completes the kill: it counts, and he stays away.
        it.is_attacked = c.way == falls_after_a_blow;
        if (c.way == is_crushed) {
            it.x = 952;
            create<objBigBlock>(900, 160);
        } else {
            it.x = 208;
            it.y = 224;
            it.vsp = 10;
        }
        play(60);
        CHECK(!first(kind));
        // Home, at 312, lies to the left of a view that begins at 700, so he can return unseen.
        view.x = 700;
        play(2);
        if (c.comes_back) {
            // He may come back asleep, and count would miss him, so the whole room is woken first.
            wake_inside({0, 0, room.width, room.height});
            REQUIRE(count(kind) == 1);
            auto& back = static_cast<objEnemy&>(*first(kind));
            CHECK(std::abs(back.x - home.x) <= 2);
            CHECK(std::abs(back.y - height) <= 2);
            // His return must not leave more paras about than he began with.
            CHECK(count(info<objPara>) <= paras);
            back.is_attacked = true;
            back.take_damage = back.hp;
            play();
        }
        play(60);
        CHECK(!first(kind));
        // The counter began at 1. Whoever came back makes it 2 by the blow just struck; if his
        // loss had counted as well, it would be 3. Where counted is 0 it stays at 1.
        CHECK(kill_counter_get() == 1 + c.counted);
    }
}

// Nothing would ever wake him there.
TEST_CASE("nobody is put to sleep just below the picture") {
    // Ten starts, one pixel apart, shift where each step of his fall ends, so that the strip just
    // below the picture is tried at different depths.
    for (double height = 180; height < 190; height++) {
        CAPTURE(height);
        Playground ground({"hamlet"});
        create<objActivation_RR>(0, 0);
        create<objPlayer1>(30, 192);
        place("objSlime", 208, height);
        play(60);
        CHECK(std::ranges::all_of(info<objEnemy>.moving, &Instance::is_dead));
    }
}

TEST_CASE("a blow at any moment of a landing, or of the saw, counts one resident") {
    for (const char* who : {"objParaserver", "objSkyParaserver", "object696", "objObserver_fall"})
        for (bool saw : {false, true})
            for (int moment = 0; moment < 100; moment++) {
                // Four kinds, with and without the saw, at 100 moments make 800 plays, so that
                // each of the first hundred frames gets a blow of its own.
                CAPTURE(who);
                CAPTURE(saw);
                CAPTURE(moment);
                Playground ground({"lawn"});
                Console console;
                kill_counter_set(0);
                create<objPlatforminvis>(92, 176);
                place(who, 100, 150);
                auto go_on = [](int frames) {
                    for (int i = 0; i < frames; i++) {
                        play();
                        wake<objParaserver>();  // he goes to sleep when he lands
                    }
                };
                auto strike = [](bool saw) {
                    // Whoever is there is struck, whatever his kind, so a form that he took on
                    // landing would be struck too.
                    for (objEnemy& it : all<objEnemy>()) {
                        if (saw) it.sawn();
                        it.is_attacked = true;
                        it.take_damage = it.hp;
                    }
                };
                go_on(moment);
                strike(saw);
                go_on(20);
                // This second blow, twenty frames on and without the saw, finishes anyone whom the
                // first one left. Together they must count one: not none, and not two.
                strike(false);
                go_on(2);
                CHECK(!exists<objEnemy>());
                REQUIRE(kill_counter_get() == 1);
            }
}

TEST_CASE("bats go with their ceiling, and die with it uncounted") {
    Playground ground({"lawn"});
    Console console;
    kill_counter_set(0);
    auto& ceiling = create<objSolid>(100, 60);
    ceiling.sprite = find_sprite("sprSolidTile");
    objEnemy* bats[] = {&place("objBat", 104, 84), &place("objBat", 108, 84), &place("objBat_Sand", 112, 84)};
    play(2);
    ceiling.hsp = 1;
    play(20);
    // Each bat must still be as far from the ceiling as he was at the start, after it has moved
    // for twenty frames.
    for (objEnemy* bat : bats) CHECK(bat->x - ceiling.x == bat->start.x - ceiling.start.x);
    ceiling.destroy();
    // No frame has been played since destroy(), so the bats must die within that call.
    for (objEnemy* bat : bats) CHECK(bat->is_dead());
    CHECK(kill_counter_get() == 0);
}

TEST_CASE("a bud's seed reaches a player on its own floor") {
    // With the bud at 200, the player stands 160 or 80 pixels to its left, or 130 to its right.
    for (double at : {40.0, 120.0, 330.0}) {
        CAPTURE(at);
        Playground ground({"lawn"});
        auto& player = create<objPlayer1>(at, 192);
        create<objbudbusta>(200, 184);
        double healthy = player.hp;
        play(130);
        // Exactly one point: a seed must arrive, and nothing may hurt him a second time in these
        // 130 frames.
        CHECK(player.hp == healthy - 1);
    }
}

TEST_CASE("whoever comes down under a para sets one free, which hunts only killers") {
    struct Case {
        std::string who, para;
        double kills;
        bool dies_in_the_air;
        int hits;
    };
    for (const Case& c :
         {Case{"objObserver_fall", "objPara", 0, false, 0}, Case{"objObserver_fall", "objPara", 1, false, 1},
          Case{"objObserver_fall", "objPara", 1, true, 1}, Case{"objObserver_fall_sky", "objSkyPara", 1, false, 1},
          Case{"objParaserver", "objPara", 0, false, 0}, Case{"objParaserver", "objPara", 1, false, 1}}) {
        CAPTURE(c.who);
        CAPTURE(c.kills);
        CAPTURE(c.dies_in_the_air);
        Playground ground({"lawn"});
        Console console;
        kill_counter_set(c.kills);
        create<objActivation_FBWB2>(0, 0);
        auto& player = create<objPlayer1>(40, 192);
        double healthy = player.hp;
        objEnemy& it = place(c.who, 300, 150);
        play(10);
        // He ends without a blow, so the counter must not rise, but his para must still come free.
        if (c.dies_in_the_air) it.destroy();
        int paras = 0;
        bool was_there = false;
        for (int i = 0; i < 500; i++) {
            bool is_there = first(*find_type(c.para));
            // A para is counted on the frame it appears, by comparison with the frame before, so
            // one that stays for a hundred frames counts once.
            paras += is_there && !was_there;
            was_there = is_there;
            play();
        }
        // Without kills only the harm is checked, not whether a para appears.
        if (c.kills > 0) CHECK(paras == 1);
        CHECK(player.hp == healthy - c.hits);
        CHECK(count(info<objEnemy>) == (c.dies_in_the_air ? 0 : 1));
        CHECK(kill_counter_get() == c.kills);
    }
}

TEST_CASE("a potato bird stoops at the player, and leaves for good when he is gone") {
    Playground ground({"lawn"});
    auto& player = create<objPlayer1>(60, 192);
    double healthy = player.hp;
    objEnemy& bird = place("objPotatoBird_attack", 200, 80);
    play(69);
    // He is still at his first x after 69 frames, so the stoop and its harm of 2 must both fall
    // into the next 60.
    CHECK(bird.x == 200);
    play(60);
    CHECK(player.hp == healthy - 2);
    player.remove();
    play(3);
    // A bird that merely slept would wake here and be found, so he must really be gone.
    wake_inside({-2000, -2000, 2000, 2000});  // as activators and the end of a pause do
    CHECK(!first(bird.type));
}

// From inside the ground it pressed him against a wall until he was dead.
TEST_CASE("a potato bird lets go of whom it has struck in a corner") {
    for (Point from : {Point{220, 50}, {230, 60}, {220, 90}, {215, 170}}) {
        CAPTURE(from.x);
        CAPTURE(from.y);
        Playground ground({"pen"});
        auto& player = create<objPlayer1>(220, 192);
        // He cannot be harmed and so outlasts the thousand frames, but the blows still show in
        // take_damage.
        player.can_damage = false;
        place("objPotatoBird_attack", from.x, from.y);
        input::key(key_right, true);
        int blows = 0, at_once = 0;
        for (int frame = 0; frame < 1000; frame++) {
            play();
            // Reads the blow and puts 0 in its place, so that the next frame shows only a blow of
            // its own.
            const bool strikes = std::exchange(player.take_damage, 0) > 0;
            // The run of frames with a blow starts again at the first one without: three, a pause
            // and two give 2, not 5.
            at_once = strikes ? at_once + 1 : 0;
            blows += strikes;
            REQUIRE(at_once < 60);
        }
        CHECK(blows > 0);
    }
}

TEST_CASE("whoever flies rises no farther than he can be reached, and comes back") {
    Playground ground({"lawn"});
    // Twelve blocks make a wall from 0 to 192 between the player and the bird. The next line lays
    // a roof over the whole width, with its underside at 0, the highest that the bird may rise.
    for (int row = 0; row < 12; row++) create<objSolidBlock>(100, 16 * row);
    for (int column = 0; column < 22; column++) create<objSolidBlock>(16 * column, -16);
    // The underside of this block is at 150 + 16 = 166. The observer starts below it, and with a
    // move_speed of 0 he should not wander out from under it.
    create<objSolidBlock>(200, 150);
    // He may die on the way. The Ref then turns false, which ends the loop and settles the last
    // check before his health is read.
    const Ref<objPlayer1> player = create<objPlayer1>(60, 192);
    objEnemy& bird = place("objPotatoBird_attack", 160, 80);
    objEnemy& observer = place("objWingedObserver", 206, 184);
    observer.move_speed = 0;
    const double healthy = player->hp;
    for (int frame = 0; frame < 1200 && player; frame++) {
        play();
        REQUIRE(bird.box().top >= 0);
        REQUIRE(observer.box().top >= 166);
    }
    CHECK((!player || player->hp < healthy));
}

TEST_CASE("a blow turns them white, but for the plain ones") {
    const std::pair<const char*, bool> cases[] = {{"objMrUpchuck_Sky2", true}, {"objLithium", true},
                                                  {"objMrUpchuck_Sky", false}, {"objMrSquid", false},
                                                  {"objLithium_1", false},     {"objJoker", false}};
    for (auto [name, flashes] : cases) {
        CAPTURE(std::string(name));
        Playground ground({"lawn"});
        objEnemy& it = place(name, 20, 20);
        // No frame is played between the two pictures, so only white can make them differ.
        auto picture = [&it] {
            Picture seen(40, 40);
            Canvas canvas(seen);
            it.draw(canvas);
            return seen.pixels;
        };
        const auto unhurt = picture();
        it.white = 8;
        CHECK((picture() != unhurt) == flashes);
    }
}

TEST_CASE("whoever paces up and down turns at a ladder's top, as at any hole") {
    Playground ground({"loft"});
    create<objLadder>(168, 144);
    create<objPlayer1>(300, 192);
    const objEnemy& it = place("obj642", 136, 130);
    double furthest = 0;
    for (int frame = 0; frame < 1200; frame++) {
        play();
        furthest = std::max(furthest, it.x);
    }
    // He starts at 136 and must get past 145, or his turning would prove little, but he must stop
    // short of 165, as the hole begins at 160.
    CHECK(furthest > 145);
    CHECK(furthest < 165);
}

TEST_CASE("a ball that misses him flies on and away, whatever mushroom it falls on") {
    Playground ground({"lawn"});
    create<objPlayer1>(30, 192);
    for (double x : {120, 150, 180, 210, 240}) create(*find_type("objSpringUpPurple"), x, 184);
    place("objLithium", 300, 184);
    play(2400);
    // Balls that bounced here for good would pile up over 2400 frames.
    CHECK(count(*find_type("objLithiumball")) < 3);
}

TEST_CASE("the chainsaw breaks some kinds of skull and lets the others through") {
    const std::pair<const char*, bool> cases[] = {
        {"objMrUpchuckSkull", true},       {"objMrUpchuckSkull_2", true},       {"objMrUpchuckSkull_pirate2", true},
        {"objMrUpchuckSkull_blue2", true}, {"objMrUpchuckSkull_pirate", false}, {"objMrUpchuckSkull_2purple", false}};
    for (auto [name, breaks] : cases) {
        CAPTURE(std::string(name));
        Playground ground({"lawn"});
        // Both are put on the same spot, so that they touch from the first frame.
        create<objChainHitBox>(100, 100);
        create(*find_type(name), 100, 100);
        play();
        CHECK(!first(*find_type(name)) == breaks);
    }
}

TEST_CASE("in the gallery a click pops only some of them") {
    for (auto [name, pops] : {std::pair{"objObserver2", true}, {"objSlime", true}, {"objObserver", false}}) {
        Playground ground({"lawn"});
        room.name = roomEnemyNames;
        objEnemy& it = place(name, 100, 100);
        it.released();
        // No frame follows the click, so the pop must happen within released() itself.
        CHECK(it.is_dead() == pops);
    }
}

TEST_CASE("who swells with juice bursts after forty frames, as nobody's kill") {
    for (auto [name, first_alarm] : {std::pair{"objGreenVuntari", 0u}, {"objMushruption", 1u}}) {
        Playground ground({"lawn"});
        kill_counter_set(0);
        objEnemy& it = place(name, 100, 184);
        // The two kinds start to swell by different alarms, 0 and 1. Set to 1, the alarm is due in
        // the first frame; he must still be there after 40 frames and be gone after the 41st.
        it.alarm[first_alarm] = 1;
        play(40);
        REQUIRE(first(*find_type(name)));
        play();
        CHECK(!first(*find_type(name)));
        CHECK(kill_counter_get() == 0);
    }
}
