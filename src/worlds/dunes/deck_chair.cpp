// The one guest who is having a good holiday: a chair, a shade and a drink. Take both of these, and he gets up.
// The room counts his death; the story does not.
#include "art/filters.h"
#include "art/remains.h"
#include "cast/observer_pictures.h"
#include "effects/blood.h"
#include "effects/chrome.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "framework/hud.h"
#include "physics/pieces.h"
#include "props/props.h"
#include "state/room_names.h"
#include "worlds/dunes/decor.h"

// Furnishes one scene, in which the guest's state follows from which pieces of furniture still
// exist. The chair looks for the shade and the drink at every step: with one gone he is bothered,
// with both gone a standing guest is created at this fixed spot, and an empty chair where he sat.
// The standing guest removes the occupied chair as he appears, and the chair's end tells this
// removal from a death by whether he exists. Broken pieces scatter the parts listed for them.
// Pictures come first, then the pieces and the guest who use them.
constexpr Point where_he_stands{507, 98};

// ---- Pictures, each from the ground below its middle

namespace {

void trestle(Figure& f) { f.limb({-10, -1}, {11, -7}, 0.9, far(Wood)).limb({-12, -18}, {6, -1}, 0.9, Wood); }
void sling(Figure& f) {
    f.limb({{-11, -18}, {-5, -8}, {1, -6}, {10, -7.5}}, 1.7, Bone);
    for (Point stripe : {Point{-10, -16}, {-6.5, -10}, {-1, -6.5}, {6, -7}}) f.ball(stripe, 1.6, Blood);
}
void pole(Figure& f) { f.limb({0, -2}, {0, -38}, 0.9, Bone).ball({0, 0}, {4, 3}, Steel, 0); }
void canopy(Figure& f) { draw_canopy(f, 15, Bone, Blood); }
void table_top(Figure& f) { f.block({0, -10}, {6.5, 1.3}, Wood); }
void table_leg(Figure& f) { f.limb({0, -9}, {0, -1}, 0.9, far(Wood)).limb({-3, -1}, {3, -1}, 0.9, Wood); }
void drink(Figure& f) {
    f.stroke({{0, -17}, {1, -21}, {3, -21}}, White).flat({{-3, -18}, {3, -18}, {2, -11}, {-2, -11}}, Sea[1]);
    f.dot({-2, -16}, Ember[1], 4, 4).dot({-2, -16}, Gold[1], 1, 3).ball({-3, -18}, 1.6, Leaf);
}

// Draws chair and guest in one picture, from the back forward. Bothered, he taps his foot in a
// cycle of 4 frames instead of 12; both fit the 12 frames of the sprite, so either loop closes.
void lounger(Figure& f, int frame, bool bothered) {
    const Ramp& legs = observer::sand.legs;
    const double tap = wave(frame, bothered ? 4 : 12);
    sling(f);
    trestle(f);
    f.limb({{0, -9}, {6, -11}, {11, -9}}, 1.3, far(legs)).ball({-2, -10.5}, {4, 3}, legs);
    f.limb({{0, -10}, {5, -14}, {10, -13 + tap}}, 1.4, legs).ball({11, -14 + tap}, {1.2, 2}, legs);
    f.group({.at = {bothered ? -3.0 : -5.0, -18}}, [&] {
        f.ball({0, 0}, 5.5, Bone);
        if (bothered) {  // looks over the rim of his one glass
            f.dot({1, -3}, Sea[3], 3, 3).dot({2, -2}, Ink).dot({0, -4}, Ink, 5, 1);
            f.dot({-4, -4 + frame / 3.0}, Sea[1], 1, 2);
        }
        // Lowers the glasses by 3 pixels, so that the eyes drawn above them look over the rim.
        const double slipped = bothered ? 3 : 0;
        f.stroke({{-5, -1}, {0, slipped - 2}}, Ink).block({2.5, slipped - 1}, {3.5, 2.4}, Ink, 3);
        f.dot({1, slipped - 2}, Steel[2], 2, 1);
    });
}

// The ground at y = 26 is 8 below the origin, as it is for the shade (43 and 35) and the drink (23
// and 15). The empty chair takes the same origin and body, so it stands exactly where the occupied
// one stood.
constexpr Sprite::Shape seated{.width = 30, .height = 27, .origin = {15, 18}, .frames = 12, .body = {6, 6, 24, 26}};
constexpr Point under_the_chair{15, 26};

// Parts fall the same way; seen a little to either side, they do not cover each other.
Sprite wreck(const char* name, double aside, Model model) {
    // Moving the middle shifts origin and body together: an aside of -6 gives a middle of 12 and a
    // body from 7 to 17. With asides from -7 to 7 the body stays inside the 36 pixels.
    constexpr int width = 36;
    const double middle = width / 2.0 + aside;
    return {
        name,
        {.width = width, .height = 36, .origin = {middle, 28}, .frames = 3, .body = {middle - 5, 27, middle + 5, 35}},
        corpse(std::move(model))};
}

}

