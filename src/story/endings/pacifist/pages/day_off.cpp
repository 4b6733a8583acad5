// Page 5. The night shift has the day off. One of them is still after somebody.
#include "cast/officer_pictures.h"
#include "enemies/charger.h"
#include "enemies/chests.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "story/endings/pacifist/pages/crowd.h"
#include "story/endings/pacifist/pages/page.h"
#include "story/endings/witnesses.h"
#include "worlds/sweets/decor.h"
#include "worlds/sweets/land.h"

// Stages a small chase on a hill of sweets. The lure paces to and fro by script, and the officer,
// a Charger whose wants names the lure's type, does the chasing with the behaviour he inherits.
// The others are guests who only hop and animate. The credit page runs beside them on its own
// clock and moves on to page 6 whether or not the chase is settled.
class followmebich;
class objFastZone;
class objFetus;
class objMushruption;
class objTalkingbutterfly_yellow_fly;
class objTransition;

// ---- What he is after

class followmebich : public Instance {
public:
    void created() override {
        show(picture_of(info<objTalkingbutterfly_yellow_fly>), 0.2);
        act(tease());
    }

private:
    Script tease() {
        co_await after(1);
        // One round is 120 steps: 30 at speed 1 towards 0 degrees, 30 still, 30 back towards 180,
        // 30 still. Placed at x 160, it swings out about 30 pixels and comes home.
        for (;;)
            for (double way : {0, 180}) {
                move(1, way);
                co_await after(30);
                halt();
                co_await after(30);
            }
    }
};
OBJECT(followmebich, Instance);

// ---- He

SPRITE(sprofficercred11, {.width = 44, .height = 46, .origin = {18, 37}, .frames = 6, .body = {13, 19, 23, 45}},
       [](Figure& f, int frame) {
           f.group({.at = {18, 45}}, [&] {
               // A copy, so that the changes below leave the shared running poses alone.
               OfficerPose pose = officer::run[frame];
               pose.near_hand = {9, 19 + pose.lift};
               pose.bareheaded = true;
               officer::draw(f, pose);
               // Pose heights count upwards and figure coordinates downwards, so the lift is added
               // to the hand and subtracted here. That keeps the net in his hand as he bounces.
               const Point rim{19, -30 - pose.lift};
               f.limb({6, -15 - pose.lift}, rim + Point{-3, 3}, 0.7, Wood);
               f.flat({rim + Point{-5, 0}, rim + Point{5, 0}, rim + Point{-2, 11}}, Bone[2]).ring(rim, {5, 2}, Gold[2]);
           });
       });

class objofficercred11 : public Charger {
public:
    objofficercred11() {
        wants = &info<followmebich>;
        hp = 3;
        damage = 2;
        x_bounce = 0.5;
        contact = {.lift = 1, .sound = &snd_damage};
        chainsaw = tallies;
        remains = {.blood = 0};
    }
    // The chest comes on top of what a Charger does when destroyed, so the base call has to stay.
    void destroyed() override {
        Charger::destroyed();
        leave_open_chest(*this);
    }
};
OBJECT(objofficercred11, Charger).sprite(sprofficercred11).touches<objFastZone>(&objofficercred11::destroy);

// ---- Those who can do without

// Evidence is what he calls it.
SPRITE(sprOfficer_floss, {.width = 36, .height = 44, .origin = {16, 35}, .frames = 8}, [](Figure& f, int frame) {
    // Frames 5, 6 and 7 of the eight are the bite: head down, eye shut, mouth open, and the floss
    // two pixels nearer.
    const bool bites = frame > 4;
    f.group({.at = {16, 43}}, [&] {
        officer::draw(f, {.nod = bites ? 4.0 : 0,
                          .near_hand = {-4, 9},
                          .far_hand = {8, 14},
                          .eye = bites ? OfficerPose::shut : OfficerPose::open,
                          .mouth_open = bites});
        f.limb({8, -12}, {9, -19}, 0.7, Bone);
        draw_floss(f, {bites ? 9.0 : 11.0, -24}, {6.5, 6}, Pink, 3);
    });
});

const Sprite sprcreditpac_5 =
    lettering("sprcreditpac_5", {"LAW AND ORDER", "THE NIGHT SHIFT", "who have the day off", Sea, 18});
KIND(objcreditpac_5, CreditPage, sprcreditpac_5, { leads_to = roomPACCREDIT_6; });

// invite takes the height of the soles, hence 192 throughout, the top of the ground. The officer
// is placed by his origin instead: his feet are drawn 8 pixels below it, so he goes at 184.
static void hill(RoomPlan& room) {
    decorate(room,
             {{sprFlossTree, 2}, {sprLollipop, 4.6, 1}, {sprCupcake, 17.4}, {sprCandyCane, 20}, {sprGumdrops, 6.4}});
    invite(room, sprTom_nightwatch, 296, 192, {.pace = 0.06});
    invite(room, sprOfficer_floss, 56, 192, {.pace = 0.05});
    invite<objFetus>(room, 226, 192, {.hop = 4, .mirrored = true});
    invite<objMushruption>(room, 246, 192, {.hop = 2, .mirrored = true});
}

ROOM(roomPACCREDIT_5, Sweets) {
    plan.map(R"(











######################
######################
)")
        .like(hill)
        .place<objofficercred11>(120, 184)
        .place<followmebich>(160, 152)
        .place<objcreditpac_5>(246, 12)
        .place<objTransition>(0, 0);
}
