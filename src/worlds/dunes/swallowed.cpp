// The last dune of the night walk, under two thin moons. They are not moons.
#include "art/brush.h"
#include "art/figure.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"

class objPlayer;
class objTransition_1;
class objVunt_Dtransfer;

// Shared by the dune's outline, the moons on both sides of it and the figure placed in the room,
// so moving it moves them together.
constexpr Point summit{176, 150};

// The height of the dune's outline at a column. At the summit the exponential is 1 and the result
// is 150; 105 columns to the left it is lower by 62 * (1 - 1/e), at about 189, and as far to the
// right, with 78, at about 199. The power above 1 leaves the top rounded, without a kink where the
// two sides meet.
static double crest(int x) {
    double aside = std::abs(x - summit.x);
    return summit.y + (x < summit.x ? 62 : 78) * (1 - std::exp(-std::pow(aside / 105, 1.6)));
}

SPRITE(sprLastDune, brush::whole_view(), [](Picture& picture, int) {
    constexpr Colour air[] = {0x0a0816, 0x17112c, 0x2b2a5e, 0x54418a, 0x825a94},
                     sand[] = {0xb08c9c, 0x825a7c, 0x5c3c62, 0x3a2848, 0x241a34};
    Picture view(352, 224);
    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < view.width; x++) {
            Colour& pixel = view.at(x, y);
            pixel = brush::shade(air, std::pow(y / 180.0, 1.8), x, y);
            if (y > 176 - std::max({0, 24 - std::abs(x - 44), 13 - std::abs(x - 78), 17 - std::abs(x - 310)}))
                pixel = 0x3b2a5c;
            // From far to near, each lower than the last and painted over it; the great dune
            // further down then covers all three.
            for (int dune = 0; dune < 3; dune++) {
                double below = y - (174 + 9 * dune + (2 + dune) * std::sin(x / (21.0 + 9 * dune) + 2 * dune));
                if (below > 0) pixel = brush::shade(sand, 0.45 + 0.1 * dune + below / 40, x, y);
            }
            double below = y - crest(x), down = y - summit.y;
            if (below < 0) continue;
            bool lee = x > summit.x + 22 * std::sin(down / 17) + down * 0.3;
            double ripple = std::sin(y * 1.1 + x * 0.22 + 3 * brush::lumps(x / 18.0, y / 9.0)) > 0.75 ? 0.2 : 0;
            pixel = brush::shade(sand, below < 1 ? 0.2 * lee : lee ? 0.72 + down / 260 : down / 130 + ripple, x, y);
        }
    for (int star = 0; star < 80; star++)
        view.set(whole(352 * brush::scatter(star, 1)), whole(140 * brush::scatter(star, 2)),
                 star % 6 ? Lilac[2] : Cream);
    // Fifteen footprints down the left slope, ten columns apart, from x 166 to x 26. The odd ones
    // lie two rows lower, like the other foot.
    for (int print = 1; print < 16; print++) {
        int x = whole(summit.x) - 10 * print, y = whole(crest(x)) + 3 + print / 2 + print % 2 * 2;
        Canvas(view).line({x + 0.0, y + 0.0}, {x + 2.0, y + 0.0}, sand[3]);
    }
    picture = brush::with_margin(view);
});

// The left one, from a sickle to a stare.
SPRITE(sprFalseMoon, {.width = 64, .height = 40, .origin = {32, 20}, .frames = 6}, [](Figure& f, int frame) {
    // The lid stands at 6 in frame 0, close to the lower edge at about 11, which leaves a sickle.
    // In frame 5 it is at -15, wide open.
    double lid = 6 - 4.2 * frame;
    f.outline(Colour{});
    f.group({.at = {32, 19}, .tilt = -16}, [&] {
        f.part([&] {
            f.form({{-27, -2, cusp}, {-11, lid}, {12, lid + 1}, {27, 0, cusp}, {13, 11}, {-12, 10}},
                   {Cream, Cream, Gold[1], Gold[2]});
            if (frame < 2) return;
            f.patch({{4, -12}, {14, 0}, {4, 10}, {-6, 0}}, Blood[2])
                .patch({{4, -7}, {11, 0}, {4, 7}, {-3, 0}}, Blood[3]);
            f.patch({{4, -11, cusp}, {6.5, 0}, {4, 10, cusp}, {1.5, 0}}, Ink).dot({-2, -4}, White, 2, 2);
            f.line({{-25, -1}, {-18, 1}, {-14, -1}, {-9, 2}}, Ember[1]).line({{-17, 7}, {-13, 4}, {-8, 5}}, Ember[1]);
        });
    });
});

class LastDune : public Instance {
public:
    static constexpr int stirs_at = 62, blinks_at = 182;
    int time = 0;
    void step() override { time++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // Darkens the dune from step 62 on, fully at about step 113. It is drawn after the dune
        // and before the moons, so that they stay bright.
        canvas.fill(0x0a0816, std::clamp((time - stirs_at) / 70.0, 0.0, 0.72));
        // The frame of the eyes: 0 up to step 62, one more every five steps, 5 from step 87. At
        // 182 they drop back to the sickle for thirty steps, then stay half open at 2.
        double stare = time < blinks_at ? std::clamp((time - stirs_at) / 5.0, 0.0, 5.0) : time < blinks_at + 30 ? 0 : 2;
        for (double side : {-1, 1}) canvas.sprite(sprFalseMoon, stare, summit.x + 74 * side, 44, {.xscale = -side});
    }
};
OBJECT(LastDune, Instance).sprite(sprLastDune).depth(1000);

ROOM(roomTransfer_DDTEST, Nowhere) {
    plan.entry([] {
            put_away<objPlayer>();
            play(snd_storyintro);
            stop(snd_wait);
            stop(snd_desolatedemise);  // or it would play on under the theme of the cellars
        })
        .place<LastDune>(0, 0)
        .place<objVunt_Dtransfer>(summit.x, summit.y)
        .place<objTransition_1>(0, 0);
}
