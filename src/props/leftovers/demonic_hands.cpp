// A hand with good cuffs comes up through the floor and helps itself. Its twin has already been served.
#include "art/figure.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "state/room_names.h"

// Two scenes built on one red fist. objDemonicHand runs a script from its creation: it rises,
// closes, destroys the objsub_actor instances, sinks and changes the room. objDemonicHandGrab
// begins with its catch already drawn in the fist, so it clears away the flying demons at once,
// waits and then sinks, destroying the player if he touches it. Their pictures share sleeve() and
// fist(), so a change to either function shows in several sprites.
class crushdeathtimer_damned;
class obj_deadnew;
class objPlayer1;
class objsub_actor;

// Both scripts wait this long before sinking, so a change here alters both scenes.
constexpr int holds_for = 50;  // frames
constexpr double hand_speed = 3;
constexpr double behind_the_floor = 205;

// The reaching hand and the fist share this shape, so the swap in help_itself() leaves origin and
// body where they were.
constexpr Sprite::Shape reaching{.width = 76, .height = 150, .origin = {38, 66}, .frames = 4, .body = {16, 10, 60, 66}};

static void sleeve(Figure& f) {
    constexpr Ramp tailcoat{Steel[4], 0x2c2c44, Ink, Ink};
    f.form({{24, 84, cusp}, {52, 84, cusp}, {56, 152, cusp}, {20, 152, cusp}}, tailcoat, {.puff = 0.6});
    f.form({{22, 74, cusp}, {54, 74, cusp}, {56, 90, cusp}, {38, 92}, {20, 90, cusp}}, Bone, {.puff = 0.5});
    f.ball({46, 83}, 2.5, Gold);
}

SPRITE(sprDemonicHand, reaching, [](Figure& f, int frame) {
    const double feel = 5 * wave(frame, 4);
    sleeve(f);
    f.hand({.at = {38, 76}, .tilt = 90 + feel, .scale = 5.2}, Blood,
           frame % 2 ? Figure::open_hand : Figure::spread_hand);
});

// Four fingers side by side, folded over what it holds, and the thumb across them.
static void fist(Figure& f, double squeeze, double light = 0) {  // 1 when what it holds shines brightest
    sleeve(f);
    // The back of the hand goes down first, so that the fingers and then the thumb lie over it.
    f.form({{22, 76}, {13, 62}, {13, 46}, {20, 36}, {56, 36}, {64, 46}, {63, 62}, {54, 76}}, far(Blood));
    // Squeezing draws knuckles and tips together: the first finger runs from y 34 to 59 at rest
    // and from 35 to 58 with a squeeze of 1.
    constexpr double knuckles[] = {34, 29, 30, 35}, tips[] = {59, 62, 62, 58};
    for (int finger = 0; finger < 4; finger++) {
        const double x = 20 + 12.2 * finger, top = knuckles[finger] + squeeze, tip = tips[finger] - squeeze;
        f.form({{x - 6, top + 8},
                {x - 4, top + 1},
                {x + 4, top + 1},
                {x + 6, top + 8},
                {x + 5.6, tip - 4},
                {x, tip},
                {x - 5.6, tip - 4}},
               Blood, {.puff = 0.8, .shadow = 1});
        f.fold({{x - 5, top + 12}, {x, top + 13.5}, {x + 5, top + 12}}, 1.5);
        f.patch({{x - 3, tip - 1}, {x - 2.6, tip - 6}, {x + 2.6, tip - 6}, {x + 3, tip - 1}}, Bone);
        // The light sits at a finger's left edge, so the first finger has none and four fingers
        // leave three lit gaps. With light 1 the line runs from y 41 to 57, with 0.2 only from
        // 48.2 to 51.4.
        if (light > 0 && finger > 0)
            f.line({{x - 6.1, 50 - 9 * light}, {x - 6.1, 50 + 7 * light}}, Mint[light > 0.5 ? 1 : 2], 1.6);
    }
    f.part(
        [&] {
            f.limb({{54, 72}, {52, 63}, {40, 60}, {29, 62 - squeeze}}, {8, 5.4}, Blood);
            f.patch({{31, 59.5 - squeeze}, {25, 60 - squeeze}, {25, 64.5 - squeeze}, {31, 65 - squeeze}}, Bone);
        },
        {.root = {55, 74}, .joint = 9});
    f.fold({{45, 56}, {43.5, 60}, {45, 65}}, 1.5);
}

