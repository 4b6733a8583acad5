// Zevarure Dizovi: a beach holiday without a beach. Towels on pyramids, deck chairs up to the neck in sand.
#include "art/figure.h"
#include "art/filters.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "effects/backdrops.h"
#include "runtime/room.h"
#include "state/room_names.h"

namespace {
const WorldLook& look = dunes_look;

// One hour a level, from noon to last light. The hills are cooler than the sand, so that the floor stands out.
struct Hour {
    std::string_view level;
    Colour sky[4], hills[3];
    SkyBody sun;  // without a radius it has rays
    int stars = 0;
};
// A row's place in the table is its frame number in every layer shaped by `all_day`. The first row
// also serves rooms that are not listed, so it has to stay one that suits them.
constexpr Hour day[] = {
    {roomLevel_2_FIXED,
     {0x3f8fa8, 0x7fbfae, 0xdcd69a, 0xf6b96a},
     {0xcc9890, 0xac7480, 0x7c5068},
     {{232, 34}, 0, Cream}},
    {roomLevel3_2_FIXED,
     {0x5c9ca4, 0xa4c8a4, 0xecdca0, 0xf8c47c},
     {0xc49488, 0xa07078, 0x744c60},
     {{252, 42}, 0, Cream}},
    {room96_FIXED, {0x3470ac, 0x68a8c0, 0xc4d4b8, 0xf8cc8c}, {0xb890a0, 0x946c8c, 0x684c74}, {{272, 54}, 0, Cream}},
    {room176_FIXED, {0x48609c, 0x9c8cac, 0xf0b48c, 0xfc9c60}, {0xb0748c, 0x885478, 0x5c3c64}, {{276, 66}, 22, Cream}},
    {room97_FIXED, {0x54447c, 0xb8607c, 0xf8945c, 0xffc870}, {0x984c70, 0x703860, 0x482850}, {{280, 84}, 30, 0xffe8a0}},
    {roomLevel4_2_FIXED,
     {0x20204c, 0x4c3468, 0xb04c64, 0xf07850},
     {0x60386c, 0x442c5c, 0x2c2048},
     {{284, 106}, 30, 0xffa060},
     36},
};
constexpr int hours = std::size(day);

// Finds the current room's row by name: `room97_FIXED` gives 4. A room without a row gets 0, noon,
// so the result is always a valid index into `day`.
int hour_now() {
    const Hour* now = std::ranges::find(day, room.name, &Hour::level);
    return now == std::end(day) ? 0 : int(now - day);
}

// Starts from a copy of `dunes_look`, so that what the table does not mention, such as the accent,
// stays as it is there. A row that gives no stars sets them to 0.
WorldLook look_at(int hour) {
    WorldLook then = dunes_look;
    std::ranges::copy(day[hour].sky, then.sky);
    std::ranges::copy(day[hour].hills, then.hills);
    then.body = day[hour].sun;
    then.stars = day[hour].stars;
    return then;
}

// A layer has a frame for each hour.
constexpr Sprite::Shape all_day{.width = whole_layer.width, .height = whole_layer.height, .frames = hours};
const Tones far_away = tones(look_at(0), 0), midway = tones(look_at(0), 1);

// Beyond the hills: so much of the sky's colour lies over it.
Tones in_haze(int hour, double share) {
    // The farther off a thing is, the larger the share to pass: the mesas take 0.55, the high
    // dunes 0.15. The shade takes only four fifths of it, 0.44 for the mesas. The second tone
    // stays the clear hill colour, so dunes that fade into it lose their haze toward the foot.
    const Tones t = tones(look_at(hour), 0);
    const Colour air = mix(day[hour].sky[1], day[hour].sky[2], 0.6), hill = mix(t.hill, air, share);
    return {hill, t.hill, mix(hill, day[hour].sky[3], 0.4), mix(t.shade, air, share * 0.8), t.lamp};
}

// Dunes with a sharp crest that winds down toward us, and one side in the shade.
void crested_dunes(Scenery& s, double top, double high, int waves, const Tones& t) {
    for (int x = 0; x < s.picture.width; x++) {
        // `waves` is a whole number, so `turn` gains full circles across the picture and the right
        // edge meets the left without a step. `top` is also the phase: raising the dunes shifts
        // their crests sideways as well.
        const double along = 2 * std::numbers::pi * x / s.picture.width, turn = waves * along + top;
        // The absolute sine has a corner at zero, and that corner is the sharp crest. With a top
        // of 124 and a height of 9 the line runs between 115 and 133; the slower sine moves it by
        // up to 4.5 more.
        const double crest = top - high * (1 - 2 * std::abs(std::sin(turn / 2))) - high / 2 * std::sin(along + top);
        for (int y = whole(crest); y < s.foot; y++) {
            // Just left of a crest the sand is lit, just right of it lies the shade, and the inner
            // sine bends the border between them on its way down. From 22 pixels below the crest
            // the nearer tone is sprinkled in, and by 46 it has taken over.
            const double below = y - crest, lit = -std::sin(turn + 0.45 * std::sin(below / 6)) - below / 70;
            s.speck(x, y, dithers(x, y, (below - 22) / 24) ? t.nearer : lit > 0 ? t.hill : t.shade);
        }
    }
}

// Its left side in the light, courses of stone, and a towel hung over one edge.
void pyramid(Scenery& s, double x, double foot, double size, const Tones& t, bool towel) {
    const double half = size * 0.95;
    s.flat({{x, foot - size}, {x + half, foot}, {x - half, foot}}, t.lit);
    s.flat({{x, foot - size}, {x + half, foot}, {x + half * 0.2, foot}}, t.shade);
    for (int y = whole(foot - size) + 6; y < foot; y += 6) {
        int left = whole(x - half * (y - foot + size) / size) + 3,
            right = whole(x + half * 0.2 * (y - foot + size) / size);
        // Two pixels in nine stay free as joints. The courses are six apart, so the joints move
        // three to the right with each one and line up again after three courses.
        for (int i = left; i < right; ++i)
            if ((i + y) % 9 > 1) s.speck(i, y, t.hill);
    }
    if (!towel) return;
    // The towel starts 22 percent down from the tip and is laid row by row, so that its left end
    // keeps to the slope. For a size of 62 it has 27 rows, in stripes of three.
    for (int j = 0; j < size * 0.42; ++j) {
        double top = foot - size * 0.78 + j, edge = x - half * (top - foot + size) / size;
        s.box(whole(edge + 1), whole(top), whole(size * 0.16), 1,
              j / 3 % 2 ? mix(t.lit, Cream, 0.35) : mix(t.hill, look.accent, 0.45));
    }
}

// Each letter stands for a colour in the list handed to `stand`, a for the first, b for the
// second. The shade also uses c and so needs three colours, the chair and the ring two.
constexpr const char* sunk_chair = "a......\naa.....\nbaa....\n.baa...\n..baa.a\n...baaa";
constexpr const char* sunk_shade = "....b....\n..abbaa..\n.aabbaab.\naabbaabba\n....c....\n....c....\n....c....";
constexpr const char* ring = ".abba.\nab..ba\na....a";
}

