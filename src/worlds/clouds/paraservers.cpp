// New arrivals come down under a para, land on their mark, and are somebody else from then on.
#include <utility>

#include "cast/observer_pictures.h"
#include "enemies/enemy.h"
#include "enemies/parachutes.h"
#include "runtime/path.h"
#include "state/kills.h"

class obj662;
class object744;
class object747;
class object749;
class objBloodBlock_Sky;
class objBloodIceBlock_2;
class objSkyPara;

MARKER(objPlatforminvis);  // where they land

// ---- Paras that have had enough of passengers

class DriftingPara : public Instance {
public:
    const Path* way = nullptr;
    void created() override {
        animation_speed = 0.2;
        follow(way->then(Path::go_on), 1);
    }
    void outside_room() override { destroy(); }
};
OBJECT(DriftingPara, Instance).sprite(sprSkyPara);

static const Path up_and_right{"up_and_right", {{0, 0}, {2, -12}, {10, -22}, {22, -27}, {28, -36}}};
static const Path up_and_left{"up_and_left", {{0, 0}, {-2, -12}, {-10, -22}, {-22, -27}, {-28, -36}}};
VARIANT(object1533, DriftingPara, { way = &up_and_right; });
VARIANT(object750, DriftingPara, { way = &up_and_left; });

// ---- Who has landed, but is not on the books yet: killing him is not counted

class Unregistered : public Walker {
public:
    const Type* parachute = nullptr;

    Unregistered() {
        facing = 1;
        damage = 0;
        remains = {.corpse = &sprSkyObserverDead, .blood_kind = &info<objBloodBlock_Sky>, .soul = nullptr};
    }
    void created() override {
        Walker::created();
        create(*parachute, x, y);
    }
    void sawn() override {  // but for this
        if (is_attacked) kill_counter_increment();
        Walker::sawn();
    }
    void destroyed() override {
        remains->bleeds_unhurt |= std::exchange(is_attacked, false);
        Walker::destroyed();
    }
};
OBJECT(Unregistered, Walker).sprite(sprSkyObserver);

// clang-format off
VARIANT(object697, Unregistered, { parachute = &info<objSkyPara>; remains->blood_kind = &info<objBloodIceBlock_2>; });
VARIANT(object747, Unregistered, { parachute = &info<object1533>; damage = 1; contact.lift = 1; });
VARIANT(object749, Unregistered, {
    parachute = &info<object750>; facing = -1; in_step = true; remains->bleeds_unhurt = true;
});
// clang-format on

// ---- On their way down

constexpr double sinking = 0.5;  // pixels a frame, through whatever is in the way

// By itself the heavy sort: he falls as well as sinks, and hurts nobody.
class Arrival : public objEnemy {
    bool ready = false;  // has landed

public:
    const Type* walker = &info<obj662>;

    Arrival() {
        hp = 2;
        damage = 0;
        y_bounce = 0.25;
    }
    void created() override {
        objEnemy::created();
        speed_y = sinking;
    }
    void land() {
        if (std::exchange(ready, true)) return;
        halt();
        show(sprSkyParaserverDrop, 0);
        act(let_the_walker_out());
    }

private:
    Script let_the_walker_out() {
        co_await after(8);
        if (take_damage > 0) co_await after(1);  // a blow that has just landed comes first, and may be the last
        static_cast<objEntity&>(create(*walker, x, y)).fall_damage = fall_damage;
        leave();
    }
    virtual void leave() { remove(); }  // nobody has died
};
OBJECT(Arrival, objEnemy).sprite(sprParaserverDrop_sky);

VARIANT(object696, Arrival, {}).touches<objPlatforminvis>(&Arrival::land);
VARIANT(object746, Arrival, { walker = &info<object747>; }).touches<object744>(&Arrival::land);
VARIANT(object748, Arrival, { walker = &info<object749>; }).touches<object744>(&Arrival::land);

// The light sort only sinks, and does not like to be touched.
class LightArrival : public Arrival {
public:
    LightArrival() {
        damage = 1;
        contact.lift = 1;
        grav = 0;
        air_frict = 2;
        chainsaw = kills;
        remains = {.corpse = &sprSkyParaserverDead, .blood_kind = &info<objBloodBlock_Sky>};
    }
    void touch(objPlayer& player) override {
        Arrival::touch(player);
        speed_y = sinking;
    }
};
OBJECT(LightArrival, Arrival).touches<objPlatforminvis>(&Arrival::land);

VARIANT(objSkyParaserver, LightArrival, {});

// An inspector. He comes only for those who have killed, seen or unseen, and no blow gets through to him.
class objSkyParasever_check : public LightArrival {
    static constexpr Point waiting_room{549, 320}, off_duty{-96, 208};

    void go(Point there) {
        x = there.x;
        y = there.y;
    }
    void leave() override { go(off_duty); }

public:
    objSkyParasever_check() { damage = 2; }
    void end_step() override {
        if (kill_counter_get() == 0) go(waiting_room);
    }
    void outside_room() override { freeze(*this); }
};
OBJECT(objSkyParasever_check, LightArrival);
