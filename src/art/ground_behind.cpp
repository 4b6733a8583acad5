// What stands behind the terrain. All of it is dim and without ink or lip, so that nobody tries to stand on it.
#include "art/ground.h"

namespace {
constexpr int tuck = 9;           // pixels by which a back wall reaches behind the terrain, whose corners are round
constexpr int pit_darkness = 60;  // how high it reaches

// Nothing here asks which pixels the terrain covers: back walls reach in behind it and pits darken
// whatever they find. The terrain therefore has to be painted afterwards, or parts of it would be
// covered.
class Behind {
public:
    Behind(Picture& into, int left, int top, const GroundPlan& plan)
        : into(into),
          plan(plan),
          left(left),
          top(top),
          right(left + into.width),
          bottom(top + into.height),
          timber(hazy(plan.look.stuff->timber, 0.35)) {}

    // Later steps cover earlier ones: pillars stand behind the back walls, trails and woodwork in
    // front of them, and the pits come last so that they darken all of these.
    void draw() {
        for (const Support& it : plan.supports)
            if (near(it) && it.kind == Support::pillar) pillar(it);
        each_tile(1, [&](int column, int row) { back_wall(column, row); });
        // Trails hang down from their tile, so three rows above the picture are visited too; this
        // suffices for lengths up to three tiles.
        each_tile(3, [&](int column, int row) { trail(column, row); });
        for (const Support& it : plan.supports)
            if (near(it) && it.kind != Support::pillar) woodwork(it);
        for (const Pit& pit : plan.pits) darken(pit);
    }

private:
    Picture& into;
    const GroundPlan& plan;
    const int left, top, right, bottom;
    // Declared after plan, because the constructor fills it through hazy(), which reads plan.
    const Ramp timber;

    void set(int x, int y, Colour colour) { into.set(x - left, y - top, colour); }
    bool near(const Support& it) const {
        // reach may be negative, for a bracket that leans to the left.
        int reach = std::abs(it.reach) + tile_size;
        return it.x + reach >= left && it.x - reach < right && it.top < bottom && it.bottom + tile_size >= top;
    }
    Ramp hazy(const Ramp& ramp, double share) const {
        auto tone = [&](int n) { return mix(ramp[n], plan.look.hills[2], share); };
        return {tone(1), tone(2), tone(3), tone(4)};
    }
    template <class Visit>
    void each_tile(int rows_above, Visit visit) {
        for (int row = tile_at(top) - rows_above; row <= tile_at(bottom - 1) + 1; row++)
            for (int column = tile_at(left) - 1; column <= tile_at(right - 1) + 1; column++) visit(column, row);
    }

    // ---- Back walls

    // How far the wall stands back from the open side of its tile: an arch between roof and floor, and ragged.
    int mouth(int column, int row, int y, const Stuff& stuff) const {
        // Built walls end in steps of four rows, each standing back 2, 5 or 8 pixels.
        if (stuff.built) return 2 + 3 * among(3, y >> 2, column, 41);
        int first = row, last = row;
        while (first > 0 && plan.back_wall(column, first - 1)) first--;
        while (last + 1 < plan.rows && plan.back_wall(column, last + 1)) last++;
        // The share runs over the whole unbroken column of back wall, so the arch continues from
        // tile to tile. It stands back 1 pixel at both ends and 1 + 40 / 4 = 11 halfway, plus the
        // raggedness. The clamp serves rows behind the roof or floor, where the product would turn
        // negative.
        double share = std::clamp((y - first * tile_size) / double((last + 1 - first) * tile_size), 0.0, 1.0);
        return 1 + whole(40 * share * (1 - share)) + ragged(y, column, 4);
    }

