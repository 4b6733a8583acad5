/*
 * Makes puffs, sparks and after-images, draws pose trails, and moves instances that hover or
 * glide. Bursts and puffs go through create_effect(); the caller then sets motion, opacity or
 * depth as it needs, and the effect removes itself once its animation has ended often enough.
 * Bursts over an instance take their number from its sprite's width and their places from its box.
 * DustEmitter feeds the same path from its own step. A trail keeps poses instead of instances, so
 * it relies on follow() being called each frame.
 */
#include "effects/effects.h"

#include "art/figure.h"
#include "music/recipes.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"

OBJECT(objEffect, Instance);

void objEffect::animation_end() {
    if (--hp <= 0) destroy();
}

objEffect& create_effect(double x, double y, const Sprite& sprite, double animation_speed) {
    objEffect& effect = create<objEffect>(x, y);
    effect.sprite = &sprite;
    effect.animation_speed = animation_speed;
    return effect;
}

// ---- All over an instance

constexpr double in_front = -220;

// A sprite 32 wide at share 0.75 gives 24. No sprite gives 0, and a negative stretch gives a
// negative number, at which the counting loops stop at once.
int burst_count(const Instance& over, double share) {
    return over.sprite ? whole(over.sprite->width * over.stretch.x * share) : 0;
}

static void release(const Instance& over, const Sprite& sprite, int count, const Drift& drift) {
    Box box = over.box();
    for (; count > 0; count--) {
        Point place{double(random_whole(whole(box.left), whole(box.right) - 1)),
                    double(random_whole(whole(box.top), whole(box.bottom) - 1))};
        // The names in Drift speak of lifetime: `longest` is the slow animation speed, 0.1 by
        // default, and so the lower bound.
        objEffect& dust = create_effect(place.x, place.y, sprite, random(drift.longest, drift.shortest));
        dust.move(random(drift.slowest, drift.fastest),
                  direction_to(over.place(), place) + random(-drift.spread, drift.spread));
        dust.opacity = random(drift.faintest, drift.clearest);
        dust.depth = in_front;
        if (drift.largest > 1) dust.stretch.x = dust.stretch.y = random(1, drift.largest);
    }
}

void dust_burst(const Instance& over, const Sprite& sprite, double share, const Drift& drift) {
    release(over, sprite, burst_count(over, share), drift);
}

void dust_trail(const Instance& behind, const Sprite& sprite) { dust_burst(behind, sprite, 0.1); }

void glitter(const Instance& over, const Sprite& sprite) {
    if (percent_chance(8)) release(over, sprite, 1, outward);
}

void sparkle_trail(const Instance& flyer) {
    // A flyer 40 wide leaves 30 sparks a call, up to 20 pixels away, in a cone of 45 degrees to
    // either side of where it came from.
    for (int i = burst_count(flyer, 0.75); i > 0; i--) {
        double back = flyer.direction + 180;
        Point place = flyer.place() + polar(random(burst_count(flyer, 0.5)), back + random(-45, 45));
        objEffect& spark = create_effect(place.x, place.y, sprSparkle_gold_1, random(0.1, 0.4));
        spark.move(random(0.5, 3), back + random(-30, 30));
        spark.opacity = random(0.4, 1);
        spark.depth = in_front;
    }
}

// ---- Round a point

void dust_puff(double x, double y, const Sprite& sprite, double reach) {
    for (int i = random_whole(3, 5); i > 0; i--)
        create_effect(x + random(-reach, reach), y + random(-reach, reach), sprite, random(0.2, 0.4));
}

void spit_puff(double x, double y) { create_effect(x, y, sprDust, random(0.2, 0.4)).opacity = random(0.4, 1); }

void landing_puff(double x, double y) {
    for (int i = 0; i < 4; i++) {
        // Sides alternate, so two puffs go each way. Their speed grows with the distance, 4 pixels
        // out giving 0.6, so the outer ones draw ahead of the inner.
        int aside = random_whole(1, 5) * (i % 2 ? 1 : -1);
        objEffect& puff = create_effect(x + aside, y - random_whole(0, 3), sprDust, random(0.2, 0.4));
        puff.opacity = random(0.5, 1);
        puff.speed_x = 0.15 * aside;  // out from under him, where it is seen
    }
}

