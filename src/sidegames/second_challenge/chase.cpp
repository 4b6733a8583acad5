// Breakfast is served, and runs. The guest is as fast as his dash, but has to climb each step; whoever never stops gets
// away. Caught or not, the dream goes on.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "effects/backdrops.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "sidegames/second_challenge/demon.h"
#include "sidegames/second_challenge/dream.h"
#include "sidegames/second_challenge/start.h"
#include "state/room_names.h"

class objBloodBit;
class objChuckerSwitch;
class objPlayer1;
class objPlayer1_juice;
class objShake;
class objSolidBlock;
class objSpikes_water;
class objTouchofDeath;
class obj_dead_popcan;
class obj_demon_tear;
class obj_door;

// Added up they are 450 frames, the whole length of breakfast whether or not it is seen to the
// end.
constexpr int courses[] = {100, 100, 100, 150};  // frames from one to the next; after the last the room is over

// ---- The guest

class obj_demon_chase : public DreamDemon {
public:
    static constexpr int head_start = 30;
    static constexpr double fastest = 2.5;

    obj_demon_chase() {
        ground_frict = 0.6;
        air_acc = 0;
        ground_acc = 0.5;
    }
    void created() override {
        DreamDemon::created();
        // Alarm 10 lets the chase begin 30 frames later. Until then end_step() does not steer.
        alarm[10] = head_start;
    }
    void alarm10() override { chargenow = true; }

    void step() override {
        // Standing still it has no side to look to, so the test for a wall is made only while it
        // moves.
        if (speed_x != 0 && wall_ahead()) speed_x = -speed_x;
        const bool in_the_air = std::abs(vsp) > 1;
        if (!exists<objPlayer>()) speed_x = 0;
        // With the guest gone it turns into a butterfly, but not before it has stopped rising or
        // falling fast.
        sprite = exists<objPlayer>() || in_the_air ? &spr_demon : &butterfly1;
    }
    void end_step() override {
        DreamDemon::end_step();
        // The step of the base class may have ended its life, and a dead one must neither steer
        // nor be moved back into the room.
        if (is_dead()) return;
        keep_in_room();
        const objPlayer* prey = first<objPlayer>();
        if (chargenow && prey) steer_toward(*prey, fastest);
        animation_speed = speed / 4;
    }
    // Runs however it ends, also when it catches the guest, since catch_him() destroys it.
    void destroyed() override {
        create<objShake>(x, y);
        dust_burst(*this, sprPurpleDust);  // one blow at the right moment, and there is nobody left
    }

    // Almost stops it going sideways, so it rises nearly straight up in front of the step. The
    // steering then brings its speed back.
    void hop() {
        vsp = -3;
        speed_x = 0.03;
    }
    void catch_him() {
        // The place is noted before destroy(), so that breakfast can be laid exactly where the
        // chase ended.
        const Point here = place();
        destroy();
        create<obj_demon_tear>(here.x, here.y);
        put_away<objPlayer1>();
    }

private:
    bool wall_ahead() const {
        const Box body = box();
        // Looks from the leading edge two steps ahead: at a speed of 2.5 that is five pixels.
        const double ahead = (speed_x > 0 ? body.right : body.left) + 2 * speed_x;
        // Probes near the head, at the middle and near the feet. The two pixels keep the outer
        // ones clear of the ceiling and of the floor it walks on.
        for (double height : {body.top + 2, y, body.bottom - 2})
            if (first_in<objSolidBlock>(Point{ahead, height})) return true;
        return false;
    }
};
OBJECT(obj_demon_chase, DreamDemon)
    .depth(409)
    .touches<objTouchofDeath>(&obj_demon_chase::destroy)
    .touches<objChuckerSwitch>(&obj_demon_chase::hop)
    .touches<objPlayer1_juice>(&obj_demon_chase::catch_him);

// One more of them, who has time.
class obj_demon_idle : public Instance {
public:
    void created() override {
        visible = false;
        animation_speed = 0.05;
        fade_in(*this, 100);
    }
};

class obj_demonflash : public Instance {
public:
    void created() override {
        play(snd_lightning);
        // This sound loops on after the flash is gone. It is obj_demon_tear that stops it.
        loop(snd_demonrunning);
        act(flash());
    }
    // Five frames lit, five dark and five lit again, then it removes itself.
    Script flash() {
        constexpr int blink = 5;
        co_await after(blink);
        visible = false;
        co_await after(blink);
        visible = true;
        co_await after(blink);
        destroy();
    }
    void draw(Canvas& canvas) override { canvas.fill(Cream, 0.8); }
};
OBJECT(obj_demonflash, Instance).no_sprite().depth(-500);

// ---- Breakfast. It minds its manners: there is a napkin, and everything is cut into cubes first.

