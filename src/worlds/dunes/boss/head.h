#pragma once
// What the stages of the fight against the severed head share. They hand over in this order:
//
//   first_phase      he glides and spits, and fades
//   shooters         eleven dummies stand in for him
//   multishot        volleys and glides; he fades again
//   transformation   he calls down fire in the dark
//   multishot        once more, and faster
//   finale           what is left of him bites
//   remains          his last words
#include "enemies/enemy.h"
#include "player/weapons.h"

constexpr Point centre_stage{176, 112};
extern const Sound snd_goodnight;  // what he hums when the show is over

// Kill counts that change the show, if they are met exactly.
constexpr double hasty_at_kills = 82, first_level_emptied = 83, second_level_emptied = 92;

// Hangs in the air, whatever pushes it, and hurts. It is no resident: nobody counts it, and it leaves no soul.
class Floating : public objEnemy {
public:
    Floating();
    void destroyed() override {}
    void sawn() override {}
};

// The head in the flesh. He keeps his eyes on his guest.
class Head : public Floating {
public:
    void step() override;

protected:
    virtual bool is_the_last() const { return false; }  // whoever fells him has won
    Script gulp();                                      // tells that something is about to come up
    static constexpr int gulp_frames = 20;
};

// What is seen on the stage but isn't there.
class Apparition : public Bodiless {
public:
    void step() override;
    void draw(Canvas& canvas) override;
    bool rings() const override { return opacity >= 1; }

protected:
    void squash() { squash_left = 15; }
    Script fade_to(double goal, int frames);

private:
    int facing = 1, squash_left = 0;
};

// Whoever has been beaten holds still for a while at the last blow, and nobody else is seen.
class FreezeFrame : public Instance {
public:
    void created() override;
};

void freeze_the_end(const Head& head);  // the last blow has landed
