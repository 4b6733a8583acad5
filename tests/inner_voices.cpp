// Whoever speaks on the shore says all his lines and then gives the player back.
#include "framework/dialogue.h"
#include "player/player1.h"
#include "runtime/clock.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"

class obj_finalevunt_playerspawn;
class objVuntVoice1;
class objVuntVoice2;
class objVuntVoice3;
class objVuntVoice4;
class objVuntVoice5;
class objvuntjoke_idle;
class objvuntjoke;

namespace {

class Shore {
public:
    // The clock is set before the game starts and the kills after it. The member has its 0 by
    // then, because members are initialised before this body runs.
    explicit Shore(int kills = 0) {
        drive_clock(clock);
        game::start(roomShadowLevel_1);
        kill_counter_set(kills);
    }
    // Runs before the members are destroyed, so the game is left while the console still stands.
    ~Shore() { leave_the_game(); }

    // Call it before listen(): the voice takes the place of what would otherwise bring the player
    // in. He is later expected on this spot.
    Instance& instead_of_the_soul(const Type& voice) {
        first(info<obj_finalevunt_playerspawn>)->remove();
        return create(voice, 120, 192);
    }

    // Closes each line when it has been typed. Tells how many there were.
    int listen() {
        for (int frame = 0; frame < 1000 && !(is_textbox() && is_textbox_active()); frame++) play();
        int lines = 0;
        for (; is_textbox() && lines < 20; lines++) {
            CHECK(!exists<objPlayer1>());
            // Each line gets 500 frames, over eight seconds, to be typed. Z is down in frame 496
            // only, and the three after it let the next line begin or the box close.
            for (int frame = 0; frame < 500; frame++) {
                input::key('Z', frame == 496);
                drive_clock(clock += 1000 / 60.0);
                play();
            }
        }
        return lines;
    }

private:
    Console console;
    double clock = 0;
};

}

TEST_CASE("the soul is greeted by the queen only if he has killed, and play begins where it lands") {
    for (auto [kills, lines] : {std::pair{0, 2}, {1, 8}}) {
        Shore shore(kills);
        CHECK(shore.listen() == lines);
        // He is still missing after 245 frames and there by 260, so the landing may shift a little
        // without breaking this.
        play(245);
        CHECK(!exists<objPlayer1>());
        play(15);
        REQUIRE(exists<objPlayer1>());
        CHECK(distance(first<objPlayer1>()->place(), {176, 192}) < 1);
    }
}

TEST_CASE("a voice hands back to a player on its spot") {
    for (auto [voice, lines] : {std::pair{&info<objVuntVoice1>, 4},
                                {&info<objVuntVoice2>, 3},
                                {&info<objVuntVoice3>, 5},
                                {&info<objVuntVoice5>, 1}}) {
        CAPTURE(voice->name);
        Shore shore;
        shore.instead_of_the_soul(*voice);
        // Put there for each voice, though only the third is to turn it into the other one.
        create(info<objvuntjoke_idle>, 60, 192);
        CHECK(shore.listen() == lines);
        REQUIRE(exists<objPlayer1>());
        CHECK(distance(first<objPlayer1>()->place(), {120, 192}) < 1);
        CHECK(bool(first(info<objvuntjoke>)) == (voice == &info<objVuntVoice3>));
    }
}

TEST_CASE("the fourth voice waits for her head, and follows it into the nightmare") {
    Shore shore;
    Instance& voice = shore.instead_of_the_soul(info<objVuntVoice4>);
    CHECK(shore.listen() == 2);
    play(600);
    CHECK(!exists<objPlayer1>());
    // Sets the voice off by hand, as no head comes here. It rises out of the picture, and the room
    // changes in the 398th or 399th frame.
    voice.alarm[1] = 1;
    play(397);
    REQUIRE(room.name == roomShadowLevel_1);
    CHECK(voice.y < 0);
    play(2);
    CHECK(room.name != roomShadowLevel_1);
}
