// Two faces in the dark. Whoever goes looking for a fright gets one, and then the program is closed for him. They are
// for rooms off the road that have a save point.
#include "art/figure.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"

// Fills the view with a frightening face for a set number of frames and then ends the program.
// LastLook keeps the one clock: created() loads alarm 0 with length, age() turns what is left of
// it into frames gone by, and alarm0() ends the game. Both scares take their pictures from age(),
// and the second its sounds too, so all their phases hang on that alarm. Whatever overrides
// created() must call the base, or the clock never starts.
class objHUD;

class LastLook : public Instance {
public:
    // Read once by created() and then again by each age(), so set it in the constructor, as
    // objVuntEndScare does. Changed later, it would make age() jump.
    int length = 100;  // frames until the program ends
    void created() override {
        alarm[0] = length;
        // Done once, so an objHUD that is created later is not hidden.
        for (Instance& hearts : all(info<objHUD>)) hearts.visible = false;
    }
    void alarm0() override { end_game(); }

protected:
    // The alarm counts down, age counts up: with a length of 100 and 44 left on the alarm, the age
    // is 56.
    int age() const { return length - alarm[0]; }
};
OBJECT(LastLook, Instance).depth(-9000);

// ---- It screams at the glass, finds that it has company, and is mortified.

constexpr int screams_for = 56;

static void monster(Figure& f, double gape, bool blushes = false) {
    // A wider mouth pushes the chin down: 178 when shut, 188 at a gape of 1, which still fits the
    // picture's height of 200. Jaw, tongue and lower teeth are all measured from it.
    const double chin = 178 + 10 * gape;
    constexpr Ramp gums{Blood[4], Blood[4], Ink, Ink};
    f.strand({{76, 56}, {36, 40}, {30, 6}}, {14, 2}, Bone).strand({{164, 56}, {204, 40}, {210, 6}}, {14, 2}, Bone);
    f.part([&] {
        f.form({{120, 22},
                {176, 30},
                {212, 74},
                {218, 128},
                {188, chin - 8},
                {120, chin},
                {52, chin - 8},
                {22, 128},
                {28, 74},
                {64, 30}},
               Ember, {.puff = 0.8});
        f.fold({{62, 34}, {88, 40}, {112, 52}}, 4).fold({{178, 34}, {152, 40}, {128, 52}}, 4);
        if (blushes)
            for (double cheek : {50, 190})
                for (double stroke : {-9, -3, 3, 9})
                    f.line({{cheek + stroke + 3, 116}, {cheek + stroke - 3, 128}}, Blood[1], 2);
        // Leaves only this part, not the whole function. Tongue and teeth are kept out by a test
        // of their own below.
        if (gape == 0) return;
        f.patch({{36, 108, cusp},
                 {72, 98},
                 {120, 95},
                 {168, 98},
                 {204, 108, cusp},
                 {190, chin - 26},
                 {120, chin - 8},
                 {50, chin - 26}},
                gums);
    });
    if (gape > 0) {
        f.part([&] { f.ball({120, chin - 24}, {38, 15}, Pink).fold({{120, chin - 36}, {120, chin - 14}}, 3); });
        f.limb({120, 99}, {120, 110}, 4, Blood).ball({120, 114}, {6, 7}, Blood);
        for (int tooth = 0; tooth < 8; tooth++) {
            // The teeth stand 19 apart from 53.5 to 186.5, evenly around the middle at 120. sag is
            // 0.5 for the middle pair and 3.5 at the corners, and it shortens them: an upper tooth
            // is 20.5 long in the middle and 11.5 at the side.
            const double x = 53.5 + 19 * tooth, sag = std::abs(tooth - 3.5);
            f.form({{x - 8, 96 + 1.5 * sag, cusp}, {x + 8, 96 + 1.5 * sag, cusp}, {x, 118 - 1.5 * sag, cusp}}, Bone);
            f.form({{x - 8, chin - 12 - 3.5 * sag, cusp},
                    {x, chin - 30 - 2.0 * sag, cusp},
                    {x + 8, chin - 12 - 3.5 * sag, cusp}},
                   Bone);
        }
    }
}

SPRITE(sprjumpscare, {.width = 240, .height = 200, .origin = {120, 100}, .frames = 3}, [](Figure& f, int frame) {
    // The three frames gape 0.7, 0.85 and 1.0, so the jaw trembles while the sprite runs.
    monster(f, 0.7 + 0.15 * frame);
    for (double side : {-1, 1})
        f.eye(
            {120 + 44 * side, 70}, {19, 17},
            {.skin = Ember, .iris = Blood, .look = {0, 0}, .pupil = 0.25, .lid = 0, .slant = -18 * side, .brow = Ink});
});

