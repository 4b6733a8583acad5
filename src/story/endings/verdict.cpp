// The sheriff, and the only question of the game.
#include "cast/portraits.h"
#include "cast/queen_head.h"
#include "effects/camera.h"
#include "framework/dialogue.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "story/endings/causeway.h"
#include "story/endings/ending_files.h"
#include "story/endings/verdict_poses.h"

class objPlayer1;
class objPlayerSpawnPoint;
class objTransition_2;
class vuntfinalegeno;

constexpr double near_enough = 50;  // to Tom, for the scene to begin
constexpr Point toms_place{end_of_the_quay, causeway_floor - 8};

// ---- Tom

class sherifffinalegeno : public Instance {
public:
    sherifffinalegeno() { animation_speed = 0.1; }
    void step() override {
        Instance* player = first(info<objPlayer1>);
        // Where the scene begins: vuntfinalegeno takes the player's place, and its created() puts
        // objPlayer1 away. The null test covers the steps in which no player is found.
        if (player && distance(place(), player->place()) <= near_enough) stand_in<vuntfinalegeno>(*player);
        if (sprite == &sprsheriffgunshot1 && frame >= sprite->frames - 1) animation_speed = 0;
    }
    // These alarms are set by vuntfinalegeno: 0 as the gun is drawn, 1 with the shot, and 2 when
    // he is let off and the player walks away.
    void alarm0() override { sprite = &sprFlashBackOff_2; }
    void alarm1() override { show(sprsheriffgunshot1, 0.4); }
    void alarm2() override { act(turn_away()); }

private:
    Script turn_away() {
        stretch.x = -1;
        co_await after(100);
        go_to(room413);
    }
};
OBJECT(sherifffinalegeno, Instance).sprite(sprSheriff_lastwatch).depth(10);

// ---- What the scene shows beside the two: the queen at his shoulder, and their faces from close by

const Sprite passhead_relish = queen::head("passhead_relish", 4, {.lid = 0.15, .anger = 28, .jaw = 0.45});

// Takes green and blue away, so that the sun stays the brightest thing there is.
static void redden(Picture& picture, double share) {
    // The share that is left, as a fraction of 256, so that each pixel needs just a multiplication
    // and a shift. A share of 0.5 gives 128, and a green of 200 becomes 100; red is untouched.
    const int left = whole(256 * (1 - share));
    for (Colour& pixel : picture.pixels) pixel = rgb(pixel.red(), pixel.green() * left >> 8, pixel.blue() * left >> 8);
}

class Standoff : public Instance {
public:
    bool shows_faces = false, is_answered = false;
    Leaning leaning = undecided;

    void end_step() override {
        age++;
        faces = smooth_approach(faces, shows_faces ? 1 : 0, 0.14);
        // The view glides until its middle lies halfway between Tom and the distance at which the
        // scene begins, 25 pixels to his left.
        view.x = smooth_approach(view.x, toms_place.x - near_enough / 2 - view.width / 2, 0.05);
        // The sign of the highlighted choice is the leaning: positive to kill, negative to leave,
        // 0 for none yet. Once answered, the box is no longer read, so it cannot overwrite what
        // settle_on() has fixed.
        if (auto* box = first<obj_textbox_system>(); box && !is_answered)
            leaning = box->question_choice == 0 ? undecided : box->question_choice > 0 ? to_kill : to_leave;
        // Merely leaning to kill reddens the view to 0.22 in about 37 frames; the answer takes it
        // on to 0.7 in 80 more. Leaning any other way lets it fade back at the same pace.
        redness = approach(redness, leaning != to_kill ? 0 : is_answered ? 0.7 : 0.22, 0.006);

        // She does not let go of him, whatever he answers.
        const Instance* he = first(info<vuntfinalegeno>);
        if (!he || age < comes_out) return;
        x = smooth_approach(x, he->x - (leaning == to_kill ? 27 : 37), 0.06);
        y = smooth_approach(y, he->y - 27, 0.06);
    }
    void draw(Canvas& canvas) override {
        // This changes the pixels already on the canvas, so it comes before the queen is drawn and
        // she keeps her own colours.
        if (redness > 0) redden(canvas.target, redness);
        const Instance* he = first(info<vuntfinalegeno>);
        if (!he || age < comes_out) return;
        const double out = std::min(1.0, (age - comes_out) / 40.0), bob = whole(2 * wave(age, 110));
        for (int root = -1; root <= 1; root++) {
            const Point slack{(x + he->x) / 2 - 6 + 3 * root, he->y - 7 + 2 * root + wave(age + 20 * root, 70)};
            canvas.line({x + 3 * root, y + 16 + bob}, slack, Blood[4], out);
            canvas.line(slack, {he->x, he->y - 11}, Blood[4], out);
        }
        // Indexed by leaning, so the order must be that of the Leaning values, as it must for the
        // frames of both close-ups.
        const Sprite* moods[] = {&passhead_idle, &passhead_relish, &passhead_idlefrownfloat};
        canvas.sprite(*moods[leaning], age / 6, x, y + bob, {.xscale = -1, .opacity = out});
    }
    void draw_over(Canvas& canvas) override {
        // With faces at 0 each close-up is pushed 136 pixels outwards, to x = -74 and 426; at 1
        // they stand at 62 and 290.
        const double off = whole(136 * (1 - faces));
        canvas.sprite(sprVuntari_closeup, leaning, 62 - off, 107);
        canvas.sprite(sprTom_closeup, leaning, 290 + off, 107);
    }

private:
    static constexpr int comes_out = 24;
    int age = 0;
    double faces = 0, redness = 0;
};
OBJECT(Standoff, Instance).no_sprite().depth(20);

