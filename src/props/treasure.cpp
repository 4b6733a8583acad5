// Treasure, and the chests and pots that it hops out of.
#include "props/treasure.h"

#include "art/figure.h"
#include "art/pixels.h"
#include "art/remains.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "physics/senses.h"
#include "player/pickups.h"
#include "props/props.h"
#include "runtime/chance.h"

// Treasure that clinks when it lands, and the chests and pots that release it. Breaking an
// objBigChest flings out several pieces and puts an objBigChestOpen in its place, which spurts
// objBloodBit for a while and then destroys itself in a last burst. A broken pot yields at most
// one piece. Both get their treasure from any_treasure(), which leaves the motion to the caller.
class objBloodBit;
class objBloodBit_2;

// Nobody here takes coins, but who could leave them lying about?
static auto coin(const char* frames, const Ramp& ramp) {
    // Captures by value: the ramp is copied, but of the drawing only the pointer, so the text has
    // to live as long as the sprite. Literals do.
    return [=](Pixels& p, int frame) { p.draw(frames, frame, ramp); };
}
static constexpr Sprite::Shape treasure(int size) {
    // Dividing by 2.0 keeps the origin in the exact middle even for an odd size.
    return {.width = size, .height = size, .origin = {size / 2.0, size / 2.0}, .frames = 4};
}
SPRITE(sprGoldSmall, treasure(8),
       coin(R"(
..####.. ..####.. ...##... ..####..
.#1112#. ..#112#. ..#12#.. .#211#..
#11w123# .#1w13#. ..#w3#.. .#31w1#.
#1w1123# .#w123#. ..#13#.. .#321w#.
#112123# .#1123#. ..#13#.. .#3211#.
#112233# .#1233#. ..#23#.. .#3321#.
.#2333#. ..#233#. ..#33#.. .#332#..
..####.. ..####.. ...##... ..####..
)",
            Gold));
SPRITE(sprGoldLarge, treasure(10),
       coin(R"(
...####... ...####... ....##.... ...####...
.##1112##. ..#1112#.. ...#12#... ..#2111#..
.#11w1223# .#11w123#. ...#w3#... .#321w11#.
#11w112233 .#1w1123#. ..#1w23#.. .#3211w1#.
#1w1331223 .#w13123#. ..#1123#.. .#32131w#.
#113112233 .#131123#. ..#1123#.. .#321131#.
#112312233 .#123123#. ..#1123#.. .#321321#.
.#1122233# .#112233#. ...#23#... .#332211#.
.##23333#. ..#2333#.. ...#33#... ..#3332#..
...####... ...####... ....##.... ...####...
)",
            Gold));
static constexpr const char* cut_stone = R"(
..####.. ..####.. ..####.. ..####..
.#1w12#. .#11w2#. .#1112#. .#1112#.
#11w122# #111w22# #111122# #w11122#
#222233# #222233# #2222w3# #222233#
#122333# #122333# #12233w# #122333#
.#1233#. .#1233#. .#1233#. .#1233#.
..#13#.. ..#13#.. ..#13#.. ..#13#..
...##... ...##... ...##... ...##...
)";
SPRITE(sprGem, treasure(8), coin(cut_stone, Sea));
SPRITE(sprGemSmall, treasure(6),
       coin(R"(
.####. .####. .####. .####.
#1w12# #11w2# #1112# #w112#
#1122# #1122# #11w2# #1122#
#2233# #2233# #2233# #2233#
.#23#. .#23#. .#23#. .#23#.
..##.. ..##.. ..##.. ..##..
)",
            Mint));

class Treasure : public objPickup {
public:
    Treasure() {
        plays = 0.25;
        x_bounce = y_bounce = 0.5;
    }
    void end_step() override {
        objPickup::end_step();
        // A landing slower than 1 is passed over without setting landed, so a later, harder one
        // can still clink.
        if (!collide_y || previous_vsp < 1) return;
        if (!landed) play(snd_menuselect, {.gain = 0.5});  // clinks once: eight of them would ring for ever
        landed = true;
    }
    // The sound belongs to being taken, the sparkle in destroyed() to the end of the piece.
    void taken() override { play(snd_menuconfirm); }
    void destroyed() override { create_effect(x, y, sprSparkle_gold, 0.4); }

private:
    bool landed = false;
};
OBJECT(Treasure, objPickup);

KIND(objGoldSmall, Treasure, sprGoldSmall, {});
KIND(objGoldLarge, Treasure, sprGoldLarge, {});
KIND(objGem, Treasure, sprGem, {});
KIND(objGemSmall, Treasure, sprGemSmall, {});

static objObject& any_treasure(const Instance& from) {
    // Each kind is listed once. One that is added here has to be a kind of objObject, since the
    // cast below does not check it.
    const Type& kind = *choose({&info<objGoldSmall>, &info<objGoldLarge>, &info<objGem>, &info<objGemSmall>});
    return static_cast<objObject&>(create(kind, from.x, from.y));
}

// ---- Chests, dressed like the butlers that some of them are

