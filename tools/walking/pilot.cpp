/*
 * Plays a room frame by frame and watches how it goes. start() and go_on() enter a room, and
 * take_up_room() then sets what is expected of it. press() plays keys blindly, while follow() lets
 * read_on() deal with dialogue and scenes after each frame. Their frames pass through play(),
 * after which judge() notes whether he is leaving or something has gone wrong; either ends the
 * loops through plays().
 */
#include "walking/pilot.h"

#include <filesystem>
#include <iostream>

#include "framework/dialogue.h"
#include "player/death.h"
#include "runtime/files.h"
#include "runtime/game.h"
#include "runtime/onlooker.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_names.h"

class objPlayer;
class objPlayer_run;
class objdead_new_run;
class Struggle;

namespace {

constexpr int longest_scene = 10 * 60 * 60;  // frames

bool is_asked() { return full_page().find("KILL or LEAVE") != std::string::npos; }

}

Instance* hero() {
    Instance* player = first(info<objPlayer>);
    return player ? player : first(info<objPlayer_run>);
}

std::string full_page() {
    const obj_textbox_system* box = first<obj_textbox_system>();
    if (!box || !box->has_something()) return "";
    Fields fields;
    box->report(fields);
    // The question counts as waiting even where the box does not report full=1.
    bool waits = fields.text.find("full=1") != std::string::npos || fields.text.ends_with("KILL or LEAVE");
    return waits ? fields.text : "";
}

Pilot::Pilot(const Route& route, const std::string& save_folder) : route(route) {
    std::cout.setstate(std::ios::failbit);  // what the game has to say is not the pilot's business
    set_save_folder(save_folder);
    // No content means that the file is deleted. The hook keeps a pointer to this pilot, which
    // must therefore stay in place as long as the game may write.
    onlooker::takes_file = [this](const std::string& path, const std::optional<std::string>& content) {
        std::string name = std::filesystem::path(path).filename();
        if (content)
            files[name] = *content;
        else
            files.erase(name);
    };
}

void Pilot::start(std::string_view first_room) {
    run.start(first_room, [&] {
        if (first_room != room_order().front()) gather_up_to(first_room, route);
    });
    // A chord of no frames reports the start itself, before anything has been played.
    if (after_frame) after_frame({.frames = 0});
    run.play({});
    if (after_frame) after_frame({});
    take_up_room();
}

// Which room comes is only known once its first frame has been played, so no key is held in that one.
void Pilot::go_on() {
    if (!requested_room().empty() && !game::ended()) {
        run.play({});
        if (after_frame) after_frame({});
    }
    take_up_room();
}

void Pilot::take_up_room() {
    advice = advice_for(room.name, route);
    // Taken from the count on entry: if he comes with 3 and the room is to give 2, he must leave
    // with 5.
    kills_wanted = kill_counter_get() + kills_in(room.name, route);
    trouble = nullptr;
    out = falls_as_told = false;
    judge();
}

void Pilot::play(const Chord& chord, bool begins) {
    // A click goes only into the first frame of its chord; in the others the mouse rests while the
    // keys stay held.
    Chord frame{chord.held, 1, begins ? chord.mouse : Chord::rests, chord.at};
    run.play(frame);
    if (after_frame) after_frame(frame);
    out = game::ended() || !run.entered.empty();  // the game has begun anew
    if (!out) judge();
}

// Too many kills are trouble at once, too few only when he leaves. A fatal scene, once seen,
// excuses his death until the next room is taken up, but asking for the same room again still
// counts as dying.
void Pilot::judge() {
    std::string_view next = requested_room();
    out = !next.empty();
    falls_as_told |= exists<FatalScene>();
    if (room.name == roomMainMenu_clean) return;  // where a saved count is taken up
    const bool has_died = exists<obj_deadnew>() || exists<objdead_new_run>();
    if ((has_died && !falls_as_told) || next == room.name)
        trouble = "he dies";
    else if (next == roomIllusion_retry)
        trouble = "he fails the trial";
    else if (kill_counter_get() > kills_wanted)
        trouble = "he kills one too many";
    else if (out && kill_counter_get() < kills_wanted)
        trouble = "he leaves with too few kills";
    else if (out && !advice.to.empty() && next != advice.to)
        trouble = "he leaves by the wrong way";
    else if (out && advice.orb > 0 && !(advice.orb == 1 ? global.orb1 : global.orb2))
        trouble = "he leaves without the orb";
}

void Pilot::press(const Keys& keys) {
    for (const Chord& chord : keys)
        for (int i = 0; i < chord.frames && plays(); i++) play(chord, i == 0);
}

// Goes round until somebody can be moved and nothing waits for a key, or the room is over. Each
// press follows some frames with no key held, so that it is a new one even if the way before was
// holding that key. A scene of more than 36000 frames is given up as trouble.
void Pilot::read_on() {
    for (int began = run.frame; plays();) {
        bool may_confirm =
            !full_page().empty() && first<obj_textbox_system>()->key_next != no_key && !global.textbox_input_disabled;
        if (run.frame - began > longest_scene)
            trouble = "the scene never ends";
        else if (may_confirm && is_asked())
            press({hold({}, 8), hold({route.is == genocide ? key_left : key_right}, 8), hold({'Z'}, 8)});
        else if (may_confirm)
            press({hold({}, 8), hold({'Z'}, 8)});
        else if (exists<Struggle>())
            press({hold({}, 8), hold({'X'}, 8)});
        else if (const Type* test = find_type(advice.hammers); test && first(*test))
            press({hold({}, 4), hold({'Z'}, 4)});
        else if (!hero())
            play({});
        else
            return;
    }
}

void Pilot::follow(const Keys& way) {
    read_on();
    for (const Chord& chord : way) {
        for (int i = 0; i < chord.frames && plays(); i++) {
            play(chord, i == 0);
            // Frames spent here are not taken from the way: a chord of 30 interrupted after 10
            // still has 20 to go.
            read_on();
        }
    }
}

std::string Pilot::why_not_out() const { return trouble ? trouble : "the keys end before the room does"; }

std::string for_the_stage(std::string_view name, const Route& route, const Keys& pressed) {
    std::string keys = as_text(pressed);
    // Drops the last character before the remaining line breaks become commas, so as_text must not
    // return an empty text.
    keys.pop_back();
    for (std::size_t at; (at = keys.find('\n')) != keys.npos;) keys.replace(at, 1, ", ");
    const int kills = whole(kills_before(name, route));
    return (kills > 0 ? "--set kill_counter=" + std::to_string(kills) + ' ' : "") + "--keys \"" + keys + '"';
}

// The pilot is changed only inside the copy; the caller's keeps its drawing and its listener, and
// learns nothing of the trial but the answer.
Answer try_out(Pilot& pilot, const std::function<std::string()>& trial) {
    return in_a_copy([&] {
        pilot.run.draws = false;
        pilot.after_frame = nullptr;
        return trial();
    });
}
