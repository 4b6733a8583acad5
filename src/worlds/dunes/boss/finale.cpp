// What is left of him at the last: one bite ends the player, one blow ends him.
#include "cast/steward.h"
#include "cast/vuntari.h"
#include "effects/blood.h"
#include "effects/effects.h"
#include "music/recipes.h"
#include "music/sounds.h"
#include "physics/senses.h"
#include "player/contacts.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/room.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/dunes/boss/head.h"

// Plays the end of the fight: a doll is let down and bitten through, the head hunts the player,
// and the deciding blow freezes into a white picture. The doll follows the head, and the head's
// animation tells it when it is bitten. Once he has seen the player, the head steers for him at
// the end of each step. When he is destroyed, freeze_the_end puts a backdrop, a copy of the player
// in mid-swing and a still head in their place, and that head's alarm leads to the next room. An
// understudy reuses the hunt but ends in a flash instead.
class objHead_finale;
class objShake;
class obj_demonbreak;
class objflash;

constexpr double sight_distance = 100000;

EFFECT(snd_headchomp, 90, normal, mix(tick(25, 1500), thud(ms, 240, 90), 0, 0.7));
EFFECT(snd_headbitesthrough, 900, loud, mix(mix(steel(ms), bursts(380, 4, 30), 0, 0.9), thud(ms, 180, 45), 0, 1));

// ---- Who has seen what he does to a doll keeps away from him. It is let down in a sudden silence, before he comes

// Whole, and what one bite leaves of it.
SPRITE(sprDollOfHim, {.width = 48, .height = 46, .origin = {22, 44}, .frames = 2}, [](Figure& f, int frame) {
    constexpr Outfit rags{.tool = Outfit::no_tool};
    constexpr Pose dances{
        .near_foot = {-4, 3}, .near_toe = -30, .near_hand = {-10, 15}, .far_hand = {11, 15}, .eye = Pose::smile};
    f.group({.at = {22, 44}, .scale = 1.4}, [&] { vuntari::draw(f, dances, rags); });
    // The bitten frame is the whole doll with everything above a zigzag between rows 27 and 31
    // painted over with an empty colour.
    if (frame == 1) f.flat({{0, 0}, {48, 0}, {48, 31}, {27, 31}, {24, 27}, {20, 31}, {16, 27}, {12, 31}, {0, 31}}, {});
});

class DollOfHim : public Instance {
public:
    void created() override {
        // The frame is the doll's state, 0 for whole and 1 for bitten, so it must not run on by
        // itself.
        animation_speed = 0;
        stop(snd_jesterbattle);
    }
    void step() override {
        dark = approach(dark, 0.6, 0.02);
        const Instance* head = first(info<objHead_finale>);
        // Tested before the head is, so a bitten doll drops instead of following him. The fall
        // gains 0.2 a step: from a height of 64 it takes 36 steps to reach 192, where it stays.
        if (frame == 1) {
            falling += 0.2;
            y = std::min(y + falling, 192.0);
        } else if (head) {
            x = head->x;
            y = head->y + 32;
        } else {
            y = approach(y, 64, 4);
        }
    }
    void draw(Canvas& canvas) override {
        // The dark comes first, so that the glow, the strings and the doll stand out against it.
        canvas.fill(Ink, dark);
        if (const Instance* head = first(info<objHead_finale>))
            for (double radius : {20, 26, 32, 38, 44})
                canvas.circle(head->box().middle(), radius + 2 * wave(head->frame, 6), Blood[3], 0.12, Blend::add);
        // The strings end at the hands of the sprite: its pose has them at -10 and 11, which at a
        // scale of 1.4 gives about -14 and 15. Change the pose or the scale and these must follow.
        // A bitten doll has no hands left to hold.
        for (double hand : {-14, 15})
            if (frame == 0) canvas.line({x + 1.4 * hand, canvas.view().top}, {x + hand, y - 22}, Bone[2]);
        draw_self(canvas);
    }
    void be_bitten() {
        // He reports a bite at the end of each round of his animation; the exchange lets only the
        // first one count.
        if (std::exchange(frame, 1) == 1) return;
        play(snd_headbitesthrough);
        hit_flash({x, y - 17});
        create<objShake>(x, y);
    }

private:
    double dark = 0, falling = 0;
};
OBJECT(DollOfHim, Instance).sprite(sprDollOfHim).depth(80);  // behind the actors, and so is the dark

class objHead_finale : public Head {
public:
    objHead_finale() {
        animation_speed = 0.4;
        damage = 2;
    }
    void created() override {
        Head::created();
        flutter(*this);
        visible = !exists<FreezeFrame>();  // one who was brittle has been beaten already
        if (visible) dust_burst(*this, sprHellFirePart);
        if (ends_the_fight) squash();
    }
    void step() override {
        Head::step();
        stay_in_room(*this);
    }
    void end_step() override {
        Head::end_step();
        const objPlayer1* player = nearest<objPlayer1>(x, y);
        if (!player) return;
        // Asked before the line below sets it, so he starts to move one step after the first
        // sight. The flag is never cleared: hiding later doesn't shake him off.
        if (has_seen_him) head_for(*this, *player);
        if (sees(*this, *player, sight_distance)) has_seen_him = true;
    }
    void animation_end() override {
        if (visible) play(snd_headchomp);
        if (DollOfHim* doll = first<DollOfHim>()) doll->be_bitten();
    }

