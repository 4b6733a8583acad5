// The cube's kitchen. The table has been laid for years.
#include "art/brush.h"
#include "art/figure.h"
#include "art/sky.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/trials/corn_dog/backstage.h"

// Paints the cube's kitchen in three conditions, one frame each, and furnishes a room with it.
// Each frame goes through the same steps, walls, furniture, then light, and the two wrecked ones
// get a hole behind the microwave at the end. One state value is handed to the painters that need
// it, and it tilts, empties or darkens things. Kitchen chooses the frame when it draws, and
// kitchen() places it along with the microwave, the ice walls and a row of solid blocks overhead.
class objicewall_1;
class objicewall_2;
class objmicrowave;
class objSolidBlock;

namespace {

constexpr int floor_y = 176, dado_y = 124;
constexpr Point microwave_place{216, 168}, lamp{216, 84};
// The values are also the frame numbers of sprKitchen, so their order is fixed and a new one needs
// a new frame.
enum Condition { cosy, blown_up, burning };

void walls(Picture& picture) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const bool joint = x % 12 == 0 || (y - dado_y) % 12 == 4, sprig = x % 16 == 11 && (y + x / 16 * 6) % 12 < 2;
            const Colour paper = sprig ? Gold[2] : x % 16 < 6 ? Earth[1] : Colour(0xc89870);
            // The 8 makes the checks change at y = 128, 140 and so on, exactly on the joints.
            const Colour tile = joint ? Mint[4] : (x / 12 + (y - dado_y + 8) / 12) % 2 ? Mint[3] : Colour(0x2c8c78);
            picture.at(x, y) = y < dado_y ? paper : y < dado_y + 4 ? Wood[1 + (y - dado_y)] : tile;
        }
}

void window(Figure& f, Condition state) {
    f.dot({112, 62}, Bone[2], 60, 52).dot({115, 65}, state == burning ? Blood[3] : Sea[4], 54, 46);
    for (int star = 0; star < 14; star++)
        f.dot({116 + 52 * brush::scatter(star, 1), 66 + 44 * brush::scatter(star, 2)}, Cream);
    f.dot({141, 65}, Bone[2], 2, 46).dot({115, 87}, Bone[2], 54, 2).dot({108, 113}, Bone[1], 68, 3);
    if (state != cosy)
        f.stroke({{116, 70}, {130, 80}, {126, 100}}, Bone[1]).stroke({{130, 80}, {160, 72}, {166, 96}}, Bone[1]);
    for (bool right : {false, true})
        f.group({.at = {142, 60}, .tilt = state != cosy && right ? -16.0 : 0, .mirrored = right}, [&] {
            f.form({{-36, 0, cusp}, {-12, 0, cusp}, {-19, 20}, {-30, 34, cusp}, {-26, 52, cusp}, {-37, 52, cusp}},
                   Ember, {.puff = 0.5});
            f.fold({{-21, 3}, {-25, 19}, {-32, 32}})
                .fold({{-30, 3}, {-32, 17}, {-34, 31}})
                .dot({right ? -29.0 : -37.0, 33}, Gold[2], 8, 2);
        });
    f.limb({103, 59}, {181, 59}, 1.2, Wood);
}

// He has bought the mustard. He has bought it many times.
void shelves(Figure& f, Condition state) {
    for (double y : {72, 100})
        f.group({.at = {250, y},
                 .tilt = state == cosy ? 0
                         : y > 80      ? -13.0
                                       : 5.0},
                [&] {
                    for (double x = 6; x < 60; x += 8) {
                        // Of the seven bottles on each shelf, three stay on the upper and two on
                        // the lower, where x + y is 114 and 138, multiples of 3.
                        if (state != cosy && whole(x + y) % 3 != 0) continue;
                        f.part(
                            [&] {
                                f.block({x, -6}, {3, 6}, Gold, 4)
                                    .limb({x, -12}, {x, -16}, {1.5, 0.6}, Blood)
                                    .dot({x - 2, -7}, Cream, 4, 3);
                            },
                            {.shadow = 1});
                    }
                    f.part([&] { f.block({30, 1.5}, {32, 1.6}, Wood, 12); });
                });
}

