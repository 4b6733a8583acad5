// Both friends together show her out, by a door that shuts behind her. They were aiming for hell.
#include "art/rainbow.h"
#include "art/sky.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "story/endings/pacifist/clay_remnant.h"
#include "story/endings/pacifist/last_night.h"
#include "story/endings/sets.h"
#include "worlds/mind/queen/sets.h"

class ClayToCome;

using brush::lumps;
using brush::scatter;

SPRITE(sprObject2079, {.width = 150, .height = 150, .origin = {75, 75}, .frames = 34, .animation_speed = 0.33},
       [](Picture& picture, int frame) {
           // The door is widest at frame 0, with a radius of 70, is at about 44 in frame 16 and
           // reaches 0 at frame 33. Played forwards it shuts.
           const double open = 70 * std::pow(1 - frame / 33.0, 0.7);
           for (int y = 0; y < picture.height; y++)
               for (int x = 0; x < picture.width; x++) {
                   const Point off{x + 0.5 - 75, y + 0.5 - 75};
                   const double out = distance(off, {}), turned = direction_to({}, off) + 14 * frame + 2 * out;
                   // Five waves of 2 pixels run round the rim. They move on by 14 degrees a frame
                   // and lag with the distance, which twists them into a spiral.
                   const double edge = open - 2 * std::sin(radians(5 * turned));
                   if (out > edge) continue;
                   // Bands are counted inwards from the rim: 5 pixels inside is 5 / 2.2, band 2.
                   // After six bands, about 13 pixels, comes the dark with its stars, which hang
                   // on x and y alone and so keep their places from frame to frame.
                   const int band = static_cast<int>((edge - out) / 2.2);
                   const bool star = brush::scatter(x, y) > 0.985;
                   picture.at(x, y) = band < 6 ? rainbow_colours[band] : star ? White : Colour(0x0a0a1e);
               }
       });
class Object2079 : public Instance {};
OBJECT(Object2079, Instance).sprite(sprObject2079).depth(100);

class spacetime_timer : public Instance {
public:
    // At 0.33 a step the 34 frames of sprObject2079 last about 103 steps. A timer started together
    // with the door therefore leaves the room just before the animation would begin again wide
    // open.
    void created() override { alarm[0] = 100; }
    void alarm0() override { go_to(roomIllusion_space_pacboss); }
};
OBJECT(spacetime_timer, Instance).no_sprite();

// ---- It is only space.

constexpr Point home{312, 214};
constexpr double home_radius = 60;
constexpr Point arrival{176, 72};

// The view of 352 by 224 with 8 pixels more on each side. The origin is the middle, which is why
// the room places the set at 176, 112.
constexpr Sprite::Shape with_a_margin{.width = 368, .height = 240, .origin = {184, 120}};  // she shakes the view
SPRITE(sprFarFromHome, with_a_margin, [](Picture& whole_picture, int) {
    Picture p(352, 224);
    ending::space(p);
    constexpr Colour air[] = {0x0c1438, 0x1c3c78, 0x3c84c8, 0xa4e6f4};
    // These starting points leave room for the globe and its haze, which ends at 1.11 radii, about
    // 67 pixels from home. A thicker haze or another home may need the loops to start earlier.
    for (int y = 130; y < p.height; y++)
        for (int x = 230; x < p.width; x++) {
            const Point off{(x - home.x) / home_radius, (y - home.y) / home_radius};
            const double out = std::hypot(off.x, off.y);
            // Inside radius 1 lies the globe, outside it the air, whose haze falls from 1 at the
            // rim through 0.55 at 1.05 radii to nothing. Subtracting off.x makes it denser on the
            // left.
            if (out < 1)
                p.at(x, y) = on_the_globe(off.x, off.y, 3, x, y);
            else if (const double haze = 1 - (out - 1) * 9; haze > 0 && dithers(x, y, haze * (0.9 - 0.5 * off.x)))
                p.at(x, y) = brush::shade(air, haze * (0.7 - 0.5 * off.x), x, y);
        }
    whole_picture = brush::with_margin(p);
});

// What the light of her end falls on
SPRITE(sprHomeAlight, {.width = 130, .height = 100, .origin = {65, 65}}, [](Picture& p, int) {
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            const Point off{(x - 65) / home_radius, (y - 65) / home_radius};
            // The two factors form a direction of length 1 that points up and left, roughly from
            // home to arrival, so the side turned to her end is the bright one. Dithering sets in
            // where lit passes 0.2.
            const double lit = -0.65 * off.x - 0.76 * off.y;
            if (std::hypot(off.x, off.y) < 1 && dithers(x, y, lit * 1.5 - 0.3))
                p.at(x, y) = lit > 0.75 ? Cream : Ember[1];
        }
});

