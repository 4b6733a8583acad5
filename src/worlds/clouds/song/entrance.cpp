// Before the song: he flies up through the floor, the host announces him, and a microphone falls.
#include "art/figure.h"
#include "art/fonts.h"
#include "effects/camera.h"
#include "effects/effects.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/timeline.h"
#include "worlds/clouds/song/singer.h"
#include "worlds/sweets/scenes/poses.h"

class objPlayerSpawnPoint;
class objSing;
class objSolidBlock;
class objTransition;

// ---- The host: a cloud with a bow tie and a showman's teeth

static void host(Figure& f, int frame, bool talks) {
    constexpr Ramp vapour{White, Pink[1], Lilac[1], Lilac[2]};
    // The bob takes 8 frames and the jaw 4, so both fit the 8 frames of the sprite. A jaw of 0 is
    // a closed grin.
    const double bob = wave(frame, 8), jaw = talks ? 1.5 + 1.5 * wave(frame, 4) : 0;
    f.group({.at = {28, 30 + bob}}, [&] {
        const Point right_hand = talks ? Point{19, 4 + 2 * bob} : Point{16, 9};
        f.limb({-12, 4}, {-19, talks ? -3 - bob : 9}, 1.3, far(vapour)).ball({-20, talks ? -4 - bob : 10}, 2.6, Bone);
        for (auto [at, size] : {std::pair{Point{-11, 2}, 7.0}, {{11, 2}, 7}, {{-6, -6}, 7.5}, {{6, -6}, 7}})
            f.ball(at, size, vapour);
        f.ball({0, 2}, {13, 9.5}, vapour).ball(right_hand + Point{2, 0}, 2.6, Bone);
        // The hat rides on the jaw: it goes up by half of what the mouth opens.
        f.group({.at = {-2, -12 - (talks ? jaw / 2 : 0)}, .tilt = 12}, [&] {
            f.block({0, -5}, {5, 5}, far(Lilac), 8).dot({-5, -3}, Blood[2], 10, 2).limb({-8, 0}, {8, 0}, 1, far(Lilac));
        });
        f.dot({-4, -5}, Ink, 2, 3).dot({4, -5}, Ink, 2, 3).stroke({{-6, -7}, {-3, -8}}, Lilac[3]);
        f.stroke({{3, -8}, {7, -8}}, Lilac[3]);
        f.flat({{-8, -1}, {10, -1}, {7, 5 + jaw}, {1, 6.5 + jaw}, {-5, 5 + jaw}}, Ink).dot({-6, 0}, White, 14, 3);
        for (double gap : {-3, 0, 3}) f.dot({gap, 1}, Bone[3], 1, 2);
        f.dot({4, 0}, Gold[2], 2, 3);
        // The tongue shows only when the mouth is open far enough to hold it.
        if (jaw > 1) f.dot({-1, 3 + jaw}, Blood[2], 4, 2);
        f.flat({{1, 12}, {-5, 9}, {-5, 16}}, Blood[2])
            .flat({{1, 12}, {7, 9}, {7, 16}}, Blood[3])
            .ball({1, 12.5}, 1.6, Blood);
    });
}
// One shape for silent and talking, so that he stays in place when he starts to speak.
static constexpr Sprite::Shape host_shape{.width = 56, .height = 50, .origin = {28, 20}, .frames = 8};
SPRITE(sprSkyDemon_intro, host_shape, [](Figure& f, int frame) { host(f, frame, false); });
SPRITE(sprSkyDemon1, host_shape, [](Figure& f, int frame) { host(f, frame, true); });

SPRITE(sprDemonText, {.width = 148, .height = 44, .origin = {58, 22}, .frames = 2}, [](Picture& picture, int frame) {
    Figure(picture).block({78, 18}, {68, 16.5}, Cream, 7).flat({{16, 24}, {28, 32}, {2, 42}}, Cream);
    Canvas(picture).text(
        frame ? "But first, my impression\nof him at breakfast!" : "Ladies and demons!\nOur last act: a TOFU!", 78, 18,
        {.font = &font_dialogue, .colour = Ink, .across = 0.5, .down = 0.5});
});

class objDemonText : public Instance {
public:
    // Speed 0 holds the first text until the alarm turns to the second. The host removes the
    // bubble 320 after making it, which leaves the second text 150.
    void created() override {
        animation_speed = 0;
        alarm[0] = 170;
    }
    void alarm0() override {
        frame = 1;
        play(snd_butterflychat);
    }
};
OBJECT(objDemonText, Instance).sprite(sprDemonText).depth(-30);

// Stays until the host has left; the last line of his script removes it.
MARKER(objSingHold);

