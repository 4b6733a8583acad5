// He has been hit often enough. He melts, which harms nobody but the floor.
#include "cast/portraits.h"
#include "cast/poses.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "effects/shake.h"
#include "enemies/corpse.h"
#include "music/sounds.h"
#include "physics/senses.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/kills.h"
#include "worlds/frost/boss/fight.h"
#include "worlds/frost/boss/fridge.h"

class level10fade;
class objPlayer1;
class objShake;

// ---- What is left of him

class IcebossPuddle : public Instance {
public:
    IcebossPuddle() { animation_speed = 0.08; }
};
OBJECT(IcebossPuddle, Instance).sprite(sprIceboss_puddle).depth(5);

// Thawed, it makes for the nearer wall in hops.
class IcebossFish : public objEntity {
public:
    void created() override {
        objEntity::created();
        facing = x < room.width / 2 ? -1 : 1;
        // Without friction in the air a hop keeps its 0.7 a frame sideways until it lands; on the
        // ground the friction below brakes it before the next hop.
        air_frict = fall_damage = 0;
        ground_frict = 0.1;
        animation_speed = 0.25;
        alarm[0] = 1;
    }
    void alarm0() override {
        hsp = 0.7 * facing;
        vsp = -2.8;
        alarm[0] = 70;
    }
};
OBJECT(IcebossFish, objEntity).sprite(sprIcebossFish).depth(4);

// ---- The floor gives way

constexpr int hole_width = 44;

// Cracks that spread, and at last the shaft.
SPRITE(
    sprThawHole, {.width = hole_width + 16, .height = 60, .origin = {hole_width / 2 + 8, 2}, .frames = 4},
    [](Figure& f, int frame) {
        f.group({.at = {hole_width / 2 + 8, 2}}, [&] {
            // How far down the cracks reach: 0.3, 0.65 and then the full 1 for frames 0, 1 and 2,
            // so the longest end at 16.8, 36.4 and 56. Frame 3 keeps the 1 and adds the shaft.
            double deep = 0.3 + 0.35 * std::min(frame, 2);
            for (double side : {-1, 1}) {
                f.stroke({{20 * side, 0},
                          {16 * side, 14 * deep},
                          {22 * side, 26 * deep},
                          {17 * side, 40 * deep},
                          {21 * side, 56 * deep}},
                         Ink);
                f.stroke({{6 * side, 0}, {2 * side + 3, 9 * deep}, {9 * side, 20 * deep}, {4 * side, 30 * deep}}, Ink);
            }
            if (frame < 3) return;
            f.flat({{-22, -2},
                    {22, -2},
                    {17, 14},
                    {23, 26},
                    {18, 40},
                    {22, 58},
                    {-21, 58},
                    {-17, 42},
                    {-23, 27},
                    {-17, 13}},
                   Sea[4]);
            f.flat({{-18, 8},
                    {-6, 4},
                    {8, 9},
                    {18, 5},
                    {14, 14},
                    {20, 26},
                    {15, 40},
                    {19, 58},
                    {-21, 58},
                    {-17, 42},
                    {-23, 27}},
                   Ink);
        });
        f.outline(Colour{});
    });
class ThawHole : public Instance {
public:
    // Stands still by itself; flee() sets the frame by hand, so the cracks keep time with the
    // sounds.
    ThawHole() { animation_speed = 0; }
};
OBJECT(ThawHole, Instance).sprite(sprThawHole).depth(20);

POSES(sprVuntari_looks_down, vuntari::plain, {.lean = 10, .nod = 28, .perk = 2, .eye = Pose::wide});
POSES(sprVuntari_drops, vuntari::plain,
      {.near_foot = {-4, 2},
       .far_foot = {4, 1},
       .near_hand = {-8, 16},
       .far_hand = {8, 14},
       .perk = 2,
       .scarf = {-6, 22},
       .eye = Pose::wide});

static Line puddle(std::string_view text) { return {text, &sprIcebossPuddleFace, &so_chat_low}; }

// The count is read when last_words() builds its list, just before the talk begins. The match with
// 197 must be exact: 196 and 198 both fall through to the last answer.
static Line the_queens_verdict() {
    constexpr double everybody_so_far = 197;
    if (kill_counter_get() == 0)
        return {"All that chopping, and it is still TALKING?#You have made me a glass of water.", &passhead_pissed,
                &so_demonqueenchat};
    if (kill_counter_get() == everybody_so_far)
        return {"A sorbet, little tofu. How thoughtful.#It does not count, but it clears the palate.", &passhead_right,
                &so_demonqueenchat};
    return {"That is water, little tofu. It does not count.#Find me something with a pulse.", &passhead_right,
            &so_demonqueenchat};
}

static Lines last_words() {
    return {
        puddle("I appear to have defrosted."),
        puddle("No, no harm done. I shall set again by evening.#I may be a different shape."),
        puddle("Nine hundred years I kept that fish.#Look at it. Not so much as a wave."),
        the_queens_verdict(),
        puddle("One small thing, before you go.#I was also what kept the floor frozen."),
        {"(Ah.)", &wo_7, &so_vuntarichat},
    };
}

