// From the prison's back wall to the restart of the game: nobody is hurried, nothing repeats, and everybody is there.
#include <map>
#include <set>

#include "enemies/enemy.h"
#include "music/sounds.h"
#include "pacifist_visit.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "story/endings/pacifist/everybody.h"
#include "story/endings/pacifist/figure_pictures.h"
#include "story/endings/pacifist/pages/page.h"
#include "worlds/picnic/escape/poses.h"

// Checks the long way out after the prison: the talk outside, the timed pages of the credits, the
// figures on them, the scroll of all the residents and the return to the first room. Most cases
// enter one room through PacifistVisit and count lines or frames until something changes. Figures
// that need no room are created in a bare Playground and timed there. The two cases about the
// scroll compare its table with the levels in both directions, so a change to either can fail
// here.
class Object2013;
class objCalm;
class objChainHitBox;
class objEnemyCredits;
class objHead_ball_cube_sushi;
class objOfficer_conclusion;
class objPacifistconclusionobject;
class objServant_credit;
class objSheriff_conclusion;
class objSheriff_conclusion3;
class objSolidBlock;
class objVuntneu_sit;
class objcreditsfade_3;
class objdemoncubecred;
class objofficercred1;
class objofficercred11;
class objofficercred1_1;
class objvuntaricred1;
class objvuntaricred4;
class followmebich;
class revedararuncred_1;
class sushispawnertarget;

// Counted from the room's beginning: a visit starts with its first frame.
static int frames_until_it_asks_for_a_room() {
    // The frame that the visit has already played is added, so the numbers compare with the room's
    // full length.
    return 1 + frames_until([] { return !requested_room().empty(); });
}

TEST_CASE("the talk outside the prison has all its lines, and he turns to whom he means") {
    PacifistVisit visit(roomPrison_cell_outside, true, true);
    const Instance &devil = *first(info<Object2013>), &tom = *first(info<objofficercred1_1>);
    // Makes a condition for one direction: the side is copied into it, while he is looked at
    // afresh on each frame.
    auto faces = [&](double side) { return [&devil, side] { return devil.stretch.x == side; }; };
    CHECK(visit.until(faces(-1)).lines == 0);
    // Each wait counts the lines since the one before, so 23, 5, 35 and 18 add up to a talk of 81
    // lines.
    CHECK(visit.until(faces(1)).lines == 23);
    CHECK(visit.until(faces(-1)).lines == 5);
    CHECK(visit.until([&] { return tom.sprite == &sprSheriffIdle; }).lines == 35);
    CHECK(playing(pacconclusion));
    CHECK(visit.until(in(roomPACCREDIT_0)).lines == 18);
    CHECK_FALSE(playing(pacconclusion));
}

TEST_CASE("each page of the credits takes its time and leads on") {
    const struct {
        std::string_view room, next;
        int frames;
    } links[] = {{roomPACCREDIT_0, roomPACCREDIT_1, 200}, {roomPACCREDIT_1, roomPACCREDIT_2, 650},
                 {roomPACCREDIT_2, roomPACCREDIT_3, 650}, {roomPACCREDIT_3, roomPACCREDIT_4, 650},
                 {roomPACCREDIT_4, roomPACCREDIT_5, 650}, {roomPACCREDIT_5, roomPACCREDIT_6, 650},
                 {roomPACCREDIT_6, roomENEMYCREDITS, 650}};
    for (const auto& link : links) {
        INFO(link.room);
        PacifistVisit visit(link.room, true, true);
        CHECK(frames_until_it_asks_for_a_room() == link.frames);
        CHECK(requested_room() == link.next);
    }
    PacifistVisit visit(roomPACCREDIT_1, true, true);
    const auto& page = *first<CreditPage>();
    // With the visit's first frame, 549 have now passed. The picture is fully covered on frame
    // 550, a hundred before the page asks for the next room.
    play(548);
    CHECK(page.screen_alpha < 1);
    play();
    CHECK(page.screen_alpha == 1);
}

// ---- Lunch

