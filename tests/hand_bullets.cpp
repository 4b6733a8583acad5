// The small hands of the last fights: how they fly, whom they hurt, and what stops their spawners.
#include "worlds/mind/hand_bullets.h"

#include "player/player1.h"
#include "player/weapons.h"
#include "samples.h"

// Puts hands, their spawners and their hurtboxes into an empty playground and follows them for a
// few frames. Spawners are watched for their rhythm and for how they end together, hands for whom
// they hurt and what removes them. Most positions overlap on purpose, so that contact happens
// without any steering and the frame counts alone decide the outcome.
class objhand_bullet;
class objhand_bullet_slow;
class objhand_bullet_spawner_nodq;
class objhand_bullet_spawner_nodq_blank;
class objhand_bullet_star;
class objclay_hurtbox_arms;
class objclay_hurtbox_handbullet;

TEST_CASE("a spawner throws a hand at once, and then one each period, from where its queen is") {
    Playground playground;
    auto& spawner = static_cast<HandBulletSpawner&>(create(info<objhand_bullet_spawner_dqSLOW>, 100, 100));
    Instance& queen = create(info<objhand_bullet_spawner_nodq>, 180, 90);
    spawner.boss = queen;
    play(1);
    CHECK(count<objhand_bullet_slow>() == 1);
    CHECK(spawner.place() == Point{180, 90});
    Instance& hand = *first(info<objhand_bullet_slow>);
    const Point from = hand.place();
    play(20);
    CHECK(distance(from, hand.place()) == doctest::Approx(20));  // twice its speed
    play(5);
    CHECK(count<objhand_bullet_slow>() == 1);
    // The first hand came in frame 1, and 20 and 5 more frames brought none. This is frame 27, so
    // the period is 26.
    play(1);
    CHECK(count<objhand_bullet_slow>() == 2);
}

TEST_CASE("the end of one of the queen's spawners ends all that have no queen") {
    Playground playground;
    create<objhand_bullet_spawner_nodq>(50, 50);
    Instance& hers = create(info<objhand_bullet_spawner_dq>, 100, 100);
    CHECK(exists<objhand_bullet_spawner_nodq_blank>());
    // No frame is played before the checks, so the others must go within this very call.
    hers.destroy();
    CHECK(!exists<objhand_bullet_spawner_nodq>());
    CHECK(!exists<objhand_bullet_spawner_nodq_blank>());
}

TEST_CASE("a hand that touches a running player hurts him once, and is gone") {
    Playground playground;
    auto& player = create<objPlayer1>(100, 100);
    player.hp = 12;
    Instance& hand = create(info<objhand_bullet>, player.x, player.y);
    // Kept still, or it would fly off him before the contact is tried.
    hand.halt();
    player.hsp = 3;
    play(4);
    // Four frames of overlap cost 2 once; a second hurt would leave 8.
    CHECK(player.hp == 10);
    CHECK(!exists<objhand_bullet>());
    CHECK(!exists<objclay_hurtbox_handbullet>());
}

TEST_CASE("a blow cuts only the hands that spin") {
    Playground playground;
    // Both hands lie at one point under the same blow, so only their kind can make the difference.
    for (const Type* hand : {&info<objhand_bullet>, &info<objhand_bullet_star>}) create(*hand, 100, 100).halt();
    auto& fist = create<objEntity>(100, 100);
    auto& blow = create<objHitBox>(100, 100);
    blow.stick_to = fist;
    play(2);
    CHECK(exists<objhand_bullet>());
    CHECK(!exists<objhand_bullet_star>());
}

TEST_CASE("the harm in the arms stays where it is, and hurts whoever comes back") {
    Playground playground;
    create(info<objclay_hurtbox_arms>, 100, 100);
    auto& player = create<objPlayer1>(104, 112);
    player.hp = 14;
    // Each touch costs 6, from 14 to 8 and then to 2.
    for (int left : {8, 2}) {
        play(2);
        CHECK(player.hp == left);
        CHECK(player.hsp > 1);  // thrown off
        // He was thrown off and cannot be hurt again yet, so both are undone to let the second
        // touch count.
        player.invincible = 0;
        player.x = 104;
        player.y = 112;
    }
    CHECK(first(info<objclay_hurtbox_arms>)->place() == Point{100, 100});
}
