// The last level: nobody left to meet, and only one way to go. Each spring throws him out of the picture, the last
// one for good.
#include "art/fonts.h"
#include "art/lettering.h"
#include "art/scenery_kit.h"
#include "levels/level.h"
#include "music/sounds.h"
#include "player/contacts.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "worlds/clouds/decor.h"
#include "worlds/clouds/land.h"

class obj_heaven_wait_mod;
class objBloodController;
class objLevel;
class objPlayer;
class objPlayer1;
class objSpringUpPurpleHIGH;
class objTransition_1;

// ---- The way to the stage

class objheavensongtransfer : public Instance {
public:
    // The wait before the stage's room is entered, counted from the moment he was carried off.
    void created() override { alarm[0] = 150; }
    void alarm0() override { go_to(roomCloudLevel_8); }
};
OBJECT(objheavensongtransfer, Instance).box(0, 0, 16, 16);
HE_MEETS(objheavensongtransfer, him_or_leg, waits);

// Touching this removes the player and then the object itself, whose end creates the transfer that
// changes the room. The touch is tested against objPlayer1, while objPlayer is what gets put away.
class obj_warproom : public Instance {
public:
    void carry_off() {
        put_away<objPlayer>();
        destroy();
    }
    // The transfer hangs on the destruction, not on the touch, so destroying this in any other way
    // changes the room too.
    void destroyed() override { create<objheavensongtransfer>(0, 0); }
};
OBJECT(obj_warproom, Instance).box(0, 0, 16, 16).touches<objPlayer1>(&obj_warproom::carry_off);

// ---- Pictures

SPRITE(sprPlaybill, standing(50, 44), [](Picture& picture, int variant) {
    constexpr const char* notices[] = {"TONIGHT:\nYOU", "NO AXES\nON STAGE", "BREAK\nA LEG"};
    Figure(picture)
        .limb({16, 20}, {11, 42}, 1.2, brass)
        .limb({34, 20}, {39, 42}, 1.2, brass)
        .block({25, 15}, {23.5, 13}, brass, 9)
        .block({25, 15}, {21, 10.5}, velvet[4], 9)
        .outline(soft_ink);
    // Written after the outline is drawn, so the letters get no outline of their own.
    Canvas(picture).text(notices[variant], 25.5, 15.5,
                         {.font = &fontButtons, .colour = Cream, .across = 0.5, .down = 0.5});
});

// The theatre from below: curtains round a trapdoor, and lamps that run upward.
SPRITE(sprStageEntrance, standing(176, 180), [](Picture& picture, int pose) {
    Figure f(picture);
    f.dot({52, 0}, 0x2c1c54, 72, 180);
    // Light falls from the trapdoor in steps, since (180 - y) / 24 is a whole number: 7 at the top
    // gives 0.63, 3 at y 100 gives 0.27, and the lowest rows get none. The bright cone is 14 wide
    // to each side at the top and widens on the way down; outside it the light is 0.3 as strong.
    for (int y = 0; y < 180; y++)
        for (int x = 60; x < 116; x++)
            picture.at(x, y) =
                mix(picture.at(x, y), Pink[2], 0.09 * ((180 - y) / 24) * (std::abs(x - 87.5) < 14 + y / 14 ? 1 : 0.3));
    // One half is described, left of x 88, and drawn a second time mirrored, so both sides stay
    // alike.
    for (bool right : {false, true})
        f.group({.at = {88, 0}, .mirrored = right}, [&] {
            f.form({{-52, -8, cusp}, {-14, -8, cusp}, {-22, 70}, {-40, 122, cusp}, {-34, 178, cusp}, {-52, 178, cusp}},
                   velvet, {.puff = 0.5});
            f.fold({{-24, 4}, {-30, 66}, {-43, 118}}, 3)
                .fold({{-38, 4}, {-40, 66}, {-46, 118}}, 3)
                .fold({{-44, 128}, {-42, 150}, {-42, 174}});
            f.limb({-50, 121}, {-39, 123}, 2, brass);
            draw_column(f, {-60, 178}, 190, 9);
            draw_cloud_heap(f, {-60, 180}, 48);
            draw_wing(f, {.at = {-64, 52}, .tilt = -15, .scale = 1.1, .mirrored = true});
        });
    f.part([&] { f.block({88, 50}, {66, 15}, brass, 8).block({88, 50}, {61, 10}, Lilac[4], 8); });
    f.outline(soft_ink);
    draw_tofu_word(picture, "STAGE DOOR", {88, 50}, {.height = 13, .width = 9, .stroke = 2.4, .ramp = Gold});
    // The middle bulb of each arrow is the highest, so it points up. Every third arrow is white: 0
    // and 3 in the first pose, 2 and 5 in the next, then 1 and 4. Higher numbers lie lower, so the
    // light climbs, and three poses close the loop.
    for (int arrow = 0; arrow < 6; arrow++)
        for (int bulb = -2; bulb <= 2; bulb++)
            f.dot({87.0 + 4 * bulb, 76.0 + 13 * arrow + 3 * std::abs(bulb)}, (arrow + pose) % 3 ? brass[3] : White, 2,
                  2);
});
MOVES(sprStageEntrance, {.poses = 3, .pace = 10});

// Premiere lights, which sweep the sky from far below.
class PremiereLights : public Instance {
public:
    void draw(Canvas& canvas) override {
        for (int i = 0; i < 4; i++) {
            // The feet follow the view at 0.6 of its speed, so the lights seem far away. With the
            // view at 100 the first foot is 20 from the left edge, where a fixed one would be at
            // -40.
            const Point foot{60 + 190 * i + canvas.view().left * 0.6, 200};
            // Neighbours are 130 apart in a cycle of 420, so the beams do not swing in step.
            const double angle = 90 + 24 * wave(time + 130 * i, 420);
            canvas.triangle(foot, foot + polar(250, angle - 3), foot + polar(250, angle + 3), Cream, 0.14);
        }
    }
    void step() override { time++; }

private:
    int time = 0;
};
OBJECT(PremiereLights, Instance).no_sprite().depth(900);

static const Land LastHeights = cloud_land(roomCloudLevel_7).letter<objSpringUpPurpleHIGH>('J', 8, 8);

ROOM(roomCloudLevel_7, LastHeights) {
    // Silences the music of before and clears the flag of the same name along with it.
    plan.entry([] {
            stop(cloudstrack);
            stop(snd_genocide);
            global.heavensprite = true;
            global.is_room_reset = false;
            global.cloudstrack = false;
        })
        .map(R"(

                                      J
                         J        #####
                     #####         ###
    P          J      ###                            J
################                               #############
##############                                  ############
###########                                       ##########
)");
    landmark(plan, sprStageEntrance, 53.5, 11.2);
    // The last number of a playbill picks its notice, so they read in order from left to right.
    decorate(plan, {{sprWaitingSeats, 2},
                    {sprPlaybill, 7.2, 0},
                    {sprHaloLamp, 9.8},
                    {sprPlaybill, 22.8, 1},
                    {sprPlaybill, 35.8, 2}});

    // The warp box is 16 wide and stretched to 48, from x 832 to 880. It ends at y -24, above the
    // top of the room, so he is carried off only once he is out of sight.
    plan.place<PremiereLights>(0, 0)
        .place<objLevel>(0, 0)
        .place<objBloodController>(0, 0)
        .place<objTransition_1>(0, 0)
        .place<obj_heaven_wait_mod>(200, 176)
        .place<obj_warproom>(832, -40)  // over the last spring alone: none of the others reaches it
        .stretched(3, 1);
}
