/*
 * Poses and dresses one small creature with a single eye, and turns the combinations into sprites.
 * observer::draw builds it from back to front. The pose tables hold one entry per frame, and an
 * ObserverLook gives the leg colours, the wings and a function that dresses the eye. The OBSERVER
 * lines pair a table with a look and keep references to both, so these must live as long as the
 * sprites. Corpses and pieces start from the single limp pose instead, while the giant and the hug
 * call draw with a scale or a mirror.
 */
#include "cast/observer_pictures.h"

#include "art/filters.h"
#include "art/remains.h"
#include "cast/vuntari.h"

namespace {

// `side` is -1 or 1 and mirrors the wing. The loop runs from the lowest, shortest feather, with
// its tip at (7.5, 5.2) times the side, to the longest at (11.5, -6), so the upper ones are
// painted last.
void wing(Figure& f, double side) {
    for (int feather = 4; feather >= 0; feather--) {
        f.limb({side * 3, 3}, {side * (11.5 - feather), -6 + 2.8 * feather}, {1.2, 1.3}, side > 0 ? far(Bone) : Bone);
    }
}

// The big eye, as (0, 0) sees it from its middle.
void iris(Figure& f, const ObserverPose& pose) {
    // A gaze counts upward but the canvas counts downward, hence the minus. With no gaze the happy
    // iris fills x 1 to 4 and y -3 to 0; the other eyes are placed from the same corner.
    double x = 1 + pose.gaze.x, y = -3 - pose.gaze.y;
    switch (pose.eye) {
        case ObserverPose::happy:
            f.dot({x, y}, Sea[3], 4, 4).dot({x + 1, y + 1}, Ink, 2, 2).dot({x + 1, y + 1}, White);
            break;
        case ObserverPose::tiny: f.dot({x + 1, y + 1}, Sea[3], 2, 2).dot({x + 1, y + 1}, Ink); break;
        case ObserverPose::crossed:
            // The pupil is an X in a square of 4 by 4: two dots in the upper corners, a block in
            // the middle, and two more dots in the lower corners.
            f.dot({x, y}, Sea[3], 4, 4).dot({x, y}, Ink).dot({x + 3, y}, Ink).dot({x + 1, y + 1}, Ink, 2, 2);
            f.dot({x, y + 3}, Ink).dot({x + 3, y + 3}, Ink);
            break;
        case ObserverPose::bare: break;
        case ObserverPose::shut: f.dot({x - 1, y + 2}, Ink, 2, 1).dot({x + 2, y + 2}, Ink, 2, 1); break;
    }
}

void bandana(Figure& f) {
    f.limb({-4, -4}, {3, -4.5}, 1.3, Blood).limb({-5, -4}, {-7, -2}, {1, 0.6}, Blood);
    // The black patch is exactly as large as the happy iris at gaze (0, 0) and lies on top of it,
    // which works because draw calls the dress after iris. A pose that looks aside would show some
    // iris beside the patch.
    f.stroke({{-5, -2}, {0, -3}}, Ink).dot({1, -3}, Ink, 4, 4).dot({2, -2}, Steel[4]);
}
void lamp(Figure& f) { f.limb({-3.5, -4.5}, {3.5, -4.5}, 1.4, Gold).block({3.5, -5}, {1.6, 1.6}, Cream); }
void bandage(Figure& f) {
    f.stroke({{-5, -1}, {0, -5}}, Bone[3]).stroke({{-5, 2}, {4, -4}}, Bone[3]).stroke({{-3, 4}, {4, 2}}, Bone[3]);
    f.limb({-5, 2}, {-7.5, 4}, {0.8, 0.6}, Bone);
}
void knitted_scarf(Figure& f) {
    f.limb({-3, 5}, {3.5, 5}, 1.3, Ember).limb({-3.5, 5}, {-6, 8}, {1, 1.2}, Ember);
    for (int stitch = -3; stitch < 4; stitch += 2) f.dot({double(stitch), 5}, Ember[3]);
}
void flower(Figure& f) {
    for (Point petal : {Point{-4, -5}, {-2, -5}, {-3, -6}, {-3, -4}}) f.dot(petal, Pink[2]);
    f.dot({-3, -5}, Gold[1]);
}
void halo_and_badge(Figure& f) { f.ring({0, -6.5}, {3.5, 1}, Gold[1]).dot({-2, 7}, Gold[2], 2, 2); }

}

