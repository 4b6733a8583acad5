/*
 * Brings the music into line with the flags in the globals. The table ties each flag to its theme
 * by reference, so a call sees the flags as they are at that moment.
 */
#include "state/themes.h"

#include <algorithm>

#include "music/sounds.h"

const Track every_track[8] = {
    {global.pinktrack, snd_pinkparadise},  {global.desolatetrack, snd_desolatedemise},
    {global.richestrack, snd_rroverworld}, {global.undergroundtrack, snd_storyintro},
    {global.kaizo2track, snd_kaizo2level}, {global.underwatertrack, snd_underwatertrack},
    {global.icetrack, snd_iceworld},       {global.cloudstrack, cloudstrack},
};

static void resume(const Track& track) {
    const bool nobody_is_left = playing(snd_genocide);  // an emptied world has that tune alone
    // A cleared flag silences its theme even while snd_genocide plays; a set one then changes
    // nothing.
    if (!track.flag)
        stop(track.theme);
    else if (!nobody_is_left)
        loop(track.theme);
}

void resume_themes() { std::ranges::for_each(every_track, resume); }

void resume_themes(std::initializer_list<const Named<bool>*> of_these) {
    // Flags are matched by address: pass pointers to the globals themselves, since a copy matches
    // no row.
    for (const Track& track : every_track)
        if (std::ranges::find(of_these, &track.flag) != of_these.end()) resume(track);
}
