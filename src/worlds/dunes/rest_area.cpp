// The reward for a clean getaway: an oasis at night with a palm, a well and an inn. Behind the last dune the world is
// still being painted.
#include "art/brush.h"
#include "art/figure.h"
#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "levels/decor.h"
#include "levels/level.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/night.h"

class Object2074;
class objTeaDesk;
class objguardianoftuvek;

// ---- What stands there

constexpr Ramp frond{Mint[2], Mint[3], Mint[4], 0x143444}, bark{Earth[2], Earth[3], Earth[3], Earth[4]},
    sandstone{0xb8a4a4, 0x94789c, 0x705c84, 0x504068};

SPRITE(sprRestPalm, standing(130, 150, 2), [](Figure& f, int small) {
    f.group({.at = {65, 150}, .scale = small ? 0.62 : 1}, [&] { draw_palm(f, frond, bark); });
    f.outline(Colour{});
});
MOVES(sprRestPalm, {.leans = 3});

SPRITE(sprRestWell, standing(44, 52, 1), [](Figure& f, int) {
    for (double post : {8, 36}) f.limb({post, 36}, {post, 10}, 1.4, Wood);
    f.limb({8, 19}, {39, 19}, 1.2, far(Wood)).stroke({{40, 19}, {40, 24}, {42, 24}}, Steel[2]);
    f.block({22, 19}, {3.5, 2}, Bone)
        .dot({22, 21}, Bone[3], 1, 6)
        .block({22.5, 29}, {3.5, 3}, Steel)
        .dot({20, 26}, Sea[1], 5, 1);
    f.form({{22, 1, cusp}, {32, 8}, {43, 13, cusp}, {1, 13, cusp}, {12, 8}}, far(Ember), {.puff = 0.4});
    for (double tile : {-12, -4, 4, 12}) f.line({{22 + tile / 4, 4}, {22 + tile * 1.3, 12}}, Ember[4]);
    for (int row = 2; row >= 0; row--)
        for (double x = row == 1 ? 10 : 7; x < 39; x += 7.6)
            f.part([&] { f.block({x, 38.5 + 5.4 * row}, {4.4, 3}, sandstone, 4); }, {.shadow = 0});
    f.outline(Colour{});
});

SPRITE(sprRestTent, standing(140, 96, 3), [](Figure& f, int gust) {
    constexpr Ramp canvas_cloth{0xb8a4b0, 0x9884a4, 0x7c6890, 0x5c4c74}, stripe{Ember[3], Ember[3], Ember[4], Earth[4]};
    for (int side : {-1, 1}) f.stroke({{70.0 + 50 * side, 54}, {70.0 + 68 * side, 95}}, Bone[3]);
    f.limb({70, 20}, {70, 2}, 0.9, Wood)
        .flat({{71, 2}, {78, 3.0 + gust}, {85, 7.0 - gust}, {77, 8.0 + gust / 2}, {71, 10}}, Ember[2]);
    f.part([&] {
        f.form({{24, 50, cusp}, {116, 50, cusp}, {118, 76}, {123, 97, cusp}, {17, 97, cusp}, {22, 76}}, canvas_cloth,
               {.puff = 0.3});
        for (double x = 26; x < 116; x += 20)
            f.patch({{x, 48, cusp}, {x + 9, 48, cusp}, {x + 9 + (x - 65) / 8, 98, cusp}, {x + (x - 70) / 8, 98, cusp}},
                    stripe);
        for (double x : {24, 47, 93, 116}) f.fold({{x, 60}, {x + (x - 70) / 30, 78}, {x + (x - 70) / 10, 95}});
    });
    f.form({{70, 54, cusp}, {80, 70}, {92, 97, cusp}, {48, 97, cusp}, {60, 70}}, {Gold[1], Gold[2], Ember[1], Ember[2]},
           {.shadow = 0});
    f.part(
        [&] {
            f.form({{70, 14, cusp}, {90, 37}, {126, 52, cusp}, {14, 52, cusp}, {50, 37}}, canvas_cloth, {.puff = 0.5});
            for (int scallop = 0; scallop < 11; scallop++) {
                const double x = 19.5 + 10.1 * scallop;
                f.ball({x, 52}, {5.2, 4.5}, canvas_cloth);
                if (scallop % 2) continue;
                f.patch({{70, 12, cusp},
                         {70 + (x - 65) * 0.42, 37},
                         {x + 5, 51, cusp},
                         {x + 5, 58, cusp},
                         {x - 5, 58, cusp},
                         {x - 5, 51, cusp},
                         {70 + (x - 75) * 0.42, 37}},
                        stripe);
            }
        },
        {.shadow = 3});
    for (double x : {34, 106})
        f.dot({x, 57}, Ink, 1, 4).ball({x + 0.5, 65}, {3.5, 4.5}, {Cream, Gold[1], Gold[2], Ember[1]});
    f.outline(Colour{});
});
MOVES(sprRestTent, {.poses = 3, .pace = 10});

