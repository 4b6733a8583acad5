// The two fights against the yellow devil.
#include "player/player1.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/kills.h"
#include "state/room_entry.h"
#include "state/room_names.h"
#include "worlds/trials/boss/devil.h"

namespace {

using Devil = objYellowDevilBoss;

Instance* the(std::string_view name) { return first(type_named(name)); }
// devil() and me() follow the pointer unchecked, so call them only while the one they mean exists.
// the() may be asked about something that is gone.
Devil& devil() { return *first<Devil>(); }
objPlayer1& me() { return *first<objPlayer1>(); }

// How many frames it took; -1 if it never came. Nobody dies meanwhile.
int until(const std::function<bool()>& done, int patience = 3000) {
    // The condition is looked at before each frame, so 0 means that it held from the start. Tests
    // that demand more than 0 also prove that it did not hold yet.
    for (int frame = 0; frame < patience; frame++) {
        if (done()) return frame;
        // Health is filled up before the frame, not after it, so a hit in the last frame can still
        // be read as 11.
        if (exists<objPlayer1>()) me().hp = 12;
        play();
    }
    return -1;
}

bool is_sent_to(std::string_view name) {
    return until([name] { return requested_room() == name; }) >= 0;
}

struct Studio : Playground {
    explicit Studio(std::string_view where = roomBossPrototype, double kills = 0)
        : Playground({"playground", roomBossPrototype, roomIllusion_finale_notchill, roomBossPrototype_finale,
                      roomIllusion_retry_bossfight, roomLevel_FBWB_endJumpOff}) {
        // The reset comes first so that it cannot undo the flag and the count, and both are set
        // before the room is entered.
        global.reset_for_new_game();
        global.bossIntroSeen = true;
        kill_counter_set(kills);
        write_level_entry();
        go_to(where);
        REQUIRE(until(exists<Devil>) > 0);
        devil().intermission_patrol_chance = 0;  // a stroll would come between the attacks that are ordered here
    }
};

// Shot, blast, taunt or demonic charge, by their first letters; 'z' while he is tired.
char what_he_does() {
    const Devil& he = devil();
    // The first match wins: a tired devil is 'z' whatever his other flags say, and a demonic
    // charge hides a shot or a blast.
    if (he.is_fatigued) return 'z';
    if (he.is_demonic_charge) return 'd';
    return he.is_attack2 ? 's' : he.is_attack3 ? 'b' : he.state_current == Devil::taunt ? 't' : 0;
}

std::string watch(std::size_t deeds) {
    std::string seen;
    char last = 0;
    until(
        [&] {
            char now = what_he_does();
            // A deed is noted when it begins, however long it lasts. The same one twice in a row
            // counts as two only with an idle frame, a 0, in between. If he stalls, patience runs
            // out and the string comes back too short.
            if (now && now != last) seen += now;
            last = now;
            return seen.size() == deeds;
        },
        600 * static_cast<int>(deeds));
    return seen;
}

void stand_at(double x) {
    me().x = x;
    me().y = 160;
    me().hsp = me().vsp = 0;
    me().invincible = 0;
    me().hp = 12;
}

void charge_from(double x) {
    devil().x = x;
    devil().is_charging = true;
    devil().timer_action = 1;
}

}

TEST_CASE("the devil opens with shot, blast, shot, and needs a rest after ten attacks") {
    Studio studio;
    std::string seen = watch(14);
    CHECK(seen.substr(0, 3) == "sbs");
    CHECK(seen.find('d') == std::string::npos);
    REQUIRE(seen.find('z') != std::string::npos);
    // The index of the first 'z' is the number of deeds before it.
    CHECK(seen.find('z') >= 10);

    until([] { return devil().is_fatigued; }, 6000);
    play(2);
    CHECK(devil().my_cube->sprite == &spr_demoncube_idle_green);
    // Together with the 2 frames played above, the rest lasts 120.
    CHECK(until([] { return !devil().is_fatigued; }) == 118);
}

TEST_CASE("the devil never stalls, even when a blast is ordered before the cube is back from on high") {
    Studio studio(roomBossPrototype_finale);
    until([] { return devil().my_cube->attack_phase == objYellowDevilBoss_cube::go_back; });
    // The attack is ordered by hand while the cube is still on its way back. Both the blast and
    // the end of the attack must follow.
    devil().is_attack3 = true;
    devil().my_cube->blast_the_player();
    CHECK(until([] { return the("objBlast"); }, 100) > 0);
    CHECK(until([] { return !devil().is_attack3; }, 100) > 0);
    devil().intermission_patrol_chance = 0.5;
    CHECK(watch(40).size() == 40);
}

TEST_CASE("the cube's blast finds whoever stays, in either corner too, and misses whoever walks away") {
    for (auto [x, walks] : {std::pair{5, false}, {347, false}, {100, false}, {100, true}}) {
        CAPTURE(x);
        Studio studio;
        until([] { return devil().is_attack3; });
        stand_at(x);
        devil().my_cube->blast_the_player();
        until([] { return devil().my_cube->is_above_player; });
        stand_at(x);
        // From here on it has to be play(), because until() would fill up the health that is
        // checked at the end.
        play(8);
        input::key(key_left, walks);
        play(30);
        CHECK(me().hp == (walks ? 12 : 11));
    }
}

TEST_CASE("a charge ends in his mouth and a throw toward the middle") {
    Studio studio;
    play(40);
    until([] { return !devil().is_attack2; });
    stand_at(60);
    charge_from(250);
    REQUIRE(until([] { return devil().state_current == Devil::grab; }, 200) > 0);
    CHECK(!me().visible);
    CHECK(until([] { return me().visible; }) == 60);
    CHECK(me().can_attack);
    // He was caught near x = 60, so the middle lies to his right and the speed must be positive.
    CHECK(me().hsp > 4);
}