TEST_CASE("on the picnic's page they look up, and only there") {
    const Type* kinds[] = {&info<objvuntaricred4>, &info<objofficercred1_1>, &info<objofficercred1>};
    // The first of the three has no first look, hence the nullptr and the loops over 1 and 2
    // alone.
    const Sprite *first_looks[] = {nullptr, &sprSheriffIdleLookup_1, &sprite1514_lookup1},
                 *second_looks[] = {&vuntaricred1, &sprSheriffIdleLookup_2, &sprite1514_lookup2};
    {
        // Lives in a block of its own, so the picnic is torn down before the other playground is
        // built.
        PacifistVisit visit(roomPACCREDIT_4, true, true);
        play(110);
        for (int who : {1, 2}) CHECK(first(*kinds[who])->sprite == first_looks[who]);
        play(42);  // the cube has been asked, and begins
        for (int who : {1, 2}) CHECK(first(*kinds[who])->sprite == second_looks[who]);
        // He looks up later than the other two: not yet after 152 frames, but after 201.
        CHECK(first(*kinds[0])->sprite != second_looks[0]);
        play(49);
        CHECK(first(*kinds[0])->sprite == second_looks[0]);
    }
    // The same three, without their page, must keep both pose and place for 300 frames.
    Playground elsewhere;
    for (const Type* kind : kinds) {
        const Instance& stands = create(*kind, 0, 0);
        const Sprite* pose = stands.sprite;
        play(300);
        CHECK(stands.sprite == pose);
        CHECK(stands.x == 0);
    }
}

TEST_CASE("a sushi leaves the cube every 21 frames") {
    Playground playground;
    // The aim comes first, since a sushi that finds none is gone at once.
    create(info<sushispawnertarget>, 100, 0);
    create(info<objdemoncubecred>, 100, 100).alarm[0] = 1;
    std::vector<int> left;
    for (int frame = 1; left.size() < 4 && frame < 200; frame++) {
        // A sushi is known by a rise in the count over one frame, which works as long as none
        // vanishes in the same frame.
        const int before = count<objHead_ball_cube_sushi>();
        play();
        if (count<objHead_ball_cube_sushi>() > before) left.push_back(frame);
    }
    REQUIRE(left.size() == 4);
    // With steps of 21 the four leave on frames 51, 72, 93 and 114.
    CHECK(left[0] == 51);
    for (std::size_t i = 1; i < 4; i++) CHECK(left[i] - left[i - 1] == 21);
}

TEST_CASE("the aim of the sushi swings by 50 to each side, and rests at every stop") {
    Playground playground;
    const Instance& aim = create(info<sushispawnertarget>, 100, 0);
    for (double stop : {50, 100, 150, 100, 50}) {
        // After 16 frames it is still on its way, and the next one brings it to the stop exactly.
        // With the 30 of rest, a stop takes 47 frames.
        play(16);
        CHECK(aim.x != stop);
        play();
        CHECK(aim.x == stop);
        play(30);
        CHECK(aim.x == stop);
    }
}

TEST_CASE("a sushi without an aim is gone at once; others spin by the clock, and none flies on for ever") {
    Playground playground;
    create(info<objHead_ball_cube_sushi>, 100, 100);
    CHECK_FALSE(exists<objHead_ball_cube_sushi>());
    create(info<sushispawnertarget>, 100, 0);
    for (double speed : {60, 30}) {
        game_speed = speed;
        const Instance& ball = create(info<objHead_ball_cube_sushi>, 100, 100);
        play();
        // The turn in one frame depends on how long the frame lasts: about 2.67 at speed 60 and
        // 5.33 at 30, the same in each second.
        CHECK(ball.turn == doctest::Approx(160 / speed));
    }
    game_speed = 60;
    // Both balls from the loop are still around here, and both must be gone by the end.
    play(400);
    CHECK_FALSE(exists<objHead_ball_cube_sushi>());
}

// ---- The day off

TEST_CASE("he chases for as long as there is somebody to chase, and the chainsaw counts him once") {
    PacifistVisit visit(roomPACCREDIT_5, true, true);
    play(20);
    auto& officer = *first(info<objofficercred11>);
    CHECK(officer.speed_x > 0);
    // With the one he runs after gone, he must stop within two frames.
    first(info<followmebich>)->remove();
    play(2);
    CHECK(officer.speed_x == 0);
    const double kills = kill_counter_get();
    create(info<objChainHitBox>, officer.x, officer.y);
    // The saw's box stays on him for three frames, and still the count may rise by no more than
    // one.
    play(3);
    CHECK_FALSE(exists<objofficercred11>());
    CHECK(kill_counter_get() == kills + 1);
}