// Table mountains, and at their feet a sea that is only hot air.
SPRITE(sprFarMesas, all_day, [](Scenery& s, int hour) {
    const Tones t = in_haze(hour, 0.55);
    s.foot = 160;
    const struct {
        double x, half, top;
    } mesas[] = {{30, 30, 76}, {74, 9, 86}, {166, 16, 88}, {196, 4, 80}, {338, 12, 90}};
    for (auto [x, half, top] : mesas) {
        const double knee = top + 12;
        s.flat({{x - half, top},
                {x + half, top},
                {x + half + 2, knee},
                {x + half + 24, 112},
                {x - half - 24, 112},
                {x - half - 2, knee}},
               t.hill);
        s.flat({{x - half, top},
                {x - half / 3, top},
                {x - half / 2, knee},
                {x - half, 112},
                {x - half - 24, 112},
                {x - half - 2, knee}},
               t.lit);
        for (double y : {top + 4, knee - 2}) s.box(whole(x - half / 3), whole(y), whole(half * 1.2), 1, t.shade);
    }
    // This has to come after the mesas: their slopes end at 112, and the sea covers the last four
    // rows of them.
    s.box(0, 108, 352, 52, mix(t.hill, day[hour].sky[2], 0.4));
    const Colour mirage = mix(day[hour].sky[1], look.accent, 0.2);
    for (int i = 0; i < 22; i++) s.box(i * 53, 107 + i * 5 % 7 * 2, 16 + i * 7 % 31, 1, mirage);
    const Colour wisp = mix(day[hour].sky[1], mix(day[hour].sky[2], Cream, 0.4), 0.5);
    s.cloud({70, 40}, 52, 3, wisp).cloud({110, 47}, 34, 2, wisp).cloud({300, 22}, 44, 3, wisp);
});

