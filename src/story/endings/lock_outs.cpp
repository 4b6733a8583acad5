// What a new start shows in place of the title, once an ending has left nothing to begin with.
#include "art/fonts.h"
#include "art/lettering.h"
#include "levels/land.h"
#include "menus/menu_pictures.h"
#include "music/sounds.h"
#include "runtime/window.h"
#include "state/globals.h"
#include "story/endings/mourning.h"
#include "story/endings/pacifist/last_night.h"
#include "story/endings/props.h"

class objgenobgflash;
class objSkipIntro;
class objTransition;
class obj_startovergeno;
class obj_startoversuicide;

// Common entry for the two rooms that have a sound. It destroys the objSkipIntro instances as well
// as setting the caption, then starts heard in a loop.
static void lock_out(const char* caption, const Sound& heard) {
    window.caption = caption;
    destroy_all<objSkipIntro>();
    loop(heard);
}

// ---- The title's meadow with nobody on it, and no worlds on its horizon

// She has left the crusts.
static void eaten_title(Picture& p) {
    // The word gets a picture to itself, so that the bites eat into the letters and not into the
    // sky already painted in p.
    Picture word(260, 64);
    draw_tofu_word(word, "VUNTARI", {130, 32}, {.height = 36, .ramp = far(Blood)});
    {
        // The braces end the Figure before word is copied into p.
        Figure bites(word);
        for (int tooth = 0; tooth < 30; tooth++) {
            // Thirty bites 9 apart run from x = 0 to 261, the whole width of the word's picture.
            // The absolute sine makes scallops between 14 and 29 deep; the first is 14 + 15 *
            // 0.56, or about 22.
            const double x = 9.0 * tooth, deep = 14 + 15 * std::abs(std::sin(tooth * 0.42 + 0.6));
            bites.limb({x, 0}, {x, deep}, 6, Colour{});
        }
    }
    // 46 puts the middle of the 260 wide picture at x = 176, where the sentence beneath it is
    // centred too.
    Canvas(p).picture(word, 46, 20);
}

// The very same shore, but its water mirrors the sky, and its land stands black against that.
static void red_shore(Picture& p, int horizon) {
    constexpr Colour water[] = {0xf0684c, 0xdc3c44, Blood[3], 0x9c1636, Blood[4]};
    constexpr Colour land[] = {Ink, Ink, Ink, 0x240e24, 0x2c0c22, 0x340c24, 0x420c26, 0x520c2a, 0x640e2e, Ink};
    const Picture& by_day = sprTitleShore.frame(0);
    // A copy, because the test below still needs the daylight colours after the recolouring.
    Picture dark = by_day;
    ending::recolour(dark, land);
    ending::sea(p, water, horizon);
    // Puts the darkened land back over the new sea, judging each pixel by the daylight picture. It
    // counts as land if it has less blue than green, or if its red is above 0xe0: 0x40a030 is
    // taken, 0x3080c0 stays water, and white is taken for its red. The sea must be painted first,
    // or it would cover the land.
    for (int y = horizon + 1; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            const Colour was = by_day.at(x, y);
            if (was.blue() < was.green() || was.red() > 0xe0) p.at(x, y) = dark.at(x, y);
        }
}

// Where he used to stand.
static void axe_in_a_stump(Figure& f) {
    constexpr Ramp bark{Earth[2], Earth[3], Earth[4], Ink};
    // Painted from back to front: the whole cut face, the axe, the trunk, and then the front half
    // of the cut face once more. That last layer covers the foot of the axe, so that it looks sunk
    // into the wood.
    f.ball({0, 0}, {24, 6}, Earth[1]).ring({0, 0}, {18, 4}, Earth[2]).ring({0, 0}, {11, 2}, Earth[2]);
    f.group({.at = {31, -32}, .tilt = 112}, [&] { draw_large_axe(f); });
    f.form({{-36, 30, cusp}, {-26, 19}, {-24, 1, cusp}, {24, 1, cusp}, {27, 19}, {38, 30, cusp}}, bark,
           {.puff = 0.6, .shadow = 0, .lined = false});
    // The grain spreads towards the roots: the fold at -16 passes through -17.6 and ends at -24.
    for (double x : {-16, -6, 4, 14}) f.fold({{x, 8}, {x * 1.1, 18}, {x * 1.5, 28}});
    f.patch({{-24, 0, cusp}, {24, 0, cusp}, {16, 4.5}, {0, 6}, {-16, 4.5}}, Earth[1]);
    f.ring({0, 0}, {18, 4}, Earth[2], 190, 350).stroke({{-20, 0}, {11, 0}}, Ink);
}

