// The two ends of the skull's line: a stop on the bones of a salmon, and a viaduct that leads nowhere.
#include "art/scenery_kit.h"
#include "art/sky.h"
#include "cast/skull_ride.h"
#include "effects/backdrops.h"
#include "effects/effects.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/sound.h"
#include "worlds/picnic/chase/road_props.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"

// Builds the two rooms of the skull's ride and paints the scenery for them in code. The sprites
// come first, then a dress function sets them out, and the room's plan calls that function through
// `like` before its entry block settles sounds and globals. In the second room two instances work
// during the ride: Daylight follows the camera, and HighCloud waits for objVunt_dot to be hidden
// and then fades to white. The places of skull, switch and cloud are tied to the speeds and points
// in skulls.cpp, so they have to be changed together.
class objDancingVuntari_1;
class obj_speaker;
class objLevel;
class objTransition_1;
class objSolidBlock;
class objChuckerSwitch;
class objpinklocation_norm;
class objSkullRide_idletorunner;
class objSkullRide_idle;
class objVunt_dot;

// ---- The stop

constexpr Ramp old_bone{0xe4d4ec, 0xb8a0d0, 0x8870ac, 0x584484};

// He has slept until the small hours, and the sun is off duty.
static const WorldLook small_hours{.sky = {0x1c1438, 0x34205c, 0x68347c, 0xc0609c},
                                   .hills = {0x46286a, 0x342056, 0x261842},
                                   .lip = {},
                                   .soil = {},
                                   .accent = Cream,
                                   .stuff = nullptr,
                                   .body = {},
                                   .stars = 70};

SPRITE(sprBiscuitMoon, {.width = 48, .height = 48, .origin = {24, 24}}, [](Figure& f, int) {
    // A Ramp of four colours is read here with indices 1 to 4, whereas the hills of a WorldLook
    // are read from 0.
    constexpr Ramp baked{Cream, 0xf8dc9c, 0xe0b078, 0xb88468};
    for (double way = 0; way < 360; way += 20)
        f.ball(Point{24, 24} + polar(19, way), 3.6, baked[way > 60 && way < 220 ? 1 : 3]);
    f.ball({24, 24}, 19, baked[2]).ring({24, 24}, 16, baked[3]);
    for (double way = 0; way < 360; way += 45) f.dot(Point{23, 23} + polar(10, way), baked[4], 2, 2);
    // These have to come after the rim, the disc and the crumbs, or those would be painted over
    // the bites.
    for (const Point bite : {Point{32, 8}, {33, 19}, {43, 23}, {42, 11}}) f.ball(bite, 8, Colour{});
    f.outline(Colour{});
});

// Cakes on the hills, with their candles still lit.
SPRITE(sprCakesByNight, whole_layer, [](Scenery& s, int) {
    const Colour* hills = small_hours.hills;
    s.hills({.top = 76, .swing = 11, .waves = 2, .phase = 0.3}, hills[0], hills[1]);
    for (int x : {22, 112, 205, 318}) {
        int top = s.ridge(x) + 10;
        // The width of the lowest tier depends on x, and tiers are added while half stays above 6.
        // At x = 22 that gives 21, 14 and 7, three tiers; at x = 112 it gives 20 and 13, so two.
        for (int half = 20 + x % 7; half > 6; half -= 7) {
            // The first tier rises 19 and later ones 11. As top began 10 below the ridge, the
            // first ends 9 above it. The boxes are 20 high, so a tier reaches 9 px down into the
            // one below and no gap can show.
            top -= 11 + 8 * (half >= 20 + x % 7);
            s.box(x - half, top, 2 * half, 20, hills[0]);
            for (int i = -half; i < half; i++) s.box(x + i, top, 1, 2 + whole(2 * std::abs(wave(i, 12))), 0x844c94);
            s.box(x - half + 2, top - 4, 1, 4, hills[0]).box(x - half + 2, top - 6, 1, 2, Gold[1]);
            s.box(x + half - 3, top - 4, 1, 4, hills[0]).box(x + half - 3, top - 6, 1, 2, Gold[1]);
        }
    }
    // From here s.ridge answers for this nearer range, so the cakes had to be placed before it and
    // the trees below have to be placed after it.
    s.hills({.top = 104, .swing = 5, .waves = 3}, hills[1], hills[2]);
    for (int x = 9; x < 352; x += 23) {
        const int top = s.ridge(x) - 8 - x % 9;
        s.box(x, top, 1, 20, hills[1]).ball({x + 0.5, double(top)}, 4, 4, hills[1]);
    }
});
SKY(SmallHours, small_hours, &sprBiscuitMoon, {84, 50});
BACKDROP_LAYER(CakesByNight, sprCakesByNight, 0.7, 72);
SPECKS(SugarFlies, {.colour = Pink[1], .shape = Drifting::glow, .wanders = 12, .blinks = true});
static const Land ByNight =
    sweets_letters("Ruzu Zadororo by night", sweets_look).behind<SmallHours, CakesByNight, SugarFlies>();

