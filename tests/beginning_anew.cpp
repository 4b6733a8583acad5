// Whoever begins a room anew finds it as he came to it.
#include "music/sounds.h"
#include "player/player1.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "visit.h"
#include "worlds/picnic/chase/physics.h"

class objVunt_drown;

namespace {

Named<bool>* const set_by_scenes[] = {&global.cantpause, &global.textbox_input_disabled, &global.takedamage};

// Sums up the state in one string that can be compared: a single looping sound and no flag set
// give "loop name, 000". Without music_too only effects count, because after a death the music may
// rightly differ.
std::string heard_and_forbidden(bool music_too) {
    std::string all;
    for (const Lasting& it : lasting_sounds())
        if (music_too || it.sound->kind == Sound::effect)
            all += std::string(it.looped ? "loop " : "once ") + it.sound->name + ", ";
    for (const Named<bool>* flag : set_by_scenes) all += *flag ? '1' : '0';
    return all;
}

}

TEST_CASE("begun anew, a room sounds and forbids as at the first visit, whatever has happened there") {
    const struct {
        const char* way;
        bool continues, dies;  // a death sees to the music itself
        int rooms;             // at least
    } cases[] = {
        {"by R", false, false, 200}, {"by R after a continue", true, false, 200}, {"by a death", false, true, 80}};
    for (auto& c : cases) {
        CAPTURE(c.way);
        int rooms = 0;
        for (std::string_view where : room_order()) {
            if (where == room_order().front()) continue;
            CAPTURE(where);
            Visit visit("empty");
            runner_control();
            loop(snd_faith);  // with which he comes
            global.just_loaded = c.continues;
            go_to(where);
            play();
            // Taken after the first frame, since the room asked for may already have led on to
            // another.
            const std::string_view here = room.name;
            const std::string at_first = heard_and_forbidden(!c.dies);
            for (int frame = 0; frame < 150 && room.name == here && !exists<objPlayer1>(); frame++) {
                read_on(frame);
                visit.go_on();
            }
            input::release_all();
            sound_system::advance(0.1);  // from now on the same sound would be a second copy
            // A death needs a player to die, and a room that has moved on can no longer be
            // compared.
            if (game::ended() || room.name != here || (c.dies && !exists<objPlayer1>())) continue;

            // What the summary looks at is upset on purpose: one sound stops, two start and each
            // flag is turned over, so no flag can match by merely being left alone.
            stop(snd_faith);
            loop(burningboat);
            play(snd_terror);
            for (Named<bool>* flag : set_by_scenes) *flag = !*flag;
            // Its disappearance is the sign that the room has been begun anew, awaited for 400
            // frames at most.
            const Ref<Instance> witness = create<objPlain>(-900, -900);
            if (c.dies)
                first(info<objPlayer1>)->destroy();
            else
                input::key('R', true);
            frames_until([&] { return !witness.even_asleep(); }, 400);
            input::key('R', false);
            if (c.dies && room.name != here) continue;  // some deaths lead elsewhere
            rooms++;
            CHECK(room.name == here);
            CHECK(heard_and_forbidden(!c.dies) == at_first);
        }
        // Rooms that were passed over above do not count, so this floor keeps the test from
        // passing with next to nothing tried.
        CHECK(rooms >= c.rooms);
    }
}

TEST_CASE("R leaves him the health that he has, also under the pause; whoever has died is whole again") {
    // The order matters: the check below takes the moments from dead onwards as a death, with full
    // health afterwards, and the two before it as a life that keeps its 3.
    enum Moment { alive, paused, dead, drowned };
    for (Moment moment : {alive, paused, dead, drowned}) {
        CAPTURE(moment);
        Visit visit(roomLevel2_1_fixed);
        runner_control();
        first<objPlayer1>()->hp = 3;
        if (moment == paused) tap(key_enter);
        if (moment == dead) first<objPlayer1>()->destroy();
        if (moment == drowned) create<objVunt_drown>(100, 100);
        play(5);
        tap('R');
        CHECK(first<objPlayer1>()->hp == (moment >= dead ? first<objPlayer1>()->max_hp : 3));
    }
}
