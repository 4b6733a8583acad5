/*
 * Poses two figures in one picture, a Couple for each frame, and turns lists of such frames into
 * sprites. Small builders work out a Couple from a few numbers, and couple() wraps the finished
 * list in a function that draws the officer first and him on top. The later part, in which he is
 * red, adds outfits of its own, a gun hung on his body, and pictures of him alone. Heights in the
 * poses count upward while y in the picture counts downward, so the sign flips wherever a hand's
 * position becomes a place in the picture.
 */
#include "worlds/prison/cell/parting_pictures.h"

#include "cast/officer_pictures.h"
#include "cast/poses.h"

namespace {

constexpr Outfit stripped{.neck = Outfit::no_scarf, .tool = Outfit::no_tool};
// Works on its own copy, so the outfit that is passed in stays as it was. The three fields are
// overwritten whatever they held: leaving out the glow clears one that the look already had.
constexpr Outfit changed(Outfit look, Outfit::Eye eye, double droop, Colour glow = {}) {
    look.eye = eye;
    look.droop = droop;
    look.glow = glow;
    return look;
}
// couple() keeps only a reference to its outfit, so these must live as long as the sprites do.
// Being constinit, they are also ready before the sprites of this file are built at start-up.
constinit const Outfit seized = changed(stripped, Outfit::all_white, -10),
                       jeering = changed(stripped, Outfit::white_slit, 0),
                       emptied = changed(stripped, Outfit::as_posed, 70);

// ---- With the officer

struct Couple {
    // Many frames below fill these two by position, as in {{.nod = 10}, shows_the_bunk}, so he has
    // to stay first and the officer second.
    Pose he;
    OfficerPose escort;
    double apart = 24;  // from his soles to the officer's
    double lying = 0;   // degrees that he has tipped toward the officer ...
    Point carried{};    // ... and how far he is off his spot
    bool faces_right = false, escort_faces_right = false;
};

// The drawing function keeps its own copies of the frames and the shape, so the list may go when
// this returns. The outfit is the exception: it is held by reference, and a temporary one would be
// gone by the time a picture is drawn.
Sprite couple(const char* name, const Outfit& look, std::vector<Couple> frames) {
    // The soles stand on the bottom row. With the usual 24 between them, he is at x = 20 and the
    // officer at x = 44 of 66.
    const Sprite::Shape shape{.width = 66, .height = 50, .origin = {20, 49}, .frames = static_cast<int>(frames.size())};
    return {name, shape, [=, &look](Figure& f, int frame) {
                const Couple& now = frames[static_cast<std::size_t>(frame)];
                // Figures face right unless mirrored, so leaving both flags at false turns both to
                // the left.
                f.group({.at = shape.origin + Point{now.apart, 0}, .mirrored = !now.escort_faces_right}, [&] {
                    officer::draw(f, now.escort);
                    // The cap turns with the height of the hand that holds it: at 24 the tilt is 5
                    // * 24 - 90 = 30 degrees, at 19 it is 5. Showing sprWalk_11 and sprWalk_12 in
                    // turn therefore waves it.
                    if (now.escort.bareheaded)
                        f.group({.at = {now.escort.far_hand.x + 3, -now.escort.far_hand.y},
                                 .tilt = 5 * now.escort.far_hand.y - 90},
                                [&] { officer::draw_cap(f); });
                });
                // Drawn after the officer, so that he covers whatever he is held or laid against.
                f.group({.at = shape.origin + now.carried, .tilt = now.lying, .mirrored = !now.faces_right},
                        [&] { vuntari::draw(f, now.he, look, frame); });
            }};
}
// Braces do not shield commas from the preprocessor, so the frames arrive as many arguments and
// __VA_ARGS__ joins them again; the outfit has no such help and must be free of bare commas. The
// sprites are const, and can be reached from elsewhere only because the header has declared them
// extern.
#define COUPLE(name, outfit, ...) const Sprite name = couple(#name, outfit, {__VA_ARGS__})

constexpr OfficerPose::Eye stares = OfficerPose::wide;
constexpr OfficerPose shows_the_bunk{.near_hand = {-4, 9}, .far_hand = {11, 17}, .mouth_open = true};
constexpr OfficerPose puzzled{.tilt = 8, .nod = 6};
constexpr OfficerPose taken_aback{
    .tilt = -8, .near_foot = {-5, 0}, .near_hand = {3, 14}, .far_hand = {8, 16}, .eye = stares};
constexpr OfficerPose ducks{.lift = -2,
                            .tilt = -4,
                            .nod = 14,
                            .near_foot = {-5, 0},
                            .far_foot = {4, 0},
                            .near_hand = {-4, 25},
                            .far_hand = {8, 24},
                            .eye = OfficerPose::shut};
// Shared from the moment he is caught until he is carried off, so a change here shows in sprWalk_9
// through sprWalk_14.
constexpr Pose out_cold{
    .nod = -18, .near_toe = -30, .far_toe = -30, .near_hand = {-8, 9}, .far_hand = {2, 6}, .eye = Pose::shut};

// The step must be 0 to 3, as it indexes both tables unchecked. On even steps the officer's feet
// are 4 out to either side; on odd ones a foot passes 2 above the ground and the body rises by 1.
Couple led(int step) {
    constexpr Point strides[][2] = {{{-4, 0}, {4, 0}}, {{0, 2}, {0, 0}}, {{4, 0}, {-4, 0}}, {{0, 0}, {0, 2}}};
    return {vuntari::shuffle[step],
            {.lift = 1.0 * (step % 2),
             .tilt = 4,
             .near_foot = strides[step][0],
             .far_foot = strides[step][1],
             .far_hand = {10, 13}}};
}

// One number moves both arms, since their heights add up to 22: an arm of 18 puts the near hand at
// 18 and the far one at 4. The ears swing against the nod, and the hips give a little toward the
// lean.
Couple twitch(double lean, double nod, double arm, const OfficerPose& escort) {
    return {{.hips = {lean / 14, 0},
             .lean = lean,
             .nod = nod,
             .near_hand = {-7, arm},
             .far_hand = {7, 22 - arm},
             .ears = -nod,
             .eye = Pose::wide},
            escort};
}

// Made for a hop of 0 or 1. Between the two the nod goes from -8 to 8 and the ears from -12 to 12,
// while the hands trade the heights 17 and 19.
Couple jeer(double hop) {  // thumbs in his ears
    return {.he = {.hips = {0, hop},
                   .lean = 10,
                   .nod = 16 * hop - 8,
                   .near_foot = {-3, 0},
                   .far_foot = {4, 3 * hop},
                   .near_hand = {-7, 17 + 2 * hop},
                   .far_hand = {10, 19 - 2 * hop},
                   .ears = 24 * hop - 12},
            .escort = taken_aback,
            .faces_right = true};
}

// The height is how far he is off the ground, negated because y grows downward. The toes hang, as
// nothing is under them.
Couple pulled_up(double height) {
    return {.he = {.lean = -16,
                   .nod = -24,
                   .near_foot = {-3, 0},
                   .far_foot = {1, 0},
                   .near_toe = -50,
                   .far_toe = -50,
                   .near_hand = {-9, 10},
                   .far_hand = {8, 12},
                   .perk = 2},
            .escort = ducks,
            .carried = {0, -height}};
}

// Sets the officer's crouch and the hand that holds him, overwriting what the caller gave for
// lift, feet and near hand. The other fields pass through, which is how the three pictures differ.
Couple nursed(OfficerPose escort) {
    escort.lift = -2;
    escort.near_foot = {-5, 0};
    escort.far_foot = {4, 0};
    escort.near_hand = {7, 8};
    return {.he = out_cold, .escort = escort, .apart = 25, .lying = 68, .carried = {-3, -3}};
}

// The step picks one of six running poses, of which the hands, eye and mouth are replaced. He bobs
// along with the officer: at a lift of 0 he is 32 up and tipped by 88 degrees, at a lift of 1 he
// is 33 up and tipped by 92.
Couple carried_off(int step) {
    OfficerPose escort = officer::run[step];
    escort.near_hand = {-8, 26};
    escort.far_hand = {6, 27};
    escort.eye = stares;
    escort.mouth_open = true;
    return {.he = out_cold,
            .escort = escort,
            .apart = 22,
            .lying = 88 + 4 * escort.lift,
            .carried = {12, -32 - escort.lift},
            .escort_faces_right = true};
}

}

