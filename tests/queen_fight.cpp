// The fight against the demon queen's puppet, from her descent to the rain of balls.
#include <set>

#include "framework/dialogue.h"
#include "player/death.h"
#include "player/player1.h"
#include "samples.h"
#include "state/room_names.h"
#include "worlds/mind/hand_bullets.h"
#include "worlds/mind/queen/copies.h"
#include "worlds/mind/queen/puppet.h"
#include "worlds/mind/queen/queen.h"

// Plays the real fight in its own room and steers it by writing the queen's phase, step and timer,
// so that a test can begin shortly before the attack it is about. Table waits until she is there,
// and its until plays frames while keeping the player from harm. Blows are dealt through strike
// and take effect in the next frame. Tests that want him to be hit, or to die, reset his
// protection or destroy him themselves. Some types are looked up by name and not by class.
class objSushi_gold;
class objdemonqueenball;
class objdemonqueenball_final;
class queenballspawn;

namespace {

using Queen = objdemonqueenboss;

// Reads the object anew on each call and does not check for null, so she has to exist. The same
// goes for the player below.
Queen& queen() { return *first<Queen>(); }
objPlayer1& me() { return *first<objPlayer1>(); }

struct Table : Playground {
    Table() : Playground({roomShadowLevel_neutralfinalboss}) {
        until(exists<Queen>);
        REQUIRE(exists<objPlayer1>());
    }
    // How many frames it took; -1 if it never came. Nothing that she throws hurts him meanwhile.
    static int until(const std::function<bool()>& done, int patience = 3000) {
        for (int frame = 0; frame < patience; frame++) {
            if (done()) return frame;
            if (exists<objPlayer1>()) me().invincible = 90;
            play();
        }
        return -1;
    }
    // Jumps to the last step of the course for that phase, with the timer at 0, and gives her four
    // frames to begin the flank. The steps have to match the lengths of her courses: 5, 7 and 8.
    static void let_her_flank(int phase, bool is_last_round = false) {
        queen().phase_current = phase;
        queen().thefinaltest = is_last_round;
        queen().sequence_step = phase == 0 ? 5 : phase == 1 ? 7 : 8;  // the last one
        queen().phase_timer = 0;
        until([] { return queen().state_current == Queen::flank; }, 4);
    }
    static bool is_back() { return queen().state_current == Queen::glide || queen().state_current == Queen::hold; }
};

// Leaves the damage to be taken in her next step, so nothing has changed until a frame is played.
void strike() { queen().take_damage = 2; }

}

TEST_CASE("whoever stands in a corner is told to go before thorns come out of it") {
    Table table;
    table.let_her_flank(1);
    strike();
    const Type& thorns = type_named("ThornSpawner");
    int announced = 0, attacks = 0;
    bool is_on = false;
    table.until([&] {
        // Compares this frame with the one before, so that an attack is counted once, when its
        // spawner first appears, and not in each frame that it lasts.
        const bool was_on = std::exchange(is_on, first(thorns) != nullptr);
        announced += first(type_named("HeavingGround")) != nullptr;
        if (is_on && !was_on) {
            // Counts the frames of heaving ground since the last attack and starts again from 0,
            // so every one of the three attacks needs its own warning of at least 19 frames.
            CHECK(std::exchange(announced, 0) >= 19);
            attacks++;
        }
        return attacks == 3;
    });
    CHECK(attacks == 3);
}

TEST_CASE("her attacks come in their order, each phase until a flank is broken, and once more without flanks") {
    Table table;
    std::string seen;
    Queen::State last = Queen::glide;
    int flanks = 0, survived = 0;
    table.until(
        [&] {
            // Both parts belong to the condition, so each course survived adds exactly one dot.
            if (queen().courses_survived() > survived) seen += '.', survived++;  // a pair of candles goes out
            const Queen::State now = queen().state_current;
            const bool is_new = now != std::exchange(last, now);
            // The number of the state picks the letter, so this string has to follow the order of
            // Queen::State. Blanks stand where no letter is wanted, and gliding and holding are
            // filtered out before.
            if (is_new && !table.is_back()) seen += " cFHb3 <>mo!"[now];
            // All flanks but the second are broken. That is why the course with bbb3cF appears
            // twice: after the unbroken flank she has to repeat her phase, and no c for the way
            // home follows that F.
            if (is_new && now == Queen::flank && ++flanks != 2) strike();
            return now == Queen::last_attack;
        },
        40000);
    // Hands, to the middle for crosses (and home from a broken flank), flank, beam, triple, thorns, meteors, mouths.
    CHECK(seen ==
          "HccFc"
          "bbb3cF"
          "bbb3cFc"
          "<>m<ocFc"
          "Hcc.bbb3c.<>m<oc.!");
}

