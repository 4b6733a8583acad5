// He looks left, right and left for the ferry, gives up, and wades out.
#include "art/brush.h"
#include "art/scenery_kit.h"
#include "cast/poses.h"
#include "physics/body.h"
#include "physics/gaits.h"
#include "props/background_life.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/timeline.h"
#include "state/room_names.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/sea.h"

class objTransition_1;

// The splash as he wades in, the ripples behind him and the Shallows in the room go by this one
// height.
constexpr double waterline = 182;
constexpr Point perch{106, 120};  // the top of the ferry's sign

// Neck out and ears up, a step every eighth frame.
static void peer(Figure& f, int frame, bool to_the_left) {
    // Frames 0 to 31 give steps 0 to 3 of the shuffle, so the 32 in peering and the eight here
    // have to change together.
    Pose pose = vuntari::shuffle[frame / 8];
    pose.lean = 16;
    pose.nod = -16;
    pose.perk = 2;
    pose.eye = Pose::wide;
    pose.near_hand = {-6, 8};
    pose.far_hand = {7, 6};
    pose.axe = 40;
    pose.scarf = {-10, 8.0 + frame / 8 % 2};
    f.group({.at = {24, 38}, .mirrored = to_the_left}, [&] { vuntari::draw(f, pose, vuntari::plain); });
}
static const Sprite::Shape peering = vuntari::shape(32, {24, 38, 24});
SPRITE(sprDD_cinema2, peering, [](Figure& f, int frame) { peer(f, frame, true); });
SPRITE(sprDD_cinema3, peering, [](Figure& f, int frame) { peer(f, frame, false); });

// Swing goes from -1 to 1. The hips take its size without the sign and so sink at both ends, twice
// in a cycle. The six frames of sprDD_cinema_7 lead there and back, ending on -0.4, so that the
// return to -1 makes no jump.
static Pose wading(double swing) {
    return {.hips = {0, std::abs(swing)},
            .lean = 6,
            .near_hand = {-6 + 2 * swing, 17},
            .far_hand = {6, 19},
            .scarf = {-11, 11 + swing},
            .axe = 100 + 5 * swing};
}
POSES(sprDD_cinema1, vuntari::plain, {});
POSES(sprDD_cinema5, vuntari::plain, {.hips = {0, -1}, .nod = 20, .ears = 30, .eye = Pose::shut},
      {.hips = {0, -1}, .nod = 23, .ears = 36, .eye = Pose::shut});
POSES(sprDD_cinema6, vuntari::plain,
      {.near_hand = {-7, 16}, .far_hand = {7, 18}, .perk = 2, .axe = 95, .eye = Pose::wide});
POSES(sprDD_cinema_7, vuntari::plain, wading(-1), wading(-0.4), wading(0.4), wading(1), wading(0.4), wading(-0.4));

static void set_off(Instance& he, const Sprite& pose, double direction) {
    he.show(pose, 1);
    he.move(1, direction);
}

// Halting ends the movement and animation_speed 0 the picture, which keeps its last frame. The
// sprite itself stays, and ShyFerry relies on it to know which way he looks.
static void stop_and_look(Instance& he) {
    he.halt();
    he.animation_speed = 0;
}

static void wade(Instance& he) {
    he.show(sprDD_cinema_7, 0.2);
    he.move(0.5, 0);
    splash(he.x, waterline + 2, 1.5);
}

// Directions are degrees: 180 is left, 0 right, 270 down. At a pixel a step he goes from x 176 to
// about 136, then 220, then 212, and down from y 176 to about 192, ten below the waterline. Wading
// from 471 to 720 takes him some 124 pixels further, to about 336, still inside the view. ShyFerry
// and Passenger read his sprite, so another sprite here moves their cues as well.
const Timeline timeline28{"timeline28",
                          {
                              {0, [](Instance& a) { a.show(sprDD_cinema1, 1); }},
                              {70, [](Instance& a) { set_off(a, sprDD_cinema2, 180); }},
                              {110, [](Instance& a) { stop_and_look(a); }},
                              {155, [](Instance& a) { set_off(a, sprDD_cinema3, 0); }},
                              {239, [](Instance& a) { stop_and_look(a); }},
                              {280, [](Instance& a) { set_off(a, sprDD_cinema2, 180); }},
                              {288, [](Instance& a) { stop_and_look(a); }},
                              {335, [](Instance& a) { a.show(sprDD_cinema5, 0.2); }},
                              {415, [](Instance& a) { a.show(sprDD_cinema1, 1); }},
                              {455, [](Instance& a) { set_off(a, sprDD_cinema6, 270); }},
                              {471, [](Instance& a) { wade(a); }},
                              {720, [](Instance&) { go_to(roomCheckPoint_2); }},
                          }};

