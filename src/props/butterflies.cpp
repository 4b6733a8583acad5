// Butterflies gossip. Whoever comes near makes a bubble rise, which fills with what that one has to say, and stays
// until it is read. A new remark is a speaker and a line at the end of this file.
#include "art/panels.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "player/player1.h"
#include "props/butterfly_pictures.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/kills.h"
#include "state/pause.h"

class objHUD;
class objPlayer_PowerupStart;
class objVuntari_run;

// ---- Bubbles and what becomes of them

namespace {

struct Talkative {
    // Belongs to the speaker but is cleared by Bubble::created, which finds it by dynamic_cast,
    // since not every speaker derives from Speaker.
    bool welcomemessage = true;  // still has something to say
};

// Near the edge of the view a bubble makes room for its words, and beside the hearts for them; it fades as its speaker
// leaves the picture. Whoever jumps up behind it shines through.
void draw_in_view(const Instance& it, double words, Canvas& canvas) {
    constexpr Size hearts{56, 44};
    constexpr double goes_with_him = 40;  // pixels beyond the edge
    Box seen = canvas.view();
    // Negative while the speaker is in the picture, otherwise the pixels beyond the edge: at 20
    // the bubble is half faded, at 40 gone.
    double left_behind = std::max(seen.left - it.x, it.x - seen.right);
    double y = std::max(it.y, seen.top + it.sprite->height);
    double too_high = exists<objHUD>() ? seen.top + hearts.height - (y - it.sprite->height) : 0;
    // Each pixel that the bubble reaches up into the strip of the hearts moves the left limit by
    // 8, so that it slides aside instead of jumping: 3 pixels give 24, and from 7 on it is the
    // full 56.
    double half = it.sprite->width / 2.0, x = it.x, leftmost = seen.left + std::clamp(8 * too_high, 0.0, hearts.width);
    // std::clamp needs a lower bound that does not exceed the upper one; a bubble wider than the
    // free space stays centred on its speaker.
    if (seen.right - leftmost > 2 * half) x = std::clamp(x, leftmost + half, seen.right - half);
    const Box paper{x - half + 10, y - it.sprite->height, x + half - 10, y - 5};
    const double opacity =
        it.opacity * opacity_before_him(paper, 8) * std::clamp(1 - left_behind / goes_with_him, 0.0, 1.0);
    canvas.sprite(*it.sprite, words, whole(x), whole(y), {.opacity = opacity});
    // The tail points at the speaker even when the bubble has been pushed aside, but keeps 8
    // pixels from the ends of the paper.
    canvas.sprite(sprBubbleTail, 0, whole(std::clamp(it.x, paper.left + 8, paper.right - 8)), whole(y),
                  {.opacity = opacity});
}

}

class Bubble : public Instance {
public:
    Bubble(const Type& message, const Type* speaker, bool heard = true)
        : message(message), speaker(speaker), heard(heard) {}
    void created() override {
        // Seven frames at 3 pixels lift it about 21, until alarm0 halts it and puts the message in
        // its place.
        move(3, 90);
        opacity = 0.5;
        alarm[0] = 7;
        if (heard) play(snd_butterflychat);
        if (!speaker) return;
        // Silences all of that type, not only the one that was met. It has to happen as the bubble
        // appears, because greet would otherwise start another in the next step.
        for (Instance& each : all(*speaker))
            if (auto* it = dynamic_cast<Talkative*>(&each)) it->welcomemessage = false;
    }
    void step() override {
        // A bubble without a speaker clears no flag, so a second of its type may follow; one of
        // them gives way here.
        if (count(type) > 1) first(type)->destroy();
    }
    void alarm0() override {
        halt();
        opacity = 1;
        create(message, x, y);
        destroy();
    }

private:
    const Type& message;
    const Type* const speaker;
    const bool heard;
};

class Message : public Instance {
public:
    bool stays = false;  // unseen, for whoever asks later whether it was said
    struct Addition {    // what the speaker has to add when it is over
        const Type *speaker = nullptr, *bubble = nullptr;
        double kills = 0;  // only to those who have killed so many
    } adds;

