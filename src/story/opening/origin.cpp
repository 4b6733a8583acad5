// How she got into him. The sky plays its own part beside this, in origin_sky.cpp; Zid, who sees it all from behind a
// bush, runs after him and takes us to the title.
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/timeline.h"
#include "story/opening/origin_poses.h"

class objExplosionLesserInvisibleNoPar;
class objShake;
class objvunt_background;
class objvunt_beam;
class objvunt_rest_origin;
class objvunt_clouds;
class objvunt_clouds2;
class objvunt_demonmouth;
class objvunt_demonmouth2;

class objvunt_sunglasses : public objEntity {
public:
    objvunt_sunglasses() {
        hp = 1e9;
        feel_every_fall();
        animation_speed = 0;
        frame = random_whole(0, sprvunt_sunglasses.frames - 1);
    }
};
OBJECT(objvunt_sunglasses, objEntity).sprite(sprvunt_sunglasses).depth(-900);

// The queen.
class objvunt_headorigin : public Instance {
public:
    void created() override { act(come_to_dinner()); }
    void step() override {
        if (visible && speed > 0) leave_after_image(*this).depth = depth + 1;
        if (sprite == &passhead_TURNWHITE) stream_into_him();
    }
    void draw(Canvas& canvas) override {  // red on red, she needs her own light
        for (double reach : {20, 25, 30, 35, 40}) canvas.circle(place(), reach, Blood[3], 0.1 * opacity, Blend::add);
        draw_self(canvas);
    }

private:
    void stream_into_him() const {
        const Instance* host = first(info<objvunt_rest_origin>);
        if (!host) return;
        const Point chest = host->place() - Point{0, 14}, from = place() + polar(random(14, 30), random(-110, 110));
        objEffect& spark = create_effect(from.x, from.y, percent_chance(70) ? sprDustred : sprSparkle, 0.3);
        spark.move_toward(chest, distance(from, chest) / 20);
        spark.depth = -1;
    }

    Script come_to_dinner() {
        animation_speed = 0.2;
        move(2, 270);
        play(snd_demonoriginspawn);
        fade_in(*this, 20);
        co_await after(20 + fade_frames + 47);
        halt();
        co_await after(100);

        move(5, 180);
        create<objShake>(x, y);
        create<objExplosionLesserInvisibleNoPar>(142, 150);
        sprite = &passhead_fail;
        co_await after(19);

        halt();
        sprite = &passhead_TURNWHITE;
        co_await after(50);
        animation_speed = 0;
        fade_away(*this, 70);
    }
};
OBJECT(objvunt_headorigin, Instance).sprite(passhead_idle).depth(10);

// Vuntari. The sky and the queen keep their own time, so the waits here are cut to meet them.
class objvunt_rest_origin : public Instance {
public:
    void created() override { perform(timelineorigin); }

private:
    static const Timeline timelineorigin;

    // Thunder. He lifts his glasses, sees the sky in rags, and decides that it is none of his business.
    Script sleep_through_it() {
        sprite = &sprvunt_rest_origin2;
        play(snd_lightning);
        cut_off(snd_storyintro);
        co_await after(55);
        co_await play_once(sprvunt_rest_origin3);
        co_await after(65);
        co_await play_once(sprvunt_rest_origin3_rev);
    }

    // The sky has grown a mouth. He slides off his stone and goes nearer, until it looks at him.
    Script have_a_look() {
        sprite = &sprvunt_rest_origin4;
        co_await after(40);
        move(0.2, 270);
        sprite = &sprvunt_rest_origin5;
        co_await after(40);
        sprite = &sprPlayerIdle_origin;
        halt();
        co_await after(30);

        animation_speed = 0.2;
        sprite = &sprPlayerRun_origin;
        move(1, 0);
        co_await after(48);
        halt();
        sprite = &sprPlayerIdle_origin;
        co_await after(50);

        animation_speed = 0.3;
        sprite = &sprvunt_shocked_origin;
        co_await after(8);
        create<objvunt_sunglasses>(190, 150);
        co_await last_frame();
        animation_speed = 0;
        play(snd_glassbreak);
        co_await after(45);

        animation_speed = 0.1;
        sprite = &sprvunt_runblank;
        move(0.1, 180);
    }

    // She comes down and looks him over. He was brought up to wave.
    Script meet_the_queen() {
        halt();
        sprite = &sprvunt_shocked_idle;
        create<objvunt_headorigin>(288, 0);
        co_await after(70);
        animation_speed = 0.3;
        sprite = &sprvunt_shocked_idle2;
        co_await after(45);
        sprite = &sprvunt_shocked_idle3;
        co_await after(62);
        sprite = &sprvunt_shocked_idle4;
        co_await after(16);

        sprite = &sprvunt_shocked_idleno;
        play(snd_demonhaze);
        co_await after(40);
        co_await play_once(sprvunt_shocked_idle5);
        co_await after(45);
        animation_speed = 0.3;
        sprite = &sprvunt_shocked_idleno2;
        co_await after(40);
        sprite = &sprvunt_shocked_idleno3;
    }

    // The sky mends, hours later than it was. He has an axe now, and his legs have somewhere to be.
    Script come_round() {
        co_await play_once(sprvunt_shocked_white);
        stop(snd_storyintro);
        clear_the_sky();
        co_await after(45);
        co_await play_once(sprvunt_shocked_white3);
        co_await after(35);
        co_await play_once(sprvunt_shocked_white4);
        co_await after(35);
        sprite = &sprvunt_shocked_white5;
        co_await after(45);
        animation_speed = 0.3;
        sprite = &sprPlayerRun;
        move(2, 0);
    }

    static void clear_the_sky() {
        for (const Type* kind : {&info<objvunt_clouds2>, &info<objvunt_clouds>, &info<objvunt_beam>,
                                 &info<objvunt_demonmouth>, &info<objvunt_demonmouth2>})
            set_alarm(*kind, 5, 1);
        destroy_all<objvunt_background>();
    }

    Script play_once(const Sprite& gesture) {
        sprite = &gesture;
        animation_speed = 0.3;
        co_await last_frame();
        animation_speed = 0;
    }
    Script last_frame() {
        do co_await after(1);
        while (sprite->frame_number(frame) < sprite->frames - 1);
    }
};
OBJECT(objvunt_rest_origin, Instance).sprite(sprvunt_rest_origin);

// Each act holds its last pose until the next begins.
const Timeline objvunt_rest_origin::timelineorigin{
    "timelineorigin",
    {
        {0, [](objvunt_rest_origin& he) { he.animation_speed = 0.05; }},
        {199, [](objvunt_rest_origin& he) { he.act(he.sleep_through_it()); }},
        {412, [](objvunt_rest_origin& he) { he.act(he.have_a_look()); }},
        {750, [](objvunt_rest_origin& he) { he.act(he.meet_the_queen()); }},
        {1120, [](objvunt_rest_origin& he) { he.act(he.come_round()); }},
    }};
