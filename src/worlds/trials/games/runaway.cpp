// The seventh trial: over the roofs of a model town, ahead of the giant who flattens it.
#include <map>

#include "cast/observer_pictures.h"
#include "effects/effects.h"
#include "levels/level.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "props/breakable_wall.h"
#include "runtime/game.h"
#include "runtime/sound.h"
#include "state/pause.h"
#include "state/room_names.h"
#include "worlds/trials/cube.h"
#include "worlds/trials/studio.h"

class objAxe;
class objCamera;
class objChuckerSwitch;
class objChuckerSwitch_2;
class objObserver_large;
class objShake_foot;
class obj_demoncube_door;
class obj_demoncube_enter;
class obj_demonbar_runaway;

constexpr double guide_height = -48;  // above the room's lid, with its markers: whoever touched one would lose the cube

// How near he gets to the right side of the picture. Whom a leap carries nearer is slow on foot until he is back there.
constexpr double on_foot = 80, in_the_air = 13;
constexpr double slow = 0.5;                                         // pixels a frame
constexpr double street = 176, fire_width = 32, longest_leap = 128;  // at a dash, from the highest roof

// ---- The view moves on by itself, and whoever runs ahead waits for it

class obj_runawaycam : public Instance {
public:
    void created() override {
        move(room.name == roomIllusion_runaway ? 1 : 2, 0);
        view.follows = &type;
        view.border_x = view.width / 2;
    }
    void step() override {
        const double half = view.width / 2, pace = x > half ? double(speed_x) : 0;
        if (!view.follows) view.x += pace;  // a footfall shakes the view, and must not stall it
        for (objPlayer1& player : all<objPlayer1>()) hold_back(player, pace, std::max(x, half) + half - player.x);
    }
    void hold_back(objPlayer1& player, double pace, double ahead) {
        const bool stands = player.on_ground();
        double& leaps_to = ends_of_leaps.try_emplace(player.id, room.width).first->second;
        const double brink = stands ? brink_before(player, ahead) : leaps_to;
        if (stands) leaps_to = brink - player.x < 6 ? room.width : brink;  // right from there he clears the fire
        double fastest = std::min(pace + ahead - in_the_air, brink - player.x);
        if (stands) fastest = std::min(fastest, std::max(slow, pace + ahead - on_foot));
        fastest = std::max(0.0, fastest);
        double gain = player.move_x * (stands ? player.ground_acc : player.air_acc);  // before he moves
        player.hsp = std::min(player.hsp, fastest - gain);
    }
    // He stops there for as long as the fire is not wholly in the picture.
    static double brink_before(const objPlayer1& player, double ahead) {
        for (double way = 0; way < longest_leap; way++)
            if (!player.meets<objSolid>(player.x + way, street + 1))
                return way + fire_width < ahead ? room.width : player.x + way - 6;
        return room.width;
    }
    void make_cube() {
        create<obj_demoncube_door>(1312, 64);
        destroy_all<objChuckerSwitch>();
    }
    void arrive() { destroy(); }

private:
    std::map<unsigned, double> ends_of_leaps;  // how far each may go, by the players' ids
};
OBJECT(obj_runawaycam, Instance)
    .box(0, 0, 16, 16)
    .touches<objChuckerSwitch>(&obj_runawaycam::make_cube)
    .touches<objChuckerSwitch_2>(&obj_runawaycam::arrive);
STANDS_STILL(obj_runawaycam);

// ---- Houses

static void storey(Figure& f, Colour window, bool roof) {
    f.outline({}).dot({0, 0}, Steel[3], 16, 16).dot({0, 0}, Steel[2], 1, 16).dot({15, 0}, Steel[4], 1, 16);
    f.dot({0, 15}, Steel[4], 16, 1);
    for (double x : {3, 9}) f.dot({x, 5}, Ink, 4, 7).dot({x, 6}, window, 3, 6).dot({x, 12}, Steel[2], 4, 1);
    if (roof) f.dot({0, 0}, Blood[1], 16, 1).dot({0, 1}, Blood[2], 16, 2).dot({0, 3}, Blood[4], 16, 1);
}
constexpr Sprite::Shape one_storey{.width = 16, .height = 16, .origin = {8, 8}};
SPRITE(sprwall_1, one_storey, [](Figure& f, int) { storey(f, Gold[1], false); });
SPRITE(sprwall_dark, one_storey, [](Figure& f, int) { storey(f, Sea[4], false); });
SPRITE(sprwall_roof, one_storey, [](Figure& f, int) { storey(f, Gold[2], true); });
SPRITE(sprwall_stilt, one_storey, [](Figure& f, int) {
    f.outline({})
        .dot({4, 0}, Steel[4], 1, 16)
        .dot({11, 0}, Steel[4], 1, 16)
        .stroke({{4, 0}, {11, 8}, {4, 15}}, Steel[4]);
});
SPRITE(sprwall_pieces, {.width = 8, .height = 8, .origin = {4, 4}, .frames = 6}, [](Figure& f, int frame) {
    f.group({.at = {4, 4}, .tilt = 35.0 * frame}, [&] { f.block({0, 0}, {2.5, 1.8}, frame == 0 ? Gold : far(Steel)); });
});

// What makes a piece of wall something to stand on.
VARIANT(WallFooting, objSolid, {}).box(-8, -8, 8, 8).rests();

