/*
 * Models a large face once for each visible mood and shows it as an instance that fades in. The
 * sockets are real holes in the picture: draw() paints eyeballs and pupils first and the face over
 * them, so the lids cut them off and the pupils can follow the toy without a new picture. Moods
 * start at 1 because 0 is unseen, so a picture's frame is always the mood less one.
 * the_queen_turns() is the way in from outside; step() then raises the opacity, and the pictures
 * are given to a PaintedAhead that is served in each step.
 */
#include "worlds/prison/cell/queen_at_play.h"

#include "art/brush.h"
#include "runtime/canvas.h"
#include "worlds/prison/cell/queens_colours.h"
#include "worlds/prison/cell/sets.h"

class objPrison_passend2;

namespace {

using Mood = QueenAtPlay::Mood;

using queens::skin, queens::lips, queens::gold, queens::fire;
constexpr ClayColour tongue = clay_of({0xff9088, 0xe05868, 0xa83050, 0x601838});
constexpr Colour smoke = 0x180a24;

constexpr int width = 216, height = 184;
// This is 10 above the sprite's origin of {108, 92}; draw() has to allow for that when it places
// the eyes.
constexpr Point face{108, 82};  // between her eyes

Point on_face(double x, double y) { return face + Point{x, y}; }

// The licks fan over 280 degrees, 17.5 apart, and leave 80 free. `wild` is scattered but
// repeatable: lick 1 of coat 0 gets 0.618, hence a reach of about 74.7 and a rise of about 28.4.
// As the mood plays no part, the hair stays the same from frame to frame.
void hair(Sculpture& s) {
    constexpr int licks = 17;
    for (int coat = 2; coat >= 0; coat--)
        for (int lick = 0; lick < licks; lick++) {
            const double round = 230 - 280.0 * lick / (licks - 1), wild = std::fmod(lick * 0.618 + coat * 0.31, 1);
            const double reach = 66 + 10 * coat + 14 * wild, rise = 16 + 20 * wild;
            const Point middle = on_face(0, 2), root = middle + polar(40, round), neck = middle + polar(reach, round);
            // The outer coat goes first and the inner ones over it; `fire` is ordered from the
            // inside out, so the coat is its index.
            s.horn({root, middle + polar(0.8 * reach, round), neck + Point{0, -rise / 2.5},
                    neck + Point{5 * std::cos(radians(round)), -rise}},
                   {16, 0.4}, 2.0 + 6 * (2 - coat) + 3 * (lick % 2), fire[coat]);
        }
}

void crown(Sculpture& s) {
    // From the outside in, so the middle horn comes last. The feet follow the brow: -31.2 for the
    // outermost, -40.8 for the next and -44 in the middle.
    for (int horn : {-2, 2, -1, 1, 0}) {
        const double out = 20.0 * horn, foot = -44 + 3.2 * horn * horn;
        s.horn({on_face(out, foot), on_face(1.2 * out, foot - 18), on_face(1.15 * out, foot - (horn ? 34 : 42))},
               {8.5, 1}, 40, bone_clay);
    }
}

// `side` is -1 for the one on our left; `in` counts from its middle, outward and down.
void eye(Sculpture& s, int side, Mood mood) {
    // Mirrors one set of numbers for both eyes: with `out` at 10 the points are 36 to the left or
    // to the right of the middle.
    auto in = [&](double out, double down) { return on_face(side * (26 + out), down); };
    // No hole is cut for this mood, which is why draw() leaves out the eyeballs when she laughs.
    if (mood == Mood::laughing) {  // squeezed shut
        s.press_on(in(2, -3), {20, 11}, gold, 0.5, side * 8.0);
        s.cut({in(-17, 4), in(-6, -5), in(6, -6), in(20, 4)}, {2.5, 2.5}, 8);
        s.cut({in(18, 7), in(25, 11)}, 1.8, 4).cut({in(20, 2), in(28, 2)}, 1.8, 4);
        s.press_on({in(-14, -17), in(0, -27), in(22, -22)}, {3, 4.5}, lips, 1);
        return;
    }
    const bool stares = mood == Mood::ravenous;
    const double top = stares ? -14 : -4;
    s.swell(in(0, 1), {26, 22}, -14);
    s.press_on({in(-17, 3), in(-6, top - 4), in(8, top - 6), in(23, top / 2 - 5)}, stares ? Radius{3, 4} : Radius{5, 8},
               gold, 1.1);
    if (stares)
        s.press_on({in(-20, -5), in(-4, -18), in(26, -32)}, {6, 4}, lips, 1.2).cut({in(-20, -9), in(-23, -22)}, 2, 4);
    else
        s.press_on({in(-14, -17), in(-2, -24), in(14, -30), in(28, -26)}, {2.4, 4}, lips, 1);
    s.cut({in(-17, 9), in(2, stares ? 19 : 14), in(20, 6), in(30, -8)}, {1.6, 2.6}, 4);
    // Cut last, through the socket and the lid. Staring moves the upper edge from -4 to -14 and
    // the lower from 9 to 14. The hole must stay inside the band that haunt() spares, or smoke
    // would fill it.
    s.hole({in(-15, 5), in(-6, top + 2), in(6, top), in(21, top / 2 - 2), in(14, stares ? 10 : 5),
            in(0, stares ? 14 : 9)});
}

// In a row, from one to another; the second from each end is long.
struct Row {
    int count;
    Point first, last;
    double arch, long_one, short_one;
};
// A row needs at least two teeth, as the share divides by count - 1. The bow is a parabola,
// nothing at the ends and the full arch in the middle. Negative lengths make the teeth point
// upward, as in the lower jaw; in a row of two both count as long.
void teeth(Sculpture& s, const Row& row) {
    for (int tooth = 0; tooth < row.count; tooth++) {
        const double share = tooth / (row.count - 1.0), bow = row.arch * 4 * share * (1 - share);
        const bool is_long = tooth == 1 || tooth == row.count - 2;
        const Point root =
            on_face(std::lerp(row.first.x, row.last.x, share), std::lerp(row.first.y, row.last.y, share) + bow);
        s.horn({root, root + Point{0, is_long ? row.long_one : row.short_one}}, {4.4, 1.2}, 56, bone_clay);
    }
}

void mouth(Sculpture& s, Mood mood) {
    using Curve = Sculpture::Curve;
    // In the order of the moods from amused on, hence mood - 1 as the index. The upper and lower
    // curve of a mood share both corners.
    const struct {
        Curve upper, lower;  // from corner to corner, below the middle of her eyes
    } all_lips[] = {
        {{{-22, 47}, {-9, 40}, {0, 43}, {9, 38}, {34, 26}}, {{-22, 47}, {-6, 53}, {11, 50}, {34, 26}}},
        {{{-33, 36}, {-14, 30}, {1, 33}, {16, 28}, {35, 30}}, {{-33, 36}, {-24, 64}, {2, 81}, {28, 62}, {35, 30}}},
        {{{-37, 32}, {-12, 36}, {12, 36}, {37, 29}}, {{-37, 32}, {-33, 58}, {0, 65}, {33, 56}, {37, 29}}},
        {{{-22, 45}, {-6, 38}, {2, 40}, {12, 35}, {33, 28}}, {{-22, 45}, {0, 64}, {24, 55}, {33, 28}}}};
    // For curves that go straight to the sculpture. teeth() adds the face by itself, so its rows
    // must not pass through here.
    auto placed = [](Curve curve) {
        for (Point& point : curve) point = face + point;
        return curve;
    };
    const Curve upper = placed(all_lips[mood - 1].upper), lower = placed(all_lips[mood - 1].lower);
    if (mood != Mood::amused) {
        Curve rim = upper;
        // Goes back along the lower lip without its two ends, which the upper lip has already
        // given. Laughing, that makes 5 + 3 = 8 points around.
        rim.insert(rim.end(), lower.rbegin() + 1, lower.rend() - 1);
        s.hollow(rim, 13, lips);
    }
    if (mood == Mood::laughing) {
        s.press_on(placed({{-12, 68}, {4, 64}, {16, 67}}), {8, 7}, tongue, 1);
        teeth(s, {7, {-24, 37}, {27, 34}, -2, 17, 9});
    }
    if (mood == Mood::ravenous) {
        teeth(s, {9, {-29, 36}, {30, 34}, 3, 15, 9});
        teeth(s, {8, {-26, 56}, {27, 54}, 4, -13, -8});
    }
    if (mood == Mood::tasting) teeth(s, {5, {-12, 43}, {20, 35}, -1, 13, 7});
    // The lips come after the hollow and the teeth of an open mouth, and so close over their
    // roots; the fangs of the shut mouth and the licking tongue come later and lie over the lips.
    s.press_on(upper, {3, 4}, lips, 1.1).press_on(lower, {3, 4}, lips, 1.1);
    if (mood == Mood::amused) {
        s.cut(placed({{-24, 47}, {-5, 47}, {14, 42}, {36, 25}}), 2, 6);
        teeth(s, {2, {-8, 47}, {16, 42}, 0, 14, 14});
    }
    if (mood == Mood::tasting)  // and he is on the tip of it
        s.horn(placed({{2, 53}, {20, 58}, {40, 54}, {60, 46}, {78, 38}, {84, 24}}), {9, 4.5}, 60, tongue);
    s.cut(placed({{34, 16}, {41, 25}, {39, 38}}), 2.2, 4);  // the one side on which she smiles
}

// The middle hides whatever lies behind; the flames' tips end in smoke.
void haunt(Picture& picture) {
    for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++) {
            Colour& pixel = picture.at(x, y);
            // The two sockets reach from 11 to 47 to either side of the middle and at most 14 up
            // or down, so this band holds them. Empty pixels elsewhere are filled with smoke.
            if (pixel.opacity() == 0 && std::abs(x - face.x) < 56 && std::abs(y - face.y) < 20) continue;  // her eyes
            // An ellipse through the edges of the picture: 0 in the middle, 1 at the border. She
            // is solid up to about 0.72, at 0.8 has 72 percent left, and is gone at 1.
            const double out = std::hypot((x + 0.5 - width / 2) / (width / 2), (y + 0.5 - height / 2) / (height / 2));
            const double left = std::clamp(3.6 - 3.6 * out, 0.0, 1.0);
            pixel = Colour::with_opacity((pixel.opacity() ? mix(pixel, smoke, 0.2) : smoke).argb, whole(255 * left));
        }
}

