// Where the prayers come in, at sunset, and are weighed. Nobody has answered one yet. The far pan of the great scales
// is the only way on, and it lies on the floor: so he gets into the near one, goes down in the world, climbs back up
// and passes once more, over what he has changed. Before and behind that there is the air mail, which goes round and
// round. The last scales have been left as he needs them: now he must not be weighed.
#include "art/scenery_kit.h"
#include "art/soil.h"
#include "levels/level.h"
#include "levels/secrets.h"
#include "physics/platforms.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "state/room_names.h"
#include "worlds/clouds/decor.h"
#include "worlds/clouds/land.h"
#include "worlds/clouds/levels/great_scales.h"

// Paints the room's own furniture and lays the room out from a map of characters, one tile to a
// character. Sprites are built up stroke by stroke, later strokes covering earlier ones, and the
// pigeonhole pattern becomes a stuff that is handed to the land. Two objects are at work here: one
// paints planes and dashed routes afresh from the frame count and the living platforms, and the
// other waits for the player to enter a box and then gives up its place to a hand. The plan places
// both, and walls are laid before windows are opened in them.
class objEnemyActivation_CTH_2_obsevers;
class objgenoblock;
class objhand_crusher_left;
class objhand_crusher_right;
class objPlayer1;
class obj_CircularPlatformHeaven_2;

namespace {
constexpr Ramp burlap{0xe8b888, 0xc08870, 0x8c5868, 0x5c3858};

// One pigeonhole is a cell of 16 by 16, and both loops step by that much, so the pattern closes at
// the edges as long as Grain::size is a multiple of 16.
void weave_pigeonholes(Grain& grain) {
    for (int y = 0; y < Grain::size; y += 16)
        for (int x = 0; x < Grain::size; x += 16) {
            grain.lump(x, y, 16, 16, 130);
            // Rows 3 and 4 get 10 and the deeper ones 40, which puts a shadow right under the
            // shelf.
            for (int row = 3; row < 15; row++) grain.line(x + 1, y + row, 13, row < 5 ? 10 : 40);
            grain.line(x, y + 2, 16, 80);
            // A filling of 1 gives three letters lying flat, at 14, 12 and 10 below the top of the
            // cell; anything above 2 gives one upright letter, and 0 or 2 leaves the hole empty.
            const int filling = among(5, x, y, 1), left = x + 2 + among(2, x, y, 2);
            for (int letter = 0; filling == 1 && letter < 3; letter++)
                grain.line(left + letter % 2, y + 14 - 2 * letter, 9, 200);
            for (int row = 0; filling > 2 && row < 7; row++) {  // one stands upright, and shows its flap
                grain.line(left, y + 8 + row, 10, 200);
                if (row > 3) continue;
                // The two marks close in as the rows go down: at row 0 they are at left + 1 and
                // left + 8, at row 3 at left + 4 and left + 5, so they make a V.
                grain.light(left + 1 + row, y + 8 + row, 130);
                grain.light(left + 8 - row, y + 8 + row, 130);
            }
        }
}
const Stuff pigeonhole_stuff{.weave = weave_pigeonholes,
                             .bright = 0,
                             .fade = 2,
                             .darkest = 16,
                             .rounding = 1,
                             .rough = 0,
                             .overhang = 2,
                             .built = true,
                             .tallest_hollow = 3,
                             .timber = Gold,
                             .soil = Ramp{0xf4d4ac, 0xb86c48, 0x84443c, 0x3c1c34},
                             .lip = Ramp{White, 0xffe8a0, 0xe0a840, 0x84443c}};
}

// ---- Landmarks

