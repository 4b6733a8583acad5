// The tomb, the can, the dream and the guest in it.
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "player/player1.h"
#include "runtime/clock.h"
#include "runtime/sound.h"
#include "stage.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "state/saves.h"
#include "visit.h"

// Plays the second challenge room by room and checks what becomes of the player, the music, the
// guest and the saved game. A test enters a room through ChallengeVisit, moves things or presses
// keys, lets frames pass with go_on or until, and then looks at the result. Frame counts returned
// by until serve as measurements. Classes that are only declared here are reached through info, as
// plain instances. The last test instead runs whole stretches through stage with stored keys.
class fruitjuicechat;
class headkaiflash;
class objDevReject_drinkme;
class objLevel_juice;
class objPlayer1_juice;
class objPlayerSpawnPoint;
class objVunt_rundemon;
class obj_demon;
class obj_demon_chase;
class obj_demon_tear;
class obj_kaizoendbutton;
class objdrinkme;
class objfruitchat;
class objoptionsbg;
class objshakekai;

namespace {

class ChallengeVisit : public Visit {
public:
    explicit ChallengeVisit(std::string_view where) : Visit(where) { play(2); }
    // Swaps whoever is on foot for the form with juice. The old one has to go first, or
    // first<objPlayer>() might find him instead, and the new one must stand as soon as
    // objLevel_juice is created, since the result is used at once.
    objPlayer& with_juice(Point place) {
        for (objPlayer1& on_foot : all<objPlayer1>()) on_foot.remove();
        create<objPlayerSpawnPoint>(place.x, place.y);
        create<objLevel_juice>(0, 0);
        return *first<objPlayer>();
    }
};

bool has_gone_to(std::string_view name) { return room.name == name; }

}

TEST_CASE("she tells him what she wants, and 139 frames later he may go") {
    ChallengeVisit visit(roomkaizo_dungeon_intro);
    visit.until(is_textbox_active);
    visit.until([] { return !is_textbox_active(); });
    // The tolerance of doctest grows with the value: 0.02 of about 140 lets 137 to 141 frames
    // pass.
    CHECK(visit.until(exists<objPlayer1>) == doctest::Approx(139).epsilon(0.02));
    CHECK(first<objPlayer1>()->x == 80);
}

TEST_CASE("the music changes on the way into the tomb, and comes back after a death") {
    ChallengeVisit visit(roomkaizo_dungeon_intro);
    go_to(challengeroom2waitintroduction);
    visit.go_on();
    CHECK(room.name == roomkaizo_dungeon);
    CHECK(playing(snd_kaizo2level));
    CHECK_FALSE(playing(snd_kaizo2intro));
    // His death must silence the tune within 10 frames and have it back by 120.
    first<objPlayer1>()->destroy();
    visit.go_on(10);
    CHECK_FALSE(playing(snd_kaizo2level));
    visit.go_on(110);
    CHECK(playing(snd_kaizo2level));
}

TEST_CASE("the treasure gives him back where he touched it, whatever becomes of the scene") {
    enum { reads_fast, is_broken_in_the_middle, is_broken_at_once };
    for (int what : {reads_fast, is_broken_in_the_middle, is_broken_at_once}) {
        CAPTURE(what);
        ChallengeVisit visit(roomkaizo_dungeon_4);
        // The class is only declared above, so the compiler knows no way from it to Instance; the
        // cast relies on the Instance part standing at the start of the object.
        const Point treasure = reinterpret_cast<Instance*>(first<fruitjuicechat>())->place();
        first<objPlayer1>()->x = treasure.x + 8;
        first<objPlayer1>()->y = treasure.y + 8;
        visit.until([] { return first(info<objfruitchat>) != nullptr; }, 5);
        CHECK_FALSE(exists<objPlayer1>());
        if (what == is_broken_in_the_middle) visit.until(is_textbox_active);
        // Ends the scene early, either once its text is up or before. The player must come back
        // all the same, and only once.
        if (what != reads_fast) first(info<objfruitchat>)->destroy();
        visit.until(exists<objPlayer1>, 3000);
        CHECK(std::abs(first<objPlayer1>()->x - treasure.x) < 16);
        CHECK(count<objPlayer1>() == 1);
        CHECK_FALSE(is_textbox_active());
        CHECK(count(info<headkaiflash>) + count(info<objshakekai>) == 0);
        // The end of the scene does not lift this; only waking up in the next room does.
        CHECK(global.cantpause);
        go_to(roomLevel_Illusionwakeup);
        visit.go_on();
        CHECK_FALSE(global.cantpause);
    }
}

