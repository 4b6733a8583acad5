#pragma once
// What bodies stand on, lean against and are carried by. Every piece of terrain is an objBlock.
#include "art/palette.h"
#include "physics/body.h"

class objBlock : public Instance {
public:
    bool breakable = true;
    bool semi_solid = false;
    bool can_crush = false;        // a pinned rider dies instead of stopping the block
    const Type* spares = nullptr;  // a kind that it neither pushes nor crushes, but passes over
    const Sprite* piece_sprite = nullptr;
    double hsp = 0, vsp = 0, hsp_max = 5, vsp_max = 5, cx = 0, cy = 0;
    bool fallthrough = false;
    bool collide_x = false, collide_y = false;  // its own move was stopped in this end step
    Ref<objObject> entity;                      // who bumped into it last
    std::vector<Ref<Instance>> stuck;           // attached from outside: moves and dies with the block
    std::vector<Ref<objEntity>> on_top;         // carried in the last moving step

    void created() override;
    void alarm0() override;
    void end_step() override;
    void destroyed() override;
    virtual void bumped() {}

protected:
    bool check_collision(double dx, double dy) const { return terrain_at(*this, dx, dy, fallthrough, vsp); }
    void gather(double dx, double dy);  // whom a move by this much will carry
    void carry();                       // ... and takes them along, or goes back
};

class objSolid : public objBlock {};    // walls: solid from every side
class objSemiSolid : public objBlock {  // one-way platforms: solid from above
public:
    objSemiSolid() { semi_solid = true; }
};

// What most rooms are made of. The ground's picture is painted over them.
class objSolidBlock : public objSolid {};
class objSemiSolidBlock : public objSemiSolid {};
class objDirtSlopeLeft : public objSolid {  // rises to the left
public:
    void created() override;
};
class objDirtSlopeRight : public objDirtSlopeLeft {};

void destroy_block(objBlock& block);  // unless it is unbreakable

// Loose ice and snow look like the ground of the frozen world.
constexpr Ramp ice{0xffffff, 0xd4eef8, 0x9cc8e4, 0x6a98c4};
