// The board at the end of the last street, and the sea below it. His jump is a timid one; the spring, the somersault
// and the splash are the board's, and are only drawn.
#include "art/figure.h"
#include "art/soil.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "runtime/canvas.h"

class obj_runaway_jump;

namespace {

constexpr int crouches_at = 35, leaves_at = 55, flies_for = 30;  // frames from his first look down
// It also sets the number of sprite frames, 2 * 6 + 1 = 13, so bend() has to stay between -6 and 6
// for draw() to find its frame.
constexpr int deepest_bend = 6;
constexpr double thrown_up_by = 40, waterline = 212;

}

// A lolly stick, bolted down. The middle frame is straight.
SPRITE(sprDivingBoard,
       {.width = 76, .height = 28, .origin = {26, 9}, .frames = 2 * deepest_bend + 1, .body = {26, 9, 74, 14}},
       [](Figure& f, int frame) {
           const double bend = frame - deepest_bend;
           f.limb({22, 25}, {38, 14}, 1.4, far(Steel)).ball({38, 14}, 2.6, Steel);
           f.strand({{4, 11}, {30, 11}, {52, 11 + 0.4 * bend}, {72, 11 + 1.2 * bend}}, 2.2, Wood);
           for (double x : {8, 18}) f.dot({x, 8}, Steel[2], 3, 6).dot({x, 8}, Steel[1], 1, 6);
       });

class DivingBoard : public objSemiSolid {
public:
    void step() override {
        Instance* diver = first(info<obj_runaway_jump>);
        // Once begun, the count goes on without him, so that the board can finish swinging.
        if (diver || since_he_came > 0) since_he_came++;
        if (since_splash >= 0) since_splash++;
        if (!diver) return;
        // The board draws him itself, displaced and turned; his real position is left alone.
        diver->visible = false;
        // A value of -1 means no splash yet, so there is one splash only, when he is 6 pixels
        // under.
        if (since_splash >= 0 || diver->y < waterline + 6) return;
        since_splash = 0;
        splash_x = diver->x;
        play(snd_watersplash);
    }
    void draw(Canvas& canvas) override {
        canvas.sprite(*sprite, deepest_bend + whole(bend()), x, y);
        if (since_splash >= 0) return draw_splash(canvas);
        if (const Instance* diver = first(info<obj_runaway_jump>)) draw_diver(canvas, *diver);
    }

private:
    int since_he_came = 0, since_splash = -1;
    double splash_x = 0;

    // Pixels down, at its end.
    double bend() const {
        // Half a wave fits between crouching and leaving: the board is at its deepest at frame 45
        // and straight again at 55. After that it swings up first, every 10 frames, and dies away.
        constexpr int swing = leaves_at - crouches_at;
        const int flown = since_he_came - leaves_at;
        if (flown > 0) return -deepest_bend * wave(flown, 10) * std::exp(-flown / 24.0);
        return since_he_came < crouches_at ? 0 : deepest_bend * wave(since_he_came - crouches_at, 2 * swing);
    }
    void draw_diver(Canvas& canvas, const Instance& diver) const {
        const double flown = std::clamp(double(since_he_came - leaves_at) / flies_for, 0.0, 1.0);
        // A parabola that is zero at both ends: halfway it lifts him by 4 * 40 * 0.25 = 40 pixels,
        // and at the end his picture is back at his true position. Before the leap he rides on the
        // bending board.
        const double down = flown > 0 ? -4 * thrown_up_by * flown * (1 - flown) : whole(bend());
        canvas.sprite(*diver.sprite, diver.frame, diver.x, diver.y + down, {.turn = -540 * flown});
    }
    void draw_splash(Canvas& canvas) const {
        for (int drop = 0; drop < 40; drop++) {
            // Dividing by up makes the high drops go straighter and the low ones wider.
            const double up = 1.2 + among(28, drop, 0, 1) / 10.0, aside = (among(21, drop, 1, 1) - 10) / (7 * up);
            const double height = up * since_splash - 0.06 * since_splash * since_splash;
            if (height > 0)
                canvas.circle({splash_x + aside * since_splash, waterline - height}, 1 + drop % 2,
                              drop % 3 ? Sea[1] : White);
        }
        // The outermost ring grows by 0.4 pixels a frame, with another every 14 pixels inside it.
        for (double wide = since_splash * 0.4; wide > 0; wide -= 14)
            for (int angle = 0; angle < 360; angle += 3)
                canvas.point(splash_x + polar(wide, angle).x, waterline + polar(wide / 7, angle).y, Sea[1],
                             1 - wide / 60);
    }
};
OBJECT(DivingBoard, objSemiSolid).sprite(sprDivingBoard).depth(-5);
