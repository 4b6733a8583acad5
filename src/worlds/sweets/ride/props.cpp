/*
 * Draws the things on the road and lets them answer to the runner. Bonbons and breakables wait for
 * his touch; burst cuts a wreck's picture into squares and hands each to a Smithereen, which then
 * falls by itself. Jelly and boards look him up in their own step and do nothing without him. The
 * workers are driven from outside by one Foreman, who reads from a worker's gravity whether it has
 * dived. A Prompter puts to sleep what is far from the view and wakes what is near.
 */
#include "worlds/sweets/ride/props.h"

#include "art/scenery_kit.h"
#include "effects/effects.h"
#include "effects/shake.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "worlds/picnic/chase/road_props.h"
#include "worlds/picnic/chase/runner.h"
#include "worlds/picnic/chase/terrain.h"
#include "worlds/sweets/decor.h"

class objVuntari_run_pink;
class objWorker_run;
class workerflip;

// ---- Jam. Each tile shows the frame two before its left neighbour's, so one swell runs through all.

SPRITE(sprJam, {.width = 16, .height = 26, .origin = {0, 8}, .frames = 12, .body = {0, 14, 16, 24}},
       [](Picture& picture, int frame) {
           for (int x = 0; x < 16; x++) {
               // The swell repeats every 6 frames, so twelve frames hold two and loop. Eight
               // pixels count as one frame: x = 16 in frame 5 has the same phase, -3, as x = 0 in
               // frame 3, and that is why the neighbour is two frames behind.
               const int top = whole(4 + 1.6 * wave(x / 8.0 - frame, 6));
               for (int y = top; y < 26; y++)
                   picture.set(x, y, y == top ? Blood[1] : y < top + 4 ? Blood[2] : y < top + 12 ? Blood[3] : Blood[4]);
           }
           // Twelve frames at 4/3 of a pixel make 16, the width of the tile, so the pips are back
           // at their start when the frames begin again.
           for (int pip = 0; pip < 2; pip++) picture.set((pip * 9 + frame * 4 / 3) % 16, 10 + 4 * pip, Gold[1]);
       });

// ---- Splinters of boiled sugar, where other roads have forks

SPRITE(sprSugarSplinters, {.width = 16, .height = 22, .origin = {0, 6}, .frames = 12, .body = {0, 12, 16, 22}},
       [](Figure& f, int frame) {
           for (const Point tip : {Point{12, 6}, {5, 1}}) {
               f.flat({tip, {tip.x + 4, 22}, {tip.x - 4, 22}}, Blood[2])
                   .flat({tip, {tip.x + 4, 22}, {tip.x + 1, 22}}, Blood[3]);
               f.stroke({tip + Point{-1, 3}, {tip.x - 3, 19}}, frame < 3 ? White : Blood[1]);
           }
           f.outline(White);
       });

// ---- Jelly

// At rest, and then one wobble that dies away.
SPRITE(sprJellyMould, {.width = 104, .height = 30, .origin = {4, 12}, .frames = 10, .body = {4, 12, 100, 28}},
       [](Figure& f, int frame) {
           // Frame 1 gives about -7.3 and squashes the jelly, so its middle top drops from 10 to
           // about 17; frame 3 gives about 5.8 and lifts it to about 4. The last factor shrinks
           // with each frame and lets the wobble die.
           const double swell = frame ? -8 * std::cos((frame - 1) * 1.5) * (1 - frame / 11.0) : 0;
           // From the outside in, so that each rib overlaps the one further out and the middle one
           // lies over both its neighbours.
           for (int rib : {0, 8, 1, 7, 2, 6, 3, 5, 4}) {
               const double off = rib - 4, top = 10 - swell * (1 - std::abs(off) / 6) + (std::abs(off) > 3);
               const double x = 52 + off * (10.5 - swell / 14);
               f.part(
                   [&] {
                       f.block({x, (top + 30) / 2}, {7, (30 - top) / 2}, Mint, 3).dot({x - 4, top + 2}, White, 3, 1);
                   },
                   {.shadow = 1, .lined = false});
           }
           f.dot({2, 26}, Bone[1], 100, 1).dot({4, 27}, Bone[3], 96, 2);
       });

