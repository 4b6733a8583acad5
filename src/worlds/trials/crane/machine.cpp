// A fairground machine full of plush demons, which the devil has sewn in his own likeness.
#include "worlds/trials/crane/machine.h"

#include "art/brush.h"
#include "art/figure.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "runtime/input.h"
#include "state/room_names.h"
#include "worlds/trials/land.h"
#include "worlds/trials/showbiz.h"

// Paints the crane machine and lays out its room. The scenery is split in two still pictures so
// that the claw can move between them: inside() is drawn behind it at depth 1000, cabinet() in
// front at depth 300. CraneCabinet adds the lights that move, and objcranegamebutton shows which
// button to hold. The boxes and points at the top serve both the painting and the placing of
// objects, so the picture and the things he can touch stay in line.
class objChuckerSwitch;
class objSolidBlock;
class obj_cranehand;
class obj_demonbar_cranegame;
class obj_demoncube_idlecrane;
class obj_demoncube_timer;
class obj_demonpause;

namespace {

using brush::scatter;

// Boxes run left, top, right, bottom. The chute's middle, x = 64, is also where the claw starts,
// so it has 176 pixels to ride to the prize, which is 176 frames at its speed of 1.
constexpr Box window{20, 28, 332, 182}, chute{42, 136, 86, 182};
constexpr Point prize{240, 128};
constexpr Ramp felts[] = {Gold, Mint, Pink, Gold, Sea, Lilac};

// The kind is an index into felts and must lie from 0 to 5. Kinds 0 and 3 get a cross for one eye,
// and both are Gold.
void plush(Figure& f, int kind) {
    const Ramp& felt = felts[kind];
    for (double side : {-1, 1})
        f.limb({side * 4, -6}, {side * 7, -11}, {2.2, 0.9}, Bone).ball({side * 5, 8}, {3, 2}, far(felt));
    f.ball({0, 0}, {9, 8}, felt).ball({-9, 3}, 2.2, felt).ball({9, 3}, 2.2, far(felt));
    f.dot({-5, -3}, Ink, 3, 3).dot({-5, -3}, White);
    if (kind % 3 == 0)  // has lost a button
        f.stroke({{2, -3}, {4, -1}}, Ink).stroke({{4, -3}, {2, -1}}, Ink);
    else
        f.dot({2, -3}, Ink, 3, 3).dot({2, -3}, White);
    f.stroke({{-4, 2}, {-2, 3}, {2, 3}, {4, 2}}, felt[4]);
    for (double stitch : {-2, 1}) f.dot({stitch, 2}, felt[4], 1, 3);
}

// One row of the heap; those further back lie in its shadow.
void plush_row(Canvas& canvas, double y, int seed, Colour light) {
    for (int i = 0; i < 13; i++) {
        // Toys sit 19 pixels apart from x = 98 on, and an odd seed shifts the row by 9, so that
        // the toys of one row fall between those of the next.
        const double x = chute.right + 12 + i * 19 + seed % 2 * 9 + 4 * scatter(i, seed);
        // The heap sinks around the prize so that it stands free: by 9 pixels right at it, by 4 at
        // 25 pixels to the side, and not at all from 45 on.
        const double hollow = std::max(0.0, 9 - std::abs(x - prize.x) / 5);
        Picture toy(28, 28);
        {
            // The figure's scope closes before the toy is put on the canvas, so that it is done
            // with the picture by then.
            Figure f(toy);
            // Steps of 5 modulo 6 run through all six kinds before one comes back: seed 1 gives 2,
            // 1, 0, 5, 4, 3. So no two neighbours are alike.
            f.group({.at = {14, 15}, .tilt = 70 * scatter(i, seed + 9) - 35},
                    [&] { plush(f, (i * 5 + seed * 2) % 6); });
        }
        canvas.picture(toy, x, y + hollow + 5 * std::sin(x / 23 + seed), {.tint = light}, {14, 15});
    }
}

Picture inside() {
    constexpr Colour glow[] = {0x8a4c9c, 0x5d3480, 0x3b2a5c, 0x281c44, 0x1a1226};
    Picture picture(352, 224);
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const Point at{x + 0.0, y + 0.0};
            // Wedges of ten degrees around the prize take turns: 25 degrees gives 2 and no ray, 35
            // gives 3 and a ray, which moves the shade 0.16 along the glow.
            const bool ray = int(direction_to(prize, at) / 10) % 2;
            picture.at(x, y) = brush::shade(glow, distance(prize, at) / 290 + 0.16 * ray, x, y);
        }
    Canvas canvas(picture);
    for (int i = 0; i < 26; i++) {
        const Point star{26 + 300 * scatter(i, 1), 54 + 76 * scatter(i, 2)};
        canvas.line(star - Point{1, 0}, star + Point{1, 0}, Lilac[2]);
        canvas.line(star - Point{0, 1}, star + Point{0, 1}, Lilac[2]);
    }
    showbiz::spotlight(picture, {prize.x, 20}, {prize.x, 146}, 20, Cream);
    showbiz::board(canvas, {window.left, crane_rail - 1, window.right, crane_rail + 3}, Steel, Steel[2], 1);
    // The marker above the rail points down at the prize's x, the place to let go.
    canvas.triangle({prize.x - 5, 31}, {prize.x + 5, 31}, {prize.x, 38}, Gold[1]);
    canvas.box(chute, Ink, 0.6);
    // The rows go from back to front, the further one in the darker tint, and the prize's stand is
    // painted after both so that no toy covers it.
    plush_row(canvas, 152, 1, 0x786898);
    plush_row(canvas, 163, 2, 0xb0a0c0);
    Figure(picture)
        .outline({})
        .block(prize + Point{0, 33}, {7, 18}, far(Gold), 12)
        .block(prize + Point{0, 15}, {14, 3.5}, Blood, 3);
    return brush::with_margin(picture);
}