void chest_puff(double x, double y) {
    for (int i = 0; i < 8; i++) {
        bool sparkles = percent_chance(50);
        create_effect(x + random(-12, 12), y + random(-12, 12), sparkles ? sprSparkle : sprDust,
                      sparkles ? random(0.1, 0.2) : random(0.2, 0.4))
            .depth = -10;
    }
}

void magic_puff(double x, double y, Colour tint) {
    if (random_whole(1, 7) != 1) return;
    objEffect& puff = create_effect(x + random_whole(-4, 4), y + random_whole(-4, 4), sprDust, random(0.2, 0.4));
    puff.tint = tint;
    puff.opacity = random(0.3, 0.6);
    puff.move(0.5, random_whole(0, 360));
    puff.depth = in_front;
}

void splash_puff(double x, double y, const Sprite& sprite, double percent) {
    if (!percent_chance(percent)) return;
    objEffect& puff = create_effect(x + random(-6, 6), y + random(-3, 3), sprite, random(0.15, 0.25));
    puff.move(random(set_chance(70, 2, 4)), random(75, 105));
}

void hit_flash(Point place) { create_effect(place.x, place.y, sprHitEffect, 0.5); }

EFFECT(snd_ringoff, 160, hard, steel(ms));

void ring_off(const Instance& it, Point blow) {
    play(snd_ringoff);
    const Box body = it.box();
    // The blow may land outside the body; clamping moves the sparks to the nearest point of its
    // box. They then fly from the middle through that point, so the two must differ to give a
    // direction.
    const Point place{std::clamp(blow.x, body.left, body.right), std::clamp(blow.y, body.top, body.bottom)};
    for (int i = 0; i < 5; i++) {
        objEffect& spark = create_effect(place.x, place.y, sprSparkle_gold, random(0.2, 0.4));
        spark.move(random(1, 2.5), direction_to(body.middle(), place) + random(-70, 70));
        spark.depth = in_front;
    }
}

// ---- What stays behind

OBJECT(objAfterImage, Instance);

void objAfterImage::step() {
    opacity -= fade_rate;
    if (opacity < 1e-9) destroy();  // ten tenths do not quite make one
}

objAfterImage& leave_after_image(const Instance& of) {
    objAfterImage& image = create<objAfterImage>(of.x, of.y);
    image.sprite = of.sprite;
    image.frame = of.frame;
    image.animation_speed = 0;
    image.stretch.x = of.drawn_scale().x;
    image.depth = of.depth + 1;
    return image;
}

void PoseTrail::follow(const Instance& it) {
    // length must be at least 1, since a full list drops its first pose before it takes the next.
    if (poses.size() == length) poses.erase(poses.begin());
    poses.push_back({it.sprite, it.frame, it.x, it.y, it.drawn_scale(), it.turn});
}

void PoseTrail::draw(Canvas& canvas, double opacity, const Fading& fading) const {
    // Leaves out the newest pose, where the instance itself stands. With length 8 and 8 poses
    // held, shares run from 1/8 to 7/8; with only 3 held they are 6/8 and 7/8, so a young trail is
    // short but not faint. Writing `i + 1 <` copes with an empty list, where size() - 1 would
    // wrap.
    for (std::size_t i = 0; i + 1 < poses.size(); i++) {
        const Pose& pose = poses[i];
        double share = double(i + 1 + length - poses.size()) / double(length);
        double size = std::lerp(fading.smallest, 1.0, share);
        if (pose.sprite)
            canvas.sprite(*pose.sprite, pose.frame, pose.x, pose.y,
                          {pose.scale.x * size, pose.scale.y * size, pose.turn, opacity * std::pow(share, fading.power),
                           fading.tint});
    }
}

// ---- Dust that rises from a place

void DustEmitter::created() {
    animation_speed = 0;
    dust_timer = random_whole(0, 3);  // neighbours do not breathe in step
}

