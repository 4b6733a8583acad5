// Jellies, mites and poofaloofs, and the water that they live in.
#include "enemies/enemy.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "runtime/sound.h"
#include "samples.h"
#include "state/kills.h"
#include "worlds/sunken/animated_tiles.h"

// Puts the water's creatures into a bare tank with a floor and checks kills, shots, streams of
// air, thoughts and the changing water picture. Most of it is counted frame by frame, so the
// numbers describe the exact rhythm of a creature. The tests that compare several kinds create
// them through their type information and share one body.
class objJelly;
class objJelly_fallendown;
class objMite;
class objMite_hellfire;
class objMite_spike;
class objMite_spikedown;
class objMite_spikeleft;
class objMite_spikeright;
class objPoof;
class objPoofaloof;
class objPoofaloof_air;
class objPoofaloof_air1;
class objPoofaloof_right;
class objPoofaloof_thirsty;
class objthought1;
class objthought_hellfire;
class objWaterbit_damage;

static const Land Tank = Land("a tank").letter<objSolidBlock>('#');
ROOM(tank, Tank) {
    plan.map(R"(
######################
######################
)");
}

TEST_CASE("whoever is anchored counts once however he dies, a poof only when struck") {
    for (const Type* kind :
         {&info<objJelly>, &info<objJelly_fallendown>, &info<objMite>, &info<objMite_hellfire>, &info<objPoofaloof>,
          &info<objPoofaloof_right>, &info<objPoofaloof_thirsty>, &info<objPoof>})
        for (bool struck : {false, true}) {
            CAPTURE(kind->name);
            Playground ground({"tank"});
            kill_counter_set(0);
            auto& it = static_cast<objEnemy&>(create(*kind, 150, 100));
            it.is_attacked = struck;
            // Damage equal to its health kills it whether or not it was struck, so the two rounds
            // differ only in the mark.
            it.take_damage = it.hp;
            play(2);
            // One kill is expected in every case but one: a poof that was not struck gives 0.
            CHECK(kill_counter_get() == (struck || kind != &info<objPoof>));
            // The name decides: the three Poofaloof kinds leave no soul, while objPoof does, since
            // its name lacks the longer word.
            CHECK(exists<objSoul>() == (kind->name.find("Poofaloof") == std::string::npos));
            kill_counter_set(0);
        }
}

TEST_CASE("a mite fires its cross on the beat, and the floor stops a spike") {
    Playground ground({"tank"});
    create<objMite>(150, 150);
    play(99);
    CHECK(!exists<objMite_spike>());
    play(11);
    CHECK(first(info<objMite_spike>)->y < 135);
    CHECK(first(info<objMite_spikedown>)->y > 165);
    CHECK(first(info<objMite_spikeleft>)->x < 135);
    CHECK(first(info<objMite_spikeright>)->x > 165);
    // That makes 110 + 99 = 209 frames: the first downward spike has ended at the floor by now,
    // and the next one appears in frame 210.
    play(99);
    CHECK(!exists<objMite_spikedown>());
    play();
    CHECK(exists<objMite_spikedown>());
}

TEST_CASE("a blow lasts 130 frames and sprays 55 drops, again and again") {
    Playground ground({"tank"});
    create<objPoofaloof>(250, 100);
    for (int round = 0; round < 2; round++) {
        int blowing = 0, drops = 0;
        // One round of blowing and resting takes 268 frames, so the second pass starts at the same
        // point of the rhythm as the first.
        for (int frame = 0; frame < 268; frame++) {
            play();
            blowing += exists<objPoofaloof_air>();
            drops += count<objWaterbit_damage>();
            // Drops are removed as soon as they are counted, or one that lives for several frames
            // would be counted again.
            destroy_all<objWaterbit_damage>();
        }
        CHECK(blowing == 130);
        CHECK(drops == 55);
    }
}

TEST_CASE("a blower's death ends the streams of its side only, and no howl outlasts the room") {
    {
        Playground ground({"tank"});
        create<objPoofaloof>(100, 100);
        Instance& right = create(info<objPoofaloof_right>, 200, 100);
        play(70);
        right.destroy();
        // The inner parentheses are needed, because doctest cannot take apart an expression with
        // && in it.
        CHECK((exists<objPoofaloof_air>() && !exists<objPoofaloof_air1>() && !playing(snd_bloodclot)));
        // After one more full round the remaining blower is at the same point again and howls, so
        // the restart has something to silence.
        play(268);
        REQUIRE(playing(snd_bloodclot));
        restart_room();
        play(2);
        CHECK(!playing(snd_bloodclot));
    }
}

TEST_CASE("a thought comes once, when he is near") {
    for (auto [thinker, bubble] : {std::pair{&info<objMite_hellfire>, &info<objthought_hellfire>},
                                   {&info<objPoofaloof_thirsty>, &info<objthought1>}}) {
        Playground ground({"tank"});
        auto& player = create<objPlayer1>(20, 192);
        Instance& it = create(*thinker, 250, 140);
        play(5);
        CHECK(count(*bubble) == 0);
        // The distance shrinks from 230 to 120, which is near enough for a thought.
        player.x = 130;
        play(30);
        CHECK(count(*bubble) == 1);
        CHECK(it.x == 250);
    }
}

TEST_CASE("the water's picture changes on its beat") {
    Playground ground({"tank"});
    create<obj_tile_animator>(0, 0);
    // Gives the water a known first picture, whatever was painted on it before.
    Water1.repaint(find_sprite("Water2")->frame(0));
    std::string changes;
    for (int frame = 1; frame <= 61; frame++) {
        // This has to be a copy, since play() may repaint the picture it is compared with.
        const auto before = Water1.frame(0).pixels;
        play();
        for (const char* name : {"Water2", "Water3", "Water4"})
            if (Water1.frame(0).pixels != before && Water1.frame(0).pixels == find_sprite(name)->frame(0).pixels)
                changes += std::to_string(frame) + ':' + name[5] + ' ';
    }
    // Each entry is the frame and the digit of the picture's name: 11:3 means that Water3 appeared
    // in frame 11. The pictures go round as 3, 4, 2, with 9 to 11 frames between changes.
    CHECK(changes == "11:3 20:4 30:2 40:3 51:4 61:2 ");
}
