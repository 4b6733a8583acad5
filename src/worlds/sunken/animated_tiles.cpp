/*
 * Paints the water pictures in three phases each and then makes them move. An animated picture has
 * a target and three more that hold its phases; created() enters them as rows of a table. On each
 * step animated_tile_update() adds to a row's count and, when that reaches the next whole number,
 * paints the due phase over the target. The static methods work on the table of the animator held
 * in in_charge.
 */
#include "worlds/sunken/animated_tiles.h"

#include "art/figure.h"
#include "art/soil.h"

// ---- The pictures, each in three phases

namespace {

constexpr Sprite::Shape net_shape{.width = 96, .height = 26};
auto net_of_light(Colour light, int phase) {
    return [=](Picture& picture, int) {
        for (int y = 0; y < picture.height; y++) {
            for (int x = 0; x < picture.width; x++) {
                // The phase shifts come full circle after three phases: 3 * 8 is 24 and 3 * 32 / 3
                // is 32, the lengths handed to wave() beside them. The width of 96 is a multiple
                // of 48, 24 and 32, so the net can repeat sideways.
                const double bent = y + 2.2 * wave(x + 32 * (y / 9), 48) + 1.2 * wave(x + phase * 8, 24);
                const double shine = wave(x - phase * 32 / 3.0 + 13 * whole(bent / 6), 32) - y / 22.0;
                if (whole(bent + 6) % 6 == 0 && shine > -0.5)
                    picture.set(x, y, Colour::with_opacity(light.argb, shine > 0.2 ? 130 : 60));
                else if (y < 12)
                    picture.set(x, y, Colour::with_opacity(light.argb, 48 - y / 4 * 16));
            }
        }
    };
}

constexpr Sprite::Shape crest_shape{.width = 96, .height = 5, .origin = {0, 3}};
auto crests(int phase) {
    return [=](Picture& picture, int) {
        for (int x = 0; x < picture.width; x++) {
            const int top = whole(2.2 + 1.2 * wave(x - phase * 8, 24) + 0.8 * wave(x + phase * 32 / 3.0, 32));
            for (int y = top + 1; y < 4; y++) picture.set(x, y, Colour::with_opacity(Sea[1].argb, 130));
            picture.set(x, top, top < 2 ? White : Sea[1]);
        }
    };
}

constexpr Sprite::Shape sea_shape{.width = 176, .height = 14};
auto open_sea(int phase) {
    return [=](Picture& picture, int) {
        // y / 3 is whole, so the fourteen rows make five flat bands, mixed at 0, 0.25, 0.5, 0.75
        // and, for rows 12 and 13, 1.
        for (int y = 0; y < picture.height; y++)
            std::fill_n(picture.row(y), picture.width, mix(0xb4dcd0, 0x5cb8b0, y / 3 / 4.0));
        for (int i = 0; i < 60; i++) {
            const int y = among(picture.height, i, 0, 1), x = among(picture.width, i, 0, 2);
            // A dash is 0, 1 or 2 times (2 + y / 4) long, by turns as the phase goes on; row 8
            // gives 0, 4 and 8. Adding the width keeps the place from going negative before the
            // remainder wraps it round the edge.
            for (int along = 0; along < (i + phase) % 3 * (2 + y / 4); along++)
                picture.set((x + along - (i + phase) % 3 + picture.width) % picture.width, y, i % 3 ? 0x48a4a8 : Cream);
        }
    };
}

auto clear_net(int phase) { return net_of_light(0xd4fff0, phase); }
auto dark_net(int phase) { return net_of_light(Sea[2], phase); }
auto red_net(int phase) { return net_of_light(Blood[1], phase); }
auto grey_net(int phase) { return net_of_light(Steel[2], phase); }
auto mono_net(int phase) { return net_of_light(0xe0e0e0, phase); }

}

