// The death that does not start the room again: his soul leaves the body, and the fight, by the ceiling.
#include "worlds/mind/queen/loss.h"

#include "cast/vuntari.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/clock.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/room_names.h"

// Lifts the soul out of the dead body and carries it to the next room. demonqueenwin finds the
// body, sets the soul over it and hides it; a script in the soul then sets the pace, while its
// base class turns deadhue into a glow and a trail of fading copies. The link to the body is
// filled in only after create() returns, so the script must not read it before its first wait.
class obj_deadnew;

// ---- How a soul looks

constexpr Colour ghost_light = 0x00ff00;

static Pose afloat(double sway) {
    return {.lean = 4,
            .nod = 12,
            .near_foot = {-3.5, -1 + sway},
            .far_foot = {3, 1 - sway},
            .near_toe = -65,
            .far_toe = -50,
            .near_hand = {-8, 6 - sway},
            .far_hand = {8.5, 7 + sway},
            .ears = 14,
            .perk = 1,
            .scarf = {-10, 13 - 2 * sway},
            .eye = Pose::shut};
}
static const Pose floats[] = {afloat(-1), afloat(0), afloat(1)};
static const Outfit bare_soul = [] {
    Outfit look = vuntari::subconscious;
    look.tool = Outfit::no_tool;
    look.feet = far(Mint);
    return look;
}();

VUNTARI(sprPlayerDead_New_sub_fly, floats, bare_soul);

// The same, turned round his middle by another ten degrees in each frame.
SPRITE(sprvuntdeadqueen_2, {.width = 44, .height = 44, .origin = {22, 22}, .frames = 36}, [](Figure& f, int frame) {
    // The inner group sets him 11 lower, which brings his middle onto the pivot. Frame 35 stands
    // at 350 degrees, so the round closes without a jump.
    f.group({.at = {22, 22}, .tilt = 10.0 * frame}, [&] {
        f.group({.at = {0, 11}}, [&] { vuntari::draw(f, floats[1], bare_soul); });
    });
});

void LostSoul::created() {
    animation_speed = 0;
    frame = 1;
}

void LostSoul::step() {
    constexpr std::size_t most = 10;
    constexpr int interval = 4;
    constexpr double first_alpha = 0.7, decay = 0.05, glow_speed = 5;  // the last a second

    // Each step closes a fixed share of the gap: at a game_speed of 60 that is 5/60, so a glow of
    // 0 becomes 0.083, then 0.160.
    glow_alpha = std::clamp(glow_alpha + ((deadhue ? 1 : 0) - glow_alpha) * glow_speed / game_speed, 0.0, 1.0);
    afterimage_timer--;
    // The timer runs on in the dark, so the first copy comes as soon as he glows, then one every
    // fourth step. Each lasts about 14 steps, even if the glow ends before.
    if (deadhue && afterimage_timer <= 0) {
        afterimages.push_back({sprite, frame, x, y, stretch, turn, first_alpha});
        if (afterimages.size() > most) afterimages.erase(afterimages.begin());
        afterimage_timer = interval;
    }
    for (AfterImage& image : afterimages) image.alpha -= decay;
    std::erase_if(afterimages, [](const AfterImage& image) { return image.alpha <= 0; });
}

void LostSoul::draw(Canvas& canvas) {
    constexpr double faintest = 0.01;
    constexpr int coats = 5;
    for (const AfterImage& image : afterimages)
        if (image.alpha > faintest)
            canvas.sprite(*image.sprite, image.frame, image.x, image.y,
                          {image.scale.x, image.scale.y, image.turn, image.alpha, ghost_light, false, Blend::add});
    if (glow_alpha > faintest)
        for (int coat = 1; coat <= coats; coat++) {
            // Coat 1 swells from 1.05 to 1.15 times his size at 0.63 of the glow, coat 5 from 1.25
            // to 1.35 at 0.15. The pulse follows the clock, about 2.1 seconds a beat.
            const double size = 1.05 + 0.05 * std::sin(3 * milliseconds() / 1000) + 0.05 * coat;
            const double opacity = glow_alpha * (0.75 - 0.12 * coat);
            canvas.sprite(*sprite, frame, x, y,
                          {stretch.x * size, stretch.y * size, turn, opacity, ghost_light, false, Blend::add});
        }
    draw_self(canvas);
}
OBJECT(LostSoul, Instance).sprite(sprvuntdeadqueen_2);

// ---- Out of the body

class objvuntdeadqueen : public LostSoul {
public:
    Ref<Instance> body;

    void created() override {
        LostSoul::created();
        act(leave());
    }

private:
    Script leave() {
        co_await after(150);
        deadhue = true;
        play(redauracapture);
        co_await after(200);
        sprite = &sprPlayerDead_New_sub_fly;
        if (body) body->visible = true;  // it has lain in its place, and leaves it behind
        // Slowly at first, as if it had to remember how.
        constexpr struct {
            double speed;
            int frames;
        } pulls[] = {{0.3, 150}, {0.4, 20}, {0.5, 10}, {0.6, 5}, {0.7, 2}, {1, 200}};
        // Together these lift him 45 + 8 + 5 + 3 + 1.4 + 200 = 262.4 in 387 frames, and the room
        // changes only after the last.
        for (const auto& pull : pulls) {
            move(pull.speed, 90);
            co_await after(pull.frames);
        }
        go_to(roomShadowLevel_neutralfinalboss_Final);
    }
};
OBJECT(objvuntdeadqueen, LostSoul).sprite(sprPlayerDead_New_sub).depth(-9000);

class demonqueenwin : public Instance {
public:
    void created() override {
        Instance* body = first(info<obj_deadnew>);
        const Point place = body ? body->place() : view.middle();
        auto& soul = create<objvuntdeadqueen>(place.x, place.y);
        // With no body to leave, the soul starts from the middle of the view and keeps its own
        // scale and depth.
        if (!body) return;
        soul.stretch = body->drawn_scale();
        soul.depth = body->depth;
        soul.body = *body;
        body->visible = false;
    }
};
OBJECT(demonqueenwin, Instance).no_sprite();
