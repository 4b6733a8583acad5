#pragma once
// A death under way.
#include "physics/tumbler.h"

bool he_is_dead();  // and his room has yet to begin again: no music begins over him

// He is gone for good, and the room does not restart as it does after a death.
void take_player_away();

// Whoever lands the last blow has won, also if he would fall in the same frame: nothing here harms him any more.
// His foe says so in its step(), before anything can touch him.
void spare_the_winner();

// Each objLevel is one, and is told at once when player 1 dies.
class Mourner : public Instance {
public:
    virtual void player_died() = 0;
};

// While one exists, the story goes on with his death, and nothing begins again.
class FatalScene : public Instance {};

class obj_deadnew : public Tumbler {
public:
    int player_id = 1;            // only the first player's corpse restarts the room
    bool nobody_is_left = false;  // and nobody will be when he is back

    void created() override;
    void step() override;
    void alarm0() override;
    void alarm1() override;
    void alarm4() override;
    void destroyed() override;
    void poisoned();
};

// His body in a scene that goes on round it.
class DroppedBody : public Tumbler {
public:
    int player_id = 1;

    void created() override;
    void step() override;
    void destroyed() override;
};

class crushdeathtimer : public Instance {
public:
    bool nobody_is_left = false;

    void created() override;
    void step() override;
    void alarm0() override;
    void alarm1() override;
};

class objImdonefor : public Instance {
public:
    void created() override;
    void step() override;
};
