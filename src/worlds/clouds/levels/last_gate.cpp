// The staff exit. Halos are handed in here, the clock is punched, and beyond the gate there is only sky.
#include "art/brush.h"
#include "art/scenery_kit.h"
#include "framework/banners.h"
#include "levels/level.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/clouds/decor.h"
#include "worlds/clouds/land.h"

// Paints the way out of the cloud world and builds the small room around it. The gate is made in
// three layers on one picture: first the sky in its opening, pixel by pixel, then rings of cloud
// that cover the edge of that sky, then wings and a badge on top. The room is a short map with the
// gate set over its door and two pieces of furniture beside the path.
class objGameSaved;
class objLevel;
class objTransition_1;

// Within it the morning has begun already.
SPRITE(sprCloudGate, standing(200, 176, 1), [](Picture& picture, int) {
    constexpr Point heart{100, 92};
    constexpr double span = 62;
    constexpr Colour morning[] = {0xfff0b8, 0xffc890, 0xe89ca0, 0x9090d8, 0x5478d0};
    constexpr Colour wool[] = {0xffe0c8, 0xf0b4c0, 0xc094c8, 0x8c74bc, 0x5c54a0};
    for (int y = 0; y < picture.height; y++)
        for (int x = 0; x < picture.width; x++) {
            const Point here{x + 0.5, y + 0.5}, sun{100, 160};
            // Below the heart only the sideways distance counts, which makes a round arch with
            // straight sides: {40, 150} is measured as {40, 92}, 60 away, and lies inside.
            if (distance({here.x, std::min(here.y, heart.y)}, heart) > span) continue;
            // Every other sector of 12 degrees is moved 0.1 toward the first colour, which makes
            // the rays.
            const double ray = whole(direction_to(sun, here) / 12) % 2 ? 0.1 : 0;
            // The farthest point of the opening is its top, 68 + 62 = 130 from the sun, so the
            // colours just reach their end. Near the sun a ray would fall below 0, hence the
            // clamp.
            picture.at(x, y) = brush::shade(morning, std::clamp(distance(sun, here) / 130 - ray, 0.0, 1.0), x, y);
        }
    // The outer ring lies in the night; the inner one catches the morning. Both widen toward their feet.
    Scenery s(picture);
    // The outer ring goes first, so that the inner ones overlap it.
    for (int ring : {2, 1, 0})
        for (int step = 0; step <= 16; step += 2) {
            std::vector<Scenery::Puff> puffs;
            for (int each : {step, step + 1})
                for (double side : {-1, 1}) {
                    // The seed is ring on the left and ring + 6 on the right, so the two sides get
                    // different numbers and are not mirror images.
                    const double luck = brush::scatter(each, ring + 3 * whole(side + 1));
                    const double out = span + ring * (9 + each * 0.1) + 4 * luck;
                    // Puffs 0 to 9 go from the crown to the side in steps of 10 degrees; the rest
                    // go straight down, the last to 92 + 10.5 * 8 = 176, the foot of the picture.
                    const Point arch = each < 10 ? polar(out, 90 - 10 * each) : Point{out, 10.5 * (each - 9)};
                    puffs.push_back(
                        {heart + Point{side * arch.x, arch.y * (each < 10 ? 0.88 : 1)}, 6 + ring + 6 * luck});
                }
            // Ring 2 already uses wool[4], the last of five colours, so a further ring would need
            // more of them.
            s.cumulus(puffs, {wool[ring + 1], wool[4], wool[ring], wool[ring + 2], Cream});
        }
    Figure f(picture);
    for (bool left : {false, true})
        draw_wing(f, {.at = {left ? 92.0 : 108.0, 26}, .scale = 1.5, .mirrored = left}, brass);
    f.ball({100, 24}, 11, brass)
        .ball({100, 24}, 8, lapis[4])
        .flat({{100, 17}, {106, 25}, {94, 25}}, Cream)
        .dot({98, 25}, Cream, 4, 5);
    f.outline(Colour{});
});

SPRITE(sprHaloStand, standing(36, 60, 1), [](Figure& f, int) {
    f.limb({18, 8}, {18, 55}, 1.4, Wood).limb({{10, 59}, {18, 53}, {26, 59}}, 1.3, Wood).ball({18, 6}, 2.5, Wood);
    // Only the first pair names its type; the others are converted to it.
    for (auto [side, y] : {std::pair{-1.0, 14.0}, {1, 17}, {-1, 31}, {1, 34}}) {
        f.limb({{18, y + 4}, {18 + side * 7, y + 3}, {18 + side * 10, y - 2}}, 0.9, Wood);
        if (y > 32) continue;  // that peg is for his
        f.ring({18 + side * 9, y + 7}, {4.5, 6}, Gold[1]).ring({18 + side * 9, y + 7}, {3.5, 5}, Gold[2]);
    }
    f.outline(soft_ink);
});

SPRITE(sprPunchClock, standing(44, 58, 1), [](Figure& f, int) {
    f.block({34, 32}, {8, 14}, lapis, 9).limb({34, 46}, {34, 57}, 1.2, lapis);
    for (int card = 0; card < 4; card++)
        f.dot({29.0 + card % 2, 20.0 + 6 * card}, Cream, 8, 3).dot({27, 23.0 + 6 * card}, lapis[4], 14, 1);
    f.block({14, 50}, {5, 8}, far(velvet), 9)
        .block({14, 25}, {11, 19}, velvet, 5)
        .ball({14, 17}, 8.5, brass)
        .ball({14, 17}, 6.5, Cream);
    f.stroke({{13, 12}, {13, 17}, {16, 20}}, soft_ink)
        .dot({8, 32}, soft_ink, 12, 2)
        .dot({11, 33}, Cream, 6, 6)
        .dot({13, 36}, soft_ink, 2, 1);
    f.outline(soft_ink);
});

static const Land StaffExit = cloud_land(roomCheckPoint_6);

ROOM(roomCheckPoint_6, StaffExit) {
    // This runs on entry, so it does not wait until he reaches the door.
    plan.entry([] { world_is_over(WorldNumber::clouds); })
        .map(R"(
              D
          S 55555
  P      5555555555
######################
######################
######################
)")
        .like(cloud_theme)
        .place<objLevel>(0, 0)
        .place<objGameSaved>(0, 0)
        .place<objTransition_1>(0, 0);
    keep_in_view(plan);
    // The map's D is in column 14, counted from 0, so 14.5 puts the gate over the middle of that
    // tile.
    landmark(plan, sprCloudGate, 14.5, 11.2);
    decorate(plan, {{sprHaloStand, 4.4}, {sprPunchClock, 7.2}, {sprOfficeCypress, 20.7}});
}
