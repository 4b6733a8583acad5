// A long, bare hall. The lights go out behind him, and one observer paces before the great door.
#include "art/scenery_kit.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/sound.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// A watcher puts out the fires behind the player, one by one from the left, and the room around it
// supplies statues, a door and the watcher itself. Snuffer keeps no state: at each step it looks
// up the player and the fires afresh, so it needs no list and no order of creation. The drawings
// know nothing of it; the room's last step merely sets them on the floor.
class objBGFire;
class objGhostSpawn;
class objPlayer1;

constexpr double snuffed_behind = 110;   // pixels
// This makes 1088. The test in step() is strict, so a fire at exactly 1088 still goes out.
constexpr double last_lights = 68 * 16;  // from here on they stay: he may need them

class Snuffer : public Instance {
public:
    void step() override {
        const Instance* he = first(info<objPlayer1>);
        Instance* fire = first(info<objBGFire>);
        // Looks for the leftmost fire. If that one is still too near him, or past the last lights,
        // the others are as well, so one test settles them all. Without any fire the loop does not
        // run and the pointer stays null.
        for (Instance& each : all(info<objBGFire>))
            if (each.x < fire->x) fire = &each;
        // The null tests must come first, as the rest reads through both pointers. With him at 500
        // the limit is 390: fires at 96 and 240 go out in two successive steps, while one at 400
        // waits until he reaches 510.
        if (!he || !fire || fire->x > last_lights || fire->x > he->x - snuffed_behind) return;
        dust_puff(fire->x, fire->y - 6);
        play(snd_doodadleave, {.gain = 0.25, .pitch = 1.6});
        // Last of the three, because the puff still needs the fire's position.
        fire->destroy();
    }
};
OBJECT(Snuffer, Instance).no_sprite();

constexpr Ramp marble{0xa89498, 0x847080, 0x604c64, 0x403048};

// A servant in stone, with his head under the cover.
SPRITE(sprHeadlessStatue, standing(72, 116, 2), [](Figure& f, int bows) {
    f.block({26, 104}, {19, 13}, marble, 9).dot({5, 90}, marble[1], 42, 3).dot({18, 100}, marble[4], 16, 7);
    f.limb({22, 89}, {23, 62}, 3.4, far(marble))
        .limb({30, 89}, {28, 62}, 3.4, marble)
        .limb({29, 88}, {37, 88}, 2, marble);
    // Measured from the hips at {26, 64}, so the bow of 20 degrees turns there. Legs and plinth
    // are drawn outside the group and keep still.
    f.group({.at = {26, 64}, .tilt = bows ? -20.0 : 0}, [&] {
        f.form({{-10, -34}, {9, -35}, {11, -18}, {7, 0, cusp}, {-6, 2}, {-15, 16, cusp}, {-11, -12}}, marble)
            .fold({{-6, -16}, {-7, -2}, {-11, 9}})
            .form({{-10, -38}, {0, -42}, {10, -38}, {0, -33}}, marble)
            .strand({{0, -28}, {9, -17}, {16, -27}}, {3.6, 2.2}, marble, {.root = {0, -28}})
            .ball({17, -31}, {8, 9}, far(Steel), 0)
            .ball({17, -41}, 1.6, far(Steel))
            .limb({8, -30}, {26, -30}, 1.2, far(Steel));
    });
    f.outline(Colour{});
});

// The way into the theatre. Green light lies under it.
SPRITE(sprGreatDoor, standing(130, 164, 3), [](Figure& f, int pose) {
    f.form({{4, 166, cusp}, {4, 56}, {24, 16}, {65, 2}, {106, 16}, {126, 56}, {126, 166, cusp}}, marble,
           {.puff = 0.25});
    f.form({{18, 166, cusp}, {18, 60}, {34, 28}, {65, 17}, {96, 28}, {112, 60}, {112, 166, cusp}}, far(far(Blood)),
           {.puff = 0.2});
    for (double x : {26, 70})
        for (double y : {58, 106}) f.dot({x, y}, Gold[4], 34, 40).dot({x + 2, y + 2}, Blood[4], 30, 36);
    f.dot({64, 18}, Mint[2 + pose % 2], 2, 146).dot({19, 161}, Mint[1 + pose], 92, 3);
    // Fifteen bulbs over half a circle, and 14.0 keeps the spacing even where whole numbers would
    // round it. Each of the three poses lights five: 0, 3, 6, 9, 12, then their right-hand or
    // left-hand neighbours. A fourth pose would find none to light.
    for (int bulb = 0; bulb <= 14; bulb++)
        f.ball(Point{65, 62} + polar(54, bulb * 180 / 14.0), 2.2, bulb % 3 == pose ? Gold[1] : Gold[4]);
    for (double side : {-1, 1})
        f.strand({{65 + 4 * side, 46}, {65 + 12 * side, 32}, {65 + 24 * side, 40}}, {6, 1.2},
                 far(side < 0 ? Gold : Ember))
            .ball({65 + 25 * side, 43}, 2.6, Gold);
    f.outline(Colour{});
});
MOVES(sprGreatDoor, {.poses = 3, .pace = 14});

// clang-format off
ROOM(roomLevel7_2_FIXED, Cellars)
    .map(R"(
##########################################################################################
########                                                                                 #
########                                                                                 #
########                                                                        F       F#
########                                                                                 #
########                                                                                 #
########                                                                                 #
#                                                                                        #
#                                                           F        F        F         F#
#     F        F        F        F        F        F                                     #
#                                                                       #   o   #   D    #
#  P                                                          /###########################
##########################################################################################
##########################################################################################
)")
    .like(cellar_level)
    .place<Snuffer>(0, 0)
    .place<objGhostSpawn>(58 * 16, 170)
    .like([](RoomPlan& room) {
        // Columns 12.4, 21.4 and so on to 57.4. The comparison gives 0 for the first four and 1
        // for the last two, which are the ones that bow.
        for (int statue = 0; statue < 6; statue++) landmark(room, sprHeadlessStatue, 12.4 + 9 * statue, 12, statue >= 4);
        // The floor is one row higher at this end, hence 11 and not 12.
        landmark(room, sprGreatDoor, 84.5, 11);
    });
// clang-format on
