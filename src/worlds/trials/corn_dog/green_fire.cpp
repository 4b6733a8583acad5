// What hunts him through the ruined kitchen: green fires, and the red magic that they spit.
#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "music/sounds.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/pause.h"
#include "worlds/trials/corn_dog/curses.h"
#include "worlds/trials/corn_dog/red_magic.h"
#include "worlds/trials/cube.h"

// Sends green fires after the player at a fixed beat, and homing red magic out of the fires. A
// spawner rearms its own alarm for each new fire, the fire runs one script from fading in to
// burning out, and on the way it creates the magic, which steers itself. Spawner, fire and magic
// each ask hunt_is_over in their step and destroy themselves once it is true. The last class is a
// short flash over the view.
class obj_demoncube_enterbossreturn;
class objChainHitBox;
class objfiendrun;
class objImdonefor;
class objPlayer1;

constexpr int first_fire = 50, between_fires = 100;  // frames
// One fire lives 30 + 30 + 60 + 30 = 150 frames and spits after 60. Fires are called every 100, so
// each overlaps the next by 50 unless something ends it sooner.
constexpr int fade_time = 30, before_the_shot = 30, after_the_shot = 60;
constexpr double homing_speed = 1, spin_speed = 10;
constexpr int struck_magic_lasts = 60;

static bool hunt_is_over() { return exists<objImdonefor>() || exists<obj_demoncube_enterbossreturn>(); }

// ---- Red magic

SPRITE(sprDemonMagic_1, {.width = 20, .height = 20, .origin = {10, 10}, .frames = 8, .body = {6, 6, 14, 14}},
       [](Figure& f, int frame) {
           f.group({.at = {10, 10}}, [&] {
               for (double way = 0; way < 360; way += 60)
                   f.flat({polar(4, way + 35), polar(9, way - 15), polar(4, way - 30)}, Blood[1]);
               f.ball({0, 0}, 4.6, Blood).ball({0, 0}, 2.2 + 0.5 * wave(frame, 8), White);
           });
       });

RedMagic::RedMagic() {
    // Starting level with previous_hp keeps the first step from seeing a loss of health.
    hp = previous_hp;
    y_bounce = 0.25;
    ground_frict = 0.09;
    air_acc = grav = 0;
    animation_speed = 1;
}

void RedMagic::created() {
    objEntity::created();
    dust_burst(*this, sprDustred);
    play(snd_headball);
    home();
}

void RedMagic::step() {
    if (hunt_is_over()) destroy();
    // Only the first loss of health starts the countdown, since damaged stays set: struck at frame
    // 200 and again at 230, it still goes at 260. The comparison has to come before previous_hp is
    // brought up to date.
    if (hp < previous_hp && !std::exchange(damaged, true)) alarm[0] = struck_magic_lasts;
    previous_hp = hp;
    home();
    angle = std::fmod(angle + spin_speed, 360);
    magic_puff(x, y, 0xff0000);
}

void RedMagic::home() {
    if (Instance* player = first(info<objPlayer1>))
        move_toward(player->place(), homing_speed);
    else
        destroy();
}

void RedMagic::alarm0() {
    // About one time in twenty an objfiendrun takes its place.
    if (percent_chance(5)) create(info<objfiendrun>, x, y).depth = layer("Instances_1");
    destroy();
}

void RedMagic::touch(objPlayer& player) { contact_hit(*this, player, damage, knockback, {.lift = 1, .breaks = true}); }

void RedMagic::draw(Canvas& canvas) { canvas.sprite(*sprite, frame, x, y, {.turn = angle, .silhouette = white > 0}); }

void RedMagic::destroyed() { dust_burst(*this, sprDustred); }

OBJECT(RedMagic, objEntity).depth(-9e12).touches(&RedMagic::touch).touches<objChainHitBox>(&RedMagic::destroy);
// Touching another piece of its own kind destroys it, just as the chain's hit box does, whatever
// health it has left.
KIND(objDemonMagic_1, RedMagic, sprDemonMagic_1, {}).touches<objDemonMagic_1>(&RedMagic::destroy);

// ---- Green fire

