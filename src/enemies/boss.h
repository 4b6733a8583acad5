#pragma once
// The body that bosses on foot share: it moves by a velocity of its own, hurts by its touch, flashes red when it is
// hit and is destroyed at no health, which is nobody's kill. A boss brings his mind as think(), his looks and his end.
//
// Walls do not stop him: whatever solid he is in lifts him out at its top. So an arena has a flat floor, at least
// 32 pixels thick, and no other solid within his reach.
#include "physics/body.h"

class BossBody : public objEntity {
public:
    // Tuning
    double health_current = 60;
    double amount_damage = 2, amount_knockback = 4;  // to a player who touches him
    double speed_max = 3.5;                          // sideways only
    double accel_gravity = 0.22;
    double accel_air = 0.03, accel_ground = 0.05;  // for his mind to apply
    double frict_air = 0.06, frict_ground = 0.03;  // while he is not driven the way he moves
    int invincible_duration = 90;                  // after each hit, if invincible_when_hit
    bool ignore_player_knockback = false;          // touching the player does not stop him
    bool is_demonic_charge = false;                // a hit does not stop him

    // State
    Point velocity;  // pixels a frame. Hides the built-in motion, which a boss never has
    bool is_on_ground = true;
    int direction_current = 0;             // where his mind drives him: -1, 0 or 1
    int direction_last = 0;                // where it last did: he looks that way
    const Type* target_current = nullptr;  // his touch hurts only while this is &info<objPlayer1>

    static constexpr int flash_frames = 10;  // `white` in the frame of a hit

    void end_step() override;
    void draw(Canvas& canvas) override;
    void report(Fields& fields) const override;
    Point drawn_scale() const override;

    bool has_target() const { return target_current && first(*target_current); }
    Colour flash_tint() const;  // for whoever draws himself

protected:
    virtual void think() {}
    void hurt_by_touch();  // all the end step of one who hovers
    void count_down();
    bool take_in_damage(bool shielded = false);  // true if a hit has landed
    void die_at_no_health();

private:
    void move_body();
};

// Is hit, dies, and thinks: once more even in the frame of his death.
class parBoss : public BossBody {
public:
    void step() override;
};

// Thinks between the hit and her death, and so may still prevent it.
class parBoss_demonqueen : public BossBody {
public:
    void step() override;
};

// Thinks first, and learns of a hit a frame later.
class parBoss2 : public BossBody {
public:
    bool force_invincible = false;  // hits are dropped
    bool damaged_flag = false;      // set by each hit that lands, for his mind to clear

    parBoss2() { health_current = 30; }
    void step() override;
};
