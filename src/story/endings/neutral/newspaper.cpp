// The morning paper has the picture with her smile on it.
#include "art/brush.h"
#include "art/fonts.h"
#include "art/palette.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "story/endings/panels.h"
#include "worlds/prison/cell/booking_pictures.h"

// Paints a newspaper page in two editions and holds it up until a key is pressed. objNewspaper
// chooses the edition from the number of kills and starts a timer. The room puts objContinue away
// on entry, and the timer brings it back, so the prompt and the way out to roomPrison_conclusion2
// arrive together.
class objTransition;

namespace {

constexpr Colour print = Earth[4], faded_print = Earth[2];
constexpr int time_to_read = 150;

// The index is the sprite's frame: 1 for exactly one kill, 0 for any other count. The lines are
// broken by hand. A report has eight of them, 9 pixels apart from y 106, and so ends at 178; a
// ninth would run into the grey bars at 182.
constexpr struct {
    const char *headline, *lead, *report;
} editions[] = {
    {"TOFU HELD IN AXE SPREE", "\"He always said good morning,\"\nsay remaining neighbours",
     "A LOCAL BEAN CURD WAS\nIN THE CELLS LAST\nNIGHT AFTER A WALKING\nHOLIDAY WITH AN AXE.\nASKED IF HE WAS SORRY,"
     "\nHE SMILED LIKE THIS.\nPOLICE DENY THAT ANY\nHEAD FLEW ANYWHERE."},
    {"TOFU KILLS JUST THE ONE", "\"Why me?\" victim would have\nasked, says family",
     "A LOCAL BEAN CURD\nCROSSED THE COUNTRY\nWITH AN AXE AND WAS\nLOVELY TO EVERYBODY\nELSE. EXPERTS THINK\nHIS "
     "THUMB SLIPPED.\nOUR PULL-OUT LIST OF\nVICTIMS IS CANCELLED."},
};

// Copies part of the mugshot as a coarse newspaper print, pixel for pixel without scaling. The box
// is 124 by 134, so the mugshot is read from (12, 16) to (135, 149) and must be at least that
// large.
void photograph(Picture& page, const Box& into) {
    constexpr Colour screen[] = {Cream, 0xd8bc98, Earth[1], Earth[2], Earth[4]};
    const Picture& mugshot = sprMugshot_smirk.frame(0);
    for (int y = 0; y < into.height(); y++)
        for (int x = 0; x < into.width(); x++) {
            const Colour seen = mugshot.at(x + 12, y + 16);
            // Brightness 235 already counts as blank paper, and a grey of 128 gives 1 - 128 / 235,
            // about 0.46.
            const double dark = 1 - (seen.red() * 0.3 + seen.green() * 0.55 + seen.blue() * 0.15) / 235;
            // One pixel in four is darkened and the other three lightened a little, which makes
            // the dots yet hardly changes the overall tone.
            const double dot = x % 2 == 0 && y % 2 == 0 ? 0.14 : -0.03;
            page.at(whole(into.left) + x, whole(into.top) + y) = brush::shade(screen, dark + dot, x, y);
        }
    Canvas(page).frame(into, print);
}

void newsprint(Picture& page) {
    Canvas canvas(page);
    canvas.clear(Wood[4]);
    canvas.box({9, 6, 348, 224}, Bone[3]);
    for (int y = 3; y < page.height; y++)
        for (int x = 6 + y / 2 % 2; x < 345; x++) {
            // The fold is darkest at x 176, at 10 / 90 or 0.11, and fades out by 186.
            const double crease = x >= 176 && x < 186 ? (186 - x) / 90.0 : 0;
            page.at(x, y) = mix(Cream, Earth[1], crease + 0.1 * brush::scatter(x, y));
        }
    for (double radius : {17, 18, 16}) canvas.ring({316, 190}, radius, Wood[1], 0.3);  // Tom has read it
}

}

SPRITE(sprNewspaper, view_sized(2), [](Picture& page, int frame) {
    const Letters small{.font = &fontButtons, .colour = print, .line = 9};
    // Has to come first, as it covers the whole page.
    newsprint(page);
    Canvas canvas(page);
    canvas.text("The Daily Crumb", 176, 19, {.font = &settings_font, .colour = print, .across = 0.5, .down = 0.5});
    canvas.text("LATE\nEDITION", 16, 10, small);
    canvas.text("TOMORROW:\nLIKELY", 336, 10, {.font = &fontButtons, .colour = print, .across = 1, .line = 9});
    canvas.box({14, 31, 338, 33}, print);
    canvas.box({14, 34, 338, 35}, print);
    // Printed twice, one pixel apart, to thicken the letters.
    for (double bold : {0, 1})
        canvas.text(editions[frame].headline, 176 + bold, 51,
                    {.font = &font_dialogue, .colour = print, .scale = 2, .across = 0.5, .down = 0.5});
    canvas.box({14, 65, 338, 66}, print);
    photograph(page, {14, 70, 138, 204});
    canvas.text("THE ACCUSED, YESTERDAY", 14, 208, small);
    canvas.text(editions[frame].lead, 146, 70, {.font = &fnt_options, .colour = print});
    canvas.box({146, 100, 338, 101}, faded_print);
    canvas.text(editions[frame].report, 146, 106, small);
    // Bars that stand for more text. They are 7 to 12 wide and start 13 apart, so neighbours never
    // touch.
    for (double y = 182; y < 202; y += 4)
        for (double x = 146; x < 250; x += 13)
            canvas.box({x, y, x + 7 + 5 * brush::scatter(whole(x), whole(y)), y + 2}, faded_print, 0.5);
    canvas.frame({268, 106, 338, 172}, print);
    canvas.text("ZID'S SUSHI\n\nKEEPS A\nBODY FRESH\n\nWE DELIVER", 303, 112,
                {.font = &fontButtons, .colour = faded_print, .across = 0.5, .line = 9});
    canvas.text("ISLAND IS QUITE\nSAFE, SEE PAGE 6", 270, 180, small);
});

class objContinue : public Instance {
public:
    void step() override {
        // In any other room the prompt is only a picture and leads nowhere.
        if (room.name != roomNewsPaper) return;
        if (anything_pressed()) go_to(roomPrison_conclusion2);
    }
    void draw(Canvas& canvas) override {
        canvas.box({x - 48, y - 7, x + 48, y + 7}, print);
        canvas.text("PRESS ANY KEY", x, y, {.font = &fontButtons, .colour = Cream, .across = 0.5, .down = 0.5});
    }
};
OBJECT(objContinue, Instance).no_sprite().depth(-1);

class objNewspaper : public Instance {
public:
    void created() override {
        pick_the_edition();
        alarm[0] = time_to_read;
    }
    // Chosen again each step, so a kill count that changes later still gets its own edition.
    void step() override { pick_the_edition(); }
    void alarm0() override { bring_back(info<objContinue>); }

private:
    void pick_the_edition() {
        animation_speed = 0;
        frame = kill_counter_get() == 1 ? 1 : 0;
    }
};
OBJECT(objNewspaper, Instance).sprite(sprNewspaper);

ROOM(roomNewsPaper, Nowhere) {
    plan.entry([] {
            play(snd_yearstart);
            put_away<objContinue>();
        })
        .place<objNewspaper>(0, 0)
        .place<objContinue>(290, 213)
        .place<objTransition>(0, 0);
}
