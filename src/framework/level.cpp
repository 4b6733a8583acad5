// What makes a room playable: a HUD, a camera, and a player at the spawn point.
#include "effects/camera.h"
#include "framework/hud.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "player/death.h"
#include "runtime/game.h"
#include "runtime/room.h"

MARKER(objPlayerSpawnPoint);

// Lies where the room begins, for as long as a corpse would; nobody sees it.
class objGameOver : public objEntity {
public:
    void created() override {
        objEntity::created();
        x_bounce = y_bounce = 0.5;
        hp = 100;
        stop(snd_Intro);
    }
};
OBJECT(objGameOver, objEntity).no_sprite();

// The forms begin like him, each with its own company.
class LevelStart : public Mourner {
public:
    void player_died() override {
        create<objGameOver>(0, 0);
        stop(snd_rroverworld);
    }

protected:
    Instance* begin(const Type& hud, const Type& camera, const Type& player) {
        auto& display = static_cast<objHUD&>(create(hud, 0, 0));
        auto& follower = static_cast<Camera&>(create(camera, 0, 0));
        Instance* spawn = first(info<objPlayerSpawnPoint>);
        if (!spawn) return nullptr;
        Instance& he = create(player, spawn->x, spawn->y);
        display.target = he;
        follower.target = he;
        return &he;
    }
};

class objLevel : public LevelStart {
    void created() override { begin(info<objHUD>, info<objCamera>, info<objPlayer1>); }
};
class objLevel_corndog : public LevelStart {
    void created() override { begin(info<objHUD>, info<objCamera_corndog>, info<objPlayer1_corndog>); }
};
class objLevel_juice : public LevelStart {
    void created() override { begin(info<objHUD_juice>, info<objCamera_juice>, info<objPlayer1_juice>); }
};
class objLevel_boatleg : public LevelStart {
    void created() override {
        Instance* legs = begin(info<objHUD>, info<objCamera_boatlegs>, info<objPlayer1_boatleg>);
        if (!legs) return;
        legs->depth = layer("Instances_2");
        play(snd_happydemonparty);
    }
};

OBJECT(LevelStart, Instance).no_sprite();
OBJECT(objLevel, LevelStart);
OBJECT(objLevel_corndog, LevelStart);
OBJECT(objLevel_juice, LevelStart);
OBJECT(objLevel_boatleg, LevelStart);
