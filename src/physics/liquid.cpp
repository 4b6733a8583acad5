// Water and quicksand: they slow whatever is inside, and their surface waves when something falls in.
#include "art/palette.h"
#include "effects/chrome.h"
#include "effects/effects.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"

namespace {

// How a kind of liquid differs from the next.
struct LiquidKind {
    double acc_factor = 1, move_factor = 1, frict_factor = 1, jump_factor = 1;
    // Rising is negative, so vsp_up is the fastest rise and vsp_down the fastest fall. std::clamp
    // needs vsp_up to be no greater than vsp_down.
    double hsp_max = 3, vsp_up = -3, vsp_down = 2;
    // spread is the share of a height difference that a neighbour takes over in one pull,
    // dampening the share of its speed a point loses each frame, constant the pull back for each
    // pixel away from rest.
    double spread = 0.0125, dampening = 0.05, constant = 0.015;  // of the surface
    bool has_bubbles = false;                                    // dust that drifts in becomes bubbles
    Colour body = Sea[2], edge = Sea[1];
    bool tints = true;  // what lies in it
};
constexpr LiquidKind pond{};
constexpr LiquidKind hot_spring{.body = Bone[1], .edge = White};
constexpr LiquidKind water{.acc_factor = 0.5,
                           .move_factor = 0.5,
                           .frict_factor = 2,
                           .jump_factor = 0.9,
                           .vsp_down = 3,
                           .spread = 0.08,
                           .dampening = 0.02,
                           .constant = 0.07,
                           .has_bubbles = true};
// Starts as a copy of water, so a change there reaches this kind, and quicksand too, in whatever
// they do not set themselves. Here a body may rise at 4 but sinks at no more than 0.6.
constexpr LiquidKind deep_water = [] {
    LiquidKind deep = water;
    deep.acc_factor = deep.move_factor = 0.75;
    deep.hsp_max = 4;
    deep.vsp_up = -4;
    deep.vsp_down = 0.6;
    return deep;
}();
constexpr LiquidKind quicksand = [] {
    LiquidKind sand = water;
    // At this limit a body needs at least 32 frames to sink 16 pixels.
    sand.vsp_down = 0.5;
    sand.body = Gold[2];
    sand.edge = Gold[1];
    sand.tints = false;  // its tiles do that
    return sand;
}();

}

class LiquidBody;
class objSolid;

// One point of a surface: a damped spring toward its rest height.
class objLiquidPoint : public Instance {
public:
    // Has to be set before a disturbed point reaches its end_step(), which takes its constants
    // from there. LiquidBody::created() does so as soon as it has made the point.
    LiquidBody* parent = nullptr;
    void end_step() override;
};

class LiquidBody : public Instance {
public:
    // A copy for each body of liquid, since created() changes it in chrome.
    LiquidKind kind;
    // The order matters: point i was made at x + 8 * i, and draw() finds the points for a column
    // by that sum.
    std::vector<Ref<objLiquidPoint>> points;  // 8 pixels apart

    explicit LiquidBody(const LiquidKind& kind = pond) : kind(kind) {}
    void created() override;
    void end_step() override;
    void draw(Canvas& canvas) override;

private:
    void slow_bodies();
    void spread_waves();
    void turn_dust_into_bubbles();
};

class objLiquid : public LiquidBody {
public:
    using LiquidBody::LiquidBody;
};
class objWater : public objLiquid {
public:
    objWater() : objLiquid(water) {}
};
class objQuickSand_1 : public objLiquid {
public:
    objQuickSand_1() : objLiquid(quicksand) {}
};
class objWaterInvis : public objLiquid {
public:
    objWaterInvis() : objLiquid(deep_water) {}
};
class objLiquidHotSpring : public LiquidBody {  // no objLiquid: nobody swims in it
public:
    objLiquidHotSpring() : LiquidBody(hot_spring) {}
};

