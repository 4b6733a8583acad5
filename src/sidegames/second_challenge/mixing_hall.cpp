// The mixing hall, where the spoons have never stopped. Each goes round in six seconds, and has worn its circle into
// the wall: who stays outside it is safe.
#include "art/brush.h"
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/decor.h"
#include "runtime/canvas.h"
#include "sidegames/second_challenge/dungeon.h"
#include "sidegames/second_challenge/start.h"
#include "state/room_names.h"

// Lays out a hall of turning spoons with two great glasses standing in it. The glass is painted
// pixel by pixel and then overlaid with ice, a slice and bubbles. Each spoon is two instances on
// one hub: a SpoonShaft that only draws the rod and the groove, and an objCrossbar that is given
// the starting angle. The room draws its map first and then sets four spoons into it by tile, so
// the map, the hubs and the groove's radius have to agree.
class objCrossbar;

// A tall glass with two lumps of ice and a slice of something, and a straw that once went through the roof.
SPRITE(sprGreatGlass, standing(132, 172, 1), [](Picture& picture, int) {
    constexpr int rim = 30, level = 56, foot = 168;
    constexpr double middle = 62;
    // Half the width of the glass, from 47 at the rim down to 33.2 at the foot.
    auto half = [](int y) { return 47 - 0.1 * (y - rim); };
    constexpr Colour drink[] = {relief[1], relief[2], relief[3], relief[4]};
    // Draws half an oval: the far, upper half from 0 and the near one from 180. The rim's far half
    // goes in before the glass is filled and its near half after, which puts the contents between
    // them.
    auto ellipse = [&](int y, double down, Colour colour, double from) {
        Figure(picture).outline(Colour{}).ring({middle, y + 0.0}, {half(y), down}, colour, from, from + 180);
    };
    {
        // The straw goes in first and ends 4 pixels below the level, so the drink covers its tip.
        Figure f(picture);
        f.outline(Colour{}).limb({104, 0}, {78, level + 4.0}, 4, far(brass));
    }
    ellipse(rim, 6, relief[3], 0);
    for (int y = rim; y < foot; y++)
        for (int x = whole(middle - half(y)); x < whole(middle + half(y)); x++) {
            const double round = (x + 0.5 - middle) / half(y), side = std::abs(round);
            const bool is_glass = side > 0.93, is_foot = y > foot - 8,
                       is_full = y > level + 5 * std::sqrt(1 - round * round) - 5;
            // Foot, wall and drink are tried in this order. Where none applies, above the drink,
            // the pixel is left alone, so the straw stays visible there.
            if (is_foot)
                picture.set(x, y, brush::shade(drink, 0.1 + 0.3 * (round + 1), x, y));
            else if (is_glass)
                picture.set(x, y, relief[round < 0 ? 1 : 3]);
            else if (is_full)
                picture.set(x, y, brush::shade(drink, 0.42 + 0.3 * round + 0.2 * (y - level) / (foot - level), x, y));
            if (round > -0.8 && round < -0.72 && y > rim + 12 && y < foot - 22) picture.set(x, y, relief[1]);
        }
    ellipse(level, 5, relief[1], 0);
    ellipse(level, 5, relief[1], 180);
    ellipse(rim, 6, relief[1], 180);
    Figure f(picture);
    f.outline(Colour{});
    for (auto [ice, tilt] : {std::pair{Point{44, 70}, 24.0}, {{74, 76}, -14}})
        f.part([&] {
            f.group({.at = ice, .tilt = tilt}, [&] {
                f.block({0, 0}, {14, 13}, relief, 9).dot({-9, -9}, relief[1], 8, 2);
            });
        });
    f.part([&] { f.ball({18, 30}, {15, 15}, far(brass)).ball({18, 30}, {11, 11}, brass[3]); });
    // Each stroke is a full diameter, so four of them over half a turn cut the slice into eight.
    for (int rib = 0; rib < 180; rib += 45)
        f.stroke({Point{18, 30} + polar(11, rib), Point{18, 30} - polar(11, rib)}, far(brass)[1]);
    for (int i = 0; i < 16; i++)
        f.ring(Point(30 + among(62, i, 0, 1), 98 + among(54, i, 0, 2)), 1.5 + i % 3, relief[1]);
});

// What turns a spoon, and the groove that shows how far it reaches.
class SpoonShaft : public Instance {
public:
    void draw(Canvas& canvas) override {
        constexpr double reach = 43;
        // Sixty notches, 6 degrees apart. Every fifth falls on a multiple of 30 and is 5 pixels
        // long instead of 1.
        for (int notch = 0; notch < 360; notch += 6) {
            const Point from = place() + polar(reach, notch), to = place() + polar(reach + (notch % 30 ? 1 : 5), notch);
            canvas.line(from, to, relief[notch % 30 ? 2 : 1]);
        }
        // The rod starts at 16, the underside of the ceiling row, and ends at the hub.
        canvas.box({x - 3, 16, x + 3, y}, brass[3]);
        canvas.box({x - 2, 16, x, y}, brass[1]);
    }
};
OBJECT(SpoonShaft, Instance).no_sprite().depth(behind_the_ground + 10);

void spoon(RoomPlan& room, double column, double row, double turned) {
    // Whole numbers give the corner of a tile, and halves are allowed: column 29.5 and row 7
    // become 472,112.
    const Point hub{column * tile_size, row * tile_size};
    room.place<SpoonShaft>(hub.x, hub.y).place<objCrossbar>(hub.x, hub.y).turned(turned);
}

static const Land MixingHall = dungeon_land("the tomb's mixing hall");

ROOM(roomkaizo_dungeon_2, MixingHall) {
    // The way runs right along the floor, then up by the ledges at the right wall in rows 9 and 6,
    // and back left over the shelf to D.
    plan.map(R"(
########################################################################################################################
#########                                                                                                              #
#########                                                                                                              #
#########                                                                                                              #
#########                                                                D                  u                          #
#########                                                              ########xxx#xxx##xxx###########xxx#xx#xx###     #
#########                                                              ##########################################     ##
#                                                                                                                      #
#                                                                                                                      #
#                                                                                                                     ##
#                                                                                                                      #
#  P               o                          c                                           u         c               #  #
########################xxx#xx#xx#xxx##################xx#xx#xx##########xxx#xxx#xxx#######xxx#xx######xxx#xx#xxx#######
########################################################################################################################
)")
        .like(begin_on_foot);
    landmark(plan, sprGreatGlass, 39, 12);
    landmark(plan, sprGreatGlass, 66, 12);
    // A hub in row 9 lies at 144, so its groove comes down to 187, 5 pixels above the floor at
    // 192. In row 7 it ends at 155, which leaves 37.
    spoon(plan, 14, 9);
    spoon(plan, 29.5, 7);
    spoon(plan, 50.5, 9);
    // Eight columns from its neighbour, or 128 pixels, so two circles of 43 leave 42 between them.
    // The 90 starts it a quarter turn apart from the others.
    spoon(plan, 58.5, 7, 90);
}
