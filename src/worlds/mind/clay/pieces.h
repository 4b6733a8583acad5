#pragma once
// The clay head comes in pieces: a head for each phase of the fight, two hands, two eyes, and a nose while she needs
// one. Nothing can harm them. Each head runs its phase from the room's start, and cues the other pieces by their
// alarms.
#include "runtime/instance.h"

// All of them hover round a height of their own.
class ClayPiece : public Instance {
public:
    double anchorY = 50, frequency = 0.1, amplitude = 2;
    double weight = 0, falling = 0;  // what she lets go falls the faster the longer
    int timer = 0;
    void step() override;
    void report(Fields& fields) const override;
};

// At the first there is of a kind; at him, unless told otherwise.
constexpr bool startled = true;
void she_looks_at(const Type& kind, bool startled = false);

// What throws, spits or announces. With its heart broken she can do none of it.
class ClayAttack : public Instance {};

// 1 to 6, by the head that is there; 0 without one.
int phase_of_the_head();

// Where the attacks begin.
constexpr Point before_left_eye{108, 20}, before_right_eye{224, 26};
constexpr Point left_wrist{81, 168}, right_wrist{287, 168};
constexpr Point wounds[] = {{84, 64}, {119, 95}, {161, 71}, {206, 99}, {229, 62}, {283, 75}};
constexpr Point left_end{14, 205}, right_end{337, 205};  // of the ground, from below

// Whatever she is about to look at with knives lies in a light first, for so many frames.
class KnifeGlance;
constexpr int glance_lasts = 50;
Script throw_knives(int frames);  // after such a glance, out of both eyes
// Small hands feel their way out of her wrists before they come.
class GropingHand;
constexpr int groping_lasts = 30;

template <class T>
void create_two(Point one, Point other) {
    create<T>(one.x, one.y);
    create<T>(other.x, other.y);
}
