// Here and there on the shore he stands still, because something in his head has a word to say.
#include "worlds/mind/voices.h"

#include "art/filters.h"
#include "cast/vuntari.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "worlds/prison/vessel.h"

class objShake;

// ---- The flowers of his childhood: grey and hanging, until he remembers them

constexpr int bloom_frames = 9;
// The origin is at the foot of the stem. Grey and coloured flowers share this shape, so one put at
// the x and y of the other stands on the same spot.
constexpr Sprite::Shape flower_shape(int frames) {
    return {.width = 26, .height = 38, .origin = {12, 37}, .frames = frames, .body = {8, 20, 16, 37}};
}

// A value of 0 in upright hangs the head at {18, 24}, and 1 lifts it to {12, 13}. The values dip
// to -0.1 before the rise and overshoot to 1.15 in frame 5, then settle, so the flower seems to
// gather itself and spring up.
static void crayon_flower(Figure& f, int frame) {
    constexpr double upright[bloom_frames] = {0, -0.1, 0.2, 0.6, 1, 1.15, 1.05, 0.95, 1};
    const Ramp petals[] = {Ember, Gold, Leaf, Sea, Lilac, Pink};
    const double up = upright[frame];
    const Point head{18 - 6 * up, 24 - 11 * up};
    f.limb({{12, 36}, {11, 28}, {12, 20 - 2 * up}, head}, 0.9, Leaf);
    for (double side : {-1, 1}) f.limb({12, 33}, {12 + 6 * side, 34 - 6 * up}, {0.8, 1.8}, Leaf);
    // As the head rises the petals move out from 3 to 6, swell from 2 to 3.2 and turn by 40
    // degrees, so they open with a twist.
    for (int i = 0; i < 6; i++) f.ball(head + polar(3 + 3 * up, 30 + 60 * i + 40 * up), 2 + 1.2 * up, petals[i]);
    f.ball(head, 2.4 + 1.2 * up, Bone);
    // The face is there from frame 3, where upright passes from 0.2 to 0.6.
    if (up > 0.5) f.dot(head + Point{-2, -1}, Ink).dot(head + Point{1, -1}, Ink).dot(head + Point{-1, 1}, Blood[3], 2);
}
SPRITE(sprvuntjoke, flower_shape(bloom_frames), [](Figure& f, int frame) { crayon_flower(f, frame); });
// Made from frame 0 of the coloured flower, so the grey one hangs exactly as the other does before
// it blooms.
SPRITE(sprvuntjoke_idle, flower_shape(1), [](Picture& picture, int) { picture = monochrome(sprvuntjoke.frame(0)); });
MONOCHROME(sprvuntjoke_mono, sprvuntjoke);

class objvuntjoke : public Instance {
public:
    void created() override { act(bloom()); }
    Script bloom() {
        animation_speed = 0;
        co_await after(1);
        // Forty frames at 0.2 advance the picture by 8, from frame 0 to the last of the nine. It
        // is then stopped and set to that frame outright, so that it can't run on to the start and
        // droop again.
        animation_speed = 0.2;
        co_await after(40);
        animation_speed = 0;
        frame = bloom_frames - 1;
    }
};
OBJECT(objvuntjoke, Instance).sprite(sprvuntjoke).depth(10);

class objvuntjoke_idle : public Instance {
public:
    void created() override { animation_speed = 0; }
    void destroyed() override { create<objvuntjoke>(x, y); }
    // Destroying a grey flower plants a coloured one through destroyed(), so one that has merely
    // to make room for a flower already there is put away instead.
    void give_way() { put_away(*this); }
};
OBJECT(objvuntjoke_idle, Instance).sprite(sprvuntjoke_idle).depth(10).touches<objvuntjoke>(&objvuntjoke_idle::give_way);

// This makes no flowers itself: the destroyed() of each grey one leaves an objvuntjoke in its
// place, which begins to bloom.
static void scr_vuntcolor(int, bool) { destroy_all<objvuntjoke_idle>(); }

static void scr_vuntcolorswap(int, bool) {
    // The picture alone is exchanged. The frame stays where bloom() left it, so an open flower
    // stays open and just loses its colour.
    for (objvuntjoke& flower : all<objvuntjoke>()) flower.sprite = &sprvuntjoke_mono;
}

// ---- The voices

class InnerVoice : public Vessel {
public:
    // In frames. created() reads it once to set the alarm, so a voice that wants another delay has
    // to set it in its constructor, as objVuntVoice4 does with 1.
    int speaks_after = 150;

    InnerVoice() { animation_speed = 0.1; }
    void created() override {
        Vessel::created();
        alarm[0] = speaks_after;
    }
    void alarm0() override {
        textbox_set_alignment(0, -1);
        speak();
    }
    void destroyed() override { begin_play(place()); }

protected:
    virtual void speak() {}
    static void say(std::string_view text, const Sound& voice, LineCallback callback = {}) {
        textbox_queue_dialog(text, nullptr, std::move(callback), &voice);
    }
    static void fall_silent(int, bool) { scr_vuntgenoreject(); }
    // The callback goes with the first line, the one about the flood, and may be left empty;
    // fall_silent goes with the last.
    static void remember_the_end(LineCallback at_the_flood = {}) {
        say("(Then the real world came in under the door,#and rose, and rose.)", so_chat, std::move(at_the_flood));
        say("(And that was the end of all that.)", so_chat);
        say("", so_chat, fall_silent);
    }
};
OBJECT(InnerVoice, Vessel).sprite(sprPlayerIdle_sub);

