// The pause: the world stands still, and a small window asks what next.
#include "art/palette.h"
#include "menus/list_menu.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/globals.h"

class obj_pausewindow_2;
class objControlDiscon;
class objObserver_large_pause;
class objblackbarplayers_ingame;
class objselecticon_ingame;
class objworlddisplay;
class objLayer_blackbarmulti;
class objLayer_blackbarmultitop_ingame;
class objLayer_blackbarmulti_redingame;
class objLayer_blackbarmultitop_ingamered;

template <class... Kinds>
static std::vector<const Type*> kinds() {
    return {&type_named(name_of<Kinds>())...};
}

// clang-format off

// All characters, enemies, corpses, pieces and pickups are entities; besides them, whatever acts on its own.
static const std::vector<const Type*> stand_still = kinds<
    class objEntity,

    // Cameras, weapons, and what holds him
    class objCamera, class objCamera_boatlegs, class objCamera_juice, class objCamera_corndog, class objPlayer1_corndog,
    class objAxe, class objWhip, class objChainHitBox, class objChainHitBox_legs, class objCrossbar,
    class player1electric, class player1lithium, class objdrowningtimer, class objTouchofDeath,

    // Activators
    class objActivation_RR, class objActivation_DD, class objActivation_FBWB, class objActivation_FBWB2,
    class objActivation_Water, class objEnemyActivation_PP, class objEnemyActivation_PP_2,
    class objEnemyActivation_PP_3, class objEnemyActivation_CTH_normal, class objEnemyActivation_CTH_2_obsevers,
    class objEnemyActivation_CTH_3_ice, class SkyWorldGlobal, class objEnemyActivation_PrisonPoliceOfficer,
    class objEnemyActivation_Warlocks, class SadFires,

    // Terrain that moves
    class objMovingPlatform, class CirclingPlatform, class FloatingPlatform, class CrumblingPlatform,
    class objCrushingBrain, class objBigBlock, class objStone, class objhand_crusher_left, class objhand_crusher_right,
    class SinkingHand,

    // Chases
    class objPlayer_run, class objMimic_run, class objCamera_run_fixed, class objLevel_run_fixed, class objCapture1,
    class polthrow, class objhuman_shoot, class objhuman_spawner,

    // Heads, the devil, and their clocks
    class objHead, class objHead_sleep, class objHead_IGNORE, class objHead_3, class objhead_trans,
    class FadingHead, class headblastspawn, class objHead_timer, class objHead_timer_1, class objHead_timer_2,
    class objHead_timer_3, class objHead_multishot_geno, class objBlastStart, class objBlastStart2,
    class objCurse_greendemonfire, class objCurse_greendemon, class objDemonMagic_1, class objYellowDevilBoss,
    class objYellowDevilBoss_cube, class demonfightfinale_wait_cube,
    class objfaceshooter, class objfaceshooter_right, class objfaceshooter_mute, class objgenoblock,
    class genoblockstop, class genoscaretimer, class objtransblack3, class Post, class objbullet,

    // The cube's trials
    class obj_demoncube_timer, class obj_demoncube_door, class obj_demoncube_dropvuntred, class obj_demonbar_whisper,
    class obj_demonbar_space, class obj_demonbar_gofast, class obj_demonbar_bubblebounce, class obj_demonbar_hugthem,
    class obj_demonbar_cranegame, class obj_demonbar_catch, class obj_demonbar_runaway, class obj_demonbar_blocktimer,
    class obj_cranehand, class obj_cranehand_release, class obj_cranehand_havecube, class obj_observertoss,
    class obj_runawaycam, class obj_wouldyoubuy, class obj_demonyes, class obj_demonno,

    // Sleepers' breath, and butterflies in mid-sentence
    class objZzz, class objZzz2, class objZzz3, class objZzzSpawn, class objZzzSpawn2, class objZzzSpawn3,
    class objTalkingbutterfly_blue, class objTalkingbutterfly_blue_shock, class objTalkingbutterfly_yellow_hot,
    class objTalkingbutterfly_yellow_fly, class objTalkingbutterfly_purple, class objTalkingbutterfly_purple_novisit,
    class objTalkingbutterfly_red_trip, class objTalkingbutterfly_red_donttouch, class objTalkingbutterfly_red_hello,
    class objTalkingbutterfly_red_hi, class objTalkingbutterfly_leave,
    class objTalkingbutterfly_blankbubble, class objTalkingbutterfly_welcome,
    class objTalkingbutterfly_blankbubble_ohno, class objTalkingbutterfly_ohno,
    class objTalkingbutterfly_blankbubble_shock, class objTalkingbutterfly_shock,
    class objTalkingbutterfly_blankbubble_hot, class objTalkingbutterfly_hot,
    class objTalkingbutterfly_blankbubble_fly, class objTalkingbutterfly_fly,
    class objTalkingbutterfly_blankbubble_icejoke, class objTalkingbutterfly_icejoke,
    class objTalkingbutterfly_blankbubble_icejoke2, class objTalkingbutterfly_icejoke2,
    class objTalkingbutterfly_blankbubble_icejokecool, class objTalkingbutterfly_icejokecool,
    class objTalkingbutterfly_blankbubble_novisit, class objTalkingbutterfly_novisit,
    class objTalkingbutterfly_blankbubble_trip, class objTalkingbutterfly_trip,
    class objTalkingbutterfly_blankbubble_donttouch, class objTalkingbutterfly_donttouch,
    class objTalkingbutterfly_blankbubble_hello, class objTalkingbutterfly_hello,
    class objTalkingbutterfly_blankbubble_hi, class objTalkingbutterfly_hi>();

