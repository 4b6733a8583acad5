#include "worlds/picnic/chase/road_props.h"

#include "art/figure.h"
#include "art/scenery_kit.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "worlds/picnic/chase/followers.h"
#include "worlds/picnic/chase/pictures.h"
#include "worlds/picnic/chase/road_pictures.h"
#include "worlds/picnic/chase/terrain.h"

class objOfficer_tired;

// ---- Underfoot

class Hamper : public objSolid_run {
    void created() override { frame = whole(x / tile_size + 2 * y / tile_size); }
};
OBJECT(Hamper, objSolid_run).sprite(sprHamper).rests();

VARIANT(CloudUnderfoot, objSolid_run, {}).hidden().rests();

// Rattles from the moment in which it is seen, and is gone while there is still time to jump.
class LoosePlank : public objPlatform_run {
public:
    static constexpr double gives_way_at = 136;  // pixels before the runner

    void step() override {
        const Instance* runner = first<objPlayer_run>();
        if (!runner || x - runner->x > gives_way_at) return;
        break_off(*this, snd_boxhit2);
    }
    void draw(Canvas& canvas) override {
        const double rattle = wave(game::frames_played() + x / 8, 6);
        canvas.sprite(*sprite, frame, x, y + 1 + rattle, {.turn = 5 * rattle, .tint = Ember[1]});
    }
};
OBJECT(LoosePlank, objPlatform_run);

class FallingPlank : public Instance {
public:
    const double spin = random(-7, 7);

    FallingPlank() {
        gravity = 0.35;
        animation_speed = 0;
        tint = Ember[1];
    }
    void step() override { turn += spin; }
    void outside_room() override { destroy(); }
};
OBJECT(FallingPlank, Instance).sprite(sprPlatform_run).depth(100);

void break_off(Instance& plank, const Sound& crack) {
    create<FallingPlank>(plank.x, plank.y).frame = plank.frame;
    dust_puff(plank.x + 8, plank.y);
    play(crack);
    plank.destroy();
}

// Each officer gives up a little sooner than the one before him, so that they stand in a row.
class EndOfBreath : public objslowdown_run {
public:
    void end_step() override { x = start.x - 19 * count<objOfficer_tired>(); }
};
OBJECT(EndOfBreath, objslowdown_run);

// ---- What goes by

constexpr double lift_share = 0.15;  // of the view's way down, for what stands on the horizon

OBJECT(PassingSight, Instance);

void PassingSight::draw(Canvas& canvas) {
    const double middle = canvas.view().middle().x, sunk = pace < 1 ? 1 - lift_share : 1;
    canvas.sprite(*sprite, pace < 1 ? frame : id, middle + (x - middle) * pace, y + canvas.top * sunk);
}

OBJECT(Frieze, Instance);

void Frieze::draw(Canvas& canvas) {
    const Box seen = canvas.view();
    for (double left = x; left < std::min(end, seen.right); left += sprite->width)
        if (left + sprite->width > seen.left) canvas.sprite(*sprite, frame, left, y);
}

OBJECT(Clue, Instance).sprite(sprClue).depth(15);

void Clue::begin_step() {
    objChest_run* detective = mimic_get_id(0);
    if (!detective || time >= study + hurry) return;
    if (time == 0 && (detective->x < x || !detective->ground)) return;  // he has not come to it yet
    if (time > study && !detective->is_active) return;                  // he looks at the next one
    // What he has to do waits as well, and what he is yet to see done comes as much later.
    auto fall_behind = [&](double frames) {
        detective->action_timer -= frames;
        detective->target_delay += frames;
    };
    if (time++ < study) {
        detective->is_active = false;
        detective->sprite = &sprSheriff_clue;
        fall_behind(detective->speed_modifier);
        return;
    }
    if (time == study + 1) detective->is_active = true;
    fall_behind(-double(study) / hurry);
}

OBJECT(ChaseSign, Instance).depth(205);

void ChaseSign::step() { frame = pad_connected(0); }

// Hills that look out of the sea of cloud, and its depths.
class ChaseHorizon : public Instance {
public:
    void draw(Canvas& canvas) override {
        const Box seen = canvas.view();
        canvas.tiled(sprChaseHills.frame(0), seen.left * 0.88, seen.top * (1 - lift_share), {}, false);
        canvas.box({seen.left, 250, seen.right, seen.bottom}, cloud_depths);
    }
};
OBJECT(ChaseHorizon, Instance).no_sprite().depth(600);

// Red and blue from behind, for as long as anybody gives chase.
class Sirens : public Instance {
public:
    double glow = 0;
    int time = 0;

    void step() override {
        const objChest_run* head = mimic_get_id(0);
        glow = approach(glow, head && head->is_active && !head->is_desynced, 0.03);
        time++;
    }
    void draw(Canvas& canvas) override {
        const Box seen = canvas.view();
        const double swing = wave(time, 70);
        for (double radius : {50, 75, 100})
            canvas.circle({seen.left - 24, seen.middle().y - 16}, radius, swing > 0 ? Blood[2] : Sea[2],
                          0.08 * glow * std::abs(swing));
    }
};
OBJECT(Sirens, Instance).no_sprite().depth(150);

// ---- Laying out

void lay_stretches(RoomPlan& room, int columns, int rows, std::initializer_list<RoadStretch> stretches) {
    TileMap road(columns, rows);
    for (const RoadStretch& stretch : stretches) {
        const TileMap piece(stretch.map);
        for (int row = 0; row < piece.rows; row++)
            for (int column = 0; column < piece.columns; column++)
                road.set(stretch.first + column, rows - piece.rows + row, piece.at(column, row));
    }
    room.lay_over(road);
}

void along(RoomPlan& room, const Sprite& picture, double from, double to, double y, double depth) {
    room.place<Frieze>(from, y, [&picture, to, depth](Frieze& it) {
        it.sprite = &picture;
        it.end = to;
        it.depth = depth;
    });
}

void signpost(RoomPlan& room, const Sprite& picture, double x, int row) {
    room.place<ChaseSign>(x, row * tile_size, [&picture](ChaseSign& it) { it.sprite = &picture; });
}
