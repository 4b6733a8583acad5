// The soul has lost its last stand. What comes out of his body is hers, and the cell is her first course.
#include "art/fonts.h"
#include "art/remains.h"
#include "cast/corruption.h"
#include "cast/officer_pictures.h"
#include "cast/portraits.h"
#include "cast/poses.h"
#include "cast/queen_head.h"
#include "effects/blood.h"
#include "effects/darkness.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "runtime/canvas.h"
#include "runtime/window.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "story/endings/questions.h"
#include "story/endings/witnesses.h"
#include "worlds/picnic/escape/poses.h"
#include "worlds/prison/cell/cell.h"

class HerEyes;
class obj_lightcontrol_2;
class objSkipIntro;
class objSlimeExplosionLesser;

// The body's rise, the caption and the question are all timed by this. rise() spends 150 + 80 =
// 230 frames before it takes the rest from here, so the number must not go below 230.
constexpr int bursts_at = 280;  // frames into the room; the caption and the question come with it
// A lower depth is drawn further in front, so this puts the caption, the question and HerEyes
// before the rest.
constexpr double foremost = -1e22;
// The room places the three, hangs a light on each and the beam is aimed, all from this one list,
// so they move together.
constexpr Point witnesses[] = {{72, 184}, {104, 184}, {274, 184}};

// Called from destroyed(), while the body still has its place and can be read.
static void burst(const objEntity& body, const Sprite& pieces, int drops) {
    create<objSlimeExplosionLesser>(body.x, body.y);
    break_apart<objEnemyPiece>(body, pieces);
    dust_puff(body.x, body.y);
    bleed(body.place(), drops);
}

// ---- The queen, who only looks in

SPRITE(sprDemonorb, {.width = 22, .height = 30, .origin = {11, 19}, .frames = 4}, [](Figure& f, int frame) {
    f.form({{4, 18}, {6, 7, cusp}, {9, 11}, {11 + 3 * wave(frame, 4), 2, cusp}, {14, 11}, {17, 8, cusp}, {18, 18}},
           Ember);
    f.ball({11, 20}, 8, Blood).stroke({{6, 18}, {9, 20}}, Gold[1], 2).stroke({{15, 18}, {12, 20}}, Gold[1], 2);
});

class objpasshead_fail : public Instance {
public:
    void created() override { act(gloat()); }

private:
    // Two pixels a frame: 60 to the left, then 120 to the right, so she ends 60 to the right of
    // where she appeared. The second burst of dust covers the change into the orb, which is still
    // dropping when the script ends.
    Script gloat() {
        dust_burst(*this, sprHellFirePart);
        co_await after(1);
        move(2, 180);
        co_await after(30);
        halt();
        sprite = &passhead_idle;
        co_await after(20);
        move(2, 0);
        sprite = &passhead_fail2;
        co_await after(60);
        halt();
        sprite = &passhead_pissed;
        co_await after(60);
        dust_burst(*this, sprHellFirePart);
        show(sprDemonorb, 0.2);
        co_await after(30);
        move(9, 270);
    }
};
OBJECT(objpasshead_fail, Instance).sprite(passhead_fail).depth(-10);

// ---- What she has made of him

constexpr Ramp burnt{0x4c3860, 0x2c2048, 0x17112c, 0x0a0816};

static void draw_eyes_and_cracks(Figure& f, const Pose&) {
    f.stroke({{-3, -11}, {-2, -8}, {-5, -5}, {-3, -2}}, Mint[2]);
    for (Point eye : {Point{0, -9}, {4, -7}, {0, -5}}) f.dot(eye, Mint[1], 2, 2);
}
static const Outfit corrupted{.skin = burnt,
                              .head = burnt,
                              .bib = Mint,
                              .feet = burnt,
                              .neck = Outfit::torn,
                              .tool = Outfit::no_tool,
                              .droop = -10,
                              .glow = Mint[2],
                              .on_head = draw_eyes_and_cracks};

