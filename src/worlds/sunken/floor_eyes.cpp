// Eyes in the floor. What looks like the whole of one is only its top: a blow brings up the rest, and only that dies.
#include "art/figure.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "effects/sideways_shake.h"
#include "enemies/enemy.h"
#include "physics/gaits.h"
#include "physics/senses.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"

class objPlayer1;
class objPoofaloof_air;
class objShake;
class objthought_death;

namespace {

constexpr double stalk_speed = 2;             // pixels a frame, up and down
constexpr int rising = 50;                    // frames
constexpr int stalk_length = 100, soles = 8;  // pixels; soles from the place of a small eye

// The top of it, from the middle of its lower edge.
void head(Figure& f, const Ramp& skin, double lid, Point look, double pupil = 0.55) {
    for (double angle : {50, 90, 130})
        f.limb(Point{0, -5} + polar(6, angle), Point{0, -5} + polar(9, angle), {1.2, 0.4}, Bone);
    f.ball({0, -5.5}, {8.5, 6.5}, skin);
    f.eye({0, -6}, {6, 4.2}, {.skin = skin, .iris = Gold, .look = look, .pupil = pupil, .lid = lid});
}

// From the top of the frame. A dead one has lost its head and its colour, and hangs over to one side.
void stalk(Figure& f, double time, int wilts_to) {
    const Ramp skin = wilts_to ? far(Earth) : far(Blood), thorn = wilts_to ? far(Bone) : Bone;
    auto middle = [&](double y) {
        const double up = 1 - y / 116;
        return Point{13 + (wilts_to ? wilts_to * 7 * up * up * up : 2 * up * wave(time, 1, y / 70)), y};
    };
    for (int ring = 0; ring < 11; ring++) {
        const Point at = middle(111 - 9 * ring);
        const double wide = 6.5 - ring * 0.25, side = ring % 2 ? 1 : -1;
        f.limb(at + Point{side * 3, 0}, at + Point{side * (wide + 4), wilts_to ? 4.0 : -4.0}, {2, 0.4}, thorn);
        f.part([&] { f.block(at, {wide, 6}, skin, 2.8); }, {.shadow = 1});
        if (ring % 3 != 1) continue;
        const bool blinks = wilts_to || wave(time, 1, ring * 0.3) > 0.8;  // it has spares
        f.eye(at + Point{0, 1}, {3.5, 2.5}, {.skin = skin, .iris = Gold, .look = {side, 0}, .lid = blinks ? 1.0 : 0});
    }
    if (wilts_to)
        for (double angle : {20, 65, 115, 160}) f.limb(middle(17), middle(17) + polar(5, angle), {2, 0.5}, skin);
    else
        f.part([&] { f.group({.at = {middle(12).x, 16}}, [&] { head(f, Blood, 0, {wave(time, 1), 0.7}, 0.4); }); });
}

constexpr Sprite::Shape small_shape{.width = 22, .height = 17, .origin = {11, 8}, .frames = 16, .body = {4, 3, 18, 16}};
constexpr Sprite::Shape tall_shape{
    .width = 26, .height = 116, .origin = {13, 8}, .frames = 12, .body = {6, 4, 20, 8 + soles + stalk_length}};

auto wilted(int side) {
    return [side](Figure& f, int frame) { stalk(f, frame / 12.0, side); };
}

// What is still under the floor is not seen; and when a blow lifts it, there is more of it.
void draw_above(Canvas& canvas, const Instance& it, double floor, const Look& look = {}) {
    const Picture& picture = it.sprite->frame(it.frame);
    const Point corner = it.place() - it.sprite->origin;
    const double wide = picture.width, high = picture.height, shown = floor - whole(corner.y);
    if (shown > 0) canvas.part(picture, {0, 0, wide, std::min(shown, high)}, corner.x, corner.y, look);
    if (shown > high)
        canvas.part(picture, {0, std::max(0.0, 2 * high - shown), wide, high}, corner.x, corner.y + high, look);
}

}

SPRITE(sprDemonicEye, small_shape, [](Figure& f, int frame) {
    for (int toe = 0; toe < 5; toe++)
        f.limb({5.0 + 3 * toe, 13}, {3.5 + 3.7 * toe + wave(frame, 4, toe * 1.5), 15.2}, 0.9, far(Blood));
    f.group({.at = {11, 15}}, [&] { head(f, Blood, frame == 15 ? 1 : 0.1, {0.8, 0}); });
});
SPRITE(sprDemonicEye_idle, small_shape, [](Figure& f, int frame) {
    f.ball({11, 16}, {10, 4}, far(Blood), 0);
    f.group({.at = {11, 16}}, [&] { head(f, Blood, 0.45 + 0.15 * wave(frame, 16), {0.6, 0.2}); });
    f.dot({0, 16}, Colour{}, 22);
});
SPRITE(sprDemonicEye_long, tall_shape, [](Figure& f, int frame) { stalk(f, frame / 12.0, 0); });
SPRITE(sprDemonicEye_death_left, {.width = 26, .height = 116, .origin = {13, 8}}, wilted(1));
SPRITE(sprDemonicEye_death_right, {.width = 26, .height = 116, .origin = {13, 8}}, wilted(-1));
SPRITE(sprsaddoodad_blank, {.width = 4, .height = 4, .origin = {2, 2}, .frames = 3}, [](Picture&, int) {});

