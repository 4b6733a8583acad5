#pragma once
// Draws on a picture. How something looks is said with each call, so nothing leaks from one to the next.
#include <string_view>

#include "runtime/geometry.h"
#include "runtime/picture.h"

class Sprite;
class Font;

enum class Blend {
    normal,
    add,
    subtract,  // takes its colour away from what lies below, and its opacity too
    inside,    // in place of what lies below, and only as opaque as that was: the picture below is the mask
};

struct Look {
    double xscale = 1, yscale = 1;  // negative mirrors
    double turn = 0;                // degrees, counter-clockwise, round the origin
    double opacity = 1;             // above 1 shows as 1
    Colour tint = white;            // multiplies
    bool silhouette = false;        // plain tint over every opaque pixel
    Blend blend = Blend::normal;
    bool smooth = false;  // enlarged without blocks
};

struct Letters {
    const Font* font = nullptr;  // the font to write in
    Colour colour = white;
    double opacity = 1;
    double scale = 1;
    double across = 0, down = 0;  // what stands at the point: 0 the text's left or top, 0.5 its middle, 1 the other end
    Colour outline{};             // 1 px round the letters, when it has an opacity
    double line = 0;              // from one line to the next, before scaling; 0 takes the font's own
};

struct Size {
    double width = 0, height = 0;
};

class Canvas {
public:
    // Draws on `target`; (left, top) of the world stands at its upper left corner, enlarged by `zoom`.
    explicit Canvas(Picture& target, double left = 0, double top = 0, double zoom = 1)
        : target(target), left(left), top(top), zoom(zoom) {}

    Picture& target;
    double left, top, zoom;
    Box view() const;  // the part of the world that the target shows

    void clear(Colour colour = {});
    void fill(Colour colour, double opacity = 1, Blend blend = Blend::normal);  // all of the view

    void sprite(const Sprite& sprite, double frame, double x, double y, const Look& look = {});
    void picture(const Picture& picture, double x, double y, const Look& look = {}, Point origin = {});
    void part(const Picture& picture, const Box& source, double x, double y, const Look& look = {});  // a cut-out of it
    void stretched(const Picture& picture, const Box& into, const Look& look = {});  // its scale and turn play no part
    // Repeated over the view, one copy at (x, y). Its turn plays no part.
    void tiled(const Picture& picture, double x, double y, const Look& look = {}, bool down_too = true);
    // Its corners at upper left, upper right, lower right, lower left.
    void quad(const Picture& picture, const Point (&corners)[4], const Look& look = {});

    void point(double x, double y, Colour colour, double opacity = 1);
    void line(Point from, Point to, Colour colour, double opacity = 1, double width = 1);
    void box(const Box& box, Colour colour, double opacity = 1, Blend blend = Blend::normal);
    void frame(const Box& box, Colour colour, double opacity = 1);  // its 1 px edge
    void triangle(Point a, Point b, Point c, Colour colour, double opacity = 1);
    void circle(Point middle, double radius, Colour colour, double opacity = 1, Blend blend = Blend::normal);
    void ring(Point middle, double radius, Colour colour, double opacity = 1);

    void text(std::string_view text, double x, double y, const Letters& letters);  // a line break starts a new line
};

Size text_size(std::string_view text, const Letters& letters);
