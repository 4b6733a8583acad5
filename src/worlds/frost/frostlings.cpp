// Frostlings: beans of snow in earmuffs, who throw before they think. Death has not cured them of it.
#include "worlds/frost/frostlings.h"

#include "art/filters.h"
#include "art/remains.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/gaits.h"
#include "runtime/chance.h"

// Draws creatures of snow from tables of poses, in living and in ghostly colours, and drives both
// kinds with one timed script that throws snowballs for as long as there is a player to one side.
// The kinds at the end supply the pictures and decide whether a blow squashes and bleeds them.
// Blows and touches change the picture but not the clock of the script, which puts its own picture
// back at its next turn. Tables and waits are matched in length, so they have to be changed
// together.
class GOOEYJUMP;
class objDead_Chuckers;
class objIceboss_snowball;
class objPlayer1;

// At 0.15 poses a frame the rest of 120 frames runs through exactly the 18 poses of resting, whose
// last is the full wind-up. The 55 frames of a throw are 8.25 poses, enough to reach the ninth and
// last of throwing.
constexpr int first_throw = 30, throw_time = 55, rest_time = 120;  // frames
constexpr double pace_of_poses = 0.15;

// ---- Pictures

namespace {

enum Face { eager, blinking, yelling, sorry, dazed, gone };

// Pixels right and up from the point between the soles.
struct Pose {
    // A positive tilt, in degrees, leans him to the right, the way he is drawn. Heights count
    // upwards here, so the drawing code turns the signs of lift, tilt and hands.
    double lift = 0, tilt = 0;
    Point hand{-4, 5}, far_hand{6, 6};
    double snowball = 0;  // its radius, in `hand`
    Face face = eager;
    double stride = 0;
};

struct Look {
    Ramp snow, wool;
    bool is_ghost = false;
};

constexpr Ramp snow{White, White, Sea[1], Sea[2]};
constexpr Look living{snow, Blood}, ghost{{White, Bone[1], Lilac[1], Lilac[2]}, Mint, true};

// Eyes and mouth are chosen separately, so a dazed face shares its open mouth with a yelling one,
// and a face without a case of its own gets the plain eyes or the closed mouth. The points of the
// two dazed strokes face each other, at 1 and 3, as if the eyes were squeezed shut.
void draw_face(Figure& f, Face face, const Look& look) {
    for (double eye : {0, 4}) {
        if (face == blinking || face == gone)
            f.dot({eye - 0.5, -9}, Ink, 2, 1);
        else if (face == dazed)
            f.stroke({{eye ? 4.0 : 0.0, -11}, {eye ? 3.0 : 1.0, -10}, {eye ? 4.0 : 0.0, -9}}, Ink);
        else
            f.dot({eye, -10}, Ink, 1, 2);
    }
    if (face == yelling || face == dazed)
        f.dot({1, -7}, Ink, 3, 3).dot({1, -5}, look.wool[2], 2, 1);
    else if (face == sorry)
        f.dot({2, -6}, Ink).dot({5, -13}, Sea[2], 1, 2);
    else
        f.dot({1, -7}, Ink, 3, 1).dot({-1, -7}, look.wool[1]);
}

void draw_frostling(Figure& f, const Pose& pose, const Look& look) {
    // A foot leaves the ground only when it swings forward: step 1 raises its centre from 1.3 to
    // 2.3, while step -1 just slides it back by 2.5.
    auto foot = [&](double x, double step, const Ramp& wool) {
        f.ball({x + 2.5 * step, -1.3 - std::max(0.0, step)}, {2.2, 1.4}, wool);
    };
    // The far foot takes the opposite step and is drawn before the body, the near one after it.
    // Both stay outside the group below, so that he bobs and leans over feet that keep their
    // place.
    foot(2.5, -pose.stride, far(look.wool));
    f.group({.at = {0, -pose.lift}, .tilt = -pose.tilt}, [&] {
        f.ball({pose.far_hand.x, -pose.far_hand.y}, 1.6, far(look.wool)).ball({4.5, -11}, {1.8, 2.3}, far(look.wool));
        f.ball({0, -5.5}, {6, 4.5}, look.snow).ball({0.5, -9.5}, {5.3, 5.5}, look.snow);
        f.stroke({{-4, -13}, {-3, -15}, {-1, -16}, {2, -16}, {4, -14}}, look.wool[3]);
        f.ball({-4, -10.5}, {2.4, 2.7}, look.wool);
        draw_face(f, pose.face, look);
        const Point hand{pose.hand.x, -pose.hand.y};
        if (pose.snowball > 0)
            f.part(
                [&] {
                    // The centre lies one radius above the mitten, so the ball rests on it and
                    // grows upwards, from radius 1 to 2.8 in the course of a rest. The mitten
                    // comes later and covers its underside.
                    f.ball(hand + Point{0.5, -pose.snowball}, pose.snowball, {White, Sea[1], Sea[2], Sea[3]});
                },
                {.shadow = 1});
        f.ball(hand, 1.7, look.wool);
    });
    foot(-2, pose.stride, look.wool);
    if (look.is_ghost) f.dot({-6, -2}, Bone[4], 2, 1).dot({-9, -3}, Gold[1], 3, 3).dot({-8, -2}, Gold[4]);  // toe tag
}

// As long as the rest between two throws, so that one sees the next one coming: he scoops, pats and winds up.
const Pose resting[] = {
    {},
    {},
    {.lift = -1},
    {.lift = -1},
    {},
    {.face = blinking},
    {.lift = -1},
    {.lift = -1},
    {},
    {.lift = -1, .tilt = 14, .hand = {3, 3}},
    {.lift = -1, .tilt = 20, .hand = {5, 4}, .snowball = 1},
    {.tilt = 8, .hand = {4, 3}, .snowball = 1.6},
    {.hand = {4, 3}, .far_hand = {7, 8}, .snowball = 2},
    {.lift = -1, .hand = {4, 3}, .far_hand = {7, 6}, .snowball = 2.4},
    {.hand = {4, 3}, .far_hand = {7, 8}, .snowball = 2.6},
    {.tilt = -6, .hand = {-6, 7}, .snowball = 2.8},
    {.tilt = -12, .hand = {-6, 12}, .far_hand = {7, 8}, .snowball = 2.8},
    {.tilt = -14, .hand = {-5, 13}, .far_hand = {7, 9}, .snowball = 2.8, .face = yelling},
};
// ... and only then does he think.
const Pose throwing[] = {
    {.lift = 1, .tilt = 12, .hand = {6, 14}, .far_hand = {-6, 6}, .face = yelling},
    {.tilt = 20, .hand = {7, 8}, .far_hand = {-7, 7}, .face = yelling, .stride = -1},
    {.lift = -1, .tilt = 14, .hand = {6, 4}, .far_hand = {-6, 6}, .face = yelling},
    {.tilt = 4, .hand = {2, 4}},
    {.tilt = -6},
    {.tilt = -6, .face = sorry},
    {.lift = -1, .hand = {2, 5}, .face = sorry},
    {.lift = -1, .hand = {2, 5}, .face = sorry},
    {},
};
const Pose smarting[] = {
    {.tilt = -10, .hand = {-6, 12}, .far_hand = {7, 11}, .face = dazed},
    {.lift = -1, .tilt = -4, .hand = {-6, 11}, .far_hand = {7, 12}, .face = dazed},
    {.tilt = 4, .hand = {-6, 12}, .far_hand = {7, 11}, .face = dazed},
    {.lift = -1, .tilt = -4, .hand = {-6, 11}, .far_hand = {7, 12}, .face = dazed},
};
const Pose running[] = {
    {.tilt = 10, .hand = {2, 5}, .far_hand = {5, 5}, .face = yelling, .stride = -1},
    {.lift = 1, .tilt = 10, .hand = {-2, 4}, .face = yelling},
    {.tilt = 10, .hand = {-6, 6}, .far_hand = {7, 8}, .face = yelling, .stride = 1},
    {.lift = 1, .tilt = 10, .hand = {-2, 4}, .face = yelling},
};

// The drawing function keeps references to both the table and the look, so neither may be a
// temporary; the globals above outlive their sprites.
template <std::size_t count>
Sprite frostling_sprite(const char* name, const Pose (&poses)[count], const Look& look) {
    return {name,
            {.width = 26, .height = 22, .origin = {13, 13}, .frames = count, .body = {7, 6, 19, 21}},
            [&poses, &look](Figure& f, int frame) {
                f.group({.at = {13, 21}}, [&] { draw_frostling(f, poses[frame], look); });
            }};
}

constexpr Sprite::Shape dead_shape{.width = 22, .height = 22, .origin = {11, 13}, .frames = 3, .body = {5, 9, 17, 21}};

}

