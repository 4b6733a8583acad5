#pragma once
// A sprite is a function that draws its frames. They are drawn when first used, and let go some rooms after their
// last use.
//
//   SPRITE(sprLamp, {.width = 12, .height = 20, .origin = {6, 12}, .frames = 2}, [](Figure& f, int frame) {
//       f.ball({6, 8}, 5, frame ? Gold : Steel);
//   });
//
// What the function draws with is its own choice: any class that can be made from a Picture&.
#include <functional>
#include <string_view>
#include <type_traits>
#include <vector>

#include "runtime/geometry.h"
#include "runtime/picture.h"

class Sprite {
public:
    struct Shape {
        int width, height;
        Point origin{};  // the pixel corner that stands at the instance's place
        int frames = 1;
        Box body{};                  // what it touches with, in frame pixels; the whole frame when not given
        double animation_speed = 1;  // for instances that set none of their own: frames a step
        bool exact = false;          // touches with its opaque pixels, not with the box
    };

    template <class Paint>
    Sprite(const char* name, Shape shape, Paint paint) : Sprite(name, shape, painter(paint, &Paint::operator())) {}
    Sprite(const char* name, Shape shape, std::function<void(Picture&, int frame)> paint);
    Sprite(const Sprite&) = delete;
    ~Sprite();

    const char* name;
    int width, height;
    Point origin;
    int frames;
    Box body;
    double animation_speed;
    bool exact;

    // Frame numbers are real and wrap both ways. The picture is good until the room is left: ask again, or copy it.
    const Picture& frame(double index) const;
    int frame_number(double index) const;

    // All that is drawn from it shows this picture from now on, in every room, until the program ends.
    void repaint(const Picture& picture, double frame = 0) const;

private:
    friend class SpriteStore;
    template <class Paint, class Kit>
    static std::function<void(Picture&, int)> painter(Paint paint, void (Paint::*)(Kit&, int) const) {
        return [paint](Picture& picture, int frame) {
            if constexpr (std::is_same_v<Kit, Picture>) {
                paint(picture, frame);
            } else {
                Kit kit(picture);
                paint(kit, frame);
            }
        };
    }
    std::function<void(Picture&, int)> paint;
    mutable std::vector<Picture> drawn;
    mutable int last_used = 0;  // in which room, counted from the program's start
    mutable bool repainted = false;
};

constexpr Sprite::Shape view_sized(int frames = 1) {
    return {.width = screen_width, .height = screen_height, .frames = frames};
}

// For whoever runs the game: memory must not grow with the rooms played.
class SpriteStore {
public:
    static void next_room();  // lets go of what the last rooms have not used
    static std::size_t bytes();
};

#define SPRITE(name, ...) \
    const Sprite name { #name, __VA_ARGS__ }

const Sprite* find_sprite(std::string_view name);
std::vector<const Sprite*> all_sprites();  // by name
