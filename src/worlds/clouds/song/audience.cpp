// Those who watch the song: demons on the benches, and eyes that rise behind the stage.
#include "art/brush.h"
#include "art/figure.h"
#include "music/recipes.h"
#include "worlds/clouds/song/number.h"

SPRITE(sprEyeSong, {.width = 26, .height = 26, .origin = {13, 13}}, [](Figure& f, int) {
    f.ball({13, 13}, 11, Bone)
        .ball({13, 12}, 5.5, Sea)
        .ball({13, 12}, 2.6, Ink)
        .dot({10, 9}, White, 2, 2)
        .outline(Cream);
});

class objEyeSong : public Instance {
public:
    void created() override {
        opacity = 0.3;
        move(3, 90);
    }
    // An eye starts hidden and decides on its first step: with a singer it appears, without one it
    // is gone before anyone sees it. The same test clears away all the eyes when the singer goes.
    void step() override {
        if (exists<objSing>())
            visible = true;
        else
            destroy();
    }
};
OBJECT(objEyeSong, Instance).sprite(sprEyeSong).depth(600).hidden();

class objEyeSpawner : public Instance {
public:
    // The first eye comes after one step, and then the alarm winds itself up again every 80.
    // Nothing here asks whether there is a song; the eyes do that themselves.
    void created() override { alarm[0] = 1; }
    void alarm0() override {
        create<objEyeSong>(x, y);
        alarm[0] = 80;
    }
};
OBJECT(objEyeSpawner, Instance).no_sprite();

// A demon from behind, round the middle of his head. No two neighbours are of one family.
static void spectator(Figure& f, int seat, double size, double arm) {
    constexpr Ramp hides[] = {{0xc85060, 0x84304c, 0x54203c, 0x30142c},
                              {0x50a090, 0x306c70, 0x204450, 0x142838},
                              {0xd08850, 0x905040, 0x583034, 0x301c28},
                              {0x6888c8, 0x405490, 0x2c3460, 0x1c1c3c}};
    constexpr Ramp horn{Cream, 0xc8b0a0, 0x887078, 0x504050}, coat{0x584878, 0x382c54, 0x241c3c, Ink};
    // Seats 0 to 4 take hides 3 apart, counted round: 0, 3, 2, 1, 0. Neighbours therefore always
    // differ.
    const Ramp& hide = hides[seat * 3 % 4];
    // Both repeat every three seats. Seat 1 has horns 2 taller that lean in by 2; seat 2 has them
    // 4 taller and leaning in by 6.
    const double tall = seat * 7 % 3 * 2, curl = seat % 3 * 4 - 2;
    // The sign of arm chooses the side and its amount the height; 0 means that no arm is raised.
    // With size 10, an arm of -7 puts the wrist at -16, -7.
    if (arm != 0) {
        const Point wrist{(size + 6) * sign(arm), -std::abs(arm)};
        f.strand({{size * sign(arm), 14}, {wrist.x + sign(arm), 5}, wrist}, {3, 2}, coat);
        f.hand({.at = wrist, .tilt = 90}, hide, Figure::spread_hand);
    }
    f.ball({0, size + 8}, {size + 8, 10}, coat).ball({0, size - 1}, {size * 0.7, 3}, seat % 2 ? horn : far(Blood));
    for (bool left : {false, true})
        f.group({.mirrored = left}, [&] {
            f.strand({{size * 0.4, -size * 0.5}, {size, -size - 1}, {size + 1 - curl, -size - 5 - tall}}, {2.8, 0.6},
                     horn);
            if (seat % 3 != 1) f.limb({size - 2, 1}, {size + 5, -3}, {3, 0.6}, hide);
        });
    f.part([&] { f.block({0, 0}, {size, size - 1}, hide, 2 + seat % 2 * 0.8); });
    // Extras by fives: seats 0 and 5 get this one, 2 and 7 the next, 4 and 9 the last. The others
    // go without.
    if (seat % 5 == 0) f.block({0, -size - 3}, {4.5, 5}, coat, 8).limb({-7, 2 - size}, {7, 2 - size}, 1, coat);
    if (seat % 5 == 2) f.limb({0, 1 - size}, {0, 3}, 1.3, far(Gold)).ball({0, -size - 1}, 3.5, far(Gold));
    if (seat % 5 == 4) f.stroke({{-4, 3}, {0, 4}, {4, 3}}, hide[4]);
}

// Those in the middle sit lowest, or they would hide the singer.
static void audience(Picture& picture, int frame, bool cheers) {
    Figure f(picture);
    for (int seat = 0; seat < 10; seat++) {
        // Sway takes 8 frames and a jump 4, so both close within the 8 frames of the sprite.
        // Adding the seat lets the jumps run along the bench.
        const double sway = wave(frame, 8), jump = cheers ? 3 + 3 * wave(frame + seat, 4) : 0;
        // The 4 keeps a cheering arm away from 0 when the jump is at its lowest, since spectator
        // takes 0 for no arm.
        const double arm = cheers ? (seat % 2 ? 1 : -1) * (4 + jump) : 0;
        // Seats 4 and 5 are at 44.9 and the outermost at 36.1, before any jump. The size is
        // scattered by seat alone, so nobody grows or shrinks between frames.
        f.group({.at = {14 + seat * 36 + 2 * sway, 46 - 2.2 * std::abs(seat - 4.5) - jump}, .tilt = -9 * sway},
                [&] { spectator(f, seat, 8.5 + 2.5 * brush::scatter(seat, 7), arm); });
    }
}
// Shared by the calm and the cheering sprite, so that switching between them does not shift the
// benches.
static constexpr Sprite::Shape benches{
    .width = 352, .height = 56, .origin = {176, 56}, .frames = 8, .animation_speed = 1 / 18.0};
SPRITE(sprSkyDemonBack, benches, [](Picture& p, int frame) { audience(p, frame, false); });
SPRITE(sprSkyDemonBack_cheer, benches, [](Picture& p, int frame) { audience(p, frame, true); });

// Many hands at first, and one pair that notices too late.
static Samples clapping(double ms) {
    Samples all;
    music::Noise noise;
    music::Filter palm;
    for (int clap = 0; clap < 90; clap++) {
        // Squaring crowds the claps towards the start: 0.5 becomes 0.25, 0.9 becomes 0.81. Later
        // ones are also quieter.
        const double when = std::pow(brush::scatter(clap, 1), 2);
        const double hz = 800 + 1000 * brush::scatter(clap, 2);
        const Samples hands = music::draw(45, [&](double t) { return palm(noise(), hz, 0.4).low * std::exp(-6 * t); });
        // A clap lasts 45, and the latest can start 60 before the end, so none is cut off.
        all = music::mix(std::move(all), hands, when * (ms - 60), 1 - 0.6 * when);
    }
    return all;
}
EFFECT(snd_ovation, 1800, quiet, clapping(ms));

class objSkyDemonBack : public Instance {
public:
    void created() override { act(cheer_once()); }
    // The times count from this object's creation, not from the song. The singer's entrance is
    // timed to match, so moving one means moving the other.
    Script cheer_once() {
        co_await after(1270);
        show(sprSkyDemonBack_cheer, 0.2);
        play(snd_ovation);
        co_await after(70);
        show(sprSkyDemonBack);
    }
};
OBJECT(objSkyDemonBack, Instance).sprite(sprSkyDemonBack).depth(-20);