class JellyMould : public objSolid_run {
public:
    void step() override {
        auto* runner = first<objPlayer_run>();
        if (!runner) return;
        // The test one pixel higher finds a runner who stands on top, and vy >= 0 leaves out one
        // who is on his way up. While rise is above 0 no second throw can start; it loses the
        // runner's grav each step, so with a grav of 0.2 a throw of 6 holds him for about 30
        // steps.
        if (rise <= 0 && runner->vy >= 0 && overlaps_at(x, y - 1, *runner)) throw_up(*runner);
        if (rise <= 0) return;
        // All the way up, so that neither a jump nor a key let go can cut the flight short.
        runner->vy = -rise;
        runner->can_jump = 0;
        rise -= runner->grav;
    }
    void end_step() override {
        if (frame > 0) frame = frame + 0.3 < sprite->frames ? frame + 0.3 : 0;
    }

private:
    double rise = 0;

    void throw_up(Runner& runner) {
        rise = jelly_throw;
        runner.xscale = 1 - runner.bounce / 2;
        runner.yscale = 1 + runner.bounce / 2;
        frame = 1;
        play(snd_spring);
    }
};
OBJECT(JellyMould, objSolid_run).sprite(sprJellyMould);

// ---- Bonbons

SPRITE(sprBonbon, {.width = 15, .height = 9, .origin = {7, 4}, .frames = 3, .body = {-2, -4, 17, 13}},
       [](Figure& f, int flavour) {
           constexpr Ramp sugar[] = {Gold, Mint, Sea};
           for (double side : {-1, 1})
               f.flat({{7.5 + 2 * side, 4.5}, {7.5 + 6.5 * side, 1}, {7.5 + 6.5 * side, 8}}, sugar[flavour][1]);
           f.ball({7.5, 4.5}, 3.5, sugar[flavour]).dot({6, 2}, White, 2, 1);
       });
SIGNAL(snd_bonbon, 200, quiet, chime(ms, "G5"));

// The higher, the higher its note, in the key of the chase's tune: a good jump plays a phrase.
void Bonbon::eaten() {
    constexpr int scale[] = {-5, -3, 0, 2, 4, 7, 9, 12};
    // One note for every 14 pixels of height, held within the scale: y = 180 gives entry 0, five
    // semitones down, and y = 110 gives entry 5, seven semitones up or about 1.5 times the pitch.
    // From y = 82 upward it stays at the octave.
    const int note = std::clamp(whole((180 - y) / 14), 0, int(std::size(scale)) - 1);
    play(snd_bonbon, {.pitch = std::exp2(scale[note] / 12.0)});
    create_effect(x, y, sprSparkle_gold, 0.3).depth = -5;
    destroy();
}
OBJECT(Bonbon, Instance).sprite(sprBonbon).depth(20).touches<objVuntari_run_pink>(&Bonbon::eaten);

// ---- What he runs through. None has an outline, since none of it harms him.

static void draw_barrier(Figure& f) {
    for (double x : {9, 39})
        for (double side : {-1, 1}) f.limb({x, 36}, {x + 5 * side, 64}, 1.3, side > 0 ? far(Wood) : Wood);
    for (double y : {39, 50}) draw_twist(f, {{4, y}, {44, y}}, 3.4, Sea);
    for (double x : {9, 39}) f.dot({x - 2, 33}, Steel[3], 4, 2).ball({x, 30}, 3.5, Gold).dot({x - 2, 28}, White, 2, 1);
}

static void draw_pane(Figure& f) {
    const Colour glass = mix(Sea[1], Lilac[2], 0.35);
    f.dot({5, 5}, Sea[1], 38, 53).dot({6, 6}, glass, 36, 51).dot({5, 5}, White, 38, 1).dot({5, 5}, White, 1, 53);
    f.flat({{6, 32}, {28, 6}, {36, 6}, {6, 42}}, Sea[1])
        .stroke({{6, 46}, {39, 7}}, White)
        .stroke({{27, 56}, {41, 40}}, Sea[1]);
    for (double x : {11, 37})
        f.flat({{x - 2, 54}, {x + 2, 54}, {x + 6, 64}, {x - 6, 64}}, Wood[1]).dot({x - 3, 54}, Gold[2], 6, 2);
}

