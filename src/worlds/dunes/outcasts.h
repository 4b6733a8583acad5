#pragma once
// What the outcasts share with their cousins in the ice.
#include "enemies/shots.h"

// Rises from the hand, hangs for a moment, then flies level.
class SlowMissile : public Shot {
public:
    int dir = 1;
    const Sound* launch_sound = &snd_outcast_throw;

    SlowMissile();
    void created() override;
    void outside_view() override { destroy(); }

private:
    Script fly();
};

// Lies where it fell until it is struck.
class FallenMask : public objEntity {
public:
    FallenMask();
    void destroyed() override { leave_corpse(*this, *sprite); }
};

// Somebody behind a mask, which he loses last.
class Masked : public objEnemy {
public:
    const Type* his_mask = nullptr;

    Masked();
    void draw(Canvas& canvas) override;
    void destroyed() override;
};

// Throw, pause, walk. His walk is blind to walls and edges: markers keep him to his street.
class Outcast : public Masked {
public:
    int direct = -1;
    bool chargenow = false;  // keeps his eye on the player; once he has lost him, never again
    const Type* missile;     // a SlowMissile
    struct {
        const Sprite *idle, *nudged_from_the_right, *walk, *toss;
    } looks;

    Outcast();
    void created() override;
    void alarm10() override { chargenow = true; }
    void leave_walls() override {}  // he may stop in the middle of a step
    void end_step() override;
    void touch(objPlayer& touched) override;
    virtual void meet_marker(Instance&) {}

private:
    Script throw_and_walk();
    virtual void hold_back() {}
    virtual void turn_round() {}
    virtual double hand_x() const { return x; }
};

// Stands still while the player is near, and stops at markers.
class Chucker : public Outcast {
    void alarm10() override;
    void hold_back() override;
    void turn_round() override;
    void meet_marker(Instance& marker) override;
};
