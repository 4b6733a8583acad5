// The clay head's fight from the intro to its outcome: how long each phase lasts, what ends it, and what a death does.
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/clock.h"
#include "runtime/files.h"
#include "samples.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"

class LollyStick;
class objclay_head2;
class objclay_inhale;
class objsub_clayend;
class objtimersuck;

namespace {

// The bases are built in this order: the saves first, then the argument of Playground, which
// prepares the globals, and then the room. The room thus sees the count, the route and the retry
// flag when it starts.
struct Fight : Saves, Playground {
    explicit Fight(std::string_view room, bool is_retry = false) : Playground(prepared(room, is_retry)) {}
    static std::vector<std::string_view> prepared(std::string_view room, bool is_retry) {
        kill_counter_set(0);
        // Must follow the count, from which the route is chosen.
        choose_route();
        global.finalfateobject = is_retry;
        // The first is the room to play; the second is the door that the fights lead back to.
        return {room, roomShadowLevel_4};
    }
};

// Nothing can hurt him, but the beams kill whomever they touch: so he keeps out of the middle.
int frames_until_it_leaves(int most = 6000) {
    int frames = 0;
    // Ends when a room is asked for. If that never happens the answer is the limit itself, so
    // callers check the room too.
    for (; requested_room().empty() && frames < most; frames++) {
        for (objPlayer1& player : all<objPlayer1>()) {
            player.can_damage = false;
            player.x = 40;
        }
        play();
    }
    return frames;
}

int frames_of_hammering_until_it_leaves() {
    int frames = 0;
    for (; requested_room().empty() && frames < 3000; frames++) {
        // Down for one frame in four, so that each is a new press and not one long hold.
        input::key('Z', frames % 4 == 0);
        // Moves the clock on by a sixtieth of a second for each frame, so that whatever reads the
        // clock keeps pace with the frames.
        drive_clock(milliseconds() + 1000 / 60.0);
        play();
    }
    return frames;
}

}

TEST_CASE("whatever comes out of a fixed place is announced there in time to walk away") {
    const struct {
        const char *herald, *attack;
        std::vector<std::string_view> rooms;
    } pairs[] = {
        {"KnifeGlance", "objGunFire_Spawner", {roomPasFinale_phase1, roomPasFinale_phase2, roomPasFinale_phase3}},
        {"GropingHand",
         "objhand_bullet_spawner",
         {roomPasFinale_phase1, roomPasFinale_phase2, roomPasFinale_phase3, roomPasFinale_phase4,
          roomPasFinale_phase5}},
        {"LeftPinwheelsWay", "objRainbowBall", {roomPasFinale_phase1, roomPasFinale_phase3}},
        {"RightPinwheelsWay", "objRainbowBallright", {roomPasFinale_phase1, roomPasFinale_phase3}},
        {"HeavingGround", "ThornSpawner", {roomPasFinale_phase2, roomPasFinale_phase5}},
    };
    for (const auto& [herald, attack, rooms] : pairs)
        for (std::string_view room : rooms) {
            CAPTURE(herald);
            CAPTURE(room);
            Fight fight(room);
            int announced = 0, attacks = 0;
            bool is_on = false;
            for (int frame = 0; frame < 2400 && requested_room().empty(); frame++) {
                for (objPlayer1& player : all<objPlayer1>()) {
                    player.can_damage = false;
                    player.x = 40;
                }
                play();
                // Keeps last frame's answer while storing the new one, so that an attack is
                // counted on its first frame and not on each.
                const bool was_on = std::exchange(is_on, first(type_named(attack)) != nullptr);
                if (is_on && !was_on) {
                    // The herald must have been seen on at least 19 frames since the attack
                    // before.
                    CHECK(announced >= 19);
                    attacks++;
                }
                // Adds up the frames with the herald, even if it comes and goes, and starts again
                // from 0 while the attack is on.
                announced = is_on ? 0 : announced + (first(type_named(herald)) != nullptr);
            }
            // An attack that never came would otherwise pass without having been tested.
            CHECK(attacks > 0);
        }
}

TEST_CASE("what comes out of her harms him only once he could see where it goes") {
    constexpr int grows_for = 36;
    for (const char* attack : {"objhand_bullet", "objBouncingHead"}) {
        CAPTURE(attack);
        Fight fight(roomPasFinale_phase2);
        // She and her groping hands go, so that the hit measured below can come from this one
        // attack.
        destroy_all(info<objclay_head2>);
        destroy_all(type_named("GropingHand"));
        objPlayer1& player = *first<objPlayer1>();
        play(20);
        const Ref<Instance> it = create(type_named(attack), player.x, player.y - 10);
        int frames = 0;
        for (; player.hp == player.max_hp && frames < 60; frames++) {
            if (it) {  // wherever it goes, he is there
                // Held on him each frame, so the first loss of health marks the moment when it
                // becomes harmful: 36 to 40 frames after it was made.
                it->x = player.x;
                it->y = player.y - 10;
            }
            play();
        }
        CHECK(frames >= grows_for);
        CHECK(frames <= grows_for + 4);
    }
}

