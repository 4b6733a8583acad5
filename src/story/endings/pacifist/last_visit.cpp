// Long after everybody has gone to bed Zid calls on somebody who reads. Nobody is to be seen; but a book answers.
#include "cast/portraits.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "props/chef_pictures.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "story/endings/sets.h"

// Plays a night call in two rooms, the outside of a library and its inside. The outside serves
// twice: LibraryByNight asks whether revedararuncred_1 exists, and shows the walk to the door
// without her or the walk away with her. Inside, her script crosses the floor, talks, waits on
// alarm 2 and goes to the outside room; being persistent she is carried along, and that turns the
// second showing into a departure. NightLibrary watches the same alarm to time a falling book. The
// sceneries are sprites, with flames, windows, figure and fades drawn over them.
class objTransition;
class room8timercred;

using brush::scatter;

// ---- She

class revedararuncred_1 : public Instance {
public:
    void created() override { act(bring_news()); }
    // She is carried along to this room, where LibraryByNight draws a figure of her itself.
    // Without this there would be two of her; she must still exist, though, as that is what marks
    // the departure.
    void step() override {
        if (room.name == roomPACCREDIT1_temp) visible = false;
    }
    // She is to call once, however often the library is entered.
    void room_end() override {
        // The library places a new one of her whenever it is built, so the one carried along has
        // to go first.
        if (requested_room() == roomPACCREDIT_8) remove();
    }

private:
    Script bring_news() {
        animation_speed = 0.4;
        // One pixel a frame for 250 frames takes her from -74, where the room places her, to 176,
        // the middle of the picture. Start, speed and wait belong together.
        move(1, 0);
        co_await after(250);
        halt();
        show(sprTwo_Idle, 0.1);
        co_await after(100);
        auto says = [](std::string_view text) { return Line{text, &pink1, &so_revedarachat}; };
        // The 2 names the alarm that the script waits on next, and that NightLibrary reads to
        // learn that her question has been put. The 100 must leave room for the book's 54 frames
        // of sliding and falling.
        talk({says("Good evening. I let myself in."), says("I bring news. The queen is dead."),
              says("The two lesser demons have made friends.#One of them has returned a cake tin."),
              says("They all sat down to lunch.#I did the fish."), says("There was one plate over."),
              says("So many books."), says("Is there one on raising the dead?^2#I hate waste.")},
             *this, 2, 100);
        co_await on_alarm(2);
        go_to(roomPACCREDIT1_temp);
    }
};
OBJECT(revedararuncred_1, Instance).sprite(sprTwo_RUN).persistent();

// The same hurry in which she once left with his lunch.
class revedararuncred : public Instance {
public:
    void created() override {
        animation_speed = 0.9;
        move(2, 0);
        dust_burst(*this);
    }
};
OBJECT(revedararuncred, Instance).sprite(sprTwo_RUN);

// ---- The library

