// The fairground stand at which he never got served, rebuilt from memory. It has one thing on its shelf.
// NO brings the shutter down and puts the lights out; YES turns the place blue, and calls number 41.
#include "art/brush.h"
#include "art/fonts.h"
#include "cast/corn_dog.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "state/room_names.h"
#include "worlds/trials/showbiz.h"

class CurtainUp;
class objLevel;
class objPlayerSpawnPoint;
class obj_aud1;
class obj_wouldyoubuy;

namespace {

constexpr int floor_y = 176;
constexpr Box hatch{146, 104, 206, 150};
constexpr Point number_at{196, 162}, on_the_shelf{176, 141};

void big_wheel(Canvas& canvas, Point hub, const WorldLook& look) {
    constexpr double reach = 44;
    const Colour iron = look.hills[0];
    for (double radius : {reach, reach - 1, reach - 9}) canvas.ring(hub, radius, iron);
    for (double side : {-20, 20}) canvas.line(hub, {hub.x + side, floor_y}, iron, 1, 3);
    for (double spoke = 10; spoke < 360; spoke += 30) {
        const Point end = hub + polar(reach, spoke);
        canvas.line(hub, end, iron);
        canvas.box({end.x - 4, end.y + 2, end.x + 4, end.y + 8}, iron);
        canvas.box({end.x - 2, end.y + 3, end.x + 2, end.y + 5}, look.lip[1]);
    }
}

void tent(Canvas& canvas, Point top, double half, const WorldLook& look) {
    const double eaves = top.y + half * 0.8;
    // Eight stripes, each a quarter of `half` wide. A wall panel takes the colour one step further
    // in `hills` than the roof stripe above it, so the eaves stand out.
    for (int stripe = 0; stripe < 8; stripe++) {
        const double left = top.x + half * (stripe / 4.0 - 1), right = left + half / 4;
        canvas.triangle(top, {left, eaves}, {right, eaves}, look.hills[stripe % 2]);
        canvas.box({left, eaves + 1, right, floor_y}, look.hills[1 + stripe % 2]);
    }
    canvas.line(top, top - Point{0, 10}, look.hills[2]);
    canvas.triangle(top - Point{0, 10}, top - Point{0, 5}, top + Point{8, -8}, look.lip[2]);
}

void stand(Picture& picture, const Ramp& paint) {
    Canvas canvas(picture);
    showbiz::board(canvas, {hatch.left - 6, hatch.top - 8, hatch.right + 6, floor_y - 4}, Wood, Wood[3], 2);
    const Colour lamplight[] = {paint[3], paint[4], Ink};
    for (int y = hatch.top; y < hatch.bottom; y++)
        for (int x = hatch.left; x < hatch.right; x++)
            picture.at(x, y) = brush::shade(lamplight, distance({x + 0.0, y + 0.0}, {176, 126}) / 36, x, y);
    showbiz::board(canvas, {168, 143, 184, 149}, Steel, Steel[2], 1);
    showbiz::board(canvas, {hatch.left - 10, hatch.bottom - 1, hatch.right + 10, hatch.bottom + 3}, Bone, Bone[1], 1);
    showbiz::board(canvas, {hatch.left - 2, 155, hatch.right + 2, 170}, Gold, Ink, 1);
    canvas.text("SERVING", 167, number_at.y, {.font = &fontButtons, .colour = Cream, .across = 0.5, .down = 0.5});
    Figure f(picture);
    for (int stripe = 0; stripe < 9; stripe++) {
        const Ramp& cloth = stripe % 2 ? Bone : paint;
        // The awning flares: 144 to 208 at the top, 135.5 to 216.5 at the hem, both centred on
        // 176. A stripe is 7.2 wide at the top, a little more than the step of 7.1, so no gap
        // opens between two.
        const double top = 144 + stripe * 7.1, hem = 135.5 + stripe * 9;
        f.ball({hem + 4.5, 98}, {4.5, 5}, cloth[3])
            .flat({{top, 84}, {top + 7.2, 84}, {hem + 9, 98}, {hem, 98}}, cloth[2]);
    }
    f.outline({});
}

// Serves the painted board and the rolling sprite alike, so the 40 of the sprite falls on the 40
// that is already painted.
void show_number(Canvas& canvas, std::string_view number, Point at, Colour colour) {
    canvas.text(number, at.x, at.y, {.font = &fnt_options, .colour = colour, .across = 0.5, .down = 0.5});
}

// Paints one set from back to front, so the order of the calls is the order of depth. `look`
// colours the fairground behind, `paint` the stand and the curtains; that is how one function
// gives both the Blood and the Sea set.
Picture fair(const WorldLook& look, const Ramp& paint) {
    Picture picture(352, 224);
    Canvas canvas(picture);
    for (int y = 0; y < floor_y; y++)
        for (int x = 0; x < picture.width; x++)
            picture.at(x, y) = brush::shade(look.sky, 1.02 - std::hypot((x - 176) * 0.45, y - 160) / 150, x, y);
    for (int i = 0; i < 60; i++) canvas.point(352 * brush::scatter(i, 1), 110 * brush::scatter(i, 2), look.lip[i % 3]);
    big_wheel(canvas, {72, 112}, look);
    tent(canvas, {286, 104}, 40, look);
    tent(canvas, {124, 138}, 20, look);
    tent(canvas, {228, 134}, 22, look);
    for (int flag = 0; flag < 16; flag++)
        for (double from : {0, 208}) {
            const Point at{from + flag * 9, 86 + 12 * std::sin(flag / 16.0 * std::numbers::pi)};
            canvas.triangle(at, at + Point{9, 0}, at + Point{4.5, 7}, flag % 2 ? look.lip[2] : Gold[4]);
        }
    showbiz::planks(picture, floor_y, Wood);
    stand(picture, paint);
    show_number(canvas, "40", number_at, paint[2]);
    for (double x : {112, 240}) showbiz::spotlight(picture, {x + (x - 176) * 0.7, -10}, {x, floor_y}, 28, Cream);
    const Ramp cloth = far(paint);
    showbiz::velvet(picture, {0, 0, 52, floor_y - 3}, cloth, -0.72);
    showbiz::velvet(picture, {300, 0, 352, floor_y - 3}, cloth, 0.72);
    for (int x = 0; x < 352; x++) {
        // The sine repeats every 44 pixels, which makes eight scallops over 352. The hem hangs
        // between 6 and 14 pixels down, with a Gold trim about two rows high beneath it; above,
        // the cloth changes shade every 3 pixels.
        const double hem = 6 + 8 * std::abs(std::sin(x * std::numbers::pi / 44));
        for (int y = 0; y < hem + 2; y++)
            picture.at(x, y) = y >= hem ? Gold[2 + x % 2] : cloth[1 + whole(hem - y) / 3 % 3];
    }
    showbiz::empty_chairs(canvas);
    showbiz::board(canvas, {118, 196, 238, 216}, Bone, Cream, 1);
    canvas.text("HIT YOUR ANSWER", 178, 206, {.font = &fnt_options, .colour = Ink, .across = 0.5, .down = 0.5});
    canvas.box({176, 217, 180, 224}, Wood[1]);
    return brush::with_margin(picture);
}

// What of a set lies in a circle round the stand.
void draw_round(Canvas& canvas, const Sprite& set, double radius) {
    const Picture& picture = set.frame(0);
    for (int y = 0; y < picture.height; y++) {
        const double down = y - set.origin.y - 128,
                     half = whole(std::sqrt(std::max(0.0, radius * radius - down * down)));
        const double left = std::max(0.0, picture.width / 2 - half);
        if (half > 0)
            canvas.part(picture, {left, y + 0.0, picture.width - left, y + 1.0}, left - set.origin.x, y - set.origin.y);
    }
}

}

