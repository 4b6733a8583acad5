/*
 * Sets up what the rooms of the shore and the six chrome stages share: their lands, their music
 * and the objects that stand in each. A room hands its plan to mind_theme, shore_room or
 * chrome_level, which add objects, entry code and a handler for a continue. The handlers run
 * later, during play, and act through global and the sounds. Each stage stops only the theme of
 * the stage before it, so the music relies on their order. retry_from_the_shore raises the flag
 * that lets playerfinalfate skip his warning.
 */
#include "worlds/mind/land.h"

#include "effects/chrome.h"
#include "levels/level.h"
#include "levels/specks.h"
#include "music/sounds.h"
#include "player/doors.h"
#include "state/room_names.h"

// ---- The shore

class objSky_Sub;
class objSubSea;
SPECKS(FallingAsh, {.colour = 0xc8b4f0, .count = 20, .speed = {-0.06, 0.14}, .wanders = 10, .opacity = 0.6});
const Land Mind = land("the Zurodi Vozaz", mind_look)
                      .letter<obj_door>('D', 8, 8, exit_door(garden_gate))
                      .behind<objSky_Sub, objSubSea, FallingAsh>();

void mind_theme(RoomPlan& room) {
    after_a_continue(room, [] {
        loop(snd_seawaves);
        global.sub = global.world8locationdisplay = true;
    });
}

class objGameSaved;
class objTransition_1;
void shore_room(RoomPlan& room) {
    room.like(mind_theme).place<objGameSaved>(0, 0).place<objTransition_1>(0, 0);
    keep_in_view(room);
}

void retry_from_the_shore(RoomPlan& room) {
    about(room).after_death = about(room).after_death_without_corpse = [] {
        global.finalfateobject = true;
        go_to(roomShadowLevel_4);
    };
}

// ---- The chrome stages

WorldLook chromed(WorldLook look) {
    // Lightest first, down to the 0x202020 that lip and soil share. look came in by value, so the
    // world's own colours stay as they were.
    std::ranges::copy(std::array<Colour, 4>{0xffffff, 0xd0d0d0, 0x909090, 0x202020}, look.lip);
    std::ranges::copy(std::array<Colour, 4>{0x707070, 0x505050, 0x363636, 0x202020}, look.soil);
    look.accent = white;
    return look;
}

Land chrome_land(Land world) { return world.letter<obj_door>('D', 8, 8, exit_door(night_door)); }

class objLadder;
class objSpringUp;
class objSpringUpPurple;
class objSpringUpPurple_RIGHT;
class objMovingPlatform;
class objSushi;
class objTalkingbutterfly_white;

// Takes the colour from what every world has, and what therefore knows nothing of chrome. The halo keeps its gold: he
// is to put it on.
class ChromePlating : public Instance {
public:
    // This waits for the start of the room because it works on instances, and all() can find only
    // those that are there already.
    void room_start() override {
        for (const Type* kind :
             {&info<objLadder>, &info<objSpringUp>, &info<objSpringUpPurple>, &info<objSpringUpPurple_RIGHT>,
              &info<objMovingPlatform>, &info<objSushi>, &info<obj_door>, &info<objTalkingbutterfly_white>})
            for (Instance& it : all(*kind)) it.sprite = as_the_room_has_it(it.sprite);
    }
};
OBJECT(ChromePlating, Instance).no_sprite();

// Each stage ends the theme of the room before it.
static void enter_chrome_stage() {
    const struct {
        std::string_view room;
        const Sound &before, &theme;
        bool once = false;
    } stages[] = {{roomChromeStage_1, snd_seawaves, snd_rroverworld},
                  {roomChromeStage_2, snd_rroverworld, snd_desolatedemise},
                  {roomChromeStage_3, snd_desolatedemise, snd_iceworld},
                  {roomChromeStage_4, snd_iceworld, snd_underwatertrack, true},
                  {roomChromeStage_5, snd_underwatertrack, snd_pinkparadise},
                  {roomChromeStage_6, snd_pinkparadise, cloudstrack, true}};
    global.sub = true;
    // At most one row fits the room's name, and a room without a row keeps its music.
    // roomChromeStage_2 stops snd_rroverworld and loops snd_desolatedemise.
    for (const auto& stage : stages) {
        if (stage.room != room.name) continue;
        stop(stage.before);
        if (stage.once) {
            stop(stage.theme);  // after a death it begins again, and is not heard twice
            play(stage.theme);
        } else {
            loop(stage.theme);
        }
    }
}

void chrome_level(RoomPlan& room) {
    after_a_continue(room, [] { global.world8locationdisplay = true; });
    room.entry(enter_chrome_stage).like(any_level).place<ChromePlating>(0, 0);
    keep_in_view(room);
}