namespace {
// Drawn in the coordinates serving() sets up, where 0 is the floor and everything above it is
// negative.
void napkin(Figure& f) {
    f.flat({{2, -25}, {12, -24}, {10, -12}, {6, -9}, {1, -13}}, Bone[1]).stroke({{3, -14}, {9, -13}}, Blood[2]);
}

void tofu(Figure& f, Point at, double half, bool cut) {
    f.block(at, {half, half}, Lilac, 14);
    // The red line lies inside the lower edge, a pixel short of either side.
    if (cut) f.dot(at + Point{-half + 1, half - 1}, Blood[2], whole(2 * half - 2), 1);
}

void serving(Figure& f, int course) {
    f.group({.at = {34, 63}}, [&] {
        // Each frame has its own pose: upright lips at first, mouth wide open for the two in the
        // middle, shut and leaning back at the end. The wings open by 0.3 with every course.
        draw_demon(f, {.lean = course == 3 ? -4.0 : 10.0,
                       .reach = course == 3 ? 0.2 : 0.85,
                       .jaw = course == 0   ? 0.1
                              : course == 3 ? 0.0
                                            : 0.9,
                       .wings = 0.3 * course});
        napkin(f);
        if (course == 0) {  // whole, and polite to the last
            f.block({26, -22}, {6, 5.5}, Lilac, 4)
                .limb({22, -27}, {20, -32}, {2, 0.8}, Lilac)
                .limb({29, -27}, {31, -33}, {2, 0.8}, Lilac);
            f.dot({26, -25}, White, 2, 4)
                .dot({27, -24}, Ink, 1, 2)
                .block({26, -13}, {4, 4.5}, Lilac, 4)
                .dot({25, -15}, Ember[2], 4, 5)
                .dot({21, -18}, Gold[1], 11, 2);
            for (double foot : {23, 28}) f.limb({foot, -9}, {foot, -5}, 1.4, Lilac).dot({foot - 2, -5}, Wood[1], 4, 2);
        } else if (course == 1) {
            // Head and trunk have come apart: the head stays at 24 while the trunk has moved to 30
            // and lies lower.
            f.block({24, -27}, {6, 5}, Lilac, 5)
                .limb({20, -31}, {18, -36}, {2, 0.8}, Lilac)
                .limb({27, -31}, {29, -37}, {2, 0.8}, Lilac)
                .dot({24, -29}, White, 2, 3)
                .dot({19, -22}, Blood[2], 10);
            f.block({30, -12}, {4, 4.5}, Lilac, 5).dot({27, -17}, Blood[2], 7).dot({28, -14}, Ember[2], 4, 5);
            for (double foot : {28, 32}) f.limb({foot, -8}, {foot, -4}, 1.4, Lilac).dot({foot - 2, -4}, Wood[1], 4, 2);
        } else if (course == 2) {
            // Three cubes at the bottom and two above, the last one raised by eight more. Cube 4
            // comes to 25, -25, clear of the heap and close to the mouth.
            for (int cube = 0; cube < 5; cube++)
                tofu(f, {19.0 + 6 * (cube % 3), -10.0 - 7 * (cube / 3) - (cube == 4 ? 8 : 0)}, 2.8, true);
            // The eye is still on cube 3, the upper left one.
            f.dot({18, -19}, White, 1, 2).stroke({{28, -17}, {33, -14}, {31, -9}}, Gold[1], 2);
        } else {
            f.stroke({{14, -20}, {19, -17}, {18, -12}}, Gold[1], 2);  // his scarf goes last
        }
    });
    // Drawn after the group, so that one line runs round demon and meal together.
    f.outline(Lilac[2]);
}
// One shape for all four frames: the table does not jump when the next course is shown.
constexpr Sprite::Shape at_table{.width = 78, .height = 64, .origin = {34, 55}, .body = {26, 31, 42, 63}};
}
SPRITE(spr_demon_tear1, at_table, [](Figure& f, int) { serving(f, 0); });
SPRITE(spr_demon_tear2, at_table, [](Figure& f, int) { serving(f, 1); });
SPRITE(spr_demon_tear3, at_table, [](Figure& f, int) { serving(f, 2); });
SPRITE(spr_demon_tear4, at_table, [](Figure& f, int) { serving(f, 3); });
OBJECT(obj_demon_idle, Instance).sprite(spr_demon).depth(410);

// Should it not live to finish, the bill still comes at its time.
class RestOfBreakfast : public Instance {
public:
    void alarm0() override { go_to(room_Illusion_waitperiod); }
};
OBJECT(RestOfBreakfast, Instance).no_sprite();

