// The bridge in the storm. An airship has fouled its cables, and the passengers are getting off, so there is no way
// back. Whoever falls on the further half lands on the river and climbs up again among them. At the end he races a
// sushi to the podium. It gets no further than the ditch before it, and never stands in the door.
#include "art/remains.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "physics/platforms.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"

// Builds the bridge room and the behaviour of its breaking deck. The letter r in the map becomes a
// RottenIce slab, which bears the player for a while, falls, breaks on what it meets and, once far
// below the room, is put back at its start to fade in. BareCables reads the starting places of
// those slabs and hangs them from curves that it computes, while the two stretches whose deck is
// whole get their cable as a sprite. The curves, the cable sprites and the pylons share their end
// points, so they must be moved together.
class objActivation_FBWB2;
class objPlayer;
class objRunningSushi;
class objgenoblock;

constexpr int freezes_over_in = 40;  // frames

namespace {
constexpr Ramp iron{0xd88878, 0xa85c60, 0x784454, 0x4c3448}, canvas_skin{0xa8b4b4, 0x8898a4, 0x687c90, 0x4c5c74};

// The last argument is where the fort's sky hands on its stars. Here it is 0.
const WorldLook storm_look = frost_under({0x1c2434, 0x34465c, 0x5c7488, 0x9cb4b8}, 0);

void weave_granite(Grain& grain) { lay_bricks(grain, {11, 14, 24, 124, 22, 44, 34, true}); }
const Stuff granite_stuff = under_snow(masonry(weave_granite, {0xa4acb8, 0x747c94, 0x505870, 0x30364c}));

// Makes the five colours of a bank out of three: lit also serves as the lamp, and below also as
// the nearer hill. Both squalls use it and differ in colours, size and seed.
void cloud_bank(Scenery& s, Colour lit, Colour body, Colour below, double size, double seed) {
    s.bank(size, size, {.hill = body, .nearer = below, .lit = lit, .shade = below, .lamp = lit}, seed);
}
}

// ---- The weather

SKY(StormSky, storm_look);
SPRITE(sprScud, whole_layer, [](Scenery& s, int) {
    // Remainders stand in for chance, so the picture is the same each time: the first three clouds
    // lie at heights 8, 31 and 54, with sizes 44, 61 and 48.
    for (int i = 0; i < 9; i++)
        s.cloud({i * 79.0, 8.0 + i * 23 % 56}, 44 + i * 17 % 30, 4 + i % 3, i % 2 ? 0x44586c : 0x2c3a50);
});
SPRITE(sprFarSquall, whole_layer, [](Scenery& s, int) { cloud_bank(s, 0x8ca4b4, 0x647c94, 0x506884, 15, 1); });
SPRITE(sprNearSquall, whole_layer, [](Scenery& s, int) { cloud_bank(s, 0x58708c, 0x3c5070, 0x2c3c5c, 12, 4); });
BACKDROP_LAYER(Scud, sprScud, 0.5, 14, -1.1);
BACKDROP_LAYER(FarSquall, sprFarSquall, 0.4, 134, -0.25);
BACKDROP_LAYER(NearSquall, sprNearSquall, 0.2, 172, -0.6);
SPECKS(Sleet,
       {.colour = white, .shape = Drifting::streak, .count = 70, .speed = {-4.5, 1.1}, .wanders = 10, .opacity = 1});

// ---- The bridge

SPRITE(sprBridgePylon, standing(40, 80, 1), [](Figure& f, int) {
    // Four bays, each 16 tall. The half width grows by 1.6 per bay, so a diagonal ends just where
    // the next crossbar does: 7.4 at height 14 and 9 at height 30. A new bay height needs a new
    // 1.6.
    for (double y = 14; y < 76; y += 16) {
        const double half = 6 + y / 10;
        for (double side : {-1, 1}) f.limb({20 - side * half, y}, {20 + side * (half + 1.6), y + 16}, 0.8, far(iron));
        f.limb({20 - half, y}, {20 + half, y}, 1, iron);
    }
    // The legs go over the bracing and hide the ends of its bars.
    for (double side : {-1, 1}) f.limb({20 + 7 * side, 10}, {20 + 14 * side, 82}, 2, iron);
    f.block({20, 10}, {11, 3}, iron, 8).ball({20, 3.5}, 2.5, Gold[1]);
    draw_snow_cap(f, {10, 7}, {30, 7});
    draw_icicles(f, {12, 13}, 16, 8);
    f.outline(Colour{});
});

