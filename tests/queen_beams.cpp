// The demon queen's light and her rocks: whom they hurt, how long they last, and that nothing is left of the last
// three columns but her victory.
#include "player/player1.h"
#include "runtime/clock.h"
#include "runtime/game.h"
#include "samples.h"
#include "worlds/mind/queen/light.h"

// Measures the queen's beams, columns and rocks against a player whose hit points start at 12,
// each in a playground of its own. Since one hit takes 2, the hit points left tell how often he
// was struck. Most tests step to the frame just before a change and then one beyond it, which pins
// down how long an attack lasts. One test instead tries many ways of running, to see that an
// escape exists, and the last two cover the falling rocks.
class demonqueenwin;
class objBigBlastLeft;
class objBigBlastLeft_hang;
class objBigBlastMid;
class objBigBlastMid_hang;
class objBigBlastRight;
class objBigBlastRight_hang;
class objBlast_queen_left;
class objBlast_queen_right;
class objEnemyPiece;
class objShake_step_mod;
class objSolidBlock;
class objhand_bullet_spawner_dq;
class obj_deadnew;
class obj_spacerock_dq;
class obj_spacerockgreen_dq;
class objdemonqueenboss;
class objmeteorspawn;
class objmeteorspawn_no;

namespace {

objPlayer1& put_player(double x, double y) {
    // The block under his feet keeps him at the given height, so that he does not fall out of the
    // way of the attack.
    create<objSolidBlock>(x - 8, y);
    auto& player = create<objPlayer1>(x, y);
    player.hp = 12;
    return player;
}

}

TEST_CASE("her arm turns by two thirds of a circle, and takes its small hands along when it goes") {
    for (bool left : {true, false}) {
        CAPTURE(left);
        Playground playground;
        const Ref<Instance> arm = create(left ? info<objBlast_queen_left> : info<objBlast_queen_right>, 120, 64);
        CHECK(arm->turn == (left ? -45 : 45));
        play(30);
        const double before = arm->turn;
        play(79);
        // 237 degrees in 79 frames are 3 degrees a frame, with the sign giving the direction.
        CHECK(arm->turn - before == (left ? 237 : -237));
        CHECK(exists<objhand_bullet_spawner_dq>());
        play(6);
        CHECK(arm);
        // This is frame 116, after 30, 79 and 6. The arm has to live through the one before it.
        play(1);
        CHECK(!arm);
        CHECK(!exists<objhand_bullet_spawner_dq>());
    }
}

TEST_CASE("her arm is only a thread of light at first, and vanishes with its victim") {
    Playground playground;
    auto& player = put_player(84, 112);  // in its way from the beginning
    const Ref<Instance> arm = create(info<objBlast_queen_left>, 120, 64);
    // He stands in the light from the first frame, so a wait of more than 18 frames means that the
    // beam does no harm while it is thin.
    CHECK(frames_until([&] { return player.hp < 12; }) > 18);
    CHECK(player.hp == 10);
    CHECK(player.hsp == 0);  // it does not push
    player.destroy();
    play();
    CHECK(!arm);
    // When the victim is gone the arm goes without its spawner, unlike at its regular end, where
    // both vanish together.
    CHECK(exists<objhand_bullet_spawner_dq>());
}

TEST_CASE("a tongue goes where its mouth goes, and ends when that closes or is gone") {
    for (bool closes : {true, false}) {
        Playground playground;
        auto& mouth = make<objTeller>("mouth", 16, 84);
        auto hang = [&](const Type& kind) {
            auto& tongue = static_cast<MouthBeam&>(create(kind, 16, 84));
            // The tongue takes its position from this mouth, so it has to be set before the first
            // frame is played.
            tongue.parent_mouth = static_cast<Instance&>(mouth);
            return Ref(tongue);
        };
        const Ref tongue = hang(info<objBlast_queen_mouth>), other = hang(info<objBlast_queen_mouth_mute>);
        play(20);
        mouth.x = 60;
        play();
        CHECK(tongue->x == 60);
        if (!closes) {
            mouth.destroy();
            play();
            CHECK(!tongue);
            continue;
        }
        // Only the alarms of the first kind are set. Its tongue is still there five frames later
        // and gone after the sixth, and the other kind must not be touched by that.
        for (Instance& each : all(info<objBlast_queen_mouth>)) each.alarm[2] = 1;
        play(5);
        CHECK(tongue);
        play(1);
        CHECK(!tongue);
        CHECK(other);  // each kind has its own mouths
        CHECK(!exists<objhand_bullet_spawner_dq>());
    }
}

// Her arm needs 116 frames; a tongue hangs for 10, and then sweeps the table for 120.
TEST_CASE("wherever he stands, there is a way past her arm and her tongues for whoever simply runs") {
    // Plays one attack from start to end with a single key held for a while, and tells whether he
    // came through without a scratch. A length of 0 presses and releases the key before the same
    // frame, so he simply stands still.
    auto survives = [](bool is_arm, double from, int key, int frames) {
        Playground playground;
        for (double x = -8; x < 360; x += 16) create<objSolidBlock>(x, 192);
        auto& player = create<objPlayer1>(from, 192);
        player.hp = 12;
        auto& mouth = make<objTeller>("mouth", 16, 84);
        if (is_arm)
            create<objBlast_queen_left>(120, 64);
        else
            static_cast<MouthBeam&>(create(info<objBlast_queen_mouth>, 16, 84)).parent_mouth = mouth;
        // The small hands are taken away, because the question here is whether the beam itself can
        // be escaped.
        destroy_all<objhand_bullet_spawner_dq>();
        for (int frame = 0; frame < 130; frame++) {
            if (frame == 8) input::key(key, true);
            if (frame == 8 + frames) input::key(key, false);
            // From frame 10 to 129 the mouth moves 120 times by 2.5, which is 300 pixels, from 16
            // to 316. In a run with the arm nothing hangs on it.
            if (frame >= 10) mouth.x += 2.5;
            play();
        }
        return player.hp == 12;
    };
    for (bool is_arm : {true, false})
        for (double from = 40; from < 348; from += 20) {
            CAPTURE(is_arm);
            CAPTURE(from);
            bool is_fair = false;
            for (int key : {key_left, key_right})
                for (int frames : {0, 16, 32, 64, 120}) is_fair = is_fair || survives(is_arm, from, key, frames);
            CHECK(is_fair);
        }
}

