// The cube's kitchen, both ways out of it, and the supper on the hill.
#include "framework/dialogue.h"
#include "player/player1.h"
#include "player/weapons.h"
#include "runtime/clock.h"
#include "state/globals.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "visit.h"
#include "worlds/trials/corn_dog/supper.h"

// Drives whole rooms and checks what the player meets there. A Visit opens a room, and its until()
// plays on to a condition and gives back the frames it took, so the cases can compare times or set
// a limit. In between they move the player, change state or create objects by hand, and then look
// at what exists, at game_speed or at the room's name. The globals for a fight have to be set
// after the Visit is built and before go_to() enters the room.
class obj_demoncube_enterbossreturn;
class obj_microblasthit_corndog;
class objcorndogescape_end;
class objCurse_3;
class objCurse_blank;
class objCurse_greendemon;
class objCurse_greendemonfire;
class objCurseMagic_1;
class objDemonMagic_1;
class objorb2;
class objPlayer1_corndog;
class objYellowDevilBoss;

namespace {

struct CornDogVisit : Visit {
    using Visit::Visit;
    // The reference is good only as long as this form lives; after a death it has to be fetched
    // again.
    objPlayer& as_a_corn_dog() {
        until(exists<objPlayer1_corndog>);
        return *first<objPlayer>();
    }
};

}

TEST_CASE("the microwave leaves one unarmed corn dog, whom a bolt finishes at any health") {
    CornDogVisit visit(roomIllusion_finale_chill);
    objPlayer& form = visit.as_a_corn_dog();
    CHECK(form.max_hp == 2);
    CHECK(count<objPlayer>() == 1);
    CHECK_FALSE(exists<objAxe>());
    CHECK_FALSE(exists<obj_microblasthit_corndog>());
    // Far above his maximum of 2, so that the bolt cannot be finishing him by ordinary damage to a
    // small health.
    form.hp = 12;

    CHECK(visit.until(exists<objCurse_3>) == 200 - 152);
    CHECK(visit.until(exists<objCurseMagic_1>) == 65);
    visit.until([] { return !exists<objPlayer1_corndog>(); }, 330);
    visit.as_a_corn_dog();  // the scene begins again
}

TEST_CASE("a bolt flies to where he was") {
    CornDogVisit visit(roomIllusion_finale_chill);
    objPlayer& form = visit.as_a_corn_dog();
    visit.until(exists<objCurseMagic_1>);
    // He moves after the bolt has been made, so one that steered would still hit him.
    form.x = 390;
    play(300);
    CHECK(exists<objPlayer1_corndog>());
}

TEST_CASE("the devil finds the ring closed, snatches him in slow motion, and gives the speed back") {
    CornDogVisit visit(roomIllusion_finale_chill);
    objPlayer& form = visit.as_a_corn_dog();
    form.x = 2200;
    form.y = 30;  // as high as he can come in
    // 20 is a third of the usual 60, and the ring of twelve must already stand when the slowing
    // begins.
    visit.until([] { return game_speed == 20; }, 200);
    CHECK(count<objCurse_blank>() == 12);
    visit.until([] { return !exists<objcorndogescape_end>(); }, 50);
    visit.until([] { return game_speed == 60; }, 50);
    visit.until([] { return room.name == roomIllusion_finale_chill_escape; }, 350);
}

TEST_CASE("the supper has 54 short lines, and its ball is still his after a death further on") {
    CHECK(supper_talk().size() == 54);
    for (const SupperLine& line : supper_talk()) {
        CAPTURE(line.text);
        // Exactly one line, the one at index 31, opens with a bracket. Comparing addresses needs
        // supper_talk() to return the same list at every call.
        CHECK(line.text.starts_with('(') == (&line == &supper_talk()[31]));
        CHECK(string_calculate_effects(line.text).text.size() <= 110);
    }
    CornDogVisit visit(roomIllusion_finale_chill_complete);
    // Waits for both, as the next line dereferences both.
    visit.until([] { return exists<objorb2>() && exists<objPlayer1>(); });
    first<objPlayer1>()->x = first(info<objorb2>)->x;
    visit.until([] { return room.name != roomIllusion_finale_chill_complete; });
    // Goes back to what was stored on entering the level, so the ball must have been his by then
    // and not merely afterwards.
    restore_level_entry();
    CHECK(global.orb2);
    CHECK_FALSE(playing(snd_supper));
}

TEST_CASE("the red cube talks before the first fight only") {
    struct Case {
        double kills;
        bool again;
        std::size_t lines;
    };
    // The step lies between 213 and 214 kills, where one line drops out. With the intro already
    // seen there is no talk at any point.
    for (Case one : {Case{0, false, 5}, {213, false, 5}, {214, false, 4}, {214, true, 0}}) {
        CAPTURE(one.kills);
        CornDogVisit visit(roomIllusion_finale_chill_escape, one.kills);
        global.bossIntroSeen = one.again;
        go_to(roomBossPrototype);
        // Stops at the boss too, because without a talk no textbox would ever end the wait.
        visit.until([] { return is_textbox_active() || exists<objYellowDevilBoss>(); });
        auto* box = first<obj_textbox_system>();
        CHECK((box ? box->text_queue.size() : 0) == one.lines);  // one is on, and the closing one waits with the rest
        visit.until(exists<objYellowDevilBoss>);
        CHECK(count<objPlayer1>() == 1);
    }
}

TEST_CASE("red magic ends") {
    CornDogVisit visit(roomIllusion_finale_notchill);
    visit.until(exists<objPlayer1>);
    destroy_all<objCurse_greendemon>();
    play(60);
    const Point he = first<objPlayer1>()->place();
    // A Ref turns empty when its object goes, which gone() relies on; a plain reference could not
    // be asked.
    Ref<Instance> magic = create(info<objDemonMagic_1>, he.x + 100, he.y - 12);
    auto gone = [&] { return !magic; };

    SUBCASE("a second after one blow of the axe") {
        input::key('X', true);
        // Holds the magic 16 pixels beside him, within reach of the axe, until its health drops
        // from 4, for at most 40 frames.
        for (int frame = 0; frame < 40 && magic && static_cast<objEntity&>(*magic).hp == 4; frame++) {
            magic->x = he.x + 16;
            magic->y = he.y - 12;
            play();
        }
        REQUIRE(magic);
        REQUIRE(static_cast<objEntity&>(*magic).hp == 2);
        // Moved out of his way, so that its end comes from the blow alone and not from touching
        // him.
        magic->x = he.x + 200;
        CHECK(visit.until(gone) == 61);
    }
    SUBCASE("on him, for one health") {
        visit.until(gone, 120);
        // One more frame passes before his health is read: 12 less 1.
        play();
        CHECK(first<objPlayer1>()->hp == 11);
    }
    SUBCASE("with another that it meets") {
        // Only 4 pixels apart, the two overlap at once, and neither may be left after one frame.
        create<objDemonMagic_1>(magic->x + 4, magic->y);
        play();
        CHECK_FALSE(exists<objDemonMagic_1>());
    }
    SUBCASE("with its fire, when the cube has him") {
        create<objCurse_greendemonfire>(200, 100);
        create<obj_demoncube_enterbossreturn>(2720, 88);
        play();
        CHECK(gone());
        CHECK_FALSE(exists<objCurse_greendemonfire>());
    }
}