// sway moves the hands in opposite directions, one down as the other goes up. The six poses below
// run 0, 1, 1, 0, -1, -1, so the last leads back into the first without a jump.
static Pose hovering(double sway) {
    return {.near_foot = {-3, 1},
            .far_foot = {2, 2},
            .near_toe = -40,
            .far_toe = -40,
            .near_hand = {-9, 12 + sway},
            .far_hand = {10, 12 - sway},
            .perk = 2,
            .scarf = {-10, 9 + 2 * sway},
            .eye = Pose::shut};
}
POSES(sprCorruptedVuntari, corrupted, hovering(0), hovering(1), hovering(1), hovering(0), hovering(-1), hovering(-1));

// One ray from each of his eyes, and one eye for each witness.
class objCorruptedVuntari_beam : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        const Point eyes{x + 1, y - 16};
        // Opens by 2 a frame up to 15, holds, and closes over the last 15 frames: age 5 gives 10,
        // age 40 gives 15, age 80 gives 10. It reaches 0 at 90, about when rampage() destroys the
        // beam; any longer and it would turn negative.
        const double width = std::min({age * 2.0, 15.0, 90.0 - age}) * (1 + 0.15 * wave(age, 9));
        for (Point witness : witnesses) {
            const Point foot{witness.x, HoldingCell::floor};
            // Widest first, so that the white core ends up on top of the two Mint ones.
            for (auto [share, colour] : {std::pair{1.0, Mint[3]}, {0.65, Mint[1]}, {0.3, white}})
                canvas.triangle(eyes, foot - Point{width * share, 0}, foot + Point{width * share, 0}, colour, 0.3);
        }
        canvas.circle(eyes, width / 2, Mint[2], 0.7, Blend::add);
    }

private:
    int age = 0;
};
OBJECT(objCorruptedVuntari_beam, Instance).no_sprite().depth(-310);

class objCorruptedVuntari : public Instance, public Light {
public:
    void created() override {
        animation_speed = 0.7;
        create<objpasshead_fail>(x, y);
        play(vuntarirainbowbeam);
        act(rampage());
    }

private:
    Script dart(int wait, double pace, double heading, int frames) {
        co_await after(wait);
        move(pace, heading);
        co_await after(frames);
        halt();
    }
    Script rampage() {
        co_await dart(30, 3, 225, 10);
        co_await dart(5, 5, 0, 20);
        co_await dart(10, 5, 135, 20);
        // Made while he stands still, because the beam keeps the place it was created at. The
        // darts before it take 95 frames and leave him about 8 to the right of where he came out
        // and 50 above it.
        create<objCorruptedVuntari_beam>(x, y);
        play(supervuntaribreak);
        co_await after(90);
        destroy_all<objCorruptedVuntari_beam>();
        co_await dart(30, 5, 225, 20);
        co_await after(10);
        move(5, 0);
        co_await after(100);
        create(info<HerEyes>, 190, 68).depth = foremost;  // she sits down to it
    }
};
OBJECT(objCorruptedVuntari, Instance).sprite(sprCorruptedVuntari).depth(-20);

// ---- His body

static Pose hanging(double arch, Pose::Eye eye) {
    return {.lean = -arch,
            .nod = -arch / 2,
            .near_foot = {-2, 0},
            .far_foot = {3, 1},
            .near_toe = -50,
            .far_toe = -50,
            .near_hand = {-5 - arch / 5, 5 + arch / 4},
            .far_hand = {6 + arch / 8, 5 + arch / 3},
            .ears = 40,
            .eye = eye};
}
POSES(sprVuntariPas_fail, vuntari::unarmed, hanging(-16, Pose::shut));
POSES(sprVuntariPas_fail_1, vuntari::unarmed, hanging(22, Pose::wide), hanging(32, Pose::dead));

class objPrisonpass_end_fail : public objEntity, public Light {
public:
    void created() override {
        objEntity::created();
        hp = 6;
        feel_every_fall();
        stay_put();
        animation_speed = 0.2;
        act(rise());
    }
    // Whatever ends the body, the rest follows from here: objCorruptedVuntari takes over at the
    // same place, and the cell changes its mood.
    void destroyed() override {
        objEntity::destroyed();
        create<objCorruptedVuntari>(x, y);
        burst(*this, sprVuntari_DeadExplo, 90);
        the_cell().mood = HoldingCell::blood_moon;
        the_cell().lightning();
    }

