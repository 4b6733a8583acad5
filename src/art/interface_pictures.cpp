/*
 * Paints the sprites of the interface, from hearts, hints and windows to save stamps, banners and
 * the title. Each SPRITE ties a name to a shape and a painter, which is handed the frame number
 * and draws either on Pixels, from text patterns, or on a Canvas. Where sprites differ in little
 * more than words, colours or place, a function such as heart_icon, hints or stamped returns the
 * painter with its arguments captured by value. The frame often carries a meaning, such as the
 * part of a heart that is gone, keys or pad, or the world of a banner, so a frame count and its
 * painter must change together.
 */
#include "art/interface_pictures.h"

#include "art/effect_pictures.h"
#include "art/figure.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/panels.h"
#include "art/pixels.h"
#include "art/worlds.h"
#include "runtime/canvas.h"

// ---- Hearts and counters

namespace {

// Five frames: the whole heart, then one for each quarter lost.
constexpr Sprite::Shape heart_shape{.width = 14, .height = 13, .frames = 5};

// A white rim within the outline: they hang before skies, night and jam.
constexpr const char* heart = R"(
..####..####..
.#wwww##wwww#.
#w1122ww2223w#
#w1122222223w#
#w1222222233w#
#w2222222233w#
#w2222222333w#
.#w22222333w#.
..#w222333w#..
...#w2333w#...
....#w33w#....
.....#ww#.....
......##......
)";

constexpr const char* juice = R"(
......##......
.....#ww#.....
.....#ww#.....
....#w12w#....
...#w1122w#...
...#w1222w#...
..#w112222w#..
..#w1w2223w#..
..#w1w2223w#..
..#w122233w#..
...#w2233w#...
....#wwww#....
.....####.....
)";

// Each frame has lost one more quarter from the right; what is lost stays as a dark hollow.
auto heart_icon(const char* shape, const Ramp& ramp, const char* face = "", Colour hollow = Blood[4]) {
    return [=](Pixels& p, int frame) {
        p.draw(shape, 0, ramp);
        // Copied before the face goes on, so the lost part is repainted from the bare shape and
        // the face vanishes there too.
        Picture full = p.picture;
        p.draw(face, 0, ramp);
        // Adding 3 rounds the lost width up: of 14 columns, frames 0 to 4 keep 14, 10, 7, 3 and 0.
        int kept = full.width - (full.width * frame + 3) / 4;
        for (int y = 0; y < full.height; y++) {
            for (int x = kept; x < full.width; x++) {
                // The lost part swaps its colours: the outline turns to `hollow` and the filling
                // to Ink. Clear pixels stay clear.
                if (full.at(x, y).opacity()) p.picture.at(x, y) = full.at(x, y) == Ink ? hollow : Ink;
            }
        }
    };
}

// As wide as the heart, so that the columns line up; the heart shows through the dots.
constexpr const char* slit_eye = R"(
..............
..............
..............
..............
.......ww#....
.......ww#....
.......ww#....
.......ww#....
)";

constexpr const char* sunglasses = R"(
..............
..............
..............
..............
.############.
..#w##..#w##..
..####..####..
...##....##...
)";

}

SPRITE(sprHeartIcon, heart_shape, heart_icon(heart, Blood));
// Its filling is mostly Blood[4], the default hollow, so the lost part gets its outline in
// Blood[3] to stay apart from it.
SPRITE(sprHeartIcon_geno, heart_shape,
       heart_icon(heart, Ramp{Blood[3], Blood[4], Blood[4], Blood[4]}, slit_eye, Blood[3]));
SPRITE(sprHeartIcon_pac, heart_shape, heart_icon(heart, Leaf, sunglasses, Leaf[4]));
SPRITE(sprHeartIcon_juice, heart_shape, heart_icon(juice, Ember, "", Ember[4]));

