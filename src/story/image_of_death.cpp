// The nightmare of one who has spared everybody: what she is without a meal, and what that does to her manners. It
// leads into the dark, and out of it to the last door.
#include "art/brush.h"
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "effects/effects.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "player/door_pictures.h"
#include "player/doors.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/mind/land.h"
#include "worlds/mind/voices.h"

// Declared by name only: info, create and place are used on them here before their definition, or
// without one in this file.
class objPlayer;
class objPlayer1;
class objTransition_1;
class objorigintext_4;
class objimageofdeath_idle;
class objimageofdeath_rise;

const Sprite passhead_shake = queen::head("passhead_shake", 4, {.lid = 0, .smile = -1, .jaw = 0.4, .rush = 0.5});
const Sprite passhead_look = queen::head("passhead_look", 4, {.lid = 0.6, .anger = 0, .smile = -0.4, .pallor = 0.5});
const Sprite passhead_peckish = queen::head("passhead_peckish", 4, {.lid = 0.5, .smile = 0.2, .pallor = 0.2});
const Sprite passhead_starved =
    queen::head("passhead_starved", 4, {.lid = 0.6, .anger = 8, .smile = -0.4, .pallor = 0.38});
const Sprite passhead_rise2 = queen::head("passhead_rise2", 4, {.lid = 0.1, .jaw = 1, .rush = 1, .pallor = 0.5});

constexpr double floor_line = 192;

// ---- The set: a cage of lines, drawn by somebody who would not stop

SPRITE(sprCageOfLines, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour gloom[] = {0x07060f, 0x17112c, 0x3c1438, 0x7a1030};
    constexpr Point head{240, 150};
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const double way = direction_to({double(x), double(y)}, head), out = distance({double(x), double(y)}, head);
            const double ray = std::pow(brush::lumps(way / 4, 0), 3);
            // Two glows add up. The one around the head fades quickly and the rays slowly: 90
            // pixels out the first is down to 0.28, while a full ray still gives 0.2. Cubing the
            // rays beforehand thins out the weak ones.
            picture.at(x, y) = brush::shade(gloom, 0.75 * std::exp(-out / 90) + 0.3 * ray * std::exp(-out / 220), x, y);
        }
    Canvas canvas(picture);
    for (int bar = -4; bar <= 4; bar++)
        for (double stroke : {-0.8, 0.0, 0.9}) {  // each line drawn three times, and never on the same spot
            Point last{head.x, 66};
            for (int down = 1; down <= 14; down++) {
                // The swell climbs from 0 to 1 by the seventh of the 14 steps, so the bars spread
                // from the ring like a dome and then hang straight, the outermost 52 pixels from
                // the middle. The last step ends at 66 + 126 = 192, which is floor_line written
                // out; the two have to agree.
                const double share = down / 14.0, swell = std::sin(std::min(share * 2.2, 1.0) * 1.57);
                const Point next{
                    head.x + (bar + stroke * 0.2) * 13 * swell + stroke * brush::scatter(down, bar + 9) * 2,
                    66 + 126 * share};
                canvas.line(last, next, Bone[3], 0.5);
                last = next;
            }
        }
    for (double y : {94, 150, 190})
        for (double stroke : {-1, 1}) canvas.line({head.x - 54, y + stroke}, {head.x + 54, y - stroke}, Bone[3], 0.5);
    canvas.ring({head.x, 62}, 5, Bone[2]);
    whole_picture = brush::with_margin(picture);
});
KIND(CageOfLines, Instance, sprCageOfLines, {}).depth(500);

// What she left with. It did not help.
SPRITE(sprBittenDoor, {.width = 34, .height = 38, .origin = {17, 36}}, [](Picture& picture, int) {
    Picture left(sprDoor.width, sprDoor.height);
    Canvas(left).picture(sprDoor.frame(garden_gate), 0, 0, {.tint = 0xffb0a8});
    constexpr Point mouthful{22, 11};
    for (int y = 0; y < left.height; y++)
        for (int x = 0; x < left.width; x++) {
            const Point at{double(x), double(y)};
            // The radius of the bite swings between 7.5 and 9.5, which leaves six tooth marks
            // round a full circle. Straight to the right of the centre it is 7.5: a pixel 7 away
            // is cleared, one at 8 becomes Ink, one at 9 Wood[1], and one at 10 is left alone.
            const double teeth = 7.5 + 2 * std::abs(std::sin(radians(direction_to(mouthful, at) * 3)));
            const double out = distance(at, mouthful) - teeth;
            if (out < 0)
                left.at(x, y) = {};
            else if (out < 2.2 && left.at(x, y).opacity() > 0)
                left.at(x, y) = out < 1.1 ? Ink : Wood[1];
        }
    Canvas(picture).picture(left, 17, 36, {}, {12, 32});
});
KIND(BittenDoor, Instance, sprBittenDoor, {}).depth(40);

