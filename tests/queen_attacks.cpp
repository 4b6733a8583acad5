// The queen's crosses, mouths and thorns: whom they hurt, how long they last, and where they end.
#include "player/player1.h"
#include "player/weapons.h"
#include "samples.h"
#include "state/kills.h"

// Checks the queen's weapons one at a time on an empty table, without the queen. Each test builds
// a Table with the player standing on it, serves one attack from inside a frame and then compares
// positions, counts and hit points at fixed frames. The player is often moved, or made unable to
// take damage, so that just the effect under test can change the result. References returned by
// serve become empty when their object is gone, which is how the tests see an attack end.
class CrossBullet;
class InTheFloor;
class QueensMouth;
class objBlast_queen_mouth;
class objBlast_queen_mouth_mute;
class objBlood;
class objCrossBulletControl;
class objDemonQueen_Cross;
class objDemonQueen_CrossBullet4;
class objMouth_dq_LEFT_TO_MID;
class objMouth_dq_LEFT_TO_RIGHT_sequence;
class objMouth_dq_RIGHT_TO_LEFT;
class objMouth_dq_RIGHT_TO_MID;
class objfleshthorn_dq;
class objfleshthorn_down_dq;
class objfleshthornspawn_dq;
class objhand_bullet;
class objmouthtimer;

namespace {

struct Table : Playground {  // one screen, its floor at 192
    Table() : Playground({"empty"}) {}
    // Runs after the base class has set up the playground, which has to exist before anything can
    // be created in it.
    objPlayer1& player = create<objPlayer1>(176, 192);
};

// In the middle of a frame, as the queen does it.
Ref<Instance> serve(const Type& what, double x = 0, double y = 0) {
    Ref<Instance> served;
    // The handler refers to a local variable, so the waiter destroys itself in its first step,
    // before this function returns. The result may be empty, if what was served removed itself at
    // once.
    create<objTeller>(0, 0).on["step"] = [&](objTeller& waiter) {
        served = create(what, x, y);
        waiter.destroy();
    };
    play();
    return served;
}

}

TEST_CASE("cutlery comes in three waves, which hurt below, scatter hands above, and are cleared away") {
    Table table;
    table.player.hp = 12;
    table.player.x = 100;
    serve(info<objCrossBulletControl>);
    // The frames are counted from the row before, so the checks fall at 0, 240, 250, 500 and 745.
    // Each wave costs 2 hit points: 12, 10, 8 and at last 6.
    for (auto [frames, crosses, hp] : {std::tuple{0, 2, 12}, {240, 0, 10}, {10, 2, 10}, {250, 4, 8}, {245, 0, 6}}) {
        for (int frame = 0; frame < frames; frame++) {
            play();
            // The scattered hands are removed after every frame, which leaves the crosses as the
            // cause of the damage counted here.
            destroy_all<objhand_bullet>();
        }
        CAPTURE(frames);
        CHECK(count<CrossBullet>() == crosses);
        CHECK(table.player.hp == hp);
        // Without this, the protection after one hit could swallow the next wave.
        table.player.invincible = 0;
    }
    CHECK(exists<objCrossBulletControl>());
    play(5);
    CHECK(!exists<objCrossBulletControl>());
}

TEST_CASE("a spoon lets go of a hand every six frames, and harms nobody itself") {
    Table table;
    Ref<Instance> spoon = serve(info<objDemonQueen_CrossBullet4>, 20, 32);
    // Added up, these are frames 1, 6, 7 and 13. A new hand comes at 1, 7 and 13, six frames
    // apart.
    for (auto [frames, hands] : {std::pair{1, 1}, {5, 1}, {1, 2}, {6, 3}}) {
        play(frames);
        CHECK(count<objhand_bullet>() == hands);
    }
    spoon->alarm[0] = -1;
    spoon->x = table.player.x;
    spoon->y = table.player.y - 12;
    play(3);
    CHECK(table.player.invincible == 0);
}

