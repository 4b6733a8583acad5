// The runner, the police who copy him, and the road out of Zadave Vazu.
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "visit.h"
#include "worlds/picnic/chase/followers.h"
#include "worlds/picnic/chase/terrain.h"

// Tests the running chase, partly on a small track drawn here and partly in the game's own rooms.
// The runner moves by himself, so run() only supplies the jumps and drops, each tied to a position
// or a wall instead of a frame. The police form a chain of mimics that repeat his movements with a
// delay, and they are reached by their place in it. Other cases cover how R restores a room and
// how a pause, alert signs, crabs and forks behave.
class objVuntari_run;
class objVuntari_run_pink;
class objVuntari_run_water;
class objKillzone_run;
class objCrab_run;
class objSpikes_run;
class objChangespeed_run2;
class objOfficer_tired;
class objBlood;
class objAxe;
class objCaught;
class objWasted;
class objEnemyPiece;
class objHead;
class obj_cranehand_havecube;
class revedararuncred_1;
class supervuntari;
class objAlert_1;
class objAlert2_DD;

static const Land Track = chase_land("track", picnic_look);
// A tile is 16 pixels wide, and the numbers in the cases rest on this map: ground up to 320, a gap
// up to 400, boards from 640 to 800, and a wall at 1120.
ROOM(chase_track, Track) {
    plan.map(R"(
                                                                      #
                                                                      #
                                        ==========                    #
                                                                      #
####################     #####################################################
)");
}

namespace {

// The y of a runner who stands on the ground; on the boards, two tiles higher, it is 176.
constexpr double floor_y = 208;

struct Chase : Playground {
    explicit Chase(std::vector<std::string_view> rooms = {"chase_track"}) : Playground(std::move(rooms)) {}
};

template <class Kind = objVuntari_run>
objPlayer_run& runner_at(double x, double y = floor_y) {
    // A chase that comes from the alert starts at 0.55, so the full speed is set here to make
    // positions and frame counts comparable.
    runner_control().game_speed = 1;
    // The kinds are only declared here, so the compiler cannot convert them by itself. The cast
    // holds only for kinds whose object begins with an objPlayer_run.
    return reinterpret_cast<objPlayer_run&>(create<Kind>(x, y));
}

// On the ground he presses it when he has come that far; at a wall, when he has begun to slide down.
struct Press {
    double x;
    int key = 'Z';
};
// A marker and not a position: a Press with x = 0 waits for a wall, so no press on the ground can
// be given that x.
constexpr double wall = 0;

// The lists belong together in this order, each beginning where the one before has brought him.
// For example, {2728} jumps in the first frame on the ground at 2728 or beyond, and {3133,
// key_down} drops through boards.
const std::vector<Press> to_the_wall{{403}, {547}, {770}, {1015}},
    over_the_crags{{1291}, {wall}, {1300}, {1615}, {1831}, {2038}, {2227}, {2440}, {2584}},
    to_the_fork{
        {2728}, {3133, key_down}, {3445}, {3727, key_down}, {3988}, {4186, key_down}, {4663}, {wall}, {wall}, {4986},
        {wall}, {wall},           {5531}, {wall},           {wall}, {5985},           {6330}, {6489}, {6786}, {6963}},
    up_the_last_shaft{{7572}, {wall}, {wall}, {wall}, {wall}, {7787}, {8030}};

void run(const std::vector<Press>& presses) {
    for (const Press& press : presses) {
        const int waited = frames_until([&] {
            for (const Runner& each : all<Runner>()) REQUIRE_MESSAGE(each.sprite, each.type.name, " is not seen");
            const objPlayer_run* him = first<objPlayer_run>();
            // A lost runner ends the wait at once, and the REQUIRE after it reports him, instead
            // of the wait running on for a position that nobody will reach.
            if (!him) return true;
            // Clinging alone is not enough, as he may still be on his way up; a speed above 0.5
            // means that he has begun to slide.
            return press.x == wall ? (him->cling_left || him->cling_right) && him->vy > 0.5
                                   : him->ground && him->x >= press.x;
        });
        REQUIRE(exists<objPlayer_run>());
        CHECK(waited >= 8);  // fingers need as long between two keys
        // The key is down for 14 frames, and the next wait is counted only from its release.
        hold(press.key, 14);
    }
}

}

