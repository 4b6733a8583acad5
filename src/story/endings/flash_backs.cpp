// His way out of the prison, as two old photographs.
#include "art/sky.h"
#include "cast/officer_pictures.h"
#include "cast/queen_head.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/game.h"
#include "runtime/timeline.h"
#include "state/room_names.h"
#include "story/endings/causeway.h"
#include "story/endings/sets.h"
#include "story/endings/verdict_poses.h"
#include "worlds/prison/decor.h"
#include "worlds/prison/land.h"

using brush::lumps;
using brush::scatter;

class objCamera_shot;
class objTransition_2;

// ---- The runs

static void run(Instance& he) {
    he.show(sprFlashBack_20, 0.3);
    he.move(2, 0);
}

// At 2 pixels a step he gets from -16 to about 356 in 186 steps, just past the right edge of the
// 352-wide view, and then the next room follows.
const Timeline PrisonGeno_shot{"PrisonGeno_shot",
                               {{0, [](Instance& he) { run(he); }}, {186, [](Instance&) { go_to(room414); }}}};

// He runs for 320 steps, from 64 to about 704, stops, and changes his picture 55 steps later; the
// last entry leaves for room390 after another 88.
const Timeline PrisonGeno_shot_2{"PrisonGeno_shot_2",
                                 {{0, [](Instance& he) { run(he); }},
                                  {320, [](Instance& he) { he.show(sprFlashBack_19, 0.3), he.halt(); }},
                                  {375, [](Instance& he) { he.show(sprite1624, 1); }},
                                  {463, [](Instance&) { go_to(room390); }}}};

class Remembered : public Instance {
public:
    // A footfall on each tenth moving step. The count stands still while he is halted, because
    // `speed` is tested first.
    void step() override {
        if (speed > 0 && ++strides % 10 == 0) play(snd_walk, {.pitch = 0.8});
    }

private:
    int strides = 0;
};
OBJECT(Remembered, Instance).sprite(sprFlashBack_20);

// A type of its own, because HallWreckage looks up objPrison_shot to place the shadow; the runner
// of the second room does not match.
class objPrison_shot : public Remembered {
    void created() override { perform(PrisonGeno_shot); }
};
OBJECT(objPrison_shot, Remembered);

class objPrison_shot2 : public Remembered {
    void created() override { perform(PrisonGeno_shot_2); }
};
OBJECT(objPrison_shot2, Remembered);

// ---- The photograph: all that lies behind it turns brown

// How much light is left at each place, in its blue.
SPRITE(sprVignette, view_sized(), [](Picture& p, int) {
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            const double off = distance({x / 176.0, y / 112.0}, {1, 1.1});
            // The dither adds 0 or 10, so the value peaks at 255 and still fits the colour
            // channel; in the top corners it falls to about 130.
            p.at(x, y) = rgb(0, 0, whole(245 - 52 * off * off) + 10 * dithers(x, y, 0.5));
        }
});

class Photograph : public Instance {
public:
    int exposure = 20;  // tones of brown from black to white; the lightest are cut off

    // Rewrites the pixels already in the target, so what is drawn later keeps its colours.
    void draw(Canvas& canvas) override {
        static constexpr Colour browns[] = {0x1e1418, 0x2a1c1c, 0x382620, 0x483226, 0x5a402e, 0x6e5038, 0x846244,
                                            0x9a7652, 0xb08c64, 0xc4a478, 0xd6ba90, 0xe6d0a8, 0xf2e2c0, 0xfcf2d8};
        const Picture& light = sprVignette.frame(0);
        const int width = std::min(canvas.target.width, light.width), lightest = std::ssize(browns) - 1;
        for (int y = 0; y < std::min(canvas.target.height, light.height); y++) {
            Colour* row = canvas.target.row(y);
            const Colour* left = light.row(y);
            for (int x = 0; x < width; x++) {
                // The whole product is shifted, since * binds tighter than >>. With red plus green
                // at 256, light at 245 and exposure 20 it gives 9, the tenth brown. White in the
                // brightest spot would give 19 and is held at 13, the last entry.
                const int seen = (row[x].red() + row[x].green()) * left[x].blue() * exposure >> 17;
                row[x] = browns[std::min(seen, lightest)];
            }
        }
    }
    void draw_over(Canvas& canvas) override {
        constexpr Colour paper = 0xf2e2c0;
        for (int scratch = 0; scratch < 2; scratch++) {
            // The position hangs on the frame count divided by 9, so a scratch stays for nine
            // frames and then jumps.
            const double x = 352 * scatter(game::frames_played() / 9, scratch), top = 150 * scatter(whole(x), 3);
            canvas.line({x, top}, {x + 1, top + 70}, paper, 0.14);
        }
        for (const Box& edge : {Box{0, 0, 352, 5}, {0, 219, 352, 224}, {0, 0, 5, 224}, {347, 0, 352, 224}})
            canvas.box(edge, paper);
        for (double x : {0, 352})
            for (double y : {0, 224})
                canvas.triangle({x, y}, {x > 0 ? x - 22 : 22, y}, {x, y > 0 ? y - 22 : 22}, Wood[4]);
    }
};
OBJECT(Photograph, Instance).no_sprite().depth(20);

