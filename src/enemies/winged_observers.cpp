// Observers with wings, of which they are prouder than they should be: the lift never tires, but neither does gravity,
// and so they bob. In the air they mind neither ledges nor walls. Any push ends the flight.
#include "cast/observer_pictures.h"
#include "enemies/observers.h"
#include "physics/terrain.h"

class objBloodIceBlock_2;
class objObserver_wing1;
class objObserver_wing2;

constexpr int run_up = 50, between_take_offs = 100;  // frames
constexpr double wing_lift = 3;                      // pixels a frame

class WingedObserver : public Observer {
public:
    bool tireless = false;  // takes off again and again
    bool sheds_wings = false;

    WingedObserver() {
        air_frict = 2;
        air_acc = 0.2;
        ground_acc = 0.4;
        fall_damage = 0;
        in_step = true;
        chainsaw = kills;
    }
    void created() override {
        Observer::created();
        alarm[0] = run_up;
    }
    void alarm0() override {
        y -= 1;
        speed_y = -wing_lift;
        if (tireless) alarm[0] = between_take_offs;
    }
    void end_step() override {
        if (speed_y < 0 && meets<objSolid>()) y = previous.y;  // the lift is blind: it would take him through a ceiling
        Observer::end_step();
        if (y > headroom) return;
        speed_y = 0;
        vsp = 1;
    }
    void destroyed() override {
        Observer::destroyed();
        if (!sheds_wings) return;
        create<objObserver_wing1>(x, y);
        create<objObserver_wing2>(x, y);
    }

private:
    // Whoever bobs or is knocked out of the room over its top is gone for good.
    static constexpr double headroom = 64;
};
OBJECT(WingedObserver, Observer);

// clang-format off
KIND(objWingedObserver, WingedObserver, sprite679, {
    looks.bump = &sprite679_bump; sheds_wings = true; remains = {.corpse = &sprObserverBlueDead};
});
KIND(objSkyWingedObserver, WingedObserver, sprSkyWingedObserver, {
    looks.bump = &sprSkyWingedObserver_bump; sheds_wings = true; remains = {.corpse = &sprSkyWingedObserverDead};
});
// The tireless one of the icy clouds.
KIND(object698, WingedObserver, sprSkyWingedObserver, {
    tireless = true; contact.lift = 1; chainsaw = finishes;
    remains = {.corpse = &sprSkyObserverDead, .blood_kind = &info<objBloodIceBlock_2>};
});
// clang-format on

// Not even running into somebody brings him down.
class objSkyWingedObserver2 : public WingedObserver {
public:
    objSkyWingedObserver2() {
        tireless = true;
        contact.lift = 1;
        remains = {.corpse = &sprSkyObserverDead};
    }
    void touch(objPlayer& player) override {
        WingedObserver::touch(player);
        alarm0();
    }
    void outside_room() override { freeze(*this); }
};
OBJECT(objSkyWingedObserver2, WingedObserver).sprite(sprSkyWingedObserver);
