/*
 * Moves blocks by whole pixels and takes along the entities that stand on them, are in their way
 * or hang from them. In each end step a moving block first lists its riders, then advances until
 * something stops it, and last shifts the riders by the way it really made. The list must be made
 * before the move, since it is measured from the old place. A rider with no room left is crushed
 * or sends everything back, and things stuck to a block follow it and die with it.
 */
#include "physics/terrain.h"

#include <utility>

#include "art/remains.h"
#include "effects/chrome.h"
#include "effects/effects.h"
#include "physics/pieces.h"
#include "runtime/chance.h"

class objPlatformReverse;
class objGroundHole;

// The ground's picture is painted for the whole room; these only say where its tiles are solid.
static const Sprite::Shape tile{.width = 16, .height = 16};
static void solid_tile(Picture& picture) { std::fill(picture.pixels.begin(), picture.pixels.end(), black); }
SPRITE(sprSolidTile, tile, [](Picture& picture, int) { solid_tile(picture); });
SPRITE(sprPlatformTile, {.width = 16, .height = 16, .body = {0, 0, 16, 6}},
       [](Picture& picture, int) { solid_tile(picture); });

// Rises by one pixel a pixel, to the right or to the left.
static auto slope(bool right) {
    return [right](Picture& picture, int) {
        for (int x = 0; x < 16; x++)
            for (int y = right ? 15 - x : x; y < 16; y++) picture.set(x, y, Earth[3]);  // seen when it breaks
    };
}
SPRITE(sprSlopeRightTile, {.width = 16, .height = 16, .exact = true}, slope(true));
SPRITE(sprSlopeLeftTile, {.width = 16, .height = 16, .exact = true}, slope(false));

SPRITE(sprBrownPiece, fragment_shape, fragments([](Figure& f) { f.block({0, 0}, {10, 8}, Earth); }, Earth));

OBJECT(objBlock, Instance);
OBJECT(objSolid, objBlock);
OBJECT(objSemiSolid, objBlock);
OBJECT(objSolidBlock, objSolid).sprite(sprSolidTile).hidden().rests();
OBJECT(objSemiSolidBlock, objSemiSolid).sprite(sprPlatformTile).hidden().rests();
OBJECT(objDirtSlopeLeft, objSolid).sprite(sprSlopeLeftTile).hidden().rests();
OBJECT(objDirtSlopeRight, objDirtSlopeLeft).sprite(sprSlopeRightTile).hidden().rests();
MARKER(objPlatformReverse);  // turns moving blocks round; all else passes through

// The same slopes under a picture of the room's own.
class objSlopeLeftInvis : public objSolid {
public:
    objSlopeLeftInvis() { piece_sprite = &sprBrownPiece; }
};
class objDirtRightInvis : public objSolid {};
OBJECT(objSlopeLeftInvis, objSolid).sprite(sprSlopeLeftTile).hidden().rests();
OBJECT(objDirtRightInvis, objSolid).sprite(sprSlopeRightTile).hidden().rests();

void objBlock::created() {
    sprite = as_the_room_has_it(sprite);
    animation_speed = 0;
    alarm[0] = 1;
}

// Placed tiles show any of their frames.
void objBlock::alarm0() {
    // The sprite is read only now, a frame after creation, so a change made in between still
    // counts.
    if (sprite) frame = random_whole(0, sprite->frames);  // the last is the first again
}

void objBlock::end_step() {
    collide_x = collide_y = false;
    if (hsp == 0 && vsp == 0) return;
    hsp = std::clamp(hsp, -hsp_max, hsp_max);
    vsp = std::clamp(vsp, -vsp_max, vsp_max);
    previous = place();
    cx += hsp;
    cy += vsp;
    int across = static_cast<int>(std::floor(cx)), down = static_cast<int>(std::floor(cy));
    // The rest below one pixel is kept for later: at 0.3 a frame the fourth frame reaches 1.2,
    // moves one pixel and keeps 0.2. Rounding down makes -0.3 move at once and keep 0.7.
    cx -= across;
    cy -= down;
    gather(across, down);

    auto blocked = [&](int dx, int dy) { return check_collision(dx, dy) || meets<objPlatformReverse>(x + dx, y + dy); };
    for (int s = sign(across); across != 0; across -= s) {
        if (blocked(s, 0)) {
            // The turned speed holds from the next frame on; what was left of this frame's way is
            // dropped.
            hsp = -hsp;
            collide_x = true;
            break;
        }
        x += s;
    }
    for (int s = sign(down); down != 0; down -= s) {
        if (blocked(0, s)) {
            vsp = -vsp;
            collide_y = true;
            break;
        }
        y += s;
    }
    carry();
}

