// Where all that the sand swallows comes out again, and where somebody has turned off the sea.
#include "art/brush.h"
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/darkness.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "state/room_names.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"

// Builds one room of the cellars: its rock, its painted backdrop, its two special ornaments and
// its plan. A woven grain and four soil colours turn the look of the dunes into that of the
// grotto, which the land then joins with the backdrop and the trickling sand. The room takes that
// land, sets the music flags on entry, and places its objects and ornaments over a drawn map. The
// tap and the drip are separate pictures that meet only because the plan gives them the same
// column.
class objMouth_vunt;
class objtinyghost;
class obj_lightcontrol;

// Lays beds of rock about 16 rows thick, with swell() bending them. The fraction of bed says how
// far down in its layer a point lies: light falls from 160 at the top to about 90, and the last
// 0.12 is a dark seam of 30.
static void weave_rock(Grain& grain) {
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) {
            const double bed = y / 16.0 + 0.7 * swell(x, y, 32, 16, 1) + 0.15 * swell(x, y, 8, 8, 2);
            const double down = bed - std::floor(bed);
            grain.light(x, y, down > 0.88 ? 30 : whole(160 - 80 * down));
        }
}

static const Stuff rock_stuff{
    .weave = weave_rock,
    .bright = 14,
    .fade = 16,
    .darkest = 64,
    .fringe = {"0123210001221000", "0001233210001100", "1100012210012321", "0012100123321000"},
    .bites = {"0012321000122100", "0001100123321000", "1221000011001232", "0000123210001100"},
    .rounding = 7,
    .rough = 3,
    .tallest_hollow = 0};

// Works on a copy, so dunes_look itself keeps its colours. The copy below overwrites the first
// four soil colours, and look.soil must have room for them.
static const WorldLook grotto_look = [] {
    WorldLook look = dunes_look.made_of(rock_stuff);
    std::ranges::copy(std::array<Colour, 4>{0x9c7c94, 0x745878, 0x503c5c, 0x30243e}, look.soil);
    return look;
}();

// Three curtains of dripstone, and moonlight through the hole by which he comes.
SPRITE(sprGrotto, brush::whole_view(), [](Picture& picture, int) {
    constexpr Colour air[] = {0x7cb4b8, 0x4a8094, 0x34567c, 0x283860, 0x1c2244, 0x14142c};
    Picture view(352, 224);
    for (int y = 0; y < view.height; y++)
        for (int x = 0; x < view.width; x++) {
            // Depth picks a colour from air, from light to dark. It grows with the distance from
            // about (167, 105); x counts for 0.6, so the bright patch is wider than it is high.
            double depth = 0.18 + distance({x * 0.6, y * 1.0}, {100, 105}) / 330;
            // Later curtains leave a wider opening and are darker, 0.47, 0.64 and 0.81. They
            // overwrite the depth of the earlier ones, so the loop has to run from the farthest to
            // the nearest.
            for (int curtain = 1; curtain <= 3; curtain++) {
                const double across = x / (9.0 + 6 * curtain) + 0.3 * curtain + 0.1 * brush::lumps(x / 30.0, y / 5.0);
                const double side = across - std::floor(across), point = 1 - 2 * std::abs(side - 0.5);
                // Squaring point makes each stone taper to a tip in the middle of its cell. The
                // seed differs between roof and floor, so that the two rows of stones do not
                // mirror each other.
                auto reach = [&](int seed) { return point * point * 62 * brush::scatter(int(across), seed); };
                // The roof hangs lower toward the sides: by nothing at x = 160, by 30 at x = 336.
                const double bow = std::pow((x - 160) / 176.0, 2) * 30;
                if (y < 68 - 17 * curtain + bow + reach(curtain) || y > 138 + 13 * curtain - reach(curtain + 5))
                    depth = 0.3 + 0.17 * curtain - (side < 0.4 ? 0.08 : 0);
            }
            // The beam leans left and widens on its way down: at y = 0 it is centred on 132 and
            // reaches 20 to each side, at y = 200 it is centred on 72 and reaches 60. It comes
            // after the curtains, so it lights the stones too.
            const double aside = std::abs(x - 132 + y * 0.3) / (20 + y * 0.2);
            if (aside < 1) depth -= (aside < 0.6 ? 0.34 : 0.18) * (1 - y / 260.0);
            view.at(x, y) = brush::shade(air, depth, x, y);
        }
    picture = brush::with_margin(view);
});
class Grotto : public Instance {};
OBJECT(Grotto, Instance).sprite(sprGrotto).depth(1000);
SPECKS(TricklingSand, {.colour = 0xffe9a8, .count = 22, .speed = {0, 0.5}, .wanders = 1, .opacity = 0.6});

