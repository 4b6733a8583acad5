// The only clean room. Out past the beds; those that are on jacks lift him over their bays, each higher than the one
// before, and from the last ledge he leaps through his own X-ray.
#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "effects/backdrops.h"
#include "levels/furnishing.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "worlds/prison/decor.h"
#include "worlds/prison/land.h"

// Paints the infirmary and furnishes its room. Patient and XRayScreen look the player up afresh
// whenever they draw and keep nothing of him between frames: the one picks a blanket frame by his
// distance, the other repaints a plate with his X-ray and lays it into the machine's picture. The
// tile stuff goes into the look, and the look into the Land on which the room is built. The plan
// takes the map first, then the shared prison level, then furnish, and at last the blocks and the
// two officers.
class objgenoblock2;
class objPlayer;
class objPrisonOfficer_4;

constexpr Ramp enamel{0xf0f6f0, 0xd0e0dc, 0xa4bcbc, 0x78949c}, drape{0xb4d0e4, 0x94b4d4, 0x7c9cc0, 0x6480a8};
constexpr Colour ward_line = 0x4c6870;

SPRITE(sprWardWall, whole_layer, [](Scenery& s, int) {
    // Must stay a multiple of 8: the rows below go in steps of 8, and the darker border course is
    // painted only where y equals this exactly.
    constexpr int dado = 128;
    for (int y = 0; y < 300; y += 8)
        for (int x = 0; x < 352; x += 8) {
            const Colour plain = y < dado ? 0xa0c4c4 : y == dado ? 0x4c9090 : 0x74a8a8;
            // Whole-number division makes bands of 24 rows that darken away from row 104: no tint
            // at 104 itself, 4 * 0.11 = 0.44 at the top and 8 * 0.11 = 0.88 in the last course,
            // still below 1.
            const Colour glaze = mix(plain, 0x4c7c94, std::abs(y - 104) / 24 * 0.11);
            s.box(x, y, 8, 8, mix(glaze, ward_line, 0.14));
            // One pixel smaller than the square beneath, which shows through at the right and
            // bottom as the joint. A tile is brightened only where among gives 0.
            s.box(x, y, 7, 7, mix(glaze, White, among(9, x, y, 1) ? 0 : 0.16));
        }
});
BACKDROP_LAYER(WardWall, sprWardWall, 0, 0);

static void weave_tiles(Grain& grain) { lay_bricks(grain, {8, 16, 16, 150, 12, 50, 30}); }
// Because of constinit it is ready before any initialiser that runs at start-up, such as that of
// ward_look, which is made from it.
constinit const Stuff tile_stuff{.weave = weave_tiles,
                                 .bright = 10,
                                 .fade = 16,
                                 .darkest = 80,
                                 .rounding = 2,
                                 .rough = 0,
                                 .overhang = 1,
                                 .built = true,
                                 .timber = Steel,
                                 .soil = Ramp{0x5c9498, 0x42747c, 0x305864, 0x223c4c},
                                 .lip = Ramp{White, enamel[2], enamel[4], 0x305864}};

// ---- The ward

// Empty, with somebody in it, and twice with somebody under the blanket.
SPRITE(sprSickbed, standing(48, 32, 4), [](Figure& f, int frame) {
    f.limb({4, 8}, {4, 30}, 1.2, enamel).limb({44, 14}, {44, 30}, 1.2, enamel).limb({4, 24}, {44, 24}, 1, far(enamel));
    f.block({24, 20.5}, {19, 2.5}, enamel).block({11, 16}, {6, 2.6}, enamel, 3);
    if (frame == 1) {
        f.ball({12, 6}, 1.5, Bone).ball({12, 11}, {6, 4.6}, Bone).stroke({{7, 9}, {15, 7}}, Sea[2], 2);
        f.dot({12, 11}, Ink, 1, 2).dot({15, 11}, Ink, 1, 2).stroke({{15, 14}, {21, 11}}, White).dot({21, 11}, Blood[2]);
    }
    // Frames 2 and 3 differ by one pixel, in the height of the hump (7 and 8) and, through shiver,
    // in the blanket's first points and the eyes. Shown in turn they make it tremble. In both, the
    // blanket begins at 9 instead of 17 and so covers the pillow.
    const double hump = frame == 0 ? 17 : frame == 1 ? 14 : 7 + frame % 2, shiver = frame == 3;
    f.form({{frame < 2 ? 17.0 : 9.0, 22, cusp},
            {17 + shiver, hump + 1},
            {25 + shiver, hump},
            {34, 16},
            {42, 17},
            {42, 23, cusp}},
           drape, {.puff = 0.6});
    f.fold({{27, hump + 3}, {30, 18}, {29, 22}}, 1.5).outline(ward_line);
    if (frame >= 2) f.dot({13, 18}, Ink, 8, 3).dot({14 + shiver, 19}, White, 2, 1).dot({17 + shiver, 19}, White, 2, 1);
});

