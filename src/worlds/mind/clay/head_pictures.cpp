/*
 * Models her face for each phase of the fight, along with the loose eyes, the irises and the
 * gaping mouth. The table clay_ages holds what ageing does to colour, lids, brows and cracks, and
 * head turns one row of it into a picture. It works as one does with clay: masses first, then
 * features, hair, cracks, crown and mouth, and last the holes. Through the eye holes one sees
 * whatever was drawn behind the head, which sprclay_remnant uses to put her eyes in.
 */
#include "worlds/mind/clay/head_pictures.h"

#include "runtime/canvas.h"

namespace {

constexpr ClayColour fresh = clay_of(Earth), red = clay_of({0xc01c3c, 0x9c2438, 0x7a1030, 0x4c1028});
constexpr ClayColour gold = clay_of(Gold);
constexpr ClayColour dust = clay_of({0xc8bcb4, 0x958a8c, 0x665c66, 0x3c3440});
constexpr ClayColour fire{{White, Gold[1], Gold[1], Ember[1], Ember[2], Blood[2]}};

constexpr ClayColour mixed(const ClayColour& a, const ClayColour& b, double share) {
    ClayColour result = a;
    // Goes tone by tone, so that light and shadow keep their places. A share of 0 leaves a as it
    // is.
    for (std::size_t i = 0; i < a.tone.size(); i++) result.tone[i] = mix(a.tone[i], b.tone[i], share);
    return result;
}
constexpr ClayColour dry(const ClayColour& clay, double share) { return mixed(clay, dust, share); }

constexpr int width = 230, height = 190;
constexpr Point middle{115, 95};

Point round_her(double across, double high, double degrees) {
    // A point on an ellipse round her face. polar knows only circles, so it is asked twice, once
    // for each radius.
    return Point{113, 96} + Point{polar(across, degrees).x, polar(high, degrees).y};
}

// Flames, as far as one can roll them.
void put_on_hair(Sculpture& s, const ClayAge& age) {
    constexpr int rolls = 23;
    for (int i = 0; i < rolls; i++) {
        // The rolls run from 207 degrees down to -27.3, about 117 to either side of straight up.
        // wild scatters their lengths between 0 and 1 without a random number: 0, 0.618, 0.236 and
        // so on. So both frames get the same hair.
        const double at = 207 - 10.65 * i, side = -std::cos(radians(at)), wild = std::fmod(i * 0.618, 1);
        const Point root = round_her(88, 58, at) + Point{0, 8}, belly = round_her(104, 76, at) + Point{0, 8};
        const Point tip =
            round_her(108 * (0.94 + 0.12 * wild), 80 * (0.94 + 0.12 * wild), at) + Point{-4 * side, -8 - 6 * wild};
        // side is positive on the left and negative on the right: the bend is pushed inward and
        // the tip outward, which curls each flame away from her face.
        const Point bend{(belly.x + tip.x) / 2 + 5 * side, (belly.y + tip.y) / 2};
        // The heights repeat as 2, 9, 16, so neighbouring rolls overlap instead of merging into
        // one band.
        s.horn({root, belly, bend, tip}, {9, 2.2}, 2 + 7 * (i % 3), age.paint);
    }
}

void put_on_crown(Sculpture& s, const ClayAge& age) {
    for (int i = 0; i < 5; i++) {
        // At the full share of cracks, spikes 0 and 3 have broken off and three are left. The
        // exact comparison holds because the 1 comes straight from the table.
        if (age.cracks.share == 1 && i % 3 == 0) continue;
        const double out = 28.0 * (i - 2), top = 3 + 5 * std::abs(i - 2);
        s.horn({{113 + 0.8 * out, 42}, {113 + out, 26}, {113 + 1.15 * out, top}}, {9, 1.5}, 30, bone_clay);
    }
}

// Lids, brows and opening of one eye in the head; the eyeball is a sprite of its own. The unnamed
// namespace keeps this class apart from the ClayEye in eyes.cpp. It refers to the skin of the age
// it was given, so that age must outlive it.
class ClayEye {
public:
    ClayEye(Point offset, const ClayAge& age)
        : at(middle + offset), side(sign(offset.x)), top(-15 + 17 * age.lids), grief(age.grief), skin(age.skin) {}