// Two clocks run side by side: dine() brings the courses, and time_left counts the same frames
// down. If the object is destroyed early, the second one tells how long its successor has to wait.
class obj_demon_tear : public objEntity {
public:
    obj_demon_tear() {
        hp = 10;
        fall_damage = fall_damage_min_speed = 4;
        fall_damage_max_speed = 7;
    }
    void created() override {
        objEntity::created();
        create<objShake>(x, y);
        create<obj_dead_popcan>(x, y);
        // With the doors gone, the way onward is the one that dine() or its successor opens.
        destroy_all<obj_door>();
        stop(snd_demonrunning);
        stop(snd_faith);
        play(snd_heartbeat);
        put_away<objPlayer1_juice>();
        // Summed from the same list that dine() waits by, so a changed length needs changing only
        // there.
        for (int frames : courses) time_left += frames;
        act(dine());
    }
    // Courses change at frames 100, 200 and 300, and the room is left at 450. The first picture is
    // the object's own sprite, so nothing is served at the start.
    Script dine() {
        co_await after(courses[0]);
        serve(spr_demon_tear2, snd_breakvunt1, 1);
        co_await after(courses[1]);
        serve(spr_demon_tear3, snd_breakvunt1, 1);
        co_await after(courses[2]);
        serve(spr_demon_tear4, snd_breakvunt2, 3);
        stop(snd_heartbeat);
        co_await after(courses[3]);
        go_to(room_Illusion_waitperiod);
    }
    void step() override {
        time_left--;
        // Done in every step and not just once, so a guest who turns up again during the meal is
        // put away as well.
        put_away<objPlayer1_juice>();
    }
    // Hands on what is left: destroyed after 120 steps, it leaves an alarm of 330, and the room
    // still ends at 450. At least one frame is given, even if the count has run out.
    void destroyed() override { create<RestOfBreakfast>(x, y).alarm[0] = std::max(1, time_left); }

private:
    int time_left = 0;

    void serve(const Sprite& course, const Sound& sound, int drops) {
        show(course);
        play(sound);
        create<objShake>(x, y);
        for (int i = 0; i < drops; i++) create<objBloodBit>(x, y);
    }
};
OBJECT(obj_demon_tear, objEntity).sprite(spr_demon_tear1).depth(190);

// ---- The road: a table in the red light, with forks on it

constinit const DreamHour red_tea{
    {0x18081c, 0x48102c, 0x982434, 0xe46c48}, {0x74203c, 0x4c1430, 0x2c0c24}, {{292, 96}, 34, 0xffb070}};
// The hour above is constinit, so it is ready before this look is computed from it.
static const WorldLook red_look = dream_look(red_tea);
SPRITE(sprRedTea, whole_layer, [](Picture& picture, int) { lay_far_end(picture, red_tea); });
BACKDROP_LAYER(RedTea, sprRedTea, 0.5, 0);
SKY(RedSky, red_look);
SPECKS(SnuffedSparks,
       {.colour = Ember[1], .shape = Drifting::glow, .count = 18, .speed = {-0.7, -0.3}, .blinks = true});

// The body takes in only the lower half, rows 8 to 16. The points stick out above it.
SPRITE(sprForkTines, {.width = 16, .height = 16, .origin = {8, 8}, .body = {2, 8, 14, 16}}, [](Figure& f, int) {
    for (double x : {2.5, 6.2, 9.8, 13.5}) f.limb({x, 14}, {x, 3}, {1.2, 0.5}, Steel).dot({x - 0.5, 3}, White);
    f.block({8, 14}, {7, 1.5}, Steel, 8);
});

// The forks are moved by 8, 8 because their picture has its origin in the middle.
static const Land RedTable = dream_land("the red table", red_look)
                                 .letter<objChuckerSwitch>('|')
                                 .letter<objSpikes_water>('f', 8, 8)
                                 .behind<RedSky, RedTea, SnuffedSparks>();

class ForksForSpikes : public Instance {
public:
    // Waits for the start of the room, when the map's forks are there to be found. Only their
    // sprite changes; they remain objSpikes_water in everything they do.
    void room_start() override {
        for (Instance& fork : all(info<objSpikes_water>)) fork.sprite = &sprForkTines;
    }
};
OBJECT(ForksForSpikes, Instance).no_sprite();

// The '|' stands right before the raised ground, and there the demon hops, as it could not get up
// otherwise. It starts left of the guest, and the door is at the far right.
ROOM(roomLevel_IllusionRUN, RedTable) {
    plan.entry([] { stop(snd_heartbeat); })
        .map(R"(










                                                                  f    ff    f
            P       f      ff     f     fff     f     ff   |####################      f   fff    ff   f    D
##############################################################################################################
##############################################################################################################
)")
        .like(begin_with_juice)
        .place<ForksForSpikes>(0, 0)
        .place<obj_demonflash>(0, 0)
        .place<obj_demon_idle>(40, 184)
        .place<obj_demon_chase>(24, 184);
}
