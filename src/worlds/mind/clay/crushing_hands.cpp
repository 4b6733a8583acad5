// In the third fight the clay head's own fists come in from the sides, one after the other, and strike where the floor
// is already cracked.
#include "art/figure.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "physics/crushers.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "worlds/mind/clay/attacks.h"
#include "worlds/mind/clay/head_pictures.h"

// Sends two stone fists through the arena in turn, each passing through three objects. An arriving
// hand slides in while it closes, then gives way to a crusher, which waits, charges and falls on
// objCrushingHandPoint; that one leaves a departing hand, which opens and is drawn away. The first
// departing hand calls in the mirrored fist from the other side, and the second ends the round by
// creating objPhase_3_Blastspawner. Every handover creates the successor before the old instance
// is destroyed, and the fists pass on their own position. The pictures are modelled once and
// mirrored for the second hand.
class objCrushingHand_end;
class objCrushingHand_end_L;
class objCrushingHand_intro_L;
class objPhase_3_Blastspawner;

// ---- Pictures

namespace {

constexpr int width = 96, height = 80;

// How far it is open, and how much flatter it is than a fist that rests.
struct Fist {
    double open = 0, squashed = 0;
    Point shaken{};
};

Picture fist(const Fist& pose, bool mirrored) {
    const ClayAge& age = clay_ages[2];
    auto at = [&](double x, double y) {
        // Squashing widens the fist about its middle at x = 48 and presses it down towards the
        // lower edge, so that it stays on the floor. At 0.22 the point (9, 36) goes to about (6,
        // 46). Mirroring comes last and so turns the shaking round as well.
        const double wide = (x - 48) * (1 + pose.squashed / 3) + 48 + pose.shaken.x;
        return Point{mirrored ? width - wide : wide, height - (height - y) * (1 - pose.squashed) + pose.shaken.y};
    };
    Sculpture s(width, height);
    s.horn({at(48, 19), at(48, 28)}, {18, 24}, 4, age.skin).mass(at(48, 40), {38, 27}, 30, age.skin);
    s.hollow({at(36, 7), at(48, 4), at(60, 7), at(48, 11)}, 12, age.skin);  // nothing holds it
    for (int finger = 0; finger < 4; finger++) {
        // Opening spreads the fingers from the middle: the outer ones shift by 7.5 at the joint
        // and 10.5 at the tip, the inner ones by 2.5 and 3.5. They also grow longer and thinner.
        const double x = 20 + 18.5 * finger, out = pose.open * (finger - 1.5) * 5, down = 66 + 5 * pose.open;
        s.horn({at(x, 38), at(x + out, 54), at(x + 1.4 * out, down)}, {11, 10 - 4 * pose.open}, 20, age.skin);
    }
    for (int finger = 0; finger < 4; finger++) {
        const double x = 20 + 18.5 * finger;
        // The crease across each finger loses its depth as the hand opens, and is gone when it is
        // fully open.
        s.swell(at(x, 40), {8, 7}, 4).cut({at(x - 7, 55), at(x, 57), at(x + 7, 55)}, 1.6, 4 * (1 - pose.open));
    }
    // In a fist this one lies across the fingers with its end at x = 34; open, the end swings out
    // to x = 10.
    s.horn({at(9, 36), at(14 - 8 * pose.open, 52), at(34 - 24 * pose.open, 58)}, {10, 8}, 28, age.skin);
    s.unevenness(3, 12, 3).thumb(at(44, 24), 8, 30).thumb(at(66, 30), 6, 100).thumb(at(30, 46), 5, 10);
    s.dried(age.cracks);
    return s.fired();
}

Sprite::Shape fist_shape(int frames, double speed = 1) {
    // The origin is at the middle of the lower edge, so y is where the knuckles are. The body
    // reaches 41 to either side of it, which is the half_a_fist that shadow and wind go by.
    return {.width = width,
            .height = height,
            .origin = {48, height - 1},
            .frames = frames,
            .body = {7, 6, 89, height - 1},
            .animation_speed = speed};
}

Fist trembling(int frame) { return {.shaken = {frame % 2 * 2.0 - 1, 0}}; }
Fist landed(int frame) {
    // One entry for each frame of sprCrushingHandEnd; a longer animation needs a longer table. It
    // gives most at the second frame and then springs back.
    constexpr double flat[] = {0.16, 0.22, 0.14, 0.05, 0.08, 0.02};
    return {.squashed = flat[frame]};
}
Fist closing(int frame) { return {.open = 1 - frame / 7.0}; }
Fist opening(int frame) { return {.open = frame / 7.0}; }

}