TEST_CASE("a jump gets over the devil's charges, with some frames to spare") {
    for (bool demonic : {false, true}) {
        int good_moments = 0;
        for (int jump_at = 20; jump_at < 110; jump_at += 2) {  // pixels between the two
            Studio studio(demonic ? roomBossPrototype_finale : roomBossPrototype);
            play(40);
            until([&] { return demonic ? devil().velocity.x < -0.5 : !devil().is_attack2; });
            destroy_all(type_named("LoadedDie"));
            stand_at(110);
            if (!demonic) charge_from(300);
            until([&] { return devil().x - me().x < jump_at; });
            input::key('Z', true);
            input::key(key_right, true);
            // until() has already refilled any health lost before the jump, but invincibility left
            // over from such a hit still gives it away.
            bool untouched = me().invincible == 0;
            for (int frame = 0; frame < 40; frame++) {
                destroy_all(type_named("demonboltpicker"));
                play();
                untouched = untouched && me().visible && me().hp == 12;
            }
            good_moments += untouched;
        }
        CAPTURE(demonic);
        // The tries lie 2 pixels apart, so twice their number is the width of the window. 8 frames
        // of 4 pixels make 32, so 16 of the 45 tries must succeed.
        CHECK(2 * good_moments >= 8 * 4);  // he comes 4 pixels nearer each frame
    }
}

TEST_CASE("at 40 health the devil runs from edge to edge, and the cube drops something each time he passes") {
    Studio studio;
    devil().take_damage = 20;
    play();
    CHECK(devil().is_demonic_charge);
    CHECK(the("obj_3d_floor_2"));
    int bolts = 0;
    double leftmost = room.width;
    until([&] {
        // This adds up what is there at each look, so a picker that stayed for several frames
        // would be counted several times.
        bolts += count(type_named("demonboltpicker"));
        leftmost = std::min(leftmost, devil().x);
        return !devil().is_demonic_charge;
    });
    CHECK(bolts == 2);
    CHECK(leftmost <= 30);
    CHECK(devil().x >= 304);
}

TEST_CASE("the cube swallows him at 20 health, or at once if he has spared nobody") {
    for (double kills : {0.0, 213.0, frost_total}) {
        CAPTURE(kills);
        Studio studio(roomBossPrototype, kills);
        CHECK(devil().phase3_active == (kills == frost_total));
        if (kills != frost_total) devil().take_damage = 40;
        REQUIRE(until([] { return !exists<objPlayer1>(); }, 200) > 0);
        // The player is gone by now, so until() has nobody to heal and me() must not be called.
        CHECK(until([] { return requested_room() == roomIllusion_finale_notchill; }) == 179);
        CHECK(kill_counter_get() == kills);
    }
}

TEST_CASE("the rematch is faster against one who has spared nobody") {
    auto length_of_first_charge = [](double kills) {
        Studio studio(roomBossPrototype_finale, kills);
        play();
        CHECK(static_cast<bool>(the("obj_3d_floor_2")) == (kills != frost_total));
        // until() heals him but does not shield him, and a hit or a grab could change the length
        // of the charge.
        me().invincible = 1000;
        return until([] { return !devil().is_demonic_charge; });
    };
    CHECK(length_of_first_charge(frost_total) < length_of_first_charge(215) - 5);
}

TEST_CASE("the devil's end frees his mouthful, counts no kill, and leaves a cube within a jump's reach") {
    Studio studio(roomBossPrototype_finale, 7);
    until([] { return !devil().is_demonic_charge; });
    destroy_all(type_named("objDemonMagic_1"));
    stand_at(100);
    charge_from(280);
    REQUIRE(until([] { return devil().state_current == Devil::grab; }, 200) > 0);
    create(type_named("objHead_ball_cube"), 100, 20);
    // The last damage falls while the player is in the devil's mouth, the moment at which he could
    // be lost along with the devil.
    devil().take_damage = 10;
    play();
    CHECK(!the("objHead_ball_cube"));
    CHECK(!the("objYellowDevilBoss_cube"));
    CHECK(until(exists<objPlayer1>) == 50);
    CHECK((me().visible && me().can_attack));

    REQUIRE(until([] { return the("obj_demoncube_door_bossend"); }) > 0);
    CHECK(!playing(*find_sound("snd_bloodclot")));
    stand_at(176);
    play();
    input::key('Z', true);
    CHECK(is_sent_to(roomLevel_FBWB_endJumpOff));
    CHECK(kill_counter_get() == 7);
}

TEST_CASE("a death in either fight leads back to the first, with the count as it was") {
    for (std::string_view where : {roomBossPrototype, roomBossPrototype_finale}) {
        Studio studio(where, 7);
        play(100);
        me().invincible = 0;
        // until() sets health to 12 before the first frame, so the damage has to be larger than
        // that to kill him.
        me().take_damage = 100;
        CHECK(is_sent_to(roomIllusion_retry_bossfight));
        CHECK(kill_counter_get() == 7);
    }
}

TEST_CASE("a fiend runs at him, and bursts on him") {
    Studio studio;
    // He is removed, not beaten, so that the fiend is alone with the player. devil() must not be
    // called after this.
    devil().remove();
    play(40);
    Ref<Instance> fiend = create(type_named("objfiendrun"), 200, 120);
    play(40);
    CHECK(fiend->speed_x == -1.5);
    CHECK(until([&] { return !fiend; }, 100) > 0);
    CHECK(me().hp == 11);
    CHECK(kill_counter_get() == 0);
}
