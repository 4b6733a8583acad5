#pragma once
// Vuntari: one model, the poses that move it, and the outfits that dress every pose.
//
//   A new pose is a few changed numbers, a new picture one line:
//       const Pose bow[] = {{.lean = 20}, {.lean = 45, .nod = 10, .eye = Pose::shut}};
//       VUNTARI(sprVuntariBow, bow, vuntari::plain);
#include "art/figure.h"
#include "runtime/sprite.h"

// All places are pixels right and up from the point between his soles. What a pose does not name stays at rest.
struct Pose {
    Point hips{0, 0};          // moved from their rest; they carry all above them, hands and scarf too
    double lean = 0, nod = 0;  // degrees forward: the upper body, and the head on top of that
    Point near_foot{-2.5, 0}, far_foot{2.5, 0};
    double near_toe = 0, far_toe = 0;  // degrees up
    Point near_hand{-4, 6.5}, far_hand{6.5, 7.5};
    double ears = 0, perk = 0;  // swept back, degrees; and longer, pixels
    Point scarf{-7, 5};         // where its tail ends
    double axe = 68;            // the direction of the tool in his far hand, 90 upright
    enum Eye { open, shut, smile, half, wide, dead } eye = open;
    enum Turn { aside, away } turn = aside;
    bool slung = false;  // the tool hangs on his back, since he needs his hands
    bool hauls = false;  // with both hands and all his weight; a saw, too, then goes where the pose has it
    enum Effect { none, swing, follow, rush, splash, dust, balloon } effect = none;
};

struct Outfit {
    Ramp skin = Lilac, head = Lilac, bib = Ember, feet = Wood;
    enum Scarf { scarf, torn, thread, no_scarf } neck = scarf;
    enum Tool { axe, chainsaw, can, no_tool } tool = axe;
    enum Eye { as_posed, dizzy, white_slit, all_white, tired } eye = as_posed;
    double droop = 0;  // ears hang outward, degrees; below 0 they stand stiff
    bool has_bib = true;
    Colour cheeks{}, glow{};
    void (*behind)(Figure&, const Pose&) = nullptr;   // on his back, measured from the hips
    void (*on_head)(Figure&, const Pose&) = nullptr;  // over the head, measured from the neck
    void (*on_body)(Figure&, const Pose&) = nullptr;  // over the chest, measured from the hips
};

namespace vuntari {

// (0, 0) of the figure's present group lies between the soles.
void draw(Figure& f, const Pose& pose, const Outfit& outfit, int frame = 0);
void finish(Figure& f, const Pose& pose, const Outfit& outfit, int frame);  // outline, and what flies round him

// (0, 0) is the grip, and the bar points right; the chain moves on with each frame.
void draw_chainsaw(Figure& f, int frame);

extern const Pose idle[4], smile[4], run[6], dash[6], jump[2], dash_jump[2], slide[3], ledge[1], climb[4], swing[9],
    punch[9], drink[6], door[5], hurt[1], limp[1], slump[4], stagger[6], shuffle[4];

extern const Outfit plain, unarmed, pink, parachute, saw, juice, eye_mask, summer, summer_saw, suit, suit_saw, red,
    red_saw, halo, hungover, low, subconscious;

// How far a frame reaches from the point between the soles. More room changes nothing but what fits in.
struct Room {
    int left = 13, up = 29, right = 18;
};
constexpr Room usual, wide{22, 38, 25}, with_saw{13, 29, 31}, with_balloon{14, 50, 18}, with_slung_saw{24, 40, 15},
    wide_with_saw{22, 38, 36};

Sprite::Shape shape(int frames, Room room = usual);

// With more frames than poses, each of them is held longer.
template <std::size_t count>
Sprite sprite(const char* name, const Pose (&poses)[count], const Outfit& outfit, Room room = usual,
              int frames = count) {
    auto paint = [&poses, &outfit, room, frames](Figure& f, int frame) {
        const Pose& pose = poses[frame * static_cast<int>(count) / frames];
        f.group({.at = shape(1, room).origin}, [&] {
            draw(f, pose, outfit, frame);
            finish(f, pose, outfit, frame);
        });
    };
    return {name, shape(frames, room), paint};
}

}

#define VUNTARI(name, ...) const Sprite name = vuntari::sprite(#name, __VA_ARGS__)

// As he is
extern const Sprite sprPlayerIdle, sprPlayerIdle_smile, sprPlayerRun, sprPlayerRun_dash, sprPlayerJump,
    sprPlayerJump_dash, sprPlayerSlide, sprPlayerLedgeGrab, sprPlayerClimb, sprPlayerAxe, sprPlayerDamage,
    sprDoorVuntari, sprPlayerDoor;
