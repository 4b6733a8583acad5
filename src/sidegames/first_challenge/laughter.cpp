// Whoever has finished the first challenge is laughed at, and may begin it again.
#include "art/brush.h"
#include "art/soil.h"
#include "cast/queen_head.h"
#include "effects/fades.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/window.h"
#include "state/room_names.h"

// Plays a short scene in Room127: her head laughs over a table with five empty plates, grows until
// little but teeth is left, and then the dark leads back to the first challenge. The script
// laugh() sets the pace and raises one flag, scaling, which step() and draw() read to grow her and
// to change pictures. At its end it creates a second object, which darkens the view in two stages
// and changes the room. The two large pictures are drawn in advance, so that nothing halts midway.
class obj_aud1;

// Covers the whole canvas with ink, so where it is created makes no difference.
class objoptionsbg_kaizo : public Instance {
public:
    void created() override { act(close()); }
    void draw(Canvas& canvas) override { canvas.fill(Ink, opacity); }

private:
    // Hidden at first, then half dark, then wholly dark, each stage for fade_frames. The room
    // changes only after the second stage, so the change itself happens behind full ink.
    Script close() {
        visible = false;
        co_await after(1);
        visible = true;
        opacity = 0.5;
        co_await after(fade_frames);
        opacity = 1;
        co_await after(fade_frames);
        go_to(roomkaizo_1);
    }
};
// Lower depth lies further to the front here, as with the guests at -101 before the picture at
// -100. This puts the ink before everything.
OBJECT(objoptionsbg_kaizo, Instance).no_sprite().depth(-9e25);

// Five courses were announced, and five have been.
SPRITE(sprAfterDinner, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour wall[] = {0x0c040c, 0x1c0814, 0x34101e, 0x581428, 0x8c1c34, 0xc8384c};
    constexpr double table = 186;
    Picture p(352, 224);
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            auto squared = [&](double from, double high) { return (x - from) * (x - from) + (y - high) * (y - high); };
            // Squared distances are enough for the falloff below and save two roots. The lamps'
            // columns, 46 and 306, come back in the candlesticks and in the flames that draw()
            // adds. Move them together.
            const double lamp = std::min(squared(46, 96), squared(306, 96)), far = squared(176, 112);
            // Odd columns of the wallpaper are shifted by 16 rows, half a repeat.
            const int stripe = (x + 8) % 32, row = (y + (x + 8) / 32 % 2 * 16) % 32;
            // The handle is the column at stripe 16, from row 5 to 25. The tines are at 13, 16 and
            // 19 down to row 10, and row 11 joins them.
            const bool fork = (std::abs(stripe - 16) < 1 && row > 4 && row < 26) ||
                              (std::abs(stripe - 16) < 4 && (stripe - 16) % 3 == 0 && row > 4 && row < 11) ||
                              (std::abs(stripe - 16) < 4 && row == 11);
            // Near a lamp its share is 0.5, and it has halved about 33 pixels away, where the
            // squared distance is 1100. The wider light from the middle falls off much more
            // slowly.
            double light = 0.06 + 0.5 / (1 + lamp / 1100) + 0.4 / (1 + far / 7000) + (fork ? 0.09 : 0);
            if (y > table) light = 0.62 - (y - table) / 60 + 0.08 * std::sin(x / 7.0) * ((y - table) / 38);
            p.at(x, y) = brush::shade(wall, y > table && y < table + 2 ? 0.99 : light, x, y);
        }
    // The things get a picture of their own and are laid over the finished wall once the Figure's
    // block has ended.
    Picture things(p.width, p.height);
    {
        Figure f(things);
        for (double x : {46.0, 306.0}) {
            f.limb({x, 180}, {x, 118}, {2.5, 1.8}, Gold).ball({x, 183}, {10, 3}, Gold).ball({x, 150}, {4, 3}, Gold);
            for (double arm : {-18.0, 0.0, 18.0}) {
                if (arm != 0) f.limb({{x, 136}, {x + arm * 0.7, 138}, {x + arm, 128}}, 1.4, Gold);
                // Flames are not painted here. The candles end 14 pixels above this, at 104 and
                // 112, and draw() sets its wicks two pixels higher, at 102 and 110.
                const double top = arm == 0 ? 118 : 126;
                f.ball({x + arm, top}, {4, 2}, Gold).limb({x + arm, top - 3}, {x + arm, top - 14}, 2, Blood);
            }
        }
        for (int course = 0; course < 5; course++) {
            const double x = 84 + 46.0 * course;
            f.ball({x, 189}, {18, 4}, Bone).ball({x, 188}, {11, 2}, far(Bone));
            if (course == 4) f.ball({x - 2, 186}, {2, 1.5}, Leaf).ball({x + 2, 187}, {2, 1.5}, Leaf);  // the parsley
            f.limb({x - 9, 186}, {x + 12, 183}, 0.8, Steel);
        }
    }
    Canvas(p).picture(things, 0, 0);
    whole_picture = brush::with_margin(p);
});

