#pragma once
// The pages of the good ending's credits: a corner of each world, and whoever made it what it is.
#include "art/figure.h"
#include "runtime/instance.h"

class CreditPage : public Instance {
public:
    static constexpr int visible_frames = 450, fade_out_frames = 100, black_frames = 100;
    enum { shown, fading, black } state = shown;
    int timer = 0;
    double screen_alpha = 0;
    std::string_view leads_to;

    void created() override { animation_speed = 0; }
    void step() override;
    void draw(Canvas& canvas) override;  // in the view, wherever that is
    void draw_over(Canvas& canvas) override;
};

struct Billing {
    const char *role, *name, *aside;
    Ramp colour = Lilac;
    double height = 20;  // of the name's letters
};
Sprite lettering(const char* name, const Billing& billing);  // its first row is at the instance's place, and its middle
