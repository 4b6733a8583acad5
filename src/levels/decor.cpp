/*
 * Scenery is placed once and then drawn with a little movement. Growths are dropped onto the
 * ground below a given row and settled, which tries nearby spots until the outline fits or else
 * removes them; things that hang, sit on a wall or serve as landmarks skip that search. When
 * drawn, a picture looks up how it stirs, picks its frame by the clock and is shifted in bands by
 * the wind.
 */
#include "levels/decor.h"

#include <map>

#include "art/figure.h"
#include "art/ground_plan.h"
#include "effects/chrome.h"
#include "runtime/game.h"

// The two lengths share no factor, so their sum repeats only after 170 * 67 = 11390 frames.
constexpr double breeze = 170, gust = 67;  // frames for one swing of the two winds that add up
constexpr int furthest_aside = 2 * tile_size;

// ---- Moving

static std::map<const Sprite*, Stirring>& stirrings() {
    // A static inside the function is built at first use, so pictures can register even while
    // other globals are still being set up.
    static std::map<const Sprite*, Stirring> all;
    return all;
}

// The first entry for a picture wins: a second one changes nothing and returns false. The key is
// the address, so a copy of the sprite would not be found.
bool set_stirring(const Sprite& picture, const Stirring& how) { return stirrings().emplace(&picture, how).second; }

// Cuts a length into bands that are displaced alike, so that a bent picture is only a few cut-outs.
template <class Shift, class Draw>
static void in_bands(int length, Shift shift, Draw draw) {
    int from = 0, by = whole(shift(0));
    for (int at = 1; at <= length; at++) {
        // Past the end the shift is made to differ, which flushes the last band. Shifts of 0, 0,
        // 1, 1 give the bands 0 to 2 by 0 and 2 to 4 by 1.
        int next = at < length ? whole(shift(at)) : by + 1;
        if (next == by) continue;
        draw(from, at, by);
        from = at;
        by = next;
    }
}

void draw_stirring(Canvas& canvas, const Picture& picture, Point origin, Point place, const Stirring& how, int phase,
                   bool mirrored) {
    // Width and height are doubles so that the divisions below keep their fractions.
    const double side = mirrored ? -1 : 1, width = picture.width, height = picture.height;
    const double time = game::frames_played() + among(1000, phase, 0, 1);
    // A mirrored picture is drawn leftwards from its corner, so the origin is added instead of
    // taken away. Whole numbers keep the bands joined without gaps.
    const Point corner(whole(place.x - side * origin.x), whole(place.y - origin.y));
    const Look look{.xscale = side};
    if (how.billows > 0) {
        // The factor 4t(1 - t) is 0 at both sides and 1 in the middle, so the edges stay fixed; a
        // quarter of the way across it is 0.75. Time lags with x, which makes the wave travel.
        auto lift = [&](int x) { return how.billows * 4 * x / width * (1 - x / width) * wave(time - x / 2, 2 * gust); };
        in_bands(picture.width, lift, [&](double from, double to, int by) {
            canvas.part(picture, {from, 0, to, height}, corner.x + side * from, corner.y + by, look);
        });
        return;
    }
    const double wind = 0.7 * wave(time, breeze) + 0.3 * wave(time, gust);
    // Leaning grows with the square of the height, so the foot stays put: with leans 4 and full
    // wind the top moves by 4, the middle by 1. Swinging does the reverse and holds the top still.
    auto bend = [&](int y) {
        double up = 1 - y / height;
        return wind * (how.leans * up * up + how.swings * y / height);
    };
    in_bands(picture.height, bend, [&](double from, double to, int by) {
        canvas.part(picture, {0, from, width, to}, corner.x + by, corner.y + from, look);
    });
}

void draw_decor(Canvas& canvas, const Sprite& picture, int variant, Point place, int phase, bool mirrored) {
    // A full picture's size on all sides covers any origin and either direction; 8 more leaves
    // room for the sway.
    Box reach{place.x - picture.width, place.y - picture.height, place.x + picture.width, place.y + picture.height};
    if (!reach.grown(8).meets(canvas.view())) return;
    auto found = stirrings().find(&picture);
    const Stirring how = found == stirrings().end() ? Stirring{} : found->second;
    int beat = (game::frames_played() + among(1000, phase, 0, 2)) / how.pace;
    int pose = how.flickers ? among(how.poses, beat, phase, 3) : beat % how.poses;
    // Frames are stored pose by pose. With 12 frames in 3 poses there are 4 variants, and variant
    // 1 in pose 2 is frame 1 + 2 * 4 = 9.
    const Picture& shown = as_the_room_has_it(&picture)->frame(variant + pose * (picture.frames / how.poses));
    draw_stirring(canvas, shown, picture.origin, place, how, phase, mirrored);
}

void Decor::draw(Canvas& canvas) {
    // The phase comes from the starting place, so neighbours do not move in step and one thing
    // keeps its rhythm.
    if (sprite) draw_decor(canvas, *sprite, whole(frame), place(), whole(start.x + 7 * start.y), stretch.x < 0);
}
OBJECT(Decor, Instance).depth(behind_the_ground).rests();

