// The officers who run after him, and the posts from which they set out.
#include "effects/blood.h"
#include "physics/gaits.h"
#include "physics/senses.h"
#include "player/contacts.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "worlds/prison/guard_pictures.h"
#include "worlds/prison/guards.h"

// Drives the officers who chase the player, and the posts they start from. A runner waits for his
// alarm to set chargenow; from then on step() probes for walls and turns his speed round, and
// end_step() pulls that speed towards the player again and fits the animation to it. The kinds
// differ by the numbers and overrides they lay over this loop, with a derived constructor
// replacing what its base has set. Meetings with the player are tabled in the HE_MEETS lines, and
// a post names its kind of officer and its distances.
class objShake;
class objSolidBlock;
class objChuckerSwitch;
class objChuckerSwitch_2;
class GOOEYJUMP;
class objTouchofDeath;
class objVuntDetain2;
class genoblockstop;

namespace {
constexpr int frames_to_gather_courage = 2;
constexpr double hop = 3, speed_after_a_hop = 0.03;
constexpr double probe_ahead = 7, probe_apart = 7;  // the lowest passes just over the floor
constexpr double sight = 160;                       // of those who do not set out blindly
}

// He runs by built-in motion, which knows no walls: only his probes turn him.
class RunningGuard : public Guard {
public:
    // With 1e9 the animation is in effect uncapped; kinds that would run too fast for their
    // pictures set a lower limit.
    double acceleration = 0.05, top_speed = 1.5, fastest_animation = 1e9;
    bool waits_for_sight = false;
    // `direct` is 1 for right and -1 for left, and also serves draw() as the mirror factor. Once
    // chargenow is 1, nothing here takes it back.
    int direct = -1, chargenow = 0;

    RunningGuard() { grav = 0.22, air_acc = 0; }
    void created() override {
        Guard::created();
        alarm[0] = frames_to_gather_courage;
    }
    // Whoever waits for sight sets the alarm again for the next frame until the player exists and
    // is within 160 pixels. The others charge at the first ring, player or not.
    void alarm0() override {
        const objPlayer* player = first<objPlayer>();
        if (!waits_for_sight || (player && distance(player->box().middle(), box().middle()) <= sight))
            chargenow = 1;
        else
            alarm[0] = 1;
    }
    void step() override {
        // The probes reach further the faster he runs: at x = 100 and a pace of 1.5 they look at
        // 100 + 7 + 3 = 110.
        const double pace = speed_x, ahead = x + sign(pace) * probe_ahead + 2 * pace;
        // The turn is taken from the saved pace, not from speed_x, so two or three probes hitting
        // the same wall still reverse him just once.
        for (double height : {-probe_apart, 0.0, probe_apart})
            if (first_in<objSolidBlock>(Point{ahead, y + height})) speed_x = -pace;
    }
    void end_step() override {
        Guard::end_step();
        if (const objPlayer* player = first<objPlayer>(); player && chargenow) {
            direct = player->x > x ? 1 : -1;
            // A rebound wears off gradually: thrown back at -1.5 with an acceleration of 0.05, he
            // needs 30 frames to come to a stop before he runs at the player again.
            speed_x = std::clamp(speed_x + direct * acceleration, -top_speed, top_speed);
        }
        // A pace of 1.5 gives 0.375. A pace of 2.5 would give 0.625, which a limit of 0.5 cuts
        // down.
        animation_speed = std::min(std::abs(double(speed_x)) / 4, fastest_animation);
    }
    // Mirrored by `direct` and not by the speed, so he goes on facing the player while a wall
    // throws him back.
    void draw(Canvas& canvas) override { canvas.sprite(*sprite, frame, std::round(x), y, {.xscale = double(direct)}); }
};
OBJECT(RunningGuard, Guard);

