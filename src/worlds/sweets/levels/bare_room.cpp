// Between two courses the sugar wears off, and he sees where he has been all along: a bare room, with a mirror.
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "art/soil.h"
#include "cast/queen_head.h"
#include "levels/level.h"
#include "player/player1.h"
#include "runtime/canvas.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"

class objTalkingbutterfly_red_trip;

namespace {

constexpr Ramp plaster{0x9c98a4, 0x807c8c, 0x666274, 0x4c485c}, deal{0x9c8c84, 0x7c6c6c, 0x5c5058, 0x403848};
constexpr Point bulb{176, 58};
constexpr Point glass_corner{153, 122}, glass_size{46, 62};

// The planks are copied and only recoloured, with the lip in the full tones and the soil in their
// far shade. This has to stand before bare_look, which is made of it.
const Stuff floorboard_stuff = [] {
    Stuff stuff = plank_stuff;
    stuff.soil = far(deal);
    stuff.lip = deal;
    return stuff;
}();
const WorldLook bare_look = sweets_look.made_of(floorboard_stuff);

// The pink is wallpaper. It still holds by the doors, and has come off in the middle.
Colour wall_at(int x, int y) {
    // How far a point lies outside the tear: above 0 is paper, below 0 plaster. Without the swells
    // the edges are at x 48 and 304 for y 100, and ten pixels further in at y 190, so the tear
    // narrows downwards. x / 176 is a whole-number division, 0 or 1, which gives each side a
    // ragged edge of its own.
    const double beyond_tear =
        std::abs(x - 176) - 128 - 16 * swell(x / 176, y, 16, 32, 3) - 5 * swell(0, y, 8, 8, 5) + (y - 100) / 9.0;
    if (beyond_tear > 3) return (x / 8 % 2 ? sweets_look.hills[1] : sweets_look.hills[0]);
    if (beyond_tear > 0) return Bone[2];
    // The cone of the bulb starts 14 pixels above it and fades over its outer 14. At y 100 it is
    // 47.6 wide to each side: full light up to 33.6 from the middle, none from 47.6 on.
    const double in_cone = std::clamp(((y - bulb.y + 14) * 0.85 - std::abs(x - bulb.x)) / 14, 0.0, 1.0);
    // Higher is darker: 2.7 out of the light, about 0.8 in the cone at y 100, before the stains.
    // The last term is the shadow beside the edge of the paper.
    const double dark =
        2.7 - in_cone * (2.2 - (y - bulb.y) / 150) + 0.25 * swell(x, y, 32, 64, 9) + (beyond_tear > -4 ? 0.7 : 0);
    // The tone stops at 2 so that the extra step from dithering still ends on plaster[4], the
    // darkest.
    const int tone = std::clamp(whole(std::floor(dark)), 0, 2);
    return plaster[1 + tone + dithers(x, y, dark - tone)];
}

void draw_mirror(Figure& f) {
    const Point middle = glass_corner + Point{glass_size.x / 2, glass_size.y / 2};
    f.stroke({{160, 118}, {176, 104}, {192, 118}}, plaster[4]).dot({175, 103}, Ink, 2, 2);
    f.block(middle + Point{2, 2}, {27, 35}, Ramp(plaster[3]), 12).block(middle, {27, 35}, deal, 12);
    // An empty colour cuts the glass out of the frame just drawn. The glints and cracks come after
    // it, so they stay in the picture and lie over the reflection.
    f.dot(glass_corner, Colour{}, whole(glass_size.x), whole(glass_size.y));
    f.stroke({{156, 140}, {170, 125}}, Steel[1]).stroke({{156, 146}, {160, 142}}, Steel[1]);
    f.stroke({{198, 128}, {190, 136}, {192, 143}}, Steel[3]).stroke({{190, 136}, {184, 137}}, Steel[3]);
}

// What passed for the sun, the hills and the trees.
void draw_props(Figure& f) {
    constexpr Ramp card{0xa89c88, 0x8c8078, 0x70646c, 0x544c5c};
    f.limb({250, 192}, {258, 140}, 1.5, deal);
    // Ten rays 36 degrees apart, each 28 wide at its foot. The feet lie at 17, where the disc of
    // radius 19 drawn afterwards covers them.
    for (int i = 0; i < 10; i++) {
        const Point sun{259, 128};
        f.flat({sun + polar(17, i * 36 - 14), sun + polar(28, i * 36), sun + polar(17, i * 36 + 14)}, card[2]);
    }
    f.block({259, 128}, 19, Ramp(card[1]), 2).ring({259, 129}, {11, 9}, card[4], 200, 340);
    f.dot({251, 122}, card[4], 4, 2).dot({263, 122}, card[4], 4, 2).dot({268, 137}, plaster[1], 9, 4);
    f.limb({86, 192}, {86, 152}, 1.5, deal).limb({{86, 174}, {104, 174}, {104, 192}}, 1.5, deal);
    f.limb({86, 184}, {104, 184}, 0.8, far(deal)).limb({86, 154}, {88, 164}, 2.2, deal);
    f.flat({{214, 177}, {232, 177}, {230, 192}, {216, 192}}, Steel[3]).dot({214, 177}, Pink[2], 18, 3);
    f.dot({218, 180}, Pink[2], 2, 7).dot({226, 180}, Pink[2], 2, 4).limb({226, 177}, {233, 164}, 1.2, deal);
    for (double day = 0; day < 3; day++) f.stroke({{112 + day * 4, 128}, {113 + day * 4, 138}}, plaster[4]);
}

}

