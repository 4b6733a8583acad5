#include "sidegames/second_challenge/dream.h"

#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "levels/decor.h"
#include "player/doors.h"

class objSemiSolidBlock;
class objSolidBlock;

constinit const DreamHour morning_tea{
    {0x7a6ca4, 0xb08cb8, 0xe4b0bc, 0xffe0cc}, {0xc49cc0, 0xa47cac, 0x846498}, {{250, 66}, 30, Cream}},
    late_tea{{0x342c64, 0x5c4484, 0x98608c, 0xd89094}, {0x84548c, 0x643c78, 0x482c64}, {{98, 54}, 24, 0xf8d8b0}};

// ---- The cloth

static void weave_cloth(Grain& grain) {
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            const bool dark = (x / 16 + y / 16) % 2, thread = (x + y) % 2 == 0;
            grain.light(x, y, (dark ? 88 : 186) + (thread ? 6 : -6) + whole(10 * swell(x, y, 64, 64, 3)));
        }
}

static const Stuff cloth_stuff{
    .weave = weave_cloth,
    .bright = 16,
    .fade = 8,
    .darkest = 40,
    .fringe = {"0123321001233210", "0123321001233210", "0123321001233210", "0123321001233210"},
    .rounding = 5,
    .rough = 0,
    .overhang = 2,
    .built = true,
    .floats = true,
    .timber = Lilac};

WorldLook dream_look(const DreamHour& hour) {
    WorldLook look{.lip = {0xfffaf4, 0xf8d4dc, 0xe09cb4, 0xa8648c},
                   .soil = {0xf8e4e4, 0xd8a8bc, 0x946ca0, 0x54407c},
                   .accent = Gold[1],
                   .stuff = &cloth_stuff,
                   .body = hour.body};
    std::ranges::copy(hour.sky, look.sky);
    std::ranges::copy(hour.far_end, look.hills);
    return look;
}

Land dream_land(const char* name, const WorldLook& look) {
    return land(name, look).letter<obj_door_kaizo>('D', 8, 8, exit_door(night_door));
}

// ---- The far end of the table: a pot and its guests, and steam that goes nowhere

void lay_far_end(Picture& picture, const DreamHour& hour) {
    Scenery s(picture);
    const Colour light = hour.far_end[0], body = hour.far_end[1], deep = hour.far_end[2];
    constexpr int edge = 176;
    auto round = [&](Point middle, double across, double down) {
        s.ball(middle, across, down, deep)
            .ball(middle - Point{across * 0.1, down * 0.06}, across * 0.88, down * 0.92, body);
        s.ball(middle - Point{across * 0.42, down * 0.3}, across * 0.2, down * 0.38, light);
    };
    auto cup = [&](double x, double size) {
        for (double ring = size * 0.5; ring > size * 0.3; ring -= 1)
            s.ball({x + size, edge - size * 0.9}, ring, ring, ring > size * 0.34 ? deep : Colour{});
        s.flat({{x - size, edge - size * 1.5},
                {x + size, edge - size * 1.5},
                {x + size * 0.6, edge + 1.0},
                {x - size * 0.6, edge + 1.0}},
               body);
        s.flat({{x + size * 0.3, edge - size * 1.5},
                {x + size, edge - size * 1.5},
                {x + size * 0.6, edge + 1.0},
                {x + size * 0.2, edge + 1.0}},
               deep);
        s.flat({{x - size * 0.8, edge - size * 1.4},
                {x - size * 0.55, edge - size * 1.4},
                {x - size * 0.45, edge - size * 0.2},
                {x - size * 0.55, edge - size * 0.2}},
               light);
        s.ball({x, edge - size * 1.5}, size, size * 0.16, light)
            .ball({x, edge - size * 1.48}, size * 0.88, size * 0.1, deep);
        for (int puff = 0; puff < 4; puff++)
            s.ball({x + 5 * std::sin(puff * 1.7), edge - size * 1.9 - 13 * puff}, 5 - puff, 5.5,
                   mix(hour.sky[2], light, 0.4));
    };
    s.flat({{58, 150}, {24, 96}, {14, 92}, {20, 86}, {36, 92}, {78, 132}}, deep);  // a spout
    for (double ring = 30; ring > 19; ring -= 1) s.ball({152, 134}, ring, ring, ring > 22 ? deep : Colour{});
    round({104, 136}, 52, 42);
    s.ball({104, 96}, 26, 7, light)
        .ball({104, 92}, 22, 9, body)
        .ball({104, 80}, 6, 6, deep)
        .ball({102, 78}, 3, 3, light);
    cup(212, 24);
    cup(318, 17);
    s.flat({{262, edge + 1.0}, {264, 92}, {268, 92}, {270, edge + 1.0}}, deep);  // a candle that has been put out
    s.ball({266, 90}, 5, 3, light)
        .flat({{264, 88}, {268, 88}, {270, 74}, {266, 62}, {268, 74}}, mix(hour.sky[2], light, 0.5));
    for (int y = edge; y < s.foot; y++)  // the cloth runs on to there, smaller and smaller
        for (int x = 0; x < picture.width; x++) {
            const double near = (y - edge + 6) / 10.0;
            const bool dark = (whole(std::floor(x / (6 + 5 * near))) + whole(std::floor(9 * std::log(near + 1)))) % 2;
            s.speck(x, y, dark ? body : mix(light, hour.sky[3], 0.25));
        }
    s.box(0, edge, picture.width, 1, light);
}

