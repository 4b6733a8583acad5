// Drains with lips. They sit in the walls, fill their cheeks and spit, and nothing can be done about it.
#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/shots.h"
#include "player/weapons.h"
#include "state/pause.h"

class objSolidBlock_2;
class obj_pausewindow_2;

namespace {

constexpr int gathers = 50, rests = 70;  // frames before a shot, and after it
constexpr double shot_speed = 2;
constexpr int poses = (gathers + rests) / 5;  // one round of its picture is one shot

// Looks to the left. (0, 0) is where the shot appears, 4 pixels clear of the wall; pose 0 is the moment of the shot.
void face(Figure& f, int pose) {
    const double filled = std::max(0, pose - 14) / 9.0, spits = std::max(0, 3 - pose) / 3.0;
    const double lips = 4.5 + filled - 2 * spits;
    f.ball({13, 0}, {9, 10}, far(Gold)).ball({12.5, 0}, {7, 8}, Gold[4]);
    for (double angle : {-60, -20, 20, 60}) f.dot(Point{12.5, -0.5} + polar(8.3, angle), Gold[1]);
    f.part([&] { f.ball({11, -0.5}, {6.5, 7.5}, Mint); });
    f.part(
        [&] {
            f.ball({11.5, 2.5}, {2.5 + 2.5 * filled, 2 + 2.2 * filled}, filled > 0.7 ? Pink : Mint);
        },
        {.shadow = 0, .lined = filled > 0.2});
    f.part([&] {
        f.limb({lips + 3, -0.5}, {lips, -1 - spits}, 1.7, Blood).limb({lips + 3, 2}, {lips, 2.5 + spits}, 1.7, Blood);
        f.dot({lips - 2, 0}, Ink, 5, spits > 0 ? 2 : 1);
    });
    if (spits > 0)
        f.stroke({{10, -6}, {7, -4}, {10, -3}}, Ink);
    else if (filled > 0.3)
        f.dot({7, -7}, White, 4, 4).dot({7, -5}, Ink, 2, 1);
    else
        f.dot({7, -5}, White, 4, 2).dot({7, -5}, Ink, 2, 2).dot({7, -6}, Mint[4], 5);
}

constexpr Sprite::Shape face_shape(bool to_the_right, int frames = poses) {
    return {.width = 24, .height = 22, .origin = {to_the_right ? 23.0 : 1.0, 11}, .frames = frames};
}
auto spitting(bool to_the_right, int first_shot) {
    return [=](Figure& f, int frame) {
        f.group({.at = face_shape(to_the_right).origin, .mirrored = to_the_right},
                [&] { face(f, (frame + poses - first_shot / 5) % poses); });
    };
}

}

SPRITE(sprfaceshooter, face_shape(false), spitting(false, 70));
SPRITE(sprfaceshooter_right, face_shape(true), spitting(true, 80));
SPRITE(sprface_fire, {.width = 7, .height = 9, .origin = {3.5, 4.5}, .frames = 2, .body = {1, 2, 6, 7}},
       [](Figure& f, int frame) {
           f.ball({3.5, 4.5}, {2.6, 2.8 + frame * 0.6}, Ember).dot({2, 3}, Cream, 2, 2);
       });

class objface_fire_mute : public Shot {
public:
    double heading = 180;

    objface_fire_mute() {
        hp = 2;
        contact.lift = 1;
        trail = burst = {&sprDust, 0.2};
        animation_speed = 0.1;
    }
    void created() override {
        Shot::created();
        move(shot_speed, heading);
    }
};
OBJECT(objface_fire_mute, Shot)
    .sprite(sprface_fire)
    .touches<objSolidBlock_2>(&Shot::hit_wall);  // the waterworks' gates

class objface_fire : public objface_fire_mute {
public:
    void created() override {
        objface_fire_mute::created();
        sound_off(snd_budshot);
    }
};
OBJECT(objface_fire, objface_fire_mute);
VARIANT(objface_fireright, objface_fire, { heading = 0; });

class WallFace : public Bodiless {
public:
    const Type* shot = &info<objface_fire>;
    int wakes_after = 20;

    WallFace() { animation_speed = 0.2; }
    void created() override { alarm[0] = wakes_after + gathers; }
    void alarm0() override {
        create(*shot, x, y);
        alarm[0] = rests + gathers;
    }
};
OBJECT(WallFace, Bodiless).sprite(sprfaceshooter).depth(20);
STANDS_STILL(WallFace);

VARIANT(objfaceshooter, WallFace, {});
VARIANT(objfaceshooter_mute, WallFace, { shot = &info<objface_fire_mute>; });
KIND(objfaceshooter_right, WallFace, sprfaceshooter_right, { shot = &info<objface_fireright>, wakes_after = 30; });

// The pause hides what it freezes, so this one stands in for a face meanwhile.
class objfaceshooter_fake : public Instance {
public:
    objfaceshooter_fake() { animation_speed = 0; }
    void step() override { visible = exists<obj_pausewindow_2>(); }
};
OBJECT(objfaceshooter_fake, Instance).sprite(sprfaceshooter).depth(20).hidden();