class Patient : public Instance {
public:
    void draw(Canvas& canvas) override {
        constexpr double too_near = 90;
        const Instance* him = first(info<objPlayer>);
        // With no player in the room the patient hides too; that test comes first, so his place is
        // read only when he exists. At exactly 90 pixels the patient still sits up.
        const bool hides = !him || distance(him->place(), place()) < too_near;
        // Hidden, it changes between frames 2 and 3 every three game frames, and since the count
        // is global all the beds tremble in step. Frame 0, the empty bed, is left to the
        // decoration in furnish.
        canvas.sprite(*sprite, hides ? 2 + game::frames_played() / 3 % 2 : 1, x, y);
    }
};
OBJECT(Patient, Instance).sprite(sprSickbed).depth(prison_decor_depth).rests();

// The values are the frame numbers of sprWardThings, and furnish passes them as such. The order
// here must match the branches below, and one more thing needs one more frame in standing(40, 48,
// 4).
enum WardThing { folding_screen, drip, medicine_shelf, eye_chart };
SPRITE(sprWardThings, standing(40, 48, 4), [](Picture& picture, int frame) {
    {
        // The inner block ends this Figure's life before a Canvas writes on the same picture
        // further down. The letters of the chart thus come after the outline and get none
        // themselves.
        Figure f(picture);
        if (frame == folding_screen) {
            for (double x : {2, 14, 26}) {
                draw_plate(f, x, 9 + (x == 14), 12, 31, x == 14 ? far(drape) : drape);
                f.dot({x, 8}, enamel[1], 1, 39).dot({x + 4, 12}, drape[3], 1, 26).dot({x + 8, 12}, drape[3], 1, 26);
            }
            f.dot({38, 8}, enamel[1], 1, 39);
        } else if (frame == drip) {
            f.dot({22, 8}, enamel[2], 1, 38).dot({15, 8}, enamel[2], 8, 1).dot({17, 46}, enamel[3], 11, 1);
            f.block({15.5, 15}, {3.5, 5}, enamel).dot({13, 15}, Wood[3], 5, 4).outline(ward_line);  // soy sauce
            f.line({{15, 20}, {14, 30}, {6, 33}}, Wood[2]);
        } else if (frame == medicine_shelf) {
            draw_plate(f, 2, 5, 36, 42, enamel);
            for (int shelf = 0; shelf < 3; shelf++) {
                const double y = 8 + 13 * shelf;
                f.dot({4, y}, enamel[4], 32, 11);
                for (int jar = 0; jar < 5; jar++) {
                    const Ramp glass[] = {Wood, Sea, Pink, Leaf};
                    // Height and colour come from the jar's and the shelf's numbers, so the shelf
                    // looks the same each time it is painted. The bottom stays at y + 11 whatever
                    // the height: a jar of 4 starts at y + 7, and its lid two rows above that.
                    const int tall = 4 + among(4, jar, shelf, 1);
                    f.dot({6.0 + 6 * jar, y + 11 - tall}, mix(glass[among(4, jar, shelf, 2)][2], enamel[3], 0.4), 4,
                          tall);
                    f.dot({7.0 + 6 * jar, y + 9 - tall}, enamel[1], 2, 2).dot({6.0 + 6 * jar, y + 8}, enamel[2], 4, 1);
                }
            }
        } else {
            draw_plate(f, 5, 6, 30, 38, {White, enamel[1], enamel[1], enamel[3]});
            for (double x = 9; x < 32; x += 3) f.dot({x, 39}, ward_line, 2, 1);
        }
        f.outline(ward_line);
    }
    if (frame == eye_chart)
        Canvas(picture).text("R\nU N\nNOW", 20, 8, {.font = &fontButtons, .colour = ward_line, .across = 0.5});
});

// ---- The X-ray screen, which shows who else is in there

constexpr Size screen{108, 92};
constexpr Colour film = 0x101c38;

