// Single pieces of scenery: hills, houses, pillars, clouds. The pictures' names tell whose world they belong to.
#include "art/scenery.h"
#include "effects/backdrops.h"
#include "effects/chrome.h"
#include "framework/room_names.h"
#include "runtime/canvas.h"
#include "runtime/chance.h"
#include "runtime/game.h"
#include "runtime/room.h"

void BackdropFigure::created() {
    // Has to come before the frame is drawn by lot, since the room's picture may have another
    // number of frames than the one it replaces.
    sprite = as_the_room_has_it(sprite);
    animation_speed = kind.pace;
    opacity = kind.opacity;
    // Lets equal figures start at different frames, so that they do not all move in step. A
    // picture of 8 frames gives 0 to 7.
    if (kind.any_frame) frame = random_whole(0, sprite->frames - 1);
}

// Where the figure appears for a view that begins at view_left. It gives way by a share of its
// distance from the spot in the view where it stands true. With start.x 1000, a share of 0.1 and
// stands_at 0, a view at 800 gives 980 and a view at 900 gives 990: the view went 100, the figure
// only 90 across the screen, and so it looks far away.
double BackdropFigure::seen_from(double view_left) const {
    double off = start.x - (view_left + view.width * kind.stands_at);
    return start.x - std::clamp(off * kind.share, -view.width, view.width);
}

// Works x out anew from start, so setting x elsewhere does not last. To move a figure, move its
// start.
void BackdropFigure::step() { x = seen_from(view.x); }

void BackdropFigure::draw(Canvas& canvas) {
    // By the view as it is drawn, on whole pixels, or it would tremble against the ground.
    Look look{.xscale = stretch.x, .yscale = stretch.y, .turn = turn, .opacity = opacity, .tint = tint};
    canvas.sprite(*sprite, frame, seen_from(canvas.left), y, look);
}

// The arguments after the picture become the braced list for the parent's constructor. The macro
// ends without a semicolon, so a use can add to the chain, as the sun does with its own depth.
#define FIGURE_LIKE(parent, name, picture, ...) \
    class name : public parent {                \
    public:                                     \
        name() : parent({__VA_ARGS__}) {}       \
    };                                          \
    OBJECT(name, Instance).sprite(picture).depth(400)
#define FIGURE(...) FIGURE_LIKE(BackdropFigure, __VA_ARGS__)

// Zadave Vazu
FIGURE(objHill_pale, sprHill_pale, 0.1);
FIGURE(objHillLong_pale, sprHillLong_pale, 0.1);
FIGURE(objSmallHill_pale, sprSmallHill_pale, 0.1);
FIGURE(objSmallHill_pale2, sprSmallHill_pale2, 0.1);
FIGURE(objSmallHill_pale3, sprSmallHill_pale3, 0.1);
FIGURE(objHills_bg, sprHills_bg, 0.3, 0.1, 0.3);
FIGURE(objHills_bg2, sprHills_bg2, 0.3, 0.2, 0.3);
FIGURE(objHillsbg_3, sprHillsbg_3, 0.3, 0.3, 0.3);

// Zevarure Dizovi
FIGURE(objDDSun, sprDDSun, 0.1, 0.1, 1, true, 1 / 3.0).depth(900);
FIGURE(objDDCloud2, sprDDCloud2, 0.1, 0.1);
FIGURE(objDDCloud3, sprDDCloud3, 0.1);
FIGURE(objDDDotCloud, sprDDDotCloud, 0.3);
FIGURE(objLayer_DDPyramid3, sprPyramids3, 0.2);
FIGURE(objLayer_DDSpike, sprLayer_DDSpike, 0.2, 0, 0.5);
FIGURE(objLayer_DDSpike_body, sprLayer_DDSpike_body, 0.2, 0, 0.3);

// Vuzezerid
FIGURE(objLayer_FPillar, sprIcePillar, 0.2);
FIGURE(objLayer_FPillar2, sprIcePillar2, 0.2);
FIGURE(objLayer_FPillar4, sprIcePillar4, 0.2);
FIGURE(objLayer_FPillar5, sprIcePillar5, 0.2);
FIGURE(objIceHill, sprIceHill, 0.2);

// The water world
FIGURE(objHouse_1, sprHouse_1, 0.1);
FIGURE(objHouse_2, sprHouse_2, 0.1);
FIGURE(objHouse_3, sprHouse_3, 0.1);

// Ruzu Zadororo
FIGURE(objLayer_Lily1, sprLily_1, 0.3);
FIGURE(objLayer_Lily2, sprLily_2, 0.2);
FIGURE(objLayer_Mountconnect, sprMountVuntarimore_connect, 0.2);
FIGURE(objLayer_Pinkmountain, sprPinkMountain, 0.2);
FIGURE(objLayer_Puffcloud1, sprPuffCloud_1, 0.1);
FIGURE(objLayer_Puffcloud4, sprPuffCloud_4, 0.1);
FIGURE(objLayer_WaterSquare1, sprWaterSquare_1, 0.3, 0.2, 1, false);
FIGURE(objLayer_WaterSquare2, sprWaterSquare_2, 0.2, 0.2);
FIGURE(objPPCloud, sprPPCloud, 0.5, sprites_own, 0.7, false);

// Vadiro da Rovire
FIGURE(objDomeBG_blue, sprDome_blue, 0.1);
FIGURE(objDomeBG_blue_middle, sprDome_blue_middle, 0.1);
FIGURE(objPillarBG, sprPillarBG, 0.1);
FIGURE(objPillarBGMUSH, sprPillarBGMUSH, 0.1, 0, 0.3);
FIGURE(objSkyTri, sprSkyTri, 0.3, 0.1);

// ---- What turns red when the devil is near; his floor sweeps some of it away

class objIceHill_red : public BackdropFigure {
public:
    // The room is asked once, when the object is made: full strength in that one room, 0.3 in the
    // others.
    objIceHill_red() : BackdropFigure({0.2, 0, room.name == roomFrostLevel_4 ? 1 : 0.3}) {}
};
OBJECT(objIceHill_red, Instance).sprite(sprIceHill_red).depth(400);

class obj_3d_floor_2;
// Fades by 0.02 a step for as long as the floor exists: gone after about 50 steps from 1, or 15
// from 0.3. Should the floor go first, the opacity stays where it was.
class SweptAway : public BackdropFigure {
public:
    using BackdropFigure::BackdropFigure;
    void step() override {
        BackdropFigure::step();
        if (!exists<obj_3d_floor_2>()) return;
        opacity -= 0.02;
        // Compares with a tiny number and not with 0, as taking away 0.02 again and again leaves a
        // rounding error that could keep it for one more step.
        if (opacity < 1e-9) destroy();
    }
};

class objIceMountain_red : public SweptAway {
public:
    objIceMountain_red() : SweptAway({0.1, 0, room.name == roomFrostLevel_4 ? 1 : 0.3, false}) {}
};
OBJECT(objIceMountain_red, Instance).sprite(sprIceMountain_red).depth(400);

class objLayer_FPillar5_red : public SweptAway {
public:
    objLayer_FPillar5_red() : SweptAway({0.2, 0, 0.3, false}) {}
    void step() override {
        // Set before the parent's step, which can then take it no lower than 0.98, so the figure
        // is never destroyed there.
        if (room.name == roomIllusion_finale_notchill) opacity = 1;  // there they stand for good
        SweptAway::step();
    }
};
OBJECT(objLayer_FPillar5_red, Instance).sprite(sprLayer_FPillar5_red).depth(400);
