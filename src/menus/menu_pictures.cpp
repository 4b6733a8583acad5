/*
 * Paints the title's and the menus' pictures in code. A sprite pairs a shape with a painter, which
 * gets a surface and a frame number and works out the whole picture from that number, keeping
 * nothing from one frame to the next. Figures are drawn on small pictures of their own and then
 * laid over the words. The options' board is built up in layers, from planks to slate, and its
 * writing is drawn apart and rubbed on at the end.
 */
#include "menus/menu_pictures.h"

#include "art/figure.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/panels.h"
#include "art/pixels.h"
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "cast/vuntari.h"
#include "runtime/canvas.h"

// ---- Press start

namespace {

// A key as large as a biscuit; `down` is how far it is pressed in.
void big_key(Canvas& c, double x, double y, std::string_view label, double down) {
    // What the cap sinks, the side below it loses: pressed in by 3, the cap starts 3 lower and the
    // side is 1 high instead of 4. The foot of the key therefore stays at y + 20.
    double width = text_size(label, {.font = &font_dialogue}).width + 13, depth = 4 - down;
    Box cap{x, y + down, x + width, y + down + 16};
    // Two overlapping boxes, one narrower and one lower, leave out the four corner pixels.
    auto rounded = [&](const Box& b, Colour colour) {
        c.box({b.left + 1, b.top, b.right - 1, b.bottom}, colour);
        c.box({b.left, b.top + 1, b.right, b.bottom - 1}, colour);
    };
    // From the outside in: outline, side, rim and face. A later box covers the middle of the one
    // before, so the order cannot change.
    rounded({cap.left - 1, cap.top - 1, cap.right + 1, cap.bottom + depth + 1}, Ink);
    rounded({cap.left, cap.top, cap.right, cap.bottom + depth}, Bone[3]);
    rounded(cap, Bone[2]);
    rounded({cap.left + 2, cap.top + 1, cap.right - 2, cap.bottom - 3}, Bone[1]);
    c.text(label, x + width / 2 + 0.5, cap.top + 3, {.font = &font_dialogue, .colour = Ink, .across = 0.5});
}

// It is pressed once, as an example, and the light jumps out from under it.
constexpr int frames_of_prompt = 30;
auto prompt(std::string_view label) {
    // The label is captured as a view, so its text must outlive the sprite; the literals given
    // below do.
    return [label](Canvas& c, int frame) {
        constexpr double down[] = {0, 1, 2, 3, 3, 3, 3, 3, 2, 0};
        // The ten depths belong to frames 6 to 15. Outside them the key is up, which also keeps
        // the index within the table.
        double pressed = frame < 6 || frame > 15 ? 0 : down[frame - 6];
        // The key's width repeats the sum in big_key, text plus 13. If the two differ, the pair is
        // no longer centred and the rays miss the key's middle.
        double word = tofu_width("PRESS", {.height = 12}), key = text_size(label, {.font = &font_dialogue}).width + 13;
        double left = whole((c.target.width - word - 8 - key) / 2), top = 9;
        // The rays begin on frame 9, when the key reaches its full depth of 3, and travel from 1.1
        // out to 13.2 on frame 20.
        if (frame >= 9 && frame < 21) {
            double reach = (frame - 8) * 1.1;
            Point middle{left + word + 8 + key / 2, top + 10};
            for (int ray = 0; ray < 14; ray++) {
                double turn = ray * 360.0 / 14;
                // The rays start from an ellipse around the key, half its width across and 10
                // high, and spread less upwards than sideways.
                auto at = [&](double out) {
                    Point p = polar(1, turn);
                    return Point{middle.x + p.x * (key / 2 + out), middle.y + p.y * (10 + out * 0.6)};
                };
                c.line(at(reach), at(reach + 3), frame % 4 < 2 ? Gold[1] : White, frame < 17 ? 1 : 0.5);
            }
        }
        draw_tofu_word(c.target, "PRESS", {left + word / 2, top + 10},
                       {.height = 12, .ramp = {White, Bone[1], Bone[3], Bone[4]}});
        big_key(c, left + word + 8, top, label, pressed);
    };
}
constexpr Sprite::Shape prompt_shape{.width = 150, .height = 40, .origin = {75, 19}, .frames = frames_of_prompt};

}

