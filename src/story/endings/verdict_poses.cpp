/*
 * Paints the animated poses and the close-ups of Vuntari and Tom. A sprite's lambda receives a
 * canvas and a frame number, turns the frame into shares between 0 and 1 and fills a pose from
 * them, so nothing is carried over from one frame to the next. Poses count from a point at the
 * figure's feet, and on_his_feet and looking_left move the canvas there first. In the close-ups
 * the frame number is a Leaning, not a moment in time, so the order of that enum is the order of
 * the panels.
 */
#include "story/endings/verdict_poses.h"

#include "cast/officer_pictures.h"
#include "cast/poses.h"
#include "story/endings/sets.h"

namespace {

constexpr Ramp blend(const Ramp& from, const Ramp& to, double share) {
    return {mix(from[1], to[1], share), mix(from[2], to[2], share), mix(from[3], to[3], share),
            mix(from[4], to[4], share)};
}
constexpr Ramp ash = blend(Lilac, Steel, 0.4), pale_bib = blend(Ember, Steel, 0.35);

}

// The header's extern declaration comes first and gives this constexpr object external linkage.
// Without it the name would stay private to this file, and users of the header would fail to link.
constexpr Outfit ashen{
    .skin = ash, .head = ash, .bib = pale_bib, .neck = Outfit::torn, .tool = Outfit::no_tool, .droop = 12};

// ---- Vuntari

VUNTARI(sprFlashBack_20, vuntari::run, ashen);
VUNTARI(sprFlashBack_19, vuntari::slump, ashen, vuntari::usual, 16);

// Shifts the canvas to the origin of the wide shape, so that poses count from there. The frame
// count of 1 is a filler, since just the origin is read. The painter is captured by value because
// the returned lambda outlives this call.
template <class Paint>
static auto on_his_feet(Paint paint) {
    return [paint](Figure& f, int frame) {
        f.group({.at = vuntari::shape(1, vuntari::wide).origin}, [&] { paint(f, frame); });
    };
}

SPRITE(sprite1624, vuntari::shape(90, vuntari::wide), on_his_feet([](Figure& f, int frame) {
           // The share up reaches 1 at frame 14 and stays there: the lean runs from 10 to -4 and
           // is 3 at frame 7. In frame / 6 whole numbers are divided, so the gust changes once in
           // six frames.
           const double up = std::min(1.0, frame / 14.0), gust = wave(frame / 6, 4);
           vuntari::draw(f,
                         {.lean = 10 - 14 * up,
                          .nod = 10 - 16 * up,
                          .far_hand = {5, 5 + 2 * up},
                          .perk = 2 * up,
                          .scarf = {-6 - 4 * up, 6 + (5 + gust) * up},
                          .eye = frame < 8 ? Pose::half : Pose::wide},
                         ashen, frame / 6);
       }));

// She steps out of him, so that it will be his own doing.
SPRITE(sprgenovunt_drained, vuntari::shape(12, vuntari::wide), on_his_feet([](Figure& f, int frame) {
           // The share gone is 0 up to frame 2 and 1 from frame 8. As sag is a half sine over it,
           // he stands straight at both ends and bends furthest at frame 5, with a lean of 18.
           const double gone = std::clamp((frame - 2) / 6.0, 0.0, 1.0), sag = std::sin(gone * std::numbers::pi);
           Outfit look = gone < 0.5 ? vuntari::red : ashen;
           // The outfit changes in one step at frame 5. Skin and head are overwritten with a
           // running blend, or his colour would jump along with it.
           look.skin = look.head = blend(vuntari::red.skin, ash, gone);
           vuntari::draw(f,
                         {.hips = {0, -2 * sag},
                          .lean = 18 * sag,
                          .nod = 14 * sag,
                          .far_hand = {5, 6},
                          .eye = gone < 1 ? Pose::shut : Pose::open},
                         look);
       }));

void draw_gun(Figure& f) {
    f.limb({0, 1.5}, {0.6, -1.5}, 1.1, far(Wood)).limb({0.5, -2}, {7, -2}, 1.1, Steel[4]);
    f.ball({2, -1.8}, 1.7, Steel[3]).dot({3, -3}, Steel[2], 4, 1);
}