// It has not been emptied since the beginning of the world, and is trying to get away.
SPRITE(sprWingedPostbox, standing(190, 150, 1), [](Figure& f, int) {
    f.group({.at = {95, 80}, .tilt = -7}, [&] {
        // The wings come first so that the box, painted after them, covers their roots.
        for (bool left : {false, true})
            draw_wing(f, {.at = {left ? -26.0 : 26.0, 0}, .tilt = left ? -12.0 : 12.0, .scale = 3.2, .mirrored = left},
                      paper);
        f.form({{-27, -38, cusp}, {27, -38, cusp}, {34, 8}, {27, 50, cusp}, {-27, 50, cusp}, {-34, 8}}, postbox,
               {.puff = 0.7});
        f.form({{-32, 48, cusp}, {32, 48, cusp}, {34, 60, cusp}, {-34, 60, cusp}}, far(postbox), {.puff = 0.5});
        f.form({{-35, -38, cusp}, {-24, -52}, {0, -58}, {24, -52}, {35, -38, cusp}}, postbox);
        f.strand({{-34, -37}, {0, -35}, {34, -37}}, 3, brass);
        f.strand({{-2, -73}, {18, -69}, {2, -64}, {-18, -68}, {-2, -73}}, 1.6, brass);
        f.block({0, -21}, {21, 7}, brass, 7).block({0, -21}, {18, 4}, dusk, 7);
        // They are painted after the slot, so they stick out of it. The tilt follows x and fans
        // them: at -13 it is 51 degrees, at 12 it is 126, and the outer ones also sit two or three
        // pixels lower.
        for (double x : {-13, 12, -4, 5}) draw_envelope(f, {.at = {x, -18 + std::abs(x) / 5}, .tilt = 90 + 3 * x});
        f.line({{-20, -2, cusp}, {20, -2, cusp}, {23, 20}, {19, 42, cusp}, {-19, 42, cusp}, {-23, 20}, {-20, -2}},
               postbox[4]);
        f.ring({0, 15}, 8, brass[1]).ring({0, 15}, 7, brass[2]).stroke({{0, 10}, {0, 15}, {4, 17}}, brass[1]);
        f.block({19, 28}, {5, 4}, brass).ring({19, 23}, 3, brass[1], 0, 180).dot({19, 27}, dusk, 1, 3);
        for (double y : {4, 18, 32}) draw_envelope(f, {.at = {-27, y}, .tilt = 20 - y * 1.5, .scale = 0.8});
    });
    f.outline(postbox[4]);
});

// ---- Decor

SPRITE(sprMailSack, standing(30, 30), [](Figure& f, int variant) {
    // Variants 0, 1 and 2 give -2, 0 and 2. The mouth moves by all of it, the shoulders by half
    // and the foot not at all, so the sack leans without sliding along the floor.
    const double slump = 2.0 * variant - 2;
    for (double letter : {-5.0, 0.0, 5.0})
        draw_envelope(f,
                      {.at = {15 + slump + letter, 9 - std::abs(letter) / 5}, .tilt = 60 + 7 * letter, .scale = 0.6});
    f.form({{6 + slump, 12, cusp},
            {24 + slump, 12, cusp},
            {25 + slump / 2, 18},
            {29, 25},
            {27, 29, cusp},
            {3, 29, cusp},
            {1, 25},
            {5 + slump / 2, 18}},
           burlap);
    f.fold({{10 + slump, 14}, {8, 20}, {9, 27}}, 1).fold({{20 + slump, 14}, {22, 21}, {20, 27}}, 1);
    f.limb({6 + slump, 12}, {24 + slump, 12}, 1.3, burlap).outline(soft_ink);
    f.dot({12, 19}, paper[1], 7, 5).line({{12, 19}, {15, 21}, {18, 19}}, postbox[2], 1);
});
SPRITE(sprLetterDrift, standing(44, 30), [](Figure& f, int variant) {
    draw_letter_heap(f, {22, 31}, 32 + 2 * variant, 1 + variant);
    f.outline(soft_ink);
});

// ---- The air mail

SPRITE(sprPaperPlane, {.width = 15, .height = 9, .origin = {7, 4}, .frames = 2}, [](Figure& f, int far_off) {
    // The group sits on the sprite's origin, so the distant plane shrinks towards the point it is
    // placed by and does not shift.
    f.group({.at = {7, 4}, .scale = far_off ? 0.6 : 1}, [&] {
        f.flat({{7, 0}, {-4, 0}, {-3, 4}}, paper[3]).flat({{7, 0}, {-7, -4}, {-4, 0.5}}, paper[1 + far_off]);
        f.flat({{7, 0}, {-4, 1}, {-7, 2.5}}, paper[2]);
    });
    f.outline(Colour{});
});

