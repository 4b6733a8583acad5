#pragma once
// Walls of ice.
#include "physics/terrain.h"

class SlipperyBlock : public objSolid {
public:
    void created() override;
};
class objIceBlock : public SlipperyBlock {};      // everybody slides
class objIceBlock_2_1 : public SlipperyBlock {};  // enemies do, and the title character a little
class objIceBlock_2 : public objSolid {};         // looks it, but is safe to walk on
