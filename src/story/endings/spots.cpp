/*
 * Paints the glowing spots and moves them in two stages. spots places them in a room, hidden and
 * with no opacity; scr_spots1 then lets them fade in, and scr_spots2 sets them circling while a
 * sound loops. Both only raise flags on every SpotLight there is, and step does the rest frame by
 * frame. The flags are not lowered again here. The second stage does not make a spot visible, so
 * the first has to come before it.
 */
#include "story/endings/spots.h"

#include "art/brush.h"
#include "art/palette.h"
#include "music/sounds.h"
#include "runtime/chance.h"

// What stays in the eye after a look at a lamp: a bright core in rings that grow fainter.
static Sprite spot(const char* name, int radius, Ramp ramp) {
    // The picture is three radii wide to hold the rings, which end at 1.5: for radius 12 that is
    // 36 pixels with the middle at 18.
    const Point middle{radius * 1.5, radius * 1.5};
    return {name, {.width = 3 * radius, .height = 3 * radius, .origin = middle}, [=](Picture& p, int) {
                const Colour core[] = {ramp[1], ramp[1], ramp[2], ramp[2], ramp[3]};
                for (int y = 0; y < p.height; y++)
                    for (int x = 0; x < p.width; x++) {
                        const double off = distance({x + 0.5, y + 0.5}, middle) / radius;
                        // The rings go down first, and the solid core then replaces them inside
                        // the radius.
                        if (off < 1.5) p.at(x, y) = Colour::with_opacity(ramp[2].argb, off < 1.22 ? 90 : 36);
                        if (off < 1) p.at(x, y) = brush::shade(core, off * off, x, y);
                    }
            }};
}
const Sprite sprRedSpot = spot("sprRedSpot", 12, Blood), sprRedSpot_small = spot("sprRedSpot_small", 8, Blood),
             sprYellowSpot = spot("sprYellowSpot", 10, Gold),
             sprYellowSpot_small = spot("sprYellowSpot_small", 6, Gold);

// Circles round anchor_x and anchor_y, the place it has on construction. Its position is worked
// out afresh from them in each step, so rounding cannot make it wander.
class SpotLight : public Instance {
public:
    static constexpr double alpha_speed = 0.05, spin_accel = 0.1, max_spin_speed = 30;
    static constexpr double radius_accel = 0.5, max_radius = 10;
    bool turnon1 = false, turnon2 = false, is_heard = false;
    double spin_speed = 0, direction_spin = 1, angle = 0, current_radius = 0, anchor_x = x, anchor_y = y;

    void created() override {
        opacity = 0;
        direction_spin = choose({1, -1});
    }
    void step() override {
        if (turnon1) {
            // Visible is still false only on the first step after turnon1, so the sound plays
            // once.
            if (!visible && is_heard) play(snd_demonoriginspawn);
            visible = true;
            // From nothing to full takes 20 steps.
            opacity = std::min(1.0, opacity + alpha_speed);
        }
        if (!turnon2) return;
        // The circle has its full radius of 10 after 20 steps, but the spin goes on rising for 300
        // before it stops at 30.
        spin_speed = std::min(max_spin_speed, spin_speed + spin_accel);
        current_radius = std::min(max_radius, current_radius + radius_accel);
        angle += spin_speed * direction_spin;
        x = anchor_x + polar(current_radius, angle).x;
        y = anchor_y + polar(current_radius, angle).y;
    }
};
OBJECT(SpotLight, Instance).hidden().depth(-100);

// The one kind that is heard; otherwise thirteen spots would sound together.
KIND(objspot1, SpotLight, sprRedSpot, { is_heard = true; });
KIND(objspot2, SpotLight, sprRedSpot_small, {});
KIND(objspot3, SpotLight, sprRedSpot, {});
KIND(objspot4, SpotLight, sprRedSpot_small, {});
KIND(objspot5, SpotLight, sprRedSpot, {});
KIND(objspot6, SpotLight, sprRedSpot_small, {});
KIND(objyellowspot1, SpotLight, sprYellowSpot_small, {});
KIND(objyellowspot2, SpotLight, sprYellowSpot, {});
KIND(objyellowspot3, SpotLight, sprYellowSpot_small, {});
KIND(objyellowspot4, SpotLight, sprYellowSpot, {});
KIND(objyellowspot5, SpotLight, sprYellowSpot, {});
KIND(objyellowspot6, SpotLight, sprYellowSpot_small, {});
KIND(objyellowspot7, SpotLight, sprYellowSpot, {});

void spots(RoomPlan& room) {
    room.place<objspot2>(118, 94).place<objyellowspot1>(100, 130).place<objspot4>(124, 164);
    room.place<objyellowspot3>(232, 92).place<objspot6>(252, 128).place<objyellowspot6>(230, 162);
    room.place<objyellowspot2>(56, 96).place<objspot1>(42, 148).place<objyellowspot4>(88, 194);
    room.place<objspot3>(176, 200).place<objyellowspot5>(264, 194).place<objspot5>(310, 150);
    room.place<objyellowspot7>(298, 98);
}

void scr_spots1() {
    for (SpotLight& spot : all<SpotLight>()) spot.turnon1 = true;
}

// Call this once for a scene, as each call asks for the loop again.
void scr_spots2() {
    for (SpotLight& spot : all<SpotLight>()) spot.turnon2 = true;
    loop(auracharge);
}