// It stays on the quay.
KIND(DroppedGun, Instance, sprDroppedGun, {}).depth(-1);

// ---- Vuntari

void scr_genopick(int line, bool kill);

class vuntfinalegeno : public objEntity {
public:
    void created() override {
        objEntity::created();
        slide_on();
        fall_damage = 0;
        put_away<objPlayer1>();
        // Has to exist before ask() runs, since the scripts set its fields without a test for
        // null.
        standoff = create<Standoff>(x, y - 14);
        act(ask());
    }
    void alarm2() override { act(kill()); }
    void alarm4() override { act(leave()); }
    void animation_end() override {
        // The drawn gun goes back to its fourth frame from the end and so repeats the last four.
        // The two sprites named below stop on their last frame instead, and others are left alone.
        if (sprite == &sprgenovunt_gun1) frame = sprite->frames - 4;
        if (sprite != &sprgenovunt_drained && sprite != &sprgenovunt_gunshoot) return;
        frame = sprite->frames - 1;
        animation_speed = 0;
    }

private:
    Ref<Standoff> standoff;

    Script ask() {
        show(sprgenovunt_drained, 0.15);
        co_await after(100);
        show(sprgenovunt_gun1, 0.25);
        play(snd_draweapon);
        set_alarm<sherifffinalegeno>(0, 1);
        co_await after(40);
        standoff->shows_faces = true;
        co_await after(60);
        stop(snd_prisonamb);
        talk({{"One gnat left, and he has not even drawn.#He thinks you will stop, little tofu.#Will you have him?",
               &passhead_right, &so_demonqueenchat}});
        textbox_queue_question(scr_genopick);
    }
    // Sets the flag and the answer together, so that the next end_step() keeps this leaning and
    // does not take one from the text box.
    void settle_on(Leaning answer) {
        standoff->is_answered = true;
        standoff->leaning = answer;
    }
    Script kill() {
        remember_genocide();
        settle_on(to_kill);
        co_await after(60);
        standoff->shows_faces = false;
        co_await after(40);
        stop(snd_prisonamb);
        play(snd_gunshot);
        play(snd_sheriffdeath);
        create<objTransition_2>(0, 0);
        show(sprgenovunt_gunshoot, 0.15);
        set_alarm<sherifffinalegeno>(1, 1);
        co_await after(150);
        go_to(room184);
    }
    // Unlike kill(), this does not change the room itself. It sets Tom's alarm 2, and his
    // turn_away() goes to room413, 30 frames for the alarm and 100 for the script later. Without
    // that alarm the scene would not move on.
    Script leave() {
        remember_suicide();
        unlock_third_costume();
        settle_on(to_leave);
        co_await after(60);
        standoff->shows_faces = false;
        co_await after(40);
        show(sprFlashBack_19, 0.15);
        create<DroppedGun>(x + 12, causeway_floor);
        play(snd_walk);
        co_await after(50);
        show(sprFlashBack_20, 0.3);
        move(2, 0);
        set_alarm<sherifffinalegeno>(2, 30);
    }
};
OBJECT(vuntfinalegeno, objEntity).sprite(sprgenovunt_drained);

// The question calls a free function, which has no instance at hand, so the answer is passed on as
// an alarm: 2 starts kill() and 4 starts leave(), one frame later.
void scr_genopick(int, bool kill) { set_alarm<vuntfinalegeno>(kill ? 2 : 4, 1); }

ROOM(room390, Nowhere) {
    plan.like(quay)
        .place<objPlayerSpawnPoint>(48, causeway_floor)
        .place<objLevel>(0, 0)
        .place<sherifffinalegeno>(toms_place.x, toms_place.y)
        .place<objTransition_2>(0, 0);
}