// ---- What is left of a tall one stands for a while, and then goes back where it came from.

class DeadStalk : public Instance {
public:
    double floor = 0;

    void created() override {
        floor = box().bottom;
        act(sink());
    }
    void draw(Canvas& canvas) override { draw_above(canvas, *this, floor); }

private:
    Script sink() {
        animation_speed = 0;
        co_await after(100);
        animation_speed = 2;
        play(snd_doodadleave);
        move(stalk_speed, 270);
        co_await after(200);
        destroy();
    }
};
OBJECT(DeadStalk, Instance);
KIND(objDemonicEye_death_left, DeadStalk, sprDemonicEye_death_left, {});
KIND(objDemonicEye_death_right, DeadStalk, sprDemonicEye_death_right, {});

// ---- The living

class FloorEye : public objEnemy {
public:
    FloorEye() {
        damage = 2;
        contact = {.lift = 1, .recoils = false};
        lumber(*this);
        air_frict = 1000;
        destroy_out_of_bounds = false;
        animation_speed = 0.2;
    }

protected:
    bool knocks() const {  // says so, when a blow has just landed
        if (take_damage > 0.5) play(*choose({&snd_boxhit1, &snd_boxhit2}));
        return take_damage > 0.5;
    }
};
OBJECT(FloorEye, objEnemy);

class TallEye : public FloorEye {
public:
    const Type* leaves = nullptr;

    TallEye() { hp = 6; }
    void created() override {
        FloorEye::created();
        stretch.x = -1;
        play(snd_doodadrise);
        create<objShake>(x, y);
        act(rise());
    }
    void step() override { knocks(); }
    void leave_walls() override {}  // it stands in the floor
    void draw(Canvas& canvas) override { draw_above(canvas, *this, floor(), {.silhouette = white > 0}); }
    void destroyed() override {
        FloorEye::destroyed();
        leave_corpse(*this, sprsaddoodad_blank);
        play(snd_boxbreak);
        bleed(place(), 40);
        auto& stump = static_cast<DeadStalk&>(create(*leaves, x, y));
        stump.depth = layer("long");
        stump.floor = floor();
        create<objSoul>(x, y);
        if (is_attacked) dust_burst(*this, sprDustred);
    }

private:
    Script rise() {
        co_await after(1);
        move(stalk_speed, 90);
        co_await after(rising);
        halt();
    }
    // The one that it came out of, unless it has been pushed off that. A blow stops its rise, and leaves it half
    // buried.
    double floor() const { return std::max(start.y + soles, check_collision(0, 0) ? 0 : box().bottom); }
};
OBJECT(TallEye, FloorEye).sprite(sprDemonicEye_long);
VARIANT(objDemonicEye_long_left, TallEye, { leaves = &info<objDemonicEye_death_left>; });
VARIANT(objDemonicEye_long_right, TallEye, { leaves = &info<objDemonicEye_death_right>; });

class SmallEye : public FloorEye {
public:
    double sight_distance = 50;

    SmallEye() {
        hp = 2;
        facing = -1;
    }
    void created() override {
        FloorEye::created();
        alarm[0] = 90;
    }
    void alarm0() override { destroy_all<objPoofaloof_air>(); }
    void end_step() override {
        pace(*this);
        const Instance* player = nearest(info<objPlayer1>, place());
        if (player && sees(*this, *player, sight_distance)) facing = player->x > x ? 1 : -1;
        FloorEye::end_step();
    }
    void destroyed() override {
        const Instance* player = first(info<objPlayer>);
        if (!player) return;
        const Type& tall = player->x < x ? info<objDemonicEye_long_left> : info<objDemonicEye_long_right>;
        create(tall, x, y).depth = layer("long");
    }
};
OBJECT(SmallEye, FloorEye);

// Creeps, until it has met him.
class objDemonicEye : public SmallEye {
public:
    objDemonicEye() { move_speed = 0.2; }
    void step() override {
        if (knocks()) rage();
    }
    void touch(objPlayer& player) override {
        SmallEye::touch(player);
        rage();
    }

private:
    void rage() {
        move_speed = 1;
        animation_speed = 0.3;
    }
};
OBJECT(objDemonicEye, SmallEye).sprite(sprDemonicEye);

// Dozes, thinks of death when he comes near, and shoots up at a touch.
class objDemonicEye_idle : public SmallEye {
public:
    double trigger_distance = 150;
    bool has_triggered = false;

    objDemonicEye_idle() { contact.breaks = true; }
    void step() override {
        jiggle.step(*this);
        const Instance* player = first(info<objPlayer1>);
        if (has_triggered || !player || distance(place(), player->place()) > trigger_distance) return;
        has_triggered = true;
        create(info<objthought_death>, x, 109).depth = layer("enemies");
        play(snd_butterflychatlow);
        jiggle.start(*this);
    }

private:
    SidewaysShake jiggle;
};
OBJECT(objDemonicEye_idle, SmallEye).sprite(sprDemonicEye_idle);