// What he looks like to himself, on a nail in nothing.
SPRITE(sprHisPicture, {.width = 36, .height = 40, .origin = {18, 39}, .frames = 2}, [](Figure& f, int broken) {
    f.dot({5, 8}, Lilac[4], 27, 29).ball({17, 24}, {12, 12}, Lilac[3], 0);
    f.group({.at = {17, 42}}, [&] { vuntari::draw(f, {.eye = broken ? Pose::wide : Pose::smile}, vuntari::unarmed); });
    for (double x : {4, 32}) f.limb({x, 8}, {x, 38}, 1.6, Gold);
    for (double y : {7, 38}) f.limb({4, y}, {32, y}, 2, Gold);
    if (broken) f.stroke({{8, 12}, {19, 22}, {30, 18}}, White).stroke({{19, 22}, {15, 34}}, White);
    f.outline();
});
class HisPicture : public Instance {
public:
    void created() override { animation_speed = 0; }
    void alarm0() override { gravity = 0.2; }
    void step() override {
        // The test for frame 1 makes this happen once: after the crash y stays on floor_line, and
        // without the test the glass would break anew at each step. The fall may overshoot, so y
        // is set back to the line.
        if (y < floor_line || frame == 1) return;
        halt();
        gravity = 0;
        y = floor_line;
        frame = 1;
        turn = 8;
        play(snd_glassbreak);
        dust_burst(*this);
    }
};
OBJECT(HisPicture, Instance).sprite(sprHisPicture).depth(60);

// The only light in there. It is afraid of her.
class Candle : public Instance {
public:
    // A goal, not the present state: burns follows it by 0.04 a step. Going from 1 to 0.3 takes 18
    // steps, so the flame shrinks instead of jumping.
    double courage = 1;  // 0: it is out
    void step() override { burns = approach(burns, courage, 0.04); }
    void draw(Canvas& canvas) override {
        const int time = game::frames_played();
        const double flicker = wave(time, 23) * wave(time, 61);
        canvas.box({x - 3, y - 16, x + 3, y}, Bone[2]);
        canvas.box({x - 3, y - 16, x - 1, y}, Bone[1]);
        canvas.box({x - 6, y - 2, x + 6, y}, Gold[3]);
        if (burns <= 0) return;
        for (double reach : {14, 24, 38})
            canvas.circle({x, y - 20}, reach * burns + 2 * flicker, Ember[3], 0.12, Blend::add);
        // As burns falls, the tip sinks and bends to the left, away from the head. At 0.3 it
        // stands 21.3 above the foot, not 29, and 2.8 to the side, before the flicker.
        canvas.triangle({x - 3, y - 17}, {x + 2, y - 17}, {x - 4 * (1 - burns) + 2 * flicker, y - 18 - 11 * burns},
                        Ember[1]);
        canvas.circle({x, y - 18}, 1 + burns, Gold[1]);
    }

private:
    double burns = 1;
};
OBJECT(Candle, Instance).no_sprite().depth(50);

// ---- Who he is in there

class obj_sub_actor_pass_1 : public objEntity {
public:
    obj_sub_actor_pass_1() {
        x_bounce = y_bounce = 0.5;
        grav = 0.2;
        hp = 100;
        animation_speed = 0.1;
    }
};
OBJECT(obj_sub_actor_pass_1, objEntity).sprite(sprPlayerIdle_sub);

// Declared ahead because two things need each other: the actor's script hands scr_demonhead to
// talk, and let_him_play in turn needs the finished actor class to find him and put the player in
// his place.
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
        const Instance* player = first(info<objPlayer>);
        if (player) facing = player->x > x ? -1 : 1;
        // A blow sets both counts back, so hunger has to start over. The player test comes before
        // the count, so no hunger builds up while the actor of the opening talk stands in for him.
        // Left alone, she gives way after 6 pangs of 65 frames, 390 in all.
        if (take_damage != 0) {
            act(shake());
            fasted = pangs = 0;
        } else if (player && ++fasted == until_it_hurts) {
            starve();
        }
    }
    // Her successor appears at her present place, so it also takes over the pixel that each pang
    // has lowered her by.
    void destroyed() override {
        visible = false;
        create<objimageofdeath_idle>(x, y);
    }