// A drop of a splash, drawn as the line along which it flew.
class objLiquidDrop : public Instance {
public:
    bool cansplash = false;
    void created() override {
        frame = random_whole(0, 3);
        animation_speed = 0;
        // A drop starts at the surface. Without this wait of 20 it could count as fallen back in
        // at once and vanish before it had flown.
        alarm[0] = 20;
    }
    void alarm0() override { cansplash = true; }
    void end_step() override;
    void draw(Canvas& canvas) override {
        if (!first_in<LiquidBody>(place())) canvas.line(previous, place(), as_the_room_has_it(tint), 0.4);
    }
};

OBJECT(LiquidBody, Instance).box(0, 0, 16, 16).depth(-50);
OBJECT(objLiquid, LiquidBody);
OBJECT(objWater, objLiquid);
OBJECT(objWaterInvis, objLiquid);
OBJECT(objQuickSand_1, objLiquid);
OBJECT(objLiquidHotSpring, LiquidBody);
OBJECT(objLiquidPoint, Instance).hidden();
OBJECT(objLiquidDrop, Instance);

void LiquidBody::created() {
    tint = kind.body;
    if (in_chrome()) {
        kind.edge = White;
        kind.tints = false;  // a pale tint would bleach the walls, and its ends would show
    }
    // Both ends get a point. With stretch.x = 4 the liquid is 64 pixels wide, and i runs from 0 to
    // 8: nine points for eight gaps.
    for (int i = 0; i <= whole(stretch.x * 2); i++) {
        objLiquidPoint& point = create<objLiquidPoint>(x + i * 8, y);
        point.parent = this;
        points.push_back(point);
    }
}

void LiquidBody::end_step() {
    slow_bodies();
    spread_waves();
    if (kind.has_bubbles) turn_dust_into_bubbles();
}

void LiquidBody::slow_bodies() {
    for (objObject* body : all_met<objObject>(x, y)) {
        // Only an objEntity has the factors; other objects that are met just have their speed
        // limited below. Something that falls into a pond at 7 goes on at 2.
        if (objEntity* entity = body->is<objEntity>() ? static_cast<objEntity*>(body) : nullptr) {
            entity->acc_factor = kind.acc_factor;
            entity->move_factor = kind.move_factor;
            entity->frict_factor = kind.frict_factor;
            entity->jump_factor = kind.jump_factor;
            entity->grav_factor = 1;
        }
        body->hsp = std::clamp(body->hsp, -kind.hsp_max, kind.hsp_max);
        body->vsp = std::clamp(body->vsp, kind.vsp_up, kind.vsp_down);
    }
}

// Each point pulls its neighbours toward its own height; one sweep, in place.
void LiquidBody::spread_waves() {
    // Moves the neighbour as well as speeding it up; the point that pulls stays put. In water,
    // with 10 pixels between them, the neighbour moves by 0.8 and gains 0.8 in speed. A missing
    // point passes nothing on.
    auto pull = [&](std::size_t from, std::size_t neighbour) {
        objLiquidPoint* a = points[from].get();
        objLiquidPoint* b = points[neighbour].get();
        if (!a || !b || a->y == b->y) return;
        double by = kind.spread * (a->y - b->y);
        b->speed_y += by;
        b->y += by;
    };
    // As later pulls see what earlier ones changed, a disturbance runs rightward through the
    // points within one sweep, weaker at each, but only one point to the left.
    for (std::size_t i = 0; i < points.size(); i++) {
        if (i > 0) pull(i, i - 1);
        if (i + 1 < points.size()) pull(i, i + 1);
    }
}

void LiquidBody::turn_dust_into_bubbles() {
    for (objEffect* effect : all_met<objEffect>(x, y)) {
        if (effect->sprite != &sprDust) continue;
        if (percent_chance(50)) {
            effect->destroy();
            continue;
        }
        // From now on the sprite is no longer sprDust, so the check above passes this one over,
        // and it is slowed and faded only once.
        effect->sprite = as_the_room_has_it(&sprBubble);
        effect->animation_speed /= 1.5;
        effect->speed_y -= random(0.2);
        effect->opacity /= 2;
    }
}

