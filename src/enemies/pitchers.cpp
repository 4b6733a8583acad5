// Gum pitchers. They chew, wind up, and throw what they have chewed, in a high and honest bow.
#include "art/figure.h"
#include "art/remains.h"
#include "cast/outcast_pictures.h"
#include "effects/effects.h"
#include "enemies/shots.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"

// Draws the gum throwers and their balls, and sets them to work. pitcher() makes a figure out of
// one Stance and one Player, and tables of stances become sprites. A Pitcher starts the endless
// script pitch() when it is created; each round winds up, shows the throw, creates one ball and
// rests. The ball aims once, in Ball::created(), and gets that velocity back at each step, while
// its spin is put on only for its trail and its drawing. The kinds differ in sprites, waiting
// times, ball and remains.
class objDead_Chuckers;
class objLevel;
class objOutcastMask;
class objPlayer1;
class objSoul_fixed;

// ---- One model, two players

namespace {

// Foot and hand heights count upward from the soles, while the Figure counts downward, so
// pitcher() negates them: a near hand of {-5, 8} is drawn at (-5, -8). Fields left out of a table
// entry keep these defaults, which are the upright pose.
struct Stance {
    double lean = 0;  // degrees forward
    Point near_foot{-3, 0}, far_foot{3, 0};
    Point near_hand{-5, 8}, far_hand{6, 9};
    double gum = 0;  // the bubble at his mouth
    bool holds = true;
};
struct Player {
    Ramp team;
    bool left_handed = false, moustache = false;
};

// From the point between his soles.
void pitcher(Figure& f, const Stance& stance, const Player& player) {
    auto leg = [&](double hip, Point foot, const Ramp& cloth, const Ramp& shoe) {
        f.limb({hip, -5}, {foot.x, -2 - foot.y}, {2, 1.5}, cloth).ball({foot.x + 0.7, -1.2 - foot.y}, {2.3, 1.2}, shoe);
    };
    auto arm = [&](double shoulder, Point hand, const Ramp& cloth, bool throws) {
        f.limb({shoulder, -11}, {hand.x, -hand.y}, {1.7, 1.2}, cloth);
        if (throws && stance.holds)
            f.ball({hand.x, -hand.y - 1.5}, 2.3, player.team);
        else
            f.ball({hand.x, -hand.y}, throws ? 1.4 : 2.2, throws ? Bone : Wood);  // the other wears the glove
    };
    leg(2, stance.far_foot, far(Bone), far(Earth));
    leg(-2, stance.near_foot, Bone, Earth);
    // Only what is inside this group leans. The legs are drawn before it and stay planted. The
    // order inside is depth: far arm, trunk, head, then the near arm over them.
    f.group({.tilt = -stance.lean}, [&] {
        arm(3, stance.far_hand, far(Bone), !player.left_handed);
        f.ball({0, -8.5}, {5.5, 5}, Bone);
        for (double stripe : {-2.0, 2.0}) f.stroke({{stripe, -12}, {stripe, -6}}, player.team[2]);
        f.ball({1, -16}, {5, 4.5}, Bone);
        f.ball({0.5, -17}, {5.5, 4.5}, player.team, 0).limb({2, -17}, {8, -16.5}, {1.2, 0.8}, player.team);  // no eyes
        if (player.moustache) f.limb({1, -14.5}, {6, -14}, {0.8, 1}, far(Earth));
        // The bubble's centre moves forward by half its radius as it grows: with gum = 3 it lies
        // at x = 7.5 and reaches from 4.5 to 10.5. It takes the place of the mouth, which a
        // moustache hides too.
        if (stance.gum > 0)
            f.ball({6 + stance.gum / 2, -13}, stance.gum, Pink).dot({5 + stance.gum / 2, -14}, White);
        else if (!player.moustache)
            f.dot({2, -14}, Ink, 3, 1);
        arm(-3, stance.near_hand, Bone, player.left_handed);
    });
}

constexpr Stance chewing[] = {{}, {.gum = 1}, {.gum = 2}, {.gum = 3}};
constexpr Stance winding_up[] = {
    {.lean = -4, .far_foot = {4, 3}, .near_hand = {1, 12}, .far_hand = {3, 12}},
    {.lean = -10, .far_foot = {5, 6}, .near_hand = {0, 16}, .far_hand = {2, 16}},
    {.lean = -14, .far_foot = {5, 7}, .near_hand = {-4, 18}, .far_hand = {-2, 19}},
    {.lean = -16, .far_foot = {5, 7}, .near_hand = {-6, 17}, .far_hand = {-5, 19}},
};
constexpr Stance throwing[] = {
    {.lean = 14, .near_foot = {-5, 0}, .far_foot = {6, 0}, .near_hand = {5, 13}, .far_hand = {9, 14}, .holds = false},
    {.lean = 20, .near_foot = {-5, 2}, .far_foot = {6, 0}, .near_hand = {6, 8}, .far_hand = {9, 7}, .holds = false},
    {.lean = 16, .near_foot = {-5, 1}, .far_foot = {5, 0}, .near_hand = {4, 7}, .far_hand = {7, 6}, .holds = false},
    {.lean = 6, .near_foot = {-4, 0}, .far_foot = {4, 0}, .holds = false},
};
constexpr Stance limp{.near_hand = {-7, 8}, .far_hand = {7, 7}, .gum = 2, .holds = false};
// The sprites below keep references to these and to the stance tables, so all of them need static
// storage; constinit has the players ready before the sprites are built at start-up.
constinit const Player rookie{Pink}, veteran{.team = Gold, .left_handed = true, .moustache = true};

template <std::size_t count>
Sprite sprite(const char* name, const Stance (&stances)[count], const Player& player) {
    return {name,
            {.width = 28, .height = 27, .origin = {13, 18}, .frames = count, .body = {8, 6, 18, 26}},
            [&stances, &player](Figure& f, int frame) {
                f.group({.at = {13, 26}}, [&] { pitcher(f, stances[frame], player); });
            }};
}
Sprite fallen(const char* name, const Player& player) {
    return {name,
            {.width = 28, .height = 23, .origin = {14, 14}, .frames = 3, .body = {9, 12, 19, 22}},
            corpse([&player](Figure& f) { pitcher(f, limp, player); })};
}

}