// The target starts out as phase 0, like the first frame, so the first repaint, which takes frame
// 1, goes on without a jump.
#define PHASES(target, first, second, third, shape, paint) \
    SPRITE(target, shape, paint(0));                       \
    SPRITE(first, shape, paint(0));                        \
    SPRITE(second, shape, paint(1));                       \
    SPRITE(third, shape, paint(2))
// Red, dark and grey water is animated too, though no room has any.
PHASES(backWater1_new, backWater2_new, backWater3_new, backWater4_new, sea_shape, open_sea);
PHASES(Water1, Water2, Water3, Water4, net_shape, clear_net);
PHASES(Water_red1, Water_red2, Water_red3, Water_red4, net_shape, red_net);
PHASES(TopWaterBlock1_2, TopWaterBlock2_2, TopWaterBlock3_2, TopWaterBlock4_2, crest_shape, crests);
PHASES(DarkWater1, DarkWater2, DarkWater3, DarkWater4, net_shape, dark_net);
PHASES(Water1_mono, Water2_mono, Water3_mono, Water4_mono, net_shape, mono_net);
PHASES(Water1grey, Water2grey, Water3grey, Water4grey, net_shape, grey_net);

// ---- The animator

OBJECT(obj_tile_animator, Instance).no_sprite();

void obj_tile_animator::created() {
    // Has to come before the rows: animated_tile_add() writes to whoever is in charge, and this
    // puts the new animator there with an empty table.
    animated_tile_init();
    animated_tile_add(backWater1_new, 0.05, {&backWater2_new, &backWater3_new, &backWater4_new});
    animated_tile_add(Water1, 0.1, {&Water2, &Water3, &Water4});
    animated_tile_add(Water_red1, 0.1, {&Water_red2, &Water_red3, &Water_red4});
    animated_tile_add(TopWaterBlock1_2, 0.1, {&TopWaterBlock2_2, &TopWaterBlock3_2, &TopWaterBlock4_2});
    animated_tile_add(DarkWater1, 0.1, {&DarkWater2, &DarkWater3, &DarkWater4});
    animated_tile_add(Water1_mono, 0.1, {&Water2_mono, &Water3_mono, &Water4_mono});
    animated_tile_add(Water1grey, 0.1, {&Water2grey, &Water3grey, &Water4grey});
}

static Ref<obj_tile_animator> in_charge;
obj_tile_animator* obj_tile_animator::Animated_Tile_Controller() { return in_charge.even_asleep(); }

void obj_tile_animator::animated_tile_init() {
    in_charge = this;
    animated_tiles.clear();
}

void obj_tile_animator::animated_tile_add(const Sprite& target, double speed, std::vector<const Sprite*> frames) {
    if (obj_tile_animator* owner = Animated_Tile_Controller())
        owner->animated_tiles.push_back({&target, speed, std::move(frames)});
}

void obj_tile_animator::set_playing(bool playing) {
    if (obj_tile_animator* owner = Animated_Tile_Controller())
        for (Row& row : owner->animated_tiles) row.playing = playing;
}

void obj_tile_animator::animated_tile_update() {
    obj_tile_animator* owner = Animated_Tile_Controller();
    for (std::size_t i = 0; owner && i < owner->animated_tiles.size(); i++) {
        Row& row = owner->animated_tiles[i];
        if (!row.playing) continue;
        row.current_frame += row.speed;
        // At 0.1 a step the count gets to 1 after about ten steps, at 0.05 after about twenty;
        // only then is there anything to paint.
        if (row.current_frame < row.next_frame) continue;
        row.next_frame++;
        row.target->repaint(owner->animated_tile_get_current_background(i).frame(0));
    }
}

const Sprite& obj_tile_animator::animated_tile_get_current_background(std::size_t row) const {
    const Row& it = animated_tiles[row];
    // The count is not wound back; its remainder picks the phase, so 4.0 with three frames gives
    // frame 1. A row needs at least one frame, or there is nothing to divide by.
    return *it.frames[static_cast<std::size_t>(it.current_frame) % it.frames.size()];
}
