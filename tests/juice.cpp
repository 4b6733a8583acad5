// Vuntari with a can in his hand. Which doors open to him is told where they stand.
#include "framework/hud.h"
#include "player/player1.h"
#include "samples.h"
#include "state/globals.h"

// Follows the player from objPlayer1 through the opening of a can to objPlayer1_juice, then tries
// what his drinking does to enemies, to scene changes and to his jump. The first test lets the can
// itself change him; the later ones that need him call with_juice, which puts him on Field's floor
// at once. A search for objPlayer finds him in either form, so it can also tell that nobody is
// there.
class objFruitJuice;
class objLevel_juice;
class objObserver_underground;
class objPlayer1_juice;
class objPlayerSpawnPoint;
class objPowerup2;
class obj_deadnew;
class objgenoblock2;
class objgenoblock3;
class objSolidBlock;

namespace {

struct Field : Playground {
    Field() {
        for (double x = 0; x < room.width; x += 16) create<objSolidBlock>(x, 176);
    }
    // objPlayer1_juice is only declared here, so the compiler knows of no way from it to
    // objPlayer. The reinterpret_cast holds only while the objPlayer part lies at the very start
    // of the object.
    objPlayer& with_juice(double x) {
        create<objPlayerSpawnPoint>(x, 176);
        create<objLevel_juice>(0, 0);
        play(2);
        return reinterpret_cast<objPlayer&>(*first<objPlayer1_juice>());
    }
};

}

TEST_CASE("whoever opens a can is gone for 50 frames, and comes back on the spot, in full health and as drops") {
    Field field;
    objPlayer1& on_foot = create<objPlayer1>(150, 176);
    on_foot.hp = 1;
    create<objHUD>(0, 0).kill_count = 3;
    create<objPowerup2>(150, 168);
    for (int frame = 0; frame < 60 && exists<objPlayer1>(); frame++) play();
    REQUIRE(!exists<objPlayer>());
    int gone = 0;
    for (; gone < 100 && !exists<objPlayer>(); gone++) play();
    CHECK(gone == 50);
    REQUIRE(exists<objPlayer1_juice>());
    CHECK(std::abs(first<objPlayer>()->x - 150) < 2);
    CHECK(first<objPlayer>()->hp == 12);
    CHECK(count<objHUD>() == 2);
    CHECK(first<objHUD>()->kill_count == 3);  // nobody comes back to life for a drink
    CHECK(exists<objHUD_juice>());
}

TEST_CASE("where another actor would go on for him on foot, the room begins again for him who drinks") {
    for (const Type* end : {&info<objgenoblock2>, &info<objgenoblock3>}) {
        Field field;
        objPlayer& him = field.with_juice(150);
        create(*end, him.x, him.y - 8);
        play(2);
        CHECK(!exists<objPlayer>());
        CHECK(exists<obj_deadnew>());
    }
}

TEST_CASE("each of his blows is a drink: it strikes whom it reaches, and makes others swell until they burst") {
    for (double away : {18, 60}) {
        CAPTURE(away);
        Field field;
        objPlayer& him = field.with_juice(150);
        him.facing = 1;
        auto& thirsty = reinterpret_cast<objEntity&>(create<objObserver_underground>(him.x + away, 168));
        thirsty.move_speed = 0;
        // A Ref turns false once its enemy is gone, while thirsty would then refer to nobody.
        // After the first blow only victim may be asked.
        const Ref<objEntity> victim = thirsty;
        const double before = thirsty.hp;
        input::key('X', true);
        play(20);
        input::release_all();
        CHECK(exists<objFruitJuice>());
        // At 18 pixels the blow itself lands and costs 2; at 60 only the swelling is expected, so
        // no loss is checked.
        if (away < 30) CHECK((!victim || victim->hp == before - 2));
        for (int gulp = 0; gulp < 12 && victim; gulp++) {
            him.invincible = 90;
            // X is down in even rounds and up in odd ones, 36 frames each, so twelve rounds make
            // six separate blows.
            input::key('X', gulp % 2 == 0);
            play(36);
        }
        input::release_all();
        CHECK(!victim);
    }
}

TEST_CASE("another drop begins the swelling anew, but whoever is about to burst bursts on time") {
    // One drop alone bursts its victim after 42 frames. A second at frame 10 starts the count
    // again, and 10 + 42 gives 52; at frame 30 it comes too late to change anything.
    for (auto [second_drop, bursts_after] : {std::pair{10, 52}, {30, 42}}) {
        CAPTURE(second_drop);
        Field field;
        const Ref<objObserver_underground> victim = create<objObserver_underground>(150, 168);
        int frames = 0;
        for (; frames < 100 && victim; frames++) {
            if (frames == 0 || frames == second_drop) create<objFruitJuice>(150, 168);
            play();
            // Drops are cleared after each frame, or one that lingered could begin the swelling
            // anew at some other time.
            destroy_all<objFruitJuice>();
        }
        CHECK(frames == bursts_after);
    }
}

TEST_CASE("a parachute carries him, but not on the way that spares nobody, and he can never be too ill to jump") {
    for (bool spares_nobody : {false, true}) {
        Field field;
        objPlayer& him = field.with_juice(150);
        global.para = global.hungover = true;
        global.genocide = spares_nobody;
        play();
        CHECK(him.grav == (spares_nobody ? 0.2 : 0.1));
        input::key('Z', true);
        play(4);
        input::release_all();
        // Up is negative, so this is a jump, made although hungover is set.
        CHECK(him.vsp < -2);
    }
}
