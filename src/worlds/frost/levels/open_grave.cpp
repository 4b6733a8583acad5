// A grave, seen from inside. It has been dug to measure, and the lid has room for his ears. He gets out all the same.
#include "art/brush.h"
#include "art/scenery_kit.h"
#include "effects/darkness.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "state/room_names.h"
#include "worlds/frost/land.h"
#include "worlds/frost/tombs/furniture.h"

// Paints the view from the bottom of a grave and furnishes the room in front of it. The pit is
// worked out pixel by pixel into one picture, which GravePit carries and the land sets behind the
// map together with the falling snow. On entry the room sets the game's shared flags and starts
// its music; after the map come the figures, the lights and the pictures hung in the pit and its
// side chamber.
class objMouth_vunt_ice;
class objReaper;
class objReaper_left;

// The far side of the pit with the marks of the scoop, the night above its rim, and the moonlight that falls in.
SPRITE(sprGravePit, brush::whole_view(), [](Picture& picture, int) {
    // The ice runs from light to dark, so a greater depth below means a darker pixel. The night
    // runs the other way and grows paler toward the rim.
    constexpr Colour night[] = {0x141c44, 0x24407c, 0x4a86b4}, aurora[] = {Mint[1], Mint[2], Mint[3], 0x1c3060},
                     ice[] = {0x9cd4dc, 0x5c9cb4, 0x3c6890, 0x284068, 0x1a284c, 0x101834};
    Picture view(352, 224);
    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < view.width; x++) {
            const double rim = 48 + 4 * std::sin(x / 17.0), curtain = 24 + 9 * std::sin(x / 23.0) - y;
            // The scoop marks lie in rows 20 high and are 30 wide, each row shifted 13 pixels
            // against the one above so that they do not line up. Inside a mark the ice brightens
            // toward its edge; beyond it, 0.1 is added and a dark ridge is left between the marks.
            const int course = (y + 2) / 20, along = x + course * 13;
            const double scooped = distance(Point(along % 30 - 15, (y + 2) % 20 * 1.3), {0, 6}) / 19;
            double depth =
                0.3 + y / 700.0 + std::abs(x - 130) / 620.0 + (scooped > 1 ? 0.1 : -0.14 * scooped * scooped);
            // The moonlight slants right and widens on its way down: its middle is at 112 at the
            // top and 144 at y = 200, its half width 38 and then 66. At (130, 98) aside is about
            // 0.04, well inside the bright core, and the depth drops from 0.43 to 0.23.
            const double aside = std::abs(x - 112 - y * 0.16) / (38 + y * 0.14);
            if (aside < 1) depth -= aside < 0.65 ? 0.2 : 0.1;
            Colour& pixel = view.at(x, y);
            // The tests go from the bottom of the pit upward, and the order matters: everything
            // below the snow is below the rim as well, so asking for the rim first would turn all
            // the ice to snow.
            if (y > rim + 4 + 6 * brush::lumps(x / 5.0, 0))
                pixel = brush::shade(ice, depth, x, y);
            else if (y > rim)
                pixel = hoar[y < rim + 2 ? 2 : 3];  // dull, or it would look like a ledge
            else if (curtain > 0)
                pixel = brush::shade(aurora, 0.15 + curtain / (8 + 22 * brush::lumps(x / 4.0, 0)), x, y);
            else
                pixel = brush::shade(night, y / 60.0, x, y);
        }
    picture = brush::with_margin(view);
});
// It does nothing of its own: it gives the land a type to name, and that type carries the picture.
class GravePit : public Instance {};
OBJECT(GravePit, Instance).sprite(sprGravePit).depth(1000);
SPECKS(SiftingSnow, {.colour = white, .shape = Drifting::flake, .count = 20, .speed = {0.04, 0.25}});