void pans_and_tally(Figure& f) {
    f.limb({42, 62}, {94, 62}, 1, Steel);
    // Each Point is used as a pair: where the pan hangs, and how big it is.
    for (auto [x, size] : {Point{50, 6}, {68, 9}, {86, 6}})
        f.part([&, x = x, size = size] {
            f.limb({x, 62}, {x, 74}, 1.2, far(Wood))
                .ball({x, 72 + size}, size, far(Ember))
                .ball({x, 72 + size}, size - 2, Ember[4]);
        });
    for (int week = 0; week < 8; week++) {
        const Point at{46.0 + week % 4 * 13, 100.0 + week / 4 * 10};
        for (double day = 0; day < 8; day += 2) f.dot(at + Point{day, 0}, Earth[3], 1, 7);
        f.stroke({at + Point{-1, 5}, at + Point{8, 1}}, Earth[3]);
    }
}

void table(Figure& f, Condition state) {
    f.group({.at = {280, state == cosy ? floor_y : floor_y + 4.0}, .tilt = state == cosy ? 0 : -24.0}, [&] {
        f.limb({-15, -18}, {-17, 0}, 1.6, Wood).limb({15, -18}, {17, 0}, 1.6, Wood);
        f.form({{-22, -24, cusp}, {22, -24, cusp}, {24, -11, cusp}, {10, -13}, {0, -10}, {-11, -13}, {-24, -11, cusp}},
               Bone, {.puff = 0.3});
        for (double x = -18; x < 20; x += 8)
            f.patch({{x, -24, cusp}, {x + 4, -24, cusp}, {x * 1.1 + 4, -9, cusp}, {x * 1.1, -9, cusp}}, Blood);
        // Leaves only this drawing function, with the table bare; what stands on it is for the
        // cosy state alone.
        if (state != cosy) return;
        f.ball({-8, -25}, {8, 1.5}, Steel).limb({6, -25}, {6, -34}, 1.2, Bone).ball({6, -38}, {1.4, 2.4}, Gold[1]);
        f.flat({{12, -24}, {20, -24}, {16, -36}}, Pink[2]).ball({16, -36}, 1.4, Gold);
    });
}

void hanging_lamp(Figure& f, Condition state) {
    f.group({.at = {lamp.x, 30}, .tilt = state == cosy ? 0 : 14.0}, [&] {
        f.stroke({{0, 0}, {0, 44}}, Earth[4]).ball({0, 55}, 4, state == cosy ? Ramp(Cream) : far(Steel));
        // The shade hangs 54 below the pivot at 30, which makes the 84 of lamp.y, so the light
        // below is measured from the shade.
        f.part([&] { f.ball({0, 54}, {14, 11}, Mint, 0); });
    });
}

// In steps, with a dither where they meet.
double stepped(double share, int x, int y) {
    // A share of 0.3 is 2.4 steps, and the dither gives some pixels 2 eighths and others 3.
    const double steps = std::clamp(share, 0.0, 1.0) * 8;
    return (std::floor(steps) + dithers(x, y, steps - std::floor(steps))) / 8;
}

// Behind the microwave the tiles are gone, then the bricks, and then there is the night.
void breach(Picture& picture, Condition state) {
    constexpr Colour night[] = {0x0a1a34, 0x103a6a, 0x2c6ca4}, blaze[] = {0x4c1026, 0x9c3034, 0xc8603c};
    auto beyond = [](int x, int y) {
        const Point at{microwave_place.x + (x - microwave_place.x) * 0.9, y + 14.0};
        // The scatter roughens the distance, so the edge of the hole comes out ragged.
        return distance(at, microwave_place) - 9 * brush::scatter(x, y);
    };
    for (int y = 100; y < floor_y; y++)
        for (int x = 160; x < 272; x++) {
            const int along = x + y / 6 % 2 * 6, down = y - dado_y + 32;
            // Asked for the middle of the tile, not for the pixel, so a tile goes or stays whole.
            // The 32 keeps down above zero from y = 100 and in line with the joints: 128 gives 36,
            // a multiple of 12.
            if (beyond(x - x % 12 + 6, y - down % 12 + 6) > 37) continue;
            const bool mortar = along % 12 == 0 || y % 6 == 5;
            picture.at(x, y) = beyond(x - along % 12 + 6, y - y % 6 + 3) < 20
                                   ? brush::shade(state == burning ? blaze : night, (y - 124) / 52.0, x, y)
                                   : mix(mortar ? Ink : Ember[y % 6 == 0 ? 3 : 4], Ink, 0.45);
        }
}