void observer::draw(Figure& f, const ObserverPose& pose, const ObserverLook& look) {
    // The hip rises with `lift` but the foot doesn't, so the leg stretches or folds while the sole
    // keeps its place. Legs are also left out of the tilt.
    auto leg = [&](double hip, Point foot, const Ramp& ramp) {
        f.limb({hip, -5.5 - pose.lift}, {foot.x, -1.2 - foot.y}, {1.5, 1.2}, ramp);
        f.ball({foot.x + 0.8, -1 - foot.y}, {2, 1}, ramp);
    };
    auto point = [&](double side, const Ramp& ramp) {
        // The near arm mirrors the far one: at points = -30 the far one aims at -30 degrees and
        // the near one at 210, so both hang outward.
        double direction = side > 0 ? pose.points : 180 - pose.points;
        Point tip = polar(4.5, direction);
        f.limb({side * 3.5, -7}, {side * 3.5 + tip.x, -7 + tip.y}, {1.6, 0.3}, ramp);
    };
    Point middle{0.5, -pose.lift};
    // The order of the calls is the depth: far leg, far arm, near leg, then wings, body, near arm,
    // eye and dress. The far arm needs its own tilted group because the near leg goes between it
    // and the body.
    leg(1.5, pose.far_foot, far(look.legs));
    f.group({.at = middle, .tilt = -pose.tilt}, [&] { point(1, far(Steel)); });
    leg(-0.5, pose.near_foot, look.legs);
    f.group({.at = middle, .tilt = -pose.tilt}, [&] {
        if (look.winged)
            f.group({.at = {0, -10}}, [&] {
                wing(f, -1);
                wing(f, 1);
            });
        f.ball({0, -6}, {3.5, 3}, look.legs);
        point(-1, Steel);
        f.group({.at = {0, -12.5}}, [&] {
            // The centre moves up by as much as the radius grows, so the lower edge stays at 5.5
            // and the eye swells upward only. At swollen = 1.5 the radius is 7 and the centre is
            // at -1.5.
            f.ball({0, -pose.swollen}, 5.5 + pose.swollen, Bone);
            iris(f, pose);
            if (look.dress) look.dress(f);
        });
    });
}

// The look is taken by value so that its wings can be removed without touching the shared
// constant, and the closure keeps its own copy for later drawing.
static Model dead(ObserverLook look) {
    look.winged = false;  // they fall by themselves
    return [look](Figure& f) { observer::draw(f, observer::limp[0], look); };
}

Sprite observer::corpse(const char* name, const ObserverLook& look) {
    // The empty look asks for a frame without room for wings, since dead() has taken them off. A
    // half width of 12 makes it 24 wide. The leading :: picks the global corpse, not this
    // function.
    return {name, shape(3, {}, 12), ::corpse(dead(look))};
}

Sprite observer::pieces(const char* name, const ObserverLook& look, const Ramp& jelly) {
    return {name, fragment_shape, fragments(dead(look), jelly)};
}

