// The sky over the title is the sky over the player's own house: it follows the clock.
#include "cast/observer_pictures.h"
#include "effects/effects.h"
#include "menus/clouds.h"
#include "menus/menu_pictures.h"
#include "menus/stages.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/clock.h"
#include "runtime/room.h"

// Sets the title's sky, sun, moon, water and grass by the hour on the player's clock. The sky
// object chooses the backdrop, plays the change at five in the morning and at seven in the
// evening, and calls up sun or moon once a plain backdrop is there. Those two place themselves
// from the time alone and destroy themselves when their part of the day is over, so the sky looks
// for them again in its steps. The shore finds the same body by its type to lay light on the
// water.
class objvunt_headtitle;

namespace {

// Day is 5:00 to 18:59, night 19:00 to 4:59. The sun's 14 hours and the moon's 10 are written out
// as plain numbers in their walks, so a change to either bound has to be carried over to them.
struct Clock : TimeOfDay {
    bool strikes() const { return minute == 0 && second < 2; }  // the first two seconds of an hour
    bool is_day() const { return hour >= day_start && hour < night_start; }
    static constexpr int day_start = 5, night_start = 19;
};

// A fresh reading with each call. Callers keep it in a local, so that hour, minute and second
// within one step belong to the same moment.
Clock now() { return {time_of_day()}; }

}

// ---- Sun and moon, from one side to the other

class SkyWalker : public Instance {
public:
    void created() override { walk(); }
    void step() override { walk(); }

protected:
    virtual void walk() {}
    // A straight line by the share of time gone: at 12:00 the sun has 7 of its 14 hours behind it
    // and stands in the middle of the room.
    void stand_at(double hours, double of, double from, double to) { x = from + (to - from) * hours / of; }
    static constexpr double beyond = 96;
};
OBJECT(SkyWalker, Instance);

class objSunTitle : public SkyWalker {
    void walk() override {
        Clock t = now();
        // Parked out of sight first, because the next line may end the walk before a place is
        // worked out.
        x = room.width + beyond;
        if (!t.is_day()) return destroy();
        // Seconds are left out, so the sun moves on once a minute, from right to left. The moon
        // goes the other way.
        stand_at(t.hour - Clock::day_start + t.minute / 60.0, 14, room.width + beyond, -beyond);
    }
};
OBJECT(objSunTitle, SkyWalker).sprite(sprSunTitle);

class objMoonTitle : public SkyWalker {
public:
    static inline bool observer_spawned = false;  // once a run
    void step() override {
        walk();
        Clock t = now();
        // The hour strikes for two seconds, which is many steps, and the flag lets the first one
        // through alone. It is static so that a moon made later still finds it set.
        if (t.hour == 3 && t.strikes() && !observer_spawned) {
            double across = random_whole(0, static_cast<int>(room.width)),
                   down = random_whole(0, static_cast<int>(room.height));
            create(info<objvunt_headtitle>, across, down).depth = layer("Main");
            observer_spawned = true;
        }
        if (t.hour == Clock::night_start && t.strikes()) observer_spawned = false;
    }

protected:
    void walk() override {
        Clock t = now();
        x = -beyond;
        if (t.is_day()) return destroy();
        // The remainder carries the count over midnight: 19:00 gives 0, 0:00 gives 5 and 4:00
        // gives 9, out of 10 hours.
        stand_at((t.hour + 24 - Clock::night_start) % 24 + t.minute / 60.0, 10, -beyond, room.width + beyond);
    }
};
OBJECT(objMoonTitle, SkyWalker).sprite(sprMoonTitle);

// Once, at three in the morning, for a second.
class objvunt_headtitle : public Staged {
public:
    void created() override {
        visible = false;
        animation_speed = 0.1;
        dust_burst(*this, sprDust, 0.7);
        stretch.x = choose({-1.0, 1.0});
        act(look_in());
    }

private:
    Script look_in() {
        co_await after(1);
        co_await show_at(0.5, 7);
        co_await show_at(1, 50);
        co_await show_at(0.5, 7);
        visible = false;
    }
};
OBJECT(objvunt_headtitle, Instance).sprite(sprvunt_headtitle);

// ---- The sky itself

