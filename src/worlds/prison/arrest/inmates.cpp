/*
 * Paints a row of barred cells whose occupants react when a prisoner comes by, in a way that
 * depends on the kill count. One table gives each occupant a name, colours and a body painter, and
 * its index picks the frame in all three sprites. row_of_cells places a LitCell per entry and
 * hands it that index. From then on step counts how long the prisoner has been near or past, mood
 * turns that count and the kill counter into a pose, and draw stacks room, occupant and bars
 * before it lays the light on the floor.
 */
#include "worlds/prison/arrest/inmates.h"

#include "art/brush.h"
#include "art/fonts.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/kills.h"
#include "worlds/prison/arrest/lamplight.h"
#include "worlds/prison/decor.h"

class object1488_vunt;

namespace {
// between_cells equals the width of sprCellFront, so neighbouring fronts meet without a gap or an
// overlap.
constexpr double between_cells = 80, noticed_within = 20;  // pixels
// Each bar is 2 px wide. The wide gap from 30 to 50 leaves the middle at 40 open, where the inmate
// stands.
constexpr double bars[] = {8, 18, 28, 50, 60, 70};         // from the left of a cell's front

struct Case {
    const char* name;
    Ramp skin;
    // In the same coordinates as body: eyes start 2 px above it, the mouth 3 px below. The {0,
    // -16} of HARD NUT is the centre of its upper ball.
    Point face;
    // A plain function pointer, so the lambdas in the table cannot capture. The ramp comes as an
    // argument because draw_inmate passes another one for an inmate seen from behind.
    void (*body)(Figure&, const Ramp& skin);  // from the waistband up
};

// clang-format off
const Case cases[] = {
    {"BAD EGG", Bone, {0, -9}, [](Figure& f, const Ramp& shell) {
        f.form({{0, -21}, {6, -15}, {8, -5}, {0, 2}, {-8, -5}, {-6, -15}}, shell).stroke({{-2, -20}, {0, -17}, {2, -18}, {3, -15}}, shell[4]);
    }},
    {"SMALL FRY", Gold, {0, -8}, [](Figure& f, const Ramp& potato) {
        f.block({0, -6}, {4.5, 8}, potato, 7).dot({-4, -14}, potato[3], 8, 1);
    }},
    {"SOUR GRAPES", Lilac, {0, -11}, [](Figure& f, const Ramp& skin) {
        f.limb({0, -17}, {2, -24}, 1, Wood).ball({5, -21}, {3.5, 2}, Leaf);
        for (Point at : {Point{0, -1}, {-4, -5}, {4, -5}, {-7, -11}, {7, -11}, {-4, -17}, {4, -17}}) f.ball(at, 4, skin);
        // Drawn last and larger, so that it covers its neighbours and gives the face, set at the
        // same point, an even ground.
        f.ball({0, -11}, 5.5, skin);
    }},
    {"TOUGH COOKIE", Wood, {0, -10}, [](Figure& f, const Ramp& dough) {
        f.ball({0, -9}, 11, {Gold[2], dough[1], dough[1], dough[2]}).ball({9, -18}, 4, Colour{});
        for (Point at : {Point{-7, -14}, {-1, -18}, {7, -7}, {-8, -5}, {3, -3}}) f.dot(at, dough[4], 2, 2);
    }},
    {"COLD FISH", Sea, {0, -13}, [](Figure& f, const Ramp& scales) {
        f.flat({{-5, -12}, {-11, -4}, {0, -5}, {11, -4}, {5, -12}}, scales[3]);
        f.form({{0, -26, cusp}, {6, -17}, {6, -6}, {0, 2}, {-6, -6}, {-6, -17}}, scales).limb({-5, -5}, {5, -5}, 1.4, Blood);
    }},
    {"BAD APPLE", Blood, {0, -8}, [](Figure& f, const Ramp& peel) {
        f.form({{0, -15, cusp}, {6, -17}, {10, -10}, {6, 0}, {-6, 0}, {-10, -10}, {-6, -17}}, peel).limb({0, -15}, {-1, -20}, 0.9, Wood);
        f.limb({{7, -14}, {10, -17}, {9, -21}, {12, -22}}, 1.3, Leaf);
    }},
    {"HARD NUT", Earth, {0, -16}, [](Figure& f, const Ramp& shell) {
        f.ball({0, -5}, {7.5, 7}, shell).ball({0, -16}, 6.5, shell);
        for (Point at : {Point{-4, -7}, {0, -8}, {3, -6}, {-2, -4}, {-1, -21}}) f.dot(at, shell[3]);
    }},
    {"BIG CHEESE", Gold, {1, -10}, [](Figure& f, const Ramp& rind) {
        f.form({{-14, 1, cusp}, {-14, -14, cusp}, {13, -25, cusp}, {14, 1, cusp}}, rind, {.puff = 0.3});
        f.ball({-10, -9}, 2.4, rind[3]).ball({9, -18}, 2.2, rind[3]).ball({10, -4}, 1.6, rind[3]).ball({-5, -3}, 1.4, rind[3]);
    }},
};
// clang-format on
constexpr int case_count = std::size(cases);

// The order matters: draw_inmate takes everything from waving onward as a wave, mood() adds 0 or 1
// to waving, and moods, being last, is the count of 6.
enum Mood { watching, blinking, turned_away, cowering, waving, waving_more, moods };

void draw_inmate(Figure& f, const Case& who, int mood) {
    const bool away = mood == turned_away || mood == cowering, waves = mood >= waving;
    // The legs stay outside the group below, so the feet keep their place while the body tilts,
    // turns or sinks.
    for (double side : {-1, 1})
        f.limb({2.5 * side, -7}, {3 * side, -3}, 2, Bone).ball({3.5 * side, -1.5}, {3, 1.5}, Wood);
    // y grows downward, so cowering at -4 sits 4 px lower than the other moods at -8.
    f.group({.at = {0, mood == cowering ? -4.0 : -8.0}, .tilt = away ? 7.0 : 0.0, .mirrored = away}, [&] {
        who.body(f, away ? far(who.skin) : who.skin);
        f.block({0, 1}, {6, 3}, Bone, 4).dot({-6, -1}, Steel[4], 12, 1).dot({-6, 1}, Steel[4], 12, 1);
        if (away) return;
        for (double side : {-1, 1}) {
            // Only the hand on the positive side waves. It swings between 13 and 15 as the two
            // waving moods alternate.
            const Point hand = waves && side > 0 ? Point{mood == waving ? 13.0 : 15.0, -15} : Point{8 * side, -3};
            f.limb({6 * side, -4}, hand, 1, far(who.skin)).ball(hand, 1.8, Bone);
            // The corner of an eye 3 px wide: the 1.5 taken off centres it 2.5 px to either side
            // of the face.
            const Point eye = who.face + Point{side * 2.5 - 1.5, -2};
            if (mood == blinking)
                f.dot(eye + Point{0, 2}, Ink, 3, 1);
            else
                f.dot(eye, White, 3, 3)
                    .dot(eye + Point{2, 1}, Ink, 1, 2)
                    .dot(eye - Point{0, waves ? 2.0 : 0.0}, Ink, 3, 1);
        }
        f.dot(who.face + Point{-1, 3}, Ink, 3, waves ? 2 : 1);
    });
}
}