void objBlock::gather(double dx, double dy) {
    Box reach = box();
    // One pixel above and below is searched even in a level move, or those who merely stand on the
    // block would be missed.
    reach.top += std::min(-1.0, dy);
    reach.bottom += std::max(1.0, dy);
    if (!semi_solid) {
        // Both sides shift, so a solid block finds whoever it will run into. A one-way platform
        // pushes nobody sideways.
        reach.left += dx;
        reach.right += dx;
    }
    on_top.clear();
    for (objEntity* rider : all_in<objEntity>(reach, this)) {
        if (spares && rider->is(*spares)) continue;
        // Only who stands on a platform rides it, not who is inside or below.
        if (!semi_solid || !overlaps_at(x, y + 1, *rider)) on_top.push_back(rider);
    }
    // Someone hanging from the edge may be outside the searched box. The search of the list keeps
    // him from being carried twice.
    for (objEntity& each : all<objEntity>()) {
        bool hangs = each.state == objEntity::ledge_grab && each.ledge_grab_block.is(this);
        if (hangs && std::find(on_top.begin(), on_top.end(), Ref<objEntity>(each)) == on_top.end())
            on_top.push_back(each);
    }
}

void objBlock::carry() {
    double dx = x - previous.x, dy = y - previous.y;
    bool halted = false;
    std::vector<std::pair<objEntity*, Point>> stood;
    for (std::size_t i = 0; i < on_top.size(); i++) {
        objEntity* rider = on_top[i].get();
        if (!rider) continue;
        // Noted before he is moved, so that a halt can undo the riders already carried.
        stood.emplace_back(rider, rider->place());
        auto free = [&](double by_x, double by_y) { return !rider->meets<objSolid>(rider->x + by_x, rider->y + by_y); };
        // The block already stands at its new place. The rider tries the whole way, then each
        // direction alone; if he fits only where he is, he is left behind. Lifted by 2 under a low
        // ceiling he fits nowhere, and counts as pinned.
        if (free(dx, dy)) {
            rider->x += dx;
            rider->y += dy;
        } else if (free(dx, 0)) {
            rider->x += dx;
        } else if (free(0, dy)) {
            rider->y += dy;
        } else if (!semi_solid && !free(0, 0)) {
            if (can_crush) {
                hit_flash(*rider);
                rider->destroy();
            } else {
                halted = true;
            }
        }
    }
    if (halted) {
        // The speed is kept, so the block tries again in the next frame. Stuck things have not
        // moved yet and need no way back.
        x = previous.x;
        y = previous.y;
        for (auto [rider, place] : stood) {
            rider->x = place.x;
            rider->y = place.y;
        }
        return;
    }
    for (const Ref<Instance>& it : stuck) {
        // Whoever is both stuck and a rider has had his move already.
        bool rides = std::any_of(on_top.begin(), on_top.end(), [&](auto& rider) { return rider.get() == it.get(); });
        if (!it || rides) continue;
        it->x += dx;
        it->y += dy;
    }
}

void objBlock::destroyed() {
    if (piece_sprite) scatter_pieces(*this, *piece_sprite);
    if (!visible) create<objGroundHole>(x, y);
    // The list is emptied first, so a destruction that leads back here finds nothing to destroy
    // twice.
    for (const Ref<Instance>& it : std::exchange(stuck, {}))
        if (it) it->destroy();
}

void objDirtSlopeLeft::created() {
    objBlock::created();
    // Only after the base has chosen the room's own sprite, so that the pieces match it.
    piece_sprite = sprite;
}

void destroy_block(objBlock& block) {
    if (block.breakable) block.destroy();
}
