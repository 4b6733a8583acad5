// What the keys do: the card on the title's panel, and the whole picnic of the controls screen.
#include "art/brush.h"
#include "art/figure.h"
#include "art/filters.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/panels.h"
#include "art/sky.h"
#include "menus/menu_pictures.h"
#include "runtime/canvas.h"

namespace {

// The direction counts quarter turns from the right: 0 right, 1 up, 2 left, 3 down. The key is
// drawn with a blank for its letter, and the arrow is laid on it afterwards.
void arrow_key(Canvas& c, double x, double y, int direction) {
    draw_key(c.target, whole(x), whole(y), " ");
    Figure f(c.target);
    f.group({.at = {x + 5.5, y + 4.5}, .tilt = direction * 90.0}, [&] {
        f.flat({{2.5, 0}, {-1.5, -3}, {-1.5, 3}}, Ink);
    });
    f.outline(Colour{});
}

// The knob is drawn in a small picture of its own and then laid down one pixel up and to the left,
// so the given place is that of the knob without its margin.
void stick(Canvas& c, double x, double y) {
    Picture knob(13, 13);
    Figure(knob).ball({6.5, 6.5}, 5.5, far(Steel)).ball({6.5, 5.5}, 3.5, Sea).ring({6.5, 5.5}, 4, Steel[4], 180, 360);
    c.picture(knob, x - 1, y - 1);
}

}

// Frame 0 explains the keys and frame 1 the pad, with the same rows at the bottom and a different
// one for walking and doors, since two arrow keys take more room than one stick.
SPRITE(sprController_info, {.width = 232, .height = 76, .origin = {116, 30}, .frames = 2}, [](Canvas& c, int frame) {
    bool pad = frame == 1;
    draw_panel(c.target, {0, 0, 232, 76});
    draw_hints(c.target, {116, 14}, {{"Z", FaceButton::bottom, "start"}}, pad);
    c.box({14, 25, 218, 26}, Lilac[4]);
    Letters words{.font = &fnt_options};
    // The word begins 4 pixels after whatever width the key or button reports, so a long key such
    // as ENTER pushes its word along.
    auto row = [&](double x, double y, const Hint& hint) {
        double wide = pad ? draw_button(c.target, whole(x), whole(y), hint.button)
                          : draw_key(c.target, whole(x), whole(y), hint.key);
        c.text(hint.word, x + wide + 4, y + 1, words);
    };
    if (pad) {
        stick(c, 14, 32);
        c.text("walk; flick twice to dash", 30, 33, words);
        stick(c, 166, 32);
        c.text("up: doors", 182, 33, words);
    } else {
        arrow_key(c, 14, 32, 2);
        arrow_key(c, 27, 32, 0);
        c.text("walk; press twice to dash", 42, 33, words);
        arrow_key(c, 176, 32, 1);
        c.text("doors", 191, 33, words);
    }
    row(14, 52, {"Z", FaceButton::bottom, "jump"});
    row(64, 52, {"X", FaceButton::left, "strike, if you must"});
    row(168, 52, {"ENTER", FaceButton::start, "pause"});
});

// ---- Keyboard and pad. What the game needs of them has a colour, and is pressed in turn.

