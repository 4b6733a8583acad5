/*
 * Keeps the sprites by name and paints their frames on demand. frame() paints a missing picture
 * and notes the current room in the sprite; next_room() counts rooms on and compares that note to
 * empty pictures long unused. A later frame() simply paints them again.
 */
#include "runtime/sprite.h"

#include <cstdio>
#include <map>

// A short scene between two levels must not cost the world its pictures.
constexpr int rooms_remembered = 2;
static int rooms_entered = 0;

// Made by the first sprite that announces itself, whichever file that stands in.
static std::map<std::string_view, const Sprite*>& registry() {
    static std::map<std::string_view, const Sprite*> sprites;
    return sprites;
}

Sprite::Sprite(const char* name, Shape shape, std::function<void(Picture&, int)> paint)
    : name(name),
      width(shape.width),
      height(shape.height),
      origin(shape.origin),
      frames(std::max(shape.frames, 1)),
      body(shape.body.empty() ? Box{0, 0, double(shape.width), double(shape.height)} : shape.body),
      animation_speed(shape.animation_speed),
      exact(shape.exact),
      paint(std::move(paint)) {
    // The first of two keeps the name; the second can still be drawn but is not in the registry.
    if (!registry().emplace(name, this).second) std::fprintf(stderr, "Two sprites are called %s\n", name);
}

Sprite::~Sprite() {
    auto entry = registry().find(name);
    // A sprite whose name was already taken must not remove the entry of the first.
    if (entry != registry().end() && entry->second == this) registry().erase(entry);
}

int Sprite::frame_number(double index) const {
    if (index >= 0 && index < frames) return static_cast<int>(index);
    // With 4 frames, 5.7 gives 1 and -0.5 gives 3. Infinite or undefined numbers end as frame 0.
    double wrapped = std::fmod(std::floor(index), frames);
    if (!std::isfinite(wrapped)) return 0;
    return static_cast<int>(wrapped < 0 ? wrapped + frames : wrapped);
}

const Picture& Sprite::frame(double index) const {
    last_used = rooms_entered;
    // Sized once for all frames, so the reference below stays good while paint asks for other
    // frames.
    if (drawn.empty()) drawn.resize(frames);
    Picture& kept = drawn[frame_number(index)];
    if (kept.pixels.empty()) {
        Picture fresh(width, height);  // apart, since a frame may be drawn from others of the same sprite
        paint(fresh, frame_number(index));
        kept = std::move(fresh);
    }
    return kept;
}

void Sprite::repaint(const Picture& picture, double index) const {
    frame(index);  // makes room for it
    drawn[frame_number(index)] = picture;
    // Spares the whole sprite from next_room(), since paint could not bring this picture back.
    repainted = true;
}

void SpriteStore::next_room() {
    rooms_entered++;
    // Last used in room 5, its pictures survive the entry into room 7 and go at room 8.
    for (const auto& [name, sprite] : registry())
        if (!sprite->repainted && rooms_entered - sprite->last_used > rooms_remembered)
            for (Picture& picture : sprite->drawn) picture = {};
}

std::size_t SpriteStore::bytes() {
    std::size_t sum = 0;
    for (const auto& [name, sprite] : registry())
        for (const Picture& picture : sprite->drawn) sum += picture.pixels.capacity() * sizeof(Colour);
    return sum;
}

const Sprite* find_sprite(std::string_view name) {
    auto entry = registry().find(name);
    return entry == registry().end() ? nullptr : entry->second;
}

std::vector<const Sprite*> all_sprites() {
    std::vector<const Sprite*> all;
    for (const auto& [name, sprite] : registry()) all.push_back(sprite);
    return all;
}