SPRITE(sprHighDunes, all_day, [](Scenery& s, int hour) {
    // `crested_dunes` fills down to `foot`, so this must be set before the call. The pyramids also
    // go in first, for the dunes bury their base at 136.
    s.foot = 190;
    pyramid(s, 118, 136, 62, in_haze(hour, 0.2), true);
    pyramid(s, 168, 136, 36, in_haze(hour, 0.2), false);
    crested_dunes(s, 124, 9, 3, in_haze(hour, 0.15));
});

SPRITE(background169, all_day, [](Scenery& s, int hour) {
    const Tones t = tones(look_at(hour), 0);
    s.hills({.top = 13, .swing = 9, .waves = 2, .phase = 0.15}, t.shade, t.nearer);
    for (int x : {40, 61, 190, 305}) s.stand(sunk_shade, x, {t.lit, t.nearer, t.nearer});
});

SPRITE(background170, all_day, [](Scenery& s, int hour) {
    const Tones t = tones(look_at(hour), 1);
    pyramid(s, 84, 50, 44, t, true);
    pyramid(s, 128, 50, 26, t, false);
    pyramid(s, 270, 52, 34, t, true);
    s.hills({.top = 36, .swing = 7, .waves = 3, .phase = 0.3}, t.shade, t.nearer);
});

SPRITE(background171, all_day, [](Scenery& s, int hour) {
    const Tones t = tones(look_at(hour), 2);
    s.hills({.top = 48, .swing = 7, .waves = 2, .phase = 0.6, .melt = 1}, t.hill, t.nearer);
    for (int x : {30, 44, 176, 310}) s.stand(sunk_chair, x, {t.lit, t.shade});
    for (int x : {37, 185, 250})
        s.stand(sunk_shade, x, {mix(t.hill, Cream, 0.3), mix(t.hill, look.accent, 0.4), t.shade});
    s.stand(ring, 268, {mix(t.hill, Cream, 0.3), mix(t.hill, Ember[2], 0.4)});
});

SPRITE(backgrounddiscloud, all_day, [](Scenery& s, int hour) {
    const Colour mist = mix(day[hour].hills[0], day[hour].sky[2], 0.4);
    s.cloud({120, 8}, 110, 6, mist).cloud({210, 13}, 70, 4, mist).cloud({310, 6}, 36, 3, mist);
});

// Its rays go round slowly, long and short in turn.
SPRITE(sprDDSun, {.width = 96, .height = 96, .origin = {48, 48}, .frames = 8}, [](Scenery& s, int frame) {
    const Colour ray = mix(look.sky[1], Cream, 0.5);
    for (int i = 0; i < 12; ++i) {
        // Eight frames turn the wheel by 60 degrees, 7.5 at a time. A long and a short ray
        // together take up just as much, so the first frame follows the last without a jump.
        double turn = i * 30 + frame * 60 / 8.0, reach = i % 2 ? 37 : 45;
        s.flat({Point{48, 48} + polar(27, turn - 7), Point{48, 48} + polar(reach, turn),
                Point{48, 48} + polar(27, turn + 7)},
               ray);
    }
    s.ball({48, 48}, 24, 24, mix(Cream, look.sky[3], 0.4)).ball({47, 47}, 22.5, 22.5, Cream);
});

