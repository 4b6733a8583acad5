#pragma once
// Shows credit cards one after the other:   co_await deal(cards, 300);
#include <span>

#include "runtime/instance.h"

class CardCycler : public Instance {
public:
    bool mourns = false;
    bool feeds_her = false;  // the cards are eaten, all but the queen's own
    bool is_adrift = false;  // nothing has a floor to stand on
    void step() override;
    void draw(Canvas& canvas) override;

protected:
    Script deal(std::span<const Sprite* const> cards, int frames_each);

private:
    int stays = 0;
    Picture changed_card;
    int left() const;  // frames that the card still has
};

// The credits of all endings but the good one. Where they lead depends on the room.
class objCreditsNeutral : public CardCycler {
public:
    void created() override { act(roll()); }
    void destroyed() override;

private:
    Script roll();
};
