// Whom he passes on his way out. The records are burning, and nobody is quite sure whether he is still wanted.
#include "art/fonts.h"
#include "cast/officer_pictures.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"

class objVuntWalk_dummy;

// How far he still has to go to get there; once he is past it, less than nothing.
static double comes_from(double x) {
    // With no walker in the room the distance counts as 0, as if he stood right here: the reader
    // hides, shy cell mates keep out of sight and the mopper salutes.
    const Instance* he = first(info<objVuntWalk_dummy>);
    return he ? x - he->x : 0;
}

// ---- To the fire: one with a bucket, one with a bucket, and one who has only found a cup

static void draw_bucket(Figure& f, Point hand, double slop) {
    // The hand holds the top of the handle and the rest hangs from it. Only the glint on the water
    // moves with slop.
    f.flat({hand + Point{-4, 3}, hand + Point{4, 3}, hand + Point{3, 10}, hand + Point{-3, 10}}, Steel[2]);
    f.flat({hand + Point{1, 3}, hand + Point{4, 3}, hand + Point{3, 10}, hand + Point{1, 10}}, Steel[3]);
    f.dot(hand + Point{-4, 2}, Sea[1], 8, 1).dot(hand + Point{slop - 1, 1}, Sea[1], 3, 1);
    f.stroke({hand + Point{-4, 2}, hand, hand + Point{3, 2}}, Steel[4]);
}

static void draw_cup(Figure& f, Point hand) {
    f.block(hand + Point{3, -1}, {2.2, 2}, Bone).dot(hand + Point{1, -3}, Sea[1], 4, 1);
}

SPRITE(sprOfficerToTheFire, officer::shape(6), [](Figure& f, int frame) {
    f.group({.at = {13, 34}}, [&] {
        OfficerPose pose = officer::run[frame];
        // A pose measures hands upwards from the floor, while drawing counts downwards. So the
        // hands at 11 and the bucket at -11 are at the same height, and all three must bob by the
        // same frame % 3.
        pose.near_hand = {4, 11.0 + frame % 3};
        pose.far_hand = {7, 11.0 + frame % 3};
        pose.mouth_open = frame < 3;
        officer::draw(f, pose);
        draw_bucket(f, {5, -11.0 - frame % 3}, frame % 3 - 1);
    });
});
SPRITE(sprOfficerCarefully, officer::shape(6), [](Figure& f, int frame) {
    f.group({.at = {13, 34}}, [&] {
        const double swing = wave(frame, 6);
        // The feet swing against each other, and std::max cuts off whatever would go below the
        // floor, so at most one foot is raised at a time.
        officer::draw(f, {.tilt = 4,
                          .nod = -12,
                          .near_foot = {4 * swing, std::max(0.0, 2 * wave(frame, 6, 1.5))},
                          .far_foot = {-4 * swing, std::max(0.0, -2 * wave(frame, 6, 1.5))},
                          .near_hand = {6, 13},
                          .far_hand = {7, 13}});
        draw_cup(f, {6, -13});
    });
});

// Runs to the left until it is out of view. The cup bearer is the same class with another sprite,
// and step() tells the two apart by that sprite.
class Bucketeer : public Instance {
public:
    void created() override {
        stretch.x = -1;
        animation_speed = 0.3;
        move(1.7, 180);
    }
    void outside_view() override {
        // Only the left side counts, so one that starts beyond the right edge can still run in.
        if (x < view.x) destroy();
    }
    void step() override {  // what it loses on the way
        // There is a single drop, used again and again. It starts at y - 4 and falls 1.2 a step,
        // which brings it to y + 6.8 by the ninth, still inside the y + 8 that draw() allows. The
        // cup never spills.
        if (sprite == &sprOfficerToTheFire && game::frames_played() % 9 == 0) spilt = {x - 6, y - 4};
        spilt.y += 1.2;
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        if (spilt.y < y + 8) canvas.box({spilt.x, spilt.y, spilt.x + 2, spilt.y + 2}, Sea[1]);
    }

private:
    // Far below the floor, so nothing is drawn before the first spill.
    Point spilt{0, 1000};
};
OBJECT(Bucketeer, Instance).sprite(sprOfficerToTheFire).depth(12);
KIND(CupBearer, Bucketeer, sprOfficerCarefully, {});

