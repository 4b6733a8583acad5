// The title once more, and under it everybody at one long table.
#include "art/brush.h"
#include "art/meadow_kit.h"
#include "cast/corn_dog.h"
#include "cast/devil.h"
#include "cast/observer_pictures.h"
#include "cast/steward.h"
#include "cast/vuntari.h"
#include "levels/specks.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "story/endings/pacifist/figure_pictures.h"
#include "story/endings/pacifist/pages/crowd.h"
#include "story/endings/pacifist/pages/hours.h"
#include "story/endings/props.h"
#include "worlds/frost/boss/fridge.h"
#include "worlds/picnic/escape/poses.h"

// Builds the last picture, roomPACCREDIT_7, from a long table with its guests, rays of light
// behind them and a garden in front. breakfast seats the guests from left to right and sets the
// table before them, while the room adds light, petals, garden and title as objects of their own.
// The garden is painted with numbers from brush::scatter, each use with its own seed, and leaves
// the middle free for the closing words.
class objTitleCredit;
class objTransition;

// ---- The table, from its middle on the ground

constexpr int table_width = 316, table_height = 25;
// The origin is the middle of the bottom row, so the table is placed by the point where it stands.
// The cloth begins 25 rows higher, and the space above it is for the food.
SPRITE(sprLongTable, {.width = table_width, .height = 64, .origin = {table_width / 2.0, 63}}, [](Figure& f, int) {
    constexpr double top = 63 - table_height;
    // Dishes are drawn round their own foot, which rests one pixel below the upper edge of the
    // cloth.
    auto serve = [&](double x, const std::function<void()>& draw, double scale = 1) {
        f.group({.at = {x, top + 1}, .scale = scale}, draw);
    };
    // Only 58 and 250 don't divide by 4, so these two are Ember and the other four Pink.
    for (double x : {20, 58, 96, 212, 250, 292})
        serve(
            x, [&] { draw_nigiri(f, whole(x) % 4 ? Ember : Pink); }, 0.45);
    serve(186, [&] {
        f.part([&] { f.block({0, -3}, {7, 3.4}, far(Pink), 5).block({0, -7}, {7.6, 1.6}, Pink, 5); });
    });  // it was theirs
    serve(
        128,
        [&] {
            f.group({.at = {-8, -4}, .tilt = -80}, [&] { corn_dog::draw(f); });
        },
        0.8);
    for (double x : {38, 150, 230, 272}) serve(x, [&] { f.dot({-2, -5}, Bone[1], 4, 5).dot({2, -4}, Bone[2], 1, 3); });
    f.dot({1, top}, Bone[1], table_width - 2, 3);
    for (int x = 1; x < table_width - 1; x++) {
        // The lower edge waves between 16 and 18 rows. Drawing starts at row 3, under the plain
        // strip that is the table top.
        const int hem = whole(16 + 2 * std::abs(std::sin(x * 0.1)));
        for (int y = 3; y < hem; y++) {
            // Squares of 8 pixels: where a red column crosses a red row the cloth is darkest,
            // where only one of them is red it is lighter, and elsewhere it is white. shade adds
            // one step for the folds, every 31 pixels, and for the last rows of the hem.
            const bool first = x / 8 % 2, second = y / 8 % 2;
            const int shade = y > hem - 3 || x % 31 < 2 ? 1 : 0;
            f.dot({double(x), top + y}, first && second   ? Blood[3 + shade]
                                        : first != second ? Blood[1 + shade]
                                                          : Bone[1 + shade]);
        }
    }
    // The legs start where the cloth ends, 17 rows down, and reach the ground.
    for (double x : {14, 110, 206, 302}) f.dot({x - 2, top + 17}, Wood[3], 4, 8);
});

// ---- Morning round it: blossom above, flowers before it, and the first light through both