class objVuntVoice1 : public InnerVoice {  // the queen, who has made herself at home
    void speak() override {
        say("So the soul of the house has come home.#Wipe your feet.", so_chat);
        say("It is warm in here, little tofu.", so_chat);
        say("Every corner is soft. Somebody has left a light on,#in case I should be afraid.", so_chat);
        say("I ^1hate^0 it.", so_chat);
        say("", so_chat, fall_silent);
    }
};

class objVuntVoice2 : public InnerVoice {
    void speak() override {
        say("(There is demonic magic close by.)", so_generic);
        say("(It smells of sulphur.)", so_generic);
        say("(It is a pungent sort, and has been left out#for some time.)", so_generic);
        textbox_queue_dialog("", nullptr, fall_silent);
    }
};

class objVuntVoice3 : public InnerVoice {  // his own memory
public:
    objVuntVoice3() { facing = 1; }
    void speak() override {
        say("(When I was small, the world had more colours in it.)", so_chat);
        say("(Every flower had all of them.#I thought they came like that.)", so_chat, scr_vuntcolor);
        say("(I only blinked.#It turned out to have been years.)", so_chat);
        // The swap looks for objvuntjoke, and those exist once scr_vuntcolor has run, so the line
        // that brings the colours has to be queued before the flood.
        remember_the_end(scr_vuntcolorswap);
    }
};

class objVuntVoice5 : public InnerVoice {
    void speak() override {
        say("(This is the last of your strength.#It was being kept for a special occasion.)", so_generic);
        say("Is that all that is left in the larder?", so_demonqueenchat, fall_silent);
        say("Then bring it to the table.", so_demonqueenchat, fall_silent);
    }
};

OBJECT(objVuntVoice1, InnerVoice);
OBJECT(objVuntVoice2, InnerVoice);
OBJECT(objVuntVoice3, InnerVoice);
OBJECT(objVuntVoice5, InnerVoice);

// ---- The one after which he does not go on: her head has risen, and he follows it

static const Pose startled[] = {
    {.lean = -14, .nod = -18, .near_hand = {2, 17}, .far_hand = {8, 19}, .ears = 30, .eye = Pose::wide, .slung = true}};
static const Pose cowering[] = {{.hips = {0, -3},
                                 .lean = 22,
                                 .nod = 20,
                                 .near_hand = {4, 19},
                                 .far_hand = {9, 17},
                                 .ears = 70,
                                 .eye = Pose::shut,
                                 .slung = true}};
static const Pose looking_up[] = {{.lean = -6, .nod = -32, .near_hand = {-5, 8}, .perk = 2, .slung = true}};
static const Pose crouching[] = {
    {.hips = {0, -1}, .lean = 8, .nod = -25, .near_hand = {-6, 7}, .slung = true},
    {.hips = {0, -3}, .lean = 18, .nod = -35, .near_hand = {-8, 8}, .far_hand = {-2, 7}, .ears = 25, .slung = true},
    {.hips = {0, -4}, .lean = 26, .nod = -45, .near_hand = {-9, 10}, .far_hand = {-4, 9}, .ears = 45, .slung = true}};
// One number pulls the whole figure out: from 0 to 2.5 the far hand goes from 15 to 22.5 and the
// ears from 0 to 62.5, while the near foot stays put.
static Pose leap(double stretch) {
    return {.hips = {0, stretch},
            .nod = -30,
            .near_foot = {-1.5, 0},
            .far_foot = {1.5, stretch},
            .near_toe = -50,
            .far_toe = -50,
            .near_hand = {-5, 6},
            .far_hand = {7, 15 + 3 * stretch},
            .ears = 25 * stretch,
            .scarf = {-3, 2},
            .slung = true};
}
static const Pose leaping[] = {leap(0), leap(1), leap(2), leap(2.5)};

VUNTARI(sprPlayerSub_cover, startled, vuntari::subconscious, vuntari::wide);
VUNTARI(sprPlayerSub_cover2, cowering, vuntari::subconscious, vuntari::wide);
VUNTARI(sprPlayerSub_cover3, looking_up, vuntari::subconscious, vuntari::wide);
VUNTARI(sprPlayerSub_cover4, crouching, vuntari::subconscious, vuntari::wide);
VUNTARI(sprPlayerSub_cover5, leaping, vuntari::subconscious, vuntari::wide);

class objVuntVoice4 : public InnerVoice {
public:
    objVuntVoice4() { speaks_after = 1; }
    void speak() override { remember_the_end(); }
    void alarm1() override { act(follow_her()); }

    // The waits add up to 397 frames from the first start to the change of room. Each picture
    // holds until the next is set.
    Script follow_her() {
        sprite = &sprPlayerSub_cover;
        co_await after(30);
        sprite = &sprPlayerSub_cover2;
        co_await after(100);
        sprite = &sprPlayerSub_cover3;
        co_await after(50);
        // Ten frames at 0.2 take it from 0 to 2, the deepest of the three crouches, where it is
        // held for fifty frames before the jump.
        show(sprPlayerSub_cover4, 0.2);
        frame = 0;
        co_await after(10);
        animation_speed = 0;
        co_await after(50);
        // Gravity goes first, or it would eat up the 9 a frame that move() gives him. He then
        // keeps rising through both waits below, 157 frames, which makes 1413 pixels.
        grav = 0;
        show(sprPlayerSub_cover5, 0.5);
        frame = 0;
        create<objShake>(x, y);
        move(9, 90);
        co_await after(7);
        // After seven frames at 0.5 the count is 3.5, which is the last of the four poses. Left
        // running, it would reach 4 a frame later and begin the leap anew.
        animation_speed = 0;
        co_await after(150);
        go_to(roomNightmare);
    }
};
OBJECT(objVuntVoice4, InnerVoice);
