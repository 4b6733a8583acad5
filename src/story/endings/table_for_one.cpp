/*
 * Paints a night beach, a laid table and the queen behind it as separate sprites, and puts them
 * together each frame with moving water, fire and candlelight. A call to speak() starts a line and
 * its clock, end_step() moves the clock, the candle and the darkness on, and draw() turns them
 * into sprite frames and flame. Painted and live parts share the view coordinates of her face, the
 * wick and the moon, so that the moving things land on the painted ones.
 */
#include "story/endings/table_for_one.h"

#include "cast/queen_head.h"
#include "story/endings/props.h"
#include "story/endings/sets.h"

class obj_door;

using brush::lumps;
using brush::scatter;

namespace {

constexpr int horizon = 132;
constexpr Point her_face{174, 114}, wick{234, 144}, moon{292, 98};
constexpr double head_scale = 1.7;
constexpr Ramp gown{Blood[3], Blood[4], 0x520c2a, 0x340c24}, linen{0xffe8cc, 0xd8b4ac, 0x9c7888, 0x5c4060};
constexpr Colour soot = 0x140c1c;

// ---- The beach

void burnt_palm(Figure& f, Point foot, Point top, double size) {
    f.limb({foot, {foot.x + (top.x - foot.x) * 0.3, (foot.y + top.y) / 2}, top}, {3.4 * size, 1.8 * size}, soot);
    for (double way : {-25, 15, 50, 100, 150, 195}) {
        Point before = top;
        for (double along = 0.1; along < 1.05; along += 0.09) {
            // A frond goes out along its angle and sinks with the square of the distance, at half
            // its length by a quarter of the full 19 * size. The limit of 1.05 lets the last step,
            // 1.0, through despite rounding.
            const Point rib = top + polar(36 * size * along, way) + Point{0, 19 * size * along * along};
            const double hangs = 3 + 8 * size * std::sin(along * 2.8);
            f.stroke({before, rib}, soot, along < 0.7 ? 2 : 1);
            f.flat({before, rib + Point{0.6, 0}, rib + Point{(rib.x - top.x) * 0.1, hangs}}, soot);
            before = rib;
        }
    }
}

void stack_of_plates(Figure& f, Point foot, int plates) {
    constexpr Ramp china{linen[2], linen[3], linen[4], 0x301c38};
    for (int plate = 0; plate < plates; plate++) {
        // Plates are drawn from the bottom up, so each covers the one below. The squared term
        // makes a tall stack lean left: the twelfth plate is off by 3.6 pixels, the third by 0.1.
        const Point at = foot + Point{plate * plate * -0.03 + 4 * scatter(plate, plates), -4.0 * plate};
        f.ball(at + Point{0, 2}, {10, 3.4}, china[4]).ball(at + Point{0, 1}, {13, 3}, china[3]);
        f.ball(at, {14, 2.8}, china[2]).ring(at, {14, 2.8}, china[1], 270, 380).ball(at, {8, 1.5}, china[3]);
    }
}

// The gate is a flat from a theatre, and needs its prop.
void gate_prop(Figure& f) {
    f.ball({320, 189}, {24, 3}, soot).limb({324, 166}, {341, 188}, 1.2, far(far(Wood)));
    f.limb({326, 187}, {342, 188}, 1, far(far(Wood))).ball({340, 186}, {5, 3}, far(far(linen)));
}

void paint_beach(Picture& p) {
    constexpr Colour air[] = {0x0c0814, 0x180c22, 0x28102c, 0x420c2c, 0x64102e, 0x8c1434, Blood[3], 0xe8544c};
    constexpr Colour water[] = {0x7a1030, 0x420c2c, 0x2c1030, 0x20122c, 0x2c1a3c};
    constexpr Colour cinders[] = {Ember[1], Ember[3], 0x420c2c, 0x240c20};
    constexpr Colour sand[] = {0x9c6878, 0x5c3450, 0x442844, 0x301c38, 0x20142c, soot};
    ending::sky(p, {.shades = air, .horizon = 205, .clouds = 0.05, .light = {60, 140}, .glow = 0.42});
    for (int star = 0; star < 46; star++)
        p.set(whole(352 * scatter(star, 1)), whole(84 * scatter(star, 2)), Bone[3 + star % 2]);
    for (int y = 76; y < 120; y++)  // she has tried the moon
        for (int x = 270; x < 314; x++) {
            // Bitten pixels are skipped, not painted, so the sky already there shows in the gap.
            // The moon therefore has to come after the sky.
            const Point at{x + 0.5, y + 0.5};
            bool bitten = false;
            for (Point tooth : {Point{5, -15}, {8, -7}, {16, -3}, {14, -11}})
                bitten |= distance(at, moon + tooth) < 6.5;
            if (!bitten && distance(at, moon) < 17)
                p.at(x, y) = distance(at, moon - Point{4, 3}) > 18 ? linen[2] : linen[1];
        }
    ending::lay(p, {270, 76, 314, 120}, [](Figure& f) {
        f.group({.at = moon}, [&] {
            f.ball({-8, -9}, {2.6, 2.2}, linen[2]).ball({-11, 6}, 1.5, linen[2]);
            for (double x : {-8, 1}) f.line({{x, 0}, {x + 2.5, 1}, {x + 5, 0}}, linen[4]);
            f.line({{-4, 8}, {-1, 6.5}, {2, 8}}, linen[4]).outline({});
        });
    });
    ending::sea(p, water, horizon);
    for (int x = 0; x < 132; x++) {  // the land, on a low flame
        // The land runs out towards the sea: 0.35 pixels a column, capped at 22. The cap holds up
        // to x = 69, and at x = 100 about 11 are left, before lumps roughens them.
        const int top = horizon - whole(std::min(22.0, (132 - x) * 0.35) * (0.5 + 0.7 * lumps(x / 19.0, 1)));
        for (int y = top; y <= horizon; y++)
            p.at(x, y) = brush::shade(cinders, (y - top) / (3 + 9 * lumps(x / 5.0, 3)), x, y);
    }
    ending::slope(p, {{166, 172, 170, 168, 162, 166}, sand, 58});
    for (int y = 176; y < p.height; y++)
        for (int x = 70; x < 310; x++) {
            // A distance in radii of an ellipse about (190, 204), 112 to each side and 24 up and
            // down: below 1 is inside. At x = 274 on the centre row it is 0.75, where the weaker
            // ring starts. The tint is mixed into the sand before the palm and plates are laid, so
            // they keep their own colours.
            const double off = distance({(x - 190) / 112.0, (y - 204) / 24.0}, {});
            if (off < 1) p.at(x, y) = mix(p.at(x, y), Ember[1], off < 0.75 ? 0.2 : 0.1);
        }
    ending::lay(p, {0, 56, 110, 224}, [](Figure& f) {
        burnt_palm(f, {10, 224}, {36, 94}, 1.15);
        f.outline({});
    });
    ending::lay(p, {36, 136, 112, 222}, [](Figure& f) {
        stack_of_plates(f, {88, 192}, 12);
        stack_of_plates(f, {58, 200}, 7);
        stack_of_plates(f, {82, 213}, 3);
        f.outline(soot);
    });
    ending::lay(p, {292, 160, 350, 196}, gate_prop);
    ending::lay(p, {120, 76, 230, 190}, [](Figure& f) {  // her chair
        for (double side : {-1, 1}) {
            const double x = her_face.x + 38 * side;
            f.limb({x, 186}, {x, 118}, 2.6, far(Gold)).ball({x, 115}, 4.2, far(Gold));
            f.limb({x, 112}, {x + 2 * side, 99}, {2.2, 0.4}, far(Gold));
        }
        f.block({her_face.x, 152}, {35, 32}, Ramp{0x4a1838, 0x3a1230, 0x2c1028, Ink}, 6);
    });
}

void lay_the_table(Figure& f) {
    for (double x : {146, 214}) f.limb({x, 200}, {x + (x - 180) * 0.12, 216}, {3, 1.8}, far(Wood));
    f.part([&] {
        f.form({{116, 178, cusp},
                {244, 178, cusp},
                {249, 204, cusp},
                {232, 203},
                {216, 209},
                {198, 206},
                {180, 211},
                {162, 206},
                {144, 209},
                {128, 203},
                {111, 204, cusp}},
               far(linen), {.puff = 0.25});
        for (double x : {128, 162, 198, 232}) f.fold({{x + (180 - x) * 0.08, 188}, {x, 196}, {x, 205}}, 2.5);
    });
    f.ball({180, 178}, {64, 10.5}, linen[1]).ring({180, 178}, {64, 10.5}, linen[2], 180, 360);
    f.ball({175, 182}, {21, 5}, linen[3]).ball({175, 180.5}, {21, 5}, White).ring({175, 180.5}, {19, 4.2}, Gold[2]);
    f.group({.at = {175, 183}, .scale = 0.62}, [&] { draw_nigiri(f); });
    f.stroke({{149, 177}, {145, 185}}, Steel[3], 2).stroke({{201, 177}, {205, 185}}, Steel[3], 2);
    f.part([&] {
        f.ball({wick.x, 178}, {7, 2.4}, Gold)
            .limb({wick.x, 177}, {wick.x, 165}, 1.5, Gold)
            .ball({wick.x, 171}, 2.6, Gold);
        f.ball({wick.x, 164}, {5.5, 1.6}, Gold);
    });
    f.part([&] {
        f.limb({wick.x, 161}, wick + Point{0, 4}, 2.4, Bone).limb({wick.x - 2.5, 149}, {wick.x - 2.5, 155}, 1, Bone);
    });
}

// ---- The queen

struct Arm {
    Point elbow, wrist;  // from the pit of her neck, as if it were the one on the right
    double tilt;
    Figure::Gesture gesture = Figure::open_hand;
};
// Offsets grow to the right and downwards: a resting wrist is 33 below the neck, a raised one 14
// above it. No left versions are needed, as the painter mirrors the arm.
constexpr Arm resting{{41, 22}, {35, 33}, 200}, offered{{36, 25}, {52, 12}, 35},
    under_her_chin{{27, 30}, {11, 6}, 130, Figure::clenched}, raised{{37, 12}, {45, -14}, 80, Figure::clawing},
    finger_up{{37, 26}, {36, 4}, 85, Figure::pointing}, conjuring{{40, 24}, {38, 0}, 95, Figure::spread_hand};

// One row for each Manner, in the order of the enum, since the manner is the index here and in the
// sprite frames. A manner put in the middle needs its row at the same place. A negative smile
// selects pout().
const struct Bearing {
    QueenFace face;
    double tilt;
    Arm left, right;
} bearings[TableForOne::manners] = {
    {{.look = {-0.3, 0}}, 0, resting, resting},
    {{.lid = 0.25, .anger = 6, .look = {-0.3, 0}}, 5, offered, resting},
    {{.lid = 0.55, .look = {-0.4, 0}}, -7, finger_up, resting},
    {{.lid = 0.08, .anger = 34, .look = {0, -0.6}}, 8, raised, raised},
    {{.lid = 0.55, .anger = 24, .smile = -1, .look = {-1, 0.4}}, 0, resting, resting},
    {{.lid = 0.68, .anger = -14, .smile = -0.8, .look = {0, 1}}, -10, under_her_chin, resting},
    {{.lid = 0, .anger = 22, .look = {-0.3, 0}}, 0, conjuring, conjuring},
    {{.lid = 0.75, .anger = -8, .smile = -0.4, .look = {1, 1}}, -14, resting, resting},
};

constexpr Point neck{her_face.x + 2, her_face.y + 28};

// Measured as the whole view is.
constexpr Sprite::Shape part_of_view(const Box& box, int frames) {
    // The origin is the negative of the box's corner, so a sprite drawn at (0, 0) lands at its
    // place in the view, and adding the origin turns a view point into a sprite point. With the
    // body box at (100, 108), the neck at (176, 142) is painted at (76, 34).
    return {.width = int(box.right - box.left),
            .height = int(box.bottom - box.top),
            .origin = {-box.left, -box.top},
            .frames = frames};
}
constexpr Sprite::Shape body_shape = part_of_view({100, 108, 252, 186}, TableForOne::manners),
                        head_shape = part_of_view({128, 64, 222, 156}, TableForOne::manners * 8),
                        table_shape = part_of_view({106, 140, 254, 220}, 1);

SPRITE(sprNightBeach, view_sized(), [](Picture& p, int) { paint_beach(p); });
SPRITE(sprTableForOne, table_shape,
       [](Figure& f, int) { f.group({.at = table_shape.origin}, [&] { lay_the_table(f); }); });

SPRITE(sprHostess_gown, body_shape, [](Figure& f, int) {
    f.group({.at = body_shape.origin + neck}, [&] {
        f.form({{-7, -3}, {7, -3}, {24, 2}, {20, 18}, {16, 34}, {-16, 34}, {-20, 18}, {-24, 2}}, gown, {.puff = 0.6});
        f.part([&] {
            f.form({{-8, -3, cusp}, {8, -3, cusp}, {13, 12, cusp}, {0, 26, cusp}, {-13, 12, cusp}}, Bone,
                   {.puff = 0.3});
            f.fold({{-4, 4}, {-5, 10}, {-5, 16}}, 1).fold({{4, 4}, {5, 9}, {7, 14}}, 1).ball({1, 18}, 1.7, Blood[3]);
        });
    });
});

SPRITE(sprHostess_arms, body_shape, [](Figure& f, int manner) {
    for (bool left : {false, true})
        f.group({.at = body_shape.origin + neck, .mirrored = left}, [&] {
            const Arm& arm = left ? bearings[manner].left : bearings[manner].right;
            f.strand({{21, 5}, arm.elbow}, {5.5, 4.5}, gown);
            f.form({{14, 0}, {22, -3}, {33, -7, cusp}, {31, 4}, {26, 11}, {18, 9}}, gown);
            f.hand({.at = arm.wrist, .tilt = arm.tilt, .scale = 1.15}, Bone, arm.gesture);
            // The cuff ends a fifth of the way from wrist to elbow, for the resting arm at (36.2,
            // 30.8). The forearm's sleeve stops there too, which leaves the gold in view. Both go
            // over the root of the hand, so the hand comes first.
            const Point cuff{std::lerp(arm.wrist.x, arm.elbow.x, 0.2), std::lerp(arm.wrist.y, arm.elbow.y, 0.2)};
            f.strand({arm.wrist, cuff}, 3.2, Gold, {.shadow = 0})
                .strand({arm.elbow, cuff}, {4.8, 3.8}, gown, {.shadow = 1});
        });
});

// From so close, a corner that hangs is not enough: she puts her fangs away.
void pout(Figure& f, bool speaks) {
    f.flat({{-4.6, 4.8}, {6, 4.6}, {3, 10.8}, {-2, 10.8}}, Blood[2])
        .flat({{6, 4.6}, {9.6, 5}, {9.4, 7.6}, {6.4, 11}, {3, 10.8}}, Blood[3]);
    const double drop = speaks ? 1.4 : 0;
    f.flat({{-1.2, 7.9}, {1.2, 5.8}, {2.4, 6.4}, {3.6, 5.8}, {6, 7.9}, {4, 9.6 + drop}, {0.8, 9.6 + drop}}, Ink);
    f.stroke({{1.2, 8.4 + drop}, {3, 8.4 + drop}}, Blood[3]);
    if (speaks) f.stroke({{1, 7.4}, {3.6, 7.4}}, White);
}

// For each manner four flickers of her hair with her mouth shut, and four with it open.
SPRITE(sprHostess_head, head_shape, [](Figure& f, int frame) {
    // A frame number is manner * 8, plus 4 for an open mouth, plus a flicker from 0 to 3. Frame 45
    // is manner 5 (wistful), mouth open, flicker 1. TableForOne::draw() builds the same number, so
    // the two must change together.
    const Bearing& bearing = bearings[frame / 8];
    QueenFace face = bearing.face;
    const bool speaks = frame % 8 >= 4;
    // The jaw is set on a copy of the face, and only for a positive smile; a negative one is
    // opened by pout(), so the two never meet.
    if (speaks && face.smile > 0) face.jaw = frame / 8 == TableForOne::grand ? 0.6 : 0.16;
    f.group({.at = head_shape.origin + her_face, .tilt = bearing.tilt, .scale = head_scale}, [&] {
        queen::draw_head(f, face, frame % 4);
        if (face.smile < 0) pout(f, speaks);
    });
});

void draw_sea(Canvas& canvas, int age) {
    ending::glints(canvas, age, {moon.x - 16, horizon + 2, moon.x + 16, 160}, linen[2], 22);
    ending::glints(canvas, age, {44, horizon + 2, 126, 158}, Ember[2], 24);
    for (double x = 0; x < 352; x += 2) {
        const double y = whole(162 + 3 * wave(x, 260) + 2.5 * wave(age + x / 2, 300) + 2 * lumps(x / 12, 0));
        // The surf goes over the finished beach picture, so it leaves out the columns where the
        // tall stack of plates and the chair are painted, 66 to 104 and 134 to 216.
        if ((x > 24 && x < 66) || (x > 104 && x < 134) || x > 216) canvas.box({x, y - 2, x + 2, y - 1}, linen[3], 0.7);
    }
    for (int fire = 0; fire < 9; fire++) {
        const Point foot{46.0 + 8 * fire + 4 * scatter(fire, 1), horizon - 2 - (9 - fire) * 1.3 * scatter(fire, 2)};
        const double high = 4 + 2 * wave(age / 6 + fire * 3, 5);
        canvas.triangle(foot - Point{2, 0}, foot + Point{2, 0}, foot + Point{1, -high}, fire % 2 ? Ember[1] : Gold[2]);
    }
}

void draw_flame(Canvas& canvas, int age, double blown) {
    // As blown goes from 0 to 1 the tip bends 7 pixels further right and drops from 11 to 6 above
    // the wick, while the glow shrinks by 10.
    const double lean = wave(age / 5, 7) + 7 * blown;
    ending::glow(canvas, wick, 22 + wave(age / 7, 3) - 10 * blown, Gold[1]);
    canvas.circle(wick - Point{0, 1}, 2.6, Gold[2]);
    canvas.triangle(wick + Point{-2.6, -2}, wick + Point{2.6, -2}, wick + Point{lean, -11 + 5 * blown}, Gold[2]);
    canvas.circle(wick - Point{0, 1}, 1.5, White);
}

}

