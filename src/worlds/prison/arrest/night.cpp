// The morning after, in the evening: he stumbles three times, passes out, and misses a very fine sky.
#include "art/figure.h"
#include "art/sky.h"
#include "effects/effects.h"
#include "framework/hud.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "player/contacts.h"
#include "runtime/canvas.h"
#include "scenes/actors.h"
#include "worlds/prison/arrest/poses.h"

class objaxeprop;
class objShake;
class objShineBland;
class objSky_pass;
class objZzzSpawn;
class policespawn;

// ---- The sky

SPRITE(sprFallingStar, {.width = 13, .height = 13, .origin = {6.5, 6.5}, .frames = 4}, [](Figure& f, int frame) {
    std::vector<Point> points;
    // Ten corners 36 degrees apart, alternately 6 and 2.6 from the centre, make five points. Each
    // frame turns by 18 degrees, so four make 72, the distance between two points, and the loop
    // has no jump.
    for (int i = 0; i < 10; i++) points.push_back(Point{6.5, 6.5} + polar(i % 2 ? 2.6 : 6, 36 * i + 18 * frame));
    f.flat(points, Gold[1]).ball({6.5, 6.5}, 2, White).outline({});
});

MARKER(objhungovershock);  // where he stumbles
MARKER(objhungovershock2);
MARKER(objhungovershock3);
MARKER(objhungovershock4);
MARKER(objhungovershock5);  // where falling stars end

class objFallingStar : public Instance {
public:
    void created() override {
        animation_speed = 0.1;
        move(1, 225);
    }
    void step() override { dust_trail(*this, sprSparkle_gold_1); }
    void draw(Canvas& canvas) override {
        // Three tails of different length lie on top of each other, so the trail is densest near
        // the star and thins outward.
        for (int length : {44, 28, 14})
            canvas.triangle({x - 2, y - 2}, {x + 2, y + 2}, {x + length, y - length}, Cream, 0.25);
        draw_self(canvas);
    }
    void go_out() { destroy(); }
};
OBJECT(objFallingStar, Instance).sprite(sprFallingStar).depth(100).touches<objhungovershock5>(&objFallingStar::go_out);

// The one on which the police have wished.
class objFallingStar2 : public objFallingStar {
public:
    void created() override {
        // The base comes first, since it sets the star moving; the alarm is all that is added.
        objFallingStar::created();
        alarm[0] = 100;
    }
    void alarm0() override { create<objFallingStar>(1104, -16); }
    // Tied to the star's end and not to the marker, so whatever destroys this star creates
    // policespawn.
    void destroyed() override { create<policespawn>(0, 0); }
};
OBJECT(objFallingStar2, objFallingStar);

// Asleep; and with one eye on him.
SPRITE(sprMoon_pass, {.width = 72, .height = 72, .origin = {36, 36}, .frames = 2}, [](Picture& picture, int peeks) {
    constexpr Ramp pale{0xfff3c8, 0xf4e2b8, 0xd8bca8, 0xa890a8};
    for (int radius : {36, 31, 26}) Canvas(picture).circle({36, 36}, radius, Cream, 0.07);
    // The moon gets a picture of its own so that the outline below follows its disc, not the halo
    // already painted.
    Picture disc(72, 72);
    Figure f(disc);
    f.group({.at = {36, 36}, .tilt = 10}, [&] {
        f.ball({}, 21, pale).ball({-1.5, -1.5}, 18.5, pale[1]);
        // Each crater is a dark ball with a lighter, smaller one set 0.7 down and to the right,
        // which leaves a dark rim at the upper left.
        for (auto [at, size] : {std::pair{Point{9, -12}, 3.5}, {{-7, -14}, 2}, {{14, 2}, 2.2}, {{6, 14}, 2.6}})
            f.ball(at, size, pale[3]).ball(at + Point{0.7, 0.7}, size - 0.7, pale[2]);
        f.line({{-15, -1}, {-11, 1.5}, {-7, -1}}, pale[4])
            .ball({-13, 6}, {3, 1.6}, Pink[1])
            .ball({6, 6}, {3, 1.6}, Pink[1]);
        if (peeks)
            f.eye({3, -1}, {4, 3.5},
                  {.skin = pale, .iris = Lilac[3], .look = {-0.8, 0.7}, .lid = 0.3, .brow = pale[4]});
        else
            f.line({{-1, -1}, {3, 1.5}, {7, -1}}, pale[4]);
        f.ball({-4, 9}, {1.6, 1.8}, pale[4]);
    });
    f.outline({});
    Canvas(picture).picture(disc, 0, 0);
});

