// The office in which he is booked, and the cage in which he waits afterwards.
#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "runtime/canvas.h"
#include "worlds/prison/cell/booking_pictures.h"
#include "worlds/prison/cell/sets.h"
#include "worlds/prison/decor.h"

namespace {

// The office's proportions and colours in one place. The empty room, both lamp cones and the floor
// colour inside the standing mark are taken from it, so a change here moves or recolours them
// together.
constexpr sets::Shell office{.left = 22,
                             .right = 330,
                             .ceiling = 58,
                             .floor = 172,
                             .dado = 132,
                             .stone = 0xc8c4b4,
                             .paint = 0x6fa090,
                             .tiles = 0xa89c8c};
// Its ends lie far outside the 352 pixels the sets paint across, so the corridor runs on past both
// edges of the view. The cage front copies this shell, which keeps both pictures in the same paint
// and tiles.
constexpr sets::Shell corridor{.left = -200,
                               .right = 560,
                               .ceiling = 20,
                               .floor = 172,
                               .dado = 144,
                               .stone = 0xc8c4b4,
                               .paint = 0x6fa090,
                               .tiles = 0x9a9e9c};

// From the end of its handle, upward.
void axe(Figure& f) {
    // The end of the handle is the origin and the blade lies at negative y, so whoever places the
    // axe gives the point it stands on and may tilt it about that point.
    f.limb({0, 0}, {0, -17}, 0.9, Wood);
    f.flat({{-2, -16}, {2, -16}, {6, -19}, {8, -14}, {6, -8}, {2, -12}, {-2, -12}}, Steel[2]);
    f.flat({{6, -19}, {8, -14}, {6, -8}, {5.5, -14}}, White).dot({-4, -6}, Cream, 3, 4);
}

void height_chart(Picture& picture) {
    Scenery s(picture);
    s.box(232, 104, 62, 68, 0x84888c).box(230, 102, 62, 70, 0xf0ece0);
    // Eleven marks go up from y 166 to 106, six pixels apart. Odd ones run the full width; even
    // ones start eight pixels further in and leave room for their number, which is half the mark:
    // mark 2 at y 160 reads 1, mark 10 at y 112 reads 5.
    for (int y = 166, mark = 1; y > 104; y -= 6, mark++) {
        s.box(mark % 2 ? 230 : 238, y, mark % 2 ? 62 : 54, 1, mark % 2 ? 0xd0c9cc : 0x84888c);
        if (mark % 2 == 0)
            Canvas(picture).text(std::to_string(mark / 2), 232, y,
                                 {.font = &fontButtons, .colour = 0x62666e, .down = 0.5});
    }
    s.box(227, 99, 68, 4, Wood[3]).box(227, 99, 68, 1, Wood[1]);
    // On the floor: the way there, and where to stand.
    for (double x = 70; x < 225; x += 30)
        s.flat({{x, 181}, {x + 8, 181}, {x + 13, 184}, {x + 6, 187}, {x - 2, 187}, {x + 5, 184}}, Gold[2]);
    // The second ellipse is in the colour of the tiles and covers the middle of the first, which
    // leaves a ring. The two small ones are the places for his feet.
    s.ball({255, 178}, 17, 4.5, Gold[2])
        .ball({255, 178}, 14, 3, office.tiles)
        .ball({250, 178}, 3, 1.4, Gold[1])
        .ball({259, 178}, 3, 1.4, Gold[1]);
}

void camera_on_its_legs(Figure& f) {
    // The three legs spread from one point, and their feet share a height, so the stand looks
    // level on the floor.
    for (double foot : {183, 192, 199}) f.limb({191, 158}, {foot, 174}, 0.9, Wood);
    f.flat({{190, 146}, {200, 149}, {200, 155}, {190, 157}}, Earth[4]);
    for (double x : {192, 195, 198}) f.dot({x, 149}, Earth[2], 1, 7);
    f.block({187, 151.5}, {4, 6.5}, Wood, 8).block({202, 152}, {2.5, 3}, Gold, 6).dot({183, 157}, Wood[3], 19, 2);
    f.limb({186, 145}, {186, 137}, 0.6, Steel).ball({187, 135}, {2.5, 4}, Steel).dot({189, 134}, Cream, 2, 3);
}

void notice_board(Picture& picture) {
    Scenery s(picture);
    s.box(97, 94, 52, 34, Wood[3]).box(99, 96, 48, 30, Wood[1]);
    for (int note = 0; note < 5; note++) {
        // The notes are 8 wide and 9 apart, so one pixel of board shows between them. The
        // remainder makes them hang unevenly but the same each time: y is 98, 105, 100, 107 and
        // 102, and the lowest still ends above the edge of the board.
        const int x = 101 + 9 * note, y = 98 + note * 7 % 12;
        s.box(x, y, 8, 12, note == 3 ? Pink[1] : Cream).speck(x + 4, y, Blood[2]);
        // Lines of writing 4 to 6 pixels long, varied by line and note. Starting one pixel in, the
        // longest still ends within the 8 pixels of the paper.
        for (int line = 3; line < 11; line += 2) s.box(x + 1, y + line, 4 + (line + note) % 3, 1, Bone[3]);
    }
}

// His things wait on a shelf, each with its label.
void belongings(Figure& f) {
    f.group({.at = {166, 124}, .tilt = -12}, [&] { axe(f); });
    f.dot({158, 125}, Wood[1], 34, 2).dot({161, 127}, Wood[3], 2, 4).dot({188, 127}, Wood[3], 2, 4);
    f.block({181, 123}, {6.5, 2}, Gold).block({181, 120}, {5.5, 2}, Gold).dot({176, 122}, Gold[3], 10, 1);
    f.dot({175, 124}, Gold[1], 5, 11).dot({175, 131}, Ember[2], 5, 2).dot({184, 126}, Cream, 3, 4);
    for (double x : {175, 177, 179}) f.dot({x, 135}, Gold[2], 1, 2);
}

// For those who will not walk. It has been used.
void mattress(Figure& f) {
    // The nearer edge reaches down to 180 and the far one only to 174, so that it leans along the
    // end wall in perspective instead of facing us.
    f.form({{329, 134, cusp}, {346, 134, cusp}, {347, 180, cusp}, {329, 174, cusp}}, Bone, {.puff = 0.4});
    // Two rings one pixel apart make one thick line.
    f.ring({338, 160}, {6, 11}, Blood[2]).ring({338, 160}, {5, 10}, Blood[2]).ball({338, 160}, {2, 4}, Blood[2]);
    f.dot({329, 141}, Earth[3], 18, 2);
}

}