SPRITE(sprkillcounter, {.width = 12, .height = 12}, [](Pixels& p, int) {
    p.draw(R"(
...######...
.##111112##.
.#w1111112#.
#w1#111#122#
#11##1##122#
#111###1222#
#111###1222#
#11##1##223#
#11#222#233#
.#22222233#.
.##222333##.
...######...
)",
           0, Steel);
});

// Its place is his brow, so it is drawn well above it, clear of his face.
SPRITE(sprLock, {.width = 9, .height = 10, .origin = {4.5, 20}, .frames = 2}, [](Pixels& p, int frame) {
    // The two frames stand side by side, parted by a space. In frame 0 the shackle's right leg
    // ends above the body; in frame 1 both legs reach it and the whole shackle sits a row lower.
    p.draw(R"(
..####... ..........
.#5667#.. ...###...
.#6##7#.. ..#567#..
.#6#.##.. .#5###7#.
.######.. .#######.
#1122223# #1122223#
#12##223# #12##223#
#12##223# #12##223#
#2222333# #2222333#
.#######. .#######.
)",
           frame, {Gold, Steel});
});

// ---- Dialogue

SPRITE(sprchattextbox, {.width = 320, .height = 72}, [](Canvas& c, int) { draw_panel(c.target, {0, 0, 320, 72}); });

// Two outlines, one inside the other, take two pixels on each side. The origin matches that, so
// the free middle of 32 by 32 starts at the point where the sprite is drawn.
SPRITE(sprPortraitFrame, {.width = 36, .height = 36, .origin = {2, 2}}, [](Canvas& c, int) {
    c.frame({0, 0, 36, 36}, Lilac[4]);
    c.frame({1, 1, 35, 35}, Lilac[4]);
});

SPRITE(sprPageFull, {.width = 11, .height = 11, .origin = {3, 3}, .frames = 2, .animation_speed = 0.05},
       [](Canvas& c, int frame) { draw_axe_head(c.target, 0, 0, 0, frame ? far(Gold) : Gold); });

// One painter for two sprites that differ in their origin: sprMenuArrow ends two pixels left of
// its point, as 13 is more than its width of 11, while sprMenuAxe sits around its point.
static const auto swinging_axe = [](Canvas& c, int frame) { draw_axe_head(c.target, 0, 0, whole(wave(frame, 4))); };
SPRITE(sprMenuArrow, {.width = 11, .height = 11, .origin = {13, 5}, .frames = 4}, swinging_axe);
SPRITE(sprMenuAxe, {.width = 11, .height = 11, .origin = {6, 5}, .frames = 4}, swinging_axe);

// ---- Hints

namespace {

// These must stay above the sprites that use them: globals in one file are initialised from top to
// bottom, and hints() copies what it is given.
const Hint jump{"Z", FaceButton::bottom, "jump"}, strike{"X", FaceButton::left, "strike"},
    lock{"C", FaceButton::top, "hold still"}, choose{"Z", FaceButton::bottom, "choose"},
    back{"X", FaceButton::left, "back"}, options{"C", FaceButton::top, "options"},
    quit{"ESC", FaceButton::select, "hold to quit"}, drop{"DOWN", FaceButton::down, "drop"};

auto hints(const std::vector<Hint>& shown) {
    // The list is captured by value because the callers pass temporaries, which are gone by the
    // time the painter runs. Frame 0 shows the keys, frame 1 the pad's buttons.
    return [=](Canvas& c, int frame) {
        draw_hints(c.target, {c.target.width / 2.0, c.target.height / 2.0}, shown, frame == 1);
    };
}

}

SPRITE(sprChooseHint, {.width = 70, .height = 13, .origin = {35, 6}, .frames = 2}, hints({choose}));
SPRITE(sprReturnKey, {.width = 16, .height = 13, .origin = {8, 6}, .frames = 2},
       hints({{"Z", FaceButton::bottom, ""}}));
