// Blocks that squeeze: brains that think about it first, and rams that never thought at all.
#include "physics/crushers.h"

#include <utility>

#include "art/figure.h"
#include "art/filters.h"
#include "art/remains.h"
#include "effects/blood.h"
#include "effects/chrome.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/pause.h"
#include "state/room_names.h"

// Each crusher is a small state machine that end_step() advances by at most one mood a step: it
// waits until a target enters the column below, charges, falls until its bounces have died down,
// and leaves for home. CrusherKind sets the timing and effects, Looks the pictures, and subclasses
// replace leave() to say how it gets back. animation_end() picks the next picture by comparing the
// current sprite with those in looks, so both must come from the same set. The ram at the end
// shares none of this and simply reverses whenever something stops it sideways.
class objShake_demon;
class crushdeathtimer;
class obj_deadnew;
class objvuntbomb2;
MARKER(objPlayerW);  // bait that only rooms can hold

// ---- How a brain looks. It shuts its eyes before it falls: it cannot bear to watch.

namespace {

// The origin and body make x, y the upper left corner of a box 32 wide and 24 high; the chain's x
// + 16 relies on that width.
constexpr Sprite::Shape brain{.width = 34, .height = 26, .origin = {1, 1}, .body = {1, 1, 33, 25}};
Sprite::Shape brain_frames(int frames) {
    Sprite::Shape shape = brain;
    shape.frames = frames;
    return shape;
}

struct Mood {
    double open = 1;    // eyes: 1 wide, 0 shut
    double squash = 0;  // pixels lost from its height
    int look_down = 0;
    double lean = 0;  // trembles
};

// Squash lowers the top while the underside stays at 25: at() maps heights 0 to 23 onto what is
// left, so with a squash of 6 they run from 8 to 25. Face and eyes do not go through at(); they
// only follow the lean.
void draw_brain(Figure& f, const Mood& mood) {
    double middle = 17 + mood.lean, top = 2 + mood.squash;
    auto at = [&](double x, double y) { return Point{middle + x, top + y * (25 - top) / 23}; };
    for (double side : {1.0, -1.0}) {  // two halves, and what goes on in them
        f.part([&] { f.block(at(side * 7.5, 11.5), {7.6, (25 - top) / 2}, Pink, 3.2); }, {.shadow = 0});
        f.line({at(side * 3, 4), at(side * 6, 7), at(side * 9, 4), at(side * 12, 6)}, Pink[3])
            .line({at(side * 14, 9), at(side * 11, 10), at(side * 8, 9), at(side * 5, 11)}, Pink[3])
            .line({at(side * 14, 14), at(side * 12, 16), at(side * 14, 19)}, Pink[3])
            .line({at(side * 6, 1), at(side * 7, 3)}, Pink[3]);
    }
    f.line({at(0, 3), at(0, 11)}, Pink[4]);
    f.block({middle, 18}, {10, 6}, Pink, 3);  // the face, which is also brain
    for (double x : {middle - 7, middle + 3}) {
        // The lid comes down from above, as the lower edge stays at 19: open 1 gives four rows,
        // 0.5 two, and 0 the closed eye below.
        int height = whole(4 * mood.open);
        if (height > 0) {
            f.dot({x, 19.0 - height}, White, 4, height)
                .dot({x + 1, 19.0 - std::min(height, 3) + mood.look_down}, Ink, 2, std::min(height, 2));
        } else {
            // The extra pixel sits at the inner end of each eye, hence the choice by side.
            f.dot({x, 17}, Ink, 4).dot({x + (x < middle ? 3 : 0), 16}, Ink);  // screwed up
        }
    }
    f.dot({middle - 2, 21}, Ink, 3, mood.open > 0.9 ? 1 : 2);
    if (mood.squash > 2)  // sees stars
        for (auto [x, y] : {Point{4, 4}, Point{29, 3}}) f.dot({x - 1, y}, Gold[1], 3).dot({x, y - 1}, Gold[1], 1, 3);
}

}

SPRITE(sprCrushingBrain, brain_frames(8), [](Figure& f, int frame) {
    // One mood for each of the eight frames: the eyes close over the first five, the rest tremble
    // from side to side. The charged sprite carries the trembling on.
    constexpr Mood moods[] = {{1}, {0.75, 0, 1}, {0.5, 0, 1}, {0.25}, {0}, {0, 0, 0, 1}, {0, 0, 0, -1}, {0, 0, 0, 1}};
    draw_brain(f, moods[frame]);
});
SPRITE(sprCrushingBrainCharged, brain_frames(2),
       [](Figure& f, int frame) { draw_brain(f, {.open = 0, .lean = frame * 2 - 1.0}); });