// The order matters. Whatever is painted before the light is dimmed and tinted with the room; the
// lamps come after it, so that they stay bright themselves.
SPRITE(sprBookingOffice, brush::whole_view(), [](Picture& whole_set, int) {
    Picture picture = sets::empty_room(office);
    Canvas canvas(picture);
    height_chart(picture);
    notice_board(picture);
    sets::furnish(picture, sprCellDoor, CellDoor::shut, {44, 173});
    sets::furnish(picture, sprOfficeThings, 0, {88, 173});
    sets::furnish(picture, sprOfficeThings, 3, {308, 173});
    sets::furnish(picture, sprPrisonDecor, 4, {207, 96});
    sets::furnish(picture, sprPrisonDecor, 9, {78, 108});
    sets::sign(picture, "BOOKING", {48, 86}, Sea[4], Bone[1]);
    sets::sign(picture, "EXPRESS", {318, 122}, Blood[3], Bone[1]);
    // The shelf is drawn in its own coordinates and raised by 14 here. The rectangle handed to
    // prop is meant for the raised place, so the two must be moved together.
    sets::prop(picture, {154, 86, 200, 126}, [](Figure& f) { f.group({.at = {0, -14}}, [&] { belongings(f); }); });
    sets::prop(picture, {178, 128, 208, 178}, camera_on_its_legs);
    sets::prop(picture, {326, 130, 350, 184}, mattress);
    Scenery s(picture);
    s.box(0, 12, 352, 14, Steel[2]).box(0, 23, 352, 3, Steel[1]).box(0, 26, 352, 2, Steel[4]);  // the air duct
    for (int x = 20; x < 352; x += 52) s.box(x, 10, 3, 18, Steel[3]);
    // Two grilles of six slats each, painted in one loop so that they stay alike.
    for (int slat = 0; slat < 6; slat++)
        s.box(86 + 4 * slat, 15, 2, 7, Steel[4]).box(294 + 4 * slat, 15, 2, 7, Steel[4]);
    // A cold gloom with two warm cones in it, the narrower one falling on the height chart, and a
    // wide, weaker pool of cold light that keeps the middle from going black.
    sets::light(picture, 0x40445c,
                {{0xffd890, 0.55,
                  [](int x, int y) {
                      return sets::cone(x, y, {122, 78}, 0.62, office);
                  }},
                 {0xfff0d0, 0.7,
                  [](int x, int y) {
                      return sets::cone(x, y, {260, 78}, 0.36, office);
                  }},
                 {0x9098b0, 0.4, [](int x, int y) {
                      return sets::pool(x, y, {176, 150}, {260, 80});
                  }}});
    // The same two x as the cones above, or the light would not come from its lamps. The cords
    // start at 28, where the shade under the duct ends.
    for (double x : {122, 260}) {
        canvas.line({x, 28}, {x, 58}, Steel[4], 1, 2);
        canvas.sprite(sprPrisonLamp, 0, x, 56);
    }
    whole_set = brush::with_margin(picture);
});

