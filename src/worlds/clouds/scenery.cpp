// Vadiro da Rovire: heaven as an office. Marble, cumulus, and a number to draw at the door.
#include "art/filters.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "effects/backdrops.h"
#include "worlds/clouds/sky.h"

class obj_pausewindow_2;

namespace {
const WorldLook& look = clouds_look;
const Tones far_away = tones(look, 0), midway = tones(look, 1);

// Cloud in the light of an hour, from 0, far away, to 2, close by.
Tones sunlit(int hour, double near) {
    const WorldLook& now = look_of_hour(hour);
    auto at = [&](double depth) {
        if (depth < 1) return mix(now.hills[0], now.hills[1], depth);
        return depth < 2 ? mix(now.hills[1], now.hills[2], depth - 1) : mix(now.hills[2], Ink, (depth - 2) * 0.3);
    };
    return {at(near), at(near + 0.4), mix(at(near), now.sky[3], 0.42 - 0.13 * near), at(near + 0.45), Cream};
}

// Row by row, since a sky holds thousands.
void disc(Scenery& s, Point middle, double radius, Colour colour) {
    for (int y = whole(middle.y - radius); y < middle.y + radius; y++) {
        const double down = y + 0.5 - middle.y, half = std::sqrt(std::max(0.0, radius * radius - down * down));
        const int left = whole(middle.x - half), right = whole(middle.x + half);
        if (left < 0 || right > s.picture.width || y < 0 || y >= s.picture.height)
            s.box(left, y, right - left, 1, colour);
        else
            std::fill_n(&s.picture.at(left, y), right - left, colour);
    }
}

// Each puff gets smaller ones round its head; the heap is lit along its upper edge, and a little way in.
void billow(Scenery& s, const std::vector<Scenery::Puff>& puffs, const Tones& t) {
    std::vector<Scenery::Puff> all = puffs;
    for (const auto& [middle, size] : puffs)
        for (int i = 0; i < 4; i++) {
            const int pick = among(20, whole(middle.x), i, 5);
            all.push_back({middle + polar(size * 0.8, 10 + i * 47 + pick), size * (0.3 + pick * 0.011)});
        }
    for (auto [colour, inward] : {std::pair{t.lit, 0.0}, {mix(t.lit, t.hill, 0.6), 1.2}, {t.hill, 3.2}})
        for (const auto& [middle, size] : all)
            if (const double left = size - inward * 0.6; left > 1)
                disc(s, middle + Point{inward * 0.3, inward * 0.7}, left, colour);
}

void billows(Scenery& s, double top, double size, const Tones& t, int seed) {
    const int count = whole(s.picture.width / size / 1.25);
    for (int row = 0; row < 2; row++) {
        std::vector<Scenery::Puff> puffs;
        for (int i = 0; i < count; i++) {
            const double swell = std::sin(i * 4 * std::numbers::pi / count + seed + 2 * row);
            puffs.push_back({{(i + 0.5 * row) * s.picture.width / count, top + size * (1.5 + 0.9 * row + 0.4 * swell)},
                             size * (0.7 + 0.1 * among(5, i, row, seed))});
        }
        const Colour body = row ? mix(t.hill, t.nearer, 0.6) : t.hill;
        billow(s, puffs, {body, t.nearer, row ? mix(t.lit, body, 0.5) : t.lit, t.shade, t.lamp});
        const int solid = whole(top + size * (1.9 + 0.9 * row));
        s.box(0, solid, s.picture.width, std::min(s.picture.height - solid, row ? 512 : whole(size)), body);
    }
}

// Another department, on a cloud of its own.
void far_office(Scenery& s, int x, int foot, int columns, const Tones& t) {
    const int half = columns * 2;
    s.ball({double(x), foot - 13.0}, half - 3, half - 2, mix(t.lit, Gold[1], 0.5))
        .box(x, foot - 15 - half, 1, 5, t.lit);
    s.box(x - half, foot - 11, 2 * half, 14, t.shade).box(x - half - 1, foot - 13, 2 * half + 2, 3, t.lit);
    for (int i = 0; i <= columns; i++) s.box(x - half + 4 * i - 1, foot - 10, 2, 13, t.lit);
}

void dome(Scenery& s, double wide, double high, const Tones& t, bool middle) {
    const double x = s.picture.width / 2.0, foot = s.picture.height, drum = foot - high * 0.42, half = wide / 2;
    for (int y = whole(drum - high * 0.5); y < drum; ++y) {
        double reach = half * 0.86 * std::sqrt(std::max(0.0, 1 - std::pow((drum - y) / (high * 0.5), 2)));
        for (int i = whole(x - reach); i < x + reach; ++i) {
            double across = (i - x) / reach;
            s.speck(i, y, across < -0.45 ? t.lit : dithers(i, y, (across - 0.1) * 2) ? t.shade : t.hill);
        }
        for (double rib : {-0.62, -0.22, 0.22, 0.62}) s.speck(whole(x + rib * reach), y, t.shade);
    }
    const Colour gold = mix(t.hill, look.accent, 0.65);
    s.box(whole(x), whole(drum - high * 0.5) - 7, 1, 8, gold).ball({x + 0.5, drum - high * 0.5 - 1}, 2, 2, gold);
    s.box(whole(x - half), whole(drum), whole(wide), 3, t.lit)
        .box(whole(x - half), whole(drum) + 3, whole(wide), 1, t.shade);
    for (int i = whole(x - half) + 3; i < x + half - 4; i += 8)
        s.box(i, whole(drum) + 4, 5, whole(foot - drum), t.hill)
            .box(i, whole(drum) + 4, 1, whole(foot - drum), t.lit)
            .box(i + 5, whole(drum) + 4, 3, whole(foot - drum), t.nearer);
    if (middle)  // the counter is closed
        s.box(whole(x) - 7, whole(foot) - 16, 14, 16, t.nearer).box(whole(x) - 6, whole(foot) - 15, 12, 3, gold);
}

constexpr const char* digits[] = {"aaa\na.a\na.a\na.a\naaa", "a\na\na\na\na",           "aaa\n..a\naaa\na..\naaa",
                                  "aaa\n..a\n.aa\n..a\naaa", "a.a\na.a\naaa\n..a\n..a", "aaa\na..\naaa\n..a\naaa",
                                  "aaa\na..\naaa\na.a\naaa", "aaa\n..a\n..a\n.a.\n.a.", "aaa\na.a\naaa\na.a\naaa",
                                  "aaa\na.a\naaa\n..a\naaa"};

// A fluted column with a queue number; the last has been waiting for a very long time.
void column(Scenery& s, int frame, const Tones& t) {
    const int h = s.picture.height, top = frame == 2 ? 46 : 0;
    s.box(6, top + 8, 20, h - 8 - top, t.hill).box(7, top + 8, 4, h, t.lit).box(22, top + 8, 4, h, t.shade);
    for (int x : {12, 16, 20}) s.box(x, top + 8, 1, h - 14 - top, t.shade);
    if (frame == 2)
        s.flat({{6, 44}, {13, 50}, {18, 44}, {26, 56}, {26, 58}, {6, 58}}, t.lit);
    else
        s.box(2, 0, 28, 4, t.lit).box(4, 4, 24, 4, t.hill).box(3, 4, 26, 1, t.shade);
    s.box(3, h - 6, 26, 6, t.hill).box(3, h - 6, 26, 2, t.lit);
    s.box(8, 70, 16, 11, mix(t.lit, White, 0.5)).box(8, 81, 16, 1, t.shade);
    for (int i = 0; i < 3; ++i) s.stamp(digits[(frame * 7 + i * 3 + 4) % 10], 11 + i * 5, 78, {t.nearer});
}
}