#define FROSTLING(name, poses, look) const Sprite name = frostling_sprite(#name, poses, look)

// The names mislead: the picture for resting is the one with _blank, while sprFrostling_idle shows
// him smarting. The ghosts follow the same pattern, with sprFrostlingsky_idle for the sore one.
FROSTLING(sprFrostling_idle_blank, resting, living);
FROSTLING(sprFrostling_shoot_blank, throwing, living);
FROSTLING(sprFrostling_idle, smarting, living);
FROSTLING(sprFrostling_run, running, living);
SPRITE(sprFrostling_dead, dead_shape, corpse([](Figure& f) { draw_frostling(f, {.face = gone}, living); }));
MONOCHROME(sprFrostling_idle_blank_mono, sprFrostling_idle_blank);
MONOCHROME(sprFrostling_shoot_blank_mono, sprFrostling_shoot_blank);
MONOCHROME(sprFrostling_idle_mono, sprFrostling_idle);
MONOCHROME(sprFrostling_dead_mono, sprFrostling_dead);

FROSTLING(sprFrostlingdead_idle_blank, resting, ghost);
FROSTLING(sprFrostlingdead_shoot_blank, throwing, ghost);
FROSTLING(sprFrostlingsky_idle, smarting, ghost);
FROSTLING(sprFrostlingdead_run_1, running, ghost);
SPRITE(sprFrostlingdead_dead_1, dead_shape, corpse([](Figure& f) { draw_frostling(f, {.face = gone}, ghost); }));
MONOCHROME(sprFrostlingdead_run_1_mono, sprFrostlingdead_run_1);

