// Every observer that walks is a row of a table: its picture, and in what it differs from the plain one.
#include "enemies/observers.h"

#include "cast/observer_pictures.h"
#include "physics/senses.h"
#include "player/player1.h"
#include "player/weapons.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "state/globals.h"

class objBloodIceBlock_2;
class objFruitJuice;
class obj_observerlarge_intro;

OBJECT(Observer, Walker);

// The speed to which end_step() returns whoever can be scared.
constexpr double stroll = 0.5;  // pixels a frame
constexpr int bump_time = 20;   // frames

// Greys only the sprites that objEnemy does not know of; Walker::created() goes on to the current
// sprite and the remains.
void Observer::created() {
    turn_grey({&walking, &looks.scared, &looks.bump});
    Walker::created();
}

// Face to face and near enough, with the weapon on its way.
static bool threatens(const objPlayer1& player, const Observer& it) {
    // With the observer at x = 100 and the player at 120, `side` is 1: the observer must face 1
    // and the player -1. 32 pixels across or 16 up or down is already too far, and at the same x
    // nobody counts as facing the other.
    int side = sign(player.x - it.x);
    if (side == 0 || std::abs(player.x - it.x) >= 32 || std::abs(player.y - it.y) >= 16) return false;
    if (player.facing != -side || it.facing != side || !player.melee_weapon) return false;
    // The cast gives null both when no such weapon is in the room and when it is not a Swung one,
    // and neither frightens anybody.
    auto* weapon = dynamic_cast<Swung*>(first(*player.melee_weapon));
    return weapon && weapon->attacking;
}

// Comes after the pacing, and sets move_speed anew in each frame for those with a scared look
// while an objPlayer1 exists. A speed of a kind's own therefore lasts only without that look.
// Somebody who is both bumped and scared stands still but keeps the bump picture until alarm3().
void Observer::end_step() {
    Walker::end_step();
    objPlayer1* player = looks.scared ? first<objPlayer1>() : nullptr;
    if (!player) return;
    bool scared = threatens(*player, *this);
    move_speed = scared ? 0 : stroll;
    if (!bumped) sprite = scared ? looks.scared : walking;
}

// Damage and push come first and do not depend on the look. Each further touch sets the alarm back
// to 20 frames, so he sees stars until 20 frames after the last one. The bump uses alarm 3, which
// leaves 0 to 2 to the kinds.
void Observer::touch(objPlayer& player) {
    Walker::touch(player);
    if (!looks.bump) return;
    sprite = looks.bump;
    bumped = true;
    alarm[3] = bump_time;
}

// Goes back to walking even if he is still threatened; the next end_step() puts the scared picture
// on again.
void Observer::alarm3() {
    sprite = walking;
    bumped = false;
}

// ---- The kinds. Most come as twins: one leaves its body, the other bursts.

static const Observer::Looks picnic{&sprObserver_scared, &sprObserver_bump},
    sand{&sprObserver_scared_sand, &sprObserverSand_bump}, pirate{nullptr, &sprObserverSandP_bump},
    blue{&sprObserver_scared_blue, &sprObserver_bump_blue}, purple{&sprObserver_scared_pink, &sprObserver_bump_purple},
    sky{&sprObserver_scared_sky, &sprObserver_bump_sky};

class PurpleObserver : public Observer {  // never leaves the picture
public:
    PurpleObserver() { looks = purple; }
    void step() override { stay_in_room(*this); }
};
OBJECT(PurpleObserver, Observer);

class SandObserver : public Observer {  // is remembered as one from the picnic
public:
    SandObserver() {
        looks = sand;
        chainsaw = kills;
        gallery.in_front = true;
    }
    // The exchange has to come before Observer::created(), which greys whatever is set by then;
    // afterwards the coloured picnic sprites would stay. Only the kind of remains that is already
    // there is replaced, so one twin still leaves a body and the other still bursts. A new kind of
    // this class must set `remains`, as it is read here.
    void created() override {
        if (is_mono()) {
            sprite = walking = &sprObserver;
            looks = picnic;
            if (remains->corpse) remains->corpse = &sprObserverDead;
            if (remains->pieces) remains->pieces = &sprObserverDead2;
        }
        Observer::created();
    }
};
OBJECT(SandObserver, Observer);

// clang-format off