class objSkyDemon_intro : public Instance {
public:
    void created() override { act(announce()); }
    // The waits add up to 570. The flyer's timeline creates him at 100, so he is done at 670,
    // between the microphone's drop at 600 and the song at 760. A longer speech here would run
    // into the song.
    Script announce() {
        animation_speed = 0.2;
        // One pixel a step for 90 steps brings him from y -16, where he is created, to 74.
        move(1, 270);
        co_await after(90);
        halt();
        co_await after(60);
        show(sprSkyDemon1, 0.3);
        // The tail of the bubble ends 56 left of this point and 20 below, at 136, 84, beside the
        // host at x 112.
        create<objDemonText>(192, 64);
        play(snd_butterflychat);
        co_await after(320);
        show(sprVuntari_cloud1, 0.2);
        destroy_all<objDemonText>();
        co_await after(50);
        move(1, 90);
        play(snd_tosssnowball);
        dust_burst(*this);
        co_await after(50);
        destroy_all<objSingHold>();
    }
};
OBJECT(objSkyDemon_intro, Instance).sprite(sprSkyDemon_intro).depth(2);

// ---- The flyer

class obj_heaven_flyup;

// Falls one pixel a step until it touches the flyer. He is replaced by the singer 160 steps after
// the drop, so it has to reach him within that distance or it will find nobody to catch it.
class objmikedrop : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        move(1, 270);
        play(micdrop);
    }
    void caught() {
        destroy();
        play(snd_outcast_throw);
        stop(snd_windblow);
    }
};
OBJECT(objmikedrop, Instance).sprite(sprmikedrop).depth(-1).touches<obj_heaven_flyup>(&objmikedrop::caught);

// The song begins so that the audience's one cheer greets his first word.
// clang-format off
static const Timeline heaven_flyup{"heaven_flyup", {
    {0, [](Instance& he) { he.show(spr_heaven_flapup, 0.2), he.move(5, 90); }},
    {17, [](Instance& he) { he.move(2, 90); }},
    {29, [](Instance& he) { he.move(1, 90); }},
    {39, [](Instance& he) { he.move(0.2, 90); }},
    {54, [](Instance& he) { he.halt(); }},
    {64, [](Instance& he) { he.show(spr_heaven_flapdown, 0.2), he.move(0.5, 270); }},
    {88, [](Instance& he) { he.halt(); }},
    {100, [](Instance&) { create<objSkyDemon_intro>(112, -16); }},
    {140, [](Instance& he) { he.show(sprVuntari_singUP, 0.2); }},
    {340, [](Instance& he) { he.show(sprVuntari_singUP2, 0.2); }},
    {600, [](Instance& he) { he.show(sprVuntari_singUP3, 0.2), create<objmikedrop>(176, -16); }},
    {670, [](Instance& he) { he.show(sprVuntari_singUP4, 0.2); }},
    {724, [](Instance& he) { he.show(sprite1806, 0.2); }},
    {760, [](Instance& he) { create<objSing>(he.x, he.y), he.destroy(), play(singing); }},
}};

// The same flight without slowing down: 5 a step for 54 steps, 270 pixels, and then he is gone. It
// calls no host, no microphone and no singer.
static const Timeline heaven_flyup_mod{"heaven_flyup_mod", {
    {0, [](Instance& he) { he.depth = -100, he.show(spr_heaven_flapup, 0.2), he.move(5, 90); }},
    {17, [](Instance& he) { he.move(5, 90); }},
    {29, [](Instance& he) { he.move(5, 90); }},
    {39, [](Instance& he) { he.move(5, 90); }},
    {54, [](Instance& he) { he.destroy(); }},
}};
// clang-format on

class obj_heaven_flyup : public Instance {
public:
    void created() override {
        perform(heaven_flyup);
        depth = 0;
    }
    // The block does not stop him here. He gives off dust on each step in which he overlaps it.
    void step() override {
        if (meets<objSolidBlock>()) dust_burst(*this);
    }
};
OBJECT(obj_heaven_flyup, Instance).sprite(spr_heaven_flapup);

class obj_heaven_flyup_mod : public Instance {
public:
    void created() override { perform(heaven_flyup_mod); }
};
OBJECT(obj_heaven_flyup_mod, Instance).sprite(spr_heaven_flapup).hidden();

// Holds on to the flyer; FlightStart fills this in after creating him.
class objroom108cinema : public Instance {
public:
    Ref<Instance> target;
};
OBJECT(objroom108cinema, Instance).no_sprite();

// Opens the scene, and sends a flyer off from the spawn point.
class FlightStart : public Instance {
public:
    // The variants below set this. It must be set before created() runs in a room with a spawn
    // point, because it is dereferenced there.
    const Type* flyer = nullptr;
    void created() override {
        create<objTransition>(0, 0);
        objroom108cinema& cinema = create<objroom108cinema>(0, 0);
        objCamera& camera = create<objCamera>(0, 0);
        // The transition, the cinema and the camera exist by now, so a room without a spawn point
        // still gets them, only with no target.
        const Instance* spawn = first(info<objPlayerSpawnPoint>);
        if (!spawn) return;
        Instance& he = create(*flyer, spawn->x, spawn->y);
        // The cinema and the camera are given the same flyer, so both follow whichever kind the
        // variant chose.
        cinema.target = he;
        camera.target = he;
    }
};
OBJECT(FlightStart, Instance).no_sprite();
VARIANT(object1203, FlightStart, { flyer = &info<obj_heaven_flyup>; });
VARIANT(object12031572, FlightStart, { flyer = &info<obj_heaven_flyup_mod>; });
