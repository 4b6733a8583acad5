// He fetches three paperweights and flies from one corner toward the other. Where they will land is marked.
#include "art/figure.h"
#include "effects/effects.h"
#include "enemies/shots.h"
#include "music/sounds.h"
#include "physics/pieces.h"
#include "runtime/canvas.h"
#include "runtime/path.h"
#include "worlds/trials/older_arena/brother.h"
#include "worlds/trials/older_arena/fight.h"

// Takes the boss out of the arena, brings him back in a corner and has him drop three rocks along
// a curved path. He rises and vanishes, a draw of lots may pick a corner, an unseen object there
// gives 40 frames of notice, and then a thrower follows that corner's path. The marks on the floor
// are worked out from the same path, speed and interval as the drops, so these must change
// together. A blow during the throwing puts him on foot; otherwise he goes over to
// objDemonBoss_Fly.
class objDemonBoss;
class objDemonBoss_Fly;
class objDemonBoss_MeteorSpawn_Random;
class objDemonBoss_MeteorSpawnleft;
class objDemonBoss_MeteorSpawnright;
class objDemonBoss_dropfire2;
class objDemonBoss_dropfireleft;
class objDemonBoss_fly_timer;
class objGreenDemonicMeteor_Boss;
class objSolidBlock;

namespace {

// The rocks leave him 20, 40 and 60 frames into the flight, and he ends it 30 later, at 90.
constexpr int notice = 40, rocks = 3, one_every = 20, is_done_after = 30;  // frames

// In a flat bow from one corner to the other.
const Path dropfire_right{"dropfire_right", {{0, 0}, {-60, 14}, {-120, 18}, {-180, 14}, {-240, 0}}};
// Offsets from the corner, not places in the room. 48 + 240 = 288, so this way ends at the x of
// the other corner, and the right one ends at 288 - 240 = 48. y grows downward, so the bow hangs
// 18 pixels low in the middle.
const Path dropfire_left{"dropfire_left", {{0, 0}, {60, 14}, {120, 18}, {180, 14}, {240, 0}}};

// way is a reference, so a Corner needs a Path that outlives it, as the two constants above do.
struct Corner {
    Point at;
    const Path& way;
};
const Corner on_the_right{{288, 48}, dropfire_right}, on_the_left{{48, 48}, dropfire_left};

// Marks are drawn for the rocks still to come: with thrown at 0 for all three, at 2 for the third,
// at 3 for none.
void draw_marks(Canvas& canvas, const Corner& corner, int thrown) {
    for (int rock = thrown + 1; rock <= rocks; rock++) {
        // How far he has flown when this rock leaves him: rock 2 is looked up at 40 frames of
        // flight. It holds because throw_them() is started with one_every as the wait before the
        // first rock too.
        const double x = whole(corner.at.x + corner.way.at(flying_speed * one_every * rock).x);
        for (double y = 76; y < 170; y += 7) canvas.box({x, y, x + 1, y + 2}, Leaf[1], 0.55);
        canvas.box({x - 9, 173, x + 10, 176}, Leaf[2]);
        canvas.box({x - 6, 173, x + 7, 174}, Leaf[1]);
    }
}

}

class objDemonBoss_dropfire_wait : public Brother {
public:
    void created() override {
        Brother::created();
        animation_speed = 0.3;
        act(go_for_rocks());
    }
    void step() override {
        Brother::step();
        // A timer left from an earlier flight could run out during the next one and cut it short.
        // The next objDemonBoss_Fly makes its own.
        destroy_all<objDemonBoss_fly_timer>();
    }

private:
    Script go_for_rocks() {
        co_await after(10);
        move(flying_speed, 90);
        play(snd_bluedemonfly);
        co_await after(40);
        // Gone before the lots are drawn. draw_lots() accepts nobody while a Brother exists, and
        // he would count as one himself.
        destroy();
        create<objDemonBoss_MeteorSpawn_Random>(0, 0);
    }
};
OBJECT(objDemonBoss_dropfire_wait, Brother);

// Two of the four lots are nobody. With another Brother about, the attack can end here; with none,
// draw_lots() repeats until a corner comes up. The point {0, 0} does not matter, since InACorner
// works from its corner and not from its own x and y.
class objDemonBoss_MeteorSpawn_Random : public Absence {
public:
    void created() override {
        draw_lots({&info<objDemonBoss_MeteorSpawnright>, &info<objDemonBoss_MeteorSpawnleft>, nobody, nobody}, {0, 0});
    }
};
OBJECT(objDemonBoss_MeteorSpawn_Random, Absence);

class InACorner : public Absence {
public:
    // Both pointers are used without a check, so each kind has to fill them in, as the two
    // VARIANTs below do.
    const Corner* corner = nullptr;
    const Type* brings = nullptr;

