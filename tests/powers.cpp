// What his touch sets off. The chainsaw must begin, end and leave nothing behind; no scene may swallow him.
#include <filesystem>

#include "cast/vuntari.h"
#include "framework/hud.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "runtime/files.h"
#include "samples.h"
#include "state/kills.h"
#include "state/themes.h"

// Each case builds a fresh Walk, sets an object on or near the player, runs an exact number of
// frames with play, and then asks which instances exist, which sprite he wears and what sounds.
// The frame counts carry the meaning: a saw lasts 701 frames from the moment take_saw returns, and
// its hit box lingers for a while after that. Costumes, track flags and held keys live outside the
// Walk, so a case sets them after building it and before the step that depends on them. REQUIRE
// guards what later lines rely on, such as a player who must be there before him() is used.
class fruitjuicechat;
class objChainHitBox;
class objCrossbar;
class objLadder;
class objLithiumball;
class objObserver;
class objObserver_large;
class objPlayer_PowerdrinkStart;
class obj_pausewindow_2;
class objShake;
class objPlayer1_juice_spawn;
class objPowerup2;
class objPowerup;
class objSolidBlock;
class objSolidBlock_Cauldron;
class objSpikes_water;
class objSpikesbottom_water;
class objVunt_hungover;
class objVunt_hungover_fall;
class objVunt_hungover_fall_pre;
class objVuntgenpoison;
class objVuntgenspawnhead;
class obj_dead_chainsaw;
class objfruitchat;
class objgenoblock2;
class objgenoblock3;
class objgenoblock;
class objhungovershock4;
class objhungovershock;
class objhungovershock_pre;
class player1lithium;
class prisonstandin_2;

static const Land Street = Land("a street").letter<objSolidBlock>('#');
// Twelve empty rows come before the two solid ones. With tiles 16 high, the spacing of the blocks
// stacked in the cases below, the pavement's top lies at y 192, the height at which both rooms
// place him.
static constexpr const char* pavement = R"(












############################################
############################################
)";
ROOM(street, Street) { plan.map(pavement).place<objPlayer1>(100, 192); }
// A twin of the first room, so that he has somewhere to go by go_to or by a door while ground,
// position and map stay the same.
ROOM(street_next, Street) { plan.map(pavement).place<objPlayer1>(100, 192); }

// A second form of the player whose step does nothing but look for the pad's pause. Whatever else
// it does in these cases, such as jumping, comes from the base it shares with objPlayer1.
class objOtherForm : public objPlayer {
public:
    void step() override { pause_by_pad(); }
};
OBJECT(objOtherForm, objPlayer);

namespace {

class Walk {
public:
    // The playground is a member, so it stands before this body runs. The track's flag is raised
    // before resume_themes, and two frames pass before a case begins. With the default track, the
    // cases expect snd_rroverworld once a saw is gone.
    explicit Walk(const Track& track = every_track[2]) : ground({"street", "street_next"}) {
        track.flag = true;
        resume_themes();
        play(2);
    }
    // He is looked up anew at each call, so after a death or a change of room this gives the new
    // player, not the old one. It dereferences the result unchecked, so he must exist.
    objPlayer1& him() { return *first<objPlayer1>(); }
    // Waits at most 60 frames for the saw to fall and be taken, and stops at the first frame in
    // which the look is on. That is why the callers can count the saw's 701 frames from the return
    // of this method.
    void take_saw() {
        create<objPowerup>(100, 180);
        for (int i = 0; i < 60 && !has_chainsaw_look(); i++) play();
        REQUIRE(has_chainsaw_look());
    }

private:
    Playground ground;
};

}

TEST_CASE("a chainsaw falls beside a wall, like the crate that held it, and is taken by its tip") {
    Walk walk;
    for (double y : {144, 160, 176}) create<objSolidBlock>(158, y);
    const Instance& saw = create(info<objPowerup>, 150, 160);
    play(60);
    CHECK(saw.y == 188);
    // He is put 17 to the left of the saw's x of 150, and a single frame has to be enough for the
    // taking.
    walk.him().x = 133;
    play();
    CHECK(has_chainsaw_look());
}

