#pragma once
// Whom the queen has dragged out of his body and flings about. Each blow takes a flake off his shell, and shows more of
// the soul that she is after.
#include "runtime/instance.h"

class Flung : public Instance {
public:
    int blows = 0;
    void struck();
    void draw(Canvas& canvas) override;
};
