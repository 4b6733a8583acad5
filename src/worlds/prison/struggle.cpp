// An officer has got hold of him: five blows in five seconds, or the lights go out.
#include "art/panels.h"
#include "cast/officer_pictures.h"
#include "cast/vuntari.h"
#include "effects/blood.h"
#include "runtime/canvas.h"
#include "runtime/input.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "worlds/prison/guards.h"
#include "worlds/prison/vessel.h"

// Bare declarations are enough, since these classes serve only as template arguments. It is also
// why the player is handled further down as a plain Instance.
class objPlayer1;
class objShake;
class objImdonefor;
class objOfficer_Cap;
class objExplosionLesserInvisibleNoParOfficer;
class obj_light_2;
class GOOEYJUMP;
class objPrisonOfficer;
class objPrisonOfficer_4;
class objPrisonOfficer_4_fast;
class objPrisonOfficer_Hide2;
class objPrisonOfficerGunStand;
class objPrisonOfficerAlarm;
class objPrisonOfficerTEST;

namespace {
// 300 frames for five seconds means sixty steps a second.
constexpr int blows_to_break_free = 5, frames_to_break_free = 300;
// Shared by the captor while he holds on and by the corpse and cap he leaves, so the body does not
// jump when the one replaces the other.
constexpr double corpse_above_soles = 9;
constexpr vuntari::Room for_two{30, 42, 24};
}

// ---- Pictures

// Held from behind by somebody who would rather not.
SPRITE(sprPlayerDetain, vuntari::shape(4, for_two), [](Figure& f, int frame) {
    // One swing drives both bodies, so officer and captive strain together.
    const double heave = wave(frame, 4, 0.5);
    f.group({.at = vuntari::shape(1, for_two).origin}, [&] {
        f.group({.at = {-10, 0}}, [&] {
            officer::draw(f, {.tilt = 2 + 5 * heave,
                              .nod = -12,
                              .near_foot = {-5, 0},
                              .far_foot = {4, 0},
                              .near_hand = {5, 12},
                              .far_hand = {15, 14},
                              .eye = OfficerPose::shut,
                              .mouth_open = frame < 2});
        });
        f.group({.at = {2, 0}}, [&] {
            vuntari::draw(f,
                          {.hips = {heave, 1},
                           .lean = 14 + 8 * heave,
                           .near_foot = {-3 + 3 * heave, 1},
                           .far_foot = {5 - 2 * heave, 3 - 2 * heave},
                           .near_hand = {5, 4},
                           .far_hand = {11, 11 + 3 * heave},
                           .ears = -14 * heave,
                           .scarf = {-4, 3}},
                          vuntari::red, frame);
        });
        // Drawn last to lie across the captive. The hand shifts by the same heave as his hips, so
        // the grip does not slide.
        f.limb({{-11, -14}, {-4, -10}, {3 + heave, -9}}, {1.9, 1.5}, far(far(Sea))).ball({4 + heave, -9}, 1.8, Bone);
    });
});

SPRITE(sprPlayerDetain_punch, vuntari::shape(1, for_two), [](Figure& f, int) {
    f.group({.at = vuntari::shape(1, for_two).origin}, [&] {
        f.group({.at = {-11, 0}}, [&] {
            officer::draw(f, {.tilt = -16,
                              .nod = -22,
                              .near_foot = {-4, 0},
                              .far_foot = {4, 3},
                              .near_hand = {-9, 17},
                              .far_hand = {11, 9},
                              .eye = OfficerPose::shut,
                              .mouth_open = true,
                              .bareheaded = true});
            // The officer is drawn bareheaded because his cap is already in the air as a separate
            // piece.
            f.group({.at = {-8, -33}, .tilt = 35}, [&] { officer::draw_cap(f); });
        });
        // Mirrored, to turn him round towards the officer on his left.
        f.group({.at = {1, 0}, .mirrored = true}, [&] {
            vuntari::draw(f,
                          {.lean = 10,
                           .nod = -14,
                           .near_foot = {-6, 0},
                           .far_foot = {4, 0},
                           .near_hand = {-7, 8},
                           .far_hand = {9, 19},
                           .ears = 30,
                           .scarf = {-12, 9}},
                          vuntari::red);
        });
        f.ball({-10, -19}, 2.8, far(Blood)).outline();
        for (double turn : {40, 80, 120, 250})
            f.stroke({Point{-11, -20} + polar(6, turn), Point{-11, -20} + polar(10, turn)}, Gold[1]);
    });
});

