// What she throws at a soul: a ball of light that she grows in her hand, and then a red column from above.
#include "art/figure.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "worlds/mind/queen/super_form.h"

class superflash;

// ---- The ball

SPRITE(sprdemonqueen_charge_orb1, {.width = 24, .height = 24, .origin = {12, 12}, .frames = 12},
       [](Picture& picture, int frame) {
           const double turn = frame * std::numbers::pi / 6;
           for (int y = 0; y < picture.height; y++)
               for (int x = 0; x < picture.width; x++) {
                   const Point off{x - 11.5, y - 11.5};
                   const double out = std::hypot(off.x, off.y), round = std::atan2(off.y, off.x);
                   const double lick =
                       8 + 2 * std::sin(3 * (round - turn) + 0.7 * out) + std::sin(5 * (round + turn) - 0.5 * out);
                   const double hot = lick - out;
                   if (hot <= 0) continue;
                   picture.at(x, y) = out < 3 ? White : Blood[hot > 4 ? 1 : hot > 2 ? 2 : hot > 0.8 ? 3 : 4];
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
    ~demonqueen_charge_orb1() override { stop(hum); }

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
        if (visible_active) canvas.sprite(*sprite, frame, x, y, {.opacity = alpha});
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

    void pulse() {
        if (age < fade_in_delay) return;
        switch (fade_state) {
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

// It bursts apart on the plate of the cake stand.
static void draw_column(Picture& picture, double half, int frame) {
    constexpr double foot = 182, middle = 46;
    const std::pair<double, Colour> coats[] = {{0.4, White}, {0.62, Blood[1]}, {0.85, Blood[2]}, {1, Blood[3]}};
    for (int y = 0; y < foot + 5; y++)
        for (int x = 0; x < picture.width; x++) {
            const double side = x + 0.5 - middle, low = std::max(0.0, (y - foot + 22) / 22);
            const double reach = half * (1 + 0.6 * low * low);
            const double torn = 1.3 * std::sin(y * 0.16 + (side > 0 ? 2 : 0) - frame * 1.05) +
                                0.8 * std::sin(y * 0.45 + (side > 0 ? 1 : 4) - frame * 2.1);
            if (y > foot + 5 - side * side / 130) continue;
            for (const auto& [share, colour] : coats)
                if (std::abs(side) + torn < reach * share) {
                    picture.at(x, y) = colour;
                    break;
                }
        }
}
// Its first picture runs at eight frames a step.
SPRITE(sprfinalred, column(96),
       [](Picture& picture, int frame) { draw_column(picture, 2 + 26 * std::pow(frame / 96.0, 2), frame / 8); });
SPRITE(finalred2, column(12), [](Picture& picture, int frame) { draw_column(picture, 28 + wave(frame, 6), frame); });

// The same, thrown at somebody who does not mind.
SPRITE(sprRedStroke, column(28), [](Picture& picture, int frame) {
    draw_column(picture, 29 * std::sin(std::numbers::pi * std::sqrt((frame + 0.5) / 28)), frame);
});

class objfinalred : public Instance {
public:
    bool fading_out = false;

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
    void animation_end() override {
        if (sprite != &finalred2) show(finalred2, 1);
    }
};
OBJECT(objfinalred, Instance).sprite(sprfinalred).depth(-1000);
