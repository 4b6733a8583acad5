/*
 * Puts the life of things that lie about into objItem and objPickup, and leaves the effect of each
 * to its own taken(). end_step() counts pickup_timer down and sets can_pickup; from then on
 * touched() stores the player in picker, calls taken() and destroys the pickup, in that order.
 * What shows at the end comes from destroyed(), which classes override for another farewell or
 * none. Boxes and potions are objItems with hit points that burst when destroyed, while the halo
 * is a plain Instance that moves itself.
 */
#include "player/pickups.h"

#include "effects/blood.h"
#include "effects/effects.h"
#include "effects/fades.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "player/doors.h"
#include "player/player1.h"
#include "player/powers.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/room_names.h"

class objgenoblock3_1;
class objTalkingbutterfly_haloadvice;

OBJECT(objItem, objEntity);
OBJECT(objPickup, objItem).touches(&objPickup::touched);

objItem::objItem() { slide_on(); }

void objItem::step() {
    // Falling out ends in destroyed() as well, so a box still breaks open down there and an extra
    // heart still sounds.
    if (box().bottom > abyss()) destroy();
}

objPickup::objPickup() {
    hp = 10;
    can_damage = false;
    fall_damage = 0;
}

// Subclasses set plays and begins_at in their constructors, which run after that of objPickup, so
// the values can only be used from here on. With any_frame, a sprite of four frames starts on one
// of 0 to 3.
void objPickup::created() {
    objItem::created();
    animation_speed = plays;
    opacity = unripe;
    if (sprite) frame = begins_at == any_frame ? random_whole(0, sprite->frames - 1) : begins_at;
}

void objPickup::end_step() {
    objItem::end_step();
    // Tested before the countdown: from 30 the timer reaches 0 in the thirtieth call, and the
    // thirty-first opens the pickup. The timer must not be set below 0, for only exactly 0 opens
    // it.
    can_pickup = pickup_timer == 0;
    if (!can_pickup) pickup_timer--;
    opacity = can_pickup ? 1 : unripe;
}

void objPickup::touched(objPlayer& player) {
    if (!can_pickup) return;
    // Set before taken(), because heal() and the overrides reach the player through it.
    picker = player;
    taken();
    destroy();
}

void objPickup::destroyed() { hit_flash(place()); }

// Cut off at max_hp: 9 of 10 healed by 2 gives 10. An hp above the maximum is brought down to it,
// even by heal(0).
void objPickup::heal(double by) { picker->hp = std::min(picker->hp + by, picker->max_hp); }

// ---- Healing

class objSoul_fixed : public objPickup {
    void taken() override { heal(1); }
};
class objSoul_heart : public objPickup {
    void taken() override { heal(100); }
};

class objYUM : public objEffect {
public:
    objYUM() { animation_speed = sprites_own; }
    void hang_over(objPlayer& him) {
        eater = him;
        height = him.sprite->origin.y + 5;  // his frame ends above his ears, also where he rides
    }
    void end_step() override {
        if (!eater) return;
        x = std::clamp(eater->x, sprYUM.origin.x, room.width - sprYUM.origin.x);  // whole at the side of a room, too
        y = eater->y - height;
    }

private:
    Ref<objPlayer> eater;
    double height = 0;
};

class objSushi : public objPickup {
public:
    objSushi() : objSushi(2, 0) {}
    void taken() override {
        heal(food);
        play(snd_extraheart);
        create<objYUM>(x, y).hang_over(*picker);
    }

protected:
    // With plays at 0 the frame stands still, so begins_at settles which picture is seen: 0 or 1,
    // or a random one for objSushi_gold.
    objSushi(double food, int kind) : food(food) {
        plays = 0;
        begins_at = kind;
    }

private:
    double food;
};
class objSushi2 : public objSushi {
public:
    objSushi2() : objSushi(2, 1) {}
};
class objSushi_gold : public objSushi {
public:
    objSushi_gold() : objSushi(100, any_frame) {}
};

class objExtraHeart_1 : public objPickup {
public:
    objExtraHeart_1() { plays = 0.5; }
    void taken() override {
        // Both rise alike, so his wounds stay as they were: 7 of 10 becomes 9 of 12.
        picker->max_hp += 2;
        picker->hp += 2;
    }
    void destroyed() override {
        create_effect(x, y, sprSparkle, 0.5);
        play(snd_extraheart);
    }
};

OBJECT(objSoul, objPickup).sprite(sprSoul);
OBJECT(objSoul_fixed, objPickup).sprite(sprSoul);
OBJECT(objSoul_heart, objPickup).sprite(sprSoul);
OBJECT(objYUM, objEffect).sprite(sprYUM).depth(1);  // hides nothing that falls on him
OBJECT(objSushi, objPickup).sprite(sprSushi);
OBJECT(objSushi2, objPickup).sprite(sprSushi2);
OBJECT(objSushi_gold, objPickup).sprite(sprSushi_gold);
OBJECT(objExtraHeart_1, objPickup).sprite(sprExtraHeart_1);