    void back_wall(int column, int row) {
        char sign = plan.back_wall(column, row);
        if (!sign || plan.wall(column, row)) return;
        const Material& material = plan.materials[plan.material_of(sign)];
        const Grain& grain = grain_of(material.stuff);
        const Colour deep = mix(material.soil[4], Ink, 0.3);
        const Ramp tones = hazy(
            {mix(material.soil[3], deep, 0.35), mix(material.soil[3], deep, 0.72), deep, mix(deep, Ink, 0.35)}, 0.14);

        auto open = [&](int across, int down) {
            return !plan.wall(column + across, row + down) && !plan.back_wall(column + across, row + down);
        };
        const bool open_left = open(-1, 0), open_right = open(1, 0), open_above = open(0, -1), open_below = open(0, 1);
        const bool roofed = plan.wall(column, row - 1);
        const int x0 = column * tile_size, y0 = row * tile_size, x1 = x0 + tile_size, y1 = y0 + tile_size;
        const int lowest = std::min(bottom, y1 + (plan.wall(column, row + 1) ? 4 : 0));
        for (int y = std::max(top, y0 - (roofed ? tuck : 0)); y < lowest; y++) {
            // Asked for the row of y and not of the tile, since the rows behind a roof belong to
            // the tile above.
            auto tucked = [&](int side) { return plan.wall(column + side, tile_at(y)) ? tuck : 0; };
            int behind_roof = std::max(0, y0 - y);
            int from = open_left ? x0 + mouth(column, row, y, material.stuff) + behind_roof / 2 : x0 - tucked(-1);
            int to = open_right ? x1 - mouth(column, row, y, material.stuff) - behind_roof / 2 : x1 + tucked(1);
            for (int x = std::max(from, left); x < std::min(to, right); x++) {
                // Distance to the nearest open side. Sides that are closed don't count, and a
                // negative result lies outside the ragged outline and is left unpainted.
                int to_air = tile_size;
                if (open_left) to_air = x - from;
                if (open_right) to_air = std::min(to_air, to - 1 - x);
                if (open_above) to_air = std::min(to_air, y - y0 - 5 - ragged(x, row, 4));
                if (open_below) to_air = std::min(to_air, y1 - 1 - y - ragged(x, row, 6));
                if (to_air < 0) continue;
                // The rim is lighter by 60 at the air and by nothing from five pixels inward.
                // Under a roof the wall darkens upward, by 4 for each pixel above the tile's lower
                // side.
                int light = grain.at(x, y).light + std::max(0, 60 - 12 * to_air) - (roofed ? 4 * (y1 - y) : 0);
                into.at(x - left, y - top) = tones[to_air == 0 || light > 185 ? 1
                                                   : light > 132              ? 2
                                                   : light > 84               ? 3
                                                                              : 4];
            }
        }
    }

    // Long roots or icicles under a roof.
    void trail(int column, int row) {
        if (!plan.wall(column, row) || plan.full(column, row + 1)) return;
        const Material& material = plan.materials[plan.material(column, row)];
        const Stuff& stuff = material.stuff;
        if (!stuff.trailing || among(5, column, row, 42) < 2) return;
        const int x = column * tile_size + 6 + among(5, column, row, 43), y = (row + 1) * tile_size;
        // With trailing 30 the length lies between 10 and 29.
        const int length = stuff.trailing / 3 + among(stuff.trailing * 2 / 3, column, row, 44);
        const Ramp tones = hazy(stuff.roots_of_lip ? material.lip : material.soil, 0.25);
        const bool icicle = stuff.roots_of_lip && !stuff.built;
        // Starts six pixels inside the roof, as the terrain's underside may be bitten away by up
        // to five.
        for (int j = -6; j < length; j++) {
            int bend = icicle ? 0 : whole(1.6 * std::sin(j * 0.33 + column));
            set(x + bend, y + j, tones[icicle ? 2 : 3]);
            // The trail tapers: three pixels wide for its first third, two for the second, then
            // one.
            if (j < length * 2 / 3) set(x + bend + 1, y + j, tones[4]);
            if (j < length / 3) set(x + bend - 1, y + j, tones[icicle ? 3 : 2]);
        }
    }

    // ---- Supports

    // Rock is worn thin at the waist; what was built has a head and a foot.
    void pillar(const Support& it) {
        const Material& material = plan.materials[it.material];
        const Grain& grain = grain_of(material.stuff);
        const Ramp tones = hazy({mix(material.soil[2], material.soil[3], 0.5), material.soil[3],
                                 mix(material.soil[3], material.soil[4], 0.6), material.soil[4]},
                                0.45);
        for (int y = std::max(top, it.top); y < std::min(bottom, it.bottom); y++) {
            int from_end = std::min(y - it.top, it.bottom - y);
            // Built pillars are reach wide to each side near the ends and 3 less between, with one
            // row pair in between at 2 less. For rock with reach 14 the half width is 8 + 126 / 7
            // = 26 at the end and 8 + 126 / 63 = 10 at 56 pixels from it, before the raggedness.
            auto half = [&](int side) {
                if (material.stuff.built) return it.reach - 3 + (from_end < 9 ? 3 : from_end < 11 ? 1 : 0);
                return it.reach * 2 / 3 - 1 + it.reach * 9 / (from_end + 7) + ragged(y, it.x + side, 2);
            };
            int from = it.x - half(-1), to = it.x + half(1);
            for (int x = from; x < to; x++) {
                // Light falls from left to right by almost 100, and the shade below the top fades
                // out over 16 pixels.
                int light =
                    grain.at(x, y).light + 45 - 100 * (x - from) / (to - from) - std::max(0, 80 - 5 * (y - it.top));
                set(x, y, tones[4 - std::clamp((light - 20) / 46, 0, 3)]);
            }
        }
    }

