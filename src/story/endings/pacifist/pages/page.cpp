/*
 * Times a credit page, fades it to black and then goes to the next room, and also builds the
 * pictures with the three lines of text. A page is shown for 450 steps, fades over about 100 and
 * stays black for 100 more.
 */
#include "story/endings/pacifist/pages/page.h"

#include "art/fonts.h"
#include "art/lettering.h"
#include "runtime/canvas.h"
#include "runtime/room.h"

void CreditPage::step() {
    // The timer only counts in the state that uses it, because && stops at the first false. It is
    // set back to 0 here so that the black wait starts fresh.
    if (state == shown && ++timer == visible_frames) {
        timer = 0;
        state = fading;
    } else if (state == fading) {
        screen_alpha = approach(screen_alpha, 1, 1.0 / fade_out_frames);
        if (screen_alpha == 1) state = black;
    } else if (state == black && ++timer >= black_frames) {
        go_to(leads_to);
    }
}

void CreditPage::draw(Canvas& canvas) { canvas.sprite(*sprite, frame, canvas.left + x, canvas.top + y); }

void CreditPage::draw_over(Canvas& canvas) {
    if (screen_alpha > 0) canvas.fill(Ink, screen_alpha);
}
OBJECT(CreditPage, Instance).depth(-50000);  // before every darkness

Sprite lettering(const char* name, const Billing& billing) {
    // The billing is captured by value: callers pass a temporary, which is gone if the drawing
    // happens later.
    return {name, {.width = 340, .height = 70, .origin = {170, 0}}, [billing](Picture& picture, int) {
                Canvas canvas(picture);
                canvas.text(billing.role, 170, 2,
                            {.font = &font_dialogue, .colour = Cream, .across = 0.5, .outline = Ink});
                draw_tofu_word(picture, billing.name, {170, 16 + billing.height / 2},
                               {.height = billing.height, .ramp = billing.colour});
                canvas.text(billing.aside, 170, 22 + billing.height,
                            {.font = &font_dialogue, .colour = Cream, .across = 0.5, .outline = Ink});
            }};
}