SPRITE(sprHerEye, {.width = 52, .height = 36, .origin = {26, 18}}, [](Figure& f, int) {
    f.ball({26, 18}, {25, 17}, Bone).outline({});
});
// draw() picks the frame with a comparison, so frame 1, the small pupil, belongs to the ravenous
// mood.
SPRITE(sprHerPupil, {.width = 18, .height = 22, .origin = {9, 11}, .frames = 2}, [](Figure& f, int is_small) {
    const double size = is_small ? 5.5 : 8.5;
    f.ball({9, 11}, {size, size + 1}, Gold).limb({9, 13 - size}, {9, 9 + size}, is_small ? 0.8 : 1.4, Ink).outline({});
});

SPRITE(sprQueenAtPlay, {.width = width, .height = height, .origin = {108, 92}, .frames = 4}, [](Picture& p, int frame) {
    const Mood mood = Mood(frame + 1);
    Sculpture s(width, height);
    const double jaw = mood == Mood::laughing ? 14 : mood == Mood::ravenous ? 4 : 0;
    hair(s);
    // Half of the jaw goes into the position and half into the radius, so only the lower edge
    // drops: laughing moves it from 74 to 88, while the upper one stays at -26.
    s.mass(on_face(0, -10), {54, 48}, 50, skin).mass(on_face(0, 24 + jaw / 2), {44, 50 + jaw / 2}, 50, skin);
    s.mass(on_face(0, 62 + jaw), {20, 20}, 46, skin);
    for (int side : {-1, 1}) s.swell(on_face(33 * side, 23), {20, 15}, 11, 20.0 * side);
    s.ridge({on_face(0, -10), on_face(0, 10), on_face(2, 24)}, {7, 10}, 11).swell(on_face(2, 26), {10, 7}, 6);
    for (double x : {-5.0, 9.0}) s.cut({on_face(x, 29), on_face(x + 1, 29)}, 2.4, 6);
    for (int side : {-1, 1}) eye(s, side, mood);
    mouth(s, mood);
    crown(s);
    p = s.fired();
    // Has to follow the firing, since it tells the sockets from the skin by their lack of opacity.
    haunt(p);
});

}

