#pragma once
// Weapons are unseen companions. Their owner raises `press`, `hold` and `release`; the weapon turns these into an
// attack that poses him and, at a fixed frame, makes what hurts.
#include "physics/body.h"

class objPlayer;

class objWeapon : public Instance {
public:
    bool press = false, hold = false, release = false;  // answered at the end of the frame
    bool active = false;                                // it poses its owner
    Ref<objEntity> parent;
    Ref<Instance> bearer;  // in place of a parent: a runner, who only carries it
    double damage = 0, knockback = 0;

    void end_step() override;
    virtual void pressed() {}
    virtual void held() {}
    virtual void let_go() {}
};

// One press, one swing, however long the button is held.
class Swung : public objWeapon {
public:
    bool attacking = false;
    int attack = 0;  // frames into the swing
    int facing = 1;  // the owner cannot turn meanwhile

    void pressed() override;
    void end_step() override;

protected:
    int attack_time = 0, blow = 0;  // frames
    virtual void strike(objPlayer& owner) = 0;
    virtual void swung() {}
    virtual const Sprite& pose(const objPlayer& owner) const = 0;
};

class objAxe : public Swung {
public:
    objAxe();
    void pressed() override;
    void end_step() override;

protected:
    void strike(objPlayer& owner) override;
    void swung() override;
    const Sprite& pose(const objPlayer& owner) const override;
};

class objWhip : public Swung {  // he drinks, and nobody is hurt
public:
    objWhip();

protected:
    void strike(objPlayer& owner) override;
    const Sprite& pose(const objPlayer& owner) const override;
};

// `by` may be nobody. The push leads away from `from`, and a little up.
void deal_blow(objEntity& target, objEntity* by, double damage, double knockback, Point from);

// Rides on its owner for a few frames and hurts each body in it once.
class objHitBox : public Instance {
public:
    double width = 4, height = 4;  // to each side
    int life = 5;
    Ref<objEntity> parent, stick_to;
    double x_offset = 0, y_offset = 0;  // from whom it sticks to; ahead of him
    double damage = 0, knockback = 0;
    Box area;  // where it struck last

    void end_step() override;

private:
    void hit(objEntity& target);
    std::vector<Ref<Instance>> collided;
};

// What is seen but has no body to hurt: the axe rings off it.
class Bodiless : public Instance {
public:
    virtual bool rings() const { return true; }
};