SPRITE(sprPyramids3, standing(120, 72), [](Scenery& s, int frame) {
    const Tones t{midway.hill, far_away.nearer, mix(far_away.hill, look.sky[2], 0.3),
                  mix(far_away.hill, midway.hill, 0.6), Cream};
    // The frame picks a group: a small pyramid behind the big one on the left, the big one alone,
    // or one behind on the right and another in front. The big one shrinks from 62 to 54 to 46.
    if (frame != 1) pyramid(s, frame ? 90 : 30, 72, 34, t, false);
    pyramid(s, 60, 72, 62 - 8 * frame, t, frame != 2);
    if (frame == 2) pyramid(s, 24, 72, 22, t, true);
});

// Sandstone needles, and the wide foot that some stand on.
SPRITE(sprLayer_DDSpike, standing(32, 96), [](Scenery& s, int frame) {
    const double top = 6 + 14 * frame;
    s.flat({{14, top}, {18, top + 2}, {24, 60}, {29, 96}, {3, 96}, {9, 55}}, midway.hill);
    s.flat({{14, top}, {15, top + 10}, {14, 60}, {12, 96}, {3, 96}, {9, 55}}, midway.lit);
    for (int y = 34 + 5 * frame; y < 96; y += 13) s.box(13 - y / 12, y, 8 + y / 7, 1, midway.shade);
});
SPRITE(sprLayer_DDSpike_body, standing(64, 64), [](Scenery& s, int frame) {
    s.flat({{14, 0}, {48.0 + 3 * frame, 0}, {60, 40}, {63, 64}, {1, 64}, {6, 30.0 + 6 * frame}}, midway.hill);
    s.flat({{14, 0}, {24, 0}, {18, 30}, {19, 64}, {1, 64}, {6, 30.0 + 6 * frame}}, midway.lit);
    for (int y = 9; y < 64; y += 13) s.box(10 - y / 8, y, 44 + y / 6, 1, midway.shade);
});

namespace {
const Tones white_cloud{mix(look.sky[2], Cream, 0.6), look.sky[2], Cream, mix(look.sky[2], look.sky[1], 0.5), Cream};
}
// A flat heap of cloud that fills its picture; `swell` moves its heads up and down.
static void heap(Scenery& s, int heads, double swell) {
    const double w = s.picture.width, h = s.picture.height;
    std::vector<Scenery::Puff> puffs;
    for (int i = 0; i < heads; ++i) {
        // A single head sits in the middle, which also avoids a division by zero. The sine makes
        // the middle heads the largest, 0.36 of the height against 0.2 at the ends.
        double share = heads > 1 ? i / (heads - 1.0) : 0.5,
               size = h * (0.2 + 0.16 * std::sin(share * std::numbers::pi));
        puffs.push_back({{h * 0.25 + share * (w - h * 0.5), h * 0.66 - size * 0.4 + std::sin(i * 2.0 + swell)}, size});
    }
    s.cumulus(puffs, white_cloud);
}
SPRITE(sprDDCloud2, {.width = 96, .height = 32, .origin = {48, 16}, .frames = 4},
       [](Scenery& s, int frame) { heap(s, 7, frame * std::numbers::pi / 2); });
// The frame also sets the number of heads, so these are three different clouds, of four, five and
// six heads.
SPRITE(sprDDCloud3, {.width = 64, .height = 24, .origin = {32, 12}, .frames = 3},
       [](Scenery& s, int frame) { heap(s, 4 + frame, frame); });