// Twelve frames of 10 degrees make 120, the angle between two of the three blades, so frame 12
// would look like frame 0 and the turning has no jump. Changing the number of frames or blades
// means changing the step too.
SPRITE(sprCeilingFan, {.width = 72, .height = 28, .origin = {36, 0}, .frames = 12, .animation_speed = 0.25},
       [](Figure& f, int frame) {
           constexpr Ramp iron = dimmed(Steel, 0.6), blades = dimmed(Wood, 0.45);
           f.limb({36, -2}, {36, 17}, 1, iron);
           for (int blade = 0; blade < 3; blade++) {
               // Dividing the height by 7 flattens the circle, since we see the fan nearly from
               // the side: a blade 29 long rises or sinks by about 4 pixels.
               const Point tip = polar(29, 120 * blade + 10 * frame);
               f.limb({36, 19}, {36 + tip.x, 19 + tip.y / 7}, {1, 2.2}, blades);
           }
           // The hub comes last and covers the inner ends of the blades.
           f.ball({36, 19}, {5, 3.5}, iron).outline(gloom_line);
       });

// Before us, out of the light: the rope for the queue that never comes, and the night's paperwork.
SPRITE(sprBookingFront, {.width = 368, .height = 52, .origin = {8, -180}}, [](Figure& f, int) {
    // This piece gets no light of its own, so its colours are dimmed by hand to sit in front of
    // the lit office.
    constexpr Ramp brass = dimmed(far(Gold), 0.74), rope = dimmed(far(Blood), 0.66), paper = dimmed(far(Bone), 0.8);
    // The left rope starts outside the picture, and each sags by 15 in the middle. The posts are
    // painted afterwards and hide the ends; they reach below the lower edge, so no foot is seen.
    for (double x : {-50, 30}) f.strand({{x, 20}, {x + 40, 35}, {x + 80, 20}}, 2.4, rope);
    for (double x : {30, 110}) f.limb({x, 18}, {x, 56}, 2.6, brass).ball({x, 13}, 5, brass);
    for (int file = 0; file < 13; file++) {
        // Files 0 to 7 make the right-hand pile and 8 to 12 the lower one beside it. Each lies 5
        // higher than the last, and the remainder starts the second pile at the bottom again. The
        // scatter keeps the edges from lining up.
        const double x = (file < 8 ? 338 : 296) + 6 * brush::scatter(file, 2), y = 50 - 5 * (file % 8);
        f.block({x, y}, {20, 2.6}, file % 3 ? paper : brass, 9);
    }
    f.outline(gloom_line);
});

// ---- The cage, from inside

