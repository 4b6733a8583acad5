/*
 * Draws the officer and the prisoner for the booking scenes. Most of the officer's pictures are
 * lists of poses that on_duty turns into a sprite, one frame to a pose, with a small function
 * adding whatever he holds on top. The prisoner is drawn lying down by aloft both in the officer's
 * hands and in flight, so he keeps his looks when one object takes over from the other. Nothing
 * here remembers anything: a picture depends on its frame number alone.
 */
#include "worlds/prison/cell/booking_pictures.h"

#include "cast/officer_pictures.h"
#include "cast/poses.h"

namespace {

constexpr OfficerPose::Eye eyes_shut = OfficerPose::shut;

// With room for what he holds; `hold` is measured from between his soles.
template <class Hold>
Sprite on_duty(const char* name, std::vector<OfficerPose> poses, Hold hold) {
    // The frame count comes from the list, so adding a pose adds a frame. The hold function must
    // then cope with the new number.
    const Sprite::Shape shape{.width = 56,
                              .height = 58,
                              .origin = {30, 49},
                              .frames = static_cast<int>(poses.size()),
                              .body = {25, 31, 35, 57}};
    // Captures by copy, because the poses and the hold function are parameters and would be gone
    // when the sprite is drawn.
    return {name, shape, [=](Figure& f, int frame) {
                // The soles stand 8 below the origin, at 57, which is also the bottom of the body
                // box. That is why the rooms place him at booking_floor - 8.
                f.group({.at = shape.origin + Point{0, 8}}, [&] {
                    officer::draw(f, poses[static_cast<std::size_t>(frame)]);
                    hold(f, frame);
                });
            }};
}

void photograph(Figure& f, Point at) { f.dot(at, Cream, 5, 6).dot(at + Point{1, 1}, Lilac[2], 3, 3); }

// Stiff as a plank and on his back, round his middle.
void aloft(Figure& f, Point at, double tilt) {
    constexpr Pose plank{
        .near_foot = {-1, 0}, .far_foot = {2, 1}, .near_hand = {-1, 6}, .far_hand = {8, 13}, .eye = Pose::wide};
    f.group({.at = at, .tilt = tilt, .mirrored = true}, [&] {
        // Shifted down by 11 so that he turns about his middle and not about his soles.
        f.group({.at = {0, 11}}, [&] { vuntari::draw(f, plank, vuntari::low); });
    });
}

// Frames 0 and 2 are the two strides with the feet exchanged; 1 and 3 pass between them, with the
// body 1 higher and the moving foot lifted by 2.
const OfficerPose trudge[] = {
    {.tilt = 3, .near_foot = {-4, 0}, .far_foot = {4, 0}, .near_hand = {-1, 8}, .far_hand = {2, 9}},
    {.lift = 1, .tilt = 3, .near_foot = {0, 2}, .far_foot = {0, 0}, .near_hand = {-3, 8}, .far_hand = {5, 9}},
    {.tilt = 3, .near_foot = {4, 0}, .far_foot = {-4, 0}, .near_hand = {-6, 9}, .far_hand = {7, 10}},
    {.lift = 1, .tilt = 3, .near_foot = {0, 0}, .far_foot = {0, 2}, .near_hand = {-3, 8}, .far_hand = {5, 9}},
};

}

OFFICER(sproff_land3, officer::idle);
OFFICER(sproff_run, trudge);

const Sprite sproff_wave = on_duty("sproff_wave",
                                   {{.nod = -10, .near_hand = {-6, 10}, .far_hand = {7, 28}},
                                    {.nod = -10, .near_hand = {-6, 10}, .far_hand = {11, 26}}},
                                   [](Figure&, int) {});
const Sprite sprofficer_point =
    on_duty("sprofficer_point",
            {{.tilt = 5, .near_foot = {-4, 0}, .near_hand = {-6, 11}, .far_hand = {11, 18}, .mouth_open = true}},
            [](Figure& f, int) {
                f.dot({12, -19}, Bone[1], 3, 1);
            });
const Sprite sproff_lookdown = on_duty(
    "sproff_lookdown", {{.tilt = 10, .nod = 18, .near_hand = {7, 10}, .far_hand = {9, 11}}}, [](Figure& f, int) {
        f.dot({8, -11}, Gold[1], 5, 1).dot({8, -12}, Gold[2], 2, 3);
    });
const Sprite sproff_lookdown2 = on_duty(
    "sproff_lookdown2", {{.tilt = -3, .nod = 8, .near_hand = {6, 12}, .far_hand = {8, 9}, .eye = OfficerPose::wide}},
    [](Figure& f, int) {
        photograph(f, {7, -18});
    });