private:
    // Whoever does not strike her only has to wait: hunger does it.
    static constexpr int until_it_hurts = 65, most_pangs = 6;
    int fasted = 0, pangs = 0;  // frames since the last pang or blow, and pangs since the last blow
    void starve() {
        fasted = 0;
        pangs++;
        y++;
        growl();
        if (pangs == most_pangs) destroy();
    }
    void growl() {
        // The pangs are counted before this runs, so her voice sinks with them: 0.77 at the first
        // pang, 0.6 at the sixth.
        play(demonpain3, {.gain = 0.5, .pitch = 0.8 - pangs / 30.0});
        act(shake());
    }
    Script shake() {
        co_await after(1);
        sprite = &passhead_shake;
        animation_speed = 0.2;
        co_await after(30);
        // Chosen after the waits, so it goes by the pangs of that moment. After a blow the count
        // is 0 and she returns to passhead_idle; two pangs make her peckish, four starved.
        sprite = pangs < 2 ? &passhead_idle : pangs < 4 ? &passhead_peckish : &passhead_starved;
    }
};
OBJECT(objimageofdeath_head, objEntity).sprite(passhead_idle);

// Swaps the speaking head for the rising one. The stretch is copied so that she goes on facing the
// same way. It works through info because neither class is defined yet at this point.
static const Closing scr_demonhead2{{}, [] {
                                        for (Instance& head : all(info<objimageofdeath_idle>)) {
                                            create(info<objimageofdeath_rise>, head.x, head.y).stretch = head.stretch;
                                            head.remove();
                                        }
                                    }};

