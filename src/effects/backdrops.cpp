#include "effects/backdrops.h"

#include "art/filters.h"
#include "art/sky.h"
#include "effects/chrome.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/room_names.h"

// ---- Skies

Sky::Sky(const WorldLook& look, const Sprite* sun, Point sun_place) : picture(draw_sky(look)), sun_place(sun_place) {
    if (in_chrome()) picture = monochrome(picture);
    sprite = as_the_room_has_it(sun);
    animation_speed = 0.1;
}

void Sky::draw(Canvas& canvas) {
    canvas.stretched(picture, canvas.view());
    if (sprite) canvas.sprite(*sprite, frame, canvas.left + sun_place.x, canvas.top + sun_place.y);
}

// ---- Layers

BackdropLayer::BackdropLayer(const Kind& kind)
    : image(as_the_room_has_it(&kind.picture)), x_follow(kind.share), previous_xview(view.x), top(kind.top) {
    speed_x = kind.drift;
    animation_speed = kind.pace;
    if (kind.pace > 0) sprite = image;
}

void BackdropLayer::end_step() {
    x += (view.x - previous_xview) * x_follow + x_speed;
    previous_xview = view.x;
}

void BackdropLayer::draw(Canvas& canvas) {
    // It goes by the view as it is drawn, on whole pixels, or it would tremble against the ground.
    double drawn_x = x + (canvas.left - previous_xview) * x_follow;
    canvas.tiled(image->frame(frame), drawn_x, top, {.opacity = opacity, .tint = tint});
}

// ---- Figures

void BackdropFigure::created() {
    sprite = as_the_room_has_it(sprite);
    animation_speed = kind.pace;
    opacity = kind.opacity;
    if (kind.any_frame) frame = random_whole(0, sprite->frames - 1);
}

double BackdropFigure::seen_from(double view_left) const {
    double off = start.x - (view_left + view.width * kind.stands_at);
    return start.x - std::clamp(off * kind.share, -view.width, view.width);
}

void BackdropFigure::step() { x = seen_from(view.x); }

void BackdropFigure::draw(Canvas& canvas) {
    // By the view as it is drawn, on whole pixels, or it would tremble against the ground.
    Look look{.xscale = stretch.x, .yscale = stretch.y, .turn = turn, .opacity = opacity, .tint = tint};
    canvas.sprite(*sprite, frame, seen_from(canvas.left), y, look);
}
