// The queen's beams: an arm that turns about her, and the tongues of her flying mouths.
#include "art/brush.h"
#include "art/figure.h"
#include "music/sounds.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "worlds/mind/queen/light.h"

class objShake_demon;
class obj_deadnew;
class objhand_bullet_spawner_dq;

namespace {

constexpr double damage = 2;
constexpr double floor_level = 192;
constexpr int held_frame = 4;

// Her arm comes as a thread of light, and swells until it burns. It reaches the floor only below her, so that whoever
// runs gets away. Once it points elsewhere it grows as long as it likes.
constexpr double thread = 0.1, swells = 1.08, burns_from = 0.5;
constexpr int aims_for = 30, sweeps_for = 80;
constexpr double sweep = 3;                                      // degrees a frame
constexpr double grows_from = 33, longest = 1.8, grows = 1.035;  // from so many degrees past her feet

// A tongue is as fast as he is, but it laps: he lets it pass where it is up.
constexpr double tongue_length = 118, lap = 48;  // pixels; frames

}

// ---- What all her light has in common

QueensBlast::QueensBlast() {
    hp = 40;
    grav = 0;
    air_frict = ground_frict = 50;  // no blow moves it
}

SPRITE(sprQueensGleam, {.width = 160, .height = 160, .origin = {80, 80}}, [](Picture& picture, int) {
    constexpr Colour shades[] = {0x782040, 0x5c1830, 0x401024, 0x280a18, 0x14040c, black};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++)
            picture.at(x, y) = brush::shade(shades, std::hypot(x - 79.5, y - 79.5) / 80, x, y);
});
// Behind everybody, on the scenery.
class QueensGleam : public Instance {
public:
    void step() override {
        if (!exists<QueensBlast>()) destroy();
    }
    void draw(Canvas& canvas) override {
        for (const QueensBlast& blast : all<QueensBlast>())
            if (blast.burns()) blast.light_up(canvas);
    }
};
OBJECT(QueensGleam, Instance).no_sprite().depth(210);

void QueensBlast::created() {
    objEntity::created();
    if (!exists<QueensGleam>()) create<QueensGleam>(0, 0);
    create<objShake_demon>(x, y);
    if (is_heard) play(snd_greenmeteor);
}

void QueensBlast::touch(objPlayer& player) {
    if (burns()) player.take_damage += damage;
}
OBJECT(QueensBlast, objEntity).touches(&QueensBlast::touch);

void show_him(Canvas& canvas) {
    for (const objPlayer& him : all<objPlayer>()) {
        const auto [across, down] = him.drawn_scale();
        if (him.sprite && him.visible) canvas.sprite(*him.sprite, him.frame, him.x, him.y, {across, down, him.turn});
    }
}

// ---- Beams

QueensBeam::QueensBeam() { animation_speed = 2; }

void QueensBeam::created() {
    QueensBlast::created();
    create<objhand_bullet_spawner_dq>(x, y);
}

void QueensBeam::animation_end() {
    animation_speed = 0;
    frame = held_frame;
}

void QueensBeam::alarm2() { act(go_out()); }

Script QueensBeam::go_out() {
    destroy_all<objhand_bullet_spawner_dq>();
    opacity = 0.5;
    co_await after(5);
    destroy();
}

void QueensBeam::draw(Canvas& canvas) {
    trail.draw(canvas, opacity);
    objEntity::draw(canvas);
}

void QueensBeam::light_up(Canvas& canvas) const {
    canvas.fill(Blood[3], 0.08);
    const Point tip = place() + polar(0.8 * sprite->height * yscale, turn - 90);
    canvas.sprite(sprQueensGleam, 0, tip.x, tip.y, {.blend = Blend::add});
}
OBJECT(QueensBeam, QueensBlast);

// ---- What they are drawn with

static const Ramp light(White);
constexpr PartRelief flush{.shadow = 0, .lined = false};