TEST_CASE("who has been hurt does not come to wave") {
    PacifistVisit visit(roomPACCREDIT_1, true, true);
    const Instance& he = *first(info<objvuntaricred1>);
    // Going back to 0 shows that he follows the count each frame and is not hidden for good.
    for (int kills : {0, 1, 0}) {
        kill_counter_set(kills);
        play();
        CHECK(he.visible == (kills == 0));
    }
}

// ---- Everybody by name

TEST_CASE("whoever lives on his way is on the scroll") {
    // The pictures of the whole scroll in one flat list, to be counted by address.
    std::vector<const Sprite*> shown;
    for (const Neighbourhood& here : neighbourhoods())
        for (const auto& row : here.rows)
            for (const Resident& who : row) shown.push_back(&who.picture);
    // Their picture on the scroll is not the one of their type, so the search below would not find
    // it.
    const std::set<std::string_view> there_in_another_pose{"objLithium_1",           "objHead",
                                                           "objicedude_1",           "objChilly_sleep_2",
                                                           "objChilly_sleep_3",      "objJelly_fallendown",
                                                           "objPoofaloof_right",     "objSkyChest",
                                                           "objPrisonOfficer_Hide3", "objDemonicEye_idle"};
    for (std::string_view name : room_order()) {
        // The rooms are gone through in their order, and the check ends before this one.
        if (name == roomShadowLevel_1) break;
        for (const Placement& it : find_room(name)->everything()) {
            if (!it.type->is(info<objEnemy>) || there_in_another_pose.contains(it.type->name)) continue;
            const Sprite& picture = picture_of(*it.type);
            // Exactly one place is asked for: 0 means that somebody was left out, 2 that he is
            // shown twice.
            CHECK_MESSAGE(std::ranges::count(shown, &picture) == 1, it.type->name, " in ", name, " (", picture.name,
                          ") needs one place on the credits' scroll, in everybody.cpp; each one more in a level also "
                          "counts in the totals of state/kills.h");
        }
    }
}

TEST_CASE("whoever is on the scroll lives on his way") {
    // They come later in their rooms or look otherwise at first, and are known by who is there from the beginning.
    const std::map<std::string_view, std::string_view> known_by = {
        {"sprdoomsday_pac", "objHead"},
        {"sprIceboss_calm", "objIceboss_chase_rewrite"},
        {"sprite831", "objPrisonOfficer"},
        {"sprSheriffIdle", "objssintro"},
        {"passhead_middleclose3", "objclay_head"},
        {"sprOfficer_caprr", "objssintro"},
        {"sprOfficerStand", "obj_vuntwaterboss"},
        {"sprFreakCandy", "objOD_vuntari_auto"},
        {"sprSkyDemon_intro", "object1203"},
        {"sprPrisonDoctorCinema", "objgenoblock2"},
        {"sprhuman_shoot", "objHead"},
        {"demonqueen_idle_faceforward_smile", "objdemonqueenfightintro"}};
    std::set<std::string_view> looks, kinds;
    // Taken before any playground is built, as the loop builds one for each room while it walks
    // this list.
    const std::vector<std::string_view> rooms = room_order();  // a playground has one of its own
    for (std::string_view name : rooms) {
        if (name == roomPrison_cell) break;
        for (const Placement& it : find_room(name)->everything()) {
            kinds.insert(it.type->name);
            // A type without a sprite of its own takes it from the nearest parent that has one
            // set.
            const Type* like = it.type;  // asleep until he comes
            while (like->parent && !like->sprite) like = like->parent;
            // A sprite can be unset, or set to none at all; both come out as null here and add no
            // look.
            if (like->sprite.value_or(nullptr)) looks.insert((*like->sprite)->name);
        }
        Playground playground;
        go_to(name);
        // Thirty frames in the running room gather the looks that are put on only after the start,
        // which the placements alone do not show.
        for (int frame = 0; frame < 30; frame++) {
            play();
            for (const Instance& it : all<Instance>())
                if (it.sprite) looks.insert(it.sprite->name);
        }
    }
    for (const Neighbourhood& here : neighbourhoods())
        for (const auto& row : here.rows)
            for (const Resident& who : row) {
                // A picture in the table above is judged by the type placed in the room; any other
                // must have been seen itself.
                const auto late = known_by.find(who.picture.name);
                INFO(here.name, ": ", who.known_as);
                CHECK((late == known_by.end() ? looks.contains(who.picture.name) : kinds.contains(late->second)));
            }
}

