/*
 * Each frame shows a page only as far as it is typed, so the page is held back and written down
 * once it gives way to another line, room or text, or the box closes.
 */
#include "walking/transcript.h"

#include "framework/dialogue.h"
#include "runtime/room.h"
#include "runtime/sound.h"
#include "runtime/sprite.h"

void Transcript::finish_page() {
    if (page.empty()) return;
    text += "    " + page + '\n';
    if (!is_full && cut_off.empty()) cut_off = page;
    page.clear();
}

void Transcript::look() {
    const obj_textbox_system* box = first<obj_textbox_system>();
    const obj_textbox_system::Line* said = box ? box->line() : nullptr;
    if (!said) {
        finish_page();
        line = 0;
        return;
    }
    Fields fields;
    box->report(fields);
    std::string typed = fields.text.substr(fields.text.find("text=") + 5);
    std::ranges::replace(typed, '\n', '#');
    const bool is_new = said->id != line || room.name != shown_room;
    // While a page is being typed, each text begins with the one before, as "Hel" does with "He";
    // otherwise a new page of the same line has begun. is_full still tells of the old page here,
    // as finish_page needs.
    if (is_new || !typed.starts_with(page)) finish_page();
    if (room.name != shown_room) text += '\n' + std::string(shown_room = room.name) + '\n';
    if (is_new)
        text += std::string(said->portrait ? said->portrait->name : "nobody") + ", " +
                (said->voice ? said->voice->name : "no voice") + '\n';
    line = said->id;
    page = typed;
    is_full = fields.text.find("full=1") != std::string::npos;
}
