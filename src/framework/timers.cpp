// Rooms that move on by themselves, after a while or at a touch.
#include "framework/room_names.h"
#include "player/player1.h"
#include "runtime/room.h"
#include "runtime/sound.h"

class RoomTimer : public Instance {
public:
    int frames = 0;
    std::string_view leads_to;  // the next room when empty

    void created() override { alarm[0] = frames; }
    void alarm0() override {
        if (leads_to.empty())
            go_to_next_room();
        else
            go_to(leads_to);
    }
};
OBJECT(RoomTimer, Instance).no_sprite();

#define ROOM_TIMER(name, after, target) \
    class name : public RoomTimer {     \
    public:                             \
        name() {                        \
            frames = after;             \
            leads_to = target;          \
        }                               \
    };                                  \
    OBJECT(name, RoomTimer)
#define NEXT_ROOM ""

ROOM_TIMER(storytimer2, 10, NEXT_ROOM);
ROOM_TIMER(object1535, 20, NEXT_ROOM);
ROOM_TIMER(object1536, 40, NEXT_ROOM);
ROOM_TIMER(objControl_EndStory, 50, roomIntroduction1);
ROOM_TIMER(objControl_Story_2, 50, roomIntroduction2);
ROOM_TIMER(objCinemaHold_DD, 70, NEXT_ROOM);
ROOM_TIMER(objCinemaHold, 70, roomCheckPoint_5);
ROOM_TIMER(objCinemaHold_pink, 70, roomCheckPoint_4);
ROOM_TIMER(next, 100, NEXT_ROOM);
ROOM_TIMER(objControl_Year, 100, roomYear);
ROOM_TIMER(objbase, 150, NEXT_ROOM);
ROOM_TIMER(objCinemaHold_prison, 155, NEXT_ROOM);
ROOM_TIMER(objbase2, 200, NEXT_ROOM);
ROOM_TIMER(next200, 250, NEXT_ROOM);
ROOM_TIMER(object2047, 250, NEXT_ROOM);
ROOM_TIMER(storytimer, 3100, NEXT_ROOM);
ROOM_TIMER(objControl_End, 1, roomENEMYCREDITS);

class storytimer3 : public RoomTimer {
public:
    storytimer3() { frames = 100; }
    void created() override {
        RoomTimer::created();
        stop_all_sounds();
    }
};
OBJECT(storytimer3, RoomTimer);

class objAlertSystem_2 : public Instance {
    void created() override { alarm[0] = 1; }
    void alarm0() override {
        if (room.name == roomTransfer_DD2) go_to(roomCheckPoint_1);
    }
};
OBJECT(objAlertSystem_2, Instance).no_sprite();

// ---- Places that lead on when touched

class objTransfer : public Instance {
public:
    void leave() {
        go_to_next_room();
        for (objPlayer1& player : all<objPlayer1>()) {
            player.user0();  // hands his health over
            put_away(player);
        }
    }
};
class objTransfer_2 : public objTransfer {};
OBJECT(objTransfer, Instance).no_sprite().box(0, 0, 16, 16).touches<objEntity>(&objTransfer::leave);
OBJECT(objTransfer_2, Instance).no_sprite().box(0, 0, 16, 16).touches<objPlayer>(&objTransfer::leave);
