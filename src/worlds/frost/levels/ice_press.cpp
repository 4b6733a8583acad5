// The works where the ice is pressed. Rams hang under the roofs of its corridors: he runs after them, and lies in the
// next hollow before they come back. In the great hall they are the only way up, above it the hollow is overhead, and
// at the end he rides them to the door. Only the first has an anvil: no wall stands within reach of the others, which
// push and do not kill.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "effects/darkness.h"
#include "effects/effects.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "state/about_room.h"
#include "state/room_names.h"
#include "worlds/frost/land.h"
#include "worlds/frost/ram_rails.h"
#include "worlds/frost/tombs/furniture.h"

// Builds the frost room of the rams from its texture up to its sounds. Two weaves paint the plates
// and the striped metal; works_look takes the plates, and IceWorks joins that look, the stripes
// and the letter M for a ram into the land under which the map is read. The room then adds rails,
// a hidden corner, the great press and pictures drawn further up, whose variants it deals out by
// counting. During play PressForeman watches the rams: he prepares them once at room start, and at
// the end of a step compares where they are with where they were.
class CoolingCoils;
class Rime;
class objPlatformReverse;
class objBat_tomb;
class objBigBlock;
class objMrUpchuckBlue_tomb2;
class objPlayer;
class objTalkingbutterfly_purple_novisit;

namespace {
constexpr Ramp enamel = chilled(far(Mint), 0.55), iron = chilled(far(Steel), 0.4), brass = chilled(far(Gold), 0.45);

// After the bricks come rivets, 8 pixels apart in rows 16 apart, starting at (3, 3). Each is one
// lightened pixel with a darkened one beneath it, so it seems to stand out with the light from
// above.
void weave_plates(Grain& grain) {
    lay_bricks(grain, {16, 32, 32, 112, 18, 20, 44});
    for (int y = 3; y < Grain::size; y += 16)
        for (int x = 3; x < Grain::size; x += 8) {
            grain.lighten(x, y, 90);
            grain.lighten(x, y + 1, -70);
        }
}
const Stuff plate_stuff = with_icicles({.weave = weave_plates,
                                        .bright = 20,
                                        .fade = 12,
                                        .darkest = 56,
                                        .rounding = 2,
                                        .rough = 0,
                                        .overhang = 0,
                                        .built = true,
                                        .tallest_hollow = 4,
                                        .timber = Steel});

// What the rams strike is painted in warning stripes.
void weave_stripes(Grain& grain) {
    // x + y is constant along a diagonal, so the stripes slant at 45 degrees, 8 pixels of light
    // and 8 of dark. At (3, 4) the sum is 7 and the pixel is light; at (4, 4) it is 8 and dark.
    // The pattern repeats after 16 pixels both ways.
    for (int y = 0; y < Grain::size; ++y)
        for (int x = 0; x < Grain::size; ++x) grain.light(x, y, (x + y) % 16 < 8 ? 220 : 0);
}
const Stuff anvil_stuff{.weave = weave_stripes,
                        .bright = 0,
                        .fade = 0,
                        .darkest = 0,
                        .rounding = 1,
                        .rough = 0,
                        .overhang = 0,
                        .built = true,
                        .soil = Ramp{Gold[2], Gold[3], Gold[4], 0x242434}};

const WorldLook works_look = [] {
    // The look is built when the program starts, out of plate_stuff, so it has to stay below it:
    // objects in one source file are initialised in the order they are written. The soil colours
    // are put in last, over whatever made_of left there, and change just this copy.
    WorldLook look = tombs_look().made_of(plate_stuff);
    std::ranges::copy(std::array<Colour, 4>{0x94b4b8, 0x648490, 0x40586c, 0x243044}, look.soil);
    return look;
}();
}

// However flat its plates and its basin are, they stand behind the rails: nobody gets a foot on them.
static void into_the_gloom(Picture& picture) {
    // Pixels with no opacity are passed over, or the empty part of the picture would become a blue
    // rectangle. It tints what is already drawn, so it has to be called last, after the outline.
    for (Colour& paint : picture.pixels)
        if (paint.opacity()) paint = mix(paint, 0x244464, 0.45);
}