// One who means to arrest him.
class Chaser : public RunningGuard {
public:
    Chaser() {
        struggle = &info<objVuntDetain>;
        move_speed = 2;
        ground_frict = 0.6;
        ground_acc = 0.5;
        x_bounce = 0.5;
        fall_damage = 0;
        animation_speed = 0.25;
    }
    // The later tests win: a vertical speed beyond 1 either way replaces the running or waiting
    // picture, while a smaller one leaves it alone.
    void step() override {
        RunningGuard::step();
        if (!exists<objPlayer>()) speed_x = 0;
        sprite = exists<objPlayer>() ? &sprPrisonOfficer_run : &sprPrisonOfficer_Wait;
        if (vsp < -1) sprite = &sprPrisonOfficer_jump;
        if (vsp > 1) sprite = &sprPrisonOfficer_jump2;
    }
    void destroyed() override {
        give_up_the_ghost();
        bleed(place(), 40);
        fall_apart(0, *struggle);
    }
    // Up is negative. His run is replaced rather than added to, so he goes up almost on the spot
    // until end_step() speeds him up again.
    void leap() {
        vsp = -hop;
        speed_x = speed_after_a_hop;
    }
    // Virtual because the touch table below holds a pointer to this method: a call through it
    // still reaches the override of a derived kind.
    virtual void take_the_stairs() { leap(); }
    using Guard::vanish;
};
OBJECT(Chaser, RunningGuard)
    .sprite(sprPrisonOfficer_run)
    .touches<GOOEYJUMP>(&Chaser::take_the_stairs)
    .touches<objVuntDetain>(&Chaser::vanish);

class RankAndFile : public Chaser {
public:
    void end_step() override {
        Chaser::end_step();
        stay_in_room(*this);
    }
};
OBJECT(RankAndFile, Chaser)
    .depth(409)
    .touches<objChuckerSwitch>(&Chaser::leap)
    .touches<objTouchofDeath>(&Instance::destroy);

VARIANT(objPrisonOfficer, RankAndFile, {});
VARIANT(objPrisonOfficer_4, RankAndFile,
        { acceleration = 0.08, top_speed = 2.5, waits_for_sight = true, fastest_animation = 0.5; });
VARIANT(objPrisonOfficer_4_fast, RankAndFile, { acceleration = 0.1, top_speed = 3, waits_for_sight = true; });

// Quick off the mark, and with a hold of his own.
class objPrisonOfficerTEST : public RankAndFile {
public:
    objPrisonOfficerTEST() { acceleration = 0.15, top_speed = 2, struggle = &info<objVuntDetain2>; }
    // Clears even the small push of leap(), so that he rises straight until the chase pulls at him
    // again.
    void take_the_stairs() override {
        leap();
        speed_x = 0;
    }
};
OBJECT(objPrisonOfficerTEST, RankAndFile).touches<objVuntDetain2>(&Chaser::vanish);

// The one with the whistle. He follows upstairs, and his death sets off the siren.
class objPrisonOfficerAlarm : public Chaser {
public:
    objPrisonOfficerAlarm() { hp = 6; }
    // While a struggle exists he is put back on it at each step, after the base has done its part,
    // so this place is the one that counts.
    void step() override {
        Chaser::step();
        if (const Instance* held = first(info<objVuntDetain>)) {
            x = held->x;
            y = held->y - 8;  // its place is at the soles
        }
    }
    // Repeats the test for the player, who may have gone since step(), and puts the waiting
    // picture even over a jumping one.
    void end_step() override {
        Chaser::end_step();
        if (exists<objPlayer>()) return;
        speed_x = 0;
        sprite = &sprPrisonOfficer_Wait;
    }
    void touch(objPlayer& player) override { shove(player, 1); }
    // Lays four steps rising to the right, at (519, 174), (535, 158), (551, 142) and (567, 126).
    // The switches go at once, or touching them again would lay the same stair twice.
    void lay_stair() {
        for (int step = 0; step < 4; step++) create<GOOEYJUMP>(519 + 16 * step, 174 - 16 * step);
        destroy_all<objChuckerSwitch_2>();
    }
    void destroyed() override {
        create<objShake>(x, y);
        bleed(place(), 40);
        raise_alarm(wailing, {768, 112});
        Chaser::destroyed();
    }
};
OBJECT(objPrisonOfficerAlarm, Chaser).depth(209).touches<objChuckerSwitch_2>(&objPrisonOfficerAlarm::lay_stair);