TEST_CASE("a corner of the table swells before thorns come out of it, also while other thorns still run") {
    Table table;
    queen().phase_current = 2;
    queen().sequence_step = 0;
    queen().phase_timer = 0;
    queen().state_current = Queen::hold;
    Table::until([] { return first(type_named("objfleshthornspawn_dq")) != nullptr; });
    int swollen = 0;
    // The corner may not follow for at least 600 frames, and for 30 of them or more the ground has
    // to be seen swelling.
    REQUIRE(Table::until([&] {
                swollen += first(type_named("HeavingGround")) != nullptr;
                return first(type_named("objfleshthornspawn_l_dq")) != nullptr;
            }) >= 600);
    CHECK(swollen >= 30);
}

TEST_CASE("only a blow while she steals up on him breaks a flank, and it costs her a sushi") {
    enum Blow { none, stealing_up, headless };
    for (int phase : {0, 1, 2})
        for (Blow blow : {none, stealing_up, headless}) {
            CAPTURE(phase);
            CAPTURE(blow);
            Table table;
            me().x = 40;
            table.let_her_flank(phase);
            // The head and the snapped thread can be gone again before she is back, so each frame
            // is looked at and what was seen is kept.
            bool head_flew = false, thread_snapped = false;
            // She becomes immune when the time for stealing up is over, so a blow after this wait
            // comes too late to break the flank.
            if (blow == headless) REQUIRE(table.until([] { return queen().immune_to_damage; }) >= 118);
            if (blow != none) strike();
            REQUIRE(table.until([&] {
                head_flew |= exists<objDemonQueenHead>();
                thread_snapped |= first(type_named("SnappedThread")) != nullptr;
                return table.is_back();
            }) > 15);
            play(1);
            CHECK(head_flew == (blow != stealing_up));
            CHECK(thread_snapped == (blow == stealing_up));
            // In phase 1 a timely blow brings the cut threads and the phase from 1 to 2. Without a
            // blow, or with a late one, both stay at 1.
            CHECK(queen().threads().cut == phase + (blow == stealing_up));
            CHECK(exists<objSushi_gold>() == (blow == stealing_up));
            // A late blow still costs her 2 of her 60, although it cuts no thread and wins no
            // sushi.
            CHECK(queen().health_current == (blow == none ? 60 : 58));
            CHECK(queen().phase_current == phase + (blow == stealing_up));
            CHECK(queen().sequence_step == 0);
            CHECK(!queen().immune_to_damage);
        }
}

TEST_CASE("a light runs down the next thread before each flank, and burns there for as long as a blow cuts it") {
    for (int phase : {0, 1, 2}) {
        CAPTURE(phase);
        Table table;
        me().x = 40;
        queen().phase_current = phase;
        queen().state_current = phase == 2 ? Queen::hold : Queen::glide;
        // One step before the numbers in let_her_flank, so that the light can be watched from its
        // start.
        queen().sequence_step = phase == 0 ? 4 : phase == 1 ? 6 : 7;  // the last rest
        queen().phase_timer = 0;
        int warned = 0;
        REQUIRE(table.until([&] {
            const double lit = queen().threads().lit;
            // Counts just the frames in which the light is on its way, neither unlit nor at the
            // end of the thread.
            warned += lit > 0 && lit < 1;
            return queen().steals_up();
        }) > 0);
        CHECK(warned >= 118);
        // The light stays full for at least 118 frames. Once it drops she is immune, so the blow
        // that follows must not cut the thread.
        CHECK(table.until([] { return queen().threads().lit < 1; }) >= 118);
        CHECK(queen().immune_to_damage);
        strike();
        play();
        CHECK(!first(type_named("SnappedThread")));
    }
    // A blow at the very beginning, outside a flank, takes 2 from her health but leaves the
    // threads alone.
    Table table;
    strike();
    play();
    CHECK(queen().health_current == 58);
    CHECK(!first(type_named("SnappedThread")));
}

