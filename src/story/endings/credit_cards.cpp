// Everybody has left something behind on the stage.
#include "story/endings/credit_cards.h"

#include "art/filters.h"
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/sky.h"
#include "cast/corn_dog.h"
#include "cast/queen_head.h"
#include "story/endings/props.h"
#include "story/endings/sets.h"

namespace {

// Builds the credit cards as sprites, each from a small drawn prop and a few words. The prop
// functions draw round (0, 0), their spot on the floor, with heights negative, and know nothing of
// the card. credit_card sets such a prop in a lamp's light, or has draw_adrift turn it over among
// crumbs, and writes role, name and last line beneath. The CREDIT lines join props, colours and
// words. in_mourning works on a finished card and counts on the row where credit_card put the last
// line.
constexpr PartRelief slab{.puff = 0.25};
// credit_card writes the last line at this row and in_mourning wipes from one row above it, 167,
// to the bottom, so both must go by the same number.
constexpr int aside_top = 168;

// Goes from back to front, since later pieces cover earlier ones. The loops over side mirror a
// piece: 22 * side gives x -22 and 22.
void folding_chair(Figure& f) {
    f.limb({-19, -38}, {19, -3}, 2, far(Wood)).limb({19, -38}, {-19, -3}, 2, far(Wood));
    for (double side : {-1, 1}) f.limb({22 * side, -34}, {23 * side, -82}, 2.2, Wood).ball({23 * side, -84}, 3, Wood);
    f.part([&] {
        f.form({{-24, -79, cusp}, {0, -77}, {24, -79, cusp}, {24, -59, cusp}, {0, -56}, {-24, -59, cusp}}, far(Lilac),
               slab);
        f.block({0, -65}, {7, 5}, Lilac[1], 3).dot({-4, -66}, Ink, 2, 1).dot({2, -66}, Ink, 2, 1);
        for (double side : {-1, 1}) f.flat({{7 * side, -66}, {7 * side, -75}, {2 * side, -69}}, Lilac[1]);
    });
    // The near legs cross where the steel pin sits: the first runs from (-25, -33) to (24, -1),
    // and its middle is (-0.5, -17).
    f.strand({{-25, -33}, {24, -1}}, 2.4, Wood).strand({{25, -33}, {-24, -1}}, 2.4, Wood).ball({0, -17}, 2, Steel);
    f.form({{-22, -42, cusp}, {0, -39}, {22, -42, cusp}, {27, -34, cusp}, {0, -29}, {-27, -34, cusp}}, Lilac, slab);
    for (double side : {-1, 1})
        f.limb({27 * side, -34}, {27 * side, -48}, 1.8, Wood).strand({{23 * side, -53}, {30 * side, -48}}, 2.6, Wood);
    f.group({.at = {-2, -34}, .scale = 0.9}, [&] { draw_nigiri(f); });
    f.form({{22, -81}, {28, -80}, {34, -66}, {38, -50, cusp}, {34, -52, cusp}, {31, -48, cusp}, {28, -64}}, far(Gold));
    f.part([&] {
        f.form(
            {{18, -83}, {26, -83}, {26, -68}, {24, -55}, {26, -41, cusp}, {21, -44, cusp}, {16, -41, cusp}, {16, -57}},
            Gold, {.puff = 0.5});
        f.patch({{12, -51, cusp}, {30, -51, cusp}, {30, -48, cusp}, {12, -48, cusp}}, Ember);
        f.fold({{22, -78}, {21, -68}, {20, -58}}, 1);
    });
}

// Drawn about its own middle, so the caller's place moves, turns and shrinks frame and head
// together.
void portrait_of_her(Figure& f, const Figure::Place& place) {
    f.group(place, [&] {
        f.part([&] { f.block({}, {28, 30}, Gold, 12); });
        f.block({}, {24, 26}, Gold[4], 14).block({}, {23, 25}, far(far(Lilac)), 14);
        for (Point corner : {Point{-26, -28}, {26, -28}, {-26, 28}, {26, 28}}) f.ball(corner, 4, Gold);
        f.group({.at = {0, 2}, .scale = 0.95}, [&] { queen::draw_head(f, {}, 0); });
    });
}

void easel(Figure& f) {
    portrait_of_her(f, {.at = {-45, -23}, .tilt = 7, .scale = 0.7});
    portrait_of_her(f, {.at = {45, -23}, .tilt = -7, .scale = 0.7});
    f.limb({0, -88}, {3, -6}, 1.8, far(Wood)).limb({-3, -92}, {-20, -1}, 2.2, Wood).limb({3, -92}, {20, -1}, 2.2, Wood);
    // Comes after the legs, which it covers, and stands on the ledge drawn next: its lower edge is
    // at -56 + 30 = -26, the ledge's upper one at -23 - 2.5 = -25.5.
    portrait_of_her(f, {.at = {0, -56}});
    f.part([&] { f.block({0, -23}, {24, 2.5}, Wood, 8); });
}

void jesters_cap(Figure& f) {
    f.strand({{-4, -4}, {-13, -13}, {-23, -10}, {-26, 1}}, {7, 1.5}, Blood);
    f.strand({{4, -4}, {12, -15}, {22, -14}, {27, -5}}, {7, 1.5}, Gold);
    f.strand({{-11, 0}, {0, 2}, {11, 0}}, 3, Bone);
    for (Point bell : {Point{-26, 4}, {28, -2}}) f.ball(bell, 3.6, Gold).dot(bell, Gold[4], 1, 3);
}

void gramophone(Figure& f) {
    f.limb({{8, -13}, {17, -13}, {17, -6}, {23, -6}}, 1.2, Steel).limb({23, -6}, {27, -6}, 2, Wood);
    f.part([&] { f.block({-16, -13}, {26, 11}, Wood, 9).block({-16, -13}, {19, 5}, far(Wood), 9); });
    f.block({-16, -2}, {29, 2.4}, far(Wood), 9).block({-16, -24}, {29, 2.4}, Wood, 9).ball({-16, -13}, 2.5, Gold);
    f.ball({-13, -28}, {22, 3.5}, Steel[4]).ring({-13, -28}, {16, 2}, Steel[3]).ball({-13, -28}, {6, 1.5}, Blood[2]);
    f.strand({{-40, -27}, {-43, -38}, {-37, -48}, {-26, -53}}, {2.5, 4.5}, far(Mint));
    f.part([&] {
        f.form({{-32, -55}, {-16, -62}, {0, -78, cusp}, {16, -60}, {15, -37, cusp}, {-8, -46}, {-29, -47}}, Mint,
               {.root = {-30, -51}});
        f.fold({{-24, -54}, {-10, -60}, {0, -68}}, 1).fold({{-22, -50}, {-6, -50}, {6, -46}}, 1);
    });
    // The horn's mouth: ovals one inside the other, from 14 by 24 down to 4 by 7, the inner two
    // moved to the left so that it looks deep.
    f.group({.at = {11, -57}, .tilt = 20}, [&] {
        f.ball({}, {14, 24}, Gold).ball({0.5, 0}, {11.5, 21}, Mint[3]).ball({-2, 0}, {8, 14}, Mint[4]);
        f.ball({-4, 0}, {4, 7}, Ink);
    });
    f.group({.at = {-5, -74}, .tilt = 22, .scale = 0.72}, [&] { jesters_cap(f); });
    for (Point note : {Point{38, -54}, {52, -68}, {60, -44}})
        f.ball(note, {3.4, 2.6}, Mint).stroke({note + Point{2, 0}, note + Point{2, -12}, note + Point{6, -8}}, Mint[1]);
}

void paint_things(Figure& f) {
    const struct {
        double tilt, length;
        const Ramp& paint;
    } brushes[] = {{17, 62, Blood}, {-15, 66, Sea}, {2, 72, Gold}};
    // Each brush turns about a point inside the jar, which is drawn afterwards and hides the lower
    // ends. The longest, 72, has its tip at -72 - 15 = -87; from the pivot at -6 that is about
    // -93, still under the 96 that a prop may rise.
    for (const auto& it : brushes)
        f.group({.at = {-34, -6}, .tilt = it.tilt}, [&] {
            f.limb({0, -10}, {0, 8 - it.length}, {1.4, 2.2}, Wood).block({0, 4 - it.length}, {2.6, 4}, Steel);
            f.form({{-3, -it.length, cusp},
                    {-4, -6 - it.length},
                    {1, -15 - it.length, cusp},
                    {4, -5 - it.length},
                    {3, -it.length, cusp}},
                   it.paint);
        });
    f.part([&] { f.block({-34, -17}, {15, 17}, Steel, 4).block({-34, -16}, {15, 6}, Bone, 9); });
    f.block({-34, -34}, {14, 2.5}, Steel).limb({-41, -31}, {-41, -23}, {1, 1.6}, Blood);
    // Somebody has stayed to watch it dry.
    f.part([&] {
        f.ball({24, -56}, 15, Bone).ball({20, -59}, 7, far(Sea)).ball({20, -59}, 3.4, Ink).dot({16, -63}, White, 3, 2);
    });
    f.part([&] {
        f.form({{-12, -22}, {-2, -44}, {26, -50}, {52, -40}, {58, -22}, {46, -17}, {44, -6}, {22, 0}, {-2, -5}}, Wood,
               {.puff = 0.2});
        f.ball({44, -30}, {4.5, 3.5}, Ink);
    });
    // The pairs hold references to ramps, so an entry has to name one that lasts; a ramp made on
    // the spot would be gone before the loop reads it.
    const std::pair<Point, const Ramp&> blobs[] = {{{-1, -22}, Lilac}, {{6, -35}, Leaf}, {{20, -40}, Gold},
                                                   {{34, -40}, Pink},  {{8, -11}, Sea},  {{26, -11}, Blood}};
    for (const auto& [at, paint] : blobs)
        f.part([&] { f.ball(at, {5.5, 4}, paint).limb(at, at + Point{2, -5}, {2.5, 0.6}, paint); }, {.shadow = 1});
    for (double x : {7.0, 42.0}) f.limb({x, -52}, {x + 1, -44}, {2, 0.6}, Steel);
}

void computer(Figure& f) {
    for (double side : {-1, 1})
        f.strand({{-14 + 20 * side, -70}, {-14 + 30 * side, -78}, {-14 + 28 * side, -92}}, {5, 0.6}, Bone);
    f.block({-14, -16}, {15, 5}, far(Gold), 4);
    f.part([&] { f.block({-14, -48}, {34, 29}, Gold, 6); });
    f.block({-14, -51}, {27, 21}, Gold[4], 6).block({-14, -50}, {26, 20}, far(far(Mint)), 6);
    f.group({.at = {-31, -38}, .tilt = -55, .scale = 1.5}, [&] { corn_dog::draw(f); });
    f.dot({-35, -65}, Mint[1], 9, 1).dot({-35, -62}, Mint[2], 5, 1).dot({2, -37}, Mint[1], 4, 2);
    f.dot({8, -26}, Blood[2], 3, 2).dot({-36, -26}, Gold[4], 16, 1);
    f.block({-14, -7}, {8, 6}, far(Gold), 6).block({-14, -2.5}, {20, 2.5}, Gold, 6);
    f.line({{-46, -30}, {-56, -26}, {-52, -16}, {-60, -8}}, Steel[3]);
    f.ball({-54, -7}, {10, 8}, Blood, 0).block({-54, -4}, {14, 4}, Steel, 6);  // it has one key
    // Three faces that share their edges. The front is the dot of 24 by 24 from (32, -24), so it
    // ends at x 56 and y 0, where the side face starts; if its size changes, the two slanted faces
    // must follow.
    f.part([&] {
        f.flat({{32, -24}, {39, -31}, {62, -31}, {56, -24}}, Blood[1]);
        f.flat({{56, -24}, {62, -31}, {62, -7}, {56, 0}}, Blood[4]).dot({32, -24}, Blood[3], 24, 24);
        f.dot({33, -23}, Blood[2], 22, 1).dot({33, -23}, Blood[2], 1, 20);
    });
    f.eye({44, -11}, {7.5, 6}, {.skin = far(Blood), .look = {-1, 0.2}, .lid = 0.3, .slant = -10});
}

void paperwork(Figure& f) {
    auto pile = [&](double x, int sheets, const Ramp& paper) {
        for (int sheet = 0; sheet < sheets; sheet++) {
            // A sheet adds 3 px of height and is pushed sideways by a slow wave and by scatter,
            // which also gets the pile's count, different for the two piles.
            const double left = x - 21 + 5 * brush::scatter(sheet, sheets) + 3 * std::sin(sheet * 0.3),
                         y = -3.0 * sheet;
            const Ramp& ramp = sheet % 7 == 3 ? Pink : sheet % 7 == 6 ? Sea : paper;
            f.dot({left, y - 3}, ramp[1], 38, 2)
                .dot({left, y - 1}, ramp[3], 38, 1)
                .dot({left + 28, y - 3}, ramp[2], 10, 2);
        }
    };
    pile(-40, 11, far(Bone));
    pile(-4, 20, Bone);
    // The hat rests on the pile of 20, whose top sheet begins at -3 * 19 - 3 = -60. With another
    // number of sheets it would float or sink unless its -63 changes too.
    f.group({.at = {-4, -63}, .tilt = -7}, [&] {
        f.form({{-31, -7, cusp}, {-16, -5}, {16, -5}, {31, -8, cusp}, {23, 1}, {0, 4}, {-23, 1}}, Wood, {.puff = 0.5});
        f.part([&] {
            f.form({{-15, -3, cusp}, {-13, -20}, {-7, -24}, {0, -21}, {7, -24}, {13, -20}, {15, -3, cusp}, {0, -1}},
                   Wood);
            f.patch({{-17, -9, cusp}, {0, -7}, {17, -9, cusp}, {17, 0, cusp}, {-17, 0, cusp}}, far(Earth));
            f.fold({{0, -21}, {1, -16}, {0, -12}});
        });
        for (int ray = 0; ray < 5; ray++)
            f.limb({-5, -7}, Point{-5, -7} + polar(4.5, 90 + 72 * ray), {1.4, 0.4}, Gold[1]);
    });
    // The accused.
    for (double x : {32, 40, 47}) f.stroke({{x, -7}, {x - 2, -3}, {x - 1, -1}}, Steel[2]);
    f.stroke({{26, -13}, {24, -21}, {21, -23}}, Steel[2]).stroke({{29, -13}, {30, -21}, {33, -24}}, Steel[2]);
    f.ball({28, -9}, 5.5, far(Steel)).dot({24, -12}, White, 3, 4).dot({24, -12}, Ink, 2, 2);
    f.part([&] { f.ball({42, -6}, {12, 14}, Blood, 0.1); });
    for (Point spot : {Point{37, -13}, {44, -15}, {43, -9}, {49, -10}}) f.ball(spot, 1.8, Ink);
}

// He is behind it.
void lectern(Figure& f) {
    f.part([&] {
        f.form({{-18, -78, cusp}, {-9, -69}, {9, -69}, {18, -78, cusp}, {19, -56}, {0, -40}, {-19, -56}}, Lilac,
               {.puff = 0.38});
        for (double x : {-8, 7}) f.eye({x, -58}, {4, 4.5}, {.skin = Lilac, .look = {0.8, -0.3}, .lid = 0.2});
    });
    f.form({{14, -34}, {28, -32}, {40, -24, cusp}, {35, -22, cusp}, {35, -16, cusp}, {25, -24}, {14, -26}}, Gold);
    f.line({{24, -54}, {33, -66}, {30, -78}}, Steel[3], 2).ball({27, -82}, {5, 6}, far(Steel));
    // Body and desk come after the head and hide it from -52 - 3.5 = -55.5 downwards; the eyes,
    // centred at -58, look over the edge.
    f.part([&] { f.block({0, -27}, {21, 26}, Wood, 10).block({0, -26}, {15, 17}, far(Wood), 10); });
    f.part([&] { f.block({0, -52}, {29, 3.5}, Wood, 8).block({0, -3}, {26, 3}, Wood, 8); });
    f.group({.at = {0, -20}, .scale = 0.7}, [&] { draw_nigiri(f); });
}

void covered_dish(Figure& f) {
    f.ball({0, -5}, {50, 5}, Steel).ball({0, -7}, {44, 3}, Steel[1]).ball({0, -53}, 5.5, Gold);
    // The dome covers the knob's foot: its top is at -9 - 40 = -49, while the knob reaches down to
    // -53 + 5.5 = -47.5.
    f.part([&] {
        f.ball({0, -9}, {38, 40}, Steel, 0).limb({-38, -9}, {38, -9}, 2, Gold);
        f.line({{-28, -22}, {-23, -34}, {-12, -42}}, White, 3);
    });
    f.flat({{0, -22}, {-13, -29}, {-13, -15}}, Blood[3]).flat({{0, -22}, {13, -29}, {13, -15}}, Blood[4]);
    f.ball({0, -22}, 3.2, Blood);
}

void chefs_hat(Figure& f) {
    f.part([&] {
        f.form({{-45, 0, cusp}, {-47, -56, cusp}, {-15, -56, cusp}, {-17, 0, cusp}}, Bone, {.puff = 0.6});
        for (double x : {-39, -31, -23}) f.fold({{x, -52}, {x, -32}, {x, -13}}, 1);
        f.patch({{-50, -9, cusp}, {-12, -9, cusp}, {-12, -5, cusp}, {-50, -5, cusp}}, Pink);
    });
    f.form({{-49, -54}, {-55, -66}, {-44, -76, cusp}, {-31, -83}, {-18, -76, cusp}, {-7, -66}, {-13, -54}, {-31, -52}},
           Bone);
    f.block({3, -3}, {3, 3}, far(Wood)).block({47, -3}, {3, 3}, far(Wood)).block({25, -8}, {35, 3}, Wood, 9);
    for (double x : {10, 41}) f.group({.at = {x, -11}}, [&] { draw_nigiri(f); });
}

// When the Earth is gone there are no boards to stand on: the thing turns over, among crumbs of them.
void draw_adrift(Figure& f, const Credit& credit) {
    // The name's length stands in for a random number, so a changed name can change the picture.
    // VUNTARI has 7 letters: odd, so the tilt is 24, and the ring of crumbs starts at 23 * 7 = 161
    // degrees.
    const int chance = static_cast<int>(std::string_view(credit.name).size());
    constexpr Point middle{160, 66};
    for (int crumb = 0; crumb < 9; crumb++) {
        // Nine steps of 40 degrees go once round. Heights are then pressed to 0.72 to flatten the
        // ring: a crumb 82 px out would be at most 59 above or below the middle, inside the 0 to
        // 128 that credit_card hands to lay.
        const Point at = middle + polar(58 + 24 * brush::scatter(crumb, chance), 40.0 * crumb + 23 * chance);
        const double size = 1.2 + 3.2 * brush::scatter(chance, crumb);
        f.ball({at.x, middle.y + (at.y - middle.y) * 0.72}, {size * 1.3, size}, crumb % 3 ? Earth : Leaf);
    }
    f.group({.at = middle, .tilt = chance % 2 ? 24.0 : -21.0, .scale = 0.92}, [&] {
        // Props stand on (0, 0) and may rise to 96, so 46 down brings about the middle of one to
        // the pivot; otherwise it would swing round its feet.
        f.group({.at = {0, 46}}, [&] { credit.prop(f); });
    });
}

// A lamp from above, and its pool on the boards. It is see-through, for whatever the card stands before.
void spotlight(Picture& picture, Point floor, Colour colour) {
    // The light replaces what the pixel held, so the lamp has to come before the prop. The rows
    // run to floor.y + 12 whatever the picture's height, which must be at least 126 for a floor at
    // 114.
    for (int y = 0; y < floor.y + 12; y++)
        for (int x = 0; x < picture.width; x++) {
            const double off = std::abs(x + 0.5 - floor.x), low = y / floor.y;
            // The cone reaches 34 px to each side at the top and nears 84 at the floor, with 14 px
            // of soft edge, and brightens on its way down. Halfway down, right under the lamp,
            // light is 0.5 * 2.6 = 1.3: band 1, or 2 where the dither adds one, so an opacity of
            // 21 or 42.
            const double beam = y > floor.y - 2 ? 0 : std::clamp((34 + 50 * low - off) / 14, 0.0, 1.0) * low * 2.6;
            const double pool = std::clamp((1 - std::hypot(off / 88, (y - floor.y + 2) / 11)) * 18, 0.0, 4.0);
            const double light = std::max(beam, pool);
            const int band = static_cast<int>(light) + dithers(x, y, light - std::floor(light));
            if (band > 0) picture.at(x, y) = Colour::with_opacity(colour.argb, band * 21);
        }
}

}

