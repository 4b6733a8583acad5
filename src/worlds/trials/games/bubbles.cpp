// The fifth trial: across the devil's bath on bubbles, each of which throws him up once.
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "runtime/sound.h"
#include "state/room_names.h"
#include "worlds/trials/studio.h"

// Builds a crossing on bubbles that serve once each. A body that touches a bubble goes to
// launch(), which throws it and destroys the bubble; destroyed() then leaves a burst in its place
// with a sound, and the burst removes itself when its pictures run out. Nothing here makes a new
// bubble, so one wasted on a bad jump is gone. The rest is the bathroom behind it and the map,
// whose gaps are lined with fire.
class obj_demoncube_door;
class obj_demonbar_bubblebounce;

SPRITE(spr_demonbubble, {.width = 30, .height = 30, .origin = {15, 15}, .frames = 12}, [](Figure& f, int frame) {
    // What the wave adds to the width it takes from the height, so the bubble wobbles instead of
    // swelling. Film and rim are measured from this size and move with it.
    Radius size{12.5 + wave(frame, 12), 12.5 - wave(frame, 12)};
    f.ball({15, 15}, size, Pink[2]).ball({14.5, 14.5}, {size.first - 2, size.second - 2}, Pink[4]);
    f.ring({15, 15}, {size.first - 0.5, size.second - 0.5}, Pink[1], 40, 220).ring({15, 15}, 9, Sea[1], 280, 350);
    f.flat({{15, 9}, {21, 16}, {17, 16}, {17, 21}, {13, 21}, {13, 16}, {9, 16}}, Pink[2]);
    f.ball({9.5, 9}, {2, 1.5}, White);
});
SPRITE(spr_demonbubblepop, {.width = 44, .height = 44, .origin = {22, 22}, .frames = 3}, [](Figure& f, int frame) {
    f.outline({});
    // Ten drops, 36 degrees apart, shrink as they fly out: 13, 16 and 19 from the centre, with
    // sizes 2.5, 1.9 and 1.3. The last reach 20.3, inside the picture's half width of 22.
    for (int i = 0; i < 10; i++) f.ball(Point{22, 22} + polar(13 + 3 * frame, 36 * i), 2.5 - 0.6 * frame, Pink[1]);
});