SPRITE(sprBareRoom, view_sized(), [](Figure& f, int) {
    for (int y = 0; y < 192; y++)
        for (int x = 0; x < 352; x++) f.dot({double(x), double(y)}, wall_at(x, y));
    f.dot({0, 186}, deal[3], 352, 38).dot({0, 186}, deal[2], 352, 1);
    f.stroke({{96, 0}, {101, 22}, {94, 37}, {99, 52}}, Ink).stroke({{101, 22}, {112, 30}}, Ink);
    f.dot({bulb.x, 0}, Ink, 1, 48)
        .block(bulb - Point{-0.5, 9}, {3, 3}, far(Steel))
        .ball(bulb + Point{0.5, 0}, {5, 6}, Ramp(Cream));
    draw_props(f);
    // The mirror comes after wall, floor and props, since anything painted there later would fill
    // the hole again.
    draw_mirror(f);
    f.outline(Colour{});
});

// The glass is a hole in the picture, and his likeness walks behind it.
class BareRoom : public Instance {
public:
    // The face fades in over 40 steps while he stands nearly still within 34 pixels of the bulb,
    // and fades out as slowly when he walks on or there is no player.
    void step() override {
        age++;
        const objPlayer1* he = first<objPlayer1>();
        const bool looks = he && std::abs(he->x - bulb.x) < 34 && std::abs(he->hsp) < 1;
        seen = approach(seen, looks ? 1 : 0, 0.025);
    }
    // Works from the back to the front: the ground of the glass, her face, his likeness, and last
    // the room itself, which hides all that reaches beyond the hole.
    void draw(Canvas& canvas) override {
        canvas.box({glass_corner.x, glass_corner.y, glass_corner.x + glass_size.x, glass_corner.y + glass_size.y},
                   0x8c98ac);
        if (const objPlayer1* he = first<objPlayer1>(); he && he->sprite) {
            canvas.sprite(passhead_middleclose3, age / 8, 179, 144 + std::round(2 * wave(age, 120)),
                          {.opacity = seen, .tint = Steel[2]});
            // His way is shortened to 0.6 around the middle of the glass: 50 pixels to the right
            // of the bulb he appears 30 to the right, already past the edge at 23.
            canvas.sprite(*he->sprite, he->frame, bulb.x + (he->x - bulb.x) * 0.6, he->y - 18,
                          {.xscale = he->xscale * he->facing, .yscale = he->yscale, .tint = Steel[2]});
        }
        draw_self(canvas);
    }

private:
    int age = 0;
    double seen = 0;  // she is only to be seen in here, and only by whoever stops to look
};
OBJECT(BareRoom, Instance).sprite(sprBareRoom).depth(500);

// Built from the letters alone, so none of the sweet backdrops hang behind the room.
static const Land Backstage = sweets_letters("a bare room", bare_look).behind<BareRoom>();

ROOM(roomLevelRest, Backstage) {
    // It asks for the theme and the common things of a level but not for sweets_level(), so the
    // marker with the total of kills is not placed here.
    plan.map(R"(
  P     S          D
######################
######################
)")
        .like(sweets_theme)
        .like(any_level)
        .place<objTalkingbutterfly_red_trip>(110, 160);
}
