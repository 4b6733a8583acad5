// Lantern bats. They hang folded under the ceiling and harm nobody, until one is struck, or sees a killer come near.
#include "enemies/bats.h"

#include "art/figure.h"
#include "art/remains.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/senses.h"
#include "physics/terrain.h"
#include "player/player.h"
#include "state/kills.h"

class objConfetti;
class objIceBlock_2;
class objPlayer1;

// ---- One model: a paper lantern whose handles are wings

namespace {

// The colours of one bat, shared by its three sheets. `sheet` has no default here, so each paper
// names it.
struct Paper {
    Ramp sheet, frame = Earth, flame = Gold;
    bool harp = false;  // strings for ribs
};
// Set at compile time, so they are ready before the sprites below are built. Those keep references
// to them, so they must stay at namespace scope.
constinit const Paper red{Ember}, yellow{.sheet = Gold, .flame = Ember}, clay{.sheet = Earth, .frame = Steel},
    blue{Sea}, frozen{.sheet = far(Sea), .frame = Bone}, lilac{.sheet = Lilac, .flame = Pink},
    heavenly{.sheet = {White, Bone[1], Sea[1], Sea[2]}, .frame = Gold, .harp = true};

// A finger for a bone, paper between. `beat`: 1 is up, -1 down.
void wing(Figure& f, int side, double beat, const Ramp& sheet) {
    // y grows downwards: with `beat` at 1 the tip is at -6, above the shoulder, and at -1 it is at
    // 4, below it.
    Point shoulder{side * 3.5, -1}, elbow{side * 7.0, -3 - 2.5 * beat}, tip{side * 10.0, -1 - 5 * beat};
    f.flat({shoulder, elbow, tip, {side * 8.0, 2 - 3 * beat}, {side * 6.5, 1 - beat}, {side * 4.0, 3}}, sheet[3]);
    f.limb({shoulder, elbow, tip}, {0.8, 0.6}, sheet);
}

// Lit from within. Measured from its middle.
void lantern(Figure& f, const Paper& paper, double beat, bool alive) {
    const Ramp& sheet = paper.sheet;
    // The wings come before the body, which covers their shoulders. A dead one lets them hang, and
    // `beat` is not read at all.
    if (alive) {
        wing(f, 1, beat, far(sheet));
        wing(f, -1, beat, sheet);
    } else {
        f.limb({4, -1}, {6, 5}, {1.8, 0.8}, far(sheet)).limb({-4, -1}, {-6, 5}, {1.8, 0.8}, sheet);
    }
    // The light is a matter of the ramp: Cream and the paler tones while alive, the plain sheet
    // once dead.
    f.block({0, 0}, {4.5, 5.5}, alive ? Ramp{Cream, sheet[1], sheet[1], sheet[2]} : sheet, 2.4);
    for (int rib : {-3, 0, 3}) {
        // The outer ribs are shorter, to stay within the rounded edges.
        double half = rib ? 3 : 4;
        if (paper.harp)
            f.stroke({{double(rib), -half}, {double(rib), half - 1}}, paper.frame[2]);
        else
            f.stroke({{-half, double(rib)}, {half - 1, double(rib)}}, sheet[alive ? 2 : 3]);
    }
    f.limb({-2, -5.5}, {2, -5.5}, 1, paper.frame).limb({-1.5, 5.5}, {1.5, 5.5}, 1, paper.frame);
    if (!alive) {
        f.dot({-3, -1}, Ink, 2, 1).dot({1, -1}, Ink, 2, 1);
        return;
    }
    f.dot({-2, -2}, Ink, 1, 2).dot({2, -2}, Ink, 1, 2).dot({-1, 1}, Ink, 3, 1);
    f.dot({0, 2}, paper.flame[2], 2, 2).dot({0, 4}, paper.flame[1], beat > 0 ? 1 : 2, 1);  // its tongue
}

// Folded flat and dark, the wings round itself. Measured from the hook.
void folded(Figure& f, const Paper& paper, double breath) {
    Ramp dark = far(paper.sheet);
    double low = 11 + breath;
    f.limb({0, 0}, {0, 3}, 0.6, Steel);
    // The top stays at 3.5 whatever the breath: `low` of 11 reaches down to 14.5, and 12 to 15.5.
    // So it breathes downwards and does not slip from its hook.
    f.ball({0, 3.5 + low / 2}, {3.5, low / 2}, dark);
    f.limb({{-3, 4}, {-4, low - 2}, {-1, low + 2}}, {1.3, 0.7}, paper.sheet)
        .limb({{3, 4}, {4, low - 2}, {1, low + 2}}, {1.3, 0.7}, dark);
    f.limb({-1.5, 3}, {1.5, 3}, 1, paper.frame);
    f.dot({-2, 7}, Ink, 2, 1).dot({1, 7}, Ink, 2, 1);
}

// The same body asleep and awake: it hangs by the upper edge.
constexpr Sprite::Shape shape(int frames, double speed = 1) {
    // Both sheets get the same size, origin and body, so that waking does not change the box it
    // collides with. The body's top, 2, is also where asleep() puts the hook.
    return {.width = 24,
            .height = 20,
            .origin = {12, 10},
            .frames = frames,
            .body = {7, 2, 17, 18},
            .animation_speed = speed};
}

Sprite asleep(const char* name, const Paper& paper) {
    // `paper` is captured by reference, so it must be one of the lasting ones above, not a
    // temporary.
    return {name, shape(4), [&paper](Figure& f, int frame) {
                f.group({.at = {12, 2}}, [&] { folded(f, paper, frame == 1 || frame == 2 ? 1 : 0); });
            }};
}
Sprite flying(const char* name, const Paper& paper) {
    return {name, shape(6), [&paper](Figure& f, int frame) {
                f.group({.at = {12, 10}}, [&] { lantern(f, paper, wave(frame + 1, 6), true); });
            }};
}
Sprite put_out(const char* name, const Paper& paper) {
    return {name,
            {.width = 20, .height = 18, .origin = {10, 9}, .frames = 3, .body = {5, 7, 15, 17}},
            corpse([&paper](Figure& f) { lantern(f, paper, -1, false); })};
}

}