// A garlic press of some size. What goes in as a snowball comes out in cubes.
SPRITE(sprGreatPress, standing(150, 190, 1), [](Picture& picture, int) {
    // The picture itself is asked for, rather than a ready Figure, because the gloom at the end
    // works on finished pixels.
    Figure f(picture);
    // The posts stand 49 pixels either side of the middle at 75, under the ends of the head. The
    // head is drawn after them and covers their tops.
    for (double x : {26, 124}) {
        f.part([&] { f.block({x, 110}, {8, 82}, enamel, 12); });
        for (double y = 52; y < 186; y += 14) f.dot({x - 1, y}, enamel[1], 2, 2).dot({x, y + 1}, enamel[4], 2, 2);
    }
    f.form({{8, 46, cusp}, {10, 30}, {40, 22}, {75, 12}, {110, 22}, {140, 30}, {142, 46, cusp}}, enamel, {.puff = 0.3});
    draw_icicles(f, {10, 46}, 130, 12);
    f.part([&] { f.ball({75, 29}, 13, brass).ball({75, 29}, 10, hoar[1]); });
    draw_snowflake(f, {74.5, 28.5}, 7, Sea[3]);
    f.form({{34, 118, cusp}, {116, 118, cusp}, {108, 140}, {92, 148, cusp}, {58, 148, cusp}, {42, 140}}, iron,
           {.puff = 0.5});
    f.part([&] { f.block({75, 118}, {46, 3}, brass, 9); });
    // Twelve holes in two rows of six. Hole 7 is the second of the lower row: x is 52 + 8 + 2 = 62
    // and y is 128 + 8 = 136, so that row sits 2 pixels further right.
    for (int i = 0; i < 12; i++) f.dot(Point(52 + i % 6 * 8 + i / 6 * 2, 128 + i / 6 * 8), 0x182040, 4, 4);
    f.outline(Colour{});
    into_the_gloom(picture);
});

SPRITE(sprPressPlunger, standing(72, 144, 12), [](Picture& picture, int pose) {
    Figure f(picture);
    // How far the plunger is down in each pose. It waits, drops fast, trembles at the bottom (34,
    // 33, 34) and rises more slowly. The table needs one entry for every pose, so its length goes
    // with the 12 in the sprite and in MOVES.
    constexpr double strokes[] = {0, 0, 2, 12, 28, 34, 33, 34, 27, 18, 10, 4};
    // The snowball gives way by just as much as the plunger takes. In pose 0 the face is at 34 and
    // the cap of 16 leaves the ball round, 16 by 17. In pose 3 the face is at 46, squashed is 12,
    // and the ball is 20 by 13 with its top at 45, touching the face. Its foot stays at 71
    // throughout, because what the height loses its centre moves down.
    const double face = 34 + strokes[pose], squashed = std::min(16.0, (70 - face) / 2);
    f.ball({36, 70 - squashed}, {32 - squashed, squashed + 1}, hoar).dot({0, 69}, Colour{}, 72, 4);
    f.dot({30, 0}, iron[3], 12, whole(face)).dot({32, 0}, iron[1], 3, whole(face));
    // The thread is counted upward from the face, so it travels with the plunger instead of
    // standing still while the rod grows.
    for (double y = face - 12; y > 0; y -= 5) f.stroke({{29, y + 2}, {42, y}}, iron[4]);
    f.block({36, face - 4}, {32, 5}, brass, 9);
    for (int i = 0; i < 3; i++) {
        // Each cube leaves one pose after the one before it: the first at pose 5, when the plunger
        // is lowest, the others at 6 and 7. The square makes them gather speed. After 8 poses a
        // cube has fallen 44.8 pixels to about 151, below the picture's 144, so its jump back to
        // the start is not seen. The outer two tumble opposite ways and the middle one falls
        // straight.
        const double fallen = (pose + 7 - i) % 12;
        f.group({.at = {24.0 + 12 * i, 106 + fallen * fallen * 0.7}, .tilt = fallen * 14 * (i - 1)}, [&] {
            f.block({0, 0}, 4.5, grave_ice, 7);
        });
    }
    f.outline(Colour{});
    into_the_gloom(picture);
});
MOVES(sprPressPlunger, {.poses = 12, .pace = 7});

