// Four officers find him: one carries him, one the axe, one the lantern, and one stays with the lunch.
#include "cast/officer_pictures.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "runtime/timeline.h"
#include "state/room_names.h"
#include "worlds/prison/arrest/poses.h"

class objVunt_hungover_fall;
class objZzzSpawn;

// Shared by the timelines and policespawn, so that a thing vanishes from the ground in the frame
// in which an officer's picture begins to show it.
constexpr int lifted = 553, axe_taken = 580, all_gone = 870;  // frames from the officers' start

class objaxeprop : public Instance {
public:
    void created() override { act(slide()); }
    // Slides to the right in two paces, 0.7 * 70 + 0.3 * 40 = 61 in all, and stays there.
    Script slide() {
        move(0.7, 0);
        co_await after(70);
        move(0.3, 0);
        co_await after(40);
        halt();
    }
};
OBJECT(objaxeprop, Instance).sprite(spraxeprop).depth(1);

static void run(Instance& a) {
    a.show(sprOfficerRun, 0.2);
    a.move(1, 0);
}
// A random first frame keeps the four from running in step.
static void set_out(Instance& a) {
    run(a);
    a.frame = random_whole(0, sprOfficerRun.frames - 1);
}
// A pace of 1 means holding still: Constable::draw then shows frame 0 only. Breathing needs
// another pace, such as 0.2.
static void stand(Instance& a, const Sprite& pose, double pace) {
    a.show(pose, pace);
    a.halt();
}
static void leave(Instance& a, const Sprite& walk, double pace) {
    a.show(walk, pace);
    a.move(1, 180);
}

// clang-format off
const Timeline OfficerTakeIn_1{"OfficerTakeIn_1", {
    {0, [](Instance& a) { set_out(a); }},
    {240, [](Instance& a) { stand(a, sprOfficerIdle, 0.2); }},
    {290, [](Instance& a) { a.show(sprofficer_turn, 1); }},
    {315, [](Instance& a) { a.show(sprofficer_turn2, 0.2), play(snd_taunt); }},
    {375, [](Instance& a) { a.show(sprOfficerIdle, 1); }},
    {450, [](Instance& a) { run(a); }},
    {499, [](Instance& a) { stand(a, sprOfficerIdle, 1); }},
    {lifted, [](Instance& a) { a.show(sprofficer_prepick, 1), play(snd_riotshield); }},
    {615, [](Instance& a) { leave(a, sprofficer_prewalk, 0.4); }},
}};
const Timeline OfficerTakeIn_2{"OfficerTakeIn_2", {
    {0, [](Instance& a) { set_out(a); }},
    {226, [](Instance& a) { stand(a, sprOfficerIdle, 0.2); }},
    {345, [](Instance& a) { run(a); }},
    {563, [](Instance& a) { stand(a, sprOfficerIdle, 1); }},
    {800, [](Instance& a) { a.show(sprofficer_turn, 1); }},
    {all_gone, [](Instance& a) { a.destroy(); }},
}};
// His second run lasts from 355 to 507 and takes him from 827 to 979, to the axe.
const Timeline OfficerTakeIn_3{"OfficerTakeIn_3", {
    {0, [](Instance& a) { set_out(a); }},
    {217, [](Instance& a) { stand(a, sprOfficerIdle, 0.2); }},
    {355, [](Instance& a) { run(a); }},
    {507, [](Instance& a) { stand(a, sprSheriffPick_Intro, 1); }},
    {540, [](Instance& a) { a.show(sprSheriffPick_Intro_2, 1), play(snd_lockopen); }},
    {axe_taken, [](Instance& a) { a.show(sprOfficerAxe_Right, 1); }},
    {612, [](Instance& a) { a.show(sprOfficerAxe_Left, 1); }},
    {632, [](Instance& a) { leave(a, sprOfficerAxe_Take, 0.4); }},
}};
const Timeline OfficerTakeIn_4{"OfficerTakeIn_4", {
    {0, [](Instance& a) { set_out(a); }},
    {208, [](Instance& a) { stand(a, sprOfficerIdle, 0.2); }},
    {660, [](Instance& a) { a.show(sprofficer_turn, 1); }},
    {690, [](Instance& a) { leave(a, sprite1187, 0.2); }},
    {all_gone, [](Instance&) { go_to(roomPrisonLevel_1); }},
}};
// clang-format on

class Constable : public Instance {
public:
    // Has to be set before created() runs, which follows it without a test. The four variants do
    // so, and a plain Constable has none.
    const Timeline* orders = nullptr;
    void created() override { perform(*orders); }
    // At full pace his breathing would be a tremble, so then he holds his breath.
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, animation_speed == 1 ? 0 : frame, x, y); }
};
OBJECT(Constable, Instance).sprite(sprOfficerRun);
VARIANT(objOfficerTakeIn_1, Constable, { orders = &OfficerTakeIn_1; }).depth(2);
VARIANT(objOfficerTakeIn_2, Constable, { orders = &OfficerTakeIn_2; }).depth(5);
VARIANT(objOfficerTakeIn_3, Constable, { orders = &OfficerTakeIn_3; }).depth(4);
VARIANT(objOfficerTakeIn_4, Constable, { orders = &OfficerTakeIn_4; }).depth(3);

class policespawn : public Instance {
public:
    void created() override { act(direct()); }
    // Waits one frame, creates the officers and then counts along with their timelines. At 553 the
    // sleeper goes, as sprofficer_prepick has him in its picture; 27 frames later the axe goes, as
    // sprOfficerAxe_Right has it. Move a moment only through the constants above, or he is seen
    // twice or not at all.
    Script direct() {
        co_await after(1);
        create<objOfficerTakeIn_1>(642, 168);
        create<objOfficerTakeIn_2>(626, 168);
        create<objOfficerTakeIn_3>(610, 168);
        create<objOfficerTakeIn_4>(594, 168);
        co_await after(lifted);
        destroy_all<objVunt_hungover_fall, objZzzSpawn>();
        co_await after(axe_taken - lifted);
        destroy_all<objaxeprop>();
    }
};
OBJECT(policespawn, Instance).no_sprite();
