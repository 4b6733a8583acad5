// The meadow above the sea where he takes his nap. It is painted once, by morning light; the storm and the evening are
// that picture in other colours.
#include "art/brush.h"
#include "art/figure.h"
#include "art/meadow_kit.h"
#include "art/painted_ahead.h"
#include "runtime/canvas.h"
#include "runtime/instance.h"

using namespace brush;
using namespace meadow;

// Paints the meadow once in full daylight, from the far sea to the grass at our feet, and gets the
// storm and evening pictures by recolouring that one. The painters run from back to front over the
// same picture, so a later one covers what it overlaps. MeadowLayer picks and blends frames by how
// far the sky object has got and keeps no light of its own. The front layer, the blue flowers and
// the petals share one breeze, which drops to nothing while objvunt_headorigin exists, so they
// stop and resume together.
class objvunt_background;
class objvunt_background2;
class objvunt_headorigin;

namespace {

constexpr int horizon = 124, path = 160;

// ---- Far away

void sea(Picture& p) {
    constexpr Colour water[] = {0xfff8e0, 0xc4ecec, 0x92d6e6, 0x68bce0, 0x4ea2d6, 0x4088c8};
    for (int y = horizon; y < path; y++)
        for (int x = 0; x < p.width; x++) {
            // near is 0 at the horizon and about 1.2 in the last row, and it widens both the
            // ripples and the band of glitter. On the sun's track at x = 200 a ripple counts from
            // 0.45 instead of 0.85 and takes off 0.8 instead of 0.2, where less means lighter.
            const double near = (y - horizon) / 30.0, ripple = lumps(x / (4 + 9 * near), y, 2);
            const double glitter = std::exp(-std::abs(x - 200) / (20 + 22 * near));
            p.at(x, y) =
                shade(water, 0.38 + 0.6 * near - (ripple > 0.85 - 0.4 * glitter ? 0.2 + 0.6 * glitter : 0), x, y);
        }
}

void far_shore(Picture& p) {
    constexpr Colour hazy[] = {0xd4e8ec, 0xb4d2e8, 0x98b8e0}, nearer[] = {0xa8d8d0, 0x7cb4b8, 0x5c90b0};
    cape(p, 30, 74, 36, horizon + 1, hazy);
    cape(p, 104, 46, 15, horizon + 1, hazy);
    cape(p, 340, 40, 13, horizon + 1, hazy);
    cape(p, 286, 44, 15, horizon + 6, nearer);
    Canvas c(p);
    for (int stone : {275, 278, 284, 287})
        c.box({stone + 0.0, 112.0 + std::abs(stone - 281) / 4, stone + 2.0, 119}, nearer[2]);
    c.triangle({232, 134}, {232, 126}, {237, 134}, Cream);
    c.box({229, 135, 238, 136}, bark[1]);
}

// ---- The meadow

double brow(double x) {
    // Smaller y is higher up: the crest stands at about 138 near x = 30 and sinks to about 153
    // near x = 262. It has to stay above path, where the sea stops, or unpainted rows would show
    // between them.
    return 147 - 9 * std::exp(-std::pow((x - 30) / 80, 2)) + 6 * std::exp(-std::pow((x - 262) / 60, 2));
}

// 0 in full sun, 1 at our feet.
double gloom(double x, double y) {
    const double swell = lumps(x / 60, y / 7, 11),
                 under_tree = std::exp(-std::pow((x - 52) / 62, 2) - std::pow((y - 163) / 11, 2));
    // The max keeps a negative base out of the power, which would give NaN above row 144. At row
    // 224 the first term reaches 0.8. The comparison counts as 0 or 1, so the shade under the tree
    // falls in patches.
    return std::pow(std::max(0.0, y - 144) / 80, 1.25) * 0.8 + 0.2 * swell +
           under_tree * (lumps(x / 7, y / 2, 12) > 0.36) * 0.42;
}

void lawn(Picture& p) {
    constexpr Colour downs[] = {0xcce8a0, 0xa4d690, 0x7cbe8c, 0x5ca488};
    for (int x = 0; x < p.width; x++) {
        // The far hill drops with the square of x: 16 rows at x = 144 and 38 at about x = 222,
        // where it reaches path. Beyond that the next loop paints nothing and the sea stays in
        // view.
        const double hill = 122 + std::pow(x / 36.0, 2) + 3 * lumps(x / 24.0, 0, 13);
        for (int y = whole(hill); y < path; y++)
            p.at(x, y) = shade(downs, (y - hill) / 24 + 0.3 * lumps(x / 20.0, y / 3.0, 14), x, y);
        for (int y = whole(brow(x) - 2.4 * scatter(x, 15)); y < p.height; y++)
            p.at(x, y) =
                shade(grass, gloom(x, y) + 0.14 * (lumps(x, y / std::max(1.0, (y - 120) / 22.0), 16) - 0.5), x, y);
    }
}

// Flowers grow in drifts of one kind, and larger toward us.
void flowers(Picture& p) {
    constexpr Ramp kinds[] = {{White, Bone[1], Gold[2], Bone[2]},
                              {Gold[1], Gold[2], Gold[3], Gold[3]},
                              {Pink[1], Pink[2], Cream, Pink[3]},
                              {Ember[1], Blood[2], Ink, Blood[3]}};
    Canvas c(p);
    constexpr int count = 3400;
    for (int i = 0; i < count; i++) {
        // The power crowds flowers toward the back: halfway through the count near is only 0.165
        // and y about 158. Later flowers stand closer and are drawn over earlier ones.
        const double near = std::pow(i / (count + 0.0), 2.6), x = whole(352 * scatter(i, 17)),
                     y = whole(146 + 76 * near);
        const double drift = lumps(x / 24, y / 6, 18);
        // Drops a flower above the brow, where its drift is too thin, or on the path, which keeps
        // rows 156 to 162 bare. The drift needed rises with near, so large flowers grow sparser.
        if (y < brow(x) + 1 || drift < 0.3 + (0.5 + 0.5 * near) * scatter(i, 19) || std::abs(y - path + 1) < 4)
            continue;
        const Ramp& petal = kinds[static_cast<int>(lumps(x / 70, y / 13, 20) * 7) % 4];
        if (near < 0.3) {
            c.box({x, y, x + 1 + (near > 0.2), y + 1}, petal[1]);
            continue;
        }
        const double size = near < 0.6 ? 1 : 2;
        c.box({x, y, x + 1, y + 3 + 2 * size}, grass[near < 0.6 ? 5 : 3]);
        c.box({x - size, y + 1 - size, x + size + 1, y + size}, petal[2]);
        c.box({x + 1 - size, y - size, x + size, y + size + 1}, petal[2]);
        c.box({x + 1 - size, y - size, x + 1, y}, petal[1]);
        c.point(x, y, petal[3]);
    }
}

void cherry_tree(Picture& p) {
    const Heap petals{
        .shades = Shades(blossom).first(5), .flat = 0.66, .grain = 2.2, .rough = 0.3, .light = {0.15, -0.9}};
    Heap shaded = petals;
    shaded.shades = Shades(blossom).last(4);
    // The crown's lower edge is a parabola that lifts to the right: with lower at 84 it is 84 at x
    // = 0 and about 40 at x = 120. Puffs are laid from that edge upward.
    auto crown = [&](int seed, int count, const Heap& look, double lower) {
        std::vector<Puff> puffs;
        for (int i = 0; i < count; i++) {
            const double x = 128 * scatter(i, seed) - 8, lowest = lower - x * x / 330;
            puffs.push_back({{x, lowest - (lowest + 4) * i / count}, 8 + 8 * scatter(i, seed + 1)});
        }
        heap(p, puffs, look);
    };
    crown(22, 60, shaded, 84);
    {
        // The wood has a picture of its own, so the Figure's calls, the outline among them, touch
        // nothing already painted.
        Picture wood(p.width, p.height);
        const Ramp ramp{bark[0], bark[1], bark[2], bark[3]};
        Figure(wood)
            .strand({{44, 104}, {66, 82}, {92, 66}, {118, 44}}, {4.5, 1}, ramp)
            .strand({{36, 110}, {20, 84}, {2, 66}}, {5, 2}, ramp)
            .form({{14, 160, cusp},
                   {28, 148},
                   {32, 126},
                   {31, 102},
                   {38, 76},
                   {40, 40, cusp},
                   {48, 74},
                   {47, 100},
                   {49, 124},
                   {52, 146},
                   {68, 160, cusp},
                   {50, 158},
                   {42, 162, cusp},
                   {32, 158}},
                  ramp, {.root = {40, 104}, .joint = 14})
            .fold({{36, 154}, {39, 132}, {37, 108}})
            .fold({{47, 154}, {44, 138}, {44, 118}})
            .fold({{41, 104}, {41, 88}, {44, 72}})
            .outline({});
        Canvas(p).picture(wood, 0, 0);
    }
    crown(31, 58, petals, 66);
    heap(p,
         {{{104, 62}, 10},
          {{120, 54}, 9},
          {{88, 58}, 11},
          {{128, 44}, 7},
          {{108, 46}, 13},
          {{92, 42}, 12},
          {{114, 32}, 10},
          {{72, 68}, 8},
          {{8, 76}, 12},
          {{42, 66}, 12},
          {{58, 58}, 10}},
         petals);
}

// ---- In front; `wind` is -1 to 1

void foreground(Picture& p, double phase) {
    auto wind = [phase](double x) { return 1.6 * std::sin(phase - x / 45); };

    // Zid stands behind this. Nobody would know, but for the hat.
    heap(p, {{{66, 150}, 9}, {{80, 148}, 10}, {{90, 156}, 8}, {{60, 159}, 9}, {{76, 159}, 11}},
         {.shades = Shades(grass).subspan(2, 5), .grain = 2, .rough = 0.25});

    for (int i = 0; i < 330; i++) {
        const double x = 356 * scatter(i, 40) - 2,
                     high = (9 + std::pow(std::abs(x - 176) / 30, 2)) * (0.5 + scatter(i, 41));
        blade(p, {x, 224}, high * (1 - i / 700.0), 14 * (scatter(i, 42) - 0.5) + wind(x), grass[5 + i / 111]);
        // The tall flowers are drawn once, after blade 200, so that the last 129 blades can cover
        // their stems.
        if (i != 200) continue;
        for (Point at : {Point{9, 66}, {27, 50}, {318, 54}, {341, 72}})
            lupin(p, {at.x, 226}, at.y, 3 + wind(at.x), Lilac);
        for (Point at : {Point{44, 38}, {299, 40}, {330, 42}}) lupin(p, {at.x, 226}, at.y, wind(at.x) - 3, Pink);
        for (Point at : {Point{64, 26}, {88, 17}, {17, 24}, {256, 17}, {279, 27}})
            daisy(p, {at.x, 226}, at.y, 3 + wind(at.x));
    }
}

// ---- The light

enum Light { by_day, in_the_storm, at_evening, lights };

Picture relit(const Picture& picture, int light) {
    constexpr Colour storm[] = {0x0e0818, 0x1c0e26, 0x3c1636, 0x7a2442, 0xe0605a};
    return light == in_the_storm ? in_other_light(picture, storm, 0.1) : in_other_light(picture, dusk, 0.24);
}

constexpr int sways = 4;

// All holds its breath while the queen is there.
double breeze() { return exists<objvunt_headorigin>() ? 0 : 0.1; }

}

