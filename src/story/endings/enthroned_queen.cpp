// All measures are from the point between her eyes.
#include "story/endings/enthroned_queen.h"

#include "story/endings/sets.h"

namespace {

constexpr Ramp flesh{Blood[2], Blood[2], Blood[3], Blood[4]};
constexpr Ramp gown{Blood[3], Blood[4], 0x520c2a, 0x340c24};
constexpr Ramp velvet{0x3a1230, 0x2c1028, 0x221026, Ink};
// Also the period given to wave() in hair(), so the last frame leads back into the first without a
// jump.
constexpr int flickers = 6;  // frames of her hair
constexpr PartRelief flush{.shadow = 0, .lined = false};

// The back is drawn twice: gold at full size, then velvet 3 further in, which leaves a gold rim.
// Its top is a half circle of 16 points, from 180 degrees on the left to 0 on the right.
void throne(Figure& f) {
    for (double side : {-1, 1}) {
        f.limb({52 * side, 104}, {52 * side, -14}, 3.5, far(Gold)).ball({52 * side, -16}, 5.5, far(Gold));
        f.limb({52 * side, -20}, {55 * side, -40}, {3, 0.4}, far(Gold));
    }
    for (double inset : {0, 3}) {
        std::vector<Point> arch{{inset - 50, 104}};
        for (int round = 180; round >= 0; round -= 12) arch.push_back(polar(50 - inset, round) + Point{0, -4});
        arch.push_back({50 - inset, 104});
        f.flat(arch, inset > 0 ? velvet[2] : Gold[3]);
    }
}

// Tongues of fire that rise, whichever way they set out.
void hair(Figure& f, int frame) {
    // Longest and thickest first, so that each shorter coat covers the middle of the one before
    // and leaves its tips showing.
    const struct {
        Colour colour;
        double reach, thick;
    } coats[] = {{Gold[1], 40, 11}, {Ember[1], 38, 10}, {Ember[2], 34, 9}, {Ember[3], 29, 8}, {Blood[4], 24, 7}};
    for (const auto& coat : coats)
        for (int lick = 0; lick < 12; lick++) {
            // Twelve licks spread from -52 to 232 degrees, with 90 straight up, which leaves a gap
            // of 76 degrees below for the neck. The 2.3 shifts the phase from lick to lick, so
            // neighbours do not sway in step.
            const double round = -52 + 284.0 * lick / 11, flicker = wave(frame + 2.3 * lick, flickers);
            // Odd licks are shorter. Licks 4 to 7 stand on the crown, between about 51 and 129
            // degrees, and rise 9 instead of 16.
            const double reach = coat.reach * (lick % 2 ? 0.88 : 1), rise = lick > 3 && lick < 8 ? 9 : 16;
            const Point belly = polar(reach * 0.72, round),
                        neck = polar(reach * 0.93, round) + Point{flicker, -rise / 2.5};
            const Point tip = polar(reach, round) + Point{-2 * flicker, -rise - 1.5 * flicker};
            // Three limbs make one lick. Each starts at the width the last one ended with, 0.7 and
            // then 0.33 of the full thickness, so the joints do not show.
            f.limb(polar(12, round), belly, {coat.thick, coat.thick * 0.7}, coat.colour);
            f.limb(belly, neck, {coat.thick * 0.7, coat.thick * 0.33}, coat.colour);
            f.limb(neck, tip, {coat.thick * 0.33, 0.3}, coat.colour);
        }
}

// Drawn for the right side; head() mirrors it for the left. It passes 1 and -1 as `brow`, so the
// second point of the eyebrow lies at -10 on the right and at -8 on the left, and her look is
// uneven.
void eye(Figure& f, double brow, bool shut) {
    f.form({{-6, 1, cusp}, {-3, -5}, {4, -7}, {9, -4, cusp}, {4, 1}}, Gold[2], flush);
    // When shut, the white takes the colour of the lid, the pupil is left out and the lash line
    // sags from -1.4 to 3.4.
    f.form({{-6, 1, cusp}, {0, -1}, {8, -2.5, cusp}, {5, 2.5}, {0, 3.6}}, shut ? Gold[2] : White, flush);
    if (!shut) f.ball({0.5, 0.6}, 2.6, Gold[3]).limb({0.5, -1}, {0.5, 2.2}, 0.9, Ink);
    f.line({{-6.5, 1}, {0, shut ? 3.4 : -1.4}, {7, shut ? 0 : -2.4}, {11, -5.5}}, Ink, 2.2);
    f.line({{-2, -4}, {3, -5.4}}, Gold[1]).line({{-6, -5.5}, {0, -9 - brow}, {5, -11 - brow}, {9, -10}}, Ink, 2);
}

void head(Figure& f, bool blinks) {
    // From the outside in, so the middle horn overlaps its neighbours. Horn 2 runs from (15, -14)
    // to (19, -32), horn 0 from (0, -20) to (0, -43). The feet lie inside the face, which is drawn
    // next and covers them.
    for (int horn : {-2, 2, -1, 1, 0}) {
        const double x = 7.5 * horn, foot = -20 + 1.5 * horn * horn;
        f.strand({{x, foot}, {x + horn * 2.6, foot - 9}, {x + horn * 2, foot - (horn ? 18 : 23)}}, {3.8, 0.4}, Bone,
                 {.shadow = 1});
    }
    f.part([&] {
        f.form({{0, -22},
                {14, -19},
                {20, -6},
                {19, 8},
                {11, 22},
                {0, 30, cusp},
                {-11, 22},
                {-19, 8},
                {-20, -6},
                {-14, -19}},
               flesh, {.puff = 0.55});
        f.line({{-12, -15}, {-7, -18}, {-1, -18}}, Blood[1], 1.6);
    });
    for (double side : {-1, 1}) f.group({.at = {9.5 * side, 0}, .mirrored = side < 0}, [&] { eye(f, side, blinks); });
    f.line({{2, 6}, {2.5, 9}, {0, 10}}, Blood[4]).dot({-12, 11}, Ink, 2, 2);
    f.form({{-9, 15.5, cusp},
            {-3, 14},
            {0, 14.8, cusp},
            {3, 13.4},
            {7, 13},
            {13, 9.5, cusp},
            {9, 17},
            {1, 21.5},
            {-5, 20}},
           Ink, flush);
    f.flat({{-6, 16}, {0, 16.6}, {6, 15.2}, {10.5, 12.4}, {8, 16}, {1, 18.6}, {-4, 18}}, White);
    f.flat({{-5, 17}, {-2, 17}, {-3.4, 21}}, White).flat({{4.4, 16}, {7.6, 15}, {6.2, 20}}, White);
    f.line({{12, 8}, {14, 9}, {14.5, 11}}, Blood[4]);
}

// Neck, gown, napkin: each covers part of the one before. The gown starts at 37 while the neck
// runs on to 44.
void body(Figure& f) {
    f.strand({{0, 20}, {0, 44}}, {5, 6.5}, far(Bone)).line({{-5, 33}, {0, 35}, {5, 33}}, Bone[4]);
    f.part([&] {
        f.form({{-7, 37},
                {7, 37},
                {20, 41},
                {34, 46},
                {28, 66},
                {19, 84},
                {36, 112, cusp},
                {-36, 112, cusp},
                {-19, 84},
                {-28, 66},
                {-34, 46},
                {-20, 41}},
               gown, {.puff = 0.6});
        f.patch({{-30, 84, cusp}, {0, 88}, {30, 84, cusp}, {30, 88, cusp}, {0, 93}, {-30, 88, cusp}}, far(Gold));
    });
    f.part([&] {  // her napkin, with one spot of jam
        f.form({{-9, 36, cusp}, {0, 40}, {9, 36, cusp}, {19, 57, cusp}, {1, 80, cusp}, {-19, 58, cusp}}, Bone,
               {.puff = 0.3});
        f.fold({{-4, 42}, {-7, 52}, {-8, 61}}, 1).fold({{4, 42}, {6, 50}, {10, 58}}, 1);
        f.ball({1, 62}, {2.6, 2.2}, Blood[3]).dot({4, 66}, Blood[3], 1, 2);
    });
}

// To the right; the hand is closed round something upright at (80, 46).
void arm(Figure& f, const std::function<void()>& held) {
    f.strand({{31, 50}, {44, 68}, {56, 88}}, {9, 8}, gown);
    f.part([&] {
        f.form({{23, 45}, {31, 37}, {43, 37}, {50, 47}, {46, 60}, {35, 62}, {26, 55}}, gown);
        f.fold({{29, 42}, {33, 51}, {35, 60}}, 1).fold({{36, 39}, {41, 48}, {42, 58}}, 1);
    });
    f.strand({{34, 63}, {42, 63}, {48, 57}}, 1.5, far(Gold), {.shadow = 1});
    f.part([&] {
        f.form({{48, 88}, {57, 73}, {65, 61, cusp}, {82, 68, cusp}, {80, 88}, {76, 108, cusp}, {56, 102}}, gown,
               {.puff = 0.6});
        f.fold({{72, 73}, {69, 86}, {68, 98}}).fold({{64, 73}, {59, 84}, {58, 93}}, 1);
    });
    f.strand({{73, 65}, {76, 55}}, {4, 3}, Bone).strand({{65, 61}, {73, 66}, {82, 68}}, 1.8, Gold);
    f.ball({76, 55}, 3.6, far(Bone)).form({{71, 51}, {71, 42}, {77, 39}, {81, 45}, {79, 53}}, Bone);
    // After the palm and before the fingers, so that the fingers close in front of what is held.
    held();
    for (double y : {51.0, 47.4, 43.8})
        f.strand({{76, y}, {82, y - 1}, {85, y + 0.5}}, 1.8, Bone, {.shadow = 0, .root = {74, y}, .joint = 4});
    f.strand({{73, 43}, {76, 38}, {81, 38}}, {2.4, 1.7}, Bone, {.shadow = 1, .root = {72, 45}});
}

// The last tree.
void fork(Figure& f) {
    f.limb({80, 62}, {81, 20}, {2.2, 1.3}, Steel).ball({81, 15}, {7, 6}, Steel);
    for (double x : {75.5, 81.0, 86.5}) f.limb({x, 14}, {x, -6}, {1.4, 0.9}, Steel);
    f.group({.at = {81, -8}, .tilt = 62}, [&] {
        f.form({{-5, 22, cusp}, {-3, 10}, {-7, 0, cusp}, {7, 0, cusp}, {3, 10}, {6, 22, cusp}}, far(Leaf));
        // The middle puff comes last and so sits in front of the others.
        for (Point puff : {Point{0, -13}, {-9, -7}, {9, -7}, {0, -3}}) {
            f.part(
                [&] {
                    for (int floret = 0; floret < 6; floret++) f.ball(puff + polar(4.4, 60 * floret), 3.4, far(Leaf));
                    f.ball(puff, 4, far(Leaf));
                },
                {.shadow = 1});
        }
    });
}

// The sea.
void goblet(Figure& f) {
    f.limb({81, 58}, {81, 30}, 1.8, Gold).ball({81, 59}, {9, 2.5}, Gold);
    f.form({{67, 8, cusp}, {95, 8, cusp}, {93, 23}, {81, 33}, {69, 23}}, Gold).ball({81, 20}, {2.5, 3}, Blood);
    f.ball({81, 8}, {14, 3.5}, Gold[1]).ball({81, 8}, {12, 2.4}, Sea[3]);
    f.flat({{78, 6}, {86, 6}, {84, 9}, {80, 9}}, Wood[2]).flat({{81, -3}, {86, 5}, {81, 5}}, Bone[1]);
}

// Piece by piece: small pictures are modelled faster, and each piece gets its outline.
void piece(Picture& picture, Point face, const Box& within, const std::function<void(Figure&)>& draw,
           bool mirrored = false) {
    // `within` is measured from the face too. `mirrored` flips the drawing alone, so the caller
    // gives a box that is already on the other side, as the left arm does with -106 to -18.
    ending::lay(picture, within.moved(face.x, face.y),
                [&](Figure& f) { f.group({.at = face, .mirrored = mirrored}, [&] { draw(f); }); });
}

// The head sprites have their origin at the point they are tilted about, so hair and face fit
// together when drawn at the same spot.
constexpr Figure::Place tilted{.at = {48, 58}, .tilt = -5};
constexpr Sprite::Shape head_shape(int frames) {
    return {.width = 96, .height = 104, .origin = tilted.at, .frames = frames};
}

}