TEST_CASE("she mocks each missed chance in other words, while he goes on fighting") {
    // Reads her words out of the report that the object gives of itself, as everything from says=
    // onwards.
    auto said = [] {
        Fields fields;
        first(type_named("Mockery"))->report(fields);
        return fields.text.substr(fields.text.find("says="));
    };
    Table table;
    std::string last = said();
    for (int miss = 0; miss < 12; miss++) {
        table.let_her_flank(0);
        CHECK(said() == last);
        REQUIRE(table.until([] { return queen().immune_to_damage; }) > 0);
        play();
        // The old words are compared with the new ones and replaced by them, so each miss is
        // measured against the one before it. Words may come back later, but not twice running.
        CHECK(said() != std::exchange(last, said()));
        CHECK(!is_textbox());
        REQUIRE(table.until(table.is_back) > 0);
    }
    table.let_her_flank(0);
    strike();
    REQUIRE(table.until(table.is_back) > 0);
    // A flank that is broken is no missed chance, so her words must not have changed.
    CHECK(said() == last);
}

TEST_CASE("she flanks on the side where he is not, and throws her head at his") {
    for (double from : {40, 300}) {
        Table table;
        me().x = from;
        table.let_her_flank(0);
        REQUIRE(table.until(exists<objDemonQueenHead>) > 120);
        // The middle is at 176. With him at 40 she comes on the right and throws to the left at 5
        // pixels a frame, and with him at 300 it is the other way round.
        CHECK((queen().x > 176) == (from < 176));
        const Instance& head = *first(info<objDemonQueenHead>);
        CHECK(head.speed_x == (from < 176 ? -5 : 5));
        me().y = 100;  // out of its way
        CHECK(table.until([] { return !exists<objDemonQueenHead>(); }, 100) > 0);
    }
}

TEST_CASE("her head hits whoever stands there, and misses whoever jumps as it comes") {
    for (bool jumps : {false, true}) {
        CAPTURE(jumps);
        Table table;
        me().x = 100;
        table.let_her_flank(0);
        REQUIRE(table.until(exists<objDemonQueenHead>) > 120);
        // The wait above has left him protected, and the head could not hurt him in either case.
        me().invincible = 0;
        while (first(info<objDemonQueenHead>)->x > me().x + 75) play();
        input::key('Z', jumps);
        // At 5 pixels a frame the head needs about 15 frames for the last 75 pixels, so 40 are
        // enough for it to pass. These are played without until, which would protect him again.
        play(40);
        input::release_all();
        CHECK(me().hp == (jumps ? 12 : 10));
        CHECK(!exists<objDemonQueenHead>());
    }
}

TEST_CASE("on her flank the axe reaches her out of a jump, with frames to spare, and never from the floor") {
    auto is_struck = [](int jump_leads) {  // frames from the jump to the swing; below 0 he stays down
        Table table;
        me().x = 40;
        table.let_her_flank(0);
        table.until([] { return distance(queen().place(), {272, 146}) < 1; });
        // He is put next to her once she has arrived, so the result depends on the timing of jump
        // and swing and not on his run.
        me().x = queen().x - 20;
        me().facing = 1;
        input::key('Z', jump_leads >= 0);
        // At least one frame is played, so that the jump key is seen before the swing, also with a
        // lead of 0 or below.
        play(std::max(1, jump_leads));
        input::key('X', true);
        play(30);
        input::release_all();
        CHECK(me().hp == 12);
        return queen().damage_during_flank;
    };
    CHECK(!is_struck(-1));
    int good_moments = 0;
    for (int jump_leads = 0; jump_leads < 36; jump_leads += 2) good_moments += is_struck(jump_leads);
    // Eighteen leads from 0 to 34 are tried, two frames apart. At least 8 have to strike, which is
    // a span of about 16 frames, and at most 13 may, so that the moment still matters.
    CHECK(2 * good_moments >= 16);
    CHECK(good_moments < 14);
}

