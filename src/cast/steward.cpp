/*
 * Draws a head in a two-horned cap with bells from a StewardFace, and makes sprites of it. head()
 * reckons how far the round has got, pose() places and bobs the head, and draw() stacks horn,
 * ruff, visage, the other horn and the band in one nodding group. Horns, ruff and bob share one
 * sway, which runs from 0 toward 1 over a sprite's frames. The last two sprites go past pose():
 * they shrink the head and lay a wider pair of jaws over it.
 */
#include "cast/steward.h"

#include "cast/bust.h"

namespace {

constexpr Ramp skin = fair(Mint);
// Used by mouth() and visage() alike, so that the chin drops with the mouth: at jaw 1 the mouth
// reaches 21.5 and the chin 28.7.
constexpr double widest_gape = 9;

void bell(Figure& f, Point at) {
    f.part([&] { f.ball(at, 2.7, Gold).dot(at + Point{-0.5, 0.5}, Gold[4], 1, 2); }, {.shadow = 0});
}

// One horn of the cap, growing to the right from the crown.
void horn(Figure& f, const Ramp& cloth, const Ramp& stripe, double lift, double swing) {
    // Lift 0 leaves the tip at -10, 1.3 raises it to -20.4 and -0.7 lets it droop to -4.4. The
    // arch below stops rising at a lift of 0.5.
    Point tip{23.5 + swing - 1.5 * std::abs(lift), -10 - 8 * lift + swing}, bend{20, -21 - 3 * lift + swing / 2};
    double arch = -25 - std::min(lift, 0.5) * 2.5;
    f.part(
        [&] {
            f.form({{-3, -9, cusp},
                    {-2, -16},
                    {5, arch + 2},
                    {13, arch},
                    bend,
                    {tip, cusp},
                    bend + Point{-2, 4.5},
                    {13.5, arch + 9.5},
                    {11.5, -6, cusp}},
                   cloth);
            f.patch({{9, -30, cusp}, {11.5, -30, cusp}, {13, -12, cusp}, {11.5, -12, cusp}}, stripe);
            f.fold({{5, -12}, {7, -16}, {10, -19}}, 1);
        },
        close_by);
    // The bell hangs 2 below a level tip but climbs past it as the horn rises: at a lift of 1 it
    // sits 1 above.
    bell(f, tip + Point{swing / 2, 2 - 3 * std::max(lift, 0.0)});
}

void ruff(Figure& f, double sway) {
    f.form({{-7, 20}, {7, 20}, {4, 25}, {-4, 25}}, far(Blood));  // where the neck ends
    // From the sides to the middle, so that each pleat overlaps the one farther out.
    for (double side : {-1.0, 1.0, -0.72, 0.72, -0.38, 0.38, 0.0}) {
        double hem = 20.5 - 4.5 * side * side + 0.7 * wave(sway, 1, side / 2);
        f.strand({{side * 7, 13}, {side * 16, hem}}, {2, 3.2}, fair(Bone), {.shadow = 0});
    }
}

void mouth(Figure& f, const StewardFace& face) {
    double gape = widest_gape * face.jaw, corner = 12.5 - 2 * face.smile;
    // Below a jaw of about 0.11 the mouth is just a line. It starts farther right when a cheek is
    // puffed, since the cheek reaches to x = 3.
    if (gape < 1) {
        double left = face.cheeks > 0.3 ? 4 : 0.5;
        f.line({{left, corner + 0.5}, {5, 12.5}, {9.5, (corner + 13) / 2}}, Mint[4])
            .line({{5, 14.5}, {7.5, 14.5}}, Mint[2]);
        return;
    }
    // Without fangs the mouth also widens as it opens, from 1.5 toward -2.5.
    double left = face.fangs ? -6 : 1.5 - 4 * face.jaw;
    auto inside = [&] {
        f.form({{left, corner - 1, cusp},
                {5, 10.5},
                {10.5, 11, cusp},
                {9, 12 + gape * 0.8},
                {5, 12.5 + gape},
                {left + 2.5, 11.5 + gape * 0.75}},
               mix(Blood[4], Ink, 0.6));
        f.patch({{0, 13 + gape}, {4, 10.5 + gape * 0.8}, {9, 13 + gape}, {4, 16 + gape}}, Blood[2]);
        if (!face.fangs) {
            f.patch({{left + 2, 8, cusp}, {11, 8, cusp}, {10, 12.2, cusp}, {left + 2, 12.2, cusp}}, White);
            return;
        }
        for (double x = -5; x < 10; x += 4) {
            f.patch({{x, 7, cusp}, {x + 4, 7, cusp}, {x + 3.7, 11.5, cusp}, {x + 2, 15, cusp}, {x + 0.3, 11.5, cusp}},
                    White);
            f.patch({{x + 1.5, 14 + gape, cusp}, {x + 4, 9 + gape, cusp}, {x + 6.5, 14 + gape, cusp}}, Bone[2]);
        }
    };
    f.part(inside, {.shadow = 0, .lined = false});
}

void eyes(Figure& f, const StewardFace& face) {
    double wide = face.lid < 0.15 ? 0.7 : 0;
    LiddedEye eye{.skin = far(Mint),
                  .iris = Blood,
                  .look = face.look,
                  .pupil = face.pupil,
                  .lid = face.lid,
                  .brow = Ink,
                  .brow_lift = 2};
    // A shut lid takes the colour of the face around it.
    if (face.lid >= 1) eye.skin = skin;
    for (auto [x, half, side] : {std::tuple{-1.5, 4.2, 1}, {8.5, 2.9, -1}}) {
        // The eyes mirror each other, so one anger slants them opposite ways: 24 gives 24 and -24.
        eye.slant = side * face.anger;
        f.eye({x, -1.5}, {half, 3.2 + wide}, eye);
        if (!face.ablaze) continue;
        auto glow = [&] {
            f.form({{x - side * (half + 1), -5, cusp}, {x + side * half, -1.5, cusp}, {x, 2}, {x - side * half, 0}},
                   {White, Gold[1], Gold[1], Gold[2]});
        };
        f.part(glow, {.shadow = 0});
    }
}

void visage(Figure& f, const StewardFace& face) {
    double drop = widest_gape * face.jaw * 0.8, full = 3.5 * face.cheeks;
    auto features = [&] {
        f.form({{0, -14},
                {10, -11},
                {12, -4},
                {11.2, 0},
                {12 + full / 2, 4},
                {10.5 + full + face.jaw, 11},
                {10.3 + face.jaw, 16 + drop},
                {8, 21.5 + drop, cusp},
                {0.5, 17 + drop},
                {-7 - full - face.fangs, 10 + drop / 2},
                {-11, 0},
                {-10, -10}},
               skin, {.puff = 0.6});
        // Below a fullness of 1 the cheek is hollow, from 1 on it bulges. The bulge has to come
        // before the mouth, which it would otherwise cover.
        if (full < 1) f.shade({{-9, 3, cusp}, {-4, 5.5}, {-2, 14, cusp}, {-6, 10}});
        eyes(f, face);
        if (full >= 1)
            f.form({{-2, 3}, {3, 9}, {-1, 15}, {-7 - full, 10}, {-8, 4}}, skin, {.shadow = 1, .root = {-3, 0}});
        mouth(f, face);
    };
    f.part(features);
    f.form({{-9, -2}, {-16, -6, cusp}, {-14, 1}, {-10, 4}}, Mint, {.shadow = 0, .root = {-8, 2}, .joint = 3});
    f.fold({{-13.5, -2.5}, {-11.5, 1}}, 1);
    f.form({{3.5, -2}, {6, -1}, {10, 2.5}, {15.5, 7, cusp}, {8, 7.3}, {4, 6.3}}, skin,
           {.shadow = 0, .root = {3, -2}, .joint = 6});
    double curl = 1.5 * face.smile;
    f.line({{6, 9}, {1, 9.8 - face.jaw}, {-4, 9 - curl}, {-5, 6 - curl}, {-3, 5.5 - curl}}, Ink);
    f.line({{8, 9}, {12, 10.5}, {16, 10.5 - curl}, {18, 8 - curl}}, Ink);
}

}