    void model(Sculpture& s) const {
        // Positive grief lowers the outer corners and raises the inner ones. With a grief of 1 the
        // outer corner sinks by 3 and the inner one rises by 3.
        const double fall = 3 * grief, lift = 4 * grief;
        s.swell(at, {36, 32}, -16);
        s.press_on(
            {in(-21, 4 + fall), in(-11, top - 1 + fall), in(0, top - 4), in(11, top - 1 - fall), in(21, 5 - fall)}, 5,
            skin, 1.2);
        s.press_on({in(-19, 9), in(-9, 17), in(2, 19), in(12, 16), in(20, 8)}, 3.5, skin);
        s.ridge({in(-25, 24), in(-2, 33), in(30, 18)}, 8, 4).cut({in(-24, 32), in(4, 41), in(34, 25)}, 2, 2);
        s.press_on({in(-33, 4 + 1.5 * lift), in(-18, -19 + lift), in(8, -24 - 0.5 * lift), in(32, -22 - 2 * lift)},
                   {7, 5}, skin, 0.9);
    }
    void open(Sculpture& s) const {
        const double fall = 3 * grief;
        // The upper edge follows top and grief as the lid in model does. Change both together, or
        // the hole no longer fits its lid.
        s.hole({in(-17, 2 + fall), in(-9, top + 3 + fall), in(0, top), in(9, top + 3 - fall), in(17, 3 - fall),
                in(9, 12), in(0, 15), in(-9, 12)});
    }

private:
    Point at;
    int side;
    double top, grief;
    const ClayColour& skin;
    Point in(double toward_nose, double down) const { return at + Point{-side * toward_nose, down}; }
};

// She smiles on one side only, until she has nothing to smile about.
void shut_mouth(Sculpture& s, const ClayAge& age) {
    // A grief of -0.9 gives 1.1, a broad smile; 0.4 gives 0.45, and 1.3 leaves about 0, a straight
    // mouth. up stretches heights away from 160: at 1.1 the raised corner lies at 139.1 instead of
    // 141.
    const double smile = std::max(-0.6, 0.65 - 0.5 * age.grief);
    auto up = [&](double y) { return 160 - (160 - y) * smile; };
    s.press_on({{80, 163}, {98, up(153)}, {114, up(157)}, {130, up(151)}, {152, up(141)}}, {3, 4}, age.paint);
    s.press_on({{80, 163}, {100, 170}, {130, up(166)}, {152, up(141)}}, {5, 4}, age.paint);
    s.cut({{80, 163}, {98, 161}, {114, 162}, {132, up(158)}, {152, up(141)}}, 2, 5);
    if (smile > 0) s.cut({{146, 126}, {160, 134}, {160, 150}}, 2.5, 3 * smile).swell({166, 138}, {14, 18}, 5 * smile);
}

void open_mouth(Sculpture& s, const ClayAge& age) {
    s.swell({115, 158}, {38, 26}, -40).colour({{100, 158}, {130, 158}}, 15, dark_clay);
    s.press_on({{83, 166}, {90, 146}, {115, 139}, {140, 146}, {147, 166}}, 5, age.paint);
    s.press_on({{83, 166}, {98, 179}, {132, 179}, {147, 166}}, 5, age.paint);
    auto tooth = [&](double x, double from, double to, double high) {
        s.horn({{x, from}, {x, to}}, {4, 3.5}, high, bone_clay);
    };
    for (int i = 0; i < 6; i++)
        tooth(95 + 8 * i, 146 + 0.7 * (i - 2.5) * (i - 2.5), 151 + 0.7 * (i - 2.5) * (i - 2.5), 40);
    for (int i = 0; i < 5; i++) tooth(99 + 8 * i, 174 - 0.6 * (i - 2) * (i - 2), 170 - 0.6 * (i - 2) * (i - 2), 38);
}

// Where her heart sits.
void break_apart(Sculpture& s) {
    const Sculpture::Curve cheek{{158, 108}, {172, 98},  {190, 104}, {214, 98},  {232, 120}, {226, 160},
                                 {196, 176}, {176, 166}, {168, 150}, {152, 140}, {160, 124}};
    // LastHead draws the heart at 78, 44 from the middle, which is {193, 139} in this picture and
    // inside this hollow. Move one and the other has to follow.
    s.hollow(cheek, 26, dark_clay);
    // Some points lie beyond the picture, 232 here and -9 on the other side, so that the break
    // runs off the edge without leaving a rim.
    s.hole({{204, 96},
            {216, 104},
            {232, 80},
            {232, 190},
            {180, 190},
            {188, 172},
            {200, 160},
            {196, 146},
            {208, 130},
            {200, 112}});
    s.hole({{-9, 96}, {12, 100}, {22, 112}, {17, 124}, {30, 136}, {26, 150}, {-9, 160}});
}

Picture head(int phase, bool teeth, double tremble = 0) {
    // A copy, since the trembling changes the lids: a tremble of 1 lowers them by 0.05 * 17 =
    // 0.85. Phases count from 1, the table from 0.
    ClayAge age = clay_ages[phase - 1];
    age.lids += 0.05 * tremble;
    Sculpture s(width, height);
    s.mass({112, 88}, {94, 62}, 54, age.skin).mass({113, 134}, {78, 54}, 52, age.skin);
    s.mass({113, 166}, {40, 22}, 54, age.skin).mass({52, 122}, {32, 32}, 44, age.skin);
    s.mass({174, 124}, {32, 32}, 42, age.skin).unevenness(4, 21, 1).unevenness(1.2, 8, 2);
    const ClayEye eyes[] = {{left_eye, age}, {right_eye, age}};
    for (const ClayEye& eye : eyes) eye.model(s);
    s.cut({{92, 62}, {100, 52}, {97, 40}}, 2.5, 3 * std::abs(age.grief));
    s.cut({{130, 62}, {122, 52}, {126, 40}}, 2.5, 3 * std::abs(age.grief));
    put_on_hair(s, age);
    for (Point print : {Point{34, 128}, {46, 135}, {106, 66}, {118, 74}, {190, 126}, {182, 136}, {66, 166}, {164, 168}})
        s.thumb(print, 7, 7 * print.x);
    s.dried(age.cracks);
    // Crown and mouth are put on after the drying, so the cracks in the face do not run over them.
    put_on_crown(s, age);
    if (teeth)
        open_mouth(s, age);
    else
        shut_mouth(s, age);
    // Opened only now, so that neither hair nor mouth can close the holes again.
    for (const ClayEye& eye : eyes) eye.open(s);
    if (phase == 6) break_apart(s);
    return s.fired();
}

constexpr Sprite::Shape head_shape{.width = width, .height = height, .origin = middle, .frames = 2};

}

