/*
 * Each trip is played through try_out in a copy of the game, so the pilot's own game stays at the
 * moment from which the trip began. Only a text comes back, and when a trip fails, on_the_side
 * fails again here with the same reason. Quitting leaves files besides, which have to be written
 * before its copy is over.
 */
#include "walking/side_trips.h"

#include <filesystem>

#include "playing/text.h"
#include "runtime/game.h"
#include "runtime/onlooker.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "state/globals.h"

namespace {

// In frames
constexpr int before_the_end = 8, longest_death = 30 * 60, to_settle = 40, longest_quit = 120;

std::string on_the_side(Pilot& pilot, const std::function<std::string()>& trip) {
    Answer answer = try_out(pilot, trip);
    if (!answer.good) fail(answer.text);
    return answer.text;
}

// Takes frames off the end, chord by chord: with 8 to drop, a last chord of 5 goes whole and the
// one before it loses 3. A way that is no longer than `by` becomes empty.
Keys shortened(Keys keys, int by) {
    for (; by > 0 && !keys.empty(); by--)
        if (--keys.back().frames == 0) keys.pop_back();
    return keys;
}

}

void die_on(Pilot& pilot, const Keys& way) {
    on_the_side(pilot, [&] {
        std::string entered_with = global.kill_counter.text();
        pilot.follow(shortened(way, before_the_end));
        if (!pilot.plays()) return "";
        hero()->destroy();
        // The first frame is played without a look at `entered`, which may still tell of a room
        // from before the death.
        for (int i = 0; i == 0 || pilot.run.entered.empty(); i++) {
            if (i == longest_death) fail("after a death nothing goes on");
            pilot.run.play({});
        }
        if (global.kill_counter.text() != entered_with)
            fail("he entered with " + entered_with + " kills, but after a death he has " + global.kill_counter.text());
        return "";
    });
}

std::string standing(Pilot& pilot) {
    return on_the_side(pilot, [&] {
        pilot.follow({hold({}, to_settle)});
        std::string text = std::string(room.name) + " kills=" + global.kill_counter.text() +
                           " orbs=" + global.orb1.text() + ',' + global.orb2.text();
        // The look is left out when there is no hero or he has no sprite. Loops follow in the
        // order of lasting_sounds, so two texts agree only if that order does too.
        if (const Instance* he = hero(); he && he->sprite) text += std::string(" look=") + he->sprite->name;
        for (const Lasting& it : lasting_sounds())
            if (it.looped) text += std::string(" loop=") + it.sound->name;
        return text;
    });
}

void quit_into(Pilot& pilot, const std::string& folder) {
    on_the_side(pilot, [&] {
        // The end is asked for before each frame, so a game that is already over gets no further
        // key.
        for (int i = 0; !game::ended(); i++) {
            if (i == longest_quit) fail("holding Escape does not quit");
            pilot.run.play(hold({key_escape}));
        }
        game::end();
        write_files(pilot, folder);
        return "";
    });
}

// Missing parent folders are made as well, and files that lie there under other names stay.
void write_files(const Pilot& pilot, const std::string& folder) {
    std::filesystem::create_directories(folder);
    for (auto& [name, content] : pilot.files) write_text(folder + '/' + name, content);
}
