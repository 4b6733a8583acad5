// The oldest wing: two tiers of emptied cells, barred in turn, so that he changes from one to the other; at their end
// the floodlights before the main gate.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "cast/vuntari.h"
#include "effects/backdrops.h"
#include "effects/camera.h"
#include "effects/darkness.h"
#include "levels/specks.h"
#include "physics/body.h"
#include "player/doors.h"
#include "runtime/canvas.h"
#include "state/kills.h"
#include "worlds/prison/decor.h"
#include "worlds/prison/land.h"

// Paints the last hall with its gate and builds the room in which he meets the barricade. Nothing
// here switches the power: Floodlight and FuseBox ask the_power_is_on at each draw, while
// LongShadow looks for obj_light_2 itself, so all of them follow objects that come and go
// elsewhere. LongShadow grows with his way towards the yellow line, and StandOffCamera takes hold
// once the blocks at that line are gone. The plan sets the entry hook and the map before the
// shared prison level, furnish and the single objects.
class Beacon;
class obj_light_2;
class obj_lightcontrol_2;
class objgenoblock3;
class objPlayer;
class objPrisonBaracade;
class objPrisonBaracade2;
class Vessel;

// Both in pixels. The floodlights' beams end on gate_floor, and the shadow reaches its full size
// at yellow_line, where the painted line also lies.
constexpr double gate_floor = 176, yellow_line = 1240;

SPRITE(sprVaultedWall, whole_layer, [](Scenery& s, int) {
    constexpr Colour brick = 0x8c78a4, mortar = 0x68588c, stone = 0xd0c0c0;
    for (int y = 0; y < 300; y++)
        for (int x = 0; x < 352; x++) {
            const int along = (x + y / 6 % 2 * 8) % 352, across = x % 176 - 88;
            // Above row 104 the distance is taken from the arch's centre, below it from the middle
            // line of the bay. The two agree at row 104, so that the round head runs into straight
            // piers without a step.
            const double from_the_arch = y < 104 ? std::hypot(across + 0.5, y - 104) : std::abs(across + 0.5);
            Colour colour =
                y % 6 == 5 || along % 16 == 15 ? mortar : mix(brick, mortar, among(4, along / 16, y / 6, 1) * 0.14);
            if (from_the_arch > 72 && from_the_arch < 78) colour = mix(colour, gloom_line, 0.25);
            if (from_the_arch >= 78 && from_the_arch < 89) {
                // Joints are spaced along the stone: round the arch by angle times 83, about the
                // middle radius of the ring, and down the piers by the row itself. Either way a
                // joint falls every 13 pixels.
                const int round = y < 104 ? whole(83 * std::atan2(104 - y, across + 0.5)) : y;
                colour = round % 13 == 0 ? mortar : mix(stone, mortar, from_the_arch < 80 ? 0.1 : 0.35);
            }
            s.speck(x, y, from_the_arch < 89 ? colour : mix(colour, gloom_line, 0.3));
        }
    for (int x : {0, 176}) {  // on each pier the colours of the force: a gold shield on blue
        constexpr Ramp cloth = dimmed(Sea, 0.15), gold = dimmed(Gold, 0.15);
        s.box(x - 11, 28, 22, 50, cloth[3])
            .box(x + 7, 28, 4, 50, cloth[4])
            .box(x - 9, 28, 1, 50, gold[2])
            .box(x + 8, 28, 1, 50, gold[3]);
        // Each row keeps 11 - row pixels at either outer side: all 22 in the first row, one at
        // each edge in the last. That cuts the notch of a swallowtail.
        for (int row = 0; row < 11; row++)
            s.box(x - 11, 78 + row, 11 - row, 1, cloth[3]).box(x + row, 78 + row, 11 - row, 1, cloth[4]);
        s.box(x - 14, 26, 28, 2, gold[2])
            .box(x - 5, 44, 10, 8, gold[2])
            .ball(Point(x, 52), 5, 7, gold[2])
            .box(x - 3, 46, 2, 7, gold[1]);
        s.box(x - 14, 102, 28, 4, stone).box(x - 12, 106, 24, 2, mortar);
    }
});
BACKDROP_LAYER(VaultedWall, sprVaultedWall, 0, 0);
SPECKS(FallingPlaster, {.colour = Bone[2], .count = 14, .speed = {0, 0.45}, .wanders = 2, .opacity = 0.5});