// It looks away, and then at us again.
SPRITE(sprjumpscare_excuse, {.width = 240, .height = 200, .origin = {120, 100}, .frames = 2}, [](Figure& f, int frame) {
    // A gape of exactly 0 shuts the mouth; the wavy line further down takes its place.
    monster(f, 0, true);
    for (double side : {-1, 1})
        f.eye({120 + 44 * side, 74}, {17, 13},
              {.skin = Ember,
               .iris = Blood,
               .look = {frame ? 0.1 : -0.7, 0.4},
               .pupil = 0.6,
               .lid = 0.3,
               .slant = 14 * side,
               .brow = Ink,
               .brow_lift = 5});
    f.line({{96, 142}, {108, 146}, {120, 143}, {132, 146}, {144, 142}}, Ink, 3);
});

// For the corner of its mouth, where somebody's supper was.
SPRITE(sprNapkin, {.width = 110, .height = 126, .origin = {-28, -32}}, [](Figure& f, int) {
    // The origin is negative, so drawn at the same point as the face, the napkin lands 28 right of
    // it and 32 below. The face has its origin at (120, 100), so the napkin's corner (4, 12) comes
    // to (152, 144) on the face, just beside the end of the mouth at (144, 142).
    f.form({{4, 12}, {18, 4}, {42, 18, cusp}, {48, 44, cusp}, {24, 40, cusp}, {10, 52}, {2, 26}}, Bone, {.puff = 0.4})
        .fold({{20, 14}, {24, 28}, {22, 38}}, 2);
    f.strand({{104, 126}, {78, 54}, {34, 20}}, {13, 8}, Ember);
    for (double claw : {-6, 1, 8}) f.limb({28 + claw / 2, 18 + claw}, {16 + claw / 2, 18 + claw}, {3, 2}, Ember);
});

class objjumpscare : public LastLook {
public:
    void created() override {
        LastLook::created();
        animation_speed = 0.7;
        play(snd_earra);
    }
    void draw(Canvas& canvas) override {
        const Point middle = view.middle();
        // Covers the room entirely, so nothing but the face is left to see.
        canvas.fill(Ink);
        if (age() < screams_for) {
            // Leaps from 0.23 of its size to 1.15 within seven frames, then stays there. The
            // sideways shake repeats -2, 0, 2.
            const double leap = std::min(1.0, 0.2 + age() / 8.0) * 1.15;
            canvas.sprite(*sprite, frame, middle.x + 2 * (age() % 3 - 1), middle.y, {.xscale = leap, .yscale = leap});
        } else {
            // Halfway through what remains after the scream: (56 + 100) / 2 = 78. Up to there it
            // dabs and looks aside, and from 79 on it holds still. The bool also serves as the
            // frame number, 0 or 1.
            const bool looks_at_us = age() > (screams_for + length) / 2;
            const double dab = looks_at_us ? 0 : 3 * std::abs(std::sin(age() * 0.35));
            canvas.sprite(sprjumpscare_excuse, looks_at_us, middle.x, middle.y);
            canvas.sprite(sprNapkin, 0, middle.x, middle.y - dab);
        }
    }
};
OBJECT(objjumpscare, LastLook).sprite(sprjumpscare);

// ---- He comes closer with each beat of a heart. Then he pulls down the blind: it is late.

constexpr int first_step = 25, at_the_glass = 4 * first_step, reaches_up = 128, pull = 36;  // frames

SPRITE(sprVuntEndScare, {.width = 190, .height = 214, .origin = {95, 107}, .frames = 20}, [](Figure& f, int frame) {
    f.part([&] {
        f.form({{16, 4, cusp},
                {52, 42},
                {95, 50},
                {138, 42},
                {174, 4, cusp},
                {176, 70},
                {184, 126},
                {150, 176},
                {95, 184},
                {40, 176},
                {6, 126},
                {14, 70}},
               Lilac, {.puff = 0.9});
        f.shade({{24, 20, cusp}, {50, 48, cusp}, {26, 64, cusp}})
            .shade({{166, 20, cusp}, {140, 48, cusp}, {164, 64, cusp}});
    });
    f.form({{34, 176, cusp}, {95, 190}, {156, 176, cusp}, {160, 200}, {95, 212}, {30, 200}}, Gold);
    for (double eye : {60, 130}) {
        // The eyes are shut in the last two of twenty frames. At a speed of 0.3 a round takes
        // about 67 frames of the game, and the blink some seven of them.
        if (frame >= 18) {
            f.line({{eye - 13, 122}, {eye, 126}, {eye + 13, 122}}, Ink, 4);
            continue;
        }
        f.block({eye, 116}, {13, 21}, {White, White, Bone[1], Bone[2]}, 3);
        f.block({eye, 118}, {3.5, 13}, Ink, 4).dot({eye - 2, 109}, White, 2, 3);
    }
});

