/*
 * Draws the island's palms, candle stones and watching eyes for the landing scenes. Palms and
 * stones are painted into a Picture, while the eyes go to a Canvas and change with the age passed
 * in. None of them keeps state: the irregular details come from scatter() with seeds taken from a
 * position or an index, so the same arguments give the same drawing.
 */
#include "story/endings/neutral/shore.h"

using brush::scatter;

namespace island {

void palm(Picture& p, Point foot, double high, double lean, Colour colour) {
    Canvas canvas(p);
    // The crown depends on this, so two palms at the same whole x have fronds of the same
    // proportions; shift one to tell them apart.
    const int seed = whole(foot.x);
    for (double up = 0; up < high; up++) {
        // The trunk thins to half its width at the top, with a wider ring every 6 rows. For a
        // height of 50, half goes from 2.2 to about 1.1.
        const double share = up / high, half = (1.2 + high / 50) * (1 - 0.5 * share) + (whole(up) % 6 == 0 ? 0.7 : 0);
        // Squaring bends the trunk: halfway up it has made a quarter of the lean.
        const double x = foot.x + lean * share * share;
        canvas.box({x - half, foot.y - up - 1, x + half, foot.y - up}, colour);
    }
    const Point crown = foot + Point{lean, -high};
    for (int frond = 0; frond < 9; frond++) {
        const double length = high * (0.3 + 0.14 * scatter(frond, seed));
        const Point way = polar(1, -20 + 27.5 * frond + 12 * scatter(frond, seed + 1));
        Point last = crown;
        for (double out = 2; out < length; out += 2) {
            const double share = out / length, leaf = (2 + length / 5) * std::sin(0.4 + share * 2.5);
            // The droop also grows with the square of the distance, so a frond leaves the crown
            // straight and hangs at its tip.
            const Point at = crown + Point{way.x * out, way.y * out + length * 0.55 * share * share};
            canvas.line(last, at, colour, 1, 2);
            canvas.line(at, at + Point{way.x * 2, leaf}, colour);
            last = at;
        }
    }
}

void standing_stone(Picture& p, Point foot, double high, const Ramp& rock, bool lit) {
    // The box must hold the candles too: the tallest flame ends 13 above the stone, and the tilt
    // needs some room beyond that.
    ending::lay(p, Box{-20, -high - 18, 20, 0}.moved(foot.x, foot.y), [&](Figure& f) {
        f.group({.at = foot, .tilt = 12 * scatter(whole(foot.x), 3) - 6}, [&] {
            f.form({{-11, 4, cusp},
                    {-14, -high * 0.55, cusp},
                    {-15, -high, cusp},
                    {3, -high, cusp},
                    {6, 6 - high, cusp},
                    {14, 8 - high, cusp},
                    {12, -high * 0.3, cusp},
                    {14, 4, cusp}},
                   rock, {.puff = 0.25});
            f.fold({{4, -4}, {2, -high * 0.25}, {5, -high * 0.4}}, 1);
            f.group({.at = {-2, -high * 0.5}}, [&] {  // her sign: a fork
                f.stroke({{-4, -7}, {-4, -1}, {4, -1}, {4, -7}}, Ember[3]).stroke({{0, -7}, {0, 8}}, Ember[3]);
            });
            for (Point wick : {Point{-10, -high - 9}, {-3, -high - 6}, {10, 2 - high}}) {
                f.dot(wick + Point{-1, 2}, Bone[3], 3, 7).dot(wick + Point{-1, 2}, Bone[2], 1, 10).dot(wick, Ink, 1, 2);
                if (lit)
                    f.limb(wick, wick + Point{0, -4}, {1.8, 0.6}, Ember[1]).dot(wick + Point{0, -1}, Gold[1], 1, 2);
            }
        });
        f.outline(Colour{});
    });
}

void eyes(Canvas& canvas, int age, const Box& thicket, int pairs, Colour colour) {
    for (int pair = 0; pair < pairs; pair++) {
        const int moment = (age + 97 * pair) % 330;
        // Of each 330 frames a pair is away for the last 79 and blinks for 6 at 0, 110 and 220.
        // The 97 between pairs keeps them from blinking together.
        if (moment > 250 || moment % 110 < 6) continue;
        const double x = whole(thicket.left + thicket.width() * scatter(pair, 21));
        const double y = whole(thicket.top + thicket.height() * scatter(pair, 22));
        for (double side : {-1, 1}) {
            canvas.box(Box{-1, 0, 1, 1}.moved(x + 2 * side, y), colour);
            canvas.point(x + (side < 0 ? -4 : 3), y - 1, colour, 0.7);
            canvas.point(x + (side < 0 ? -3 : 2), y - 1, colour);
        }
    }
}

}
