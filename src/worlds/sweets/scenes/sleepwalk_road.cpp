// Where he walks in his sleep: a keyboard of white chocolate through a night of sweets, between mushrooms that watch.
#include "art/filters.h"
#include "levels/land.h"
#include "runtime/game.h"
#include "state/room_names.h"
#include "worlds/sweets/scenes/confections.h"
#include "worlds/sweets/scenes/sleepwalk.h"

using namespace confections;

class objChuckerSwitch;
class objFallingbrick_water;
class objMushPlatform;
class objOD_vuntari_auto;
class objSolidBlock;
class objTransition;

namespace {

// Keys are counted from x = 0 and not from road_begins, so the key under a place is simply x /
// key_width: where he sets out, 2200 / 14 gives key 157. road() lays the solid floor from
// road_begins to road_ends, which is also the width of the room.
constexpr int floor_top = 192, road_begins = 2000, road_ends = 3200, sets_out = 2200, key_width = 14;
constexpr Colour chords[] = {Sea[3], Mint[3], Lilac[3]};
constexpr Colour night[] = {0x24163c, 0x3b2a5c, 0x64348c, 0xb04c9c, 0xf58ac0};

// Half of the ring goes down before the doughnut and the other half after it, so that the ring
// seems to pass behind it and then in front.
void doughnut(Figure& f) {
    f.ring({0, 0}, {50, 10}, Gold[1], 0, 180).ring({0, 0}, {46, 8}, Mint[1], 0, 180);
    f.part([&] {
        f.ball({0, 0}, {31, 27}, Sponge);
        Figure::Curve icing;
        // Eighteen points 20 degrees apart, by turns 28 and 23 pixels out, give the icing nine
        // lobes.
        for (int i = 0; i < 18; i++) icing.push_back(Point{-2, -6} + polar(i % 2 ? 23 : 28, i * 20));
        f.patch(icing, Pink);
    });
    for (int i = 0; i < 20; i++) {
        const Point at = Point{-1, -5} + polar(14 + i % 3 * 3, i * 18);
        f.stroke({at, at + polar(2.5, i * 70)}, i % 3 ? rainbow[2 + i % 3] : White);
    }
    f.ball({0, -4}, {10, 8}, Sponge[4]).ball({0.5, -2.5}, {8, 6}, Colour{});
    f.ring({0, 0}, {50, 10}, Gold[1], 180, 360).ring({0, 0}, {46, 8}, Mint[1], 180, 360);
}

// Wrapped sweets migrate in a skein.
SPRITE(sprSkeinSweet, {.width = 20, .height = 16, .origin = {10, 9}, .frames = 4}, [](Figure& f, int frame) {
    // The four frames span one whole period, so the last beat leads back into the first.
    const double beat = 4 * wave(frame, 4);
    for (double side : {-1, 1}) f.flat({{10, 9}, {10 + side * 9, 5 + beat}, {10 + side * 7, 10 + beat}}, Lilac[1]);
    f.ball({10, 9}, {3.5, 3}, Sea).outline(Colour{});
});

SPRITE(sprSweetNight, view_sized(), [](Picture& picture, int) {
    wash(picture, 0, floor_top, night);
    std::fill(picture.row(floor_top), picture.row(picture.height), night[0]);
    for (int i = 0; i < 90; i++)
        picture.set(whole(352 * brush::scatter(i, 1)), whole(130 * brush::scatter(i, 2)),
                    mix(rainbow[i % 6], night[1], 0.3));
    lay_on(picture, [](Figure& f) { f.group({.at = {284, 44}, .tilt = 16}, [&] { doughnut(f); }); });
});

constexpr Ramp caps[] = {hazy(Mint, night[2], 0.25), hazy(Sea, night[2], 0.25), hazy(Gold, night[3], 0.3)};
// Measured from the foot, which is the sprite's origin. The white painted into sprWatcher and the
// pupil that draw_watchers() adds both hang on it, so they move together; in the picture it falls
// at {48, 28}.
constexpr Point watchers_eye{0, -82};
SPRITE(sprWatcher, {.width = 96, .height = 112, .origin = {48, 110}, .frames = 3}, [](Figure& f, int frame) {
    const Ramp& cap = caps[frame];
    toadstool(f, {{42.0 + 6 * frame, 112},
                  {48, 42},
                  42,
                  0,
                  cap,
                  hazy(Whipped, night[3], 0.45),
                  0.14,
                  hazy(Whipped, cap[2], 0.4)});
    const Point eye = watchers_eye + Point{48, 110};
    f.ball(eye, {14, 10}, cap[4]).ball(eye + Point{0, 0.5}, {12.5, 8}, Whipped).outline(Colour{});
});

SPRITE(sprWatchersLid, {.width = 30, .height = 22, .origin = {15, 11}, .frames = 6}, [](Figure& f, int frame) {
    // Frames 0 to 2 are the lid at rest and 3 to 5 the lid shut, with the caps in the same order,
    // so adding 3 closes an eye without changing its colour.
    const Ramp& cap = caps[frame % 3];
    if (frame < 3)
        f.ball({15, 11}, {13.5, 9.5}, cap, -0.3).dot({2, 8}, cap[4], 26, 1);
    else
        f.ball({15, 11}, {13.5, 9.5}, cap).line({{2, 12}, {15, 17}, {28, 12}}, cap[4], 2);
    f.outline(Colour{});
});

void draw_ribbon(Canvas& canvas, int time) {
    for (double x = 0; x < 352; x += 2) {
        // The pattern moves on by 0.15 pixels for each pixel that the view moves, which sets the
        // ribbon far away. Taking 3 * thick off the top keeps the six bands centred on their
        // middle line however thick they get.
        const double along = x + canvas.left * 0.15, thick = 3 + 1.6 * wave(along - time * 0.5, 150);
        const double top = 84 + 22 * wave(along + time * 0.4, 300) - 3 * thick;
        for (int band = 0; band < 6; band++)
            canvas.box({canvas.left + x, top + band * thick, canvas.left + x + 2, top + (band + 1) * thick},
                       mix(rainbow[band], night[2], 0.4));
    }
}

// The share is how far the shape moves on as the view does: 0 would hang the hills on the screen,
// 1 would fix them to the road.
void draw_hills(Canvas& canvas, int time, double share, double height, Colour colour) {
    for (double x = 0; x < 352; x++) {
        const double along = x + canvas.left * share;
        // One wave stands still along the hills while the other passes through it in time, so the
        // humps swell and sink in place, up to 7 pixels either way of the height.
        const double top = whole(floor_top - height - 7 * wave(along, 110) * wave(time + along / 4, 180));
        canvas.box({canvas.left + x, top, canvas.left + x + 1, floor_top}, colour);
        canvas.point(canvas.left + x, top, mix(colour, Pink[1], 0.4));
    }
}

}

