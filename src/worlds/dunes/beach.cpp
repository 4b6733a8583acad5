// After the theatre: a run along the surf, a look to either side, and into the water.
#include "art/brush.h"
#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "cast/poses.h"
#include "effects/effects.h"
#include "framework/banners.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/timeline.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/sea.h"

class objGameSaved;
class objIdleBird;
class objLevel;
class objTransfer_2;
class objTransition_1;
class object2047;

// ---- The run

// The back of the theatre.
SPRITE(sprStageDoor, standing(130, 150, 1), [](Figure& f, int) {
    constexpr Ramp rock{0xd8a078, 0xb47c68, 0x8c5c5c, 0x644454};
    f.form({{-20, 160, cusp}, {-20, 4}, {30, 2}, {62, 20}, {70, 48}, {98, 66}, {108, 108}, {128, 160, cusp}}, rock,
           {.puff = 0.45});
    for (double y : {26, 47, 70, 96, 124}) f.fold({{2, y}, {20 + y / 4, y + 5}, {44 + y / 2.2, y + 2}});
    f.form({{50, 152, cusp}, {50, 116}, {66, 104}, {82, 116}, {82, 152, cusp}}, {0x174b4f, 0x1a2c38, Ink, Ink},
           {.shadow = 0});
    f.form({{50, 114, cusp}, {66, 105, cusp}, {59, 126}, {53, 138, cusp}, {55, 151, cusp}, {50, 151, cusp}},
           far(Blood));
    f.dot({46, 90}, Wood[3], 41, 10).dot({47, 91}, Wood[1], 39, 8).outline(Colour{});
    for (double x = 50; x < 84; x += 8) f.dot({x, 93}, Gold[1], 2, 4).dot({x - 1, 94}, Gold[1], 4, 2);
});

SPRITE(sprBathingHut, standing(44, 62), [](Figure& f, int variant) {
    const Ramp paint = bleached(variant == 0 ? Ember : variant == 1 ? Sea : Mint), white = bleached(Bone, 0.12);
    for (double leg : {8, 33}) f.dot({leg, 52}, Wood[3], 3, 10);
    f.flat({{6, 20}, {22, 6}, {38, 20}}, white[1]);
    for (int stripe = 0; stripe < 8; stripe++)
        f.dot({6.0 + 4 * stripe, 20}, (stripe % 2 ? white : paint)[stripe < 6 ? 2 : 3], 4, 34);
    f.dot({16, 28}, paint[4], 12, 26)
        .dot({17, 29}, paint[3], 10, 25)
        .dot({25, 41}, Gold[1], 1, 2)
        .ball({22, 15}, 2.5, paint[4]);
    f.limb({{2, 22}, {22, 3}, {42, 22}}, 2, paint).dot({13, 54}, Wood[2], 18, 2).dot({11, 58}, Wood[2], 22, 2);
    f.outline(Colour{});
});

// Somebody has been counting the visitors.
SPRITE(sprVisitorsBoard, standing(62, 46, 1), [](Picture& picture, int) {
    Figure f(picture);
    for (double post : {10, 49}) f.dot({post, 24}, Wood[3], 3, 22);
    f.block({31, 14}, {30, 13}, bleached(Wood), 9).dot({4, 4}, Cream, 54, 20).outline(Colour{});
    Canvas(picture).text("THE BEACH\nVISITORS: 1", 31, 14,
                         {.font = &fontButtons, .colour = Sea[3], .across = 0.5, .down = 0.5});
});

// clang-format off
ROOM(roomLevel8_2, Beach)
    .entry([] {
        loop(snd_seawaves);
        global.cantpause = global.takedamage = global.undergroundtrack = global.is_room_reset = false;
        global.desolatedemiselocationdisplay = true;
    })
    .map(R"(
    P
##########\                    /####\
#############\          /###############\      ---------
############################################################
############################################################
############################################################
)")
    .place<objLevel>(0, 0)
    .place<objTransition_1>(0, 0)
    .place<objTransfer_2>(948, 0).stretched(1, 14)
    .place<Shallows>(0, 206)
    .like([](RoomPlan& room) {
        landmark(room, sprStageDoor, 4, 9.1);
        for (int hut = 0; hut < 3; hut++) landmark(room, sprBathingHut, 16.2 + 3 * hut, 11, hut);
        decorate(room, {{sprVisitorsBoard, 28}, {sprPalm, 33.5}, {sprPalm, 35.4, 2}, {sprBeachFlag, 43.5, 1}, {sprSurfboard, 58}});
        for (double column : {7.6, 9.0, 14.6, 22.5, 23.4, 25.6, 32.2, 38.4, 39.6, 44.5, 49.0, 50.2, 51.0, 53.6, 55.2})
            room.place<objIdleBird>(column * tile_size, ground_at(room.tiles, column * tile_size));
    });
// clang-format on

// ---- He looks for a boat

// Shading his eyes, a step every eighth frame.
static void peer(Figure& f, int frame, bool to_the_left) {
    Pose pose = vuntari::shuffle[frame / 8];
    pose.lean = 14;
    pose.nod = -10;
    pose.near_hand = {5, 19};
    f.group({.at = {24, 38}, .mirrored = to_the_left}, [&] { vuntari::draw(f, pose, vuntari::plain); });
}
static const Sprite::Shape peering = vuntari::shape(32, {24, 38, 24});
SPRITE(sprDD_cinema2, peering, [](Figure& f, int frame) { peer(f, frame, true); });
SPRITE(sprDD_cinema3, peering, [](Figure& f, int frame) { peer(f, frame, false); });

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

