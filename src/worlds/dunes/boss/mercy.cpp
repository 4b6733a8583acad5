// Whoever has killed nobody and never strikes him sits through the whole show, and is spared.
#include "cast/looking_up.h"
#include "cast/portraits.h"
#include "cast/steward.h"
#include "cast/vuntari.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "physics/tumbler.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/closings.h"
#include "state/globals.h"
#include "state/pause.h"
#include "state/room_names.h"
#include "worlds/dunes/boss/head.h"
#include "worlds/dunes/boss/listeners.h"

class obj_head_bg_spawn1;
class objBubble_1;
class objBubble_2;
class objBubble_3;
class objChuckerSwitch;
class objChuckerSwitch_2;
class objcloudblock1;
class objcloudblock2;
class objcloudblock3;
class objcloudblock4;
class objcloudblock5;
class objcloudblock6;
class object1334;
class object1362;
class objHead;
class objHead_brain;
class objHead_guts;
class objHead_guts2;
class objHead_multishot;
class objHead_multishot2;
class objHead_pass;
class objIceBlock_2;
class objorb1;
class objPlayer1;
class objsolidbg;

// ---- The clocks that move the show on while nobody strikes

class Patience : public Instance {
public:
    int frames = 1250;
    bool ends_with_a_blow = true, needs_the_player = false;
    void (*then)() = nullptr;

    void created() override { alarm[0] = frames; }
    void step() override {
        if (is_lost()) destroy();
    }
    void alarm0() override {
        if (!is_lost()) then();
    }

private:
    bool is_lost() const {
        return (ends_with_a_blow && global.takedamage) || (needs_the_player && !exists<objPlayer1>());
    }
};
OBJECT(Patience, Instance);
STANDS_STILL(Patience);

template <int number>
static void cue_the_head() {
    set_alarm<objHead>(number, 1);
}

static void end_the_show() {
    create<objHead_pass>(centre_stage.x, centre_stage.y);
    put_away<objHead_multishot2>();
    stop(snd_jesterbattle);
    play(snd_pacify);
    destroy_all<objBubble_1, objBubble_2, objBubble_3, obj_head_bg_spawn1, object1334, object1362, objsolidbg>();
    wash_off_stains();
}

VARIANT(objHead_timer, Patience, { then = cue_the_head<4>; });
VARIANT(objHead_timer_1, Patience, { frames = 1450, ends_with_a_blow = false, then = cue_the_head<3>; });
VARIANT(objHead_timer_2, Patience, { then = destroy_all<objHead_multishot>; });
VARIANT(objHead_timer_3, Patience, { frames = 600, needs_the_player = true, then = end_the_show; });

// ---- Vuntari, while he listens

class obj_hhead_pass : public Tumbler {
public:
    void created() override {
        Tumbler::created();
        grav = 0.2;
        animation_speed = 0.1;
        alarm[0] = 165;
    }
    void step() override {
        const Instance* seen = first(info<objHead_pass>);
        if (!seen) seen = first(info<objLevel>);
        if (seen && seen->x != x) facing = seen->x > x ? 1 : -1;
    }
    void alarm0() override {
        show(sprvunt_ice_lookup, 0.1);
        halt();
    }
    void alarm1() override {
        create<objPlayer1>(x, y);
        destroy();
    }
    void step_left() { step_aside(-1); }
    void step_right() { step_aside(1); }
    void reach_the_way_out(Instance& marker) {
        marker.destroy();
        act(leave());
    }

private:
    void step_aside(double pace) {
        sprite = &sprPlayerRun;
        animation_speed = 0.2;
        speed_x = pace;
        alarm[0] = 20;
    }
    Script leave() {
        show(sprPlayerIdle, 0.1);
        halt();
        co_await after(30);
        fade_out(*this);
        co_await after(fade_frames + 50);
        go_to(roomTransition_Sand);
    }
};
OBJECT(obj_hhead_pass, Tumbler)
    .sprite(sprPlayerIdle)
    .touches<objChuckerSwitch_2>(&obj_hhead_pass::step_left)
    .touches<objIceBlock_2>(&obj_hhead_pass::step_right)
    .touches<objChuckerSwitch>(&obj_hhead_pass::reach_the_way_out);

// ---- The head, at peace

