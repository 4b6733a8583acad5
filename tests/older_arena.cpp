// The older brother, who keeps count of the blows himself, and the two hunters.
#include <set>

#include "effects/effects.h"
#include "framework/hud.h"
#include "player/player1.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/trials/older_arena/fight.h"

// Tests a fight whose opponent changes from one type to another, all of them kinds of Brother, and
// two hunters that are fought elsewhere. An Office sets the count and the seed, enters the arena
// and lets it settle; a Ground lays a bare floor with a player on it. Most cases then put the turn
// they need in place by hand and count the beads, which are instances in the room and hold the
// tally of blows. Time passes through wait where the player must survive, and through play where
// he may be hurt.
class objChainHitBox;
class objDemonBoss;
class objDemonBossHealthpool;
class objDemonBoss_Defeat;
class objDemonBoss_Fly;
class objDemonBoss_Start;
class objDemonBoss_dropfire2;
class objDemonBoss_dropfire_wait;
class objDemonBoss_dropfireleft;
class objDemonBoss_shoot;
class objDemonShoot_Spawn;
class objHellFire_Left;
class objHellFire_Right;
class objSolidBlock;
class obj_demoncube_door_bossend;
class objdemonboss_cubehover;
class obj_pausearrow;
class obj_pausewindow_2;
class objdemonboss_hover;

namespace {

// A player must exist, as the pointer is not checked.
objPlayer1& me() { return *first<objPlayer1>(); }
int beads() { return count(info<objDemonBossHealthpool>); }
bool is_there(const Type& kind) { return first(kind) != nullptr; }

// Nothing hurts him meanwhile.
void wait(int frames) {
    for (int i = 0; i < frames; i++) {
        // Renewed before each frame, so it cannot run out however long the wait is. What is left
        // of it lasts beyond the wait, so a case that wants him hurt has to set it to 0 first.
        if (exists<objPlayer1>()) me().invincible = 90;
        play();
    }
}

struct Office : Playground {
    explicit Office(std::uint64_t seed = 1) : Playground({"playground", "roomCountingHouse"}) {
        kill_counter_set(0);
        // Seeded before the arena is entered, so that what is drawn by chance from then on can be
        // repeated.
        seed_chance(seed);
        go_to("roomCountingHouse");
        wait(3);
    }
};

}

TEST_CASE("every blow is one bead, however hard, and most turns end with it") {
    const struct {
        const Type& turn;
        // Struck in the air at height 90, the flying one is expected on foot at 160, while the
        // shooting one comes down to foot where he was.
        Point stands_at, then_at;  // on foot
    } turns[] = {
        {info<objDemonBoss_Start>, {200, 160}, {200, 160}},   {info<objDemonBoss>, {200, 160}, {200, 160}},
        {info<objDemonBoss_Fly>, {200, 90}, {200, 160}},      {info<objDemonBoss_shoot>, {200, 90}, {200, 90}},
        {info<objDemonBoss_dropfire2>, {288, 48}, {288, 48}}, {info<objDemonBoss_dropfireleft>, {48, 48}, {48, 48}},
    };
    for (const auto& [turn, stands_at, then_at] : turns)
        for (double blow : {2, 666}) {
            CAPTURE(turn.name);
            CAPTURE(blow);
            Office office;
            // Removes whoever came with the office, so that the one created next is the sole
            // brother and each bead is his.
            destroy_all<Brother>();
            // The type is chosen at run time, so create gives a plain Instance. The cast holds as
            // long as each turn in the table is a Brother.
            auto& he = static_cast<Brother&>(create(turn, stands_at.x, stands_at.y));
            he.take_damage = blow;
            wait(1);
            CHECK(beads() == 1);
            REQUIRE(count<Brother>() == 1);
            const Brother& now = *first<Brother>();
            // The inner parentheses keep the check from taking the condition apart, which it
            // cannot do with an or.
            CHECK((now.is(info<objDemonBoss>) || turn.is(info<objDemonBoss_Start>)));
            CHECK(distance(now.place(), then_at) < 6);
            // A second frame shows that the same blow is not counted again.
            wait(1);
            CHECK(beads() == 1);
        }
}