// ---- On a bench: he holds a picture of whoever is passing

enum Reader { reads, stares, hides, shrugs };

SPRITE(sprOfficerWithNotice, {.width = 40, .height = 47, .origin = {18, 33}, .frames = 4}, [](Picture& p, int frame) {
    Figure f(p);
    // Decides the hands here and the sheet further down, so that the paper stays in his grip when
    // it is raised or lowered.
    const bool up = frame == reads || frame == shrugs;
    OfficerPose pose{.lift = -2,
                     .near_foot = {5, 0},
                     .far_foot = {8, 0},
                     .near_hand = {7, up ? 15.0 : 8.0},
                     .far_hand = {11, up ? 15.0 : 8.0}};
    if (frame == stares) {
        pose.nod = -10;
        pose.eye = OfficerPose::wide;
    }
    if (frame == hides) {
        pose.nod = -16;
        pose.near_hand = {-7, 9};
        pose.far_hand = {3, 9};
        pose.eye = OfficerPose::shut;
    }
    f.group({.at = {16, 41}}, [&] {
        // The notice is painted before the officer, so his body covers part of it and it seems to
        // be held behind his back.
        if (frame == hides)
            f.flat({{-13, -21}, {-3, -21}, {-3, -4}, {-13, -4}}, Cream).dot({-12, -19}, Blood[3], 3, 12);
        officer::draw(f, pose);
    });
    // The outline is for the officer alone. The sheet comes later, lies over him and brings its
    // own dark border.
    f.outline();
    // The notice is already behind him, so there is none to hold in front.
    if (frame == hides) return;
    const Point sheet{10, up ? 18.0 : 27.0};
    Canvas c(p);
    c.box({sheet.x - 2, sheet.y - 1, sheet.x + 30, sheet.y + 18}, Ink);
    c.box({sheet.x - 1, sheet.y, sheet.x + 29, sheet.y + 17}, Cream);
    const Letters print{.font = &fontButtons, .colour = Blood[3], .across = 0.5};
    if (frame == shrugs) {
        c.text("NEVER", sheet.x + 14, sheet.y + 2, print);
        c.text("MIND", sheet.x + 14, sheet.y + 9, print);
        return;
    }
    c.text("WANTED", sheet.x + 14, sheet.y + 1, print);
    const Point face = sheet + Point{14, 12};
    c.triangle(face + Point{-5, 0}, face + Point{-4, -6}, face + Point{-1, -2}, Lilac[3]);
    c.triangle(face + Point{5, 0}, face + Point{4, -6}, face + Point{1, -2}, Lilac[3]);
    c.box({face.x - 5, face.y - 2, face.x + 5, face.y + 4}, Lilac[2]);
    for (double eye : {-3, 2}) c.box({face.x + eye, face.y, face.x + eye + 1, face.y + 2}, Ink);
});

class NoticeReader : public Instance {
public:
    // The frame stands for a mood and is set in step(); it must not run on by itself.
    void created() override { animation_speed = 0; }
    void step() override {
        const double way = comes_from(x);
        // Tested from far to near, so the order matters. For a reader at 150, a walker at 100 is
        // 50 away and gets a stare, at 140 the paper is hidden, and at 210, 60 past, comes the
        // shrug.
        frame = way > 64 ? reads : way > 16 ? stares : way > -56 ? hides : shrugs;
    }
};
OBJECT(NoticeReader, Instance).sprite(sprOfficerWithNotice).depth(14);

// ---- Behind the bars: eyes that follow him. The last cell waves.

class CellMate : public Instance {
public:
    bool waves = false;

