// What the cube throws for the devil: loaded dice, and a bolt straight down.
#include "art/figure.h"
#include "effects/effects.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "worlds/dunes/boss/missiles.h"

class objDemonMagic_1;

namespace {

constexpr int drop = 53;       // from the hovering cube to the floor
constexpr int half_width = 9;  // of what burns
constexpr int fringe = 3;      // ... and of that, what only looks it: he may be cornered between it and the devil

constexpr Sprite::Shape die_shape(int frames) {
    return {.width = 18, .height = 18, .origin = {9, 9}, .frames = frames, .body = {5, 5, 13, 13}};
}

void horned_die(Figure& f, const Ramp& body, const Ramp& horns) {
    for (double way : {45, 135, 225, 315})
        f.group({.at = {9, 9}, .tilt = way}, [&] { f.flat({{4, -3}, {11, 0}, {4, 3}}, horns[way < 180 ? 1 : 2]); });
    f.block({9, 9}, 5.2, body, 7);
}

}

// They go up to eight.
SPRITE(sprHead_ball_cube, die_shape(8), [](Figure& f, int frame) {
    horned_die(f, {White, Bone[1], Bone[1], Bone[2]}, Ember);
    const int pips = frame + 1;
    if (pips % 2) f.dot({8, 8}, Blood[3], 2, 2);
    const Point pairs[] = {{3, 3}, {3, -3}, {3, 0}, {0, 3}};
    for (int pair = 0; pair < pips / 2; pair++)
        for (Point pip : {Point{8, 8} + pairs[pair], Point{8, 8} - pairs[pair]}) f.dot(pip, Ink, 2, 2);
});

// Its one pip is an eye, which the axe makes it shut.
SPRITE(sprHead_ball_cube_2, die_shape(4), [](Figure& f, int frame) {
    horned_die(f, {Lilac[1], Lilac[1], Lilac[2], Lilac[2]}, Pink);
    if (frame == 1)
        f.stroke({{6, 8}, {8, 9}, {9, 9}, {11, 8}}, Ink);
    else
        f.ball({9, 9}, {3.5, 2.6}, White).dot({7.0 + (frame + 1) / 2, 7}, Ink, 2, 4);
});

// Lightning as thick as the cube. It hurts from the first frame to the last, so it thins out only a little.
SPRITE(sprBlast_demoncube,
       {.width = 56,
        .height = drop + 3,
        .origin = {28, 0},
        .frames = 14,
        .body = {28 - half_width + fringe, 4, 28 + half_width - fringe, drop - 1}},
       [](Figure& f, int frame) {
           const double swell = frame == 0 ? 0.6 : frame < 3 ? 1.25 : std::min(1.0, (17 - frame) / 7.0);
           const std::pair<Colour, double> coats[] = {{Ember[2], 1.2}, {Gold[2], 1}, {Gold[1], 0.72}, {White, 0.4}};
           f.outline({});
           for (auto [colour, share] : coats) {
               const double half = half_width * swell * share, splash = std::min(27.0, half * 1.4 + frame * share);
               for (double side : {-1, 1}) {
                   std::vector<Point> edge{{28, drop}, {28, 0}, {28 + side * half / 2, 2}};
                   for (double y = 8 + (frame * 5 + whole(3 * side + 3)) % 10; y < drop - 14; y += 10) {
                       edge.push_back({28 + side * half * 1.15, y + 1});
                       edge.push_back({28 + side * half * 0.8, y + 6});
                   }
                   edge.insert(edge.end(), {{28 + side * half, drop - 6.0},
                                            {28 + side * splash, drop - 12 * share},
                                            {28 + side * splash * 0.7, drop - 3.0},
                                            {28 + side * splash, drop + 1.0}});
                   f.flat(edge, colour);
               }
           }
       });

// The axe can only bat it away.
class LoadedDie : public Lobbed {
public:
    double spin_speed_dps = 160;

    LoadedDie() {
        hp = 1000;
        grav = 0.09;
        animation_speed = 0;
        burst = {&sprDust};
    }
    void created() override {
        frame = random_whole(0, sprite->frames - 1);
        Lobbed::created();
    }
    void step() override { turn += spin_speed_dps / game_speed; }
    void end_step() override {
        if (take_damage > 0) ring_off(*this);
        Lobbed::end_step();
    }
};
OBJECT(LoadedDie, Lobbed).depth(-900000);

class objHead_ball_cube : public LoadedDie {
public:
    objHead_ball_cube() { alarm[0] = 100; }
    void alarm0() override { destroy(); }
};
OBJECT(objHead_ball_cube, LoadedDie).sprite(sprHead_ball_cube);

class objHead_ball_cube_2 : public LoadedDie {
public:
    void end_step() override {
        if (take_damage > 0) frame = 1;
        magic_puff(x, y, 0x800080);
        LoadedDie::end_step();
    }
};
OBJECT(objHead_ball_cube_2, LoadedDie).sprite(sprHead_ball_cube_2);

// What falls out of the cube when he runs through under it.
class demonboltpicker : public Instance {
public:
    const Type* spawn_object = choose({&info<objHead_ball_cube_2>, &info<objDemonMagic_1>});
    void step() override {
        create(*spawn_object, x, y);
        destroy();
    }
};
OBJECT(demonboltpicker, Instance).no_sprite();

class objBlast_demoncube : public objBlast {
public:
    void created() override {
        Pillar::created();
        play(snd_greenmeteor);
    }
};
OBJECT(objBlast_demoncube, objBlast).sprite(sprBlast_demoncube).depth(-5);