static void aim(Figure& f, Pose pose, double tilt, int frame) {
    vuntari::draw(f, pose, ashen, frame);
    // A pose measures the hand's height upward and the canvas measures downward, hence the minus.
    // The hips carry the hand sideways: on frame 0 of sprgenovunt_gunshoot the hand at 11, 15 and
    // hips at -2 give the point 9, -15.
    const Point hand{pose.far_hand.x + pose.hips.x, -pose.far_hand.y};
    f.group({.at = hand, .tilt = tilt}, [&] { draw_gun(f); }).ball(hand, 1.4, ash);
}

// His arm comes up; from then on it trembles.
SPRITE(sprgenovunt_gun1, vuntari::shape(8, vuntari::wide), on_his_feet([](Figure& f, int frame) {
           // After frame 4 the hand's height alternates between 12.6 and 12. The raised hand at
           // 11, 12 and the near foot at -4.5 are also what sprgenovunt_gunshoot settles to
           // between its kick and its sinking, so the two sprites join.
           const double up = std::min(1.0, frame / 4.0), tremor = frame > 4 ? frame % 2 * 0.6 : 0;
           aim(f,
               {.lean = -3 * up,
                .near_foot = {-2.5 - 2 * up, 0},
                .far_hand = {6 + 5 * up, 6 + 6 * up + tremor},
                .scarf = {-10, 10.0 + frame % 3}},
               -70 * (1 - up), frame);
       }));

SPRITE(sprgenovunt_gunshoot, vuntari::shape(16, vuntari::wide), on_his_feet([](Figure& f, int frame) {
           // The kick has faded by frame 4 and the arm sinks from frame 8 to 15; in between, both
           // shares are 0. At frame 15 the hand is down at 6, 6 and the gun has a tilt of -60.
           const double kick = std::max(0.0, 1 - frame / 4.0), sunk = std::clamp((frame - 8) / 7.0, 0.0, 1.0);
           aim(f,
               {.hips = {-2 * kick, 0},
                .lean = -14 * kick + 8 * sunk,
                .nod = 16 * sunk,
                .near_foot = {-4.5, 0},
                .far_hand = {11 - 5 * sunk, 12 + 3 * kick - 6 * sunk},
                .ears = 25 * kick,
                .eye = frame < 4 ? Pose::shut : Pose::wide},
               35 * kick - 60 * sunk, frame);
           f.outline();
           for (int puff = 0; puff < 3 && frame < 13; puff++)
               f.ball({19 + wave(frame + 2 * puff, 7), -18.0 - frame - 3 * puff}, 1.8 - frame * 0.08, Bone[2]);
       }));

SPRITE(sprDroppedGun, {.width = 14, .height = 10, .origin = {6, 7}}, [](Figure& f, int) {
    f.group({.at = {3, 5}, .tilt = -18}, [&] { draw_gun(f); });
});

// ---- Tom

namespace {

constexpr OfficerLook tom{.rank = OfficerLook::tom};
// The origin lies 8 pixels above the soles, which looking_left puts at 56. That function mirrors
// about x 22, the origin's own x, so turning him round does not move him off his spot.
constexpr Sprite::Shape tom_shape(int frames) {
    return {.width = 84, .height = 58, .origin = {22, 48}, .frames = frames, .body = {17, 30, 27, 56}};
}

template <class Paint>
auto looking_left(Paint paint) {
    return [paint](Figure& f, int frame) { f.group({.at = {22, 56}, .mirrored = true}, [&] { paint(f, frame); }); };
}

void coat_in_the_wind(Figure& f, int frame) {
    f.limb({{-2, -10}, {-5, -7}, {-8 - wave(frame, 4), -6 + wave(frame, 4, 1)}}, {2.5, 0.9}, far(Earth));
}

}

SPRITE(sprSheriff_lastwatch, tom_shape(4), looking_left([](Figure& f, int frame) {
           coat_in_the_wind(f, frame);
           officer::draw(f, {.nod = 7, .near_foot = {-4, 0}, .near_hand = {-3, 8}, .far_hand = {4, 8}}, tom);
       }));