SPRITE(sprPressStart, prompt_shape, prompt("ENTER"));
SPRITE(sprPressStartController, prompt_shape, prompt("START"));

// ---- Play, and continue

namespace {

// The length of both loops below; whatever moves in them has to come round in this many frames.
constexpr int breath = 64;
constexpr Sprite::Shape button_shape{.width = 140, .height = 62, .origin = {70, 40}, .frames = breath};

void word_to_lie_on(Canvas& c, std::string_view word, double width) {
    // The tilted letter is given by its index, so size - 1 is the last one: 3 for PLAY, 7 for
    // CONTINUE. The stroke follows the width, 7 for a width of 21.
    draw_tofu_word(c.target, word, {70, 46},
                   {.height = 25, .width = width, .stroke = width / 3, .tilted = static_cast<int>(word.size()) - 1});
}

}

// He has found the one flat word on the screen.
SPRITE(sprONEPLAY, button_shape, [](Canvas& c, int frame) {
    word_to_lie_on(c, "PLAY", 21);
    Picture sleeper(52, 34);
    {
        Figure f(sleeper);
        double breathes = wave(frame, breath);
        // The pose is given as if he stood; the group's tilt of 90 lays him down. The hands move
        // by half a pixel with his breath.
        Pose lying{.near_foot = {-3, 0},
                   .far_foot = {2.5, 0},
                   .near_hand = {2.5, 7 + 0.5 * breathes},
                   .far_hand = {4, 8 + 0.5 * breathes},
                   .ears = -6,
                   .scarf = {-5, 15},
                   .eye = Pose::shut};
        // Seen from the side, the lid of an eye that looks up is a line along the head.
        constexpr Outfit dreaming{.tool = Outfit::no_tool, .on_head = [](Figure& on, const Pose&) {
                                      on.dot({2, -5}, Lilac[2], 2, 1).dot({3, -7}, Ink, 1, 3);
                                  }};
        f.group({.at = {42, 24}, .tilt = 90}, [&] { vuntari::draw(f, lying, dreaming); });
    }
    c.picture(sleeper, 42, 5);
    constexpr const char* z[] = {"z", "z", "Z"};
    for (int i = 0; i < 3; i++) {
        // The three letters are a third of the loop apart: on frame 0 they are at 0, 0.33 and 0.67
        // of their way. The remainder sends a letter back to the start when it has reached the
        // end.
        double way = std::fmod(frame / double(breath) + i / 3.0, 1);
        // The way stays below 1, so the index stays between 0 and 2. Along it a letter drifts 14
        // to the left and 14 up, and turns half clear from 0.85 on.
        c.text(z[whole(way * 2)], 42 - 14 * way + 2 * std::sin(way * 9), 14 - 14 * way,
               {.font = &fnt_options, .colour = Lilac[1], .opacity = way < 0.85 ? 1 : 0.5, .outline = Ink});
    }
});

// Where were we?
SPRITE(sprONEPLAY_continue, button_shape, [](Canvas& c, int frame) {
    word_to_lie_on(c, "CONTINUE", 14);
    Picture sitter(52, 36);
    {
        Figure f(sitter);
        double breathes = wave(frame, breath);
        bool blinks = frame == 40 || frame == 41 || frame == 42;
        Pose sitting{.hips = {0, -4 + 0.3 * breathes},
                     .near_foot = {6, -1},
                     .far_foot = {8, 0},
                     .near_toe = 50,
                     .far_toe = 40,
                     .near_hand = {-5, 4},
                     .far_hand = {7, 7},
                     .ears = 3 * wave(frame, breath, 6),
                     .scarf = {-8 + wave(frame, breath / 2), 10},
                     .axe = 60,
                     .eye = blinks ? Pose::shut : Pose::open};
        // The whole division steps from 0 to 3, once every 16 frames of the breath.
        f.group({.at = {24, 34}}, [&] { vuntari::draw(f, sitting, vuntari::plain, frame / 16); });
    }
    c.picture(sitter, 44, 0);
});

// ---- The options' board

