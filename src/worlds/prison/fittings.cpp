// What is made to measure for a room: its light, pipes, notices and stretches of wall.
#include "art/fonts.h"
#include "effects/darkness.h"
#include "runtime/canvas.h"
#include "worlds/prison/decor.h"
#include "worlds/prison/land.h"

// Painted once, when it is first seen.
class Fitting : public Instance {
public:
    Box extent;
    std::function<void(Picture&)> paint;

    void draw(Canvas& canvas) override {
        if (!extent.meets(canvas.view())) return;
        // An empty picture means not yet painted. The view is tested first, so a fitting out of
        // sight costs no picture until somebody comes near.
        if (picture.width == 0) {
            picture = Picture(whole(extent.width()), whole(extent.height()));
            paint(picture);
        }
        canvas.picture(picture, extent.left, extent.top);
    }

private:
    Picture picture;
};
OBJECT(Fitting, Instance).no_sprite().rests();

static void fit(RoomPlan& room, const Box& extent, double depth, std::function<void(Picture&)> paint) {
    room.place<Fitting>(extent.left, extent.top, [=](Fitting& it) {
        it.extent = extent;
        it.depth = depth;
        it.paint = paint;
    });
}

static Point in_pixels(Point tile) { return Point(whole(tile.x * tile_size), whole(tile.y * tile_size)); }

static void cone_of_light(RoomPlan& room, double column, double top, double height, double spread, int brightest,
                          double depth) {
    const double x = whole(column * tile_size);
    const double half = whole(10 + spread * height);
    fit(room, {x - half, top, x + half, top + height}, depth, [=](Picture& cone) {
        for (int y = 0; y < cone.height; y++)
            for (int across = 0; across < cone.width; across++) {
                // Runs from 0 on the axis to 1 at the edge of the cone at this height, measured
                // from the middle of the pixel.
                const double out = std::abs(across + 0.5 - half) / (10 + spread * y);
                // Whole-number division makes steps of light: with a brightest of 100 each step
                // takes off 15. Every other pixel counts as four rows lower, which frays the
                // edges: in a cone 100 high, row 23 alternates between 100 and 85.
                const int strength = brightest - brightest * 3 / 20 * ((y + (across + y) % 2 * 4) * 4 / cone.height);
                if (out < 1) cone.at(across, y) = Colour::with_opacity(0xfff3c8, out < 0.75 ? strength : strength / 2);
            }
    });
}

void tube(RoomPlan& room, double column, double row, double floor_row) {
    cone_of_light(room, column, row * tile_size + 2, (floor_row - row) * tile_size - 2, 0.55, 100,
                  prison_decor_depth + 12);
    hang(room, sprPrisonTube, column, row);
}

void lamp(RoomPlan& room, double column, double row, double floor_row) {
    constexpr double bulb = 21;
    const double top = row * tile_size + bulb, height = floor_row * tile_size - top;
    cone_of_light(room, column, top, height, 0.4, 40, prison_decor_depth - 2);
    hang(room, sprPrisonLamp, column, row);
    // light() counts in tiles, hence the division. The light sits six tenths of the way down the
    // cone and grows with it: a height of 90 gives a size of 3.6.
    light(room, column, (top + height * 0.6) / tile_size, 1.6 + height / 45);
}

void pipe(RoomPlan& room, std::vector<Point> corners, const Ramp& paint, int thick) {
    constexpr int between_flanges = 56;
    const Ramp ramp = dimmed(paint, 0.4);
    // Each pair of neighbouring corners becomes a fitting of its own, so fewer than two corners
    // give no pipe. The two must share a row or a column, since a run that is not level is painted
    // as upright.
    for (std::size_t i = 1; i < corners.size(); i++) {
        const Point a = in_pixels(corners[i - 1]), b = in_pixels(corners[i]);
        const Box run{std::min(a.x, b.x), std::min(a.y, b.y), std::max(a.x, b.x), std::max(a.y, b.y)};
        // Growing the box gives the bare line its girth, 10 pixels for a thick of 8, and makes
        // runs overlap at the corners.
        fit(room, run.grown(thick / 2 + 1), prison_decor_depth + 10, [ramp, level = a.y == b.y](Picture& picture) {
            const int length = level ? picture.width : picture.height, girth = level ? picture.height : picture.width;
            for (int along = 0; along < length; along++) {
                const int joint = along % between_flanges;
                const bool flange = along < girth || along >= length - girth || joint < 3;
                // A flange takes the full girth; the pipe between flanges is a pixel narrower on
                // either side, as !flange counts as 1.
                for (int across = !flange; across < girth - !flange; across++) {
                    // With a girth of 10, pixel 2 gets tone 1, the others up to 5 tone 2, 6 and 7
                    // tone 3, 8 and 9 tone 4.
                    int tone = across == 2 ? 1 : across < girth / 2 + 1 ? 2 : across < girth - 2 ? 3 : 4;
                    if (along == girth || along == length - 1 || (joint == 3 && !flange)) tone = 4;
                    picture.at(level ? along : across, level ? across : along) = ramp[tone];
                }
            }
        });
    }
}