TEST_CASE("the high road loses the police, and the low road ends in a fall") {
    Chase chase({roomRichesReef_run});
    loop(snd_running);
    for (const std::vector<Press>& part : {to_the_wall, over_the_crags, to_the_fork}) run(part);
    CHECK(count<objChest_run>() == 5);

    // Both branches start after the last common jump with five followers still behind him.
    SUBCASE("high") {
        run(up_the_last_shaft);
        CHECK(frames_until([] { return room.name == roomAlert_2; }) < 100);
    }
    SUBCASE("low") {
        // He runs on below instead of climbing the shaft, and jumps once more from there.
        frames_until([] { return first<objPlayer_run>()->x > 8060; });
        hold('Z', 14);  // over the forks
        frames_until([] { return count<objOfficer_tired>() == 5; });
        CHECK(frames_until([] { return room.name == roomRunFalling; }) < 100);
        // Counted from the arrival in the falling room: the music lasts 219 frames, the crash
        // follows it, and 180 frames later the next room is asked for.
        CHECK(frames_until([] { return !playing(snd_running); }) == 219);
        CHECK(playing(snd_fallcrash));
        CHECK(frames_until([] { return requested_room() == roomBrandWelcome; }) == 180);
    }
}

TEST_CASE("whoever does not wait for the end of his death hears the chase's music all the same") {
    Visit visit(roomAlert_1);
    frames_until([] { return exists<objPlayer_run>(); });
    // No key is pressed, so he soon dies by himself, and that silences the music. R then comes
    // long before the usual new beginning and has to start the music itself.
    frames_until([] { return !exists<objPlayer_run>(); });
    CHECK(room.name == roomRichesReef_run);
    CHECK_FALSE(playing(snd_running));
    tap('R');
    CHECK(exists<objPlayer_run>());
    CHECK(playing(snd_running));
}

TEST_CASE("a death and a capture both begin the chase anew after 151 frames, at full speed") {
    for (bool jumps_the_crab : {false, true}) {
        CAPTURE(jumps_the_crab);
        Chase chase({roomRichesReef_run});
        loop(snd_running);
        // One jump is enough to get past the crab but not up the first step, so here the police
        // take him. Without it the crab ends the run, and the two endings leave different things
        // behind.
        if (jumps_the_crab) run({to_the_wall.front()});  // and stands at the first step until they have him
        frames_until([] { return !exists<objPlayer_run>(); });
        CHECK(!playing(snd_running));
        play(2);
        CHECK(exists<objCaught>() == jumps_the_crab);
        CHECK(exists<objWasted>() != jumps_the_crab);
        CHECK(exists<objEnemyPiece>() != jumps_the_crab);
        // With the two frames above this makes 151 in which he is still missing; he is back in the
        // one after.
        play(149);
        CHECK(!exists<objPlayer_run>());
        play();
        CHECK(exists<objPlayer_run>());
        CHECK(playing(snd_runningcut));
        // A new attempt skips the slow start of 0.55 that the alert gives.
        CHECK(runner_control().game_speed == 1);
    }
}

TEST_CASE("the alert leads into the chase with one fresh controller, whether or not one came along") {
    for (bool came_along : {false, true}) {
        Chase chase({roomAlert_1, roomStart_run, roomTransition_RichesReef_run, roomRichesReef_run});
        if (came_along) runner_control();
        CHECK(frames_until([] { return requested_room() == roomStart_run; }) == 255);
        frames_until([] { return room.name == roomRichesReef_run; });
        // A controller that came along must be replaced or taken over, never joined by a second
        // one.
        CHECK(count<objControl_run>() == 1);
        CHECK(runner_control().game_speed == doctest::Approx(0.55));
        play(100);
        CHECK(first<objPlayer_run>()->ground);
        CHECK(playing(snd_running));
    }
}