TEST_CASE("the chainsaw kills whom it touches, ends on time, and leaves him his own look") {
    // The first row has no costume, hence the null pointer that is tested before use. The look is
    // the flag the saw must raise for that costume, and the first three rows share one; own is the
    // running sprite he must have back afterwards.
    const struct {
        std::string name;
        Named<bool>*costume, &look;
        const Sprite& own;
    } wardrobe[] = {
        {"as he is", nullptr, global.chainsawsprite, sprPlayerRun},
        {"blushing", &global.pinksprite, global.chainsawsprite, sprPlayerRun_4},
        {"red", &global.genocide, global.chainsawsprite, sprPlayerRun_geno},
        {"summertime", &global.costume1, global.chainsawspritecostume1, sprPlayerRun_pac},
        {"observer", &global.costume2, global.chainsawspritecostume2, sprObserver_run_cos},
        {"genocide", &global.costume3, global.chainsawspritecostume3, sprPlayerRun_geno},
    };
    for (auto& [name, costume, look, own] : wardrobe) {
        CAPTURE(name);
        Walk walk;
        // The costume goes on before the saw is taken, because the flag that is checked afterwards
        // differs from costume to costume.
        if (costume) *costume = true;
        create<objgenoblock>(0, -100);
        walk.take_saw();
        CHECK(look);
        CHECK(game_speed == 60);
        CHECK(!exists<objShake>());
        CHECK(playing(snd_chainsawpower));
        CHECK(!playing(snd_rroverworld));

        create<objObserver>(120, 184);
        play(3);
        CHECK(!exists<objObserver>());
        CHECK(kill_counter_get() == 1);

        // Three frames have gone by since the taking, so these 697 bring the count to 700, the
        // last frame with the look. The single frame after that is the 701st and ends it.
        play(701 - 3 - 1);
        CHECK(look);
        play();
        CHECK(!has_chainsaw_look());
        CHECK(count<obj_dead_chainsaw>() == 1);
        CHECK(!playing(snd_chainsawpower));
        CHECK(playing(snd_rroverworld));
        // The hit box outlives the look, so it is given 30 more frames before it must be gone and
        // his speed back at 2.
        play(30);
        CHECK(!exists<objChainHitBox>());
        CHECK(walk.him().move_speed == 2);
        input::key(key_right, true);  // who stands may smile
        play(2);
        CHECK(walk.him().sprite == &own);
        input::release_all();
    }
}

TEST_CASE("whoever wears a costume keeps it on while he strikes and climbs, with the saw too") {
    const struct {
        std::string name;
        Named<bool>& costume;
        const Sprite &blow, &thrust, &climb;
    } wardrobe[] = {
        {"summertime", global.costume1, sprPlayerAxe_pac, sprPlayerAxe_Powerup_pac, sprPlayerClimb_pac},
        {"observer", global.costume2, sprObserverAxe_cos, sprPlayerAxe_Powerup_cos, sprPlayerClimb_cos},
        {"genocide", global.costume3, sprPlayerAxe_geno, sprPlayerAxe_Powerup_geno, sprPlayerClimb_geno},
    };
    for (auto& [name, costume, blow, thrust, climb] : wardrobe)
        for (Named<bool>* below : {&costume, &global.pinksprite, &global.para})
            for (bool with_saw : {false, true}) {
                CAPTURE(name);
                CAPTURE(below->name);
                CAPTURE(with_saw);
                Walk walk;
                costume = *below = true;
                if (with_saw) walk.take_saw();
                input::key('X', true);
                play(5);
                CHECK(walk.him().sprite == (with_saw ? &thrust : &blow));
                input::release_all();
                // The blow has to be over before he can be tested on the ladder. With the saw,
                // some 70 frames pass in all, far fewer than its 701, so he still carries it while
                // he climbs.
                play(60);
                for (double y : {144, 160, 176}) create<objLadder>(walk.him().x, y);
                input::key(key_up, true);
                play(5);
                // Without this, a climb that never began would be reported as a wrong sprite.
                REQUIRE(walk.him().state == objEntity::ladder);
                CHECK(walk.him().sprite == &climb);
                input::release_all();
            }
}

