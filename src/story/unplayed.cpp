/*
 * Plays short wordless scenes as timelines, lists of moments that each pair a step number with a
 * function. The function gets the acting instance and changes its picture, moves it or creates
 * other objects. The pictures are lists of poses put together with an outfit, and what a moment
 * shows stays until a later one replaces it. Two scenes end by going to the next room and one by
 * starting a fade at a marker's place; the others simply stop after their last moment.
 */
#include "story/unplayed.h"

#include "cast/poses.h"
#include "runtime/room.h"
#include "worlds/prison/cell/parting_pictures.h"

class obj_brokenlove_1;
class obj_brokenlove_2;
class obj_brokenlove_3;
class obj_brokenlove_4;
class objtear_illusions;
class objTransition_2;
class objShake;
class objDemonHead;
class objzoommarker;
class obj_fade_passend;

// ---- A fever: something wants out of him, and it has an eye

static void in_his_arms(Figure& f, const Pose&) { observer_head(f, {8, -4}); }
static constinit const Outfit feverish{.tool = Outfit::no_tool, .eye = Outfit::tired, .droop = 35, .cheeks = Pink[2]};
// This repeats the droop and the cheeks of feverish, so that he looks the same when a scene goes
// from one outfit to the other. in_his_arms does not read the pose and draws the head at a fixed
// offset, which is why the hands stay at {5, 9} and {9, 9} in every picture with this outfit.
static constinit const Outfit with_head{
    .tool = Outfit::no_tool, .droop = 35, .cheeks = Pink[2], .on_body = in_his_arms};

// Four poses at 0.2 frames a step take 20 steps, so the 120 steps before the next moment of
// timeline104 hold six whole rounds.
POSES(spr_vuntari_ill1, feverish, {.lean = 8, .nod = 8}, {.lean = 8, .nod = 9},
      {.hips = {0, -1}, .lean = 10, .nod = 12}, {.hips = {0, -1}, .lean = 10, .nod = 10});
POSES(spr_vuntari_ill2, feverish,
      {.hips = {0, 2}, .lean = -6, .near_foot = {-2.5, 1}, .far_foot = {2.5, 1}, .perk = 2, .eye = Pose::wide});
POSES(spr_vuntari_ill3, feverish, {.lean = 20, .nod = 10, .near_hand = {4, 9}, .far_hand = {5, 9}, .eye = Pose::shut},
      {.lean = 24, .nod = 12, .near_hand = {4, 8}, .far_hand = {5, 8}, .eye = Pose::shut});
POSES(spr_vuntari_ill4, feverish,
      {.lean = -4, .nod = -10, .near_hand = {4, 16}, .far_hand = {6, 16}, .perk = 1, .eye = Pose::wide});
POSES(
    spr_vuntari_ill5, feverish,
    {.hips = {-1, 0}, .lean = 40, .nod = 10, .near_hand = {2, 7}, .far_hand = {6, 6}, .ears = -20, .eye = Pose::shut});
POSES(spr_vuntari_ill6, with_head, {.nod = 14, .near_hand = {5, 9}, .far_hand = {9, 9}},
      {.hips = {0, -1}, .nod = 14, .near_hand = {5, 9}, .far_hand = {9, 9}});
POSES(spr_vuntari_ill7, with_head, {.lean = 6, .nod = 10, .near_hand = {5, 9}, .far_hand = {9, 9}, .eye = Pose::smile},
      {.lean = -6, .nod = 10, .near_hand = {5, 9}, .far_hand = {9, 9}, .eye = Pose::smile});

// At 120 he starts up for 15 steps and the tear opens. Its origin is at its upper edge, so y = 0
// hangs it from the top, and no moment here takes it away before the room is left at 540.
const Timeline timeline104{
    "timeline104",
    {
        {0, [](Instance& a) { a.show(spr_vuntari_ill1, 0.2); }},
        {120, [](Instance& a) { a.show(spr_vuntari_ill2, 1), create<objtear_illusions>(64, 0); }},
        {135, [](Instance& a) { a.show(spr_vuntari_ill1, 0.2); }},
        {215, [](Instance& a) { a.show(spr_vuntari_ill4, 1); }},
        {245, [](Instance& a) { a.show(spr_vuntari_ill3, 0.2); }},
        {305, [](Instance& a) { a.show(spr_vuntari_ill5, 1); }},
        {330, [](Instance& a) { a.show(spr_vuntari_ill6, 0.2); }},
        {420, [](Instance& a) { a.show(spr_vuntari_ill7, 0.3); }},
        {540, [](Instance&) { go_to_next_room(); }},
    }};
