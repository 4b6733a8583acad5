#pragma once
// The eye that hangs about above whoever fights the ice boss.
#include "physics/body.h"
#include "runtime/room.h"

class objiceboss_follow : public objEntity {
public:
    static constexpr double acceleration = 0.05, top_speed = 1.5;
    double xmin = 0, xmax = room.width;  // between these it follows him
    int offset = 0, offsetnext = 0;

    void created() override;
    void alarm10() override;
    void alarm1() override;
    void step() override;
    void animation_end() override;
    void destroyed() override;

private:
    double middle() const { return (xmin + xmax) / 2; }
};
