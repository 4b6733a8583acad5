// What no way leads to, shown at work. The doors here lead back to the title.
#include "levels/land.h"
#include "player/doors.h"
#include "state/room_names.h"
#include "worlds/picnic/land.h"
#include "worlds/trials/land.h"
#include "worlds/trials/older_arena/counting_house.h"

// Builds six rooms from maps and from objects placed by class and position. The classes are
// declared here by name alone, which is all that place() needs of them. Rooms with the same ground
// take it from one function through like() and then add their own things, so a change to
// hunting_ground() reaches both hunts. Five of the rooms hold one of the two doors defined here,
// which inherit everything but their picture and their goal; the supper has an obj_return instead.
class objBloodController;
class objBloodController_fruitjuice;
class objBlueEye;
class objCasthead;
class objCheckBossHealth;
class objDancingVuntari_1;
class objDemonBoss_Start;
class objDemonBoss_eat;
class objLayer_demonstars_cube;
class objLayer_demonstars_cube2;
class objLayer_demonstars_cube3;
class objLayer_demonstars_cube4;
class objLevel;
class objMushruption;
class objObserver_underground;
class objPlayer1_Randomizer;
class objPlayerSpawnPoint;
class objPlayer_3;
class objPowerup;
class objPowerup2;
class objReaper;
class objReaper_left;
class objRestingObserverLord;
class objRestingObserverLord_grey;
class objSearingFlameWarlock_cast;
class objSearingFlameWarlock_cast2;
class objShadowbutterfly;
class objShadowbutterflyred;
class objShadowbutterflywhite;
class objShadowbutterflyyellow;
class objSlimeBlue;
class objSlimeBlue_Random;
class obj_demontrans_bossend;
class obj_return;
class obj_speaker;
class objbigwalleye;
class objdemonboss_cubehover_intro;
class objdemonboss_hover;
class objgenoblock;

// Behaves as an obj_door except for two things: the frame it shows and what happens when alarm 0
// goes off.
class WayBack : public obj_door {
public:
    void created() override {
        // The base goes first, so that the frame set afterwards stands, whatever the base has
        // chosen.
        obj_door::created();
        frame = cellar_grille;
    }
    // Replaces the inherited alarm without calling it, so the goal is fixed here and a door needs
    // no target of its own when it is placed.
    void alarm0() override { go_to(roomMainMenu_clean); }
};
OBJECT(WayBack, obj_door);

// The same two changes as in WayBack, made to the other kind of door. The two share no code, so a
// new goal has to be written in both.
class WayBackForDrinkers : public obj_door_kaizo {
public:
    void created() override {
        obj_door_kaizo::created();
        frame = night_door;
    }
    void alarm0() override { go_to(roomMainMenu_clean); }
};
OBJECT(WayBackForDrinkers, obj_door_kaizo);

// ---- The older brother at work, and at table

ROOM(roomCountingHouse, CountingHouse) {
    // like() lays the shared ground, and the rest is added on top. The spawn point is at x 72 and
    // objDemonBoss_Start at 280, so the two begin at opposite ends of the room.
    plan.like(counting_house)
        .place<WayBack>(32, 168)
        .place<objPlayerSpawnPoint>(72, 170)
        .place<objLevel>(0, 0)
        .place<objCheckBossHealth>(0, 0)
        .place<objDemonBoss_Start>(280, 160);
}

ROOM(roomCountingHouse_supper, CountingHouse) {
    // Same ground as the room above, but without its spawn point, objLevel and objCheckBossHealth;
    // do not count on them here.
    plan.like(counting_house).place<objDemonBoss_eat>(216, 160).place<obj_return>(150, 190);
}

// ---- The two hunters. There is a saw for the first; the second needs only a blow.

static void hunting_ground(RoomPlan& room) {
    // Each row is 22 cells wide and there are 14 rows, the last three solid. Both hunts place
    // their foes and doors by hand against this ground, so moving a ledge or the floor means
    // checking the coordinates in both rooms.
    room.map(R"(
#                    #
#                    #
#                    #
#                    #
#              ===   #
#                    #
#                    #
#   ===        ===   #
#                    #
#        ====        #
#                    #
######################
######################
######################
)");
    // Belongs to the shared part, so neither hunt may place a second spawn point or objLevel.
    room.place<objPlayerSpawnPoint>(40, 170).place<objLevel>(0, 0);
}

