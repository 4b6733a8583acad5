#pragma once
// The demon queen's puppet, the last fight of whoever has killed a little. She floats between markers, and her attacks
// come in a fixed order. Only a blow while she steals up on him, at the end of each phase, moves the fight on.
//
//   queen.cpp     her frame: how she floats, is hurt, and looks
//   phases.cpp    what comes after what
//   attacks.cpp   what she does in each state
#include "enemies/boss.h"
#include "worlds/mind/queen/puppet.h"

class objDemonQueenCopy;

class objdemonqueenboss : public parBoss_demonqueen {
public:
    enum State {
        glide,         // to and fro between two markers, while the next attack draws near
        go_to_marker,  // for the crosses, or only to get there
        flank,
        cast_hands,
        cast_beam,
        triple,
        hold,  // in the middle: what the glide is to the first phases
        thorns_left,
        thorns_right,
        meteor_rain,
        mouths_to_the_middle,
        last_attack,
    };
    State state_current = glide;
    Ref<Instance> current_gravity_target;

    // The phases: two that begin from the glide, one from the hold, a wink, and the end. After the wink the first
    // three come once more, without flanks.
    int phase_current = 0, sequence_step = 0;
    int phase_timer = 180;            // frames until the next step
    bool thefinaltest = false;        // after the wink
    bool disable_autonomous = false;  // he has died
    bool in_flank_phase = false, damage_during_flank = false;
    bool immune_to_damage = false;  // she bleeds no sushi while her head is off
    // The moment to strike.
    bool steals_up() const { return state_current == flank && !immune_to_damage && !disable_autonomous; }

    Threads threads() const;       // one for each flank that he has broken
    int courses_survived() const;  // since the wink: of three

    void created() override;
    void think() override;
    void end_step() override;
    void draw(Canvas& canvas) override;
    void report(Fields& fields) const override;
    Point drawn_scale() const override { return stretch; }

private:
    // queen.cpp
    void react_to_hits();
    void wait_over_the_dead();
    void do_what_she_is_at();
    bool ease_to_target();
    void float_to_and_fro();
    void glide_off();
    bool is_left() const;
    Instance* end_on_her_side() const;
    void squash();
    void wobble();
    void face_player();
    void leave_trail();

    // phases.cpp
    using Step = void (objdemonqueenboss::*)();
    static const std::vector<Step> phases[];
    void follow_the_phase();
    void begin_phase(int phase);
    void judge_the_flank();
    void flank_or_go_on();
    State what_follows() const;
    void rest();
    void rest_shortly();
    void beam_after_the_mouths();
    void wink();
    void wait_for_the_wink();
    void once_more();

    // attacks.cpp: how each begins, and a frame of it
    void begin(State state, const Ref<Instance>& target);
    void cast(const Sprite& pose);
    void hands();
    void throw_hands(const Type& spawner, Point from);
    void casting_hands();
    void crosses();
    void crossing();
    void pull();
    void pulling();
    void flank_him();
    void flanking();
    void back_off(const Instance& player);
    void split();
    void throw_head();
    void beam();
    void mouth();
    void casting_beam();
    void copies();
    void tripling();
    objDemonQueenCopy& send_copy(const Ref<Instance>& marker);
    void thorns_from_the_left();
    void thorns_from_the_right();
    void meteors();
    void mouths();
    void conjuring();
    void conjure();
    void swell(State next);
    void end();
    void ending();

    struct Attack {  // what she must remember of the present one
        int timer = 0;
        bool has_cast = false;
        enum { none, cross_attack, pull_attack } errand = none;
        int move_away_timer = 0;
        enum { whole, coming_off, growing, back } head = whole;
        enum { beam, mouth } beam_type = beam;
        Ref<Instance> spawned_object;  // a beam, or the root of the thorns
        Ref<objDemonQueenCopy> copy1, copy2;
        bool throws_hands = false;
        enum { comes, smiles, flees } final_phase = comes;
    } attack;

    Ref<Instance> gravity1_inst, gravity2_inst;  // the ends of her glide
    Ref<Instance> gravity3mid_inst, gravity3midfinal_inst;
    Ref<Instance> flank1_inst, flank2_inst, gravitybeam1_inst, gravitybeam2_inst;

    State last_state = glide;
    double health_previous = 0;
    double current_move_speed = 0;
    double hover_phase = 0, hover_offset_y = 0;
    Point hovers_at() const { return {x, y + hover_offset_y}; }
    int jiggle_time = 0, jiggle_progress = 0;

    struct Shade {
        Point place;
        double frame, facing;
    };
    std::vector<Shade> trail_list;  // the newest first
    int trail_timer = 0;
};