// Prayers on their way up; and the route of each circling cloud, dashed as on a map.
class AirMail : public Instance {
public:
    void draw(Canvas& canvas) override {
        // A plane reaches at most 8 pixels from its origin, so with 12 to spare it is out of sight
        // before it jumps from one edge to the other.
        const Box field = canvas.view().grown(12);
        const double time = game::frames_played();
        for (int plane = 0; plane < 9; plane++) {
            // The last term makes the planes lag behind the view and look distant: when the view
            // moves 100 pixels right, an odd plane slips back 35 on the screen and an even one 70.
            const double pace = plane % 2 ? 0.35 : 0.7, flown = plane * 131 + time * pace + field.left * (1 - pace);
            // fmod keeps the sign of its first argument, and a negative result would put the plane
            // outside the field. The twenty widths keep the sum positive while the view is far to
            // the right.
            const double across = std::fmod(flown + field.width() * 20 - field.left, field.width());
            // A plane climbs one pixel for every six it flies. Plane 3 starts at 99 on the left
            // and is at 79 after 120 pixels, before the bobbing is added; the height counts from
            // the top of the room, not of the view.
            const double down = 30 + plane * 23 - across / 6 + 7 * wave(time + plane * 40, 200);
            canvas.sprite(sprPaperPlane, plane % 2, field.left + across, down);
        }
        for (const CirclingPlatform& cloud : all<CirclingPlatform>()) {
            // The route is a circle of radius len about start, so its edge can be in view while
            // the middle is not; hence the field grown by len.
            if (!field.grown(cloud.len).contains(cloud.start)) continue;
            // Eighteen dashes, each a straight chord over 9 degrees with 11 degrees of gap after
            // it.
            for (int dash = 0; dash < 360; dash += 20)
                canvas.line(cloud.start + polar(cloud.len, dash), cloud.start + polar(cloud.len, dash + 9), paper[1]);
        }
    }
};
OBJECT(AirMail, Instance).no_sprite().depth(behind_the_back_walls - 10);

static void air_mail(RoomPlan& room, Point tile, double angle) {
    // The set-up takes the angle by value, so it does not matter if it runs after this function
    // has returned. The cast is unchecked and relies on the placed object being a
    // CirclingPlatform.
    room.place<obj_CircularPlatformHeaven_2>(tile.x * tile_size, tile.y * tile_size).set_up([=](Instance& it) {
        static_cast<CirclingPlatform&>(it).angle = angle;
    });
}

// A hand lies in wait below, and rises to this height when he comes where it can accuse him. It comes up beside him,
// never over a place where he hangs or waits: nobody would see him there.
class Accuser : public Instance {
    static constexpr double rise = 180;  // pixels

public:
    // It points at a real type from the start, because step() follows the pointer without looking.
    const Type* hand = &info<objhand_crusher_left>;
    Box watches;

    void step() override {
        const Instance* he = first(info<objPlayer1>);
        // With no player in the room it simply goes on waiting.
        if (!he || !watches.contains(he->place())) return;
        // The hand starts 180 pixels below this spot. The accuser then destroys itself, or another
        // hand would be made on every step he spends in the box.
        create(*hand, x, y + rise);
        destroy();
    }
};
OBJECT(Accuser, Instance).no_sprite();

static void accuser(RoomPlan& room, Point at, const Type& hand, const Box& watched) {
    // The hand's type is captured by reference because its address is kept: a copy would leave the
    // accuser pointing into the closure. Whatever is passed must therefore outlive the set-up, as
    // the info objects do. Place and box both come in tiles and are turned into pixels here.
    room.place<Accuser>(at.x * tile_size, at.y * tile_size, [=, &hand](Accuser& it) {
        it.hand = &hand;
        it.watches = {watched.left * tile_size, watched.top * tile_size, watched.right * tile_size,
                      watched.bottom * tile_size};
    });
}

static const Land PostRoom = cloud_land(roomCloudLevel_4, {&pigeonhole_stuff});

