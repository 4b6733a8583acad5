// Upchucks: rooted gourds that have eaten something they should not have. They turn to the player, fill their cheeks,
// and it comes up.
#include "art/figure.h"
#include "art/remains.h"
#include "effects/effects.h"
#include "enemies/enemy.h"
#include "runtime/chance.h"
#include "state/globals.h"

// Draws the rooted spitters and runs their endless round of waiting, winding up and throwing up.
// Each kind first fills in its pictures, shot and remains; created() then completes the remains
// and starts the script be_sick(), which keeps the time and calls throw_up(), which in turn calls
// spit(). A subclass replaces spit() to change what flies, or throw_up() to change the whole
// burst. Meanwhile step() keeps turning the gourd, so a shot leaves in the direction it faces at
// that moment. Shots and player are known here by name alone and are reached through their type
// info.
class objMrHead_dot;
class objMrUpchuckSkull;
class objMrUpchuckSkull_2;
class objMrUpchuckSkull_2purple;
class objMrUpchuckSkull_blue2;
class objMrUpchuckSkull_pirate;
class objMrUpchuckSkull_pirate2;
class objMrUpchuckSkull_purple;
class objPlayer1;
class objmrup_red_bolt;
class objmrup_red_bolt2;
class objmrup_red_bolt3;
class objmrup_red_bolt4;
class objmrup_red_bolt5;

// ---- One gourd in many colours

