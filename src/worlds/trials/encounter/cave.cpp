// The bottom of Vuzezerid, where somebody has nailed a studio to the ice and set out chairs.
#include "art/brush.h"
#include "art/figure.h"
#include "art/fonts.h"
#include "art/sky.h"
#include "cast/devil.h"
#include "levels/land.h"
#include "levels/level.h"
#include "music/sounds.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/trials/showbiz.h"

// Paints the cave once as a still picture, derives a darkened copy from it, and lets CaveStudio
// choose between them while the meeting runs. CaveStudio is not told when to change: it watches
// the devil's visibility and sprite in its step, and counts frames once the cube is held. Its draw
// then lays the blinking sign and the running bulbs over the still picture. The room at the end
// places the scenery together with the actors, and its entry sets the sound and the flags they
// start with.
class objDemonBoss_Intro;
class objDemonBoss_Intro2;
class objDemonBoss_Intro2_genocide;
class objGameSaved;
class objIceBoss_first_actor;
class objTransition_1;
class obj_demontrans;

namespace {

using brush::scatter;

constexpr int floor_y = 176;
constexpr Box backcloth{198, 70, 310, 170}, applause{222, 78, 286, 96};
constexpr Colour night = 0x0c1030;

// Arch behind arch, from the ice in front to a glow from further down.
void vault(Picture& picture) {
    constexpr Colour depths[] = {0xd14b40, 0xa82c3c, 0x7a1c34, 0x5a1840, 0x3c2050, 0x2c2c60,
                                 0x28406c, 0x2c4878, 0x1c2c5c, 0x141c44, 0x0e1434};
    constexpr Point glow{140, 168};
    for (int y = 0; y < floor_y; y++)
        for (int x = 0; x < picture.width; x++) {
            // A zigzag that roughens the arches, repeating across 61 pixels. It grows with the
            // height above the glow: nothing at y 168, up to 10 at y 28.
            const double teeth = std::abs(x * 7 % 61 - 30) / 30.0 * (glow.y - y) / 14;
            const double out =
                std::hypot((x - glow.x) * 0.75, y - glow.y) + teeth + 14 * brush::lumps(x / 17.0, y / 21.0);
            // The distance from the glow is cut into rings of 24: 60 gives arch 2 and into 0.5.
            // The first 0.06 of a ring is drawn as a pale edge, except in the innermost, and the
            // index stops at 10, the last of the eleven colours.
            const double arch = std::floor(out / 24), into = out / 24 - arch;
            picture.at(x, y) = into < 0.06 && arch > 0 ? mix(depths[std::min(int(arch), 10)], Sea[1], 0.22)
                                                       : brush::shade(depths, (arch + 1.3 * into) / 10.5, x, y);
        }
}

void icicle(Canvas& canvas, Point root, double length, double half) {
    const Point tip = root + Point{0, length};
    canvas.triangle(root - Point{half, 0}, root + Point{half, 0}, tip, 0x3f6394);
    canvas.triangle(root - Point{half, 0}, root, tip, 0x6a98c4);
    canvas.line(root - Point{half * 0.5, 0}, root + Point{-1, length * 0.7}, 0x9cc8e4);
}

void wrong_orders(Canvas& canvas) {
    const struct {
        int frame;
        Point at;
        double turn;
    } heap[] = {{6, {22, 158}, 6},  {9, {331, 159}, 0}, {5, {328, 129}, 0},  {3, {48, 155}, -28}, {1, {148, 159}, 0},
                {8, {147, 144}, 0}, {4, {66, 160}, 0},  {0, {122, 161}, 12}, {7, {38, 161}, 0},   {2, {184, 161}, 0}};
    for (const auto& [frame, at, turn] : heap) {
        canvas.sprite(sprWrongOrders, frame, at.x, at.y, {.turn = turn});
        // The second pass lays a dark silhouette over the first, so the heap recedes. Delivery
        // uses the same tint, a little thinner, for things that are no longer news.
        canvas.sprite(sprWrongOrders, frame, at.x, at.y,
                      {.turn = turn, .opacity = 0.55, .tint = 0x4c1838, .silhouette = true});
    }
}

void applause_sign(Canvas& canvas, bool lit) {
    // The lamp stays inside the steel board, so it can be repainted over the still picture with
    // the other colours.
    canvas.box(applause.grown(-3), lit ? Blood[2] : Earth[4]);
    canvas.text("APPLAUSE", applause.middle().x, applause.middle().y,
                {.font = &fnt_options, .colour = lit ? Cream : Earth[2], .across = 0.5, .down = 0.5});
}

Picture studio() {
    Picture picture(352, 224);
    Canvas canvas(picture);
    // From back to front: vault and canvas work on the same picture, so whatever comes later
    // covers what is there. The chairs come after the spotlight and are not lit by it.
    vault(picture);
    for (double x : {backcloth.left + 2, backcloth.right - 3}) canvas.line({x, 0}, {x, backcloth.top}, Wood[2]);
    showbiz::velvet(picture, backcloth, {Blood[3], 0x981438, Blood[4], 0x4c1026});
    showbiz::board(canvas, {backcloth.left - 5, backcloth.top - 4, backcloth.right + 5, backcloth.top + 2}, Gold,
                   Gold[3], 1);
    showbiz::board(canvas, applause, Steel, Ink, 3);
    applause_sign(canvas, false);
    showbiz::planks(picture, floor_y, Wood);
    wrong_orders(canvas);
    for (int i = 0; i < 30; i++) {
        // aside is 0 in the middle of the view and 1 at its edge. Its fourth power keeps the
        // icicles short over the stage, with 14 + 4.4 at halfway and 14 + 70 at the edge.
        const double x = i * 12 + 6 * scatter(i, 1), aside = std::abs(x - 176) / 176;
        icicle(canvas, {x, 0}, 10 + (14 + 70 * std::pow(aside, 4)) * (0.4 + scatter(i, 4)), 4 + 4 * aside);
    }
    showbiz::spotlight(picture, {176, -20}, {242, floor_y}, 44, Cream);
    showbiz::empty_chairs(canvas);
    return brush::with_margin(picture);
}

}