void notice(RoomPlan& room, const char* text, double column, double row, const Ramp& colours) {
    const Point middle = in_pixels({column, row});
    constexpr Point largest{56, 16};  // half of it; fonts cannot be asked before the game runs
    const Box extent{middle.x - largest.x, middle.y - largest.y, middle.x + largest.x, middle.y + largest.y};
    // Only the pointer to the text is kept until the painting, so the text must last that long, as
    // a literal does. With its margin the plate fits if the text measures at most 102 by 27.
    fit(room, extent, prison_decor_depth + 1, [=, ramp = far(dimmed(colours, 0.3))](Picture& picture) {
        const Letters letters{.font = &fontButtons, .colour = dimmed(Bone, 0.25)[1], .across = 0.5, .down = 0.5};
        const Size size = text_size(text, letters);
        const int width = whole(size.width) + 10, height = whole(size.height) + 5;
        {
            Figure f(picture);
            draw_plate(f, largest.x - width / 2, largest.y - height / 2, width, height,
                       {ramp[1], ramp[3], ramp[3], ramp[2]});
            f.outline(gloom_line);
        }
        Canvas(picture).text(text, largest.x, largest.y, letters);
    });
}

class WallStretch : public Instance {
public:
    Box extent;

    void draw(Canvas& canvas) override {
        if (!extent.meets(canvas.view())) return;
        for (double left = extent.left; left < extent.right;) {
            // The piece is cut by its place in the room, so the pattern does not depend on where
            // the stretch begins. With a sprite 64 wide and a left of 100, the first piece starts
            // at 36 and is at most 28 wide; the next starts at 0.
            const double from = std::fmod(left, sprite->width),
                         width = std::min(sprite->width - from, extent.right - left);
            canvas.part(sprite->frame(0), {from, extent.top, from + width, extent.bottom}, left, extent.top);
            left += width;
        }
    }
};
OBJECT(WallStretch, Instance).depth(prison_wall_depth - 1).rests();

void close_wall(RoomPlan& room, const Tiles& tiles, const Sprite& wall) {
    nothing_behind(room, tiles);
    // The last column and row of the tiles belong to the wall, hence the + 1.
    const Point from = in_pixels(Point(tiles.left, tiles.top)),
                to = in_pixels(Point(tiles.right + 1, tiles.bottom + 1));
    room.place<WallStretch>(0, 0, [from, to, &wall](WallStretch& it) {
        it.sprite = &wall;
        it.extent = {from.x, from.y, to.x, to.y};
    });
}

// ---- Night

class obj_light_2;
class obj_lightcontrol_2;

void light(RoomPlan& room, double column, double row, double size, double strength) {
    room.place<obj_light_2>(column * tile_size, row * tile_size).set_up([=](Instance& it) {
        // obj_light_2 is only declared here, so it is reached through Light; an object of another
        // kind would throw std::bad_cast.
        dynamic_cast<Light&>(it) = {size, strength};
    });
}

void night(RoomPlan& room, double left_of_the_day) {
    room.place<obj_lightcontrol_2>(0, 0);
    light(room, room.tiles.columns / 2.0, room.tiles.rows / 2.0, room.width / 12.0, left_of_the_day);
    // Looked up by name, so the compiler will not notice when one of these classes is renamed.
    for (const Type* him : {&type_named("objPlayer"), &type_named("Vessel"), &type_named("objCrawl")})
        glimmer(room, *him, {2.6, 0.6});
    glimmer(room, type_named("objPrisonAlarm"), {6, 0.7});
}