    double damage = 2, knockback = 3;

private:
    Script rise() {
        co_await after(150);
        sprite = &sprVuntariPas_fail_1;
        move(1, 90);
        co_await after(80);
        halt();
        co_await after(bursts_at - 230);
        destroy();
    }
};
OBJECT(objPrisonpass_end_fail, objEntity).sprite(sprVuntariPas_fail);

// ---- The two officers and Tom

static const OfficerPose looks_up[] = {{.tilt = -4, .nod = -22}};
static const OfficerPose points_up[] = {{.nod = -24, .far_hand = {10, 21}, .eye = OfficerPose::wide}};
// The two frames differ by 2 degrees of tilt and a pixel at each hand, enough for a tremble when
// they alternate. cowers is built the same way.
static const OfficerPose recoils[] = {
    {.tilt = -10, .nod = -14, .near_hand = {-8, 17}, .far_hand = {9, 18}, .eye = OfficerPose::wide, .mouth_open = true},
    {.tilt = -12,
     .nod = -14,
     .near_hand = {-8, 18},
     .far_hand = {9, 17},
     .eye = OfficerPose::wide,
     .mouth_open = true}};
static const OfficerPose cowers[] = {
    {.lift = -2, .tilt = 8, .nod = 14, .near_hand = {-4, 24}, .far_hand = {7, 23}, .eye = OfficerPose::shut},
    {.lift = -3, .tilt = 10, .nod = 14, .near_hand = {-4, 23}, .far_hand = {7, 24}, .eye = OfficerPose::shut}};
static const OfficerPose behind_his_hat[] = {
    {.lift = -1, .tilt = -8, .nod = 38, .near_hand = {5, 20}, .far_hand = {9, 21}, .eye = OfficerPose::shut}};

OFFICER(sprite1514, looks_up);
OFFICER(sprite1515, points_up);
OFFICER(sprite1702, recoils);
OFFICER(sprite1703, cowers);
OFFICER(sprTom_ending_watch, officer::idle, {.rank = OfficerLook::tom});
OFFICER(sprTom_ending_up, looks_up, {.rank = OfficerLook::tom});
OFFICER(sprite1704, recoils, {.rank = OfficerLook::tom});
OFFICER(sprTom_ending_block, behind_his_hat, {.rank = OfficerLook::tom});

SPRITE(spr_green_piece, fragment_shape, [](Figure& f, int frame) {  // dough, in the colour of the beam
    f.group({.at = fragment_shape.origin, .tilt = 70.0 * frame}, [&] {
        f.ball({0, 0}, {2.6, 1.8}, Mint).dot({0, -1}, Bone[1]);
    });
});

// They burst by the clock, wherever the beam falls.
class DoomedWitness : public objEntity {
public:
    // In the order watch() goes through them. Each kind has to fill all three, since watch()
    // dereferences the second and third without a test.
    std::array<const Sprite*, 3> poses{};
    const Sound* last_sound = nullptr;

    void created() override {
        objEntity::created();
        animation_speed = 0.1;
        // 176 is where the body hangs, so each of them looks toward it from his own side.
        facing = x < 176 ? 1 : -1;
        act(watch());
    }
    void destroyed() override {
        objEntity::destroyed();
        burst(*this, spr_green_piece, 40);
        if (last_sound) play(*last_sound);
    }

private:
    // He changes at 180, 277 and 377 frames and bursts at 407. The body bursts at 280, and the
    // beam comes about 95 frames after that and lasts 90, so the recoil starts just before the
    // burst and he goes while the beam is lit. Change one of these times and the others need
    // working out again.
    Script watch() {
        co_await after(180);
        sprite = poses[0];
        co_await after(97);
        show(*poses[1], 0.5);
        co_await after(100);
        show(*poses[2], 0.7);
        co_await after(30);
        destroy();
    }
};
OBJECT(DoomedWitness, objEntity).sprite(sprOfficerIdle);

