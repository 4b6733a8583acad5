/*
 * Fills the gaps in a room's lowest row with cold water and sets floating platforms on it.
 * cold_water reads the finished tile map once and places one ColdWater for an unbroken run of open
 * columns. From then on a stretch looks after itself: step watches for the player going under and
 * makes the splash, while draw works out fins, depths and swell afresh from the frame counter, so
 * no animation state is stored. The platforms are boat objects placed at a fixed height just above
 * the surface, and a floe is the same object with another picture.
 */
#include "worlds/frost/water.h"

#include "art/figure.h"
#include "art/ground_plan.h"
#include "effects/chrome.h"
#include "physics/terrain.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "worlds/dunes/sea.h"

// Declared by name alone, since the code here only passes these two as template arguments.
class objBoat_InLevel;
class objPlayer1;

// y grows downwards, so a floe's top lies ten pixels above the surface.
constexpr double waterline = 210, floe_top = 200;

// Somebody lives there, so nobody takes it for water to swim in.
SPRITE(sprFin, {.width = 18, .height = 13, .origin = {9, 13}}, [](Figure& f, int) {
    f.flat({{2, 1}, {8, 3}, {13, 8}, {15, 13}, {4, 13}, {6, 7}}, Steel[3]).stroke({{3, 1}, {8, 4}, {12, 8}}, Steel[1]);
    f.outline(Colour{});
});

// One stretch from bank to bank, as wide as it is stretched.
class ColdWater : public Instance {
public:
    // Splashes on the frame he goes under, not for as long as he stays there. has_him remembers
    // the last frame's answer, and coming out clears it, so a second fall splashes again. With the
    // surface at 210, y = 220 is still dry and 221 counts as under.
    void step() override {
        // The lookup yields a plain Instance, or null when he is not in the room; the cast gives
        // access to his state and relies on objPlayer1 being an objEntity.
        const auto* player = static_cast<const objEntity*>(first(info<objPlayer1>));
        const bool under = player && player->y > waterline + 10 && player->x > x && player->x < box().right &&
                           player->state != objEntity::ledge_grab;  // from a floe he only hangs in it
        if (under && !has_him) splash(player->x, waterline, 1.5);
        has_him = under;
    }
    void draw(Canvas& canvas) override {
        // Only the part in view is drawn, with four pixels to spare on the left.
        const double left = std::max(x, canvas.view().left - 4), right = std::min(box().right, canvas.view().right);
        if (left >= right) return;
        const int time = game::frames_played();
        // The fins come first so that the bands and the swell cover their lower edge.
        fins(canvas, time);
        constexpr Colour depths[] = {0x24407c, 0x1c2c5c, 0x181c40, Ink};
        // Three bands four pixels high, then a deep one: y+2 to y+6, to y+10, to y+14, and the
        // last from there to y+40.
        for (int i = 0; i < 4; i++)
            canvas.box({left, y + 2 + 4 * i, right, y + (i < 3 ? 6 + 4 * i : 40)}, as_the_room_has_it(depths[i]));
        const Colour swell = as_the_room_has_it(Sea[3]), foam = as_the_room_has_it(Sea[1]);
        // Columns snap to multiples of four in the room, not in the view, or the swell would
        // shimmer while the view scrolls: a left edge of 97 or 98 starts at 96 either way.
        for (double at = std::floor(left / 4) * 4; at < right; at += 4) {
            // Two waves of different length run against each other, the 56 to the left and the 31
            // to the right, so the surface does not simply slide along.
            const double crest = y + whole(wave(at + time / 3.0, 56) + 0.7 * wave(at - time / 4.0, 31));
            canvas.box({at, crest, at + 4, y + 3}, swell);
            canvas.box({at, crest, at + 4, crest + 1}, foam);
            if (wave(at - time / 5.0, 47) > 0.7) canvas.box({at, y + 7, at + 4, y + 8}, swell);
        }
    }

private:
    bool has_him = false;

    // Splits the stretch into equal lanes of at most 240 pixels, one fin to a lane. A width of 500
    // gives three lanes, a reach of 71 pixels to either side of the middle and about 713 frames
    // for the round trip. Because the time grows with the reach, fins swim equally fast in narrow
    // and wide water.
    void fins(Canvas& canvas, int time) const {
        const int swimmers = whole(std::ceil(box().width() / 240));
        const double reach = box().width() / swimmers / 2 - 12, there_and_back = 10 * reach;
        // A single lane under 40 pixels wide leaves no room to swim, so it gets no fin.
        if (reach < 8) return;
        // A quarter of a period ahead, the wave has the sign of the present speed, so the fin
        // turns round at the ends of its lane.
        const double side = wave(time + there_and_back / 4, there_and_back) < 0 ? -1 : 1;
        for (int i = 0; i < swimmers; i++) {
            const double home = x + (2 * i + 1) * (reach + 12);
            canvas.sprite(*as_the_room_has_it(&sprFin), 0, home + reach * wave(time, there_and_back), y + 4, {side, 1});
        }
    }
};
OBJECT(ColdWater, Instance).box(0, 0, 16, 16).depth(-40);

void cold_water(RoomPlan& room) {
    const int lowest = room.tiles.rows - 1;
    // Walks the lowest row from left to right, measuring the open run that starts at this column.
    // A wall gives a width of 0 and places nothing.
    for (int left = 0; left < room.tiles.columns; left++) {
        int width = 0;
        while (left + width < room.tiles.columns && !is_wall(room.tiles.at(left + width, lowest))) width++;
        if (width > 0) room.place<ColdWater>(left * tile_size, waterline).stretched(width, 1);
        // Lands on the wall that ended the run, or past the last column, and the loop's own
        // increment then skips it. Open columns 5 to 11 give a width of 7, so left becomes 12 and
        // the search goes on at 13.
        left += width;
    }
}

SPRITE(sprFloe, {.width = 50, .height = 22, .origin = {1, 1}, .body = {1, 1, 49, 17}}, [](Figure& f, int) {
    f.flat({{1, 2}, {49, 2}, {48, 12}, {42, 20}, {9, 21}, {2, 13}}, Sea[2]);
    f.flat({{1, 2}, {15, 2}, {12, 20}, {9, 21}, {2, 13}}, Sea[1]).flat({{38, 2}, {49, 2}, {48, 12}, {40, 20}}, Sea[3]);
    f.stroke({{26, 6}, {29, 9}, {27, 13}}, Sea[3]).stroke({{18, 11}, {22, 7}}, Sea[1]);
    // The remainder varies the lumps of snow: x = 5, 10 and 15 give heights of 2.7, 2.1 and 1.5.
    for (int x = 5; x < 47; x += 5) f.ball({double(x), 3.5}, {3.5, 1.5 + x % 3 * 0.6}, ice[2]);
    f.dot({1, 1}, ice[1], 48, 2);
});

void soup_bowl(RoomPlan& room, int column) { room.place<objBoat_InLevel>(column * tile_size, floe_top); }

void floe(RoomPlan& room, int column) {
    soup_bowl(room, column);
    // Has to come after soup_bowl, because it changes the picture of what was just placed.
    room.set_up([](Instance& it) { it.sprite = &sprFloe; });
}
