// Between the ice and the drowned town: the white turns into water, and he goes down through it, fast asleep.
#include "art/figure.h"
#include "art/soil.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "worlds/sunken/scenery.h"

// The name is enough here: the room below places one and touches none of its members.
class watertimer;

// The ice from below, and the hole that he has made in it.
SPRITE(sprIceFromBelow, {.width = 352, .height = 96}, [](Figure& f, int) {
    constexpr Ramp near_ice{0xe4fcf8, 0xa8e0e4, 0x74b8d0, 0x5490b8}, far_ice{0xc8f0ec, 0xb0e4e4, 0x98d4dc, 0x88c4d4};
    // The far row goes first so that the near one covers it.
    for (bool near : {false, true})
        for (int keel = 0; keel < 18; keel++) {
            // Keels stand 21 apart and are up to 36 wide, so they overlap; the near row sits 10 to
            // the left, between the far ones.
            const double x = keel * 21 - 10 * near, from_hole = std::abs(x - 182);
            // Leaves the hole open round x = 182. It takes three keels out of the far row and five
            // out of the near one, so the hole narrows with distance.
            if (from_hole < (near ? 50 : 30)) continue;
            // Ice hangs deeper away from the hole. The far row starts 18 lower so as to show
            // beneath the near one. Its deepest keel, at x = 0, gets 44 + 30.3, and even 21 more
            // from `among` stays within the picture's 96.
            const double tip = (near ? 26 : 44) + from_hole / 6 + among(22, keel, near, 1),
                         slant = among(9, keel, near, 2) - 4;
            const Ramp& ice = near ? near_ice : far_ice;
            // The whole keel in one shade first; the left face, the lower right face and a glint
            // are then laid over it, so their order matters.
            f.flat({{x - 18, 0}, {x + 18, 0}, {x + 14, tip * 0.6}, {x + slant, tip}, {x - 15, tip * 0.5}}, ice[3]);
            f.flat({{x - 18, 0}, {x + 2, 0}, {x + slant, tip}, {x - 15, tip * 0.5}}, ice[2]);
            f.flat({{x + 2, tip * 0.4}, {x + 14, tip * 0.6}, {x + slant, tip}}, ice[4]);
            f.line({{x - 14, tip * 0.5}, {x + slant - 1, tip - 2}}, ice[1]);
        }
    f.outline(Colour{});
});

// Asleep as well.
SPRITE(sprDozingWhale, {.width = 220, .height = 84}, [](Figure& f, int) {
    constexpr Colour back = 0x103860, belly = 0x3478a0, fin = 0x0a2848;
    f.part([&] {
        f.form({{3, 34},
                {22, 15},
                {70, 10},
                {124, 22},
                {166, 36},
                {188, 28, cusp},
                {192, 12},
                {204, 2, cusp},
                {203, 24, cusp},
                {218, 40, cusp},
                {196, 39, cusp},
                {168, 53},
                {110, 64},
                {44, 62},
                {12, 50}},
               back);
        f.patch({{0, 39, cusp}, {46, 44}, {100, 52}, {150, 58, cusp}, {40, 72, cusp}, {0, 60, cusp}}, belly);
        // The pleats draw together towards the tail: they begin 4 pixels apart in height and end 2
        // apart.
        for (double pleat : {0, 4, 8})
            f.line({{8 + pleat * 2, 43 + pleat}, {44, 49 + pleat}, {92, 55 + pleat / 2}}, back);
    });
    f.form({{66, 48, cusp}, {84, 50}, {108, 80, cusp}, {80, 70}}, fin, {.shadow = 0, .lined = false});
    // Half a ring, from 180 to 360 degrees, makes the closed eye.
    f.line({{4, 37}, {30, 41}, {48, 41}, {54, 38}}, fin).ring({58, 31}, 3, fin, 180, 360).outline(Colour{});
});

class Sinking : public Instance {
public:
    void step() override {
        // The one place where `age` advances; everything in `draw` is worked out from it. The
        // sound comes at frame 40 and then once every 60 frames.
        if (++age % 60 == 40) play(snd_waterjump, {.gain = 0.4, .pitch = 0.7});
    }
    void draw(Canvas& canvas) override {
        constexpr Colour depths[] = {White,    0xd4f4ec, 0x9ce0d4, 0x5cb8b8, 0x3890a8,
                                     0x206890, 0x144c74, 0x0c3058, 0x0c2440};
        const double sunk = age * 1.9;
        for (int y = 0; y < 224; y += 4) {
            // Capped just below 8 because band + 1 is read as well, and 8 is the last of the nine
            // colours. At age 100 the top strip has (0 + 190) / 70 = 2.71, so it is mixed from
            // colours 2 and 3, with 0.71 of the latter.
            const double depth = std::min((y + sunk) / 70, 7.99);
            const int band = static_cast<int>(depth);
            canvas.box({0, double(y), 352, y + 4.0}, mix(depths[band], depths[band + 1], depth - band));
        }
        // From here on back to front. As he sinks, each layer rises at its own pace, from a
        // quarter pixel a frame for the light to 1.05 for the whale, and the differences give the
        // depth. The light moves in whole pixels, since age / 4 is a whole number.
        canvas.sprite(sprLightShafts, 0, 0, -age / 4);
        canvas.sprite(sprIceFromBelow, 0, 0, -age * 0.7);
        canvas.sprite(sprDozingWhale, 0, 170 - age * 0.8, 236 - age * 1.05);
        canvas.sprite(sprTown_far, 0, 0, 190 - age * 0.62, {.tint = 0x507ca8});
        for (int i = 0; i < 26; i++) {
            // Bigger bubbles rise faster: 1.1, 1.6 and 2.1 pixels a frame for sizes 1 to 3. The
            // remainder by 260 brings them back from y = -20 to 240, outside the view at both
            // ends. What `among` is asked depends on i and not on age, so a bubble keeps its
            // start.
            const double size = 1 + i % 3, y = 240 - std::fmod(among(260, i, 0, 1) + age * (0.6 + 0.5 * size), 260);
            canvas.ring({among(352, i, 0, 2) + 3 * wave(age + 9 * i, 70), y}, size, Sea[1], 0.6);
        }
        const Point him{176 + 14 * wave(age, 170), 66 + age * 0.36};
        // Four bubbles share a cycle of 60 frames, 15 apart. Each grows from 1 to 3 as it climbs
        // and has almost faded out by frame 59, so its jump back to his mouth goes unseen.
        for (int breath = 0; breath < 4; breath++) {
            const int since = (age + 15 * breath) % 60;
            canvas.ring(him + Point{-8 + 3 * wave(since, 40), -18 - since * 1.3}, 1 + since / 25, White,
                        1 - since / 60.0);
        }
        canvas.sprite(spr_awake, age / 12, him.x, him.y, {.turn = 9 * wave(age, 170, -40)});
        // Has to be drawn last to lie over everything: full white at first, half at frame 35, gone
        // at 70. Without the `double` the division would give 0 until then, and the white would
        // not fade.
        if (age < clears_in) canvas.fill(White, 1 - age / double(clears_in));
    }

private:
    static constexpr int clears_in = 70;  // frames
    int age = 0;
};
OBJECT(Sinking, Instance).no_sprite();

ROOM(roomTransition_Waterhc2, Nowhere) {
    // The scene is painted at fixed coordinates and doesn't read its own place, so 0, 0 will do.
    plan.entry([] { stop(snd_windblow); }).place<Sinking>(0, 0).place<watertimer>(0, 0);
}
