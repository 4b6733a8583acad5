// The soul before the queen. She is so pleased with it that she tells it what comes next.
#include "cast/portraits.h"
#include "framework/dialogue.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/mind/queen/loss.h"
#include "worlds/mind/queen/puppet.h"

class BUTTONMASHCONTROLLER;
class DessertTable;
class demonqueen_charge_orb1;
class GlassBell;
class objDemonQueenCopy_final;
class objfinalred;
class superflash;
class supervuntari;

// ---- What is said

static Line queen(std::string_view text) { return {text, nullptr, &so_demonqueenchat}; }
static Line thinks(std::string_view text) { return {text, &wo_7, &so_vuntarichat}; }
static Line narrator(std::string_view text) { return {text, nullptr, &so_generic}; }

static const Lines a_show = {
    queen("Still here?"),
    queen("I have killed you, little tofu.#It is usually the end of the evening."),
    queen("And up comes the soul, off the plate,#without a mark on it."),
    queen("Two souls sat here before yours.#You may have seen them as you came in."),
    queen("The first lasted until the soup.#The second got as far as the fish. He talked."),
    queen("You have sat through the whole menu."),

    queen("I suppose you think that you fought well."),
    queen("I was playing."),
    queen("I kept my power folded in my lap,#like a napkin. I used one hand."),
    queen("I wished to see what your face does when it hurts."),
    queen("It does nothing.#I have never worked so hard for so little face."),

    queen("So I stopped playing. I took hold of your soul,#and I told it to kneel."),
    queen("It did not kneel."),
    queen("I told it again. Then I asked.^2#The third time, I believe I said please."),
    queen("I can jog your elbow. I can wear your ears.#But the middle of you will not have me."),

    queen("Do not look so sorry.#It is I who am being gracious."),
    queen("I have had a lovely evening. It was a good show,#and a good hostess thanks the cast."),
    queen("I did promise you a gift."),
    queen("It is dessert.#There is only the one portion."),
    queen("Hold still. This part has a lid."),
};

static const Lines a_gift = {
    queen("Comfortable?"),
    queen("Your gift is the destruction of your soul.#I do it by hand."),
    queen("It does not kill you. It leaves a demon.#A horrid one, that children are told about."),
    queen("Ask the two beside you.#They would not work for me either."),
    queen("One got bells for it, and one got horns.#Any last words?"),
    thinks("(...)"),
    thinks("(Killed by a deity.#Mother did hope I would meet someone important.)"),
    thinks("(I don't suppose it gets any nobler than this.)"),
    thinks("(It might have waited, though.#I never did get my lunch.)"),
    queen("I heard that. I can read every word in here."),
    queen("\"Important.\""),
    queen("They shout it, as a rule, when I am holding them#by the feet. Nobody has ever just thought it."),
    queen("Thank you."),
    thinks("(You're welcome.)"),
    queen("It does not change anything."),
    queen("This is the end, little tofu."),
};

static const Lines a_word_to_the_player = {
    narrator("(Vuntari is in there, and he can hear you. But he was#brought up not to answer until somebody knocks.)"),
    narrator("(If his soul dies, he will never eat sushi again.)"),
    narrator("(Not even the cucumber kind.)"),
    narrator("(So, as soon as this box has gone, quickly:#mash the jump button, to reach him.)"),
    narrator("(That is Z, or the lowest button of a pad.#Twenty good knocks will do. There is one minute.)"),
    narrator("(Not yet. In here it only turns the page.)"),
};

static void start_the_test() { create<BUTTONMASHCONTROLLER>(0, 0); }

// These three link the conversations. When a_show closes, the queen's alarm 0 is due in 100 steps,
// and serve leads to a_gift. When that closes, the soul's alarm 3 is due in 200 and brings
// a_word_to_the_player, whose closing starts the test at once.
const Closing spr_demonqueenwin{{cue<objDemonQueenCopy_final>(0, 100)}};
const Closing spr_demonqueenwin_2{{cue<objvuntdeadqueen_2>(3, 200)}};
const Closing spr_demonqueenwin_3{{}, start_the_test};

// ---- The soul

void objvuntdeadqueen_2::created() {
    LostSoul::created();
    deadhue = true;
    act(rise());
}

// Climbs 138 pixels in 460 steps, then 2 and 0.5 more as he slows, so that from y 252 he comes to
// rest at about 111.5, level with the queen and with the place of the blast. The talk is not
// awaited: he settles while she begins.
Script objvuntdeadqueen_2::rise() {
    move(0.3, 90);
    co_await after(460);
    talk(a_show, spr_demonqueenwin);
    move(0.2, 90);
    co_await after(10);
    move(0.1, 90);
    co_await after(5);
    halt();
}

// Resetting the progress as well makes a knock during a jiggle start it afresh.
void objvuntdeadqueen_2::knock() {
    jiggle_time = 15;
    jiggle_progress = 0;
}

