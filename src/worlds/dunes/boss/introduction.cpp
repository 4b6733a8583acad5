// Before the fight the head tells his story, to the first guest he has ever had.
#include "art/fonts.h"
#include "art/lettering.h"
#include "cast/looking_up.h"
#include "cast/portraits.h"
#include "cast/steward.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/kills.h"
#include "worlds/dunes/boss/head.h"
#include "worlds/dunes/boss/old_days.h"

namespace {

Line says(std::string_view text) { return {text, nullptr, &so_majordomochat}; }
Line queen(std::string_view text) { return {text, &passhead_right, &so_demonqueenchat}; }

Lines his_story() {
    return {says("Good evening, sir. You're rather late.#No matter. I was trained to wait."),
            says("I'd take your coat and show you through,#but one needs hands. I did have two."),
            says("I once was head of household staff.#She kept the head. You're free to laugh."),
            says("The Demon Queen dropped in to dine.#The keys, the plate, the spoons were mine."),
            says("Twelve dozen spoons. I kept them bright.#I counted them to sleep at night."),
            says("She found the service rather slow,#and cursed away what went below."),
            says("She sewed on bells. She thought it time#the help was funny. Hence the rhyme."),
            says("Since then I've played here twice a day.#The seats are free. They stay away."),
            says("So long, and not a single guest.#Forgive me if I'm overdressed."),
            says("And any guest, I have to kill.#I'm sorry, sir. It's on the bill.")};
}

// Each line with its picture beside him.
void tell_his_story() {
    talk(his_story(), [](int line, bool is_over) {
        for (OldDays& days : all<OldDays>()) days.picture = is_over ? OldDays::nothing : line;
    });
}

Lines his_name() {
    return {
        says("Zarerariz Vizovudi:#the name, at least, was up to me."),
        says(kill_counter_get() == 0 ? "You may strike back. I'd want to, too.#Or stay your axe, and sit it through."
                                     : "There's one way out, and that's to fight.#Do use the axe, sir. It's polite.")};
}

Lines he_knows_her() {
    return {says("The name above the title is,#with compliments, Zarerariz-"),
            {"(He stops.#He has noticed the axe, and what is on it.)"},
            {"(Overhead, the whole desert makes no sound at all.)"},
            says("(No step upstairs. No cough. No call.#He surely can't have killed them all.)"),
            says("(That smell. Burnt sugar, smoke and wine.#I smelt it when she came to dine.)"),
            says("(That is no guest. That is a glove.#I know the hand I'm frightened of.)"),
            queen("Steward!#You have lost weight."),
            {"(Every bell on his cap is trembling.#He waits until they stop.)"},
            says("Zarerariz Vizovudi.#You took the rest, ma'am. This is me."),
            queen("What a great deal of name#for so little man."),
            queen("One hundred and forty-nine courses,#and my little tofu has not left a crumb."),
            queen("You may be the mint."),
            says("They had their towels out in the sun!#No, ma'am. The kitchen's closed. We're done.")};
}

const Sprite sprHead_intro =
    steward::head("sprHead_intro", 1, {.anger = -8, .look = {0.7, 0.7}, .cap = -0.3, .nod = 6});
const Sprite sprHead_intro_genocide = steward::head(
    "sprHead_intro_genocide", 1, {.lid = 0.2, .anger = -20, .smile = -0.7, .look = {0.7, 0.7}, .pupil = 0.4});

// The bill, let down on two ropes.
SPRITE(sprHeadintro_startfight, {.width = 176, .height = 160, .origin = {83, 120}}, [](Picture& picture, int) {
    Canvas canvas(picture);
    for (int y = 0; y < 78; y++)
        for (int x : {22, 152}) canvas.box(Box(x, y, x + 2, y + 1), y % 3 ? Wood[2] : Wood[3]);
    {
        Figure f(picture);
        f.block({88, 116}, {86, 41}, Gold, 16).block({88, 116}, {81, 36}, Blood[4], 16);
        for (double x = 12; x < 170; x += 19)
            for (double y : {77, 153}) f.dot({x - 1, y}, Cream, 2, 2);
    }
    const Letters small{.font = &fontButtons, .colour = Gold[1], .across = 0.5, .down = 0.5};
    canvas.text("TONIGHT ONLY", 88, 89, small);
    draw_tofu_word(picture, "ZARERARIZ", {88, 105}, {.height = 14, .ramp = Mint});
    draw_tofu_word(picture, "VIZOVUDI", {88, 125}, {.height = 14, .ramp = Mint});
    canvas.text("IN PERSON, IN PART", 88, 143, small);
});

}