// The layers of this world begin at y 224 and 315, below the screen: what shows is the foot of the copy above. `crest`
// is counted from the top of the screen. Each has a frame for every hour, and is only as tall as it must be to keep the
// copy above that out of a shaking view: fresh memory is most of what entering a level costs.
constexpr Sprite::Shape hourly_layer{.width = 352, .height = 256, .frames = office_hours};
static auto bank(double layer_top, double crest, double size, double near, int seed) {
    return
        [=](Scenery& s, int hour) { billows(s, s.picture.height - layer_top + crest, size, sunlit(hour, near), seed); };
}
SPRITE(cloudtest, {.width = 352, .height = 347, .frames = office_hours}, bank(315, 160, 18, 1.5, 10));

// Banks in three depths; the lowest drifts in front of everything.
SPRITE(background316, hourly_layer, bank(224, 186, 15, 2, 1));
SPRITE(background319, hourly_layer, bank(224, 120, 13, 0.4, 2));
SPRITE(background321, hourly_layer, bank(224, 126, 17, 0.5, 3));
SPRITE(background323, hourly_layer, bank(224, 136, 17, 1, 4));
SPRITE(background326, hourly_layer, bank(224, 144, 20, 1.1, 5));
SPRITE(background328, hourly_layer, bank(224, 150, 24, 1.2, 6));
SPRITE(background324, hourly_layer, bank(224, 172, 24, 1.7, 7));
SPRITE(background329, hourly_layer, bank(224, 180, 28, 1.9, 8));
SPRITE(background317, hourly_layer, bank(224, 210, 9, 1.6, 9));

