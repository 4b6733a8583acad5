// The way to his cell, past three windows. In the first his shadow is his own; in the last it is hers.
#include "cast/officer_pictures.h"
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/prison/arrest/lamplight.h"
#include "worlds/prison/arrest/poses.h"

class objTransition;

// Vuntari, led to his cell.
class Object1686 : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        // One pixel a step to the left. From 400, where the room puts him, the 450 steps of the
        // alarm take him to -50, out of the picture, before the room changes.
        move(1, 180);
        alarm[0] = 450;
    }
    void alarm0() override { go_to(roomPrisonLevel_cap5); }
};
OBJECT(Object1686, Instance).sprite(sprLedAway).depth(199);

namespace {
constexpr int floor_top = 176;
constexpr double window_middles[] = {62, 178, 294}, half_window = 49;
// The queen is painted larger than she is ever shown. cast() scales her by size / queen_drawn_at,
// at most 2.4 / 2.7, so she is only ever reduced.
constexpr double enlarged = 3, queen_drawn_at = 2.7;

// Whether the light of a window behind us falls here: leaning on the wall, and coming toward us on the floor.
bool is_lit(int x, int y) {
    // Undoes the slant, so that x can be compared with upright windows. At the foot of the wall
    // the lean is 66 * 0.1 = 6.6, and the floor starts from that same 6.6, or the light would
    // break at the edge. Further down, the division spreads it away from x = 176.
    const double upright = y < floor_top ? x + (y - 110) * 0.1 : 176 + (x + 6.6 - 176) / (1 + (y - floor_top) / 110.0);
    for (double middle : window_middles) {
        const double aside = std::abs(upright - middle);
        // The windows are 116 px apart and 98 wide, so a point can belong to one at most, and the
        // first match may return.
        if (aside > half_window) continue;
        const bool under_the_arch = y > 62 || std::hypot(aside, (y - 62) * 1.15) < half_window;
        // Bars 2 px wide fall 10 and 30 px to either side of the middle, since 9 to 11 plus 11
        // gives 20 to 22. A crossbar lies at 44 to 46, and the light ends at 208.
        return under_the_arch && y < 208 && std::fmod(aside + 11, 20) > 2 && (y < 44 || y > 46);
    }
    return false;
}

void passage(Picture& p) {
    masonry(p, {0, 0, 352, floor_top}, 24, 11);
    flagstones(p, floor_top);
    Canvas c(p);
    c.box({0, 143, 352, floor_top}, Mint[3], 0.35);
    c.box({0, 142, 352, 144}, Mint[4], 0.6);
    c.box({0, floor_top - 4, 352, floor_top}, Steel[4], 0.7);
    c.box({0, 7, 352, 13}, Steel[3]);
    c.box({0, 8, 352, 9}, Steel[1]);
    c.box({0, 13, 352, 16}, Ink, 0.5);
    for (double x = 30; x < 352; x += 58) c.box({x, 5, x + 4, 15}, Steel[2]);
}

// She has grown on what he gave her.
double her_size() { return kill_counter_get() == 0 ? 1.5 : kill_counter_get() == everybody ? 2.4 : 1.9; }

// draw is captured by value because the returned painter outlives this call. The group stands at
// {40, 100}, which must stay equal to the origin in shadow_shape for the feet to touch the floor.
auto cast_by(std::function<void(Figure&, int)> draw) {
    return [draw](Figure& f, int frame) {
        f.group({.at = {40, 100}, .scale = enlarged, .mirrored = true}, [&] { draw(f, frame); });
        f.outline({});
    };
}
constexpr Sprite::Shape shadow_shape(int frames) {
    return {.width = 80, .height = 100, .origin = {40, 100}, .frames = frames};
}
}

// In the dark, and only where the light falls.
SPRITE(sprMoonlitPassage, view_sized(2), [](Picture& p, int lit) {
    passage(p);
    // Frame 0 is the whole passage in gloom. Frame 1 keeps only the lit pixels, to be laid over
    // it.
    if (!lit)
        return light_up(p, 0x1c1e34, 0x40466c,
                        [](int x, int y) { return 1.2 - std::hypot(x - 176, (y - 120) * 1.5) / 190; });
    // Cleared before the lighting, as light_up skips empty pixels.
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++)
            if (!is_lit(x, y)) p.at(x, y) = {};
    light_up(p, 0x5868a0, 0xdcecff, [](int, int y) { return 1.15 - std::abs(y - 90) / 130.0; });
});

