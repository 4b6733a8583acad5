// How it began: he looks for something in his bag, and an observer wants to say hello.
#include "art/remains.h"
#include "cast/observer_pictures.h"
#include "cast/poses.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "music/sounds.h"
#include "runtime/chance.h"
#include "runtime/path.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "worlds/picnic/escape/poses.h"

class objBox;
class objExplosionLesser;
class objExplosionLesserInvisibleNoPar;
class objShake;
class objtransblack2;
class object454;
MARKER(objScore);

static constinit const Outfit bare{.tool = Outfit::no_tool};

// ---- What is in the bag

static constexpr Sprite::Shape item{.width = 16, .height = 16, .origin = {8, 8}, .frames = 3, .body = {3, 3, 13, 15}};
SPRITE(IntroObserverHead, item, corpse([](Figure& f) { observer_head(f, {0, 0}); }));

// Stands on (0, 0).
static void draw_bag(Figure& f, double full, int heads) {
    if (heads > 1) observer_head(f, {-2.5, -10 * full - 2});
    if (heads > 0) observer_head(f, {2, -11 * full - 1});
    f.ball({0, -5.5 * full}, {6.5, 5.5 * full}, Wood).limb({-2.5, -10 * full}, {2.5, -10 * full}, 1.5, Wood);
    f.stroke({{-3, -9 * full}, {3, -9 * full}}, Gold[2]);
}
SPRITE(sprBagFlipping, {.width = 20, .height = 20, .origin = {10, 10}, .frames = 4, .body = {4, 4, 16, 18}},
       [](Figure& f, int frame) {
           f.group({.at = {10, 10}, .tilt = -90.0 * frame}, [&] { draw_bag(f, 0.8, 0); });
       });

struct Rummage {
    Pose him;
    Point bag{12, 0};  // pixels right and up from between his soles
    double tilt = 0, full = 1;
    int heads = 0;       // that look out
    bool holds = false;  // one in his hand
};
static Sprite rummage(const char* name, std::vector<Rummage> shots) {
    constexpr vuntari::Room room{24, 46, 28};
    return {name, vuntari::shape(static_cast<int>(shots.size()), room), [=](Figure& f, int frame) {
                const Rummage& shot = shots[static_cast<std::size_t>(frame)];
                auto bag = [&] {
                    f.group({.at = {shot.bag.x, -shot.bag.y}, .tilt = shot.tilt},
                            [&] { draw_bag(f, shot.full, shot.heads); });
                };
                f.group({.at = vuntari::shape(1, room).origin}, [&] {
                    if (shot.bag.x < 0) bag();
                    vuntari::draw(f, shot.him, bare, frame);
                    if (shot.holds) observer_head(f, {shot.him.far_hand.x + 2, -shot.him.far_hand.y - 3});
                    if (shot.bag.x >= 0) bag();
                    vuntari::finish(f, shot.him, bare, frame);
                });
            }};
}
#define RUMMAGE(name, ...) const Sprite name = rummage(#name, {__VA_ARGS__})

constexpr Point on_back{-9, 8};
RUMMAGE(
    sprVuntariBagWalk,
    {{.lean = 14, .near_foot = {4, 0}, .far_foot = {-4, 0}, .near_hand = {-4, 14}, .far_hand = {4, 6}},
     on_back,
     12,
     1,
     2},
    {{.hips = {0, -1}, .lean = 16, .near_foot = {0, 0}, .far_foot = {-2, 2}, .near_hand = {-4, 14}, .far_hand = {3, 6}},
     {-9, 7},
     14,
     1,
     2},
    {{.lean = 14, .near_foot = {-4, 0}, .far_foot = {4, 0}, .near_hand = {-4, 14}, .far_hand = {1, 6}},
     on_back,
     12,
     1,
     2},
    {{.hips = {0, -1}, .lean = 16, .near_foot = {-2, 2}, .far_foot = {0, 0}, .near_hand = {-4, 14}, .far_hand = {2, 6}},
     {-9, 7},
     14,
     1,
     2});
RUMMAGE(sprVuntariBagStop, {{.lean = 4, .near_hand = {-4, 14}, .far_hand = {3, 6}}, on_back, 8, 1, 2});
RUMMAGE(sprVuntariBagRelease,
        {{.lean = -6, .near_hand = {1, 22}, .far_hand = {4, 22}, .ears = 15, .eye = Pose::shut}, {2, 23}, -20, 1, 2});
