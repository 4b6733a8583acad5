// What comes down on him outside the clay head, and up through the floor: fists, meteors and thorns.
#include "physics/crushers.h"
#include "player/player1.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "state/room_names.h"

class objDemonicMeteor_clay;
class objDemonicMeteor_hold;
class objCrushingHand;
class objCrushingHandPoint;
class objCrushingHand_L;
class objCrushingHand_intro;
class objEnemyPiece;
class objPhase_3_Blastspawner;
class objfleshthorn;
class objfleshthorn_down;
class objfleshthorn_lred;
class objfleshthornspawn;
class objfleshthornspawn_lred;
class objhand_bullet_spawner;
class objhand_bullet_spawner2;
class objmeteorchain;
class objmeteorchainclean;
class objtimersuck;

namespace {

struct Arena : Playground {
    // The bare playground gets a floor and him from here. The other rooms are expected to bring
    // their own, so nothing is added to them.
    explicit Arena(std::string_view room = "playground") : Playground({room, roomShadowLevel_4}) {
        if (room == "playground") {
            for (int x = 0; x < 352; x += 16) create<objSolidBlock>(x, 192);
            create<objPlayer1>(176, 192);
        }
        play(2);
    }
};

objPlayer1& him() { return *first<objPlayer1>(); }

// A function without arguments, so that a test can hand it to frames_until by its name.
template <class Kind>
bool there_is() {
    return exists<Kind>();
}

}

// ---- Fists

TEST_CASE("two fists strike where the floor is marked, one after the other, and then come the blasts") {
    Arena arena;
    create<objCrushingHandPoint>(104, 192);
    create<objCrushingHandPoint>(272, 192);
    create<objCrushingHand_intro>(-48, 112);
    // The intro takes 71 frames before it becomes a fist. The test of the leap below relies on
    // this number.
    CHECK(frames_until(there_is<objCrushingHand>) == 71);
    // The fist must have come down to the floor, within a pixel, and still be there before the
    // second one takes over.
    frames_until([] { return first(info<objCrushingHand>)->box().bottom >= 191; });
    CHECK(exists<objCrushingHand>());
    frames_until(there_is<objCrushingHand_L>);
    CHECK(!exists<objCrushingHand>());
    // A fist stands 12 pixels left of its mark: 272 - 12 = 260. In the same way the mark at 104
    // belongs to a fist at 92.
    CHECK(first(info<objCrushingHand_L>)->x == 260);
    CHECK(!exists<objPhase_3_Blastspawner>());
    CHECK(frames_until(there_is<objPhase_3_Blastspawner>) < 300);
}

TEST_CASE("a fist waits for as long as there is no mark below it, even above him") {
    Arena arena;
    him().x = 92;
    create<objCrushingHand>(92, 112);
    play(600);
    // It has not moved from the height where it was made, although he stood under it for 600
    // frames.
    CHECK(first(info<objCrushingHand>)->y == 112);
}

TEST_CASE("a fist crushes who stays, and nobody who walks away when it trembles") {
    for (bool walks : {false, true}) {
        INFO("walks ", walks);
        Arena arena(roomPasFinale_phase3);
        him().x = 92;
        him().hsp = 0;
        create<objCrushingHand>(92, 112);
        play(8);
        // Pressed after 8 frames, when the fist has begun but he can still get away. With walks
        // false this presses nothing.
        input::key(key_right, walks);
        play(45);
        input::release_all();
        CHECK(exists<objPlayer1>() == walks);
        // The rest is about his death, which must lead back to the door; who got away asks for no
        // room.
        if (walks) continue;
        frames_until([] { return !requested_room().empty(); });
        CHECK(requested_room() == roomShadowLevel_4);
    }
}

TEST_CASE("the wind below a fist carries off whoever stands at its edge, but nobody from its middle") {
    // Offsets from the middle of the fist. He does nothing here: at 30 and 46 the wind must save
    // him, at 12 it must not, on either side.
    for (double off : {-46, -30, -12, 12, 30, 46}) {
        CAPTURE(off);
        Arena arena(roomPasFinale_phase3);
        him().x = 92 + off;
        him().hsp = 0;
        create<objCrushingHand>(92, 112);
        play(60);
        CHECK(exists<objPlayer1>() == (std::abs(off) > 20));
    }
}