namespace steward {

void draw(Figure& f, const StewardFace& face, double sway) {
    f.group({.tilt = -face.nod}, [&] {
        f.group({.at = {1, 0}}, [&] { horn(f, Gold, far(Blood), face.cap, wave(sway, 1)); });
        f.group({.at = {-2, 3 * face.jaw}, .tilt = -5}, [&] { ruff(f, sway); });
        visage(f, face);
        // Mirroring lets one function draw both horns. This one is raised 0.3 less and swings out
        // of step, so the two do not move as one.
        f.group({.at = {0, 0.5}, .mirrored = true},
                [&] { horn(f, far(Blood), Gold, face.cap - 0.3, wave(sway, 1, 0.3)); });
        // Last, because the band covers the place where both horns begin.
        f.strand({{-11, -7.5}, {-4, -11}, {4, -11.5}, {11, -10}}, 1.6, Gold, close_by);
    });
}

void pose(Figure& f, const StewardFace& face, double sway) {
    // The threshold makes the bob a jump of one whole pixel.
    f.group({.at = shape(1).origin + Point{0, wave(sway, 1) > 0.4 ? 1.0 : 0.0}}, [&] { draw(f, face, sway); });
}

Sprite head(const char* name, int frames, StewardFace face) {
    // The 1.0 matters: in whole numbers frame / frames would be 0 throughout, and nothing would
    // sway.
    return {name, shape(frames), [=](Figure& f, int frame) { pose(f, face, 1.0 * frame / frames); }};
}

}

