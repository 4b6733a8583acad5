// How he thinks it is going: a poster of himself, which does not keep.
#include "art/lettering.h"
#include "levels/land.h"
#include "state/room_names.h"
#include "worlds/sweets/scenes/close_up.h"
#include "worlds/sweets/scenes/confections.h"

using namespace confections;

// Shows a portrait on a bright poster for 200 steps, lets the whole view melt, and then asks for
// the next room. PosterWhirl paints the moving background with the fixed print over it,
// objRandoVunt puts the face on top and keeps the time, and PosterMelt distorts what has been
// drawn so far. They share no variables: the melt has to draw last because it works on finished
// pixels, and its pace fits the portrait's alarm by numbers alone.
class objTransition_3;

constexpr int gone = 6;  // the last stage of his face
constexpr Point middle{176, 112};

// Wobbles like a jelly that has been set down.
class objRandoVunt_jiggle : public Instance {
public:
    int time = 0;
    void step() override { time++; }
    void draw(Canvas& canvas) override {
        // The height loses what the width gains: at a wobble of 0.05 he is 1.05 wide and 0.95
        // high, so his bulk hardly changes.
        const double wobble = 0.05 * wave(time, 24);
        canvas.sprite(*sprite, gone, x, y, {1 + wobble, 1 - wobble});
    }
};
OBJECT(objRandoVunt_jiggle, Instance).sprite(sprRandoVunt);

class objRandoVunt : public Instance {
public:
    void created() override {
        frame = gone;
        animation_speed = 0;
        alarm[0] = 200;
    }
    void alarm0() override {
        go_to(roomLevel7_8);
        destroy();
    }
    void destroyed() override { create<objRandoVunt_jiggle>(x, y); }
};
OBJECT(objRandoVunt, Instance).sprite(sprRandoVunt);

SPRITE(sprPosterPrint, view_sized(), [](Picture& picture, int) {
    lay_on(
        picture,
        [](Figure& f) {
            for (bool right : {false, true})
                f.group({.at = {right ? 352.0 : 0.0, 0}, .mirrored = right}, [&] {
                    toadstool(f, {{34, 222}, {44, 140}, 34, -12, right ? Mint : Blood});
                    toadstool(f, {{16, 222}, {20, 186}, 20, 10, right ? Gold : Sea});
                    wrapped_sweet(f, {.at = {42, 76}, .tilt = 30, .scale = 2}, right ? Blood : Mint);
                    // Two hands, to show that all is well; no arms come with them.
                    f.hand({.at = {104, 138}, .tilt = 115, .scale = 2.8}, Lilac, Figure::spread_hand);
                });
        },
        Ink);
    draw_tofu_word(picture, "I am", {74, 34}, {.height = 26, .ramp = Gold, .slope = 10});
    draw_tofu_word(picture, "fine", {280, 34}, {.height = 26, .ramp = Gold, .slope = -10, .tilted = 3});
    draw_tofu_word(picture, "thank you", {176, 202}, {.height = 17, .ramp = Whipped});
    Canvas canvas(picture);
    for (int inset = 0; inset < 6; inset++) canvas.frame(Box{0, 0, 352, 224}.grown(-inset), inset < 5 ? Cream : Ink);
});

// The whirl behind him turns by shifting its colours along a fixed pattern.
class PosterWhirl : public Instance {
public:
    std::vector<unsigned char> pattern;
    int time = 0;

    void created() override {
        for (int row = 0; row < 224; row++)
            for (int column = 0; column < 352; column++) {
                const Point at{column + 0.5, row + 0.5};
                const double out = distance(middle, at), way = direction_to(middle, at);
                // 768 is three times 256, so the colours run round the middle three times and meet
                // without a seam at 360 degrees. A factor that is no whole multiple of 256 would
                // show a cut there.
                pattern.push_back(whole(way / 360 * 768 + 44 * std::sqrt(out) + 9 * wave(out, 34)) & 255);
            }
    }
    void step() override { time++; }
    void draw(Canvas& canvas) override {
        constexpr Colour inks[] = {Pink[3], Pink[2], Ember[1], Gold[1], Mint[1], Mint[2], Sea[2], Lilac[3]};
        Colour shifted[256];
        // An ink fills 32 of the 256 places and two places pass per step, so a band takes the next
        // colour after 16 steps and the whirl repeats after 128.
        for (int i = 0; i < 256; i++) shifted[i] = inks[(i + time * 2) / 32 % 8];
        const std::size_t count = std::min(pattern.size(), canvas.target.pixels.size());
        for (std::size_t i = 0; i < count; i++) canvas.target.pixels[i] = shifted[pattern[i]];
        canvas.sprite(sprPosterPrint, 0, 0, 0);
    }
};
OBJECT(PosterWhirl, Instance).no_sprite().depth(1000);

// Every column of the view runs down, the outer ones first, and bares the night behind it.
class PosterMelt : public Instance {
public:
    static constexpr int holds_for = 60;
    int time = 0;

    void step() override { time++; }
    void draw(Canvas& canvas) override {
        if (time <= holds_for) return;
        // Squared for a slow start: 0.25 at step 130, and 1 at step 200, when the portrait's alarm
        // goes off.
        const double melted = std::pow((time - holds_for) / 140.0, 2);
        Picture& seen = canvas.target;
        for (int column = 0; column < seen.width; column++) {
            const double edge = std::pow(std::abs(column - middle.x) / middle.x, 2);
            const int sunk =
                whole(melted *
                      (8 + 60 * edge +
                       (16 + 60 * edge) * std::sqrt(std::abs(wave(column + 20 * brush::lumps(column / 30.0, 0), 64)))));
            const double pressed = seen.height / (seen.height - sunk * 0.6);
            // From the bottom up, because the picture is read and written in place. The row read
            // is never below the row written, so it still holds its old colour; from the top down
            // the night would be smeared over the column.
            for (int row = seen.height - 1; row >= 0; row--)
                seen.at(column, row) =
                    row < sunk ? Colour(0x24163c) : seen.at(column, static_cast<int>((row - sunk) * pressed));
        }
    }
};
OBJECT(PosterMelt, Instance).no_sprite().depth(-100);

ROOM(roomLevel7_7, Nowhere) {
    plan.place<PosterWhirl>(0, 0)
        .place<objRandoVunt>(middle.x, middle.y)
        .place<PosterMelt>(0, 0)
        .place<objTransition_3>(0, 0);
}
