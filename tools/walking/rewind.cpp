#include "walking/rewind.h"

#include <signal.h>
#include <sys/mman.h>

#include <algorithm>
#include <bit>
#include <cstdlib>
#include <cstring>

#include "runtime/game.h"

extern char __data_start, _end;  // the linker's marks around all variables

namespace {

constexpr std::size_t page_size = 4096, heap_size = std::size_t(4) << 30, most_pages = 1 << 16;

char* reserve(std::size_t size) {
    void* memory = mmap(nullptr, size, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE, -1, 0);
    if (memory == MAP_FAILED) std::abort();
    return static_cast<char*>(memory);
}

// ---- A heap in one piece, whose books are variables like any other. It belongs to the thread that first takes from
// it, which is the game's; others, which only write files and music, are served by the C library.

char* heap;

}

#ifndef __SANITIZE_ADDRESS__  // which needs its own

namespace {

constexpr std::size_t header = 16;  // holds the block's grade
std::size_t heap_used;
void* given_back[256];  // by grade; each block points to the next
thread_local char here;
char* owner;  // the `here` of its thread

// Four grades of size between one power of two and the next.
std::size_t grade_of(std::size_t& size) {
    size = std::max<std::size_t>(size, 65) - 1;
    std::size_t shift = std::bit_width(size) - 3, quarters = size >> shift;
    size = (quarters + 1) << shift;
    return shift * 4 + quarters;
}

}

void* operator new(std::size_t size) {
    if (!owner) owner = &here;
    if (owner != &here) {
        void* block = std::malloc(size);
        return block ? block : throw std::bad_alloc();
    }
    size += header;
    std::size_t grade = grade_of(size);
    if (void* block = given_back[grade]) {
        given_back[grade] = *static_cast<void**>(block);
        return block;
    }
    if (!heap) heap = reserve(heap_size);
    if (size > heap_size - heap_used) throw std::bad_alloc();
    char* block = heap + heap_used;
    heap_used += size;
    std::memcpy(block, &grade, sizeof grade);
    return block + header;
}

void operator delete(void* block) noexcept {
    if (!block) return;
    if (block < heap || block >= heap + heap_size) return std::free(block);
    if (owner != &here) return;  // the books are not its to write in, so this is lost
    std::size_t grade;
    std::memcpy(&grade, static_cast<char*>(block) - header, sizeof grade);
    *static_cast<void**>(block) = given_back[grade];
    given_back[grade] = block;
}

void operator delete(void* block, std::size_t) noexcept { operator delete(block); }

#endif

namespace {

// ---- The pages that were written to, and what stood in them before

struct Page {
    Rewinder::Line lines[page_size / sizeof(Rewinder::Line)];
};
struct Written {
    std::size_t count;
    Page* places[most_pages];
    Page before[most_pages];
};
Written* written;

char* page_of(void* place) { return static_cast<char*>(place) - reinterpret_cast<std::uintptr_t>(place) % page_size; }

void note_first_write(int, siginfo_t* fault, void*) {
    char* page = page_of(fault->si_addr);
    bool is_watched = (page >= heap && page < heap + heap_size) || (page >= page_of(&__data_start) && page < &_end);
    if (!is_watched || written->count == most_pages) std::abort();  // a true crash
    mprotect(page, page_size, PROT_READ | PROT_WRITE);
    written->places[written->count] = reinterpret_cast<Page*>(page);
    written->before[written->count++] = *reinterpret_cast<Page*>(page);
}

bool differ(const Rewinder::Line& one, const Rewinder::Line& other) {
    std::uint64_t bits = 0;
    for (std::size_t i = 0; i < std::size(one.words); i++) bits |= one.words[i] ^ other.words[i];
    return bits != 0;
}

class Lasting : public std::pmr::memory_resource {
    void* do_allocate(std::size_t size, std::size_t) override { return std::malloc(size); }
    void do_deallocate(void* block, std::size_t, std::size_t) override { std::free(block); }
    bool do_is_equal(const memory_resource& other) const noexcept override { return this == &other; }
};

[[maybe_unused]] const auto* const usual_resource = std::pmr::set_default_resource(new Lasting);

}

Rewinder::Rewinder() {
    if (!heap) fail("a build with sanitizers only replays; let the usual build find the way first");
    written = reinterpret_cast<Written*>(reserve(sizeof(Written)));
    struct sigaction action {};
    action.sa_sigaction = note_first_write;
    action.sa_flags = SA_SIGINFO;
    sigaction(SIGSEGV, &action, nullptr);
    mprotect(heap, heap_size, PROT_READ);
    mprotect(page_of(&__data_start), &_end - page_of(&__data_start), PROT_READ);
}

Rewinder::Moment Rewinder::now() const {
    Moment moment;
    for (std::size_t page = 0; page < written->count; page++) {
        const Line* before = written->before[page].lines;
        for (Line& line : written->places[page]->lines)
            if (differ(line, *before++)) moment.places.push_back(&line);
    }
    moment.lines.reserve(moment.places.size());
    for (const Line* line : moment.places) moment.lines.push_back(*line);
    return moment;
}

void Rewinder::back_to(const Moment& moment) const {
    for (std::size_t page = 0; page < written->count; page++) *written->places[page] = written->before[page];
    for (std::size_t i = 0; i < moment.places.size(); i++) *moment.places[i] = moment.lines[i];
}
