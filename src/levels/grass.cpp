/*
 * Decides at room start which ground tiles carry a sprig, and afterwards only draws them, stirring
 * in the wind. Whether, where and what grows is computed from column and row. Two of these run
 * over the same tiles and split the harvest by in_front: the low sprigs go before the players, the
 * tall ones behind the ground.
 */
#include "levels/grass.h"

#include "art/ground_plan.h"
#include "effects/chrome.h"
#include "levels/decor.h"

class objItem;
class objPlayerSpawnPoint;

constexpr double kept_clear = 2 * tile_size;  // round spawns and pickups
constexpr Stirring in_the_wind{.leans = 1.6};

// The pixels run row by row, so the index of the first opaque one divided by the width counts the
// empty rows on top: index 35 at width 8 gives 4. A wholly transparent picture has height 0.
static int height_of(const Picture& picture) {
    auto first = std::ranges::find_if(picture.pixels, &Colour::opacity);
    return picture.height - static_cast<int>(first - picture.pixels.begin()) / picture.width;
}

void SownGrass::room_start() {
    if (!stuff || !stuff->sprigs) return;
    picture = as_the_room_has_it(stuff->sprigs);
    depth = in_front ? before_the_players : behind_the_ground - 1;

    // Pickups may still fall, so the ground under them counts as theirs.
    const TileMap& map = room.plan->tiles;
    std::vector<Point> taken;
    for (const Type* kind : {&info<objItem>, &info<objPlayerSpawnPoint>})
        for (Instance& it : all(*kind)) taken.push_back({it.x, ground_at(map, it.x, tile_at(whole(it.y) - 1))});

    // Columns outside and rows inside leave the sprigs sorted by x, which the binary search in
    // draw needs. The offset must stay smaller than a tile for that.
    for (int column = 0; column < map.columns; column++)
        for (int row = 1; row < map.rows; row++) {
            char above = map.at(column, row - 1);
            if (map.at(column, row) != '#' || is_ground(above) || among(100, column, row, 51) >= stuff->sown) continue;
            Sprig sprig{Point(column * tile_size + 5 + among(7, column, row, 52), row * tile_size),
                        among(picture->frames, column, row, 53)};
            bool low = height_of(picture->frame(sprig.kind)) <= tallest_in_front;
            auto crowds = [&](Point it) { return distance(it, sprig.place) < kept_clear; };
            if (low == in_front && std::ranges::none_of(taken, crowds)) sprigs.push_back(sprig);
        }
}

void SownGrass::draw(Canvas& canvas) {
    const Box seen = canvas.view().grown(tile_size);
    auto it = std::ranges::lower_bound(sprigs, seen.left, {}, [](const Sprig& sprig) { return sprig.place.x; });
    for (; it != sprigs.end() && it->place.x < seen.right; ++it) {
        int x = whole(it->place.x), y = whole(it->place.y);
        if (!seen.contains(it->place) || !room.ground.get(x, y + 2).opacity()) continue;  // or blown away
        draw_stirring(canvas, picture->frame(it->kind), picture->origin, it->place, in_the_wind, x + y);
    }
}
OBJECT(SownGrass, Instance).no_sprite();