constexpr ClayColour lit_clay = mixed(dry(fresh, 0.4), clay_of(Ember), 0.55);
// The paint takes only 0.7 of the dryness and keeps more of its colour: when the skin is at 0.85,
// lips and hair are at 0.595. Only burning clay gets fire in its cracks and lit edges beside them.
constexpr ClayAge age(double dryness, double lids, double grief, double cracked, double gap, bool burns = false) {
    return {dry(fresh, dryness),
            dry(red, 0.7 * dryness),
            lids,
            grief,
            {cracked, gap, burns ? &fire : &dark_clay, burns ? &lit_clay : nullptr}};
}
// One row for each phase, and the seventh for burnt_out: it repeats the sixth without the fire.
// Hands, nose and mouth read the same rows, so a change here ages all of her.
const ClayAge clay_ages[7] = {age(0, 0.6, -0.9, 0, 1),           age(0, 0.35, -0.3, 0.06, 1),
                              age(0.15, 0.2, 0.4, 0.35, 1.3),    age(0.85, 0.25, 0.8, 0.7, 1.6),
                              age(0.5, 0.1, 1, 0.85, 2.2, true), age(0.6, 0.3, 1.3, 1, 2.2, true),
                              age(0.6, 0.3, 1.3, 1, 2.2)};

SPRITE(sprclay_head, head_shape, [](Picture& p, int frame) { p = head(1, false, frame); });
// Here the frame becomes the flag for teeth, 0 shut and 1 open, while the first and third head
// pass it on as tremble.
SPRITE(sprclay_head2, head_shape, [](Picture& p, int frame) { p = head(2, frame); });
SPRITE(sprclay_head3, head_shape, [](Picture& p, int frame) { p = head(3, false, frame); });
SPRITE(sprclay_head4, head_shape, [](Picture& p, int frame) { p = head(4, frame); });
SPRITE(sprclay_head5, head_shape, [](Picture& p, int frame) { p = head(5, frame); });
SPRITE(sprclay_head6, head_shape, [](Picture& p, int frame) { p = head(6, frame); });