SPRITE(sprDemonicHand_Grab, reaching, [](Figure& f, int frame) { fist(f, frame % 2); });

// Where it takes what it has caught. A little light still comes out between the fingers.
SPRITE(sprClosedFist, {.width = 240, .height = 224, .origin = {120, 224}, .frames = 12, .animation_speed = 0.1},
       [](Figure& f, int frame) {
           // abs() folds the wave, so the light swells twice in a loop. The 0.2 below keeps a
           // little of it when glow is 0.
           const double glow = std::abs(wave(frame, 12));
           // At 2.8 times the size the sleeve runs out of the picture: its lower end at y 152
           // lands at 152 * 2.8 - 52, about 374, while the height is 224. The bottom edge
           // therefore cuts the arm off.
           f.group({.at = {13, -52}, .scale = 2.8}, [&] { fist(f, 0.4 * glow, 0.2 + 0.8 * glow); });
       });
class ClosedFist : public Instance {};
OBJECT(ClosedFist, Instance).sprite(sprClosedFist);

class objDemonicHand : public objEntity {
public:
    objDemonicHand() {
        hp = 40;
        // Without gravity the hand hangs where the script has brought it.
        grav = 0;
        ground_frict = air_frict = 50;
        animation_speed = 0.2;
    }
    void created() override {
        objEntity::created();
        act(help_itself());
    }

private:
    // It rises for 9 frames at speed 3, about 27 pixels, and sinks for 20, about 60, so it ends
    // lower than it began. The motion set by move() goes on through the waits, which is why halt()
    // follows them.
    Script help_itself() {
        co_await after(20);
        move(hand_speed, 90);
        co_await after(9);
        halt();
        show(sprDemonicHand_Grab, 0.2);
        // This falls in the same step as the change to the fist, so the dust from the victim's
        // destroyed() appears just as the fingers close.
        destroy_all<objsub_actor>();
        co_await after(holds_for);
        move(hand_speed, 270);
        co_await after(20);
        halt();
        // This has to come last, since it leaves the room in which the script plays.
        go_to(TEST_ROOM_HOLD);
    }
};
OBJECT(objDemonicHand, objEntity).sprite(sprDemonicHand).depth(behind_the_floor);

// Whom it comes for: all that he is without his body. He feels it coming.
class objsub_actor : public objEntity {
public:
    void step() override {
        // Without a hand in the room he neither turns nor trembles, and time stands still.
        const Instance* hand = nearest(info<objDemonicHand>, place());
        if (!hand) return;
        facing = hand->x < x ? -1 : 1;
        // time is halved as a whole number: steps 0 and 1 give a width of 1, steps 2 and 3 give
        // 1.08, and then it starts again.
        xscale = 1 + 0.08 * (time++ / 2 % 2);
    }
    void destroyed() override { dust_burst(*this, sprDustgreen); }

private:
    int time = 0;
};
OBJECT(objsub_actor, objEntity).sprite(sprPlayerIdle_sub);

// ---- The other one has caught a blue demon. Its wings still show.

static void blue_wing(Figure& f, Point root, double side, double beat) {
    // side is -1 for the left wing and 1 for the right, and mirrors only the x offsets. A beat of
    // 1 puts the tip 26 above the root, a beat of -1 just 2 above it.
    const Point tip = root + Point{30 * side, -14 - 12 * beat};
    f.form({{root, cusp},
            {tip, true},
            {root + Point{24 * side, -2 - 4 * beat}, cusp},
            {root + Point{17 * side, 5 - 2 * beat}, cusp},
            {root + Point{8 * side, 7}, cusp}},
           far(Sea), {.puff = 0.3});
}

