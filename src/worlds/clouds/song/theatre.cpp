// Talent night: a small stage above the clouds, its lights and its chorus line.
#include "art/brush.h"
#include "art/figure.h"
#include "art/lettering.h"
#include "art/sky.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/clouds/song/number.h"
#include "worlds/clouds/song/score.h"

class Backcloth;
class object1203;
class objEyeSpawner;
class objSkyDemonBack;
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

// ---- Boards, curtains and footlights

constexpr Colour velvet[] = {0xe04858, Blood[3], Blood[4], 0x480c28};

void boards(Picture& picture) {
    constexpr Colour wood[] = {Wood[1], Wood[2], Wood[3], Wood[4]}, pit[] = {0x480c28, 0x2c0c24, 0x140a1c};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // Planks fan out from the middle, 13 pixels wide at the back and about 20 at the front
            // edge. Adding 40 keeps the number positive at the left end, where -176 / 13 is about
            // -13.5, so that int() and std::floor() agree on which plank it is.
            const double plank = (x - 176) / (13 + y * 0.32) + 40, off = std::abs(x - 176) / 200.0;
            // Besides the gaps between planks, each plank has a cross joint every 19 rows, and the
            // 7 staggers these from one plank to the next.
            const bool seam = plank - std::floor(plank) < 0.07 || (y + int(plank) * 7) % 19 == 0 || y == 0;
            const double dark = 0.2 + off * off * 0.6 + 0.14 * brush::scatter(int(plank), 4) + seam * 0.3;
            const int apron = y - int(boards_end - boards_begin);
            picture.at(x, y) = apron < 0   ? brush::shade(wood, std::min(dark, 1.0), x, y)
                               : apron < 2 ? Gold[2 + apron]
                                           : brush::shade(pit, 0.1 + apron / 22.0 + 0.1 * wave(x, 9), x, y);
        }
}