SPRITE(sprMeadow, whole_view(lights), [](Picture& picture, int light) {
    if (light != by_day) {
        picture = relit(sprMeadow.frame(by_day), light);
        return;
    }
    Picture view(352, 224);
    for (auto paint : {sea, far_shore, lawn, flowers, cherry_tree, bed}) paint(view);
    picture = with_margin(view);
});

// Frames run light by light, four poses each: frame 6 is pose 2 in the storm. Only the first four
// are painted from nothing. They are a quarter turn of phase apart, so the last leads back into
// the first.
SPRITE(sprMeadowFront, whole_view(lights* sways), [](Picture& picture, int frame) {
    if (frame >= sways) {
        picture = relit(sprMeadowFront.frame(frame % sways), frame / sways);
        return;
    }
    Picture view(352, 224);
    foreground(view, frame * 2 * std::numbers::pi / sways);
    picture = with_margin(view);
});

// Takes its light from the sky, as that tears and mends.
class MeadowLayer : public Instance {
public:
    void created() override {
        animation_speed = 0;
        ahead.add(*sprite);  // or they would be painted in mid-thunder
    }
    void step() override {
        swayed += breeze() * 0.6;
        ahead.paint_next();
    }
    void draw(Canvas& canvas) override {
        const Instance* mending = first(info<objvunt_background2>);
        const Instance* sky = mending ? mending : first(info<objvunt_background>);
        // The power makes the change start slowly: halfway through the sky's frames it is about
        // 0.35. With no sky it is 0, which means plain day. The sky's sprite needs more than one
        // frame, or this divides by zero.
        const double changed = sky ? std::pow(sky->frame / (sky->sprite->frames - 1), 1.5) : 0;
        // The first sky leads from day to storm and the mending one from storm to evening, so
        // light + 1 stays within the three lights. For Meadow poses is 1, so it never sways.
        const int light = mending ? in_the_storm : by_day, poses = sprite->frames / lights;
        const int pose = static_cast<int>(swayed) % poses;
        if (changed < 1) canvas.sprite(*sprite, light * poses + pose, x, y);
        if (changed > 0) canvas.sprite(*sprite, (light + 1) * poses + pose, x, y, {.opacity = changed});
    }

private:
    double swayed = 0;
    PaintedAhead ahead;
};
OBJECT(MeadowLayer, Instance);
KIND(Meadow, MeadowLayer, sprMeadow, {}).depth(1000);
KIND(MeadowFront, MeadowLayer, sprMeadowFront, {}).depth(-100);