SPRITE(sprXRayMachine, standing(148, 144, 1), [](Figure& f, int) {
    for (double x : {18, 120}) draw_plate(f, x, 100, 10, 40, far(enamel));
    for (double x : {10, 112}) draw_plate(f, x, 138, 26, 6, enamel);
    f.line({{128, 112}, {141, 120}, {138, 132}, {146, 142}}, ward_line, 2);
    f.part([&] { f.flat({{60, 112}, {88, 112}, {84, 117}, {64, 117}}, enamel[3]).block({74, 117}, {10, 2}, Gold); });
    f.part([&] { f.block({74, 58}, {66, 56}, enamel, 12); });
    f.dot({18, 6}, enamel[4], 112, 96).dot({20, 8}, film, 108, 92);
    for (double x : {28, 40, 52}) f.ball({x, 107}, 3, far(enamel)).dot({x, 105}, ward_line, 1, 2);
    for (double x = 92; x < 122; x += 3) f.dot({x, 105}, enamel[4], 1, 5);
    f.outline(ward_line);
});

// The four frames differ only in the head, since the body is drawn with the same empty pose each
// time. The outline comes before the head, so that it runs round the body alone.
SPRITE(sprXRayOfHim, {.width = 84, .height = 96, .origin = {42, 94}, .frames = 4}, [](Figure& f, int frame) {
    constexpr Ramp soft{0x3c68a4, 0x30548c, 0x284678, 0x203864};
    constexpr Outfit seen_through{.skin = soft,
                                  .head = soft,
                                  .bib = soft,
                                  .feet = soft,
                                  .neck = Outfit::no_scarf,
                                  .tool = Outfit::no_tool,
                                  .eye = Outfit::white_slit};
    f.group({.at = {42, 94}, .scale = 3.3}, [&] { vuntari::draw(f, {}, seen_through); });
    f.outline(Sea[1]);
    f.group({.at = {42, 65}, .scale = 0.85}, [&] { queen::draw_head(f, {.lid = 0.3, .look = {-0.3, 0}}, frame); });
});

class XRayScreen : public Instance {
public:
    void draw(Canvas& canvas) override {
        // Out of view, the plate is not repainted either; this costs nothing, because it is
        // cleared and built anew on the next visible frame.
        if (!box().meets(canvas.view())) return;
        draw_self(canvas);
        const int time = game::frames_played();
        Canvas plate(glass);
        plate.clear(film);
        // His feet are set from the plate's bottom middle, at 0.8 of his true offset. Level with
        // the machine and 20 pixels to its right he appears at 54 + 16 = 70, 92. At 120 pixels he
        // is at 150, and as the picture reaches 42 to the left, its edge is at 108, just off the
        // plate. With no player there is only film and the sweep.
        if (const Instance* him = first(info<objPlayer>))
            plate.sprite(sprXRayOfHim, time / 8, screen.width / 2 + whole(0.8 * (him->x - x)),
                         screen.height + whole(0.8 * (him->y - y)));
        // The bar falls one row a frame and starts again after 92. The height goes through whole
        // because the remainder needs whole numbers.
        const double sweep = time % whole(screen.height);
        plate.box({0, sweep, screen.width, sweep + 3}, Sea[1], 0.2);
        // The machine's picture is 148 by 144 and stands on its bottom middle, so 54 left and 136
        // up is {20, 8} within it, the corner of the opening.
        canvas.picture(glass, x - screen.width / 2, y - 136);
    }

private:
    Picture glass{whole(screen.width), whole(screen.height)};
};
OBJECT(XRayScreen, Instance).sprite(sprXRayMachine).depth(prison_landmark_depth);

// Nobody has told the beds that the ward is closed. They still turn their patients out at the top.
SPRITE(sprBedOnAJack, {.width = 50, .height = 18, .origin = {1, 9}, .body = {1, 9, 49, 17}}, [](Figure& f, int) {
    f.limb({3, 2}, {3, 15}, 1.2, Steel).limb({46, 5}, {46, 15}, 1.2, Steel);
    f.line({{14, 15}, {19, 13}}, Steel[2]).line({{35, 15}, {30, 13}}, Steel[2]).dot({12, 15}, Steel[2], 26, 1);
    f.block({24.5, 11.5}, {22, 1.5}, Steel, 4).block({25, 10.5}, {22, 1.5}, Bone, 8).block({10, 9}, {6, 2}, Sea, 4);
    f.dot({17, 9}, White, 28, 1).outline();
});

static const WorldLook ward_look = prison_look.made_of(tile_stuff);
static const Land Infirmary = prison_land("the infirmary", ward_look).behind<WardWall>();

