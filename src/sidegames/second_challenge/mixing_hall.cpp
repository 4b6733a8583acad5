// The mixing hall, where the spoons have never stopped. Each goes round in six seconds, and has worn its circle into
// the wall: who stays outside it is safe.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/decor.h"
#include "runtime/canvas.h"
#include "sidegames/second_challenge/dungeon.h"
#include "sidegames/second_challenge/start.h"
#include "state/room_names.h"

class objCrossbar;

// A tall glass with two lumps of ice, and a straw that once went through the roof.
SPRITE(sprGreatGlass, standing(132, 172, 1), [](Figure& f, int) {
    f.part([&] { f.limb({92, 0}, {66, 150}, 5, far(brass)); });
    f.form({{12, 22, cusp}, {120, 22, cusp}, {106, 168, cusp}, {26, 168, cusp}}, relief, {.puff = 0.25});
    f.patch({{16, 50, cusp}, {116, 50, cusp}, {104, 160, cusp}, {28, 160, cusp}}, far(relief));
    for (Point ice : {Point{46, 66}, {82, 78}})
        f.part([&] { f.group({.at = ice, .tilt = ice.x}, [&] { f.block({0, 0}, {15, 14}, relief, 9); }); });
    for (int i = 0; i < 22; i++)
        f.ring(Point(32 + among(68, i, 0, 1), 62 + among(94, i, 0, 2)), 2.0 + i % 2, relief[1]);
    f.dot({20, 30}, relief[1], 3, 126).outline(Colour{});
});

// What turns a spoon, and the groove that shows how far it reaches.
class SpoonShaft : public Instance {
public:
    void draw(Canvas& canvas) override {
        constexpr double reach = 43;
        for (int notch = 0; notch < 360; notch += 6) {
            const Point from = place() + polar(reach, notch), to = place() + polar(reach + (notch % 30 ? 1 : 5), notch);
            canvas.line(from, to, relief[notch % 30 ? 2 : 1]);
        }
        canvas.box({x - 3, 16, x + 3, y}, brass[3]);
        canvas.box({x - 2, 16, x, y}, brass[1]);
    }
};
OBJECT(SpoonShaft, Instance).no_sprite().depth(behind_the_ground + 10);

void spoon(RoomPlan& room, double column, double row, double turned) {
    const Point hub{column * tile_size, row * tile_size};
    room.place<SpoonShaft>(hub.x, hub.y).place<objCrossbar>(hub.x, hub.y).turned(turned);
}

static const Land MixingHall = dungeon_land("the tomb's mixing hall");

// clang-format off
ROOM(roomkaizo_dungeon_2, MixingHall)
    .map(R"(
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
    .like(begin_on_foot)
    .like([](RoomPlan& room) {
        landmark(room, sprGreatGlass, 39, 12);
        landmark(room, sprGreatGlass, 66, 12);
        spoon(room, 14, 9);
        spoon(room, 29.5, 7);
        spoon(room, 50.5, 9);
        spoon(room, 58.5, 7, 90);
    });
// clang-format on
