// Rooms to which no way leads. Whoever gets into one all the same can get out again.
#include "art/brush.h"
#include "art/figure.h"
#include "framework/timers.h"
#include "levels/level.h"
#include "music/sounds.h"
#include "runtime/window.h"
#include "state/about_room.h"
#include "state/room_names.h"
#include "worlds/picnic/land.h"
#include "worlds/trials/cube.h"

// Lays out rooms that stand on their own, with the sky, hill and cube that one of them needs, and
// sets up a few room clocks. What a room must change in the rest of the game, such as music,
// window caption or global flags, is done in its entry code, and the plan itself only says what
// stands where. Several rooms hold an obj_return; the terrain test has a WayBack.
class CatsKitchen;
class ClosedFist;
class objDeathatBoss_sand;
class objIceStar;
class objIceStar2;
class objIceStar3;
class objStar_1;
class objStar_2;
class objStar_3;
class obj_demontrans_fail;
class obj_return;
class objcrustycat_room;
class objnose;
class objLevel;
class EndOfDemo;
class TheWelcomeTY;
// Defined in forgotten.cpp, where its alarm leads to the main menu.
class WayBack;
class TheWelcomeTY_2;
class TheWelcomeTY_3;
class TheWelcomeTY_Vunt10;

ROOM(room209, Picnic) {
    plan.map(R"(
  P                D
######################
######################
)")
        .like(any_level);
}

ROOM(room219, Picnic) {
    plan.map(R"(
######################
######################
)")
        .entry([] { global.is_room_reset = false; })
        .place<obj_return>(140, 100);
}

ROOM(roomBossFail, Nowhere) {
    // There is no map here, only the entry code that silences the menu music and the obj_return.
    plan.entry([] { stop(snd_mainmenu); }).place<obj_return>(140, 100);
}

ROOM(roomcat, Nowhere) {
    plan.entry([] { window.caption = "salutations feline"; })
        .place<CatsKitchen>(0, 0)
        .place<objcrustycat_room>(96, 112)
        .place<objnose>(340, 112)
        .place<obj_return>(270, 200);
}

ROOM(TEST_ROOM_HOLD, Nowhere) { plan.place<ClosedFist>(176, 224).place<obj_return>(16, 200); }

// A fall here would lead back to the steward, as in the sand.
ROOM(roomBossFail_passboss, Nowhere) { plan.place<objDeathatBoss_sand>(176, 190); }

// ---- A sky for the end of the cube's show, which then got another end. The cube still goes there on its evenings off.

SPRITE(sprStarHill, {.width = 352, .height = 90, .origin = {0, 90}}, [](Figure& f, int) {
    constexpr Ramp night{0x2a2048, 0x221a3c, 0x1c1532, 0x161028};
    f.outline(Colour{});
    // The outline runs past the picture on the left, right and bottom, so only the ridge shows as
    // an edge. The line drawn next follows the same points and has to be moved with them.
    f.form({{-20, 60}, {60, 44}, {150, 26}, {214, 22}, {290, 40}, {372, 62}, {372, 120, cusp}, {-20, 120, cusp}}, night,
           {.puff = 0.2});
    f.line({{40, 49}, {60, 44}, {150, 26}, {214, 22}, {290, 40}, {310, 46}}, 0x584082, 2);
    for (int blade = 0; blade < 60; blade++) {
        // Sixty blades, 6 apart and nudged by 0 to 4, with no random numbers, so the hill comes
        // out the same each time. rise follows the ridge by a sine: about 57 at the left edge, 20
        // in the middle at x 176.
        const double x = 6 * blade + blade * 7 % 5, rise = 60 - 40 * std::sin((x + 10) / 372 * std::numbers::pi);
        f.stroke({{x, rise + 6}, {x + blade % 3 - 1, rise + 1 - blade % 4}}, night[1]);
    }
});
SPRITE(sprStarSky, brush::whole_view(), [](Picture& whole_picture, int) {
    constexpr Colour depths[] = {0x07060f, 0x0c0a1c, 0x15112e, 0x241b46, 0x3a2a62, 0x584082};
    Picture sky(352, 224);
    for (int y = 0; y < 224; y++)
        for (int x = 0; x < 352; x++) {
            const double cloud = brush::lumps(x / 34.0, y / 22.0, 4) * 0.7 + brush::lumps(x / 11.0, y / 9.0, 5) * 0.3;
            // The middle of the band is where this is 0: at y 118 on the left edge, climbing 0.34
            // per pixel until it leaves by the top right corner. At 46 pixels above or below, the
            // glow has sunk to about 0.37.
            const double off = (y - 118 + 0.34 * x) / 46;  // spilt across it, as milk is
            const double milk = std::exp(-off * off) * cloud;
            sky.at(x, y) = brush::shade(depths, 0.75 * milk + 0.3 * std::pow(y / 200.0, 3), x, y);
            // Stars crowd where the milk is thick: the threshold is 0.002 in the dark and 0.007 at
            // a milk of 0.5. The brighter colour is kept for a milk above 0.3.
            if (brush::scatter(x, y) < 0.002 + 0.02 * milk * milk) sky.at(x, y) = milk > 0.3 ? 0xa898d0 : 0x5c5088;
        }
    // The margin comes last, since the loops count in plain view coordinates, 352 by 224.
    whole_picture = brush::with_margin(sky);
});
KIND(StarSky, Instance, sprStarSky, {}).depth(1100);
class StarHill : public Instance {};
OBJECT(StarHill, Instance).sprite(sprStarHill).depth(100);

