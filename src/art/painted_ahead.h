#pragma once
// Pictures that a scene needs later, painted one in each of its frames: all of them at the start would keep the player
// waiting, and each at the moment it is needed would make that frame a long one.
#include <deque>
#include <utility>

#include "runtime/sprite.h"

class PaintedAhead {
public:
    void add(const Sprite& sprite, int frame) { waiting.push_back({&sprite, frame}); }
    void add(const Sprite& sprite) {
        for (int frame = 0; frame < sprite.frames; frame++) add(sprite, frame);
    }
    void paint_next() {
        if (waiting.empty()) return;
        const auto [sprite, frame] = waiting.front();
        waiting.pop_front();
        sprite->frame(frame);
    }

private:
    std::deque<std::pair<const Sprite*, int>> waiting;
};