// White inside, and the redder the nearer to its edge.
static void set_alight(Picture& picture) {
    for (Colour coat : {Blood[3], Blood[2], Pink[2], Pink[2], Pink[1], Pink[1]}) {
        const Picture before = picture;
        auto is_edge = [&](int x, int y) {
            return before.get(x - 1, y) != White || before.get(x + 1, y) != White || before.get(x, y - 1) != White ||
                   before.get(x, y + 1) != White;
        };
        for (int y = 0; y < picture.height; y++)
            for (int x = 0; x < picture.width; x++)
                if (before.at(x, y) == White && is_edge(x, y)) picture.at(x, y) = coat;
    }
}

// ---- Her arm: torn at the edges, with a hand that opens as it comes

SPRITE(sprBlast_queen, {.width = 52, .height = 130, .origin = {26, 12}, .frames = 5, .exact = true},
       [](Picture& picture, int frame) {
           {
               Figure f(picture);
               const double open = frame / 4.0;
               f.outline({}).ball({26, 12}, 12, light).ball({26, 91}, {12, 11}, light);
               for (double side : {-1, 1}) {
                   std::vector<Point> edge{{26, 95}, {26, 4}};
                   for (int y = 10 + 5 * (side > 0); y < 86; y += 11) {
                       const double half = 9.5 - 2.5 * wave(y, 150);
                       edge.push_back({26 + side * (half + 5), y - 2.0});
                       edge.push_back({26 + side * half, y + 8.0});
                   }
                   edge.push_back({26 + side * 8, 91});
                   f.flat(edge, White);
               }
               for (int claw = -2; claw <= 2; claw++) {
                   const double out = std::abs(claw), wide = 0.4 + 0.5 * open;
                   f.strand({{26 + 4.5 * claw, 93 - 2 * out},
                             {26 + 11 * wide * claw, 103 - 3 * out},
                             {26 + 8 * wide * claw, 107 + 18 * open - 5 * out}},
                            {6, 0.4}, light, flush);
               }
           }
           set_alight(picture);
       });

// It turns right round her, from the floor up to the ceiling.
class SweepingBeam : public QueensBeam {
public:
    int way = 1;  // -1 turns clockwise

    void created() override {
        QueensBeam::created();
        turn = -45 * way;
        xscale = thread;
        act(strike());
    }
    bool burns() const override { return xscale > burns_from; }
    void step() override {
        if (exists<obj_deadnew>()) return destroy();
        xscale = std::min(1.0, xscale * swells);
        if (spinning) turn += sweep * way;
        if (turn * way > grows_from) yscale = stretch.y = std::min(longest, yscale * grows);
        trail.follow(*this);
    }

private:
    bool spinning = false;

    Script strike() {
        co_await after(aims_for);
        play(demonqueenbeam);
        spinning = true;
        co_await after(sweeps_for);
        spinning = false;
        destroy_all<objhand_bullet_spawner_dq>();
        alarm[2] = 1;
    }
};
OBJECT(SweepingBeam, QueensBeam).sprite(sprBlast_queen).depth(1);
VARIANT(objBlast_queen_left, SweepingBeam, { way = 1; });
VARIANT(objBlast_queen_right, SweepingBeam, { way = -1; });

// ---- Their tongues

SPRITE(sprBlast_queen_mouth, {.width = 40, .height = 126, .origin = {20, 4}, .frames = 5, .body = {10, 4, 30, 122}},
       [](Picture& picture, int frame) {
           const double tip = 24 + 23 * frame;
           Figure(picture).outline({}).limb({{20, 4}, {18, tip / 2}, {20, tip}}, {7, 11}, light);
           set_alight(picture);
           Figure(picture).outline({}).line({{20, 4}, {18, tip / 2}, {20, tip - 2}}, Pink[2], 3);
       });

void MouthBeam::created() {
    QueensBeam::created();
    length = std::max(0.1, (floor_level - y) / tongue_length);
}

void MouthBeam::step() {
    if (!parent_mouth) return destroy();
    x = parent_mouth->x + x_offset;
    y = parent_mouth->y + y_offset;
    yscale = stretch.y = length * (0.72 + 0.28 * std::cos(2 * std::numbers::pi * age++ / lap));
    trail.follow(*this);
}
OBJECT(MouthBeam, QueensBeam).sprite(sprBlast_queen_mouth).depth(-100);
VARIANT(objBlast_queen_mouth, MouthBeam, {});
VARIANT(objBlast_queen_mouth_mute, MouthBeam, { is_heard = false; });
