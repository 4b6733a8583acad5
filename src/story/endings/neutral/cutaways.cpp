/*
 * Paints the close-up pictures of this ending into one sprite, two frames to a subject. The sprite
 * at the end turns a frame number into a subject and a life of 0 or 1, and paint() hands both to
 * the right painter, or on to the evidence and to what Zid saw. Life is the small difference
 * between the two frames that makes a picture move. Most painters here give a backdrop and a
 * drawing to ending::close_view; those with lettering add it through a Canvas afterwards, on top
 * of the finished picture.
 */
#include "story/endings/neutral/cutaways.h"

#include "art/fonts.h"
#include "cast/queen_head.h"
#include "story/endings/neutral/evidence.h"
#include "story/endings/props.h"
#include "story/endings/sets.h"

using namespace cutaway;

namespace {

// Backdrops, each from dark to light. The lamplight is shared by the note, the two forms and the
// cup, so a change here shows in all three.
constexpr Colour lamplight[] = {0x3c2a40, 0x5c3c44, 0x7a5048, 0x94684c};
constexpr Colour night[] = {0x141634, 0x222a58, 0x344478, 0x4c6498};
constexpr Colour court[] = {0x241430, 0x40203c, 0x5c3040, 0x7a4a44};

// ---- The note

void unsigned_note(Picture& p) {
    // The order puts the paper in his hand: the broad part of the thumb first, the sheet over it,
    // and the tip once more on top. There is no life here, so both frames are alike.
    ending::close_view(p, lamplight, [](Figure& f) {
        f.form({{-6, 60}, {14, 44}, {30, 46}, {34, 54}, {20, 70}, {-6, 80}}, Bone,
               {.puff = 0.6});  // his thumb, stuck to it
        f.part([&] { f.flat({{24, 10}, {94, 5}, {97, 54}, {27, 59}}, Cream); });
        f.ring({83, 44}, {10, 7}, Wood[1]).ring({83, 44}, {9, 6}, Wood[1], 20, 250).ball({60, 49}, {2, 1.5}, Wood[1]);
        f.limb({22, 50}, {32, 47}, {4.5, 4}, Bone);
        f.form({{81, 40, cusp}, {85, 40, cusp}, {88, 48, cusp}, {78, 48, cusp}}, Bone, {.puff = 0.5})
            .dot({81, 45}, Ink, 4, 4);
    });
    Canvas canvas(p);
    const Letters hand{.font = &fnt_options, .colour = Earth[4], .line = 10};
    canvas.text("He did not do it.\nHe had a demon.\nAsk the fish.", 31, 13, hand);
}

void the_one_he_shot(Picture& p, int life) {
    constexpr Colour fire[] = {0x340c24, 0x520c2a, Blood[4], Blood[3]};
    ending::close_view(p, fire, [&](Figure& f) {
        // The second frame lifts the head by one pixel.
        f.group({.at = {56, 38 - 1.0 * life}, .scale = 1.7},
                [&] { queen::draw_head(f, {.anger = 24, .jaw = 0.2}, life); });
    });
}

// ---- A lady who lives in a tofu

void lodging(Figure& f, int life) {
    // Built from back to front: his head and eyes, the window in his forehead, the lady in it,
    // then curtains, sill and flowers. The curtains must come after her or she would be in front
    // of them.
    f.form({{30, 56}, {82, 56}, {90, 80}, {22, 80}}, Lilac);
    f.group({.at = {56, 29}}, [&] { draw_his_head(f); });
    // The side flips the sideways look and the slant, so both eyes turn inwards and up, towards
    // the window.
    for (double side : {-1, 1})
        f.eye({56 + 29 * side, 39}, {6, 5.5},
              {.skin = Lilac, .look = {-0.5 * side, -0.8}, .lid = life ? 0.5 : 0.2, .slant = 14 * side, .brow = Ink});
    f.part([&] { f.block({56, 30}, {20, 16}, Wood, 12).block({56, 30}, {17, 13}, Gold[1], 12); });
    f.part([&] {
        f.group({.at = {57, 34}, .scale = 0.76}, [&] {
            queen::draw_head(f, {.lid = life ? 0.7 : 0.35, .anger = 6, .look = {0.2, 0.5}}, life);
        });
    });
    for (double side : {-1, 1})
        f.form(
            {{56 + 18 * side, 16, cusp}, {56 + 7 * side, 16, cusp}, {56 + 13 * side, 26}, {56 + 17 * side, 36, cusp}},
            Blood, {.puff = 0.4});
    f.block({56, 46}, {22, 3}, Wood, 9);
    // Six flowers from 38.5 to 73.5, inside a sill that runs from 34 to 78. Odd and even ones
    // differ in colour and by a pixel in height.
    for (int flower = 0; flower < 6; flower++)
        f.ball({38.5 + 7 * flower, 43.0 - flower % 2}, 2.2, flower % 2 ? Pink : Gold)
            .dot({38.0 + 7 * flower, 42.0 - flower % 2}, Cream);
    f.strand({{26, 60}, {56, 65}, {86, 60}}, 4, Gold);
}

// From ear to ear: her gown, and a sock for each root.
void washing_line(Figure& f, int life) {
    // The ends stay fast at both ears, and the line sags one pixel more in the second frame.
    f.line({{23, 1}, {40, 5.0 + life}, {56, 6.0 + life}, {72, 5.0 + life}, {89, 1}}, Cream);
    // The pegged corners keep still and the hem swings 3 pixels to the left. The socks do the
    // same, by one pixel.
    f.form({{36, 5, cusp}, {46, 6, cusp}, {49 - 3.0 * life, 17, cusp}, {34 - 3.0 * life, 16, cusp}}, Blood);
    for (int sock = 0; sock < 3; sock++) {
        const double x = 55 + 8.0 * sock;
        f.limb({{x, 6}, {x - life, 12}, {x + 3 - life, 13}}, 1.8, sock % 2 ? Gold : Bone);
    }
}

void lady_in_a_tofu(Picture& p, int life, bool washes) {
    ending::close_view(p, night, [&](Figure& f) {
        // Everything moves down by 10 to make room for the line above his head. Lodging and
        // washing share the group, so the line stays tied to the ears.
        f.group({.at = {0, washes ? 10.0 : 0}}, [&] {
            lodging(f, life);
            if (washes) washing_line(f, life);
        });
    });
}

// ---- What it turned out to be, in thirty-one years

void bun_with_moustache(Figure& f, Point at, bool beams) {
    f.group({.at = at}, [&] {
        f.form({{-12, 22, cusp}, {-9, 9}, {9, 9}, {12, 22, cusp}}, Steel, {.puff = 0.4});
        f.part([&] { f.ball({0, 0}, {10, 11}, Bone).limb({-2, -11}, {1, -14}, {2.5, 1}, Bone); });
        f.dot({-4, -3}, Ink, 2, 3).dot({4, -3}, Ink, 2, 3);
        f.limb({{-7, 5}, {-3, 3}, {0, 4}, {3, 3}, {7, 5}}, 1.4, Wood);
        if (beams) f.line({{-3, 8}, {0, 9}, {4, 7}}, Ink);
    });
}

void suspects(Picture& p, int life, bool it_was_him) {
    constexpr Colour wall[] = {0x8c9490, 0x98a09a, 0xa4aca4};
    ending::close_view(p, wall, [&](Figure& f) {
        // Five height marks, at 10 to 50, right across the wall.
        for (int line = 1; line < 6; line++) f.dot({0, 10.0 * line}, Steel[3], 112, 1);
        f.part([&] {
            f.form({{12, 62, cusp},
                    {11, 34},
                    {17, 26},
                    {18, 14, cusp},
                    {25, 14, cusp},
                    {26, 26},
                    {32, 34},
                    {31, 62, cusp}},
                   Leaf);
            f.patch({{8, 40, cusp}, {36, 40, cusp}, {36, 53, cusp}, {8, 53, cusp}}, Gold);
        });
        f.dot({17, 33}, White, 2, 4).dot({18, 34}, Ink).dot({24, 33}, White, 2, 4).dot({25, 34}, Ink);
        f.part([&] { f.ball({49, 42}, 13, Gold).ball({44, 48}, 2.5, Gold[2]).ball({55, 35}, 2, Gold[2]); });
        f.line({{42, 40}, {44, 41}, {47, 40}}, Ink)
            .line({{51, 40}, {54, 41}, {57, 40}}, Ink)
            .line({{47, 48}, {50, 47}, {53, 48}}, Ink);
        bun_with_moustache(f, {74, 40}, false);
        // The same bun as the one beside it. When it was him he steps up by 2 pixels, bobs one
        // more with life, and smiles.
        bun_with_moustache(f, {97, 40.0 - (it_was_him ? 2 + life : 0)}, it_was_him);
        for (double x : {21, 49, 74, 97}) f.block({x, 56}, {6, 4}, Cream, 9);
    });
    Canvas canvas(p);
    // The numbers use the same four centres as the plates above, and both buns carry a 3. Only the
    // first pair has to name its type; the others take it from there.
    for (auto [x, number] : {std::pair{21, "1"}, {49, "2"}, {74, "3"}, {97, "3"}})
        canvas.text(number, x, 56, {.font = &fontButtons, .colour = Ink, .across = 0.5, .down = 0.5});
    if (!it_was_him) return;
    // Darkens the other three and leaves the last one lit. The shade ends at column 83, and his
    // shoulders start at 97 - 12 = 85. It comes after the numbers so that their plates go dark as
    // well.
    for (int x = 3; x < 84; x++)
        for (int y = 3; y < 61; y++) p.at(x, y) = mix(p.at(x, y), Ink, 0.6);
}

// ---- Your Honour

void his_honour(Picture& p, int life, bool doubts) {
    ending::close_view(p, court, [&](Figure& f) {
        f.form({{20, 70, cusp}, {30, 46}, {82, 46}, {94, 70, cusp}}, Ink, {.puff = 0.4});
        f.part([&] { f.ball({56, 32}, {20, 21}, Bone); });
        // Doubt shows unevenly: this eye opens wide and its brow goes up, while the other one
        // closes a little further. The mouth goes crooked with them.
        f.eye({48, 31}, {5, 4.5},
              {.look = {0, doubts ? -0.4 : 0.3},
               .lid = doubts ? 0.05 : 0.4,
               .slant = doubts ? -6.0 : 8.0,
               .brow = Steel[3],
               .brow_lift = doubts ? 4.0 : 1.5});
        f.eye({65, 31}, {5, 4.5},
              {.look = {0, doubts ? -0.4 : 0.3}, .lid = doubts ? 0.55 : 0.4, .slant = -8, .brow = Steel[3]});
        f.line({{50, 43}, {56, doubts ? 41.0 : 43.0}, {62, doubts ? 44.0 : 43.0}}, Ink);
        // A wig. He has sat up straight.
        for (int side : {-1, 1})
            for (int roll = 0; roll < 4; roll++)
                f.part([&] {
                    // Four curls down each side, 9 apart, with every other one a pixel further
                    // out.
                    f.ball({56 + side * (20.0 + roll % 2), 20 + 9.0 * roll}, {6, 5.5}, Steel)
                        .ring({56 + side * (20.0 + roll % 2), 20 + 9.0 * roll}, {3, 2.5}, Steel[2]);
                });
        f.part([&] {
            f.form({{35, 22, cusp}, {38, 8}, {56, 2}, {74, 8}, {77, 22, cusp}, {56, 16}}, Steel, {.puff = 0.6});
        });
        f.fold({{56, 4}, {55, 9}, {56, 15}}, 1);
        f.block({56, 60}, {60, 6}, Wood, 12);
        // The one thing here that moves with life: it tips by 28 and stands up again.
        f.group({.at = {92, 50}, .tilt = life ? 28.0 : 0}, [&] {  // his spoon
            f.limb({0, 2}, {0, -16}, 1.4, Steel).ball({0, -20}, {4, 5.5}, Steel);
        });
    });
}

// ---- Forms, and tea

void two_forms(Picture& p, int life) {
    ending::close_view(p, lamplight, [&](Figure& f) {
        f.part([&] { f.flat({{10, 10}, {52, 6}, {55, 58}, {13, 62}}, Cream); });
        f.part([&] { f.flat({{58, 8}, {102, 12}, {98, 64}, {54, 60}}, Bone[1]); });
        // Three ruled lines on either form. They stand for writing; the only real words are the
        // headings added at the end.
        for (int row = 0; row < 3; row++)
            f.dot({20, 46.0 + 4 * row}, Bone[3], 26, 1).dot({63, 48.0 + 4 * row}, Bone[3], 28, 1);
        f.ball({33, 33}, {6, 6.5}, Bone[3]);
        f.ball({79, 35}, {4, 3}, Bone[3])
            .flat({{79, 35}, {66, 28}, {70, 36}}, Bone[3])
            .flat({{79, 35}, {92, 28}, {88, 36}}, Bone[3]);
        f.stroke({{51, 22}, {49, 17.0 - life}, {58, 14.0 + life}, {62, 19}, {59, 22}}, Steel[3],
                 2);  // the staple gave up
    });
    Canvas canvas(p);
    canvas.text("HEADS", 33, 19, {.font = &fontButtons, .colour = Ink, .across = 0.5, .down = 0.5});
    canvas.text("THINGS\nTHAT FLY", 79, 20,
                {.font = &fontButtons, .colour = Ink, .across = 0.5, .down = 0.5, .line = 7});
}

void loose_cup(Picture& p, int life) {
    // The cup jumps between 1.5 to the right and 0.5 to the left, and the same number drives the
    // tea and one of the drops. The saucer and the hand are outside the group and keep still.
    const double shake = life ? 1.5 : -0.5;
    ending::close_view(p, lamplight, [&](Figure& f) {
        f.ball({52, 54}, {38, 7}, Bone).ball({52, 53}, {26, 3.5}, Bone[2]);
        f.group({.at = {shake, 0}, .tilt = life ? 2.0 : -1.0}, [&] {
            f.strand({{74, 26}, {88, 25}, {88, 39}, {74, 42}}, 2.6, Sea, {.shadow = 0});
            f.form({{28, 20, cusp}, {76, 20, cusp}, {73, 40}, {64, 51, cusp}, {40, 51, cusp}, {31, 40}}, Sea,
                   {.puff = 0.7});
            f.ball({52, 20}, {24, 5}, Sea[1]).ball({52, 20.5}, {21, 3.6}, Wood[2]);
            // The ripples go against the cup: when it jerks to the right by 1.5 they slide 6 to
            // the left, as liquid lags behind.
            f.ring({52 - 4 * shake, 20.5}, {12, 2}, Wood[1]).ring({52 - 4 * shake, 20.5}, {6, 1}, Wood[1]);
        });
        // The two drops take turns: the left one flies up 5 as the right one falls 4.
        f.ball({22 - 6 * shake, 26 - 5.0 * life}, {1.6, 2}, Wood[1]).ball({83, 13.0 + 4 * life}, {1.4, 1.8}, Wood[1]);
        // Painted after the cup so that the fingers close over the handle, with the sleeve over
        // the wrist.
        f.part([&] { f.form({{112, 22}, {96, 24}, {84, 29}, {83, 37}, {94, 44}, {112, 48}}, Bone, {.puff = 0.7}); });
        f.fold({{86, 33}, {92, 34}, {98, 33}}, 1)
            .form({{104, 18, cusp}, {116, 18, cusp}, {116, 54, cusp}, {104, 50, cusp}}, Earth);
    });
}

void paint(Picture& p, Cutaway subject, int life) {
    switch (subject) {
        case note: return unsigned_note(p);
        case suspect: return the_one_he_shot(p, life);
        case tenant: return lady_in_a_tofu(p, life, false);
        case washing: return lady_in_a_tofu(p, life, true);
        case line_up: return suspects(p, life, false);
        case twin: return suspects(p, life, true);
        case judge: return his_honour(p, life, false);
        case judge_doubts: return his_honour(p, life, true);
        case forms: return two_forms(p, life);
        case cup: return loose_cup(p, life);
        // Subjects without a case are divided by their place in the enum: those before island go
        // to the evidence, the rest to what Zid saw. A new one that is painted here needs its own
        // case, or it ends up with one of those two.
        default: subject < island ? paint_evidence(p, subject, life) : paint_what_zid_saw(p, subject, life);
    }
}

}

// Two frames for each subject from first_subject up to, but not including, end. Frame 7, for
// instance, is the subject 3 places after the first, with life 1. Whoever shows a subject has to
// count in twos.
SPRITE(sprCutaways, ending::close_view(2 * (end - first_subject)),
       [](Picture& p, int frame) { paint(p, static_cast<Cutaway>(first_subject + frame / 2), frame % 2); });