namespace {

constexpr int floor_line = 186;
constexpr Point candles[] = {{44, 146}, {246, 140}, {322, 150}}, lectern{214, 192}, loose_book{252, 92};

// The shelves are lit by what stands in the room; their upper rows go up into the dark.
double light_at(double x, double y) {
    double light = 0.08;
    for (Point flame : candles) light += 0.75 * std::max(0.0, 1 - distance({x, y}, flame) / 88);
    return std::min(light + 0.7 * std::max(0.0, 1 - distance({x, y}, {lectern.x, 156}) / 40), 1.0);
}

void shelves(Picture& p) {
    constexpr Colour spines[] = {Blood[3], Leaf[3], Sea[3], Wood[2], Lilac[3], Ember[3], Earth[2], Mint[3], Gold[3]};
    constexpr int row_height = 26;
    for (int row = -1; row < 7; row++) {
        const int shelf = 22 + row_height * row;
        // The step is at the bottom of the loop: x moves on by the width of the book, which is at
        // least 4, so the loop ends. A gap uses up its width too.
        for (int x = 0; x < p.width;) {
            // Width, height, colour and gaps all follow from the place on the shelf, so the same
            // library comes out each time. The tallest book, 22, just touches the board above:
            // rows are 26 apart and a board is 4 thick.
            const int seed = x + 97 * row, wide = 4 + whole(4 * scatter(seed, 1)),
                      high = 14 + whole(8 * scatter(seed, 2));
            const Colour spine = spines[whole(8 * scatter(seed, 3))];
            const bool gap = scatter(seed, 4) > 0.94;
            for (int across = 0; across < wide && x + across < p.width; across++)
                for (int y = shelf - high; !gap && y < shelf; y++) {
                    const bool band = y == shelf - high + 3 || y == shelf - 4;
                    p.set(x + across, y,
                          band                 ? mix(spine, Gold[1], 0.5)
                          : across == 0        ? mix(spine, White, 0.25)
                          : across == wide - 1 ? mix(spine, Ink, 0.4)
                                               : spine);
                }
            x += wide;
        }
        Canvas(p).box({0, shelf + 0.0, 352, shelf + 4.0}, Wood[2]);
        Canvas(p).box({0, shelf + 3.0, 352, shelf + 4.0}, Wood[4]);
    }
    for (double post : {0, 116, 232, 348}) Canvas(p).box({post - 3, 0, post + 4, floor_line + 0.0}, Wood[3]);
}

void furniture(Figure& f) {
    f.limb({lectern.x, lectern.y - 2}, {lectern.x, lectern.y - 26}, 2, Wood)
        .block(lectern - Point{0, 1}, {10, 2}, Wood, 6);
    f.form({{lectern.x - 15, 163, cusp},
            {lectern.x + 13, 157, cusp},
            {lectern.x + 15, 163, cusp},
            {lectern.x - 12, 169, cusp}},
           Wood, {.puff = 0.2});
    f.form({{lectern.x - 14, 160, cusp},
            {lectern.x - 6, 156},
            {lectern.x, 159, cusp},
            {lectern.x + 7, 153},
            {lectern.x + 13, 155, cusp},
            {lectern.x + 14, 159, cusp},
            {lectern.x, 164, cusp},
            {lectern.x - 12, 165, cusp}},
           Bone, {.puff = 0.2});
    const struct {
        double x;
        int books;
    } piles[] = {{92, 5}, {108, 3}, {284, 6}, {300, 2}, {148, 1}};
    constexpr const Ramp* covers[] = {&Blood, &Leaf, &Sea, &Lilac, &Ember, &Mint};
    for (const auto& pile : piles)
        for (int book = 0; book < pile.books; book++) {
            // Blocks take half their height, so 2.5 here and steps of 5 let the books rest on one
            // another. The pile's x also serves as seed and as first cover: 92 % 6 is 2, so that
            // pile starts with Sea.
            const double x = pile.x + 5 * scatter(book, whole(pile.x)) - 2, y = 191 - 5.0 * book;
            f.block({x, y}, {9 - 2 * scatter(book, 3), 2.5}, far(*covers[(book + whole(pile.x)) % 6]), 9);
        }
    // Stands and wax only. The flames move, so NightLibrary draws them over the picture.
    for (Point flame : candles) {
        f.limb({flame.x, 192}, {flame.x, flame.y + 12}, 1.2, far(Gold)).block({flame.x, 191}, {6, 1.5}, far(Gold), 5);
        f.block({flame.x, flame.y + 11}, {5, 1.4}, Gold, 5).dot({flame.x - 2, flame.y + 3}, Bone[1], 4, 8);
    }
}

}

SPRITE(sprNightLibrary, ending::view, [](Picture& p, int) {
    std::ranges::fill(p.pixels, Colour(0x2a1c2c));
    shelves(p);
    for (int y = floor_line; y < p.height; y++)
        for (int x = 0; x < p.width; x++)
            p.at(x, y) = y % 9 == 3 || (x + 31 * (y / 9)) % 74 == 0 ? Wood[4] : y < floor_line + 1 ? Wood[1] : Wood[3];
    ending::lay(p, {0, 120, 352, 200}, furniture);
    // Darkens the finished picture by multiplying, and so has to come after shelves, floor and
    // furniture. Under the shade 0xb88c74 a red of 200 becomes 200 * 184 / 255, or 144. Blue is
    // held back more than red in the bright shades, which makes the candlelight warm.
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            constexpr Colour dim[] = {0x0e0a1c, 0x2c2448, 0x6c5468, 0xb88c74, 0xf0c898, 0xfff0d0};
            const Colour by = brush::shade(dim, light_at(x, y), x, y);
            Colour& pixel = p.at(x, y);
            pixel = rgb(pixel.red() * by.red() / 255, pixel.green() * by.green() / 255, pixel.blue() * by.blue() / 255);
        }
});

