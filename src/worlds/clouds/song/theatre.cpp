// Talent night: a small stage above the clouds, its lights, its chorus line, and demons on the benches.
#include "art/brush.h"
#include "art/figure.h"
#include "art/lettering.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "levels/land.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/clouds/song/number.h"
#include "worlds/clouds/song/score.h"

class object1203;
class objPlayerSpawnPoint;
class objSolidBlock;
class objLine1;
class objLine2;
class objLine3;
class objLine4;
class objLine5;
class objLine6;
class objLine7;
class objLine8;

namespace {

constexpr double boards_begin = 176, boards_end = 200;
constexpr Point vanishing{176, 178};

// ---- What is behind the stage follows the song

struct Mood {
    Colour sky[4], clouds[4];
    double rays;
    int stars;
};
enum { house_lights, verse, chorus, quiet_part, finale, mood_count };
constexpr Mood moods[mood_count] = {
    {{0x100c2c, 0x1c1848, 0x2c2868, 0x484088}, {0x5c54a0, 0x443c84, 0x302a68, 0x221c50}, 0, 70},
    {{0x101850, 0x1c3080, 0x2858a8, 0x48a0c0}, {0x78a8dc, 0x4c74bc, 0x344c94, 0x242c6c}, 0.1, 50},
    {{0x381458, 0x701c70, 0xb43470, 0xf07c60}, {0xf09890, 0xc05c84, 0x843470, 0x50205c}, 0.2, 0},
    {{0x060a20, 0x0a1434, 0x102850, 0x1c4c6c}, {0x3c6c8c, 0x28486c, 0x1a3054, 0x101c3c}, 0, 160},
    {{0x14285c, 0x146080, 0x38a090, 0xf8d070}, {0xf8c888, 0xd08870, 0x8c5468, 0x4c3060}, 0.26, 0},
};

int line_now() { return (song_time() + 12) / song::start_of(1); }

int mood_now() {
    constexpr int of_line[] = {verse, verse, verse, chorus, chorus, quiet_part, quiet_part, finale, finale, finale};
    return song_time() < 0 ? house_lights : of_line[line_now()];
}

void backcloth(Picture& picture, int mood) {
    const Mood& m = moods[mood];
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double across = x - vanishing.x, up = vanishing.y - y;
            const double near = 1 - std::sqrt(across * across * 0.6 + up * up) / 175;
            const bool in_ray = m.rays > 0 && int(std::atan2(up, across) * 19 / std::numbers::pi + 40) % 2;
            picture.at(x, y) = brush::shade(m.sky, std::clamp(near + in_ray * m.rays, 0.0, 1.0), x, y);
        }
    Scenery s(picture);
    for (int star = 0; star < m.stars; star++) {
        const int x = whole(352 * brush::scatter(star, 1)), y = whole(160 * brush::scatter(star, 2));
        s.shine(x, y, Cream, 0.3 + 0.6 * brush::scatter(star, 3));
        if (star % 9 == 0)
            for (int arm : {-1, 1}) s.shine(x + arm, y, Cream, 0.4).shine(x, y + arm, Cream, 0.4);
    }
    if (mood == quiet_part) {  // the moon is cardboard, and hangs on a string
        s.box(206, 0, 1, 92, m.clouds[1]);
        for (int y = 86; y < 130; y++)
            for (int x = 184; x < 228; x++)
                if (distance({1.0 * x, 1.0 * y}, {206, 108}) < 19 && distance({1.0 * x, 1.0 * y}, {197, 103}) > 17)
                    s.speck(x, y, x + y > 334 ? Gold[1] : Cream);
    }
    for (int row = 0; row < 2; row++) {
        std::vector<Scenery::Puff> puffs;
        for (int i = 0; i < 15; i++) {
            const double x = 8 + i * 24 + row * 11, from_middle = std::abs(x - 176) / 176;
            puffs.push_back({{x, 170 + row * 15 - 34 * from_middle * from_middle - 8 * brush::scatter(i, row)},
                             13 + 9 * from_middle + 4 * brush::scatter(i, 5)});
        }
        s.cumulus(puffs, {m.clouds[row + 1], m.clouds[3], m.clouds[row], m.clouds[row + 2], Cream});
    }
}

// ---- Boards, curtains and footlights

constexpr Colour velvet[] = {0xe04858, Blood[3], Blood[4], 0x480c28};