TEST_CASE("he is in six places, one after the other, whether he is struck there or not") {
    for (bool is_struck : {false, true}) {
        Office office;
        destroy_all<Brother>();
        create<objDemonShoot_Spawn>(100, 100);
        std::vector<Point> stands;
        for (int frame = 0; frame < 240; frame++) {
            wait(1);
            const Instance* he = first(info<objDemonBoss_shoot>);
            // A place is noted when it lies more than 1 from the last one noted, so a stand that
            // lasts many frames gives one entry.
            if (he && (stands.empty() || distance(stands.back(), he->start) > 1)) stands.push_back(he->start);
            // The blow falls at the third place. The list must still come out with all six, in the
            // same order as without a blow.
            if (he && is_struck && stands.size() == 3) first<Brother>()->take_damage = 2;
        }
        CHECK(stands == std::vector<Point>{{48, 48}, {272, 496}, {160, 96}, {288, 48}, {112, 96}, {240, 112}});
        CHECK(!is_there(info<objDemonBoss_shoot>));
        CHECK(!is_there(info<objDemonShoot_Spawn>));
        CHECK(exists<Brother>());
    }
}

// An empty lot would leave the player alone with a locked vault.
TEST_CASE("whoever is never struck never stays away, not even when the game is paused") {
    for (std::uint64_t seed = 1; seed <= 4; seed++) {
        CAPTURE(seed);
        Office office(seed);
        std::set<std::string_view> seen;
        int gone = 0, longest = 0;
        for (int frame = 0; frame < 6000; frame++) {
            // Pauses on frames 169, 339 and so on, 35 times in 6000, to catch him in many
            // different turns.
            if (frame % 170 == 169) {
                create(info<obj_pausewindow_2>, 176, 112);
                // The window stays for two frames and is then removed by hand, together with its
                // arrow.
                play(2);
                destroy_all<obj_pausewindow_2, obj_pausearrow>();
            }
            wait(1);
            // Counts the present run of frames without a brother and starts again at 0 when he is
            // back; the longest run is what is judged.
            gone = exists<Brother>() ? 0 : gone + 1;
            longest = std::max(longest, gone);
            for (Brother& he : all<Brother>()) seen.insert(he.type.name);
        }
        CHECK(longest < 100);
        // At least five kinds must have been seen, or the run would say little about the changes
        // between them.
        CHECK(seen.size() > 4);
        CHECK(count<Brother>() <= 1);
    }
}

TEST_CASE("with the fortieth bead he has to go, and the game begins anew") {
    Office office;
    // One bead short of the limit, so the bead created further down is the one that tips it.
    for (int i = 0; i < blows_he_can_take - 1; i++) create<objDemonBossHealthpool>(0, 0);
    create<objDemonBoss_dropfire_wait>(100, 100);
    create<objDemonBoss>(200, 160);
    wait(2);
    CHECK(!is_there(info<objDemonBoss_Defeat>));
    create<objDemonBossHealthpool>(0, 0);
    wait(1);
    CHECK(is_there(info<objDemonBoss_Defeat>));
    CHECK(!is_there(info<objDemonBoss>));
    CHECK(is_there(info<objDemonBoss_dropfire_wait>));  // he was busy
    // One frame has passed since he was beaten. The room must hold for these 211 and change within
    // the two that follow.
    wait(211);
    CHECK(room.name == "roomCountingHouse");
    wait(2);
    CHECK(room.name == "playground");
    CHECK(kill_counter_get() == 0);
}

TEST_CASE("without a player all of him goes home, but for the one on foot") {
    Office office;
    create<objDemonShoot_Spawn>(0, 0);
    create<objDemonBoss_Fly>(100, 100);
    create<objDemonBoss>(200, 160);
    // The one who came with the office goes, which leaves the three created above.
    destroy_all<objDemonBoss_Start>();
    me().remove();
    play(2);
    REQUIRE(count<Brother>() == 1);
    CHECK(first<Brother>()->is(info<objDemonBoss>));
    const double x = first<Brother>()->x;
    play(60);
    // Exact equality, since without a player he is to stand still, not merely stay near.
    CHECK(first<Brother>()->x == x);
}

TEST_CASE("he comes down where the player was, and only the fire to the left is hot") {
    Office office;
    destroy_all<Brother>();
    Instance& he = create(info<objDemonBoss_Fly>, 100, 160);
    me().x = 176;
    wait(61);
    // The player moves away after 61 frames. The landing is still expected within 16 of the old
    // 176, so the aim must be settled by then and must not follow him.
    me().x = 300;
    for (int frame = 0; frame < 60 && !is_there(info<objHellFire_Left>); frame++) wait(1);
    REQUIRE(is_there(info<objHellFire_Left>));
    CHECK(std::abs(he.x - 176) < 16);
    // Without him nothing but the fire can take hit points below.
    he.remove();
    wait(5);
    for (const Type* fire : {&info<objHellFire_Right>, &info<objHellFire_Left>}) {
        // Undoes what wait has left, and 12 is restored for each fire. The right one must leave it
        // at 12 and the left one take 2, which makes 10.
        me().invincible = 0;
        me().hp = 12;
        me().x = first(*fire)->x;
        me().y = 176;
        play(2);
        CHECK(me().hp == (fire == &info<objHellFire_Left> ? 10 : 12));
    }
    wait(15);
    CHECK(!is_there(info<objHellFire_Left>));
    CHECK(!is_there(info<objHellFire_Right>));
}

