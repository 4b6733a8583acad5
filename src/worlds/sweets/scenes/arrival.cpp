// He is washed up at the end of his strength, and eats the first thing that does not run away.
#include "art/fonts.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "music/recipes.h"
#include "player/contacts.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/sweets/mushruptions.h"
#include "worlds/sweets/scenes/confections.h"
#include "worlds/sweets/scenes/poses.h"

class objCamera_icecinema_pre;
class objDead_mushitem;
class objExplosionLesserInvisibleNoPar;
class objhungovershock4;
class objIntroPinkParadise;
class objTransition;
class objTransition_3;

EFFECT(snd_longsigh, 600, quiet, whisper(ms, AH, OO));
EFFECT(snd_munch, 640, normal, times(4, 165, mix(splat(110, 0.7), bursts(70, 2, 25), 0, 0.5)));
SIGNAL(snd_sugarrush, 900, normal, chime(ms, "A4 C#5 E5 A5 C#6 E6"));

// ---- He passes out among sleeping mushrooms

class objVunt_hungover_fall_pre : public objEntity {
public:
    void created() override {
        objEntity::created();
        hp = 1000000000;
        animation_speed = 0.2;
        act(pass_out());
    }
    // Runs as a coroutine: the blow and the dust come at 15, and the change of scene at 15 + 35 =
    // 50. destroy() stays last, because both new objects are placed by his x and y. The sleeping
    // mushrooms look for this object in their step(), so they must notice him within that span.
    Script pass_out() {
        co_await after(15);
        play(snd_boxhit1);
        dust_puff(x + 14, y);
        co_await after(35);
        create<objIntroPinkParadise>(x, y);
        create<objCamera_icecinema_pre>(x, y);
        destroy();
    }
    // Bound to touching objhungovershock4 below: it removes the marker he touches and leaves him
    // as he is.
    void clear(Instance& marker) { marker.destroy(); }
};
OBJECT(objVunt_hungover_fall_pre, objEntity)
    .sprite(sprVunt_hungover_fall_pre)
    .touches<objhungovershock4>(&objVunt_hungover_fall_pre::clear);
MARKER(objhungovershock_pre);
HE_MEETS(objhungovershock_pre, him_alone, makes_way_for<objVunt_hungover_fall_pre, class objCamera>);

// Builds a timeline of two entries: show the sleeper at 0, destroy it at 18. The first lambda
// keeps a reference to the sprite, so whatever is passed here must outlive the timeline; a
// temporary would not do.
static Timeline sleeps_and_goes(const char* name, const Sprite& sleeper) {
    return {name, {{0, [&sleeper](Instance& a) { a.show(sleeper, 0.1); }}, {18, [](Instance& a) { a.destroy(); }}}};
}
const Timeline PinkParadiseIntro_Mush = sleeps_and_goes("PinkParadiseIntro_Mush", sprMushSleep);
const Timeline PinkParadiseIntro_GoldMush = sleeps_and_goes("PinkParadiseIntro_GoldMush", sprgoldenmushsleep);

class objMushSleep : public Instance {
public:
    // Set once the timeline has been started. Without it step() would call perform() again every
    // time it found him, instead of letting the first run reach its end at 18.
    bool timeline_set = false;

    objMushSleep() { animation_speed = 0.1; }
    void step() override {
        if (timeline_set || !exists<objVunt_hungover_fall_pre>()) return;
        timeline_set = true;
        perform(PinkParadiseIntro_Mush);
    }
    // The timeline's destroy() at 18 leads here, so the mushroom goes up in pink dust instead of
    // just vanishing.
    void destroyed() override { dust_burst(*this, sprDustPink); }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // Climbs from 0 to 0.99 over 100 frames and starts again. The share of x puts neighbours
        // out of step: two mushrooms 16 apart differ by 112, which is 12 frames of the cycle.
        const double risen = (game::frames_played() + whole(x) * 7) % 100 / 100.0;
        // The opacity starts at 2 and drops below 1 only after the halfway point, so the fade
        // belongs to the second half of the rise: at 0.75 it is 0.5, at 0.99 it is 0.02.
        canvas.text("z", x + 3 + 6 * risen, y - 18 - 14 * risen,
                    {.font = &fnt_options, .colour = Pink[1], .opacity = 2 - 2 * risen});
    }
};
OBJECT(objMushSleep, Instance).sprite(sprMushSleep).depth(20);

// ---- One of them has stuck to him

constexpr double thrown_from = 140;