// Whose the slab on the skull's head was. Its spine is the road, and each of these has its origin on that.
SPRITE(sprSalmonTail, standing(92, 100, 1), [](Figure& f, int) {
    f.group({.at = {44, 58}, .tilt = 6}, [&] {
        f.form({{-4, 2, cusp},
                {-22, -18},
                {-34, -50, cusp},
                {-14, -40},
                {0, -28, cusp},
                {14, -40},
                {34, -50, cusp},
                {22, -18},
                {4, 2, cusp}},
               far(old_bone), {.puff = 0.3});
        // Seven rays fan out from the root. The middle one ends at -29 and the outer ones at {±33,
        // -50}, just inside the corners of the fin at ±34, so the two shapes have to be changed
        // together.
        for (double ray = -3; ray <= 3; ray++)
            f.limb({{ray, 0}, {ray * 6, -18}, {ray * 11, -29 - 7 * std::abs(ray)}}, {1.8, 1}, old_bone);
    });
    for (const Point at : {Point{44, 62}, {45, 72}, {48, 82}, {54, 91}, {63, 98}})
        f.part([&] { f.block(at, {6.5, 5.5}, old_bone, 3); });
    f.outline(Colour{});
});

// Serves both as the frame count of the sprite and as the number of ribs that dress_stop sets up,
// one frame for each.
constexpr int ribs = 11;
SPRITE(sprSalmonRibs, {.width = 48, .height = 168, .origin = {26, 132}, .frames = ribs}, [](Figure& f, int rib) {
    // The cage is highest past its middle: rib 0 is about 70 px high, rib 6 about 130 and rib 10
    // about 98. The near foot is at y = 134, so 130 leaves just 4 px of room at the top of the
    // picture.
    const double high = 60 + 70 * std::sin((rib + 0.6) / (ribs + 2) * std::numbers::pi);
    auto bow = [&](Point foot, Radius thick, const Ramp& bone) {
        std::vector<Point> joints;
        // Steps of an eighth are exact in binary, so up really reaches 1 and the tip is included.
        // The bone first swings out by under 3 px to the right, then bends back until the tip is
        // 23 px left of the foot.
        for (double up = 0; up <= 1; up += 0.125) joints.push_back(foot + Point{up * (22 - 45 * up), -up * high});
        f.limb(joints, thick, bone);
    };
    bow({38, 138}, {3, 0.8}, far(old_bone));
    bow({26, 134}, {4.2, 1.2}, old_bone);
    f.limb({{26, 138}, {24, 154}, {17, 170}}, {4, 3}, far(old_bone)).outline(Colour{});
});

SPRITE(sprSalmonHead, {.width = 124, .height = 112, .origin = {2, 78}}, [](Figure& f, int) {
    f.form({{20, 84, cusp}, {112, 84, cusp}, {116, 76, cusp}, {118, 94}, {70, 110}, {24, 104}}, far(old_bone),
           {.puff = 0.4});
    f.form({{3, 82, cusp}, {12, 22}, {42, 4}, {86, 30}, {120, 62}, {116, 70, cusp}, {78, 64}, {56, 82, cusp}}, old_bone,
           {.puff = 0.5});
    f.form({{2, 80, cusp}, {8, 30}, {20, 16, cusp}, {38, 44}, {36, 80, cusp}}, old_bone, {.puff = 0.3});  // the gill
    f.fold({{14, 34}, {24, 54}, {22, 76}}, 3)
        .fold({{42, 12}, {50, 20}, {47, 28}, {54, 32}})
        .fold({{88, 42}, {100, 52}, {108, 56}});
    // The socket is filled with the darkest of the night hills, so it looks like a hole through to
    // the land behind. A change to small_hours shows here too.
    f.ball({68, 40}, 13, old_bone[3]).ball({67, 39}, 11, small_hours.hills[2]);
    // Five teeth, each set 1 px lower than the one before, to follow the slope of the upper jaw.
    for (double x = 80; x < 114; x += 7)
        f.flat({{x, 63 + (x - 80) / 7}, {x + 2, 74}, {x + 6, 64 + (x - 80) / 7}}, old_bone[1]);
    f.outline(Colour{});
});

