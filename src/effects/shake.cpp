#include "effects/shake.h"

#include <utility>

#include "effects/camera.h"
#include "music/sounds.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"

class obj_runawaycam;
class objvuntari_island;

class Shake : public Instance {
public:
    int amount = 5;  // moves left
    double intensity = 2, angle = random_whole(0, 360);
    int delay_max = 3, delay = 1;

    bool over_the_edge = true;  // may show a little of what lies outside the room
    bool turns_back = false;    // a move that the room's edge stops goes the other way
    bool endless = false;       // until somebody destroys it
    bool early = false;         // moves before the bodies do

    void step() override {
        if (early) run();
    }
    void end_step() override {
        if (!early) run();
    }
    // Where no camera eases the view back, the shake itself does: it must not wander off.
    void destroyed() override {
        for (Camera& camera : all<Camera>())
            if (camera.follows) return;
        if (view.follows) return;
        view.x -= moved.x;
        view.y -= moved.y;
    }

protected:
    Point moved{};  // by all its moves together

    virtual void jolt() {
        Point before{view.x, view.y};
        shift(before);
        if (turns_back && before == Point{view.x, view.y}) {
            angle += 180;
            shift(before);
        }
        moved = moved + Point{view.x, view.y} - before;
    }
    void shift(Point from) {
        Point way = polar(intensity, angle);
        view.x = from.x + way.x;
        view.y = from.y + way.y;
        keep_view_in_room(over_the_edge ? intensity : 0);
    }

private:
    void run() {
        if (--delay > 0) return;
        delay = delay_max;
        jolt();
        angle += random_whole(90, 270);
        if (--amount <= 0 && !endless) destroy();
    }
};
OBJECT(Shake, Instance).no_sprite();

VARIANT(objShake_demon, Shake, {});
VARIANT(objShake_demon_1, Shake, { amount = 3, intensity = 1; });
VARIANT(objShake_demon_end, Shake, { over_the_edge = false; });
VARIANT(objShake_step_test, Shake, { over_the_edge = false, turns_back = true; });
VARIANT(objShake_step, Shake, { over_the_edge = false, turns_back = endless = true; });
VARIANT(objShake_step_mod, Shake, { endless = early = true; });

// The one for every blow and blast. Many at once are one: a new one takes over from the last, in its rhythm, so ten
// deaths in a row rattle the picture no harder than one.
class objShake : public Shake {
public:
    void created() override {
        for (objShake& last : all<objShake>()) {
            if (&last == this) continue;
            delay = last.delay;
            angle = last.angle;
            moved = last.moved;
            last.remove();
        }
    }
};
OBJECT(objShake, Shake);

void screen_shake(int amount, double intensity, int delay) {
    objShake& shake = create<objShake>(0, 0);
    shake.amount = amount;
    shake.intensity = intensity;
    shake.delay_max = delay;
}

// For a boss that wants one without end.
class objshakekai : public Instance {
public:
    void step() override { create<objShake>(x, y); }
};
OBJECT(objshakekai, Instance).no_sprite();

// ---- Two that keep somebody in the picture meanwhile

static double keep_inside(double from, double size, double place, double border) {
    return std::max(std::min(from, place - border), place + border - size);
}

// The steps of a giant behind the scrolling guide. They lengthen one another.
class objShake_foot : public Shake {
public:
    objShake_foot() { over_the_edge = false; }
    void created() override {
        bool is_new = true;
        for (objShake_foot& running : all<objShake_foot>()) {
            if (&running == this) continue;
            running.amount += 5;
            is_new = false;
        }
        if (is_new)
            view.follows = nullptr;
        else
            remove();
    }
    void destroyed() override { view.follows = &info<obj_runawaycam>; }

protected:
    void jolt() override {
        Instance* guide = first(info<obj_runawaycam>);
        if (!guide) return destroy();
        view.x = keep_inside(view.x, view.width, guide->x, 32);
        view.y = keep_inside(view.y, view.height, guide->y, 32);
        keep_view_in_room();
        shift({view.x, view.y});
    }
};
OBJECT(objShake_foot, Shake);

// The beam on the island: a tremble that fades.
class objShake_demon_island : public Instance {
public:
    int shake_duration = 15, shake_remaining = 15;
    double shake_magnitude = 2;
    void created() override { followed = std::exchange(view.follows, nullptr); }
    void end_step() override {
        Instance* figure = first(info<objvuntari_island>);
        if (!figure) return destroy();
        shake_remaining--;
        double magnitude = shake_magnitude * shake_remaining / shake_duration;
        auto follow = [&](double from, double size, double place, double border) {
            return keep_inside(from, size, place, std::min(border, size / 2)) + random(-magnitude, magnitude);
        };
        view.x = follow(view.x, view.width, figure->x, view.border_x);
        view.y = follow(view.y, view.height, figure->y, view.border_y);
        keep_view_in_room();
        if (shake_remaining > 0) return;
        view.follows = followed;
        destroy();
    }

private:
    const Type* followed = nullptr;
};
OBJECT(objShake_demon_island, Instance).no_sprite();

// ---- Steps that are only heard

class objstepsnd : public Instance {
public:
    void created() override { alarm[0] = 1; }
    void alarm0() override {
        play(snd_walk);
        alarm[0] = 16;
    }
};
OBJECT(objstepsnd, Instance).no_sprite();
