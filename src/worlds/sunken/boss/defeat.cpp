// The riot officer sits beaten on the platform. Vuntari comes over, thinks about it, and finishes him.
#include "cast/officer_pictures.h"
#include "cast/portraits.h"
#include "cast/poses.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "worlds/sunken/boss/riot_pictures.h"

class objGren;
class objShake_demon;
class vuntpolicebosskill;

namespace {

constexpr int blow_lands = 24, swing_lasts = 40;  // frames
constexpr double in_view = 30;                    // from the sides, so that there is room for both of them
// Sets the pace of the swing: 4.6 pictures in 24 frames is about 0.19 a frame, so frame 4 is
// showing as the blow lands.
constexpr double strike_frame = 4.6;              // of the swing's picture

const Lines last_words{
    {"Oof. Crunch.#No, I didn't say that one.", &wo_8, &so_officerchat},
    {"Twenty minutes to the end of my shift.#Walk on, and I'll put down that I slipped.", &wo_8, &so_officerchat},
    {"Mind the cap. It has to go back.", &wo_8, &so_officerchat},
};
const Lines her_word{
    {"We do not play with a dish and then leave it,#little tofu. FINISH it.", &passhead_right, &so_demonqueenchat}};

const Closing spr_deleteofficerboss{{cue<vuntpolicebosskill>(4, 1)}};

}

// He lowers the axe and holds out a hand. Then he hears her.
POSES(sprVuntariStoops, vuntari::plain, {.nod = 8, .axe = 50},
      {.hips = {0, -1}, .lean = 10, .nod = 12, .far_hand = {5, 6}, .axe = 20, .eye = Pose::half},
      {.hips = {0, -2}, .lean = 18, .nod = 8, .near_foot = {-4, 0}, .near_hand = {3, 7}, .ears = 14, .slung = true},
      {.hips = {0, -2}, .lean = 22, .near_foot = {-5, 0}, .near_hand = {9, 11}, .ears = 18, .slung = true});
POSES(sprVuntariRises, vuntari::plain,
      {.hips = {0, 1}, .lean = -6, .nod = -6, .far_hand = {7, 12}, .perk = 2, .axe = 88, .eye = Pose::wide});

// It outlasts him.
KIND(CapToGoBack, Instance, sprOfficer_Cap, {
    frame = 1;
    animation_speed = 0;
}).depth(9);

// He and vuntpolicebosskill pass the scene back and forth by alarms. give_up() brings the other
// in, seats him and talks; the end of the talk sets the other's alarm 0, which starts the walk
// over. finish_him() in turn sets alarm 3 here, and that ends him.
class objDead_officerboss : public objEntity {
public:
    void created() override {
        objEntity::created();
        x_bounce = y_bounce = 0.5;
        hp = 100;
        air_frict = ground_frict = weight = 100;
        mask = &sprOfficerStand;
        x = std::clamp(x, in_view, room.width - in_view);
        y--;  // a boss stands with one row in the floor
        play(snd_boxbreak);
        put_away<objGren>();
        act(give_up());
    }
    void end_step() override {
        objEntity::end_step();
        frame = vsp < -1 ? 0 : vsp > 1 ? 2 : 1;
    }
    void draw(Canvas& canvas) override { draw_in_riot_gear(canvas, *this); }
    void alarm3() override {
        create<objShake_demon>(x, y);
        bleed(place(), 40);
        destroy();
    }
    void destroyed() override {
        dust_burst(*this);
        play(snd_lightning);
    }

private:
    Script give_up() {
        co_await after(150);
        objPlayer1* player = first<objPlayer1>();
        if (!player) co_return;  // he has fallen, too, and it all begins again
        create<vuntpolicebosskill>(player->x, player->y);
        const double seat = clear_of(player->x);
        facing = player->x < seat ? -1 : 1;
        // Only now, as the player's x was still needed for the newcomer and for the seat.
        put_away(*player);
        // Fifty frames at 1.3 cover 65 pixels. While he is within in_view the longest way is less
        // than 62: under 24 to the player's place and 38 beyond it.
        for (int frame = 0; frame < 50; frame++) {  // on the seat of his trousers
            x = approach(x, seat, 1.3);
            if (x != seat && frame % 12 == 0) play(snd_walk);
            co_await after(1);
        }
        Ref<CapToGoBack> cap = create<CapToGoBack>(x - 13 * facing, y - 3);
        // The walk over waits 100 frames after the talk, longer than the 80 below, so the cap is
        // out of the way first.
        talk(last_words, Closing{{cue<vuntpolicebosskill>(0, 100)}});
        while (is_textbox_active()) co_await after(1);
        // He puts it where it will not get anything on it.
        const Point safe{x - 25 * facing, y};
        // The cap sinks 3 pixels in ten frames, and from frame 25 goes 12 pixels sideways in about
        // forty. The loop ends early if the cap is gone.
        for (int frame = 0; frame < 80 && cap; frame++) {
            cap->y = approach(cap->y, safe.y, 0.3);
            if (frame > 24) cap->x = approach(cap->x, safe.x, 0.3);
            co_await after(1);
        }
        play(snd_walk);
    }
    // There is not always room for it on his own side.
    double clear_of(double other) const {
        constexpr double apart = 38, enough = 24;
        if (std::abs(x - other) >= apart) return x;
        // Away from the other, 38 pixels off but inside the room. With the other at 50 and him at
        // 40 that gives 12, pushed in to 30; 20 pixels apart is not enough, so he takes 88 on the
        // far side.
        const double side = x < other ? -1 : 1, seat = std::clamp(other + side * apart, in_view, room.width - in_view);
        return std::abs(seat - other) < enough ? other - side * apart : seat;
    }
};
OBJECT(objDead_officerboss, objEntity).sprite(sprOfficer_Dead).depth(10);