SPRITE(sprLooseBook, {.width = 22, .height = 20, .origin = {11, 10}, .frames = 2}, [](Figure& f, int is_open) {
    if (!is_open) {
        f.dot({8, 2}, Blood[4], 6, 16)
            .dot({8, 2}, Blood[3], 1, 16)
            .dot({8, 5}, Gold[3], 6, 1)
            .dot({8, 14}, Gold[3], 6, 1);
        return;
    }
    f.form({{1, 14, cusp},
            {6, 10},
            {11, 13, cusp},
            {16, 10},
            {21, 14, cusp},
            {20, 17, cusp},
            {11, 18, cusp},
            {2, 17, cusp}},
           Bone, {.puff = 0.2});
});

class NightLibrary : public EndingSet {
public:
    void end_step() override {
        EndingSet::end_step();
        // Until her talk has set the alarm it is negative and answer stays 0. From then on answer
        // counts frames, and the two equalities let each sound start once.
        const auto* she = first<revedararuncred_1>();
        if (!she || she->alarm[2] < 0) return;
        if (++answer == slides) play(snd_nudge);
        if (answer == slides + falls) play(snd_boxhit2);
    }
    void draw(Canvas& canvas) override {
        EndingSet::draw(canvas);
        for (Point flame : candles) draw_flame(canvas, flame);
        draw_answer(canvas);
    }

private:
    static constexpr int slides = 20, falls = 34;  // frames after her question
    int answer = 0;

    // The flames lean toward whoever speaks.
    void draw_flame(Canvas& canvas, Point at) const {
        // The lean is a sixtieth of her distance, at most 2.5. With her at 176 the candle at 44
        // leans 2.2 to the right and the one at 322 about 2.4 to the left. Once answer starts
        // counting they stand upright, apart from the flicker.
        const auto* she = first<revedararuncred_1>();
        const double lean = she && answer == 0 ? std::clamp((she->x - at.x) / 60, -2.5, 2.5) : 0;
        // The candle's x shifts one of the two waves, so that the flames do not flicker in step.
        const double flicker = std::sin(age * 0.23 + at.x) + std::sin(age * 0.11);
        ending::glow(canvas, at, 22 + flicker, Gold[1]);
        canvas.triangle(at + Point{-2, 3}, at + Point{2, 3}, at + Point{lean + flicker / 2, -6}, Gold[1]);
        canvas.box(Box{-1, 0, 1, 3}.moved(at.x, at.y), White);
    }
    void draw_answer(Canvas& canvas) const {
        const double out = std::clamp(answer / double(slides), 0.0, 1.0),
                     fallen = std::clamp((answer - slides) / double(falls), 0.0, 1.0);
        // First 7 pixels out of the shelf, then 30 back and 92 down. Squaring makes it gather
        // speed: halfway through the fall it has dropped only 23. It comes to rest at y 184, just
        // above floor_line.
        const Point at = loose_book + Point{7 * out - 30 * fallen, 92 * fallen * fallen};
        // clamp gives exactly 1 at the end, so the comparison holds and the open frame appears,
        // lying flat. The tint starts dim because the book is not part of the darkened picture and
        // would otherwise shine on its shelf.
        canvas.sprite(sprLooseBook, fallen == 1 ? 1 : 0, at.x, at.y,
                      {.turn = fallen < 1 ? 200 * fallen : 0, .tint = mix(0x907868, white, out)});
    }
};
OBJECT(NightLibrary, EndingSet).sprite(sprNightLibrary);

// ---- The way there and back

