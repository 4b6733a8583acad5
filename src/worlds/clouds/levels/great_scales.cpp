// The great scales: what has come in is weighed against what has gone out, and he against the postage.
#include "worlds/clouds/levels/great_scales.h"

#include "art/scenery_kit.h"
#include "art/soil.h"
#include "physics/platforms.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "worlds/clouds/decor.h"

// Builds a balance whose two pans carry the player, one sinking as the other rises. Every frame
// step() asks the pans which of them bears him, turns that into a pace, moves the one shared depth
// by it and gives both pans the speed that takes them to their new places. After that end_step()
// shifts the view, and draw() works out hooks, strings, beam and needle from the same depth.
// great_scales() puts the painted post and the working scales into a room together.
class objPlayer;

void draw_envelope(Figure& f, const Figure::Place& place, const Ramp& ramp) {
    f.group(place, [&] {
        // The dark shape is 16 by 11 and the light one a pixel smaller on each side, which leaves
        // a border. The red dot is centred on the tip of the flap, {0, 1}.
        f.flat({{-8, -5.5}, {8, -5.5}, {8, 5.5}, {-8, 5.5}}, ramp[4]);
        f.flat({{-7, -4.5}, {7, -4.5}, {7, 4.5}, {-7, 4.5}}, ramp[1]);
        f.stroke({{-6, -4}, {0, 1}, {6, -4}}, ramp[3]).dot({-1, 0}, postbox[2], 2, 2);
    });
}

// Rows of them, ever fewer; those on the right lie in the shade.
void draw_letter_heap(Figure& f, Point foot, double width, int rows) {
    // The top row is painted first, so that lower letters overlap higher ones.
    for (int row = rows - 1; row >= 0; row--) {
        // For width 84 and 6 rows, half is 36 in row 0, which gives eight letters, and about 4 in
        // row 5, which gives one. Without the cast to double, row / rows would be 0 in each row
        // and the heap would not narrow.
        const double half = width / 2 * (1 - std::pow(row / double(rows), 1.5)) - 6;
        for (double x = -half; x <= half + 1; x += 10)
            draw_envelope(f,
                          {.at = foot + Point{x, -5 - row * 7.0 + among(3, whole(x), row, 1)},
                           .tilt = among(9, whole(x), row, 2) * 10.0 - 40},
                          x > half / 3 ? far(paper) : paper);
    }
}

namespace {
constexpr Ramp copper{0xf0a880, 0xc07070, 0x8c4870, 0x582c64}, pan_rim{0xfff0c0, 0xf0b070, 0xb06868, 0x64305c};
// The beam's picture is drawn to arm, and the distances in tiles in the header come from arm and
// travel: 232 / 16 = 14.5 and 120 / 16 = 7.5.
constexpr double arm = 116, travel = 120, chain = 58;  // pixels
}

SPRITE(sprPrayerScales, standing(190, 190, 1), [](Figure& f, int) {
    constexpr Point pivot{95, 62};
    draw_letter_heap(f, {44, 189}, 84, 6);
    draw_letter_heap(f, {148, 189}, 70, 4);
    draw_column(f, {95, 189}, 116, 9, {0xe8a0a8, 0xc07898, 0x905484, 0x603c70});
    for (bool left : {false, true})
        draw_wing(
            f,
            {.at = pivot + Point{left ? -5.0 : 5.0, -10}, .tilt = left ? -15.0 : 15.0, .scale = 1.9, .mirrored = left},
            paper);
    f.outline(copper[4]);
});
// The origin is the middle of the picture because draw() turns the beam about that point.
SPRITE(sprScalesBeam, {.width = 240, .height = 22, .origin = {120, 11}}, [](Figure& f, int) {
    for (double side : {-1, 1}) {
        f.strand({{120, 11}, {120 + side * 50, 8}, {120 + side * arm, 11}}, {5.5, 2.5}, copper);
        f.strand({{120 + side * 14, 14}, {120 + side * 34, 18}, {120 + side * 54, 11}}, 1.5, brass);
        f.ball({120 + side * arm, 11}, 3.8, brass);
    }
    f.outline(copper[4]);
});
SPRITE(sprScalesDial, {.width = 32, .height = 32, .origin = {16, 16}}, [](Figure& f, int) {
    f.ball({16, 16}, 14, copper).ball({16, 16}, 10.5, paper[1]).ring({16, 16}, 8, postbox[2], 150, 260);
    f.outline(copper[4]);
});
SPRITE(sprScalesSpider, {.width = 40, .height = 50, .origin = {20, 0}}, [](Figure& f, int) {
    for (double reach : {9, 15, 21}) f.ring({20, 0}, reach, paper[2], 240, 300);
    f.stroke({{20, 0}, {20, 34}}, paper[2]);
    for (double side : {-1, 1})
        for (double leg : {-2, 1, 4}) f.stroke({{20, 38}, {20 + side * 5, 36 + leg}, {20 + side * 7, 39 + leg}}, dusk);
    f.ball({20.5, 38}, 3.5, far(Lilac));
});
SPRITE(sprScalesPan, {.width = 82, .height = 20, .origin = {41, 2}, .frames = 2, .body = {3, 2, 79, 8}},
       [](Figure& f, int full) {
           f.form({{3, 4, cusp}, {79, 4, cusp}, {66, 14}, {41, 18}, {16, 14}}, pan_rim, {.puff = 0.7});
           if (full)
               for (double x = 16; x < 70; x += 12) draw_envelope(f, {.at = {x, 9}, .tilt = 30 - x, .scale = 0.6});
           f.dot({2, 2}, pan_rim[1], 78, 2).dot({2, 4}, pan_rim[3], 78, 1);
       });