RUMMAGE(sprVuntariBagRelease_2,
        {{.hips = {0, -2}, .lean = 28, .near_hand = {8, 11}, .far_hand = {10, 11}, .ears = -20}, {13, 0}, 0, 0.85, 2});
RUMMAGE(sprVuntariBagReach_1, {{.lean = 24, .nod = 10, .near_hand = {4, 6}, .far_hand = {11, 13}}, {13, 0}, 0, 1, 1},
        {{.lean = 30, .nod = 10, .near_hand = {4, 6}, .far_hand = {12, 9}}, {13, 0}, 3, 1, 1});
RUMMAGE(sprVuntariBagReach_2,
        {{.hips = {2, -1}, .lean = 62, .near_hand = {8, 8}, .far_hand = {12, 6}, .ears = -30}, {14, 0}, -4},
        {{.hips = {2, -1}, .lean = 66, .near_hand = {8, 8}, .far_hand = {12, 6}, .ears = -20}, {14, 0}, 4});
RUMMAGE(sprVuntariBagPick_1, {{.lean = 26, .near_hand = {9, 10}, .far_hand = {11, 10}}, {13, 0}, 0, 1.1});
RUMMAGE(sprVuntariBagPick_2,
        {{.lean = -10, .near_foot = {-5, 0}, .near_hand = {7, 13}, .far_hand = {9, 13}, .eye = Pose::shut},
         {13, 0},
         10,
         1.15,
         1});
RUMMAGE(
    sprVuntariBagPick_3,
    {{.lean = -2, .near_hand = {-4, 7}, .far_hand = {9, 16}, .perk = 1, .eye = Pose::wide}, {14, 0}, 0, 0.95, 0, true});
RUMMAGE(sprVuntariBagPick_4, {{.lean = 30, .near_hand = {4, 8}, .far_hand = {11, 9}}, {13, 0}, 0, 0.9},
        {{.lean = 8, .near_hand = {8, 8}, .far_hand = {8, 17}}, {13, 0}, 4, 0.9, 0, true},
        {{.lean = 16, .near_hand = {2, 6}, .far_hand = {13, 20}, .ears = 15}, {13, 0}, -4, 0.9},
        {{.lean = 24, .near_hand = {8, 9}, .far_hand = {12, 13}}, {13, 0}, 0, 0.9});
RUMMAGE(sprVuntariBagPick_5, {{.lean = -4, .near_hand = {7, 22}, .far_hand = {11, 22}, .ears = 8}, {10, 24}, 168, 0.75},
        {{.lean = -4, .near_hand = {7, 20}, .far_hand = {11, 20}, .ears = -8}, {10, 22}, 192, 0.75});
RUMMAGE(sprVuntariBagThrow, {{.lean = -14, .near_hand = {-6, 18}, .far_hand = {-4, 22}}, {-7, 18}, 40, 0.7},
        {{.hips = {1, 0}, .lean = 20, .near_foot = {-5, 0}, .near_hand = {9, 14}, .far_hand = {12, 16}, .ears = 20},
         {-60, 0}});

// ---- And there it is, at the very bottom

POSES(sprite534, vuntari::plain, {.lean = 40, .far_hand = {9, 2}, .axe = 5},
      {.lean = 26, .far_hand = {9, 6}, .axe = 20}, {.lean = 4, .far_hand = {8, 12}, .axe = 80},
      {.lean = -2, .far_hand = {7, 14}, .perk = 1, .axe = 88, .eye = Pose::smile},
      {.lean = -2, .far_hand = {7, 14}, .perk = 1, .axe = 88, .eye = Pose::smile});
POSES(sprite535, vuntari::plain,
      {.lean = -8, .near_foot = {-4, 0}, .near_hand = {-1, 16}, .far_hand = {2, 20}, .axe = 120});