COUPLE(sprite636, vuntari::low, led(0), led(1), led(2), led(3));
COUPLE(sprite644_stand, vuntari::low, {{.nod = 10}, shows_the_bunk});
COUPLE(sprite645_stand_2, vuntari::low, {{.lean = -4, .nod = -22, .near_hand = {-3, 6}, .far_hand = {3, 6}}, {}});

COUPLE(sprWalk_2, vuntari::low,
       {{.lean = 14, .nod = 14, .near_hand = {2, 7}, .far_hand = {4, 8}, .eye = Pose::shut}, {}},
       {{.lean = 17, .nod = 16, .near_hand = {2, 7}, .far_hand = {4, 8}, .eye = Pose::shut}, {}});
COUPLE(sprite1595, vuntari::low, twitch(-10, -20, 14, puzzled), twitch(8, 18, 7, puzzled), twitch(0, -6, 10, puzzled));
COUPLE(sprite1596, seized, twitch(-22, -26, 18, taken_aback), twitch(20, 26, 5, taken_aback),
       twitch(-8, 30, 16, taken_aback), twitch(12, -28, 8, taken_aback));
COUPLE(sprWalk_5, jeering,
       {.he = {.nod = 14, .near_hand = {-3, 5}, .far_hand = {4, 5}}, .escort = puzzled, .faces_right = true});
