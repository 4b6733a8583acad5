#pragma once
#include "runtime/instance.h"

// A mitten that follows the mouse or the pad's stick, whichever moved last. Rooms with things to point at hold one.
// It is seen only while somebody points: a key or the d-pad hides it until the mouse or the stick moves again.
class objcursor : public Instance {
public:
    enum Mode { mouse, controller } mode = mouse;

    static bool is_in_use();  // also from room to room

    void created() override;
    void step() override;
    void draw(Canvas& canvas) override;
    void destroyed() override;
    void room_end() override;

private:
    Point prev_mouse;
    void take_up(Mode by);
};
