#pragma once
// Shows credit cards one after the other:   co_await deal(cards, 300);
#include <span>

#include "runtime/instance.h"

class CardCycler : public Instance {
public:
    bool mourns = false;
    void draw(Canvas& canvas) override;

protected:
    Script deal(std::span<const Sprite* const> cards, int frames_each);

private:
    int stays = 0;
    Picture plain_card;
};

// The credits of all endings but the good one. Where they lead depends on the room.
class objCreditsNeutral : public CardCycler {
public:
    void created() override { act(roll()); }
    void destroyed() override;

private:
    Script roll();
};
