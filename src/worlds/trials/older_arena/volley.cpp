// In six places, one after the other: he is where the ring was, and a nib comes from there.
#include "art/palette.h"
#include "effects/effects.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "worlds/trials/older_arena/brother.h"
#include "worlds/trials/older_arena/fight.h"

// Runs the attack in which the boss shows up at six places in turn and fires a bolt from each. A
// ledger writes for 80 frames and hands over to an unseen caller, which walks through the table of
// stands, replaces his figure at each and shows a ring at the next. The round belongs to the
// caller and not to him: a blow puts the figure on foot, but the next stand still gets a new one.
// A figure left at the end becomes the boss on foot.
class objDemonBolt_boss;
class objDemonBoss;
class objDemonBoss_fly_timer;
class objDemonBoss_shoot;
class objDemonShoot_Spawn;

constexpr int scribbles_for = 80, longest_notice = 40;  // frames

// frames is how long he hangs at a place, and so it is also the notice for the next. Keep it
// within longest_notice, or the share of the ring would pass 1. After 30 frames at the first
// stand, the second ring has come to 30 / 40 = 0.75.
constexpr struct {
    Point at;
    int frames;
} stands[] = {{{48, 48}, 30},  {{272, 496}, 40},  // the second is in the cellar: he is thorough
              {{160, 96}, 40}, {{288, 48}, 40},  {{112, 96}, 40}, {{240, 112}, 40}};

EFFECT(snd_inkscratch, 900, normal, times(6, 150, scrape(110, 2400, 3400)));

SPRITE(sprDemonLedger, {.width = 40, .height = 40, .origin = {20, 24}, .frames = 4}, [](Figure& f, int frame) {
    f.form({{3, 20, cusp},
            {12, 18},
            {20, 21, cusp},
            {28, 18},
            {37, 20, cusp},
            {36, 32, cusp},
            {28, 30},
            {20, 33, cusp},
            {12, 30},
            {4, 32, cusp}},
           Bone, {.puff = 0.2});
    f.line({{20, 22}, {20, 32}}, Bone[4]).line({{4, 33}, {12, 31}, {20, 34}, {28, 31}, {36, 33}}, Blood[3], 2);
    // The strokes come out uneven without any chance: at x 7 and row 23 the remainder of 30 by 6
    // is 0 and the length 4, at x 24 it is 5 and the length 9.
    for (double row : {23, 26, 29})
        for (double x : {7, 24}) f.dot({x, row}, Lilac[3], whole(4 + std::fmod(x + row, 6)));
    const double along = 23 + 2.5 * frame;
    f.limb({along, 27}, {along + 7, 12}, {0.8, 1.4}, Wood)
        .flat({{along - 1, 30}, {along - 1.5, 25}, {along + 2.5, 26}}, Gold[1]);
});

// His ledger is left in the air, and the pen writes by itself.
class objDemonBoss_Shootwait : public Absence {
public:
    void created() override {
        animation_speed = 0.3;
        play(snd_inkscratch);
        alarm[0] = scribbles_for;
    }
    void alarm0() override {
        create<objDemonShoot_Spawn>(x, y);
        destroy();
    }
    void destroyed() override { dust_burst(*this, sprHellFirePart); }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // Half of the 80 frames pass without a ring. Then it closes on the first stand, from 1 -
        // 39 / 40 = 0.025 upward.
        if (alarm[0] < longest_notice) draw_appointment(canvas, stands[0].at, 1 - alarm[0] / double(longest_notice));
    }
};
OBJECT(objDemonBoss_Shootwait, Absence).sprite(sprDemonLedger);

class objDemonShoot_Spawn : public Absence {
public:
    void created() override { act(call_round()); }
    void step() override {
        Absence::step();
        waited++;
    }
    void draw(Canvas& canvas) override {
        // next is already the place after his. At the sixth stand it equals the size of the table,
        // and the check keeps it from being read past the end.
        if (next < std::size(stands)) draw_appointment(canvas, stands[next].at, waited / double(longest_notice));
    }

private:
    std::size_t next = 0;
    int waited = 0;

    Script call_round() {
        co_await after(1);
        for (const auto& stand : stands) {
            // Before the first stand there is no figure of this round to clear away.
            if (next > 0) destroy_all<objDemonBoss_shoot>();
            create<objDemonBoss_shoot>(stand.at.x, stand.at.y);
            next++;
            // Back to 0 together with the step to the next place, so the new ring starts at its
            // widest.
            waited = 0;
            co_await after(stand.frames);
        }
        // If he was struck at the last stand, struck() has put him on foot already and there is no
        // figure to find. Creating without asking would make two of him.
        if (const Instance* last = first(info<objDemonBoss_shoot>)) create<objDemonBoss>(last->x, last->y);
        destroy_all<objDemonBoss_shoot>();
        destroy();
    }
};
OBJECT(objDemonShoot_Spawn, Absence);

class objDemonBoss_shoot : public Brother {
public:
    void created() override {
        Brother::created();
        stop(snd_demonbosslaugh);
        // The nib leaves him a frame later, in alarm0(), which also takes away his gravity so that
        // he hangs where the ring was.
        alarm[0] = 1;
    }
    void alarm0() override {
        create<objDemonBolt_boss>(x, y);
        grav = 0;
        show(sprDemonboss_charge, 0.3);
        play(snd_bluedemonfly);
    }
    void step() override {
        Brother::step();
        // A timer from an earlier flight could outlast the round and cut his next flight short.
        destroy_all<objDemonBoss_fly_timer>();
    }

protected:
    void struck() override {
        create<objDemonBoss>(x, y);
        destroy();
    }
};
OBJECT(objDemonBoss_shoot, Brother);
