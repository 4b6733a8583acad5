// Rooms for trying things out; no door leads here.
#include "cast/portraits.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "worlds/picnic/land.h"

// One screen and a floor.
ROOM(empty, Picnic) {
    plan.bare().map(R"(
######################
######################
)");
}

// Three speakers and the one question.
ROOM(roomTalks, Picnic) {
    plan.map(R"(
######################
######################
)")
        .entry([] {
            textbox_set_alignment(0, -1);
            // The three speakers are queued first and the question last, so the order of these
            // calls is the order of the talk.
            textbox_queue_dialog("(Is it rude to arrive at a picnic with an axe?)", &wo_7, {}, &so_vuntarichat);
            textbox_queue_dialog(
                "Good evening, sir.^2 Would you mind putting that down? We have had complaints from the "
                "sandwiches, the salad, two of the chairs and a gentleman who prefers to be called a pudding.",
                &wo_1, {}, &so_officerchat);
            textbox_queue_dialog("^1...sushi?^0 I have some left. I always have some left.", &pink1, {},
                                 &so_revedarachat);
            // Only kill decides the reply, so the first argument has no name. The callback
            // captures nothing and can run long after this entry code has returned.
            textbox_queue_question([](int, bool kill) { say(kill ? "He chose the axe." : "He chose to leave."); });
        });
}