// The blast of the throw kills it at once, so that it is its corpse which flies up and into his mouth.
class objMushItem : public Walker {
public:
    objMushItem() {
        facing = choose({-1, 1});
        in_step = true;
        damage = 2;
        contact = {.lift = 1, .sound = &snd_damage};
        // No sound, no blood and no soul: all that its death leaves is a corpse of kind
        // objDead_mushitem, which carries the scene on from there.
        remains = {.corpse = &sprMushruptionDead,
                   .sound = nullptr,
                   .blood = 0,
                   .corpse_kind = &info<objDead_mushitem>,
                   .soul = nullptr};
    }
};
OBJECT(objMushItem, Walker).sprite(sprMushSleep);

SPRITE(sprOwnRainCloud, {.width = 30, .height = 16, .origin = {15, 14}}, [](Figure& f, int) {
    f.ball({7, 10}, {5.5, 4}, far(Steel)).ball({23, 10}, {5.5, 4}, far(Steel));
    f.ball({18, 7}, 5.5, far(Steel)).ball({12, 8}, 6, far(Steel));
});

// It drizzles on everybody, but on him it rains.
class OwnRainCloud : public Instance {
public:
    void step() override {
        // Looked up afresh in every step, so the cloud holds no pointer to him that could outlive
        // him.
        const Instance* he = first(info<objIntroPinkParadise>);
        // The sign to leave is the pose itself, compared by address: PinkParadiseIntro shows
        // sprHappy_2 at 390. If that entry gets another sprite, this test has to change with it.
        // The cloud also goes if he is no longer there.
        if (he && he->sprite != &sprHappy_2) {
            ease_toward(*this, {he->x + 3, he->y - 68}, 0.08);
            return;
        }
        dust_burst(*this, sprDust_grey, 0.75, scattered);
        destroy();
    }
    void draw(Canvas& canvas) override {
        for (int i = 0; i < 14; i++) {
            // Each drop falls 3 a frame and wraps after 62, from a starting height scattered by
            // its index. A drop with offset 0 is at 60 in frame 20 and back at 1 in frame 21.
            const int fallen = (game::frames_played() * 3 + whole(62 * brush::scatter(i, 1))) % 62;
            const Point drop{x - 11 + i * 1.7, y + fallen};
            canvas.line(drop, drop + Point{0, 4}, Sea[1], 0.8);
        }
        // Drawn after the rain, so that the cloud covers the places where the drops begin.
        draw_self(canvas);
    }
};
OBJECT(OwnRainCloud, Instance).sprite(sprOwnRainCloud).depth(15);

// What he radiates once it works.
class Joy : public Instance {
public:
    int time = 0;
    void step() override {
        time++;
        // Only the height is followed, because the timeline moves him straight up at the end. If
        // he is gone, the rings stay at his last height.
        if (Instance* he = first(info<objIntroPinkParadise>)) y = he->y;
    }
    void draw(Canvas& canvas) override {
        // Opens quickly and settles near 34 (about 21.5 at time 8), then grows by 1.6 a step once
        // time passes 100. Joy is created at 390, so this second growth falls together with his
        // rise at 490; at time 150 the reach is about 34 + 80 = 114.
        const double reach = 34 * (1 - std::exp(-time / 8.0)) + std::max(0, time - 100) * 1.6;
        confections::rings_of_joy(canvas, {x, y - 15}, reach, time);
        for (int i = 0; i < 8; i++)
            confections::star(canvas, Point{x, y - 15} + polar(reach + 12, i * 45 - time),
                              whole(2 + 2 * wave(time + i * 9, 30)), confections::rainbow[i % 6]);
    }
};
OBJECT(Joy, Instance).no_sprite().depth(30);

// Makes a timeline entry that changes the pose and, if a sound is given, plays it once. The pose
// is held by reference and the sound by pointer, so both must live as long as the timeline.
static auto shows(const Sprite& pose, double speed, const Sound* sound = nullptr) {
    return [&pose, speed, sound](Instance& a) {
        a.show(pose, speed);
        if (sound) play(*sound);
    };
}

