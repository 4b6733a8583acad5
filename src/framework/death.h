#pragma once
// A death under way. Scenes that only take him out of play remove all three at once.
#include "physics/tumbler.h"

class obj_deadnew : public Tumbler {
public:
    int player_id = 1;  // only the first player's corpse restarts the room

    void created() override;
    void step() override;
    void alarm0() override;
    void alarm1() override;
    void alarm4() override;
    void destroyed() override;
    void poisoned();
};

class crushdeathtimer : public Instance {
public:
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
