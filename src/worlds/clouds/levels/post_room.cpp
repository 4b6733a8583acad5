// Where the prayers come in, at sunset. Nobody has answered one yet. Between the sorting halls there is only the air
// mail, which goes round and round, and has to be changed in mid-air; the door is upstairs in the second hall, and the
// stairs are behind the house.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "physics/platforms.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/room_names.h"
#include "worlds/clouds/decor.h"
#include "worlds/clouds/land.h"

class objEnemyActivation_CTH_2_obsevers;
class objgenoblock;
class objhand_crusher_left;
class objPlayer1;
class obj_CircularPlatformHeaven_2;

namespace {
constexpr Ramp paper{0xffe8c8, 0xf0c0a8, 0xc88c98, 0x8c5480}, postbox{0xf87860, 0xd83c48, 0x982448, 0x5c1c44},
    burlap{0xe8b888, 0xc08870, 0x8c5868, 0x5c3858};
constexpr Colour dusk = 0x48204c;

void weave_pigeonholes(Grain& grain) {
    for (int y = 0; y < Grain::size; y += 16)
        for (int x = 0; x < Grain::size; x += 16) {
            grain.lump(x, y, 16, 16, 130);
            for (int row = 3; row < 15; row++) grain.line(x + 1, y + row, 13, row < 5 ? 10 : 40);
            grain.line(x, y + 2, 16, 80);
            const int filling = among(5, x, y, 1), left = x + 2 + among(2, x, y, 2);
            for (int letter = 0; filling == 1 && letter < 3; letter++)
                grain.line(left + letter % 2, y + 14 - 2 * letter, 9, 200);
            for (int row = 0; filling > 2 && row < 7; row++) {  // one stands upright, and shows its flap
                grain.line(left, y + 8 + row, 10, 200);
                if (row > 3) continue;
                grain.light(left + 1 + row, y + 8 + row, 130);
                grain.light(left + 8 - row, y + 8 + row, 130);
            }
        }
}
const Stuff pigeonhole_stuff{.weave = weave_pigeonholes,
                             .bright = 0,
                             .fade = 2,
                             .darkest = 16,
                             .rounding = 1,
                             .rough = 0,
                             .overhang = 2,
                             .built = true,
                             .tallest_hollow = 3,
                             .timber = Gold,
                             .soil = Ramp{0xf4d4ac, 0xb86c48, 0x84443c, 0x3c1c34},
                             .lip = Ramp{White, 0xffe8a0, 0xe0a840, 0x84443c}};

void draw_envelope(Figure& f, const Figure::Place& place, const Ramp& ramp = paper) {
    f.group(place, [&] {
        f.flat({{-8, -5.5}, {8, -5.5}, {8, 5.5}, {-8, 5.5}}, ramp[4]);
        f.flat({{-7, -4.5}, {7, -4.5}, {7, 4.5}, {-7, 4.5}}, ramp[1]);
        f.stroke({{-6, -4}, {0, 1}, {6, -4}}, ramp[3]).dot({-1, 0}, postbox[2], 2, 2);
    });
}

// Rows of them, ever fewer; those on the right lie in the shade.
void draw_letter_heap(Figure& f, Point foot, double width, int rows) {
    for (int row = rows - 1; row >= 0; row--) {
        const double half = width / 2 * (1 - std::pow(row / double(rows), 1.5)) - 6;
        for (double x = -half; x <= half + 1; x += 10)
            draw_envelope(f,
                          {.at = foot + Point{x, -5 - row * 7.0 + among(3, whole(x), row, 1)},
                           .tilt = among(9, whole(x), row, 2) * 10.0 - 40},
                          x > half / 3 ? far(paper) : paper);
    }
}
}

// ---- Landmarks

