/*
 * Paints the holding cell and runs it. The furnished room is painted once in plain light; by_night
 * then turns a copy into each night's picture by laying lamps over it and painting the sky behind
 * the window. The numbers of the window are shared by its frame, the light, the sky, the rain and
 * the dust, which is why they fit together. While the room runs, step moves the clock, the flash,
 * the shadow and the lamp's swing, and draw only reads them: picture first, then shadow, cracks,
 * weather and lamp. Calls to struck and lightning change that same state between steps.
 */
#include "worlds/prison/cell/cell.h"

#include "art/scenery_kit.h"
#include "music/sounds.h"
#include "player/door_pictures.h"
#include "player/doors.h"
#include "runtime/canvas.h"
#include "worlds/prison/cell/queens_shadow.h"
#include "worlds/prison/cell/sets.h"
#include "worlds/prison/decor.h"

namespace {

// Where the painted wall meets the floor. HoldingCell::floor, on which people stand, is 4 lower,
// so they stand a little in front of the wall.
constexpr sets::Shell shell{.left = 24,
                            .right = 420,
                            .ceiling = 20,
                            .floor = 188,
                            .dado = 144,
                            .stone = 0xb4b6b8,
                            .paint = 0x6fa090,
                            .tiles = 0x9a9e9c};

constexpr Point window_middle{92, 72};  // of its arch
constexpr double window_half = 22, sill = 104, bar_gap = 11;
constexpr double slant = 0.74;  // of the light: pixels to the right for each one down
constexpr int between_lightnings = 260, lightning_frames = 12;

// A half circle above the middle, since up is 0 below it and only the width counts there, down to
// the sill. The half pixel measures from pixel centres: at x 92 row 50 is in and row 49 is out. A
// margin widens the arch by its full size but lowers the sill by half of it.
bool in_window(double x, double y, double margin = 0) {
    const double across = x + 0.5 - window_middle.x, up = std::max(0.0, window_middle.y - y - 0.5);
    const double half = window_half + margin;
    return across * across + up * up < half * half && y < sill + margin / 2;
}

bool behind_a_bar(double x, double thick = 2) {
    // Centred on the middle of the window, so 91 and 92 are bar and 93 is not. The ten gaps keep
    // the remainder positive to the left of it.
    return std::fmod(x - window_middle.x + 10 * bar_gap + thick / 2, bar_gap) < thick;
}

void window_frame(Picture& picture) {
    for (int y = 40; y < 110; y++)
        for (int x = 60; x < 125; x++) {
            if (!in_window(x, y, 7)) continue;
            // Round the arch the joints follow the angle, 3 degrees in 26; on the straight sides
            // they come every 11 rows, the first at y 72, just where the arch ends.
            const bool joint =
                y < window_middle.y ? whole(direction_to(window_middle, {x + 0.5, y + 0.5})) % 26 < 3 : y % 11 == 6;
            Colour stone = joint || !in_window(x, y, 6) ? 0x70747c : 0xd4d6cc;
            // The inner edge is dark on the left and bright on the right, where the slanting light
            // strikes it. The opening gets these tones too, until view_outside paints over it.
            if (in_window(x, y, 2)) stone = x < window_middle.x ? 0x62666e : 0xf0f0e8;
            picture.at(x, y) = stone;
        }
    Scenery(picture).box(60, 104, 64, 2, 0xf0f0e8).box(60, 106, 64, 3, 0x9a9e9c).box(62, 109, 62, 2, 0x62666e);
}

// Somebody counted the days, until he thought of a better game.
void scratches(Picture& picture) {
    constexpr Colour chalk = 0xf7f3ec;
    Canvas canvas(picture);
    // Three bundles above and two below, each of four strokes and one across: 25 days.
    for (int five = 0; five < 5; five++) {
        const Point at{36.0 + five % 3 * 13, 119.0 + five / 3 * 11};
        for (int day = 0; day < 4; day++) canvas.line(at + Point{day * 2.0, 0}, at + Point{day * 2.0, 6}, chalk);
        canvas.line(at + Point{-1, 5}, at + Point{8, 1}, chalk);
    }
    for (double step : {4, 9}) {
        canvas.line({80 + step, 124}, {80 + step, 138}, chalk);
        canvas.line({80, 124 + step}, {94, 124 + step}, chalk);
    }
    // The noughts stand in the three squares of the diagonal, so that game is won.
    for (Point nought : {Point{81, 125}, {86, 130}, {91, 135}})
        canvas.box({nought.x, nought.y, nought.x + 2, nought.y + 2}, chalk);
}

void furniture(Picture& picture) {
    Canvas canvas(picture);
    Scenery s(picture);
    s.box(24, 30, 264, 4, Steel[3]).box(24, 30, 264, 1, Steel[2]).box(24, 34, 264, 1, Steel[4]);
    s.box(240, 34, 4, 134, Steel[3]).box(240, 34, 1, 134, Steel[2]).box(244, 36, 2, 132, 0x70747c);
    s.box(230, 166, 14, 3, Steel[3]);
    for (int x : {48, 140, 238}) s.box(x, 28, 8, 8, Steel[3]).box(x, 28, 8, 1, Steel[1]).box(x, 35, 8, 1, Steel[4]);
    for (int y : {84, 132}) s.box(238, y, 8, 3, Steel[2]).box(238, y + 3, 8, 1, Steel[4]);
    s.box(219, 139, 15, 18, Steel[4]).box(220, 140, 13, 16, Sea[1]);  // a mirror
    canvas.line({222, 150}, {229, 142}, White);
    canvas.line({228, 156}, {226, 148}, Steel[3]);
    sets::furnish(picture, sprBunk, 1, {54, 190});
    sets::furnish(picture, sprCellThings, 1, {226, 190});
    sets::furnish(picture, sprCellThings, 0, {114, 190});
    sets::furnish(picture, sprCellThings, 2, {92, 190});
    sets::furnish(picture, sprPrisonDecor, 10, {150, 52});
    sets::furnish(picture, sprPrisonDecor, 4, {322, 116});
    sets::sign(picture, "STAIRS", {322, 143}, Sea[4], Bone[1]);
    // Placed by the class's own constant, so the painted door cannot drift from the point others
    // use for it.
    Canvas(picture).sprite(sprDoor, cell_door, HoldingCell::door_to_the_stairs.x, HoldingCell::door_to_the_stairs.y);
}

// The cell's front, which we see from the side. Its gate has swung back against the wall.
void front_bars(Picture& picture) {
    Scenery s(picture);
    s.box(277, 20, 9, 168, 0xc8ccc0).box(277, 20, 1, 168, White).box(285, 20, 1, 168, 0x62666e);
    for (int y = 30; y < 188; y += 14) s.box(280, y, 2, 2, 0x70747c);
    auto upright = [&](int x, int top, int low) {
        s.box(x, top, 3, low - top, gloom_line).box(x, top, 1, low - top, Steel[1]);
    };
    // Each bar is nearer than the last, so it starts 4 higher and ends 1 lower.
    for (int bar = 0; bar < 4; bar++) upright(286 + 5 * bar, 18 - 4 * bar, 142 + bar);
    for (double y : {52, 96, 140}) {
        // The rails spread away from the horizon as they come nearer: one above it rises to the
        // right, one below it sinks.
        const double near = y + (y - shell.horizon()) * 0.14;
        s.flat({{285, y}, {305, near}, {305, near + 4}, {285, y + 3}}, gloom_line);
        Canvas(picture).line({285, y}, {304, near}, Steel[1]);
    }
    for (int x = 250; x < 280; x += 7) upright(x, 142, 191);
    for (int y : {142, 165, 188}) s.box(250, y, 31, 3, gloom_line).box(250, y, 31, 1, Steel[1]);
    s.box(247, 161, 9, 11, gloom_line).box(248, 162, 7, 9, Gold[2]).box(251, 164, 1, 4, gloom_line);
}

// The cell in its plain colours. HoldingCell never shows it; it is what by_night starts from. The
// bars are painted after the furniture because they stand in front of it.
SPRITE(sprCellByDay, view_sized(), [](Picture& picture, int) {
    picture = sets::empty_room(shell);
    window_frame(picture);
    scratches(picture);
    furniture(picture);
    front_bars(picture);
    sets::prop(picture, {206, 204, 240, 218}, [](Figure& f) {  // the drain
        f.ball({222, 211}, {13, 4}, Steel[3]);
        for (double x = 214; x < 232; x += 4) f.dot({x, 209}, gloom_line, 2, 4);
    });
    sets::prop(picture, {26, 194, 76, 220}, [](Figure& f) {  // somebody's supper
        f.flat({{34, 207}, {72, 207}, {68, 216}, {28, 216}}, Steel[2])
            .flat({{35, 209}, {69, 209}, {66, 214}, {32, 214}}, Steel[3]);
        f.ball({45, 209}, {7, 4}, Wood).block({61, 206}, {3.5, 5}, Steel).dot({59, 202}, Steel[4], 5, 1);
    });
});

// ---- Its lights

struct Night {
    Colour gloom, moonlight;
    double power;
    // The sky goes from its darkest tone to its brightest; the first also colours the land and the
    // last the clouds across the moon. A moon left empty is not painted.
    Colour sky[3], moon;
    bool lamp_burns = false;
    Colour spot{};  // on the middle of the floor, for one who would not be seen in the moon's own colour
};

// Gives the share of window light, 0 to 1, at a pixel, by following it back along the slant to the
// x at which it came in. At y 200, drop stops at 118 and 10 rows are left, so the light has moved
// 87 + 17 pixels and the patch is centred near x 196.
double window_light(int x, int y) {
    const double drop = std::min(y, shell.floor + 2) - window_middle.y, nearer = std::max(0, y - shell.floor - 2);
    const double from = x - slant * drop - 1.7 * nearer, off = std::abs(from - window_middle.x);
    if (y >= shell.floor) {
        // The factor 0.6 spreads the bars' shadows on the floor to about 18 pixels apart. Outside
        // the patch only a faint pool remains.
        const bool lit = off < 38 && y < 212 && !behind_a_bar(window_middle.x + (from - window_middle.x) * 0.6);
        return lit ? 1 : 0.5 * sets::pool(x, y, {190, 196}, {130, 34});
    }
    const double glow = 0.7 * sets::pool(x, y, {130, 110}, {190, 140});
    // No beam above the middle of the window or to the left of it. The beam widens slowly: 72 rows
    // down it reaches 34 to each side instead of 28.
    if (drop < 0 || x < window_middle.x - window_half || off > 28 + drop / 12) return glow;
    // Bars spread with the beam: 84 rows down they are one and a half times as far apart. In the
    // air they only weaken the light to 0.7.
    const bool barred = behind_a_bar(window_middle.x + (from - window_middle.x) * 28 / (28 + drop / 6));
    return std::max(glow, barred ? 0.7 : 1);
}

void view_outside(Picture& picture, const Night& night) {
    for (int y = 48; y < sill; y++)
        for (int x = 68; x < 116; x++) {
            if (!in_window(x, y)) continue;
            // Stretched more across than down, which makes long flat clouds.
            const double cloud = brush::lumps(x / 14.0, y / 4.0, 5), from_moon = distance({x + 0.5, y + 0.5}, {85, 67});
            // The sky brightens towards the moon's place, even on nights when no moon is painted
            // there.
            Colour colour = brush::shade(night.sky, 0.35 * cloud + 0.8 - from_moon / 50, x, y);
            if (night.moon.opacity() > 0 && from_moon < 9)
                colour = mix(night.moon, night.sky[2], cloud > 0.62 ? 0.3 : 0);
            if (y > 95 + 3 * std::sin(x * 0.17)) colour = mix(night.sky[0], gloom_line, 0.5);
            // Last, since the bars stand before sky, moon and land alike.
            if (behind_a_bar(x) || y == 82 || y == 83) colour = gloom_line;
            picture.at(x, y) = colour;
        }
}

auto by_night(Night night) {
    // Keeps its own copy of the night, because the picture is painted later, when the argument is
    // gone.
    return [night](Picture& whole_set, int) {
        auto corridor = [](int x, int y) {
            // The light from beyond the bars begins at 288 on the wall. On the floor its edge
            // moves 2.2 to the left with each row, so at y 198 it lies at 266.
            const double edge = y < shell.floor ? 288 : 288 - 2.2 * (y - shell.floor);
            return x < edge ? 0 : std::min(1.0, 1.3 * sets::pool(x, y, {322, 140}, {90, 115}));
        };
        std::vector<sets::Lamp> lamps{{night.moonlight, night.power, window_light}, {0xffc070, 0.6, corridor}};
        if (night.lamp_burns)
            lamps.push_back({0xffd890, 0.6, [](int x, int y) {
                                 // This cone is painted into the picture and stays put while the
                                 // lamp itself swings.
                                 return sets::cone(x, y, HoldingCell::lamp_hook + Point{0, 40}, 0.6, shell);
                             }});
        if (night.spot.opacity() > 0)
            lamps.push_back({night.spot, 0.62, [](int x, int y) {
                                 return std::min(1.0, 1.6 * sets::pool(x, y, {190, 186}, {92, 52}));
                             }});
        Picture picture = sprCellByDay.frame(0);
        sets::light(picture, night.gloom, lamps);
        // Sky and tube come after the lamps, or they would be darkened with the room.
        view_outside(picture, night);
        Canvas(picture).sprite(sprPrisonTube, 0, 322, 92);
        whole_set = brush::with_margin(picture);
    };
}

SPRITE(sprCellMoonlit, brush::whole_view(),
       by_night({0x383c58, 0x90b0e8, 0.62, {0x17153c, 0x24407c, 0x4a6cac}, Cream}));
SPRITE(sprCellLamplit, brush::whole_view(),
       by_night({0x34344a, 0x90b0e8, 0.25, {0x17153c, 0x24407c, 0x4a6cac}, Cream, true}));
SPRITE(sprCellStormy, brush::whole_view(), by_night({0x44446c, 0x8090c8, 0.55, {0x14141f, 0x2c3444, 0x56647c}, {}}));
SPRITE(sprCellLightning, brush::whole_view(), by_night({0x585c84, 0xd0e0ff, 0.9, {0x9aaac0, 0xe4eef8, White}, {}}));
// The false is there only so that the spot, the last field, can be given.
SPRITE(sprCellBloodMoon, brush::whole_view(),
       by_night({0x2c1c34, 0xff9088, 0.6, {0x2a0a1c, 0x7a1030, 0xc01c3c}, Blood[1], false, 0x90e0d8}));

// The plaster is off, and shows the brick.
SPRITE(sprCellCrack, {.width = 30, .height = 40, .origin = {15, 20}, .frames = 3}, [](Picture& picture, int frame) {
    // Squeezed sideways, so the hole is taller than wide.
    auto at = [](double reach, double way) { return Point{15 + 0.7 * polar(reach, way).x, 20 + polar(reach, way).y}; };
    constexpr Colour rubble = 0x34304c;
    std::vector<Point> rim;
    // Eleven corners 33 degrees apart go once round. The frame enters into the scatter, which
    // gives each frame its own outline.
    for (int corner = 0; corner < 11; corner++)
        rim.push_back(at(6 + 6 * brush::scatter(corner, frame + 1), 33 * corner));
    Canvas canvas(picture);
    for (std::size_t corner = 1; corner < rim.size(); corner += 4)
        canvas.line(rim[corner], at(19, 33.0 * static_cast<double>(corner) + 14), gloom_line, 0.6);
    Scenery(picture).flat(rim, rubble);
    // Edges are found in this copy; in the picture itself, mortar painted a moment ago would pass
    // for the rim.
    const Picture hole = picture;
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            auto is_brick = [&](int off) { return hole.get(x + off, y + off) == rubble; };
            if (!is_brick(0)) continue;
            // Mortar on every fourth row, and upright joints 8 apart that shift by 4 with each
            // course, so the bricks overlap by half.
            if (y % 4 == 0 || (x + y / 4 * 4) % 8 == 0) picture.at(x, y) = gloom_line;
            // The upper left rim lies in shadow and the lower right one catches light.
            if (!is_brick(-1)) picture.at(x, y) = gloom_line;
            if (!is_brick(1)) picture.at(x, y) = Steel[3];
        }
});

}

