// The road under the park wall, at night: a gate, two lamps, and a crossing that nobody has ever needed.
#include "art/brush.h"
#include "art/figure.h"
#include "art/fonts.h"
#include "art/sky.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "state/room_names.h"

class beginsushidrop;
class objSolidBlock;
class objTransition_1;
class objssintro;

namespace {

using brush::lumps;
using brush::scatter;

// Heights grow downwards, so the wall lies between coping and pavement, the footway between
// pavement and kerb, the road below. gate_middle has to stay halfway, (136 + 190) / 2 = 163: the
// wall leaves its hole by the two sides, while lane, arch, wings and drive are measured from the
// middle.
constexpr int coping = 124, pavement = 169, kerb = 180, gate_left = 136, gate_right = 190, gate_middle = 163;
constexpr Point moon{268, 50}, lamps[] = {{62, 108}, {246, 108}};

void sky(Picture& picture) {
    constexpr Colour night[] = {0x14163a, 0x191c44, 0x2f2f68, 0x463a7c, 0x5c4590, 0x825498, 0xa4649c, 0xe08a8a};
    constexpr Colour cloud[] = {0xa88cc0, 0x7a62a4, 0x5c4590, 0x463a7c};
    for (int y = 0; y < pavement; y++)
        for (int x = 0; x < picture.width; x++) {
            const double off = distance({x + 0.0, y + 0.0}, moon);
            // The moon adds up to 0.4 to the tone, fading to nothing 85 pixels out. Without the
            // max the square would rise again beyond that: at 170 pixels 1 - 2 is -1, and its
            // square is a full glow once more.
            picture.at(x, y) = brush::shade(night, y / 158.0 + 0.4 * std::pow(std::max(0.0, 1 - off / 85), 2), x, y);
            if (off < 23) picture.at(x, y) = lumps(x / 6.0, y / 6.0, 3) > 0.66 ? Colour(0xecd9b4) : Cream;
        }
    for (int star = 0; star < 60; star++) {
        const Point at{352 * scatter(star, 1), 80 * scatter(star, 2)};
        if (distance(at, moon) > 40) picture.set(whole(at.x), whole(at.y), star % 5 ? Lilac[2] : Cream);
    }
    brush::heap(picture,
                {{{300, 66}, 22},
                 {{272, 72}, 20},
                 {{326, 70}, 26},
                 {{246, 75}, 13},
                 {{70, 40}, 24},
                 {{100, 45}, 20},
                 {{44, 46}, 18}},
                {.shades = cloud, .flat = 0.24, .grain = 9, .light = {0, -1}});
}

// What is seen of the park: its hills, the lane that he came down, and the lamps of the picnic that still goes on.
void park(Picture& picture) {
    Canvas canvas(picture);
    // Three ridges from back to front, filled down to the pavement so that the next one covers the
    // foot of the last. Their tops keep apart, 105 to 119, 127 to 135 and 144 to 148. The two
    // nearer ones lie below the coping at 124 and show in the gateway alone.
    for (int x = 0; x < picture.width; x++) {
        canvas.box({x + 0.0, 112 + 7 * std::sin(x / 23.0), x + 1.0, pavement}, 0x6a4c8c);
        canvas.box({x + 0.0, 131 + 4 * std::sin(x / 15.0 + 2), x + 1.0, pavement}, 0x45447e);
        canvas.box({x + 0.0, 146 + 2 * std::sin(x / 9.0), x + 1.0, pavement}, 0x2a4a60);
    }
    for (int y = 133; y < pavement; y++) {
        // near runs from 0 far off to almost 1 at the gate. Its square widens the lane, 1 pixel to
        // a side at the top, 6 at y 151, about 20 at the end, while the sway dies away, so the
        // lane arrives in the middle of the gate.
        const double near = (y - 133) / 36.0, middle = gate_middle + 9 * std::sin(near * 6) * (1 - near);
        canvas.box({middle - 1 - 20 * near * near, y + 0.0, middle + 1 + 20 * near * near, y + 1.0},
                   mix(0xc890a0, 0x86668c, near));
    }
    for (int lamp = 0; lamp < 14; lamp++)
        picture.set(136 + 4 * lamp, whole(122 + 4 * std::abs(std::sin(lamp * 0.45))), lamp % 2 ? Gold[1] : Ember[1]);

    constexpr Colour far_leaves[] = {0x54548c, 0x3e4478, 0x333a6c, 0x282c58},
                     leaves[] = {0x4f8c84, 0x2f6a68, 0x22505c, 0x1a3850, 0x182440};
    const struct {
        Point middle;
        double size;
        bool near;
    } trees[] = {{{96, 108}, 27, false}, {{226, 112}, 24, false}, {{292, 116}, 22, false},
                 {{14, 84}, 46, true},   {{66, 114}, 22, true},   {{345, 100}, 36, true}};
    for (const auto& [middle, size, near] : trees) {
        std::vector<brush::Puff> puffs;
        // Steps of 137.5 degrees, the golden angle, keep the puffs from lining up in spokes, and
        // the square root spreads them evenly instead of crowding the middle.
        for (int puff = 0; puff < 34; puff++)
            puffs.push_back(
                {middle + polar(size * 0.8 * std::sqrt(scatter(puff, whole(middle.x))), 137.5 * puff), size * 0.2 + 3});
        std::ranges::sort(puffs, {}, [](const brush::Puff& it) { return it.middle.y; });
        brush::heap(picture, puffs,
                    {.shades = near ? brush::Shades(leaves) : brush::Shades(far_leaves),
                     .grain = 2.5,
                     .rough = 0.3,
                     .light = {middle.x < moon.x ? 0.5 : -0.5, -0.8}});
    }
}

void stone(Canvas& canvas, const Box& box) {
    canvas.box(box, 0x6e6290);
    canvas.box({box.left, box.top, box.right, box.top + 1}, 0xa498c0);
    canvas.box({box.left, box.bottom - 1, box.right, box.bottom}, 0x3c3460);
    canvas.box({box.right - 1, box.top + 1, box.right, box.bottom}, 0x4c4270);
}

void wall(Picture& picture) {
    constexpr Colour bricks[] = {0x54385c, 0x4c3458, 0x5c3c5c, 0x463052},
                     ivy[] = {0x3f7a6c, 0x2a5c5c, 0x1c4050, 0x182c44};
    Canvas canvas(picture);
    for (int y = coping; y < pavement; y++)
        for (int x = 0; x < picture.width; x++) {
            if (x >= gate_left && x < gate_right) continue;
            // Odd rows are shifted by half a brick of 12: at y 126, row 25, upright joints fall on
            // x 6 and 18, at y 131, row 26, on 0 and 12.
            const int row = y / 5, along = x + row % 2 * 6;
            const bool joint = y % 5 == 0 || along % 12 == 0;
            const Colour brick = joint ? Colour(0x382848) : bricks[static_cast<int>(4 * scatter(along / 12, row))];
            picture.at(x, y) = mix(brick, Ink, y < coping + 7 || y > pavement - 4 ? 0.3 : 0);
        }
    // The start at -8 makes the stones end flush with the gate: the eighth covers 118 to 136,
    // three places are left out, and the row goes on at 190.
    for (double x = -8; x < picture.width; x += 18)
        if (x + 18 <= gate_left || x >= gate_right) stone(canvas, {x, coping - 1, x + 18, coping + 4});
    for (double x : {gate_left - 6, gate_right + 6}) {
        for (double y = 106; y < pavement; y += 9) stone(canvas, {x - 7, y, x + 7, y + 9});
        stone(canvas, {x - 9, 102, x + 9, 106});
        canvas.circle({x, 97}, 5, 0x6e6290);
        canvas.circle({x - 1, 96}, 3, 0xa498c0);
    }
    std::vector<brush::Puff> leaves;
    for (int leaf = 0; leaf < 150; leaf++) {
        const double strand = leaf % 15, x = strand < 6 ? 5 * strand : 270 + 5.5 * strand;
        // Ten leaves to a strand. leaf / 15 is a whole number from 0 to 9, the place along the
        // strand, and scatter on the strand's number gives its leaves one common factor, so the
        // strands differ in length.
        leaves.push_back({{x + 5 * scatter(leaf, 4), coping - 2 + leaf / 15 * 3.6 * scatter(leaf % 15, 5)}, 2.8});
    }
    brush::heap(picture, leaves, {.shades = ivy, .grain = 2});
}

void gate(Picture& picture) {
    constexpr Colour iron = 0x1c1836;
    Canvas canvas(picture);
    for (int x = gate_left - 2; x < gate_right + 2; x++) {
        const double arch = 88 + std::pow((x - gate_middle) / 7.5, 2);
        picture.set(x, whole(arch), iron);
        picture.set(x, whole(arch + 4), iron);
        if (x % 4 == 1) canvas.box({x + 0.0, arch - 4, x + 1.0, arch + 4}, iron);
    }
    for (int side : {-1, 1})
        for (int bar = 0; bar < 4; bar++) {  // both wings stand open
            // Towards the middle the bars grow shorter, 113 to 169 for the outermost, 119 to 166
            // for the innermost, and the rails slope with them, which makes the wings look swung
            // back into the park.
            const double x = gate_middle + side * (26 - 3 * bar);
            canvas.box({x, 113.0 + 2 * bar, x + 1, pavement - 1.0 * bar}, iron);
            for (double rail : {122.0 + bar, 160.0 - bar}) canvas.box({x - 1, rail, x + 2, rail + 1}, iron);
        }
    const Letters letters{.font = &fontButtons, .colour = Gold[2], .across = 0.5, .down = 0.5};
    const double half = text_size("COME AGAIN", letters).width / 2 + 4;
    canvas.box({gate_middle - half, 80, gate_middle + half, 93}, iron);
    canvas.frame({gate_middle - half + 1, 81, gate_middle + half - 1, 92}, Gold[4]);
    canvas.text("COME AGAIN", gate_middle, 87, letters);
}

void street(Picture& picture) {
    constexpr Colour cobbles[] = {0x5a527c, 0x484068, 0x3c365c, 0x302a4e, 0x221c3c};
    for (int y = pavement; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            // The ground in perspective, with the horizon at y 100; at y 176 a pixel is one unit.
            // away is at least 69 here, so nothing is divided by zero. The 1000 keeps along
            // positive, about 820 at the far left, because fmod and the cast to int below would
            // break the pattern on negative numbers.
            const double away = y - 100, along = (x - gate_middle) * 76 / away + 1000;
            const bool is_drive = std::abs(along - 1000) < 44;
            if (y < kerb + 4 && (!is_drive || y < kerb)) {
                const bool joint = std::fmod(along, 19) < 1;
                picture.at(x, y) = y > kerb                 ? 0x3c3460
                                   : y == kerb              ? 0xa498c0
                                   : joint || y == pavement ? 0x54486e
                                                            : 0x72648c;
                if (is_drive) picture.at(x, y) = y > pavement + 1 && std::fmod(along + 1, 13) < 7 ? 0xc0b4cc : 0x484068;
                continue;
            }
            // The logarithm makes a row 2.2 / 42 of away in height, just as a stone is 9 / 76 of
            // it in width. So the cobbles grow towards the viewer and keep their proportions:
            // about 10 by 4.4 pixels at y 184, 14.6 by 6.4 at 223. row / 2 shifts neighbouring
            // rows by half a stone.
            const double depth = 42 * std::log(away), row = std::floor(depth / 2.2), across = along / 9 + row / 2;
            const Point within{across - std::floor(across) - 0.5, depth / 2.2 - row - 0.5};
            const bool joint = std::pow(within.x * 2, 4) + std::pow(within.y * 2, 4) > 0.62;
            const double tone =
                joint ? 0.85 : 0.15 + 0.3 * scatter(static_cast<int>(across), whole(row)) + 0.4 * within.y;
            picture.at(x, y) = brush::shade(cobbles, tone + (y - kerb) / 130.0, x, y);
        }
}

void lamplight(Picture& picture) {
    for (Point lamp : lamps)
        for (int y = 80; y < picture.height; y++)
            for (int x = std::max(0, whole(lamp.x - 80)); x < std::min(352.0, lamp.x + 80); x++) {
                const double halo = 1 - distance({x + 0.0, y + 0.0}, lamp) / 24;
                // On the wall the pool is nearly round; on the ground the factor 2.8 flattens it
                // to 76 pixels sideways and 27 up and down. Above the coping there is no surface
                // to catch it, and the halo alone counts.
                const double pool = y < coping     ? 0
                                    : y < pavement ? 1 - std::hypot(x - lamp.x, (y - 138) * 1.1) / 56
                                                   : 1 - std::hypot(x - lamp.x, (y - 180) * 2.8) / 76;
                const double light = 4 * std::max({0.0, halo, pool}),
                             band = std::floor(light) + dithers(x, y, light - std::floor(light));
                const Colour was = picture.at(x, y);
                // Red gains most and blue nothing, which makes the light warm. The min is needed:
                // red 120 would come to 270.
                const Colour lit =
                    rgb(std::min(255, was.red() * 2 + 30), std::min(255, was.green() * 3 / 2 + 34), was.blue());
                picture.at(x, y) = mix(was, lit, band * 0.2);
            }
    Figure f(picture);
    f.outline(Colour{});
    for (auto [x, y] : lamps) {
        f.dot({x - 1, y}, Mint[4], 2, pavement + 1 - whole(y))
            .dot({x - 2, pavement - 10}, Mint[4], 4, 11)
            .dot({x - 3, pavement}, Ink, 6, 2);
        f.dot({x - 1, y + 6}, Mint[3], 1, 44).dot({x - 5, y + 10}, Mint[4], 10, 1);
        f.flat({{x - 6, y - 6}, {x + 6, y - 6}, {x + 4, y + 6}, {x - 4, y + 6}}, Ink)
            .flat({{x - 7, y - 6}, {x, y - 12}, {x + 7, y - 6}}, Mint[4]);
        f.flat({{x - 5, y - 5}, {x + 5, y - 5}, {x + 3, y + 5}, {x - 3, y + 5}}, Gold[1]).ball({x, y}, {2, 3}, White);
    }
}

void signpost(Picture& picture) {
    Figure f(picture);
    f.outline(Colour{});
    f.dot({295, 134}, Wood[3], 2, 37)
        .flat({{278, 136}, {320, 136}, {326, 141.5}, {320, 147}, {278, 147}}, Bone[3])
        .dot({278, 147}, Ink, 42, 1);
    Canvas(picture).text("AWAY", 300, 142, {.font = &fontButtons, .colour = Ink, .across = 0.5, .down = 0.5});
}

void hedge_in_front(Picture& picture) {
    constexpr Colour leaves[] = {0x22505c, 0x1a3850, 0x16223c, 0x12142c};
    std::vector<brush::Puff> puffs;
    for (int puff = 0; puff < 60; puff++) {
        const double in = 85 * scatter(puff, 8);
        puffs.push_back({{puff % 2 ? in : 352 - in, 198 + in * in / 240 + puff * 0.45}, 9});
    }
    brush::heap(picture, puffs, {.shades = leaves, .grain = 2.5, .rough = 0.4});
}

}