SPRITE(sprFair, brush::whole_view(), [](Picture& picture, int) { picture = fair(trials_look, Blood); });
SPRITE(sprFair_blue, brush::whole_view(), [](Picture& picture, int) { picture = fair(trials_yes_look, Sea); });
SPRITE(sprFair_closed, brush::whole_view(), [](Picture& picture, int) {
    picture = sprFair.frame(0);
    Canvas(picture).fill(0x12060e, 0.68);
});
SPRITE(sprLastCornDog, {.width = 16, .height = 42, .origin = {8, 35}}, [](Figure& f, int) {
    f.group({.at = {8, 35}, .scale = 1.6}, [&] { corn_dog::draw(f); });
});

// The shutter falls, and bounces once.
SPRITE(spr_yesornoroom, {.width = 60, .height = 45, .origin = {-hatch.left, -hatch.top}, .frames = 23},
       [](Picture& picture, int frame) {
           // Gathers speed up to frame 15: 0.04 of the way at frame 3, 0.36 at frame 9. Then it
           // lifts by up to 0.12, about 5 pixels, and is shut again at frame 22, the last. At
           // frame 0 nothing has fallen and the hatch stands open.
           const double fallen = frame < 15 ? std::pow(frame / 15.0, 2) : 1 - 0.12 * wave(frame - 15, 14);
           Canvas canvas(picture, 0, whole(45 * (1 - fallen)));
           for (double slat = 0; slat < 45; slat += 5) {
               canvas.box({0, slat, 60, slat + 5}, Steel[4]);
               canvas.box({0, slat, 60, slat + 1}, Steel[3]);
               canvas.box({0, slat + 4, 60, slat + 5}, Ink);
           }
           showbiz::board(canvas, {10, 1, 50, 13}, Bone, Bone[1], 1);
           canvas.text("CLOSED", 30, 7, {.font = &fontButtons, .colour = Blood[3], .across = 0.5, .down = 0.5});
       });

