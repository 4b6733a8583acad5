// Her last attack: balls that raise a blast wherever they land. The last three raise those that stay.
#include <array>

#include "art/figure.h"
#include "effects/effects.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"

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
static constexpr std::size_t first_to_stay = std::size(rain) - 3;

// One a frame at most. It waits, and the queen with it, until he is dead.
class queenballspawn : public Instance {
public:
    int elapsed_steps = 0;
    std::size_t spawn_index = 0;

    void step() override {
        elapsed_steps++;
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
    std::array<const Type*, 3> blasts;
    double blast_right = right;

    QueensBall() {
        ground_frict = 0.1;
        air_frict = 0.02;
        grav = 0.2;
        x_bounce = y_bounce = 0.3;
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

// Beads off her necklace, each with a skull's grin. What stays comes from the ones in gold.
constexpr Sprite::Shape bead{.width = 18, .height = 18, .origin = {9, 9}, .body = {3, 3, 15, 15}};
static void draw_bead(Figure& f, const Ramp& ramp, const Ramp& band) {
    f.ball({9, 9}, 7, ramp);
    f.line({{2, 9}, {9, 12}, {16, 9}}, band[2], 2);
    for (double x : {5, 9, 13}) f.flat({{x - 1.5, 4}, {x + 1.5, 4}, {x, 0}}, band[1]);
}
SPRITE(sprdemonqueenball, bead, [](Figure& f, int) { draw_bead(f, Blood, Bone); });
SPRITE(sprdemonqueenball_final, bead, [](Figure& f, int) { draw_bead(f, {Pink[2], Pink[3], Pink[4], Ink}, Gold); });

KIND(objdemonqueenball, QueensBall, sprdemonqueenball, {
    blasts = {&info<objBigBlastLeft>, &info<objBigBlastMid>, &info<objBigBlastRight>};
});
KIND(objdemonqueenball_final, QueensBall, sprdemonqueenball_final, {
    blasts = {&info<objBigBlastLeft_hang>, &info<objBigBlastMid_hang>, &info<objBigBlastRight_hang>};
    blast_right = 295;
});