void boards(Picture& picture) {
    constexpr Colour wood[] = {Wood[1], Wood[2], Wood[3], Wood[4]};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double plank = (x - 176) / (13 + y * 0.32) + 40, off = std::abs(x - 176) / 200.0;
            const bool seam = plank - std::floor(plank) < 0.07 || (y + int(plank) * 7) % 19 == 0 || y == 0;
            const double dark = 0.2 + off * off * 0.6 + 0.14 * brush::scatter(int(plank), 4) + seam * 0.3;
            const int apron = y - int(boards_end - boards_begin);
            picture.at(x, y) = apron < 0   ? brush::shade(wood, std::min(dark, 1.0), x, y)
                               : apron < 2 ? Gold[2 + apron]
                                           : brush::shade(velvet, 0.2 + apron / 50.0 + 0.12 * wave(x, 9), x, y);
        }
}

// The left one, gathered by a cord.
void curtain(Picture& picture) {
    constexpr double cord = 150;
    for (int y = 0; y < picture.height; y++) {
        const double reach = y < cord ? 22 + 50 * std::sqrt(1 - std::pow(y / cord, 2)) : 22 + 1.6 * std::sqrt(y - cord);
        for (int x = 0; x < reach; x++) {
            const double fold = wave(x / reach * 4.6, 1), dark = 0.5 + 0.3 * fold + 0.2 * (1 - x / reach);
            picture.set(x, y, x > reach - 1 ? Gold[3] : x > reach - 3 ? Gold[2] : brush::shade(velvet, dark, x, y));
        }
    }
    Figure(picture)
        .limb({{0, cord - 4}, {12, cord + 1}, {23, cord}}, 1.6, Gold)
        .ball({20, cord + 6}, 2.4, Gold)
        .limb({20, cord + 9}, {20, cord + 16}, {1.6, 3}, Gold)
        .outline(Colour{});
}

void valance(Picture& picture) {
    for (int x = 0; x < picture.width; x++) {
        const double sag = std::abs(wave(x, 352 / 3.5)), reach = 13 + 13 * sag;
        for (int y = 0; y < reach + 3; y++) {
            if (y < reach)
                picture.set(x, y, brush::shade(velvet, 0.5 + 0.3 * wave(y / reach * 3, 1) - 0.15 * sag, x, y));
            else if (y < reach + 1 || x % 2)
                picture.set(x, y, Gold[y < reach + 1 ? 2 : 3]);
        }
    }
    Figure(picture).block({176, 19}, {76, 16}, Gold, 8).block({176, 19}, {71, 12}, Lilac[4], 8).outline(Colour{});
    draw_tofu_word(picture, "TALENT NIGHT", {176, 19}, {.height = 11, .ramp = Gold});
}

}

SPRITE(sprBackcloth, {.width = 352, .height = 180, .frames = mood_count},
       [](Picture& p, int mood) { backcloth(p, mood); });
SPRITE(sprStageBoards, {.width = 352, .height = 48}, [](Picture& p, int) { boards(p); });
SPRITE(sprStageCurtain, {.width = 74, .height = 192}, [](Picture& p, int) { curtain(p); });
SPRITE(sprValance, {.width = 352, .height = 38}, [](Picture& p, int) { valance(p); });

SPRITE(sprFootlight, {.width = 20, .height = 16, .origin = {10, 14}, .frames = 2}, [](Figure& f, int lit) {
    for (int rib : {20, 160, 55, 125, 90}) f.limb({10, 13}, Point{10, 13} + polar(4.5, rib), {1, 1.8}, far(Gold));
    f.outline(lit ? Cream : Ink);
    if (lit) f.outline(Colour::with_opacity(0xfff08a, 110));
});

// One of the host's nieces. Eight frames are a kick to each side.
SPRITE(sprChorusCloud, {.width = 30, .height = 34, .origin = {15, 33}, .frames = 8}, [](Figure& f, int frame) {
    constexpr Ramp vapour{Pink[1], Pink[1], Pink[2], Pink[3]};
    const double kick = wave(frame, 8), hop = std::abs(kick) * 2;
    for (double side : {-1, 1}) {
        const Point hip{15 + side * 2, 22 - hop},
            foot = hip + polar(9, 270 + side * (4 + 85 * std::max(0.0, kick * side)));
        f.limb(hip, foot, 0.9, Bone).ball(foot + Point{side, 0}, {2, 1.3}, Blood);
    }
    f.group({.at = {15, 18 - hop}, .tilt = 12 * kick}, [&] {
        f.limb({0, -5}, {-3, -13}, {0.8, 1.8}, Sea)
            .limb({0, -5}, {3, -13}, {0.8, 1.8}, Sea)
            .limb({0, -5}, {0, -14}, {0.8, 1.6}, Gold);
        f.ball({-6, 1}, 3.8, vapour).ball({6, 1}, 3.8, vapour).ball({0, -0.5}, {6, 5.5}, vapour);
        f.dot({-3, -2}, Ink, 1, 2).dot({2, -2}, Ink, 1, 2).dot({-1, 1}, Blood[3], 2, 2);
    });
});