static void draw_macaroons(Figure& f) {
    f.limb({24, 63}, {24, 57}, 2, Bone).ball({24, 64}, {9, 3}, Bone, 0).dot({2, 55}, Bone[1], 44, 2);
    for (int tier = 0; tier < 5; tier++) {
        // Whole-number division gives 4, 3, 2, 2 and 1 macaroons from the bottom up. The offset by
        // (count - 1) / 2 keeps each tier centred on x = 24.
        const int count = 4 - (tier * 3 + 2) / 4;
        for (int i = 0; i < count; i++) {
            const Point at{24 + (i - (count - 1) / 2.0) * 11, 50.5 - 9 * tier};
            f.block(at, {5.4, 4.5}, flavours[(tier * 2 + i) % 5], 3).dot(at + Point{-5, -0.5}, Cream, 10, 1);
        }
    }
    f.ball({24, 7}, 3, Blood);
}

static void draw_tins(Figure& f) {
    for (int tier = 0; tier < 3; tier++)
        for (int i = 0; i < 3 - tier; i++) {
            const Point at{9.0 + 15 * i + 7.5 * tier, 56.0 - 16 * tier};
            const Ramp& paint = (i + tier) % 3 == 2 ? Mint : Pink;
            f.block(at, {7, 8}, Steel, 9)
                .dot(at + Point{-7, 0}, paint[3], 14, 5)
                .dot(at + Point{-6, 0}, paint[2], 9, 5);
            f.dot(at + Point{-6, -8}, paint[1], 12, 2).dot(at + Point{-3, -6}, paint[1], 2, 4);
        }
}

static void draw_tape(Figure& f) {
    for (double x : {4, 44}) draw_twist(f, {{x, 64}, {x, 14}}, 1.8, Mint);
    for (double x : {4, 44}) f.ball({x, 12}, 3.2, Gold);
    for (int column = 0; column < 9; column++)
        for (int row = 0; row < 4; row++)
            f.dot({6.0 + 4 * column, 18 + 4 * row + 2 * wave(column, 16)}, (column + row) % 2 ? Ink : White, 4, 4);
}

SPRITE(sprBreakable, standing(48, 64, wrecks), [](Figure& f, int wreck) {
    // In the order of the enum Wreck, since the frame is the enumerator. A new wreck needs its
    // entry here in the same place.
    constexpr void (*draw[wrecks])(Figure&){draw_barrier, draw_pane, draw_macaroons, draw_tins, draw_tape};
    draw[wreck](f);
    f.outline(Colour{});
});

// A square of the picture that was there.
class Smithereen : public Instance {
public:
    static constexpr int size = 8;
    Point cut;

    Smithereen() {
        // The frame tells which wreck the square was cut from, so it must not advance.
        animation_speed = 0;
        gravity = 0.2;
    }
    void step() override {
        if (y > view.y + view.height) destroy();
    }
    void draw(Canvas& canvas) override {
        canvas.part(sprBreakable.frame(frame), {cut.x, cut.y, cut.x + size, cut.y + size}, x, y);
    }
};
OBJECT(Smithereen, Instance).no_sprite().depth(10);