// He shows an empty hand, as he would to stop the traffic.
SPRITE(sprFlashBackOff_2, tom_shape(4), looking_left([](Figure& f, int frame) {
           coat_in_the_wind(f, frame);
           officer::draw(f, {.tilt = -3, .near_foot = {-5, 0}, .near_hand = {-6, 9}, .far_hand = {10, 16}}, tom);
           f.block({10.5, -17}, {2, 2.6}, Bone, 3);
       }));

// He is down at once. His hat takes longer.
SPRITE(sprsheriffgunshot1, tom_shape(32), looking_left([](Figure& f, int frame) {
           // The fall gathers speed as a square and is over at frame 11, while the hat takes all
           // 32 frames. Dividing by 31 makes the last one exactly 1.
           const double down = std::pow(std::min(1.0, frame / 11.0), 2), flown = frame / 31.0;
           f.group({.at = {-5 * std::min(1.0, frame / 5.0), -4 * down}, .tilt = 8 + 80 * down}, [&] {
               officer::draw(f,
                             {.nod = 10 * down,
                              .far_foot = {3 + 2 * (1 - down), 2 * (1 - down)},
                              .near_hand = {6 - 5 * down, 14 - 3 * down},
                              .far_hand = {10 - 7 * down, 16 - 7 * down},
                              .eye = frame < 6 ? OfficerPose::wide : OfficerPose::shut,
                              .bareheaded = true},
                             tom);
           });
           // A parabola: the hat starts at -26, is highest near frame 12 at about -41 and lands at
           // -2. It is painted outside the body's group, so the fall does not tilt it. Its x ends
           // at -49, which the mirroring turns into 71 on a canvas 84 wide.
           const Point hat{-3 - 46 * flown, -26 - 78 * flown + 102 * flown * flown};
           f.group({.at = hat, .tilt = 35 * wave(flown, 0.5)}, [&] {
               f.block({-0.5, -2.5}, {4.5, 3}, Wood, 3).limb({-7.5, 0.5}, {7, 0}, 1.1, Wood);
               f.limb({-4, -1.2}, {3, -1.2}, 0.6, Earth[4]);
           });
       }));

// ---- From close by

