// The third trial: he swims through a cardboard universe, and the cube comes toward him in a shower of rocks.
#include "effects/effects.h"
#include "levels/level.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "player/player.h"
#include "runtime/chance.h"
#include "runtime/sound.h"
#include "state/room_names.h"
#include "worlds/trials/cube.h"
#include "worlds/trials/studio.h"

// The room barely has a floor: past seven tiles there is only fire below and water to swim in,
// while rocks drift in from the right. The functions named after things in the sky draw them on
// strings into the backcloth, and universe() fills the room with water, ice, fire and rocks. Each
// rock moves by itself at one pixel a step, so the places in the list also decide when it arrives.
// A rock breaks on the player it hurts, and his death fails the trial.
class objSquare_opt_illusion;
class obj_light_spawner4;
class obj_light_spawner3;
class obj_light_spawner2;
class obj_light_spawner;
class obj_dot_bg_spawn2;
class objIceBlock_2;
class objWaterInvis;
class obj_demoncube_door;
class obj_demonbar_space;

// ---- Rocks

SPRITE(spr_spacerock, {.width = 30, .height = 30, .origin = {15, 15}, .body = {6, 6, 24, 24}}, [](Figure& f, int) {
    f.form({{15, 1, cusp},
            {20, 6},
            {27, 7, cusp},
            {25, 14},
            {28, 21, cusp},
            {21, 23},
            {16, 29, cusp},
            {11, 24},
            {3, 23, cusp},
            {5, 16},
            {2, 9, cusp},
            {9, 7}},
           Earth);
    f.ball({11, 12}, 3, Earth[4]).ball({19, 19}, 2.2, Earth[4]).ring({11, 12}, 3.5, Earth[1], 230, 380);
    f.stroke({{17, 7}, {17, 12}, {21, 14}}, Ember[1]).stroke({{8, 20}, {13, 19}, {15, 24}}, Ember[1]);
});
SPRITE(sprDemonicMeteor_pieces, {.width = 8, .height = 8, .origin = {4, 4}, .frames = 6}, [](Figure& f, int frame) {
    f.group({.at = {4, 4}, .tilt = 50.0 * frame}, [&] {
        f.block({0, 0}, {2.5, 1.3 + frame % 2}, frame < 5 ? Earth : Ember);
    });
});

class obj_spacerock : public StageProp {
public:
    // Drawn anew for each rock. At 0.2 a step a full turn takes 1800 steps.
    int spin_direction = choose({-1, 1});
    double spin_speed = 0.2;
    obj_spacerock() {
        damage = 1;
        knockback = y_bounce = 0;
        animation_speed = 0;
    }
    void created() override {
        StageProp::created();
        move(1, 180);
    }
    void step() override { turn += spin_speed * spin_direction; }
    void touch(objPlayer& player) override {
        // The base deals with the hit first, while the rock still exists; destroying it afterwards
        // means that one rock can hurt only once.
        StageProp::touch(player);
        destroy();
    }
    // Pieces, dust and sound belong here and not in touch(), so that the rock breaks in the same
    // way whatever destroys it.
    void destroyed() override {
        break_apart<objEnemyPiece>(*this, sprDemonicMeteor_pieces, 30);
        dust_puff(x, y);
        play(snd_iceblow);
    }
};
OBJECT(obj_spacerock, StageProp).sprite(spr_spacerock);

// ---- The set: nobody has hidden the strings

constexpr Colour night = 0x141c44;

// A beach ball with belts painted on, and a patch where it was punctured.
static void planet(Scenery& s, Point at, double size, const Ramp& paint, const Ramp& belts) {
    s.box(at.x, 0, 1, at.y, 0x3c4658);
    // Five pixels more than the radius on every side, which leaves room for the eyelet at the top.
    // Inside the set piece the centre of the ball is therefore {half, half}.
    const double half = size + 5;
    set_piece(s, {at.x - half, at.y - half, at.x + half, at.y + half}, night, 0.55, [&](Figure& f) {
        f.ring({half, 3}, 2, Steel[2]).group({.at = {half, half}, .tilt = 12}, [&] {
            f.part([&] {
                f.ball({0, 0}, size, paint);
                // Both edges of a belt sag in the middle, by 0.14 and 0.17 of the size, which
                // makes it look wrapped round a ball.
                for (double y : {-0.7 * size, -0.25 * size, 0.35 * size})
                    f.patch({{-half, y, cusp},
                             {0, y + 0.14 * size},
                             {half, y, cusp},
                             {half, y + 0.15 * size, cusp},
                             {0, y + 0.32 * size},
                             {-half, y + 0.15 * size, cusp}},
                            belts);
            });
            // The patch has a fixed place about 19 pixels from the centre. On a planet of size 15
            // or 9 it would hang beside the ball, so only the one of size 34 gets it.
            if (size < 20) return;
            for (double side : {-5, 5}) f.limb({-12 - side, -19}, {-12 + side, -10}, 2, Earth);
        });
    });
}

static void paper_star(Scenery& s, Point at, double tilt) {
    s.box(at.x, 0, 1, at.y, 0x2c3450);
    // Each ray is two triangles from the centre to the tip, one to either side. Their inner
    // corners lie 36 degrees off, halfway to the next ray, and the two shades make a fold along
    // the middle.
    for (int ray = 0; ray < 5; ray++)
        for (int side : {-1, 1})
            s.flat({at, at + polar(9, tilt + 72 * ray), at + polar(4, tilt + 72 * ray + 36 * side)},
                   mix(Steel[side < 0 ? 1 : 3], night, 0.6));
}

