#include "runtime/heap.h"

#include <malloc.h>
#include <unistd.h>

#include <fstream>

#ifdef __GLIBC__

constexpr long megabyte = 1 << 20;

static long bytes_in_memory() {
    long reserved = 0, resident = 0;  // in pages
    std::ifstream("/proc/self/statm") >> reserved >> resident;
    return resident * sysconf(_SC_PAGESIZE);
}

void heap::prepare() {
    mallopt(M_ARENA_MAX, 1);  // the ends of other threads' heaps could not be given back
    mallopt(M_MMAP_THRESHOLD, 4 * megabyte);
    mallopt(M_TRIM_THRESHOLD, 64 * megabyte);
}

void heap::tidy() {
    constexpr long large = 85 * megabyte;
    if (bytes_in_memory() > large) malloc_trim(0);
}

#else

void heap::prepare() {}
void heap::tidy() {}

#endif
