// The way out of the station: four gates, eight windows, and behind them the day.
#include "runtime/canvas.h"
#include "story/endings/neutral/station.h"
#include "worlds/prison/arrest/lamplight.h"
#include "worlds/prison/cell/sets.h"
#include "worlds/prison/decor.h"

class objSheriffWalk_dummy;

constexpr int bay = 240, corridor_floor = 180;
// Forty beyond the fourth gate, which hangs at 4 * 240 = 960.
constexpr double way_out = 1000;

SPRITE(sprCorridorBay, {.width = bay, .height = 224}, [](Picture& picture, int) {
    Canvas canvas(picture);
    masonry(picture, {0, 0, bay, corridor_floor}, 24, 12);
    flagstones(picture, corridor_floor);
    canvas.box({0, 146, bay, corridor_floor}, station_green, 0.7);
    canvas.box({0, 144, bay, 147}, Mint[4]);
    canvas.box({0, 0, bay, 52}, Ink, 0.65);
    for (double y : {56, 64}) {
        canvas.box({0, y, bay, y + 5}, Steel[3]);
        canvas.box({0, y, bay, y + 1}, Steel[1]);
    }
    sets::furnish(picture, sprCellDoor, CellDoor::barred, {52, corridor_floor});
    sets::furnish(picture, sprCellDoor, CellDoor::open, {188, corridor_floor});
    sets::furnish(picture, sprOfficeThings, 4, {120, corridor_floor + 2});
    // The light goes over everything painted so far. The cord and the lamp are drawn after it and
    // keep their own colours.
    light_up(picture, 0x30365a, 0xffe8c0, [](int x, int y) { return 1.3 * sets::pool(x, y, {120, 160}, {140, 116}); });
    canvas.line({120, 52}, {120, 84}, Steel[4], 1, 2);
    canvas.sprite(sprPrisonLamp, 0, 120, 82);
});

// The frame number picks the notice directly, so the frame count and the list have to grow
// together.
SPRITE(sprCorridorSigns, {.width = 96, .height = 16, .origin = {48, 8}, .frames = 4}, [](Picture& picture, int frame) {
    constexpr const char* notices[] = {"NO RUNNING", "RETURN YOUR TRAY", "NEARLY THERE", "DO NOT COME AGAIN"};
    sets::sign(picture, notices[frame], {48, 7}, Sea[4], Bone[1]);
});

// The window by the bench showed the dawn. From here to the gate it grows into day.
constexpr int windows = 8;
SPRITE(sprCorridorWindow, {.width = 46, .height = 40, .origin = {23, 0}, .frames = windows},
       [](Picture& picture, int hour) {
           constexpr Colour dawn[] = {0x4c4c94, 0xb86c9c, 0xf8a890}, day[] = {0x6cb4e8, 0xb8e0f4, 0xfff0d0};
           // Runs from 0 at the first window to 1 at the last. Without the 1.0 this would be a
           // whole-number division, and the first seven would all give 0.
           const double late = hour / (windows - 1.0);
           for (int y = 0; y < 40; y++)
               for (int x = 0; x < 46; x++) {
                   // The arch. Above row 20 both distances count and the outline curves; from
                   // there down std::min holds the second at 0, so the sides run straight.
                   const double round = std::hypot((x - 22.5) / 20, std::min(0.0, (y - 20) / 17.0));
                   if (round > 1.12 || (y > 20 && std::abs(x - 22.5) > 22)) continue;
                   const bool frame = round > 0.95 || y > 36 || std::abs(x - 22.5) > 19;
                   Colour sky[3];
                   for (int band = 0; band < 3; band++) sky[band] = mix(dawn[band], day[band], late);
                   // Upright bars two pixels wide, one every nine: columns 7 and 8, 16 and 17, and
                   // so on. Rows 19 and 20 make the crossbar.
                   const bool bar = (x + 2) % 9 < 2 || (y > 18 && y < 21);
                   picture.at(x, y) = frame ? (y > 36 ? Steel[3] : Steel[4])
                                      : bar ? Colour(0x1c2034)
                                            : brush::shade(sky, y / 36.0, x, y);
               }
       });

// The end of the wall, cut through, and a door that stands open.
SPRITE(sprStationDoorstep, {.width = 26, .height = 224}, [](Picture& picture, int) {
    Canvas canvas(picture);
    masonry(picture, {0, 0, 18, corridor_floor}, 12, 8);
    canvas.box({0, 0, 18, 104}, 0x1c2034, 0.6);
    canvas.box({16, 0, 18, 104}, Cream, 0.6);
    canvas.box({0, 104, 18, 108}, Steel[3]);
    canvas.box({0, 108, 18, corridor_floor}, Cream, 0.4);
    canvas.box({0, corridor_floor, 18, 224}, 0xd8c8a4);  // a doorstep worn hollow
    for (double y : {corridor_floor + 0.0, corridor_floor + 9.0, corridor_floor + 24.0})
        canvas.box({0, y, 18, y + 1}, 0xa89478);
    canvas.box({18, 104, 25, 178}, Mint[4]);
    canvas.box({19, 104, 24, 178}, Mint[3]);
    canvas.box({19, 104, 20, 178}, Mint[2]);
    for (double y : {114, 166}) canvas.box({16, y, 22, y + 4}, Steel[2]);
});