    void created() override {
        play(snd_demoniccharge);
        alarm[0] = notice;
    }
    void alarm0() override { create(*brings, corner->at.x, corner->at.y); }
    void draw(Canvas& canvas) override {
        // When the alarm has run out, the marks are left to the thrower, who draws them himself.
        if (alarm[0] < 0) return;
        // The share is 0 with 40 frames left, 0.75 with 10 and 1 with none. Without the double
        // this would be a division of integers, and 10 / 40 would give 0.
        draw_appointment(canvas, corner->at, 1 - alarm[0] / double(notice));
        draw_marks(canvas, *corner, 0);
    }
};
OBJECT(InACorner, Absence);
VARIANT(objDemonBoss_MeteorSpawnright, InACorner, { corner = &on_the_right, brings = &info<objDemonBoss_dropfire2>; });
VARIANT(objDemonBoss_MeteorSpawnleft, InACorner, { corner = &on_the_left, brings = &info<objDemonBoss_dropfireleft>; });

class RockThrower : public Brother {
public:
    const Corner* corner = nullptr;
    bool starts_over = false;  // when he runs into a wall

    void created() override {
        Brother::created();
        grav = 0;
        animation_speed = 0.3;
        destroy_all<objDemonBoss_fly_timer>();
        dust_burst(*this, sprHellFirePart);
        // corner is read here, so a kind must have set it before created() runs.
        follow(corner->way, flying_speed);
        act(throw_them(one_every));
    }
    // The landing sprite doubles as the flag that he has hit a wall already, so further contact
    // changes nothing. Coming from the right he keeps his flight and his count; coming from the
    // left he halts, and a new round begins with a rock after 5 frames.
    void hit_wall() {
        if (sprite == &sprDemonbossfly_xy) return;
        sprite = &sprDemonbossfly_xy;
        play(snd_bluedemonland);
        if (!starts_over) return;
        halt();
        act(throw_them(5));
    }
    void draw(Canvas& canvas) override {
        draw_marks(canvas, *corner, thrown);
        Brother::draw(canvas);
    }

protected:
    // No lots are drawn here: he is on foot at the very place where he was hit.
    void struck() override {
        create<objDemonBoss>(x, y);
        destroy();
    }

private:
    int thrown = 0;

    Script throw_them(int first_after) {
        co_await after(first_after);
        // thrown already counts the rock made in this pass, so its mark goes as the rock appears.
        // The break stands before the wait, so is_done_after alone follows the third rock and not
        // 20 frames more.
        for (thrown = 1;; thrown++) {
            create<objGreenDemonicMeteor_Boss>(x, y);
            if (thrown == rocks) break;
            co_await after(one_every);
        }
        co_await after(is_done_after);
        create<objDemonBoss_Fly>(x, y);
        destroy();
    }
};
OBJECT(RockThrower, Brother).touches<objSolidBlock>(&RockThrower::hit_wall);
VARIANT(objDemonBoss_dropfire2, RockThrower, { corner = &on_the_right; });
VARIANT(objDemonBoss_dropfireleft, RockThrower, { corner = &on_the_left, starts_over = true; });

// ---- A paperweight. It has been one for a long time, and did not ask for this either.

SPRITE(sprGreenDemonicMeteor_Boss,
       {.width = 24, .height = 30, .origin = {12, 18}, .frames = 4, .body = {5, 10, 19, 26}}, [](Figure& f, int frame) {
           // The middle flame peaks at 2 and the outer two at 2 + 6 / 2 = 5. Odd frames push the
           // tips 2 pixels down, which makes the flicker.
           for (double x : {6, 12, 18})
               f.flat({{x - 4, 14}, {x + wave(frame, 4, x), 2 + std::abs(x - 12) / 2 + frame % 2 * 2}, {x + 4, 14}},
                      x == 12 ? Gold[1] : Leaf[1]);
           f.form({{12, 8}, {20, 11, cusp}, {22, 18}, {17, 26, cusp}, {8, 27, cusp}, {2, 19}, {4, 11, cusp}}, Mint,
                  {.shadow = 0});
           for (double x : {7, 14}) f.dot({x, 16}, White, 3, 3).dot({x + 1, 17}, Ink, 1, 2);
           f.stroke({{6, 14}, {9, 15}}, Ink)
               .stroke({{17, 14}, {14, 15}}, Ink)
               .stroke({{8, 23}, {10, 21}, {13, 21}, {15, 23}}, Ink);
       });
SPRITE(sprGreenDemonicMeteor_pieces, {.width = 8, .height = 8, .origin = {4, 4}, .frames = 6},
       [](Figure& f, int frame) {
           f.group({.at = {4, 4}, .tilt = 50.0 * frame}, [&] { f.block({0, 0}, {2.6, 1.5 + frame % 2}, Mint, 7); });
           if (frame % 3 == 0) f.dot({4, 3}, Leaf[1]);
       });

class objGreenDemonicMeteor_Boss : public Shot {
public:
    objGreenDemonicMeteor_Boss() {
        hp = 2;
        damage = 2;
        grav = 0.5;
        animation_speed = 0.1;
        launch = {&sprPurpleDust};
        trail = {&sprPurpleDust, 0.1};
    }
    void end_step() override {
        Shot::end_step();
        if (collide_x || collide_y) hit_wall();  // its fall stops a pixel short of touching it
    }
    void destroyed() override {
        break_apart<objEnemyPiece>(*this, sprGreenDemonicMeteor_pieces);
        dust_puff(x, y);
        play(snd_greenmeteor);
    }
};
OBJECT(objGreenDemonicMeteor_Boss, Shot).sprite(sprGreenDemonicMeteor_Boss);
