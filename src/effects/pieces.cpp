/*
 * Gives fragments their random flight, their slow fade and their end. created() sets the body's
 * physics and a lifetime held in `opacity`, which end_step() counts down until the piece destroys
 * itself. Callers set the sprite after creation, so created() must do without one.
 */
#include "effects/pieces.h"

#include "effects/effects.h"
#include "framework/room_names.h"
#include "runtime/chance.h"
#include "runtime/room.h"

class objFallingCloud;

OBJECT(objPiece, objEntity);
OBJECT(objEnemyPiece, objPiece);
OBJECT(objPieceTrail, objPiece).touches<objFallingCloud>(&objPieceTrail::destroy);

void objPiece::created() {
    objEntity::created();
    set_speed(random(1, 4), random(360));
    grav = 0.18;
    air_frict = 0.01;
    ground_frict = 0.1;
    weight = 0.25;
    // Fading starts far above 1: from 5, at 0.02 a frame, 200 frames pass before it drops below 1,
    // and 50 more until it is gone.
    opacity = random(5, 6.5);
    x_bounce = y_bounce = 0.3;
    can_damage = false;
    fall_damage = 0;
    facing = choose({-1, 1});
    fallthrough = choose({true, false});
    if (sprite) frame = random_whole(0, sprite->frames - 1);
}

void objPiece::end_step() {
    objEntity::end_step();
    opacity -= fade;
    if (opacity < 0) destroy();
}

void objEnemyPiece::created() {
    objPiece::created();
    // break_apart() sets the sheet later, so its length is unknown here; 0 to 5 fits sheets of
    // six.
    frame = random_whole(0, 5);
}

void objEnemyPiece::step() {
    if (room.name == roomIllusion_space) return;
    x = std::clamp(x, 0.0, room.width);
    y = std::clamp(y, 0.0, room.height);
}

void objPieceTrail::end_step() {
    objPiece::end_step();
    if (percent_chance(30) && (std::abs(hsp) > 2 || std::abs(vsp) > 2))
        create_effect(x, y, sprDust, random(0.2, 0.4)).opacity = random(0.4, 1);
}

void scatter_pieces(const Instance& block, const Sprite& sprite) {
    Box box = block.box();
    for (int i = 0; i < 4; i++) {
        objPieceTrail& piece = create<objPieceTrail>(random_whole(whole(box.left), whole(box.right)),
                                                     random_whole(whole(box.top), whole(box.bottom)));
        piece.sprite = &sprite;
        // Replaces the longer life from created(): 75 to 200 frames.
        piece.opacity = random(1.5, 4);
    }
}