// From the top of one pylon to that of the next.
static void draw_cable(Picture& p, int) {
    for (int x = 0; x < p.width; x++) {
        // A parabola that is 0 at both ends and 70 in the middle, the same curve as a Span with a
        // sag of 70. The 2.0 keeps the division out of whole numbers.
        const int y = whole(70 * (1 - std::pow(2.0 * x / p.width - 1, 2)));
        // The hangers run from the cable to the bottom of the picture. They are set before the
        // three rows of the cable, which then cover their upper ends.
        for (int down = y; x % 16 == 8 && down < p.height; down++) p.set(x, down, iron[4]);
        // Ice below every third column, starting at y + 3 because the cable itself fills y to y +
        // 2.
        for (int down = 0; down < among(6, x, 0, 4) && x % 3 == 0; down++) p.set(x, y + 3 + down, old_snow[3]);
        p.set(x, y, old_snow[2]);
        p.set(x, y + 1, iron[2]);
        p.set(x, y + 2, iron[3]);
    }
}
// The widths are the distances between pylons: 18 tiles here, from column 28 to 46, and 22 for the
// long one, from 126 to 148.
SPRITE(sprShortCable, {.width = 288, .height = 104}, [](Picture& p, int frame) { draw_cable(p, frame); });
SPRITE(sprLongCable, {.width = 352, .height = 104}, [](Picture& p, int frame) { draw_cable(p, frame); });

SPRITE(sprAirship, {.width = 210, .height = 112, .origin = {105, 56}}, [](Figure& f, int) {
    constexpr Ramp stripe{0x78a0a0, 0x588488, 0x446874, 0x344c5c}, wicker = frosted(Wood, 0.4);
    // The loose ropes are outside the group, so they hang straight down while the ship itself is
    // tilted.
    f.line({{196, 54}, {200, 84}, {192, 112}}, iron[4]).line({{92, 92}, {84, 102}, {70, 111}}, wicker[2]);
    f.group({.at = {108, 42}, .tilt = -7}, [&] {
        for (double up : {-1, 1})
            f.form({{-58, 14 * up, cusp}, {-84, 29 * up}, {-100, 27 * up, cusp}, {-92, 3 * up, cusp}}, stripe,
                   {.puff = 0.3});
        for (double x : {-26, -8, 12, 32}) f.stroke({{x * 1.4, 22}, {x, 42}}, iron[4]);
        f.part([&] {
            f.form({{-94, 0, cusp}, {-56, -23}, {10, -31}, {68, -22}, {92, 0}, {68, 22}, {10, 30}, {-56, 22}},
                   canvas_skin);
            // The bands reach to 34 above and below, past the skin at -31 and 30, so that they
            // leave no bare rim.
            for (double x : {-52, -8, 36})
                f.patch(
                    {{x, -34, cusp}, {x + 18, -34, cusp}, {x + 25, 0}, {x + 18, 34, cusp}, {x, 34, cusp}, {x + 7, 0}},
                    stripe);
            // The seams are 15 apart in the middle but less than 4 apart at the ends, which makes
            // the hull look round.
            for (double y : {-15, 0, 15}) f.fold({{-84, y / 4}, {5, y + 1}, {88, y / 4}}, 1);
            f.patch({{66, -12, cusp}, {77, -10, cusp}, {76, 1, cusp}, {65, -1, cusp}}, frosted(Gold, 0.55));
            f.patch(
                {{-70, -22}, {10, -38}, {76, -24}, {56, -19}, {40, -23}, {22, -20}, {0, -24}, {-24, -19}, {-44, -21}},
                old_snow);
        });
        f.form({{-32, 39, cusp}, {42, 39, cusp}, {30, 54}, {-24, 54}}, wicker, {.puff = 0.5});
        for (double x = -20; x < 30; x += 11) f.ball({x, 46}, 3.2, wicker[4]).ball({x, 46}, 2.2, Gold[1]);
        f.limb({-32, 45}, {-39, 45}, 1.2, iron).limb({-41, 36}, {-38, 54}, 1.5, canvas_skin);
    });
    f.outline(Colour{});
});

