#pragma once
// The residents: whoever can be killed, and is counted for it. A new one is its picture and a line. All of a snail
// that three blows kill, that throws up whoever steps on it, and that the chainsaw gets whole:
//
//   #include "art/remains.h"
//   #include "enemies/enemy.h"
//
//   static void snail(Figure& f, double creep) {
//       f.limb({4, 11}, {16 + creep, 11}, 1.5, Leaf).limb({15, 11}, {17 + creep, 5}, 1.2, Leaf).ball({8, 7}, 5, Wood);
//   }
//   SPRITE(sprSnail, {.width = 20, .height = 14, .origin = {10, 5}, .frames = 4},
//          [](Figure& f, int frame) { snail(f, wave(frame, 4)); });
//   SPRITE(sprSnailDead, {.width = 20, .height = 20, .origin = {10, 10}, .frames = 3},
//          corpse([](Figure& f) { snail(f, 0); }));
//
//   KIND(objSnail, Walker, sprSnail, {
//       hp = 6, move_speed = 0.2, contact.lift = 1, chainsaw = kills, remains = {.corpse = &sprSnailDead};
//   });
//
// One with a mind of its own is a class like any other. hurt(), touch() and end_step() are where it speaks up:
//
//   class objSnail : public Walker {
//   public:
//       objSnail() { hp = 6, remains = {.corpse = &sprSnailDead}; }
//       void hurt() override { squash(), move_speed = 1; }  // a blow wakes it up
//   };
//   OBJECT(objSnail, Walker).sprite(sprSnail);
#include <optional>

#include "effects/wobble.h"
#include "enemies/corpse.h"
#include "music/sounds.h"

class objPlayer;
class objBlood;
class objSoul;

// What a touch does beside the damage and the push.
struct Contact {
    double lift = 0;  // throws the player up
    bool recoils = true;
    const Sound* sound = nullptr;
    bool breaks = false;  // by the touch, as shots do
};
void contact_hit(objEntity& it, objPlayer& player, double damage, double knockback = 3, const Contact& how = {});
void push_apart(objEntity& it, objPlayer& player, double knockback, const Contact& how = {});  // only that

// What a death leaves behind, in this order.
struct Remains {
    const Sprite* corpse = nullptr;
    const Sprite* pieces = nullptr;  // it bursts into six
    const Sound* sound = &snd_damage;
    const Sound* sawn = nullptr;  // instead, while a chainsaw runs
    int blood = 40;               // drops
    bool bleeds_unhurt = false;   // also when no weapon has struck it
    const Type* corpse_kind = &info<objDead>;
    const Type* blood_kind = &info<objBlood>;
    const Type* soul = &info<objSoul>;

    void burst_into(const Sprite& fragments) {  // instead of lying there
        corpse = nullptr;
        pieces = &fragments;
    }
};

class objEnemy : public objEntity {
public:
    double damage = 1, knockback = 3;  // to a player who touches it; without damage it touches nobody
    Contact contact;
    std::optional<Remains> remains;     // nothing, unless its kind says so
    bool destroy_out_of_bounds = true;  // falls out of the room and is gone

    bool plain = false;  // drawn as it is: no white flash, no squash

    struct {
        bool in_front = false, pops = false;  // ... when clicked
    } gallery;

    // What the running chainsaw does to it.
    enum Chainsaw {
        finishes,      // kills it if a weapon has struck it before, else spares it
        kills,         // like any weapon
        tallies,       // kills it; the story counts that, the room does not
        tallies_ever,  // ... in hard mode too
        removes,       // kills it, and nobody counts
    } chainsaw = finishes;

    // While created() runs for somebody who was here before.
    static inline bool comes_back = false;

    objEnemy() { animation_speed = 0.1; }
    void created() override;
    void end_step() override;
    void destroyed() override;
    void released() override;
    void draw(Canvas& canvas) override;

    virtual void hurt() {}  // has been hit, and will lose take_damage to `damager` now
    virtual void touch(objPlayer& player) { contact_hit(*this, player, damage, knockback, contact); }
    virtual void sawn();

    void squash(int frames = 15, double strength = 0.2);  // wobbles like pudding
    void start_anywhere();                                // with any frame, so that a row of them does not march

    // A chrome stage names those who are grey there, and whom no weapon wears down. created() turns the sprite and
    // the remains grey; its other sprites each kind turns itself.
    bool is_mono() const;
    void turn_grey(std::initializer_list<const Sprite**> looks) const;

private:
    Wobble wobble;
    bool is_sawn = false;
};

// 1 or -1: toward the player, or without one toward the room's level object; `otherwise` when it stands right there.
int side_to_watch(const Instance& it, int otherwise);

// On the ground: turns at walls and where the floor ends, and else walks on.
void pace(objEntity& it);

// For whatever is light: it floats, starts and stops slowly, and bounces off walls.
void flutter(objEntity& it);
// Wants to go toward the middle of another, through the air as well.
void head_for(objEntity& it, const Instance& goal);
void go_after(objEntity& it, const Instance& prey);  // ... and looks that way

// Paces its platform for as long as it lives.
class Walker : public objEnemy {
public:
    bool in_step = false;  // all of its kind begin with the same foot

    Walker();
    void created() override;
    void end_step() override;

protected:
    Script swell(const Sprite& swollen, const Sprite& about_to_burst);  // fruit juice does not agree with it
};
