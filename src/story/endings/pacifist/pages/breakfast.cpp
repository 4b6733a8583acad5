// The title once more, and under it everybody at one long table.
#include "cast/corn_dog.h"
#include "cast/devil.h"
#include "cast/observer_pictures.h"
#include "cast/steward.h"
#include "cast/vuntari.h"
#include "state/room_names.h"
#include "story/endings/pacifist/figure_pictures.h"
#include "story/endings/pacifist/pages/crowd.h"
#include "story/endings/pacifist/pages/hours.h"
#include "story/endings/props.h"
#include "worlds/frost/boss/fridge.h"
#include "worlds/picnic/escape/poses.h"

class objTitleCredit;
class objTransition;

// ---- The table, from its middle on the ground

constexpr int table_width = 316, table_height = 25;
SPRITE(sprLongTable, {.width = table_width, .height = 64, .origin = {table_width / 2.0, 63}}, [](Figure& f, int) {
    constexpr double top = 63 - table_height;
    auto serve = [&](double x, const std::function<void()>& draw, double scale = 1) {
        f.group({.at = {x, top + 1}, .scale = scale}, draw);
    };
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
        const int hem = whole(16 + 2 * std::abs(std::sin(x * 0.1)));
        for (int y = 3; y < hem; y++) {
            const bool first = x / 8 % 2, second = y / 8 % 2;
            const int shade = y > hem - 3 || x % 31 < 2 ? 1 : 0;
            f.dot({double(x), top + y}, first && second   ? Blood[3 + shade]
                                        : first != second ? Blood[1 + shade]
                                                          : Bone[1 + shade]);
        }
    }
    for (double x : {14, 110, 206, 302}) f.dot({x - 2, top + 17}, Wood[3], 4, 8);
});

static void breakfast(RoomPlan& room) {
    constexpr double floor = 192;
    auto seat = [&](const Sprite& who, double x, double raised = 0, const Fun& fun = {}) {
        invite(room, who, x, floor - raised, fun);
    };
    seat(sprIceboss_calm, 36, 2, {.pace = 0.06});
    seat(sprObserver_cheers, 72, 22, {.hop = 2});
    seat(sprdoomsday_pac, 104, 16, {.pace = 0.12});
    seat(sprhappycred1, 144, 18, {.pace = 0.06});
    seat(sprvuntaricred1, 176, 21, {.pace = 0.15});
    seat(sprGreenVuntari_waves, 206, 19, {.mirrored = true});
    seat(spr_demon_idle, 236, 10, {.pace = 0.12, .mirrored = true});
    seat(sprSheriffIdle, 274, 14, {.mirrored = true});
    seat(sprite831, 298, 15, {.pace = 0.05, .mirrored = true});
    seat(sprObserver_cheers, 320, 22, {.hop = 2, .mirrored = true});
    room.place<Guest>(176, floor + 6, [](Guest& table) { table.sprite = &sprLongTable; });
}

ROOM(roomPACCREDIT_7, SunrisePicnic)
    .map(R"(











######################
######################
)")
    .like(breakfast)
    .place<objTitleCredit>(176, 62)
    .place<objTransition>(0, 0);
