#pragma once
// The picture that an ending comes to. It waits for a key, and says so once it has been looked at.
#include "runtime/input.h"
#include "story/endings/sets.h"

class EndPanel : public EndingSet {
public:
    bool waits = true;
    void draw(Canvas& canvas) override;
};

// Any key, or any button of the first pad that comes before that one.
bool anything_pressed(PadButton before = pad_button_count);