class objwall_1 : public BreakableWall {
public:
    Ref<WallFooting> footing;
    objwall_1() { pieces = &sprwall_pieces; }
    void destroyed() override {
        if (footing) footing->remove();
        BreakableWall::destroyed();
    }
};
OBJECT(objwall_1, BreakableWall).sprite(sprwall_1).depth(1);

// ---- The giant

class obj_observerlarge_intro : public Instance {
public:
    int last_frame = 0;
    void created() override { act(set_out()); }
    Script set_out() {
        walk(0.6);
        co_await after(230);
        halt();
        frame = animation_speed = 0;
        co_await after(50);
        walk(1);
    }
    void walk(double pace) {
        animation_speed = 0.1;
        move(pace, 0);
    }
    void step() override {
        if (exists<obj_demoncube_enter>()) return destroy();  // there is nobody left to chase
        int now = sprite->frame_number(frame);
        if (std::exchange(last_frame, now) == now || (now != 2 && now != 5)) return;
        create(info<objShake_foot>, x, y).depth = layer("Instances_1");
        play(snd_boxhit2);
    }
    // Whoever has got round him would be left under a cube with no house to climb.
    void outside_room() override {
        if (!exists<obj_demoncube_door>()) return;
        fail_trial();
        destroy_all<obj_demoncube_door>();
    }
    void destroyed() override { create<objObserver_large>(x, y); }  // off duty, he is like any other
    void flatten(objwall_1& wall) { wall.destroy(); }
    void tread_on_him() { destroy_all<objPlayer1>(); }
};
OBJECT(obj_observerlarge_intro, Instance)
    .sprite(sprObserver_large)
    .touches(&obj_observerlarge_intro::flatten)
    .touches<objPlayer1>(&obj_observerlarge_intro::tread_on_him);

// ---- The set: a skyline on fire

SPRITE(sprTownCloth, backcloth, [](Scenery& s, int) {
    wash(s, {0x12060e, 0x2a0a1c, 0x5a1028, 0xa82c3c, 0xd14b40}, 0, 180);
    s.ball({250, 66}, 22, 22, 0xe08a8a).ball({243, 60}, 5, 4, 0xc8707c).ball({258, 74}, 7, 5, 0xc8707c);
    for (int near = 0; near < 2; near++)
        for (int x = 0; x < 352; x += 22 + 10 * near) {
            int top = 84 + 34 * near + among(40, x, near, 4), wide = 18 + 9 * near;
            Colour wall = near ? 0x2c0a1c : 0x641430;
            s.box(x, top, wide, 232 - top, wall)
                .box(x + 4, top - 5, wide - 8, 5, wall)
                .box(x + 8, top - 13, 1, 8, wall);
            for (int i = 0; i < 48; i++)
                if (among(4, x, i, near) == 0)
                    s.box(x + 3 + i % 4 * (3 + 3 * near), top + 4 + i / 4 * 7, 1 + near, 2, near ? Gold[4] : Ember[3]);
        }
    wash(s, {0x2c0a1c, 0x12060e}, 180);
    lighting_rig(s, Ember[1]);
});
BACKDROP_LAYER(TownCloth, sprTownCloth, 0.7, 0);

static auto built_of(const Sprite& picture) {
    return [&picture](objwall_1& wall) {
        wall.sprite = &picture;
        wall.footing = create<WallFooting>(wall.x, wall.y);
    };
}

static const WorldLook pavement = stage_floor(far(Bone), {0x4c505e, 0x38424e, 0x2a3240, 0x1e2430});
static const Land ModelTown =
    land("the model town", pavement)
        .behind<TownCloth>()
        .letter<objwall_1>('W', 8, 8, built_of(sprwall_1))
        .letter<objwall_1>('w', 8, 8, built_of(sprwall_dark))
        .letter<objwall_1>('T', 8, 8, built_of(sprwall_roof))
        .letter<objwall_1>('i', 8, 8, [](objwall_1& stilt) { stilt.sprite = &sprwall_stilt; });

// Whoever stays on the roofs is over the arcades before he knows it. Whoever falls can go on below, and has to climb
// the house behind them.
ROOM(roomIllusion_runaway, ModelTown) {
    about(plan).is_unarmed = true;
    about(plan).when_he_appears = [](Instance& him) { static_cast<objEntity&>(him).facing = -1; };
    about(plan).when_he_dies = [](Instance&) { fail_trial(); };
    plan.like(trial).entry([] { destroy_all<objCamera, objAxe>(); }).map(R"(
                                                                                TTTT
                                                                                WwWw
                           TT                     TTTTTT  TTTTT   TT         TTTwWww
                       TT  Ww                  TT i  i i  i  i    wW         wWwWwwW
      T           TT   wW  wW              TT  ii i  i i  i  i  TTWw      TTTWwwwWWw
      W      P  TTWw TTWwTTWw              wW  ii i  i i  i  i  WwwW      wWwwWWWwwW
######################################  #############################  #####################
######################################  #############################  #####################
######################################  #############################  #####################
)");
    keep_in_view(plan);
    for (int column : {38, 39, 69, 70}) hang(plan, sprStageFire, column, 14);

    plan.place<obj_observerlarge_intro>(44, 168)
        .place<obj_runawaycam>(36, guide_height)      // the view waits until the giant has found his stride
        .place<objChuckerSwitch>(1104, guide_height)  // the cube is there before anybody can see the place
        .place<objChuckerSwitch_2>(1312, guide_height)
        .place<obj_demonbar_runaway>(176, title_height);
}
