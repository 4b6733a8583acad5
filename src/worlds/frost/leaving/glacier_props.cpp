/*
 * Holds the props and the view of the glacier chase: spoons that throw runners, ice with points,
 * snow kicked up by feet, signs and scenery, the dark of a tunnel and the layers behind it all.
 * Most of it only draws. The spoon has the real machinery: a touch calls fling(), which works out
 * a flight to the spoon's aim and stores it in `rising`, and step() then imposes that flight on
 * the runner until he stops climbing. glacier_stuff and glacier_look colour the ground, and the
 * sky in GlacierView is drawn from the same look.
 */
#include "worlds/frost/leaving/glacier_props.h"

#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/scenery.h"
#include "worlds/picnic/chase/runner.h"
#include "worlds/picnic/chase/terrain.h"

// ---- Spoons

SPRITE(sprSpoon, {.width = 60, .height = 40, .origin = {16, 39}, .frames = 5, .body = {8, 33, 26, 39}},
       [](Figure& f, int frame) {
           // Frame 0 is the spoon at rest. A throw begins at frame 1, tipped furthest, and the
           // others bring it back until the animation wraps round to 0.
           constexpr double tilts[] = {9, -38, -24, -4, 14};
           f.group({.at = {36, 30}, .tilt = tilts[frame]}, [&] {
               f.limb({-10, 0}, {19, 0}, {1.4, 2.6}, Gold).ball({18, 0}, 2.6, Blood);
               f.form({{-31, -3, cusp}, {-8, -2, cusp}, {-13, 3}, {-20, 5}, {-28, 3}}, Gold)
                   .ball({-20, -2.5}, {10, 1.8}, Gold[1]);
           });
           f.block({36, 35.5}, {4.5, 3.5}, Bone, 7);
       });
OBJECT(Spoon, Instance).sprite(sprSpoon).depth(20).touches(&Spoon::fling);

void Spoon::fling(Runner& runner) {
    // He may still be touching the spoon in the frames after the throw; without this the flight
    // would begin anew each time.
    if (std::ranges::any_of(rising, [&](const Flight& flight) { return flight.runner.is(&runner); })) return;
    // The time is set by the distance at full speed, so the aim must lie ahead of the runner: at
    // the same x the division below would be by zero.
    const double frames = (aim.x - runner.x) / runner.vx_max;
    runner.vx = runner.vx_max;
    // If gravity is added before each move, n frames carry him n * vy + grav * n * (n + 1) / 2
    // down, and this is solved for vy. With a vx_max of 4 and a grav of 0.2, say, 160 pixels on
    // the level take 40 frames and need -0.2 * 41 / 2 = -4.1.
    rising.push_back({runner, (aim.y - runner.y) / frames - runner.grav * (frames + 1) / 2});
    frame = 1;
    animation_speed = 0.3;
    // Others can be thrown too, but only the player's throw is heard.
    if (runner.is<objPlayer_run>()) play(snd_spring);
}

// No key has a say on the way up: a jump, or the end of one, would cut the flight short.
void Spoon::step() {
    // Back at frame 0 the animation is halted until the next throw.
    if (frame < 1) frame = animation_speed = 0;
    // This must come before the loop, which uses each runner without asking whether he still
    // exists. At the top of the arc the flight is dropped and the runner's own gravity does the
    // rest.
    std::erase_if(rising, [](const Flight& flight) { return !flight.runner || flight.vy >= 0; });
    for (Flight& flight : rising) {
        flight.runner->vy = flight.vy;
        flight.runner->can_jump = 0;
        flight.vy += flight.runner->grav;
    }
}

// ---- Ice with points

