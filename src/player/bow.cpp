// Bow and arrow. Some carry one; nobody has found the time to shoot it.
#include <utility>

#include "art/figure.h"
#include "physics/senses.h"
#include "physics/terrain.h"
#include "player/weapons.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"

constexpr int full_draw = 5, shot_time = 20;  // frames
constexpr double arrow_speed = 35;

class objProjectile : public Instance {
public:
    const Type* target = nullptr;  // whom it can hit
    Ref<objEntity> parent;
    double hsp = 0, vsp = 0, hsp_max = 50, vsp_max = 50;
    double grav = 0, grav_dir = 270, grav_add = 0, grav_max = 5, frict = 0;
    double damage = 1, knockback = 1;
    // At 0 the first wound ends the flight; at 2 it goes through two bodies and ends in the third.
    int pierce = 0;  // how many it may pass through
    int bounce = 0;  // how often it may bounce, and how much of its speed that leaves
    double bounce_x = 0, bounce_y = 0;
    bool fallthrough = true;  // flies through one-way platforms

    void end_step() override;

private:
    void fly();
    bool hit(Point from, Point next);
    // Bodies already met, kept for the whole flight, so that none is struck twice while it is
    // passed through.
    std::vector<Ref<objEntity>> collided;
};

void objProjectile::end_step() {
    if (grav != 0) {
        Point pull = polar(grav, grav_dir);
        // The pull acts before the flight and grows afterwards up to its limit. Friction comes
        // last, so a shot makes its first move at full speed.
        hsp += pull.x;
        vsp += pull.y;
        grav = std::min(grav + grav_add, grav_max);
    }
    hsp = std::clamp(hsp, -hsp_max, hsp_max);
    vsp = std::clamp(vsp, -vsp_max, vsp_max);
    fly();
    // Past the edge by more than 8 it comes in again on the other side, so leaving the room does
    // not end it.
    wrap(*this, 8);
    hsp = approach(hsp, 0, frict);
    vsp = approach(vsp, 0, frict);
}

// Pixel by pixel, so that nothing is too thin to be hit.
void objProjectile::fly() {
    Point from = place();
    double way = direction_to({}, {hsp, vsp});
    // A speed of 35.4 gives 35 steps of one pixel and a last one of 0.4. The look at is_dead is
    // needed because a hit can destroy it in the middle of the way.
    for (double left = std::hypot(hsp, vsp); left > 0 && !is_dead(); left--) {
        Point next = place() + polar(std::min(left, 1.0), way);
        if (meets<objSolid>(next.x, next.y) || (!fallthrough && meets<objSemiSolid>(next.x, next.y))) {
            if (bounce-- > 0) {
                // Both parts turn round, whichever side the wall is on. It has not entered the
                // wall, and the rest of this frame's way is given up.
                hsp *= -bounce_x;
                vsp *= -bounce_y;
                return;
            }
            x = next.x;
            y = next.y;
            return destroy();
        }
        // A hit uses up the step without moving. The next step tests the same spot again, passes
        // over the body just noted, and can find another one there.
        if (hit(from, next)) continue;
        x = next.x;
        y = next.y;
    }
}

bool objProjectile::hit(Point from, Point next) {
    if (!target) return false;
    for (Instance* met : ::all_met(*target, *this, next.x, next.y)) {
        objEntity& body = static_cast<objEntity&>(*met);
        if (parent.is(&body) || std::ranges::count(collided, Ref(body)) > 0) continue;
        // Noted before asking whether it can be hurt: a body that cannot at first touch is ignored
        // from then on, and costs no pierce.
        collided.push_back(body);
        if (body.can_damage) {
            deal_blow(body, parent.get(), damage, knockback, from);
            if (--pierce < 0) destroy();
        }
        return true;
    }
    return false;
}

class objArrow : public objProjectile {};

// Drawn while the button is held, shot when it is let go.
class objBow : public objWeapon {
public:
    int drawback = 0, fire = 0;  // frames of drawing, and since the shot
    bool firing = false;
    int facing = 1, pierce = 0;
    double aim_direction = 0;
    // How its owner looks meanwhile. Whoever carries one says so.
    const Sprite *sprDrawUp = nullptr, *sprDrawUpRight = nullptr, *sprDrawDown = nullptr, *sprDrawDownRight = nullptr,
                 *sprFireRight = nullptr, *sprFireUpRight = nullptr, *sprFireDownRight = nullptr, *sprFireUp = nullptr,
                 *sprFireDown = nullptr;

    objBow() { damage = knockback = 1; }
    void held() override;
    void let_go() override;
    void end_step() override;

private:
    void pose(std::initializer_list<const Sprite*> looks, double share);
};