TEST_CASE("a red cross flies to where he was, and ends by a touch, by a blow, or outside") {
    for (std::string_view end : {"touch", "blow", "outside", "nobody there"}) {
        CAPTURE(end);
        Table table;
        kill_counter_set(0);
        objPlayer1& player = table.player;
        player.hp = 12;
        if (end == "nobody there") player.remove();
        Ref<Instance> cross = serve(info<objDemonQueen_Cross>, 176, 92);
        if (end == "nobody there") {
            CHECK(!cross);
            continue;
        }
        // He is moved only after the cross has been thrown. That it still comes down at x 176
        // shows that its aim was fixed when it was created.
        if (end != "touch") player.x = 40;
        play(50);
        CHECK(cross->place() == Point{176, 143});
        if (end == "blow") {
            cross->x = player.x + 20;
            cross->y = player.y - 14;
            first<objAxe>()->press = true;
        }
        play(end == "outside" ? 120 : 40);
        CHECK(!cross);
        CHECK(player.hp == (end == "touch" ? 10 : 12));
        CHECK(kill_counter_get() == 0);
    }
}

TEST_CASE("a mouth sweeps the table, another sweeps it back, and the queen knows when they are done") {
    Table table;
    table.player.can_damage = false;
    serve(info<objMouth_dq_LEFT_TO_RIGHT_sequence>, 16, -16);
    // The way down takes 35 frames, the sweep from 16 to 316 another 130, and the tongue is gone
    // by frame 171. Five frames later the second mouth is on its way down on the other side.
    play(35);
    CHECK(first(info<QueensMouth>)->place() == Point{16, 84});
    CHECK(count<objBlast_queen_mouth>() == 1);
    play(130);
    CHECK(first(info<QueensMouth>)->place() == Point{316, 84});
    play(6);
    CHECK(!exists<objBlast_queen_mouth>());
    play(5);
    CHECK(first(info<objMouth_dq_RIGHT_TO_LEFT>)->place() == Point{336, -12});
    play(174);
    CHECK(exists<objmouthtimer>());
    play(1);
    CHECK(!exists<objmouthtimer>());
    play(40);
    CHECK(!exists<QueensMouth>());
}

TEST_CASE("two mouths meet in the middle, and each shuts only its own tongue") {
    Table table;
    table.player.can_damage = false;
    Ref<Instance> left = serve(info<objMouth_dq_LEFT_TO_MID>, 16, -16);
    play(10);
    // The right mouth is served ten frames after the left, and its tongue must outlive the left
    // one's. So the first tongue can be seen gone while the second still burns.
    Ref<Instance> right = serve(info<objMouth_dq_RIGHT_TO_MID>, 336, -16);
    play(98);
    CHECK(!exists<objBlast_queen_mouth_mute>());
    CHECK(exists<objBlast_queen_mouth>());
    CHECK(left->place() == Point{146, 74});
    play(10);
    CHECK(!exists<objBlast_queen_mouth>());
    CHECK(right->place() == Point{206, 74});
}

TEST_CASE("thorns run for as long as their gum is there, and leave a rest that sinks away") {
    Table table;
    table.player.hp = 12;
    Ref<Instance> gum = serve(info<objfleshthornspawn_dq>, 5, 192);
    play(33);
    CHECK(count<objfleshthorn_dq>() == 2);
    // The newest thorn stands three steps of 23 from the gum, at 5 + 69 = 74.
    CHECK(first(info<objfleshthorn_dq>)->place() == Point{5 + 3 * 23, 172});
    gum->destroy();
    play(40);
    CHECK(table.player.hp == 10);  // the first has reached him
    CHECK(count<objBlood>() >= 30);
    CHECK(count<objfleshthorn_dq>() == 1);
    CHECK(exists<objfleshthorn_down_dq>());
    table.player.y = 20;
    play(90);
    CHECK(!exists<InTheFloor>());
}
