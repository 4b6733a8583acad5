#include "rooms/lands.h"

#include "art/ground.h"

class objSolidBlock;
class objSemiSolidBlock;
class objDirtSlopeLeft;
class objDirtSlopeRight;

static Land common = Land("every land")
                         .letter<objSolidBlock>('#')
                         .letter<objSemiSolidBlock>('=')
                         .letter<objDirtSlopeRight>('/')
                         .letter<objDirtSlopeLeft>('\\');

const Land Nowhere = Land("Nowhere");

const Land Reef = Land("Zadave Vazu").includes(common).ground(
    [](Picture& into, const TileMap& map) { draw_ground(into, map, zadave_vazu); }, "Tiles_1");