static void draw_points(Figure& f, int frame, double longest) {
    // The middle point is drawn last and so stands in front. In each frame another one has the
    // full length and the other two 0.7 of it: 16, 11.2 and 11.2 for the teeth.
    for (int point : {0, 2, 1}) {
        const double x = 4 + 5.0 * point, tip = -longest * (point == frame % 3 ? 1 : 0.7);
        f.flat({{x - 3.4, 0}, {x, tip}, {x + 3.4, 0}}, Sea[2]).flat({{x - 3.4, 0}, {x, tip}, {x, 0}}, White);
        f.flat({{x - 1.4, tip + 6}, {x, tip - 1}, {x + 1.4, tip + 6}}, Blood[2]);
    }
}
SPRITE(sprIceTeeth, {.width = 18, .height = 20, .origin = {1, 3}, .frames = 3, .body = {4, 11, 14, 19}},
       [](Figure& f, int frame) {
           f.group({.at = {0, 19}}, [&] { draw_points(f, frame, 16); });
       });
SPRITE(sprIceFangs, {.width = 18, .height = 26, .origin = {1, 2}, .frames = 3, .body = {1, 2, 17, 16}},
       [](Figure& f, int frame) {
           f.group({.at = {18, 1}, .tilt = 180}, [&] { draw_points(f, frame, 22); });
       });

class IceTeeth : public objEnemy_run {
public:
    IceTeeth() { invincible = true; }
    // Chosen by position, so that teeth side by side need not look alike.
    void created() override { frame = among(3, whole(x), 0, 1); }
    // Deliberately empty: it keeps the end_step of objEnemy_run from running.
    void end_step() override {}
};
OBJECT(IceTeeth, objEnemy_run).sprite(sprIceTeeth);
KIND(IceFangs, IceTeeth, sprIceFangs, {});

class SnowSpray : public Instance {
public:
    void step() override {
        // The counter is shared and moves only for a runner who is on the ground and faster than
        // 1, so two of them running together raise a puff every second frame.
        for (const Runner& runner : all<Runner>())
            if (runner.ground && runner.vx > 1 && ++strides % 4 == 0)
                create_effect(runner.x - 5, runner.y - 2, sprDust, 0.4).depth = 30;
    }

private:
    int strides = 0;
};
OBJECT(SnowSpray, Instance).no_sprite();

// ---- Beside the road

static void signboard(Figure& f, const Ramp& paint) {
    f.limb({20, 24}, {20, 54}, 1.4, Wood).block({20, 16}, {18, 12}, Wood, 9).dot({4, 6}, paint[4], 32, 20);
    draw_snow_cap(f, {4, 3.5}, {36, 3.5}, 1.5);
}
static void spoon_on_a_sign(Figure& f) { f.ball({11, 22}, {5, 2.4}, Gold[1]).limb({15, 21.5}, {32, 21}, 0.9, Gold[1]); }
SPRITE(sprSpoonSign, standing(40, 52, 1), [](Figure& f, int) {
    signboard(f, Mint);
    spoon_on_a_sign(f);
    f.stroke({{15, 13}, {19, 17}, {27, 8}}, Mint[1], 2);
});
SPRITE(sprFangsSign, standing(40, 52, 1), [](Figure& f, int) {
    signboard(f, Blood);
    spoon_on_a_sign(f);
    for (int way : {-1, 1}) f.stroke({{21.0 - 5 * way, 8}, {21.0 + 5 * way, 17}}, White, 2);
});

// The police obey it.
SPRITE(sprSlowSign, standing(40, 52, 1), [](Picture& picture, int) {
    {
        // The inner block ends the Figure before the Canvas writes on the same picture.
        Figure f(picture);
        signboard(f, Gold);
        f.dot({4, 6}, Gold[1], 32, 20).dot({6, 8}, Ink, 28, 1).dot({6, 23}, Ink, 28, 1);
    }
    Canvas(picture).text("SLOW", 20, 16, {.font = &fontButtons, .colour = Ink, .across = 0.5, .down = 0.5});
});