SPRITE(sprTofuShadow, shadow_shape(4),
       cast_by([](Figure& f, int frame) { vuntari::draw(f, vuntari::shuffle[frame], vuntari::low); }));
SPRITE(sprOfficerShadow, shadow_shape(6), cast_by([](Figure& f, int frame) { officer::draw(f, officer::run[frame]); }));

// The light comes through her eyes and teeth.
SPRITE(sprQueenShadow, {.width = 150, .height = 160, .origin = {75, 80}, .frames = 4}, [](Picture& p, int frame) {
    {
        Figure f(p);
        f.group({.at = {75, 80}, .scale = queen_drawn_at, .mirrored = true},
                [&] { queen::draw_head(f, {.lid = 0.25, .jaw = 0.45}, frame); });
    }
    // A silhouette shows no colours, so features can only appear as holes. Inside this rectangle,
    // pale pixels with green above 170 are emptied.
    for (int y = 66; y < 125; y++)
        for (int x = 40; x < 104; x++)
            if (p.at(x, y).green() > 170) p.at(x, y) = {};
});

class LongShadows : public Instance {
public:
    void draw(Canvas& canvas) override {
        canvas.sprite(sprMoonlitPassage, 0, 0, 0);
        // A fresh copy for every draw, because cast() cuts the shadows into it. Cutting into the
        // sprite's own frame would leave the shadows of earlier steps behind.
        light = sprMoonlitPassage.frame(1);
        if (const Object1686* led = first<Object1686>()) cast(*led);
        canvas.picture(light, 0, 0);
    }

private:
    Picture light;

    void cast(const Instance& led) {
        Canvas wall(light);
        // Subtracted from the lit copy alone; the dark passage already on the canvas is not
        // touched.
        const Look shadow{.silhouette = true, .blend = Blend::subtract};
        const double at = led.x - 12;
        wall.sprite(sprOfficerShadow, led.frame, at + 58, floor_top, shadow);
        wall.sprite(sprTofuShadow, led.frame, at, floor_top, shadow);

        // She rises out of his head.
        const double risen = std::clamp((215 - at) / 100, 0.0, 1.0), size = her_size() * (0.3 + 0.7 * risen);
        // risen goes from 0 at 215 to 1 at 115. Halfway, at 165, a her_size() of 1.9 gives 1.9 *
        // 0.65 = 1.235.
        if (risen == 0) return;
        // The larger she is, the higher she climbs: fully risen, 1.9 puts her at 122 - 38.7 =
        // 83.3, and 2.4 at 76.8.
        const Point head{at - 6, 122 - risen * (14 + 13 * her_size())};
        Look hers = shadow;
        hers.xscale = hers.yscale = size / queen_drawn_at;
        wall.sprite(sprQueenShadow, led.frame / 2, head.x, head.y, hers);
    }
};
OBJECT(LongShadows, Instance).no_sprite().depth(1000);

// The bars slide over the two themselves.
class BarsOverThem : public Instance {
public:
    void draw(Canvas& canvas) override {
        const Object1686* led = first<Object1686>();
        if (!led) return;
        // Works on the very frame being shown, pixel by pixel, so the shade keeps to their
        // outline. It counts on that sprite being drawn neither scaled nor mirrored.
        const Picture& them = led->sprite->frame(led->frame);
        const int left = whole(led->x - led->sprite->origin.x), top = whole(led->y - led->sprite->origin.y);
        for (int down = 0; down < them.height; down++)
            for (int across = 0; across < them.width; across++)
                if (them.at(across, down).opacity() > 0 && !is_lit(left + across, top + down))
                    canvas.point(left + across, top + down, Ink, 0.55);
    }
};
// One less than the depth of Object1686, so that the shade is drawn after him and lies on top.
OBJECT(BarsOverThem, Instance).no_sprite().depth(198);

SPECKS(DustInMoonlight, {.colour = 0xdcecff, .count = 24, .speed = {0.05, 0.04}, .opacity = 0.5});

ROOM(roomPrisonLevel_cap4, Nowhere) {
    plan.entry([] {
            global.happysatan = true;
            global.hungover = false;
            global.vuntlow = false;
            play(snd_enterdoor);
        })
        .place<LongShadows>(0, 0)
        .place<DustInMoonlight>(0, 0)
        .place<Object1686>(400, 168)
        .place<BarsOverThem>(0, 0)
        .place<objTransition>(0, 0);
}
