/*
 * Turns letters on the room's tile map into drawn rails. lay_rails scans the tiles for the ram's
 * letter, widens from that cell to both sides until something would turn the ram, and places a
 * RamRail as long as the run. The rail then draws just the stretch of itself near the view.
 */
#include "worlds/frost/ram_rails.h"

#include "art/ground_plan.h"
#include "runtime/canvas.h"
#include "worlds/frost/tombs/furniture.h"

class objPlatformReverse;

constexpr Ramp iron = chilled(far(Steel), 0.4), brass = chilled(far(Gold), 0.45);

class RamRail : public Instance {
public:
    double length = 0;
    void draw(Canvas& canvas) override {
        const double from = std::max(x, canvas.view().left - 8), to = std::min(x + length, canvas.view().right + 8);
        if (to < from) return;
        canvas.box({from, y - 3, to, y - 2}, iron[2]);
        canvas.box({from, y - 2, to, y + 2}, iron[3]);
        // Teeth sit on multiples of 8 in the room, not at the clipped edge, so they hold still
        // while the view moves: from = 13 puts the first at 16.
        for (double tooth = std::ceil(from / 8) * 8; tooth < to; tooth += 8)
            canvas.box({tooth + 2, y + 2, tooth + 6, y + 4}, iron[3]);
        for (double end : {x, x + length - 5}) {
            canvas.box({end, y - 7, end + 5, y + 8}, brass[3]);
            canvas.box({end, y - 7, end + 2, y + 7}, brass[1]);
        }
    }
};
OBJECT(RamRail, Instance).no_sprite().depth(behind_the_ground + 10);

void lay_rails(RoomPlan& room, char ram) {
    for (int row = 0; row < room.tiles.rows; row++)
        for (int column = 0; column < room.tiles.columns; column++) {
            if (room.tiles.at(column, row) != ram) continue;
            auto turns_at = [&](int at) {  // it passes boards
                const char tile = room.tiles.at(at, row);
                auto marks_it = [&](const Placement& it) {
                    return it.type == &info<objPlatformReverse> && it.x == at * tile_size && it.y == row * tile_size;
                };
                return is_wall(tile) || tile == '%' || std::ranges::any_of(room.placements, marks_it);
            };
            int left = column, right = column;
            while (!turns_at(left - 1)) left--;
            while (!turns_at(right)) right++;
            // left is the last cell still free and right the first that turns him, so walls at 3
            // and 9 give 4 and 9: five tiles.
            room.place<RamRail>(left * tile_size, (row + 1) * tile_size,
                                [=](RamRail& rail) { rail.length = (right - left) * tile_size; });
        }
}
