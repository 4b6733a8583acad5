// Whoever dies comes back to the music that he left, or to the same silence.
#include "levels/level.h"
#include "music/sounds.h"
#include "player/death.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "visit.h"

class objHead_multishot;
class objPlayer1;
class objPowerup;
class objclay_head6;

TEST_CASE("a death interrupts a world's music, and does not change it") {
    const struct {
        std::string_view where;
        Named<bool>& track;
        const Sound& theme;
    } places[] = {{roomLevel3_1_fixed, global.richestrack, snd_rroverworld},
                  {roomLevel3_2_FIXED, global.desolatetrack, snd_desolatedemise},
                  {roomCloudLevel_2, global.cloudstrack, cloudstrack}};
    for (auto& place : places)
        for (bool nobody_is_left : {false, true})
            for (bool corpse_is_taken : {false, true}) {
                CAPTURE(place.where);
                CAPTURE(nobody_is_left);
                CAPTURE(corpse_is_taken);
                Visit visit(place.where);
                play(10);
                place.track = true;
                const Sound& music = nobody_is_left ? snd_genocide : place.theme;
                loop(music);
                REQUIRE(exists<objPlayer1>());
                first(info<objPlayer1>)->destroy();
                CHECK_FALSE(playing(music));
                play(5);
                if (corpse_is_taken) first<obj_deadnew>()->destroy();
                for (int frames = 0; !exists<objPlayer1>() && frames < 300; frames++) play();
                CHECK(playing(music));
                CHECK(playing(place.theme) != nobody_is_left);
            }
}

TEST_CASE("no music begins over his corpse") {
    const struct {
        std::string_view where;
        const Type& head;
        const Sound& music;
        int begins;  // frames after she or he has come
    } fights[] = {{roomLevel_Head_Boss, info<objHead_multishot>, snd_jesterbattle, 0},
                  {roomPasFinale_phase6, info<objclay_head6>, snd_heartbeat, 150}};
    for (auto& fight : fights)
        for (bool dies : {false, true}) {
            CAPTURE(fight.where);
            CAPTURE(dies);
            Visit visit(fight.where, 1);
            play(10);
            if (dies) first(info<objPlayer1>)->destroy();
            create(fight.head, 176, 112);
            play(fight.begins + 1);
            CHECK(playing(fight.music) != dies);
        }
}

TEST_CASE("the chainsaw's music takes the place of the world's, and gives it back unless nobody is left") {
    const struct {
        std::string_view where;
        Named<bool>& track;
        const Sound& theme;
    } places[] = {{roomLevel4_1_fixed, global.richestrack, snd_rroverworld},
                  {roomLevel6_5_fixed, global.pinktrack, snd_pinkparadise},
                  {roomCloudLevel_6, global.cloudstrack, cloudstrack}};
    for (auto& place : places)
        for (bool nobody_is_left : {false, true}) {
            CAPTURE(place.where);
            CAPTURE(nobody_is_left);
            Visit visit(place.where);
            play(10);
            place.track = true;
            loop(place.theme);
            Instance& player = *first(info<objPlayer1>);
            create<objPowerup>(player.x, player.y);
            play(40);
            CHECK(playing(snd_chainsawpower));
            CHECK_FALSE(playing(place.theme));
            if (nobody_is_left) loop(snd_genocide);
            for (int frames = 0; playing(snd_chainsawpower) && frames < 800; frames++) play();
            play(3);
            CHECK(playing(place.theme) != nobody_is_left);

            if (!nobody_is_left) continue;
            create<objPowerup>(first(info<objPlayer1>)->x, first(info<objPlayer1>)->y);
            play(40);
            CHECK(playing(snd_genocide));
            CHECK_FALSE(playing(snd_chainsawpower));
        }
}

TEST_CASE("the quiz show's tune waits for its fanfare, unless he is quicker") {
    for (bool is_quick : {false, true}) {
        Visit visit(roomIllusion_retry);
        play(yellowdevilbossbattleintro);
        loop(snd_heartbeat);
        go_to(roomIllusion_whisper);
        play(3);
        CHECK_FALSE(playing(snd_heartbeat));
        CHECK_FALSE(playing(yellowdevilbossbattle));
        if (is_quick)
            go_to(roomIllusion_cranegame);
        else
            sound_system::advance(yellowdevilbossbattleintro.seconds);
        play(3);
        CHECK(playing(yellowdevilbossbattle));
        CHECK_FALSE(playing(yellowdevilbossbattleintro));
    }
}
