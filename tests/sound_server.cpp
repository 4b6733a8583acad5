// The sound server goes away while a tune plays, and is started again.
#include <doctest/doctest.h>

#include <AL/alc.h>
#include <AL/alext.h>
#include <dlfcn.h>

#include <atomic>
#include <chrono>
#include <cstdlib>
#include <thread>

#include "runtime/sound.h"

using namespace std::chrono_literals;

namespace {

// Atomic, because the test changes these while the sound system may read them from a thread of its
// own.
std::atomic<bool> server_runs = true, is_connected = true;
std::atomic<int> pieces = 0;

// Fills whatever it is asked for and so never ends by itself; its count of pieces shows whether
// anyone is still reading.
class Hum : public Stream {
public:
    size_t read(std::span<Stereo> piece) override {
        std::ranges::fill(piece, Stereo{0.1f, 0.1f});
        ++pieces;
        return piece.size();
    }
    void go_round() override {}
};
const Sound hum("test_hum", 60, [](bool) -> std::unique_ptr<Stream> { return std::make_unique<Hum>(); });

// Waits at most 10 seconds for four new pieces, and returns as soon as they are there.
bool plays_on() {
    pieces = 0;
    for (int tries = 0; tries < 1000 && pieces < 4; tries++) std::this_thread::sleep_for(10ms);
    return pieces >= 4;
}

template <class Function>
Function* library(const char* name) {
    // RTLD_NEXT skips the function of the same name defined here and finds the library's; a plain
    // call would come back to itself.
    return reinterpret_cast<Function*>(dlsym(RTLD_NEXT, name));
}

}

// These two come before the library's own.
extern "C" ALCdevice* alcOpenDevice(const ALCchar* name) {
    static const auto open = library<ALCdevice*(const ALCchar*)>("alcOpenDevice");
    if (server_runs) is_connected = true;
    return server_runs ? open(name) : nullptr;
}
extern "C" void alcGetIntegerv(ALCdevice* device, ALCenum what, ALCsizei size, ALCint* values) {
    static const auto get = library<void(ALCdevice*, ALCenum, ALCsizei, ALCint*)>("alcGetIntegerv");
    get(device, what, size, values);
    // The library answers first, and only its word on the connection is overruled.
    if (what == ALC_CONNECTED && !is_connected) *values = ALC_FALSE;
}

TEST_CASE("without a sound server the game waits quietly, and its music goes on when there is one again") {
    setenv("ALSOFT_DRIVERS", "null", 1);  // a device that nobody hears
    sound_system::open();
    loop(hum);
    sound_system::advance(1.0 / 60);
    REQUIRE(plays_on());

    server_runs = is_connected = false;
    std::this_thread::sleep_for(200ms);  // until that is noticed
    // Pieces read before the loss was noticed do not count, so the number starts again after the
    // wait.
    pieces = 0;
    std::this_thread::sleep_for(300ms);
    CHECK(pieces == 0);
    CHECK(playing(hum));

    // Only the server is brought back. The connection returns when a device is opened again, so
    // music here proves that this was done.
    server_runs = true;
    CHECK(plays_on());
    sound_system::close();
}
