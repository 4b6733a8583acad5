#pragma once
// What the prison's officers share. None of them does harm, and no death of theirs is counted.
#include "enemies/enemy.h"

class objVuntDetain;

class Guard : public objEnemy {
public:
    const Type* struggle = nullptr;  // how he holds whom he catches, if he arrests anybody

    Guard() { damage = 0; }

protected:
    void shove(objPlayer& player, double lift);  // both are thrown apart
    void give_up_the_ghost();
    // Unless there is a struggle, which leaves a corpse of its own.
    void fall_apart(int blood_a_piece = 0, const Type& unless = info<objVuntDetain>);
    void vanish() { visible = false; }  // the struggle shows him
};

// Only the first of a room counts.
enum Siren { silent, wailing };
void raise_alarm(Siren siren, Point light = {576, 112});
void lower_alarm();

// Somebody at his post, who turns into the officer proper when he is removed.
class Post : public Instance {
public:
    const Type* officer = nullptr;
    double sets_out = -1;  // when the player is as near as this, if ever

    Post();
    void step() override;
    void destroyed() override { create(*officer, x, y); }

protected:
    bool player_is_within(double reach) const;  // from box to box
};