// It was on its way to lunch as well.
SPRITE(sprMammothInIce, standing(132, 84, 1), [](Figure& f, int) {
    constexpr Ramp fur{0x6c84b8, 0x506ca8, 0x3c5490, 0x2c4078}, ivory{0xc8e8f4, 0xa0cce4, 0x80acd4, 0x608cc0};
    // Drawn from back to front: the far legs and the tail, the body over them, then the near legs
    // and the head.
    for (double x : {38, 78}) f.limb({x, 54}, {x + 5, 77}, 7, far(fur));
    f.strand({{16, 36}, {8, 42}, {6, 54}}, {2.5, 1}, fur);
    f.form({{14, 44},
            {24, 24},
            {50, 16},
            {70, 8},
            {86, 20},
            {86, 58},
            {70, 64, cusp},
            {62, 59},
            {54, 66, cusp},
            {44, 60},
            {34, 66, cusp},
            {18, 60}},
           fur);
    for (double x : {26, 68}) f.strand({{x, 50}, {x - 1, 64}, {x - 3, 77}}, 7.5, fur, {.root = {x, 46}, .joint = 12});
    for (double x = 28; x < 70; x += 9) f.fold({{x, 34}, {x - 3, 44}, {x - 2, 54}}, 1.5);
    f.form({{76, 20}, {88, 6}, {100, 12}, {104, 32}, {96, 46}, {80, 42}}, fur);
    f.strand({{99, 34}, {107, 42}, {118, 36}, {119, 22}}, {6, 2.4}, fur, {.root = {99, 34}});
    f.form({{72, 20}, {83, 19}, {85, 32}, {77, 42}, {70, 32}}, far(fur));
    f.strand({{93, 42}, {100, 56}, {116, 58}, {127, 46}}, {3.4, 0.8}, ivory);
    f.eye({95, 25}, {3, 2.6}, {.skin = fur, .iris = Sea[4], .look = {0.8, -0.4}});
    f.flat({{115, 13}, {123, 13}, {119, 25}}, frosted(Gold, 0.5)[2]).ball({119, 10}, 5, frosted(Pink, 0.4));
    f.outline(Colour{});
});

// What holds up a bridge six tiles long, from the middle of its underside.
SPRITE(sprIceArch, {.width = 128, .height = 200, .origin = {64, 4}}, [](Picture& picture, int) {
    constexpr Colour ice[] = {0xa8c4e4, 0x7498cc, 0x4c6cac, 0x344c88};
    for (int y = 0; y < picture.height; y++) {
        // Half the width: 59 under the bridge, narrowing quickly to about 19 some 70 rows down,
        // then widening slowly to 25 at the foot.
        const double half = 13 + 46 * std::exp(-y / 20.0) + y / 16.0;
        for (int x = whole(64 - half); x < 64 + half; x++) {
            // The limit of 2.99 keeps the whole part at 2 or less, so that with the dither's extra
            // 1 the index never passes the last of the four colours.
            const double tone =
                std::clamp(1.6 + 1.6 * (x - 64) / half + 0.5 * wave(x * 30 / half + y / 9.0, 13), 0.0, 2.99);
            // Solid down to row 140; below that more and more pixels are left out, and the foot
            // fades away.
            if (dithers(x, y, (200 - y) / 60.0))
                picture.set(x, y, ice[static_cast<int>(tone) + dithers(x, y, tone - std::floor(tone))]);
        }
    }
});

class TunnelDark : public Instance {
public:
    void draw(Canvas& canvas) override {
        const Box seen = canvas.view();
        // Strips 6 pixels wide, each 0.03 darker than the one before: black is reached after 34 of
        // them, about 204 pixels in.
        for (double left = x, share = 0; left < seen.right; left += 6, share += 0.03)
            canvas.box({left, seen.top, left + 6, seen.bottom}, black, share);
    }
};
OBJECT(TunnelDark, Instance).no_sprite().depth(-50);

// ---- The view: the night is five minutes older

