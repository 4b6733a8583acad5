// He wakes in his own bed. The walls are gone, and somebody has put breakfast beside it.
#include "art/figure.h"
#include "art/scenery_kit.h"
#include "effects/backdrops.h"
#include "levels/decor.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "sidegames/second_challenge/dream.h"
#include "sidegames/second_challenge/start.h"
#include "state/globals.h"
#include "state/room_names.h"

class objPowerup2;
class objdrinkme;

SPRITE(sprMorningTea, whole_layer, [](Picture& picture, int) { lay_far_end(picture, morning_tea); });
BACKDROP_LAYER(MorningTea, sprMorningTea, 0.5, 0);
static const WorldLook morning_look = dream_look(morning_tea);
SKY(MorningSky, morning_look);

// Later shapes cover earlier ones: the posts come first, then the frame, the mattress and the
// pillow, and the quilt with its folds, its gold turn-down and three small blocks goes over them.
SPRITE(sprOwnBed, standing(104, 64, 1), [](Figure& f, int) {
    for (double x : {8, 92}) f.part([&] { f.block({x, 44}, {4, 19}, Wood, 9).ball({x, 23}, 5, Wood); });
    f.part([&] { f.block({9, 36}, {6, 15}, Wood, 6); }).part([&] { f.block({50, 50}, {42, 6}, Wood, 12); });
    f.part([&] { f.block({50, 42}, {40, 6}, Bone, 8); }).part([&] { f.block({22, 33}, {12, 6}, Bone, 3); });
    f.form({{34, 34, cusp}, {48, 29}, {66, 33}, {91, 32}, {92, 52, cusp}, {76, 55}, {58, 52}, {36, 54, cusp}}, Lilac);
    f.fold({{52, 34}, {56, 44}, {50, 52}}).fold({{74, 34}, {70, 44}, {78, 52}});
    f.patch({{34, 32}, {46, 30}, {46, 54}, {34, 54}}, Gold);
    for (Point bib : {Point{60, 42}, {84, 40}, {70, 49}}) f.block(bib, {3, 3}, Ember, 3);
});

// The look has to be defined before this land, which is built from it at start-up.
static const Land Bedside = dream_land("his own bed", morning_look).behind<MorningSky, MorningTea>();

ROOM(roomLevel_Illusionwakeup, Bedside) {
    // Entering starts the loop and clears both globals in one chained assignment, so whatever the
    // dream had set there does not outlast it. The things placed at height 184 are centred on map
    // row 11, just above the floor that begins at row 12, or 192 pixels.
    plan.entry([] {
            loop(snd_kaizo2creep);
            global.kaizo2track = global.cantpause = false;
        })
        .map(R"(











      P
#################################
#################################
)")
        .like(begin_on_foot)
        .place<objPowerup2>(160, 184)
        .place<objdrinkme>(208, 0)
        .stretched(1, 12)
        .place<obj_door_kaizo>(480, 184, exit_door(night_door));
    decorate(plan, {{sprOwnBed, 4}});
}
