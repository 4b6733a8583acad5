// He is served on her table, at the back of his own mind. She sits at its far end, and wakes from phase to phase; when
// she has winked, she pulls the cloth from under him, and from then on the hall grows darker and her grin wider. Fed,
// she dozes off, until something green gets up from the plate.
#include "art/brush.h"
#include "levels/land.h"
#include "levels/specks.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/window.h"
#include "state/globals.h"
#include "worlds/mind/land.h"
#include "worlds/mind/queen/arena_pictures.h"
#include "worlds/mind/queen/loss.h"
#include "worlds/mind/queen/puppet.h"
#include "worlds/mind/queen/queen.h"
#include "worlds/mind/queen/sets.h"

class Mockery;
class SnappedThread;
class actorqueenintro;
class flank1;
class flank2;
class gravity1;
class gravity2;
class gravity3mid;
class gravity3midfinal;
class gravitybeam1;
class gravitybeam2;
class obj_3d_floor_4_nointro;
class obj_deadnew;
class objShake_demon;
class objSolidBlock;
class objdemonqueenfightintro;
class objvuntdeadqueen;
class trigger1;
class trigger2;
class trigger3;

using namespace her_table;

EFFECT(snd_candlesout, 900, normal, mix(whoosh(500, 1400, 300), hiss(ms, 3000), 250, 0.4));

static const LostSoul* soul() { return static_cast<LostSoul*>(first(info<objvuntdeadqueen>)); }

class LoomingQueen : public Instance {
public:
    // How far the evening has come: 0 before the fight, 1 to 3 in its phases, 4 without the cloth.
    int course = 0;

    void step() override {
        time++;
        const objdemonqueenboss* puppet = first<objdemonqueenboss>();
        if (puppet) serve(puppet->thefinaltest ? 4 : std::min(puppet->phase_current + 1, 3));
        if (puppet && puppet->phase_current != phase) {
            phase = puppet->phase_current;
            stares = stare_frames;
        }
        stares = std::max(0, stares - 1);
        const bool is_last = puppet && puppet->courses_survived() == 3;
        heed = approach(heed, !puppet || stares > 0 || puppet->steals_up() || is_last, 0.02);
        pain = exists<SnappedThread>() ? 1 : approach(pain, 0, 0.03);
        constexpr double wakes[] = {0.1, 0.35, 0.6, 0.85, 1};
        light = approach(light, wakes[course], 0.004);
        winks = puppet && puppet->sprite == &demonqueen_idle_faceforward_wink;
        const Instance* he = first<objPlayer1>();
        if (!he) he = soul();
        if (he) gaze = std::lerp(gaze, (he->x - room.width / 2) / 30, 0.05);
        const bool is_fed = exists<obj_deadnew>();
        grin = approach(grin, puppet && !is_fed ? puppet->courses_survived() : 0, 0.01);
        // One eye wakes as his soul begins to glow, the other when it leaves.
        const bool glows = soul() && soul()->deadhue, leaves = glows && soul()->speed > 0;
        left_lid = approach(left_lid, is_fed && !leaves, 0.06);
        right_lid = approach(right_lid, is_fed && !glows, 0.06);
    }
    void draw(Canvas& canvas) override {
        const double own_light = std::max(0.0, light - 0.25) * (1 - grin / 3);
        const double glow = std::max(pain, own_light * (0.9 + 0.1 * wave(time, 97)));
        canvas.sprite(sprLoomingQueen, 0, 0, 0);
        canvas.sprite(sprLoomingQueen, 1, 0, 0, {.opacity = glow});
        canvas.sprite(sprLoomingGrin, std::ceil(grin) - 1, room.width / 2 + gaze, 94, {.opacity = grin});
        for (int side : {-1, 1}) {
            if (pain == 1) {
                canvas.sprite(sprLoomingWince, 0, room.width / 2 + side * her_eye.x + time % 4 / 2, her_eye.y,
                              {.xscale = 1.0 * side});
                continue;
            }
            const bool shut = time % 340 > 332 || (winks && side == -1);
            const double lid = side < 0 ? left_lid : right_lid;
            const double awake = std::clamp(light * 1.15 - 0.15, 0.0, 1.0) * std::lerp(0.45, 1, heed);
            const double open = shut ? 0 : 7 * (1 - lid) * awake;
            canvas.sprite(sprLoomingEye, std::round(open), room.width / 2 + side * her_eye.x + gaze, her_eye.y,
                          {.xscale = 1.0 * side, .opacity = std::min(1.0, light * 1.6) * std::lerp(0.4, 1, heed)});
        }
    }

private:
    static constexpr int stare_frames = 110;  // at each change of phase, until the next attack or the wink is over
    int time = 0, phase = -1, stares = 0;
    double heed = 1;  // in between she looks on with half an eye: the one to watch is the puppet
    double light = 0, gaze = 0, left_lid = 0, right_lid = 0;
    double pain = 0;  // when a thread snaps
    double grin = 0;  // the wider, the nearer she is to her meal: up to 3
    bool winks = false;

    void serve(int next) {
        if (next <= course) return;
        course = next;
        if (course == 1 || course == 4) return;  // a beginning, and what the table tells
        create<objShake_demon>(0, 0);
        play(snd_demonhaze);
    }
};
OBJECT(LoomingQueen, Instance).depth(500);

static int course() { return first<LoomingQueen>()->course; }