SPRITE(sprChair_ob, seated,
       [](Figure& f, int frame) { f.group({.at = under_the_chair}, [&] { lounger(f, frame, false); }); });
SPRITE(sprChair2_ob2, seated,
       [](Figure& f, int frame) { f.group({.at = under_the_chair}, [&] { lounger(f, frame, true); }); });
SPRITE(sprChairblank_ob, {.width = 30, .height = 27, .origin = seated.origin, .body = seated.body}, [](Figure& f, int) {
    f.group({.at = under_the_chair}, [&] {
        sling(f);
        trestle(f);
    });
});
// The body is just 6 wide and follows the pole; the canopy, 15 to each side, lies mostly outside
// it.
SPRITE(sprShade_ob, {.width = 40, .height = 44, .origin = {16, 35}, .frames = 12, .body = {13, 4, 19, 43}},
       [](Figure& f, int frame) {
           f.group({.at = {16, 43}, .tilt = -5}, [&] {
               pole(f);
               f.group({.at = {0, -41}, .tilt = 3 * wave(frame, 12)}, [&] { canopy(f); });
           });
       });
SPRITE(sprChairdrink_ob, {.width = 16, .height = 24, .origin = {8, 15}, .body = {3, 5, 13, 23}}, [](Figure& f, int) {
    f.group({.at = {8, 23}}, [&] {
        table_leg(f);
        table_top(f);
        drink(f);
    });
});
SPRITE(sprSad_ob, observer::shape(12, observer::sand), [](Figure& f, int frame) {
    f.group({.at = {10, 22}, .mirrored = true}, [&] {
        // He heaves once in 12 frames, raised for the first six, while the tear below slides down
        // by 0.7 a frame.
        observer::draw(f, {.lift = frame < 6 ? -1.0 : 0.0, .tilt = 12, .points = -80, .gaze = {0, -2}}, observer::sand);
        f.dot({6, -9 + frame * 0.7}, Sea[1], 1, 2);
    });
});

const Sprite sprShadedestro2_ob =
    wreck("sprShadedestro2_ob", -6, [](Figure& f) { f.group({.tilt = 90}, [&] { canopy(f); }); });
const Sprite sprShadedestro_ob =
    wreck("sprShadedestro_ob", 6, [](Figure& f) { f.group({.scale = 0.6}, [&] { pole(f); }); });
const Sprite sprChairdrinkbroke_ob =
    wreck("sprChairdrinkbroke_ob", -7, [](Figure& f) { f.group({.tilt = 90}, [&] { table_top(f); }); });
const Sprite sprChairdrinkbroke2_ob = wreck("sprChairdrinkbroke2_ob", 0, table_leg);
const Sprite sprChairdrinkbroke3_ob = wreck("sprChairdrinkbroke3_ob", 7, drink);
const Sprite sprChairblankbreak_ob = wreck("sprChairblankbreak_ob", -6, sling);
const Sprite sprChairblankbreak2_ob = wreck("sprChairblankbreak2_ob", 6, trestle);

MONOCHROME(sprChair_ob_mono, sprChair_ob);
MONOCHROME(sprChair2_ob2_mono, sprChair2_ob2);
MONOCHROME(sprChairblank_ob_mono, sprChairblank_ob);
MONOCHROME(sprShade_ob_mono, sprShade_ob);
MONOCHROME(sprChairdrink_ob_mono, sprChairdrink_ob);
MONOCHROME(sprSad_ob_mono, sprSad_ob);
MONOCHROME(sprShadedestro2_ob_mono, sprShadedestro2_ob);
MONOCHROME(sprShadedestro_ob_mono, sprShadedestro_ob);
MONOCHROME(sprChairdrinkbroke_ob_mono, sprChairdrinkbroke_ob);
MONOCHROME(sprChairdrinkbroke2_ob_mono, sprChairdrinkbroke2_ob);
MONOCHROME(sprChairdrinkbroke3_ob_mono, sprChairdrinkbroke3_ob);
MONOCHROME(sprChairblankbreak_ob_mono, sprChairblankbreak_ob);
MONOCHROME(sprChairblankbreak2_ob_mono, sprChairblankbreak2_ob);

// ---- The furniture

class Wreckage : public LoosePart {
public:
    void created() override {
        // Changed before the base class runs, so that LoosePart::created() already finds the final
        // picture.
        sprite = as_the_room_has_it(sprite);
        LoosePart::created();
    }
};
OBJECT(Wreckage, LoosePart);
KIND(objShadetop_ob, Wreckage, sprShadedestro2_ob, {});
KIND(objShadestick_ob, Wreckage, sprShadedestro_ob, {});
KIND(objChairbroke_ob, Wreckage, sprChairdrinkbroke_ob, {});
KIND(objChairbroke2_ob, Wreckage, sprChairdrinkbroke2_ob, {});
KIND(objChairbroke3_ob, Wreckage, sprChairdrinkbroke3_ob, {});
KIND(obBlankChairbroke_ob, Wreckage, sprChairblankbreak_ob, {});
KIND(obBlankChairbroke2_ob, Wreckage, sprChairblankbreak2_ob, {});

