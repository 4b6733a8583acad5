// Page 3. Somebody has left his door open, so nobody needs to sit in the dark. The snow has gone back up to look.
#include "effects/darkness.h"
#include "levels/specks.h"
#include "runtime/canvas.h"
#include "state/room_names.h"
#include "story/endings/pacifist/pages/crowd.h"
#include "story/endings/pacifist/pages/page.h"
#include "worlds/frost/boss/fridge.h"
#include "worlds/frost/decor.h"
#include "worlds/frost/land.h"

// Lights a frosty clearing from an open fridge while snow rises around it. OpenFridge keeps the
// time, and in its end step sets both its own picture and the strength of the one glimmer that
// shares its place. Along the bottom, objDotcred_spawn instances release flakes that climb until
// they touch an objChuckerSwitch. The fridge constant ties the light to its owner, so both uses of
// it have to agree.
class HighPeaks;
class objChilly;
class objChuckerSwitch;
class objDotcred;
class objFrostling;
class objIceChucker;
class objObserverBlue;
class objParallax_Ice_1;
class objParallax_Ice_2;
class objParallax_Ice_3;
class objParallax_Ice_4_miniice;
class objSky_Ice;
class objSlimeBlue;
class objTransition;
class obj_lightcontrol;

// ---- The snow that rises

SPRITE(sprDotcred, {.width = 7, .height = 7, .origin = {3, 3}}, [](Figure& f, int) {
    f.stroke({{3, 0}, {3, 6}}, White).stroke({{0, 3}, {6, 3}}, White).dot({1, 1}, White).dot({5, 1}, White);
    f.dot({1, 5}, White).dot({5, 5}, White).outline({});
});

class objDotcred : public Instance {
public:
    void created() override {
        opacity = 0.3;
        move(1, 90);
    }
};
OBJECT(objDotcred, Instance).sprite(sprDotcred).depth(30).touches<objChuckerSwitch>(&Instance::destroy);

class objDotcred_spawn : public Instance {
public:
    // The first flake comes after one step; from then on alarm0 sets itself again for one every
    // 81.
    void created() override { alarm[0] = 1; }
    void alarm0() override {
        create<objDotcred>(x, y);
        alarm[0] = 81;
    }
};
OBJECT(objDotcred_spawn, Instance).no_sprite();

// ---- The light

constexpr double floor_line = 192;
// Where the light sits, and also how end_step recognises it.
constexpr Point fridge{184, 172};

// Once he remembers to close it. They all look at him.
class OpenFridge : public Instance {
public:
    void created() override { animation_speed = 0; }
    void end_step() override {
        constexpr int remembers = 250, closed_for = 60, swing = 24;  // frames
        time++;
        // One ramp closes the door and a later one takes it away again. At 250 shut is 0, at 262
        // it is 0.5, from 274 to 310 it is 1, at 322 it is 0.5 again and from 334 on it stays 0.
        // So he forgets himself once per visit.
        const double shut = std::clamp((time - remembers) / double(swing), 0.0, 1.0) -
                            std::clamp((time - remembers - closed_for) / double(swing), 0.0, 1.0);
        // Frame 4 is wide open and frame 0 closed.
        frame = whole(4 * (1 - shut));
        // The other two glimmers, the moon among them, stand elsewhere and keep their strength.
        // The comparison is exact, so a light moved off the fridge's point would no longer dim
        // with the door.
        for (Glimmer& glimmer : all<Glimmer>())
            if (glimmer.place() == fridge) glimmer.lightStrength = 1 - shut;
    }

private:
    int time = 0;
};
OBJECT(OpenFridge, Instance).sprite(sprIceboss_open).depth(40);

// ---- The page

const Sprite sprcreditpac_3 =
    lettering("sprcreditpac_3", {"LIGHTING", "THE REFRIGERATOR", "who left his door open", Sea, 18});
KIND(objcreditpac_3, CreditPage, sprcreditpac_3, { leads_to = roomPACCREDIT_4; });

// A second rising snow, kept in the backdrop; these specks need neither spawners nor switches.
SPECKS(SnowGoingHome, {.colour = white, .shape = Drifting::flake, .count = 44, .speed = {0.12, -0.4}, .opacity = 1});
static const Land quiet_frost = frost_land("Vuzezerid, where it snows upward", frost_look)
                                    .behind<objSky_Ice, HighPeaks, objParallax_Ice_1, objParallax_Ice_2,
                                            objParallax_Ice_3, objParallax_Ice_4_miniice, SnowGoingHome>();

static void round_the_light(RoomPlan& room) {
    decorate(room, {{sprFir, 1.6}, {sprFir, 4, 1}, {sprYoungFir, 6}, {sprFir, 20.6, 2}, {sprSnowman, 17.6}});
    invite<objFrostling>(room, 128, floor_line);
    invite<objObserverBlue>(room, 106, floor_line);
    invite<objChilly>(room, 84, floor_line);
    invite<objSlimeBlue>(room, 224, floor_line, {.mirrored = true});
    invite<objIceChucker>(room, 248, floor_line, {.mirrored = true});
    glimmer(room, fridge, {8, 1});
    glimmer(room, {74, 58}, {4, 0.6});  // the moon
    glimmer(room, {176, 0}, {30, 0.3});
    for (int fountain = 0; fountain < 11; fountain++) {
        const double x = 16 + 32 * fountain;
        // The remainder binds before the sum, so the starts spread over 226 to 305 and the ends
        // over 20 to 69. Column 1 runs from 255 up to 57, column 3 from 233 up to 31. Uneven
        // heights keep the columns from rising in rows, and the starts lie below the floor line.
        // The switch sits 8 to the left, still in its own flakes' path.
        room.place<objDotcred_spawn>(x, 226 + 29 * fountain % 80)
            .place<objChuckerSwitch>(x - 8, 20 + 37 * fountain % 50);
    }
}

ROOM(roomPACCREDIT_3, quiet_frost) {
    plan.map(R"(











######################
######################
)")
        .like(round_the_light)
        .place<OpenFridge>(176, floor_line - fridge_middle)
        .place<obj_lightcontrol>(0, 0)
        .place<objcreditpac_3>(176, 12)
        .place<objTransition>(0, 0);
}
