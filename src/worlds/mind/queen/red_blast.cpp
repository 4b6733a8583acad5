// What she throws at a soul: a ball of light that she grows in her hand, and then a red column from above.
#include "art/figure.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "worlds/mind/queen/light.h"
#include "worlds/mind/queen/sets.h"
#include "worlds/mind/queen/super_form.h"

class superflash;

// ---- The ball

// Small enough to let her be seen behind its sparks.
SPRITE(sprdemonqueen_charge_orb1, {.width = 14, .height = 14, .origin = {7, 7}, .frames = 12},
       [](Picture& picture, int frame) {
           // Twelve frames of 30 degrees make one full turn, so the last leads back into the
           // first.
           const double turn = frame * std::numbers::pi / 6;
           for (int y = 0; y < picture.height; y++)
               for (int x = 0; x < picture.width; x++) {
                   const Point off{x - 6.5, y - 6.5};
                   const double out = std::hypot(off.x, off.y), round = std::atan2(off.y, off.x);
                   // How far the flame reaches in this direction: three tongues turn one way and
                   // five the other, between 3.1 and 6.9 pixels out. Whole numbers of tongues hide
                   // the jump that atan2 makes at half a turn.
                   const double lick =
                       5 + 1.2 * std::sin(3 * (round - turn) + out) + 0.7 * std::sin(5 * (round + turn));
                   const double hot = lick - out;
                   if (hot <= 0) continue;
                   // Coloured by depth inside the edge. With lick at 5, a pixel 3.5 out has hot
                   // 1.5 and takes Blood[2]. The white core ends at 2.4, short of the smallest
                   // reach, so the tongues cannot eat into it.
                   picture.at(x, y) = out < 2.4 ? White : Blood[hot > 2 ? 1 : hot > 0.8 ? 2 : 3];
               }
       });

class demonqueen_charge_orb1 : public Instance {
public:
    double alpha = 0, sound_volume = 0;
    bool visible_active = false;

    void created() override {
        animation_speed = 0.7;
        hum = loop(auracharge, {.gain = 0});
    }
    // The hum is a loop and would go on without her ball, whoever destroys it.
    ~demonqueen_charge_orb1() override { stop(hum); }

    // The pulse comes before the drift, so that a new afterimage is stored with this step's alpha.
    // Old images lose 0.08 a step, which clears one made at full strength in 13 steps.
    void step() override {
        age++;
        pulse();
        drift();
        for (AfterImage& image : afterimages) image.alpha -= 0.08;
        std::erase_if(afterimages, [](const AfterImage& image) { return image.alpha <= 0; });
        if (visible_active) dust_burst(*this, sprDustred_1, 0.75, scattered);
    }
    void draw(Canvas& canvas) override {
        for (const AfterImage& image : afterimages)
            canvas.sprite(*sprite, image.frame, image.x, image.y, {.opacity = image.alpha});
        if (!visible_active) return;
        // Light is added to what lies behind it, and black adds nothing, so mixing from black lets
        // the glow fade along with the ball.
        shed_light(canvas, place(), 50, mix(black, Blood[3], alpha));
        canvas.sprite(*sprite, frame, x, y, {.opacity = alpha});
    }

private:
    static constexpr int fade_in_delay = 120, loop_wait_time = 60, trail_interval = 3, bob_change_interval = 18;
    static constexpr double fade_in_speed = 0.02, fade_out_speed = 0.04, bob_radius = 12, bob_share = 0.02;
    static constexpr std::size_t trail_length = 10;
    struct AfterImage {
        double x, y, frame, alpha;
    };
    enum { appears, shines, fades, returns } fade_state = appears;
    int age = 0, loop_timer = 0;
    Point offset{}, target{};
    std::vector<AfterImage> afterimages;  // the oldest first
    Voice hum;

