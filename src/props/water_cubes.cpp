// Water that stands in cubes, one fish each. It hurts, and some of it holds a wall up.
#include "art/figure.h"
#include "art/filters.h"
#include "art/pixels.h"
#include "effects/chrome.h"
#include "enemies/enemy.h"
#include "physics/terrain.h"
#include "player/player.h"
#include "props/props.h"
#include "runtime/game.h"
#include "runtime/room.h"

// Paints fish faces in cubes of water and makes them props that hurt on touch. water_cube() builds
// the 32 and 16 pixel sprites, plain or worried. A cube takes its values from its constructors,
// passes its looks through as_the_room_has_them() in created(), and changes to hurt_look in step()
// once it has taken damage. When it breaks, destroyed() removes the objSolidBlock_2 walls and then
// lets Prop do the rest; objBlockWater ends the game instead.
class objShake;

namespace {

// Drawn round the origin with the tail at x = -8 and the jaw out to 5.5, so it looks to the right
// and the caller can place and scale it with a group.
void fish(Figure& f, const Ramp& scales) {
    f.flat({{-4, 0}, {-8, -3}, {-8, 3}}, scales[2]).ball({0, 0}, {5, 3.5}, scales);
    f.flat({{-1, 1}, {-3, 3.5}, {1, 2}}, scales[3]);
    f.flat({{0.5, 1}, {5.5, -0.5}, {5, 3}, {2.5, 3}}, Ink).dot({2, 1}, White).dot({4, 0}, White).dot({3, 2}, White);
    f.dot({1, -2}, White, 2, 1).dot({2, -2}, Ink).stroke({{0, -4}, {3, -2}}, Ink);
}

// It looks at him and snaps: jaws shut, half open and open. The last is how it looks once the glass has been struck.
constexpr const char* big_face = R"(
.................. .................. .....11113333..... ..................
.....11113333..... .....11113333..... ...112222222233... .....11113333.....
...112222222233... ...112222222233... .1##2222222222##3. ...112222222233...
.1##2222222222##3. .1##2222222222##3. 12w###222222###w23 .1222##2222##2223.
12w###222222###w23 12w###222222###w23 12www##2222##www23 122##22222222##223
12www##2222##www23 12www##2222##www23 12w##w222222w##w23 12wwww222222wwww23
12w##w222222w##w23 12w##w222222w##w23 122ww22222222ww223 12w##w222222w##w23
122ww22222222ww223 122ww22222222ww223 2################2 12w##w222222w##w23
222222222222222222 2################2 2#w#w#w#ww#w#w#w#2 12wwww222222wwww23
2################2 2#w#w#w#ww#w#w#w#2 2#######66#######2 122222222222222223
2#w#w#w#ww#w#w#w#2 2################2 2####66666666####2 222222222222222222
2w#w#w#w##w#w#w#w2 2#w#w#w#ww#w#w#w#2 2##777777777777##2 2222##########2222
2################2 2################2 2#w#w#w#ww#w#w#w#2 222#www#ww#www#222
.3333333333333333. .3333333333333333. 2################2 .333##########333.
...333333333333... ...333333333333... .3333333333333333. ...333333333333...
.................. .................. ...333333333333... ..................
)";
// Ten by ten, just the water inside a 16 pixel cube with its rim of 3. The big face is 18 by 16
// and leaves water showing round it.
constexpr const char* small_face = R"(
.11113333. .11113333. .11113333. .11113333.
1#222222#3 1#222222#3 1#222222#3 122#22#223
1w##22##w3 1w##22##w3 1w##22##w3 12#2222#23
1w#2222#w3 1w#2222#w3 1w#2222#w3 1www22www3
2222222222 ########## ########## 1w#w22w#w3
########## w#w#ww#w#w w#w#ww#w#w 1www22www3
w#w#ww#w#w ########## #77777777# 2222222222
#w#w##w#w# w#w#ww#w#w #77777777# 22######22
########## ########## w#w#ww#w#w 22#w##w#22
.33333333. .33333333. .########. .33333333.
)";
// Picture 2 stands twice, so the mouth stays open for two frames before it snaps shut at frame 0.
constexpr int jaws[] = {0, 1, 2, 2}, worried_face = 3;

// Two on each side of the tank, like the horns of a mine: it is not to be touched.
void spikes(Figure& f, double size, double rim) {
    for (double share : {0.25, 0.75}) {
        // For size 32 and rim 4 the tips sit at 4 + 0.25 * 24 = 10 and at 22, and each foot is 3
        // pixels wide.
        const double tip = rim + share * (size - 2 * rim), from = tip - 1.5, to = tip + 1.5;
        for (auto [foot, edge] : {Point{rim, 0.5}, {size - rim, size - 0.5}}) {
            f.flat({{from, foot}, {tip, edge}, {to, foot}}, Steel[3]);
            f.flat({{foot, from}, {edge, tip}, {foot, to}}, Steel[3]);
        }
    }
}