SPRITE(sprRestFire, standing(64, 36, 4), [](Picture& picture, int frame) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double light = 1 - std::hypot(x - 32, y - 31) / (30 + frame % 2);
            if (light > 0) picture.at(x, y) = Colour::with_opacity(0xf28a5e, 28 * whole(4 * light));
        }
    Figure f(picture);
    f.outline(Colour{});
    for (int lick = 0; lick < 3; lick++) {
        const double flicker = wave(frame + 1.3 * lick, 4), x = 28 + 4 * lick;
        f.limb({x, 31}, {x + flicker, (lick == 1 ? 18 : 23) + 2 * flicker}, {3, 0.4}, Ember[1])
            .limb({x, 32}, {x, 27 + flicker}, {1.6, 0.4}, Gold[1]);
    }
    f.limb({24, 35}, {38, 32}, 1.5, far(Wood)).limb({40, 35}, {27, 32}, 1.5, Wood);
    f.stroke({{44, 35}, {39, 22}, {35, 19}}, Wood[1]).block({35, 18}, 2, Bone);  // somebody's marshmallow
});
MOVES(sprRestFire, {.poses = 4, .pace = 6, .flickers = true});

// Bare paper with the drawing on it, as far as the brush has not come; the painters have only just stepped aside.
SPRITE(sprRestUnpainted, {.width = 96, .height = 184, .origin = {0, 8}}, [](Picture& picture, int) {
    constexpr Colour paper = 0xc8c0bc, pencil = Bone[4];
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double edge = 4 + 24 * brush::scatter(y / 9, 3) + 5 * brush::scatter(y, 1);
            if (x > edge)
                picture.at(x, y) = x % 16 == 8 || y % 16 == 8 ? mix(paper, Sea[3], 0.14) : paper;
            else if (x > edge - 8)
                picture.at(x, y) = y < 120 ? night_look.sky[y / 44] : night_look.hills[y / 160];
        }
    Figure f(picture);
    f.outline(Colour{});
    f.line({{30, 150}, {48, 141}, {70, 150}, {95, 146}}, pencil)
        .stroke({{42, 143}, {64, 116}, {90, 146}}, pencil)
        .stroke({{64, 116}, {70, 149}}, pencil);
    for (Point star : {Point{44, 30}, {72, 42}, {52, 84}})
        f.stroke({star - Point{2, 2}, star + Point{2, 2}}, pencil)
            .stroke({star + Point{2, -2}, star + Point{-2, 2}}, pencil);
    Canvas(picture).text("MORE\nSKY", 60, 56, {.font = &fontButtons, .colour = pencil, .across = 0.5});
    f.limb({42, 183}, {28, 101}, 1, Wood).stroke({{28, 101}, {36, 99}, {35, 93}}, Steel[3]);
    f.block({28, 93}, {7, 3}, {night_look.sky[3], night_look.sky[2], night_look.sky[1], night_look.sky[0]}, 8);
    f.ball({24, 183}, {14, 1.5}, Sea[3])
        .block({60, 178}, {5, 6}, Steel, 8)
        .dot({56, 172}, Sea[3], 8, 2)
        .dot({57, 174}, Sea[3], 2, 5);
    f.limb({61, 172}, {66, 163}, 0.9, Wood).block({72, 180}, {4, 4}, Steel, 8).dot({69, 176}, Gold[1], 6, 2);
});

// ---- A camel with two bread rolls for humps crosses the oasis, and stops at the well

