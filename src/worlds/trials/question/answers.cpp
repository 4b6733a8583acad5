// The tenth room asks a question. He answers by breaking a word, and YES is only put out for those who killed nobody.
#include "art/figure.h"
#include "art/lettering.h"
#include "effects/fades.h"
#include "enemies/enemy.h"
#include "music/sounds.h"
#include "player/player.h"
#include "state/globals.h"
#include "state/pause.h"
#include "worlds/trials/showbiz.h"

// Asks a question that is answered by breaking one of two words. The board fades in, waits, and
// puts out NO and, for a pacifist, YES. The broken word answers from its destroyed(): it leaves a
// corpse, brings its own cube to the middle and sets an alarm on the other word, which then flies
// off. obj_yesornoroom learns of a NO through an alarm, while a YES puts a blue object in its
// place.
class obj_demoncube_doorno;
class obj_demoncube_dooryes;
class obj_demonno;
class obj_demonyes;
class obj_wouldyoubuy;
class obj_yesornoroom;
class obj_yesornoroom_blue;

namespace {

// The words stand 64 pixels to either side of the spot where the cube comes up.
constexpr Point yes_at{112, 128}, cube_at{176, 128}, no_at{240, 128};
constexpr int deaf_time = 25;  // or a swing begun before he saw the word would be his answer
constexpr Sprite::Shape word_shape{.width = 52, .height = 32, .origin = {26, 14}, .frames = 12, .body = {6, 2, 46, 32}};

// It treads the air, eager to be picked.
void word_on_legs(Picture& picture, int frame, std::string_view word, const Ramp& ramp) {
    const double bob = whole(wave(frame, 12));
    {
        // The braces end this Figure before the word goes into the same picture, so the letters
        // lie over the legs.
        Figure f(picture);
        for (int side : {-1, 1}) {
            // The hips are at 26 - 7 = 19 and 26 + 7 = 33, and side turns the swing around, so the
            // feet go against each other.
            const Point hip{26.0 + 7 * side, 16},
                foot = hip + Point{2.5 * side * wave(frame, 12), 11 + side * wave(frame, 12, 3)};
            f.limb(hip, foot, 1.3, far(ramp)).ball(foot + Point{side * 1.5, 0.5}, {3.5, 2}, Bone);
        }
    }
    // Three letters of 13 make 39 and two of 17 make 34, so both words fill the 52 pixels about
    // equally.
    draw_tofu_word(picture, word, {26, 12 + bob},
                   {.height = 17, .width = word.size() > 2 ? 13.0 : 17.0, .stroke = 4.5, .ramp = ramp});
}

}

SPRITE(spr_demonyes, word_shape, [](Picture& picture, int frame) { word_on_legs(picture, frame, "YES", Sea); });
SPRITE(spr_demonno, word_shape, [](Picture& picture, int frame) { word_on_legs(picture, frame, "NO", Blood); });

SPRITE(spr_wouldyoubuy, {.width = 250, .height = 78, .origin = {125, 50}}, [](Picture& picture, int) {
    Canvas canvas(picture);
    for (double x : {40, 208})
        for (double link = 0; link < 24; link += 4) canvas.frame({x, link, x + 3, link + 5}, Steel[3]);
    showbiz::board(canvas, {1, 23, 249, 77}, Gold, Ink, 8);
    draw_tofu_word(picture, "WOULD YOU BUY A DEMON", {125, 39},
                   {.height = 11, .width = 8, .stroke = 2.2, .ramp = Bone});
    draw_tofu_word(picture, "A CORN DOG?", {125, 57}, {.height = 17, .ramp = Gold, .bitten = 9});
});

class obj_wouldyoubuy : public Instance {
public:
    void created() override { act(ask()); }
    void step() override {
        time++;
        // A cube means that the answer is given. The board has to notice this itself, for when NO
        // was put out alone there is no other word whose alarm could take it down.
        if (exists<obj_demoncube_doorno>() || exists<obj_demoncube_dooryes>()) destroy();
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        // The lights are given no opacity, so they wait for the board to be fully there and do not
        // shine over one that is still fading in.
        if (opacity == 1) showbiz::running_lights(canvas, {x - 120, y - 23, x + 120, y + 23}, time);
    }

private:
    int time = 0;
    Script ask() {
        fade_in(*this, 100);
        // Counted from the same moment as the fade: its delay of 100, the fade itself, and then 70
        // frames with the whole question to be read.
        co_await after(100 + fade_frames + 70);
        create<obj_demonno>(no_at.x, no_at.y);
        if (global.pacifist) create<obj_demonyes>(yes_at.x, yes_at.y);
    }
};
OBJECT(obj_wouldyoubuy, Instance).sprite(spr_wouldyoubuy).depth(100).hidden();
STANDS_STILL(obj_wouldyoubuy);

// No resident: breaking one is no kill.
class AnswerFigure : public objEntity {
public:
    double knockback = 3;

    void created() override {
        objEntity::created();
        feel_every_fall();
        stay_put();
        animation_speed = 0.3;
        fade_in(*this, 1);
        can_damage = false;
        alarm[1] = deaf_time;
    }
    void alarm1() override { can_damage = true; }
    void shove(objPlayer& player) { push_apart(*this, player, knockback, {.lift = 1}); }
    void alarm0() override {  // the other one was chosen
        // Upward at 4 pixels a frame, until outside_room() takes it away.
        move(4, 90);
        destroy_all<obj_wouldyoubuy>();
    }
    // remove() and not destroy(), because destroyed() is where an answer is given, and a word that
    // merely leaves must not give a second one.
    void outside_room() override { remove(); }
    void draw(Canvas& canvas) override { draw_self(canvas); }

protected:
    // Called from destroyed(), while the sprite and the place can still be read for the corpse.
    // The other word gets its alarm 0 in 10 frames; if YES was not put out, there is nobody for
    // that alarm to reach.
    void settle_it(const Sound& sound, const Type& cube, const Type& other_answer) {
        leave_corpse(*this, *sprite);
        play(sound);
        create(cube, cube_at.x, cube_at.y);
        set_alarm(other_answer, 0, 10);
    }
};
OBJECT(AnswerFigure, objEntity).hidden().touches(&AnswerFigure::shove);

class obj_demonno : public AnswerFigure {
public:
    void created() override {
        AnswerFigure::created();
        play(snd_axe_loss);
    }
    void destroyed() override {
        settle_it(snd_doodadrise, info<obj_demoncube_doorno>, info<obj_demonyes>);
        // Beyond what both answers do, NO sets off alarm 0 of the room object in the next frame.
        set_alarm<obj_yesornoroom>(0, 1);
    }
};
OBJECT(obj_demonno, AnswerFigure).sprite(spr_demonno);

class obj_demonyes : public AnswerFigure {
public:
    void created() override {
        AnswerFigure::created();
        play(snd_axe_get);
    }
    void destroyed() override {
        settle_it(snd_pacify, info<obj_demoncube_dooryes>, info<obj_demonno>);
        // The blue one takes its place from the room object, so without one it is not created.
        if (const Instance* shop = first(info<obj_yesornoroom>)) create<obj_yesornoroom_blue>(shop->x, shop->y);
    }
};
OBJECT(obj_demonyes, AnswerFigure).sprite(spr_demonyes);
