// What two officers make of it over his head, when he has lost more than the thread.
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "scenes/actors.h"

class objOfficer_conclusion;
class objSheriff_conclusion;
class objSheriff_conclusion3;
class objVuntneu_sit;

static Lines over_his_head() {
    // The remarks alternate strictly, the sheriff first and the officer second. Nothing in the
    // data says who speaks, so a remark added or removed alone hands all later ones to the wrong
    // man.
    constexpr std::string_view remarks[] = {
        "How is he?",
        "Polite, sir. He's thanked me for the chair twice.",
        "And what does he say about last night?",
        "He says, was there one?",
        "That thing went for him. I saw it.#I was under the desk.",
        "It's left him with nothing, sir. No name. No week.#He read his own label, and said it sounded nice.",
        "Does he know what he's done?",
        "He asked me if it was something good.",
        "What did you tell him?",
        "I said we were looking into it.",
        "A head. With nothing under it.#Going round my ceiling like a wasp.",
        "I've drawn it for the file, sir.#It looks like a complaint about the lamp.",
        "Leave it out.#I couldn't explain that head to my own wife.",
        "It's gone now, though. Isn't it, sir?",
        "A thing like that doesn't find its own way here.#Somebody carried it in.",
        "There's nobody hurt outside. I rang round.#One lady has lost a hat.",
        "Then we've time to find out who. Quietly.",
        "And him?",
        "He's not going out there alone,#not knowing which way is home.",
        "I'll walk with him, as far as it takes.#We'll ask a doctor on the way.",
    };
    Lines lines;
    for (std::string_view remark : remarks) lines.push_back({remark, nullptr, &so_chat});
    return lines;
}

// Called when the last queued dialog is done; its two arguments are not needed.
static void scr_pacifistconclusion_leave(int, bool) {
    textbox_put_away();
    // The place of the sheriff is read before he is destroyed below, so his successor starts
    // exactly where he stood. If there is no sheriff, none follows, but the rest of the change
    // still happens.
    if (const Instance* tom = first(info<objSheriff_conclusion>)) create<objSheriff_conclusion3>(tom->x, tom->y);
    destroy_all<objSheriff_conclusion, objOfficer_conclusion>();
    create<objVuntneu_sit>(128, 135);
}

class objPacifistconclusionobject : public Instance {
public:
    // A silence of 300 frames before they begin.
    void created() override { alarm[1] = 300; }
    void alarm1() override {
        talk(over_his_head());
        // Queued after the talk has been started, so that the room changes when their remarks are
        // through and not over them.
        textbox_queue_dialog("sheriffleavestheroom.", nullptr, scr_pacifistconclusion_leave, &so_chat);
    }
};
OBJECT(objPacifistconclusionobject, Instance).no_sprite();
