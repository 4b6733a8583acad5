// Offices and the dormitory, and nothing that could stop him. They shoot, see what good it does, and back away, each
// behind a lower heap of files than the one before. From where the touch of death lies he need only run, down and
// straight on through whoever is left.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/about_room.h"
#include "state/room_names.h"
#include "worlds/prison/decor.h"
#include "worlds/prison/land.h"

// Builds one long room of the prison: its wall papers, doors, props and lights, and the map they
// hang on. The ROOM block at the end draws it together, passing the plan through prison_level and
// then furnish, which papers the walls, dresses three stretches from left to right and sets the
// lights last. Two classes act for themselves, the doors and the red aura; both look up another
// object while drawing and keep no state of their own. The furnishing helpers count in tiles but
// place counts in pixels, so a spot named in both has to be moved in both.
class objTouchofDeath;
class genotextboxretreat;
class Beacon;
class objPlayer;

// Wallpaper the colour of green tea, above panelling.
SPRITE(sprOfficeWall, whole_layer, [](Scenery& s, int) {
    // The paper is cut to this height and the panelling starts from it. The 140 rows beneath are
    // written out and make up the layer's 300, so a new rail needs a new 140.
    constexpr int rail = 160;
    constexpr Colour paper = 0xa8b078, stripe = 0x94a06c;
    constexpr Ramp wood = dimmed({0xd8b070, Wood[1], Wood[2], Wood[3]}, 0.2);
    for (int x = 0; x < 352; x += 16) {
        s.box(x, 0, 16, rail, paper).box(x, 0, 5, rail, stripe).box(x + 6, 0, 1, rail, stripe);
        // x % 32 / 2 gives 0 for one strip and 8 for the next, so the small crosses sit half a
        // step lower on alternate strips.
        for (int y = x % 32 / 2; y < rail; y += 16) s.box(x + 10, y, 3, 1, stripe).box(x + 11, y - 1, 1, 3, stripe);
    }
    s.box(0, rail, 352, 140, wood[3]).box(0, rail - 1, 352, 2, wood[1]).box(0, rail + 1, 352, 2, wood[4]);
    // Sixteen panels of 22 fill the 352 exactly. The boxes overlap to leave one dark pixel at left
    // and top and one lighter pixel at right and bottom, which makes the panel look sunk.
    for (int x = 0; x < 352; x += 22)
        s.box(x + 3, rail + 7, 17, 21, wood[4])
            .box(x + 4, rail + 8, 16, 20, wood[2])
            .box(x + 4, rail + 8, 15, 19, wood[3]);
});
BACKDROP_LAYER(OfficeWall, sprOfficeWall, 0, 0);

// Under the roof, where the closed cases go.
SPRITE(sprArchiveWall, whole_layer, [](Scenery& s, int) {
    constexpr Ramp wood = dimmed(Wood, 0.3);
    constexpr Colour spines[] = {0x94805c, 0x7c7458, 0x5c7470, 0x8c6850, 0x68688c};
    s.box(0, 0, 352, 300, wood[4]);
    for (int shelf = 31; shelf < 70; shelf += 16) {
        for (int x = 0; x < 352; x += 4) {
            // Books are 4 pixels wide, but the draws go by coarser steps: a gap takes two
            // neighbours together (x / 8), a height three (x / 12), a colour five (x / 20). The
            // last argument keeps the three draws apart.
            if (among(8, x / 8, shelf, 1) == 0) continue;
            const int tall = 9 + among(4, x / 12, shelf, 2);
            s.box(x, shelf - tall, 3, tall, spines[among(5, x / 20, shelf, 3)]).box(x + 1, shelf - 7, 1, 3, Bone[3]);
        }
        s.box(0, shelf, 352, 2, wood[2]);
    }
    for (int x = 0; x < 352; x += 88) s.box(x, 0, 6, 70, wood[2]).box(x, 0, 1, 70, wood[1]);
});

