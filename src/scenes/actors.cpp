/*
 * Puts spoken lines into the textbox queue and hangs on their callbacks whatever is to follow. An
 * ending is one more entry with an empty text behind the last line, so its callback is reached
 * when the player has read on. The other functions swap the player for an actor and back, or set
 * up a spawn point and a level.
 */
#include "scenes/actors.h"

#include "effects/camera.h"
#include "framework/dialogue.h"

class objPlayerSpawnPoint;

OBJECT(SceneActor, objEntity);

void talk(const Lines& lines) { talk(lines, Listener{}); }

void talk(const Lines& lines, const Listener& listener) {
    textbox_set_alignment(0, -1);
    int number = 0;
    for (const Line& line : lines) {
        LineCallback tell;
        // Listener and number are copied, since the callback runs when the loop is long over.
        if (listener) tell = [listener, number](int, bool is_over) { listener(number, is_over); };
        textbox_queue_dialog(line.text, line.portrait, tell, line.voice);
        number++;
    }
}

void talk(const Lines& lines, Instance& scene, int alarm, int frames) {
    talk(lines);
    // A line's callback comes before the line shows, so nobody ever sees this one.
    textbox_queue_dialog("", nullptr, [scene = Ref<Instance>(scene), alarm, frames](int, bool) {
        textbox_put_away();
        // even_asleep() may yield null, and then no alarm is set.
        if (Instance* it = scene.even_asleep()) it->alarm[static_cast<std::size_t>(alarm)] = frames;
    });
}

void Closing::operator()() const {
    textbox_put_away();
    for (const Cue& cue : cues) set_alarm(*cue.kind, static_cast<std::size_t>(cue.alarm), cue.frames);
    if (also) also();
}

void talk(const Lines& lines, const Closing& closing) {
    talk(lines);
    textbox_queue_dialog("", nullptr, [closing](int, bool) { closing(); });
}

Instance& stand_in(const Type& actor, Instance& player) {
    Instance& he = create(actor, player.x, player.y);
    put_away(player);
    put_away<objCamera>();
    return he;
}

void back_in_play() {
    bring_back<objCamera>();
    bring_back<objPlayer1>();
}

void begin_play(Point place, const Type& level) {
    create<objPlayerSpawnPoint>(place.x, place.y);
    create(level, 0, 0);
}