// Without his axe
extern const Sprite sprPlayerIdle_unarmed, sprPlayerRun_unarmed, sprPlayerRun_dash_unarmed, sprPlayerJump_unarmed,
    sprPlayerJump_dash_unarmed, sprPlayerSlide_unarmed, sprPlayerLedgeGrab_unarmed;
// Ruzu Zadororo, and under water
extern const Sprite sprPlayerIdle_4, sprPlayerRun_4, sprPlayerRun_4_dash, sprPlayerJump_4, sprPlayerJump_4_dash_jump,
    sprPlayerSlide_4, sprPlayerLedgeGrab_4, sprPlayerAxe_4;
// Parachute
extern const Sprite sprPlayerIdle_para, sprPlayerRun_para, sprPlayerRun_para_dash, sprPlayerJump_para,
    sprPlayerJump_para_dash, sprPlayerSlide_para, sprPlayerHold_para, sprPlayerAxe_para;
// Chainsaw, over each costume
extern const Sprite sprPlayerIdle_Powerup, sprPlayerRun_Powerup, sprPlayerJump_Powerup, sprPlayerSlide_Powerup,
    sprPlayerLedgeGrab_Powerup, sprPlayerIdle_Powerup_pac, sprPlayerRun_Powerup_pac, sprPlayerJump_Powerup_pac,
    sprPlayerSlide_Powerup_pac, sprPlayerLedgeGrab_Powerup_pac, sprPlayerIdle_Powerup_cos, sprPlayerRun_Powerup_cos,
    sprPlayerJump_Powerup_cos, sprPlayerSlide_Powerup_cos, sprPlayerLedgeGrab_Powerup_cos, sprPlayerIdle_Powerup_geno,
    sprPlayerRun_Powerup_geno, sprPlayerJump_Powerup_geno, sprPlayerSlide_Powerup_geno, sprPlayerLedgeGrab_Powerup_geno,
    sprPlayerAxe_Powerup, sprPlayerAxe_Powerup_pac, sprPlayerAxe_Powerup_cos, sprPlayerAxe_Powerup_geno;
// Power drink
extern const Sprite sprPlayerIdle_poppy, sprPlayerRun_poppy, sprPlayerJump_poppy, sprPlayerSlide_poppy,
    sprPlayerLedgeGrab_poppy, sprDrink, sprDoorVuntari_juice;
// Behind an observer's paper face
extern const Sprite sprObserver_Idle, sprObserver_run, sprObserver_run_dash, sprObserver_jump, sprObserver_jump_dash,
    sprObserver_slide, sprObserver_grab, sprObserverAxe;
// Costume 1, Summertime
extern const Sprite sprPlayerIdle_pac, sprPlayerRun_pac, sprPlayerRun_4_pac, sprPlayerJump_pac,
    sprPlayerJump_dash_jump_pac, sprPlayerSlide_pac, sprPlayerLedgeGrab_pac, sprPlayerClimb_pac, sprPlayerAxe_pac,
    sprPlayerDoor_pac;
// Costume 2, Observer
extern const Sprite sprObserver_Idle_cos, sprObserver_run_cos, sprObserver_run_dash_cos, sprObserver_jump_cos,
    sprObserver_jump_dash_cos, sprObserver_slide_cos, sprObserver_grab_cos, sprPlayerClimb_cos, sprObserverAxe_cos,
    sprObserver_door;
// Costume 3, Genocide: he fights with his fists
extern const Sprite sprPlayerIdle_geno, sprPlayerRun_geno, sprPlayerRun_dash_geno, sprPlayerJump_geno,
    sprPlayerSlide_geno, sprPlayerLedgeGrab_genored, sprPlayerClimb_geno, sprPlayerAxe_geno, sprPlayerPunch_genoattack,
    sprPlayerDoor_geno;
// Vadiro da Rovire
extern const Sprite sprPlayerIdle_W, sprPlayerRun_W, sprPlayerJump_W, sprPlayerSlide_W, sprPlayerLedgeGrab_W,
    sprPlayerAxe_W, sprPlayerDoor_halo;
// Hung over, then low
extern const Sprite sprPlayerIdle_hungover, sprPlayerRun_hungover, sprPlayerJump_hungover, sprPlayerSlide_hungover,
    sprPlayerLedgeGrab_hungover, sprPlayerIdle_low_r, sprPlayerRun_low_r, sprPlayerRun_low_slide;
// Inside his head
extern const Sprite sprPlayerIdle_sub, sprPlayerRun_sub, sprPlayerJump_sub, sprPlayerSlide_sub, sprPlayerLedgeGrab_sub,
    sprPlayerAxe_sub, sprPlayerDoor_sub, sprPlayerIdle_back;
// What is left of him
extern const Sprite sprPlayerDead_New, sprPlayerDead_New_geno, sprPlayerDead_New_sub, sprVuntari_DeadExplo;
