#include "runtime/heap.h"

#include <malloc.h>

#include "runtime/game.h"

#ifdef __GLIBC__

void heap::prepare() {
    constexpr int megabyte = 1 << 20;
    mallopt(M_ARENA_MAX, 1);  // the ends of other threads' heaps could not be given back
    mallopt(M_MMAP_THRESHOLD, 4 * megabyte);
    mallopt(M_TRIM_THRESHOLD, 16 * megabyte);
}

void heap::tidy() {
    constexpr int every = 120;  // frames
    constexpr std::size_t kept = 2 << 20;
    if (game::frames_played() % every == 0) malloc_trim(kept);
}

#else

void heap::prepare() {}
void heap::tidy() {}

#endif
