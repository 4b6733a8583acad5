// Under the blocks. Nobody comes for him here; twelve are glad that their doors are locked.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "worlds/prison/decor.h"
#include "worlds/prison/land.h"

class PrisonDust;

// Old brick, and what the damp has made of it.
SPRITE(sprDampWall, whole_layer, [](Scenery& s, int) {
    constexpr Colour faces[] = {0x4a3438, 0x443036, 0x3c2c34, 0x523a3a}, joint = 0x281e28, mould = 0x2c5048;
    for (int y = 0; y < 300; y++)
        for (int x = 0; x < 352; x++) {
            const int course = y / 6, along = (x + course % 2 * 8) % 352;
            s.speck(x, y, y % 6 == 5 || along % 16 == 15 ? joint : faces[among(4, along / 16, course, 1)]);
            const double damp = swell(x, y, 16, 32, 2) * 18 + (y % 96 - 74) + (x + y) % 2 * 3;
            if (damp > 0) s.shine(x, y, mould, damp > 10 ? 0.6 : 0.35);
        }
});
BACKDROP_LAYER(DampWall, sprDampWall, 0, 0);

// It keeps the whole night shift steamed.
SPRITE(sprBoiler, standing(132, 176, 1), [](Figure& f, int) {
    constexpr Ramp copper = dimmed({Ember[1], Earth[1], Earth[2], Earth[3]}, 0.3), iron = dimmed(far(Steel), 0.35),
                   brass = dimmed(Gold, 0.3);
    f.limb({66, -8}, {66, 50}, 11, iron).block({66, 26}, {14, 3}, iron, 8);
    f.strand({{100, 84}, {118, 78}, {123, 56}, {123, -6}}, 5, copper)
        .strand({{32, 100}, {12, 96}, {8, 76}, {8, -6}}, 4, iron);
    f.form({{66, 40}, {98, 50}, {110, 80}, {110, 150, cusp}, {22, 150, cusp}, {22, 80}, {34, 50}}, copper,
           {.puff = 0.8});
    for (double y : {70, 108}) {
        f.line({{23, y}, {66, y + 5}, {109, y}}, copper[4]);
        for (double x = 27; x < 108; x += 7) {
            const double sag = 5 - std::pow((x - 66) / 19, 2);
            f.dot({x, y + sag - 4}, copper[1]).dot({x, y + sag - 3}, copper[4]);
        }
    }
    f.ball({42, 91}, 12, brass).ball({42, 91}, 9.5, dimmed(Cream, 0.2)[1]).ring({42, 91}, 7.5, Blood[3], -30, 50);
    for (int mark = 60; mark < 230; mark += 28) f.dot(Point{42, 91} + polar(7, mark), iron[3]);
    f.stroke({{42, 91}, Point{42, 91} + polar(7, 15)}, gloom_line);
    draw_plate(f, 62, 52, 8, 52, brass);
    f.dot({64, 55}, Sea[4], 4, 46).dot({64, 76}, Sea[3], 4, 25).dot({64, 76}, Sea[2], 1, 25);
    f.strand({{80, 62}, {92, 68}, {96, 86}, {96, 128}, {104, 146}}, 2.5, iron);
    for (double radius : {8, 7}) f.ring({96, 112}, radius, dimmed(Blood, 0.2)[radius == 8 ? 3 : 2]);
    for (double turn : {15, 75, 135})
        f.stroke({Point{96, 112} + polar(7, turn), Point{96, 112} - polar(7, turn)}, Blood[3]);
    draw_plate(f, 16, 146, 100, 30, iron);
    for (double x : {21, 30, 100, 109}) f.dot({x, 151}, iron[1], 2, 2).dot({x, 159}, iron[4], 2, 12);
    f.part([&] { f.block({66, 146}, {25, 26}, iron, 4); }).dot({48, 132}, gloom_line, 36, 30).outline(gloom_line);
});

SPRITE(sprBoilerFire, standing(36, 30, 4), [](Figure& f, int frame) {
    f.dot({0, 0}, Ember[4], 36, 30);
    for (int x = 0; x < 36; x++) {
        const int height = whole(19 + 5 * wave(x + 3 * frame, 13) + 3 * wave(x - 2 * frame, 7));
        f.dot({x + 0.0, 30.0 - height}, Ember[2], 1, height).dot({x + 0.0, 36.0 - height}, Gold[2], 1, height);
        f.dot({x + 0.0, 42.0 - height}, Gold[1], 1, height);
    }
    for (double x = 5; x < 34; x += 6) f.dot({x, 0}, gloom_line, 2, 30);
    f.outline({});
});
MOVES(sprBoilerFire, {.poses = 4, .pace = 6, .flickers = true});