// ---- The broken hall

namespace {

constexpr int hall_floor = 186, gallery = 104;
constexpr Colour concrete[] = {0x14141f, 0x242834, 0x343a46, 0x464c58, 0x5a606a, 0x747880, 0x94968e, 0xc0c0b0};

// Pixels of one brick share `course` and `block` and so the same answer, which keeps the edge
// along the joints. For (320, 120) the course is 15 and the block 20; the distance is about 33,
// below the smallest limit of 50, and the brick is gone. Counting 4.6 for a course 8 high makes
// the hole taller than wide.
bool is_breach(int x, int y) {
    if (x < 256) return false;
    const int course = y / 8, block = (x + course % 2 * 8) / 16;
    return y < hall_floor &&
           distance({block * 16.0 - course % 2 * 8, course * 4.6}, {336, 92}) < 50 + 14 * scatter(block, course);
}

// The morning comes in through the breach, in rays that fall to the left.
double sunlight(int x, int y) {
    // The sun stands outside the picture at (420, 70). The fan is brightest at an angle of 0.36
    // and gone 0.5 to either side. The noise is taken from the angle alone, so it stays the same
    // along a ray and shows as stripes.
    const double angle = std::atan2(y - 70.0, 420.0 - x), fan = std::max(0.0, 1 - std::abs(angle - 0.36) / 0.5);
    return fan * (0.55 + 0.45 * lumps(angle * 22, 0, 4)) * (0.3 + x / 440.0);
}

// How bright it is out there: the sky, a hill, the fence.
double outdoors(int x, int y) {
    const bool is_fence = y > 146 && (y == 147 || x % 22 == 3 || (x + y) % 7 == 0 || (x - y) % 7 == 0);
    // Near things are tested first: the fence hides the hill, and the hill hides the sky.
    if (is_fence) return 0.3;
    if (y > 132 + 26 * lumps(x / 30.0, 0, 2)) return 0.62;
    return 0.35 + y / 190.0 + 0.25 * lumps(x / 40.0, y / 4.0);
}

void wreckage(Figure& f) {
    constexpr Ramp iron = dimmed(Steel, 0.55), rubble = dimmed(Bone, 0.45);
    auto walkway = [&](Figure::Place place, double length) {
        f.group(place, [&] {
            for (double x = 2; x < length; x += 10) f.limb({x, 0}, {x, -17}, 0.8, iron);
            f.limb({0, -17}, {length - 3, -17}, 1.2, iron).limb({0, -8}, {length - 6, -8}, 0.7, iron);
            f.block({length / 2, 3}, {length / 2, 3.5}, iron, 12);
        });
    };
    walkway({.at = {-6, gallery}}, 150);
    walkway({.at = {146, gallery + 1}, .tilt = -38}, 62);
    walkway({.at = {226, gallery}, .tilt = 4}, 66);
    for (int i = 0; i < 20; i++) {
        // The product of two fractions is mostly small, so the rubble gathers near the floor and
        // little of it is heaped towards 12 above.
        const double x = 262 + 92 * scatter(i, 1), y = hall_floor - 12 * scatter(i, 2) * scatter(i, 6);
        f.group({.at = {x, y}, .tilt = 80 * scatter(i, 3)}, [&] { f.block({}, {4.0 + i % 4, 3.5}, rubble, 7); });
    }
    for (Point at : {Point{58, 203}, {131, 198}, {176, 211}, {243, 201}})
        f.group({.at = at, .tilt = at.x > 170 ? 170.0 : -8.0}, [&] { officer::draw_cap(f); });
}

}