TEST_CASE("the scroll hurries at the first sign of its end, and makes one fade for each frame at the last block") {
    Playground playground;
    auto& scroll = create(info<objEnemyCredits>, 176, 400);
    // Clears those that exist once the scroll is made, so that the one created below is the first
    // sign of the end.
    destroy_all<objCalm>();
    CHECK(scroll.speed == 0.2);
    create(info<objCalm>, 176, 390);
    play(60);
    CHECK(scroll.speed == 3);
    // Put 40 above the scroll, which at a speed of 3 is reached well within the 40 frames that
    // follow.
    create(info<objSolidBlock>, 176, scroll.y - 40);
    int touched = 0;
    for (int frame = 0; frame < 40; frame++) {
        play();
        touched += scroll.meets<objSolidBlock>() != nullptr;
    }
    // More than one frame of contact is needed, or one fade for each frame could not be told from
    // a single fade.
    CHECK(touched > 1);
    CHECK(count<objcreditsfade_3>() == touched);
    CHECK(frames_until_it_asks_for_a_room() < 500);
    CHECK(requested_room() == roomPACCREDIT_7);
}

// ---- The last visit

TEST_CASE("she brings her news, and the game begins anew") {
    PacifistVisit visit(roomPACCREDIT1_temp, true, true);
    CHECK(frames_until_it_asks_for_a_room() == 200);
    CHECK(requested_room() == roomPACCREDIT_8);
    // Lets the requested change of room happen, so that the wait below is for her second coming
    // and not for the room just left.
    play();
    CHECK(visit.until(in(roomPACCREDIT1_temp)).lines == 7);
    play();
    CHECK_FALSE(first(info<revedararuncred_1>)->visible);
    visit.until([] { return !exists<revedararuncred_1>(); });
    // The restart is known by being back in the first room of the order.
    CHECK(room.name == room_order().front());
}

// ---- Not on his way

TEST_CASE("two officers talk over his head, and one of them need not be there") {
    // The talk must have the same 20 lines without him, and he may only be there afterwards if he
    // was before.
    for (bool tom : {true, false}) {
        PacifistVisit visit("playground", true, true);
        if (tom) create(info<objSheriff_conclusion>, 64, 152);
        create(info<objOfficer_conclusion>, 191, 121);
        create(info<objPacifistconclusionobject>, 160, 128);
        CHECK(visit.until(exists<objVuntneu_sit>).lines == 20);
        CHECK(exists<objSheriff_conclusion3>() == tom);
        CHECK_FALSE(exists<objOfficer_conclusion>());
    }
}

TEST_CASE("left begins the evening at home anew, with the count that it began with") {
    PacifistVisit visit(roomCredits_8, true, true);
    // Keeps the present count of 0 as the one that the room began with; the restart has to bring
    // it back.
    write_level_entry();
    // He comes with the 79th frame, so he is missing after 78 and there one later.
    play(78);
    CHECK_FALSE(exists<objServant_credit>());
    play();
    REQUIRE(exists<objServant_credit>());
    // A count that differs from the stored one, so that its return to 0 can be seen.
    kill_counter_set(3);
    input::key(key_left, true);
    play(2);
    CHECK_FALSE(exists<objServant_credit>());
    CHECK(kill_counter_get() == 0);
    // Let go before the timing, so that the evening runs its 660 frames without being begun again.
    input::key(key_left, false);
    CHECK(frames_until_it_asks_for_a_room() == 660);
    CHECK(requested_room() == roomCOMPLETEGAME);
}
