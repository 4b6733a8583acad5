/*
 * Draws what lies behind the room: a sky, layers that repeat sideways and up and down, and single
 * figures. The layers enter themselves in a shared list when made and leave it when destroyed.
 * Through that list the sky and each layer learn from which row down something nearer covers them,
 * and skip those rows. This works only at a zoom of 1; otherwise they are drawn whole.
 */
#include "effects/backdrops.h"

#include <span>

#include "art/filters.h"
#include "art/sky.h"
#include "effects/chrome.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"

// ---- What nearer layers hide

static std::vector<BackdropLayer*> layers;

// The smaller depth is nearer, and at equal depth the higher id. If nearer layers cover from row
// 180 and from row 150, the answer is 150, and only rows 0 to 149 need drawing.
static int hidden_from(const Instance& it, const Canvas& canvas) {
    int row = canvas.target.height;
    for (BackdropLayer* layer : layers) {
        bool nearer = layer->depth != it.depth ? layer->depth < it.depth : layer->id > it.id;
        if (nearer) row = std::min(row, layer->hides_from(canvas));
    }
    return row;
}

// ---- Skies

Sky::Sky(const WorldLook& look, const Sprite* sun, Point sun_place) : picture(draw_sky(look)), sun_place(sun_place) {
    if (in_chrome()) picture = monochrome(picture);
    sprite = as_the_room_has_it(sun);
    animation_speed = 0.1;
}

void Sky::draw(Canvas& canvas) {
    if (canvas.zoom == 1 && picture.width == canvas.target.width)
        canvas.part(picture, Box(0, 0, picture.width, hidden_from(*this, canvas)), canvas.left, canvas.top);
    else
        canvas.stretched(picture, canvas.view());
    if (sprite) canvas.sprite(*sprite, frame, canvas.left + sun_place.x, canvas.top + sun_place.y);
}

// ---- Layers

BackdropLayer::BackdropLayer(const Kind& kind)
    : image(as_the_room_has_it(&kind.picture)), x_follow(kind.share), previous_xview(view.x), top(kind.top) {
    speed_x = kind.drift;
    animation_speed = kind.pace;
    if (kind.pace > 0) sprite = image;
    layers.push_back(this);
}

// The list holds bare pointers, and hidden_from would otherwise follow one to a layer that is
// gone.
BackdropLayer::~BackdropLayer() { std::erase(layers, this); }

// Adds only how far the view went since the last call. At a share of 0.8, a view that goes 10
// takes the layer 8 along, so it slips back 2 on the screen.
void BackdropLayer::end_step() {
    x += (view.x - previous_xview) * x_follow + x_speed;
    previous_xview = view.x;
}

void BackdropLayer::draw(Canvas& canvas) {
    // It goes by the view as it is drawn, on whole pixels, or it would tremble against the ground.
    double drawn_x = x + (canvas.left - previous_xview) * x_follow;
    const Picture& picture = image->frame(frame);
    const Look look{.opacity = opacity, .tint = tint};
    if (canvas.zoom != 1) return canvas.tiled(picture, drawn_x, top, look);

    const int end = hidden_from(*this, canvas), first = first_row(canvas);
    const double shift = std::floor(drawn_x - canvas.left + 0.5);
    // Brings the first copy to the left edge or less than one width before it, so that no gap
    // opens there. With a width of 256, a shift of 300 becomes -212 and a shift of -30 stays.
    const double left = shift - std::ceil(shift / picture.width) * picture.width;
    // Draws runs of rows that are not clear as one strip each. A strip also ends at the picture's
    // last row, and the next begins again at row 0.
    for (int y = 0; y < end; y++) {
        int from = (first + y) % picture.height, to = from;
        while (to < picture.height && y + to - from < end && row_at(picture, to) != Row::clear) to++;
        if (to == from) continue;
        for (double across = left; across < canvas.target.width; across += picture.width)
            canvas.part(picture, Box(0, from, picture.width, to), canvas.left + across, canvas.top + y, look);
        y += to - from - 1;
    }
}

// The picture's row that falls on the canvas's top row. In C++ the remainder keeps the sign, hence
// the correction: 30 below the top with a height of 100 gives -30, then 70.
int BackdropLayer::first_row(const Canvas& canvas) const {
    int row = -whole(top - canvas.top) % image->height;
    return row < 0 ? row + image->height : row;
}

// Looks at the pixels of a row once and remembers the answer for each frame, until the image is
// another one. Pixels changed in place would go unnoticed.
BackdropLayer::Row BackdropLayer::row_at(const Picture& picture, int y) {
    if (std::exchange(surveyed, image) != image) rows.assign(std::size_t(image->frames) * image->height, Row::unknown);
    Row& row = rows[(image->frames > 1 ? std::size_t(image->frame_number(frame)) * image->height : 0) + y];
    if (row != Row::unknown) return row;
    const int opacity = picture.at(0, y).opacity();
    const bool even = std::ranges::all_of(std::span(picture.row(y), picture.width),
                                          [&](Colour it) { return it.opacity() == opacity; });
    return row = even && opacity == 0 ? Row::clear : even && opacity == 255 ? Row::solid : Row::mixed;
}

int BackdropLayer::hides_from(const Canvas& canvas) {
    int y = canvas.target.height;
    if (!is_awake() || !visible || opacity < 1 || canvas.zoom != 1) return y;
    const Picture& picture = image->frame(frame);
    const int first = first_row(canvas);
    const std::tuple question{&picture, first, y};  // every farther layer asks it, in every frame
    if (std::exchange(last_question, question) == question) return last_answer;
    while (y > 0 && row_at(picture, (first + y - 1) % picture.height) == Row::solid) y--;
    return last_answer = y;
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
    // The shift is at most one view's width either way, however far off the figure is.
    return start.x - std::clamp(off * kind.share, -view.width, view.width);
}

void BackdropFigure::step() { x = seen_from(view.x); }

void BackdropFigure::draw(Canvas& canvas) {
    // By the view as it is drawn, on whole pixels, or it would tremble against the ground.
    Look look{.xscale = stretch.x, .yscale = stretch.y, .turn = turn, .opacity = opacity, .tint = tint};
    // Asks for the place again instead of using x, which step worked out from view.x. The height
    // is plain y, so figures have depth only sideways.
    canvas.sprite(*sprite, frame, seen_from(canvas.left), y, look);
}
