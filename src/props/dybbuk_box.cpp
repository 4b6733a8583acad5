// A parcel that nobody cared to keep. It has been all round the world, and so has what is in it.
#include "art/remains.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "props/props.h"
#include "runtime/chance.h"

class obj_demon;

// From its middle. On one of the stamps is a portrait of whoever travels inside.
static void parcel(Figure& f, bool blinks, bool grins) {
    auto stamp = [&](Point at, double width, double height, Colour colour) {
        f.dot(at, Wood[4], width + 1, height + 1).dot(at, Cream, width, height);
        f.dot(at + Point{1, 1}, colour, width - 2, height - 2);
    };
    f.limb({{0, -7}, {-4, -9}, {-4, -7}}, 0.5, Bone).limb({{0, -7}, {4, -9}, {4, -7}}, 0.5, Bone);  // a bow
    f.block({0, 0}, {7, 7}, Wood, 9).dot({-1, -7}, Bone[2], 2, 14);
    stamp({-6, -5}, 4, 4, Sea[2]);
    stamp({2, 2}, 4, 4, Leaf[2]);
    stamp({-5, 1}, 4, 5, Blood[2]);
    stamp({-1, -5}, 7, 6, Ink);
    if (!blinks) f.dot({1, -3}, White).dot({3, -3}, White);
    f.dot({grins ? 1.0 : 2.0, -1}, Blood[2], grins ? 3 : 1, 1);
}

SPRITE(sprDybbukbox, {.width = 16, .height = 19, .origin = {8, 11}, .frames = 16, .body = {0, 3, 16, 19}},
       [](Figure& f, int frame) {
           f.group({.at = {8, 11}}, [&] { parcel(f, frame == 3 || frame == 12, frame > 8); });
       });
SPRITE(spr_dybbukbox_pieces, fragment_shape, fragments([](Figure& f) { parcel(f, false, false); }, Bone));

class objDybbukbox : public Prop {
public:
    objDybbukbox() {
        hp = 10;
        fall_damage = fall_damage_min_speed = 4;
        fall_damage_max_speed = 7;
        animation_speed = 0.1;
        pieces = &spr_dybbukbox_pieces;
        crash = {&snd_boxbreak};
        knocks = true;
    }
    void created() override {
        Prop::created();
        frame = random_whole(0, sprite->frames - 1);
    }
    void destroyed() override {
        Prop::destroyed();
        create<obj_demon>(x, y - 43);
        dust_burst(*this, sprHellFirePart);
    }
};
OBJECT(objDybbukbox, Prop).sprite(sprDybbukbox);