class obj_demonbubblepop : public Instance {
public:
    obj_demonbubblepop() { animation_speed = 2; }
    void animation_end() override {
        // Holds the last of the three pictures, so the burst cannot be seen starting over as it
        // goes.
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
        // exchange() reads the flag and clears it in one go, so only the first touch gives a push.
        // A second touch before the bubble is gone finds it spent.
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

static void duck(Figure& f) {
    // The duck is laid down from back to front: horns before the head that covers their roots, and
    // later the lower half of the bill before the upper.
    for (Figure::Curve horn : {Figure::Curve{{34, 30}, {25, 18}, {28, 2, cusp}, {34, 15}, {44, 24}},
                               Figure::Curve{{54, 24}, {65, 16}, {69, 2, cusp}, {74, 19}, {65, 32}}})
        f.form(horn, Bone);
    f.form({{40, 64},
            {74, 68},
            {104, 70},
            {122, 60},
            {134, 44, cusp},
            {138, 76},
            {122, 108},
            {76, 120},
            {32, 112},
            {20, 86}},
           Gold);
    f.form({{60, 86},
            {76, 78},
            {114, 76, cusp},
            {106, 85, cusp},
            {113, 87, cusp},
            {102, 95, cusp},
            {106, 98, cusp},
            {86, 106},
            {66, 100}},
           Gold, {.puff = 0.6});
    f.fold({{82, 88}, {94, 88}, {105, 85}}).fold({{82, 97}, {92, 97}, {101, 95}});
    f.form({{34, 66}, {52, 70}, {72, 63}, {74, 71}, {54, 78}, {33, 73}}, Blood, {.puff = 0.5});
    f.part([&] {
        f.form({{48, 20}, {70, 28}, {76, 48}, {66, 66}, {46, 70}, {27, 60}, {23, 42}, {31, 26}}, Gold);
        f.eye({32, 41}, {4, 5.5}, {.skin = Gold, .look = {-0.6, 0.3}, .lid = 0.35, .slant = 22, .brow = Ink});
        f.eye({50, 42}, {6, 6.5}, {.skin = Gold, .look = {-0.6, 0.3}, .lid = 0.35, .slant = -22, .brow = Ink});
        f.line({{38, 28}, {44, 25}, {52, 25}}, Cream, 2);
    });
    f.form({{44, 56}, {38, 65}, {22, 67}, {11, 62, cusp}, {26, 58}}, far(Ember));
    f.form({{46, 54, cusp}, {34, 59}, {16, 60}, {4, 54}, {8, 49}, {20, 51}, {32, 48}}, Ember).dot({25, 52}, Ink, 2, 1);
    f.flat({{31, 59}, {36, 58}, {34, 65}}, White);
}

static void shower(Figure& f) {
    f.strand({{32, -6}, {32, 24}, {32, 52}}, 4, Steel);
    for (double y : {26, 48}) f.part([&] { f.block({32, y}, {7, 2.5}, Gold, 5); });
    f.form({{26, 51, cusp}, {38, 51, cusp}, {44, 61}, {58, 71, cusp}, {6, 71, cusp}, {20, 61}}, Steel);
    f.part([&] { f.block({32, 73}, {28, 3}, Gold, 5); });
}

SPRITE(sprBathCloth, backcloth, [](Scenery& s, int) {
    constexpr Colour grout = 0x0c2440;
    wash(s, {0x0e2c48, 0x123f58, 0x12506c, 0x1c6076});
    for (int y = 0; y < 232; y += 22)
        for (int x = 0; x < 352; x += 22) {
            // 88 is four steps of 22, so one row gets the diamonds. With a step that misses 88
            // they would disappear.
            if (y == 88) s.flat({{x + 11.0, 91}, {x + 19.0, 99}, {x + 11.0, 107}, {x + 3.0, 99}}, 0x1c6076);
            s.box(x, y, 22, 1, grout)
                .box(x, y, 1, 22, grout)
                .box(x + 3, y + 3, 4, 1, 0x1c6076)
                .box(x + 3, y + 3, 1, 3, 0x1c6076);
        }
    set_piece(s, {26, 0, 90, 78}, 0x123f58, 0.55, shower);
    // The water falls in seven columns that spread as they drop. The middle one stays at 58, while
    // the outer two start at 37 and 79 and have reached 16 and 100 by the eighth row.
    for (int i = 0; i < 60; i++)
        s.box(37 + i % 7 * 7 + (i % 7 - 3) * (i / 7), 78 + i / 7 * 12 + i % 3 * 3, 1, 6, 0x2f8c92);

    set_piece(s, {172, 78, 314, 202}, 0x1c5468, 0.45, duck);
    // The foam is drawn after the duck so that he sits in it. It is two rows of 22 balls, 16 apart
    // to span the 352 of the cloth; the second row is moved 8 across and 18 down to close the gaps
    // in the first.
    for (int i = 0; i < 44; i++) {
        Point at{i % 22 * 16.0 + i / 22 * 8, 190.0 + i / 22 * 18 + among(12, i, 0, 5)};
        s.ball(at, 15, 15, 0x1f7c8a).ball(at - Point{2, 3}, 11, 11, 0x2f8c92).ball(at - Point{5, 7}, 3, 2, 0x5cb8a8);
    }
    s.box(0, 218, 352, 14, 0x1f7c8a);
    lighting_rig(s, Mint[1]);
});
BACKDROP_LAYER(BathCloth, sprBathCloth, 0.8, 0);
SPECKS(BathSuds, {.colour = Sea[1], .shape = Drifting::ring, .count = 8, .speed = {0, -0.3}, .opacity = 0.4});

static const WorldLook enamel = stage_floor(Bone, Sea, bath_tile_stuff);
static const Land Bath =
    land("the devil's bath", enamel).behind<BathCloth, BathSuds>().letter<obj_demonbubble>('o', 8, 12);

// An even row; over a wall; a rest; under a low roof, which shortens the flight; and a last leap up to the cube.
ROOM(roomIllusion_bubblebounce, Bath) {
    plan.like(trial).map(R"(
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
)");
    keep_in_view(plan);
    nothing_behind(plan, {47, 4, 57, 11});
    // The three fires fill the gaps between the solid parts of the map's lower rows, ends
    // included: columns 7 to 28, 31 to 38 and 44 to 75. Moving ground in the map does not move
    // them.
    stage_fire(plan, 7, 28);
    stage_fire(plan, 31, 38);
    stage_fire(plan, 44, 75);
    audience(plan, 0, 2);

    plan.place<obj_demoncube_door>(1280, 92).place<obj_demonbar_bubblebounce>(176, title_height);
}
