#pragma once
// The yellow devil's older brother. One of them is on television; the other one does the books.
//
//   A new picture is its poses and one line:   BROTHER(sprDemonboss_sigh, {.lid = 0.9}, {.tilt = -8, .lid = 1});
#include <vector>

#include "art/figure.h"
#include "runtime/sprite.h"

// Pixels right and up from the point between his soles.
struct BrotherPose {
    double lift = 0, tilt = 0;  // of all above his legs; degrees forward
    Point near_foot{-5, 0}, far_foot{5, 0};
    Point near_hand{-15, 15}, far_hand{15, 17};
    double pen = 70;     // the direction of the one in his far hand, 90 upright
    double wings = -1;   // 0 is at the foot of their beat, 1 at the top; below 0 he has them folded away
    double lowered = 0;  // degrees that both horns point forward
    double tie = 0;      // ... that it is blown back
    double lid = 0.4;
    double gape = 0;  // pixels that his jaw hangs
    bool has_pen = true, has_ledger = true;
    double mouthful = 0;  // from -1 to 1 somebody goes from cheek to cheek; 0 is an empty mouth
};

namespace brother {

constexpr Sprite::Shape shape(int frames, double wide = 20, double tall = 30) {
    constexpr Point soles{34, 57};
    return {.width = 68,
            .height = 58,
            .origin = {soles.x, soles.y - 16},
            .frames = frames,
            .body = {soles.x - wide / 2, soles.y - tall, soles.x + wide / 2, soles.y}};
}
void draw(Figure& f, const BrotherPose& pose);  // (0, 0) lies between the soles
Sprite sprite(const char* name, std::vector<BrotherPose> poses, double tall = 30);

}

#define BROTHER(name, ...) const Sprite name = brother::sprite(#name, {__VA_ARGS__})

extern const Sprite sprDemonBoss;         // head down, pen first: low enough to be jumped over
extern const Sprite sprDemonboss_attack;  // nobody is left to attack: he sets his tie straight
extern const Sprite sprDemonboss_fly;     // hovers
extern const Sprite sprDemonboss_charge;  // takes aim with the nib
extern const Sprite sprDemonbossfly_xy;   // has come down hard
extern const Sprite sprDemonBoss_Defeat;  // the sum is not what he had expected
extern const Sprite sprDemonBoss_eat;     // dines; the tenth frame has found something
extern const Sprite sprDemonBoss_Thow;    // sends it back