// ---- What keeps its own colour in any light

SPRITE(sprFlower_blue, {.width = 11, .height = 14, .origin = {5, 14}, .frames = 6}, [](Figure& f, int frame) {
    const Point head{5.5 + whole(1.2 * wave(frame, 6)), 4.5};
    f.stroke({{5, 13}, {5, 9}, head}, Leaf[4]).stroke({{5, 12}, {8, 10}}, Leaf[3]);
    for (int petal = 0; petal < 5; petal++) f.ball(head + polar(2, 90 + 72 * petal), 1.3, petal < 2 ? Sea[1] : Sea[2]);
    f.dot(head - Point{0.5, 0.5}, Cream).outline({});
});

class objFlower_blue : public Instance {
public:
    void created() override { frame = x / 20; }
    void step() override { animation_speed = breeze(); }
};
OBJECT(objFlower_blue, Instance).sprite(sprFlower_blue).depth(-20);

// They drift out from the tree, hang still before the queen, and fall on when she has gone.
class Petals : public Instance {
public:
    void step() override { time += 10 * breeze(); }
    void draw(Canvas& canvas) override {
        // No petal is stored: its place is worked out from time, so stopping time leaves them all
        // hanging. Its age wraps at 520, and then it sets out again from the tree.
        for (int i = 0; i < 34; i++) {
            const double age = std::fmod(time * (0.7 + 0.6 * scatter(i, 50)) + 520 * scatter(i, 51), 520);
            const double across = whole(100 * scatter(i, 52) + 0.62 * age + 5 * std::sin(age / 19 + i));
            const double down =
                whole(30 + 30 * scatter(i, 53) + age * (0.15 + 0.25 * scatter(i, 54)) + 3 * std::cos(age / 14));
            // Goes through boxes of 1 by 2, 2 by 2 and 2 by 1, which looks like tumbling.
            const int turned = static_cast<int>(age / 9) % 3;
            canvas.box({across, down, across + 1 + (turned > 0), down + 1 + (turned < 2)}, blossom[i % 3]);
        }
    }

private:
    double time = 0;
};
OBJECT(Petals, Instance).no_sprite().depth(-50);
