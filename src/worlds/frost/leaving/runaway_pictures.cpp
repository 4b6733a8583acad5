/*
 * Draws the figures of the flight to the sea in code: Vuntari dashing and getting ready to dive,
 * an officer swinging his handcuffs, and the queen's beam. The people are poses handed to shared
 * drawing routines, while the beam is worked out pixel by pixel. A frame depends on its number
 * alone, so nothing is carried from one to the next. The scripts in runaway.cpp choose when each
 * is shown, and the beam's prongs are fitted to where the officers stop there.
 */
#include "worlds/frost/leaving/runaway_pictures.h"

#include "art/sky.h"
#include "cast/officer_pictures.h"
#include "cast/poses.h"

VUNTARI(sprPlayerRun_dash_1, vuntari::dash, vuntari::plain);
POSES(sprvunt_ice_lookdown, vuntari::plain,
      {.hips = {-1, -1}, .lean = 18, .nod = 14, .near_hand = {-7, 9}, .ears = 14, .axe = 50, .eye = Pose::wide});
SPRITE(sprvunt_ice_lookleft2, vuntari::shape(1, vuntari::wide), [](Figure& f, int) {
    // Mirrored about the origin, so he turns on the spot.
    f.group({.at = vuntari::shape(1, vuntari::wide).origin, .mirrored = true},
            [&] { vuntari::draw(f, {.lean = -6, .ears = 12, .eye = Pose::wide, .slung = true}, vuntari::plain); });
});
POSES(sprvunt_ice_wait2, vuntari::plain,
      {.hips = {0, -2.5},
       .lean = 16,
       .nod = -22,
       .near_hand = {-7, 7},
       .far_hand = {-2, 7},
       .eye = Pose::shut,
       .slung = true});

// Flutter is 0 or 1, one for each frame: the feet change places by a pixel while the ears and
// scarf stir.
static Pose holding_his_nose(double flutter) {
    return {.hips = {0, -1},
            .lean = 6,
            .near_foot = {-2, flutter},
            .far_foot = {3, 1 - flutter},
            .near_hand = {6, 15},
            .far_hand = {9, 21 + flutter},
            .ears = 10 * flutter,
            .perk = 2,
            .scarf = {-9, 17 + 2 * flutter},
            .eye = Pose::shut,
            .slung = true};
}
POSES(sprvunt_ice_wait3, vuntari::plain, holding_his_nose(0), holding_his_nose(1));

SPRITE(sproff_fling2, {.width = 44, .height = 46, .origin = {24, 37}, .frames = 6, .body = {19, 19, 29, 45}},
       [](Figure& f, int frame) {
           // In the figure y runs down, but a pose counts a hand's height upwards, hence the
           // changed sign below.
           constexpr Point fist{-8, -24};
           f.group({.at = {24, 45}}, [&] {
               officer::draw(f, {.lift = frame < 3 ? 0.0 : -1.0,
                                 .near_foot = {-4, 0},
                                 .near_hand = {fist.x, -fist.y},
                                 .far_hand = {11, 14}});
               // Six frames of 60 degrees make one full turn, so the loop closes.
               const Point cuff = fist + Point{0, -4} + polar(6, 60 * frame);
               f.stroke({fist, cuff}, Steel[2]).ring(fist + Point{0, -2}, 2, Steel[1]).ring(cuff, 2.4, Steel[1]);
           });
       });

// From her mouth, a forked scream: one prong for each officer.
SPRITE(sprdemoncorebeam, {.width = 176, .height = 136, .origin = {88, 72}, .frames = 4, .animation_speed = 0.5},
       [](Picture& picture, int frame) {
           // With the beam created at (480, 111) and its origin at (88, 72), these heads fall at
           // (424, 149) and (483, 147), over the officers at 420 and 480.
           constexpr Point mouth{160, 10}, heads[] = {{32, 110}, {91, 108}};
           constexpr Colour coats[] = {White, Cream, Gold[2], Blood[2], Pink[3], Lilac[3]};
           const Point ways[] = {polar(1, direction_to(mouth, heads[0])), polar(1, direction_to(mouth, heads[1]))};
           for (int y = 0; y < picture.height; y++)
               for (int x = 0; x < picture.width; x++) {
                   const Point here(x, y), off = here - mouth;
                   double out = 2;  // 0 in the core, 1 at the rim; beyond 2 nothing glows
                   for (int prong : {0, 1}) {
                       const Point head = heads[prong], way = ways[prong];
                       const double along = off.x * way.x + off.y * way.y, across = off.x * way.y - off.y * way.x;
                       if (along > 0 && along < distance(mouth, head)) {
                           // The ripple is 28 pixels long and moves 7 towards the head each frame,
                           // so it repeats after the four frames.
                           const double half = 2.5 + along / 26 + 1.3 * wave(along / 7 - frame, 4);
                           out = std::min(out, std::abs(across) / half);
                       }
                       const double away = distance(head, here), longest = 14;
                       // No spike is longer than 14, so beyond this the burst could not lower out,
                       // and the angle need not be worked out.
                       if (away > out * longest) continue;
                       const double spikes = std::abs(wave(direction_to(head, here) + 13 * frame, 90));
                       out = std::min(out, away / (13 - 7 * spikes + frame % 2));
                   }
                   if (out < 1)
                       picture.at(x, y) = coats[static_cast<int>(out * 6)];
                   else if (dithers(x, y, (2 - out) * 0.35))
                       picture.at(x, y) = Blood[2];
               }
       });
