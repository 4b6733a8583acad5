// Inside the clay head. It is the same place five times, each time in another state.
#include "worlds/mind/clay/inside.h"

#include "levels/specks.h"
#include "music/sounds.h"
#include "physics/terrain.h"
#include "player/player.h"
#include "runtime/canvas.h"
#include "state/globals.h"
#include "state/room_names.h"
#include "worlds/mind/clay/head_pictures.h"
#include "worlds/mind/clay/heart_pictures.h"
#include "worlds/mind/clay/hearts_round.h"
#include "worlds/mind/clay/inside_pictures.h"
#include "worlds/mind/land.h"

class objBloodController;
class objMouthbulletspawn;
class objTransition_1;
class objinside_bullet_spawn1;
class objinside_bullet_spawn2;
class objLevel;
class objPlayerSpawnPoint;
class objclay_heart;
class objclay_heartblue;

// ---- Red with pain

class objclay_purered : public Instance {
public:
    // Set off by the alarm that a beating heart gives when it is destroyed. Blushing while it
    // suffers goes past this and sets visible directly.
    void alarm0() override { act(flash()); }
    // Goes back to 0 while hidden, so each flash begins at its strongest. After 29 frames the
    // opacity has fallen to about 0.36, and the rest vanishes at once when the overlay is hidden.
    void step() override { shown = visible ? shown + 1 : 0; }
    void draw(Canvas& canvas) override {
        canvas.sprite(sprclay_purered, 0, canvas.left, canvas.top, {.opacity = 1 - shown / 45.0});
    }

private:
    int shown = 0;  // frames

    Script flash() {
        visible = true;
        co_await after(29);
        visible = false;
    }
};
OBJECT(objclay_purered, Instance).no_sprite().hidden().depth(-400);

// ---- The set

int phase_inside(std::string_view room_name) {
    int phase = 0;
    for (std::string_view inside :
         {roomPasFinale_phase1_inside_new, roomPasFinale_phase2_inside_new, roomPasFinale_phase3_inside_new,
          roomPasFinale_phase4_inside_new, roomPasFinale_phase5_inside_new}) {
        phase++;
        if (room_name == inside) return phase;
    }
    return 0;
}

// Has a picture for each state.
class Ageing : public Instance {
public:
    void created() override {
        animation_speed = 0;
        // With the animation stopped, the frame stays on the picture of the phase: phase 3 shows
        // index 2, and a room outside the five shows the first.
        frame = std::max(phase_inside(), 1) - 1;
    }
};
OBJECT(Ageing, Instance);
KIND(ModellingTool, Ageing, sprModellingTool, {}).depth(250);  // whoever has made the head left it there

// Her eyes look outside, until it hurts.
class ClayInside : public Ageing {
public:
    void step() override {
        const objclay_purered* pain = first<objclay_purered>();
        const bool feels = exists<objclay_heartblue>() || (pain && pain->visible);
        // Goes a fifth of the remaining way each step, so the eyes are about two thirds turned
        // after 5 steps and turn back just as gently.
        turned = std::lerp(turned, feels, 0.2);
        // Keeps the last place when there is no player, so the eyes do not jump.
        if (const objPlayer* player = first<objPlayer>()) watched = player->place();
    }
    void draw(Canvas& canvas) override {
        constexpr Colour outside[] = {0xb8a8b8, 0x9cb0b0, 0xb8988c, 0x8c98b0,
                                      0xa04838};  // the light there, by the phase
        // From back to front: the light outside, the eyes, the irises, and last the face, which
        // hides them except where its eyes and mouth are cut open. The colours must number as many
        // as the phases, since frame is their index.
        canvas.fill(outside[whole(frame)]);
        for (Point eye : inner_eyes) {
            canvas.sprite(sprclay_eyeL, 0, eye.x, eye.y);
            const Point look = polar(7, direction_to(eye, watched));
            // At rest the iris sits 26 pixels up, whatever the player does; as turned nears 1 it
            // comes down to look at him. The vertical part is halved, so it moves less up and down
            // than sideways.
            canvas.sprite(sprClayIris, 0, eye.x + look.x, eye.y + std::lerp(-26, look.y / 2, turned));
        }
        draw_self(canvas);
    }

private:
    double turned = 0;  // 1 looks in
    Point watched{};
};
OBJECT(ClayInside, Ageing).sprite(sprClayInside).depth(500);

