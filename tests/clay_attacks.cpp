// What the clay head throws at him: when it comes, where it goes, whom it hurts, and what ends it.
#include "player/player1.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "worlds/mind/clay/pieces.h"

class objSolidBlock;

namespace {

const Type& type(std::string_view name) { return type_named(name); }
int number_of(std::string_view name) { return count(type(name)); }
Instance* the(std::string_view name) { return first(type(name)); }
Instance& make(std::string_view name, double x, double y) { return create(type(name), x, y); }

// Frames until there are so many of a kind.
int until(std::string_view name, int how_many, int patience = 1000) {
    // Counts before it plays, so the answer is 0 if the number is right already. The state after
    // the last frame is not looked at: a patience of 30 can answer 29 at most, and otherwise -1.
    for (int frame = 0; frame < patience; frame++) {
        if (number_of(name) == how_many) return frame;
        play();
    }
    return -1;
}

// A floor, and him on it.
struct Arena : Playground {
    Arena() {
        // 22 tiles of 16 pixels, from 0 to 352, with their top at 192, where his feet are put. The
        // numbers 192 in the tests below are this floor.
        for (int x = 0; x < 352; x += 16) create<objSolidBlock>(x, 192);
        create<objPlayer1>(176, 192);
        play(2);
    }
    // Needs him to be there: tests that put him away must not call this until he is back.
    objPlayer1& him() { return *first<objPlayer1>(); }
    // Puts it into his middle, and tells what it costs him.
    double cost_of(std::string_view name) {
        // Full health and no invincibility left over from an earlier hit, so that one call does
        // not colour the next.
        him().hp = 12;
        him().invincible = 0;
        make(name, him().x, him().box().middle().y);
        play(4);
        return 12 - him().hp;
    }
};

}

// ---- Blades

TEST_CASE("each spawner throws its first fan at once, and the next ones in its own time") {
    // The period is in frames. The first fan can be larger than the later ones: the left spawner
    // begins with six blades and goes on with four.
    struct Spawner {
        const char* name;
        int period, first_fan, next_fan;
        bool lights_the_eyes;
        const char* thrown_later;
    };
    for (auto [name, period, first_fan, next_fan, lights, later] :
         {Spawner{"objGunFire_Spawner", 10, 4, 4, true, "objBoss_blade_7"},
          {"objGunFire_Spawnerslow", 60, 4, 4, true, "objBoss_blade_7slow"},
          {"objGunFire_Spawner_left", 25, 6, 4, false, "objBoss_blade_left4"}}) {
        CAPTURE(name);
        Arena arena;
        Instance& spawner = make(name, 250, 20);
        CHECK(number_of("Blade") == first_fan);
        CHECK(global.eyefire == lights);
        // Looks on both sides of the moment: with a period of 10 there are still 4 blades after
        // nine frames, and 8 after the tenth.
        play(period - 1);
        CHECK(number_of("Blade") == first_fan);
        play(1);
        CHECK(number_of("Blade") == first_fan + next_fan);
        CHECK(the(later));
        spawner.destroy();
        CHECK(!global.eyefire);
        play(period + 1);
        // Blades may have left the room by now, so the number can be smaller. One more fan from
        // the dead spawner is what must not come.
        CHECK(number_of("Blade") <= first_fan + next_fan);
    }
}

TEST_CASE("a blade flies through walls, and is gone once it has left; one that is still to come is not") {
    Arena arena;
    // Out of the way, so that no blade ends on him instead of at the room's edge.
    arena.him().x = 300;
    Instance& down = make("objBoss_blade_2", 100, 150);
    play(10);
    // 40 pixels in 10 frames, or 4 a frame, with the floor still ahead of it.
    CHECK(down.place() == Point{100, 190});
    // More than 0 also rules out the -1 of a blade that never went away.
    CHECK(until("objBoss_blade_2", 0, 30) > 0);
    // Begins outside on the left, where a plain test for being outside would remove it at once.
    make("objBoss_blade_3", -60, 100);
    play(40);
    CHECK(the("objBoss_blade_3"));
}