TEST_CASE("who leaps into a fist on its way falls out of it before it is solid") {
    Arena arena;
    create<objCrushingHand_intro>(-48, 112);
    // One frame before the change, which comes at 71 when nobody is in the way. He is then put
    // inside, and fewer than 60 further frames are allowed for the fist to form.
    play(70);
    him().x = 92;
    him().y = 80;
    CHECK(frames_until(there_is<objCrushingHand>) < 60);
    CHECK_FALSE(him().meets<objCrushingHand>());
}

// ---- Meteors

TEST_CASE("thirty meteors fall, a few at a time") {
    Arena arena;
    him().can_damage = false;
    // Becomes false when the rain is over, which ends the wait below.
    Ref<Instance> rain = create(info<objmeteorchainclean>, 0, 0);
    int meteors = 0;
    unsigned latest = 0;
    const int frames = frames_until([&] {
        for (const Instance& it : all(info<objDemonicMeteor_hold>)) {
            // A meteor stays for several frames, so it is counted when its id exceeds the highest
            // seen so far. This relies on all() handing out rising ids.
            meteors += it.id > latest;
            latest = std::max(latest, it.id);
        }
        return !rain;
    });
    CHECK(frames == 381);
    CHECK(meteors == 30);
}

TEST_CASE("what follows the meteors depends on the room, and on who has called them") {
    SUBCASE("small hands in the third phase") {
        Arena arena(roomPasFinale_phase3);
        // What follows is started by its end, so destroying it at once skips the rain itself.
        create(info<objmeteorchain>, 0, 0).destroy();
        CHECK((exists<objhand_bullet_spawner>() && exists<objhand_bullet_spawner2>()));
        CHECK(!exists<objfleshthornspawn>());
    }
    SUBCASE("elsewhere thorns, and the end of the phase") {
        Arena arena;
        create(info<objmeteorchain>, 0, 0).destroy();
        play(1);
        REQUIRE(exists<objfleshthornspawn>());
        // Thorns for 250 frames, then 100 of quiet before the phase is wound up.
        CHECK(frames_until([] { return !exists<objfleshthornspawn>(); }) == 250);
        CHECK(frames_until(there_is<objtimersuck>) == 100);
    }
    SUBCASE("the head of the fourth phase goes on herself") {
        Arena arena(roomPasFinale_phase4);
        create(info<objmeteorchainclean>, 0, 0).destroy();
        play(1);
        CHECK(count<objhand_bullet_spawner>() == 2);
    }
}

TEST_CASE("a meteor bursts on him or on the ground") {
    // At 176 it falls on him and at 60 beside him. It breaks into 30 pieces in both cases, but
    // costs him 2 in the first alone.
    for (double x : {176, 60}) {
        INFO(x);
        Arena arena;
        him().hp = 12;
        create<objDemonicMeteor_clay>(x, 23);
        CHECK(frames_until([] { return !exists<objDemonicMeteor_clay>(); }) < 40);
        CHECK(count<objEnemyPiece>() == 30);
        play(2);
        CHECK(him().hp == (x == 176 ? 10 : 12));
    }
}

// ---- Thorns

TEST_CASE("thorns run along the floor: they prick who stands, and pass below who jumps") {
    for (bool jumps : {false, true}) {
        INFO("jumps ", jumps);
        Arena arena;
        him().hp = 12;
        create<objfleshthorn>(14, 205);
        // The thorn starts at 14 and he stands at 176, so this waits until it is past 126: near
        // enough for a jump to carry him over it.
        frames_until([] { return him().x - first(info<objfleshthorn>)->x < 50; });
        input::key('Z', jumps);
        play(30);
        CHECK(him().hp == (jumps ? 12 : 10));
        CHECK(exists<objfleshthorn>() == jumps);
        // A thorn that has pricked him sinks back, as a thing of another type; one that he has
        // jumped over runs on.
        CHECK(exists<objfleshthorn_down>() == !jumps);
        play(80);
        CHECK(!exists<objfleshthorn>());
        CHECK(!exists<objfleshthorn_down>());
    }
}

TEST_CASE("red thorns come half as often") {
    Arena arena;
    him().remove();
    create<objfleshthornspawn>(14, 205);
    create<objfleshthornspawn_lred>(337, 205);
    // Frame 61 is the last with a single red thorn, while the other side has two already. The
    // second red one comes on frame 62.
    play(61);
    CHECK(count<objfleshthorn>() == 2);
    CHECK(count<objfleshthorn_lred>() == 1);
    play(1);
    CHECK(count<objfleshthorn_lred>() == 2);
}