// Hides where the threads end. From the third course on she leans over so far that it is seen.
class GuidingHand : public Instance {
public:
    void step() override {
        const objdemonqueenboss* puppet = first<objdemonqueenboss>();
        if (puppet) x = std::lerp(x, puppet->x, 0.3);
        y = approach(y, puppet && course() >= 3 && puppet->y > 0 ? low : high, 0.5);
        turn = std::lerp(turn, 3 * (previous.x - x), 0.2);
    }
    void draw(Canvas& canvas) override {
        if (y > high) canvas.sprite(sprLoomingHand, 0, x, y, {.turn = turn});
    }

private:
    static constexpr double low = 16, high = -20;
};
OBJECT(GuidingHand, Instance).depth(-1);

class LaidTable : public Instance {
public:
    void step() override {
        time++;
        const objdemonqueenboss* puppet = first<objdemonqueenboss>();
        if (puppet && puppet->courses_survived() > blown_out) {
            blown_out++;
            smokes = 1;
            play(snd_candlesout);
        }
        smokes = approach(smokes, 0, 0.005);
        gloom = approach(gloom, course() == 0 ? 0.7 : 0.17 * blown_out, 0.02);
        glow = approach(glow, std::min(course(), 3) / 3.0, 0.005);
        if (course() < 4) return;
        if (gone == 0) {
            create<obj_3d_floor_4_nointro>(0, 0);
            create<objShake_demon>(0, 0);
            play(demonqueenflee);
        }
        gone = std::min(1.0, gone + 1.0 / pull_frames);
    }
    void draw(Canvas& canvas) override {
        if (gone < 1) draw_cloth(canvas);
        const objdemonqueenboss* puppet = first<objdemonqueenboss>();
        const bool sputters = puppet && puppet->steals_up() && time % 12 < 5;
        if (sputters) shed_light(canvas, puppet->place(), 64, Gold[2]);
        if (soul()) shed_light(canvas, soul()->place(), 110, mix(black, ghost_gleam, soul()->glow_alpha));
        for (int side : {-1, 1}) draw_candles(canvas, side, sputters);
        canvas.fill(black, gloom);
    }

private:
    static constexpr int pull_frames = 24;
    int time = 0, blown_out = 0;
    double smokes = 0;             // the last pair of them
    double gloom = 0.7, glow = 0;  // before the candles catch; and with each course
    double gone = 0;

    void draw_cloth(Canvas& canvas) const {
        constexpr Box laid{0, far_edge + 8, 368, near_edge + 8};
        const double left = 1 - gone * gone;  // it is pulled away over the far edge
        canvas.part(sprTablecloth.frame(0), laid, -8, far_edge, {.yscale = left});
        const double light = glow * (0.8 + 0.1 * wave(time, 61));
        canvas.part(sprTablecloth.frame(1), laid, -8, far_edge, {.yscale = left, .opacity = light});
    }

    // One more arm burns with each course, the middle one first. While she can be struck for the next one, that
    // sputters, and shows her. In the last round they go out again, one pair for each course that he has survived.
    void draw_candles(Canvas& canvas, int side, bool sputters) const {
        const double middle = side < 0 ? candles.x : room.width - candles.x;
        canvas.sprite(sprCandelabra, 0, middle, candles.y);
        const Point arms[] = {{0, 0}, {-20.0 * side, 10}, {20.0 * side, 10}};
        for (int arm = 0; arm < std::min(course() + sputters, 3) - blown_out; arm++) {
            const Point wick = Point{middle, candles.y} + arms[arm];
            const double flicker = wave(time + wick.x, 23) * wave(time, 61), tall = course() == 4 ? 12 : 8;
            canvas.circle(wick + Point{0, -3}, 15 + 2 * flicker, Blood[3], 0.22, Blend::add);
            canvas.triangle(wick + Point{-2.5, 0}, wick + Point{2.5, 0}, wick + Point{1.5 * flicker, -tall}, Blood[2]);
            canvas.circle(wick + Point{0, -1}, 1.5, Ember[1]);
        }
        for (double up = 0; up < 40 && smokes > 0; up++)
            canvas.circle(Point{middle, candles.y} + arms[3 - blown_out] + Point{up / 10 * wave(time - up, 50), -up},
                          1 + up / 20, Bone[3], smokes * (0.5 - up / 80));
    }
};
OBJECT(LaidTable, Instance).depth(250);

class TableHem : public Instance {
public:
    void draw(Canvas& canvas) override { canvas.sprite(sprTableHem, course() == 4, 0, 0); }
};
OBJECT(TableHem, Instance).depth(50);

SPECKS(TableSparks, {.colour = Blood[2], .count = 14, .speed = {0.05, -0.25}, .wanders = 8});

static const Land HerTable = Land("her table")
                                 .letter<objSolidBlock>('#')
                                 .behind<LoomingQueen, TableSparks, LaidTable, TableHem, Mockery, GuidingHand>();

ROOM(roomShadowLevel_neutralfinalboss, HerTable) {
    retry_from_the_shore(plan);
    plan.entry([] {
            global.sub = global.cantpause = true;
            window.caption = "the faceless humanoid puppet of demon queen deity";
            loop(demonqueenfight);
        })
        .map(R"(
.
.
.
.
.
.
.
.
.
.
.
.
######################
######################
)")
        .place<objdemonqueenfightintro>(176, -56)
        .place<actorqueenintro>(176, near_edge)
        .place<gravity1>(64, 76)
        .place<gravity2>(288, 132)
        .place<gravity3mid>(176, 72)
        .place<gravity3midfinal>(176, -48)
        .place<flank1>(80, 146)
        .place<flank2>(272, 146)
        .place<gravitybeam1>(232, 64)
        .place<gravitybeam2>(120, 64)
        .place<trigger1>(49, 176)
        .place<trigger2>(168, 176)
        .place<trigger3>(286, 176);
}
