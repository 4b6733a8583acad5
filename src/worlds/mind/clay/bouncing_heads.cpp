// Small heads of her own, spat out in a rage. They fly about the arena until she swallows them again.
#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/terrain.h"
#include "player/player.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "worlds/mind/clay/attacks.h"

class objclay_hurtbox_handbullet;

constexpr Sprite::Shape head_shape{
    .width = 18, .height = 18, .origin = {9, 9}, .frames = 8, .body = {5, 5, 13, 13}, .animation_speed = 0.5};

// Her crown whirls round her like the blade of a saw.
SPRITE(sprBouncingHead, head_shape, [](Figure& f, int frame) {
    for (int i = 0; i < 7; i++) {
        const double way = 360 * (i - frame / 8.0) / 7;
        const Point middle{9, 9};
        f.flat({middle + polar(4, way - 30), middle + polar(8.6, way + 12), middle + polar(4, way + 30)},
               Gold[1 + i % 2]);
    }
    f.ball({9, 9}, 5.5, Blood);
    for (double x : {5, 10}) f.dot({x, 7}, White, 3, 3).dot({x + 1, 8}, Ink, 1, 2);
    f.stroke({{4, 5}, {7, 7}}, Ink)
        .stroke({{13, 5}, {10, 7}}, Ink)
        .dot({6, 12}, Ink, 6, 2)
        .dot({7, 12}, White)
        .dot({10, 12}, White);
});

// ---- How they fly

// Thrown back by the room's edges as light is by a mirror, and by a wall as by a ball that fills it.
struct Flight {
    Point at;
    double speed, direction;

    explicit Flight(const Instance& it) : at(it.place()), speed(it.speed), direction(it.direction) {}
    void go_on(const Sprite& picture) {
        at = at + polar(speed, direction);
        const Point inside{std::clamp(at.x, 0.0, room.width), std::clamp(at.y, 0.0, room.height)};
        if (inside.x != at.x) direction = 180 - direction;
        if (inside.y != at.y) direction = 360 - direction;
        at = inside;

        const double across = picture.width / 2.0, down = picture.height / 2.0;
        const Instance* wall = nullptr;
        for (const Instance* met : all_in<objSolid>(Box{at.x - across, at.y - down, at.x + across, at.y + down}))
            if (!wall || distance(at, met->box().middle()) < distance(at, wall->box().middle())) wall = met;
        if (!wall) return;
        const double inward = direction_to(at, wall->box().middle());
        if (std::abs(turn_between(direction, inward)) < 90) direction = 180 + 2 * inward - direction;
    }
};

static void fly_on(Instance& head) {
    Flight flight(head);
    flight.go_on(*head.sprite);
    head.x = flight.at.x;
    head.y = flight.at.y;
    head.direction = flight.direction;
}

class objBouncingHead : public Instance {
public:
    void created() override {
        move(5, random(360));
        come_nearer();
        if (room.name == roomPasFinale_phase4) play(snd_spitup);
    }
    void step() override {  // on top of its built-in motion
        fly_on(*this);
        come_nearer();
        dust_burst(*this, sprDustred, 0.7);
    }
    void touch() {
        if (age >= until_here) create<objclay_hurtbox_handbullet>(x, y);
    }
    void destroyed() override { dust_burst(*this, sprDustred, 0.7); }
    void draw(Canvas& canvas) override {
        draw_way_ahead(canvas);
        draw_self(canvas);
    }

private:
    static constexpr int until_here = 36;  // frames
    int age = 0;

    // It is spat from deep in her throat, small and far away at first, so that nobody is struck before he has seen
    // where it goes.
    void come_nearer() {
        const double near = std::min(1.0, age++ / double(until_here));
        stretch.x = stretch.y = 0.15 + 0.85 * near * near * near;
    }
    void draw_way_ahead(Canvas& canvas) const {
        constexpr int frames = 40;
        Flight flight(*this);
        for (int i = 0; i < frames; i++) {
            flight.go_on(*sprite);
            flight.at = flight.at + polar(speed, flight.direction);
            draw_dot_ahead(canvas, flight.at, Gold[1], i / double(frames));
        }
    }
};
OBJECT(objBouncingHead, Instance).sprite(sprBouncingHead).depth(-230).touches<objPlayer>(&objBouncingHead::touch);

// Lies in wait: whoever gives bodies their life has taken its speed.
class objBouncingHead_damage : public objEntity {
public:
    objBouncingHead_damage() { grav = 0; }
    void step() override { fly_on(*this); }
    void touch(objPlayer& player) { contact_hit(*this, player, 2, 0, {.breaks = true}); }
};
OBJECT(objBouncingHead_damage, objEntity).sprite(sprBouncingHead).touches(&objBouncingHead_damage::touch);