// The returned sprite holds paint, which carries its own copy of credit because the parameter is
// gone by then. Of the texts only the pointers are copied, so the texts themselves must last, as
// literals do.
Sprite credit_card(const char* name, Credit credit) {
    auto paint = [credit](Picture& picture, int is_adrift) {
        constexpr Point floor{160, 114};
        if (is_adrift) {
            ending::lay(picture, {50, 0, 270, 128}, [&](Figure& f) { draw_adrift(f, credit); });
        } else {
            spotlight(picture, floor, credit.colour[2]);
            // The box has room for the largest prop allowed: 150 wide about x 160 is 85 to 235,
            // and 96 up from the floor is row 18.
            ending::lay(picture, {84, 16, 236, 118},
                        [&](Figure& f) { f.group({.at = floor}, [&] { credit.prop(f); }); });
        }
        Canvas canvas(picture);
        canvas.text(credit.role, 160, 130, {.font = &font_dialogue, .colour = Bone[2], .across = 0.5, .outline = Ink});
        draw_tofu_word(picture, credit.name, {160, 153},
                       {.height = 15, .width = 12, .stroke = 3, .ramp = credit.colour, .tilted = 0});
        canvas.text(is_adrift ? credit.adrift : credit.aside, 160, aside_top,
                    {.font = &font_dialogue, .colour = Cream, .across = 0.5, .outline = Ink});
    };
    // The second frame exists only for a card with an adrift text, and paint reads that pointer
    // for no other frame. The frame number arrives there as is_adrift, 0 or 1.
    return {name, {.width = 320, .height = 196, .origin = {160, 112}, .frames = credit.adrift ? 2 : 1}, paint};
}