#define FISTS(name, shape, pose)                                                                  \
    SPRITE(name, shape, [](Picture& picture, int frame) { picture = fist(pose(frame), false); }); \
    SPRITE(name##_L, shape, [](Picture& picture, int frame) { picture = fist(pose(frame), true); })
FISTS(sprCrushingHand, fist_shape(2), trembling);
FISTS(sprCrushingHandEnd, fist_shape(6), landed);
// Eight frames spread over 71 steps, which is the 1 + 70 that ArrivingHand::arrive() waits, so the
// fist has just closed when it stops.
FISTS(sprCrushingHand_intro, fist_shape(8, 8 / 71.0), closing);
FISTS(sprCrushingHand_end, fist_shape(8, 0.5), opening);

// The crack lies under the middle of the fist, the marker a little to the right of it.
SPRITE(sprCrushingHandPoint, {.width = 84, .height = 10, .origin = {54, 1}}, [](Figure& f, int) {
    f.outline({});
    f.flat({{2, 0}, {82, 0}, {60, 4}, {42, 6}, {22, 4}}, Earth[4]);
    f.stroke({{6, 0}, {18, 3}, {30, 2}, {42, 5}, {56, 3}, {68, 4}, {78, 0}}, Ink);
    f.stroke({{30, 2}, {26, 8}}, Ink).stroke({{42, 5}, {46, 9}}, Ink).stroke({{56, 3}, {62, 8}}, Ink);
});
class objCrushingHandPoint : public Instance {};
OBJECT(objCrushingHandPoint, Instance).sprite(sprCrushingHandPoint).box(0, -16, 16, 16).depth(190);

// ---- Falling

EFFECT(snd_fistcreak, 420, normal, mix(hop(ms, 70, 190), grains(ms, 16, 200, 900), 0, 0.6));

// As wide as the fist, from the moment it looks in. Before it falls the shadow burns at its edges.
constexpr double half_a_fist = 41;
static void draw_shadow(Canvas& canvas, const Instance& fist, bool burns = false, bool blinks = false) {
    const double left = fist.x - half_a_fist, right = fist.x + half_a_fist;
    canvas.box({left + 4, floor_level - 2, right - 4, floor_level}, Ink, 0.5);
    canvas.box({left, floor_level, right, floor_level + 5}, Ink, burns ? 1 : 0.6);
    if (!burns) return;
    canvas.box({left, floor_level + 1, right, floor_level + 4}, blinks ? Gold[1] : Ember[2]);
    // Four dashes stand above each edge, at 8, 16, 24 and 32 over the floor. The right column
    // starts two pixels further in, so that it ends flush with the shadow.
    for (double edge : {left, right - 2})
        for (double up = 8; up < 40; up += 8)
            canvas.box({edge, floor_level - up, edge + 2, floor_level - up + 5}, blinks ? Gold[1] : Ember[2]);
}

class CrushingHand : public Crusher {
public:
    // What is created when the fist leaves. leave() follows it without a test, so a kind that is
    // really used must pass one, as both below do.
    const Type* remains;
    explicit CrushingHand(const Looks& looks = {}, const Type* remains = nullptr)
        : Crusher({.target = &info<objCrushingHandPoint>, .shakes = false, .stays_dazed = false}, looks),
          remains(remains) {}
    void end_step() override {
        // The wind has to blow before the base class moves on with the fall, so that whoever
        // stands near the edge is shifted first.
        if (mood == falling) press_out_the_air();
        // The mood is noted before the base class may change it; comparing the two finds the one
        // step on which waiting turns into charging, and the creak sounds once.
        const bool waited = mood == waiting;
        Crusher::end_step();
        if (waited && mood == charging) play(snd_fistcreak);
    }
    void draw(Canvas& canvas) override {
        // While the fist waits the shadow is plain. After that its edges burn, and change colour
        // every four counts of the charge timer.
        if (!has_hit_ground) draw_shadow(canvas, *this, mood != waiting, charge_timer / 4 % 2);
        Crusher::draw(canvas);
    }
    void leave() override {
        create(*remains, x, y);
        destroy();
    }

private:
    // Its knuckles are round, and the wind below it is strong: only who stands well under it is caught.
    void press_out_the_air() const {
        constexpr double caught = 22, wind = 3;
        for (objPlayer* he : all_in<objPlayer>(Box{x - half_a_fist - 8, y, x + half_a_fist + 8, floor_level + 8})) {
            // Somebody 30 to the right of the middle is moved to 33, then 36, and so on until he
            // is out of the box; at 22 or less he stays where he is. A wall at his side stops the
            // wind too, so nobody is pushed into it.
            const double off = he->x - x, blown = off < 0 ? -wind : wind;
            if (std::abs(off) > caught && !he->meets<objSolid>(he->x + blown, he->y)) he->x += blown;
        }
    }
};

class objCrushingHand : public CrushingHand {
public:
    objCrushingHand()
        : CrushingHand({&sprCrushingHand, &sprCrushingHand, &sprCrushingHandEnd, nullptr}, &info<objCrushingHand_end>) {
    }
};
class objCrushingHand_L : public CrushingHand {
public:
    objCrushingHand_L()
        : CrushingHand({&sprCrushingHand_L, &sprCrushingHand_L, &sprCrushingHandEnd_L, nullptr},
                       &info<objCrushingHand_end_L>) {}
};
OBJECT(CrushingHand, Crusher);
OBJECT(objCrushingHand, CrushingHand).sprite(sprCrushingHand);
OBJECT(objCrushingHand_L, CrushingHand).sprite(sprCrushingHand_L);

// ---- Coming and going

class ArrivingHand : public Instance {
public:
    double way = 0;
    const Type* crusher = &info<objCrushingHand>;
    void created() override { act(arrive()); }
    void step() override {  // who has climbed a cheek of the press is swept down
        // Moves him by the hand's own speed, unless something solid is in the way. Once the hand
        // has stopped the speed is 0 and this does nothing.
        for (objPlayer* he : all_in<objPlayer>(box()))
            if (!he->meets<objSolid>(he->x + speed_x, he->y)) he->x += speed_x;
    }
    void draw(Canvas& canvas) override {
        draw_shadow(canvas, *this);
        draw_self(canvas);
    }

private:
    Script arrive() {
        co_await after(1);
        move(2, way);
        // At 2 pixels a frame it comes about 140 pixels in: the left-moving one that starts at x =
        // 400 stops near 260.
        co_await after(70);
        speed = animation_speed = 0;
        // Holds the closed fist for as long as the wait below lasts.
        frame = sprite->frames - 1;
        while (meets<objPlayer>()) co_await after(1);  // who has leapt into it falls out before it is solid
        create(*crusher, x, y);
        destroy();
    }
};
OBJECT(ArrivingHand, Instance);
KIND(objCrushingHand_intro, ArrivingHand, sprCrushingHand_intro, {});
KIND(objCrushingHand_intro_L, ArrivingHand, sprCrushingHand_intro_L, {
    way = 180;
    crusher = &info<objCrushingHand_L>;
});

// Opens, and is pulled up and away.
class DepartingHand : public Instance {
public:
    // Rises by 3 a frame and reaches 70 after 24 frames. It counts in the drawing alone; the y of
    // the instance stays as it was.
    void step() override { lifted = std::min(lifted + 3, 70); }
    void animation_end() override { animation_speed = 0, frame = sprite->frames - 1; }
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, frame, x, y - lifted); }

private:
    int lifted = 0;
};
OBJECT(DepartingHand, Instance);

class objCrushingHand_end : public DepartingHand {
public:
    void created() override { act(depart()); }

private:
    Script depart() {
        co_await after(10);
        move(6, 180);
        co_await after(25);
        // The next fist sets out while this one is still leaving: 35 frames after it appeared,
        // with 15 more to go.
        create<objCrushingHand_intro_L>(400, 112);
        co_await after(15);
        destroy();
    }
};
class objCrushingHand_end_L : public DepartingHand {
public:
    void created() override { act(depart()); }

private:
    Script depart() {
        co_await after(10);
        move(6, 0);
        co_await after(100);
        // There is no third fist. After 110 frames, when this hand has gone its way to the right,
        // the spawner carries the fight on.
        create<objPhase_3_Blastspawner>(0, 0);
        destroy();
    }
};
OBJECT(objCrushingHand_end, DepartingHand).sprite(sprCrushingHand_end);
OBJECT(objCrushingHand_end_L, DepartingHand).sprite(sprCrushingHand_end_L);