SPRITE(sprNothingLeft, ending::view, [](Picture& p, int) {
    constexpr int horizon = 136;
    constexpr Colour sky[] = {Ink,      0x240e24, 0x340c24, 0x520c2a, Blood[4],
                              0x9c1636, Blood[3], 0xdc3c44, 0xf0684c, Ember[1]};
    // The sky is laid out for a horizon at 186, 50 below the shore's, while its light sits on the
    // real one at 136. The shore goes on afterwards and covers the lower part.
    ending::sky(p, {.shades = sky, .horizon = horizon + 50, .clouds = 0.06, .light = {280, horizon}, .glow = 0.3});
    red_shore(p, horizon);
    eaten_title(p);
    Canvas(p).text("there is nothing left.", 176, 78,
                   {.font = &f_chat, .colour = Cream, .across = 0.5, .outline = Ink});
    // The box has to hold the stump with its axe. Placed at 272, 190, the trunk's points reach
    // from x = 236 to 310 and down to y = 220.
    ending::lay(
        p, {230, 120, 352, 222},
        [](Figure& f) {
            f.group({.at = {272, 190}}, [&] { axe_in_a_stump(f); });
        },
        0xffb8b8);
});

// Everything that moves is worked out from age, so nothing is kept from one frame to the next.
static void empty_meadow(Canvas& canvas, int age) {
    constexpr Colour blades[] = {0x340c24, 0x240e24, Ink};
    // The glints begin just under the horizon at 136, and stop at x = 240, short of the stump.
    ending::glints(canvas, age, {60, 138, 240, 146}, Ember[1], 14);
    ending::drift(canvas, age, {Bone[4], Blood[4], {0.2, 0.25}});
    ending::grass(canvas, age, blades, 30);
}
KIND(NothingLeft, EndingSet, sprNothingLeft, { life = empty_meadow; });

ROOM(roomGenoEmpty, Nowhere) {
    // The caption repeats the sentence painted into sprNothingLeft, so the two should be changed
    // together.
    plan.entry([] { lock_out("there is nothing left.", snd_seawaves); })
        .place<NothingLeft>(176, 112)
        .place<objgenobgflash>(0, 0)
        .place<obj_startovergeno>(128, 160)
        .place<objTransition>(0, 0);
}

// ---- A small stone, and the title's flower bowed over it

constexpr Point stone{266, 166};

// Drawn round its own foot at 0, 0, so that the constant stone decides where it stands.
static void gravestone(Figure& f) {
    f.part([&] {
        f.form({{-20, 2, cusp},
                {-21, -24},
                {-19, -52, cusp},
                {-9, -43},
                {8, -43},
                {19, -52, cusp},
                {21, -24},
                {20, 2, cusp}},
               far(Bone), {.puff = 0.35});
        // The V is cut twice, first in light bone one pixel down and to the right, then in dark
        // bone on top. What shows of the light one becomes the lit edge of the groove.
        for (double lit : {1, 0})
            f.stroke({{lit - 5, lit - 37}, {lit - 1, lit - 27}, {lit + 3, lit - 37}}, Bone[lit > 0 ? 1 : 4], 2);
        f.fold({{12, -44}, {14, -39}, {12, -36}}, 1).shade({{-22, -5}, {-8, -3}, {6, -6}, {22, -9}, {22, 4}, {-22, 4}});
    });
    f.part([&] { f.block({0, 3}, {27, 4}, far(Bone), 7); });
    f.ball({-14, 14}, {13, 2.5}, Bone).group({.at = {-14, 13}, .scale = 0.65}, [&] { draw_nigiri(f, far(Blood)); });
}

