// The clay head's hair grows through the floor as well.
#include "worlds/mind/thorns.h"

#include "enemies/enemy.h"
#include "player/player.h"
#include "worlds/mind/clay/head_pictures.h"

namespace {

// Their tips bend, and do not hurt. Most of them follow each other faster than he jumps, so they are low; those in the
// kiln take their time, and are flames.
constexpr double usual = 1, blazing = 1.75;  // height
constexpr double floor_row(double tall) { return 2 + 16 * tall; }
Sprite::Shape lock_shape(double tall) {
    const double floor = floor_row(tall), harm = tall == usual ? 9 : 20;
    return {.width = 24,
            .height = whole(floor) + 6,
            .origin = {12, floor - 7},
            .frames = 4,
            .body = {8, floor - harm, 16, floor}};
}

const ClayColour& red = clay_ages[0].paint;  // as on her head
constexpr ClayColour burning{{Gold[1], Ember[1], Ember[1], Ember[2], Blood[3], Blood[4]}};
constexpr ClayColour pale = clay_of(Bone), earth = clay_of(Earth);

// Leans the way it runs; a wilted one hangs.
auto lock(const ClayColour& clay, bool leftward, double tall, double wilted = 0) {
    return [=, &clay](Picture& picture, int frame) {
        const double sway = (1 - wilted) * wave(frame, 4);
        auto at = [&](double x, double y) { return Point{leftward ? 24 - x : x, floor_row(tall) + tall * (y - 18)}; };
        Sculpture s(picture.width, picture.height);
        s.horn({at(5, 24), at(3 - sway, 15), at(6 + sway, 9 + 6 * wilted)}, {3.5, 1}, 0, clay);
        s.horn({at(11, 26), at(9, 14), at(13, 6 + 2 * wilted), at(21 + sway, 2 + 14 * wilted)}, {5.5, 1.2}, 3, clay);
        s.horn({at(17, 25), at(17 + sway, 17), at(21 + sway, 12 + 6 * wilted)}, {3.5, 1}, 5, clay);
        s.colour({at(16, 3 + 2 * wilted), at(22, 1 + 14 * wilted)}, 2.5, pale);
        picture = s.fired();
    };
}

}

// Clods that are pushed apart until the next one comes through them.
static auto clods(const ClayColour& clay) {
    return [&clay](Picture& picture, int frame) {
        const double grown = frame / 7.0;
        Sculpture s(40, 14);
        s.horn({{20, 15}, {19, 11 - 6 * grown}, {23, 9 - 8 * grown}}, {4, 0.8}, 0, clay);
        for (int clod = 0; clod < 6; clod++) {
            const double out = clod - 2.5, size = 3 + clod * 5 % 3;
            s.mass({20 + out * (4.5 + 1.5 * grown), 14 - (3 - std::abs(out)) * grown}, {size, size - 1}, 5, earth,
                   40 * clod);
        }
        picture = s.fired();
    };
}

// A thorn, its remnant and where they come from.
#define THORN(up, down, spawner, clay, tall, leftward, runs, frames_apart)                           \
    SPRITE(spr##up, lock_shape(tall), lock(clay, leftward, tall));                                   \
    SPRITE(spr##down, lock_shape(tall), lock(clay, leftward, tall, 1));                              \
    SPRITE(spr##spawner, {.width = 40, .height = 14, .origin = {20, 27}, .frames = 8}, clods(clay)); \
    KIND(obj##down, ThornRemnant, spr##down, {});                                                    \
    KIND(obj##up, Thorn, spr##up, { way = runs, remnant = &info<obj##down>; });                      \
    KIND(obj##spawner, ThornSpawner, spr##spawner, { thorn = &info<obj##up>, period = frames_apart; })
THORN(fleshthorn, fleshthorn_down, fleshthornspawn, red, usual, false, 0, 32);
THORN(fleshthorn_l, fleshthorn_downl, fleshthornspawn_l, red, usual, true, 180, 32);
THORN(fleshthornred, fleshthorn_downred, fleshthornspawnred, burning, blazing, false, 0, 61);
THORN(fleshthorn_lred, fleshthorn_downlred, fleshthornspawn_lred, burning, blazing, true, 180, 61);

// Stays where somebody puts it.
class objfleshthorn_dummy : public objEntity {
public:
    objfleshthorn_dummy() { grav = air_frict = ground_frict = 0; }
    void touch(objPlayer& player) { contact_hit(*this, player, 2, 0, {.sound = &snd_damage, .breaks = true}); }
    void outside_room() override { destroy(); }
};
OBJECT(objfleshthorn_dummy, objEntity).sprite(sprfleshthorn).touches(&objfleshthorn_dummy::touch);