namespace {

// The order counts twice: it picks the colour from the table below and the turn in which a deed is
// pressed. The entry deeds is their number, 6, and unused comes after it, so it has neither colour
// nor turn and must never be an index.
enum Deed { walking, jumping, striking, holding, pausing, quitting, deeds, unused };
constexpr Ramp colour_of[] = {Sea, Leaf, Blood, Lilac, Gold, Wood};
constexpr int frames_a_deed = 6;
// Keyboard and pad share size and origin, so one can take the other's place on the blanket without
// a shift.
constexpr Sprite::Shape device(int frames = 1) {
    return {.width = 152, .height = 72, .origin = {76, 36}, .frames = frames};
}

// A deed has six frames, up for three and down for three. Frame 15 is in turn 2, at step 3:
// striking is down, and it was up from 12 to 14. An unused key would need turn 7, which 36 frames
// never reach.
bool is_down(Deed deed, int frame) { return frame / frames_a_deed == deed && frame % frames_a_deed >= 3; }

void keyboard(Canvas& c, int frame) {
    {
        Figure f(c.target);
        f.block({76, 39}, {74, 30}, far(far(Steel)), 30).block({76, 35}, {74, 30}, far(Steel), 30);
    }
    c.box({6, 9, 146, 61}, mix(Steel[4], Ink, 0.5));
    // The bottom edge of a key stays where it is while its cap sinks by 2, which hides the front
    // side below the cap. The returned point sinks along, so a letter put there moves with its
    // key.
    auto key = [&](double x, double row, double width, Deed deed = unused) {
        const Ramp ramp = deed == unused ? far(Bone) : colour_of[deed];
        double top = 10 + 10 * row, sunk = 2 * is_down(deed, frame);
        c.box({x, top + sunk, x + width - 1, top + 9}, ramp[3]);
        c.box({x, top + sunk, x + width - 1, top + sunk + 7}, ramp[1]);
        c.box({x + width - 2, top + sunk, x + width - 1, top + sunk + 7}, ramp[2]);
        return Point{x + width / 2 - 1, top + sunk + 1};
    };
    auto label = [&](Point at, std::string_view letters, Colour colour = Ink) {
        c.text(letters, at.x + 0.5, at.y, {.font = &fontButtons, .colour = colour, .across = 0.5});
    };
    // The indent is also the width of the key that begins the row, so the letters join it without
    // a gap: the first row starts at 7 with a key of 10, and its digits start at 17.
    const struct {
        double indent;
        std::string_view letters;
    } rows[] = {{10, "1234567890"}, {13, "QWERTYUIOP"}, {16, "ASDFGHJKL"}, {20, "ZXCVBNM"}};
    for (int row = 0; row < 4; row++) {
        double x = 7 + rows[row].indent;
        key(7, row, rows[row].indent, row == 0 ? quitting : unused);
        for (const char& letter : rows[row].letters) {
            Deed deed = letter == 'Z' ? jumping : letter == 'X' ? striking : letter == 'C' ? holding : unused;
            label(key(x, row, 10, deed), {&letter, 1}, deed == unused ? Bone[4] : Ink);
            x += 10;
        }
    }
    // These fill the rows up to a common right edge at 146. In the first row ten digits end at
    // 117, and 10 and 19 more make 146; a changed indent or row of letters needs new numbers here.
    key(117, 0, 10);
    key(127, 0, 19);
    key(120, 1, 10);
    key(130, 1, 16);
    label(key(113, 2, 33, pausing), "ENTER");
    key(97, 3, 19);
    key(7, 4, 14);
    key(21, 4, 12);
    key(33, 4, 62);
    key(95, 4, 12);
    // Right, up, left, down: the index times 90 is the tilt of the arrow that is drawn on the key,
    // so the order must stay.
    const Point arrows[] = {key(136, 4, 10, walking), key(126, 3, 10, walking), key(116, 4, 10, walking),
                            key(126, 4, 10, walking)};
    Figure f(c.target);
    f.outline(Colour{});
    for (int way = 0; way < 4; way++)
        f.group({.at = arrows[way] + Point{0.5, 2.5}, .tilt = way * 90.0}, [&] {
            f.flat({{2.4, 0}, {-1.2, -2.9}, {-1.2, 2.9}}, Ink);
        });
}

// The shell has nothing that moves, so it is one frame that each frame of the pad starts from.
SPRITE(sprGamepad_shell, device(), [](Figure& f, int) {
    for (double x : {44.0, 108.0}) f.block({x, 9}, {14, 6}, far(Steel), 4);
    f.form({{76, 10},
            {106, 8},
            {124, 15},
            {135, 42},
            {135, 64},
            {123, 69},
            {111, 58},
            {98, 53},
            {76, 52},
            {54, 53},
            {41, 58},
            {29, 69},
            {17, 64},
            {17, 42},
            {28, 15},
            {46, 8}},
           Bone, {.puff = 0.4});
    f.ball({43, 28}, 12, Bone[3]).ball({108, 28}, 15, Bone[2]).ball({90, 43}, 7, Bone[3]);
    f.part([&] { f.block({62, 43}, {7, 2.5}, far(Steel), 9).block({62, 43}, {2.5, 7}, far(Steel), 9); }, {.shadow = 1});
    f.ball({90, 42}, 5, far(Steel)).limb({65, 24}, {69, 24}, 2, far(Steel));
    f.ball({116.5, 28}, 4, far(Steel));
});

void gamepad(Picture& picture, int frame) {
    // This replaces the whole picture, so it has to come before anything is drawn on it.
    picture = sprGamepad_shell.frame(0);
    Figure f(picture);
    f.outline(Colour{});
    // The dark base lies one pixel low and the cap one pixel high. A pressed cap goes down by two
    // and covers the base exactly.
    auto button = [&](Point at, Radius size, Deed deed) {
        f.ball(at + Point{0, 1}, size, colour_of[deed][4]);
        f.ball(at + Point{0, is_down(deed, frame) ? 1.0 : -1.0}, size, colour_of[deed]);
    };
    // Walking has the first turn, frames 0 to 5, and only then does the stick leave its middle.
    double tilt = frame < frames_a_deed ? 4 * wave(frame, frames_a_deed) : 0;
    f.ball({43, 29}, 8, Steel[4]).ball({43 + tilt, 27}, 8, Sea).ring({43 + tilt, 27}, 4.5, Sea[3]);
    // These places must agree with the hints on the card and the napkin: jump at the bottom,
    // strike on the left, hold at the top.
    button({108, 36.5}, 4.5, jumping);
    button({99.5, 28}, 4.5, striking);
    button({108, 19.5}, 4.5, holding);
    button({84, 24}, {4.5, 2.5}, pausing);
    button({68, 24}, {4.5, 2.5}, quitting);
}

// Nobody is there: grey, and out of the lantern's reach.
auto put_aside(const Sprite& in_use) {
    // Nothing is pressed in frame 0, so it serves as the picture at rest. The sprite is held by
    // reference and must outlive the painter, as the sprites of this file do.
    return [&in_use](Canvas& c, int) { c.picture(monochrome(in_use.frame(0)), 0, 0, {.tint = 0x78709c}); };
}

}