VUNTARI(sprPlayerAxeNew, vuntari::swing, vuntari::plain, vuntari::wide);
POSES(sprite536, vuntari::plain, {.perk = 1, .eye = Pose::smile});
// He sighs, and sets it down.
POSES(sprite538, vuntari::plain, {.perk = 1}, {.hips = {0, 1}, .lean = -5, .nod = -8, .eye = Pose::shut},
      {.hips = {0, 1}, .lean = -5, .nod = -8, .eye = Pose::shut}, {.hips = {0, -1}, .nod = 6, .eye = Pose::shut},
      {.hips = {0, -1}, .lean = 14, .far_hand = {10, 10}, .axe = 40},
      {.hips = {0, -2}, .lean = 28, .far_hand = {13, 4}, .axe = -5});
POSES(sprite539, vuntari::plain,
      {.hips = {0, -1}, .lean = 16, .far_hand = {12, 5}, .ears = -10, .perk = 3, .axe = -5, .eye = Pose::wide});
POSES(sprite539_1, vuntari::plain,
      {.lean = -4, .nod = -10, .far_hand = {1, 12}, .ears = 15, .axe = 150, .eye = Pose::shut});

OBSERVER(IntroObserverWalk, observer::walk, observer::picnic);
static const ObserverPose hello[] = {{.lift = 1, .tilt = 6, .points = 60}},
                          oh[] = {{.tilt = -8, .points = 70, .eye = ObserverPose::tiny}};
OBSERVER(IntroObserver_1, hello, observer::picnic);
OBSERVER(IntroObserver_2, oh, observer::picnic);

// ---- What flies out of it walks, until it touches anything

static const Remains nothing_but(const Sprite& corpse, const Type& kind = info<objDead>) {
    return {.corpse = &corpse, .sound = nullptr, .blood = 0, .corpse_kind = &kind, .soul = nullptr};
}
class FromTheBag : public Walker {
public:
    FromTheBag() {
        facing = choose({-1, 1});
        damage = 2;
        in_step = true;
        contact = {.lift = 1, .sound = &snd_damage};
    }
};
OBJECT(FromTheBag, Walker).touches<objObject>(&Instance::destroy);

class objDeadOther;
KIND(objHeadItem_2, FromTheBag, IntroObserverHead, { remains = nothing_but(IntroObserverHead); });
KIND(objBagFlipping, FromTheBag, sprBagFlipping,
     { animation_speed = 0.3, remains = nothing_but(sprBagFlipping, info<objDeadOther>); });

// What is left of the observer who said hello.
class objInvisihead : public Walker {
public:
    objInvisihead() { damage = 0, remains = Remains{.sound = nullptr, .bleeds_unhurt = true, .soul = nullptr}; }
};
OBJECT(objInvisihead, Walker).no_sprite().box(-5, -5, 5, 5);

// ---- The scene, as it is played in the first room and on the title. Frames are set so that the axe comes back over
// his shoulder just when the observer stands behind him.

const Timeline Intro_Observer{"Intro_Observer",
                              {
                                  {0, [](Instance& a) { a.show(IntroObserverWalk, 0.2), a.move(1.5, 180); }},
                                  {148, [](Instance& a) { a.halt(), a.show(IntroObserver_1, 1); }},
                                  {180, [](Instance& a) { a.show(IntroObserver_2, 1); }},
                                  {204,
                                   [](Instance& a) {
                                       create<objExplosionLesserInvisibleNoPar>(144, 135);
                                       create<objInvisihead>(150, 135);
                                       create<objShake>(0, 0);
                                       play(snd_damage);
                                       a.show(sprite537, 1);
                                   }},
                                  {207, [](Instance& a) { a.destroy(); }},
                              }};

class objObserverIntro : public Instance {
    void created() override {
        stretch.x = -1;
        perform(Intro_Observer);
    }
};
OBJECT(objObserverIntro, Instance).sprite(IntroObserverWalk);

