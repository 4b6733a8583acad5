// Long after everybody has gone to bed Zid calls on somebody who reads. Nobody is to be seen; but a book answers.
#include "cast/portraits.h"
#include "effects/effects.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "props/chef.h"
#include "runtime/room.h"
#include "scenes/closings.h"
#include "state/room_names.h"
#include "story/endings/sets.h"

class objTransition;
class room8timercred;

using brush::scatter;

// ---- She

class revedararuncred_1 : public Instance {
public:
    void created() override {
        animation_speed = 0.4;
        move(1, 0);
        alarm[0] = 250;
    }
    void alarm0() override {
        halt();
        show(sprTwo_Idle, 0.1);
        alarm[1] = 100;
    }
    void alarm1() override {
        auto says = [](std::string_view text) { return Line{text, &pink1, &so_revedarachat}; };
        talk({says("Good evening. I let myself in."), says("I bring news. The queen is dead."),
              says("The two lesser demons have made friends.#One of them has returned a cake tin."),
              says("They all sat down to lunch.#I did the fish."), says("There was one plate over."),
              says("So many books."), says("Is there one on raising the dead?^2#I hate waste.")},
             spr_deactivate_head_intro);
    }
    void alarm2() override { go_to(roomPACCREDIT1_temp); }
    void step() override {
        if (room.name == roomPACCREDIT1_temp) visible = false;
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
        for (int x = 0; x < p.width;) {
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
            const double x = pile.x + 5 * scatter(book, whole(pile.x)) - 2, y = 191 - 5.0 * book;
            f.block({x, y}, {9 - 2 * scatter(book, 3), 2.5}, far(*covers[(book + whole(pile.x)) % 6]), 9);
        }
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
        const auto* she = first<revedararuncred_1>();
        const double lean = she && answer == 0 ? std::clamp((she->x - at.x) / 60, -2.5, 2.5) : 0;
        const double flicker = std::sin(age * 0.23 + at.x) + std::sin(age * 0.11);
        ending::glow(canvas, at, 22 + flicker, Gold[1]);
        canvas.triangle(at + Point{-2, 3}, at + Point{2, 3}, at + Point{lean + flicker / 2, -6}, Gold[1]);
        canvas.box(Box{-1, 0, 1, 3}.moved(at.x, at.y), White);
    }
    void draw_answer(Canvas& canvas) const {
        const double out = std::clamp(answer / double(slides), 0.0, 1.0),
                     fallen = std::clamp((answer - slides) / double(falls), 0.0, 1.0);
        const Point at = loose_book + Point{7 * out - 30 * fallen, 92 * fallen * fallen};
        canvas.sprite(sprLooseBook, fallen == 1 ? 1 : 0, at.x, at.y,
                      {.turn = fallen < 1 ? 200 * fallen : 0, .tint = mix(0x907868, white, out)});
    }
};
OBJECT(NightLibrary, EndingSet).sprite(sprNightLibrary);

// ---- The rooms

ROOM(roomPACCREDIT1_temp, Nowhere).place<room8timercred>(0, 0);

ROOM(roomPACCREDIT_8, Nowhere)
    .place<NightLibrary>(176, 112)
    .place<revedararuncred_1>(-74, 192)
    .place<objTransition>(0, 0);
