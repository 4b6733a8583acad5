// A loaf that is a cat. It never blinks, nothing wears it down, and whoever touches it is toast.
#include "cast/crusty_cat.h"
#include "art/figure.h"
#include "physics/body.h"
#include "player/contacts.h"
#include "runtime/room.h"
#include "state/room_names.h"

class objPlayer;

// Only the tip of its tail moves.
SPRITE(sprcrustycat, {.width = 30, .height = 22, .origin = {14, 13}, .frames = 12, .body = {3, 6, 25, 21}},
       [](Figure& f, int frame) {
           const double flick = wave(frame, 12);
           f.limb({{23, 18}, {26.5, 15}, {26 + 1.5 * flick, 10}}, {1.8, 1.2}, far(crust));
           f.block({14, 14.5}, {11, 6.5}, crust, 3.2);
           for (double slash : {16, 20}) f.stroke({{slash, 9}, {slash + 2, 13}}, Cream, 2);
           f.stroke({{19, 17}, {21, 16}, {22, 18}}, crust[4]);
           f.limb({4, 8}, {3, 2}, {2.6, 0.4}, crust).limb({12, 8}, {13, 2}, {2.6, 0.4}, crust);
           f.block({8, 12}, {7, 6}, crust, 2.8).dot({3, 5}, Pink[2], 1, 2).dot({12, 5}, Pink[3], 1, 2);
           f.stroke({{8, 6}, {7, 7}, {8, 8}}, crust[4]);
           for (double eye : {3, 9}) f.dot({eye, 10}, White, 4, 4).dot({eye + 1, 10}, Ink, 1, 4);
           f.stroke({{2, 9}, {6, 11}}, Ink).stroke({{13, 9}, {9, 11}}, Ink);  // it has asked not to be stroked
           f.dot({7, 13}, Pink[3], 2, 1).dot({4, 15}, Ink, 8, 3).dot({5, 15}, White, 1, 2).dot({10, 15}, White, 1, 2);
           f.ball({5, 19.5}, {2.5, 1.5}, Bone).ball({11, 19.5}, {2.5, 1.5}, Bone);
       });

// One slice more, with a face burnt into it.
SPRITE(sprcrusty, {.width = 18, .height = 20, .origin = {9, 11}}, [](Figure& f, int) {
    f.block({9, 12}, {7, 7}, far(crust), 7).ball({5.5, 5}, {4.5, 4}, far(crust)).ball({12.5, 5}, {4.5, 4}, far(crust));
    f.dot({4, 6}, Cream, 10, 11).ball({5.5, 5.5}, {3, 2.5}, Cream).ball({12.5, 5.5}, {3, 2.5}, Cream);
    f.dot({5, 8}, crust[1], 8, 7).dot({5, 5}, crust[1], 2, 3).dot({11, 5}, crust[1], 2, 3);
    f.dot({6, 10}, crust[4], 2, 1).dot({10, 10}, crust[4], 2, 1).dot({8, 12}, crust[4], 2, 2);
});

class objcrusty : public Instance {
public:
    void created() override {
        speed_x = 5;
        alarm[0] = 10;
    }
    void alarm0() override { halt(); }
};
OBJECT(objcrusty, Instance).sprite(sprcrusty).depth(1);

class objcrustycat : public objEntity {
public:
    objcrustycat() {
        hp = 1000000000;
        animation_speed = 0.3;
        feel_every_fall();
    }
    void created() override {
        objEntity::created();
        if (room.name == roomEnemyNames) depth = -1;
    }
    void slice() { create<objcrusty>(x, y); }
};
OBJECT(objcrustycat, objEntity).sprite(sprcrustycat).touches<objPlayer>(&objcrustycat::slice);
HE_MEETS(objcrustycat, every_form, dies);