static Timeline first_intro(const char* name, bool on_title) {
    const double item_y = on_title ? 125 : 142, blast_y = on_title ? 135 : 155;
    auto pops = [=](const Type& item) {
        create<objExplosionLesserInvisibleNoPar>(128, blast_y);
        create(item, 112, item_y);
    };
    auto shows = [](const Sprite& sprite, double speed) {
        return [&sprite, speed](Instance& a) { a.show(sprite, speed); };
    };
    auto head = [=](Instance&) {
        pops(info<objHeadItem_2>);
        play(snd_spitup);
    };
    Timeline scene{
        name,
        {
            {0, [](Instance& a) { a.show(sprVuntariBagWalk, 0.2), a.move(1, 180); }},
            {58, [](Instance& a) { a.show(sprVuntariBagStop, 1), a.halt(); }},
            {84, shows(sprVuntariBagRelease, 1)},
            {92, [](Instance& a) { a.show(sprVuntariBagRelease_2, 1), play(snd_boxhit1); }},
            {116, shows(sprVuntariBagReach_1, 0.1)},
            {146, shows(sprVuntariBagReach_2, 0.1)},
            {186, shows(sprVuntariBagPick_1, 1)},
            {194, shows(sprVuntariBagPick_2, 1)},
            {204, shows(sprVuntariBagPick_3, 1)},
            {236, shows(sprVuntariBagPick_4, 0.2)},
            {247, head},
            {267, [=](Instance& a) { head(a), create<objObserverIntro>(on_title ? 310 : 372, on_title ? 136 : 152); }},
            {287, head},
            {307, head},
            {316, shows(sprVuntariBagPick_5, 0.2)},
            {332, head},
            {348, head},
            {372, [=](Instance& a) { a.show(sprVuntariBagThrow, 0.2), pops(info<objBagFlipping>); }},
            {382, shows(sprite534, 0.2)},
            {432, shows(sprite535, 1)},
            {462, [](Instance& a) { a.show(sprPlayerAxeNew, 0.3), play(snd_outcast_throw); }},
            {491, shows(sprite536, 1)},
            {531, shows(sprite538, 0.2)},
            {559,
             [=](Instance&) {
                 pops(info<object454>);
                 play(snd_boxhit2);
                 if (on_title) create<objScore>(112, 120);
             }},
            {561, shows(sprite539, 1)},
            {621,
             [=](Instance& a) {
                 if (!on_title) a.show(sprite539_1, 1);
             }},
        }};
    if (!on_title) {
        scene.moments.push_back({650, [](Instance&) { create<objtransblack2>(0, 0); }});
        scene.moments.push_back({755, [](Instance&) { go_to_next_room(); }});
    }
    return scene;
}
const Timeline Intro1_New_title = first_intro("Intro1_New_title", true), Intro1_New = first_intro("Intro1_New", false);

class objIntro1_new : public Instance {
public:
    void created() override {
        stretch.x = -1;
        perform(Intro1_New);
    }
};
class objIntro1_new_title : public Instance {
public:
    void created() override {
        stretch.x = -1;
        alarm[0] = 150;
    }
    void alarm0() override { perform(Intro1_New_title); }
};
OBJECT(objIntro1_new, Instance).sprite(sprVuntariBagWalk);
OBJECT(objIntro1_new_title, Instance).sprite(sprVuntariBagWalk);

// ---- The same evening, as it was told before: he finds the axe standing there, and beside it a crate

static void smoke(Figure& f, const Pose& pose) {
    for (double side : {-4.0, 4.0}) f.dot({side - pose.hips.y, -13}, Steel[2], 2, 2).dot({side + 1, -16}, Steel[3]);
}
constexpr Ramp soot{Steel[3], Steel[4], Lilac[4], Ink};
static constinit const Outfit singed{
    .skin = soot, .head = soot, .bib = far(soot), .neck = Outfit::torn, .droop = 20, .on_head = smoke};

POSES(sprPlayerIdleIntro_old, bare, {});
POSES(sprPlayerSurprisedIntro_old, bare,
      {.hips = {0, 2},
       .lean = -12,
       .near_foot = {-5, 2},
       .far_foot = {3, 3},
       .near_hand = {-7, 14},
       .far_hand = {7, 15},
       .perk = 3,
       .eye = Pose::wide});
POSES(sprPlayerAxeStandIntro_old, vuntari::plain, {.far_hand = {8, 8}, .axe = -75});
POSES(sprPlayerAxeLiftIntro_old, vuntari::plain, {.lean = 20, .near_hand = {7, 7}, .far_hand = {9, 8}, .axe = -70},
      {.lean = -6, .near_hand = {5, 9}, .far_hand = {7, 10}, .axe = -20, .eye = Pose::shut},
      {.lean = -12, .near_hand = {3, 13}, .far_hand = {5, 14}, .axe = 60, .eye = Pose::shut});