OBJECT(HoldingCell, Instance).no_sprite().depth(sets::depth);

// Painted now, since she takes longer than a frame has time for.
void HoldingCell::created() {
    for (int look = 0; look < sprQueensShadow.frames; look++) sprQueensShadow.frame(look);
}

// Calling it again during a flash starts the flash afresh.
void HoldingCell::lightning() { flash = lightning_frames; }

void HoldingCell::struck(Point place) {
    place.x = std::min(place.x, bars - 24);  // iron holds, but not the plaster beside it
    // Blows to the ceiling or below the dado leave no crack but still swing the lamp.
    const bool on_bare_wall = place.y > shell.ceiling + 16 && place.y < shell.dado;
    // The same spot hit twice keeps one crack, so repeated blows do not make the list grow.
    if (on_bare_wall && std::ranges::find(cracks, place) == cracks.end()) cracks.push_back(place);
    // From 1 the swing goes to 15, 29 and then 40, where it stops.
    swing = std::min(swing + 14, 40.0);
}

void HoldingCell::step() {
    time++;
    if (playing(so_demonqueenchat)) last_word = time;
    // Counted down before the storm strikes again, so a new flash is drawn at its full length.
    if (flash > 0) flash--;
    if (mood == stormy && time % between_lightnings == 0) lightning();
    // A flash shows her at once; afterwards she fades to what haunted asks for, 0 or 1.
    shadow = flash > 0 ? 1 : approach(shadow, haunted, 0.015);
    // The swing dies down to a small rest and never to 0, and to a larger one in a storm.
    swing = smooth_approach(swing, mood == stormy ? 6 : 1, 0.01);
}