    // Nothing shows for 120 steps. Then the ball brightens for 50, shines for 60, fades for 25 and
    // brightens again, round and round. The tests for exactly 0 and 1 rely on approach landing on
    // its target.
    void pulse() {
        if (age < fade_in_delay) return;
        switch (fade_state) {
            // Passed through once, at the first brightening, when the hum swells with the light.
            // It falls into returns for the brightness; later rounds start at returns, so the hum
            // then holds its volume while the light comes and goes.
            case appears:
                visible_active = true;
                sound_volume = approach(sound_volume, 1, fade_in_speed);
                set_gain(hum, sound_volume);
                [[fallthrough]];
            case returns:
                alpha = approach(alpha, 1, fade_in_speed);
                loop_timer = loop_wait_time;
                if (alpha == 1) fade_state = shines;
                break;
            case shines:
                if (--loop_timer == 0) fade_state = fades;
                break;
            case fades:
                alpha = approach(alpha, 0, fade_out_speed);
                if (alpha == 0) fade_state = returns;
        }
    }
    void drift() {
        // The remainder 1 picks a first target on the very first step. At 2% a step the offset
        // covers some 30% of the way in the 18 steps before the next one, so it wanders smoothly
        // and stays within 12 pixels of start on either axis.
        if (age % bob_change_interval == 1) target = {random(-bob_radius, bob_radius), random(-bob_radius, bob_radius)};
        offset = {std::lerp(offset.x, target.x, bob_share), std::lerp(offset.y, target.y, bob_share)};
        x = start.x + offset.x;
        y = start.y + offset.y;
        if (alpha == 0 || age % trail_interval != 0) return;
        if (afterimages.size() == trail_length) afterimages.erase(afterimages.begin());
        afterimages.push_back({x, y, frame, alpha});
    }
};
OBJECT(demonqueen_charge_orb1, Instance).sprite(sprdemonqueen_charge_orb1).depth(-900);

// ---- The column

constexpr Sprite::Shape column(int frames) {
    return {.width = 92, .height = 192, .origin = {46, 148}, .frames = frames, .body = {20, 60, 72, 184}};
}

// It bursts apart on the plate of the cake stand, which is round.
static void draw_column(Picture& picture, double half, int frame) {
    // The foot lies 34 below the origin, so a column placed at y 112 stands at 146. What hangs
    // below a curve is then cleared: it runs at 187 in the middle and rises to about 171 at the
    // sides, which rounds the foot.
    constexpr double foot = 182, middle = 46;
    paint_column(picture, middle, foot, half, frame);
    for (int x = 0; x < picture.width; x++)
        for (int y = whole(foot + 5 - std::pow(x + 0.5 - middle, 2) / 130); y < picture.height; y++)
            picture.at(x, y) = {};
}
// Its first picture runs at eight frames a step.
SPRITE(sprfinalred, column(96),
       [](Picture& picture, int frame) { draw_column(picture, 2 + 26 * std::pow(frame / 96.0, 2), frame / 8); });
// Takes over at the width sprfinalred has reached: 8.5 to either side at frame 48, 27.5 at frame
// 95, and then about 28, wavering.
SPRITE(finalred2, column(12), [](Picture& picture, int frame) { draw_column(picture, 28 + wave(frame, 6), frame); });

// The same, thrown at somebody who does not mind.
SPRITE(sprRedStroke, column(28), [](Picture& picture, int frame) {
    // The square root hurries the growth and draws out the end: widest around frame 6 or 7 of 28,
    // then thinning for the rest.
    draw_column(picture, 29 * std::sin(std::numbers::pi * std::sqrt((frame + 0.5) / 28)), frame);
});

class objfinalred : public Instance {
public:
    bool fading_out = false;

    // At 8 frames a step the 96 frames of growth last 12 steps. The ball is spent on the blast, so
    // it goes now, and alarm 0 starts the fade after 200 steps.
    void created() override {
        animation_speed = 8;
        create<superflash>(176, 128);
        destroy_all<demonqueen_charge_orb1>();
        alarm[0] = 200;
    }
    void alarm0() override { fading_out = true; }
    void step() override {
        dust_burst(*this, sprDustred_1, 0.75, scattered);
        if (!fading_out) return;
        opacity -= 0.05;
        if (opacity <= 0) destroy();
    }
    // Swaps the growing column for the standing one and slows to a frame a step. The test keeps
    // later ends from starting finalred2 over.
    void animation_end() override {
        if (sprite != &finalred2) show(finalred2, 1);
    }
};
OBJECT(objfinalred, Instance).sprite(sprfinalred).depth(-1000);
