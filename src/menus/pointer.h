#pragma once
#include "runtime/instance.h"

// A mitten that follows the mouse or the pad's stick, whichever moved last. Rooms with things to point at hold one.
class objcursor : public Instance {
public:
    enum Mode { mouse, controller } mode = mouse;

    void created() override;
    void step() override;
    void destroyed() override;
    void room_end() override;

private:
    Point prev_mouse;
};
