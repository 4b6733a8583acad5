// What all props share, and the crates.
#include "props/props.h"

#include "art/pixels.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "physics/senses.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/about_room.h"

// Common behaviour of breakable props, the throwing of drops, and the crates built on both levels.
// Prop sounds the blows in step() and scatters the remains in destroyed(). A subclass that
// overrides either one has to call it to keep that. Crate does so, after adding its own loss in
// deep ground and its powerup.
class objPowerup;
class obj_iceencounter_intro;

OBJECT(Prop, objEntity);

// A fall does no harm unless a subclass says otherwise, as Crate does.
Prop::Prop() { fall_damage = 0; }

void Prop::step() {
    if (knocks && take_damage > 0) play(*choose({&snd_boxhit1, &snd_boxhit2}));
}

void Prop::destroyed() {
    // Without pieces there is only dust, and an empty crash list makes no sound.
    if (pieces) break_apart(*this, *pieces, piece_count);
    dust_puff(x, y, sprDust, dust_reach);
    for (const Sound* sound : crash) play(*sound);
}

void Fountain::run(const Instance& from, const Type& drop) {
    // Counts calls, not time: with proc at 11 the first drop comes on the eleventh call and then
    // on every eleventh.
    if (--proc_timer > 0) return;
    proc_timer = proc;
    spurt(from, drop);
}

void spurt(const Instance& from, const Type& drop) {
    // The cast is not checked, so drop has to be a kind of objObject.
    auto& thrown = static_cast<objObject&>(create(drop, from.x + random(-5, 5), from.y));
    // One step in front of the source or behind it, so that the drops do not lie in one layer.
    thrown.depth = from.depth + choose({-1, 1});
    thrown.set_speed(set_chance(90, random(1.5, 5), random(6, 8)), random(80, 100));
}

// ---- Crates. Something glints between the planks.

SPRITE(sprBox, {.width = 16, .height = 16, .origin = {8, 8}, .frames = 24}, [](Pixels& p, int frame) {
    p.draw(R"(
################
#11111111111112#
#1#2222222222#3#
#12222233222223#
#12233222222223#
#12222222332223#
#12222222222223#
################
#11111111111112#
#12222222222223#
#12223322222223#
#12222222233223#
#12233222222223#
#1#2222222222#3#
#23333333333334#
################
)",
           0, Wood);
    // A glint of two pixels runs along row 7, the dark gap between the planks, from x 1 and 2 to x
    // 12 and 13. The other 12 frames are a pause.
    if (frame < 12) {
        p.picture.set(frame + 2, 7, Gold[1]);
        p.picture.set(frame + 1, 7, Gold[2]);
    }
});
static constexpr const char* splinters = R"(
......... .....##.. ..####... .#######. ...##.... ....###..
.#######. ...##12#. .#1112#.. #1111112# ..#12#... ..##12#..
#1111112# .##1123#. #112223#. #12#2223# ..#123#.. .#1123#..
#1222223# #112223#. #1222223# .#######. .#1223#.. #12223#..
.##3333#. #12233#.. .#222233# ......... .#1#23#.. #1233#...
...####.. .#33##... ..#3333#. ......... .#1223#.. .###.....
......... ..##..... ...####.. ......... ..####... .........
)";
SPRITE(sprBoxPiecebrown, {.width = 9, .height = 7, .origin = {4.5, 3.5}, .frames = 6},
       [](Pixels& p, int frame) { p.draw(splinters, frame, Wood); });

class Crate : public Prop {
public:
    Crate() {
        hp = 3;
        fall_damage = fall_damage_min_speed = 4;
        fall_damage_max_speed = 7;
        animation_speed = 0.3;
        crash = {&snd_boxbreak};
        knocks = true;
    }
    void step() override {
        Prop::step();
        // Goes through destroyed(), so a sunken crate still gives up its contents.
        if (has_sunk(*this)) destroy();
    }
    void destroyed() override {
        // Negative vsp is upwards, so the powerup hops out.
        if (!about_this_room().has_empty_crates) static_cast<objObject&>(create(info<objPowerup>, x, y)).vsp = -2.5;
        Prop::destroyed();
    }
};
OBJECT(Crate, Prop).sprite(sprBox).depth(1);

KIND(objBox, Crate, sprBox, { pieces = &sprBoxPiecebrown; });

class objBox_intro : public Crate {  // crumbles to dust under whoever falls on it
public:
    void step() override {
        // Returns at once, so that Crate::step() does not run on a crate that has just been
        // removed.
        if (exists<obj_iceencounter_intro>()) return remove();  // he comes on foot
        Crate::step();
    }
    void destroyed() override {
        Crate::destroyed();
        // Two puffs on top of the one from Prop::destroyed(). pieces stays null here, so dust is
        // all that is left.
        for (int more = 0; more < 2; more++) dust_puff(x, y, sprDust, dust_reach);
    }
};
OBJECT(objBox_intro, Crate);
