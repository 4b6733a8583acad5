/*
 * Pairs rooms with hours and gives each hour its colours, its sun and its stars. A room name is
 * looked up in a table, and the row number is the hour, which the cloud banks also use as their
 * frame. The looks are built once, on first request, by laying a row over a copy of clouds_look.
 * The sky object passes the look of the present hour to its base, then paints halos on the
 * resulting picture.
 */
#include "worlds/clouds/sky.h"

#include <array>

#include "art/sky.h"
#include "effects/backdrops.h"
#include "effects/chrome.h"
#include "runtime/room.h"
#include "state/room_names.h"

namespace {

// Only what can be stood on is white: all that lies behind it has a colour, and is deeper the nearer it is.
struct Hour {
    std::string_view room;
    Colour sky[4], banks[3];
    Colour shade[4];  // of the clouds underfoot, light to deep
    SkyBody sun;
    int stars = 0;
};

// clang-format off
constexpr Hour hours[office_hours] = {
    {roomCloudLevel_1, {0x34449c, 0x6c64bc, 0xd088b4, 0xffc49c}, {0xd890b0, 0x9c6cb0, 0x60509c},
                       {0xfff0ec, 0xf0ccdc, 0xc4a0d0, 0x8470b4}, {{250, 92}, 20, 0xfff0c0}, 24},
    {roomCloudLevel_2, {0x1c50b4, 0x2c78d4, 0x54a8e8, 0x9cdcf4}, {0x78b0e8, 0x4c80d0, 0x3458a8},
                       {0xf0f6ff, 0xccdcf8, 0x9cb0e4, 0x6878bc}, {{84, 50}, 15, 0xfffce0}},
    {roomCloudLevel_3, {0x146c94, 0x2c9ca8, 0x88ccac, 0xffe498}, {0xfcb880, 0xcc7878, 0x7c4874},
                       {0xfff8e4, 0xf8dcb8, 0xd8a898, 0x987088}, {{176, 44}, 17, 0xfffce0}},
    {roomCloudLevel_4, {0x4c2c84, 0xa43c88, 0xec6468, 0xffac60}, {0xd8607c, 0x943c80, 0x54306c},
                       {0xfff0dc, 0xffc8b8, 0xd890a8, 0x905c98}, {{110, 100}, 26, 0xffe08c}},
    {roomCloudLevel_5, {0x0c1440, 0x18286c, 0x28509c, 0x4c90c0}, {0x4070b0, 0x2c4c90, 0x1c2c68},
                       {0xe4f4ff, 0xb4d4f4, 0x84a0d8, 0x5464a8}, {{270, 48}, 13, 0xe4f4ff}, 110},
    {roomCloudLevel_6, {0x10142c, 0x142c48, 0x185c70, 0x50b0a8}, {0x48849c, 0x30506c, 0x1c2c48},
                       {0xf8ecff, 0xdcc4f0, 0xac90d4, 0x7058a4}, {{176, 56}, 19, 0xffe8a0}, 70},
    {roomCheckPoint_6, {0x141c54, 0x2c3888, 0x6060b4, 0xe8b0b0}, {0x8878c0, 0x585098, 0x343470},
                       {0xf4f0ff, 0xd4ccf4, 0xa49cd8, 0x6c68ac}, {}, 90},
    {roomCloudLevel_7, {0x101850, 0x24409c, 0x5490d8, 0xffe0a8}, {0xc0a0c0, 0x7c70b4, 0x48488c},
                       {0xfff8f0, 0xe4d8f0, 0xaca8dc, 0x7074b4}, {}, 60},
};
// clang-format on

// The sun wears a halo too, and a wider one over that.
void draw_halos(Picture& sky, const SkyBody& sun) {
    for (int y = 0; y < sky.height; y++)
        for (int x = 0; x < sky.width; x++) {
            const double right = x + 0.5 - sun.middle.x, down = y + 0.5 - sun.middle.y;
            // Counted from the edge of the sun, and negative inside it.
            const double away = std::sqrt(right * right + down * down) - sun.radius;
            // The 0.5 makes the outer ring thinner: below 1 lies a band two pixels wide around 24,
            // but only one wide around 66. For a sun of radius 20 they run 44 and 86 from its
            // middle.
            const double ring = std::min(std::abs(away - 24), std::abs(away - 66) + 0.5);
            const double light = ring < 1 ? 0.3 : away < 9 ? 0.3 : away < 24 ? 0.14 : away < 66 ? 0.05 : 0;
            if (light > 0) sky.at(x, y) = mix(sky.at(x, y), sun.colour, light);
        }
}

}

int hour_of(std::string_view room) {
    const Hour* found = std::ranges::find(hours, room, &Hour::room);
    // A miss gives the same answer as the first row, so the result is a valid index either way.
    return found == std::end(hours) ? 0 : int(found - hours);
}

int hour_now() { return hour_of(room.name); }

const WorldLook& look_of_hour(int hour) {
    static const auto looks = [] {
        std::array<WorldLook, office_hours> all;
        for (int i = 0; i < office_hours; i++) {
            const Hour& it = hours[i];
            // Whatever an Hour does not carry keeps its value from clouds_look.
            WorldLook& look = all[i] = clouds_look;
            std::ranges::copy(it.sky, look.sky);
            std::ranges::copy(it.banks, look.hills);
            std::ranges::copy(it.shade, look.soil);
            std::ranges::copy(std::array{white, white, it.shade[0], it.shade[1]}, look.lip);
            look.body = it.sun;
            look.stars = it.stars;
        }
        return all;
    }();
    // Not checked: hour must be from 0 to 7, as hour_of returns it.
    return looks[hour];
}

class objSky_CTH : public Sky {
public:
    objSky_CTH() : Sky(look_of_hour(hour_now())) {
        const SkyBody& sun = hours[hour_now()].sun;
        if (sun.radius > 0 && !in_chrome()) draw_halos(picture, sun);
    }
};
OBJECT(objSky_CTH, Instance).depth(1000);
