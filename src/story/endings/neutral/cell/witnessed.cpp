// The police see a demon for the first time, and Tom shoots it.
#include "cast/portraits.h"
#include "framework/dialogue.h"
#include "levels/land.h"
#include "music/sounds.h"
#include "runtime/window.h"
#include "scenes/actors.h"
#include "state/about_room.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "story/endings/neutral/cell/pictures.h"
#include "story/endings/neutral/party.h"
#include "story/endings/neutral/station.h"
#include "story/endings/verdict_poses.h"
#include "story/endings/witnesses.h"
#include "worlds/picnic/escape/poses.h"
#include "worlds/prison/cell/cell.h"
#include "worlds/prison/cell/sets.h"
#include "worlds/prison/decor.h"

class objDemonorbtest;
class objTransition_2;

namespace {

// What she does and when, counted from the start of the room. She keeps her own time: see remnant.cpp.
constexpr int comes_up = 260, bolts = comes_up + 240, crashes = bolts + 24, returns = comes_up + 711,
              reaches_out = returns + 130, has_him = reaches_out + 86, demands = returns + 270, shouts = demands + 265,
              drifts = shouts + 260, first_hit = drifts + 190, second_hit = first_hit + 41,
              third_hit = second_hit + 120, laughs = third_hit + 150, bursts = laughs + 60;

// Leaves the picture as it is and stops it on the frame it has reached, so the moment chosen
// decides which frame stays.
Moment freeze_at(int frame) {
    return {frame, [](Instance& actor) { actor.animation_speed = 0; }};
}

}

// ---- He

const Timeline PrisonPass_cell{"PrisonPass_cell",
                               {pose(0, sprVuntariPas_end2),
                                pose(comes_up - 140, sprVuntariPas_end3),
                                pose(comes_up - 60, sprVuntariPas_end4),
                                {comes_up,
                                 [](Instance& he) {
                                     play(snd_spitup);
                                     he.sprite = &sprVuntariPas_end5;
                                     // Her clock starts here. Her scripts count from their own
                                     // creation, so this has to stay at comes_up or everybody else
                                     // reacts at the wrong time.
                                     create<objDemonorbtest>(he.x, he.y);
                                 }},
                                pose(comes_up + 40, sprVuntariPas_end5),
                                pose(comes_up + 110, sprVuntariPas_end1)}};

class objPrisonpass_end : public Instance {
public:
    // His last moment is at 370. From then on he lies there until the grip of objDemonorbHand
    // destroys him, and the picture of the hand carries him on.
    void created() override { perform(PrisonPass_cell); }
};
OBJECT(objPrisonpass_end, Instance).sprite(sprVuntariPas_end2);

// ---- The officer who was to watch him, and who is now on the wrong side of her

const Timeline PrisonPass_cell_officer1{
    "PrisonPass_cell_officer1",
    {pose(comes_up - 130, sprWalk_standshocked2),
     {comes_up + 4, [](Instance& a) { a.show(sprOfficerRunsurprised, 0.1), a.move(0.2, 180); }},
     {comes_up + 174, [](Instance& a) { a.halt(), a.sprite = &sprOfficerIdlesurprised; }},
     pose(comes_up + 210, sprOfficerIdlesurprised2),
     {bolts + 4, [](Instance& a) { a.show(sprOfficerRunSur, 0); }},
     pose(crashes + 6, sprOfficerIdlesurprised3),
     pose(crashes + 100, sprOfficerIdlesurprised4),
     pose(returns + 4, sprOfficerIdlesurprised3),
     pose(reaches_out + 10, sprOfficerIdlesurprised4, 0.1),
     pose(has_him, sprOfficerIdlesurprised5),
     pose(demands + 20, sprOfficerIdlesurprised6),
     pose(shouts, sprOfficerIdlesurprised7),
     pose(shouts + 30, sprOfficerIdlesurprised8),
     pose(first_hit + 2, sprOfficerIdlesurprised7),
     pose(second_hit + 2, sprOfficerIdlesurprised8),
     pose(third_hit + 30, sprOfficerIdlesurprised6)}};

class objPrisonpass_off1 : public Witness {
public:
    // He backs away from comes_up + 4 to comes_up + 174 at 0.2 a step, 34 pixels, from 66 to 32.
    // Moving either moment moves the place where he stands for the rest of the scene.
    void created() override { perform(PrisonPass_cell_officer1); }
};
OBJECT(objPrisonpass_off1, Witness).sprite(sprOfficerIdleLeftBlink);

// ---- The one behind Tom's back

const Timeline PrisonPass_cell_officer2{
    "PrisonPass_cell_officer2",
    {{comes_up + 18, [](Instance& a) { a.sprite = &sprite1515, a.stretch.x = -1; }},
     {comes_up + 90, [](Instance& a) { a.sprite = &sprWalk3_edit, a.stretch.x = 1; }},
     {crashes + 4, [](Instance& a) { a.show(sprWalk_142303, 0.4), a.move(2, 180); }},
     {crashes + 13, [](Instance& a) { a.halt(), a.show(sprWalk_stand, 0.1); }},
     pose(crashes + 80, sprWalk_stand2),
     pose(crashes + 200, sprWalk_stand3),
     pose(returns + 4, sprWalk_standshocked),
     pose(returns + 70, sprWalk_stand3),
     pose(reaches_out + 6, sprWalk_standshocked1),
     pose(has_him, sprWalk_standshocked2),
     pose(demands + 30, sprWalk_standshocked3, 0.2),
     freeze_at(shouts),
     pose(shouts + 90, sprWalk_standshocked2),
     pose(shouts + 195, sprWalk_standshocked),
     pose(drifts + 60, sprWalk_standshocked2),
     pose(first_hit + 2, sprWalk_standshocked),
     pose(second_hit + 2, sprWalk_standshocked4)}};

