// Two sit on a hill, and one of them eats a corn dog.
#include "worlds/trials/corn_dog/supper.h"
#include "cast/corn_dog.h"
#include "cast/portraits.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "scenes/closings.h"
#include "state/room_entry.h"
#include "worlds/trials/corn_dog/devil_pictures.h"
#include "worlds/trials/dropped_actor.h"

class objorb2;
class objPlayerSpawnPoint;

// ---- Vuntari listens

static const Pose listening[] = {{.hips = {-1, -5},
                                  .lean = -4,
                                  .near_foot = {5, 0},
                                  .far_foot = {8, 0},
                                  .near_toe = 60,
                                  .far_toe = 60,
                                  .near_hand = {-5, 6.5},
                                  .far_hand = {5, 8},
                                  .scarf = {-8, 7}},
                                 {.hips = {-1, -5},
                                  .lean = -2,
                                  .nod = 4,
                                  .near_foot = {5, 0},
                                  .far_foot = {8, 0},
                                  .near_toe = 60,
                                  .far_toe = 45,
                                  .near_hand = {-5, 6.5},
                                  .far_hand = {5, 8},
                                  .ears = 6,
                                  .scarf = {-9, 8}}};
static const Pose grieving[] = {{.hips = {-1, -5},
                                 .lean = 8,
                                 .nod = 14,
                                 .near_foot = {5, 0},
                                 .far_foot = {8, 0},
                                 .near_toe = 40,
                                 .far_toe = 40,
                                 .near_hand = {2, 8},
                                 .far_hand = {5, 8},
                                 .ears = 30,
                                 .scarf = {-8, 6},
                                 .eye = Pose::half}};
static const Pose calling[] = {
    {.lean = -6, .nod = -8, .near_hand = {-4, 7}, .far_hand = {9, 20}, .perk = 1, .eye = Pose::smile}};
VUNTARI(sprVuntariSit, listening, vuntari::unarmed);
VUNTARI(sprVuntariSit_sorry, grieving, vuntari::unarmed);
VUNTARI(sprVuntariCalls, calling, vuntari::unarmed);

class objvuntcorndogsit : public DroppedActor {
public:
    void alarm1() override { act(get_up()); }
    void draw(Canvas& canvas) override {
        DroppedActor::draw(canvas);
        // The ticket is no part of the pose. It is laid over the raised hand, and only while the
        // calling sprite is shown.
        if (sprite == &sprVuntariCalls) canvas.sprite(sprQueueTicket, 0, x + 13, y - 25);
    }

private:
    // The spawn point comes first and the level a step later, before the seated figure gives way.
    Script get_up() {
        create<objPlayerSpawnPoint>(x, y);
        co_await after(1);
        create<objLevel>(-50, -50);
        destroy();
    }
};
OBJECT(objvuntcorndogsit, DroppedActor).sprite(sprPlayerIdle);

// ---- The devil talks

class objdemoncorndogsit : public DroppedActor {
public:
    void created() override {
        DroppedActor::created();
        facing = -1;
        play(snd_entercannon);
        play(snd_pacify);
        act(sup());
    }
    void step() override { glory.step(*this); }
    void destroyed() override {
        dust_burst(*this);
        play(snd_icebossvanish);
        create<objorb2>(x, y);
    }
    // As he fades a light shows through him, so that his face can be read all along.
    void draw(Canvas& canvas) override {
        // The sheet is laid out in runs of seated_poses frames, one run for each number of bites
        // taken. The frame picks a pose within the run, so eating never disturbs the idle
        // movement.
        const int pose = bites * seated_poses + static_cast<int>(frame) % seated_poses;
        // At opacity 1 there is no glow. At opacity 0 shine is 0.3, which gives the outline 0.9
        // and still draws the body at 0.9.
        const double shine = 0.3 * (1 - opacity);
        for (Point off : {Point{-1, 0}, {1, 0}, {0, -1}})
            canvas.sprite(*sprite, pose, x + off.x, y + off.y,
                          {.xscale = -1, .opacity = 3 * shine, .tint = Cream, .silhouette = true});
        canvas.sprite(*sprite, pose, x, y, {.xscale = -1, .opacity = 1 - shine / 3});
        if (glory.white > 0)
            canvas.sprite(*sprite, pose, x, y, {.xscale = -1, .opacity = glory.white, .silhouette = true});
    }

private:
    Glory glory;
    int bites = 0;

    Script sup() {
        co_await after(30);
        textbox_set_alignment(0, -1);
        for (const SupperLine& line : supper_talk()) {
            // The row may be held by reference because the table is static and outlives the text
            // boxes. The devil may not, so he is held by a Ref and checked before use.
            auto play_it = [devil = Ref<objdemoncorndogsit>(this), &line](int, bool closing) {
                if (devil && !closing) devil->act_out(line);
            };
            // A line that opens with a bracket is not spoken aloud by the devil, so it gets no
            // portrait.
            const Sprite* portrait = line.text.starts_with('(') ? nullptr : &spryellowdevilport;
            textbox_queue_dialog(line.text, portrait, play_it, &so_yellowdevil);
        }
        talk({}, spr_deactivate_head);
        // The script rests until his alarm 1 goes off; only then does he vanish and leave the orb,
        // through destroyed().
        co_await on_alarm(1);
        destroy();
    }
    void act_out(const SupperLine& line) {
        sprite = &line.devil;
        // The picture itself is the signal for a bite, told by its address. Two chewing rows one
        // after the other would still count as two bites.
        if (sprite == &spr_demon_sit_chew) {
            bites++;
            play(snd_crunch);
            dust_puff(x - 20, y, sprDustGold);
        }
        if (line.sound) play(*line.sound);
        // No guest picture in the row means the guest keeps the one he has.
        if (!line.guest) return;
        // At 0.02 a step, each of the guest's frames lasts 50 steps.
        for (objvuntcorndogsit& guest : all<objvuntcorndogsit>()) guest.show(*line.guest, 0.02);
    }
};
OBJECT(objdemoncorndogsit, DroppedActor).sprite(spr_demon_sit_hug);

// ---- Out of the cube

class Jumper : public Instance {
public:
    double hsp = 1.5, vsp = -3;
    int jump_timer = 0, lands_after = 25;
    // What the jumper turns into on landing. A derived constructor can replace it, since the base
    // has already run by then.
    const Type* seated = &info<objdemoncorndogsit>;

    Jumper() {
        animation_speed = 0;
        gravity = 0.15;
    }
    void step() override {
        // The landing step does not move him, so 25 steps make 24 moves, and hsp alone carries him
        // 36 sideways.
        if (++jump_timer == lands_after) return destroy();
        vsp += 0.15;
        x += hsp;
        y += vsp;
    }
    // Landing is the same as being destroyed. The seated figure is made at whole coordinates, so
    // it does not rest between pixels.
    void destroyed() override { create(*seated, whole(x), whole(y)); }
};
OBJECT(Jumper, Instance);

KIND(objdemoncorndogend, Jumper, spr_demon_hold_corndog, { stretch.x = -1; });

// The same leap the other way and five steps longer: 29 moves of 1.5, or 43.5 to the left.
class objvuntcorndogend : public Jumper {
public:
    objvuntcorndogend() {
        hsp = -1.5;
        lands_after = 30;
        seated = &info<objvuntcorndogsit>;
    }
    void keys() override {
        if (key_pressed(key_left)) begin_anew();
    }
};
OBJECT(objvuntcorndogend, Jumper).sprite(sprPlayerJump);