TEST_CASE("he never takes the saw into another room or another life") {
    // None of the lambdas captures anything, which lets them be stored as plain function pointers.
    // Each only starts the leaving; the frames played afterwards carry it out.
    const std::pair<std::string, void (*)(objPlayer1&)> ways_out[] = {
        {"death", [](objPlayer1& him) { him.hp = 0, him.take_damage = 1; }},
        {"a change of room", [](objPlayer1&) { go_to("street_next"); }},
        {"a door",
         [](objPlayer1& him) {
             create<obj_door>(him.x, him.y - 8).myroom = obj_door::to_next;
             input::key(key_up, true);
         }},
    };
    for (auto& [way, leave] : ways_out)
        for (const Track& track : every_track) {
            CAPTURE(way);
            CAPTURE(track.theme.name);
            Walk walk(track);
            walk.take_saw();
            // The id is kept, not a reference, because the old player is to be replaced. A
            // different id later proves that he really died or left, and that the checks are made
            // on his successor.
            unsigned before = walk.him().id;
            leave(walk.him());
            play(130);
            REQUIRE(exists<objPlayer1>());
            CHECK(walk.him().id != before);
            CHECK(!has_chainsaw_look());
            CHECK(!playing(snd_chainsawpower));
            CHECK(playing(track.theme));
        }
}

TEST_CASE("a second saw is as good as the first, even if that one is just giving out") {
    // After 5 and 25 frames the first saw's hit box is still there, and after 100 it is long gone.
    // The early values catch an ending that would take the second saw's hit box along with its
    // own.
    for (int later : {5, 25, 100}) {
        CAPTURE(later);
        Walk walk;
        create<objgenoblock>(0, -100);
        walk.take_saw();
        play(701 + later);
        REQUIRE(!has_chainsaw_look());
        walk.take_saw();
        play(100);
        CHECK(exists<objChainHitBox>());
        CHECK(walk.him().sprite == &sprPlayerIdle_Powerup);
        // A hundred frames of the second saw are already played, so this reaches 731: its full 701
        // and the 30 in which the hit box goes.
        play(701 - 100 + 30);
        CHECK(!has_chainsaw_look());
        CHECK(!exists<objChainHitBox>());
        CHECK(playing(snd_rroverworld));
    }
}

TEST_CASE("no pause keeps the saw's reach about him") {
    for (int after_its_end : {0, 5, 12, 25}) {
        CAPTURE(after_its_end);
        Walk walk;
        create<objgenoblock>(0, -100);
        walk.take_saw();
        play(701 + after_its_end);
        REQUIRE(exists<objChainHitBox>());
        // Enter opens the pause and Z leaves it, each held for 15 frames and let go for 15. The
        // hit box's end thus falls before, around or after the pause, depending on how late it
        // began.
        for (int key : {int(key_enter), int('Z')})
            for (bool down : {true, false}) {
                input::key(key, down);
                play(15);
            }
        REQUIRE(exists<objPlayer1>());
        play(40);
        CHECK(!exists<objChainHitBox>());
        CHECK(walk.him().move_speed == usual_speed);
    }
}

