/*
 * Paints the backdrop of a room and walls it in for play. empty_room() draws the bare shell in
 * perspective, prop(), furnish() and sign() put things into it, and light() then multiplies what
 * is there by gloom and lamps. So whatever is added to the picture after light() stays unlit.
 * box_in() is separate from the painting and places the solid blocks.
 */
#include "worlds/prison/cell/sets.h"

#include "art/fonts.h"
#include "art/sky.h"
#include "runtime/canvas.h"
#include "worlds/prison/decor.h"

// Declared outside the namespace on purpose of lookup: inside it, the name would mean a different
// class, sets::objSolidBlock.
class objSolidBlock;

namespace sets {

constexpr int view_width = 352, view_height = 224, view_middle = view_width / 2;

static Colour darker(Colour colour, double share) { return mix(colour, gloom_line, share); }

// The height counts downward from the top of the view, so the paint covers the part below the
// dado. The order of the returns decides what wins: skirting, then the line on the dado, then
// joints, then the bricks.
static Colour masonry(const Shell& shell, int along, int height) {
    constexpr int long_side = 24, course_height = 12;
    // Odd courses are shifted by half a brick: at along = 5 the first course is 5 into its brick,
    // the next one 17.
    const int course = height / course_height, shifted = along + course % 2 * long_side / 2;
    const int across = shifted % long_side, down = height % course_height;
    const double wear = brush::lumps(along / 11.0, height / 7.0, 3);
    // Where the wear reaches 0.84 the paint has come off and stone shows.
    const bool painted = height >= shell.dado && wear < 0.84;
    Colour colour = darker(painted ? shell.paint : shell.stone, 0.13 * brush::scatter(shifted / long_side, course + 1));
    if (height >= shell.floor - 5) return darker(shell.paint, height == shell.floor - 5 ? 0.3 : 0.55);
    if (painted && height < shell.dado + 3) return darker(shell.paint, 0.35);
    if (across == 0 || down == 0) return darker(colour, painted ? 0.16 : 0.27);
    if (down == 1 && across < 17) return mix(colour, White, 0.08);
    return wear < 0.16 && (along + height) % 2 ? darker(colour, 0.1) : colour;
}

Picture empty_room(const Shell& shell) {
    Picture picture(view_width, view_height);
    const double horizon = shell.horizon();
    for (int y = 0; y < view_height; y++) {
        // 0 at the horizon and 1 where the back wall meets the floor or ceiling; beyond 1 the
        // surface comes toward us. `side` is the same measure across, and the larger of the two
        // tells which surface a pixel is on.
        const double level = (y - horizon) / ((y > horizon ? shell.floor : shell.ceiling) - horizon);
        auto row = [&](int line) { return whole(9 / shell.nearness(line)); };
        for (int x = 0; x < view_width; x++) {
            const double off = x - view_middle;
            const double side = off / ((off < 0 ? shell.left : shell.right) - view_middle);
            Colour& pixel = picture.at(x, y);
            if (level < 1 && side <= 1) {
                pixel = masonry(shell, x, y);
            } else if (side > level) {
                // Dividing by `side` brings a point back to its height on the far corner, so
                // courses meet there: at side 2, a point 40 below the horizon takes the masonry 20
                // below it.
                pixel = darker(masonry(shell, whole(330 / side), whole(horizon + (y - horizon) / side)), 0.3);
            } else if (y > horizon) {
                // Tiles are 22 wide at the back wall and 44 at level 2. Adding 20 keeps the column
                // positive, for the parity below.
                auto column = [&](int step) { return whole((off + step) / level / 22 + 20); };
                pixel = darker(shell.tiles, (column(0) + row(y)) % 2 ? 0.17 : 0);
                if (column(0) != column(1) || row(y) != row(y + 1)) pixel = darker(shell.tiles, 0.32);
            } else {
                const bool joist = whole(off / level + 400) % 44 < 9;
                pixel = darker(shell.stone, joist ? 0.45 : 0.62);
            }
        }
    }
    return picture;
}

void prop(Picture& picture, const Box& area, const std::function<void(Figure&)>& draw) {
    // Drawn on an empty picture first, so that the outline follows the prop's own edge and not the
    // room behind it.
    Picture alone(whole(area.width()), whole(area.height()));
    {
        Figure f(alone);
        f.group({.at = {-area.left, -area.top}}, [&] { draw(f); });
        f.outline(gloom_line);
    }
    Canvas(picture).picture(alone, area.left, area.top);
}

// The prison's decor is dimmed already, and the night is still to come.
void furnish(Picture& picture, const Sprite& decor, int variant, Point place) {
    Canvas canvas(picture);
    canvas.sprite(decor, variant, place.x, place.y);
    // Adds 60 percent of the decor to itself: a channel of 100 comes to about 160.
    canvas.sprite(decor, variant, place.x, place.y, {.opacity = 0.6, .blend = Blend::add});
}

void sign(Picture& picture, const char* text, Point middle, Colour plate, Colour colour) {
    const Letters letters{.font = &fontButtons, .colour = colour, .across = 0.5, .down = 0.5};
    const Size size = text_size(text, letters);
    // Whole half-sizes keep the plate even around its middle: text of 40 by 10 gets a plate of 48
    // by 14.
    const double across = whole(size.width / 2) + 4, down = whole(size.height / 2) + 2;
    const Box box{middle.x - across, middle.y - down, middle.x + across, middle.y + down};
    Canvas canvas(picture);
    canvas.box(box.moved(1, 2), gloom_line, 0.35);
    canvas.box(box, plate);
    canvas.frame(box, darker(plate, 0.4));
    canvas.text(text, middle.x, middle.y, letters);
}

void light(Picture& picture, Colour gloom, const std::vector<Lamp>& lamps) {
    constexpr double bands = 5;
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            Colour& pixel = picture.at(x, y);
            if (pixel.opacity() == 0) continue;
            double red = gloom.red(), green = gloom.green(), blue = gloom.blue();
            for (const Lamp& lamp : lamps) {
                // Light falls in five bands, and the middle third of each is dithered into the
                // next. A reach of 0.5 gives 2.5: band 2, with a dither share of 0.5.
                const double reach = lamp.reach(x, y) * bands;
                if (reach <= 0) continue;
                const int band = static_cast<int>(reach);
                const double share = lamp.power * (band + dithers(x, y, (reach - band) * 3 - 1)) / bands;
                red += lamp.colour.red() * share;
                green += lamp.colour.green() * share;
                blue += lamp.colour.blue() * share;
            }
            // The light may add up to more than 255 and then brightens: 100 under 300 becomes 117,
            // under 60 it becomes 23.
            auto lit = [](int own, double by) { return std::min(255, static_cast<int>(own * by / 255)); };
            pixel = rgb(lit(pixel.red(), red), lit(pixel.green(), green), lit(pixel.blue(), blue));
        }
}

