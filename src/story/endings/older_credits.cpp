// How the credits once went by: cards on a stage, names along a road, and an evening at home. Nothing leads here now.
#include "art/fonts.h"
#include "effects/camera.h"
#include "levels/furnishing.h"
#include "levels/level.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/timeline.h"
#include "state/room_names.h"
#include "story/endings/credit_cards.h"
#include "story/endings/sets.h"
#include "worlds/dunes/decor.h"
#include "worlds/dunes/land.h"
#include "worlds/prison/decor.h"
#include "worlds/prison/land.h"

// Sets up three ways of showing credits: a curtained stage for a card, a road through the dunes
// lined with signs, and a row of cell doors with a name to each. The names live in two arrays; the
// dune signs become frames of one sprite, the others become notices, and loops in the room plans
// set them out at even distances. Camera guides, which walk a fixed stretch for a camera to
// follow, stand apart from these rooms.
class objCreatedbyQV;
class objPlayerSpawnPoint;
class objLevel;
class objTransition;
class WayBack;

// ---- A camera that follows a guide

class CameraGuide : public Instance {
public:
    double leads = 0;  // degrees
    void created() override { act(lead()); }

private:
    // Covers 1040 pixels at speed 2 and another 10 at speed 1, so the camera slows for a moment
    // before it stops. The direction is read from leads as the script runs.
    Script lead() {
        move(2, leads);
        co_await after(520);
        move(1, leads);
        co_await after(10);
        halt();
    }
};
OBJECT(CameraGuide, Instance).no_sprite();

VARIANT(camfollow_1, CameraGuide, {});
// The same 1050 pixels, but to the left.
VARIANT(camfollow_2, CameraGuide, { leads = 180; });
// The camera finds its guide by type, so the two belong in the same room.
VARIANT(objCreditsCam_1, objCamera_run_fixed, { target = info<camfollow_1>; });
VARIANT(objCreditsCam_2, objCamera_run_fixed, { target = info<camfollow_2>; });

// ---- Two scenes that were never told

const Timeline timeline110{"timeline110", {}}, timeline_song_cred{"timeline_song_cred", {}};

class objCreditScene_1 : public Instance {
public:
    void created() override { perform(timeline110); }
};
OBJECT(objCreditScene_1, Instance).sprite(sprStoryPanels);

class objSing_cred : public Instance {
public:
    void created() override {
        animation_speed = 0.2;
        alarm[0] = 30;
        perform(timeline_song_cred);
    }
};
OBJECT(objSing_cred, Instance).sprite(sprMusic);

// ---- The cards' stage

SPRITE(sprEmptyStage, ending::view, [](Picture& p, int) {
    constexpr Colour velvet[] = {0x8c1c34, 0x6a1830, 0x48142c, 0x2c1028, Ink}, boards[] = {0x4c3044, 0x34223c, Ink};
    for (int y = 0; y < p.height; y++)
        for (int x = 0; x < p.width; x++) {
            // The main wave repeats about every 33 pixels. The term in y lets the folds sway on
            // their way down, and the slow one in x keeps them from being evenly spaced.
            const double fold = std::sin(x * 0.19 + std::sin(y * 0.012) + 0.4 * std::sin(x * 0.031));
            // 0 in the middle of the stage and 1 at its left edge, so that the tone changes alike
            // towards both sides.
            const double aside = std::abs(x - 176) / 176.0;
            // Curtain above row 158, boards below, whose shade runs from 0 towards 1 over 66 rows.
            // The seams are counted from the top of the picture, so the first falls on row 169 and
            // not at the hem.
            p.at(x, y) = y < 158 ? brush::shade(velvet, 0.62 - 0.3 * fold - 0.3 * aside + y / 900.0, x, y)
                                 : brush::shade(boards, (y - 158) / 66.0 + (y % 13 == 0 ? 0.4 : 0), x, y);
        }
});
KIND(EmptyStage, EndingSet, sprEmptyStage, {});

ROOM(roomCredits_1_FIXED, Nowhere) {
    plan.place<EmptyStage>(176, 112).place<objCreatedbyQV>(176, 112).place<objTransition>(0, 0);
}

// ---- Names on signs in the dunes

constexpr const char* signs[] = {"THE SUN\nBY ITSELF",        "SAND\nFOUND HERE",   "WIND\nTHE GODS",
                                 "WALKING\nVUNTARI",          "LOOKING\nOBSERVERS", "FISH\nZID",
                                 "LIGHT LUNCH\nNOT INCLUDED", "THE DOOR\nMIND IT"};
// There are as many frames as names, and the origin is at the foot of the post, so a sign stands
// where it is placed.
SPRITE(sprCreditSign, {.width = 76, .height = 40, .origin = {38, 40}, .frames = std::size(signs)},
       [](Picture& p, int frame) {
           {
               // The inner braces finish the Figure before the lettering is put on the board.
               Figure f(p);
               f.limb({38, 22}, {38, 39}, 1.6, bleached(Wood));
               f.part([&] { f.block({38, 12}, {34, 10}, bleached(Wood), 14); });
               f.dot({6, 11}, bleached(Wood)[4], 64, 1).outline({});
           }
           Canvas(p).text(signs[frame], 38, 5, {.font = &fontButtons, .colour = Earth[4], .across = 0.5, .line = 9});
       });

ROOM(roomCredits_3_FIXED, Dunes) {
    plan.entry([] {
            stop(snd_mainmenu);
            global.richestrack = false;
            global.desolatetrack = true;
        })
        .map(R"(










  P                                       D
############################################
############################################
############################################
)")
        .like(any_level);
    // The count is written out, so a ninth name needs a change here too. The signs stand from
    // column 5.2 to 38.8 of 44, which leaves little room for another.
    for (int sign = 0; sign < 8; sign++) decorate(plan, {{sprCreditSign, 5.2 + 4.8 * sign, double(sign)}});
    // These fall about halfway between two signs, where they cover no name.
    decorate(plan, {{sprPalm, 7.6, 1}, {sprCactus, 17.4}, {sprAmphora, 27}, {sprPalm, 36.6}});
}

// ---- Names on cell doors. Three are still in.

constexpr const char* inmates[] = {"MUSIC",    "MORE MUSIC", "SILENCE", "DOORS",  "HINGES",       "SPIKES",
                                   "PLASTERS", "SOUP",       "SPOONS",  "MAPS",   "GETTING LOST", "HATS",
                                   "RHYMES",   "REASONS",    "HORNS",   "CLOUDS", "LUNCH",        "THANKS"};

ROOM(roomCredits_7_FIXED, Cells) {
    plan.map(R"(











############################################
############################################
)");
    // Eighteen doors for eighteen names; the two have to change together. The last stands at
    // column 40.81, just before the way back at 42.9.
    for (int door = 0; door < 18; door++) {
        const double column = 1.2 + 2.33 * door;
        // Doors are placed in pixels, while notice() takes the column itself. Doors 0 to 2 are the
        // ones with somebody watching.
        plan.place<CellDoor>(column * tile_size, 192,
                             [door](CellDoor& it) { it.frame = door < 3 ? CellDoor::watching : CellDoor::torn; });
        // Neighbouring names hang at different heights, as there are only 2.33 columns from one to
        // the next.
        notice(plan, inmates[door], column, door % 2 ? 7.9 : 8.7);
    }

    // This map is nothing but ground, so the starting point and the level are placed by hand.
    plan.place<objPlayerSpawnPoint>(40, 192)
        .place<objLevel>(0, 0)
        .place<WayBack>(42.9 * tile_size, 184)
        .place<objTransition>(0, 0);
}