// What the morning lays on the wall and the floor inside.
SPRITE(sprMorningLight, {.width = 230, .height = 224, .origin = {230, 0}}, [](Picture& picture, int) {
    for (int y = 60; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // The lit part of the wall begins lower the further in it lies: at row 108 by the
            // door, at row 176 when away is 200. The floor has no such edge.
            const double away = picture.width - x, edge = 108 + away * 0.34;
            const bool floor = y >= corridor_floor;
            if (y < edge && !floor) continue;
            const double light = (floor ? 0.75 : 0.5) * std::exp(-away / (floor ? 90 : 60)) *
                                 (floor ? 1 : std::min(1.0, (y - edge) / 12 + 0.3));
            // Cuts the light into steps, and the dither sends neighbouring pixels to different
            // ones, which breaks up the bands. By the door the floor gets 0.75 * 8, nearly 6
            // steps.
            const int step = whole(light * 8 + (dithers(x, y, 0.5) ? 0.3 : -0.3));
            if (step > 0) picture.at(x, y) = Colour::with_opacity(Cream.argb, std::min(step * 30, 255));
        }
});

// Paints the corridor from back to front: bays, windows with their light, signs and gates, and
// last the morning at the far end. It keeps no state; the gates are worked out afresh from where
// the walker stands.
class LastCorridor : public Instance {
public:
    void draw(Canvas& canvas) override {
        canvas.tiled(sprCorridorBay.frame(0), 0, 0, {}, false);
        const Instance* tom = first(info<objSheriffWalk_dummy>);
        for (int number = 0; number < windows; number++) draw_window(canvas, number);
        for (int number = 0; number < 4; number++) {
            canvas.sprite(sprCorridorSigns, number, bay * number + 120, 128);
            const double at = bay * (number + 1);
            // Follows his position, not a clock. The gate at 240 starts to lift once he is past
            // 150, is up 30 at 180 and full at 206. Should he turn back it comes down again, and
            // with nobody there it stays shut.
            draw_gate(canvas, at, tom ? std::clamp(tom->x + 90 - at, 0.0, 56.0) : 0);
        }
        draw_morning(canvas);
    }

private:
    static void draw_window(Canvas& canvas, int number) {
        // Two windows to a bay. The light is 0 for the first, about 0.28 for the fourth and 1 for
        // the last, so the first throws nothing on the floor.
        const double at = bay / 2 * number + 60, light = std::pow(number / (windows - 1.0), 1.5);
        const Colour colour = mix(Pink[2], Cream, light);
        for (double wide : {13.0, 17.0}) {  // what falls in through it, over wall and floor
            // Each beam is two triangles along a shared diagonal. The narrow beam lies within the
            // wide one, so the middle gets two layers and the rim one.
            const Point left{at - wide, 44}, right{at + wide, 44}, far_left{at + 44 - wide, 206},
                far_right{at + 58 + wide, 206};
            canvas.triangle(left, right, far_right, colour, 0.11 * light);
            canvas.triangle(left, far_right, far_left, colour, 0.11 * light);
        }
        canvas.sprite(sprCorridorWindow, number, at, 8);
    }
    static void draw_gate(Canvas& canvas, double at, double raised) {
        for (double bar = -9; bar <= 9; bar += 6) {
            const double foot = 192 + bar - raised;
            canvas.box({at + bar - 1, 110, at + bar + 2, foot}, Steel[4]);
            canvas.box({at + bar - 1, 110, at + bar, foot}, Steel[2]);
        }
        canvas.line({at - 10, 177 - raised}, {at + 10, 195 - raised}, Steel[3], 1, 2);
        // Painted over the bars, whose tops start at 110, so that they seem to slide up into it.
        // Fully raised, their feet are at 127 to 145 and still show.
        canvas.box({at - 14, 0, at + 15, 116}, 0x1c2034);
        canvas.box({at - 14, 0, at - 12, 116}, Steel[4]);
        const Colour signal = raised > 0 ? Leaf[1] : Blood[2];
        canvas.circle({at, 106}, 8, signal, 0.2);
        canvas.circle({at, 106}, 3, signal);
    }
    static void draw_morning(Canvas& canvas) {
        canvas.sprite(sprMorningLight, 0, way_out, 0);
        // The doorstep is laid over this afterwards, and its wall covers the seam on the left.
        canvas.part(sprPrisonGateByDay.frame(0), {264, 0, 352, 224}, way_out + 14, 0);
        canvas.sprite(sprStationDoorstep, 0, way_out, 0);
    }
};
OBJECT(LastCorridor, Instance).no_sprite().depth(sets::depth);