class vuntpolicebosskill : public SceneActor {
public:
    static constexpr double stop_distance = 20;
    bool approaching = false;

    void created() override {
        SceneActor::created();
        slide_on();
        move_speed = 0.3;
        animation_speed = 0;
    }
    void alarm0() override { approaching = true; }
    void step() override {
        objDead_officerboss* officer = nearest<objDead_officerboss>(x, y);
        if (!officer) {
            approaching = false;
            return;
        }
        facing = officer->x < x ? -1 : 1;
        if (approaching) step_toward(*officer);
    }

private:
    void step_toward(const Instance& officer) {
        sprite = &sprPlayerRun;
        animation_speed = 0.1;
        // Nearer than stop_distance the sign turns and he backs off. Steps of 0.3 cannot jump over
        // the halting place, which reaches 0.5 to either side.
        x += move_speed * facing * sign(std::abs(officer.x - x) - stop_distance);
        if (std::abs(std::abs(officer.x - x) - stop_distance) > 0.5) return;
        show(sprPlayerIdle, 0);
        // Cleared before the script starts, or the next step would start a second one.
        approaching = false;
        act(finish_him());
    }
    Script finish_him() {
        co_await after(50);
        // Four pictures at 0.03 take some hundred frames to reach the last, which is then held by
        // stopping the animation.
        show(sprVuntariStoops, 0.03);
        while (frame < sprite->frames - 1) co_await after(1);
        animation_speed = 0;
        co_await after(1);
        show(sprVuntariRises, 0);
        co_await after(50);
        for (objDead_officerboss& officer : all<objDead_officerboss>()) officer.sprite = &sprOfficer_Dead_2;
        talk(her_word, spr_deleteofficerboss);
        // The closing of her talk sets alarm 4; without this wait the swing would begin while she
        // speaks.
        co_await on_alarm(4);
        // The blow falls through his alarm, 24 frames in, while the swing goes on to 40. This
        // script is not his, so it outlives him.
        set_alarm<objDead_officerboss>(3, blow_lands);
        show(sprPlayerAxe, strike_frame / blow_lands);
        co_await after(swing_lasts);
        animation_speed = 0;
        frame = sprite->frames - 1;  // at rest, the axe beside him
        co_await after(150);
        go_to(roomWater_waterfall);
    }
};
OBJECT(vuntpolicebosskill, SceneActor).sprite(sprPlayerIdle);