static Lines his_thanks() {
    Lines lines;
    for (std::string_view couplet : {
             "Enough, sir. That is all I know.#You've sat through the entire show.",
             "You had an axe. You let it rest.#I never had so kind a guest.",
             "I spat at you. I threw my brain.#And did you once, sir, once complain?",
             "No word? No, quite. I thought as much.#The silent sort. A lovely touch.",
             "But wait. Come closer, if you would.#My nose, at least, is still quite good.",
             "Burnt sugar. Smoke. A hint of wine.#I smelt that when she came to dine.",
             "It's her. The queen. She's in your skin.#Oh, sir. You never asked her in?",
             "She nags, I take it, day and night,#for just a taste, for just one bite?",
             "And all this way, through sun and sand,#you've told her no? I'd shake your hand.",
             "I'm meant to kill you. That's my part.#I find I haven't got the heart.",
             "Nor lungs, nor liver, come to that.#There's very little but the hat.",
             "I spare you, sir. The fight is done.#We'll tell the papers no one won.",
             "I dream about my spoons, you know,#all laid for dinner, row on row.",
             "I saved just one. It's in my cap.#I had no pocket, and no lap.",
             "I shine it up each afternoon,#in case a guest should need a spoon.",
             "I did not mind the dark, the stone.#I minded being left alone.",
             "Well. That will do. To business, then.#We may not get to speak again.",
             "Please take this demon ball with you.#I'll be inside. It has a view.",
             "And here's our pact: in your last hour,#call me. I'll come with all my power.",
             "But take one life, however small,#and you will lose me, and the ball.",
             "That's not a threat. I wouldn't dare.#I simply couldn't stay in there.",
             "She'll bring her bill. She'll want it paid.#You'll find me there, the table laid.",
             "I'll bring the spoon. It's rather bent,#but she will know, sir, what is meant.",
             "Do mind the step. I'll get the light.#And thank you, sir. And so, good night.",
         })
        lines.push_back({couplet, &sprmajordomoport, &so_majordomochat});
    return lines;
}

const Sprite sprHead_pass = steward::head("sprHead_pass", 1, {.lid = 1, .anger = -12, .smile = 0.6, .nod = 20});

class objHead_pass : public Instance {
public:
    void created() override {
        animation_speed = 0;
        if (Instance* player = first(info<objPlayer1>)) {
            facing = player->x < x ? -1 : 1;
            create<obj_hhead_pass>(player->x, player->y);
            put_away(*player);
            destroy_all<objHead_guts, objHead_guts2, objHead_brain>();
            destroy_all<objcloudblock1, objcloudblock2, objcloudblock3, objcloudblock4, objcloudblock5,
                        objcloudblock6>();
        }
        act(take_a_bow());
    }
    void step() override {
        glory.step(*this);
        if (house) house->act_out(*this, facing);
    }
    void draw(Canvas& canvas) override {
        const Bearing now = house ? house->bearing : Bearing{};
        const Sprite& face = now.pose < 0 ? *sprite : sprHead_thanks;
        const double pose = now.pose < 0 ? frame : now.pose;
        const Point at = place() + now.moved;
        // Shade, in which he is still seen when the house lights have come up.
        for (double radius = 32; radius < 56; radius += 4)
            canvas.circle(at, radius, Ink, std::min(glory.age / 400.0, 0.16));
        // He comes and goes while he talks, and leaves his ghost in the spotlight.
        canvas.sprite(
            face, pose, at.x, at.y,
            {.xscale = facing, .turn = now.turn, .opacity = 0.6 * (1 - opacity), .tint = Mint[1], .blend = Blend::add});
        canvas.sprite(face, pose, at.x, at.y, {.xscale = facing, .turn = now.turn, .opacity = opacity});
        canvas.sprite(face, pose, at.x, at.y, {.xscale = facing, .opacity = glory.white, .silhouette = true});
    }
    void alarm4() override { destroy(); }
    void destroyed() override {
        stop(snd_goodnight);
        dust_burst(*this);
        play(snd_icebossvanish);
        create<objorb1>(x, y);
    }

private:
    Glory glory;
    double facing = 1;
    Ref<Listeners> house;

    Script take_a_bow() {
        house = create<Listeners>(x, y);
        co_await after(80);
        show(sprHead_idle, 0);
        co_await after(10);
        loop(snd_goodnight);
        talk(his_thanks(), [](int line, bool) {
            for (Listeners& listeners : all<Listeners>()) listeners.hear(line);
        });
        talk({}, spr_deactivate_head);
    }
};
OBJECT(objHead_pass, Instance).sprite(sprHead_pass);