// He walks right at 1 until 120 and eats where he stops. From 490 to 518 he rises at 3, about 84
// in all. The transition is created 3 before the change of room, which gives it a moment to show.
const Timeline PinkParadiseIntro{"PinkParadiseIntro",
                                 {
                                     {0, [](Instance& a) { a.show(sprSadRun, 0.2), a.move(1, 0); }},
                                     {120, [](Instance& a) { a.show(sprite611, 1), a.halt(); }},
                                     {150, shows(sprSadPause, 0.2, &snd_longsigh)},
                                     {189, shows(sprite612, 0.2)},
                                     {248, shows(sprMushThrow, 0.2)},
                                     {262,
                                      [](Instance& a) {
                                          a.show(sprOpenm, 0.2);
                                          create<objExplosionLesserInvisibleNoPar>(a.x, a.y);
                                          // Appears at his x but at a fixed height in the room,
                                          // whatever his own y is. The mouth opened here closes at
                                          // 287, so the flight has 25 in which to end; a change to
                                          // the throw must keep to that.
                                          create<objMushItem>(a.x, thrown_from);
                                          global.pinktrack = true;
                                          loop(snd_pinkparadise);
                                      }},
                                     {287, shows(sprClosedm, 0.2, &snd_munch)},
                                     {350, shows(sprHappy, 1)},
                                     {390,
                                      [](Instance& a) {
                                          // This pose also dismisses the rain cloud, which watches
                                          // for it, just as Joy begins.
                                          a.show(sprHappy_2, 1);
                                          play(snd_sugarrush);
                                          create<Joy>(a.x, a.y);
                                      }},
                                     {420, shows(sprHappy_3, 0.2)},
                                     {490, [](Instance& a) { a.show(sprHappy_4, 1), a.move(3, 90); }},
                                     {518, [](Instance& a) { a.halt(), create<objTransition_3>(0, 0); }},
                                     {521, [](Instance&) { go_to(roomIntroduction4_mid); }},
                                 }};

class objIntroPinkParadise : public Instance {
public:
    void created() override {
        perform(PinkParadiseIntro);
        // Starts to his left and above the top edge, then drifts in to its place over his head by
        // its own step().
        create<OwnRainCloud>(x - 30, -8);
    }
};
OBJECT(objIntroPinkParadise, Instance).sprite(sprSadRun).depth(10);

// ---- The same with a golden one, when he has had enough already

KIND(objGoldMushItem, Instance, sprgoldenmushsleep, { animation_speed = 0.1; });
MARKER(object510);

// A golden mushroom that sleeps for as long as such a scene lasts.
class obj_preod : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        // The alarm is its whole life: nothing else in the class ends it, so a longer scene needs
        // a larger number here.
        alarm[0] = 550;
    }
    void alarm0() override { destroy(); }
};
OBJECT(obj_preod, Instance).sprite(sprgoldenmushsleep);

// He walks at 2 until 80, about 160 to the right, and stays there. The sparkle and object510 stand
// at fixed places in the room, so his starting point and this walk have to agree with them.
const Timeline PinkParadiseIntro_OD{"PinkParadiseIntro_OD",
                                    {
                                        {0, [](Instance& a) { a.show(sprPlayerRun_4, 0.3), a.move(2, 0); }},
                                        {80, [](Instance& a) { a.show(sprOD_pause3, 1), a.halt(); }},
                                        {105,
                                         [](Instance& a) {
                                             a.show(sprOD_pause, 0.2);
                                             create_effect(184, 160, sprSparkle_gold, 0.1);
                                         }},
                                        {160, shows(sprite1169, 0.2)},
                                        {219, shows(sprOD_mushthrow, 0.2)},
                                        {233,
                                         [](Instance& a) {
                                             a.show(sprOD_openm, 0.2);
                                             create<objExplosionLesserInvisibleNoPar>(a.x, a.y);
                                             create<objGoldMushItem>(a.x, thrown_from);
                                             create<object510>(160, 170);
                                         }},
                                        {263, shows(sprOD_closem, 0.2, &snd_munch)},
                                        {320, shows(sprOD_happy, 1, &snd_sugarrush)},
                                        {380, [](Instance&) { create<objTransition>(0, 0), go_to_next_room(); }},
                                    }};

class objIntroPinkParadise_Overdose : public Instance {
public:
    void created() override { perform(PinkParadiseIntro_OD); }
};
OBJECT(objIntroPinkParadise_Overdose, Instance).sprite(sprPlayerRun_4);

// The ghost of one who has eaten the wrong thing.
class objBaked_dead : public Instance {
public:
    // Rises at 1 until the alarm halts it at 25, then hangs about 25 above where it appeared.
    void created() override {
        animation_speed = 0.2;
        move(1, 90);
        alarm[0] = 25;
    }
    void alarm0() override { halt(); }
};
OBJECT(objBaked_dead, Instance).sprite(sprBaked_dead);