SPRITE(sprSkipIntro, {.width = 120, .height = 13, .origin = {60, 6}, .frames = 2},
       hints({{"ANY KEY", FaceButton::bottom, "skip"}}));
SPRITE(sprSkipBoss, {.width = 120, .height = 13, .origin = {60, 6}, .frames = 2},
       hints({{"ENTER", FaceButton::start, "hold to skip"}}));
// The row is centred in the picture but the origin is not: its middle, at 116, lies 56 pixels to
// the right of the point.
SPRITE(sprselecticon, {.width = 232, .height = 13, .origin = {60, 3}, .frames = 2}, hints({back, options, quit}));

// Stands on the lower strip, well below the place it shares with the world's banner.
SPRITE(sprselecticon_ingame, {.width = 200, .height = 13, .origin = {92, -57}, .frames = 4}, [](Canvas& c, int frame) {
    // The frame packs two choices: odd frames are for the runner, frames 2 and 3 for the pad.
    // Frame 3 is thus the runner's jump and drop with pad buttons.
    bool runner = frame % 2, pad = frame >= 2;
    std::vector<Hint> shown = runner ? std::vector{jump, drop} : std::vector{jump, strike, lock};
    draw_hints(c.target, {100, 6}, shown, pad);
});

SPRITE(spr_pausewindow_2, {.width = 208, .height = 120, .origin = {104, 60}, .frames = 2}, [](Canvas& c, int frame) {
    draw_panel(c.target, {0, 0, 208, 120});
    draw_tofu_word(c.target, "PAUSE", {104, 19}, {.height = 14});
    // Sits to the right of the centred word, on the same line; frame 1 is again the pad.
    draw_hints(c.target, {174, 20}, {choose}, frame == 1);
});

// Seen from the middle of the view: above the pause window that opens with it.
SPRITE(sprControlDiscon, {.width = 160, .height = 24, .origin = {80, 85}}, [](Canvas& c, int) {
    // With 85 above the point and a height of 24, the lower edge lies 61 pixels above it. The
    // pause window begins 60 above the same point, so the two don't overlap.
    draw_panel(c.target, {0, 0, 160, 24}, {.rim = Blood[3]});
    c.text("Your controller fell asleep.", 80, 7, {.font = &fnt_options, .colour = Blood[1], .across = 0.5});
});

// The origin is the topmost filled pixel of the fingertip, which is the spot that points. The ramp
// is Wood moved down by one tone, with a lighter first tone mixed in front.
SPRITE(sprcursor, {.width = 12, .height = 14, .origin = {3, 4}}, [](Pixels& p, int) {
    p.draw(R"(
............
............
............
...##.......
..#11#......
..#11#......
..#112###...
..#1112112#.
.##1111111##
#11#11111122
#11111111122
.#111111122#
..#1111222#.
...#######..
)",
           0, Ramp{mix(Wood[1], Cream, 0.45), Wood[1], Wood[2], Wood[3]});
});

// ---- Strips

namespace {

constexpr Sprite::Shape strip_shape{.width = 64, .height = 224};

// Upper and lower strips share one shape as high as 224 pixels, and `top` says where in it the
// strip begins: 0 or 200. A pair can therefore be drawn at the same height without either being
// moved.
auto strip(int top, Colour bars) {
    return [=](Canvas& c, int) { draw_strip(c.target, top, bars); };
}

}

SPRITE(bg_blackbarmulti, strip_shape, strip(200, Lilac[4]));
SPRITE(bg_blackbarmultitop, strip_shape, strip(0, Lilac[4]));
SPRITE(bg_blackbarmulti_red, strip_shape, strip(200, Blood[4]));
SPRITE(bg_blackbarmultitop_red, strip_shape, strip(0, Blood[4]));
SPRITE(bg_blackbarmulti_reddark, strip_shape, strip(200, mix(Blood[4], Ink, 0.4)));
SPRITE(bg_blackbarmultitop_red2dark, strip_shape, strip(0, mix(Blood[4], Ink, 0.4)));
SPRITE(bg_blackbarmulti_cta, strip_shape, strip(200, Gold[4]));
SPRITE(bg_blackbarmultitop_cta, strip_shape, strip(0, Gold[4]));