namespace {

constexpr Colour slate = 0x20303a;

// Chalk skips over the grain of the board.
void rubbed_on(Picture& board, const Picture& drawing, double strength = 0.85) {
    for (int y = 0; y < drawing.height; y++)
        for (int x = 0; x < drawing.width; x++) {
            // Both pictures are read at the same coordinates, so the drawing's top left corner
            // lies on the board's.
            Colour c = drawing.at(x, y);
            // The grain follows from the place alone and is no chance: both frames of the board
            // skip the same pixels, and so do separate drawings rubbed onto it.
            bool skips = (x * 7 + y * 13 + x * y) % 6 == 0;
            // Clear pixels leave the board as it is. On the grain chalk covers less than half as
            // well: 0.85 becomes about 0.38.
            if (c.opacity()) board.set(x, y, mix(board.get(x, y), c, skips ? strength * 0.45 : strength));
        }
}

}

SPRITE(sprOptionsBoard, view_sized(2), [](Picture& p, int pad) {
    // The frame number matters for the hints at the end alone; the board itself is the same with
    // and without a pad.
    Canvas c(p);
    c.fill(mix(Wood[4], Ink, 0.45));
    for (int plank = 0; plank < 224; plank += 28) c.box({0, double(plank), 352, plank + 1.0}, Ink);
    constexpr Box frame{40, 16, 312, 202};
    // Largest first: shadow, wood, dark edge, slate. Each box leaves a rim of the one before it.
    c.box(frame.grown(7).moved(2, 3), Ink);
    c.box(frame.grown(6), Wood[2]);
    c.box({frame.left - 6, frame.top - 6, frame.right + 6, frame.top - 5}, Wood[1]);
    c.box(frame.grown(1), Wood[4]);
    c.box(frame, slate);
    // Yesterday's dishes, not quite wiped away
    for (int y = 17; y < 201; y++)
        for (int x = 41; x < 311; x++)
            if (dithers(x, y, 0.28 + 0.25 * std::sin(x * 0.03 + y * 0.05) * std::sin(y * 0.04)))
                p.set(x, y, mix(slate, Steel[2], 0.07));

    // The writing gets a picture of its own, as large as the board, because rubbing on has to mix
    // chalk with the slate that is already there.
    Picture chalk(352, 224);
    Canvas d(chalk);
    Letters title{.font = &settings_font, .colour = Cream, .across = 0.5},
        note{.font = &font_dialogue, .colour = Bone[2]};
    d.text("OPTIONS", 176, 26, title);
    d.line({112, 50}, {238, 48}, Cream);
    d.line({116, 51}, {226, 50}, Cream);
    d.text("today", 254, 70, {.font = &font_dialogue, .colour = Gold[1]});
    d.text("quiet soup", 246, 84, note);
    d.text("tofu\n(do not ask)", 246, 97, note);
    d.line({244, 89}, {298, 87}, Ember[1]);
    rubbed_on(p, chalk);

    // Somebody drew him while he was not looking.
    Picture portrait(352, 224);
    {
        Picture him(66, 70);
        {
            Figure f(him);
            f.group({.at = {30, 66}, .scale = 2},
                    [&] { vuntari::draw(f, {.ears = 4, .eye = Pose::smile}, vuntari::plain); });
        }
        // The outermost pixels are left out, so the looks to the right and below stay inside the
        // picture.
        for (int y = 1; y < him.height - 1; y++)
            for (int x = 1; x < him.width - 1; x++) {
                Colour here = him.at(x, y);
                // An Ink pixel counts when its right or lower neighbour is something else. Thick
                // Ink thus thins to a line along those two sides, and colours vanish.
                bool edge = here == Ink && (him.at(x + 1, y) != Ink || him.at(x, y + 1) != Ink);
                if (edge) portrait.set(244 + x, 124 + y, Bone[1]);
            }
    }
    // Fainter than the writing: 0.7, and about 0.32 on the grain.
    rubbed_on(p, portrait, 0.7);
    c.box({60, 199, 96, 202}, Bone[1]);  // a piece of chalk on the ledge
    c.box({96, 198, 104, 202}, Ember[1]);
    draw_hints(p, {176, 215}, {{"Z", FaceButton::bottom, "choose"}}, pad);
});

