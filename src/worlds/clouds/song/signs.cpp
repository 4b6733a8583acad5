// A wooden sign on strings for each line of the song, with its rhyme. Both wordings rhyme alike.
#include "art/figure.h"
#include "art/fonts.h"
#include "effects/effects.h"
#include "runtime/canvas.h"
#include "runtime/game.h"

namespace {

using Drawing = void (*)(Figure&);

void sun(Figure& f) {
    for (int ray = 0; ray < 360; ray += 45) f.stroke({polar(3, ray), polar(5.4, ray)}, Gold[2]);
    f.ball({0.5, 0.5}, 3.2, Gold);
}
void rolling_maki(Figure& f) {
    f.dot({-8, -2}, Bone[2], 4, 1).dot({-9, 1}, Bone[2], 5, 1);
    f.ball({2, 0}, 5, Mint[4]).ball({2, 0}, 3.6, Bone[1]).ball({2, 0}, 1.6, Ember[1]);
}
void heart(Figure& f) {
    f.ball({-2.3, -1.5}, 2.8, Blood).ball({2.3, -1.5}, 2.8, Blood).flat({{-4.6, 0}, {4.6, 0}, {0, 5.5}}, Blood[2]);
}
void nigiri(Figure& f) {
    f.block({0, 2}, {6, 2.8}, Bone, 3).block({0, -1.5}, {7, 2.4}, Ember[1], 2.5).dot({-1, -4}, Mint[4], 3, 9);
}
void tofu(Figure& f, const Ramp& skin) {
    f.limb({-3, 0}, {-4, -5}, {2, 0.6}, skin).limb({3, 0}, {4, -5}, {2, 0.6}, skin).block({0, 1}, {5.5, 4}, skin, 3);
    f.dot({-2, 0}, Ink, 1, 2).dot({2, 0}, Ink, 1, 2);
}
void cup(Figure& f) {
    f.ring({5, 1}, 2, Bone[2]).block({0, 1.5}, {4.5, 3.5}, Bone, 3).dot({-3, -2}, Leaf[2], 6, 2);
    f.stroke({{-1, -4}, {0, -6}}, Bone[2]);
}
void door_ajar(Figure& f) { f.dot({-4, -5}, Gold[1], 9, 10).flat({{-4, -5}, {1, -4}, {1, 6}, {-4, 5}}, Sea[3]); }

// In its second frame it is the one being sung.
auto sign(const char* rhyme, Drawing drawing) {
    // The lambda keeps copies of both pointers, so what they point to must outlive this call, as
    // literals and plain functions do. `lit` is the frame number, 0 or 1. The inner braces end the
    // Figure's life before the Canvas writes the rhyme on the same picture.
    return [=](Picture& picture, int lit) {
        {
            Figure f(picture);
            f.block({17, 14}, {15.5, 12.5}, lit ? Gold : Wood, 9).block({17, 14}, {13.5, 10.5}, Wood[lit ? 3 : 4], 9);
            f.group({.at = {17, 10}}, [&] { drawing(f); });
            // Five bulbs along the top and five along the bottom, at x 3, 10, 17, 24 and 31.
            if (lit)
                for (double x = 3; x < 32; x += 7) f.dot({x, 2}, White, 2, 1).dot({x, 25}, White, 2, 1);
        }
        Canvas(picture).text(rhyme, 17.5, 20.5,
                             {.font = &fontButtons, .colour = lit ? White : Wood[1], .across = 0.5, .down = 0.5});
    };
}
constexpr Sprite::Shape board{.width = 34, .height = 28, .origin = {17, 14}, .frames = 2, .animation_speed = 0};

}

SPRITE(sprLine1, board, sign("DAY", sun));
SPRITE(sprLine2, board, sign("AWAY", rolling_maki));
SPRITE(sprLine3, board, sign("NICE", heart));
SPRITE(sprLine4, board, sign("RICE", nigiri));
// A Drawing takes the Figure alone, so the skin is fixed inside a lambda; as it captures nothing,
// it still converts to a function pointer.
SPRITE(sprLine5, board, sign("ME", [](Figure& f) { tofu(f, Lilac); }));
SPRITE(sprLine6, board, sign("TEA", cup));
SPRITE(sprLine7, board, sign("SKIN", [](Figure& f) { tofu(f, Steel); }));
SPRITE(sprLine8, board, sign("IN", door_ajar));

class RhymeSign : public Instance {
public:
    void draw(Canvas& canvas) override {
        // A lit sign has frame 1 and swings twice as far. The period of 144 is one bar of the
        // song, and start.y shifts the phase, so signs that start at different heights can swing
        // out of step.
        const double swing = (1 + frame) * wave(game::frames_played() + start.y, 144);
        // Only the lower ends follow the swing. They stop half a pixel inside the board, which is
        // drawn afterwards and covers them.
        for (double side : {-10, 10}) canvas.line({x + side, 0}, {x + side + swing, y - 12}, Wood[1], 0.45);
        canvas.sprite(*sprite, frame, x + swing, y);
    }
};
OBJECT(RhymeSign, Instance).depth(20);

class DriftingSign : public RhymeSign {
public:
    double heading = 90;
    int drift_time = 60;
    void created() override {
        // Both fields are read here, once, so a kind's braces have to set them before this runs.
        // At 0.2 pixels a frame, 60 frames carry a sign 12 pixels, and the 90 of objLine8 carry it
        // 18.
        move(0.2, heading);
        alarm[0] = drift_time;
        dust_burst(*this);
    }
    void alarm0() override { halt(); }
    void destroyed() override { dust_burst(*this); }
};
OBJECT(DriftingSign, RhymeSign);

KIND(objLine1, DriftingSign, sprLine1, { heading = 0; });
KIND(objLine2, DriftingSign, sprLine2, { heading = 180; });
// The one kind without a drift: it stays where it is placed and raises no dust.
KIND(objLine3, RhymeSign, sprLine3, {});
KIND(objLine4, DriftingSign, sprLine4, { heading = 225; });
KIND(objLine5, DriftingSign, sprLine5, { heading = 315; });
KIND(objLine6, DriftingSign, sprLine6, {});
KIND(objLine7, DriftingSign, sprLine7, { heading = 45; });
KIND(objLine8, DriftingSign, sprLine8, { drift_time = 90; });
