// How Zadave Vazu ends. What he has done in the park decides who comes after him: the police, the police with a bill
// for the sprinklers, police who wish they had stayed at home, or nobody but the queen.
#include "cast/officer_pictures.h"
#include "cast/portraits.h"
#include "enemies/enemy.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/picnic/escape/poses.h"
#include "worlds/picnic/joker.h"

// The timelines name the actors they call in, and the actors further down point back to their
// timelines. Declaring the classes first breaks that circle.
class beginsushidrop;
class objShake;
class objvunt_headstand;
class objOfficer_caprr;
class escape_watertext;
class objssintro_pas;
class objSherrifTL;
class objSherrifTL_geno;
class objOfficerTL;
class objOfficerTL_2;
class objOfficerTL_3;
class objOfficerTL_4;
class objOfficerTL_5;
class objOfficerTL_geno;
class objOfficerTL_2_geno;
class objOfficerTL_3_geno;
class objOfficerTL_4_geno;

namespace {

// ---- The clock of the scene, in frames since the room began. Everybody's timeline is counted back from it.

constexpr int sheriff_comes = 175, whistle_blows = 300, officers_apart = 22, line_stands = 396, form_is_shown = 415;
// Where he laughs in the timeline, the charge has already begun: at 494 the sheriff has been
// running for 19 frames and the line for 14, and the fright stops them on the way.
constexpr int scolding = 425, sheriff_charges = 475, line_charges = 480, laugh = 490, fright = 494;

// The sheriff's timeline starts when he is created, at 175, so the whistle at 300 is his frame
// 125.
constexpr int since_sheriff(int frame) { return frame - sheriff_comes; }
// The first officer is created at the whistle and each of the next three 22 frames after the one
// before. Officer 3 therefore starts at 344, and the halt at 396 is his frame 52.
constexpr int since_officer(int number, int frame) { return frame - whistle_blows - (number - 1) * officers_apart; }

// ---- Moves

void run(Instance& it, const Sprite& picture, double speed, double pace) {
    it.show(picture, pace);
    it.move(speed, 0);
}
// Halting comes with the picture, or he would slide on in a standing pose.
void stand(Instance& it, const Sprite& picture, double pace) {
    it.halt();
    it.show(picture, pace);
}
void flee(Instance& him) { run(him, sprPlayerRunIntro_old, 2, 0.3); }
void burst_out_laughing(Instance& him) {
    stand(him, sprPlayerScare_geno_blue, 0.5);
    play(snd_vuntgenolaugh);
}
void drop_dead(Instance& officer) {
    stand(officer, sprOfficer_Dead_geno, 0.2);
    create<objOfficer_caprr>(officer.x, officer.y);
}
template <class Next>
void call() {
    // Just outside the left edge. Everybody called enters at the same place, so the distance
    // between them comes from the time between the calls.
    create<Next>(-8, 168);
}

using Moments = std::vector<Moment>;
// Takes the first list by value and returns it with the second appended. Nothing is sorted; the
// sums below put the later frames second.
Moments operator+(Moments first, const Moments& then) {
    first.insert(first.end(), then.begin(), then.end());
    return first;
}

// clang-format off
// ---- Vuntari

template <class Sheriff>
Moments hears_somebody() {
    // He is the one who brings the sheriff in. That call has to stay on sheriff_comes, because the
    // sheriff's and the officers' frames are all counted from it.
    return {{0, [](Instance& a) { run(a, sprPlayerRunIntro_old, 1, 0.2); }},
            {110, [](Instance& a) { stand(a, sprHIdle, 0.2); }},
            {150, [](Instance& a) { a.show(sprHIdleLeft, 1); }},
            {sheriff_comes, [](Instance& a) { a.show(sprHIdleLeftS, 1), call<Sheriff>(); }},
            {260, [](Instance& a) { a.show(sprHIdleLeft, 0.2); }}};
}
Moments flees_at(int frame, int gone) {
    // From the one frame he runs at speed 2; at the other the room is left. With 580 and 710 that
    // is 130 frames, or 260 pixels.
    return {{frame, [](Instance& a) { flee(a); }},
            {gone, [](Instance&) { go_to(roomAlert_1); }}};
}

const Timeline Escape_1_geno{"Escape_1_geno", hears_somebody<objSherrifTL_geno>() +
    Moments{{laugh, [](Instance& a) { burst_out_laughing(a); }}} + flees_at(580, 710)};
// After the talk there is just time for the laugh, if he has earned one.
const Timeline Escape_1_pass_water{"Escape_1_pass_water", hears_somebody<objSherrifTL>() +
    Moments{{scolding, [](Instance&) { create<escape_watertext>(0, 0); }}} + flees_at(scolding + 73, 690)};
// He is off at 455, twenty frames before the sheriff charges and twenty-five before the line does.
const Timeline Escape_1_pass{"Escape_1_pass", hears_somebody<objSherrifTL>() + flees_at(455, 690)};

// With a clean conscience he waits for the green light.
const Timeline Escape_2_pass{"Escape_2_pass", {
    {0, [](Instance& a) { stand(a, sprPlayerRunIntro_old, 0.2); }},
    {98, [](Instance& a) { flee(a); }},
    {145, [](Instance&) { create<objvunt_headstand>(176, 109); }},
    {146, [](Instance&) {}},
}};

// ---- The sheriff

template <class FirstOfficer>
Moments raises_the_alarm() {
    // Sixty-four frames at speed 2 bring him from x = -8 to about 120, where he stops. In the
    // middle of his alarm he calls the first officer, who calls the next. In his own count the
    // form is shown at 240 and he charges at 300.
    return {{0, [](Instance& a) { run(a, sprSheriffRun, 2, 0.3); }},
            {64, [](Instance& a) { stand(a, sprSheriffIdle, 0.2); }},
            {84, [](Instance& a) { a.show(sprSheriffIdleLeft, 0.2); }},
            {104, [](Instance& a) { a.show(sprSheriffAlarm); }},
            {since_sheriff(whistle_blows), [](Instance& a) { a.show(sprSheriffAlarm_2, 0.3), call<FirstOfficer>(); }},
            {175, [](Instance& a) { a.show(sprSheriffIdleLeft, 0.2); }},
            {220, [](Instance& a) { a.show(sprSheriffIdle, 0.2); }},
            {since_sheriff(form_is_shown), [](Instance& a) { a.show(sprSheriffHold); }},
            {since_sheriff(sheriff_charges), [](Instance& a) { run(a, sprSheriffRun, 2, 0.3); }}};
}

const Timeline sheriff_1{"sheriff_1", raises_the_alarm<objOfficerTL>()};
// The type chosen here decides the whole line, since a _geno officer calls a _geno officer. The
// fright is part of these timelines and comes after the charge at 300, at 319.
const Timeline sheriff_1_geno{"sheriff_1_geno", raises_the_alarm<objOfficerTL_geno>() + Moments{
    {since_sheriff(fright), [](Instance& a) { stand(a, sprSheriffIdle_genoscared, 0.3); }},
    {since_sheriff(fright + 130), [](Instance& a) { a.show(sprSheriffIdle_genoscared_1, 0.3); }}}};

// ---- The line: they come one after the other, halt as one, and set off as one

Moments halts_and_charges(int number) {
    // Each officer has his own count for the same moment: the halt is frame 96 for the first and
    // 30 for the fourth. All walk at speed 1 until then, so they stand 22 pixels apart.
    return {{since_officer(number, line_stands), [](Instance& a) { stand(a, sprOfficerIdle, 0.2); }},
            {since_officer(number, line_charges), [](Instance& a) { run(a, sprOfficerRun, 2, 0.3); }}};
}
template <class Next>
Moments falls_in(int number) {
    // Calling the next man after officers_apart frames is what makes since_officer true; the two
    // must use the same number.
    return Moments{{0, [](Instance& a) { run(a, sprOfficerRun, 1, 0.2); }},
                   {officers_apart, [](Instance&) { call<Next>(); }}} + halts_and_charges(number);
}
Moments falls_in_last() {
    return Moments{{0, [](Instance& a) { run(a, sprOfficerRun, 1, 0.3); }}} + halts_and_charges(4);
}

const Timeline officer_1{"officer_1", falls_in<objOfficerTL_2>(1)};
const Timeline officer_2{"officer_2", falls_in<objOfficerTL_3>(2)};
const Timeline officer_3{"officer_3", falls_in<objOfficerTL_4>(3)};
// Two more run in behind the charge, at room frames 496 and 512.
const Timeline officer_4{"officer_4", falls_in_last() + Moments{
    {since_officer(4, line_charges + 16), [](Instance&) { call<objOfficerTL_5>(); }},
    {since_officer(4, line_charges + 32), [](Instance&) { call<objOfficerTL_5>(); }}}};
// Too late for the halt, so he has a single order: run at the speed of the charge.
const Timeline officer_5{"officer_5", {{0, [](Instance& a) { run(a, sprAlarmRun, 2, 0.3); }}}};

// The fright runs up the line from the back: officer 4 at 494, officer 3 at 496, officer 2 at 497
// and this one at 498.
const Timeline officer_1_geno{"officer_1_geno", falls_in<objOfficerTL_2_geno>(1) + Moments{
    {since_officer(1, fright + 4), [](Instance& a) { stand(a, sprOfficerIdlesurprised3, 0.3); }}}};
const Timeline officer_2_geno{"officer_2_geno", falls_in<objOfficerTL_3_geno>(2) + Moments{
    {since_officer(2, fright + 3), [](Instance& a) { stand(a, sprOfficerIdlesurprised7, 0.3); }},
    {since_officer(2, fright + 13), [](Instance& a) { a.show(sprOfficerIdlesurprised8, 0.3); }},
    {since_officer(2, fright + 73), [](Instance& a) { a.show(sprOfficerIdlesurprised6, 0.3); }}}};
const Timeline officer_3_geno{"officer_3_geno", falls_in<objOfficerTL_4_geno>(3) + Moments{
    {since_officer(3, fright + 2), [](Instance& a) { stand(a, sprite833, 0.4); }},
    {since_officer(3, fright + 43), [](Instance& a) { a.show(sprOfficerIdlesurprised, 0.4); }}}};
// Twenty frames at a pace of 0.2 take the picture four steps on; then its speed is set to 0 and it
// stays there.
const Timeline officer_4_geno{"officer_4_geno", falls_in_last() + Moments{
    {since_officer(4, fright), [](Instance& a) { drop_dead(a); }},
    {since_officer(4, fright + 10), [](Instance&) {}},
    {since_officer(4, fright + 20), [](Instance& a) { a.animation_speed = 0; }}}};
// clang-format on

}

