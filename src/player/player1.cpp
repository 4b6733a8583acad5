/*
 * Applies the global flags of the story to the player's main figure in every step: how he moves
 * and strikes, what falls from him and which pictures he wears. One table of looks serves step()
 * for the swing, and choose_look() and dress_beside_a_form() for the pictures, so its order
 * settles which flag wins. A timed power that runs out ends in two stages: one alarm creates an
 * object marking the end, and that object sets a later alarm which gives back the usual values.
 * Damage is noticed by comparing health with the value kept from the step before.
 */
#include "player/player1.h"

#include "cast/vuntari.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "player/weapons.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/kills.h"
#include "state/themes.h"

class objorb1_drop;
class objorb2_drop;
class objgenoblock;
class objChainHitBox;
class objPlayer1_juice;
class objPlayer_PowerupOver;
class objPlayer_PowerdrinkOver;
class obj_dead_popcan;

OBJECT(objPlayer1, objPlayer);

namespace {

// ---- Looks. Each one that applies is laid over those before it; what it leaves out shows through.

constexpr Looks plain{&sprPlayerLedgeGrab, &sprPlayerClimb, &sprPlayerSlide, &sprPlayerRun,
                      &sprPlayerRun_dash,  &sprPlayerIdle,  &sprPlayerJump,  &sprPlayerJump_dash};

// Later rows win. With pinksprite and hungover both set he runs as sprPlayerRun_hungover, but his
// dash stays sprPlayerRun_4_dash, because hungover leaves that entry null. A new row therefore
// belongs where its flag should rank.
const struct {
    // A reference, so the row follows the flag as it changes, and dress_beside_a_form() can find a
    // row by the flag's address.
    const Named<bool>& worn;
    Looks looks;
    // Null for poppy, hungover and vuntlow, which leave the swing of an earlier row, or the plain
    // axe, in place.
    const Sprite* swing = nullptr;  // how he strikes, with what one sees him hold
} layers[] = {
    {global.pinksprite,
     {&sprPlayerLedgeGrab_4, &sprPlayerClimb, &sprPlayerSlide_4, &sprPlayerRun_4, &sprPlayerRun_4_dash,
      &sprPlayerIdle_4, &sprPlayerJump_4, &sprPlayerJump_4_dash_jump},
     &sprPlayerAxe_4},
    {global.para,
     {&sprPlayerHold_para, &sprPlayerClimb, &sprPlayerSlide_para, &sprPlayerRun_para, &sprPlayerRun_para_dash,
      &sprPlayerIdle_para, &sprPlayerJump_para, &sprPlayerJump_para_dash},
     &sprPlayerAxe_para},
    {global.chainsawsprite,
     {&sprPlayerLedgeGrab_Powerup, &sprPlayerClimb, &sprPlayerSlide_Powerup, &sprPlayerRun_Powerup,
      &sprPlayerRun_Powerup, &sprPlayerIdle_Powerup, &sprPlayerJump_Powerup, &sprPlayerJump_Powerup},
     &sprPlayerAxe_Powerup},
    {global.costume1,
     {&sprPlayerLedgeGrab_pac, &sprPlayerClimb_pac, &sprPlayerSlide_pac, &sprPlayerRun_pac, &sprPlayerRun_4_pac,
      &sprPlayerIdle_pac, &sprPlayerJump_pac, &sprPlayerJump_dash_jump_pac},
     &sprPlayerAxe_pac},
    {global.costume2,
     {&sprObserver_grab_cos, &sprPlayerClimb_cos, &sprObserver_slide_cos, &sprObserver_run_cos,
      &sprObserver_run_dash_cos, &sprObserver_Idle_cos, &sprObserver_jump_cos, &sprObserver_jump_dash_cos},
     &sprObserverAxe_cos},
    {global.costume3,
     {&sprPlayerLedgeGrab_genored, &sprPlayerClimb_geno, &sprPlayerSlide_geno, &sprPlayerRun_geno,
      &sprPlayerRun_dash_geno, &sprPlayerIdle_geno, &sprPlayerJump_geno, &sprPlayerJump_geno},
     &sprPlayerAxe_geno},
    {global.chainsawspritecostume1,
     {&sprPlayerLedgeGrab_Powerup_pac, &sprPlayerClimb_pac, &sprPlayerSlide_Powerup_pac, &sprPlayerRun_Powerup_pac,
      &sprPlayerRun_Powerup_pac, &sprPlayerIdle_Powerup_pac, &sprPlayerJump_Powerup_pac, &sprPlayerJump_Powerup_pac},
     &sprPlayerAxe_Powerup_pac},
    {global.chainsawspritecostume2,
     {&sprPlayerLedgeGrab_Powerup_cos, &sprPlayerClimb_cos, &sprPlayerSlide_Powerup_cos, &sprPlayerRun_Powerup_cos,
      &sprPlayerRun_Powerup_cos, &sprPlayerIdle_Powerup_cos, &sprPlayerJump_Powerup_cos, &sprPlayerJump_Powerup_cos},
     &sprPlayerAxe_Powerup_cos},
    {global.chainsawspritecostume3,
     {&sprPlayerLedgeGrab_Powerup_geno, &sprPlayerClimb_geno, &sprPlayerSlide_Powerup_geno, &sprPlayerRun_Powerup_geno,
      &sprPlayerRun_Powerup_geno, &sprPlayerIdle_Powerup_geno, &sprPlayerJump_Powerup_geno,
      &sprPlayerJump_Powerup_geno},
     &sprPlayerAxe_Powerup_geno},
    {global.poppy,
     {&sprPlayerLedgeGrab_poppy, &sprPlayerClimb, &sprPlayerSlide_poppy, &sprPlayerRun_poppy, nullptr,
      &sprPlayerIdle_poppy, &sprPlayerJump_poppy, nullptr}},
    {global.poppy2,
     {&sprObserver_grab, &sprPlayerClimb, &sprObserver_slide, &sprObserver_run, &sprObserver_run_dash,
      &sprObserver_Idle, &sprObserver_jump, &sprObserver_jump_dash},
     &sprObserverAxe},
    {global.hungover,
     {&sprPlayerLedgeGrab_hungover, &sprPlayerClimb, &sprPlayerSlide_hungover, &sprPlayerRun_hungover, nullptr,
      &sprPlayerIdle_hungover, &sprPlayerJump_hungover, nullptr}},
    {global.vuntlow,
     {&sprObserver_grab, &sprPlayerClimb, &sprPlayerRun_low_slide, &sprPlayerRun_low_r, nullptr, &sprPlayerIdle_low_r,
      &sprObserver_jump, &sprObserver_jump_dash}},
    {global.sub,
     {&sprPlayerLedgeGrab_sub, &sprPlayerClimb, &sprPlayerSlide_sub, &sprPlayerRun_sub, &sprPlayerRun_sub,
      &sprPlayerIdle_sub, &sprPlayerJump_sub, &sprPlayerJump_sub},
     &sprPlayerAxe_sub},
    {global.genocide,
     {&sprPlayerLedgeGrab_genored, &sprPlayerClimb_geno, &sprPlayerSlide_geno, &sprPlayerRun_geno,
      &sprPlayerRun_dash_geno, &sprPlayerIdle_geno, &sprPlayerJump_geno, &sprPlayerJump_geno},
     &sprPlayerPunch_genoattack},
    {global.heavensprite,
     {&sprPlayerLedgeGrab_W, &sprPlayerClimb_geno, &sprPlayerSlide_W, &sprPlayerRun_W, &sprPlayerRun_W,
      &sprPlayerIdle_W, &sprPlayerJump_W, &sprPlayerJump_W},
     &sprPlayerAxe_W},
};

// Both at once: a soul keeps its own colour under a halo.
const Outfit blessed = [] {
    Outfit soul = vuntari::subconscious;
    soul.behind = vuntari::halo.behind;
    soul.on_head = vuntari::halo.on_head;
    return soul;
}();
VUNTARI(sprPlayerIdle_blessed, vuntari::idle, blessed);
VUNTARI(sprPlayerRun_blessed, vuntari::run, blessed);
VUNTARI(sprPlayerJump_blessed, vuntari::jump, blessed);
VUNTARI(sprPlayerSlide_blessed, vuntari::slide, blessed);
VUNTARI(sprPlayerLedgeGrab_blessed, vuntari::ledge, blessed);
VUNTARI(sprPlayerAxe_blessed, vuntari::swing, blessed, vuntari::wide);
// Run and jump are entered again for the dashes, since a null would let the dash of heavensprite
// beneath show through.
constexpr Looks soul_with_halo{&sprPlayerLedgeGrab_blessed, &sprPlayerClimb,       &sprPlayerSlide_blessed,
                               &sprPlayerRun_blessed,       &sprPlayerRun_blessed, &sprPlayerIdle_blessed,
                               &sprPlayerJump_blessed,      &sprPlayerJump_blessed};

constexpr Looks unarmed{
    &sprPlayerLedgeGrab_unarmed, &sprPlayerClimb,        &sprPlayerSlide_unarmed, &sprPlayerRun_unarmed,
    &sprPlayerRun_dash_unarmed,  &sprPlayerIdle_unarmed, &sprPlayerJump_unarmed,  &sprPlayerJump_dash_unarmed};

// In choose_look() the null dashes leave those of the plain or unarmed look; dress_beside_a_form()
// fills them with run and jump instead.
constexpr Looks swimming{&sprPlayerLedgeGrab_4, &sprPlayerClimb, &sprPlayerSlide_4,
                         &sprPlayerRun_4,       nullptr,         &sprPlayerIdle_4,
                         &sprPlayerJump_4,      nullptr};

constexpr int shortest_idle = 180, longest_idle = 600;  // frames of standing still before he smiles

}

