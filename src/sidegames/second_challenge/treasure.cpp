// What all the spikes were for. She has sent him to fetch a shard of a powerful stone, and watches him hold it up.
#include "art/effect_pictures.h"
#include "cast/poses.h"
#include "cast/queen_head.h"
#include "effects/darkness.h"
#include "effects/effects.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "physics/senses.h"
#include "player/contacts.h"
#include "props/props.h"
#include "scenes/actors.h"
#include "state/globals.h"

class fruitjuicechat;
class headkaiflash;
class objBGFire_boss;
class objCamera;
class objHUD;
class objPlayerSpawnPoint;
class objPowerup;
class objfruitchat;
class objshakekai;
class obj_lightcontrol;
class obj_lightcontrol_green;

// Both endings of the scene count with she_screams and silence, so the heir keeps the same time as
// he would have.
constexpr int he_admires_it = 100, lights_out = 50, she_screams = 100, silence = 50;  // frames
// A fixed place in the room, 27 to the right of the treasure. It is not worked out from the
// treasury's own constant, so if the treasure moves, this has to be moved by hand.
constexpr Point her_scream{2347, 100};

// ---- He, with the treasure

const Sprite sprfruitchat = scene_poses("sprfruitchat", vuntari::juice, [] {
    std::vector<Pose> poses(24, {.nod = -14, .near_hand = {-4, 8}, .far_hand = {6, 27}, .ears = 8, .scarf = {-8, 6}});
    // The second half of the 24 poses has the hips one pixel higher, which makes one breath in
    // each round.
    for (std::size_t low = 12; low < poses.size(); low++) poses[low].hips = {0, -1};  // he breathes
    return poses;
}());
POSES(sprPlayerDamage_1, vuntari::juice,
      {.hips = {-1, -2},
       .lean = -12,
       .near_foot = {-5, 0},
       .far_foot = {4, 0},
       .near_hand = {-8, 15},
       .far_hand = {7, 10},
       .ears = 60,
       .scarf = {-12, 9},
       .eye = Pose::wide},
      {.hips = {-2, -2},
       .lean = -16,
       .near_foot = {-5, 0},
       .far_foot = {4, 1},
       .near_hand = {-9, 13},
       .far_hand = {6, 12},
       .ears = 75,
       .scarf = {-13, 12},
       .eye = Pose::wide});

static const Lines dismay{
    {"At last! Hold it up, little tofu.#Higher. Into the light.", &passhead_idlefrownfloat, &so_chat_low},
    {"It is smaller than in the legend.", &passhead_idlefrownfloat, &so_chat_low},
    {"There is a ring on its lid.#Kings wear rings.", &passhead_idlefrownfloat, &so_chat_low},
    {"What does it say on the side?", &passhead_idlefrownfloat, &so_chat_low},
    {"\"Best before Thursday.\"", &passhead_idlefrownfloat, &so_chat_low},
    {"Four halls. All those spikes.#For a soft drink that tastes of...", &passhead_idlefrownfloat, &so_chat_low},
};

// The fires are out; what light there was goes after them.
class DyingLight : public Instance {
public:
    // The green light control is destroyed just before this one is created, so the room changes
    // from one control to the other in the same frame.
    void created() override { create<obj_lightcontrol>(0, 0); }
    void step() override {
        constexpr double fading = 0.02;
        // A light of strength 1 is out after 50 steps of 0.02, just as long as lights_out waits
        // before she speaks. Round lights are left as they are, and the floor of 0 keeps strength
        // from turning negative.
        for (Glimmer& light : all<Glimmer>())
            if (!light.round) light.lightStrength = std::max(0.0, light.lightStrength - fading);
    }
};
OBJECT(DyingLight, Instance).no_sprite();

// Called when her shout comes up, and once more if he closes it.
static void scr_deactivate_challengeintro3() {
    // With no text box open, the shaking starts from the zero point.
    const Instance* box = first(info<obj_textbox_system>);
    const Point from = box ? box->place() : Point{};
    create<objshakekai>(from.x, from.y);
    create<headkaiflash>(her_scream.x, her_scream.y);
    // If he has been broken by now, the loop finds nobody and the heir's script ends the scene
    // instead.
    for (Instance& he : all(info<objfruitchat>)) {
        he.show(sprPlayerDamage_1, 0.3);
        // Alarm 2 leads to alarm2 below. A second call sets it to 100 again, so closing her shout
        // early starts the wait afresh.
        he.alarm[2] = she_screams;
    }
}