// The dormitory's paper was chosen by somebody's mother.
SPRITE(sprDormitoryWall, whole_layer, [](Scenery& s, int) {
    constexpr Colour paper = 0x6094a8, print = 0x90b8bc, boards = 0xb8b8ac, gap = 0x98988c;
    s.box(0, 0, 352, 160, paper).box(0, 160, 352, 140, boards).box(0, 158, 352, 2, Bone[2]).box(0, 160, 352, 2, gap);
    for (int x = 0; x < 352; x += 8) s.box(x, 160, 1, 140, gap);
    // Whole-number division staggers the rows: y 24 gives 1 and starts at 16, y 44 gives 2 and
    // starts at 0. The paper-coloured ball must come after the printed one, since it bites the
    // moon out of it.
    for (int y = 24; y < 150; y += 20)
        for (int x = y / 20 % 2 * 16; x < 352; x += 32)
            s.ball(Point(x, y), 4, 4, print)
                .ball(Point(x + 2, y - 1), 3, 3, paper)
                .box(x + 15, y, 3, 1, print)
                .box(x + 16, y - 1, 1, 3, print);
});

// Frosted glass. Behind it somebody stands very still, or has thought better of it and put out the light.
SPRITE(sprOfficeDoor, standing(32, 50, 2), [](Figure& f, int ducked) {
    constexpr Ramp wood = dimmed(Wood, 0.25);
    // Frame 1 is the dark pane. Glass and shadow both turn to the door's own wood there, so the
    // head, 8 pixels lower, hardly shows.
    const Colour glass = ducked ? wood[4] : Colour(0xe8d898), shadow = ducked ? wood[3] : Colour(0xb09c70);
    draw_plate(f, 1, 1, 30, 49, far(wood));
    draw_plate(f, 4, 4, 24, 46, wood);
    f.dot({7, 7}, wood[4], 18, 21)
        .dot({8, 8}, glass, 16, 19)
        .dot({8, 35}, wood[3], 16, 11)
        .dot({23, 30}, Gold[2], 3, 3);
    const double head = ducked ? 26 : 18;
    f.ball({16, head}, 5, shadow, ducked ? 0 : 1).dot({11, head - 7}, shadow, 10, 4).dot({8, head - 4}, shadow, 6, 2);
    if (!ducked) f.dot({10, 23}, shadow, 13, 4);
    f.outline(gloom_line);
});

class OfficeDoor : public Instance {
public:
    void draw(Canvas& canvas) override {
        constexpr double too_near = 70;
        const Instance* him = first(info<objPlayer>);
        // The comparison serves as the frame number: 1, dark, when there is no player or he is
        // nearer than 70 pixels, otherwise 0. At exactly 70 the light is still on, and it returns
        // when he walks away. The null test has to come before the distance.
        canvas.sprite(*sprite, !him || distance(him->place(), place()) < too_near, x, y);
    }
};
OBJECT(OfficeDoor, Instance).sprite(sprOfficeDoor).depth(prison_decor_depth + 5).rests();

SPECKS(DroppedForms, {.colour = Cream, .shape = Drifting::feather, .count = 12, .speed = {-0.15, 0.3}, .wanders = 12});

// Barricades are built of what there is most of.
static void weave_files(Grain& grain) {
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            // Files lie in rows four pixels high. A draw of 0 to 2 slides the dark end of each:
            // with 2 it falls at x 13 of its sixteen, with 0 at 15, so the ends do not line up.
            // The order of the tests below matters: gaps stay dark in front of everything, and a
            // dull file loses its bright top row as well.
            const int ream = y / 4, along = (x + among(3, x / 16, ream, 1)) % 16;
            grain.light(x, y,
                        along == 15 || y % 4 == 3        ? 40
                        : among(4, x / 16, ream, 2) == 0 ? 90
                        : y % 4 == 0                     ? 200
                                                         : 140);
        }
}
constinit const Stuff file_stuff{.weave = weave_files,
                                 .bright = 10,
                                 .fade = 4,
                                 .darkest = 16,
                                 .rounding = 1,
                                 .rough = 1,
                                 .overhang = 1,
                                 .built = true,
                                 .soil = Ramp{Cream, Bone[2], Gold[3], Earth[3]},
                                 .lip = Bone};