namespace {

constexpr int cage_top = 84, cage_left = 28, cage_right = 324, bar_gap = 24;

// Bars are 3 wide and start at 2 plus a multiple of 24: at x 170 the remainder is 0, a bar, and at
// 173 it is 3, a gap. The ten gaps added keep the remainder from going negative a little left of
// zero. The bars painted in the cage front must keep to the same rule, or their shadows will not
// meet them.
bool is_bar(double x) { return std::fmod(x + 10 * bar_gap - 2, bar_gap) < 3; }  // the officer stands between two

// Gives the share of light, 0 to 1, for a pixel of the corridor picture. Down to the foot of the
// bars it is a plain pool; in front of them each pixel is traced back to the place where its light
// came through.
double through_the_bars(int x, int y) {
    if (y < corridor.floor + 6) return std::min(1.0, 1.35 * sets::pool(x, y, {168, 130}, {190, 110}));
    // Shadows fan out from x 168 as they come nearer. At y 203 the divisor is 1.5, so x 243 comes
    // from 218, which is a bar, and the bar's 3 pixels have spread to 4.5.
    const double from = 168 + (x - 168) / (1 + (y - corridor.floor - 6) / 50.0);
    if (from < cage_left || from > cage_right || is_bar(from)) return 0;
    return std::min(1.0, 1.2 * sets::pool(x, y, {168, 176}, {230, 75}));
}

}

SPRITE(sprCageCorridor, brush::whole_view(), [](Picture& whole_set, int) {
    Picture picture = sets::empty_room(corridor);
    Canvas canvas(picture);
    sets::furnish(picture, sprOfficeThings, 4, {112, 173});
    sets::furnish(picture, sprPrisonDecor, 4, {279, 128});
    sets::furnish(picture, sprCellThings, 3, {280, 173});
    sets::furnish(picture, sprCellThings, 4, {304, 173});
    Scenery s(picture);
    // The chute is built around the shared point, which marks the middle of its mouth's lower
    // edge.
    const int x = whole(lost_property.x), y = whole(lost_property.y);
    s.box(x - 11, y - 24, 22, 26, Steel[3]).box(x - 11, y - 24, 22, 1, Steel[1]).box(x - 9, y - 22, 18, 22, gloom_line);
    sets::light(picture, 0x282c40, {{0xffd890, 0.8, through_the_bars}});
    // After the light, so that the tube is not dimmed by its own room.
    canvas.sprite(sprPrisonTube, 0, 160, 97);
    whole_set = brush::with_margin(picture);
});

SPRITE(sprCageFront, brush::whole_view(), [](Picture& whole_set, int) {
    constexpr int foot = corridor.floor + 6;
    // The corridor's shell, with the ceiling lifted out of the picture and the floor put at the
    // foot of the bars.
    sets::Shell wall = corridor;
    wall.ceiling = -20;
    wall.floor = foot;
    Picture picture = sets::empty_room(wall);
    // Cuts the cage's opening and everything below the foot out of the wall, so that what is drawn
    // behind shows through. It has to come before the bars, which would otherwise be wiped out
    // too.
    for (int y = cage_top; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++)
            if (y >= foot || (x >= cage_left && x < cage_right)) picture.at(x, y) = {};
    Scenery s(picture);
    s.box(cage_left - 8, cage_top - 9, cage_right - cage_left + 16, 9, Steel[2])
        .box(cage_left - 8, cage_top - 9, cage_right - cage_left + 16, 1, Steel[1]);
    for (int x = cage_left - 4; x < cage_right + 8; x += 12) s.box(x, cage_top - 5, 2, 2, Steel[4]);
    for (int y : {22, 32})
        s.box(0, y, 352, 6, Steel[3]).box(0, y + 5, 352, 1, Steel[1]).box(0, y + 6, 352, 2, Steel[4]);
    for (int x : {60, 170, 280}) s.box(x, 19, 6, 22, Steel[2]);
    sets::furnish(picture, sprPrisonDecor, 2, {300, 56});
    sets::sign(picture, "YOUR STAY IS IMPORTANT TO US", {176, 58}, Bone[1], Sea[4]);
    sets::light(picture, 0x282c44, {{0xffd890, 0.4, [](int x, int y) {
                                         return sets::pool(x, y, {172, 100}, {220, 110});
                                     }}});
    // The light is already done, so iron and rim keep exactly these colours.
    constexpr Colour iron = 0x1e2230, rim = 0x8a7c68;
    // Starts at 50, since the bar at 26 would fall outside the opening. The bright rim is on the
    // side facing the middle: right for bars left of 160, where the tube hangs, and left for the
    // others.
    for (int x = 2 + 2 * bar_gap; x < cage_right; x += bar_gap)
        s.box(x, cage_top, 3, foot - cage_top, iron).box(x < 160 ? x + 2 : x, cage_top, 1, foot - cage_top, rim);
    for (int y : {cage_top, cage_top + 22, foot - 2})
        s.box(cage_left, y, cage_right - cage_left, 3, iron).box(cage_left, y, cage_right - cage_left, 1, rim);
    s.box(171, 160, 11, 12, iron).box(171, 160, 11, 1, rim).box(175, 163, 3, 3, Gold[1]).box(176, 166, 1, 3, Gold[1]);
    // Takes its x from the chute's point, so sign and chute stay in line. Coming after the light,
    // it is dimmed by hand.
    sets::sign(picture, "LOST PROPERTY", {lost_property.x, cage_top + 26.0}, dimmed(Sea)[4], dimmed(Cream)[1]);
    whole_set = brush::with_margin(picture);
});

