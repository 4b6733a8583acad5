// Pufferfish who are all cheeks. They turn, fill, blow and sulk; their children only walk about.
#include "art/filters.h"
#include "art/remains.h"
#include "effects/blood.h"
#include "effects/chrome.h"
#include "effects/effects.h"
#include "runtime/chance.h"
#include "worlds/sunken/anchored.h"

class objthought1;
class objWaterbit_damage;

// ---- Pictures

namespace {

// One pose of the fish, from which poofaloof works out every part. The defaults are a slack one
// that looks at us with its lids half down.
struct Puffed {
    double full = 0;    // 0 slack, 1 about to burst
    double turned = 0;  // 0 looks at us, 1 to the side
    double fin = 0;
    // Up to 0.3 the eye is open, above that half shut, and above 0.9 closed to a line.
    double lid = 0.5;
    bool blows = false;
};

// From the middle of its belly's underside, turning to the right.
void poofaloof(Figure& f, const Puffed& it) {
    // From 9 by 7.5 when slack to 10.6 by 9.5 when full. A value below 0 is allowed and draws it
    // thinner than slack.
    const Radius body{9 + 1.6 * it.full, 7.5 + 2 * it.full};
    // In the turning pictures `full` goes 0.3, 0.53, 0.76, 0.99, so the cheeks flush from the
    // third on.
    const Ramp cheek = it.full > 0.6 ? Blood : Pink;
    const double face = 5 * it.turned;
    // Raised by its own height radius, so the belly stays on the ground however far it swells.
    f.group({.at = {0, -body.second}}, [&] {
        // Facing us, the tail is mostly behind the body; turned, its root moves out to nine tenths
        // of the radius.
        const double tail = -body.first * (0.45 + 0.45 * it.turned);
        f.flat({{tail + 2, 0}, {tail - 5, -5 + it.fin}, {tail - 3.5, 0}, {tail - 5, 4 + it.fin}}, Ember[1]);
        if (it.turned < 0.5)
            for (double side : {-1, 1})
                f.flat({{side * 7, 1}, {side * 13.5, -2 + 2 * it.fin}, {side * 12.5, 4 + it.fin}}, Ember[1]);
        for (double angle = 30; angle < 200; angle += 30) {
            // A point on the body's outline, pushed out by `by`. The body is wider than high, so x
            // and y each need their own radius. Spines start 1 inside, where the ball drawn next
            // covers their roots.
            auto out = [&](double at, double by) {
                return Point{polar(body.first + by, at).x, polar(body.second + by, at).y};
            };
            // The spine at 180 degrees points straight back and would stick out sideways from a
            // fish that faces us.
            if (angle < 160 || it.turned > 0.5)
                f.flat({out(angle - 10, -1), out(angle, 1.8 + 1.2 * it.full), out(angle + 10, -1)}, Bone[1]);
        }
        f.ball({0, 0}, body, Gold);
        f.patch({{-12, 3}, {0, 2}, {12, 3}, {8, 12}, {-8, 12}}, Ramp{Cream, Cream, Bone[2], Bone[3]});
        for (Point freckle : {Point{-4, -6}, {0, -7}, {-6, -3}}) f.dot(freckle - Point{face / 3, 0}, Gold[3]);

        const double jowl = 3.2 + 1.8 * it.full;
        // The far cheek shrinks to three quarters and darkens as it turns, and is drawn before the
        // eyes; the near one comes after them and overlaps.
        f.ball({face + 5 - 2.5 * it.turned, 2}, jowl * (1 - 0.25 * it.turned), it.turned > 0.5 ? far(cheek) : cheek);
        for (double eye : {face - 4 + it.turned, face + 1}) {
            if (it.lid > 0.9) {
                // The extra dot sits at the outer end of each closed lid, one pixel higher.
                f.dot({eye, -4}, Ink, 3, 1).dot({eye < face ? eye : eye + 2, -5}, Ink);
                continue;
            }
            const int high = it.lid > 0.3 ? 2 : 4;
            // The lower edge stays at -1 whatever the height, so a lid comes down from above.
            f.dot({eye, -1.0 - high}, White, 3, high).dot({eye + 1 + it.turned, -3}, Ink, 1, 2);
            if (it.lid > 0.3) f.dot({eye, -4}, Ink, 3, 1);
        }
        f.part([&] { f.ball({face - 5 + it.turned, 2.5}, jowl, cheek); }, {.shadow = 1, .lined = false});
        const double mouth = 11 * it.turned;
        f.ball({mouth, 2}, {2.2, it.blows ? 3 : 1.8}, Ember);
        f.dot({mouth - 1 + it.turned, it.blows ? 1.0 : 2}, Ink, 2, it.blows ? 2 : 1);
    });
}

// The turned mouth is centred at 11 with a radius of 2.2 and ends at 13.2; the gust begins on the
// pixel after that.
constexpr int stream_reach = 14;  // from its middle to its lips
// All poses share one origin and body, so changing pictures does not shift the fish. Seen from the
// origin the body spans -9 to 9 across and -5 to 12 down. The gust's shape repeats these numbers
// round its own origin, so change both together.
constexpr Sprite::Shape shape(int frames) {
    return {.width = 32, .height = 26, .origin = {16, 14}, .frames = frames, .body = {7, 9, 25, 26}};
}
auto posed(bool to_the_left, Puffed (*pose)(int)) {
    return [=](Figure& f, int frame) {
        f.group({.at = {16, 25}, .mirrored = to_the_left}, [&] { poofaloof(f, pose(frame)); });
    };
}
// The whole-number division is meant: frames 0 to 3 give 0, frames 4 to 7 give 0.15, which makes
// one slow breath. Frame 6 is the blink.
Puffed sulking(int i) { return {.full = i / 4 * 0.15, .fin = wave(i, 4), .lid = i == 6 ? 1 : 0.5}; }
Puffed turning(int i) { return {.full = 0.3 + i * 0.23, .turned = std::min(0.3 + i * 0.35, 1.0), .lid = 0}; }
Puffed blowing(int i) { return {.full = i ? 0.8 : 1, .turned = 1, .fin = i ? 1.0 : -1, .lid = 1, .blows = true}; }
// Just after blowing it is emptier than slack, at -0.3, and recovers a little with each picture.
Puffed returning(int i) { return {.full = -0.3 + i * 0.1, .turned = 0.8 - i * 0.35, .fin = 1}; }

auto popping(bool to_the_left) {
    return [=](Figure& f, int frame) {
        f.group({.at = {24, 24}, .mirrored = to_the_left}, [&] {
            if (frame < 3) {
                // The offset grows with the scale to keep the swelling centred. At scale 1.1 the
                // half height is about 10.5 against an offset of 11, at 1.4 about 13.3 against 13.
                f.group({.at = {0, 11.0 + frame}, .scale = 1.1 + 0.15 * frame},
                        [&] { poofaloof(f, {.full = 1, .lid = 0}); });
                return;
            }
            // Nine rags, 40 degrees apart, the odd ones 4 further in. On the last frame the outer
            // ones are 22 from the middle, just within the picture's half width of 24.
            for (int rag = 0; rag < 9; rag++)
                f.group({.at = polar(8 + 1.4 * frame - rag % 2 * 4, rag * 40),
                         .tilt = rag * 70.0 + frame * 25,
                         .scale = 1.5 - frame * 0.12},
                        [&] {
                            f.flat({{-3, -2}, {3, -1}, {1, 1}, {-1, 3}}, rag % 3 ? Gold[1 + rag % 2] : Pink[2]);
                        });
        });
    };
}

auto gust(int side) {
    return [=](Picture& picture, int frame) {
        // Dashes of 6 with gaps of 6. Each frame moves them 3 outwards, so four frames make up the
        // 12 of the pattern and the loop closes. The added terms keep the sum from going negative,
        // where % would give negative remainders and close the gaps.
        for (int line = -2; line <= 2; line++)
            for (int along = 0; along < 24; along++)
                if ((along + 7 * (line + 2) + 3 * (3 - frame)) % 12 < 6)
                    picture.set(40 + side * (stream_reach + along), 10 + whole(line * (0.6 + along / 7.0)),
                                Colour::with_opacity(White.argb, 230 - 8 * along));
    };
}

}

