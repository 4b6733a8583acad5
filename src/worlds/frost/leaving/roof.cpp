// The palace roof, above the clouds. There are no stairs; the only way down is the one that the rain takes.
#include "art/brush.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "effects/effects.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "player/contacts.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"
#include "worlds/frost/palace.h"
#include "worlds/frost/scenery.h"

class objPlayer1;

namespace {

// Counted from his last touch of the funnel to the change of room; the funnel shakes during the
// first half of it.
constexpr int frames_in_the_funnel = 150;
// In room pixels. The hung inside, the front that objicefall draws and the dust are all placed
// from this one point, so they move together; the gap in the map below has to be moved by hand.
constexpr Point rim{952, 160};

// Tiled with saucers, each with its blue ring.
void weave_saucers(Grain& grain) {
    // Saucers stand 16 pixels apart in courses of 8, and odd courses are shifted by half a saucer.
    // The upper course is tried first, so its saucers lap over those below. At (0, 8) the upper
    // one is 9.6 pixels away and is skipped, and the pixel's own course, 2.1 away, paints 150. In
    // the top 8 rows the upper course is -1, which has its lowest bit set and is shifted like any
    // odd one.
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x)
            for (int course : {y / 8 - 1, y / 8}) {
                const double out = std::hypot((x + 8 * (course & 1)) % 16 - 7.5, y - 8 * course - 2);
                // Only the upper course may decline. The pixel's own course paints at whatever
                // distance, so no pixel is left without a tone.
                if (out > 8.6 && course != y / 8) continue;
                grain.light(x, y, out > 7.6 ? 20 : out > 5.6 ? 205 : out > 4.4 ? 80 : 150);
                break;
            }
}
const Stuff saucer_stuff{.weave = weave_saucers,
                         .bright = 10,
                         .fade = 12,
                         .darkest = 80,
                         .fringe = {"0123210012100110", "1210012332100010", "0012100001232100", "2100123210001221"},
                         .rounding = 2,
                         .rough = 0,
                         .built = true,
                         .soil = Ramp{0xb4c4e8, 0x849cd0, 0x5068b0, 0x2c3c80}};

// The sky and the land both take this one look, so a change here recolours the two together.
const WorldLook moonlit = frost_under({0x0c1030, 0x1c2458, 0x34488c, 0x7888c0}, 160).made_of(saucer_stuff);

// The size serves for both measures of the bank and the lit colour doubles as the lamp's, so a sea
// is settled by three colours, a size and a seed.
void clouds(Scenery& s, Colour lit, Colour body, Colour below, double size, double seed) {
    s.bank(size, size, {.hill = body, .nearer = below, .lit = lit, .shade = below, .lamp = lit}, seed);
}

}

