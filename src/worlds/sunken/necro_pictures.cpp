/*
 * Paints the priest, his servants, the skull and what they leave behind from shapes and curves
 * worked out in code, frame by frame. The drawing functions know nothing of picture sizes: each
 * places its parts round an origin of its own, such as the middle of a hem or the ground between
 * two soles. The SPRITE entries at the end move that origin into the picture and turn the frame
 * number into a time or a pose. Mask and ragged hem are shared, so a change to either shows on
 * several figures. Parts are laid over one another in the order of the calls, which therefore
 * decides what hides what.
 */
#include "worlds/sunken/necro_pictures.h"

#include "art/figure.h"
#include "art/remains.h"

namespace {

// The lining is toned down once more than the robe, so that a sleeve on the far side still stands
// out from the cloth in front of it.
constexpr Ramp robe = far(Lilac), lining = far(far(Lilac));

// Half fish, half plague doctor. Round its middle, 12 high at scale 1.
void mask(Figure& f, Colour eyes) {
    // The cusp at {10, 6} keeps the tip of the beak sharp, while the other points are rounded into
    // one another.
    f.form({{-3.5, -5}, {1, -6}, {4.5, -4}, {5.5, -0.5}, {10, 6, cusp}, {2, 4.5}, {-4, 2}}, Bone,
           {.puff = 0.6, .shadow = 1});
    // The sockets go down before the eyes. Passing Ink as `eyes` leaves them empty, as on the
    // praying priest and on a mask that lies about.
    f.dot({-2, -3}, Ink, 3, 3).dot({2, -3}, Ink, 2, 3).stroke({{1, 2}, {4, 2}, {7, 4}}, Bone[4]);
    f.dot({-1, -2}, eyes, 2, 1).dot({3, -2}, eyes);
}

// A hem in rags, from right to left, that the current runs through.
void add_hem(Figure::Curve& contour, double half_width, int rags, double time) {
    // Adds 2 * rags + 1 points, every second one raised by 3. With a half width of 12 and 4 rags,
    // x runs 12, 9, 6 and so on to -12. The callers list their gown from the left over the
    // shoulders to the right, so the hem must come back from the right or the outline would cross
    // itself.
    for (int i = 0; i <= 2 * rags; i++) {
        const double x = half_width * (1 - double(i) / rags);
        // The phase grows from point to point, which makes the ripple travel along the hem instead
        // of shifting it as a whole.
        contour.push_back({x + wave(time, 1, i * 0.13), i % 2 ? -3.0 : 0.0, cusp});
    }
}

// From the middle of his hem. `time` goes once round from 0 to 1.
void priest(Figure& f, double time, bool awake) {
    // Breath is a whole pixel, 0 or 1, and lowers shoulders and head together. The waves have a
    // period of 1, the same as `time`, so the last frame runs into the first without a jump.
    const double sway = wave(time, 1), late = wave(time, 1, 0.2), breath = wave(time, 1, 0.25) > 0 ? 0 : 1;
    // In prayer the head is 2 lower and 1 further forward: {2, -31} against {1, -33} when breath
    // is 0.
    const Point head{1.0 + !awake, -33 + breath + 2 * !awake};
    // `side` is 1 or -1 and mirrors every sideways offset; only `sway` is added unmirrored, so
    // both sleeves drift the same way in the current.
    auto sleeve = [&](double side, const Ramp& cloth) {
        const Point shoulder{5 * side, -27 + breath}, cuff{14 * side, -29 + 1.5 * late};
        f.form({shoulder,
                shoulder + Point{5 * side, 2},
                {cuff, cusp},
                cuff + Point{1.5 * side, 8},
                {cuff + Point{-side + sway, 16}, cusp},
                shoulder + Point{2 * side, 9}},
               cloth, {.puff = 0.5, .root = shoulder, .joint = 3});
        // The dark ball is smaller by 1 across and 1.3 down, which leaves the gold as a rim round
        // the opening.
        f.ball(cuff + Point{-side, 5}, {2.6, 5.5}, Gold[3])
            .ball(cuff + Point{-side, 5}, {1.6, 4.2}, Ink);  // nobody has seen his hands
    };
    // This sleeve is drawn before the gown and the other one after it, so the gown covers the one
    // shoulder and the second sleeve lies on top.
    if (awake) sleeve(1, robe);

    Figure::Curve gown{{-8, -18}, {-7, -28 + breath}, {0, -31}, {7, -28 + breath}, {8, -17}};
    add_hem(gown, 12, 4, time);
    f.form(gown, robe, {.puff = 0.7}).fold({{-5, -17}, {-6, -9}, {-8 + sway, -2}}).fold({{7, -14}, {9 + sway, -3}});
    for (double x : {-3, 4}) {  // his stole
        // Only the lower end swings; the upper one stays fixed at the neck.
        const double end = x + 0.8 * late;
        f.flat({{x - 1.5, -28}, {x + 1.5, -28}, {end + 1.5, -7}, {end - 1.5, -7}}, Gold[x < 0 ? 2 : 3]);
        f.dot({end - 1, -11}, Gold[4], 2, 1).dot({end - 1, -8}, Gold[1]).dot({x - 1, -22}, Gold[4], 2, 1);
    }
    f.line({{-8, -1}, {-10, -5}, {-8 + late, -9}}, Leaf[3]).dot({8, -6}, Bone[3], 2, 2).dot({6, -4}, Bone[2]);

    if (awake) {
        sleeve(-1, robe);
    } else {
        // Sleeve in sleeve; both hang down to a point.
        f.form({{5, -28}, {10, -23}, {11, -16}, {8, -6 + late, cusp}, {3, -12}, {1, -20, cusp}}, robe, {.puff = 0.6})
            .line({{1, -20}, {3, -12}, {8, -6 + late}}, Gold[3]);
        f.form({{-5, -28}, {-10, -22}, {-9, -14}, {-4, -6 + late, cusp}, {2, -12}, {4, -20, cusp}, {0, -23}}, robe,
               {.puff = 0.6})
            .line({{4, -20}, {2, -12}, {-4, -6 + late}}, Gold[2])
            .fold({{-6, -23}, {-6, -16}, {-4, -10}}, 1);
    }
    // The head comes last, over collar and sleeves. Everything inside is measured from `head` and
    // tilts along with it.
    f.group({.at = head, .tilt = awake ? 0.0 : -12}, [&] {
        f.form({{-8, 5}, {-7, -4}, {-5, -10}, {-9 + 1.5 * late, -15, cusp}, {0, -12}, {6, -6}, {8, 3}, {1, 8}}, robe);
        f.ball({1.5, -0.5}, {5.8, 7}, Ink);
        f.group({.at = {1, 0}}, [&] { mask(f, awake ? Mint[1] : Ink); });
    });
}

// What tells one servant picture from another. `stride` sets the swing of the feet, the lean of
// the body and the trailing of the hood all at once.
struct Servant {
    double time = 0, stride = 0;
    bool casts = false, masked = true;
};

// From between its soles.
void protector(Figure& f, const Servant& pose) {
    // Only the head dips, while a foot is more than 2 out. At stride 0, as in casting, the feet
    // stand still.
    const double step = pose.stride * wave(pose.time, 1), bob = std::abs(step) > 2 ? 1 : 0;
    const Point head{1.5, -19 + bob};
    // The feet swing against each other and stay outside the tilted group, so they keep flat on
    // the ground while the body leans.
    f.ball({2 - step, -1.3}, {2.6, 1.4}, far(Bone)).ball({-1 + step, -1.3}, {2.6, 1.4}, Bone);
    f.group({.tilt = -2 * pose.stride}, [&] {
        // A candle snuffer, which is all that he was ever trusted with.
        const Point grip{8, pose.casts ? -17.0 : -10.0}, tip = grip + Point{pose.casts ? -1.0 : 1.0, -12};
        f.limb(grip + Point{0, 8}, tip, 0.7, Wood).ball(tip + Point{0, 2}, {2.8, 4.5}, Gold, 0);
        if (pose.casts) f.dot(tip + Point{-1, 2}, Pink[1], 3, 2);
        f.group({.at = {0, -2}}, [&] {
            Figure::Curve gown{{-5, -8}, {-4, -14}, {4, -14}, {5, -8}};
            add_hem(gown, 7, 3, pose.time);
            f.form(gown, robe, {.puff = 0.7}).dot({-5, -7}, Gold[3], 10).dot({1, -7}, Gold[2], 1, 4);
        });
        // The sleeve ends at the grip, wherever that is, so the hand follows when casting lifts it
        // by 7.
        f.strand({{1, -13}, grip + Point{-2, 1}}, {2, 2.8}, robe, {.shadow = 1});
        if (pose.casts) f.strand({{-3, -13}, {-7, -16}, {-8, -21}}, {2, 2.6}, robe, {.shadow = 1});
        f.group({.at = head}, [&] {
            f.form({{-6, 4}, {-5, -3}, {-7 - pose.stride / 2, -8, cusp}, {1, -7}, {5.5, -2}, {5, 4}}, robe);
            // Darkness is painted under the mask, and so it is all that shows in the hood of a
            // corpse, whose mask falls as a thing of its own.
            f.ball({1, 0}, {4.2, 4.8}, Ink);
            if (pose.masked) f.group({.at = {1, 0}, .scale = 0.75}, [&] { mask(f, Pink[2]); });
        });
    });
}

// Round its middle; the jaw hangs by `gape`.
void skull(Figure& f, const Ramp& bone, Colour eyes, double gape) {
    // A gape of 1 drops the jaw by a pixel, and the mouth below grows from 1 to 2 high to fill the
    // gap.
    f.block({0, 3 + gape}, {3, 1.6}, far(bone), 3).ball({0, -1.5}, {5, 4.2}, bone).dot({-3, 1}, bone[2], 6, 2);
    f.dot({-4, -2}, Ink, 3, 3).dot({1, -2}, Ink, 3, 3).dot({-3, -1}, eyes).dot({2, -1}, eyes);
    f.dot({-2, 3}, Ink, 4, 1 + whole(gape)).dot({-1, 3}, bone[1]).dot({1, 3}, bone[1]);
}

// The place of the priest is his middle, so that what he summons floats clear of his hood.
constexpr Sprite::Shape priest_shape{
    .width = 36, .height = 51, .origin = {18, 25}, .frames = 24, .body = {10, 8, 26, 50}};
constexpr Sprite::Shape servant_shape(int frames) {
    return {.width = 28, .height = 34, .origin = {13, 25}, .frames = frames, .body = {7, 9, 19, 33}};
}
constexpr Sprite::Shape skull_shape{.width = 12, .height = 14, .origin = {6, 7}, .frames = 6, .body = {1, 2, 11, 12}};

auto priest_frames(bool awake) {
    // The divisor must equal the frame count of priest_shape: frame 23 is then one step short of
    // frame 0.
    return [=](Figure& f, int frame) { f.group({.at = {18, 50}}, [&] { priest(f, frame / 24.0, awake); }); };
}
auto servant_frames(Servant pose) {
    return [=](Figure& f, int frame) {
        // Only stride and casts are taken from `pose`; the time comes from the frame, and the mask
        // stays on.
        f.group({.at = {13, 33}}, [&] { protector(f, {frame / 6.0, pose.stride, pose.casts}); });
    };
}

}