// Somebody's stocking shows the wind.
SPRITE(sprWindsock, standing(56, 40, 4), [](Figure& f, int pose) {
    f.limb({28, 40}, {28, 3}, 0.8, iron);
    // The swing grows by 0.4 with each ring, so the one at the pole keeps still and the last moves
    // by 1.6 times the wave. Using i as the phase sends the ripple along the sock, and the rings
    // shrink from 4 to 2.6 on the way.
    for (int i = 0; i < 5; i++)
        f.block({24.0 - 4 * i, 7 + i * 0.4 * wave(pose, 4, i)}, {2.6, 4 - 0.35 * i},
                i % 2 ? old_snow : frosted(Ember, 0.1), 4);
    f.limb({6, 7 + 2 * wave(pose, 4, 5)}, {4, 12 + 2 * wave(pose, 4, 6)}, 2.2, old_snow).outline(Colour{});
});
MOVES(sprWindsock, {.poses = 4, .pace = 4});

SPRITE(sprLandingLamp, standing(10, 12, 4), [](Figure& f, int pose) {
    // Lit in the first two poses and dark in the other two, so it blinks evenly.
    f.ball({5, 5}, {3, 4}, pose < 2 ? Ramp{Cream, Gold[1], Gold[1], Gold[2]} : far(frosted(Gold, 0.4)));
    f.dot({1, 7}, iron[2], 8, 2).dot({3, 9}, iron[3], 4, 3).outline(Colour{});
});
MOVES(sprLandingLamp, {.poses = 4, .pace = 14});

SPRITE(sprLostLuggage, standing(30, 22), [](Figure& f, int variant) {
    auto trunk = [&](Point middle, Radius size, const Ramp& hide) {
        f.part([&] { f.block(middle, size, hide, 7); }, {.shadow = 1});
        for (double side : {-0.6, 0.6})
            f.dot(middle + Point{side * size.first, -size.second}, hide[4], 1, whole(2 * size.second));
        f.dot(middle - Point{2, 1}, Cream, 3, 2);
    };
    trunk({14, 17}, {11, 5}, frosted(variant == 1 ? Mint : Earth));
    // The lower trunk has its lid at 17 - 5 = 12 and the upper one its bottom at 8 + 4 = 12, so
    // they touch. Variant 0 is a single trunk, and the others shift the upper one by 2 more pixels
    // each.
    if (variant) trunk({13.0 + 2 * variant, 8}, {7, 4}, frosted(variant == 1 ? Gold : Lilac));
    f.outline(Colour{});
});

// The race has a podium. Third place is taken.
SPRITE(sprPlace, {.width = 10, .height = 11, .origin = {5, 0}, .frames = 3}, [](Figure& f, int place) {
    if (place == 0) f.stroke({{2, 3}, {5, 1}, {5, 9}}, Gold[2], 2);
    if (place == 1) f.stroke({{1, 1}, {5, 1}, {5, 3}, {1, 6}, {6, 6}}, Gold[3], 2);
    if (place == 2) f.stroke({{1, 1}, {5, 1}, {3, 3}, {5, 4}, {5, 6}, {1, 6}}, Gold[3], 2);
});

// A piece of the deck that bears him for half a second. The sleet builds it again, so nobody is cut off.
SPRITE(sprRottenIce, {.width = 34, .height = 18, .origin = {1, 1}, .frames = 2, .body = {1, 1, 33, 9}},
       [](Figure& f, int frame) {
           for (double x : {6, 13, 21, 28}) f.flat({{x - 3, 8}, {x + 3, 8}, {x, 12.0 + whole(x) % 5}}, ice[3]);
           f.block({17, 5}, {16, 4}, {ice[2], ice[2], ice[3], ice[4]}, 9).dot({2, 1}, White, 30, 2);
           f.stroke({{10, 1}, {12, 4}, {9, 8}}, Sea[4]).stroke({{23, 1}, {21, 5}, {24, 8}}, Sea[4]);
           if (frame) f.stroke({{3, 4}, {12, 4}, {16, 7}, {21, 5}, {30, 3}}, Ink);
       });
SPRITE(sprRottenPiece, fragment_shape, fragments([](Figure& f) { f.block({0, 0}, {12, 6}, ice, 3); }, ice));