// Shared by him and his heir. The old level and the spawn point go here, a whole silence before
// play_on begins the next.
static void end_of_the_scream() {
    textbox_put_away();
    destroy_all<headkaiflash, objshakekai, objLevel, objPlayerSpawnPoint>();
}

static void play_on(Point from) {
    global.cantpause = true;
    destroy_all<objHUD, objCamera>();  // the new level brings its own
    begin_play(from);
}

// Should he not live to see the end of the scene, another begins where the treasure stood.
class FruitChatHeir : public Instance {
public:
    // The script runs on over many frames, so created returns at once and the heir has to live
    // until the last line of inherit.
    void created() override { act(inherit()); }
    Script inherit() {
        co_await after(she_screams);
        end_of_the_scream();
        co_await after(silence);
        play_on(place());
        destroy();
    }
};
OBJECT(FruitChatHeir, Instance).no_sprite();

class objfruitchat : public Prop {
public:
    objfruitchat() {
        hp = 3;
        animation_speed = 0.3;
        fall_damage = fall_damage_min_speed = 4;
        fall_damage_max_speed = 7;
        pieces = &sprBoxPiecebrown;
        crash = {&snd_boxbreak};
        knocks = true;
    }
    void created() override {
        Prop::created();
        // The marker goes as soon as he appears: he cannot meet it twice, and the cushion, which
        // draws the treasure while a marker exists, is empty from now on.
        destroy_all<fruitjuicechat>();
        act(show_it_to_her());
    }
    Script show_it_to_her() {
        co_await after(he_admires_it);
        destroy_all<objBGFire_boss, obj_lightcontrol_green>();
        create<DyingLight>(0, 0);
        play(snd_demonoriginspawn);
        stop(snd_kaizo2level);
        co_await after(lights_out);
        talk(dismay);
        // Queued behind the lines of dismay, so the shout comes up after the last of them, and its
        // callback starts the flash and the alarm.
        textbox_queue_dialog(
            "JUICE!", nullptr, [](int, bool) { scr_deactivate_challengeintro3(); }, &so_chat_low);
    }
    void alarm2() override { act(be_left_alone()); }
    Script be_left_alone() {
        end_of_the_scream();
        co_await after(silence);
        const Point here = place();
        // Put away and not destroyed: destroyed would leave an heir and a powerup, and play would
        // begin a second time. His place is read beforehand, and no wait follows.
        put_away(*this);
        play_on(here);
    }
    void step() override {
        Prop::step();
        // Sinking takes the same road as breaking, so the heir takes over here too.
        if (has_sunk(*this)) destroy();
    }
    void destroyed() override {
        // The heir gets the starting point, while the powerup below is left where he broke.
        create<FruitChatHeir>(start.x, start.y);
        create<objPowerup>(x, y);
        Prop::destroyed();
    }
};
OBJECT(objfruitchat, Prop).sprite(sprfruitchat);
MARKER(fruitjuicechat);
// The scene begins here: touching the marker brings objfruitchat, whose created starts the script.
HE_MEETS(fruitjuicechat, him_or_leg, makes_way_for<objfruitchat>);

// ---- She, as large as her dismay

SPRITE(sprheadkaiflash, {.width = 190, .height = 170, .origin = {86, 88}, .frames = 4}, [](Figure& f, int frame) {
    f.group({.at = {86, 88}, .scale = 3, .mirrored = true}, [&] {
        queen::draw_head(f, {.lid = 0, .anger = 40, .jaw = 1, .look = {0.4, 0.4}, .rush = 0.2}, frame);
    });
});

class headkaiflash : public Instance {
public:
    void created() override {
        animation_speed = 0.4;
        play(snd_vuntgenolaugh);
    }
    void step() override {
        constexpr int half_cycle = 20;
        // One pulse lasts 40 steps: opacity falls from 1 to 0 at step 20 and is back at 1 at step
        // 40. At step 100 it is 0 again, so she has faded about when the alarm removes her.
        const int into = ++age % (2 * half_cycle);
        opacity = std::abs(half_cycle - into) / double(half_cycle);
    }

private:
    int age = 0;
};
OBJECT(headkaiflash, Instance).sprite(sprheadkaiflash).depth(-400);
