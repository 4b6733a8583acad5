// Those who throw and breathe in Vuzezerid.
#include "enemies/enemy.h"
#include "physics/terrain.h"
#include "player/player1.h"
#include "samples.h"
#include "state/kills.h"

// Puts a thrower and a player on a flat room of solid blocks and watches the shots frame by frame.
// The first test records the frames on which shots appear, and the waits in the next two fit
// between those beats. The last strikes its targets by setting their damage fields directly,
// without a weapon.
class blastright2;
class objFrostling;
class objFrostlingsky;
class objIceBlock_2;
class objIceboss_snowball;
class objIceChucker;
class objIceChuckerIce;
class objIceChuckerMask;
class objIceDragoon;
class objicedude_1;
class objLithiumball_3;
class objstone_fire;

static const Land Rink = Land("a rink").letter<objSolidBlock>('#');
ROOM(rink, Rink) {
    plan.map(R"(
######################
######################
)");
}

TEST_CASE("each thrower of the ice keeps his own beat") {
    struct Case {
        const Type &thrower, &shot;
        double player_x;
        std::vector<int> frames;
    };
    // The thrower stands at x 150, so 330 puts the player to its right and 20 to its left. The
    // empty list is an expectation too: with the player on the right, no objstone_fire may appear
    // in 360 frames.
    for (const Case& c : {Case{info<objFrostling>, info<objIceboss_snowball>, 330, {30, 205}},
                          Case{info<objFrostlingsky>, info<objIceboss_snowball>, 20, {30, 205}},
                          Case{info<objIceChucker>, info<objIceChuckerIce>, 330, {30, 142, 254}},
                          Case{info<objicedude_1>, info<objLithiumball_3>, 330, {70, 205, 340}},
                          Case{info<objIceDragoon>, info<objstone_fire>, 20, {30, 205}},
                          Case{info<objIceDragoon>, info<objstone_fire>, 330, {}},
                          Case{info<objIceDragoon>, info<blastright2>, 330, {31, 206}}}) {
        CAPTURE(c.shot.name);
        Playground ground({"rink"});
        create<objPlayer1>(c.player_x, 192);
        create(c.thrower, 150, 184);
        std::vector<int> frames;
        for (int frame = 1; frame <= 360; frame++) {
            play();
            if (first(c.shot)) frames.push_back(frame);
            // Removing the shot at once makes a recorded frame the one it appeared on. Left alive
            // for 40 frames, a single shot would be listed 40 times.
            destroy_all(c.shot);
        }
        CHECK(frames == c.frames);
    }
}

TEST_CASE("a dragoon's sneeze bursts on the player and leaves him whole") {
    Playground ground({"rink"});
    auto& player = create<objPlayer1>(180, 192);
    const double health = player.hp;
    create<objIceDragoon>(150, 184);
    play(35);
    REQUIRE(exists<blastright2>());
    // Ends at frame 60, long before the second sneeze that the beat above puts at 206, so a new
    // shot cannot be mistaken for the old one.
    play(25);
    CHECK(!exists<blastright2>());
    CHECK((player.hp == health && player.x == 180));
}

TEST_CASE("an icicle flies through snow and breaks on ice") {
    Playground ground({"rink"});
    create<objPlayer1>(330, 192);
    create<objIceChucker>(150, 184);
    create<objSolidBlock>(176, 160);
    create<objIceBlock_2>(224, 160);
    play(90);
    REQUIRE(exists<objIceChuckerIce>());
    // Ends at frame 120, after the throw at 30 and before the next at 142, so the absence checked
    // below belongs to the first icicle.
    play(30);
    CHECK(!exists<objIceChuckerIce>());
}

TEST_CASE("the one who wore the mask is a kill, and the mask is none") {
    Playground ground({"rink"});
    create<objicedude_1>(150, 184);
    kill_counter_set(0);
    // The order matters: the mask is not created by this test, so it must have turned up by the
    // time the first victim is gone.
    for (const Type* kind : {&info<objicedude_1>, &info<objIceChuckerMask>}) {
        auto* struck = static_cast<objEntity*>(first(*kind));
        REQUIRE(struck);
        struck->is_attacked = true;
        struck->take_damage = 4;
        play(3);
        CHECK(!first(*kind));
    }
    CHECK(kill_counter_get() == 1);
}
