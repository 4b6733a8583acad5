/*
 * Supplies the solid ground of a chase, the creatures and hazards on it, and the letters by which
 * a room's map calls for them. chase_land ties a letter to each piece, and some pieces are
 * adjusted as they are placed. Crabs and forks find their limits by probing for tiles, so the base
 * class of a new piece decides whether it stops them: forks heed solids, crabs any tile. Workers
 * and `workerflip` are linked by nothing but the latter's existence.
 */
#include "worlds/picnic/chase/terrain.h"

#include "art/palette.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "state/pause.h"
#include "worlds/picnic/chase/pictures.h"

class objBlood;
class obj_Blood_GrassBlock_runCleanCode;
class obj_Blood_DirtSlopeRight;
class obj_Blood_DirtSlopeLeft;
class objVuntari_run_pink;

// ---- Pieces

OBJECT(objTile_run, Instance).depth(100);
OBJECT(objSolid_run, objTile_run).sprite(sprBlockMask_run);
OBJECT(objSemiSolid_run, objTile_run).sprite(sprPlatform_run);
OBJECT(objStoneBlock_run, objSolid_run).sprite(sprStoneBlock_run).rests();
OBJECT(objPlatform_run, objSemiSolid_run).rests();
KIND(objGrass_run, objSolid_run, sprGrassBlock_run, {});

// The range comes from the current sprite, so set that first.
void objTile_run::pick_a_frame() { frame = random_whole(0, sprite->frames - 1); }

void objStoneBlock_run::created() {
    mask = &sprBlockMask_run;
    pick_a_frame();

    // The deeper in a wall, the darker, so that its edges stand out.
    int cover = 0;
    while (cover < 3 && meets<objStoneBlock_run>(x, y - tile_size * (cover + 1))) cover++;
    // Probes one pixel to either side; a block with just one neighbour counts as an edge.
    const bool inside = meets<objStoneBlock_run>(x - 1, y) && meets<objStoneBlock_run>(x + 1, y);
    // Three blocks of cover give a share of 0.6 inside a wall but 0.18 at its edge. The random
    // part, up to 0.08, keeps equal blocks from looking flat.
    tint = mix(white, Lilac[3], (inside ? 0.2 : 0.06) * cover + random(0.08));
}

class objSlopeLeft_run : public objSolid_run {  // rises to the left
    void created() override { pick_a_frame(); }
};
OBJECT(objSlopeLeft_run, objSolid_run).sprite(sprSlopeLeft_run).rests();

// A block of turf that, when asked, takes the picture that fits those above and below it.
class objrunnertest : public objGrass_run {
public:
    // A fixed mask, so that changing the picture later does not change the shape others collide
    // with.
    void created() override { mask = &sprBlockMask_run; }
    // Looks just above and just below its box, so the neighbours must already stand when this is
    // asked.
    void pick_a_picture() {
        const bool up = meets<objGrass_run>(x, box().top - 1), down = meets<objGrass_run>(x, box().bottom);
        // One in a hundred of the blocks enclosed above and below has eyes, and this picture is
        // animated.
        if (up && down && percent_chance(1)) {
            sprite = &sprDirtBlockEyes_run;
            image_spd = 0.25;
        } else if (up) {
            sprite = down ? &sprDirtBlock_run : &sprDirtBlockFloat_run;
        } else {
            // Nothing above means grass on top; the floating kind is for a block with nothing
            // below either.
            sprite = down ? &sprGrassBlock_run : &sprGrassBlockFloat_run;
        }
        // Last, because the pictures may differ in their number of frames.
        pick_a_frame();
    }
};
OBJECT(objrunnertest, objGrass_run);

// The same pieces, under the picture of the ground that is painted for the whole room.
VARIANT(ChaseWall, objrunnertest, {}).hidden().rests();
VARIANT(ChaseBoard, objPlatform_run, {}).hidden().rests();
VARIANT(ChaseDescent, objSlopeLeft_run, {}).hidden().rests();
KIND(ChaseAscent, objSolid_run, sprSlopeRight_run, {}).hidden().rests();

// ---- Enemies

OBJECT(objEnemy_run, objEntity_run).depth(5);

// Forks, tines up. Like all entities they want to run to the right, so they need a wall there.
class objKillzone_run : public objEnemy_run {
public:
    // Without gravity they stay where they are placed, though they are entities.
    objKillzone_run() {
        invincible = true;
        grav = 0;
        image_spd = 0.2;
    }
    // Widens by a tile at a time until a solid touches the right side. The room's edge ends the
    // loop where there is no wall. It sees only solids that exist when it is called.
    void reach_the_wall() {
        while (!meets<objSolid_run>(x + 1, y) && box().right < room.width) stretch.x++;
    }
    // One picture a tile instead of one stretched wide. Each lags two frames behind its left
    // neighbour, so a ripple runs along the row; the frame can go below zero.
    void draw(Canvas& canvas) override {
        for (int i = 0; i < stretch.x; i++) canvas.sprite(*sprite, frame - 2 * i, x + i * tile_size, y);
    }
};
OBJECT(objKillzone_run, objEnemy_run).sprite(sprForks_run);