TEST_CASE("no number of blows ends the fight, and the last ones still cost her a sushi each") {
    Table table;
    me().x = 20;
    for (int blow = 0; blow < 40; blow++) {
        strike();
        play();
    }
    REQUIRE(exists<Queen>());
    // 40 blows of 2 are 80, more than her 60, but her health stops at 1 and each blow still yields
    // a sushi.
    CHECK(queen().health_current == 1);
    CHECK(count<objSushi_gold>() == 40);
}

TEST_CASE("his death leaves her hanging in the middle for good") {
    Table table;
    table.until([] { return queen().state_current == Queen::cast_hands; });
    me().destroy();
    play(60);
    CHECK(distance(queen().place(), {176, 72}) < 5);
    CHECK(queen().sprite == &demonqueen_idle_faceforward);
    destroy_all<obj_deadnew>();
    // She is put into a rest that is due to end, and has to stay in it because there is no player
    // left.
    queen().state_current = Queen::hold;
    queen().phase_timer = 0;
    play(30);
    CHECK(queen().state_current == Queen::hold);
}

TEST_CASE("three of her last until both copies have faded, and all slow hands' roots go with them") {
    Table table;
    queen().phase_current = 1;
    queen().sequence_step = 3;
    queen().phase_timer = 0;
    REQUIRE(table.until([] { return count<objDemonQueenCopy>() == 2; }) > 120);
    // Four roots are there when both copies have appeared, and the number grows to seven in fewer
    // than 100 frames. With the copies, all of them have to be gone.
    CHECK(count(info<objhand_bullet_spawner_dqSLOW>) == 4);
    CHECK(table.until([] { return count(info<objhand_bullet_spawner_dqSLOW>) == 7; }) < 100);
    CHECK(table.until([] { return !exists<objDemonQueenCopy>(); }) == 609);
    CHECK(!first(info<objhand_bullet_spawner_dqSLOW>));
    play(2);
    CHECK(table.is_back());
}

TEST_CASE("the balls fall in pairs a frame apart, and only his death ends the rain") {
    Table table;
    queen().phase_current = 4;
    queen().sequence_step = queen().phase_timer = 0;
    REQUIRE(table.until(exists<queenballspawn>) > 60);
    std::set<unsigned> balls;
    std::string drops;
    for (int frame = 0; frame < 700; frame++) {
        me().invincible = 90;
        // The balls are kept by their id, so each is noticed once, in the first frame it is seen.
        // That frame's number goes into the text, where 1 2 or 204 205 is a pair a frame apart.
        const std::size_t before = balls.size();
        for (const Type* kind : {&info<objdemonqueenball>, &info<objdemonqueenball_final>})
            for (const Instance& ball : all(*kind)) balls.insert(ball.id);
        if (balls.size() > before) drops += ' ' + std::to_string(frame);
        play();
    }
    CHECK(drops == " 1 2 120 204 205 234 264 265 294 324 325 354 384 385 414 444 445 474 504 505 540 541 542");
    CHECK(exists<queenballspawn>());
    CHECK(exists<Queen>());
    me().destroy();
    play(2);
    CHECK(!exists<queenballspawn>());
}

TEST_CASE("whoever dies under her last falling heads has lost for good, and whoever dies before may try again") {
    for (bool last_ones_fall : {true, false}) {
        CAPTURE(last_ones_fall);
        Table table;
        queen().phase_current = 4;
        queen().sequence_step = queen().phase_timer = 0;
        REQUIRE(table.until([&] {
            // Waits either for all three of the final balls or for the first ordinary one, so his
            // death falls after the point of no return or well before it.
            return last_ones_fall ? count<objdemonqueenball_final>() == 3 : exists<objdemonqueenball>();
        }) > 60);
        me().destroy();
        // If the room is not asked for within 200 frames, the wait gives -1, which counts as no
        // second try.
        const bool tries_again = table.until([] { return requested_room() == roomShadowLevel_4; }, 200) > 0;
        CHECK(tries_again == !last_ones_fall);
        CHECK(first<objImdonefor>()->visible == !last_ones_fall);
    }
}