// The looks for up, aslant up, ahead, aslant down, down.
void objBow::pose(std::initializer_list<const Sprite*> looks, double share) {
    // Only the exact diagonals 45, 135, 225 and 315 count as aslant. An angle such as 100 is shown
    // as ahead.
    bool aslant = std::fmod(aim_direction, 90) == 45, down = aim_direction > 180;
    int which = aim_direction == 90 ? 0 : aim_direction == 270 ? 4 : !aslant ? 2 : down ? 3 : 1;
    const Sprite* look = looks.begin()[which];
    // Without a look for this direction the owner keeps the sprite he has.
    if (!look) return;
    parent->sprite = look;
    // A share of 1 is the last frame. Two of five frames drawn give 0.4, which is frame 2 of a
    // look with six.
    parent->frame = share * (look->frames - 1);
}

void objBow::held() {
    if (firing || !parent) return;
    drawback = std::min(drawback + 1, full_draw);
    // There is no look for drawing straight ahead, so the one for aslant up stands in.
    pose({sprDrawUp, sprDrawUpRight, sprDrawUpRight, sprDrawDownRight, sprDrawDown},
         static_cast<double>(drawback) / full_draw);
    parent->can_move = false;
    active = true;
}

void objBow::let_go() {
    if (firing || !parent) return;
    // The draw starts from 0 again either way. Let go before the fifth frame, the bow shoots
    // nothing and sets its owner free at once.
    if (std::exchange(drawback, 0) < full_draw) {
        parent->can_move = true;
        active = false;
        return;
    }
    fire = 0;
    firing = true;
    // Kept from the moment of the shot, and forced on the owner until the shot is over.
    facing = parent->facing;
    Point middle = parent->box().middle();
    objArrow& arrow = create<objArrow>(middle.x, middle.y);
    arrow.turn = aim_direction;
    arrow.parent = parent;
    // Every entity is a target, the archer too; only the parent set above keeps the arrow from
    // striking him as it starts inside his body.
    arrow.target = &info<objEntity>;
    arrow.damage = damage;
    arrow.knockback = knockback;
    arrow.pierce = pierce;
    Point speed = polar(arrow_speed, aim_direction);
    arrow.hsp = speed.x + random(-1, 1);
    arrow.vsp = speed.y;
}

void objBow::end_step() {
    objWeapon::end_step();
    if (!firing || !parent) return;
    parent->facing = facing;
    // He may walk from the sixth frame on, but pose and facing are held until the twentieth.
    if (++fire > shot_time / 4) parent->can_move = true;
    if (fire >= shot_time) {
        firing = active = false;
        fire = 0;
        return;
    }
    pose({sprFireUp, sprFireUpRight, sprFireRight, sprFireDownRight, sprFireDown},
         static_cast<double>(fire) / shot_time);
}

class objArrowStuck : public Instance {  // quivers once
public:
    objArrowStuck() { animation_speed = 0.5; }
    void animation_end() override {
        animation_speed = 0;
        // The last frame is the straight one, so the arrow comes to rest unbent.
        frame = sprite->frames - 1;
    }
};

class objArrowTrail : public Instance {
public:
    double x1 = 0, y1 = 0, x2 = 0, y2 = 0, w = 1;
    objArrowTrail() { opacity = 0.9; }
    void end_step() override {
        // From 0.9 it goes to 0.5 and 0.1, and the third end step removes it.
        opacity -= 0.4;
        if (opacity <= 0) destroy();
    }
    void draw(Canvas& canvas) override { canvas.line({x1, y1}, {x2, y2}, tint, opacity, w); }
};

// Only the feathered end bends; the head stays in place.
static void draw_arrow(Figure& f, double bent) {
    f.stroke({{2, 4 + bent}, {8, 4}, {15, 4}}, Wood[2]).flat({{14, 2}, {18, 4.5}, {14, 7}}, Steel[1]);
    f.dot({1, 3 + bent}, Blood[2], 3).dot({1, 5 + bent}, Blood[2], 3);
}
// Only the head can touch anything, not the shaft or the feathers.
static constexpr Sprite::Shape arrow{.width = 20, .height = 9, .origin = {10, 4}, .body = {12, 3, 18, 6}};
SPRITE(sprArrow, arrow, [](Figure& f, int) { draw_arrow(f, 0); });
// Its origin is near the tip, so it is placed by the point where it struck and quivers about that.
SPRITE(sprArrowStuck, {.width = 20, .height = 9, .origin = {18, 4}, .frames = 6}, [](Figure& f, int frame) {
    constexpr double bent[] = {-2, 2, -1, 1, -1, 0};
    draw_arrow(f, bent[frame]);
});

OBJECT(objProjectile, Instance).sprite(sprArrow);
OBJECT(objArrow, objProjectile);
OBJECT(objBow, objWeapon);
OBJECT(objArrowStuck, Instance).sprite(sprArrowStuck);
OBJECT(objArrowTrail, Instance).no_sprite();
