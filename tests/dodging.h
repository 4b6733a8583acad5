#pragma once
// Whether a fight is fair: somebody who keeps trying finds keys that leave him unhurt.
#include <random>

#include "player/player1.h"
#include "samples.h"

// The keys change every 8 frames; after each hurt he thinks again about the last moments before it.
template <class Fight>
bool can_be_dodged(
    std::size_t frames, const std::function<void(Fight&)>& begin,
    const std::function<bool()>& is_over = [] { return false; }) {
    constexpr std::size_t beat = 8;
    std::minstd_rand whim(1);
    std::vector<unsigned long> plan = {2, 2};  // he needs a moment to see it coming
    for (int tries = 0; tries < 1000; tries++) {
        Fight fight(1);
        begin(fight);
        const objPlayer1& he = *first<objPlayer1>();
        std::size_t frame = 0;
        for (; frame < frames && he.hp == 12 && !is_over(); frame++) {
            if (plan.size() <= frame / beat) plan.push_back(whim() % 3 ? plan.back() : whim() % 6);
            auto keys = plan[frame / beat];
            input::key(key_left, keys % 3 == 0);
            input::key(key_right, keys % 3 == 1);
            input::key('Z', keys >= 3);
            play();
        }
        if (he.hp == 12) return true;
        plan.resize(std::max<std::size_t>(2, plan.size() - std::min<std::size_t>(plan.size(), 2 + whim() % 8)));
    }
    return false;
}
