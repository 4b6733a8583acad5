// The fourth trial: nothing limits his speed. A jump from anywhere on a golden stretch clears the gap behind it. The
// last three gaps are a triple jump, each a second after the one before.
#include "art/figure.h"
#include "art/lettering.h"
#include "levels/specks.h"
#include "state/about_room.h"
#include "state/room_names.h"
#include "worlds/trials/studio.h"

// One table of gaps decides the whole course: track() cuts them out of the road, paints the run-up
// before each in gold and hangs the boards that announce it. The room then lifts the limit on his
// speed and puts the cube at the finish line. The gaps have to stand in ascending order, since
// both the gold and the boards of one depend on where the one before it ends.
class obj_demoncube_door;
class obj_demonbar_gofast;

// In tiles. At full speed a jump carries him 22, and he sees 10 ahead: hence the boards that count down.
constexpr int track_length = 345, take_off = 10, between_boards = 9;
struct Gap {
    int column, width;
};
// From the first golden tile a jump must cover 10 tiles of gold and at most 11 of gap, 21 of the
// 22 it carries. In the triple jump, taking off between 224 and 234 lands him between 246 and 256,
// past the gap and just short of the next gold at 257.
constexpr Gap gaps[] = {{62, 6}, {120, 8}, {178, 10}, {234, 11}, {267, 11}, {300, 11}};

// A sliced sun at the end of a chequered plain.
SPRITE(sprSpeedCloth, backcloth, [](Scenery& s, int) {
    constexpr int horizon = 140;
    wash(s, {0x17112c, 0x3b1a4c, 0x7a2460, 0xb8385c, 0xe0684c}, 0, horizon);
    for (int y = 44; y < horizon; y++) {
        // Half the width of a circle of radius 56 around {176, 100}. Below row 84 some rows are
        // left out, and the slits widen downwards, from two rows at 90 to five at 135.
        int half = whole(std::sqrt(56.0 * 56 - (y - 100) * (y - 100)));
        if (y < 84 || y % 9 > (y - 76) / 14)
            s.box(176 - half, y, 2 * half, 1, mix(Gold[2], Blood[2], (y - 44) / 8 / 12.0));
    }
    for (int i = 0; i < 8; i++) {
        double x = 262 + 26 * i, high = 18 + among(26, i, 0, 3);
        s.flat({{x - 30, horizon}, {x, horizon - high}, {x + 30, horizon}}, 0x3b1a4c);
        s.flat({{x - 30, horizon}, {x, horizon - high}, {x - 8, horizon}}, 0x54205c);
    }
    wash(s, {0x2c1440, 0x17112c, 0x0a0816}, horizon);
    // Squares as distances put the lines at 140, 141, 144, 149 and so on, wider apart toward the
    // front like a plain seen in perspective.
    for (int i = 0; i < 9; i++) s.box(0, horizon + i * i, 352, 1, Pink[4]);
    lighting_rig(s, Pink[2]);
});
BACKDROP_LAYER(SpeedCloth, sprSpeedCloth, 0.97, 0);
SPECKS(SpeedStreaks, {.colour = Pink[1], .shape = Drifting::streak, .speed = {-5, 0}, .wanders = 0});

SPRITE(sprCountdownBoard, standing(44, 84, 3), [](Picture& picture, int frame) {
    const Ramp lamp = frame == 0 ? Leaf : frame == 1 ? Gold : Blood;
    {
        Figure f(picture);
        f.limb({22, 40}, {22, 84}, 2, Steel).ball({22, 22}, 20, lamp).ball({22, 22}, 16, Ink);
        if (frame == 0) f.flat({{22, 9}, {34, 23}, {27, 23}, {27, 34}, {17, 34}, {17, 23}, {10, 23}}, Leaf[1]);
    }
    if (frame > 0) draw_tofu_word(picture, std::to_string(frame), {22, 22}, {.height = 20, .ramp = lamp});
});

SPRITE(sprFinishLine, standing(112, 120, 1), [](Picture& picture, int) {
    {
        Figure f(picture);
        f.limb({5, 4}, {5, 120}, 3, Steel).limb({107, 4}, {107, 120}, 3, Steel);
        for (int x = 0; x < 16; x++)
            for (int y = 0; y < 6; y++) f.dot({8.0 + 6 * x, 6.0 + 6 * y}, (x + y) % 2 ? Bone[1] : Ink, 6, 6);
        f.dot({14, 12}, Blood[4], 84, 24);
    }
    draw_tofu_word(picture, "FINISH", {56, 24}, {.height = 14, .ramp = Gold});
});

static void track(RoomPlan& room) {
    std::string road(track_length, '#');
    for (auto [column, width] : gaps) {
        // As many characters go in as come out, so the road keeps its length and later columns
        // stay right. A gap needs at least ten tiles of road before it: a negative position would
        // make replace() throw.
        road.replace(column - take_off, take_off, take_off, '5');
        road.replace(column, width, width, ' ');
    }
    room.map("\n    P\n" + road + '\n' + road + '\n' + road + '\n');
    int landing = 0;
    for (auto [column, width] : gaps) {
        for (int count = 0; count < 3; count++) {
            const int at = column - take_off / 2 - count * between_boards;
            // Leaves out boards that would hang over the gap before. For the gap at 267 they fall
            // on 262, 253 and 244, but he lands from 245 on, so the red 2 is missing there.
            if (at > landing) hang(room, sprCountdownBoard, at, 11, count);
        }
        landing = column + width;
    }
    audience(room, 7, 4);
    audience(room, 312, 8);
    hang(room, sprFinishLine, 340, 11);
}

static const Stuff golden_stuff = [] {
    Stuff stuff = crash_barrier_stuff;
    stuff.soil = stuff.lip = Gold;
    return stuff;
}();
static const WorldLook tarmac = stage_floor(Pink, {0x4a3c6c, 0x32284e, 0x201a36, 0x120e22}, crash_barrier_stuff);
static const Land Racetrack = land("the racetrack", tarmac, {&golden_stuff}).behind<SpeedCloth, SpeedStreaks>();

ROOM(roomIllusion_speed, Racetrack) {
    about(plan).when_he_appears = [](Instance& him) { static_cast<objEntity&>(him).move_speed = 500; };
    about(plan).while_he_plays = [](Instance& him) { static_cast<objEntity&>(him).move_speed = 1e8; };
    plan.like(trial).like(track).place<obj_demoncube_door>(5440, 158).place<obj_demonbar_gofast>(176, title_height);
}