TEST_CASE("R begins any room as he came to it, whatever its scene has done since") {
    const struct {
        std::string_view where;
        const Type& actor;
        // Held as a reference, so the two checks read the flag as it is at that moment, before and
        // after R.
        const Named<bool>& sets;
    } scenes[] = {{roomShadowLevel_neutralfinalboss_Final, info<supervuntari>, global.textbox_input_disabled},
                  {roomIllusion_cranegame, info<obj_cranehand_havecube>, global.cantpause}};
    for (const auto& [where, actor, sets] : scenes) {
        CAPTURE(where);
        Visit visit(where);
        runner_control();
        play(2);
        // Created by hand, the actor sets the flag within one frame, so the scene need not be
        // played up to that point.
        create(actor, 100, 50);
        play();
        CHECK(sets);
        tap('R');
        CHECK(room.name == where);
        CHECK_FALSE(sets);
    }

    SUBCASE("but as he came to it") {
        Visit visit(roomShadowLevel_neutralfinalboss_Final);
        runner_control();
        // Set before he enters, the flag belongs to the state he came with. R has to bring it back
        // as true and not simply clear it.
        global.textbox_input_disabled = true;
        go_to(roomShadowLevel_neutralfinalboss_Final2);
        play(2);
        tap('R');
        CHECK(global.textbox_input_disabled);
    }
    SUBCASE("to its own music") {
        Visit visit(roomLevel_Head_Boss);
        runner_control();
        play(60);
        stop(snd_jesterstart);
        loop(snd_jesterbattle);
        // Puts the boss into the state in which he can be hurt, which shows in the global flag a
        // frame later; R must undo both this and the change of music.
        static_cast<objEntity&>(*first(info<objHead>)).take_damage = 1;
        play();
        CHECK(global.takedamage);
        tap('R');
        CHECK_FALSE(global.takedamage);
        CHECK_FALSE(playing(snd_jesterbattle));
        CHECK(playing(snd_jesterstart));
    }
    SUBCASE("to the world's music, with all who lived there") {
        Visit visit(roomLevel2_1_fixed);
        loop(snd_rroverworld);
        runner_control();
        go_to(roomLevel3_1_fixed);
        play(60);
        // The music from the room before was still playing when he arrived, so that is what R has
        // to return to, not the piece started here.
        stop(snd_rroverworld);
        loop(snd_genocide);
        tap('R');
        CHECK_FALSE(playing(snd_genocide));
        CHECK(playing(snd_rroverworld));
    }
    SUBCASE("without what he took there") {
        Visit visit(roomLevel3_1_fixed);
        runner_control();
        play(2);
        global.poppy = global.poppy2 = global.para = true;
        tap('R');
        for (const Named<bool>* power : {&global.poppy, &global.poppy2, &global.para}) CHECK_FALSE(*power);
    }
    SUBCASE("with one visitor at a time") {
        Visit visit(roomPACCREDIT_8);
        runner_control();
        play(60);
        tap('R');
        CHECK(count<revedararuncred_1>() == 1);
        // After 60 frames the visitor has been on his way for a while. A single one, again left of
        // -60, means that the old one is gone and a new one has begun from the start.
        CHECK(first(info<revedararuncred_1>)->x < -60);
    }
}

TEST_CASE("the press that ends a pause does not cut a runner's jump") {
    Chase chase;
    objPlayer_run& runner = runner_at(100);
    play(2);
    hold('Z', 6);
    const double rises = runner.vy;
    tap(key_enter);
    CHECK(!runner.is_awake());
    tap('Z');
    CHECK(runner.is_awake());
    play();
    // One frame of gravity, 0.2, is all that may have been added; a jump cut short by the key
    // would show a larger change.
    CHECK(runner.vy == doctest::Approx(rises + 0.2));
}

TEST_CASE("alert signs have other words at their counts of the dead") {
    Chase chase;
    const Instance &exact = create(info<objAlert_1>, 0, 0), &at_least = create(info<objAlert2_DD>, 0, 0);
    // Each count has its neighbours beside it: the first sign changes at 69 alone, not at 68 or
    // 70, while the second changes at 339 and keeps its other words at 340.
    for (double kills : {68, 69, 70, 338, 339, 340}) {
        CAPTURE(kills);
        kill_counter_set(kills);
        play();
        CHECK((exact.sprite != *exact.type.sprite) == (kills == 69));
        CHECK((at_least.sprite != *at_least.type.sprite) == (kills >= 339));
    }
}