// From up here one can see that it is a cheese, and that somebody has been at it.
SPRITE(sprNearMoon, {.width = 128, .height = 128, .origin = {64, 64}, .frames = 1}, [](Picture& picture, int) {
    constexpr Colour rind[] = {0xfff8dc, 0xe8e4cc, 0xc0c4c8, 0x909cc0};
    constexpr brush::Puff holes[] = {{{46, 44}, 8}, {{72, 66}, 11}, {{42, 78}, 6}, {{66, 34}, 4},
                                     {{60, 94}, 5}, {{30, 60}, 3},  {{92, 84}, 5}, {{52, 60}, 2}};
    constexpr brush::Puff bite[] = {{{92, 27}, 10}, {{97, 41}, 10}, {{108, 50}, 10}, {{106, 34}, 12}};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const Point here(x + 0.5, y + 0.5);
            const double out = distance(here, {64, 64});
            // Measured from a point up and to the left of the middle, so the light falls from
            // there: 0 within 34 pixels of it, about 0.84 at the lower right edge, 62 pixels away.
            // Values below 0 are clamped when the pixel is painted.
            double shade = (distance(here, {52, 50}) - 34) / 34;
            // A hole is tested twice, the second time moved 2 pixels right and down. What lies in
            // the first circle but outside the second is a crescent at the upper left, and takes
            // the darkest tone; the rest of the hole is half dark.
            for (auto [middle, size] : holes)
                if (distance(here, middle) < size) shade = distance(here, middle + Point{2, 2}) > size ? 1 : 0.5;
            auto bitten = [&](const brush::Puff& tooth) { return distance(here, tooth.middle) < tooth.size; };
            // The bite is made by leaving the rind out, so its pixels fall through to the halo.
            // That has full strength up to 46 pixels from the middle, where (62 - 46) / 16 is 1,
            // and is gone at 62, just inside the edge of the picture.
            if (out < 44 && std::ranges::none_of(bite, bitten))
                picture.at(x, y) = brush::shade(rind, std::clamp(shade, 0.0, 1.0), x, y);
            else if (dithers(x, y, (62 - out) / 16))
                picture.at(x, y) = Colour::with_opacity(0x7888c0, 50);
        }
});
SKY(SkyAboveTheClouds, moonlit, &sprNearMoon, {214, 62});
SPRITE(sprSummitsInCloud, whole_layer, [](Scenery& s, int) {
    draw_range(s, {{70, 0}, {134, 26}, {318, 20}}, {0x4c5ca0, 0x4c5ca0, 0x8494c8, 0x34448c, White});
});
SPRITE(sprFarCloudSea, whole_layer, [](Scenery& s, int) { clouds(s, 0xd0dcf4, 0xa0b0dc, 0x8494c8, 9, 2); });
SPRITE(sprNearCloudSea, whole_layer, [](Scenery& s, int) { clouds(s, 0xa8b8e0, 0x7484c0, 0x5868a8, 16, 5); });
BACKDROP_LAYER(SummitsInCloud, sprSummitsInCloud, 0.94, 84);
BACKDROP_LAYER(FarCloudSea, sprFarCloudSea, 0.85, 122, -0.05);
BACKDROP_LAYER(NearCloudSea, sprNearCloudSea, 0.6, 140, -0.15);
SPECKS(Spindrift, {.colour = white, .shape = Drifting::streak, .count = 22, .speed = {2.2, 0.15}, .opacity = 0.6});

// The wind has only ever blown one way.
SPRITE(sprWhiskVane, standing(56, 70, 4), [](Figure& f, int pose) {
    constexpr Ramp gilt = frosted(Gold, 0.3), wire = frosted(Steel);
    f.limb({26, 70}, {26, 14}, {2, 1}, gilt).ball({26, 52}, 4, gilt).limb({15, 38}, {37, 38}, 0.8, gilt);
    f.ball({14, 38}, 2, gilt).ball({38, 38}, 2, gilt);
    // Drawn from the top of the mast, so the whisk turns about it. One swing takes four poses, as
    // many as the sprite has, and so joins up when it loops; change the two numbers together.
    f.group({.at = {26, 14}, .tilt = 4 * wave(pose, 4)}, [&] {
        // The wires are closed loops that share both ends. The outer one bulges 6 pixels to either
        // side, the inner one 2.4.
        for (double wide : {3.0, 7.5})
            f.line({{3, 0}, {14, -wide * 0.8}, {23, -wide * 0.8}, {27, 0}, {23, wide * 0.8}, {14, wide * 0.8}, {3, 0}},
                   wire[wide > 5 ? 1 : 2]);
        f.limb({-20, 0}, {3, 0}, {2.6, 1.6}, gilt);
        draw_icicles(f, {-21, 2}, 16, 9);
    });
    f.outline(Colour{});
});
MOVES(sprWhiskVane, {.poses = 4, .pace = 9});