// The struggle named for a kind must be one its touch table answers with vanish: objVuntDetain
// comes with Chaser, objVuntDetain2 is added for the last kind only.
HE_MEETS(objPrisonOfficer, him_or_leg, is_replaced_by<class objVuntDetain>);
HE_MEETS(objPrisonOfficerAlarm, him_or_leg, is_replaced_by<class objVuntDetain>);
HE_MEETS(objPrisonOfficer_4, him_or_leg, is_replaced_by<class objVuntDetain>);
HE_MEETS(objPrisonOfficer_4_fast, him_alone, is_replaced_by<class objVuntDetain>);
HE_MEETS(objPrisonOfficerTEST, him_or_leg, is_replaced_by<class objVuntDetain2>);

// The one with the baton, who arrests nobody.
class objPoliceOfficerGenocide : public RunningGuard {
public:
    objPoliceOfficerGenocide() {
        acceleration = 0.08;
        top_speed = 2.5;
        animation_speed = fastest_animation = 0.5;
        hp = 3;
        fall_damage = 1;
        fall_damage_min_speed = 8;
        lumber(*this);
        x_bounce = y_bounce = 0.3;
        facing = choose({-1, 1});
        chainsaw = kills;
        gallery = {.in_front = true, .pops = true};
    }
    void created() override {
        RunningGuard::created();
        start_anywhere();
    }
    void end_step() override {
        RunningGuard::end_step();
        if (!exists<objPlayer>()) speed_x = 0;
    }
    // A further touch starts the 20 frames anew, so the baton stays raised until contact has
    // ended. It takes alarm 1 because alarm 0 belongs to the charge.
    void touch(objPlayer& player) override {
        shove(player, 0);
        sprite = &sprPrisonOfficer_attack;
        alarm[1] = 20;
    }
    void alarm1() override { sprite = &sprPrisonOfficer_run_baton; }
    void destroyed() override {
        give_up_the_ghost();
        raise_alarm(silent);
        fall_apart(40);
    }
};
OBJECT(objPoliceOfficerGenocide, RunningGuard).sprite(sprPrisonOfficer_run_baton);

// ---- At their posts

class Sentry : public Post {
public:
    double notices = 0;

    // In both kinds `notices` is larger than `sets_out`, 150 to 140 and 80 to 60, which leaves a
    // strip where he has changed his picture but is still at his post.
    void end_step() override {
        if (player_is_within(notices)) sprite = &sprPrisonOfficer_Wait2;
    }
};
OBJECT(Sentry, Post);

VARIANT(objPrisonOfficer_Wait, Sentry, { officer = &info<objPrisonOfficer_4>, notices = 150, sets_out = 140; });

class objPrisonOfficer_WaitTEST : public Sentry {
public:
    objPrisonOfficer_WaitTEST() { officer = &info<objPrisonOfficerTEST>, notices = 80, sets_out = 60; }
    void step() override {
        Sentry::step();
        if (room.name == roomPrisonLevel_cap7 && exists<objPrisonOfficer>()) destroy();
    }
};
OBJECT(objPrisonOfficer_WaitTEST, Sentry);

class objPrisonOfficer_Alarm : public Post {
public:
    objPrisonOfficer_Alarm() { officer = &info<objPrisonOfficerAlarm>, sets_out = 60; }
    void created() override { act(call_for_help()); }
    void destroyed() override {
        Post::destroyed();
        create<genoblockstop>(1024, -48);
    }

private:
    // Runs by itself from creation: a wait of 30, the second picture, another 30, and then
    // destroy(), which leads into destroyed() above and so also creates the genoblockstop.
    Script call_for_help() {
        co_await after(30);
        frame = 1;
        co_await after(30);
        destroy();
    }
};
OBJECT(objPrisonOfficer_Alarm, Post).sprite(sprPrisonOfficer_Alarm);