// Nobody had ever seen these stars. They will be called The Empty Plate: knife and fork lie side by side, so she has
// finished.
static void a_new_constellation(Canvas& canvas, int since) {
    constexpr int plate = 12, one_by_one = 4;  // stars; frames
    constexpr double size = 42;
    std::vector<Point> stars;
    std::vector<std::pair<int, int>> lines;
    for (int star = 0; star < plate; star++) {
        stars.push_back(arrival + polar(size + 1.5 * wave(star, 5), 360.0 * star / plate));
        lines.emplace_back(star, (star + 1) % plate);
    }
    const Point fork = arrival + Point{-10, 0}, knife = arrival + Point{9, 0};
    // The order counts, for the pairs below go by number: 0 to 6 are the fork, 7 to 11 the knife,
    // and plate is added to skip the twelve stars of the rim.
    for (Point off : {Point{0, 25}, {0, -8}, {-6, -11}, {-6, -24}, {0, -24}, {6, -11}, {6, -24}})
        stars.push_back(fork + off);
    for (Point off : {Point{0, 25}, {0, -24}, {7, -13}, {7, 1}, {0, 4}}) stars.push_back(knife + off);
    for (auto [from, to] : {std::pair{0, 1}, {1, 4}, {1, 2}, {2, 3}, {1, 5}, {5, 6}, {7, 8}, {8, 9}, {9, 10}, {10, 11}})
        lines.emplace_back(plate + from, plate + to);
    const int out = since / one_by_one;
    for (auto [from, to] : lines) {
        // A line waits for the later of its two stars and then grows in quarters: from star 3 to
        // star 4 it is half drawn when out is 6, that is 24 frames in.
        const double drawn = std::clamp((out - std::max(from, to)) / 4.0, 0.0, 1.0);
        canvas.line(stars[from],
                    {std::lerp(stars[from].x, stars[to].x, drawn), std::lerp(stars[from].y, stars[to].y, drawn)},
                    Lilac[2], 0.8 * drawn);
    }
    for (int star = 0; star < std::min<int>(out, static_cast<int>(stars.size())); star++) {
        const bool is_new = since - star * one_by_one < 10, twinkles = (since / 7 + star * 5) % 11 == 0;
        const Point at{std::round(stars[star].x), std::round(stars[star].y)};
        canvas.box({at.x, at.y, at.x + 2, at.y + 2}, star % 4 ? Cream : White);
        if (!is_new && !twinkles) continue;
        canvas.box({at.x - 2, at.y, at.x + 4, at.y + 2}, White, 0.7);
        canvas.box({at.x, at.y - 2, at.x + 2, at.y + 4}, White, 0.7);
    }
}

static void her_end(Canvas& canvas, int since) {
    const double light = std::exp(-since / 45.0);
    canvas.sprite(sprHomeAlight, 0, home.x, home.y, {.opacity = light});
    for (int ring = 0; ring < 3; ring++) {
        // The rings start 7 steps apart, and a radius not above 0 keeps a later one back. At since
        // 21 they are at 115.5, 77 and 38.5. One has faded out at radius 336, about 61 steps after
        // its start.
        const double radius = 5.5 * (since - 7 * ring), seen = 0.8 - radius / 420;
        for (double width = 0; radius > 0 && seen > 0 && width < 4 - ring; width += 0.7)
            canvas.ring(arrival, radius + width, ring == 1 ? Blood[2] : ring ? Gold[1] : White, seen);
    }
    shed_light(canvas, arrival, 260 * light, Blood[3]);
    shed_light(canvas, arrival, 130 * light, Gold[2]);
}

// The way she came lasts a little longer than the journey, and goes out from home. At its end the door opens once more.
static void the_way_she_came(Canvas& canvas, int age) {
    constexpr Point earth{288, 172};
    constexpr int steps = 36, she_is_through = 100;
    auto at = [&](int step, double band) {
        // Counts outwards from the middle of the rainbow, whose whole width grows from 2.4 pixels
        // at earth to 20.4 at arrival.
        const double share = step / double(steps), across = (band - 3) * (0.4 + 3 * share);
        const Point middle{std::lerp(earth.x, arrival.x, share),
                           std::lerp(earth.y, arrival.y, share) - 34 * std::sin(share * std::numbers::pi)};
        return middle + polar(across, 42 + 50 * share);
    };
    for (int step = 0; step < steps; step++) {
        // Each step along the way holds out a little longer than the one before: step 0 is dark at
        // age 41, step 35 at about 119.
        const double light = std::clamp(0.9 + step / 20.0 - age / 45.0, 0.0, 0.9);
        for (int band = 0; light > 0 && band < 6; band++) {
            const Point a = at(step, band), c = at(step + 1, band + 1);
            canvas.triangle(a, at(step, band + 1), c, rainbow_colours[band], light);
            canvas.triangle(a, at(step + 1, band), c, rainbow_colours[band], light);
        }
    }
    // Opens over 60 steps, starts to shut at 115 and is closed at 140. The sprite shuts as its
    // frames go up, so open 1 takes frame 0 and open 0 takes frame 33.
    const double open = std::clamp(std::min(age / 60.0, (she_is_through + 40 - age) / 25.0), 0.0, 1.0);
    if (open > 0) canvas.sprite(sprObject2079, whole(33 * (1 - open)), arrival.x, arrival.y, {.turn = 2.0 * age});
}
KIND(FarFromHome, EndingSet, sprFarFromHome, {
    sprHomeAlight.frame(0);
    life = [](Canvas& canvas, int age) {
        constexpr int she_bursts = 166, it_is_quiet = 250;
        the_way_she_came(canvas, age);
        if (age >= she_bursts) her_end(canvas, age - she_bursts);
        if (age >= it_is_quiet) a_new_constellation(canvas, age - it_is_quiet);
    };
});

class spacetime : public Instance {
public:
    void created() override { act(pass()); }

private:
    Script pass() {
        // Has to agree with she_is_through, also 100, so that the clay gathers while the door
        // stands open. The 400 steps in all leave the stars, which begin at 250 and need 108 for
        // their last line, time to finish.
        co_await after(100);
        gather_clay(place());
        co_await after(300);
        go_to(roomPrison_cell_afterspace);
    }
};
OBJECT(spacetime, Instance).no_sprite();

ROOM(roomIllusion_space_pacboss, Nowhere) {
    plan.entry([] {
            stop(snd_genocide);
            global.cantpause = false;
        })
        .place<FarFromHome>(176, 112)
        .place<ClayToCome>(0, 0)
        .place<spacetime>(arrival.x, arrival.y);
}