// A slab goes from held to falling to out of sight and back to held. The base class does the
// crumbling and the falling, and this one adds the breaking, the return and the fading in. The
// same object is used again each time, so start remains valid for BareCables.
class RottenIce : public CrumblingPlatform {
public:
    // end_step picks the frame from the damage, so the sprite must not run through its frames by
    // itself.
    RottenIce() { animation_speed = 0; }
    bool stood_on() const override { return meets<objPlayer>(x, y - 1); }
    void end_step() override {
        const bool held = !falling;
        // Looks one step ahead, before the base class moves the slab, so it breaks at the surface
        // that it is about to hit.
        if (falling && check_collision(0, vsp + grav)) shatter();
        const bool sinks = vsp >= 1;
        // Read after a possible shatter, which changes y. Read earlier, it would hold a height
        // that the slab has already left.
        const double height = y;
        CrumblingPlatform::end_step();
        if (sinks && y == height) shatter();  // on spikes, or somebody down there
        // held was noted before the base class ran, so the sound comes once, in the step in which
        // the slab lets go.
        if (held && falling) play(snd_snowballhit);
        frame = hp < max_hp;
        // Adds 1/40 a step, so a slab that has come back shows at a quarter after 10 steps and
        // fully after 40. It has to stand before the return below, or a held slab would never fade
        // in.
        opacity = std::min(1.0, opacity + 1.0 / freezes_over_in);
        // Falling on to twice the room's height is what delays the return. If the player is in the
        // old place by then, the slab waits below until he has left it, so it never forms around
        // him.
        if (y < 2 * room.height || meets<objPlayer>(start.x, start.y)) return;
        // Everything that the fall has changed is put back together. The frame still shows the
        // crack in this step, but the opacity of 0 hides that, and the next step corrects it.
        y = start.y;
        vsp = cy = opacity = 0;
        hp = max_hp;
        falling = false;
    }
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, frame, x + xx, y + yy, {.opacity = opacity}); }

private:
    void shatter() {  // on what lies below; the rest falls on, out of sight
        // The pieces take their place from the slab, so they must be scattered before it is moved
        // below the room.
        scatter_pieces(*this, sprRottenPiece);
        y = room.height + tile_size;
    }
};
OBJECT(RottenIce, CrumblingPlatform).sprite(sprRottenIce);

// The cables whose deck is gone, and the hangers that the sleet builds its slabs on.
class BareCables : public Instance {
public:
    void draw(Canvas& canvas) override {
        for (const Span& span : spans)
            for (double at = span.from.x; at < span.to.x; at += 8) {
                // Skips pieces out of sight. The loop still counts from the span's own end and not
                // from the view, so nothing shifts along the cable as the view moves.
                if (at + 8 < canvas.view().left || at > canvas.view().right) continue;
                const Point from{at, span.height(at)}, to{at + 8, span.height(at + 8)};
                canvas.line(from + Point{0, 1.5}, to + Point{0, 1.5}, iron[3], 1, 2);
                canvas.line(from, to, old_snow[2]);
                // Torn hangers, 3 to 15 pixels long. Steps of 8 meet a multiple of 24 only if the
                // span starts at a multiple of 8, as these do. Another start would lose them all.
                if (whole(at) % 24 == 0) canvas.box({at, from.y + 2, at + 1, from.y + 5 + whole(at) % 13}, iron[4]);
            }
        // Goes by start and not by the present position, so the hangers stay up while their slab
        // is falling or away. They are 4 pixels in from either end of its 32.
        for (const RottenIce& slab : all<RottenIce>())
            for (double at : {slab.start.x + 4, slab.start.x + 27})
                canvas.box({at, hook_above({at, slab.start.y}), at + 1, slab.start.y + 2}, iron[3]);
    }

private:
    struct Span {
        Point from, to;
        double sag;
        double height(double x) const {
            const double along = (x - from.x) / (to.x - from.x);
            // The straight line between the ends plus a sag that is full in the middle and 0 at
            // both ends. For the span from 736 to 1312 with sag 36, the middle at 1024 lies at 11
            // + 36 = 47.
            return std::lerp(from.y, to.y, along) + 4 * sag * along * (1 - along);
        }
    };
    // In pixels, 16 to a tile, so 448 is the pylon at column 28. There is no span from 448 to 736
    // or from 2016 to 2368, because the cable sprites hang there.
    static constexpr Span spans[] = {{{184, 114}, {448, 11}, 20},
                                     {{736, 11}, {1312, 11}, 36},
                                     {{1312, 11}, {1664, 11}, 70},
                                     {{1664, 11}, {2016, 11}, 70},
                                     {{2368, 11}, {3190, 24}, 62}};
    static constexpr double under_the_deck = 128;

    static double hook_above(Point slab) {
        // The ends themselves don't count. A point outside every span gets the underside of the
        // deck, 128, which is the top of row 8.
        for (const Span& span : spans)
            if (slab.x > span.from.x && slab.x < span.to.x) return span.height(slab.x) + 2;
        return under_the_deck;
    }
};
OBJECT(BareCables, Instance).no_sprite().depth(behind_the_back_walls);

