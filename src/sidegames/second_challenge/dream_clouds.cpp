// Somebody has pulled the cloth away, and had practised with an empty table. Nothing is left but what he stands on, and
// that for half a second.
#include "art/figure.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "levels/specks.h"
#include "runtime/canvas.h"
#include "sidegames/second_challenge/dream.h"
#include "sidegames/second_challenge/start.h"
#include "state/room_names.h"

// Only its name is known here, so its clouds can be handled as plain Instances and no further.
class object744;

// No far end is laid in this room, so those three colours stay empty, and dream_look copies them
// into the hills as they are.
constinit const DreamHour after_tea{{0xece4f4, 0xdccfea, 0xcab6dc, 0xb49ccc}, {}, {{250, 150}, 34, 0xfff8f0}};
static const WorldLook after_look = dream_look(after_tea);
SKY(EmptySky, after_look);
SPECKS(LastCrumbs,
       {.colour = 0x8c74b0, .shape = Drifting::dot, .count = 24, .speed = {0, 0.5}, .wanders = 3, .opacity = 0.5});

// ---- The trick, as large as a cloud

constexpr int flutter = 8;
SPRITE(sprPulledCloth, {.width = 290, .height = 170, .origin = {125, 85}, .frames = flutter},
       [](Picture& p, int frame) {
           constexpr Colour checks[2][3] = {{0xfaf6fe, 0xeae0f4, 0xd4c4e4}, {0xc8b0dc, 0xb49ccc, 0xa088bc}};
           // The cloth is walked along its length and across its width, not pixel by pixel. Both
           // steps move the point by less than a pixel even where it flutters most; coarser ones
           // would leave holes.
           for (double along = 0; along < 1; along += 0.0016)
               for (double across = -1; across < 1; across += 0.014) {
                   // `loose` is 1 at the free end and 0 at the hand, where the cloth is held
                   // still. `turn` is in radians, and dividing it by a full circle and multiplying
                   // by `flutter` makes frames of it for wave().
                   const double loose = 1 - along, turn = 11 * along + 1.2 * across;
                   const double y = 128 - 84 * std::pow(along, 1.3) +
                                    15 * loose * wave(frame, flutter, turn / 2 / 3.1416 * flutter) +
                                    across * (9 + 30 * loose);
                   // A quarter of the wave ahead of the height, so the shading follows the slope
                   // of a fold and not how high it lies.
                   const double slope =
                       wave(frame, flutter, turn / 2 / 3.1416 * flutter + flutter / 4.0) * (0.3 + loose);
                   const bool dark = (whole(std::floor(along * 15)) + whole(std::floor(across * 2.5 + 10))) % 2;
                   // The comparison at the end counts as 0 or 1. A slope of 0.5 gives tone 2, a
                   // slope of 0 gives 1, and -0.5 gives 0, the lightest.
                   p.set(whole(6 + 186 * along + 8 * across * loose), whole(y),
                         checks[dark][slope > 0.3 ? 2 : slope > -0.4]);
               }
           Picture arm(p.width, p.height);
           {
               constexpr Ramp glove{0xffffff, 0xece4f4, 0xc8b8dc, 0xa490c0},
                   sleeve{0xb4a0cc, 0xa08cbc, 0x8c78ac, 0x7c689c};
               Figure f(arm);
               f.outline(Colour{});
               f.strand({{214, 34}, {232, 16}, {262, -12}}, {15, 22}, sleeve, {.shadow = 0});
               f.strand({{208, 40}, {217, 31}}, {13, 14}, glove, {.shadow = 3}).ball({221, 42}, 2.5, Ramp(0xf8d8a0));
               f.hand({.at = {211, 38}, .tilt = 38, .scale = 3.1, .mirrored = true}, glove, Figure::clenched);
           }
           Canvas(p).picture(arm, 0, 0);
       });

