/*
 * Makes fragments that start with a random speed, move as bodies do and lose opacity each frame
 * until they are destroyed. Creation gives a piece its random values first, and whoever made it
 * then overwrites some of them, so sprite, opacity or inherited speed must be set after create().
 * The derived kinds either run the shared end_step() and add to it, or keep the piece inside the
 * room.
 */
#include "physics/pieces.h"

#include "art/figure.h"
#include "art/remains.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/senses.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/about_room.h"

class objFallingCloud;
class objFruitJuice;

OBJECT(objPiece, objEntity);
OBJECT(objEnemyPiece, objPiece);
OBJECT(objEnemyPiece_mod, objPiece).depth(-100);
OBJECT(objPieceTrail, objPiece).touches<objFallingCloud>(&objPieceTrail::destroy);

void fly_off(objEntity& it) {
    it.set_speed(random(1, 4), random(360));
    it.grav = 0.18;
    it.air_frict = 0.01;
    it.ground_frict = 0.1;
    it.weight = 0.25;
    // With a fade of 0.02, a piece begins to look fainter after 200 to 275 frames and is gone
    // after about 250 to 325.
    it.opacity = random(5, 6.5);
    it.x_bounce = it.y_bounce = 0.3;
    it.can_damage = false;
    it.fall_damage = 0;
    it.facing = choose({-1, 1});
    it.fallthrough = choose({true, false});
}

void objPiece::created() {
    objEntity::created();
    fly_off(*this);
    frame = random_whole(0, sprite ? sprite->frames - 1 : 5);  // most get their sheet of six only now
}

void objPiece::end_step() {
    objEntity::end_step();
    opacity -= fade;
    if (opacity < 0) destroy();
}

// Few fragments fill their frame, and what lies on the ground must not hover over it.
static double empty_below(const Sprite& sprite, double frame) {
    // Goes up from the last row to the lowest one with a visible pixel. If the body ends at 24 and
    // the picture at 18, the result is 6.
    const Picture& picture = sprite.frame(frame);
    int bottom = picture.height;
    while (bottom > 0 && std::all_of(picture.row(bottom - 1), picture.row(bottom - 1) + picture.width,
                                     [](Colour pixel) { return pixel.opacity() == 0; }))
        bottom--;
    return sprite.body.bottom - bottom;
}

void objPiece::draw(Canvas& canvas) {
    if (!sprite) return;
    const double height = y;
    // Moved for the drawing only and put back after it, so that collisions keep the true position.
    y += empty_below(*sprite, frame);
    objEntity::draw(canvas);
    y = height;
}

void objEnemyPiece::step() {
    if (!about_this_room().is_endless) stay_in_room(*this);
}

void objEnemyPiece_mod::step() { stay_in_room(*this); }

void objPieceTrail::end_step() {
    objPiece::end_step();
    if (percent_chance(30) && (std::abs(hsp) > 2 || std::abs(vsp) > 2)) spit_puff(x, y);
}

void fling(objObject& out, const objObject& from) {
    // Comes first because it replaces the speed, while inherit_speed() adds to it.
    out.set_speed(random(1, 3), random(360));
    inherit_speed(out, from);
}

void scatter_pieces(const Instance& block, const Sprite& sprite) {
    Box box = block.box();
    for (int i = 0; i < 4; i++) {
        objPieceTrail& piece = create<objPieceTrail>(random_whole(whole(box.left), whole(box.right) - 1),
                                                     random_whole(whole(box.top), whole(box.bottom) - 1));
        piece.sprite = &sprite;
        // Replaces the longer life that creation gave: these are gone after about 75 to 200
        // frames.
        piece.opacity = random(1.5, 4);
    }
}

class objPiece_1 : public objPiece {
public:
    void end_step() override {
        objPiece::end_step();
        if (has_sunk(*this)) destroy();
    }
};
OBJECT(objPiece_1, objPiece).sprite(sprBoxPiece);

// ---- A gulp of juice that goes everywhere

class objFruitSplat : public Instance {
public:
    void created() override {
        play(snd_drink);
        for (int i = 0; i < 30; i++) create<objFruitJuice>(x, y);
        destroy();
    }
};
OBJECT(objFruitSplat, Instance).no_sprite();