bool has_chainsaw_look() {
    return global.chainsawsprite || global.chainsawspritecostume1 || global.chainsawspritecostume2 ||
           global.chainsawspritecostume3;
}

// All four have to go together: while one is still set, step() puts the speed back to
// chainsaw_speed.
void drop_chainsaw_look() {
    global.chainsawsprite = global.chainsawspritecostume1 = global.chainsawspritecostume2 =
        global.chainsawspritecostume3 = false;
}

void objPlayer1::created() {
    objPlayer::created();
    previous_hp = hp;
    idle_delay = random_whole(shortest_idle, longest_idle);
    // The second player runs created() too, but then two are counted, so he doesn't call up a
    // third.
    if (global.is_multiplayer && count<objPlayer1>() == 1) join();
}

void objPlayer1::join() {
    objPlayer1& second = create<objPlayer1>(x, y - 6);
    dust_burst(second);
}

void objPlayer1::alarm11() {
    if (count<objPlayer1>() == 1) join();
}

// ---- What holds for him this frame

void objPlayer1::step() {
    // previous_hp is from the end of the last step, so a blow struck since then shows here once.
    // Healing raises hp and passes unnoticed.
    if (hp < previous_hp) {
        bleed(place(), 2);
        wobble.start();
    }
    pause_by_pad();

    bear_the_story();
    if (global.vuntlow) drag_along(0.6);
    // Set anew each step, so it also outlasts the single jump that alarm7() gives back.
    if (global.heavensprite) jumps_max = 2;

    if (kill_counter_get() >= 1) lose_the_orbs_of_peace();
    forget_contacts();
    watch_pad();
    // Before dash(), which thus starts from 3 and not from the dash speed of 2.5.
    if (has_chainsaw_look()) move_speed = chainsaw_speed;
    dash();
    switch_momentum();

    if (!can_move && ground && !weapon_active()) can_move = true;
    // Has to follow the line above, which could otherwise give him back his movement on the
    // ground.
    if (passive) {
        x = 240;
        y = 215;
        hsp = vsp = 0;
        collide = can_move = can_attack = can_dash = false;  // or his keys would stir the sea above him
    }
    grav = global.para ? parachute_gravity : usual_gravity;

    // Starts from the plain axe each step, so a swing is gone as soon as its flag is. The last
    // worn row that has one wins.
    sprAxe = &sprPlayerAxe;
    for (auto& layer : layers)
        if (layer.worn && layer.swing) sprAxe = layer.swing;
    if (global.sub && global.heavensprite) sprAxe = &sprPlayerAxe_blessed;
    // Kept until the end, as the test for bleeding above needs the old value; has_sunk_to() can no
    // longer be true after this.
    previous_hp = hp;
}