// Barred from the inside, for once.
SPRITE(sprMainGate, standing(176, 150, 1), [](Figure& f, int) {
    constexpr Ramp stone = dimmed(Bone, 0.45), iron = dimmed(far(Steel), 0.2), beam = dimmed(Wood, 0.2);
    constexpr Point crown{88, 88};
    f.ball(crown, 86, stone[2], 0).dot({2, 88}, stone[2], 172, 62);
    for (int turn = 0; turn <= 180; turn += 12) f.stroke({crown + polar(72, turn), crown + polar(85, turn)}, stone[4]);
    for (double y = 103; y < 150; y += 15) f.dot({2, y}, stone[4], 172, 1);
    f.ball(crown, 73, gloom_line, 0).dot({15, 88}, gloom_line, 146, 62);
    // The moon is a cream ball with a slightly smaller one in the colour of the sky laid over it,
    // off its centre, which leaves a crescent.
    f.ball(crown, 69, mix(Sea[4], Sea[3], 0.3), 0).ball({92, 36}, 8, Cream).ball({96, 34}, 7, mix(Sea[4], Sea[3], 0.3));
    for (int turn = 15; turn < 180; turn += 15) f.stroke({crown, crown + polar(70, turn)}, gloom_line, 2);
    for (double left : {18, 89}) {
        draw_plate(f, left, 64, 69, 86, iron);
        for (double y : {68, 104, 138}) {
            draw_plate(f, left, y, 69, 7, far(iron));
            for (double x = 4; x < 68; x += 10) f.dot({left + x, y + 2}, iron[1], 2, 2);
        }
    }
    f.part([&] { f.block({88, 90}, {62, 5}, beam, 14); });
    for (double x : {44, 126}) draw_plate(f, x, 82, 7, 17, iron);
    f.ring({88, 98}, {6, 7}, Steel[2]).part([&] { f.block({88, 107}, {8, 7}, dimmed(Gold, 0.25)); });
    f.dot({87, 105}, gloom_line, 2, 5).outline(gloom_line);
});

// The power counts as off only while obj_lightcontrol_2 exists without obj_light_2. With neither
// in the room it is on, so the lamps burn even where nothing controls them.
static bool the_power_is_on() { return exists<obj_light_2>() || !exists<obj_lightcontrol_2>(); }

// On, and off.
SPRITE(sprFloodlight, {.width = 30, .height = 70, .origin = {8, 50}, .frames = 2}, [](Figure& f, int frame) {
    f.dot({17, 0}, Steel[4], 2, 42).group({.at = {16, 47}, .tilt = 22}, [&] {
        f.block({1, 0}, {8, 7}, far(Steel), 3)
            .ball({-7, 0}, {3, 8}, frame ? far(Steel) : Ramp{White, Cream, Cream, Gold[1]});
    });
    f.outline(gloom_line);
});

class Floodlight : public Instance {
public:
    void draw(Canvas& canvas) override {
        // The beam reaches furthest left at x - 280, so it is skipped until the view's right edge
        // has passed that point. For the lamp at 1330 it falls on the floor from 1050 to 1220.
        if (the_power_is_on() && canvas.view().right > x - 280)
            canvas.triangle(place(), {x - 280, gate_floor}, {x - 110, gate_floor}, Cream, 0.13);
        // The negation is used as the frame number: 0 with the power on, 1 with it off. The lamp
        // is drawn after the beam and covers its tip.
        canvas.sprite(*sprite, !the_power_is_on(), x, y);
    }
};
OBJECT(Floodlight, Instance).sprite(sprFloodlight).depth(prison_decor_depth - 2).rests();

SPRITE(sprFuseBox, {.width = 28, .height = 28, .origin = {12, 14}, .frames = 2}, [](Figure& f, int frame) {
    draw_plate(f, 2, 2, 20, 24, dimmed(Steel, 0.25));
    f.flat({{5, 18}, {12, 6}, {19, 18}}, Gold[2]).stroke({{12, 10}, {11, 13}, {13, 13}, {12, 16}}, Ink);
    f.stroke({{22, 14}, {24, frame ? 21.0 : 7.0}}, Steel[2]).ball({24.5, frame ? 22.0 : 6.0}, 2, Blood);
    f.dot({5, 21}, frame ? gloom_line : Leaf[1], 3, 2).outline(gloom_line);
});

