#pragma once
// Terrain that moves by rules of its own, and takes along whoever stands on it or hangs from its edge.
#include "physics/terrain.h"

// Sags under whoever lands on it, springs back past its place, and settles.
class FloatingPlatform : public objSolid {
public:
    double frict = 0.03;  // speed lost a frame
    double pow = 10;      // the greater, the softer it is drawn home

    FloatingPlatform() { vsp_max = 2; }
    void bumped() override;
    void end_step() override;
};

// Circles round the place where it was put, through walls.
class CirclingPlatform : public objSolid {
public:
    double angle = 360, len = 32;  // degrees, and how far out
    double spd = 0, acc = 0.05, max_spd = 1.5;

    CirclingPlatform() { can_crush = true; }
    void end_step() override;
};
class objCircularPlatformIce : public CirclingPlatform {};
inline auto circles_from(double angle) {  // for rooms: place<...>(x, y).set_up(circles_from(180))
    return [angle](Instance& it) { static_cast<CirclingPlatform&>(it).angle = angle; };
}

// Falls when it has been stood on for too long without a break, and breaks where it lands.
class CrumblingPlatform : public objSolid {
public:
    double max_hp = 30, hp = 30;  // frames
    bool falling = false;
    double grav = 0.5;
    double xx = 0, yy = 0;  // it trembles: drawn, never felt

    void end_step() override;
    void draw(Canvas& canvas) override;
    virtual bool stood_on() const { return meets<objEntity>(x, y - 1); }
};

extern const Sprite sprCloudPiece;