SPRITE(sprKeyboard, device(deeds* frames_a_deed), [](Canvas& c, int frame) { keyboard(c, frame); });
SPRITE(sprGamepad, device(deeds* frames_a_deed), [](Picture& p, int frame) { gamepad(p, frame); });
SPRITE(sprKeyboard_out, device(), put_aside(sprKeyboard));
SPRITE(sprGamepad_out, device(), put_aside(sprGamepad));

// ---- The blanket, from above, late in the evening

namespace {

constexpr Point lantern{90, 62};

void gingham(Picture& p) {
    constexpr Colour threads[] = {mix(Cream, Ember[1], 0.25), Ember[1], Ember[2]}, night = 0x241a44;
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            // The slopes and sines make the cloth lie a little askew and wavy. The 64 keeps down
            // positive, since at x 352 the slope takes off 35 and the sine at most 2.5; a negative
            // remainder could index before the first thread.
            double across = x + 0.1 * y + 2 * std::sin(y * 0.045), down = y - 0.1 * x + 2.5 * std::sin(x * 0.035) + 64;
            int stripes = whole(across / 16) % 2 + whole(down / 16) % 2;
            // Where no stripe runs the cloth is pale, where two cross it is darkest. On a single
            // stripe one pixel in four, along diagonals, takes the darkest thread and makes it
            // look woven.
            Colour cloth = threads[stripes == 1 && (x + y) % 4 == 0 ? 2 : stripes];
            // Full light reaches about 35 pixels up and down from the lantern and 51 to the sides;
            // from there the dark grows by one for every 22 pixels of height, up to 4.
            double dark = std::clamp(std::hypot((x - lantern.x) / 1.45, y - lantern.y) / 22 - 1.6, 0.0, 4.0);
            // Between two bands the pixels are dithered: a dark of 2.5 gives band 2 with an amount
            // of 0.5 for going one further. Fractions up to 0.3 stay plain, and from 0.7 on the
            // amount is full.
            int band = static_cast<int>(dark) + dithers(x, y, (dark - std::floor(dark) - 0.3) * 2.5);
            p.at(x, y) = mix(cloth, night, 0.1 + 0.18 * band);
        }
}