    void strut(int x, int y, int across, int down) {
        // One point for each pixel of the longer direction leaves no gaps. across and down must
        // not both be 0, since steps is a divisor.
        int steps = std::max(std::abs(across), std::abs(down));
        for (int i = 0; i <= steps; i++) {
            set(x + across * i / steps, y + down * i / steps, timber[2]);
            set(x + across * i / steps, y + down * i / steps + 1, timber[4]);
        }
    }

    void post(const Support& it) {
        for (int y = std::max(top, it.top); y < std::min(bottom, it.bottom); y++) {
            // Counted from the top of the post, so the lashings stay in place whatever part of the
            // room is painted. Lashed rows are one tone lighter.
            bool lashed = (y - it.top) % 40 == 13 || (y - it.top) % 40 == 15;
            for (int i = -1; i <= 1; i++) set(it.x + i, y, timber[lashed ? 2 + (i > 0) - (i < 0) : 3 + i]);
        }
    }

    void woodwork(const Support& it) {
        constexpr int knee = 11;
        switch (it.kind) {
            case Support::rope:
                for (int y = it.top; y < it.bottom; y++) set(it.x, y, timber[y % 3 ? 1 : 3]);
                for (int side : {-1, 1}) strut(it.x, it.bottom - 7, 3 * side, 5);
                break;
            // Drawn from the foot upward: top - bottom is negative, and the sign of reach gives
            // the direction.
            case Support::bracket: strut(it.x, it.bottom, it.reach, it.top - it.bottom); break;
            case Support::forked_post:
                for (int side : {-1, 1}) strut(it.x, it.top + 13, side * it.reach, -13);
                post(it);
                break;
            default:
                // reach is the span to a second upright at x + reach, which gets its knee here but
                // no post. The post comes last and covers the foot of its own knee.
                if (it.reach > 0) {
                    strut(it.x, it.top + knee, knee, -knee);
                    strut(it.x + it.reach, it.top + knee, -knee, -knee);
                }
                post(it);
        }
    }

    // ---- Pits darken toward ink, in steps that dither into each other

    void darken(const Pit& pit) {
        constexpr int steps = 6;
        const int floor = plan.rows * tile_size;
        for (int x = std::max(left, pit.left - tuck); x < std::min(right, pit.right + tuck); x++) {
            int from_side = std::max(0, std::min(x - pit.left, pit.right - 1 - x));
            // The dark is lowest at the sides and rises one pixel for each pixel inward: with a
            // rim of 16 it reaches 60 after 44 pixels.
            int height = std::min(pit_darkness, std::max(pit.rim, tile_size) + from_side);
            for (int y = std::max(top, floor - height); y < bottom; y++) {
                // Reaches the full 12 half steps six pixels above the floor; the min below holds
                // it there. At height 60, 30 rows down, 12 * 30 / 54 = 6 makes step 3, a share of
                // one half.
                int half_steps = 2 * steps * (y - floor + height) / (height - 6);
                // An odd half step falls between two steps, and the chequered x + y decides: 3
                // becomes 1 or 2 on alternating pixels.
                int step = std::min((half_steps + ((x + y) & 1)) / 2, steps);
                double share = double(step) / steps;
                Colour dusk = mix(plan.look.hills[2], Ink, 0.4 + 0.6 * share);  // plain ink would look like soot by day
                Colour& pixel = into.at(x - left, y - top);
                // Where nothing has been painted yet, the dusk itself is made partly transparent,
                // so that whatever the picture is laid over still shows through.
                pixel = pixel.opacity() ? mix(pixel, dusk, share) : Colour::with_opacity(dusk.argb, whole(255 * share));
            }
        }
    }
};
}

void draw_behind_terrain(Picture& into, int left, int top, const GroundPlan& plan) {
    Behind(into, left, top, plan).draw();
}