SPRITE(sprBreakfastGarden, view_sized(), [](Picture& p, int) {
    auto bough = [&](double side, int seed) {
        // Boughs are described as if on the left. With side -1 x stays as it is, and with side 1
        // it becomes 352 - x, so -8 turns into 360.
        auto at = [side](double x, double y) { return Point{176 + side * (176 - x), y}; };
        Picture wood(p.width, p.height);
        {
            Figure f(wood);
            f.outline(Colour{});
            const Ramp bark{meadow::bark[1], meadow::bark[2], meadow::bark[3], meadow::bark[3]};
            f.strand({at(-8, 58), at(16, 36), at(46, 22), at(84, 14)}, {5, 1.2}, bark);
            f.strand({at(14, 36), at(30, 44), at(40, 58)}, {2.4, 0.8}, bark);
        }
        Canvas(p).picture(wood, 0, 0);
        std::vector<brush::Puff> puffs;
        for (int puff = 0; puff < 26; puff++) {
            // Three seeds in a row belong to each bough, so 5 and 9 don't share any. The puffs
            // follow the branch from -6, 42 to 86, 8, spread up to 18 pixels at the base but 3 at
            // the tip, and get smaller on the way.
            const double along = brush::scatter(puff, seed), off = brush::scatter(puff, seed + 1) - 0.5;
            puffs.push_back({at(-6 + 92 * along, 42 - 34 * std::sqrt(along) + 30 * off * (1.2 - along)),
                             (9 - 5 * along) * (0.7 + 0.6 * brush::scatter(puff, seed + 2))});
        }
        brush::heap(p, puffs, {.shades = meadow::blossom, .grain = 3, .rough = 0.4, .light = {-side * 0.7, 0.6}});
    };
    bough(-1, 5);
    bough(1, 9);
    for (int coat = 0; coat < 3; coat++)
        for (int blade = 0; blade < 150; blade++) {
            // edge is 0 in the middle and 1 at either side, which raises the base height from 9 to
            // 21 and frames the table. Each later coat is 5 pixels shorter, so the ones behind
            // still show.
            const double x = 352 * brush::scatter(blade, coat + 20), edge = std::pow((x - 176) / 176, 2);
            const double high = (9 + 12 * edge) * (0.6 + 0.7 * brush::scatter(blade, coat + 30)) + 14 - 5 * coat;
            meadow::blade(p, {x, 224}, high, 6 * brush::scatter(blade, coat + 40) - 3,
                          meadow::grass[4 + coat + blade % 2]);
        }
    for (int flower = 0; flower < 22; flower++) {
        const double x = 6 + 340 * brush::scatter(flower, 50), edge = std::abs(x - 176) / 176;
        // Skips whatever falls between about x 124 and 228, so fewer than 22 flowers may grow.
        if (edge < 0.3) continue;  // room for the last word
        const double high = 12 + 16 * edge * edge + 5 * brush::scatter(flower, 51),
                     lean = 5 * brush::scatter(flower, 52) - 2;
        // Every third flower is a lupin, and these alternate: 0 is pink, 3 lilac, 6 pink again.
        if (flower % 3 == 0)
            meadow::lupin(p, {x, 224}, high * 1.2, lean, flower % 2 ? Lilac : Pink);
        else
            meadow::daisy(p, {x, 224}, high * 0.9, lean);
    }
});
KIND(BreakfastGarden, Instance, sprBreakfastGarden, {}).depth(-60);

class FirstLight : public Instance {
public:
    void step() override { age++; }
    void draw(Canvas& canvas) override {
        constexpr Point sun{176, 128};
        for (int ray = 0; ray < 16; ray++) {
            // The rays stand 22.5 degrees apart and turn by a twentieth of a degree each step.
            // Their width swells with a delay of 40 steps from one to the next, so ray 10 is in
            // time with ray 0 again.
            const double way = 360.0 * ray / 16 + 0.05 * age, wide = 5 + 2 * wave(age + 40 * ray, 400);
            canvas.triangle(sun, sun + polar(320, way - wide), sun + polar(320, way + wide), Cream, 0.13);
        }
    }

private:
    int age = 0;
};
OBJECT(FirstLight, Instance).no_sprite().depth(900);  // before the sky alone
SPECKS(BreakfastPetals,
       {.colour = 0xffd6e4, .shape = Drifting::feather, .count = 22, .speed = {-0.3, 0.35}, .wanders = 10});

static void breakfast(RoomPlan& room) {
    constexpr double floor = 192;
    // raised lifts a guest above the floor line, so 16 puts one at y 176. Everyone to the right of
    // the middle is mirrored, and nobody on the left is.
    auto seat = [&](const Sprite& who, double x, double raised = 0, const Fun& fun = {}) {
        invite(room, who, x, floor - raised, fun);
    };
    seat(sprIceboss_calm, 36, 2, {.pace = 0.06});
    seat(sprObserver_cheers, 72, 16, {.hop = 2});
    seat(sprdoomsday_pac, 104, 16, {.pace = 0.12});
    seat(sprhappycred1, 144, 18, {.pace = 0.06});
    seat(sprvuntaricred1, 176, 15, {.pace = 0.15});
    seat(sprGreenVuntari_waves, 206, 19, {.mirrored = true});
    seat(spr_demon_idle, 236, 10, {.pace = 0.12, .mirrored = true});
    seat(sprSheriffIdle, 274, 8, {.mirrored = true});
    seat(sprite831, 298, 9, {.pace = 0.05, .mirrored = true});
    seat(sprObserver_cheers, 320, 16, {.hop = 2, .mirrored = true});
    // The table is a guest too, with its picture swapped in. It stands 6 pixels lower than the
    // floor line, so its cloth starts at y 173.
    room.place<Guest>(176, floor + 6, [](Guest& table) { table.sprite = &sprLongTable; });
}

ROOM(roomPACCREDIT_7, SunrisePicnic) {
    plan.map(R"(











######################
######################
)")
        .like(breakfast)
        .place<FirstLight>(0, 0)
        .place<BreakfastPetals>(0, 0)
        .place<BreakfastGarden>(0, 0)
        .place<objTitleCredit>(176, 62)
        .place<objTransition>(0, 0);
}