// A flame with horns, and a mouth that is about to be rude.
SPRITE(sprCurse_greendemonfire, {.width = 26, .height = 34, .origin = {13, 23}, .frames = 8}, [](Figure& f, int frame) {
    const double lick = 2 * wave(frame, 8), late = 2 * wave(frame, 8, 2);
    f.form({{13, 32},
            {4, 27},
            {3, 18},
            {3 + late / 2, 8 - lick, cusp},
            {8, 14},
            {13 + lick, 2, cusp},
            {18, 14},
            {23 + lick / 2, 8 + late, cusp},
            {23, 18},
            {22, 27}},
           {Mint[2], Mint[2], Mint[3], Mint[3]});
    f.patch({{13, 31}, {6, 26}, {8, 19}, {13 + late, 11, cusp}, {19, 19}, {21, 26}}, Mint[1]);
    f.flat({{8, 18}, {14, 21}, {13, 23}, {9, 22}}, Ink).flat({{22, 18}, {16, 21}, {17, 23}, {21, 22}}, Ink);
    f.dot({11, 21}, Blood[2]).dot({18, 21}, Blood[2]).ball({15, 27}, {3, 1.8}, Ink).dot({14, 27}, Blood[2], 2, 1);
});

class objCurse_greendemonfire : public Instance {
public:
    void created() override {
        animation_speed = 0.4;
        opacity = 0;
        snap_to_the_grid(*this);
        act(burn());
    }
    void step() override {
        if (hunt_is_over()) return destroy();
        if (Instance* player = first(info<objPlayer1>)) stretch.x = player->x < x ? -1 : 1;
        jiggle.step(*this);
    }

private:
    Jiggle jiggle;

    Script burn() {
        // The wait comes first, so the fire stays invisible for a frame and is solid after the
        // last one. Without the cast, whole-number division would give 0 until progress reached
        // 30.
        for (int progress = 1; progress <= fade_time; progress++) {
            co_await after(1);
            opacity = static_cast<double>(progress) / fade_time;
        }
        co_await after(before_the_shot);
        create<objDemonMagic_1>(x, y);
        jiggle.start(*this);
        co_await after(after_the_shot);
        // Begins at 29, since the fire already stands at 30 of 30, and ends on 0 just before it is
        // destroyed.
        for (int progress = fade_time - 1; progress >= 0; progress--) {
            co_await after(1);
            opacity = static_cast<double>(progress) / fade_time;
        }
        destroy();
    }
};
OBJECT(objCurse_greendemonfire, Instance)
    .sprite(sprCurse_greendemonfire)
    .depth(-65)
    .touches<objChainHitBox>(&Instance::destroy);
STANDS_STILL(objCurse_greendemonfire);

class objCurse_greendemon : public CurseSpawner {
public:
    objCurse_greendemon() { alarm[0] = first_fire; }
    void step() override {
        if (hunt_is_over()) destroy();
    }
    void alarm0() override {
        call_up(info<objCurse_greendemonfire>, info<objPlayer1>);
        // The alarm runs out once, so it is set again here: the calls fall at 50, 150, 250 and so
        // on.
        alarm[0] = between_fires;
    }
};
OBJECT(objCurse_greendemon, CurseSpawner);
STANDS_STILL(objCurse_greendemon);

// ---- A blow that lands on the cube cracks the edges of the picture

SPRITE(sprcubedamage, view_sized(6), [](Picture& picture, int frame) {
    Canvas canvas(picture);
    for (int edge = 0; edge < 12 - 2 * frame; edge++)
        canvas.frame(Box{0, 0, 352, 224}.grown(-edge), frame < 2 ? Blood[1] : Blood[2]);
    for (double way = 10; way < 360; way += 24) {
        // The cracks start on an oval wider than the view, so at the sides they begin out of
        // sight. Their two parts are 44 and 30 long on the first frame and 24 and 5 on the last.
        const Point out = polar(1, way), rim{176 + 230 * out.x, 112 + 150 * out.y};
        const Point bend = rim - polar(44 - 4 * frame, way + 12), tip = bend - polar(30 - 5 * frame, way - 25);
        canvas.line(rim, bend, Blood[1], 1, 3);
        canvas.line(bend, tip, White);
    }
});

class objcubedamage : public Instance {
public:
    void created() override {
        animation_speed = 1;
        opacity = 0.5;
    }
    void animation_end() override { destroy(); }
};
OBJECT(objcubedamage, Instance).sprite(sprcubedamage).depth(-300);
