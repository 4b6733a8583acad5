// Vuntari baked into a corn dog: he moves as ever, but has no axe, no doors, and next to no health.
#include "cast/corn_dog.h"

#include "player/form.h"
#include "player/weapons.h"

class objChuckerSwitch;
class objCurseMagic_1;
class objcorndogescape_end;
class obj_microblasthit_corndog;

constexpr Looks battered{&sprPlayerLedgeGrab_corndog, &sprPlayerClimb,       &sprPlayerSlide_corndog,
                         &sprPlayerRun_corndog,       &sprPlayerRun_corndog, &sprPlayerIdle_corndog,
                         &sprPlayerJump_corndog,      &sprPlayerJump_corndog};

class objPlayer1_corndog : public PlayerForm {
public:
    objPlayer1_corndog() {
        max_hp = 2;
        // PlayerForm starts looks as null and choose_look() dereferences it, so the form has to
        // point it at a set before its first look is chosen.
        looks = &battered;
    }
    void created() override {
        PlayerForm::created();
        // Clears what exists at this moment and no more; either kind created later would stay.
        destroy_all<objAxe, obj_microblasthit_corndog>();
    }
    void step() override {
        PlayerForm::step();
        dash(sides);
        switch_momentum(false);
    }
    void reach_the_end() {
        // Without this, a touch that comes while he is not awake would create a further
        // objcorndogescape_end.
        if (!is_awake()) return;
        create<objcorndogescape_end>(x, y);
        put_away(*this);
    }
    void be_cursed() {
        if (is_awake()) destroy();
    }
};
OBJECT(objPlayer1_corndog, PlayerForm)
    .sprite(sprPlayerIdle_corndog)
    .touches<objChuckerSwitch>(&objPlayer1_corndog::reach_the_end)
    .touches<objCurseMagic_1>(&objPlayer1_corndog::be_cursed);