const Sprite sprHead_idle = steward::head("sprHead_idle", 6, {});
const Sprite sprHead_attack = steward::head(
    "sprHead_attack", 3, {.lid = 0.1, .anger = 24, .jaw = 1, .look = {0.5, -0.3}, .pupil = 0.4, .cap = 0.7, .nod = -9});
const Sprite sprHead_damage = steward::head("sprHead_damage", 4,
                                            {.lid = 0.05,
                                             .anger = -22,
                                             .smile = -1,
                                             .jaw = 0.35,
                                             .look = {-0.3, -0.5},
                                             .pupil = 0.28,
                                             .cap = -0.7,
                                             .nod = -12});
const Sprite sprHead_cast =
    steward::head("sprHead_cast", 6, {.lid = 0.2, .anger = 28, .smile = 1, .jaw = 0.5, .ablaze = true, .cap = 1.3});
const Sprite sprdoomsday_pac =
    steward::head("sprdoomsday_pac", 6, {.lid = 0.38, .anger = -10, .smile = 1, .pupil = 0.7});

SPRITE(sprHead_idleintro2, steward::shape(2), [](Figure& f, int frame) {
    // Two different faces in one sprite, which head() cannot give, so this calls pose() itself.
    if (frame == 0)
        steward::pose(f, {.lid = 1, .anger = -8, .cap = -0.5, .nod = 10});
    else
        steward::pose(f, {.lid = 0.1, .anger = 26, .smile = 1, .jaw = 0.45, .fangs = true, .pupil = 0.35, .cap = 0.8});
});

constexpr Sprite::Shape shrunken{.width = 44, .height = 48, .origin = {22, 23}, .frames = 6, .body = {15, 17, 29, 35}};

// Wider than his face: nothing else of him ever looked like this.
static void jaws(Figure& f, double open) {
    // The drop runs from 9 to 22. Shut, the upper teeth end at 15 and the lower ones begin at 11,
    // so they interlock; wide open, 18 against 24 leaves a gap of 6.
    const double drop = 9 + 13 * open;
    auto maw = [&] {
        f.form({{-16, 4, cusp},
                {-3, 9},
                {8, 9},
                {21, 2, cusp},
                {17, 7 + 0.7 * drop},
                {4, 10 + drop},
                {-11, 8 + 0.7 * drop}},
               Blood[3], {.puff = 0.3});
        f.patch({{-9, 10}, {4, 13}, {15, 9}, {12, 6 + 0.7 * drop}, {4, 6 + drop}, {-7, 6 + 0.7 * drop}}, Ink);
        for (double x : {-15.0, -6.0, 3.0, 12.0}) {
            f.patch({{x, 0, cusp}, {x + 9, 0, cusp}, {x + 4.5, 15 + 3 * open, cusp}}, White);
            f.patch({{x - 3, 16 + drop, cusp}, {x + 6, 16 + drop, cusp}, {x + 1.5, 2 + drop, cusp}}, White);
        }
    };
    f.part(maw, {.shadow = 0});
}

static void chomp(Figure& f, int frame, double lid) {
    // One bite takes the six frames of the sprite. The same number opens the jaws, raises the cap
    // and turns the nod from 6 to -8, which keeps them in step.
    const double bite = (1 + wave(frame, 6)) / 2;
    const StewardFace face{
        .lid = lid, .anger = 28, .smile = 1, .jaw = 0.2, .pupil = 0.35, .cap = bite, .nod = 6 - 14 * bite};
    f.group({.at = shrunken.origin, .scale = 0.68}, [&] {
        steward::draw(f, face, frame / 6.0);
        // The tilt inside steward::draw ended with its own group, so it is repeated here;
        // otherwise the jaws would stay upright while the face nods.
        f.group({.tilt = -face.nod}, [&] { jaws(f, bite); });
    });
}

SPRITE(sprHead_finale, shrunken, [](Figure& f, int frame) { chomp(f, frame, 0.05); });
SPRITE(sprHead_crunch, shrunken, [](Figure& f, int frame) {
    chomp(f, frame, 1);
    // Each crumb falls 2 a frame and starts again after 12, which is six frames, so the loop
    // closes without a jump. They stay within 32 to 40 across and 30 to 41 down.
    for (int crumb = 0; crumb < 3; crumb++)  // of tofu
        f.dot({32.0 + 3 * crumb + frame % 3, 30.0 + (frame * 2 + crumb * 5) % 12}, Lilac[1], 2, 2);
});
