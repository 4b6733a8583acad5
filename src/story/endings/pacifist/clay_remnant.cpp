// She has eaten nothing, and swells: what is left of the clay head, her two mittens, and the two ways in which it ends.
#include "story/endings/pacifist/clay_remnant.h"

#include "art/brush.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "physics/gaits.h"
#include "physics/pieces.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/room_names.h"
#include "story/endings/pacifist/speeches.h"
#include "worlds/mind/clay/hand_pictures.h"
#include "worlds/mind/clay/head_pictures.h"

// Names are enough here: create, exists, cue and the rest take these classes as keys, so their
// definitions need not be included.
class bossestextcontroller;
class doomsday_pac;
class goodnightclay_timer;
class obj_light_2;
class objclay_armleft6;
class objclay_armleft_prisonroom;
class objclay_armright6;
class objclay_armright6_prisomroom;
class objclay_head_finale;
class objclay_head_prisonroom;
class objclay_yellow;
class objflash_head;
class Object2079;
class objPrison_passending;
class objShake_step_mod;
class objsub_clayend;
class rainbowbeam_devil_f;
class rainbowbeam_doom_f;
class spacetime_timer;
class yellowdevil_pac;

// A cue names a class, one of its alarms and a delay, to be set when the talk closes. Alarm 2 of
// the head, in the second one, is what struggle() waits for.
static const Closing scr_clayhead_pray{{cue<objPrison_passending>(0, 50)}};
static const Closing scr_clayhead_rainbowbeam{{cue<objclay_head_prisonroom>(2, 1)}};

// ---- What burns in her shows most where she is darkest

static bool burns(Colour colour) {
    // Compares exact palette colours. A crack painted in another shade, or blended, will not glow
    // until it is listed here.
    return colour == Blood[2] || colour == Ember[1] || colour == Ember[2] || colour == Gold[1];
}

// Only the cracks, and a glow on their edges.
static Picture embers(const Picture& clay) {
    constexpr int reach = 2;
    Picture fire(clay.width, clay.height);
    for (int y = 0; y < clay.height; y++)
        for (int x = 0; x < clay.width; x++) {
            if (!burns(clay.at(x, y))) continue;
            for (int down = -reach; down <= reach; down++)
                for (int across = -reach; across <= reach; across++) {
                    const int away = std::abs(across) + std::abs(down);
                    // The glow fills a diamond of two steps around a burning pixel, but stays off
                    // transparent spots, so the shape of the clay does not grow.
                    if (away > reach || clay.get(x + across, y + down).opacity() == 0) continue;
                    Colour& spot = fire.at(x + across, y + down);
                    const Colour glow = away == 0 ? mix(clay.at(x, y), Gold[1], 0.3)
                                                  : Colour::with_opacity(Blood[2].argb, away == 1 ? 120 : 50);
                    // The stronger glow wins, whatever order the cracks are met in. A spot one
                    // step from one crack and two from another keeps 120, not 50.
                    if (glow.opacity() > spot.opacity()) spot = glow;
                }
        }
    return fire;
}

