#pragma once
#include "runtime/game.h"
#include "runtime/instance.h"

// A napkin with ears. It shows for one minute, to whoever is there when the computer's clock strikes three at night.
class Object2074 : public Instance {
public:
    enum { absent, coming, there, going } fade_state = absent;
    double fade_timer = 0, fade_duration = game_speed * 5;
    double bob_timer = 0, bob_speed = 0.05, bob_amplitude = 5;

    int last_minute = minute_of_the_day();

    void created() override;
    void step() override;

private:
    static int minute_of_the_day();
};
