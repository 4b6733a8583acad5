// Where characters move differently: fast and slow zones, ice, and snow that only looks cold.
#include "art/figure.h"
#include "art/filters.h"
#include "effects/chrome.h"
#include "physics/ice.h"

class objEnemy;
class objPlayer1;

// ---- Zones. Placed and stretched over the place where they hold.

class objZone : public Instance {
public:
    double acc_factor = 1, frict_factor = 1, move_factor = 1, grav_factor = 1, jump_factor = 1;

    void end_step() override {
        // The factors are written over, not multiplied, so where zones overlap the last to run
        // decides. A zone also writes the ones it leaves at 1: the jump zone sets the others back
        // to normal.
        for (objEntity* it : all_met<objEntity>(x, y)) {
            it->acc_factor = acc_factor;
            it->frict_factor = frict_factor;
            it->move_factor = move_factor;
            it->grav_factor = grav_factor;
            it->jump_factor = jump_factor;
        }
    }
};
class objFastZone : public objZone {
public:
    // Gravity and jump stay at 1, so only movement along the ground is doubled, not the height of
    // a jump.
    objFastZone() { acc_factor = frict_factor = move_factor = 2; }
};
class objSlowmoZone : public objZone {
public:
    objSlowmoZone() { acc_factor = frict_factor = move_factor = 0.5; }
};
class objSuperJumpZone : public objZone {
public:
    objSuperJumpZone() { jump_factor = 3; }
};

OBJECT(objZone, Instance).box(0, 0, 16, 16).hidden();
OBJECT(objFastZone, objZone);
OBJECT(objSlowmoZone, objZone);
OBJECT(objSuperJumpZone, objZone);

// ---- Ice. The blocks rest like any wall; one watcher a room looks who stands on them.

class IceWatch : public Instance {
public:
    void end_step() override;
};
OBJECT(IceWatch, Instance).no_sprite();

void SlipperyBlock::created() {
    objSolid::created();
    // The first slippery block of a room brings the watcher, and the others find it there.
    if (!exists<IceWatch>()) create<IceWatch>(0, 0);
}

void IceWatch::end_step() {
    // Rows are applied in order, and a later one overwrites an earlier one for a walker who
    // touches both kinds. On the second kind only enemies and the player slip, and he keeps more
    // grip than they do: half of his acceleration instead of a quarter.
    static const struct {
        const Type &ice, &walker;
        double frict_factor, acc_factor;
    } grips[] = {{info<objIceBlock>, info<objEntity>, 0.2, 0.25},
                 {info<objIceBlock_2_1>, info<objEnemy>, 0.2, 0.25},
                 {info<objIceBlock_2_1>, info<objPlayer1>, 0.3, 0.5}};
    for (auto& grip : grips) {
        for (Instance& walker : all(grip.walker)) {
            // One pixel lower is where the ground is; at his own place a standing walker would not
            // touch it.
            if (!first_met(grip.ice, walker, walker.x, walker.y + 1)) continue;
            static_cast<objEntity&>(walker).frict_factor = grip.frict_factor;
            static_cast<objEntity&>(walker).acc_factor = grip.acc_factor;
        }
    }
}

// Ice cubes, some with a lost thing in them.
SPRITE(sprIceBlock, {.width = 16, .height = 16, .frames = 8}, [](Figure& f, int frame) {
    f.dot({0, 0}, ice[3], 16, 16).dot({0, 0}, ice[2], 1, 15).dot({15, 1}, ice[4], 1, 15).dot({1, 15}, ice[4], 15);
    f.dot({0, 0}, ice[1], 16, 2).dot({2, 2}, ice[2], 5).dot({10, 2}, ice[2], 3);
    // Counting starts at 1, so frame 0 has no extra drawing. Frames 6 and 7 match none of the
    // lines below either, which leaves three plain cubes among the eight that a placed block picks
    // from.
    enum { crack = 1, scratch, boot, fish, letter };
    if (frame == crack) f.stroke({{11, 4}, {9, 8}, {12, 11}, {11, 14}}, ice[4]);
    if (frame == scratch) f.stroke({{3, 12}, {11, 4}}, ice[2]);
    if (frame == boot) f.dot({5, 5}, Wood[3], 3, 6).dot({5, 9}, Wood[3], 7, 3).dot({5, 5}, Wood[2], 1, 6);
    if (frame == fish) f.ball({7, 9}, {4, 2.5}, Ember).flat({{10, 9}, {14, 6}, {14, 12}}, Ember[2]).dot({5, 8}, Ink);
    if (frame == letter) f.dot({4, 6}, Bone[1], 9, 6).stroke({{4, 6}, {8, 9}, {12, 6}}, Bone[3]).dot({8, 9}, Blood[2]);
    f.stroke({{3, 8}, {6, 5}}, ice[1]).dot({3, 10}, ice[1]).outline({});
});
MONOCHROME(sprIceBlock_mono, sprIceBlock);
OBJECT(SlipperyBlock, objSolid).sprite(sprIceBlock).rests();
OBJECT(objIceBlock, SlipperyBlock).rests();
OBJECT(objIceBlock_2_1, SlipperyBlock).rests();
// It has the same picture, but is a plain solid: it calls no watcher and no row of grips names it,
// so nobody slips on it.
OBJECT(objIceBlock_2, objSolid).sprite(sprIceBlock).rests();

// ---- Snow on the ground: no colder and no slower, but it flies up when somebody lands in it

static auto drift(std::initializer_list<Point> heaps) {
    // The heaps are copied, because the list passed in ends with the call while the painter is
    // kept and used later.
    return [heaps = std::vector<Point>(heaps)](Figure& f, int) {
        // The centre lies on the bottom edge, so only the upper half shows. A height of 4 makes a
        // mound that reaches 10 to each side.
        for (auto [x, height] : heaps) f.ball({x, 16}, {height * 2.5, height}, ice, 0);
        f.outline({});
    };
}
// Only the lowest six pixels can be touched, as high as the tallest heap.
static constexpr Sprite::Shape patch{.width = 48, .height = 16, .body = {2, 10, 46, 16}};
SPRITE(spricepatch1, patch, drift({{10, 3}, {37, 4}, {24, 5}}));
SPRITE(spricepatch2, patch, drift({{12, 4}, {30, 3}, {39, 3}}));
SPRITE(spricepatch3, patch, drift({{14, 5}, {28, 6}, {39, 3}}));
SPRITE(spricepatch4, patch, drift({{9, 3}, {18, 4}, {34, 5}}));
MONOCHROME(spricepatch3_mono, spricepatch3);
MONOCHROME(spricepatch4_mono, spricepatch4);

class SnowPatch : public Instance {
public:
    void created() override { sprite = as_the_room_has_it(sprite); }
};
OBJECT(SnowPatch, Instance).rests();
KIND(objicepatch1, SnowPatch, spricepatch1, {}).rests();
KIND(objicepatch2, SnowPatch, spricepatch2, {}).rests();
KIND(objicepatch3, SnowPatch, spricepatch3, {}).rests();
KIND(objicepatch4, SnowPatch, spricepatch4, {}).rests();
