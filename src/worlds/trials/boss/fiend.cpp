// What now and then crawls out of red magic that has been struck down. It runs at the player, and is nobody's kill.
#include "art/figure.h"
#include "art/pixels.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "physics/gaits.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_names.h"

// A small runner that speeds up towards the player, turns back at blocks and hurts on contact.
// After a short wait an alarm lets it charge; from then on end_step() steers it every frame, while
// step() reverses it before a block. The hit box of the chain destroys it at a touch.
class objChainHitBox;
class objSolidBlock;

SPRITE(sprfiendrun, {.width = 10, .height = 12, .origin = {5, 4}, .frames = 4, .body = {1, 2, 9, 12}},
       [](Pixels& p, int frame) {
           p.draw(R"(
.......... .......... .......... ..........
..5....5.. .......... ..5....5.. ..........
..611126.. ..5....5.. ..611126.. ..5....5..
.11111222. ..611126.. .11111222. ..611126..
.11w#1w#2. .11111222. .11w#1w#2. .11111222.
.11111223. .11w#1w#2. .11111223. .11w#1w#2.
.12#w#w#3. .11111223. .12#w#w#3. .11111223.
.22####33. .12#w#w#3. .22####33. .12#w#w#3.
..22233... .22####33. ..22233... .22####33.
..3...3... ..22233... ...3..3... ..22233...
.3.....3.. ...3.33... ..3....33. ..333.....
.......33. ...33..... .33....... ....33....
)",
                  frame, {Mint, Bone}, {0, 0});
           Figure(p.picture).outline();
       });

class objfiendrun : public objEntity {
public:
    static constexpr double top_speed = 1.5, eagerness = 0.05;
    double damage = 1, knockback = 3;
    int direct = -1;  // where it looks
    bool chargenow = false;

    objfiendrun() {
        hp = 2;
        animation_speed = 0.25;
        lumber(*this);
        x_bounce = y_bounce = 0.3;
        fall_damage = 0;
    }
    void created() override {
        objEntity::created();
        facing = choose({-1, 1});
        if (room.name == roomEnemyNames) depth = -1;
        // It holds back for two frames before chargenow lets it steer.
        alarm[10] = 2;
    }
    void alarm10() override { chargenow = true; }
    void step() override {
        if (runs_into_a_block()) speed_x = -speed_x;
    }
    void end_step() override {
        objEntity::end_step();
        // Pushes it back by exactly as much as its box sticks out of the room: a left side at -3
        // moves it 3 pixels right. Inside the room both terms are 0.
        x += std::max(0.0, -box().left) - std::max(0.0, box().right - room.width);
        const objPlayer* player = first<objPlayer>();
        if (!player) {
            speed_x = 0;
        } else if (chargenow) {
            direct = player->x > x ? 1 : -1;
            // Gains 0.05 a frame, so it needs 30 frames from rest to 1.5 and about 60 to turn
            // round at full speed. It therefore overshoots a player who jumps over it.
            speed_x = std::clamp(speed_x + direct * eagerness, -top_speed, top_speed);
            animation_speed = speed / 4;
        }
    }
    void touch(objPlayer& player) { contact_hit(*this, player, damage, knockback, {.breaks = true}); }
    void sawn() {
        is_attacked = true;
        destroy();
    }
    void destroyed() override { dust_burst(*this, sprDustgreen); }
    // Mirrored by direct, not by the random facing, so it looks left until the charge begins.
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, frame, whole(x), y, {.xscale = 1.0 * direct}); }

private:
    bool runs_into_a_block() const {
        if (speed_x == 0) return false;
        // Looks two frames of travel ahead, plus part of its width. At x = 100 and a speed of 1.5
        // to the right, that is 100 + 3 + 2 = 105.
        const double ahead = x + 2 * speed_x + (speed_x > 0 ? sprite->width / 5.0 : -sprite->width / 6.0);
        // Probes three heights, 3 pixels above y, at y and 3 below, for a picture 12 high.
        for (double quarters : {-1, 0, 1})
            if (first_in<objSolidBlock>(Point{ahead, y + quarters * sprite->height / 4})) return true;
        return false;
    }
};
OBJECT(objfiendrun, objEntity)
    .sprite(sprfiendrun)
    .touches(&objfiendrun::touch)
    .touches<objChainHitBox>(&objfiendrun::sawn);