POSES(sprPlayerAxeHoldIntro_old, vuntari::plain,
      {.lean = -14, .near_hand = {-1, 20}, .far_hand = {1, 22}, .axe = 110, .eye = Pose::smile});
VUNTARI(sprPlayerAxeLandIntro_old, vuntari::swing, vuntari::plain, vuntari::wide);
POSES(sprPlayerAxeHold2Intro_old, vuntari::plain,
      {.hips = {2, -1}, .lean = 22, .near_hand = {6, 8}, .far_hand = {11, 7}, .axe = -20});
POSES(sprPlayerAxeHoldBurntIntro_old, singed,
      {.hips = {2, -1}, .lean = 22, .near_hand = {6, 8}, .far_hand = {11, 7}, .axe = -20, .eye = Pose::wide});
POSES(sprPlayerIdleBurnt1Intro_old, singed, {.eye = Pose::wide});
POSES(sprPlayerJumpBurntIntro_old, singed,
      {.hips = {0, 3}, .near_foot = {-3, 4}, .far_foot = {3, 5}, .perk = 2, .eye = Pose::wide});
POSES(
    sprPlayerFallBurnt1Intro_old, singed,
    {.hips = {-2, -2}, .lean = 55, .near_foot = {-6, 2}, .near_hand = {6, 4}, .far_hand = {10, 4}, .eye = Pose::shut});
POSES(sprPlayerFallBurnt2Intro_old, singed,
      {.hips = {-3, -4},
       .lean = 82,
       .near_foot = {-9, 1},
       .far_foot = {-6, 0},
       .near_hand = {6, 1},
       .far_hand = {11, 2},
       .eye = Pose::dead});

const Path Path1{"Path1", {{0, 0}, {150, 0}}};

const Timeline Intro1{"Intro1",
                      {
                          {0, [](Instance& a) { a.follow(Path1, 1), a.show(sprPlayerRunIntro_old, 0.2); }},
                          {150, [](Instance& a) { a.leave_path(), a.show(sprPlayerIdleIntro_old, 1); }},
                          {190, [](Instance& a) { a.show(sprPlayerSurprisedIntro_old, 1), a.move(2, 180); }},
                          {200, [](Instance& a) { a.halt(); }},
                          {230, [](Instance& a) { a.show(sprPlayerAxeStandIntro_old, 1); }},
                          {270, [](Instance& a) { a.show(sprPlayerAxeLiftIntro_old, 0.15); }},
                          {289, [](Instance& a) { a.show(sprPlayerAxeHoldIntro_old, 1); }},
                          {329, [](Instance& a) { a.show(sprPlayerAxeLandIntro_old, 0.8), a.move(1, 0); }},
                          {339,
                           [](Instance& a) {
                               a.halt();
                               a.show(sprPlayerAxeHold2Intro_old, 1);
                               create<objBox>(207, 154);
                               for (int i = 0; i < 2; i++) create<objShake>(0, 0);
                               for (Point blast : {Point{207, 154}, {199, 152}, {201, 148}})
                                   create<objExplosionLesser>(blast.x, blast.y);
                               play(snd_cannon);
                           }},
                          {375, [](Instance& a) { a.show(sprPlayerAxeHoldBurntIntro_old, 1); }},
                          {415, [](Instance& a) { a.show(sprPlayerIdleBurnt1Intro_old, 1); }},
                          {465, [](Instance& a) { a.show(sprPlayerJumpBurntIntro_old, 1); }},
                          {475,
                           [](Instance& a) {
                               a.show(sprPlayerFallBurnt1Intro_old, 1);
                               a.move(1, 0);
                               for (int i = 0; i < 15; i++)
                                   create_effect(a.x + random_whole(-5, 20), a.y + random_whole(-10, 10), sprDust,
                                                 random(0.1, 0.2))
                                       .opacity = random(0.5, 1);
                           }},
                          {485, [](Instance& a) { a.show(sprPlayerFallBurnt2Intro_old, 1), a.halt(); }},
                          {560, [](Instance&) { go_to(roomLevel_1); }},
                      }};

class objIntro1 : public Instance {
    void created() override { perform(Intro1); }
};
OBJECT(objIntro1, Instance).sprite(sprPlayerRunIntro_old);