// A shorter way through the same pictures, with no start and no tear. The speed 0 at the end holds
// the first pose of spr_vuntari_ill6, and as no moment leaves the room, he stays like that until
// something else acts.
const Timeline timeline1045{"timeline1045",
                            {
                                {0, [](Instance& a) { a.show(spr_vuntari_ill1, 0.2); }},
                                {120, [](Instance& a) { a.show(spr_vuntari_ill4, 1); }},
                                {150, [](Instance& a) { a.show(spr_vuntari_ill3, 0.2); }},
                                {210, [](Instance& a) { a.show(spr_vuntari_ill5, 1); }},
                                {235, [](Instance& a) { a.show(spr_vuntari_ill6, 0); }},
                            }};

// ---- Better, he thinks; then he remembers

POSES(ill_idle, feverish, {});
POSES(ill_lookup, feverish, {.lean = -4, .nod = -16, .perk = 1});
POSES(ill_smile, with_head, {.near_hand = {5, 9}, .far_hand = {9, 9}, .eye = Pose::smile});
POSES(spr_vuntari2_ill2, feverish, {.lean = -4, .eye = Pose::smile}, {.lean = 4, .eye = Pose::smile});
POSES(ill_stop1, feverish, {.perk = 2, .eye = Pose::wide});
POSES(ill_stop2, feverish, {.lean = -4, .far_hand = {10, 14}}, {.lean = -5, .far_hand = {10, 15}});
POSES(ill_stop3, feverish, {.lean = -10, .near_hand = {7, 14}, .far_hand = {11, 15}, .perk = 2, .eye = Pose::wide});
POSES(ill_stop4, feverish, {.lean = -8, .near_hand = {6, 17}, .far_hand = {8, 17}, .eye = Pose::shut},
      {.lean = -8, .nod = 4, .near_hand = {6, 17}, .far_hand = {8, 17}, .eye = Pose::shut});
POSES(ill_stop5, feverish,
      {.hips = {0, -2}, .lean = 16, .nod = 16, .near_hand = {4, 12}, .far_hand = {6, 12}, .eye = Pose::shut});
// The second pose has the hips at -2, where ill_stop5 left them, and the first goes one lower.
// ill_cry2 then rocks between -4 and -3, so he sinks further with each picture.
POSES(ill_cry1, feverish,
      {.hips = {0, -3}, .lean = 22, .nod = 20, .near_hand = {6, 12}, .far_hand = {7, 12}, .eye = Pose::shut},
      {.hips = {0, -2}, .lean = 20, .nod = 20, .near_hand = {6, 13}, .far_hand = {7, 13}, .eye = Pose::shut});
POSES(ill_cry2, feverish,
      {.hips = {0, -4}, .lean = 30, .nod = 24, .near_hand = {5, 8}, .far_hand = {7, 8}, .eye = Pose::shut},
      {.hips = {0, -3}, .lean = 30, .nod = 22, .near_hand = {5, 8}, .far_hand = {7, 8}, .eye = Pose::shut});

// The crying slows down at the end: two poses take 10 steps at 0.2 and 20 at 0.1, so ill_cry2
// rocks eight times in the 160 steps before the room is left.
const Timeline timeline106{"timeline106",
                           {
                               {0, [](Instance& a) { a.show(ill_idle, 1); }},
                               {60, [](Instance& a) { a.show(ill_lookup, 1); }},
                               {120, [](Instance& a) { a.show(ill_smile, 1); }},
                               {180, [](Instance& a) { a.show(spr_vuntari2_ill2, 0.2); }},
                               {270, [](Instance& a) { a.show(ill_stop1, 1); }},
                               {300, [](Instance& a) { a.show(ill_stop2, 0.2); }},
                               {340, [](Instance& a) { a.show(ill_stop3, 1); }},
                               {370, [](Instance& a) { a.show(ill_stop4, 0.2); }},
                               {410, [](Instance& a) { a.show(ill_stop5, 1); }},
                               {450, [](Instance& a) { a.show(ill_cry1, 0.2); }},
                               {540, [](Instance& a) { a.show(ill_cry2, 0.1); }},
                               {700, [](Instance&) { go_to_next_room(); }},
                           }};

// ---- The cell door at the end of the prison, had he been neither good nor bad