TEST_CASE("whatever comes together, a single moment costs him no more than a third of his health") {
    for (std::string_view room :
         {roomPasFinale_phase1, roomPasFinale_phase1_inside_new, roomPasFinale_phase2, roomPasFinale_phase2_inside_new,
          roomPasFinale_phase3, roomPasFinale_phase3_inside_new, roomPasFinale_phase4, roomPasFinale_phase4_inside_new,
          roomPasFinale_phase5, roomPasFinale_phase5_inside_new, roomPasFinale_phase6})
        for (bool seeks : {false, true}) {
            CAPTURE(room);
            CAPTURE(seeks);
            Fight fight(room);
            double worst = 0;
            for (int frame = 0; frame < 2400 && requested_room().empty(); frame++) {
                // When he seeks, he is kept at an open mouth, where much comes together; otherwise
                // he stays where the room has put him.
                const Instance* mouth = seeks ? first(type_named("objMouthbullet_spawn")) : nullptr;
                for (objPlayer1& player : all<objPlayer1>()) {
                    // Filled up before each frame, so that the loss read after it belongs to that
                    // frame alone.
                    player.hp = 1000;  // only a beam kills him now
                    if (!mouth) continue;
                    player.x = mouth->x;
                    player.y = mouth->y + 9;
                    player.vsp = 0;
                }
                play();
                for (objPlayer1& player : all<objPlayer1>()) worst = std::max(worst, 1000 - player.hp);
            }
            // 4 is a third of the 12 that he has in a fight.
            CHECK(worst <= 4);
        }
}

TEST_CASE("nobody begins where a beam will come down") {
    for (std::string_view room : {roomPasFinale_phase2, roomPasFinale_phase4}) {
        CAPTURE(room);
        Fight fight(room);
        for (int frame = 0; frame < 700; frame++) {
            // Full again each frame, so that ordinary hits cannot add up to a death. He is never
            // moved from where he starts.
            for (objPlayer1& player : all<objPlayer1>()) player.hp = player.max_hp;
            play();
        }
        CHECK(exists<objPlayer1>());
    }
}

TEST_CASE("a phase lasts until the head breathes him in, and not longer") {
    // The timer runs for 250 and 50 frames, and then he is swallowed for 50. These 350 are the
    // same for each phase in the table.
    constexpr int breath = 250 + 50, swallowing = 50;
    const struct {
        std::string_view room;
        int frames;  // until the timer of the breath begins
    } phases[] = {{roomPasFinale_phase1, 767 - 250},
                  {roomPasFinale_phase2, 2232},
                  {roomPasFinale_phase4, 511 + 101 + 330 + 381 + 1 + 450},
                  {roomPasFinale_phase5, 70 + 250 + 350 + 70 + 250 + 50 + 200}};
    for (const auto& phase : phases) {
        INFO(phase.room);
        Fight fight(phase.room);
        const int frames = frames_until_it_leaves();
        // What is left over is his flight into her mouth. The first phase has 517 frames before
        // the breath, so it must last from 867 to 926 in all.
        const int flight = frames - phase.frames - breath - swallowing;
        CHECK(flight >= 0);
        CHECK(flight < 60);
        CHECK(requested_room() == roomShadowLevel_4);
    }
}

TEST_CASE("in the last phase no dip is out of her reach, until her heart is broken") {
    for (double x : {80, 130, 224, 250}) {
        CAPTURE(x);
        Fight fight(roomPasFinale_phase6);
        // Left alone at one of four places, he must be dead within 3000 frames, wherever he
        // stands.
        first<objPlayer1>()->x = x;
        for (int frame = 0; frame < 3000 && exists<objPlayer1>(); frame++) play();
        CHECK(!exists<objPlayer1>());
    }
    // The heart is broken in the middle of different attacks, as what is already in the air must
    // not hurt him afterwards either.
    for (int moment : {125, 325, 440, 620}) {  // teeth, a mouth, knives, meteors
        CAPTURE(moment);
        Fight fight(roomPasFinale_phase6);
        for (int frame = 0; frame < moment; frame++) {
            first<objPlayer1>()->hp = 12;
            play();
        }
        create(type_named("objclay_heartblue2"), 176, 60);
        play();
        const double hp = first<objPlayer1>()->hp;
        // From the break until he is taken away his health must not change by anything.
        for (; exists<objPlayer1>(); play()) CHECK(first<objPlayer1>()->hp == hp);
        frames_of_hammering_until_it_leaves();
        CHECK(requested_room() == roomPrison_cell);
    }
}