// Would leave holes in the picture.
static const std::vector<const Type*> stay = kinds<
    class Door, class objSpikes_water, class objSpikesright_water, class objSpikesbottom_water,
    class objSpikesleft_water>();

// Too large to vanish: a still picture freezes them and stands in for them.
static const std::vector<const Type*> giants = kinds<class objObserver_large, class obj_observerlarge_intro>();

// clang-format on

// ---- What next?

static void scr_pausemenu(int row);

class obj_pausearrow : public ListMenu {
public:
    obj_pausearrow()
        : ListMenu({.words = {"Continue", "Quit", "Kill Game"},
                    .choose = scr_pausemenu,
                    .marker = 60,
                    .marker_speed = 0.4,
                    .across = 0.5}) {}

    void draw(Canvas& canvas) override {
        const double middle = x + space, row = y + space * mpos;
        canvas.box({middle - 64, row - 7, middle + 64, row + 7}, Lilac[4]);
        ListMenu::draw(canvas);
    }

protected:
    // Whoever jumped into the pause still holds the button: only a new press counts.
    struct Press {
        bool waits_for_release, fresh = false;
        bool confirms(bool held, bool pressed, bool released) {
            if (waits_for_release) {
                waits_for_release = held;
                return false;
            }
            fresh |= pressed;
            if (!fresh || !released) return false;
            fresh = false;
            waits_for_release = held;
            return true;
        }
    };
    Press key{key_held('Z')}, button{pad_held(0, pad_bottom)};

    void confirm() override {
        bool by_key = key.confirms(key_held('Z'), key_pressed('Z'), key_released('Z'));
        bool by_pad = button.confirms(pad_held(0, pad_bottom), pad_pressed(0, pad_bottom), pad_released(0, pad_bottom));
        if (by_key || by_pad) choose();
    }
    void choose() override {
        play(snd_menuconfirm);
        plan.choose(mpos);
    }
};
OBJECT(obj_pausearrow, Instance).sprite(sprMenuAxe).depth(-9001);

static void scr_pausemenu(int row) {
    if (row == 0) destroy_all<obj_pausewindow_2, obj_pausearrow>();
    if (row == 1) restart_game();
    if (row == 2) end_game();
}

// ---- The window

class obj_pausewindow_2 : public Instance {
public:
    bool previous_gamepad_state = false, is_initial_check = true;

    void created() override;
    void step() override;
    void destroyed() override;

private:
    std::vector<Ref<Instance>> stopped;  // what slept before sleeps on afterwards
    void stop(const std::vector<const Type*>& kinds);
};
OBJECT(obj_pausewindow_2, Instance).sprite(spr_pausewindow_2).depth(-9000);
VARIANT(obj_pausewindow, obj_pausewindow_2, {});  // the armed runner's

void obj_pausewindow_2::stop(const std::vector<const Type*>& kinds) {
    for (const Type* kind : kinds)
        for (Instance& it : all(*kind)) {
            if (std::ranges::any_of(stay, [&](const Type* staying) { return it.is(*staying); })) continue;
            stopped.push_back(it);
            freeze(it);
        }
}

void obj_pausewindow_2::created() {
    animation_speed = 0;
    previous_gamepad_state = pad_connected(0);
    frame = previous_gamepad_state;
    create<objLayer_blackbarmulti>(0, 0);
    create<objLayer_blackbarmultitop_ingame>(0, 0);
    for (const Type* kind : giants)
        if (Instance* giant = first(*kind))
            create(info<objObserver_large_pause>, giant->x, giant->y).stretch = giant->drawn_scale();
    stop(stand_still);
    create<obj_pausearrow>(view.x + view.width / 2.2, view.y + view.height / 2.3);
    pause_all_sounds();
    play(exists<objControlDiscon>() ? snd_error : snd_axe_get);
}

void obj_pausewindow_2::step() {
    bool connected = pad_connected(0);
    frame = connected;
    if (!is_initial_check && connected != previous_gamepad_state) play(connected ? snd_axe_get : snd_axe_loss);
    previous_gamepad_state = connected;
    is_initial_check = false;
}

void obj_pausewindow_2::destroyed() {
    for (const Ref<Instance>& it : stopped)
        if (Instance* sleeper = it.even_asleep()) wake(*sleeper);
    for (const Type* kind : giants) wake(*kind);
    destroy_all<objObserver_large_pause, objLayer_blackbarmulti, objLayer_blackbarmultitop_ingame,
                objLayer_blackbarmulti_redingame, objLayer_blackbarmultitop_ingamered, objblackbarplayers_ingame,
                objselecticon_ingame, objworlddisplay>();
    resume_all_sounds();
}
