// The police are buns.
#include "cast/bust.h"
#include "cast/portraits.h"

namespace {

// Portraits fill this by position, so {Bun::fierce, Bun::off} depends on the order of the fields.
// The order of Face matters too: its value picks the row of pictures in bun_faces.
struct Bun {
    enum Face { tired, fierce, lost, sick } face = tired;
    enum Cap { on, askew, off } cap = on;
    Ramp dough = Bone;
};

constexpr Ramp uniform{Sea[2], Sea[3], Sea[3], Sea[4]};

// One block of rows for each Face, in the order of the enum, parted by blank lines. In each block
// the shut mouth is on the left and the open one on the right. A new Face needs a new pair at the
// same place in the order.
constexpr const char* bun_faces = R"(
................. .................
...3333....3333.. ...3333....3333..
..#######.######. ..#######.######.
..3ww##w3.3w##w3. ..3ww##w3.3w##w3.
...3w##3...3##3.. ...3w##3...3##3..
....222.....22... ....222.....22...
55.............5. 55.............5.
................. ........####.....
.......#####..... .......#8888#....
........222...... ........#66#.....

..###.........##. ..###.........##.
...####.....###.. ...####.....###..
..#ww####.###ww#. ..#ww####.###ww#.
..#www#w#.#w#ww#. ..#www#w#.#w#ww#.
...#####...####.. ...#####...####..
666............6. 666..#########.6.
.....#########... ....#wwwwwwwww#..
....#ww2ww2ww2#.. ....#888888888#..
....#ww2ww2ww2#.. ....#886666688#..
.....#########... .....#8666668#...
................. ......#######....

...####....####.. ...####....####..
..#wwww#..#wwww#. ..#wwww#..#wwww#.
..#w#ww#..#w#ww#. ..#ww#w#..#ww#w#.
..#w#ww#..#w#ww#. ..#ww#w#..#ww#w#.
..#wwww#..#wwww#. ..#wwww#..#wwww#.
...####....####.. ...####....####..
................. .........##......
.......##..#..... ........#88#.....
......#..##...... ........#66#.....
................. .........##......

.....33....33.... .....33....33....
...33........33.. ...33........33..
..#######.######. ..###.......###..
..3w##ww3.3ww##3. .....###.###.....
...3333....3333.. ..###.......###..
................. .................
..3..........3... .......######....
.3..#.##.##.#.3.. ......#888888#...
.3...#..#..#..3.. .......#5555#....
..3..........3... ........5655.....
................. .........55......
)";

void cap(Figure& f) {  // from the middle of its band
    f.form({{-10, 0, cusp}, {-13, -5}, {-6, -8}, {5, -10}, {13, -7}, {10, 0, cusp}}, uniform, close_by);
    f.dot({-10, -2}, Sea[4], 20, 2).dot({-3, -1}, Gold[2], 13, 1);
    f.form({{-5, 0, cusp}, {11, 0}, {15, 2.5, cusp}, {5, 2.6}}, Ink, {.shadow = 1, .lined = false})
        .dot({5, 1}, Steel[3], 5, 1);
    f.form({{2, -8, cusp}, {7, -8, cusp}, {7, -5}, {4.5, -2.5, cusp}, {2, -5}}, fair(Gold), {.shadow = 0});
}

// Shoulders and collar come first, then the head over them, then the cap over the head. Portraits
// add their own props after this call, so those lie in front of the bust.
void officer_bust(Bust& f, const Bun& bun, bool open) {
    f.form({{0, 34}, {4, 27}, {16, 25}, {27, 27}, {31, 34}}, uniform).dot({3, 28}, Gold[2], 5, 1);
    f.flat({{11, 27}, {24, 27}, {21, 32}, {14, 32}}, Bone[1]).dot({16, 29}, Ink, 3, 3);
    // Without a cap the top of the bun shows, so this outline rises to a pinched tip at y 4 and
    // gets three folds. The other one stops at y 7, where the cap hides it.
    if (bun.cap == Bun::off) {
        f.form(
            {{13, 4, cusp}, {18, 4, cusp}, {20, 8}, {27, 13}, {29, 22}, {23, 27}, {9, 27}, {3, 22}, {5, 13}, {12, 8}},
            fair(bun.dough), close_by);
        f.fold({{14, 6}, {12, 10}, {9, 12}}, 1).fold({{16, 6}, {16, 11}}, 1).fold({{18, 7}, {20, 10}, {22, 12}}, 1);
    } else {
        f.form({{16, 7}, {26, 12}, {29, 22}, {23, 27}, {9, 27}, {3, 22}, {6, 12}}, fair(bun.dough), close_by);
        bool askew = bun.cap == Bun::askew;
        // An askew cap sits one pixel higher and is tilted by 10 degrees. The numbers are written
        // as doubles because braces refuse an int that is only known at run time.
        f.group({.at = {15, askew ? 10.0 : 11.0}, .tilt = askew ? 10.0 : 0.0}, [&] { cap(f); });
    }
    // Two pictures for each face: lost with an open mouth is 2 * 2 + 1 = 5.
    f.face.draw(bun_faces, 2 * bun.face + open, {bun.dough, Blood}, {10, 15});
}

}