TEST_CASE("the last phase opens its mouths again and again, and never ends in a breath") {
    Fight fight(roomPasFinale_phase6);
    const Type& round = type_named("objMouthbullet_spawner2");
    int rounds = 0;
    bool is_on = false;
    for (int frame = 0; frame < 4000 && requested_room().empty(); frame++) {
        first<objPlayer1>()->can_damage = false;
        play();
        const bool was_on = std::exchange(is_on, first(round) != nullptr);
        rounds += is_on && !was_on;
    }
    // Nothing has asked for another room, so all 4000 frames were played and the number of rounds
    // can be relied on.
    CHECK(requested_room().empty());
    CHECK(exists<objPlayer1>());
    // A round counts when its spawner appears, not for each frame that it stays.
    CHECK(rounds == 4);
}

TEST_CASE("nobody rests on the walls of her arenas, and whatever is there costs no more than elsewhere") {
    for (auto [room, x] : {std::pair{roomPasFinale_phase3, 330},
                           {roomPasFinale_phase5, 84},
                           {roomPasFinale_phase5, 96},
                           {roomPasFinale_phase5, 108},
                           {roomPasFinale_phase5, 256}}) {
        CAPTURE(room);
        CAPTURE(x);
        Fight fight(room);
        objPlayer1& player = *first<objPlayer1>();
        player.x = x;
        // Put on top of a wall. He must have fallen past 120 or died within 300 frames.
        player.y = 112;
        for (int frame = 0; frame < 300 && exists<objPlayer1>() && player.y < 120; frame++) play();
        // The inner brackets are needed, as doctest cannot take an || apart by itself.
        CHECK((!exists<objPlayer1>() || player.y >= 120));
    }
    Fight fight(roomPasFinale_phase5);
    // Without her, what he loses comes from the wall and from the bites given below.
    destroy_all(type_named("objclay_head5"));
    objPlayer1& player = *first<objPlayer1>();
    double worst = 0;
    for (int frame = 0; frame < 60; frame++) {  // held there, and now and then bitten by two others
        player.x = 96;
        player.y = 112;
        player.hp = 1000;
        player.invincible = 0;
        // 0 on even frames and 4 on odd ones. As the worst frame must cost exactly 4, the wall may
        // not add its own damage to a bite.
        player.take_damage = frame % 2 * 4;
        play();
        worst = std::max(worst, 1000 - player.hp);
    }
    CHECK(worst == 4);
}

TEST_CASE("he is breathed in with the health that he has, and only once") {
    Fight fight(roomPasFinale_phase5);
    first<objPlayer1>()->hp = 3;
    create<objclay_inhale>(288, 144);
    play(10);
    // A second breath while the first is at work must neither take him twice nor spoil the health
    // written down.
    create<objclay_inhale>(288, 144);
    play(41);
    // 51 frames after the first breath began he is gone, while both breaths are still there. Ten
    // frames later one of them has ended.
    CHECK_FALSE(exists<objPlayer1>());
    CHECK(count<objclay_inhale>() == 2);
    play(10);
    CHECK(count<objclay_inhale>() == 1);
    CHECK(IniFile("temp").number("player", "hp", 0) == 3);
}

TEST_CASE("a death stops the breath, and leads back to the last door") {
    Fight fight(roomPasFinale_phase5);
    create<objtimersuck>(0, 0);
    create<objclay_inhale>(288, 144);
    first<objPlayer1>()->destroy();
    play(2);
    CHECK_FALSE(exists<objtimersuck>());
    CHECK_FALSE(exists<objclay_inhale>());
    frames_until_it_leaves(300);
    CHECK(requested_room() == roomShadowLevel_4);
    // The flag that Fight sets for a retry: his death has to raise it, so that the next attempt
    // knows.
    CHECK(global.finalfateobject);
}

TEST_CASE("on a retry she rises as slowly, but the hint has been given") {
    // The stretches of her rise in frames, 1070 together.
    constexpr int rise = 30 + 740 + 80 + 70 + 150;
    Fight fight(TEST_ROOM);
    // Without a key being pressed the scene does not go on by itself.
    play(500);
    CHECK(requested_room().empty());
    // The first time the hint comes on top of the rise, so it takes longer; the retry may exceed
    // the rise by 3 frames at most.
    CHECK(frames_of_hammering_until_it_leaves() > rise);
    Fight retry(TEST_ROOM, true);
    CHECK(frames_of_hammering_until_it_leaves() <= rise + 3);
    CHECK(requested_room() == roomShadowLevel_4);
}