SPRITE(sprSmallStone, ending::view, [](Picture& p, int) {
    using mourning::greys;
    constexpr Colour cape[] = {greys[6], greys[4], greys[3], greys[4], greys[5], greys[7]};
    constexpr Colour turf[] = {greys[5], greys[2], greys[3], greys[3], greys[2], greys[1]};
    // Coast, cape, house, turf and stone follow each other from far to near, each covering the
    // foot of what lies behind.
    mourning::paint_coast(p, 112);
    ending::slope(p, {{104, 102, 116, 150, 190, 190, 190, 190, 190}, cape, 80, 2});
    ending::lay(p, {20, 84, 50, 106}, [](Figure& f) {  // his house, far away; the lamp is still on
        f.flat({{27, 104}, {27, 97}, {25, 97}, {27, 88}, {31, 92}, {38, 92}, {42, 88}, {44, 97}, {42, 97}, {42, 104}},
               greys[4]);
        f.dot({33, 99}, greys[2], 3, 5).dot({38, 98}, White, 2, 2).outline(Colour{});
    });
    ending::slope(p, {{178, 176, 168, 154, 158}, turf, 60, 6});
    ending::lay(p, {232, 108, 300, 186}, [](Figure& f) { f.group({.at = stone}, [&] { gravestone(f); }); });
    // Turns everything painted so far to greys. The gold scarf comes after this line to keep its
    // colour; whatever is added before it goes grey.
    ending::recolour(p, greys);
    ending::lay(p, {240, 140, 292, 160}, [](Figure& f) {
        // These are places in the view, not offsets from stone: the band is centred on x = 266 and
        // lies 12 to 24 above the foot. If stone moves, these points and the boxes must move with
        // it.
        f.form({{244, 143, cusp}, {266, 146}, {288, 142, cusp}, {288, 149, cusp}, {266, 154}, {244, 150, cusp}}, Gold,
               {.puff = 0.5});
        f.fold({{250, 148}, {262, 150}, {276, 149}}, 1);
    });
});

constexpr int nod = 8;  // frames
SPRITE(sprBowedFlower, {.width = 100, .height = 130, .origin = {76, 128}, .frames = nod}, [](Figure& f, int frame) {
    constexpr Ramp stalk{mourning::greys[5], mourning::greys[4], mourning::greys[3], mourning::greys[2]};
    constexpr Ramp faded{mix(Sea[1], Bone[2], 0.6), mix(Sea[2], Bone[3], 0.6), mix(Sea[3], Bone[4], 0.6), Steel[4]};
    // The stalk ends in this point and the flower hangs from it, so the two stay joined while it
    // nods.
    const Point head{30 + 1.5 * wave(frame, nod), 36 + wave(frame, nod, 1)};
    f.strand({{76, 127}, {81, 90}, {78, 48}, {62, 18}, {42, 16}, head}, {2.6, 1.5}, stalk);
    // Blades further out lean more and stand lower: -2 ends at 75, 114, but -9 ends at 68, 121.
    for (double blade : {-9, -5, -2, 3, 7, 11})
        f.limb({76 + blade / 2, 127}, {77 + blade, 112 + std::abs(blade)}, {1.4, 0.4}, stalk);
    f.form({{80, 100, cusp}, {86, 84}, {98, 78, cusp}, {93, 94}}, stalk, {.puff = 0.5});
    f.form({{79, 66, cusp}, {68, 54}, {55, 58, cusp}, {66, 67}}, stalk, {.puff = 0.5});
    f.group({.at = head, .tilt = 20 + 3 * wave(frame, nod)}, [&] { draw_flower(f, 19, faded); });
});

static void at_the_stone(Canvas& canvas, int age) {
    ending::glints(canvas, age, {130, 114, 240, 140}, mourning::greys[9], 24);
    // The sprite is placed by the foot of its stalk, at x = 312. The head is drawn 46 to the left
    // of that, at 30 against 76, so it hangs straight above the stone at 266. Each drawing lasts
    // 22 frames, which makes 176 for a nod; wrapping the growing frame number is left to
    // canvas.sprite.
    canvas.sprite(sprBowedFlower, age / 22, stone.x + 46, stone.y + 2);
    // This is 286, 145, at the right-hand end of the gold band in sprSmallStone, so the loose end
    // seems to blow out from the knot.
    ending::scarf(canvas, age, stone + Point{20, -21});
    mourning::wind(canvas, age);
}
KIND(SmallStone, EndingSet, sprSmallStone, { life = at_the_stone; });

ROOM(roomCredits_Grave, Nowhere) {
    plan.entry([] { lock_out("...", snd_windblow); })
        .place<SmallStone>(176, 112)
        .place<obj_startoversuicide>(128, 160)
        .place<objTransition>(0, 0);
}

// ---- Where the world was. Its title has come apart, too.

constexpr std::string_view title = "VUNTARI";

