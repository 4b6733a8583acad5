// After KILL the queen has the world, and nobody to tell but the player.
#include "framework/dialogue.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "state/room_names.h"
#include "story/endings/spots.h"
#include "story/endings/table_for_one.h"

class objTransition;

namespace {

using enum TableForOne::Manner;

// Runs twice for its remark, at the start and at the close. Setting night_falls a second time
// changes nothing.
void swirl() {
    scr_spots2();
    for (TableForOne& table : all<TableForOne>()) table.night_falls = true;
}

// One line of the talk: how the table bears itself, what is said, and an optional extra. The order
// of the array is the order of the talk, and an extra has to bear being called twice.
constexpr struct Remark {
    TableForOne::Manner manner;
    std::string_view text;
    void (*also)() = nullptr;  // when it starts, and again when it is closed
} monologue[] = {
    {gracious, "Ah. There you are."},
    {sly, "No, not the tofu. I have finished the tofu.#You. Behind the glass, with the thumbs."},
    {welcoming, "Welcome to my demon world.#Do not wipe your feet. The ash is the carpet."},
    {gracious, "I would offer you a chair, but there is only the one.#I seem to have eaten the carpenter."},
    {put_out, "Well? Say something."},
    {gracious, "No. You never did.#I took it for good breeding."},

    {welcoming, "I have asked you here to give you your notice.#I have no further need of you."},
    {gracious, "Four hundred and twenty-eight courses,#and you carved every one."},
    {sly, "I only nagged. I want that understood.#I could not so much as press a button."},
    {gracious, "Some of them hid so nicely.#I should never have found them myself."},
    {sly, "But you did not miss anybody.^2#I do not suppose you miss them now."},
    {welcoming, "Such service."},

    {grand, "Now, my plans. I shall rule this land from shore#to shore, and every knee in it shall BEND!"},
    {put_out, "When I find a knee."},
    {sly, "Then I shall burn it. Zadave Vazu is on already,#over a low flame. The desert came ready done."},
    {gracious, "Vuzezerid will make a thin soup.#Ruzu Zadororo should be caramel by Tuesday."},
    {grand, "Then heaven, with all its filing!#How they will SCREAM!"},
    {put_out, "Would have screamed."},
    {gracious, "And after that I shall rule the cinders.#I am told that they never answer back."},

    {put_out, "Has the sea always made that noise?#There used to be somebody talking over it."},
    {wistful, "I found this in his scarf, when I was clearing away.#One sushi. Rather squashed."},
    {wistful, "He had carried it since the first evening.#He was saving it for when all this was over."},
    {put_out, "I shall have it presently.#I am not hungry just now."},
    {wistful, "I am not hungry."},
    {wistful, "I had thought that people stayed on, after dinner."},
    {wistful, "..."},

    {welcoming, "Well. You may simply leave, you know.#Close the game. I believe one leans on Escape."},
    {sly, "Not by that gate. It is only painted.#There is no next room, and there is no prize."},
    {put_out, "Run along. I shall not see you out."},
    {gracious, "Still here.^2#The plates are cleared, and still the guest sits."},
    {sly, "I cannot reach you through the glass. I have tried.#But do you know what I would do, if I could?"},

    {mesmerising, "I would make you see spots.#Red ones and yellow ones, just before your eyes.", scr_spots1},
    {gracious, "Like so. Raspberry and custard.#Do not blink, it is rude."},
    {mesmerising, "You would look for the edge of the screen,#and your eyelids would be heavy as puddings."},
    {mesmerising, "And then they would begin to ^1swirl^0.#Round, and round, and round.", swirl},
    {wistful, "Until the sea went black, and then the sky.#And you would not notice how late it was."},
    {blowing, "There. I shall see to the candle.#It is wasteful, for one."},
};

}

// Queued behind the last remark, so it runs once the talk is through. It stops the sea that the
// room's entry started, then moves on to the waiting room.
void scr_vuntarigentheend(int, bool) {
    textbox_put_away();
    stop(auracharge);
    stop(snd_seawaves);
    go_to(roomGenoVuntEnd_wait);
}

// Waits 100 frames, then queues the whole monologue in one go. From there the text box sets the
// pace, and calls back as each remark starts and closes.
class objVuntgenoend : public Instance {
public:
    void created() override { alarm[0] = 100; }
    void alarm0() override {
        textbox_set_alignment(0, -1);
        for (const Remark& remark : monologue) {
            // The callback runs long after this loop has ended. Holding remark by reference works
            // because monologue lasts as long as the program; a remark built inside the loop would
            // have to be copied.
            auto act_it = [&remark](int, bool closing) {
                // The number of letters tells the table how much there is to speak. "Ah. There you
                // are." gives 18, and marks such as # are counted too. Closing a remark gives 0,
                // and so does "...", which is silence.
                const int letters = closing || remark.text == "..." ? 0 : std::ssize(remark.text);
                // The manner is passed on closing as well, so she keeps her bearing until the next
                // remark.
                for (TableForOne& table : all<TableForOne>()) table.speak(remark.manner, letters);
                if (remark.also) remark.also();
            };
            textbox_queue_dialog(remark.text, nullptr, act_it, &so_demonqueenchat);
        }
        // Must stay after the loop, since it ends the scene.
        textbox_queue_dialog("", nullptr, scr_vuntarigentheend);
    }
};
OBJECT(objVuntgenoend, Instance).no_sprite();

// The table draws it, in the light of the beach.
static void painted_gate(obj_door& door) {
    // The door is first set up like any garden gate and only then hidden, so it keeps its place as
    // an exit without being drawn over the painted one.
    exit_door(garden_gate)(door);
    door.visible = false;
}

ROOM(roomGenoVuntEndTalk, Nowhere) {
    // scr_vuntarigentheend stops this loop again, so the two name the same sound.
    plan.entry([] { loop(snd_seawaves); })
        .place<TableForOne>(0, 0)
        .place<obj_door>(316, 180, painted_gate)
        .place<objVuntgenoend>(0, 0)
        .like(spots)
        .place<objTransition>(0, 0);
}