TEST_CASE("the outcome is written down by what he carries") {
    for (bool first_orb : {false, true})
        for (bool second_orb : {false, true}) {
            INFO("orbs ", first_orb, second_orb);
            const bool both = first_orb && second_orb;
            Fight fight(roomPasFinale_phase6);
            global.orb1 = first_orb;
            global.orb2 = second_orb;
            // Creating it is enough: no frame is played before the globals and the files are
            // looked at.
            create<objsub_clayend>(100, 180);
            CHECK(global.postpacifist == both);
            // One orb counts as little as none. Exactly one of the two outcomes is set and written
            // in each of the four cases.
            CHECK(global.failedpacifist == !both);
            CHECK(file_exists("postpacifist.ini") == both);
            CHECK(file_exists("failedpacifist.ini") == !both);
            // The costume does not depend on the orbs.
            CHECK(IniFile("keycostume1.ini").number("Unlock", "Costume", 0) == 1);
        }
}

TEST_CASE("a killer who finishes the fight only gets the costume") {
    Fight fight(roomPasFinale_phase6);
    kill_counter_set(1);
    // Fight has already chosen a route for a count of 0, so it has to be chosen again after the
    // count is changed.
    choose_route();
    create<objsub_clayend>(100, 180);
    CHECK_FALSE(file_exists("postpacifist.ini"));
    CHECK_FALSE(file_exists("failedpacifist.ini"));
    CHECK(file_exists("keycostume1.ini"));
}

TEST_CASE("however high he was when her heart broke, the story goes on") {
    Fight fight(roomPasFinale_phase6);
    // At a height of 60 he is far above the floor at 192, and the scene must not wait for him in
    // vain.
    create<objsub_clayend>(176, 60);
    frames_of_hammering_until_it_leaves();
    CHECK(requested_room() == roomPrison_cell);
}

TEST_CASE("a board of hers carries him for a while, tips him off, and swings back") {
    Fight fight(roomPasFinale_phase2);
    destroy_all(info<objclay_head2>);
    objPlayer1& player = *first<objPlayer1>();
    // Taken before anybody steps on it, since the board moves later and the place to stand must
    // stay the same.
    const Box board = first(info<LollyStick>)->box();
    auto stand_on_it = [&] {
        player.x = board.middle().x;
        player.y = board.top;
        player.vsp = 0;
        play(20);
        // After 20 frames he is either still exactly on the board's top or has fallen through
        // where it was.
        return player.y == board.top;
    };
    CHECK(stand_on_it());
    play(100);
    CHECK(player.y == 192);
    // 120 frames after the first step the board is still tipped over; a further 120 later it
    // carries him again.
    CHECK_FALSE(stand_on_it());
    play(100);
    CHECK(stand_on_it());
}

TEST_CASE("where her fists have been the floor is lower, but still there") {
    Fight fight(roomPasFinale_phase3);
    objPlayer1& player = *first<objPlayer1>();
    player.can_damage = false;
    // Time for the fists to have come down. He cannot be hurt, so that he lives to try the floor.
    play(600);
    for (double x : {92, 176, 260}) {
        player.x = x;
        player.y = 170;
        play(60);
        // At 92 and 260, where the fists strike, the floor is 16 pixels lower than in the middle.
        CHECK(player.y == (x == 176 ? 192 : 208));
    }
}

TEST_CASE("once her heart is broken she throws no more knives") {
    Fight fight(roomPasFinale_phase6);
    const Type& heart = type_named("objclay_heartblue2");
    create(heart, 176, 60);
    bool has_thrown = false;
    for (int frame = 0; frame < 1100; frame++) {  // its end, and two of her rounds
        play();
        // The knives are noticed by their sound, so one that is gone again by the end still
        // counts.
        has_thrown |= playing(snd_snowballhit);
    }
    CHECK(!first(heart));
    CHECK(!has_thrown);
}

TEST_CASE("once her heart is broken she lets go of everything, and her words cover none of it") {
    Fight fight(roomPasFinale_phase6);
    const Type &eye = type_named("ClayEye"), &grip = type_named("LastGrip");
    create(type_named("objclay_heartblue2"), 176, 60);
    // Waits for her words, since the question is what lies behind the box while it is open.
    frames_until([] { return is_textbox_active(); });
    constexpr double box_ends = 76, eye_radius = 22;
    CHECK(first(grip));
    // The eye's upper rim has to be below the box, so its centre must be lower than 76 + 22 = 98.
    for (const Instance& it : all(eye)) CHECK(it.y - eye_radius > box_ends);
    // With no eyes at all the loop above would check nothing.
    CHECK(first(eye));
    frames_of_hammering_until_it_leaves();
    // The grip itself is still there at the end, but on its frame 4, and the eyes have dropped
    // below 224.
    CHECK(first(grip)->frame == 4);
    for (const Instance& it : all(eye)) CHECK(it.y > 224);
}