TEST_CASE("what a touch costs him, and whether he is touched again") {
    Arena arena;
    // The last column tells whether the thing is still there after the four frames of cost_of.
    // Blades are spent by the touch; lightning is not.
    for (auto [name, costs, stays] : {std::tuple{"objBoss_blade_2", 2.0, false},
                                      {"objBoss_blade_2slow", 1.0, false},
                                      {"objBlood_hand", 2.0, false},
                                      {"objBouncingHead_damage", 2.0, false},
                                      {"objRainbowBall", 2.0, false},
                                      {"objStarblast_left", 0.0, true},
                                      {"objLightning", 2.0, true}}) {
        CAPTURE(name);
        CHECK(arena.cost_of(name) == costs);
        CHECK((the(name) != nullptr) == stays);
        // Clears what has stayed, or it could touch him during the next row.
        destroy_all(type(name));
        play(40);
    }
    // Even when he cannot be hurt the blade is used up by the touch.
    arena.him().can_damage = false;
    CHECK(arena.cost_of("objBoss_blade_2") == 0);
    CHECK(!the("objBoss_blade_2"));
}

// ---- Heads and blood

TEST_CASE("a small head is thrown back by the room's edges and by walls, and never digs itself in") {
    Arena arena;
    put_away<objPlayer1>();
    Instance& head = make("objBouncingHead", 3, 100);
    head.direction = 170;
    play(1);
    // The left edge mirrors the sideways part alone: 180 - 170 = 10.
    CHECK(head.direction == doctest::Approx(10));

    head.x = 104;  // over the middle of a tile
    head.y = 181;
    // Straight down in degrees, onto the floor at 192. The bounce must send it straight up, which
    // is a negative speed_y.
    head.direction = 270;
    play(1);
    CHECK(head.speed_y == doctest::Approx(-5));
    CHECK(head.speed_x == doctest::Approx(0));

    int deep = 0;
    for (int frame = 0; frame < 3000; frame++) {
        play(1);
        // Counts the frames in which its centre is more than 8 pixels below the floor's top. A
        // brief dip is allowed, up to 59 frames of 3000, but getting stuck is not.
        deep += head.y > 200;
    }
    CHECK(deep < 60);
}

TEST_CASE("a wound drips only once it is open, and its drips outlive it") {
    Arena arena;
    Instance& early = make("objBloodHole3_4", 60, 60);
    play(10);
    // Closed after ten frames, before it could open. It leaves a closing wound behind, which has
    // to vanish by itself.
    early.destroy();
    CHECK(the("objBloodHole3_4rev"));
    CHECK(until("objBloodHole3_4rev", 0, 40) > 0);

    Instance& hole = make("objBloodHole", 60, 60);
    // The spawner stands for the open wound: it must not come within the first 15 frames.
    CHECK(until("objBloodSpawner", 1, 40) > 15);
    CHECK(number_of("objBloodSpawner") == 1);
    hole.destroy();
    const int drips_after = until("objBlood_hand", 1);
    // The lower bound also catches the -1 of a wait that was in vain.
    CHECK(drips_after >= 58);
    CHECK(drips_after <= 120);
    // With the source gone no new drips fall, so what is found 200 frames later has been lying on
    // the floor.
    destroy_all(type("objBloodSpawner"));
    play(200);
    REQUIRE(the("objBlood_hand"));  // lies in wait
    CHECK(the("objBlood_hand")->box().bottom == 192);
}

TEST_CASE("what one wound drips never lies in a heap, which would cost him everything at one step") {
    Arena arena;
    // Four drips above the same spot land one after the other, and a single one must be left. The
    // one made later at 100 lies 40 pixels aside and is kept.
    for (double y : {170, 120, 70, 20}) make("objBlood_hand", 60, y);
    play(150);
    CHECK(number_of("objBlood_hand") == 1);
    make("objBlood_hand", 100, 170);
    play(60);
    CHECK(number_of("objBlood_hand") == 2);
}

// ---- Strikes

TEST_CASE("seven strikes go where he stands when each is announced, and without him there are none") {
    for (bool is_there : {true, false}) {
        CAPTURE(is_there);
        Arena arena;
        if (!is_there) put_away<objPlayer1>();
        make("objPhase_1_Lightningspawner", 0, 0);
        int strikes = 0;
        unsigned last = 0;
        for (int frame = 1; frame <= 185; frame++) {
            // He moves a pixel each frame, so a strike aimed at an old place would show.
            if (is_there) arena.him().x = 100 + frame;
            play(1);
            for (Instance& warning : all(type("objLightning_start"))) {
                // Newer instances have higher ids. A warning stands for 30 frames and the next
                // comes after 25, so two can be there at once and the older must not be counted
                // again.
                if (warning.id <= last) continue;
                last = warning.id;
                // The first comes on frame 1, the second on 26, and the seventh on 1 + 25 * 6 =
                // 151.
                CHECK(frame == 1 + 25 * strikes++);
                // The tolerance is relative: around x 100 it allows about two pixels.
                CHECK(warning.x == doctest::Approx(arena.him().x).epsilon(0.02));
            }
        }
        CHECK(strikes == (is_there ? 7 : 0));
        // The mouths follow on frame 186 exactly, whether he is there or not.
        CHECK(!the("objMouthbullet_spawner"));
        play(1);
        CHECK(the("objMouthbullet_spawner"));
    }
}

