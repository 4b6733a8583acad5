// Both friends together show her out, by a door that shuts behind her. They were aiming for hell.
#include "levels/land.h"
#include "music/sounds.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "story/endings/pacifist/clay_remnant.h"
#include "story/endings/sets.h"

constexpr Colour rainbow[] = {Ember[1], Gold[1], Leaf[1], Sea[1], Lilac[1], Pink[2]};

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
                   picture.at(x, y) = band < 6 ? rainbow[band] : star ? White : Colour(0x0a0a1e);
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

// The way she came, fading.
static void the_rest_of_the_rainbow(Canvas& canvas, int age) {
    const double light = std::max(0.0, 0.8 - age / 160.0);
    for (int band = 0; band < 6; band++)
        for (int step = 0; step < 40; step++) {
            auto at = [&](int number) {
                const double share = number / 40.0;
                return Point{298 - 122 * share, 180 - 126 * share - 34 * std::sin(share * std::numbers::pi)} +
                       Point{0, (band - 3) * (0.5 + 2.5 * share)};
            };
            canvas.line(at(step), at(step + 1), rainbow[band], light, 1 + 2 * step / 40.0);
        }
}
KIND(FarFromHome, EndingSet, sprFarFromHome, { life = the_rest_of_the_rainbow; });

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