// Swells at a pipe, falls, and rings in its puddle. Its place is the pipe.
class Drip : public Instance {
public:
    void draw(Canvas& canvas) override {
        constexpr int swelling = 70, ringing = 18;
        const double floor = ground_at(room.plan->tiles, x, y / tile_size);
        const int time = (game::frames_played() + whole(x)) % (130 + whole(x) % 50),
                  falls = whole(std::sqrt((floor - y) * 10));
        canvas.box({x - 9, floor - 1, x + 10, floor}, Sea[3]);
        if (time < swelling) return canvas.box({x, y, x + 1, y + 1 + time / 30}, Sea[1]);
        const double fallen = std::pow(time - swelling, 2) / 10, since = time - swelling - falls;
        if (since < 0) return canvas.box({x, y + fallen - 3, x + 1, y + fallen}, Sea[1]);
        if (since > ringing) return;
        for (int side : {-1, 1}) canvas.point(x + side * since / 2, floor - 2 - since * (ringing - since) / 18, Sea[1]);
    }
};
OBJECT(Drip, Instance).no_sprite().depth(prison_decor_depth - 3);

static constexpr WorldLook old_masonry(WorldLook look) {
    std::ranges::copy(std::array<Colour, 4>{0x6c7c74, 0x4c5a58, 0x364044, 0x20262e}, look.soil);
    std::ranges::copy(std::array<Colour, 4>{0xa8c0a0, 0x789480, 0x50685e, 0x34443e}, look.lip);
    return look;
}
static const WorldLook basement_look = old_masonry(prison_look);
static const Land Basement = prison_land("the basement", basement_look).behind<DampWall, PrisonDust>();

static void furnish(RoomPlan& room) {
    nothing_behind(room, {0, 0, 38, 11});
    landmark(room, sprBoiler, 49.5, 12);
    hang(room, sprBoilerFire, 49.5, 12 - 14.0 / tile_size);
    pipe(room, {{1, 2.3}, {41.5, 2.3}, {41.5, 1}}, Earth);
    pipe(room, {{1, 8.3}, {37.5, 8.3}, {37.5, 12}}, Mint);
    pipe(room, {{5.5, 2.3}, {5.5, 6}}, Steel, 4);
    pipe(room, {{19.5, 2.3}, {19.5, 6}}, Earth);
    pipe(room, {{23, 2.3}, {23, 4.2}, {21.5, 4.2}, {21.5, 5}}, Steel, 4);
    for (double column : {10.4, 27.4, 36.0}) room.place<Drip>(whole(column * tile_size), 40);
    for (double column : {6.0, 15.5, 32.5}) room.place<Drip>(whole(column * tile_size), 136);
    decorate(room, {{sprCellThings, 36, 0, 2},
                    {sprCellThings, 24, 4, 8},
                    {sprOfficeThings, 41, 5, 8},
                    {sprCellThings, 6.8, 3, 8}});
    notice(room, "SOLITARY", 3.2, 3.2);
    notice(room, "DRAINS", 3.5, 9.2, Mint);
    night(room, 0.48);
    for (double column : {14.5, 31.5}) lamp(room, column, 1.7, 6);
    for (double column : {11.5, 28.5}) lamp(room, column, 7.7, 12);
    light(room, 49.5, 9, 8);
    for (double row : {4, 10}) light(room, 3.5, row, 3, 0.6);
    for (int column = 0; column < room.tiles.columns; column++)
        for (int row : {5, 11})
            if (room.tiles.at(column, row) == 'E') light(room, column + 0.5, row - 1, 1.1, 0.5);
}

ROOM(room_prisonbasement, Basement)
    .map(R"(
############################################################
#########################################             ######
#                                                     ######
#                                                     ######
#                                                     ######
#  P    E   E   E   55   E   E   E                    ######
#######################################=====L         ######
#######################################     L         ######
#                    55                     L         ######
#                                           L         ######
#                                           L              #
#  D     E   E   E   55   E   E   E         L         BB  S#
############################################################
############################################################
)")
    .like(prison_level)
    .like(furnish);
