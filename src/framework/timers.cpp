// Rooms that move on by themselves, after a while or at a touch.
#include "player/player1.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "state/globals.h"
#include "state/room_names.h"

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

VARIANT(storytimer2, RoomTimer, { frames = 10; });
VARIANT(object1535, RoomTimer, { frames = 20; });
VARIANT(object1536, RoomTimer, { frames = 40; });
VARIANT(objControl_EndStory, RoomTimer, { frames = 50, leads_to = roomIntroduction1; });
VARIANT(objControl_Story_2, RoomTimer, { frames = 50, leads_to = roomIntroduction2; });
VARIANT(objCinemaHold_DD, RoomTimer, { frames = 70; });
VARIANT(objCinemaHold, RoomTimer, { frames = 70, leads_to = roomCheckPoint_5; });
VARIANT(objCinemaHold_pink, RoomTimer,
        { frames = 70, leads_to = global.hardcore ? roomRestarea_Pink : roomCheckPoint_4; });
VARIANT(midtogood, RoomTimer, { frames = 70, leads_to = roomIntroduction4_good; });
VARIANT(midtogood_songending, RoomTimer, { frames = 5, leads_to = roomCloudLevel_10; });
VARIANT(next, RoomTimer, { frames = 100; });
VARIANT(objControl_Year, RoomTimer, { frames = 100, leads_to = roomYear; });
VARIANT(objbase, RoomTimer, { frames = 150; });
VARIANT(objCinemaHold_prison, RoomTimer, { frames = 155; });
VARIANT(objbase2, RoomTimer, { frames = 200; });
VARIANT(next200, RoomTimer, { frames = 250; });
VARIANT(object2047, RoomTimer, { frames = 250; });
VARIANT(storytimer, RoomTimer, { frames = 3100; });
VARIANT(objControl_End, RoomTimer, { frames = 1, leads_to = roomENEMYCREDITS; });
VARIANT(credittimer, RoomTimer, { frames = 230; });
VARIANT(credittimer_geno, RoomTimer, { frames = 230, leads_to = room184; });
VARIANT(credittimer_geno2, RoomTimer, { frames = 230, leads_to = room186; });
VARIANT(credittimer_geno4, RoomTimer, { frames = 200, leads_to = roomGenoVuntEnd2; });
VARIANT(credittimer_su, RoomTimer, { frames = 230, leads_to = room189; });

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
        if (room.name == roomTransfer_DD2) go_to(global.hardcore ? roomRestarea_DD : roomCheckPoint_1);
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