// A napkin, a cup, somebody's lunch, a door, and the largest piece of sea.
SPRITE(sprLostThings, {.width = 36, .height = 32, .origin = {18, 16}, .frames = 5}, [](Figure& f, int thing) {
    // The frame number chooses the thing, and the sea takes whatever is left over. A sixth thing
    // needs a test of its own before that as well as a larger frame count.
    if (thing == 0)
        f.form({{8, 10, cusp}, {19, 7}, {30, 12, cusp}, {26, 24, cusp}, {17, 21}, {6, 25, cusp}}, Bone, {.puff = 0.2})
            .fold({{11, 12}, {18, 15}, {25, 21}}, 1);
    else if (thing == 1)
        f.limb({{24, 12}, {29, 14}, {24, 19}}, 1, Bone).block({18, 16}, {7, 6}, Bone, 3).ball({18, 11}, {6, 1.5}, Wood);
    else if (thing == 2)
        f.group({.at = {18, 22}, .scale = 0.8}, [&] { draw_nigiri(f); });
    else if (thing == 3)
        f.dot({10, 2}, Wood[3], 16, 26).dot({12, 4}, Wood[2], 12, 24).ball({22, 17}, 1.2, Gold);
    else
        f.ball({18, 16}, 5, Sea).ball({16, 14}, 2, Leaf);
});

// One frame for each letter of title, so that what_is_left can use the same index for the frame
// and for the place.
SPRITE(sprLostLetter, {.width = 44, .height = 50, .origin = {22, 25}, .frames = int(title.size())},
       [](Picture& p, int letter) {
           draw_tofu_word(p, title.substr(static_cast<std::size_t>(letter), 1), {22, 25}, {.height = 32, .tilted = -1});
       });

SPRITE(sprOnlySpace, ending::view, [](Picture& p, int) { ending::space(p); });

static void what_is_left(Canvas& canvas, int age) {
    for (int crumb = 0; crumb < 18; crumb++) {
        // The scatter depends only on the crumb's number, so each keeps its distance, start and
        // lane from frame to frame. A near of 1 drifts 0.12 a frame and one of 0.4 only 0.048;
        // size, spin and tint follow near as well, which gives depth.
        const double near = 0.4 + 0.6 * brush::scatter(crumb, 5),
                     way = 430 * brush::scatter(crumb, 6) + age * 0.12 * near;
        double lane = 16 + 126 * brush::scatter(crumb, 7);
        // Lanes run from 16 to 142 before this. Those beyond 74 move down by 56, so 80 becomes
        // 136, and the sentence at 104 keeps a clear band.
        if (lane > 74) lane += 56;  // round the words
        // The path is 430 long and starts at -40, so a crumb jumps back from 390 to -40 outside
        // the view.
        const Point at{std::fmod(way, 430) - 40, lane + 5 * std::sin(age * 0.008 + crumb)};
        canvas.sprite(crumb % 2 ? sprLostThings : sprCrumbsOfEarth, crumb / 2, at.x, at.y,
                      {.xscale = 0.85 * near,
                       .yscale = 0.85 * near,
                       .turn = age * (0.1 + 0.1 * near) * (crumb % 2 ? 1 : -1) + 40 * crumb,
                       .tint = mix(0x50487c, white, near)});
    }
    // The seven letters stand 38 apart, from 60 to 288. Each has its own phase, and the three
    // sines run at different rates, so the word never sways as one piece.
    for (int letter = 0; letter < int(title.size()); letter++)
        canvas.sprite(sprLostLetter, letter, 60 + 38 * letter + 3 * std::sin(age * 0.011 + letter),
                      52 + 9 * std::sin(age * 0.013 + 2 * letter), {.turn = 14 * std::sin(age * 0.007 + 1.7 * letter)});
    canvas.text("The Earth is no more.", 176, 104, {.font = &f_chat, .colour = Cream, .across = 0.5, .outline = Ink});
}
KIND(OnlySpace, EndingSet, sprOnlySpace, { life = what_is_left; });

ROOM(roomCredits_Space, Nowhere) {
    // Does not go through lock_out: no sound is started here and objSkipIntro is left alone, but
    // the cantpause flag is cleared.
    plan.entry([] {
            window.caption = "The Earth is no more.";
            global.cantpause = false;
        })
        .place<OnlySpace>(176, 112)
        .place<obj_startovergeno>(128, 160)
        .place<objTransition>(0, 0);
}