TEST_CASE("lightning strikes half a second after its warning, and is over half a second later") {
    Arena arena;
    make("objLightning_start", 60, 79);
    CHECK(until("objLightning", 1) == 30);
    CHECK(!the("objLightning_start"));
    CHECK(the("objLightning")->box().bottom == 192);
    CHECK(until("objLightning", 0) == 30);

    make("objSemiSolidBlock", 48, 160);
    // The box is read before a frame has passed, so the bolt must find its length when it is
    // created. It ends on the tray at 160 instead of the floor at 192.
    CHECK(make("objLightning", 60, 79).box().bottom == 160);  // a tray keeps it off whoever hides below
}

TEST_CASE("the blasts of the third phase give her hands their next cue") {
    Arena arena;
    Instance& head = make("objclay_head3", 176, 50);
    // Stopped, so that her own doings do not set the alarm and the cue can come from the blasts
    // alone.
    head.stop_acting();
    make("objPhase_3_Blastspawner", 0, 0);
    play(185);
    // A negative alarm is one that is not set. The cue comes on frame 186 and not before.
    CHECK(head.alarm[2] < 0);
    play(1);
    CHECK(head.alarm[2] == 100);
}

// ---- Rainbows

TEST_CASE("a rainbow beam warns him before it kills him") {
    for (const char* name : {"objRainbowBlast", "objRainbowBlast2", "objRainbowBlastnose", "objRainbowBlastnose2"}) {
        CAPTURE(name);
        Arena arena;
        make(name, 176, 132);
        // He stands right in the beam. For 20 frames it takes nothing from him, and 10 frames
        // later he is gone.
        play(20);
        CHECK(arena.him().hp == 12);
        play(10);
        CHECK(!exists<objPlayer1>());
        CHECK(the(name));
    }
}

TEST_CASE("the pinwheels hop over the ground and out of the room, each to its side") {
    Arena arena;
    put_away<objPlayer1>();
    for (auto [name, from, side] :
         {std::tuple{"objRainbowBall", Point{108, 140}, 1}, {"objRainbowBallright", {245, 138}, -1}}) {
        CAPTURE(name);
        // A Ref turns false once the ball is gone, which ends the loop below; a plain reference
        // would dangle there.
        const Ref<Instance> ball = make(name, from.x, from.y);
        double lowest = 0, last = ball->x;
        bool forward = true;
        for (; ball; play(1)) {
            lowest = std::max(lowest, ball->y);
            // The side turns the step positive for both balls: -1 times a step of -3 is 3. One
            // step backwards makes it false for good.
            forward &= side * (ball->x - last) >= 0;
            last = ball->x;
            // Ends the test if the ball flies on without being removed, as the loop would then
            // never stop.
            REQUIRE(std::abs(ball->x) < 1000);
        }
        // Downwards is the larger y, so this is its deepest point: close to the floor at 192, but
        // not in it.
        CHECK(lowest > 180);
        CHECK(lowest <= 187);
        CHECK(forward);
    }
}

// ---- Mouths

TEST_CASE("four teeth leave a mouth by its four sides, and bite where he stood") {
    Arena arena;
    make("objMouthbullet_spawn", 100, 60);
    CHECK(until("Tooth", 4) == 87);
    play(20);
    // 20 frames after they appear, the first tooth is 40 pixels above the mouth and the fourth 40
    // to its left.
    CHECK(the("objMouth_bullet1")->place() == Point{100, 20});
    CHECK(the("objMouth_bullet4")->place() == Point{60, 60});
    // Taken before he is moved to 330. The teeth must still fly to this place, which shows that
    // they do not follow him.
    const Point feet = arena.him().place();
    play(10);
    arena.him().x = 330;
    play(1);
    for (Instance& tooth : all(type("Tooth"))) {
        CHECK(tooth.speed == doctest::Approx(6));
        CHECK(direction_to(tooth.place(), feet) == doctest::Approx(tooth.direction));
    }
    put_away<objPlayer1>();
    play(1);
    CHECK(number_of("Tooth") == 0);
}