class ClothTrick : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        constexpr const Crockery* service[] = {&tea_cup, &spoon, &toast, &egg};
        constexpr int things = 15;
        for (int thing = 0; thing < things; thing++) {  // far ones first
            // From 0.2 for the first to about 0.67 for the last. It sets size, speed, opacity and
            // drift against the camera together, so the large ones move fastest and are the
            // plainest.
            const double near = 0.2 + 0.5 * thing / things;
            // floor keeps the result between 0 and `lap` even for a negative way: -30 in a lap of
            // 460 becomes 430. What leaves at one side comes back at the other.
            auto wrapped = [](double way, double lap) { return way - lap * std::floor(way / lap); };
            const double x = wrapped(460 * among(97, thing, 0, 1) / 97.0 - canvas.left * near * 0.5, 460) - 54;
            const double y = wrapped(330 * among(97, thing, 0, 2) / 97.0 + age * near * 1.1, 330) - 50;
            canvas.sprite(service[thing % std::size(service)]->picture, 0, canvas.left + x, canvas.top + y,
                          {.xscale = near,
                           .yscale = near,
                           .turn = age * (thing % 2 ? 0.5 : -0.4) + 70 * thing,
                           .opacity = 0.15 + 0.5 * near,
                           .tint = White,
                           .silhouette = true});
        }
        // He hangs on the screen, but slips left by 9 pixels for each 100 the camera moves right.
        const Point him = Point{canvas.left, canvas.top} + Point{236 - 0.09 * canvas.left, 78 + 3 * wave(age, 240)};
        // Each frame is held for 7 steps. The number grows past the last frame, so canvas.sprite
        // has to bring it round.
        canvas.sprite(sprPulledCloth, age / 7, him.x, him.y);
    }

private:
    int age = 0;
};
OBJECT(ClothTrick, Instance).no_sprite().depth(450);

// What is left on the plate: a biscuit, a cracked one, and one that has been thought better of.
SPRITE(sprLastBiscuit, {.width = 34, .height = 16, .origin = {1, 1}, .frames = 3, .body = {1, 1, 33, 15}},
       [](Figure& f, int state) {
           constexpr Ramp baked{0xffdc98, 0xe8ac60, 0xb87440, 0x7c4830};
           for (int dent = 0; dent < 8; dent++) f.ball({3 + 4 * dent + 0.0, 11.5}, {2.5, 3}, far(baked));
           f.block({17, 7}, {16, 6}, baked, 7).dot({3, 1}, baked[1], 28, 2);
           for (int row = 0; row < 2; row++)
               for (int hole = 0; hole < 5; hole++) f.dot({6.0 + 5 * hole + 2 * row, 5.0 + 4 * row}, baked[4], 1, 2);
           if (state > 0)
               f.stroke({{15, 1}, {17, 5}, {14, 8}, {18, 12}, {16, 15}}, Ink)
                   .stroke({{17, 5}, {23, 7}, {25, 11}}, baked[4]);
           if (state > 1)
               for (int bit = 0; bit < 14; bit++)
                   f.dot(Point(2 + among(30, bit, 0, 1), 1 + among(15, bit, 0, 2)), Colour{}, 2, 2);
       });

class BiscuitsForClouds : public Instance {
public:
    void room_start() override {
        // Only the sprite changes; the clouds still behave as they do elsewhere. It reaches those
        // that exist when the room starts, and one made later would keep its own picture.
        for (Instance& cloud : all(info<object744>)) cloud.sprite = &sprLastBiscuit;
    }
};
OBJECT(BiscuitsForClouds, Instance).no_sprite();

// Must stay below `after_look`: within a file statics are built from top to bottom, and the land
// is made from that look.
static const Land Nothing =
    dream_land("nothing at all", after_look).letter<object744>('c').behind<EmptySky, ClothTrick, LastCrumbs>();

ROOM(roomLevel_Illusion4, Nothing) {
    plan.map(R"(






                        c
                  c           c                             D
                                   c                       ###
            c                           c            c     ###
                                              c            ###
 P    c                                                    ###
###                                                        ###
###                                                        ###
)")
        .place<BiscuitsForClouds>(0, 0)
        .like(begin_with_juice);
}