class objCrab_run : public objEnemy_run {
public:
    static constexpr double looks_ahead = 10;

    // With no gravity or vertical speed it keeps its height, and end_step has to keep it off
    // ledges.
    objCrab_run() {
        facing = choose({-1, 1});
        image_spd = 0.1;
        vx_max = 0.5;
        vy_max = grav = grav_slide = air_acc = 0;
        ground_acc = 0.05;
    }
    void end_step() override {
        objEntity_run::end_step();
        const int d = sign(vx);
        // Turns where no tile lies 10 pixels ahead underfoot, or where one blocks the next step.
        // The second probe is raised a pixel so that the floor is not taken for a wall.
        if (!meets<objTile_run>(x + looks_ahead * d, y + 1) || meets<objTile_run>(x + vx + d, y - 1)) {
            facing = -facing;
            // At rest `d` is 0 and the next probe is made on the spot. With the old speed it would
            // still look over the ledge and turn back again.
            vx = 0;
        }
        move_right = facing == 1;
        move_left = facing == -1;

        if (take_damage <= 0) return;
        hp -= take_damage;
        if (hp > 0) return;
        play(snd_damage);
        burst();
        destroy();
    }
    void destroyed() override { burst(); }

private:
    // Four kinds at 200 each make 800 instances for a single call.
    void burst() {
        for (const Type* drop : {&info<objBlood>, &info<obj_Blood_GrassBlock_runCleanCode>,
                                 &info<obj_Blood_DirtSlopeRight>, &info<obj_Blood_DirtSlopeLeft>})
            for (int i = 0; i < 200; i++) create(*drop, x, y).speed *= random(0.2, 1);  // or so many fly as one block
    }
};
OBJECT(objCrab_run, objEnemy_run).sprite(sprCrab_run);
STANDS_STILL(objCrab_run);

// ---- Beside the road

// Once the skull has passed this, the workers take to their heels.
VARIANT(workerflip, Instance, {}).box(0, 0, 16, 16).touches<objVuntari_run_pink, Instance>(&Instance::destroy);

class objWorker_run : public Instance {
public:
    void step() override {
        // In a room without a `workerflip` they run from their first step.
        if (!exists<workerflip>()) sprite = &sprWorker_run;
    }
};
OBJECT(objWorker_run, Instance).sprite(sprWorker_wave).depth(150);

class objFlash_run : public Instance {
public:
    // Starting above 1 holds the flash at full strength for the first two frames; it is gone after
    // about 22.
    void created() override { opacity = 1.1; }
    void end_step() override {
        opacity -= 0.05;
        if (opacity < 0) destroy();
    }
    void draw(Canvas& canvas) override { canvas.fill(tint, opacity); }
};
OBJECT(objFlash_run, Instance).no_sprite().depth(-1e5);

// ---- Lands

Land chase_land(const char* name, const WorldLook& look) {
    Land chase = land(name, look);
    // Drops the letters that came with `land`, so that the ones below are the whole alphabet of a
    // chase map.
    chase.legend.clear();
    for (char wall : {'#', '1', '2', '3', '4'}) chase.letter<ChaseWall>(wall);
    // The Chase pieces are hidden and leave the look to the painted ground, while 'S' and '_' show
    // pictures of their own. The crab's setting overrides the random direction from its
    // constructor.
    return chase.letter<ChaseBoard>('-')
        .letter<ChaseBoard>('=')
        .letter<ChaseAscent>('/')
        .letter<ChaseDescent>('\\')
        .letter<objStoneBlock_run>('S')
        .letter<objPlatform_run>('_')
        .letter<objCrab_run>('c', 8, 8, [](objCrab_run& crab) { crab.facing = -1; })  // so that a road can be learnt
        .letter<objKillzone_run>('x', 0, 0, [](objKillzone_run& forks) { forks.reach_the_wall(); });
}

// Floor to the left of the room, where runners start. It goes on until `from` is covered: with
// tiles of 16 and `from` at -40 it places -16, -32 and -48. From 0 upwards it places nothing.
void run_up(RoomPlan& room, int row, double from) {
    for (int x = -tile_size; x + tile_size > from; x -= tile_size) room.place<ChaseWall>(x, row * tile_size);
}
