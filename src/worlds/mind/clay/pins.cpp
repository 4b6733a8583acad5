// Pins held the clay while it was soft. Inside the head they come out of the upper corners and sink across the room.
#include "art/figure.h"
#include "player/player.h"
#include "worlds/mind/clay/pieces.h"

// Sends pins across the room at a slant. A PinSpawner makes one on its first alarm and another
// every 81 frames, until objclay_heartblue exists. A Pin flies straight at one pixel a frame and
// ends at an objSolidBlock or at the player, where it leaves a hurtbox.
class objSolidBlock;
class objclay_heartblue;
class objclay_hurtbox_handbullet;

static void draw_pin(Figure& f, bool leftward) {
    f.group({.at = {7, 7}, .mirrored = leftward}, [&] {
        f.limb({-1, -1}, {5.5, 5.5}, {1, 0.4}, Steel).dot({2, 1}, White, 1, 1);
        f.ball({-2.5, -2.5}, 3, Blood).dot({-4, -4}, White, 2, 1);
    });
}
constexpr Sprite::Shape pin_shape{.width = 14, .height = 14, .origin = {7, 7}, .body = {4, 4, 12, 12}};
SPRITE(sprinside_bullet, pin_shape, [](Figure& f, int) { draw_pin(f, false); });
SPRITE(sprinside_bullet_left, pin_shape, [](Figure& f, int) { draw_pin(f, true); });

class Pin : public ClayAttack {
public:
    // Downwards to the right; 225 is downwards to the left. It is read once, in created(), so a
    // later change does not turn the pin.
    double way = 315;
    void created() override { move(1, way); }
    void prick() {
        create<objclay_hurtbox_handbullet>(x, y);
        destroy();
    }
};
OBJECT(Pin, ClayAttack).touches<objPlayer>(&Pin::prick).touches<objSolidBlock>(&Pin::destroy);
KIND(objinside_bullet, Pin, sprinside_bullet, {});
KIND(objinside_bullet_left, Pin, sprinside_bullet_left, { way = 225; });

// A prick in the wall.
SPRITE(sprPinHole, {.width = 8, .height = 8, .origin = {4, 4}}, [](Figure& f, int) {
    f.outline({}).ball({4, 4}, 3.5, Earth[4]).ball({4.5, 4.5}, 2.6, Ink);
});

class PinSpawner : public Instance {
public:
    const Type* pin = &info<objinside_bullet>;
    PinSpawner() { alarm[0] = 1; }
    void alarm0() override {
        // Returns without setting the alarm again, so the spawner stays silent for good, even if
        // the heart goes.
        if (exists<objclay_heartblue>()) return;
        create(*pin, x, y);
        alarm[0] = 81;
    }
};
OBJECT(PinSpawner, Instance).sprite(sprPinHole).depth(490);
VARIANT(objinside_bullet_spawn1, PinSpawner, {});
VARIANT(objinside_bullet_spawn2, PinSpawner, { pin = &info<objinside_bullet_left>; });
