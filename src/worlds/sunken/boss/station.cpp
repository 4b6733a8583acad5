// The platform on which the riot officer waits. Every bang costs the glass something, and in the end the sea comes in.
#include "art/brush.h"
#include "art/fonts.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "effects/shake.h"
#include "levels/land.h"
#include "levels/specks.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "state/about_room.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/sunken/boss/fight.h"
#include "worlds/sunken/boss/station_pictures.h"

// Runs the boss arena and the short scene after a defeat. StationHall watches the boss's health,
// moves the scenery through its stages, raises the water on the tracks and, some time after the
// winning blow, creates Flood, which takes that water level as its own height and carries him off.
// HangingSign gives the player brief footholds, each backed by an invisible SignBoard that exists
// only while the sign hangs level. Dying leads to WaterBossPrototype, whose timer returns to
// roomWater_6.
class GOOEYJUMP;
class obj_vuntwaterboss;
class objDead_officerboss;
class objOfficer_Cap;
class objroadclosed;
class objTransition_1;
class objwaterbossini;
class vuntpolicebosskill;

namespace {

constexpr double cracks_at_health = 20, leaks_at_health = 10;
// The first two are measured in strain, not plain time: a sign starts to rattle past 110 - 45 = 65
// and gives way at 110.
constexpr int sign_bears = 110, sign_warns = 45, sign_hangs = 100;  // frames
constexpr double sign_width = 48, loose = -24;                      // degrees: clear of the platform
constexpr double flood_waits = 40, flood_rises = 1.7;               // frames after the last blow; pixels a frame

void draw_water(Canvas& canvas, double level, int age, double opacity) {
    canvas.box({-8, level, room.width + 8, room.height + 8}, 0x1f7c8a, opacity);
    for (int x = -8; x < room.width + 8; x += 4) {
        // Lies between level - 3 and level, so the wave never opens a gap above the body of water.
        const double top = level - 1.5 - 1.5 * std::sin(x / 13.0 + age / 14.0);
        canvas.box({x + 0.0, top, x + 4.0, level}, 0x1f7c8a, opacity);
        canvas.box({x + 0.0, top - 1, x + 4.0, top}, Sea[1], opacity);
    }
}

// Pours from a hole in the glass, bends, and is lost behind the train.
void draw_leak(Canvas& canvas, Point hole, int age, double strength) {
    const double side = hole.x < room.width / 2 ? 1 : -1;
    for (int drop = 0; drop < 26 * strength; drop++) {
        // Steps of 0.618 spread the drops evenly along the 40-frame fall. Height goes with the
        // square of time and x with time itself, which bends the jet as gravity would.
        const double time = std::fmod(drop * 0.618 + age / 40.0, 1),
                     y = hole.y + time * time * (platform_floor - hole.y);
        const double x = hole.x + side * time * (8 + 6 * strength + drop % 5 * strength);
        canvas.box({x, y, x + 1, std::min(platform_floor, y + 2 + 7 * time)}, drop % 3 ? 0x5cb8c8 : Sea[1], 0.7);
    }
}

}

EFFECT(snd_chainrattle, 420, normal, mix(grains(ms, 12, 1400, 3200), scrape(ms, 900, 600), 0, 0.4));
EFFECT(snd_seabreaksin, 2200, hard, mix(whoosh(ms, 300, 1400), blast(1200), 0, 0.6));

VARIANT(SignBoard, objSemiSolid, {}).no_sprite().box(0, 0, sign_width, 6);

// Something to stand on above the shells, but not to stay on: one of its chains runs out, and is wound up again.
class HangingSign : public Instance {
public:
    double hangs_from = -8;

    // Must have run before a room's setup lambda does, since hang_loose uses the board that
    // hook_up makes here.
    void created() override {
        animation_speed = 0;
        hook_up();
    }
    void step() override {
        // Called anew each step, but let_go returns when the board is gone, so the sound plays
        // once.
        if (exists<objDead_officerboss>()) let_go();
        if (board) {
            if (const objPlayer1* player = first<objPlayer1>()) bear(*player);
        } else if (exists<objPoliceBoss>() && --hanging <= 0 && turn == 0) {
            // The countdown runs only while objPoliceBoss exists, and the board comes back only
            // when the sign has swung level, 12 steps after the count ends.
            hook_up();
        }
        turn = hanging > 0 ? approach(turn, loose, 6) : approach(turn, 0, 2);
    }
    void draw(Canvas& canvas) override {
        const bool rattles = strain > sign_bears - sign_warns;
        const Point left = place() + Point{0, rattles ? strain / 2 % 2 * 2.0 : 0};
        for (const Point& hook : {left + polar(3, turn), left + polar(sign_width - 4, turn)})
            for (double y = hook.y - 3; y > hangs_from; y -= 4)
                canvas.box({hook.x, y, hook.x + 1, y + 3}, rattles ? Ember[1] : Steel[3]);
        canvas.sprite(*sprite, frame, left.x, left.y, {.turn = turn});
    }