TEST_CASE("her columns strike after a warning, by turns cover the whole table but for a step, and are gone") {
    const struct {
        const Type& column;
        // A value of -1 means that there is no room on that side of the column.
        double x, safe_left, safe_right;  // he just fits beside it
    } columns[] = {{info<objBigBlastLeft>, 57, -1, 118},
                   {info<objBigBlastMid>, 176, 115, 237},
                   {info<objBigBlastRight>, 294, 233, -1}};
    for (auto& [column, x, safe_left, safe_right] : columns)
        for (double stands : {x, safe_left, safe_right, safe_left + 3, safe_right - 3}) {
            // This drops the places made from -1, which come out as -1, 2 or -4.
            if (stands < 10) continue;
            CAPTURE(column.name);
            CAPTURE(stands);
            Playground playground;
            auto& player = put_player(stands, 192);
            create(column, x, 0);
            play(6);
            CHECK(player.hp == 12);
            CHECK(frames_until([&] { return count(column) == 0; }) < 24);
            CHECK(player.hp == (stands == safe_left || stands == safe_right ? 12 : 10));
        }
}

TEST_CASE("nobody stands between her last three columns, no blow fells them, and his death is her victory") {
    Playground playground;
    create<objdemonqueenboss>(176, -48);
    const struct {
        const Type& kind;
        double x;
    } columns[] = {
        {info<objBigBlastLeft_hang>, 57}, {info<objBigBlastRight_hang>, 295}, {info<objBigBlastMid_hang>, 176}};
    for (auto& [kind, x] : columns) create(kind, x, 0);
    // Every pixel across the screen has to lie within some column, so there is no gap to stand in.
    for (double x = 0; x < 352; x++) CHECK(first_in<QueensBlast>(Point{x, 180}));
    play(10);
    for (QueensBlast& column : all<QueensBlast>()) {
        CHECK(column.box().width() >= 120);
        // The damage is far beyond any ordinary blow, and all three columns have to be there 300
        // frames later.
        column.take_damage = 1000;
    }
    play(300);
    REQUIRE(count<QueensBlast>() == 3);

    auto& player = put_player(60, 192);
    play(92);
    CHECK(player.hp == 8);  // once in one and a half seconds
    // With 1 hit point left, the next hit kills. It has to come before the protection of the last
    // one could run out twice.
    player.hp = 1;
    REQUIRE(frames_until(exists<obj_deadnew>) < 91);
    play(1);
    CHECK(!exists<objdemonqueenboss>());
    // Together with the frame before, 239 frames have passed since his death was seen. The next
    // one clears the columns and brings the victory, both in the same frame.
    play(238);
    CHECK(count<QueensBlast>() == 3);
    CHECK(!exists<demonqueenwin>());
    play(1);
    CHECK(count<QueensBlast>() == 0);
    CHECK(count<demonqueenwin>() == 1);
}

TEST_CASE("it rains rocks in real time, until the row is taken away with all that shakes") {
    Playground playground;
    static double now;
    now = 0;
    // The clock is put at 0 before the spawners exist, so that the times set below count from
    // their creation.
    drive_clock(now);
    auto rocks = [] { return count<obj_spacerock_dq>() + count<obj_spacerockgreen_dq>(); };
    create<objmeteorspawn_no>(32, -18);
    CHECK(rocks() == 0);
    create<objmeteorspawn>(0, -18);
    CHECK(rocks() == 1);
    // Five frames pass but not yet two seconds, so no rock may fall. After 4260 a single frame has
    // to bring one from each spawner.
    drive_clock(1990);
    play(5);
    CHECK(rocks() == 1);
    drive_clock(4260);
    play(1);
    CHECK(rocks() == 3);  // one from each, however few frames have passed
    create<objShake_step_mod>(0, 0);
    destroy_all<objmeteorspawn, objmeteorspawn_no>();
    CHECK(!exists<objShake_step_mod>());
    CHECK(rocks() == 3);
}

TEST_CASE("a rock breaks on him or under the axe, and slips out of the room unseen") {
    enum End { player, axe, floor, beside };
    for (End end : {player, axe, floor, beside}) {
        CAPTURE(end);
        Playground playground;
        auto& him = put_player(100, 130);
        // At x 100 the rock comes down on him, at 200 it falls clear of him, and at -64 it begins
        // outside the room.
        const Ref rock = static_cast<objEntity&>(create(info<obj_spacerock_dq>,
                                                        end == beside   ? -64
                                                        : end == player ? 100
                                                                        : 200,
                                                        -18));
        play(20);
        // 60 pixels in 20 frames, from -18 to 42, make 3 a frame. The rock beside the room is left
        // out of this check.
        if (end != beside) CHECK(rock->y == 42);
        if (end == axe) rock->take_damage = 2;
        CHECK(frames_until([&] { return !rock; }) < 100);
        // Breaking on him or under the axe gives 30 pieces, while a rock that leaves the room
        // gives none.
        CHECK(count<objEnemyPiece>() == (end == player || end == axe ? 30 : 0));
        play();
        CHECK(him.hp == (end == player ? 10 : 12));
    }
}
