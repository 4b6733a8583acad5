// Dinner that has heard the word "dinner". It runs for the way out, and whoever stops it may eat it.
#include "art/figure.h"
#include "enemies/charger.h"

// Draws a six-picture run and defines the runner, a Charger that wants an obj_door. The running
// itself is left to Charger; here stand its strength, its contact and its end. Whether it is
// beaten or touches an objFastZone, destroyed() leaves an objSushi in its place.
class obj_door;
class objFastZone;
class objSushi;

// From the middle between its soles.
static void sushi(Figure& f, int frame) {
    double stride = wave(frame + 1.5, 6), bob = frame % 3 == 1 ? 1 : 0;
    auto leg = [&](double hip, double swing, const Ramp& skin) {
        // With swing = -1 the foot is 5 behind the hip and lifted by 2.5, to y = -3.7; with a
        // positive swing it stays on the ground at -1.2. The legs get opposite swings, so they
        // take turns.
        Point foot{hip + 5 * swing, -1.2 - (swing < 0 ? -2.5 * swing : 0)};
        f.limb({{hip, -5 - bob}, {hip + 1.5 + 2 * swing, -3.5 - bob}, foot}, {1.5, 1}, skin);
        f.ball({foot.x + 1, foot.y + 0.2}, {2, 1}, Blood);
    };
    leg(1, -stride, far(Bone));
    f.limb({{-5, -10 - bob}, {-9, -11 - bob - stride}, {-11, -9 - bob + stride}}, {1, 0.7}, Bone);  // headband, flying
    leg(-1, stride, Bone);
    f.group({.at = {0, -bob}, .tilt = -5}, [&] {
        f.block({0, -6.5}, {6.5, 3}, Bone, 3);
        f.limb({-5, -10.5}, {5.5, -10.5}, {3, 2.7}, Ember);
        for (double stripe : {-6.0, 4.0}) f.stroke({{stripe, -12}, {stripe + 1, -9}}, Cream);
        f.stroke({{-7, -11}, {7, -11}}, White).stroke({{-7, -10}, {7, -10}}, Bone[2]).dot({0, -12}, Blood[2], 3, 3);
        f.dot({-5, -8}, Ink, 1, 2).dot({0, -8}, Ink, 1, 2).dot({-3, -5}, Ink, 2, 1);  // is it still there?
    });
}

SPRITE(sprRunningSushi, {.width = 24, .height = 18, .origin = {13, 9}, .frames = 6, .body = {7, 5, 19, 17}},
       [](Figure& f, int frame) {
           f.group({.at = {13, 17}}, [&] { sushi(f, frame); });
           // Drawn after outline(), so the drop gets no rim. It slides from (3, 3) to (1, 5) twice
           // in six pictures.
           f.outline().dot({3.0 - frame % 3, 3.0 + frame % 3}, Sea[1], 1, 2);  // sweat
       });

class objRunningSushi : public Charger {
public:
    objRunningSushi() {
        hp = 3;
        wants = &info<obj_door>;
        damage = 2;
        contact = {.lift = 1, .sound = &snd_damage};
        chainsaw = removes;
    }
    void destroyed() override { create<objSushi>(x, y); }  // nobody's kill
};
OBJECT(objRunningSushi, Charger).sprite(sprRunningSushi).touches<objFastZone>(&objRunningSushi::destroy);