ROOM(roomCloudLevel_4, PostRoom) {
    about(plan).floats = true;
    about(plan).residents = 7;
    plan.map(R"(
      777                                            777777777777777777                                                                           777777777777
      777                                            777777777777777777                                                                           777777777777
      777                                                  777      777                                                                               777
      777                                                  777      777      o         o                 U                                            777                 o
      777                       *                          777   S  777    7777      =====            =======777777777                                777        77      ====                     D
                             #######                 77    777======777    7777                              777777777                   77777        777        77                     ##############
                             #######                 77                    7777     ==                            77                        77                   77   ==                ##############
                              #####                  77                    7777                                   77                        77                   77                         ##########
               ==                                    77          ===       7777                                   77                        77                   77                         ##########
   P   H                                             77                    7777                                   77                        77                   77                               ####
#################                                    77       ===          7777                                   77                        77                   77                               ####
#################                                    77           w        7777                    s              77   B      7777       ###77                 w 77                     *   * S C ####
#############################                        777777777777777777777777777777777777777777777777777777777777777########################77777777777777777777777###################################
#############################                        777777777777777777777777777777777777777777777777777777777777777########################77777777777777777777777###################################
)")
        .like(cloud_level)
        .place<objEnemyActivation_CTH_2_obsevers>(0, 0)
        .place<AirMail>(0, 0)
        .place<objgenoblock>(0, -100);  // the crate's saw runs out

    keep_in_view(plan);
    // The box runs on to column 197, so a quick step past its near edge still lands him inside it.
    accuser(plan, {26.75, 4.75}, info<objhand_crusher_left>, {25, 0, 197, 13});
    // This one waits ahead of him: he is watched up to column 97 and the hand comes at 101. The
    // next comes up behind, at 112.75, once he has passed column 115.
    accuser(plan, {101, 10}, info<objhand_crusher_right>, {79, 9, 97, 13});
    accuser(plan, {112.75, 3}, info<objhand_crusher_left>, {115, 0, 197, 13});
    great_scales(plan, 88.8, 4);
    great_scales(plan, 173, 4, true);
    air_mail(plan, {21.5, 7.5}, 180);
    air_mail(plan, {44.5, 8.5}, 0);
    air_mail(plan, {122.5, 7.5}, 0);
    air_mail(plan, {132.5, 7.5}, 180);
    // Both halls are filled from wall to wall, the last column included: 55 to 74 lies between the
    // uprights at 53 and 75 on the map.
    for (const Tiles& hall : {Tiles{55, 6, 74, 11}, {142, 2, 160, 11}}) wall_behind(plan, hall, '7');
    // These follow the walls because they open them again. The one at columns 137 to 139 is in
    // neither hall, but in the gap between the overhang on row 5 and the ledge on row 11.
    for (const Tiles& window :
         {Tiles{57, 7, 61, 9}, {65, 7, 69, 9}, {137, 6, 139, 10}, {143, 4, 148, 7}, {154, 4, 159, 7}})
        nothing_behind(plan, window);
    // The cover lies over the last *, S and C of row 11 and ends against the ground at column 194.
    // Move those marks and it must move too.
    conceal(plan, {188, 9, 193, 11});
    // The pillar under it has its top at row 11, so at 10.8 the box hovers a fifth of a tile above
    // it.
    landmark(plan, sprWingedPostbox, 128, 10.8);
    decorate(plan, {{sprMailSack, 1.5, 0, 8},      {sprLetterDrift, 11.5, 1, 8}, {sprLetterDrift, 16, 2, 9},
                    {sprMailSack, 26, 1, 9},       {sprHaloLamp, 34.5},          {sprMailSack, 57, 2, 9},
                    {sprLetterDrift, 60.5, 2, 9},  {sprFilingCabinet, 72, 1, 9}, {sprFilingCabinet, 102, 2, 9},
                    {sprFilingCabinet, 104, 0, 9}, {sprPaperwork, 107, 2, 9},    {sprMailSack, 111, 0, 9},
                    {sprHaloLamp, 113, 1},         {sprLetterDrift, 122, 2, 9},  {sprMailSack, 135, 1, 9},
                    {sprLetterDrift, 137.5, 0, 9}, {sprMailSack, 143, 2, 9},     {sprPaperwork, 148, 1, 9},
                    {sprFilingCabinet, 158, 1, 9}, {sprHaloLamp, 190, 1},        {sprLetterDrift, 196, 1}});
}