// What has come in, weighed against what has gone out. A spider lives in the second pan.
SPRITE(sprPrayerScales, standing(232, 196, 1), [](Figure& f, int) {
    constexpr Ramp copper{0xf0a880, 0xc07070, 0x8c4870, 0x582c64};  // dull, so that nobody tries to stand in a pan
    constexpr Point pivot{122, 46}, full{50, 68}, empty{194, 24};
    auto chains = [&](Point hook, double drop, std::initializer_list<double> spread) {
        for (double side : spread)
            for (double link = 0; link < 1; link += 4 / drop)
                f.ball(hook + Point{side * link, drop * link}, {1.3, 2}, copper);
    };
    auto pan = [&](Point rim, double half) {
        f.form({{rim + Point{-half, 0}, cusp},
                {rim + Point{half, 0}, cusp},
                rim + Point{half * 0.6, 12},
                rim + Point{0, 16},
                rim + Point{-half * 0.6, 12}},
               copper, {.puff = 0.8});
        f.shade({rim + Point{-half, 0}, rim + Point{0, 3}, rim + Point{half, 0}, rim + Point{0, -4}}, 2);
    };
    draw_column(f, {122, 195}, 141, 9, {0xe8a0a8, 0xc07898, 0x905484, 0x603c70});
    for (bool left : {false, true})
        draw_wing(
            f,
            {.at = pivot + Point{left ? -5.0 : 5.0, -12}, .tilt = left ? -15.0 : 15.0, .scale = 1.7, .mirrored = left},
            paper);
    f.strand({pivot, {86, 53}, full}, {5, 2.5}, copper).strand({pivot, {158, 31}, empty}, {5, 2.5}, copper);
    f.part([&] { f.ball(pivot, 13, copper).ball(pivot, 9.5, paper[1]).ring(pivot, 7, postbox[2], 150, 260); });
    f.stroke({pivot, pivot + polar(8, 215)}, dusk, 2).ball(pivot, 2, copper);
    f.ball(full, 4.5, copper).ball(empty, 4.5, copper);

    draw_letter_heap(f, {50, 160}, 92, 11);
    chains(full, 92, {-44, 44});
    pan({50, 160}, 46);

    for (double reach : {10, 18, 26}) f.ring(empty + Point{0, 2}, reach, paper[2], 245, 295);
    for (double way : {258, 270, 282}) f.stroke({empty, empty + polar(31, way)}, paper[2]);
    chains(empty, 66, {-32, 32});
    pan({194, 90}, 34);
    f.stroke({{194, 54}, {194, 70}}, paper[2]);
    for (double side : {-1, 1})
        for (double leg : {-2, 1, 4})
            f.stroke({{194, 73}, {194 + side * 5, 71 + leg}, {194 + side * 7, 74 + leg}}, dusk);
    f.ball({194.5, 73}, 3.5, far(Lilac));
    f.outline(copper[4]);
});

// It has not been emptied since the beginning of the world, and is trying to get away.
SPRITE(sprWingedPostbox, standing(190, 150, 1), [](Figure& f, int) {
    f.group({.at = {95, 80}, .tilt = -7}, [&] {
        for (bool left : {false, true})
            draw_wing(f, {.at = {left ? -26.0 : 26.0, 0}, .tilt = left ? -12.0 : 12.0, .scale = 3.2, .mirrored = left},
                      paper);
        f.form({{-27, -38, cusp}, {27, -38, cusp}, {34, 8}, {27, 50, cusp}, {-27, 50, cusp}, {-34, 8}}, postbox,
               {.puff = 0.7});
        f.form({{-32, 48, cusp}, {32, 48, cusp}, {34, 60, cusp}, {-34, 60, cusp}}, far(postbox), {.puff = 0.5});
        f.form({{-35, -38, cusp}, {-24, -52}, {0, -58}, {24, -52}, {35, -38, cusp}}, postbox);
        f.strand({{-34, -37}, {0, -35}, {34, -37}}, 3, brass);
        f.strand({{-2, -73}, {18, -69}, {2, -64}, {-18, -68}, {-2, -73}}, 1.6, brass);
        f.block({0, -21}, {21, 7}, brass, 7).block({0, -21}, {18, 4}, dusk, 7);
        for (double x : {-13, 12, -4, 5}) draw_envelope(f, {.at = {x, -18 + std::abs(x) / 5}, .tilt = 90 + 3 * x});
        f.line({{-20, -2, cusp}, {20, -2, cusp}, {23, 20}, {19, 42, cusp}, {-19, 42, cusp}, {-23, 20}, {-20, -2}},
               postbox[4]);
        f.ring({0, 15}, 8, brass[1]).ring({0, 15}, 7, brass[2]).stroke({{0, 10}, {0, 15}, {4, 17}}, brass[1]);
        f.block({19, 28}, {5, 4}, brass).ring({19, 23}, 3, brass[1], 0, 180).dot({19, 27}, dusk, 1, 3);
        for (double y : {4, 18, 32}) draw_envelope(f, {.at = {-27, y}, .tilt = 20 - y * 1.5, .scale = 0.8});
    });
    f.outline(postbox[4]);
});