class objSkyDayNight : public Instance {
public:
    bool is_transitioning = false;
    void created() override { animation_speed = 0; }
    void step() override {
        Clock t = now();
        // While a change is playing none of these three branches is taken, so nothing cuts it
        // short. A title opened at 20:15 goes straight to the third and has its plain sky at once.
        if (t.strikes() && t.hour == Clock::night_start && !is_transitioning)
            turn(background274_middark);
        else if (t.strikes() && t.hour == Clock::day_start && !is_transitioning)
            turn(background274_midday);
        else if (!t.strikes() && !is_transitioning)
            show(t.is_day() ? background274 : background274_dark, 0);

        // The change stops on its last frame and frees the branches above. If the hour is still
        // striking they set the flag again and this clears it again, until the plain sky takes
        // over.
        bool turning = sprite == &background274_middark || sprite == &background274_midday;
        if (turning && frame >= sprite->frames - 1) {
            animation_speed = 0;
            is_transitioning = false;
        }
        // While the sky turns its sprite is neither of these two, so no body rises. The check has
        // to follow the branches above: the object starts with the day sky, which by night would
        // call up the sun.
        if (sprite == &background274_dark && !exists<objMoonTitle>()) rise(info<objMoonTitle>);
        if (sprite == &background274 && !exists<objSunTitle>()) rise(info<objSunTitle>);
    }

private:
    void turn(const Sprite& sky) {
        // A change that is over before the two seconds are is asked for again; without this test
        // it would be shown afresh instead of resting on its last frame.
        if (sprite != &sky) show(sky, 1);
        is_transitioning = true;
    }
    // The -96 is just a start, since walk() sets x from the clock.
    void rise(const Type& body) { create(body, -96, 0).depth = layer("BG"); }
};
OBJECT(objSkyDayNight, Instance).sprite(background274).depth(1100);

// ---- The land below it

static bool by_night() { return !now().is_day(); }

class objTitleClouds : public Instance {
public:
    void created() override { speed_x = 0.06; }
    void draw(Canvas& canvas) override {
        Look look = by_night() ? Look{.opacity = 0.3, .tint = 0xb070b0} : Look{.opacity = 0.8};
        canvas.tiled(sprite->frame(0), x, y, look, false);
    }
};
OBJECT(objTitleClouds, Instance).sprite(backgroundtitle).depth(950);

// They have never seen anybody so large, and are glad of it. Mostly.
class objTitleOnlooker : public Instance {
public:
    void created() override { animation_speed = random(0.06, 0.1); }
};
OBJECT(objTitleOnlooker, Instance).sprite(sprObserver_idlefix).depth(-1);

// The light of sun or moon lies on the water, broken by the waves.
class objTitleShore : public Instance {
public:
    int time = 0;
    void created() override {
        animation_speed = 0;
        // False is frame 0, the day, and true is frame 1, the night. With the animation speed at 0
        // nothing moves the picture off that frame.
        frame = by_night();
        const struct {
            double x;
            const Sprite& sprite;
            bool turned_away = false;
        } onlookers[] = {{14, sprObserver_scared, true}, {208, spr_observerhugcomplete}};
        for (auto& each : onlookers) {
            Instance& it = create<objTitleOnlooker>(each.x, 168);
            // The table holds references to the sprites themselves, so this pointer stays good
            // after the local table is gone.
            it.sprite = &each.sprite;
            if (each.turned_away) it.stretch.x = -1;
        }
    }
    void step() override {
        time++;
        frame = by_night();
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        glitter_on_water(canvas, frame > 0);
    }

private:
    void glitter_on_water(Canvas& canvas, bool night) const {
        constexpr int top = 138, bottom = 175;
        // Null while the sky is turning and neither body is there; then the glints are drawn
        // alone.
        const Instance* body = first(night ? info<objMoonTitle> : info<objSunTitle>);
        auto dash = [&](double middle, double wide, int row, Colour colour, double opacity) {
            canvas.box({std::floor(middle - wide), double(row), std::floor(middle + wide), row + 1.0}, colour, opacity);
        };
        for (int row = top; row < bottom; row += 2) {
            // 0 in the farthest row and 36/37 in the last, 174. Towards the viewer the path of
            // light grows from 5 to about 17.6 on either side, before the waves add or take up to
            // 5, and fades from 0.75 to 0.36.
            double near = (row - top) / double(bottom - top);
            if (body)
                dash(body->x + 5 * std::sin(row * 0.8 + time * 0.021),
                     5 + 13 * near + 5 * std::sin(row * 1.9 + time * 0.03), row, night ? Cream : White,
                     0.75 - 0.4 * near);
            // The products strew the glints without chance, so they keep their order from frame to
            // frame and merely drift, faster in the nearer rows. At time 0 row 138 has them at
            // 356, 115 and 246. The remainder takes one that reaches 362 back to -10.
            for (int glint = 0; glint < 3; glint++)
                dash(std::fmod(row * 97.0 + glint * 131 + time * (0.03 + 0.05 * near), 372) - 10,
                     1 + 2.5 * near + std::sin(time * 0.05 + row + glint * 2), row, White, night ? 0.14 : 0.4);
        }
    }
};
OBJECT(objTitleShore, Instance).sprite(sprTitleShore).depth(900);

// We lie in the grass and look up at him.
class objTitleGrass : public Instance {
public:
    void created() override { animation_speed = 0.07; }
    void draw(Canvas& canvas) override {
        canvas.sprite(*sprite, frame, x, y, {.tint = by_night() ? Colour(0x9a88d8) : white});
    }
};
OBJECT(objTitleGrass, Instance).sprite(sprTitleGrass).depth(-6);