static void draw_player_bar(Canvas& c, std::string_view text) {
    c.text(text, c.target.width / 2.0, 3, {.font = &fnt_options, .across = 0.5, .outline = Ink});
}
SPRITE(sprblackbarplayers, {.width = 120, .height = 16, .origin = {60, 8}},
       [](Canvas& c, int) { draw_player_bar(c, "one player, very quiet"); });
// An origin of 51 instead of 60 puts the middle of this text 9 pixels right of the point.
SPRITE(sprblackbarplayers_ingame, {.width = 120, .height = 16, .origin = {51, 8}, .frames = 2},
       [](Canvas& c, int frame) { draw_player_bar(c, frame ? "catching his breath" : "taking a break"); });

// ---- Saved and loaded

namespace {

// The negative x starts the picture 4 pixels right of the point; 22 less the height of 18 leaves
// its lower edge 4 pixels above it.
constexpr Sprite::Shape stamp_shape{.width = 104, .height = 18, .origin = {-4, 22}, .frames = 24};

// Zid stamps a rice ball: the stamp comes down, the ball gives way, the mark stays.
auto stamped(std::string_view text, const Ramp& mark) {
    // `text` is a view and isn't copied, so it must outlive the sprite, as a literal does.
    return [=](Canvas& c, int frame) {
        // How high the stamp hovers: it falls from 9 to 1 in frames 1 to 9, rests at 0 until 13,
        // then rises again to 9 in frame 23. Frame 0 stands apart as the finished picture, marked
        // and without a stamp.
        double stamp = frame == 0 ? 0 : frame < 10 ? 10 - frame : frame < 14 ? 0 : frame - 14;
        // The mark appears in frame 12, while the stamp is still down, so it is there when the
        // stamp lifts.
        bool pressed = frame >= 10 && frame < 14, marked = frame == 0 || frame >= 12;
        Picture ball(18, 18);
        {
            Figure f(ball);
            double squash = pressed ? 1 : 0;
            // When pressed, the ball's top sinks by one pixel and its upper part grows wider by as
            // much.
            f.limb({9, 5.5 + squash}, {9, 11}, {3.5 + squash, 7}, Bone).limb({5, 13}, {13, 13}, {3.5, 3.5}, Bone);
            f.dot({6, 13}, Ink, 6, 4);
            // From a height of 8 on the stamp is left out, so it is seen in frames 3 to 21.
            if (frame > 0 && stamp < 8) f.limb({9, 5 + squash - stamp}, {9, -3 - stamp}, {2.5, 1.5}, Wood);
        }
        // The mark moves down with the pressed ball, or it would slip on its surface.
        if (marked) Pixels(ball).draw(".222.\n2www2\n22w22\n2www2\n.222.\n", 0, mark, {7, 6 + (pressed ? 1.0 : 0.0)});
        c.picture(ball, 0, 0);
        c.text(text, 22, 5, {.font = &fnt_options, .outline = Ink});
    };
}

}

SPRITE(sprGameSaved, stamp_shape, stamped("Game saved", Blood));
SPRITE(sprGameNotSaved, stamp_shape, stamped("Game NOT saved!", Steel));
SPRITE(sprGameLoaded, stamp_shape, stamped("Game loaded", Mint));

// ---- Banners and notices

