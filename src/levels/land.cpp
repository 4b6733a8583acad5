#include "levels/land.h"

#include "art/filters.h"
#include "art/ground.h"
#include "effects/chrome.h"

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

// Who stands on the ground has his place in the middle of the tile, 8 pixels above the floor.
Land land(const char* name, const WorldLook& look) {
    auto paint = [&look](Picture& into, const TileMap& map) {
        draw_ground(into, map, look);
        if (in_chrome()) into = monochrome(into);
    };
    return Land(name)
        .ground(paint, "Tiles_1")
        .letter<objSolidBlock>('#')
        .letter<objSemiSolidBlock>('=')
        .letter<objDirtSlopeRight>('/')
        .letter<objDirtSlopeLeft>('\\')
        .letter<objPlayerSpawnPoint>('P', 8, 16)
        .letter<objLadder>('L')
        .letter<objSpringUp>('^', 8, 8)
        .letter<objPlatformReverse>('%')
        .letter<objBox>('B', 8, 8)
        .letter<objBigChest>('C', 8, 8)
        .letter<obj_vunt_piece1>('p', 8, 8)
        .letter<objSushi>('S', 8, 8)
        .letter<objSoul_fixed>('*', 8, 8);
}