// Where the day shift sleeps: baskets on a stove. One lid is not quite shut.
SPRITE(sprSteamers, standing(150, 160, 1), [](Figure& f, int) {
    constexpr Ramp bamboo = dimmed({Gold[1], 0xd8b060, Wood[1], Wood[2]}, 0.35), iron = dimmed(far(Steel)),
                   dough = dimmed(Bone, 0.25);
    auto basket = [&](double x, double y) {
        f.part([&] {
            f.block({x, y}, {56, 13}, bamboo, 9);
            for (double band : {-9, 7}) f.line({{x - 55, y + band}, {x, y + band + 2}, {x + 55, y + band}}, bamboo[4]);
            for (double along = -49; along < 54; along += 7) f.dot({x + along, y - 6}, bamboo[3], 1, 13);
            for (double knot = -3; knot < 7; knot += 3) f.dot({x + 22, y + knot - 1}, dimmed(Ember)[3], 5, 2);
        });
    };
    draw_plate(f, 24, 138, 102, 22, iron);
    for (double x = 32; x < 120; x += 9)
        f.dot({x, 145}, gloom_line, 5, 9).dot({x + 1, 149}, Ember[2], 3, 5).dot({x + 2, 151}, Gold[1], 1, 3);
    // The pile grows from the bottom, 25 pixels a basket, each a little off the one below. The
    // fourth waits until the dark gap and the dough are painted, because its front has to cover
    // their lower parts.
    basket(75, 126);
    basket(72, 101);
    basket(77, 76);
    f.flat({{26, 46}, {120, 28}, {124, 44}, {26, 50}}, gloom_line);
    for (double x : {68, 86, 104})
        f.ball({x, 39}, {8, 7}, far(dough)).dot({x - 3, 32}, dough[3], 1, 2).dot({x + 2, 32}, dough[3], 1, 2);
    basket(74, 51);
    // The lid is drawn from its left end, so the tilt lifts the right one: 112 pixels at 9 degrees
    // rise about 17, enough to uncover the dark wedge.
    f.group({.at = {19, 40}, .tilt = 9}, [&] {
        f.form({{0, 0, cusp}, {2, -7}, {26, -16}, {56, -19}, {86, -16}, {110, -7}, {112, 0, cusp}}, bamboo,
               {.puff = 0.6});
        for (double x = 12; x < 104; x += 11)
            f.fold({{x, -2}, {x + (56 - x) * 0.15, -9}, {x + (56 - x) * 0.45, -16}}, 1.5);
        f.limb({0, -1}, {112, -1}, 2, bamboo).limb({{48, -19}, {51, -25}, {61, -25}, {64, -19}}, 1.5, far(bamboo));
    });
    f.outline(gloom_line);
});

SPRITE(sprSteam, standing(40, 44, 8), [](Picture& picture, int frame) {
    Canvas canvas(picture);
    for (int puff = 0; puff < 5; puff++) {
        // Eight frames carry a puff one fifth of its life. Puff 0 reaches age 0.175 in frame 7,
        // and puff 1 goes on from 0.2 in frame 0, so the loop has no seam. The oldest ends at
        // 0.975, faded almost to nothing. The 8 must agree with the frames and poses given
        // outside.
        const double age = (puff + frame / 8.0) / 5;
        canvas.circle({8 + 20 * age + 3 * wave(age, 0.6), 41 - 32 * age}, 3 + 6 * age, Bone[1], 0.35 * (1 - age));
    }
});
MOVES(sprSteam, {.poses = 8, .pace = 5});