constinit const Stuff glacier_stuff{
    .weave =
        [](Grain& grain) {
            for (int y = 0; y < Grain::size; ++y)
                for (int x = 0; x < Grain::size; ++x) {  // in columns, as it breaks
                    // Adding the size keeps the sum from going negative where the wobble does, as
                    // a negative remainder would spoil the tests below.
                    const int across = x + whole(7 * swell(x, y, 32, 64, 3)) + Grain::size, column = across / 16 % 16;
                    const int down = (y + among(64, column, 0, 2) + across % 16 / 2) % 64;
                    const bool crack = across % 16 == 15 || down == 63, edge = across % 16 == 0 || down == 0;
                    // Cracks win over lit edges. Between them the light falls from left to right
                    // and from top to bottom, from 178 at most to about 105.
                    grain.light(x, y, crack ? 60 : edge ? 215 : 178 - 3 * (across % 16) - down / 2);
                }
        },
    .bright = 30,
    .fade = 14,
    .darkest = 80,
    .fringe = {"1233210123443210", "2344321001221012", "0122101234321001", "3210012321012343"},
    .roots = {"0020500003000100", "0300000060200000", "0004020000000300", "1000003005020000"},
    .roots_of_lip = true,
    .rounding = 4,
    .rough = 1,
    .tallest_hollow = 6};

// Constant-initialised, like glacier_stuff, so both are ready before the land in glacier.cpp is
// built from them at start-up.
constinit const WorldLook glacier_look{.sky = {0x0c1030, 0x141c44, 0x24386c, 0x3c5c94},
                                       .hills = {0x4c6ca4, 0x2c4478, 0x203464},
                                       .lip = {0xffffff, 0xd4eef8, 0x9cc8e4, 0x6a98c4},
                                       .soil = {0x98dce8, 0x58a8d4, 0x3c70b4, 0x2c4488},
                                       .accent = 0xa8dcea,
                                       .stuff = &glacier_stuff,
                                       .stars = 60};

constexpr Sprite::Shape band{.width = 352, .height = 150};
SPRITE(sprPeaksByNight, band, [](Scenery& s, int) {
    draw_range(s, {{250, 0}, {84, 18}, {166, 44}, {338, 40}}, {0x2c4478, 0x2c4478, 0x6c8cc0, 0x203464, White});
});
SPRITE(sprValleyMist, band, [](Scenery& s, int) {
    s.bank(12, 12, {.hill = 0x34508c, .nearer = 0x284074, .lit = 0x5478ac, .shade = 0x284074, .lamp = White}, 3);
});
SPRITE(sprWoodedFoothills, band, [](Scenery& s, int) {
    constexpr Colour wood = 0x1c2c5c;
    s.hills({.top = 44, .swing = 18, .phase = 0.2}, wood, 0x141c44);
    for (int x = 0; x < 352; x += 6) {
        const double foot = s.ridge(x) + 3, tall = 12 + among(12, x, 0, 4);
        // The light sliver on the left is laid over the dark tree, so it must follow it.
        s.flat({{x + 0.0, foot - tall}, {x + 4.5, foot}, {x - 4.5, foot}}, wood);
        s.flat({{x + 0.0, foot - tall}, {x + 0.5, foot - tall / 2}, {x - 2.5, foot - tall / 2}}, 0x4c6ca4);
    }
});

// The lower he comes, the higher the land rises round him.
class GlacierView : public Instance {
public:
    void draw(Canvas& canvas) override {
        const Box seen = canvas.view();
        // 0 at the top of the room and 1 at its bottom. The room must be taller than the view, or
        // this divides by zero.
        const double down = seen.top / (room.height - seen.height());
        // From far to near. A share near 1 moves almost with the view and so seems distant. `rise`
        // is how far a layer climbs on the way down: the foothills go from 190 to 80.
        const struct {
            const Sprite& picture;
            double share, top, rise;
        } layers[] = {
            {sprPeaksByNight, 0.95, 78, 50}, {sprValleyMist, 0.85, 156, 56}, {sprWoodedFoothills, 0.65, 190, 110}};
        canvas.picture(sky, seen.left, seen.top);
        for (const auto& layer : layers)
            canvas.tiled(layer.picture.frame(0), seen.left * layer.share, seen.top + layer.top - layer.rise * down, {},
                         false);
    }

private:
    // Drawn once with the instance, not again in every frame.
    const Picture sky = draw_sky(glacier_look);
};
OBJECT(GlacierView, Instance).no_sprite().depth(1000);
