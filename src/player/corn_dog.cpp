// Vuntari baked into a corn dog: he moves as ever, but has no axe, no doors, and next to no health.
#include "cast/corn_dog.h"

#include "player/player1.h"
#include "player/weapons.h"
#include "state/globals.h"

class objChuckerSwitch;
class objCurseMagic_1;
class objcorndogescape_end;
class obj_microblasthit_corndog;

constexpr Looks battered{&sprPlayerLedgeGrab_corndog, &sprPlayerClimb,       &sprPlayerSlide_corndog,
                         &sprPlayerRun_corndog,       &sprPlayerRun_corndog, &sprPlayerIdle_corndog,
                         &sprPlayerJump_corndog,      &sprPlayerJump_corndog};

class objPlayer1_corndog : public objPlayer {
public:
    objPlayer1_corndog() { max_hp = 2; }
    void created() override {
        objPlayer::created();
        destroy_all<objAxe, obj_microblasthit_corndog>();
    }
    void step() override {
        pause_by_pad();
        grav = global.para && !global.genocide && !global.hungover ? parachute_gravity : usual_gravity;
        bear_the_story();
        forget_contacts();
        watch_pad();
        if (global.chainsawsprite) move_speed = chainsaw_speed;
        dash(false);
        switch_momentum(false);
    }
    void reach_the_end() {
        if (!is_awake()) return;
        create<objcorndogescape_end>(x, y);
        put_away(*this);
    }
    void be_cursed() {
        if (is_awake()) destroy();
    }

protected:
    bool too_ill_to_jump() const override { return false; }
    bool jump_shows() const override { return ground || on_ground() || jumps < jumps_max; }
    void choose_look() override {
        wear(battered);
        for (objPlayer1& on_foot : all<objPlayer1>()) on_foot.dress_beside_a_form(in_water);
    }
};
OBJECT(objPlayer1_corndog, objPlayer)
    .sprite(sprPlayerIdle_corndog)
    .touches<objChuckerSwitch>(&objPlayer1_corndog::reach_the_end)
    .touches<objCurseMagic_1>(&objPlayer1_corndog::be_cursed);