SPRITE(sprclay_remnant, head_shape, [](Picture& p, int frame) {
    Canvas canvas(p);
    for (Point eye : {left_eye, right_eye}) {
        const Point at = middle + eye;
        // Eyes first and the head over them, so that the lids cover their edges. The iris sits 4
        // lower, where the gaze of a loose eye starts.
        canvas.sprite(sprclay_eyeL, 0, at.x, at.y);
        canvas.sprite(sprClayIris, 0, at.x, at.y + 4);
    }
    canvas.picture(sprclay_head5.frame(frame), 0, 0);
});

// ---- Balls of white clay. The lids lie over their upper part.

constexpr Sprite::Shape eye_shape{.width = 44, .height = 44, .origin = {22, 22}, .frames = 2};

SPRITE(sprclay_eyeL, eye_shape, [](Picture& p, int) {
    p = Sculpture(44, 44).mass({22, 22}, 21, 20, bone_clay).unevenness(2, 9, 4).fired();
});
// It shares its shape with the plain eye, so the sprites can be swapped in the middle of the
// animation. The core pulses between 8 and 10.
SPRITE(sprclay_eyeLFlash, eye_shape, [](Picture& p, int frame) {
    constexpr ClayColour lit{{White, White, Lilac[1], Lilac[1], Lilac[2], Lilac[3]}},
        core{{White, White, White, White, Pink[1], Pink[1]}};
    p = Sculpture(44, 44).mass({22, 22}, 21, 20, lit).press_on(Point{22, 25}, 8.0 + 2 * frame, core, 0.3).fired();
});
SPRITE(sprClayIris, {.width = 20, .height = 20, .origin = {10, 10}, .frames = 2}, [](Picture& p, int startled) {
    p = Sculpture(20, 20)
            .mass({10, 10}, startled ? 5.5 : 8, 4, gold)
            .press_on(Point{10, 10}, startled ? 2 : 4, dark_clay, -2)
            .fired();
});

// ---- Her mouth when she breathes in, wider than a face should allow: a frame for each phase

SPRITE(sprclay_inhale, {.width = 116, .height = 88, .origin = {58, 44}, .frames = 6}, [](Picture& p, int phase) {
    // Phase counts from 0 here, because it is the frame number: frame 0 belongs to the first
    // phase.
    const ClayAge& age = clay_ages[phase];
    Sculpture s(116, 88);
    s.mass({58, 44}, {57, 43}, 30, age.skin);
    for (int jaw : {-1, 1})
        s.press_on({{8, 44}, {23, 44.0 + 26 * jaw}, {58, 44.0 + 36 * jaw}, {93, 44.0 + 26 * jaw}, {108, 44}}, 8,
                   age.paint);
    s.dried(age.cracks);
    s.hollow({{14, 44}, {30, 21}, {58, 13}, {86, 21}, {102, 44}, {86, 67}, {58, 75}, {30, 67}}, 30, dark_clay);
    for (double fold : {1.0, 0.72, 0.46})  // down the throat
        s.ridge({{58 - 40 * fold, 50}, {58, 44 - 24 * fold}, {58 + 40 * fold, 50}}, 5 * fold, 3);
    s.press_on({{40, 74}, {58, 62}, {76, 74}}, {10, 12}, age.paint, 0.6);  // tongue
    for (int jaw : {-1, 1})
        for (int tooth = -4; tooth <= 4; tooth++) {
            // Both rows follow an ellipse: the middle teeth stand 33 from the centre line, the
            // outermost about 20.7. Dividing by 4.6 keeps out below 1, so the root is taken of a
            // positive number.
            const double out = tooth / 4.6, y = 44 + jaw * 33 * std::sqrt(1 - 0.8 * out * out);
            s.horn({{58 + 40 * out, y}, {58 + 38 * out, y - 9 * jaw}}, {5, 3.5}, 38, bone_clay);
        }
    p = s.fired();
});
