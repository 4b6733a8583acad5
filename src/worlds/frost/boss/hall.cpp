// The throne hall of the ice boss, which comes down round them as they fight.
#include "art/soil.h"
#include "cast/tearing_eye.h"
#include "effects/effects.h"
#include "effects/shake.h"
#include "enemies/enemy.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/recipes.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "worlds/frost/boss/eye.h"
#include "worlds/frost/boss/fight.h"
#include "worlds/frost/boss/fridge.h"
#include "worlds/frost/boss/hall_pictures.h"
#include "worlds/frost/land.h"

class IcebossPuddle;
class objcurse_ice_boss_pass;
class objGameSaved;
class objLevel;
class objMouth_vunt_ice;
class objTransition_1;
class objTransition_2;

namespace {

constexpr double clear_of_the_hearts = 84;          // the eye follows him no further to the left
constexpr int icicle_grows = 45;                    // frames of warning
constexpr int icicle_for_climbers = 70;             // frames up a wall, where nothing else would reach him
constexpr double climbing_above = hall_floor - 36;  // higher than any jump

// Throws the shards between 30 and 150 degrees, a fan to both sides that leaves out the flat
// angles, and lets them fall.
void shatter(Point at, int shards) {
    for (int i = 0; i < shards; i++) {
        objEffect& shard = create_effect(at.x + random(-6, 6), at.y, sprIceShards, 0.15);
        shard.frame = random(2);
        shard.move(random(0.8, 2.4), random(30, 150));
        shard.gravity = 0.16;
    }
}

}

EFFECT(snd_iciclecreak, 500, normal, mix(grains(ms, 8, 1500, 3200), scrape(ms, 2600, 1500), 0, 0.3));

// Slides out of the roof, trembles and drops; its shadow shows where.
class FallingIcicle : public objEntity {
public:
    void created() override {
        // The base sets itself up first, so that the two settings below have the last word.
        objEntity::created();
        collide = false;
        grav = 0;
        play(snd_iciclecreak);
    }
    void step() override {
        // Created at 0, it comes down a pixel a step and reaches 21 at age 21, when its whole
        // length hangs out of the roof. The steps left up to 45 are the warning. Gravity is set
        // once, at exactly that age.
        if (++age < icicle_grows) y = approach(y, 21, 1);
        if (age == icicle_grows) gravity = 0.12;
        if (y >= hall_floor) destroy();
    }
    void draw(Canvas& canvas) override {
        // The shadow widens to 6 pixels a side over 36 steps, so it is full before the drop. The
        // icicle shakes by one pixel every three steps and stops as it falls.
        double shadow = std::min(6.0, age / 6.0);
        canvas.box({x - shadow, hall_floor, x + shadow + 1, hall_floor + 2}, Sea[4]);
        canvas.sprite(*sprite, 0, x + (age < icicle_grows ? age / 3 % 2 : 0), y);
    }
    void touch(objPlayer& player) {
        if (age >= icicle_grows) contact_hit(*this, player, 1, 3, {.sound = &snd_damage, .breaks = true});
    }
    void destroyed() override {
        play(snd_snowballhit);
        shatter(place(), 4);
    }

private:
    int age = 0;
};
OBJECT(FallingIcicle, objEntity).sprite(sprIcicle).depth(-240).touches(&FallingIcicle::touch);

// Where the mouth drops him. The boss's first roar brings it down.
class IceGallery : public objSemiSolid {
public:
    void destroyed() override {
        play(snd_glassbreak);
        // With a width of 146 this makes twelve bursts of three shards, from 8 to 140 along the
        // gallery.
        for (double along = 8; along < sprite->width; along += 12) shatter({x + along, y + 4}, 3);
    }
};
OBJECT(IceGallery, objSemiSolid).sprite(sprIceGallery).depth(10);

// Keeps the state of the hall and paints it. The stage only ever moves forward, from whole through
// cracked and broken to dawn; the chandelier's fall hangs on it. The icicles for a climber come
// from here too, but only while the boss exists.
class ThroneHall : public Instance {
public:
    HallStage stage = whole_hall;

    void step() override {
        if (auto* boss = first<objIceboss_chase_rewrite>()) {
            turn_to(stage_for(*boss));
            // Held at 14 for as long as the slam lasts; after that it takes 300 steps to calm down
            // to 2.
            if (boss->state_current == BOSS_STATE::slam) swing = 14;
            reach_the_climber();
        } else if (exists<objcurse_ice_boss_pass>() || exists<IcebossPuddle>()) {
            turn_to(hall_at_dawn);
        }
        age++;
        // At dawn the old picture gives way over 84 steps. Any other change is complete in this
        // same step, because turn_to() has already run above.
        change = approach(change, 1, stage == hall_at_dawn ? 0.012 : 1);
        swing = approach(swing, 2, 0.04);
        drop_chandelier();
    }
    void draw(Canvas& canvas) override {
        if (change < 1) canvas.sprite(sprThroneHall, before, 0, 0);
        canvas.sprite(sprThroneHall, stage, 0, 0, {.opacity = change});
        // Once down, only the part below row 26 is painted, without the chain, and tipped by 12
        // degrees.
        if (wrecked)
            canvas.part(sprIceChandelier.frame(0), {0, 26, 60, 62}, room.width / 2 - 32, hall_floor - 17, {.turn = 12});
        else
            canvas.sprite(sprIceChandelier, 0, room.width / 2, chandelier, {.turn = swing * std::sin(age / 16.0)});
    }

private:
    HallStage before = whole_hall;
    double change = 1;                           // from that stage to this
    double swing = 2, chandelier = 0, fall = 0;  // degrees; its place and speed
    bool wrecked = false;
    int age = 0, climbed = 0;