namespace {

// One mood is one frame of animation. The defaults describe a gourd at rest, so the tables below
// name only what differs.
struct Nausea {
    double cheeks = 0, stretch = 0;  // pixels wider; and taller
    double open = 0;                 // the mouth, 0 to 1
    bool alive = true;
};
struct Gourd {
    Ramp rind;
    void (*dress)(Figure&) = nullptr;  // measured from the middle of the face
    bool grins = false;                // and will not stop
};

// From the middle of its roots.
void gourd(Figure& f, const Nausea& sick, const Gourd& kind) {
    // Up is negative, so a stretch of 2 raises the face from -9 to -11, and a stretch of -2
    // squashes it down to -7. Stalk, cheeks and features all hang on `face` and move with it.
    double face = -9 - sick.stretch, wide = 8 + sick.cheeks;
    for (double root : {-7.0, 7.0, -3.0, 3.0}) f.limb({root / 2, -2}, {root, -0.8}, {1.5, 0.6}, far(kind.rind));
    f.ball({0, -5.5}, {wide - 1, 5}, kind.rind);
    f.limb({0, face - 6}, {2, face - 9}, {1.2, 0.8}, Wood);
    f.ball({0, face}, {wide - 1.5, 6.5}, kind.rind);
    f.ball({0, face + 2}, {wide, 3.5 + sick.cheeks / 2}, kind.rind);
    f.group({.at = {0, face}}, [&] {
        // Half the width of the mouth, kept two pixels inside the cheeks: 6 at rest, 8 with cheeks
        // at 2.
        int half = whole(wide) - 2;
        if (!sick.alive) {
            f.dot({-3, -2}, Ink, 2, 1).dot({3, -2}, Ink, 2, 1).dot({-1, 2}, Ink, 4, 1).dot({0, 3}, Blood[2], 2, 2);
        } else {
            f.dot({-2, -2}, Ink, 1, sick.open > 0 ? 1 : 2).dot({3, -2}, Ink, 1, sick.open > 0 ? 1 : 2);
            if (sick.open > 0) {
                f.ball({1, 3}, {half - 0.5, 3.5 * sick.open}, Ink)
                    .ball({1, 4}, {half / 2.0, 1.5 * sick.open}, Blood[3]);
            } else if (kind.grins) {
                // With half = 6 the white bar covers -5 to 5, and the gaps at -4, -2, 0, 2 and 4
                // cut it into six teeth.
                f.dot({-half + 1.0, 1}, White, 2 * half - 1, 2);
                for (int gap = -half + 2; gap < half; gap += 2) f.dot({double(gap), 1}, Ink, 1, 2);
            } else {
                // Steps up and down every two pixels. The 8 keeps the dividend from going
                // negative, since integer division rounds toward zero and would spoil the pattern
                // there. Cheeks of 2 start at x = -8, which is just enough; wider ones need a
                // larger offset. Adding 0.0 makes x a double, as the braces refuse a narrowing
                // int.
                for (int x = -half; x < half; x++)
                    f.dot({x + 0.0, 1.0 + (x + 8) / 2 % 2}, Ink);  // it will not stay shut
            }
        }
        // Comes last so that it lies over the face, and within the group so that hat, halo or
        // bandage goes up and down with it. The dead wear it too.
        if (kind.dress) kind.dress(f);
    });
}

void bandage(Figure& f) { f.stroke({{-6, -4}, {5, -6}}, Bone[3]).stroke({{-6, 5}, {6, 4}}, Bone[3]); }
void halo(Figure& f) { f.ring({1, -9}, {4.5, 1.2}, Gold[1]); }
void tricorne(Figure& f) {
    f.ball({0, -4}, {5, 5}, far(Earth), 0).limb({{-8, -6}, {0, -3.5}, {8, -6}}, {1.4, 1}, Earth);
    f.dot({-1, -7}, White, 3, 2).dot({0, -5}, White);
}

// The sprites below keep references to these, so they must live as long as the program. constinit
// makes sure they are filled in before any sprite is built at startup.
constinit const Gourd green{Leaf}, red{Ember}, blood{Blood}, dark_blood{far(Blood)}, blue{Sea}, purple{Lilac},
    tomb{.rind = Bone, .dress = bandage}, sky{.rind = Bone, .dress = halo},
    pirate{.rind = Leaf, .dress = tricorne, .grins = true};

// In and out again: the fourth mood repeats the second, so the loop closes without a jump.
constexpr Nausea idle[] = {{}, {.cheeks = 0.5}, {.cheeks = 1}, {.cheeks = 0.5}};
// Down, up again, and then there is no holding it.
constexpr Nausea spitting[] = {
    {.cheeks = 0.5, .stretch = -1}, {.cheeks = 1, .stretch = -2}, {.cheeks = 1.5, .stretch = -1}, {.cheeks = 1.5},
    {.cheeks = 2, .stretch = -1},   {.cheeks = 2, .stretch = -2}, {.stretch = 2, .open = 1}};

// The number of frames is taken from the table itself, so adding a mood lengthens the animation
// and the index stays in range. Both table and gourd are held by reference: pass lasting objects,
// never temporaries.
template <std::size_t count>
Sprite sprite(const char* name, const Nausea (&moods)[count], const Gourd& kind) {
    return {name,
            {.width = 24, .height = 25, .origin = {12, 16}, .frames = count, .body = {4, 8, 20, 24}},
            [&moods, &kind](Figure& f, int frame) {
                f.group({.at = {12, 24}}, [&] { gourd(f, moods[frame], kind); });
            }};
}
// Needs no table, for a corpse has one mood: cheeks drawn in by a pixel, eyes shut. As above,
// `kind` is held by reference.
Sprite wilted(const char* name, const Gourd& kind) {
    return {name,
            {.width = 26, .height = 22, .origin = {13, 13}, .frames = 3, .body = {7, 9, 19, 21}},
            corpse([&kind](Figure& f) { gourd(f, {.cheeks = -1, .alive = false}, kind); })};
}

}