void Breakable::burst() {
    constexpr int size = Smithereen::size;
    const Picture& whole_thing = sprite->frame(frame);
    // At 48 by 64 there are up to 48 squares, and one whose middle pixel is transparent is left
    // out. Width and height must be multiples of size, or that middle could lie outside the
    // picture. Squares further right fly faster, by up to 2, and lower ones are thrown up less, by
    // up to 1.75.
    for (int top = 0; top < sprite->height; top += size)
        for (int left = 0; left < sprite->width; left += size) {
            if (whole_thing.at(left + size / 2, top + size / 2).opacity() == 0) continue;
            auto& piece = create<Smithereen>(x - sprite->origin.x + left, y - sprite->origin.y + top);
            piece.frame = frame;
            piece.cut = {double(left), double(top)};
            piece.speed_x = random(0.5, 3.5) + left / 20.0;
            piece.speed_y = random(-4.5, -2) + top / 32.0;
        }
    play(whole(frame) == sugar_pane ? snd_glassbreak : snd_boxbreak);
    screen_shake(3, 2, 2);
    destroy();
}
OBJECT(Breakable, Instance)
    .sprite(sprBreakable)
    .box(-8, -64, 24, 0)
    .depth(140)
    .touches<objVuntari_run_pink>(&Breakable::burst);

// A skull that has run into a wall would hop there for ever.
class TiredBoard : public objPlatform_run {
public:
    static constexpr int creaks_after = 30, patience = 100, reach = 24;  // frames of hops in all, and pixels
    // Never goes back to 0, so separate visits add up. At 3 pixels a step, running past takes
    // about 16 steps of the 100; only someone who stays near uses up the rest. Height is not
    // looked at.
    int strain = 0;

    void step() override {
        const Instance* runner = first<objPlayer_run>();
        if (!runner || std::abs(runner->x - x - 8) > reach) return;
        if (++strain == patience) break_off(*this, snd_boxbreak);
    }
    void draw(Canvas& canvas) override {
        // x / 8 shifts the phase from board to board, so that neighbours do not rattle as one.
        const double rattle = strain > creaks_after ? wave(strain + x / 8, 6) : 0;
        canvas.sprite(*sprite, frame, x, y + 1 + rattle, {.turn = 4 * rattle, .tint = Pink[1]});
    }
};
OBJECT(TiredBoard, objPlatform_run);

// ---- Workers

// They run from the moment they see him, and dive off the road at its edge or at the last moment.
class Foreman : public Instance {
public:
    static constexpr double sees = 150, too_close = 30, flight = 1.5, dive = 3.4;

    void step() override {
        const Instance* runner = first<objPlayer_run>();
        if (!runner || exists<workerflip>()) return;
        for (Instance& worker : all(info<objWorker_run>)) {
            const double lead = worker.x - runner->x;
            if (lead > sees) continue;
            // Gravity above 0 marks a worker who has already dived. From then on he only spins,
            // until he is 16 pixels below the view and is removed.
            if (worker.gravity > 0) {
                worker.turn -= 14;
                if (worker.y > view.y + view.height + 16) worker.destroy();
                continue;
            }
            worker.x += flight;
            // Looks 8 pixels ahead of the step just taken. He keeps running while there is a tile
            // 10 pixels below that point and none at the point itself, so both a gap and a wall
            // make him dive. With -3.4 against a gravity of 0.2 he rises about 29 pixels before he
            // falls.
            const Point ahead{worker.x + 8, worker.y};
            if (lead > too_close && first_in<objTile_run>(ahead + Point{0, 10}) && !first_in<objTile_run>(ahead))
                continue;
            worker.speed_x = flight;
            worker.speed_y = -dive;
            worker.gravity = 0.2;
            worker.depth = -3;
        }
    }
};
OBJECT(Foreman, Instance).no_sprite();

// ---- The road is twenty-four views long, and only one of them needs to be awake

class Prompter : public Instance {
public:
    static constexpr int interval = 16;  // frames
    static constexpr double reach = 96;  // beyond the view: further than he runs meanwhile

    void step() override {
        // The count goes on only while there is a runner, and the first pass comes at 0, so the
        // far end of the road is put to sleep at once. Jelly and boards are not in the list below
        // and stay awake.
        if (!exists<objPlayer_run>() || time++ % interval) return;  // or it would wake him under the pause
        const Box near{view.x - reach, 0, view.x + view.width + reach, room.height};
        freeze_outside(near, {&info<objEnemy_run>, &info<Bonbon>, &info<Breakable>, &info<objWorker_run>});
        wake_inside(near);
    }

private:
    int time = 0;
};
OBJECT(Prompter, Instance).no_sprite();
