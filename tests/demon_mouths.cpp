// Being swallowed, being spat out, and the two ways into the second world.
#include "player/player1.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/globals.h"
#include "state/room_entry.h"
#include "state/room_names.h"

// Each test enters a room through Visit, with the kill count set beforehand, and then runs it
// frame by frame. To pin down when a thing comes or goes, a test plays up to the last frame before
// it, checks, and plays a little further. The count decides which sprite is shown and which
// arrival is played, so the tests run through several counts.
class objBox_intro;
class objMouth_vunt;
class objVunt_Dtransfer;
class obj_iceencounter_intro;
class obj_mouthvunt_fall;

namespace {

struct Visit : Playground {
    // The count has to be set before write_level_entry() and go_to(), because the arrival depends
    // on it. The closing play() is already the first frame in the room.
    Visit(std::string_view name, double kills) : Playground({"playground", roomTransfer_DDTEST, room190_FIXED}) {
        global.kill_counter = kills;
        write_level_entry();
        go_to(name);
        play();
    }
};

bool gets_control_within(int frames) {
    while (frames-- > 0 && !exists<objPlayer1>()) play();
    return exists<objPlayer1>();
}

}

TEST_CASE("the mouth swallows him on time, and only who has left nobody alive looks back") {
    // The neighbours 129 and 131 show that exactly 130 is needed, not 130 or more.
    for (int kills : {129, 130, 131}) {
        CAPTURE(kills);
        Visit visit(roomTransfer_DDTEST, kills);
        play(180);  // entering was the first frame
        REQUIRE(exists<objVunt_Dtransfer>());
        CHECK(first(info<objVunt_Dtransfer>)->sprite == find_sprite(kills == 130 ? "sprite1915_1" : "sprite1915"));
        play();
        CHECK(!exists<objVunt_Dtransfer>());
        play(74);
        CHECK(requested_room().empty());
        play();
        CHECK((room.name == room190_FIXED || requested_room() == room190_FIXED));
    }
}

TEST_CASE("spat out, he gets up to the left of the mouth, and nothing of it stays") {
    Visit visit("playground", 0);
    create<objMouth_vunt>(200, 56);
    CHECK(!gets_control_within(285));
    REQUIRE(gets_control_within(5));
    CHECK(first<objPlayer1>()->x < 200);
    CHECK(!exists<objMouth_vunt>());
    CHECK(!exists<obj_mouthvunt_fall>());
}

TEST_CASE("both arrivals in the desert end on firm ground, also after a death") {
    for (int kills : {0, 7}) {
        CAPTURE(kills);
        Visit visit(roomLevel_2_FIXED, kills);
        for (int life = 0; life < 2; life++) {
            CHECK(exists<obj_iceencounter_intro>() == (kills == 0));
            REQUIRE(gets_control_within(205));
            CHECK_FALSE(exists<objBox_intro>());  // he has fallen on it, or it was never there
            play(30);
            REQUIRE(count<objPlayer1>() == 1);
            CHECK(first<objPlayer1>()->y == 128);
            CHECK(global.kill_counter == kills);
            first<objPlayer1>()->destroy();
            // No go_to() begins the second life: the death itself has to bring the room up again.
            Ref<Instance> corpse = first(type_named("obj_deadnew"));
            for (int frame = 0; frame < 600 && corpse; frame++) play();
        }
    }
}