class objHeadintro_startfight : public Instance {
public:
    void created() override {
        visible = false;
        animation_speed = 0;
        act(announce());
    }

private:
    Script announce() {
        const bool in_a_hurry = kill_counter_get() == hasty_at_kills;
        co_await after(in_a_hurry ? 1 : 100);
        fade_in(*this);
        play(snd_cameraflash, {.pitch = 0.6});
        co_await after(fade_frames + (in_a_hurry ? 20 : 70));
        go_to_next_room();
    }
};
OBJECT(objHeadintro_startfight, Instance).sprite(sprHeadintro_startfight);

// Until the fight begins he is never more than half there.
class IntroducedHead : public Instance {
public:
    IntroducedHead() {
        opacity = 0;
        animation_speed = 0;
    }
    void draw(Canvas& canvas) override {
        // On his own shadow, or the boxes behind him would show through his face.
        canvas.sprite(*sprite, frame, x, y,
                      {.xscale = -1, .opacity = 2 * opacity, .tint = Mint[4], .silhouette = true});
        canvas.sprite(*sprite, frame, x, y, {.xscale = -1, .opacity = opacity});
    }

protected:
    Script appear() {
        co_await after(70);
        opacity = 0.5;
        co_await after(fade_frames + 150);
    }
    Script make_way() {
        visible = false;
        co_await after(1);
        create<objHeadintro_startfight>(x, y);
        destroy();
    }
};
OBJECT(IntroducedHead, Instance);

static const Closing spr_deactivate_head_intro2_genocide{{cue<class objHead_intro_genocide>(8, 30)}};

class objHead_intro_genocide : public IntroducedHead {
public:
    void created() override { act(meet_her()); }

private:
    Script meet_her() {
        co_await appear();
        create<OldDays>(x + 86, y);
        tell_his_story();
        talk(he_knows_her(), spr_deactivate_head_intro2_genocide);
        co_await on_alarm(8);
        co_await after(fade_frames);
        co_await make_way();
    }
};
OBJECT(objHead_intro_genocide, IntroducedHead).sprite(sprHead_intro_genocide);

static const Closing spr_deactivate_head_intro{{cue<class objHead_intro>(5, 30)}};

class objHead_intro : public IntroducedHead {
public:
    void created() override {
        if (kill_counter_get() != dunes_total) return act(welcome());
        create<objHead_intro_genocide>(x, y);
        destroy();
    }

private:
    Script welcome() {
        co_await appear();
        create<OldDays>(x + 86, y);
        tell_his_story();
        talk(his_name(), spr_deactivate_head_intro);
        co_await on_alarm(5);
        stop(snd_heartbeat);
        show(sprHead_idleintro2, 0);
        co_await after(150);
        frame = 1;
        co_await after(70 + fade_frames);
        dust_burst(*this, sprDustgreen);
        move(5, 180);
        co_await make_way();
    }
};
OBJECT(objHead_intro, IntroducedHead).sprite(sprHead_intro);

class obj_hhead_actor : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        alarm[0] = 110;
    }
    void alarm0() override {
        sprite = &sprvunt_ice_lookup;
        create<objHead_intro>(centre_stage.x, centre_stage.y);
    }
};
OBJECT(obj_hhead_actor, Instance).sprite(sprPlayerIdle);
