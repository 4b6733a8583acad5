#include "levels/level.h"

#include "enemies/enemy.h"
#include "music/sounds.h"
#include "state/themes.h"

class objLevel;
class objGameSaved;
class objBloodController;
class objSolidBlock;
class objTransition_1;

// Gone as soon as it is done, which is between those that were placed before it and those after it.
class Errand : public Instance {};
OBJECT(Errand, Instance).no_sprite();

static void in_its_turn(RoomPlan& room, const std::function<void()>& run) {
    room.place<Errand>(0, 0, [run](Errand& it) {
        run();
        it.remove();
    });
}

void after_a_continue(RoomPlan& room, void (*take_up_the_world)()) {
    in_its_turn(room, [take_up_the_world] {
        if (global.just_loaded) take_up_the_world();
    });
}

void music_outlives_him(RoomPlan& room) {
    in_its_turn(room, [] {
        if (global.is_room_reset) resume_themes();
    });
}

// Whoever died of being shoved against a wall would be nobody's kill, and the count could never be full.
class SoftLandings : public Instance {
public:
    void room_start() override {
        for (Instance* resident : info<objEnemy>.moving)  // sleepers included
            static_cast<objEnemy*>(resident)->fall_damage = 0;
    }
};
OBJECT(SoftLandings, Instance).no_sprite();

void any_level(RoomPlan& room) {
    music_outlives_him(room);
    room.place<objLevel>(0, 0).place<objGameSaved>(0, 0).place<objBloodController>(0, 0).place<objTransition_1>(0, 0);
    room.place<SoftLandings>(0, 0);
}

void keep_in_view(RoomPlan& room, int from_column) {
    for (int x = from_column * tile_size; x < room.width; x += tile_size) room.place<objSolidBlock>(x, -tile_size);
}
