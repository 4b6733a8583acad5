/*
 * Lays one row of pixels over another, or one colour over a row, in groups of eight with AVX2. lay
 * goes from coarse to fine: runs of 32, then groups of eight, then one overlapping group for the
 * rest. Pixels past the returned count are untouched and left to the caller. On x86-64 both
 * functions may run only where available is true.
 */
#include "runtime/wide_rows.h"

#ifdef __x86_64__

#include <immintrin.h>

const bool wide_rows::available = (__builtin_cpu_init(), __builtin_cpu_supports("avx2"));

#define WIDE [[gnu::target("avx2")]]

namespace {

using Eight = std::uint32_t __attribute__((vector_size(32)));
using Channels = std::uint16_t __attribute__((vector_size(32)));  // two of each of the eight pixels
constexpr std::uint32_t opaque = 0xff000000;

WIDE Eight load(const Colour* from) { return Eight(_mm256_loadu_si256(reinterpret_cast<const __m256i*>(from))); }
WIDE void store(Colour* to, Eight eight) { _mm256_storeu_si256(reinterpret_cast<__m256i*>(to), __m256i(eight)); }
WIDE bool any(Eight eight) { return !_mm256_testz_si256(__m256i(eight), __m256i(eight)); }
// Alpha 255 wraps round to 0, and alpha 0 becomes 1, which the mask drops. Alphas 1 to 254 become
// 2 to 255 and leave a bit standing.
WIDE Eight shining(Eight eight) { return (eight + 0x01000000) & 0xfe000000; }  // neither opaque nor clear

// For colours that are either opaque or not there.
WIDE Eight covered(Eight ground, Eight above) {
    // The blend looks only at the top bit of each pixel, which is that of its alpha: 255 takes
    // above, 0 keeps ground.
    return Eight(_mm256_blendv_ps(__m256(ground), __m256(above), __m256(above)));
}

WIDE Eight veiled(Eight ground, Eight veil) {
    const Channels share = Channels(veil >> 24 | veil >> 24 << 16), rest = share ^ 255;
    // At most 255 * 255 + 128 = 65153, so 16 bits suffice. Adding the upper byte and shifting by 8
    // then divides by 255, rounded: 100 under 200 at alpha 128 gives 38428, and from that 150.
    const Channels low = (Channels(ground) & 255) * rest + (Channels(veil) & 255) * share + 128;
    const Channels high = (Channels(ground) >> 8) * rest + (Channels(veil) >> 8) * share + 128;
    return Eight((low + (low >> 8)) >> 8 | ((high + (high >> 8)) & 0xff00)) | opaque;
}

}

WIDE int wide_rows::lay(Colour* below, const Colour* above, int count) {
    int i = 0;
    for (; i + 32 <= count; i += 32) {  // long runs are mostly all air or all hill, and then the ground is not read
        const Eight run[] = {load(above + i), load(above + i + 8), load(above + i + 16), load(above + i + 24)};
        if (!any(run[0] | run[1] | run[2] | run[3])) continue;
        if (!any(~(run[0] & run[1] & run[2] & run[3]) & opaque)) {
#pragma GCC unroll 4
            for (int k = 0; k < 4; k++) store(below + i + 8 * k, run[k]);
            continue;
        }
        if (any(shining(run[0]) | shining(run[1]) | shining(run[2]) | shining(run[3]))) break;
#pragma GCC unroll 4
        for (int k = 0; k < 4; k++) store(below + i + 8 * k, covered(load(below + i + 8 * k), run[k]));
    }
    for (; i + 8 <= count; i += 8) {
        const Eight colours = load(above + i), ground = load(below + i);
        if (!any(shining(colours))) [[likely]]
            store(below + i, covered(ground, colours));
        else if (!any(~ground & opaque))
            store(below + i, veiled(ground, colours));
        else
            return i;
    }
    // The last eight overlap those before them, which does no harm where nothing shines through.
    const int last = count - 8;
    // With 43 pixels i is 40 and the last group starts at 35, so 35 to 39 are laid twice. A
    // see-through pixel among them would be blended twice, hence the test of all eight.
    if (i == count || last < 0 || any(shining(load(above + last)))) return i;
    store(below + last, covered(load(below + last), load(above + last)));
    return count;
}

WIDE int wide_rows::wash(Colour* below, int count, Colour veil) {
    const Eight colours = Eight{} + veil.argb;
    int i = 0;
    // Up to seven pixels at the end stay undone even on opaque ground.
    for (; i + 8 <= count && !any(~load(below + i) & opaque); i += 8)
        store(below + i, veiled(load(below + i), colours));
    return i;
}

#else

const bool wide_rows::available = false;
int wide_rows::lay(Colour*, const Colour*, int) { return 0; }
int wide_rows::wash(Colour*, int, Colour) { return 0; }

#endif
