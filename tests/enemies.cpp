// Who counts as killed, what a touch does, how residents walk, sleep and lie dead.
#include "effects/effects.h"
#include "enemies/observers.h"
#include "framework/hud.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"

// Small rooms made of letters hold one or two residents, which the tests strike, saw, touch or
// leave to walk; then they compare the two kill counts, the speeds and what is left lying. The
// count on the HUD and the story's kill counter are separate and may differ, so they are checked
// apart. Sleep is tested by moving the view. Some tests run over all registered types, so a new
// observer is covered as soon as it exists.
class objEnemyActivation_PP_2;
class objObserver;
class objObserver_underground;
class objObserverPurple;

static const Land Yard = Land("a yard").letter<objSolidBlock>('#').letter<objSemiSolidBlock>('=');
ROOM(yard, Yard) {
    plan.map(R"(
######################
######################
)");
}
// A letter is 16 pixels wide: the platform begins in column 3, at x 48, and the wall on it stands
// in column 7, at x 112.
ROOM(perch, Yard) {
    plan.map(R"(
       #
   #####



########################################
)");
}

// A corpse picks one of the three frames by how it moves, so there must be three.
SPRITE(sprVictim, {.width = 12, .height = 16, .origin = {6, 8}, .frames = 3}, [](Picture&, int) {});

class objVictim : public objEnemy {
public:
    objVictim() { hp = 2; }
};
OBJECT(objVictim, objEnemy).sprite(sprVictim);

TEST_CASE("only what a player has struck counts as killed") {
    struct Case {
        const char* what;
        bool struck;
        void (*die)(objVictim&);
        int seen, told;  // by the room's display, by the story
        std::string_view place = "yard";
    };
    auto hurt = [](objVictim& it) { it.take_damage = it.hp; };
    auto fall = [](objVictim& it) { it.y = 250; };
    // Damage counts if the victim was struck before. The chainsaw has its own setting: kills
    // counts in both places, tallies for the story alone, removes in neither. A strike beforehand
    // makes even a tallies victim count in both.
    const Case cases[] = {
        {"a blow", true, hurt, 1, 1},
        {"a blast", false, hurt, 0, 0},
        {"a blow, in the chrome stages", true, hurt, 1, 0, "roomChromeStage_4"},
        {"knocked into the abyss", true, fall, 1, 1},
        {"fell by itself", false, fall, 0, 0},
        {"the chainsaw, struck before", true, [](objVictim& it) { it.sawn(); }, 1, 1},
        {"the chainsaw", false, [](objVictim& it) { it.chainsaw = objEnemy::kills, it.sawn(); }, 1, 1},
        {"the chainsaw, for the story", false, [](objVictim& it) { it.chainsaw = objEnemy::tallies, it.sawn(); }, 0, 1},
        {"the same, struck before", true, [](objVictim& it) { it.chainsaw = objEnemy::tallies, it.sawn(); }, 1, 1},
        {"the chainsaw, uncounted", false, [](objVictim& it) { it.chainsaw = objEnemy::removes, it.sawn(); }, 0, 0},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        Playground ground({"yard"});
        Console console;
        // Just the name is changed and the yard stays, so the chrome stage differs from the first
        // case by nothing but its name.
        room.name = c.place;
        // The counter is set to zero for each case, since the expected numbers are totals.
        kill_counter_set(0);
        objHUD& hud = create<objHUD>(0, 0);
        objVictim& victim = create<objVictim>(100, 184);
        victim.is_attacked = c.struck;
        c.die(victim);
        play(2);
        CHECK(!exists<objVictim>());
        CHECK(hud.kill_count == c.seen);
        CHECK(kill_counter_get() == c.told);
    }
}

TEST_CASE("the chainsaw spares whom nobody has struck, unless their kind says otherwise") {
    Playground ground({"yard"});
    objVictim& victim = create<objVictim>(100, 184);
    victim.sawn();
    CHECK(!victim.is_dead());
}

TEST_CASE("whoever touches a resident is hurt and thrown back, and so is the resident") {
    Playground ground({"yard"});
    auto& player = create<objPlayer1>(100, 184);
    auto& right = create<objVictim>(106, player.box().middle().y);
    auto& left = create<objVictim>(94, player.box().middle().y);
    // Lift throws the player up; y grows downwards, so it shows as a vsp of -1.
    right.contact.lift = 1;
    // Starts both speeds at zero so that the checks see the throws alone.
    player.hsp = player.vsp = 0;

    right.touch(player);
    CHECK(player.take_damage == 1);
    CHECK(Point{player.hsp, player.vsp} == Point{-3, -1});
    CHECK(right.hsp == 3);

    // The second throw is added to the first: -3 from the right one and +3 from the left one make
    // 0.
    left.touch(player);
    CHECK(player.take_damage == 2);  // both count, in one sum
    CHECK(player.hsp == 0);
    CHECK(left.hsp == -3);
}