// Clasps of steel say that no axe will do, and cracks that it will.
Sprite water_cube(const char* name, int size, const Ramp& scales, bool worried = false, bool clasped = false) {
    // The painter keeps copies of the size, the flags and the whole ramp, though scales came by
    // reference, so it can still run after this call has returned.
    return {name,
            {.width = size, .height = size, .origin = {size / 2.0, size / 2.0}, .frames = 4},
            [=](Picture& picture, int frame) {
                Figure f(picture);
                // Size 32 gives rim 4, inside 24, first 4 and last 27; size 16 gives 3, 10, 3 and
                // 12. The pixel at last is still water, hence the - 1.
                const int rim = size > 16 ? 4 : 3, inside = size - 2 * rim;
                const double half = size / 2.0, first = rim, last = size - rim - 1;
                spikes(f, size, rim);
                f.dot({first, first}, Sea[2], inside, inside);
                f.dot({first, first}, Sea[1], inside, 1).dot({first, first}, Sea[1], 1, inside);
                // The dark edges start one pixel later, so the corners at the top right and bottom
                // left stay light.
                f.dot({last, first + 1}, Sea[3], 1, inside - 1).dot({first + 1, last}, Sea[3], inside - 1, 1);
                // Light that wanders through
                for (int i = rim + 2; i < last - 2; i++) {
                    // Each frame moves the wave by 3 columns. Four frames make 12, close to the
                    // 12.6 columns of a full sine, so frame 3 runs into frame 0 with hardly a
                    // jump.
                    int wave = whole(1.5 * std::sin((i + frame * 3) * 0.5));
                    f.dot({double(i), size * 0.25 + wave}, Sea[1]);
                    f.dot({double(i), size * 0.78 - wave}, mix(Sea[2], Sea[3], 0.5));
                }
                f.dot({first + 2, first + 2}, White, size / 8, 1).dot({first + 2, first + 2}, White, 1, size / 8);
                const bool big = size > 16;
                if (big && !clasped) {
                    f.stroke(
                        {{last, first + 3}, {last - half / 3, first + half / 3}, {last - half / 5, first + half / 1.7}},
                        White);
                    f.stroke({{last - half / 3, first + half / 3}, {half, first + 1}}, White);
                }
                if (clasped) {
                    // The plates are 5 pixels wide, so last - 4 ends them flush with the water: 23
                    // to 27 in the big cube.
                    for (double x : {first, last - 4}) {
                        for (double y : {first, last - 4}) {
                            f.dot({x, y}, Steel[2], 5, 5).dot({x, y}, Steel[1], 5, 1).dot({x + 2, y + 2}, Steel[4]);
                        }
                    }
                }
                // The fins have fixed coordinates, out to x = 28, which fit only the 32 pixel
                // cube.
                if (big)
                    f.flat({{10, 16}, {4, 11}, {5.5, 16}, {4, 20}}, scales[2])
                        .flat({{22, 16}, {28, 11}, {26.5, 16}, {28, 20}}, scales[3])
                        .flat({{12, 11}, {18, 5}, {20, 11}}, scales[3]);
                f.outline();
                // Drawn after the outline, so the face lies over the inner ends of the fins. When
                // worried, all four frames show picture 3, and the big face trembles between y = 8
                // and 9 while the small one keeps still.
                Pixels(picture).draw(big ? big_face : small_face, worried ? worried_face : jaws[frame], {scales, Blood},
                                     big ? Point{7, 8.0 + (worried && frame % 2)} : Point{3, 3});
            }};
}

constexpr const char* shards = R"(
..###... ...##... .####... ..##.... .#####.. ..##....
.#112#.. ..#1#... #1w12#.. .#12#... #1w122#. .#1w#...
#1w122#. .#1w2#.. #11223#. #1w23#.. .#1123#. #112#...
.#1223#. #11223#. .#223#.. .#1223#. ..#23#.. .#23#...
..#23#.. .#####.. ..###... ..####.. ...##... ..##....
...##... ........ ........ ........ ........ ........
)";

}