// Up and pressed, for the keyboard and for the pad.
SPRITE(sprStruggleKey, {.width = 20, .height = 18, .origin = {10, 18}, .frames = 4}, [](Picture& picture, int frame) {
    // Frames 0 and 1 are the keyboard, 2 and 3 the pad. The pressed key sits two pixels lower; on
    // the pad the gold button shrinks from 3.2 to 2.4 instead.
    if (frame < 2) return void(draw_key(picture, 3, 2 + 2 * frame, "X"));
    Figure f(picture);
    for (int turn = 0; turn < 360; turn += 90)
        f.ball(Point{10, 9} + polar(5, turn), turn == 180 && frame == 2 ? 3.2 : 2.4, turn == 180 ? Gold : far(Steel));
});

// ---- The struggle

class Struggle : public Vessel {
public:
    int buttonPressesNeeded = blows_to_break_free, buttonPressCount = 0, timeLimit = frames_to_break_free;
    bool isPunching = false;
    // Null means blows without a sound, which is how objVuntDetain2 leaves it.
    const Sound* blow = nullptr;

    Struggle() { animation_speed = 0.1; }
    void created() override;
    void step() override;
    // Being destroyed from outside takes the same path as the fifth blow, so the player is still
    // handed back.
    void destroyed() override { end(); }
    void report(Fields& fields) const override { fields("presses", buttonPressCount)("timeLimit", timeLimit); }
    bool by_pad() const { return pad_connected(0); }

private:
    // Stays empty if no guard names this kind of struggle, so it is tested before use.
    Ref<Guard> captor;
    virtual void shake_off_officers() {}
    void strike();
    void end();
};
OBJECT(Struggle, Vessel).sprite(sprPlayerDetain);

// Over his head: the key, a stud for each blow, and the time that is left.
class StruggleHint : public Instance {
public:
    void step() override {
        if (!exists<Struggle>()) destroy();
    }
    void draw(Canvas& canvas) override {
        const Struggle* it = first<Struggle>();
        if (!it) return;
        // The key above is 18 high and stands on top - 2, so 20 is the least value that keeps it
        // whole: its upper edge is then at 0.
        const double left = whole(it->x) - 18, top = std::max(whole(it->y) - 48, 20), width = 31;
        // The picture flips every 8 frames of the countdown: 296 / 8 = 37 is odd and shows the
        // pressed one, 295 / 8 = 36 the other. A pad adds 2 to reach its own pair.
        canvas.sprite(sprStruggleKey, 2 * it->by_pad() + it->timeLimit / 8 % 2, left + 15, top - 2);
        canvas.box({left - 1, top - 1, left + width + 1, top + 9}, Ink);
        // A stud takes 6 pixels, so five end at left + 30, just inside the box. A sixth would
        // stick out.
        for (int i = 0; i < it->buttonPressesNeeded; i++)
            canvas.box({left + 1 + 6 * i, top + 1, left + 6 + 6 * i, top + 5},
                       i < it->buttonPressCount ? Blood[2] : Steel[4]);
        // The width is a double, so the bar shrinks smoothly: 29 pixels at 300 frames, 14.5 at
        // 150.
        canvas.box({left + 1, top + 6, left + 1 + (width - 2) * it->timeLimit / frames_to_break_free, top + 8},
                   Gold[1]);
    }
};
OBJECT(StruggleHint, Instance).no_sprite().depth(-400);

// The lamps go out. His eye is still open, and then it is not the only one.
class detainfail : public Instance {
public:
    void created() override {
        // Read before the next line destroys the player. Struggle::step calls end first, and that
        // is what puts a player here to be found.
        if (const Instance* player = first(info<objPlayer1>)) his_eye = player->place() - Point{0, 16};
        destroy_all<objPlayer1, obj_light_2, objImdonefor>();
        lower_alarm();
        // Cuts off the sound that Struggle::end started a moment ago.
        stop(snd_damage);
    }
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        constexpr Point officers[] = {{-24, -5}, {24, -7}, {44, -4}, {-38, -6}, {66, -5}};
        constexpr int first_look = 14, apart = 9, last_look = 66;  // frames
        if (age < last_look) canvas.box(Box{-1, 0, 3, 1}.moved(his_eye.x, his_eye.y), White);
        for (int officer = 0; officer < std::ssize(officers); officer++) {
            // Each pair of eyes opens 9 frames after the one before, at ages 14, 23, 32, 41 and
            // 50, so all have opened before his own goes out at 66.
            const int open_for = age - first_look - apart * officer;
            // The division makes one blink of three frames, 15 to 17 after opening.
            if (open_for < 0 || open_for / 3 == 5) continue;  // a blink
            const Point at = his_eye + officers[officer];
            // A slit one pixel high for the first three frames, then fully open at three.
            for (double eye : {0, 5}) canvas.box(Box{0, 0, 2, open_for < 3 ? 1.0 : 3.0}.moved(at.x + eye, at.y), White);
        }
    }

