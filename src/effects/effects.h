#pragma once
// Short-lived decoration: what plays its animation once and is gone, and the ways in which it bursts out.
#include "art/effect_pictures.h"
#include "runtime/instance.h"

class objEffect : public Instance {
public:
    int hp = 1;  // how often it still plays
    objEffect() { animation_speed = 0.5; }
    void animation_end() override;
};

// The creator goes on to set motion, opacity, depth or tint.
objEffect& create_effect(double x, double y, const Sprite& sprite, double animation_speed);

// ---- All over an instance

// How the puffs of a burst leave it. "Outward" is from its origin through the puff.
struct Drift {
    double spread = 30;  // degrees to either side of outward
    double slowest = 0, fastest = 0.25;
    double faintest = 0.4, clearest = 1;
    double longest = 0.1, shortest = 0.4;  // animation speeds
    double largest = 1;
};
constexpr Drift outward{}, scattered{180, 0.5, 3}, glorious{45, 0.5, 2, 0.6, 1, 0.2, 0.6, 1.5},
    faint{.faintest = 0.2, .clearest = 0.2};

// A cloud over the whole of it. The wider the sprite, the more there is; one mirrored by its stretch gives none.
void dust_burst(const Instance& over, const Sprite& sprite = sprDust, double share = 0.75,
                const Drift& drift = outward);

void dust_trail(const Instance& behind, const Sprite& sprite = sprDust);  // each frame, for as long as it leaves one
void glitter(const Instance& over, const Sprite& sprite);                 // each frame: a spark of a burst now and then
void sparkle_trail(const Instance& flyer);                                // each frame, behind its built-in motion

// ---- Round a point

void dust_puff(double x, double y, const Sprite& sprite = sprDust, double reach = 4);  // a few, motionless
void spit_puff(double x, double y);                                                    // a single one
void landing_puff(double x, double y);                                                 // at the feet
void chest_puff(double x, double y);                                                   // dust and sparkles
void magic_puff(double x, double y, Colour tint = white);                              // each frame: one now and then
void splash_puff(double x, double y, const Sprite& sprite = sprDust, double percent = 5);  // the same, thrown upward

void hit_flash(Point place);
inline void hit_flash(const Instance& hit) { hit_flash(hit.box().middle()); }

void ring_off(const Instance& it, Point blow);  // sparks: steel on what it does nothing to
inline void ring_off(const Instance& it) { ring_off(it, it.box().middle() - Point{0, 1}); }  // they fly up

// How many times "width x share" repeats something.
int burst_count(const Instance& over, double share);

// ---- What stays behind

// A still copy of its present picture, gone after ten frames.
class objAfterImage : public Instance {
public:
    double fade_rate = 0.1;
    void step() override;
};
objAfterImage& leave_after_image(const Instance& of);

struct Fading {
    Colour tint = white;
    double power = 1;     // 2 fades with the square of the age
    double smallest = 1;  // the size toward which the old ones shrink
};

// The last poses of whoever calls follow() each frame: drawn before it, the older the fainter.
class PoseTrail {
public:
    explicit PoseTrail(std::size_t length = 8) : length(length) {}
    void follow(const Instance& it);
    void draw(Canvas& canvas, double opacity = 1, const Fading& fading = {}) const;

private:
    struct Pose {
        const Sprite* sprite;
        double frame, x, y;
        Point scale;
        double turn;
    };
    std::size_t length;
    std::vector<Pose> poses;  // the oldest first
};

// ---- Dust that rises from a place for as long as the room lasts

class DustEmitter : public Instance {
public:
    bool emit_dust = true;  // some wait until a scene sets it
    int dust_rate = 1, dust_timer = 0;
    const Sprite* dust = &sprDust;
    double dust_depth = 0;
    void created() override;
    void step() override;
};

// ---- Moves that many share

// Hangs in the air: up and down, and a little to the sides. `phase` grows by some hundredths a frame.
void hover(Instance& it, Point middle, double phase, double amplitude = 5);

// A tenth of the way each frame; true once it is as good as there.
bool ease_toward(Instance& it, Point target, double share = 0.1);
