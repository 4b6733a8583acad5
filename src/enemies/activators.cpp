// An activator lets the residents of its world act only where the player can see them.
#include "runtime/game.h"
#include "runtime/instance.h"

class objPoofaloof;
// This type and the two below are named inside a function further down, where writing `class` on
// the spot would declare a new local type instead.
class objPoofaloof_right;
class objPoofaloof_air;
class objPoofaloof_air1;

// The kinds may be incomplete types, as nothing but the address of their info is taken. The list
// limits what is put to sleep; wake_inside() takes none, so sleepers of other kinds wake in view
// as well.
template <class... Kinds>
static void act_in_view() {
    freeze_outside(view.box(), {&info<Kinds>...});
    wake_inside(view.box());
}

// Works in end_step(), so it judges by where things stand after this frame's steps.
template <class... Kinds>
class Activator : public Instance {
public:
    void end_step() override { act_in_view<Kinds...>(); }
};

// Works in step() instead. Whatever steps after it may still cross the edge of the view, and is
// then judged in the next frame.
template <class... Kinds>
class EarlyActivator : public Instance {
public:
    void step() override { act_in_view<Kinds...>(); }
};

// clang-format off

class objActivation_RR : public Activator<
    class objBigChestEnemy, class objJoker, class objSlime, class objRunningSushi> {};

// The list is all there is to such a class: a resident that is not on it goes on acting out of
// view. To add one, name it here; its header is not needed.
class objActivation_DD : public EarlyActivator<
    class objMrUpchuck_red, class objMrUpchuck_Green, class objMrUpchuck_Green_2, class objOutcast_rewrite,
    class objSlime_Green, class objMrSquid, class objbudbusta, class objMrhappy_pirate, class objMrhappy_pirate2,
    class objStone, class objMrUpchuck_Green_redroom, class objMrUpchuck_red_redroom, class objLithium_1> {};

class objActivation_FBWB : public Activator<
    class objMrUpchuck_Blue, class objMrUpchuck_Blue_2, class objObserver_fall, class objIceChucker,
    class objWingedObserver, class objRunningSushi, class objIceDragoon, class objMrUpchuckBlue_tomb,
    class objMrUpchuckBlue_tomb2, class objFrostling, class objicedude_1> {};
// Shares five kinds with the list above and adds objParaserver. Falling observers, sushi,
// dragoons, frostlings and the two of the tomb are not put to sleep by this one.
class objActivation_FBWB2 : public Activator<
    class objParaserver, class objIceChucker, class objWingedObserver, class objMrUpchuck_Blue,
    class objMrUpchuck_Blue_2, class objicedude_1> {};

class objEnemyActivation_PP : public Activator<
    class objFetus, class objMrUpchuck_Purple, class objMrUpchuck2_Purple, class objLithium, class objLithium2> {};
// The five of objEnemyActivation_PP, with objLithium_kaizo and the two purple observers.
class objEnemyActivation_PP_2 : public Activator<
    class objFetus, class objMrUpchuck_Purple, class objMrUpchuck2_Purple, class objLithium, class objLithium_kaizo,
    class objLithium2, class objObserverPurple, class objObserver2Purple> {};
// objLithium2 is not on this list, though it is on both above.
class objEnemyActivation_PP_3 : public Activator<
    class objFetus, class objMrUpchuck_Purple, class objMrUpchuck2_Purple, class objLithium, class objObserverPurple,
    class objObserver2Purple, class objMushruption, class objRunningSushi, class objCrushingBrain> {};

class objEnemyActivation_CTH_normal : public Activator<
    class objObserver_fall_sky, class objSkyChest, class objMrUpchuck_Sky2, class objSkySlime,
    class objSkyWingedObserver, class objMrUpchuck_Sky, class objcrustycat, class objSkyBat, class objFrostlingsky> {};
class objEnemyActivation_CTH_2_obsevers : public Activator<
    class objSkyParaserver, class objSkyWingedObserver2, class objSkyChest, class objMrUpchuck_Sky2, class objSkyBulb,
    class objSkySlime, class objSkyWingedObserver, class objcrustycat, class objSkyObserver_2, class objSkyObserver2_2,
    class objSkyObserver, class objSkyObserver2, class objSkyBat> {};
class objEnemyActivation_CTH_3_ice : public Activator<
    class objSkyParaserver, class objSkyChest, class objMrUpchuck_Sky2, class objSkyBulb, class objSkySlime,
    class objSkyWingedObserver, class objMrUpchuck_Sky, class object696, class object698, class object699,
    class objSkyObserver, class objSkyObserver2, class objSkyBat> {};
// Bats, bulbs and crusty cats of the sky are left out, so this one does not send them to sleep;
// the bats are on all three lists before it.
class SkyWorldGlobal : public Activator<
    class objSkySlime, class objSkyWingedObserver, class objSkyParaserver, class object696, class object698,
    class object699, class objSkyChest, class objSkyObserver, class objSkyObserver2, class objMrUpchuck_Sky,
    class objMrUpchuck_Sky2, class objSkyObserver_2, class objSkyObserver2_2> {};

class objEnemyActivation_PrisonPoliceOfficer : public EarlyActivator<
    class objPrisonOfficer_Alarm, class objPrisonOfficer_Hide, class objPrisonOfficer_Wait, class genoblockstop> {};
MARKER(objDrAcerbic);  // the doctor is out
// A marker is the one kind it puts to sleep, yet it still wakes whatever sleeps within the view.
class objEnemyActivation_Warlocks : public EarlyActivator<objDrAcerbic> {};

// clang-format on

// The winds of the water world howl; outside_view() silences one, and it must hear of it before it falls asleep.
class objActivation_Water
    : public Activator<class objJelly, class objMite, class objPoofaloof, class objSolidBlock_2, class objNecro,
                       class objfaceshooter, class objfaceshooter_right, class objPoofaloof_thirsty> {
public:
    // Three steps whose order matters: tell the winds that are out of view, then freeze the
    // residents named in the base, then freeze the winds themselves.
    void end_step() override {
        for (const Type* wind : {&info<objPoofaloof_air>, &info<objPoofaloof_air1>})
            for (Instance& stream : all(*wind))
                if (!stream.box().meets(view.box())) stream.outside_view();
        // The base's own work for its eight kinds. An override replaces it, so without this call
        // they would go on acting out of view.
        Activator::end_step();
        // The winds are kept off the base's list and frozen here, after the loop has reached them.
        // Moving this call above the loop would put them to sleep before they were told.
        act_in_view<objPoofaloof_air, objPoofaloof_right, objPoofaloof_air1>();
    }
};

// Each is registered directly under Instance: Activator and EarlyActivator are C++ templates and
// have no registration of their own.
OBJECT(objActivation_RR, Instance);
OBJECT(objActivation_DD, Instance);
OBJECT(objActivation_FBWB, Instance);
OBJECT(objActivation_FBWB2, Instance);
OBJECT(objActivation_Water, Instance);
OBJECT(objEnemyActivation_PP, Instance);
OBJECT(objEnemyActivation_PP_2, Instance);
OBJECT(objEnemyActivation_PP_3, Instance);
OBJECT(objEnemyActivation_CTH_normal, Instance);
OBJECT(objEnemyActivation_CTH_2_obsevers, Instance);
OBJECT(objEnemyActivation_CTH_3_ice, Instance);
OBJECT(SkyWorldGlobal, Instance);
OBJECT(objEnemyActivation_PrisonPoliceOfficer, Instance);
OBJECT(objEnemyActivation_Warlocks, Instance);
