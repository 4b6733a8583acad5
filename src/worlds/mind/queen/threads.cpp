// The blow that counts: one of her threads is cut, and she feels it who holds them.
#include "art/brush.h"
#include "art/figure.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/instance.h"
#include "worlds/mind/queen/sets.h"

// Shows a cut thread as one object that lives for 60 steps. Creating it sets off the shake and the
// sounds at once; after that a single counter, age, drives the picture. Drawing stores nothing:
// flash, lash and sparks are worked out afresh from age, and are over by 16, 36 and 40.
class objShake;

EFFECT(snd_threadsnap, 700, loud, mix(mix(steel(ms), tear(260, 1100, 140), 0, 0.9), whoosh(320, 3600, 500), 90, 0.7));

// Whips up out of sight from where it was tied.
class SnappedThread : public Instance {
public:
    void created() override {
        create<objShake>(x, y);
        play(snd_threadsnap);
        play(demonpain3);
    }
    void step() override {
        if (++age == lasts) destroy();
    }
    void draw(Canvas& canvas) override {
        const double flash = std::max(0.0, 1 - age / 16.0);
        if (flash > 0) {
            shed_light(canvas, place(), 60 + 5 * age, mix(black, Gold[1], flash));
            for (int ray = 0; ray < 8; ray++) {
                // The tips of odd rays travel at 0.6 of the pace: at age 10 a long ray runs from
                // 27 to 46, a short one from 27 to 32.4.
                const double way = 45 * ray + 20, long_one = ray % 2 ? 0.6 : 1;
                canvas.line(place() + polar(3 + 2.4 * age, way), place() + polar(12 + 3.4 * age * long_one, way), White,
                            1, 2);
            }
        }
        draw_lash(canvas);
        for (int spark = 0; spark < 14; spark++) {
            const double speed = 1 + 2.5 * brush::scatter(spark, 1);
            const Point flown = polar(speed * age, 360 * brush::scatter(spark, 2)) + Point{0, 0.06 * age * age};
            canvas.box({x + flown.x, y + flown.y, x + flown.x + 2, y + flown.y + 2}, Gold[1 + spark % 2],
                       std::max(0.0, 1 - age / 40.0));
        }
    }

private:
    static constexpr int lasts = 60;
    int age = 0;

    void draw_lash(Canvas& canvas) const {
        // The loose end speeds up as it climbs: a quarter of the way at age 18, all of it at 36,
        // when nothing is left to draw.
        const double top = canvas.view().top - 1, gone = age / 36.0, end = std::lerp(y, top, gone * gone);
        if (end <= top) return;
        constexpr int pieces = 24;
        Point last{x, top};
        for (int piece = 1; piece <= pieces; piece++) {
            const double down = piece / double(pieces);
            // Squaring down keeps the top still and lets the loose end swing widest; the swing
            // grows over six steps, so the thread starts out straight.
            const Point next{x + 16 * down * down * std::sin(age * 0.55 - 9 * down) * std::min(1.0, age / 6.0),
                             std::lerp(top, end, down)};
            canvas.line(last, next, Gold[1], 1, 2);
            last = next;
        }
    }
};
OBJECT(SnappedThread, Instance).no_sprite().depth(-100);