class Backcloth : public Instance {
public:
    void draw(Canvas& canvas) override {
        const int mood = mood_now(), time = song_time();
        canvas.sprite(sprBackcloth, mood, 0, 0);
        if (mood == quiet_part) return;
        for (int bulb = 2; bulb <= 28; bulb++) {
            const Point at = vanishing + polar(112, 15 + 5 * bulb);
            const bool lit = time >= 0 && (bulb + time * 2 / song::beat) % 3 == 0;
            if (lit) canvas.circle(at, 4.5, Gold[1], 0.3);
            canvas.circle(at, 2, lit ? Cream : mix(moods[mood].sky[1], Gold[2], 0.5));
        }
    }
};
OBJECT(Backcloth, Instance).no_sprite().depth(1000);

class StageBoards : public Instance {
public:
    void step() override {
        // In the last line they make room for a guest.
        const double wanted = mood_now() == chorus ? 0 : line_now() >= 8 ? 50 : 190;
        chorus_out = approach(chorus_out, wanted, 2);
    }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprStageBoards, 0, 0, boards_begin);
        for (double side : {-1, 1})
            for (int i = 0; i < 3; i++)
                canvas.sprite(sprChorusCloud, song_time() * 4.0 / song::beat + 2,
                              176 + side * (13 + 26 * i + chorus_out), boards_begin + 6);
        canvas.sprite(sprStageCurtain, 0, 0, 0);
        canvas.sprite(sprStageCurtain, 0, 352, 0, {.xscale = -1});
    }

private:
    double chorus_out = 190;
};
OBJECT(StageBoards, Instance).no_sprite().depth(100);

class Proscenium : public Instance {
public:
    void draw(Canvas& canvas) override {
        canvas.sprite(sprValance, 0, 0, 0);
        for (int i = 0; i < 9; i++) canvas.sprite(sprFootlight, song_time() >= 0, 32 + 36 * i, boards_end + 2);
    }
};
OBJECT(Proscenium, Instance).no_sprite().depth(-10);

// ---- The light, which follows him

SPRITE(sprShowLight, {.width = 96, .height = 200, .origin = {48, 0}, .frames = 4}, [](Picture& picture, int frame) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double reach = 7 + y * 0.165 + 0.7 * wave(frame, 4), off = std::abs(x - 47.5);
            const bool pool = std::hypot(off / 40, (y - 190) / 8.0) < 1;
            const bool cone = y < 190 && off < reach && dithers(x, y, (reach - off) / 6);
            if (pool || cone) picture.at(x, y) = Colour::with_opacity(0xfff3c8, pool ? 105 : 62 - y / 8);
        }
});

class objShowLight : public Instance {
public:
    void created() override { animation_speed = 0; }
    void step() override {
        const objSing* singer = first<objSing>();
        if (!singer) return;
        visible = true;
        animation_speed = 0.2;
        x += (singer->x - x) * 0.15;
    }
};
OBJECT(objShowLight, Instance).sprite(sprShowLight).depth(10).hidden();

// ---- Those who watch

SPRITE(sprEyeSong, {.width = 26, .height = 26, .origin = {13, 13}}, [](Figure& f, int) {
    f.ball({13, 13}, 11, Bone)
        .ball({13, 12}, 5.5, Sea)
        .ball({13, 12}, 2.6, Ink)
        .dot({10, 9}, White, 2, 2)
        .outline(Cream);
});

class objEyeSong : public Instance {
public:
    void created() override {
        opacity = 0.3;
        move(3, 90);
    }
    void step() override {
        if (exists<objSing>())
            visible = true;
        else
            destroy();
    }
};
OBJECT(objEyeSong, Instance).sprite(sprEyeSong).depth(600).hidden();

class objEyeSpawner : public Instance {
public:
    void created() override { alarm[0] = 1; }
    void alarm0() override {
        create<objEyeSong>(x, y);
        alarm[0] = 80;
    }
};
OBJECT(objEyeSpawner, Instance).no_sprite();