// Binds r and s to their objects for this land, and the map below relies on it.
static const Land Bridge = frost_land("the bridge", storm_look, {&granite_stuff})
                               .letter<RottenIce>('r')
                               .letter<objRunningSushi>('s', 8, 8)
                               .behind<StormSky, Scud, FarSquall, NearSquall, Sleet>();

ROOM(roomFrostLevel_5, Bridge) {
    about(plan).residents = 9;
    plan.map(R"(
                                                                                                                            7777                                                                       ###
                                                                     V                                                      7777             V                                                         ###
                                      V                                                                                     7777                                                                       ###
                                                                                       V                                    7777                                 V                                     ###
                                                                                                                            7777                                                                  D    ###
                          7777              7777                       7L    7777777                  7777                  7777                  7777L                                          777   ###
                      r   7777              7777                   77777L r     7777                  7777   B              7777                  7777L          s              d              77777777###
         /##########      7777666666666666667777  r r           77777777L       777766666L    r  66666777766666666          777766666666666L6666667777Lr r r r 6666Lr r r r 66666Lr r r 666   ############
   P    /###########      7777              7777            r   77777777L       7777     L r     b    7777                  7777     b     L      7777L         77 L         777 L        ################
####################      7777              7777        r       77777777L       7777     L            7777                                 L      7777L         77 L         777 L            ############
######################    7777              7777                77777777L       7777     L            7777                                 L      7777L         77 L         777 L            ############
######################    7777              7777                77777777L       7777     L            7777                                 L      7777L         77 L         777 L                   #####
##########################7777              7777                77777777L       7777     L            7777               7    d   7        L      7777L         77 L         777 L          *   * CS #####
##########################7777              7777                777777775555555577775555555555555555557777555555555555555777777777755555555555555577775555555555775555555555577755555555555555############
)")
        .like(frost_level)
        .place<objActivation_FBWB2>(0, 0)
        .place<objgenoblock>(0, -100)  // the crate's saw runs out
        .place<BareCables>(0, 0);
    keep_in_view(plan);
    nothing_behind(plan, {20, 8, 43, 11});
    // Covers the C, the S and the nearer * in row 12. The * at column 188 stays outside and gives
    // a hint.
    conceal(plan, {190, 11, 196, 12});
    nothing_behind(plan, {72, 6, 79, 12});
    nothing_behind(plan, {84, 8, 189, 12});
    // The foot of the pier lies inside the wide rectangle just cleared, so this has to come after
    // it.
    wall_behind(plan, {124, 9, 127, 12}, '7');
    landmark(plan, sprAirship, 37, 3.4);
    landmark(plan, sprShortCable, 28, 0.7);
    landmark(plan, sprLongCable, 126, 0.7);
    // Columns times 16 are the ends of the spans in BareCables, and 28 and 126 are also where the
    // cable sprites start.
    for (double column : {28, 46, 82, 104, 126, 148}) hang(plan, sprBridgePylon, column, 5);
    for (double column : {32, 37, 42, 87, 100, 109, 131, 137, 143, 160, 175, 186})
        hang(plan, sprLandingLamp, column, 7);
    // The remainder of the column picks the picture: 86 gives 2, 99 gives 0 and 112 gives 1.
    for (double column : {86, 99, 112, 130, 136, 142, 185}) hang(plan, sprIcicles, column, 8, whole(column) % 3);
    on_the_wall(plan, sprPlace, 194.5, 6, 0);
    on_the_wall(plan, sprPlace, 192, 6.5, 1);
    on_the_wall(plan, sprPlace, 197.5, 6.5, 2);
    // A fourth number is for things below the deck: the luggage at 116 lies on the river, and that
    // at 132 on the deck. The snowman at 197.5 stands above the 3 of the podium.
    decorate(plan, {{sprFir, 1.5},
                    {sprSnowSignpost, 6.5, 1},
                    {sprSnowFence, 13},
                    {sprWindsock, 18},
                    {sprLostLuggage, 34.5, 1},
                    {sprLostLuggage, 69},
                    {sprLostLuggage, 85, 2},
                    {sprWindsock, 107.5},
                    {sprLostLuggage, 116, 1, 9},
                    {sprIceCrystals, 119, 0, 9},
                    {sprLostLuggage, 132, 1},
                    {sprFrozenReeds, 133, 0, 9},
                    {sprIceCrystals, 142, 1, 9},
                    {sprWindsock, 143},
                    {sprIceCrystals, 182, 2, 9},
                    {sprPennant, 162.3},
                    {sprSnowLantern, 185.5},
                    {sprPennant, 190.5},
                    {sprSnowman, 197.5}});
}