// The sexton's, left in the heap.
SPRITE(sprSextonsScoop, standing(60, 46, 1), [](Figure& f, int) {
    f.limb({33, 28}, {43, 13}, 2, chilled(Steel)).limb({42, 14}, {50, 4}, 3.5, chilled(Ember));
    f.ball({30, 31}, 9, chilled(Steel)).ball({28, 30}, 6.5, chilled(Steel)[4]);
    // The heap is drawn after the scoop and buries the lower edge of its bowl.
    for (Point heap : {Point{12, 42}, {46, 42}, {29, 43}}) f.part([&] { f.ball(heap, 9, far(hoar)); });
    f.outline(Colour{});
});

// Stood on end, and lined.
SPRITE(sprCoffinToMeasure, standing(76, 72, 1), [](Figure& f, int) {
    // One outline serves for box, lining and lid. x is the middle, and less draws the sides in: at
    // 0 the shoulders are 18 out, at 3 they are 15, so the lining leaves a rim of wood showing.
    auto eared = [&](double x, double less, const Ramp& ramp) {
        f.form({{x - 14 + less, 4 + 2.5 * less, cusp},
                {x - 5, 17 + less, cusp},
                {x + 5, 17 + less, cusp},
                {x + 14 - less, 4 + 2.5 * less, cusp},
                {x + 18 - less, 32, cusp},
                {x + 12 - less, 73 - 1.5 * less, cusp},
                {x - 12 + less, 73 - 1.5 * less, cusp},
                {x - 18 + less, 32, cusp}},
               ramp, {.puff = 0.2});
    };
    eared(20, 0, chilled(Wood, 0.2));
    eared(20, 3, far(chilled(Blood, 0.2)));
    for (int i = 0; i < 10; i++) f.dot(Point(14 + i % 2 * 8 + i / 2 % 2 * 3, 38 + i / 2 * 6), chilled(Blood)[4], 2);
    f.part([&] { f.block({20, 29}, {9, 5}, chilled(Bone, 0.15), 3); });
    // Two groups, so that the lid leans about its foot: the outer one tilts at the ground, the
    // inner one goes back up 72 pixels to where the outline begins.
    f.group({.at = {58, 72}, .tilt = 9}, [&] {
        f.group({.at = {0, -72}}, [&] {
            eared(0, 0, chilled(Wood, 0.2));
            draw_snowflake(f, {0, 34}, 8, hoar[1]);
            f.block({0, 52}, {7, 3.5}, chilled(Gold, 0.15), 9).dot({-4, 52}, Gold[4], 8);
        });
    });
    f.outline(Colour{});
});

static const Land Grave = tomb_land("the open grave", tombs_look()).behind<GravePit, SiftingSnow>();

ROOM(roomFrostLevel_11, Grave) {
    plan.entry([] {
            global.frostbitelocationdisplay = true;
            global.icetrack = false;
            global.undergroundtrack = true;
            loop(snd_storyintro);
        })
        .map(R"(
#             ########
#             ########
#             ########
##                   #
##                   #
#                 D  #
#              #######
#            ==#     #
#                   F#
#         ###        #
#         ###        #
######################
######################
######################
)")
        .like(tomb_level)
        .place<objMouth_vunt_ice>(128, 56)
        .place<objReaper>(44, 156)
        .place<objReaper_left>(304, 156);
    keep_in_view(plan);
    // Lights given by type take one type at a time, and the two reapers are separate types.
    for (const Type* kind : {&info<objReaper>, &info<objReaper_left>}) glimmer(plan, *kind, {4, 0.8});
    glimmer(plan, {128, 50}, {9, 1});
    glimmer(plan, {150, 150}, {6, 0.8});
    // The two boxes meet between columns 14 and 15 without overlapping: open pit on the left, a
    // walled chamber with the door on the right.
    nothing_behind(plan, {1, 0, 14, 10});
    wall_behind(plan, {15, 5, 20, 10});
    hang(plan, sprSextonsScoop, 11.5, 3.5);
    hang(plan, sprLollyHeadstone, 4, 3.2, 2);
    hang(plan, sprCoffinToMeasure, 7.4, 11);
    decorate(plan, {{sprConeUrn, 15.4, 2, 8}, {sprConeUrn, 16.4, 1, 4}, {sprRimeCrystals, 20, 0, 4}});
}