// The sprite's name is made from the variable's, so the two cannot drift apart. The order is
// asleep, flying, dead.
#define LANTERN(sleep, flight, dead, paper)       \
    const Sprite sleep = asleep(#sleep, paper);   \
    const Sprite flight = flying(#flight, paper); \
    const Sprite dead = put_out(#dead, paper)

LANTERN(sprite1924, sprite1927, sprite1936, red);
LANTERN(sprite1932, sprite1933, sprite1938, yellow);
LANTERN(sprite1934, sprite1935, sprite1937, blue);
LANTERN(sprite1929, sprite1930, sprite1939, lilac);
LANTERN(sprBatSleep_Sand, sprBat_Reality, sprBatDead_Sand, clay);
LANTERN(sprBatIce_Sleep, sprBat_Ice, sprBatIce_Dead, frozen);
LANTERN(sprSkyBatSleep, sprSkyBat, sprSkyBat_dead, heavenly);

// ---- How they live

class Bat : public objEnemy {
    static constexpr double sight_distance = 100;

    // Whom it chases: the nearest prey that it saw, or whoever struck it last.
    Ref<Instance> target;
    Ref<objBlock> block;
    // Goes false in wake_for() and does not come back: a bat that is awake stays so.
    bool sleeping = true;

    void leave_block() {
        // The ceiling may itself be asleep, out of view, and must be found even then, or its list
        // would keep an entry for a bat that has left.
        if (objBlock* ceiling = block.even_asleep()) std::erase(ceiling->stuck, Ref<Instance>(this));
        // Emptied, so that the call from destroyed() finds nothing more to do after an earlier
        // waking.
        block = {};
    }

    // Also called on a bat already awake, when it is struck again: then it merely changes its
    // target.
    void wake_for(Instance& other) {
        sleeping = false;
        target = other;
        if (trail) depth = -221;  // before its own dust
        leave_block();
    }

    // Those who have killed nobody need not fear it.
    void look_round() {
        // With no kills the search is skipped and `player` stays null, so the bat sleeps on.
        Instance* player = kill_counter_get() >= 1 ? nearest(*prey, place()) : nullptr;
        if (player && sees(*this, *player, sight_distance)) wake_for(*player);
    }

public:
    // The three pictures have no default: a kind must name them all before created() reads them.
    struct Looks {
        const Sprite *asleep, *awake, *dead;
        double snoring = 0.1;  // animation speed
    } looks;
    // Must be a kind of objBlock, since alarm0() casts what it finds without a check.
    const Type* hangs_from = &info<objSolid>;
    const Type* prey = &info<objPlayer1>;
    const Sprite* trail = nullptr;  // dust that it leaves in flight
    bool has_confetti = true, bursts_twice = false;
    bool in_step = true;  // all of its kind breathe together

    Bat() {
        flutter(*this);
        // Made here so that a kind can set remains->sawn and created() can add the corpse, which
        // depends on the kind's `looks`.
        remains = {.blood = 10};
    }

    void created() override {
        remains->corpse = looks.dead;
        // Gets the addresses of the two pointers, so it can exchange the pictures themselves;
        // end_step() then shows whatever they point to.
        turn_grey({&looks.asleep, &looks.awake});
        objEnemy::created();
        if (!in_step) start_anywhere();
        // The ceiling is looked for a frame later, so that one created after the bat is found too.
        alarm[0] = 1;
    }

    void alarm0() override {
        // One pixel up is enough to meet a ceiling that it touches. Without one the bat is
        // destroyed.
        block = static_cast<objBlock*>(first_met(*hangs_from, *this, x, y - 1));
        if (block)
            block->stuck.push_back(*this);
        else
            destroy();
    }

    void step() override {
        stay_in_room(*this);
        if (trail && !sleeping) dust_trail(*this, *trail);
    }

    void hurt() override {
        // A blow wakes it whatever the kill count or the distance, but one without a damager
        // leaves it asleep.
        if (damager) wake_for(*damager);
    }

    void end_step() override {
        objEnemy::end_step();
        // Chosen before look_round(), so a bat that sees its prey in this frame changes its
        // picture and sets off in the next.
        sprite = sleeping ? looks.asleep : looks.awake;
        animation_speed = sleeping ? looks.snoring : 0.6;
        if (sleeping) {
            // Drops whatever speed it has picked up, so a sleeper stays under its ceiling.
            hsp = vsp = 0;
            look_round();
        } else if (target) {  // else it goes on as before
            go_after(*this, *target);
        }
    }

    // It has nothing against anybody else.
    void touch(objPlayer& player) override {
        // So a bat that chases one player does no harm to another who gets in its way.
        if (!sleeping && target.is(&player)) objEnemy::touch(player);
    }

    void destroyed() override {
        objEnemy::destroyed();
        // For one that dies asleep and still hangs on its block's list.
        leave_block();
        // The extra dust is for those that were struck, not for those that end in some other way.
        if (bursts_twice && is_attacked) dust_burst(*this, sprDustred);
        if (has_confetti) create<objConfetti>(x, y);
    }
};
OBJECT(Bat, objEnemy);

// clang-format off
KIND(objBat, Bat, sprite1924, {
    looks = {&sprite1924, &sprite1927, &sprite1936}; facing = 1; prey = &info<objPlayer>; chainsaw = tallies;
    gallery = {.in_front = true, .pops = true};
});
VARIANT(objBat_enemynames, objBat, { damage = 2; });
KIND(objBat_Sand, Bat, sprite1932, {
    looks = {&sprite1932, &sprite1933, &sprite1938}; chainsaw = kills; remains->sawn = &snd_headball;
});
// The 0 stops the sleeping animation: it hangs without breathing. In flight it still flaps at 0.6.
KIND(objBat_Reality, Bat, sprBatSleep_Sand, {
    looks = {&sprBatSleep_Sand, &sprBat_Reality, &sprBatDead_Sand, 0};
    contact.sound = &snd_damage; has_confetti = false;
});
// The picture named first is only the starting one: end_step() puts looks.asleep in its place,
// here the blue one.
KIND(objBat_Ice, Bat, sprBatIce_Sleep, {
    looks = {&sprite1934, &sprite1935, &sprite1937};
    hangs_from = &info<objIceBlock_2>; contact.lift = 1; bursts_twice = true;
});
KIND(objBat_tomb, Bat, sprBatIce_Sleep, {
    looks = {&sprBatIce_Sleep, &sprBat_Ice, &sprBatIce_Dead};
    hangs_from = &info<objIceBlock_2>; contact.lift = 1; has_confetti = false;
});
// The one kind with a trail, and so the one whose depth changes on waking.
KIND(objBatPurple, Bat, sprite1929, {
    looks = {&sprite1929, &sprite1930, &sprite1939}; move_speed = 1.7; trail = &sprDustPink;
});
// Four frames at 0.2 make a breath of 20 frames, and each bat starts at its own point in it.
KIND(objSkyBat, Bat, sprSkyBatSleep, {
    looks = {&sprSkyBatSleep, &sprSkyBat, &sprSkyBat_dead, 0.2}; move_speed = 2; contact.lift = 1;
    has_confetti = false; chainsaw = kills; remains->sawn = &snd_headball;
    in_step = false;
});
KIND(objSkyBat2, Bat, sprSkyBatSleep, {
    looks = {&sprSkyBatSleep, &sprSkyBat, &sprSkyBat_dead, 0}; move_speed = 2; contact.lift = 1;
    has_confetti = false; hangs_from = &info<objIceBlock_2>;
});
// clang-format on