// Column by column: see-through triangles would show their seams.
void LiquidBody::draw(Canvas& canvas) {
    Box body = box(), seen = canvas.view();
    if (body.right <= seen.left || body.left >= seen.right) return;
    // y grows downward, so the deepest wave in view is the largest y. With points at 100 and
    // 103.4, calm becomes 104 + 1 = 105.
    double trough = body.top - 1;
    // The clamp to 0 comes before the cast, since a negative number does not fit an unsigned
    // index.
    const std::size_t first_seen = static_cast<std::size_t>(std::max(0.0, seen.left - 1 - x) / 8);
    for (std::size_t i = first_seen; i < points.size() && x + 8.0 * i < seen.right + 8; i++)
        if (points[i]) trough = std::max(trough, points[i]->y);
    const double calm = std::min(body.bottom, std::ceil(trough) + 1);  // below the deepest wave one box will do
    if (kind.tints) canvas.box({body.left, calm, body.right, body.bottom}, tint, 0.3);
    const Colour edge = as_the_room_has_it(kind.edge);
    // Columns of one height are drawn together.
    double from = std::max(body.left, std::floor(seen.left)), column = from, level = 0;
    bool in_ground = false;  // which only a tint covers
    // Draws the columns gathered since from, which share one level, and starts a new run. On the
    // very first call from equals column, so the boxes have no width.
    auto draw_so_far = [&] {
        if (kind.tints) canvas.box({from, level, column, calm}, tint, 0.3);
        if (!in_ground) canvas.box({from, level, column, level + 1}, edge, 0.8);
        from = column;
    };
    for (; column < std::min(body.right, seen.right); column++) {
        std::size_t i = static_cast<std::size_t>((column - x) / 8);
        // The last point has no right neighbour to slope toward, and a missing one leaves no
        // height to work out; in both cases the surface ends here.
        if (i + 1 >= points.size() || !points[i] || !points[i + 1]) break;
        const objLiquidPoint &a = *points[i], &b = *points[i + 1];
        // A straight line between the two points: for heights of 100 and 104, the column 4 pixels
        // along lies at 102.
        const double top = std::round(a.y + (b.y - a.y) * (column - a.x) / 8);
        const bool has_ground = room.ground.get(whole(column), whole(top)).opacity() > 0;
        if (top != level || has_ground != in_ground) draw_so_far();
        level = top;
        in_ground = has_ground;
    }
    // The loop draws a run only when the next one begins, so the last is still waiting.
    draw_so_far();
}

void objLiquidPoint::end_step() {
    if (y == start.y && speed_y == 0) return;
    // In water, a point 10 pixels below its rest and not moving gets -0.7, which is upward.
    speed_y += -parent->kind.constant * (y - start.y) - parent->kind.dampening * speed_y;
}

void objLiquidDrop::end_step() {
    speed_y += 0.1;
    // objLiquid, not LiquidBody: a drop falls through the hot spring without a splash.
    if (cansplash && first_in<objLiquid>(place())) {
        if (objLiquidPoint* point = nearest<objLiquidPoint>(x, y)) point->speed_y = speed_y / 2;
        destroy();
    } else if (y > room.height || first_in<objSolid>(place())) {
        destroy();
    }
}

void objObject::collide_water(double by_weight) {
    double fall = std::hypot(hsp, vsp), way = direction_to({}, {hsp, vsp});
    for (objLiquidPoint& point : all<objLiquidPoint>()) {
        if (std::abs(point.x - x) >= 16) continue;
        // Weaker to the sides. With vsp 4 and by_weight 1, a point right at x gets 4, one 8 pixels
        // away about 3.67.
        point.speed_y = vsp * (96 - std::abs(point.x - x)) / 48 * by_weight / 2;
        // The count is for each point in reach. At a vsp of 4 each gives three drops, and the
        // usual three or four points make 9 to 12.
        for (int i = whole(std::abs(vsp) * 0.75); i > 0; i--) {
            objLiquidDrop& drop = create<objLiquidDrop>(point.x, point.y);
            drop.tint = point.parent->tint;
            // Half fly to any side, the others within 15 degrees of the body's own way.
            drop.move(random(fall), percent_chance(50) ? random_whole(0, 360) : way - 15 + random(30));
            // Whatever the direction, the drop leaves upward; for a falling body this mirrors its
            // way at the surface.
            drop.speed_y = -std::abs(drop.speed_y);
        }
    }
}
