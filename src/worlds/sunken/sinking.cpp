// Between the ice and the drowned town: the white turns into water, and he goes down through it, fast asleep.
#include "art/figure.h"
#include "art/soil.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "worlds/sunken/scenery.h"

class watertimer;

class Sinking : public Instance {
public:
    void step() override {
        if (++age % 60 == 40) play(snd_waterjump, {.gain = 0.4, .pitch = 0.7});
    }
    void draw(Canvas& canvas) override {
        constexpr Colour depths[] = {White,    0xd4f4ec, 0x9ce0d4, 0x5cb8b8, 0x3890a8,
                                     0x206890, 0x144c74, 0x0c3058, 0x0c2440};
        const double sunk = age * 1.9;
        for (int y = 0; y < 224; y += 4) {
            const double depth = std::min((y + sunk) / 70, 7.99);
            const int band = static_cast<int>(depth);
            canvas.box({0, double(y), 352, y + 4.0}, mix(depths[band], depths[band + 1], depth - band));
        }
        canvas.sprite(sprLightShafts, 0, 0, -age / 4);
        canvas.sprite(sprTown_far, 0, 0, 190 - age * 0.62, {.tint = 0x507ca8});
        for (int i = 0; i < 26; i++) {
            const double size = 1 + i % 3, y = 240 - std::fmod(among(260, i, 0, 1) + age * (0.6 + 0.5 * size), 260);
            canvas.ring({among(352, i, 0, 2) + 3 * wave(age + 9 * i, 70), y}, size, Sea[1], 0.6);
        }
        const Point him{176 + 14 * wave(age, 170), 66 + age * 0.36};
        for (int breath = 0; breath < 4; breath++) {
            const int since = (age + 15 * breath) % 60;
            canvas.ring(him + Point{-8 + 3 * wave(since, 40), -18 - since * 1.3}, 1 + since / 25, White,
                        1 - since / 60.0);
        }
        canvas.sprite(spr_awake, age / 12, him.x, him.y, {.turn = 9 * wave(age, 170, -40)});
        if (age < clears_in) canvas.fill(White, 1 - age / double(clears_in));
    }

private:
    static constexpr int clears_in = 70;  // frames
    int age = 0;
};
OBJECT(Sinking, Instance).no_sprite();

ROOM(roomTransition_Waterhc2, Nowhere).entry([] { stop(snd_windblow); }).place<Sinking>(0, 0).place<watertimer>(0, 0);
