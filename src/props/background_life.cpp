// What moves in the background and harms nobody: birds, a plane, wandering shapes, streams of lights.
#include "props/background_life.h"

#include "art/figure.h"
#include "art/filters.h"
#include "effects/chrome.h"
#include "effects/effects.h"
#include "runtime/chance.h"
#include "runtime/path.h"
#include "runtime/room.h"

class objChuckerSwitch;
class objPlayer1;

constexpr double birds_shy_within = 25;  // pixels
constexpr double wander_speed = 0.2, stream_speed = 2;
constexpr int square_stays_away = 180, stream_beat = 31;  // frames

// ---- Birds: gulls, who were promised a sea

static void gull(Figure& f, Point head, double tail_lift) {
    // Drawn around its own centre, so that the standing and the flying picture can each place the
    // same body with a group and vary only head and tail.
    f.flat({{-2, -2}, {-7, -2 - tail_lift}, {-2, 1.5}}, Steel[3]).ball({0, 0}, {3.8, 2.6}, Bone);
    f.ball(head, 2.2, Bone).dot(head + Point{2, 0}, Gold[2], 2, 1).dot(head + Point{0, -1}, Ink);
}

// From its feet. It looks, looks again, and pecks twice.
SPRITE(sprIdleBird, {.width = 17, .height = 13, .origin = {8, 12}, .frames = 16, .body = {3, 3, 13, 12}},
       [](Figure& f, int frame) {
           // Frames 5 to 8 mirror the body; 12 and 14 lower the head, and 13 raises it again in
           // between.
           const bool pecks = frame == 12 || frame == 14, looks_back = frame > 4 && frame < 9;
           f.group({.at = {8, 7.5}, .mirrored = looks_back}, [&] {
               gull(f, pecks ? Point{4, 1.5} : Point{3, -3.5}, pecks ? 2 : 0);
               f.limb({0.5, -0.5}, {-3.5, -0.5}, {1.4, 0.8}, far(Steel));
           });
           // The legs stay outside the mirrored group, so the feet hold still while the body
           // turns.
           f.outline().dot({7, 10}, Gold[3], 1, 2).dot({9, 10}, Gold[3], 1, 2);
       });
SPRITE(sprIdleBirdFly, {.width = 18, .height = 18, .origin = {8, 14}, .frames = 4, .animation_speed = 0.3},
       [](Figure& f, int frame) {
           const double beat = wave(frame + 1, 4);
           f.group({.at = {8, 9.5}}, [&] {
               // The far wing is drawn before the body and the near one after it, so that they lie
               // behind and in front.
               f.limb({1, -1}, {2, -1 - 5 * beat}, {1.6, 0.6}, far(Steel));
               gull(f, {4, -1.5}, -1);
               f.limb({{0, -0.5}, {-1, -0.5 - 3.5 * beat}, {-4, -0.5 - 6.5 * beat}}, {2, 0.6}, Steel);
           });
       });
MONOCHROME(sprIdleBird_mono, sprIdleBird);
MONOCHROME(sprIdleBirdFly_mono, sprIdleBirdFly);

// It ends above the sky, wherever it began.
static const Path bird{"bird", {{0, 0}, {8, -12}, {26, -24}, {56, -34}, {100, -56}, {150, -104}, {210, -280}}};

class objIdleBirdFly : public Instance {
public:
    void created() override {
        if (is_grey_here(*this)) sprite = &sprIdleBirdFly_mono;
        follow(bird, 2);
    }
};
OBJECT(objIdleBirdFly, Instance).sprite(sprIdleBirdFly);

class objIdleBird : public Instance {
public:
    void created() override {
        if (is_grey_here(*this)) sprite = &sprIdleBird_mono;
        animation_speed = 0.2;
        // Birds 20 pixels apart start four frames apart.
        frame = x / 5;  // a flock does not peck in step
    }
    void step() override {
        const Instance* player = nearest(info<objPlayer1>, place());
        // Destroying it is enough: destroyed puts a flying gull in its place, whatever ended the
        // standing one.
        if (player && gap(box(), player->box()) < birds_shy_within) destroy();
    }
    void destroyed() override { create<objIdleBirdFly>(x, y); }
};
OBJECT(objIdleBird, Instance).sprite(sprIdleBird).depth(5);

// ---- Whatever crosses a room to the left

class Passing : public Instance {
public:
    // Set in the constructor, so that the blocks of the kinds below can replace it, as the plane
    // does with -0.6.
    Passing() { speed_x = -stream_speed; }
    void outside_room() override {
        if (x < 0 || box().bottom <= 0 || box().top >= room.height) remove();  // from the right it is still to come
    }
};
OBJECT(Passing, Instance).depth(280);