SPRITE(sprVertebra, {.width = 28, .height = 15, .origin = {0, 1}}, [](Figure& f, int) {
    f.block({14, 7}, {11, 5}, Bone, 6);
    for (double x : {4, 24}) f.part([&] { f.block({x, 7.5}, {3.6, 6.5}, Bone, 3); }, {.shadow = 1, .lined = false});
});

// Stands in both rooms, at the start of the line and on the viaduct, so a change here shows at
// both ends.
SPRITE(sprSkullStop, standing(64, 76, 1), [](Figure& f, int) {
    draw_twist(f, {{13, 76}, {13, 20}}, 1.6, flavours[0]);
    f.block({13, 13}, 12, flavours[3], 2).ball({13, 13}, 9, Cream);
    f.ball({13, 11.5}, {6, 5}, Lilac[4])
        .dot({10, 15}, Lilac[4], 6, 4)
        .dot({9, 11}, Cream, 3, 3)
        .dot({14, 11}, Cream, 3, 3);
    f.dot({11, 17}, Cream, 1, 2).dot({14, 17}, Cream, 1, 2);
    f.dot({6, 31}, flavours[4][3], 15, 18).dot({7, 32}, Cream, 13, 16).dot({9, 35}, Lilac[3], 9, 1);  // one departure
    const Ramp wafer = sugared(Wood, 0.15);
    for (double x : {29, 58}) f.limb({x, 76}, {x, 56}, 1.3, far(wafer));
    // The slat at 68 is the seat and takes the full colour; the two above 65 are the backrest and
    // are toned down as further away.
    for (double y : {57, 62, 68}) f.block({43.5, y}, {19, 1.9}, y > 65 ? flavours[0] : far(flavours[0]), 6);
    f.outline(Colour{});
});

static void dress_stop(RoomPlan& room) {
    landmark(room, sprSalmonTail, 9.6, 12.25);
    // Positions are in tiles. The last rib stands at 13.1 + 1.75 * 10 = 30.6, just short of the
    // head at 31.7; with another count or spacing the head has to move.
    for (int rib = 0; rib < ribs; rib++) landmark(room, sprSalmonRibs, 13.1 + 1.75 * rib, 12, rib);
    landmark(room, sprSalmonHead, 31.7, 12);
    along(room, sprVertebra, 140, 580, 192, behind_the_ground);
    // The plan leaves 27 columns of its top row open after the ninth. With tiles of 16 px that is
    // 144 to 576, which this block closes. The vertebrae run from 140 to 580 and so overlap the
    // ground by 4 px on either side, but they are a picture and the block is the footing.
    room.place<objSolidBlock>(144, 192).stretched(27, 1);
    nothing_behind(room, {0, 0, 43, 13});
    decorate(room,
             {{sprSkullStop, 3.5}, {sprBirthdayCandle, 7}, {sprBirthdayCandle, 7.8, 2}, {sprBirthdayCandle, 41, 1}});
    // One wall stands just outside each edge of the room. This reads room.width, so the plan's map
    // has to be given before `like` calls this function.
    for (double x : {-16.0, double(room.width)}) room.place<objSolidBlock>(x, -16).stretched(1, 15);
    keep_in_view(room);
}

ROOM(roomLevelSkullRideBegin, ByNight) {
    plan.map(R"(
     P
#########                           ########
########                             #######
)")
        .like(dress_stop)
        .place<objLevel>(0, 0)
        .place<objTransition_1>(0, 0)
        .place<objpinklocation_norm>(0, 0)
        .place<objSkullRide_idletorunner>(220, 184)
        .place<objChuckerSwitch>(480, 176)
        .entry([] {
            stop(snd_pinkparadise);
            stop(snd_genocide);
            global.pinksprite = true;
            global.pinktrack = false;
            global.is_room_reset = false;
        });
}