namespace observer {

// Frames 0 and 2 have both soles down, with the legs swapped. Between them the body rises a pixel
// and the foot that swings forward is lifted by 2.
const ObserverPose walk[] = {
    {.tilt = 4, .near_foot = {4, 0}, .far_foot = {-3, 0}, .points = -20},
    {.lift = 1, .near_foot = {0, 0}, .far_foot = {0, 2}, .points = -40},
    {.tilt = 4, .near_foot = {-4, 0}, .far_foot = {4, 0}, .points = -20},
    {.lift = 1, .near_foot = {0, 2}, .far_foot = {1, 0}, .points = -40},
};
const ObserverPose scared[] = {
    {.points = 50, .eye = ObserverPose::tiny},
    {.points = 55, .gaze = {-1, 0}, .eye = ObserverPose::tiny},
};
const ObserverPose bump[] = {
    {.tilt = -9, .near_foot = {-1, 0}, .far_foot = {5, 1}, .points = 20, .eye = ObserverPose::crossed}};
const ObserverPose waiting[] = {
    {.points = 10},
    {.points = 15, .gaze = {0, 1}},
    {.lift = -1, .points = 20, .gaze = {0, 1}},
    {.lift = -1, .points = 15},
};
// The tilt flips while he is in the air, on frames 1 and 3, and he lands with it unchanged on the
// next frame. He raises the near foot in one hop and the far foot in the other.
const ObserverPose taunt[] = {
    {.tilt = -10, .points = 60, .eye = ObserverPose::shut},
    {.lift = 1, .tilt = 10, .near_foot = {-2, 2}, .points = 20},
    {.tilt = 10, .points = 60, .eye = ObserverPose::shut},
    {.lift = 1, .tilt = -10, .far_foot = {3, 2}, .points = 20},
};
const ObserverPose pop[] = {
    {.points = 0, .eye = ObserverPose::tiny},
    {.points = 10, .eye = ObserverPose::tiny, .swollen = 0.5},
    {.points = 20, .eye = ObserverPose::tiny, .swollen = 0.5},
    {.points = 20, .eye = ObserverPose::tiny, .swollen = 1},
};
// Picks up where `pop` ends, at swollen = 1, and then throbs between 1 and 1.5.
const ObserverPose pop_more[] = {
    {.points = 30, .eye = ObserverPose::crossed, .swollen = 1},
    {.points = 40, .eye = ObserverPose::crossed, .swollen = 1.5},
    {.points = 30, .eye = ObserverPose::crossed, .swollen = 1},
    {.points = 40, .eye = ObserverPose::crossed, .swollen = 1.5},
};
const ObserverPose limp[] = {{.near_foot = {-3, 0}, .far_foot = {4, 1}, .points = -60, .eye = ObserverPose::shut}};

// constinit has the looks ready before any sprite is built at startup. The OBSERVER lines read
// `winged` at that moment to choose their width, so a look that was filled in later could give the
// wrong frame.
constinit const ObserverLook picnic{};
constinit const ObserverLook sand{.legs = {Gold[2], Gold[3], Gold[4], Gold[4]}};
constinit const ObserverLook pirate{.legs = {Gold[2], Gold[3], Gold[4], Gold[4]}, .dress = bandana};
constinit const ObserverLook underground{.legs = Steel, .dress = lamp};
constinit const ObserverLook tomb{.legs = Bone, .dress = bandage};
constinit const ObserverLook blue{.legs = Sea, .dress = knitted_scarf};
constinit const ObserverLook blue_winged{.legs = Sea, .dress = knitted_scarf, .winged = true};
constinit const ObserverLook purple{.legs = Lilac, .dress = flower};
constinit const ObserverLook sky{.legs = Bone, .dress = halo_and_badge};
constinit const ObserverLook sky_winged{.legs = Bone, .dress = halo_and_badge, .winged = true};

}

using namespace observer;

OBSERVER(sprObserver, walk, picnic);
OBSERVER(sprObserver_scared, scared, picnic);
OBSERVER(sprObserver_bump, bump, picnic);
// The same four frames as sprObserver. A difference in pace can't come from this picture.
OBSERVER(sprObserver_fast, walk, picnic);
OBSERVER(sprObserver_idlefix, waiting, picnic);
OBSERVER_CORPSE(sprObserverDead, picnic);
OBSERVER_CORPSE(sprObserverDead_clean, picnic);
OBSERVER_CORPSE(sprite537, picnic);
OBSERVER_PIECES(sprObserverDead2, picnic);

// The source sprites stand above their grey versions. Objects in one file are initialised from top
// to bottom, so keep that order.
MONOCHROME(sprObserver_mono, sprObserver);
MONOCHROME(sprObserver_scared_mono, sprObserver_scared);
MONOCHROME(sprObserver_bump_mono, sprObserver_bump);
MONOCHROME(sprObserverDead_mono, sprObserverDead);
MONOCHROME(sprObserverDead2_mono, sprObserverDead2);

OBSERVER(sprObserverSand, walk, sand);
OBSERVER(sprObserver_scared_sand, scared, sand);
OBSERVER(sprObserverSand_bump, bump, sand);
OBSERVER_CORPSE(sprObserverSandDead, sand);
OBSERVER_PIECES(sprObserverSandDead2, sand);
MONOCHROME(sprObserverSandDead2_mono, sprObserverSandDead2);