TEST_CASE("a runner may jump for ten frames beyond an edge, and dies below the room") {
    for (int late : {10, 11}) {
        Chase chase;
        objPlayer_run& runner = runner_at(250);
        play();
        frames_until([&] { return !runner.ground; });  // the first frame that began in the air
        // The wait above already covers the first frame in the air. For 10, eight more pass here
        // and the press falls in the tenth, which still gives the full jump of -3.6; in the
        // eleventh it does not.
        play(late - 2);
        hold('Z', 1);
        CHECK((runner.vy == -3.6) == (late == 10));
    }
    Chase chase;
    // This is over the gap between 320 and 400, so he falls out of the room without touching
    // anything.
    runner_at(330);
    CHECK(frames_until([] { return exists<objWasted>(); }) < 40);
}

TEST_CASE("a kick throws a runner off the wall, and he runs again when he has been clear of it for 20 frames") {
    Chase chase;
    // Just in front of the wall at 1120 and above the floor, so he clings to it after one frame
    // and the next press is a kick.
    objPlayer_run& runner = runner_at(1115, 180);
    play();
    hold('Z', 1);
    CHECK(runner.vx == -3);
    play(1 + 20);  // in the first he still counts as clinging
    CHECK(!runner.move_right);
    play();
    CHECK(runner.move_right);
}

TEST_CASE("boards hold a runner until he presses down; the ground always does") {
    Chase chase;
    // Let go 16 pixels above the boards, he lands on them at 176. Forty frames with the key down
    // then take him to the ground, but not through it.
    objPlayer_run& runner = runner_at(650, 160);
    play(20);
    CHECK(runner.y == 176);
    hold(key_down, 40);
    CHECK(runner.y == floor_y);
}

TEST_CASE("a crab is stomped from above, forks are not, and all its blood goes away") {
    Chase chase;
    create<objCrab_run>(500, floor_y - 8);
    // He falls onto the crab from 14 pixels higher, and being thrown up again shows that it was a
    // stomp. Ref makes it visible if he were the one to die.
    Ref runner(runner_at(490, floor_y - 22));
    frames_until([] { return !exists<objCrab_run>(); });
    REQUIRE(runner);
    CHECK(runner->vy < -3);
    CHECK(count<objBlood>() == 1600);
    play(121);
    CHECK(!exists<objBlood>());

    create<objKillzone_run>(1104, floor_y - 16);
    // The same kind of fall, now onto forks, must cost him his life.
    Ref other(runner_at(1110, floor_y - 22));
    play(20);
    CHECK(!other);
}

TEST_CASE("a crab keeps to its ledge") {
    Chase chase;
    const Instance& crab = create(info<objCrab_run>, 700, 168);
    double left = crab.x, right = crab.x;
    for (int frame = 0; frame < 800; frame++) {
        play();
        left = std::min(left, crab.x);
        right = std::max(right, crab.x);
    }
    // The ledge runs from 640 to 800, and half a tile is allowed at each end. This also proves
    // that it really walks up to both ends instead of standing still.
    CHECK(std::abs(left - 640) < 8);
    CHECK(std::abs(right - 800) < 8);
}

TEST_CASE("each follower is where the player was ten frames more ago, through jumps and kicks") {
    Chase chase;
    objPlayer_run& runner = runner_at<objVuntari_run_water>(100);  // whom nobody takes
    mimic_spawn_chain(&runner, 10, 5);
    std::vector<Point> trail;
    double worst = 0;
    auto& teller = make<objTeller>("watcher");
    teller.on["begin_step"] = [&](objTeller&) {
        trail.push_back(runner.place());
        // The newest point is at size - 1, so the first follower, ten frames late, belongs at size
        // - 11, and the fifth at size - 51. Nothing is compared before more than 120 points are
        // there, when the chain has long set out.
        for (int place = 0; place < 5 && trail.size() > 120; place++)
            worst = std::max(worst, distance(mimic_get_id(place)->place(), trail[trail.size() - 11 - 10 * place]));
    };
    run({{300}, {1058}, {wall}, {1100}});
    CHECK(runner.x > 1000);
    // Facing left at the wall, he has been through a kick, so the comparison covers more than
    // running straight on.
    CHECK(runner.facing == -1);
    play(60);
    CHECK(worst <= 2);  // each keeps his own fractions of a pixel
}

