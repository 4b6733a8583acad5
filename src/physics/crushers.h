#pragma once
// A block that waits above a place. When somebody steps below it thinks for a moment, falls, and crushes whoever is
// still there.
#include "physics/terrain.h"

class objPlayer;

// How one differs from the next.
struct CrusherKind {
    const Type* target;
    int charge = 25;  // frames of warning
    bool roars = true, shakes = true;
    bool stays_dazed = true;  // until it is back home
    bool hesitates = true;    // else it falls again and again, whoever is below
};

class Crusher : public objSolid {
public:
    enum { waiting, charging, falling, leaving } mood;
    int charge_timer = 0, attack_timer = 0;
    bool has_hit_ground = false;

    struct Looks {
        const Sprite *calm, *charged, *landed, *dazed;
    };
    explicit Crusher(const CrusherKind& kind = {&info<objPlayer>}, const Looks& looks = {});
    void created() override;
    void alarm0() override {}
    void end_step() override;
    void animation_end() override;
    void bury();

protected:
    Looks looks;
    virtual void leave() { begin_anew(); }  // each frame, once it has lain there
    void begin_anew();

private:
    const CrusherKind kind;
    Box column;  // whoever steps into it is thought about

    void fall();
};
