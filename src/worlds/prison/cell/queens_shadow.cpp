/*
 * Paints the queen's head in three frames, which differ only in whether the eyes are shut and the
 * mouth is open. The head is modelled on a picture of its own, with holes for open eyes, and then
 * dimmed and faded toward its edges. The eyes go onto the sprite first and the head over them, so
 * they keep their full brightness and are trimmed by the lids.
 */
#include "worlds/prison/cell/queens_shadow.h"

#include "runtime/canvas.h"
#include "worlds/prison/cell/queens_colours.h"

namespace {

using queens::skin, queens::lips, queens::gold, queens::fire;
constexpr ClayColour bone = clay_of({0xe8dcd4, 0xb4a4a8, 0x786878, 0x443848});

constexpr int width = 150, height = 160;
constexpr Point face{75, 88};  // between her eyes

Point on_face(double x, double y) { return face + Point{x, y}; }

// Tongues of fire: the outer ones bright, the inner ones dark, and all of them rise.
void hair(Sculpture& s) {
    // Fifteen licks over 264 degrees, from 222 to -42, with lick 7 exactly at 90. The scatter
    // comes from the indices alone, so the flames are alike in the three frames.
    constexpr int licks = 15;
    for (int coat = 2; coat >= 0; coat--)
        for (int lick = 0; lick < licks; lick++) {
            const double round = 222 - 264.0 * lick / (licks - 1), wild = std::fmod(lick * 0.618 + coat * 0.31, 1);
            const double reach = 42 + 8 * coat + 12 * wild, rise = 14 + 16 * wild;
            const Point middle = on_face(0, -2), root = middle + polar(24, round),
                        belly = middle + polar(0.8 * reach, round);
            // A lick leaves the head straight outward and is then bent: the neck is raised by rise
            // / 2.5, the tip by the full rise.
            const Point neck = middle + polar(reach, round) + Point{0, -rise / 2.5},
                        tip = middle + polar(reach + 3, round) + Point{4 * std::cos(radians(round)), -rise};
            s.horn({root, belly, neck, tip}, {11, 0.3}, 2.0 + 5 * (2 - coat) + 3 * (lick % 2), fire[coat]);
        }
}

void crown(Sculpture& s) {
    for (int horn : {-2, 2, -1, 1, 0}) {
        // The feet follow a curve, -27 in the middle and -19.8 at the outer horns, and the middle
        // horn is the longest at 34 against 27.
        const double out = 11.5 * horn, foot = -27 + 1.8 * horn * horn;
        s.horn({on_face(out, foot), on_face(1.25 * out, foot - 13), on_face(1.2 * out, foot - (horn ? 27 : 34))},
               {5.5, 0.8}, 26, bone);
    }
}

// `side` is -1 for the one on our left.
void eye(Sculpture& s, int side, bool shut) {
    // Positive `out` leads away from the nose on both sides, so one list of points serves for
    // either eye.
    auto in = [&](double out, double down) { return on_face(side * (14 + out), down); };
    if (shut)
        s.press_on(in(2, -1), {12.5, 7}, gold, 0.45, side * 12.0).cut({in(-9, 4), in(1, 5), in(14, -1)}, 1.5, 4);
    else
        s.swell(in(0, 1), {15, 12}, -10)
            .press_on({in(-9, 2), in(-2, -6), in(6, -8.5), in(13, -7)}, {2.5, 3.8}, gold, 1.1);
    s.press_on({in(-7, -7), in(-1, -13), in(8, -17), in(17, -16)}, {1.4, 2.4}, lips, 1);  // brow
    s.cut({in(-10, 5), in(1, 8), in(11, 3), in(18, -6)}, {1, 1.6}, 3);
    // Only open eyes are pierced; the painting of the eyeballs below is tied to the same frames.
    if (!shut) s.hole({in(-9, 3.5), in(-4, -1.5), in(3, -4), in(13, -4.5), in(9, 3), in(1, 6)});
}

void mouth(Sculpture& s, bool open) {
    // Lowers the middle of the lower lip, from 31 to 40, while the corners of the mouth stay where
    // they are.
    const double drop = open ? 9 : 0;
    if (open) {
        s.hollow({on_face(-12, 27), on_face(0, 25), on_face(16, 20), on_face(10, 30 + drop / 2), on_face(1, 31 + drop),
                  on_face(-8, 30 + drop / 2)},
                 8, lips);
        // The row climbs with the slanting mouth, from 26.5 at the first tooth to 22 at the last.
        // Teeth 1 and 4, the second from either end, are 9 long and the others 4.
        for (int tooth = 0; tooth < 6; tooth++) {
            const double x = -9 + 4.4 * tooth, y = 26.5 - 0.9 * tooth;
            s.horn({on_face(x, y), on_face(x, y + (tooth % 5 == 1 || tooth == 4 ? 9 : 4))}, {2.4, 0.6}, 34, bone_clay);
        }
    }
    s.press_on({on_face(-13, 28), on_face(-5, 24), on_face(0, 25.5), on_face(5, 23), on_face(19, 17)}, {2, 2.6}, lips,
               1.1);
    s.press_on({on_face(-13, 28), on_face(-4, 31 + drop), on_face(6, 29 + drop), on_face(19, 17)}, {2, 3}, lips, 1.1);
    if (!open) {
        s.cut({on_face(-14, 28), on_face(-3, 27.5), on_face(8, 25), on_face(20, 16)}, 1.2, 4);
        // Two fangs over the shut lips; x / 6 makes their roots follow the slant, 27.8 on the left
        // and 25.5 on the right.
        for (double x : {-5.0, 9.0})
            s.horn({on_face(x, 27 - x / 6), on_face(x + 0.5, 35 - x / 6)}, {2.2, 0.5}, 34, bone_clay);
    }
    s.cut({on_face(19, 10), on_face(23, 15), on_face(22, 22)}, 1.5, 3);  // the one side on which she smiles
}

Picture modelled(ShadowLook look) {
    Sculpture s(width, height);
    hair(s);
    s.mass(on_face(0, -6), {32, 29}, 34, skin)
        .mass(on_face(0, 14), {26, 30}, 34, skin)
        .mass(on_face(0, 36), {11, 12}, 30, skin);
    for (int side : {-1, 1}) s.swell(on_face(19 * side, 13), {12, 9}, 7, 20.0 * side);
    s.ridge({on_face(0, -6), on_face(0, 6), on_face(1, 15)}, {4, 6}, 7).swell(on_face(1, 16), {6, 4}, 4);
    for (double x : {-3.0, 5.0}) s.cut({on_face(x, 18), on_face(x + 1, 18)}, 1.6, 4);
    // The flags make the frames exclusive: speaking she has her eyes open, and blinking she has
    // her mouth shut.
    for (int side : {-1, 1}) eye(s, side, look == blinks);
    mouth(s, look == speaks);
    crown(s);
    return s.fired();
}

// The light of the cell does not fall on her: she is seen by her own fire, and ends in smoke.
void haunt(Picture& picture) {
    for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++) {
            Colour& pixel = picture.at(x, y);
            // What is empty stays empty, so the sockets remain open and no cloud forms around the
            // head.
            if (pixel.opacity() == 0) continue;
            // Heights count for 0.8, which makes the fading shape taller than wide. Sideways she
            // begins to fade about 45 from the middle and would be gone at about 87; even at her
            // strongest she has an opacity of only 240.
            const double out = distance({x + 0.5, 0.8 * y + 0.5}, {face.x, 0.8 * face.y}) / 62;
            const double left = std::clamp(2.1 - 1.5 * out, 0.0, 1.0);
            pixel = Colour::with_opacity(mix(pixel, 0x180a24, 0.28).argb, whole(240 * left));
        }
}

}

SPRITE(sprQueensShadow, {.width = width, .height = height, .origin = {75, 80}, .frames = 3}, [](Picture& p, int look) {
    Picture modelled_head = modelled(ShadowLook(look));
    haunt(modelled_head);
    if (look != blinks) {
        Figure f(p);
        for (int side : {-1, 1}) {
            // Both pupils are moved the same way, by {2, 1}, so she looks aside and not straight
            // ahead.
            const Point at = on_face(side * 15.0, 0);
            f.ball(at, {11, 7}, Bone)
                .ball(at + Point{2, 1}, {4.5, 5}, Gold)
                .limb(at + Point{2, -4}, at + Point{2, 6}, 1, Ink);
        }
        f.outline({});
    }
    // Last, since the head has to cover the rims of the eyeballs.
    Canvas(p).picture(modelled_head, 0, 0);
});