// Torn-off crumbs of cloud in a row, as if somebody had thought of something.
SPRITE(sprDDDotCloud, {.width = 48, .height = 20, .origin = {24, 10}, .frames = 3}, [](Scenery& s, int frame) {
    for (int i = 0; i < 3 + frame; ++i) s.cumulus({{{6.0 + i * 8, 14 - i * 1.6}, 2 + i * 0.8}}, white_cloud);
});

// Under the sand: a theatre cut into the rock, every seat empty, green fire along the gangways.
extern const Sprite background155;
SPRITE(background155, whole_layer, [](Scenery& s, int) {
    const Colour rock[] = {0x2c1c2c, 0x3a2434, 0x4a2e3c, 0x5a3640}, fire[] = {Mint[1], Mint[2], Mint[3]};
    s.box(0, 0, 352, 300, rock[0]);
    // The rows are painted from the top down, because seats and fire reach up over the front of
    // the row behind, which must be there already. A step of 3 and a front of 21 fill the 24
    // pixels to the next row exactly.
    for (int row = 0; row < 6; ++row) {
        const int top = 62 + row * 24;
        for (int x = 0; x < 352; ++x) {
            int bow = whole(9 * std::cos((x - 176) * std::numbers::pi / 176));  // the rows bend round the stage
            s.box(x, top + bow, 1, 3, rock[std::min(3, 1 + row / 2)]);
            s.box(x, top + bow + 3, 1, 21, mix(rock[0], rock[1], 0.2 * row));
            // Seats are ten pixels wide and repeat every 16. Each row shifts them by six, so that
            // they do not stand in columns from one row to the next.
            int seat = (x + row * 6) % 16;
            if (x % 88 > 8 && seat > 2 && seat < 13)
                s.box(x, top + bow - (seat == 3 || seat == 12 ? 6 : 8), 1, 8, mix(rock[1], rock[2], 0.2 * row));
            if (x % 88 == 4)
                for (int i = -2; i < 3; ++i)
                    s.box(x + i, top + bow - 9 + 2 * std::abs(i) + (row + i) % 2, 1, 7 - 2 * std::abs(i),
                          fire[std::min(2, std::abs(i) + (row < 2))]);
        }
    }
    // Eight arches of 44 pixels fill the width. The fourth power keeps each nearly flat at 26
    // around its middle and brings it down to 52 at the pillars.
    for (int x = 0; x < 352; x += 44)  // the vault
        for (int i = 0; i < 44; ++i)
            s.box(x + i, 0, 1, 26 + whole(std::pow((i - 22) / 22.0, 4) * 26), mix(rock[0], Ink, 0.5));
});

// Six bands of fog, the last and lowest the thickest. The last two layers begin below the screen: what shows is the
// foot of the copy above.
static void fog(Scenery& s, int band, double top = 9) {
    // A ridge at 450 or 442 lies far down the picture, so the fog below it has to be filled to the
    // very bottom.
    if (top > 9) s.foot = s.picture.height;
    const Colour thin = 0x4a4a5c, thick = 0x241c30, colour = mix(thin, thick, band / 5.0);
    s.hills({.top = top, .swing = 6, .waves = 5 - band / 2, .phase = 0.23 * band, .form = Scenery::round}, colour,
            mix(colour, thick, 0.5));
}
SPRITE(cloudblock1, whole_layer, [](Scenery& s, int) { fog(s, 0); });
SPRITE(cloudblock2, whole_layer, [](Scenery& s, int) { fog(s, 1); });
SPRITE(cloudblock3, whole_layer, [](Scenery& s, int) { fog(s, 2); });
SPRITE(cloudblock4, whole_layer, [](Scenery& s, int) { fog(s, 3); });
SPRITE(cloudblock5, whole_layer, [](Scenery& s, int) { fog(s, 4, 450); });
SPRITE(cloudblock6, whole_layer, [](Scenery& s, int) { fog(s, 5, 442); });