SPRITE(sprBrokenHall, view_sized(), [](Picture& p, int) {
    constexpr Colour outside[] = {0x747880, 0x94968e, 0xb0b0a8, 0xd0c8b0, Cream};
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            const int course = y / 8, along = x + course % 2 * 8;
            double share = 0.24 + 0.07 * scatter(along / 16, course) + 0.1 * lumps(x / 30.0, y / 50.0);
            if (y >= hall_floor) {
                const double near = y - hall_floor + 30.0;
                // Tiles in perspective: `near` grows from 30 at the wall, so a tile is about 14
                // pixels wide there and 30 at the lower edge. The 100 keeps the column number
                // positive, since % gives -1 for negative odd numbers.
                share = 0.2 + 0.12 * ((whole((x - 176) * 2.2 / near + 100) + whole(std::log(near) * 6)) % 2);
            } else if (along % 16 == 0 || y % 8 == 7) {
                share -= 0.1;
            }
            p.at(x, y) = brush::shade(concrete, share + 0.62 * sunlight(x, y), x, y);
            // The opening replaces the wall pixel. Wall that has the opening 5 to its right and 2
            // below becomes the dark broken edge.
            if (is_breach(x, y))
                p.at(x, y) = brush::shade(outside, outdoors(x, y), x, y);
            else if (is_breach(x + 5, y + 2) && y < hall_floor - 2)
                p.at(x, y) = concrete[1];
        }
    // Doors and windows wait until the loop is through, since it writes each pixel of the picture.
    Canvas canvas(p);
    int cell = 0;
    for (auto kind : {CellDoor::open, CellDoor::barred, CellDoor::ajar, CellDoor::dented, CellDoor::open})
        canvas.sprite(sprCellDoor, kind, 34 + 56 * cell++, gallery);
    for (double x : {62, 174}) canvas.sprite(sprPrisonWindow, 0, x, 26);
    canvas.sprite(sprPrisonDecor, 4, 118, 30);
    canvas.sprite(sprPrisonDecor, 3, 84, 150, {.turn = 14});
});

// Kept apart from the hall, so that HallWreckage can draw the shadow between the two.
SPRITE(sprHallWreckage, view_sized(), [](Figure& f, int) { wreckage(f); });

// It is not his shadow that runs along the wall.
SPRITE(sprHerShadow, {.width = 150, .height = 170, .origin = {110, 168}, .frames = 4}, [](Picture& p, int frame) {
    {
        Figure f(p);
        f.group({.at = {80, 62}, .tilt = -8, .scale = 2.3}, [&] { queen::draw_head(f, {.rush = 0.7}, frame); });
        f.strand({{80, 84}, {74 + 2 * wave(frame, 4), 112}, {88, 144}, {108, 166}}, {13, 3}, Ink);
    }
    // What is visible turns the same translucent dark, which melts head and neck into one shape;
    // pure white stays light as Cream.
    for (Colour& pixel : p.pixels)
        if (pixel.opacity() > 0) pixel = pixel == White ? Cream : Colour::with_opacity(0x08060c, 165);
});

class BrokenHall : public Instance {
public:
    void draw(Canvas& canvas) override { canvas.sprite(sprBrokenHall, 0, 0, 0); }
};
OBJECT(BrokenHall, Instance).no_sprite().depth(1000);

class HallWreckage : public Instance {
public:
    void draw(Canvas& canvas) override {
        const int age = game::frames_played();
        // The shadow follows his position and fades as he nears the breach: full up to x 270, half
        // at 300, gone at 330.
        for (const objPrison_shot& he : all<objPrison_shot>())
            canvas.sprite(sprHerShadow, age / 6, he.x - 4, hall_floor, {.opacity = std::min(1.0, (330 - he.x) / 60)});
        canvas.sprite(sprHallWreckage, 0, 0, 0);
        ending::drift(canvas, age, {Bone[1], Bone[3], {-0.25, 0.5}, 40});
    }
};
OBJECT(HallWreckage, Instance).no_sprite().depth(100);

static void torn_open(CellDoor& door) { door.frame = CellDoor::torn; }

ROOM(room383_fixed, Nowhere) {
    plan.entry(force_genocide)
        .place<BrokenHall>(0, 0)
        .place<CellDoor>(40, hall_floor, torn_open)
        .place<CellDoor>(124, hall_floor, torn_open)
        .place<CellDoor>(226, hall_floor, torn_open)
        .place<HallWreckage>(0, 0)
        .place<objPrison_shot>(-16, causeway_floor)
        .place<Photograph>(0, 0)
        .place<objTransition_2>(0, 0);
}

// Takes over the yard and exposes it at 17 instead of 20, so this photograph comes out darker.
ROOM(room414, Nowhere) {
    plan.like(prison_yard)
        .place<objPrison_shot2>(64, causeway_floor)
        .place<objCamera_shot>(0, 0)
        .place<Photograph>(0, 0, [](Photograph& it) { it.exposure = 17; })
        .place<objTransition_2>(0, 0);
}
