// The body that bosses share: when a hit counts, how he stands and where he is stopped. And who has won.
#include "enemies/boss.h"
#include "physics/terrain.h"
#include "player/death.h"
#include "player/player1.h"
#include "state/room_names.h"
#include "visit.h"

static const Land Ring = Land("a ring").letter<objSolidBlock>('#');
ROOM(boss_ring, Ring) {
    plan.map(R"(
######################
######################
)");
}
constexpr double ring_floor = 192;

// The painter draws nothing, as only the measures matter here: 20 by 30 pixels around an origin in
// the middle.
SPRITE(sprSparringBoss, {.width = 20, .height = 30, .origin = {10, 15}}, [](Picture&, int) {});

// Tells the health that his mind finds, and his end.
template <class Parent>
class Sparring : public Parent {
public:
    // this-> is needed because the base class depends on the template parameter, and a bare name
    // would not be looked up there.
    void think() override { story += "thinks" + std::to_string(whole(this->health_current)) + ' '; }
    void destroyed() override { story += "dies "; }
};
class objSparring : public Sparring<parBoss> {};
class objSparringQueen : public Sparring<parBoss_demonqueen> {};
class objSparringOfficer : public Sparring<parBoss2> {};
OBJECT(objSparring, parBoss).sprite(sprSparringBoss);
OBJECT(objSparringQueen, parBoss_demonqueen).sprite(sprSparringBoss);
OBJECT(objSparringOfficer, parBoss2).sprite(sprSparringBoss);

TEST_CASE("each kind of boss thinks at its own moment of a deadly blow") {
    // The first kind dies before it thinks and then finds 0. The second thinks with 0 already and
    // dies after. The third still finds its full 30, so there the blow is taken off after
    // thinking.
    const std::pair<const Type*, const char*> cases[] = {{&info<objSparring>, "dies thinks0"},
                                                         {&info<objSparringQueen>, "thinks0 dies"},
                                                         {&info<objSparringOfficer>, "thinks30 dies"}};
    for (auto [kind, order] : cases) {
        Playground playground({"boss_ring"});
        auto& boss = static_cast<BossBody&>(create(*kind, 100, 100));
        boss.take_damage = boss.health_current;
        play();
        CHECK(told() == order);
    }
}

TEST_CASE("a blow that a boss shrugs off is not kept for later") {
    Playground playground({"boss_ring"});
    auto& boss = create<objSparringOfficer>(100, 100);
    boss.force_invincible = true;
    boss.take_damage = 2;
    play();
    boss.force_invincible = false;
    play();
    CHECK(boss.health_current == 30);
    CHECK(!boss.damaged_flag);

    boss.invincible_when_hit = true;
    // Of 91 blows only two may count: 30 - 2 * 2 = 26. The first opens a time in which he cannot
    // be hurt, and the flag at the end fits a second hit on the last frame, 90 frames after the
    // first.
    for (int i = 0; i < 91; i++) {
        boss.take_damage = 2;
        play();
    }
    CHECK(boss.health_current == 26);
    CHECK(boss.damaged_flag);
}

TEST_CASE("a boss lands, stays in the room, and hurts and stops at his target alone") {
    Playground playground({"boss_ring"});
    auto& boss = create<objSparring>(40, 60);
    boss.direction_current = -1;
    // Unstopped, 9 pixels a frame would carry him 540 to the left in the 60 frames that follow,
    // far past the edge at 0.
    boss.velocity.x = -9;
    play(60);
    CHECK(boss.is_on_ground);
    CHECK(boss.box().bottom == ring_floor + 1);
    CHECK(boss.box().left == 0);
    // Without a direction he goes on facing the way he last did, so the scale stays at -1.
    boss.direction_current = 0;
    play();
    CHECK(boss.drawn_scale().x == -1);

    auto& player = create<objPlayer1>(boss.x + 8, ring_floor - 12);
    double health = player.hp;
    play(2);
    CHECK(player.hp == health);
    // The same touch was harmless while the player was not named as his target; now it costs 2 and
    // also halts him.
    boss.target_current = &info<objPlayer1>;
    boss.velocity.x = 1;
    play(2);
    CHECK(player.hp == health - 2);
    CHECK(boss.velocity.x == 0);
}

TEST_CASE("whoever lands the last blow has won, also if he would fall in the same frame") {
    const struct {
        std::string_view where, foe;
        double kills = 1;
    } fights[] = {
        {roomLevel_Head_Boss, "objHead_1", 92},
        {roomLevel_Head_Boss, "objHead_multishot2", 149},
        {roomLevel_Head_Boss, "objHead_finale"},  // whose touch is deadly, too
        {roomFrostLevel_10, "objIceboss_chase_rewrite"},
        {roomBossPrototype_finale, "objYellowDevilBoss"},
        {roomWater_6, "objPoliceBoss"},
        {roomPasFinale_phase1_inside_new, "objclay_heart"},
        {roomPasFinale_phase6, "objclay_heartspit"},
        {"roomCountingHouse", "objdemonboss_cubehover"},
    };
    for (const auto& fight : fights) {
        CAPTURE(fight.foe);
        Visit visit(fight.where, fight.kills);
        // Clears the stage of what the room brought, but for persistent things and solid ground,
        // so that the pair made below meets undisturbed by it.
        for (Instance& it : all<Instance>())
            if (!it.persistent && !it.is<objSolid>()) it.remove();
        Ref<objPlayer1> he = create<objPlayer1>(100, 170);
        Ref<objEntity> foe = static_cast<objEntity&>(create(type_named(fight.foe), 250, 100));
        play();
        foe->x = he->x;
        foe->y = he->y - 10;
        // Both would fall in one frame: he has 1 and is dealt 2, the foe is dealt 1000. The foe's
        // end has to cancel his, which leaves him at 1.
        he->hp = 1;
        he->invincible = 0;
        foe->can_damage = true;
        foe->take_damage = 1000;
        he->take_damage = 2;
        bool fell = false;
        for (int frame = 0; frame < 120 && room.name == fight.where; frame++) {
            visit.go_on();
            fell |= exists<obj_deadnew>();
            if (const objPlayer1* winner = he.even_asleep()) CHECK(winner->hp == 1);
        }
        CHECK(!foe.even_asleep());
        CHECK_FALSE(fell);
        CHECK(kill_counter_get() >= fight.kills);
    }
}