SPRITE(sprPinkTwirl, {.width = 34, .height = 34, .origin = {17, 17}, .frames = 12, .animation_speed = 0.2},
       [](Figure& f, int frame) {
           f.ball({17, 17}, 16, Pink);
           // Twelve frames of 30 degrees make a full turn, so the twirl loops without a jump.
           spiral(f, {17, 17}, 13.5, frame * -30, Whipped[1], 2);
           f.outline(Colour{});
       });
MONOCHROME(sprPinkTwirl_mono, sprPinkTwirl);

class objPinkTwirl : public Instance {
public:
    void created() override {
        if (room.name == roomChromeStage_5) sprite = &sprPinkTwirl_mono;
    }
};
OBJECT(objPinkTwirl, Instance).sprite(sprPinkTwirl).depth(190);

// Keys light up and eyes follow wherever he is, so that his walk can be read when he himself is not seen.
class SleepwalkRoad : public Instance {
public:
    static constexpr int glows_for = 90;
    // 3200 / 14 + 2 makes 230 entries. The last x that step() lets through, just under road_ends,
    // falls on key 228.
    std::vector<int> glow = std::vector<int>(road_ends / key_width + 2);  // frames left, for each key
    // Keeps its last value while there is nobody to follow, so the eyes stay on the place where he
    // was last seen.
    Point watched{sets_out, floor_top};
    int time = 0;

