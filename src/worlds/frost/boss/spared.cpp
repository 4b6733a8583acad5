// Nobody has hit him. The note comes off his door, and he is opened for the first time.
#include "cast/portraits.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/path.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "worlds/frost/boss/fridge.h"

class level10fade;
class objIceboss_chase_rewrite;
class objPlayer1;
class objShake;
class objcurse_ice_boss_pass;

EFFECT(snd_fridgedoor, 900, normal,
       mix(mix(thud(90, 200, 90), whoosh(300, 500, 1400), 40, 0.6), chime(650, "E5 G#5 B5 E6"), 250, 0.7));

// Stands in for the fighting boss, which it puts away on touch, and plays two scripts in turn.
// boggle() starts on creation and makes the note as its last act; the note's script later calls
// open_up(). So the first script has ended before the second is handed to act().
class objIceboss_actor : public objEntity {
public:
    // Runs from 0 to 1 while open() turns the frames. Zero also means a shut door: step() lets him
    // turn only then, and draw() leaves out the strip on the floor.
    double light = 0;  // that falls out of his door

    void created() override;
    void step() override;
    void draw(Canvas& canvas) override;
    void destroyed() override { dust_burst(*this); }
    void replace_the_boss() { put_away<objIceboss_chase_rewrite>(); }
    void open_up() { act(open()); }

private:
    Script boggle();
    Script open();
};
// His box ends on the floor, not in it as the fighter's does.
OBJECT(objIceboss_actor, objEntity)
    .sprite(spr_idle)
    .box(-15, -20, 15, fridge_middle)
    .depth(5)
    .touches<objIceboss_chase_rewrite>(&objIceboss_actor::replace_the_boss);

class objPlayer_actor : public Instance {
public:
    objPlayer_actor() { animation_speed = 0.1; }
    void step() override {
        if (Instance* boss = first<objIceboss_actor>(); boss && boss->x != x) stretch.x = sign(boss->x - x);
    }
    void replace_the_player() { put_away<objPlayer1>(); }
};
OBJECT(objPlayer_actor, Instance).sprite(sprPlayerIdle).touches<objPlayer1>(&objPlayer_actor::replace_the_player);

void objIceboss_actor::created() {
    objEntity::created();
    x_bounce = y_bounce = 0.5;
    hp = 100;
    animation_speed = 0.1;
    stop(snd_icebossfight);
    act(boggle());
}

void objIceboss_actor::step() {
    // He follows the guest until the door begins to open, then holds his side. visit() reads
    // facing once and walks the guest to that side, so a late turn would move the bulb away from
    // him.
    if (Instance* guest = first<objPlayer_actor>(); guest && guest->x != x && light == 0) facing = sign(guest->x - x);
}

// The waits add up to 225: 100 at first, three times 15, then 15, 15 and 50. The third jolt gets
// the long pause, after which the note comes loose.
Script objIceboss_actor::boggle() {
    co_await after(100);
    for (int i = 0; i < 3; i++) {
        show(spr_WAT2);
        co_await after(15);
        show(spr_WAT);
        create<objShake>(x, y);
        play(snd_boxhit2);
        co_await after(i < 2 ? 15 : 50);
    }
    dust_burst(*this);
    create<objcurse_ice_boss_pass>(x, y);
}

Script objIceboss_actor::open() {
    play(snd_fridgedoor);
    loop(snd_storyintro);  // there was music in there as well; it plays on in the cellar below
    // Speed 0 stops the picture from running by itself, since the loop sets the frame and derives
    // the light from it. A picture of 5 frames would give 0.25, 0.5, 0.75 and 1, one every 9
    // waits.
    show(sprIceboss_open, 0);
    for (int i = 1; i < sprIceboss_open.frames; i++) {
        co_await after(9);
        frame = i;
        light = frame / (sprIceboss_open.frames - 1);
    }
}

void objIceboss_actor::draw(Canvas& canvas) {
    Point bulb{x + 3 * facing, y + 10};
    // Lit before he is drawn, so the glow lies behind him. The strip on the floor comes after, 20
    // pixels to either side at a light of 0.5.
    shine(canvas, bulb, light);
    objEntity::draw(canvas);
    if (light > 0)
        canvas.box({bulb.x - 40 * light, y + fridge_middle, bulb.x + 40 * light, y + fridge_middle + 2}, Gold[1], 0.8);
}