namespace {

// The look is held by reference, so it has to outlive the banner.
struct Banner {
    const char* name;
    const WorldLook& look;
    bool bubbles = false, running = false;
};

// The sky above, the walkable edge below, and the name between.
void draw_banner(Picture& picture, const Banner& banner) {
    const WorldLook& look = banner.look;
    constexpr int ground = 22;
    // The outermost ring of pixels is left to the Ink frame drawn further down.
    for (int y = 1; y < picture.height - 1; y++) {
        for (int x = 1; x < picture.width - 1; x++) {
            // A checkerboard shift of a quarter band blends the sky's four colours into each
            // other. At y = 8 the value is 1.20 or 0.70, so colours 1 and 0 alternate; at y = 11
            // both give 1. The clamp catches values past either end.
            double band = 4.0 * y / ground + ((x + y) % 2 ? 0.25 : -0.25) - 0.5;
            // Two waves of different length move the hilltops between 12 and 22, so they don't
            // rise above the middle of the sky.
            double hill = ground - 5 - 3 * std::sin(x * 0.045) - 2 * std::sin(x * 0.09 + 1);
            Colour c = look.sky[std::clamp(static_cast<int>(band), 0, 3)];
            if (y > hill) c = look.hills[1];
            // Comes last, so the ground covers sky and hills alike. Beyond the fourth row the last
            // lip colour repeats.
            if (y >= ground) c = look.lip[std::min(y - ground, 3)];
            picture.at(x, y) = c;
        }
    }
    Canvas c(picture);
    c.frame({0, 0, double(picture.width), double(picture.height)}, Ink);
    if (banner.running) {
        // Remainders scatter the streaks without chance, so the picture is the same each time: i =
        // 3 starts at (37, 6) and is 22 pixels long. Streaks and bubbles come before the name,
        // which therefore stays on top.
        for (int i = 0; i < 14; i++) {
            double x = (i * 61) % 150 + 4, y = 3 + (i * 7) % 18;
            c.line({x, y}, {x + 10 + i % 4 * 4, y}, White);
        }
    }
    if (banner.bubbles) {
        for (int i = 0; i < 16; i++) c.sprite(sprBubble, i % 3, 10 + (i * 47) % 156, 4 + (i * 5) % 16);
    }
    // The letters wear the colours of the ground's edge, so each name matches its world.
    Ramp letters{look.lip[0], look.lip[1], look.lip[2], look.lip[3]};
    draw_tofu_word(picture, banner.name, {picture.width / 2.0, 12},
                   {.height = 12, .width = 9, .stroke = 3, .ramp = letters});
}

auto notice(const char* text, const Ramp& ramp) {
    return [=](Canvas& c, int frame) {
        // The tilt wanders through the word over the four frames: the 5 letters of "Splat" give
        // positions 0, 1, 2 and 3.
        int letters = static_cast<int>(std::string_view(text).size());
        draw_tofu_word(c.target, text, {c.target.width / 2.0, c.target.height / 2.0},
                       {.height = 15, .ramp = ramp, .slope = 4, .tilted = frame * letters / 4});
    };
}

}

static const auto banner = [](Canvas& c, int frame) {
    // The frame is the index, so the order is fixed by whoever picks the frame, and the ten
    // entries must match `.frames` in both sprites below. Entries 8 and 9 repeat 0 and 4 with
    // streaks.
    const Banner banners[] = {
        {"Zadave Vazu", picnic_look},
        {"Zevarure Dizovi", dunes_look},
        {"Vuzezerid", frost_look},
        {.name = "? ? ?", .look = sunken_look, .bubbles = true},
        {"Ruzu Zadororo", sweets_look},
        {"Vadiro da Rovire", clouds_look},
        {"The prison", prison_look},
        {"Zurodi Vozaz", mind_look},
        {.name = "Zadave Vazu", .look = picnic_look, .running = true},
        {.name = "Ruzu Zadororo", .look = sweets_look, .running = true},
    };
    draw_banner(c.target, banners[frame]);
};
// The pause hangs it a little left of the middle of its window.
SPRITE(sprworlddisplay, {.width = 176, .height = 28, .origin = {80, 14}, .frames = 10}, banner);
SPRITE(sprworlddisplay_savefile, {.width = 176, .height = 28, .origin = {88, 14}, .frames = 10}, banner);