// ---- The end of the line

constexpr double deck = 160, viaduct_end = 2208;
constexpr Ramp nougat{0xffe4c0, 0xf0b890, 0xc8847c, 0x905870};

SPRITE(sprIcedArch, {.width = 96, .height = 72}, [](Scenery& s, int) {
    for (int x = 0; x < 96; x++) {
        // Both waves fit a whole number of times into 96 px, so the icing runs on without a seam
        // from one arch to the next.
        const int icing = 5 + whole(3 * std::abs(wave(x, 32)) + 2 * wave(x, 96));
        for (int y = 0; y < 72; y++) {
            // Distance from the edge of the opening: a half circle of radius 35 about {47.5, 54},
            // with straight sides below y = 54, where the min turns the height to 0. Points inside
            // are negative and stay unpainted.
            const double out = std::hypot(x - 47.5, std::min(0, y - 54)) - 35;
            if (out < 0) continue;
            // Bricks of 16 by 9, with every other course shifted by half a brick. Six of them fill
            // the width, so the joints also meet between arches.
            const bool joint = y % 9 == 0 || (x + y / 9 % 2 * 8) % 16 == 0;
            // Wedges of about 10 degrees, in turn red and cream. Below y = 54 the angle is
            // negative; the 20 keeps the value positive there, about 17 at the lowest, so the
            // wedges stay even across that line.
            const bool red = whole(std::atan2(54.0 - y, std::abs(x - 47.5)) * 5.7 + 20) % 2;
            Colour colour = joint || y < icing + 2 ? nougat[3] : dithers(x, y, y / 40.0) ? nougat[2] : nougat[1];
            if (out < 7) colour = out < 1.5 ? nougat[4] : red ? flavours[3][2] : whipped_cream[1];
            // The icing is set last because it has to win over both brick and arch ring.
            if (y < icing) colour = sweets_look.lip[y < 2 ? 0 : y < icing - 2 ? 1 : y < icing - 1 ? 2 : 3];
            s.speck(x, y, colour);
        }
    }
});

SPRITE(sprBufferStop, standing(34, 34, 1), [](Figure& f, int) {
    f.limb({18, 12}, {30, 33}, 2, far(Wood));
    draw_twist(f, {{18, 34}, {18, 10}}, 3, Blood);
    f.limb({8, 17}, {16, 17}, 2, Steel).block({6, 17}, {4.5, 8}, whipped_cream, 3).ball({18, 5}, 4, Gold);
});

// Vadiro da Rovire from below.
SPRITE(sprHighCloud, {.width = 132, .height = 64, .origin = {66, 30}}, [](Scenery& s, int) {
    const Tones t{0xf0f6ff, 0xc8dcf6, White, 0xb4c8ec, Cream};
    s.box(78, 10, 2, 20, Gold[2]).box(96, 10, 2, 20, Gold[2]);
    // Sixteen columns are half of a 32 px wave, which gives the gate its round top. Every third
    // column is a bar of 24 px, the others just the 2 px rail. The cloud is painted afterwards and
    // swallows the feet.
    for (int x = 80; x < 96; x++)
        s.box(x, 11 - whole(6 * wave(x - 79.5, 32)), 1, x % 3 == 1 ? 24 : 2, x % 3 == 1 ? Gold[1] : Gold[2]);
    s.cumulus({{{18, 44}, 10},
               {{114, 44}, 11},
               {{36, 40}, 14},
               {{98, 41}, 14},
               {{60, 36}, 16},
               {{80, 43}, 15},
               {{52, 47}, 12}},
              t);
});

SPRITE(sprSeaOfCream, {.width = 352, .height = 80}, [](Scenery& s, int) {
    s.bank(18, 13, {0xf8dce4, 0xf0c4dc, 0xfff4f0, 0xe8bcd8, Cream})
        .bank(44, 16, {0xe4c4e4, 0xc8b0e0, 0xfce4ec, 0xc8a8d8, Cream}, 2);
});