// ---- What they do

class Frostling : public objEnemy {
public:
    // Each kind has to set all three, because the script follows idle and toss without a test for
    // null.
    const Sprite *idle = nullptr, *toss = nullptr, *sore = nullptr;
    bool feels_blows = true;

    Frostling() {
        hp = 4;
        damage = 2;
        contact.lift = 1;
        amble(*this);
        ground_frict = 0.8;
        animation_speed = pace_of_poses;
        chainsaw = kills;
        remains = {.sound = &snd_boxbreak, .corpse_kind = &info<objDead_Chuckers>};
    }
    void created() override {
        objEnemy::created();
        // This gets the addresses of the three pointers, so it can exchange the pictures
        // themselves. It has to come before the script, which reads them whenever it shows one.
        turn_grey({&idle, &toss, &sore});
        act(throw_snow());
        // The first throw comes after 30 frames, not 120, so he starts 90 * 0.15 = 13.5 poses into
        // the rest and has finished winding up when the snowball is due.
        frame = (rest_time - first_throw) * pace_of_poses;
    }
    void step() override { facing = side_to_watch(*this, 1); }

    // The sound and the sore picture are for both kinds; the return below spares the ghosts the
    // squashing and the blood.
    void hurt() override {
        play(*choose({&snd_boxhit1, &snd_boxhit2}));
        sprite = sore;
        if (!feels_blows) return;
        squash();
        bleed(place(), 2);
    }
    // The quicker pace lasts until the script next calls show(), which sets 0.15 again. At 0.2 the
    // four sore poses take 20 frames.
    void touch(objPlayer& player) override {
        objEnemy::touch(player);
        animation_speed = 0.2;
        sprite = sore;
    }
    // Touching a single one clears away all of them, not just the one he met.
    void clear_cues() { destroy_all<GOOEYJUMP>(); }
    void destroyed() override {
        objEnemy::destroyed();
        if (is_attacked) dust_burst(*this, sprDustred);
    }

private:
    // Throws come at frames 30, 205, 380 and so on, 175 apart. created() is the only place that
    // starts the script, so once it returns he throws no more, even if a player comes back.
    Script throw_snow() {
        co_await after(first_throw);
        for (;;) {
            // This comes before the look for a player, so he also squashes on the turn when he
            // gives up.
            squash();
            const Instance* player = first(info<objPlayer1>);
            if (!player || player->x == x) co_return;  // nobody to either side: he gives it up for good
            show(*toss, pace_of_poses);
            create<objIceboss_snowball>(x, y);
            co_await after(throw_time);
            show(*idle, pace_of_poses);
            co_await after(rest_time);
        }
    }
};
OBJECT(Frostling, objEnemy).touches<GOOEYJUMP>(&Frostling::clear_cues);

// The constructor of Frostling has already filled remains, and only the corpse is added here. Were
// it left unset there, the arrow would have nothing to point into.
KIND(objFrostling, Frostling, sprFrostling_idle_blank, {
    idle = &sprFrostling_idle_blank, toss = &sprFrostling_shoot_blank, sore = &sprFrostling_idle;
    remains->corpse = &sprFrostling_dead;
});
KIND(objFrostlingsky, Frostling, sprFrostlingdead_idle_blank, {
    idle = &sprFrostlingdead_idle_blank, toss = &sprFrostlingdead_shoot_blank, sore = &sprFrostlingsky_idle;
    remains->corpse = &sprFrostlingdead_dead_1, feels_blows = false;
});