// Makes the three sprites of one colour and names each after its own variable. The order is
// standing, spitting, dead; a mix-up would still compile.
#define GOURD(standing, spit, dead, kind)                  \
    const Sprite standing = sprite(#standing, idle, kind); \
    const Sprite spit = sprite(#spit, spitting, kind);     \
    const Sprite dead = wilted(#dead, kind)

GOURD(sprMrUpchuck_Green, sprMrUpchuckSpit_Green, sprMrUpchuckGreenDead, green);
GOURD(sprMrUpchuck_Green_redroom, sprMrUpchuckSpit_Green_redroom, sprMrUpchuckGreenDead_redroom, blood);
GOURD(mrUP_red, mrUPSpit_red, mrUP_dead, red);
GOURD(mrUP_red_redroom, mrUPSpit_red_redroom, mrUP_dead_redroom, dark_blood);
GOURD(sprMrHappy_pirate, sprMrHappy_pirate_puke, sprMrHappy_pirate_dead, pirate);
GOURD(sprMrUpchuck_Blue, sprMrUpchuckSpit_Blue, sprMrUpchuckBlueDead, blue);
GOURD(sprMrUpchuck_Blue_tomb, sprMrUpchuckSpit_Blue_tomb, sprMrUpchuckBlueDead_tomb, tomb);
GOURD(sprMrUpchuck_Purple, sprMrUpchuckSpit_Purple, sprMrUpchuckPurpleDead, purple);
GOURD(sprMrUpchuck_Sky, sprMrUpchuckSpit_Sky, sprMrUpchuckSkyDead, sky);

// ---- A squid, and somebody else's head that it wears against the weather

namespace {

// A positive pull lifts the head and a negative one ducks it. The arms curl by the same amount,
// neighbours in opposite directions.
void squid(Figure& f, double pull, double open, bool alive = true) {
    for (int arm = 0; arm < 5; arm++) {
        double foot = -8 + 4 * arm, curl = arm % 2 ? pull : -pull;
        f.limb({{foot / 2, -6}, {foot, -3 + curl / 2}, {foot + 1 + curl, -1}}, {1.6, 0.8},
               arm > 2 ? far(Lilac) : Lilac);
    }
    f.ball({0, -7}, {5.5, 3.5}, Lilac);
    f.group({.at = {0, -10 - pull}}, [&] {
        // Drawn before the skull, which covers its lower part and leaves the opening showing above
        // the rim.
        if (open > 0) f.ball({0, -7}, {3, 2 + open}, Ink);  // the skull's lid is up
        f.ball({0, -3}, {7, 6.5}, Bone);
        f.ball({-2.5, -3}, {1.8, 2.2}, Ink).ball({3.5, -3}, {1.8, 2.2}, Ink).dot({0, 0}, Ink, 1, 2);
        for (double tooth : {-3.0, -1.0, 1.0, 3.0}) f.dot({tooth, 3}, Ink, 1, 1);
        if (open > 0) f.ball({0.5, -9}, {3, 1.5}, Ink);
        if (alive) f.dot({-2, -3}, Gold[1]).dot({4, -3}, Gold[1]);  // looks out through it
    });
}

constexpr Sprite::Shape squid_shape(int frames) {
    return {.width = 24, .height = 24, .origin = {12, 15}, .frames = frames, .body = {5, 5, 19, 23}};
}

}

SPRITE(sprMrHead, squid_shape(4), [](Figure& f, int frame) {
    f.group({.at = {12, 23}}, [&] { squid(f, frame == 1 || frame == 2 ? -1 : 0, 0); });
});
// The wind-up ends between the last two frames, and the burst holds whichever it is.
SPRITE(sprMrHead_shoot, squid_shape(8), [](Figure& f, int frame) {
    // One entry per frame, eight in each table. The wind-up lasts 35 frames at 0.2, which is 7.0,
    // right on the edge between frames 6 and 7; hence these two are alike.
    constexpr double pull[] = {-1, -2, -1, 0, -1, -2, 1, 1}, open[] = {0, 0, 0, 0, 0, 0, 1, 1};
    f.group({.at = {12, 23}}, [&] { squid(f, pull[frame], open[frame]); });
});
SPRITE(sprMrHead_dead, {.width = 24, .height = 22, .origin = {12, 13}, .frames = 3, .body = {6, 9, 18, 21}},
       corpse([](Figure& f) { squid(f, 0, 0, false); }));

// ---- How they spit

class Spitter : public objEnemy {
public:
    // These have no defaults. A new kind must set all three, since created() and the script use
    // them without asking.
    struct Looks {
        const Sprite *idle, *spit, *dead;
    } looks;
    const Type* skull = &info<objMrUpchuckSkull>;

    Spitter() {
        hp = 2;
        facing = -1;
        y_bounce = 0.25;
        animation_speed = 0.2;
        // Gives the kinds something to write into with `remains->`. A kind that assigns a whole
        // new value loses nothing of the corpse, which created() fills in later.
        remains = Remains{};
    }
    void created() override {
        remains->corpse = looks.dead;
        objEnemy::created();
        // Must come before the script starts, so that its first wind-up already shows the changed
        // pictures.
        if (is_mono()) remember_as_green();
        act(be_sick());
    }
    void step() override {
        // Standing exactly above or below the player, it faces right.
        if (const Instance* player = first(info<objPlayer1>)) facing = x > player->x ? -1 : 1;
    }
    void draw(Canvas& canvas) override {
        if (plain)
            draw_self(canvas);  // not even mirrored
        else
            objEnemy::draw(canvas);
    }

protected:
    virtual Script throw_up() {
        squash();
        spit();
        show(*looks.idle, 0.2);
        // Nothing is awaited here, so this line is what makes the function a coroutine that
        // be_sick() can await.
        co_return;
    }
    virtual void spit() {
        // Sets the sideways speed alone; the upward throw comes from the skull's own created().
        create(*skull, x, y).speed_x = 1.5 * facing;
        roll();
    }
    void roll() {  // one that was just knocked about leaves a puff behind
        // The chance is drawn first, so every spit uses up a random number even when the gourd
        // stands still.
        if (percent_chance(30) && (std::abs(hsp) > 2 || std::abs(vsp) > 2)) spit_puff(x, y);
    }

private:
    // First spit after 25 + 35 = 60 frames, then one every 35 + 75 = 110, plus whatever throw_up()
    // itself takes. The 35 is the length of the gourds' wind-up, 7 frames at 0.2; change one and
    // the other must follow.
    Script be_sick() {
        co_await after(25);
        for (;;) {
            show(*looks.spit, 0.2);
            co_await after(35);
            co_await throw_up();
            co_await after(75);
        }
    }
    // The corpse keeps its own picture. `sprite` still points at the old standing picture after
    // the change, so it has to be set again.
    void remember_as_green() {
        looks = {&sprMrUpchuck_Green, &sprMrUpchuckSpit_Green, looks.dead};
        turn_grey({&looks.idle, &looks.spit});
        sprite = looks.idle;
    }
};
OBJECT(Spitter, objEnemy);

// Fires to all sides at once, and so need not aim.
class RedSpitter : public Spitter {
protected:
    void spit() override {
        // Every bolt brings its own heading and speed, so nothing is set on it here.
        for (const Type* bolt : {&info<objmrup_red_bolt>, &info<objmrup_red_bolt2>, &info<objmrup_red_bolt3>,
                                 &info<objmrup_red_bolt4>, &info<objmrup_red_bolt5>})
            create(*bolt, x, y);
        roll();
    }
};
OBJECT(RedSpitter, Spitter);

// clang-format off

// Zevarure Dizovi
KIND(objMrUpchuck_Green, Spitter, sprMrUpchuck_Green, {
    looks = {&sprMrUpchuck_Green, &sprMrUpchuckSpit_Green, &sprMrUpchuckGreenDead};
    remains = {.sawn = &snd_headball, .bleeds_unhurt = true};
});
// Differs from the one above in its skull, thrown at 9.5 instead of 6, and in what the chainsaw
// does to it.
KIND(objMrUpchuck_Green_2, Spitter, sprMrUpchuck_Green, {
    looks = {&sprMrUpchuck_Green, &sprMrUpchuckSpit_Green, &sprMrUpchuckGreenDead};
    skull = &info<objMrUpchuckSkull_2>; chainsaw = kills; remains = {.sawn = &snd_headball, .bleeds_unhurt = true};
});
KIND(objMrUpchuck_Green_redroom, Spitter, sprMrUpchuck_Green_redroom, {
    looks = {&sprMrUpchuck_Green_redroom, &sprMrUpchuckSpit_Green_redroom, &sprMrUpchuckGreenDead_redroom};
    remains->bleeds_unhurt = true;
});
KIND(objMrUpchuck_red, RedSpitter, mrUP_red, {
    looks = {&mrUP_red, &mrUPSpit_red, &mrUP_dead}; remains->bleeds_unhurt = true;
});
KIND(objMrUpchuck_red_redroom, RedSpitter, mrUP_red_redroom, {
    looks = {&mrUP_red_redroom, &mrUPSpit_red_redroom, &mrUP_dead_redroom}; remains->bleeds_unhurt = true;
});
KIND(objMrhappy_pirate, Spitter, sprMrHappy_pirate, {
    looks = {&sprMrHappy_pirate, &sprMrHappy_pirate_puke, &sprMrHappy_pirate_dead};
    skull = &info<objMrUpchuckSkull_pirate>; contact.sound = &snd_damage;
});
KIND(objMrhappy_pirate2, Spitter, sprMrHappy_pirate, {
    looks = {&sprMrHappy_pirate, &sprMrHappy_pirate_puke, &sprMrHappy_pirate_dead};
    skull = &info<objMrUpchuckSkull_pirate2>; contact.sound = &snd_damage;
});

// Vuzezerid
KIND(objMrUpchuck_Blue, Spitter, sprMrUpchuck_Blue, {
    looks = {&sprMrUpchuck_Blue, &sprMrUpchuckSpit_Blue, &sprMrUpchuckBlueDead}; contact.lift = 1; chainsaw = kills;
});
KIND(objMrUpchuck_Blue_2, Spitter, sprMrUpchuck_Blue, {
    looks = {&sprMrUpchuck_Blue, &sprMrUpchuckSpit_Blue, &sprMrUpchuckBlueDead};
    skull = &info<objMrUpchuckSkull_2>; hp = 1; contact.lift = 1;
});
KIND(objMrUpchuckBlue_tomb, Spitter, sprMrUpchuck_Blue_tomb, {
    looks = {&sprMrUpchuck_Blue_tomb, &sprMrUpchuckSpit_Blue_tomb, &sprMrUpchuckBlueDead_tomb};
    hp = 1; contact.lift = 1;
});
// The hardcore setting is looked at when this block runs, not at the moment of contact.
KIND(objMrUpchuckBlue_tomb2, Spitter, sprMrUpchuck_Blue_tomb, {
    looks = {&sprMrUpchuck_Blue_tomb, &sprMrUpchuckSpit_Blue_tomb, &sprMrUpchuckBlueDead_tomb};
    skull = &info<objMrUpchuckSkull_blue2>; hp = 1; contact.lift = 1; plain = true;
    if (global.hardcore) damage = 4;
});

// Ruzu Zadororo
KIND(objMrUpchuck_Purple, Spitter, sprMrUpchuck_Purple, {
    looks = {&sprMrUpchuck_Purple, &sprMrUpchuckSpit_Purple, &sprMrUpchuckPurpleDead};
    skull = &info<objMrUpchuckSkull_purple>;
});
// The same gourd with the higher throw. Neither purple skull declares a reaction to the chain,
// unlike the green ones.
KIND(objMrUpchuck2_Purple, Spitter, sprMrUpchuck_Purple, {
    looks = {&sprMrUpchuck_Purple, &sprMrUpchuckSpit_Purple, &sprMrUpchuckPurpleDead};
    skull = &info<objMrUpchuckSkull_2purple>;
});

// Vadiro da Rovire
KIND(objMrUpchuck_Sky, Spitter, sprMrUpchuck_Sky, {
    looks = {&sprMrUpchuck_Sky, &sprMrUpchuckSpit_Sky, &sprMrUpchuckSkyDead};
    plain = true; remains = {.sawn = &snd_headball, .bleeds_unhurt = true};
});
// Assigning `contact` as a whole puts the members not named here back to their defaults; the other
// kinds change single members.
KIND(objMrUpchuck_Sky2, Spitter, sprMrUpchuck_Sky, {
    looks = {&sprMrUpchuck_Sky, &sprMrUpchuckSpit_Sky, &sprMrUpchuckSkyDead};
    skull = &info<objMrUpchuckSkull_2>; contact = {.lift = 1, .sound = &snd_damage}; remains->bleeds_unhurt = true;
});

// clang-format on

// Three in a row, straight up. It aims at nobody; it only wants them out.
class objMrSquid : public Spitter {
public:
    objMrSquid() {
        looks = {&sprMrHead, &sprMrHead_shoot, &sprMrHead_dead};
        contact.sound = &snd_damage;
        plain = true;
    }
    // With facing left alone and no speed_x given to the shots, they go straight up.
    void step() override {}  // never turns

private:
    Script throw_up() override {
        // Holds the open skull through all three shots. They take 3 * 20 = 60 frames, so the
        // squid's full round is 170.
        animation_speed = 0;
        co_await shoot(7.5);
        co_await shoot(7.5);
        co_await shoot(8);
        // At speed 0 the squid stands motionless until be_sick() winds it up again.
        show(*looks.idle, 0);
    }
    Script shoot(double speed) {
        // Replaces the -6 that the shot gave itself when it was created.
        create(info<objMrHead_dot>, x, y).speed_y = -speed;
        roll();
        co_await after(20);
    }
};
OBJECT(objMrSquid, Spitter).sprite(sprMrHead);