void objvuntdeadqueen_2::step() {
    constexpr double spin = 12, jiggle_strength = 0.2;  // degrees a second
    LostSoul::step();
    // Divided by game_speed, so the turn takes 30 seconds at whatever rate the game steps. The
    // remainder keeps the angle below 360, and with it frame below the number of frames.
    spin_angle = std::fmod(spin_angle + spin / game_speed, 360);
    frame = spin_angle / 360 * sprite->frames;  // turned as it is painted, or his face would get lost
    if (jiggle_time == 0) return;
    // Progress moves in whole quarter turns, so the squash runs 0.2, 0, -0.2, 0 and round again:
    // wide and low, plain, then narrow and tall. The fifteenth step would leave him narrow, which
    // is why stretch is put back to 1 in that same step.
    const double squash = jiggle_strength * std::sin(++jiggle_progress * std::numbers::pi / 2);
    stretch = {1 + squash, 1 - squash};
    if (jiggle_progress < jiggle_time) return;
    jiggle_time = 0;
    stretch = {1, 1};
}

void objvuntdeadqueen_2::alarm3() { talk(a_word_to_the_player, spr_demonqueenwin_3); }

// The way out by which he is saved. His shining self takes over at the same spot, and its own
// created sets the queen's alarm 3, so nothing more has to be told to her here. The ball goes too,
// since no objfinalred comes to clear it.
void objvuntdeadqueen_2::alarm4() {
    create<supervuntari>(x, y);
    create<superflash>(176, 128);
    destroy_all<demonqueen_charge_orb1>();
    destroy();
}
// The blast's touch is the other way out: it destroys him with no successor.
OBJECT(objvuntdeadqueen_2, LostSoul).touches<objfinalred>(&objvuntdeadqueen_2::destroy);

// ---- The queen

class objDemonQueenCopy_final : public Instance {
public:
    void created() override {
        animation_speed = 0.25;
        // Every past place starts at alpha 0, which draw skips, so no ghosts show before she has
        // moved.
        trail.fill({x, y, frame, 0});
    }
    void step() override {
        constexpr double first_alpha = 0.7, fade = 0.8;
        hover_phase += 0.08;
        // The sine is added to y and not to a fixed height, so she sinks about 12 pixels and comes
        // back in some 79 steps. With the amplitude at 0 she stops at whatever height she has.
        y += hover_amplitude * std::sin(hover_phase);
        // Shifts from the old end, or one entry would be copied over all the others. Strength
        // falls from 0.7 by a fifth with each place, to about 0.09 in the tenth.
        for (std::size_t i = trail.size() - 1; i > 0; i--) {
            trail[i] = trail[i - 1];
            trail[i].alpha *= fade;
        }
        trail[0] = {x, y, frame, first_alpha};
    }
    void draw(Canvas& canvas) override {
        puppet::draw_threads(canvas, *sprite, frame, place(), {1, 1}, 1, {.cut = 3});
        // Counts down from the oldest, so that newer ghosts lie over older ones and she over them
        // all. The test comes before the decrement because an unsigned index cannot go below 0.
        for (std::size_t i = trail.size(); i-- > 0;)
            if (trail[i].alpha > 0)
                canvas.sprite(*sprite, trail[i].frame, trail[i].x, trail[i].y,
                              {stretch.x, stretch.y, turn, trail[i].alpha, tint});
        draw_self(canvas);
    }

    // Her part is driven from outside through these alarms: 0 by the closing of a_show, 3 when
    // supervuntari appears, 5 when he takes off.
    void alarm0() override { act(serve()); }
    void alarm2() override { act(run_out_of_patience()); }
    void alarm3() override { act(lose_the_thread()); }
    void alarm5() override { sprite = &demonqueen_idle_sur; }

private:
    struct Past {
        double x, y, frame, alpha;
    };
    std::array<Past, 10> trail;  // the newest first
    double hover_phase = 0, hover_amplitude = 0.5;

    // She stops hovering first, so that the ball, placed once beside her hand, stays by it. It
    // begins to show after 120 steps and is full at about 170, in time for the talk at 200.
    Script serve() {
        hover_amplitude = 0;
        sprite = &demonqueen_charge;
        play(snd_axe_loss);
        create<demonqueen_charge_orb1>(x + 24, y - 6);
        co_await after(200);
        talk(a_gift, spr_demonqueenwin_2);
    }
    // The losing end. Input is shut off before the talk, so the script alone decides when the box
    // goes. The blast lands where the soul hovers and destroys him on touch; it has faded by about
    // step 220, she vanishes at 400, and the room changes at 500.
    Script run_out_of_patience() {
        global.textbox_input_disabled = true;
        play(snd_teamrainbow);
        talk({queen("TIME IS UP!#DESSERT IS SERVED!")});
        create<objfinalred>(272, 112);
        sprite = &demonqueen_idle_faceforward_cast_right;
        co_await after(200);
        textbox_put_away();
        sprite = &demonqueen_idle;
        co_await after(200);
        visible = false;
        co_await after(100);
        go_to(roomPrison_cell_pass_fail);
    }
    // Alarm 3 comes 150 steps after he appears, so with these 50 the timeline starts at about step
    // 200 of his new life.
    Script lose_the_thread() {
        sprite = &demonqueen_idle;
        co_await after(50);
        perform(timeline_demonqueendefeat);
    }
};
OBJECT(objDemonQueenCopy_final, Instance).sprite(demonqueen_idle);

ROOM(roomShadowLevel_neutralfinalboss_Final, Nowhere) {
    // Soul, bell and blast share x 272: he rises straight up under the bell, and the column comes
    // down on him.
    plan.entry([] {
            global.sub = true;
            global.cantpause = false;
        })
        .place<DessertTable>(0, 0)
        .place<objDemonQueenCopy_final>(80, 112)
        .place<objvuntdeadqueen_2>(272, 252)
        .place<GlassBell>(272, 146);
}
