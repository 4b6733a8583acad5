// The nightmare of one who has spared everybody: what she is without a meal, and what that does to her manners.
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "story/nightmare/cage.h"
#include "worlds/mind/land.h"
#include "worlds/mind/voices.h"

class objPlayer;
class objPlayer1;
class objimageofdeath_idle;
class objimageofdeath_rise;

const Sprite passhead_shake = queen::head("passhead_shake", 4, {.lid = 0, .smile = -1, .jaw = 0.4, .rush = 0.5});
const Sprite passhead_look = queen::head("passhead_look", 4, {.lid = 0.6, .anger = 0, .smile = -0.4, .pallor = 0.5});
const Sprite passhead_peckish = queen::head("passhead_peckish", 4, {.lid = 0.5, .smile = 0.2, .pallor = 0.2});
// Also the sprite that objimageofdeath_idle starts with. A head that has starved wears it by her
// last pang, so the change from one object to the other does not show.
const Sprite passhead_starved =
    queen::head("passhead_starved", 4, {.lid = 0.6, .anger = 8, .smile = -0.4, .pallor = 0.38});
const Sprite passhead_rise2 = queen::head("passhead_rise2", 4, {.lid = 0.1, .jaw = 1, .rush = 1, .pallor = 0.5});

// ---- Who he is in there

class obj_sub_actor_pass_1 : public objEntity {
public:
    obj_sub_actor_pass_1() {
        // He falls by grav here, as a body. open_the_floor() later trades it for plain gravity.
        x_bounce = y_bounce = 0.5;
        grav = 0.2;
        hp = 100;
        animation_speed = 0.1;
    }
};
OBJECT(obj_sub_actor_pass_1, objEntity).sprite(sprPlayerIdle_sub);

// Declared ahead because the closing needs its name, the class below needs the closing, and the
// function itself needs the finished class.
static void let_him_play();
static const Closing scr_demonhead{{}, let_him_play};

class obj_sub_actor_pass : public obj_sub_actor_pass_1 {
public:
    void created() override {
        obj_sub_actor_pass_1::created();
        act(look_at_her());
    }

private:
    Script look_at_her() {
        // The head growls at 70, so she has been heard before he starts to think.
        co_await after(120);
        talk({{"(She looks weak. And hungry.#She has not said one word.)"},
              {"(One ought to be careful with that.)"},
              {"(Or ought one to hit it?)"}},
             scr_demonhead);
    }
};
OBJECT(obj_sub_actor_pass, obj_sub_actor_pass_1);

static void let_him_play() {
    for (obj_sub_actor_pass& he : all<obj_sub_actor_pass>()) {
        // His place has to be read before he is removed. From here on there is a player, and the
        // head begins to count her hunger.
        begin_play(he.place());
        he.remove();
    }
}

// ---- The head, which can be struck until it speaks

class objimageofdeath_head : public objEntity {
public:
    objimageofdeath_head() {
        hp = 12;
        feel_every_fall();
        stay_put();
        animation_speed = 0.2;
    }
    void created() override {
        objEntity::created();
        alarm[0] = 70;
    }
    void alarm0() override { growl(); }  // before he has thought a word about her
    void step() override {
        // Null while he is still thinking; until the player exists she neither turns nor goes
        // hungry.
        const Instance* player = first(info<objPlayer>);
        if (player) facing = player->x > x ? -1 : 1;
        if (take_damage != 0) {
            act(shake());
            // A blow starts the fast over. shake() reads pangs when it ends, not when it begins,
            // so a struck head goes back to the idle face.
            fasted = pangs = 0;
        } else if (player && ++fasted == until_it_hurts) {
            starve();
        }
    }
    void destroyed() override {
        // Hidden at once, since her successor appears on the same spot.
        visible = false;
        create<objimageofdeath_idle>(x, y);
    }

private:
    // Whoever does not strike her only has to wait: hunger does it.
    static constexpr int until_it_hurts = 65, most_pangs = 6;
    int fasted = 0, pangs = 0;  // frames since the last pang or blow, and pangs since the last blow
    // Six pangs, 65 frames apart, make 390 frames without a blow. Each lowers her by a pixel, and
    // the sixth destroys her, which brings in objimageofdeath_idle through destroyed().
    void starve() {
        fasted = 0;
        pangs++;
        y++;
        growl();
        if (pangs == most_pangs) destroy();
    }
    void growl() {
        // The voice sinks from 0.8 to 0.6 over six pangs. Dividing by 30.0 matters: with a whole
        // 30 the quotient would be 0 throughout.
        play(demonpain3, {.gain = 0.5, .pitch = 0.8 - pangs / 30.0});
        act(shake());
    }
    Script shake() {
        co_await after(1);
        sprite = &passhead_shake;
        animation_speed = 0.2;
        co_await after(30);
        // Pangs 0 and 1 leave the idle face, 2 and 3 the peckish one, 4 and more the starved one.
        sprite = pangs < 2 ? &passhead_idle : pangs < 4 ? &passhead_peckish : &passhead_starved;
    }
};
OBJECT(objimageofdeath_head, objEntity).sprite(passhead_idle).depth(her_depth);

static void rise() {
    for (Instance& head : all(info<objimageofdeath_idle>)) {
        // The stretch carries over so that she keeps facing the side she spoke to.
        create(info<objimageofdeath_rise>, head.x, head.y).stretch = head.stretch;
        head.remove();
    }
}
static const Closing scr_demonhead2{{}, rise};