SPRITE(sprCrushingBrainEnd, brain_frames(6), [](Figure& f, int frame) {
    // It gives way on impact, most in the second frame, then springs back; only the first three
    // are squashed enough for stars.
    constexpr double squash[] = {4, 6, 3, 1, 2, 1};
    draw_brain(f, {.open = 0, .squash = squash[frame]});
});
SPRITE(sprCrushingBrainPull, brain, [](Figure& f, int) { draw_brain(f, {.open = 0.5, .squash = 1}); });
MONOCHROME(sprCrushingBrain_mono, sprCrushingBrain);
MONOCHROME(sprCrushingBrainCharged_mono, sprCrushingBrainCharged);
MONOCHROME(sprCrushingBrainEnd_mono, sprCrushingBrainEnd);
MONOCHROME(sprCrushingBrainPull_mono, sprCrushingBrainPull);

// ---- What all of them do that think first

OBJECT(Crusher, objSolid).no_sprite().touches<obj_deadnew>(&Crusher::bury);

Crusher::Crusher(const CrusherKind& kind, const Looks& looks) : looks(looks), kind(kind) {
    can_crush = true;
    mood = kind.hesitates ? waiting : falling;
}

void Crusher::created() {
    objSolid::created();
    Box box = this->box();
    // The column is measured once, so terrain that changes later does not alter it. It starts flat
    // at the underside, four pixels in from each side, and grows by 4 until it meets a solid other
    // than this one, or for 512 pixels at most.
    column = {x + 4, box.bottom, box.right - 4, box.bottom};
    for (int i = 0; i < 128 && !first_in<objSolid>(Area(column).exact(), this); i++) column.bottom += 4;
    // Subclasses may still exchange their looks in the constructor, since they are converted only
    // here.
    for (const Sprite** look : {&looks.calm, &looks.charged, &looks.landed, &looks.dazed})
        *look = as_the_room_has_it(*look);
}

void Crusher::end_step() {
    objSolid::end_step();
    switch (mood) {
        case waiting:
            frame = 0;
            // The target is dereferenced here, so it may be null only for a kind that does not
            // hesitate: that one never enters this mood.
            if (!first_in(*kind.target, Area(column).exact())) break;
            mood = charging;
            charge_timer = kind.charge;
            sprite = looks.calm;
            break;
        case charging:
            // At this speed the eight calm frames last 16 steps, so a charge of 25 leaves time for
            // the charged picture. A charge of 5 falls with the eyes still closing.
            animation_speed = 0.5;
            if (--charge_timer > 0) break;
            mood = falling;
            attack_timer = 10;
            if (kind.roars) play(snd_iceblow);
            break;
        case falling: fall(); break;
        case leaving: leave(); break;
    }
}

// Bounces ever lower, and has enough after ten calm landings.
void Crusher::fall() {
    vsp += 0.5;
    if (!collide_y) return;
    // The flag lets only the first landing of each fall shake the room; begin_anew() clears it.
    if (!std::exchange(has_hit_ground, true) && kind.shakes) create<objShake_demon>(x, y);
    sprite = looks.landed;
    vsp *= 0.5;
    // A landing is calm if the speed v left by the move is between -0.9 and -0.1, because (v +
    // 0.5) * 0.5 must stay within 0.2. The timer counts down only on calm landings, as the first
    // test cuts the second short. A kind that never charges never has it set to 10, and leaves at
    // its first calm landing.
    if (std::abs(vsp) >= 0.2 || --attack_timer > 0) return;
    mood = leaving;
    frame = 0;
}

// The timers need no reset here, since waiting and charging set them on their way out.
void Crusher::begin_anew() {
    vsp = 0;
    has_hit_ground = false;
    mood = kind.hesitates ? waiting : falling;
}

void Crusher::animation_end() {
    if (sprite == looks.calm) {
        sprite = looks.charged;
    } else if (sprite == looks.landed) {
        sprite = kind.stays_dazed ? looks.dazed : looks.calm;
        // Stops the animation, so the picture after the landing stands still until charging sets
        // the speed again.
        animation_speed = frame = 0;
    }
}

// Whoever lies below it cannot get up and try again, so the room does.
void Crusher::bury() { create<crushdeathtimer>(0, 0); }

// ---- What a brain does

class objCrushingBrain : public Crusher {
public:
    explicit objCrushingBrain(const CrusherKind& kind = {&info<objPlayer>})
        : Crusher(kind, {&sprCrushingBrain, &sprCrushingBrainCharged, &sprCrushingBrainEnd, &sprCrushingBrainPull}) {}
    void draw(Canvas& canvas) override;

protected:
    void leave() override;
};

void objCrushingBrain::leave() {
    sprite = looks.calm;
    // It rises more slowly the nearer it gets: 80 pixels below home at -2.25, 10 below at -0.5.
    // Without the constant the speed would fade to nothing before it arrived. Any overshoot is
    // corrected by setting y to the start.
    vsp = (start.y - y) / 40 - 0.25;
    if (y > start.y) return;
    y = start.y;
    begin_anew();
}

// It hangs from where it waits.
void objCrushingBrain::draw(Canvas& canvas) {
    double middle = x + 16;
    // Links go up from the brain every 4 pixels, one at rest and 21 after a fall of 80. The brain
    // is drawn last, over the chain's lower end.
    for (double link = y - 2; link > start.y - 4; link -= 4) {
        canvas.box({middle - 2, link - 1, middle + 2, link + 2}, Ink);
        canvas.box({middle - 1, link - 1, middle + 1, link + 1}, Steel[2]);
        canvas.box({middle - 1, link - 3, middle + 1, link - 1}, Steel[4]);
    }
    draw_self(canvas);
}

