// What the head brings up. All of it is lobbed at the top of the room above the player, and comes down on him.
#include "art/figure.h"
#include "art/pixels.h"
#include "effects/effects.h"
#include "physics/platforms.h"
#include "runtime/chance.h"
#include "worlds/dunes/boss/missiles.h"

class objPlayer1;

constexpr Sprite::Shape morsel(int frames) {
    return {.width = 16, .height = 16, .origin = {8, 8}, .frames = frames, .body = {4, 4, 12, 12}};
}

// Himself in small; the second frame has met the axe.
SPRITE(sprHead_ball, morsel(2), [](Pixels& p, int frame) {
    p.draw(R"(
................ ................
...66......aa... ................
..6667....aaab.. ....667..aab....
.67.677..aab.ab. ...66677aaaab...
.a...677aabb..a. ..67.677aab.ab..
....aaaaabbb.... ..a.aaaaabbb.a..
....1##11##2.... ....11111122....
....1w#11w#2.... ....1##11##2....
....11111122.... ....11111122....
....1######2.... ....111##122....
....1#w#w#22.... ....111##122....
.....1###22..... .....111122.....
...www1122www... ...www1122www...
....w.ww2w.w.... ....w.ww2w.w....
................ ................
................ ................
)",
           frame, {Mint, Blood, Gold}, {0, 0});
    Figure(p.picture).outline();
});

// A sweetbread, by a baker who took the word at its word: a bun with burnt points.
SPRITE(sprHead_guts, morsel(8), [](Figure& f, int frame) {
    f.group({.at = {8, 8}, .tilt = -45.0 * frame}, [&] {
        f.form({{-7, 3, cusp}, {-4, -3}, {0, -4.5}, {4, -3}, {7, 3, cusp}, {3, 2.5}, {0, 3.5}, {-3, 2.5}}, Gold);
        f.line({{-2.5, -3}, {-1.5, 2}}, Wood[2]).line({{2.5, -3}, {1.5, 2}}, Wood[2]);
    });
});

SPRITE(sprHead_guts2, morsel(8), [](Figure& f, int frame) {
    double wobble = wave(frame, 4);
    f.group({.at = {8, 8}, .tilt = 11.25 * frame}, [&] {
        f.block({0, 0}, {4.6 + wobble / 2, 4.6 - wobble / 2}, Sea, 9);
    });
    f.ball({8.5, 8.5}, 1.6, Blood).dot({5, 5}, White, 2, 1);  // with a cherry in it
});

SPRITE(sprHead_brain, morsel(6), [](Figure& f, int frame) {
    f.group({.at = {8, 8}, .tilt = 14 * wave(frame, 6)}, [&] {
        f.flat({{0, 2}, {4, 2}, {4, 7}}, Pink[3]);
        f.form({{-6.5, 1}, {-5, -3}, {-1, -5}, {4, -4}, {6.5, 0}, {4, 3}, {-3, 3.5}}, Pink,
               {.shadow = 0, .lined = false});
        f.line({{-4, 1}, {-2, -1}, {-3, -3}}, Pink[4]).line({{0, -4}, {1, -1}, {-1, 2}}, Pink[4]);
        f.line({{3, -2}, {4, 0}, {2, 1}}, Pink[4]);
    });
});

Lobbed::Lobbed() {
    animation_speed = 0.5;
    move_speed = 0.5;
    grav = 0.1;
    ground_frict = ground_acc = 0.09;
    air_acc = 0;
    y_bounce = 0.25;
    launch = {&sprHellFirePart};
    burst = {&sprCloudPiece};
}

void Lobbed::created() {
    Shot::created();
    facing = choose({-1, 1});
    play(snd_headball);
    if (const Instance* player = first(info<objPlayer1>))
        move_toward({player->x, 2}, 2);
    else
        destroy();
}

void Lobbed::end_step() {
    Shot::end_step();
    if (collide_x || collide_y) hit_wall();  // its fall stops at the floor, a pixel short of touching it
}

void Lobbed::destroyed() {
    Shot::destroyed();
    play(snd_damage);
}

OBJECT(Lobbed, Shot).depth(-600);

// The axe can only bat it away.
class objHead_ball : public Lobbed {
public:
    objHead_ball() {
        hp = 1000;
        animation_speed = 0;
        burst = {&sprDustgreen_1};
        alarm[0] = 100;
    }
    void alarm0() override { destroy(); }
    void end_step() override {
        if (take_damage > 0) {
            frame = 1;
            ring_off(*this);
        }
        Lobbed::end_step();
    }
};
OBJECT(objHead_ball, Lobbed).sprite(sprHead_ball).depth(-900000);

KIND(objHead_brain, Lobbed, sprHead_brain, {});

// What was baked flies better: it comes down where he stands as it leaves, however far away that is.
class Baked : public Lobbed {
public:
    int flight = 60;  // frames

    void created() override {
        Lobbed::created();
        const Instance* player = first(info<objPlayer1>);
        if (!player) return;
        const Point way = player->box().middle() - place();
        const Point goal = place() + Point{way.x / flight, way.y / flight - grav * flight / 2};
        move_toward(goal, distance(place(), goal));
    }
};
OBJECT(Baked, Lobbed);
KIND(objHead_guts, Baked, sprHead_guts, { burst = {&sprDustyellow}; });
KIND(objHead_guts2, Baked, sprHead_guts2, { flight = 90, burst = {&sprDustblue}; });
