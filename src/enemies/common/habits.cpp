/*
 * Compares x positions to tell a resident which way to face, preferring the player.
 */
#include "enemies/common/habits.h"

class objLevel;

int side_to_watch(const Instance& it, int otherwise) {
    const Instance* watched = first(info<objPlayer>);
    if (!watched) watched = first(info<objLevel>);
    return watched && watched->x != it.x ? sign(watched->x - it.x) : otherwise;
}