class objimageofdeath_idle : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        if (Instance* player = first(info<objPlayer>)) {
            // Reads the side before stand_in takes the player away. The actor left in his place is
            // turned toward her, and she toward him: with him on the right, he faces -1 and her
            // picture is mirrored.
            const int side = player->x > x ? 1 : -1;
            stand_in<obj_sub_actor_pass_1>(*player).facing = -side;
            stretch.x = -side;
        }
        act(speak());
    }
    // The longer she speaks, the better she feels.
    void step() override {
        time++;
        // She rises 3 pixels for each line spoken, 30 by the last, and sways by the wave on top.
        // The approach below spreads the rise over several frames. On the line rattling, x is
        // worked out afresh from start.x, so the shaking cannot make her drift.
        const double height = start.y - 3 * said + 2 * wave(time, 90);
        y = approach(y, height, 0.3);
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
        // Queued behind the speech, so that the swap to objimageofdeath_rise comes after her last
        // line.
        textbox_queue_dialog("", nullptr, [](int, bool) { scr_demonhead2(); });
    }

    // Positions in the list given to talk above, counted from 0: 5 is the line about the stairs, 8
    // the candle, 9 the picture and 10 the dark. Adding or removing a line there shifts them.
    static constexpr int rattling = 5, shy = 8, shattering = 9, dark = 10;
    int time = 0, said = 0;

    static void act_out(int line) {
        // Being static, this has no instance to work on and looks up whoever is in the room by
        // class. A candle or picture that is missing is simply passed over.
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
OBJECT(objimageofdeath_idle, Instance).sprite(passhead_starved);

class HoleInTheFloor : public Instance {
public:
    // Reaches its full width of 32 pixels after 8 steps.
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
        // Time for him to drop out of view: with a gravity of 0.2 he falls some 250 pixels in 50
        // frames, and the room changes after that.
        co_await after(50);
        go_to(roomEscape_pass);
    }
    static void open_the_floor() {
        play(snd_fallingdown);
        for (obj_sub_actor_pass_1& he : all<obj_sub_actor_pass_1>()) {
            create<HoleInTheFloor>(he.x, he.y);
            // He must stop colliding, or the floor would hold him. His pull as an entity is
            // switched off and the plain gravity of an instance takes over.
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
        if (const auto* he = first<obj_sub_actor_pass_1>()) create<objPlayer1>(he->x, he->y);
        destroy_all<obj_sub_actor_pass_1>();
        destroy();
    }
};
OBJECT(objimageofdeath_rise, Instance).sprite(passhead_look);

// ---- The way out: she hangs in it under glass, like a cake, until somebody above rings for her

SPRITE(sprpasshead_incased, {.width = 60, .height = 64, .origin = {30, 32}, .frames = 4}, [](Figure& f, int frame) {
    f.group({.at = {30, 34}}, [&] { queen::draw_head(f, {.lid = 0.9, .smile = -0.5, .pallor = 0.6}, frame); });
    f.outline();
    for (double x : {4, 56}) f.limb({x, 6}, {x, 58}, 1.5, Gold);
    for (double y : {5, 59}) f.limb({4, y}, {56, y}, 2, Gold);
    f.stroke({{12, 14}, {8, 24}}, White).stroke({{16, 12}, {11, 26}}, White);
});

class objpasshead_incased : public Instance {
public:
    void created() override { act(rise()); }
    void draw(Canvas& canvas) override {
        for (double side : {-1, 1}) canvas.line({x + side, -1}, {x + side, y - 28}, Gold[side < 0 ? 2 : 4]);
        draw_self(canvas);
    }

private:
    Script rise() {
        animation_speed = 0.2;
        co_await after(100);
        // At 2 pixels a frame for 100 frames she goes from 152 to -48. Her case reaches 32 below
        // that, so it has left the view when the text appears.
        move(2, 90);
        co_await after(100);
        create<objorigintext_4>(176, 112);
        play(snd_redroom_enter);
    }
};
OBJECT(objpasshead_incased, Instance).sprite(sprpasshead_incased);

// He comes down where she has sent him, and there is a gate.
class FallingIntoTheDark : public Instance {
public:
    void created() override { act(find_the_way_out()); }

private:
    // Runs beside the script of objpasshead_incased and is timed to it by frame counts alone. He
    // lands after about 41 frames and looks up at about 111, soon after she starts to rise at 100.
    // He is gone at about 198, just before the text at 200. Changing a wait in one script means
    // checking the other.
    Script find_the_way_out() {
        show(sprPlayerJump_sub, 0);
        frame = 1;
        gravity = 0.25;
        while (y < ground) co_await after(1);
        gravity = 0;
        halt();
        y = ground;
        landing_puff(x, y);
        play(snd_boxhit2, {.gain = 0.6});
        show(sprPlayerSub_cover2, 0);
        co_await after(25);
        show(sprPlayerIdle_sub, 0.1);
        co_await after(45);
        show(sprPlayerSub_cover3, 0);  // there she goes
        co_await after(25);
        show(sprPlayerRun_sub, 0.2);
        move(1.5, 0);
        while (x < gate) co_await after(1);
        show(sprPlayerDoor_sub, 0.25);
        move(0.8, 90);  // up the path
        co_await after(19);
        halt();
        visible = false;
    }
    static constexpr double ground = 204, gate = 176;
};
OBJECT(FallingIntoTheDark, Instance).sprite(sprPlayerJump_sub).depth(-10);

SPRITE(sprOpenGate, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour morning[] = {0x0a0816, 0x2c2048, 0x7c68a8, 0xffd8a0, 0xfff3c8};
    constexpr Point light{176, 132};
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const bool is_ground = y >= 186;
            const double out = std::hypot((x - light.x) / 1.1, y - light.y);
            // Below 1 means on the path, which widens toward the viewer: 32 pixels to either side
            // at y 186, 66 at the bottom. The lower bound of 1 keeps the divisor from being zero
            // or negative at y 150 and above.
            const double way = std::abs(x - light.x) / std::max(1.0, (y - 150) * 0.9);
            const double shine = 1.1 * std::exp(-out / 62) + 0.1 * brush::lumps(x / 40.0, y / 14.0);
            picture.at(x, y) = brush::shade(morning, is_ground ? (way < 1 ? 0.7 : 0.28) * shine + 0.12 : shine, x, y);
        }
    {
        Figure f(picture);
        for (double side : {-1, 1}) {
            const double post = 176 + 54 * side;
            f.block({post, 140}, {8, 50}, far(Lilac), 8).ball({post, 86}, {9, 8}, far(Gold));
            for (int bar = 0; bar < 5; bar++) {  // each wing stands open, toward us
                const double x = post + side * (10 + 9 * bar);
                // Bars further from the post reach higher and lower, from 104 to 190 at the first
                // and 96 to 202 at the last, which makes the wing seem to come nearer.
                f.limb({x, 104.0 - 2 * bar}, {x, 190.0 + 3 * bar}, 1.6, far(Steel));
            }
            for (double y : {112, 176})
                f.limb({post, y}, {post + 48 * side, y + (y < 150 ? -8.0 : 12)}, 1.6, far(Steel));
        }
        f.outline({});
    }
    whole_picture = brush::with_margin(picture);
});
KIND(OpenGate, Instance, sprOpenGate, {}).depth(500);

// ---- The rooms

ROOM(roomNightmare, Mind) {
    plan.bare()
        .entry([] { global.sub = true; })
        .map(R"(
######################
######################
)")
        .like(shore_room)
        .place<CageOfLines>(0, 0)
        .place<BittenDoor>(280, floor_line)
        .place<HisPicture>(136, 134)
        .place<Candle>(168, floor_line)
        .place<obj_sub_actor_pass>(80, floor_line)
        .place<objimageofdeath_head>(240, 172);
}

ROOM(roomEscape_pass, Nowhere) {
    plan.entry([] { global.sub = true; })
        .place<objTransition_1>(0, 0)
        .place<OpenGate>(0, 0)
        .place<objpasshead_incased>(176, 152)
        .place<FallingIntoTheDark>(112, -10);
}