class objimageofdeath_idle : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        if (Instance* player = first(info<objPlayer>)) {
            const int side = player->x > x ? 1 : -1;
            // The player gives way to an actor for the speech, and act_out() and open_the_floor()
            // find him by that class. With the player at 300 and her at 240, side is 1: he gets
            // facing -1, toward her, and her stretch.x is -1, the same sign the head used for
            // facing.
            stand_in<obj_sub_actor_pass_1>(*player).facing = -side;
            stretch.x = -side;
        }
        act(speak());
    }
    // The longer she speaks, the better she feels.
    void step() override {
        time++;
        // Each line lifts her 3 pixels, 30 by the last. At 0.3 a frame one such rise takes about
        // ten frames.
        const double height = start.y - 3 * said + 2 * wave(time, 90);
        y = approach(y, height, 0.3);
        // While she rattles, the first 12 frames of every 30 shift her by -1.5, -0.5, 0.5 and 1.5
        // in turn. Counting from start.x keeps the shaking from adding up to a drift.
        x = start.x + (said == rattling && time % 30 < 12 ? time % 4 - 1.5 : 0);
    }

private:
    Script speak() {
        co_await after(50);
        sprite = &passhead_look;
        co_await after(100);
        talk({{"I have waited to see this place.#I had pictured curtains."},
              {"So this is your unconscious mind.#It is very tidy. There is nobody in it."},
              {"You have shut me in here,#and not one soul has come to the door."},
              {"I am running out of time, little tofu.#It is the only thing I have ever run out of."},
              {"I shall die in here. A husk,#rattling about in the back of your head."},
              {"You would hear me on stairs."},
              {"But I do not leave a table#before I have eaten."},
              {"I cannot steer you any more. Very well.#One can be useful without being steered."},
              {"Ask any candle."},
              {"If it costs me my life, I shall have your picture#off the wall, and your soul out of its frame."},
              {"Off you go, into the dark.#Nothing lives there. You will get on."}},
             [](int line, bool is_over) {
                 if (!is_over) act_out(line);
             });
        // Queued behind the speech, so that rise() replaces her after her last line and not while
        // she is talking.
        textbox_queue_dialog("", nullptr, [](int, bool) { scr_demonhead2(); });
    }

    // Places in the list in speak(), counted from 0: 8 is "Ask any candle." and 10 is the last.
    // Whoever adds or drops a line there must move these too.
    static constexpr int rattling = 5, shy = 8, shattering = 9, dark = 10;
    int time = 0, said = 0;

    static void act_out(int line) {
        // The callback holds no pointer to her. It looks her up each time, and if she is gone the
        // loop simply does nothing.
        for (objimageofdeath_idle& she : all<objimageofdeath_idle>()) she.said = line;
        if (line == rattling) play(snd_boxhit1);
        for (Candle& candle : all<Candle>()) candle.courage = line < shy ? 1 : line < dark ? 0.3 : 0;
        if (line == shattering)
            for (HisPicture& picture : all<HisPicture>()) picture.alarm[0] = 80;  // when she says so
        if (line >= shattering)
            for (obj_sub_actor_pass_1& he : all<obj_sub_actor_pass_1>())
                he.sprite = line == shattering ? &sprPlayerSub_cover : &sprPlayerSub_cover2;
    }
};
OBJECT(objimageofdeath_idle, Instance).sprite(passhead_starved).depth(her_depth);

class HoleInTheFloor : public Instance {
public:
    // Eight steps open it to its full 32 pixels.
    void step() override { half = approach(half, 16, 2); }
    void draw(Canvas& canvas) override { canvas.box({x - half, y, x + half, room.height}, Ink); }

private:
    double half = 0;
};
OBJECT(HoleInTheFloor, Instance).no_sprite().depth(20);

class objimageofdeath_rise : public Instance {
public:
    void created() override { act(rise()); }
    void alarm2() override { act(come_back()); }  // whoever wants to see her again sets it

private:
    Script rise() {
        animation_speed = 0.2;
        co_await after(30);
        sprite = &passhead_rise;
        animation_speed = 0.5;
        open_the_floor();
        // At 0.2 a frame he drops some 250 pixels in this time, more than the view is high, so he
        // is out of sight before the room changes.
        co_await after(50);
        go_to(roomEscape_pass);
    }
    static void open_the_floor() {
        play(snd_fallingdown);
        for (obj_sub_actor_pass_1& he : all<obj_sub_actor_pass_1>()) {
            create<HoleInTheFloor>(he.x, he.y);
            // Without this the floor would still hold him. His body's own pull is switched off as
            // well, so that gravity alone moves him.
            he.collide = false;
            he.grav = 0;
            he.gravity = 0.2;
            he.show(sprPlayerJump_sub, 0);
            he.frame = 1;
        }
    }
    Script come_back() {
        halt();
        sprite = &passhead_rise2;
        co_await after(30);
        move(6, 270);
        co_await after(80);
        // The player is made where the actor stands, so this has to come before the actors are
        // destroyed. Without an actor no player appears.
        if (const auto* he = first<obj_sub_actor_pass_1>()) create<objPlayer1>(he->x, he->y);
        destroy_all<obj_sub_actor_pass_1>();
        destroy();
    }
};
OBJECT(objimageofdeath_rise, Instance).sprite(passhead_look).depth(her_depth);

// ---- The room

ROOM(roomNightmare, Mind) {
    // The cage goes to (0, 0) because its picture covers the whole view in room coordinates. The
    // bars in front hang from their own origin, and must stay at (240, cage_floor) to line up with
    // it.
    plan.bare()
        .entry([] { global.sub = true; })
        .map(R"(
######################
######################
)")
        .like(shore_room)
        .place<CageOfLines>(0, 0)
        .place<HerBars>(240, cage_floor)
        .place<BittenDoor>(280, cage_floor)
        .place<HisPicture>(136, 134)
        .place<Candle>(168, cage_floor)
        .place<obj_sub_actor_pass>(80, cage_floor)
        .place<objimageofdeath_head>(240, 172);
}