MONOCHROME(background169_mono, background169);
MONOCHROME(background170_mono, background170);
MONOCHROME(background171_mono, background171);
MONOCHROME(backgrounddiscloud_mono, backgrounddiscloud);
MONOCHROME(sprPyramids3_mono, sprPyramids3);

// ---- How far away each stands

SKY(objSky_DD, look_at(hour_now()), day[hour_now()].sun.radius > 0 ? nullptr : &sprDDSun, day[hour_now()].sun.middle);

// A layer that knows the hour. The frame is set once, on creation, from the room's name, so give
// it only pictures that have a frame for each row of `day`.
class DuneLayer : public BackdropLayer {
public:
    DuneLayer(const Sprite& picture, double share, double top) : BackdropLayer({picture, share, top}) {}
    void created() override { frame = hour_now(); }
};
BACKDROP_LAYER_LIKE(DuneLayer, FarMesas, sprFarMesas, 0.85, 0);
BACKDROP_LAYER_LIKE(DuneLayer, HighDunes, sprHighDunes, 0.65, 0);
BACKDROP_LAYER_LIKE(DuneLayer, objParallaxLayer_DD1, background169, 0.3, 140);
BACKDROP_LAYER_LIKE(DuneLayer, objParallaxLayer_DD2, background170, 0.2, 140);
BACKDROP_LAYER_LIKE(DuneLayer, objParallaxLayer_DD3, background171, 0.1, 138);
BACKDROP_LAYER_LIKE(DuneLayer, objParallaxLayer_DD4, backgrounddiscloud, 0.3, 138);
BACKDROP_LAYER(object1304, background155, 0.1, 0);

BACKDROP_FIGURE(objDDSun, sprDDSun, 0.1, 0.1, 1, true, 1 / 3.0).depth(900);
BACKDROP_FIGURE(objDDCloud2, sprDDCloud2, 0.1, 0.1);
BACKDROP_FIGURE(objDDCloud3, sprDDCloud3, 0.1);
BACKDROP_FIGURE(objDDDotCloud, sprDDDotCloud, 0.3);
BACKDROP_FIGURE(objLayer_DDPyramid3, sprPyramids3, 0.2);
BACKDROP_FIGURE(objLayer_DDSpike, sprLayer_DDSpike, 0.2, 0, 0.5);
BACKDROP_FIGURE(objLayer_DDSpike_body, sprLayer_DDSpike_body, 0.2, 0, 0.3);

// Fog over the theatre; a storm while the head fights.
class Fog : public BackdropLayer {
public:
    // The room's name decides between drift and storm once, at construction: the first bank goes
    // at 0.1, or at 0.8 in the boss room. The minus sign is added here, so the lines below give
    // positive speeds.
    Fog(const Sprite& picture, double top, double drift, double storm)
        : BackdropLayer({picture, 0, top, -(room.name == roomLevel_Head_Boss ? storm : drift)}) {}
};
BACKDROP_LAYER_LIKE(Fog, objcloudblock1, cloudblock1, 150, 0.1, 0.8);
BACKDROP_LAYER_LIKE(Fog, objcloudblock2, cloudblock2, 170, 0.2, 1);
BACKDROP_LAYER_LIKE(Fog, objcloudblock3, cloudblock3, 190, 0.3, 1.2);
BACKDROP_LAYER_LIKE(Fog, objcloudblock4, cloudblock4, 210, 0.4, 1.4);
BACKDROP_LAYER_LIKE(Fog, objcloudblock5, cloudblock5, 230, 0.5, 1.6);

class object1334;  // the theatre as it was before the fight
// The lowest bank is written out because it has a second task: created in the boss room, it
// destroys all instances of `object1334`. In other rooms it leaves them alone.
class objcloudblock6 : public Fog {
public:
    objcloudblock6() : Fog(cloudblock6, 250, 0.6, 1.8) {}
    void created() override {
        if (room.name == roomLevel_Head_Boss) destroy_all<object1334>();
    }
};
OBJECT(objcloudblock6, Instance).depth(500);