    void created() override {
        const int words = sprite->frames;
        // Frames a word, at least 8. If reading_time gave 400 for 20 words, this would be (400 -
        // 100) / 20 = 15, and the animation would last 300 frames with another 100 after its end;
        // 250 would give 7.5 and be raised to 8.
        reading = std::max(double(speaking), (reading_time(words) - stays_read) / double(words));
        animation_speed = 1 / reading;
    }
    void animation_end() override {
        animation_speed = 0;
        // Holds the last frame, so that the full text stands for stays_read frames instead of
        // starting over.
        frame = sprite->frames - 1;
        alarm[0] = stays_read;
    }
    // Once faded out, a line that stays is still an instance, which destroy_all can find and end
    // later.
    void alarm0() override { stays ? fade_out(*this) : fade_away(*this); }
    void destroyed() override {
        // Runs whether the line ends by itself or through destroy_all. A speaker who has gone in
        // the meantime adds nothing; with kills left at 0, nobody has to have been killed.
        const Instance* speaker = adds.speaker ? first(*adds.speaker) : nullptr;
        if (speaker && kill_counter_get() >= adds.kills) create(*adds.bubble, speaker->x, speaker->y);
    }
    void draw(Canvas& canvas) override {
        // The animation measures the time for reading, but the words come at the pace of speech:
        // with reading = 15, frame 4 is 60 frames in and shows 60 / 8 = 7.5. After the last word
        // the text stands complete while the animation runs on.
        draw_in_view(*this, std::min(frame * reading / speaking, sprite->frames - 1.0), canvas);
    }

private:
    static constexpr int stays_read = 100;
    static constexpr int speaking = 8;  // frames a word
    double reading = speaking;          // the same, for the whole to be read
};
OBJECT(Message, Instance).depth(-300);

// ---- Speakers

class Speaker : public Instance, public Talkative {
public:
    explicit Speaker(const Type& bubble) : bubble(bubble) {}
    void created() override { animation_speed = 0.4; }
    // Asks in every step; the bubble it starts is what ends the asking.
    void step() override { greet(*this, welcomemessage, bubble); }

    // Static, with everything passed in, so that the purple one can use it too: that one is an
    // objEntity and no Speaker.
    static void greet(const Instance& it, bool has_something_to_say, const Type& bubble) {
        const Instance* player = first(info<objPlayer1>);
        if (has_something_to_say && player && gap(it.box(), player->box()) < 40) create(bubble, it.x, it.y);
    }

private:
    const Type& bubble;
};

// ---- What they say: a dozen words or two in lower case. The breaks give the bubble its shape.

class objTalkingbutterfly_blankbubble_ohno;
class objTalkingbutterfly_blankbubble_youok;
class objTalkingbutterfly_blankbubble_icejokecool;
class objTalkingbutterfly_blue;
class objTalkingbutterfly_blue_shock;
class objTalkingbutterfly_bluets;
class objTalkingbutterfly_leave;
class objTalkingbutterfly_purple;
class objTalkingbutterfly_purple_novisit;
class objTalkingbutterfly_red_donttouch;
class objTalkingbutterfly_red_hello;
class objTalkingbutterfly_red_hi;
class objTalkingbutterfly_red_trip;
class objTalkingbutterfly_white;
class objTalkingbutterfly_yellow_fly;
class objTalkingbutterfly_yellow_hot;

