/*
 * Builds the lands that prison rooms are made from, and the set-up their levels share. prison_land
 * ties map letters to doors, officers and guns and puts SetBack among the back layers; a wing with
 * its own colours hands it a look from wing_look. Each level then applies prison_level to its
 * plan, which hooks prison_theme to a continue and adds the officers' activation object. The hook
 * and force_genocide meet in the global state, which outlasts a room.
 */
#include "worlds/prison/land.h"

#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "state/kills.h"
#include "state/room_names.h"
#include "worlds/prison/decor.h"

// Takes the back walls over from the room, and moves them and all decor behind the officers.
class SetBack : public Instance {
public:
    // The exchange leaves the room without back walls of its own, so they are drawn here alone, at
    // depth 435. Decor from behind the ground goes to 415, in front of them; decor from behind the
    // back walls goes to 460, beyond them.
    void room_start() override {
        walls = std::exchange(room.behind_ground, {});
        for (Decor& it : all<Decor>()) {
            if (it.depth == behind_the_ground) it.depth = prison_decor_depth;
            if (it.depth == behind_the_back_walls) it.depth = prison_landmark_depth;
        }
    }
    void draw(Canvas& canvas) override { walls.draw(canvas); }

private:
    PiecedPicture walls;
};
OBJECT(SetBack, Instance).no_sprite().depth(prison_wall_depth);

class Beacon;
class objChuckerSwitch;
class objPrisonOfficer;
class objPrisonOfficer_4_fast;
class objPoliceOfficerGenocide;
class objPrisonOfficer_Wait;
class objPrisonOfficer_WaitTEST;
class objPrisonOfficer_Alarm;
class objPrisonOfficer_Hide;
class objPrisonOfficer_Hide3;
class GunAmbush;
class GunStandAmbush;

Land prison_land(const char* name, const WorldLook& look, std::vector<const Stuff*> own) {
    auto showing = [](int frame) { return [frame](Instance& it) { it.frame = frame; }; };
    // Riveted steel must come first: it takes digit 5, and so a wing's own first stuff becomes 6.
    own.insert(own.begin(), &riveted_stuff);
    return land(name, look, std::move(own))
        .behind<SetBack>()
        .letter<obj_door>('D', 8, 8, exit_door(cell_door))
        .letter<objChuckerSwitch>('|')
        .letter<Beacon>('!', 8, 8)
        .letter<CellDoor>('H', 8, 16, showing(CellDoor::barred))
        .letter<CellDoor>('E', 8, 16, showing(CellDoor::watching))
        .letter<CellDoor>('X', 8, 16, showing(CellDoor::torn))
        .letter<objPrisonOfficer>('o', 8, 8)
        .letter<objPrisonOfficer_4_fast>('f', 8, 8)
        .letter<objPoliceOfficerGenocide>('b', 8, 8)
        .letter<objPrisonOfficer_Wait>('w', 8, 8)
        .letter<objPrisonOfficer_WaitTEST>('t', 8, 8)
        .letter<objPrisonOfficer_Alarm>('a', 8, 8)
        .letter<objPrisonOfficer_Hide>('h', 8, 8)
        .letter<objPrisonOfficer_Hide3>('s', 8, 8)
        .letter<GunAmbush>('g', 8, 8)
        .letter<GunStandAmbush>('G', 8, 8);
}

// Only soil and lip are replaced; the rest of the look stays as prison_look has it for this stuff.
WorldLook wing_look(const Stuff& stuff, const Ramp& soil, const Ramp& lip) {
    WorldLook look = prison_look.made_of(stuff);
    std::ranges::copy(soil.tone, look.soil);
    std::ranges::copy(lip.tone, look.lip);
    return look;
}

class objPrisonWall;
class objPrisonPipes;
class PaintedWall;
SPECKS(PrisonDust, {.colour = 0xc8ccc0, .speed = {0.05, 0.04}, .opacity = 0.4});
const Land Prison = prison_land("the prison", prison_look).behind<objPrisonWall, objPrisonPipes, PrisonDust>();
const Land Cells = prison_land("the cells", prison_look).behind<PaintedWall, PrisonDust>();

// ---- What every level holds

static bool is_past_the_pact() {
    // Compares positions in the room order. The pact's own room is not past it. A room missing
    // from the order counts as past, since find then gives the end.
    const auto& order = room_order();
    return std::ranges::find(order, room.name) > std::ranges::find(order, roomPrisonLevel_cap4);
}

void prison_theme(RoomPlan& plan) {
    after_a_continue(plan, [] {
        loop(snd_prisonamb);
        global.world7locationdisplay = true;
        if (is_past_the_pact() && kill_counter_get() == everybody) force_genocide();
    });
}

void still_alarmed(RoomPlan& plan) {
    after_a_continue(plan, [] { loop(hell); });
}

void hide_corpse(Instance& corpse) { corpse.visible = false; }

class objGameSaved;
class objBloodController;
class objTransition_1;
class objEnemyActivation_PrisonPoliceOfficer;
static void guarded(RoomPlan& room) {
    room.place<objEnemyActivation_PrisonPoliceOfficer>(0, 0);
    keep_in_view(room);
}

void prison_level(RoomPlan& room) { room.like(prison_theme).like(any_level).like(guarded); }

// Leaves out any_level and places three objects by hand instead; theme and guard stay the same as
// in prison_level.
void prison_level_without_player(RoomPlan& room) {
    room.like(prison_theme).place<objGameSaved>(0, 0).place<objBloodController>(0, 0).place<objTransition_1>(0, 0);
    room.like(guarded);
}

void force_genocide() {
    global.genocide = true;
    global.happysatan = true;
    global.kill_counter = everybody;
}
