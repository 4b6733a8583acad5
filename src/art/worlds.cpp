/*
 * Holds a constant set of colours for each world, and a function that blends the picnic set
 * through an evening. Each look is plain data, and whatever it leaves out takes the default from
 * WorldLook, so most have neither stars nor aurora. The ground is named only by the address of its
 * Stuff, which is why the forward declaration in worlds.h is enough here. picnic_look_at copies
 * picnic_look and replaces just the sky, the stars and the body, so the land keeps its colours at
 * every hour.
 */
#include "art/worlds.h"

#include <algorithm>

namespace {
// Shared by the bodies of picnic_look and clouds_look and by the accent of prison_look. The table
// in picnic_look_at spells out the same 0xfff3c8, so change both together or the moon there will
// differ from the one here.
constexpr Colour cream = 0xfff3c8;
}

// Each in its world's soil.cpp. These looks stand here because banners and menus show them, too.
extern const Stuff earth_stuff, sand_stuff, snow_stuff, old_masonry_stuff, biscuit_stuff, cloud_stuff, concrete_stuff,
    dream_stuff, hot_bricks_stuff;

// constinit makes the compiler refuse any start value that needs code at startup, so objects built
// during startup in other files can read a look whatever the order. The sky and body here equal
// the 0.75 row in picnic_look_at, and its stars come to 0.75 * 0.75 * 46 = 25.875 there, beside
// the 26 given here.
constinit const WorldLook picnic_look{.sky = {0x2b2a5e, 0x54418a, 0x9b5a9c, 0xe08a8a},
                                      .hills = {0x825a94, 0x4e4c8c, 0x333d71},
                                      .lip = {0xb8e86a, 0x66bd52, 0x2f8a52, 0x1d5a4a},
                                      .soil = {0xb8805e, 0x8a5650, 0x5c3646, 0x3a2338},
                                      .accent = 0xe8b32c,
                                      .stuff = &earth_stuff,
                                      .body = {{262, 92}, 29, cream},
                                      .stars = 26};

// An empty body leaves the radius at 0, which means that the sky holds none.
constinit const WorldLook dunes_look{.sky = {0x3f8fa8, 0x7fbfae, 0xdcd69a, 0xf6b96a},
                                     .hills = {0xd99a6c, 0xb0705c, 0x7c4a54},
                                     .lip = {0xffe9a8, 0xf0c068, 0xc8864a, 0x8a5642},
                                     .soil = {0xe0a464, 0xb87a50, 0x8a5446, 0x5a3640},
                                     .accent = 0x4aa8dc,
                                     .stuff = &sand_stuff,
                                     .body = {}};

constinit const WorldLook frost_look{.sky = {0x141c44, 0x24407c, 0x4a86b4, 0xa8dcea},
                                     .hills = {0x6fa4c8, 0x47709e, 0x2c4878},
                                     .lip = {0xffffff, 0xd4eef8, 0x9cc8e4, 0x6a98c4},
                                     .soil = {0x8fbcdc, 0x5f8cb8, 0x3f6394, 0x28406c},
                                     .accent = 0x9cf0b0,
                                     .stuff = &snow_stuff,
                                     .body = {{74, 58}, 13, 0xd4eef8},
                                     .stars = 60,
                                     .aurora = true};

constinit const WorldLook sunken_look{.sky = {0x0c2440, 0x12506c, 0x1f7c8a, 0x5cb8a8},
                                      .hills = {0x2f8c92, 0x1c6076, 0x123f58},
                                      .lip = {0xb4e08c, 0x6cb07c, 0x3c7c70, 0x245460},
                                      .soil = {0x6c9c94, 0x4a7478, 0x30525e, 0x1c3444},
                                      .accent = 0xf28a5e,
                                      .stuff = &old_masonry_stuff,
                                      .body = {}};

constinit const WorldLook sweets_look{.sky = {0xf07cb4, 0xff9cc0, 0xffc8c8, 0xfff0d8},
                                      .hills = {0xf4a0c4, 0xd878a8, 0xa8548c},
                                      .lip = {0xfff4f8, 0xffc0dc, 0xf08cbc, 0xc4609c},
                                      .soil = {0xf0c08a, 0xcc8e60, 0x9a6050, 0x684050},
                                      .accent = 0x3fb58a,
                                      .stuff = &biscuit_stuff,
                                      .body = {}};

constinit const WorldLook clouds_look{.sky = {0x3a78cc, 0x74b0f0, 0xb8e0fa, 0xfff4dc},
                                      .hills = {0xa8c8f0, 0x7c9cd8, 0x5870b4},
                                      .lip = {0xffffff, 0xf0f6ff, 0xc8dcf6, 0x9cb4e0},
                                      .soil = {0xdce8fa, 0xb4c8ec, 0x8898cc, 0x6070a8},
                                      .accent = 0xe8b32c,
                                      .stuff = &cloud_stuff,
                                      .body = {{176, 46}, 17, cream}};