// The rules of the house, on a napkin.
void napkin(Canvas& c) {
    constexpr Box paper{14, 117, 232, 216};
    c.box(paper.moved(3, 3), Ink, 0.5);
    c.box(paper.grown(1), Ink);
    c.box(paper, Cream);
    const Colour crease = mix(Cream, Wood[1], 0.3);
    for (double x = paper.left + 3; x < paper.right - 3; x += 3) {
        c.point(x, paper.top + 2, crease);
        c.point(x, paper.bottom - 3, crease);
    }
    Letters words{.font = &fnt_options, .colour = Earth[4]}, aside{.font = &fnt_options, .colour = Wood[2]};
    // Walking stands here twice because doors and ladders use the same arrows and stick, and so
    // get the same colour. The order is that of the rows, which the keys and buttons further down
    // follow by number.
    const struct {
        Deed deed;
        const char *word, *remark;
    } lines[] = {{walking, "walk", "twice to dash"},        {walking, "doors", "and ladders"},
                 {jumping, "jump", "off walls, too"},       {striking, "strike", "if you must"},
                 {holding, "hold still", "while striking"}, {pausing, "pause", "for tea"},
                 {quitting, "quit", "hold it down"}};
    constexpr int keys = 144, pad = 192;
    constexpr int apart = 13;
    // Words and keys both take their height from here: row 0 is at 122 and row 6 at 200. The
    // loop's own step has to be the same 13, or the two halves drift apart.
    auto row = [&](int number) { return whole(paper.top) + 5 + apart * number; };
    for (int y = row(0); auto& line : lines) {
        c.circle({paper.left + 10, y + 5.0}, 3.5, colour_of[line.deed][3]);
        c.circle({paper.left + 10, y + 5.0}, 2.5, colour_of[line.deed][2]);
        c.text(line.word, paper.left + 19, y + 1, words);
        c.text(line.remark, paper.left + 62, y + 1, aside);
        if (y < row(6)) c.box({paper.left + 6, y + 11.0, paper.right - 6, y + 12.0}, crease);
        y += apart;
    }
    c.box({pad - 8.0, paper.top + 7, pad - 7.0, paper.bottom - 7}, crease);

    arrow_key(c, keys, row(0), 2);
    arrow_key(c, keys + 14, row(0), 0);
    arrow_key(c, keys, row(1), 1);
    stick(c, pad, row(0));
    stick(c, pad, row(1));
    const Hint hints[] = {{"Z", FaceButton::bottom, ""},
                          {"X", FaceButton::left, ""},
                          {"C", FaceButton::top, ""},
                          {"ENTER", FaceButton::start, ""},
                          {"ESC", FaceButton::select, ""}};
    // The number goes up only with the button, so key and button share a row. It starts at 2,
    // below the arrows and sticks, and the hints carry no words because the left half has them.
    for (int number = 2; auto& hint : hints) {
        draw_key(c.target, keys, row(number), hint.key);
        draw_button(c.target, pad, row(number++), hint.button);
    }
    c.text("up", pad + 16, row(1) + 1, words);
}

// The menu is served on it.
void plate(Canvas& c) {
    constexpr Point middle{292, 165};
    c.circle(middle + Point{3, 4}, 46, Ink, 0.5);
    // The shadow went straight onto the cloth; the dishes get a clear picture of their own and are
    // laid over it once their Figure is done.
    Picture dishes(c.target.width, c.target.height);
    {
        Figure f(dishes);
        f.ball(middle, 45, Steel[2]).ball(middle - Point{1, 1}, 43.5, Steel[1]).ring(middle, 42, Sea[3]);
        for (int turn = 0; turn < 360; turn += 20) f.ball(middle + polar(38.5, turn), 1.4, Sea[3]);
        f.ball(middle, 35, Steel[3]).ball(middle + Point{1, 1}, 34, Sea[4]).ring(middle, 31, Sea[3], 285, 350);
        f.limb({343, 212}, {334, 126}, {1.8, 1}, Wood).limb({348, 210}, {342, 124}, {1.8, 1}, Wood);
        f.limb({343, 212}, {341.5, 198}, 1.8, Ember).limb({348, 210}, {347, 196}, 1.8, Ember);
        for (Point roll : {Point{322, 16}, Point{338, 24}})
            f.part([&] { f.ball(roll, 8, far(far(Mint))).ball(roll, 6, far(Bone)).ball(roll, 2.5, Ember); });
    }
    c.picture(dishes, 0, 0);
}

}

// The frame is 1 when a pad is connected. Only shadows of the two devices are painted here, under
// the places where their own objects stand: the one in use in the lantern's light, the other on
// the right.
SPRITE(sprControlsBlanket, view_sized(2), [](Canvas& c, int pad) {
    gingham(c.target);
    c.sprite(pad ? sprGamepad : sprKeyboard, 0, 99, 76, {.opacity = 0.5, .tint = Ink, .silhouette = true});
    c.sprite(pad ? sprKeyboard : sprGamepad, 0, 270, 75, {.opacity = 0.5, .tint = Ink, .silhouette = true});
    draw_tofu_word(c.target, "TABLE MANNERS", {176, 19}, {.height = 18});
    napkin(c);
    plate(c);
    draw_hints(c.target, {292, 217}, {{"Z", FaceButton::bottom, "choose"}}, pad);
});