// ---- Decor

SPRITE(sprMailSack, standing(28, 30), [](Figure& f, int variant) {
    const double lean = 2.0 * variant - 2;
    if (variant != 1) draw_envelope(f, {.at = {14 + lean, 8}, .tilt = 70.0 + 20 * variant, .scale = 0.7});
    f.form({{9 + lean, 9, cusp},
            {19 + lean, 9, cusp},
            {17 + lean, 13, cusp},
            {24, 22},
            {22, 29, cusp},
            {6, 29, cusp},
            {4, 22},
            {11 + lean, 13, cusp}},
           burlap);
    f.patch({{0, 21, cusp}, {28, 21, cusp}, {28, 24, cusp}, {0, 24, cusp}}, variant == 1 ? lapis : postbox);
    f.limb({11 + lean, 13}, {17 + lean, 13}, 1, brass).outline(soft_ink);
});
SPRITE(sprLetterDrift, standing(44, 30), [](Figure& f, int variant) {
    draw_letter_heap(f, {22, 31}, 32 + 2 * variant, 1 + variant);
    f.outline(soft_ink);
});

// ---- The air mail

SPRITE(sprPaperPlane, {.width = 15, .height = 9, .origin = {7, 4}, .frames = 2}, [](Figure& f, int far_off) {
    f.group({.at = {7, 4}, .scale = far_off ? 0.6 : 1}, [&] {
        f.flat({{7, 0}, {-4, 0}, {-3, 4}}, paper[3]).flat({{7, 0}, {-7, -4}, {-4, 0.5}}, paper[1 + far_off]);
        f.flat({{7, 0}, {-4, 1}, {-7, 2.5}}, paper[2]);
    });
    f.outline(Colour{});
});

// Prayers on their way up; and the route of each circling cloud, dashed as on a map.
class AirMail : public Instance {
public:
    void draw(Canvas& canvas) override {
        const Box field = canvas.view().grown(12);
        const double time = game::frames_played();
        for (int plane = 0; plane < 9; plane++) {
            const double pace = plane % 2 ? 0.35 : 0.7, flown = plane * 131 + time * pace + field.left * (1 - pace);
            const double across = std::fmod(flown + field.width() * 20 - field.left, field.width());
            const double down = 30 + plane * 23 - across / 6 + 7 * wave(time + plane * 40, 200);
            canvas.sprite(sprPaperPlane, plane % 2, field.left + across, down);
        }
        for (const CirclingPlatform& cloud : all<CirclingPlatform>()) {
            if (!field.grown(cloud.len).contains(cloud.start)) continue;
            for (int dash = 0; dash < 360; dash += 20)
                canvas.line(cloud.start + polar(cloud.len, dash), cloud.start + polar(cloud.len, dash + 9), paper[1]);
        }
    }
};
OBJECT(AirMail, Instance).no_sprite().depth(behind_the_back_walls - 10);