static void stop_and_look(Instance& he) {
    he.halt();
    he.animation_speed = 0;
}

const Timeline timeline28{"timeline28",
                          {
                              {0, [](Instance& a) { a.show(sprDD_cinema1, 1); }},
                              {70, [](Instance& a) { a.show(sprDD_cinema2, 1), a.move(1, 180); }},
                              {110, [](Instance& a) { stop_and_look(a); }},
                              {155, [](Instance& a) { a.show(sprDD_cinema3, 1), a.move(1, 0); }},
                              {235, [](Instance& a) { stop_and_look(a); }},
                              {280, [](Instance& a) { a.show(sprDD_cinema2, 1), a.move(1, 180); }},
                              {304, [](Instance& a) { stop_and_look(a); }},
                              {335, [](Instance& a) { a.show(sprDD_cinema5, 0.2); }},
                              {415, [](Instance& a) { a.show(sprDD_cinema1, 1); }},
                              {455, [](Instance& a) { a.show(sprDD_cinema6, 1), a.move(1, 270); }},
                              {471, [](Instance& a) { a.show(sprDD_cinema_7, 0.2), a.move(0.5, 0); }},
                              {720, [](Instance&) { go_to(roomCheckPoint_2); }},
                          }};

class objDDcinemaStart : public objEntity {
public:
    double damage = 2, knockback = 3;
    objDDcinemaStart() {
        hp = 2;
        move_speed = 0.5;
        grav = 0.18;
        air_frict = 0.04;
        air_acc = 0;
        ground_frict = ground_acc = 0.09;
        y_bounce = 0.25;
    }
    void created() override {
        objEntity::created();
        perform(timeline28);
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

// clang-format off
ROOM(roomDDCinema, Beach)
    .map(R"(
###\.
##############\.
######################
######################
)")
    .place<objTransition_1>(0, 0)
    .place<objDDcinemaStart>(176, 176)
    .place<Shallows>(0, 182)
    .like([](RoomPlan& room) { decorate(room, {{sprPalm, 1.6}, {sprFerryStop, 6.6}}); });
// clang-format on

// ---- From above: footprints, and where they end

static double waterline(double y) { return 214 + 16 * wave(y, 260) + 5 * wave(y, 67); }

SPRITE(sprFootprintsCard, {.width = 352, .height = 224}, [](Picture& picture, int) {
    constexpr Colour shades[] = {0xfce0b0, 0xf8d09c, 0xe8b88c, 0xc8a088, 0x90c0bc, 0x5ca4bc, 0x4888b0, 0x306498};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double ripple = 0.035 * wave(x + 22 * brush::lumps(x / 50.0, y / 19.0), 13);
            picture.at(x, y) =
                brush::shade(shades, std::clamp(0.5 + (x - waterline(y)) / 300 + ripple, 0.0, 1.0), x, y);
        }
    Figure f(picture);
    f.outline(Colour{});
    for (int step = 0; step < 12; step++) {
        const Point print{8.0 + 18 * step, 150 - 4.5 * step + 9 * wave(step, 11) + (step % 2 ? 6 : -6)};
        f.ball(print + Point{1, 1}, {6, 3.5}, Colour(0xfff0cc))
            .ball(print, {6, 3.5}, Colour(0xb48468))
            .ball(print + Point{1, 1}, {4.5, 2.2}, Colour(0xd0a078));
    }
    f.line({{0, 170}, {54, 166}, {110, 140}, {160, 122}, {206, 120}}, 0xc8946c);  // the axe came along
    for (int arm = 0; arm < 5; arm++)
        f.limb({132, 52}, Point{132, 52} + polar(11, 72 * arm + 10), {3.5, 1}, bleached(Ember));
    for (Point shell : {Point{58, 70}, {166, 188}, {88, 198}})
        f.ball(shell, {5, 4}, bleached(Pink)).stroke({shell, shell + Point{-2, -3}}, Pink[3]);
});

class FootprintsCard : public Instance {
public:
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        for (int y = 0; y < 224; y += 2)
            for (int breaker = 0; breaker < 3; breaker++) {
                const double time = game::frames_played() - 34 * breaker, reach = 13 * wave(time, 210);
                const double x = waterline(y) + 34 * breaker + reach + 2.5 * wave(y + time / 5, 23);
                if (breaker == 0) canvas.box({x, y + 0.0, waterline(y) + 22, y + 2.0}, 0x90c0bc, 0.7);
                canvas.box({x, y + 0.0, x + 4 - breaker + 2 * wave(y, 17 + breaker), y + 2.0}, 0xfff8ec,
                           1 - 0.3 * breaker);
            }
    }
};
OBJECT(FootprintsCard, Instance).sprite(sprFootprintsCard).depth(500);

ROOM(roomCheckPoint_2, Nowhere)
    .entry([] {
        world_is_over(WorldNumber::dunes);
        if (!playing(snd_seawaves)) loop(snd_seawaves);  // after a continue
    })
    .place<FootprintsCard>(0, 0)
    .place<objTransition_1>(0, 0)
    .place<objGameSaved>(0, 0)
    .place<object2047>(0, 0);
