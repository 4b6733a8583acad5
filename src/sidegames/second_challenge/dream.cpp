/*
 * Makes the look, the land and the backdrop of a dream room from one DreamHour. dream_look turns
 * the hour into a WorldLook, and dream_land builds a land on that look and adds the door.
 * lay_far_end goes back to the hour itself, since `is_hot` is not carried into the look. The woven
 * cloth is shared by every look made here.
 */
#include "sidegames/second_challenge/dream.h"

#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "levels/decor.h"
#include "player/doors.h"

// constinit has both hours ready before any static object is built at run time, in whatever order
// the files come.
constinit const DreamHour morning_tea{
    {0x7a6ca4, 0xb08cb8, 0xe4b0bc, 0xffe0cc}, {0xc49cc0, 0xa47cac, 0x846498}, {{250, 66}, 30, Cream}},
    late_tea{{0x342c64, 0x5c4484, 0x98608c, 0xd89094}, {0x84548c, 0x643c78, 0x482c64}, {{98, 54}, 24, 0xf8d8b0}};

// ---- The cloth

static void weave_cloth(Grain& grain) {
    for (int y = 0; y < Grain::size; y++)
        for (int x = 0; x < Grain::size; x++) {
            // Squares of 16 pixels, with single threads crossing inside them. At (20, 3) the
            // square is dark and the thread low: 88 - 6 = 82, before the slow swell is added.
            const bool dark = (x / 16 + y / 16) % 2, thread = (x + y) % 2 == 0;
            grain.light(x, y, (dark ? 88 : 186) + (thread ? 6 : -6) + whole(10 * swell(x, y, 64, 64, 3)));
        }
}

static const Stuff cloth_stuff{
    .weave = weave_cloth,
    .bright = 16,
    .fade = 8,
    .darkest = 40,
    .fringe = {"0123321001233210", "0123321001233210", "0123321001233210", "0123321001233210"},
    .rounding = 5,
    .rough = 0,
    .overhang = 2,
    .built = true,
    .floats = true,
    .timber = Lilac};

// Only the sky, the hills and the body in the sky follow the hour; edge, soil, accent and cloth
// are the same for all.
WorldLook dream_look(const DreamHour& hour) {
    WorldLook look{.lip = {0xfffaf4, 0xf8d4dc, 0xe09cb4, 0xa8648c},
                   .soil = {0xf8e4e4, 0xd8a8bc, 0x946ca0, 0x54407c},
                   .accent = Gold[1],
                   .stuff = &cloth_stuff,
                   .body = hour.body};
    // These copies do not check the room at the other end: `sky` must hold at least 4 colours and
    // `hills` at least 3.
    std::ranges::copy(hour.sky, look.sky);
    std::ranges::copy(hour.far_end, look.hills);
    return look;
}

Land dream_land(const char* name, const WorldLook& look) {
    return land(name, look).letter<obj_door_kaizo>('D', 8, 8, exit_door(night_door));
}

// ---- The far end of the table: a pot and its guests, and steam that goes nowhere

void lay_far_end(Picture& picture, const DreamHour& hour) {
    Scenery s(picture);
    const Colour light = hour.far_end[0], body = hour.far_end[1], deep = hour.far_end[2];
    constexpr int edge = 176;
    // Three flat tones, the smaller ones shifted up and to the left. On the pot this leaves about
    // 1 pixel of the deep tone at the left and 11 at the right.
    auto round = [&](Point middle, double across, double down) {
        s.ball(middle, across, down, deep)
            .ball(middle - Point{across * 0.1, down * 0.06}, across * 0.88, down * 0.92, body);
        s.ball(middle - Point{across * 0.42, down * 0.3}, across * 0.2, down * 0.38, light);
    };
    auto cup = [&](double x, double size) {
        // Shrinking discs make the handle, and the last, in the empty colour, makes its hole: for
        // a size of 24 they run from 12 to 8, and only 8 is empty. The cup must come afterwards,
        // or the hole would be cut into its side.
        for (double ring = size * 0.5; ring > size * 0.3; ring -= 1)
            s.ball({x + size, edge - size * 0.9}, ring, ring, ring > size * 0.34 ? deep : Colour{});
        s.flat({{x - size, edge - size * 1.5},
                {x + size, edge - size * 1.5},
                {x + size * 0.6, edge + 1.0},
                {x - size * 0.6, edge + 1.0}},
               body);
        s.flat({{x + size * 0.3, edge - size * 1.5},
                {x + size, edge - size * 1.5},
                {x + size * 0.6, edge + 1.0},
                {x + size * 0.2, edge + 1.0}},
               deep);
        s.flat({{x - size * 0.8, edge - size * 1.4},
                {x - size * 0.55, edge - size * 1.4},
                {x - size * 0.45, edge - size * 0.2},
                {x - size * 0.55, edge - size * 0.2}},
               light);
        s.ball({x, edge - size * 1.5}, size, size * 0.16, light)
            .ball({x, edge - size * 1.48}, size * 0.88, size * 0.1, deep);
        // Each puff is narrower than the one below, 5, 4, 3 and 2, so more than these four would
        // shrink to nothing.
        for (int puff = 0; puff < 4 && hour.is_hot; puff++)
            s.ball({x + 5 * std::sin(puff * 1.7), edge - size * 1.9 - 13 * puff}, 5 - puff, 5.5,
                   mix(hour.sky[2], light, 0.4));
    };
    s.flat({{58, 150}, {24, 96}, {14, 92}, {20, 86}, {36, 92}, {78, 132}}, deep);  // a spout
    for (double ring = 30; ring > 19; ring -= 1) s.ball({152, 134}, ring, ring, ring > 22 ? deep : Colour{});
    round({104, 136}, 52, 42);
    s.ball({104, 96}, 26, 7, light)
        .ball({104, 92}, 22, 9, body)
        .ball({104, 80}, 6, 6, deep)
        .ball({102, 78}, 3, 3, light);
    cup(212, 24);
    cup(318, 17);
    if (hour.is_hot) {  // a candle that has been put out
        s.flat({{262, edge + 1.0}, {264, 92}, {268, 92}, {270, edge + 1.0}}, deep);
        s.ball({266, 90}, 5, 3, light)
            .flat({{264, 88}, {268, 88}, {270, 74}, {266, 62}, {268, 74}}, mix(hour.sky[2], light, 0.5));
    }
    // Squares are 9 pixels wide at the edge and 19 twenty rows lower, and the logarithm makes the
    // rows taller in the same way. Cups and candle reach one row past the edge, so the cloth has
    // to be laid after them to cover their feet.
    for (int y = edge; y < s.foot; y++)  // the cloth runs on to there, smaller and smaller
        for (int x = 0; x < picture.width; x++) {
            const double near = (y - edge + 6) / 10.0;
            const bool dark = (whole(std::floor(x / (6 + 5 * near))) + whole(std::floor(9 * std::log(near + 1)))) % 2;
            s.speck(x, y, dark ? body : mix(light, hour.sky[3], 0.25));
        }
    s.box(0, edge, picture.width, 1, light);
}
