// What is left of the queen, in his cell, before the police.
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/clock.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/room_names.h"

// Lets the last scene in the cell play by itself until the next room is asked for. Cell moves the
// clock and the game one frame at a time, and the tests use its condition to observe, to press
// keys or to wait for somebody. She is looked up through remnant(), so a test need not know which
// of her forms is there.
class objDemonorbHand;
class objDemonorbtest;
class objDemonorbtest2;
class objDemonorbtest3;
class objHELPME;
class objPrisonpass_end;
class objPrisonpass_off1;
class objTransition_2;
class obj_deaddemonfall;

namespace {

const Type* const her_forms[] = {&info<objDemonorbtest>, &info<objDemonorbtest2>, &info<objDemonorbtest3>};

const Instance* remnant() {
    for (const Type* form : her_forms)
        if (const Instance* it = first(*form)) return it;
    return nullptr;
}

struct Cell : Playground {
    Cell() : Playground({roomPrison_cell_pass, roomGenoVuntEndTalk2}) {}
    // True means that done held while frames were left. It is not asked after the last frame, so
    // with frames = 1 only what holds already counts.
    bool wait(int frames, const std::function<bool()>& done) {
        for (; frames > 0 && !done(); frames--) {
            drive_clock(milliseconds() + 1000.0 / 60);
            play();
        }
        return frames > 0;
    }
};

bool is_leaving() { return requested_room() == roomGenoVuntEndTalk2; }

}

TEST_CASE("each of Tom's three shots hits her, and the second makes her let go of him") {
    Cell cell;
    int shots = 0;
    bool flashed = false, was_hurt = false, had_music = false;
    cell.wait(4000, [&] {
        const Instance* she = remnant();
        const bool flashes = exists<objTransition_2>(), hurt = she && she->animation_speed == 0.2;
        // A shot is counted when its flash begins, not on each frame of it, and she must turn hurt
        // on that very frame.
        if (flashes && !flashed) {
            CHECK(hurt);
            CHECK(!was_hurt);
            shots++;
            // shots includes this one already: at 1 the hand is there, at 2 and 3 the falling body
            // is there instead.
            CHECK(exists<objDemonorbHand>() == (shots == 1));
            CHECK(exists<obj_deaddemonfall>() == (shots > 1));
        }
        flashed = flashes;
        was_hurt = hurt;
        had_music |= playing(demonqueenlaststand);
        return is_leaving();
    });
    CHECK(shots == 3);
    CHECK(is_leaving());
    CHECK(exists<objHELPME>());
    CHECK(had_music);
    CHECK(!playing(demonqueenlaststand));
    const Instance* body = first(info<obj_deaddemonfall>);
    REQUIRE(body);
    CHECK(body->y > 150);
    CHECK(body->box().bottom <= 192);
}

TEST_CASE("nobody can hurry her: a line stays until she has done with it") {
    Cell cell;
    REQUIRE(cell.wait(1000, is_textbox_active));
    int frames = 0;
    cell.wait(1000, [&] {
        // Each key goes down on one frame and up on the next, so there is a fresh press every
        // second frame.
        input::key('Z', frames % 4 == 0);
        input::key('X', frames % 4 == 2);
        frames++;
        return !is_textbox_active();
    });
    CHECK(frames > 270);
}

TEST_CASE("whoever is missing, the police move on") {
    const Type* const missing[] = {&info<objPrisonpass_end>, &info<objDemonorbtest>, &info<objDemonorbtest2>,
                                   &info<objDemonorbHand>, &info<objPrisonpass_off1>};
    for (const Type* kind : missing) {
        INFO(kind->name);
        Cell cell;
        REQUIRE(cell.wait(2000, [&] { return first(*kind) != nullptr; }));
        // He is taken away as soon as he appears, so the scene has to go on without him from
        // there.
        first(*kind)->remove();
        CHECK(cell.wait(4000, is_leaving));
    }
}
