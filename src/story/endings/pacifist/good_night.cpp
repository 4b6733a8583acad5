// She has burst where she was. There is nobody left to read the card.
#include "art/figure.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "levels/land.h"
#include "runtime/canvas.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "state/save_files.h"

class LastNight;
class objTransition_2;

// The cell goes first. It takes a moment, and it is quite white.
class goodnightclay_timer : public Instance {
public:
    // The light has 100 frames to fill the view before the room changes.
    void created() override { alarm[0] = 100; }
    void step() override { age++; }
    void alarm0() override { go_to(roomGOODNIGHT); }
    void draw(Canvas& canvas) override {
        constexpr int rays = 13;
        // The cube makes it creep and then rush: 0.5 at age 11, 4 at 22, 62.5 at 55 and 364.5 at
        // 99.
        const double reach = std::pow(age / 11.0, 3) / 2;
        for (int ray = 0; ray < rays; ray++) {
            // Thirteen rays stand about 27.7 degrees apart and turn half a degree a frame. Each is
            // 22 degrees wide at its foot, and the wave makes neighbours differ in length.
            const double way = 360.0 * ray / rays + 0.5 * age, tip = 1.9 + 0.4 * wave(ray, 3);
            canvas.triangle(place() + polar(reach, way - 11), place() + polar(reach, way + 11),
                            place() + polar(tip * reach, way), Cream, 0.7);
        }
        // Largest and faintest first; the solid white disc comes last and hides the feet of the
        // rays.
        canvas.circle(place(), 1.25 * reach, Gold[1], 0.35);
        canvas.circle(place(), 1.1 * reach, Cream, 0.7);
        canvas.circle(place(), reach, White);
    }

private:
    int age = 0;
};
OBJECT(goodnightclay_timer, Instance).no_sprite().depth(-1000);

// A place card, of the kind that stands beside a plate.
SPRITE(sprgoodnightclay, {.width = 236, .height = 142, .origin = {118, 71}}, [](Picture& picture, int) {
    {
        // The braces end this figure before the lettering goes onto the same picture.
        Figure f(picture);
        // The same four corners as the cream card, each 2 to the left and 4 lower, so a darker
        // edge shows beneath it.
        f.part([&] { f.flat({{12, 16}, {222, 8}, {226, 126}, {16, 134}}, Bone[2]); });
        f.flat({{14, 12}, {224, 4}, {228, 122}, {18, 130}}, Cream);
        // The first point is repeated to close the frame.
        f.stroke({{20, 18}, {218, 10}, {222, 116}, {24, 124}, {20, 18}}, Gold[2]);
        f.outline();
        // The moon, as she would have modelled it
        f.part([&] {
            f.form({{120, 18}, {142, 26}, {149, 44}, {142, 62}, {121, 70}, {100, 63}, {92, 45}, {99, 27}}, Earth,
                   {.puff = 0.8});
            for (Point crater : {Point{104, 56}, {138, 34}, {134, 58}}) f.ball(crater, {4, 3}, far(Earth));
            // The middle points are lower than the ends, so the eyes are shut and the mouth
            // smiles.
            f.line({{103, 43}, {108, 46}, {113, 43}}, Ink, 2).line({{125, 42}, {131, 45}, {137, 42}}, Ink, 2);
            f.line({{112, 56}, {119, 59}, {128, 55}}, Blood[4], 2);
        });
        f.part([&] {
            f.form({{96, 33, cusp},
                    {104, 16},
                    {122, 9},
                    {146, 13},
                    {164, 30},
                    {160, 40, cusp},
                    {146, 28},
                    {138, 25},
                    {118, 22}},
                   Sea, {.puff = 0.6});
            for (Point star : {Point{112, 18}, {126, 14}, {141, 18}, {152, 27}}) f.dot(star, Gold[1], 2, 2);
            // Hem and bobble come after the cap, to cover its lower edge and its tip.
            f.strand({{95, 34}, {117, 23}, {141, 27}}, 3.5, Bone).ball({161, 42}, 5, Bone);
        });
    }
    draw_tofu_word(picture, "GOOD NIGHT", {121, 88}, {.height = 20, .slope = 2});
    Canvas(picture).text("It was a lovely planet.", 123, 110,
                         {.font = &fnt_options, .colour = Earth[3], .across = 0.5, .down = 0.5});
});

class goodnightclay : public Instance {
public:
    void created() override {
        visible = false;
        global.failedpacifist = true;
        // The mark above is set in any case; the saved one only when pacifist holds and the two
        // orbs differ.
        if (global.pacifist && global.orb1 != global.orb2) saved::failedpacifist.set(true);
        act(show_itself());
    }
    // Turn follows size: 144 degrees at 0.1, 80 at half size, none at full size. While hidden it
    // does nothing, so the growth starts from the 0.1 set in show_itself.
    void step() override {  // it comes tumbling out of the distance, and there it hangs
        if (!visible) return;
        stretch.x = stretch.y = smooth_approach(stretch.x, 1, 0.16);
        turn = 160 * (1 - stretch.x);
    }
    // Destroying the card is what leads on to the credits, whoever does it.
    void destroyed() override { go_to(roomMAINCREDITS); }

private:
    // 200 frames of waiting, then 200 with the card in sight.
    Script show_itself() {
        co_await after(200);
        visible = true;
        stretch = {0.1, 0.1};
        co_await after(200);
        destroy();
    }
};
OBJECT(goodnightclay, Instance).sprite(sprgoodnightclay);

// The card shares its place with LastNight, so it grows out of the same spot.
ROOM(roomGOODNIGHT, Nowhere) {
    plan.place<LastNight>(176, 112).place<goodnightclay>(176, 112).place<objTransition_2>(0, 0);  // out of the light
}
