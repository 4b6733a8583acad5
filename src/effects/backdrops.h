#pragma once
// What stands behind the rooms and scrolls more slowly than the level. A backdrop copies a share of the view's way:
// with 0.1 it stands close behind the level, with 0.7 far away.
//
//   SKY(objSky_Moon, moon_look);
//   BACKDROP_LAYER(objCraters, sprCraters, 0.3, 140);  // picture, share, top
//   BACKDROP_FIGURE(objFlag, sprFlag, 0.1);            // picture, share
#include "art/worlds.h"
#include "runtime/instance.h"

// Fixed to the screen, and still but for its sun.
class Sky : public Instance {
public:
    explicit Sky(const WorldLook& look, const Sprite* sun = nullptr, Point sun_place = {});
    void draw(Canvas& canvas) override;

protected:
    Picture picture;

private:
    const Point sun_place;
};

// One picture, repeated over the whole view.
class BackdropLayer : public Instance {
public:
    struct Kind {
        const Sprite& picture;
        double share;      // of the view's way
        double top;        // of one copy, in the room
        double drift = 0;  // pixels a frame, to the right
        double pace = 0;   // frames a step
    };
    explicit BackdropLayer(const Kind& kind);
    ~BackdropLayer() override;

    const Sprite* image;
    double x_follow, x_speed = 0, previous_xview;
    void end_step() override;
    void draw(Canvas& canvas) override;

    // The row of the view from which it hides all that lies behind it; the view's height when it does not.
    int hides_from(const Canvas& canvas);

private:
    // Most of a layer is either empty air or solid hill, and neither has to be drawn through.
    enum class Row : unsigned char { unknown, clear, mixed, solid };
    Row row_at(const Picture& picture, int y);
    int first_row(const Canvas& canvas) const;  // of its picture, at the top of the view

    const double top;
    std::vector<Row> rows;  // of `surveyed`, frame after frame
    const Sprite* surveyed = nullptr;
    std::tuple<const Picture*, int, int> last_question{};  // to hides_from()
    int last_answer = 0;
};

// One figure, pulled from its place toward the middle of the view.
class BackdropFigure : public Instance {
public:
    struct Kind {
        double share;     // of the view's way
        double pace = 0;  // frames a step
        double opacity = 1;
        bool any_frame = true;   // begins with one chosen by chance, so that neighbours differ
        double stands_at = 0.5;  // the share of the view's width where it is seen in its own place
    };
    explicit BackdropFigure(const Kind& kind) : kind(kind) {}
    void created() override;
    void step() override;
    void draw(Canvas& canvas) override;

private:
    const Kind kind;
    double seen_from(double view_left) const;
};

// One of a family whose constructor takes these arguments.
#define BACKDROP(name, family, ...)     \
    class name : public family {        \
    public:                             \
        name() : family(__VA_ARGS__) {} \
    };                                  \
    OBJECT(name, Instance)
#define SKY(name, ...) BACKDROP(name, Sky, __VA_ARGS__).depth(1000)
#define BACKDROP_LAYER_LIKE(family, name, ...) BACKDROP(name, family, __VA_ARGS__).depth(500)
#define BACKDROP_LAYER(name, ...) BACKDROP_LAYER_LIKE(BackdropLayer, name, Kind{__VA_ARGS__})
#define BACKDROP_FIGURE(name, picture, ...) BACKDROP(name, BackdropFigure, Kind{__VA_ARGS__}).sprite(picture).depth(400)