// ---- The hunters

struct Ground : Playground {
    objPlayer1& player;
    Ground() : player(create<objPlayer1>(200, 100)) {
        kill_counter_set(0);
        create<objHUD>(0, 0);
        // A floor of 22 blocks, 16 wide each, from 0 to 352.
        for (double x = 0; x < 352; x += 16) create<objSolidBlock>(x, 176);
    }
};

TEST_CASE("a hunter follows whoever it has seen, even behind a wall, and hurts nobody else") {
    for (const Type* kind : {&info<objdemonboss_hover>, &info<objdemonboss_cubehover>}) {
        CAPTURE(kind->name);
        Ground ground;
        std::vector<Ref<Instance>> wall;
        // Eleven blocks make a wall over the whole height between the hunter at 60 and the player
        // at 200.
        for (double y = 0; y < 176; y += 16) wall.push_back(create(info<objSolidBlock>, 128, y));
        Instance& hunter = create(*kind, 60, 100);
        wait(60);
        CHECK(hunter.place() == Point{60, 100});
        for (Ref<Instance>& block : wall) block->destroy();
        // Two frames of open view, after which the wall is built anew. The hunter must by then
        // have noticed the player, as it has to come past 80 with its view blocked again.
        wait(2);
        for (double y = 0; y < 176; y += 16) create<objSolidBlock>(128, y);
        wait(60);
        CHECK(hunter.x > 80);

        objPlayer1& other = create<objPlayer1>(hunter.x, hunter.y);
        play();  // from the next frame on he is the nearest, and fair game
        CHECK(other.hp == 12);
    }
}

TEST_CASE("one blow beats the cube: one kill for the story, none for the room, and two seconds that take four") {
    Ground ground;
    auto& cube = static_cast<objEntity&>(create(info<objdemonboss_cubehover>, 60, 100));
    cube.take_damage = 2;
    cube.is_attacked = true;
    play();
    CHECK(kill_counter_get() == 1);
    CHECK(first<objHUD>()->kill_count == 0);
    // Half of the usual 60. The 120 frames that would pass in two seconds now last four, and by
    // frame 122 the speed must be back.
    CHECK(game_speed == 30);
    play(119);
    CHECK(game_speed == 30);
    play(2);
    CHECK(game_speed == 60);
    // A failed CHECK does not end the case, so the global speed is restored here for those that
    // run later.
    game_speed = 60;
}

TEST_CASE("the saw alone ends the flying one, and it is counted once") {
    for (bool was_struck : {false, true}) {
        Ground ground;
        auto& he = static_cast<objEntity&>(create(info<objdemonboss_hover>, 100, 100));
        // Twenty frames with or without blows must both leave him alive, before the saw is brought
        // in.
        for (int blow = 0; blow < 20; blow++) {
            he.take_damage = was_struck ? 2 : 0;
            he.is_attacked = was_struck;
            wait(1);
        }
        CHECK(is_there(info<objdemonboss_hover>));
        create<objChainHitBox>(he.x, he.y);
        // The hit boxes are moved onto him, wherever they were put when created.
        for (Instance& aura : all(info<objChainHitBox>)) {
            aura.x = he.x;
            aura.y = he.y;
        }
        ground.player.x = he.x;
        ground.player.y = he.y + 10;
        // Three frames of contact may still give only one kill.
        wait(3);
        CHECK(!is_there(info<objdemonboss_hover>));
        CHECK(kill_counter_get() == 1);
    }
}

TEST_CASE("what breaks out of the hungry cube leads on") {
    Playground playground({"roomHungryCube", roomLevel_FBWB_endJumpOff});
    wait(120);
    static_cast<objEntity&>(*first(info<objdemonboss_cubehover>)).take_damage = 2;
    // The exit appears some time after the blow, and the player is put in its place only once it
    // is there.
    frames_until([] { return is_there(info<obj_demoncube_door_bossend>); });
    me().x = 176;
    me().y = 98;
    CHECK(frames_until([] { return requested_room() == roomLevel_FBWB_endJumpOff; }) < 300);
}