// A gauge, a stopcock, a thermometer that has given up.
SPRITE(sprColdFitting, standing(22, 40), [](Figure& f, int variant) {
    // The pipe and its collar belong to all the variants; the head is set on top of them
    // afterwards, and the outline goes round the whole.
    f.limb({11, 18}, {11, 42}, 2.5, iron).block({11, 38}, {5, 2}, iron).block({11, 27}, {4, 1.5}, iron);
    if (variant == 0) f.ball({11, 12}, 9, brass).ball({11, 12}, 6.5, hoar[2]).stroke({{11, 12}, {7, 15}}, Blood[4]);
    if (variant == 1) {
        f.ball({11, 15}, 9, chilled(Ember)).ball({11, 15}, 6.5, Colour{});
        draw_snowflake(f, {10.5, 14.5}, 5, chilled(Ember)[2]);
    }
    if (variant == 2) {
        f.block({11, 14}, {6, 13}, chilled(Bone), 6).dot({10, 4}, iron[3], 2, 17).ball({11, 22}, 2.5, Sea[3]);
        for (double y = 5; y < 20; y += 3) f.dot({13, y}, iron[4], 2);
    }
    f.outline(Colour{});
});

// What has been pressed so far is on show: a flat fish, a flat carrot, a flat pea.
SPRITE(sprPressedSample, standing(34, 22), [](Figure& f, int variant) {
    f.block({17, 11}, {16, 10}, iron, 7).block({17, 11}, {13, 7}, Colour(0x245c78), 7);
    if (variant == 0)
        f.flat({{23, 12}, {29, 9}, {29, 15}}, chilled(Ember, 0.5)[2]).ball({15, 12}, {10, 2}, chilled(Ember, 0.5));
    if (variant == 1) f.limb({5, 12}, {10, 12}, 1.5, chilled(Leaf, 0.5)).limb({11, 12}, {28, 12}, {2, 0.6}, brass);
    if (variant == 2) f.ball({17, 12}, {11, 1.6}, chilled(Leaf, 0.5));
    f.stroke({{7, 9}, {11, 5}}, 0x4c9c9c).dot({13, 19}, brass[2], 8, 2).outline(Colour{});
});

// The larger ones are let into the walls, behind glass: a whale, a snowman, a grand piano. The last place is
// kept for somebody with pointed ears.
SPRITE(sprPressedGiant, {.width = 152, .height = 68, .origin = {76, 34}, .frames = 4}, [](Figure& f, int variant) {
    constexpr Ramp snow = chilled(Bone, 0.25), hide = chilled(Sea, 0.3), coal{0x5c5878, 0x3c3858, 0x282440, 0x18142c};
    f.part([&] { f.block({76, 34}, {75, 33}, iron, 9); }).block({76, 34}, {69, 27}, Colour(0x1c4c68), 9);
    for (double x : {4, 148})
        for (double y : {4, 24, 44, 63}) f.dot({x - 1, y - 1}, iron[1], 2, 2);
    if (variant == 0) {
        f.form({{14, 40},
                {20, 31},
                {52, 26},
                {92, 28},
                {118, 34},
                {126, 32},
                {140, 20, cusp},
                {135, 35},
                {141, 48, cusp},
                {126, 39},
                {100, 45},
                {56, 48},
                {24, 47}},
               hide);
        f.patch({{15, 42, cusp}, {40, 43}, {84, 42, cusp}, {60, 48}, {26, 47}}, snow);
        for (double y : {44, 46}) f.line({{24, y}, {48, y + 1}, {70, y - 1}}, snow[3]);
        f.form({{58, 42, cusp}, {70, 44}, {82, 53, cusp}, {66, 51}}, hide);
        f.stroke({{30, 35}, {34, 39}}, Ink).stroke({{34, 35}, {30, 39}}, Ink);
        f.line({{44, 26}, {36, 17}, {24, 20}}, snow[1]).line({{44, 26}, {52, 17}, {64, 20}}, snow[1]);
    }
    if (variant == 1) {
        // Bottom ball first, so that each higher one overlaps the one it sits on. They are 52, 38
        // and 27 wide to either side but at most 7 high, which is what the press has done to them.
        f.part([&] { f.ball({76, 51}, {52, 7}, snow); }).part([&] { f.ball({76, 41}, {38, 6}, snow); });
        f.part([&] { f.ball({76, 32}, {27, 5.5}, snow); });
        f.part([&] { f.block({76, 26}, {30, 1.5}, coal, 6).block({76, 22}, {20, 3}, coal, 6); });
        f.dot({57, 23}, Blood[3], 38, 2).dot({62, 30}, Ink, 5, 2).dot({85, 30}, Ink, 5, 2);
        f.limb({76, 33}, {112, 36}, {2, 0.6}, chilled(Ember, 0.3));
        for (double y : {39, 43, 50}) f.dot({73, y}, Ink, 6, 1);
        f.limb({38, 42}, {14, 33}, 1, coal).limb({114, 42}, {138, 33}, 1, coal);
    }
    if (variant == 2) {
        // The legs splay outward from the middle at 76: a foot at 18 meets the body at 76 - 58 *
        // 0.7 = 35.4.
        for (double foot : {18, 72, 130}) f.limb({76 + (foot - 76) * 0.7, 46}, {foot, 55}, {2.5, 1.5}, coal);
        f.form({{16, 46, cusp}, {18, 36, cusp}, {60, 31}, {96, 29}, {134, 37}, {137, 46, cusp}}, coal, {.puff = 0.4});
        f.dot({20, 44}, snow[1], 112, 5);
        // Four octaves of seven keys, 4 pixels each, fill the 112 pixels of the keyboard. The
        // marks are dark as black keys are, save the third and seventh of each octave, which stay
        // pale: a piano has no black key between E and F or between B and C.
        for (int key = 0; key < 28; key++)
            f.dot({20.0 + 4 * key, 44}, key % 7 == 2 || key % 7 == 6 ? snow[3] : Ink, 1, 4);
        for (double bent : {30, 58, 90, 118})
            f.line({{bent, 33}, {bent + 4, 26}, {bent - 4, 21}, {bent + 3, 15}}, brass[2]);
    }
    if (variant == 3) {
        constexpr Point outline[] = {{24, 46},  {26, 34},  {32, 20},  {52, 31},  {100, 31},
                                     {120, 20}, {126, 34}, {128, 46}, {108, 53}, {44, 53}};
        // Starting from the last point closes the outline, since the first side then runs from
        // there to the first point. That side is about 21 long and gets dashes at 0, 6, 12 and 18,
        // each 2 pixels long.
        Point from = std::end(outline)[-1];
        for (Point to : outline) {
            const double way = direction_to(from, to);
            for (double dash = 0; dash < distance(from, to); dash += 6)
                f.stroke({from + polar(dash, way), from + polar(dash + 2, way)}, snow[1]);
            from = to;
        }
        for (double x : {54, 90}) f.dot({x, 40}, snow[1], 8);
    }
    f.stroke({{14, 26}, {28, 10}}, 0x4c9c9c).stroke({{20, 27}, {35, 10}}, 0x2c6c80);
    f.dot({64, 62}, brass[2], 24, 4).dot({68, 64}, brass[4], 16).outline(Colour{});
});