// ---- Standing

double ground_at(const TileMap& map, double x, double under) {
    int column = tile_at(whole(std::floor(x))), inside = whole(std::floor(x)) - column * tile_size;
    for (int row = static_cast<int>(under); row < map.rows; row++) {
        char tile = map.at(column, row), above = map.at(column, row - 1);
        // Ground with a wall or slope on top is inside the earth and not a surface, so the search
        // goes on downwards.
        if (!is_ground(tile) || is_wall(above) || is_slope(above)) continue;
        // On a slope the height depends on the column: with tiles of 16, three columns in, '/'
        // lies 12 below the tile's top and '\\' lies 3 below.
        return row * tile_size + (tile == '/' ? tile_size - 1 - inside : tile == '\\' ? inside : 0);
    }
    // A value below the map means no ground was found; settle() turns it down.
    return map.rows * tile_size + 100;
}

// For each column of a picture, how high it reaches and whether it touches the ground.
struct Upright {
    int offset, height;
    bool foot;
};
static std::vector<Upright> uprights(const Picture& picture, Point origin, int side) {
    std::vector<Upright> all;
    for (int x = 0; x < picture.width; x++) {
        int top = 0;
        while (top < picture.height && picture.at(x, top).opacity() < 255) top++;
        int offset = x - whole(origin.x), floor = whole(origin.y);
        // Columns with nothing solid above the origin's row are left out. Mirroring maps offset 3
        // to -4, as pixel 0 becomes -1.
        if (top < floor)
            all.push_back({side > 0 ? offset : -1 - offset, floor - top, picture.get(x, floor - 1).opacity() > 0});
    }
    return all;
}

static bool fits(const std::vector<Upright>& shape, const TileMap& map, int x, int y) {
    return std::ranges::all_of(shape, [&](const Upright& it) {
        int column = tile_at(x + it.offset);
        // A foot may vanish behind a slope or a wall, but not stand on air.
        if (it.foot && !is_wall(map.at(column, tile_at(y))) && ground_at(map, x + it.offset, tile_at(y)) > y)
            return false;
        // A wall tile with open space right beneath it is an overhang that would cut through the
        // picture. A wall that continues down to the base is accepted.
        for (int row = tile_at(y - it.height); row + 1 <= tile_at(y - 1); row++)
            if (is_wall(map.at(column, row)) && !is_wall(map.at(column, row + 1))) return false;
        return true;
    });
}

void Decor::settle(const TileMap& map) {
    const std::vector<Upright> shape = uprights(sprite->frame(frame), sprite->origin, sign(stretch.x));
    // Spots are tried from the nearest outwards, right before left, and x stays unchanged until
    // one fits.
    for (int aside = 0; aside <= furthest_aside; aside++)
        for (int there : {whole(x) + aside, whole(x) - aside}) {
            // Starting half a tile higher also finds a slope that rises into the row above.
            double ground = ground_at(map, there, tile_at(whole(y) - tile_size / 2));
            if (std::abs(ground - y) >= tile_size || ground > map.rows * tile_size) continue;
            // On a slope it may sink by up to 4, which closes the gap under the downhill side; on
            // flat ground it may not sink at all.
            for (int sunk = 0; sunk <= 4; sunk++) {
                bool on_slope = is_slope(map.at(tile_at(there), tile_at(whole(ground))));
                if ((sunk > 0 && !on_slope) || !fits(shape, map, there, whole(ground) + sunk)) continue;
                x = there;
                y = ground + sunk;
                return;
            }
        }
    say_once(std::string(room.name) + " has no place for " + sprite->name + " near column " +
             std::to_string(tile_at(whole(x))) + ".");
    remove();
}

void decorate(RoomPlan& room, std::initializer_list<Growth> growths) {
    for (const Growth& it : growths) {
        double x = it.column * tile_size;
        room.place<Decor>(x, ground_at(room.tiles, x, it.under), [it, &room](Decor& decor) {
            decor.sprite = &it.picture;
            decor.frame = it.frame;
            decor.stretch.x = it.mirrored ? -1 : 1;
            // Settling comes last, since the outline depends on picture, frame and direction.
            decor.settle(room.tiles);
        });
    }
}

// Column and row may be fractions, and no ground is looked for, so the thing stays exactly where
// it is put.
static void put(RoomPlan& room, const Sprite& picture, Point tile, double frame, double depth) {
    room.place<Decor>(tile.x * tile_size, tile.y * tile_size, [=, &picture](Decor& decor) {
        decor.sprite = &picture;
        decor.frame = frame;
        decor.depth = depth;
    });
}

void hang(RoomPlan& room, const Sprite& picture, double column, double row, double frame) {
    put(room, picture, {column, row}, frame, behind_the_ground);
}

void on_the_wall(RoomPlan& room, const Sprite& picture, double column, double row, double frame) {
    // One less than the depth of the wall tiles draws it just in front of them.
    put(room, picture, {column, row}, frame, layer("Tiles_1") - 1);
}

void landmark(RoomPlan& room, const Sprite& picture, double column, double row, double frame) {
    put(room, picture, {column, row}, frame, behind_the_back_walls);
}