// ---- The actors. Alarm 0 is how each takes the laugh when it comes after the talk.

class Fugitive : public Instance {
public:
    // The axe is drawn before him and so lies behind his back, and just while he has the running
    // picture; in the other poses it would float beside him.
    void draw(Canvas& canvas) override {
        if (sprite == &sprPlayerRunIntro_old) canvas.sprite(sprSlungAxe, 0, x + 2, y);
        draw_self(canvas);
    }
};
OBJECT(Fugitive, Instance).sprite(sprPlayerRunIntro_old).depth(-2);

class objssintro : public Fugitive {
public:
    // With no kills another actor takes his place and he is removed. The sprinklers are asked
    // about before the full count, so when both are true the talk is played, and the laugh comes
    // through alarm 0 once the talk is over.
    void created() override {
        stop(snd_Intro);
        if (kill_counter_get() == 0) {
            create<objssintro_pas>(x, y);
            destroy();
        } else if (global.sprinkler_text) {
            perform(Escape_1_pass_water);
        } else {
            perform(kill_counter_get() == picnic_total ? Escape_1_geno : Escape_1_pass);
        }
    }
    void alarm0() override { act(laugh_and_leave()); }

private:
    // Runs beside his timeline, which is not stopped: that one still has to leave the room at 690.
    // He stands laughing for 60 frames and then runs again.
    Script laugh_and_leave() {
        burst_out_laughing(*this);
        create<objShake>(170, 100);
        co_await after(60);
        flee(*this);
    }
};
OBJECT(objssintro, Fugitive);

