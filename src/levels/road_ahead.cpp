// Where every way leads whose room is not built yet. Whoever takes one is told so before the title comes back.
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/sky.h"
#include "cast/vuntari.h"
#include "levels/land.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/sound.h"
#include "runtime/window.h"
#include "state/globals.h"
#include "state/room_names.h"

constexpr int kerb = 150, road_end = 190;

// A road that comes out of the dark and stops in the air, under the last lamp.
SPRITE(sprRoadAhead, {.width = 352, .height = 224}, [](Picture& picture, int) {
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const double light = 1 - distance({x + 0.0, y * 1.5}, {164, 128 * 1.5}) / 74;
            picture.at(x, y) = dithers(x, y, light * 1.6) ? mix(Ink, Lilac[4], 0.55) : Ink;
            const int down = y - kerb, last = road_end - down * down / 8 - down % 2;
            if (down < 0 || x > last || !dithers(x, y, (x - 30) / 90.0)) continue;
            picture.at(x, y) = down == 0                                  ? Lilac[1]
                               : down < 3                                 ? Lilac[2]
                               : (x + down / 4 * 5) % 11 && down % 4 != 3 ? Lilac[3]
                                                                          : Lilac[4];
            if (!dithers(x, y, (20 - down) / 10.0)) picture.at(x, y) = Ink;
        }
    Figure f(picture);
    f.outline(Colour{});
    f.dot({148, 108}, Wood[2], 2, kerb - 108).dot({148, 108}, Wood[1], 13, 1).dot({159, 109}, Wood[3], 1, 2);
    f.ball({159.5, 115}, {3.5, 4.5}, {Cream, Gold[1], Gold[2], Gold[2]});
    draw_tofu_word(picture, "TO BE CONTINUED", {176, 58}, {.height = 16});
});

class RoadAhead : public Instance {
public:
    static constexpr int fading = 40, lasts = 280;
    int time = 0;

    void step() override {
        if (++time == lasts) go_to(roomMainMenu_clean);
    }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        canvas.sprite(sprPlayerIdle, time * 0.08, road_end - 12, kerb);
        canvas.text("The road ends here, for now.", 176, 186, {.font = &font_dialogue, .colour = Cream, .across = 0.5});
        canvas.fill(Ink, std::max(0.0, 1 - std::min(time, lasts - time) / double(fading)));
    }
};
OBJECT(RoadAhead, Instance).sprite(sprRoadAhead);

// The scene that led here counted on the next room to tidy up after it.
ROOM(roomRoadAhead, Nowhere)
    .entry([] {
        stop_all_sounds();
        global.cantpause = false;
        window.caption = title_of_the_game;
    })
    .place<RoadAhead>(0, 0);