SPRITE(sprRemnantEmbers, {.width = 230, .height = 190, .origin = {115, 95}, .frames = 2}, [](Picture& p, int frame) {
    p = embers(sprclay_head5.frame(frame));
    const Picture& lids = sprclay_head5.frame(frame);
    // The eyes go on a sheet of their own, because they may show only through the holes in her
    // face. The last loop copies them where the clay is transparent.
    Picture eyes(p.width, p.height);
    Canvas canvas(eyes);
    for (Point eye : {left_eye, right_eye}) {
        const Point at = Point{115, 95} + eye;
        canvas.sprite(sprclay_eyeL, 0, at.x, at.y, {.tint = Gold[1]});
        canvas.sprite(sprClayIris, 0, at.x, at.y + 4, {.tint = Blood[2]});
    }
    for (int y = 140; y < 178; y++)  // and her teeth stand before a furnace
        for (int x = 82; x < 149; x++) {
            // Below 1 inside an ellipse around (115, 158), 31 wide and 17 high to each side. Just
            // the dark pixels in it are repainted, from gold in the middle to blood at the rim, so
            // light ones such as teeth stay.
            const double out = std::hypot((x - 115) / 31.0, (y - 158) / 17.0);
            const Colour inside = lids.at(x, y);
            if (out < 1 && inside.red() + inside.green() + inside.blue() < 190)
                p.at(x, y) = brush::shade(std::array{Gold[1], Ember[1], Ember[2], Blood[3]}, out * 1.1, x, y);
        }
    for (std::size_t i = 0; i < eyes.pixels.size(); i++)
        if (lids.pixels[i].opacity() == 0 && eyes.pixels[i].opacity() > 0) p.pixels[i] = eyes.pixels[i];
});
// SwellingClay draws the embers with the same frame, place and scale as the clay beneath, so size,
// origin and frame count here have to match the mittens.
constexpr Sprite::Shape mitten{.width = 96, .height = 96, .origin = {48, 48}, .frames = 14};
SPRITE(sprLeftEmbers, mitten, [](Picture& p, int frame) { p = embers(sprclay_armleft_6.frame(frame)); });
SPRITE(sprRightEmbers, mitten, [](Picture& p, int frame) { p = embers(sprclay_armright_6.frame(frame)); });

// ---- Head and hands hover, and darken with each beat of her heart.

class SwellingClay : public Instance {
public:
    // Running sums, not products of time and speed: a new bob_speed changes the pace from here on,
    // without a leap in her position.
    double bob_timer = 0, bob_speed = 0.05, pulse_timer = 0;
    const Sprite* fire = &sprRemnantEmbers;

    SwellingClay() { stretch = {0.7, 0.7}; }
    void step() override {
        constexpr double pulse_speed = 0.1;
        hover(*this, start, bob_timer += bob_speed);
        pulse_timer += pulse_speed;
        tint = mix(white, black, darkness());
    }
    // Bowing changes what is drawn, not y, so the hovering goes on undisturbed. At a bow of 1 she
    // is 44 pixels lower, and her size goes from 0.7 to about 0.54. The embers are as opaque as
    // the clay is dark.
    void draw(Canvas& canvas) override {
        const double size = stretch.x * std::lerp(1, 0.77, bow), down = y + 44 * bow;
        canvas.sprite(*sprite, frame, x, down, {.xscale = size, .yscale = size, .tint = tint});
        canvas.sprite(*fire, frame, x, down, {.xscale = size, .yscale = size, .opacity = darkness()});
    }
    void destroyed() override { dust_burst(*this, sprDustred); }

protected:
    double bow = 0;  // 1 with her face right over the chair

private:
    // Runs from 0 to 1 and back, starting at one half. At 0.1 a step, one beat takes about 63
    // steps.
    double darkness() const { return (std::sin(pulse_timer) + 1) / 2; }
};
OBJECT(SwellingClay, Instance).depth(100);

KIND(objclay_armleft_prisonroom, SwellingClay, sprclay_armleft_6, { fire = &sprLeftEmbers; });
KIND(objclay_armright6_prisomroom, SwellingClay, sprclay_armright_6, {
    animation_speed = 0.5;
    fire = &sprRightEmbers;
});

// All that clay takes long to paint, so it is done while he still swings his legs.
class ClayToCome : public Instance {
public:
    // Frames are asked for so that they get painted; the results are dropped. The head is shown on
    // frame 1, hence that one.
    void created() override {
        sprclay_remnant.frame(1);
        sprRemnantEmbers.frame(1);
    }
    // One frame of both mittens a step spreads the work out. The count comes from the left hand
    // and serves for the right one too.
    void step() override {
        if (painted == sprclay_armleft_6.frames) return destroy();
        sprLeftEmbers.frame(painted);
        sprRightEmbers.frame(painted++);
    }

private:
    int painted = 0;
};
OBJECT(ClayToCome, Instance).no_sprite();

void gather_clay(Point place) {
    create<objclay_head_prisonroom>(place.x, place.y);
    create<objclay_armleft_prisonroom>(72, 115);
    create<objclay_armright6_prisomroom>(285, 113);
}

