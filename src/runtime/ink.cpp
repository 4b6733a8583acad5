/*
 * Lays rows of colours over a picture, four pixels at a time in vectors, with opacity kept apart
 * from the colours and not multiplied into them. Ink::lay() tints a row piece by piece and hands
 * it to compose(), which picks the cheapest way for each stretch: skip, copy, mix over opaque
 * ground, or the general blend_four(). Rows that need no tint go to compose() directly. wash() is
 * a shortcut for one veil over opaque ground and may stop early, leaving the rest to its caller.
 */
#include "runtime/ink.h"

#include <cstring>

#include "runtime/wide_rows.h"

namespace painting {

// ---- Four pixels at a time

namespace {

using std::uint32_t;

using Four = uint32_t __attribute__((vector_size(16)));
using Signed = std::int32_t __attribute__((vector_size(16)));
using Channels = std::uint16_t __attribute__((vector_size(16)));  // two of each of the four pixels

// Copied, since a row may start at any pixel and need not be aligned for a vector.
Four load(const Colour* from) {
    Four four;
    std::memcpy(&four, from, sizeof four);
    return four;
}
void store(Colour* to, Four four) { std::memcpy(static_cast<void*>(to), &four, sizeof four); }

bool any(Four four) {
    std::uint64_t halves[2];
    std::memcpy(halves, &four, sizeof four);
    return halves[0] | halves[1];
}

// Divides by 255 and rounds, without a division. 255 * 255 = 65025 becomes 65153, then 65153 + 254
// = 65407, and >> 8 gives 255. This still fits 16 bits, so products up to 65025 cannot overflow.
Channels over_255(Channels product) {
    product += 128;
    return (product + (product >> 8)) >> 8;
}

// Channel by channel; 0 to 255 stand for 0 to 1.
Four times(Four a, Four b) {
    // Every other channel is masked out, which gives the remaining two 16 bits each for their
    // products; the other two are shifted down, multiplied and shifted back.
    auto product = [](Four a, Four b) { return Four(over_255(Channels(a & 0xff00ff) * Channels(b & 0xff00ff))); };
    return product(a, b) | product(a >> 8, b >> 8) << 8;
}

// Share 0 gives a, 255 gives b. Only two bytes of each share are read and serve all four channels,
// so it must hold the same value everywhere, as opacity_everywhere() makes it. The two weights add
// up to 255, which keeps the sum within what over_255() can take.
Four between(Four a, Four b, Four share) {
    share &= 0xff00ff;
    Channels rest = Channels(share ^ 0xff00ff), taken = Channels(share);
    auto mixed = [&](Four a, Four b) {
        return Four(over_255(Channels(a & 0xff00ff) * rest + Channels(b & 0xff00ff) * taken));
    };
    return mixed(a, b) | mixed(a >> 8, b >> 8) << 8;
}

Four sum(Four a, Four b) {
    auto part = [](Four a, Four b) {
        Channels whole = Channels(a & 0xff00ff) + Channels(b & 0xff00ff);
        // The comparison gives all ones where a channel has run over, so 200 + 100 = 300 becomes
        // 255 and carries nothing into its neighbour.
        return Four(whole | Channels(whole > 255)) & 0xff00ff;
    };
    return part(a, b) | part(a >> 8, b >> 8) << 8;
}

// 0x80ffffff becomes 0x80808080.
Four opacity_everywhere(Four four) {
    four >>= 24;
    four |= four << 8;
    return four | four << 16;
}

constexpr uint32_t opaque = 0xff000000;

// Two colours that lie over or shine through each other, on ground that is itself see-through.
Colour joined(Colour a, int weight_a, Colour b, int weight_b, int opacity) {
    // Nothing is visible, and the division below would be by 0.
    if (opacity == 0) return {};
    auto channel = [&](int from_a, int from_b) {
        // When light is added the weights can exceed the capped opacity: two reds of 200 at
        // opacity 200 give 314, hence the limit.
        return std::min((from_a * weight_a + from_b * weight_b + opacity / 2) / opacity, 255);
    };
    return Colour::with_opacity(
        rgb(channel(a.red(), b.red()), channel(a.green(), b.green()), channel(a.blue(), b.blue())).argb, opacity);
}

Colour over(Colour below, Colour above) {
    // What still shines through: 128 under 128 leaves 64, so together they have opacity 192.
    int rest = (below.opacity() * (255 - above.opacity()) + 127) / 255;
    return joined(above, above.opacity(), below, rest, above.opacity() + rest);
}

Colour added(Colour below, Colour above) {
    return joined(above, above.opacity(), below, below.opacity(), std::min(above.opacity() + below.opacity(), 255));
}

// Multiplies by what the upper colour leaves over: red 200 under red 255 at opacity 128 keeps 127
// of 255, which is 100. A clear pixel leaves everything as it was.
[[gnu::always_inline]] inline Four subtracted(Four below, Four above) {
    return times(below, ~times(above | opaque, opacity_everywhere(above)));
}

[[gnu::always_inline]] inline void blend_four(Colour* to, Four above, Blend blend) {
    Four below = load(to);
    bool on_opaque = !any(~below & opaque);
    if (blend == Blend::subtract) {
        store(to, subtracted(below, above));
    } else if (blend == Blend::inside) {
        // Keeps the upper colours and scales their opacity by that of the ground. The ground is
        // replaced, even where the upper pixel is clear.
        store(to, times(above, below | 0xffffff));
    } else if (on_opaque && blend == Blend::add) {
        store(to, sum(below, times(above, opacity_everywhere(above))));
    } else if (on_opaque) {
        // between() has mixed the opacity as well, so it is set back to full.
        store(to, between(below, above, opacity_everywhere(above)) | opaque);
    } else {
        Colour from[4];
        store(from, above);
        for (int i = 0; i < 4; ++i) to[i] = blend == Blend::add ? added(to[i], from[i]) : over(to[i], from[i]);
    }
}

// Fewer than four pixels.
void blend_rest(Colour* to, const Colour* from, int count, Blend blend) {
    Colour below[4] = {black, black, black, black}, above[4];
    std::copy_n(to, count, below);
    std::copy_n(from, count, above);
    // Only `count` pixels are copied back, so whatever the filler turns into never reaches the
    // row.
    blend_four(below, load(above), blend);
    std::copy_n(below, count, to);
}

}

// ---- Rows

void compose(Colour* below, const Colour* above, int count, Blend blend) {
    int i = blend == Blend::normal && wide_rows::available ? wide_rows::lay(below, above, count) : 0;
    // Each round gets at least four pixels further: a loop below advances, or blend_four() takes
    // the four that none of them could.
    while (i + 4 <= count) {
        // Nearly all that is drawn consists of pixels that are either opaque or not there, and of long runs of both.
        for (; blend == Blend::normal && i + 16 <= count; i += 16) {
            Four run[4] = {load(above + i), load(above + i + 4), load(above + i + 8), load(above + i + 12)};
            if (!any(run[0] | run[1] | run[2] | run[3])) continue;
            if (any((run[0] & run[1] & run[2] & run[3] & opaque) ^ opaque)) break;
            for (int four = 0; four < 4; ++four) store(below + i + 4 * four, run[four]);
        }
        bool shines = blend != Blend::normal;
        // At most 16 pixels, then back to the search for long runs.
        for (int mixed = std::min(i + 16, count); !shines && i + 4 <= mixed; i += 4) {
            Four colours = load(above + i), there = Four(Signed(colours) < 0);
            // Opacity 255 wraps to 0 and 0 becomes 1, and the mask drops both; 1 to 254 leave a
            // bit standing. Only once these are ruled out does the sign bit tell opaque from
            // clear.
            shines = any((colours + 0x01000000) & 0xfe000000);
            if (shines) break;
            store(below + i, (colours & there) | (load(below + i) & ~there));
        }
        for (; shines && blend == Blend::normal && i + 4 <= count; i += 4) {  // a veil over opaque ground
            Four veil = load(above + i), ground = load(below + i);
            if (any(~ground & opaque)) break;
            // This four is stored correctly either way; without a veil in it the loop ends and the
            // faster ways get their turn again.
            shines = any((veil + 0x01000000) & 0xfe000000);
            store(below + i, between(ground, veil, opacity_everywhere(veil)) | opaque);
        }
        for (; blend == Blend::add && i + 4 <= count; i += 4) {
            Four light = load(above + i), ground = load(below + i);
            if (!any(light)) continue;
            if (any(~ground & opaque)) break;
            store(below + i, sum(ground, times(light, opacity_everywhere(light))));
        }
        for (; blend == Blend::subtract && i + 4 <= count; i += 4)
            store(below + i, subtracted(load(below + i), load(above + i)));
        if (shines && i + 4 <= count) {
            blend_four(below + i, load(above + i), blend);
            i += 4;
        }
    }
    // The last one to three pixels, as long as they are opaque or clear.
    for (; i < count && blend == Blend::normal && above[i].opacity() % 255 == 0; ++i)
        if (above[i].opacity()) below[i] = above[i];
    if (i < count) blend_rest(below + i, above + i, count - i, blend);
}

int wash(Colour* below, int count, Colour veil) {
    if (wide_rows::available) return wide_rows::wash(below, count, veil);
    const auto share = static_cast<std::uint16_t>(veil.opacity()), rest = static_cast<std::uint16_t>(255 - share);
    const Four above = Four{} + (veil.argb | opaque);
    // The veil's part is the same for every pixel, so it is worked out once, with the 128 for
    // rounding included.
    const Channels even = Channels(above & 0xff00ff) * share + 128, odd = (Channels(above) >> 8) * share + 128;
    int i = 0;
    for (; i + 16 <= count; i += 16) {
        const Four run[4] = {load(below + i), load(below + i + 4), load(below + i + 8), load(below + i + 12)};
        // Stops before the first sixteen that are not wholly opaque, since the sum below holds
        // only for opaque ground.
        if (any(~(run[0] & run[1] & run[2] & run[3]) & opaque)) break;
        for (int four = 0; four < 4; ++four) {
            const Channels low = (Channels(run[four]) & 255) * rest + even,
                           high = (Channels(run[four]) >> 8) * rest + odd;
            store(below + i + 4 * four, Four((low + (low >> 8)) >> 8 | ((high + (high >> 8)) & 0xff00)));
        }
    }
    return i;
}

// ---- Tints

void Ink::stain(Colour* colours, int count) const {
    // A silhouette turns the colours white first, so the product is the tint itself in the shape
    // of the opacity.
    uint32_t bleach = silhouette ? 0xffffff : 0;
    Four factor = Four{} + tint.argb;
    // Works in whole fours: a count of 5 touches 8 pixels, so there must be room behind the last.
    for (int i = 0; i < count; i += 4) store(colours + i, times(load(colours + i) | bleach, factor));
}

// A spark's row: what rows are prepared for in advance would take longer than the row.
static void lay_few(Colour* below, const Colour* above, int count, const Ink& ink) {
    const uint32_t bleach = ink.silhouette ? 0xffffff : 0;
    const Four factor = Four{} + ink.tint.argb;
    auto lay = [&](int at, Four colours) {
        if (any(colours)) blend_four(below + at, times(colours | bleach, factor), ink.blend);
    };
    int i = 0;
    for (; i + 4 <= count; i += 4) lay(i, load(above + i));
    constexpr uint32_t all = ~0u;  // the last four overlap those before them, and must leave these alone
    constexpr Four only_last[] = {{}, {0, 0, 0, all}, {0, 0, all, all}, {0, all, all, all}};
    // With 6 pixels the last four start at 2, and the mask clears 2 and 3, which are already laid.
    // Needs a count of at least 4.
    if (i < count) lay(count - 4, load(above + count - 4) & only_last[count - i]);
}

void Ink::lay(Colour* below, const Colour* above, int count) const {
    if (plain()) return compose(below, above, count, blend);
    // Blend::inside is left out, because there a clear pixel wipes the ground.
    if (blend != Blend::inside) {  // veils of fog and bubbles are mostly nothing, and nothing needs no tint
        auto is_clear = [](const Colour* at) { return !any(load(at) | load(at + 4) | load(at + 8) | load(at + 12)); };
        for (; count >= 16 && is_clear(above); count -= 16) {
            above += 16;
            below += 16;
        }
        while (count >= 16 && is_clear(above + count - 16)) count -= 16;
        if (count >= 4 && count < 32) return lay_few(below, above, count, *this);
    }
    // One for each thread, so that painting threads do not share it, and the caller's row stays
    // untinted. A row of 1200 goes through in pieces of 512, 512 and 176.
    thread_local Colour prepared[chunk];
    for (; count > 0; below += chunk, above += chunk, count -= chunk) {
        int now = std::min(count, chunk);
        std::copy_n(above, now, prepared);
        stain(prepared, now);
        compose(below, prepared, now, blend);
    }
}

}