// Somebody up in the tower has left a light on.
SPRITE(sprTowerWindow, standing(40, 66, 1), [](Figure& f, int) {
    constexpr Ramp gilt = frosted(Gold, 0.3);
    // A disc with a rectangle of the same width under it makes the arch: radius 16 about x = 20
    // spans 4 to 36, as do the 32 pixels from 4. The pane repeats this 3 pixels further in.
    f.ball({20, 20}, 16, far(Sea)[3], 0).dot({4, 20}, far(Sea)[3], 32, 32);
    f.ball({20, 20}, 13, Gold[1], 0).dot({7, 20}, Gold[1], 26, 32).dot({7, 40}, Gold[2], 26, 12);
    for (double x : {13.5, 20.0, 26.5}) f.limb({x, 30}, {x, 14}, {1.3, 0.7}, Gold[4]);  // the bars are a fork
    f.limb({{13.5, 30}, {20, 35}, {26.5, 30}}, 1.5, Gold[4]).limb({20, 32}, {20, 52}, 1.6, Gold[4]);
    f.limb({3, 53}, {37, 53}, 2, gilt);
    draw_snow_cap(f, {3, 51}, {37, 51}, 1.4);
    draw_icicles(f, {3, 55}, 34, 11);
    f.outline(Colour{});
});
KIND(TowerWindow, Instance, sprTowerWindow, {}).depth(190);

// Frame 0 is its inside, frame 1 what he disappears behind.
SPRITE(sprRainFunnel, {.width = 160, .height = 92, .origin = {72, 14}, .frames = 2}, [](Figure& f, int front) {
    // This is also the sprite's origin, so in both frames (0, 0) is the middle of the rim and the
    // front fits over the inside.
    f.group({.at = {72, 14}}, [&] {
        if (!front) {
            f.ring({70, -2}, {8, 5}, copper[2]).ring({70, -2}, {7, 4}, copper[1]);
            f.ball({0, 0}, {64, 11}, copper[1]).ball({0, 0}, {61, 8.5}, copper[3]).ball({3, 2}, {54, 7.5}, copper[4]);
            // The dark reaches down to 14, past the front lip at 10; frame 1, drawn over it, hides
            // the surplus.
            f.ball({0, 7}, {32, 7}, Ink);
            draw_snow_cap(f, {-40, -9}, {-6, -11}, 1.6);
            return;
        }
        // Each strip follows the front half of the rim's ellipse and then narrows to the spout.
        // The edge at 0.5 runs from (31.5, 8.7) through (30.5, 20.7) and (5.5, 60) to (4.5, 78).
        auto cone = [&](double from, double to, int tone) {  // a strip of it, from -1 on the left to 1
            auto lip = [](double at) { return Point{63 * at, 10 * std::sqrt(1 - at * at)}; };
            f.flat({lip(from),
                    lip((from + to) / 2),
                    lip(to),
                    lip(to) + Point{-2 * to, 12},
                    {11 * to, 60},
                    {9 * to, 78},
                    {9 * from, 78},
                    {11 * from, 60},
                    lip(from) + Point{-2 * from, 12}},
                   copper[tone]);
        };
        constexpr int tones[] = {3, 2, 1, 1, 2, 1, 2, 2, 2, 3, 3, 3, 4, 4, 4, 3};
        // Eighths are exact in a double, so neighbouring strips share their edges and the last one
        // ends at exactly 1. A hair more would put a negative number under the square root in lip.
        for (int strip = 0; strip < 16; strip++) cone(strip / 8.0 - 1, strip / 8.0 - 0.875, tones[strip]);
        f.line({{-61, 12}, {-36, 20}, {0, 22}, {36, 20}, {61, 12}}, copper[4]).limb({-12, 60}, {12, 60}, 2, far(Steel));
        // Ten rivets, from -54 to 54. They rise towards the sides as the rim does: the outer ones
        // sit at 11, the middle ones at 16.
        for (double x = -54; x < 55; x += 12) f.dot({x, 16 - x * x / 600}, Cream).dot({x, 17 - x * x / 600}, copper[4]);
        f.strand({{-63, 0}, {-36, 8}, {0, 10}, {36, 8}, {63, 0}}, 2.2, {White, old_snow[1], old_snow[2], old_snow[3]});
        draw_icicles(f, {-50, 8}, 20, 13, 1);
        draw_icicles(f, {26, 10}, 16, 10, 2);
    });
});