// Runs every step once there is a kill; the spawned flags keep each orb from dropping more than
// once.
void objPlayer1::lose_the_orbs_of_peace() {
    if (global.orb1 && !global.orb1_spawned) {
        create<objorb1_drop>(x, y - 16);
        global.orb1_spawned = true;
    }
    if (global.orb2 && !global.orb2_spawned) {
        create<objorb2_drop>(x, y - 16);
        global.orb2_spawned = true;
    }
}

// ---- What ends after a while

void objPlayer1::alarm0() {
    // The object made here sets alarm 1 after 10 frames, to ring 20 later. Without an objgenoblock
    // the look flags stay, and step() keeps him at speed 3.
    if (exists<objgenoblock>())
        create<objPlayer_PowerupOver>(x, y);
    else  // the saw runs on, but its tune is over
        resume_themes({&global.icetrack, &global.cloudstrack});
}

// The look flags are dropped by then, when the dead chainsaw is created; otherwise step() would
// undo this speed at once.
void objPlayer1::alarm1() {
    move_speed = usual_speed;
    destroy_all<objChainHitBox>();
}

void objPlayer1::alarm6() {
    // This object sets alarm 7, so speed, jumps and whip last some 30 frames longer than the
    // drink's 700.
    create<objPlayer_PowerdrinkOver>(x, y);
    create<obj_dead_popcan>(x, y);
    global.juicecansprite = false;
}