TEST_CASE("nobody passes his breakfast") {
    ChallengeVisit visit(roomLevel_Illusionwakeup);
    objPlayer1& him = *first<objPlayer1>();
    him.x = 212;
    visit.until([] { return first(info<objDevReject_drinkme>) != nullptr; }, 10);
    visit.until(exists<objPlayer1>);
    // He is gone for a while during the rejection, so he is looked up anew rather than through the
    // reference him.
    CHECK(first<objPlayer1>()->x < 208);
    CHECK(first(info<objdrinkme>) != nullptr);

    first<objPlayer1>()->x = 160;
    visit.until([] { return first(info<objPlayer1_juice>) != nullptr; }, 120);
    CHECK(first(info<objdrinkme>) == nullptr);
    CHECK(first<objPlayer>()->hp == 12);
}

TEST_CASE("each door opens to one of his forms alone") {
    for (bool drunk : {false, true})
        for (bool at_dream_door : {false, true}) {
            CAPTURE(drunk);
            CAPTURE(at_dream_door);
            ChallengeVisit visit(roomkaizo_dungeon);
            objPlayer& him = drunk ? visit.with_juice({60, 192}) : *first<objPlayer>();
            Door& door = reinterpret_cast<Door&>(
                create(at_dream_door ? info<obj_door_kaizo> : info<obj_door>, him.x, him.y - 8));
            // The door stands where he is and leads to the following room, so holding up is all it
            // takes if it accepts him.
            door.myroom = Door::to_next;
            input::key(key_up, true);
            visit.go_on(80);
            // On foot only obj_door may let him through, with juice only obj_door_kaizo; in the
            // other two rounds he must still be in the first room.
            CHECK(has_gone_to(roomkaizo_dungeon_2) == (drunk == at_dream_door));
        }
}

TEST_CASE("with juice a key or the d-pad makes him dash, but no shoulder button") {
    // The count is no real button and stands for the round played on the keyboard.
    for (PadButton button : {pad_button_count, pad_right, pad_right_shoulder}) {
        CAPTURE(button);
        const bool by_key = button == pad_button_count;
        ChallengeVisit visit(roomkaizo_dungeon);
        if (!by_key) input::pad(0, true);
        objPlayer& him = visit.with_juice({60, 192});
        visit.go_on(3);
        // Down, up and down again, three frames each: a dash needs the second tap.
        for (bool down : {true, false, true}) {
            if (by_key)
                input::key(key_right, down);
            else
                input::pad_button(0, button, down);
            visit.go_on(3);
        }
        CHECK((him.move_speed == 2.5) == (button != pad_right_shoulder));
        // Unplugs the pad, so that the next round does not begin with it.
        input::pad(0, false);
    }
}

TEST_CASE("the guest waits half a second, keeps within his dash, and is a butterfly while nobody is there") {
    ChallengeVisit visit(roomLevel_IllusionRUN);
    Instance& guest = *first(info<obj_demon_chase>);
    // With the two frames of the constructor 28 have passed, and the guest has not stirred.
    visit.go_on(26);
    CHECK(guest.x == 24);
    first<objPlayer>()->x = 1700;
    double fastest = 0;
    for (int i = 0; i < 200; i++) {
        const double before = guest.speed_x;
        visit.go_on();
        // He may gain 0.05 a frame, with a little room for rounding. From rest that takes 50
        // frames to reach 2.5, well within the 200 played.
        CHECK(guest.speed_x - before <= 0.0501);
        fastest = std::max<double>(fastest, guest.speed_x);
    }
    CHECK(fastest == 2.5);
    for (objPlayer& him : all<objPlayer>()) him.remove();
    visit.go_on(2);
    CHECK(std::string(guest.sprite->name) == "butterfly1");
    CHECK(guest.speed_x == 0);
}