void HoldingCell::draw(Canvas& canvas) {
    // In the order of Mood, which serves as the index; a new mood needs its picture at the same
    // place.
    const Sprite* const pictures[] = {&sprCellMoonlit, &sprCellLamplit, &sprCellStormy, &sprCellBloodMoon};
    canvas.sprite(flash > 0 ? sprCellLightning : *pictures[mood], 0, 0, 0);
    // The mouth opens and shuts every 7 steps while she talks and for a moment after. Speaking
    // goes before blinking, which takes 8 steps in 230.
    const bool mouth_is_open = time - last_word < 8 && time % 14 < 7;
    const ShadowLook look = mouth_is_open ? speaks : time % 230 > 221 ? blinks : watches;
    if (shadow > 0) canvas.sprite(sprQueensShadow, look, 178, 112 + 2 * wave(time, 200), {.opacity = shadow});
    // The frame comes from the place, so a crack keeps its shape for as long as it is there.
    for (const Point& crack : cracks) canvas.sprite(sprCellCrack, crack.x + crack.y, crack.x, crack.y);
    if (mood == stormy)
        draw_rain(canvas);
    else
        draw_dust(canvas);
    draw_lamp(canvas);
}

// The wind blows it in, the same way as the light falls.
void HoldingCell::draw_rain(Canvas& canvas) const {
    // No drop is stored: its whole course follows from its number and the time.
    for (int drop = 0; drop < 46; drop++) {
        const Point from = window_middle + Point{38 * brush::scatter(drop, 1) - 20, 36 * brush::scatter(drop, 2) - 14};
        const double lean = 0.3 + 0.5 * brush::scatter(drop, 3), way = floor + 12 * brush::scatter(drop, 4) - from.y;
        // The 24 beyond the way to the floor are the time for the splash, after which the drop
        // starts again at the window.
        const double fallen = std::fmod(time * 4.5 + 400 * brush::scatter(drop, 5), way + 24);
        const double down = std::min(fallen, way);
        const Point at = from + Point{lean * down, down};
        if (fallen < way) {
            canvas.line(at, at - Point{lean * 6, 6}, Sea[1], 0.55);
            continue;
        }
        // The drop has landed, and two specks move apart from 1 to about 4 pixels.
        const double out = 1 + (fallen - way) / 7;
        for (double side : {-out, out}) canvas.point(at.x + side, at.y - 2, Sea[1], 0.7);
    }
}

