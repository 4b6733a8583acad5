// How the queen moves him from one place to the next: a mouth swallows him here, and another spits him out there.
#include "cast/demon_mouth.h"
#include "cast/poses.h"
#include "effects/blood.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_names.h"

class objShake;
class objShake_demon;
class objVunt_Dtransfer;
class objVunt_Icetransfer;
class obj_mouthvunt_fall;

// ---- Mouths

class DemonMouth : public Instance {
public:
    const MouthLook* look = &pale_mouth;
    // Opening and shutting run once and then hold their last picture at speed 0; only stay goes
    // round. A later show() with a pace sets the mouth going again.
    void animation_end() override {
        if (sprite == &look->stay) return;
        frame = sprite->frames - 1;
        animation_speed = 0;
    }

protected:
    static constexpr double pace = 0.3;
    // Ends after the delay, the fade and 30 frames more, with the mouth still at the first picture
    // of opening, because it is shown at speed 0. A delay of 50 makes 80 frames plus fade_frames.
    Script loom(int delay) {
        show(look->open, 0);
        visible = false;
        fade_in(*this, delay);
        co_await after(delay + fade_frames + 30);
    }
};
OBJECT(DemonMouth, Instance).depth(15);

class objMouth : public DemonMouth {
public:
    const Type* morsel = &info<objVunt_Dtransfer>;
    std::string_view leads_to;  // the next room when empty
    void created() override { act(swallow()); }

private:
    Script swallow() {
        co_await loom(50);
        show(look->open, pace);
        co_await after(15);
        show(look->stay, pace);
        co_await after(30);
        show(look->shut, pace);
        // He goes at the moment the jaws begin to shut, not when the room changes 75 frames later.
        destroy_all(*morsel);
        create<objShake>(x, y);
        play(snd_entercannon);
        co_await after(15);
        show(look->shut, pace);  // it chews
        co_await after(60);
        if (leads_to.empty())
            go_to_next_room();
        else
            go_to(leads_to);
    }
};
OBJECT(objMouth, DemonMouth);
VARIANT(objMouth_ice, objMouth,
        { look = &red_mouth, morsel = &info<objVunt_Icetransfer>, leads_to = roomFrostLevel_10; });

class objMouth_vunt : public DemonMouth {
public:
    void created() override { act(spit()); }

private:
    Script spit() {
        co_await loom(150);
        // No opening here: the mouth goes straight to stay and spits in the same frame.
        show(look->stay, pace);
        create<objShake_demon>(x, y);
        create<obj_mouthvunt_fall>(x, y);
        bleed(place(), 30);
        co_await after(30);
        show(look->shut, pace);
        fade_away(*this, 20);
    }
};
OBJECT(objMouth_vunt, DemonMouth);
VARIANT(objMouth_vunt_ice, objMouth_vunt, { look = &red_mouth; });

// ---- He who is swallowed, from behind

static void glance_back(Figure& f, const Pose&) { f.dot({2, -6}, Blood[2], 3, 2).dot({3, -6}, White); }
static const Outfit at_home_with_her{.on_head = glance_back};

POSES(sprVunt_transfer, vuntari::plain, {.near_hand = {-5, 6}, .far_hand = {6, 6}, .turn = Pose::away});
POSES(sprite1915, vuntari::plain,
      {.near_foot = {-4, 0},
       .far_foot = {4, 0},
       .near_hand = {-9, 15},
       .far_hand = {10, 15},
       .perk = 3,
       .scarf = {-10, 14},
       .turn = Pose::away});
POSES(sprite1915_1, at_home_with_her, {.nod = 8, .near_hand = {-5, 6}, .far_hand = {6, 6}, .turn = Pose::away});

class TransferFigure : public Instance {
public:
    // Has to be filled in by a variant, since wait() dereferences it.
    const Type* mouth = nullptr;
    int all_so_far = 0;  // the kill count of one who has left nobody alive on the way here
    void created() override { act(wait()); }

private:
    Script wait() {
        animation_speed = 0;
        co_await after(50);
        create(*mouth, x, y);
        // The mouth counts 80 frames plus fade_frames before it opens, so he has changed his
        // picture before it does.
        co_await after(80);
        // Only the exact count will do: with 130 to reach, 130 gives sprite1915_1, but 129 or 131
        // gives sprite1915.
        sprite = kill_counter_get() == all_so_far ? &sprite1915_1 : &sprite1915;
    }
};
OBJECT(TransferFigure, Instance).sprite(sprVunt_transfer);
// Figure and mouth name each other: this one creates objMouth, whose morsel is this type again. A
// new pair has to agree both ways, or he is left standing when the mouth shuts.
VARIANT(objVunt_Dtransfer, TransferFigure, { mouth = &info<objMouth>, all_so_far = 130; });
VARIANT(objVunt_Icetransfer, TransferFigure, { mouth = &info<objMouth_ice>, all_so_far = 197; });
