// The fifth trial: across the devil's bath on bubbles, each of which throws him up once.
#include "art/figure.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "runtime/sound.h"
#include "state/room_names.h"
#include "worlds/trials/studio.h"

class obj_demoncube_door;
class obj_demonbar_bubblebounce;

SPRITE(spr_demonbubble, {.width = 30, .height = 30, .origin = {15, 15}, .frames = 12}, [](Figure& f, int frame) {
    Radius size{12.5 + wave(frame, 12), 12.5 - wave(frame, 12)};
    f.ball({15, 15}, size, Pink[2]).ball({14.5, 14.5}, {size.first - 2, size.second - 2}, Pink[4]);
    f.ring({15, 15}, {size.first - 0.5, size.second - 0.5}, Pink[1], 40, 220).ring({15, 15}, 9, Sea[1], 280, 350);
    f.flat({{15, 9}, {21, 16}, {17, 16}, {17, 21}, {13, 21}, {13, 16}, {9, 16}}, Pink[2]);
    f.ball({9.5, 9}, {2, 1.5}, White);
});
SPRITE(spr_demonbubblepop, {.width = 44, .height = 44, .origin = {22, 22}, .frames = 3}, [](Figure& f, int frame) {
    f.outline({});
    for (int i = 0; i < 10; i++) f.ball(Point{22, 22} + polar(13 + 3 * frame, 36 * i), 2.5 - 0.6 * frame, Pink[1]);
});

class obj_demonbubblepop : public Instance {
public:
    obj_demonbubblepop() { animation_speed = 2; }
    void animation_end() override {
        frame = 2;
        destroy();
    }
};
OBJECT(obj_demonbubblepop, Instance).sprite(spr_demonbubblepop);

class obj_demonbubble : public Instance {
public:
    double angle = 90, bounce = 7;
    bool active = true;
    obj_demonbubble() { animation_speed = 0.3; }
    void launch(objEntity& body) {
        if (std::exchange(active, false)) body.set_speed(bounce, angle);
        destroy();
    }
    void destroyed() override {
        create<obj_demonbubblepop>(x, y);
        play(snd_spring);
    }
};
OBJECT(obj_demonbubble, Instance).sprite(spr_demonbubble).touches(&obj_demonbubble::launch);

// ---- The set: tiles, a tap, foam, and his duck

SPRITE(sprBathCloth, backcloth, [](Scenery& s, int) {
    constexpr Colour grout = 0x0c2440;
    wash(s, {0x0e2c48, 0x123f58, 0x12506c, 0x1c6076});
    for (int y = 0; y < 232; y += 22)
        for (int x = 0; x < 352; x += 22) {
            if (y == 88) s.flat({{x + 11.0, 91}, {x + 19.0, 99}, {x + 11.0, 107}, {x + 3.0, 99}}, 0x1c6076);
            s.box(x, y, 22, 1, grout)
                .box(x, y, 1, 22, grout)
                .box(x + 3, y + 3, 4, 1, 0x1c6076)
                .box(x + 3, y + 3, 1, 3, 0x1c6076);
        }
    auto dim = [](Colour colour) { return mix(colour, 0x12506c, 0.5); };
    s.box(52, 0, 12, 62, dim(Steel[3])).box(54, 0, 3, 62, dim(Steel[2])).ball({58, 70}, 24, 13, dim(Steel[3]));
    s.ball({53, 66}, 14, 6, dim(Steel[2])).box(34, 72, 48, 12, 0x123f58).box(34, 72, 48, 3, dim(Steel[4]));
    for (int i = 0; i < 60; i++)
        s.box(37 + i % 7 * 7 + (i % 7 - 3) * (i / 7), 78 + i / 7 * 12 + i % 3 * 3, 1, 6, 0x2f8c92);

    s.flat({{278, 160}, {304, 128}, {300, 176}}, dim(Gold[3])).ball({250, 170}, 52, 32, dim(Gold[3]));
    s.ball({246, 164}, 44, 24, dim(Gold[2]))
        .ball({262, 166}, 24, 13, dim(Gold[3]))
        .ball({258, 162}, 22, 10, dim(Gold[2]));
    s.flat({{206, 106}, {200, 82}, {218, 100}}, dim(Bone[2])).flat({{228, 100}, {244, 82}, {240, 108}}, dim(Bone[2]));
    s.ball({223, 122}, 26, 25, dim(Gold[3])).ball({220, 119}, 22, 21, dim(Gold[2]));
    s.ball({196, 130}, 16, 6, dim(Ember[2])).box(182, 130, 26, 1, dim(Ember[4]));
    s.ball({213, 116}, 4, 5, grout)
        .box(211, 113, 2, 2, dim(White))
        .flat({{206, 111}, {221, 106}, {221, 109}, {206, 113}}, grout);
    for (int i = 0; i < 44; i++) {
        Point at{i % 22 * 16.0 + i / 22 * 8, 190.0 + i / 22 * 18 + among(12, i, 0, 5)};
        s.ball(at, 15, 15, 0x1f7c8a).ball(at - Point{2, 3}, 11, 11, 0x2f8c92).ball(at - Point{5, 7}, 3, 2, 0x5cb8a8);
    }
    s.box(0, 218, 352, 14, 0x1f7c8a);
    lighting_rig(s, Mint[1]);
});
BACKDROP_LAYER(BathCloth, sprBathCloth, 0.8, 0);
SPECKS(BathSuds, {.colour = Sea[1], .shape = Drifting::ring, .count = 8, .speed = {0, -0.3}, .opacity = 0.4});

static const WorldLook enamel = stage_floor(Bone, far(Sea));
static const Land Bath =
    land("the devil's bath", enamel).behind<BathCloth, BathSuds>().letter<obj_demonbubble>('o', 8, 12);

// An even row; over a wall; a rest; under a low roof, which shortens the flight; and a last leap up to the cube.
ROOM(roomIllusion_bubblebounce, Bath)
    .like(trial)
    .map(R"(
                                               ###########
                                               ###########
                                               ###########
                                               ###########



                             ##                                             #######
                             ##                                             #######
                             ##                                             #######
   P                         ##        #####                                #######
#######  o     o     o    o  ##  o     #####  o   o   o   o     o     o     #######
#######                      ##        #####                                #######
#######                      ##        #####                                #######
)")
    .like([](RoomPlan& room) {
        keep_in_view(room);
        nothing_behind(room, {47, 4, 57, 11});
        stage_fire(room, 7, 28);
        stage_fire(room, 31, 38);
        stage_fire(room, 44, 75);
        audience(room, 0, 2);
    })
    .place<obj_demoncube_door>(1280, 92)
    .place<obj_demonbar_bubblebounce>(176, title_height);