class CubeOffDuty : public Instance {};
// One less than the hill's depth of 100, so the cube is in front of it; the sky at 1100 lies
// behind both.
OBJECT(CubeOffDuty, Instance).sprite(spr_demoncube_content).depth(99);

ROOM(roomIllusion_finale, Nowhere) {
    // Dying here counts as a failed trial.
    about(plan).when_he_dies = [](Instance&) { fail_trial(); };
    // The entry code picks its star with first(), so this one must stay ahead of the other two of
    // its class.
    plan.place<objIceStar>(176, 40)
        .entry([] {
            stop(snd_genocide);
            // first() may find none, hence the test. The star found is held still on frame 2.
            if (Instance* brightest = first(info<objIceStar>)) {
                brightest->frame = 2;
                brightest->animation_speed = 0;
            }
        })
        .place<objStar_1>(0, 0)
        .place<objStar_2>(0, 0)
        .place<objStar_3>(0, 0)
        .place<objIceStar>(58, 62)
        .place<objIceStar>(290, 34)
        .place<objIceStar2>(110, 28)
        .place<objIceStar2>(236, 74)
        .place<objIceStar2>(326, 96)
        .place<objIceStar3>(28, 104)
        .place<objIceStar3>(140, 84)
        .place<objIceStar3>(262, 18)
        .place<StarSky>(0, 0)
        .place<StarHill>(0, 224)
        .place<CubeOffDuty>(190, 148)
        .place<obj_demontrans_fail>(554, 112)
        .place<obj_return>(16, 200);
}

// One of each piece of terrain.
ROOM(TEST_ROOM_BUILD, Picnic) {
    // The P marks this room's start, so no spawn point is placed beside objLevel.
    plan.map(R"(
#                L234#
#          ---   L   #
#    ===         L   #
#                L   #
# P    /#1\   ^  L   #
######################
######################
)")
        .entry([] { global.sub = true; })
        .place<objLevel>(0, 0)
        .place<WayBack>(256, 184);
}

// How a trial version would end.
ROOM(roomEndOfDemo, Nowhere) {
    plan.place<EndOfDemo>(176, 112)
        .place<TheWelcomeTY>(0, 0)
        .place<TheWelcomeTY_2>(0, 0)
        .place<TheWelcomeTY_3>(0, 0)
        .place<TheWelcomeTY_Vunt10>(0, 0);
}

// ---- Clocks of rooms that went another way in the end

VARIANT(objControl_EndStory, RoomTimer, { frames = 50, leads_to = roomIntroduction1; });
VARIANT(objControl_Story_2, RoomTimer, { frames = 50, leads_to = roomIntroduction2; });
VARIANT(objCinemaHold, RoomTimer, { frames = 70, leads_to = roomCheckPoint_5; });
VARIANT(objControl_End, RoomTimer, { frames = 1, leads_to = roomENEMYCREDITS; });
VARIANT(credittimer_geno, RoomTimer, { frames = 230, leads_to = room184; });
