#pragma once
// Whoever the keys move. objPlayer holds what all of Vuntari's forms share: controls, movement, weapons and death.
// A form sets its numbers in created() and overrides the few things in which it differs; objPlayer1 is the usual one.
#include "effects/wobble.h"
#include "physics/body.h"

class Door;
class objWeapon;

// His pictures, one for each thing he can be doing. Where there is none he keeps the picture he already has.
struct Looks {
    const Sprite *ledge, *climb, *slide, *run, *dash_run, *idle, *jump, *dash_jump;
};

class objPlayer : public objEntity {
public:
    int player_id = 0;    // 1 has the keyboard; the others are grey
    int gamepad_id = -1;  // for jump, attack, start and stick; all else is read from pad 0
    double max_hp = 12;
    bool can_attack = true;

    const Type* melee_weapon = nullptr;  // every weapon of a kind
    Ref<objWeapon> ranged_weapon;        // and a single one
    const Sprite *sprAxe, *sprWhip;      // how he swings and drinks

    // What he is touching, so that sounds and splashes come once a contact
    bool springsound_played = false, snowZoneEntered = false, inWater = false;

    objPlayer();
    void created() override;
    void keys() override;
    void end_step() override;
    void destroyed() override;
    void alarm3() override;  // free of the gum
    void alarm4() override;  // ... of the shock
    void alarm5() override;  // ... of the disguise
    void room_end() override { carry_health(); }
    void carry_health();  // into the next room

    bool weapon_active() const;  // it poses him
    void wear(const Looks& looks, double idle_speed = 0.1);

protected:
    // What forms may do in their own way
    virtual bool too_ill_to_jump() const;
    virtual bool jump_shows() const;  // a press is heard and seen, not only felt
    virtual void open_doors() {}      // asked while up is held
    virtual void choose_look() {}
    void go_in(Door& door, const Type& figure);

    // Passages of step(), for the forms that have them; in passages.cpp
    void pause_by_pad();
    void watch_pad();
    void arm_for_the_route();
    void bear_the_story();
    void drag_along(double speed);
    void forget_contacts();
    enum PadButtons { directions, sides, sides_and_face };
    void dash(PadButtons by = sides_and_face);
    void switch_momentum(bool by_key_too = true);

    bool can_dash = true;
    double stride = 0.15;  // frames of his run for each pixel

    Wobble wobble;                       // when he is hurt
    int idle_timer = 0, idle_delay = 0;  // he smiles when nothing happens
    bool idle_playing = false;

private:
    void share_pads();
    void move_body();
    void stay_in_the_picture();
    void land();
    void pause();

    struct Wishes;  // what keys, stick and pad ask of him
    Wishes read_controls() const;
    void steer(const Wishes& wishes);
    void swing();
    void stop_smiling();
    void shoot_off();
    bool has_keyboard() const { return player_id == 1; }

    static constexpr double dash_speed = 2.5;
    bool is_dashing() const { return can_dash && move_speed == dash_speed; }

    bool jump_was_tap = false;
    bool was_dashing = false;
    enum Side { none, to_left, to_right, by_button } last_press = none;
    double last_press_time = 0;
    bool stick_left = false, stick_right = false;
    bool pad_seen = false, pad_loss_told = false;
};

// What he goes back to when a power, an illness or a scene lets go of him
constexpr double usual_speed = 2, usual_jump = 3.6, usual_gravity = 0.2, parachute_gravity = 0.1;
constexpr Colour fellow_players = 0xc0c0c0;  // all but the first are grey

double abyss();  // whoever sinks below this height is lost