// The further he rides, the more of the next world's daylight lies over this one.
class Daylight : public Instance {
public:
    void draw(Canvas& canvas) override {
        // Runs from 0 at a left edge of 1000 to 1 at 1900. Halfway, at 1450, the sky is half
        // opaque and the cream lies at 236 - 39 = 197. At 0 it lies at 236, below the room's lower
        // edge at 14 tiles.
        const double share = std::clamp((canvas.left - 1000) / 900, 0.0, 1.0);
        canvas.stretched(sky, canvas.view(), {.opacity = share});
        canvas.tiled(sprSeaOfCream.frame(0), canvas.left * 0.5, 236 - 78 * share, {}, false);
    }

private:
    // Painted once when the instance is made, since draw needs it again each time. The look is a
    // copy, so taking the sun out of it leaves clouds_look as it was.
    const Picture sky = draw_sky(without_sun());
    static WorldLook without_sun() {
        WorldLook look = clouds_look;
        look.body = {};
        return look;
    }
};
OBJECT(Daylight, Instance).no_sprite().depth(450);

// Twinkles where he has gone into it, and then all goes white.
class HighCloud : public Instance {
public:
    void step() override {
        const Instance* dot = first(info<objVunt_dot>);
        // The order of these tests matters. The counter moves only when the dot exists and is
        // hidden, so it holds the frames since he vanished, and the lines below run just once,
        // while it was still 0.
        if (!dot || dot->visible || has_him++ > 0) return;
        for (double way : {20, 90, 160}) create_effect(dot->x, dot->y - 8, sprSparkle_gold, 0.12).move(0.5, way);
        play(snd_menuselect);
    }

    void draw_over(Canvas& canvas) override {
        // Starts after 80 frames and is fully white at 140: at 110 it is half. The dot waits 150
        // after hiding before it changes the room, so the white has time to close.
        if (has_him > 80) canvas.fill(White, (has_him - 80) / 60.0);
    }

private:
    int has_him = 0;  // frames
};
// Its depth of 370 lies on one side of the dot's 380 and Daylight's 450 on the other, so he passes
// between cloud and sky.
OBJECT(HighCloud, Instance).sprite(sprHighCloud).depth(370);

class objPPCloud;

static void dress_viaduct(RoomPlan& room) {
    // 2208 is exactly 23 arches of 96 px. The room is 145 tiles wide, so the viaduct breaks off
    // before its edge.
    along(room, sprIcedArch, 0, viaduct_end, deck, behind_the_ground - 5);
    // Four fences, starting at columns 46, 66, 86 and 106, with three posts each and a string in
    // the two gaps between them. The trees at 61, 81, 101 and 121 stand in the spaces between and
    // after them.
    for (double column = 46; column < 126; column += 20)
        for (int post = 0; post < 3; post++) {
            hang(room, candy_necklace.post, column + 5 * post, deck / tile_size);
            if (post < 2)
                hang(room, candy_necklace.string, column + 5 * post, (deck + candy_necklace.hook.y) / tile_size);
        }
    for (int i = 0; i < 4; i++) hang(room, i % 2 ? sprSoftIce : sprFlossTree, 61 + 20 * i, deck / tile_size, i % 3);
    hang(room, sprSkullStop, 128, deck / tile_size);
    hang(room, sprBufferStop, 136.8, deck / tile_size);
    room.place<objPPCloud>(1100, 34).place<objPPCloud>(1420, 70);
}

ROOM(roomLevelSkullRideEnd, Sweets) {
    plan.size(145 * tile_size, 14 * tile_size)
        .like(dress_viaduct)
        .place<Daylight>(0, 0)
        .place<HighCloud>(2252, 40)
        .place<obj_speaker>(1360, deck - 8)  // his double dances to what they play
        .place<objDancingVuntari_1>(1400, deck)
        .place<obj_speaker>(1440, deck - 8)
        .place<objTransition_1>(0, 0)
        .place<objSkullRide_idle>(900, deck - 8)
        .place<objChuckerSwitch>(2138, deck - 16)
        .entry([] {
            stop(snd_genocide);
            global.pinksprite = true;
            global.is_room_reset = false;
            // Centres the view on the skull from the first frame; the 900 is the x at which
            // objSkullRide_idle is placed above.
            view.x = 900 - view.width / 2;
        });
}
