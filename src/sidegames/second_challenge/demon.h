#pragma once
// What lives in parcels, and in the dream: all ink but for its eyes and its grin. It has a butterfly's wings and
// feelers, for when nobody is there to be frightened.
#include "art/figure.h"
#include "physics/body.h"

struct DemonPose {
    double stride = 0;   // -1 to 1, of its legs
    double lean = 16;    // degrees forward
    double reach = 0.5;  // 0: its arms hang, 1: they are stretched out before it
    double jaw = 0.3;
    double wings = 0;  // -1 down, 1 up
};
void draw_demon(Figure& f, const DemonPose& pose);  // (0, 0) lies between its soles
void draw_butterfly(Figure& f, double open);        // (0, 0) is its middle

enum DemonMood { sees_him, is_thirsty, is_full };
void draw_demon_face(Figure& f, DemonMood mood);  // fills a picture of 368 by 240

extern const Sprite spr_demon, butterfly1;

// Keeps its speed in `speed_x`, which steers toward somebody and turns at walls.
class DreamDemon : public objEntity {
public:
    int direct = -1;  // the side to which it faces
    bool chargenow = false;

    DreamDemon();
    void created() override;
    void draw(Canvas& canvas) override;

protected:
    void keep_in_room();
    void steer_toward(const Instance& prey, double fastest);
};