SPRITE(sprBlueDemon_Fly, {.width = 84, .height = 62, .origin = {42, 34}, .frames = 6, .body = {26, 14, 58, 52}},
       [](Figure& f, int frame) {
           // lift is one frame out of step with the wings. It is added to wings, horns, legs and
           // face alike, so a new part needs it too or it will hang still while the rest bobs.
           const double beat = wave(frame, 6), lift = -2 * wave(frame, 6, 1);
           for (double side : {-1, 1}) blue_wing(f, {42 + 10 * side, 30 + lift}, side, beat);
           for (double side : {-1, 1})
               f.strand({{42 + 9 * side, 20 + lift}, {42 + 14 * side, 14 + lift}, {42 + 13 * side, 5 + lift}}, {3, 0.7},
                        Bone);
           for (double side : {-1, 1})
               f.limb({42 + 5 * side, 42 + lift}, {42 + 6 * side, 53 + lift - beat}, {2.5, 2}, Sea);
           f.part([&] {
               f.form({{42, 14 + lift},
                       {55, 19 + lift},
                       {58, 32 + lift},
                       {51, 45 + lift},
                       {33, 45 + lift},
                       {26, 32 + lift},
                       {29, 19 + lift}},
                      Sea);
           });
           for (double side : {-1, 1})
               f.eye({42 + 7 * side, 27 + lift}, {4.5, 3.6},
                     {.skin = Sea, .pupil = 0.4, .lid = 0.3, .slant = -14 * side, .brow = Ink});
           f.line({{35, 38 + lift}, {42, 36.5 + lift}, {49, 38 + lift}}, Ink);
       });

// No sense of humour, but it keeps time.
class objBlueDemon_Fly : public Instance {
public:
    void created() override { animation_speed = 0.2; }
    // Worked out from start.y each time, so no error builds up. One bob takes about 90 steps, 2 pi
    // / 0.07.
    void step() override { y = start.y + 4 * std::sin(age++ * 0.07); }
    // Six frames at 0.2 make a loop of 30 steps, so that is how often the wings sound, and only
    // while the demon's place is inside the view.
    void animation_end() override {
        if (view.box().contains(place())) play(snd_bluedemonfly, {.gain = 0.5});
    }

private:
    int age = 0;
};
OBJECT(objBlueDemon_Fly, Instance).sprite(sprBlueDemon_Fly);

SPRITE(sprDemonicHandGrab, {.width = 100, .height = 162, .origin = {50, 78}, .frames = 4, .body = {28, 22, 72, 78}},
       [](Figure& f, int frame) {
           const double struggle = wave(frame, 4);
           // The fist is drawn for the 76 by 150 shape above. This shift of 12 accounts for the
           // larger picture: the origin {38, 66} becomes {50, 78}, and the body {16, 10, 60, 66}
           // becomes {28, 22, 72, 78}.
           f.group({.at = {12, 12}}, [&] {
               blue_wing(f, {18, 40}, -1, 0.4 * struggle);
               // The opposite sign makes one wing rise while the other falls, a struggle and not a
               // flight.
               blue_wing(f, {58, 40}, 1, -0.4 * struggle);
               for (double side : {-1, 1})
                   f.strand({{38 + 8 * side, 22}, {38 + 13 * side, 14}, {38 + 12 * side, 4}}, {3, 0.7}, Bone);
               f.part([&] { f.ball({38, 26 + struggle}, {15, 12}, Sea); });
               for (double side : {-1, 1})
                   f.eye({38 + 7 * side, 21 + struggle}, {4.5, 4},
                         {.skin = Sea, .pupil = 0.3, .lid = 0, .slant = 14 * side, .brow = Ink});
               // Drawn last, so that the fingers close over the demon.
               fist(f, 0);
           });
       });

class objDemonicHandGrab : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        destroy_all<objBlueDemon_Fly>();
        act(take_it_home());
    }
    // Bound to objPlayer1 through touches, so it applies while the hand waits, while it sinks and
    // after it has stopped.
    void crush(Instance& him) {
        create<crushdeathtimer_damned>(0, 0);
        him.destroy();
    }
    void clear_away(Instance& body) { body.destroy(); }  // so that the room restarts without it

private:
    // Sinks for 10 frames at speed 3, about 30 pixels, and then stays there; unlike its twin it
    // does not change the room.
    Script take_it_home() {
        co_await after(holds_for);
        move(hand_speed, 270);
        co_await after(10);
        halt();
    }
};
OBJECT(objDemonicHandGrab, Instance)
    .sprite(sprDemonicHandGrab)
    .depth(behind_the_floor)
    .touches<objPlayer1>(&objDemonicHandGrab::crush)
    .touches<obj_deadnew>(&objDemonicHandGrab::clear_away);