POSES(sprVuntariNeutral_prison, vuntari::low, {.perk = 3, .eye = Pose::wide});
// Something behind him lifts him up.
POSES(sprVuntariNeutral_prison2, vuntari::low,
      {.hips = {0, 2},
       .lean = -8,
       .near_foot = {-2, 1},
       .far_foot = {2, 1},
       .near_hand = {-5, 5},
       .far_hand = {5, 5},
       .eye = Pose::wide});
// Hips and feet rise by the same amount from picture to picture, 2 and 1, then 5 and 4, then 7 and
// 6, so the legs keep their length while he is lifted.
POSES(sprVuntariNeutral_prison3, vuntari::low,
      {.hips = {0, 5},
       .lean = -10,
       .near_foot = {-2, 4},
       .far_foot = {2, 4},
       .near_toe = -50,
       .far_toe = -50,
       .near_hand = {-4, 4},
       .far_hand = {4, 4},
       .eye = Pose::shut});
POSES(sprVuntariNeutral_prison4, vuntari::low,
      {.hips = {0, 7},
       .nod = 24,
       .near_foot = {-2, 6},
       .far_foot = {2, 6},
       .near_toe = -60,
       .far_toe = -60,
       .near_hand = {-3, 3},
       .far_hand = {3, 3},
       .eye = Pose::dead});
// Hips, hands and feet are each placed for themselves, so all of them move over by 2 between the
// poses, while the lean turns from -4 to 4. The heights stay the same, and he swings without
// rising or sinking.
POSES(sprVuntariNeutral_prison5, vuntari::low,
      {.hips = {-1, 7},
       .lean = -4,
       .nod = 24,
       .near_foot = {-3, 6},
       .far_foot = {1, 6},
       .near_toe = -60,
       .far_toe = -60,
       .near_hand = {-4, 3},
       .far_hand = {2, 3},
       .eye = Pose::dead},
      {.hips = {1, 7},
       .lean = 4,
       .nod = 24,
       .near_foot = {-1, 6},
       .far_foot = {3, 6},
       .near_toe = -60,
       .far_toe = -60,
       .near_hand = {-2, 3},
       .far_hand = {4, 3},
       .eye = Pose::dead});

// 100 steps at speed 1 towards 180 degrees, which is left, carry him 100 pixels before he halts,
// so his starting place has to allow for that.
const Timeline Level_6_Intro_Neutral{
    "Level_6_Intro_Neutral",
    {
        {0, [](Instance& a) { a.show(sprite636, 0.2), a.move(1, 180); }},
        {100, [](Instance& a) { a.halt(), a.show(sprite644_stand, 1); }},
        {160, [](Instance& a) { a.show(sprite645_stand_2, 1); }},
        {230, [](Instance& a) { a.sprite = &sprVuntariNeutral_prison, create<objTransition_2>(0, 0); }},
        {260,
         [](Instance& a) {
             // From 230 on the picture is set directly, which leaves the animation speed as it
             // was. That does not show while a picture has a single pose;
             // sprVuntariNeutral_prison5 has two and gets its own speed of 0.2.
             a.sprite = &sprVuntariNeutral_prison2;
             create<objShake>(0, 0);
             create<objDemonHead>(224, 160);
         }},
        {290, [](Instance& a) { a.sprite = &sprVuntariNeutral_prison3; }},
        {310, [](Instance& a) { a.sprite = &sprVuntariNeutral_prison4; }},
        {340, [](Instance& a) { a.sprite = &sprVuntariNeutral_prison5, a.animation_speed = 0.2; }},
        {460,
         [](Instance&) {
             // Without a marker in the room the pointer is null, no fade begins and he goes on
             // swinging.
             if (const Instance* end = first(info<objzoommarker>)) create<obj_fade_passend>(end->x, end->y);
         }},
    }};

// ---- Single moments

const Timeline brokenlovetrigger{"brokenlovetrigger", {{0, [](Instance&) {
                                                            // The hearts stand in an arch about x = 176: the
                                                            // outer two are 64 away from it, the inner two 32
                                                            // and higher up.
                                                            create<obj_brokenlove_1>(112, 96);
                                                            create<obj_brokenlove_2>(144, 49);
                                                            create<obj_brokenlove_3>(208, 48);
                                                            create<obj_brokenlove_4>(240, 96);
                                                        }}}};
const Timeline timeline29{"timeline29", {{0, [](Instance& a) { a.move(0.5, 0); }}}};
