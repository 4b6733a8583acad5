/*
 * Puts together what a land needs: objects for the letters of its maps, two sowings of grass, and
 * a function that paints a room's ground and what lies behind it. That function runs on the
 * finished plan, so the back walls set here by hand must be in the plan's backing before.
 */
#include "levels/land.h"

#include "art/filters.h"
#include "art/ground.h"
#include "effects/chrome.h"
#include "levels/grass.h"

class objSolidBlock;
class objSemiSolidBlock;
class objDirtSlopeLeft;
class objDirtSlopeRight;
class objPlayerSpawnPoint;
class objLadder;
class objSpringUp;
class objPlatformReverse;
class objBox;
class objBigChest;
class obj_vunt_piece1;
class objSushi;
class objSoul_fixed;

const Land Nowhere("Nowhere");

static Land::Ground paint(const RoomPlan& room, const WorldLook& look, std::span<const Stuff* const> own) {
    // A map may be smaller than its room, and must not go on into the rest.
    TileMap tiles = RoomPlan(room.name, *room.land).size(room.width, room.height).lay_over(room.tiles).tiles;
    // Both pictures hold a share of the plan, because their pieces may be asked for after this
    // function has returned.
    auto plan = std::make_shared<const GroundPlan>(tiles, look, room.backing, own);
    auto in_pieces = [&](auto draw) {
        return PiecedPicture([plan, draw](Picture& piece, int left, int top) {
            draw(piece, left, top, *plan);
            if (in_chrome()) piece = monochrome(piece);
        });
    };
    return {in_pieces(draw_terrain), in_pieces(draw_behind_terrain)};
}

// Who stands on the ground has his place in the middle of the tile, 8 pixels above the floor.
Land land(const char* name, const WorldLook& look, std::vector<const Stuff*> own) {
    Land land(name);
    // The signs 1 to 4 are there for every land, and each own stuff adds one: two of them make the
    // loop end with 6. More than five would run past the digit 9.
    for (char sign = '1'; sign < '5' + static_cast<int>(own.size()); sign++) land.letter<objSolidBlock>(sign);
    // The look is held by reference here and in the painter below, so it must outlive the land.
    // The own stuffs are copied.
    for (bool in_front : {false, true})
        land.behind<SownGrass>().backdrops.back().setup = [&look, in_front](Instance& grass) {
            static_cast<SownGrass&>(grass).stuff = look.stuff;
            static_cast<SownGrass&>(grass).in_front = in_front;
        };
    return land.ground([&look, own](const RoomPlan& room) { return paint(room, look, own); }, "Tiles_1")
        .letter<objSemiSolidBlock>('-')
        .letter<objSolidBlock>('#')
        .letter<objSemiSolidBlock>('=')
        .letter<objDirtSlopeRight>('/')
        .letter<objDirtSlopeLeft>('\\')
        .letter<objPlayerSpawnPoint>('P', 8, 16)
        .letter<objLadder>('L', 8, 0)
        .letter<objSpringUp>('^', 8, 8)
        .letter<objPlatformReverse>('%')
        .letter<objBox>('B', 8, 8)
        .letter<objBigChest>('C', 8, 8)
        .letter<obj_vunt_piece1>('p', 8, 8)
        .letter<objSushi>('S', 8, 8)
        .letter<objSoul_fixed>('*', 8, 8);
}

// The backing is made at the first call, in the size that the map has then; a later call adds to
// it and overwrites where they overlap. Both ends count: left 3 and right 5 fill three columns.
void wall_behind(RoomPlan& room, const Tiles& tiles, char stuff) {
    if (room.backing.columns == 0) room.backing = TileMap(room.tiles.columns, room.tiles.rows);
    for (int row = tiles.top; row <= tiles.bottom; row++)
        for (int column = tiles.left; column <= tiles.right; column++) room.backing.set(column, row, stuff);
}

void nothing_behind(RoomPlan& room, const Tiles& tiles) { wall_behind(room, tiles, open_air); }