namespace {

constexpr int way_frames = 200, dims_for = 24;  // for as long as room8timercred waits
constexpr double doorstep = 196;
constexpr Point library_door{238, doorstep};
// Listed from the ground floor up, and the order counts: LibraryByNight puts the lights out from
// the end of the list and picks index 6 for the arrival. The heights must match the storeys in
// stack_of_books.
constexpr Point windows[] = {{188, 178}, {286, 178}, {212, 131}, {246, 131},
                             {280, 131}, {222, 93},  {268, 93},  {246, 62}};

// Lies flat. Either its back is toward us, or the edges of its pages.
void giant_book(Figure& f, const Box& box, const Ramp& cover, bool shows_its_back) {
    const auto [left, top, right, bottom] = box;
    if (shows_its_back) {
        f.form({{left + 3, top, cusp},
                {right - 3, top, cusp},
                {right, top + 4},
                {right, bottom - 4},
                {right - 3, bottom, cusp},
                {left + 3, bottom, cusp},
                {left, bottom - 4},
                {left, top + 4}},
               cover, {.puff = 0.45});
        for (double band : {left + 9, left + 14, right - 16, right - 11})
            f.dot({band, top + 1}, Gold[2], 2, static_cast<int>(bottom - top) - 2);
        return;
    }
    f.flat({{left + 4, top + 3}, {right - 3, top + 3}, {right - 3, bottom - 3}, {left + 4, bottom - 3}}, Bone[2]);
    for (double page = top + 5; page < bottom - 3; page += 3) f.line({{left + 4, page}, {right - 4, page}}, Bone[3]);
    for (double board : {top, bottom - 4}) {
        f.flat({{left, board}, {right, board}, {right, board + 4}, {left, board + 4}}, cover[3]);
        f.line({{left, board}, {right - 1, board}}, cover[1]);
    }
    f.dot({right - 30, bottom - 4}, Blood[2], 5, 18)
        .dot({right - 28, bottom + 13}, Blood[3], 2, 3);  // somebody's place
}

// Whoever built it had read a great deal: storeys of books, and one laid open for a roof.
void stack_of_books(Figure& f) {
    // The bottom of one book is the top of the one beneath it, so changing a storey means moving
    // its neighbour, its windows and perhaps the roof.
    giant_book(f, {160, 152, 318, 198}, Blood, true);
    giant_book(f, {180, 112, 312, 152}, Sea, false);
    giant_book(f, {186, 76, 300, 112}, Leaf, true);
    giant_book(f, {204, 48, 290, 76}, Lilac, false);
    f.flat({{247, 12}, {302, 50}, {192, 50}}, Bone[2]);
    for (double leaf = 200; leaf < 300; leaf += 8) f.line({{247, 14}, {leaf, 49}}, Bone[3]);
    f.form({{184, 50, cusp}, {214, 24}, {247, 8, cusp}, {247, 15, cusp}, {217, 31}, {191, 55, cusp}}, Ember,
           {.puff = 0.4});
    f.form({{310, 50, cusp}, {280, 24}, {247, 8, cusp}, {247, 15, cusp}, {277, 31}, {303, 55, cusp}}, Ember,
           {.puff = 0.4});
    f.form({{221, 198, cusp}, {221, 168}, {238, 156}, {255, 168}, {255, 198, cusp}}, Gold, {.puff = 0.3});
    f.flat({{224, 198}, {224, 169}, {231, 161}, {245, 161}, {252, 169}, {252, 198}}, Wood[3]);
    for (double board : {231, 238, 245}) f.line({{board, 162}, {board, 197}}, Wood[4]);
    f.dot({247, 181}, Gold[1], 2, 2);
}

}

SPRITE(sprLibraryByNight, ending::view, [](Picture& p, int) {
    constexpr Colour air[] = {0x0c0c26, 0x161638, 0x22224e, 0x343268, 0x504884, 0x786498};
    constexpr Colour far_hill[] = {0x3c3866, 0x2c2a54, 0x242248}, lawn[] = {0x3c5468, 0x283c54, 0x1c2a44, 0x141c34};
    ending::sky(p, {.shades = air, .horizon = 170, .clouds = 0.1, .light = {84, 50}, .glow = 0.35});
    for (int star = 0; star < 80; star++)
        p.at(whole(351 * scatter(star, 1)), whole(120 * scatter(star, 2))) = star % 4 ? Lilac[2] : Cream;
    Canvas(p).circle({84, 50}, 17, Cream);
    for (Point crater : {Point{78, 46}, {90, 56}, {88, 42}}) Canvas(p).circle(crater, 3, Gold[1], 0.35);
    ending::slope(p, {.heights = {150, 140, 152, 146, 158, 150}, .shades = far_hill});
    ending::lay(p, {0, 0, 352, 202}, stack_of_books, 0x7c78b0);
    // Painted after the books, whose lowest cover reaches 198, so that the lawn hides its bottom
    // edge and the house stands in the grass.
    ending::slope(p, {.heights = {doorstep, doorstep, doorstep}, .shades = lawn, .tufts = 2});
    for (int x = 0; x < 256; x++)  // a trodden path to the door
        for (int y = 0; y < 5; y++)
            if (brush::lumps(x / 7.0, y / 2.0) > 0.3) p.at(x, whole(doorstep) + y) = mix(lawn[0], Earth[1], 0.4);
});