// The heart is all the light there is. It shines through the clay where it digs, and shows where it will come out.
class HeartsLight : public Instance {
public:
    void draw(Canvas& canvas) override {
        for (const Type* heart : {&info<objclay_heart>, &info<objclay_heartblue>})
            for (const Instance& it : all(*heart)) {
                const bool beats = it.is<objclay_heart>();
                if (it.meets<objSolid>()) draw_buried(canvas, it, beats ? Blood[1] : Sea[1]);
                const Colour light = beats ? Blood[2] : Sea[2];
                // Reads the heart's own frame, so the light swells from 0.7 to 1 in time with the
                // picture.
                const double strength = 0.7 + 0.3 * heart_swollen(it.frame);
                canvas.sprite(sprHeartGlow, 0, it.x, it.y, {.opacity = strength, .tint = light, .blend = Blend::add});
            }
    }

private:
    // As much of it as is below the ground.
    static void draw_buried(Canvas& canvas, const Instance& heart, Colour rim) {
        // Finds the top of the ground that the heart is in: it starts at the tile edge at or above
        // the heart's lower end and climbs a tile at a time while there is solid just above. For a
        // heart at y 180 it starts at 192; if there is ground above that but air above 176, it
        // stops at 176. The picture begins at 162, so its upper 14 rows are left out.
        double surface = 16 * std::floor(heart.box().bottom / 16);
        while (first_in<objSolid>(Box{heart.x - 1, surface - 2, heart.x + 1, surface - 1})) surface -= 16;
        const Sprite& sprite = *heart.sprite;
        const Point corner = heart.place() - sprite.origin;
        const double top = std::max(0.0, surface - corner.y);
        auto draw = [&](double right, double down, const Look& look) {
            canvas.part(sprite.frame(heart.frame), {0, top, 1.0 * sprite.width, 1.0 * sprite.height}, corner.x + right,
                        corner.y + top + down, look);
        };
        // Four silhouettes, each shifted by one pixel, leave a rim of that width around the
        // picture drawn over them.
        for (double side : {-1, 1}) {
            draw(side, 0, {.tint = rim, .silhouette = true});
            draw(0, side, {.tint = rim, .silhouette = true});
        }
        draw(0, 0, {.tint = 0xa87068});
    }
};
OBJECT(HeartsLight, Instance).depth(195);

static Land::Ground kneaded(const RoomPlan& plan) {
    // The pieces are cut from one picture, so the clay runs on across their borders. The shared
    // pointer in the lambda keeps that picture alive as long as pieces may be asked for. The shift
    // by 8 takes off the margin that clay_ground adds on each side.
    auto whole_picture = std::make_shared<const Picture>(clay_ground(plan.tiles, phase_inside(plan.name)));
    return {PiecedPicture([whole_picture](Picture& piece, int left, int top) {
        Canvas(piece, left, top).picture(*whole_picture, -8, -8);
    })};
}
static const Land Inside = Land("inside the clay head")
                               .ground(kneaded, "Tiles_1")
                               .letter<objSolidBlock>('#')
                               .letter<objSemiSolidBlock>('-')
                               .letter<objPlayerSpawnPoint>('P', 8, 16)
                               .behind<ClayInside, HeartsLight>();

SPECKS(InnerDust, {.colour = Earth[1], .count = 10, .speed = {0.03, 0.08}, .opacity = 0.4});
SPECKS(ChalkDust, {.colour = Bone[2], .count = 26, .speed = {0.1, 0.14}, .opacity = 0.5});
SPECKS(Sparks, {.colour = Ember[1], .shape = Drifting::glow, .count = 22, .speed = {0, -0.4}, .blinks = true});