SPRITE(sprPoofaloof_idle, shape(8), posed(true, sulking));
SPRITE(sprPoofaloof_turn, shape(4), posed(true, turning));
SPRITE(sprPoofaloof_blow, shape(2), posed(true, blowing));
SPRITE(sprPoofaloof_return, shape(3), posed(true, returning));
SPRITE(sprPoofaloof_idle_1, shape(8), posed(false, sulking));
SPRITE(sprPoofaloof_turn_1, shape(4), posed(false, turning));
SPRITE(sprPoofaloof_blow_1, shape(2), posed(false, blowing));
SPRITE(sprPoofaloof_return_1, shape(3), posed(false, returning));
static constexpr Sprite::Shape pop_shape{.width = 48, .height = 48, .origin = {24, 24}, .frames = 11};
SPRITE(sprPoofaloof_dead, pop_shape, popping(true));
SPRITE(sprPoofaloof_dead_1, pop_shape, popping(false));
// With its blower's body, so that the two fall asleep and wake as one.
static constexpr Sprite::Shape gust_shape{
    .width = 80, .height = 24, .origin = {40, 7}, .frames = 4, .body = {31, 2, 49, 19}, .animation_speed = 0.4};
SPRITE(sprPoofaloof_air, gust_shape, gust(-1));
SPRITE(sprPoofaloof_air1, gust_shape, gust(1));
MONOCHROME(sprPoofaloof_idle_mono, sprPoofaloof_idle);
MONOCHROME(sprPoofaloof_turn_mono, sprPoofaloof_turn);
MONOCHROME(sprPoofaloof_blow_mono, sprPoofaloof_blow);
MONOCHROME(sprPoofaloof_return_mono, sprPoofaloof_return);
MONOCHROME(sprPoofaloof_dead_mono, sprPoofaloof_dead);