// We look over his shoulder. The corridor's light lies on his edges.
SPRITE(sprCageInmate, {.width = 120, .height = 124, .origin = {60, 116}}, [](Picture& picture, int) {
    {
        constexpr Ramp dusk{Lilac[4], 0x30224c, 0x281c40, 0x201734};
        // It lives only in this block, so the drawing is over before the edge light below reads
        // the pixels.
        Figure f(picture);
        // The lower corners lie at 126, below a picture 124 high, so the shoulders run out of it
        // without an edge.
        f.form({{10, 126, cusp}, {18, 102}, {40, 88}, {76, 88}, {98, 102}, {106, 126, cusp}}, dusk, {.puff = 0.4});
        f.form({{12, 18, cusp},
                {28, 20},
                {42, 28},
                {58, 26},
                {72, 25},
                {82, 13},
                {97, 5, cusp},
                {99, 24},
                {97, 42},
                {100, 68},
                {90, 89},
                {60, 95},
                {32, 91},
                {21, 72},
                {22, 48},
                {17, 34}},
               dusk, {.puff = 0.4, .shadow = 4});
        constexpr Ramp strings = dimmed(far(Ember), 0.5);  // of his bib; somebody else has tied them
        f.strand({{30, 94}, {56, 101}, {88, 94}}, 1.6, strings);
        // One half of the bow, its loop and its loose end, mirrored about x 56.
        for (double side : {-1, 1}) {
            f.strand({{56, 101}, {56 + 9 * side, 95}, {56 + 15 * side, 101}, {56 + 8 * side, 105}, {56, 101}}, 1.5,
                     strings);
            f.strand({{56, 102}, {56 + 4 * side, 108}, {56 + 7 * side, 116}}, {1.6, 1}, strings);
        }
        f.line({{52, 33}, {61, 31}, {70, 32}}, Lilac[2], 2).line({{91, 50}, {93, 59}, {92, 68}}, Lilac[3], 2);
        f.fold({{86, 24}, {83, 32}, {78, 37}}).fold({{27, 30}, {32, 37}, {38, 40}});
        f.line({{19, 26}, {12, 32}, {10, 40}}, Bone[4])
            .flat({{7, 39}, {14, 40}, {15, 55}, {3, 53}}, dimmed(Cream, 0.5)[1]);
        f.dot({6, 45}, Ink, 6, 1).dot({6, 49}, Ink, 4, 1);
    }
    // The light looks at this copy, so that what it has painted already cannot sway the pixels
    // that follow.
    const Picture unlit = picture;
    for (int y = 4; y < picture.height - 4; y++)
        for (int x = 20; x < picture.width; x++) {
            // Looks towards the light: right, and half as far up. Near the right edge this may
            // leave the picture, hence get and not at.
            auto open = [&](int steps) { return unlit.get(x + steps, y - steps / 2).opacity() == 0; };
            // Empty pixels stay empty and ink lines stay ink.
            if (unlit.at(x, y).opacity() == 0 || unlit.at(x, y) == Ink) continue;
            // Nothing 6 steps away makes an edge; nothing 3 steps away either makes it the
            // outermost part, which is brighter. Starting at x 20 keeps the light off the label on
            // the left.
            if (open(6)) picture.at(x, y) = open(3) ? Lilac[1] : Lilac[3];
        }
});

SPRITE(sprTaggedAxe, {.width = 18, .height = 22, .origin = {8, 21}}, [](Figure& f, int) {
    f.group({.at = {7, 21}, .tilt = -4}, [&] { axe(f); });
});