TEST_CASE("a scene that has him for a while takes the saw away") {
    Walk walk;
    create<objgenoblock>(0, -100);
    walk.take_saw();
    play(20);
    put_away<objPlayer1>();
    play(20);
    CHECK(!exists<objChainHitBox>());
    CHECK(!has_chainsaw_look());
    CHECK(playing(snd_rroverworld));
    bring_back<objPlayer1>();
    // Longer than a whole saw, so a countdown that had merely slept while he was away would run
    // out here and drop a dead chainsaw.
    play(710);
    CHECK(!exists<obj_dead_chainsaw>());  // it has had its end
    CHECK(walk.him().sprite == &sprPlayerIdle);
}

TEST_CASE("a saw that gives out while he slides down a wall falls to the ground") {
    Walk walk;
    create<objSolidBlock>(40, 100);
    create<obj_dead_chainsaw>(40 + tile_size + 3, 112);
    play(100);
    CHECK(first(info<obj_dead_chainsaw>)->y > 180);
}

TEST_CASE("whatever kills him by a touch, the room begins again") {
    for (const Type* killer : {&info<objCrossbar>, &info<objSpikes_water>, &info<objSpikesbottom_water>}) {
        CAPTURE(killer->name);
        Walk walk;
        // The killer is created by its type, 8 to the left of him, and must have removed him
        // within two frames.
        create(*killer, 100 - 8, 180);
        play(2);
        CHECK(!exists<objPlayer1>());
        play(110);
        CHECK(exists<objPlayer1>());
    }
}

TEST_CASE("he is in play, or somebody plays his part") {
    const std::pair<const Type*, const Type*> scenes[] = {
        {&info<objgenoblock2>, &info<objVuntgenpoison>},
        {&info<objgenoblock3>, &info<objVuntgenspawnhead>},
        {&info<fruitjuicechat>, &info<objfruitchat>},
        {&info<objhungovershock>, &info<objVunt_hungover>},
        {&info<objhungovershock4>, &info<objVunt_hungover_fall>},
        {&info<objhungovershock_pre>, &info<objVunt_hungover_fall_pre>},
        {&info<objSolidBlock_Cauldron>, &info<prisonstandin_2>},
        {&info<objPowerup2>, &info<objPlayer1_juice_spawn>},
    };
    for (auto& [touched, actor] : scenes) {
        CAPTURE(touched->name);
        Walk walk;
        create(*touched, 95, 170);
        play(40);
        // Exactly one of the two must be there. The check fails if he vanished with nobody in his
        // place, and also if he and his actor stand in the room together.
        CHECK(exists<objPlayer1>() != (first(*actor) != nullptr));
    }
}

TEST_CASE("gum holds him for a while and lets him go") {
    Walk walk;
    create<objLithiumball>(100, 180);
    play();
    // He is hidden, not removed, so him() stays valid while the gum's own figure is shown.
    CHECK(!walk.him().visible);
    CHECK(count<player1lithium>() == 1);
    play(110);
    CHECK(walk.him().visible);
    CHECK(!exists<player1lithium>());
}

TEST_CASE("a drink changes him for 731 frames, and his looks with it") {
    Walk walk;
    create<objPlayer_PowerdrinkStart>(100, 192);
    play();
    CHECK(walk.him().jumps_max == 2);
    CHECK(walk.him().sprite == &sprPlayerIdle_poppy);
    // This makes 730 frames. The look is already the usual one while the second jump remains; the
    // next frame, the 731st, takes that too.
    play(729);
    CHECK(walk.him().jumps_max == 2);
    CHECK(walk.him().sprite == &sprPlayerIdle);
    play();
    CHECK(walk.him().jumps_max == 1);
}

TEST_CASE("a dropped chainsaw survives any fall, and bursts only under blows") {
    Walk walk;
    auto& saw = static_cast<objEntity&>(create(info<obj_dead_chainsaw>, 130, 192 - 170));
    play(120);
    // The reference to the saw is written to below, so the saw must have outlived its fall of
    // nearly 170.
    REQUIRE(exists<obj_dead_chainsaw>());
    CHECK(walk.him().hp == 12);
    saw.take_damage = 4;
    play(10);
    CHECK(!exists<obj_dead_chainsaw>());
    CHECK(!exists<objPlayer1>());
}