// A piece of furniture that breaks into the parts listed for it. With 1 hit point it gives way
// easily, except in the one room where created() raises that.
class HolidayPiece : public Prop {
public:
    // Types, not instances: the parts come into being when the piece is destroyed. An empty list
    // leaves nothing behind.
    std::vector<const Type*> parts;
    // Read in created(), so a kind has to set it before then. The empty chair and the standing
    // guest turn it off.
    bool lasts_in_memory = true;

    HolidayPiece() {
        hp = 1;
        animation_speed = 0.3;
        fall_damage = fall_damage_min_speed = 4;
        fall_damage_max_speed = 7;
    }
    void created() override {
        Prop::created();
        sprite = as_the_room_has_it(sprite);
        // Comes after Prop::created(), so nothing there can overwrite it. Pieces with the flag off
        // keep 1 hit point even in this room.
        if (lasts_in_memory && room.name == roomChromeStage_2) hp = 9999999999;
    }
    void destroyed() override {
        Prop::destroyed();
        fall_apart();
    }

protected:
    // All parts start from the same point, the origin of the whole; the different origins of their
    // sprites set them side by side.
    void fall_apart() {
        for (const Type* part : parts) create(*part, x, y);
    }
};
OBJECT(HolidayPiece, Prop).depth(1);

// clang-format off
KIND(objShade_ob, HolidayPiece, sprShade_ob, { parts = {&info<objShadetop_ob>, &info<objShadestick_ob>}; });
KIND(objChairdrink_ob, HolidayPiece, sprChairdrink_ob, {
    parts = {&info<objChairbroke_ob>, &info<objChairbroke2_ob>, &info<objChairbroke3_ob>};
});
KIND(objChairblank_ob, HolidayPiece, sprChairblank_ob, {
    parts = {&info<obBlankChairbroke_ob>, &info<obBlankChairbroke2_ob>}; lasts_in_memory = false;
});
// clang-format on

// ---- The guest

static void burst(const objEntity& guest) {
    break_apart<objEnemyPiece>(guest, *as_the_room_has_it(&sprObserverSandDead2));
    dust_puff(guest.x, guest.y);
    play(snd_damage);
    if (guest.is_attacked) bleed(guest.place(), 40);
    create<objSoul>(guest.x, guest.y);
}

// A death that no attack caused is not counted. Without a HUD in the room the loop does nothing.
static void count(const objEntity& guest) {
    if (!guest.is_attacked) return;
    for (objHUD& hud : all<objHUD>()) hud.kill_count++;
}

class objSad_ob;
class objChair_ob : public HolidayPiece {
public:
    // The same parts as for the empty chair, since the guest has a burst of his own.
    objChair_ob() { parts = {&info<obBlankChairbroke_ob>, &info<obBlankChairbroke2_ob>}; }
    void step() override {
        const bool shaded = exists<objShade_ob>(), served = exists<objChairdrink_ob>();
        // Nothing changes while both are there. Past this line the change is one way, as no code
        // here puts the calm sprite back.
        if (shaded && served) return;
        sprite = as_the_room_has_it(&sprChair2_ob2);
        animation_speed = 0.7;
        if (shaded || served) return;
        // Creating him destroys this chair from within its own step, by way of his created(). The
        // empty chair then takes its place from the same x and y.
        create(info<objSad_ob>, where_he_stands.x, where_he_stands.y);
        create<objChairblank_ob>(x, y);
    }
    void destroyed() override {
        // If the standing guest exists, he has just got up, so the chair goes without pieces or
        // soul. Otherwise he died sitting. This replaces the base's destroyed() instead of
        // extending it, so the parts have to be thrown from here.
        if (!exists<objSad_ob>()) {
            burst(*this);
            fall_apart();
        }
        count(*this);
    }
};
OBJECT(objChair_ob, HolidayPiece).sprite(sprChair_ob);

class objSad_ob : public HolidayPiece {
public:
    objSad_ob() { lasts_in_memory = false; }
    void created() override {
        HolidayPiece::created();
        // Has to run while this instance already counts as existing: the chair's destroyed() asks
        // for it, and would otherwise burst the guest who has only stood up.
        destroy_all<objChair_ob>();
    }
    void destroyed() override {
        // He has no parts to drop, so the base's version is not called.
        burst(*this);
        dust_burst(*this, sprDustred);
        count(*this);
    }
};
OBJECT(objSad_ob, HolidayPiece).sprite(sprSad_ob);