    // Needs a board and makes no sound, so a room can begin with a sign already down. let_go
    // checks for the board first.
    void hang_loose() {
        board->remove();
        strain = 0;
        hanging = sign_hangs;
    }

private:
    Ref<Instance> board;
    int strain = 0, hanging = 0;

    void hook_up() { board = create<SignBoard>(x, y); }
    void let_go() {
        if (!board) return;
        hang_loose();
        play(snd_lockopen);
    }
    // Hopping on it is no way round: it recovers only while he is below.
    void bear(const objPlayer1& player) {
        // He counts as on it at any height above, within 30 pixels of its middle, so jumping does
        // not help. Beside it and not below, the strain stays as it was.
        const bool above = player.y <= y && std::abs(player.x - x - sign_width / 2) < sign_width / 2 + 6;
        if (above)
            strain++;
        else if (player.y > y)
            strain = std::max(0, strain - 1);
        if (above && strain == sign_bears - sign_warns) play(snd_chainrattle);
        if (strain >= sign_bears) let_go();
    }
};
OBJECT(HangingSign, Instance).sprite(sprStationSign).depth(100);

class Flood : public Instance {
public:
    void created() override {
        play(snd_seabreaksin);
        play(snd_glassbreak);
        screen_shake(30);
    }
    void step() override {
        age++;
        // Speeds up over the first 30 frames to 1.7 pixels a frame and stops 8 pixels above the
        // room.
        y = std::max(-8.0, y - flood_rises * std::min(1.0, age / 30.0));
        for (Instance& he : all(info<vuntpolicebosskill>))
            if (y < he.y - 16) sweep_away(static_cast<objEntity&>(he));
    }
    void draw(Canvas& canvas) override { draw_water(canvas, y, 3 * age, 0.7); }

private:
    int age = 0;

    // Repeated every step once he is more than 16 pixels under, so the sideways push adds up. It
    // goes by where he started, as his present x would turn the push round halfway across.
    static void sweep_away(objEntity& he) {
        he.sprite = &sprPlayerDamage;
        he.collide = false;
        he.grav = 0;
        he.hsp += he.start.x < room.width / 2 ? 0.09 : -0.09;
        he.vsp = -1;
        he.turn -= 5;
        splash_puff(he.x, he.y - 10, sprBubble, 40);
    }
};
OBJECT(Flood, Instance).no_sprite().depth(-300);

class StationHall : public Instance {
public:
    // Also serves as the frame of sprStationHall and the index into news, so its values must run
    // 0, 1, 2 in order.
    StationStage stage = station_sound;

    void step() override {
        age++;
        const objPoliceBoss* boss = first<objPoliceBoss>();
        if (boss && boss->health_current <= cracks_at_health)
            turn_to(boss->health_current <= leaks_at_health ? station_leaking : station_cracked);
        flickers = boss && boss->state_current == objPoliceBoss::charge;
        // Each stage lifts the goal by 13 pixels, to 199 and then 186, and at 0.08 a frame one
        // stage takes about 163 frames.
        water = approach(water, 212 - 13 * stage, 0.08);
        if (exists<objDead_officerboss>()) is_over = true;
        // Because && stops early, since_the_blow counts only when vuntpolicebosskill is there and
        // objDead_officerboss is gone, and == lets the flood be made a single time.
        if (exists<vuntpolicebosskill>() && !exists<objDead_officerboss>() && ++since_the_blow == flood_waits)
            create<Flood>(0, water);
    }
    void draw(Canvas& canvas) override {
        // Painted from back to front: the hall has clear window panes, through which the sea and
        // the whale show.
        canvas.sprite(sprStationSea, 0, 0, 0);
        // The path runs from x = -70 to 450. The whale reaches 62 pixels to either side, so it is
        // out of sight when it jumps back.
        canvas.sprite(sprPassingWhale, 0, std::fmod(40 + age * 0.15, 520) - 70, 62 + 3 * std::sin(age / 90.0));
        canvas.sprite(sprStationHall, stage, 0, 0);
        for (int i = 0; i < cracks_at(stage); i++)
            draw_leak(canvas, glass_cracks[i], age, since_the_blow >= flood_waits ? 5 : i < 2 ? stage : 1);
        draw_board(canvas);
        draw_water(canvas, water, age, 0.75);
        draw_lamp(canvas, {118, 88}, 0);
        draw_lamp(canvas, {234, 88}, 1);
    }

private:
    int age = 0, since_the_blow = 0;
    double water = 212;  // on the tracks
    bool flickers = false, is_over = false;