static bool in_the_cell() { return room.name == roomPrison_cell; }

// Her course runs on alarms. Alarm 0 speaks the threat, alarm 1 starts the struggle with the
// beams, alarm 2 tells that struggle its talk is over, and alarm 3 bursts her. Others set the last
// three, so their numbers must agree with the closings and with bossestextcontroller.
class objclay_head_prisonroom : public SwellingClay {
public:
    void created() override {
        animation_speed = 0;
        frame = 1;
        create<objShake_step_mod>(x, y);
        // In this room there is no threat and no answer: she bursts after 50 frames.
        if (room.name == roomIllusion_space_pacboss)
            alarm[3] = 50;
        else
            alarm[0] = 200;
    }
    void step() override {
        if (exists<rainbowbeam_devil_f>() || exists<rainbowbeam_doom_f>()) bob_speed = 0.4;
        bend_down();
        SwellingClay::step();
    }
    void alarm0() override { talk(her_threat(), scr_clayhead_pray); }
    void alarm1() override { act(struggle()); }  // the beams have hold of her
    void alarm3() override { burst(); }

private:
    // Even progress from 0 to 1; bow is its smoothed form.
    double bent = 0;

    Script struggle() {
        // With nobody holding her the talk is skipped, and after the same wait of 100 frames she
        // bursts.
        const Friends whom = who_holds_her();
        if (whom != nobody) {
            talk(over_the_beams(whom), scr_clayhead_rainbowbeam);
            co_await on_alarm(2);
        }
        // Asked again, since time has passed during the talk. Nothing less than both beams sends
        // her away; a single friend ends in the burst as well.
        const bool is_overcome = who_holds_her() == both_friends;
        co_await after(100);
        if (is_overcome)
            be_sent_away();
        else
            burst();
    }
    void burst() {
        create<objclay_head_finale>(x, y);
        let_go();
        if (in_the_cell()) create<goodnightclay_timer>(x, y);
        stop(demonisland);
        destroy();
    }
    void be_sent_away() {
        play(snd_origindemonbust);
        let_go();
        destroy();
        if (!in_the_cell()) return;
        create<Object2079>(x, y);
        create<spacetime_timer>(x, y);
    }
    // Up there the words would cover her eyes. So whoever speaks, she comes down to them.
    void bend_down() {
        constexpr int beforehand = 20;
        // She sets off 20 frames before her threat. A full bend takes 36 steps, so she is about
        // halfway down when the words appear.
        const bool is_talk = is_textbox_active() || (alarm[0] > 0 && alarm[0] < beforehand);
        bent = approach(bent, is_talk, 1.0 / 36);
        // Eases in and out: 0, 0.5 and 1 stay as they are, but the movement starts and stops
        // gently.
        bow = bent * bent * (3 - 2 * bent);
    }
    static Friends who_holds_her() {
        // The values are added up, so the two single friends must sum to both_friends, and nobody
        // must be 0.
        return Friends((exists<rainbowbeam_doom_f>() ? steward_alone : 0) +
                       (exists<rainbowbeam_devil_f>() ? devil_alone : 0));
    }
    static void let_go() {
        // Both ways of ending pass through here, so anything else that accompanies her should be
        // added to this list.
        destroy_all<objclay_armleft_prisonroom, objclay_armright6_prisomroom, objShake_step_mod, rainbowbeam_devil_f,
                    rainbowbeam_doom_f>();
    }
};
OBJECT(objclay_head_prisonroom, SwellingClay).sprite(sprclay_remnant);

// ---- The friends' answer, or nobody's

static void or_nobody() {
    // Runs when the answer closes. With no friend it wakes the controller, which sets the head's
    // alarm 3, and she bursts long before the 200 frames of her alarm 1 are over.
    if (friends_in_his_pocket() != nobody) return;
    set_alarm<bossestextcontroller>(1, 1);
}
// The friends wait 50 frames, wind up for 15, and their beams climb for 450 / 9 = 50. That makes
// about 115, so the lasting beams stand well before the head looks for them at 200.
static const Closing scr_clayhead_defeat{
    {cue<yellowdevil_pac>(0, 50), cue<doomsday_pac>(0, 50), cue<objclay_head_prisonroom>(1, 200)}, or_nobody};

