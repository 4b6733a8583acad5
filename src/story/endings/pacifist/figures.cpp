// Those who walk home together, and who stand together at the picnic. Elsewhere they only stand.
#include "cast/steward.h"
#include "cast/vuntari.h"
#include "runtime/chance.h"
#include "runtime/instance.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "story/endings/neutral/party.h"
#include "story/endings/pacifist/figure_pictures.h"

// One speed for them all keeps their distances while they walk; where each stops depends only on
// how long he walks.
constexpr double homeward = 0.3;  // pixels a frame

// Acts in two rooms and merely stands in others. A kind must fill in its four pictures and
// walks_for before created runs, as walk_home uses walks at once.
class Companion : public Instance {
public:
    const Sprite *looks_up = nullptr, *sees_it = nullptr;  // at the picnic
    const Sprite *walks = nullptr, *stands = nullptr;      // on the way home
    int walks_for = 0;                                     // frames

    void created() override {
        if (room.name == roomPACCREDIT_4) act(look_up());
        if (room.name == roomPrison_cell_outside) act(walk_home());
    }
    // Has to go off after the 110 frames of look_up, which would otherwise put looks_up back over
    // it.
    void alarm1() override { sprite = sees_it; }  // set by the cube

protected:
    virtual Script walk_home() {
        show(*walks, 0.1);
        // A random first frame keeps the walkers from marching in step.
        frame = random_whole(0, walks->frames - 1);
        move(homeward, 0);
        co_await after(walks_for);
        halt();
        sprite = stands;
    }

private:
    Script look_up() {
        co_await after(110);
        sprite = looks_up;
    }
};
OBJECT(Companion, Instance);

// 750 frames at 0.3 take him 225 pixels; the officer below goes 210.
KIND(objofficercred1_1, Companion, sprSheriffIdle_1, {
    looks_up = &sprSheriffIdleLookup_1;
    sees_it = &sprSheriffIdleLookup_2;
    walks = &sprTom_ending_walk_mo;
    stands = &sprSheriffIdle_1;
    walks_for = 750;
    animation_speed = 0.2;
});
KIND(objofficercred1, Companion, sprite831, {
    looks_up = &sprite1514_lookup1;
    sees_it = &sprite1514_lookup2;
    walks = &sprOfficer_ending_runr_1;
    stands = &sprite831;
    walks_for = 700;
    animation_speed = 0;
});

class objvuntaricred4 : public Companion {
public:
    objvuntaricred4() {
        looks_up = &sprite1629;
        sees_it = &vuntaricred1;
        walks = &sprPlayerRun;
        stands = &sprPlayerIdle;
        walks_for = 980;
        animation_speed = 0.2;
    }

protected:
    // Waits for the common walk to end, 294 pixels on, then stands for 50 frames before turning
    // round to face the others.
    Script walk_home() override {
        co_await Companion::walk_home();
        co_await after(50);
        stretch.x = -1;
    }
};
OBJECT(objvuntaricred4, Companion).sprite(sprPlayerIdle);

class objdemoncred : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        if (room.name != roomPrison_cell_outside) return;
        move(homeward, 0);
        // Ten frames fewer than objvuntaricred4 walks, so 291 pixels.
        alarm[0] = 970;
    }
    void alarm0() override { halt(); }
};
OBJECT(objdemoncred, Instance).sprite(sprdoomsday_pac);

// ---- Those who have nobody to fear, and so are only there when nobody was hurt

class Unhurt : public Instance {
public:
    // Settles visibility at once, so that nobody flashes up before the first step.
    void created() override { step(); }
    void step() override { visible = kill_counter_get() == 0; }
};
OBJECT(Unhurt, Instance);

KIND(objvuntaricred1, Unhurt, sprvuntaricred1, { animation_speed = 0.15; });
KIND(objdoctorcred1, Unhurt, sprdoctorcred1, { animation_speed = 0.2; });
KIND(objhappycred1, Unhurt, sprhappycred1, { animation_speed = 0.1; });
