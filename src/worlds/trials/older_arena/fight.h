#pragma once
// The fight against the older brother. He takes turns at being several things: each of them makes the next and is gone.
// He has no health: every blow is a bead on his abacus, and with the fortieth the account is closed.
//
//   brother.cpp           what he looks like
//   turns.cpp             who is next; on foot and in the air
//   volley.cpp, rocks.cpp in six places, one after the other; with paperweights
//   shots.cpp             what he leaves to others to dodge
//   reckoning.cpp         the abacus, and how it ends
//   counting_house.cpp    where it happens
#include "enemies/charger.h"

constexpr int blows_he_can_take = 40;

// On foot he charges like any other charger; else he only looks where the player is.
class Brother : public Charger {
public:
    Brother();
    void step() override;
    void end_step() override { objEnemy::end_step(); }
    void hurt() override;
    void touch(objPlayer& player) override;
    void sawn() override {}  // nobody saws what is not in the books
    void destroyed() override;
    void draw(Canvas& canvas) override;

protected:
    virtual void struck() {}  // beside being counted
};

// What is to come of him while there is nothing of him to be seen.
class Absence : public Instance {
public:
    void step() override;

private:
    const Ref<objPlayer> prey = first<objPlayer>();
};

// One of four. An empty lot sends him home, unless that would leave the arena without any of him.
constexpr const Type* nobody = nullptr;
void draw_lots(std::initializer_list<const Type*> lots, Point at);

// A ring that closes in on where he will be.
void draw_appointment(Canvas& canvas, Point place, double share);

constexpr double flying_speed = 3;  // pixels a frame, whatever he flies for