// ---- Things

namespace {
constexpr Ramp china{0xfffafa, 0xe0d0e4, 0xa894bc, 0x6c5890}, blue{0x9cb0e8, 0x6c7cc8, 0x4c549c, 0x343470};
constexpr PartRelief flush{.shadow = 0, .lined = false};
}

SPRITE(sprTeaCup, {.width = 112, .height = 76, .origin = {44, 75}}, [](Figure& f, int) {
    f.strand({{80, 18}, {92, 14}, {102, 24}, {102, 38}, {92, 50}, {74, 52}}, 3, china, flush);
    f.part([&] { f.block({44, 70}, {24, 4}, china, 6); });
    f.form({{4, 11, cusp}, {84, 11, cusp}, {82, 36}, {70, 58}, {60, 68, cusp}, {28, 68, cusp}, {18, 58}, {6, 36}},
           china, {.puff = 0.6});
    f.patch({{2, 22}, {86, 22}, {86, 28}, {2, 28}}, blue);
    for (double x : {18, 36, 54, 72}) f.ball({x, 42}, {3.5, 4}, blue).dot({x - 1, 47}, blue[3], 1, 5);
    f.dot({4, 11}, china[1], 80, 3).dot({8, 11}, Wood[2], 72, 2);  // there is a skin on it
});
SPRITE(sprSugarLump, {.width = 34, .height = 34, .origin = {17, 33}}, [](Figure& f, int) {
    f.block({17, 17}, {16, 16}, china, 12);
    for (int i = 0; i < 40; i++)
        f.dot(Point(3 + among(28, i, 0, 1), 3 + among(28, i, 0, 2)), among(2, i, 0, 3) ? White : china[3]);
});
SPRITE(sprToast, {.width = 18, .height = 66, .origin = {9, 65}}, [](Figure& f, int) {
    f.block({9, 33}, {8, 32}, Wood, 9)
        .dot({4, 4}, Gold[2], 8, 58)
        .dot({4, 4}, Gold[1], 3, 58)
        .dot({12, 5}, Wood[2], 1, 56);
    for (int i = 0; i < 12; i++) f.dot(Point(5 + among(6, i, 0, 1), 8 + 4 * i), Wood[1], 2);
});
SPRITE(sprEgg, {.width = 38, .height = 66, .origin = {19, 65}}, [](Figure& f, int) {
    f.part([&] { f.block({19, 62}, {13, 3}, blue, 6).limb({19, 44}, {19, 60}, {6, 5}, blue); });
    f.part([&] { f.form({{3, 2, cusp}, {35, 2, cusp}, {36, 18}, {31, 36}, {19, 42}, {7, 36}, {2, 18}}, Bone); });
    f.form({{3, 24}, {12, 27}, {19, 24}, {26, 27}, {35, 24}, {31, 40}, {19, 48}, {7, 40}}, blue, {.puff = 0.6});
    f.dot({5, 2}, Gold[1], 28, 3).dot({8, 5}, Gold[2], 3, 7).dot({24, 5}, Gold[2], 2, 4);
});
SPRITE(sprPlates, {.width = 100, .height = 34, .origin = {50, 33}}, [](Figure& f, int) {
    for (int plate = 0; plate < 4; plate++) {
        const double y = 29 - 8.0 * plate;
        f.form({{4, y - 4, cusp}, {96, y - 4, cusp}, {78, y + 3}, {22, y + 3}}, plate % 2 ? blue : china,
               {.puff = 0.5, .shadow = 1});
        f.dot({3, y - 4}, plate % 2 ? blue[1] : china[1], 94, 2);
    }
});
SPRITE(sprTeaSpoon, {.width = 132, .height = 18, .origin = {66, 2}}, [](Figure& f, int) {
    f.limb({{6, 4}, {88, 4}, {96, 5}}, {3, 2}, Steel)
        .ball({112, 7}, {18, 7}, Steel)
        .ball({111, 5}, {14, 3.5}, Steel[4]);
    f.dot({2, 1}, White, 92, 1);
});

constinit const Crockery tea_cup{sprTeaCup, {-40, -64, 40, 0}}, sugar_lump{sprSugarLump, {-16, -32, 16, 0}},
    toast{sprToast, {-8, -64, 8, 0}}, egg{sprEgg, {-16, -64, 16, 0}}, pile_of_plates{sprPlates, {-48, -32, 48, 0}},
    spoon{sprTeaSpoon, {-64, 0, 62, 8}, true};

class Served : public Instance {};
OBJECT(Served, Instance).depth(behind_the_ground - 5);

void serve(RoomPlan& room, const Crockery& thing, double column, double row, bool upside_down) {
    const Point foot{column * tile_size, row * tile_size};
    const Box& body = thing.body;
    room.place<Served>(foot.x, foot.y, [picture = &thing.picture](Served& it) { it.sprite = picture; })
        .stretched(1, upside_down ? -1 : 1);
    const double top = foot.y + (upside_down ? -body.bottom : body.top);
    if (thing.from_above_alone)
        room.place<objSemiSolidBlock>(foot.x + body.left, top);
    else
        room.place<objSolidBlock>(foot.x + body.left, top);
    room.stretched(body.width() / tile_size, body.height() / tile_size);
}