class objPrisonpass_off2 : public Witness {
public:
    // His one walk is 9 steps at 2, begun 4 steps after the crash: 18 pixels, from 349 to 331.
    void created() override { perform(PrisonPass_cell_officer2); }
};
OBJECT(objPrisonpass_off2, Witness).sprite(sprOfficerIdleLeftBlink);

// ---- Tom

static Moment fires(int frame) {
    // Picture, sound and flash, and no bullet. Her own scripts show the hit at the same count, so
    // the shot and the wound are joined by their numbers alone.
    return {frame, [](Instance& tom) {
                tom.show(sprFlashBackOff_3gunfire, 0.3);
                play(snd_gunshot);
                create<objTransition_2>(0, 0);
            }};
}

// A look to the left; the moments between say it again, for whoever turned him round.
static Moment looks(int frame, const Sprite& picture) {
    // The lambda outlives this call, but what it refers to is the sprite itself, so picture has to
    // be one that lasts, as the global sprites do, and not a temporary.
    return {frame, [&picture](Instance& tom) { tom.sprite = &picture, tom.stretch.x = 1; }};
}

// Tom sets out 16 steps before she bolts and stops 10 later, 20 pixels further left. He begins to
// draw at drifts + 110, is frozen with the gun up at drifts + 135 and waits 55 steps for the first
// shot. The last moment, step 2557, leaves the room, so nothing may be timed after it.
const Timeline PrisonPass_cell_tom{
    "PrisonPass_cell_tom",
    {{comes_up + 10, [](Instance& tom) { tom.show(sprite1704, 0.1), tom.stretch.x = -1; }},
     pose(comes_up + 80, sprite1704right),
     {bolts - 16, [](Instance& tom) { tom.show(sprTom_walkleftsurprised, 0.4), tom.stretch.x = 1, tom.move(2, 180); }},
     {bolts - 6, [](Instance& tom) { tom.halt(), tom.sprite = &sprFlashBackOff_2; }},  // no exit
     {crashes + 30, [](Instance& tom) { tom.animation_speed = 0.1, tom.stretch.x = -1; }},
     looks(crashes + 66, sprFlashBackOff_3),
     looks(crashes + 130, sprFlashBackOff_3mouthopen),
     looks(crashes + 247, sprFlashBackOff_3lookdown),
     looks(returns + 6, sprFlashBackOff_3mouthopen),
     looks(returns + 80, sprFlashBackOff_3lookup),
     {shouts + 190,
      [](Instance& tom) {
          tom.sprite = &sprFlashBackOff_3lookback;
          tom.stretch.x = 1;
          // Her own box is put away at shouts + 160, so this line finds the place free 30 steps
          // later. It stands for 170 steps, until drifts + 100.
          talk({{"SHOOT IT! QUICKLY!#THE RED ONE!", &wo_2, &so_officerchat}});
      }},
     {drifts + 100, [](Instance&) { textbox_put_away(); }},
     pose(drifts + 110, sprFlashBackOff_3getgun, 0.2),
     freeze_at(drifts + 135),
     fires(first_hit),
     pose(first_hit + 24, sprFlashBackOff_3gunidle),
     fires(second_hit),
     fires(third_hit),
     pose(third_hit + 75, sprFlashBackOff_3holddown),
     pose(bursts - 14, sprFlashBackOff_3closeeyes),
     pose(bursts + 80, sprFlashBackOff_3copeneyes),
     {bursts + 230, [](Instance&) { go_to(roomGenoVuntEndTalk2); }}}};

class objPrisonpass_tomend : public Witness {
public:
    void created() override { perform(PrisonPass_cell_tom); }
    // Holds the last frame of the gunfire. Between the second and the third shot lie 120 steps,
    // and the strip would otherwise start over and seem to fire again. The other pictures may
    // loop, hence the early return.
    void animation_end() override {
        if (sprite != &sprFlashBackOff_3gunfire) return;
        frame = sprite->frames - 1;
        animation_speed = 0;
    }
};
OBJECT(objPrisonpass_tomend, Witness);

// ---- The room

class Pallet : public Instance {};
OBJECT(Pallet, Instance).sprite(sprPallet).depth(sets::depth - 1);

// Speed 0 keeps the strip on the one frame that is wanted here.
VARIANT(NightStool, Instance, { frame = 2, animation_speed = 0; }).sprite(sprCellThings).depth(sets::depth - 1);

// He is placed where the hand can find him: made at (290, 158), it comes down near x 126 at the
// end of its second path. Move him and the paths in remnant.cpp have to follow.
ROOM(roomPrison_cell_pass, Nowhere) {
    // She and Tom's timeline both put the box away at counted steps; the scene does not wait for a
    // line to be read.
    about(plan).talk_flows_by = true;
    // None of the places below brings a HoldingCell, so it has to come with this plan: the_cell()
    // needs it on entry, and her crash looks for it.
    plan.like(holding_cell)
        .entry([] {
            global.textbox_input_disabled = false;
            window.caption = title_of_the_game;  // it was hers for as long as she stood
            loop(snd_prisonamb);
            the_cell().mood = HoldingCell::lamplit;
        })
        .place<Pallet>(122, 194)
        .place<NightStool>(331, 192)
        .place<objPrisonpass_end>(122, 186)
        .place<objPrisonpass_off1>(66, 184)
        .place<objPrisonpass_off2>(349, 184)
        .place<objPrisonpass_tomend>(328, 184);
}