// Zadave Vazu
KIND(objObserver, Observer, sprObserver, {
    looks = picnic; chainsaw = kills;
    remains = {.corpse = &sprObserverDead, .sawn = &snd_headball, .bleeds_unhurt = true};
    gallery.in_front = true;
});
// Clicked in a gallery, he pops into pieces without blood unless a weapon had struck him, since
// `bleeds_unhurt` stays off. The chainsaw does draw blood, because `kills` marks him as attacked.
KIND(objObserver2, Observer, sprObserver, {
    looks = picnic; chainsaw = kills;
    remains = {.pieces = &sprObserverDead2, .sawn = &snd_headball};
    gallery.pops = true;
});
// Has a bump look but no scared one, so end_step() leaves the move_speed of 0 alone.
KIND(objObserver2_enemynames, Observer, sprObserver, {
    looks.bump = &sprObserver_bump; chainsaw = kills; damage = 2; move_speed = 0; animation_speed = 0.2;
    remains = {.pieces = &sprObserverDead2, .sawn = &snd_headball}; gallery.pops = true;
});
KIND(objObserver_insta, Observer, sprObserver, {
    looks = picnic; chainsaw = kills; damage = 999; move_speed = 0;
    remains = {.corpse = &sprObserverDead, .sawn = &snd_headball, .bleeds_unhurt = true};
    gallery.in_front = true;
});
// Without looks, end_step() returns before it sets the strolling speed, and the 2 stays. The
// chainsaw adds an unhurt one to the story's counter, but not to kill_count in the HUD.
KIND(objObserver_fast, Observer, sprObserver_fast, {
    move_speed = 2; animation_speed = 0.3; fall_damage = 0; in_step = true;
    contact = {.lift = 1, .sound = &snd_damage}; chainsaw = tallies_ever;
    remains = {.corpse = &sprObserverDead, .bleeds_unhurt = true};
});

// Zevarure Dizovi
KIND(objObserver_Sand, SandObserver, sprObserverSand, {
    remains = {.corpse = &sprObserverSandDead, .sawn = &snd_headball};
});
KIND(objObserver_Sand2, SandObserver, sprObserverSand, {
    remains = {.pieces = &sprObserverSandDead2, .sawn = &snd_headball};
});
KIND(objObserver_Pirate, Observer, sprObserver_pirate, {
    looks = pirate; in_step = true; contact.sound = &snd_damage; remains = {.corpse = &sprObserverDead_pirate};
});
// Pirates have no scared look: a swung weapon does not stop them, but they still see stars.
KIND(objObserver_Pirate_2, Observer, sprObserver_pirate, {
    looks = pirate; in_step = true; contact.sound = &snd_damage; remains = {.pieces = &sprObserverSandDead2};
});
KIND(objObserver2_underground, Observer, sprObserver_underground, {
    hp = 4; damage = 2; chainsaw = kills; gallery.pops = true;
    remains = {.pieces = &sprObserverDead2_underground, .sawn = &snd_headball};
});

// Vuzezerid
KIND(objObserverBlue, Observer, sprObserverBlue, { looks = blue, remains = {.corpse = &sprObserverBlueDead}; });
KIND(objObserverBlue_2, Observer, sprObserverBlue, { looks = blue, remains = {.pieces = &sprObserverBlueDead2}; });
KIND(objObserverBlue_tomb, Observer, sprObserverBlue_tomb, {
    in_step = true; contact.lift = 1; remains = {.corpse = &sprObserverBlueDead_tomb};
});
// Not quite a twin: this one does 2 damage, while the one that leaves its body keeps the usual 1.
KIND(objObserverBlue_tomb2, Observer, sprObserverBlue_tomb2, {
    damage = 2; in_step = true; contact.lift = 1; remains = {.pieces = &sprObserverBlueDead2};
});

// Ruzu Zadororo
KIND(objObserverPurple, PurpleObserver, sprObserverPurple, { remains = {.corpse = &sprObserverDeadPurple}; });
// The chainsaw gets this one at once. Its twin keeps `finishes` and is spared until a weapon has
// struck it.
KIND(objObserver2Purple, PurpleObserver, sprObserverPurple, {
    contact.sound = &snd_damage; chainsaw = kills; remains = {.pieces = &sprObserverDead2Purple};
});

// Vadiro da Rovire
KIND(objSkyObserver, Observer, sprSkyObserver, {
    looks = sky; chainsaw = kills; remains = {.corpse = &sprSkyObserverDead, .sawn = &snd_headball};
});
KIND(objSkyObserver2, Observer, sprSkyObserver, {
    looks = sky; chainsaw = kills; remains = {.pieces = &sprSkyObserverDead2, .sawn = &snd_headball};
});
// Sets out to the right, where a Walker otherwise begins to the left.
KIND(objSkyObserver_2, Observer, sprSkyObserver, {
    facing = 1; contact.lift = 1;
    remains = {.corpse = &sprSkyObserverDead, .blood_kind = &info<objBloodIceBlock_2>};
});
KIND(objSkyObserver2_2, Observer, sprSkyObserver, {
    facing = 1; contact.lift = 1;
    remains = {.pieces = &sprSkyObserverDead2, .blood_kind = &info<objBloodIceBlock_2>};
});