    void step() override {
        time++;
        // Fading comes before lighting, so the key beneath him stands at the full glows_for when
        // it is drawn, and begins to count down on the step after he leaves it.
        for (int& left : glow) left = std::max(0, left - 1);
        const Instance* he = sleepwalker();
        // With no walker about, the mushroom platform is followed in his place, and the keys go on
        // lighting up under the ride.
        if (!he) he = first(info<objMushPlatform>);
        // Past the end there are no more keys, so this must come before glow is indexed.
        if (!he || he->x >= road_ends) return;
        watched = he->place();
        glow[static_cast<std::size_t>(he->x / key_width)] = glows_for;
    }
    // Painted from back to front, with a greater share of the view's movement the nearer a layer
    // is: ribbon 0.15, far hills 0.3, watchers 0.5, near hills 0.75, and then the keys, which are
    // fixed to the room.
    void draw(Canvas& canvas) override {
        canvas.clear(night[0]);
        canvas.sprite(sprSweetNight, 0, canvas.left, canvas.top);
        for (int i = 0; i < 14; i++)
            star(canvas, {canvas.left + 352 * brush::scatter(i, 8), 110 * brush::scatter(i, 9)},
                 whole(1 + 2.4 * wave(time + i * 23, 110)), rainbow[i % 6]);
        draw_ribbon(canvas, time);
        // The middle sweet leads and the others trail 17 pixels further back for each place from
        // it. The last is 51 behind, so when the leader wraps at 489 the whole skein is already
        // beyond the right edge of 352.
        for (int i = -3; i <= 3; i++)
            canvas.sprite(sprSkeinSweet, time / 8 + i, canvas.left + (time / 2 + 90) % 520 - 30 - std::abs(i) * 17,
                          32 + i * 7);
        draw_hills(canvas, time, 0.3, 42, mix(night[3], night[4], 0.45));
        draw_watchers(canvas);
        draw_hills(canvas, time + 60, 0.75, 24, mix(night[4], Pink[1], 0.45));
        draw_keys(canvas);
    }
    void draw_watchers(Canvas& canvas) const {
        for (int i = 8; i < 18; i++) {
            // At half the view's movement, numbers 8 to 17 are enough for the whole walk. With
            // canvas.left at 2024, number 9 stands at 1098 + 1012 = 2110, which is 86 pixels into
            // the view.
            const Point foot{double(whole(i * 122 + canvas.left * 0.5)),
                             double(whole(floor_top + 2 + i % 2 * 18 + 4 * wave(time + i * 40, 104)))};
            canvas.sprite(sprWatcher, i, foot.x, foot.y);
            // The direction alone counts, not the distance. A reach of 7 across and 3 down, plus
            // the pupil's radius of 5, stays within the white of 12.5 by 8.
            const Point eye = foot + watchers_eye, look = polar(1, direction_to(eye, watched));
            const Point pupil{eye.x + 7 * look.x, eye.y + 3 * look.y};
            canvas.circle(pupil, 5, Pink[3]);
            canvas.circle(pupil, 3, night[0]);
            canvas.box({pupil.x - 2, pupil.y - 3, pupil.x, pupil.y - 1}, White);
            // The lids are shut for 8 frames in 210, and i * 67 keeps neighbours from blinking
            // together.
            const int blink = (time + i * 67) % 210;
            canvas.sprite(sprWatchersLid, i % 3 + (blink < 8 ? 3 : 0), eye.x, eye.y);
        }
    }
    void draw_keys(Canvas& canvas) const {
        // Starts one key early, and 28 keys make 392 pixels, so both edges of the view are
        // covered. The upper bound keeps the index within glow.
        const int first_key = std::max(0, whole(canvas.left) / key_width - 1),
                  last_key = std::min<int>(first_key + 28, glow.size());
        canvas.box({canvas.left, floor_top, canvas.left + 353, 232}, night[0]);
        for (int key = first_key; key < last_key; key++) {
            const int lit = glow[static_cast<std::size_t>(key)];
            // A key is down while lit is 87 or more: as long as he stands on it and for three
            // steps after.
            const double left = key * key_width, right = left + key_width - 1, sunk = lit > glows_for - 4 ? 3 : 0;
            const Colour top = mix(Whipped[2], rainbow[key % 6], std::min(1.0, lit / 40.0));
            canvas.box({left, floor_top - 2, right, 214 + sunk}, top);
            canvas.box({left, floor_top - 2, left + 1, 214 + sunk}, Whipped[1]);
            canvas.box({left, 214 + sunk, right, 221}, mix(top, Pink[4], 0.5));
            if (lit == 0) continue;
            const Point note{left + 5 + whole(3 * wave(lit, 40)), floor_top - 8 - (glows_for - lit) * 0.6};
            // A note leaves from even keys alone, nine steps after he has gone, when lit reaches
            // 81. It rises 0.6 pixels a step, and its opacity drops below 1 in the last 20.
            if (key % 2 == 0 && lit < glows_for - 8) draw_note(canvas, note, chords[key / 2 % 3], lit / 20.0);
        }
        // A second pass, since a dark key lies across the edge between two light ones and would be
        // half covered by the next of them.
        for (int key = first_key; key < last_key; key++) {
            // Leaving out 0 and 3 of each seven gives the groups of two and three found on a
            // piano.
            if (key % 7 == 0 || key % 7 == 3) continue;
            const double left = key * key_width - 4;
            canvas.box({left, floor_top - 2, left + 7, 206}, Wood[4]);
            canvas.box({left + 1, floor_top - 2, left + 5, 203}, Wood[3]);
            canvas.box({left + 1, floor_top - 1, left + 2, 202}, Wood[1]);
        }
    }
    static void draw_note(Canvas& canvas, Point at, Colour colour, double opacity) {
        canvas.circle(at, 2.5, colour, opacity);
        canvas.box({at.x + 1, at.y - 9, at.x + 2, at.y}, colour, opacity);
        canvas.box({at.x + 2, at.y - 9, at.x + 5, at.y - 7}, colour, opacity);
    }
};
OBJECT(SleepwalkRoad, Instance).no_sprite().depth(1000);

static void road(RoomPlan& room) {
    room.size(road_ends, 224).place<SleepwalkRoad>(0, 0);
    for (int x = road_begins; x < road_ends; x += tile_size) room.place<objSolidBlock>(x, floor_top);
}

// He stops a little short of the cloud: from there every sweet that it throws comes down on him.
ROOM(roomLevel7_8, Nowhere) {
    // Puts the middle of the view on the spot where he sets out.
    plan.entry([] { view.x = sets_out - view.width / 2; })
        .like(road)
        .place<objOD_vuntari_auto>(sets_out, floor_top)
        .place<objChuckerSwitch>(2463, 176)
        .place<objMushPlatform>(2900, 184)
        .place<objFallingbrick_water>(3040, 184)
        .place<objTransition>(0, 0);
}
