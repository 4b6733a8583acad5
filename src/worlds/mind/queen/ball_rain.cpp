// Her last attack rains heads. Each raises a blast where it lands, and those of the last three, which smile, stay.
#include <array>

#include "effects/effects.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "worlds/mind/queen/jaws.h"
#include "worlds/mind/queen/puppet.h"

// A spawner walks through a table of times and places and drops a ball for each entry. A ball
// spins down until it touches one of three markers, which decides the blast it raises before it is
// destroyed. The spawner outlasts its table and goes when obj_deadnew exists, which is what the
// queen waits for.
class objBigBlastLeft;
class objBigBlastLeft_hang;
class objBigBlastMid;
class objBigBlastMid_hang;
class objBigBlastRight;
class objBigBlastRight_hang;
class objShake_step_mod;
class obj_deadnew;
class objdemonqueenball;
class objdemonqueenball_final;

MARKER(trigger1);  // where they land: left, in the middle, right
MARKER(trigger2);
MARKER(trigger3);

// ---- When they fall

static constexpr double left = 57, middle = 176, right = 294;
// Has to stay in order of time, because the spawner looks at the next entry alone. Entries of
// equal time fall on successive frames: the three at 540 come at 540, 541 and 542.
static constexpr struct {
    int time;  // frames
    double x;
} rain[] = {
    {0, left},     {0, right},                   //
    {120, middle}, {204, left},  {204, right},   //
    {234, middle}, {264, left},  {264, right},   //
    {294, middle}, {324, left},  {324, right},   //
    {354, middle}, {384, left},  {384, right},   //
    {414, middle}, {444, left},  {444, right},   //
    {474, middle}, {504, left},  {504, right},   //
    {540, left},   {540, right}, {540, middle},  // these stay
};
// With 23 entries this is 20, so the balls that stay have to be the last three.
static constexpr std::size_t first_to_stay = std::size(rain) - 3;

// One a frame at most. It waits, and the queen with it, until he is dead.
class queenballspawn : public Instance {
public:
    int elapsed_steps = 0;
    std::size_t spawn_index = 0;

    void created() override { paint_her_face(); }
    void step() override {
        elapsed_steps++;
        // The index is checked first, as it stays one past the end once the table is used up.
        if (spawn_index < std::size(rain) && elapsed_steps >= rain[spawn_index].time) {
            create(spawn_index < first_to_stay ? info<objdemonqueenball> : info<objdemonqueenball_final>,
                   rain[spawn_index].x, -16);
            spawn_index++;
        }
        if (exists<obj_deadnew>()) destroy();
    }
};
OBJECT(queenballspawn, Instance).no_sprite();

// ---- The balls

class QueensBall : public objEntity {
public:
    // In the order left, middle, right. Each kind below fills it in, and landing dereferences it.
    std::array<const Type*, 3> blasts;
    double blast_right = right;

    QueensBall() {
        slide_on();
        can_damage = false;
    }
    void step() override {
        turn += spin_speed;
        trail.follow(*this);
    }
    void draw(Canvas& canvas) override {
        trail.draw(canvas);
        objEntity::draw(canvas);
    }
    void land_left() { burst(*blasts[0], left); }
    void land_in_the_middle() { burst(*blasts[1], middle); }
    void land_right() { burst(*blasts[2], blast_right); }

private:
    double spin_speed = choose({-2, 2});
    PoseTrail trail{8};

    // The blast takes the fixed x of its lane, not the ball's own, and starts at the ceiling; the
    // shake starts where the ball is.
    void burst(const Type& blast, double at) {
        create(blast, at, 0);
        create<objShake_step_mod>(x, y);
        destroy();
    }
};
OBJECT(QueensBall, objEntity)
    .touches<trigger1>(&QueensBall::land_left)
    .touches<trigger2>(&QueensBall::land_in_the_middle)
    .touches<trigger3>(&QueensBall::land_right);

KIND(objdemonqueenball, QueensBall, sprdemonqueenball, {
    blasts = {&info<objBigBlastLeft>, &info<objBigBlastMid>, &info<objBigBlastRight>};
});
KIND(objdemonqueenball_final, QueensBall, sprdemonqueenball_final, {
    blasts = {&info<objBigBlastLeft_hang>, &info<objBigBlastMid_hang>, &info<objBigBlastRight_hang>};
    blast_right = 295;
});