SPRITE(sprParkRoad, brush::whole_view(), [](Picture& picture, int) {
    Picture set(352, 224);
    // The order matters. The wall leaves its gateway unpainted, so the park must be there already.
    // lamplight brightens the colours it finds, so the signpost comes before it, and the hedge,
    // painted after it, stays dark.
    for (auto paint : {sky, park, wall, gate, street, signpost, lamplight, hedge_in_front}) paint(set);
    picture = brush::with_margin(set);
});

SPRITE(sprCrossingLight, {.width = 12, .height = 48, .origin = {6, 47}, .frames = 2}, [](Figure& f, int green) {
    f.limb({6, 16}, {6, 46}, 1, far(Steel)).block({6, 10}, {5, 9}, Steel[4], 6);
    f.ball({6, 6}, 3, green ? Ramp(Earth[4]) : Blood).ball({6, 14}, 3, green ? Leaf : Ramp(Mint[4]));
});

// The set, and what moves in it: moths round the lamps, and the light at the crossing.
class ParkRoad : public Instance {
public:
    static constexpr int turns_green = 84;
    int time = 0;

    void step() override { time++; }
    void draw(Canvas& canvas) override {
        draw_self(canvas);
        const bool green = time >= turns_green;
        canvas.sprite(sprCrossingLight, green, 112, 171);
        // The glow has to sit on the lit lamp. The sprite's origin {6, 47} lies at {112, 171}, so
        // its lamps at 6 and 14 come out at 171 - 47 + 6 = 130 and at 138.
        canvas.circle({112, green ? 138.0 : 130.0}, 7, green ? Leaf[2] : Blood[2], 0.25, Blend::add);
        for (int moth = 0; moth < 6; moth++) {
            const Point lamp = lamps[moth % 2];
            canvas.point(lamp.x + 14 * wave(time + 31 * moth, 70 + 9 * moth), lamp.y + 10 * wave(time, 47 + 13 * moth),
                         Cream);
        }
    }
};
OBJECT(ParkRoad, Instance).sprite(sprParkRoad).depth(1000);

ROOM(roomLevel10_1_fixed, Nowhere) {
    // Either of the two stopped sounds may still be looping, since picnic_theme starts one or the
    // other in its rooms.
    plan.entry([] {
            play(snd_wait);
            stop(snd_genocide);
            stop(snd_rroverworld);
        })
        .place<objSolidBlock>(0, 176)
        .stretched(22, 1)
        .place<ParkRoad>(0, 0)
        .place<objssintro>(96, 176)
        .place<beginsushidrop>(352, 160)  // his steps are heard no more for as long as the scene lasts
        .stretched(60, 1)
        .place<objTransition_1>(0, 0);
}