const Sprite sprBlockWater = water_cube("sprBlockWater", 32, Lilac, false, true);
const Sprite sprBlockWater_med = water_cube("sprBlockWater_med", 32, Ember);
const Sprite sprBlockWater_medhurt = water_cube("sprBlockWater_medhurt", 32, Ember, true);
const Sprite sprBlockWater_small = water_cube("sprBlockWater_small", 16, Ember);
const Sprite sprBlockWater_smallhurt = water_cube("sprBlockWater_smallhurt", 16, Ember, true);
SPRITE(sprBlockWater_piece, {.width = 8, .height = 6, .origin = {4, 3}, .frames = 6},
       [](Pixels& p, int frame) { p.draw(shards, frame, Sea); });
SPRITE(sprBlockWater_piece_small, {.width = 3, .height = 3, .origin = {1.5, 1.5}, .frames = 6},
       [](Pixels& p, int frame) {
           p.draw("1w. .1. 1.. 11. .1. w1.\n122 122 122 .12 w12 123\n.2. .2. .2. ..2 .2. .2.", frame, Sea);
       });
MONOCHROME(sprBlockWater_med_mono, sprBlockWater_med);
MONOCHROME(sprBlockWater_medhurt_mono, sprBlockWater_medhurt);
MONOCHROME(sprBlockWater_piece_mono, sprBlockWater_piece);

// The same water, with the same fish in it: what breaks one breaks the other.
SPRITE(sprSolidBlock_2, {.width = 16, .height = 16}, [](Figure& f, int) {
    f.dot({0, 0}, Sea[3], 16, 16).dot({0, 0}, Sea[2], 16, 1).dot({0, 0}, Sea[2], 1, 16);
    f.dot({15, 1}, Sea[4], 1, 15).dot({1, 15}, Sea[4], 15, 1).dot({2, 2}, Sea[1], 3, 1).dot({2, 2}, Sea[1], 1, 3);
    // At 0.8 the fish reaches from x = 9 - 6.4 to 9 + 4.4 and so stays inside the 16 pixel block.
    f.group({.at = {9, 9}, .scale = 0.8}, [&] { fish(f, far(Ember)); }).outline({});
});

class objSolidBlock_2 : public objSolid {  // stands for as long as the cubes do
public:
    objSolidBlock_2() { piece_sprite = &sprBlockWater_piece; }
};
OBJECT(objSolidBlock_2, objSolid).sprite(sprSolidBlock_2);

class WaterCube : public Prop {
public:
    double damage = 2, knockback = 3;
    // Null means that the cube has one look only; step() tests for it.
    const Sprite* hurt_look = nullptr;

    WaterCube() {
        hp = 4;
        fall_damage = 5;
        stay_put();
        animation_speed = 0.2;
        piece_count = 10;
        dust_reach = 4;
        crash = {&snd_iceblow, &snd_damage};
    }
    void created() override {
        Prop::created();
        // Done here and not in the constructor, because derived constructors fill in hurt_look and
        // pieces only after WaterCube's has run. Passing addresses lets the call exchange the
        // pointers themselves.
        as_the_room_has_them({&sprite, &hurt_look, &pieces});
    }
    void step() override {
        Prop::step();
        // Nothing here sets the old look again, so one blow changes it for good.
        if (hurt_look && take_damage > 0) sprite = hurt_look;
    }
    void touch(objPlayer& player) { contact_hit(*this, player, damage, knockback, {.lift = 1, .sound = &snd_damage}); }
    // The first cube to break this way takes the blocks with it, however many other cubes still
    // stand.
    void destroyed() override {
        wake<objSolidBlock_2>();  // those out of view as well, or they would stand for ever
        destroy_all<objSolidBlock_2>();
        Prop::destroyed();
    }
};
OBJECT(WaterCube, Prop).touches(&WaterCube::touch);

class objBlockWater : public WaterCube {
public:
    objBlockWater() { hp = 1e63; }
    // WaterCube::destroyed() is not called, so the walls are not cleared here and Prop's own
    // ending is left out.
    void destroyed() override { end_game(); }  // it held the world together
};
OBJECT(objBlockWater, WaterCube).sprite(sprBlockWater);

class objBlockWater_med : public WaterCube {
public:
    objBlockWater_med() {
        hurt_look = &sprBlockWater_medhurt;
        pieces = &sprBlockWater_piece;
        knocks = true;
    }
    void destroyed() override {
        WaterCube::destroyed();
        create<objShake>(x, y);
    }
};
OBJECT(objBlockWater_med, WaterCube).sprite(sprBlockWater_med).depth(10);

// Without a destroyed() of its own it clears the walls as WaterCube does, but makes no objShake.
KIND(objBlockWater_small, WaterCube, sprBlockWater_small, {
    hurt_look = &sprBlockWater_smallhurt;
    pieces = &sprBlockWater_piece_small;
});