TEST_CASE("a walker knows the whole of its platform, and does not leave it") {
    Playground ground({"perch"});
    Console console;
    Instance& it = create(info<objObserver>, 80, 112);
    // Starting values beyond what can occur, so the first frame replaces both.
    double left = 640, right = 0;
    play(60);  // it may drop a little first
    for (int i = 0; i < 900; i++) {
        play();
        left = std::min(left, it.box().left);
        right = std::max(right, it.box().right);
    }
    CHECK(!it.is_dead());
    // It may lean over the open edge but not leave it entirely, and it must come within 10 pixels
    // of that edge. A walker that turned too early would fail the second check.
    CHECK(left > 48 - it.box().width());
    CHECK(left < 48 + 10);
    CHECK(right == 112);  // the wall
}

TEST_CASE("an observer is killed by the axe, and leaves a body and a soul") {
    for (auto [type, blows] : {std::pair{&info<objObserver>, 1}, {&info<objObserver_underground>, 2}}) {
        Playground ground({"yard"});
        Console console;
        kill_counter_set(0);
        auto& player = create<objPlayer1>(100, 184);
        for (int blow = 1; blow <= blows; blow++) {
            CHECK(kill_counter_get() == 0);
            // Later blows look the resident up again, and REQUIRE stops the test before a null is
            // used. The counter is still 0 before the second blow, so one blow does not kill the
            // tougher kind.
            Instance* it = blow == 1 ? &create(*type, 128, 184) : first(*type);
            REQUIRE(it);
            // Placed anew for each blow, 24 pixels to the left and facing right, because the
            // resident may have moved since the last one.
            player.x = it->x - 24;
            player.facing = 1;
            input::key('X', true);
            play(10);
            CHECK(static_cast<Observer*>(it)->move_speed == (blows == 1 ? 0 : 0.5));  // some see it coming
            input::key('X', false);
            play(40);
        }
        CHECK(kill_counter_get() == 1);
        CHECK(!first(*type));
        CHECK(count<objDead>() == 1);
        CHECK(count<objSoul>() == 1);
    }
}

TEST_CASE("every kind of observer counts once and leaves something behind") {
    int kinds = 0;
    for (const Type* type : all_types()) {
        // Leaves out the direct children of Walker and the kinds without a sprite.
        if (!type->is(info<Observer>) || type->parent == &info<Walker> || !type->sprite) continue;
        CAPTURE(type->name);
        kinds++;
        Playground ground({"yard"});
        Console console;
        kill_counter_set(0);
        auto& it = static_cast<objEnemy&>(create(*type, 100, 184));
        it.is_attacked = true;
        it.take_damage = it.hp;
        play();
        CHECK(kill_counter_get() == 1);
        // Either a body or pieces will do. The pieces are found by name, as their class is not
        // declared here.
        CHECK(count<objDead>() + count(type_named("objEnemyPiece")) > 0);
    }
    CHECK(kinds > 20);
}

TEST_CASE("a body lies for a while, then goes up in dust; a flying one waits until it has landed") {
    struct Case {
        double height, vsp;
        int first_frame, frames;  // it is gone after so many; 0: later than a resting one
    };
    // The frame tells the movement: 0 while rising, 1 at rest, 2 while falling. The one at rest is
    // gone after 81 frames, and both flying ones must take longer.
    for (Case c : {Case{184, 0, 1, 81}, Case{184, -9, 0, 0}, Case{20, 3, 2, 0}}) {
        Playground ground({"yard"});
        auto& victim = create<objVictim>(100, c.height);
        victim.vsp = c.vsp;
        Corpse& corpse = leave_corpse(victim, sprVictim);
        victim.remove();
        play();
        CHECK(corpse.frame == c.first_frame);
        // Starts at 1 for the frame already played above.
        int frames = 1;
        while (exists<objDead>() && frames < 500) {
            play();
            frames++;
        }
        CHECK((c.frames ? frames == c.frames : frames > 81));
        REQUIRE(exists<objEffect>());
        CHECK(first<objEffect>()->y > 170);  // the dust rises from the floor
    }
}

TEST_CASE("residents out of view sleep, and go on where they were") {
    Playground ground({"perch"});
    create(info<objEnemyActivation_PP_2>, 0, 0);
    auto& listed = static_cast<Observer&>(create(info<objObserverPurple>, 500, 184));
    auto& unlisted = create<objVictim>(500, 184);
    auto& hidden = create<objVictim>(20, 184);
    // Falls to 59 and not further in 100 frames: one frame passes before the sleep sets in, and
    // then the alarm stands still.
    listed.alarm[3] = 60;
    put_away(hidden);
    play(100);
    CHECK(!listed.is_awake());
    CHECK(unlisted.is_awake());
    CHECK(!hidden.is_awake());  // only whoever has put it away brings it back
    CHECK(listed.alarm[3] == 59);

    view.x = listed.box().left - view.width + 1;  // one pixel of it shows
    play();
    CHECK(listed.is_awake());
    view.x += 100;
    // The alarm loses exactly these 50 frames, from 59 to 9. The frame in which it was woken did
    // not count, as the alarms had already had their turn.
    play(50);
    CHECK(listed.alarm[3] == 9);
}
