#pragma once
// The ice boss: two volleys of snowballs, a dizzy spell, two jumps and a slam, round and round.
#include "enemies/boss.h"

enum class BOSS_STATE { throwing, volley, jumping, slam, stunned, idle, chase, pacifist };

constexpr double hall_floor = 176;
constexpr double two_snowballs_at = 19, four_snowballs_at = 14;  // health

// What he does between his attacks. He plods after the player; a blow makes him frost over, stamp and charge; and he
// gives in to a guest who has killed nobody, leaves him alone and is nowhere to be hit.
class IceBossTemper : public parBoss {
public:
    static constexpr double full_health = 36;
    static constexpr int slams_to_mercy = 3;

    BOSS_STATE state_current = BOSS_STATE::idle;
    int timer_stunned = 0;
    int timer_chase_hurt = 0, delay_chase_hurt = 90;  // he chases while the first is above 0
    const Sprite* sprindx_idle = nullptr;
    int slams_dodged = 0;  // since the last blow
    int baffled = 0;       // frames for which he still wonders at the last of them
    int awake_for = 0;     // frames since he saw the player

    void created() override;
    void step() override;
    void draw(Canvas& canvas) override;
    void slam_was_dodged();
    double thawed() const { return 1 - health_current / full_health; }  // from 0 to 1, as he is worn down

protected:
    virtual bool gets_ready() { return false; }  // for an attack: he does nothing else then
    void wear(const Sprite& look, double speed);
    void face_player();

private:
    void wake_up();
    void plod(const Instance& player);
    void chase();
    void walk(int side, double pace, double margin);  // no nearer to the room's side than that
    bool relents(const objEntity& player) const;
};

class objIceboss_chase_rewrite : public IceBossTemper {
public:
    int delay_throw_snow = 200, timer_throw_snow = 200;  // during a volley the second counts on below 0
    int attack_mode = 0;                                 // 0 and 1 are volleys, 2 is the slam
    int jump_count = 0;
    const Sprite* sprindx_jump = nullptr;

    void created() override;
    void think() override;
    void destroyed() override;
    void report(Fields& fields) const override;
    void hide() { visible = false; }

private:
    bool gets_ready() override;
    void begin_attack();
    void throw_snowball();
    void go_on_with_volley();
    void sit_out_stun();
    void jump();
    void slam();
    void hand_over();
};

void clear_the_hall();  // of all that he has thrown and shaken loose