static void chamber(RoomPlan& room) {
    // The round is measured from where the heart starts, so the start is moved back by the offset
    // of the tip. That brings the tip to lowest_of_round, the same sum by which the groove in the
    // wall is drawn.
    const Point heart = lowest_of_round - hearts_lowest;
    room.place<objBloodController>(0, 0).place<objTransition_1>(0, 0);
    room.place<objLevel>(0, 0).place<objclay_heart>(heart.x, heart.y).place<objclay_purered>(0, 0);
}

constexpr double corner = 52, corners_height = 56;
// Mirror images: in a room 352 pixels wide they stand at 52 and 300.
static void pinned_on_both_sides(RoomPlan& room) {
    room.place<objinside_bullet_spawn1>(corner, corners_height);
    room.place<objinside_bullet_spawn2>(room.width - corner, corners_height);
    room.place<objMouthbulletspawn>(0, 0);
}

// Of the five rooms only this one starts the heartbeat, and it has no spawner of bullets. The map
// must keep row 4 free of ground between its walls, as in the other four, since the search for
// floor and ceiling begins there. The tool stands on the floor: row 12 times 16 is its height of
// 192, so a change to the floor has to move it too.
ROOM(roomPasFinale_phase1_inside_new, Inside) {
    retry_from_the_shore(plan);
    plan.entry([] {
            global.cantpause = global.sub = true;
            loop(snd_heartbeat);
            stop(SUCK);
        })
        .map(R"(
######################
#####            #####
###                ###
##                  ##
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
## P                ##
######################
######################
)")
        .like(chamber)
        .place<InnerDust>(0, 0)
        .place<ModellingTool>(290, 192);
}

ROOM(roomPasFinale_phase2_inside_new, Inside) {
    retry_from_the_shore(plan);
    plan.map(R"(
######################
#####            #####
###                ###
##                  ##
#                    #
#                    #
#                    #
#                    #
#  P                 #
#######        #######
#######        #######
########      ########
########      ########
######################
)")
        .like(chamber)
        .place<objMouthbulletspawn>(0, 0)
        .place<InnerDust>(0, 0)
        .place<ModellingTool>(296, 144);
}

ROOM(roomPasFinale_phase3_inside_new, Inside) {
    retry_from_the_shore(plan);
    plan.map(R"(
######################
#####            #####
###                ###
##                  ##
#                    #
#                    #
#                    #
#     ##########     #
#     ##########     #
#   ##############   #
# P ##############   #
######################
######################
######################
)")
        .like(chamber)
        .like(pinned_on_both_sides)
        .place<InnerDust>(0, 0)
        .place<ModellingTool>(310, 176);
}

// The dashes do two things: the land turns them into ledges, and the ground picture draws a rib
// along each run of them that starts at a wall.
ROOM(roomPasFinale_phase4_inside_new, Inside) {
    retry_from_the_shore(plan);
    plan.map(R"(
######################
#####            #####
###                ###
##                  ##
#                    #
#                    #
#                    #
#-----          -----#
#                    #
#-------      -------#
#                    #
#--------    --------#
#  P                 #
######################
)")
        .like(chamber)
        .like(pinned_on_both_sides)
        .place<ChalkDust>(0, 0)
        .place<ModellingTool>(166, 208);
}

// The same map as in the first phase; what makes it harder are the spawners in both corners and
// the one for bullets.
ROOM(roomPasFinale_phase5_inside_new, Inside) {
    retry_from_the_shore(plan);
    plan.map(R"(
######################
#####            #####
###                ###
##                  ##
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
#                    #
## P                ##
######################
######################
)")
        .like(chamber)
        .like(pinned_on_both_sides)
        .place<Sparks>(0, 0)
        .place<ModellingTool>(290, 192);
}
