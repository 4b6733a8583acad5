// The way through the nightmare: who comes to it, and that it always leads on.
#include "pacifist_visit.h"
#include "physics/body.h"
#include "player/doors.h"
#include "player/player1.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "state/saves.h"
#include "visit.h"

class objimageofdeath_head;

TEST_CASE("six blows make the caged head speak, and her last word opens the gate") {
    PacifistVisit visit(roomNightmare, false, false);
    CHECK(visit.until([] { return exists<objPlayer>(); }).lines == 3);
    // The Ref turns false when the head is gone, so it can be asked after the last blow, when a
    // plain pointer could not.
    const Ref head = static_cast<objEntity*>(first(info<objimageofdeath_head>));
    for (int blow = 0; blow < 6; blow++) {
        // Asked before each blow, so she has to outlast five of them, 10 damage in all, and go
        // with the sixth, at 12.
        REQUIRE(head);
        head->take_damage += 2;
        play();
    }
    CHECK(!head);
    CHECK(visit.until(in(roomEscape_pass)).lines == 11);
    CHECK(room.name == roomEscape_pass);
}

TEST_CASE("only for one who has spared everybody the last steps lead into the nightmare") {
    for (auto [kills, next] : {std::pair{0, roomNightmare}, {1, roomShadowLevel_4}}) {
        CAPTURE(kills);
        Visit visit(roomShadowLevel_3, kills);
        visit.until([] { return exists<objPlayer1>(); });
        const Instance& door = *first(info<obj_door>);
        // Far enough to the left that he has to walk to the door.
        first<objPlayer1>()->x = door.x - 120;
        first<objPlayer1>()->y = door.y;
        // Steers him while it waits: right until he touches the door, then up. He may be missing
        // in some frames, and then neither key is down.
        visit.until([] {
            const auto* he = first<objPlayer1>();
            const bool is_there = he && he->meets<obj_door>();
            input::key(key_right, he && !is_there);
            input::key(key_up, is_there);
            return room.name != roomShadowLevel_3;
        });
        CHECK(room.name == next);
    }
}

TEST_CASE("whatever he does in the nightmare, it leads to the last door and counts nothing") {
    enum Deed { nothing, strikes, dies, comes_back };
    for (Deed deed : {nothing, strikes, dies, comes_back}) {
        CAPTURE(int(deed));
        Visit visit(roomNightmare);
        const auto he_plays = [] { return exists<objPlayer1>(); };
        visit.until(he_plays);
        if (deed == dies) {
            first<objPlayer1>()->destroy();
            // Two frames first, so that the wait below is not answered by the player who was there
            // before.
            visit.go_on(2);
            visit.until(he_plays);
        } else if (deed == comes_back) {
            CHECK(saved_game().room == roomNightmare);
            // Set before the room is entered, so that it is entered as after loading and not as
            // from the room before.
            global.just_loaded = true;
            go_to(saved_game().room);
            visit.go_on(2);
            visit.until(he_plays);
        } else if (deed == strikes) {
            first<objPlayer1>()->x = first(info<objimageofdeath_head>)->x - 24;
            for (int frame = 0; first(info<objimageofdeath_head>); frame++) {
                REQUIRE(frame < 400);
                // A stroke of 4 frames in every 40, so the 400 frames allowed leave him ten
                // strokes to bring her down.
                input::key('X', frame % 40 < 4);
                visit.go_on();
            }
        }
        // All four deeds end in the same room. A hundred seconds are allowed, as the scene may
        // have begun anew.
        visit.until([] { return room.name == roomShadowLevel_4; }, 6000);
        CHECK(kill_counter_get() == 0);
        CHECK(global.pacifist);
        visit.until(he_plays);
    }
}