static void chest(Figure& f, bool open) {
    auto lid = [&] {  // (0, 0) is the middle of its rim
        f.ball({0, 0}, {7.5, 7}, Wood, 0).dot({-5, -5}, Wood[4], 1, 4).dot({4, -5}, Wood[4], 1, 4);
        f.limb({-8, 0}, {8, 0}, 1.1, Gold);
    };
    // The open lid and what lies inside are drawn before the box, so its front covers their lower
    // parts. The closed lid comes after it, with its rim at y 10, just where the box begins: 14.5
    // - 4.5.
    if (open) {
        f.group({.at = {8, 7}, .tilt = 24}, lid);
        f.ball({10, 11}, {7.5, 3}, Blood).dot({6, 9}, White, 2, 1).dot({12, 9}, Blood[1], 2, 1);
    }
    f.block({10, 14.5}, {8, 4.5}, Wood, 7).dot({4, 11}, Wood[4], 1, 8).dot({14, 11}, Wood[4], 1, 8);
    f.dot({3, 18}, Gold[3], 14, 1);
    if (!open) f.group({.at = {10, 10}}, lid);
    f.flat({{6, 11}, {10, 13.5}, {6, 16}}, Blood[2]).flat({{14, 11}, {10, 13.5}, {14, 16}}, Blood[3]);
    f.dot({9, 12}, Gold[1], 2, 3).dot({10, 13}, Ink);
}
SPRITE(sprBigChest, {.width = 20, .height = 22, .origin = {10, 13}, .frames = 2, .body = {2, 5, 18, 21}},
       [](Figure& f, int frame) {
           // Moved down by 2, the closed chest matches the body above: the lid's top at 10 - 7 + 2
           // = 5 and the box's bottom at 19 + 2 = 21.
           f.group({.at = {0, 2}}, [&] { chest(f, frame == 1); });
       });

class objBigChestOpen : public Prop {
public:
    int death_timer = 100;

    objBigChestOpen() { hp = 200; }
    void created() override {
        Prop::created();
        // Frame 1 is the open picture; the closed chest uses the same sprite.
        frame = 1;
    }
    void step() override { stay_in_room(*this); }
    void end_step() override {
        Prop::end_step();
        // With death_timer at 100 the chest goes on the hundredth call, and the return skips the
        // fountain. The 99 calls before it give 9 drops, one for every 11.
        if (--death_timer <= 0) return destroy();
        jam.run(*this, info<objBloodBit>);
        splash_puff(x, y, sprSparkle, 35);
    }
    // Does not call Prop::destroyed(), so chest_puff() stands in for the usual dust and there are
    // no pieces. The same goes for objBigChest.
    void destroyed() override {
        for (int i = random_whole(4, 8); i > 0; i--)
            fling(static_cast<objObject&>(create(info<objBloodBit_2>, x, y)), *this);
        chest_puff(x, y);
    }

private:
    Fountain jam;
};
OBJECT(objBigChestOpen, Prop).sprite(sprBigChest);

class objBigChest : public Prop {
public:
    objBigChest() {
        hp = 2;
        fall_damage = fall_damage_min_speed = fall_damage_max_speed = 5;
        facing = choose({-1, 1});
    }
    void step() override { stay_in_room(*this); }
    void destroyed() override {
        // The number is drawn once, before the loop, and lies between 4 and 8.
        for (int i = random_whole(4, 8); i > 0; i--) fling(any_treasure(*this), *this);
        chest_puff(x, y);
        // The open chest takes over place, speed and facing, so a chest that breaks in mid-fall
        // carries on as if it were the same one.
        auto& rest = create<objBigChestOpen>(x, y);
        rest.hsp = hsp;
        rest.vsp = vsp;
        rest.facing = facing;
    }
};
OBJECT(objBigChest, Prop).sprite(sprBigChest);

// ---- Pots: nobody but the worst of him ever broke one

// Cast iron and enamel, which hop away unharmed.
static const auto pot = [](Figure& f, int kind) {
    // The kind is the frame number: 0 is plain, 1 is darker, and 2 is narrower with a coloured
    // band in place of the two hoops.
    const Ramp metal = kind == 1 ? far(far(Steel)) : Steel;
    f.limb({7, 3}, {7, 6}, {2.5, 3}, metal).ball({7, 9.5}, {kind == 2 ? 4.8 : 5.8, 5.2}, metal);
    f.dot({4, 1}, metal[1], 6, 1).dot({3, 2}, metal[2], 8, 1).dot({5, 1}, metal[4], 4, 1).dot({4, 3}, metal[4], 6, 1);
    if (kind == 2) f.dot({3, 8}, Cream, 8, 1).dot({3, 9}, Ember[2], 8, 2);
    if (kind != 2)
        for (int hoop : {7, 11}) f.dot({2, double(hoop)}, metal[4], 10, 1);
    f.dot({4, 6}, White, 1, 3);
};
SPRITE(spr_vunt_piece1, {.width = 14, .height = 16, .origin = {7, 7}, .frames = 3, .body = {2, 2, 12, 15}}, pot);
// The shift of {-7, -8} puts the middle of the 14 by 16 pot at (0, 0) before it is cut up. The
// fragments show kind 0, whichever pot broke.
SPRITE(sprPotPiece, fragment_shape, fragments([](Figure& f) { f.group({.at = {-7, -8}}, [&] { pot(f, 0); }); }, Steel));

class obj_vunt_piece1 : public Prop {
public:
    obj_vunt_piece1() {
        hp = 100;
        feel_every_fall();
        pieces = &sprPotPiece;
        piece_count = 5;
        dust_reach = 4;
    }
    void created() override {
        Prop::created();
        // Picks one of the three pots, so a new kind only needs another frame in the sprite and
        // its case in pot.
        frame = random_whole(0, sprite->frames - 1);
    }
    void destroyed() override {
        // Half of the pots are empty. The treasure takes over the pot's speed before
        // Prop::destroyed() scatters the pieces.
        if (percent_chance(50)) {
            objObject& coin = any_treasure(*this);
            coin.hsp = hsp;
            coin.vsp = vsp;
        }
        Prop::destroyed();
    }
};
OBJECT(obj_vunt_piece1, Prop).sprite(spr_vunt_piece1);
