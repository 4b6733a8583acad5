#include "runtime/heap.h"

#include <malloc.h>
#include <unistd.h>

#include <cstdlib>
#include <fstream>
#include <utility>

#ifdef __GLIBC__

constexpr long megabyte = 1 << 20;

static long bytes_in_memory() {
    long reserved = 0, resident = 0;  // in pages
    std::ifstream("/proc/self/statm") >> reserved >> resident;
    return resident * sysconf(_SC_PAGESIZE);
}

// What the first rooms will need.
constexpr long soon = 32 * megabyte;
static char* untouched = nullptr;
static long touched = 0;  // of it, so far

void heap::prepare() {
    mallopt(M_ARENA_MAX, 8);  // the music has memory of its own: it must not wait while the game's is tidied
    mallopt(M_TRIM_THRESHOLD, 64 * megabyte);

    mallopt(M_MMAP_THRESHOLD, 2 * soon);
    untouched = static_cast<char*>(std::malloc(soon));
    mallopt(M_MMAP_THRESHOLD, 4 * megabyte);
}

void heap::warm_up() {
    constexpr long step = megabyte / 4;
    if (!untouched) return;
    const long page = sysconf(_SC_PAGESIZE);
    for (long end = touched + step; touched < end; touched += page) static_cast<volatile char*>(untouched)[touched] = 0;
    if (touched >= soon) std::free(std::exchange(untouched, nullptr));
}

void heap::tidy() {
    constexpr long large = 85 * megabyte;
    if (bytes_in_memory() > large) malloc_trim(0);
}

#else

void heap::prepare() {}
void heap::warm_up() {}
void heap::tidy() {}

#endif