OBSERVER(sprObserver_pirate, walk, pirate);
OBSERVER(sprObserverSandP_bump, bump, pirate);
OBSERVER_CORPSE(sprObserverDead_pirate, pirate);

OBSERVER(sprObserver_underground, walk, underground);
OBSERVER(sprObserver_pop, pop, underground);
OBSERVER(sprObserver_pop2, pop_more, underground);
OBSERVER_CORPSE(sprObserverDead_underground, underground);
OBSERVER_PIECES(sprObserverDead2_underground, underground);
// Differs from the line above only in the colour of the jelly, which is Blood when none is given.
OBSERVER_PIECES(sprObserverDead2_juice, underground, Ember);

OBSERVER(sprObserverBlue_tomb, walk, tomb);
OBSERVER(sprObserverBlue_tomb2, walk, tomb);
OBSERVER_CORPSE(sprObserverBlueDead_tomb, tomb);

OBSERVER(sprObserverBlue, walk, blue);
OBSERVER(sprObserver_scared_blue, scared, blue);
OBSERVER(sprObserver_bump_blue, bump, blue);
MONOCHROME(sprObserver_bump_blue_mono, sprObserver_bump_blue);
OBSERVER_CORPSE(sprObserverBlueDead, blue);
OBSERVER_PIECES(sprObserverBlueDead2, blue, Sea);
// Wings add 6 pixels to each side: the frame is 32 wide instead of 20, while the body box keeps
// its width of 10 round the middle.
OBSERVER(sprite679, walk, blue_winged);
OBSERVER(sprite679_bump, bump, blue_winged);

OBSERVER(sprObserverPurple, walk, purple);
OBSERVER(sprObserver_scared_pink, scared, purple);
OBSERVER(sprObserver_bump_purple, bump, purple);
OBSERVER_CORPSE(sprObserverDeadPurple, purple);
OBSERVER_PIECES(sprObserverDead2Purple, purple);

OBSERVER(sprSkyObserver, walk, sky);
OBSERVER(sprObserver_scared_sky, scared, sky);
OBSERVER(sprObserver_bump_sky, bump, sky);
OBSERVER_CORPSE(sprSkyObserverDead, sky);
OBSERVER_PIECES(sprSkyObserverDead2, sky, Bone);
OBSERVER(sprSkyWingedObserver, walk, sky_winged);
OBSERVER(sprSkyWingedObserver_bump, bump, sky_winged);
// dead() removes the wings, so this looks like sprSkyObserverDead. The loose wings are the
// separate pictures below.
OBSERVER_CORPSE(sprSkyWingedObserverDead, sky_winged);

constexpr Sprite::Shape wing_shape{.width = 18, .height = 18, .origin = {9, 9}, .frames = 3, .body = {5, 7, 13, 17}};
SPRITE(sprObserver_wing1, wing_shape, ::corpse([](Figure& f) { wing(f, -1); }));
SPRITE(sprObserver_wing2, wing_shape, ::corpse([](Figure& f) { wing(f, 1); }));
SPRITE(sprObserver_wing, wing_shape, [](Figure& f, int frame) {
    // The wing turns round its root in steps of 14 degrees: 0, 14, 28. The root is near the right
    // edge because the feathers reach 11.5 pixels to the left.
    f.group({.at = {15, 8}, .tilt = 14.0 * frame}, [&] { wing(f, -1); });
});

