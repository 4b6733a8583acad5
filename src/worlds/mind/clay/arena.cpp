// Ground that takes part in the fight.
#include "art/figure.h"
#include "effects/effects.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "worlds/mind/clay/head_pictures.h"

class objCrushingHandPoint;
class objCrushingHand_end;
class objCrushingHand_end_L;
class objDemonicMeteor_clay;
class objmeteorchainclean;

EFFECT(snd_boardcreak, 260, quiet, mix(hop(ms, 150, 110), grains(ms, 8, 300, 900), 0, 0.5));

// ---- A stick to rest on, though not for long: one who stands still for too long is tipped off

constexpr int patience = 100, warning = 45, tipping = 10, hanging = 100;  // frames

// From somebody's ice cream, with half a joke on it.
SPRITE(sprLollyStick, {.width = 66, .height = 10, .origin = {1, 2}, .body = {1, 2, 65, 8}}, [](Figure& f, int) {
    f.block({33, 5}, {32, 3}, {0xf4d8a8, 0xdcb078, 0xb98245, Wood[3]}, 6);
    for (double x : {9, 14, 17, 22, 25, 28, 33, 36, 41}) f.dot({x, 4}, Wood[2], 2, 1);
    f.dot({50, 3}, Wood[3], 2, 3);
});
class LollyStick : public objSemiSolid {
public:
    void alarm0() override {}
    void step() override {
        if (down > 0) {
            if (--down == 0) y = start.y;
            return;
        }
        const objPlayer* player = first<objPlayer>();
        const bool is_stood_on = player && player->ground && player->overlaps_at(player->x, player->y + 1, *this);
        stood = is_stood_on ? stood + 1 : std::max(0, stood - 2);
        if (first_in<objDemonicMeteor_clay>(box().moved(0, -10))) stood = std::max(stood, patience - 4);  // a blow, too
        if (stood == patience - warning) play(snd_boardcreak);
        if (stood < patience) return;
        stood = 0;
        down = hanging;
        y = room.height + 100;  // where nobody can stand on it
        play(snd_spring);
    }
    void draw(Canvas& canvas) override {
        const double swung = std::clamp(std::min(hanging - down, down) / double(tipping), 0.0, 1.0) * (down > 0);
        const int shake = stood > patience - warning ? stood / 2 % 2 : 0;
        const double left = start.x - sprite->origin.x + 1, right = left + sprite->width - 2;
        for (double end : {left + 4, right - 5}) canvas.line({end, start.y - 200}, {end, start.y}, string, 0.6);
        canvas.sprite(*sprite, 0, start.x, start.y + shake, {.turn = -75 * swung});
    }

private:
    static constexpr Colour string = 0xd8d0c8;
    int stood = 0, down = 0;
};
OBJECT(LollyStick, objSemiSolid).sprite(sprLollyStick).depth(150);

// ---- What the legs of the first tray are stuck into

SPRITE(sprClayFoot, {.width = 10, .height = 17, .origin = {1, 0}, .body = {1, 0, 9, 16}}, [](Figure& f, int) {
    constexpr Ramp clay{0xf0cca8, 0xc89070, 0x8a5650, 0x5c3646};
    for (double y : {13, 8, 3}) f.block({5, y}, {4 + 0.05 * y, 3.4}, clay, 3);
});
class ClayFoot : public objSolid {};
OBJECT(ClayFoot, objSolid).sprite(sprClayFoot).depth(120);

// ---- The floor that her fists press in

class PressedFloor : public Instance {
public:
    void step() override {
        if (Instance* fist = first(info<objCrushingHand_end>)) press(*fist, left_is_in);
        if (Instance* fist = first(info<objCrushingHand_end_L>)) press(*fist, right_is_in);
    }

private:
    bool left_is_in = false, right_is_in = false;

    static void press(const Instance& fist, bool& is_in) {
        if (std::exchange(is_in, true)) return;
        for (objSolid* tile : all_in<objSolid>(Box{fist.x - 30, 196, fist.x + 30, 204})) {
            dust_puff(tile->x + 8, 194);
            destroy_block(*tile);
        }
        if (Instance* crack = nearest(info<objCrushingHandPoint>, fist.place())) crack->destroy();
        play(snd_boxbreak);
    }
};
OBJECT(PressedFloor, Instance).no_sprite();

// ---- A tray on its way to the rack. While the sky falls it is a roof

constexpr double tray_speed = 1.1;
SPRITE(sprDryingTray, {.width = 100, .height = 34, .origin = {2, 24}, .body = {2, 24, 98, 32}}, [](Picture& p, int) {
    Sculpture s(100, 34);
    for (int i = 0; i < 4; i++) {  // more of her sisters
        const double x = 16 + 22.5 * i;
        s.mass({x, 17}, {8, 7}, 9, clay_ages[3].skin).cut({{x - 4, 20}, {x, 22.0 - i % 2 * 3}, {x + 4, 20}}, 1.2, 4);
        for (double horn : {-4, 0, 4}) s.horn({{x + horn, 12}, {x + 1.4 * horn, 6}}, {1.8, 0.6}, 5, clay_ages[3].skin);
        s.press_on(Point{x - 3, 16}, 1.6, dark_clay, -2).press_on(Point{x + 3, 16}, 1.6, dark_clay, -2);
    }
    p = s.fired();
    Figure f(p);
    f.block({50, 28}, {48, 4}, Wood, 9).outline();
});

class DryingTray : public objSolid {
public:
    void created() override {
        objSolid::created();
        hsp = tray_speed;
    }
    void alarm0() override {}
};
OBJECT(DryingTray, objSolid).sprite(sprDryingTray).depth(120);

class TrayOnCall : public Instance {
public:
    void step() override {
        if (!exists<objmeteorchainclean>()) return;
        create<DryingTray>(-60, 128);  // above whoever rests on the stick
        destroy();
    }
};
OBJECT(TrayOnCall, Instance).no_sprite();

// ---- In the kiln she holds on to both walls, and glows. Who climbs them puts his feet on her fingers

constexpr int flicker = 6;  // frames
SPRITE(sprHotGrip, {.width = 44, .height = 34, .origin = {22, 24}, .frames = flicker, .animation_speed = 0.2},
       [](Picture& p, int frame) {
           Sculpture s(44, 34);
           for (int finger = 0; finger < 4; finger++) {
               const double x = 7 + 10.0 * finger;
               s.horn({{x, 20}, {x, 24}, {x + 0.5, 30.0 - finger % 2}}, {5.5, 4.5}, 10, clay_ages[4].skin);
           }
           s.dried(clay_ages[4].cracks);
           p = s.fired();
           Figure f(p);
           f.outline(Ember[1]);
           for (int flame = 0; flame < 4; flame++) {
               const double x = 7 + 10.0 * flame, tall = 9 + 4 * wave(frame + 2 * flame, flicker);
               f.flat({{x - 4, 20}, {x - 2, 18 - tall / 2}, {x, 18 - tall}, {x + 2.5, 17 - tall / 3}, {x + 4, 20}},
                      Ember[1]);
               f.flat({{x - 2, 20}, {x, 19 - tall / 2}, {x + 2, 20}}, Gold[1]);
           }
       });
class HotGrip : public Instance {
public:
    void end_step() override {  // before his own, and after everything else that burns him: they never add up
        for (objPlayer* he : all_in<objPlayer>(box())) {
            if (he->take_damage == 0) he->take_damage = 2;
            he->add_speed(2, he->x < x ? 180 : 0);
        }
    }
};
OBJECT(HotGrip, Instance).sprite(sprHotGrip).box(-14, -16, 14, 6).depth(100);