static void furnish(RoomPlan& room) {
    // Each lift is 11 columns on and 2 rows higher than the one before, as are the pillars in the
    // map, whose tops are in rows 8, 6 and 4. Shift a lift and its pillar together.
    lift(room, 70.5, 9, &sprBedOnAJack);
    lift(room, 81.5, 7, &sprBedOnAJack);
    lift(room, 92.5, 5, &sprBedOnAJack);
    nothing_behind(room, {0, 0, 137, 12});
    // The ward's floor is at 160, the top of row 10; the X-ray machine stands two rows lower, at
    // 192.
    for (double column : {24.0, 35.5, 40.0, 49.0, 58.0}) room.place<Patient>(column * tile_size, 160);
    room.place<XRayScreen>(112 * tile_size, 192);
    decorate(room, {{sprSickbed, 44.5, 0, 7},
                    {sprWardThings, 9, folding_screen, 7},
                    {sprWardThings, 26.5, drip, 7},
                    {sprWardThings, 30, folding_screen, 7},
                    {sprWardThings, 51.5, drip, 7},
                    {sprWardThings, 54.5, folding_screen, 7},
                    {sprCellThings, 6, 4, 7},
                    {sprCellThings, 66.5, 1, 8},
                    {sprWardThings, 78, drip, 8},
                    {sprWardThings, 89.5, folding_screen, 8},
                    {sprWardThings, 102, folding_screen, 8},
                    {sprWardThings, 120.5, medicine_shelf, 8},
                    {sprWardThings, 123.5, medicine_shelf, 8},
                    {sprWardThings, 130.5, drip, 8}});
    for (double column : {71.6, 76.4, 80.6, 84.4, 88.6, 92.4}) pipe(room, {{column, 1}, {column, 4}}, Steel, 2);
    for (double column : {49.5, 54.0, 59.5}) decorate(room, {{sprWardThings, column, medicine_shelf, 1}});
    hang(room, sprWardThings, 17.5, 8.2, eye_chart);
    // A tube hangs a quarter of a row under whatever ceiling the map has there: 4.25 below the
    // solid rows 1 to 3, 6.25 where rows 4 and 5 are solid too, 1.25 under the open roof, and 5.25
    // beneath the ledge in row 4. A change to the map's ceilings has to be repeated here.
    for (double column : {6.0, 13.0, 20.0, 27.0}) tube(room, column, 4.25, 10);
    for (double column : {37.5, 46.5, 55.5}) tube(room, column, 6.25, 10);
    for (double column : {50.0, 58.0}) tube(room, column, 1.25, 5);
    for (double column : {69.0, 80.0, 91.0, 122.0, 133.5}) tube(room, column, 1.25, 12);
    tube(room, 101.5, 5.25, 12);
    hang(room, sprPrisonWindow, 23.5, 6.2, 2);
    hang(room, sprPrisonWindow, 127.5, 5.6, 2);
    hang(room, sprPrisonDecor, 12.5, 6.2, 4);
    notice(room, "COUGHS AND\nPOSSESSIONS", 6.5, 6, Mint);
    notice(room, "BED REST", 79.8, 7.6, Mint);
    notice(room, "HOLD STILL", 119.5, 5, Sea);
    notice(room, "MAIN GATE", 133.5, 8.4, Ember);
}

ROOM(roomPrisonLevel_cap9, Infirmary) {
    plan.like(still_alarmed);
    // The stretching belongs to the block placed just before it, the upper one. Both officers are
    // placed 8 pixels above their floor: 152 over the ward's 160, and 56 over the ledge at 64.
    plan.map(R"(
##########################################################################################################################################
##############################################                                                                                           #
##############################################                                             *                                             #
##############################################                                                                                           #
#                                ############# S    *    *            --------  -----   -----   ###########                              #
#                                #################################                              ##                                       #
#                                                                                    ##         ##                                       #
#                                                                                    ##         ##                                       #
#                                                                         ##         ##         ##                                       #
# P                                                                       ##         ##         ##                                       #
#############################################################\            ##         ##         ##                                       #
##############################################################\           ##         ##         ##                                   D   #
##########################################################################################################################################
##########################################################################################################################################
)")
        .like(prison_level)
        .like(furnish)
        .place<objgenoblock2>(232, 144)
        .place<objgenoblock2>(232, 64)  // up to the ceiling: nobody jumps the queue
        .stretched(1, 5)
        .place<objPrisonOfficer_4>(53 * tile_size, 152)
        .place<objPrisonOfficer_4>(101 * tile_size, 56);
}