SPRITE(sprSlideBar, {.width = 15, .height = 17, .origin = {7.5, 9}, .frames = 4}, [](Figure& f, int frame) {
    double ears = 8 * wave(frame, 4);
    // The ears come before the head, which covers their roots; side mirrors place and slant, while
    // both share one tilt.
    for (int side : {-1, 1})
        f.group({.at = {7.5 + side * 3, 7}, .tilt = ears}, [&] {
            f.limb({0, 0}, {side * 1.2, -4.5}, {1.8, 0.6}, Lilac);
        });
    f.block({7.5, 10.5}, {5, 4.6}, Lilac, 2.3).dot({5, 10}, Ink, 1, 2).dot({9, 10}, Ink, 1, 2);
});

// An axe before the word and a line below it. The line is drawn anew all the time, by a hand that never gets it
// straight; it ends before the volume bar begins.
SPRITE(sprChalkMark, {.width = 112, .height = 18, .origin = {150, 8}, .frames = 4}, [](Canvas& c, int frame) {
    // The origin's 150 equals the marker of the options' menu, so the picture's left edge falls on
    // the menu's own x and the axe stands before the words, which begin 15 further on.
    draw_axe_head(c.target, 1, 2, whole(wave(frame, 4)));
    // The gaps wander with the frame: at 21, 28, 35 and so on in frame 0, at 18, 25, 32 in frame
    // 1. The wave beneath shifts on every second frame, since the division is whole.
    for (int x = 15; x < 60; x++)
        if ((x * 5 + frame) % 7) c.point(x, 14 + whole(0.9 * std::sin(x * 0.16 + frame / 2)), Gold[1]);
});

// ---- Splash and cards

SPRITE(sprtuveko, {.width = 220, .height = 60, .origin = {110, 30}}, [](Canvas& c, int) {
    draw_tofu_word(c.target, "TUVEKO", {110, 22}, {.height = 26, .ramp = Bone, .bitten = 4});
    c.text("presents, as quietly as possible", 110, 45, {.font = &font_dialogue, .colour = Lilac[1], .across = 0.5});
});

// A rice ball that fell asleep on the beach.
SPRITE(sprtuveko2, {.width = 30, .height = 26, .origin = {15, 25}, .frames = 4, .animation_speed = 0.05},
       [](Figure& f, int frame) {
           // In two of the four frames the top rises by 0.6 while the lower end stays, so the body
           // swells and does not hop.
           double breathes = frame == 1 || frame == 2 ? 0.6 : 0;
           f.limb({15, 8 - breathes}, {15, 18}, {4.5, 10.5 + breathes / 2}, Bone)
               .block({15, 21}, {5.5, 4}, Mint, 6)
               .dot({9, 14}, Ink, 3, 1)
               .dot({18, 14}, Ink, 3, 1)
               .dot({14, 16}, Ink, 2, frame == 1 ? 2 : 1)
               .dot({7, 16}, Pink[1], 2, 1)
               .dot({21, 16}, Pink[1], 2, 1);
       });

static auto card(std::string_view large, std::string_view small) {
    // The texts are held as views here too, so they have to be literals or live as long. Both are
    // centred on 130, the card's middle and its origin.
    return [=](Canvas& c, int) {
        draw_tofu_word(c.target, large, {130, 20}, {.height = 18});
        c.text(small, 130, 38, {.font = &font_dialogue, .across = 0.5, .outline = Ink});
    };
}
constexpr Sprite::Shape card_shape{.width = 260, .height = 54, .origin = {130, 27}};
SPRITE(sprWelcomeTitle, card_shape, card("Welcome", "Please wipe your feet. All of them."));
SPRITE(sprCreatedbyQVwel, card_shape, card("Made by hand", "mostly at night, mostly hungry"));

SPRITE(sprdemonballtitle, {.width = 76, .height = 76, .origin = {38, 38}}, [](Figure& f, int) {
    // The horns come first, so the ball hides their lower ends.
    f.limb({20, 20}, {12, 5}, {5, 1.5}, Bone).limb({56, 20}, {64, 5}, {5, 1.5}, Bone).ball({38, 42}, {31, 30}, Blood);
    f.stroke({{22, 40}, {25, 43}, {31, 43}, {34, 40}}, Ink, 2).stroke({{42, 40}, {45, 43}, {51, 43}, {54, 40}}, Ink, 2);
    f.stroke({{30, 56}, {35, 58}, {42, 58}, {47, 55}}, Ink, 2).ball({26, 26}, {6, 4}, White);
});