// Minds the rams. They are heard before they are there: by the cog on its rail, and by the blow on the anvil. A woken
// bat follows him under them; it would die there as nobody's kill, and the count could never be full.
class PressForeman : public Instance {
    // Both in pixels: how far off a ram can still be heard, and how much rail passes between two
    // clicks of the cog.
    static constexpr double earshot = 220, tooth = 16;

public:
    // This reaches the rams that exist when the room starts; one created later would have to be
    // given its spares by whoever makes it.
    void room_start() override {
        for (Instance& ram : all(info<objBigBlock>)) static_cast<objBlock&>(ram).spares = &info<objBat_tomb>;
    }
    // It runs at the end of the step because it needs the outcome of the ram's move: its new
    // place, its collision flag and the direction it has turned to. With no player there is nobody
    // to hear, and nothing to measure from.
    void end_step() override {
        const Instance* he = first(info<objPlayer>);
        if (!he) return;
        for (Instance& it : all(info<objBigBlock>)) {
            // Loudness falls evenly with distance: 1 beside him, 0.75 at 55 pixels, nothing from
            // 220 on. Those further off are skipped before any other test.
            const double loud = 1 - distance(it.box().middle(), he->box().middle()) / earshot;
            if (loud <= 0) continue;
            const auto& ram = static_cast<const objBlock&>(it);
            // By now the speed has been turned round, so whatever was struck lies one pixel behind
            // the ram, against its heading. A ram that turns with nothing solid there makes no
            // blow.
            const int back = ram.hsp < 0 ? -1 : 1;
            if (ram.collide_x && ram.meets<objSolid>(ram.x - back, ram.y)) {
                play(snd_iceblow, {.gain = 0.7 * loud});
                // The dust rises at the edge that struck. A ram now going right has hit on its
                // left, which gives ram.x; one going left gives ram.x + 32.
                dust_puff(ram.x + 16 - 16 * back, ram.y + 28);
            } else if (std::floor(ram.x / tooth) != std::floor(ram.previous.x / tooth)) {
                // One click for each 16-pixel mark passed: from 47.5 to 48.2 the quotient goes
                // from 2 to 3. A ram at rest passes none, and in the step of a blow the click is
                // left out.
                play(snd_boxhit1, {.gain = 0.25 * loud, .pitch = 0.7});
            }
        }
    }
};
OBJECT(PressForeman, Instance).no_sprite();

