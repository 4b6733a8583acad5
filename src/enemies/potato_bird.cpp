// A potato that took up falconry, as the falcon. It hangs in the air, picks a spot where somebody stands, and stoops.
#include "art/figure.h"
#include "art/remains.h"
#include "enemies/enemy.h"
#include "physics/gaits.h"
#include "physics/senses.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "state/globals.h"

class objSolidBlock;

namespace {

enum Mood { calm, fierce, dead };

constexpr Ramp peel{Wood[1], Wood[1], Wood[2], Wood[3]};

// From its middle. `beat`: 1 is up, -1 down.
void potato(Figure& f, double beat, Mood mood) {
    auto wing = [&](Point shoulder, const Ramp& leaf) {
        double direction = mood == fierce ? 160 + 8 * beat : mood == dead ? 250 : 140 + 35 * beat;
        Point middle = shoulder + polar(4, direction);
        f.limb({shoulder, middle, shoulder + polar(8, direction + 15)}, {1.6, 0.6}, leaf).ball(middle, 2.2, leaf);
    };
    auto leg = [&](double hip, const Ramp& toothpick) {
        Point foot = mood == fierce ? Point{4, 4} : Point{-1.5, 4.5};
        f.limb({hip, 4}, Point{hip, 4} + foot, {0.6, 0.4}, toothpick);
    };
    wing({1, -3}, far(Leaf));
    leg(2, far(Bone));
    leg(-1, Bone);
    f.ball({-2, 0.5}, {5.2, 4.8}, peel).ball({2, -0.5}, {4.7, 4.2}, peel);
    for (Point eye : {Point{-5, 1}, {-2, 3}, {1, 2}}) f.dot(eye, Wood[3]);
    f.limb({6.5, 0.5}, {8.5, 1.5}, {1.2, 0.5}, Gold);
    if (mood == dead) {
        f.dot({2, -1}, Ink, 2, 1);
    } else {
        f.dot({2, -2}, White, 3, 2).dot({3, -2}, Ink, 1, 2);
        f.stroke({{1, mood == fierce ? -4.0 : -3.0}, {2, -3}, {4, mood == fierce ? -2.0 : -3.0}}, Ink);
    }
    wing({-2, -3}, Leaf);
}

auto flying(Mood mood) {
    return [mood](Figure& f, int frame) { f.group({.at = {12, 13}}, [&] { potato(f, wave(frame + 1, 4), mood); }); };
}
constexpr Sprite::Shape shape{.width = 22, .height = 23, .origin = {12, 13}, .frames = 4, .body = {6, 9, 18, 20}};

}

SPRITE(sprPotatoBird, shape, flying(calm));
SPRITE(sprPotatoBird_attack, shape, flying(fierce));
SPRITE(sprPotatoBird_dead, {.width = 20, .height = 18, .origin = {10, 9}, .frames = 3, .body = {5, 7, 15, 17}},
       corpse([](Figure& f) { potato(f, 0, dead); }));

MARKER(objPotatoBird_BadProgramming);  // where one found itself without a prey

class objPotatoBird_attack : public objEnemy {
    static constexpr double stoop = 3, rise = 1;  // pixels a frame
    static constexpr int first_rest = 70, rest = 90;
    static constexpr double headroom = 24;  // farther up it would leave the picture, and be out of reach
    bool digs_out = false;                  // from up there a wall or a roof would stop each dive at once

public:
    objPotatoBird_attack() {
        hp = 2;
        damage = 2;
        amble(*this);
        grav = 0;
        contact.lift = 1;
        animation_speed = 0.2;
        remains = {.corpse = &sprPotatoBird_dead, .bleeds_unhurt = true};
    }

    void created() override {
        objEnemy::created();
        alarm[0] = first_rest;
        if (comes_back) freeze(*this);  // or it would set out from there before anybody has seen it
    }

    // It aims once; whoever has moved on by then is safe.
    void alarm0() override {
        digs_out = y <= headroom;
        if (const objPlayer1* player = first<objPlayer1>()) move_toward(player->place(), stoop);
    }
    void hit_wall() {
        if (digs_out) return;
        if (y > headroom) alarm[0] = rest;
        move(rise, 90);
    }
    void hover() {
        halt();
        if (alarm[0] < 0) alarm[0] = rest;
    }
    void outside_room() override {  // or it would never be seen again
        if (has_flown_off(*this)) hover();
    }
    void touch(objPlayer& player) override {
        sprite = &sprPotatoBird_attack;
        objEnemy::touch(player);
        alarm[0] = rest;
        digs_out = false;
        if (meets<objSolid>()) hit_wall();  // the recoil has halted it, and it would press him from in there
    }

    void end_step() override {
        objEnemy::end_step();
        if (y <= headroom && speed_y < 0) hover();
        digs_out = digs_out && (y < 2 * headroom || meets<objSolidBlock>());
        if (global.hardcore) damage = 4;
        if (const objPlayer1* player = first<objPlayer1>())
            facing = player->x > x ? 1 : -1;
        else
            create<objPotatoBird_BadProgramming>(x, y);
    }
    void give_up() { put_away(*this); }

    void draw(Canvas& canvas) override { canvas.sprite(*sprite, frame, whole(x), y, {.xscale = double(facing)}); }
};
OBJECT(objPotatoBird_attack, objEnemy)
    .sprite(sprPotatoBird)
    .touches<objSolidBlock>(&objPotatoBird_attack::hit_wall)
    .touches<objPotatoBird_BadProgramming>(&objPotatoBird_attack::give_up);