class FuseBox : public Instance {
public:
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, !the_power_is_on(), x, y); }
};
OBJECT(FuseBox, Instance).sprite(sprFuseBox).depth(prison_decor_depth).rests();

SPRITE(sprYellowLine, {.width = 10, .height = 5}, [](Figure& f, int) {
    f.flat({{3, 0}, {10, 0}, {7, 5}, {0, 5}}, Gold[2]).outline({});
});

// His shadow, as large as it gets. It wears what he cannot see. He stands in the first four frames, and then runs.
constexpr double shadow_enlarged = 4.5;
SPRITE(sprCrownedShadow, {.width = 190, .height = 200, .origin = {95, 196}, .frames = 10}, [](Figure& f, int frame) {
    const Pose& pose = frame < 4 ? vuntari::idle[frame] : vuntari::run[frame - 4];
    f.group({.at = {95, 196}, .scale = shadow_enlarged}, [&] {
        for (int lick = -4; lick <= 4; lick++) {  // hair of fire ...
            // The nine licks fan out 24 degrees apart, the middle one upright. Odd ones are 11
            // long and even ones 8.5; a remainder of -1 counts as odd too, so both sides match.
            const Point root{0.8 * lick, -17},
                tip = root + polar(lick % 2 ? 11 : 8.5, 90 - 24.0 * lick + 5 * wave(frame, 5));
            f.limb(root, tip, {4, 0.4}, Ink);
        }
        for (int horn = -2; horn <= 2; horn++)  // ... and a crown of horns
            f.limb({2.0 * horn, -22}, {2.7 * horn, -33.0 + std::abs(horn)}, {1.5, 0.2}, Ink);
        vuntari::draw(f, pose, vuntari::red);
        f.flat({{0.5, -16.5}, {6, -19.5}, {5.5, -16}}, {});  // the light comes through its eye
    });
    f.outline({});
});

// The nearer he comes to the floodlights, the more of the wall he takes up.
class LongShadow : public Instance {
public:
    void draw(Canvas& canvas) override {
        constexpr double begins = 860;
        const Instance* him = first(info<objPlayer>);
        // When there is no objPlayer, a Vessel casts the shadow in his stead.
        if (!him) him = first(info<Vessel>);
        if (!him || him->x < begins || !exists<obj_light_2>()) return;
        // At 860 near is 0 and the size 1 / 4.5, which is life size; at the yellow line near is 1
        // and the size 1, four and a half times as large. Halfway, at 1050, he has a shadow of
        // 2.75 times his size, 35 pixels to his left, away from the lamps. The opacity is at its
        // full 0.45 from near = 0.225 on.
        const double near = (him->x - begins) / (yellow_line - begins), size = (1 + 3.5 * near) / shadow_enlarged;
        // Running is told by the number of frames in his sprite alone. A standing sprite with as
        // many frames as vuntari::run would make the shadow run.
        const bool runs = him->sprite->frames == std::ssize(vuntari::run);
        // The remainder keeps the frame within its own part of the picture: 0 to 3 for standing, 4
        // to 9 for running.
        const int step = whole(him->frame) % (runs ? 6 : 4);
        canvas.sprite(sprCrownedShadow, runs ? 4 + step : step, him->x - 70 * near, him->y,
                      {.xscale = size * sign(him->drawn_scale().x),
                       .yscale = size,
                       .opacity = std::min(0.45, 2 * near),
                       .tint = black});
    }
};
OBJECT(LongShadow, Instance).no_sprite().depth(prison_decor_depth + 2);

// Brings both sides of the line into the picture, for as long as the scene lasts.
class StandOffCamera : public Camera {
    void look() override {
        // The blocks must all be gone and either barricade still present. Otherwise this does
        // nothing, and the pull to the fixed point ends by itself with the last barricade.
        if (!exists<objgenoblock3>() && (exists<objPrisonBaracade>() || exists<objPrisonBaracade2>()))
            ease({1284, 112}, 0.05);
    }
};
OBJECT(StandOffCamera, Camera);