// The M named here has to be the one used in the map and handed to lay_rails below; change all
// three together.
static const Land IceWorks =
    tomb_land("the ice press", works_look, {&anvil_stuff}).letter<objBigBlock>('M').behind<CoolingCoils, Rime>();

ROOM(roomFrostLevel_13, IceWorks) {
    about(plan).residents = 4;
    plan.map(R"(
#################################################################################################################################################################################
####################################################################################                                    #        F       ##############################         #
####################################################################################         F          F         F     #           *    ######   F      F      F  ####  F      #
#########                     ######################################################  F                                  % M   ====     %             *     *              N    #
#                             ##         ###########################################                   *              S                                                   p  D  #
#     F       F         F     ##         ###########################################                                  #####################    %M       %%    M   %     #########
#                           n ##    * CS ###########################################           *                    ###########################                    ##############
# N                * *        ###==#################77###66666######################   n                  %      M %    #########################################################
#                              F      %           M 77     b     % M           %                 %    M   =             #########################################################
#   P                             *              F     F              F           F     %M       L              F       #########################################################
#############% M          %####            F               n            *          ####==   F    L                      #########################################################
#############              ##############== *  ==#           ####          o    #######          L                      #########################################################
########################################################################################         L         u            #########################################################
#################################################################################################################################################################################
)")
        .like(tomb_level)
        .place<PressForeman>(0, 0)
        .place<objPlatformReverse>(97 * tile_size, 9 * tile_size)  // shelves between the rails, to wait on
        .place<objPlatformReverse>(106 * tile_size, 8 * tile_size)
        .place<objMrUpchuckBlue_tomb2>(153 * tile_size, 6.5 * tile_size)  // throws up between the last two rams
        .place<objTalkingbutterfly_purple_novisit>(120, 124);
    lay_rails(plan, 'M');
    keep_in_view(plan);
    glimmer(plan, info<objBigBlock>, {2.6, 0.8});
    // Boxes are given in tiles as left, top, right, bottom, with the last column and row included.
    // This one covers the pocket that holds the C and the S.
    conceal(plan, {32, 4, 40, 6});
    wall_behind(plan, {52, 0, 53, 13});
    // Press and plunger are two pictures because just one of them moves. They share one spot, so
    // move them together, and the light below with them.
    landmark(plan, sprGreatPress, 102, 13.9);
    landmark(plan, sprPressPlunger, 102, 13.9);
    glimmer(plan, {102 * tile_size, 120}, {7, 0.8});
    // Counting in threes over five shelves hangs a fish, a carrot, a pea, a fish and a carrot.
    int sample = 0;
    for (Point shelf : {Point{40.9, 10.9}, {56, 11.9}, {64, 10.9}, {123.5, 4.9}, {140.5, 5.6}})
        hang(plan, sprPressedSample, shelf.x, shelf.y, sample++ % 3);
    // Here the count is not wrapped: four glasses use up the four frames, and the order of the
    // places decides who hangs where. The one with the ears comes last, at 152.
    int giant = 0;
    for (Point glass : {Point{52.5, 3}, {71, 3}, {131, 10.5}, {152, 10.5}}) {
        on_the_wall(plan, sprPressedGiant, glass.x, glass.y, giant++);
        // Pictures are placed in tiles but lights in pixels, hence the multiplication.
        glimmer(plan, {glass.x * tile_size, glass.y * tile_size}, {5, 0.8});
    }
    for (Point hook : {Point{18, 3}, {22, 3}}) hang(plan, sprDateTag, hook.x, hook.y, whole(hook.x) % 3);
    decorate(plan, {{sprColdFitting, 8.5, 2, 6},
                    {sprColdFitting, 11.8, 0, 6},
                    {sprColdFitting, 28, 1, 6},
                    {sprColdFitting, 85.5, 0, 6},
                    {sprRimeCrystals, 93, 0, 10},
                    {sprLeftoverTub, 110, 2, 10},
                    {sprRimeCrystals, 116, 1, 10},
                    {sprColdFitting, 168.4, 1, 2}});
}