// From the roof.
SPRITE(sprSeaTap, {.width = 100, .height = 104, .origin = {22, 0}}, [](Figure& f, int) {
    constexpr Ramp brass = bleached(Gold, 0.25), pipe = bleached(far(Mint), 0.3), blue = bleached(Sea, 0.15);
    f.strand({{86, -8}, {86, 40}, {84, 62}, {66, 70}}, 8, pipe);
    for (double y : {22, 46}) f.part([&] { f.block({86, y}, {11, 3}, pipe); });
    f.strand({{68, 70}, {42, 70}, {26, 76}, {22, 96}}, {8, 7}, brass);
    f.part([&] { f.block({68, 70}, {3.5, 12}, brass); }).part([&] { f.block({22, 98}, {9.5, 3.5}, brass); });
    f.part([&] { f.limb({48, 62}, {48, 42}, 3, brass).ball({48, 69}, 12, brass).block({48, 56}, {7, 3}, brass); });
    f.part([&] { f.limb({33, 42}, {63, 42}, 2.5, brass).ball({32, 42}, 5, brass).ball({64, 42}, 5, brass); });
    f.part([&] { f.ball({48, 41}, 5.5, blue); });
    f.part([&] { f.ball({48, 70}, 7.5, bleached(Bone)); });
    for (double y : {68, 72}) f.line({{43, y + 1}, {45, y - 1}, {48, y + 1}, {51, y - 1}, {53, y}}, blue[3]);
    f.outline(Colour{});
});

// A drop gathers, falls into a child's pail and splashes: all the sea there is.
SPRITE(sprSeaDrip, standing(28, 60, 24), [](Figure& f, int pose) {
    // The drop swells until pose 14 and then falls by 1.5 times the square of the poses since. At
    // pose 19 its top is at 37.5, just above the rim at 46; pose 20 would give 54, so there the
    // splash takes over.
    constexpr int lets_go = 14, lands = 20;
    constexpr Ramp red = bleached(Ember, 0.2);
    f.ring({14, 46}, {9, 9}, Bone[3], 180, 360);
    f.form({{5, 46, cusp}, {23, 46, cusp}, {20, 60, cusp}, {8, 60, cusp}}, red).ball({14, 46}, {9.5, 2.5}, red[1]);
    f.ball({14, 46}, {7.5, 1.5}, Sea[2]).line({{7, 52}, {14, 54}, {21, 52}}, Bone[2]);
    const double fallen = std::pow(std::max(0, pose - lets_go), 2) * 1.5;
    if (pose < lands)
        f.limb({14, fallen}, {14, fallen + 1 + std::min(pose, lets_go) / 4.0}, {0.6, 1 + pose / 12.0}, Sea);
    // From pose 20 to 23 since runs from 1 to 4, and the drops fly at heights 39.4, 36.6, 36.6 and
    // 39.4. At 5 they would be back at 45, which is where the loop begins again.
    for (double side : {-1.0, -0.3, 0.5, 1.1})
        if (int since = pose - lands + 1; since > 0)
            f.dot({14 + 2.4 * side * since, 45 - since * (5.0 - since) * 1.4}, Sea[1], 1, 2);
    f.outline(Colour{});
});
MOVES(sprSeaDrip, {.poses = 24, .pace = 4});

static const Land Grottoes = cellar_land("the grotto", grotto_look, {}).behind<Grotto, TricklingSand>();

ROOM(room190_FIXED, Grottoes) {
    plan.entry([] {
            global.desolatetrack = false;
            global.undergroundtrack = true;
            global.desolatedemiselocationdisplay = true;
            loop(snd_storyintro);
        })
        .map(R"(
######     ###########
###             ######
#                   ##
#                    #
#                    #
#                    #
#                    #
#                F   #
#########\           #
##########\          #
###########\         #
######################
######################
######################
)")
        .like(any_level)
        .place<objMouth_vunt>(128, 56)
        .place<obj_door>(306, 168,
                         [](obj_door& door) {
                             exit_door(cellar_grille)(door);
                             // Set after exit_door has prepared the door, so that this depth has
                             // the last word.
                             door.depth = 20;
                         })
        .place<objtinyghost>(252, 164)
        .place<obj_lightcontrol>(0, 0);
    glimmer(plan, {128, 40}, {7, 1});
    glimmer(plan, {70, 110}, {6, 0.9});
    glimmer(plan, {220, 100}, {7, 0.8});
    // Tap and drip share the column 13.5. The tap's origin is at x = 22, where its spout ends, and
    // the drop falls down the middle of its own picture; move one and the other must follow.
    landmark(plan, sprSeaTap, 13.5, 0.9);
    hang(plan, sprSeaDrip, 13.5, 11);
    decorate(plan,
             {{sprSurfboard, 1.8, 1, 3}, {sprParasol, 3.6, 0, 3}, {sprDeckChair, 6, 2, 3}, {sprPinwheel, 8.2, 1, 3}});
}