// The same, when he has harmed nobody.
class objssintro_pas : public Fugitive {
public:
    void created() override {
        perform(Escape_2_pass);
        stop(snd_Intro);
        // Two frames after the timeline sets him running at 98; from then on alarm 0 renews itself
        // and gives a footstep every 16 frames.
        alarm[0] = 100;
    }
    void alarm0() override {
        play(snd_walk);
        alarm[0] = 16;
    }
    void step() override {
        if (meets<beginsushidrop>()) stop(snd_walk);
    }
    // The count goes up with each drawing and starts from 0, so the head is told how many times it
    // has been painted before.
    void draw_begin(Canvas&) override { paint_giant_head(painted++); }  // while the room is still dark

private:
    int painted = 0;
};
OBJECT(objssintro_pas, Fugitive);

class Policeman : public Instance {
public:
    // Must be set by each kind, since created follows it without asking. The fright may stay null,
    // and then alarm 0 does nothing.
    const Timeline* orders = nullptr;
    void (*takes_fright)(Policeman&) = nullptr;

    void created() override { perform(*orders); }
    void alarm0() override {
        if (!takes_fright) return;
        // The timeline was merely paused by the talk and would still bring the charge, which would
        // replace the frightened picture. So it is stopped before the fright begins.
        for (Instance& each : all(type)) each.stop_timeline();
        takes_fright(*this);
    }