TEST_CASE("every landing squashes him once, from whatever height") {
    for (int height = 8; height < 40; height++) {
        CAPTURE(height);
        Walk walk;
        walk.him().y -= height;
        int squashes = 0;
        for (int i = 0; i < 40; i++) {
            play();
            // The scale is exactly a half in the one frame that counts as the squash, and other
            // frames are skipped. A landing noticed twice would give two such frames, and one that
            // was missed none.
            if (walk.him().yscale != 0.5) continue;
            squashes++;
            CHECK(walk.him().ground);
        }
        CHECK(squashes == 1);
    }
}

TEST_CASE("under the pause his hearts stay, a giant holds still, and only the menu ends it") {
    Walk walk;
    create<objHUD>(0, 0);
    Instance& giant = create(info<objObserver_large>, 300, 150);
    play(10);
    // Draws the hearts alone onto an empty picture, shifted by the view, and returns the pixels by
    // value. The picture taken before the pause therefore stays unchanged for the comparison.
    auto hearts = [] {
        Picture screen(352, 224);
        Canvas canvas(screen, view.x, view.y);
        first<objHUD>()->draw(canvas);
        return screen.pixels;
    };
    auto tap = [](int key) {
        for (bool down : {true, false}) {
            input::key(key, down);
            play(5);
        }
    };
    const auto before = hearts();

    tap(key_enter);
    // The second press must neither close the pause nor open another over it, so exactly one
    // window is expected.
    tap(key_enter);
    REQUIRE(count<obj_pausewindow_2>() == 1);
    REQUIRE(exists<objHUD>());
    CHECK((hearts() == before));
    CHECK(!giant.is_awake());
    tap('Z');
    CHECK(giant.is_awake());
}

TEST_CASE("the press that ends a pause belongs to the pause: his jump goes on as it was") {
    for (const Type* form : {&info<objPlayer1>, &info<objOtherForm>})
        for (bool by_pad : {false, true}) {
            CAPTURE(form->name);
            CAPTURE(by_pad);
            Walk walk;
            // The player the room brought is removed, so that the form under test is the only one
            // to answer the button.
            walk.him().remove();
            input::pad(0, by_pad);
            play();
            objPlayer& he = static_cast<objPlayer&>(create(*form, 100, 192));
            auto press = [by_pad](bool down) {
                by_pad ? input::pad_button(0, pad_bottom, down) : input::key('Z', down);
                play();
            };
            play(5);
            press(true);
            play(5);
            const double rises = he.vsp;
            REQUIRE(rises < -1);
            tap(key_enter);
            // The button that began the jump is let go during the pause, then pressed afresh. He
            // sleeps through that press, and its release wakes him with the speed he had; one
            // frame later gravity has been added once.
            press(false);
            press(true);
            CHECK(!he.is_awake());
            press(false);
            CHECK(he.is_awake());
            CHECK(he.vsp == rises);
            play();
            CHECK(he.vsp == doctest::Approx(rises + he.grav));
            input::pad(0, false);
        }
}

TEST_CASE("where he may not pause, his other forms still can with the pad's start button") {
    // The same forbidden pause is tried on both forms: objPlayer1 obeys global.cantpause, while
    // the other form's step opens the window all the same.
    for (auto [form, pauses] : {std::pair{&info<objPlayer1>, false}, {&info<objOtherForm>, true}}) {
        Walk walk;
        walk.him().remove();
        static_cast<objPlayer&>(create(*form, 100, 192)).gamepad_id = 0;
        global.cantpause = true;
        input::pad(0, true);
        input::pad_button(0, pad_start, true);
        play();
        CHECK(exists<obj_pausewindow_2>() == pauses);
        input::pad(0, false);
    }
}