SPRITE(sprNecro, priest_shape, priest_frames(false));
// Shares its shape with the praying picture, so he can change from one to the other without his
// place or body moving.
SPRITE(sprNecroProtector_Idle, priest_shape, priest_frames(true));
SPRITE(spr_necro_piece, fragment_shape,
       fragments([](Figure& f) { f.group({.scale = 0.45}, [&] { priest(f, 0, true); }); }, lining));

SPRITE(sprNecroProtector, servant_shape(6), servant_frames({.stride = 2}));
SPRITE(sprNecroProtector_Walk, servant_shape(6), servant_frames({.stride = 4}));
SPRITE(sprNecroProtector_Cast, servant_shape(1), servant_frames({.casts = true}));
SPRITE(sprNecroProtector_Dead, {.width = 36, .height = 34, .origin = {18, 25}, .frames = 3},
       corpse([](Figure& f) { protector(f, {.masked = false}); }));
SPRITE(sprNecroProtector_Mask, {.width = 20, .height = 16, .origin = {8, 7}, .frames = 3, .body = {3, 4, 13, 14}},
       [](Figure& f, int frame) {
           f.group({.at = {7, 9}, .tilt = 20.0 + 5 * frame}, [&] { mask(f, Ink); });
       });

// What was in the robe: a rag doll made of shadow, with one button left.
SPRITE(sprNecroShadowDoll, {.width = 14, .height = 16, .origin = {7, 8}, .frames = 4}, [](Figure& f, int frame) {
    const double flap = wave(frame, 4);
    f.limb({2, 8 + flap}, {12, 8 - flap}, 1.1, lining).limb({6, 10}, {5 + flap, 14}, 1.2, lining);
    f.limb({8, 10}, {9 + flap, 14}, 1.2, lining).ball({7, 9}, {2.4, 3}, lining).ball({7, 4.5}, 3.5, lining);
    f.dot({4, 3}, Cream, 2, 2).dot({8, 4}, Lilac[1], 2, 1).outline(Lilac[2]);
});