// ---- Looks and powers

class objParaback : public objPickup {
public:
    objParaback() { plays = 0; }
    void taken() override {
        heal(0);
        global.para = true;
        play(snd_extraheart);
    }
};

// A word that rises from what he took, stands for a moment and goes.
class PopUp : public Instance {
public:
    void created() override { act(pop_up()); }

private:
    Script pop_up() {
        move(3, 90);
        co_await after(10);
        halt();
        co_await after(50);
        fade_away(*this);
    }
};
class objPsychoSaw : public PopUp {
    void created() override {
        // Without this call the script of PopUp would not start, and the word would neither rise
        // nor go.
        PopUp::created();
        if (about_this_room().has_star_saws) sprite = &sprPsychoStar;
    }
};
class objPsychoJuice : public PopUp {};

class objPowerup : public objPickup {  // the chainsaw
    static bool is_refused() { return room.name == roomLevel4_1_fixed && !exists<objgenoblock3_1>(); }

public:
    void created() override {
        objPickup::created();
        visible = !is_refused();  // out of the crates that go with the first
    }
    void step() override {
        if (is_refused()) {
            dust_burst(*this);
            return destroy();
        }
        if (about_this_room().has_star_saws) {
            sprite = &sprPowerup_star;
            animation_speed = 0.3;
        }
        objPickup::step();
        // It is no wider than the crate that it falls out of, or it would hang in a wall; but it looks twice as long.
        if (sprite == &sprPowerup)
            for (double aside : {-8, 8})
                if (objPlayer* player = meets<objPlayer>(x + aside, y)) return touched(*player);
    }
    void taken() override {
        take_chainsaw(*picker);
        if (!picker->is<objPlayer1>()) return;
        picker->alarm[0] = 10000;  // an earlier saw must not run out before this one is wound up
        create<objPsychoSaw>(x, y);
    }
    void destroyed() override {}
};
class objPowerup_1 : public objItem {
public:
    objPowerup_1() { hp = 1e65; }
};

class objPowerup2 : public objPickup {  // the psycho-juice
public:
    void taken() override {
        if (picker->is<objPlayer1>()) {
            play(snd_opencan);
            create<objPsychoJuice>(x, y);
        }
        drink_juice(*picker);
    }
    void destroyed() override {}
};

OBJECT(objParaback, objPickup).sprite(sprParaback);
OBJECT(objPsychoSaw, Instance).sprite(sprPsychoSaw).depth(-220);
OBJECT(objPsychoJuice, Instance).sprite(sprPsychoJuice).depth(-220);
OBJECT(objPowerup, objPickup).sprite(sprPowerup);
OBJECT(objPowerup_1, objItem).sprite(sprPowerup_1);
OBJECT(objPowerup2, objPickup).sprite(sprPowerup2);

// ---- What must be broken first

class objGreenBox : public objItem {
public:
    objGreenBox() {
        hp = 3;
        fall_damage = 4;
        fall_damage_min_speed = 4;
        fall_damage_max_speed = 7;
    }
    void created() override {
        objItem::created();
        animation_speed = 0.3;
    }
    void destroyed() override {
        // The new pickup starts with its own 30 frames of waiting, so whoever broke the box does
        // not take it in the same blow.
        create<objPowerup2>(x, y);
        break_apart(*this, sprBoxPiece, 8);
        dust_puff(x, y, sprDust, 8);
    }
};

class objHealthPotion : public objItem {  // nobody was ever healed by it
public:
    objHealthPotion() {
        hp = 5;
        feel_every_fall();
    }
    void created() override {
        objItem::created();
        frame = random_whole(0, sprite->frames - 1);
    }
    void destroyed() override {
        bleed(place(), 10);
        break_apart(*this, sprDeathPotionPiecesred, 5);
        dust_puff(x, y);
    }
};

OBJECT(objGreenBox, objItem).sprite(sprGreenBox);
OBJECT(objHealthPotion, objItem).sprite(sprHealthPotion);

// ---- The halo floats until the white butterfly has explained it; then it comes to him

class objhaloitem : public Instance {
public:
    bool has_butterfly_existed = false;
    double bob_timer = 0;

    void step() override {
        if (!about_this_room().floats) return;
        bool butterfly = exists<objTalkingbutterfly_haloadvice>();
        has_butterfly_existed |= butterfly;
        // The latch tells a butterfly that has left from one that has yet to come. Once it has
        // left, the halo is laid on him in each step; with no objPlayer1 it stays where it is,
        // without hovering.
        if (!butterfly && has_butterfly_existed) {
            if (objPlayer1* player = first<objPlayer1>()) {
                x = player->x;
                y = player->y;
            }
            return;
        }
        hover(*this, start, bob_timer += 0.05);
    }
    void destroyed() override {
        dust_burst(*this, sprDustGold);
        play(snd_extraheart);
    }
};
OBJECT(objhaloitem, Instance).sprite(sprhaloitem);