// Frames run by inmate first, then by mood, and LitCell::draw counts them the same way. Frame 14
// is 14 / 6 = 2, SOUR GRAPES, and 14 % 6 = 2, turned_away.
SPRITE(sprInmate, {.width = 40, .height = 38, .origin = {20, 37}, .frames = case_count * moods},
       [](Figure& f, int frame) {
           f.group({.at = {20, 37}}, [&] { draw_inmate(f, cases[frame / moods], frame % moods); });
       });

SPRITE(sprLitCell, {.width = 64, .height = 60, .origin = {32, 60}, .frames = case_count}, [](Picture& p, int number) {
    masonry(p, {0, 0, 64, 60}, 12, 6);
    Canvas c(p);
    // Odd cells swap sides: the bunk goes left, the belongings and the tally of days go right, so
    // the marks stay clear of the bunk.
    const bool mirrored = number % 2;
    c.box({0, 53, 64, 60}, Bone[4]);
    c.sprite(sprBunk, number % 3, mirrored ? 12 : 52, 56, {.xscale = mirrored ? -1.0 : 1.0});
    c.sprite(sprCellThings, number % 3, mirrored ? 55 : 9, 56);
    for (double day = 0; day < 3 + number; day++) {
        // After five strokes comes a gap of 2 px. The last cell has ten, and its final one starts
        // at 38 + 18 + 2 = 58, still inside the 64 px.
        const double x = (mirrored ? 38 : 6) + 2 * day + (day >= 5 ? 2 : 0);
        c.box({x, 14, x + 1, 19}, Earth[3]);
    }
    // The lamp hangs at (32, 10). Light is full within 10 px of it and gone at 50, with height
    // counting only 0.7.
    light_up(p, 0x484868, number % 3 == 1 ? 0xe8ffd0 : 0xffd890,
             [](int x, int y) { return 1.25 - std::hypot(x - 32, (y - 10) * 0.7) / 40; });
    // The lamp itself comes after light_up, or its own colours would be tinted too.
    c.box({31, 0, 33, 5}, Ink);
    c.circle({32, 7}, 3, Cream);
});