    // The dying is the player's own business.
    void touch(objPlayer& player) override {
        // Only the look and the halt of the real head are settled here, and only for objPlayer1.
        // Whether the player dies is decided by HE_MEETS below, which covers every form.
        if (!ends_the_fight || !player.is<objPlayer1>()) return;
        sprite = &sprHead_crunch;
        create<objShake>(x, y);
        halt();
    }
    void sawn() override {
        if (!ends_the_fight) return;
        // Floating ignores the saw, so this override is what makes him mortal. He is counted
        // before destroy() sets off the frozen ending.
        kill_counter_increment();
        destroy();
    }
    void destroyed() override { freeze_the_end(*this); }

protected:
    bool ends_the_fight = true;
    bool is_the_last() const override { return true; }

private:
    bool has_seen_him = false;
};
OBJECT(objHead_finale, Head).sprite(sprHead_finale).depth(-500);
HE_MEETS(objHead_finale, every_form, [](objPlayer& him) {
    if (him.can_damage) dies(him);  // or he has struck first
});

// An understudy, who goes out in a flash.
class objHead_finale_1 : public objHead_finale {
public:
    objHead_finale_1() {
        animation_speed = 0.2;
        // The base constructor has just set this to true. It has to change here, since the
        // inherited created() already reads it.
        ends_the_fight = false;
    }
    void destroyed() override { create<objflash>(176, 128); }
};
OBJECT(objHead_finale_1, objHead_finale);

KIND(objHead_crunch, Instance, sprHead_crunch, { animation_speed = 0.7; });

// ---- The last blow: the world goes white, and both hold still

// Covers the view behind the actors, until somebody removes it.
class objWhiteDefeat : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        canvas.fill(White);
        for (int ray = 0; ray < 40; ray++) {  // like the lines round a blow in a comic
            // Forty rays, 9 degrees apart, each shifted by up to 4. The clear space round the
            // middle is 92 to 151 plus a share that shrinks with age, 70 at first and 10 at age 6,
            // so the rays rush inward and settle. Ray 4 points to 39 degrees and settles toward
            // 120.
            double way = 9 * ray + ray * 7 % 5, clear = 92 + ray * 37 % 60 + 70.0 / (1 + age),
                   half = 0.5 + ray % 3 * 0.6;
            Point tip = polar(clear, way);
            canvas.triangle(place() + Point{tip.x * 1.25, tip.y * 0.85}, place() + polar(260, way - half),
                            place() + polar(260, way + half), Bone[2]);
        }
    }

private:
    int age = 0;
};
OBJECT(objWhiteDefeat, Instance).no_sprite().depth(5);

// At his full size, and shrunken.
SPRITE(sprHead_freezeframe, steward::shape(2), [](Figure& f, int frame) {
    const Figure::Curve cut{{-21, 20}, {-1, 4}, {23, -20}};
    f.group({.at = steward::shape(2).origin, .scale = frame == 0 ? 1 : 0.68}, [&] {
        steward::draw(
            f, {.lid = 0, .anger = -28, .smile = -1, .jaw = 1, .look = {0, 0}, .pupil = 0.2, .cap = 1, .nod = -14});
        f.outline().line(cut, Blood[2], 4).line(cut, White);
    });
});

OBJECT(FreezeFrame, Instance);

void FreezeFrame::created() {
    animation_speed = 0;
    play(snd_demoniccharge);
    put_away<obj_demonbreak>();
    put_away<objPlayer1>();
    bleed(place(), 2);
    // The base class only sets the clock; what happens after these 50 steps is up to the alarm0 of
    // the derived class.
    alarm[0] = 50;
}

class obj_head_freezeframe : public FreezeFrame {
public:
    void created() override {
        stretch.x = side_to_watch(*this, 1);  // while his guest is still there
        FreezeFrame::created();
    }
    void alarm0() override { go_to(roomLevel_Head_Boss_phase3); }
};
OBJECT(obj_head_freezeframe, FreezeFrame).sprite(sprHead_freezeframe);

// His swing, ending on the blow itself.
SPRITE(sprvunt_freezeframe, vuntari::shape(9, vuntari::wide), [](Figure& f, int frame) {
    // Each pose serves two frames, so frame 8, the one that is held, shows pose 4.
    const Pose& pose = vuntari::swing[frame / 2];
    f.group({.at = vuntari::shape(1, vuntari::wide).origin}, [&] {
        vuntari::draw(f, pose, vuntari::plain, frame);
        vuntari::finish(f, pose, vuntari::plain, frame);
    });
});

class objvunt_freezeframe : public Instance {
public:
    void created() override {
        frame = 8;
        animation_speed = 0;
    }
    void step() override {
        // Can't be done in created(): the beaten head is made after this one.
        if (const Instance* beaten = first<FreezeFrame>()) stretch.x = beaten->x > x ? 1 : -1;
    }
};
OBJECT(objvunt_freezeframe, Instance).sprite(sprvunt_freezeframe).depth(-1);

void freeze_the_end(const Head& head) {
    create<objWhiteDefeat>(centre_stage.x, centre_stage.y);
    // Must come before the head, whose created() puts objPlayer1 away and his place with him.
    // Without a player there is simply no swing.
    if (const Instance* player = first<objPlayer1>()) create<objvunt_freezeframe>(player->x, player->y);
    create<obj_head_freezeframe>(head.x, head.y).frame = head.is<objHead_finale>() ? 1 : 0;
}