    struct Flinch {
        const Sprite* picture;
        int frames = 0;  // until the next
    };
    // The list is taken by value because the script outlives the call: it sleeps between the
    // pictures, when the caller's own list is long gone. The last picture needs no time, as
    // nothing follows it.
    Script flinch(double pace, std::vector<Flinch> flinches) {
        for (const Flinch& it : flinches) {
            stand(*this, *it.picture, pace);
            co_await after(it.frames);
        }
    }
    Script die_of_fright() {
        drop_dead(*this);
        co_await after(20);
        animation_speed = 0;
    }
};
OBJECT(Policeman, Instance).sprite(sprOfficerRun);

static void tom_recoils(Policeman& it) {
    it.act(it.flinch(0.3, {{&sprSheriffIdle_genoscared, 150}, {&sprSheriffIdle_genoscared_1}}));
}
static void surrenders(Policeman& it) { stand(it, sprOfficerIdlesurprised3, 0.3); }
static void loses_his_cap(Policeman& it) {
    it.act(it.flinch(0.3,
                     {{&sprOfficerIdlesurprised7, 10}, {&sprOfficerIdlesurprised8, 40}, {&sprOfficerIdlesurprised6}}));
}
static void stares(Policeman& it) { it.act(it.flinch(0.4, {{&sprite833, 41}, {&sprOfficerIdlesurprised}})); }
static void dies(Policeman& it) { it.act(it.die_of_fright()); }

// These can meet the laugh after the talk, so they carry a fright next to their orders.
KIND(objSherrifTL, Policeman, sprSheriffRun, { orders = &sheriff_1, takes_fright = tom_recoils; });
VARIANT(objOfficerTL, Policeman, { orders = &officer_1, takes_fright = surrenders; });
VARIANT(objOfficerTL_2, Policeman, { orders = &officer_2, takes_fright = loses_his_cap; });
VARIANT(objOfficerTL_3, Policeman, { orders = &officer_3, takes_fright = stares; });
VARIANT(objOfficerTL_4, Policeman, { orders = &officer_4, takes_fright = dies; });
KIND(objOfficerTL_5, Policeman, sprAlarmRun, { orders = &officer_5; });

// No fright here: it is written into the timelines of this set.
KIND(objSherrifTL_geno, Policeman, sprSheriffRun, { orders = &sheriff_1_geno; });
VARIANT(objOfficerTL_geno, Policeman, { orders = &officer_1_geno; });
VARIANT(objOfficerTL_2_geno, Policeman, { orders = &officer_2_geno; });
VARIANT(objOfficerTL_3_geno, Policeman, { orders = &officer_3_geno; });
VARIANT(objOfficerTL_4_geno, Policeman, { orders = &officer_4_geno; });

// ---- The talk about the sprinklers. The actors sleep through it, so that their timelines wait; doubles stand in.

KIND(objSherrifTL_actor, Instance, sprSheriffHold, {});
KIND(objOfficerTL_actor, Instance, sprOfficerIdle, { animation_speed = 0.05; });
KIND(oobjssintro_actor, Instance, sprHIdleLeft, { animation_speed = 0.2; });

// Ending the talk destroys its owner, and it is the owner's destroyed that wakes the actors.
static const Closing scr_watertext{{}, [] { destroy_all<escape_watertext>(); }};