class objCrushingBrainW : public objCrushingBrain {
public:
    objCrushingBrainW()
        : objCrushingBrain({.target = &info<objPlayerW>, .roars = false, .shakes = false, .stays_dazed = false}) {}
};
class objCrushingBrain_kaizo : public objCrushingBrain {  // thinks fast
public:
    objCrushingBrain_kaizo()
        : objCrushingBrain({.target = &info<objPlayer>, .charge = 5, .shakes = false, .stays_dazed = false}) {}
};
class objCrushingBrain_skullride : public objCrushingBrain {  // does not think
public:
    // With no target to look for it must not hesitate; begin_anew() sends it straight back to
    // falling.
    objCrushingBrain_skullride() : objCrushingBrain({.target = nullptr, .hesitates = false}) {}
    void destroyed() override {
        objCrushingBrain::destroyed();
        bleed(place(), 200);
    }
};

SPRITE(sprDELTE, brain, [](Figure& f, int) {  // the largest key on the board
    f.block({17, 13}, {15.5, 11.5}, Steel, 9).block({17, 11.5}, {12.5, 8.5}, Bone, 9);
    f.stroke({{12, 7}, {21, 16}}, Blood[3], 3).stroke({{21, 7}, {12, 16}}, Blood[3], 3);
});
class objDelData_dead : public objCrushingBrain {  // waits above all that was saved
public:
    objDelData_dead() : objCrushingBrain({.target = &info<objvuntbomb2>, .shakes = false}) {
        // With all four looks alike, animation_end() always takes its first branch, and the key
        // never changes its picture.
        looks = {&sprDELTE, &sprDELTE, &sprDELTE, &sprDELTE};
    }
};

OBJECT(objCrushingBrain, Crusher).sprite(sprCrushingBrain).depth(-1);  // it comes down on mushrooms, too
STANDS_STILL(objCrushingBrain);
OBJECT(objCrushingBrainW, objCrushingBrain);
OBJECT(objCrushingBrain_kaizo, objCrushingBrain);
OBJECT(objCrushingBrain_skullride, objCrushingBrain);
OBJECT(objDelData_dead, objCrushingBrain).sprite(sprDELTE);

// ---- The ram: paces between walls or markers, ever faster, and stops for nobody

static void draw_ram(Figure& f, bool grim) {
    f.block({17, 17}, {16, 16}, {ice[2], ice[3], ice[4], Sea[3]}, 14);
    f.dot({1, 1}, ice[1], 32, 2).dot({1, 3}, ice[1], 2, 28).dot({31, 3}, ice[4], 2, 30).dot({3, 31}, ice[4], 30, 2);
    f.dot({5, 5}, ice[3], 24, 24);
    if (grim) {  // someone's scarf, and nobody in it
        f.stroke({{9, 13}, {14, 16}, {20, 14}, {24, 17}}, Gold[2], 2)
            .stroke({{20, 15}, {22, 21}, {20, 25}}, Gold[3], 2);
    } else {  // a fish with a dinner appointment
        f.ball({15, 17}, {7, 4.5}, Ember).flat({{20, 17}, {26, 12}, {25, 22}}, Ember[2]).dot({10, 15}, White, 3, 3);
        f.dot({11, 16}, Ink).dot({9, 19}, Ember[4], 3).dot({14, 19}, Ember[1], 3);
    }
    f.stroke({{6, 16}, {16, 6}}, ice[1], 2).stroke({{6, 21}, {8, 19}}, ice[1]).stroke({{24, 26}, {28, 22}}, ice[2]);
}
SPRITE(sprBigBlock, {.width = 34, .height = 34, .origin = {1, 1}, .frames = 2, .body = {1, 1, 33, 33}},
       [](Figure& f, int frame) { draw_ram(f, frame == 1); });
SPRITE(sprBigBlockIce, fragment_shape, fragments([](Figure& f) { f.block({0, 0}, {12, 9}, Sea, 4); }, Sea));

class objBigBlock : public objSolid {
public:
    // The sign is the direction in which it sets off, and each stop flips it.
    double acc = 0.13;

    objBigBlock() {
        hsp_max = 2.5;
        can_crush = true;
        piece_sprite = &sprBigBlockIce;
    }
    void end_step() override {
        objSolid::end_step();
        frame = room.name == roomIllusion_finale_notchill;
        // The speed is cleared before the new push is added, so it starts back in the same step at
        // 0.13 and reaches 2.5 on the twentieth. Keeping the old speed would press it against the
        // obstacle for longer.
        if (collide_x) {
            hsp = 0;
            acc = -acc;
        }
        hsp = std::clamp(hsp + acc, -hsp_max, hsp_max);
    }
};
OBJECT(objBigBlock, objSolid).sprite(sprBigBlock);
STANDS_STILL(objBigBlock);