// Towers of cloud on the horizon, and the stairs between their offices.
SPRITE(sprThunderheads, {.width = 704, .height = 224, .frames = office_hours}, [](Scenery& s, int hour) {
    Tones t = sunlit(hour, 0);
    t.hill = mix(t.hill, look_of_hour(hour).sky[2], 0.2);
    t.lit = mix(t.hill, Cream, 0.45);
    for (int step = 0; step < 26; step++) s.box(398 + 3 * step, 92 - step * 3 / 2, 5, 2, t.lit);
    for (auto [x, top, columns] : {std::array{36, 58, 5}, {150, 98, 0}, {380, 94, 4}, {492, 52, 6}, {600, 84, 0}}) {
        if (columns) far_office(s, x, top, columns, t);
        for (int y = top + 10, tier = 0; y < 140; y += 15, tier++) {
            const double reach = 13 + tier * 7, aside = among(15, x, tier, 1) - 7;
            billow(s,
                   {{{x + aside - reach, y + 6.0}, 10},
                    {{x + aside + reach, y + 5.0}, 11},
                    {{x + aside * (tier > 0), y + 3.0 + 3 * tier}, 12.0 + 4 * tier}},
                   t);
        }
    }
    billows(s, 108, 10, t, 3);
});

SPRITE(sprDome_blue, standing(120, 108),
       [](Scenery& s, int frame) { dome(s, 100 - 14 * frame, 96 - 8 * frame, midway, false); });
SPRITE(sprDome_blue_middle, standing(152, 132),
       [](Scenery& s, int frame) { dome(s, 140 - 12 * frame, 118 - 8 * frame, midway, true); });
SPRITE(sprPillarBG, standing(32, 170), [](Scenery& s, int frame) { column(s, frame, far_away); });
SPRITE(sprPillarBGMUSH, standing(32, 170), [](Scenery& s, int frame) {
    column(s, frame, far_away);
    s.ball({16, 62}, 15, 9, mix(far_away.hill, Pink[2], 0.5)).box(0, 62, 32, 10, far_away.hill);
});

// Light that falls through a door left ajar above.
SPRITE(sprSkyTri, {.width = 96, .height = 160, .origin = {48, 0}, .frames = 6}, [](Scenery& s, int frame) {
    const double open = 30 + 5 * std::sin(frame * std::numbers::pi / 3);
    for (int y = 0; y < 160; ++y)
        for (int x = 0; x < 96; ++x)
            if (double off = std::abs(x - 48) - open * y / 160; off < 0)
                s.shine(x, y, Cream, (off > -3 ? 0.15 : 0.3) * (1 - std::floor(y / 20.0) / 8));
});

MONOCHROME(sprDome_blue_mono, sprDome_blue);
MONOCHROME(sprDome_blue_middle_mono, sprDome_blue_middle);
MONOCHROME(sprPillarBG_mono, sprPillarBG);

// ---- How far away each stands

class CloudBank : public BackdropLayer {
public:
    explicit CloudBank(const Kind& kind) : BackdropLayer(kind) { frame = hour_now(); }
};
#define CLOUD_BANK(name, ...) BACKDROP_LAYER_LIKE(CloudBank, name, Kind{__VA_ARGS__})

CLOUD_BANK(Thunderheads, sprThunderheads, 0.8, 0);
CLOUD_BANK(objParallaxLayer_CTH_MainBG, cloudtest, 0.05, 315);
CLOUD_BANK(objParallaxLayer_CTH_Clouds1, background316, 0, 224, -0.7);
CLOUD_BANK(objParallaxLayer_CTH_Clouds2, background319, 0.3, 224);
CLOUD_BANK(objParallaxLayer_CTH_Clouds3, background321, 0.3, 224);
CLOUD_BANK(objParallaxLayer_CTH_Clouds4, background323, 0.2, 224);
CLOUD_BANK(objParallaxLayer_CTH_Clouds5, background326, 0.2, 224);
CLOUD_BANK(objParallaxLayer_CTH_Clouds6, background328, 0.2, 224);
CLOUD_BANK(objParallaxLayer_CTH_Botclouds2, background324, 0.3, 224);
CLOUD_BANK(objParallaxLayer_CTH_Botclouds3, background329, 0.3, 224);

// It lies in front of everything, so in a pause it makes way for the key hints.
class NearestBank : public CloudBank {
public:
    using CloudBank::CloudBank;
    void draw(Canvas& canvas) override {
        if (!exists<obj_pausewindow_2>()) CloudBank::draw(canvas);
    }
};
BACKDROP_LAYER_LIKE(NearestBank, objParallaxLayer_CTH_Botclouds, Kind{background317, 0, 224, -0.8}).depth(-9999999999);

BACKDROP_FIGURE(objDomeBG_blue, sprDome_blue, 0.1);
BACKDROP_FIGURE(objDomeBG_blue_middle, sprDome_blue_middle, 0.1);
BACKDROP_FIGURE(objPillarBG, sprPillarBG, 0.1);
BACKDROP_FIGURE(objPillarBGMUSH, sprPillarBGMUSH, 0.1, 0, 0.3);
BACKDROP_FIGURE(objSkyTri, sprSkyTri, 0.3, 0.1);
