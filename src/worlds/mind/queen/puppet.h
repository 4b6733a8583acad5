#pragma once
// The demon queen's puppet: a tall mannequin of bone in a gown of blood, blank in the face, whose toes touch nothing.
// She hangs on five threads, which rise out of view. Whoever draws her draws them first:
//
//   puppet::draw_threads(canvas, *sprite, frame, place());
//   draw_self(canvas);
#include "art/figure.h"
#include "runtime/sprite.h"

class Canvas;

struct PuppetArm {
    Point elbow, hand;     // right and down from the middle of her body
    double fingers = 270;  // where they point, in degrees
    double spread = 22;    // between one and the next
};

struct PuppetPose {
    bool aside = false;     // she looks to the right, not at us
    PuppetArm left, right;  // as we see them; from the side, the left one is the near one
    double lean = 0;        // degrees to the right, like the tilt of her head
    double tilt = 0;
    Point head{};          // off its place
    double head_size = 1;  // 0 has none
    double blown = 0;      // pixels that the hem hangs to the right
    double wink = 0;       // the share of that line which is drawn
    bool smiles = false;
};

// Three of the threads can be cut: first one hand's, then the other's, and last that of her head.
struct Threads {
    int cut = 0;
    double lit = 0;  // how far a light has run down the next one. At 1 it has reached her, and a blow cuts it.
};

namespace puppet {

void draw(Figure& f, const PuppetPose& pose);  // (0, 0) is the middle of her body
void draw_threads(Canvas& canvas, const Sprite& picture, double frame, Point place, Point scale = {1, 1},
                  double opacity = 1, const Threads& threads = {});
Point knot(int thread, const Sprite& picture, double frame, Point place, Point scale);

}

extern const Sprite demonqueen_idle_faceforward;
extern const Sprite demonqueen_idle_faceforward_cast;       // arms spread, like wings
extern const Sprite demonqueen_idle_faceforward_cast_left;  // both thrown to one side
extern const Sprite demonqueen_idle_faceforward_cast_right;
extern const Sprite demonqueen_idle_faceforward_cast_air;  // ... or to the sky
extern const Sprite demonqueen_idle_faceforward_wink;      // 20 frames; the face is blank on the first and the last
extern const Sprite demonqueen_idle_faceforward_smile;

// From the side, looking to the right.
extern const Sprite demonqueen_idle;
extern const Sprite demonqueen_charge;            // her palm lies 24 right of and 6 above her place
extern const Sprite demonqueen_idle_sur;          // startled
extern const Sprite demonqueen_idle_sur2;         // struck from the upper right, and folded over the blow
extern const Sprite demonqueen_idle_split;        // 14 frames: she takes off her head, and has thrown it on the last
extern const Sprite demonqueen_idle_returnsplit;  // 24 frames: the next one grows

// Her head alone: thrown to the right, crown first; and tumbling down
extern const Sprite sprDemonQueenHead, sprdemonqueenball, sprdemonqueenball_final;
