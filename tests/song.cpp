// The end of Vadiro da Rovire: the song, and the fall after it.
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/clock.h"
#include "runtime/window.h"
#include "samples.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/clouds/song/number.h"
#include "worlds/clouds/song/score.h"

class objVunt_heavenshock;
class RhymeSign;

TEST_CASE("both wordings have a syllable for each note, and the same rhyme") {
    // The rhyme runs from the start of the last syllable to the first full stop, comma or colon;
    // without one, the whole rest is taken.
    auto rhyme = [](const song::Lyric& it) {
        const std::string last = it.text.substr(it.syllables.back());
        return last.substr(0, last.find_first_of(".,:"));
    };
    for (int line = 1; line <= song::lines; line++) {
        CAPTURE(line);
        const song::Lyric his = song::lyric(line, false), hers = song::lyric(line, true);
        CHECK(his.syllables.size() == song::notes_of(line).size());
        CHECK(hers.syllables.size() == his.syllables.size());
        CHECK(rhyme(his) == rhyme(hers));
    }
}

TEST_CASE("each line stands whole while it is sung, whatever is pressed, and is hers at exactly 428 kills") {
    // 427 and 429 lie on either side of 428, so a "more than" or "less than" would be caught.
    for (double kills : {0, 427, 428, 429}) {
        CAPTURE(kills);
        global.kill_counter = kills;
        Playground stage({roomCloudLevel_8, roomCloudLevel_9, roomCloudLevel_10});
        for (int frame = 0; frame < 1000 && song_time() < 0; frame++) play();
        REQUIRE(playing(singing));
        CHECK(!playing(snd_windblow));
        CHECK(window.caption == "SING ALONG WITH VUNTARI!");
        for (int line = 1; line <= song::lines; line++) {
            CAPTURE(line);
            // A time below zero ends the loop too, so a song that breaks off cannot hang the test.
            while (song_time() >= 0 && song_time() < song::notes_of(line).back()) {
                input::key('Z', song_time() % 2);
                // Song time counts sixtieths of a second and the clock is given milliseconds: 90
                // becomes 1500.
                drive_clock(song_time() * 1000.0 / 60);
                play();
            }
            REQUIRE(is_textbox());
            Fields box;
            first<obj_textbox_system>()->report(box);
            const std::string words = song::lyric(line, kills == 428).text;
            // Only the pieces before the first # and after the last are looked for. A line without
            // one is looked for whole both times, since npos + 1 is 0.
            CHECK(box.text.find(words.substr(0, words.find('#'))) != box.text.npos);
            CHECK(box.text.find(words.substr(words.rfind('#') + 1)) != box.text.npos);
            // All signs are there during the first line, and one is left during the last.
            CHECK(count<RhymeSign>() == song::lines + 1 - line);
        }
        play(220);
        CHECK(room.name == roomCloudLevel_10);
        CHECK(window.caption == "Vuntari the Quiet Ravari");
    }
}

TEST_CASE("he falls onto the god's head by himself, and the arrest follows 501 frames later") {
    Playground sky({roomCloudLevel_10});
    int frames = 0;
    // One count serves both loops, so the shock has to come and go within 600 frames together.
    for (; frames < 600 && !exists<objVunt_heavenshock>(); frames++) play();
    for (; frames < 600 && exists<objVunt_heavenshock>(); frames++) play();
    REQUIRE(frames < 600);
    // Counted anew from the moment the shock is gone.
    for (frames = 0; frames < 600 && requested_room().empty(); frames++) play();
    CHECK(frames == 501);
    CHECK(requested_room() == roomTakeIn2);
}