// A card for each of the night shift. Few are still in their slots.
SPRITE(sprTimeCards, standing(92, 44, 1), [](Figure& f, int) {
    constexpr Ramp wood = dimmed(Wood, 0.25);
    draw_plate(f, 26, 1, 65, 42, wood);
    for (int card = 0; card < 40; card++) {
        // Ten to a row, 6 pixels apart, in four rows of 9: card 39 lies at 83, 31. The last five,
        // from 35 on, are the cream ones.
        const Point slot(29 + card % 10 * 6, 4 + card / 10 * 9);
        f.dot(slot, card < 35 ? wood[4] : Cream, 5, 7).dot(slot + Point{0, 5}, wood[1], 5, 2);
    }
    draw_plate(f, 1, 8, 21, 30, dimmed(Steel, 0.25));
    f.ball({11.5, 18.5}, 7.5, Cream).dot({11, 13}, Ink, 1, 6).dot({11, 18}, Ink, 5, 1).dot({6, 31}, Ink, 11, 2);
    f.outline(gloom_line);
});

static const WorldLook hall_look = wing_look(ashlar_stuff, {0x74606c, 0x544458, 0x3c3044, 0x241c30}, Bone);
static const Land LastHall = prison_land("the last hall", hall_look).behind<VaultedWall, FallingPlaster>();

static void furnish(RoomPlan& room) {
    nothing_behind(room, {5, 0, 91, 11});
    landmark(room, sprMainGate, 85.5, 11);
    room.place<Floodlight>(1330, 62).place<Floodlight>(1420, 62).place<FuseBox>(1262, 104);
    // Lies one nearer than the floor tiles, so that the paint shows on top of them.
    room.place<Decor>(yellow_line, gate_floor, [](Decor& line) {
        line.sprite = &sprYellowLine;
        line.depth = layer("Tiles_1") - 1;
    });
    // The shadow is drawn at his place and not at its own, so the 0, 0 has no meaning for it.
    room.place<LongShadow>(0, 0).place<StandOffCamera>(0, 0);
    pipe(room, {{78.9, 5.8}, {78.9, 1.3}, {52, 1.3}}, Steel, 4);
    pipe(room, {{37.4, 7}, {37.4, 7.66}, {35.9, 7.66}}, Steel, 4);  // the beacon stands on it
    notice(room, "NO RUNNING", 5, 7.5, Sea);
    notice(room, "LATE AGAIN?\nTELL TOM", 58.5, 4.6, Ember);
    hang(room, sprTimeCards, 58.5, 8.4);
    decorate(room, {{sprOfficeThings, 61, 5, 8}, {sprOfficeThings, 68.5, 4, 8}, {sprCellThings, 7, 2, 8}});
    night(room, 0.56);
    lamp(room, 16.5, 7, 12);
    lamp(room, 38.5, 1, 6);
    lamp(room, 62.5, 1, 12);
    light(room, 82, 8, 13);
    // These types are found by a name in a string. Rename a class and the compiler will not
    // complain here, so the strings must be changed by hand.
    glimmer(room, type_named("objPrisonBaracade2"), {3.4, 0.2});
    glimmer(room, type_named("PocketTorch"), {4.6, 0.65});
    glimmer(room, type_named("objghost_3"), {2.4, 1});
}

ROOM(roomPrisonLevel_cap10, LastHall) {
    plan.like(still_alarmed);
    // Both values are set on entering, whatever they were before, so the room is always played as
    // the end of that route.
    plan.entry([] {
            global.genocide = true;
            global.kill_counter = everybody;
        })
        .map(R"(
############################################################################################
#                                    5             55                                      #
#                                    5             55                                      #
#                                    5             55                                      #
# S                                  5             55                                      #
#====    * X   X * X   X   X  5 X    5 X    fE 5   55                                      #
#       55555555555555555L555555555==55555L 5555   55                                      #
#                        L 55             L   5    55                                      #
#                        L 55             L   5                                            #
#                        L 55             L   5                                            #
#                        L 55             L   5                                            #
#  P      X   X   E   X  L 55   X   X   b L X 5 X     X       f E ##########################
############################################################################################
############################################################################################
)")
        .like(prison_level)
        .like(furnish)
        .place<Beacon>(576, 112)
        .place<objgenoblock3>(1232, 168)
        .place<objgenoblock3>(1232, 24)  // up to the roof
        .stretched(1, 9)
        .place<objPrisonBaracade>(1405, 159)
        .place<obj_door>(1440, 168, [](obj_door& door) {
            // exit_door(cell_door) gives back a function that sets the door up. The depth comes
            // after it, so that nothing in that set-up can replace it.
            exit_door(cell_door)(door);
            door.depth = prison_decor_depth;  // behind those who guard it
        });
}