SPRITE(sprCellFront, {.width = 80, .height = 76, .origin = {40, 76}, .frames = case_count}, [](Picture& p, int number) {
    // Three strips of wall leave an opening 64 px wide, the width of sprLitCell. It stays empty
    // but for the bars, so the cell drawn earlier shows through.
    masonry(p, {0, 0, 80, 16}, 16, 8);
    masonry(p, {0, 16, 8, 76}, 16, 8);
    masonry(p, {72, 16, 80, 76}, 16, 8);
    light_up(p, 0x444c64, 0xa8a490, [](int x, int y) { return 1.1 - std::hypot(x - 40, y - 40) / 52; });
    Canvas c(p);
    for (double x : bars) {
        c.box({x, 16, x + 2, 76}, gloom_line);
        c.box({x, 16, x + 1, 76}, Steel[4]);
    }
    for (double y : {16, 28, 73}) c.box({8, y, 72, y + 2}, gloom_line);
    const Letters letters{.font = &fontButtons, .colour = Bone[2], .across = 0.5, .down = 0.5};
    // The name plate follows the text: a name 50 px wide gives 25 + 4 = 29, a plate from 11 to 69.
    const double half = whole(text_size(cases[number].name, letters).width / 2) + 4;
    c.box({40 - half, 3, 40 + half, 14}, gloom_line);
    c.frame({40 - half, 3, 40 + half, 14}, Steel[4]);
    c.text(cases[number].name, 40, 9, letters);
});

// They have heard what he did. For the harmless they wave, from a killer they turn away, and for one who has left
// nobody they put out the light.
class LitCell : public Instance {
public:
    int number = 0;
    void step() override {
        const Instance* prisoner = first(info<object1488_vunt>);
        // Also true for as long as he is farther left, so the count goes on after he has passed.
        // Should he turn back it pauses, but it is never reset.
        if (prisoner && prisoner->x < x + noticed_within) since_noticed++;
    }
    void draw(Canvas& canvas) override {
        if (!canvas.view().grown(between_cells).contains(place())) return;
        // For the first 12 steps the inmate cowers in the light; only then does the lamp go out.
        // The front below takes no tint, so the bars look the same in the dark.
        const bool dark = kill_counter_get() == everybody && since_noticed > 12;
        const Look look{.tint = dark ? Colour(0x484c70) : white};
        canvas.sprite(sprLitCell, number, x, y, look);
        canvas.sprite(sprInmate, number * moods + mood(), x, y - 5, look);
        canvas.sprite(sprCellFront, number, x, y);
        if (!dark) light_the_floor(canvas);
    }

private:
    // In steps. Zero means that nobody has been noticed yet, and mood() relies on that.
    int since_noticed = 0;
    void light_the_floor(Canvas& canvas) const {
        const double eye = canvas.view().middle().x;
        // Thirty rows from the foot of the bars, one strip for each of the five gaps. Opacity
        // drops by 0.06 every five rows, from 0.36 to 0.06 in the last five.
        for (double row = y; row < y + 30; row++)
            for (std::size_t i = 1; i < std::size(bars); i++) {
                // Takes off the sprite's origin of 40, then spreads the gap away from the middle
                // of the view. At row 204 nearness is 1.5, so an edge 20 px right of the middle
                // lands 30 px right of it.
                auto seen = [&](double across) { return eye + (x - 40 + across - eye) * nearness(row); };
                canvas.box({seen(bars[i - 1] + 2), row, seen(bars[i]), row + 1}, 0xffd890,
                           0.36 - std::floor((row - y) / 5) * 0.06);
            }
    }
    int mood() const {
        // Six frames of closed eyes in every 110. The 37 per cell keeps the row from blinking
        // together: cell 1 starts at frame 73, where 73 + 37 = 110.
        if (since_noticed == 0) return (game::frames_played() + 37 * number) % 110 < 6 ? blinking : watching;
        if (kill_counter_get() == 0) return waving + since_noticed / 10 % 2;
        return kill_counter_get() == everybody ? cowering : turned_away;
    }
};
OBJECT(LitCell, Instance).no_sprite().depth(190);

// The first case stands at rightmost and the others follow to the left. number must be set here,
// since every cell would otherwise show case 0.
void row_of_cells(RoomPlan& room, double rightmost) {
    for (int number = 0; number < case_count; number++)
        room.place<LitCell>(rightmost - between_cells * number, corridor_floor,
                            [number](LitCell& cell) { cell.number = number; });
}