// Her laughing head at five times its size: magnified pixels have no teeth.
static constexpr double vast = 5;
SPRITE(sprVastLaugh, {.width = 230, .height = 250, .origin = {115, 122}}, [](Figure& f, int) {
    // The head is drawn at five times its size, so whoever shows this sprite divides the wanted
    // scale by vast: a stretch of 1 becomes 0.2.
    f.group({.at = {115, 122}, .scale = vast, .mirrored = true}, [&] {
        queen::draw_head(f, {.lid = 0.1, .anger = 34, .jaw = 1, .look = {-0.3, 0}}, 0);
    });
});

class objvunt_headskaizo : public Instance {
public:
    static constexpr double scale_speed = 0.5, max_scale = 300;
    static constexpr double teeth_below = 7;  // her middle, in pixels
    bool scaling = false;

    void created() override {
        sprAfterDinner.frame(0);
        sprVastLaugh.frame(0);  // takes a moment, which nobody notices in the dark
        act(laugh());
    }
    // Grows by half a size a step and moves her up to match, so that the teeth stay where they
    // are. At scale 11 her middle is 70 pixels higher and the teeth are 77 below it, still 7 below
    // the start. y is reckoned from start.y each time, so no error adds up.
    void step() override {
        age++;
        if (!scaling) return;
        const double scale = std::min(stretch.x + scale_speed, max_scale);
        stretch = {scale, scale};
        y = start.y - teeth_below * (scale - 1);  // until there is nothing but them
    }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprAfterDinner, 0, 0, 0);
        for (double x : {46.0, 306.0})
            for (double arm : {-18.0, 0.0, 18.0}) candle_flame(canvas, {x + arm, arm == 0 ? 102.0 : 110.0});
        // Her shadow is always a little ahead of her
        const double grown = scaling ? 1.5 + 1.4 * stretch.x : 3.4;
        canvas.sprite(
            sprVastLaugh, 0, x, y - 8 + 2 * wave(frame, 2),
            {.xscale = grown / vast, .yscale = grown / vast, .opacity = 0.6, .tint = Ink, .silhouette = true});
        // Before she grows, the sprite chosen by show() is drawn as it is. Afterwards the large
        // picture takes its place, with the rays between her and her shadow.
        if (!scaling) return draw_self(canvas);
        for (int ray = 0; ray < 14; ray++) {
            const double way = 360.0 * ray / 14 + 0.7 * frame;
            canvas.triangle({x, y}, Point{x, y} + polar(320, way), Point{x, y} + polar(320, way + 11), Blood[3], 0.5);
        }
        canvas.sprite(sprVastLaugh, 0, x, y + 2 * wave(frame, 2),
                      {.xscale = stretch.x / vast, .yscale = stretch.y / vast});
    }

private:
    int age = 0;

    void candle_flame(Canvas& canvas, Point wick) const {
        // The value holds for five steps, since age / 5 is a whole number, and the wick's column
        // goes into it, so the candles do not flicker in step.
        const double flicker = among(4, whole(wick.x), age / 5, 1) / 2.0;
        canvas.circle(wick, 13 + flicker, Ember[1], 0.14, Blend::add);
        canvas.circle(wick, 7, Gold[2], 0.2, Blend::add);
        canvas.triangle(wick + Point{-2, 3}, wick + Point{2, 3}, wick - Point{flicker - 1, 5 + flicker}, Gold[1]);
        canvas.box({wick.x - 1, wick.y, wick.x + 1, wick.y + 3}, White);
    }
    // Two glances, then the laugh: sound, caption and growth begin in the same moment. Fifty
    // frames later the ink is created while she is still growing.
    Script laugh() {
        animation_speed = 0.1;
        co_await after(20);
        show(passhead_middleclose3, 0.7);
        co_await after(50);
        show(passhead_middle, 0.5);
        play(snd_vuntgenolaugh);
        window.caption = "kaizo";
        scaling = true;
        co_await after(50);
        create<objoptionsbg_kaizo>(176, 113);
    }
};
OBJECT(objvunt_headskaizo, Instance).sprite(passhead_idle).depth(-100);

ROOM(Room127, Nowhere) {
    plan.place<objvunt_headskaizo>(176, 112);
    for (double seat : {58, 106, 152, 246, 294})  // one has gone home
        plan.place<obj_aud1>(seat, 216).set_up([seat](Instance& guest) {
            guest.depth = -101;  // before the picture, in which she grows
            guest.frame = whole(seat) % 4;
        });
}
