// All measures are from the point between her eyes.
#include "story/endings/enthroned_queen.h"

#include "story/endings/sets.h"

namespace {

constexpr Ramp flesh{Blood[2], Blood[2], Blood[3], Blood[4]};
constexpr Ramp gown{Blood[3], Blood[4], 0x520c2a, 0x340c24};
constexpr Ramp velvet{0x3a1230, 0x2c1028, 0x221026, Ink};
constexpr PartRelief flush{.shadow = 0, .lined = false};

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

void hair(Figure& f) {
    const struct {
        Colour colour;
        double reach, thick;
    } coats[] = {{Ember[1], 44, 10}, {Ember[2], 40, 8.5}, {Ember[3], 35, 7.5}, {Blood[4], 30, 6.5}};
    for (const auto& coat : coats)
        for (int lick = 0; lick < 11; lick++) {
            const double round = -35 + 25.0 * lick, curl = lick < 5 ? -7 : 7;
            const Point tip = polar(coat.reach - lick % 2 * 4, round) + Point{0, -9};
            f.limb({polar(14, round), polar(coat.reach * 0.7, round + curl), tip}, {coat.thick, 0.4}, coat.colour);
        }
}

void head(Figure& f) {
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
    for (double side : {-1, 1}) {
        f.group({.at = {9.5 * side, 0}, .mirrored = side < 0}, [&] {
            f.form({{-6, 1, cusp}, {-3, -5}, {4, -7}, {9, -4, cusp}, {4, 1}}, Gold[2], flush);
            f.form({{-6, 1, cusp}, {0, -1}, {8, -2.5, cusp}, {5, 2.5}, {0, 3.6}}, White, flush);
            f.ball({0.5, 0.6}, 2.6, Gold[3]).limb({0.5, -1}, {0.5, 2.2}, 0.9, Ink);
            f.line({{-6.5, 1}, {0, -1.4}, {7, -2.4}, {11, -5.5}}, Ink, 2.2).line({{-2, -4}, {3, -5.4}}, Gold[1]);
            f.line({{-6, -6}, {0, -10 - side}, {5, -11 - side}, {9, -9}}, Ink, 2);
        });
    }
    f.line({{1, 4}, {3, 9}, {0, 10}}, Blood[4]).dot({-13, 10}, Ink, 2, 2);
    f.form({{-9, 16, cusp}, {-3, 14.5}, {0, 15, cusp}, {4, 13.8}, {12, 11, cusp}, {7, 18}, {0, 20.5}, {-5, 19.5}}, Ink,
           flush);
    f.flat({{-6, 16.6}, {-2.6, 17}, {-4, 22.5}}, White).flat({{4, 16.4}, {7.6, 14.8}, {6.4, 21}}, White);
}

void body(Figure& f) {
    f.strand({{0, 20}, {0, 44}}, {5, 6.5}, far(Bone));
    f.part([&] {
        f.form({{-9, 38},
                {9, 38},
                {34, 44},
                {28, 66},
                {21, 84},
                {36, 112, cusp},
                {-36, 112, cusp},
                {-21, 84},
                {-28, 66},
                {-34, 44}},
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
    f.form({{22, 42}, {33, 37}, {47, 33, cusp}, {44, 47}, {38, 58}, {27, 54}}, gown);
    f.part([&] {
        f.form({{48, 88}, {57, 73}, {65, 61, cusp}, {82, 68, cusp}, {80, 88}, {76, 108, cusp}, {56, 102}}, gown,
               {.puff = 0.6});
        f.fold({{72, 73}, {69, 86}, {68, 98}}).fold({{64, 73}, {59, 84}, {58, 93}}, 1);
    });
    f.strand({{73, 65}, {76, 55}}, {4, 3}, Bone).strand({{65, 61}, {73, 66}, {82, 68}}, 1.8, Gold);
    f.ball({76, 55}, 3.6, far(Bone)).form({{71, 51}, {71, 42}, {77, 39}, {81, 45}, {79, 53}}, Bone);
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
        for (Point puff : {Point{0, -12}, {-9, -6}, {9, -6}, {0, -2}})
            f.part([&] { f.ball(puff, {7.5, 6.5}, far(Leaf)); }, {.shadow = 1});
    });
}

// The sea.
void goblet(Figure& f) {
    f.limb({81, 58}, {81, 30}, 1.8, Gold).ball({81, 59}, {9, 2.5}, Gold);
    f.form({{67, 8, cusp}, {95, 8, cusp}, {93, 23}, {81, 33}, {69, 23}}, Gold).ball({81, 20}, {2.5, 3}, Blood);
    f.ball({81, 8}, {14, 3.5}, Gold[1]).ball({81, 8}, {12, 2.4}, Sea[3]);
    f.flat({{78, 6}, {86, 6}, {84, 9}, {80, 9}}, Wood[2]).flat({{81, -3}, {86, 5}, {81, 5}}, Bone[1]);
}

}

void paint_enthroned_queen(Picture& picture, Point face) {
    // Piece by piece: small pictures are modelled faster, and each piece gets its outline.
    auto piece = [&](const Box& within, const std::function<void(Figure&)>& draw, Figure::Place place = {}) {
        place.at = face;
        ending::lay(picture, within.moved(face.x, face.y), [&](Figure& f) { f.group(place, [&] { draw(f); }); });
    };
    piece({-60, -58, 60, 106}, throne);
    piece({-50, -58, 50, 34}, hair, {.tilt = -5});
    piece({-40, 14, 40, 114}, body);
    piece({-106, -30, -18, 112}, [](Figure& f) { arm(f, [&] { fork(f); }); }, {.mirrored = true});
    piece({18, -6, 100, 112}, [](Figure& f) { arm(f, [&] { goblet(f); }); });
    piece({-28, -48, 28, 34}, head, {.tilt = -5});
}
