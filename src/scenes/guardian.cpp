// Where the scenery ends, a stagehand sends him back. He leaves to the left, so such a place lies at the right end of
// level ground. It takes back the room's kills and its theme: only for rooms that have neither.
#include "cast/vuntari.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "scenes/actors.h"

class objCamera;
class objDevReject;
class objDevReject_drinkme;
class objHUD;
class objPlayerSpawnPoint;
class objSolidBlock;

MARKER(objguardianoftuvek);

static const Closing scr_vuntdevreject{{}, [] { destroy_all<objDevReject, objDevReject_drinkme>(); }};

static const Lines stagehand{
    {"Sorry, sir. Not through here.", nullptr, &so_chat},
    {"This bit isn't dry yet.", nullptr, &so_chat},
    {"We were told that you would take the door.#Everybody takes the door. It has a lamp.", nullptr, &so_chat},
    {"You never saw us.#And do wipe your feet. That's sky.", nullptr, &so_chat},
};

// Takes his place while he is shown out.
class objDevReject : public objEntity {
public:
    void created() override {
        objEntity::created();
        x_bounce = y_bounce = 0.5;
        hp = 100;
        grav = 0.2;
        animation_speed = 0.1;
        destroy_all<objPlayerSpawnPoint, objLevel>();
        alarm[0] = 165;
    }
    void step() override {
        if (meets<objguardianoftuvek>()) walk(-1);
        if (meets<objSolidBlock>()) walk(1);
    }
    void alarm0() override {
        show(sprPlayerIdle, 0.1);
        halt();
        facing = 1;
        talk(stagehand, scr_vuntdevreject);
    }
    void destroyed() override {
        destroy_all<objHUD, objCamera>();  // the new level brings its own
        begin_play(place());
    }

private:
    void walk(int side) {
        sprite = &sprPlayerRun;
        animation_speed = 0.2;
        facing = side;
        move(1, side < 0 ? 180 : 0);
        alarm[0] = 20;
    }
};
OBJECT(objDevReject, objEntity).sprite(sprPlayerIdle);