// Makes the picture, the class and its registration from one topic. The further arguments become
// the constructor's body as a single comma expression, so they can set stays and adds but must be
// assignments, not declarations.
#define LINE(topic, text, ...)                                                                     \
    const Sprite sprTalkingbutterfly_##topic = speech_bubble("sprTalkingbutterfly_" #topic, text); \
    class objTalkingbutterfly_##topic : public Message {                                           \
    public:                                                                                        \
        objTalkingbutterfly_##topic() { __VA_ARGS__; }                                             \
    };                                                                                             \
    OBJECT(objTalkingbutterfly_##topic, Message).sprite(sprTalkingbutterfly_##topic);              \
    STANDS_STILL(objTalkingbutterfly_##topic)
// Takes anything that follows the common prefix, bubbles as well as speakers. The classes declared
// above are enough for it, though their definitions come later.
#define BY(speaker) &info<objTalkingbutterfly_##speaker>

// Zadave Vazu
LINE(welcome,
     "oh, a new face! welcome to\nzadave vazu. the picnic never\nends, the salad is nice, and\nnobody hurts anybody.",
     stays = true, adds = {BY(blue), BY(blankbubble_ohno), 1});
LINE(ohno, "oh no. oh no no no.\nthat was his good side.");
LINE(shock, "is that... legal?");

// Zevarure Dizovi
LINE(hot, "so hot today! my wings are\nsticking to the gossip.", adds = {BY(yellow_hot), BY(blankbubble_youok), 1});
LINE(youok, "you are very red. that's sunburn,\nright? please say it's sunburn.");
LINE(fly, "can't fly? poor thing. somebody\nleft a backpack right here.\nit opens by itself. so far.");

// Vuzezerid
LINE(icejoke, "what did the snowman\ntell the sun?\nlovely to see you. must run.",
     adds = {BY(purple), BY(blankbubble_icejokecool)});
LINE(icejokecool, "cool, right? no? well. it was\nfunnier before everything\nhere froze solid.");
LINE(icejoke2, "everybody is a critic.");
LINE(novisit,
     "you never visit. you never write.\nyou just run through, left to right,\nas if we were only scenery. hello?");

// Ruzu Zadororo and above
LINE(hello, "hello! nice ears.\nare they real? may i?");
LINE(hi, "hi! i am a butterfly.");
LINE(donttouch,
     "don't touch the lamps.\nfine, touch one. but don't come\ncrying when you turn into\n"
     "a small fried lunch.");
LINE(trip, "whatever you ate,\nit is looking back.");
LINE(haloadvice,
     "that halo is lost property.\nwear it, and you can jump again\nin mid-air. bring it back by friday.\n"
     "we forgive everything except paperwork.");

// The title, and the challenges
LINE(hotnight, "so hot tonight. even the\nmoon took its hat off.");
LINE(welcomeback, "welcome back! we talked about\nyou the whole time.\nonly nice things.", stays = true);
LINE(STOP, "stop it! i am a butterfly,\nnot a button!", stays = true);
LINE(ChLvl1, "the first challenge. short, fair\nand full of spikes. bring a\nspare pair of feet, friend.");
LINE(ChLvl2, "the second one is downstairs.\nthere are reasons why\nnobody cleans there.");

// ---- The bubbles that bring them. Whoever is named has nothing more to say afterwards.

#define BUBBLE(name, topic, ...)                                                \
    class name : public Bubble {                                                \
    public:                                                                     \
        name() : Bubble(info<objTalkingbutterfly_##topic>, __VA_ARGS__) {}      \
    };                                                                          \
    OBJECT(name, Instance).sprite(sprTalkingbutterfly_blankbubble).depth(-300); \
    STANDS_STILL(name)
// For the three remarks that a Message adds when it is over: they follow without the chat sound.
static constexpr bool silently = false;

BUBBLE(objTalkingbutterfly_blankbubble, welcome, BY(blue));
// Nobody is left to silence here: the bubble of welcome has already done that to blue.
BUBBLE(objTalkingbutterfly_blankbubble_ohno, ohno, nullptr, silently);
BUBBLE(objTalkingbutterfly_blankbubble_shock, shock, BY(blue_shock));
BUBBLE(objTalkingbutterfly_blankbubble_haloadvice, haloadvice, BY(white));
BUBBLE(objTalkingbutterfly_blankbubble_icejoke, icejoke, BY(purple));
BUBBLE(objTalkingbutterfly_blankbubble_icejokecool, icejokecool, BY(purple), silently);
BUBBLE(objTalkingbutterfly_blankbubble_icejoke2, icejoke2, BY(leave));
BUBBLE(objTalkingbutterfly_blankbubble_novisit, novisit, BY(purple_novisit));
BUBBLE(objTalkingbutterfly_blankbubble_donttouch, donttouch, BY(red_donttouch));
BUBBLE(objTalkingbutterfly_blankbubble_hello, hello, BY(red_hello));
BUBBLE(objTalkingbutterfly_blankbubble_hi, hi, BY(red_hi));
BUBBLE(objTalkingbutterfly_blankbubble_trip, trip, BY(red_trip));
BUBBLE(objTalkingbutterfly_blankbubble_fly, fly, BY(yellow_fly));
BUBBLE(objTalkingbutterfly_blankbubble_hot, hot, BY(yellow_hot));
BUBBLE(objTalkingbutterfly_blankbubble_youok, youok, BY(yellow_hot), silently);
BUBBLE(objTalkingbutterfly_blankbubble_hotnight, hotnight, BY(yellow_hot));
BUBBLE(objTalkingbutterfly_blankbubble_welcomeback, welcomeback, BY(bluets));
BUBBLE(objTalkingbutterfly_blankbubble_STOP, STOP, BY(bluets));
BUBBLE(objTalkingbutterfly_blankbubbleChLvl1, ChLvl1, nullptr);
BUBBLE(objTalkingbutterfly_blankbubbleChLvl2, ChLvl2, nullptr);

// ---- Who speaks

#define SPEAKER(name, colour, topic)                                                             \
    class objTalkingbutterfly_##name : public Speaker {                                          \
    public:                                                                                      \
        objTalkingbutterfly_##name() : Speaker(info<objTalkingbutterfly_blankbubble_##topic>) {} \
    };                                                                                           \
    OBJECT(objTalkingbutterfly_##name, Instance).sprite(sprTalkingbutterfly_##colour);           \
    STANDS_STILL(objTalkingbutterfly_##name)

// The first argument must be the name that the BUBBLE line of the same topic gives to BY, as
// haloadvice gives white. Otherwise welcomemessage would stay true, and a new bubble would start
// in every step while the player is near.
SPEAKER(white, white, haloadvice);
SPEAKER(purple_novisit, purple, novisit);
SPEAKER(red_donttouch, red, donttouch);
SPEAKER(red_hello, red, hello);
SPEAKER(red_hi, red, hi);
SPEAKER(red_trip, red, trip);

class objTalkingbutterfly_blue : public Speaker {
public:
    objTalkingbutterfly_blue() : Speaker(info<objTalkingbutterfly_blankbubble>) {}
    void step() override {
        Speaker::step();
        // Ending the welcome runs Message::destroyed, which now finds its one kill and raises
        // ohno. With a kill already on the counter, the welcome is cut off soon after it appears.
        if (kill_counter_get() >= 1) destroy_all<objTalkingbutterfly_welcome>();  // takes it back, even much later
    }
};
class objTalkingbutterfly_blue_shock : public Speaker {
public:
    objTalkingbutterfly_blue_shock() : Speaker(info<objTalkingbutterfly_blankbubble_shock>) {}
    void step() override {
        // Coming near before that object exists does not use up the remark.
        if (exists<objPlayer_PowerupStart>()) Speaker::step();
    }
};
class objTalkingbutterfly_yellow_hot : public Speaker {
public:
    objTalkingbutterfly_yellow_hot() : Speaker(info<objTalkingbutterfly_blankbubble_hot>) {}
    void step() override {
        Speaker::step();
        // Cuts the line short; its destroyed then raises youok at once, as 22 is more than the one
        // kill asked for.
        if (kill_counter_get() == 22) destroy_all<objTalkingbutterfly_hot>();
    }
};
class objTalkingbutterfly_yellow_fly : public Speaker {
public:
    objTalkingbutterfly_yellow_fly() : Speaker(info<objTalkingbutterfly_blankbubble_fly>) {}
    void step() override {
        Speaker::step();
        if (kill_counter_get() >= 104) x = y = -100;  // hides, but still counts as there
    }
};
OBJECT(objTalkingbutterfly_blue, Instance).sprite(sprTalkingbutterfly_blue);
STANDS_STILL(objTalkingbutterfly_blue);
OBJECT(objTalkingbutterfly_blue_shock, Instance).sprite(sprTalkingbutterfly_blue);
STANDS_STILL(objTalkingbutterfly_blue_shock);
OBJECT(objTalkingbutterfly_yellow_hot, Instance).sprite(sprTalkingbutterfly_yellow);
STANDS_STILL(objTalkingbutterfly_yellow_hot);
OBJECT(objTalkingbutterfly_yellow_fly, Instance).sprite(sprTalkingbutterfly_yellow);
STANDS_STILL(objTalkingbutterfly_yellow_fly);

// ---- The comedian can be struck, and takes it personally

class objTalkingbutterfly_purple : public objEntity, public Talkative {
public:
    objTalkingbutterfly_purple() {
        stay_put();
        feel_every_fall();
    }
    void created() override {
        // This override replaces the one of objEntity, so the setup done there has to be called.
        objEntity::created();
        animation_speed = 0.4;
    }
    void step() override { Speaker::greet(*this, welcomemessage, info<objTalkingbutterfly_blankbubble_icejoke>); }
    void destroyed() override {
        // The one that can be struck is replaced on the spot by a plain Instance that only
        // complains and leaves.
        create<objTalkingbutterfly_leave>(x, y);
        play(snd_error);
    }
};
OBJECT(objTalkingbutterfly_purple, objEntity).sprite(sprTalkingbutterfly_purple);

class objTalkingbutterfly_leave : public Instance, public Talkative {
public:
    void created() override {
        animation_speed = 0.4;
        // The joke or its sequel may be at any stage, so the bubble and the text of each are
        // cleared. They go by remove and not by destroy, because Message::destroyed is where
        // icejoke brings on icejokecool.
        for (const Type* joke :
             {&info<objTalkingbutterfly_blankbubble_icejoke>, &info<objTalkingbutterfly_icejoke>,
              &info<objTalkingbutterfly_blankbubble_icejokecool>, &info<objTalkingbutterfly_icejokecool>})
            for (Instance& each : all(*joke)) each.remove();
        act(storm_off());
    }

private:
    // Up 60 pixels in 20 frames, a stop for the last word, then slowly up another 200 and away.
    // The script creates the bubble itself instead of using greet, so it comes whether or not the
    // player is near.
    Script storm_off() {
        move(3, 90);
        co_await after(20);
        halt();
        co_await after(1);
        create<objTalkingbutterfly_blankbubble_icejoke2>(x, y);
        co_await after(150);
        move(1, 90);
        co_await after(200);
        remove();
    }
};
OBJECT(objTalkingbutterfly_leave, Instance).sprite(sprTalkingbutterfly_purple);
STANDS_STILL(objTalkingbutterfly_leave);

// ---- In the side game the runner himself is lost for words; they keep up with him

static void keep_up(Instance& it, double above, bool sideways_at_once) {
    const Instance* runner = first(info<objVuntari_run>);
    // Once the runner is gone, bubble and message go with him; neither names an addition, so
    // nothing follows.
    if (!runner) return it.destroy();
    // A factor of 1 puts it straight above him; 0.2 closes a fifth of the distance a step, so 50
    // pixels become 40, then 32.
    it.x += (runner->x - it.x) * (sideways_at_once ? 1 : 0.2);
    it.y += (runner->y - above - it.y) * 0.2;
}

const Sprite sprTalkingbutterfly_shock_runner = speech_bubble("sprTalkingbutterfly_shock_runner", "is that... me?");
class objTalkingbutterfly_shock_runner : public Message {
public:
    void step() override { keep_up(*this, 40, true); }
};
OBJECT(objTalkingbutterfly_shock_runner, Message).sprite(sprTalkingbutterfly_shock_runner);

class objTalkingbutterfly_blankbubble_shock_runner : public Bubble {
public:
    objTalkingbutterfly_blankbubble_shock_runner() : Bubble(info<objTalkingbutterfly_shock_runner>, nullptr) {}
    void step() override {
        // Bubble::step still has to run, as it keeps the bubbles of this type down to one.
        Bubble::step();
        keep_up(*this, 20, false);
    }
};
OBJECT(objTalkingbutterfly_blankbubble_shock_runner, Instance).sprite(sprTalkingbutterfly_blankbubble).depth(-300);
