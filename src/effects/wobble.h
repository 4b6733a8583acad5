#pragma once
#include <cmath>
#include <numbers>

// Who is struck wobbles like pudding: wide and low, then narrow and tall, by turns.
class Wobble {
public:
    void start(int frames = 15, double strength = 0.2) {
        length = frames;
        age = 0;
        this->strength = strength;
    }
    bool goes_on() const { return length > 0; }
    // Each frame. Sets both scales, and leaves them alone when it is over.
    void step(double& across, double& down) {
        if (!goes_on()) return;
        double amount = std::sin(++age * std::numbers::pi / 2) * strength;
        if (age >= length) amount = length = 0;
        across = 1 + amount;
        down = 1 - amount;
    }

private:
    int length = 0, age = 0;  // frames
    double strength = 0;
};