// She comes with a lantern. She goes with a book, and behind her the lights go out.
class LibraryByNight : public EndingSet {
public:
    void draw(Canvas& canvas) override {
        EndingSet::draw(canvas);
        const bool goes = exists<revedararuncred_1>();
        const int number = static_cast<int>(std::size(windows));
        // Leaving, window i burns until 50 + 16 * (8 - i): the top one goes out at 66, the first
        // in the list at 178, as the closing fade sets in. Arriving, a single window is lit.
        for (int i = 0; i < number; i++) draw_window(canvas, windows[i], goes ? age < 50 + 16 * (number - i) : i == 6);

        // way is 0 beyond the left edge and 1 at the door. The departure is the same walk run
        // backwards, so one set of numbers serves both. Arriving, she reaches the door at frame
        // 166.
        const double share = std::clamp((age - 6) / 160.0, 0.0, 1.0), way = goes ? 1 - share : share;
        // The door opens over the stretch from 0.86 to 0.96 of the way: frames 144 to 160 when she
        // comes, and shut again by 29 when she goes.
        const double ajar = std::clamp((way - 0.86) / 0.1, 0.0, 1.0);
        for (double aside = -14; aside < -14 + 28 * ajar; aside++) {
            // Draws the opening in columns one pixel wide, from the left. Beyond 6 from the middle
            // they get shorter, from 35 down to 27.5, to stay under the pointed doorway.
            const double arch = 35 - std::max(0.0, std::abs(aside + 0.5) - 6);
            canvas.box(Box{aside, -arch, aside + 1, 0}.moved(library_door.x, library_door.y), Gold[1]);
        }
        if (ajar > 0) ending::glow(canvas, library_door - Point{0, 12}, 30 * ajar, Gold[1]);
        if (way < 1) draw_her(canvas, {-16 + way * (library_door.x + 16), doorstep + 2}, goes);

        constexpr Colour blades[] = {0x1c2a44, 0x101830, 0x0c1024};
        ending::grass(canvas, age, blades, 17);
        // The first term fades in, the second fades out: age 12 and age 188 are both half dark. It
        // has to be drawn last to cover the grass as well.
        const double dark = std::max(1 - age / double(dims_for), 1 - (way_frames - age) / double(dims_for));
        if (dark > 0) canvas.fill(Ink, std::min(dark, 1.0));
    }

private:
    static void draw_window(Canvas& canvas, Point at, bool is_lit) {
        const Colour glass = is_lit ? Gold[1] : Colour(0x1c1838);
        if (is_lit) ending::glow(canvas, at, 20, Gold[1]);
        canvas.box(Box{-6, -7, 6, 8}.moved(at.x, at.y), Wood[4]);
        canvas.box(Box{-4, -8, 4, -7}.moved(at.x, at.y), Wood[4]);
        for (double pane : {-5, 1}) canvas.box(Box{pane, -6, pane + 4, 7}.moved(at.x, at.y), glass);
        canvas.box(Box{-5, 0, 5, 1}.moved(at.x, at.y), Wood[4]);
    }
    void draw_her(Canvas& canvas, Point soles, bool goes) const {
        // Mirrors her through xscale and also moves the hand to the other side, so that light,
        // lantern or book stays in front of her.
        const double ahead = goes ? -1 : 1;
        const Point hand = soles + Point{11 * ahead, -12.0 - age / 6 % 2};
        ending::glow(canvas, hand, 26 + wave(age, 40), goes ? Mint[1] : Gold[1]);
        canvas.sprite(sprTwo_RUN, age * 0.4, soles.x, soles.y - 8, {.xscale = ahead, .tint = 0xb0a4d8});
        if (!goes) {
            canvas.line(hand - Point{0, 5}, hand - Point{0, 3}, Ink);
            canvas.box(Box{-3, -3, 3, 4}.moved(hand.x, hand.y), Ink);
            canvas.box(Box{-2, -2, 2, 3}.moved(hand.x, hand.y), Gold[1]);
            return;
        }
        canvas.box(Box{-6, -5, 6, 5}.moved(hand.x, hand.y), Ink);
        canvas.box(Box{-5, -4, 5, 4}.moved(hand.x, hand.y), Mint[3]);
        canvas.box(Box{-5, 2, 5, 4}.moved(hand.x, hand.y), Bone[1]);
        canvas.box(Box{-2, -3, 2, 1}.moved(hand.x, hand.y), Mint[1]);
    }
};
OBJECT(LibraryByNight, EndingSet).sprite(sprLibraryByNight);

// ---- The rooms

ROOM(roomPACCREDIT1_temp, Nowhere) { plan.place<LibraryByNight>(176, 112).place<room8timercred>(0, 0); }

ROOM(roomPACCREDIT_8, Nowhere) {
    plan.place<NightLibrary>(176, 112).place<revedararuncred_1>(-74, 192).place<objTransition>(0, 0);
}