// Touching him starts alarm 0, and when that runs out the room changes. The drawing reads the same
// alarm for its shaking, so there is no other state to keep in step.
class objicefall : public Instance {
public:
    void catch_him() {
        // A negative alarm is not running, so the sound and the three puffs come once per fall,
        // however often the touch is reported.
        if (alarm[0] < 0) {
            play(snd_fallingdown);
            for (int side = -1; side <= 1; side++) dust_puff(rim.x + 24 * side, rim.y, sprDust, 10);
        }
        // Each call winds the alarm up again, so the wait is counted from the last touch and not
        // from the first.
        alarm[0] = frames_in_the_funnel;
    }
    void alarm0() override { go_to(roomLevel_FBWB_end); }
    void draw(Canvas& canvas) override {  // it swallows
        // Positive for the first 75 frames only. The shaking starts 75 / 30 = 2.5 pixels wide and
        // dies away to nothing at half time; with the alarm idle this is negative and the funnel
        // stands still.
        const int left = std::as_const(alarm)[0] - frames_in_the_funnel / 2;
        canvas.sprite(*sprite, 1, x + (left > 0 ? left / 30.0 * wave(left, 10) : 0), y);
    }
};
// The box starts 37 pixels below the rim and is narrower than the mouth, so he has to be well
// inside before he is caught. The depth puts the front of the funnel before him.
OBJECT(objicefall, Instance)
    .sprite(sprRainFunnel)
    .box(-40, 37, 40, 80)
    .depth(-300)
    .touches<objPlayer1>(&objicefall::catch_him);
HE_MEETS(objicefall, him_alone, waits);

static const Land Roof = frost_land("the palace roof", moonlit, {&snowy_plank_stuff})
                             .behind<SkyAboveTheClouds, SummitsInCloud, FarCloudSea, NearCloudSea, Spindrift>();

// The one gap through the full depth of the floor is the five blank columns near the right,
// between walls of 6; the funnel belongs over it.
ROOM(roomLevel_FBWB_endJumpOff, Roof) {
    plan.map(R"(
                                                                 66666
                                                                 66666
                                                                 66666
                                                                 66666
                                                                 66666
                                                                 66666
                                                                 66666
                                           /#######---           66666
                /#####\                   /########              66666
               /#######\      66         /#########              66666
    P         /#########\     66        /##########     6     66666666
################################5555555#################6     66666666
########################################################6     66666666
########################################################6     66666666
)")
        .like(any_level);
    keep_in_view(plan);
    landmark(plan, sprGardenCutlery, 35.5, 11.5);
    hang(plan, sprTeacupDome, 9, 11);
    hang(plan, sprWhiskVane, 19.5, 8);
    hang(plan, sprCutleryColumn, 45, 7, 0);
    hang(plan, sprCutleryColumn, 50, 7, 2);
    hang(plan, sprIcicles, 52.5, 7.3);
    // Hanging counts in tiles and placing in pixels, hence the division here and the plain rim
    // further down. This picture gives the inside; objicefall adds the front.
    hang(plan, sprRainFunnel, rim.x / tile_size, rim.y / tile_size);
    decorate(plan, {{sprIceCrystals, 1.2}, {sprIceCrystals, 27, 1}, {sprPennant, 31}, {sprPennant, 47.5, 1}});

    plan.place<TowerWindow>(1082, 112).place<objicefall>(rim.x, rim.y).entry([] {
        global.frostbitelocationdisplay = true;
        global.cantpause = false;
        stop(snd_heartbeat);
        loop(snd_windblow);
        global.head_yellowboss_helper_spawned = false;
    });
}
