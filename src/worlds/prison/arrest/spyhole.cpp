// The gate falls shut behind him, and it is dark. At the next door somebody looks who it is.
#include "art/brush.h"
#include "cast/officer_pictures.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"

// Only declared, as placing it in the room below needs no more than its name.
class objCinemaHold_prison;

// Its centre is {176, 66}. The glow, the cone and the eyes use that centre as plain numbers, so
// they must move with it.
constexpr Box hatch{150, 58, 202, 74};
constexpr Point lit_floor{176, 186};

// All that can be seen of that door by the light of its own hatch.
SPRITE(sprSecondDoor, view_sized(), [](Picture& p, int) {
    constexpr Colour iron[] = {black, 0x0a0c12, 0x141a22, 0x223038, 0x3c5050, 0x6c8478, 0xb0bc98, Cream};
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            // Full at the hatch and down to about 0.37 at 60 to the side or 44 up or down.
            const double near = std::exp(-std::hypot((x - 176) / 60.0, (y - 66) / 44.0));
            // Widens on the way down: at y 150 the divisor is about 49, so the cone is even for 12
            // to each side and gone at 62. The last factor blanks it above y 75, where the divisor
            // can turn negative.
            const double cone =
                std::clamp(1.25 - std::abs(x - 176) / (14 + (y - 66) * 0.42), 0.0, 1.0) * (y > 74 ? 0.3 : 0);
            const double pool = 1 - std::hypot((x - lit_floor.x) / 62, (y - lit_floor.y) / 13);
            const bool is_door = x > 116 && x < 236 && y > 14 && y < 172;
            double light = (is_door ? 0.8 : 0.4) * near + cone + (is_door ? 0.07 : 0.02);
            // Remainders 4 and 5 both halve to 2, which gives squares of two pixels, 22 apart.
            if (is_door && ((x - 116) % 22 / 2 == 2 && (y - 14) % 22 / 2 == 2)) light += 0.25 * near + 0.12;  // rivets
            // Joints between bricks 28 by 12, with every other course shifted by 14.
            if (!is_door && y < 172 && (y % 12 == 0 || (x + y / 12 % 2 * 14) % 28 == 0)) light *= 0.5;
            if (is_door && (x == 117 || x == 235 || y == 15)) light += 0.2 * near + 0.12;
            // Replaces the light worked out so far, so nothing of wall or door shows on the floor.
            if (y >= 172) light = 0.25 * cone + 0.9 * std::clamp(1.6 * pool, 0.0, 0.85);
            p.at(x, y) = brush::shade(iron, light, x, y);
        }
});

class Spyhole : public Instance {
public:
    // Asks for the picture while the screen is still black, well before draw needs it.
    void created() override { sprSecondDoor.frame(0); }
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        constexpr int opens = 44, shuts = 126, takes = 5;  // frames
        canvas.fill(black);
        // The smaller of two ramps: 0 up to age 44, 0.2 at 45, 1 from 49 to 121, and 0 again from
        // 126.
        const double open = std::clamp(std::min(age - opens, shuts - age) / double(takes), 0.0, 1.0);
        if (open == 0) return;
        canvas.sprite(sprSecondDoor, 0, 0, 0, {.opacity = open});
        // The 2 * side keeps them out of step. Nothing is drawn before age 45, so the lower frame
        // starts at 4 - 2 = 2 and is never negative.
        for (double side : {-1, 1})  // the two who have brought him, at the edge of the light
            canvas.sprite(sprOfficerIdle, age / 10 + 2 * side, lit_floor.x + 34 * side, lit_floor.y - 13,
                          {.xscale = -side, .opacity = open, .tint = 0x4c5c60});
        canvas.sprite(sprPlayerIdle_low_r, age / 14, lit_floor.x, lit_floor.y - 4, {.opacity = open});
        const double lower = std::lerp(hatch.top, hatch.bottom, open);
        canvas.box({hatch.left - 2, hatch.top - 2, hatch.right + 2, lower + 2}, 0x0a0c12);
        canvas.box({hatch.left, hatch.top, hatch.right, lower}, open < 1 ? Cream : Bone[1]);
        if (open < 1) return;
        // It has been a long shift. He looks, he counts, he blinks.
        const int since = age - opens - takes;
        const double aside = since < 16 ? 0 : since < 34 ? -3 : since < 50 ? 3 : 0;
        const bool blinks = since > 56 && since < 60;
        for (double eye : {164.0, 188.0}) {
            canvas.circle({eye, 67}, 7, Bone[2]);
            canvas.circle({eye, 67}, 6, White);
            canvas.circle({eye + aside, 69}, 2.4, Ink);
            // The lid comes after white and pupil in order to cover them, down to 65 or, in a
            // blink, to 72.
            canvas.box({eye - 8, 58, eye + 8, blinks ? 72.0 : 65.0}, Bone[2]);
            canvas.box({eye - 7, blinks ? 72.0 : 65.0, eye + 7, blinks ? 73.0 : 66.0}, Ink);
        }
    }

private:
    int age = 0;
};
OBJECT(Spyhole, Instance).no_sprite().depth(500);

ROOM(roomPrisonLevel_1_break, Nowhere) {
    plan.entry([] {
            play(snd_enterdoor);
            stop(snd_windblow);
        })
        .place<Spyhole>(0, 0)
        .place<objCinemaHold_prison>(0, 0);
}