// ---- The stream: harmless itself, but it sprays

class AirStream : public objEntity {
public:
    static constexpr int proc = 11;  // frames between two sprays
    // Starts full, so the first spray comes on the eleventh frame and not at once.
    int proc_timer = proc;
    double heading = 180;

    AirStream() {
        hp = 500;
        grav = 0;
        air_frict = ground_frict = 50;
        x_bounce = y_bounce = 0.3;
    }
    // However the stream ends, its loop ends with it; otherwise the sound would outlive the thing
    // that started it.
    ~AirStream() override { hush(); }
    void created() override {
        objEntity::created();
        my_sound = loop(snd_bloodclot);
    }
    void end_step() override {
        objEntity::end_step();
        if (--proc_timer > 0) return;
        proc_timer = proc;
        for (int i = 0; i < 5; i++) {
            // The drop's type is only declared here, so it is made through its info and then cast
            // to the base that has set_speed.
            auto& drop = static_cast<objObject&>(create(info<objWaterbit_damage>, x + random(-5, 5), y));
            drop.depth = depth + choose({-1, 1});
            // One drop in ten is flung further than the rest.
            drop.set_speed(percent_chance(90) ? random(1.5, 5) : random(6, 8), heading);
        }
    }
    void outside_view() override { hush(); }
    void draw(Canvas& canvas) override { draw_self(canvas); }

private:
    Voice my_sound;
    // Leaves an empty voice behind, so that going out of view and being destroyed later does not
    // stop the same voice twice.
    void hush() { stop(std::exchange(my_sound, {})); }
};
OBJECT(AirStream, objEntity);
KIND(objPoofaloof_air, AirStream, sprPoofaloof_air, {});
KIND(objPoofaloof_air1, AirStream, sprPoofaloof_air1, { heading = 0; });

class PoofaloofPop : public Instance {
public:
    void created() override {
        // There is one monochrome burst, used for both sides.
        show(in_chrome() ? sprPoofaloof_dead_mono : *sprite, 1);
        alarm[0] = 10;
    }
    void alarm0() override { destroy(); }
};
OBJECT(PoofaloofPop, Instance);
KIND(objPoofaloof_dead, PoofaloofPop, sprPoofaloof_dead, {});
KIND(objPoofaloof_dead_1, PoofaloofPop, sprPoofaloof_dead_1, {});

// ---- The blowers

class Poofaloof : public Anchored {
public:
    // Everything that depends on the side, so the script need not ask which way it faces. side()
    // fills it by position, and the four sprites have the same type: a wrong order would compile.
    struct Side {
        const Sprite &turn, &blow, &back, &idle;
        const Type &stream, &pop;
    };
    bool to_the_right = false;
    int spatter = 2;  // drops, when it is struck or begins to blow