// The left one, gathered by a cord.
void curtain(Picture& picture) {
    constexpr double cord = 150;
    for (int y = 0; y < picture.height; y++) {
        // A quarter of an ellipse narrows the curtain from 72 pixels at the top to 22 at the cord;
        // below that it spreads again to about 32 at the hem.
        const double reach = y < cord ? 22 + 50 * std::sqrt(1 - std::pow(y / cord, 2)) : 22 + 1.6 * std::sqrt(y - cord);
        for (int x = 0; x < reach; x++) {
            // Folds are counted along the reach and not in pixels, so the same 4.6 of them crowd
            // together where the cord draws the cloth in.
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
        // Three and a half waves without their sign make seven swags over the 352 pixels, hanging
        // between 13 and 26 pixels deep.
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

SPRITE(sprStageBoards, {.width = 352, .height = 48}, [](Picture& p, int) { boards(p); });
SPRITE(sprStageCurtain, {.width = 74, .height = 192}, [](Picture& p, int) { curtain(p); });
SPRITE(sprValance, {.width = 352, .height = 38}, [](Picture& p, int) { valance(p); });

SPRITE(sprFootlight, {.width = 20, .height = 16, .origin = {10, 14}, .frames = 2}, [](Figure& f, int lit) {
    for (int rib : {20, 160, 55, 125, 90}) f.limb({10, 13}, Point{10, 13} + polar(4.5, rib), {1, 1.8}, far(Gold));
    f.outline(lit ? Cream : Ink);
    if (lit) f.outline(Colour::with_opacity(0xfff08a, 110));
});

// Eight frames are a kick to each side. The dancer is drawn round her middle.
static auto chorus_girl(void (*dancer)(Figure&, double kick)) {
    return [=](Figure& f, int frame) {
        const double kick = wave(frame, 8), hop = std::abs(kick) * 2;
        for (double side : {-1, 1}) {
            // Only one leg swings at a time, as max() cuts the other's share to 0. At a kick of 1
            // the right leg points at 359 degrees, almost level, and the left at 266, almost
            // straight down.
            const Point hip{15 + side * 2, 30 - hop},
                foot = hip + polar(9, 270 + side * (4 + 85 * std::max(0.0, kick * side)));
            f.limb(hip, foot, 0.9, Bone).ball(foot + Point{side, 0}, {2, 1.3}, Blood);
        }
        f.group({.at = {15, 26 - hop}, .tilt = 12 * kick}, [&] { dancer(f, kick); });
    };
}
static constexpr Sprite::Shape chorus_shape{.width = 30, .height = 42, .origin = {15, 41}, .frames = 8};

// One of the host's nieces.
SPRITE(sprChorusCloud, chorus_shape, chorus_girl([](Figure& f, double) {
           constexpr Ramp vapour{Pink[1], Pink[1], Pink[2], Pink[3]};
           f.limb({0, -5}, {-3, -13}, {0.8, 1.8}, Sea)
               .limb({0, -5}, {3, -13}, {0.8, 1.8}, Sea)
               .limb({0, -5}, {0, -14}, {0.8, 1.6}, Gold);
           f.ball({-6, 1}, 3.8, vapour).ball({6, 1}, 3.8, vapour).ball({0, -0.5}, {6, 5.5}, vapour);
           f.dot({-3, -2}, Ink, 1, 2).dot({2, -2}, Ink, 1, 2).dot({-1, 1}, Blood[3], 2, 2);
       }));

// When the song is the queen's, the nieces have been eaten: a fork in a napkin stands in.
SPRITE(sprChorusCutlery, chorus_shape, chorus_girl([](Figure& f, double kick) {
           for (double tine : {-4, 0, 4}) f.limb({tine, -12}, {tine, -21}, {1.2, 0.6}, Steel);
           f.ball({0, -11}, {5.2, 3.5}, Steel).limb({0, -9}, {0, 2}, {1.3, 2}, Steel);
           // The napkin's corner rises on the side of the kick: at 1 the right one is at 2 and the
           // left one at 6.
           f.flat({{-2, -2}, {2, -2}, {8, 4 - 2 * kick}, {0, 7}, {-8, 4 + 2 * kick}}, Bone[1]);
           f.stroke({{-1, 0}, {-3, 5}}, Bone[3]).stroke({{1, 0}, {3, 5}}, Bone[2]).dot({-2, -3}, Gold[2], 4, 2);
       }));

class StageBoards : public Instance {
public:
    void step() override {
        // They dance the chorus, and in the last line make room for a guest.
        const int line = song_line();
        const double wanted = line == 3 || line == 4 ? 0 : line >= 8 ? 50 : 190;
        chorus_out = approach(chorus_out, wanted, 2);
    }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprStageBoards, 0, 0, boards_begin);
        // Four pictures go by in a beat, and the added 2 puts the full kick on the beat itself:
        // picture 2 at time 0, then picture 6, to the other side, at time 36.
        for (double side : {-1, 1})
            for (int i = 0; i < 3; i++)
                canvas.sprite(song_is_hers() ? sprChorusCutlery : sprChorusCloud, song_time() * 4.0 / song::beat + 2,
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
        // The comparison gives 0 or 1, which serves as the frame: the lamps light with the first
        // note.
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
            // The cone dissolves over its outer 6 pixels and thins from an opacity of 62 at the
            // top to 39 at the bottom. Where it meets the pool, the pool's 105 is used.
            const bool cone = y < 190 && off < reach && dithers(x, y, (reach - off) / 6);
            if (pool || cone) picture.at(x, y) = Colour::with_opacity(0xfff3c8, pool ? 105 : 62 - y / 8);
        }
});

class objShowLight : public Instance {
public:
    void created() override { animation_speed = 0; }
    void step() override {
        const objSing* singer = first<objSing>();
        // Until there is a singer the light stays hidden and still. Nothing in this class hides it
        // again, so if he goes it remains where it was.
        if (!singer) return;
        visible = true;
        animation_speed = 0.2;
        // It covers 15 per cent of the remaining distance each frame, so it trails him and slows
        // as it arrives: 100 pixels behind become 85, then about 72.
        x += (singer->x - x) * 0.15;
    }
};
OBJECT(objShowLight, Instance).sprite(sprShowLight).depth(10).hidden();

// The signs are placed where their drift begins. objLine5 goes 12 pixels down to the right, from
// (20.5, 92.5) to about (29, 101), and objLine6 goes 12 up, from (323, 113) to (323, 101), which
// leaves them level and equally far from the middle at 176. A change to the speed, a heading or a
// drift_time in signs.cpp therefore needs new places here.
ROOM(roomCloudLevel_8, Nowhere) {
    about(plan).talk_flows_by = true;
    plan.entry([] {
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
}