TEST_CASE("a clue holds the detective up for a second try at the wall, and then he makes up for it, step by step") {
    auto lead = [] { return first<objPlayer_run>()->x - mimic_get_id(0)->x; };
    for (bool kicks : {false, true}) {
        CAPTURE(kicks);
        Chase chase({roomRichesReef_run});
        run(to_the_wall);
        CHECK(std::abs(lead() - 30) < 3);
        Point place = mimic_get_id(0)->place();
        double longest_step = 0;
        make<objTeller>("watcher").on["begin_step"] = [&](objTeller&) {
            const objChest_run* detective = mimic_get_id(0);
            // The detective can disappear when the chase ends, and then there is no step to
            // measure.
            if (!detective) return;
            longest_step = std::max(longest_step, distance(place, detective->place()));
            place = detective->place();
        };
        if (kicks) {
            run(over_the_crags);
            run({to_the_fork[0], to_the_fork[1]});
            // The distance of 30 from before the wall has to be restored. As no step may reach 16
            // pixels, one tile, he must have run to catch up and not been moved there in one leap.
            CHECK(std::abs(lead() - 30) < 3);
            CHECK(longest_step < 16);
        } else {
            // He has come to a stop at the wall and does nothing more, which still leaves him over
            // 70 frames for another try.
            frames_until([] { return first<objPlayer_run>()->vx == 0; });
            CHECK(frames_until([] { return !exists<objPlayer_run>(); }) > 70);
        }
    }
}

TEST_CASE("followers set out ten frames apart, and stop one a frame behind one who is lost") {
    Chase chase;
    mimic_spawn_chain(&runner_at(410), 10, 3);
    play();
    // Each wait starts when the one before has ended, so three times 10 means steady gaps all
    // along the chain.
    for (int place = 0; place < 3; place++) CHECK(frames_until([=] { return mimic_get_id(place)->is_active; }) == 10);

    // The spikes are put where the first follower stands. Once he is lost the others move up a
    // place: 0 is now the former second, who stops in that frame, and 1 the former third, who
    // stops in the next.
    create<objSpikes_run>(mimic_get_id(0)->x, floor_y - 16);
    play();
    REQUIRE(count<objChest_run>() == 2);
    CHECK(!mimic_get_id(0)->is_active);
    CHECK(mimic_get_id(1)->is_active);
    play();
    CHECK(!mimic_get_id(1)->is_active);
}

TEST_CASE("faster followers catch up, but nobody takes the armed runner") {
    for (bool armed : {false, true}) {
        Chase chase;
        // Both calls return the same runner type, whatever kind was made, so one chain can be hung
        // on either.
        mimic_spawn_chain(armed ? &runner_at<objVuntari_run_water>(410) : &runner_at<objVuntari_run_pink>(410), 10, 1);
        create<objChangespeed_run2>(500, floor_y - 16);
        frames_until([] { return !exists<objChangespeed_run2>(); });
        // Running over the sign makes it disappear and raises the follower's top speed to 4.5, so
        // the distance shrinks until he is there.
        CHECK(mimic_get_id(0)->vx_max == 4.5);
        play(60);
        CHECK(exists<objCaught>() != armed);
        CHECK(exists<objAxe>() == armed);
    }
}

TEST_CASE("a follower without a leader, or with a command that he does not know, stops the game") {
    Chase chase;
    CHECK_THROWS_WITH(mimic_spawn(nullptr, 10), "MIMIC: Cannot create mimic if target does not exist!");
    objChest_run& follower = mimic_spawn(&runner_at(410), 0);
    // The unknown command is accepted into the queue without complaint and throws only when the
    // follower works out his next move.
    mimic_queue_command(&follower, 5);
    CHECK_THROWS_WITH(follower.mimic_calculate_command(), "MIMIC COMMAND: Invalid command!");
}