// Backs of heads against the light, which catches their upper rims.
static void audience(Picture& picture, int frame, bool cheers) {
    Figure f(picture);
    for (int seat = 0; seat < 10; seat++) {
        const double size = 8 + 3 * brush::scatter(seat, 7), sway = wave(frame, 8);
        const double jump = cheers ? 3 + 3 * wave(frame + seat, 4) : 0, from_middle = std::abs(seat - 4.5);
        const Point head{14 + seat * 36 + 2 * sway, 36 - 1.8 * from_middle - jump};
        f.group({.at = head, .tilt = -9 * sway}, [&] {
            for (bool left : {false, true})
                f.group({.mirrored = left}, [&] {
                    const double tall = seat * 7 % 3 * 2, curl = seat % 3 * 3;
                    f.strand({{size * 0.5, -size * 0.5}, {size, -size - 1}, {size + 1 - curl, -size - 5 - tall}},
                             {3, 0.6}, Ink, {.shadow = 0, .lined = false});
                    if (seat % 2) f.flat({{size - 2, -3}, {size + 6, -4}, {size - 2, 4}}, Ink);
                    if (cheers && left == (seat > 4))
                        f.limb({size + 3, 12}, {size + 7, -8 - jump}, 2.4, Ink).ball({size + 7, -11 - jump}, 3.8, Ink);
                });
            f.ball({0, size + 6}, {size + 7, 9}, Ink).ball({0, 0}, size, Ink);
        });
    }
    f.outline(Colour{});
    for (int y = picture.height - 1; y >= 0; y--)
        for (int x = 0; x < picture.width; x++) {
            if (picture.at(x, y).opacity() == 0) continue;
            const bool rim = picture.get(x, y - 1).opacity() == 0, near_rim = picture.get(x - 1, y - 2).opacity() == 0;
            picture.at(x, y) = rim ? Lilac[2] : near_rim ? Lilac[4] : Ink;
        }
}
static constexpr Sprite::Shape benches{
    .width = 352, .height = 44, .origin = {176, 44}, .frames = 8, .animation_speed = 1 / 18.0};
SPRITE(sprSkyDemonBack, benches, [](Picture& p, int frame) { audience(p, frame, false); });
SPRITE(sprSkyDemonBack_cheer, benches, [](Picture& p, int frame) { audience(p, frame, true); });

// Many hands at first, and one pair that notices too late.
static Samples clapping(double ms) {
    Samples all;
    music::Noise noise;
    music::Filter palm;
    for (int clap = 0; clap < 90; clap++) {
        const double when = std::pow(brush::scatter(clap, 1), 2);
        const double hz = 800 + 1000 * brush::scatter(clap, 2);
        const Samples hands = music::draw(45, [&](double t) { return palm(noise(), hz, 0.4).low * std::exp(-6 * t); });
        all = music::mix(std::move(all), hands, when * (ms - 60), 1 - 0.6 * when);
    }
    return all;
}
EFFECT(snd_ovation, 1800, quiet, clapping(ms));

class objSkyDemonBack : public Instance {
public:
    void created() override { act(cheer_once()); }
    Script cheer_once() {
        co_await after(1270);
        show(sprSkyDemonBack_cheer, 0.2);
        play(snd_ovation);
        co_await after(70);
        show(sprSkyDemonBack);
    }
};
OBJECT(objSkyDemonBack, Instance).sprite(sprSkyDemonBack).depth(-20);

ROOM(roomCloudLevel_8, Nowhere)
    .entry([] {
        global.gameloaded = false;
        play(snd_windblow);
    })
    .place<Backcloth>(0, 0)
    .place<StageBoards>(0, 0)
    .place<Proscenium>(0, 0)
    .place<objSolidBlock>(168, boards_end - 16)  // the trapdoor
    .place<objPlayerSpawnPoint>(176, 260)
    .place<object1203>(0, 0)
    .place<objLine1>(59, 92)
    .place<objLine2>(293, 92)
    .place<objLine3>(61, 128)
    .place<objLine4>(299.5, 119.5)
    .place<objLine5>(20.5, 92.5)
    .place<objLine6>(323, 113)
    .place<objLine7>(14.5, 143.5)
    .place<objLine8>(329, 153)
    .place<objShowLight>(176, 0)
    .place<objEyeSpawner>(104, 240)
    .place<objEyeSpawner>(176, 360)
    .place<objEyeSpawner>(248, 300)
    .place<objSkyDemonBack>(176, 226);
