// Small signs of life: stars that shine, snores that rise, thoughts that float up.
#include "art/effect_pictures.h"
#include "art/filters.h"
#include "art/fonts.h"
#include "art/panels.h"
#include "art/pixels.h"
#include "effects/backdrops.h"
#include "effects/chrome.h"
#include "effects/fades.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "state/pause.h"

// ---- Shines

static const auto shine = [](Pixels& p, int frame) {
    // The four pictures stand side by side, nine by nine each, and `frame` picks one.
    p.draw(R"(
......... ......... ....1.... .........
......... ....1.... ....1.... ....1....
......... ....1.... ....w.... .........
....1.... ...1w1... ...1w1... ...1w1...
...1w1... .11www11. 11wwwww11 .1.www.1.
....1.... ...1w1... ...1w1... ...1w1...
......... ....1.... ....w.... .........
......... ....1.... ....1.... ....1....
......... ......... ....1.... .........
)",
           frame, Cream);
};
constexpr Sprite::Shape shine_shape{.width = 9, .height = 9, .origin = {4.5, 4.5}, .frames = 4, .animation_speed = 0.1};
SPRITE(sprShine, shine_shape, shine);
MONOCHROME(sprShine_mono, sprShine);

class objShineBland : public Instance {  // in the night sky, for good
public:
    // After 50 frames it shows at 0.7 for the short moment of fade_in(), then in full.
    void created() override { fade_in(*this, 50, 0.7); }
};
OBJECT(objShineBland, Instance).sprite(sprShine).depth(149);  // just before objSky_pass

class objShineP : public BackdropFigure {  // far away
public:
    objShineP() : BackdropFigure({.share = 0.2}) {}
};
OBJECT(objShineP, Instance).sprite(sprShine).depth(400);

// ---- Snores: each sleeper's place keeps one of its kind in the air

class objZzz : public Instance {
public:
    void created() override {
        animation_speed = 0.4;
        move(0.3, 90);
        // It rises from the start, so it has climbed 21 pixels when it begins to show, and about
        // 30 more in the 100 frames before it goes. Its end is what lets the Sleeper below make
        // the next.
        twinkle(*this, 70);
    }
};
// The same behaviour under types of their own, which gives each its own picture and its own
// Sleeper.
class objZzz2 : public objZzz {};
class objZzz3 : public objZzz {};
OBJECT(objZzz, Instance).sprite(sprZzz);
STANDS_STILL(objZzz);
OBJECT(objZzz2, Instance).sprite(sprZzz2);
STANDS_STILL(objZzz2);
OBJECT(objZzz3, Instance).sprite(sprZzz3);
STANDS_STILL(objZzz3);

template <class Snore>
class Sleeper : public Instance {
public:
    void step() override {
        // This asks for the kind, not for the place: two sleepers of one kind share a single
        // snore, made by whichever steps first after the last has gone.
        if (!exists<Snore>()) create<Snore>(x, y);
    }
};
class objZzzSpawn : public Sleeper<objZzz> {};
class objZzzSpawn2 : public Sleeper<objZzz2> {};
class objZzzSpawn3 : public Sleeper<objZzz3> {};
OBJECT(objZzzSpawn, Instance).no_sprite();
STANDS_STILL(objZzzSpawn);
OBJECT(objZzzSpawn2, Instance).no_sprite();
STANDS_STILL(objZzzSpawn2);
OBJECT(objZzzSpawn3, Instance).no_sprite();
STANDS_STILL(objZzzSpawn3);

// ---- Thoughts

// A bubble over somebody's head, with a word more in each frame.
static auto thought(std::string_view words) {
    // Holds a view of the words, not a copy, so they must outlive the sprite. The literals below
    // do.
    return [words](Canvas& c, int frame) {
        // The lowest 14 pixels are kept for the two small circles that lead down to the thinker.
        double width = c.target.width, height = c.target.height, bottom = height - 14;
        // Three overlapping boxes, each a pixel wider and lower than the one before or the
        // reverse, make the stepped corners; `inset` shrinks the whole shape evenly.
        auto cloud = [&](double inset, Colour colour) {
            c.box({2 + inset, inset, width - 2 - inset, bottom - inset}, colour);
            c.box({inset, 2 + inset, width - inset, bottom - 2 - inset}, colour);
            c.box({1 + inset, 1 + inset, width - 1 - inset, bottom - 1 - inset}, colour);
            c.circle({width / 2 + 3, bottom + 4}, 3.5 - inset, colour);
            c.circle({width / 2, bottom + 10}, 2.5 - inset, colour);
        };
        // Ink first and Cream one pixel smaller on top leave an outline of one pixel.
        cloud(0, Ink);
        cloud(1, Cream);
        c.text(first_words(words, frame + 1), 5, 3, {.font = &fnt_options, .colour = Ink});
    };
}

// Two lines give a height of 10 * 2 + 6 + 14 = 40. The origin lies 6 pixels below the picture, so
// the bubble floats clear of its place.
static Sprite::Shape room_for(std::string_view words) {
    int lines = 1 + static_cast<int>(std::ranges::count(words, '\n')), height = 10 * lines + 6 + 14;
    return {.width = 62,
            .height = height,
            .origin = {31, height + 6.0},
            .frames = words_in(words),
            .animation_speed = 0.07};
}
// The words go to both calls, so that size, frame count and text cannot disagree.
#define THOUGHT(name, words) SPRITE(name, room_for(words), thought(words))
THOUGHT(sprthought1, "i am\nso thirsty.");
THOUGHT(sprthoughtintro, "did i leave\nmyself on?");
THOUGHT(sprthought_hellfire, "is it me or\nis it hot?");
THOUGHT(sprthought_death, "you may\nblink first.");
MONOCHROME(sprthought1_mono, sprthought1);

class ThoughtBubble : public Instance {
public:
    // The timer is in radians, so one sway takes about 126 frames; the random start keeps bubbles
    // from swaying together.
    double sway_speed = 0.05, sway_range = 3, sway_timer = random(360), float_speed = -0.2;
    int life_timer = 250, fade_in_duration = 30, fade_in_timer = 30;

    void created() override {
        sprite = as_the_room_has_it(sprite);
        opacity = 0;
    }
    void step() override {
        sway_timer += sway_speed;
        // Goes a tenth of the way towards start.x plus the sway, rather than jumping there: from
        // start.x with the sine at 1, the first move is 0.3 pixels.
        x += (std::sin(sway_timer) * sway_range - (x - start.x)) * 0.1;
        y += float_speed;
        if (fade_in_timer > 0) opacity = 1 - --fade_in_timer / double(fade_in_duration);
        // Set after the fade-in, so it wins if the two overlap. With 250 frames to live it takes
        // over in the 220th, at 30 / 30, and reaches 0 in the frame that destroys the bubble.
        if (--life_timer <= 30) opacity = life_timer / 30.0;
        if (life_timer <= 0) destroy();
    }
    // Without this the animation would begin again and take the words back to the first.
    void animation_end() override {  // thought to the end
        frame = sprite->frames - 1;
        animation_speed = 0;
    }
};
OBJECT(ThoughtBubble, Instance);

KIND(objthought1, ThoughtBubble, sprthought1, {});
KIND(objthoughtintro, ThoughtBubble, sprthoughtintro, {});
KIND(objthought_hellfire, ThoughtBubble, sprthought_hellfire, {});
KIND(objthought_death, ThoughtBubble, sprthought_death, {}).depth(201);