SPRITE(sprBlind, {.width = 352, .height = 238, .origin = {0, 234}}, [](Figure& f, int) {
    // Four equal steps make a ramp without shading. The second ball has the colour of the cloth,
    // so it bites a crescent out of the moon.
    constexpr Ramp cloth{Bone[1], Bone[1], Bone[1], Bone[1]}, moon{Gold[2], Gold[2], Gold[2], Gold[2]};
    f.outline(Colour{});
    f.dot({0, 0}, Bone[1], 352, 230);
    for (int crease = 0; crease < 13; crease++) f.dot({0, crease * 18.0}, Bone[2], 352, 1);
    f.ball({176, 116}, 34, moon).ball({190, 107}, 30, cloth);
    for (Point star : {Point{226, 80}, Point{118, 148}, Point{232, 146}})
        f.dot(star + Point{-3, 0}, Gold[2], 7, 1).dot(star + Point{0, -3}, Gold[2], 1, 7);
    f.limb({2, 231}, {350, 231}, 2.5, Wood);
});

SPRITE(sprReachingArm, {.width = 46, .height = 264, .origin = {23, 16}}, [](Figure& f, int) {
    // Begins at y 268, below the picture's edge at 264, so that the arm is cut off and shows no
    // rounded end.
    f.strand({{27, 268}, {27, 130}, {23, 28}}, {15, 11}, Lilac);
    f.part([&] {
        f.ball({23, 17}, {17, 14}, Lilac);
        for (double knuckle : {14, 23, 32}) f.fold({{knuckle, 4}, {knuckle, 15}}, 2);
    });
});

class objVuntEndScare : public LastLook {
public:
    objVuntEndScare() { length = 200; }
    void created() override {
        LastLook::created();
        animation_speed = 0.3;
    }
    void step() override {
        // Sounds at the ages 1, 26, 51 and 76; the limit keeps out a fifth at 101.
        if (age() <= at_the_glass && age() % first_step == 1) play(snd_jumplow, {.pitch = 0.6});
        if (age() == reaches_up) play(snd_dash, {.pitch = 0.7});
        if (age() == reaches_up + pull) play(snd_enterdoor);
    }
    void draw(Canvas& canvas) override {
        constexpr double sizes[] = {0.08, 0.18, 0.38, 0.7, 1.1};
        // Age runs to 200, and 200 / 25 would be 8; the cap keeps the index within the five sizes.
        // At the last one the opacity has reached 1.
        const int beat = std::min(age() / first_step, 4);
        canvas.fill(Ink);
        canvas.sprite(*sprite, frame, view.middle().x, view.middle().y + 12,
                      {.xscale = sizes[beat], .yscale = sizes[beat], .opacity = 0.4 + 0.15 * beat});
        if (age() < at_the_glass) return;
        const double up = 2, down = 234;
        // The hand rises from 234 to 2 between the ages 100 and 128, then pulls back down until
        // 164 and stays. The casts matter: divided as whole numbers, it would jump instead of
        // glide. The early return above keeps the first fraction from going negative.
        const double hand = age() < reaches_up
                                ? std::lerp(down, up, double(age() - at_the_glass) / (reaches_up - at_the_glass))
                                : std::lerp(up, down, std::min(1.0, double(age() - reaches_up) / pull));
        if (age() >= reaches_up) canvas.sprite(sprBlind, 0, view.x, view.y + hand);
        // std::lerp ends exactly on 234, so the arm is gone as soon as the blind is down. It is
        // drawn after the blind, which puts the hand in front of the cloth.
        if (hand < down) canvas.sprite(sprReachingArm, 0, view.middle().x, view.y + hand);
    }
};
OBJECT(objVuntEndScare, LastLook).sprite(sprVuntEndScare);