namespace {

void vuntari_close(Figure& f, int leaning) {
    constexpr Ramp hers{Blood[3], Blood[3], Blood[4], 0x520c2a};
    // Sets the right edge of her patch, which wavers from 5 less to 3 more: 47 to 55 for to_kill,
    // 33 to 41 for the other two.
    const double red = leaning == to_kill ? 52 : 38;  // neither answer rids him of her
    f.form({{30, 54}, {74, 54}, {84, 80}, {22, 80}}, ash);
    f.part([&] {
        f.form({{22, -6, cusp},
                {41, 12, cusp},
                {54, 11},
                {66, 12, cusp},
                {84, -6, cusp},
                {84, 20},
                {86, 38},
                {78, 53},
                {54, 57},
                {30, 53},
                {21, 38},
                {23, 18}},
               ash, {.puff = 0.5});
        f.patch({{10, -10, cusp},
                 {red, -10, cusp},
                 {red + 3, 16},
                 {red - 4, 24},
                 {red + 2, 33},
                 {red - 5, 43},
                 {red, 60, cusp},
                 {10, 60, cusp}},
                hers);
        f.fold({{79, 4}, {77, 11}, {74, 16}}, 1.5).fold({{27, 4}, {29, 11}, {32, 16}}, 1.5);
    });
    f.eye({66, 34}, {8.5, 8},
          {.skin = ash,
           .look = {0.7, leaning == to_leave ? 0.6 : 0},
           .pupil = leaning == to_kill ? 0.3 : 0.55,
           .lid = leaning == to_leave ? 0.42 : 0.12,
           .lower_lid = 0.12,
           .slant = leaning == to_kill ? 14.0 : -16.0,
           .brow = Ink,
           .brow_lift = 3});
    f.line({{59, 45}, {65, 47}, {72, 45}}, ash[3]);
    f.strand({{26, 55}, {14, 50}, {2, 54}, {-6, 49}}, {3.5, 2}, far(Gold));
    f.part([&] { f.strand({{26, 54}, {54, 60}, {80, 55}}, 4.5, Gold).fold({{36, 56}, {52, 60}, {68, 58}}, 1); });
}

void tom_close(Figure& f, int leaning) {
    f.form({{10, 70, cusp}, {24, 50}, {92, 48}, {108, 70, cusp}}, far(Earth), {.puff = 0.4});
    f.part([&] {
        f.form({{56, 8}, {82, 16}, {90, 36}, {80, 55}, {54, 61}, {30, 55}, {22, 37}, {30, 16}}, Bone, {.puff = 0.6});
        f.shade({{10, 4, cusp}, {100, 4, cusp}, {100, 27, cusp}, {56, 24}, {10, 25, cusp}});
        f.fold({{74, 33}, {79, 35}, {83, 39}}, 1).fold({{72, 42}, {75, 47}, {73, 53}}, 1);
    });
    const double lid = leaning == to_kill ? 1 : leaning == to_leave ? 0.25 : 0.45;
    f.eye({37, 32}, {6, 4.5}, {.look = {-0.7, 0.2}, .lid = lid, .slant = -8});
    f.eye({62, 32}, {7.5, 4.8}, {.look = {-0.7, 0.2}, .lid = lid, .slant = 8});
    f.line({{32, 38}, {37, 39.5}, {42, 38}}, Bone[3]).line({{56, 39}, {62, 40.5}, {69, 38.5}}, Bone[3]);
    f.strand({{43, 24}, {36, 25}, {29, 28}}, {2, 1}, Steel, {.shadow = 0});
    f.strand({{55, 24}, {64, 25}, {72, 28}}, {2.2, 1}, Steel, {.shadow = 0});
    f.part([&] {
        f.form({{47, 42, cusp},
                {58, 42},
                {68, 49},
                {70, 59, cusp},
                {60, 53},
                {47, 51, cusp},
                {36, 53},
                {27, 58, cusp},
                {29, 48},
                {38, 42}},
               far(Steel), {.puff = 0.6});
        for (double x : {-12, -6, 6, 12}) f.fold({{47 + x * 0.6, 44}, {47 + x, 47}, {47 + x * 1.25, 52}}, 1);
    });
    f.form({{32, 12, cusp}, {36, -8}, {80, -8}, {85, 12, cusp}}, Wood, {.puff = 0.5});
    f.form({{33, 5, cusp}, {58, 7}, {84, 5, cusp}, {85, 13, cusp}, {32, 13, cusp}}, far(Earth), {.puff = 0.3});
    f.form({{4, 12, cusp}, {28, 11}, {58, 11}, {88, 11}, {108, 13, cusp}, {92, 21}, {56, 19}, {22, 20}}, Wood,
           {.puff = 0.5});
    std::vector<Point> star;
    // Ten corners, 36 degrees apart, take turns at radius 6 and 2.6, which makes five points.
    // Starting at 80 and not at 90 leans the star a little.
    for (int corner = 0; corner < 10; corner++)
        star.push_back(Point{93, 57} + polar(corner % 2 ? 2.6 : 6, 80 + 36 * corner));
    f.flat(star, Gold[2]).dot({91, 55}, Gold[1], 2, 2);
}

}

SPRITE(sprVuntari_closeup, ending::close_view(3), [](Picture& p, int leaning) {
    constexpr Colour smoke[] = {Ink, 0x340c24, 0x520c2a, 0x6c3050};
    ending::close_view(p, smoke, [&](Figure& f) { vuntari_close(f, leaning); });
});
SPRITE(sprTom_closeup, ending::close_view(3), [](Picture& p, int leaning) {
    constexpr Colour morning[] = {0x6c5c88, 0xa06c88, 0xd8887c, 0xf6b480};
    ending::close_view(p, morning, [&](Figure& f) { tom_close(f, leaning); });
});
