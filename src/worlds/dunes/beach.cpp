// After the theatre: a run along the surf, with nothing in it that could hurt him.
#include "art/fonts.h"
#include "art/scenery_kit.h"
#include "music/sounds.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/sea.h"

class objIdleBird;
class objLevel;
class objTransfer_2;
class objTransition_1;

constexpr double surf = 188;   // the water's height in the room
constexpr double stride = 22;  // pixels from one splash to the next

// The back of the theatre. The door has fallen shut behind him, and on the curtain.
SPRITE(sprStageDoor, standing(130, 150, 1), [](Picture& picture, int) {
    Figure f(picture);
    constexpr Ramp rock{0xd8a078, 0xb47c68, 0x8c5c5c, 0x644454};
    f.form({{-20, 160, cusp}, {-20, 4}, {30, 2}, {62, 20}, {70, 48}, {98, 66}, {108, 108}, {128, 160, cusp}}, rock,
           {.puff = 0.45});
    for (double y : {26, 47, 70, 96, 124}) f.fold({{2, y}, {20 + y / 4, y + 5}, {44 + y / 2.2, y + 2}});
    f.form({{50, 152, cusp}, {50, 116}, {66, 104}, {82, 116}, {82, 152, cusp}}, rock[4], {.shadow = 0});
    f.form({{53, 152, cusp}, {53, 118}, {66, 107}, {79, 118}, {79, 152, cusp}}, far(far(Mint)), {.shadow = 0});
    for (double plank : {59, 66, 73}) f.dot({plank, 112}, rock[4], 1, 40);
    for (double hinge : {121, 141}) f.dot({71, hinge}, Steel[4], 8, 2);
    f.flat({{53, 136}, {47, 149}, {53, 147}}, Blood[3]);
    f.dot({46, 87}, Wood[3], 42, 14).dot({48, 89}, Mint[4], 38, 10).outline(Colour{});
    Canvas(picture).text("NO ENTRY", 67, 94, {.font = &fontButtons, .colour = Mint[1], .across = 0.5, .down = 0.5});
});

// Nailed up until somebody comes to bathe.
SPRITE(sprBathingHut, standing(44, 62), [](Figure& f, int variant) {
    const Ramp paint = bleached(variant == 0 ? Ember : variant == 1 ? Sea : Mint), white = bleached(Bone, 0.12);
    for (double leg : {8, 33}) f.dot({leg, 52}, Wood[3], 3, 10);
    f.flat({{6, 20}, {22, 6}, {38, 20}}, white[1]);
    for (int stripe = 0; stripe < 8; stripe++)
        f.dot({6.0 + 4 * stripe, 20}, (stripe % 2 ? white : paint)[stripe < 6 ? 2 : 3], 4, 34);
    f.dot({16, 28}, paint[4], 12, 26).dot({17, 29}, paint[3], 10, 25).ball({22, 15}, 2.5, paint[4]);
    for (double side : {-1, 1}) f.limb({22 - 10 * side, 33}, {22 + 10 * side, 48}, 1.6, bleached(Wood));
    f.limb({{2, 22}, {22, 3}, {42, 22}}, 2, paint).dot({13, 54}, Wood[2], 18, 2).dot({11, 58}, Wood[2], 22, 2);
    f.outline(Colour{});
});

SPRITE(sprVisitorsBoard, standing(62, 58, 2), [](Picture& picture, int visitors) {
    Figure f(picture);
    for (double post : {10, 49}) f.dot({post, 24}, Wood[3], 3, 34);
    f.block({31, 14}, {30, 13}, bleached(Wood), 9).dot({4, 4}, Cream, 54, 20).outline(Colour{});
    Canvas(picture).text(visitors ? "THE BEACH\nVISITORS: 1" : "THE BEACH\nVISITORS: 0", 31, 14,
                         {.font = &fontButtons, .colour = visitors ? Ember[3] : Sea[3], .across = 0.5, .down = 0.5});
});

// It has waited a long time to count somebody.
class VisitorsBoard : public Instance {
public:
    void created() override { animation_speed = 0; }
    void step() override {
        stretch.y += (1 - stretch.y) * 0.2;
        const objPlayer* visitor = first<objPlayer>();
        if (frame == 1 || !visitor || visitor->x < x) return;
        frame = 1;
        stretch.y = 1.2;
        play(snd_nudge);
    }
};
OBJECT(VisitorsBoard, Instance).sprite(sprVisitorsBoard).depth(behind_the_ground);

// The lifeguard's chair. He has left his ring, and his hat.
SPRITE(sprSurfLookout, standing(50, 104, 1), [](Figure& f, int) {
    const Ramp white = bleached(Bone, 0.4), red = bleached(Ember, 0.45);
    for (double side : {-1, 1}) f.limb({25 + 16 * side, 96}, {25 - 11 * side, 58}, 1, far(white));
    f.limb({16, 46}, {7, 104}, 1.6, white).limb({34, 46}, {43, 104}, 1.6, white).dot({24, 12}, Wood[3], 2, 24);
    f.block({25, 41}, {9, 8}, red, 9).block({25, 50}, {14, 2.5}, white, 9);
    f.ball({25, 45}, {4, 4}, bleached(Gold), 0).limb({18, 46}, {32, 46}, 1, bleached(Gold));
    f.group({.at = {25, 4}}, [&] { draw_canopy(f, 22, red, white); });
    for (int part = 0; part < 12; part++) f.ball(Point{39, 64} + polar(6, 30 * part), 2.4, part % 3 ? red : white);
    f.outline(Colour{});
});

// Spray from his feet, and more where he lands.
class Paddling : public Instance {
public:
    void step() override {
        const objPlayer* he = first<objPlayer>();
        const bool was_wet = std::exchange(wet, he && he->y > surf);
        if (!wet || (was_wet && std::abs(he->x - x) < stride)) return;
        x = he->x;
        splash(x, surf + 1, was_wet ? 1 : 1.5);
    }

private:
    bool wet = false;
};
OBJECT(Paddling, Instance).no_sprite();

ROOM(roomLevel8_2, Beach) {
    plan.entry([] {
            loop(snd_seawaves);
            global.cantpause = global.takedamage = global.undergroundtrack = global.is_room_reset = false;
            global.desolatedemiselocationdisplay = true;
        })
        .map(R"(
    P
##########\                  /###\
#############\          /##########\        ----------
######################################\                 /###
############################################################
############################################################
)")
        .place<objLevel>(0, 0)
        .place<objTransition_1>(0, 0)
        .place<objTransfer_2>(948, 0)
        .stretched(1, 14)
        .place<VisitorsBoard>(432, 160)
        .place<Shallows>(0, surf)
        .place<Paddling>(0, 0);
    landmark(plan, sprStageDoor, 4, 9.1);
    for (int hut = 0; hut < 3; hut++) landmark(plan, sprBathingHut, 16.2 + 3 * hut, 11, hut);
    landmark(plan, sprSurfLookout, 41.5, 12.2);
    decorate(plan, {{sprPalm, 31}, {sprPalm, 32.4, 2}, {sprSandcastle, 37}, {sprBeachFlag, 58.3, 1}});
    for (double column : {7.6,  9.0,  14.6, 22.5, 23.4, 30.4, 34.4, 36.0, 40.0, 42.8,
                          45.0, 46.0, 46.9, 48.3, 49.1, 50.0, 51.2, 52.0, 53.2, 57.4})
        plan.place<objIdleBird>(column * tile_size, ground_at(plan.tiles, column * tile_size));
}
