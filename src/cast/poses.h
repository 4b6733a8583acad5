#pragma once
// Vuntari in a single scene: poses that nobody else needs, given on the spot.
//
//   POSES(sprVuntariBow, vuntari::plain, {.lean = 20}, {.lean = 45, .eye = Pose::shut});
#include <vector>

#include "cast/vuntari.h"

inline Sprite scene_poses(const char* name, const Outfit& outfit, std::vector<Pose> poses) {
    constexpr vuntari::Room room = vuntari::wide;
    return {name, vuntari::shape(static_cast<int>(poses.size()), room), [=, &outfit](Figure& f, int frame) {
                const Pose& pose = poses[static_cast<std::size_t>(frame)];
                f.group({.at = vuntari::shape(1, room).origin}, [&] {
                    vuntari::draw(f, pose, outfit, frame);
                    vuntari::finish(f, pose, outfit, frame);
                });
            }};
}
#define POSES(name, outfit, ...) const Sprite name = scene_poses(#name, outfit, {__VA_ARGS__})

inline void observer_head(Figure& f, Point at) {  // only the head; nobody has told it
    f.ball(at, 5, Bone)
        .dot(at + Point{0, -2}, Sea[2], 4, 4)
        .dot(at + Point{1, -1}, Ink, 2, 2)
        .dot(at + Point{1, -1}, White);
}