private:
    Point his_eye;
    int age = 0;
};
OBJECT(detainfail, Instance).no_sprite().depth(-350);  // over the darkness

void Struggle::created() {
    if (count<Struggle>() > 1) return remove();  // two who catch him at once must not make two of him
    Vessel::created();
    create<StruggleHint>(x, y);
    // Picks the nearest guard among those whose struggle is this very class, so the two kinds of
    // hold never claim each other's officers.
    for (Guard& it : all<Guard>())
        if (it.struggle == &type && (!captor || distance(it.place(), place()) < distance(captor->place(), place())))
            captor = &it;
    // The picture has the officer on the left, so it is flipped when he came from the right.
    if (captor && captor->x > x) stretch.x = -1;
}

void Struggle::step() {
    if (captor) {  // whoever holds him falls with him, and ends with it
        captor->x = x;
        captor->y = y - corpse_above_soles;
    }
    // Tested before the countdown, so a blow in the step that brings it from 1 to 0 still counts.
    // Losing runs the full ending first, and detainfail then takes away the player it has just
    // given back.
    if (timeLimit <= 0) {
        end();
        create<detainfail>(0, 0);
        return;
    }
    timeLimit--;
    // Only a fresh press counts, so holding the key down gives one blow. The keyboard works even
    // with a pad connected.
    if (key_pressed('X') || (by_pad() && pad_pressed(0, pad_left_face))) strike();
    if (isPunching && (key_released('X') || (by_pad() && pad_released(0, pad_left_face)))) {
        isPunching = false;
        sprite = &sprPlayerDetain;
    }
    // The test for equal x keeps sign from giving 0, which would squash him to no width.
    if (const objDead* corpse = first<objDead>(); corpse && corpse->x != x) stretch.x = sign(corpse->x - x);
}

void Struggle::strike() {
    bleed(box().middle(), 5);
    // The last blow leaves here, without the punch picture or the blow sound; end plays its own.
    if (++buttonPressCount >= buttonPressesNeeded) return end();
    isPunching = true;
    sprite = &sprPlayerDetain_punch;
    if (blow) play(*blow);
}

// It goes last, since officers who die while it is there leave no pieces.
void Struggle::end() {
    // Looked up before this ending leaves a corpse of its own. With no earlier body the blast
    // falls on the struggle itself.
    const Instance* corpse = first<objDead>();
    const Point blast = corpse ? corpse->place() : place();
    create<objExplosionLesserInvisibleNoParOfficer>(blast.x, blast.y);
    hand_back();
    create<objShake>(x, y);
    leave_corpse(*this, sprOfficer_Dead).y -= corpse_above_soles;
    create<objOfficer_Cap>(x, y - corpse_above_soles - 11);
    play(snd_damage);
    // Comes after the player is back and before remove, while this object can still be used to
    // find whom it touches.
    shake_off_officers();
    for (Guard& other : all<Guard>()) other.visible = true;  // those who had only come near
    remove();
}

class objVuntDetain : public Struggle {
public:
    objVuntDetain() { blow = &snd_mrhappy_skullbreak; }
    void created() override {
        Struggle::created();
        freeze<GOOEYJUMP>();
        // The depth is set by room, and rooms not named here keep the one it came with.
        if (room.name == roomPrisonLevel_cap6) depth = 209;
        if (room.is_one_of({roomPrisonLevel_cap7, roomPrisonLevel_cap8, roomPrisonLevel_cap9})) depth = 409;
        if (room.name == roomPrisonLevel_cap10) depth = 399;
    }

private:
    // Goes through the kinds one by one and destroys at most one officer of each, the first one
    // met at this spot. With seven kinds listed below, up to seven may go, but a second of the
    // same kind survives.
    template <class... Officers>
    void destroy_one_of_each() {
        for (const Type* kind : {&info<Officers>...})
            if (Instance* officer = first_met(*kind, *this, x, y)) officer->destroy();
    }
    void shake_off_officers() override {
        destroy_one_of_each<objPrisonOfficer, objPrisonOfficerAlarm, objPrisonOfficer_Hide2, objPrisonOfficerTEST,
                            objPrisonOfficerGunStand, objPrisonOfficer_4, objPrisonOfficer_4_fast>();
    }
};
OBJECT(objVuntDetain, Struggle);

// The hold of those who wait until he is very near. Breaking it ends them all.
class objVuntDetain2 : public Struggle {
    // Unlike objVuntDetain it does not ask who is near. The officers go when time runs out too,
    // since that passes through end as well.
    void shake_off_officers() override { destroy_all<objPrisonOfficerAlarm, objPrisonOfficerTEST>(); }
};
OBJECT(objVuntDetain2, Struggle);
