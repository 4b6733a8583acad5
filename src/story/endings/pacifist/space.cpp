// Both friends together show her out, by a door that shuts behind her. They were aiming for hell.
#include "art/rainbow.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "story/endings/pacifist/clay_remnant.h"
#include "story/endings/sets.h"

SPRITE(sprObject2079, {.width = 150, .height = 150, .origin = {75, 75}, .frames = 34, .animation_speed = 0.33},
       [](Picture& picture, int frame) {
           const double open = 70 * std::pow(1 - frame / 33.0, 0.7);
           for (int y = 0; y < picture.height; y++)
               for (int x = 0; x < picture.width; x++) {
                   const Point off{x + 0.5 - 75, y + 0.5 - 75};
                   const double out = distance(off, {}), turned = direction_to({}, off) + 14 * frame + 2 * out;
                   const double edge = open - 2 * std::sin(radians(5 * turned));
                   if (out > edge) continue;
                   const int band = static_cast<int>((edge - out) / 2.2);
                   const bool star = brush::scatter(x, y) > 0.985;
                   picture.at(x, y) = band < 6 ? rainbow_colours[band] : star ? White : Colour(0x0a0a1e);
               }
       });
class Object2079 : public Instance {};
OBJECT(Object2079, Instance).sprite(sprObject2079).depth(100);

class spacetime_timer : public Instance {
public:
    void created() override { alarm[0] = 100; }
    void alarm0() override { go_to(roomIllusion_space_pacboss); }
};
OBJECT(spacetime_timer, Instance).no_sprite();

// ---- It is only space.

SPRITE(sprFarFromHome, ending::view, [](Picture& p, int) {
    constexpr Colour dark[] = {0x0a0a1e, 0x0e1028, 0x161434, 0x0e1028, 0x0a0a1e};
    ending::sky(p, {.shades = dark, .horizon = 224, .clouds = 0.25});
    for (int star = 0; star < 150; star++)
        p.at(whole(351 * brush::scatter(star, 1)), whole(223 * brush::scatter(star, 2))) = star % 9 == 0 ? White
                                                                                           : star % 3    ? Steel[4]
                                                                                                         : Steel[3];
    ending::lay(p, {284, 170, 324, 206}, [](Figure& f) {
        f.ball({304, 188}, 9, Sea)
            .ball({301, 185}, {4, 3}, Leaf)
            .ball({308, 191}, {3, 4}, Leaf)
            .ball({304, 180.5}, {4, 1.5}, Bone);
    });
});

// The way she came lasts a little longer than the journey, and goes out from home. At its end the door opens once more.
static void the_way_she_came(Canvas& canvas, int age) {
    constexpr Point earth{300, 182}, arrival{176, 54};
    constexpr int steps = 36, she_is_through = 100;
    auto at = [&](int step, double band) {
        const double share = step / double(steps), across = (band - 3) * (0.4 + 3 * share);
        const Point middle{std::lerp(earth.x, arrival.x, share),
                           std::lerp(earth.y, arrival.y, share) - 34 * std::sin(share * std::numbers::pi)};
        return middle + polar(across, 42 + 50 * share);
    };
    for (int step = 0; step < steps; step++) {
        const double light = std::clamp(0.9 + step / 20.0 - age / 45.0, 0.0, 0.9);
        for (int band = 0; light > 0 && band < 6; band++) {
            const Point a = at(step, band), c = at(step + 1, band + 1);
            canvas.triangle(a, at(step, band + 1), c, rainbow_colours[band], light);
            canvas.triangle(a, at(step + 1, band), c, rainbow_colours[band], light);
        }
    }
    const double open = std::clamp(std::min(age / 60.0, (she_is_through + 40 - age) / 25.0), 0.0, 1.0);
    if (open > 0) canvas.sprite(sprObject2079, whole(33 * (1 - open)), arrival.x, arrival.y, {.turn = 2.0 * age});
}
KIND(FarFromHome, EndingSet, sprFarFromHome, { life = the_way_she_came; });

class spacetime : public Instance {
public:
    void created() override { act(pass()); }

private:
    Script pass() {
        co_await after(100);
        gather_clay(place());
        co_await after(300);
        go_to(roomPrison_cell_afterspace);
    }
};
OBJECT(spacetime, Instance).no_sprite();

ROOM(roomIllusion_space_pacboss, Nowhere)
    .entry([] {
        stop(snd_genocide);
        global.cantpause = false;
    })
    .place<FarFromHome>(176, 112)
    .place<spacetime>(176, 54);