Picture in_mourning(const Sprite& card) {
    Picture plain = monochrome(card.frame(0));
    for (int y = aside_top - 1; y < plain.height; y++) std::fill_n(plain.row(y), plain.width, Colour{});
    return plain;
}

// The arguments fill Credit in the order of its members. A const at namespace level is normally
// private to its file; the extern lines in the header let others use these, so a new card needs
// its name there too.
#define CREDIT(name, ...) const Sprite name = credit_card(#name, {__VA_ARGS__})

CREDIT(sprCreditsNeutral, folding_chair, Lilac, "STARRING", "VUNTARI", "who only wanted his lunch",
       "whose lunch is still out there somewhere");
CREDIT(sprStoryPanels, easel, Blood, "STORY PANELS", "THE DEMON QUEEN DEITY", "who approved three of them",
       "who is all over the place");
CREDIT(sprMusic, gramophone, Mint, "MUSIC", "ZARERARIZ VIZOVUDI",
       "No hands to play, no foot to tap.\nHe did it all with just the cap.",
       "The band plays on without a sound.\nIt would sit down, but there's no ground.");
CREDIT(sprArtAssist, paint_things, Leaf, "ART ASSISTANCE", "THE OBSERVERS", "who watched it dry", "who watched it go");
CREDIT(sprMainProgrammingAssist, computer, Gold, "PROGRAMMING ASSISTANCE", "THE YELLOW DEVIL",
       "and his cube, which has no fingers", "whose cube has found the button");
CREDIT(sprDebug, paperwork, Sea, "DEBUGGING", "SHERIFF TOM", "Bugs are a form each.", "There is no form for this.");
// Without an adrift text, this card and the two below have a single frame; objCreditsNeutral deals
// none of them.
CREDIT(sprCreatedbyQV, lectern, Lilac, "CREATED BY", "THE QUIET RAVARI", "who would rather not make a speech");
CREDIT(sprCoverArt, covered_dish, Steel, "COVER ART", "THE ROYAL BLOOD", "who kept it warm");
CREDIT(sprStoryAssist, chefs_hat, Pink, "STORY ASSISTANCE", "ZID", "who happened to be passing");
