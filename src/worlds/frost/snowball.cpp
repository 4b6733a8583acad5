// What the frostlings throw and the ice boss spits. Its throw never wears off, so it hops along until it meets a wall.
#include "art/figure.h"
#include "art/filters.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/gaits.h"
#include "player/player1.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_names.h"

// Draws a snowball in a soft and a hard form, each with a grey twin, and runs the thrown ball.
// created() launches it towards the top of the room and sets an alarm; when that goes off, the
// hard picture takes over while the flight goes on. A wall, a chain or a snowball destroyer ends
// it through destroy(), and destroyed() holds the sound and dust of its end.
class objChainHitBox;
class objdestroysnowball;
class objSolidBlock;

// Both forms share this shape, so swapping the sprite in mid-flight shifts neither the picture nor
// the body.
constexpr Sprite::Shape snowball_shape{
    .width = 12, .height = 12, .origin = {6, 6}, .frames = 4, .body = {2, 2, 10, 10}};
constexpr Ramp snow{White, White, Sea[1], Sea[2]};

SPRITE(sprFrostling_snowballform, snowball_shape, [](Figure& f, int frame) {
    f.ball({6, 6}, 3.5 + 0.3 * frame, snow);
    // Three lumps stand 120 degrees apart and turn 30 a frame. After four frames each has reached
    // its neighbour's place, so the spin loops without a jump.
    for (double angle : {0, 120, 240}) f.ball(Point{6, 6} + polar(3.4, angle + 30 * frame), 1.5, snow);
});
// Frozen hard, with splinters.
SPRITE(sprFrostling_snowball_Blue, snowball_shape, [](Figure& f, int frame) {
    // The same trick with four splinters: 22.5 degrees a frame makes 90 after four frames.
    f.ball({6, 6}, 4.2, {White, Sea[1], Sea[2], Sea[3]});
    for (double angle : {0, 90, 180, 270})
        f.group({.at = {6, 6}, .tilt = angle + 22.5 * frame}, [&] {
            f.flat({{2.5, -1.6}, {5.6, 0}, {2.5, 1.6}}, White);
        });
});
MONOCHROME(sprFrostling_snowballform_mono, sprFrostling_snowballform);
MONOCHROME(sprFrostling_snowball_Blue_mono, sprFrostling_snowball_Blue);

class objIceboss_snowball : public objEntity {
public:
    // Read at the moment of contact, so whoever throws the ball may still change them after
    // creation.
    double damage = 1, knockback = 3;

    void created() override {
        objEntity::created();
        if (x < 0 || x > room.width) return destroy();
        facing = choose({-1, 1});
        hp = 2;
        animation_speed = 0.2;
        amble(*this);
        // Set after amble(), so this pull holds whatever the gait has set.
        grav = 0.1;
        alarm[0] = 20;
        if (is_grey()) sprite = &sprFrostling_snowballform_mono;
        play(snd_tosssnowball);
        objPlayer1* player = first<objPlayer1>();
        if (!player) return destroy();
        // The aim is the player's column but height 2, near the top of the room: the ball is
        // lobbed, and gravity brings it down.
        move_toward({player->x, 2}, 2);
    }
    void alarm0() override { sprite = is_grey() ? &sprFrostling_snowball_Blue_mono : &sprFrostling_snowball_Blue; }
    void outside_room() override {
        // y grows downwards, so a ball that leaves by the bottom, or by a side below the top edge,
        // is removed.
        if (y > 0) remove();  // from above it comes back
    }
    void touch(objPlayer& player) {
        contact_hit(*this, player, damage, knockback, {.lift = 1, .sound = &snd_damage, .breaks = true});
    }
    void destroyed() override {
        play(snd_snowballhit);
        dust_burst(*this, is_grey() ? sprDust_grey : sprDust);
    }

private:
    static bool is_grey() { return room.name == roomChromeStage_3; }
};
OBJECT(objIceboss_snowball, objEntity)
    .sprite(sprFrostling_snowballform)
    .depth(-90000)
    .touches(&objIceboss_snowball::touch)
    .touches<objdestroysnowball>(&objIceboss_snowball::destroy)
    .touches<objChainHitBox>(&objIceboss_snowball::destroy)
    .touches<objSolidBlock>(&objIceboss_snowball::destroy);