VARIANT(objPrisonpass_fail1, DoomedWitness, { poses = {&sprite1514, &sprite833, &sprite1700}; });
VARIANT(objPrisonpass_fail2, DoomedWitness, { poses = {&sprite1515, &sprite1702, &sprite1703}; });
KIND(objPrisonpass_fail3, DoomedWitness, sprTom_ending_watch, {
    poses = {&sprTom_ending_up, &sprite1704, &sprTom_ending_block};
    last_sound = &snd_boxbreak;
});

// ---- Once more? Both come while she is still eating, so they keep to the floor below the scene.

constexpr double table_edge = 193;

SPRITE(sprServingTable, {.width = 352, .height = 31}, [](Canvas& c, int) {
    c.clear(Ink);
    c.box({0, 0, 352, 1}, Blood[3]);
    c.box({0, 2, 352, 3}, Blood[4]);
    // This upright bar parts the caption on the left from the question on the right.
    c.box({170, 7, 171, 27}, Blood[4]);
});

class objpassfail_text : public Instance {
public:
    void created() override {
        visible = false;
        alarm[0] = bursts_at;
    }
    void alarm0() override { visible = true; }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprServingTable, 0, 0, table_edge);
        canvas.text("AND NOW, BUNS", x, y, {.font = &settings_font, .colour = Blood[1], .across = 0.5, .down = 0.5});
    }
};
OBJECT(objpassfail_text, Instance).no_sprite().depth(foremost);

// Rows follow the order of words in the plan: 0 is YES and 1 is NO; any other row does nothing.
static void scr_menu_passfail(int row) {
    if (row == 0) go_to(roomShadowLevel_4);
    if (row == 1) restart_game();
}

// He arrives here from hammering Z, so it takes no key while it is hidden.
class obj_menu_passfail : public Question {
public:
    void created() override {
        // The plan and the texts are filled in before Question::created() runs, so that it finds
        // them ready; visible is turned off after it, so that the base setup has no say in it.
        plan = {.words = {"YES", "NO"}, .choose = scr_menu_passfail, .marker_speed = 0};
        asks = "Try again?";
        // The index matches words, and draw() looks up the line for the marked row, so a third
        // answer would need a third entry.
        means[0] = "Back to the\nlast door.";
        means[1] = "The game\nrestarts.";
        Question::created();
        visible = false;
        alarm[0] = bursts_at;
    }
    void alarm0() override { visible = true; }
    void step() override {
        if (visible) Question::step();
    }
    void draw(Canvas& canvas) override {
        // Midway between the two rows. The question ends 6 to the left of the list, and the
        // meaning of the marked row begins 44 to the right of x.
        const double middle = y + space / 2;
        canvas.text(asks, x - 6, middle, {.font = &font_dialogue, .colour = Cream, .across = 1, .down = 0.5});
        canvas.text(means[mpos], x + 44, middle, {.font = &fnt_options, .colour = Bone[3], .down = 0.5});
        ListMenu::draw(canvas);
    }
};
OBJECT(obj_menu_passfail, Question).depth(foremost);

ROOM(roomPrison_cell_pass_fail, Nowhere) {
    plan.like(holding_cell)
        .entry([] {
            destroy_all<objSkipIntro>();
            global.finalfateobject = true;
            global.textbox_input_disabled = false;
            window.caption = "life is over, you failed.";
        })
        .place<objPrisonpass_end_fail>(176, 180)
        .place<objPrisonpass_fail1>(witnesses[0].x, witnesses[0].y)
        .place<objPrisonpass_fail2>(witnesses[1].x, witnesses[1].y)
        .place<objPrisonpass_fail3>(witnesses[2].x, witnesses[2].y)
        .place<objpassfail_text>(86, 209)
        .place<obj_menu_passfail>(242, 201)
        .place<obj_lightcontrol_2>(0, 0);
    for (Point witness : witnesses) glimmer(plan, witness - Point{0, 8}, {4, 0.9});
}

ROOM(roomTransition_passfail, Nowhere) {
    // Just a way through: entering this room leads straight on to the next.
    plan.entry([] { go_to(roomDenied); });
}