void HoldingCell::draw_dust(Canvas& canvas) const {
    for (int mote = 0; mote < 22; mote++) {
        // Motes sink 112 rows from the middle of the window, along the slant of the light, and
        // begin again at the top just before reaching the floor.
        const double down = std::fmod(time * 0.06 + 112 * brush::scatter(mote, 1), 112);
        const double aside = 50 * brush::scatter(mote, 2) - 25 + 3 * wave(time + 40 * mote, 300);
        canvas.point(window_middle.x + slant * down + aside, window_middle.y + down, Cream,
                     0.4 + 0.3 * wave(time + 23 * mote, 130));
    }
}

void HoldingCell::draw_lamp(Canvas& canvas) const {
    const double angle = swing * wave(time, 64);
    // Taking off 90 makes the cord hang straight down when the angle is 0.
    const Point end = lamp_hook + polar(20, angle - 90);
    canvas.line(lamp_hook, end, Steel[4], 1, 2);
    // A broken lamp leaves its cord swinging.
    if (lamp_broken) return;
    canvas.sprite(sprPrisonLamp, mood == lamplit ? 0 : 1, end.x, end.y,
                  {.turn = angle, .tint = mood == lamplit ? White : Steel[2]});
}

class objTransition_1;
void holding_cell(RoomPlan& room) { holding_cell_with_floor(room, HoldingCell::floor); }

void holding_cell_with_floor(RoomPlan& room, double floor) {
    // This floor only bounds the room. The painting and the rain keep to HoldingCell::floor.
    sets::box_in(room, floor, HoldingCell::wall, room.width);
    room.place<HoldingCell>(0, 0).place<objTransition_1>(0, 0);
}