static void air_mail(RoomPlan& room, Point tile, double angle) {
    room.place<obj_CircularPlatformHeaven_2>(tile.x * tile_size, tile.y * tile_size);
    room.placements.back().setup = [=](Instance& it) { static_cast<CirclingPlatform&>(it).angle = angle; };
}

// A hand lies in wait below, and rises to this height when he comes near.
class Accuser : public Instance {
    static constexpr double notice = 50, rise = 180;  // pixels

public:
    void step() override {
        const Instance* he = first(info<objPlayer1>);
        if (!he || he->x < x - notice) return;
        create<objhand_crusher_left>(x, y + rise);
        destroy();
    }
};
OBJECT(Accuser, Instance).no_sprite();

static const Land PostRoom = cloud_land(roomCloudLevel_4, {&pigeonhole_stuff});

ROOM(roomCloudLevel_4, PostRoom) {
    about(plan).floats = true;
    about(plan).residents = 7;
    plan.map(R"(
      777                                            7777777777777777777777777777               #####              77777777777777777777777777777
      777                                            7777777777777777777777777777               #####              77               77   b
      777                                                  777       b  777                       b                77
      777                                                  777          777                                        77  D       77 B         77    o 7*
      777                       *                          777    S     777                                        777777777777777777777777777777777777
      777                    #######                       777   ====   777                                                777     777
      777                    #######                                                                                                                                      ########
      777                     #####                  77                        77                                 777                                                     ########
                                                     77                        77                                 777                       777                           #     ##
   P   H                                             77                        77                           o     777                       777                                 ##
##############                                       77                        77                       ########  777                       777                         *   * SC##
##############                                       77   w                    77                       ########  777     w                 777                        ###########
#############################                        7777777777777777777777777777                                 77777777777777777777777777777                        ###########
#############################                        7777777777777777777777777777                                 77777777777777777777777777777
)")
        .like(cloud_level)
        .place<objEnemyActivation_CTH_2_obsevers>(0, 0)
        .place<AirMail>(0, 0)
        .place<objgenoblock>(0, -100)  // the crate's saw runs out
        .place<Accuser>(28 * tile_size, 76)
        .place<Accuser>(141 * tile_size, 104);
    keep_in_view(plan);
    air_mail(plan, {21.5, 7.5}, 180);
    air_mail(plan, {44.5, 8.5}, 0);
    air_mail(plan, {87, 9}, 0);
    air_mail(plan, {98, 9}, 180);
    air_mail(plan, {150, 9.5}, 90);
    air_mail(plan, {160.5, 9}, 270);
    wall_behind(plan, {62, 2, 71, 5}, '7');
    conceal(plan, {171, 8, 175, 10});
    landmark(plan, sprPrayerScales, 44.1, 13);
    landmark(plan, sprWingedPostbox, 107.5, 9.9);
    decorate(plan, {{sprMailSack, 1.5, 0, 8},
                    {sprLetterDrift, 11.5, 1, 8},
                    {sprLetterDrift, 16, 2, 9},
                    {sprMailSack, 26, 1, 9},
                    {sprHaloLamp, 34.5},
                    {sprMailSack, 57, 2, 9},
                    {sprLetterDrift, 64, 2, 9},
                    {sprFilingCabinet, 70, 1, 9},
                    {sprMailSack, 77, 0, 9},
                    {sprLetterDrift, 121, 1, 9},
                    {sprMailSack, 128, 1, 9},
                    {sprPaperwork, 130, 2, 9},
                    {sprLetterDrift, 137, 2, 9},
                    {sprMailSack, 124, 2, 2},
                    {sprLetterDrift, 136, 0, 2},
                    {sprMailSack, 143.5, 0, 2},
                    {sprHaloLamp, 174, 1}});
}