SPRITE(sprCaveStudio, brush::whole_view(), [](Picture& picture, int) { picture = studio(); });

// With the lights off, only what is red still shows.
SPRITE(sprCaveStudio_dark, brush::whole_view(), [](Picture& picture, int) {
    picture = sprCaveStudio.frame(0);
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double from_glow = std::hypot(x - 140, (y - 170) * 1.3) / 130;
            // The share of night is 0.2 at the glow and 0.8 at 130 pixels to its side, and stops
            // at 0.85 so that the far corners keep some of the picture.
            picture.at(x, y) = mix(picture.at(x, y), night, std::min(0.85, 0.2 + 0.6 * from_glow));
        }
});

// Dark until its owner shows himself; the bulbs start when he has the cube in his hand.
class CaveStudio : public Instance {
public:
    void step() override {
        const Instance* host = first(info<objDemonBoss_Intro2>);
        // Either of two devils may be the host. The sprite is not set back, so the lights stay on
        // after he goes, and on_air keeps counting by itself once it has left 0.
        if (!host) host = first(info<objDemonBoss_Intro2_genocide>);
        if (host && host->visible) sprite = &sprCaveStudio;
        if (on_air > 0 || (host && host->sprite == &spr_demon_hold)) on_air++;
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        if (on_air == 0) return;
        // Lit and unlit for 40 frames in turn, beginning lit.
        applause_sign(canvas, on_air / 40 % 2 == 0);
        showbiz::running_lights(canvas, {backcloth.left, backcloth.top - 1}, {backcloth.right + 9, backcloth.top - 1},
                                13, on_air);
        showbiz::running_lights(canvas, {11, floor_y + 11}, {363, floor_y + 11}, 32, on_air);
    }

private:
    int on_air = 0;  // frames
};
OBJECT(CaveStudio, Instance).sprite(sprCaveStudio_dark).depth(1000);

// Whoever has spared nobody brings it in on his feet.
SPRITE(sprJamTrail, {.width = 124, .height = 22}, [](Figure& f, int) {
    f.outline({});
    for (int step = 0; step < 8; step++) {
        const Point at{3.0 + 9 * step, 3.0 + step % 2 * 3};
        f.ball(at, {3.5, 1.4}, Blood[3]).dot(at - Point{2, 1}, Blood[2], 3, 1);
    }
    f.ball({92, 5}, {21, 4}, Blood[3]).ball({108, 8}, {12, 2.5}, Blood[3]).ball({91, 4}, {18, 2.5}, Blood[2]);
    for (auto [x, length] : {std::pair{86.0, 5.0}, {101, 10}, {110, 6}})
        f.limb({x, 8}, {x, 10 + length}, {1.5, 1}, Blood[3]);
    f.dot({77, 3}, Blood[1], 4, 1).dot({104, 7}, Blood[1], 5, 1);
});
class JamTrail : public Instance {
public:
    void draw(Canvas& canvas) override {
        // The same test by which objDemonBoss_Intro picks the devil who appears, so the trail and
        // his speech agree.
        if (kill_counter_get() == frost_total) draw_self(canvas);
    }
};
OBJECT(JamTrail, Instance).sprite(sprJamTrail).depth(10);

ROOM(roomDemonBoss_1, Nowhere) {
    plan.entry([] {
            stop(snd_genocide);
            stop(snd_storyintro);
            global.undergroundtrack = false;
            global.frostbitelocationdisplay = true;  // after a continue
            // RevealedDevil stops this loop when the showman's own tune begins.
            loop(snd_heartbeat);
        })
        .like(showbiz::stage_floor)
        .place<JamTrail>(0, 173)
        .place<CaveStudio>(0, 0)
        .place<objIceBoss_first_actor>(88, floor_y)
        .place<objDemonBoss_Intro>(244, floor_y - 22)
        .place<obj_demontrans>(0, 0)
        .place<objGameSaved>(0, 0)
        .place<objTransition_1>(0, 0);
}