const Sprite sproff_call1 =
    on_duty("sproff_call1", {{.nod = -8, .near_hand = {7, 17}, .mouth_open = true}, {.nod = -4, .near_hand = {7, 17}}},
            [](Figure& f, int frame) {
                f.dot({8, -22}, Steel[4], 3, 6).dot({10, -27}, Steel[2], 1, 5);
                // The small light changes between its two reds with the frame, so it blinks while
                // the picture is animated.
                f.dot({9, -21}, frame ? Blood[4] : Blood[2]);
            });

const Sprite sprOfficerThrow_3 = on_duty(
    "sprOfficerThrow_3", {{.near_foot = {-5, 0}, .far_foot = {5, 0}, .near_hand = {-7, 27}, .far_hand = {8, 27}}},
    [](Figure& f, int) {
        aloft(f, {0, -32}, -90);
    });
const Sprite sprOfficerThrow_4 = on_duty(
    "sprOfficerThrow_4",
    {{.tilt = -8, .near_foot = {-5, 0}, .far_foot = {5, 1}, .near_hand = {-8, 26}, .far_hand = {6, 27}},
     {.tilt = -18,
      .near_foot = {-5, 0},
      .far_foot = {7, 4},
      .near_hand = {-9, 25},
      .far_hand = {4, 28},
      .eye = eyes_shut},
     {.tilt = 4,
      .near_foot = {-6, 0},
      .far_foot = {7, 0},
      .near_hand = {-4, 27},
      .far_hand = {9, 25},
      .mouth_open = true},
     {.tilt = 14,
      .near_foot = {-6, 0},
      .far_foot = {7, 0},
      .near_hand = {8, 19},
      .far_hand = {11, 20},
      .mouth_open = true},
     {.tilt = 20,
      .near_foot = {-6, 2},
      .far_foot = {6, 0},
      .near_hand = {9, 15},
      .far_hand = {11, 17},
      .mouth_open = true},
     {.tilt = 22, .nod = -14, .near_foot = {-8, 4}, .far_foot = {4, 0}, .near_hand = {8, 13}, .far_hand = {11, 18}}},
    [](Figure& f, int frame) {
        // Four places for six poses. The test below keeps frames 4 and 5 from reading past the
        // end, and leaves the hands empty once he has been let go.
        constexpr Point carried[] = {{-5, -31}, {-12, -29}, {3, -31}, {10, -17}};
        if (frame < 4) aloft(f, carried[frame], frame == 1 ? -68 : -90);
    });

// He has brought his own number.
static void placard(Figure& f, const Pose&) {
    f.dot({-1, -4}, Ink, 9, 5).dot({0, -3}, Cream, 7, 1).dot({1, -1}, Cream, 4, 1);
}
// The value is built by the compiler, so it is ready before the sprites that are set up at program
// start.
static constinit const Outfit numbered = [] {
    Outfit look{.neck = Outfit::no_scarf, .tool = Outfit::no_tool, .eye = Outfit::tired, .droop = 10};
    look.on_body = placard;
    return look;
}();
POSES(sprStandin_camera, numbered, {.near_hand = {-1, 8}, .far_hand = {8, 9}});
POSES(sprStandin_startled, vuntari::low,
      {.lean = -8, .near_hand = {-5, 9}, .far_hand = {6, 11}, .perk = 2, .eye = Pose::wide});

// Its box reaches far ahead, so that the body which takes over at the wall is not made inside it.
SPRITE(sprStandin_fly, {.width = 44, .height = 24, .origin = {28, 14}, .body = {20, 8, 42, 20}}, [](Figure& f, int) {
    aloft(f, {28, 12}, -90);
    // The streaks behind him are added after the outline, so they stay without one.
    f.outline().dot({2, 8}, Bone[1], 10, 1).dot({6, 12}, Bone[1], 7, 1).dot({0, 16}, Bone[1], 11, 1);
});
// This box reaches 23 - 17 = 6 pixels right of the origin, the flying one 42 - 28 = 14. Taking
// over at the same spot therefore gains 8 pixels, and 3 remain even if the flight's last 5 went
// into the wall.
SPRITE(sprStandin_hurt, {.width = 34, .height = 32, .origin = {17, 20}, .frames = 3, .body = {11, 16, 23, 24}},
       [](Figure& f, int frame) {
           // One limp pose turned to 50, 90 and 130 degrees.
           f.group({.at = {17, 18}, .tilt = 50 + 40.0 * frame}, [&] {
               f.group({.at = {0, 11}}, [&] { vuntari::draw(f, vuntari::limp[0], vuntari::low); });
           });
       });
