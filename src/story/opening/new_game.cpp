// A new game: he runs, the law runs after him, and the queen wishes him a pleasant journey.
#include <utility>

#include "art/figure.h"
#include "art/ground.h"
#include "art/lettering.h"
#include "art/sky.h"
#include "cast/observer_pictures.h"
#include "cast/officer_pictures.h"
#include "cast/portraits.h"
#include "cast/vuntari.h"
#include "effects/backdrops.h"
#include "effects/fades.h"
#include "framework/dialogue.h"
#include "music/sounds.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/room.h"
#include "scenes/actors.h"
#include "state/room_names.h"
#include "worlds/picnic/decor.h"

// Shows a run along a road on which the runners move slowly or stand, and the land streams past
// them instead. objPassingRoad takes full_run less the leader's own speed as its pace, so a runner
// who halts seems to go on just as fast. Markers placed in the room drive the rest by touch: one
// brings the threat, others halt a runner or start its wait. The last object fades in a title and
// then moves on to the first level.
class objParallaxLayer_RRFar;
class objParallaxLayer_RRMiddle;
class objParallaxLayer_RRMain;
class objChuckerSwitch;
class objGreenVuntari;
class objRunningSushi;
class objSolidBlock;  // the barrier, for whoever comes first
MARKER(objChuckerSwitch_2);
MARKER(objLevelBorder);
MARKER(blockk1);
MARKER(blockk2);
MARKER(blockk3);

// The steps spent standing while the road runs by, and the steps allowed afterwards for leaving;
// at 1 pixel a step these carry him 204 pixels.
constexpr int halt_frames = 280, escape_frames = 204;

// The view runs along: whoever comes to a halt in it only keeps pace.
class OnTheRoad : public Instance {
public:
    bool has_waited = false;

    void created() override {
        animation_speed = 0.4;
        move(1, 0);
    }
    // exchange returns the old value, so one call gets through however often the touch is
    // reported; otherwise a barrier that stays could start a second script. run is virtual, so
    // each class can bring its own.
    void meet_barrier() {
        if (!std::exchange(has_waited, true)) act(run());  // some barriers stay
    }
    virtual Script run() { return keep_pace(); }
    // The barrier goes before the wait begins, so that runners behind do not start a wait of their
    // own at it. The textbox is put away only after the runner has set off again, which gives the
    // threat time to be read.
    Script keep_pace() {
        halt();
        destroy_all<objSolidBlock>();
        co_await after(halt_frames);
        move(1, 0);
        textbox_put_away();
    }
};
OBJECT(OnTheRoad, Instance);

static std::string_view threat() {
    return choose<std::string_view>({
        "RUN, LITTLE TOFU!^2#Dinner is at eight!",
        "I WILL WEAR YOUR EARS!^2#They never suited you!",
        "YOUR GRAVE IS DUG!^2#Kindly bring your own flowers!",
        "COME BACK AND DIE!^2#I have sent out the invitations!",
        "I WILL EAT EVERYONE YOU LOVE!^2#Send me a list!",
        "YOU WILL DINE ALONE!#And I know how ^1that^1 feels!",
    });
}

class objadventurestartrun : public OnTheRoad {
public:
    void hear_threat() {
        talk({{threat(), &passhead_right, &so_demonqueenchat}});
        destroy_all<objChuckerSwitch>();
    }
    Script run() override {
        co_await keep_pace();
        co_await after(escape_frames);
        go_to(roomIntroduction1);
    }
    void outside_room() override {
        // He starts left of the room, where x is negative, so only the right edge counts. After a
        // wait, run changes the room itself.
        if (x > room.width && !has_waited) go_to(roomIntroduction1);  // nothing has stopped him
    }
};
OBJECT(objadventurestartrun, OnTheRoad)
    .sprite(sprPlayerRun_dash)
    .touches<objChuckerSwitch>(&objadventurestartrun::hear_threat)
    .touches<objSolidBlock>(&OnTheRoad::meet_barrier);

class Pursuer : public OnTheRoad {
public:
    void created() override {
        OnTheRoad::created();
        frame = random_whole(0, 6);
    }
};
OBJECT(Pursuer, OnTheRoad);
KIND(adventureofficer, Pursuer, sprOfficerRun, {})
    .touches<objSolidBlock>(&OnTheRoad::meet_barrier)
    .touches<objLevelBorder>(&Instance::halt);
