#pragma once
// What moves the view. Each frame a camera eases it toward what it follows, and keeps it inside the room.
//
//   create<objCamera>(0, 0).target = player;
#include "runtime/instance.h"

class objPlayer;
class objPlayer1;
class objPlayer1_boatleg;
class objPlayer1_corndog;
class objPlayer1_juice;

// An instance, or whoever is the first of a kind at the time.
class CameraTarget {
public:
    CameraTarget() = default;
    CameraTarget(Instance& one) : one(one), given(true) {}
    CameraTarget(const Type& kind) : kind(&kind), given(true) {}
    explicit operator bool() const { return given; }
    Instance* find() const { return kind ? first(*kind) : one.get(); }

private:
    Ref<Instance> one;
    const Type* kind = nullptr;
    bool given = false;
};

class Camera : public Instance {
public:
    CameraTarget target;   // without one it waits
    bool follows = false;  // it eased the view in this frame
    void created() override;
    void watch();

protected:
    unsigned newest = 0;  // of all it follows
    virtual void look() {}
    void ease(Point middle, double share);
    void follow(const Instance& it);

private:
    class Axis {
    public:
        void ease(double& from, double goal, double share);

    private:
        double exact = 0, written = 0;
        int lag = 0;
    };
    Axis across, down;
};

// Follows all players of its kind as soon as it has a target, whatever that is, until none of them is left.
class PlayerCamera : public Camera {
protected:
    PlayerCamera(const Type& players, const Type& company) : players(players), company(company) {}
    void look() override;

private:
    const Type &players, &company;  // the second counts whether somebody plays alone
};
class objCamera : public PlayerCamera {
public:
    objCamera() : PlayerCamera(info<objPlayer1>, info<objPlayer>) {}
};
class objCamera_boatlegs : public PlayerCamera {
public:
    objCamera_boatlegs() : PlayerCamera(info<objPlayer1_boatleg>, info<objPlayer1_boatleg>) {}
};
class objCamera_corndog : public PlayerCamera {
public:
    objCamera_corndog() : PlayerCamera(info<objPlayer1_corndog>, info<objPlayer1_corndog>) {}
};
class objCamera_juice : public PlayerCamera {
public:
    objCamera_juice() : PlayerCamera(info<objPlayer1_juice>, info<objPlayer1_juice>) {}
};

// Follows its target; once that is gone it stays where it is.
class objCamera_run_fixed : public Camera {
protected:
    void look() override;
};

void keep_view_in_room(double margin = 0);