void DustEmitter::step() {
    // A silent emitter does not count either, as the test stops before the increment. Otherwise
    // every third step puffs; a timer that starts at 2 or 3 puffs on the first one.
    if (!emit_dust || ++dust_timer < 3) return;
    dust_timer = 0;
    Box box = this->box();
    for (int i = 0; i < dust_rate; i++) {
        objEffect& puff =
            create_effect(random_whole(whole(box.left), whole(box.right) - 1), box.bottom, *dust, random(0.1, 0.4));
        puff.move(random(0.8, 1.5), 90 + random(-15, 15));
        puff.opacity = random(0.4, 1);
        puff.depth = dust_depth;
    }
}

OBJECT(DustEmitter, Instance).box(-16, -16, 16, 0);

VARIANT(goldrush, DustEmitter, { dust = &sprDustyellow, dust_depth = 601, emit_dust = false; });
VARIANT(greenrush, DustEmitter, { dust = &sprDustgreen_1, dust_depth = 50, emit_dust = false; });
VARIANT(purplerush, DustEmitter, { dust = &sprDustpurple; });
VARIANT(redrush, DustEmitter, { dust = &sprDustred_2; });

// ---- Two pictures that only play

// Three claws went through the air: bows that open at a stroke and close behind it.
static auto claw_marks(int frames) {
    return [frames](Figure& f, int frame) {
        // The stroke opens within two frames, `to` being 0.5 and then 1, and closes from its
        // start: of 8 frames, number 5 has `from` at 3/6. The last has 5/6, so a remnant stays to
        // the end. `frames` must be above 2.
        double to = std::min(1.0, (frame + 1) / 2.0), from = std::max(0.0, (frame - 2.0) / (frames - 2));
        double width = frame < 3 ? 3.5 : 3 * (1 - from) + 0.5;
        for (double across : {-7, 0, 7}) {
            auto bow = [&](double along, double bulge) {
                double out = bulge * std::sin(along * std::numbers::pi);
                return Point{19 + across - 14 * along + out, 5 + across / 4 + 20 * along + 0.7 * out};
            };
            std::vector<Point> corners;
            for (int i = 0; i <= 8; i++) corners.push_back(bow(from + (to - from) * i / 8, 4 + width));
            // Back along the inner edge, so that the corners go round the bow without crossing.
            // The sine is 0 at both ends of the path, where the edges meet in a point.
            for (int i = 8; i >= 0; i--) corners.push_back(bow(from + (to - from) * i / 8, 4));
            f.flat(corners, frame < 3 ? White : frame < 5 ? Blood[1] : Blood[2]);
        }
        f.outline({});
    };
}
SPRITE(sprattak, {.width = 32, .height = 32, .origin = {16, 16}, .frames = 8}, claw_marks(8));
SPRITE(sprflashscar, {.width = 32, .height = 32, .origin = {16, 16}, .frames = 10, .animation_speed = 0.5},
       claw_marks(10));

class objattak : public Instance {
public:
    void created() override {
        animation_speed = 0.7;
        opacity = 0.1;
    }
};
OBJECT(objattak, Instance).sprite(sprattak);

class flashscar : public Instance {
public:
    void animation_end() override { destroy(); }
};
OBJECT(flashscar, Instance).sprite(sprflashscar);

// ---- Moves that many share

void hover(Instance& it, Point middle, double phase, double amplitude) {
    // Set from the middle each time, so nothing drifts. Sideways runs at half the pace of up and
    // down, which traces a lying eight.
    it.x = middle.x + std::cos(phase * 0.5) * 2;
    it.y = middle.y + std::sin(phase) * amplitude;
}

bool ease_toward(Instance& it, Point target, double share) {
    // Each call at 0.1 leaves nine tenths of the way: from 100 pixels off, the 29th call comes to
    // 4.7 and returns true. The instance is not set on the target itself.
    it.x += (target.x - it.x) * share;
    it.y += (target.y - it.y) * share;
    return distance(it.place(), target) < 5;
}