class objDDcinemaStart : public objEntity {
public:
    double damage = 2, knockback = 3;
    objDDcinemaStart() {
        hp = 2;
        amble(*this);
    }
    void created() override {
        objEntity::created();
        perform(timeline28);
    }
    void draw(Canvas& canvas) override {
        objEntity::draw(canvas);
        if (sprite != &sprDD_cinema_7) return;
        // Four ripples, nine pixels apart. As behind grows with x, the far end of each stays where
        // it is while he walks on, and the ripple widens, rises and fades until 36, where it
        // begins again at his side. At x 212 they are 32, 5, 14 and 23 behind.
        for (int ripple = 0; ripple < 4; ripple++) {
            const double behind = std::fmod(x + 9 * ripple, 36);
            canvas.box({x - 8 - behind, waterline - 2 - behind / 9, x - behind / 1.3, waterline - 1 - behind / 9},
                       Cream, 1 - behind / 36);
        }
    }
};
OBJECT(objDDcinemaStart, objEntity).sprite(sprDD_cinema1);

// A ferry is promised here, by a picture of its sole.
SPRITE(sprFerryStop, standing(30, 58, 1), [](Figure& f, int) {
    f.dot({14, 24}, Wood[3], 2, 34).ball({15, 14}, 13, Sea[3]).ball({15, 14}, 11, Cream);
    f.limb({14, 21}, {15, 13}, {2.4, 3.6}, Earth[2]);
    for (int toe = 0; toe < 4; toe++) f.ball({11.5 + 2.8 * toe, 7 + 0.7 * toe}, toe ? 1.1 : 1.6, Earth[2]);
    f.dot({8, 32}, Bone[1], 14, 10).dot({10, 35}, Steel[3], 10, 1).dot({10, 38}, Steel[3], 7, 1).outline(Colour{});
});

// Sole toward us, and drumming.
SPRITE(sprFerryToes, standing(38, 62, 6), [](Figure& f, int frame) {
    const Ramp skin = bleached({0xf0c098, 0xd49c74, Earth[1], Earth[2]});
    // From the little toe to the big one, so that each thicker neighbour lies over the last, and
    // then the sole over their roots. The wave's period is the six frames of the sprite, so the
    // drumming closes.
    for (int toe = 4; toe >= 0; toe--) {
        const Point root{toe ? 11.5 + 4.6 * toe : 9.5, 16 + 1.3 * toe};
        const Point tip = root + Point{0.6 * toe - 1.5, -8.5 + 0.6 * toe + 1.6 * wave(frame + toe, 6)};
        f.strand({root, tip}, toe ? 2.9 - 0.15 * toe : 4.4, skin, {.shadow = 1});
    }
    f.form({{13, 66, cusp},
            {11, 55},
            {15, 42},
            {11, 33},
            {5, 24},
            {9, 15},
            {20, 15},
            {31, 20},
            {32, 32},
            {29, 45},
            {29, 56},
            {26, 66, cusp}},
           skin, {.puff = 0.6});
    f.fold({{9, 26}, {15, 27}, {19, 22}}, 1.5)
        .fold({{13, 33}, {20, 40}, {17, 49}}, 1.5)
        .fold({{14, 52}, {20, 50}, {27, 52}}, 1.5)
        .outline(Colour{});
});