// Vuntari hears the puddle out, outruns the cracks, and stops a moment too soon.
class obj_iceencounter_flee : public SceneActor {
public:
    void created() override {
        SceneActor::created();
        move_speed = 2;
        animation_speed = 0.1;
        act(flee());
    }

private:
    Script flee() {
        const Instance* host = first<IcebossPuddle>();
        double his = host ? host->x : room.width / 2;
        // With the puddle at x 100 in a room 320 wide, away is 1: he listens at about 152 and
        // stops again at about 225. From the right half both distances count to the left.
        int away = his < room.width / 2 ? 1 : -1;  // toward the wider half
        co_await after(30);
        co_await run_to(his + 52 * away);
        facing = -away;
        co_await after(30);
        talk(last_words(), *this, 0, 10);
        co_await on_alarm(0);

        // Opens where he really stands, since a wall may have stopped run_to() short. This one
        // stays at frame 1, cracks and no shaft; the hole he falls into is a second one, made
        // later.
        crack(x).frame = 1;
        show(sprVuntari_looks_down);
        co_await after(35);
        co_await run_to(his + 125 * away);
        facing = -away;
        co_await after(25);
        show(sprPlayerIdle_smile, 0.08);
        co_await after(45);

        Ref<ThawHole> hole = crack(x);
        show(sprVuntari_looks_down);
        for (int i = 1; i <= 3; i++) {
            co_await after(18);
            // The hole goes to 1, 2 and 3, 18 frames apart. The last is the one with the shaft,
            // and it gets the breaking glass.
            hole->frame = i;
            play(i < 3 ? snd_snowballhit : snd_glassbreak);
        }
        screen_shake();
        dust_burst(*this, sprDustblue, 1, scattered);
        co_await after(28);  // it takes him a moment
        show(sprVuntari_drops);
        play(snd_fallingdown);
        // ThawHole is nothing but a picture, so he falls because collide goes off before he gets
        // his downward speed. Left on, the floor would still hold him.
        collide = false;
        vsp = 1;
        gravity = 0.2;
        create<level10fade>(0, 0);
        co_await after(120);
        go_to_next_room();
    }
    // Runs until he is within 4 pixels, measured along the way he faces, so overshooting ends it
    // too. A wall ends it as well, which keeps the scene from hanging. If he is that near already,
    // his pose and facing stay as they are.
    Script run_to(double place) {
        if (std::abs(place - x) < 4) co_return;
        move_x = facing = sign(place - x);
        show(sprPlayerRun, 0.3);
        while ((place - x) * facing > 4 && !collide_x) co_await after(1);
        move_x = 0;
        show(sprPlayerIdle, 0.1);
    }
    static ThawHole& crack(double place) {
        play(snd_iceblow);
        screen_shake(4, 1);
        return create<ThawHole>(place, hall_floor);
    }
};
OBJECT(obj_iceencounter_flee, SceneActor).sprite(sprPlayerIdle).box(-5, -24, 5, 0);

// ---- The body

class objIceboss_defeat : public Corpse {
public:
    static constexpr int lies_for = 180, melts_for = 96;  // frames

    void created() override {
        Corpse::created();
        expiry = lies_for;
        clear_the_hall();
        if (Instance* player = first(info<objPlayer1>); player && player->x < x) facing = -1;
        create<objShake>(0, 0);
        play(snd_icebossdefeat);
        cut_off(snd_icebossfight);
    }
    void step() override {
        stay_in_room(*this);
        splash_puff(x, y, sprDustblue, 30);
    }
    void draw(Canvas& canvas) override {
        // In the air he keeps the ordinary corpse drawing, even with fewer than 96 frames left, so
        // the melting can start partway through.
        if (expiry >= melts_for || !on_ground()) return Corpse::draw(canvas);
        // Goes from 0 toward 1 as expiry runs down from 96: 48 left gives 0.5. Holding expiry at 1
        // or more keeps this at 95/96 or less, so the frame number stays below the frame count.
        double melted = 1 - std::max(expiry, 1) / double(melts_for);
        canvas.sprite(sprIceboss_melt, melted * sprIceboss_melt.frames, x, y, {.xscale = double(facing)});
    }
    void destroyed() override {
        bleed(place(), 30);
        Corpse::destroyed();
        play(snd_icebossvanish);
        // The puddle must come before the actor below, whose script looks for it to choose which
        // way to run.
        create<IcebossPuddle>(x, hall_floor);
        create<IcebossFish>(x, hall_floor - 8);
        if (Instance* player = first(info<objPlayer1>)) {
            // The actor takes over the player's place while that can still be read; then the
            // player is put away. Without a player there is no flight, and so no move to the next
            // room from here.
            create<obj_iceencounter_flee>(player->x, player->y);
            put_away<objPlayer1>();
        }
    }
};
OBJECT(objIceboss_defeat, Corpse).sprite(sprIceboss_defeat).box(-15, -20, 15, fridge_middle).depth(5);