// It sinks under him, slowly, and the other one rises. When he leaves it both stay as they are: nobody oils them.
class ScalesPan : public objSemiSolid {
public:
    void alarm0() override {}
    // He must touch the pan when it is tried one pixel higher, but not where it is. So standing on
    // it counts, and passing through it from below does not.
    bool bears_him() const { return meets<objPlayer>(x, y - 1) && !meets<objPlayer>(x, y); }
};
OBJECT(ScalesPan, objSemiSolid).sprite(sprScalesPan);

// Here y is the highest place of a pan. Everything follows from sunk: the left pan lies at y +
// sunk, the right one at y + travel - sunk.
class GreatScales : public Instance {
    static constexpr double fastest = 1, eagerness = 0.03;  // pixels a frame, and how soon
    static constexpr double ahead = 50;                     // against the camera's pull: nearly twice as many pixels

    Ref<ScalesPan> left, right;
    double sunk = 0, pace = 0;  // the left pan, from its highest place
    double glance = 0;          // while it bears him, the view moves on to what he lifts

    // It sets a speed, not a place: the whole pixels still missing to the target. With y = 100 and
    // the pan at 140, a depth of 40.3 gives 0 and 40.6 gives 1. As the target is worked out afresh
    // each time, rounding errors do not add up.
    void send(ScalesPan& pan, double depth) { pan.vsp = std::round(y + depth) - pan.y; }
    // Each hook is chain pixels above its pan: for side -1 this comes to y + sunk - chain, for
    // side 1 to y + travel - sunk - chain.
    Point hook(int side) const { return {x + side * arm, y + (travel / 2 - sunk) * side + travel / 2 - chain}; }

public:
    void created() override {
        left = create<ScalesPan>(x - arm, y);
        right = create<ScalesPan>(x + arm, y + travel);
        right->frame = 1;
    }
    // It needs the pans that created() makes. The swap keeps them where sunk now says they are;
    // otherwise the next step() would send each of them 120 pixels at once.
    void tip() {
        sunk = travel;
        std::swap(left->y, right->y);
    }
    void step() override {
        if (!left || !right) return;
        // This comes before the test for the player, so that the pans do not drift on at their
        // last speed while he is away.
        left->vsp = right->vsp = 0;
        if (!exists<objPlayer>()) return;  // in a pause they wait for him
        glance = approach(glance, ahead * left->bears_him(), 1);
        // The difference is 1, 0 or -1, so the left pan drives sunk up, the right one drives it
        // down, and with neither the pace dies away instead of stopping dead.
        pace = approach(pace, fastest * (left->bears_him() - right->bears_him()), eagerness);
        sunk = std::clamp(sunk + pace, 0.0, travel);
        // Comparing exactly works because clamp returns the limits themselves. Without this line,
        // leftover pace would have to be used up before the pans could turn back.
        if (sunk == 0 || sunk == travel) pace = 0;
        send(*left, sunk);
        send(*right, travel - sunk);
    }
    void end_step() override {  // after the activators, who go by what the last picture showed
        if (exists<objPlayer>()) view.x += glance;
    }
    void draw(Canvas& canvas) override {
        // Only x is tested, since the point borrows its y from the view. The margin of 166 covers
        // a pan's outer edge, 116 + 41 = 157 from the middle.
        if (!canvas.view().grown(arm + 50).contains({x, canvas.view().middle().y})) return;
        const Point pivot{x, y + travel / 2 - chain}, out = hook(1) - pivot;
        canvas.sprite(sprScalesSpider, 0, hook(-1).x, hook(-1).y);
        for (int side : {-1, 1})
            for (double rim : {-34, 34}) {
                const Point from = hook(side), to = from + Point{rim, chain + 2};
                canvas.line(from, to, copper[4], 1, 2);
                for (double down = 3; down < chain; down += 5) {
                    const double at = from.x + rim * down / chain;
                    canvas.box({at, from.y + down, at + 1, from.y + down + 2}, copper[1]);
                }
            }
        // The hooks keep their x, so a slanting beam must be longer: at sunk = 0 the right hook is
        // 116 across and 60 down, about 130.6 away, and the scale is 1.13. When level it is 1.
        canvas.sprite(sprScalesBeam, 0, pivot.x, pivot.y,
                      {.xscale = distance({}, out) / arm, .turn = direction_to({}, out)});
        canvas.sprite(sprScalesDial, 0, pivot.x, pivot.y);
        canvas.line(pivot, pivot + polar(9, 205 + sunk / 2), dusk, 1, 2);
    }
};
OBJECT(GreatScales, Instance).no_sprite().depth(behind_the_ground + 10);

void great_scales(RoomPlan& room, double column, double row, bool tipped) {
    // 7.5 + 0.5 makes 8 tiles or 128 pixels, just the height of the sprite's pivot, at 62, above
    // its lower edge, at 190.
    landmark(room, sprPrayerScales, column, row + travel / tile_size + 0.5);
    room.place<GreatScales>(column * tile_size, row * tile_size, [=](GreatScales& it) {
        if (tipped) it.tip();
    });
}