static const Lines scolding_lines{
    {"HOLD IT! That's far enough, murderer!", &wo_3, &so_officerchat},
    {"And it wasn't enough, was it.#You had to do the SPRINKLERS. All five.", &wo_3, &so_officerchat},
    {"Have you any idea what those cost?#We had a raffle.", &wo_3, &so_officerchat},
    {"Murder is one form, son.#Sprinklers are a form EACH.", &wo_3, &so_officerchat},
    {"You are going to pay for this. Now.#We can't face another raffle.", &wo_3, &so_officerchat},
};

class escape_watertext : public Instance {
public:
    void created() override { act(scold()); }
    // The sleepers come back before their doubles go and before any alarm is set. Only when
    // everybody in the park is dead does alarm 0 follow, one frame later, for him and for all the
    // policemen, so that laugh and fright start together.
    void destroyed() override {
        bring_back<objssintro>();
        bring_back<Policeman>();
        destroy_all<objSherrifTL_actor, objOfficerTL_actor, oobjssintro_actor>();
        if (kill_counter_get() != picnic_total) return;
        set_alarm<objssintro>(0, 1);
        set_alarm<Policeman>(0, 1);
    }

private:
    template <class Double, class... Actors>
    static void double_for() {
        // One double for each kind that is present, on the spot of its first actor; a kind with
        // nobody in the room is passed over.
        for (const Type* kind : {&info<Actors>...})
            if (const Instance* actor = first(*kind)) create<Double>(actor->x, actor->y);
    }
    // The order matters. Created at 425, it has to put the actors away before the sheriff charges
    // at 475, and does so about 11 frames in. The doubles are made a frame earlier, while the
    // originals are still there to give their places, and so nobody vanishes in between. The talk
    // starts a frame after that.
    Script scold() {
        co_await after(10);
        double_for<objSherrifTL_actor, objSherrifTL>();
        double_for<objOfficerTL_actor, objOfficerTL, objOfficerTL_2, objOfficerTL_3, objOfficerTL_4>();
        double_for<oobjssintro_actor, objssintro>();
        co_await after(1);
        put_away<objssintro>();
        put_away<Policeman>();
        co_await after(1);
        talk(scolding_lines, scr_watertext);
    }
};
OBJECT(escape_watertext, Instance).no_sprite();

// ---- The baby bun that lived under the fourth officer's cap

class objOfficer_caprr : public objEnemy {
public:
    // These are frame numbers of the sprite: hopping is 0, touched 2 and waiting 3. The alarms set
    // them by hand, which is why the constructor turns the animation off.
    enum Frame { hopping, touched = 2, waiting };

    objOfficer_caprr() {
        hp = 2;
        fall_damage = 0;
        air_frict = 10;
        ground_frict = 50;
        x_bounce = 0.3;
        y_bounce = 0.25;
        damage = 2;
        contact.lift = 1;
        animation_speed = 0;
        plain = true;
        remains = {.corpse = &sprPuniPuniDead, .sound = nullptr};
    }
    void created() override {
        objEnemy::created();
        // The first hop comes a frame after it is created.
        alarm[0] = 1;
    }
    // One hop for each time the alarm is set; it does not renew itself. Besides the start, alarms
    // 2 and 3 lead back here.
    void alarm0() override {
        frame = hopping;
        vsp = -5;
    }
    // Fifty frames after the last damage it waits, and twenty later it hops: 70 in all.
    void alarm2() override {
        frame = waiting;
        alarm[0] = 20;
    }
    // Stops its rise or fall, shows the touched picture and hops again after 50 frames.
    void alarm3() override {
        frame = touched;
        vsp = 0;
        depth = -1;
        alarm[0] = 50;
    }
    void step() override {
        // Set anew for as long as there is damage to take, so the 50 frames count from the end of
        // it.
        if (take_damage > 0) alarm[2] = 50;
    }
    void touch(objPlayer& player) override {
        objEnemy::touch(player);
        // The enemy's own touch is dealt with first; the change of picture follows by alarm a
        // frame later.
        alarm[3] = 1;
    }
};
OBJECT(objOfficer_caprr, objEnemy).sprite(sprOfficer_caprr);