    void draw(Canvas& canvas) override {
        const double way = comes_from(x);
        // The cell's own position shifts the clock, so that neighbours don't blink together.
        const int time = game::frames_played() + whole(x);
        const bool is_shy = !waves && std::abs(way) < 22;  // not when he could look back
        // Eyes shut for 7 frames in 170. Leaving here skips the handkerchief as well, so it
        // vanishes for the length of a blink.
        if (time % 170 < 7 || is_shy) return;
        // He is to the left while way is positive, hence the minus. From 30 away the pupil is a
        // full pixel to the side, and that is as far as it can go within the white.
        const double look = std::clamp(-way / 30, -1.0, 1.0);
        for (double eye : {-4, 3}) {
            canvas.box({x + eye - 1, y - 2, x + eye + 2, y + 2}, Cream);
            const double pupil = std::round(x + eye + look);
            canvas.box({pupil, y - 1, pupil + 1, y + 1}, Ink);
        }
        if (!waves || std::abs(way) > 90) return;
        const double wag = std::round(2 * wave(time, 26));
        canvas.line({x - 10, y + 12}, {x - 10 + wag, y + 3}, Lilac[4], 1, 2);
        canvas.box({x - 13 + wag, y - 1, x - 8 + wag, y + 4}, Bone[1]);  // a handkerchief
        canvas.box({x - 13 + wag, y + 3, x - 10 + wag, y + 6}, Bone[2]);
    }
};
OBJECT(CellMate, Instance).no_sprite().depth(16);
VARIANT(FondCellMate, CellMate, { waves = true; });

// ---- By the way out: freshly mopped

enum Mopper { mops_left, mops, mops_right, salutes, sighs };

SPRITE(sprOfficerMops, {.width = 44, .height = 40, .origin = {20, 31}, .frames = 5}, [](Figure& f, int frame) {
    // Relies on the order of Mopper: the three strokes come before salutes, with mops in the
    // middle.
    const bool works = frame < salutes;
    // Gives -4, 0 and 4 for the three strokes. The mop's foot goes to 8, 12 and 16, the grip
    // follows by half as much, and the back leans 4, 8 or 12.
    const double reach = works ? 4.0 * (frame - mops) : 0;
    const Point foot{works ? 12 + reach : 9, 0}, grip{works ? 5 + reach / 2 : 8, works ? 14.0 : 15.0};
    f.group({.at = {20, 39}}, [&] {
        officer::draw(f, {.tilt = works ? 8 + reach : 0,
                          .nod = frame == sighs ? 22.0
                                 : works        ? 12.0
                                                : -6.0,
                          .near_hand = frame == salutes ? Point{5, 22} : Point{grip.x, grip.y - 3},
                          .far_hand = grip,
                          .eye = frame == sighs ? OfficerPose::shut : OfficerPose::open});
        f.limb({grip.x - (works ? 3 : 0), -grip.y - 10}, {foot.x, -4}, 0.8, Wood);
        for (double strand : {-3, -1, 1, 3}) f.limb({foot.x, -5}, {foot.x + strand * 1.3, -1}, 1.1, Bone);
    });
});

class NightMopper : public Instance {
public:
    void created() override {
        stretch.x = -1;
        animation_speed = 0;
    }
    void step() override {
        const double way = comes_from(x);
        const int stroke = game::frames_played() / 14 % 4;
        // The fourth beat goes back through the middle, so the mop swings left, middle, right,
        // middle and doesn't jump. A full round takes 4 * 14 = 56 frames.
        const int work = stroke == 3 ? mops : stroke;
        // Works until the walker is 84 away, salutes until he is 34 past, sighs until 74 past, and
        // then takes up the same stroke clock again.
        frame = way > 84 ? work : way > -34 ? salutes : way > -74 ? sighs : work;
        if (way < -34) stretch.x = 1;  // he looks after them, and at what they have left on the floor
    }
    void draw(Canvas& canvas) override {
        // Nine streaks, painted before the officer so that he stands on them. The remainder by 4
        // sets them at uneven heights.
        for (double gleam = -34; gleam < 40; gleam += 9)
            canvas.box({x + gleam, y + 10 + std::fmod(std::abs(gleam), 4), x + gleam + 6,
                        y + 11 + std::fmod(std::abs(gleam), 4)},
                       Steel[1], 0.4);
        draw_self(canvas);
    }
};
OBJECT(NightMopper, Instance).sprite(sprOfficerMops).depth(12);
