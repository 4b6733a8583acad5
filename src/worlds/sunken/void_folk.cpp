// Distant kin of the drowned priest, who trail his smoke and hurt nobody: a hole with feet, and an eye in a helmet.
#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/senses.h"
#include "player/weapons.h"
#include "worlds/sunken/necro.h"

class objPlayer1;

// Shared by both creatures; the portal adds 1 and so lies just behind them.
constexpr double before_its_smoke = -222;

SPRITE(sprVoidRunner, {.width = 22, .height = 25, .origin = {11, 16}, .frames = 6, .body = {6, 10, 16, 24}},
       [](Figure& f, int frame) {
           // `bob` is 1 at frames 1 and 4, twice in a round of six, once for each foot.
           const double stride = wave(frame + 1.5, 6), bob = frame % 3 == 1;
           for (double swing : {-stride, stride}) {
               // A foot that swings forward stays on the ground at 22.5, one that swings back is
               // lifted: a swing of 1 puts it at 16, 22.5, a swing of -1 at 4, 19.
               const Point foot{10 + 6 * swing, 22.5 + std::min(0.0, 3.5 * swing)};
               f.limb({{10.5, 15}, {12 + 3 * swing, 18.5}, foot - Point{0, 1}}, 1.1, swing < 0 ? far(Bone) : Bone)
                   .ball(foot + Point{1.2, 0}, {2.8, 1.7}, swing < 0 ? far(Pink) : Pink);
           }
           // Only the body bobs; the feet are worked out without it and keep to the ground.
           const Point hole{11.5, 9.5 - bob};
           // The dark is set 0.6 to the right of the middle, so the rim is 2.5 wide on the left
           // and 1.3 on the right, as if seen a little from the side.
           f.ball(hole, {8.5, 8}, Pink).ball(hole + Point{0.6, 0.2}, {6.6, 6.2}, Ink);
           // A spiral of seven dots, 65 degrees apart, from 0.8 to 5.3 off the middle and so
           // inside the dark. It turns 60 degrees a frame, a full round in six frames, so the loop
           // shows no jump.
           for (int star = 0; star < 7; star++)  // it goes a long way down
               f.dot(hole + polar(0.8 + star * 0.75, star * 65 + frame * 60), star > 4 ? Lilac[2]
                                                                              : star   ? Lilac[1]
                                                                                       : White);
       });

class objVoidRunner : public Walker {
public:
    objVoidRunner() {
        damage = 2;
        move_speed = 3;
        animation_speed = 0.4;
    }
    // Left empty so that running into it does nothing, in spite of the damage of 2 set above.
    void touch(objPlayer&) override {}
    void step() override { dust_trail(*this, sprPurpleDust); }
    void destroyed() override {
        // The Walker's own end comes first, the smoke is added to it.
        Walker::destroyed();
        dust_burst(*this, sprPurpleDust);
    }
};
OBJECT(objVoidRunner, Walker).sprite(sprVoidRunner).depth(before_its_smoke);

SPRITE(
    sprWatchfulEye, {.width = 18, .height = 19, .origin = {9, 10}, .frames = 8, .body = {3, 4, 15, 18}},
    [](Figure& f, int frame) {
        // A diver's helmet, and a hose that leads nowhere. In gold, with a hoop on top, it would be a padlock.
        f.limb({{3, 10}, {1, 14}, {2 + wave(frame, 8) / 2, 18}}, 0.9, far(Lilac));
        f.block({9, 16}, {6.5, 2}, far(Sea)).ball({9, 9.5}, 7, Sea).ball({10.5, 9.5}, 5, Sea[4]);
        // The gaze goes to and fro once in eight frames, and the lid closes for frame 4 alone.
        f.eye({10.5, 9.5}, 4, {.skin = Lilac, .iris = Pink, .look = {wave(frame, 8), 0}, .lid = frame == 4 ? 1.0 : 0});
        for (double x : {4, 8, 13}) f.dot({x, 16}, Sea[1]);
    });

// A whirl in the water, through which somebody else is looking now.
SPRITE(sprDemonicPortal_eye, {.width = 32, .height = 32, .origin = {16, 26}, .frames = 12}, [](Figure& f, int frame) {
    const Point middle{16, 16};
    for (int arm = 0; arm < 6; arm++) {
        // Twelve frames turn the whirl by 120 degrees, two arms on. The arms alternate between two
        // colours, so each then lands on one of its own colour and the loop closes.
        const double angle = 60 * arm + 10 * frame;
        f.line({middle + polar(6, angle), middle + polar(11, angle - 30), middle + polar(14.5, angle - 75)},
               Lilac[1 + arm % 2], 4);
    }
    // Covers the inner ends of the arms, which start at 6, so they seem to come out from behind
    // the dark.
    f.ball(middle, 9, Ink);
    f.eye(middle, {7, 4.5}, {.skin = far(Lilac), .iris = Gold, .look = {wave(frame, 12), 0}});
});

// Each of the two classes names the other. The portal only asks whether it touches an eye, but the
// eye creates a portal and needs it complete, so the portal is defined first.
class objWatchfulEye;

class objDemonicPortal_eye : public Bodiless {
public:
    void created() override {
        animation_speed = 0.12;
        stretch.x = 0;
    }
    // Opens from a slit to its full width in 20 steps and stays there.
    void step() override { stretch.x = std::min(1.0, stretch.x + 0.05); }
    bool rings() const override { return !meets<objWatchfulEye>(); }  // a blow at that one counts
};
OBJECT(objDemonicPortal_eye, Bodiless).sprite(sprDemonicPortal_eye).depth(before_its_smoke + 1);

class objWatchfulEye : public Walker {
public:
    double sight_distance = 50;
    Ref<Instance> target;
    // Keeps it to one portal for each eye, however often the alarm rings.
    bool repeaterPlaced = false;

    objWatchfulEye() {
        damage = 2;
        // It floats, having no weight.
        grav = 0;
    }
    void touch(objPlayer&) override {}
    void step() override { dust_burst(*this, sprPurpleDust, 0.25); }
    void end_step() override {
        Walker::end_step();
        Instance* player = nearest(info<objPlayer1>, place());
        // `nearest` gives null when there is no player, so that is tested before the sight.
        // Otherwise the eye just walks on.
        if (!player || !sees(*this, *player, sight_distance)) return;
        target = player;
        move_speed = 0;
        // Set again at every step in which he is in sight, so alarm 0 can ring many times. Nothing
        // in this class gives `move_speed` back: once it has seen him, it stays where it is.
        alarm[0] = 1;
    }
    void alarm0() override {
        move_speed = 0;
        // `exchange` sets the flag and returns what it was: false the first time, which makes the
        // portal, and true from then on.
        if (!std::exchange(repeaterPlaced, true)) create<objDemonicPortal_eye>(x, y);
    }
    void destroyed() override {
        Walker::destroyed();
        shatter(*this);
    }
};
OBJECT(objWatchfulEye, Walker).sprite(sprWatchfulEye).depth(before_its_smoke);