// The touch of death has no picture: this is the red air round it, where it lies and once he wears it.
class DeathsAura : public Instance {
public:
    void draw(Canvas& canvas) override {
        // The aura takes its place from the touch of death and not from its own x and y, so it
        // moves when that moves and is gone when that is gone.
        const Instance* touch = first(info<objTouchofDeath>);
        if (!touch) return;
        const int time = game::frames_played();
        const Point middle = touch->box().middle();
        for (double radius : {17, 12}) canvas.circle(middle, radius + wave(time, 40), Blood[3], 0.22);
        for (int wisp = 0; wisp < 12; wisp++) {
            const double age = (time + among(40, wisp, 0, 1)) % 40 / 40.0;
            // The twelve start from 11 pixels left to 11 right and close in as they climb: wisp 0
            // goes from -11 to about -5.6 at age 0.975, by then 33 pixels up. Rounding keeps the
            // thin bars on whole pixels.
            const Point at(whole(middle.x + (wisp * 2 - 11) * (1 - age / 2) + 2 * wave(age + wisp * 0.3, 1)),
                           whole(touch->y - 34 * age));
            canvas.box({at.x, at.y - 5 + 3 * age, at.x + (age < 0.6 ? 2 : 1), at.y},
                       wisp % 3 ? Blood[1 + wisp % 3] : Ink);
        }
    }
};
OBJECT(DeathsAura, Instance).no_sprite().depth(2);

static const WorldLook staff_look =
    wing_look(joinery_stuff, {Wood[2], Wood[3], Wood[4], 0x281818}, {Mint[1], Mint[2], Mint[3], Mint[4]});
static const Land StaffWing =
    prison_land("the staff wing", staff_look, {&file_stuff}).behind<OfficeWall, DroppedForms>();

// Corners are counted in, so the papers ending at column 118 and starting at 119 meet without gap
// or overlap.
static void paper_the_walls(RoomPlan& room) {
    nothing_behind(room, {0, 0, 118, 10});
    close_wall(room, {0, 0, 118, 4}, sprArchiveWall);
    close_wall(room, {119, 0, 205, 11}, sprDormitoryWall);
    // Rows 9 and 10 here are the hollow under the reception floor, where the map has S and two
    // stars. The cover reaches from column 45 to 50, so the star at 57 lies outside it.
    wall_behind(room, {45, 9, 60, 10}, '6');
    conceal(room, {45, 9, 50, 10});
}

static void reception(RoomPlan& room) {
    // Pixels here, tiles in the lines below. 128 is the top of map row 8, the floor, and the first
    // two notices share the doors' columns to hang above them.
    for (double column : {12.0, 30.0}) room.place<OfficeDoor>(column * tile_size, 128);
    notice(room, "COMPLAINTS", 12, 4, Wood);
    notice(room, "NOT IN", 30, 4, Wood);
    notice(room, "BIRTHDAYS\nTHIS WEEK: 3", 23, 4.2, Mint);
    hang(room, sprPrisonDecor, 6, 5.4, 4);
    hang(room, sprPrisonDecor, 35.6, 6, 9);
    hang(room, sprPrisonDecor, 43.5, 5.6, 3);
    decorate(room, {{sprOfficeThings, 6, 0, 2},
                    {sprOfficeThings, 9, 1, 2},
                    {sprOfficeThings, 22.5, 0, 2, true},
                    {sprOfficeThings, 33.5, 1, 2},
                    {sprOfficeThings, 43, 5, 2},
                    {sprOfficeThings, 52, 1, 2},
                    {sprOfficeThings, 57, 3, 2}});
    // The beacon is placed at 576, 112, which is column 36, row 7, in tiles of 16. Move one and
    // the other must follow.
    pipe(room, {{36, 7.6}, {36, 8}}, Steel, 4);  // the beacon's post
}

