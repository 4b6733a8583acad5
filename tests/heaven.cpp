// What stands about in Vadiro da Rovire without living there, and the ways into it.
#include "music/sounds.h"
#include "physics/pieces.h"
#include "physics/platforms.h"
#include "player/player1.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_names.h"

// Sets clouds, hands, a god and several arrivals one at a time above a bare floor and checks what
// they do to the player and when. Nearly all of it hangs on exact frames: a case plays to one
// frame before the event, checks that nothing has happened, then plays one more. Things that
// vanish are held by Ref, so they can be asked about afterwards. Each case builds its own
// Playground on the same landing.
class objFallingCloud;
class objFallingCloud_2;
class objFallingStar_vunt;
class objVuntari_falling_end;
class obj_heaven_wait;
class obj_heaven_wait_mod;
class objhand_crusher_left;
class objhand_crusher_leftdown;
class objhand_crusher_right;
class objhand_crusher_rightdown;
class object1200;

static const Land Landing = Land("a landing").letter<objSolidBlock>('#');
ROOM(heavens_landing, Landing) {
    plan.map(R"(
######################
######################
)");
}
// Twelve tiles of 16 pixels down. The two rows of blocks lie below this height, and a player
// created at it is standing.
constexpr double its_floor = 192;

TEST_CASE("a cloud falls under whoever stays too long, carries him down, and bursts on the floor") {
    // Bears is the frame of standing in which the cloud gives way, and fastest its greatest fall
    // in pixels per frame.
    for (auto [kind, bears, fastest] : {std::tuple{&info<objFallingCloud>, 1, 2}, {&info<objFallingCloud_2>, 30, 5}}) {
        CAPTURE(kind->name);
        Playground game({"heavens_landing"});
        Ref<CrumblingPlatform> cloud = static_cast<CrumblingPlatform&>(create(*kind, 96, 64));
        objPlayer1& player = create<objPlayer1>(112, 64);
        play(bears - 1);
        // For the second cloud this comes after 29 frames. He then stands for 29 more, and
        // although that makes 58 the cloud holds; only the 30th in a row brings it down.
        player.x = 300;  // stepping off in time makes up for everything
        play(2);
        player.x = 112;
        player.y = 64;
        // He has been falling while he was off the cloud, and that speed would carry into the
        // landing.
        player.vsp = 0;
        play(bears - 1);
        CHECK(!cloud->falling);
        play();
        CHECK(cloud->falling);
        play(15);
        REQUIRE(cloud.get());
        // The difference between this frame's height and the last one's. After 15 frames the fall
        // has reached its limit.
        CHECK(cloud->y - cloud->previous.y == fastest);
        CHECK(player.y == cloud->y);
        play(60);
        CHECK(!cloud);
        CHECK(player.y == its_floor);
    }
}

TEST_CASE("a cloud bursts when something gets into it") {
    Playground game({"heavens_landing"});
    Ref<Instance> cloud = create(info<objFallingCloud_2>, 96, 64);
    create<objPiece>(110, 70).sprite = &sprCloudPiece;
    play();
    CHECK(!cloud);
    CHECK(count<objPieceTrail>() == 4);
}

TEST_CASE("a hand rises, sweeps until it has reached him, does no harm, and sinks") {
    // The last number is the column in which the hand rises, 30 for the left one and 320 for the
    // right.
    for (auto [kind, spent, from] : {std::tuple{&info<objhand_crusher_left>, &info<objhand_crusher_leftdown>, 30},
                                     {&info<objhand_crusher_right>, &info<objhand_crusher_rightdown>, 320}}) {
        Playground game({"heavens_landing"});
        objPlayer1& player = create<objPlayer1>(176, its_floor);
        const double health = player.hp;
        Ref<Instance> hand = create(*kind, from, 360);
        play(60);
        // It has climbed 180 pixels in 60 frames without moving sideways, so the sweep has not
        // begun.
        CHECK((hand->x == from && hand->y == 180));
        play(40);
        CHECK(!hand);
        REQUIRE(first(*spent));
        // The spent hand stands where the sweep ended, which must be right beside him and not
        // beyond.
        CHECK(gap(first(*spent)->box(), player.box()) <= 1);
        play(60);
        CHECK(!first(*spent));
        CHECK(player.hp == health);
    }
}

TEST_CASE("only a killer wakes the god, and he hides from one who has missed nobody") {
    for (double kills : {0, 1, 339, 340}) {
        CAPTURE(kills);
        Playground game({"heavens_landing"});
        kill_counter_set(kills);
        Ref<Instance> god = create(info<object1200>, 250, 112);
        objPlayer1& player = create<objPlayer1>(20, its_floor);
        play(200);
        // He is hidden at 339 alone. At 340 he is seen again, so this is no threshold.
        CHECK(god->visible == (kills != 339));
        player.x = 240;
        // The 200 frames spent at the far end did not count. From 10 pixels away it takes 170, and
        // with no kills he stays even then.
        play(169);
        CHECK(god.get());
        play();
        CHECK(bool(god) == (kills == 0));
    }
}

TEST_CASE("each arrival leads on at its time, the star even if it has gone out") {
    for (auto [kind, frames] : {std::pair{&info<objFallingStar_vunt>, 450},
                                {&info<objVuntari_falling_end>, 2870},
                                {&info<obj_heaven_wait>, 241}}) {
        CAPTURE(kind->name);
        Console console;
        Playground game({"heavens_landing", roomCloudLevel_1});
        Instance& actor = create(*kind, 136, its_floor);
        // The star is put out before its first frame and must still lead on at frame 450.
        if (actor.is<objFallingStar_vunt>()) actor.destroy();
        play(frames - 1);
        CHECK(requested_room().empty());
        play();
        CHECK(requested_room() == roomCloudLevel_1);
        play();
        CHECK(playing(cloudstrack));
    }
}

TEST_CASE("whoever flies on ahead does not come down again") {
    Playground game({"heavens_landing"});
    Ref<Instance> flyer = create(info<obj_heaven_wait_mod>, 136, its_floor);
    play(160);
    CHECK(flyer->y == its_floor);
    play(300);
    // Either it is gone or it is above the top of the room. The first half keeps the second from
    // asking an empty Ref.
    CHECK((!flyer || flyer->y < 0));
}
