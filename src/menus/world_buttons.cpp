// Pictures on a wall: a touch leads straight into the world that they show. For testing; no way leads to them.
#include "art/figure.h"
#include "art/worlds.h"
#include "effects/fades.h"
#include "levels/land.h"
#include "menus/framed_views.h"
#include "menus/pointer.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/input.h"
#include "state/room_names.h"

// Paints little framed landscapes and hangs them in a room as buttons that lead to other rooms.
// view_of makes the painter behind each picture's sprite, and each KIND joins such a sprite to
// WorldButton and fills in its destinations. In step a button finds out whether the mouse or an
// objcursor is over it, grows or shrinks accordingly, and listens for the pad. A release of the
// mouse and a press on the pad both end in leave_for, which changes the room, stops two sounds and
// removes the cursors.
class obj_return;

// ---- Pictures

namespace {

// The painter keeps a reference to the look, not a copy, so the look has to outlive every sprite
// made from it. It works from back to front: sky, disc, hills, soil, landmark, frame.
auto view_of(const WorldLook& look, void (*landmark)(Figure&)) {
    return [&look, landmark](Canvas& c, int) {
        Picture view(64, 48);
        paint_sky(view, look.sky, 38);
        Canvas(view).circle({48, 14}, 6, Cream);
        // Each round paints over the one before: the second argument goes 34, 37, 40 while the
        // third shrinks 10, 8, 6.
        for (int hill = 0; hill < 3; hill++)
            paint_land(view, 34 + 3 * hill, 10 - 2 * hill, look.hills[hill], look.hills[hill], 31 + hill);
        paint_land(view, 42, 2, look.soil[1], look.lip[0], 35);
        {
            // The landmark gets a picture of its own, so that outline() meets nothing but the
            // landmark; drawn straight into the view, it would have the hills around it.
            Picture thing(64, 48);
            Figure f(thing);
            f.group({.at = {22, 41}}, [&] { landmark(f); });
            f.outline();
            Canvas(view).picture(thing, 0, 0);
        }
        hang(c, view, {frame_width, frame_width});
    };
}

void picnic_table(Figure& f) {
    f.limb({-8, 0}, {-5, -7}, 0.8, Wood).limb({8, 0}, {5, -7}, 0.8, Wood).block({0, -8}, {12, 1.5}, Blood, 8);
    f.ball({-4, -12}, 2.5, Leaf).block({4, -12}, {2, 2.5}, Bone, 4);
}
void pyramid(Figure& f) {
    f.flat({{-14, 1}, {0, -18}, {4, 1}}, Gold[2]).flat({{0, -18}, {14, 1}, {4, 1}}, Gold[3]);
    f.block({-9, -1}, {2, 2.5}, Sea, 8);
}
void mushrooms(Figure& f) {
    f.limb({-5, 1}, {-4, -9}, 2, Bone).ball({-4, -9}, {9, 7}, Pink, 0);
    f.limb({9, 1}, {9, -4}, 1.3, Bone)
        .ball({9, -4}, {5, 4}, Mint, 0)
        .ball({-7, -12}, 1.3, Bone)
        .ball({-1, -13}, 1, Bone);
}

// Ten pixels more each way than the 64 by 48 view, which leaves room for the frame. The origin is
// the exact middle, and the hit test in WorldButton::step counts on that.
constexpr Sprite::Shape shape{.width = 74, .height = 58, .origin = {37, 29}};

}

SPRITE(sprRR, shape, view_of(picnic_look, picnic_table));
SPRITE(sprDD, shape, view_of(dunes_look, pyramid));
SPRITE(sprPP, shape, view_of(sweets_look, mushrooms));

// One place has been empty since somebody followed that picture into the wrong world.
SPRITE(sprWorldWall, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour boards[] = {0x5a3e5c, 0x453050, 0x332444, 0x241a38};
    // Left, top, right, bottom: 72 by 56, a little less than a picture's 74 by 58, with its middle
    // at (76, 96).
    constexpr Box gap{40, 68, 112, 124};
    Picture wall(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const Point here{x + 0.5, y + 0.5};
            // Darkness grows in an ellipse around (176, 96), and every 22nd column is darker
            // still, as the joint between two boards.
            double dark = std::hypot((x - 176) / 190.0, (y - 96) / 120.0) + (x % 22 == 0 ? 0.25 : 0);
            if (gap.contains(here))
                dark -= 0.45;  // no smoke has ever got there
            else if (gap.grown(2).contains(here))
                dark += 0.2;
            // The gap can push the value below zero: at (111, 96) it is 0.34 - 0.45, hence the
            // lower limit.
            wall.at(x, y) = brush::shade(boards, std::max(0.0, dark), x, y);
        }
    Canvas c(wall);
    c.box({75, 62, 77, 64}, Steel[1]);
    c.box({77, 63, 78, 66}, Ink);
    whole_picture = brush::with_margin(wall);
});
KIND(WorldWall, Instance, sprWorldWall, {}).depth(1100);

// ---- The buttons

class WorldButton : public Instance {
public:
    double scale_current = 1, scale_target = 1;
    // At this much per step, the way from 1 to 1.1 takes ten steps.
    static constexpr double scale_speed = 0.01;
    // Views own no text, so the names assigned here must outlive the button.
    std::string_view by_mouse, by_pad;  // where they lead

    void created() override { fade_in(*this); }
    void alarm4() override { fade_away(*this); }
    void released() override { leave_for(by_mouse); }
    void step() override {
        // Half of the sprite's own size, not of the scaled one: the sensitive area stays the same
        // while the button grows, so it cannot flicker at its edge.
        const Point mouse = mouse_in_room(), half{sprite->width / 2.0, sprite->height / 2.0};
        const objcursor* pointer = first<objcursor>();
        const bool under_mouse = std::abs(mouse.x - x) < half.x && std::abs(mouse.y - y) < half.y;
        const bool under_pointer = pointer && std::abs(pointer->x - x) <= half.x && std::abs(pointer->y - y) <= half.y;
        scale_target = under_mouse || under_pointer ? 1.1 : 1;
        // A target above 1 serves as the sign that something is over the button, be it mouse or
        // cursor. leave_for destroys the cursors, so pointer must not be used after this line.
        if (scale_target > 1 && pad_released(0, pad_bottom)) leave_for(by_pad);
        scale_current = approach(scale_current, scale_target, scale_speed);
    }
    void draw(Canvas& canvas) override {
        canvas.sprite(
            *sprite, frame, x, y,
            {.xscale = scale_current, .yscale = scale_current, .turn = turn, .opacity = opacity, .tint = tint});
    }

private:
    static void leave_for(std::string_view world) {
        go_to(world);
        stop(snd_yearstart);
        stop(snd_seawaves);
        destroy_all<objcursor>();
    }
};
OBJECT(WorldButton, Instance);
// The one button whose two ways differ: mouse and pad lead to different rooms.
KIND(objRR, WorldButton, sprRR, { by_mouse = roomFrostLevel_1, by_pad = roomYear; });
KIND(objDD, WorldButton, sprDD, { by_mouse = by_pad = roomIntroduction2; });
KIND(objPP, WorldButton, sprPP, { by_mouse = by_pad = roomIntroduction4_bad; });

ROOM(roomWorldButtons, Nowhere) {
    // objRR is not placed, in keeping with the gap in the wall. The other two hang 100 apart at
    // the height of the gap's middle.
    plan.place<WorldWall>(0, 0)
        .place<objDD>(176, 96)
        .place<objPP>(276, 96)
        .place<obj_return>(144, 185)
        .place<objcursor>(0, 0);
}