void light(Picture& picture, Condition state) {
    const Colour dusk = state == burning ? 0x3a0c1c : 0x1c1c40;
    constexpr double longest_streak = 110;  // of soot
    double streaks[360];
    for (int angle = 0; angle < 360; angle++)
        streaks[angle] = std::lerp(60, longest_streak, brush::lumps(angle / 6.0, 0));
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            Colour& pixel = picture.at(x, y);
            const Point at{static_cast<double>(x), static_cast<double>(y)};
            if (state == cosy) {
                const bool in_cone = y > lamp.y && std::abs(x - lamp.x) < 13 + (y - lamp.y) * 0.36;
                pixel = mix(pixel, dusk, stepped(0.1 + distance(at, lamp) / 380, x, y));
                // Beyond the longest streak there can be no soot, so the distance is not worked
                // out. Nothing is tested below, where the picture ends 12 under the microwave's
                // place.
                if (in_cone) pixel = mix(pixel, Cream, 0.2);
            } else if (std::abs(x - microwave_place.x) > longest_streak || y < microwave_place.y - longest_streak) {
                pixel = mix(pixel, dusk, 0.5);
            } else {
                const double reach = streaks[whole(direction_to(microwave_place, at)) % 360];
                // This is 1 at the microwave and 0 at the end of the streak. With a reach of 100,
                // a pixel at 50 gets the heavy soot, one at 80 the light, and one at 120 none.
                const double sooty = 1 - distance(at, microwave_place) / reach;
                pixel = mix(mix(pixel, dusk, 0.5), Ink, sooty > 0.3 ? 0.6 : sooty > 0 ? 0.35 : 0);
            }
        }
}

}

SPRITE(sprKitchen, {.width = 352, .height = floor_y + 4, .frames = 3}, [](Picture& picture, int frame) {
    const auto state = static_cast<Condition>(frame);
    walls(picture);
    {
        Figure f(picture);
        window(f, state);
        shelves(f, state);
        pans_and_tally(f);
        table(f, state);
        hanging_lamp(f, state);
        f.outline(Colour{});
    }
    light(picture, state);
    // Comes after the light, or dusk and soot would darken the night outside as well; breach dims
    // its own bricks.
    if (state != cosy) breach(picture, state);
});

class Kitchen : public Instance {
public:
    void draw(Canvas& canvas) override {
        // Chosen afresh at every draw, so the cosy frame goes as soon as there is no objmicrowave.
        // The room's name is asked first and wins.
        const Condition state = room.name == roomIllusion_finale_notchill ? burning
                                : exists<objmicrowave>()                  ? cosy
                                                                          : blown_up;
        canvas.sprite(sprKitchen, state, x, y);
    }
};
OBJECT(Kitchen, Instance).sprite(sprKitchen).depth(255);

void kitchen(RoomPlan& room) {
    nothing_behind(room, {0, 0, 21, 10});
    room.place<Kitchen>(0, 0).place<objmicrowave>(microwave_place.x, microwave_place.y);
    room.place<objicewall_1>(30, floor_y - 8).place<objicewall_2>(336, floor_y - 8);
    for (int x = 0; x < room.width; x += tile_size) {
        // A column whose top tile is not '5' gets its block one tile higher. From column 20 on the
        // map is not asked, and the block stays at the lower height.
        const bool leaks = x < 20 * tile_size && room.tiles.at(x / tile_size, 0) != '5';
        room.place<objSolidBlock>(x, leaks ? -2 * tile_size : -tile_size);
    }
}