void TableForOne::speak(Manner new_manner, int letters) {
    manner = new_manner;
    // The clock starts again even if a line is still running. Two frames a letter make 80 for a
    // line of 40; with 0 letters there is no talking at all.
    since_she_began = 0;
    speaks_for = 2 * letters;
}

constexpr int puff = 30;  // frames that she blows, when she has said her last

void TableForOne::end_step() {
    age++;
    since_she_began++;
    // After a blowing line of 40 letters she blows from frame 81 to 110, and the candle goes out
    // at 111. Nothing in this class lights it again, even if the manner changes.
    if (manner == blowing && since_she_began > speaks_for + puff) candle_is_out = true;
    // With the candle burning the dark stops at 0.72, after about 240 frames; once it is out, the
    // rest takes about ten. While night_falls is false the darkness keeps its value, candle or
    // not.
    if (night_falls) darkness = candle_is_out ? approach(darkness, 1, 0.03) : approach(darkness, 0.72, 0.003);
}

void TableForOne::draw(Canvas& canvas) {
    const bool blows = manner == blowing && since_she_began > speaks_for && !candle_is_out;
    const bool mouth_is_open = blows || (since_she_began < speaks_for && since_she_began % 14 < 7);
    canvas.sprite(sprNightBeach, 0, 0, 0);
    draw_sea(canvas, age);
    canvas.sprite(sprHostess_gown, 0, 0, 0);
    canvas.sprite(sprTableForOne, 0, 0, 0);
    canvas.sprite(sprHostess_head, int(manner) * 8 + mouth_is_open * 4 + age / 8 % 4, manner == blowing ? 12 : 0,
                  whole(wave(age, 150)));
    // The arms come after the table and the head, so that a hand can lie on the cloth or under her
    // chin.
    canvas.sprite(sprHostess_arms, manner, 0, 0);
    ending::drift(canvas, age, {Ember[1], Bone[4], {0.2, 0.22}, 30});
    // The dark covers the scene but not the flame, which is drawn after it. The doors come later
    // still, so their tint applies the same darkness, up to black at 1. Their sprite is
    // dereferenced, so each door must have one.
    if (darkness > 0) canvas.fill(black, darkness);
    if (!candle_is_out) draw_flame(canvas, age, blows ? double(since_she_began - speaks_for) / puff : 0);
    for (Instance& door : all(info<obj_door>))
        canvas.sprite(*door.sprite, door.frame, door.x, door.y, {.tint = mix(linen[3], black, darkness)});
}
OBJECT(TableForOne, Instance).no_sprite().depth(1000);