    Poofaloof() {
        hp = 4;
        bleeds = 10;
    }
    void created() override {
        Anchored::created();
        act(huff_and_puff());
    }

private:
    Side side() const {
        if (to_the_right)
            return {sprPoofaloof_turn_1, sprPoofaloof_blow_1,     sprPoofaloof_return_1,
                    sprPoofaloof_idle_1, info<objPoofaloof_air1>, info<objPoofaloof_dead_1>};
        return {sprPoofaloof_turn, sprPoofaloof_blow,      sprPoofaloof_return,
                sprPoofaloof_idle, info<objPoofaloof_air>, info<objPoofaloof_dead>};
    }
    // After a first wait of 50 a round takes 16 + 130 + 12 + 110 = 268 frames, 130 of them
    // blowing.
    Script huff_and_puff() {
        co_await after(50);
        while (true) {
            wear(side().turn);
            co_await after(16);
            wear(side().blow);
            create(side().stream, x, y);
            squash();
            spray(place(), spatter);
            co_await after(130);
            wear(side().back);
            calm_the_air();
            co_await after(12);
            wear(side().idle);
            co_await after(110);
        }
    }
    void calm_the_air() {  // also where others of its side still blow
        destroy_all(side().stream);
        stop(snd_bloodclot);
    }
    void wince() override {
        play(snd_damage);
        squash();
        bleed(place(), spatter);
    }
    void die() override {
        for (int i = burst_count(*this, 0.75); i > 0; i--) create(side().pop, x, y);
        dust_burst(*this);
        // The stream is an object of its own and the script will not get as far as ending it, so a
        // fish that dies while blowing has to do it here.
        calm_the_air();
        play(snd_poofaloofdead);
    }
};
OBJECT(Poofaloof, Anchored).sprite(sprPoofaloof_idle).depth(10);
VARIANT(objPoofaloof, Poofaloof, {});
KIND(objPoofaloof_right, Poofaloof, sprPoofaloof_idle_1, { damage = 2, to_the_right = true; });
// With spatter at 0 it sheds no drops, neither when struck nor when it starts to blow.
VARIANT(objPoofaloof_thirsty, Poofaloof, { knockback = 0, spatter = 0, thought = &info<objthought1>; });

// ---- The child. It walks on its fins.

static void poof(Figure& f, double stride, bool awake = true) {
    // On its four frames the body dips on the second and fourth, when the fins are furthest out or
    // closest together.
    const double bob = std::abs(stride) > 0.5 ? 1 : 0;
    f.ball({-1.5 - 1.5 * stride, -1}, {1.6, 1}, Ember[2]).ball({1.5 + 1.5 * stride, -1}, {1.6, 1}, Ember[1]);
    f.group({.at = {0, bob - 6}}, [&] {
        f.flat({{-3, 0}, {-7, -3 + stride}, {-7, 2 + stride}}, Ember[1])
            .dot({-3, -5}, Bone[1])
            .dot({0, -6}, Bone[1], 1, 2);
        f.ball({0, 0}, {4.6, 4.2}, Gold)
            .dot({-2, 2}, Cream, 5, 2)
            .dot({-1, 1}, Pink[2], 2, 1)
            .dot({4, 1}, Ember[2], 2, 1);
        // A closed eye keeps the lower pixel of the open one.
        for (double eye : {0, 3}) f.dot({eye, awake ? -2.0 : -1}, Ink, 1, awake ? 2 : 1);
    });
}
SPRITE(sprPoof, {.width = 16, .height = 14, .origin = {8, 6}, .frames = 4, .body = {3, 4, 13, 14}},
       [](Figure& f, int frame) {
           f.group({.at = {8, 13}}, [&] { poof(f, wave(frame, 4)); });
       });
SPRITE(sprPoof_dead, {.width = 16, .height = 16, .origin = {8, 8}, .frames = 3},
       corpse([](Figure& f) { poof(f, 0, false); }));
MONOCHROME(sprPoof_mono, sprPoof);
MONOCHROME(sprPoof_dead_mono, sprPoof_dead);

KIND(objPoof, Walker, sprPoof, {
    facing = 1, contact.lift = 1, remains = {.corpse = &sprPoof_dead, .blood = 30};
}).depth(undimmed_by_water);
