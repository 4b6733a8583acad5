// The nightmare with the head in the cage.
#include "pacifist_visit.h"
#include "physics/body.h"
#include "player/player.h"
#include "state/room_names.h"

class objimageofdeath_head;

TEST_CASE("six blows make the caged head speak, and her last word opens the gate") {
    PacifistVisit visit(roomNightmare, false, false);
    CHECK(visit.until([] { return exists<objPlayer>(); }).lines == 3);
    const Ref head = static_cast<objEntity*>(first(info<objimageofdeath_head>));
    for (int blow = 0; blow < 6; blow++) {
        REQUIRE(head);
        head->take_damage += 2;
        play();
    }
    CHECK(!head);
    CHECK(visit.until(in(roomEscape_pass)).lines == 11);
    CHECK(room.name == roomEscape_pass);
}
