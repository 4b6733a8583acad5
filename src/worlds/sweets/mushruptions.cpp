// Mushruptions walk their rounds with great care. They are full to the brim, and a touch is enough.
#include "art/figure.h"
#include "art/remains.h"
#include "enemies/enemy.h"

namespace {

// Measured from the point between the soles.
void mushruption(Figure& f, double stride, double lift, bool alive = true) {
    auto leg = [&](double hip, double foot, const Ramp& ramp) {
        f.limb({hip, -4 - lift}, {foot, -1.5}, 1.4, ramp).ball({foot + 0.7, -1}, {2, 1}, ramp);
    };
    leg(1.5, 2 - stride, far(Bone));
    leg(-1.5, -1 + stride, Bone);
    f.group({.at = {0, -lift}}, [&] {
        f.block({0.5, -5.5}, {4.5, 4}, Bone, 3);
        f.ball({0, -9}, {7.5, 7}, Pink, -0.02);
        f.dot({-4, -14}, Cream, 5, 4).dot({-3, -13}, Blood[2], 3, 2);  // somebody meant to post it
        f.dot({3, -13}, Pink[1], 2, 2).dot({5, -11}, Pink[1]);
        if (alive)
            f.dot({-1, -7}, Ink, 1, 2).dot({3, -7}, Ink, 1, 2).dot({0, -4}, Ink, 3, 1);
        else
            f.dot({-2, -6}, Ink, 2, 1).dot({2, -6}, Ink, 2, 1);
    });
}

}

SPRITE(sprMushruption, {.width = 18, .height = 19, .origin = {9, 10}, .frames = 4, .body = {4, 4, 14, 18}},
       [](Figure& f, int frame) {
           f.group({.at = {9, 18}}, [&] { mushruption(f, 3 * wave(frame + 1, 4), frame % 2); });
       });
SPRITE(sprMushruptionDead, {.width = 22, .height = 19, .origin = {11, 10}, .frames = 3, .body = {6, 8, 16, 18}},
       corpse([](Figure& f) { mushruption(f, 0, 0, false); }));

class Mushruption : public Walker {
public:
    Mushruption() {
        in_step = true;
        remains = {.corpse = &sprMushruptionDead, .blood = 30, .soul = nullptr};
    }
};
OBJECT(Mushruption, Walker);

KIND(objMushruption, Mushruption, sprMushruption, { damage = 4; });
KIND(objMushruption_1, Mushruption, sprMushruption, { damage = 8; });
