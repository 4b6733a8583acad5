#include "effects/darkness.h"

#include <cstring>

#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"

class obj_door;
class objBGFire;
class objBGFire_boss;
class objCorruptedVuntari;
class objPlayer1_juice;
class objPrisonpass_end_fail;

namespace {

constexpr int cell = 8;  // pixels of the room to one of the darkness

SPRITE(spr_light, {.width = 48, .height = 48, .origin = {24, 24}}, [](Picture& picture, int) {
    for (int y = 0; y < picture.height; y++) {
        for (int x = 0; x < picture.width; x++) {
            double share = std::clamp((24 - distance({x + 0.5, y + 0.5}, {24, 24})) / 16, 0.0, 1.0);
            picture.at(x, y) = Colour::with_opacity(0xffffff, whole(255 * share * share * (3 - 2 * share)));
        }
    }
});

using Eight = std::uint32_t __attribute__((vector_size(32)));
using Channels = std::uint16_t __attribute__((vector_size(32)));  // two of each of eight pixels

// A square of 8 × 8 keeps as much of its colours as its light says: 0 to 256, running evenly between its corners, a and
// b above, c and d below.
#if defined(__x86_64__) && defined(__GLIBC__) && !defined(__SANITIZE_ADDRESS__)
[[gnu::target_clones("avx2", "default")]]
#endif
void dim_square(Colour* pixels, int stride, int a, int b, int c, int d) {
    constexpr Channels across{1, 1, 3, 3, 5, 5, 7, 7, 9, 9, 11, 11, 13, 13, 15, 15};
    const Channels above = (across * std::uint16_t(b - a) + std::uint16_t(a * 16)) >> 4;
    const Channels below = (across * std::uint16_t(d - c) + std::uint16_t(c * 16)) >> 4;
    Channels sixteenfold = above * 15 + below;
    for (int line = 0; line < cell; line++, pixels += stride, sixteenfold += (below - above) * 2) {
        const Channels light = sixteenfold >> 4;
        Eight row;
        std::memcpy(&row, pixels, sizeof row);
        row =
            Eight(Channels(row & 0xff00ff) * light >> 8) | (Eight((Channels(row) >> 8) * light) & 0xff00) | 0xff000000;
        std::memcpy(static_cast<void*>(pixels), &row, sizeof row);
    }
}

// The canvas can enlarge a picture too, but not in the time that a frame has. The cover's corner lies at (left, top) of
// the target. A square here is one cell or, when smooth, reaches from its middle to the middles of its neighbours.
void dim(Picture& target, const Picture& cover, int left, int top, bool smooth) {
    const int next = smooth;
    left += next * cell / 2;
    top += next * cell / 2;
    auto light = [&](int column, int row) {
        int clear = 255 - cover.at(column, row).opacity();
        return clear + clear / 128;
    };
    for (int row = 0; row + 1 < cover.height; row++) {
        int y = top + row * cell, from = std::max(-y, 0), to = std::min(cell, target.height - y);
        for (int column = 0; column + 1 < cover.width; column++) {
            int a = light(column, row), b = light(column + next, row);
            int c = light(column, row + next), d = light(column + next, row + next);
            int x = left + column * cell, first = std::max(-x, 0), last = std::min(cell, target.width - x);
            if (a + b + c + d == 4 * 256 || last <= first || to <= from) continue;
            if (last - first == cell && to - from == cell) {
                if (a + b + c + d == 0)
                    for (int line = 0; line < cell; line++) std::fill_n(target.row(y + line) + x, cell, black);
                else
                    dim_square(target.row(y) + x, target.width, a, b, c, d);
                continue;
            }
            Colour at_the_edge[cell][cell];
            for (int line = from; line < to; line++)
                std::copy_n(target.row(y + line) + x + first, last - first, at_the_edge[line] + first);
            dim_square(at_the_edge[0], cell, a, b, c, d);
            for (int line = from; line < to; line++)
                std::copy_n(at_the_edge[line] + first, last - first, target.row(y + line) + x + first);
        }
    }
}

}

// ---- Lights that have no picture

class SteadyLight : public Instance, public Light {};
OBJECT(SteadyLight, Instance);

VARIANT(obj_light_2, SteadyLight, {});

// Goes with him while he is full of juice, and shows the way out when he is not.
class obj_light_hangon : public SteadyLight {
public:
    void step() override {
        Instance* it = first(info<objPlayer1_juice>);
        if (!it) it = first(info<obj_door>);
        if (!it) return say("Neither objPlayer1 nor obj_door found.");
        x = it->x;
        y = it->y;
    }
};
OBJECT(obj_light_hangon, SteadyLight);

OBJECT(Glimmer, Instance).no_sprite();

void glimmer(RoomPlan& room, Point place, const Light& light) {
    room.place<Glimmer>(place.x, place.y, [light](Glimmer& it) { static_cast<Light&>(it) = light; });
}

void glimmer(RoomPlan& room, const Type& kind, const Light& light) {
    room.place<Glimmer>(0, 0, [&kind, light](Glimmer& it) {
        static_cast<Light&>(it) = light;
        it.round = &kind;
    });
}

// ---- The darkness

class Darkness : public Instance {
public:
    static constexpr double surfScale = 1.0 / cell;
    std::vector<const Type*> lights;
    bool smooth = false;

    void draw(Canvas& canvas) override {
        // Only what is seen is worked out, with a cell to spare on each side; the cells stay fixed to the room.
        Box seen = canvas.view();
        double left = (std::floor(seen.left / cell) - 1) * cell, top = (std::floor(seen.top / cell) - 1) * cell;
        int columns = whole(seen.width() / cell) + 4, rows = whole(seen.height() / cell) + 4;
        if (surf.width != columns || surf.height != rows) surf = Picture(columns, rows);

        Canvas cover(surf, left, top, surfScale);
        cover.clear(black);
        auto cut = [&](Point place, const Light& light) {
            double size = light.lightSize;
            cover.sprite(spr_light, 0, place.x, place.y,
                         {.xscale = size, .yscale = size, .opacity = light.lightStrength, .blend = Blend::subtract});
        };
        for (const Type* kind : lights)
            for (Instance& source : all(*kind)) cut(source.place(), dynamic_cast<Light&>(source));
        for (Glimmer& it : all<Glimmer>()) {
            if (!it.round) {
                cut(it.place(), it);
                continue;
            }
            for (Instance& bearer : all(*it.round))
                if (bearer.visible) cut(bearer.box().middle(), it);
        }

        if (canvas.zoom == 1)
            dim(canvas.target, surf, whole(left - seen.left), whole(top - seen.top), smooth);
        else
            canvas.stretched(surf, cover.view(), {.smooth = smooth});
    }

private:
    Picture surf;
};
OBJECT(Darkness, Instance).depth(-300);  // over figures and their dust, under blasts and all writing

VARIANT(obj_lightcontrol, Darkness, { lights = {&info<objBGFire>}, smooth = true; });
VARIANT(obj_lightcontrol_green, Darkness, { lights = {&info<objBGFire_boss>}, smooth = true; });
VARIANT(obj_lightcontrol_green_1, Darkness, { lights = {&info<objBGFire_boss>}; });
VARIANT(obj_lightcontrol_hangong, Darkness, { lights = {&info<obj_light_hangon>}; });
VARIANT(obj_lightcontrol_2, Darkness, {
    lights = {&info<obj_light_2>, &info<objPrisonpass_end_fail>, &info<objCorruptedVuntari>};
});