namespace {

// Six times as large, so the eye is worth a closer look. How far the lid came down: 0 to 1.
void draw_giant(Figure& f, ObserverPose pose, double lid) {
    // Drawn at a sixth of the sixfold scale, so one unit is one pixel again and the detail stays
    // fine. The eyeball of radius 5.5 has become 33 here, which is the radius of the lids.
    auto eye = [&] {
        for (double vein : {95, 120, 150, 172, 195, 218, 240}) {
            Point half = polar(22, vein + 8);
            f.stroke({polar(31, vein), half, polar(15, vein - 4)}, Blood[1])
                .stroke({half, polar(17, vein + 18)}, Blood[1]);
        }
        f.ball({13, -5}, {13, 14}, Sea).ball({15, -5}, {7, 8}, Ink).ball({11, -10}, 3, White);
        // The darker lid goes first and reaches 0.04 further, so a thin edge of it shows beyond
        // the green one. At lid = 0 both are skipped, or that edge would already be there on an
        // open eye.
        if (lid > 0) f.ball({0, 0}, 33, Leaf[4], 1.5 * lid - 0.96).ball({0, 0}, 33, Leaf, 1.5 * lid - 1);
    };
    // A bare eye makes draw leave out the small iris. The groups below then repeat the offsets and
    // the tilt that draw uses for the eye, and must change with them, or the large eye slides off
    // its ball.
    pose.eye = ObserverPose::bare;
    f.group({.at = {52, 125}, .scale = 6}, [&] {
        draw(f, pose, picnic);
        f.group({.at = {0.5, -pose.lift}, .tilt = -pose.tilt}, [&] {
            f.group({.at = {0, -12.5}, .scale = 1.0 / 6}, eye);
        });
    });
}

constexpr Sprite::Shape giant_shape(int frames) {
    // The soles are at y = 125, which is also the bottom of the body box. The origin is 8 pixels
    // above them, as in the small pictures, where it is 14 and the soles are at 22.
    return {.width = 104, .height = 126, .origin = {52, 117}, .frames = frames, .body = {22, 14, 84, 125}};
}

}

// Both soles land on frames 2 and 5.
SPRITE(sprObserver_large, giant_shape(6), [](Figure& f, int frame) {
    constexpr ObserverPose stride[] = {
        {.lift = 0.5, .near_foot = {-3, 0}, .far_foot = {1, 3}},
        {.lift = 0.5, .near_foot = {-4, 0}, .far_foot = {4, 2}},
        {.tilt = 4, .near_foot = {-4, 0}, .far_foot = {4, 0}},
        {.lift = 0.5, .near_foot = {0, 3}, .far_foot = {-2, 0}},
        {.lift = 0.5, .near_foot = {4, 2}, .far_foot = {-3, 0}},
        {.tilt = 4, .near_foot = {4, 0}, .far_foot = {-3, 0}},
    };
    draw_giant(f, stride[frame], 0);
});
// Whoever pauses long enough sees it fall asleep.
SPRITE(sprObserver_large_pause, giant_shape(33), [](Figure& f, int frame) { draw_giant(f, {}, frame / 32.0); });

namespace {

// The observer at the right, his guest at the left.
void draw_hug(Figure& f, const ObserverPose& pose, const Pose& guest) {
    f.group({.at = {15, 29}}, [&] { vuntari::draw(f, guest, vuntari::unarmed); });
    f.group({.at = {30, 29}, .mirrored = true}, [&] { draw(f, pose, picnic); });
}
constexpr Sprite::Shape hug_shape(int frames) {
    // Origin and body box belong to the guest, who stands at x = 15 with 5 pixels to each side.
    // The observer lies outside the box.
    return {.width = 42, .height = 30, .origin = {15, 29}, .frames = frames, .body = {10, 5, 20, 29}};
}

}

// He hangs his head, and sighs.
static const ObserverPose lonely[] = {
    {.lift = -1, .tilt = 7, .points = -70, .gaze = {-1, 2}},
    {.lift = -1, .tilt = 9, .points = -75, .gaze = {-1, 2}},
    {.lift = -1, .tilt = 7, .points = -70, .gaze = {-1, 2}},
    {.lift = -1, .tilt = 4, .points = -60, .gaze = {-1, 1}},
};
OBSERVER(spr_observerhugme1, lonely, picnic);
SPRITE(spr_observerhug1, hug_shape(8), [](Figure& f, int frame) {
    // They close in over frames 0 to 5 and hold still for the last two. Frame 2 gives 0.4, so the
    // observer tilts by 5.6 and his points are at 20. Both change their eyes on frame 5, just when
    // `close` reaches 1.
    double close = std::min(frame / 5.0, 1.0);
    draw_hug(
        f, {.tilt = 14 * close, .points = 40 - 50 * close, .eye = frame > 4 ? ObserverPose::shut : ObserverPose::happy},
        {.lean = 8 * close,
         .near_hand = {-4 + 10 * close, 6.5 + 3 * close},
         .eye = frame > 4 ? Pose::smile : Pose::wide});
});
OBSERVER(spr_observerhugcomplete, waiting, picnic);
OBSERVER(spr_observerhugcomplete2, taunt, picnic);