// The number rolls on.
SPRITE(spr_yesornoroom_blue, {.width = 18, .height = 12, .origin = Point{9, 6} - number_at, .frames = 27},
       [](Picture& picture, int frame) {
           // Stays put until frame 14, then moves on by a pixel a frame. At frame 26, the last, it
           // has moved 12, so the 41 drawn at 18 stands at 6, where the 40 was.
           Canvas canvas(picture, 0, std::max(0, frame - 14));
           canvas.clear(Ink);
           show_number(canvas, "40", {9, 6}, Sea[2]);
           show_number(canvas, "41", {9, 18}, Gold[1]);
       });

// Still until its alarm 0; then it plays once and holds its last frame.
class ShopBackdrop : public Instance {
public:
    void created() override { animation_speed = 0; }
    void alarm0() override { animation_speed = 1; }
    void animation_end() override {
        animation_speed = 0;
        // Without this the finished animation could start over at frame 0, which to
        // obj_yesornoroom means that the shop is open.
        frame = sprite->frames - 1;
    }
    void step() override { time++; }

protected:
    int time = 0;
    double played() const { return frame / (sprite->frames - 1); }
    void footlights(Canvas& canvas) const {
        showbiz::running_lights(canvas, {11, floor_y + 11}, {363, floor_y + 11}, 32, time / 2);
    }
};
OBJECT(ShopBackdrop, Instance);

class obj_yesornoroom : public ShopBackdrop {
public:
    void draw(Canvas& canvas) override {
        canvas.sprite(frame > 0 ? sprFair_closed : sprFair, 0, x, y);
        // From frame 1 on the closed set lies beneath, and the lit one shows only in a circle that
        // shrinks from 230, enough for the whole view, to 62. The corn dog is drawn before
        // draw_self(), so that the shutter falls in front of it.
        if (frame > 0) draw_round(canvas, sprFair, std::lerp(230, 62, played()));
        if (frame == 0) footlights(canvas);
        canvas.sprite(sprLastCornDog, 0, on_the_shelf.x, on_the_shelf.y);
        draw_self(canvas);
    }
};
OBJECT(obj_yesornoroom, ShopBackdrop).sprite(spr_yesornoroom).depth(1000);

class obj_yesornoroom_blue : public ShopBackdrop {
public:
    void created() override {
        ShopBackdrop::created();
        // The base's created() has stopped the animation; this sets the alarm that starts it, so
        // the blue shop needs no one else to set it going.
        alarm[0] = 1;
    }
    void draw(Canvas& canvas) override {
        // Only the circle is painted, growing from 30 to 240; outside it, what was drawn before
        // stays in sight.
        draw_round(canvas, sprFair_blue, 30 + 210 * played());
        footlights(canvas);
        draw_self(canvas);

        // The corn dog ascends.
        const double risen = 1 - std::pow(0.96, time);
        // `risen` is quick at first, then ever slower: 0.64 after 25 ticks, 0.87 after 50. The
        // bobbing and the rays are scaled by it too, so the corn dog leaves the shelf without a
        // jump.
        const Point at = on_the_shelf + Point{0, -72 * risen + 2 * risen * wave(time, 120)}, heart = at - Point{0, 17};
        for (int ray = 0; ray < 12; ray++) {
            const double aim = ray * 30 + time * 0.4, reach = risen * (ray % 2 ? 24 : 34);
            canvas.triangle(heart, heart + polar(reach, aim - 6), heart + polar(reach, aim + 6), Cream, 0.45);
        }
        canvas.sprite(sprLastCornDog, 0, at.x, at.y);
    }
};
OBJECT(obj_yesornoroom_blue, ShopBackdrop).sprite(spr_yesornoroom_blue).depth(990);

// The backdrop is placed at 0, 0 because it draws in view coordinates; the shutter's own origin is
// shifted by the corner of the hatch, which puts it in the right spot from there.
ROOM(roomIllusion_giftthegame, Nowhere) {
    plan.entry([] {
            stop(yellowdevilbossbattle);
            play(snd_demonoriginspawn);
        })
        .like(showbiz::stage_floor)
        .place<obj_yesornoroom>(0, 0)
        .place<obj_aud1>(98, 213)
        .place<obj_wouldyoubuy>(176, 50)
        .place<objPlayerSpawnPoint>(48, floor_y)
        .place<objLevel>(0, 0)
        .place<CurtainUp>(0, 0);
}