COUPLE(sprWalk_4, jeering, jeer(0), jeer(1));
COUPLE(sprite1597wait, vuntari::low,
       {.he = {.near_hand = {3, 13}, .far_hand = {5, 13}, .perk = 2, .eye = Pose::wide},  // that was not him
        .escort = {.near_hand = {-6, 11}, .far_hand = {6, 11}},
        .faces_right = true});
COUPLE(sprWalk_6, seized, pulled_up(2));
COUPLE(sprWalk_7, seized, pulled_up(6));
COUPLE(sprWalk_8, emptied,
       {.he = {.hips = {0, -2}, .lean = 16, .nod = 24, .near_hand = {0, 4}, .far_hand = {5, 4}, .eye = Pose::shut},
        .escort = ducks});
COUPLE(sprWalk_9, emptied,
       {.he = out_cold,
        .escort = {.tilt = 14, .near_hand = {8, 12}, .far_hand = {11, 14}, .eye = stares, .mouth_open = true},
        .lying = 28,
        .carried = {-1, -1}});
COUPLE(sprWalk_10, emptied, nursed({.tilt = 8, .nod = 14, .far_hand = {9, 10}, .eye = stares}));
COUPLE(sprWalk_11, emptied, nursed({.tilt = 4, .nod = 14, .far_hand = {11, 24}, .bareheaded = true}));
COUPLE(sprWalk_12, emptied,
       nursed({.tilt = 8, .nod = 14, .far_hand = {13, 19}, .mouth_open = true, .bareheaded = true}));
// Between nursing and running: the officer has already turned right and stands at 22, as in
// carried_off(), but he is raised by only 12.
COUPLE(sprWalk_13, emptied,
       {.he = out_cold,
        .escort = {.nod = -10, .near_hand = {-4, 12}, .far_hand = {7, 12}, .eye = stares, .mouth_open = true},
        .apart = 22,
        .lying = 90,
        .carried = {8, -12},
        .escort_faces_right = true});
COUPLE(sprWalk_14, emptied, carried_off(0), carried_off(1), carried_off(2), carried_off(3), carried_off(4),
       carried_off(5));

// ---- Red

