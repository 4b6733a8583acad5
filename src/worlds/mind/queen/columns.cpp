// What the queen's last balls raise: columns of light from the ceiling to the table. Her face is in all of them.
#include "art/palette.h"
#include "player/death.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "worlds/mind/queen/jaws.h"
#include "worlds/mind/queen/light.h"

class QueensJaws;
class demonqueenwin;
class objBigBlastLeft_hang;
class objBigBlastMid_hang;
class objBigBlastRight_hang;
class objdemonqueenboss;

namespace {

constexpr double table = 192;

// The outer two and the middle one strike by turns, half a second apart. Whoever keeps to the line between them needs
// only a step to either side.
constexpr double half_width = 55;
constexpr int warns_for = 8, burns_for = 8, tears_for = 6;  // frames

constexpr double half_width_at_last = 62;  // no line is left between them
constexpr int spreads_for = 4;

constexpr double middle = 72, top = 8;  // on the pictures
constexpr Sprite::Shape column(double half, int frames) {
    return {.width = static_cast<int>(2 * middle),
            .height = static_cast<int>(top + table + 4),
            .origin = {middle, top},
            .frames = frames,
            .body = {middle - half, 0, middle + half, top + table}};
}

void stripe(Picture& picture, int y, double from, double to, Colour colour) {
    for (int x = whole(from); x < whole(to); x++) picture.set(x, y, colour);
}

}

void paint_column(Picture& picture, double middle, double foot, double half, int flicker) {
    constexpr struct {
        Colour colour;
        double inside, share;  // of a thin one
    } coats[] = {{Blood[3], 0, 0}, {Blood[2], 2, 0.15}, {Pink[2], 5, 0.3}, {Pink[1], 9, 0.45}, {White, 15, 0.6}};
    for (int y = 0; y < std::min<double>(picture.height, foot + 5); y++) {
        const double spilt = 10 * std::pow(std::max(0.0, (y - foot) / 22 + 1), 2);
        auto reach = [&](double side) {
            return half + spilt - 1.7 * std::sin(y * 0.16 + side - 1.05 * flicker) - std::sin(y * 0.45 - 2.1 * flicker);
        };
        const double left = reach(0), right = reach(2);
        for (const auto& [colour, inside, share] : coats) {
            const double off = std::min(inside, share * half);
            stripe(picture, y, middle - left + off, middle + right - off, colour);
        }
    }
}

// A thread comes first, and on the table a line as wide as the column will be. At the end it tears.
SPRITE(sprBigBlast, column(half_width, warns_for + burns_for + tears_for), [](Picture& picture, int frame) {
    const int torn = frame - warns_for - burns_for;
    if (frame < warns_for) {
        paint_column(picture, middle, top + table, 2 + frame, frame);
        for (int y = whole(top + table) - 3; y < top + table + 1; y++)
            stripe(picture, y, middle - half_width, middle + half_width, frame % 4 < 2 ? White : Pink[2]);
    } else if (torn < 0) {
        paint_column(picture, middle, top + table, half_width, frame);
    } else {
        for (int shred = -3; shred <= 3; shred++)
            for (int y = 0; y < top + table; y++) {
                const double x = middle + 15 * shred + torn * std::sin(y / 17.0 + 2 * shred),
                             half = std::max(0.5, (5.0 - torn) * (1 + shred * shred % 3) / 2);
                stripe(picture, y, x - half, x + half, torn < 3 ? Pink[1] : Pink[2]);
            }
    }
});

class Column : public QueensBlast {
public:
    void light_up(Canvas& canvas) const override {
        if (exists<QueensJaws>()) return;  // which hide it all
        canvas.stretched(sprQueensGleam.frame(0), {x - 105, -60, x + 105, 300}, {.blend = Blend::add});
    }
};
OBJECT(Column, QueensBlast).depth(-100);

class BigBlast : public Column {
public:
    BigBlast() { animation_speed = 1; }
    bool burns() const override { return frame >= warns_for && frame < warns_for + burns_for; }
    void animation_end() override { destroy(); }
    void draw(Canvas& canvas) override {
        objEntity::draw(canvas);
        if (!burns()) return;
        glimpse_her_face(canvas, x - half_width + 12, x + half_width - 12);
        show_him(canvas);
    }
};
OBJECT(BigBlast, Column).sprite(sprBigBlast);
VARIANT(objBigBlastLeft, BigBlast, {});
VARIANT(objBigBlastMid, BigBlast, {});
VARIANT(objBigBlastRight, BigBlast, {});

// ---- The last three. They stay, and no blow fells them: nothing else can end this fight.

SPRITE(sprBigBlast_hang, column(half_width_at_last, 8), [](Picture& picture, int frame) {
    const double half = half_width_at_last * std::min(1.0, (frame + 1.0) / spreads_for);
    paint_column(picture, middle, top + table, half, frame);
});

// She has him between them: his death is her victory.
static bool all_three_hang() {
    return exists<objBigBlastLeft_hang>() && exists<objBigBlastMid_hang>() && exists<objBigBlastRight_hang>();
}

class HangingBlast : public Column {
public:
    int spreads_until = 6;

    HangingBlast() {
        animation_speed = 1;
        can_damage = false;
    }
    void created() override {
        QueensBlast::created();
        alarm[0] = spreads_until;
        if (!all_three_hang()) return;
        create<QueensJaws>(0, 0);
        for (objImdonefor& notice : all<objImdonefor>()) notice.visible = false;  // he fell while her heads did
    }
    void alarm0() override { animation_speed = 0; }
    void step() override {
        if (has_won || !exists<obj_deadnew>()) return;
        has_won = true;
        destroy_all<objdemonqueenboss>();
        act(fade());
    }
    void draw(Canvas& canvas) override {
        objEntity::draw(canvas);
        show_him(canvas);
    }

protected:
    virtual void faded() {}

private:
    bool has_won = false;

    Script fade() {
        co_await after(whole(3 * game_speed));
        while ((opacity -= 1 / game_speed) > 0) co_await after(1);
        faded();
        destroy();
    }
};
OBJECT(HangingBlast, Column).sprite(sprBigBlast_hang);

class objBigBlastLeft_hang : public HangingBlast {
    void faded() override { create<demonqueenwin>(0, 0); }
};
OBJECT(objBigBlastLeft_hang, HangingBlast);
VARIANT(objBigBlastMid_hang, HangingBlast, { spreads_until = 7; });
VARIANT(objBigBlastRight_hang, HangingBlast, {});