    void turn_to(StationStage next) {
        // turn_to is called every step while health is low; this keeps the glass from breaking
        // twice and from mending if health rises.
        if (next <= stage) return;
        stage = next;
        for (int i = 0; i < cracks_at(stage); i++) dust_puff(glass_cracks[i].x, glass_cracks[i].y, sprSparkle, 12);
        play(snd_glassbreak);
        play(snd_watersplash);
        screen_shake(10);
    }
    void draw_board(Canvas& canvas) const {
        constexpr const char* news[] = {"ON TIME", "DELAYED", "CANCELLED"};
        const char* text = kill_counter_get() == 0 ? "MIND HOW YOU GO" : is_over ? "END OF THE LINE" : news[stage];
        for (double rod : {146, 205}) canvas.box({rod, 30, rod + 1, 64}, 0x101c30);
        canvas.box({138, 63, 214, 76}, 0x5e4a44);
        canvas.box({139, 64, 213, 75}, 0x101c30);
        canvas.text(text, 176, 70, {.font = &fontButtons, .colour = 0xf2a468, .across = 0.5, .down = 0.5});
    }
    void draw_lamp(Canvas& canvas, Point at, int number) const {
        // Dark for 5 frames in 15. The lamp number shifts the cycle, so the two are not out at the
        // same moment.
        const bool is_dark = flickers && (age / 5 + number) % 3 == 0, is_red = stage == station_leaking;
        canvas.sprite(sprStationLamp, is_dark ? 2 : is_red, at.x, at.y);
        if (is_dark) return;
        canvas.sprite(sprStationGlow, is_red, at.x, at.y);
        for (double y = water + 3; y < room.height; y += 3) {
            const double half = 5 + 3 * std::sin(y + age / 11.0), middle = at.x + 2 * std::sin(y / 2 + age / 17.0);
            canvas.box({middle - half, y, middle + half, y + 1}, is_red ? Blood[2] : 0xf2a468, 0.6);
        }
    }
};
OBJECT(StationHall, Instance).no_sprite().depth(900);

SPECKS(RoofDrips, {.colour = 0xa4e6f4, .count = 10, .speed = {0, 1.8}, .wanders = 0, .opacity = 0.6});
static const Land Station = Land("the drowned station").behind<StationHall, RoofDrips>();

ROOM(roomWater_6, Station) {
    about(plan).after_death = [] { go_to(WaterBossPrototype); };
    plan.entry([] {
            stop(snd_genocide);
            global.is_room_reset = false;
            global.underwatertrack = false;
        })
        .place<objSolidBlock>(-48, platform_floor)
        .stretched(28, 3)
        .place<objTransition_1>(0, 0)
        // From anywhere one of them is within reach, also for whoever is cornered.
        .place<HangingSign>(32, 144, [](HangingSign& sign) { sign.frame = 3; })
        .place<HangingSign>(96, 144)
        .place<HangingSign>(208, 144, [](HangingSign& sign) { sign.frame = 1; })
        .place<HangingSign>(272, 144,
                            [](HangingSign& sign) {
                                sign.frame = 4;
                                sign.hang_loose();  // the officer comes down just there
                                // Set at once, or it would be seen swinging down when the room
                                // opens.
                                sign.turn = loose;
                            })
        .place<HangingSign>(152, 112,
                            [](HangingSign& sign) {
                                sign.frame = 2;
                                sign.hangs_from = 74;  // the departure board
                            })
        .place<objroadclosed>(70, 168)
        .place<objwaterbossini>(304, 48)
        .place<obj_vuntwaterboss>(-182, platform_floor)
        .place<GOOEYJUMP>(372, 168);
}

// ---- After a defeat: black water, and a cap going down in it

class policebossidledeath : public Instance {
    void created() override { alarm[0] = 50; }
    void alarm0() override { go_to(roomWater_6); }
};
OBJECT(policebossidledeath, Instance).no_sprite();

SPRITE(sprLastLight, view_sized(), [](Picture& picture, int) {
    constexpr Colour shades[] = {0x0a1020, 0x0c2440, 0x12506c, 0x1f7c8a, 0x5cb8a8};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // The beam leans left and widens on its way down: centre 200 and width 34 at the top,
            // 160 and 74 at row 200.
            const double aside = (x - 200 + y / 5.0) / (34 + y / 5.0),
                         rays = 0.8 + 0.4 * brush::lumps(5 * aside + 50, 0);
            picture.at(x, y) = brush::shade(shades, std::exp(-aside * aside) * rays * (1.1 - y / 230.0), x, y);
        }
});

class LastLight : public Instance {
public:
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // Height over the cap goes with i squared and with how far the cap is below row 60. At 84
        // the bubbles are 7 to 42 pixels up, and the trail stretches as it sinks.
        for (Instance& cap : all(info<objOfficer_Cap>))
            for (int i = 1; i < 7; i++)
                canvas.ring({cap.x + 4 * std::sin(i * 2.0), cap.y - i * i * (cap.y - 60) / 24 - 6}, 1 + i % 3 / 2,
                            Sea[1], 0.7);
    }
};
OBJECT(LastLight, Instance).sprite(sprLastLight).depth(900);

ROOM(WaterBossPrototype, Nowhere) {
    // A fall speed limit of 1 lets the cap sink slowly instead of dropping.
    plan.entry([] { static_cast<objEntity&>(create(info<objOfficer_Cap>, 176, 84)).vsp_max = 1; })
        .place<LastLight>(0, 0)
        .place<policebossidledeath>(0, 0);
}