ROOM(roomImpostor, Trials) {
    // The foe starts at x 300, far from the spawn point at 40, with objPowerup between them at
    // 176. The objgenoblock has negative coordinates and so lies outside the map, out of sight.
    plan.like(hunting_ground)
        .place<WayBack>(312, 168)
        .place<objPowerup>(176, 132)
        .place<objgenoblock>(-64, -64)  // the saw runs out
        .place<objdemonboss_hover>(300, 40);
}

ROOM(roomHungryCube, Trials) {
    // The door is placed at y 202, which is 34 lower than the 168 of the door in roomImpostor: it
    // starts sunk into the floor. The depth is changed for this one door only; the class keeps its
    // own.
    plan.like(hunting_ground)
        .place<objLayer_demonstars_cube>(0, 0)
        .place<objLayer_demonstars_cube2>(0, 0)
        .place<objLayer_demonstars_cube3>(0, 0)
        .place<objLayer_demonstars_cube4>(0, 0)
        .place<WayBack>(312, 202, [](WayBack& door) { door.depth = 250; })  // comes out of the ground when it is beaten
        .place<objdemonboss_cubehover_intro>(264, 120)
        .place<obj_demontrans_bossend>(0, 0);  // what breaks out of it swallows him, and leads on
}

// ---- A can, and those with whom it does not agree: one splash, and they swell

ROOM(roomThirst, Picnic) {
    // This map carries a P and the room places no objPlayerSpawnPoint; the hunting ground does it
    // the other way round. The objPowerup2 at x 104 comes before all seven of the
    // objObserver_underground, the nearest of which is at 300. Rows may differ in length, but the
    // columns must line up from the left.
    plan.map(R"(
                                     #########   ####
                                     #########   ####
                                     #########   ####
                       L==           ####   ##   ####
                       L                    ##   ####
                ====   L                    ##   ####====
                       L                    ##   ####
                    ===L=======             ##   ####
                       L                         ####   ====
            ###        L                         ####
  P        #####       L  B                      ####
##############################   ###########################################
##############################   ###########################################
##############################   ###########################################
)")
        .place<objLevel>(0, 0)
        .place<objBloodController>(0, 0)
        .place<objBloodController_fruitjuice>(0, 0)
        .place<objPowerup2>(104, 168)
        .place<objObserver_underground>(300, 168)
        .place<objObserver_underground>(352, 168)
        .place<objObserver_underground>(400, 104)
        .place<objObserver_underground>(440, 168)
        .place<objMushruption>(620, 168)
        .place<objObserver_underground>(640, 168)
        .place<objObserver_underground>(690, 168)
        .place<objObserver_underground>(1000, 168)
        .place<objMushruption>(1040, 168)
        .place<WayBackForDrinkers>(1160, 168);
}

// ---- Whoever is only there to be looked at, and two puddings who wait for guests

ROOM(roomOnlookers, Picnic) {
    // Eleven rows with a lone dot hold the three rows of ground down at the bottom, so that this
    // map has 14 rows like the hunting ground.
    plan.map(R"(
.
.
.
.
.
.
.
.
.
.
.
######################################################################
######################################################################
######################################################################
)");
    // A free function that takes the plan, so it cannot stand in the chain; that is why the
    // placing starts anew below.
    wall_behind(plan, {51, 3, 60, 10}, '2');

    // Everything stands between the spawn point at x 24 and the door at 1090, so a walk to the
    // right passes the whole company before the way out.
    plan.place<objPlayerSpawnPoint>(24, 170)
        .place<objLevel>(0, 0)
        .place<objPlayer_3>(104, 168)
        .place<objSlimeBlue>(150, 168)
        .place<objPlayer1_Randomizer>(240, 168)
        .place<objSlimeBlue_Random>(200, 168)
        .place<objShadowbutterfly>(110, 120)
        .place<objShadowbutterflyred>(150, 104)
        .place<objShadowbutterflywhite>(196, 126)
        .place<objShadowbutterflyyellow>(232, 110)
        .place<obj_speaker>(312, 167)
        .place<objDancingVuntari_1>(356, 176)
        .place<obj_speaker>(400, 167)
        .place<objReaper>(470, 168)
        .place<objReaper_left>(560, 168)
        .place<objSearingFlameWarlock_cast>(640, 130)
        .place<objRestingObserverLord>(730, 90)
        .place<objSearingFlameWarlock_cast2>(796, 130)
        .place<objBlueEye>(842, 74)
        .place<objbigwalleye>(910, 116)
        .place<objBlueEye>(934, 80)
        .place<objCasthead>(846, 168)
        .place<objRestingObserverLord_grey>(1030, 40)
        .place<WayBack>(1090, 168);
}