KIND(advsherif1, Pursuer, sprSheriffRun, {}).touches<blockk1>(&Instance::halt);
KIND(advsherif2, OnTheRoad, sprSheriffRun_hat, {}).touches<blockk2>(&Instance::halt);
KIND(advsherif3, Pursuer, sprSheriffRun, {}).touches<blockk3>(&Instance::halt);

// ---- The same road for the shop window: here a pom-pom runs after him, catches up, and only wanted to overtake

SPRITE(sprpompom_store, {.width = 20, .height = 20, .origin = {10, 11}, .frames = 6, .body = {5, 3, 15, 19}},
       [](Figure& f, int frame) {
           double stride = wave(frame, 6), hop = std::abs(stride);
           f.limb({9, 13}, {9 - 4 * stride, 17.5}, {1, 1.2}, far(Wood))
               .limb({11, 13}, {11 + 4 * stride, 17.5}, {1, 1.2}, Wood);
           for (int tuft = 0; tuft < 9; tuft++) {
               Point out = polar(5.5, 40.0 * tuft + 8 * stride);
               f.ball({10 + out.x, 9 - hop + out.y}, 2, tuft % 3 ? Pink : Bone);
           }
           f.ball({10, 9 - hop}, 5.5, Pink).dot({11, 7 - hop}, Ink, 1, 2).dot({14, 7 - hop}, Ink, 1, 2);
       });

class objadventurestartrun_store : public OnTheRoad {};
class pompom_store : public Pursuer {
public:
    void outside_room() override {
        if (x > room.width) go_to_next_room();
    }
};
OBJECT(objadventurestartrun_store, OnTheRoad).sprite(sprPlayerRun_dash).touches<objChuckerSwitch>(&Instance::halt);
// keep_pace removes objSolidBlock but not this marker, so has_waited is what lets the pom-pom run
// on through it and overtake.
OBJECT(pompom_store, Pursuer).sprite(sprpompom_store).touches<objChuckerSwitch_2>(&pompom_store::meet_barrier);

// ---- The road, and whoever has a good view of it

constexpr double road_top = 176, full_run = 3;

struct Sight {
    double at;  // pixels along the road
    const Sprite& picture;
    double frame = 0;
    double up = 0;       // its origin over the road
    double pace = 0;     // frames a step
    double walks = 0;    // pixels a step
    bool looks = false;  // after him
};

static const Sprite& look_of(const Type& resident) { return **resident.sprite; }

// Built on first use, because sprites and types from other source files may not be ready while
// statics are being set up. The list is also the drawing order, so the observer at 424 comes in
// front of the chair listed before him.
static const std::vector<Sight>& sights() {
    static const std::vector<Sight> all{
        {20, sprDecorTree, 0},
        {92, sprDecorFence, 0},
        {108, sprDecorFence, 2},
        {156, sprDecorSign, 2},
        {228, sprDecorBush, 1},
        {318, sprDecorTree, 1},
        // A picnic
        {392, sprDecorLantern, 0},
        {398, sprDecorLampString, 0, 40},
        {478, sprDecorLampString, 1, 40},
        {562, sprDecorLantern, 1},
        {424, sprDecorChair, 0},
        {424, sprObserver_idlefix, 0, 13, 0.1, 0, true},
        {450, sprDecorPicnic, 0},
        {478, sprDecorPicnic, 1},
        {502, sprObserver_idlefix, 2, 8, 0.1, 0, true},
        {530, sprObserver_idlefix, 1, 8, 0.1, 0, true},
        {650, sprDecorBush, 0},
        {730, sprDecorTree, 2},
        {800, sprDecorSign, 0},
        {930, sprDecorLantern, 0},
        {1010, sprDecorFence, 1},
        {1026, sprDecorFence, 3},
        // An officer on his break
        {1110, sprDecorChair, 2},
        {1132, sprOfficerIdle, 0, 8, 0.1, 0, true},
        {1154, sprDecorPicnic, 2},
        {1240, sprDecorTree, 0},
        {1330, sprDecorBush, 3},
        {1420, sprDecorLantern, 2},
        {1500, sprDecorSign, 1},
        {1580, sprDecorTree, 1},
        {1660, sprDecorChair, 1},
        {1690, sprDecorPicnic, 4},
        {1760, sprDecorFence, 0},
        {1776, sprDecorFence, 1},
        {1850, sprDecorLantern, 1},
        {1940, sprDecorTree, 2},
        // Another tofu, whom nobody chases, and a sushi, which is sure that all of them are after it
        {1050, look_of(info<objGreenVuntari>), 0, 8, 0.15, -0.5},
        {-10, look_of(info<objRunningSushi>), 0, 9, 0.4, 3.25},
    };
    return all;
}