static void camel(Figure& f, double stride, double stoop, double chew) {
    auto leg = [&](double hip, double swing, const Ramp& fur) {
        const Point foot{hip + 5 * wave(stride + swing, 1), -1.5 - std::max(0.0, 2.5 * wave(stride + swing, 1, -0.25))};
        const Point rest = stoop > 0 ? Point{hip, -1.5} : foot;
        f.limb({{hip, -17}, {(hip + rest.x) / 2 + 1, -9}, rest}, {2.2, 1.1}, fur)
            .ball(rest + Point{1, 0}, {2.4, 1.5}, far(Earth));
    };
    leg(-7, 0.5, far(Wood));
    leg(9, 0, far(Wood));
    f.limb({{-13, -22}, {-16, -18}, {-16 + chew, -13}}, {0.8, 1.3}, far(Wood));
    for (double hump : {-6, 4})
        f.ball({hump, -27}, {5, 6}, Gold)
            .stroke({{hump - 2, -29}, {hump, -31}}, Cream)
            .stroke({{hump, -27}, {hump + 2, -29}}, Cream);
    f.ball({0, -20}, {13, 6.5}, Wood);
    leg(-9, 0, Wood);
    leg(7, 0.5, Wood);
    f.dot({-6, -25}, Sea[3], 10, 8).dot({-6, -20}, Bone[1], 10, 1).dot({-6, -23}, Bone[1], 10, 1);
    const Point head{19 + 5 * stoop, -34 + 9 * stoop};
    f.strand({{9, -21}, {16, -22 - 3 * stoop}, head}, {3.4, 2.2}, Wood, {.root = {9, -21}});
    f.group({.at = head, .tilt = -35 * stoop}, [&] {
        f.limb({-2, -2}, {-4, -5}, 1, far(Wood))
            .ball({0, 0}, {4, 3.4}, Wood)
            .limb({2, 2.5}, {5 + chew, 3}, 1.2, Earth)
            .ball({4.5, 0.5}, {3.2, 2.2}, Earth);
        f.dot({0, -1}, White, 2, 1).dot({1, -1}, Ink).dot({-1, -2}, Ink, 3, 1).dot({6, -1}, Ink);
    });
}
constexpr Sprite::Shape camel_shape(int frames) {
    return {.width = 54, .height = 43, .origin = {19, 34}, .frames = frames};
}
SPRITE(sprTransfer_DD, camel_shape(8), [](Figure& f, int frame) {
    f.group({.at = {19, 42}}, [&] { camel(f, frame / 8.0, 0, wave(frame, 8)); });
});
SPRITE(sprTransfer_DD_drinks, camel_shape(8), [](Figure& f, int frame) {
    f.group({.at = {19, 42}}, [&] { camel(f, 0, 0.9 + 0.1 * wave(frame, 8), wave(frame, 8)); });
});

class objTransfer_DD : public Instance {
public:
    void created() override { act(cross()); }

private:
    Script cross() {
        animation_speed = 0.3;
        move(1, 0);
        co_await after(275);
        halt();
        sprite = &sprTransfer_DD_drinks;
        co_await after(300);
        sprite = &sprTransfer_DD;
        move(1, 0);
    }
};
OBJECT(objTransfer_DD, Instance).sprite(sprTransfer_DD).depth(behind_the_ground + 5);

class NightWind : public Instance {
public:
    const Voice voice = loop(snd_windblow, {.gain = 0.35});
    ~NightWind() override { stop(voice); }
};
OBJECT(NightWind, Instance).no_sprite();

ROOM(roomRestarea_DD, NightDunes) {
    plan.map(R"(
            S
           ---

              --

        ----                     /#\
   P                      D     /###\
############################################
############################################
############################################
)")
        .like(any_level)
        .place<NightWind>(0, 0)
        .place<objTransfer_DD>(-12, 168)
        .place<Object2074>(296, 104)
        .place<objTeaDesk>(344, 168)
        .place<objguardianoftuvek>(640, -160)
        .stretched(4, 21);
    nothing_behind(plan, {11, 5, 13, 5});  // the palm carries that board
    landmark(plan, sprRestPalm, 12.2, 11.1);
    landmark(plan, sprRestPalm, 1.2, 11.1, 1);
    landmark(plan, sprRestPalm, 32, 11.1, 1);
    landmark(plan, sprRestTent, 26.5, 11);
    landmark(plan, sprRestUnpainted, 38.5, 0);
    decorate(plan, {{sprRestWell, 18.5}, {sprRestFire, 5.8}});
}
