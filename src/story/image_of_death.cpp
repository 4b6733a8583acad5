// A nightmare that no road leads to: what she is without a meal, and what that does to her manners.
#include "art/brush.h"
#include "cast/queen_head.h"
#include "cast/vuntari.h"
#include "music/sounds.h"
#include "physics/body.h"
#include "runtime/canvas.h"
#include "scenes/actors.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/mind/land.h"

class obj_return;
class objPlayer;
class objPlayer1;
class objorigintext_4;
class objimageofdeath_idle;
class objimageofdeath_rise;

const Sprite passhead_shake = queen::head("passhead_shake", 4, {.lid = 0, .smile = -1, .jaw = 0.4, .rush = 0.5});
const Sprite passhead_look = queen::head("passhead_look", 4, {.lid = 0.6, .anger = 0, .smile = -0.4, .pallor = 0.5});
const Sprite passhead_rise2 = queen::head("passhead_rise2", 4, {.lid = 0.1, .jaw = 1, .rush = 1, .pallor = 0.5});

// ---- The set: a cage of lines, drawn by somebody who would not stop

SPRITE(sprCageOfLines, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour gloom[] = {0x07060f, 0x17112c, 0x3c1438, 0x7a1030};
    constexpr Point head{240, 150};
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const double way = direction_to({double(x), double(y)}, head), out = distance({double(x), double(y)}, head);
            const double ray = std::pow(brush::lumps(way / 4, 0), 3);
            picture.at(x, y) = brush::shade(gloom, 0.75 * std::exp(-out / 90) + 0.3 * ray * std::exp(-out / 220), x, y);
        }
    Canvas canvas(picture);
    for (int bar = -4; bar <= 4; bar++)
        for (double stroke : {-0.8, 0.0, 0.9}) {  // each line drawn three times, and never on the same spot
            Point last{head.x, 66};
            for (int down = 1; down <= 14; down++) {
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
    void step() override {
        if (take_damage != 0) act(shake());
    }
    void destroyed() override {
        visible = false;
        create<objimageofdeath_idle>(x, y);
    }

private:
    Script shake() {
        co_await after(1);
        sprite = &passhead_shake;
        animation_speed = 0.2;
        co_await after(30);
        sprite = &passhead_idle;
    }
};
OBJECT(objimageofdeath_head, objEntity).sprite(passhead_idle);

static const Closing scr_demonhead2{{}, [] {
                                        for (Instance& head : all(info<objimageofdeath_idle>)) {
                                            create<objimageofdeath_rise>(head.x, head.y);
                                            head.remove();
                                        }
                                    }};

class objimageofdeath_idle : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        if (Instance* player = first(info<objPlayer>)) stand_in<obj_sub_actor_pass_1>(*player);
        act(speak());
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
             scr_demonhead2);
    }
};
OBJECT(objimageofdeath_idle, Instance).sprite(passhead_idle);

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
        co_await after(50);
        go_to(roomEscape_pass);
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

// ---- One more of her, in a box, with the last card of the opening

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

private:
    Script rise() {
        animation_speed = 0.2;
        co_await after(100);
        move(2, 90);
        co_await after(100);
        create<objorigintext_4>(176, 112);
        play(snd_redroom_enter);
    }
};
OBJECT(objpasshead_incased, Instance).sprite(sprpasshead_incased);

SPRITE(sprOpenGate, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour morning[] = {0x0a0816, 0x2c2048, 0x7c68a8, 0xffd8a0, 0xfff3c8};
    constexpr Point light{176, 132};
    Picture picture(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const bool is_ground = y >= 186;
            const double out = std::hypot((x - light.x) / 1.1, y - light.y);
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
        .place<CageOfLines>(0, 0)
        .place<obj_sub_actor_pass>(80, 192)
        .place<objimageofdeath_head>(240, 172);
}

// Out of the cage at last, and nobody to tell.
ROOM(roomEscape_pass, Nowhere) {
    plan.entry([] { global.sub = false; }).place<OpenGate>(0, 0).place<obj_return>(150, 200);
}