TEST_CASE("teeth hurt nobody on their way out, and never bite together") {
    for (double aside : {0, 20, 40}) {
        CAPTURE(aside);
        Arena arena;
        arena.him().hp = 12;
        // With 0 aside the mouth opens in his very middle, so that the teeth leave through him.
        make("objMouthbullet_spawn", arena.him().x + aside, arena.him().box().middle().y);
        until("Tooth", 4);
        play(20);
        CHECK(arena.him().hp == 12);
        play(20);
        // He loses 2 in all, although four teeth were sent to the same place.
        CHECK(arena.him().hp == 10);
    }
}

TEST_CASE("six mouths and a last look, and she takes a breath, if she is there") {
    for (bool is_there : {true, false}) {
        CAPTURE(is_there);
        Arena arena;
        arena.him().can_damage = false;
        if (is_there) make("objclay_head", 176, 50).stop_acting();
        make("objMouthbullet_spawner", 0, 0);
        play(300);
        CHECK(number_of("objMouthbullet_spawn") == 2);
        play(100);
        CHECK(number_of("objGunFire_Spawner") == 0);
        play(1);
        CHECK(number_of("objGunFire_Spawner") == 2);
        play(130);
        CHECK(number_of("objGunFire_Spawner") == 0);
        play(50);
        // The flag counts as 1 or 0: one breath if she is there, none without her.
        CHECK(number_of("objclay_inhale") == is_there);
        CHECK(!the("objMouthbullet_spawner"));
        if (is_there) CHECK(static_cast<ClayPiece*>(the("objclay_head"))->frequency == 2);
    }
}

TEST_CASE("single mouths take turns between right and left, also while one has nobody to open for") {
    Arena arena;
    make("objMouthbulletspawn", 0, 0);
    put_away<objPlayer1>();
    // With nobody there no mouth opens, but the turns must go on, or the sides checked below would
    // be swapped.
    play(200);
    CHECK(!the("objMouthbullet_spawn"));
    bring_back<objPlayer1>();
    play(400);
    REQUIRE(the("objMouthbullet_spawn"));
    CHECK(the("objMouthbullet_spawn")->x <= 96);
    play(400);
    REQUIRE(the("objMouthbullet_spawn"));
    CHECK(the("objMouthbullet_spawn")->x >= 192);
}

TEST_CASE("single mouths open beside him, not round him") {
    Arena arena;
    arena.him().can_damage = false;
    auto& caller = make("objMouthbulletspawn", 0, 0);
    for (int mouth = 0; mouth < 60; mouth++) {
        arena.him().x = mouth % 2 ? 52 : 236;
        arena.him().y = 120;
        // Makes the caller open a mouth on the next frame instead of in its own time.
        caller.alarm[0] = 1;
        play();
        CHECK(distance(the("objMouthbullet_spawn")->place(), arena.him().box().middle()) >= 50);
        // Removes it, so that the next round finds its own mouth and not this one.
        destroy_all(type("objMouthbullet_spawn"));
    }
}

// ---- The rest

TEST_CASE("the third phase closes the wounds, looks at him once more and ends") {
    Arena arena;
    arena.him().can_damage = false;
    for (const char* hole : {"objBloodHole3", "objBloodHole3_6", "objBloodSpawner"}) make(hole, 60, 60);
    make("objphase3cont", 0, 0);
    // No frame has been played yet: the wounds must go at the moment the next step is created.
    CHECK(!the("BloodHole"));
    CHECK(!the("objBloodSpawner"));
    play(70);
    CHECK(number_of("objGunFire_Spawner") == 2);
    play(200);
    CHECK(number_of("objGunFire_Spawner") == 0);
    play(1);
    CHECK(the("objtimersuck"));
}

TEST_CASE("the masks look in one after the other, blow a star each, and withdraw") {
    Arena arena;
    make("objStarblast_headleft", 384, 176);
    play(25);
    const double left = the("objStarblast_headleft")->x;
    // It began at 384, outside the 352 pixels of the floor, and has come in.
    CHECK(left < 352);
    make("objStarblast_headright", -32, 176);
    play(20);
    // The first mask must hold its place while the second one comes in from the other side.
    CHECK(the("objStarblast_headleft")->x == left);
    CHECK(number_of("Star") == 1);
    CHECK(the("objStarblast_pointer"));  // the second takes aim
    play(25);
    CHECK(number_of("Star") == 2);
    CHECK(!the("objStarblast_pointer"));
    play(55);
    CHECK(!the("StarMask"));
    // 0 is allowed, as the stars may have left before the wait begins.
    CHECK(until("Star", 0, 100) >= 0);
}
