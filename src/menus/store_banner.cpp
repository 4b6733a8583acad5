// The title for a store: where the others lead to their challenges, it has room for a banner. Nobody has bought it yet.
#include "art/figure.h"
#include "menus/title_garden.h"
#include "music/sounds.h"
#include "runtime/sound.h"
#include "state/globals.h"
#include "state/room_names.h"

SPRITE(sprStoreBanner, {.width = 64, .height = 44, .origin = {32, 43}}, [](Figure& f, int) {
    for (double post : {8.0, 56.0}) f.limb({post, 6}, {post, 42}, 1.6, Wood).ball({post, 4}, 2.4, Gold);
    f.dot({9, 8}, Bone[1], 47, 22).dot({9, 8}, White, 47, 1).dot({9, 28}, Bone[2], 47, 2).dot({54, 9}, Bone[2], 2, 20);
    for (Point nail : {Point{11, 10}, {52, 10}, {11, 26}, {52, 26}}) f.dot(nail, Steel[3], 2, 2);
    f.stroke({{14, 13}, {18, 17}}, Bone[2]).stroke({{46, 24}, {50, 20}}, Bone[2]);  // it has been folded for a while
});
class StoreBanner : public Instance {};
OBJECT(StoreBanner, Instance).sprite(sprStoreBanner).depth(-7);

ROOM(roomMainMenu_clean_StoreBanner, Shore) {
    plan.entry([] {
            stop(snd_storyintro);
            global.is_room_reset = false;
        })
        .like(title_garden)
        .place<StoreBanner>(204, 208);
}