// A bottle of washing-up liquid that has gone far.
static void rocket(Figure& f) {
    f.group({.at = {32, 26}, .tilt = 28}, [&] {
        for (double y : {-3, 0, 3}) f.line({{-16, y}, {-23, y * 1.8 + 1}, {-31, y * 2}}, Ember[y == 0 ? 1 : 2], 2);
        for (double side : {-1, 1}) f.flat({{-4, 6 * side}, {-19, 14 * side}, {-15, 4 * side}}, Blood[3]);
        f.form({{-16, -6, cusp}, {8, -7}, {19, -2, cusp}, {19, 2, cusp}, {8, 7}, {-16, 6, cusp}}, Bone);
        f.limb({19, 0}, {25, 0}, {2.5, 1.2}, Blood).ball({3, 0}, 4, Steel[3]).ball({3, 0}, 2.8, Sea);
    });
}

SPRITE(sprSpaceCloth, backcloth, [](Scenery& s, int) {
    wash(s, {0x0a0816, 0x10122e, 0x141c44, 0x2c2048, 0x5a1c40});
    for (int i = 0; i < 110; i++) {
        // Every twelfth star is a cross five pixels wide, the others are single dots. Since 12 is
        // a multiple of 3, each cross also gets the speck in its middle.
        int x = among(352, i, 0, 1), y = among(190, i, 1, 1), ray = i % 12 == 0 ? 2 : 0;
        s.box(x - ray, y, 2 * ray + 1, 1, Sea[3]).box(x, y - ray, 1, 2 * ray + 1, Sea[3]);
        if (i % 3 == 0) s.speck(x, y, Sea[1]);
    }
    const Point ringed{236, 112};
    auto ring = [&](double from, double to) {
        // Half a degree at the widest reach, 63, is about 0.55 pixels, so the dots close up into
        // lines. The jump in reach from 56 to 61 leaves the dark gap in the ring, 0.22 flattens
        // it, and the share of p.x lifts its right end.
        for (double angle = from; angle < to; angle += 0.5)
            for (double reach : {52, 54, 56, 61, 63}) {
                Point p = polar(reach, angle);
                s.box(ringed.x + p.x, ringed.y + 0.22 * p.y - 0.2 * p.x, 2, 1, mix(Gold[3], 0x141c44, 0.4));
            }
    };
    // One half goes on before the planet and the other after it, so that the ring passes behind
    // the ball and in front of it.
    ring(0, 180);
    planet(s, ringed, 34, Lilac, Pink);
    ring(180, 360);
    planet(s, {92, 70}, 15, Mint, Sea);
    planet(s, {140, 150}, 9, Sea, Bone);
    paper_star(s, {330, 52}, 10);
    paper_star(s, {180, 44}, 30);
    paper_star(s, {306, 150}, 0);
    // The strings end 10 pixels apart in height over 20 in width, close to the rocket's tilt of 28
    // degrees, so both meet the hull. The rocket is painted afterwards and covers their ends.
    s.box(48, 0, 1, 116, 0x2c3450).box(68, 0, 1, 106, 0x2c3450);
    set_piece(s, {26, 88, 90, 144}, night, 0.6, rocket);
    lighting_rig(s, Sea[2]);
});
BACKDROP_LAYER(SpaceCloth, sprSpaceCloth, 0.75, 0);

static void universe(RoomPlan& room) {
    room.size(66 * tile_size, 224);
    keep_in_view(room);
    stage_fire(room, 7, 65);
    room.place<objWaterInvis>(-16, -48).stretched(68, 19).set_up([](Instance& it) { it.visible = false; });
    for (int row = 0; row < 11; row++) room.place<objIceBlock_2>(0, row * tile_size);  // where a missed cube ends

    // Gates, each with its gap somewhere else; the last ones ride beside the cube.
    constexpr Point rocks[] = {{330, 160}, {340, 124}, {470, 30},  {480, 66}, {490, 104}, {620, 176}, {630, 140},
                               {645, 26},  {760, 76},  {775, 112}, {890, 20}, {905, 128}, {1010, 70}, {1100, 150}};
    // The gates stand some 130 to 145 pixels apart and so follow each other at about as many
    // steps. The first has rocks at 160 and 124 and is open above; the next, at 30, 66 and 104, is
    // open below.
    for (Point at : rocks) room.place<obj_spacerock>(at.x, at.y);
}

static const WorldLook moon_floor = stage_floor({Cream, Gold[1], Gold[2], Gold[3]}, Gold, cheese_stuff);
static const Land Universe = land("the cardboard universe", moon_floor).behind<SpaceCloth>();

ROOM(roomIllusion_space, Universe) {
    about(plan).is_endless = true;
    about(plan).while_he_plays = [](Instance&) { stop(snd_jump); };
    about(plan).when_he_dies = [](Instance&) { fail_trial(); };
    plan.like(trial)
        .entry([] { global.cantpause = false; })
        .map(R"(
    P
#######
#######
#######
)")
        .like(universe)
        .place<obj_demoncube_door>(900, 72)
        .place<obj_demonbar_space>(176, title_height);
    // Shooting stars, and whoever else has been lost out here
    plan.place<obj_light_spawner>(1080, 24).place<obj_light_spawner3>(1080, 66).place<obj_light_spawner4>(1080, 140);
    // At 1080 the spawners are 24 pixels beyond the right edge of the room, out of sight.
    plan.place<obj_light_spawner2>(1080, 108).place<obj_dot_bg_spawn2>(1080, 176);
    for (int lost = 0; lost < 5; lost++) plan.place<objSquare_opt_illusion>(0, 0);
}