static void offices(RoomPlan& room) {
    notice(room, "RUNNING OUT\nOF FORMS", 86, 6.4, Ember);
    for (double column : {69.5, 93.5}) hang(room, sprPrisonWindow, column, 6.6, 2);
    hang(room, sprPrisonDecor, 75, 7, 3);
    hang(room, sprPrisonDecor, 104, 7, 4);
    decorate(room, {{sprOfficeThings, 66, 1, 6},
                    {sprOfficeThings, 82, 0, 6},
                    {sprOfficeThings, 87, 4, 6},
                    {sprOfficeThings, 102, 2, 6},
                    {sprOfficeThings, 113.5, 3, 6}});
}

static void dormitory(RoomPlan& room) {
    pipe(room, {{119, 1}, {119, 11}}, Wood, 8);
    notice(room, "DAY SHIFT\nASLEEP", 124.5, 6.5, Sea);
    for (double column : {131.0, 151.0, 185.0}) hang(room, sprPrisonWindow, column, 5.4, 2);
    hang(room, sprSteamers, 167, 12);
    // Nearly four tiles right of the stack's middle and high above its foot, which brings the
    // first puff out at the open end of the lid.
    hang(room, sprSteam, 170.9, 4);
    decorate(room, {{sprOfficeThings, 121, 2, 6},
                    {sprBunk, 129, 2, 6},
                    {sprBunk, 133, 1, 6},
                    {sprBunk, 148, 1, 6},
                    {sprBunk, 152, 1, 6},
                    {sprBunk, 183, 1, 6},
                    {sprBunk, 187, 2, 6},
                    {sprOfficeThings, 191.5, 4, 6}});
    hang(room, sprPrisonDecor, 177, 7, 4);
    notice(room, "INFIRMARY", 199.5, 7.4, Mint);
}

static void light_the_lamps(RoomPlan& room) {
    night(room, 0.76);
    // The last number is the row of the floor below the lamp: 8 in the reception, 11 in the
    // offices, 12 in the dormitory. A floor that moves takes its lamps along.
    for (double column : {17.5, 38.0, 53.0}) lamp(room, column, 1, 8);
    for (double column : {78.0, 98.0}) lamp(room, column, 1, 11);
    for (double column : {126.0, 143.0, 159.5, 179.0, 199.5}) lamp(room, column, 1, 12);
    light(room, 167, 7, 8);
    // Over the touch of death, which is placed at 1128 pixels: 1128 / 16 is 70.5.
    light(room, 70.5, 10, 2.5);
    light(room, 57, 10, 1.5, 0.6);
}

static void furnish(RoomPlan& room) {
    paper_the_walls(room);
    reception(room);
    offices(room);
    dormitory(room);
    light_the_lamps(room);
}

ROOM(roomPrisonLevel_cap8, StaffWing) {
    plan.like(still_alarmed);
    about(plan).when_he_dies = hide_corpse;
    // Dying here does not start this room again but leads into another one.
    about(plan).after_death = [] { go_to(roomPrisonLevel_cap6); };
    // One character is one tile, and the first line is row 0. The heaps of 6 stand three high in
    // the reception, two in the offices and one in the dormitory. The first is stepped on the
    // left, the side where P is, with four tiles at the bottom, then three, then two.
    plan.map(R"(
##############################################################################################################################################################################################################
#                                                                                                                                                                                                            #
#                                                                                                                                                                                                            #
#                                                                                                                                                                                                            #
#                                                                                                                                                                                                            #
#                66                  66                                                                                                                                                                      #
#               666                  66                                                                                                                                                                      #
# P            6666       g          66         g                                                                                                                                                            #
#############################################################                                                                                                                                                #
#############################################                                 6                   6                                                                                                          #
############################################# S *        *                   66           g       6           h                                                                                              #
#######################################################################################################################     66           G     6         h         s                    G          s   D     #
##############################################################################################################################################################################################################
##############################################################################################################################################################################################################
)")
        .like(prison_level)
        .like(furnish)
        .place<Beacon>(576, 112)
        .place<Beacon>(976, 88)
        .place<objTouchofDeath>(1128, 176)
        .place<DeathsAura>(1128, 176)
        .place<genotextboxretreat>(0, 0);
}