// It is there all the while, but only ever behind his back.
class ShyFerry : public Instance {
public:
    void step() override {
        const Instance* he = first<objDDcinemaStart>();
        // It stands to his right, so it comes up while he faces left, in sprDD_cinema2, or has his
        // eyes shut, in sprDD_cinema5. Without him it counts as seen and sinks.
        const bool unseen = he && (he->sprite == &sprDD_cinema2 || he->sprite == &sprDD_cinema5);
        const bool was_up = risen > 0.5;
        // Each step covers a share of what is left. It is slow to rise, past half after eight
        // steps, and quick to go: 1, 0.7, 0.49, so the splash comes at the second step.
        risen += (unseen - risen) * (unseen ? 0.09 : 0.3);
        if (was_up && risen <= 0.5) splash(x, y + 1, 1.5);
    }
    void draw(Canvas& canvas) override {
        if (risen < 0.05) return;
        const Picture& toes = sprFerryToes.frame(game::frames_played() / 7 % 6);
        // Cuts the picture off from below: half risen, the upper 31 of its 62 rows stand on y, as
        // though the rest were under water.
        const double shown = whole(risen * toes.height), half = toes.width / 2.0;
        canvas.part(toes, {0, 0, 2 * half, shown}, x - half, y - shown);
        for (int ring = 0; ring < 3; ring++) {
            const double wide = 15 - 4 * ring + 2 * wave(game::frames_played() + 20 * ring, 60);
            canvas.box({x - wide, y + 2 * ring, x + wide, y + 2 * ring + 1}, Cream, risen / (1 + ring));
        }
    }

private:
    double risen = 0;  // 0 to 1
};
OBJECT(ShyFerry, Instance).no_sprite().depth(440);

// The other one who waits at the stop. It takes what comes.
class Passenger : public Instance {
public:
    void created() override { show(sprIdleBird, 0.15); }
    void step() override {
        const Instance* he = first<objDDcinemaStart>();
        if (!he || he->sprite != &sprDD_cinema_7) return;
        // flown grows by 1/110 a step, and way eases it at both ends: 0.1 becomes 0.028, 0.5 stays
        // 0.5. His place is read anew each time, so the bird lands on him although he walks, and
        // at 1 it rides along. The last term of y is half a wave, a hop of 26 pixels at midway
        // that is gone at both ends.
        flown = std::min(flown + 1 / flight, 1.0);
        const double way = flown * flown * (3 - 2 * flown);
        x = perch.x + (he->x - 2 - perch.x) * way;
        y = perch.y + (he->y - 24 - perch.y) * way - 26 * wave(flown, 2);
        sprite = flown < 1 ? &sprIdleBirdFly : &sprIdleBird;
        animation_speed = flown < 1 ? 1 : 0.15;
    }

private:
    static constexpr double flight = 110;  // frames
    double flown = 0;                      // 0 to 1
};
OBJECT(Passenger, Instance).sprite(sprIdleBird).depth(5);

// Rocks and reeds, close to us and against the light.
SPRITE(sprNearRocks, standing(110, 60, 1), [](Figure& f, int) {
    constexpr Ramp wet{0x8c7090, 0x544c7c, 0x3c3c68, 0x2c2c54};
    for (int reed = 0; reed < 9; reed++) {
        const double foot = 14 + 4.5 * reed, bend = 3.0 * (reed - 3), top = 4 + 20 * brush::scatter(reed, 2);
        f.line({{foot, 50}, {foot + bend / 3, (50 + top) / 2}, {foot + bend, top}}, wet[3 + reed % 2], 2);
    }
    // The rocks come after the reeds and hide their feet; the outline comes last, to go round all
    // of it.
    f.form({{-8, 64, cusp}, {-4, 34}, {16, 28}, {38, 36}, {54, 64, cusp}}, wet, {.puff = 0.6});
    f.form({{36, 64, cusp}, {46, 46}, {66, 43}, {84, 64, cusp}}, wet, {.puff = 0.6});
    f.form({{80, 64, cusp}, {88, 54}, {100, 55}, {108, 64, cusp}}, wet, {.puff = 0.6}).outline(Colour{});
});
class NearRocks : public Instance {};
OBJECT(NearRocks, Instance).sprite(sprNearRocks).depth(before_the_players);

ROOM(roomDDCinema, Beach) {
    plan.map(R"(
###\.
##############\.
######################
######################
)")
        .place<objTransition_1>(0, 0)
        .place<objDDcinemaStart>(176, 176)
        .place<ShyFerry>(312, 158)
        .place<Passenger>(perch.x, perch.y)
        .place<Shallows>(0, waterline)
        .place<NearRocks>(52, 226);
    decorate(plan, {{sprPalm, 1.6}, {sprFerryStop, 6.6}});
}