    // Blows wear the hall down, and so do his own slams when they miss.
    static HallStage stage_for(const IceBossTemper& boss) {
        // Dodged slams count only while he is unhurt. The first blow sets them back to 0, and this
        // may then name an earlier stage than the one reached; turn_to() ignores that.
        int slams = boss.health_current == IceBossTemper::full_health ? boss.slams_dodged : 0;
        if (boss.health_current <= four_snowballs_at || slams >= 2) return broken_hall;
        if (boss.health_current <= two_snowballs_at || slams == 1) return cracked_hall;
        return whole_hall;
    }
    void turn_to(HallStage next) {
        // This runs every step, so the test also makes sure that the noise and shaking below
        // happen once for each stage.
        if (next <= stage) return;
        before = stage;
        stage = next;
        change = 0;
        // Dawn comes quietly: the eyes vanish in gold dust, and the return skips the crash.
        if (stage == hall_at_dawn) {
            for (Instance& eye : all(info<objiceboss_follow>)) {
                dust_burst(eye, sprDustGold);
                eye.remove();
            }
            return;
        }
        create<objTransition_2>(0, 0);
        play(snd_glassbreak);
        play(snd_fallcrash);
        screen_shake(10);
        swing = 20;
    }
    void drop_chandelier() {
        if (stage < broken_hall || wrecked) return;
        // The speed grows first and is then added: 0.15 in the first step, 0.45 in all after the
        // second.
        chandelier += fall += 0.15;
        if (chandelier + sprIceChandelier.height < hall_floor + 10) return;
        shatter({room.width / 2, hall_floor - 4}, 16);
        play(snd_glassbreak);
        wrecked = true;
    }
    void reach_the_climber() {
        objPlayer1* player = first<objPlayer1>();
        if (!player || exists<IceGallery>()) return;
        // Time up the wall adds up across slips. Only the floor clears it: 50 frames above the
        // line, a slide below it and 20 more above still bring the icicle.
        if (player->y < climbing_above) climbed++;
        if (player->y >= hall_floor) climbed = 0;
        if (climbed < icicle_for_climbers) return;
        climbed = 0;
        create<FallingIcicle>(player->x, 0);
        for (Instance& eye : all(info<objiceboss_follow>)) eye.show(sprTearingEye_Cry, 1);
    }
};
OBJECT(ThroneHall, Instance).no_sprite().depth(900);

SPECKS(HallRime, {.colour = 0x9cc8e4, .count = 24, .speed = {0.06, 0.16}, .opacity = 0.7, .blinks = true});
// Darker than the palace outside, so that the fighters are the brightest things in the hall.
static const Stuff hall_masonry_stuff = [] {
    // Copied, so that only the colours of the soil differ from the masonry outside.
    Stuff stuff = ice_masonry_stuff;
    stuff.soil = Ramp{0x6c88bc, 0x46588f, 0x303c6e, 0x1c2048};
    return stuff;
}();
static const Land Hall =
    frost_land("the throne hall", frost_look, {&hall_masonry_stuff}).behind<ThroneHall, HallRime>();

ROOM(roomFrostLevel_10, Hall) {
    plan.entry([] {
            stop(snd_iceworld);
            loop(snd_icebossfight);
            global.icetrack = false;
            global.frostbitelocationdisplay = true;
        })
        .map(R"(
7                    7
7                    7
7                    7
7                    7
7                    7
7                    7
7                    7
7                    7
7                    7
7                    7
7                    7
7777777777777777777777
7777777777777777777777
7777777777777777777777
)");
    keep_in_view(plan);
    nothing_behind(plan, {1, 0, 20, 10});

    // The gallery's solid top spans x from 16 to 160 and so lies under the mouth at 128. The boss
    // is raised by fridge_middle because his origin is that far above his soles.
    plan.place<objLevel>(336, 0)  // on the side that the eye comes from
        .place<objGameSaved>(0, 0)
        .place<objTransition_1>(0, 0)
        .place<IceGallery>(16, 128)
        .place<objMouth_vunt_ice>(128, 56)
        .place<objIceboss_chase_rewrite>(throne_x, hall_floor - fridge_middle)
        .place<objiceboss_follow>(0, 16, [](objiceboss_follow& eye) { eye.xmin = clear_of_the_hearts; });
}
