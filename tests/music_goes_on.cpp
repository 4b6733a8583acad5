// Whoever dies comes back to the music that he left, or to the same silence.
#include "levels/level.h"
#include "menus/list_menu.h"
#include "music/sounds.h"
#include "player/death.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/saves.h"
#include "state/themes.h"
#include "visit.h"

// Listens for which piece of music is playing after a death, an arrival, a continued game, a
// fight's beginning or a power-up. Most cases walk a table of rooms with the themes expected
// there, crossed with flags such as whether nobody is left. A Visit sets up the room, frames are
// played until the event is over, and playing is asked about the themes. The sounds and the track
// flags are global state, so a case sets them before the event whose effect it checks.
class objHead_multishot;
class objPlayer1;
class objPowerup;
class objclay_head6;

TEST_CASE("a death interrupts a world's music, and does not change it") {
    const struct {
        std::string_view where;
        // A reference, so that raising the flag through the table writes to the global itself.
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
                // The world's flag is raised even when the genocide music is what loops, so that
                // coming back has to choose between the two.
                place.track = true;
                const Sound& music = nobody_is_left ? snd_genocide : place.theme;
                loop(music);
                REQUIRE(exists<objPlayer1>());
                first(info<objPlayer1>)->destroy();
                // Asked before another frame is played: the music must stop with the death itself.
                CHECK_FALSE(playing(music));
                play(5);
                // Five frames after the death a corpse has to exist, as it is used without a
                // check. Taking it away must not keep him or the music from coming back.
                if (corpse_is_taken) first<obj_deadnew>()->destroy();
                // Ends on the frame that brings a player back, or gives up after 300.
                for (int frames = 0; !exists<objPlayer1>() && frames < 300; frames++) play();
                CHECK(playing(music));
                CHECK(playing(place.theme) != nobody_is_left);
            }
}

TEST_CASE("new, continued or after a death, a world has its own theme alone, and once it is empty another") {
    const struct {
        std::string_view arrival, level;  // where the story comes in, and where somebody goes on another day
        // Compared with the kills for equality below, so one kill less still counts as an
        // inhabited world.
        double total;                     // kills, once nobody is left
        const Sound& theme;
    } worlds[] = {{roomIntroduction1, roomLevel_1_fixed, picnic_total, snd_rroverworld},
                  {roomLevel_2_FIXED, roomLevel3_2_FIXED, dunes_total, snd_desolatedemise},
                  {room190_FIXED, roomLevel5_2_FIXED, dunes_total, snd_storyintro},
                  {roomFrostLevel_1, roomFrostLevel_2, frost_total, snd_iceworld},
                  {roomFrostLevel_11, roomFrostLevel_12, frost_total, snd_storyintro},
                  {roomWater_1_fixed, roomWater_1_fixed, sunken_total, snd_underwatertrack},
                  {roomIntroduction4_bad, roomLevel_5_fixed, sweets_total, snd_pinkparadise},
                  {roomCloudLevel_1, roomCloudLevel_1, everybody, cloudstrack}};
    for (auto& world : worlds)
        for (double kills : {0.0, world.total - 1, world.total})
            for (bool continued : {false, true}) {
                const bool nobody_is_left = kills == world.total;
                // With nobody left only the continued game is tried. That makes five runs for each
                // world: two ways in at 0 kills, two at one below the total, and one at the total.
                if (nobody_is_left && !continued) continue;
                CAPTURE(world.arrival);
                CAPTURE(kills);
                CAPTURE(continued);
                // Declared before the visit, and therefore destroyed after it.
                const Saves saves;
                Visit visit("empty", kills);
                // Saved after the visit has been given its kill count, because the continued game
                // has to find the right music for that count.
                save_game(world.level);
                continued ? take_up_the_game() : go_to(world.arrival);
                // Round 0 is the arrival; rounds 1 and 2 each begin with a death, so a second
                // return is heard as well.
                for (int deaths = 0; deaths < 3; deaths++) {
                    CAPTURE(deaths);
                    if (deaths > 0) first(info<objPlayer1>)->destroy();
                    input::key(key_right, true);  // over the beach, to what happens to him there
                    // A player on the beach does not end the wait; it lasts until there is one in
                    // some other room.
                    visit.until([] { return exists<objPlayer1>() && room.name != roomIntroduction4_bad; });
                    visit.go_on(5);
                    std::vector<const Sound*> heard;
                    // Everything that sounds is collected, not just the theme expected. Silence
                    // gives an empty list and two themes at once give two entries, and both differ
                    // from the single pointer below.
                    for (const Track& track : every_track)
                        if (playing(track.theme)) heard.push_back(&track.theme);
                    if (playing(snd_genocide)) heard.push_back(&snd_genocide);
                    CHECK(heard == std::vector{nobody_is_left ? &snd_genocide : &world.theme});
                }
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
            // He dies before the head comes, so it is the beginning of the music that is tested,
            // not its interruption.
            if (dies) first(info<objPlayer1>)->destroy();
            create(fight.head, 176, 112);
            // The one frame more lets a head that begins at 0 have its first step; the other is
            // heard after 151 frames.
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
            // Created on top of the player, so that he picks it up without having to walk.
            create<objPowerup>(player.x, player.y);
            play(40);
            CHECK(playing(snd_chainsawpower));
            CHECK_FALSE(playing(place.theme));
            // Started while the chainsaw's music is still playing; when that ends, the world's
            // theme must not come back.
            if (nobody_is_left) loop(snd_genocide);
            for (int frames = 0; playing(snd_chainsawpower) && frames < 800; frames++) play();
            play(3);
            CHECK(playing(place.theme) != nobody_is_left);

            if (!nobody_is_left) continue;
            // The player is looked up again here instead of through the reference taken some
            // hundred frames ago. This time the genocide music is already on, and the chainsaw
            // must leave it alone.
            create<objPowerup>(first(info<objPlayer1>)->x, first(info<objPlayer1>)->y);
            play(40);
            CHECK(playing(snd_genocide));
            CHECK_FALSE(playing(snd_chainsawpower));
        }
}

TEST_CASE("the quiz show's tune waits for its fanfare, unless he is quicker") {
    for (bool is_quick : {false, true}) {
        Visit visit(roomIllusion_retry);
        // Given a sound, play starts it instead of letting frames pass.
        play(yellowdevilbossbattleintro);
        loop(snd_heartbeat);
        go_to(roomIllusion_whisper);
        play(3);
        CHECK_FALSE(playing(snd_heartbeat));
        CHECK_FALSE(playing(yellowdevilbossbattle));
        // Either he goes on during the fanfare, or the sound clock jumps by the fanfare's whole
        // length. Both ways must end with the tune alone.
        if (is_quick)
            go_to(roomIllusion_cranegame);
        else
            sound_system::advance(yellowdevilbossbattleintro.seconds);
        play(3);
        CHECK(playing(yellowdevilbossbattle));
        CHECK_FALSE(playing(yellowdevilbossbattleintro));
    }
}
