#include "enemies/common/habits.h"

#include "effects/backdrops.h"
#include "runtime/room.h"

class objLevel;

void stay_in_room(Instance& it) {
    it.x = std::clamp(it.x, 0.0, room.width);
    it.y = std::clamp(it.y, 0.0, room.height);
}

void cast_in_chrome(objEnemy& it, std::initializer_list<const Sprite**> looks) {
    if (!in_chrome()) return;
    it.hp = unkillable;
    it.sprite = as_the_room_has_it(it.sprite);
    for (const Sprite** look : looks) *look = as_the_room_has_it(*look);
    if (!it.remains) return;
    it.remains->corpse = as_the_room_has_it(it.remains->corpse);
    it.remains->pieces = as_the_room_has_it(it.remains->pieces);
}

int side_to_watch(const Instance& it, int otherwise) {
    const Instance* watched = first(info<objPlayer>);
    if (!watched) watched = first(info<objLevel>);
    return watched && watched->x != it.x ? sign(watched->x - it.x) : otherwise;
}