SPRITE(sprQueenAtTable_hair, head_shape(flickers),
       [](Figure& f, int frame) { f.group(tilted, [&] { hair(f, frame); }); });
SPRITE(sprQueenAtTable_face, head_shape(2),
       [](Figure& f, int frame) { f.group(tilted, [&] { head(f, frame == 1); }); });
SPRITE(sprQueenAtTable_body, {.width = 212, .height = 172, .origin = {106, 58}}, [](Picture& p, int) {
    constexpr Point face{106, 58};
    // Moved to the face, the three boxes span 0 to 206 across and 28 to 172 down, which just fits
    // the sprite.
    piece(p, face, {-40, 14, 40, 114}, body);
    piece(
        p, face, {-106, -30, -18, 112}, [](Figure& f) { arm(f, [&] { fork(f); }); }, true);
    piece(p, face, {18, -6, 100, 112}, [](Figure& f) { arm(f, [&] { goblet(f); }); });
});

void paint_throne(Picture& picture, Point face) { piece(picture, face, {-60, -58, 60, 106}, throne); }

// The hair goes behind the body and the face in front of it. The comparison gives 0 or 1 and so
// picks the face: the eyes are shut while `age % 280` runs from 259 to 279.
void draw_queen_at_table(Canvas& canvas, Point face, int age) {
    canvas.sprite(sprQueenAtTable_hair, age / 7, face.x, face.y);
    canvas.sprite(sprQueenAtTable_body, 0, face.x, face.y);
    canvas.sprite(sprQueenAtTable_face, age % 280 > 258, face.x, face.y);
}