#define PITCHER(idle, windup, toss, dead, player)              \
    const Sprite idle = sprite(#idle, chewing, player);        \
    const Sprite windup = sprite(#windup, winding_up, player); \
    const Sprite toss = sprite(#toss, throwing, player);       \
    const Sprite dead = fallen(#dead, player)

PITCHER(sprLithium_idle, sprLithium_shoot1, sprLithium_shoot2, sprLithium_Dead, rookie);
PITCHER(sprLithium2_idle, sprLithium2_shoot1, sprLithium2_shoot2, sprLithium2_Dead, veteran);

// ---- Balls: they fly toward the sky above the player, and their weight does the rest

// The whole game's marker for "something happens here". Some balls end at it.
MARKER(objChuckerSwitch);

static constexpr Sprite::Shape ball_shape{
    .width = 10, .height = 10, .origin = {5, 5}, .frames = 4, .body = {1, 1, 9, 9}};
static auto gum(const Ramp& ramp) {
    return [ramp](Figure& f, int frame) {
        f.ball({5, 5}, 4, ramp).dot({3, 4}, Ink, 1, 2).dot({6, 4}, Ink, 1, 2);
        f.dot({4, 7}, Ink, 2, frame == 3 ? 1 : 2 - frame % 2);  // aaah
    };
}
SPRITE(sprLithiumball, ball_shape, gum(Pink));
SPRITE(sprLithiumball2, ball_shape, gum(Gold));
SPRITE(sprLithiumball_2, ball_shape, gum(Bone));
SPRITE(sprLithiumball_3, ball_shape, gum(Sea));

class Ball : public Shot {
    const double spin_speed = choose({12, 16, 20});  // degrees a frame
    double spun = 0;                                 // only seen: whom it hits must not depend on chance
    Point flight;                                    // for good: a spring only adds to it
    PoseTrail trail_of_itself{6};

public:
    bool spins = true;  // and leaves a trail
    double trail_opacity = 0.6;
    Fading fading;

    Ball() {
        grav = 0.1;
        ground_frict = 0.09;
        y_bounce = 0.25;
        animation_speed = 0.5;
        through_walls = true;  // only its fall minds the ground
    }
    void created() override {
        Shot::created();
        play(snd_tosssnowball);
        // The aim is a point near the top of the room, in the column where the player stands at
        // this moment. From (100, 202) with the player at x = 250 the way is (150, -200), 250
        // long, so at speed 2 the ball sets off with (1.2, -1.6). Without a player an objLevel
        // gives the column, and without either the ball breaks at once.
        const Instance* aim = first(info<objPlayer1>);
        if (!aim) aim = first(info<objLevel>);
        if (aim)
            move_toward({aim->x, 2}, 2);
        else
            destroy();
        flight = {speed_x, speed_y};
    }
    // Shot::step() is not called, so a ball lets out no trail dust; the fading poses take its
    // place.
    void step() override {
        // Whatever else has changed these two speeds since the last step is overwritten here, so
        // the throw keeps its course.
        speed_x = flight.x;
        speed_y = flight.y;
        if (!spins) return;
        turn = spun;
        trail_of_itself.follow(*this);
        turn = 0;
        spun += speed_x < 0 ? -spin_speed : spin_speed;
    }
    void destroyed() override {
        Shot::destroyed();
        stop(snd_damage);
    }
    void outside_room() override {
        if (y > 0) remove();  // whoever flies over the top comes down again
    }
    void draw(Canvas& canvas) override {
        trail_of_itself.draw(canvas, trail_opacity, fading);
        turn = spun;
        Shot::draw(canvas);
        turn = 0;
    }
};
OBJECT(Ball, Shot).depth(-1000);

KIND(objLithiumball, Ball, sprLithiumball, {
    launch = burst = {&sprDustPink};
    fading.tint = 0xff69b4;
});
KIND(objLithiumball2, Ball, sprLithiumball2, {
    launch = burst = {&sprDustyellow};
    fading.tint = 0xffd700;
});
// With spins off, step() returns before it turns the ball or records a pose, so this one flies
// upright and without a trail.
KIND(objLithiumball_1, Ball, sprLithiumball, {
    launch = {&sprDustPink};
    burst = {&sprDust};
    damage = 0;
    spins = false;
});
KIND(objLithiumball_2, Ball, sprLithiumball_2, {
    launch = burst = {&sprDust};
    animation_speed = 0;
    fading.power = 2;
}).touches<objChuckerSwitch>(&objLithiumball_2::destroy);
KIND(objLithiumball_3, Ball, sprLithiumball_3, {
    launch = burst = {&sprDustblue};
    animation_speed = 0;
    trail_opacity = 0.5;
    fading = {.tint = 0xa0dcff, .smallest = 0.8};
}).touches<objChuckerSwitch>(&objLithiumball_3::destroy);

// ---- Who throws them

class Pitcher : public objEnemy {
public:
    struct Looks {
        const Sprite *idle, *wind_up, *toss;
    } looks{&sprLithium_idle, &sprLithium_shoot1, &sprLithium_shoot2};
    const Type* ball = &info<objLithiumball>;
    int first_rest = 50, follow_through = 50, rest = 95;  // frames
    double wind_up_speed = 0.2;                           // of its animation
    bool soul_for_killers_only = true;

    Pitcher() {
        hp = 2;
        grav = 0.18;
        fall_damage = 0;
        ground_frict = 0.09;
        y_bounce = 0.25;
        animation_speed = 0.2;
        remains = {.corpse = &sprLithium_Dead};
    }
    void created() override {
        objEnemy::created();
        act(pitch());
    }
    void animation_end() override {
        // The idle animation loops, while the other two freeze on their last picture. Freezing
        // sets animation_speed to 0, which is why each show() in pitch() hands over a speed again.
        if (sprite == looks.idle) return;
        frame = sprite->frames - 1;  // holds the pose
        animation_speed = 0;
    }

    void step() override { facing = side_to_watch(*this, facing); }
    void destroyed() override {
        if (soul_for_killers_only && !is_attacked) remains->soul = nullptr;
        objEnemy::destroyed();
    }

private:
    Script pitch() {
        co_await after(first_rest);
        // With the default numbers the first ball leaves after 50 + 20 = 70 frames and the next
        // ones every 20 + 50 + 95 = 165. The four wind-up pictures at 0.2 a frame last 4 / 0.2 =
        // 20 frames, just the wait before the throw.
        for (;;) {
            show(*looks.wind_up, wind_up_speed);
            co_await after(20);
            show(*looks.toss, 0.2);
            create(*ball, x, y);
            squash();
            co_await after(follow_through);
            show(*looks.idle, 0.2);
            co_await after(rest);
        }
    }
};
OBJECT(Pitcher, objEnemy);

KIND(objLithium, Pitcher, sprLithium_idle, {});
KIND(objLithium2, Pitcher, sprLithium2_idle, {
    looks = {&sprLithium2_idle, &sprLithium2_shoot1, &sprLithium2_shoot2};
    ball = &info<objLithiumball2>;
    remains->corpse = &sprLithium2_Dead;
});

// An outcast who has taken up the sport.
class objLithium_1 : public Pitcher {
public:
    objLithium_1() {
        looks = {&sprOutcast_Idle_2, &sprOutcast_throw_2, &sprOutcast_throw_2};
        ball = &info<objLithiumball_2>;
        follow_through = 20;
        // Wind-up and throw share one sprite here: at speed 0 its first picture stands still for
        // the 20 frames, then pitch() shows it again at 0.2 and it plays through.
        wind_up_speed = 0;
        soul_for_killers_only = false;
        plain = true;
        remains = {.corpse = &sprOutcastDead, .corpse_kind = &info<objDead_Chuckers>, .soul = &info<objSoul_fixed>};
    }
    void destroyed() override {
        Pitcher::destroyed();
        create<objOutcastMask>(x, y - 11);
    }
};
OBJECT(objLithium_1, Pitcher).sprite(sprOutcast_Idle_2);

// Practises for the challenge: throws without a pause, and does not count.
class objLithium_kaizo : public Pitcher {
public:
    objLithium_kaizo() {
        ball = &info<objLithiumball2>;
        damage = 2;
        // A round is now 20 + 50 + 1 = 71 frames, since follow_through keeps its 50.
        first_rest = rest = 1;
        chainsaw = removes;
        soul_for_killers_only = false;
        plain = true;
        remains = {.corpse = &sprLithium_Dead, .blood = 30, .bleeds_unhurt = true};
    }
    void destroyed() override {
        // Cleared first, so that the calls below take this death for one without an attack.
        // soul_for_killers_only is off for this kind, or Pitcher::destroyed() would drop the soul
        // each time.
        is_attacked = false;
        Pitcher::destroyed();
    }
};
OBJECT(objLithium_kaizo, Pitcher).sprite(sprLithium_idle);