// ---- The note leaves, and sees the scene to its end from wherever it has got to

static Line fridge(std::string_view text) { return {text, &spr_face_iceboss, &so_chat_low}; }
static Line he(std::string_view thought) { return {thought, &wo_7, &so_vuntarichat}; }

static Lines the_question() {
    return {
        {"(The note says KEEP SHUT, AND BE HORRIBLE.#The magnet has had enough.)", nullptr, &so_generic},
        fridge("Oh. Was I roaring?#I only ever meant to hum."),
        fridge("Everybody who comes here thumps me.#They think it will stop the noise."),
        fridge("You just hopped."),
        he("(We had one like him at home.#I grew up on the second shelf.)"),
        fridge("I have kept this fish for nine hundred years.#Nobody said who for."),
        fridge("May I ask you something?#I am told that some of us have a little light."),
        fridge("I have never been opened.#I don't know if I do."),
    };
}

static Lines the_answer() {
    return {
        fridge("I can't see from up here.#Is there anything?"),
        he("(It is the warmest thing in Vuzezerid.)"),
        fridge("You've gone all yellow.^2#Oh. That's me."),
        fridge("Well. The way down is at the back, past the peas.#Leave the door open, if you would."),
    };
}

static const Path blown_away{"blown_away",
                             {{0, 0},
                              {-14, 4},
                              {-30, -6},
                              {-32, -24},
                              {-18, -30},
                              {-12, -18},
                              {-30, -14},
                              {-56, -50},
                              {-70, -120},
                              {-60, -200}}};

class objcurse_ice_boss_pass : public Instance {
public:
    void created() override { act(let_go()); }

private:
    // Both are looked up once, when boggle() makes the note. Without either of them let_go() skips
    // the visit and still reaches the fade and the next room.
    Ref<objIceboss_actor> host = first<objIceboss_actor>();
    Ref<objPlayer_actor> guest = first<objPlayer_actor>();

    Script let_go() {
        if (host) host->show(sprIceboss_calm, 0.06);
        play(snd_pacify);
        show(sprcurse_ice_bossshake, 0.4);
        move(0.9, 90);
        co_await after(55);
        halt();
        show(sprcurse_ice_bossblink, 0.15);
        co_await after(50);
        show(sprcurse_ice_boss, 0.25);
        follow(blown_away, 2.5);
        co_await after(70);
        // talk() is given this note and alarm 0, and the script sleeps until that alarm rings. The
        // two numbers have to agree, here and in visit().
        talk(the_question(), *this, 0, 20);
        co_await on_alarm(0);
        // visit() and walk_to() use both actors without asking again, so this test has to come
        // first.
        if (host && guest) co_await visit();
        create<level10fade>(0, 0);
        co_await after(120);
        go_to_next_room();
    }
    Script visit() {
        int side = host->facing;
        co_await walk_to(host->x + 36 * side);
        co_await after(30);
        // open_up() only starts the script on the host and returns, so the door opens during the
        // wait that follows.
        host->open_up();
        co_await after(70);
        guest->show(sprPlayerIdle_smile, 0.05);
        co_await after(50);
        guest->show(sprPlayerIdle, 0.1);
        talk(the_answer(), *this, 0, 20);
        co_await on_alarm(0);
        co_await walk_to(host->x + 3 * side);
        guest->show(sprDoorVuntari, 0.1);
        play(snd_enterdoor);
        dust_burst(*host, sprSparkle_gold, 0.3, glorious);
        co_await after(30);
        fade_out(*guest);
        co_await after(30);
    }
    Script walk_to(double place) {
        guest->show(sprPlayerRun, 0.17);
        // Ends on exact equality, so it relies on approach() landing on the place instead of
        // stepping over it. From 36 pixels away to 3 is 33, about 30 rounds at 1.1. A guest
        // already there doesn't wait at all.
        while (guest->x != place) {
            guest->x = approach(guest->x, place, 1.1);
            co_await after(1);
        }
        guest->show(sprPlayerIdle, 0.1);
    }
};
OBJECT(objcurse_ice_boss_pass, Instance).sprite(sprcurse_ice_boss).depth(-230);
