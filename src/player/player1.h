#pragma once
// Vuntari himself: what the story's flags do to him, and how he looks under each of them.
#include "player/player.h"
#include "runtime/named.h"

class objPlayer1 : public objPlayer {
public:
    bool passive = false;  // a scene holds him in place

    void created() override;
    void step() override;
    void alarm0() override;   // the chainsaw stops
    void alarm1() override;   // ... and is gone
    void alarm6() override;   // the drink wears off
    void alarm7() override;   // ... and has worn off
    void alarm11() override;  // the second player comes back

    void dress_beside_a_form(bool in_water);  // some of his looks, by its rules
    bool has_sunk_to(double health) const { return hp <= health && previous_hp > health; }  // just now

protected:
    void open_doors() override;
    void choose_look() override;

private:
    void join();
    void lose_the_orbs_of_peace();
    double previous_hp = 0;
};

// The chainsaw, over whatever costume. Its flags end together.
constexpr double chainsaw_speed = 3;
bool has_chainsaw_look();
void drop_chainsaw_look();

// How opaque a sheet may be that hangs there before everything: whoever comes up behind it shines through.
double opacity_before_him(const Box& sheet, double reach);