OBJECT(QueenAtPlay, Instance).no_sprite().depth(sets::depth - 1);

void QueenAtPlay::created() {
    opacity = 0;
    ahead.add(sprQueenAtPlay);
}

void QueenAtPlay::step() {
    // Runs while she is still unseen too, so the painting can begin before her face is wanted.
    ahead.paint_next();
    time++;
    // At 0.04 a step she needs 25 steps to appear. Nothing here lowers the opacity again: a return
    // to unseen hides her at once.
    if (mood != unseen) opacity = approach(opacity, 1, 0.04);
}

void QueenAtPlay::draw(Canvas& canvas) {
    if (mood == unseen) return;
    // Laughter shakes her with a period of 16, otherwise she sways with one of 200. The eyes are
    // placed from the same height, so they move with the face.
    const double down = y + (mood == laughing ? 2 * wave(time, 16) : 2 * wave(time, 200));
    const Instance* toy = first(info<objPrison_passend2>);
    if (mood != laughing)
        for (int side : {-1, 1}) {
            // The middle of the socket, on_face(26, 1), is {134, 83} in the picture, which is {26,
            // -9} from its origin.
            const Point middle{x + 26 * side, down - 9};
            const Point toward = toy ? toy->place() - middle : Point{};
            canvas.sprite(sprHerEye, 0, middle.x, middle.y, {.opacity = opacity});
            // The pupil goes a sixteenth of the way to the toy, within limits that keep it in the
            // socket: 96 to the right moves it by 6, and from 128 on it stays at 8. Without a toy
            // she looks straight ahead.
            canvas.sprite(sprHerPupil, mood == ravenous, middle.x + std::clamp(toward.x / 16, -8.0, 8.0),
                          middle.y + std::clamp(toward.y / 16, -3.0, 4.0), {.opacity = opacity});
        }
    canvas.sprite(sprQueenAtPlay, mood - 1, x, down, {.opacity = opacity});
}

void the_queen_turns(QueenAtPlay::Mood mood) {
    for (QueenAtPlay& queen : all<QueenAtPlay>()) queen.mood = mood;
}