class bossestextcontroller : public Instance {
public:
    void created() override { act(speak_for_them()); }

private:
    Script speak_for_them() {
        co_await after(300);
        talk(their_answer(friends_in_his_pocket()), scr_clayhead_defeat);
        co_await on_alarm(1);  // nobody came
        set_alarm<objclay_head_prisonroom>(3, 1);
    }
};
OBJECT(bossestextcontroller, Instance).no_sprite();

// ---- She bursts

// Lumps of her, baked hard outside, with a thumb's print or a crack.
SPRITE(sprclay_explode, {.width = 26, .height = 26, .origin = {13, 13}, .frames = 6}, [](Figure& f, int frame) {
    const ClayColour& skin = clay_ages[4].skin;
    const Ramp clay{skin.tone[1], skin.tone[2], skin.tone[3], skin.tone[4]};
    // Sizes 5, 7.5 and 10, twice over. The scatter depends on corner and frame, so the six lumps
    // differ but come out the same at each painting.
    const double size = 5 + frame % 3 * 2.5;
    Figure::Curve rim;
    for (int corner = 0; corner < 7; corner++)
        rim.emplace_back(polar(size * (0.75 + 0.45 * brush::scatter(corner, frame)), 51.0 * corner), corner % 3 == 0);
    f.group({.at = {13, 13}}, [&] {
        f.form(rim, clay, {.puff = 0.7});
        f.line({{-size * 0.7, size * 0.1}, {0, size * 0.3}, {size * 0.3, -size * 0.5}}, Blood[2]);
        if (size > 7) f.ball({-2, -2.5}, {2.5, 2}, far(clay));
    });
});

// Out there nothing falls, and nothing stops.
class LumpInSpace : public objEnemyPiece {
public:
    void created() override {
        objEnemyPiece::created();
        grav = air_frict = 0;
        hsp *= 0.6;
        vsp *= 0.6;
    }
    // Replaces the step of the base class without calling it; the lump does nothing here but turn.
    void step() override { turn += spin; }

private:
    double spin = random(-2, 2);  // degrees a frame
};
OBJECT(LumpInSpace, objEnemyPiece);

class objclay_head_finale : public objEntity {
public:
    // Grows 0.01 a step from 0.6. The alarm of 15 frames ends her near 0.75, far below the target.
    double scaleSpeed = 0.01, targetScale = 5, currentScale = 0.6;

    objclay_head_finale() {
        hp = 2;
        move_speed = 50;
        grav = 0;
        ground_frict = ground_acc = sluggish;
        air_acc = 0;
        y_bounce = 0.25;
    }
    void created() override {
        create<objflash_head>(175, 128);
        for (Instance& he : all(info<objsub_clayend>)) he.visible = false;
        create<objclay_yellow>(176, 112);
        objEntity::created();
        animation_speed = 0.1;
        frame = 1;
        alarm[0] = 15;
    }
    void step() override {
        if (currentScale >= targetScale) return;
        currentScale += scaleSpeed;
        stretch = {currentScale, currentScale};
    }
    void alarm0() override { destroy(); }
    void animation_end() override { frame = 1; }  // her mouth stays open
    void draw(Canvas& canvas) override { draw_self(canvas); }
    void destroyed() override {
        objEntity::destroyed();
        bleed(place(), 100);
        // In the cell her lumps are ordinary pieces; elsewhere they drift without weight or
        // friction.
        if (in_the_cell())
            break_apart<objEnemyPiece>(*this, sprclay_explode, 30);
        else
            break_apart<LumpInSpace>(*this, sprclay_explode, 30);
        dust_puff(x, y);
        destroy_all<objclay_armleft6, objclay_armright6, obj_light_2>();
    }
};
OBJECT(objclay_head_finale, objEntity).sprite(sprclay_remnant).depth(100);