// Red and blue by turns, from somewhere behind them.
SPRITE(sprPoliceLamps, {.width = 180, .height = 120, .origin = {90, 120}, .frames = 2},
       [](Picture& picture, int frame) {
           for (int y = 0; y < picture.height; y++)
               for (int x = 0; x < picture.width; x++) {
                   // near is 1 at the middle of the bottom edge and 0 on a half ellipse reaching
                   // 90 sideways and 120 up, so the dither thins out toward that rim.
                   double near = 1 - std::hypot((x - 89.5) / 90, (y - 119.5) / 120);
                   if (near > 0 && dithers(x, y, near)) picture.set(x, y, frame ? Sea[2] : Blood[2]);
               }
       });

class objPassingRoad : public Instance {
    double way = 0, pace = full_run - 1;
    int time = 0;
    Picture ground{704, 64};

    // Half as fast as behind a level, or they would only be a blur.
    void drift(BackdropLayer& hills) const { hills.x_speed = -pace * (1 - hills.x_follow) / 2; }

public:
    void created() override {
        TileMap road(ground.width / tile_size, ground.height / tile_size);
        for (int column = 0; column < road.columns; column++)
            for (int row = 1; row < road.rows; row++) road.set(column, row, '#');  // grass grows into the first
        draw_ground(ground, road, picnic_look);
    }
    void step() override {
        const OnTheRoad* leader = first<OnTheRoad>();
        // While he moves at 1 the road passes at 2; when he halts it eases up to 3 by 0.04 a step,
        // which takes 25 steps. With no runner in the room it also settles at 3.
        pace = approach(pace, full_run - (leader ? leader->speed : 0), 0.04);
        way += pace;
        // A layer that is not there is skipped. The cast is unchecked, so all three types must
        // derive from BackdropLayer. At pace 3 a layer with x_follow 0.5 gets a speed of -0.75.
        for (const Type* layer :
             {&info<objParallaxLayer_RRFar>, &info<objParallaxLayer_RRMiddle>, &info<objParallaxLayer_RRMain>})
            if (Instance* hills = first(*layer)) drift(static_cast<BackdropLayer&>(*hills));
        time++;
    }
    void draw(Canvas& canvas) override {
        const OnTheRoad* leader = first<OnTheRoad>();
        canvas.sprite(sprPoliceLamps, time / 24, -20, road_top, {.opacity = 0.5});
        for (const Sight& it : sights()) {
            // Taking off way turns a place on the road into one in the room. The sushi's 3.25 a
            // step still gains 0.25 on a road at full pace, while the walker with -0.5 comes
            // toward us faster than the scenery.
            double place = it.at + it.walks * time - way;
            if (place < -80 || place > room.width + 80) continue;
            // Onlookers are mirrored while he is still left of them and turn back once he has
            // passed.
            bool mirrored = it.walks < 0 || (it.looks && leader && leader->x < place);
            canvas.sprite(it.picture, it.frame + it.pace * time, whole(place), road_top - it.up,
                          {.xscale = mirrored ? -1.0 : 1.0});
        }
        // Row 0 of the ground has no tiles, only room for the grass, so the picture hangs one tile
        // higher and row 1 begins at road_top.
        canvas.tiled(ground, -whole(way), road_top - tile_size, {}, false);
    }
};
OBJECT(objPassingRoad, Instance).no_sprite().depth(200);

// ---- The name of the world, for rooms that begin with it

SPRITE(sprRichesReef, {.width = 300, .height = 52, .origin = {150, 26}}, [](Picture& picture, int) {
    draw_tofu_word(picture, "Zadave Vazu", {150, 26}, {.height = 28, .ramp = Gold, .slope = 2, .bitten = 7});
});

class objRichesReef : public Instance {
public:
    void created() override { act(announce()); }
    Script announce() {
        fade_in(*this, 20);
        // The fade is not awaited, so these 250 steps include its 20.
        co_await after(250);
        go_to(roomLevel_1_fixed);
    }
};
OBJECT(objRichesReef, Instance).sprite(sprRichesReef).depth(-100);