// All that is nearer than the claw: the front row, the chute's glass, the cabinet.
Picture cabinet() {
    Picture picture(352, 224);
    Canvas canvas(picture);
    // The front row comes first because it is wider than the window: its last toy is centred at x
    // = 335 or beyond, past the edge at 332, and the post painted later hides what sticks out.
    plush_row(canvas, 174, 3, White);
    for (double x : {chute.left, chute.right - 2}) canvas.box({x, chute.top, x + 2, chute.bottom}, Sea[2]);
    showbiz::board(canvas, {chute.left - 2, chute.top - 2, chute.right + 2, chute.top + 2}, Gold, Gold[2], 1);
    // Three arrowheads, 8 pixels apart, point down the middle of the chute.
    for (double down : {146, 154, 162}) {
        canvas.line({56, down}, {64, down + 6}, Gold[2], 1, 2);
        canvas.line({72, down}, {64, down + 6}, Gold[2], 1, 2);
    }

    // Only the frame is painted, and the window between the posts stays empty, or the claw and the
    // prize behind it would be hidden.
    for (const Box& post : {Box{0, 0, window.left, 224}, Box{window.right, 0, 352, 224}})
        showbiz::board(canvas, post, Gold, Blood[4], 3);
    showbiz::board(canvas, {0, 0, 352, window.top}, Gold, Blood[3], 3);
    for (double x = 4; x < 348; x += 16) canvas.box({x, 3, x + 8, window.top - 3}, Blood[4]);
    showbiz::board(canvas, {84, 2, 268, 26}, Gold, Ink, 2);
    draw_tofu_word(picture, "LUCKY DEVIL", {176, 14}, {.height = 13, .ramp = Pink});

    showbiz::board(canvas, {0, window.bottom, 352, 224}, Gold, Blood[3], 3);
    canvas.box({3, 214, 349, 221}, Blood[4]);
    Letters plate{.font = &fnt_options, .colour = Cream, .across = 0.5, .down = 0.5};
    showbiz::board(canvas, {chute.left - 2, 190, chute.right + 2, 218}, Steel, Ink, 3);
    canvas.text("PRIZE", chute.middle().x, 204, plate);
    showbiz::board(canvas, {104, 190, 256, 218}, Gold, Ink, 2);
    // Centred at 198 and not in the board's middle at 180, to leave room on the left for the
    // button placed at 124.
    canvas.text("HOLD to move\nLET GO to drop", 198, 204, plate);
    showbiz::board(canvas, {272, 190, 332, 218}, Steel, Steel[4], 2);
    canvas.box({279, 196, 282, 212}, Ink);
    canvas.text("1 GO\n1 SOUL", 307, 204, plate);
    return brush::with_margin(picture);
}

}

SPRITE(sprCraneInside, brush::whole_view(), [](Picture& picture, int) { picture = inside(); });
SPRITE(sprCraneCabinet, brush::whole_view(), [](Picture& picture, int) { picture = cabinet(); });

VARIANT(CraneInside, Instance, {}).sprite(sprCraneInside).depth(1000);

class CraneCabinet : public Instance {
public:
    void step() override { time++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // The left side is given from the bottom up and the right from the top down, so the two
        // run opposite ways.
        showbiz::running_lights(canvas, {10, 174}, {10, 26}, 15, time);
        showbiz::running_lights(canvas, {342, 36}, {342, 184}, 15, time);
    }

private:
    int time = 0;
};
OBJECT(CraneCabinet, Instance).sprite(sprCraneCabinet).depth(300);

// The key, or the lowest of a pad's four buttons.
SPRITE(sprcranegamebutton, {.width = 24, .height = 24, .origin = {12, 12}, .frames = 2}, [](Picture& picture, int pad) {
    if (pad) {
        Figure f(picture);
        for (double side : {0, 90, 180}) f.ball(Point{12, 11} + polar(6.5, side), 3, far(Steel));
        f.ball({12, 18}, 4, Leaf);
        return;
    }
    Figure(picture).block({12, 13}, {10, 9}, far(Bone), 9).block({12, 11}, {8.5, 8}, Bone[1], 9);
    Canvas(picture).text("Z", 12, 11, {.font = &font_dialogue, .colour = Ink, .across = 0.5, .down = 0.5});
});

class objcranegamebutton : public Instance {
public:
    void created() override { animation_speed = 0; }
    // Asked anew each step, so plugging in a pad changes the picture at once. With the animation
    // speed at 0 nothing else moves the frame.
    void step() override { frame = pad_connected(0); }
};
OBJECT(objcranegamebutton, Instance).sprite(sprcranegamebutton).depth(200);

// stretched() applies to the object placed just before it. The second switch lies at y = 200,
// below the window's edge at 182, so the falling cube is already behind the cabinet's front when
// it lands and the trial is passed.
ROOM(roomIllusion_cranegame, Trials) {
    plan.bare()
        .like(covers)
        .place<CraneInside>(0, 0)
        .place<CraneCabinet>(0, 0)
        .place<obj_cranehand>(chute.middle().x, 80)
        .place<obj_demoncube_idlecrane>(prize.x, prize.y)
        .place<objChuckerSwitch>(312, 56)  // the end of the rail
        .place<objSolidBlock>(43, 52)      // stops the full claw over the chute
        .stretched(1, 2)
        .place<objChuckerSwitch>(40, 200)
        .stretched(3, 1)
        .place<objcranegamebutton>(124, 204)
        .place<obj_demoncube_timer>(0, 0)
        .place<obj_demonpause>(0, 0)
        .place<obj_demonbar_cranegame>(176, title_at_the_top);
}