constinit const WorldLook prison_look{.sky = {0x14141f, 0x1e2230, 0x2c3444, 0x3e4a58},
                                      .hills = {0x38424e, 0x2a3240, 0x1e2430},
                                      .lip = {0xc8ccc0, 0x9a9e9c, 0x70747c, 0x4c505e},
                                      .soil = {0x84888c, 0x62666e, 0x464a56, 0x2c2e3c},
                                      .accent = cream,
                                      .stuff = &concrete_stuff,
                                      .body = {}};

constinit const WorldLook mind_look{.sky = {0x0a0816, 0x17112c, 0x2c2048, 0x5a4478},
                                    .hills = {0x3c2c5c, 0x281e44, 0x181230},
                                    .lip = {0xc8b4f0, 0x7c68a8, 0x4c3e74, 0x2e2650},
                                    .soil = {0x4a3c6c, 0x32284e, 0x201a36, 0x120e22},
                                    .accent = 0x3fb58a,
                                    .stuff = &dream_stuff,
                                    .body = {{250, 64}, 18, 0xc3a6ee},
                                    .stars = 90};

// trials_yes_look repeats the accent, stuff, and place and size of the body from here. Change
// those in both, or the two shows will differ in more than their reds and blues.
constinit const WorldLook trials_look{.sky = {0x12060e, 0x2a0a1c, 0x5a1028, 0xa82c3c},
                                      .hills = {0x7a1c34, 0x4c1026, 0x2c0a1c},
                                      .lip = {0xffb0a0, 0xe04a4c, 0xa0243c, 0x641430},
                                      .soil = {0x8c2c40, 0x5c1a32, 0x3a1026, 0x200a18},
                                      .accent = 0xe8b32c,
                                      .stuff = &hot_bricks_stuff,
                                      .body = {{176, 70}, 24, 0xf04858}};

// The same show, for those who say yes: every red turned to the blue of the sea.
constinit const WorldLook trials_yes_look{.sky = {0x060a18, 0x0a1a34, 0x103a6a, 0x2c78b4},
                                          .hills = {0x1c4c84, 0x102e58, 0x0a1a34},
                                          .lip = {0xa4e6f4, 0x4aa8dc, 0x2f6ab4, 0x1c3468},
                                          .soil = {0x2c5c94, 0x1a3c68, 0x102444, 0x0a1424},
                                          .accent = 0xe8b32c,
                                          .stuff = &hot_bricks_stuff,
                                          .body = {{176, 70}, 24, 0x4aa8dc}};

// Finds the two rows of the table around the hour and blends them in a straight line.
WorldLook picnic_look_at(double hour) {
    struct Hour {
        // Rows must rise in time, start at 0 and end at 1. Two rows share 0.36 on purpose: they
        // differ only in the colour of the body, which switches there from sun to moon while it is
        // at its lowest, y = 150.
        double at;
        Colour sky[4];
        SkyBody body;
    };
    // The sun is down before the moon is up, so the sky never holds both.
    static const Hour day[] = {{0.0, {0x4a6ab0, 0x8a86c4, 0xe0a4a8, 0xffd49a}, {{250, 78}, 25, 0xfff3c8}},
                               {0.36, {0x3a4488, 0x785ca4, 0xc8789c, 0xf8a888}, {{262, 150}, 31, 0xffd49a}},
                               {0.36, {0x3a4488, 0x785ca4, 0xc8789c, 0xf8a888}, {{262, 150}, 31, 0xfff3c8}},
                               {0.75, {0x2b2a5e, 0x54418a, 0x9b5a9c, 0xe08a8a}, {{262, 92}, 29, 0xfff3c8}},
                               {1.0, {0x191c44, 0x2f2f68, 0x5c4590, 0xa4649c}, {{262, 62}, 27, 0xfff3c8}}};

    // The search below has no bound of its own. It ends because no hour exceeds the 1.0 of the
    // last row.
    hour = std::clamp(hour, 0.0, 1.0);
    // Starting at 1 guarantees a row before it, even for hour 0. At exactly 0.36 the search stops
    // at the first of the twin rows, the sun; just above, it passes both and blends from the
    // moon's row. The twins are thus never a pair, which would make the division below one by
    // zero.
    int next = 1;
    while (day[next].at < hour) ++next;
    const Hour &a = day[next - 1], &b = day[next];
    // For hour 0.555 the rows are 0.36 and 0.75, so the share is 0.195 / 0.39 = 0.5, and the moon
    // stands at y = 121 with a radius of 30.
    double share = (hour - a.at) / (b.at - a.at);

    WorldLook look = picnic_look;
    for (int i = 0; i < 4; ++i) look.sky[i] = mix(a.sky[i], b.sky[i], share);
    // The square holds the stars back early on: none at 0, about 6 at 0.36, and 46 at 1.
    look.stars = whole(hour * hour * 46);
    look.body = {{a.body.middle.x + (b.body.middle.x - a.body.middle.x) * share,
                  a.body.middle.y + (b.body.middle.y - a.body.middle.y) * share},
                 a.body.radius + (b.body.radius - a.body.radius) * share,
                 mix(a.body.colour, b.body.colour, share)};
    return look;
}