// It tows a banner on which nobody has booked anything.
SPRITE(sprPlane, {.width = 68, .height = 18, .origin = {14, 9}, .frames = 24}, [](Figure& f, int frame) {
    f.limb({21, 8}, {24, 3}, 1.4, Ember).limb({6, 9}, {23, 8}, {3, 1.2}, Bone).ball({12, 5.5}, 1.8, Wood);
    f.stroke({{8, 3}, {8, 11}}, Steel[3]).limb({6, 3}, {15, 3}, 0.9, Ember).limb({7, 11}, {15, 11}, 1.1, Ember);
    f.ball({8, 14.5}, 1.4, far(Steel)).stroke({{25, 8}, {33, 8}}, Bone[3]);
    const double blade = frame % 4 < 2 ? 5 : 2;
    // Centred on 9 at either length: a blade of 5 covers 4 to 14, one of 2 covers 7 to 11.
    f.dot({2, 9 - blade}, Steel[1], 1, whole(2 * blade));
    for (int along = 0; along < 33; along++) {
        const double flap = wave(along - frame, 24);
        // The factor along / 16 holds the banner still at the tow and doubles the swing at its far
        // end: column 0 stays at 5, column 32 moves by 2 * flap. The wave is 24 columns long, as
        // many as the picture has frames, so the loop closes without a jump.
        f.dot({34.0 + along, 5 + flap * along / 16}, flap > 0 ? Cream : Bone[2], 1, 7);
    }
    f.outline(Colour{});
});
KIND(objPlane, Passing, sprPlane, { speed_x = -0.6, animation_speed = 1; });

static auto light(const Ramp& ramp) {
    // The ramp is captured by value, so that the drawing can outlive the argument.
    return [ramp](Figure& f, int frame) {
        f.limb({5, 5}, {16.0 - 2 * frame, 5}, {2.5, 0.4}, ramp[3]).ball({5, 5}, 3.5 - frame / 2.0, ramp[2]);
        f.ball({5, 5}, 2, ramp[1]).outline(Colour{});
    };
}
static constexpr Sprite::Shape light_shape{
    .width = 18, .height = 10, .origin = {5, 5}, .frames = 2, .animation_speed = 0.1};
SPRITE(spr_light_1, light_shape, light(Gold));
SPRITE(spr_alt_2, light_shape, light(Pink));
SPRITE(spr_light_3, light_shape, light(Mint));
SPRITE(spr_light_4, light_shape, light(Sea));
SPRITE(sprpurpledot, {.width = 6, .height = 6, .origin = {3, 3}}, [](Figure& f, int) {
    f.ball({3, 3}, 3, Lilac).outline(Colour{});
});

// Faint and far off, so that nobody takes them for shots.
class FarLight : public Passing {
public:
    FarLight() { opacity = 0.3; }
};
OBJECT(FarLight, Passing).depth(400);
KIND(objpurpledot, FarLight, sprpurpledot, {}).touches<objChuckerSwitch>(&objpurpledot::destroy);
KIND(obj_light_1, FarLight, spr_light_1, {});
KIND(obj_alt_2, FarLight, spr_alt_2, {});
KIND(obj_light_3, FarLight, spr_light_3, { speed_x = -1.5; });
KIND(obj_light_4, FarLight, spr_light_4, { speed_x = -2.5; });

class DotStream : public Instance {
public:
    // Must be set before the first alarm, which dereferences it; each variant below does so.
    const Type* product = nullptr;

    // The first one comes after a single frame, the rest every 31. At 2 pixels a frame that puts
    // them 62 pixels apart, at 1.5 only 46.5.
    void created() override { alarm[0] = 1; }
    void alarm0() override {
        create(*product, x, y);
        alarm[0] = stream_beat;
    }
};
OBJECT(DotStream, Instance).no_sprite();

VARIANT(obj_dot_bg_spawn2, DotStream, { product = &info<objpurpledot>; });
VARIANT(obj_light_spawner, DotStream, { product = &info<obj_light_1>; });
VARIANT(obj_light_spawner2, DotStream, { product = &info<obj_alt_2>; });
VARIANT(obj_light_spawner3, DotStream, { product = &info<obj_light_3>; });
VARIANT(obj_light_spawner4, DotStream, { product = &info<obj_light_4>; });

// ---- Faint shapes that wander until two of them meet