// clang-format on

// ---- Two that fruit juice does not agree with

class objObserver_underground : public Observer {  // swells until it bursts
public:
    objObserver_underground() {
        hp = 4;
        damage = 2;
        chainsaw = kills;
        gallery.in_front = true;
        remains = {.corpse = &sprObserverDead_underground, .sawn = &snd_headball, .bleeds_unhurt = true};
    }
    // The remains change at the first drop, so whatever kills him from then on, he bursts. The
    // swelling itself starts with the alarm one frame later.
    void drink() {
        remains->burst_into(sprObserverDead2_juice);
        alarm[0] = 1;
    }
    // Each drop takes him back to the first swelling, but once he is about to burst, nothing holds that up.
    void alarm0() override {
        // No look is set for this kind, so nothing in Observer puts the walking speed or picture
        // back while he swells.
        move_speed = 0;
        show(sprObserver_pop, 0.2);
        alarm[1] = 20;
    }
    // The three alarms run independently. After a drop at frame 0 he swells at about 1, is about
    // to burst at 21 and is gone at 41. A drop at 10 moves the later two to about 31 and 51, but
    // one at 30 only changes the picture, as alarm 2 is already running.
    void alarm1() override {
        show(sprObserver_pop2, 0.2);
        alarm[2] = 20;
    }
    void alarm2() override { destroy(); }
};
OBJECT(objObserver_underground, Observer)
    .sprite(sprObserver_underground)
    .touches<objFruitJuice>(&objObserver_underground::drink);

class objObserver_large : public Observer {  // walks on, but will not die in one piece
public:
    objObserver_large() {
        damage = 200;
        move_speed = 0.9;
        facing = 1;
        contact.lift = 1;
        chainsaw = kills;
        remains = {.corpse = &sprObserverDead, .bleeds_unhurt = true};
    }
    // Set in every step, after the constructor's 200. It goes one way only: damage stays at 4 even
    // if hardcore is turned off later.
    void end_step() override {
        Observer::end_step();
        if (global.hardcore) damage = 4;  // there a touch shall not be the end
    }
    // Changes only what his death will leave, so further drops make no difference.
    void drink() { remains->burst_into(sprObserverDead2); }
};
OBJECT(objObserver_large, Observer).sprite(sprObserver_large).touches<objFruitJuice>(&objObserver_large::drink);

// ---- Places where one of two twins stands; nobody knows beforehand which

template <class One, class Other>
class EitherOf : public Instance {
public:
    // The choice falls once, when the place is created. If the chosen one later falls out and
    // comes back, Vacancy creates that same kind again and does not choose anew.
    void created() override { create(*choose({&info<One>, &info<Other>}), x, y); }
};

// The dots take both classes together with the comma between them, and hand them on as the two
// template arguments.
#define EITHER(name, ...)                         \
    class name : public EitherOf<__VA_ARGS__> {}; \
    OBJECT(name, Instance).no_sprite()

EITHER(objObserverRandomize, objObserver, objObserver2);
EITHER(objObserverSandRandomize, objObserver_Sand, objObserver_Sand2);
EITHER(objObserverPurpleRandomize, objObserverPurple, objObserver2Purple);
EITHER(objObserverBlueRandomize, objObserverBlue, objObserverBlue_2);
EITHER(objObserverBlueRandomize_tomb, objObserverBlue_tomb, objObserverBlue_tomb2);
EITHER(objObserverPirateRandomize, objObserver_Pirate, objObserver_Pirate_2);
EITHER(objObserverSkyRandomize, objSkyObserver, objSkyObserver2);
EITHER(object710, objSkyObserver_2, objSkyObserver2_2);

// ---- Under the pause window the giant holds still, and after 20 seconds of it falls asleep

class objObserver_large_pause : public Instance {
public:
    // Speed 0 holds the picture on its frame until the alarm. The 1200 frames are those 20 seconds
    // at 60 frames each.
    void created() override {
        animation_speed = 0;
        freeze<objObserver_large>();
        freeze<obj_observerlarge_intro>();
        alarm[0] = 1200;
    }
    void alarm0() override { animation_speed = 1; }
    // Stays on the last frame, index `frames - 1`; without this the falling asleep would begin
    // again from the start.
    void animation_end() override {
        frame = sprite->frames - 1;
        animation_speed = 0;
    }
};
OBJECT(objObserver_large_pause, Instance).sprite(sprObserver_large_pause);

// ---- What a winged one loses

KIND(objObserver_wing1, LoosePart, sprObserver_wing1, { facing = choose({-1, 1}); });
// The side is chosen before LoosePart::created() runs, because that hands `facing` to the corpse
// and removes the part at once.
KIND(objObserver_wing2, LoosePart, sprObserver_wing2, { facing = choose({-1, 1}); });
