#pragma once
// Observers pace their platform and wish everybody a good day.
#include "enemies/enemy.h"

class Observer : public Walker {
public:
    // How it looks at other times than when it walks; what is missing does not happen.
    struct Looks {
        const Sprite* scared = nullptr;  // stands in fright while a player who faces it swings his weapon
        const Sprite* bump = nullptr;    // sees stars after running into a player
    } looks;
    const Sprite* walking;  // what it goes back to

    Observer() : walking(sprite) {}
    void created() override;
    void end_step() override;
    void touch(objPlayer& player) override;
    void alarm3() override;

protected:
    bool bumped = false;
};