PORTRAIT(wo_1, Steel[4], [](Bust& f, bool open) { officer_bust(f, {}, open); });
PORTRAIT(wo_2, Blood[4], [](Bust& f, bool open) {
    officer_bust(f, {Bun::fierce}, open);
    if (open) f.outline().dot({30, 16}, White, 2, 1).dot({31, 21}, White).dot({30, 26}, White, 2, 1);
});
PORTRAIT(wo_4, Steel[4], [](Bust& f, bool open) {
    officer_bust(f, {Bun::lost, Bun::askew}, open);
    // All three dots add open to y, so the whole drop slides down one pixel when he speaks. A dot
    // left without it would come off the drop.
    f.dot({6, 18.0 + open}, Sea[2], 3, 3)
        .dot({7, 16.0 + open}, Sea[2], 1, 2)
        .dot({6, 18.0 + open}, Sea[1], 2, 2);  // sweat
});
// Mint takes the place of the default dough and colours head and face alike.
PORTRAIT(wo_5, Sea[4], [](Bust& f, bool open) { officer_bust(f, {Bun::sick, Bun::askew, Mint}, open); });
PORTRAIT(wo_8, Steel[4], [](Bust& f, bool open) {
    officer_bust(f, {Bun::fierce, Bun::off}, open);
    // Drawn after the bust and wider than the shoulders, so it lies over them like a blanket.
    f.form({{-1, 28, cusp}, {16, 29}, {33, 28, cusp}, {33, 36, cusp}, {-1, 36, cusp}}, far(Steel), close_by);
    f.dot({5, 30}, Steel[1]).dot({15, 31}, Steel[1]).dot({26, 30}, Steel[1]);
    f.dot({5, 17}, Earth[1], 6, 2).dot({7, 15}, Earth[1], 2, 6).dot({7, 17}, Cream, 2, 2);  // a plaster
    // The two puffs change columns between the frames: x 15 and 16 become 16 and 15.
    f.outline().dot({15.0 + open, 1}, Bone[2], 1, 2).dot({16.0 - open, 0}, Bone[3]);        // steam
});
PORTRAIT(sprite1755, Steel[4], [](Bust& f, bool open) {
    // The horn hides the mouth, so the shut picture is used in both frames and speech shows in the
    // eyes: picture 0 when silent, 2 when shouting.
    officer_bust(f, {open ? Bun::fierce : Bun::tired}, false);
    f.part(
        [&] {
            f.form({{15, 23, cusp}, {22, 22}, {28, 18, cusp}, {28, 32, cusp}, {22, 28}, {15, 27, cusp}}, Ember);
            f.patch({{19, 15, cusp}, {22, 15, cusp}, {22, 33, cusp}, {19, 33, cusp}}, Bone);
            f.ball({28, 25}, {3, 7}, Ember[1]).ball({28.5, 25}, {1.8, 5.5}, Ember[4]);
        },
        close_by);
    // The hand comes after the horn, so that it grips the narrow end from the front.
    f.form({{15, 28}, {20, 28}, {20, 33}, {14, 33}}, fair(Bone), close_by).dot({17, 30}, Bone[3], 3, 1);
});

// Not a bun, so he is drawn without officer_bust, though in the same order: shoulders, head, hat,
// face.
PORTRAIT(wo_3, Earth[4], [](Bust& f, bool open) {
    f.form({{-1, 34}, {3, 26}, {16, 25}, {28, 26}, {32, 34}}, Earth).dot({14, 28}, Bone[2], 7, 4);
    f.form({{16, 7}, {26, 12}, {28, 22}, {22, 28}, {10, 27}, {4, 22}, {6, 12}}, fair(Bone), close_by);
    f.form({{7, 11, cusp}, {9, 2}, {12, 1}, {16, 3}, {20, 1}, {23, 2}, {25, 11, cusp}}, Wood)
        .dot({8, 7}, Wood[4], 17, 2);
    // The brim follows the crown and covers its lower edge.
    f.form({{0, 6, cusp}, {6, 9}, {16, 9.5}, {26, 9}, {32, 6, cusp}, {28, 12}, {16, 13}, {4, 12}}, Wood, close_by);
    // Just one pair of pictures here, so open alone is the index. They are 20 columns wide instead
    // of the buns' 17 and start two pixels further left.
    f.face.draw(R"(
...66666...66666.... ...66666...66666....
..6677777.7777766... ..6677777.7777766...
....#####..#####.... ....#####..#####....
....3w##3..3w##3.... ....3w##3..3w##3....
.....222....222..... .....222....222.....
.................... .......8888.888.....
.......8888.888..... .....885566866688...
.....885566866688... ...885566677776668..
...885566677776668.. ..8566778####877668.
..856677888888877668 ..86788.#cccc#.8878.
..86788..222...8878. ...88....####....8..
...88............8.. ....................
)",
                open, {Bone, Steel, Blood}, {8, 15});
    // The star is a single picture, the same in both frames.
    f.face.draw("..1..\n11122\n.122.\n.2.3.", 0, Gold, {4, 28});
});
