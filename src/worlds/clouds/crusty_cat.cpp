// A loaf that is a cat. It never blinks, nothing wears it down, and whoever touches it is toast.
#include "cast/crusty_cat.h"
#include "art/figure.h"
#include "physics/body.h"
#include "player/contacts.h"
#include "runtime/room.h"
#include "state/room_names.h"

class objPlayer;

// No ornament: back up, fur on end, eyes red, teeth bared. Only its fur moves.
SPRITE(sprcrustycat, {.width = 35, .height = 32, .origin = {16, 23}, .frames = 12, .body = {5, 16, 27, 31}},
       [](Figure& f, int frame) {
           // The twelve frames hold only two pictures: up is 0 for frames 0 to 5 and 1 for 6 to
           // 11. It is a double so that up / 2 in the body's height gives half a pixel and not 0.
           const double up = frame < 6 ? 0 : 1;
           f.limb({{25, 26}, {29, 20}, {28.5, 8 - up}}, {1.6, 2.6}, far(crust));  // a tail like a bottle brush
           for (double y : {7, 11, 15}) f.flat({{30, y}, {33.5, y - 3 - up}, {30, y + 4}}, crust[3]);
           // The tufts fan out from x = 17: the tip of the one at 12 lies at 10.75, that of the
           // one at 24 at 25.75.
           for (auto [x, y] : {std::pair{12.0, 15.0}, {16, 12}, {20, 12}, {24, 15}})
               f.flat({{x - 2, y + 3}, {x + (x - 17) / 4, y - 5 - up}, {x + 3, y + 3}}, crust[2]);
           f.block({18, 22}, {9, 9 + up / 2}, crust, 2.6);
           for (double slash : {17, 21}) f.stroke({{slash, 16}, {slash + 2, 20}}, Cream, 2);
           f.limb({4, 18}, {1.5, 13}, {2.6, 0.4}, crust).limb({14, 18}, {16.5, 13}, {2.6, 0.4}, crust);
           f.block({9, 22}, {7.5, 6.5}, crust, 2.8);
           for (double eye : {4, 10}) f.dot({eye, 18}, Blood[2], 4, 4).dot({eye + 1.0, 19}, Ink, 1, 3);
           f.stroke({{3, 17}, {7, 19}}, Ink).stroke({{14, 17}, {10, 19}}, Ink);
           f.dot({4, 23}, Ink, 10, 5).dot({6, 26}, Blood[3], 6, 2);
           for (double fang : {5, 11}) f.dot({fang, 23}, White, 2, 3);
           f.ball({6, 29.5}, {2.5, 1.5}, Bone).ball({13, 29.5}, {2.5, 1.5}, Bone).ball({24, 29.5}, {2.5, 1.5}, Bone);
       });

// One slice more, with a face burnt into it.
SPRITE(sprcrusty, {.width = 18, .height = 20, .origin = {9, 11}}, [](Figure& f, int) {
    // Crust, crumb and toasted middle lie on one another, each smaller than the last, so their
    // order is what leaves the rims visible.
    f.block({9, 12}, {7, 7}, far(crust), 7).ball({5.5, 5}, {4.5, 4}, far(crust)).ball({12.5, 5}, {4.5, 4}, far(crust));
    f.dot({4, 6}, Cream, 10, 11).ball({5.5, 5.5}, {3, 2.5}, Cream).ball({12.5, 5.5}, {3, 2.5}, Cream);
    f.dot({5, 8}, crust[1], 8, 7).dot({5, 5}, crust[1], 2, 3).dot({11, 5}, crust[1], 2, 3);
    f.dot({6, 10}, crust[4], 2, 1).dot({10, 10}, crust[4], 2, 1).dot({8, 12}, crust[4], 2, 2);
});

class objcrusty : public Instance {
public:
    // At 5 a step for 10 steps, the slice comes to rest about 50 pixels to the right of where it
    // appeared.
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
        // The base goes first, so that the depth set below has the last word.
        objEntity::created();
        if (room.name == roomEnemyNames) depth = -1;
    }
    void slice() { create<objcrusty>(x, y); }
};
// A touch has two results: slice leaves an objcrusty at the cat's own place, and the HE_MEETS line
// makes the touch deadly for the player in every form.
OBJECT(objcrustycat, objEntity).sprite(sprcrustycat).touches<objPlayer>(&objcrustycat::slice);
HE_MEETS(objcrustycat, every_form, dies);
