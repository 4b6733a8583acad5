// Rooms that move on by themselves, after a while or at a touch.
#include "framework/timers.h"

#include "player/player1.h"
#include "runtime/sound.h"

OBJECT(RoomTimer, Instance).no_sprite();

// These timers set nothing but their length. With leads_to left empty, the alarm takes them to the
// next room.
VARIANT(storytimer2, RoomTimer, { frames = 10; });
VARIANT(object1535, RoomTimer, { frames = 20; });
VARIANT(object1536, RoomTimer, { frames = 40; });
VARIANT(objCinemaHold_DD, RoomTimer, { frames = 70; });
VARIANT(midtogood, RoomTimer, { frames = 70; });
VARIANT(midtogood_songending, RoomTimer, { frames = 5; });
VARIANT(next, RoomTimer, { frames = 100; });
VARIANT(objControl_Year, RoomTimer, { frames = 100; });
VARIANT(objbase, RoomTimer, { frames = 150; });
VARIANT(objCinemaHold_prison, RoomTimer, { frames = 155; });
VARIANT(objbase2, RoomTimer, { frames = 200; });
VARIANT(next200, RoomTimer, { frames = 250; });
VARIANT(object2047, RoomTimer, { frames = 250; });
VARIANT(storytimer, RoomTimer, { frames = 3100; });
VARIANT(credittimer, RoomTimer, { frames = 230; });

class storytimer3 : public RoomTimer {
public:
    // Set in the constructor because created() copies it into the alarm; a later change would not
    // move the alarm.
    storytimer3() { frames = 100; }
    void created() override {
        // The base call starts the alarm, without which this room would not move on.
        RoomTimer::created();
        stop_all_sounds();
    }
};
OBJECT(storytimer3, RoomTimer);

// ---- Places that lead on when touched

class objTransfer : public Instance {
public:
    // Health is carried over before the player is put away. The loop covers all players of this
    // type, not just the one who touched the exit.
    void leave() {
        go_to_next_room();
        for (objPlayer1& player : all<objPlayer1>()) {
            player.carry_health();
            put_away(player);
        }
    }
};
class objTransfer_2 : public objTransfer {};
OBJECT(objTransfer, Instance).no_sprite().box(0, 0, 16, 16).touches<objEntity>(&objTransfer::leave);
// The same exit, but answering to objPlayer alone, where the one above answers to any objEntity.
OBJECT(objTransfer_2, Instance).no_sprite().box(0, 0, 16, 16).touches<objPlayer>(&objTransfer::leave);