// Three sizes of four kinds: a frame, a frame in a frame, a pane, a chequer.
SPRITE(sprSquare_opt, {.width = 16, .height = 16, .origin = {8, 8}, .frames = 12}, [](Figure& f, int frame) {
    // Frame 7, for instance, has 7 % 3 = 1 and 7 / 3 = 2: a pane with half = 6.
    const int half = 4 + 2 * (frame % 3), kind = frame / 3;
    auto square = [&](int reach, Colour colour) { f.dot({8.0 - reach, 8.0 - reach}, colour, 2 * reach, 2 * reach); };
    square(half, Lilac[1]);
    f.block({8, 8}, half - 1, kind == 2 ? Lilac[2] : Colour{}, 99);
    if (kind == 1) square(half / 2, Pink[2]);
    if (kind == 3) f.dot({8.0 - half, 8.0 - half}, Lilac[1], half, half).dot({8, 8}, Lilac[1], half, half);
    f.outline(Colour{});
});

static Point anywhere() { return {random(room.width), random(room.height)}; }

class objSquare_opt;
class objSquareRespawnController : public Instance {
public:
    int timer = 0;
    // Only the default for a controller placed by itself; burst overwrites it with the type of the
    // square that burst.
    const Type* obj_to_spawn = &info<objSquare_opt>;

    void step() override {
        // Zero spawns on the first step; 180 lets 180 steps pass and spawns on the next.
        if (timer-- > 0) return;
        const Point there = anywhere();
        create(*obj_to_spawn, there.x, there.y);
        destroy();
    }
};
OBJECT(objSquareRespawnController, Instance).no_sprite();
VARIANT(objSquareRespawnController_illusion, objSquareRespawnController, {});

class WanderingSquare : public Instance {
public:
    double spin_speed = 0;

    void created() override {
        // Needs the final sprite, since the range comes from its number of frames. A derived class
        // that changes the picture must do so before calling this created.
        frame = random_whole(0, sprite->frames - 1);
        opacity = 0;
        stand_at(anywhere());
        act(appear());
        if (percent_chance(50)) spin_speed = random(-2, 2);
    }
    void step() override {
        // One chance in a hundred a step: on average a new course every 100 steps, or 20 pixels.
        if (percent_chance(1)) direction = random(360);
        const Point next = place() + polar(wander_speed, direction);
        stand_at({std::clamp(next.x, 0.0, room.width), std::clamp(next.y, 0.0, room.height)});
        // Compared with the unclamped point, so a difference means that an edge held it back. The
        // new course may lead into the edge again; then the next step draws another.
        if (x != next.x || y != next.y) direction = random(360);
        turn += spin_speed;
    }

protected:
    // Each of the two that meet leaves a controller of its own, which brings back one of the same
    // type after 180 steps, so their number holds. The caller creates the heir, since the two
    // families use different controllers.
    void burst(objSquareRespawnController& heir) {
        destroy();
        heir.timer = square_stays_away;
        heir.obj_to_spawn = &type;
        dust_burst(*this, sprDust_dot, 0.75, faint);
    }

private:
    Script appear() {
        co_await after(10);
        opacity = 0.1;
        co_await after(7);
        opacity = 0.5;
    }
    void stand_at(Point there) {
        x = there.x;
        y = there.y;
    }
};
OBJECT(WanderingSquare, Instance).sprite(sprSquare_opt).depth(400);

class objSquare_opt : public WanderingSquare {
public:
    // Each frame is a different shape here, not a step of a movement, so the one drawn in created
    // has to stay.
    objSquare_opt() { animation_speed = 0; }
    void bump() {
        // A square can touch several others in one step; without the check each touch would leave
        // another heir, and the squares would multiply.
        if (!is_dead()) burst(create<objSquareRespawnController>(x, y));
    }
};
// Reacts to its own type alone, so plain squares and illusions pass through each other.
OBJECT(objSquare_opt, WanderingSquare).touches<objSquare_opt>(&objSquare_opt::bump);

// It looks like somebody he has met. They live further down the road, so it knows their pictures only by name.
class objSquare_opt_illusion : public WanderingSquare {
public:
    void created() override {
        const Sprite* face =
            find_sprite(choose({"sprObserverBlue", "sprBat_Ice", "sprChilly", "sprChilly_tomb", "sprCurse",
                                "sprFrostling_run", "sprObserver_bump", "sprParaserverDrop", "spr_demonwarlock_bolt"}));
        if (face) sprite = face;
        animation_speed = 0.1;
        WanderingSquare::created();
    }
    void bump() {
        if (!is_dead()) burst(create<objSquareRespawnController_illusion>(x, y));
    }
};
OBJECT(objSquare_opt_illusion, WanderingSquare).touches<objSquare_opt_illusion>(&objSquare_opt_illusion::bump);