// A robe that runs, without anyone in it.
SPRITE(sprNecroOverseer, servant_shape(6), [](Figure& f, int frame) {
    // The bob lifts the robe on frames 1 and 4, twice in a round of six.
    const double time = frame / 6.0, flap = wave(time, 1), bob = frame % 3 == 1;
    f.group({.at = {12, 32 - bob}, .tilt = -10}, [&] {
        f.strand({{2, -14}, {6, -11 - flap}, {10, -13 - 2 * flap}}, {1.5, 2.5}, lining);
        Figure::Curve gown{{-6, -7}, {-4, -16}, {4, -16}, {4, -8}};
        add_hem(gown, 7.5, 3, time);
        f.form(gown, robe, {.puff = 0.7}).fold({{0, -10}, {-2 + flap, -2}});
        f.strand({{-1, -14}, {-6, -13 + flap}, {-10, -16 + 2 * flap}}, {1.8, 2.6}, robe, {.shadow = 1});
        f.form({{-4, -16}, {-4, -22}, {-10, -25 + flap, cusp}, {1, -27}, {6, -22}, {5, -16}}, robe);
        f.ball({2, -20}, {3.8, 4.5}, Gold[3]).ball({2.3, -20}, {3, 3.7}, Ink);
    });
});

SPRITE(sprNecroShatterSkull, skull_shape, [](Figure& f, int frame) {
    // The comparison gives a gape of 1 on two frames out of six and 0 on the rest, so the jaw
    // chatters.
    f.group({.at = {6, 7}}, [&] { skull(f, Bone, Pink[2], frame % 6 < 2); });
});
SPRITE(sprNecroShatterSkull_Struck, skull_shape, [](Figure& f, int frame) {
    f.group({.at = {6, 7}}, [&] {
        skull(f, frame % 2 ? Gold : Bone, Blood[2], 1);
        f.stroke({{1, -6}, {0, -5}, {1, -4}, {0, -3}}, Ink);
    });
});

// Splinters that fly apart from one point. Each copy is turned its own way.
SPRITE(sprNecroShatterSkull_Break, {.width = 36, .height = 6, .origin = {18, 3}, .frames = 15},
       [](Figure& f, int frame) {
           // Fast at first, then slowing: the splinter is at 18, the origin, on frame 0, near 28.7
           // on frame 7 and near 32.9 on frame 14. Dividing the size by 17 rather than 15 leaves a
           // speck of 0.4 on the last frame.
           const double out = 18 + 15 * (1 - std::pow(1 - frame / 15.0, 2)), size = 2.4 * (1 - frame / 17.0);
           f.flat({{out - size, 3 - size}, {out + size, 3}, {out - size, 3 + size}}, frame < 7 ? Bone[1] : Lilac[1]);
           f.outline({});
       });