double pool(int x, int y, Point middle, Radius radius) {
    const double across = (x - middle.x) / radius.first, down = (y - middle.y) / radius.second;
    const double squared = across * across + down * down;
    return squared < 1 ? 1 - std::sqrt(squared) : 0;
}

// The beam is 8 to either side at the bulb and widens downward as far as the floor, where a flat
// pool takes over. The pool is at full strength out to 0.6 of its radius, because of the factor
// 2.5.
double cone(int x, int y, Point bulb, double spread, const Shell& shell) {
    const double half = 8 + spread * (std::min(y, shell.floor) - bulb.y);
    if (y >= shell.floor) return std::min(1.0, 2.5 * pool(x, y, {bulb.x, shell.floor + 7.0}, {half + 8, 17}));
    const double halo = 0.6 * pool(x, y, bulb, 40);
    if (y < bulb.y) return halo;
    return std::max(halo, std::clamp((half - std::abs(x - bulb.x)) / 9, 0.0, 1.0) * (1 - (y - bulb.y) / 280));
}

// The floor row runs one tile past both sides, which closes the corners. The walls go up beyond
// the top row, which lies just above the view, whatever ceiling has been painted.
void box_in(RoomPlan& room, double floor, double left, double right) {
    for (double x = left - tile_size; x <= right; x += tile_size) room.place<objSolidBlock>(x, floor);
    for (double y = floor - tile_size; y > -3 * tile_size; y -= tile_size)
        room.place<objSolidBlock>(left - tile_size, y).place<objSolidBlock>(right, y);
    for (double x = left; x < right; x += tile_size) room.place<objSolidBlock>(x, -tile_size);
}

}