// Takes back what objPlayer_PowerdrinkStart gave: speed 3 to 2, jump 5.5 to 3.6, two jumps to one,
// and the whip for the axe.
void objPlayer1::alarm7() {
    move_speed = usual_speed;
    jump_height = usual_jump;
    jumps_max = 1;
    melee_weapon = &info<objAxe>;
    global.poppy = false;
}

// ---- Doors and looks

void objPlayer1::open_doors() {
    for (obj_door* door : all_met<obj_door>(x, y)) {
        if (!door->visible) continue;
        go_in(*door, info<objDoorVuntari>);
        // One door is enough, even where several visible ones overlap.
        return;
    }
}

void objPlayer1::choose_look() {
    wear(about_this_room().is_unarmed ? unarmed : plain);
    // Looks at the picture before any layer is worn, so the wait also runs under a costume, whose
    // own idle picture then hides the smile. The unarmed idle is another sprite and doesn't count.
    if (sprite == &sprPlayerIdle && !idle_playing && ++idle_timer >= idle_delay) {
        idle_playing = true;
        idle_timer = 0;
        idle_delay = random_whole(shortest_idle, longest_idle);
        frame = 0;
    }
    if (idle_playing) {
        sprite = &sprPlayerIdle_smile;
        animation_speed = 0.3;
    }

    // Goes before the layers, so a costume stays visible in water.
    if (inWater && about_this_room().dresses_to_swim) wear(swimming);
    for (auto& layer : layers)
        if (layer.worn) wear(layer.looks);
    // After the loop, where heavensprite as the last row would have hidden the soul.
    if (global.sub && global.heavensprite) wear(soul_with_halo);
}

// Lays only a few chosen flags, so costumes are left out, and shows no dash: each look gets its
// run and jump in those places.
void objPlayer1::dress_beside_a_form(bool form_in_water) {
    const bool form_drinks = exists<objPlayer1_juice>();
    // Takes the looks by value, because the table itself must keep its dash pictures.
    auto without_dash = [this](Looks looks) {
        looks.dash_run = looks.run;
        looks.dash_jump = looks.jump;
        wear(looks);
    };
    auto lay = [&](const Named<bool>& flag) {
        // Compares addresses, not values: two flags that are both true would otherwise pass for
        // the same one.
        for (auto& layer : layers)
            if (&layer.worn == &flag && flag) without_dash(layer.looks);
    };
    if (form_in_water && about_this_room().dresses_to_swim) without_dash(swimming);
    for (const Named<bool>* flag : {&global.pinksprite, &global.para, &global.chainsawsprite}) lay(*flag);
    // Here poppy2 is laid last and covers hungover, the reverse of the table's order.
    if (global.chainsawsprite && global.poppy) {
        lay(global.poppy);
        if (!form_drinks) lay(global.hungover);
        lay(global.poppy2);
    }
    if (global.poppy2 && !form_drinks) sprAxe = &sprObserverAxe;
}

// Gives 0.5 where he touches the sheet, rising evenly to 1 at the distance reach. With a reach of
// 40, a gap of 20 gives 0.75. Without him the sheet is opaque. The reach must be above zero, as it
// divides.
double opacity_before_him(const Box& sheet, double reach) {
    const objPlayer1* him = first<objPlayer1>();
    return him ? std::lerp(0.5, 1, std::min(gap(sheet, him->box()) / reach, 1.0)) : 1;
}
