// A prank from the kitchen: somebody tries with a fork whether he is done. He is, but says nothing. It ends the visit,
// so it is for rooms off the road that have a save point.
#include "art/figure.h"
#include "cast/vuntari.h"
#include "music/sounds.h"
#include "runtime/room.h"
#include "runtime/sound.h"

class objdenied;

constexpr int pokes_for = 150, denied_for = 40;  // frames

SPRITE(sprvuntstab, {.width = 54, .height = 84, .origin = {27, 74}, .frames = 30}, [](Figure& f, int frame) {
    // Down for nine frames, a squeeze of nine, and up again
    const double press = std::clamp(std::min((frame - 8) / 3.0, (21 - frame) / 4.0), 0.0, 1.0);
    const double down = std::min(frame / 9.0, (29 - frame) / 9.0);
    const double tip = 22 + 27 * std::min(down, 1.0) + 9 * press;
    f.ball({27, 78}, {25, 4.5}, Bone).ball({27, 77}, {20, 2.8}, Bone[2]);
    f.group({.at = {27, 76}}, [&] {
        Pose pose{.hips = {0, -5 * press},
                  .near_foot = {-3 - 2 * press, 0},
                  .far_foot = {3 + 2 * press, 0},
                  .near_hand = {-6 - 2 * press, 5},
                  .far_hand = {7 + 2 * press, 5},
                  .ears = -50 * press,
                  .eye = press > 0 ? Pose::wide : Pose::open};
        vuntari::draw(f, pose, vuntari::unarmed);
    });
    f.limb({27, tip - 24}, {27, tip - 60}, {1.5, 3}, Steel).block({27, tip - 17}, {7.5, 5.5}, Steel, 3);
    for (double prong : {20.5, 25.0, 29.5, 34.0}) f.limb({prong, tip - 15}, {prong, tip - 1}, {1, 0.5}, Steel);
});

class objvuntstab : public Instance {
public:
    void created() override {
        play(snd_kaizo2creeptrim);
        act(serve());
    }

private:
    Script serve() {
        co_await after(pokes_for);
        create<objdenied>(x, y);
        play(snd_error);
        visible = false;
        co_await after(denied_for);
        restart_game();
    }
};
OBJECT(objvuntstab, Instance).sprite(sprvuntstab).depth(1);