class objMoon_pass : public Instance {
public:
    void created() override {
        // step() chooses the frame, so the animation must stand still.
        animation_speed = 0;
        move(0.3, 315);
        act(bring_the_night());
    }
    // Falling about 0.21 px a step from -36, the moon passes 30 after some 311 steps and 54 after
    // some 424. The eye is therefore shut again before the sky changes at 450.
    void step() override { frame = y > 30 && y < 54; }
    // Counted from the moon's creation: sky at 450, nine glints from 550 to 630, a star at 700,
    // and at 830 the one that brings the police.
    Script bring_the_night() {
        static constexpr Point twinkles[] = {{865, 27}, {833, 57}, {1045, 16}, {976, 59}, {1085, 69},
                                             {913, 43}, {797, 29}, {1002, 53}, {782, 80}};
        co_await after(450);
        bring_back<objSky_pass>();
        co_await after(90);
        for (Point at : twinkles) {
            co_await after(10);
            create<objShineBland>(at.x, at.y);
        }
        co_await after(70);
        create<objFallingStar>(1056, -16);
        co_await after(130);
        create<objFallingStar2>(976, -16);
    }
};
OBJECT(objMoon_pass, Instance).sprite(sprMoon_pass).depth(150);

// ---- Vuntari

class Unsteady : public objEntity {
public:
    void created() override {
        objEntity::created();
        // Far more than ordinary damage could use up, so the script and not a hit decides when he
        // goes.
        hp = 1000000000;
        animation_speed = 0.2;
    }
    // Takes away the marker that started the scene. Left in place, it could set off the same
    // stumble again once he is back in play.
    void clear(Instance& marker) { marker.destroy(); }
};
OBJECT(Unsteady, objEntity).sprite(sprVunt_hungover).touches<objhungovershock4>(&Unsteady::clear);

class objVunt_hungover : public Unsteady {
public:
    void created() override {
        Unsteady::created();
        for (objHUD& hud : all<objHUD>()) hud.stand_in = *this;
        act(stumble());
    }
    // Runs for 180 steps, 50 + 30 + 90 + 10, and then gives way to the player again.
    Script stumble() {
        co_await after(50);
        show(sprPlayerFall_hungover1, 0.2);
        play(snd_riotshield);
        landing_puff(x, y);
        co_await after(30);
        show(sprPlayerFall_hungover2, 0.2);
        co_await after(90);
        show(sprPlayerFall_hungover3, 0.2);
        co_await after(10);
        // Before destroy(), while this instance still exists. Nothing may follow destroy(), as the
        // script belongs to the instance.
        back_in_play();
        destroy();
    }
};
OBJECT(objVunt_hungover, Unsteady)
    .touches<objhungovershock>(&Unsteady::clear)
    .touches<objhungovershock2>(&Unsteady::clear)
    .touches<objhungovershock3>(&Unsteady::clear);

class objVunt_hungover_fall : public Unsteady {
public:
    void created() override {
        Unsteady::created();
        act(pass_out());
    }
    // Unlike stumble(), this neither calls back_in_play nor destroys him: he stays where he lies.
    Script pass_out() {
        co_await after(50);
        show(sprPlayerPass_1, 0.2);
        co_await after(15);
        show(sprPlayerPass_2, 0.2);
        create<objaxeprop>(x, y);
        move(0.3, 0);
        create<objShake>(x, y);
        play(snd_fallcrash);
        // He slides 0.3 px a step for the next 20 steps, so x + 6 is where he comes to rest.
        dust_puff(x + 6, y - 2, sprDust, 10);
        co_await after(20);
        show(sprPlayerPass_3, 0.2);
        halt();
        co_await after(130);
        // With its origin 36 px down a picture 72 px high, the moon starts just above the top
        // edge.
        create<objMoon_pass>(863, -36);
        co_await after(50);
        create<objZzzSpawn>(x, y);
    }
};
OBJECT(objVunt_hungover_fall, Unsteady);

HE_MEETS(objhungovershock, him_or_leg, makes_way_for<objVunt_hungover, class objCamera>);
HE_MEETS(objhungovershock2, him_or_leg, makes_way_for<objVunt_hungover, class objCamera>);
HE_MEETS(objhungovershock3, him_or_leg, makes_way_for<objVunt_hungover, class objCamera>);
// The first three markers lead to a stumble he recovers from; this one leads to the fall that he
// does not.
HE_MEETS(objhungovershock4, him_or_leg, makes_way_for<objVunt_hungover_fall, class objCamera>);