namespace {

// (0, 0) is the grip.
void gun(Figure& f) {
    f.dot({-1, -3}, Steel[1], 8, 1)
        .dot({-1, -2}, Steel[2], 8, 1)
        .dot({-1, -1}, Wood[2], 2, 3)
        .dot({1, -1}, Steel[3], 2, 1);
}
// Hand heights count from another level than this group does, hence the 7: a far hand at {8, 10}
// puts the grip at {8, -3}.
void gun_in_hand(Figure& f, const Pose& pose) {
    f.group({.at = {pose.far_hand.x, 7 - pose.far_hand.y}}, [&] { gun(f); });
}

// Two tones, each given twice, so red skin is shaded in one step instead of three.
constexpr Ramp red_skin{Blood[3], Blood[3], Blood[4], Blood[4]};
constexpr Outfit bare_red{.skin = red_skin,
                          .head = red_skin,
                          .bib = Ink,
                          .neck = Outfit::no_scarf,
                          .tool = Outfit::no_tool,
                          .eye = Outfit::white_slit};
constexpr Outfit with_gun(Outfit look) {
    look.on_body = gun_in_hand;
    return look;
}
constinit const Outfit armed = with_gun(bare_red), crowned = changed(bare_red, Outfit::all_white, -8, Ember[1]);

// Both feet are off the ground here, at heights 2 and 4: the blow lifts the officer.
constexpr OfficerPose struck{.lift = 1,
                             .tilt = -16,
                             .nod = -22,
                             .near_foot = {1, 2},
                             .far_foot = {6, 4},
                             .near_hand = {4, 17},
                             .far_hand = {10, 18},
                             .eye = OfficerPose::shut,
                             .mouth_open = true};

// He stands on the left and looks right, and the officer keeps the default and looks left, so they
// are face to face.
Couple facing(const Pose& he, const OfficerPose& escort) { return {.he = he, .escort = escort, .faces_right = true}; }

// Run through 0, 1, 0, -1 it makes a loop without a jump. The feet drift sideways together while
// the hands go opposite ways: at 1 they are at 9 and 8, at -1 at 7 and 10.
constexpr Pose floats(double sway) {
    return {.lean = -4,
            .nod = -8,
            .near_foot = {sway - 3, 0},
            .far_foot = {sway + 2, 1},
            .near_toe = -60,
            .far_toe = -60,
            .near_hand = {-10, 8 + sway},
            .far_hand = {11, 9 - sway},
            .ears = 14 + 8 * sway,
            .perk = 2};
}

}

COUPLE(sprite644_turn, jeering, facing({.nod = 8, .near_hand = {-3, 6}, .far_hand = {5, 6}}, puzzled));
COUPLE(sprite646_punch, bare_red, facing(vuntari::punch[1], taken_aback), facing(vuntari::punch[2], taken_aback));
// His fist stays where it is through both frames; only the officer changes, from taken aback to
// struck.
COUPLE(sprite647_punch_2, bare_red, facing(vuntari::punch[4], taken_aback), facing(vuntari::punch[4], struck));
COUPLE(sprite649_punch_3, bare_red, facing(vuntari::punch[5], struck));
POSES(sprite648_punch_4, bare_red, vuntari::punch[4]);
POSES(sprite653, bare_red,
      {.lean = 4, .near_foot = {-4, 0}, .far_foot = {4, 0}, .near_hand = {7, 9}, .far_hand = {4, 7}});
POSES(sprite654, bare_red, {.nod = 20, .near_hand = {-4, 6}, .far_hand = {9, 14}});
POSES(sprite1603, bare_red, {.nod = 12});
VUNTARI(sprite1604, vuntari::shuffle, bare_red);
POSES(sprite1606, armed,
      {.hips = {-1, -3}, .lean = 18, .nod = 18, .near_foot = {-4, 0}, .far_foot = {3, 0}, .far_hand = {6, 8}});
POSES(sprite1608, armed, {.nod = 12, .far_hand = {8, 10}}, {.nod = 14, .far_hand = {8, 10}});
POSES(sprite1768, armed, {.lean = -4, .nod = -16, .far_hand = {6, 6}});
POSES(sprite1769, bare_red,
      {.hips = {0, -1}, .lean = 14, .nod = 32, .near_hand = {-2, 5}, .far_hand = {4, 5}, .ears = -10});
POSES(sprite1772, crowned, floats(0), floats(1), floats(0), floats(-1));
// The grip lies 3 to the left of the sprite's origin, on the same row.
SPRITE(sprgun, {.width = 12, .height = 8, .origin = {6, 5}}, [](Figure& f, int) {
    f.group({.at = {3, 5}}, [&] { gun(f); });
});