TEST_CASE("who is caught is on his way 450 frames later, even if the guest cannot finish") {
    for (bool finishes : {true, false}) {
        CAPTURE(finishes);
        ChallengeVisit visit(roomLevel_IllusionRUN);
        visit.until([] { return first(info<obj_demon_tear>) != nullptr; }, 300);
        visit.go_on();
        CHECK_FALSE(exists<objPlayer>());
        if (!finishes) {
            visit.go_on(150);
            first(info<obj_demon_tear>)->destroy();
        }
        // Both rounds add up to the same: 450 at a stretch, or 150 before the tear is destroyed
        // and 300 after it.
        CHECK(visit.until([] { return has_gone_to(room_Illusion_waitperiod); }) == (finishes ? 450 : 300));
        CHECK(visit.until([] { return has_gone_to(roomLevel_Illusion3); }) == 50);
    }
}

TEST_CASE("the guest has nothing against him on foot") {
    ChallengeVisit visit(roomLevel_IllusionRUN);
    for (objPlayer& him : all<objPlayer>()) him.remove();
    objPlayer1& him = create<objPlayer1>(first(info<obj_demon_chase>)->x, 192);
    visit.go_on(60);
    CHECK(exists<objPlayer1>());
    CHECK(him.hp == 12);
}

TEST_CASE("what comes out of a parcel runs to the bait, and stands without one") {
    for (bool baited : {true, false}) {
        CAPTURE(baited);
        ChallengeVisit visit(roomkaizo_dungeon_3);
        if (!baited) first(info<objVunt_rundemon>)->destroy();
        Instance& it = create(info<obj_demon>, 1150, 184);
        visit.go_on(120);
        // Within 120 frames he must cover more than 30 pixels with the bait there, and must not
        // without it.
        CHECK((it.x > 1180) == baited);
    }
}

TEST_CASE("a challenge takes nothing from the story") {
    ChallengeVisit visit(roomkaizo_dungeon);
    kill_counter_set(0);
    save_game(roomLevel3_1_fixed);
    // The save holds a count of 0 while the running count is 1, so the two can be told apart
    // further down.
    kill_counter_increment();
    go_to(roomkaizo_dungeon_2);
    visit.go_on(5);
    CHECK(kill_counter_get() == 1);
    CHECK(saved_game().room == roomLevel3_1_fixed);

    go_to(roomMainMenu_clean);
    visit.go_on(5);
    // Sets off the menu's alarm directly, without going through its entries. The room it leads to
    // and the count of 0 both come from the save.
    create(info<objoptionsbg>, 0, 0).alarm[6] = 1;
    visit.until([] { return has_gone_to(roomLevel3_1_fixed); }, 20);
    CHECK(kill_counter_get() == 0);
    first<objPlayer1>()->destroy();
    visit.go_on(120);
    CHECK(kill_counter_get() == 0);
    CHECK(global.pacifist);
}

TEST_CASE("after tea there is a way home") {
    ChallengeVisit visit(roomLevel_Illusionfinish_pre);
    visit.until([] { return has_gone_to(roomLevel_Illusionfinish); }, 300);
    CHECK(playing(snd_kai2end));
    visit.until([] { return first(info<obj_kaizoendbutton>) != nullptr; });
    // The key is held for two frames and then released before the room is looked at; any other
    // room will do.
    input::key('Z', true);
    visit.go_on(2);
    input::key('Z', false);
    visit.go_on(3);
    CHECK(room.name != roomLevel_Illusionfinish);
}

TEST_CASE("nothing on the way depends on chance: the same keys always lead on") {
    const std::pair<std::string_view, std::string_view> ways[] = {
        {roomkaizo_dungeon, roomkaizo_dungeon_2},          {roomkaizo_dungeon_2, roomkaizo_dungeon_3},
        {roomkaizo_dungeon_3, roomkaizo_dungeon_4},        {roomLevel_Illusion1, roomLevel_Illusion2},
        {roomLevel_IllusionRUN, room_Illusion_waitperiod}, {roomLevel_Illusion3, roomLevel_Illusion4},
        {roomLevel_Illusion4, roomLevel_Illusion5},
    };
    for (auto& [from, to] : ways) {
        CAPTURE(from);
        const std::string here(from), there(to);
        // The seed is fixed, so each run repeats exactly. The names are copied into strings first
        // because a string_view cannot be joined with +.
        CHECK(stage(here + ' ' + way_through(from) + " --seed 7 --until " + there).code == 0);
    }
}