namespace {

// The four frames belong to the division by 4 in notice(); with more of them the tilt would run
// past the end of the word.
constexpr Sprite::Shape notice_shape{.width = 136, .height = 32, .origin = {68, 16}, .frames = 4};

}

SPRITE(sprImdonefor, notice_shape, notice("I'm done for", Lilac));
SPRITE(sprWasted, notice_shape, notice("Splat", Blood));
SPRITE(sprCaught, notice_shape, notice("Caught", Sea));

// ---- The title

namespace {

constexpr Sprite::Shape title(int frames) {
    return {.width = 224, .height = 56, .origin = {112, 28}, .frames = frames};
}

// `dx` and `dy` move the word and the line below it together, which is what the shaking title
// needs.
void draw_title(Canvas& c, double dx, double dy, const Ramp& ramp, std::string_view below) {
    draw_tofu_word(c.target, "VUNTARI", {112 + dx, 21 + dy},
                   {.height = 34, .width = 31, .stroke = 9, .ramp = ramp, .tilted = 3, .bitten = 4});
    c.text(below, 112 + dx, 44 + dy, {.font = &font_dialogue, .across = 0.5, .outline = Ink});
}

// Four stages of 7 by 7 pixels, from a thin line to a wide open eye, so `awake` must be 0 to 3.
constexpr const char* opening_eye = R"(
....... ....... ..www.. ..www..
....... ....... .wwwww. .wwwww.
....... .wwwww. wwww##w wwww##w
wwww##w wwww##w wwww##w www###w
....... .wwwww. wwwwwww wwww##w
....... ....... .wwwww. .wwwww.
....... ....... ....... ..www..
)";

// The blocks look back, and the bitten one bleeds jam.
void draw_corrupt_title(Canvas& c, int jam, int awake) {
    draw_title(c, 0, 0, far(Lilac), "the Quiet Ravari");
    for (Point eye : {Point{18, 13}, {50, 28}, {78, 22}, {116, 20}, {142, 20}, {174, 8}, {205, 22}}) {
        Pixels(c.target).draw(opening_eye, awake, Bone, eye);
    }
    constexpr int drips[][2] = {{162, 5}, {165, 11}, {168, 7}};
    for (const auto& [x, length] : drips) {
        // Longer drips run faster in proportion, so they all reach their limit together, just
        // before jam = 11. The drip of length 5 ends at 21 when jam is 6 and stops at 25.
        double end = 16 + std::min(jam * length / 6.0, length * 1.8);
        c.box({double(x), 15, x + 3.0, end}, Blood[2]);
        // A light left edge and a dark lower end go over the plain drip to give it shape.
        c.box({double(x), 15, x + 1.0, end - 1}, Blood[1]);
        c.box({double(x), end, x + 3.0, end + 1}, Blood[3]);
    }
}

}

SPRITE(sprTitle_Main, title(1), [](Canvas& c, int) { draw_title(c, 0, 0, Lilac, "the Quiet Ravari"); });
// The frames visit the four corners of a small square: (-1, -1), (1, -1), (-1, 1) and (1, 1).
SPRITE(sprTitle_ENGshake, title(4),
       [](Canvas& c, int frame) { draw_title(c, frame % 2 ? 1 : -1, frame / 2 ? 1 : -1, Lilac, "the Quiet Ravari"); });
// The jam grows with each frame, while the eyes open a stage every four frames and get as far as
// stage 2.
SPRITE(spriteTitleCorrupt, title(12), [](Canvas& c, int frame) { draw_corrupt_title(c, frame, frame / 4); });
// The last state held still: 12 is past the drips' limit, and stage 3 of the eyes is the one that
// the moving title doesn't reach.
SPRITE(sprite1949, title(1), [](Canvas& c, int) { draw_corrupt_title(c, 12, 3); });
