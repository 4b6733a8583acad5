#pragma once
// What the scenes after the queen's victory share: his soul, the test, and how it may end.
#include "runtime/instance.h"

constexpr Colour ghost_gleam = 0x0c6a34;  // what its light makes of a room

class LostSoul : public Instance {  // limp, green, and not as finished as she thinks
public:
    double glow_alpha = 0;
    bool deadhue = false;  // it glows

    void created() override;
    void step() override;
    void draw(Canvas& canvas) override;

private:
    struct AfterImage {
        const Sprite* sprite;
        double frame, x, y;
        Point scale;
        double turn, alpha;
    };
    std::vector<AfterImage> afterimages;  // the oldest first
    int afterimage_timer = 0;
};

class objvuntdeadqueen_2 : public LostSoul {  // the one that stands before her
public:
    void created() override;
    void step() override;
    void alarm3() override;  // the narrator has a word with the player
    void alarm4() override;  // somebody has knocked often enough
    void knock();            // squashes it for a moment

private:
    double spin_angle = 0;
    int jiggle_time = 0, jiggle_progress = 0;
    Script rise();
};

class BUTTONMASHCONTROLLER : public Instance {
public:
    static constexpr int max_presses = 20;
    int timer = 3600, press_count = 0;
    void step() override;
};

extern const Timeline timeline_demonqueendefeat, timeline_supervuntari;
